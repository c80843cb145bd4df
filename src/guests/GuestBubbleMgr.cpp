/*
 * Decides which guests carry a bubble, shows it over their heads and pays out when it is tapped.
 * The kind is settled when the guest is made and kept in its visit data; AfterPleasure later
 * brings out the sign, and StartGuestBubble waits there for the tap. Bubbles of events wait in
 * GuestGenMgr's eventBubbles and go ahead of drawn ones. A kind other than None in the data means
 * that the bubble is still to be collected, whether or not its sign is out yet.
 */
#include "guests/GuestBubbleMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/LocalizationMgr.h"
#include "core/RandomUtil.h"
#include "effects/EffectMgr.h"
#include "engine/Camera.h"
#include "engine/Particles.h"
#include "engine/Touchable.h"
#include "guests/GuestGenMgr.h"
#include "guests/Visit.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "kit/Place.h"
#include "kit/PointAt.h"
#include "park/CameraFocusMgr.h"
#include "state/AnalysisMgr.h"
#include "state/GuestBubbleEventDataHandler.h"
#include "state/PraiseDataHandler.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "walkers/HeadSign.h"

#include <algorithm>

using enum GuestBubbleEnum;

namespace {

constexpr Vec2 Middle{0, 55};                           // of a bubble

// With four or more carriers there is no entry, and no further bubble is drawn.
constexpr float Odds[] = {GameConfig::noGuestBubbleOdds, GameConfig::oneGuestBubbleOdds, GameConfig::twoGuestBubbleOdds,
                          GameConfig::twoGuestBubbleOdds};       // by the number of those who carry one

// Reads the Visit on the guest's node, so it is only for guests who already have one.
GuestBubbleEnum GetBubble(const Guest* guest) { return guest->GetNode().Get<Visit>()->data.guestBubble; }
bool CarriesBubble(const Guest* guest) { return GetBubble(guest) != None; }
bool IsOfEvent(GuestBubbleEnum bubble) { return bubble == AirPlane || bubble == Publicity; }

// The fewer stars the resort has, the likelier a bubble brings praise.
GuestBubbleEnum DrawKind()
{
    // Without stars the weight is the initial one plus three times the addition; with three stars
    // it is the initial one alone.
    int praise = GameConfig::guestBubblePraiseValueInitWeight
        + GameConfig::guestBubblePraiseValueAddWeightEachStar * (3 - PraiseDataHandler::instance->GetStar());
    // In the same order as the weights below, as the index drawn from them picks the kind.
    constexpr GuestBubbleEnum Kinds[] = {Word, PraiseValue, Coin};
    return Kinds[RandomUtil::GetIndexByInputWeight(
        {GameConfig::guestBubbleWordInitWeight, praise, GameConfig::guestBubbleCoinValueInitWeight})];
}

const ParticleStyle Sparks = {
    .pictures = {"effects/star~flat"}, .rate = 0, .burst = 8, .loop = false, .life = {.3f, .45f}, .speed = {10, 12}, .drag = 9,
    .size = {.7f, 1}, .sizes = {.7f, 1, 0}, .turn = {0, 360}, .tints = {Colour::Hex(0xff6f7d), Colour::Hex(0x3f9be8)}};

// The bubble is pressed flat and bursts, and its guest jumps. Until it is gone it still takes taps, so that quick ones
// don't hit what is behind it.
Routine Burst(Guest& guest, Prop bubble)
{
    guest.Jump(.18f, .3f);
    // The frame that StartGuestBubble puts in. Only this is switched off later; the sign with its
    // tap area lasts until the routine ends.
    Node& frame = *bubble->GetChildren().front();
    MoveYTo(frame, 20, .06f);
    co_await ScaleTo(frame, {1.35f, .6f}, .06f);
    frame.SetOn(false);
    Node& sparks = bubble->AddChild("sparks");
    sparks.position = Middle;
    sparks.scale = {100, 100};
    sparks.Add<Particles>(Sparks);
    co_await Seconds(.4f);
}

}

GuestBubbleEnum GuestBubbleMgr::ShouldShowGuestBubbleWhenGenGuest()
{
    // A reference to the manager's own list, so that erasing takes the bubble out of the queue. It
    // is copied first, since erasing ends the iterator.
    if (std::vector<GuestBubbleEnum>& wanted = GuestGenMgr::instance->eventBubbles; !wanted.empty()) {
        auto next = std::ranges::min_element(wanted);   // the airplane's first
        GuestBubbleEnum bubble = *next;
        wanted.erase(next);
        return bubble;
    }
    // Bubbles of events are left out, so a campaign doesn't lower the odds of ordinary ones.
    size_t carriers = size_t(std::ranges::count_if(GuestGenMgr::instance->GetAllGuestInScene(), [](const Guest* guest) {
        return CarriesBubble(guest) && !IsOfEvent(GetBubble(guest));
    }));
    // The bound is checked before Odds is read.
    return carriers < std::size(Odds) && RandomUtil::DoRand(Odds[carriers]) ? DrawKind() : None;
}

