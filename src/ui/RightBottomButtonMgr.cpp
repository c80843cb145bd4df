/*
 * Builds one round button for each row of a fixed table and arranges those that are unlocked: the
 * first in a bottom slot, the others in a column that slides up and down behind it. UpdateShow
 * does the whole layout anew from the unlock checks and leaves the column folded, so whoever wants
 * it open calls Fold(true) afterwards. Most unlock events go through the queue of
 * MainPageOccupyMgr to RevealNewButton, which lays out, unfolds and plays the effect. A click
 * opens the window of the row or moves the camera.
 */
#include "ui/RightBottomButtonMgr.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "park/CameraFocusMgr.h"
#include "state/AnalysisMgr.h"
#include "state/GamePlayDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/RedPoint.h"
#include "ui/WindowMgr.h"

namespace {

constexpr float FoldSeconds = .5f;
constexpr float FirstPlace = 50, NextPlace = 100;       // of buttons, above the foot of the column
constexpr float Folded = 4;                             // this much of the column stays up; the buttons are behind the foot

const GamePlayStorageModel& Park() { return GamePlayDataHandler::instance->file.record; }

// One row per button. A null window means that a click moves the camera instead, and
// RedPointPos::None that the button gets no red point. Rows without a name are those that are
// never passed to OnUnlockNewButton, which needs the name for its effect.
struct Function
{
    RightBottomButtonType type;
    const char *icon, *window;
    RedPointPos point;
    bool (*isUnlocked)();
    const char* name = "";                              // key of the name under which it is presented
};

// In the order in which they stand. Research has no button.
const Function Functions[] = {
    {RightBottomButtonType::Order, "order", "OrderSystemWindow", RedPointPos::OrderComplete,
     [] { return Park().isUnlockOrderSystem; }, "UI_UnlockNewFunction_Order"},
    {RightBottomButtonType::Material, "material", nullptr, RedPointPos::MaterialZoneMainPageButton,
     [] { return Park().isUnlockMaterialSystem; }, "UI_UnlockNewFunction_Material"},
    {RightBottomButtonType::TreasureHunt, "hunt", "GoTreasureHuntWindow", RedPointPos::HaveFreeTreasureHuntTimes,
     [] { return Park().isUnlockTreasureHunt; }, "UI_UnlockNewFunction_TreasureHunt"},
    {RightBottomButtonType::FunctionCard, "bag", "KnapsackWindow", RedPointPos::None,
     [] { return TutorialDataHandler::instance->HasTreasureHuntTutorialPass(); }},
    {RightBottomButtonType::IllustratedBook, "book", "IllustratedBookWindow", RedPointPos::IllustratedBookMainPageButton,
     [] { return GamePlayDataHandler::instance->CheckIsParkObjUnlock(parkObjIdEnum::SnowSculptureZone); },
     "UI_UnlockNewFunction_IllustratedBook"},
    {RightBottomButtonType::Setting, "setting", "MainSettingWindow", RedPointPos::None,
     [] { return TutorialDataHandler::instance->CheckHasNewerTutorialPass(); }}};

// The type must have a row, as the result is dereferenced unchecked. None and Research have no
// row.
const Function& Find(RightBottomButtonType type)
{
    return *std::ranges::find(Functions, type, &Function::type);
}

void OnClick(const Function& function)
{
    if (function.type == RightBottomButtonType::Order)
        AnalysisMgr::LogEvent("GamePlay_OpenOrderSystemWindow");
    if (function.window)
        return WindowMgr::instance->ShowAsync(function.window);
    // Reached only by a row without a window, which is Material alone.
    CameraFocusMgr::instance->FocusOn(parkObjIdEnum::MaterialGatherZone);
    CameraFocusMgr::instance->StayUntil(Raised(WindowMgr::instance->windowAwakeEvent));     // that of a place, as a rule
}

}

RightBottomButtonMgr::RightBottomButtonMgr(Node& area)
    : group(Put(area, {694, 1212}, {}, "rightBottom"))
    , column(Put(group, {}, {}, "column"))
    , plate(PutPlate(column, "dock", {}, {}).GetNode())
    , cap(Put(column, {}, {104, 70}, "more"))
    , arrow(PutImage(cap, "icon_more", {52, 35}, .85f).GetNode())
    , bottomPart(Put(group, {0, 54}, {}, "bottomPart"))
{
    instance = this;
    PutPlate(bottomPart, "dock_foot", {-56, -56}, {112, 270}).GetNode().Add<Touchable>();
    Button& unfolds = cap.Add<Button>(false);
    unfolds.margin = 14;                                // covers all of its red point
    unfolds.click.Add(*this, [this] { Fold(!isShowMoreButton); });
    AddRedPoint(cap, RedPointPos::MainPageMoreButton).GetNode().position += {-11, 6};       // the corner is round
    // Buttons are made for locked systems too. UpdateShow only switches and moves them, so
    // pointers to them stay the same when something is unlocked.
    for (const Function& function : Functions) {
        Button& button = PutRound(column, function.icon, {});
        if (function.point != RedPointPos::None)
            AddRedPoint(button.GetNode(), function.point);
        // Capturing the row by reference is fine because Functions is static and outlives the
        // click handlers.
        button.click.Add(*this, [&function] { OnClick(function); });
        buttons.push_back({function.type, &button});
    }
}

