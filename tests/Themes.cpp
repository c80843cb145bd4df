// Hunts under the ice, sculptures, seasons.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/Seasons.h"
#include "core/SnowSculptureConfigMgr.h"
#include "engine/Random.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "park/InputTargetCamera.h"
#include "state/DayCounter.h"
#include "state/HotSellDataHandler.h"
#include "state/HuntRun.h"
#include "themes/ThemeMgr.h"
#include "ui/BottomButtonBar.h"
#include "ui/MainPageOccupyMgr.h"

#include <map>

namespace {

using Piece = TreasureHuntPieceTypeEnum;

class HuntRules : public StateTest
{
protected:
    HuntRules() { Start(); }

    static bool IsBomb(const HuntRun& run, int tile) { return run.GetTiles()[size_t(tile)].piece.pieceType == Piece::BombPiece; }

    static int GetMostBombsInLine(const HuntRun& run)
    {
        int most = 0;
        for (int line = 0; line < run.GetSize(); line++) {
            int inRow = 0, inColumn = 0;
            for (int i = 0; i < run.GetSize(); i++) {
                inRow += IsBomb(run, run.At(line, i));
                inColumn += IsBomb(run, run.At(i, line));
            }
            most = std::max({most, inRow, inColumn});
        }
        return most;
    }

    static int Closed(const HuntRun& run, bool bomb)
    {
        for (int i = 0; i < int(run.GetTiles().size()); i++)
            if (!run.GetTiles()[size_t(i)].isOpen && IsBomb(run, i) == bomb)
                return i;
        return -1;
    }

