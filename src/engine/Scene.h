#pragma once

#include "engine/Clock.h"
#include "engine/Node.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

// The scene that is loaded, with all the nodes there are.
//
// A scene is a function, registered by name, that builds its nodes below a root. Everything is woken, then everything is
// started, children before parents, so that the root's own component comes last and finds the rest ready.
class Scene
{
public:
    static inline Scene* instance = nullptr;

    explicit Scene(Clock& clock);
    ~Scene();

    using Builder = std::function<void(Node& root)>;
    static void Register(std::string name, Builder builder);

    void Load(const std::string& name);                 // takes effect at the end of the frame
    const std::string& GetName() const { return name; }
    Signal<> loaded;                                    // built, but not seen yet

    Node& GetRoot() { return *root; }                   // of the scene that is loaded; goes with it

    std::vector<Node*> FindAll(std::string_view tag) const;     // those that are on, in scene order

    // Runs `build` and wakes what it made only when all of it is finished. Calls may be nested.
    template <class F>
    decltype(auto) Build(F&& build)
    {
        struct Level
        {
            explicit Level(Scene& scene) : scene(scene) { scene.building++; }
            ~Level() { if (--scene.building == 0) scene.WakeNew(); }
            Scene& scene;
        } level(*this);
        return build();
    }

    size_t CountNodes() const;

private:
    friend class Component;
    friend class Node;

    void WakeNew();
    void Tick(float seconds);
    void RemoveDestroyed();
    static void TellRemoved(Node& node);
    static void TellRemoved(Component& component);
    static void EndAll(Node& node);                     // ends all that a subtree owns, while it is still whole
    void Switch();
    void Begin(const std::string& rootName);

    Clock& clock;
    Owned<Node> root;
    std::string name, next;
    int building = 0;
    std::vector<Ref<Node>> fresh;                       // built, not yet woken
    std::vector<Ref<Component>> starting, ticking;
    std::vector<Ref<Node>> destroyed;
    std::vector<Ref<Component>> removed;
    Owner keeper;
};
