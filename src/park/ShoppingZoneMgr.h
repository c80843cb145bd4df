#pragma once

#include "engine/Component.h"
#include "park/ServicePlaces.h"

// The shops: shelves where guests look around, two in front of each, and a cashier where they pay.
class ShoppingZoneMgr final : public Component
{
public:
    static inline ShoppingZoneMgr* instance = nullptr;

    ShoppingZoneMgr();
    ~ShoppingZoneMgr() override { instance = nullptr; }

    static int CountShelves(int deviceNum);             // how many stand there, by the DeviceNum of the shelves

    ServicePlaces shelves, cashier;
    int enterPoint, leavePoint;
};
