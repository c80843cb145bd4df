/*
 * Shows a guest's bad behaviour in the park as a bar that fills by itself, and faster with taps,
 * while praise is lost at intervals. Create builds the picture; Woken starts the bar and the loss
 * and reports to GuestBadBehaviourMgr, which Removed tells of the end. Taps from the player and
 * from the VIP timer both go through OnClick. The full bar leads to Complete, which raises the
 * events and destroys the node.
 */
#include "guests/BadBehaviourObj.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GuestBadBehaviourConfigMgr.h"
#include "core/ShopConfigMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Particles.h"
#include "engine/Touchable.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "kit/Motions.h"
#include "kit/Place.h"
#include "state/AnalysisMgr.h"
#include "state/PraiseDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/TutorialDataHandler.h"

#include <cmath>

using enum GuestBehaviorEnum;

namespace {

const ParticleStyle Sparks = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 8, .life = {.5f, .9f}, .speed = {.9f, 1.5f}, .angle = 90,
    .spread = 220, .gravity = {0, -1.4f}, .size = {.6f, 1}, .sizes = {.6f, 1, .7f, 0}, .turn = {-40, 40},
    .spin = {-160, 160}};

// A thunder cloud in place of the angry words
void PutThunder(Node& canvas, Vec2 at)
{
    Node& cloud = Put(canvas, at, {}, "quarrel");
    Node& sparks = Put(cloud, {}, {}, "sparks");
    sparks.scale = {100, 100};
    sparks.Add<Particles>(Sparks);
    Node& picture = PutPicture(cloud, "quarrel", {}, 66);
    // Two swings in half a second that die away: at an eighth of the way the turn is 7 * 1 * .875,
    // about 6.1. It is 0 at both ends, so the repeat doesn't jerk.
    StartTween(picture, .5f, {.repeat = Repeat::FromStart}, [&picture](float way) {
        picture.turn = 7 * std::sin(way * 4 * Pi) * (1 - way);
    });
}

}

BadBehaviourObj& BadBehaviourObj::Create(Node& where, float height, GuestBehaviorEnum kind, Guest* guest)
{
    constexpr Vec2 Size{120, 26}, Edge{4, 4};
    constexpr float Face = 58;                          // at the left end; the bar begins beside it
    Node& node = where.AddChild("BadBehaviourObj");
    Node& canvas = PutInPark(node, {0, height}, "canvas", 40000);       // in front of all other bubbles
    node.sorting = canvas.sorting;                      // so that taps reach it before other bubbles, too
    PutPlate(canvas, "bar_track", Size / -2, Size);
    // The bar begins at the right edge of the picture, 58 / 2 - 60 = -31, and is 120 - 29 - 4 = 87
    // wide, so it ends at 56, 4 short of the plate's edge.
    Image& bar = PutPlate(canvas, "bar_yellow", {Face / 2 - Size.x / 2, Edge.y - Size.y / 2},
                          {Size.x - Face / 2 - Edge.x, Size.y - Edge.y * 2});
    bar.fill = Fill::Right;
    bar.amount = 0;
    PutPicture(canvas, kind == Fall ? "emoji/Cry" : kind == Quarrel ? "emoji/Angry" : "mark", {-Size.x / 2, 0}, Face);
    if (kind == Quarrel)
        PutThunder(canvas, {14, -52});
    Pop(canvas);
    return node.Add<BadBehaviourObj>(bar, kind, guest);
}

BadBehaviourObj::BadBehaviourObj(Image& bar, GuestBehaviorEnum kind, Guest* guest)
    : progressBarImg(bar), behaviorEnum(kind), guest(guest)
{
}

