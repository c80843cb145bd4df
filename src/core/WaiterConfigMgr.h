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
    const WaiterConfig* GetWaiterConfigById(int id) const { return First(rows, &WaiterConfig::id, id); }
    std::vector<int> GetAllWaiterIdList() const { return {0, 1}; }

private:
    const std::vector<WaiterConfig> rows = {{0, "WaiterBoy"}, {1, "WaiterGirl"}};
};
