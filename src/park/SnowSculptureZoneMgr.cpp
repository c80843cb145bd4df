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

constexpr parkObjIdEnum Bases[] = {SnowSculptureBase1, SnowSculptureBase2, SnowSculptureBase3, SnowSculptureBase4,
                                   SnowSculptureBase5};

// Pedestal by pedestal, as GetFreeBases expects
std::vector<ServicePlace> GetWatchPoints()
{
    std::vector<ServicePlace> points;
    using Around = std::map<std::string, std::vector<std::string>>;
    for (auto& [pedestal, nodes] : ParkMap::Get().Place<Around>("SnowSculptureZone", "watchNodes"))
        for (int node : WalkGraph::Get().GetIds(nodes))
            points.push_back({parkObjIdEnum(std::stoi(pedestal)), node, WalkGraph::Get().GetPosition(node)});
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
    watchPoints.isOpen = [this](int point) { return OnPedestal(watchPoints[point].device) != 0; };
    ticketLine.duration = GameConfig::snowSculptureLineDuration;
    ticketLine.mayServe = [this] {
        int most = GamePropertyMgr::instance->TryGetPropertyValue(
            BuildingSnowSculpture, PropertyIdEnum::SnowSculptureGuestNum, 11);
        return visitors.Get() < most;
    };

    for (parkObjIdEnum id : Bases) {
        ParkObject* pedestal = snowSculptureBases[id] = FindParkObject(id);
        pedestal->GetNode().Add<TapArea>(Box{{-.6f, -.4f}, {.6f, 1.5f}}).click.Add(*this, [this] {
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
    for (auto [id, pedestal] : snowSculptureBases) {
        auto sculpture = SnowSculptureConfigMgr::instance->GetSnowSculptureConfigById(OnPedestal(id));
        pedestal->SetFigureOnTop(sculpture ? sculpture->imgInScene : "");
        pedestal->GetNode().Get<TapArea>()->takes = !sculpture && DeviceDataHandler::instance->IsDeviceUnlock(id);
    }
}

ParkObject* SnowSculptureZoneMgr::GetSnowSculptureBaseById(parkObjIdEnum id) const
{
    auto found = snowSculptureBases.find(id);
    return found == snowSculptureBases.end() ? nullptr : found->second;
}

std::vector<parkObjIdEnum> SnowSculptureZoneMgr::GetFreeBases() const
{
    std::vector<parkObjIdEnum> bases;
    for (int point : watchPoints.GetFree())
        if (parkObjIdEnum base = watchPoints[point].device; bases.empty() || bases.back() != base)
            bases.push_back(base);
    return bases;
}

std::vector<parkObjIdEnum> SnowSculptureZoneMgr::GetRandomFreeSnowSculptureBases(int num) const
{
    std::vector<parkObjIdEnum> bases = GetFreeBases();
    return RandomUtil::RandomMoreInList(bases, 1, std::min(num, int(bases.size())));
}
