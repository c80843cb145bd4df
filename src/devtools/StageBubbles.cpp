/*
 * Lets rewards that float over the park be tapped and carried to the top bar. AddStageBubbles
 * makes a spot for each entry of Rewards and starts WaitOver on it, which shows the bubble, waits
 * for a tap, sends six pictures off through Fly, counts the bar up and begins again. The amounts
 * live in one map behind StageAmount, which AddStageTopBar reads too, so a bar built later shows
 * what was gathered before.
 */
#include "core/BigNumber.h"
#include "core/Layers.h"
#include "devtools/StageParts.h"
#include "engine/Camera.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "engine/Routine.h"
#include "engine/Touchable.h"
#include "ui/Motions.h"
#include "ui/Place.h"

#include <cmath>
#include <map>

// Handed out by reference, so that what is added lasts until the program ends. An icon not in the
// map starts at 0.
double& StageAmount(const std::string& icon)
{
    static std::map<std::string, double> amounts = {{"coin", 12480}, {"exp", 386}, {"diamond", 245}};
    return amounts[icon];
}

std::string WriteAmount(double amount) { return BigNumber(std::round(amount)).GetShowString(); }

namespace {

// What waits where, over the things that earn it.
struct Reward { const char* icon; Vec2 place; double amount; };
const Reward Rewards[] = {
    {"coin", {3, -20.8f}, 160}, {"coin", {.4f, -15.2f}, 240}, {"exp", {-6.3f, -19.4f}, 3},
    {"coin", {13.5f, -14.6f}, 310}, {"coin", {-13.4f, -13.4f}, 90}, {"exp", {-9.4f, -2.9f}, 4},
    {"coin", {.9f, -1.5f}, 480}, {"coin", {18.9f, 8.6f}, 620}, {"diamond", {-2.4f, 20.8f}, 2}};

// Bursts out, waits for those before it and flies to the bar on a curve.
Routine Fly(Node& thing, Node& target, int number)
{
    co_await MoveLocalBy(thing, {Random::Range(-80.f, 80.f), Random::Range(-30.f, 70.f)}, .3f);
    co_await Seconds(.1f + .05f * float(number));
    Vec2 end = Camera::instance->WorldToCanvas(target.GetWorldPosition());
    // Not awaited, so that both moves run side by side; their different easings bend the path.
    MoveXTo(thing, end.x, .5f, {.ease = Ease::InQuad});
    co_await MoveYTo(thing, end.y, .5f, {.ease = Ease::InOutSine});
    PunchScale(target, {.1f, .1f}, .3f, 1, 0);          // they land so close that it adds up
    thing.Destroy();
}

Routine WaitOver(Node& spot, Node& canvas, Node& target, Text& text, Reward reward)
{
    Node& frame = spot.AddChild("frame");
    Bob(PutBubble(frame, reward.icon, {}).node, Random::Range(0.f, 1.f));
    TapArea& area = spot.Add<TapArea>(Box{{-.8f, -.1f}, {.8f, 1.7f}});
    for (;;) {
        frame.scale = {.015f, .015f};                   // drawings of the interface in the park
        GrowOpen(frame);
        area.takes = true;
        co_await Raised(area.click);
        area.takes = false;
        ScaleTo(frame, 0, .2f);
        for (int i = 0; i < 6; i++) {
            Node& thing = canvas.AddChild(reward.icon);
            thing.position = Camera::instance->WorldToCanvas(spot.GetWorldPosition() + Vec2{0, .9f});
            thing.takesTaps = false;
            PutPicture(thing, reward.icon, {}, 46);
            Fly(thing, target, i);
        }
        co_await Seconds(1);
        // Read only after the wait, as another bubble of the same icon may have added to it
        // meanwhile. The count needs the old sum, so the new one is stored after it: 12480 and 160
        // give 12640.
        double& amount = StageAmount(reward.icon);
        CountUp(text, amount, amount + reward.amount, WriteAmount);
        amount += reward.amount;
        co_await Seconds(8);
    }
}

}

void AddStageBubbles(Node& root, Node& canvas, const TopBar& bar)
{
    // Needs an entry for each icon in Rewards, since a missing one would give a null text below.
    std::map<std::string, Text*> texts = {{"coin", &bar.coins}, {"exp", &bar.exp}, {"diamond", &bar.diamonds}};
    for (const Reward& reward : Rewards) {
        Node& spot = root.AddChild("bubble");
        spot.position = reward.place;
        spot.sorting = On(Layer::GameSceneTop, OrderAt(reward.place.y));
        WaitOver(spot, canvas, *bar.node.Find(reward.icon), *texts[reward.icon], reward);
    }
}
