#pragma once

#include "engine/Component.h"
#include "engine/Owner.h"

#include <vector>

class Guest;

// Counts the guests in the park, and knows how many it holds. A guest counts from the rental desk on.
class MainZoneMgr final : public Component
{
public:
    static inline MainZoneMgr* instance = nullptr;

    MainZoneMgr();
    ~MainZoneMgr() override { instance = nullptr; }

    int GetNumInPark() const { return int(guests.size()); }
    int GetParkMaxGuestNum() const;
    bool CanGuestEnter() const { return GetNumInPark() < GetParkMaxGuestNum(); }
    float GetGuestFullRate() const { return float(GetNumInPark()) / float(GetParkMaxGuestNum()); }

private:
    void UpdateDisplay() const;

    std::vector<const Guest*> guests;
};
