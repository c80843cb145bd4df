// A newcomer who does as he is told: he taps wherever the game points, and waits otherwise.

#include "Launcher.h"

#include "core/EvaluationSystemConfigMgr.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/MaterialConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "devtools/Newcomer.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "guests/BadBehaviourObj.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "materials/OrderSystemZone.h"
#include "park/DeviceMascot.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "park/SkiLowZoneMgr.h"
#include "state/AnalysisMgr.h"
#include "state/BubbleLadder.h"
#include "state/HuntRun.h"
#include "state/MainTaskDataHandler.h"
#include "state/PraiseDataHandler.h"
#include "state/Purchase.h"
#include "tutorials/Guide.h"
#include "tutorials/TutorialMgr.h"
#include "tutorials/Tutorials.h"
#include "ui/BottomButtonBar.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/TopBar.h"
#include "ui/WindowBase.h"

#include <gtest/gtest.h>

#include <cmath>
#include <filesystem>

namespace fs = std::filesystem;

namespace {

// Runs the whole game through Launcher and steps it frame by frame on app->clock. FindWhatToTap
// says where the game points, DoAsTold taps there, and PlayFor and PlayUntil repeat that until a
// lesson is recorded or a step is reported. The tests then compare told with the steps they
// expect, or ask the data handlers what has become of the park.
class Newcomer : public testing::Test, protected Launcher
{
protected:
    Newcomer()
    {
        // A fixed seed lets a test draw the same random numbers on the next run.
        Random::Seed(3);
        // Events whose name begins with "Tutorial" lose those eight letters and gain a space, so
        // "TutorialNewer5" is kept as "Newer5 ". The space lets a search tell "Newer1 " from
        // "Newer11 ".
        AnalysisMgr::sink = [this](const std::string& event, const std::string&) {
            if (event.starts_with("Tutorial"))
                told += event.substr(8) + " ";
        };
    }
    ~Newcomer() override
    {
        // The game is closed first, while the sink may still write to told. After that the sink is
        // replaced, since it holds a pointer to this fixture.
        Leave();
        AnalysisMgr::sink = [](auto&&...) {};
        // Several tests move the wall clock forward by minutes or a day. It is shared by the whole
        // process, so the next test would otherwise start in that future.
        WallClock::Reset();
    }

    // Hides the method of the base class and adds a wait: the tests use TutorialMgr::instance
    // right after this call, and it appears only after some frames.
    void Launch()
    {
        Launcher::Launch();
        while (!TutorialMgr::instance)
            app->clock.Frame();
    }

    // Runs whole frames until the time is reached, so it may overshoot by part of a frame. Zero
    // seconds run no frame.
    void Pass(double seconds)
    {
        for (double end = app->clock.Now() + seconds; app->clock.Now() < end;)
            app->clock.Frame();
    }

    // Canvas places are counted from the middle of the screen, so {} is the middle itself. The
    // event queue of the input wants pixels, hence the conversion.
    Vec2 Pixels(Vec2 canvas) const { return app->camera.CanvasToPixels(canvas); }
    void Tap(Vec2 canvas)
    {
        // Press and release come without a frame between them, so the finger has neither time nor
        // way to turn this into a drag.
        app->input.Press(0, Pixels(canvas));
        app->input.Release(0, Pixels(canvas));
    }
    // Frames run between press, move and release, so that the game sees the finger on its way. The
    // last half second lets the view settle before anybody looks for a place again.
    void Drag(Vec2 from, Vec2 way)
    {
        app->input.Press(0, Pixels(from));
        Pass(.03);
        app->input.Move(0, Pixels(from + way));
        Pass(.03);
        app->input.Release(0, Pixels(from + way));
        Pass(.5);
    }

    // False when nothing asks for a tap.
    bool DoAsTold()
    {
        // Looked at in each round, so that texts in windows which are open only briefly are
        // checked as well. A missing one fails the test but doesn't stop the play.
        for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
            EXPECT_NE(text->Get(), "???") << "assets/language.json lacks a text that comes after " << told;
        std::optional<Vec2> place = FindWhatToTap();
        if (!place)
            return false;
        Drag(*place, {0, 600});                         // a drag must not take it out of sight
        // The drag may have moved the place or removed it, so it is looked up afresh. If it is
        // gone, nothing is tapped, yet the result is still true, because the game did ask for
        // something.
        if (place = FindWhatToTap(); place)
            Tap(*place);
        return true;
    }

    // Returns when upTo is recorded and no lesson is running, or when the time is over. Running
    // out of time is no failure here, so callers check the outcome. A key that was recorded before
    // makes it return at once, unless a lesson is still running.
    void PlayFor(double seconds, const std::string& upTo = "Newer4")
    {
        double idle = 0;
        // The recorded key alone isn't enough: the play goes on as long as a lesson still holds
        // the player.
        auto isLearning = [&upTo] { return !HasPassed(upTo) || TutorialDataHandler::instance->isInHardTutorial; };
        for (double end = app->clock.Now() + seconds; app->clock.Now() < end && isLearning();) {
            idle = DoAsTold() ? 0 : idle + .5;
            // A round without a place to tap counts half a second, so the sixtieth such round in a
            // row fails. The assertion leaves only this method; the test that called it continues.
            ASSERT_LT(idle, 30) << "nothing happens after " << told;
            Pass(.5);
        }
    }
    // Stops when step is the latest one in told, so give it with its closing space. If told
    // already ends with it, not one frame is run, which is why tests that repeat a lesson clear
    // told first. It gives up silently when the time is over.
    void PlayUntil(const std::string& step, double seconds = 90)
    {
        for (double end = app->clock.Now() + seconds; app->clock.Now() < end && !told.ends_with(step); Pass(.5))
            DoAsTold();
    }
    static void Reach(int exp)
    {
        // At least 1 is given, so that a gain happens in any case: with 100 of 108 he gets 8, with
        // 300 of 108 he gets 1.
        int missing = exp - ItemDataHandler::instance->GetExpNum().GetIntValue();
        ItemDataHandler::instance->GainItem(ItemId::Exp, std::max(1, missing));
    }

