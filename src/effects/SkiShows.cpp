// Snow that skiers throw up and trees drop.

#include "effects/EffectMgr.h"
#include "engine/Particles.h"

namespace {

// The alpha falls from .9 over .8 to 0, so that puffs melt away instead of vanishing at full
// strength.
const std::vector<Colour> Snow = {{.76f, .87f, .98f, .9f}, {.84f, .92f, 1, .8f}, {.9f, .95f, 1, 0}};

const ParticleStyle Spray = {
    .pictures = {"effects/puff"}, .rate = 18, .life = {.5f, .9f}, .speed = {.15f, .55f}, .angle = 90, .spread = 150,
    .area = {.3f, .06f}, .gravity = {0, -.9f}, .size = {.34f, .6f}, .sizes = {.6f, 1, 1.2f}, .colours = Snow};

// One burst of 18 for a fall, where Spray makes 18 a second for as long as it lives.
const ParticleStyle Cloud = {
    .pictures = {"effects/puff"}, .rate = 0, .burst = 18, .loop = false, .life = {.7f, 1.3f}, .speed = {.6f, 1.9f},
    .angle = 90, .spread = 170, .area = {.7f, .15f}, .gravity = {0, -1.6f}, .drag = 1, .size = {.4f, .9f},
    .sizes = {.5f, 1, 1.1f}, .colours = Snow};

const ParticleStyle Drop = {
    .pictures = {"effects/puff"}, .rate = 0, .burst = 9, .loop = false, .life = {.4f, .6f}, .speed = {.1f, .5f},
    .angle = 270, .spread = 70, .area = {.5f, .5f}, .gravity = {0, -2.2f}, .size = {.35f, .7f}, .sizes = {.7f, 1, .8f},
    .colours = {{1, 1, 1, .95f}, {1, 1, 1, .8f}, {1, 1, 1, 0}}};

}

// The snow stays behind the skier, where it was thrown up.
Prop EffectMgr::GetSkiVfx(Node& skier)
{
    Node& trail = skier.AddChild("SkiTrail");
    trail.MoveToBack();
    trail.Add<Particles>(Spray).SetSpace(skier.GetParent());
    return Prop(trail);
}

Prop EffectMgr::GetFallDownSnowVfx(Node& skier)
{
    Node& cloud = skier.AddChild("SkiFallSnow");
    cloud.Add<Particles>(Cloud);
    return Prop(cloud);
}

// Falls from a branch below the tip.
Routine EffectMgr::PlayTreeSnowEffect(Ref<Node> tree, Vec2 tip)
{
    // The tree is held by a Ref and may be gone by now; then there is nothing to snow from.
    if (!tree)
        co_return;
    Prop snow(tree->AddChild("SnowDrop"));
    snow->position = tip - Vec2{0, 1};
    snow->Add<Particles>(Drop);
    // The longest life in Drop: letting go of snow earlier would cut off the last puffs.
    co_await Seconds(.6f);
}
