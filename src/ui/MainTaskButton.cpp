/*
 * Shows the current main task and draws a new player's attention to it. Events of progress, coins
 * and experience refresh the texts and marks, while windows and tutorials stop and restart one
 * countdown. When that runs out, either the finger appears on the button or help is pointed out
 * elsewhere and the countdown begins again. A tutorial can also take the picture out into the park
 * and let it fly back.
 */
#include "ui/MainTaskButton.h"

#include "core/EventMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Moves.h"
#include "kit/Beside.h"
#include "kit/Parts.h"
#include "state/ItemDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/Purchase.h"
#include "state/TutorialDataHandler.h"
#include "ui/WhatHelps.h"
#include "ui/WindowMgr.h"

namespace {

constexpr float QuietSeconds = 15;
constexpr int HintBelowExp = 42;
constexpr float MaxScale = 2;                           // of the picture in the park

// Holds only while experience is short of the limit, the newer tutorial is passed and no hard
// tutorial runs. It is asked both when the countdown starts and when it ends, as the answer may
// change in between.
bool NeedsHint()
{
    const TutorialDataHandler& lessons = *TutorialDataHandler::instance;
    return !ItemDataHandler::instance->IsExpEnough(HintBelowExp) && lessons.CheckHasNewerTutorialPass()
        && !lessons.isInHardTutorial;
}

Node& PutTaskPicture(Node& place)
{
    Node& picture = Put(place, {54, 46}, {}, "picture");
    PutImage(picture, "round_yellow", {}, 1.02f);
    PutPicture(picture, "task", {0, -3}, 58);
    return picture;
}

}

// The parts are built in the order of their declaration, and later ones stand in earlier ones: the
// texts in the body, the rose in the picture. The two positions are noted last, as the places to
// which the flight returns.
MainTaskButton::MainTaskButton(Node& area)
    : place(Put(area, {201, 1100}, {402, 92}, "mainTask"))
    , body(PutPlate(place, "row_ink", {-30, 0}, {432, 92}).GetNode())
    , picture(PutTaskPicture(place))
    , taskDesc(PutText(body, "", {142, 44}, 194, {.size = 21, .align = Align::Left, .lines = 2}))
    , taskProgress(PutText(body, "", {365, 44}, 100, {.size = 24}))
    , complete(PutPicture(body, "ok", {388, 44}, 56))
    , finger(PutFinger(place, {364, 68}, .8f))
    , payable(PutPicture(picture, "rose", {26, 20}, 40))
    , oldPos(picture.position)
    , bodyPos(body.position)
{
    instance = this;
    EndBefore(taskDesc, taskProgress.GetNode());
    finger.SetOn(false);
    // The finger lies over the button, and taps must go through to it.
    finger.takesTaps = false;
    payable.SetOn(false);
    place.Add<Button>().click.Add(*this, [] { WindowMgr::instance->ShowAsync("MainTaskWindow"); });
}

void MainTaskButton::Started()
{
    UpdateShow();
    EventMgr::mainTaskProgressChange.Add(*this, [this] { UpdateShow(); });
    EventMgr::coinChange.Add(*this, [this] { ShowReach(); });
    EventMgr::expChange.Add(*this, [this] { ShowReach(); });
    StartCountDownToShowFinger();
    EventMgr::windowOpen.Add(*this, [this](WindowBase&) { StopFinger(); });
    EventMgr::windowClose.Add(*this, [this](WindowBase&) { StartCountDownToShowFinger(); });
    EventMgr::tutorialStart.Add(*this, [this] { StopFinger(); });
    EventMgr::tutorialEnd.Add(*this, [this] { StartCountDownToShowFinger(); });
    // Here the finger comes at once, without the quiet seconds.
    EventMgr::tutorialTotalEnd.Add(*this, [this] {
        ShowBtn();
        finger.SetOn(NeedsHint());
    });
}

void MainTaskButton::UpdateShow()
{
    // Comes before the early return, so that the button is hidden when no task is left.
    ShowBtn();
    const MainTaskDataHandler& tasks = *MainTaskDataHandler::instance;
    const MainTaskConfig* task = tasks.GetCurConfig();
    if (!task)
        return;
    auto [done, all] = tasks.GetShownProgress();
    bool isComplete = tasks.GetState() == TaskStateEnum::CompleteButNotReceiveReward;
    taskDesc.Set(task->GetDesc(MainTaskConfig::DescType::MainPageDesc));
    taskProgress.Set(Tinted(std::to_string(done), Tone::Lack) + "/" + std::to_string(all));
    taskProgress.GetNode().SetOn(!isComplete);
    complete.SetOn(isComplete);
    // Comes last, because it reads whether the tick is on.
    ShowReach();
}

void MainTaskButton::ShowReach()
{
    const MainTaskConfig* task = MainTaskDataHandler::instance->GetCurConfig();
    bool isInReach = Purchase::IsTaskInReach();
    payable.SetOn(task && task->IsPurchase() && !complete.IsOn() && isInReach);
    if (finger.IsOn() && !isInReach) {                  // the coins were spent on something else
        StopFinger();
        StartCountDownToShowFinger();
    }
}

// The introduction by the tutorial shows the button early; isIntroduced keeps later updates from
// hiding it again.
void MainTaskButton::ShowBtn()
{
    place.SetOn(MainTaskDataHandler::instance->GetCurConfig()
                && (isIntroduced || TutorialDataHandler::instance->CheckHasNewerTutorialPass()));
}

Button& MainTaskButton::GetBtnForTutorial() const { return *place.Get<Button>(); }

void MainTaskButton::StartCountDownToShowFinger()
{
    // One countdown at a time: a call while it runs does not prolong it.
    if (timer || !NeedsHint())
        return;
    // The camera's position is taken at the start of the quiet time and handed on when it ends.
    timer = Clock::instance->CountDown(*this, QuietSeconds, [this, view = Camera::instance->GetPosition()] {
        // Cleared first, or the restart below would take the finished countdown for a running one
        // and do nothing.
        timer = nullptr;
        if (!NeedsHint())
            return;
        finger.SetOn(Purchase::IsTaskInReach());
        if (finger.IsOn())
            return;
        // The task cannot be paid for yet, so the player is shown what helps, and again after each
        // further 15 quiet seconds.
        PointAtWhatHelps(view);
        StartCountDownToShowFinger();
    });
}

void MainTaskButton::StopFinger()
{
    if (timer)
        timer->Stop();
    timer = nullptr;
    finger.SetOn(false);
}

void MainTaskButton::SetFlyTaskImgToCenter(Vec2 world)
{
    isIntroduced = true;
    place.SetOn(true);
    place.takesTaps = false;
    // The body waits one width to the left of its place. The picture is not its child and so does
    // not move along.
    body.position.x = bodyPos.x - body.size.x;
    picture.SetWorldPosition(world);
    picture.scale = Vec2{1, 1} * MaxScale;
}

// Ends with the picture's flight, after 0.8 seconds. The body only starts to slide in then and
// needs another 0.6, so it is still moving when the caller goes on.
Routine MainTaskButton::SetFlyTaskToTargetPos()
{
    MoveXTo(body, bodyPos.x, .6f, {.ease = Ease::OutCirc, .delay = .8f});
    ScaleTo(picture, 1, .8f);
    co_await MoveLocalTo(picture, oldPos, .8f, {.ease = Ease::OutCirc});
    place.takesTaps = true;
}
