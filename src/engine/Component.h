#pragma once

#include "engine/Owner.h"

class Node;

// A piece of behaviour on a node. Override what is needed; there is no need to call the base.
//
// Woken comes once the whole template is finished and the node is on for the first time, children before parents. Started
// comes before the first Tick, when the code that made the object has set it up. While the node is off nothing ticks, but
// timers, tweens, routines and subscriptions go on.
class Component : public Owner
{
public:
    Node& GetNode() const { return *node; }

    virtual void Woken() {}
    virtual void Started() {}
    virtual void Tick(float seconds) { (void)seconds; }

    // The object is being removed from a scene that goes on: the place to tell other managers. Not called when the whole
    // scene ends; what must happen in any case belongs in the destructor.
    virtual void Removed() {}

    // Takes the component off its node at the end of the frame.
    void Remove();

protected:
    Component() = default;

private:
    friend class Node;
    friend class Scene;

    Node* node = nullptr;
    bool woken = false, started = false, removed = false;
};
