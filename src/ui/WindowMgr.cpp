#include "ui/WindowMgr.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/PageHold.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Moves.h"
#include "engine/Prop.h"
#include "engine/Scene.h"
#include "kit/AudioMgr.h"
#include "kit/Blocks.h"
#include "kit/Lift.h"
#include "kit/Place.h"
#include "kit/QuickFingers.h"
#include "state/Outside.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <ranges>

namespace {

// Whether a tap in this frame asks for what is about to be shown
bool IsAskedFor()
{
    return std::ranges::count(Input::instance->GetTouches(), Input::Phase::Ended, &Input::Touch::phase) > 0;
}

}

WindowMgr::WindowMgr(Node& layer1, Node& layer2)
    : layer1(layer1), layer2(layer2)
{
    instance = this;
    Outside::showToast = [this](const std::string& text) { ShowToast(text); };
    Input::instance->anyPress.Add(*this, [this](Vec2) {
        if (Clock::instance->Now() - toastAt > 1)       // a player who goes on has read them
            ClearToasts();
    });
    Button::anyClick.Add(*this, [](Button& button) {
        bool closes = button.GetNode().name.find("lose") != std::string::npos;      // closing windows have a sound of their own
        for (Node* node = &button.GetNode(); node && !closes; node = node->GetParent())
            if (WindowBase* window = node->Get<WindowBase>())
                closes = window->IsClosing();
        if (!closes && AudioMgr::instance)
            AudioMgr::instance->PlayCommonClickSound();
    });
}

WindowMgr::~WindowMgr()
{
    instance = nullptr;
    Outside::showToast = [](auto&&...) {};
}

std::map<std::string, WindowMgr::Make>& WindowMgr::GetTemplates()
{
    static std::map<std::string, Make> templates;
    return templates;
}

void WindowMgr::ShowAsync(const std::string& key)
{
    auto found = GetTemplates().find(key);
    if (found == GetTemplates().end())
        LogError("show window error, window prefab is not found. key: " + key);
    else
        ShowAsync(key, found->second);
}

// From the request on, the page is held and the screen takes no taps, so that nothing slips in before the window, and a
// second tap doesn't open it twice.
Routine WindowMgr::ShowAsync(std::string key, Make make)
{
    const bool isAskedFor = IsAskedFor();
    ClearToasts();
    IgnoreQuickTaps();
    PageHold hold(GetNode());
    Prop cover(Cover(layer1, "cover"));
    cover->sorting = On(Layer::UI, UIOrder::Story);
    cover->Add<Touchable>();
    co_await NextFrame();
    hold.Release();
    Scene::instance->Build([&] {
        WindowBase& window = make(Cover(layer1, key));
        window.Build();
        if (window.IsClosing())
            return;
        showingWindowList.push_back(&window);
        IgnoreAllTaps(window.GetNode(), isAskedFor ? TapTime::AskedFor : TapTime::Unasked);
    });
}

WindowBase* WindowMgr::Find(const std::string& key) const
{
    for (auto& window : std::views::reverse(showingWindowList))
        if (window && window->GetKey() == key && !window->IsClosing())
            return window.Get();
    return nullptr;
}

WindowBase* WindowMgr::GetFront() const
{
    for (auto& window : std::views::reverse(showingWindowList))
        if (window && !window->IsClosing())
            return window.Get();
    return nullptr;
}

void WindowMgr::OnWindowRemove(WindowBase& window)
{
    std::erase_if(showingWindowList, [&](auto& shown) { return !shown || shown == &window; });
    EventMgr::windowClose.Raise(window);
}

// A toast leaves the title of a low window in sight, and older toasts make room for it. It replaces one that says the
// same; if it answers a tap, it replaces all before it, or quick fingers would pile them up.
void WindowMgr::ShowToast(const std::string& text, float seconds)
{
    constexpr float Rise = 20, Space = 14;
    if (IsAskedFor())
        ClearToasts();
    std::erase_if(toasts, [](auto& old) { return !old || old->IsDestroyed(); });
    if (!toasts.empty() && toasts.back()->GetBelow<Text>()->Get() == text) {
        toasts.back()->Destroy();
        toasts.pop_back();
    }
    Node& toast = ::ShowToast(layer2, text, seconds);
    WindowBase* front = GetFront();
    if (Node* ribbon = front ? front->GetNode().Find("body/column/ribbon") : nullptr) {
        Box title = ribbon->GetRectangle();
        float top = toast.ToLocal(ribbon->ToWorld(title.max)).y + Space - Rise;
        float foot = toast.ToLocal(ribbon->ToWorld(title.min)).y - Rise;
        if (top > 0 && foot < toast.size.y)
            toast.position.y += top;
    }
    for (auto& old : toasts)
        MoveLocalBy(*old, {0, toast.size.y + 10}, .15f);
    toasts.push_back(&toast);
    toastAt = Clock::instance->Now();
}

// Toasts that are only just appearing stay: they are news to the next window, or to the park.
void WindowMgr::ClearToasts()
{
    for (auto& toast : toasts)
        if (toast && toast->alpha == 1) {
            Clock::instance->StopTweens(*toast);
            FadeTo(*toast, 0, .15f)->then = [toast] { toast->Destroy(); };
        }
}

// The mask fades in after a moment: quick answers come before it is seen.
void WindowMgr::ShowLoadingMask(float longest)
{
    if (!loadingMask) {
        loadingMask = Prop(Cover(layer2, "loadingMask"));
        loadingMask->sorting = On(Layer::UIEffect, UIOrder::Lock);
        AddVeil(*loadingMask, Tone::Veil.WithAlpha(.4f));
        loadingMask->alpha = 0;
        FadeTo(*loadingMask, 1, .2f, {.delay = .2f});
        Node& middle = loadingMask->AddChild("middle");
        PutImage(middle, "round_blue", {}, 1.1f);
        TurnBy(PutPicture(middle, "effects/flake", {}, 62), -360, 3, {.ease = Ease::Linear, .repeat = Repeat::FromStart});
    }
    if (longest > 0)
        Clock::instance->After(*loadingMask, longest, [this] { HideLoadingMask(); });
}

void WindowMgr::HideLoadingMask()
{
    loadingMask = {};
    IgnoreQuickTaps();
}

void WindowMgr::ShowAdFailToast() { ShowToast(LocalizationMgr::GetAdFailText()); }

namespace {

Wait<> RaisedFor(Signal<WindowBase&>& signal, const std::string& key)
{
    return Raised(signal, [key](WindowBase& window) { return window.GetKey() == key; });
}

}

Wait<> Opened(const std::string& key) { return RaisedFor(EventMgr::windowOpen, key); }
Wait<> Closed(const std::string& key) { return RaisedFor(EventMgr::windowClose, key); }
