#pragma once

#include "core/PageHold.h"
#include "core/ParkIds.h"
#include "engine/Button.h"

// The quick-upgrade list over the main page, with the state of every building. A tap on one that can be upgraded shows
// it in the park, with its properties around it.
class ConvenientUpgradeDialog final : public Component
{
public:
    static inline ConvenientUpgradeDialog* instance = nullptr;      // the open one

    static void Open();
    ConvenientUpgradeDialog() { instance = this; }
    ~ConvenientUpgradeDialog() override { instance = nullptr; }

    void Woken() override;

    Button* GetItem(parkObjIdEnum building) const;
    void Leave();                                       // without a sound: something else was opened

private:
    void AddBuilding(parkObjIdEnum building, float place);
    void Close();

    Node *bubble = nullptr, *rows = nullptr;
    double cameAt = 0;                                  // when its rows have their full size
    bool isLeaving = false;
    PageHold hold;
};
