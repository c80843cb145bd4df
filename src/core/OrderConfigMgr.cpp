/*
 * Answers which materials an order quality asks for and how many orders fit, from two tables read
 * by Init.
 */
#include "core/OrderConfigMgr.h"

#include <ranges>

void OrderConfigMgr::Init()
{
    materials = ReadTable<OrderMaterialTypeConfig>("order_material_type_config");
    numbers = ReadTable<OrderNumConfig>("order_num_config");
}

std::vector<const OrderMaterialTypeConfig*> OrderConfigMgr::GetAllOrderMaterialTypeConfigsInOrderQuality(
    OrderQualityEnum orderQuality) const
{
    return All(materials, &OrderMaterialTypeConfig::orderQuality, orderQuality);
}

int OrderConfigMgr::GetFirstMaterialIdOfOrderQuality(OrderQualityEnum orderQuality) const
{
    auto rows = GetAllOrderMaterialTypeConfigsInOrderQuality(orderQuality);
    // Either list may be empty, and back() or [0] would then be undefined.
    return rows.empty() || rows.back()->materialIdRange.empty() ? 0 : rows.back()->materialIdRange[0];
}

int OrderConfigMgr::GetOrderNumByUnlockedMaterialNum(int unlockedMaterialNum) const
{
    // Searching from the end needs rows in ascending order: with rows 0, 3 and 6, four unlocked
    // materials select row 3.
    for (const OrderNumConfig& row : numbers | std::views::reverse)
        if (row.unlockedMaterialNum <= unlockedMaterialNum)
            return row.orderMaxNum;
    return 0;
}
