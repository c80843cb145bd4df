#include "ui/MainTaskButton.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "core/TimeMgr.h"
#include "engine/Camera.h"
#include "engine/Moves.h"
#include "engine/Scene.h"
#include "engine/Touchable.h"
#include "kit/Beside.h"
#include "kit/Parts.h"
#include "kit/PointAt.h"
#include "park/CameraFocusMgr.h"
#include "park/DeviceMascot.h"
#include "park/DeviceStoreCoinPropertyHandler.h"
#include "park/ParkObject.h"
#include "state/ItemDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/Purchase.h"
#include "state/TutorialDataHandler.h"
#include "ui/BottomButtonBar.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/WindowMgr.h"

namespace {

constexpr float QuietSeconds = 15;
constexpr int HintBelowExp = 42;
constexpr Vec2 MittensBelly{.3f, .8f};
constexpr float MaxScale = 2;                           // of the picture in the park

bool NeedsHint()
{
    return !ItemDataHandler::instance->IsExpEnough(HintBelowExp)
        && TutorialDataHandler::instance->CheckHasNewerTutorialPass();
}

Routine GoToMitten(MainTaskButton&)
{
    DeviceMascot& mascot = *DeviceMascot::instance;
    Node& yeti = mascot.object.GetNode();
    co_await CameraFocusMgr::instance->FocusByPos(yeti.GetWorldPosition(), FocusLevelEnum::DoNotChange);
    PointAt(yeti, MittensBelly, mascot.onClick);
}

// Who can't pay yet: coins that lie there for the taking, or Mitten, who calls more guests. The view goes to him if the
// player left it where it was.
void PointAtCoins(Vec2 lastView)
{
    auto point = [](Node& thing, Vec2 at, Signal<>& done) {
        Vec2 place = Camera::instance->WorldToCanvas(thing.ToWorld(at)), size = Camera::instance->GetCanvasSize();
        bool isFree = Box{size / -2 + Vec2{15, 300}, size / 2 - Vec2{130, 240}}.Contains(place);    // of buttons
        if (isFree)
            PointAt(thing, at, done);
        return isFree;
    };
    for (auto* store : Scene::instance->GetRoot().GetAllBelow<DeviceStoreCoinPropertyHandler>())
        if (Node& bubble = store->GetNode(); bubble.IsActive() && point(bubble, {.3f, .6f}, bubble.Get<TapArea>()->click))
            return;
    DeviceMascot& mascot = *DeviceMascot::instance;
    if (!mascot.IsRested() || point(mascot.object.GetNode(), MittensBelly, mascot.onClick))
        return;
    if (Camera::instance->GetPosition() == lastView && !MainPageOccupyMgr::instance->IsMainPageOccupy())
        GoToMitten(*MainTaskButton::instance);
}

void PointAtUpgrades()
{
    const BottomButtonBar& bar = *BottomButtonBar::instance;
    Button& quick = bar.GetQuickUpgradeBtnForTutorial();
    PointAt(quick.GetNode().IsActive() ? quick : bar.GetUpgradeBtnForTutorial());
}

Node& PutTaskPicture(Node& place)
{
    Node& picture = Put(place, {54, 46}, {}, "picture");
    PutImage(picture, "round_yellow", {}, 1.02f);
    PutPicture(picture, "task", {0, -3}, 58);
    return picture;
}

}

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
    finger.takesTaps = false;
    payable.SetOn(false);
    place.Add<Button>().click.Add(*this, [] { WindowMgr::instance->ShowAsync("MainTaskWindow"); });
}

void MainTaskButton::Started()
{
    UpdateShow();
    EventMgr::mainTaskProgressChange.Add(*this, [this] { UpdateShow(); });
    LocalizationMgr::instance->languageChange.Add(*this, [this] { UpdateShow(); });
    EventMgr::coinChange.Add(*this, [this] { ShowReach(); });
    EventMgr::expChange.Add(*this, [this] { ShowReach(); });
    StartCountDownToShowFinger();
    EventMgr::windowOpen.Add(*this, [this](WindowBase&) { StopFinger(); });
    EventMgr::windowClose.Add(*this, [this](WindowBase&) { StartCountDownToShowFinger(); });
    EventMgr::tutorialStart.Add(*this, [this] { StopFinger(); });
    EventMgr::tutorialEnd.Add(*this, [this] { StartCountDownToShowFinger(); });
    EventMgr::tutorialTotalEnd.Add(*this, [this] {
        ShowBtn();
        finger.SetOn(NeedsHint());
    });
}

void MainTaskButton::UpdateShow()
{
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
    ShowReach();
}

void MainTaskButton::ShowReach()
{
    const MainTaskConfig* task = MainTaskDataHandler::instance->GetCurConfig();
    bool isInReach = Purchase::IsTaskInReach();
    payable.SetOn(task && task->IsPurchase() && !complete.IsOn() && isInReach);
    if (finger.IsOn() && !isInReach) {                  // the coins went elsewhere
        StopFinger();
        StartCountDownToShowFinger();
    }
}

void MainTaskButton::ShowBtn()
{
    place.SetOn(MainTaskDataHandler::instance->GetCurConfig()
                && (isIntroduced || TutorialDataHandler::instance->CheckHasNewerTutorialPass()));
}

Button& MainTaskButton::GetBtnForTutorial() const { return *place.Get<Button>(); }

void MainTaskButton::StartCountDownToShowFinger()
{
    if (timer || !NeedsHint())
        return;
    timer = TimeMgr::instance->DelayDoByTimer(*this, QuietSeconds, [this, view = Camera::instance->GetPosition()] {
        timer = nullptr;
        if (!NeedsHint())
            return;
        finger.SetOn(Purchase::IsTaskInReach());
        if (finger.IsOn())
            return;
        if (Purchase::Next(true))                       // the task is out of reach, something else isn't
            PointAtUpgrades();
        else
            PointAtCoins(view);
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
    body.position.x = bodyPos.x - body.size.x;
    picture.SetWorldPosition(world);
    picture.scale = Vec2{1, 1} * MaxScale;
}

Routine MainTaskButton::SetFlyTaskToTargetPos()
{
    MoveXTo(body, bodyPos.x, .6f, {.ease = Ease::OutCirc, .delay = .8f});
    ScaleTo(picture, 1, .8f);
    co_await MoveLocalTo(picture, oldPos, .8f, {.ease = Ease::OutCirc});
    place.takesTaps = true;
}
