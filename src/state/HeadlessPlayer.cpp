#include "state/HeadlessPlayer.h"

#include "core/GameConfig.h"
#include "core/MaterialConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Clock.h"
#include "state/DayCounter.h"
#include "state/GameState.h"
#include "state/ParkProfitCalculateHelper.h"
#include "state/Purchase.h"

#include <algorithm>
#include <cmath>

using Property = PropertyIdEnum;

namespace {

const double Step = .1;                                 // minutes: a hurried purchase with its windows
const double Patience = .15;                            // minutes between purchases for a player who reads the tasks
const double Delay = 1;                                 // minutes until the guests in the park have seen what is new

// What opens with experience, and the minutes that its tutorial takes.
struct Threshold
{
    const char* what;
    int exp;
    double tutorial;
    int cards = 0;                                      // advert cards that come with it
};

const Threshold Thresholds[] = {
    {"quick upgrade", GameConfig::quickUpdateTutorialNeedExp, .8},
    {"bad behaviour", GameConfig::badBehaviourHardTutorialNeedExp, .4},
    {"school bus", GameConfig::schoolGuestNeedExp, .6, GameConfig::initAdCard},
    {"praise", GameConfig::praiseTutorialNeedExp, 1},
    {"rating", 60, 1.5},
    {"joker", GameConfig::jokerNeedExp, 0},
    {"bidding", GameConfig::biddingTaskAriseNeedExp, 0},
    {"themes", GameConfig::themeUnlockExp, 1},
    {"hot sell", GameConfig::hotSellUnlockNeedExp, .5},
    {"materials", 108, 1},
    {"orders", GameConfig::orderSystemUnlockNeedExp, 1},
    {"airplane", GameConfig::airPlaneTutorialNeedExp, .5},
    {"shop, VIP", 196, 0},
    {"treasure hunt", GameConfig::treasureHuntUnlockNeedExp, 1.5},
    {"sculptures", 212, 1},
};

// What guests bring besides their payments.
struct Reward
{
    const char* name;
    int gate;
    float minutes;                                      // minutes of income that it pays
    float every;                                        // minutes at the screen between two of them
    int GamePlayStorageModel::*count = nullptr;         // the counter that the resort's rating reads
    float guests = 0;                                   // more guests, each paying for a whole visit
    MainTaskTypeEnum task = MainTaskTypeEnum::None;     // the main task that counts it
};

const Reward Rewards[] = {
    {"coin bubble", 0, .2f, 1, nullptr, 0, MainTaskTypeEnum::ClickGuestBubble},
    {"mascot guest", 0, 0, .6f, &GamePlayStorageModel::mascotTotalSuccGenerateGuestNum, 1,
        MainTaskTypeEnum::ClickMascot},
    {"mishap", GameConfig::badBehaviourHardTutorialNeedExp, 0, 2, nullptr, 0, MainTaskTypeEnum::HandleBadBehaviour},
    {"praise", GameConfig::badBehaviourHardTutorialNeedExp, 0, 1, nullptr, 0, MainTaskTypeEnum::CollectPraiseValue},
};

void AdvanceClock(double minutes)
{
    WallClock::Set(WallClock::UtcMilliseconds() + int64_t(minutes * 60000));
    Calendar::instance->Now();                          // an open park looks at the clock all the time
}

}

HeadlessPlayer::HeadlessPlayer(Habits habits) : habits(habits)
{
    if (habits.isAlone)
        PassFirstTutorials();
}

// The first minutes are the same for everybody, only some read faster. Every gift but the last is spent at once.
void HeadlessPlayer::PassFirstTutorials()
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    items.GainItem(ItemId::Coin, 30);
    ZoneDataHandler::instance->TryUnlockZone(parkObjIdEnum::SkiLowZone);
    items.GainItem(ItemId::Coin, 168);
    DeviceDataHandler::instance->TryUpgrade(parkObjIdEnum::DeviceBelt1);
    items.GainItem(ItemId::Coin, GameConfig::initGiveCoin);
    for (const char* key : {"Newer1", "Newer2", "Newer3", "Newer4"})
        TutorialDataHandler::instance->RecordTutorialPass(key);
    busyUntil = habits.followsTasks ? 2.25 : 1.5;
}

void HeadlessPlayer::LiveUntil(double end)
{
    const double FirstStart = 18, Returns[] = {8, 13, 20, 24 + 8};      // hours of the day

    if (played < 60)
        Play(std::min(60., end * 60) - played);
    while (hours + Step / 60 < end) {
        double now = std::fmod(FirstStart + hours, 24);
        StayAway(*std::ranges::find_if(Returns, [&](double hour) { return hour > now + 2; }) - now);
        Play(20);
    }
}

void HeadlessPlayer::Play(double minutes)
{
    for (double end = played + minutes; played < end; played += Step, hours += Step / 60) {
        AdvanceClock(Step);
        income += (ParkProfitCalculateHelper::GetPaidPerMinute() - income) * Step / Delay;
        Pay((income + PupilsAMinute() * ParkProfitCalculateHelper::GetPaidPerVisit()) * Step);
        PleaseGuests();
        TakeOffers();
        NoteOpenings();
        if (played < busyUntil || (habits.followsTasks && played < lastPurchase + Patience))
            continue;
        std::optional<Purchase> next = Purchase::Next(habits.followsTasks);
        if (!(next && next->buy().result) && !BuyWithAdvert()) {
            isStuck = Purchase::All().empty() && !hasEverything;
            continue;
        }
        purchases++;
        longestWait = std::max(longestWait, played - lastPurchase);
        lastPurchase = played;
    }
}

