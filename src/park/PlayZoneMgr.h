#pragma once

#include "engine/Component.h"
#include "park/ServicePlaces.h"

// The arcade: four machines, each with a game of its own.
class PlayZoneMgr final : public Component
{
public:
    static inline PlayZoneMgr* instance = nullptr;

    PlayZoneMgr();
    ~PlayZoneMgr() override { instance = nullptr; }

    ServicePlaces machines;
};
