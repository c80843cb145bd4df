/*
 * Carries a season from its candy to the park: CatchUp raises one level at a time, ShowLevel and
 * ShowChange take the camera to what that level brought, and Unwrap ends a complete season with
 * its gift and a SwitchStyle. TellNews queues this chain when a day begins or the style changes,
 * while WatchTasks turns game events into counts for the current theme. Progress is kept in
 * ThemeDataHandler, so CatchUp has to read the old stage and level before it raises them.
 */
#include "themes/ThemeMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/LocalizationMgr.h"
#include "core/PageHold.h"
#include "core/TimeMgr.h"
#include "effects/EffectMgr.h"
#include "kit/AudioMgr.h"
#include "kit/DisplayStyleMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/InputTargetCamera.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ThemeDataHandler.h"
#include "themes/ThemeSystemObjMgr.h"
#include "themes/ThemeWindows.h"
#include "ui/BottomButtonBar.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/RedPoint.h"
#include "ui/WindowMgr.h"

#include <algorithm>
#include <cmath>

using Daily = ThemeEveryDayTaskTypeEnum;
using Challenge = ThemeChallengeTaskTypeEnum;

namespace {

ThemeDataHandler& Data() { return *ThemeDataHandler::instance; }
ThemeSystemObjMgr& Things() { return *ThemeSystemObjMgr::instance; }

struct View { Vec2 middle; FocusLevelEnum level; };

// The closest view that shows all places. Each level adds a tenth to a view that is 7.5 units wide.
View GetViewOf(const std::vector<Vec2>& places)
{
    constexpr float Closest = 7.5f, Around = 3;
    // The first place starts the box, so the list must not be empty; both callers see to that.
    Box all{places[0], places[0]};
    for (Vec2 place : places)
        all.Include(place);
    // Only the width decides. Places 5 units apart give 10 * (8 / 7.5 - 1) = 0.67, rounded up to
    // level 1. A single place gives about -6, which is raised to 0, and from 12 units on the level
    // stays at 10.
    int level = std::clamp(int(std::ceil(10 * ((all.Size().x + Around) / Closest - 1))), 0, 10);
    // The places appear below the toast with the level's name, and above the task button.
    float below = std::clamp(InputTargetCamera::CalculateOrthoSize(1) - 4.5f, .5f, 2.f);
    return {all.Middle() + Vec2{0, below}, FocusLevelEnum(int(FocusLevelEnum::Level0) + level)};
}

}

ThemeMgr::ThemeMgr()
{
    instance = this;
    DisplayStyleMgr::isThemeAllMax = [](ThemeTypeEnum theme) {
        return theme != ThemeTypeEnum::Original && Data().IsThemeAllMax(theme);
    };
}

ThemeMgr::~ThemeMgr()
{
    instance = nullptr;
    // The replacement asks no other object, so the style manager still gets an answer once this
    // component is gone.
    DisplayStyleMgr::isThemeAllMax = [](auto) { return false; };
}

void ThemeMgr::Woken()
{
    // The button is told only when this call has done the unlocking, not when the themes were open
    // before.
    gate.Watch(GameConfig::themeUnlockExp, [](Gate::Opening) {
        if (!Data().IsThemeUnlock() && Data().TryUnlockTheme())
            BottomButtonBar::instance->IsUnLockSystemToViewButton();
    });
    RedPointMgr::instance->SetRule(RedPointPos::ThemeTaskComplete,
                                   [] { return Data().HaveCanRewardTask(Data().GetCurThemeType()); });
    WatchTasks();
    TimeMgr::instance->NextFrameDo(*this, [] {
        DisplayStyleMgr::instance->ChangeAllObjStyle(GetStyleOfTheme(Data().GetCurThemeType()));
    });
    EveryDayStorageDataHandler::newDay.Add(*this, [this] { TellNews(); });
    EventMgr::changeDisplayStyle.Add(*this, [this](DisplayStyleEnum) { TellNews(); });      // also changed in the settings
}

void ThemeMgr::TellNews()
{
    // The candy is taken when the turn in the queue comes, not when it is asked for. CatchUp
    // follows even if there was no candy to tell of.
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::CommonWindow, [this] {
        if (int candy = Data().TakeNewsOfCandy(); candy > 0)
            WindowMgr::instance->ShowToast(GetText("showToast_YesterdaysCandy", {std::to_string(candy)}));
        CatchUp();
    });
}

void ThemeMgr::CatchUp()
{
    ThemeTypeEnum theme = Data().GetCurThemeType();
    // Read before TryUpdateThemeLevel changes them, because ShowLevel needs the values from before
    // the rise.
    int stage = Data().GetCurThemeStage(theme), level = Data().GetCurThemeLevel(theme);
    if (Data().TryUpdateThemeLevel(theme)) {
        ShowLevel(theme, stage, level);
        // Each turn raises one level and queues the next, until no level is due; only then does
        // the branch below look for a gift.
        MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::CommonWindow, [this] { CatchUp(); });
    } else if (Data().HasWrappedGift(theme)) {
        Unwrap(theme);
    }
}

