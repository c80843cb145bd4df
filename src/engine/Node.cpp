/*
 * Keeps a tree in which each parent owns its children, and carries two things down it: being
 * active and being awake. A change of switch or parent first settles what is active, then wakes
 * what has become ready. Destroying and removing only mark and queue in the Scene. Sizes and
 * places are worked out through the parents on each call, so a change higher up needs no update
 * here.
 */
#include "engine/Node.h"

#include "engine/Scene.h"
#include "engine/Visual.h"

#include <algorithm>

namespace {
int lastId = 0;
}

Node::Node(std::string name)
    : id(++lastId), name(std::move(name))
{
}

Node::~Node() = default;

// ---- the tree

Node& Node::AddChild(std::string childName)
{
    auto child = new Node(std::move(childName));
    child->parent = this;
    child->active = active;
    children.emplace_back(child);
    child->WakeIfReady();
    return *child;
}

void Node::SetParent(Node& newParent, bool keepWorldPlace)
{
    // The node needs a parent already, and the new one must not lie in its own subtree. Size and
    // position are read before the move, since both depend on the old parent. The turn is not
    // adapted to the new one.
    Vec2 place = GetWorldPosition(), seen = GetSize();
    Transform before = parent ? parent->GetWorld() : Transform();
    auto old = PlaceInParent();
    // Taking the pointer out first leaves an empty slot to erase; erasing a full one would delete
    // the node.
    Owned<Node> self = std::move(*old);
    parent->children.erase(old);
    parent = &newParent;
    parent->children.push_back(std::move(self));
    if (keepWorldPlace) {
        Transform after = parent->GetWorld();
        auto ratio = [](float a, float b) { return b > 0 ? a / b : 1; };    // a window that is just opening may have scale 0
        scale = scale * Vec2{ratio(before.ScaleX(), after.ScaleX()), ratio(before.ScaleY(), after.ScaleY())};
        SetSize(seen);
        SetWorldPosition(place);
    }
    UpdateActive();
    WakeIfReady();
}

std::vector<Owned<Node>>::iterator Node::PlaceInParent() const
{
    return std::ranges::find(parent->children, this, &Owned<Node>::get);
}

void Node::MoveToFront()
{
    auto self = PlaceInParent();
    std::rotate(self, self + 1, parent->children.end());
}

void Node::MoveToBack()
{
    auto self = PlaceInParent();
    std::rotate(parent->children.begin(), self, self + 1);
}

Node* Node::Find(std::string_view path) const
{
    // Without a slash, find gives npos and the whole path is the name. The first child of that
    // name decides: later siblings with the same name are not tried when the rest of the path
    // fails.
    std::string_view first = path.substr(0, path.find('/'));
    for (auto& child : children)
        if (child->name == first)
            return first.size() == path.size() ? child.get() : child->Find(path.substr(first.size() + 1));
    return nullptr;
}

Node* Node::FindBelow(std::string_view wanted) const
{
    for (auto& child : children) {
        if (child->name == wanted)
            return child.get();
        if (Node* found = child->FindBelow(wanted))
            return found;
    }
    return nullptr;
}

// ---- on and off, waking

void Node::SetOn(bool newOn)
{
    if (on == newOn)
        return;
    on = newOn;
    UpdateActive();
    WakeIfReady();
}

void Node::UpdateActive()
{
    bool now = on && parent && parent->active;
    if (now == active)
        return;
    active = now;
    for (Visual* visual : visuals)
        visual->Switched(now);
    for (auto& child : children)
        child->UpdateActive();
}

// While a template is being built, its nodes wait until all of it is finished.
void Node::WakeIfReady()
{
    if (!active)
        return;
    if (Scene::instance->building)
        Scene::instance->fresh.push_back(this);
    else if (parent->awake)
        Wake();
}

// Children come first. Woken may add children and components; those wake by themselves.
void Node::Wake()
{
    if (!active)
        return;
    // Set before the loop, so that a child added meanwhile finds its parent awake and wakes
    // itself. The loops count by index because the lists may grow under them.
    awake = true;
    for (size_t i = 0; i < children.size(); i++)
        children[i]->Wake();
    WakeComponents();
}

void Node::WakeComponents()
{
    for (size_t i = 0; i < components.size(); i++) {
        Component* component = components[i].get();
        if (component->woken)
            continue;
        // Marked before the call: if Woken adds a component, Attach runs this loop again from the
        // start and must not wake this one twice.
        component->woken = true;
        Guarded("a component that wakes", typeid(*component), [&] { component->Woken(); });
        Scene::instance->starting.emplace_back(component);
    }
}

void Node::Attach(Component* component, bool ticks)
{
    component->node = this;
    components.emplace_back(component);
    if (auto visual = dynamic_cast<Visual*>(component))
        visuals.push_back(visual);
    if (ticks)
        Scene::instance->ticking.emplace_back(component);
    if (Scene::instance->building)
        Scene::instance->fresh.push_back(this);
    else if (active && awake)
        WakeComponents();
}

void Node::Destroy()
{
    if (destroyed)
        return;
    destroyed = true;
    Scene::instance->destroyed.emplace_back(this);
}

void Component::Remove()
{
    if (removed)
        return;
    removed = true;
    Scene::instance->removed.emplace_back(this);
}

// ---- places

Vec2 Node::GetSize() const
{
    if (anchorMin == anchorMax || !parent)
        return size;
    return size + parent->GetSize() * (anchorMax - anchorMin);
}

void Node::SetSize(Vec2 newSize)
{
    // With anchors 0 and 1 across a parent 200 wide, a wanted width of 180 is stored as -20, and
    // GetSize turns it back into 180.
    size = anchorMin == anchorMax || !parent ? newSize : newSize - parent->GetSize() * (anchorMax - anchorMin);
}

Vec2 Node::GetLocalPosition() const
{
    Transform local = GetLocal();
    return {local.x, local.y};
}

void Node::SetLocalPosition(Vec2 place)
{
    // position counts from the anchor, place from the parent's pivot; the gap between them is
    // constant, so adding the difference is enough. With a gap of -50 and position 10 the local
    // place is -40; asking for 0 adds 40, which makes position 50.
    position += place - GetLocalPosition();
}

Transform Node::GetLocal() const
{
    return parent ? GetLocal(parent->GetSize(), parent->pivot) : Transform::Place(position, turn, scale);
}

Transform Node::GetWorld() const
{
    return parent ? parent->GetWorld() * GetLocal() : GetLocal();
}

Vec2 Node::GetWorldPosition() const
{
    return parent ? parent->ToWorld(GetLocalPosition()) : position;
}

void Node::SetWorldPosition(Vec2 place)
{
    SetLocalPosition(parent ? parent->ToLocal(place) : place);
}

Box Node::GetRectangle() const
{
    Vec2 whole = GetSize();
    return {-(whole * pivot), whole * (Vec2{1, 1} - pivot)};
}

Sorting Node::GetSorting() const
{
    Sorting result = sorting ? *sorting : parent ? parent->GetSorting() : Sorting();
    for (const Node* node = this; node; node = node->parent)
        if (node->lift)
            return {node->lift->layer, node->lift->order + result.order};
    return result;
}