    double Coins() { return state->item.GetOwnCoin().GetDoubleValue(); }
    Owner listener;
};

TEST_F(HuntRules, EveryHuntCanBeWonAndPaysOnce)
{
    int wins = 0, finalWins = 0;
    EventMgr::treasureHuntWin.Add(listener, [&] { wins++; });
    EventMgr::treasureHuntFinalWin.Add(listener, [&] { finalWins++; });
    for (uint64_t seed = 1; seed <= 300; seed++) {
        SCOPED_TRACE(seed);
        Random::Seed(seed);
        for (ZoneStorageModel& zone : state->gamePlay.file.record.zones)
            zone.isUnlock = seed % 2;                   // with and without a garden for sculptures
        HuntRun run;
        int cards = 0, sculptures = 0;
        do {
            EXPECT_LT(GetMostBombsInLine(run), run.GetSize());
            for (const HuntRun::Shift& shift : run.DrawShifts())
                run.Move(shift);
            std::map<int, int> seen;
            for (int i = 0; i < run.GetSize() * run.GetSize(); i++)
                EXPECT_EQ(++seen[run.At(i / run.GetSize(), i % run.GetSize())], 1);
            AwardType reward = HuntRun::TypeOf(run.GetClearanceReward().rewardType);
            cards += reward == AwardType::FunctionCard;
            sculptures += reward == AwardType::SnowSculpture;
            while (!run.IsLevelOver()) {
                int tile = Closed(run, false);
                ASSERT_GE(tile, 0) << "only bombs are left";
                EXPECT_FALSE(run.Dig(tile).empty());
                EXPECT_TRUE(run.Dig(tile).empty()) << "it is open";
            }
        } while (run.FinishLevel());
        EXPECT_EQ(run.GetLevel(), 5);
        EXPECT_LE(cards, 1);
        EXPECT_LE(sculptures, seed % 2);
        EXPECT_TRUE(seed % 2 || run.CountOf(AwardType::SnowSculpture) == 0);

        double coins = Coins(), found = TreasureHuntDataHandler::GetCoins(run.CountOf(AwardType::Coin)).GetDoubleValue();
        EXPECT_FALSE(run.FinishLevel());
        EXPECT_TRUE(run.Pay());
        EXPECT_FALSE(run.Pay());
        EXPECT_NEAR(Coins(), coins + found + run.GetSpill().GetDoubleValue(), 1e-6 * Coins());
    }
    EXPECT_EQ(wins, 300);
    EXPECT_EQ(finalWins, 300);
    EXPECT_GT(state->snowSculpture.GetSnowSculptureCurNum(), 8) << "they stand in the collection";
}

TEST_F(HuntRules, WhoIsBuriedTwiceLosesEverything)
{
    HuntRun run;
    while (run.GetSteps() < run.GetNeedStep() - 1)
        run.Dig(Closed(run, false));
    run.Dig(Closed(run, true));
    EXPECT_TRUE(run.IsBuried());
    EXPECT_FALSE(run.Pay());
    EXPECT_TRUE(run.Dig(Closed(run, false)).empty());
    EXPECT_TRUE(run.Revive());
    EXPECT_TRUE(run.IsLevelOver()) << "that was the last dig";
    EXPECT_TRUE(run.FinishLevel());

    int opened = 0;
    for (int tile = Closed(run, true); !run.IsBuried(); tile = Closed(run, true))
        opened += int(run.Dig(tile).size());
    EXPECT_EQ(opened, 1);
    EXPECT_FALSE(run.Revive());
    double coins = Coins();
    run.GiveUp();
    EXPECT_FALSE(run.Pay());
    EXPECT_EQ(Coins(), coins);
}

// Killed after any step, it goes on from there and pays once.
TEST_F(HuntRules, AHuntOutlivesTheGame)
{
    auto restart = [this] {
        clock.Frame();                                  // the end of the frame saves
        Start();
    };
    ASSERT_TRUE(state->treasureHunt.TryUseFreeStartOneTime());
    restart();
    ASSERT_TRUE(state->treasureHunt.GetOpenHunt()) << "it was paid for";
    for (bool isOver = false; !isOver;) {
        HuntRun run(HuntRun::Kept);
        if (run.IsWon()) {
            double coins = Coins();
            EXPECT_TRUE(run.Pay());
            EXPECT_GT(Coins(), coins);
            isOver = true;
        } else if (run.IsBuried()) {
            EXPECT_TRUE(run.Revive());
        } else if (run.IsLevelOver()) {
            run.FinishLevel();
        } else {
            bool isFirst = run.GetLevel() == 1 && run.GetSteps() == 0;
            EXPECT_EQ(run.Dig(Closed(run, isFirst)).empty(), false);
        }
        std::vector<AwardViewData> found = run.GetAwards();
        int level = run.GetLevel(), steps = run.GetSteps();
        restart();
        EXPECT_EQ(state->treasureHunt.GetOpenHunt().has_value(), !isOver);
        if (isOver)
            break;
        HuntRun same(HuntRun::Kept);
        EXPECT_EQ(same.GetLevel(), level);
        EXPECT_EQ(same.GetSteps(), steps);
        ASSERT_EQ(same.GetAwards().size(), found.size());
        for (size_t i = 0; i < found.size(); i++)
            EXPECT_EQ(same.GetAwards()[i].num, found[i].num);
    }
    HuntRun lost(HuntRun::Kept);
    EXPECT_EQ(lost.GetAwards().size(), 0u);
    lost.GiveUp();
    EXPECT_FALSE(state->treasureHunt.GetOpenHunt());
}

TEST_F(HuntRules, FreeHuntsComeBack)
{
    TreasureHuntDataHandler& hunts = state->treasureHunt;
    auto wait = [now = Noon](int minutes) mutable { WallClock::Set(now += minutes * 60000ll); };
    const struct { int minutes, taken, left; } Steps[] = {
        {0, 3, 0}, {29, 0, 0}, {36, 0, 2}, {25, 0, 3},  // the part of a period that has gone by counts
        {60, 2, 1}, {600, 0, 3}, {0, 3, 0}, {600, 0, 0}};       // five are back: no more today
    for (auto& step : Steps) {
        SCOPED_TRACE(&step - Steps);
        wait(step.minutes);
        for (int i = 0; i < step.taken; i++)
            EXPECT_TRUE(hunts.TryUseFreeStartOneTime());
        EXPECT_EQ(hunts.GetFreeStarts().remaining, step.left);
    }
    EXPECT_FALSE(hunts.TryUseFreeStartOneTime());
    EXPECT_LT(hunts.GetFreeStarts().secToRecover, 0);
    wait(600);
    state->main.SaveNow();
    Start();
    EXPECT_EQ(state->treasureHunt.GetFreeStarts().remaining, 3) << "a new day";

    EXPECT_FALSE(state->treasureHunt.TryUseTreasureHuntCard());
    state->item.GainItem(ItemId::HuntCard, 1);
    EXPECT_TRUE(state->treasureHunt.TryUseTreasureHuntCard());
    for (int i = 0; i < 6; i++)
        EXPECT_EQ(state->treasureHunt.TryUseTreasureHuntStartAdOneTimeToday().result, i < 5);
    EXPECT_EQ(EveryDayStorageKey::treasureHuntTimesToday.Get(), 6);
    EXPECT_EQ(state->gamePlay.file.record.treasureHuntTotalStartTimes, 8 + 6);
}

TEST_F(HuntRules, EveryChestOpensOnce)
{
    int opened = 0;
    for (const SnowSculptureConfig& sculpture : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs()) {
        state->item.GainItem(sculpture.id, 1);
        state->item.UseItem({sculpture.id, 1});
        double coins = Coins(), minute = state->gamePlay.GetEveryMinuteProfit().GetDoubleValue();
        if (!state->treasureChest.CanOpenChest()) {
            EXPECT_FALSE(state->treasureChest.TryOpenChest());
            EXPECT_EQ(Coins(), coins);
            continue;
        }
        opened++;
        EXPECT_TRUE(state->treasureChest.TryOpenChest());
        EXPECT_GE(Coins(), coins + 60 * minute) << "its cards are coins";
    }
    EXPECT_EQ(opened, 5);
    EXPECT_EQ(state->item.GetItemNum(52311), 0);
    EXPECT_FALSE(state->treasureChest.GetChest());
}

class ThemeRules : public HuntRules
{
protected:
    static constexpr ThemeTypeEnum Christmas = ThemeTypeEnum::Christmas;

