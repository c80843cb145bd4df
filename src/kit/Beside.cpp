/*
 * Measures how much of a node tree is visible and keeps one node placed or sized against another
 * from that. Both public setters attach a Follower, whose closure runs in Arrange and does nothing
 * while its Ref to the neighbour is empty. Boxes are compared in parent coordinates, so the two
 * nodes need the same parent.
 */
#include "kit/Beside.h"

#include "engine/Arranger.h"
#include "engine/Node.h"

#include <functional>

namespace {

class Follower final : public Arranger
{
public:
    explicit Follower(std::function<void()> follow) : follow(std::move(follow)) {}
    void Arrange() override { follow(); }

private:
    std::function<void()> follow;
};

void Include(std::optional<Box>& all, const Box& more)
{
    if (!all)
        all = more;
    all->Include(more.min);
    all->Include(more.max);
}

std::optional<Box> GetSeenInside(const Node& node)
{
    std::optional<Box> all;
    if (auto visual = node.Get<Visual>(); visual && visual->shown)
        all = visual->GetSeen();
    for (auto& child : node.GetChildren())
        if (child->IsOn())
            if (auto seen = GetSeenInside(*child))
                Include(all, child->GetLocal() * *seen);
    // The cut comes after the children are included, so a clipping node trims them as well as its
    // own visual.
    return all && node.clips ? all->Cut(node.GetRectangle()) : all;
}

}

Box GetSeen(const Node& node)
{
    std::optional<Box> seen = GetSeenInside(node);
    return node.GetLocal() * seen.value_or(Box{});
}

void StandBeside(Node& thing, Side side, Node& neighbour, float gap)
{
    thing.Add<Follower>([&thing, side, to = Ref<Node>(&neighbour), gap] {
        if (!to || !to->IsOn())
            return;
        Box own = GetSeen(thing), other = GetSeen(*to);
        // Adds only the distance still missing, so repeated runs settle: with the neighbour's left
        // edge at 200, a gap of 10 and an own right edge at 150 it moves by 40, next time by 0.
        if (side == Side::Left)
            thing.position.x += other.min.x - gap - own.max.x;
        else if (side == Side::Right)
            thing.position.x += other.max.x + gap - own.min.x;
        else if (side == Side::Above)
            thing.position.y += other.max.y + gap - own.min.y;
        else
            thing.position.y += other.min.y - gap - own.max.y;
    });
}

void EndBefore(Text& text, Node& neighbour, float gap)
{
    Node& node = text.GetNode();
    node.Add<Follower>([&node, to = Ref<Node>(&neighbour), gap] {
        if (to)
            node.size.x = std::max(1.f, GetSeen(*to).min.x - gap - node.GetLocal().x);
    });
}
