/*
 * Keeps the running flag, the red points and the unlocking of the treasure hunt up to date, and
 * checks regularly for free starts to bring back.
 */
#include "themes/TreasureHuntMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "engine/Clock.h"
#include "state/TreasureChestDataHandler.h"
#include "state/TreasureHuntDataHandler.h"
#include "ui/RedPoint.h"

namespace {
TreasureHuntDataHandler& Hunts() { return *TreasureHuntDataHandler::instance; }
}

void TreasureHuntMgr::Woken()
{
    // After this reset, the flag here follows only the event.
    Hunts().isTreasureHuntRunning = false;
    EventMgr::treasureHuntStartOrEnd.Add(*this, [](bool starts) { Hunts().isTreasureHuntRunning = starts; });
    RedPointMgr::instance->SetRule(RedPointPos::HaveFreeTreasureHuntTimes, [] {
        return Hunts().IsUnlockTreasureHunt() && Hunts().GetFreeStarts().remaining > 0;
    });
    RedPointMgr::instance->SetRule(RedPointPos::IllustratedBookCanOpenSnowSculptureChest,
                                   [] { return TreasureChestDataHandler::instance->CanOpenChest(); });
    gate.Watch(GameConfig::treasureHuntUnlockNeedExp, [](Gate::Opening) {
        // The gate may open for a hunt that is unlocked already, which is then left alone.
        if (!Hunts().IsUnlockTreasureHunt())
            Hunts().TryUnlockTreasureHunt();
    });
    Clock::instance->Every(*this, 1, [] { Hunts().CheckAndRecoverFreeStartTimes(); });
}
