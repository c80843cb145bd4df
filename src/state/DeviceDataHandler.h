#pragma once

#include "state/DataHandlerCallResult.h"
#include "state/GameGuestGiveTipsUnlockData.h"
#include "state/Purchase.h"

struct DeviceConfig;
struct DeviceStorageModel;
struct GamePlayStorageModel;

// A device as it stands now.
struct DeviceDTO
{
    const DeviceConfig* deviceConfig = nullptr;         // the row of its level
    bool isUnlock = false;                              // if true, there is a row
};

// Devices serve the guests, and have one level each. The first is bought by unlocking the device, unless it comes with
// its zone.
class DeviceDataHandler
{
public:
    static inline DeviceDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool IsDeviceUnlock(parkObjIdEnum deviceId) const;
    int GetDeviceLevel(parkObjIdEnum deviceId) const;                   // 1 while it is locked
    DeviceDTO GetUsingDeviceData(parkObjIdEnum deviceId) const;
    const DeviceConfig* GetConfigByDeviceId(parkObjIdEnum id) const { return GetUsingDeviceData(id).deviceConfig; }
    ParkObjStateEnum GetDeviceState(parkObjIdEnum deviceId, int level) const;
    bool IsZoneUnlocked(parkObjIdEnum deviceId) const;

    DataHandlerCallResult TryUpgrade(parkObjIdEnum deviceId, bool isNoConsume = false);
    DataHandlerCallResult TryDefaultUnlockWhenZoneUnlock(parkObjIdEnum deviceId);

    // An advert can pay the coins that are missing for the next level, if these are worth 1 to 20 minutes of income.
    BigNumber GetNextLevelUnlockCoin(parkObjIdEnum deviceId) const;
    bool CanWatchAd(parkObjIdEnum deviceId, BigNumber& lackOfCoin) const;
    DataHandlerCallResult TryUpdateAfterAd(parkObjIdEnum deviceId);

    BigNumber GetDeviceSettleCoin(parkObjIdEnum deviceId) const;        // the price of one use

    std::vector<GameGuestGiveTipsUnlockData> GetCurAllCanUpgradeDevice() const;
    parkObjIdEnum GetZoneIdDeviceBelong(parkObjIdEnum deviceId) const;
    std::string GetDeviceLevelDataForReport() const;

private:
    DeviceStorageModel* Find(parkObjIdEnum deviceId) const;
    const DeviceConfig* Next(const DeviceStorageModel& device) const;  // none at the highest level
    GamePlayStorageModel* storage = nullptr;
};
