// A minute in which everything goes three times as fast: it is paid once, whatever else happens.

#include "GameTest.h"

#include "engine/Sound.h"
#include "events/HotSellAirBall.h"
#include "events/HotSellMgr.h"
#include "state/DayCounter.h"
#include "state/ThemeDataHandler.h"
#include "ui/QuickUpdateCanvas.h"

namespace {

class HotSells : public GameTest
{
protected:
    // Answer 0 declines and 1 accepts; the number counts the page's buttons in the order in which
    // GetAllBelow finds them.
    void AnswerBalloon(size_t answer)
    {
        HotSellMgr::instance->ShowAirBallForTutorial().click.Raise();
        Run(1);
        Tap(*WindowMgr::instance->Find("HotSellPage")->GetNode().GetAllBelow<Button>().at(answer));
    }
    void StartHotSell() { AnswerBalloon(1); }
};

TEST_F(HotSells, AHotSellLastsAMinuteAndPaysOnce)
{
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    for (bool isFree : {true, false}) {
        SCOPED_TRACE(isFree);
        StartHotSell();
        Run(isFree ? 1 : 4);                            // the second rush begins with an advert
        ASSERT_TRUE(isInHotSell);
        // Read while the rush runs: the sum is fixed by then, and the payment at the end is
        // compared with it.
        double due = HotSellDataHandler::instance->GetOwedProfit().GetDoubleValue();
        EXPECT_GT(due, 1000);

        park.adProfitLevel = 5;                         // a later boost doesn't change what is due
        park.adProfitEndTime = WallClock::UtcSeconds() + 600;
        // The minute must end by itself, without the board that shows it.
        GameUI::instance->top.FindBelow("hotSellBoard")->Destroy();
        Run(50);
        EXPECT_TRUE(isInHotSell);
        Run(12);
        EXPECT_FALSE(isInHotSell);
        // Both rushes count in the total, but only the one that cost an advert counts in the day's
        // number.
        EXPECT_EQ(park.hotSellTotalSuccTimes, isFree ? 1 : 2);
        EXPECT_EQ(EveryDayStorageKey::everyDayHotSellTimes.Get(), isFree ? 0 : 1);

        auto answers = GetAnswers("HotSellFinishWindow");
        ASSERT_EQ(answers.size(), 2u);
        double coins = Coins();
        // isFree picks the button: 1 doubles in the first round, 0 pays singly in the second. The
        // tap on 0 that follows finds the sum paid and must add nothing.
        Tap(*answers[isFree]);                          // once doubled, once not
        Tap(*answers[0]);
        Run(4);
        // Half of what is due leaves room for the park's ordinary income, yet tells one payment
        // from two.
        EXPECT_NEAR(Coins(), coins + due * (isFree ? 2 : 1), due / 2);
        EXPECT_FALSE(HotSellDataHandler::instance->AcceptHotSellProfit(true));
        EXPECT_FALSE(WindowMgr::instance->GetFront());
        park.adProfitLevel = 0;
    }
}

TEST_F(HotSells, OneNoIsEnoughAndTheFirstStaysFree)
{
    // Declining takes the balloon away and uses up nothing, so the next rush is still free.
    AnswerBalloon(0);
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->GetFront());
    EXPECT_FALSE(HotSellMgr::instance->GetAirBall());
    EXPECT_FALSE(isInHotSell);
    EXPECT_TRUE(HotSellDataHandler::instance->IsCurFree());
}

