/*
 * Carries a window through its life, from building and opening to closing and removal. Build calls
 * MakeFrame or MakePage, which set the body and veil that the motions work on; Woken then starts
 * the opening, and CloseWindow leads through Close and TransOut to Leave. The state only moves
 * forward, and the checks on it let each step happen once, even if taps, timers and the removal of
 * the node ask for it again.
 */
#include "ui/WindowBase.h"

#include "core/EventMgr.h"
#include "core/Seasons.h"
#include "kit/AudioMgr.h"
#include "kit/DisplayStyleMgr.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "state/GamePlayDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/ShopSystemPageBtn.h"
#include "ui/TopBar.h"

namespace {
constexpr float InSeconds = .4f, OutSeconds = .23f, PageInSeconds = .15f, PageOutSeconds = .12f;
}

void WindowBase::Woken()
{
    // Build may have closed the window already; then nothing must be opened or held.
    if (IsClosing())
        return;
    state = State::Opening;
    WindowMgr::instance->windowAwakeEvent.Raise(*this);
    hold = PageHold(GetNode());
    // If Build made neither a frame nor a page, the whole node is moved and faded.
    if (!body)
        body = &GetNode();
    if (DisplayStyleMgr::instance)
        DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::WaitsForAll, [this](DisplayStyleEnum style) {
            SetDisplayStyle(style);
        });
    TransIn();
    AddEvent();
}

void WindowBase::TransIn()
{
    if (IsPage()) {
        Node& coming = veil && veil->alpha > 0 ? *body : GetNode();         // the park stays dark if it was
        coming.alpha = 0;
        FadeTo(coming, 1, PageInSeconds);
        // Moved away and back by the same amount, so the body ends where Build put it.
        body->position.y -= 40;
        MoveLocalBy(*body, {0, 40}, PageInSeconds);
    } else {
        GrowOpen(*body);
    }
    if (covered)
        FadeTo(*covered->body, 0, OutSeconds);
    opening = Clock::instance->After(*this, IsPage() ? PageInSeconds : InSeconds, [this] {
        state = State::Open;
        EventMgr::windowOpen.Raise(*this);
    });
}

void WindowBase::CloseWindow()
{
    // Close can be overridden; this check keeps an override from running again once closing has
    // begun. If it refuses, the state is unchanged and the next call asks again.
    if (!IsClosing())
        Close();
}

void WindowBase::TransOut()
{
    if (IsClosing())
        return;
    if (state == State::Building) {                     // Build has found that there is nothing to show
        // Set before the node is destroyed, so that Leave finds the window gone and doesn't report
        // its removal a second time.
        state = State::Gone;
        GetNode().Destroy();
        WindowMgr::instance->OnWindowRemove(*this);     // somebody may wait for its end
        return;
    }
    state = State::Closing;
    // Otherwise a window closed while it still grows would be set to Open again and raise
    // windowOpen.
    opening.Stop();
    WindowMgr::instance->ClearToasts();
    IgnoreQuickTaps();
    // The window below comes back, unless it is closing too.
    if (covered && !covered->IsClosing())
        FadeTo(*covered->body, 1, OutSeconds);
    for (auto& part : GetNode().GetChildren())          // a second tap reaches neither the park nor the top bar
        part->takesTaps = false;
    // Added after the loop above, so it still takes taps itself and catches those meant for what
    // lies beneath.
    Node& cover = Cover(GetNode(), "cover");
    cover.sorting = On(Layer::UI, UIOrder::Toasts);
    cover.Add<Touchable>();
    if (DisplayStyleMgr::instance)
        DisplayStyleMgr::instance->RemoveObjFromStyleObjList(*this);
    if (AudioMgr::instance)
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::Close);
    if (IsPage()) {
        FadeTo(GetNode(), 0, PageOutSeconds, {.ease = Ease::InQuad});
    } else {
        if (veil)
            FadeTo(*veil, 0, OutSeconds, {.ease = Ease::InQuad});
        ShrinkAway(*body, nullptr);
    }
    Clock::instance->After(*this, IsPage() ? PageOutSeconds : OutSeconds, [this] {
        GetNode().Destroy();
        Leave();
    });
}

