#pragma once

#include "core/ConfigCells.h"
#include "core/ConfigTable.h"

#include <array>

enum class OrderQualityEnum : int;

// What orders ask for, and how many the board holds.

struct OrderMaterialTypeConfig
{
    OrderQualityEnum orderQuality = {};
    int materialNo = 0;
    int orderQualityWeights = 0;                        // weight of the quality, taken from its first row
    std::vector<int> materialIdRange;
    std::array<MaterialCount, 2> materialNumRange;       // from, to

    void Members(auto& record)
    {
        record("orderQuality", orderQuality);
        record("materialNo", materialNo);
        record("orderQualityWeights", orderQualityWeights);
        record("materialIdRange", materialIdRange);
        record("materialNumRange", materialNumRange);
    }
};

struct OrderNumConfig
{
    int unlockedMaterialNum = 0;
    int orderMaxNum = 0;

    void Members(auto& record)
    {
        record("unlockedMaterialNum", unlockedMaterialNum);
        record("orderMaxNum", orderMaxNum);
    }
};

class OrderConfigMgr : public Singleton<OrderConfigMgr>
{
public:
    void Init();

    std::vector<const OrderMaterialTypeConfig*> GetAllOrderMaterialTypeConfigsInOrderQuality(
        OrderQualityEnum orderQuality) const;

    // The material that must be unlocked before this quality is offered: the first one of its last row. 0 when it has no rows.
    int GetFirstMaterialIdOfOrderQuality(OrderQualityEnum orderQuality) const;

    int GetOrderNumByUnlockedMaterialNum(int unlockedMaterialNum) const;

private:
    std::vector<OrderMaterialTypeConfig> materials;
    std::vector<OrderNumConfig> numbers;
};
