#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"

#include <concepts>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Visual;

// Where something is drawn: layers back to front, then orders, then the place in the tree, later siblings in front.
struct Sorting
{
    int layer = 0, order = 0;
    auto operator<=>(const Sorting&) const = default;   // greater is in front
};

// A thing in the park or in the interface: a place in a tree, with components that make it what it is.
//
// Place, size and looks are plain fields. A node has a rectangle when it has a size: `position` then leads from the
// anchor, a point of the parent's rectangle (0, 0 lower left; 1, 1 upper right), to the pivot, a point of its own. Where
// the two anchors differ, the node grows with its parent, and `size` is what it has beyond the space between them. In the
// park, where sizes are 0, all of this comes down to the plain position.
class Node final : public Owner
{
    bool on = true, active = false, awake = false, destroyed = false;   // first, beside the place: both are read in every frame

public:
    explicit Node(std::string name);
    ~Node() override;

    Vec2 position, scale{1, 1};
    float turn = 0;
    float reach = 0;                                    // if set, how far the subtree reaches: out of view, it is skipped
    Vec2 size, pivot{.5f, .5f}, anchorMin{.5f, .5f}, anchorMax{.5f, .5f};

    float alpha = 1;                                    // of the whole subtree
    bool clips = false;                                 // shows its subtree only inside its own rectangle
    bool takesTaps = true;                              // false: taps go through the whole subtree
    bool ignoresLayout = false;
    std::optional<Sorting> sorting;                     // of the subtree; none: that of the parent
    std::optional<Sorting> lift;                        // moves the subtree to this layer, whatever its own sorting; its orders
                                                        // are added to this one

    const int id;                                       // never used twice in a run
    std::string name, tag;

    // The tree
    Node& AddChild(std::string name);
    Node* GetParent() const { return parent; }
    const std::vector<Owned<Node>>& GetChildren() const { return children; }
    void SetParent(Node& newParent, bool keepWorldPlace = true);    // becomes the last child
    void MoveToFront();                                 // last among its siblings
    void MoveToBack();                                  // first
    Node* Find(std::string_view path) const;            // a child by name, or a path: "body/getProp"; none when missing
    Node* FindBelow(std::string_view name) const;       // at any depth

    // On and off
    void SetOn(bool on);
    bool IsOn() const { return on; }                    // its own switch
    bool IsActive() const { return active; }            // it and all above it are on

    // Takes effect at the end of the frame, for the whole subtree; until then everything goes on as before.
    void Destroy();
    bool IsDestroyed() const { return destroyed; }

    // Components
    template <std::derived_from<Component> T, class... A>
    T& Add(A&&... arguments)
    {
        auto component = new T(std::forward<A>(arguments)...);
        Attach(component, !std::is_same_v<decltype(&T::Tick), decltype(&Component::Tick)>);
        return *component;
    }

    template <class T>
    T* Get() const
    {
        for (auto& component : components)
            if (auto* found = dynamic_cast<T*>(component.get()); found && !component->removed)
                return found;
        return nullptr;
    }

    template <class T, class... A>
    T& GetOrAdd(A&&... arguments)                       // the one that is there, or a new one
    {
        T* known = Get<T>();
        return known ? *known : Add<T>(std::forward<A>(arguments)...);
    }

    template <class T>
    T* GetBelow() const                                 // on this node or below it, the first in scene order
    {
        if (T* own = Get<T>())
            return own;
        for (auto& child : children)
            if (T* found = child->GetBelow<T>())
                return found;
        return nullptr;
    }

    template <class T>
    std::vector<T*> GetAllBelow() const
    {
        std::vector<T*> result;
        CollectBelow(result);
        return result;
    }

    // Where it is
    Vec2 GetSize() const;                               // including what the anchors add
    void SetSize(Vec2 newSize);                         // sets what GetSize returns
    Vec2 GetLocalPosition() const;                      // from the parent's pivot
    void SetLocalPosition(Vec2 place);
    Transform GetLocal() const;
    Transform GetWorld() const;
    Vec2 GetWorldPosition() const;
    void SetWorldPosition(Vec2 place);
    Box GetRectangle() const;                           // in its own coordinates
    Vec2 ToLocal(Vec2 world) const { return GetWorld().Inverse() * world; }
    Vec2 ToWorld(Vec2 local) const { return GetWorld() * local; }
    Sorting GetSorting() const;                         // its own or an inherited one, lifts included

private:
    friend class Component;
    friend class Scene;
    friend class Painter;

    std::vector<Owned<Node>>::iterator PlaceInParent() const;
    void Attach(Component* component, bool ticks);
    void UpdateActive();
    void WakeIfReady();
    void Wake();
    void WakeComponents();
    Transform GetLocal(Vec2 parentSize, Vec2 parentPivot) const
    {
        if (parentSize == Vec2())                       // true for everything in the park
            return Transform::Place(position, turn, scale);
        Vec2 anchor = anchorMin + (anchorMax - anchorMin) * pivot;
        return Transform::Place(position + parentSize * (anchor - parentPivot), turn, scale);
    }

    template <class T>
    void CollectBelow(std::vector<T*>& result) const
    {
        for (auto& component : components)
            if (auto* found = dynamic_cast<T*>(component.get()); found && !component->removed)
                result.push_back(found);
        for (auto& child : children)
            child->CollectBelow(result);
    }

    Node* parent = nullptr;
    std::vector<Owned<Node>> children;
    std::vector<Owned<Component>> components;
    std::vector<Visual*> visuals;                       // those of its components that draw
};