void RightBottomButtonMgr::Init()
{
    UpdateShow();
    // The inner lambda copies this and type, so the subscriptions do not depend on reveal, which
    // ends with Init.
    auto reveal = [this](Signal<>& event, RightBottomButtonType type) {
        event.Add(*this, [this, type] { OnUnlockNewButton(type); });
    };
    reveal(EventMgr::unlockOrderSystemEvent, RightBottomButtonType::Order);
    reveal(EventMgr::unlockMaterialSystemEvent, RightBottomButtonType::Material);
    reveal(EventMgr::unlockTreasureHunt, RightBottomButtonType::TreasureHunt);
    reveal(EventMgr::snowSculptureTutorialComplete, RightBottomButtonType::IllustratedBook);
    EventMgr::designerZoneUnlock.Add(*this, [this](parkObjIdEnum zone) {        // if its lesson is over, it comes at once
        if (zone == parkObjIdEnum::SnowSculptureZone && TutorialDataHandler::instance->CheckHasTutorialPass("snowSculpture"))
            OnUnlockNewButton(RightBottomButtonType::IllustratedBook);
    });
    // Setting and FunctionCard appear this way, without an effect.
    for (Signal<>* event : {&EventMgr::tutorialTotalEnd, &EventMgr::treasureHuntTutorialComplete})
        event->Add(*this, [this] { UpdateShow(); });
}

void RightBottomButtonMgr::UpdateShow()
{
    std::vector<const Entry*> unlocked;
    for (const Entry& entry : buttons) {
        bool isUnlocked = Find(entry.type).isUnlocked();
        entry.button->GetNode().SetOn(isUnlocked);
        if (isUnlocked)
            unlocked.push_back(&entry);
    }
    // The first unlocked button stands in the slot and does not count. With nothing unlocked, the
    // size less one would be -1, hence the lower limit.
    inColumn = std::max(0, int(unlocked.size()) - 1);
    for (size_t i = 0; i < unlocked.size(); i++) {
        Node& node = unlocked[i]->button->GetNode();
        node.SetParent(i == 0 ? bottomPart : column, false);
        // With four buttons unlocked, the first is at 0 in the slot and the others at 50, 150 and
        // 250 in the column.
        node.position = {0, i == 0 ? 0 : FirstPlace + NextPlace * float(i - 1)};
        // Buttons in the column can be folded away, so their red points also light the one on the
        // cap. The button in the slot stays in view and needs no such help. As an unlock can move
        // a button from one to the other, this is set on each layout.
        if (RedPointPos point = Find(unlocked[i]->type).point; point != RedPointPos::None)
            RedPointMgr::instance->ChangeFatherOfRedPoint(
                point, i == 0 ? RedPointPos::None : RedPointPos::MainPageMoreButton);
    }
    float high = NextPlace * float(inColumn);
    column.SetOn(inColumn > 0);
    bottomPart.Find("dock_foot")->SetOn(inColumn > 0);
    cap.position = {0, high + 20};
    plate.size = {104, high + 105};                     // the plate goes on behind the foot
    // The top edge is to be at high + 65, and half the height is taken off to get the centre. With
    // three buttons in the column, high is 300, the height 405 and the centre 162.5, so the plate
    // reaches from 365 down to -40.
    plate.position = {0, (high + 65) - plate.size.y / 2};
    isShowMoreButton = false;
    arrow.scale.y = -std::abs(arrow.scale.y);
    // The same folded place as in Fold, but without a motion: three buttons give 4 - 300 = -296.
    column.position.y = Folded - high;
}

void RightBottomButtonMgr::Fold(bool shows)
{
    isShowMoreButton = shows;
    // The sign is set from the absolute value, not flipped, so folding twice the same way leaves
    // the arrow right.
    arrow.scale.y = std::abs(arrow.scale.y) * (shows ? 1 : -1);
    MoveYTo(column, shows ? 0 : Folded - NextPlace * float(inColumn), FoldSeconds, {.ease = Ease::OutCubic});
}

Routine RightBottomButtonMgr::ShowBtnGroupForTutorial()
{
    if (isShowMoreButton)
        co_return;
    // This has to come before Fold, because it folds the column and resets isShowMoreButton.
    UpdateShow();                                       // a new button may still wait to be presented
    Fold(true);
    // Half a second for the motion and another half for rest.
    co_await Seconds(FoldSeconds + .5f);
}

// Null for a type without a button. A button that is still locked is returned too, though its node
// is switched off.
Button* RightBottomButtonMgr::GetBtnByType(RightBottomButtonType type) const
{
    auto found = std::ranges::find(buttons, type, &Entry::type);
    return found == buttons.end() ? nullptr : found->button;
}

void RightBottomButtonMgr::OnUnlockNewButton(RightBottomButtonType type)
{
    // The layout is not touched until the queue runs the action, so the new button does not show
    // up before its effect, unless something else calls UpdateShow meanwhile.
    MainPageOccupyMgr::instance->AddActionToQueue(
        MainPageOccupyActionType::UnlockRightBottomBtnEffect, [this, type] { RevealNewButton(type); });
}

// UpdateShow switches the button on and gives it its place, and only then can the column unfold to
// the right height. The button is transparent while the effect plays, and keeps its place. The
// type is passed by value and the row is static, so both are still valid after the wait.
Routine RightBottomButtonMgr::RevealNewButton(RightBottomButtonType type)
{
    UpdateShow();
    Fold(true);
    Node& button = GetBtnByType(type)->GetNode();
    button.alpha = 0;
    const Function& function = Find(type);
    co_await EffectMgr::instance->PlayRightBottomButtonShowEffect(function.icon, GetText(function.name), &button);
    button.alpha = 1;
    Swell(button);
}
