#pragma once

#include <string>

// Which drawing an address key shows: "Texture/Device/vending_3" is the machine that stands in the park, "park/vending_3".
// Several keys may lead to one drawing.
namespace Pictures
{
    std::string Find(const std::string& address);       // its name for Art; empty when there is none
}