    // After the first minutes he knows all lessons but one.
    void KnowAllBut(const std::string& key)
    {
        Launch();
        PlayFor(300);
        // Recorded only after the first minutes were really played, so that the park is in the
        // state they leave behind. After that the lesson that was left out is the one that can
        // still begin, and told is emptied to hold its steps alone.
        for (const Tutorial& tutorial : Tutorials)
            if (tutorial.key != key)
                TutorialDataHandler::instance->RecordTutorialPass(tutorial.key);
        told.clear();
    }
    static void OpenTheSculptureGarden()
    {
        ItemDataHandler::instance->GainItem(ItemId::Coin, 9e7);
        ItemDataHandler::instance->GainItem(ItemId::Exp, 300);
        // The zones are tried in the order of the configuration, and refusals are ignored. Whether
        // the garden did open shows in its lesson.
        for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
            ZoneDataHandler::instance->TryUnlockZone(zone.id);
    }
    static void BuildEverything()
    {
        // The list is fetched anew after each purchase, since buying changes what is on offer. He
        // is given the price of the first offer just before he buys it. The assertion also ends
        // the loop, which would run forever on an offer that can't be bought.
        for (std::vector<Purchase> offers; !(offers = Purchase::All()).empty();) {
            ItemDataHandler::instance->GainItem(ItemId::Coin, offers[0].price);
            ASSERT_TRUE(offers[0].buy().result);
        }
    }
    static void OpenAllSpots()
    {
        for (const MaterialZoneConfig& zone : MaterialConfigMgr::instance->GetAllMaterialZoneConfigs()) {
            MaterialDataHandler::instance->TryUnlockMaterialZone(zone.id);
            // A refusal is taken to mean that the zone has no closed spot left, so it mustn't come
            // from a lack of coins. Before each attempt he gets 90 times 99 million, which is 8.91
            // billion: more than a 32-bit integer holds, hence the many small gifts.
            do
                for (int i = 0; i < 90; i++)
                    ItemDataHandler::instance->GainItem(ItemId::Coin, 9.9e7);
            while (MaterialDataHandler::instance->TryUnlockMaterialPit(zone.id));
        }
    }
    void LearnAboutSculptures()
    {
        OpenTheSculptureGarden();
        // Longer than the pause of 50 seconds that the tests leave between two lessons, so the
        // lesson about sculptures is free to begin.
        Pass(60);
        PlayFor(120, "snowSculpture");
        EXPECT_TRUE(told.ends_with("SnowSculpture6 SnowSculpture7 ")) << told;
    }
    // Keys of lessons are not names of steps, though they look alike: the key "Newer3" is still
    // missing when the step "Newer15 " has been reported, and "Newer4" comes with the end of the
    // first minutes.
    static bool HasPassed(const std::string& key) { return TutorialDataHandler::instance->CheckHasTutorialPass(key); }

    // It belongs to the fixture and not to the game, so it keeps growing across Leave and Launch
    // until a test clears it.
    std::string told;                                   // the steps that were passed
};

// Compares the whole of told, so a step that is skipped, repeated or out of order fails. The
// checks after it show that the page is free again and that the first belt was bought on the way.
TEST_F(Newcomer, IsLedThroughTheFirstMinutes)
{
    Launch();
    PlayFor(300);
    std::cout << "That took " << int(app->clock.Now()) << " s\n";
    std::string all;
    for (int step = 1; step <= 22; step++)
        if (step != 16)                                 // there is no step 16
            all += "Newer" + std::to_string(step) + " ";
    EXPECT_EQ(told, all);
    Pass(3);
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
    EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial);
    EXPECT_TRUE(DeviceDataHandler::instance->IsDeviceUnlock(parkObjIdEnum::DeviceBelt1));
}

// Without coins for the task, and with none in view, he is led to Mitten; no finger shows beside the screen.
TEST_F(Newcomer, IsLedToWhatBringsCoins)
{
    Launch();
    PlayFor(300);
    MainTaskDataHandler::instance->CompleteTask();
    // He spends all he owns after the task is completed, so that nothing from it is left over
    // either.
    ItemDataHandler::instance->SpendItem({ItemId::Coin, ItemDataHandler::instance->GetOwnCoin()});
    Node& mascot = DeviceMascot::instance->object.GetNode();
    // The camera is moved 25 units away from the mascot, and the last check wants the mascot in
    // view.
    app->camera.SetPosition(mascot.GetWorldPosition() + Vec2{0, 25});
    int shown = 0;
    // Looks at the scene in each frame, since a finger beside the screen might show for a moment
    // only.
    for (double end = app->clock.Now() + 40; app->clock.Now() < end; app->clock.Frame())
        for (Image* image : app->scene.GetRoot().GetAllBelow<Image>())
            if (Node& node = image->GetNode(); node.name == "finger" && node.IsActive()) {
                EXPECT_TRUE(app->camera.GetViewed().Contains(node.GetWorldPosition()));
                shown++;
            }
    // Without this the test would pass if no finger showed at all.
    EXPECT_GT(shown, 0);
    EXPECT_TRUE(app->camera.GetViewed().Contains(mascot.GetWorldPosition()));
}

// After the ride he is left alone: he tries the rating button, which must not open a window now,
// and then waits. The next step has to come within these 22 seconds without a tap on the mascot.
TEST_F(Newcomer, GoesOnWithoutTappingTheMascot)
{
    Launch();
    while (!HasPassed("Newer3")) {
        ASSERT_LT(app->clock.Now(), 200);
        DoAsTold();
        Pass(.5);
    }
    Pass(5);
    Button& rating = TopBar::instance->GetEvaluationBtn();
    // The button lies in the world as the camera sees it, while Tap wants a place on the canvas.
    Tap(app->camera.WorldToCanvas(rating.GetNode().GetWorldPosition()));
    Pass(1);
    EXPECT_FALSE(WindowMgr::instance->GetFront()) << "he would be seen in the middle of it";
    Pass(16);
    EXPECT_TRUE(told.ends_with("Newer17 ")) << told;
    PlayFor(100);
    EXPECT_TRUE(HasPassed("Newer4"));
}