    ThemeTaskDTO Get(ThemeTask wanted)
    {
        for (const ThemeTaskDTO& task : state->theme.GetThemeTaskDTOs(Christmas, wanted.isChallenge))
            if (task.task.Is(wanted))
                return task;
        return {.task = wanted};
    }

    void Unlock()
    {
        state->item.GainItem(ItemId::Exp, 210);
        state->theme.TryUnlockTheme();
        state->gamePlay.file.record.isUnlockOrderSystem = state->gamePlay.file.record.isUnlockTreasureHunt = true;
        state->tutorial.RecordTutorialPass("airPlane");
    }

    // All that a day allows. Answers the candy that it brought.
    int LiveADay()
    {
        int candy = 0;
        for (bool isChallenge : {false, true})
            for (const ThemeTaskDTO& task : state->theme.GetThemeTaskDTOs(Christmas, isChallenge))
                for (int i = 0; i < 40; i++) {
                    state->theme.AddThemeTaskCurNum(Christmas, task.task);
                    if (Get(task.task).state == ThemeTaskStateEnum::Reward && state->theme.TryRewardThemeTask(Christmas, task.task))
                        candy += ThemeDataHandler::GetCandyOfTask(isChallenge);
                }
        return candy;
    }
};

TEST_F(ThemeRules, TasksStartAgainOrGoOn)
{
    ThemeTask mishap = ThemeEveryDayTaskTypeEnum::BadBehaviour, advert = ThemeChallengeTaskTypeEnum::Ad;
    EXPECT_EQ(Get(mishap).state, ThemeTaskStateEnum::Locked);
    EXPECT_FALSE(state->theme.IsThemeArriveLevel(Christmas, 1, 0));
    Unlock();
    const struct { int counts; int curNum, needNum; bool canReward; } Daily[] = {{2, 2, 3, false}, {3, 5, 3, true}, {2, 4, 3, true}, {1, 2, 3, false}},
        Challenge[] = {{4, 4, 5, false}, {3, 7, 5, true}, {3, 10, 10, true}, {1, 11, 15, false}};
    auto play = [&](ThemeTask task, auto& steps) {
        for (auto& step : steps) {
            SCOPED_TRACE(&step - steps);
            for (int i = 0; i < step.counts; i++)
                state->theme.AddThemeTaskCurNum(Christmas, task);
            EXPECT_EQ(Get(task).curNum, step.curNum);
            EXPECT_EQ(Get(task).needNum, step.needNum);
            EXPECT_EQ(state->theme.TryRewardThemeTask(Christmas, task).result, step.canReward);
        }
    };
    play(mishap, Daily);
    play(advert, Challenge);
    EXPECT_EQ(state->theme.GetCurThemeCandyNum(Christmas), 2 * 1 + 2 * 2);

    for (int i = 0; i < 4; i++)
        state->theme.AddThemeTaskCurNum(Christmas, mishap);
    state->main.SaveNow();
    Start();
    EXPECT_EQ(Get(mishap).curNum, 6) << "still the same day";
    EXPECT_EQ(state->theme.TakeNewsOfCandy(), 0);
    WallClock::Set(Noon + 24 * 3600000);
    Start();
    EXPECT_EQ(Get(mishap).curNum, 0);
    EXPECT_EQ(state->theme.TakeNewsOfCandy(), 1) << "earned yesterday and not collected; more a day there is not";
    EXPECT_EQ(state->theme.GetCurThemeCandyNum(Christmas), 2 * 1 + 2 * 2 + 1);
    EXPECT_EQ(state->theme.GetCurThemeLevel(Christmas), 1) << "but the theme keeps its level";
}

TEST_F(ThemeRules, ChristmasComesInTwoWeeks)
{
    Unlock();
    int days = 0, all = 0;
    float last = 0;
    for (; !state->theme.IsThemeAllMax(Christmas) && days < 40; days++) {
        int stage = state->theme.GetCurThemeStage(Christmas);
        all += LiveADay();
        EXPECT_TRUE(stage != state->theme.GetCurThemeStage(Christmas) || state->theme.GetSchedule(Christmas) >= last);
        last = state->theme.GetSchedule(Christmas);
        state->main.SaveNow();
        WallClock::Set(Noon + (days + 1) * 24 * 3600000ll);
        Start();
    }
    EXPECT_GE(days, 7);
    EXPECT_LE(days, 16);
    EXPECT_GE(all, 28 + 36 + 44 + 52);
    EXPECT_EQ(state->theme.GetCurThemeStage(Christmas), 4);
    EXPECT_EQ(LiveADay(), 0) << "there is nothing more to earn";
}

class Hunts : public GameTest
{
protected:
    Hunts() { Random::Seed(1); }                        // some hunts are over before there is anything to tell

