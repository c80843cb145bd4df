#pragma once

#include "engine/Component.h"
#include "park/ServicePlaces.h"

#include <vector>

// The food court: stalls, a bar and tables. Stalls and bar serve everybody at once, a chair takes one guest.
class FoodZoneMgr final : public Component
{
public:
    static inline FoodZoneMgr* instance = nullptr;

    FoodZoneMgr();
    ~FoodZoneMgr() override { instance = nullptr; }

    int GetBarTableInteractPoint() const;               // the node of one of its open seats; -1 while it is locked

    ServicePlaces chairs;                               // two at a table, the left one first

private:
    std::vector<int> barNodes;
};
