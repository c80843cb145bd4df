/*
 * Walks a postman from where he is created to the entrance and away. The walk starts within Create
 * and ends by destroying his node, so the returned reference is good only until then.
 */
#include "guests/Postman.h"

#include "core/RandomUtil.h"
#include "engine/Moves.h"
#include "walkers/WalkGraph.h"

Postman& Postman::Create(Node& container, Vec2 place)
{
    Node& node = container.AddChild("Postman");
    node.position = place;
    Postman& postman = node.Add<Postman>(node);
    postman.MoveToLeavePark();
    return postman;
}

Postman::Postman(Node& node)
    : Walker(node, "guest_front", "guest_back", "postman", "walk1")
{
}

Routine Postman::MoveToLeavePark()
{
    for (int node : {NodeOf("Entrance", "leavePathNode"), RandomUtil::RandomInList(NodesOf("Entrance", "bornNodeList"))})
        co_await Move(WalkGraph::Get().FindPath(GetPosition(), node).pointList);
    // Not awaited, so that he keeps walking while he fades.
    Move({GetPosition() - Vec2{.4f, .2f}});             // on down the steps
    co_await FadeTo(GetNode(), 0, .4f);
    GetNode().Destroy();
}
