#pragma once

#include "engine/Enum.h"

#include <cstdint>

NAMED_ENUM(DevMode, Dev, Test, Prod)

// The fixed numbers that pace the game. Times are seconds unless said otherwise; "EveryDay" is a limit for a day;
// "NeedExp" and "UnlockExp" are the experience at which something begins.
namespace GameConfig {

constexpr const char* version = "1.0.2";
constexpr const char* channel = "tarvik";

constexpr DevMode devMode = DevMode::Test;
constexpr bool IsDev() { return devMode == DevMode::Dev; }
constexpr bool IsProd() { return devMode == DevMode::Prod; }

// Mascot and praise
constexpr int mascotClickCdSec = 30;
constexpr int mascotEveryDayWatchAdTime = 10;
constexpr int mascotNodeLength = 5;                                     // clicks come back this many at a time
constexpr int mascotProtectedAdRecoverClickTime = 30;                   // at least this many clicks after an advert
constexpr float minPraise = 0;
constexpr float maxPraise = 100;
constexpr float autoAddPraiseIntervalDuration = 15;
constexpr float autoAddPraiseNum = 1;
constexpr int guestBubbleFixedAddPraiseValue = 3;

// Guests and what serves them
constexpr float commonDeviceUseDuration = 1;
constexpr float gameTipsRandomTime1 = 180;
constexpr float gameTipsRandomTime2 = 360;
constexpr int defaultGuestId = 60000;
constexpr int maxGuestWithBadBehaviourNumAtTheSameTime = 2;
constexpr float storeCoinOverHeadShowRate = .1f;                        // how full a store must be to show its bubble
constexpr float badBehaviourDuration = 30;
constexpr float badBehaviourClickReduceDuration = 3;
constexpr float GetPublicityBubbleSpecifiedRate = .3f;                  // taps in this last part of the bar earn a bubble
constexpr float guestDefaultMoveSpeed = 1;
constexpr int guestMaxLevel = 10;
constexpr float GuestBubbleTipsForParkFullDuration = 5;
constexpr float GuestBubbleTipsForParkFullCdTime = 10;
constexpr int guestBubbleWordInitWeight = 15;
constexpr int guestBubblePraiseValueInitWeight = 25;
constexpr int guestBubbleCoinValueInitWeight = 45;
constexpr int guestBubblePraiseValueAddWeightEachStar = 10;             // for each star below three
constexpr float noGuestBubbleOdds = .4f;
constexpr float oneGuestBubbleOdds = .1f;
constexpr float twoGuestBubbleOdds = .01f;
constexpr float guestBubbleGetCoinEqualMinute = .2f;                    // minutes of income
constexpr int guestBubbleMaxNumEachType = 3;
constexpr int maxEmojiNum = 10;
constexpr float guestWithEmojiOdd = .2f;
constexpr int maxSkiRingNum = 3;
constexpr float rockingHorsePlayTime = 10;                              // also for the swing
constexpr float snowSculptureLineDuration = 5;
constexpr float snowSculptureWatchDuration = 15;
constexpr int snowSculptureWatchNumWeight[5] = {100, 90, 80, 70, 60};   // for one, two... sculptures
constexpr int snowSculptureMaxLevel = 10;
constexpr int treasureChestMaxLevel = 5;

// Materials and orders
constexpr int materialForcedRewardMaxTimesEveryDay = 5;
constexpr int orderSystemAdOrderWeight = 40;
constexpr int orderSystemMaterialOrderWeight = 60;
constexpr int orderSystemAdOrderWatchedTimesEveryday = 5;
constexpr int orderSystemAdOrderRewardCoefficientLowerBound = 30;       // minutes of income
constexpr int orderSystemUnlockNeedExp = 128;
constexpr int orderSystemDeleteOrderTimesEveryday = 10;
constexpr int orderSystemGenerateNewOrderCd = 20;                       // minutes
constexpr int orderSystemGuestGetExp = 30;

// Adverts, offline profit and events in the park
constexpr float addCoinByAdMinCoefficient = 1;                          // bounds of what an advert pays, in minutes of income
constexpr float addCoinByAdMaxCoefficient = 20;
constexpr int addCoinByAdTimesEveryday = 3;
constexpr int residentAdButtonMaxClickTimesEveryDay = 10;
constexpr int firstFreeResidentDurationMin = 2;
constexpr int64_t offlineStartShowWindowTime = 600;
constexpr int64_t offlineStartShowAdTime = 1800;
constexpr int offlineGuestNumTimePoint1 = 600;
constexpr int offlineGuestNumTimePoint2 = 3600;
constexpr float offlineGuestNum1 = .3f;                                 // share of the capacity after an absence up to point 1
constexpr float offlineGuestNum2 = .5f;                                 // after one up to point 2
constexpr float offlineGuestNum3 = .9f;                                 // after a longer one
constexpr float airPlaneCoefficientOfProfit = 23;                       // minutes of income
constexpr int airPlaneMaxClickNum = 30;
constexpr float airPlaneTotalFlyTime = 30;
constexpr float airPlaneSlowFlyDuringTime = 1;
constexpr int airPlaneEveryDayTimes = 6;                                // as many as airplane_bubble_config allows
constexpr float biddingTaskStartHappenTimeAfterTutorial = 1;            // these six are bounds of random waits
constexpr float biddingTaskEndHappenTimeAfterTutorial = 5;
constexpr float biddingTaskStartHappenTimeAfterLastFinished = 30;
constexpr float biddingTaskEndHappenTimeAfterLastFinished = 60;
constexpr float biddingTaskStartHappenTimeAfterEnterGame = 60;
constexpr float biddingTaskEndHappenTimeAfterEnterGame = 90;
constexpr int biddingTaskAriseNeedExp = 88;
constexpr float addPraiseBubbleAriseTime[3] = {60, 120, 9999};          // for one, two and three stars
constexpr int addPraiseBubbleMaxTimes = 3;
constexpr int schoolGuestAdCd = 300;
constexpr float schoolGuestAdGuestFullRate = .7f;                       // the bus comes only to an emptier park
constexpr int schoolGuestNeedExp = 42;
constexpr int schoolGuestNum = 40;
constexpr int schoolGuestAdTimesEveryDay = 10;
constexpr int hotSellUnlockNeedExp = 98;
constexpr float hotSellSpeedMultiple = 3;
constexpr float hotSellShowGuestFullRate = .4f;                         // the balloon comes only to a fuller park
constexpr int hotSellCdSec = 180;
constexpr int hotSellProfitEqualMinute = 25;
constexpr int hotSellDuration = 60;
constexpr int hotSellEveryDayMaxTimes = 10;
constexpr int jokerNeedExp = 68;
constexpr float jokerCDUpperLimit = 90;
constexpr float jokerCDLowerLimit = 40;
constexpr int jokerEveryDayMaxTimes = 5;
constexpr int jokerProfitMinuteMultiple = 20;
constexpr int everyDaySeeRewardAdMaxTime = 20;
constexpr int interstitialAdUnlockExp = 50;

// Tutorials, treasure hunt and themes
constexpr int badBehaviourSoftTutorialMaxExp = 100;
constexpr int badBehaviourHardTutorialNeedExp = 34;
constexpr int praiseTutorialNeedExp = 46;
constexpr int quickUpdateTutorialNeedExp = 22;
constexpr int airPlaneTutorialNeedExp = 152;
constexpr int treasureHuntUnlockNeedExp = 202;
constexpr int treasureHuntFreeStartRecoverTimesEveryDay = 5;
constexpr int treasureHuntFreeStartTimesUpperLimit = 3;
constexpr int treasureHuntFreeStartRecoverMinute = 30;
constexpr int treasureHuntStartAdTimesEveryday = 5;
constexpr int treasureHuntLevelUpperLimit = 5;
constexpr int themeUnlockExp = 90;
constexpr int singleThemeEveryDayTaskGetCandyNum = 1;
constexpr int singleThemeChallengeTaskGetCandyNum = 2;
constexpr int themeMaxStage = 4;
constexpr float christmasTreeDropProbability = .2f;
constexpr float christmasTreeDropGiftCoinMin = .5f;                     // minutes of income
constexpr int christmasTreeDropGiftMaxTimesEveryday = 5;
constexpr bool canThemeShow[3] = {true, true, true};                    // indexed by ThemeTypeEnum
constexpr int initAdCard = 3;                                           // advert cards that a tutorial gives
constexpr int initGiveCoin = 1000;

}
