// Rules for materials, orders, tasks, events, themes, the hunt and the shop.

#include "DataCheck.h"

#include "core/AirplaneBubbleConfigMgr.h"
#include "core/BiddingConfigMgr.h"
#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/FeatureStorageModels.h"
#include "core/FunctionCardConfigMgr.h"
#include "core/GameConfig.h"
#include "core/MainTaskConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/OrderConfigMgr.h"
#include "core/PublicityBubbleConfigMgr.h"
#include "core/ShopConfigMgr.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/ThemeConfigMgr.h"
#include "core/TreasureChestConfigMgr.h"
#include "core/TreasureHuntConfigMgr.h"
#include "core/ZoneConfigMgr.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <set>

namespace {

// Compares each material zone with the one above it in the table, then holds its materials and
// pits against the experience that opens the zone. A failed check does not end the function, so
// one run can show several faults.
void MaterialsOpenInOrder(Faults& must)
{
    auto materials = MaterialConfigMgr::instance;
    BigNumber before = 0;
    for (const MaterialZoneConfig& zone : materials->GetAllMaterialZoneConfigs()) {
        BigNumber exp = zone.unlockNeedExp.num;
        must(exp > before, "material zone ", int(zone.id), " opens before the one above");
        before = exp;

        auto ownMaterials = materials->GetMaterialConfigsByZone(zone.id);
        auto pits = materials->GetMaterialPitConfigsByZone(zone.id);
        must(ownMaterials.size() <= 5 && pits.size() <= 6, "material zone ", int(zone.id),
            " has more rows than its window has places");
        // Serves both lists, as their rows have different types. The first row must open together
        // with the zone, or the zone would stand open with nothing in it. Later rows may share a
        // value, because is_sorted accepts equals: for a zone that opens at 98, rows at 98, 120,
        // 120 pass and 98, 130, 120 fail.
        auto rises = [&](auto& rows, const char* what) {
            must(!rows.empty() && rows[0]->unlockNeedExp.num == exp, "material zone ", int(zone.id), " opens without ",
                what);
            must(std::ranges::is_sorted(rows, {}, [](auto* row) { return row->unlockNeedExp.num.GetDoubleValue(); }),
                what, " of material zone ", int(zone.id), " do not rise");
        };
        rises(ownMaterials, "materials");
        rises(pits, "pits");
        // The seconds must be a multiple of 12: 24 passes, 30 leaves 6 and fails. 0 would leave
        // nothing either, hence the separate check that they are positive.
        for (auto* material : ownMaterials)
            must(
                material->productSec > 0 && material->productSec % 12 == 0, "material ", material->itemId, ": seconds");
    }
    BigNumber forest = materials->GetUnlockMaterialZoneNeedExp(MaterialZoneIdEnum::GlacierForest);
    must(forest >= 98 && forest <= GameConfig::orderSystemUnlockNeedExp, "the forest opens at ", forest.GetIntValue());
    must(materials->GetAllMaterialPitConfigs()[0].unlockNeedCoin.num == 0, "the first pit costs coins");
}

void OrdersCanBeFilled(Faults& must)
{
    auto orders = OrderConfigMgr::instance;
    BigNumber before = -1;
    for (OrderQualityEnum quality : AllOf<OrderQualityEnum>()) {
        // Made anew for each quality, so a material may belong to several qualities but must not
        // come twice within one, not even in different rows.
        std::set<int> ids;
        auto rows = orders->GetAllOrderMaterialTypeConfigsInOrderQuality(quality);
        must(!rows.empty(), "no orders of quality ", NameOf(quality));
        for (auto* row : rows) {
            for (int id : row->materialIdRange) {
                must(ids.insert(id).second, NameOf(quality), " orders may ask twice for ", id);
                must(MaterialConfigMgr::instance->GetMaterialConfigsById(id), NameOf(quality), " orders ask for ", id);
            }
            // The amounts depend on the number of pits, so the range is tried with none, with one
            // and with six, the most that MaterialsOpenInOrder allows a zone. For each of them it
            // must start at 1 or more and not run backwards.
            for (int pits : {0, 1, 6}) {
                int low = row->materialNumRange[0].For(pits), high = row->materialNumRange[1].For(pits);
                must(low >= 1 && high >= low, NameOf(quality), " orders ask for ", low, " to ", high);
            }
        }
        BigNumber opens =
            MaterialConfigMgr::instance->GetUnlockMaterialNeedExp(orders->GetFirstMaterialIdOfOrderQuality(quality));
        must(opens > before, NameOf(quality), " orders open too early");
        before = opens;
    }
    auto numbers = ReadTable<OrderNumConfig>("order_num_config");
    must(std::ranges::is_sorted(numbers, {}, &OrderNumConfig::unlockedMaterialNum), "order_num_config does not rise");
    must(orders->GetOrderNumByUnlockedMaterialNum(1) >= 2 && orders->GetOrderNumByUnlockedMaterialNum(99) <= 7,
        "the board holds 2 to 7 orders");
}

// What a player has certainly reached by doing the earlier tasks
struct Progress
{
    std::map<int, int> deviceLevels;
    BigNumber exp = 0;

