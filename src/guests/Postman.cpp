#include "guests/Postman.h"

#include "guests/WalkGraph.h"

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
    auto born = ParkMap::Get().Place<std::vector<std::string>>("Entrance", "bornNodeList");
    const WalkGraph& graph = WalkGraph::Get();
    co_await Move(graph.FindPath(GetPosition(), graph[born[0]].nodeId).pointList);
    GetNode().Destroy();
}