void WindowBase::Leave()
{
    // Both the timer in TransOut and the removal of the node lead here; only the first one counts.
    if (state == State::Gone)
        return;
    state = State::Gone;
    // The page and the top bar are let go before OnWindowRemove raises windowClose, so listeners
    // find them released.
    hold.Release();
    topBar.Release();
    if (WindowMgr::instance)
        WindowMgr::instance->OnWindowRemove(*this);
    RemoveEvent();
}

void WindowBase::ShowVipBanner(std::function<void()> claim, Node* place)
{
    Node& holder = place ? *place : *body;
    // No banner if there is one already, if the player is a VIP, or while the shop is locked.
    if (holder.Find("vip") || ShopDataHandler::instance->IsVipPrivilege()
        || !GamePlayDataHandler::instance->file.record.isShopUnlocked)
        return;
    Button& strip = AddVipStrip(holder, GetText("UI_ShopVIPBanner_Desc"), GetText("Common_See"));
    strip.click.Add(*this, [] { ShopSystemPageBtn::instance->OpenVipWindow(); });
    EventMgr::deliverVipPrivilege.Add(strip, [this, &strip, claim = std::move(claim)] {
        strip.GetNode().Destroy();
        // The strip goes in any case, but a closing window claims nothing more.
        if (claim && !IsClosing())
            claim();
    });
}

void WindowBase::ShowTopBar() { topBar = TopBar::instance->ShowOverWindows(); }

void WindowBase::SetDisplayStyle(DisplayStyleEnum style)
{
    // Pages have no frame; for them only the subclass can react to the style.
    if (frame)
        SetStyle(*frame, NameOf(style));
    SetSubclassByStyle(style);
}

void WindowBase::CloseByTapBeside()
{
    // Needs the veil, so Darken has to be called before.
    veil->Get<Touchable>()->click.Add(*this, [this, shownAt = Clock::instance->Now()] {
        if (Clock::instance->Now() > shownAt + TapTime::Double)     // not by the second half of a double tap
            CloseWindow();
    });
}

// A window that follows a closing one begins as dark as that one has left the screen.
void WindowBase::Darken(const Colour& colour)
{
    veil = &AddVeil(GetNode(), colour);
    for (auto& before : WindowMgr::instance->showingWindowList)
        if (before && before->state == State::Closing && before->veil && before->veil->IsOn()) {
            // Stops any fade already running on the new veil, which would work against the value
            // set next. If the old veil has alpha .8 and its node has faded to .5, the new one
            // starts at .4. The old veil is then switched off, or the two would darken the screen
            // twice.
            Clock::instance->StopTweens(*veil);
            veil->alpha = before->veil->alpha * before->GetNode().alpha;
            FadeTo(*veil, 1, .15f);
            before->veil->SetOn(false);
        }
}

Node& WindowBase::MakeFrame(FrameOptions options)
{
    // ShowAsync lists a window only after its Build, so the front one is still the window below.
    covered = WindowMgr::instance->GetFront();
    if (covered && covered->GetNode().GetSorting() > GetNode().GetSorting())
        covered = {};                                   // it stays in front: an advert, or the page for minors
    Darken(covered ? Tone::Veil.WithAlpha(.4f) : Tone::Veil);       // the park is dark already
    frame.emplace(AddFrame(GetNode(), options));
    body = &frame->body;
    if (frame->close) {
        frame->close->click.Add(*this, [this] { CloseWindow(); });
        CloseByTapBeside();
    }
    return frame->column;
}

Node& WindowBase::MakePage(bool closes, const Colour& colour)
{
    // Unlike MakeFrame, this leaves `covered` empty, so a window below isn't faded out.
    Darken(colour);
    if (closes)
        CloseByTapBeside();
    Node& page = AddPage(GetNode());
    body = &page;
    return page;
}
