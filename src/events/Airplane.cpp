/*
 * Flies the deer from the middle of the view to a fixed point on the map. Live is the script:
 * jump, an optional hover for the tutorial, flight, end, removal. Tick moves the deer and counts
 * down the time, and OnClick pays coins and slows it. They share restTime, slowTime, clickTimes
 * and isFlying, and IsFinished decides for all three when the taps are over.
 */
#include "events/Airplane.h"

#include "core/GameConfig.h"
#include "core/Layers.h"
#include "effects/EffectMgr.h"
#include "engine/Camera.h"
#include "engine/Particles.h"
#include "kit/AudioMgr.h"
#include "state/AirplaneGiveMoneyEventDataHandler.h"
#include "state/AnalysisMgr.h"
#include "ui/WindowMgr.h"
#include "walkers/ParkMap.h"

#include <algorithm>
#include <utility>

namespace {

const ParticleStyle Trail = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 16, .life = {.7f, 1.3f}, .speed = {.1f, .4f},
    .area = {.8f, .6f}, .gravity = {0, -.5f}, .size = {.5f, 1}, .sizes = {.6f, 1, 0}, .spin = {-90, 90},
    .colours = {Colour::Hex(0xfff3b0), Colour::Hex(0xffc531)}};

}

Airplane& Airplane::Create(Node& park)
{
    Node& node = park.AddChild("Airplane");
    node.position = Camera::instance->GetViewed().Middle();
    node.sorting = On(Layer::GameSceneTop1, 1);
    return node.Add<Airplane>(node);
}

Airplane::Airplane(Node& node)
    : deer(node.AddChild("deer").Add<Figure>("deer"))
    , area(node.Add<TapArea>(Box{{-1.7f, -.4f}, {1.7f, 2.8f}}))
    , start(node.position)
    , end(ParkMap::Get().Place<MapPoint>("Events", "deerFliesTo"))
    , restTime(GameConfig::airPlaneTotalFlyTime)
    , clickTimes(AirplaneGiveMoneyEventDataHandler::instance->GetTickles())
{
    // Closed until Live opens it after the jump.
    area.takes = false;
    area.hasSound = true;                               // taps sound like coins
    area.click.Add(*this, [this] { OnClick(); });
    deer.GetNode().scale = {-1.4f, 1.4f};               // it looks to the upper right
    Node& trail = node.AddChild("trail");
    trail.position.y = .7f;
    trail.MoveToBack();
    // The particles live in the parent's space, so the trail stays behind instead of moving with
    // the deer.
    trail.Add<Particles>(Trail).SetSpace(node.GetParent());
}

Routine Airplane::Live()
{
    deer.Play("jump", false);
    co_await deer.AnimationEnd();
    jumpCompleteEvent.Raise();
    area.takes = true;
    if (isTutorial)
        deer.Play("hover");
    // Skipped unless a tutorial has set the flag by the end of the jump. Time doesn't run here,
    // because Tick waits for isFlying.
    while (isTutorial)
        co_await NextFrame();
    deer.Play("fly");
    isFlying = true;
    while (!IsFinished())
        co_await NextFrame();
    area.takes = false;
    finished.Raise();
    // Not shown when the time ran out before the last tap.
    if (clickTimes >= GameConfig::airPlaneMaxClickNum)
        WindowMgr::instance->ShowAsync("AirplaneWindow");
    // Tick goes on after the finish and carries the deer to its end; only then may the node go.
    while (!IsThere())
        co_await NextFrame();
    GetNode().Destroy();
}

bool Airplane::IsFinished() const { return restTime <= 0 || clickTimes >= GameConfig::airPlaneMaxClickNum; }
bool Airplane::IsThere() const { return Distance(GetNode().position, end) < .01f; }

void Airplane::Tick(float seconds)
{
    if (!isFlying)
        return;
    restTime = std::max(restTime - seconds, 0.f);
    slowTime = std::max(slowTime - seconds, 0.f);
    float hurry = IsFinished() ? 3 : slowTime > 0 ? .2f : 1;
    deer.speed = IsFinished() ? 1.75f : slowTime > 0 ? .6f : 1;
    // If the way were 30 units and the total time 30 seconds, a tick of .1 seconds would move it
    // .1 units, .02 while slowed and .3 once finished. Slowing doesn't stop restTime, so a tickled
    // deer has way left when time is up, and hurries over it.
    float step = Distance(start, end) / GameConfig::airPlaneTotalFlyTime * hurry * seconds;
    Vec2& place = GetNode().position;
    float left = Distance(place, end);
    // Landing exactly on the end lets IsThere come true, and keeps a `left` of 0 out of the
    // division.
    place = left <= step ? end : Lerp(place, end, step / left);
}

void Airplane::OnClick()
{
    if (IsFinished())
        return;
    AnalysisMgr::LogEventOnceADay("GamePlay_ClickRichManAirplane");
    AirplaneGiveMoneyEventDataHandler& money = *AirplaneGiveMoneyEventDataHandler::instance;
    clickTimes++;
    // Once for this deer, before its first coins are added.
    if (!std::exchange(isTickled, true))
        money.SetCurProfitFormula();
    // A further tap starts the slow time anew; it doesn't add up.
    slowTime = GameConfig::airPlaneSlowFlyDuringTime;
    money.AddCoinByClick();
    // Equality holds for one tap at most, as IsFinished turns away those after it.
    if (clickTimes == GameConfig::airPlaneMaxClickNum)
        money.OfferTheSecondMoney();
    Vec2 place = GetNode().GetWorldPosition() + Vec2{0, 1};
    EffectMgr::instance->PlayGetCoinTextEffect(place, money.GetCoinNumOneClick());
    EffectMgr::instance->PlayAirplaneGetCoinEffect(place);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly1);
}