// At an easy pace a lesson may begin while the camera still shows what the one before was about.
TEST_F(Newcomer, SeesWhatHeIsToTap)
{
    Launch();
    // asked is the moment at which the present place was first seen, and 0 means that there is
    // none. If it appears at 10.0, it has until 11.5 to be inside the screen; then it is tapped,
    // and the next place gets its own time.
    for (double asked = 0; !HasPassed("Newer4"); Pass(.1)) {
        ASSERT_LT(app->clock.Now(), 200) << told;
        std::optional<Vec2> place = FindWhatToTap();
        if (!place) {
            asked = 0;
        } else if (asked == 0) {
            asked = app->clock.Now();
        } else if (app->clock.Now() - asked > 1.5) {
            // The canvas is 750 wide and its origin is in the middle, so 375 is the edge. This
            // test doesn't use DoAsTold, whose drag would move the view and blur what is being
            // measured.
            EXPECT_TRUE(std::abs(place->x) < 375 && std::abs(place->y) < app->camera.GetCanvasSize().y / 2) << told;
            Tap(*place);
            asked = 0;
        }
    }
}

// Some windows rebuild their buttons when a day begins, but the one that a lesson points at must stay.
TEST_F(Newcomer, LearnsOnWhenANewDayBegins)
{
    Launch();
    // Stops in the middle of the lesson, so that the new day arrives while the finger points at a
    // button. The event is raised by hand, and the wall clock stays as it is.
    PlayUntil("Newer18 ", 200);
    Pass(1);
    EveryDayStorageDataHandler::newDay.Raise();
    Pass(1);
    EXPECT_TRUE(TutorialDataHandler::instance->isInHardTutorial);
    PlayUntil("Newer22 ");
    EXPECT_TRUE(told.ends_with("Newer22 ")) << told;
}

// Impatient players tap on: that skips no page and no ride, and the first tap on somebody in need already helps.
TEST_F(Newcomer, MayTapOn)
{
    Launch();
    PlayUntil("Newer9 ");
    Pass(5);
    // Five taps within .8 seconds may get him one step further and no more. The tap that follows
    // half a second after the fifth counts again and brings "Newer11 ".
    for (int i = 0; i < 5; i++) {
        Tap(*FindWhatToTap());
        Pass(.2);
    }
    EXPECT_TRUE(told.ends_with("Newer9 Newer10 ")) << told;
    Pass(.3);
    Tap(*FindWhatToTap());
    Pass(.1);
    EXPECT_TRUE(told.ends_with("Newer10 Newer11 ")) << "he has read it: " << told;
    PlayUntil("Newer15 ");
    // A tap in the middle of the screen during the ride. Three seconds later the key must still be
    // missing.
    Tap({});
    Pass(3);
    EXPECT_FALSE(HasPassed("Newer3")) << "the ride goes on";

    PlayFor(300);
    Pass(50);
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::badBehaviourHardTutorialNeedExp);
    // The lesson about the line is due before the one about bad behaviour, so it is marked as
    // known. This happens before another frame runs, so it can't begin first.
    TutorialDataHandler::instance->RecordTutorialPass("skiLowBeltLineUp");
    PlayUntil("BadBehaviour1 ");
    BadBehaviourObj* mishap = app->scene.GetRoot().GetBelow<BadBehaviourObj>();
    ASSERT_TRUE(mishap);
    // A plain tap instead of DoAsTold, so that this is the first touch the game sees. A tenth of a
    // second later the mishap must have taken it.
    Tap(*FindWhatToTap());
    Pass(.1);
    EXPECT_TRUE(mishap->HasClicked());
}

// Mishaps cost nothing during a lesson, since the player can't help.
TEST_F(Newcomer, LosesNoPraiseWhileHeIsTaught)
{
    KnowAllBut("evaluation");
    Pass(50);                                           // the pause after his last lesson
    // One mishap exists before the lesson and a second one comes during it, so both cases are
    // covered by the same check.
    GuestBadBehaviourMgr::instance->GenOneBadBehaviour(GuestBehaviorEnum::ThrowRubbish);
    Reach(EvaluationSystemConfigMgr::instance->GetLevel2EvaluationNeedExpForTutorial());
    PlayUntil("Evaluation1 ");
    GuestBadBehaviourMgr::instance->GenOneBadBehaviour(GuestBehaviorEnum::ThrowRubbish);        // it was about to happen anyway
    Pass(2);
    auto getPraise = [] { return PraiseDataHandler::instance->GetPraiseValue(); };
    // Read two seconds into the lesson and compared exactly afterwards, since nothing may take
    // even a fraction from it.
    float praise = getPraise();
    Pass(20);
    EXPECT_EQ(getPraise(), praise);
    PlayFor(60, "evaluation");
    Pass(10);
    // The counterpart to the check above: once the lesson is over, the mishaps do cost praise. So
    // the value stood still because of the lesson and not for lack of mishaps.
    EXPECT_LT(getPraise(), praise);
}

// Somebody may need help just before a lesson begins, which has a finger of its own.
TEST_F(Newcomer, IsShownOneThingAtATime)
{
    KnowAllBut("evaluation");
    Pass(50);                                           // the pause after his last lesson
    // The finger is a child of the bubble's body while it points there, so finding it by name is
    // enough. The lambda looks anew at each call.
    auto isMarkPointedAt = [] {
        return bool(DynamicBubbleVessel::instance->Get(DynamicBubbleType::ExclamationMarks).body.Find("finger"));
    };
    GuestBadBehaviourMgr::instance->GenOneBadBehaviour(GuestBehaviorEnum::ThrowRubbish);
    // Nothing is tapped while he waits, since a tap would help the guest and remove the mark.
    for (double end = app->clock.Now() + 20; app->clock.Now() < end && !isMarkPointedAt();)
        Pass(.1);
    EXPECT_TRUE(isMarkPointedAt());
    Reach(EvaluationSystemConfigMgr::instance->GetLevel2EvaluationNeedExpForTutorial());
    Pass(1);
    EXPECT_TRUE(TutorialDataHandler::instance->isInHardTutorial);
    EXPECT_FALSE(isMarkPointedAt());
}

