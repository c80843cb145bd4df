/*
 * Lets one tap area do two things: while a gift of this giver is waiting a tap opens it, otherwise
 * the tap goes out as click. The gift can be tapped itself as well, and both ways end in Open().
 * Each giver knows its own gift, while all givers share latest.
 */
#include "themes/GiftGiver.h"

#include "core/GameConfig.h"
#include "core/Layers.h"
#include "effects/EffectMgr.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "engine/Touchable.h"
#include "kit/AudioMgr.h"
#include "state/ThemeDataHandler.h"

#include <utility>

GiftGiver::GiftGiver(Node& node, const Box& tapped)
{
    TapArea& area = node.Add<TapArea>(tapped);
    area.hasSound = true;
    area.click.Add(*this, [this] {
        if (!gift) {
            click.Raise();
            return;
        }
        AudioMgr::instance->PlayCommonClickSound();
        Open();
    });
}

void GiftGiver::TryDrop(Vec2 from, Vec2 to)
{
    if (latest || !ThemeDataHandler::instance->CanDropGiftToday()
        || Random::Range(0.f, 1.f) > GameConfig::christmasTreeDropProbability)
        return;
    // A sibling of the giver, so it does not move or turn with it. That is also why Removed() has
    // to destroy it.
    Node& node = GetNode().GetParent()->AddChild("gift");
    node.position = from;
    node.scale = {1.2f, 1.2f};
    node.sorting = On(Layer::GameSceneTop, OrderAt(to.y));          // no building hides it, or takes its taps
    node.Add<Sprite>("ui/icon_gift");
    node.Add<TapArea>(Box::Around({}, {.9f, .9f})).click.Add(*this, [this] { Open(); });
    MoveLocalTo(node, to, .5f, {.ease = Ease::InQuad})->then = [&node] { Hop(node, .35f, .3f, 2); };
    // latest holds back every giver, while gift tells only this one that a tap should open
    // something.
    latest = gift = &node;
}

void GiftGiver::Open()
{
    // Emptied before anything else happens, so that a second call finds nothing and the coins are
    // paid once.
    Ref<Node> opened = std::exchange(gift, nullptr);
    if (!opened)
        return;                                         // a second finger: the gift is open already
    Vec2 place = opened->GetWorldPosition();
    opened->Destroy();
    ThemeDataHandler::instance->GainChristmasTreeDroppedGiftCoin();
    EffectMgr::instance->PlayFlyCoinToCoinUIEffect(place);
}

// Otherwise the gift would be left behind.
void GiftGiver::Removed()
{
    if (gift)
        gift->Destroy();
}
