/*
 * Builds a bubble at the quick-upgrade button that lists buildings with their upgrade state, and
 * leads from a tap to the building in the park. Open puts the component on a cover over the main
 * page, and Woken then lays out the veil, the bubble and a row for each building. A row asks the
 * data handler afresh whenever it is drawn or tapped, so no state of a building is kept here. Both
 * ways out end in Leave, which destroys the page node once the bubble has shrunk.
 */
#include "ui/ConvenientUpgradeDialog.h"

#include "core/BuildingConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "engine/Scene.h"
#include "kit/AudioMgr.h"
#include "kit/Blocks.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "state/AnalysisMgr.h"
#include "state/BuildingDataHandler.h"
#include "ui/BottomButtonBar.h"
#include "ui/BuildingDetailWindow.h"
#include "ui/GameUI.h"
#include "ui/PriceWatch.h"
#include "ui/QuickUpdateCanvas.h"
#include "ui/WindowMgr.h"

namespace {

constexpr float Width = 396, RowHeight = 84;
constexpr Vec2 FromButton{-106, 102};                   // to the foot of the list, clear of the buttons and of the left edge

// The building must have a configuration, since the result is dereferenced at once.
BuildingQuickUpgradeData Read(parkObjIdEnum building)
{
    return BuildingDataHandler::instance->GetBuildingQuickUpgradeData(
        *BuildingConfigMgr::instance->GetBuildingConfig(building));
}

// What stands beside a building: an arrow, what is missing, or why it can't be upgraded.
CaptionOptions Answer(const BuildingQuickUpgradeData& data)
{
    TextStyle lack = Plain(22, Tone::Lack), soft = Plain(20, Tone::Soft);
    switch (data.state) {
    case ParkObjStateEnum::CanBuy:
        return {.icon = "rose", .iconSize = 44};
    case ParkObjStateEnum::InsufficientExp:
        return {.text = std::to_string(data.needExp), .icon = "exp", .style = lack, .gap = 4, .side = 4};
    case ParkObjStateEnum::InsufficientCoin:
        return {.text = data.needCoin.GetShowString(), .icon = "coin", .style = lack, .gap = 4, .side = 4};
    case ParkObjStateEnum::MaxLevel:
        return {.text = GetText("UI_MainPage_QuickUpdate_Max"), .icon = "ok", .style = soft, .gap = 4, .side = 4};
    // Any state not named above counts as locked. OnRow has the same default, so a new state needs
    // a case in both places.
    default:
        return {.text = GetText("UI_MainPage_QuickUpdate_Locked"), .icon = "lock", .style = soft, .gap = 4, .side = 4};
    }
}

// Rebuilds the contents from nothing, so it serves for the first drawing and for each refresh. The
// background, the watch and the button are added in AddBuilding instead, or every refresh would
// add them again.
void ShowRow(Node& row, parkObjIdEnum building)
{
    Empty(row);
    BuildingQuickUpgradeData data = Read(building);
    Node& picture = PutPicture(row, PictureOfBuilding(building), {52, 40}, 78);
    // A building at its highest level stays bright as well, since nothing is missing there. The
    // others are dimmed.
    bool isBright = data.state == ParkObjStateEnum::CanBuy || data.state == ParkObjStateEnum::MaxLevel;
    picture.alpha = isBright ? 1 : .35f;
    const std::string& name = BuildingConfigMgr::instance->GetBuildingConfig(building)->name;
    PutText(row, GetText(name), {102, 40}, 156, Plain(21, isBright ? Tone::Heading : Tone::Soft, Align::Left, 2));
    AddCaption(Put(row, {328, 40}, {124, 60}), Answer(data));
}

// Reads the state again instead of using the one the row was drawn with, so the tap is judged by
// what the player has now.
void OnRow(parkObjIdEnum building)
{
    AnalysisMgr::LogEvent("GamePlay_ClickQuickUpdateBuildingButton");
    switch (Read(building).state) {
    case ParkObjStateEnum::CanBuy:
        FocusOnUpdateBuilding(building);
        // Leave and not Close, which would play the closing sound and could turn the call down
        // because of its timing check.
        ConvenientUpgradeDialog::instance->Leave();
        break;
    case ParkObjStateEnum::InsufficientExp:
        WindowMgr::instance->ShowToast(GetAnyText("ShowToast_NoEnoughExp_ToUpdate"));
        break;
    case ParkObjStateEnum::InsufficientCoin:
        WindowMgr::instance->ShowToast(GetAnyText("ShowToast_NoEnoughCoin_ToUpdate"));
        break;
    case ParkObjStateEnum::MaxLevel:
        WindowMgr::instance->ShowToast(GetText("showToast_MaxLevel"));
        break;
    default:
        WindowMgr::instance->ShowToast(GetText("showToast_NotUnlock_ToUpdate"));
    }
}

}

