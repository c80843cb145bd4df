#pragma once

#include "core/FeatureStorageModels.h"
#include "engine/Owner.h"
#include "state/DataHandlerCallResult.h"

#include <vector>

struct GamePlayStorageModel;

// Materials are gathered in pits, one at a time; orders ask for them. Pits and materials belong to three zones, and all
// of them open with experience, one after the other. A zone also waits for a tap on its building, and a pit costs coins.
class MaterialDataHandler : public Owner
{
public:
    static inline MaterialDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool IsUnlockMaterialSystem() const;
    bool IsMaterialZoneUnlock(MaterialZoneIdEnum zoneId) const;
    bool IsMaterialUnlock(int id) const;
    int GetUnlockedMaterialNum() const;                 // of all zones
    int GetNextUnlockedMaterialId(MaterialZoneIdEnum zoneId) const;     // the one that opens next; -1 for none
    std::vector<BigNumItemData> GetAllOwnMaterial() const;
    int GetMissingForCurOrders(int materialId) const;   // how many more the orders need than the player has

    MaterialPitStorageModel GetPit(int pitId) const;
    std::vector<int> GetMaterialPitIdInStateByZone(MaterialZoneIdEnum zoneId, MaterialPitStateEnum state) const;
    int GetUnlockedMaterialPitNum(MaterialZoneIdEnum zoneId) const;
    int GetNextUnlockedMaterialPitId(MaterialZoneIdEnum zoneId) const;
    bool IsWorking(MaterialZoneIdEnum zoneId) const { return HasPitIn(zoneId, MaterialPitStateEnum::Working); }
    bool CanMaterialZoneReward(MaterialZoneIdEnum zoneId) const
    {
        return HasPitIn(zoneId, MaterialPitStateEnum::Complete);
    }

    // Seconds to gather one of a material, and until a working pit is done. Both are shorter for VIP players, also in
    // pits that are working already.
    int GetProductSec(int materialId) const;
    int64_t GetRestSec(int pitId) const;

    bool CanUnlockMaterialZone(MaterialZoneIdEnum zoneId) const;        // locked, with enough experience
    DataHandlerCallResult TryUnlockMaterialZone(MaterialZoneIdEnum zoneId);
    DataHandlerCallResult CanNextMaterialPitUnlock(MaterialZoneIdEnum zoneId) const;
    DataHandlerCallResult TryUnlockMaterialPit(MaterialZoneIdEnum zoneId);

    DataHandlerCallResult TryStartGatherMaterial(int itemId);           // in the first idle pit
    DataHandlerCallResult TryRewardSingleMaterial(int pitId);
    DataHandlerCallResult TryRewardMaterial(MaterialZoneIdEnum zoneId); // all that is ready
    DataHandlerCallResult TryCompleteMaterialForced(MaterialZoneIdEnum zoneId);
    void ChangeOverTimePit();                           // once a second: completes the pits whose time is up

private:
    bool HasPitIn(MaterialZoneIdEnum zoneId, MaterialPitStateEnum state) const;
    MaterialPitStorageModel* FindPit(int pitId) const;
    void Harvest(MaterialPitStorageModel& pit);
    void UnlockByExp();
    DataHandlerCallResult TryUnlockMaterialSystem();
    DataHandlerCallResult TryUnlockMaterial(MaterialZoneIdEnum zoneId);

    GamePlayStorageModel* storage = nullptr;
};
