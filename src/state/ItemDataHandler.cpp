/*
 * Keeps the owned amounts in one saved list, where Own finds or creates the entry of an item, and
 * reports changes through HeldEvents. A gain must pass CanGain, and a spend first checks that
 * enough is there. UseItem lets the handler of cards or of sculptures do the work and takes the
 * item away only if that succeeded. Init has to follow the reading of the file, as it moves
 * amounts from an older list into the current one.
 */
#include "state/ItemDataHandler.h"

#include "core/ItemConfigMgr.h"
#include "core/Names.h"
#include "engine/Log.h"
#include "state/FunctionCardDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/HeldEvents.h"
#include "state/MainDataHandler.h"
#include "state/SnowSculptureDataHandler.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

const double MostAtOnce = 100000000;

// Each item once, with the sum of its amounts.
Items AddUp(const Items& items)
{
    Items sums;
    for (const BigNumItemData& item : items) {
        if (BigNumItemData* sum = First(sums, &BigNumItemData::itemId, item.itemId))
            sum->num += item.num;
        else
            sums.push_back(item);
    }
    return sums;
}

}

void ItemDataHandler::Init()
{
    ItemStorageModel& store = file.record;
    if (store.ownItems.empty())
        return;
    Log("ItemDataHandler -> 检测到旧用户数据，开始转成加密的数据");
    // exchange empties the old list as it is taken, so a second Init, as happens after loading,
    // adds nothing twice.
    for (const UserBigNumItemData& old : std::exchange(store.ownItems, {}))
        Own(old.itemId).num += old.num;
}

UserEncryptBigNumItemData& ItemDataHandler::Own(int itemId)
{
    ItemStorageModel& store = file.record;
    // Even a question such as GetItemNum adds an entry of 0 for an item that has none.
    if (UserEncryptBigNumItemData* item = First(store.encryptItems, &UserEncryptBigNumItemData::itemId, itemId))
        return *item;
    return store.encryptItems.emplace_back(UserEncryptBigNumItemData{{{itemId, 0}, ++store.curUUid}});
}

bool ItemDataHandler::CheckIsItemsEnough(const Items& items)
{
    // With 5 owned, entries of 3 and 4 for the same item would each pass alone, but their sum of 7
    // fails.
    return std::ranges::all_of(AddUp(items), [this](auto& item) { return CheckIsItemEnough(item); });
}

bool ItemDataHandler::CanGain(const BigNumItemData& item)
{
    double amount = item.num.GetDoubleValue();
    // Infinity and NaN are refused as well, because adding to them later would never make the
    // owned amount finite again. Exactly MostAtOnce still passes.
    if (std::isfinite(amount) && amount <= MostAtOnce)
        return true;
    Notice("Refused to gain " + item.num.GetShowString() + " of item " + std::to_string(item.itemId)
        + ": nothing pays so much at once.");
    return false;
}

bool ItemDataHandler::GainItem(const BigNumItemData& item)
{
    if (!CanGain(item))
        return false;
    Own(item.itemId).num += item.num;
    HeldEvents::TellItemChange(item.itemId);
    return true;
}

void ItemDataHandler::GainItems(const Items& items)
{
    // The results are dropped: a refused entry is skipped, and those after it are still gained.
    for (const BigNumItemData& item : items)
        GainItem(item);
}

bool ItemDataHandler::SpendItem(const BigNumItemData& item)
{
    if (!CheckIsItemEnough(item))
        return false;
    BigNumber& owned = Own(item.itemId).num;
    owned = std::max((owned - item.num).GetDoubleValue(), 0.);          // what counts as enough may be a last digit short
    HeldEvents::TellItemChange(item.itemId);
    return true;
}

DataHandlerCallResult ItemDataHandler::SpendItem(const Items& items)
{
    // The whole list is checked before anything is taken, so a shortage can't leave it half paid.
    if (!CheckIsItemsEnough(items))
        return DataHandlerCallResult::GetFail("ShowToast_ResourceNotEnough", CallResultEnum::ResNotEnough);
    // Ends with the function, so listeners run when each entry is paid and the save has been asked
    // for.
    HeldEvents untilDone;
    for (const BigNumItemData& item : items)
        SpendItem(item);
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

UseItemResult ItemDataHandler::UseItem(const BigNumItemData& item)
{
    auto fail = [](const std::string& message) {
        LogWarning(message);
        return UseItemResult::GetFail(message);
    };
    const ItemConfig* config = ItemConfigMgr::instance->GetItemConfigById(item.itemId);
    if (!config)
        return fail("使用物品失败: 物品不存在");
    bool isCard = config->mainType == ItemMainType::FunctionCard;
    if (!isCard && config->mainType != ItemMainType::SnowSculpture)
        return fail("使用物品失败: 该类型物品不能使用, id:" + std::to_string(item.itemId));
    if (!CheckIsItemEnough(item))
        return fail("使用物品失败，物品数量不足");

    // Holds back what the handler causes until the used item is gone from the stock, too.
    HeldEvents untilDone;
    Items resolved;
    DataHandlerCallResult used = isCard ? FunctionCardDataHandler::instance->TryUseFunctionCard(item)
                                        : SnowSculptureDataHandler::instance->TryUseSnowSculpture(item, resolved);
    // A refusal by the handler returns before SpendItem, so the item is kept.
    if (!used)
        return UseItemResult::GetFail(used.msg);
    // A num of 3 takes 3 sculptures but only 1 card.
    SpendItem({item.itemId, isCard ? 1 : item.num});
    return UseItemResult::GetSucc(resolved);
}

BigNumber ItemDataHandler::ChangeMinuteCoinToNum(double minutes)
{
    return GamePlayDataHandler::instance->GetEveryMinuteProfit() * minutes;
}

BigNumber ItemDataHandler::CalculateCoinCardToCoinNum(int itemId, BigNumber num)
{
    const int Minute = 52311, Second = 52312;

    const ItemConfig* config = ItemConfigMgr::instance->GetItemConfigById(itemId);
    if (!config || config->mainType != ItemMainType::FunctionCard) {
        LogWarning("只能计算金币道具卡");
        return 0;
    }
    // The worth is the card's minutes of income times num.
    if (config->subType == FuncCardSubType::coinCard)
        return ChangeMinuteCoinToNum(FunctionCardDataHandler::instance->GetFuncCardEffectiveTime(itemId)) * num;
    // These two ids have a fixed length instead of asking for an effective time. At 600 coins a
    // minute, 5 of Second are worth 50.
    if (config->subType == FuncCardSubType::coinCardForShow && (itemId == Minute || itemId == Second))
        return ChangeMinuteCoinToNum(itemId == Minute ? 1 : 1. / 60) * num;
    LogError("CalculateCoinCardToCoinNum error, id: " + std::to_string(itemId));
    return 0;
}
