#include "tutorials/Plot.h"

#include "core/LocalizationMgr.h"
#include "engine/Camera.h"
#include "engine/Moves.h"
#include "engine/Particles.h"
#include "kit/AudioMgr.h"
#include "kit/EraseHandler.h"
#include "kit/Lift.h"
#include "kit/Parts.h"
#include "state/AnalysisMgr.h"

namespace {

constexpr float Patience = 15;                          // seconds until a scene goes on without the player

void LogPlotEvent(int number) { AnalysisMgr::LogEvent("Plot_" + std::to_string(number)); }

Node& AddPicture(Node& parent, const std::string& drawing)
{
    Node& node = parent.AddChild(drawing);
    node.Add<Image>("story/" + drawing);
    return node;
}

// Appears after the delay.
TweenPtr FadeIn(Node& node, float seconds, float delay = 0)
{
    node.alpha = 0;
    return FadeTo(node, 1, seconds, {.ease = Ease::Linear, .delay = delay});
}

// Works for something that is still fading in, too.
TweenPtr FadeOut(Node& node, float seconds)
{
    Clock::instance->StopTweens(node);
    return FadeTo(node, 0, seconds);
}

// A line of the story, this far below the middle of the screen.
Node& AddLine(Node& story, const char* key, float below)
{
    Node& line = story.AddChild(key);
    line.position.y = -below;
    PutText(line, LocalizationMgr::GetText(key), {}, 660, OnColour(30, "ink", Align::Centre, 2));
    return line;
}

// A dark bar along the upper or lower edge, as in the cinema
Node& AddBoard(Node& story, float side)
{
    Node& board = story.AddChild("board");
    board.anchorMin = {0, side};
    board.anchorMax = {1, side};
    board.pivot = {.5f, side};
    board.size.y = 120;
    board.Add<Image>("", Colour::Hex(0x10132e));
    return board;
}

// Mitten is low in the pictures, where wide windows would cut him off.
void KeepMittenInView(Node& land)
{
    constexpr float UsualHeight = 1334;
    FitToScreen(land, [&land] {
        land.position.y = std::max(0.f, UsualHeight - Camera::instance->GetCanvasSize().y) * .3f;
    });
}

void AddSnow(Node& story)
{
    Node& snow = Cover(story, "snow");
    snow.scale = {100, 100};
    snow.Add<Particles>(ParticleStyle{.pictures = {"effects/dot"}, .rate = 14, .life = {6, 9}, .speed = {.7f, 1.3f},
                                      .angle = -90, .spread = 16, .area = {8, 15}, .sway = .25f, .size = {.12f, .34f},
                                      .colours = {{1, 1, 1, 0}, {}, {}, {1, 1, 1, 0}}});
}

// Mitten snores, without end.
void AddSnoring(Node& night)
{
    for (int i = 0; i < 3; i++) {
        Node& letter = night.AddChild("z");
        letter.turn = -12;
        letter.Add<Text>("z", OnColour(34 + 8 * float(i)));
        letter.alpha = 0;
        StartTween(letter, 3.3f, {.delay = float(i) * 1.1f, .repeat = Repeat::FromStart}, [&letter](float way) {
            letter.position = {96 + 70 * way, -130 + 150 * way};
            letter.alpha = std::min(way * 4, 1 - way);
        });
    }
}

// Makes the picture pale and brown, like an old photo.
void Age(Pixels& pixels)
{
    for (uint32_t& pixel : pixels.data) {
        auto part = [pixel](int shift) { return float(pixel >> shift & 255); };
        float light = 40 + (.3f * part(0) + .59f * part(8) + .11f * part(16)) * .7f, alpha = part(24) / 255;
        auto tone = [&](float strength, int shift) { return uint32_t(std::min(light * strength, 255.f) * alpha) << shift; };
        pixel = tone(1.04f, 0) | tone(.92f, 8) | tone(.74f, 16) | (pixel & 0xff000000);
    }
}

// A finger shows how to rub, until the player does.
Ref<Node> ShowRubbing(Node& photo, Touchable& area)
{
    Node& finger = photo.AddChild("finger");
    finger.takesTaps = false;
    finger.position = {-150, 40};
    PutImage(finger, "finger", {}, 1.3f);
    MoveLocalTo(finger, {150, -40}, .9f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    FadeIn(finger, .3f);
    for (Signal<Vec2>* touch : {&area.down, &area.drag})
        touch->Add(finger, [&finger](Vec2) { finger.Destroy(); });
    return &finger;
}

// Either the player acts in time and hears a sound, or the story goes on without him.
Routine AwaitPlayer(Node&, Wait<> done, EffectSoundEnum answer, float patience, int missed)
{
    Wait<> over = Seconds(patience);
    int first = co_await First(std::move(done), std::move(over));
    if (first == 1)
        LogPlotEvent(missed);
    else
        AudioMgr::instance->PlayEffectSound(answer);
}

Routine ShowNight(Node& story, Node& night, Node& bottomBoard)
{
    night.scale = {1.14f, 1.14f};
    ScaleTo(night, 1, Patience, {.ease = Ease::OutSine});
    co_await Seconds(1);
    Node& invitation = PutText(bottomBoard, LocalizationMgr::GetText("UI_Story_TapToGoOn"), {375, 56}, 0, OnColour(26)).GetNode();
    FadeIn(invitation, .4f);
    co_await AwaitPlayer(story, Raised(story.Get<Touchable>()->click), EffectSoundEnum::CommonClick, Patience - 1, 30);
    invitation.Destroy();
}

// An old photo falls into the picture, to be rubbed until it is new.
Routine ShowPhoto(Node& story, Node& photo, Node& upBoard, Node& bottomBoard)
{
    constexpr float Reading = 2.5f;
    photo.position.y = 110;
    photo.turn = -14;
    TurnTo(photo, -3, .7f, {.ease = Ease::OutBack});
    Node& old = photo.AddChild("old");
    PixelImage& surface = old.Add<PixelImage>("story/photo");
    Age(surface.GetPixels());
    old.size = {640, 500};
    Touchable& rubbed = old.Add<Touchable>();
    rubbed.drag.Add(old, [](Vec2) {});                  // a finger that starts too early can go on rubbing
    FadeIn(photo, .4f);
    co_await Seconds(.5f);
    MoveLocalBy(upBoard, {0, 130}, .6f, {.ease = Ease::OutQuad});
    co_await MoveLocalBy(bottomBoard, {0, -130}, .6f, {.ease = Ease::OutQuad});

    Node &line1 = AddLine(story, "UI_Story_Photo1", 220), &line2 = AddLine(story, "UI_Story_Photo2", 310);
    FadeIn(line1, 1);
    FadeIn(line2, 1, 1);
    co_await Seconds(Reading);                          // time to read the lines
    Wait<> isNew = Raised(old.Add<EraseHandler>(surface, 3, .5f).complete);
    Ref<Node> finger = ShowRubbing(photo, rubbed);
    co_await AwaitPlayer(story, std::move(isNew), EffectSoundEnum::GetPraiseValue, Patience - Reading, 31);
    LogPlotEvent(3);
    rubbed.takes = false;
    if (finger)
        finger->Destroy();
    co_await FadeTo(old, 0, .3f);
    FadeOut(line1, .25f);
    co_await FadeOut(line2, .25f);
}

// The photo comes alive: a morning, and the first guest.
Routine ShowMorning(Node& story, Node& morning, Node& photo, Node& dark)
{
    morning.MoveToBack();
    morning.scale = {1.1f, 1.1f};
    ScaleTo(morning, 1, 9, {.ease = Ease::OutSine});
    TurnTo(photo, 0, 1.2f);
    MoveLocalTo(photo, {}, 1.2f, {.ease = Ease::InOutSine, .delay = 1});
    ScaleTo(photo, story.GetSize().y / 440, 1.4f, {.ease = Ease::InQuad, .delay = 1});     // it fills the screen, then fades
    FadeTo(dark, 0, .1f, {.delay = 2.4f});
    FadeTo(photo, 0, 1, {.delay = 2.4f});
    co_await Seconds(4.5f);
    Node &line1 = AddLine(story, "UI_Story_End1", -440), &line2 = AddLine(story, "UI_Story_End2", -350);
    FadeIn(line1, 1);
    co_await FadeIn(line2, 1, 1);                       // no tap skips a line before it has appeared
    Wait<> read = Raised(story.Get<Touchable>()->click), over = Seconds(2);
    if (co_await First(std::move(read), std::move(over)) == 0)
        AudioMgr::instance->PlayCommonClickSound();
    LogPlotEvent(4);
    FadeOut(line1, .5f);
    FadeOut(line2, .5f);
}

}

Routine PlayPlot(Node& canvas)
{
    Node& story = Cover(canvas, "story");
    story.sorting = On(Layer::UI, UIOrder::Story);
    story.Add<Touchable>();                             // keeps taps from the first tutorial, which waits below
    Node& pictures = Cover(story, "pictures");
    Node& land = Cover(pictures, "land");
    FillLongScreen(land);
    KeepMittenInView(land);
    Node& night = AddPicture(land, "winter");
    AddSnoring(night);
    AddSnow(pictures);
    Node &upBoard = AddBoard(story, 1), &bottomBoard = AddBoard(story, 0);

    LogPlotEvent(1);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialOpeningPlotEnter);
    co_await ShowNight(story, night, bottomBoard);

    LogPlotEvent(2);
    Node& dark = Cover(pictures, "dark");
    dark.Add<Image>("", Tone::Veil.WithAlpha(.72f));
    FadeIn(dark, .5f);
    Node& valley = AddPicture(land, "valley_at_night");             // without Mitten: the words stand in his place
    valley.MoveToBack();
    FadeOut(night, .5f);
    Node& photo = AddPicture(pictures, "photo~200");    // it will fill the screen
    co_await ShowPhoto(story, photo, upBoard, bottomBoard);

    night.Destroy();
    FadeOut(valley, 1);                                 // the day breaks behind the photo
    co_await ShowMorning(story, AddPicture(land, "morning"), photo, dark);

    // Into the park
    AudioMgr::instance->BgmFadeOut(1.5f);
    Node& flash = Cover(story, "flash");
    flash.Add<Image>("", Colour{});
    co_await FadeIn(flash, 1);
    pictures.Destroy();
    co_await FadeTo(flash, 0, 1);
    LogPlotEvent(5);
    Clock::instance->After(story, .5f, [&story] { story.Destroy(); });         // so that late taps don't skip the first words
}
