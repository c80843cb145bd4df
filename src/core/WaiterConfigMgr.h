#pragma once

#include "core/Singleton.h"

#include <string>
#include <vector>

// The waiters who ask for the orders that are paid for with an advert.
class WaiterConfigMgr : public Singleton<WaiterConfigMgr>
{
public:
    std::vector<int> GetAllWaiterIdList() const { return {0, 1}; }
    std::string GetWaiterImg(int id) const { return id == 0 ? "waiterBoy" : "waiterGirl"; }
};
