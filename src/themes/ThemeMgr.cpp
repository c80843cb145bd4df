#include "themes/ThemeMgr.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/PageHold.h"
#include "core/TimeMgr.h"
#include "effects/EffectMgr.h"
#include "kit/AudioMgr.h"
#include "kit/DisplayStyleMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ThemeDataHandler.h"
#include "themes/ThemeWindows.h"
#include "ui/BottomButtonBar.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/RedPoint.h"
#include "ui/WindowMgr.h"

#include <algorithm>
#include <cmath>
#include <utility>

using Daily = ThemeEveryDayTaskTypeEnum;
using Challenge = ThemeChallengeTaskTypeEnum;

namespace {

ThemeDataHandler& Data() { return *ThemeDataHandler::instance; }

struct View { Vec2 middle; FocusLevelEnum level; };

// As close as all of it allows: each level adds a tenth to a view that is 7.5 units wide.
View GetViewOf(const std::vector<Vec2>& places)
{
    constexpr float Closest = 7.5f, Around = 3;
    Box all{places[0], places[0]};
    for (Vec2 place : places)
        all.Include(place);
    int level = std::clamp(int(std::ceil(10 * ((all.Size().x + Around) / Closest - 1))), 0, 10);
    float below = std::clamp(InputTargetCamera::CalculateOrthoSize(1) - 4.5f, .5f, 2.f);      // its name, and above the tasks
    return {all.Middle() + Vec2{0, below}, FocusLevelEnum(int(FocusLevelEnum::Level0) + level)};
}

bool IsStanding(const MapDecoration& one, ThemeTypeEnum theme)
{
    return theme == ThemeTypeEnum::Original
        || (Data().IsThemeArriveLevel(theme, one.stage, one.level)
            && !Data().IsThemeArriveLevel(theme, one.untilStage, one.untilLevel));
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
    DisplayStyleMgr::isThemeAllMax = [](auto) { return false; };
}

void ThemeMgr::Woken()
{
    auto open = [] {
        if (!Data().IsThemeUnlock() && Data().TryUnlockTheme())
            BottomButtonBar::instance->IsUnLockSystemToViewButton();
    };
    open();
    EventMgr::expChange.Add(*this, open);
    RedPointMgr::instance->SetRule(RedPointPos::ThemeTaskComplete,
                                   [] { return Data().HaveCanRewardTask(Data().GetCurThemeType()); });
    WatchTasks();

    DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::NeverWaits,
                                                          [this](DisplayStyleEnum style) { Dress(style); });
    TimeMgr::instance->NextFrameDo(*this, [] { DisplayStyleMgr::instance->ChangeAllObjStyle(GetStyleOfTheme(Data().GetCurThemeType())); });
    EveryDayStorageDataHandler::newDay.Add(*this, [this] { TellNews(); });
}

void ThemeMgr::TellNews()
{
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::CommonWindow, [this] {
        if (int candy = Data().TakeNewsOfCandy(); candy > 0)
            WindowMgr::instance->ShowToast(GetText("showToast_YesterdaysCandy", {std::to_string(candy)}));
        CatchUp();
    });
}

// Level by level, and the gift that was left wrapped.
void ThemeMgr::CatchUp()
{
    ThemeTypeEnum theme = Data().GetCurThemeType();
    int stage = Data().GetCurThemeStage(theme), level = Data().GetCurThemeLevel(theme);
    if (Data().TryUpdateThemeLevel(theme)) {
        ShowLevel(theme, stage, level);
        MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::CommonWindow, [this] { CatchUp(); });
    } else if (Data().HasWrappedGift(theme)) {
        Unwrap(theme);
    }
}

Routine ThemeMgr::Unwrap(ThemeTypeEnum theme)
{
    PageHold hold(GetNode());
    co_await EffectMgr::instance->PlayThemeSystemMaxStageEffect(theme);
    Data().UnwrapGift();
    hold.Release();
    co_await SwitchStyle(theme);
}

