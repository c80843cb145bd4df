/*
 * Builds the balloon from sprites under one swaying body, and leaves its journey to SceneVisitor,
 * which gets the way from FindWay and calls back through SetMoving.
 */
#include "events/HotSellAirBall.h"

#include "core/Layers.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "park/LiveSprite.h"
#include "walkers/ParkMap.h"

namespace {

SceneVisitor::Way FindWay()
{
    const ParkMap& map = ParkMap::Get();
    auto ends = map.Place<std::vector<MapPoint>>("Events", "balloonOutside");
    // The map entry must hold at least two points; the hover place goes between the first and the
    // second.
    return {ends[0], map.Place<MapPoint>("Events", "balloonHovers"), ends[1], 4};
}

}

HotSellAirBall& HotSellAirBall::Create(Node& park)
{
    Node& node = park.AddChild("HotSellAirBall");
    node.sorting = On(Layer::GameSceneTop1);
    return node.Add<HotSellAirBall>(node);
}

HotSellAirBall::HotSellAirBall(Node& node)
    : SceneVisitor(node, FindWay(), {{-1.3f, -.2f}, {1.3f, 3.7f}})
    , body(node.AddChild("body"))
    , glow(body.AddChild("glow"))
{
    glow.position.y = 2;
    glow.scale = {6, 6};
    glow.Add<Sprite>("effects/glow", Colour::Hex(0xffe27a, .7f));
    body.AddChild("balloon").Add<Sprite>("movers/balloon");
    Node& flame = body.AddChild("flame");
    flame.position.y = .86f;
    flame.scale = {.65f, .65f};
    flame.Add<LiveSprite>("park/campfire_flame_0", Motion::Flickers);
    // The turn starts at one extreme, so that the tween swings from -3 to 3 and back. From 0 it
    // would lean to one side only.
    body.turn = -3;
    TurnTo(body, 3, 2.6f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    // Its 1.9 seconds differ from the 2.6 of the turn, so the two movements keep drifting apart
    // and don't look like one short loop.
    MoveLocalBy(body, {0, .25f}, 1.9f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
}

// The glow is lit only while the balloon stands still.
void HotSellAirBall::SetMoving(bool moves) { glow.SetOn(!moves); }
