#include "park/PayAndShow.h"

#include "core/Layers.h"
#include "engine/Moves.h"
#include "engine/Scene.h"
#include "engine/Text.h"
#include "guests/Guest.h"
#include "state/GamePlayDataHandler.h"

namespace {

void ShowCoins(Vec2 position, BigNumber coins)
{
    Node& node = Scene::instance->GetRoot().AddChild("coins");
    node.position = position + Vec2{0, 1.4f};
    node.scale = {.01f, .01f};
    node.sorting = On(Layer::GameSceneTop);
    node.Add<Text>("+" + coins.GetShowString(), TextStyle{.size = 34, .colour = Colour::Hex(0xffe27a), .outline = Colour::Hex(0x8a5a1c)});
    MoveLocalBy(node, {0, .9f}, 1.2f, {.then = [&node] { node.Destroy(); }});
    FadeTo(node, 0, .4f, {.delay = .8f});
}

}

BigNumber PayAndShow(parkObjIdEnum object, const Guest& guest, Vec2 position)
{
    BigNumber coins = GamePlayDataHandler::instance->Settle(object, guest.guestId);
    if (!ShouldStoreCoin(object))
        ShowCoins(position, coins);
    interactCompleteEvent.Raise(object, coins);
    return coins;
}
