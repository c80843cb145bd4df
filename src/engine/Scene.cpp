/*
 * Keeps the tree of nodes below one root and runs it frame by frame. What is built waits in
 * `fresh` until the outermost Build ends and WakeNew wakes it; Tick then starts what is queued in
 * `starting` and ticks what is in `ticking`. Load only notes a name: the clock's removal signal
 * first clears what was destroyed, then Switch replaces the root and runs the registered builder.
 * Refs turn null when their target is gone, so the lists are tested entry by entry.
 */
#include "engine/Scene.h"

#include "engine/Visual.h"

#include <algorithm>
#include <map>

namespace {

std::map<std::string, Scene::Builder>& Builders()
{
    // Made at the first call, so Register also works from static initialisers of other source
    // files, in whatever order they run.
    static std::map<std::string, Scene::Builder> builders;
    return builders;
}

}

Scene::Scene(Clock& clock)
    : clock(clock)
{
    instance = this;
    Begin("Scene");
    clock.ticks.Add(keeper, [this](float seconds) { Tick(seconds); });
    clock.removal.Add(keeper, [this](float) {
        RemoveDestroyed();
        Switch();
        RemoveDestroyed();                              // what the new scene destroyed while it was built
    });
}

Scene::~Scene()
{
    // The tree is ended while it is still whole, and `instance` stays set until the last node is
    // destroyed.
    EndAll(*root);
    root.reset();
    instance = nullptr;
}

void Scene::Begin(const std::string& rootName)
{
    root = MakeOwned<Node>(rootName);
    // WakeNew passes over nodes whose parent is not awake, so without this nothing below the root
    // would wake.
    root->active = root->awake = true;
}

void Scene::Register(std::string name, Builder builder)
{
    Builders()[std::move(name)] = std::move(builder);
}

void Scene::Load(const std::string& wanted)
{
    next = wanted;
}

void Scene::Switch()
{
    if (next.empty())
        return;
    // Cleared before the builder runs, so that a Load from within the builder is kept for the next
    // Switch.
    name = std::exchange(next, "");
    EndAll(*root);
    Begin(name);
    auto builder = Builders().find(name);
    if (builder == Builders().end())
        Notice("There is no scene " + name + ": the screen stays empty.");
    else
        Build([&] { Guarded("a scene's builder", [&] { builder->second(*root); }); });
    loaded.Raise();
}

void Scene::WakeNew()
{
    // A node whose parent is not awake yet wakes together with it.
    while (!fresh.empty()) {
        std::vector<Ref<Node>> nodes;
        nodes.swap(fresh);
        for (auto& node : nodes)
            if (node && (!node->parent || node->parent->awake))
                node->Wake();
    }
}

void Scene::Tick(float seconds)
{
    // What is woken from here on starts in the next frame.
    std::vector<Ref<Component>> now;
    now.swap(starting);
    for (auto& component : now) {
        if (!component)
            continue;
        if (!component->node->active) {
            // Waits in the queue until its node is on.
            starting.push_back(component);
            continue;
        }
        // Set before the call: a component whose Started throws is ticked all the same.
        component->started = true;
        Component& begun = *component;
        Guarded("a component that starts", typeid(begun), [&] { begun.Started(); });
    }
    if (seconds == 0)
        return;
    // A tick may add to `ticking`. The fixed count leaves newcomers to the next frame, and the
    // index and the copied Ref survive a reallocation.
    for (size_t i = 0, count = ticking.size(); i < count; i++) {
        Ref<Component> component = ticking[i];
        if (!component || !component->started || !component->node->active)
            continue;
        Component& moved = *component;
        Guarded("a component's tick", typeid(moved), [&] { moved.Tick(seconds); });
    }
    std::erase_if(ticking, [](auto& component) { return !component; });
}

void Scene::EndAll(Node& node)
{
    for (auto& child : node.children)
        EndAll(*child);
    for (auto& component : node.components)
        component->End();
    node.End();
}

// A component that is told may add further children and components.
void Scene::TellRemoved(Node& node)
{
    for (size_t i = 0; i < node.children.size(); i++)
        TellRemoved(*node.children[i]);
    for (size_t i = 0; i < node.components.size(); i++)
        TellRemoved(*node.components[i]);
}

void Scene::TellRemoved(Component& component)
{
    if (component.woken)
        Guarded("a component that is removed", typeid(component), [&] { component.Removed(); });
}

void Scene::RemoveDestroyed()
{
    // Removed() may destroy more, so this repeats until both lists stay empty.
    while (!destroyed.empty() || !removed.empty()) {
        std::vector<Ref<Node>> nodes;
        nodes.swap(destroyed);
        for (auto& ref : nodes) {
            // Null when the node already went with a parent destroyed before it.
            if (!ref)
                continue;
            Node& node = *ref;
            TellRemoved(node);
            EndAll(node);
            // Destroys the node. Its place is looked up only now, since the calls above may have
            // changed the siblings.
            node.parent->children.erase(node.PlaceInParent());
        }
        std::vector<Ref<Component>> components;
        components.swap(removed);
        for (auto& component : components) {
            if (!component)
                continue;
            Component* gone = component.Get();
            Node& node = *gone->node;
            TellRemoved(*gone);
            gone->End();
            // `visuals` must lose its pointer before the next line destroys the component.
            std::erase(node.visuals, gone);
            std::erase_if(node.components, [=](auto& each) { return each.get() == gone; });
        }
    }
}

namespace {

void EachNode(Node& node, const auto& visit)
{
    visit(node);
    for (auto& child : node.GetChildren())
        EachNode(*child, visit);
}

}

std::vector<Node*> Scene::FindAll(std::string_view tag) const
{
    std::vector<Node*> result;
    EachNode(*root, [&](Node& node) {
        if (node.tag == tag && node.IsActive())
            result.push_back(&node);
    });
    return result;
}

size_t Scene::CountNodes() const
{
    size_t count = 0;
    EachNode(*root, [&](Node&) { count++; });
    return count;
}
