#pragma once

#include "core/ItemData.h"
#include "engine/Enum.h"
#include "engine/Geometry.h"

#include <vector>

enum class MaterialZoneIdEnum : int;
enum class ThemeTypeEnum : int;
enum class ThemeEveryDayTaskTypeEnum : int;
enum class ThemeChallengeTaskTypeEnum : int;
enum class TreasureChestIdEnum : int;

NAMED_ENUM(MaterialPitStateEnum, Locked, Working, Idle, Complete)
NAMED_ENUM(OrderTypeEnum, Ad, Material)
NAMED_ENUM(OrderStateEnum, UnComplete, Complete, Delete)
NAMED_ENUM(OrderQualityEnum, Simple, Medium, Difficulty)

// What is saved of materials, orders, sculptures, chests and theme tasks. Times are Unix seconds.

struct MaterialStorageModel
{
    int id = 0;
    bool isUnlock = false;

    void Members(auto& record)
    {
        record("id", id);
        record("isUnlock", isUnlock);
    }
};

struct MaterialPitStorageModel
{
    int id = 0;
    MaterialPitStateEnum state = {};
    int materialItemId = 0;
    int64_t startWorkingTime = 0;                   // 0 when it is not working

    void Members(auto& record)
    {
        record("id", id);
        record("state", state);
        record("materialItemId", materialItemId);
        record("startWorkingTime", startWorkingTime);
    }
};

struct MaterialZoneStorageModel
{
    MaterialZoneIdEnum id = {};
    bool isUnlock = false;

    void Members(auto& record)
    {
        record("id", id);
        record("isUnlock", isUnlock);
    }
};

struct Order
{
    int id = 0;
    OrderTypeEnum orderType = {};
    OrderStateEnum orderState = {};
    OrderQualityEnum orderQuality = {};
    int guestId = 0;
    int waiterId = 0;
    BigNumItemData rewardCoinValue;
    std::vector<BigNumItemData> needMaterials;
    Vec2 centerPoint;
    int64_t deleteOrderTimeSec = 0;

    void Members(auto& record)
    {
        record("id", id);
        record("orderType", orderType);
        record("orderState", orderState);
        record("orderQuality", orderQuality);
        record("guestId", guestId);
        record("waiterId", waiterId);
        record("rewardCoinValue", rewardCoinValue);
        record("needMaterials", needMaterials);
        record("centerPoint", centerPoint);
        record("deleteOrderTimeSec", deleteOrderTimeSec);
    }
};

struct SnowSculptureStorageModel
{
    int id = 0;
    bool isUnlocked = false;
    bool isNew = false;
    int level = 1;
    int exp = 0;

    void Members(auto& record)
    {
        record("id", id);
        record("isUnlocked", isUnlocked);
        record("isNew", isNew);
        record("level", level);
        record("exp", exp);
    }
};

struct TreasureChestStorageModel
{
    TreasureChestIdEnum chestId = {};
    int level = 1;
    bool isOpenedLastChest = false;

    void Members(auto& record)
    {
        record("chestId", chestId);
        record("level", level);
        record("isOpenedLastChest", isOpenedLastChest);
    }
};

template <class Task>
struct ThemeTaskStorageModel
{
    ThemeTypeEnum themeType = {};
    Task taskType = {};
    int curNum = 0;
    int taskTime = 0;

    void Members(auto& record)
    {
        record("themeType", themeType);
        record("taskType", taskType);
        record("curNum", curNum);
        record("taskTime", taskTime);
    }
};
using ThemeEveryDayTaskStorageModel = ThemeTaskStorageModel<ThemeEveryDayTaskTypeEnum>;
using ThemeChallengeTaskStorageModel = ThemeTaskStorageModel<ThemeChallengeTaskTypeEnum>;
