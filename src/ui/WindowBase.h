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
// The rest comes by itself: it grows open, holds the main page, sounds, wears the season's style, and closes by its
// button or a tap beside it. From the first CloseWindow on it takes no taps, so nothing can be paid or bought twice. What
// changes in it where players tap calls IgnoreQuickTaps.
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
    virtual void AddEvent() {}                          // all is built and woken: the place for what needs sizes
    virtual void Close() { TransOut(); }                // override to do more, or to refuse
    virtual void RemoveEvent() {}                       // it has gone, and the scene goes on
    virtual void SetSubclassByStyle(DisplayStyleEnum style) { (void)style; }
    virtual bool IsPage() const { return false; }       // pages rise a little and fade, instead of growing

    // The usual window; gives the column for its blocks. Without a closing button a tap beside it does not close it.
    Node& MakeFrame(FrameOptions options = {});
    // No frame, but a page on a darker veil, for celebrations; a tap anywhere closes it if it `closes`.
    Node& MakePage(bool closes = true, const Colour& veil = Tone::Veil.WithAlpha(.82f));
    Frame& GetFrame() { return *frame; }
    // Below the frame, or at the top of a place; who becomes a VIP there claims.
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

// Full-screen pages and what is opened all the time: there in a moment.
class PageBase : public WindowBase
{
protected:
    bool IsPage() const override { return true; }
};

// Registers a window under its key, so that WindowMgr::ShowAsync(key) opens it. A window that is about something gets
// here what a script's "open" shows; see WindowMgr::Show for the real thing.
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
