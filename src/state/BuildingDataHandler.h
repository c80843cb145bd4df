#pragma once

#include "state/DataHandlerCallResult.h"
#include "state/GameGuestGiveTipsUnlockData.h"
#include "state/Purchase.h"

struct BuildingConfig;
struct BuildingStorageModel;
struct BuildingUpgradeConfig;
struct GamePlayStorageModel;

// A building's entry in the quick-upgrade list.
struct BuildingQuickUpgradeData
{
    parkObjIdEnum parkObjId = parkObjIdEnum::None;
    ParkObjStateEnum state = ParkObjStateEnum::NotUnlock;
    BigNumber needCoin;
    int needExp = 0;
};

// Buildings are upgraded property by property. Each upgrade earns a star, and enough stars complete a phase, which
// changes the look of the building. Buildings open with their zone.
class BuildingDataHandler
{
public:
    static inline BuildingDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool IsBuildingUnlock(parkObjIdEnum buildingId) const;
    int GetBuildingStarNum(parkObjIdEnum buildingId) const;                             // all of them when nothing is left to buy
    int GetBuildPhase(parkObjIdEnum buildingId) const;
    int GetBuildingPropertyLevel(parkObjIdEnum buildingId, PropertyIdEnum propertyId) const;

    DataHandlerCallResult TryUnlockBuilding(parkObjIdEnum buildingId);
    DataHandlerCallResult TryUpgrade(parkObjIdEnum buildingId, PropertyIdEnum propertyId);

    static void CountStars(BuildingStorageModel& building);             // works out phase and stars from the property levels

    // The row that the next upgrade buys; none at the highest level.
    const BuildingUpgradeConfig* GetPropertyNextUpgradeConfig(
        parkObjIdEnum buildingId, PropertyIdEnum propertyId) const;

    std::vector<BuildingQuickUpgradeData> GetQuickUpgradeData() const;                  // sorted: what can be bought comes first
    BuildingQuickUpgradeData GetBuildingQuickUpgradeData(const BuildingConfig& config) const;
    std::vector<GameGuestGiveTipsUnlockData> GetCurAllCanUpgradeBuilding() const;
    PropertyIdEnum GetBuildingFirstUpgradeProperty(parkObjIdEnum buildingId) const;     // the cheapest that can be bought now
    parkObjIdEnum GetZoneIdBuildingBelong(parkObjIdEnum buildingId) const;

    std::string GetBuildingLevelForReport() const;
    std::string GetBuildingPropertyForReport() const;

private:
    BuildingStorageModel* Find(parkObjIdEnum buildingId) const;
    const BuildingUpgradeConfig* FindCheapest(const BuildingStorageModel& building) const;
    GamePlayStorageModel* storage = nullptr;
};
