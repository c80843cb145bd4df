#pragma once

#include "engine/Node.h"

#include <utility>

// Holds a node of a show and destroys it in its destructor, so that nothing is left over however a routine ends. Reads as
// none if the node has gone earlier, with its parent.
class Prop
{
public:
    Prop() = default;
    explicit Prop(Node& node) : node(&node) {}
    Prop(Prop&& other) noexcept : node(std::exchange(other.node, nullptr)) {}
    Prop& operator=(Prop&& other) noexcept
    {
        std::swap(node, other.node);
        return *this;
    }
    ~Prop()
    {
        if (node)
            node->Destroy();
    }

    Node& operator*() const { return *node; }
    Node* operator->() const { return node.Get(); }
    explicit operator bool() const { return bool(node); }

private:
    Ref<Node> node;
};
