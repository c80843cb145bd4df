/*
 * Turns an SdkCall into a named method of the platform and brings the answer back to the caller.
 * For a later answer, Call stores the callback under a fresh key and passes that key along;
 * NativeMessageHandler finds the callback by the key in the payload and runs it on the game
 * thread. A throwing activity is caught in Ask and becomes an empty text or a failed answer.
 * Without an activity the constructor puts AnswerLocally in its place.
 */
#include "platform/TarvikPlaySdk.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Record.h"

#include <thread>

namespace {

std::thread::id gameThread;

void Tell(const std::string& message) { Log(" ---> TarvikPlaySdk: " + message); }

// Catches whatever the platform throws: the caller may be paying out, opening a window, or starting the game.
std::optional<std::string> Ask(
    const TarvikPlaySdk::Activity& activity, const std::string& method, const TarvikPlaySdk::Texts& arguments)
{
    try {
        return activity(method, arguments);
    } catch (const std::exception& error) {
        LogWarning("The publisher's platform failed in " + method + ": " + error.what());
    } catch (...) {                                     // a phone has exceptions of its own
        LogWarning("The publisher's platform failed in " + method);
    }
    return std::nullopt;
}

// The method has the name of the operation, except for a few.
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
    // GetRewardedAd becomes "getRewardedAd": the first letter is lowered and the rest kept.
    std::string method = NameOf(call);
    method[0] = char(std::tolower(method[0]));
    return method;
}

}

TarvikPlaySdk::TarvikPlaySdk(const std::string& objectName, const std::string& handlerName, Activity given)
    : activity(std::move(given))
    , handlerName(handlerName)
{
    // The constructing thread counts as the game's, so the object has to be built there.
    gameThread = std::this_thread::get_id();
    Tell("SDK start, ObjectName: " + objectName + "HandlerName: " + handlerName);
    if (!activity)
        activity = [this](auto& method, auto& arguments) { return AnswerLocally(method, arguments); };
    Ask(activity, "registerReceiver", {objectName});
    Ask(activity, "setAdNumMax", {"30"});
}

std::string TarvikPlaySdk::Call(SdkCall call, Texts arguments, CommonDelegate callback)
{
    if (call == SdkCall::GetIdfa || call == SdkCall::GetIdfv) {         // only phones of another make have these
        Tell(NameOf(call) + " Editor mode!");
        return "";
    }
    std::string key;
    if (AnswersLater(call)) {
        // With rep at 7 the key is "GetRewardedAd_00000007". The callback is stored before asking,
        // since an activity may answer before Ask returns.
        std::string number = std::to_string(++rep);
        key = NameOf(call) + "_" + std::string(8 - number.size(), '0') + number;
        delegateDict[key] = std::move(callback);
        arguments.insert(arguments.begin(), {handlerName, key});
    }
    std::optional<std::string> answer = Ask(activity, MethodOf(call), arguments);
    // The failure takes the normal way through NativeMessageHandler, which also removes the
    // callback; if an answer was handled before the throw, the key is gone and nothing runs twice.
    if (!answer && !key.empty())
        Clock::instance->After(*this, 0, [this, key] {
            NativeMessageHandler(ToJson(std::map<std::string, std::string>{{"code", "-1"}, {"payload", key}}));
        });
    return answer.value_or("");
}

void TarvikPlaySdk::NativeMessageHandler(const std::string& jsonString)
{
    if (std::this_thread::get_id() != gameThread)       // a phone's activity has its own thread
        return Clock::instance->Post([this, jsonString] { NativeMessageHandler(jsonString); });
    auto data = FromJson<std::map<std::string, std::string>>(jsonString);
    if (!data)
        return Tell("jsonString not avalid json.");
    if (!data->contains("code"))
        return Tell("jsonString not contain code.");
    auto payload = data->extract("payload");
    if (!payload || payload.mapped().empty())
        return Tell("payload is emtpy.");
    Tell(payload.mapped() + " answers " + data->at("code"));     // not the rest, which may be about the player
    // The entry is taken out before the callback runs, so a repeated answer finds nothing and the
    // callback may itself make new calls.
    auto pending = delegateDict.extract(payload.mapped());
    if (!pending)
        return Tell("payload is not in delegate dict.");
    if (pending.mapped())
        Guarded("an answer of the platform", [&] { pending.mapped()(data->at("code") == "0", *data); });
}
