#include "devtools/Stage.h"

#include "core/Layers.h"
#include "devtools/StageParts.h"
#include "engine/App.h"
#include "park/CameraFocusMgr.h"
#include "park/InputHandler.h"
#include "park/InputTargetCamera.h"

namespace {
int language = 0;                                       // of en, cn, tc
}

std::string Say(const char* english, const char* simplified, const char* traditional)
{
    return language == 0 ? english : language == 1 ? simplified : traditional;
}

void PlayStage(App& app, const std::string& wantedLanguage)
{
    language = wantedLanguage == "cn" ? 1 : wantedLanguage == "tc" ? 2 : 0;
    Font::instance->SetTraditional(language == 2);
    app.scene.Build([&] {
        Node& root = app.scene.GetRoot();
        AddStagePark(root);
        root.Add<InputTargetCamera>();
        root.Add<CameraFocusMgr>().Init(false);
        InputHandlerMgr::Init(root);

        Node& canvas = root.AddChild("Canvas");
        canvas.sorting = On(Layer::UI);
        app.camera.MakeCanvas(canvas);
        auto open = [&canvas](const std::string& name) { OpenStageWindow(canvas, name); };
        AddStageBubbles(root, canvas, AddStageMainPage(canvas, open));
        app.open = [&canvas, open](const std::string& name) {
            if (name == "nothing")                      // leaves the park alone on the screen
                canvas.SetOn(false);
            else
                open(name);
        };
    });
}
