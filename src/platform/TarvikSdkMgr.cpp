#include "platform/TarvikSdkMgr.h"

#include "core/RemoteConfig.h"
#include "engine/Clock.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "platform/TarvikAds.h"
#include "state/AccountDataHandler.h"

namespace {

// An account that lacks one of these three doesn't count.
std::string ReadOpenId(const std::string& account)
{
    auto data = FromJson<std::map<std::string, std::string>>(account);
    return data && data->contains("id") && data->contains("avatar") && data->contains("name") ? data->at("name") : "";
}

}

Routine TarvikSdkMgr::Login()
{
    constexpr float Patience = 5;
    Wait<> reply;
    auto answer = [waiting = Ref<Owner>(&reply.Keeper()), end = reply.End()](bool success, const auto& data) {
        auto account = data.find("data");
        if (AccountDataHandler::instance)               // it may be gone: the game may have ended
            AccountDataHandler::instance->SetOpenId(success && account != data.end() ? ReadOpenId(account->second) : "");
        if (waiting)                                    // a late answer does not start the game a second time
            end();
    };
    GetBridge().Call(SdkCall::GoogleLogin, {}, answer);
    bool isSilent = co_await First(std::move(reply), Seconds(Patience)) > 0;
    if (isSilent)
        AccountDataHandler::instance->SetOpenId("");
    InitAd();
}

void TarvikSdkMgr::InitAd()
{
    auto load = [] {
        TarvikRewardAdMgr::instance->TryLoadRewardAd();
        if (RemoteConfig::IsOn("Interstitial"))
            TarvikInsAdMgr::instance->TryLoadAd();
        if (RemoteConfig::IsOn("Banner"))
            TarvikBannerAdMgr::instance->TryLoadBanner();
    };
    load();
    Clock::instance->After(*this, 3, load);
    if (loading)                                        // a game that starts again signs in again
        loading->Stop();
    loading = Clock::instance->Every(*this, 10, load);
}

void TarvikSdkMgr::LogEvent(const std::string& event, const std::string& json)
{
    if (!Http::isAllowed)
        return;
    Log("event " + event + " " + json);
    GetBridge().Call(SdkCall::LogEvent, {event, "", json});
}

// On a phone, its activity becomes the third argument, and the platform's answers go to NativeMessageHandler.
TarvikPlaySdk& TarvikSdkMgr::GetBridge()
{
    return bridge ? *bridge : bridge.emplace("MainMgr", "MessageHandler");
}