void ThemeMgr::WatchTasks()
{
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

// ---- what stands in the park

void ThemeMgr::Dress(DisplayStyleEnum style)
{
    ThemeTypeEnum theme = Data().IsThemeUnlock() ? GetThemeOfStyle(style) : ThemeTypeEnum::Original;
    PutDecorations(theme);
    CallMerrymakers(theme);
    if (theme != ThemeTypeEnum::Christmas) {
        if (christmasTree)
            std::exchange(christmasTree, nullptr)->GetNode().Destroy();
    } else if (christmasTree) {
        christmasTree->Refresh();
    } else {
        christmasTree = &ChristmasTree::Create(GetNode(), ParkMap::Get().Place<MapPoint>("Themes", "christmasTree"));
    }
}

void ThemeMgr::PutDecorations(ThemeTypeEnum theme)
{
    for (auto& [season, things] : ParkMap::Get().seasons)
        for (const MapDecoration& one : things) {
            bool stands = season == NameOf(theme) && IsStanding(one, theme);
            auto there = decorations.find(&one);
            if (stands && there == decorations.end()) {
                Node& node = GetNode().AddChild(one.drawing);
                node.Add<ParkObject>(one);
                decorations[&one] = &node;
            } else if (!stands && there != decorations.end()) {
                there->second->Destroy();
                decorations.erase(there);
            }
        }
}

void ThemeMgr::CallMerrymakers(ThemeTypeEnum theme)
{
    for (PenguinType type : AllOf<PenguinType>()) {
        Ref<Merrymaker>& one = merrymakers[type];
        int look = Merrymaker::GetLook(type, theme);
        if (look == 0 && one)
            std::exchange(one, nullptr)->GetNode().Destroy();
        else if (look > 0 && one)
            one->Wear(look);
        else if (look > 0)
            one = &Merrymaker::Create(GetNode(), type, look);
    }
}

Ref<Merrymaker> ThemeMgr::GetMerrymaker(PenguinType type) const
{
    auto found = merrymakers.find(type);
    return found == merrymakers.end() ? nullptr : found->second;
}

// ---- shows

std::vector<Merrymaker*> ThemeMgr::GetMerrymakersOf(int stage) const
{
    std::vector<Merrymaker*> found;
    for (auto& [type, one] : merrymakers)
        if (one && one->GetStage() == stage)
            found.push_back(one.Get());
    return found;
}

// Who walks about waits there.
std::vector<Vec2> ThemeMgr::HoldPlacesOf(ThemeTypeEnum theme, int stage, int level)
{
    std::vector<Vec2> places;
    for (const MapDecoration& one : ParkMap::Get().seasons.at(NameOf(theme)))
        if (Vec2 place{one.x, one.y}; one.stage == stage && one.level == level && std::ranges::count(places, place) == 0)
            places.push_back(place);
    if (christmasTree && stage == 1)
        places.push_back(christmasTree->GetNode().GetWorldPosition() + Vec2{0, 1.5f});
    for (Merrymaker* one : GetMerrymakersOf(stage)) {
        one->StandStill();
        places.push_back(one->GetPosition() + Vec2{0, .8f});
    }
    return places;
}

// The end of a stage is the beginning of the next one, which may bring somebody.
Routine ThemeMgr::ShowLevel(ThemeTypeEnum theme, int oldStage, int oldLevel)
{
    PageHold hold(GetNode());
    int stage = Data().GetCurThemeStage(theme);
    bool isAllMax = Data().IsThemeAllMax(theme);
    float zoom = InputTargetCamera::instance->GetOrthoSize();
    co_await ShowChange(theme, oldStage, oldLevel + 1);
    if (stage > oldStage)
        co_await ShowChange(theme, stage, 0);
    if (!isAllMax)
        co_await CameraFocusMgr::instance->TransitionOrthoSize(zoom);
    hold.Release();
    if (isAllMax) {
        co_await Unwrap(theme);
    } else if (stage > oldStage) {
        ShowStageUp(theme, oldStage);
    }
}

Routine ThemeMgr::ShowChange(ThemeTypeEnum theme, int stage, int level)
{
    std::vector<Vec2> places = HoldPlacesOf(theme, stage, level);
    if (places.empty())
        co_return;
    View view = GetViewOf(places);
    Prop lock = GameUI::instance->LockFullScreen();
    co_await CameraFocusMgr::instance->FocusByPos(view.middle, view.level);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeDevice);
    Dress(GetStyleOfTheme(theme));                      // clothes and windows wait for the last gift
    for (Vec2 place : places)
        EffectMgr::instance->PlayDeviceUnlockEffect(place);
    for (Merrymaker* one : GetMerrymakersOf(stage))
        one->DoTrick();
    const ThemeStageConfig* row = ThemeConfigMgr::instance->GetThemeStageConfigByStageAndLevel(theme, stage, level);
    WindowMgr::instance->ShowToast(GetText(row->levelName));
    co_await EffectMgr::instance->Admire(1.5f);
}

// It opens on what the season has come to; a complete one is all over the park, and seen best at the gate.
Routine ThemeMgr::SwitchStyle(ThemeTypeEnum theme)
{
    PageHold hold(GetNode());
    int stage = Data().GetCurThemeStage(theme);
    std::function<void()> wear = [this, theme, stage] {
        Data().Wear(theme);
        std::vector<Vec2> places;
        if (theme != ThemeTypeEnum::Original && !Data().IsThemeAllMax(theme))
            places = HoldPlacesOf(theme, stage, Data().GetCurThemeLevel(theme));
        if (places.empty())
            places = {ParkMap::Get().camera.start};
        View view = GetViewOf(places);
        float size = CameraFocusMgr::instance->GetOrthoSizeByLevel(view.level);
        InputTargetCamera::instance->SetOrthoSize(std::max(size, InputTargetCamera::instance->GetOrthoSize()));
        InputTargetCamera::instance->SetPos(view.middle);
    };
    co_await EffectMgr::instance->CutToThemeEffect(theme, wear);
    for (Merrymaker* one : GetMerrymakersOf(stage))
        one->DoTrick();
    TellNews();
}
