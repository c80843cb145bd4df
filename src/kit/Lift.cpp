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

}

// A node of the park has an order of its own, by its place: that one is taken off again.
Lift::Lift(Node& node, int order)
    : node(&node), number(++lastNumber)
{
    Sorting to = On(Layer::UI, order - (node.sorting ? node.sorting->order : 0));
    Lifts* lifts = node.Get<Lifts>();
    (lifts ? *lifts : node.Add<Lifts>()).Hold(number, to);
}

Lift::Lift(Lift&& other) noexcept : node(std::exchange(other.node, nullptr)), number(other.number) {}

Lift& Lift::operator=(Lift&& other) noexcept
{
    std::swap(node, other.node);
    std::swap(number, other.number);
    return *this;
}

void Lift::Release()
{
    if (node)
        if (Lifts* lifts = node->Get<Lifts>())
            lifts->Drop(number);
    node = nullptr;
}
