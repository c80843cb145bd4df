/*
 * Lets guests into the two parts of the snow playground and moves the tubes. Each GuardedArea
 * hands the first guest of its queue a reply that holds a place in the count, so room comes back
 * when that reply is dropped. For a tube, Ski plays the way down and PullBack the way up; a ring's
 * number is its index in both `rings` and `ringPlaces`.
 */
#include "park/PlaySnowZoneMgr.h"

#include "core/GameConfig.h"
#include "core/Layers.h"
#include "engine/Image.h"
#include "engine/MotionClip.h"
#include "engine/Prop.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

#include <cmath>

namespace {

std::vector<ServicePlace> GetRides()
{
    std::vector<ServicePlace> rides;
    for (auto [ride, node] : DeviceNodesOf("PlaySnowZone", "rideNodes"))
        rides.push_back({ride, node, PlaceOf(ride)});
    return rides;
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
    // A first guest who is not yet in place holds back the whole queue. Join counts the newcomer
    // at once, before it has walked in.
    if (CountInside() < capacity() && first && first->IsInPlace())
        queue.TryReleaseOnePeople()->BeCalled({0, enterInsidePoint, guests.Join()});
}

// easyPlay is made before `rides`, which its lambda reads, so the capacity may not be asked for
// until construction is over. The park must be built already, with a tube on the map for each ring
// number.
PlaySnowZoneMgr::PlaySnowZoneMgr()
    : easyPlay("horse", [this] { return rides.CountOpen(); })
    , skiRing("tube", [] { return GameConfig::maxSkiRingNum; })
    , rides(GetRides(), GameConfig::rockingHorsePlayTime)
    , ringPlaces(GameConfig::maxSkiRingNum)
{
    instance = this;
    for (int number = 0; number < GameConfig::maxSkiRingNum; number++) {
        Node& node = FindParkObject(parkObjIdEnum::SkiRing, number)->GetNode();
        node.Add<ClipPlayer>();
        Vec2 start = PlaceOf(parkObjIdEnum::SkiRing, number);
        rings.push_back({&node, start, WalkGraph::Get().FindClosestNodeByPos(start, "PlaySnowZone")});
    }
}

Routine PlaySnowZoneMgr::Ski(int ring)
{
    Node& node = *rings[size_t(ring)].node;
    ClipPlayer& player = *node.Get<ClipPlayer>();
    // Clips are numbered from 1, so ring 0 plays ski_ring1.
    player.Play("ski_ring" + std::to_string(ring + 1));
    while (player.IsPlaying()) {
        node.sorting = On(Layer::Game, OrderAt(node.GetWorldPosition().y));
        co_await NextFrame();
    }
}

// A cord draws the tube back up its lane.
Routine PlaySnowZoneMgr::PullBack(Spot ring, [[maybe_unused]] ServeReply place)
{
    // Both arguments live in the coroutine's frame until it ends: `ring` keeps the tube taken and
    // `place`, though unread, keeps the guest counted as inside.
    auto [node, start, walkNode] = rings[size_t(ring.number)];
    // The cord is fixed 8% of the lane beyond the start, so it still has a length when the tube
    // arrives.
    Vec2 end = node->GetWorldPosition(), top = start + (start - end) * .08f;
    Prop cord(GetNode().AddChild("cord"));
    cord->Add<Sprite>("", Colour::Hex(0x3d4275));
    cord->sorting = On(Layer::GameSceneBottom, 50000);
    cord->pivot = {0, .5f};
    auto pull = [&](float way) {
        Vec2 place = Lerp(end, start, way), rest = top - place;
        node->SetWorldPosition(place);
        node->sorting = On(Layer::Game, OrderAt(place.y));
        cord->SetWorldPosition(place);
        cord->size = {rest.Length(), .04f};
        cord->turn = std::atan2(rest.y, rest.x) / Degree;
    };
    // Gives the cord its place and length before the hop, not only once the tween begins.
    pull(0);
    co_await Hop(*node, .25f, .35f);
    co_await StartTween(*node, 2, {.ease = Ease::InOutSine}, pull);
}
