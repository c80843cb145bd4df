#pragma once

#include "core/Singleton.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "engine/Timer.h"
#include "platform/TarvikPlaySdk.h"

#include <memory>
#include <optional>

// The publisher's platform: signs the player in, and keeps the one door to everything else there.
class TarvikSdkMgr : public Singleton<TarvikSdkMgr>, public Owner
{
public:
    // Signs the player in and keeps the open id. After some seconds without an answer it goes on as after a failure, but a
    // later answer still sets the id. Adverts are loaded ahead in any case.
    Routine Login();
    void LogEvent(const std::string& event, const std::string& json);

    TarvikPlaySdk& GetBridge();

    // For anything else that the phone's part of the app has to say. It calls this function by name.
    void OnNativeCallBack(const std::string& text) { nativeCallBackEvent.Raise(text); }
    Signal<const std::string&> nativeCallBackEvent;

    // Pages of the platform. The settings have a button for each one that is set.
    std::function<void()> showUserCenter, showTerms, showVerification;

private:
    void InitAd();

    std::optional<TarvikPlaySdk> bridge;
    std::shared_ptr<IntervalTimer> loading;             // loads adverts ahead
};