// Whenever the game is closed, the next start leads on to the end.
TEST_F(Newcomer, CanLeaveAtAnyMoment)
{
    // The moments are 20, 27, 34 and so on up to 69 seconds, eight in all. Each round begins with
    // an empty folder, leaves at its moment, starts again from what was saved and must then reach
    // the end.
    for (double moment = 20; moment < 75; moment += 7) {
        SCOPED_TRACE("left after " + std::to_string(moment) + " s: " + told);
        Leave();
        // Removed after Leave, so that nothing the closing game saves survives into the next
        // round.
        fs::remove_all(folder);
        Launch();
        PlayFor(moment);
        Leave();
        Launch();
        PlayFor(300);
        ASSERT_TRUE(HasPassed("Newer4"));
        Pass(6);
        EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
    }
}

// Otherwise a newcomer could open the upgrades early, and again when he is told to.
TEST_F(Newcomer, IsNotQuickerThanTheFirstWords)
{
    Launch();
    PlayUntil("Newer5 ");
    Leave();
    Launch();
    Node& button = BottomButtonBar::instance->GetUpgradeBtnForTutorial().GetNode();
    // Aims at the middle of the button's rectangle, since the position of a node need not be its
    // middle. The tap comes right after the start, before the first words can be up.
    Tap(app->camera.WorldToCanvas(button.ToWorld(button.GetRectangle().Middle())));
    Pass(1);
    EXPECT_FALSE(WindowMgr::instance->GetFront());
}

// Otherwise Mitten would speak of coins that the player has taken already.
TEST_F(Newcomer, KnowsTheTasksOnceTheyWereOpen)
{
    Launch();
    PlayUntil("Newer22 ", 200);
    // He leaves one second after the last step, so this also checks that the end of the lesson was
    // saved at once.
    Pass(1);
    Leave();
    Launch();
    Pass(5);
    EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial);
}

// Later tutorials come one after the other, when the player has got so far.
TEST_F(Newcomer, LearnsEachThingInItsTime)
{
    Launch();
    PlayFor(300);
    constexpr double Rest = 50;                         // he plays between two of them
    Pass(Rest);
    for (const char* key : {"treasureHunt", "christmas", "snowSculpture", "lastTask", "allBuilt", "parkComplete"})
        // they have tests of their own
        TutorialDataHandler::instance->RecordTutorialPass(key);
    // key is what gets recorded, lastStep is the step that must occur in told on the way, and exp
    // is the amount that makes the lesson due.
    struct Case { std::string key, lastStep; int exp; };
    const Case Cases[] = {                              // in the order in which they are due
        {"skiLowBeltLineUp", "QuickUpgrade4 ", GameConfig::quickUpdateTutorialNeedExp},
        {"badBehaviour", "BadBehaviour4 ", GameConfig::badBehaviourHardTutorialNeedExp},
        {"schoolBus", "", GameConfig::schoolGuestNeedExp},
        {"praise", "BadBehaviour11 ", GameConfig::praiseTutorialNeedExp},
        {"evaluation", "Evaluation3 ", EvaluationSystemConfigMgr::instance->GetLevel2EvaluationNeedExpForTutorial()},
        {"hotSell", "", GameConfig::hotSellUnlockNeedExp},
        {"materialGather", "MaterialGather7 ", 108},
        {"Order", "Order7 ", GameConfig::orderSystemUnlockNeedExp},
        {"airPlane", "AirPlane3 ", GameConfig::airPlaneTutorialNeedExp}};
    // The lessons of the first minutes and the ones marked above count as passed. A lesson that is
    // added to the table later fails here until somebody decides how to test it.
    for (const Tutorial& tutorial : Tutorials)
        ASSERT_TRUE(HasPassed(tutorial.key) || std::ranges::count(Cases, std::string(tutorial.key), &Case::key))
            << tutorial.key << " needs a row here, or a test of its own";
    for (const auto& test : Cases) {
        SCOPED_TRACE(test.key);
        told.clear();
        // The rows share one park, and Reach adds just what is missing. A row out of order would
        // already have the experience for a later lesson and let that one begin first.
        Reach(test.exp);
        PlayFor(120, test.key);
        EXPECT_TRUE(HasPassed(test.key));
        EXPECT_TRUE(told.find(test.lastStep) != told.npos) << "it broke off before " << test.lastStep << "and after " << told;
        Pass(Rest);
        EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial);
    }
    Pass(120);
    for (GuestBubbleEnum bubble : {GuestBubbleEnum::AirPlane, GuestBubbleEnum::Publicity})
        EXPECT_GT(GuestBubbleMgr::GetBubbleNum(bubble), 0) << "they waited for their tutorials";
}

// The line that he is to shorten doesn't move during the lesson, on either carpet.
TEST_F(Newcomer, IsToldOfALineThatWaits)
{
    KnowAllBut("skiLowBeltLineUp");
    Reach(GameConfig::quickUpdateTutorialNeedExp);
    // Counts the belts that take guests at the moment of the call: none while the lesson runs, and
    // both of them once it is over.
    auto moves = [] {
        return std::ranges::count_if(SkiLowZoneMgr::instance->conveyorBelt, [](auto& belt) { return belt.lift->takesGuests; });
    };
    PlayUntil("QuickUpgrade1 ");
    EXPECT_EQ(moves(), 0);
    PlayFor(120, "skiLowBeltLineUp");
    EXPECT_EQ(moves(), 2);
}

