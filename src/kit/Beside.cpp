#include "kit/Beside.h"

#include "engine/Clock.h"
#include "engine/Image.h"
#include "engine/Node.h"
#include "engine/Picture.h"

#include <functional>

namespace {

class Follower final : public Component
{
public:
    explicit Follower(std::function<void()> arrange) : arrange(std::move(arrange)) {}

    void Woken() override
    {
        Clock::instance->layout.Add(*this, [this](float) {
            if (GetNode().IsActive())
                arrange();
        });
        arrange();
    }

private:
    std::function<void()> arrange;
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
        all = GetSeen(*visual);
    for (auto& child : node.GetChildren())
        if (child->IsOn())
            if (auto seen = GetSeenInside(*child))
                Include(all, child->GetLocal() * *seen);
    return all && node.clips ? all->Cut(node.GetRectangle()) : all;
}

}

Box GetSeen(Visual& visual)
{
    Box room = visual.GetNode().GetRectangle();
    if (auto text = dynamic_cast<Text*>(&visual)) {
        Vec2 size = text->Get().empty() ? Vec2{} : text->GetTextSize();
        Align align = text->GetStyle().align;
        float x = align == Align::Left ? room.min.x : align == Align::Right ? room.max.x - size.x : room.Middle().x - size.x / 2;
        float top = text->GetStyle().top ? room.max.y : room.Middle().y + size.y / 2;
        return {{x, top - size.y}, {x + size.x, top}};
    }
    auto image = dynamic_cast<const Image*>(&visual);
    const Picture* picture = image ? image->GetPicture() : nullptr;
    Vec2 size = room.Size();
    if (!picture || (picture->stretches && size.x > 0 && size.y > 0))
        return room;
    // As it is drawn: at its own size, or as large as fits.
    float scale = image->GetUnit();
    Vec2 corner{};
    if (size.x > 0 && size.y > 0) {
        Vec2 frame = picture->frame.Size();
        scale = std::min(size.x / frame.x, size.y / frame.y);
        corner = {room.Middle().x - picture->frame.Middle().x * scale, room.Middle().y + picture->frame.Middle().y * scale};
    }
    const Box& area = picture->area;
    return {{corner.x + area.min.x * scale, corner.y - area.max.y * scale},
            {corner.x + area.max.x * scale, corner.y - area.min.y * scale}};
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
