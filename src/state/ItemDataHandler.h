#pragma once

#include "core/ItemData.h"
#include "core/StoragePaths.h"
#include "state/DataHandlerCallResult.h"
#include "state/SaveFile.h"

#include <vector>

using Items = std::vector<BigNumItemData>;

// Everything the player owns: coins, experience, diamonds, materials, cards, sculptures. Gaining doesn't ask for a
// save, since guests pay all the time; code that carries out something for the player asks for one at its end.
class ItemDataHandler
{
public:
    static inline ItemDataHandler* instance = nullptr;

    SaveFile<ItemStorageModel> file{StoragePaths::Item};

    void Init();

    BigNumber GetItemNum(int itemId) { return Own(itemId).num; }
    BigNumber GetOwnCoin() { return GetItemNum(ItemId::Coin); }
    BigNumber GetExpNum() { return GetItemNum(ItemId::Exp); }
    BigNumber GetOwnDiamond() { return GetItemNum(ItemId::Diamond); }

    // A list may name an item several times: its amounts count together.
    bool CheckIsItemEnough(const BigNumItemData& item) { return GetItemNum(item.itemId) >= item.num; }
    bool CheckIsItemsEnough(const Items& items);
    bool IsCoinEnough(BigNumber num) { return GetOwnCoin() >= num; }
    bool IsExpEnough(BigNumber num) { return GetExpNum() >= num; }

    static bool CanGain(const BigNumItemData& item);    // more than a hundred million at once is refused
    bool GainItem(const BigNumItemData& item);
    bool GainItem(int itemId, BigNumber num) { return GainItem({itemId, num}); }
    void GainItems(const Items& items);

    bool SpendItem(const BigNumItemData& item);
    DataHandlerCallResult SpendItem(const Items& items);                // all of it or nothing; asks for a save

    UseItemResult UseItem(const BigNumItemData& item);

    BigNumber ChangeMinuteCoinToNum(double minutes);    // that many minutes of the park's income
    BigNumber CalculateCoinCardToCoinNum(int itemId, BigNumber num);

private:
    UserEncryptBigNumItemData& Own(int itemId);         // with an amount of 0 if it was never owned; valid until the next call
};
