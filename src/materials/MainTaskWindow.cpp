/*
 * Shows the current main task with its progress and rewards, and leads the player to where it can
 * be done. One button serves both ends: at the tap it asks MainTaskDataHandler for the state, then
 * takes the reward or calls GoTo, and closes the window. GoTo picks the way by the type of the
 * task and shows a toast if there is nothing to tap at the moment. While the window is open, its
 * bar and button follow mainTaskProgressChange.
 */
#include "core/EventMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Touchable.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "kit/PointAt.h"
#include "materials/OrderSystemZone.h"
#include "park/CameraFocusMgr.h"
#include "park/DeviceMailBox.h"
#include "park/SceneProgressBubble.h"
#include "platform/InterstitialAdMgr.h"
#include "state/MainTaskDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "ui/GameUI.h"
#include "ui/GoTo.h"
#include "ui/WhatHelps.h"
#include "ui/WindowBase.h"

namespace {

using enum MainTaskTypeEnum;

std::string GetPicture(const MainTaskConfig& task)
{
    // What value1 and value2 mean depends on the type. For purchases value1 is the park object;
    // value2 picks the picture of a device, but is a property for a building, and so isn't used
    // for its picture. There is no default, so a compiler can warn about a type that was added but
    // not handled.
    switch (task.type) {
    case BuildingUpgrade:
    case UnlockZone: return PictureOfPurchase(parkObjIdEnum(int(task.value1)));
    case DeviceUpgrade: return PictureOfPurchase(parkObjIdEnum(int(task.value1)), int(task.value2));
    case ClickMascot: return "guest/mascot";
    case CollectPraiseValue: return "park/mailbox_1";
    case HandleBadBehaviour: return "guest/60002_front";
    case ClickGuestBubble: return "guest/60004_front";
    case FinishOrder:
    case None: break;
    }
    return "park/order_office";
}

Routine GoToMailBox(GameUI&)
{
    DeviceMailBox& mailBox = *DeviceMailBox::instance;
    Node& bubble = mailBox.GetTips().GetNode();
    // Waits for the camera to arrive, so that the pointer is set on a bubble that is in view.
    co_await CameraFocusMgr::instance->FocusToTap(bubble, mailBox.clickEvent);
    PointAt(bubble, {.3f, .6f}, mailBox.clickEvent);
}

// Takes the player to where the task is done.
void GoTo(const MainTaskConfig& task)
{
    GameUI& ui = *GameUI::instance;
    // Converted for every type, but it is a park object only in the three purchase cases, which
    // alone use it.
    auto id = parkObjIdEnum(int(task.value1));
    // Returns nothing, so "return miss(...)" can show the reason and leave in one statement.
    auto miss = [](const char* key) { WindowMgr::instance->ShowToast(GetText(key)); };
    switch (task.type) {
    case BuildingUpgrade: GoToPurchase(ui, id, 0, PropertyIdEnum(int(task.value2))); return;
    case DeviceUpgrade: GoToPurchase(ui, id, int(task.value2)); return;
    case UnlockZone: GoToPurchase(ui, id, 0); return;
    case ClickMascot: GoToMascot(ui); return;
    case CollectPraiseValue:
        // Asked before the camera moves, as otherwise the player would be taken to a mail box that
        // can't be tapped.
        if (!DeviceMailBox::instance->CanClick())
            return miss("showToast_NoSuggestionCanReward");
        GoToMailBox(ui);
        return;
    case HandleBadBehaviour:
        if (!GuestBadBehaviourMgr::instance->HasRunningBadBehaviour())
            return miss("showToast_NoNegativeEvent");
        GuestBadBehaviourMgr::instance->OnExclamationMarkClick();
        return;
    case ClickGuestBubble: {
        // Null when no guest shows a bubble right now.
        TapArea* bubble = GuestBubbleMgr::GetActiveBubbleGuest();
        if (!bubble)
            return miss("showToast_NoTouristBubble");
        GuestBubbleMgr::GoTo(*bubble);
        return;
    }
    case FinishOrder:
    case None:
        // Nothing happens here while the order system is still locked.
        if (OrderSystemDataHandler::instance->IsUnlockOrderSystem())
            ShowOrderSystem();
    }
}

// The current task: its story, how far it is, what it brings. The button leads to its place, or takes the reward.
class MainTaskWindow final : public WindowBase
{
    void Build() override
    {
        task = tasks.GetCurConfig();
        // There is no current task once all are done, and so nothing to show.
        if (!task) {
            CloseWindow();
            return;
        }
        Node& column = MakeFrame({.title = GetText("UI_MainTask_Title", {std::to_string(task->id)})});
        AddStage(column, 250, GetPicture(*task));
        AddPara(column, GetText(task->story), 24, Tone::Ink);
        AddPara(column, task->GetDesc(MainTaskConfig::DescType::WindowDesc), 25, Tone::Heading);
        // The bar and the button start out blank. Both must exist before UpdateShow is called,
        // which fills them in.
        bar = &AddBar(column, 0);
        std::vector<TileOptions> rewards;
        for (const BigNumItemData& reward : task->rewards)
            rewards.push_back({PictureOfItem(reward.itemId), reward.num.GetShowString(),
                               reward.itemId == ItemId::Coin ? "gold" : "green"});
        AddTiles(column, rewards);
        answer = AddButtons(column, {{}})[0];
        // The state is read at the tap, not when the window was built, so a task completed
        // meanwhile pays out. Closing comes after both branches, because the payout effect starts
        // from this button's node.
        answer->click.Add(*this, [this] { IsComplete() ? TakeReward() : GoTo(*task); CloseWindow(); });
        UpdateShow();
        EventMgr::mainTaskProgressChange.Add(*this, [this] { UpdateShow(); });
    }

    bool IsComplete() const { return tasks.GetState() == TaskStateEnum::CompleteButNotReceiveReward; }

    void UpdateShow()
    {
        if (tasks.GetCurConfig() != task)
            return;                                     // the reward was taken, and the next task is current by now
        auto [done, all] = tasks.GetShownProgress();
        // Converted to float first, as 3 / 5 in whole numbers would be 0 instead of 0.6. The bar
        // is held at 1: for 7 of 5 the quotient would be 1.4, while the text would still read
        // "7/5".
        bar->Set(std::min(float(done) / float(all), 1.f), std::to_string(done) + "/" + std::to_string(all));
        ButtonLook take{.text = GetText("Common_Collect"), .tone = "yellow"},
            go{.text = GetText("Common_GoThere"), .tone = "blue"};
        SetLook(*answer, IsComplete() ? take : go);
    }

    void TakeReward()
    {
        // CompleteTask has to come first: only afterwards does the current config tell whether
        // another task follows.
        if (tasks.CompleteTask())
            EffectMgr::instance->PlayPayoutEffect(answer->GetNode(), !tasks.GetCurConfig());     // a heap for the last task
        // Only after a reward, not at every closing as in other windows: the advert would cover where a task leads to.
        InterstitialAdMgr::instance->TryWatchInterstitialAdAfterCD();
    }

    MainTaskDataHandler& tasks = *MainTaskDataHandler::instance;
    // The task this window was built for. UpdateShow compares it with the current one by address.
    const MainTaskConfig* task = nullptr;
    Bar* bar = nullptr;
    Button* answer = nullptr;
};

const WindowTemplate<MainTaskWindow> Template("MainTaskWindow");

}
