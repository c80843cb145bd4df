/*
 * Builds the school bus and adds looks to the movement of SceneVisitor: SetMoving switches the
 * fumes and the shaking, and Tick settles what is drawn in front when cars are near.
 */
#include "events/SchoolBus.h"

#include "core/Layers.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/Particles.h"
#include "engine/Scene.h"
#include "walkers/ParkMap.h"

#include <algorithm>

namespace {

const ParticleStyle Fumes = {
    .pictures = {"effects/puff"}, .rate = 7, .life = {.6f, 1.1f}, .speed = {.2f, .5f}, .angle = 120, .spread = 60,
    .size = {.35f, .6f}, .sizes = {.5f, 1, 1.3f}, .colours = {{1, 1, 1, .8f}, {1, 1, 1, 0}}};

Vec2 At(const char* place) { return ParkMap::Get().Place<MapPoint>("Events", place); }

}

SchoolBus& SchoolBus::Create(Node& park)
{
    Node& node = park.AddChild("SchoolBus");
    node.sorting = On(Layer::Game);
    return node.Add<SchoolBus>(node);
}

// The cars are looked up once, here, so later ones don't count, and these must outlive the bus.
SchoolBus::SchoolBus(Node& node)
    : SceneVisitor(node, {At("busFrom"), At("busStops"), At("busLeavesTo"), 5}, {{-2.4f, -1.2f}, {2.4f, 3.1f}})
    , body(node.AddChild("body"))
    , fumes(body.AddChild("fumes").Add<Particles>(Fumes, false))
    , cars(Scene::instance->FindAll("Car"))
{
    fumes.GetNode().position = {-1.9f, .9f};
    body.AddChild("bus").Add<Sprite>("park/school_bus");
    shaking = MoveLocalBy(body, {0, .06f}, .11f, {.repeat = Repeat::BackAndForth});
}

// Cars use the nearer lane: they pass in front of the bus, even while they are higher in the picture.
void SchoolBus::Tick(float)
{
    // A car's order is raised, not lowered: with the bus at 500, a near car at 480 goes to 501,
    // while one at 510 stays.
    const Node& bus = GetNode();
    for (Node* car : cars)
        if (Distance(car->position, bus.position) < 5)
            car->sorting->order = std::max(car->sorting->order, bus.sorting->order + 1);
}

void SchoolBus::SetMoving(bool moves)
{
    if (moves) {
        fumes.Play();
        shaking->Resume();
    } else {
        // Also reached without a drive: Come(true) gets here to halt the shaking that the
        // constructor started.
        fumes.Stop();
        shaking->Pause();
    }
}
