/*
 * Takes the payment for a hunt, draws the contents of its boards and hands out what was found. The
 * three ways to pay each check their own limit first and then meet in CountStart, which counts the
 * hunt, opens an empty one and saves. Free starts are not given back by a timer: the time since a
 * saved timestamp is turned into starts whenever someone asks. Boards and clearance rewards are
 * drawn by weight from the level configs, and RewardTreasure settles the finds at the end. Init
 * must come first, since the methods work on the saved model it stores.
 */
#include "state/TreasureHuntDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/ItemConfigMgr.h"
#include "core/RandomUtil.h"
#include "core/RedPointPos.h"
#include "engine/Log.h"
#include "state/AnalysisMgr.h"
#include "state/Calendar.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/DayCounter.h"
#include "state/GamePropertyMgr.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>
#include <utility>

using namespace EveryDayStorageKey;
using Clearance = TreasureHuntClearanceRewardTypeEnum;
using Reward = TreasureHuntRewardPieceTypeEnum;

namespace {

// Used as an item id whose amount is a number of seconds, both in GetCoins and in the default
// clearance reward.
constexpr int CoinSecond = 52312;
constexpr int RecoverSeconds = GameConfig::treasureHuntFreeStartRecoverMinute * 60;

bool HasSculptureGarden() { return ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum::SnowSculptureZone); }

}

void TreasureHuntDataHandler::Init(GamePlayStorageModel& saved) { storage = &saved; }

bool TreasureHuntDataHandler::IsUnlockTreasureHunt() const { return storage->isUnlockTreasureHunt; }

