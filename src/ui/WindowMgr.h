#pragma once

#include "engine/Clock.h"
#include "engine/Component.h"
#include "engine/Node.h"
#include "engine/Prop.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

class WindowBase;

// Opens windows by their keys, which stand in the windows' own files, and shows toasts above them.
//
//     WindowMgr::instance->ShowAsync("OfflineProfitWindow");
//
// A window about something has a function that opens it, so nobody needs its class:
//
//     void ShowUnlockNewGuest(int id) { WindowMgr::instance->Show<UnlockNewGuestWindow>("UnlockNewGuestWindow", id); }
//
// The window is there one frame later, and open .4 s after that. To go on then, wait for it:
//
//     co_await Opened("OfflineProfitWindow");
//     co_await Closed("OfflineProfitWindow");
//
// It takes taps only after another moment, so that quick fingers buy and answer nothing by mistake: see kit/QuickFingers.h.
class WindowMgr final : public Component
{
public:
    static inline WindowMgr* instance = nullptr;

    // Windows stand on the lower layer, toasts and the loading mask on the upper one.
    WindowMgr(Node& layer1, Node& layer2);
    ~WindowMgr() override;

    using Make = std::function<WindowBase&(Node&)>;
    static std::map<std::string, Make>& GetTemplates();

    void ShowAsync(const std::string& key);
    Routine ShowAsync(std::string key, Make make);

    template <class T, class... A>
    void Show(const char* key, A... about)
    {
        ShowAsync(key, [about...](Node& node) -> WindowBase& { return node.Add<T>(about...); });
    }

    WindowBase* Find(const std::string& key) const;     // the front-most one that is not closing
    WindowBase* GetFront() const;                       // the latest of all windows that aren't closing, or none
    int GetCurShowingWindowNum() const { return int(showingWindowList.size()); }

    Signal<WindowBase&> windowAwakeEvent;               // built, and about to grow open

    void ShowToast(const std::string& text, float seconds = 1);       // `seconds` on top of the time it takes to read
    void ShowAdFailToast();
    void ClearToasts();

    // Covers everything and takes all taps while the player waits for a service. It also goes by itself after the
    // longest wait, if one is given.
    void ShowLoadingMask(float longest = 0);
    void HideLoadingMask();
    bool IsMasked() const { return bool(loadingMask); }

private:
    friend class WindowBase;
    void OnWindowRemove(WindowBase& window);

    Node &layer1, &layer2;
    std::vector<Ref<WindowBase>> showingWindowList;
    std::vector<Ref<Node>> toasts;
    double toastAt = 0;                                 // when the latest came
    Prop loadingMask;
};

Wait<> Opened(const std::string& key);
Wait<> Closed(const std::string& key);
