#pragma once

#include "engine/Component.h"
#include "park/ServicePlaces.h"
#include "walkers/WalkGraph.h"

#include <vector>

// The food court: shops, a bar and tables. Shops and bar serve everybody at once, a chair takes one guest.
class FoodZoneMgr final : public Component
{
public:
    static inline FoodZoneMgr* instance = nullptr;

    FoodZoneMgr();
    ~FoodZoneMgr() override { instance = nullptr; }

    std::vector<DeviceNode> DrawShops() const;          // one to all that are open, in random order

    int GetBarTableInteractPoint() const;               // the node of one of its open seats; -1 while it is locked

    ServicePlaces chairs;                               // two at a table, the left one first

private:
    std::vector<DeviceNode> foodShops;
    std::vector<int> barNodes;
};
