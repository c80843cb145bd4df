#include "kit/Lift.h"

#include "engine/Component.h"

#include <map>
#include <utility>

namespace {

class Lifts final : public Component
{
public:
    void Hold(int number, Sorting to)
    {
        lifts[number] = to;
        GetNode().lift = lifts.rbegin()->second;
    }

    void Drop(int number)
    {
        lifts.erase(number);
        GetNode().lift.reset();
        if (!lifts.empty())
            GetNode().lift = lifts.rbegin()->second;
    }

private:
    std::map<int, Sorting> lifts;
};

int lastNumber = 0;

// A node of the park has an order that depends on its place. The order of the first one that is lifted is subtracted,
// for it and for all that are lifted beside it.
std::shared_ptr<int> GroundOf(const Node& node, int order)
{
    static std::map<int, std::weak_ptr<int>> grounds;
    std::shared_ptr<int> ground = grounds[order].lock();
    if (!ground)
        grounds[order] = ground = std::make_shared<int>(node.sorting ? node.sorting->order : 0);
    return ground;
}

}

Lift::Lift(Node& node, int order)
    : node(&node), ground(GroundOf(node, order)), number(++lastNumber)
{
    Sorting to = On(Layer::UI, order - *ground);
    node.GetOrAdd<Lifts>().Hold(number, to);
}

Lift::Lift(Lift&& other) noexcept
    : node(std::exchange(other.node, nullptr)), ground(std::move(other.ground)), number(other.number)
{
}

Lift& Lift::operator=(Lift&& other) noexcept
{
    std::swap(node, other.node);
    std::swap(ground, other.ground);
    std::swap(number, other.number);
    return *this;
}

void Lift::Release()
{
    if (node)
        if (Lifts* lifts = node->Get<Lifts>())
            lifts->Drop(number);
    node = nullptr;
    ground.reset();
}
