#pragma once

#include "core/Singleton.h"

#include <string>
#include <vector>

// Who asks for an order that an advert pays.
class WaiterConfigMgr : public Singleton<WaiterConfigMgr>
{
public:
    std::vector<int> GetAllWaiterIdList() const { return {0, 1}; }
    std::string GetWaiterImg(int id) const { return id == 0 ? "waiterBoy" : "waiterGirl"; }
};
