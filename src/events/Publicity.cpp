/*
 * Sets up a bubble event in the scene and plays its reward, a window whose two rolling digits tell
 * how many extra guests come. The event is given PlayPublicity, which opens the window and waits
 * until it has closed. A press on the start button runs PlayRotate, which draws the number first
 * and then has the two Reels act it out, so a tap that cuts the rolling short doesn't change the
 * result. PlayRotate ends by sending the guests in and closing the window.
 */
#include "events/Publicity.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/PublicityBubbleConfigMgr.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Figure.h"
#include "engine/Random.h"
#include "events/BubbleGatherer.h"
#include "guests/GuestGenMgr.h"
#include "kit/AudioMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "park/CameraFocusMgr.h"
#include "state/DayCounter.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <utility>

namespace {

const ParticleStyle Fountain = {
    .pictures = {"effects/star", "effects/spark"}, .rate = 0, .burst = 26, .loop = false, .life = {.7f, 1.3f},
    .speed = {2, 4.5f}, .angle = 90, .spread = 240, .gravity = {0, -3}, .drag = .8f, .size = {.5f, 1},
    .sizes = {.4f, 1, 0}, .spin = {-120, 120}};

// One digit that rolls: faster and faster, then slower, and stops where it should.
class Reel final : public Component
{
public:
    Reel(Text& shown, Text& coming) : shown(&shown), coming(&coming) { coming.GetNode().position.y = Height; }

    static Reel& Put(Node& parent, Vec2 at)
    {
        Node& window = ::Put(parent, at, {104, 124}, "reel");
        window.Add<Image>("ui/slot");
        Node& glass = ::Put(window, {52, 62}, {92, 108});
        glass.clips = true;
        auto digit = [&]() -> Text& { return PutText(glass, "0", {46, 54}, 0, Plain(84, Tone::Heading)); };
        return window.Add<Reel>(digit(), digit());
    }

    // Shows the result at once, for players who have seen enough.
    void Show(int target)
    {
        // The routine goes first: left running, it would start its next step and roll on from the
        // result. The slides are stopped too, or they would go on moving the digits after they are
        // placed.
        turning.Stop();
        for (Text* text : {shown, coming})
            Clock::instance->StopTweens(text->GetNode());
        shown->Set(std::to_string(target));
        shown->GetNode().position.y = middle;
        coming->GetNode().position.y = middle - Height;
    }

    Routine TurnTo(int target) { return turning = Turn(target); }

private:
    static constexpr float Height = 100;

    Routine Turn(int target)
    {
        constexpr int FullSteps = 10;                   // fixed, since the sound ends with the last digit
        due = Clock::instance->Now();
        constexpr float Faster[] = {.3f, .2f, .15f, .1f, .05f}, Full = .03f,
                        Slower[] = {.05f, .1f, .15f, .2f, .25f, .3f, .4f, .55f, .75f};
        for (float seconds : Faster)
            co_await Step(seconds);
        // Jumps to the digit from which the remaining 19 steps end on target; the 20 keeps the sum
        // positive for small targets. For 7 it is (7 + 20 - 9 - 10) % 10 = 8: ten full-speed steps
        // come back to 8, and nine slower ones lead to 7.
        digit = (target + 20 - int(std::size(Slower)) - FullSteps) % 10;     // the digits change too fast to see this
        for (int i = 0; i < FullSteps; i++)
            co_await Step(Full);
        for (float seconds : Slower)
            co_await Step(seconds);
    }

    // Moves on by one digit and returns the wait for its slide. The two texts swap roles: the
    // hidden one takes the new digit and slides in while the old one slides out, so two nodes do
    // for a whole roll.
    Wait<> Step(float seconds)
    {
        digit = (digit + 1) % 10;
        std::swap(shown, coming);
        shown->Set(std::to_string(digit));
        Node &in = shown->GetNode(), &out = coming->GetNode();
        in.position.y = middle + Height;
        out.position.y = middle;
        due += seconds;                                 // at any frame rate, the steps keep time with the sound
        // due adds up the planned times, so a delay is made up by the next step: if a step ends
        // .01 s late, one of .03 s gets .02 s. The limit at 0 covers a delay longer than the step.
        float rest = std::max(0.f, float(due - Clock::instance->Now()));
        MoveYTo(in, middle, rest, {.ease = Ease::Linear});
        MoveYTo(out, middle - Height, rest, {.ease = Ease::Linear});
        return Seconds(rest);
    }

