/*
 * Keeps the lifts of a node in a component on that node, ordered by a number that grows with each
 * new lift, and applies the sorting of the highest.
 */
#include "ui/Lift.h"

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
        // With lifts 4 and 7 held, 7 counts; once it is dropped, 4 does again.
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

Lift::Lift(Node& node, Sorting to)
    : node(&node), number(++lastNumber)
{
    Lifts* lifts = node.Get<Lifts>();
    (lifts ? *lifts : node.Add<Lifts>()).Hold(number, to);
}

Lift::Lift(Lift&& other) noexcept : node(std::exchange(other.node, nullptr)), number(other.number) {}

Lift& Lift::operator=(Lift&& other) noexcept
{
    // The former hold passes to the other lift, which releases it when it is destroyed.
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
