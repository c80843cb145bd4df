/*
 * Brings the exclamation button out while a guest misbehaves and hides it when none does.
 * GuestBadBehaviourMgr drives it: its change signal leads to Show or Hide, and a tap on the button
 * goes back to it. Tick keeps the plate in step with the oldest misbehaviour.
 */
#include "ui/BadBehaviourExclamationMark.h"

#include "engine/Clock.h"
#include "guests/BadBehaviourObj.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "kit/Motions.h"
#include "kit/PointAt.h"
#include "state/TutorialDataHandler.h"
#include "ui/DynamicBubbleVessel.h"

using enum DynamicBubbleType;

BadBehaviourExclamationMark::BadBehaviourExclamationMark()
    : button(DynamicBubbleVessel::instance->Get(ExclamationMarks))
{
    instance = this;
    button.btn.click.Add(*this, [] { GuestBadBehaviourMgr::instance->OnExclamationMarkClick(); });
}

void BadBehaviourExclamationMark::Woken()
{
    GuestBadBehaviourMgr::instance->change.Add(*this, [this](bool isAny) { isAny ? Show() : Hide(); });
}

void BadBehaviourExclamationMark::Tick(float)
{
    // Progress .25 leaves the plate at .75. With no misbehaviour the plate keeps its last value.
    if (const BadBehaviourObj* oldest = GuestBadBehaviourMgr::instance->GetFirstBehaviourObj())
        button.SetProgress(1 - oldest->GetProgress());
}

void BadBehaviourExclamationMark::Show()
{
    DynamicBubbleVessel::instance->SetBubbleOutView(ExclamationMarks, false, false);
    Pulse(button.body, true);
    // Show can run again while the button is already out; only the first time starts the wait for
    // the finger.
    if (!isView)
        finger = ShowFinger();
    isView = true;
}

void BadBehaviourExclamationMark::Hide()
{
    isView = false;
    // Without this, a wait begun earlier could still bring out the finger after the button has
    // gone.
    finger.Stop();
    Pulse(button.body, false);
    DynamicBubbleVessel::instance->ManuallyHideBubbleByType(ExclamationMarks, false);
}

Routine BadBehaviourExclamationMark::ShowFinger()
{
    co_await Seconds(5);
    // Asked after the wait, since the player may have learnt it in those seconds.
    if (TutorialDataHandler::instance->ShouldShowBadBehaviourSoftTutorial())
        PointAt(button.btn);
}