    Text *shown, *coming;
    const float middle = -54;
    int digit = 0;
    double due = 0;                                     // when the next step is due
    Routine turning;
};

class PublicityWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_Publicity_Title"), .closes = false});
        Node& place = AddStage(column, 280);
        Node& flag = Put(place, {130, -2});
        flag.scale = {100, 100};
        flag.Add<Figure>("flag", "flag_red").Play("1");
        shouter = &PutActor(place, "mascot", "mascot_shouting", "1", 100);
        AddPara(column, GetText("UI_Publicity_Desc"), 24, Tone::Ink);
        Node& wheels = AddBlock(column, 164);
        float middle = wheels.size.x / 2;
        machine = &PutPlate(wheels, "well_dark", {middle - 166, 0}, {332, 164}).GetNode();
        Light(1);
        tens = &Reel::Put(wheels, {middle - 88, 82});
        units = &Reel::Put(wheels, {middle + 22, 82});
        PutPicture(wheels, "people", {middle + 118, 82}, 84);
        start = AddButtons(column, {{.text = GetText("UI_Publicity_Start"), .icon = "megaphone", .breathes = true}})[0];
        start->click.Add(*this, [this] { PlayRotate(); });
        AudioMgr::instance->PreLoadEffectSound(EffectSoundEnum::Publicity);
    }

    void Light(float seconds)                           // lights the lamps in turn, each for so long
    {
        Empty(*machine);
        for (float y : {11.f, 153.f})
            PutLamps(*machine, {22, y}, 288, 9, seconds);
    }

    Routine PlayRotate()
    {
        Light(.2f);
        ButtonLook shouted{.text = GetText("UI_Publicity_Start"), .tone = "grey", .icon = "megaphone"};
        SetLook(*start, shouted);
        // One press, one roll: a second PlayRotate would draw another number and announce its
        // guests as well.
        start->takes = false;
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::Publicity);
        shouter->Play("2", false).ended.Add(*this, [this] { shouter->Play("1"); });
        Clock::instance->After(*this, .4f, [this] {     // the mascot leaps
            Throw(*shouter->GetNode().GetParent(), Fountain, {-118, 205});
        });
        auto [fewest, most] = PublicityBubbleConfigMgr::instance->GetPublicityBubbleConfigByLevel(
            PublicityBubbles.GetConfig().level)->appearGuestRange;
        // The wheels show tens and units, so the configured range has to end at 99 or below; 37
        // becomes 3 and 7, and 8 becomes 0 and 8.
        int guests = Random::Range(fewest, most + 1);
        GuestGenMgr::Expect(guests);
        // The event is marked as done as soon as the number is drawn, not when the wheels stop.
        EveryDayStorageKey::isPublicityDue.Set(0);
        constexpr float Longer = 10;                    // longer than the digits roll
        Wait<> rolled = Arm(Roll(guests));
        Wait<> tapped = Arm(EffectMgr::instance->Admire(Longer));
        // First gives the index of the wait that ended first. A wheel turns for .8 + .3 + 2.75 s
        // and the second starts .2 s late, about 4.05 s together, so Admire wins by a tap and not
        // by its limit of 10 s.
        if (co_await First(std::move(rolled), std::move(tapped)) == 1) {
            AudioMgr::instance->StopEffectSound(EffectSoundEnum::Publicity);
            tens->Show(guests / 10);
            units->Show(guests % 10);
        }
        Light(1);
        Throw(units->GetNode(), Fountain, {-56, 0});
        for (Reel* reel : {tens, units})
            Swell(reel->GetNode());
        co_await EffectMgr::instance->Admire(2);
        Vec2 entrance = GuestGenMgr::instance->GetBornPlace(0);
        CameraFocusMgr::instance->FocusByPos(entrance, FocusLevelEnum::Level10);
        CameraFocusMgr::instance->StayUntil(Seconds(5));        // the first of them are there
        GuestGenMgr::instance->GenGuestByPublicity(guests);
        CloseWindow();
    }

    Routine Roll(int guests)
    {
        tens->TurnTo(guests / 10);
        co_await Seconds(.2f);
        co_await units->TurnTo(guests % 10);
    }

    Figure* shouter = nullptr;
    Reel *tens = nullptr, *units = nullptr;
    Button* start = nullptr;
    Node* machine = nullptr;
};

const WindowTemplate<PublicityWindow> Template("PublicityWindow");

Routine PlayPublicity(BubbleGatherer&)
{
    WindowMgr::instance->ShowAsync("PublicityWindow");
    co_await Closed("PublicityWindow");
}

}

// Uses the experience limit, lesson name and completion signal of the bad behaviour lesson, so
// changing those moves this event too. The key isPublicityDue is the one PlayRotate sets to 0.
void AddPublicity(Node& scene)
{
    scene.Add<BubbleGatherer>(BubbleGatherer::Event{
        "Publicity", GuestBubbleEnum::Publicity, EventMgr::publicityBubbleRemoved, DynamicBubbleType::PublicityBubble,
        PublicityBubbles, EveryDayStorageKey::isPublicityDue, GameConfig::badBehaviourHardTutorialNeedExp, "badBehaviour",
        EventMgr::badBehaviourTutorialComplete, PlayPublicity});
}
