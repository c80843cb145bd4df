#pragma once

#include "core/TreasureChestConfigMgr.h"
#include "state/DataHandlerCallResult.h"

struct GamePlayStorageModel;
struct TreasureChestStorageModel;

// The chest of the sculpture book. A number of different sculptures opens it; the next one asks for more, up to the fifth.
class TreasureChestDataHandler
{
public:
    static inline TreasureChestDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    const TreasureChestConfig* GetChest() const;        // the one to be opened next; none after the last
    bool CanOpenChest() const;
    DataHandlerCallResult TryOpenChest();
    void DefaultChest();                                // back to the first one; for tests

private:
    TreasureChestStorageModel& Find() const;
    GamePlayStorageModel* storage = nullptr;
};
