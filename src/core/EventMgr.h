#pragma once

#include "engine/Signal.h"

#include <string>

enum class AdBtnPosEnum : int;
enum class DisplayStyleEnum : int;
enum class GuestBehaviorEnum : int;
enum class MaterialZoneIdEnum : int;
enum class parkObjIdEnum : int;
enum class PropertyIdEnum : int;
enum class RedPointPos : int;
enum class ThemeTypeEnum : int;
class Airplane;
class Guest;
class WindowBase;
struct GameGuestGiveTipsUnlockData;

// What happens in the game, for any code that wants to know:
//
//     EventMgr::coinChange.Add(*this, [this] { Refresh(); });
//     EventMgr::buildingUpgrade.Raise(building, property);
struct EventMgr
{
    // Guests in the park. guestLeavePark comes right before guestRemove.
    static inline Signal<Guest&> guestGen, guestEnterPark, guestLeavePark, guestRemove;
    static inline Signal<> guestInParkNumChange;
    static inline Signal<int> guestUnlock;                              // guests of this kind may come from now on
    static inline Signal<GuestBehaviorEnum, Guest*> startGuestFallBadBehaviour;
    static inline Signal<GuestBehaviorEnum, Guest*> completeGuestBadBehaviour;          // no guest for litter
    static inline Signal<> completeBadBehaviourWithClick, clickMascotToGenGuest, clickBubble;
    static inline Signal<> airplaneBubbleRemoved, publicityBubbleRemoved;               // tapped, or its guest is gone
    static inline Signal<const GameGuestGiveTipsUnlockData&> guestUnlockTipsClick;      // a guest with a wish was tapped

    // Where guests are
    static inline Signal<Guest&> guestEnterTicketZone, guestExitTicketZone;
    static inline Signal<Guest&> guestEnterLeaseZone, guestLeaveLeaseZone;
    static inline Signal<Guest&> guestEnterDressEnterZone, guestLeaveDressEnterZone;    // where they dress for the snow
    static inline Signal<Guest&> guestEnterDressLeaveZone, guestLeaveDressLeaveZone;    // where they change back
    static inline Signal<Guest&> guestEnterPlayZone, guestExitPlayZone;
    static inline Signal<int> skiLowBeltLineUp;                         // how many guests queue there now

    // What the player owns and builds
    static inline Signal<> coinChange, expChange, diamondChange;
    static inline Signal<int> getFunctionCard;                          // the card's item number
    static inline Signal<parkObjIdEnum> designerZoneUnlock, buildingUnlock, deviceUnlock, deviceUpgradeEvent;
    static inline Signal<parkObjIdEnum, PropertyIdEnum> buildingUpgrade, propertyChangeEvent;
    static inline Signal<> onShowUpgradeEffect;
    static inline Signal<> evaluationUpgrade;                           // the resort has a better rating

    // Praise
    static inline Signal<float, float> praiseChange;                    // before and now
    static inline Signal<float> receivePraise;

    // Windows and the main page. The occupier of the page is named by a text; use a PageHold to occupy it.
    static inline Signal<WindowBase&> windowOpen, windowClose;
    static inline Signal<const std::string&> occupyMainPage, releaseOccupyMainPage;
    static inline Signal<RedPointPos> RedPointShowEvent, RedPointClearEvent;

    // Tutorials
    static inline Signal<> tutorialStart, tutorialEnd, tutorialTotalEnd;
    static inline Signal<> badBehaviourTutorialComplete, airPlaneTutorialComplete, treasureHuntTutorialComplete,
        snowSculptureTutorialComplete;

    // Adverts
    static inline Signal<AdBtnPosEnum> watchAdSuccessEvent;             // at most once in 5 seconds for each button
    static inline Signal<> watchAdToRecoverMascot, themeAdTaskEvent, deliverVipPrivilege;
    static inline Signal<> watchRewardAdTotalNumberTodayArrive, watchInterstitialAdTotalNumberTodayArrive;
    static inline Signal<> residentAdProfitStart, residentAdPlaySuccess, residentAdProfitEnd;

    // Materials, orders and tasks
    static inline Signal<> unlockMaterialSystemEvent, unlockOrderSystemEvent, rewardOrder, courierStartEvent,
        mainTaskProgressChange;
    static inline Signal<int> unlockMaterialEvent, unlockMaterialPitEvent, materialPitStartWorkingEvent,
        materialPitCompleteEvent;
    static inline Signal<MaterialZoneIdEnum> unlockMaterialZoneEvent, materialPitRewardEvent;

    // Events in the park. The bools: a hot sell starts (or ends); the joker's offer is accepted (or refused).
    static inline Signal<bool> hotSellStateChange, jokerInteractiveEvent;
    static inline Signal<> hotSellUnlock, showBiddingMan, signBidding, getBiddingReward;
    static inline Signal<Airplane&> airPlaneShow;
    static inline Signal<> schoolBusUnlock, firstSchoolGuestBusEvent, schoolGuestAcceptEvent, schoolGuestRefuseEvent;
    static inline Signal<> schoolBusReleasePeople, schoolGuestBusLeave;

    // Treasure hunt, sculptures and themes
    static inline Signal<bool> treasureHuntStartOrEnd;
    static inline Signal<> unlockTreasureHunt, treasureHuntWin, treasureHuntFinalWin;
    static inline Signal<int> getSnowSculpture;                         // the sculpture's item number
    static inline Signal<ThemeTypeEnum> themeTaskCurNumAdd, themeLevelUp;
    static inline Signal<DisplayStyleEnum> changeDisplayStyle, setDisplayStyle;         // chosen; then shown by the whole park
    static inline Signal<> switchStyleComplete;

    // Nothing in the game raises these.
    static inline Signal<int> guestUpgradeLevel;                        // the kind of guest
    static inline Signal<bool> switchBgmEvent, switchEffectSoundEvent, emojiEvent;
};