    // With a perfect memory: digs wherever ice lies over something that is no bomb, or over one if there is one.
    bool DigOnce(bool wantsBomb)
    {
        WindowBase* page = WindowMgr::instance->Find("TreasureHuntWindow");
        if (!page)
            return false;
        for (Touchable* tile : page->GetNode().Find("body/plate")->GetAllBelow<Touchable>()) {
            Node *ice = tile->GetNode().Find("tile_hunt_ice"), *bomb = tile->GetNode().FindBelow("tile_hunt_red");
            if (ice && ice->IsOn() && bool(bomb) == wantsBomb) {
                Tap(*tile);
                return true;
            }
        }
        return false;
    }
};

TEST_F(Hunts, AreWonOnTheirPage)
{
    Give(ItemId::Exp, GameConfig::treasureHuntUnlockNeedExp);
    EventMgr::expChange.Raise();
    EXPECT_TRUE(TreasureHuntDataHandler::instance->IsUnlockTreasureHunt());
    auto entry = Open<WindowBase>("GoTreasureHuntWindow");
    ASSERT_TRUE(entry);
    Button* go = entry->GetNode().FindBelow("goBtn")->Get<Button>();
    Tap(*go);
    Tap(*go);
    Run(1);
    EXPECT_EQ(TreasureHuntDataHandler::instance->GetFreeStarts().remaining, 2);
    ASSERT_TRUE(WindowMgr::instance->Find("TreasureHuntWindow"));

    int wins = 0;
    EventMgr::treasureHuntFinalWin.Add(*GameUI::instance, [&] { wins++; });
    for (int seconds = 0; seconds < 200 && !wins; seconds++) {
        DigOnce(false);
        Run(1);
    }
    EXPECT_EQ(wins, 1);
    Run(3);                                             // before, a tap only shows all of them
    WindowBase* awards = WindowMgr::instance->Find("TreasureHuntViewAllGetAwardNewWindow");
    ASSERT_TRUE(awards);
    awards->CloseWindow();
    Run(12);                                            // the main page shows its new buttons
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
}

TEST_F(Hunts, TellWhatAllLevelsBring)
{
    ASSERT_TRUE(Open<WindowBase>("TreasureHuntWindow"));
    Node& page = *WindowMgr::instance->Find("TreasureHuntWindow")->GetNode().Find("body");
    Run(5);
    Tap(*page.Find("levels")->Get<Button>());
    Run(1);
    Node* prizes = page.Find("prizes");
    ASSERT_TRUE(prizes);
    EXPECT_EQ(prizes->GetChildren().size(), TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs().size());
    Tap(*page.Find("mask")->Get<Touchable>());
    Run(1);
    EXPECT_FALSE(page.Find("prizes"));
}

// Wherever the tap goes that closes it, it does nothing else.
TEST_F(Hunts, TellWhatWasFoundUntilTheNextTap)
{
    ASSERT_TRUE(Open<WindowBase>("TreasureHuntWindow"));
    WindowBase* hunt = WindowMgr::instance->Find("TreasureHuntWindow");
    Node& awards = *hunt->GetNode().FindBelow("awards");
    Button* leave = nullptr;
    for (Button* button : hunt->GetNode().GetAllBelow<Button>())
        if (Text* text = button->GetNode().GetBelow<Text>(); text && text->Get() == GetText("Common_LeaveWithThis"))
            leave = button;
    ASSERT_TRUE(leave);
    for (int seconds = 0; seconds < 200 && !awards.Find("bubble"); seconds++) {
        DigOnce(false);
        Run(2);
        for (Button* slot : awards.GetAllBelow<Button>())
            if (slot->GetNode().IsOn() && !awards.Find("bubble"))
                Tap(*slot);                             // coins have nothing to tell
    }
    ASSERT_TRUE(awards.Find("bubble"));
    Run(16);                                            // another board may have come
    Tap(*leave);
    Run(1);
    EXPECT_FALSE(awards.Find("bubble"));
    EXPECT_FALSE(WindowMgr::instance->Find("TreasureHuntViewAllGetAwardNewWindow"));
    Tap(*leave);
    Run(1);
    EXPECT_TRUE(WindowMgr::instance->Find("TreasureHuntViewAllGetAwardNewWindow"));
}

TEST_F(Hunts, GoOnAfterARestart)
{
    ASSERT_TRUE(Open<WindowBase>("TreasureHuntWindow"));
    auto coinsFound = [] {
        const auto& hunt = TreasureHuntDataHandler::instance->GetOpenHunt();
        return hunt && std::ranges::any_of(hunt->awards, [](const AwardViewData& award) { return award.awardType == AwardType::Coin; });
    };
    for (int seconds = 0; seconds < 200 && !coinsFound(); seconds++) {
        DigOnce(false);
        Run(1);
    }
    ASSERT_TRUE(coinsFound());
    HotSellDataHandler::instance->StartHotSell(true);
    Restart();
    for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
        EXPECT_NE(text->Get(), GetText("showToast_HuntGoesOn")) << "it would hide a part of the board";
    Run(13);                                            // the board is shown once more
    WindowBase* page = WindowMgr::instance->Find("TreasureHuntWindow");
    ASSERT_TRUE(page);
    EXPECT_EQ(WindowMgr::instance->GetFront(), page) << "the rush is paid afterwards";
    Button* leave = nullptr;
    for (Button* button : page->GetNode().GetAllBelow<Button>())
        if (Text* text = button->GetNode().GetBelow<Text>(); text && text->Get() == GetText("Common_LeaveWithThis"))
            leave = button;
    ASSERT_TRUE(leave);
    double coins = Coins();
    Tap(*leave);
    Run(1);
    EXPECT_GT(Coins(), coins + 100);
    EXPECT_FALSE(TreasureHuntDataHandler::instance->GetOpenHunt());
    Run(3);
    WindowBase* awards = WindowMgr::instance->Find("TreasureHuntViewAllGetAwardNewWindow");
    ASSERT_TRUE(awards);
    awards->CloseWindow();
    Run(2);
    EXPECT_TRUE(WindowMgr::instance->Find("HotSellFinishWindow"));
}

TEST_F(Hunts, FindAWellBehavedParkAfterwards)
{
    Give(ItemId::Exp, GameConfig::badBehaviourHardTutorialNeedExp);
    TutorialDataHandler::instance->RecordTutorialPass("badBehaviour");
    auto misbehaves = [this] {
        int seconds = 0;
        for (; seconds < 300 && !GuestBadBehaviourMgr::instance->HasRunningBadBehaviour(); seconds++)
            Run(1);
        return seconds < 300;
    };
    WindowBase* hunt = Open<WindowBase>("TreasureHuntWindow");
    ASSERT_TRUE(hunt);
    EXPECT_FALSE(misbehaves());
    hunt->CloseWindow();
    EXPECT_TRUE(misbehaves());
}

TEST_F(Hunts, EndUnderTheSecondBomb)
{
    ASSERT_TRUE(Open<WindowBase>("TreasureHuntWindow"));
    auto isBuried = [] {
        WindowBase* page = WindowMgr::instance->Find("TreasureHuntWindow");
        return WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow") || page->GetNode().Find("gameOver");
    };
    auto bury = [&] {
        for (int seconds = 0; seconds < 100 && !isBuried(); seconds++) {
            DigOnce(true);
            Run(1);
        }
        Run(2);
    };
    bury();
    EXPECT_TRUE(WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow"));
    Restart();                                          // is no way out
    Run(2);
    WindowBase* loss = WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow");
    ASSERT_TRUE(loss);
    Tap(*loss->GetNode().FindBelow("adBtn")->Get<Button>());
    Node* enough = nullptr;
    for (int i = 0; i < 50 && !enough; i++) {
        Run(.1);
        enough = WindowMgr::instance->Find("TreasureHuntWindow")->GetNode().FindBelow("quickTimeMaskBtn");
    }
    ASSERT_TRUE(enough);
    enough->Get<Touchable>()->click.Raise();                     // before the ice has melted
    Run(5);
    EXPECT_FALSE(WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow"));
    EXPECT_TRUE(DigOnce(false));
    for (int seconds = 0; seconds < 30; seconds++) {    // the only bomb of the first board is gone
        DigOnce(false);
        Run(1);
    }
    bury();
    Node* over = WindowMgr::instance->Find("TreasureHuntWindow")->GetNode().Find("gameOver");
    ASSERT_TRUE(over);
    Tap(*over->GetBelow<Button>());
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->Find("TreasureHuntWindow"));
    EXPECT_TRUE(WindowMgr::instance->Find("GoTreasureHuntWindow"));
}

class Seasons : public GameTest
{
protected:
    ThemeDataHandler& data = *ThemeDataHandler::instance;

    Seasons()
    {
        GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
        Give(ItemId::Exp, 300);
        EventMgr::expChange.Raise();
        park.isUnlockOrderSystem = true;
        TutorialDataHandler::instance->RecordTutorialPass("airPlane");
        Run(12);                                        // the main page shows its new buttons
    }

    void Reach(ThemeTypeEnum theme, int stage, int level, int candy)
    {
        GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
        park.curThemeStage[size_t(theme)] = stage;
        park.curThemeLevel[size_t(theme)] = level;
        park.curThemeCandyNum[size_t(theme)] = candy;
        ThemeDataHandler::instance->Wear(theme);
        for (int i = 0; i < 3; i++)
            data.AddThemeTaskCurNum(theme, ThemeEveryDayTaskTypeEnum::BadBehaviour);
        Run(.2);
    }

    static Button* FindButton(const char* window, const char* text)
    {
        if (WindowBase* page = WindowMgr::instance->Find(window))
            for (Button* button : page->GetNode().GetAllBelow<Button>())
                if (auto* caption = button->GetNode().GetBelow<Text>(); caption && caption->Get() == GetText(text))
                    return button;
        return nullptr;
    }

    void TapThemes()
    {
        Tap(BottomButtonBar::instance->GetThemeBtnForTutorial());
        Run(.6);
    }

    void PutOn(ThemeTypeEnum theme)
    {
        const ThemeDataHandler& data = *ThemeDataHandler::instance;
        float zoom = InputTargetCamera::instance->GetOrthoSize();
        TapThemes();
        if (!WindowMgr::instance->Find("ThemeSystemWindow")) {
            const char* page = GetSeason(data.GetCurThemeType()).page;
            Tap(*WindowMgr::instance->Find(page)->GetNode().FindBelow("theme")->Get<Button>());
            Run(.6);
        }
        Node* row = WindowMgr::instance->Find("ThemeSystemWindow")->GetNode().FindBelow(NameOf(theme));
        ASSERT_TRUE(row);
        Tap(*row->GetBelow<Button>());
        Run(3);
        EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0) << "the page of the theme that was left has gone, too";
        EXPECT_GE(InputTargetCamera::instance->GetOrthoSize(), zoom) << "nobody has to zoom out again";
    }

    // What can be seen of a season, apart from who walks about
    static std::string ListPark()
    {
        std::string all;
        for (auto& part : ThemeMgr::instance->GetNode().GetChildren())
            all += part->name + " ";
        for (PenguinType type : AllOf<PenguinType>())
            if (Ref<Merrymaker> one = ThemeMgr::instance->GetMerrymaker(type))
                all += std::to_string(one->GetLook());
        if (Ref<ChristmasTree> tree = ThemeMgr::instance->GetTree())
            all += tree->GetNode().GetBelow<Sprite>()->GetName();
        return all;
    }
};

// From the first sweet or medal to the last gift, by taps.
TEST_F(Seasons, ArePlayedToTheirEnds)
{
    for (const Season& season : GetSeasons()) {
        if (!season.page)
            continue;
        SCOPED_TRACE(season.page);
        PutOn(season.theme);
        std::string seen = ListPark();
        int shows = 0, gifts = 0, days = 0;
        for (; !data.IsThemeAllMax(season.theme) && days < 20; days++) {
            EveryDayStorageDataHandler::instance->file.record.storageMap.clear();
            data.ResetThemeData();
            for (bool isChallenge : {false, true})
                for (int round = 0; round < 4; round++)
                    for (const ThemeTaskDTO& task : data.GetThemeTaskDTOs(season.theme, isChallenge)) {
                        for (int i = task.curNum; i < task.needNum; i++)
                            data.AddThemeTaskCurNum(season.theme, task.task);
                        if (data.IsThemeAllMax(season.theme) || !data.HaveCanRewardTask(season.theme))
                            continue;
                        int stage = data.GetCurThemeStage(season.theme), level = data.GetCurThemeLevel(season.theme);
                        if (!WindowMgr::instance->Find(season.page))
                            TapThemes();
                        Button* collect = FindButton(season.page, "Common_Collect");
                        ASSERT_TRUE(collect);
                        Tap(*collect);
                        if (data.GetCurThemeStage(season.theme) == stage && data.GetCurThemeLevel(season.theme) == level)
                            continue;
                        Run(11);
                        shows++;
                        std::string now = ListPark();
                        EXPECT_NE(now, seen) << "after level " << level << " of stage " << stage;
                        seen = now;
                        if (WindowBase* page = WindowMgr::instance->Find("ThemeSystemStyleUpStageWindow"))
                            page->CloseWindow();
                        while (Node* gift = Scene::instance->GetRoot().FindBelow("chickMask")) {
                            gift->Get<Touchable>()->click.Raise();
                            gifts++;
                            Run(2);
                        }
                        Run(1);
                        EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
                    }
        }
        EXPECT_TRUE(data.IsThemeAllMax(season.theme));
        EXPECT_GE(days, 7);
        EXPECT_GE(shows, 12);
        EXPECT_EQ(gifts, 2) << "one tap opens it, another one goes on";
        EXPECT_EQ(UserDataHandler::instance->GetCommonBgm(), season.music);
    }
}

// Also when the second of two quick rewards begins another stage, whose dial is empty.
TEST_F(Seasons, NeverGoBackOnTheirDial)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    Reach(Christmas, 1, 3, 26);
    for (const ThemeTaskDTO& task : data.GetThemeTaskDTOs(Christmas, false))
        for (int i = task.curNum; i < task.needNum; i++)
            data.AddThemeTaskCurNum(Christmas, task.task);
    TapThemes();
    const char* page = GetSeason(Christmas).page;
    ASSERT_TRUE(WindowMgr::instance->Find(page));
    Ref<Node> sign = WindowMgr::instance->Find(page)->GetNode().FindBelow("sign");
    float first = sign->position.x, last = first;
    for (int i = 0; i < 2; i++) {
        Tap(*FindButton(page, "Common_Collect"));
        Run(.3);
    }
    EXPECT_EQ(data.GetCurThemeStage(Christmas), 2);
    for (; sign; Run(.02)) {
        EXPECT_GE(sign->position.x, last);
        last = sign->position.x;
    }
    EXPECT_GT(last, first);
}

