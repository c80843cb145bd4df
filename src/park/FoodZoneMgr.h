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

    int GetBarTableInteractPoint() const;               // the walk node of a random open seat; -1 while the bar is locked

    ServicePlaces chairs;                               // two at a table, the left one first

private:
    std::vector<int> barNodes;
};
