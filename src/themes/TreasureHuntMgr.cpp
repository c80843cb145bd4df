#include "themes/TreasureHuntMgr.h"

#include "core/EventMgr.h"
#include "core/TimeMgr.h"
#include "state/TreasureChestDataHandler.h"
#include "state/TreasureHuntDataHandler.h"
#include "ui/RedPoint.h"

void TreasureHuntMgr::Woken()
{
    TreasureHuntDataHandler::instance->isTreasureHuntRunning = false;
    EventMgr::treasureHuntStartOrEnd.Add(
        *this, [](bool starts) { TreasureHuntDataHandler::instance->isTreasureHuntRunning = starts; });
    RedPointMgr::instance->SetRule(RedPointPos::HaveFreeTreasureHuntTimes, [] {
        TreasureHuntDataHandler& hunts = *TreasureHuntDataHandler::instance;
        return hunts.IsUnlockTreasureHunt() && hunts.GetFreeStarts().remaining > 0;
    });
    RedPointMgr::instance->SetRule(RedPointPos::IllustratedBookMainPageButton,
                                   [] { return TreasureChestDataHandler::instance->CanOpenChest(); });
    if (TreasureHuntDataHandler::instance->IsUnlockTreasureHunt())
        Start();
    else
        EventMgr::expChange.Add(*this, [this] {
            if (!TreasureHuntDataHandler::instance->IsUnlockTreasureHunt()
                && TreasureHuntDataHandler::instance->TryUnlockTreasureHunt())
                Start();
        });
}

void TreasureHuntMgr::Start()
{
    TimeMgr::instance->IntervalByTimer(*this, 1, [] { TreasureHuntDataHandler::instance->CheckAndRecoverFreeStartTimes(); });
}
