/*
 * Loads the table of function cards and finds a card's settings by its item id. Init has to run
 * before any lookup, because until then the table is empty and nothing is found.
 */
#pragma once

#include "core/ConfigTable.h"
#include "engine/Enum.h"

NAMED_ENUM(FunctionCardTypeId,
    None, NoAdCard, MaterialTimeCard, CoinCard, ProfitMultipleCard, GuestGenerateSpeedCard, GuestWalkSpeedCard,
    GetGuestCard, TreasureHuntCard, SatisfactionCard)

struct FunctionCardConfig
{
    int itemId = 0;
    FunctionCardTypeId typeId = {};
    bool isActiveUse = false;                           // can be used from the bag
    int effectiveTime = 0;                              // of a coin card: minutes of income
    int effectiveMultiple = 0;

    void Members(auto& record)
    {
        record("itemId", itemId);
        record("typeId", typeId);
        record("isActiveUse", isActiveUse);
        record("effectiveTime", effectiveTime);
        record("effectiveMultiple", effectiveMultiple);
    }
};

class FunctionCardConfigMgr : public Singleton<FunctionCardConfigMgr>
{
public:
    // Assigns the whole table, so a second call replaces the rows instead of adding to them.
    // Pointers and references to the old rows are then no longer valid.
    void Init() { rows = ReadTable<FunctionCardConfig>("function_card_config"); }

    const std::vector<FunctionCardConfig>& GetAllFunctionCardConfigs() const { return rows; }
    // Points into rows, which this class keeps owning. The result is null when no card has this
    // id, so callers must test it.
    const FunctionCardConfig* GetItemConfigById(int id) const { return First(rows, &FunctionCardConfig::itemId, id); }

private:
    std::vector<FunctionCardConfig> rows;
};