TEST_F(Seasons, KeepWhatTheyHaveReached)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas, Games = ThemeTypeEnum::WinterOlympics;
    Reach(Christmas, 2, 1, 11);
    Reach(Games, 3, 2, 30);
    PutOn(Christmas);
    EXPECT_TRUE(ThemeMgr::instance->GetTree());
    EXPECT_FALSE(ThemeMgr::instance->GetMerrymaker(PenguinType::Panda));
    PutOn(Games);
    Restart();
    const ThemeDataHandler& data = *ThemeDataHandler::instance;
    EXPECT_EQ(data.GetCurThemeType(), Games);
    EXPECT_TRUE(ThemeMgr::instance->GetMerrymaker(PenguinType::Panda));
    EXPECT_TRUE(ThemeMgr::instance->GetNode().FindBelow("flame_stage"));
    EXPECT_FALSE(ThemeMgr::instance->GetNode().FindBelow("soup_flame")) << "that is for the next level";
    EXPECT_FALSE(ThemeMgr::instance->GetTree());
    EXPECT_EQ(data.GetCurThemeLevel(Christmas), 1);
    PutOn(ThemeTypeEnum::Original);
    EXPECT_FALSE(ThemeMgr::instance->GetMerrymaker(PenguinType::Panda));
    EXPECT_EQ(UserDataHandler::instance->GetCurDisplayStyle(), DisplayStyleEnum::Ordinary);
}

