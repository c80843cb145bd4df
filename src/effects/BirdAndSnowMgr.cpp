/*
 * Runs three endless routines side by side, for birds, for snow from trees and for gusts of
 * powder. Started first gathers the scene's nodes by tag, and the routines for birds and snow then
 * draw from that list through PickInView, which may come back empty. Where exactly a bird sits or
 * snow falls comes from ParkMap, under the offset names used here.
 */
#include "effects/BirdAndSnowMgr.h"

#include "core/Layers.h"
#include "effects/EffectMgr.h"
#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Figure.h"
#include "engine/Particles.h"
#include "engine/Prop.h"
#include "engine/Random.h"
#include "engine/Scene.h"
#include "walkers/ParkMap.h"

#include <iterator>

namespace {

// Each row joins a tag in the scene to the name of an offset in ParkMap, which has to know that
// name. Rows are drawn with equal chance, so SkiHighHouse, with four of the 18, is tried more
// often than Flag with one. The gate shares the tag Tree2 but isn't a tree, so no snow falls when
// a bird leaves it.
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

const ParticleStyle Powder = {
    .pictures = {"effects/dot", "effects/flake", "effects/puff"}, .rate = 40, .duration = 2.5f, .loop = false, .life = {2.4f, 4},
    .speed = {2, 3.4f}, .angle = -24, .spread = 7, .area = {3, 5}, .sway = .15f, .size = {.4f, 1}, .sizes = {.5f, 1, .8f},
    .spin = {-90, 90}, .colours = {{1, 1, 1, 0}, {1, 1, 1, 1}, {1, 1, 1, .9f}, {1, 1, 1, 0}}};

}

void BirdAndSnowMgr::Started()
{
    // Several rows share a tag, and the check keeps its nodes from being listed twice. A tag
    // without nodes gets no entry at all, so each list has at least one node, as PickInView needs
    // for its draw.
    for (const Perch& perch : Perches)
        if (!perches.contains(perch.tag))
            for (Node* object : Scene::instance->FindAll(perch.tag))
                perches[perch.tag].push_back(object);
    KeepBirds();
    KeepSnow();
    KeepWind();
}

Node* BirdAndSnowMgr::PickInView(const std::string& tag) const
{
    auto found = perches.find(tag);
    if (found == perches.end())
        return nullptr;
    Node* object = found->second[size_t(Random::Range(0, int(found->second.size())))].Get();
    // The list dates from the start of the scene, so a node may have gone, been switched off or
    // been lifted since.
    bool isSeen = object && object->IsActive() && !object->lift && Camera::instance->IsStrictlyInside(object->GetWorldPosition());
    return isSeen ? object : nullptr;
}

Routine BirdAndSnowMgr::KeepBirds()
{
    // Each pass has to await something, or the loop would never hand back control. Awaiting
    // PlayBird to its end is also what keeps a second bird from coming.
    while (true) {
        const Perch& perch = Perches[Random::Range(0, int(std::size(Perches)))];
        if (Node* object = PickInView(perch.tag))
            co_await PlayBird(object, ParkMap::Get().perches.at(perch.offset), perch.isTree);
        else
            co_await Seconds(1);
    }
}

// The arguments are taken by value because they are still used after a co_await, when the caller's
// own may be gone.
Routine BirdAndSnowMgr::PlayBird(Ref<Node> perch, Vec2 offset, bool isTree)
{
    // Not a child of the perch, which is skipped when it is out of view: the bird comes from far away
    Ref<Node> place = &GetNode().AddChild("Bird");
    place->position = perch->ToWorld(offset);
    place->sorting = perch->GetSorting();
    // Two above the order of the perch, so the bird is drawn in front of it.
    place->sorting->order += 2;
    const BirdT& bird = Birds[Random::Range(0, int(std::size(Birds)))];
    Figure& figure = place->Add<Figure>("bird", bird.skin);
    for (const char* animation : bird.animations) {
        // Compared as a string, since two char pointers would be compared by address. The snow
        // starts just before the bird takes off.
        if (isTree && animation == std::string("4"))
            EffectMgr::instance->PlayTreeSnowEffect(perch, offset);
        figure.Reset();
        figure.Play(animation, false);
        co_await figure.AnimationEnd();
    }
    place->Destroy();
}

// Now and then the wind drives powder over the ground.
Routine BirdAndSnowMgr::KeepWind()
{
    while (true) {
        co_await Seconds(Random::Range(1.f, 5.f));
        Vec2 view = Camera::instance->GetViewed().Size();
        Prop gust(GetNode().AddChild("Gust"));
        // Starts a tenth of the view in from the left edge, between 10 percent below and 30
        // percent above the middle. In a view 10 wide and 20 high that is x -4 and y from -2 to 6.
        gust->position = Camera::instance->GetPosition() + Vec2{-view.x * .4f, Random::Range(-.1f, .3f) * view.y};
        gust->sorting = On(Layer::GameSceneTop0, -100000);
        gust->Add<Particles>(Powder);
        // Powder is given off for 2.5 s and lives for 4 s at most, so the last of it is gone after
        // 6.5 s, while the gust is still there.
        co_await Seconds(7);
    }
}

Routine BirdAndSnowMgr::KeepSnow()
{
    while (true) {
        co_await Seconds(3);
        // Both kinds of tree have an even chance. If the one picked is out of view, nothing falls
        // until the next round, 3 s later.
        bool isSmall = Random::Range(0, 2) == 0;
        if (Node* tree = PickInView(isSmall ? "Tree1" : "Tree2"))
            EffectMgr::instance->PlayTreeSnowEffect(tree, ParkMap::Get().perches.at(isSmall ? "tree1Offset" : "tree2Offset"));
    }
}
