#pragma once

#include <string>

// Reads all tables. To be called once at the start, before anything that is saved is loaded.
namespace MainConfigMgr
{
    bool Init(const std::string& folder);               // assets/config; false when one is missing or damaged
}
