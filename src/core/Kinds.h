/*
 * Fixes the numbers behind the game's kinds, and sorts guest behaviours into groups with a few
 * constexpr tests. An enumerator without a value of its own takes the one before it plus one, so
 * the place in a list decides the number. Inserting a name in the middle therefore shifts those
 * behind it, up to the next explicit value, and data stored earlier would then mean something
 * else: a behaviour put before SnowRing moves that from 16 to 17, while
 * GiveTipsForUnlockAndUpgrade stays 51. The tests share no state; IsRandomEvent negates
 * IsFixedEvent, and IsOnSnow builds on IsSkiEvent.
 */
#pragma once

#include "engine/Enum.h"

// Kinds that tables, saved files and events name by number.

NAMED_ENUM(LanguageEnum, cn, en, tc)
NAMED_ENUM(DevMode, Dev, Test, Prod)

NAMED_ENUM(ItemMainType, None, Money, FunctionCard, SnowSculpture)
NAMED_ENUM(FunctionCardTypeId,
    None, NoAdCard, MaterialTimeCard, CoinCard, ProfitMultipleCard, GuestGenerateSpeedCard, GuestWalkSpeedCard,
    GetGuestCard, TreasureHuntCard, SatisfactionCard)
NAMED_ENUM(FunctionCardUseConditionEnum, NeverHave, HaveButNotUsed, Used)

NAMED_ENUM(ParkObjStateEnum,
    HasBoughtNotUsing, Using, CanBuy, InsufficientExp, InsufficientCoin, NotUnlock, TargetDeviceNotUnlock, MaxLevel)

// Guests
NAMED_ENUM(GuestClassEnum, None, Normal, SchoolGuest)
NAMED_ENUM(GuestIdEnum, CollegeBoy = 60000, HighSchoolGirl, HipHopPoet, WhiteCollar, Programmer, Writer, Journalist,
    MuscleMan, ScottishKiltMan, LittleBoy = 60100, LittleGirl)      // the last two come by school bus
NAMED_ENUM(GuestType, Normal, Tips, BadBehaviour, Bubble, SchoolGuest, Emoji)
NAMED_ENUM(GuestBubbleEnum, None, Sos, Happy, Word, PraiseValue, Coin, AirPlane, Publicity)
NAMED_ENUM(GuestBehaviorEnum, None, TicketOffice, LeasingOffice, DressingEnter, DressingLeave, Play, Food, Shopping,
    SkiLow, SkiHigh, DoSkiingLow, LeavePark, VendingMachine, FinalLeaveAndComplete, SnowSculpture, EasyPlay, SnowRing,
    GiveTipsForUnlockAndUpgrade = 51, Fall = 100, ThrowRubbish = 101, Quarrel = 102, Tutorial1 = 501, Tutorial2,
    TutorialBadBehaviour, TutorialUpgrade, TutorialAirPlane)

constexpr bool IsFixedEvent(GuestBehaviorEnum behaviour)
{
    using enum GuestBehaviorEnum;
    // Compared one by one because the four do not lie together: their numbers are 1, 2, 11 and 13,
    // with rides, food and skiing between them. A behaviour added to the enum counts as random
    // until it is named here.
    return behaviour == TicketOffice || behaviour == LeasingOffice || behaviour == LeavePark
        || behaviour == FinalLeaveAndComplete;
}
// Being a plain negation, this is also true for values that are no ordinary visit: None, Fall and
// the tutorial steps. Tutorial1, number 501, matches none of the four fixed ones and so comes out
// as random.
constexpr bool IsRandomEvent(GuestBehaviorEnum behaviour) { return !IsFixedEvent(behaviour); }
// Covers the two numbers 8 and 9 only. DoSkiingLow, number 10, is left out in spite of its name,
// so code that must include it needs IsOnSnow or a test of its own.
constexpr bool IsSkiEvent(GuestBehaviorEnum behaviour)
{
    return behaviour == GuestBehaviorEnum::SkiLow || behaviour == GuestBehaviorEnum::SkiHigh;
}
constexpr bool IsOnSnow(GuestBehaviorEnum behaviour)
{
    using enum GuestBehaviorEnum;
    // Whatever passes IsSkiEvent passes here too, so a change there widens or narrows this group
    // as well. DoSkiingLow fails the first test but matches the second. Fall belongs here although
    // its number, 100, is far from the others; its neighbour ThrowRubbish, 101, matches nothing
    // and gives false.
    return IsSkiEvent(behaviour) || behaviour == DoSkiingLow || behaviour == SnowSculpture || behaviour == EasyPlay
        || behaviour == SnowRing || behaviour == Fall;
}

