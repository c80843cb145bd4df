/*
 * Defines the single object that holds a player's entire park, from buildings and guests to shop
 * purchases and counted time. Its Members passes each field to a visitor under a fixed name, and
 * nested models are visited through their own Members. The initial values describe a new game, so
 * they matter as much as the types do. The calendar is a part of its own that records which
 * stretches of time have already counted.
 */
#pragma once

#include "core/FeatureStorageModels.h"
#include "core/LanguageUtil.h"
#include "core/ParkStorageModels.h"
#include "engine/Enum.h"

#include <array>
#include <optional>

NAMED_ENUM(FunctionCardUseConditionEnum, NeverHave, HaveButNotUsed, Used)

// Time that has counted, without a gap: everything after `from`, up to and including `to`
struct Stretch
{
    // The length is simply to - from, and the default of 0, 0 is empty. Because the start is
    // excluded, the stretches 10 to 20 and 20 to 30 touch without sharing a second, and together
    // they equal 10 to 30, which is 20 seconds.
    int64_t from = 0, to = 0;

    void Members(auto& record)
    {
        record("from", from);
        record("to", to);
    }
};

struct CalendarStorageModel
{
    std::vector<Stretch> hours;                         // in Unix seconds, as the clock showed them
    // Measured in days, so these values must not be compared with those in hours. As the start is
    // excluded, a stretch from 0 to 2 covers days 1 and 2, which are 2 and 3 January 1970.
    std::vector<Stretch> dates;                         // dates that are over, in days since 1970
    // Added to the clock, this gives the player's time: with the clock at 1000 and a lead of 300,
    // the player is at 1300.
    int64_t lead = 0;                                   // seconds by which the player's time is ahead of the clock
    // Saved with the rest, so absence that has not been paid yet is still known after the game is
    // closed and opened again.
    int64_t away = 0;                                   // seconds of absence that are still to be paid

    void Members(auto& record)
    {
        record("hours", hours);
        record("dates", dates);
        record("lead", lead);
        record("away", away);
    }
};

