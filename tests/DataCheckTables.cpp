// Rules that hold for every table, and for the money and experience that all of them move.

#include "DataCheck.h"

#include "core/AirplaneBubbleConfigMgr.h"
#include "core/BiddingConfigMgr.h"
#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EvaluationSystemConfigMgr.h"
#include "core/FeatureStorageModels.h"
#include "core/FunctionCardConfigMgr.h"
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/ItemConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/OrderConfigMgr.h"
#include "core/PraiseValueConfigMgr.h"
#include "core/PublicityBubbleConfigMgr.h"
#include "core/ShopConfigMgr.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/ThemeConfigMgr.h"
#include "core/TreasureChestConfigMgr.h"
#include "core/TreasureHuntConfigMgr.h"
#include "core/ZoneConfigMgr.h"

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <tuple>

namespace {

using std::tuple;

// An empty tag that carries a row type as an ordinary argument. The generic lambdas given to
// ForEachTable deduce Row from it, and no row has to be built for that.
template <class Row> using Type = std::type_identity<Row>;

// Visits each table with the key of its rows.
void ForEachTable(auto visit)
{
    // Keys are tuples even when they have a single column, so KeysAreUnique can put keys of one,
    // two or three columns into a set in the same way. The columns are copied into the tuple, so a
    // key outlives its row.
    auto id = [](auto& row) { return tuple(row.id); };
    auto level = [](auto& row) { return tuple(row.level); };
    auto idLevel = [](auto& row) { return tuple(row.id, row.level); };
    auto task = [](auto& row) { return tuple(row.themeType, row.taskType); };
    visit(Type<BuildingConfig>(), "building_config", [](auto& row) { return tuple(row.buildingId); });
    // The pair of type and level is the key here, although these rows have an id as well.
    visit(
        Type<BuildingUpgradeConfig>(), "building_upgrade_config", [](auto& row) { return tuple(row.type, row.level); });
    visit(Type<BuildingUpgradeDescConfig>(), "building_upgrade_desc_config", id);
    visit(Type<BuildingPhaseConfig>(), "building_phase_config",
        [](auto& row) { return tuple(row.buildingId, row.phase); });
    visit(Type<DeviceConfig>(), "device_config", id);
    visit(Type<DeviceUpgradeDescConfig>(), "device_upgrade_desc_config", id);
    visit(Type<PraiseValueConfig>(), "praise_value", [](auto& row) { return tuple(row.starNum); });
    visit(Type<AcceptPraiseValueGuestWordConfig>(), "accept_praise_value_guest_word",
        [](auto& row) { return tuple(row.word); });
    visit(Type<GuestConfig>(), "guest_config", id);
    visit(Type<GuestLevelConfig>(), "guest_level_config", [](auto& row) { return tuple(row.guestId, row.guestLevel); });
    visit(Type<GuestTipsConfig>(), "guest_tips_config", id);
    visit(Type<ZoneConfig>(), "zone_config", id);
    visit(Type<MainTaskConfig>(), "main_task_config", id);
    visit(Type<BiddingConfig>(), "bidding_task_config", id);
    visit(Type<ItemConfig>(), "item_config", id);
    visit(Type<MaterialConfig>(), "material_config", [](auto& row) { return tuple(row.itemId); });
    visit(Type<FunctionCardConfig>(), "function_card_config", [](auto& row) { return tuple(row.itemId); });
    visit(Type<MaterialPitConfig>(), "material_pit_config", id);
    visit(Type<MaterialZoneConfig>(), "material_zone_config", id);
    visit(Type<SnowSculptureConfig>(), "snow_sculpture_config", id);
    // One id has a row for each of its levels, so the id alone would be reported as a duplicate.
    visit(Type<SnowSculptureLevelConfig>(), "snow_sculpture_level_config", idLevel);
    visit(Type<TreasureChestConfig>(), "treasure_chest_config", idLevel);
    visit(Type<TreasureHuntClearanceRewardConfig>(), "treasure_hunt_clearance_reward_config", id);
    visit(Type<TreasureHuntFunctionPieceConfig>(), "treasure_hunt_function_piece_config", id);
    visit(Type<TreasureHuntLevelConfig>(), "treasure_hunt_level_config", id);
    visit(Type<TreasureHuntRewardPieceConfig>(), "treasure_hunt_reward_piece_config", id);
    visit(Type<AirplaneBubbleConfig>(), "airplane_bubble_config", level);
    visit(Type<PublicityBubbleConfig>(), "publicity_bubble_config", level);
    visit(Type<EvaluationSystemConfig>(), "evaluation_system_config", level);
    visit(Type<ThemeStageConfig>(), "theme_stage_config",
        [](auto& row) { return tuple(row.themeType, row.stage, row.level); });
    visit(Type<ThemeEveryDayTaskConfig>(), "theme_every_day_task_config", task);
    visit(Type<ThemeChallengeTaskConfig>(), "theme_challenge_task_config", task);
    visit(Type<OrderMaterialTypeConfig>(), "order_material_type_config",
        [](auto& row) { return tuple(row.orderQuality, row.materialNo); });
    visit(Type<OrderNumConfig>(), "order_num_config", [](auto& row) { return tuple(row.unlockedMaterialNum); });
    visit(Type<ShopDiamondConfig>(), "shop_diamond_config", level);
    visit(Type<ShopCoinConfig>(), "shop_coin_config", level);
    visit(Type<ShopKeyValuePairConfig>(), "shop_key_value_pair_config", [](auto& row) { return tuple(row.key); });
    visit(Type<ShopVipConfig>(), "shop_vip_config", id);
    visit(Type<ShopNoAdCardConfig>(), "shop_no_ad_card_config", level);
}

// Takes the place of a reader and only notes the names of the members.
struct MemberNames
{
    // Filled by calling Members on a row with this object in the reader's place. The values handed
    // over with the names are ignored.
    std::set<std::string> names;
    void operator()(const char* name, auto&) { names.insert(name); }
};

// Reads each table twice: as rows of its type, which must give at least one, and as maps from
// column name to text. Only the maps show which columns a row really has. A column that the type
// doesn't name passes unnoticed.
void RowsAreComplete(Faults& must)
{
    ForEachTable([&]<class Row>(Type<Row>, const char* name, auto) {
        MemberNames members;
        // A default row is enough, since only the names of its members are wanted.
        Row().Members(members);
        must(!ReadTable<Row>(name).empty(), name, ": no rows");
        // Counted from 1, so the first row of a table is reported as row 1.
        int number = 0;
        for (auto& row : ReadTable<std::map<std::string, std::string>>(name)) {
            number++;
            for (const std::string& member : members.names)
                must(row.contains(member), name, " row ", number, ": no ", member);
        }
    });
}

// Collects the keys of a table in a set. Inserting a key that is already there fails, so it is the
// later row that gets reported, and the rows after it are still checked.
void KeysAreUnique(Faults& must)
{
    ForEachTable([&]<class Row>(Type<Row>, const char* name, auto key) {
        // The set takes its element type from what the key function returns. Nothing is called
        // here, because decltype only looks at the type.
        std::set<decltype(key(std::declval<const Row&>()))> seen;
        int number = 0;
        for (const Row& row : ReadTable<Row>(name))
            must((number++, seen.insert(key(row)).second), name, " row ", number, " has the key of an earlier one");
    });
}

// Looks up each column that holds the key of a text. The columns are listed by hand, so a new one
// is checked only after it gets a line here, with the number of values that are filled into its
// text.
void TextsExist(Faults& must)
{
    auto& texts = LocalizationMgr::instance->GetAll();
    // Checks one key in all three languages. The second argument is the number of placeholders the
    // text must have, and without it the text must have none.
    auto text = [&](const std::string& key, int placeholders = 0) {
        auto found = texts.find(key);
        must(found != texts.end(), "no text for \"", key, "\"");
        // The failure is already noted, and there is no entry whose languages could be read.
        if (found == texts.end())
            return;
        for (const std::string* language : {&found->second.cn, &found->second.en, &found->second.tc}) {
            must(!language->empty(), key, ": a language is missing");
            // The placeholders must be exactly the first ones. With 2 expected, {0} and {1} have
            // to occur and {2} and {3} must not. A {4} or higher is not looked for.
            for (int i = 0; i < 4; i++)
                must((language->find("{" + std::to_string(i) + "}") != language->npos) == (i < placeholders), key, ": ",
                     placeholders, " placeholders are filled, but it reads ", *language);
        }
    };
    for (auto& row : ReadTable<BuildingConfig>("building_config"))
        text(row.name), text(row.desc);
    for (auto& row : ReadTable<BuildingUpgradeConfig>("building_upgrade_config"))
        text(row.name), text(row.upgradeDesc);
    for (auto& row : ReadTable<BuildingUpgradeDescConfig>("building_upgrade_desc_config"))
        text(row.desc), text(row.valueDesc, 1), text(row.quickUpgradeDesc);
    for (auto& row : ReadTable<DeviceConfig>("device_config"))
        text(row.name), text(row.desc), text(row.typeName);
    for (auto& row : ReadTable<DeviceUpgradeDescConfig>("device_upgrade_desc_config"))
        text(row.desc), text(row.valueDesc, 1);
    for (auto& row : ReadTable<ZoneConfig>("zone_config"))
        text(row.name), text(row.desc), text(row.unlockDesc);
    for (auto& row : ReadTable<PraiseValueConfig>("praise_value"))
        text(row.name);
    for (auto& row : ReadTable<AcceptPraiseValueGuestWordConfig>("accept_praise_value_guest_word"))
        text(row.word);
    for (auto& row : ReadTable<GuestConfig>("guest_config")) {
        text(row.guestName), text(row.introduce), text(row.unlockWord), text(row.attributeLabel);
        // The comparison serves as a count: true asks for one placeholder, false for none. So only
        // guests of the Normal class have a value in this text.
        text(row.attributeDesc, row.guestClass == GuestClassEnum::Normal);
        // Only the last entry of propertyDesc is looked up; the ones before it are not checked.
        text(row.propertyDesc.back());
    }
    for (auto& row : ReadTable<GuestTipsConfig>("guest_tips_config"))
        text(row.notUnlockWord), text(row.unlockedWord);
    for (auto& row : ReadTable<EvaluationSystemConfig>("evaluation_system_config"))
        text(row.name);
    for (auto& row : ReadTable<ItemConfig>("item_config")) {
        // Most columns of an item say nothing of a number in its text, so its card is needed to
        // decide. For an item that has no card this is null, and hasNumber becomes false.
        const FunctionCardConfig* card = FunctionCardConfigMgr::instance->GetItemConfigById(row.id);
        bool hasNumber =
            card && (card->typeId == FunctionCardTypeId::CoinCard || card->typeId == FunctionCardTypeId::GetGuestCard);
        text(row.name, hasNumber), text(row.desc, hasNumber);
    }
    for (auto& row : ReadTable<MaterialZoneConfig>("material_zone_config"))
        text(row.name);
    for (auto& row : ReadTable<MainTaskConfig>("main_task_config")) {
        // The number of values depends on the kind of task. It applies to windowDesc and
        // mainPageDesc, while the story is expected to have no placeholder.
        int values = row.type == MainTaskTypeEnum::BuildingUpgrade ? 3
            : row.type == MainTaskTypeEnum::DeviceUpgrade          ? 2
                                                                   : 1;
        text(row.story), text(row.windowDesc, values), text(row.mainPageDesc, values);
    }
    for (auto& row : ReadTable<BiddingConfig>("bidding_task_config"))
        text(row.name), text(row.desc);
    for (auto& row : ReadTable<SnowSculptureConfig>("snow_sculpture_config"))
        text(row.name);
    for (auto& row : ReadTable<TreasureHuntFunctionPieceConfig>("treasure_hunt_function_piece_config"))
        text(row.name);
    for (auto& row : ReadTable<ThemeStageConfig>("theme_stage_config"))
        text(row.stageName), text(row.levelName);
    for (auto& row : ReadTable<ThemeEveryDayTaskConfig>("theme_every_day_task_config"))
        text(row.desc, 1);
    for (auto& row : ReadTable<ThemeChallengeTaskConfig>("theme_challenge_task_config"))
        text(row.desc, 1);
    // This compares ids by their order: each row up to GetDiamondDirectly needs {0} in its name,
    // and the later ones must not have it. A new row's id therefore decides which text it needs.
    for (auto& row : ReadTable<ShopVipConfig>("shop_vip_config"))
        text(row.name, row.id <= ShopVipItemIdEnum::GetDiamondDirectly);

    // Keys made of a base and a number, from 1 up to the count, such as
    // UI_EvaluationSystem_Condition1 to UI_EvaluationSystem_Condition8. Raise the count when texts
    // are added, or the new ones go unchecked.
    struct { const char* base; int count; } numbered[] = {
        {"GuestBubbleWord_Content", 53}, {"GuestBubbleWord_ContentForParkFull", 9},
        {"UI_EvaluationSystem_Condition", 8},
    };
    for (auto& [base, count] : numbered)
        for (int i = 1; i <= count; i++)
            text(base + std::to_string(i));
}

// Whether a string in the sources is the key of a text, or the beginning of numbered keys
bool IsKey(const std::string& text)
{
    // A dot, a space or a slash rules a string out, so "UI_a.png" is not taken for a key. The
    // parameter is an unsigned char because isalnum is undefined for negative values. An empty
    // string passes here but has none of the beginnings below.
    bool isName = std::ranges::all_of(text, [](unsigned char c) { return isalnum(c) || c == '_'; });
    for (const char* start : {"showToast_", "ShowToast_", "UI_", "Common_", "Unit_"})
        if (isName && text.starts_with(start))
            return true;
    return false;
}

// Cuts each source at its quotation marks and looks up the pieces that IsKey accepts. A piece also
// passes if a text exists for it with a 1 appended, which covers the beginnings of numbered keys.
// The path is relative, so the check has to run in the folder that contains src.
void SourcesFindTheirTexts(Faults& must)
{
    auto& texts = LocalizationMgr::instance->GetAll();
    for (auto& file : std::filesystem::recursive_directory_iterator("src")) {
        // Keys that are written in headers are not looked up.
        if (file.path().extension() != ".cpp")
            continue;
        std::ifstream source(file.path());
        // The pieces are both the strings and the code between them. They need not be told apart,
        // since code with spaces or punctuation fails IsKey.
        for (std::string text; std::getline(source, text, '"');)
            must(!IsKey(text) || texts.contains(text) || texts.contains(text + "1"), file.path().filename().string(),
                ": no text for ", text);
    }
}

// Items that stand for a minute and a second of income: hunts and chests turn them into coins, elsewhere they are worthless.
void CoinsForShowStayWhereTheyAreChanged(Faults& must)
{
    const std::set<std::string> places = {"item_config", "treasure_chest_config",
        "treasure_hunt_clearance_reward_config", "treasure_hunt_reward_piece_config"};
    // Only the name of the table matters here, so the row type and the key go unused.
    ForEachTable([&](auto, const char* name, auto) {
        // Searches the raw text of the table, whatever the column. A longer number that contains
        // these digits would be reported too.
        for (const char* item : {"52311", "52312"})
            must(places.contains(name) || ConfigText(name).find(item) == std::string::npos, name, " gives item ", item);
    });
}

void PricesArePayable(Faults& must)
{
    // A price is a list of items with amounts. Something free still has to list coins, with an
    // amount of 0, because an empty list fails.
    auto check = [&](const char* table, int id, const std::vector<BigNumItemData>& price) {
        // The test for an empty list comes first, since price[0] must not be read without an
        // entry.
        must(!price.empty() && price[0].itemId == ItemId::Coin, table, " ", id, ": a price begins with coins");
        std::set<int> items;
        for (const BigNumItemData& item : price) {
            must(items.insert(item.itemId).second, table, " ", id, ": item ", item.itemId, " twice");
            must(item.itemId != ItemId::Exp, table, " ", id, ": experience is no price");
            must(
                item.num >= 0 && item.num < 2147483647, table, " ", id, ": ", item.num.GetShowString(), " is too much");
        }
    };
    for (auto& row : ZoneConfigMgr::instance->GetAllConfigs())
        check("zone_config", int(row.id), row.unlockCost);
    for (auto& row : DeviceConfigMgr::instance->GetAllDeviceConfigs())
        check("device_config", row.id, row.upgradeSpend);
    for (auto& row : ReadTable<BuildingUpgradeConfig>("building_upgrade_config"))
        check("building_upgrade_config", row.id, row.spend);
}

void WeightsAreLarge(Faults& must)
{
    // A weight below 10 is reported with its table and row; the same limit holds for each of the
    // tables below.
    for (auto& row : BiddingConfigMgr::instance->GetAllBiddingConfigs())
        must(row.GetWeight() >= 10, "bidding_task_config ", row.id);
    for (auto& row : ReadTable<TreasureHuntClearanceRewardConfig>("treasure_hunt_clearance_reward_config"))
        must(row.weight >= 10, "treasure_hunt_clearance_reward_config ", row.id);
    for (auto& row : ReadTable<TreasureHuntRewardPieceConfig>("treasure_hunt_reward_piece_config"))
        must(row.weight >= 10, "treasure_hunt_reward_piece_config ", row.id);
    for (auto& row : TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs())
        for (auto& piece : row.functionPieceRange)
            must(piece.weight >= 10, "treasure_hunt_level_config ", row.id);
    // The weight of an order quality is read only from its row with materialNo 1. The other rows
    // of that quality may hold any value there.
    for (OrderQualityEnum quality : AllOf<OrderQualityEnum>())
        for (auto* row : OrderConfigMgr::instance->GetAllOrderMaterialTypeConfigsInOrderQuality(quality))
            must(
                row->materialNo != 1 || row->orderQualityWeights >= 10, "order_material_type_config ", NameOf(quality));
}

// Buys whatever its experience allows, regardless of coins, until nothing more can be bought.
class Shopper
{
public:
    // Grows with each level bought. After the constructor it is all the experience that the park
    // can give.
    int exp = 0;
    // What the latest round could not reach. As the last round buys nothing, the experience stays
    // the same throughout it, and what is left here stays out of reach for good.
    std::set<std::string> missing;