    // Keeps the larger value, so a later task with a small need cannot lower what is already
    // certain: Reach(22) after Reach(98) leaves 98.
    void Reach(BigNumber needed) { exp = std::max(exp, needed); }
};

// Plays the tasks through in table order, while Progress keeps what the tasks so far have proved.
// A task for a feature must find enough experience there already; an upgrade or a zone adds the
// experience that it takes to get it. The order of the rows therefore decides the result, and
// moving one task can break another behind it.
void TasksCanBeDone(Faults& must)
{
    using enum MainTaskTypeEnum;
    Progress done;
    for (const MainTaskConfig& task : MainTaskConfigMgr::instance->GetAllConfigs()) {
        auto where = "main_task_config " + std::to_string(task.id);
        must(task.id > 0, where, " has no id");
        must(std::ranges::count(task.rewards, ItemId::Coin, &BigNumItemData::itemId) == 1, where, " pays no coins");
        for (auto& reward : task.rewards)
            must(reward.num > 0 && reward.itemId < 53000, where, " pays item ", reward.itemId);

        // Must run before done.Reach in the same round, because it is meant to see the experience
        // proved by the tasks before; afterwards a task could vouch for itself.
        auto needs = [&](int exp) {
            must(done.exp >= exp, where, " needs ", exp, " experience, sure are ", done.exp.GetIntValue());
        };
        // Their meaning depends on the type: building, property and level for BuildingUpgrade,
        // device and level for DeviceUpgrade, a zone in the first value for UnlockZone.
        int target = int(task.value1), second = int(task.value2), third = int(task.value3);
        if (task.type == BuildingUpgrade) {
            const BuildingConfig* building = BuildingConfigMgr::instance->GetBuildingConfig(parkObjIdEnum(target));
            const BuildingUpgradeConfig* row =
                BuildingConfigMgr::instance->GetBuildingUpgradeConfig(PropertyIdEnum(second), third);
            must(building && row && std::ranges::count(building->canUpgradeProperty, PropertyIdEnum(second)), where,
                " has no target");
            if (PropertyIdEnum(second) == PropertyIdEnum::BeltGuestNum)
                needs(GameConfig::quickUpdateTutorialNeedExp);
            done.Reach(row ? row->needExp : 0);
        } else if (task.type == DeviceUpgrade) {
            const DeviceConfig* row =
                DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(parkObjIdEnum(target), second);
            must(row && row->level == second, where, " has no target");
            // The entry starts at 0 when a device first comes up. Its first task may ask for level
            // 1 or 2, a later one for exactly one more: 2, 3, 4 pass, while 2, 4 fail at 4. The
            // level is taken over even then, so a 5 behind it passes and one gap gives one fault.
            int& level = done.deviceLevels[target];
            must(level == 0 ? second <= 2 : second == level + 1, where, " leaves out a level of ", target);
            level = second;
            done.Reach(row ? row->GetUnlockExp() : 0);
        } else if (task.type == UnlockZone) {
            const ZoneConfig* zone = ZoneConfigMgr::instance->GetZoneConfigById(parkObjIdEnum(target));
            must(zone, where, " has no target");
            done.Reach(zone ? zone->GetUnlockExp() : 0);
        } else {
            must(task.type != None && task.type <= AllOf<MainTaskTypeEnum>().back() && target > 0, where, " has no target");
            if (task.type == HandleBadBehaviour || task.type == CollectPraiseValue)
                needs(GameConfig::badBehaviourHardTutorialNeedExp);
            if (task.type == FinishOrder)
                needs(GameConfig::orderSystemUnlockNeedExp);
        }
    }
}

void EventsCanHappen(Faults& must)
{
    // The level is raised in the first part of the condition, so it counts on whatever else is
    // wrong with the row, and the levels must read 1, 2, 3 without a gap. The interval may have
    // equal ends, but must not start at 0.
    auto check = [&](const char* table, auto& rows) {
        int level = 0;
        for (auto& row : rows)
            must(row.level == ++level && row.occurInterval[0] > 0 && row.occurInterval[0] <= row.occurInterval[1]
                    && row.bubbleNum > 0 && row.eventTimes > 0,
                table, " ", row.level);
    };
    check("airplane_bubble_config", AirplaneBubbleConfigMgr::instance->GetAllAirplaneBubbleConfigs());
    check("publicity_bubble_config", PublicityBubbleConfigMgr::instance->GetAllPublicityBubbleConfigs());
    for (auto& row : PublicityBubbleConfigMgr::instance->GetAllPublicityBubbleConfigs())
        must(0 < row.appearGuestRange[0] && row.appearGuestRange[0] <= row.appearGuestRange[1]
                && row.appearGuestRange[1] < 100,
            "publicity_bubble_config ", row.level, ": guests");

    std::set<std::string> names;
    std::set<float> durations;
    for (const BiddingConfig& offer : BiddingConfigMgr::instance->GetAllBiddingConfigs()) {
        must(names.insert(offer.name).second, "bidding_task_config ", offer.id, " has the name of another");
        durations.insert(offer.duration);
        must(!offer.rewards.empty() && offer.rewards[0].itemId == ItemId::Coin && offer.rewards[0].num > 0,
            "bidding_task_config ", offer.id, " pays no coins");
    }
    const BiddingConfig* first = BiddingConfigMgr::instance->GetTheFirst12HourBidding();
    must(first && first->duration == 12, "the first offer lasts no 12 hours");
    must(durations.size() >= 3, "three offers need three durations");
}

void ThemesCanBeFinished(Faults& must)
{
    auto themes = ThemeConfigMgr::instance;
    // The test of season.page stands in the head of the inner loop, so a season without a page is
    // passed over and gives no fault.
    for (const Season& season : GetSeasons())
        for (int stage = 1; season.page && stage <= GameConfig::themeMaxStage; stage++) {
            auto rows = themes->GetThemeStageConfigsByStage(season.theme, stage);
            must(rows.size() >= 4, season.page, ": stage ", stage, " has ", rows.size(), " levels");
            for (size_t i = 0; i < rows.size(); i++) {
                must(rows[i]->level == int(i), season.page, ": stage ", stage, " level ", rows[i]->level, " in place ", i);
                // The first level asks for no candy and each one after it for at least 2 more than
                // the last: 0, 2, 5 pass, 0, 2, 3 fail at the third. The case of i == 0 comes
                // first because no row stands before it.
                must(i == 0 ? rows[i]->needCandy == 0 : rows[i]->needCandy >= rows[i - 1]->needCandy + 2, season.page,
                    ": stage ", stage, " level ", i, ": candy");
                must(!rows[i]->stageName.empty() && !rows[i]->stageImg.empty() && !rows[i]->levelImg.empty()
                        && !rows[i]->finalRewardImg.empty(),
                    season.page, ": stage ", stage, " level ", i, " is incomplete");
            }
        }
    // An airplane task must fit into the airplanes of one day with all its rounds: needing 2 and
    // counting 3 times takes 6. For other types positive numbers are enough.
    for (auto& task : themes->GetAllThemeEveryDayTaskConfigs())
        must(task.needNum > 0 && task.maxTimes > 0
                && (task.taskType != ThemeEveryDayTaskTypeEnum::Airplane
                    || task.needNum * task.maxTimes <= GameConfig::airPlaneEveryDayTimes),
            "daily task ", int(task.taskType), " cannot be done in a day");
    for (auto& task : themes->GetAllThemeChallengeTaskConfigs())
        must(task.needNum > 0 && task.maxTimes > 0
                && (task.taskType != ThemeChallengeTaskTypeEnum::Ad
                    || task.needNum * task.maxTimes <= GameConfig::everyDaySeeRewardAdMaxTime),
            "challenge ", int(task.taskType), " cannot be done in a day");
}

// Works out from the limits in each level's row whether the board can be won and filled even in
// the tightest case, then compares the coins paid with those of level 1. The two loops at the end
// check the item ids of the rewards.
void HuntsCanBeWon(Faults& must)
{
    auto hunt = TreasureHuntConfigMgr::instance;
    auto most = [](const std::vector<int>& list) { return *std::ranges::max_element(list); };
    // Coins paid for clearing a level, by level id. Level 1 is the measure for the others, so its
    // row has to come first in the table: until it is read, coins[1] is 0.
    std::map<int, int> coins;
    for (const TreasureHuntLevelConfig& level : hunt->GetAllTreasureHuntLevelConfigs()) {
        auto where = "hunt level " + std::to_string(level.id);
        int size = level.checkerBoardSize, free = size * size - level.bombPieceNum, extraSteps = 0, pieces = 0;
        must(size <= level.movePieceTimes && level.movePieceTimes <= 2 * size, where, ": shuffles");
        for (auto& piece : level.functionPieceRange) {
            must(piece.id != TreasureHuntFunctionPieceIdEnum::None, where, ": unknown piece");
            extraSteps += piece.id == TreasureHuntFunctionPieceIdEnum::AddOneStep ? piece.upperLimit : 0;
            pieces += piece.upperLimit;
        }
        // A board of 5 by 5 with 5 bombs has 20 free cells. 16 steps to win and up to 4 extra
        // steps just fit; a fifth extra step would make 21.
        must(level.stepsToWin + extraSteps <= free, where, ": the last taps must hit bombs");
        // The smallest number of rewards is the tight case twice: sculptures and materials at
        // their most must still fit into it, and the function pieces must fill the cells it
        // leaves. With 20 free cells and 8 to 12 rewards, the upper limits of the pieces must add
        // up to at least 12.
        int fewestRewards = *std::ranges::min_element(level.rewardPieceRange);
        must(most(level.snowSculptureRewardRange) + most(level.materialRewardRange) <= fewestRewards, where,
            ": too many sculptures and materials");
        must(most(level.rewardPieceRange) <= free && pieces >= free - fewestRewards, where, ": cells stay empty");

        for (auto type : {TreasureHuntRewardPieceTypeEnum::Material, TreasureHuntRewardPieceTypeEnum::SnowSculpture,
                 TreasureHuntRewardPieceTypeEnum::Coin})
            must(std::ranges::any_of(hunt->GetTreasureHuntRewardPieceConfigsByLevelAndType(level.id, type),
                     [](auto* row) { return row->canRepeat; }),
                where, ": no reward of type ", int(type), " can repeat");
        auto clearance = hunt->GetTreasureHuntClearanceRewardConfigsByLevelAndType(
            level.id, TreasureHuntClearanceRewardTypeEnum::Coin);
        must(clearance.size() == 1, where, " has ", clearance.size(), " coin rewards");
        if (!clearance.empty())
            coins[level.id] = clearance[0]->num;
        // Leaves room for a rounded multiple, up to 5 percent of what the level pays. With 1000
        // coins on level 1 and a multiple of 2, paying 2100 passes, as 100 is within 105; 2200
        // fails, as 200 is more than 110.
        must(std::abs(coins[level.id] - coins[1] * level.rewardMultiple) <= .05 * coins[level.id], where,
            ": the multiple shown is not the one paid");
    }
    // Holds both ways: a coin row must use this item, and a row with this item must be a coin row.
    // For the clearance rewards below it holds one way.
    for (auto& row : ReadTable<TreasureHuntRewardPieceConfig>("treasure_hunt_reward_piece_config"))
        must((row.rewardType == TreasureHuntRewardPieceTypeEnum::Coin) == (row.itemId == 52312),
            "treasure_hunt_reward_piece_config ", row.id, ": coins are item 52312");
    for (auto& row : ReadTable<TreasureHuntClearanceRewardConfig>("treasure_hunt_clearance_reward_config")) {
        must(row.rewardType != TreasureHuntClearanceRewardTypeEnum::Coin || row.itemId == 52312,
            "treasure_hunt_clearance_reward_config ", row.id, ": coins are item 52312");
        must(row.rewardType != TreasureHuntClearanceRewardTypeEnum::FunctionCard
                || (row.num == 1 && FunctionCardConfigMgr::instance->GetItemConfigById(row.itemId)),
            "treasure_hunt_clearance_reward_config ", row.id, ": one card is shown");
    }
}

void SculpturesAreWorthSomething(Faults& must)
{
    for (auto& row : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs()) {
        // Coins must stand first and not merely somewhere in the list, since PayoutsFit reads the
        // amount from this same entry.
        must(!row.getItemsAfterResolve.empty() && row.getItemsAfterResolve[0].itemId == ItemId::Coin,
            "snow_sculpture_config ", row.id, ": a surplus one gives coins");
        for (int level = 1; level <= GameConfig::snowSculptureMaxLevel; level++)
            must(SnowSculptureConfigMgr::instance->GetSnowSculptureLevelConfigByIdAndLevel(row.id, level), "sculpture ",
                row.id, " has no level ", level);
    }
    int before = 0;
    for (int level = 1; level <= GameConfig::treasureChestMaxLevel; level++) {
        auto chest = TreasureChestConfigMgr::instance->GetTreasureChestConfigByIdAndLevel(
            TreasureChestIdEnum::SnowSculptureTreasure, level);
        must(chest && chest->condition > before && chest->condition <= 16 && chest->awards[0].itemId == 52311,
            "chest level ", level);
        // A missing level keeps the last condition, so the next level is still compared with a row
        // that exists.
        before = chest ? chest->condition : before;
    }
}

void ShopIsInOrder(Faults& must)
{
    auto shop = ShopConfigMgr::instance;
    // Counts places from 1, so a missing or doubled level shows at the first row that is off, and
    // rows behind it may be reported too.
    auto rises = [&](const char* table, auto& rows) {
        int level = 0;
        for (auto& row : rows)
            must(row.level == ++level, table, ": level ", row.level, " in place ", level);
    };
    rises("shop_diamond_config", shop->GetAllShopDiamondConfigs());
    rises("shop_coin_config", shop->GetShopCoinConfigs());
    rises("shop_no_ad_card_config", shop->GetAllShopNoAdCardConfigs());
    const ShopDiamondConfig* gift = shop->GetShopDiamondConfigByLevel(1);
    must(gift && gift->price == 0 && gift->num > 0 && gift->adDiamondNum > 0 && gift->adTimes > 0,
        "the diamonds of the day");

    for (int id = 2; id <= 9; id++) {
        const ShopVipConfig* row = shop->GetShopVipConfigById(ShopVipItemIdEnum(id));
        must(row && row->value > 0 && (id != 4 || row->value == std::trunc(row->value)), "shop_vip_config ", id);
    }
    must(shop->GetResortManagerProfit() > 0 && shop->GetShopUnlockExp() >= 0 && shop->GetAdDiamondCd() >= 0,
        "shop_key_value_pair_config");
}

}

// Other files reach a check through its row here, since the unnamed namespace hides the functions
// themselves. A new check needs a row to be run.
const std::vector<Rule> FeatureRules = {
    {"materials and pits open one after another", MaterialsOpenInOrder},
    {"orders ask for materials that exist, and not twice for one", OrdersCanBeFilled},
    {"main tasks follow each other and can be done in their turn", TasksCanBeDone},
    {"events can happen, and offers differ", EventsCanHappen},
    {"themes can be finished, and their tasks done in a day", ThemesCanBeFinished},
    {"hunts can be won and pay what they show", HuntsCanBeWon},
    {"sculptures and chests give something at every level", SculpturesAreWorthSomething},
    {"the shop's rows stand in order", ShopIsInOrder},
};
