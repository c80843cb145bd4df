#pragma once

#include "core/ConfigTable.h"

struct WaiterConfig
{
    int id;
    std::string img;
};

class WaiterConfigMgr : public Singleton<WaiterConfigMgr>
{
public:
    std::vector<int> GetAllWaiterIdList() const { return {0, 1}; }

private:
    const std::vector<WaiterConfig> rows = {{0, "WaiterBoy"}, {1, "WaiterGirl"}};
};