void GuestBubbleMgr::AfterPleasure(Visit& visit)
{
    // May be called after any number of pleasures: once the bubble is tapped the kind is None, and
    // while the sign is out it is found by its name.
    if (visit.data.guestBubble != None && !visit.guest.GetNode().Find("bubble"))
        StartGuestBubble(visit);
}

Routine GuestBubbleMgr::StartGuestBubble(Visit& visit)
{
    Guest& guest = visit.guest;
    GuestBubbleEnum kind = visit.data.guestBubble;
    Prop sign = PutOverHead(guest, "bubble");
    Node& frame = Put(*sign, {});
    Bob(PutBubble(frame, PictureFor("Texture/GuestBubble/" + NameOf(kind)), {}).node, Random::Range(0.f, 1.f));
    Pop(frame);
    // The area sits on the sign rather than on the frame, so it keeps its size and place while the
    // frame pops up and the picture bobs.
    TapArea& area = sign->Add<TapArea>(Box{{-55, -10}, {55, 110}});
    AnalysisMgr::LogEventOnceADay("GamePlay_AriseGuestBubble");

    co_await Raised(area.click);
    // Cleared before anything else, so that GetActiveBubble passes over the bursting sign, and a
    // guest who leaves later doesn't report the bubble as removed a second time. The kind was
    // copied above for the reward.
    visit.data.guestBubble = None;
    // Worked out while the sign is still here, as the next line gives it away. Burst isn't
    // awaited, so the reward comes while the bubble bursts.
    Vec2 place = sign->ToWorld(Middle);
    Burst(guest, std::move(sign));
    // Bubbles of events bring nothing by themselves: whoever listens to collected gets the kind
    // and the place.
    if (IsOfEvent(kind)) {
        AnalysisMgr::LogEvent(kind == AirPlane ? "GamePlay_ClickAirplaneGuestBubble" : "GamePlay_ClickPublicityGuestBubble");
        collected.Raise(kind, place);
        EventMgr::clickBubble.Raise();
        TellRemoved(kind);
        co_return;
    }
    AnalysisMgr::LogEventOnceADay("GamePlay_ClickGuestBubble");
    GuestBubbleEventDataHandler::instance->OnBubbleComplete(kind);
    if (kind == Word)
        ShowWordOverHead(guest, GetAnyText("GuestBubbleWord_Content"), 5);
    else if (kind == Coin)
        EffectMgr::instance->PlayFlyCoinToCoinUIEffect(place);
    else
        PraiseAndProfitStateMgr::instance->ShowPraiseValueRiseEffect(false, Camera::instance->WorldToCanvas(place));
    EventMgr::clickBubble.Raise();
}

TapArea* GuestBubbleMgr::GetActiveBubbleGuest()
{
    // The order is the priority, with events in front.
    for (GuestBubbleEnum kind : {AirPlane, Publicity, Word, PraiseValue, Coin})
        if (TapArea* bubble = GetActiveBubble(kind))
            return bubble;
    return nullptr;
}

TapArea* GuestBubbleMgr::GetActiveBubble(GuestBubbleEnum kind)
{
    for (const Guest* guest : GuestGenMgr::instance->GetAllGuestInScene()) {
        bool isSeen = guest->GetNode().takesTaps;       // not in a closed car
        // A guest may carry the kind before its sign has come out; then Find gives null and the
        // search goes on with the next guest.
        if (const Node* sign = isSeen && GetBubble(guest) == kind ? guest->GetNode().Find("bubble") : nullptr;
            sign && sign->IsActive())
            return sign->Get<TapArea>();
    }
    return nullptr;
}

void GuestBubbleMgr::GoTo(TapArea& bubble)
{
    // The sign hangs directly on the guest's node. Pointer and camera get the guest, and the
    // bubble's click as their signal.
    Node& guest = *bubble.GetNode().GetParent();
    PointAt(guest, {.2f, 1.9f}, bubble.click);
    CameraFocusMgr::instance->FocusToTap(guest, bubble.click);
}

// Nothing shows yet: the next guest of type Normal to be made takes it.
void GuestBubbleMgr::Show(GuestBubbleEnum bubble) { GuestGenMgr::instance->eventBubbles.push_back(bubble); }

void GuestBubbleMgr::TellRemoved(GuestBubbleEnum bubble)
{
    // Called after a tap and whenever a guest is removed, so the other kinds, None among them,
    // have to pass silently.
    if (IsOfEvent(bubble))
        (bubble == AirPlane ? EventMgr::airplaneBubbleRemoved : EventMgr::publicityBubbleRemoved).Raise();
}

int GuestBubbleMgr::GetBubbleNum(GuestBubbleEnum bubble)
{
    const GuestGenMgr& guests = *GuestGenMgr::instance;
    // One on a guest and two in the queue make 3. Bubbles whose sign isn't out yet count as well.
    return int(std::ranges::count(guests.GetAllGuestInScene(), bubble, GetBubble)
               + std::ranges::count(guests.eventBubbles, bubble));
}