// The last sweet was earned yesterday and not collected. The gift that it brings waits until somebody unwraps it.
TEST_F(Seasons, WaitForWhoWasAway)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    auto getGift = [] { return Scene::instance->GetRoot().FindBelow("chickMask"); };
    auto comeBack = [&](int hours) {
        WallClock::Set(WallClock::UtcMilliseconds() + hours * 3600000ll);
        Restart();
        if (WindowBase* coins = WindowMgr::instance->Find("OfflineProfitWindow"))
            coins->CloseWindow();
        for (int seconds = 0; seconds < 20 && !getGift(); seconds++)
            Run(1);
    };
    Reach(Christmas, 4, 2, 51);
    EXPECT_FALSE(data.IsThemeAllMax(Christmas));
    comeBack(24);
    EXPECT_TRUE(ThemeDataHandler::instance->IsThemeAllMax(Christmas));
    ASSERT_TRUE(getGift());
    comeBack(0);
    for (int taps = 0; taps < 2; taps++) {
        ASSERT_TRUE(getGift());
        Run(1);
        getGift()->Get<Touchable>()->click.Raise();
        Run(2);
    }
    comeBack(0);
    EXPECT_FALSE(getGift());
    WallClock::Reset();
}

TEST_F(Seasons, AreChosenAltogetherOrNotAtAll)
{
    constexpr auto Games = ThemeTypeEnum::WinterOlympics;
    Reach(Games, 4, 3, 52);
    PutOn(ThemeTypeEnum::Original);
    TapThemes();
    Tap(*WindowMgr::instance->Find("ThemeSystemWindow")->GetNode().FindBelow(NameOf(Games))->GetBelow<Button>());
    Run(.2);
    Restart();                                          // before the curtain is down
    EXPECT_EQ(UserDataHandler::instance->GetCurDisplayStyle(), GetStyleOfTheme(ThemeDataHandler::instance->GetCurThemeType()));
}

