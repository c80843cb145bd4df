#pragma once

#include "engine/Signal.h"

#include <map>
#include <optional>
#include <string>

// Numbers that the game's service may set for a version, with the defaults of the build.
namespace RemoteConfig
{
    double Get(const std::string& key);                 // 1 for an unknown key
    inline bool IsOn(const std::string& key) { return int(Get(key)) == 1; }
    inline Signal<> changed;                            // raised a moment after the start, if at all

    using Values = std::map<std::string, std::string>;
    std::optional<Values> Read(const std::string& text);                // none when it has no key that we know
    void Set(Values values);
}