// The button that he is to press stays, though nothing can be bought.
TEST_F(Newcomer, LearnsAboutUpgradesAlsoIfHeLeftAndSpentThePresent)
{
    KnowAllBut("skiLowBeltLineUp");
    Reach(GameConfig::quickUpdateTutorialNeedExp);
    PlayUntil("QuickUpgrade1 ");
    Pass(5);
    Leave();
    Launch();
    // The coins are taken right after the start, before the lesson begins again.
    ItemDataHandler::instance->SpendItem({ItemId::Coin, ItemDataHandler::instance->GetOwnCoin()});
    // told still ends with "QuickUpgrade1 " from before he left, and PlayUntil would return at
    // once.
    told.clear();
    PlayUntil("QuickUpgrade1 ");
    Pass(5);
    PlayFor(60, "skiLowBeltLineUp");
    // The lesson ends after its second step here, while the full course goes on to "QuickUpgrade4
    // ".
    EXPECT_EQ(told, "QuickUpgrade1 QuickUpgrade2 ");
}

// For the last task, the last upgrade and the last gathering spot
TEST_F(Newcomer, IsThankedAfterSomeWeeks)
{
    Launch();
    PlayFor(300);
    const std::vector<std::string> Thanks{"lastTask", "allBuilt", "parkComplete"};
    for (const Tutorial& tutorial : Tutorials)
        if (!std::ranges::count(Thanks, tutorial.key))
            TutorialDataHandler::instance->RecordTutorialPass(tutorial.key);
    Pass(50);
    // In the same order as Thanks: ends[i] brings about what Thanks[i] is for.
    const std::function<void()> ends[] = {
        [] {
            MainTaskDataHandler& tasks = *MainTaskDataHandler::instance;
            // Puts the last task into the saved record and lets Init read it from there. Counting
            // 1000 of its type then fulfils it, so that it can be completed without playing
            // through the tasks before it.
            GamePlayDataHandler::instance->file.record.mainTaskStorage =
                MainTaskStorageModel{.taskId = MainTaskConfigMgr::instance->GetAllConfigs().back().id};
            tasks.Init(GamePlayDataHandler::instance->file.record);
            tasks.Count(MainTaskConfigMgr::instance->GetAllConfigs().back().type, 1000);
            EXPECT_TRUE(tasks.CompleteTask());
        },
        BuildEverything, OpenAllSpots};
    for (size_t i = 0; i < Thanks.size(); i++) {
        SCOPED_TRACE(Thanks[i]);
        told.clear();
        ends[i]();
        PlayFor(120, Thanks[i]);
        EXPECT_TRUE(HasPassed(Thanks[i]));
        EXPECT_EQ(told, "") << "analytics know only lessons";
        // The first half keeps the last round from reading behind the end of Thanks. The other
        // half checks that the next thanks don't come before their own cause.
        EXPECT_TRUE(i + 1 == Thanks.size() || !HasPassed(Thanks[i + 1]));
        Pass(50);
    }
}

// Otherwise Mitten would tell the player to keep coins for spots that are already open.
TEST_F(Newcomer, IsSparedWhatIsNoLongerTrue)
{
    KnowAllBut("allBuilt");
    BuildEverything();
    // Follows the building without a Pass between them, so that the lesson finds both done when it
    // might begin.
    OpenAllSpots();
    Pass(60);                                           // the pause after his last lesson
    EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial);
}

// The lesson waits until he has closed the window.
TEST_F(Newcomer, GetsTheCardsOfTheFirstBusOnceWheneverHeLeaves)
{
    KnowAllBut("schoolBus");
    Pass(50);
    // The window is open before the experience is gained, so the lesson is due but held back, and
    // five seconds later there are no cards yet.
    WindowMgr::instance->ShowAsync("UpgradeWindow");
    Pass(1);
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::schoolGuestNeedExp);
    Pass(5);
    auto cards = [] { return ItemDataHandler::instance->GetItemNum(ItemId::AdCard).GetIntValue(); };
    EXPECT_EQ(cards(), 0);
    // The first start finds no window open and gives the cards. The second shows that they aren't
    // given again.
    for (int i = 0; i < 2; i++) {
        Leave();
        Launch();
        Pass(10);
        EXPECT_EQ(cards(), GameConfig::initAdCard);
    }
}

TEST_F(Newcomer, GetsEachPresentOnceWheneverHeLeaves)
{
    auto count = [](int item) { return ItemDataHandler::instance->GetItemNum(item).GetIntValue(); };
    // The same saved park is started three times. A present given at each start would show as
    // double the coins in the second round.
    for (int i = 0; i < 3; i++) {
        Launch();
        Pass(3);
        EXPECT_EQ(count(ItemId::Coin), GameConfig::initGiveCoin);
        Leave();
    }
    KnowAllBut("snowSculpture");
    int cards = count(ItemId::HuntCard);
    OpenTheSculptureGarden();
    // He leaves at three different steps, and the number of cards must be one more than before at
    // all of them. The steps differ, so told needn't be cleared for PlayUntil to play on.
    for (const std::string step : {"SnowSculpture4 ", "SnowSculpture6 ", "SnowSculpture7 "}) {
        PlayUntil(step, 150);
        EXPECT_TRUE(told.ends_with(step)) << told;
        EXPECT_EQ(count(ItemId::HuntCard), cards + 1);
        Leave();
        Launch();
    }
}

// What he was gathering when he left may be ready when he comes back.
TEST_F(Newcomer, IsTaughtGatheringAgainIfHeLeft)
{
    KnowAllBut("materialGather");
    // Broken off once at step 2 and once at step 4. In the second round Reach still gives 1,
    // though he has enough experience already.
    for (int step : {2, 4}) {
        told.clear();
        Reach(108);
        PlayUntil("MaterialGather" + std::to_string(step) + " ");
        Leave();
        // The time passes while the game is closed, so the next start finds the gathering 200
        // seconds further on.
        WallClock::Set(WallClock::UtcMilliseconds() + 200 * 1000);
        Launch();
    }
    told.clear();
    PlayFor(90, "materialGather");
    EXPECT_TRUE(told.ends_with("MaterialGather6 MaterialGather7 ")) << told;
    // Two lessons broken off and one finished leave exactly one of this item.
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(51000).GetIntValue(), 1);
}

