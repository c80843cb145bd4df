// Rules for guests, praise, ratings, items and cards.

#include "DataCheck.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EvaluationSystemConfigMgr.h"
#include "core/FunctionCardConfigMgr.h"
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/ItemConfigMgr.h"
#include "core/PraiseValueConfigMgr.h"
#include "core/ZoneConfigMgr.h"

#include <map>
#include <set>

namespace {

// The border itself belongs to the pupils: 60100 is one, 60099 is not. Class, number of levels and
// the ratings that bring a guest are all judged by it below.
bool IsPupil(int guest) { return guest >= 60100; }

void GuestsAreComplete(Faults& must)
{
    must(GuestConfigMgr::instance->GetGuestConfigs().size() == 11, "11 kinds of guests");
    for (const GuestConfig& guest : GuestConfigMgr::instance->GetGuestConfigs()) {
        must(guest.guestClass == (IsPupil(guest.id) ? GuestClassEnum::SchoolGuest : GuestClassEnum::Normal),
            "guest_config ", guest.id, ": class");
        must(guest.propertyDesc.size() == 3, "guest_config ", guest.id, ": age, height and a key are needed");

        int levels = IsPupil(guest.id) ? 1 : GameConfig::guestMaxLevel;
        // Starting at -1 lets the first bonus be 0; after that it has to rise with each level.
        float before = -1;
        for (int level = 1; level <= levels; level++) {
            const GuestLevelConfig* row = GuestConfigMgr::instance->GetGuestLevelConfigByIdAndLevel(guest.id, level);
            must(row, "guest ", guest.id, " has no level ", level);
            // A failed must does not leave the loop, so without this the missing row would be read
            // below.
            if (!row)
                continue;
            must(row->attributeValue > before && row->profit == row->attributeValue, "guest ", guest.id, " level ",
                level, ": bonus");
            // The need must be a multiple of one gain: if a guest gets 10 at a time, a need of 30
            // is met exactly, while 25 would be overshot.
            must(row->upToNextLevelNeedExp > 0 && row->upToNextLevelNeedExp % GameConfig::orderSystemGuestGetExp == 0,
                "guest ", guest.id, " level ", level, ": experience");
            before = row->attributeValue;
        }
    }
}

void WishesHaveWords(Faults& must)
{
    // Follows two links, from the tips id to its row and from that row to a guest. The id comes
    // first because the parts of the message are a parameter pack.
    auto check = [&](int tips, const auto&... where) {
        const GuestTipsConfig* row = GuestConfigMgr::instance->GetGuestTipsConfigById(tips);
        must(row && GuestConfigMgr::instance->GetGuestConfigById(row->guestId), where..., " has no words for its wish");
    };
    for (auto& row : ZoneConfigMgr::instance->GetAllConfigs())
        check(row.tipsGuestWordConfigId, "zone_config ", int(row.id));
    for (auto& row : DeviceConfigMgr::instance->GetAllDeviceConfigs())
        check(row.tipsGuestWordConfigId, "device_config ", row.id);
    for (auto& row : ReadTable<BuildingUpgradeConfig>("building_upgrade_config"))
        check(row.tipsGuestWordConfigId, "building_upgrade_config ", row.id);
}

// Here next is the lowest praise value that is not covered yet, so gaps and overlaps both show.
// With 0 to 40, 41 to 80 and 81 to 100 it runs through 0, 41, 81 and 101, and ending at 101 means
// that 100 is included.
void PraiseIsCovered(Faults& must)
{
    auto& rows = PraiseValueConfigMgr::instance->GetAllPraiseValueConfigs();
    must(rows.size() == 3, "three rows");
    int next = 0;
    for (size_t i = 0; i < rows.size(); i++) {
        must(rows[i].starNum == int(i) + 1 && rows[i].rangeMin == next, "praise_value row ", i + 1);
        // The difference of the two comparisons is -1, 0 or 1. The first row must therefore lie
        // below 100 percent, the second exactly on it and the third above.
        must((rows[i].profitPercent > 100) - (rows[i].profitPercent < 100) == int(i) - 1, "praise_value row ", i + 1,
            ": percent");
        next = rows[i].rangeMax + 1;
    }
    must(next == 101, "praise ends at ", next - 1);

    std::map<int, int> words;
    for (auto& word : ReadTable<AcceptPraiseValueGuestWordConfig>("accept_praise_value_guest_word"))
        words[word.guestId]++;
    int first = 0;
    // Takes the reward values as guest ids, which holds because RatingsCanBeReached allows nothing
    // but guests at level 1. The words are added up, so one guest may make up for another.
    for (auto& reward : EvaluationSystemConfigMgr::instance->GetEvaluationRewardDictionaryByLevel(1))
        first += words[reward.value];
    must(first >= 3, "the first guests have only ", first, " words of praise");
}

void RatingsCanBeReached(Faults& must)
{
    using enum EvaluationConditionEnum;
    const std::map<EvaluationConditionEnum, int> opensAt = {
        {HotSell, GameConfig::hotSellUnlockNeedExp}, {SchoolBus, GameConfig::schoolGuestNeedExp},
        {TreasureHunt, GameConfig::treasureHuntUnlockNeedExp}, {Airplane, GameConfig::airPlaneTutorialNeedExp},
        {Order, GameConfig::orderSystemUnlockNeedExp},
    };
    std::map<int, int> guests;
    int level = 0;
    for (const EvaluationSystemConfig& row : EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs()) {
        must(row.level == ++level, "evaluation_system_config ", row.level, " in place ", level);
        auto rewards = EvaluationSystemConfigMgr::instance->GetEvaluationRewardDictionaryByLevel(level);
        must(!rewards.empty(), "rating ", level, " brings nothing");
        for (auto& reward : rewards) {
            must(
                level > 1 || reward.kind == EvaluationRewardEnum::NewGuest, "the first rating brings more than guests");
            // Rewards of other kinds are counted under 0, so their values are not mistaken for
            // guest ids. At the end an ordinary guest must have a count of 1 and a pupil of 0.
            guests[reward.kind == EvaluationRewardEnum::NewGuest ? reward.value : 0]++;
        }
        if (level == 1)
            continue;
        auto conditions = EvaluationSystemConfigMgr::instance->GetEvaluationConditionDictionaryByLevel(level);
        std::map<EvaluationConditionEnum, int> asked;
        for (auto& condition : conditions)
            must(condition.kind > Null && condition.kind <= Ad && asked.emplace(condition.kind, condition.value).second,
                "rating ", level, ": condition ", int(condition.kind));
        must(!conditions.empty(), "rating ", level, " asks nothing");
        must(level != 2 || (asked.size() == 1 && asked.contains(Exp)), "the second rating asks more than experience");
        // The experience asked by the same rating must be enough to open the feature. Without such
        // a condition asked[Exp] reads as 0, so the rating fails unless the feature opens at 0.
        for (auto& [kind, exp] : opensAt)
            must(!asked.contains(kind) || asked[Exp] >= exp, "rating ", level, " asks for ", NameOf(kind),
                " before it opens");
    }
    for (const GuestConfig& guest : GuestConfigMgr::instance->GetGuestConfigs())
        must(guests[guest.id] == !IsPupil(guest.id), "guest ", guest.id, " is brought by ", guests[guest.id],
            " ratings");
}

void ItemsHaveTheirKind(Faults& must)
{
    for (const ItemConfig& item : ReadTable<ItemConfig>("item_config")) {
        // The thousands of the id decide the kind: 52310 gives 52, a card. Whatever is not 50, 51
        // or 52 has to be a sculpture.
        int family = item.id / 1000;
        ItemMainType kind = family == 50 ? ItemMainType::Money : family == 51 ? ItemMainType::None
            : family == 52 ? ItemMainType::FunctionCard : ItemMainType::SnowSculpture;
        must(item.mainType == kind, "item_config ", item.id, ": main type");
        if (kind != ItemMainType::FunctionCard)
            continue;
        // Items 52311 and 52312, which the chest and hunt checks expect as rewards, need sub type
        // 21 and must have no card row. For the rest, sub type 1 and the range 52300 to 52310 must
        // go together.
        bool isCoinCard = item.id >= 52300 && item.id <= 52310, isForShow = item.id == 52311 || item.id == 52312;
        must(isForShow ? item.subType == 21 : (item.subType == 1) == isCoinCard && item.subType < 21, "item_config ",
            item.id, ": sub type");
        must(!isForShow == !!FunctionCardConfigMgr::instance->GetItemConfigById(item.id), "item_config ", item.id,
            ": card row");
    }
    // Looks the other way round: here a card row without an item fails.
    for (const FunctionCardConfig& card : FunctionCardConfigMgr::instance->GetAllFunctionCardConfigs()) {
        using enum FunctionCardTypeId;
        must(ItemConfigMgr::instance->GetItemConfigById(card.itemId), "function_card_config ", card.itemId,
            " is no item");
        must(card.isActiveUse == (card.typeId == CoinCard || card.typeId == GetGuestCard), "function_card_config ",
            card.itemId, ": use");
        must(card.typeId == CoinCard ? card.effectiveTime > 0 : card.effectiveTime == -1, "function_card_config ",
            card.itemId, ": minutes");
        for (auto unused :
            {MaterialTimeCard, ProfitMultipleCard, GuestGenerateSpeedCard, GuestWalkSpeedCard, SatisfactionCard})
            must(card.typeId != unused, "function_card_config ", card.itemId, " would be spent for nothing");
    }
}

}

const std::vector<Rule> GuestRules = {
    {"guests have their class, words and levels", GuestsAreComplete},
    {"whatever can be wished for has words for it", WishesHaveWords},
    {"praise from 0 to 100 has its stars", PraiseIsCovered},
    {"ratings ask for what is open, and bring every guest once", RatingsCanBeReached},
    {"items have the kind that their number says", ItemsHaveTheirKind},
};
