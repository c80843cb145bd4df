/*
 * Puts a debug plate into the game's interface, with a live note on it and a window of tools
 * behind it. The tools stand in the table Groups as plain functions that change the saved state or
 * call the game's managers. TestWindow makes a button for each of them and passes a tap to
 * OpenDebugWindowBtn::Use, which runs the tool once or switches its timer. The timers belong to
 * that component and not to the window, so repeating tools go on after the window has closed.
 */
#include "devtools/DebugPanel.h"

#include "core/BuildingConfigMgr.h"
#include "core/DateUtil.h"
#include "core/GameConfig.h"
#include "core/Layers.h"
#include "core/RandomUtil.h"
#include "core/Seasons.h"
#include "devtools/Newcomer.h"
#include "effects/EffectMgr.h"
#include "engine/App.h"
#include "events/HotSellMgr.h"
#include "events/JokerMgr.h"
#include "events/SchoolGuestMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "guests/GuestGenMgr.h"
#include "park/InputTargetCamera.h"
#include "platform/InterstitialAdMgr.h"
#include "state/BubbleLadder.h"
#include "state/GameState.h"
#include "state/HeadlessPlayer.h"
#include "state/HotSell.h"
#include "state/Outside.h"
#include "state/Purchase.h"
#include "state/RecoverDataHandler.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/WindowBase.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

#include <algorithm>
#include <map>