// Rating
NAMED_ENUM(EvaluationConditionEnum, Null, Exp, HotSell, SchoolBus, TreasureHunt, Airplane, Mascot, Order, Ad)
NAMED_ENUM(EvaluationRewardEnum, Null, Coin, NewGuest)

// Materials, orders and main tasks
NAMED_ENUM(MaterialZoneIdEnum, None = -1, GlacierForest = 1, PolarIceFishing, SnowMountainMine)
NAMED_ENUM(MaterialPitStateEnum, Locked, Working, Idle, Complete)
NAMED_ENUM(OrderTypeEnum, Ad, Material)
NAMED_ENUM(OrderStateEnum, UnComplete, Complete, Delete)
NAMED_ENUM(OrderQualityEnum, Simple, Medium, Difficulty)
NAMED_ENUM(MainTaskTypeEnum, None, BuildingUpgrade, DeviceUpgrade, ClickMascot, CollectPraiseValue, UnlockZone,
    HandleBadBehaviour, ClickGuestBubble, FinishOrder)
NAMED_ENUM(TaskStateEnum, NotReceive, InProgress, CompleteButNotReceiveReward, Complete)

// Shop
NAMED_ENUM(ShopVipItemIdEnum,
    None, PrivilegeNoAd, PrivilegeDoubleCoinValue, PrivilegeDoubleOrderValue, PrivilegeDoubleMaterialSpeed,
    PrivilegeAutoHandlerBadBehaviour, GetCoinDirectly, GetDiamondDirectly, GetCoinEveryDay, GetDiamondEveryDay)

// Seasons and the treasure hunt
NAMED_ENUM(ThemeTypeEnum, Original, Christmas, WinterOlympics)
NAMED_ENUM(ThemeEveryDayTaskTypeEnum, None, Airplane, BadBehaviour, Order, TreasureHunt)
NAMED_ENUM(ThemeChallengeTaskTypeEnum, None, Ad, TreasureHuntWin)
NAMED_ENUM(DisplayStyleEnum, None = -1, Ordinary, Christmas, WinterOlympics)
NAMED_ENUM(PenguinType, ChristmasPenguin, Panda, Lantern)
NAMED_ENUM(
    BgmEnum, Origin, Plot, HotSellBgm, Christmas1Bgm, Christmas2Bgm, Christmas3Bgm, WinterOlympics, TreasureHunter)
NAMED_ENUM(TreasureChestIdEnum, None, SnowSculptureTreasure)
NAMED_ENUM(TreasureHuntPieceTypeEnum, None, BombPiece, FunctionPiece, RewardPiece)
NAMED_ENUM(TreasureHuntFunctionPieceIdEnum, None, AddOneStep, RemoveOneBomb, Chaos, Blank)
NAMED_ENUM(TreasureHuntClearanceRewardTypeEnum, None, Coin, HighStarSnowSculpture, FunctionCard)
NAMED_ENUM(TreasureHuntRewardPieceTypeEnum, None, Material, SnowSculpture, Coin)

// The button that offered an advert, and the window that shows a banner
NAMED_ENUM(AdBtnPosEnum, None, DeviceWindowGetCoin, BiddingDouble, AddCoinWindow, OfflineProfitDouble, ResidentAd,
    GetCoin, Mascot, GatherMaterialAllGain, AddStar, SchoolGuest, HotSellStart, HotSellDouble, GoTreasureHunt,
    JokerGainCoin, TreasureHuntResurgence, SupplyOrder, GainAdOrderFree, GuestUpgradeDouble, MaterialFinishAll,
    Airplane, FreeDiamondShop)
NAMED_ENUM(BannerAdPosEnum,
    None, MainTask, Setting, BiddingChoose, BiddingWait, OfflineProfit, Knapsack, TreasureHuntGo, IllustratedBook,
    Evaluation, AddStarByAd, Mascot, SchoolBus, HotSell, ResidentAd, Publicity)

// Where a red point may shine: the points of a main-page button follow its own number.
NAMED_ENUM(RedPointPos,
    None, MainPageBuilding, MainPageMoreButton = 10,
    MaterialZoneMainPageButton = 100,
    MaterialZoneGlacierForestNoWorking, MaterialZonePolarIceFishingNoWorking, MaterialZoneSnowMountainMineNoWorking,
    MaterialZoneGlacierForestUnlock, MaterialZonePolarIceFishingUnlock, MaterialZoneSnowMountainMineUnlock,
    OrderComplete = 200, HaveFreeTreasureHuntTimes = 300,
    IllustratedBookMainPageButton = 400, IllustratedBookSnowSculpture, IllustratedBookCanOpenSnowSculptureChest,
    ThemeTaskComplete = 500, ShopMainPageButton = 600, ShopFreeDiamond)
