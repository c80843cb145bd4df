#include "themes/ChristmasPenguin.h"

#include "core/RandomUtil.h"
#include "engine/Particles.h"
#include "guests/WalkGraph.h"
#include "state/ZoneDataHandler.h"

namespace {

constexpr float Size = .85f;

const ParticleStyle Sweets = {
    .pictures = {"ui/icon_candy"}, .rate = 0, .burst = 7, .loop = false, .life = {.7f, 1}, .speed = {1.6f, 2.6f}, .angle = 90,
    .spread = 90, .gravity = {0, -5}, .size = {.3f, .45f}, .sizes = {.5f, 1, 1, 0}, .turn = {-40, 40}, .spin = {-220, 220}};

}

ChristmasPenguin& ChristmasPenguin::Create(Node& container, int look)
{
    Node& node = container.AddChild("ChristmasPenguin");
    node.scale = {Size, Size};
    node.position = GetStandPoints()[0];
    return node.Add<ChristmasPenguin>(node, "penguin_" + std::to_string(look));
}

ChristmasPenguin::ChristmasPenguin(Node& node, const std::string& skin)
    : Walker(node, "guest_front", "guest_back", skin, "walk1")
{
}

std::vector<Vec2> ChristmasPenguin::GetStandPoints()
{
    std::vector<Vec2> points;
    for (const MapPoint& point : ParkMap::Get().Place<std::vector<MapPoint>>("Themes", "penguinStandPoint1"))
        points.push_back(point);
    const ZoneDataHandler& zones = *ZoneDataHandler::instance;
    if (!zones.IsZoneUnlock(parkObjIdEnum::PlaySnowZone))
        points.resize(zones.IsZoneUnlock(parkObjIdEnum::SnowSculptureZone) ? 4 : 3);
    return points;
}

Routine ChristmasPenguin::Wander()
{
    const WalkGraph& graph = WalkGraph::Get();
    for (;;) {
        std::vector<Vec2> points = GetStandPoints();
        std::erase_if(points, [this](Vec2 point) { return Distance(point, GetPosition()) < .1f; });
        Vec2 target = RandomUtil::RandomInList(points);
        std::vector<Vec2> way = graph.FindPath(GetPosition(), graph.FindClosestNodeByPos(target)).pointList;
        way.push_back(target);
        co_await Move(way);
        FaceByDirection(Direction::Down);
        PlayAnim("stand2");
        co_await Seconds(2);
        PlayAnim("shout2", false);
        Node& sweets = GetNode().AddChild("candy");
        sweets.position.y = .6f;
        sweets.Add<Particles>(Sweets);
        co_await Seconds(1.2f);
        sweets.Destroy();
        PlayAnim("stand1");
        co_await Seconds(2);
    }
}