TEST_F(Seasons, AreChosenInTheSettingsOnceOneIsComplete)
{
    auto steppers = [this] {
        std::vector<Node*> found;
        for (Button* button : Open<WindowBase>("MainSettingWindow")->GetNode().GetAllBelow<Button>())
            if (Node* node = button->GetNode().GetParent(); node->name == "stepper" && std::ranges::count(found, node) == 0)
                found.push_back(node);
        return found;
    };
    EXPECT_TRUE(steppers().empty());
    Reach(ThemeTypeEnum::WinterOlympics, 4, 3, 52);
    EventMgr::themeLevelUp.Raise(ThemeTypeEnum::WinterOlympics);
    EXPECT_TRUE(WindowMgr::instance->Find("MainSettingWindow")->GetNode().FindBelow("stepper")) << "at once";
    WindowMgr::instance->Find("MainSettingWindow")->CloseWindow();
    Run(1);
    std::vector<Node*> rows = steppers();               // the tune, then the theme
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[0]->GetBelow<Text>()->Get(), "Victory lap");
    Tap(*rows[1]->GetAllBelow<Button>().back());
    EXPECT_EQ(data.GetCurThemeType(), ThemeTypeEnum::Original) << "so it still holds after a restart";
    EXPECT_EQ(UserDataHandler::instance->GetCurDisplayStyle(), DisplayStyleEnum::Ordinary);
    EXPECT_EQ(rows[0]->GetBelow<Text>()->Get(), "Lodge morning") << "a theme brings its tune";
}

TEST_F(Seasons, GiveFiveGiftsADay)
{
    constexpr PenguinType Panda = PenguinType::Panda;
    Reach(ThemeTypeEnum::Christmas, 1, 2, 12);
    auto isThere = [] { return ThemeMgr::instance->GetNode().Find("gift") != nullptr; };
    for (int i = 0; i < 50 && (EveryDayStorageKey::todayChristmasTreeDropGiftTimes.Get() < 2 || !isThere()); i++) {
        ThemeMgr::instance->GetTree()->GetNode().Get<TapArea>()->click.Raise();
        Run(1.7);
    }
    EXPECT_TRUE(isThere());
    Reach(ThemeTypeEnum::WinterOlympics, 1, 2, 12);
    EXPECT_FALSE(isThere()) << "it goes with the tree";
    for (int i = 0; i < 200; i++) {
        ThemeMgr::instance->GetMerrymaker(Panda)->GetNode().Get<TapArea>()->click.Raise();
        Run(1.7);
    }
    EXPECT_EQ(EveryDayStorageKey::todayChristmasTreeDropGiftTimes.Get(), 5);
}

}
