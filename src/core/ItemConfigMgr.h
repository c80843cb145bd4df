/*
 * Loads the table of items and looks up an item's name, picture and kind by id. Init comes first,
 * since the table is empty before it.
 */
#pragma once

#include "core/ConfigTable.h"
#include "engine/Enum.h"

NAMED_ENUM(ItemMainType, None, Money, FunctionCard, SnowSculpture)

struct ItemConfig
{
    int id = 0;
    std::string name;
    std::string img;
    std::string desc;
    ItemMainType mainType = {};
    int subType = 0;                                    // of cards, see FuncCardSubType

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("img", img);
        record("desc", desc);
        record("mainType", mainType);
        record("subType", subType);
    }
};

class ItemConfigMgr : public Singleton<ItemConfigMgr>
{
public:
    void Init() { rows = ReadTable<ItemConfig>("item_config"); }

    // Null for an unknown id. Otherwise it points into rows and lasts until Init runs again.
    const ItemConfig* GetItemConfigById(int id) const { return First(rows, &ItemConfig::id, id); }

private:
    std::vector<ItemConfig> rows;
};
