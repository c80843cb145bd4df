#include "themes/ThemeMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/PageHold.h"
#include "core/TimeMgr.h"
#include "effects/AudioMgr.h"
#include "effects/DisplayStyleMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Image.h"
#include "park/ParkObject.h"
#include "park/CameraFocusMgr.h"
#include "state/Gate.h"
#include "state/ThemeDataHandler.h"
#include "state/UserDataHandler.h"
#include "themes/ThemeWindows.h"
#include "ui/BottomButtonBar.h"
#include "ui/GameUI.h"
#include "ui/RedPoint.h"

#include <algorithm>

using Daily = ThemeEveryDayTaskTypeEnum;
using Challenge = ThemeChallengeTaskTypeEnum;

namespace {

constexpr ThemeTypeEnum Christmas = ThemeTypeEnum::Christmas;
constexpr float FlashSeconds = .5f;

ThemeDataHandler& Data() { return *ThemeDataHandler::instance; }

Vec2 PlaceOf(const char* name) { return ParkMap::Get().Place<MapPoint>("Themes", name); }
std::vector<MapPoint> PlacesOfLittleTrees() { return ParkMap::Get().Place<std::vector<MapPoint>>("Themes", "littleTrees"); }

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

    for (Vec2 place : PlacesOfLittleTrees()) {
        Node& node = GetNode().AddChild("ChristmasLittleTree");
        node.position = place;
        node.sorting = On(Layer::Game, OrderAt(place.y));
        littleTrees.push_back(&node.Add<Sprite>("park/treeBase"));
    }
    DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::NeverWaits,
                                                          [this](DisplayStyleEnum style) { Dress(style); });
    TimeMgr::instance->NextFrameDo(*this, [] { DisplayStyleMgr::instance->ChangeAllObjStyle(GetStyleOfTheme(Data().GetCurThemeType())); });
    Clock::instance->Every(*this, FlashSeconds, [this] {
        isOdd = !isOdd;
        if (areLit)
            for (Sprite* tree : littleTrees)
                tree->Set(isOdd ? "park/littleTree2" : "park/littleTree1");
    });
}

void ThemeMgr::WatchTasks()
{
    auto count = [](ThemeTask task) { Data().AddThemeTaskCurNum(Data().GetCurThemeType(), task); };
    EventMgr::airPlaneShow.Add(*this, [count](Airplane&) { count(Daily::Airplane); });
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
    DressLittleTrees(style);
    PutDecorations(theme);
    for (PenguinType type : AllOf<PenguinType>())
        CallPenguin(type, theme);
    if (theme != Christmas) {
        if (christmasTree)
            christmasTree->GetNode().Destroy();
        christmasTree = nullptr;
    } else if (christmasTree) {
        christmasTree->Refresh();
    } else {
        christmasTree = &ChristmasTree::Create(GetNode(), PlaceOf("christmasTree"));
    }
}

void ThemeMgr::PutDecorations(ThemeTypeEnum theme)
{
    if (decorations)
        decorations->Destroy();
    decorations = nullptr;
    if (theme == ThemeTypeEnum::Original)
        return;
    decorations = &GetNode().AddChild("decorations");
    for (const MapDecoration& one : theme == Christmas ? ParkMap::Get().christmas : ParkMap::Get().winterGames)
        if (Data().IsThemeArriveLevel(theme, one.stage, one.level))
            decorations->AddChild(one.drawing).Add<ParkObject>(one);
}

// They come with a stage of their theme, and wear more with each of its levels.
void ThemeMgr::CallPenguin(PenguinType type, ThemeTypeEnum theme)
{
    struct Arrival { ThemeTypeEnum theme; int stage; };
    static constexpr Arrival Arrivals[] = {{Christmas, 3}, {ThemeTypeEnum::WinterOlympics, 1}, {ThemeTypeEnum::WinterOlympics, 4}};
    const Arrival& arrival = Arrivals[size_t(type)];
    int stage = Data().GetCurThemeStage(theme), look = 0;
    if (theme == arrival.theme && stage >= arrival.stage)
        look = stage > arrival.stage ? 4 : Data().GetCurThemeLevel(theme) + 1;

    Ref<ChristmasPenguin>& penguin = penguins[size_t(type)];
    int& oldLook = penguinLooks[size_t(type)];
    if (look == oldLook)
        return;
    if (penguin)
        penguin->GetNode().Destroy();
    penguin = look > 0 ? &ChristmasPenguin::Create(GetNode(), type, look) : nullptr;
    oldLook = look;
}

void ThemeMgr::DressLittleTrees(DisplayStyleEnum style)
{
    areLit = style == DisplayStyleEnum::Christmas && Data().IsThemeArriveLevel(Christmas, 4, 3);
    for (Sprite* tree : littleTrees) {
        tree->GetNode().SetOn(style != DisplayStyleEnum::WinterOlympics);
        tree->Set("park/treeBase");
    }
}

// ---- shows

std::vector<Vec2> ThemeMgr::GetPlacesOf(int stage, int level) const
{
    std::vector<Vec2> places;
    for (const MapDecoration& one : ParkMap::Get().christmas)
        if (one.stage == stage && one.level == level)
            places.push_back({one.x, one.y});
    if (stage == 4 && places.empty())
        for (Vec2 place : PlacesOfLittleTrees())
            places.push_back(place);
    if (stage == 1 && christmasTree)
        places.push_back(christmasTree->GetNode().GetWorldPosition() + Vec2{0, 1.5f});
    if (stage == 3 && penguins[0])
        places.push_back(penguins[0]->GetPosition());
    return places;
}

Routine ThemeMgr::ShowLevel(int oldStage, int oldLevel)
{
    GameUI& ui = *GameUI::instance;
    PageHold hold(GetNode());
    bool isStageOver = Data().GetCurThemeStage(Christmas) > oldStage, isAllMax = Data().IsThemeAllMax(Christmas);
    std::vector<Vec2> places = GetPlacesOf(oldStage, oldLevel + 1);
    Vec2 view = oldStage == 2 ? PlaceOf("indoorTransform") : oldStage == 4 ? PlaceOf("gateWayTransform")
                : places.empty() ? PlaceOf("christmasTree") : places[0];
    ui.LockFullScreen();
    co_await CameraFocusMgr::instance->FocusByPos(view, FocusLevelEnum::Level10);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeDevice);
    DisplayStyleMgr::instance->ChangeAllObjStyle(DisplayStyleEnum::Christmas);
    for (Vec2 place : places)
        EffectMgr::instance->PlayDeviceUnlockEffect(place);
    co_await Seconds(2);
    ui.UnlockFullScreen();
    hold.Release();
    if (isAllMax) {
        co_await EffectMgr::instance->PlayThemeSystemMaxStageEffect(Christmas);
        co_await SwitchStyle(Christmas);
    } else if (isStageOver) {
        ShowStageUp(oldStage);
    }
}

Routine ThemeMgr::SwitchStyle(ThemeTypeEnum theme)
{
    DisplayStyleEnum style = GetStyleOfTheme(theme);
    std::function<void()> change = [style] {
        EventMgr::changeDisplayStyle.Raise(style);
        UserDataHandler::instance->SetCurDisplayStyle(style);
    };
    co_await EffectMgr::instance->CutToChristmasEffect(theme, change);
}
