#pragma once

#include "core/TreasureChestConfigMgr.h"
#include "state/DataHandlerCallResult.h"

struct GamePlayStorageModel;
struct TreasureChestStorageModel;

// The chest of the sculpture book. So many kinds of sculptures open it; the next one then wants more, up to the fifth.
class TreasureChestDataHandler
{
public:
    static inline TreasureChestDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    const TreasureChestConfig* GetChest() const;        // the one to be opened next; none after the last
    bool CanOpenChest() const;
    DataHandlerCallResult TryOpenChest();
    void DefaultChest();                                // the first is to be opened; for tests

private:
    TreasureChestStorageModel& Find() const;
    GamePlayStorageModel* storage = nullptr;
};