    // Goes round all zones until a whole round changes nothing, because experience from a later
    // zone may unlock something in an earlier one. It comes to an end because zones stay open,
    // levels only rise and both are limited.
    Shopper()
    {
        for (bool bought = true; bought;) {
            bought = false;
            missing.clear();
            // The operator |= doesn't stop at the first success, so each zone gets its visit in
            // every round.
            for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
                bought |= Visit(zone);
        }
    }

private:
    // Opens a closed zone or raises what stands in an open one, and tells whether anything
    // changed. A zone that opens is left at that; returning true brings another round, which
    // visits its buildings and devices.
    bool Visit(const ZoneConfig& zone)
    {
        if (!open.contains(zone.id)) {
            // Only the zone itself is noted as missing, not what it contains.
            if (zone.GetUnlockExp() > exp)
                return missing.insert(NameOf(zone.id)), false;
            open.insert(zone.id);
            return true;
        }
        bool bought = false;
        // Each property of a building has levels of its own. Level 1 counts as needing no
        // experience, whatever its row says, but the experience it gives is still added.
        for (parkObjIdEnum building : zone.containBuilding)
            for (PropertyIdEnum property : BuildingConfigMgr::instance->GetBuildingConfig(building)->canUpgradeProperty)
                bought |= Raise(levels[{int(building), int(property)}], NameOf(property),
                                Levels(property),
                                [](auto& row) { return row.level == 1 ? BigNumber(0) : BigNumber(row.needExp); });
        // A device has a single row of levels, so 0 stands in for the property in its key.
        for (parkObjIdEnum device : zone.containDevices)
            bought |= Raise(levels[{int(device), 0}], NameOf(device),
                DeviceConfigMgr::instance->GetDeviceGroupByDeviceId(device),
                [](auto& row) { return row.GetUnlockExp(); });
        return bought;
    }

