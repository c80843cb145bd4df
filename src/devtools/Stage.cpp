#include "devtools/Stage.h"

#include "devtools/StageParts.h"
#include "core/Layers.h"
#include "engine/App.h"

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
        AddStagePark(app.scene.GetRoot());
        Node& canvas = app.scene.GetRoot().AddChild("Canvas");
        canvas.sorting = On(Layer::UI);
        app.camera.MakeCanvas(canvas);
        app.camera.SetPosition({-3.1f, -21.3f});
        auto open = [&canvas](const std::string& name) { OpenStageWindow(canvas, name); };
        AddStageMainPage(canvas, open);
        app.open = open;
    });
}
