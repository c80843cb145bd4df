// The main page on phones of all shapes, and what appears over it.

#include "GameTest.h"

#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "engine/Image.h"
#include "guests/GuestGenMgr.h"
#include "kit/Motions.h"
#include "park/CameraFocusMgr.h"
#include "park/DeviceMailBox.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SceneProgressBubble.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/PraiseDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/BottomButtonBar.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "ui/RedPoint.h"
#include "ui/RightBottomButtonMgr.h"
#include "ui/TopBar.h"
#include "walkers/Guest.h"

namespace {

// Drives a running game through the fixture and checks what stands where on the main page. A test
// prepares progress or a screen size, acts by a tap or by raising a signal directly, and lets time
// pass with Run before it looks, because messages, windows and motions need time to settle. Places
// are compared in world or canvas coordinates, where y grows upward. State is reached through the
// singletons, so nodes and handlers are looked up again after a scene has been loaded or the game
// restarted.
class Screens : public GameTest {};

TEST_F(Screens, MessagesAtOnceStandAboveEachOther)
{
    // The short pause makes each message arrive while the ones before it are still there.
    for (const char* text : {"first", "second\nwith another line", "third", "third"}) {   // told twice, shown once
        WindowMgr::instance->ShowToast(text);
        Run(.06);
    }
    Run(.3);
    std::vector<float> edges;                           // upper and lower edges, from the top down
    for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
        if (Node& toast = *text->GetNode().GetParent(); toast.name == "toast")
            for (float y : {toast.GetRectangle().max.y, toast.GetRectangle().min.y})
                edges.push_back(toast.ToWorld({0, y}).y);
    // Three messages with two edges each make 6; if the repeated one stood apart there would be 8.
    ASSERT_EQ(edges.size(), 6u);
    // Sorting with greater accepts equal neighbours, so messages may touch. An overlap puts an
    // upper edge above the lower edge noted before it and breaks the order.
    EXPECT_TRUE(std::ranges::is_sorted(edges, std::greater())) << testing::PrintToString(edges);
}

TEST_F(Screens, TapAfterTapIsAnsweredByOneMessage)
{
    Node& locked = GameUI::instance->page.AddChild("locked");
    locked.size = {100, 100};
    int taps = 0;
    // The number grows in the first message and is reused in the second, so both messages of one
    // tap carry the same number.
    locked.Add<Button>().click.Add(locked, [&taps] {
        WindowMgr::instance->ShowToast("not yet " + std::to_string(++taps));
        WindowMgr::instance->ShowToast("and why " + std::to_string(taps));
    });
    for (int i = 0; i < 6; i++) {
        Tap(*locked.Get<Button>());
        Run(.3);
    }
    EXPECT_EQ(taps, 6);
    std::string told;
    for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
        if (text->GetNode().GetParent()->name == "toast")
            told += text->Get() + ", ";
    // The whole string is compared, so a message left from taps 1 to 5 would show up here as well
    // as a wrong order of the last pair.
    EXPECT_EQ(told, "not yet 6, and why 6, ");
}

TEST_F(Screens, MessagesLeaveTheTitleOfALowWindowInSight)
{
    WindowBase* window = Open<WindowBase>("GatherMaterialWindow");
    WindowMgr::instance->ShowToast("a message");
    Run(.3);
    const Node& ribbon = *window->GetNode().Find("body/column/ribbon");
    // Makes sure that there is a message to measure; without it the loop below could pass by
    // finding nothing.
    ASSERT_EQ(Count(app->scene.GetRoot(), "a message"), 1);
    for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
        if (Node& toast = *text->GetNode().GetParent(); toast.name == "toast") {
            // The lower edge of the message must lie above the upper edge of the ribbon. Both go
            // through ToWorld, since rectangles are in each node's own coordinates.
            EXPECT_GT(toast.ToWorld(toast.GetRectangle().min).y, ribbon.ToWorld(ribbon.GetRectangle().max).y);
        }
}

TEST_F(Screens, OffersStandBesideTheUnfoldedMenuOnAnyScreen)
{
    GamePlayDataHandler::instance->UnlockAllParkObj();
    TutorialDataHandler::instance->RecordTutorialPass("treasureHunt");
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    park.isUnlockMaterialSystem = park.isUnlockOrderSystem = park.isUnlockTreasureHunt = true;
    // The first two cases load the scene on the given screen. The last two only resize what the
    // second case left behind, so their order matters.
    const struct { Vec2 screen; bool isNew; } Cases[] = {
        {{750, 1334}, true}, {{900, 1200}, true}, {{750, 1334}, false}, {{900, 1200}, false}};     // not new: just another size
    for (auto [screen, isNew] : Cases) {
        app->camera.SetPixels(screen);
        if (isNew)
            app->scene.Load("Game");
        Run(1);
        // Looked up in each round, because a reference from before the load could belong to the
        // page that was replaced.
        Node& menu = *GameUI::instance->bottom.Find("rightBottom/column");
        if (isNew)
            Tap(*menu.Find("more")->Get<Button>());
        // Gives the menu time to unfold after the tap, or the page time to follow the new size.
        Run(1);
        Box column = menu.Find("dock")->GetRectangle();
        for (const char* name : {"shop", "crown", "residentAd", "deal"}) {
            const Node& offer = *GameUI::instance->top.Find(name);
            // The lower right corner of the offer, carried into the coordinates of the dock so
            // that it can be compared with the dock's own rectangle.
            Vec2 corner = menu.Find("dock")->ToLocal(offer.ToWorld({offer.GetRectangle().max.x, offer.GetRectangle().min.y}));
            // Being clear in one direction is enough: the offer ends left of the column, or it
            // begins above the column's top.
            EXPECT_TRUE(corner.x <= column.min.x || corner.y >= column.max.y) << name << " on " << screen.y;
        }
    }
}

TEST_F(Screens, TopAndBottomKeepClearOfRoundCornersAlsoWhenThePhoneIsTurned)
{
    const Node& page = GameUI::instance->page;
    for (const char* name : {"topBar", "shop", "upgradeButton"}) {
        const Node* part = page.FindBelow(name);
        bool isLow = name == std::string("upgradeButton");
        // Measures how far a part lies from its own edge of the screen. The canvas has its origin
        // in the middle: on a canvas 1334 high, a top part at 600 is 667 - 600 = 67 deep, and a
        // low part at -600 is 67 deep as well.
        auto getDepth = [&](Vec2 screen) {
            app->camera.SetPixels(screen);
            Run(.1);
            float height = app->camera.WorldToCanvas(part->GetWorldPosition()).y;
            return app->camera.GetCanvasSize().y / 2 + (isLow ? height : -height);
        };
        // The usual depth is taken first, so the long screen is still set when the gaps are read
        // below.
        float usual = getDepth({750, 1334}), onLong = getDepth({750, 1624});
        EXPECT_GT(GetTopGap(), 0);
        // On the long screen a part moves inward by the gap at its own edge, to within one unit.
        EXPECT_NEAR(onLong, usual + (isLow ? GetBottomGap() : GetTopGap()), 1);
        // Going back to the first screen must undo the shift, not add to it.
        EXPECT_NEAR(getDepth({750, 1334}), usual, 1);
    }
}

TEST_F(Screens, TheListOfQuickUpgradesStandsAboveItsButton)
{
    const Button& quick = BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial();
    for (float height : {1000.f, 1334.f, 1624.f}) {
        app->camera.SetPixels({750, height});
        Run(1);
        Tap(quick);
        Run(1);
        Node& list = *GameUI::instance->page.Find("ConvenientUpgradeDialog");
        const Node &plate = *list.FindBelow("plate"), &button = quick.GetNode();
        EXPECT_GT(plate.ToWorld(plate.GetRectangle().min).y, button.ToWorld(button.GetRectangle().max).y) << height;
        // Raised directly instead of tapped. The second that follows lets the list go before the
        // next height opens it again.
        list.Find("veil")->Get<Touchable>()->click.Raise();
        Run(1);
    }
}

TEST_F(Screens, APageFitsAlsoWhenThePhoneIsTurned)
{
    WindowBase* hunt = Open<WindowBase>("TreasureHuntWindow");
    ASSERT_TRUE(hunt);
    for (Vec2 screen : {Vec2{900, 1200}, Vec2{750, 1500}}) {
        app->camera.SetPixels(screen);
        Run(.1);
        // The body is laid out for a height of 1334 and shrinks to a lower canvas, but never grows
        // on a higher one: a canvas 1000 high asks for a scale of about .75, one of 1500 for 1.
        EXPECT_NEAR(hunt->GetNode().Find("body")->scale.y * 1334, std::min(app->camera.GetCanvasSize().y, 1334.f), 1);
    }
}

// Gains and losses of praise overlap on the strip; in the end it must show the true value.
TEST_F(Screens, ThePraiseStripEndsOnWhatThereIs)
{
    // Each row is one run of changes, starting from empty praise. The first climbs to 81 and comes
    // back to it: 81 + 3 - 5 - 1 + 3 = 81. Others reach 100, fall far at once, or contain zeros
    // that change nothing.
    const std::vector<std::vector<float>> Changes = {{81, 3, -5, -1, 3}, {50, 3, -18}, {39, -1, 3, -3, 3}, {97, 3}, {100, -61},
                                                  {50, 0, 0, 4}, {50, 0, 0, 0, 0, 0, 0, 0, -4}};
    PraiseDataHandler& praise = *PraiseDataHandler::instance;
    const Node& strip = *GameUI::instance->GetNode().FindBelow("praise");
    const Image* bar = strip.FindBelow("bar_green")->Get<Image>();
    for (const std::vector<float>& changes : Changes) {
        // Takes away the whole range, so that a row doesn't depend on what the row before it left.
        praise.AddPraise(-GameConfig::maxPraise);
        for (float change : changes) {
            praise.AddPraise(change);
            // Only gains ask for the rising effect. In the row 50, 0, 0, 4 it is asked for twice.
            if (change > 0)
                PraiseAndProfitStateMgr::instance->ShowPraiseValueRiseEffect(false);
            Run(.3);
        }
        // Long enough for the overlapping effects to finish, as only the final state is compared.
        Run(5);
        // Rounded, not cut, because a factor such as 1.15 times 100 may come out just below 115.
        // The space at the end makes the percent sign close the number.
        std::string paid = std::to_string(std::lround(praise.GetCurPraiseValueParkProfitTimes() * 100)) + "% ";
        EXPECT_TRUE(strip.GetBelow<Text>()->Get().starts_with(paid)) << "at " << praise.GetPraiseValue();
        // Compared exactly: the bar must be set to its target in the end, not merely come near it.
        EXPECT_EQ(bar->amount, PraiseAndProfitStateMgr::TransformPraiseToContinuous(praise.GetPraiseValue()));
    }
}

TEST_F(Screens, ButtonsThatAreFoldedAwayStillTellThatSomethingWaits)
{
    Give(ItemId::Exp, 300);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    Run(12);                                            // orders stand in front, materials and hunts in the column
    const RedPoint& folded = *GameUI::instance->bottom.FindBelow("more")->GetBelow<RedPoint>();
    EXPECT_TRUE(folded.IsShowNow()) << "the first hunts are free";
    // Both reasons hidden in the column have to be cleared before the folded button may go dark.
    for (RedPointPos pos : {RedPointPos::MaterialZoneMainPageButton, RedPointPos::HaveFreeTreasureHuntTimes})
        EventMgr::RedPointClearEvent.Raise(pos);
    EXPECT_FALSE(folded.IsShowNow());
    // Raises the signal of the new day without moving the clock, so this checks just the answer to
    // that signal.
    EveryDayStorageDataHandler::newDay.Raise();
    EXPECT_TRUE(folded.IsShowNow()) << "a morning in the open park may bring new ones";
}

TEST_F(Screens, AMorningLightsRedPointsAgain)
{
    Give(ItemId::Exp, 300);
    Run(12);
    // The same red point is watched through the whole test, so it has to go out and light up again
    // in place.
    const RedPoint& gift = *GameUI::instance->top.Find("shop")->GetBelow<RedPoint>();
    EXPECT_TRUE(gift.IsShowNow());
    ShopDataHandler::instance->TryGetEveryDayFreeDiamond();
    EXPECT_FALSE(gift.IsShowNow());
    NextMorning();
    EXPECT_TRUE(gift.IsShowNow());
}

// An hour's income is too small to change the shortened number.
TEST_F(Screens, AFullPurseStillMoves)
{
    auto shows = [](const std::string& text) { return Count(TopBar::instance->GetNode(), text) > 0; };
    // The short number is cut, not rounded: 1.7488e9 reads 1.74b, and the 8.8 million above 1.74
    // billion stand in the rest. At 1.7532e9 the number moves on to 1.75b and the rest starts
    // again at 3.2m.
    const struct { double coins; const char *number, *rest; } Steps[] = {
        {9.9e8, "990m", ""}, {1.7439e9, "1.74b", "+3.9m"}, {1.7488e9, "1.74b", "+8.8m"}, {1.7532e9, "1.75b", "+3.2m"}};
    for (auto& step : Steps) {
        // Brings the purse near the mark in gifts of 50 million; the last gift below covers what
        // is still missing.
        while (step.coins - Coins() > 5e7)
            Give(ItemId::Coin, 5e7);
        // The 100 coins on top keep a tiny rounding error from turning 3.9m into 3.8m, and are too
        // few to change a digit themselves.
        Give(ItemId::Coin, step.coins + 100 - Coins());
        Run(.6);
        EXPECT_TRUE(shows(step.number)) << step.number;
        EXPECT_TRUE(shows(step.rest)) << step.number << step.rest;
    }
}

TEST_F(Screens, ThingsComeBackToTheirSizeHoweverTheyAreTapped)
{
    Node& node = GameUI::instance->page.AddChild("tapped");
    node.size = {100, 100};
    Button& button = node.Add<Button>();
    int taps = 0;
    button.click.Add(node, [&] { taps++; });
    // The pauses let the taps meet the motions at different stages, from just begun to nearly
    // over.
    for (float pause : {.02f, .1f, .2f, .28f}) {
        Pop(node);
        Run(pause);
        Tap(button);
        Run(.06);
        Swell(node);
        Run(pause);
        Tap(button);
        // A second tap with no time in between starts its answer while that of the first has
        // hardly begun.
        Tap(button);
        Run(2);
        EXPECT_NEAR(node.scale.x, 1, .001f) << "tapped after " << pause;
    }
    // Three taps in each of four rounds: none may be lost while the button is changing its size.
    EXPECT_EQ(taps, 12);
}

TEST_F(Screens, WhatIsKnockedAtKeepsItsSizeAndThatOfItsRider)
{
    ParkObject& horse = *FindParkObject(parkObjIdEnum::RockingHorse1);
    Guest& rider = Guest::Create(GuestGenMgr::instance->GetNode(), 10001, horse.GetNode().GetWorldPosition());
    // Returns while the squash is still under way, so whatever follows a knock meets the horse out
    // of shape.
    auto knock = [&] {
        Squash(horse.GetNode());
        Run(.06);
    };
    knock();
    // The rider mounts a squashed horse and, after the second knock, leaves a squashed one.
    // Neither moment may leave a trace in its own scale.
    rider.SetParent(horse.GetNode(), {});
    Run(1);
    knock();
    rider.SetParentToOrigin();
    // Checked at once and exactly, before any motion could even it out.
    EXPECT_EQ(rider.GetNode().scale, Vec2(1, 1));
    Run(1);
    horse.SetLook(0);
    knock();
    // The change of look starts a motion of its own while the squash is running; together they
    // must still end at the normal height.
    horse.ChangeLook(1, 1);                             // it drops into its place
    Run(3);
    EXPECT_NEAR(horse.GetNode().scale.y, 1, .001f);
}

// When the view is far away, the lower edge of the park lies behind the buttons.
TEST_F(Screens, WhatIsToBeTappedIsShownAboveTheButtons)
{
    std::vector<MapPoint> places = ParkMap::Get().Place<std::vector<MapPoint>>("Misbehaviour", "places");
    // The mailbox is no place of the map, so the spot of its tips is added by hand.
    places.push_back({DeviceMailBox::instance->GetTips().GetNode().GetWorldPosition()});
    for (Vec2 screen : {Vec2{750, 1334}, {750, 1624}}) {
        app->camera.SetPixels(screen);
        for (const MapPoint& place : places)
            for (int way = 0; way < 3; way++) {
                InputTargetCamera& view = *InputTargetCamera::instance;
                // Sets the view to the far end of its range, then reads the size back, since that
                // is what it must return to.
                view.SetOrthoSize(InputTargetCamera::CalculateOrthoSize(InputTargetCamera::MaxT));
                float own = view.GetOrthoSize();
                Prop thing(GuestGenMgr::instance->GetNode().AddChild("thing"));
                thing->SetWorldPosition(place);
                Signal<> tapped;
                CameraFocusMgr::instance->FocusToTap(*thing, tapped);
                Run(1);
                // Measured after the view has had a second to move, as the same place now lies
                // elsewhere on the canvas.
                Vec2 at = Camera::instance->WorldToCanvas(place);
                // No widget under the point means that a finger there reaches the park.
                EXPECT_FALSE(Input::instance->FindWidget(at)) << place.x << ", " << place.y << " on " << screen.y;
                // The focus can end in three ways: the tap comes, the thing disappears, or a
                // window opens in between. After each of them the view has to go back to its own
                // size.
                if (way == 0)
                    tapped.Raise();
                else if (way == 1)
                    thing = {};                         // it goes away, as guests do with their bubbles
                else
                    Open<WindowBase>("MainSettingWindow")->CloseWindow();
                Run(2);
                EXPECT_FLOAT_EQ(view.GetOrthoSize(), own);
            }
    }
}

TEST_F(Screens, LettersLeftInTheMailboxWaitAfterARestart)
{
    while (PraiseDataHandler::instance->AddOnceMailBoxPraiseValueStorage() < 1);
    // The loop above adds to the box until it reports at least 1; the restarted game then has only
    // what was saved to go by.
    Restart();
    EXPECT_TRUE(DeviceMailBox::instance->CanClick());
}

TEST_F(Screens, TheWayToGatherShowsEveryPlaceThatWaits)
{
    for (Vec2 screen : {Vec2{750, 1334}, {750, 1624}}) {
        app->camera.SetPixels(screen);
        // Raised directly, so it makes no difference whether the button stands in front or is
        // folded away.
        RightBottomButtonMgr::instance->GetBtnByType(RightBottomButtonType::Material)->click.Raise();
        Run(2);
        for (const char* place : {"forest", "lake", "mine"}) {
            Vec2 at = Camera::instance->WorldToCanvas(ParkMap::Get().Place<MapPoint>("Materials", place));
            // A place counts as shown when no widget lies over its point on the canvas.
            EXPECT_FALSE(Input::instance->FindWidget(at)) << place << " on " << screen.y;
        }
    }
}

TEST_F(Screens, AnEmptiedBubbleComesBackEmpty)
{
    SceneProgressBubble& bubble = SceneProgressBubble::Create(*FindParkObject(parkObjIdEnum::MailBox), {}, "coin");
    bubble.Show(1);
    Run(.1);
    bubble.Hide();
    Run(1);
    bubble.Show(.1f);
    Run(.02);
    // The bubble was full before it was hidden. If it went on from there, its fill would still be
    // near 1 this soon after it is shown with .1.
    EXPECT_LE(bubble.GetNode().FindBelow("bubble_fill")->Get<Image>()->amount, .1f);
}

}
