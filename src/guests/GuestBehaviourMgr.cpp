/*
 * Makes the list of things that a guest will do, and mends it when a queue turns out to be full.
 * For ordinary guests a few open behaviours are drawn, then the fixed start and end are put round
 * them, and last the changing rooms and belt rides go in between. On the way the type of the guest
 * is settled, together with its bubble or wish. Nothing is kept here: the results are in the
 * GuestData or the list passed in.
 */
#include "guests/GuestBehaviourMgr.h"

#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/ParkObjects.h"
#include "core/RandomUtil.h"
#include "guests/Behaviours.h"
#include "guests/GuestBubbleMgr.h"
#include "guests/GuestGiveTipsUnlockMgr.h"
#include "state/GamePlayDataHandler.h"

#include <algorithm>

using enum GuestBehaviorEnum;

Itinerary GuestBehaviourMgr::GetEnableRandomBehaviorList()
{
    Itinerary enabled;
    for (const GuestBehaviour& each : GuestBehaviours)
        if (const ParkObjectKind* place = FindWhatOpens(each.kind);
            place && GamePlayDataHandler::instance->CheckIsParkObjUnlock(place->id))
            enabled.push_back(each.kind);
    return enabled;
}

void GuestBehaviourMgr::InitGuestBehaviourData(GuestData& guestData)
{
    // The upper end is not included, so this draws 2, 3 or 4.
    Itinerary drawn = GetBehaviourListByNum(GetEnableRandomBehaviorList(), Random::Range(2, 5));
    if (guestData.guestType == GuestType::Normal)
        guestData.guestBubble = GuestBubbleMgr::ShouldShowGuestBubbleWhenGenGuest();
    // The order of these steps ranks the types: a bubble comes first, then an emoji, then a wish,
    // each only for a guest who is still Normal. Pupils pass through unchanged.
    if (guestData.guestBubble != GuestBubbleEnum::None)
        guestData.guestType = GuestType::Bubble;
    if (guestData.guestType == GuestType::Normal && RandomUtil::DoRand(GameConfig::guestWithEmojiOdd))
        guestData.guestType = GuestType::Emoji;
    guestData.guestEventList = TryAddConnectEventToList(AddFixedEventInToList(std::move(drawn)));

    if (guestData.guestType == GuestType::Normal && !guestData.isFlag)
        guestData.wish = GuestGiveTipsUnlockMgr::instance->TryGetWaitToTipsUnlockDataForGen();
    if (guestData.wish) {
        // A wish replaces the kind drawn earlier and the whole itinerary.
        guestData.guestId = guestData.wish->GetGuestTipConfig()->guestId;       // the kind of guest that has this wish
        guestData.guestType = GuestType::Tips;
        guestData.guestEventList = {GiveTipsForUnlockAndUpgrade, FinalLeaveAndComplete};
    }
}

void GuestBehaviourMgr::InitBadBehaviourGuestBehaviourData(GuestData& guestData, GuestBehaviorEnum badBehaviour)
{
    guestData.hasBadBehaviour = true;
    guestData.guestType = GuestType::BadBehaviour;
    // The guest appears at the top of the belt, so its list begins with the run itself, without
    // ticket, changing room or belt.
    if (badBehaviour == Fall)
        guestData.guestEventList = {DoSkiingLow, Fall, DressingLeave, LeavePark, FinalLeaveAndComplete};
    else
        guestData.guestEventList = {badBehaviour, LeavePark, FinalLeaveAndComplete};
}

// DoSkiingLow does not count as a ski event here, so there may be two runs on the beginners' slope.
Itinerary GuestBehaviourMgr::GetBehaviourListByNum(Itinerary enabled, int num)
{
    Itinerary drawn = RandomUtil::RandomMoreInList(enabled, num, num);
    if (drawn.empty())
        return {DoSkiingLow};
    if (std::ranges::none_of(drawn, IsSkiEvent)) {
        bool isSkiHighUnlock = std::ranges::count(enabled, SkiHigh);
        // Overwrites one of the drawn entries, so the length stays the same: {Food, Play} may
        // become {Food, DoSkiingLow}.
        RandomUtil::RandomInList(drawn) = isSkiHighUnlock && RandomUtil::FlipCoin() ? SkiHigh : DoSkiingLow;
    }
    return drawn;
}

Itinerary GuestBehaviourMgr::AddFixedEventInToList(Itinerary list)
{
    // Has to come before TryAddConnectEventToList, which needs LeavePark at the end to bring a
    // guest off the snow.
    list.insert(list.begin(), {TicketOffice, LeasingOffice});
    list.insert(list.end(), {LeavePark, FinalLeaveAndComplete});
    return list;
}

Itinerary GuestBehaviourMgr::TryAddConnectEventToList(Itinerary list)
{
    Itinerary result;
    bool wasOnSnow = false;
    for (GuestBehaviorEnum next : list) {
        // If only DoSkiingLow is on snow, {LeasingOffice, DoSkiingLow, LeavePark} becomes
        // {LeasingOffice, DressingEnter, SkiLow, DoSkiingLow, DressingLeave, LeavePark}.
        if (IsOnSnow(next) != wasOnSnow)
            result.push_back(wasOnSnow ? DressingLeave : DressingEnter);
        if (next == DoSkiingLow || next == SkiHigh)
            result.push_back(SkiLow);
        result.push_back(next);
        wasOnSnow = IsOnSnow(next);
    }
    return result;
}

void GuestBehaviourMgr::FixSkiHighBehaviourToSkiLowCauseQueueIsFull(Itinerary& list)
{
    // SkiHigh itself stays, and the easier run comes right after it, without another belt ride.
    if (auto first = std::ranges::find(list, SkiHigh); first != list.end())
        list.insert(first + 1, DoSkiingLow);
}

void GuestBehaviourMgr::FixSkiLowWhenSkiLowBeltQueueFull(Itinerary& list, int& phase)
{
    auto first = std::ranges::find(list, SkiLow);
    size_t kept = first == list.end() ? 0 : size_t(first - list.begin()) + 1;
    // From back to front, so that an erased entry doesn't shift those still to be looked at.
    // Without a SkiLow, kept is 0 and the whole list is searched.
    for (size_t i = list.size(); i-- > kept;) {
        if (!IsSkiEvent(list[i]) && list[i] != DoSkiingLow)
            continue;
        list.erase(list.begin() + std::ptrdiff_t(i));
        // If the present entry itself goes, phase ends up one before it, so that adding one leads
        // to the entry that followed.
        if (int(i) <= phase)
            phase--;
    }
}

void GuestBehaviourMgr::RemoveFallBadBehaviourIfQueueFull(Itinerary& list, int phase)
{
    // The last Fall from phase on goes, and only that one. The lower bound holds even for a
    // negative phase.
    for (int i = int(list.size()) - 1; i >= std::max(phase, 0); i--)
        if (list[size_t(i)] == Fall) {
            list.erase(list.begin() + i);
            return;
        }
}
