#include "park/PlaySnowZoneMgr.h"

#include "core/GameConfig.h"
#include "core/Layers.h"
#include "engine/MotionClip.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

namespace {

std::vector<ServicePlace> GetHorses()
{
    std::vector<ServicePlace> horses;
    for (auto [horse, node] : DeviceNodesOf("PlaySnowZone", "horseNodes"))
        horses.push_back({horse, node, PlaceOf(horse)});
    return horses;
}

}

GuardedArea::GuardedArea(const std::string& name, std::function<int()> capacity)
    : queue(SlotsOf(ParkMap::Get().Place<MapQueue>("PlaySnowZone", name + "Queue")))
    , queueEnterNode(NodeOf("PlaySnowZone", name + "QueueEnter"))
    , leaveNode(NodeOf("PlaySnowZone", name + "LeavePoint"))
    , enterInsidePoint(WalkGraph::Get().GetPosition(NodeOf("PlaySnowZone", name + "InternalEnterPoint")))
    , capacity(std::move(capacity))
{
    Clock::instance->Every(*this, 1, [this] { ReleaseGuestIfNotFull(); });
}

void GuardedArea::ReleaseGuestIfNotFull()
{
    Queued first = queue.GetFirstObj();
    if (CountInside() < capacity() && first && first->IsInPlace())
        queue.TryReleaseOnePeople()->BeCalled({0, enterInsidePoint, guests});
}

PlaySnowZoneMgr::PlaySnowZoneMgr()
    : easyPlay("horse", [this] { return rockingHorses.CountOpen(); })
    , skiRing("tube", [] { return GameConfig::maxSkiRingNum; })
    , rockingHorses(GetHorses(), GameConfig::rockingHorsePlayTime)
    , ringPlaces(GameConfig::maxSkiRingNum)
{
    instance = this;
    for (int walkNode : NodesOf("PlaySnowZone", "tubeNodes")) {
        int number = int(rings.size());
        Node& node = FindParkObject(parkObjIdEnum::SkiRing, number)->GetNode();
        node.Add<ClipPlayer>();
        rings.push_back({&node, PlaceOf(parkObjIdEnum::SkiRing, number), walkNode});
    }
}

Routine PlaySnowZoneMgr::Ski(int ring)
{
    Node& node = *rings[size_t(ring)].node;
    ClipPlayer& player = *node.Get<ClipPlayer>();
    player.Play("ski_ring" + std::to_string(ring + 1));
    while (player.IsPlaying()) {
        node.sorting = On(Layer::Game, OrderAt(node.GetWorldPosition().y));
        co_await NextFrame();
    }
}

Routine PlaySnowZoneMgr::DropSkiRing(Spot ring)
{
    auto [node, start, walkNode] = rings[size_t(ring.number)];
    co_await FadeTo(*node, 0, .3f);
    node->SetWorldPosition(start + Vec2{0, 1.5f});
    node->sorting = On(Layer::Game, OrderAt(start.y));
    FadeTo(*node, 1, .2f);
    co_await MoveTo(*node, start, .4f, {.ease = Ease::InQuad});
}