void ConvenientUpgradeDialog::Open()
{
    // The destructor clears instance, so a call while the dialog is open or still shrinking away
    // does nothing.
    if (instance)
        return;
    IgnoreQuickTaps();
    Scene::instance->Build([] {
        Cover(GameUI::instance->page, "ConvenientUpgradeDialog").Add<ConvenientUpgradeDialog>();
    });
}

void ConvenientUpgradeDialog::Woken()
{
    hold = PageHold(GetNode());
    Node& veil = AddVeil(GetNode(), Tone::Veil.WithAlpha(.35f));
    veil.Get<Touchable>()->click.Add(*this, [this] { Close(); });

    bubble = &GetNode().AddChild("bubble");             // grows out of its button
    bubble->anchorMin = bubble->anchorMax = {.5f, 0};
    const Node& button = BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial().GetNode();
    // The plate hangs on this point at an offset, so Pop and ShrinkAway, which act on the bubble,
    // have the button as their centre.
    bubble->SetWorldPosition(button.GetWorldPosition());
    // Put counts y downwards, hence the minus sign. With its pivot at the lower edge, the plate
    // keeps its foot in place and gets taller upwards as rows are added.
    Node& plate = Put(*bubble, {FromButton.x, -FromButton.y}, {Width + 36, 0}, "plate");
    plate.pivot = {.5f, 0};
    auto buildings = BuildingDataHandler::instance->GetQuickUpgradeData();
    // Each row takes 84 + 8 = 92, so three buildings give 276 + 30 = 306. The rows start 18 below
    // the top, and the last one then ends at 286, which leaves 20 at the foot.
    plate.size.y = float(buildings.size()) * (RowHeight + 8) + 30;
    plate.Add<Image>("ui/speech_plain");
    // Catches taps that land between the rows, which would otherwise reach the veil and close the
    // dialog.
    plate.Add<Touchable>();
    rows = &plate;
    for (size_t i = 0; i < buildings.size(); i++)
        AddBuilding(buildings[i].parkObjId, float(i));
    Pop(*bubble);
    cameAt = Clock::instance->Now() + .3;
}

void ConvenientUpgradeDialog::AddBuilding(parkObjIdEnum building, float place)
{
    // The node's name is the key by which GetItem finds the row. Places count from 0: the first
    // row has its centre at 18 + 42 = 60, the second at 152.
    Node& row = Put(*rows, {rows->size.x / 2, 18 + RowHeight / 2 + place * (RowHeight + 8)}, {Width, RowHeight}, NameOf(building));
    row.Add<Image>("ui/row");
    ShowRow(row, building);
    BuildingQuickUpgradeData data = Read(building);
    // The watch gets the cost as it was when the row was built, while the redraw reads everything
    // anew.
    row.Add<PriceWatch>(Cost{data.needCoin, BigNumber(data.needExp)}, [&row, building] { ShowRow(row, building); });
    row.Add<Button>().click.Add(row, [building] { OnRow(building); });
}

// Needs rows, so it can be used only after Woken. Gives null for a building that is not in the
// list.
Button* ConvenientUpgradeDialog::GetItem(parkObjIdEnum building) const
{
    Node* row = rows->Find(NameOf(building));
    return row ? row->Get<Button>() : nullptr;
}

void ConvenientUpgradeDialog::Close()
{
    if (isLeaving || !MeansToLeave(cameAt))
        return;
    IgnoreQuickTaps();
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::Close);
    Leave();
}

void ConvenientUpgradeDialog::Leave()
{
    // Set before the animations start, so that another tap on the veil is dropped in Close.
    isLeaving = true;
    bubble->takesTaps = false;
    FadeTo(*GetNode().Find("veil"), 0, .23f);
    // The node has to last until the shrinking ends. Its destruction clears instance, and only
    // then can Open build a new dialog.
    ShrinkAway(*bubble, [this] { GetNode().Destroy(); });
}