TEST_F(HotSells, WhoIsBusyMeanwhileSeesTheResultAfterwards)
{
    for (bool isHunting : {true, false}) {
        StartHotSell();
        // The minute runs out during the 8 seconds further down, as 55 + 8 = 63 and 58 + 8 = 66.
        Run(isHunting ? 55 : 58);                       // the second costs an advert
        ASSERT_TRUE(isInHotSell);
        WindowBase* hunt = isHunting ? Open<WindowBase>("TreasureHuntWindow") : nullptr;
        if (!isHunting)
            FocusOnUpdateBuilding(parkObjIdEnum::BuildingTicket);
        Run(8);
        EXPECT_FALSE(isInHotSell);
        EXPECT_EQ(WindowMgr::instance->GetFront(), hunt) << "the ice shows what lies below only once, and a ring lies over all";
        if (hunt)
            hunt->CloseWindow();
        else
            QuickUpdateCanvas::instance->GetNode().Find("veil")->Get<Touchable>()->click.Raise();
        Run(2);
        ASSERT_TRUE(WindowMgr::instance->Find("HotSellFinishWindow"));
        // Collected here, or the next round would begin with a result still owed.
        Tap(*GetAnswers("HotSellFinishWindow").at(0));
        Run(1);
    }
}

TEST_F(HotSells, WhoLeavesDuringARushSeesItsResultNextTime)
{
    StartHotSell();
    Run(5);
    ASSERT_TRUE(isInHotSell);
    BigNumber due = HotSellDataHandler::instance->GetOwedProfit();
    // The first restart leaves the window unanswered, so the second must show it again. Once it is
    // answered, the third restart shows none.
    for (bool takes : {false, true}) {
        Restart();
        EXPECT_FALSE(isInHotSell);
        auto answers = GetAnswers("HotSellFinishWindow");
        ASSERT_EQ(answers.size(), 2u);
        if (takes) {
            double coins = Coins();
            Tap(*answers[0]);
            EXPECT_GE(Coins(), coins + due.GetDoubleValue());
        }
    }
    Restart();
    EXPECT_FALSE(WindowMgr::instance->Find("HotSellFinishWindow"));
}

TEST_F(HotSells, AShowHidesNoResult)
{
    StartHotSell();
    // The purchase and the show for it begin about two seconds before the end, so the rush ends
    // while they run.
    Run(58);
    Open<WindowBase>("ShopVIPWindow");
    Tap(*GetAnswers("ShopVIPWindow").at(0));
    Run(2);
    EXPECT_FALSE(isInHotSell);
    EXPECT_FALSE(WindowMgr::instance->GetFront()) << "the new VIP looks at the crown";
    Run(4);
    ASSERT_TRUE(WindowMgr::instance->Find("HotSellFinishWindow"));
    EXPECT_FALSE(GetAnswers("HotSellFinishWindow").at(1)->GetNode().FindBelow("ad")) << "a VIP sees none";
}

TEST_F(HotSells, AHotSellKeepsItsMusicAndItsPlaces)
{
    StartHotSell();
    Run(3);
    std::string heard;
    // The rush has had 3 seconds to start its own music, so heard stays empty unless the change of
    // season asks for more.
    Sound::instance->asked.Add(*GameUI::instance, [&](const std::string& name) { heard += name; });
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    park.curThemeStage[size_t(ThemeTypeEnum::Christmas)] = GameConfig::themeMaxStage;
    park.curThemeLevel[size_t(ThemeTypeEnum::Christmas)] = 99;
    ThemeDataHandler::instance->Wear(ThemeTypeEnum::Christmas);
    Run(3);
    EXPECT_EQ(heard, "") << "that of the season comes afterwards";

    Node& vip = *GameUI::instance->top.Find("crown");
    // Switched on without a purchase, since the board must leave room for the crown.
    vip.SetOn(true);
    for (Vec2 screen : {Vec2{900, 1200}, Vec2{750, 1500}}) {            // somebody turns the phone
        app->camera.SetPixels(screen);
        Run(1);
        const Node& board = *GameUI::instance->top.FindBelow("well_dark");
        EXPECT_LT(board.ToWorld(board.GetRectangle().max).x, vip.ToWorld(vip.GetRectangle().min).x) << screen.y;
        Vec2 pennants = app->scene.GetRoot().FindBelow("pennants")->GetWorldPosition();
        // The pennants keep 112 canvas units from the edge at half the canvas height, on both
        // shapes of screen.
        EXPECT_NEAR(app->camera.WorldToCanvas(pennants).y, app->camera.GetCanvasSize().y / 2 - 112, 1);
    }
}

}