namespace {

void Gain(int item, double number) { ItemDataHandler::instance->GainItem(item, number); }

// Repeated taps raise the rate by steps of 30 until it reaches 1, and the next tap takes 100 away,
// so both directions can be tried with one button.
void ChangePraise()
{
    PraiseDataHandler& praise = *PraiseDataHandler::instance;
    praise.AddPraise(praise.GetPraiseRate() < 1 ? 30 : -100);
    Outside::playPraiseRise();
}

void GainSculpture()
{
    // Both ends belong to a range, which makes 8 + 5 + 3 = 16 sculptures. They go into one list
    // first, so each is equally likely whatever the size of its range.
    constexpr std::pair<int, int> Kinds[] = {{53100, 53107}, {53200, 53204}, {53300, 53302}};
    std::vector<int> all;
    for (auto [first, last] : Kinds)
        for (int id = first; id <= last; id++)
            all.push_back(id);
    int sculpture = RandomUtil::RandomInList(all);
    Gain(sculpture, 10);
    // Uses the same 10 that were just gained, so the tool does not depend on what the player owns.
    ItemDataHandler::instance->UseItem({sculpture, 10});
}

// Loads the park again, so that its pedestals are empty, too.
void ForgetSculptures()
{
    SnowSculptureDataHandler::instance->DefaultSnowSculpture();
    TreasureChestDataHandler::instance->DefaultChest();
    App::instance->scene.Load("Game");
}

// Adds to the counts instead of setting them, so what the player has reached so far is kept. The
// pointers to members let one loop raise six fields of the same record; the count of adverts seen
// is in another record and follows by itself.
void MeetRatings()
{
    constexpr int Often = 9999;
    Gain(ItemId::Exp, 2000);
    using Park = GamePlayStorageModel;
    for (int Park::*count : {&Park::hotSellTotalSuccTimes, &Park::schoolGuestSuccTime,
                             &Park::treasureHuntTotalStartTimes, &Park::AirplaneTotalSuccStartTimes,
                             &Park::mascotTotalSuccGenerateGuestNum, &Park::orderFinishedTimes})
        GamePlayDataHandler::instance->file.record.*count += Often;
    UserDataHandler::instance->file.record.seeAdTime += Often;
}

void RenewMaterialAdverts()
{
    using namespace EveryDayStorageKey;
    for (const DayCounter& counter : {forcedRewardGlacierForestZoneMaterialTimes,
                                      forcedRewardPolarIceFishingZoneMaterialTimes,
                                      forcedRewardSnowMountainMineZoneMaterialTimes})
        counter.Set(0);
}

void GainCandy()
{
    ThemeDataHandler::instance->Get5Candy();
    // Asks for the theme after the candy has been given, so the park gets the style of the theme
    // that holds by then.
    Outside::restylePark(GetStyleOfTheme(ThemeDataHandler::instance->GetCurThemeType()));
}

// Finishes the tasks of the season that the park wears.
void FinishThemeTasks()
{
    ThemeDataHandler& themes = *ThemeDataHandler::instance;
    ThemeTypeEnum theme = themes.GetCurThemeType();
    for (bool isChallenge : {false, true})
        for (const ThemeTaskDTO& task : themes.GetThemeTaskDTOs(theme, isChallenge))
            for (int i = task.curNum; i < task.needNum; i++)
                themes.AddThemeTaskCurNum(theme, task.task);
}

// The next reward brings a level, and its show.
void NearThemeLevel()
{
    const ThemeDataHandler& themes = *ThemeDataHandler::instance;
    ThemeTypeEnum theme = themes.GetCurThemeType();
    // Sets the candy to one less than the next level needs: 49 if it needs 50. Without a next
    // level there is no config, the candy stays as it is and the tasks are finished all the same.
    if (const ThemeStageConfig* next = ThemeConfigMgr::instance->GetThemeStageConfigByStageAndLevel(
            theme, themes.GetCurThemeStage(theme), themes.GetCurThemeLevel(theme) + 1))
        GamePlayDataHandler::instance->file.record.curThemeCandyNum[size_t(theme)] = next->needCandy - 1;
    FinishThemeTasks();
}

// Puts the last day a year back, so that a new day begins within a second.
void BeginDay() { EveryDayStorageDataHandler::instance->file.record.lastSaveYear--; }

// Starts an event as a player would: the ladder is filled, the bubble is brought out, and then its
// click is raised, so the button's own handlers do the rest.
void StartGathered(const BubbleLadder& ladder, DynamicBubbleType button)
{
    ladder.Fill();
    DynamicBubbleVessel::instance->SetBubbleOutView(button, true, false);
    DynamicBubbleVessel::instance->Get(button).btn.click.Raise();
}

void SendBalloon()
{
    // Does nothing while a hot sell is on, so a second balloon is not sent into it.
    if (!isInHotSell)
        HotSellMgr::instance->ShowAirBallForTutorial();
}

// A guest appears in the middle of the view and walks to the food court.
Routine TryPath(GuestGenMgr& guests)
{
    // The guest starts at the camera's position and is removed after its walk, so the reference
    // must not be used beyond the last line. `guests` is kept by reference as well and has to
    // outlive the walk.
    Guest& guest = guests.GenOneGuest({.guestId = GameConfig::defaultGuestId}, InputTargetCamera::instance->GetPos());
    co_await guest.Walk(DeviceNodesOf("FoodZone", "stallNodes")[0].node);
    Log("移动结束");
    guest.RemoveGuestImmediately();
}

void TapBubble()
{
    // Without a bubble on show there is nothing to tap. This is usual, since the tool repeats
    // every second and mostly finds out by asking.
    if (TapArea* bubble = GuestBubbleMgr::GetActiveBubbleGuest())
        bubble->click.Raise();
}

void BuyNext()
{
    // Makes one purchase at a time and none when Next offers nothing. Repeated every .2 seconds,
    // it buys up to five times a second.
    if (std::optional<Purchase> next = Purchase::Next())
        next->buy();
}

// Buys the cheapest upgrade of a random building.
void UpgradeBuilding()
{
    parkObjIdEnum building = RandomUtil::RandomInList(BuildingConfigMgr::instance->GetBuildingConfigs()).buildingId;
    PropertyIdEnum property = BuildingDataHandler::instance->GetBuildingFirstUpgradeProperty(building);
    // A building without a property to upgrade gives None, and TryUpgrade is then not called. That
    // is logged as a failure, just like an upgrade that was refused.
    bool isDone = property != PropertyIdEnum::None && BuildingDataHandler::instance->TryUpgrade(building, property);
    Log((isDone ? "UpBdTest:升级成功：" : "UpBdTest:升级失败：") + NameOf(building) + "的" + NameOf(property));
}

// The park closes while HeadlessPlayer plays an hour. That hour ends now, so that nothing is saved with a future time.
void PlayAnHour()
{
    App::instance->scene.Load("Init");
    // Posted to the clock instead of run here, so that playing starts after this call has returned
    // and not in the middle of a button's click.
    App::instance->clock.Post([] {
        // At 15:00 the clock is put to 14:00, and the hour played brings it back to 15:00. Reset
        // has to come before saving, so that the data is written under the real time, and the park
        // is loaded last, from the state after that hour.
        WallClock::Set(WallClock::UtcMilliseconds() - 3600 * 1000);
        HeadlessPlayer().Play(60);
        WallClock::Reset();
        MainDataHandler::SaveLocalData();
        App::instance->scene.Load("Game");
    });
}

// Keeps the player's coins and replaces the experience by the given number.
void RebuildPark(int exp) { RecoverDataHandler::TryRecoverData(ItemDataHandler::instance->GetOwnCoin(), exp); }

// `use` is a plain function pointer, so a lambda in the table must not capture anything. What a
// tool needs it has to fetch from the managers when it runs.
struct Tool
{
    const char* label;
    void (*use)();
    float every = 0;                                    // repeats every so many seconds until tapped again; 0: runs once
};

struct Group
{
    const char* title;
    std::vector<Tool> tools;
};

// A new tool needs just a row here, as the window works out its size from the table. The addresses
// of these entries identify the running timers, so the entries must stay where they are for as
// long as the program runs.
const Group Groups[] = {
    {"Gifts", {
        {"Coins", [] { Gain(ItemId::Coin, 9999999); }},
        {"100 experience", [] { Gain(ItemId::Exp, 100); }},
        {"Praise", ChangePraise},
        {"5 candy", GainCandy},
        {"A sculpture", GainSculpture},
        {"No sculptures", ForgetSculptures},
        {"Coin advert", [] { WindowMgr::instance->ShowAsync("AddCoinByAdWindow"); }},
        {"Star advert", [] { WindowMgr::instance->ShowAsync("AddStarByAdWindow"); }},
        {"9999 of all", [] { GamePlayDataHandler::instance->GetAllItem9999(); }},
    }},
    {"Progress", {
        {"An hour ahead", PlayAnHour},
        {"Next day", BeginDay},
        {"Theme's tasks", FinishThemeTasks},
        {"Nearly a level", NearThemeLevel},
        {"Meet all ratings", MeetRatings},
        {"Unlock all, quit", [] { GamePlayDataHandler::instance->UnlockAllParkObj(); }},
        {"Forget purchases", [] { ShopDataHandler::instance->CleanAllBuy(); }},
        {"Material adverts", RenewMaterialAdverts},
        {"Platform", ShowPlatformWindow},
    }},
    {"The park as at so much experience, then quit", {
        {"20", [] { RebuildPark(20); }},
        {"60", [] { RebuildPark(60); }},
        {"120", [] { RebuildPark(120); }},
        {"220", [] { RebuildPark(220); }},
        {"400", [] { RebuildPark(400); }},
        {"700", [] { RebuildPark(700); }},
    }},
    {"Visitors", {
        {"Joker", [] { JokerMgr::instance->CreateJoker(); }},
        {"Deer", [] { StartGathered(AirplaneBubbles, DynamicBubbleType::AirplaneBubble); }},
        {"Shout-out", [] { StartGathered(PublicityBubbles, DynamicBubbleType::PublicityBubble); }},
        {"School bus", [] { SchoolGuestMgr::instance->StartSchoolGuestEventNowForTutorial(); }},
        {"Balloon", SendBalloon},
        {"Path finder", [] { TryPath(*GuestGenMgr::instance); }},
    }},
    {"View and time", {
        {"Closer", [] { InputTargetCamera::instance->ScaleCamera(-1); }},
        {"Farther", [] { InputTargetCamera::instance->ScaleCamera(1); }},
        {"Bars", [] { GameUI::instance->SwitchUI(); }},
        {"× ¼", [] { Clock::instance->scale = .25; }},
        {"× 1", [] { Clock::instance->scale = 1; }},
        {"× 4", [] { Clock::instance->scale = 4; }},
        {"Upgrade show", [] { EffectMgr::instance->PlayAllDeviceAndBuildingUpgradeEffect(); }},
        {"Letters", [] { WindowMgr::instance->ShowAsync("CongratulateGainPraiseWindow"); }},
    }},
    {"Players", {
        {"Does as told", [] { TapAsTold(); }, .5f},
        {"Taps bubbles", TapBubble, 1},
        {"Buys", [] { BuyNext(); }, .2f},
        {"Upgrades buildings", UpgradeBuilding, .2f},
    }},
};

// Keeps the timers of the repeating tools and writes the note on the plate. The window finds it
// through `instance`, which is set for as long as the component lives, so there should be one at a
// time.
class OpenDebugWindowBtn final : public Component
{
public:
    static inline OpenDebugWindowBtn* instance = nullptr;