DataHandlerCallResult TreasureHuntDataHandler::TryUnlockTreasureHunt()
{
    if (!ItemDataHandler::instance->IsExpEnough(GameConfig::treasureHuntUnlockNeedExp))
        return DataHandlerCallResult::GetFail("经营值不够解锁");
    storage->isUnlockTreasureHunt = true;
    // The flag is set before the event goes out, so listeners already find the hunt unlocked. The
    // experience is compared, not spent.
    EventMgr::unlockTreasureHunt.Raise();
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

// ---- starts

// Starts that came back overnight count for the new day, so that has to begin first.
void TreasureHuntDataHandler::CheckAndRecoverFreeStartTimes()
{
    if (Calendar::instance->IsNewDay(EveryDayStorageDataHandler::instance->file.record))
        return;
    int& free = storage->treasureHuntFreeStartRemainTimes;
    // Two limits meet here: how many starts can be held, and how many may still come back today.
    // With a limit of 3, 1 start held and 1 left for today, most is 2; with none left it equals
    // free, and nothing comes back.
    int most = std::min(GameConfig::treasureHuntFreeStartTimesUpperLimit, free + treasureHuntFreeStartRecoverTimesToday.GetLeft());
    int64_t& since = storage->treasureHuntFreeStartTimestamp;
    int64_t periods = Calendar::instance->Since(since) / RecoverSeconds;
    if (free >= most || periods <= 0)
        return;
    int back = int(std::min<int64_t>(periods, most - free));
    free += back;
    // The timestamp moves on by whole periods only, so a started period is not lost: after 2.5
    // periods with 2 starts given back and room for more, half a period still counts. Once most is
    // reached, -1 marks that no wait is running. The test needs the raised value of free.
    since = free < most ? since + back * RecoverSeconds : -1;
    treasureHuntFreeStartRecoverTimesToday.Add(back);
    EventMgr::RedPointShowEvent.Raise(RedPointPos::HaveFreeTreasureHuntTimes);
}

TreasureHuntDataHandler::FreeStarts TreasureHuntDataHandler::GetFreeStarts()
{
    CheckAndRecoverFreeStartTimes();
    int free = storage->treasureHuntFreeStartRemainTimes;
    if (free >= GameConfig::treasureHuntFreeStartTimesUpperLimit || treasureHuntFreeStartRecoverTimesToday.IsUsedUp())
        return {free, 0};
    // The recovery above has used up the whole periods, so this is the rest of the running one:
    // with a period of 1800 seconds begun 1000 seconds ago, 800 are left.
    return {free, storage->treasureHuntFreeStartTimestamp + RecoverSeconds - Calendar::instance->Now()};
}

DataHandlerCallResult TreasureHuntDataHandler::TryUseFreeStartOneTime()
{
    if (GetFreeStarts().remaining <= 0)
        return DataHandlerCallResult::GetFail("当前免费出发次数为0");
    if (--storage->treasureHuntFreeStartRemainTimes == 0)
        EventMgr::RedPointClearEvent.Raise(RedPointPos::HaveFreeTreasureHuntTimes);
    // The wait begins with the first start taken while none is running. A later one must leave the
    // timestamp alone, or each use would push back the start that is already on its way.
    if (storage->treasureHuntFreeStartTimestamp <= 0)
        storage->treasureHuntFreeStartTimestamp = Calendar::instance->Now();
    CountStart();
    return DataHandlerCallResult::GetSucc();
}

DataHandlerCallResult TreasureHuntDataHandler::TryUseTreasureHuntCard()
{
    DataHandlerCallResult spent = ItemDataHandler::instance->SpendItem(Items{{ItemId::HuntCard, 1}});
    if (!spent)
        return spent;
    CountStart();
    AnalysisMgr::LogEvent("GamePlay_UseHuntCardTimes");
    return spent;
}

DataHandlerCallResult TreasureHuntDataHandler::TryUseTreasureHuntStartAdOneTimeToday()
{
    if (treasureHuntStartAdTimes.IsUsedUp())
        return DataHandlerCallResult::GetFail("今日广告观看已达上限");
    treasureHuntStartAdTimes.Add();
    CountStart();
    return DataHandlerCallResult::GetSucc();
}

// The common end of each payment. The save inside KeepOpenHunt also stores what the callers
// changed just before, so they have to take their payment first. The empty hunt replaces the one
// that was open until now.
void TreasureHuntDataHandler::CountStart()
{
    treasureHuntTimesToday.Add();
    storage->treasureHuntTotalStartTimes++;
    KeepOpenHunt(HuntStorageModel());
    if (!TutorialDataHandler::instance->HasTreasureHuntTutorialPass())
        return;
    // Hunts are counted during the tutorial too, but reported only after it. The number stops at
    // 3, so the fifth hunt of a day is reported under the same name as the third.
    std::string hunts = std::to_string(std::min(treasureHuntTimesToday.Get(), 3));
    AnalysisMgr::LogEventOnceADay("GamePlay_CompleteHuntTimes_" + hunts);
    AnalysisMgr::LogEvent("GamePlay_HuntTotalGoTimes");
}

const std::optional<HuntStorageModel>& TreasureHuntDataHandler::GetOpenHunt() const { return storage->openHunt; }

void TreasureHuntDataHandler::KeepOpenHunt(std::optional<HuntStorageModel> hunt)
{
    storage->openHunt = std::move(hunt);
    MainDataHandler::SaveLocalData();
}

// ---- what lies under the ice

std::vector<TreasureHuntPieceDto> TreasureHuntDataHandler::GeneratePieceList(int levelId) const
{
    const TreasureHuntLevelConfig* level = TreasureHuntConfigMgr::instance->GetTreasureHuntLevelConfigById(levelId);
    if (!level) {
        LogError("关卡配置获取失败");
        return {};
    }
    std::vector<TreasureHuntPieceDto> pieces(
        size_t(level->bombPieceNum), {.pieceType = TreasureHuntPieceTypeEnum::BombPiece, .img = "bomb"});

    // Rewards share one total. With 10 drawn, 2 sculptures and 3 materials leave 5 for coins;
    // without the garden the sculptures' part goes to the other two, so coins would get 7.
    int rewards = RandomUtil::RandomInList(level->rewardPieceRange), left = rewards;
    if (HasSculptureGarden()) {
        int sculptures = RandomUtil::RandomInList(level->snowSculptureRewardRange);
        AddRewardPieces(pieces, levelId, Reward::SnowSculpture, sculptures);
        left -= sculptures;
    }
    if (left > 0) {
        int materials = RandomUtil::RandomInList(level->materialRewardRange);
        AddRewardPieces(pieces, levelId, Reward::Material, materials);
        AddRewardPieces(pieces, levelId, Reward::Coin, left - materials);
    }

    // The rest are tools, each up to its limit.
    std::vector<TreasureHuntFunctionPieceGenerateRule> rules = level->functionPieceRange;
    // The tools fill what is left of the square: a size of 5 with 4 bombs and 10 rewards leaves
    // 11.
    int tools = level->checkerBoardSize * level->checkerBoardSize - level->bombPieceNum - rewards;
    for (; tools > 0 && !rules.empty(); tools--) {
        auto id = RandomUtil::ComputedWeightInListOnlyOne(rules).id;
        auto config = TreasureHuntConfigMgr::instance->GetTreasureHuntFunctionPieceConfigById(id);
        pieces.push_back({.pieceType = TreasureHuntPieceTypeEnum::FunctionPiece, .functionPieceId = id,
                          .img = config ? config->img : ""});
        auto rule = std::ranges::find(rules, id, &TreasureHuntFunctionPieceGenerateRule::id);
        // The limits are counted down in the copy of the rules, so the config stays as it was. A
        // rule with limit 2 is gone after its second draw, and when no rule is left the loop ends
        // early with fewer pieces.
        if (--rule->upperLimit <= 0)
            rules.erase(rule);
    }
    return pieces;
}

void TreasureHuntDataHandler::AddRewardPieces(
    std::vector<TreasureHuntPieceDto>& pieces, int levelId, Reward type, int num) const
{
    auto rows = TreasureHuntConfigMgr::instance->GetTreasureHuntRewardPieceConfigsByLevelAndType(levelId, type);
    // Rows that may not repeat leave the pool after one draw, but only for this call, as the pool
    // is a local copy. If the pool runs dry, fewer than num pieces are added.
    for (; num > 0 && !rows.empty(); num--) {
        const TreasureHuntRewardPieceConfig* row = RandomUtil::ComputedWeightInListOnlyOne(rows);
        pieces.push_back({.pieceType = TreasureHuntPieceTypeEnum::RewardPiece, .rewardPieceType = type,
                          .rewardPieceItemId = row->itemId, .rewardPieceItemNum = row->num, .img = row->img});
        if (!row->canRepeat)
            std::erase(rows, row);
    }
}

// At most one of them is a sculpture, and at most one is a card.
std::vector<TreasureHuntClearanceRewardDto> TreasureHuntDataHandler::GenerateClearanceRewardList() const
{
    std::vector<TreasureHuntClearanceRewardDto> rewards;
    for (int level = 1; level <= GameConfig::treasureHuntLevelUpperLimit; level++) {
        std::vector<const TreasureHuntClearanceRewardConfig*> rows;
        for (Clearance type : {Clearance::Coin, Clearance::HighStarSnowSculpture, Clearance::FunctionCard}) {
            // Looks through the rewards of the lower levels: a card drawn for level 2 keeps cards
            // out of the pool from level 3 on. Coins stay in it for each level.
            bool isDrawn = std::ranges::count(rewards, type, &TreasureHuntClearanceRewardDto::rewardType) > 0;
            if ((type != Clearance::Coin && isDrawn) || (type == Clearance::HighStarSnowSculpture && !HasSculptureGarden()))
                continue;
            for (auto row : TreasureHuntConfigMgr::instance->GetTreasureHuntClearanceRewardConfigsByLevelAndType(level, type))
                rows.push_back(row);
        }
        if (rows.empty()) {
            LogError("第" + std::to_string(level) + "关过关奖励奖品池为空,将使用默认金币配置");
            rewards.push_back({level, Clearance::Coin, CoinSecond, 60});
            continue;
        }
        const TreasureHuntClearanceRewardConfig* row = RandomUtil::ComputedWeightInListOnlyOne(rows);
        rewards.push_back({level, row->rewardType, row->itemId, row->num, row->img});
    }
    return rewards;
}

// ---- what it pays

BigNumber TreasureHuntDataHandler::GetCoins(int seconds)
{
    // The property is used as a plain factor, not divided by 100: at 1.2, an income of 100 coins
    // becomes 120.
    float tent = GamePropertyMgr::instance->TryGetPropertyValue(
        parkObjIdEnum::HuntTent, PropertyIdEnum::TreasureHuntProfitPercent, 1.f);
    return ItemDataHandler::instance->CalculateCoinCardToCoinNum(CoinSecond, seconds) * tent;
}

BigNumber TreasureHuntDataHandler::RewardTreasure(const std::vector<BigNumItemData>& rewards)
{
    HeldEvents untilDone;
    ItemDataHandler::instance->GainItems(rewards);
    BigNumber tooMany;
    for (const BigNumItemData& reward : rewards) {
        const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(reward.itemId);
        if (!item)
            LogError("获取配置失败,id=" + std::to_string(reward.itemId));
        if (!item || item->mainType != ItemMainType::SnowSculpture)
            continue;
        // Sculptures were gained above with everything else and are used up here at once, so the
        // order matters. A failed use is only logged, and the other rewards still go through.
        UseItemResult used = ItemDataHandler::instance->UseItem(reward);
        if (!used.result)
            LogWarning("物品使用失败,msg=" + used.msg);
        // Sums the coins over all sculptures: surplus ones worth 50 and 80 return 130.
        for (const BigNumItemData& coins : used.getItemAfterResolve)
            tooMany += coins.num;
    }
    MainDataHandler::SaveLocalData();
    return tooMany;
}
