/*
 * Keeps one table from address to build function, which Register fills and Make reads to build a
 * node tree under a parent.
 */
#include "engine/Assets.h"

#include "engine/Log.h"
#include "engine/Scene.h"

#include <map>

namespace {

std::map<std::string, Assets::Template>& Templates()
{
    // Created on first use, so registrations that run during static initialisation find it ready,
    // whatever order the source files start in.
    static std::map<std::string, Assets::Template> templates;
    return templates;
}

}

bool Assets::Register(const std::string& address, Template build)
{
    // A second registration under the same address changes nothing and returns false.
    return Templates().try_emplace(address, std::move(build)).second;
}

Node* Assets::Make(const std::string& address, Node& parent)
{
    auto found = Templates().find(address);
    if (found != Templates().end())
        return &Scene::instance->Build([&]() -> Node& { return found->second(parent); });
    Notice("There is no template " + address + ": nothing opens.");
    return nullptr;
}
