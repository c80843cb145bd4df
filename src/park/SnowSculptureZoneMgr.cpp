#include "park/SnowSculptureZoneMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/RandomUtil.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/TimeMgr.h"
#include "engine/Touchable.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/SnowSculptureDataHandler.h"
#include "ui/WindowMgr.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

#include <algorithm>

using enum parkObjIdEnum;

namespace {

constexpr int Bases = 5;

parkObjIdEnum IdOf(int base) { return parkObjIdEnum(int(SnowSculptureBase1) + base); }

std::vector<ServicePlace> GetWatchPoints()
{
    std::vector<ServicePlace> points;
    for (const auto& around : ParkMap::Get().Place<std::vector<std::vector<std::string>>>("SnowSculptureZone", "watchNodes"))
        for (int node : WalkGraph::Get().GetIds(around))
            points.push_back({IdOf(int(points.size()) / SnowSculptureZoneMgr::WatchPointsEach), node,
                              WalkGraph::Get().GetPosition(node)});
    return points;
}

int OnPedestal(parkObjIdEnum pedestal) { return SnowSculptureDataHandler::instance->GetSnowSculptureOnPedestal(pedestal); }

}

SnowSculptureZoneMgr::SnowSculptureZoneMgr()
    : watchPoints(GetWatchPoints(), GameConfig::snowSculptureWatchDuration)
    , ticketLine(ParkMap::Get().Place<MapQueue>("SnowSculptureZone", "queue"),
                 [](Guest& guest) { PayAndShow(BuildingSnowSculpture, guest, guest.GetPosition()); })
    , queueEnterPoint(WalkGraph::Get().GetPosition(NodeOf("SnowSculptureZone", "queueEnterPoint")))
    , internalEnterPoint(NodeOf("SnowSculptureZone", "internalEnterPoint"))
{
    instance = this;
    watchPoints.isOpen = [](int point) { return OnPedestal(IdOf(point / WatchPointsEach)) != 0; };
    ticketLine.duration = GameConfig::snowSculptureLineDuration;
    ticketLine.mayServe = [this] {
        int most = GamePropertyMgr::instance->TryGetPropertyValue(
            BuildingSnowSculpture, PropertyIdEnum::SnowSculptureGuestNum, 11);
        return visitors.use_count() - 1 < most;
    };

    for (int base = 0; base < Bases; base++) {
        parkObjIdEnum id = IdOf(base);
        ParkObject* pedestal = FindParkObject(id);
        snowSculptureBases.push_back(pedestal);
        pedestal->GetNode().Add<TapArea>(Box{{-.6f, -.4f}, {.6f, 1.5f}}).click.Add(*this, [this, id] {
            if (!DeviceDataHandler::instance->IsDeviceUnlock(id) || OnPedestal(id) != 0)
                return;
            WindowMgr::instance->ShowAsync("GoTreasureHuntWindow");
            onClick.Raise();
        });
    }
    UpdateShowSculptures();
    EventMgr::getSnowSculpture.Add(*this, [this](int) {
        TimeMgr::instance->NextFrameDo(*this, [this] { UpdateShowSculptures(); });
    });
    EventMgr::deviceUpgradeEvent.Add(*this, [this](parkObjIdEnum) { UpdateShowSculptures(); });
    EventMgr::deviceUnlock.Add(*this, [this](parkObjIdEnum) { UpdateShowSculptures(); });
}

void SnowSculptureZoneMgr::UpdateShowSculptures()
{
    for (int base = 0; base < Bases; base++) {
        auto sculpture = SnowSculptureConfigMgr::instance->GetSnowSculptureConfigById(OnPedestal(IdOf(base)));
        snowSculptureBases[size_t(base)]->SetFigureOnTop(sculpture ? sculpture->imgInScene : "");
    }
}

ParkObject* SnowSculptureZoneMgr::GetSnowSculptureBaseById(parkObjIdEnum id) const
{
    int base = int(id) - int(SnowSculptureBase1);
    return base >= 0 && base < Bases ? snowSculptureBases[size_t(base)] : nullptr;
}

std::vector<int> SnowSculptureZoneMgr::GetFreeBases() const
{
    std::vector<int> bases;
    for (int point : watchPoints.GetFree())
        if (int base = point / WatchPointsEach; bases.empty() || bases.back() != base)
            bases.push_back(base);
    return bases;
}

std::vector<int> SnowSculptureZoneMgr::GetRandomFreeSnowSculptureBases(int num) const
{
    std::vector<int> bases = GetFreeBases();
    return RandomUtil::RandomMoreInList(bases, 1, std::min(num, int(bases.size())));
}