    // Buys levels in the order of the rows, where level is both the number bought and the index of
    // the next. If rows need 0, 5 and 20 and give 5, 10 and 10, a start at 0 experience buys the
    // first two, reaches 15, and notes level 3 as missing.
    bool Raise(size_t& level, const std::string& name, const auto& rows, auto needExp)
    {
        size_t before = level;
        // The size is compared first, so no row past the end is read. Experience rises within the
        // loop, so one level can make the next one affordable.
        while (level < rows.size() && needExp(*rows[level]) <= exp)
            exp += rows[level++]->getExp;
        if (level < rows.size())
            missing.insert(name + " level " + std::to_string(level + 1));
        return level > before;
    }

    std::set<parkObjIdEnum> open;
    // Levels bought so far, by object and property. An entry that is asked for the first time
    // starts at 0, which means nothing bought.
    std::map<std::pair<int, int>, size_t> levels;
};

// First reports what the Shopper could not buy, then compares the highest experience that anything
// else asks for with its total. These other things add nothing to the Shopper's experience, so one
// comparison at the end is enough.
void NothingIsOutOfReach(Faults& must)
{
    Shopper shopper;
    for (const std::string& name : shopper.missing)
        must(false, name, " cannot be reached with ", shopper.exp, " experience");

    BigNumber highest = GameConfig::treasureHuntUnlockNeedExp;
    auto asks = [&](BigNumber exp) { highest = std::max(highest, exp); };
    for (auto& row : MaterialConfigMgr::instance->GetAllMaterialConfigs())
        asks(row.unlockNeedExp.num);
    for (auto& row : MaterialConfigMgr::instance->GetAllMaterialPitConfigs())
        asks(row.unlockNeedExp.num);
    // Conditions of another kind count as 0, which can't raise the maximum. Their values are not
    // experience.
    for (auto& row : EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs())
        for (auto& condition : row.condition)
            asks(condition.kind == EvaluationConditionEnum::Exp ? condition.value : 0);
    asks(ShopConfigMgr::instance->GetShopUnlockExp());
    must(highest <= shopper.exp, "something asks ", highest.GetIntValue(), " experience, the park gives ", shopper.exp);
}

}

// Pairs each rule with the sentence that describes it. The functions are local to this source, so
// a new rule takes effect only once it is listed here.
const std::vector<Rule> TableRules = {
    {"all tables load, and every row has all its columns", RowsAreComplete},
    {"no two rows of a table share their key", KeysAreUnique},
    {"every text exists in all languages, with its placeholders", TextsExist},
    {"every key in the sources has its text", SourcesFindTheirTexts},
    {"prices begin with coins, name an item once and stay payable", PricesArePayable},
    {"weights are 10 or more", WeightsAreLarge},
    {"coins for show are given only where they become coins", CoinsForShowStayWhereTheyAreChanged},
    {"whoever buys all that experience allows gets everything", NothingIsOutOfReach},
};
