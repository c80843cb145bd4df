#include "engine/App.h"
#include "engine/Image.h"
#include "engine/Text.h"

int main(int argc, char** argv)
{
    AppOptions options;
    options.title = "Mitten Mountain";
    options.assets = "assets";
    options.fonts = "build/fonts";
    options.offscreen = true;
    options.seconds = 1;
    options.shot = argc > 1 ? argv[1] : "park.png";
    App app(options);
    app.scene.Build([&] {
        Node& canvas = app.scene.GetRoot().AddChild("Canvas");
        app.camera.MakeCanvas(canvas);
        auto put = [&](const char* art, Vec2 at, Vec2 size = {}) -> Node& {
            Node& node = canvas.AddChild(art);
            node.position = at;
            node.size = size;
            node.Add<Image>(art);
            return node;
        };
        put("ui/window_Ordinary", {0, 0}, {650, 800});
        put("ui/btn_green", {0, -200}, {300, 88}).AddChild("t").Add<Text>("Collect 4.2k", TextStyle{.size = 28, .colour = {}, .outline = Colour::Hex(0x2c7a36)});
        put("ui/icon_coin", {-200, 100});
        put("ui/ribbon_Ordinary", {0, 360}, {560, 104}).AddChild("t").Add<Text>("Welcome back, boss! 金币", TextStyle{.size = 40, .colour = {}, .outline = Colour::Hex(0xa3303d)});
        Node& text = put("ui/well", {0, 50}, {500, 200}).AddChild("t");
        text.size = {460, 180};
        text.Add<Text>("We stayed open. I only napped twice. <color=#fe8c48>Everything</color> pays triple for 8 more minutes. 老板回来啦！雪场照常营业，我就打了两个盹。", TextStyle{.size = 24, .lines = 5});
        Node& park = app.scene.GetRoot().AddChild("Park");
        park.position = {-2, 3};
        park.Add<Sprite>("park/ticket_1");
    });
    app.Run();
}
