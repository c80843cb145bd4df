#include "effects/BirdAndSnowMgr.h"

#include "engine/Assets.h"
#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Figure.h"
#include "engine/Particles.h"
#include "engine/Random.h"
#include "engine/Scene.h"

#include <iterator>

namespace {

constexpr struct Perch { const char *tag, *offset; bool isTree; } Perches[] = {
    {"Flag", "flagOffset", false},
    {"Tree1", "tree1Offset", true},
    {"Tree2", "tree2Offset", true},
    {"Tree2", "gateOffset", false},
    {"WareHouse", "wareHouseOffset", false},
    {"GlacierForest", "glacierForestOffset", false},
    {"SnowMountainMine", "snowMountainMineOffset", false},
    {"GuestNumCard", "guestNumCardOffset", false},
    {"Lamp", "lampOffset1", false},
    {"Lamp", "lampOffset2", false},
    {"OrderSystemZone", "orderSystemZoneOffset", false},
    {"SkiLowHouse", "SkiLowHouseOffset1", false},
    {"SkiLowHouse", "SkiLowHouseOffset2", false},
    {"SkiLowHouse", "SkiLowHouseOffset3", false},
    {"SkiHighHouse", "SkiHighHouseOffset1", false},
    {"SkiHighHouse", "SkiHighHouseOffset2", false},
    {"SkiHighHouse", "SkiHighHouseOffset3", false},
    {"SkiHighHouse", "SkiHighHouseOffset4", false}};

// "1" lands, "4" takes off.
const struct BirdT { const char* skin; std::vector<const char*> animations; } Birds[] = {
    {"2", {"1", "2", "4"}}, {"1", {"1", "3", "4"}}, {"1", {"1", "2", "3", "4"}}, {"2", {"1", "3", "2", "4"}}};

const ParticleStyle Drop = {
    .pictures = {"effects/puff"}, .rate = 0, .burst = 9, .loop = false, .life = {.4f, .6f}, .speed = {.1f, .5f},
    .angle = 270, .spread = 70, .area = {.5f, .5f}, .gravity = {0, -2.2f}, .size = {.35f, .7f}, .sizes = {.7f, 1, .8f},
    .colours = {{1, 1, 1, .95f}, {1, 1, 1, .8f}, {1, 1, 1, 0}}};

const bool registered = Assets::Register("Effect/SnowDrop.prefab", [](Node& parent) -> Node& {
    Node& node = parent.AddChild("SnowDrop");
    node.Add<Particles>(Drop);
    return node;
});

}

void BirdAndSnowMgr::Started()
{
    for (const Perch& perch : Perches)
        if (!perches.contains(perch.tag))
            for (Node* object : Scene::instance->FindAll(perch.tag))
                perches[perch.tag].push_back(object);
    KeepBirds();
    KeepSnow();
}

Node* BirdAndSnowMgr::PickInView(const std::string& tag) const
{
    auto found = perches.find(tag);
    if (found == perches.end())
        return nullptr;
    Node* object = found->second[size_t(Random::Range(0, int(found->second.size())))].Get();
    bool isSeen = object && object->IsActive() && Camera::instance->IsStrictlyInside(object->GetWorldPosition());
    return isSeen ? object : nullptr;
}

Routine BirdAndSnowMgr::KeepBirds()
{
    while (true) {
        const Perch& perch = Perches[Random::Range(0, int(std::size(Perches)))];
        if (Node* object = PickInView(perch.tag))
            co_await PlayBird(object, offsets[perch.offset], perch.isTree);
        else
            co_await Seconds(1);
    }
}

Routine BirdAndSnowMgr::PlayBird(Ref<Node> perch, Vec2 offset, bool isTree)
{
    // In the scene, not on its perch, which is skipped when it is out of view: the bird comes from far away
    Ref<Node> place = &GetNode().AddChild("Bird");
    place->position = perch->ToWorld(offset);
    place->sorting = perch->GetSorting();
    place->sorting->order += 2;
    const BirdT& bird = Birds[Random::Range(0, int(std::size(Birds)))];
    Figure& figure = place->Add<Figure>("bird", bird.skin);
    for (const char* animation : bird.animations) {
        if (isTree && animation == std::string("4"))
            DropSnow(perch, offset);
        figure.Reset();
        figure.Play(animation, false);
        co_await figure.AnimationEnd();
    }
    place->Destroy();
}

Routine BirdAndSnowMgr::KeepSnow()
{
    while (true) {
        co_await Seconds(3);
        bool isSmall = Random::Range(0, 2) == 0;
        if (Node* tree = PickInView(isSmall ? "Tree1" : "Tree2"))
            DropSnow(tree, offsets[isSmall ? "tree1Offset" : "tree2Offset"]);
    }
}

// Falls from a branch below the tip.
Routine BirdAndSnowMgr::DropSnow(Ref<Node> tree, Vec2 offset)
{
    if (!tree)
        co_return;
    Ref<Node> snow = Assets::Make("Effect/SnowDrop.prefab", *tree);
    snow->position = offset - Vec2{0, 1};
    co_await Seconds(.6f);
    if (snow)
        snow->Destroy();
}
