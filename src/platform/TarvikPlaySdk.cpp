#include "platform/TarvikPlaySdk.h"

#include "core/GameConfig.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "platform/MockAd.h"
#include "state/AccountDataHandler.h"

namespace {

void Tell(const std::string& message) { Log(" ---> TarvikPlaySdk: " + message); }

// Like the operation, but for a few.
std::string MethodOf(SdkCall call)
{
    switch (call) {
    case SdkCall::GoogleLogin: return "googlePlayLogin";
    case SdkCall::AdSuite: return "loadTestSuite";
    case SdkCall::GetItAd: return "getItAdInt";
    case SdkCall::GetRwAd: return "getRwAdInt";
    case SdkCall::GetBnAd: return "getBnAdInt";
    default: break;
    }
    std::string method = NameOf(call);
    method[0] = char(std::tolower(method[0]));
    return method;
}

}

TarvikPlaySdk::TarvikPlaySdk(const std::string& objectName, const std::string& handlerName, Activity given)
    : handlerName(handlerName)
    , activity(std::move(given))
{
    Tell("SDK start, ObjectName: " + objectName + "HandlerName: " + handlerName);
    if (!activity)
        activity = [this](auto& method, auto& arguments) { return AnswerLocally(method, arguments); };
    activity("registerReceiver", {objectName});
    activity("setAdNumMax", {"30"});
}

std::string TarvikPlaySdk::Call(SdkCall call, Texts arguments, CommonDelegate callback)
{
    if (AnswersLater(call)) {
        std::string number = std::to_string(++rep);
        std::string key = NameOf(call) + "_" + std::string(8 - number.size(), '0') + number;
        delegateDict[key] = std::move(callback);
        arguments.insert(arguments.begin(), {handlerName, key});
    }
    return activity(MethodOf(call), arguments);
}

void TarvikPlaySdk::NativeMessageHandler(const std::string& jsonString)
{
    auto data = FromJson<std::map<std::string, std::string>>(jsonString);
    if (!data)
        return Tell("jsonString not avalid json.");
    if (!data->contains("code"))
        return Tell("jsonString not contain code.");
    auto payload = data->extract("payload");
    if (!payload || payload.mapped().empty())
        return Tell("payload is emtpy.");
    Tell(payload.mapped() + " answers " + data->at("code"));     // the rest may be about the player
    auto pending = delegateDict.extract(payload.mapped());
    if (!pending)
        return Tell("payload is not in delegate dict.");
    if (pending.mapped())
        pending.mapped()(data->at("code") == "0", *data);
}

std::string TarvikPlaySdk::AnswerLocally(const std::string& method, const Texts& arguments)
{
    std::string user = AccountDataHandler::instance->GetUserId();
    if (method == "getUid" || method == "getUnionUid" || method == "getUuid")
        return user;
    if (method == "getVersion")
        return GameConfig::version;
    if (arguments.empty() || arguments[0] != handlerName)
        return "";

    std::map<std::string, std::string> reply = {{"code", "0"}, {"payload", arguments[1]}};
    if (method.ends_with("Login"))
        reply["data"] = ToJson(std::map<std::string, std::string>{{"id", user}, {"name", user}, {"avatar", ""}});
    else if (method == "emailBind")
        reply["data"] = R"({"step": "2"})";
    else if (method.starts_with("get") && method.ends_with("Ad"))
        reply["unionId"] = std::to_string(++adverts);
    else if (method.ends_with("Ad") && arguments.size() > 2)
        reply["unionId"] = arguments[2];
    static const std::map<std::string, void (*)(std::function<void()>)> Pages = {
        {"showRewardedAd", ShowMockAd}, {"showInterstitialAd", ShowInterstitialAd}, {"showBannerAd", ShowBannerAd}};
    auto page = Pages.find(method);
    bool isShow = page != Pages.end();
    if (isShow && advertsBreakOff)
        reply["code"] = "1";
    if (method == "hideBannerAd" || method == "closeBannerAd")
        HideBannerAd();
    auto send = [=, this] { Clock::instance->After(*this, 0, [=, this] { NativeMessageHandler(ToJson(reply)); }); };
    isShow && !advertsBreakOff ? page->second(send) : send();
    return "";
}