// The machine may sleep before he has chosen the logs, while they grow, and before he takes them: until the next day, which
// brings back the button for an advert.
TEST_F(Newcomer, MayLetTheFirstLogsGrow)
{
    KnowAllBut("materialGather");
    // The rewards of this kind are used up for today, and the new day at the end of the loop makes
    // them available again in the middle of the lesson.
    EveryDayStorageKey::forcedRewardGlacierForestZoneMaterialTimes.Set(GameConfig::materialForcedRewardMaxTimesEveryDay);
    ItemDataHandler::instance->GainItem(ItemId::Exp, 108);
    constexpr int Day = 24 * 3600;
    // The first pair names its type, and the others are converted to it. A day is 86,400 seconds
    // or 86.4 million milliseconds, which still fits an int.
    for (auto [step, seconds] : {std::pair("MaterialGather3 ", 200), {"MaterialGather4 ", 200}, {"MaterialGather5 ", Day}}) {
        PlayUntil(step);
        Pass(3);
        WallClock::Set(WallClock::UtcMilliseconds() + seconds * 1000);
        // Some seconds run after the clock has jumped, so that the game notices it before he taps
        // again.
        Pass(3);
    }
    PlayFor(60, "materialGather");
    EXPECT_TRUE(told.ends_with("MaterialGather6 MaterialGather7 ")) << told;
}

TEST_F(Newcomer, MeetsTheDeerAlsoWhenANewDayBegins)
{
    KnowAllBut("airPlane");
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::airPlaneTutorialNeedExp);
    PlayUntil("AirPlane1 ");
    Pass(3);
    // The clock jumps a whole day while the game runs and the first step is on the screen, so he
    // has to finish the lesson on another date.
    WallClock::Set(WallClock::UtcMilliseconds() + 24 * 3600 * 1000);
    Pass(2);
    PlayFor(60, "airPlane");
    EXPECT_TRUE(told.ends_with("AirPlane3 ")) << told;
}

TEST_F(Newcomer, CallsOneDeerAlsoIfHeLeft)
{
    KnowAllBut("airPlane");
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::airPlaneTutorialNeedExp);
    PlayUntil("AirPlane2 ");
    Leave();
    Launch();
    PlayFor(60, "airPlane");
    EXPECT_TRUE(told.ends_with("AirPlane3 ")) << told;
    // The event must be taken by the one deer that came. If another could start, leaving in the
    // middle would have brought him a second one.
    EXPECT_FALSE(AirplaneBubbles.CanStartEvent());
    Pass(3);
    EXPECT_FALSE(DynamicBubbleVessel::instance->IsView(DynamicBubbleType::AirplaneBubble)) << "its button called it";
}

TEST_F(Newcomer, ChoosesChristmasAlsoTheNextMorning)
{
    KnowAllBut("christmas");
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::themeUnlockExp);
    PlayUntil("Christmas2 ");
    Pass(3);
    // Morning comes between the second step and his choice, and the theme he picks must still be
    // the one in force.
    WallClock::Set(WallClock::UtcMilliseconds() + 24 * 3600 * 1000);
    Pass(2);
    PlayFor(60, "christmas");
    EXPECT_EQ(ThemeDataHandler::instance->GetCurThemeType(), ThemeTypeEnum::Christmas);
}

TEST_F(Newcomer, DigsOutTheOrderOfficeAgainIfHeLeft)
{
    KnowAllBut("Order");
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::orderSystemUnlockNeedExp);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    // One more Exp after the zone is open, so that a gain comes when both conditions are met.
    ItemDataHandler::instance->GainItem(ItemId::Exp, 1);
    PlayUntil("Order3 ");
    Leave();
    Launch();
    told.clear();
    PlayFor(90, "Order");
    // The list starts from Order0 again, so the lesson is repeated as a whole and not taken up
    // where he left.
    EXPECT_EQ(told, "Order0 Order1 Order2 Order3 Order4 Order5 Order6 Order7 ");
}

// If the office is dug out already, Mitten doesn't mention the heap of snow.
TEST_F(Newcomer, MayDigOutTheOrderOfficeBeforeItsLesson)
{
    KnowAllBut("Order");
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::orderSystemUnlockNeedExp);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    ItemDataHandler::instance->GainItem(ItemId::Exp, 1);
    Pass(10);                                           // the office is announced
    const float zoom = InputTargetCamera::CalculateOrthoSize(InputTargetCamera::MaxT);
    // Puts the building in the middle of the view at a known zoom. The next tap goes to the middle
    // of the screen, and the zoom is compared after the digging and again after the lesson.
    InputTargetCamera::instance->Show(OrderSystemZone::instance->building.GetNode().GetWorldPosition(), zoom);
    Tap({});                                            // on the sign in front of the house
    Pass(15);
    EXPECT_NEAR(app->camera.GetHalfHeight(), zoom, .01) << "he has his own zoom back";
    Pass(35);                                           // the pause after his last lesson
    PlayFor(90, "Order");
    Pass(2);
    EXPECT_NEAR(app->camera.GetHalfHeight(), zoom, .01) << "also after the lesson";
    // The same list as for a full lesson, but without Order2.
    EXPECT_EQ(told, "Order0 Order1 Order3 Order4 Order5 Order6 Order7 ");
}

