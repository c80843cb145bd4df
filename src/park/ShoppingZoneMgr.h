#pragma once

#include "engine/Component.h"
#include "park/ServicePlaces.h"

// The shops: shelves where guests look around, two before each, and a cashier where they pay for it.
class ShoppingZoneMgr final : public Component
{
public:
    static inline ShoppingZoneMgr* instance = nullptr;

    ShoppingZoneMgr();
    ~ShoppingZoneMgr() override { instance = nullptr; }

    static int CountShelves(int deviceNum);             // that stand there, by a property of the shelves

    ServicePlaces shelves, cashier;
    int enterPoint, leavePoint;
};
