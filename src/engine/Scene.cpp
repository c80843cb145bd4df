#include "engine/Scene.h"

#include "engine/Visual.h"

#include <algorithm>
#include <map>

namespace {

std::map<std::string, Scene::Builder>& Builders()
{
    static std::map<std::string, Scene::Builder> builders;
    return builders;
}

// Everything owned in a subtree ends while the subtree is still whole.
void EndAll(Node& node, const auto& components)
{
    for (auto& child : node.GetChildren())
        EndAll(*child, components);
    components(node);
    node.End();
}

}

Scene::Scene(Clock& clock)
    : clock(clock)
{
    instance = this;
    root = MakeOwned<Node>("Scene");
    lasting = MakeOwned<Node>("Lasting");
    root->active = lasting->active = root->awake = lasting->awake = true;
    clock.ticks.Add(keeper, [this](float seconds) { Tick(seconds); });
    clock.removal.Add(keeper, [this](float) {
        RemoveDestroyed();
        Switch();
        RemoveDestroyed();                              // what the new scene did not want
    });
}

Scene::~Scene()
{
    auto endComponents = [](Node& node) { for (auto& component : node.components) component->End(); };
    EndAll(*root, endComponents);
    EndAll(*lasting, endComponents);
    root.reset();
    lasting.reset();
    instance = nullptr;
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
    name = std::exchange(next, "");
    EndAll(*root, [](Node& node) { for (auto& component : node.components) component->End(); });
    root = MakeOwned<Node>(name);
    root->active = root->awake = true;
    auto builder = Builders().find(name);
    if (builder == Builders().end())
        Notice("There is no scene " + name + ": the screen stays empty.");
    else
        Build([&] { Guarded("a scene's builder", [&] { builder->second(*root); }); });
    loaded.Raise();
}

void Scene::WakeNew()
{
    // Those that stand below others wake with them.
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
            starting.push_back(component);
            continue;
        }
        component->started = true;
        Component& begun = *component;
        Guarded("a component that starts", typeid(begun), [&] { begun.Started(); });
    }
    if (seconds == 0)
        return;
    for (size_t i = 0, count = ticking.size(); i < count; i++) {
        Ref<Component> component = ticking[i];
        if (!component || !component->started || !component->node->active)
            continue;
        Component& moved = *component;
        Guarded("a component's tick", typeid(moved), [&] { moved.Tick(seconds); });
    }
    std::erase_if(ticking, [](auto& component) { return !component; });
}

void Scene::RemoveDestroyed()
{
    auto tell = [](auto& self, Node& node) -> void {
        for (size_t i = 0; i < node.children.size(); i++)
            self(self, *node.children[i]);
        for (size_t i = 0; i < node.components.size(); i++)
            if (Component* component = node.components[i].get(); component->woken)
                Guarded("a component that is removed", typeid(*component), [&] { component->Removed(); });
    };
    while (!destroyed.empty() || !removed.empty()) {
        std::vector<Ref<Node>> nodes;
        nodes.swap(destroyed);
        for (auto& ref : nodes) {
            if (!ref)
                continue;
            Node& node = *ref;
            tell(tell, node);
            EndAll(node, [](Node& each) { for (auto& component : each.components) component->End(); });
            auto& siblings = node.parent->children;
            siblings.erase(std::ranges::find(siblings, &node, [](auto& child) { return child.get(); }));
        }
        std::vector<Ref<Component>> components;
        components.swap(removed);
        for (auto& component : components) {
            if (!component)
                continue;
            Component* gone = component.Get();
            Node& node = *gone->node;
            if (gone->woken)
                Guarded("a component that is removed", typeid(*gone), [&] { gone->Removed(); });
            gone->End();
            std::erase(node.visuals, gone);
            std::erase_if(node.components, [=](auto& each) { return each.get() == gone; });
        }
    }
}

namespace {

template <class F>
bool EachNode(Node& node, const F& visit)               // stops when `visit` answers true
{
    if (visit(node))
        return true;
    for (auto& child : node.GetChildren())
        if (EachNode(*child, visit))
            return true;
    return false;
}

}

Node* Scene::Find(std::string_view wanted) const
{
    Node* found = nullptr;
    auto visit = [&](Node& node) { return node.name == wanted && (found = &node); };
    EachNode(*root, visit) || EachNode(*lasting, visit);
    return found;
}

std::vector<Node*> Scene::FindAll(std::string_view tag) const
{
    std::vector<Node*> result;
    auto visit = [&](Node& node) {
        if (node.tag == tag && node.IsActive())
            result.push_back(&node);
        return false;
    };
    EachNode(*root, visit);
    EachNode(*lasting, visit);
    return result;
}

size_t Scene::CountNodes() const
{
    size_t count = 0;
    auto visit = [&](Node&) { count++; return false; };
    EachNode(*root, visit);
    EachNode(*lasting, visit);
    return count;
}