void BadBehaviourObj::Woken()
{
    const GuestBadBehaviourConfig& config =
        *GuestBadBehaviourConfigMgr::instance->GetGuestBadBehaviourConfig(behaviorEnum);
    float top = behaviorEnum == Quarrel ? 2.4f : 1.9f;  // a quarrel has a cloud above the bar
    GetNode().Add<TapArea>(Box{{-1, -.6f}, {1, top}}).click.Add(*this, [this] { OnClick(); });
    drain = Clock::instance->Every(*this, config.intervalDuration, [this] { LosePraise(); });
    StartProgressBar();
    GuestBadBehaviourMgr::instance->StartBadBehaviour(*this);
    AnalysisMgr::LogEvent("GamePlay_GuestBadBehaviourHappen");
    LosePraise();
    if (ShopDataHandler::instance->IsVipPrivilege())
        StartVipTaps();
    else
        EventMgr::deliverVipPrivilege.Add(*this, [this] { StartVipTaps(); });
    EventMgr::tutorialStart.Add(*this, [this] { Pause(); });            // the player can't help meanwhile
    EventMgr::tutorialEnd.Add(*this, [this] { Resume(); });
    const TutorialDataHandler& lessons = *TutorialDataHandler::instance;
    // Pause uses filling and drain without a test, so this check has to stay after both are
    // started.
    if (lessons.isInHardTutorial && lessons.HasBadBehaviourTutorialPass())         // otherwise the lesson is about it
        Pause();
}

void BadBehaviourObj::StartVipTaps()
{
    auto help = ShopConfigMgr::instance->GetShopVipConfigById(ShopVipItemIdEnum::PrivilegeAutoHandlerBadBehaviour);
    // Without a config row the timer taps twice a second. These taps count like the player's, also
    // for hasClickedAtLeastOnce.
    vipTaps = Clock::instance->Every(*this, help ? help->value : .5f, [this] { OnClick(); });
}

void BadBehaviourObj::Removed()
{
    GuestBadBehaviourMgr::instance->BehaviourFinish(*this);
}

void BadBehaviourObj::StartProgressBar()
{
    if (filling)
        filling->Stop();
    // The time shrinks with the share left, so taps don't slow the bar down: at .4 of a 20 s bar,
    // 12 s remain. The old tween has to stop first, or two of them would move the bar and lead to
    // Complete.
    filling = FillTo(progressBarImg, 1, (1 - progressBarImg.amount) * GameConfig::badBehaviourDuration);
    filling->then = [this] { Complete(); };
}

float BadBehaviourObj::GetProgress() const { return progressBarImg.amount; }

void BadBehaviourObj::LosePraise()
{
    float loss = GuestBadBehaviourConfigMgr::instance->GetGuestBadBehaviourConfig(behaviorEnum)->subtractPraiseValue;
    PraiseDataHandler::instance->ReducePraiseByBadBehaviour(loss);
    EffectMgr::instance->PlayReducePraiseValueTextEffect(GetNode().GetWorldPosition(), loss);
}

void BadBehaviourObj::OnClick()
{
    hasClickedAtLeastOnce = true;
    // If a tap is worth 2 s of 20, it adds .1, up to a full bar at most.
    progressBarImg.amount = std::min(
        1.f, progressBarImg.amount + GameConfig::badBehaviourClickReduceDuration / GameConfig::badBehaviourDuration);
    // Looks at the bar after the tap: with a rate of .2, a tap that brings it to .8 or more counts
    // as having ended the trouble, even if the rest fills by itself.
    if (progressBarImg.amount >= 1 - GameConfig::GetPublicityBubbleSpecifiedRate)
        isEndedByClicks = true;
    StartProgressBar();
    Swell(*GetNode().Find("canvas"));
    onClick.Raise();
}

void BadBehaviourObj::Pause()
{
    // vipTaps stays null until the VIP privilege starts it, so it is tested; the other two exist
    // since Woken.
    filling->Pause();
    drain->Pause();
    if (vipTaps)
        vipTaps->Pause();
}

void BadBehaviourObj::Resume()
{
    filling->Resume();
    drain->Resume();
    if (vipTaps)
        vipTaps->Resume();
}

void BadBehaviourObj::Complete()
{
    if (hasClickedAtLeastOnce) {
        AnalysisMgr::LogEvent("GamePlay_GuestBadBehaviourSucc");
        EventMgr::completeBadBehaviourWithClick.Raise();
    }
    if (isEndedByClicks && spreadsNews)
        GuestBubbleMgr::collected.Raise(GuestBubbleEnum::Publicity, GetNode().GetWorldPosition());
    completed.Raise();
    EventMgr::completeGuestBadBehaviour.Raise(behaviorEnum, guest.Get());
    // Destroy comes last, since the position, the kind and the guest are read from this object for
    // the events before it.
    GetNode().Destroy();
}
