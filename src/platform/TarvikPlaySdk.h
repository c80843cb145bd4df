#pragma once

#include "engine/Enum.h"
#include "engine/Owner.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

// What the publisher's platform can be asked for. Those up to EmailFinished answer later, those up to InitBnAd never,
// the others at once.
NAMED_ENUM(SdkCall, GoogleLogin, CheckVersion, UserLogin, GuestLogin, FacebookLogin, FacebookLogout, GetFacebookFriends,
           GetRewardedAd, ShowRewardedAd, GetInterstitialAd, ShowInterstitialAd, GetBannerAd, ShowBannerAd,
           HideBannerAd, CloseBannerAd, GetItAdAsync, ShowItAdAsync, GetRwAdAsync, ShowRwAdAsync, GetBnAdAsync,
           ShowBnAdAsync, HideBnAdAsync, CloseBnAdAsync, GetShareDataAsync, RemoteConfig, AddLocalNotification,
           RemoveLocalNotification, ClearLocalNotification, EmailBind, EmailPage, EmailFinished,

           LogEvent, SetUserProperty, AdSuite, Share, ShareApp, OpenMarket, ClipboardText, SendMailTo, GiveMarking,
           Feedback, Support, Policy, CrossingVideo, Vibrate, SetLang, SupportPage, SupportPageNew, InitItAd, InitRwAd,
           InitBnAd,

           ShareAppCheck, GetShareData, GetItAd, GetRwAd, GetBnAd, GetLocale, GetCountryCode, GetLanguageCode, GetUuid,
           GetUid, GetUnionUid, GetVersion, GetVersionCode, GetSystemVersion, GetIdfa, GetIdfv);

// The one door to the platform, which lives in the activity of the phone's app: methods are called by name, with texts.
// A later answer is a JSON text that names the call it belongs to. Where there is no such activity, a stand-in answers:
// sign-in succeeds, adverts load, a page of our own is shown for them, and everything else succeeds, too.
class TarvikPlaySdk : public Owner
{
public:
    using Texts = std::vector<std::string>;
    using Activity = std::function<std::string(const std::string& method, const Texts& arguments)>;
    using CommonDelegate = std::function<void(bool success, const std::map<std::string, std::string>& data)>;

    TarvikPlaySdk(const std::string& objectName, const std::string& handlerName, Activity activity = nullptr);

    // Returns the answer to a query. The callback is for later answers; if none comes, it is never called. When the platform
    // throws, a query returns an empty text, and a later answer becomes a failure in the next frame.
    std::string Call(SdkCall call, Texts arguments = {}, CommonDelegate callback = nullptr);

    void NativeMessageHandler(const std::string& jsonString);           // where later answers arrive

    Activity activity;                                  // tests put in some that misbehave

    // For tests, where the stand-in answers
    bool advertsBreakOff = false;
    float pause = 0;                                    // before each answer, in seconds

    static bool AnswersLater(SdkCall call) { return call <= SdkCall::EmailFinished; }
    static bool AnswersAtOnce(SdkCall call) { return call > SdkCall::InitBnAd; }

private:
    std::string AnswerLocally(const std::string& method, const Texts& arguments);       // the stand-in: StandIn.cpp

    std::string handlerName;
    std::map<std::string, CommonDelegate> delegateDict;                 // of pending calls, by their keys
    int rep = 0, adverts = 0;
    std::map<std::string, int> stock;                   // the stand-in's adverts, for calls that let it count them
};
