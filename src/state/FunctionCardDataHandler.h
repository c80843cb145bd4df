#pragma once

#include "engine/Owner.h"
#include "state/DataHandlerCallResult.h"

struct BigNumItemData;
struct GamePlayStorageModel;

// Cards are items that the player spends for an effect: coins, or a crowd of guests. Advert and hunt cards are spent
// where they are used, not here.
class FunctionCardDataHandler : public Owner
{
public:
    static inline FunctionCardDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    // Gives the effect of one card. The caller takes the card away, as ItemDataHandler::UseItem does.
    DataHandlerCallResult TryUseFunctionCard(const BigNumItemData& item);

    int GetFuncCardEffectiveTime(int itemId) const;     // minutes of income
    int GetFuncCardEffectiveMultiple(int itemId) const; // guests

private:
    GamePlayStorageModel* storage = nullptr;
};
