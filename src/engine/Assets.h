#pragma once

#include "engine/Node.h"

#include <functional>
#include <string>

// What is found under an address key.
//
// A template is a function that builds its nodes under a parent and gives the root of them. It is registered under its
// key, and instantiating is calling it: there is no cloning and no pool, since building is cheap and always new.
namespace Assets
{
    using Template = std::function<Node&(Node& parent)>;

    // Registers when the program starts: static const auto registered = Assets::Register("Gizmos/X.prefab", MakeX);
    bool Register(const std::string& address, Template build);

    // At once; none, and a line that says so, when there is no such template.
    Node* Make(const std::string& address, Node& parent);
}