TEST_F(Newcomer, IsGivenTheFirstHuntAndTheFirstRescue)
{
    KnowAllBut("treasureHunt");
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::treasureHuntUnlockNeedExp);
    // Set before Leave, so that it is part of what the next start reads.
    GamePlayDataHandler::instance->file.record.isUnlockTreasureHunt = false;
    Leave();                                            // hunts open again at the next start, where their lesson waits for him
    WallClock::Set(WallClock::UtcMilliseconds() + 3600 * 1000);
    Launch();
    bool isKept = false;
    // Noted at the moment the event is raised, since looking later couldn't tell whether the hunt
    // was there by then. It is registered after Launch, with the game that is running now.
    EventMgr::treasureHuntTutorialComplete.Add(*game, [&isKept] {
        isKept = TreasureHuntDataHandler::instance->GetOpenHunt().has_value();
    });
    PlayFor(60, "treasureHunt");
    EXPECT_TRUE(isKept) << "who leaves before it begins finds it next time";
    // Besides doing as he is told, he digs out a bomb on purpose, because the rescue is part of
    // the lesson. Window and board are looked up in each round, as they may not be there yet.
    for (double end = app->clock.Now() + 60; app->clock.Now() < end && !told.ends_with("TreasureHunt4 "); Pass(.5)) {
        DoAsTold();
        WindowBase* hunt = WindowMgr::instance->Find("TreasureHuntWindow");
        Node* board = hunt ? hunt->GetNode().Find("body/plate") : nullptr;
        Node* bomb = board ? board->FindBelow("tile_hunt_red") : nullptr;
        // The ice is found two levels above the bomb. It is tapped only while the ice is on, so a
        // tile that is open already isn't dug again.
        if (bomb && bomb->GetParent()->GetParent()->Find("tile_hunt_ice")->IsOn())
            Tap(app->camera.WorldToCanvas(bomb->GetWorldPosition()));
    }
    EXPECT_EQ(told, "TreasureHunt1 TreasureHunt2 TreasureHunt3 TreasureHunt4 ");
    Pass(2);
    EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial);
    // The hunt of the lesson was a gift and took none of the free starts.
    EXPECT_EQ(TreasureHuntDataHandler::instance->GetFreeStarts().remaining, 3);
    WindowBase* hunt = WindowMgr::instance->Find("TreasureHuntWindow");
    ASSERT_TRUE(hunt) << "the hunt goes on";
    EXPECT_FALSE(WindowMgr::instance->Find("OfflineProfitWindow"));
    hunt->CloseWindow();
    Pass(1);
    WindowBase* earned = WindowMgr::instance->Find("OfflineProfitWindow");
    ASSERT_TRUE(earned) << "what the park earned meanwhile comes after it";
    earned->CloseWindow();
    // Longer than the pause between lessons, so a lesson that was still due would have begun.
    Pass(60);
    EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial) << "the same lesson again";
}

TEST_F(Newcomer, IsRescuedForNothingAlsoIfHeLeft)
{
    KnowAllBut("treasureHunt");
    Reach(GameConfig::treasureHuntUnlockNeedExp);
    PlayUntil("TreasureHunt2 ");
    HuntRun hunt(HuntRun::Kept);
    auto isBomb = [](const HuntTile& tile) { return tile.piece.pieceType == TreasureHuntPieceTypeEnum::BombPiece; };
    // Digs the bomb directly in the kept hunt, without a tap. The position in the list of tiles is
    // the number that Dig takes. He then leaves before he is rescued, and the next start must
    // offer the rescue again.
    hunt.Dig(int(std::ranges::find_if(hunt.GetTiles(), isBomb) - hunt.GetTiles().begin()));
    Leave();
    Launch();
    Pass(10);
    WindowBase* loss = WindowMgr::instance->Find("TreasureHuntGameLoseNewWindow");
    ASSERT_TRUE(loss);
    EXPECT_TRUE(loss->GetNode().FindBelow("freeReviveBtn"));
}

// He may already be hunting while the lesson still waits.
TEST_F(Newcomer, KeepsAHuntOfHisOwnBesideTheGift)
{
    KnowAllBut("treasureHunt");
    Reach(GameConfig::treasureHuntUnlockNeedExp);
    // Takes a free start for a hunt of his own and digs one tile. The single step recognises this
    // hunt after the restart, where it is shown before the lesson gets its turn.
    ASSERT_TRUE(TreasureHuntDataHandler::instance->TryUseFreeStartOneTime());
    HuntRun(HuntRun::Kept).Dig(0);
    Leave();
    Launch();
    Pass(3);
    WindowBase* hunt = WindowMgr::instance->Find("TreasureHuntWindow");
    ASSERT_TRUE(hunt);
    EXPECT_EQ(TreasureHuntDataHandler::instance->GetOpenHunt()->steps, 1);
    hunt->CloseWindow();
    PlayUntil("TreasureHunt2 ");
    EXPECT_EQ(told, "TreasureHunt1 TreasureHunt2 ");
}

TEST_F(Newcomer, PutsOnChristmas)
{
    KnowAllBut("christmas");
    ItemDataHandler::instance->GainItem(ItemId::Exp, GameConfig::themeUnlockExp);
    // This step is reported twice. Waiting for one "Christmas5 " would stop at the first of them.
    PlayUntil("Christmas5 Christmas5 ");
    EXPECT_EQ(told, "Christmas1 Christmas2 Christmas5 Christmas5 ");
    EXPECT_EQ(UserDataHandler::instance->GetCurDisplayStyle(), DisplayStyleEnum::Christmas);
    Pass(2);
    EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial);
}

TEST_F(Newcomer, FindsASnowmanForTheFirstPedestal)
{
    KnowAllBut("snowSculpture");
    LearnAboutSculptures();
    EXPECT_EQ(SnowSculptureDataHandler::instance->GetSnowSculptureOnPedestal(parkObjIdEnum::SnowSculptureBase1), 53101);
}

// A player who opens the garden late may have found a sculpture before, and a card for the next hunt. Just when he gets
// another, the free hunts of a new day come.
TEST_F(Newcomer, LearnsAboutSculpturesWhereOneStands)
{
    constexpr int Owl = 53100;
    KnowAllBut("snowSculpture");
    Items resolved;
    ItemDataHandler::instance->GainItem(Owl, 1);
    // The owl is put up before the garden's lesson, so the pedestal is taken when the lesson wants
    // to fill it. At the end the owl must still stand there.
    SnowSculptureDataHandler::instance->TryUseSnowSculpture({Owl, 1}, resolved);
    ItemDataHandler::instance->GainItem(ItemId::HuntCard, 1);
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    // No free hunts are left, and the time of the last ones is now, so new ones don't come by
    // themselves during the test.
    park.treasureHuntFreeStartRemainTimes = 0;
    park.treasureHuntFreeStartTimestamp = WallClock::UtcSeconds();
    EventMgr::getFunctionCard.Add(*game, [this, &park](int) {
        // Handed to the clock instead of being done inside the handler, so the new day isn't
        // raised in the midst of the event about the card.
        app->clock.Post([&park] {
            park.treasureHuntFreeStartRemainTimes = 3;
            EveryDayStorageDataHandler::newDay.Raise();
        });
    });
    LearnAboutSculptures();
    EXPECT_EQ(SnowSculptureDataHandler::instance->GetSnowSculptureOnPedestal(parkObjIdEnum::SnowSculptureBase1), Owl);
    Pass(4);
    EXPECT_FALSE(TutorialDataHandler::instance->isInHardTutorial);
}

