#pragma once

#include "state/DataHandlerCallResult.h"
#include "state/GameGuestGiveTipsUnlockData.h"

struct GamePlayStorageModel;
struct ZoneConfig;
struct ZoneStorageModel;

// The zones of the park: locked, then open for good, with their buildings and the devices that come with them.
class ZoneDataHandler
{
public:
    static inline ZoneDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);
    void DelayInit();                                   // opens what should be open, once all handlers are ready

    bool IsZoneUnlock(parkObjIdEnum zoneId) const;
    DataHandlerCallResult TryUnlockZone(parkObjIdEnum zoneId);
    DataHandlerCallResult CheckCanZoneUnlock(parkObjIdEnum zoneId) const;
    parkObjIdEnum GetCurCanUnlockZone() const;          // the first that can be bought now, or None

    std::vector<GameGuestGiveTipsUnlockData> GetCurAllCanUpgradeData() const;
    std::string GetUnlockZoneIdForReport() const;

private:
    ZoneStorageModel* Find(parkObjIdEnum zoneId) const;
    GamePlayStorageModel* storage = nullptr;
};
