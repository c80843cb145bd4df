#pragma once

#include "engine/Node.h"

#include <functional>
#include <string>

// Templates, by address key.
//
// A template is a function that builds its nodes under a parent and returns their root. It is registered under its key,
// and instantiating means calling it: there is no cloning and no pool, since building a new one is cheap.
namespace Assets
{
    using Template = std::function<Node&(Node& parent)>;

    // Registers when the program starts: static const auto registered = Assets::Register("Gizmos/X.prefab", MakeX);
    bool Register(const std::string& address, Template build);

    // Builds the template's nodes at once. Returns none, and logs it, when there is no such template.
    Node* Make(const std::string& address, Node& parent);
}