// The whole park as it is saved. Times are Unix seconds. Members that nothing reads keep their places in the file. New
// members never come first, because a file is recognised by its first one.
struct GamePlayStorageModel
{
    std::vector<BuildingStorageModel> buildings;
    std::vector<DeviceStorageModel> devices;
    std::vector<ZoneStorageModel> zones;
    std::vector<StoreCoinStorage> storeCoinStorages;
    std::vector<GuestStorageModel> guestStorage;
    std::vector<MaterialStorageModel> materials;
    std::vector<MaterialPitStorageModel> materialPits;
    std::vector<MaterialZoneStorageModel> materialZones;
    std::vector<SnowSculptureStorageModel> snowSculptures;
    std::vector<TreasureChestStorageModel> treasureChests;
    std::vector<ThemeEveryDayTaskStorageModel> themeEveryDayTasks;
    std::vector<ThemeChallengeTaskStorageModel> themeChallengeTasks;
    // A new park starts near the top of the range that GameConfig sets, which runs from 0 to 100.
    float praiseValue = 90;
    float storageOfMailBoxPraiseValue = 0;
    int curMascotClickRemainTime = 0;
    std::vector<MascotClickCDTimeRecorder> mascotCdTimeRecorders;
    int mascotTotalSuccGenerateGuestNum = 0;
    int64_t lastOnlineTimeStamp = 0;
    int totalResidentNum = 0;
    int64_t adProfitStartTime = 0;
    int64_t adProfitEndTime = 0;
    int adProfitLevel = 0;
    // Optional, so that having no task at all differs from having one whose fields are still zero.
    std::optional<MainTaskStorageModel> mainTaskStorage;
    int64_t curBiddingStartTime = 0;
    // Starts at -1 and not 0, a value that ids counted from zero can't take, so it can stand for
    // no bidding.
    int curBiddingId = -1;
    std::optional<BigNumItemData> curReward;
    int biddingFinishTimes = 0;
    LanguageEnum curLanguage = LanguageEnum::cn;
    bool isUnlockMaterialSystem = false;
    std::vector<Order> curOrders;
    OrderQualityEnum curMaxOrderQuality = OrderQualityEnum::Simple;
    bool isUnlockOrderSystem = false;
    // Kept apart from curOrders, so the latest number is still known when the order that had it
    // has left the list.
    int newestOrderId = 0;
    int orderFinishedTimes = 0;
    bool isUsedFreeSchoolGuestTime = false;
    int schoolGuestSuccTime = 0;
    bool isHotSellUnlock = false;
    // The only flag here that starts as true. It has the opposite sense of
    // isUsedFreeSchoolGuestTime, which becomes true when the free turn is gone.
    bool isHotSellFreeForFirstTime = true;
    int hotSellTotalSuccTimes = 0;
    bool isUnlockTreasureHunt = false;
    // The same number as GameConfig::treasureHuntFreeStartTimesUpperLimit, but written out here,
    // so a change to one does not reach the other.
    int treasureHuntFreeStartRemainTimes = 3;
    // The other time stamps in this struct start at 0, this one at -1, so a test for "not set" has
    // to use the right value.
    int64_t treasureHuntFreeStartTimestamp = -1;
    int treasureHuntTotalStartTimes = 0;
    int openIllustratedBookWindowTimes = 0;
    FunctionCardUseConditionEnum functionCardUseCondition = FunctionCardUseConditionEnum::NeverHave;
    int evaluationSystemLevel = 1;
    bool isUnlockEvaluationSystem = false;
    int AirplaneTotalSuccStartTimes = 0;
    ThemeTypeEnum curThemeType = {};
    bool isThemeUnlock = false;
    // These three arrays have one place for each theme, in the order of ThemeTypeEnum. Stages
    // count from 1, levels and candy from 0. If the arrays grow, the lists of initial values must
    // grow too: a fourth stage without its own value would start at 0 instead of 1.
    std::array<int, 3> curThemeStage{1, 1, 1};
    std::array<int, 3> curThemeLevel{0, 0, 0};
    std::array<int, 3> curThemeCandyNum{0, 0, 0};
    bool isShopUnlocked = false;
    bool isVipPrivilege = false;
    bool isGetVipDirectDiamond = false;
    bool isGetVipDirectCoin = false;
    bool isResortManager = false;
    // This list is empty in a new game, so check its size before using an index. A vector<bool>
    // packs its elements into bits, so a visitor that walks it can't bind a bool& to one.
    std::vector<bool> isUsedDoubleDiamond;
    int64_t shopAdDiamondTimeStamp = 0;
    std::vector<int> shopBuyNoAdCardTimesEveryDay;
    std::vector<int> shopBuyCoinTimesEveryDay;
    // Three cases are told apart: no value means no hunt, a value without tiles is a hunt that was
    // only paid for, and a value with tiles is one being played.
    std::optional<HuntStorageModel> openHunt;
    BigNumber hotSellOwedProfit, airplaneOfferedProfit;
    int expectedGuests = 0, expectedPupils = 0;
    std::vector<int> guestsToMeet;                      // guests who came with a rating and have not introduced themselves yet
    ThemeTypeEnum themeOfWrappedGift = {};
    CalendarStorageModel calendar;