Routine ThemeMgr::Unwrap(ThemeTypeEnum theme)
{
    PageHold hold(GetNode());
    co_await EffectMgr::instance->PlayThemeSystemMaxStageEffect(theme);
    // The gift counts as unwrapped only after its effect. If that is cut short, CatchUp still
    // finds it wrapped.
    Data().UnwrapGift();
    hold.Release();
    co_await SwitchStyle(theme);
}

void ThemeMgr::WatchTasks()
{
    // The theme is looked up at each event, so counts follow a change of theme without new
    // subscriptions.
    auto count = [](ThemeTask task) { Data().AddThemeTaskCurNum(Data().GetCurThemeType(), task); };
    EventMgr::airPlaneShow.Add(*this, [count](Airplane&) {
        if (!EveryDayStorageKey::isAirplaneSeen.IsMarked())
            count(Daily::Airplane);
    });
    EventMgr::completeBadBehaviourWithClick.Add(*this, [count] { count(Daily::BadBehaviour); });
    EventMgr::rewardOrder.Add(*this, [count] { count(Daily::Order); });
    EventMgr::treasureHuntWin.Add(*this, [count] { count(Daily::TreasureHunt); });
    EventMgr::themeAdTaskEvent.Add(*this, [count] { count(Challenge::Ad); });
    EventMgr::treasureHuntFinalWin.Add(*this, [count] { count(Challenge::TreasureHuntWin); });
}

// Shows what a level has brought, and then the page after a whole stage, or the gift after the last one. The end of a stage
// is the beginning of the next one, which may bring a merrymaker.
Routine ThemeMgr::ShowLevel(ThemeTypeEnum theme, int oldStage, int oldLevel)
{
    PageHold hold(GetNode());
    // Both are read before the first wait, so that a later change of progress can't alter what
    // this routine shows.
    int stage = Data().GetCurThemeStage(theme);
    bool isAllMax = Data().IsThemeAllMax(theme);
    // From stage 2, level 3, this shows level 4 of stage 2. If that ended the stage, level 0 of
    // stage 3 is shown as well.
    co_await ShowChange(theme, oldStage, oldLevel + 1);
    if (stage > oldStage)
        co_await ShowChange(theme, stage, 0);
    // Unwrap takes a hold of its own, and the stage page waits for a free page, so this one must
    // end first.
    hold.Release();
    if (isAllMax)
        co_await Unwrap(theme);
    else if (stage > oldStage)
        MainPageOccupyMgr::instance->ShowWhenFree([theme, oldStage] { ShowStageUp(theme, oldStage); });
}

Routine ThemeMgr::ShowChange(ThemeTypeEnum theme, int stage, int level)
{
    std::vector<Vec2> places = Things().HoldPlacesOf(theme, stage, level);
    // A level that brings nothing to look at gets no camera move, sound or toast.
    if (places.empty())
        co_return;
    View view = GetViewOf(places);
    // The local keeps the screen locked until the routine ends, including the pause after the
    // toast.
    Prop lock = GameUI::instance->LockFullScreen();
    co_await CameraFocusMgr::instance->FocusByPos(view.middle, view.level);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeDevice);
    // Dressing waits for the camera, so that new things appear in view. The merrymakers are asked
    // for afterwards, which includes those that Dress has just made.
    Things().Dress(GetStyleOfTheme(theme));             // guests' clothes and the windows wait for the last gift
    for (Vec2 place : places)
        EffectMgr::instance->PlayDeviceUnlockEffect(place);
    for (Merrymaker* one : Things().GetMerrymakersOf(stage))
        one->DoTrick();
    const ThemeStageConfig* row = ThemeConfigMgr::instance->GetThemeStageConfigByStageAndLevel(theme, stage, level);
    WindowMgr::instance->ShowToast(GetText(row->levelName));
    co_await EffectMgr::instance->Admire(1.5f);
}

// The curtain opens on what the season has reached. A complete season is all over the park, and seen best at the gate.
Routine ThemeMgr::SwitchStyle(ThemeTypeEnum theme)
{
    PageHold hold(GetNode());
    int stage = Data().GetCurThemeStage(theme);
    // Handed to the curtain effect to be run there; theme and stage are copied into it.
    std::function<void()> wear = [theme, stage] {
        Data().Wear(theme);
        std::vector<Vec2> places;
        if (theme != ThemeTypeEnum::Original && !Data().IsThemeAllMax(theme))
            places = Things().HoldPlacesOf(theme, stage, Data().GetCurThemeLevel(theme));
        // Covers the original theme, a complete season, and a level without places of its own.
        if (places.empty())
            places = {ParkMap::Get().camera.start};
        View view = GetViewOf(places);
        CameraFocusMgr& focus = *CameraFocusMgr::instance;
        // The larger of the two sizes wins, so a small group of places doesn't pull the camera
        // closer than DoNotChange would.
        if (focus.GetOrthoSizeByLevel(view.level) < focus.GetOrthoSizeByLevel(FocusLevelEnum::DoNotChange))
            view.level = FocusLevelEnum::DoNotChange;
        focus.FocusByPos(view.middle, view.level, FocusSpeedEnum::AtOnce);
        focus.StayUntil(Seconds(3));
    };
    co_await EffectMgr::instance->CutToThemeEffect(theme, wear);
    for (Merrymaker* one : Things().GetMerrymakersOf(stage))
        one->DoTrick();
}
