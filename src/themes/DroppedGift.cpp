/*
 * Drops a gift by chance, lets it fall and hop, and pays coins when it is tapped. TryDrop() makes
 * the node and Woken() gives it its picture and tap area.
 */
#include "themes/DroppedGift.h"

#include "core/GameConfig.h"
#include "core/Layers.h"
#include "effects/EffectMgr.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "engine/Touchable.h"
#include "state/ThemeDataHandler.h"

Ref<DroppedGift> DroppedGift::TryDrop(Node& container, Vec2 from, Vec2 to)
{
    // Nothing here clears this, so the next drop relies on the reference turning empty once the
    // gift is destroyed.
    static Ref<DroppedGift> latest;                     // only one lies there at a time
    if (latest || !ThemeDataHandler::instance->CanDropGiftToday()
        || Random::Range(0.f, 1.f) > GameConfig::christmasTreeDropProbability)
        return nullptr;
    Node& node = container.AddChild("gift");
    node.position = from;
    node.scale = {1.2f, 1.2f};
    // Sorted by where it will land, not by the height it falls from.
    node.sorting = On(Layer::Game, OrderAt(to.y));
    MoveLocalTo(node, to, .5f, {.ease = Ease::InQuad})->then = [&node] { Hop(node, .35f, .3f, 2); };
    return latest = &node.Add<DroppedGift>();
}

void DroppedGift::Woken()
{
    GetNode().Add<Sprite>("ui/icon_gift");
    GetNode().Add<TapArea>(Box::Around({}, {.9f, .9f})).click.Add(*this, [this] { Open(); });
}

void DroppedGift::Open()
{
    // Read before the node goes, since the coins fly from here.
    Vec2 place = GetNode().GetWorldPosition();
    GetNode().Destroy();
    ThemeDataHandler::instance->GainChristmasTreeDroppedGiftCoin();
    EffectMgr::instance->PlayFlyCoinToCoinUIEffect(place);
}
