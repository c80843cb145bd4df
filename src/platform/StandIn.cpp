/*
 * Plays the platform locally: a method name and its texts come in, queries are answered at once,
 * and calls that begin with the handler name and a key get a JSON reply through
 * NativeMessageHandler later. The reply is filled in according to the shape of the method's name,
 * then sent directly or handed to a mock advert page as its callback.
 */
#include "core/GameConfig.h"
#include "engine/Clock.h"
#include "engine/Record.h"
#include "platform/MockAd.h"
#include "platform/TarvikPlaySdk.h"
#include "state/AccountDataHandler.h"

#include <algorithm>

// Answers in place of a phone's platform, as briefly as the game and the tests need it.
std::string TarvikPlaySdk::AnswerLocally(const std::string& method, const Texts& arguments)
{
    std::string user = AccountDataHandler::instance->GetUserId();
    if (method == "getUid" || method == "getUnionUid" || method == "getUuid")
        return user;
    if (method == "getVersion")
        return GameConfig::version;
    // Characters 3 and 4 name the kind, here "Rw", which is the same stock key that the async
    // calls below count under.
    if (method.ends_with("AdInt"))                      // "getRwAdInt"
        return std::to_string(stock[method.substr(3, 2)]);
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
    if (size_t end = method.find("AdAsync"); end != std::string::npos) {       // "getRwAdAsync", "showRwAdAsync"
        int& left = stock[method.substr(end - 2, 2)];
        // A get adds one and a show takes one, but never below 0; hide and close leave the count
        // alone.
        left = std::max(left + method.starts_with("get") - method.starts_with("show"), 0);
        reply["data"] = ToJson(std::map<std::string, std::string>{{"num", std::to_string(left)}});
    }

    static const std::map<std::string, void (*)(std::function<void()>)> Pages = {
        {"showRewardedAd", ShowMockAd}, {"showInterstitialAd", ShowInterstitialAd}, {"showBannerAd", ShowBannerAd},
        {"showRwAdAsync", ShowMockAd}, {"showItAdAsync", ShowInterstitialAd}, {"showBnAdAsync", ShowBannerAd}};
    auto page = Pages.find(method);
    bool isShow = page != Pages.end();
    if (isShow && advertsBreakOff)
        reply["code"] = "1";
    if (method.starts_with("hideB") || method.starts_with("closeB"))
        HideBannerAd();
    // Copies the reply, so it must be complete by this line.
    auto send = [=, this] { Clock::instance->After(*this, pause, [=, this] { NativeMessageHandler(ToJson(reply)); }); };
    isShow && !advertsBreakOff ? page->second(send) : send();
    return "";
}
