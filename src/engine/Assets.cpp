#include "engine/Assets.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Scene.h"

#include <map>

namespace {

std::map<std::string, Assets::Template>& Templates()
{
    static std::map<std::string, Assets::Template> templates;
    return templates;
}

const Assets::Template* Find(const std::string& address)
{
    auto found = Templates().find(address);
    if (found != Templates().end())
        return &found->second;
    Notice("There is no template " + address + ": nothing opens.");
    return nullptr;
}

}

bool Assets::Register(const std::string& address, Template build)
{
    return Templates().try_emplace(address, std::move(build)).second;
}

Node* Assets::Make(const std::string& address, Node& parent)
{
    const Template* build = Find(address);
    return build ? &Scene::instance->Build([&]() -> Node& { return (*build)(parent); }) : nullptr;
}

void Assets::Load(Owner& owner, const std::string& address, std::function<void(const Template*)> then)
{
    Clock::instance->After(owner, 0, [address, then = std::move(then)] { then(Find(address)); });
}
