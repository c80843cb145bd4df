/*
 * Pays out one chest level by level and keeps its progress in a saved record. The record holds the
 * level to open next and a flag for the last chest; GetChest turns it into a config or null, and
 * CanOpenChest and TryOpenChest both build on that. Init has to run before the rest, because Find
 * dereferences the record without a test. The number of sculptures is only a threshold: opening a
 * chest does not spend them.
 */
#include "state/TreasureChestDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/ItemConfigMgr.h"
#include "core/Names.h"
#include "core/RedPointPos.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/SnowSculptureDataHandler.h"

#include <algorithm>

namespace {
constexpr TreasureChestIdEnum Sculptures = TreasureChestIdEnum::SnowSculptureTreasure;
}

void TreasureChestDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    if (!First(storage->treasureChests, &TreasureChestStorageModel::chestId, Sculptures))
        storage->treasureChests.push_back({Sculptures});
    TreasureChestStorageModel& chest = Find();
    // The level is brought into range before the flag is looked at. With level 5 opened as the
    // last and a maximum of 7, the chest becomes level 6 and its flag goes back to the default.
    chest.level = std::clamp(chest.level, 1, GameConfig::treasureChestMaxLevel);
    if (chest.isOpenedLastChest && chest.level < GameConfig::treasureChestMaxLevel)         // the last one in an older version
        chest = {Sculptures, chest.level + 1};
}

TreasureChestStorageModel& TreasureChestDataHandler::Find() const
{
    return *First(storage->treasureChests, &TreasureChestStorageModel::chestId, Sculptures);
}

const TreasureChestConfig* TreasureChestDataHandler::GetChest() const
{
    if (Find().isOpenedLastChest)
        return nullptr;
    return TreasureChestConfigMgr::instance->GetTreasureChestConfigByIdAndLevel(Sculptures, Find().level);
}

bool TreasureChestDataHandler::CanOpenChest() const
{
    const TreasureChestConfig* chest = GetChest();
    return chest && SnowSculptureDataHandler::instance->GetSnowSculptureCurNum() >= chest->condition;
}

DataHandlerCallResult TreasureChestDataHandler::TryOpenChest()
{
    const TreasureChestConfig* chest = GetChest();
    if (!chest)
        return DataHandlerCallResult::GetFail("宝箱已满级");
    if (!CanOpenChest())
        return DataHandlerCallResult::GetFail(
            "当前雪雕不够打开宝箱的条件，需要" + std::to_string(chest->condition) + "个雪雕");
    HeldEvents untilDone;
    for (const BigNumItemData& award : chest->awards) {
        const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(award.itemId);
        bool isCoins = item && item->mainType == ItemMainType::FunctionCard && item->subType == FuncCardSubType::coinCardForShow;
        // Coin cards are paid out as the coins they are worth; an award whose config is not found
        // is handed over as it stands.
        ItemDataHandler::instance->GainItem(isCoins ? BigNumItemData::GetCoin(ItemDataHandler::instance->CalculateCoinCardToCoinNum(
                                                          award.itemId, award.num))
                                                    : award);
    }
    if (TreasureChestStorageModel& saved = Find(); saved.level >= GameConfig::treasureChestMaxLevel)
        saved.isOpenedLastChest = true;
    else
        saved.level++;
    // Asks about the next chest, so it must follow the level change. With 25 sculptures and a next
    // condition of 20 the red point stays; after the last chest GetChest gives null and the point
    // is cleared.
    if (!CanOpenChest())
        HeldEvents::Tell(EventMgr::RedPointClearEvent, RedPointPos::IllustratedBookCanOpenSnowSculptureChest);
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

void TreasureChestDataHandler::DefaultChest()
{
    Find() = {Sculptures};
}
