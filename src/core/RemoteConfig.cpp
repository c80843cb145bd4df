#include "core/RemoteConfig.h"

#include "engine/Numbers.h"

namespace {

const std::map<std::string, double> Defaults = {
    {"Interstitial", 1},
    {"Banner", 1},
    {"InterstitialCD", 180},                            // seconds
    {"InterstitialFinalCD", 300},
    {"InterstitialCDAfterReward", 240},
    {"InterstitialUnlockExp", 50},
    {"InterstitialEveryDayTimes", 25},
};

std::map<std::string, std::string> remote;

}

double RemoteConfig::Get(const std::string& key)
{
    if (auto found = remote.find(key); found != remote.end())
        if (std::optional<double> number = ParseNumber(found->second))
            return *number;
    auto found = Defaults.find(key);
    return found == Defaults.end() ? 1 : found->second;
}

bool RemoteConfig::GetBool(const std::string& key)
{
    return int(Get(key)) == 1;
}

void RemoteConfig::Set(std::map<std::string, std::string> values)
{
    remote = std::move(values);
}
