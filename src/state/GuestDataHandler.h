#pragma once

#include "core/ParkIds.h"
#include "state/DataHandlerCallResult.h"

#include <string>
#include <vector>

struct GamePlayStorageModel;
struct GuestConfig;
struct GuestStorageModel;

// What the guest book shows of a kind.
struct GuestInfoDto
{
    const GuestConfig* guestConfig = nullptr;
    int level = 0, exp = 0, upToNextLevelNeedExp = 0;
    float nowProfit = 0, nextLevelProfit = 0, attributeValue = 0;
};

// The level and experience of a kind, now or after a gain.
struct GuestProgress
{
    int level = 1, exp = 0;
    int upToNextLevelNeedExp = -1;
    float attributeValue = 0;
};

// The kinds of guests: which may come, their levels, and what they pay. Each kind has favourite places, where it pays
// more as its level rises. Pupils pay an extra three times the price everywhere.
class GuestDataHandler
{
public:
    static inline GuestDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool TryUnlockGuest(int guestId);                   // false only when there is no such kind
    bool IsUnlock(int guestId) const;
    std::vector<int> GetUnlockedGuestList() const;      // without pupils
    int GetGuestCurUnlockNum() const;
    int GetGuestTotalNum() const;

    bool IsGuestMaxLevel(int guestId) const;
    DataHandlerCallResult TryGainExp(int guestId, int getExpValue);
    GuestProgress GetGuestLevelAndExp(int guestId) const { return GetGuestLevelAndExpAfterGetExp(guestId, 0); }
    GuestProgress GetGuestLevelAndExpAfterGetExp(int guestId, int getExpValue) const;

    GuestInfoDto GetGuestInfoDto(int guestId) const;
    std::vector<GuestInfoDto> GetAllGuestInfoDtos() const;

    float GuestExtraProfitRate(int guestId) const;      // added to the park's rate: 3 for pupils, otherwise 0
    float GetGuestCurProfit(int guestId, parkObjIdEnum parkObjId) const;        // multiplies the park's rate

private:
    GuestStorageModel* Find(int guestId) const;
    GamePlayStorageModel* storage = nullptr;
};
