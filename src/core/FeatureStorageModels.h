/*
 * Plain records of what the player has achieved with materials, orders, sculptures, chests, hunts
 * and theme tasks. They hold no game logic: each struct offers a Members template that hands its
 * saved fields, one by one and by reference, to whatever visitor is passed in, so one list can
 * serve both reading and writing. GamePlayStorageModel gathers most of them in vectors, while the
 * hunt types nest: a HuntStorageModel owns its tiles and awards, and each tile owns its piece. A
 * field that is missing from Members stays out of that exchange and keeps its default.
 */
#pragma once

#include "core/ItemData.h"
#include "engine/Enum.h"
#include "engine/Geometry.h"

#include <string>
#include <vector>

// Naming the underlying type makes these enums complete here, so the structs below can hold them
// by value without the headers that list their enumerators. The definitions must use int as well,
// or the compiler rejects them.
enum class MaterialZoneIdEnum : int;
enum class ThemeTypeEnum : int;
enum class ThemeEveryDayTaskTypeEnum : int;
enum class ThemeChallengeTaskTypeEnum : int;
enum class TreasureChestIdEnum : int;
enum class TreasureHuntPieceTypeEnum : int;
enum class TreasureHuntFunctionPieceIdEnum : int;
enum class TreasureHuntRewardPieceTypeEnum : int;
enum class TreasureHuntClearanceRewardTypeEnum : int;

// The enumerator with value zero is what "= {}" gives a field, and here that is the first in each
// list. A new pit is therefore Locked, and a new order is an uncompleted, simple Ad order. Putting
// another name in front would change these starting states.
NAMED_ENUM(MaterialPitStateEnum, Locked, Working, Idle, Complete)
NAMED_ENUM(OrderTypeEnum, Ad, Material)
NAMED_ENUM(OrderStateEnum, UnComplete, Complete, Delete)
NAMED_ENUM(OrderQualityEnum, Simple, Medium, Difficulty)
NAMED_ENUM(AwardType, Coin, SnowSculpture, FunctionCard, Material)
NAMED_ENUM(HuntState, Digging, Buried, Over)

// What is saved of materials, orders, sculptures, chests, hunts and theme tasks. Times are Unix seconds.

struct MaterialStorageModel
{
    int id = 0;
    bool isUnlock = false;

    void Members(auto& record)
    {
        // The string is a literal of its own, so renaming the C++ field leaves the stored name as
        // it is.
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
    // A list, because one order may ask for several materials at once. Each entry carries its own
    // item and amount, in the same type as the reward.
    std::vector<BigNumItemData> needMaterials;
    Vec2 centerPoint;
    // 64 bits wide, like the other Unix times here, since a signed 32-bit count of seconds runs
    // out in 2038.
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
    // Levels count from 1 while experience starts at 0. Nothing in this struct holds the level to
    // GameConfig::snowSculptureMaxLevel, so code that raises it has to.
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

// What lies under one tile of a board. Fields that a kind of piece doesn't use stay empty.
struct TreasureHuntPieceDto
{
    TreasureHuntPieceTypeEnum pieceType = {};
    TreasureHuntFunctionPieceIdEnum functionPieceId = {};
    TreasureHuntRewardPieceTypeEnum rewardPieceType = {};
    int rewardPieceItemId = 0, rewardPieceItemNum = 0;
    std::string img = {};

    void Members(auto& record)
    {
        record("pieceType", pieceType);
        record("functionPieceId", functionPieceId);
        record("rewardPieceType", rewardPieceType);
        record("rewardPieceItemId", rewardPieceItemId);
        record("rewardPieceItemNum", rewardPieceItemNum);
        record("img", img);
    }
};

// The reward for clearing a level.
struct TreasureHuntClearanceRewardDto
{
    int levelId = 0;
    TreasureHuntClearanceRewardTypeEnum rewardType = {};
    int itemId = 0, itemNum = 0;
    std::string img = {};

    void Members(auto& record)
    {
        record("levelId", levelId);
        record("rewardType", rewardType);
        record("itemId", itemId);
        record("itemNum", itemNum);
        record("img", img);
    }
};

// Something that a hunt has found so far. Coins are kept as seconds of income, which the sculptures of the same hunt raise.
struct AwardViewData
{
    AwardType awardType = {};
    int num = 0;
    int rewardPieceItemId = 0;
    BigNumber paid = {};                            // coins that were paid. Not saved, as the hunt is over by then

    void Members(auto& record)
    {
        record("awardType", awardType);
        record("num", num);
        record("rewardPieceItemId", rewardPieceItemId);
    }
};

// The piece is stored even while the tile is closed, so a hunt that is loaded again hides the same
// things in the same places.
struct HuntTile
{
    TreasureHuntPieceDto piece;
    bool isOpen = false;

    void Members(auto& record)
    {
        record("piece", piece);
        record("isOpen", isOpen);
    }
};

// A hunt that is under way. One that was only paid for has no tiles yet.
struct HuntStorageModel
{
    std::vector<TreasureHuntClearanceRewardDto> clearanceRewards;
    std::vector<HuntTile> tiles;
    // The number of columns is not stored here, so a reader must know it to find a cell. With five
    // columns, row 2 and column 3, both counted from zero, are entry 2 * 5 + 3 = 13. Entries are
    // numbers rather than tiles, which lets several cells refer to one tile.
    std::vector<int> board;                         // the tile on each cell, row by row
    std::vector<AwardViewData> awards;
    int level = 1, steps = 0, needStep = 0;
    HuntState state = HuntState::Digging;
    bool wasRevived = false, isWon = false;
    bool isGift = false;                            // the tutorial's free hunt: its rescue is free, too

    void Members(auto& record)
    {
        record("clearanceRewards", clearanceRewards);
        record("tiles", tiles);
        record("board", board);
        record("awards", awards);
        record("level", level);
        record("steps", steps);
        record("needStep", needStep);
        record("state", state);
        record("wasRevived", wasRevived);
        record("isWon", isWon);
        record("isGift", isGift);
    }
};

// Daily and challenge tasks have the same fields and differ only in the enum of taskType. The
// parameter keeps them separate types, so a task of one kind can't slip into the list of the
// other.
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