    // A new field needs both a declaration above and a line here; with the declaration alone it
    // would start from its default after each load.
    void Members(auto& record)
    {
        // It is the order of these calls that decides which member comes first, so this one stays
        // on top even if the declarations are rearranged.
        record("buildings", buildings);
        record("devices", devices);
        record("zones", zones);
        record("storeCoinStorages", storeCoinStorages);
        record("guestStorage", guestStorage);
        record("materials", materials);
        record("materialPits", materialPits);
        record("materialZones", materialZones);
        record("snowSculptures", snowSculptures);
        record("treasureChests", treasureChests);
        record("themeEveryDayTasks", themeEveryDayTasks);
        record("themeChallengeTasks", themeChallengeTasks);
        record("praiseValue", praiseValue);
        record("storageOfMailBoxPraiseValue", storageOfMailBoxPraiseValue);
        record("curMascotClickRemainTime", curMascotClickRemainTime);
        record("mascotCdTimeRecorders", mascotCdTimeRecorders);
        record("mascotTotalSuccGenerateGuestNum", mascotTotalSuccGenerateGuestNum);
        record("lastOnlineTimeStamp", lastOnlineTimeStamp);
        record("totalResidentNum", totalResidentNum);
        record("adProfitStartTime", adProfitStartTime);
        record("adProfitEndTime", adProfitEndTime);
        record("adProfitLevel", adProfitLevel);
        record("mainTaskStorage", mainTaskStorage);
        record("curBiddingStartTime", curBiddingStartTime);
        record("curBiddingId", curBiddingId);
        record("curReward", curReward);
        record("biddingFinishTimes", biddingFinishTimes);
        record("curLanguage", curLanguage);
        record("isUnlockMaterialSystem", isUnlockMaterialSystem);
        record("curOrders", curOrders);
        record("curMaxOrderQuality", curMaxOrderQuality);
        record("isUnlockOrderSystem", isUnlockOrderSystem);
        record("newestOrderId", newestOrderId);
        record("orderFinishedTimes", orderFinishedTimes);
        record("isUsedFreeSchoolGuestTime", isUsedFreeSchoolGuestTime);
        record("schoolGuestSuccTime", schoolGuestSuccTime);
        record("isHotSellUnlock", isHotSellUnlock);
        record("isHotSellFreeForFirstTime", isHotSellFreeForFirstTime);
        record("hotSellTotalSuccTimes", hotSellTotalSuccTimes);
        record("isUnlockTreasureHunt", isUnlockTreasureHunt);
        record("treasureHuntFreeStartRemainTimes", treasureHuntFreeStartRemainTimes);
        record("treasureHuntFreeStartTimestamp", treasureHuntFreeStartTimestamp);
        record("treasureHuntTotalStartTimes", treasureHuntTotalStartTimes);
        record("openIllustratedBookWindowTimes", openIllustratedBookWindowTimes);
        record("functionCardUseCondition", functionCardUseCondition);
        record("evaluationSystemLevel", evaluationSystemLevel);
        record("isUnlockEvaluationSystem", isUnlockEvaluationSystem);
        record("AirplaneTotalSuccStartTimes", AirplaneTotalSuccStartTimes);
        record("curThemeType", curThemeType);
        record("isThemeUnlock", isThemeUnlock);
        record("curThemeStage", curThemeStage);
        record("curThemeLevel", curThemeLevel);
        record("curThemeCandyNum", curThemeCandyNum);
        record("isShopUnlocked", isShopUnlocked);
        record("isVipPrivilege", isVipPrivilege);
        record("isGetVipDirectDiamond", isGetVipDirectDiamond);
        record("isGetVipDirectCoin", isGetVipDirectCoin);
        record("isResortManager", isResortManager);
        record("isUsedDoubleDiamond", isUsedDoubleDiamond);
        record("shopAdDiamondTimeStamp", shopAdDiamondTimeStamp);
        record("shopBuyNoAdCardTimesEveryDay", shopBuyNoAdCardTimesEveryDay);
        record("shopBuyCoinTimesEveryDay", shopBuyCoinTimesEveryDay);
        record("openHunt", openHunt);
        record("hotSellOwedProfit", hotSellOwedProfit);
        record("airplaneOfferedProfit", airplaneOfferedProfit);
        record("expectedGuests", expectedGuests);
        record("expectedPupils", expectedPupils);
        record("guestsToMeet", guestsToMeet);
        record("themeOfWrappedGift", themeOfWrappedGift);
        record("calendar", calendar);
    }
};
