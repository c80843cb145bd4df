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

class Button;
class WindowBase;

// Opens windows by their keys, which are listed in their own files, and shows toasts above them.
//
//     WindowMgr::instance->ShowAsync("OfflineProfitWindow");
//
// A window about something has a function that opens it, so nobody needs its class:
//
//     void ShowUnlockNewGuest(int id) { WindowMgr::instance->Show<UnlockNewGuestWindow>("UnlockNewGuestWindow", id); }
//
// The window is there one frame later and open .4 s later; who wants to go on then waits:
//
//     co_await Opened("OfflineProfitWindow");
//     co_await Closed("OfflineProfitWindow");
//
// It takes taps .3 s later, or .5 s when it comes by itself, and not by a tap: whoever plays quickly, or with two thumbs,
// buys and answers nothing by mistake.
class WindowMgr final : public Component
{
public:
    static inline WindowMgr* instance = nullptr;

    // Windows stand on the lower layer; toasts, and what asks for it, on the upper one.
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
    WindowBase* GetFront() const;                       // whichever that is, or none
    int GetCurShowingWindowNum() const { return int(showingWindowList.size()); }

    // Who taps on and on does not mean what has come under the finger since, until that has rested. Windows that open or
    // close call the first, and so does what changes within one; what goes on with a tap anywhere calls the second, since
    // the other thumb may have tapped at the same time.
    void IgnoreQuickTaps(float rest = .4f, float longest = 3);
    void IgnoreSecondTap();
    void IgnoreSameFinger();                            // what is done with one tap: the other thumb goes on
    Routine QuickTapsOver(float seconds);               // the same for what takes taps anywhere: not before so many seconds
    // Whether a tap beside what came at that time means the way out: not before, nor a moment later among quick ones.
    bool MeansToLeave(double cameAt) const;

    Signal<WindowBase&> windowAwakeEvent;               // built, and about to grow open

    void ShowToast(const std::string& text, float seconds = 1);       // besides the time it takes to read
    void ShowAdFailToast();
    void ClearToasts();

    // Over everything, while a service works for the player; it takes all taps. It also goes by itself when the longest
    // wait is over, if there is one.
    void ShowLoadingMask(float longest = 0);
    void HideLoadingMask();

private:
    friend class WindowBase;
    void OnWindowRemove(WindowBase& window);

    Node &layer1, &layer2;
    std::vector<Ref<WindowBase>> showingWindowList;
    std::vector<Ref<Node>> toasts;
    double toastAt = 0;                                 // when the latest came
    struct Press { Vec2 place; double at; };
    std::vector<Press> presses = {{{}, -1}};            // the latest ones, of both thumbs
    Prop loadingMask;
};

void PopUntilTap(Node& node);                           // tells something over a window, and goes with the next tap anywhere

Wait<> Opened(const std::string& key);
Wait<> Closed(const std::string& key);
