#pragma once

#include "core/PageHold.h"
#include "core/ParkIds.h"
#include "engine/Button.h"

// The quick-upgrade list over the main page: how every building stands. Who can be upgraded is shown in the park, with
// its properties around it.
class ConvenientUpgradeDialog final : public Component
{
public:
    static inline ConvenientUpgradeDialog* instance = nullptr;      // the open one

    static void Open();
    ConvenientUpgradeDialog() { instance = this; }
    ~ConvenientUpgradeDialog() override { instance = nullptr; }

    void Woken() override;

    Button* GetItem(parkObjIdEnum building) const;
    void Leave();                                       // quietly: something else was opened

private:
    void AddBuilding(parkObjIdEnum building, float place);
    void Close();

    Node *bubble = nullptr, *rows = nullptr;
    double cameAt = 0;                                  // when its rows had grown
    bool isLeaving = false;
    PageHold hold;
};
