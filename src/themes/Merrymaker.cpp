/*
 * Drives a mascot that wanders through the park and does a trick at its stops. A table holds what
 * differs between the kinds. Live is an endless routine that walks to a point, throws sweets,
 * rests and starts over; it is kept in life, so storing a new one replaces the last. StandStill
 * ends it, while DoTrick and Wear stop it and start it afresh.
 */
#include "themes/Merrymaker.h"

#include "core/RandomUtil.h"
#include "engine/Particles.h"
#include "engine/Prop.h"
#include "kit/AudioMgr.h"
#include "state/ThemeDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "themes/GiftGiver.h"
#include "walkers/WalkGraph.h"

namespace {

struct Kind
{
    ThemeTypeEnum theme;
    int stage;
    const char *skin, *points, *thrown;
    float size;
    int firstPoints;                                    // how many points it visits in a small park
};

const Kind& Get(PenguinType type)
{
    using enum ThemeTypeEnum;
    static const Kind Kinds[] = {{Christmas, 3, "penguin", "penguinStandPoint1", "ui/icon_candy", .85f, 3},
                                 {WinterOlympics, 1, "panda", "penguinStandPoint1", "ui/icon_medal", 1.1f, 3},
                                 {WinterOlympics, 4, "hare", "penguinStandPoint2", "effects/star", 1, 2}};
    // The kind is the index, so the rows must stay in the order of PenguinType.
    return Kinds[size_t(type)];
}

std::string SkinOf(PenguinType type, int look) { return std::string(Get(type).skin) + "_" + std::to_string(look); }

// A single burst of seven without repetition. The pictures are missing here, as Live adds the one
// that belongs to the kind.
const ParticleStyle Sweets = {
    .rate = 0, .burst = 7, .loop = false, .life = {.7f, 1}, .speed = {1.6f, 2.6f}, .angle = 90,
    .spread = 90, .gravity = {0, -5}, .size = {.3f, .45f}, .sizes = {.5f, 1, 1, 0}, .turn = {-40, 40}, .spin = {-220, 220}};

}

int Merrymaker::GetLook(PenguinType type, ThemeTypeEnum theme)
{
    int stage = ThemeDataHandler::instance->GetCurThemeStage(theme);
    if (theme != Get(type).theme || stage < Get(type).stage)
        return 0;
    // For a kind that comes at stage 3, stage 2 gives 0, stage 3 at level 0 gives 1 and at level 2
    // gives 3, and a later stage gives 4 whatever its level.
    return stage > Get(type).stage ? 4 : ThemeDataHandler::instance->GetCurThemeLevel(theme) + 1;
}

Merrymaker& Merrymaker::Create(Node& container, PenguinType type, int look)
{
    Node& node = container.AddChild(NameOf(type));
    node.scale = Vec2{1, 1} * Get(type).size;
    node.position = GetStandPoints(type)[0];
    return node.Add<Merrymaker>(node, type, look);
}

Merrymaker::Merrymaker(Node& node, PenguinType type, int look)
    : Walker(node, "guest_front", "guest_back", SkinOf(type, look), "walk1")
    , type(type)
    , look(look)
    , gifts(node.Add<GiftGiver>(node, Box{{-.7f, -.2f}, {.7f, 1.9f}}))
{
    gifts.click.Add(*this, [this] {
        // Live keeps a child of this name while the sweets fly, so taps in that time neither
        // restart the trick nor try for another gift.
        if (GetNode().Find("candy"))
            return;                                     // it is doing its trick already
        DoTrick();
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::ClickMascot);
        Vec2 at = GetPosition();
        gifts.TryDrop(at + Vec2{0, 1.2f}, at + Vec2{.8f, -.25f});
    });
}

void Merrymaker::Started()
{
    // StandStill may have come first; then the routine must not begin by itself.
    if (!isHeld)
        life = Live(false);
}

int Merrymaker::GetStage() const { return Get(type).stage; }

// While the player looks at a merrymaker, nothing may hide it.
void Merrymaker::StandStill()
{
    isHeld = true;
    // The routine has to end before the walk is stopped and the pose set, or it could go on and
    // change both again.
    life.Stop();
    Stop();
    SetSortingOrderLayer(Layer::GameSceneTop);
    FaceByDirection(Direction::Down);
    PlayAnim("stand1");
}

void Merrymaker::Wear(int newLook)
{
    // Stores the new look and compares the old one with it, so putting on the same clothes doesn't
    // interrupt the walk.
    if (std::exchange(look, newLook) == newLook)
        return;
    for (Figure* figure : {&frontSke, &backSke}) {
        figure->SetSkin(SkinOf(type, look));
        figure->Reset();
    }
    life.Stop();
    // Begins with a walk, not with the trick.
    life = Live(false);
}

void Merrymaker::DoTrick()
{
    StandStill();
    life = Live(true);
}

std::vector<Vec2> Merrymaker::GetStandPoints(PenguinType type)
{
    std::vector<Vec2> points;
    for (const MapPoint& point : ParkMap::Get().Place<std::vector<MapPoint>>("Themes", Get(type).points))
        points.push_back(point);
    const ZoneDataHandler& zones = *ZoneDataHandler::instance;
    // Points beyond the opened zones are cut from the end, so their order in the map matters. With
    // PlaySnowZone open the full list stays, with just SnowSculptureZone the first 4, otherwise 3
    // or 2 by kind. The map must hold at least that many, as resize would fill up a shorter list.
    if (!zones.IsZoneUnlock(parkObjIdEnum::PlaySnowZone))
        points.resize(size_t(zones.IsZoneUnlock(parkObjIdEnum::SnowSculptureZone) ? 4 : Get(type).firstPoints));
    return points;
}

Routine Merrymaker::Live(bool isTrickFirst)
{
    for (;; isTrickFirst = false) {
        if (!isTrickFirst) {
            const WalkGraph& graph = WalkGraph::Get();
            std::vector<Vec2> points = GetStandPoints(type);
            // Leaves out the point where it stands, so that it does not pick a walk of no length.
            std::erase_if(points, [this](Vec2 point) { return Distance(point, GetPosition()) < .1f; });
            Vec2 target = RandomUtil::RandomInList(points);
            // The path leads to the graph's node nearest to the target; the last stretch to the
            // target itself is added by hand.
            std::vector<Vec2> way = graph.FindPath(GetPosition(), graph.FindClosestNodeByPos(target)).pointList;
            way.push_back(target);
            co_await Move(way);
            FaceByDirection(Direction::Down);
            PlayAnim("stand2");
            co_await Seconds(2);
        }
        PlayAnim("shout2", false);
        {
            // The block limits the life of the sweets to 1.2 seconds. The tap handler takes their
            // node as the sign of a trick under way, so they must be gone before the pose that
            // follows.
            Prop sweets(GetNode().AddChild("candy"));
            sweets->position.y = .6f;
            ParticleStyle thrown = Sweets;
            thrown.pictures = {Get(type).thrown};
            sweets->Add<Particles>(thrown);
            co_await Seconds(1.2f);
        }
        PlayAnim("stand1");
        co_await Seconds(2);
        // Takes back the top layer that StandStill has set, once the trick is over.
        ResumeSortOrderLayer();
    }
}