    explicit OpenDebugWindowBtn(Text& note) : note(note) { instance = this; }
    ~OpenDebugWindowBtn() override { instance = nullptr; }

    void Tick(float) override
    {
        std::string holders;
        for (const std::string& holder : MainPageOccupyMgr::instance->GetOccupiers())
            holders += holder + " ";
        const std::vector<Guest*>& guests = GuestGenMgr::instance->GetAllGuestInScene();
        // Counts the guests whose position is within the camera's view, to show them beside the
        // number of all guests in the scene: "3 of 40".
        auto seen = std::ranges::count_if(guests, [](const Guest* guest) {
            return Camera::instance->IsStrictlyInside(guest->GetNode().GetWorldPosition());
        });
        const InterstitialAdMgr& adverts = *InterstitialAdMgr::instance;
        note.Set("page: " + (holders.empty() ? "-" : holders) + "\nguests: " + std::to_string(seen) + " of "
                 + std::to_string(guests.size()) + "\nadvert: " + DateUtil::SecToFormatMinStr(adverts.GetCdTime()) + ", "
                 + DateUtil::SecToFormatMinStr(adverts.GetFinalCdTime()));
    }

    void Use(const Tool& tool)
    {
        // Three cases: a tool with `every` 0 runs now, one that is on is stopped, and another gets
        // a new timer. Looking up the timer first leaves an empty entry for a tool that was never
        // started, which IsOn has to bear. A stopped timer stays in the map until the next start
        // replaces it.
        if (tool.every == 0)
            tool.use();
        else if (auto& timer = timers[&tool]; IsOn(tool))
            timer->Stop();
        else
            timer = Clock::instance->Every(*this, tool.every, [use = tool.use] {
                // The timer keeps running while the window is open and merely skips its turns. The
                // name has to match the one under which AddDebugButton shows the window.
                if (!WindowMgr::instance->Find("TestWindow"))       // otherwise the tool would tap on it
                    use();
            });
    }
    bool IsOn(const Tool& tool) const
    {
        // Uses find, so that asking adds no entry. A tool counts as off if it has no entry, an
        // empty one or a timer that was stopped.
        auto timer = timers.find(&tool);
        return timer != timers.end() && timer->second && timer->second->IsRunning();
    }

private:
    Text& note;
    std::map<const Tool*, std::shared_ptr<IntervalTimer>> timers;
};

class TestWindow final : public WindowBase
{
    void Build() override
    {
        GetNode().sorting = On(Layer::Top, 1);          // above tutorials, like the note
        // Some tools open a window of their own, and this one then makes way. The comparison keeps
        // it from closing when the event is about itself.
        WindowMgr::instance->windowAwakeEvent.Add(*this, [this](WindowBase& opened) {
            if (&opened != this)
                CloseWindow();
        });
        constexpr int Columns = 3;
        constexpr float Height = 60;
        Node& column = AddList(MakeFrame({.title = "Debug", .width = WideWindow}), {.space = 8}).content;
        for (const Group& group : Groups) {
            AddHeading(column, group.title);
            // Rounds up to whole rows: 8 tools in 3 columns give (8 + 2) / 3 = 3 rows, 9 also give
            // 3, and 10 would give 4.
            int rows = (int(group.tools.size()) + Columns - 1) / Columns;
            Node& block = AddBlock(column, float(rows) * Height);
            float width = block.size.x / Columns;
            for (int i = 0; const Tool& tool : group.tools) {
                // The centre of the tool's cell. The fifth tool has i = 4, so column 1 and row 1,
                // and sits at 1.5 widths across and 90 down. The division by Columns has to stay
                // one of whole numbers.
                Vec2 at{(float(i % Columns) + .5f) * width, (float(i / Columns) + .5f) * Height};
                // The colour is chosen once, while the window is built, and shows a change when
                // the window is opened again.
                bool isOn = OpenDebugWindowBtn::instance->IsOn(tool);
                Button& button = PutButton(block, {.text = tool.label, .tone = isOn ? "yellow" : "blue"}, at,
                                           width - 8, Height - 6);
                // `tool` refers to an entry of Groups and not to a copy, so it stays valid after
                // the loop and gives Use the same address each time.
                button.click.Add(*this, [this, &tool] {
                    OpenDebugWindowBtn::instance->Use(tool);
                    // A repeating tool does nothing while this window is open, so it closes to let
                    // the tool begin. Tools that run once leave it open for another tap, unless
                    // they open a window themselves.
                    if (tool.every > 0)
                        CloseWindow();
                });
                i++;
            }
        }
    }
};

}

void AddDebugButton(Node& canvas)
{
    Node& plate = PutPlate(GameUI::instance->bottom, "well_dark", {392, 1216}, {236, 104}).GetNode();
    Text& note = PutText(plate, "", {12, 52}, 212, Plain(18, Tone::White, Align::Left, 5));
    plate.name = "debug";
    plate.sorting = On(Layer::Top);
    plate.Add<Button>().click.Add(canvas, [] { WindowMgr::instance->Show<TestWindow>("TestWindow"); });
    // The component lies on the canvas but writes to a text below GameUI's bottom node, and holds
    // it by reference. The plate therefore has to live at least as long as the component.
    canvas.Add<OpenDebugWindowBtn>(note);
}
