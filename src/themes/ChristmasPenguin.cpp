/*
 * Lets a costumed figure walk between points of the map for as long as it exists, with a throw of
 * sweets at each stop. A table gives each kind its skin, points, thrown picture and size. The
 * zones that are open decide how many of the points count, and Wander() asks for them anew before
 * each walk.
 */
#include "themes/ChristmasPenguin.h"

#include "core/RandomUtil.h"
#include "engine/Particles.h"
#include "guests/WalkGraph.h"
#include "state/ZoneDataHandler.h"

namespace {

struct Kind { const char *skin, *points, *thrown; float size; };

const Kind& Get(PenguinType type)
{
    // Indexed by the value of the type, so the rows must keep the order of PenguinType.
    static const Kind Kinds[] = {{"penguin", "penguinStandPoint1", "ui/icon_candy", .85f},
                                 {"panda", "penguinStandPoint1", "ui/icon_medal", 1.1f},
                                 {"hare", "penguinStandPoint2", "effects/star", 1}};
    return Kinds[size_t(type)];
}

// Seven pieces at once and no stream after them. The picture is missing here because Wander() sets
// it for each kind.
const ParticleStyle Sweets = {
    .rate = 0, .burst = 7, .loop = false, .life = {.7f, 1}, .speed = {1.6f, 2.6f}, .angle = 90,
    .spread = 90, .gravity = {0, -5}, .size = {.3f, .45f}, .sizes = {.5f, 1, 1, 0}, .turn = {-40, 40}, .spin = {-220, 220}};

}

ChristmasPenguin& ChristmasPenguin::Create(Node& container, PenguinType type, int look)
{
    Node& node = container.AddChild(NameOf(type));
    node.scale = Vec2{1, 1} * Get(type).size;
    node.position = GetStandPoints(type)[0];
    return node.Add<ChristmasPenguin>(node, type, look);
}

ChristmasPenguin::ChristmasPenguin(Node& node, PenguinType type, int look)
    : Walker(node, "guest_front", "guest_back", std::string(Get(type).skin) + "_" + std::to_string(look), "walk1"), type(type)
{
}

std::vector<Vec2> ChristmasPenguin::GetStandPoints(PenguinType type)
{
    std::vector<Vec2> points;
    for (const MapPoint& point : ParkMap::Get().Place<std::vector<MapPoint>>("Themes", Get(type).points))
        points.push_back(point);
    const ZoneDataHandler& zones = *ZoneDataHandler::instance;
    // Cuts the list from its end: with the snow playground open all points stay, otherwise the
    // first four or three. Points near later zones must therefore stand last on the map, and the
    // map needs at least four.
    if (!zones.IsZoneUnlock(parkObjIdEnum::PlaySnowZone))
        points.resize(zones.IsZoneUnlock(parkObjIdEnum::SnowSculptureZone) ? 4 : 3);
    return points;
}

Routine ChristmasPenguin::Wander()
{
    const WalkGraph& graph = WalkGraph::Get();
    ParticleStyle thrown = Sweets;
    thrown.pictures = {Get(type).thrown};
    for (;;) {
        std::vector<Vec2> points = GetStandPoints(type);
        // Takes out the point where it stands, or it could draw that one and go nowhere.
        std::erase_if(points, [this](Vec2 point) { return Distance(point, GetPosition()) < .1f; });
        Vec2 target = RandomUtil::RandomInList(points);
        std::vector<Vec2> way = graph.FindPath(GetPosition(), graph.FindClosestNodeByPos(target)).pointList;
        // The path ends at the node closest to the target, so the last step to the point itself is
        // added.
        way.push_back(target);
        co_await Move(way);
        FaceByDirection(Direction::Down);
        PlayAnim("stand2");
        co_await Seconds(2);
        PlayAnim("shout2", false);
        Node& sweets = GetNode().AddChild("candy");
        sweets.position.y = .6f;
        sweets.Add<Particles>(thrown);
        co_await Seconds(1.2f);
        // The longest life of a piece is 1 second, so after 1.2 none is cut off in flight.
        sweets.Destroy();
        PlayAnim("stand1");
        co_await Seconds(2);
    }
}
