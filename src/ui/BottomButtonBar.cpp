/*
 * Builds the buttons along the lower edge of the main page and keeps the right one of each pair on
 * show. Quick upgrade and themes each exist twice, lit and grey, in the same place, and the code
 * switches whole nodes on and off instead of recolouring one. The constructor places the nodes and
 * wires the taps; Started then sets the first state and starts a timer that keeps looking at the
 * quick upgrade again. The theme pair is not on that timer: it changes when
 * IsUnLockSystemToViewButton is called.
 */
#include "ui/BottomButtonBar.h"

#include "core/GameConfig.h"
#include "core/LocalizationMgr.h"
#include "engine/Clock.h"
#include "kit/DisplayStyleMgr.h"
#include "kit/Parts.h"
#include "state/AnalysisMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/ConvenientUpgradeDialog.h"
#include "ui/RedPoint.h"
#include "ui/WindowMgr.h"

#include <algorithm>

namespace {

constexpr Vec2 ThemePlace{222, 1266}, QuickPlace{328, 1266};        // last: the quick upgrade comes later, and leaves again

Button& PutUpgrade(Node& bar)
{
    Node& upgrade = Put(bar, {92, 1240}, {132, 132}, "upgradeButton");
    PutImage(upgrade, "round_big", {66, 66});
    PutImage(upgrade, "icon_upgrade", {66, 54}, 1.35f);
    PutText(upgrade, GetText("UI_MainPage_Upgrade"), {66, 114}, 120, OnColour(25, "yellow"));
    AddRedPoint(upgrade, RedPointPos::MainPageBuilding, 1);
    return upgrade.Add<Button>();
}

}

// The buttons are put into bar, so bar must stay declared before them in the class: members are
// initialised in the order of declaration, whatever the order of this list.
BottomButtonBar::BottomButtonBar(Node& area)
    : bar(Put(area, {375, 667}, {750, 1334}, "bottomBar"))
    , upgradeButton(PutUpgrade(bar))
    , quickLit(PutRound(bar, "quick", QuickPlace))
    , quickGray(PutRound(bar, "quick", QuickPlace, {.plate = "round_grey"}))
    , themeLit(PutRound(bar, "theme", ThemePlace))
    , themeGray(PutRound(bar, "theme", ThemePlace,
                         {.plate = "round_grey", .text = std::to_string(GameConfig::themeUnlockExp)}))
{
    instance = this;
    AddRedPoint(themeLit.GetNode(), RedPointPos::ThemeTaskComplete);
    // The icons are found by the names given to PutRound above, and Started looks up "theme" the
    // same way, so a renamed icon has to be changed in all these places.
    quickGray.GetNode().Find("quick")->alpha = themeGray.GetNode().Find("theme")->alpha = .6f;
    upgradeButton.click.Add(*this, [] { WindowMgr::instance->ShowAsync("UpgradeWindow"); });
    for (Button* quick : {&quickLit, &quickGray})       // the list behind the grey one tells what is missing
        quick->click.Add(*this, [] {
            ConvenientUpgradeDialog::Open();
            AnalysisMgr::LogEvent("GamePlay_ClickEnterQuickUpdateButton");
        });
    themeLit.click.Add(*this, [this] { OnThemeBtn(); });
    themeGray.click.Add(*this, [] {
        std::string exp = std::to_string(GameConfig::themeUnlockExp);
        WindowMgr::instance->ShowToast(GetText("showToast_CanUnLuckThemeSystem", {exp}));
    });
}

void BottomButtonBar::Started()
{
    ShowUpgradeButton();
    Clock::instance->Every(*this, 1, [this] { ShowUpgradeButton(); });
    IsUnLockSystemToViewButton();
    // Only the lit button follows the season of the style; the grey one keeps the icon it was
    // built with.
    DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::NeverWaits, [this](DisplayStyleEnum style) {
        std::string icon = GetSeason(GetThemeOfStyle(style)).icon;
        themeLit.GetNode().Find("theme")->Get<Image>()->Set("ui/icon_" + icon);
    });
}

// Leaves the lit button, the grey one or neither, but not both, as the two conditions differ only
// in can.
void BottomButtonBar::ShowUpgradeButton()
{
    auto buildings = BuildingDataHandler::instance->GetQuickUpgradeData();
    auto is = [](ParkObjStateEnum state) { return [state](auto& data) { return data.state == state; }; };
    // Stays true once it was true: later calls skip the search, and the pair remains hidden for
    // the life of this bar.
    isAllMax = isAllMax || std::ranges::all_of(buildings, is(ParkObjStateEnum::MaxLevel));
    bool isLearnt = TutorialDataHandler::instance->CheckHasSkiLowBeltLineUpTutorialPass();
    bool shows = !isAllMax && (isQuickKnown || isLearnt);
    // Until the lesson is passed this is true whatever the buildings cost, so a bar told by
    // ShowQuickUpgradeBtn shows the lit button; afterwards one building in state CanBuy is enough,
    // and with none the grey one stands there.
    bool can = !isLearnt || std::ranges::any_of(buildings, is(ParkObjStateEnum::CanBuy));      // its lesson points at it
    quickLit.GetNode().SetOn(shows && can);
    quickGray.GetNode().SetOn(shows && !can);
}

// Shows the lit button at once instead of at the next tick. The flag is what keeps it there, as
// the timer would otherwise hide it again while the lesson is not passed.
void BottomButtonBar::ShowQuickUpgradeBtn()
{
    isQuickKnown = true;
    quickLit.GetNode().SetOn(true);
    quickGray.GetNode().SetOn(false);
}

void BottomButtonBar::IsUnLockSystemToViewButton()
{
    bool isUnlocked = GamePlayDataHandler::instance->file.record.isThemeUnlock;
    themeLit.GetNode().SetOn(isUnlocked);
    themeGray.GetNode().SetOn(!isUnlocked);
}

// Opens the season's own page while that theme still has something to gain. A season without a
// page, or a theme that is all complete, leads to the general theme window.
void BottomButtonBar::OnThemeBtn()
{
    AnalysisMgr::LogEvent("GamePlay_ThemeClickMainPageBtn");
    ThemeTypeEnum theme = GamePlayDataHandler::instance->file.record.curThemeType;
    const char* page = GetSeason(theme).page;
    WindowMgr::instance->ShowAsync(page && !DisplayStyleMgr::isThemeAllMax(theme) ? page : "ThemeSystemWindow");
}
