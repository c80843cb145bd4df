/*
 * Shows a tree whose picture follows the stage and level of the theme, and which answers taps with
 * falling snow. Taps arrive through the GiftGiver, which passes them on only while no gift of its
 * own is waiting; Shake() then asks the same giver to drop one. Refresh() has to be called when
 * the level changes, as nothing here watches it.
 */
#include "themes/ChristmasTree.h"

#include "core/Layers.h"
#include "core/RandomUtil.h"
#include "effects/EffectMgr.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/Particles.h"
#include "kit/AudioMgr.h"
#include "state/ThemeDataHandler.h"
#include "themes/GiftGiver.h"

#include <algorithm>

namespace {

constexpr float FlashSeconds = .5f, CrownHeight = 2.2f;

const ParticleStyle FallingSnow = {
    .pictures = {"effects/puff"}, .rate = 40, .burst = 10, .duration = .5f, .loop = false, .life = {.6f, 1.1f},
    .speed = {.1f, .5f}, .angle = -90, .spread = 60, .area = {2, 2.4f}, .gravity = {0, -3}, .size = {.3f, .8f},
    .sizes = {.6f, 1, 1, 0}};

// What the tree wears: 1 to 5
int LookOfTree()
{
    const ThemeDataHandler& themes = *ThemeDataHandler::instance;
    // In the first stage level 0 gives look 1, level 3 gives 4, and from level 4 on it is 5. Any
    // later stage gives 5 at once.
    return themes.GetCurThemeStage(ThemeTypeEnum::Christmas) > 1
        ? 5 : std::min(themes.GetCurThemeLevel(ThemeTypeEnum::Christmas) + 1, 5);
}

}

ChristmasTree& ChristmasTree::Create(Node& container, Vec2 place)
{
    Node& node = container.AddChild("ChristmasTree");
    node.position = place;
    node.sorting = On(Layer::Game, OrderAt(place.y));
    return node.Add<ChristmasTree>(node);
}

// The picture sits on a child, so that the shaking turns it alone and not the snow or the tap
// area. It stays blank until Woken() calls Refresh().
ChristmasTree::ChristmasTree(Node& node)
    : tree(node.AddChild("tree").Add<Sprite>(""))
    , gifts(node.Add<GiftGiver>(node, Box{{-1.3f, -.6f}, {1.3f, 4.5f}}))
{
    gifts.click.Add(*this, [this] {
        if (!isShaking)
            Shake();
    });
}

void ChristmasTree::Woken()
{
    Refresh();
    // Ticks for every look, but changes the picture only while blinks is set, so Refresh() need
    // not start or stop it.
    Clock::instance->Every(*this, FlashSeconds, [this] {
        isOdd = !isOdd;
        if (blinks)
            tree.Set(isOdd ? "park/great_tree_5_lit1" : "park/great_tree_5_lit2");
    });
}

void ChristmasTree::Refresh()
{
    int look = LookOfTree();
    blinks = look == 5;
    tree.Set("park/great_tree_" + std::to_string(look));
}

Routine ChristmasTree::Shake()
{
    isShaking = true;
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::ShakeTree);
    Node& snow = GetNode().AddChild("snow");
    snow.position.y = CrownHeight;
    snow.Add<Particles>(FallingSnow);
    PunchTurn(tree.GetNode(), 4, .8f, 7);
    co_await Seconds(.9f);
    Vec2 foot = GetNode().position;
    // The turning took .8 seconds and is over by now. Both points count from the parent, as the
    // gift becomes a sibling: a tree at (3, 2) drops it from (3.35, 4.2) to (3.9, 1.65).
    gifts.TryDrop(foot + Vec2{.35f, CrownHeight}, foot + Vec2{.9f, -.35f});
    co_await Seconds(.6f);
    snow.Destroy();
    isShaking = false;
}
