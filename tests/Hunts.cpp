// Hunts under the ice, by their rules and on their page, and the chests that their sculptures open.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/SnowSculptureConfigMgr.h"
#include "engine/Random.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "state/HotSellDataHandler.h"
#include "state/HuntRun.h"
#include "ui/MainPageOccupyMgr.h"

#include <map>

namespace {

using Piece = TreasureHuntPieceTypeEnum;

// Plays the rules without a window, through HuntRun and the handlers in state, on a board that a
// test can read directly. Start is called here and again in tests that stand for a restart, where
// it builds the state anew from what was saved.
class HuntRules : public StateTest
{
protected:
    HuntRules() { Start(); }

    // A tile is named by its index in GetTiles; At turns a row and a column into such an index.
    static bool IsBomb(const HuntRun& run, int tile) { return run.GetTiles()[size_t(tile)].piece.pieceType == Piece::BombPiece; }

    // The row and the column of the same number are counted in one pass. A result equal to the
    // size means a line of nothing but bombs.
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

    // The first closed tile of the kind asked for, as a number that Dig takes, or -1 when none is
    // left.
    static int Closed(const HuntRun& run, bool bomb)
    {
        for (int i = 0; i < int(run.GetTiles().size()); i++)
            if (!run.GetTiles()[size_t(i)].isOpen && IsBomb(run, i) == bomb)
                return i;
        return -1;
    }

};

TEST_F(HuntRules, EveryHuntCanBeWonAndPaysOnce)
{
    int wins = 0, finalWins = 0;
    // Counted over the 300 hunts together: one event of each sort per hunt, though a hunt has five
    // levels and FinishLevel and Pay are called once more at its end.
    EventMgr::treasureHuntWin.Add(listener, [&] { wins++; });
    EventMgr::treasureHuntFinalWin.Add(listener, [&] { finalWins++; });
    for (DeviceStorageModel& device : state->gamePlay.file.record.devices)
        device.isUnlock = true;                         // pedestals for what is found
    for (uint64_t seed = 1; seed <= 300; seed++) {
        SCOPED_TRACE(seed);
        Random::Seed(seed);
        // Odd seeds have the garden, even ones don't, so seed % 2 is further down also the most
        // sculptures a hunt may promise.
        for (ZoneStorageModel& zone : state->gamePlay.file.record.zones)
            zone.isUnlock = seed % 2;                   // with and without a garden for sculptures
        HuntRun run;
        int cards = 0, sculptures = 0;
        do {
            EXPECT_LT(GetMostBombsInLine(run), run.GetSize());
            // The shifts are applied one after another in the order drawn. The count after them
            // shows that they only rearrange the board: each tile must still lie at exactly one
            // place.
            for (const HuntRun::Shift& shift : run.DrawShifts())
                run.Move(shift);
            std::map<int, int> seen;
            for (int i = 0; i < run.GetSize() * run.GetSize(); i++)
                EXPECT_EQ(++seen[run.At(i / run.GetSize(), i % run.GetSize())], 1);
            AwardType reward = HuntRun::TypeOf(run.GetClearanceReward().rewardType);
            cards += reward == AwardType::FunctionCard;
            sculptures += reward == AwardType::SnowSculpture;
            while (!run.IsLevelOver()) {
                // Only harmless tiles are dug. If the level needed more digs than there are such
                // tiles, Closed would return -1 and the test would stop at the next line.
                int tile = Closed(run, false);
                ASSERT_GE(tile, 0) << "only bombs are left";
                EXPECT_FALSE(run.Dig(tile).empty());
                EXPECT_TRUE(run.Dig(tile).empty()) << "it is open";
            }
        } while (run.FinishLevel());
        // FinishLevel returns true as long as it leads on to another level, so the loop ends with
        // the fifth.
        EXPECT_EQ(run.GetLevel(), 5);
        EXPECT_LE(cards, 1);
        EXPECT_LE(sculptures, seed % 2);
        EXPECT_TRUE(seed % 2 || run.CountOf(AwardType::SnowSculpture) == 0);

        // A reference into the run's own awards, so that the same entry can be read again after
        // Pay and compared with found.
        const AwardViewData& purse = *std::ranges::find(run.GetAwards(), AwardType::Coin, &AwardViewData::awardType);
        double coins = Coins(), found = HuntRun::GetCoins(purse).GetDoubleValue();
        EXPECT_FALSE(run.FinishLevel());
        EXPECT_TRUE(run.Pay());
        EXPECT_FALSE(run.Pay());
        // The spill is paid on top of the coins found. The tolerance grows with the sum, because a
        // double keeps a fixed number of digits, not a fixed step.
        EXPECT_NEAR(Coins(), coins + found + run.GetSpill().GetDoubleValue(), 1e-6 * Coins());
        EXPECT_EQ(HuntRun::GetCoins(purse).GetDoubleValue(), found) << "its sculptures raise only what comes later";
    }
    EXPECT_EQ(wins, 300);
    EXPECT_EQ(finalWins, 300);
    EXPECT_GT(state->snowSculpture.GetSnowSculptureCurNum(), 8) << "they stand in the collection";
}

TEST_F(HuntRules, WhoIsBuriedTwiceLosesEverything)
{
    HuntRun run;
    // Stops one short of the digs that the level needs, so that the bomb dug next is the last of
    // them.
    for (int tile = 0; run.GetSteps() < run.GetNeedStep() - 1; tile++)
        if (run.GetTiles().at(size_t(tile)).piece.pieceType == Piece::RewardPiece)      // pliers would take the bomb away
            run.Dig(tile);
    run.Dig(Closed(run, true));
    // A buried run pays nothing and lets nothing be dug until it is revived. The bomb counted as a
    // dig, so the revival finds the level done.
    EXPECT_TRUE(run.IsBuried());
    EXPECT_FALSE(run.Pay());
    EXPECT_TRUE(run.Dig(Closed(run, false)).empty());
    EXPECT_TRUE(run.Revive());
    EXPECT_TRUE(run.IsLevelOver()) << "that was the last dig";
    EXPECT_TRUE(run.FinishLevel());

    int opened = 0;
    // On the next board the first bomb buries at once: Dig opens that one tile, and the loop ends
    // with opened at 1.
    for (int tile = Closed(run, true); !run.IsBuried(); tile = Closed(run, true))
        opened += int(run.Dig(tile).size());
    EXPECT_EQ(opened, 1);
    // One revival is the limit for the hunt, not for a level, and giving up pays nothing of what
    // was found.
    EXPECT_FALSE(run.Revive());
    double coins = Coins();
    run.GiveUp();
    EXPECT_FALSE(run.Pay());
    EXPECT_EQ(Coins(), coins);
}

// If the game is killed after any step, the hunt goes on from there and pays once.
TEST_F(HuntRules, AHuntOutlivesTheGame)
{
    auto restart = [this] {
        clock.Frame();                                  // the game saves at the end of the frame
        Start();
    };
    ASSERT_TRUE(state->treasureHunt.TryUseFreeStartOneTime());
    restart();
    ASSERT_TRUE(state->treasureHunt.GetOpenHunt()) << "it was paid for";
    // One step per turn: the kept hunt is loaded, moved on by a dig, a revival, the next level or
    // the payment, and its state is noted. Then the game restarts, and a second run loaded from
    // the record must match. The turn that pays ends the loop, since no hunt is left to load.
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
            // The very first dig goes for a bomb, so that being buried and being revived are also
            // carried over a restart. Later digs avoid bombs.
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

    HuntStorageModel shorter;                           // from a version with fewer levels
    // One reward is kept where a hunt now has one for each level; loading fills up the rest.
    shorter.clearanceRewards.resize(1);
    state->treasureHunt.KeepOpenHunt(shorter);
    EXPECT_EQ(int(HuntRun(HuntRun::Kept).GetClearanceRewards().size()), lost.GetLevelNum());
}

TEST_F(HuntRules, FreeHuntsComeBack)
{
    TreasureHuntDataHandler& hunts = state->treasureHunt;
    auto wait = [now = Noon](int minutes) mutable { WallClock::Set(now += minutes * 60000ll); };
    // The figures fit a period of 30 minutes: none after 29, two after 29 + 36 = 65, the third
    // after 65 + 25 = 90. Waiting while three are there gains nothing, so the next step has 3 - 2
    // = 1 left. The two that come back then make five for the day, and the last wait brings none.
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
    EXPECT_EQ(hunts.GetFreeStarts().secToRecover, 0);
    wait(600);
    // Saved before Start, which reads the state back and begins the new day with its limits
    // unused.
    state->main.SaveNow();
    Start();
    EXPECT_EQ(state->treasureHunt.GetFreeStarts().remaining, 3) << "a new day";

    EXPECT_FALSE(state->treasureHunt.TryUseTreasureHuntCard());
    state->item.GainItem(ItemId::HuntCard, 1);
    EXPECT_TRUE(state->treasureHunt.TryUseTreasureHuntCard());
    // Five adverts a day are taken, the sixth is refused and not counted: 1 card + 5 adverts = 6
    // starts today.
    for (int i = 0; i < 6; i++)
        EXPECT_EQ(state->treasureHunt.TryUseTreasureHuntStartAdOneTimeToday().result, i < 5);
    EXPECT_EQ(EveryDayStorageKey::treasureHuntTimesToday.Get(), 6);
    // The 8 are the free starts taken in the steps, 3 + 2 + 3; this total goes on over the days.
    EXPECT_EQ(state->gamePlay.file.record.treasureHuntTotalStartTimes, 8 + 6);
}

// It makes no difference whether the game was closed or the machine asleep.
TEST_F(HuntRules, WhatComesBackOverNightCountsForTheNewDay)
{
    TreasureHuntDataHandler& hunts = state->treasureHunt;
    for (int i = 0; i < 2; i++)
        ASSERT_TRUE(hunts.TryUseFreeStartOneTime());
    WallClock::Set(Noon + 24 * 3600000);
    // The recovery is booked first, and the change of day comes after it, in Pass. The two that
    // came back must then count against the new day's limit, so they are expected in today's
    // number.
    hunts.CheckAndRecoverFreeStartTimes();              // before the park notices the time
    Pass(2);
    EXPECT_EQ(hunts.GetFreeStarts().remaining, 3);
    EXPECT_EQ(EveryDayStorageKey::treasureHuntFreeStartRecoverTimesToday.Get(), 2);
}

TEST_F(HuntRules, EveryChestOpensOnce)
{
    int opened = 0;
    for (const SnowSculptureConfig& sculpture : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs()) {
        state->item.GainItem(sculpture.id, 1);
        state->item.UseItem({sculpture.id, 1});
        // Both are read after the sculpture is in use and before the chest is opened, so that the
        // comparison measures what the chest brings.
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

    state->gamePlay.file.record.treasureChests[0].level = 3;            // from a version with fewer chests
    state->treasureChest.Init(state->gamePlay.file.record);
    EXPECT_EQ(state->treasureChest.GetChest()->level, 4);
}

class Hunts : public GameTest
{
protected:
    // Digs with a perfect memory of the board: over a bomb if one is wanted, otherwise over anything else.
    bool DigOnce(bool wantsBomb)
    {
        WindowBase* page = WindowMgr::instance->Find("TreasureHuntWindow");
        if (!page)
            return false;
        // Ice that is on marks a closed tile, and the red tile of a bomb can be found beneath it
        // before anybody digs. Tiles whose ice is off or absent are passed over, and a call taps
        // one tile at most.
        for (Touchable* tile : page->GetNode().Find("body/plate")->GetAllBelow<Touchable>()) {
            Node *ice = tile->GetNode().Find("tile_hunt_ice"), *bomb = tile->GetNode().FindBelow("tile_hunt_red");
            if (ice && ice->IsOn() && bool(bomb) == wantsBomb) {
                Tap(*tile);
                return true;
            }
        }
        return false;
    }
    // Tries once a second for at most 200 seconds, so a hunt that doesn't get there ends in a
    // failed check rather than a hang. A try that finds nothing to dig is simply made again.
    void DigUntil(auto isOver, bool wantsBomb = false)
    {
        for (int seconds = 0; seconds < 200 && !isOver(); seconds++) {
            DigOnce(wantsBomb);
            Run(1);
        }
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
    // The second tap must not cost another start: 2 of 3 are left.
    Tap(*go);
    Run(1);
    EXPECT_EQ(TreasureHuntDataHandler::instance->GetFreeStarts().remaining, 2);
    ASSERT_TRUE(WindowMgr::instance->Find("TreasureHuntWindow"));

    int wins = 0;
    EventMgr::treasureHuntFinalWin.Add(*GameUI::instance, [&] { wins++; });
    DigUntil([&wins] { return wins > 0; });
    EXPECT_EQ(wins, 1);
    Run(3);                                             // until then a tap only shows all awards
    WindowBase* awards = WindowMgr::instance->Find("TreasureHuntViewAllGetAwardNewWindow");
    ASSERT_TRUE(awards);
    awards->CloseWindow();
    Run(12);                                            // the main page shows its new buttons
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
}

// The window that closes after the last free start or card offers no advert on its way out.
TEST_F(Hunts, OfferAnAdvertOnlyWhenNothingElseIsLeft)
{
    int offers = 0;
    // The sink refers to a local, so it must not be called after the test; the fixture's
    // destructor replaces it.
    AnalysisMgr::sink = [&offers](const std::string& event, auto&&) { offers += event == "Ad_HuntGoButtonShow"; };
    TreasureHuntDataHandler& hunts = *TreasureHuntDataHandler::instance;
    while (hunts.GetFreeStarts().remaining > 1)
        hunts.TryUseFreeStartOneTime();
    // In this order the ways run out one by one: the last free start, then one card, then only the
    // advert. The number of offers must read 0, 0 and 1, so one made in the first two rounds
    // fails, and so does a second one in the third.
    for (const char* way : {"goBtn", "funcGoBtn", "adBtn"}) {
        SCOPED_TRACE(way);
        if (way == std::string("funcGoBtn"))
            Give(ItemId::HuntCard, 1);
        WindowBase* entry = Open<WindowBase>("GoTreasureHuntWindow", .9);       // so long that its clock ticks while it closes
        ASSERT_TRUE(entry && entry->GetNode().FindBelow(way));
        EXPECT_EQ(offers, way == std::string("adBtn"));
        Tap(*entry->GetNode().FindBelow(way)->Get<Button>());
        Run(4);
        ASSERT_TRUE(WindowMgr::instance->Find("TreasureHuntWindow"));
        WindowMgr::instance->Find("TreasureHuntWindow")->CloseWindow();
        Run(2);
    }
}

// The board is shown only once, right after the prize that quick fingers tap away.
TEST_F(Hunts, ShowTheirBoardToQuickFingersToo)
{
    WindowBase* hunt = Open<WindowBase>("TreasureHuntWindow");
    ASSERT_TRUE(hunt);
    int shown = 0;
    // A tap and its pause take about .24 seconds. Ice that is off means an open view of the board,
    // so 6 to 9 sightings are roughly 1.5 to 2.2 seconds.
    for (int taps = 0; taps < 40; taps++) {
        TapAt(hunt->GetNode().ToWorld({0, -300}));
        Run(.2);
        Node* ice = hunt->GetNode().FindBelow("tile_hunt_ice");
        shown += ice && !ice->IsOn();
    }
    EXPECT_GE(shown, 6);
    EXPECT_LE(shown, 9) << "but nobody has to wait for the end";
}

TEST_F(Hunts, TellWhatAllLevelsBring)
{
    WindowBase* hunt = Open<WindowBase>("TreasureHuntWindow");
    ASSERT_TRUE(hunt);
    Node& page = *hunt->GetNode().Find("body");
    Run(5);
    TapQuickly(*page.Find("levels")->Get<Button>(), 3);             // further taps leave it open
    Run(1);
    Node* prizes = page.Find("prizes");
    ASSERT_TRUE(prizes);
    EXPECT_EQ(prizes->GetChildren().size(), TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs().size());
    app->input.typed.Raise(Input::Escape);
    Run(1);
    EXPECT_FALSE(page.Find("prizes"));
}

// The tap that closes the explanation does nothing else, wherever it lands.
TEST_F(Hunts, TellWhatWasFoundUntilTheNextTap)
{
    WindowBase* hunt = Open<WindowBase>("TreasureHuntWindow");
    ASSERT_TRUE(hunt);
    Node& awards = *hunt->GetNode().FindBelow("awards");
    Button* leave = FindButton("TreasureHuntWindow", "Common_LeaveWithThis");
    ASSERT_TRUE(leave);
    for (int seconds = 0; seconds < 200 && !awards.Find("bubble"); seconds++) {
        DigOnce(false);
        Run(2);
        for (Button* slot : awards.GetAllBelow<Button>())
            if (slot->GetNode().IsOn() && !awards.Find("bubble"))
                Tap(*slot);                             // coins have no explanation
    }
    ASSERT_TRUE(awards.Find("bubble"));
    Run(16);                                            // long enough for another board to come
    // The first tap closes the explanation; the second follows about .24 seconds later in the same
    // place and must not leave the hunt either. After a further second the same button works.
    TapQuickly(*leave, 2);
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
    // Reads the stored hunt, not the page, so it gives the same sum after a restart, and 0 once
    // the hunt is closed.
    auto coinsFound = [] {
        double found = 0;
        if (const auto& hunt = TreasureHuntDataHandler::instance->GetOpenHunt())
            for (const AwardViewData& award : hunt->awards)
                if (award.awardType == AwardType::Coin)
                    found += TreasureHuntDataHandler::GetCoins(award.num).GetDoubleValue();
        return found;
    };
    DigUntil([&] { return coinsFound() > 0; });
    ASSERT_GT(coinsFound(), 0);
    // Begun in the middle of the hunt, the rush owes a result at the restart, and that result has
    // to wait behind the hunt and its awards.
    HotSellDataHandler::instance->StartHotSell(true);
    Restart();
    for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
        EXPECT_NE(text->Get(), GetText("showToast_HuntGoesOn")) << "it would hide a part of the board";
    WindowBase* page = WindowMgr::instance->Find("TreasureHuntWindow");
    ASSERT_TRUE(page);
    Button* leave = FindButton("TreasureHuntWindow", "Common_LeaveWithThis");
    ASSERT_TRUE(leave);
    for (int seconds = 0; seconds < 60 && leave->GetNode().scale.x < 1; seconds++)
        Run(1);                                         // this board is shown once more, or the next one
    EXPECT_EQ(WindowMgr::instance->GetFront(), page) << "the rush is paid afterwards";
    for (Touchable* tile : page->GetNode().Find("body/plate")->GetAllBelow<Touchable>())
        EXPECT_EQ(tile->takes, tile->GetNode().Find("tile_hunt_ice")->IsOn()) << "what is open stays open";
    // Both are read before the tap, as leaving closes the stored hunt and pays out what it held.
    double coins = Coins(), found = coinsFound();
    Tap(*leave);
    Run(1);
    EXPECT_GE(Coins(), coins + found);
    EXPECT_FALSE(TreasureHuntDataHandler::instance->GetOpenHunt());
    Run(3);
    WindowBase* awards = WindowMgr::instance->Find("TreasureHuntViewAllGetAwardNewWindow");
    ASSERT_TRUE(awards);
    awards->CloseWindow();
    Run(2);
    EXPECT_TRUE(WindowMgr::instance->Find("HotSellFinishWindow"));
}

// A rebuilt park, or one from another version, may have the experience already and never gain any more.
TEST_F(Hunts, OpenForWhoHasTheExperienceAlready)
{
    Give(ItemId::Exp, 2000);
    // Set up as a park that has the experience but neither the flag nor the lesson. No experience
    // is added after the restart, so the start itself has to notice it.
    GamePlayDataHandler::instance->file.record.isUnlockTreasureHunt = false;
    std::erase(TutorialDataHandler::instance->file.record.passedTutorialKeyList, "treasureHunt");
    Restart();
    EXPECT_TRUE(TreasureHuntDataHandler::instance->IsUnlockTreasureHunt());
    Run(3);
    EXPECT_TRUE(TutorialDataHandler::instance->isInHardTutorial) << "the lesson comes before the button was presented";
}

TEST_F(Hunts, HearOfANewDayAfterwards)
{
    auto tells = [this] {
        return std::ranges::any_of(app->scene.GetRoot().GetAllBelow<Text>(),
                                   [](const Text* text) { return text->Get() == GetText("showToast_NewDay"); });
    };
    ASSERT_TRUE(Open<WindowBase>("TreasureHuntWindow"));
    EveryDayStorageDataHandler::instance->file.record.lastSaveYear--;
    Run(3);
    EXPECT_FALSE(tells()) << "it would hide a part of the board";
    WindowMgr::instance->Find("TreasureHuntWindow")->CloseWindow();
    Run(2);
    EXPECT_TRUE(tells());
}

TEST_F(Hunts, FindAWellBehavedParkAfterwards)
{
    Give(ItemId::Exp, GameConfig::badBehaviourHardTutorialNeedExp);
    TutorialDataHandler::instance->RecordTutorialPass("badBehaviour");
    // Stops as soon as something happens, so false costs the whole 300 seconds. The first answer
    // means something only because the second, in the same park without the hunt, is true.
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
    // The first burial opens a window of its own, the second shows gameOver on the page. The page
    // must be open whenever that window isn't.
    auto isBuried = [] {
        WindowBase* page = WindowMgr::instance->Find("TreasureHuntWindow");
        return WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow") || page->GetNode().Find("gameOver");
    };
    auto bury = [&] {
        DigUntil(isBuried, true);
        Run(2);
    };
    bury();
    EXPECT_TRUE(WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow"));
    Restart();                                          // a restart is no way out
    Run(2);
    WindowBase* loss = WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow");
    ASSERT_TRUE(loss);
    Tap(*loss->GetNode().FindBelow("adBtn")->Get<Button>());
    Node* enough = nullptr;
    // Looked for about ten times a second, for some 5 seconds at most, to catch the mask as soon
    // as it appears.
    for (int i = 0; i < 50 && !enough; i++) {
        Run(.1);
        enough = WindowMgr::instance->Find("TreasureHuntWindow")->GetNode().FindBelow("quickTimeMaskBtn");
    }
    ASSERT_TRUE(enough);
    enough->Get<Touchable>()->click.Raise();                     // before the ice has melted
    Run(5);
    EXPECT_FALSE(WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow"));
    EXPECT_TRUE(DigOnce(false));
    // Thirty seconds of harmless digs bring the hunt to a later board, where there are bombs again
    // to be buried under.
    for (int seconds = 0; seconds < 30; seconds++) {    // the only bomb of the first board is gone
        DigOnce(false);
        Run(1);
    }
    bury();
    Node* over = WindowMgr::instance->Find("TreasureHuntWindow")->GetNode().Find("gameOver");
    ASSERT_TRUE(over);
    const Node& gotIt = over->GetBelow<Button>()->GetNode();
    // A point 8 units inside the button's edge, worked out once. The four taps go to this fixed
    // place, so those that come after the page has closed land on whatever is there then.
    Vec2 edge = gotIt.ToWorld(gotIt.GetRectangle().Middle() - Vec2{0, gotIt.size.y / 2 - 8});
    for (int taps = 0; taps < 4; taps++) {
        TapAt(edge);
        Run(.5);
    }
    EXPECT_FALSE(WindowMgr::instance->Find("TreasureHuntWindow")) << "nor another one, which would cost a start";
    EXPECT_TRUE(WindowMgr::instance->Find("GoTreasureHuntWindow"));
}

}
