#pragma once

#include "core/LocalizationMgr.h"
#include "core/PageHold.h"
#include "engine/Component.h"
#include "engine/Timer.h"
#include "kit/Lift.h"
#include "kit/Lists.h"
#include "ui/WindowMgr.h"

#include <optional>
#include <stdexcept>

enum class DisplayStyleEnum : int;

// A window builds its parts and says what they do:
//
//     class JokerWindow final : public WindowBase
//     {
//         void Build() override
//         {
//             Node& column = MakeFrame({.title = GetText("UI_Joker_Title")});
//             AddStage(column, 250, "guest/joker");
//             AddButtons(column, {{.text = GetText("UI_Joker_Refuse")}})[0]->click.Add(*this, [this] { CloseWindow(); });
//         }
//     };
//     const WindowTemplate<JokerWindow> Joker("JokerWindow");
//
// The rest comes by itself: it grows open, holds the main page, makes its sounds, wears the season's style, and closes
// by its button or a tap beside it. From the first CloseWindow on it takes no taps, so nothing can be paid or bought
// twice. Code that changes something where players tap calls IgnoreQuickTaps.
class WindowBase : public Component
{
public:
    void CloseWindow();
    bool IsOpen() const { return state == State::Open; }                  // it has grown to its size
    bool IsClosing() const { return state >= State::Closing; }
    const std::string& GetKey() const { return GetNode().name; }

    void Woken() final;
    void Removed() final { Leave(); }

protected:
    virtual void Build() = 0;
    virtual void AddEvent() {}                          // when all is built and woken: the place for what needs sizes
    virtual void Close() { TransOut(); }                // override to do more, or to refuse
    virtual void RemoveEvent() {}                       // when it has gone, but not when the whole scene ends
    virtual void SetSubclassByStyle(DisplayStyleEnum style) { (void)style; }
    virtual bool IsPage() const { return false; }       // pages rise a little and fade, instead of growing

    // The usual window; returns the column for its blocks. Without a closing button, a tap beside it doesn't close it.
    Node& MakeFrame(FrameOptions options = {});
    // A page without a frame, on a darker veil, for celebrations; if it `closes`, a tap anywhere closes it.
    Node& MakePage(bool closes = true, const Colour& veil = Tone::Veil.WithAlpha(.82f));
    Frame& GetFrame() { return *frame; }
    // An offer to become a VIP, below the frame or at the top of `place`; `claim` is called if the player becomes one there.
    void ShowVipBanner(std::function<void()> claim = nullptr, Node* place = nullptr);
    void ShowTopBar();                                  // above the veil: where things are bought, players see their purse

    void TransOut();

private:
    friend class WindowMgr;
    enum class State { Building, Opening, Open, Closing, Gone };

    void Darken(const Colour& colour);
    void TransIn();
    void SetDisplayStyle(DisplayStyleEnum style);
    void CloseByTapBeside();
    void Leave();

    State state = State::Building;
    PageHold hold;
    Lift topBar;
    std::optional<Frame> frame;
    Ref<Node> body, veil;
    Ref<WindowBase> covered;                            // the window below, out of sight meanwhile
    DelayedCall opening;
};

// For full-screen pages, and windows that are opened all the time: they are there in a moment.
class PageBase : public WindowBase
{
protected:
    bool IsPage() const override { return true; }
};

// Registers a window under its key, so that WindowMgr::ShowAsync(key) opens it. A window that is about something also
// takes a sample of it, which a script's "open" shows; the game itself opens it with WindowMgr::Show.
template <std::derived_from<WindowBase> T>
struct WindowTemplate
{
    template <class... A>
    explicit WindowTemplate(const char* key, A... sample)
    {
        auto make = [sample...](Node& node) -> WindowBase& { return node.Add<T>(sample...); };
        if (!WindowMgr::GetTemplates().emplace(key, make).second)
            throw std::logic_error(std::string("two windows have the key ") + key);
    }
};
