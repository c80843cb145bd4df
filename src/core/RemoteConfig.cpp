#include "core/RemoteConfig.h"

#include "engine/Numbers.h"
#include "engine/Record.h"

#include <algorithm>

namespace {

const std::map<std::string, double> Defaults = {
    {"Interstitial", 0},                                // 1 switches these adverts on
    {"Banner", 0},
    {"InterstitialCD", 180},                            // seconds
    {"InterstitialFinalCD", 300},
    {"InterstitialCDAfterReward", 240},
    {"InterstitialUnlockExp", 50},                      // not read: GameConfig has the one that counts
    {"InterstitialEveryDayTimes", 25},
};

RemoteConfig::Values remote;

}

double RemoteConfig::Get(const std::string& key)
{
    if (auto found = remote.find(key); found != remote.end())
        if (std::optional<double> number = ParseNumber(found->second))
            return *number;
    auto found = Defaults.find(key);
    return found == Defaults.end() ? 1 : found->second;
}

// A network's sign-in page or a server's error page may arrive instead of a configuration.
std::optional<RemoteConfig::Values> RemoteConfig::Read(const std::string& text)
{
    auto values = FromJson<Values>(text);
    bool isOurs = values && std::ranges::any_of(*values, [](auto& value) { return Defaults.contains(value.first); });
    return isOurs ? values : std::nullopt;
}

void RemoteConfig::Set(Values values)
{
    remote = std::move(values);
    changed.Raise();
}