bool HeadlessPlayer::BuyWithAdvert()
{
    BigNumber lack;
    for (const Purchase& offer : Purchase::All()) {
        if (!IsDevice(offer.object) || !DeviceDataHandler::instance->CanWatchAd(offer.object, lack))
            continue;
        if (EveryDayStorageKey::addCoinByAdTimesToday.IsUsedUp() || !SeeAdvert(true))
            return false;
        EveryDayStorageKey::addCoinByAdTimesToday.Add();
        return DeviceDataHandler::instance->TryUpdateAfterAd(offer.object).result;
    }
    return false;
}

// Everybody takes what VIP players get with one tap. It counts towards the day's limit as an advert does.
bool HeadlessPlayer::SeeAdvert(bool isCounted)
{
    bool isVip = ShopDataHandler::instance->IsVipPrivilege();
    if (!habits.watchesAdverts && !isVip)
        return false;
    bool isFree = isVip && AdDataHandler::CanWatchRewardAdToday();
    if (!isFree && ItemDataHandler::instance->SpendItem(BigNumItemData{ItemId::AdCard, 1}))
        return true;
    if (isCounted && !AdDataHandler::CanWatchRewardAdToday())
        return false;
    if (!isVip)
        UserDataHandler::instance->OnUserSeeOnceAd();
    AdDataHandler::instance->WatchRewardAd();
    return true;
}

void HeadlessPlayer::Pay(BigNumber coins)
{
    largestPayout = std::max(largestPayout, coins);
    ItemDataHandler::instance->GainItem(ItemId::Coin, coins);
}

// Pupils pay on their way through the park, in place of other guests.
double HeadlessPlayer::PupilsAMinute() const
{
    const double Pupils = 100, Begin = 1.5, End = 5.5;  // more than there are, since each of them pays more
    return played >= busCame + Begin && played < busCame + End ? Pupils / (End - Begin) : 0;
}

void HeadlessPlayer::PleaseGuests()
{
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    for (const Reward& reward : Rewards) {
        if (!IsDue(reward.name, reward.gate, reward.every))
            continue;
        lastReward[reward.name] = played;
        if (reward.count)
            park.*reward.count += 1;
        Pay(ItemDataHandler::instance->ChangeMinuteCoinToNum(reward.minutes)
            + reward.guests * ParkProfitCalculateHelper::GetPaidPerVisit());
        MainTaskDataHandler::instance->Count(reward.task);
    }
}

// At most once every so many minutes; the first time takes that long, too.
bool HeadlessPlayer::IsDue(const char* what, int needExp, float every)
{
    double last = lastReward.try_emplace(what, played).first->second;
    return ItemDataHandler::instance->IsExpEnough(needExp) && played >= last + every;
}

void HeadlessPlayer::NoteOpenings()
{
    auto note = [this](const std::string& what) {
        if (std::ranges::count(openings, what, &Opening::what))
            return false;
        openings.push_back({what, played, hours});
        return true;
    };
    for (const Threshold& gate : Thresholds)
        if (ItemDataHandler::instance->IsExpEnough(gate.exp) && note(gate.what)) {
            busyUntil = std::max(busyUntil, played) + gate.tutorial;
            ItemDataHandler::instance->GainItem(ItemId::AdCard, gate.cards);
        }
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        if (ZoneDataHandler::instance->IsZoneUnlock(zone.id))
            note(NameOf(zone.id));

    hasEverything = Purchase::IsNothingLeft();
    if (hasEverything)
        note("everything is bought");
    auto& spots = MaterialConfigMgr::instance->GetAllMaterialPitConfigs();
    if (std::ranges::all_of(spots, [](auto& spot) {
            return MaterialDataHandler::instance->GetPit(spot.id).state != MaterialPitStateEnum::Locked;
        }))
        note("the last gathering spot");
}

void HeadlessPlayer::StayAway(double away)
{
    LetStall();
    AdvanceClock(away * 60);
    hours += away;
    lastPurchase = played;

    EveryDayStorageDataHandler::instance->Renew();      // as a start of the game does
    OrderSystemDataHandler::instance->RenewDaily();
    OfflineProfitDataHandler& offline = *OfflineProfitDataHandler::instance;
    offline.UpdateData(Calendar::instance->GetAway());
    if (offline.IsShowWindow()) {
        BigNumber before = ItemDataHandler::instance->GetOwnCoin();
        offline.OfflineAddMoney(offline.IsShowAdButton() && SeeAdvert(true));
        largestPayout = std::max(largestPayout, ItemDataHandler::instance->GetOwnCoin() - before);
    }
    BiddingTaskDataHandler& stall = *BiddingTaskDataHandler::instance;
    if (stall.GetCurConfig() && stall.GetRestTime() == 0) {
        bool isDoubled = SeeAdvert(true);
        largestPayout = std::max(largestPayout, stall.GetCurReward() * (isDoubled ? 2 : 1));
        stall.Reward(isDoubled);
    }
}
