#pragma once

#include "core/ItemData.h"
#include "core/ParkIds.h"
#include "state/DataHandlerCallResult.h"

#include <vector>

struct GamePlayStorageModel;
struct SnowSculptureConfig;
struct SnowSculptureStorageModel;

// The sculptures that the player has won. More of the same kind raise its level, and those beyond the last level become
// coins. The five that earn most stand on the pedestals of the park and add to its income.
class SnowSculptureDataHandler
{
public:
    static inline SnowSculptureDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    const SnowSculptureStorageModel* GetSnowSculptureStorageModelById(int id) const;    // valid until the next call
    int GetSnowSculptureTotalNum() const;
    int GetSnowSculptureCurNum() const;
    bool IsSnowSculptureMaxLevel(int id) const;
    void RemoveSnowSculptureNewLabel(int id);
    void DefaultSnowSculpture();                        // as if none was ever won; for tests

    // Adds sculptures to the collection. `resolved` gets the coins for surplus ones; these are paid already.
    DataHandlerCallResult TryUseSnowSculpture(const BigNumItemData& item, std::vector<BigNumItemData>& resolved);
    BigNumber GetResolveCoinNum(int id) const;          // for one surplus sculpture

    // The five that earn most, those with more stars first. The unlocked pedestals show them in this order.
    std::vector<int> GetShowOutSnowSculptureIdList() const;
    int GetSnowSculptureOnPedestal(parkObjIdEnum pedestal) const;                       // 0 when it is empty
    float GetProfitOnPedestal(parkObjIdEnum pedestal) const;
    int GetCurShowSnowSculptureNum() const;

private:
    SnowSculptureStorageModel* Find(int id) const;
    GamePlayStorageModel* storage = nullptr;
};