TEST_F(Newcomer, SeesTheStoryWithoutTouchingAnything)
{
    Launch();
    Pass(1);
    Node& page = TutorialMgr::instance->GetNode();
    EXPECT_TRUE(page.Find("story"));
    // With the first second that makes 46 seconds, after which the story must have ended by
    // itself.
    Pass(45);
    EXPECT_FALSE(page.Find("story"));
    EXPECT_EQ(told, "");
}

TEST_F(Newcomer, RubsTheOldPhotoAsSoonAsItIsThere)
{
    Launch();
    Pass(2);
    Tap({});
    Pass(1);
    app->input.Press(0, Pixels({-250, -50}));           // the finger stays down
    // 350 moves with the finger down. It sweeps between -250 and 250 across while the height rises
    // from -50 to 280 and falls back about every 3.1 units of way, so the area is covered twice.
    for (float way = 0; way < 7; way += .02f) {
        app->input.Move(0, Pixels({250 * std::sin(way * 12), -50 + 330 * std::abs(std::sin(way))}));
        Pass(.02);
    }
    // Checked before the finger is lifted, so the rubbing itself must bring the morning.
    EXPECT_TRUE(TutorialMgr::instance->GetNode().FindBelow("morning"));
}

TEST_F(Newcomer, MissesNoWordByTappingThroughTheStory)
{
    Launch();
    Node& page = TutorialMgr::instance->GetNode();
    auto tapFor = [this](double seconds) {
        for (double end = app->clock.Now() + seconds; app->clock.Now() < end; Pass(.3))
            Tap({0, 110});
    };
    while (page.FindBelow("pictures"))
        tapFor(.3);
    Node* words = page.FindBelow("words");
    ASSERT_TRUE(words);
    // A copy of the text, since the words may be replaced while he taps on.
    std::string first = words->GetBelow<Text>()->Get();
    tapFor(1.2);                                        // while the park comes into sight
    // Looked up again, because the node found before may be gone by now. A missing one fails the
    // check instead of crashing.
    words = page.FindBelow("words");
    EXPECT_TRUE(words && words->GetBelow<Text>()->Get() == first) << first;
}

TEST_F(Newcomer, SeesTheStoryWholeHoweverTheWindowChanges)
{
    Launch();
    Pass(18);                                           // a photo, and lines below it
    Node& story = *TutorialMgr::instance->GetNode().Find("story");
    Node &photo = *story.FindBelow("old"), &line = *story.FindBelow("UI_Story_Photo1");
    Image& valley = *story.FindBelow("valley_at_night")->Get<Image>();
    // A broad window, the usual one and a very narrow one. The nodes were found before the loop,
    // so the story must adapt its layout without being rebuilt.
    for (Vec2 window : {Vec2{750, 1000}, Vec2{750, 1334}, Vec2{400, 1300}}) {
        app->camera.SetPixels(window);
        Pass(.1);
        // Heights grow upwards: the line must lie below the lower edge of the photo, and the
        // visible part of the valley must reach the upper edge of the story.
        EXPECT_LT(line.GetWorldPosition().y, photo.ToWorld(photo.GetRectangle().min).y) << window.y;
        EXPECT_GE(valley.GetNode().ToWorld(valley.GetSeen().max).y, story.ToWorld(story.GetRectangle().max).y) << window.y;
    }
}

TEST_F(Newcomer, SeesWhatToTapHoweverTheWindowChanges)
{
    Launch();
    // The window is tall from the start, so the lesson is laid out for it before the height
    // changes to 1000 and back.
    app->camera.SetPixels({750, 1600});
    while (!WindowMgr::instance->Find("UpgradeWindow")) {
        ASSERT_LT(app->clock.Now(), 200);
        DoAsTold();
        Pass(.5);
    }
    Pass(1);
    Node& overlay = *TutorialMgr::instance->GetNode().FindBelow("front");
    for (float height : {1000, 1600}) {
        app->camera.SetPixels({750, height});
        Pass(.2);
        Node &words = *overlay.Find("words"), &finger = *overlay.Find("finger");
        // The rectangle of the words is in their own coordinates, so the place of the finger is
        // converted to them before the two are compared.
        EXPECT_FALSE(words.GetRectangle().Contains(words.ToLocal(finger.GetWorldPosition()))) << height;
    }
}

TEST_F(Newcomer, SeesWhatIsExplainedHoweverTheWindowChanges)
{
    // Calls the base class directly to pass its argument, and waits for GameUI because the button
    // below belongs to it.
    Launcher::Launch(true);
    while (!GameUI::instance)
        app->clock.Frame();
    // Builds a page and a guide by hand on the tutorial's node, so the layout is tested without
    // playing up to a lesson. In each height the words must leave the button uncovered.
    Node &overlay = Cover(TutorialMgr::instance->GetNode(), "lesson"), &veil = Guide::AddVeil(overlay);
    Node& button = BottomButtonBar::instance->GetUpgradeBtnForTutorial().GetNode();
    overlay.Add<Guide>(overlay, veil).Show(&button, "That one sells everything", 200);
    for (float height : {1334, 1000, 1600}) {
        app->camera.SetPixels({750, height});
        Pass(.2);
        Node& words = *overlay.FindBelow("words");
        EXPECT_FALSE(words.GetRectangle().Contains(words.ToLocal(button.GetWorldPosition()))) << height;
    }
}

}
