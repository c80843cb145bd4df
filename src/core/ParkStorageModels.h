/*
 * Holds the saved state of the park as plain structs, each of which lists its fields in Members by
 * passing them with their names to a record. The quoted names are what the record gets to see, so
 * a C++ field can be renamed freely while its quoted name stays as saved files have it. Objects
 * are referred to by id, and what the tables say about them is not repeated here.
 */
#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"
#include "engine/Enum.h"

#include <vector>

// A new MainTaskStorageModel sets its state with {}, which is the value 0, so NotReceive has to
// stay first.
NAMED_ENUM(TaskStateEnum, NotReceive, InProgress, CompleteButNotReceiveReward, Complete)

// What is saved of the park's zones, buildings, devices and guests.

struct PairIdLevel
{
    int id = 0;                                     // a PropertyIdEnum
    int level = 0;

    // A template over the record, so one list of fields serves whatever kind of record is passed
    // in.
    void Members(auto& record)
    {
        record("id", id);
        record("level", level);
    }
};

struct BuildingStorageModel
{
    parkObjIdEnum id = {};
    int starNum = 0;                                // within the phase
    bool isUnlocked = false;
    // A new building starts in phase 1, though with 0 stars.
    int phase = 1;
    std::vector<PairIdLevel> propertyLevelList;

    void Members(auto& record)
    {
        record("id", id);
        record("starNum", starNum);
        record("isUnlocked", isUnlocked);
        record("phase", phase);
        record("propertyLevelList", propertyLevelList);
    }
};

struct DeviceStorageModel
{
    parkObjIdEnum id = {};
    bool isUnlock = false;
    int level = 0;
    BigNumber storeCoin;                            // not read: stored coins are a list of their own

    void Members(auto& record)
    {
        record("id", id);
        record("isUnlock", isUnlock);
        record("level", level);
        record("storeCoin", storeCoin);
    }
};

struct ZoneStorageModel
{
    parkObjIdEnum zoneId = {};
    bool isUnlock = false;

    void Members(auto& record)
    {
        record("zoneId", zoneId);
        record("isUnlock", isUnlock);
    }
};

struct StoreCoinStorage
{
    // An int rather than a parkObjIdEnum, so compare it with int(id) of the device or building.
    int id = 0;                                     // a device or a building
    BigNumber storeNum;

    void Members(auto& record)
    {
        record("id", id);
        record("storeNum", storeNum);
    }
};

struct GuestStorageModel
{
    int id = 0;
    bool isUnlock = false;
    int level = 0;
    int guestExp = 0;

    void Members(auto& record)
    {
        record("id", id);
        record("isUnlock", isUnlock);
        record("level", level);
        record("guestExp", guestExp);
    }
};

struct MascotClickCDTimeRecorder
{
    int totalSec = 0;                               // seconds left to wait

    void Members(auto& record)
    {
        record("totalSec", totalSec);
    }
};

struct MainTaskStorageModel
{
    int taskId = 0;
    float progress = 0;
    float totalProgress = 0;
    TaskStateEnum taskState = {};

    void Members(auto& record)
    {
        record("taskId", taskId);
        record("progress", progress);
        record("totalProgress", totalProgress);
        record("taskState", taskState);
    }
};
