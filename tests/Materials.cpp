// Materials and the orders for them, by their rules and by taps.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "materials/MaterialGatherMgr.h"
#include "materials/OrderSystemZone.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/TopBar.h"

namespace {

class MaterialRules : public StateTest {};

TEST_F(MaterialRules, PitsGatherAlsoWhileTheGameIsClosed)
{
    const int Logs = 51000, Cones = 51001, FirstPit = 101;
    const auto Forest = MaterialZoneIdEnum::GlacierForest;
    Start();
    state->item.GainItem(ItemId::Exp, 108);
    MaterialDataHandler* materials = &state->material;
    EXPECT_TRUE(materials->IsUnlockMaterialSystem());
    EXPECT_FALSE(materials->IsMaterialUnlock(Logs)) << "its zone waits for a tap";
    EXPECT_FALSE(materials->TryUnlockMaterialZone(MaterialZoneIdEnum::PolarIceFishing));
    EXPECT_TRUE(materials->TryUnlockMaterialZone(Forest));              // with its first pit and material
    EXPECT_TRUE(materials->IsMaterialUnlock(Logs));
    EXPECT_FALSE(materials->IsMaterialUnlock(Cones));
    // Coins are missing too at this point, but exp is checked first, so its message comes.
    EXPECT_EQ(materials->TryUnlockMaterialPit(Forest).msg, "showToast_NoEnoughExp_ToUnlockPit");
    state->item.GainItem(ItemId::Exp, 12);
    EXPECT_TRUE(materials->IsMaterialUnlock(Cones));
    EXPECT_EQ(materials->TryUnlockMaterialPit(Forest).msg, "showToast_NoEnoughCoin_ToUnlockPit");
    state->item.GainItem(ItemId::Coin, MaterialConfigMgr::instance->GetUnlockMaterialPitNeedCoin(FirstPit + 1));
    EXPECT_TRUE(materials->TryUnlockMaterialPit(Forest));
    EXPECT_EQ(Coins(), 0);

    // Cones start first and so take pit 101, logs the next one. That is why the rest of pit 101 is
    // the cones' 240 seconds, and why collecting that pit singly at the end brings a cone.
    EXPECT_TRUE(materials->TryStartGatherMaterial(Cones));
    EXPECT_TRUE(materials->TryStartGatherMaterial(Logs));
    EXPECT_FALSE(materials->TryStartGatherMaterial(Logs)) << "no pit is left";
    EXPECT_EQ(materials->GetRestSec(FirstPit), 240);
    state->gamePlay.file.record.isVipPrivilege = true;
    EXPECT_EQ(materials->GetRestSec(FirstPit), 120) << "also for what has begun";
    state->main.SaveNow();
    // For a VIP, 90 seconds finish the logs but leave the cones 30 of their 120, so the first
    // collection brings one log and no cone.
    WallClock::Set(Noon + 90000);                       // enough for a VIP's logs
    Start();
    // Start sets up the state anew from what was saved, so the pointer into the former one must be
    // replaced.
    materials = &state->material;
    EXPECT_TRUE(materials->TryRewardMaterial(Forest));
    EXPECT_FALSE(materials->TryRewardMaterial(Forest));
    EXPECT_EQ(state->item.GetItemNum(Logs), 1);
    EXPECT_EQ(state->item.GetItemNum(Cones), 0);
    EXPECT_TRUE(materials->TryCompleteMaterialForced(Forest));
    EXPECT_TRUE(materials->TryRewardSingleMaterial(FirstPit));
    EXPECT_FALSE(materials->TryRewardSingleMaterial(FirstPit));
    EXPECT_EQ(state->item.GetItemNum(Cones), 1);
}

TEST_F(MaterialRules, OrdersFillTheirBoardAndArePaidOnce)
{
    const int Logs = 51000;
    Start();
    OrderSystemDataHandler& orders = state->order;
    GamePlayStorageModel& park = state->gamePlay.file.record;
    state->item.GainItem(ItemId::Exp, 420);
    EXPECT_FALSE(orders.IsUnlockOrderSystem()) << "nobody can gather anything";
    auto count = [&](auto field, auto value) { return std::ranges::count(park.curOrders, value, field); };
    EXPECT_TRUE(state->material.TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest));
    EXPECT_TRUE(orders.IsUnlockOrderSystem());
    EXPECT_EQ(count(&Order::orderType, OrderTypeEnum::Ad), 0) << "the first board has none";
    for (auto zone : {MaterialZoneIdEnum::PolarIceFishing, MaterialZoneIdEnum::SnowMountainMine})
        EXPECT_TRUE(state->material.TryUnlockMaterialZone(zone));
    EXPECT_EQ(orders.GetCurOrders().size(), 6);
    EXPECT_EQ(park.curMaxOrderQuality, OrderQualityEnum::Difficulty);

    bool hadAdvert = false;
    double income = state->gamePlay.GetEveryMinuteProfit().GetDoubleValue();
    for (int day = 0; day < 50; day++) {
        // Clearing today's mark lets RenewDaily make a new board without moving the clock, so that
        // fifty boards can be looked at in a row.
        EveryDayStorageKey::isOrderSystemUpdateToday.Set(0);
        orders.RenewDaily();
        for (const Order& order : park.curOrders) {
            double minutes = order.orderType == OrderTypeEnum::Ad ? 30 : 0;
            // A material adds its production time once, whatever the amount: cones take 240
            // seconds, so 2 or 5 of them are worth 4 minutes of income. An order of type Ad starts
            // from 30 minutes.
            for (const BigNumItemData& need : order.needMaterials)
                minutes += MaterialConfigMgr::instance->GetMaterialConfigsById(need.itemId)->productSec / 60.;
            ASSERT_NEAR(order.rewardCoinValue.num.GetDoubleValue(), minutes * income, .001 * income)
                << "the time for one of each, whatever the numbers";
        }
        hadAdvert = hadAdvert || count(&Order::orderType, OrderTypeEnum::Ad) == 1;
        ASSERT_LE(count(&Order::orderType, OrderTypeEnum::Ad), 1);
        for (auto quality : {OrderQualityEnum::Medium, OrderQualityEnum::Difficulty})
            ASSERT_LE(count(&Order::orderQuality, quality), 3);
    }
    EXPECT_TRUE(hadAdvert);

    Order order;
    order.id = 7;
    order.orderType = OrderTypeEnum::Material;
    order.guestId = int(GuestIdEnum::CollegeBoy);
    order.rewardCoinValue = {ItemId::Coin, 6e7};        // late in the game: twice this is more than a single gain may be
    // The same material is wanted twice, 2 and 3, and has to be added up to 5. With 4 logs either
    // need could be met alone, but not both, so the first delivery must be refused.
    order.needMaterials = {{Logs, 2}, {Logs, 3}};
    park.curOrders[0] = order;
    state->item.GainItem(Logs, 4);
    EXPECT_EQ(orders.GetClosestMaterialIdOfOrderNeed(park.curOrders[0]), Logs);
    EXPECT_GE(state->material.GetMissingForCurOrders(Logs), 1);
    EXPECT_FALSE(orders.TryRewardMaterialOrder(7, false));
    state->item.GainItem(Logs, 2);
    // The 6 logs now cover the 5 wanted. The update runs before the board is asked for a complete
    // order, and the delivery leaves 6 - 5 = 1 log.
    orders.OnSecUpdate();
    EXPECT_TRUE(orders.HaveCompleteStateOrderInCurOrders());
    double coins = Coins();
    // The second argument doubles the pay, 2 * 6e7 = 1.2e8. The same id is refused right after, so
    // the coins come once.
    EXPECT_TRUE(orders.TryRewardMaterialOrder(7, true));
    EXPECT_FALSE(orders.TryRewardMaterialOrder(7, true));
    EXPECT_EQ(Coins(), coins + 1.2e8);
    EXPECT_EQ(state->item.GetItemNum(Logs), 1);
    EXPECT_EQ(state->gamePlay.file.record.orderFinishedTimes, 1);
    EXPECT_EQ(orders.GetCurOrders().size(), 6);
}

TEST_F(MaterialRules, AnOrderTornOffIsReplacedAfterTwentyMinutes)
{
    Start();
    OrderSystemDataHandler& orders = state->order;
    GamePlayStorageModel& park = state->gamePlay.file.record;
    park.isUnlockMaterialSystem = true;
    state->item.GainItem(ItemId::Exp, 420);
    for (auto zone : {MaterialZoneIdEnum::GlacierForest, MaterialZoneIdEnum::PolarIceFishing})
        EXPECT_TRUE(state->material.TryUnlockMaterialZone(zone));
    state->item.GainItem(ItemId::Exp, 1);
    size_t places = park.curOrders.size();
    ASSERT_GE(places, 3);

    int torn = park.curOrders[1].id;
    EXPECT_EQ(orders.GetRestTimeWaitForGenerateNewOrderById(torn), -1);
    EXPECT_TRUE(orders.TryDeleteOrder(torn));
    EXPECT_FALSE(orders.TryDeleteOrder(torn)) << "it is gone already";
    // 20 of each of the fifteen materials from 51000 on, so that the refusal below comes from the
    // order being torn off and not from something lacking.
    for (int material = 51000; material < 51015; material++)
        state->item.GainItem(material, 20);
    EXPECT_FALSE(orders.TryRewardMaterialOrder(torn, false));
    EXPECT_EQ(park.curOrders.size(), places) << "it keeps its place";
    // 19 of the 20 minutes are over: 1200 - 1140 = 60 seconds are left.
    WallClock::Set(Noon + 19 * 60 * 1000);
    orders.OnSecUpdate();
    EXPECT_EQ(orders.GetRestTimeWaitForGenerateNewOrderById(torn), 60);
    // The clock is set back to an hour before the start. Reckoned plainly from the time of tearing
    // off, the wait would grow to 1200 + 3600 = 4800 seconds; it must stay at the 60 reached
    // before.
    WallClock::Set(Noon - 3600 * 1000);
    orders.OnSecUpdate();
    EXPECT_EQ(orders.GetRestTimeWaitForGenerateNewOrderById(torn), 60) << "never longer";
    state->main.SaveLocalData();
    Pass(1);
    Start();                                            // some time later
    WallClock::Set(Noon + 3600 * 1000);
    state->order.OnSecUpdate();
    GamePlayStorageModel& later = state->gamePlay.file.record;
    EXPECT_FALSE(state->order.GetOrderById(torn));
    EXPECT_EQ(later.curOrders.size(), places);

    // Counts from 1 because one order was torn off above, before the restart, and that still
    // counts for today. UpdateAllOrder renews the board each time, so that place 0 holds an order
    // that can be torn off and the last refusal is due to the daily limit alone.
    for (int i = 1; i < GameConfig::orderSystemDeleteOrderTimesEveryday; i++) {
        EXPECT_TRUE(state->order.TryDeleteOrder(later.curOrders[0].id)) << i;
        state->order.UpdateAllOrder();
    }
    EXPECT_FALSE(state->order.TryDeleteOrder(later.curOrders[0].id)) << "enough for today";
}

class Materials : public GameTest {};

TEST_F(Materials, AMaterialBuildingIsOpenedThenLeadsInside)
{
    Give(ItemId::Exp, 108);
    auto forest = MaterialGatherMgr::instance->GetGatherMaterialArchitectureByType(MaterialZoneIdEnum::GlacierForest);
    // The Ref turns false once its node is gone, so it can still be asked after the building has
    // risen, where a plain reference would dangle.
    Ref<Node> rails = app->scene.GetRoot().FindBelow("NotUnlockGlacierForest");
    EXPECT_TRUE(rails);
    forest->OnClick();
    Run(2);
    forest->OnClick();                                  // the window waits until the building stands
    EXPECT_FALSE(WindowMgr::instance->Find("GatherMaterialWindow"));
    Run(8);
    EXPECT_FALSE(rails);
    WindowBase* window = WindowMgr::instance->Find("GatherMaterialWindow");
    ASSERT_TRUE(window);
    Tap(*window->GetNode().FindBelow("slot")->Get<Button>());
    EXPECT_TRUE(MaterialDataHandler::instance->IsWorking(MaterialZoneIdEnum::GlacierForest));
    int half = MaterialDataHandler::instance->GetProductSec(51000) / 2;
    // Half of the production time passes on the wall clock alone, so the bar has to follow real
    // time and not counted frames. The tolerance of .05 takes up the seconds that Run adds.
    WallClock::Set(WallClock::UtcMilliseconds() + half * 1000);         // the machine sleeps
    Run(1.1);
    auto parts = window->GetNode().FindBelow("pit")->GetAllBelow<Image>();
    auto bar = std::ranges::find(parts, "ui/bar_blue", &Image::GetName);
    ASSERT_NE(bar, parts.end());
    EXPECT_NEAR((*bar)->amount, .5f, .05f);
    // The order is put straight into the record, without any event, so the open window must find
    // the new need by itself within about a second.
    GamePlayDataHandler::instance->file.record.curOrders.emplace_back().needMaterials = {{51000, 7}};
    Run(1.1);
    EXPECT_EQ(Count(window->GetNode(), "7"), 1) << "are wanted now";
    MaterialDataHandler::instance->TryCompleteMaterialForced(MaterialZoneIdEnum::GlacierForest);
    Run(.5);
    EXPECT_EQ(forest->building.GetLook(), 2) << "a heap of logs lies there";
    Tap(*window->GetNode().FindBelow("pit")->Get<Button>());
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(51000), 1);
    window->CloseWindow();
    Run(4);                                             // the main page shows its new button
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
}

TEST_F(Materials, HousesFeelATapFromEndToEnd)
{
    const std::pair<const char*, Vec2> Ends[] = {
        {"warehouse", {-2.8f, .5f}}, {"warehouse", {2.8f, .5f}}, {"mine_building", {-3, -1.3f}},
        {"forest_building", {-2.9f, -.9f}}, {"order_office", {1, 3.3f}}};
    for (auto& [name, end] : Ends) {
        Node& house = FindParkObject(name)->GetNode();
        Vec2 at = app->camera.WorldToCanvas(house.ToWorld(end));
        // The area found must be that of this very house, so the check fails when the point lies
        // outside it and also when a neighbour's area takes the tap.
        EXPECT_EQ(app->input.FindInPark(at), house.Get<TapArea>()) << name << " at " << end.x;
    }
}

TEST_F(Materials, HastyFingersGatherAndCollect)
{
    Give(ItemId::Exp, 420);
    Give(ItemId::Coin, 20000);
    const auto Forest = MaterialZoneIdEnum::GlacierForest;
    MaterialDataHandler& materials = *MaterialDataHandler::instance;
    materials.TryUnlockMaterialZone(Forest);
    ASSERT_TRUE(materials.TryUnlockMaterialPit(Forest));
    WindowBase* window = Open<WindowBase>("GatherMaterialWindow");
    auto things = window->GetNode().FindBelow("materials")->GetAllBelow<Button>();
    // Both thumbs are down on different materials before either lifts, and they lift .02 seconds
    // apart; each must count as a tap of its own.
    for (int thumb : {0, 1})
        app->input.Press(thumb, PixelsOf(*things.at(size_t(thumb))));
    Run(.06);
    for (int thumb : {0, 1}) {
        app->input.Release(thumb, PixelsOf(*things.at(size_t(thumb))));
        Run(.02);
    }
    EXPECT_EQ(materials.GetMaterialPitIdInStateByZone(Forest, MaterialPitStateEnum::Working).size(), 2);
    for (const char* answer : {"freeQuickBtn", "gainBtn"}) {
        // Three taps each, though the first already does everything: freeQuickBtn finishes the
        // work, and gainBtn, which must come after it, collects. The other taps find nothing left
        // and must not complain with a toast.
        TapQuickly(*window->GetNode().FindBelow(answer)->Get<Button>(), 3);
        EXPECT_FALSE(app->scene.GetRoot().FindBelow("toast")) << "that there is nothing to do";
    }

    Run(.5);
    Tap(*things.at(0));
    materials.TryCompleteMaterialForced(Forest);
    // One pit is finished and the other free. Two pits can be at work at the end only if thumb 0
    // emptied the finished one, thumb 1 still counted although it was down meanwhile, and the last
    // tap filled the remaining pit.
    Vec2 collect = PixelsOf(*window->GetNode().FindBelow("gainBtn")->Get<Button>()), again = PixelsOf(*things.at(0));
    app->input.Press(0, collect);
    app->input.Press(1, again);
    Run(.04);
    app->input.Release(0, collect);
    Run(.04);
    app->input.Release(1, again);
    Run(.2);
    TapPixels(again);
    EXPECT_EQ(materials.GetMaterialPitIdInStateByZone(Forest, MaterialPitStateEnum::Working).size(), 2)
        << "a thumb collects while the other one goes on";
}

TEST_F(Materials, QuickTapsOnAnOrderMeanNoOther)
{
    Give(ItemId::Exp, 420);
    for (auto zone : {MaterialZoneIdEnum::GlacierForest, MaterialZoneIdEnum::PolarIceFishing})
        MaterialDataHandler::instance->TryUnlockMaterialZone(zone);
    GamePlayDataHandler::instance->file.record.isVipPrivilege = true;          // a VIP gets a new board for a tap
    int first = OrderSystemDataHandler::instance->GetCurOrders()[0].id;
    ShowOrderSystem(first);
    Run(.6);
    const Node& tearOff = FindButton("OrderSystemWindow", "UI_OrderSystem_Delete")->GetNode();
    // 10 inside the max.x edge but 3 beyond the min.y edge: the button must feel a tap slightly
    // outside its rectangle.
    Vec2 edge = tearOff.ToWorld({tearOff.GetRectangle().max.x - 10, tearOff.GetRectangle().min.y - 3});
    TapQuickly(app->camera.CanvasToPixels(app->camera.WorldToCanvas(edge)), 5);
    EXPECT_TRUE(FindButton("OrderSystemWindow", "UI_OrderSystem_Delete") == nullptr) << "it is torn off";
    // A torn off order keeps its place and id while it waits. Had one of the further taps called
    // for a new board, the id would be gone.
    EXPECT_TRUE(OrderSystemDataHandler::instance->GetOrderById(first));

    Order& crew = GamePlayDataHandler::instance->file.record.curOrders[1];
    crew.orderType = OrderTypeEnum::Ad;
    ShowOrderSystem(crew.id);
    Run(1);
    // The first tap deals with this order. The other eight come while the board moves on to the
    // next one and must not press its button, which would open GatherMaterialWindow.
    TapQuickly(*FindButton("OrderSystemWindow", "Common_Free"), 9);
    EXPECT_FALSE(WindowMgr::instance->Find("GatherMaterialWindow")) << "where the next order leads";
}

TEST_F(Materials, AnOrderIsDeliveredAndSomebodyLeavesWithIt)
{
    Give(ItemId::Exp, 108);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    Give(ItemId::Exp, 20);
    for (int material = 51000; material < 51015; material++)
        Give(material, 20);
    OrderSystemZone& office = *OrderSystemZone::instance;
    // The first click starts the opening of the office and, unlike at the forest building, no
    // window follows by itself; it takes a second click.
    office.OnClick();                                   // the office still lies under snow
    Run(8);
    EXPECT_FALSE(WindowMgr::instance->Find("OrderSystemWindow"));
    office.OnClick();
    Run(.6);
    WindowBase* board = WindowMgr::instance->Find("OrderSystemWindow");
    ASSERT_TRUE(board);
    Tap(*board->GetNode().FindBelow("order")->GetBelow<Button>());
    Run(.8);
    // The tap lands beside the window, which must stay until its own answer is tapped, since that
    // is what brings the coins.
    Tap(TopBar::instance->GetEvaluationBtn());
    Run(.4);
    ASSERT_TRUE(WindowMgr::instance->Find("GuestUpgradeWindow")) << "closed beside it, without the coins that it tells of";
    double coins = Coins();
    Tap(*GetAnswers("GuestUpgradeWindow").at(0));
    EXPECT_GT(Coins(), coins);
    EXPECT_EQ(GamePlayDataHandler::instance->file.record.orderFinishedTimes, 1);
    Run(.8);
    board = WindowMgr::instance->Find("OrderSystemWindow");
    ASSERT_TRUE(board) << "it comes back for the next order";
    GamePlayDataHandler::instance->file.record.curOrders[0].orderType = OrderTypeEnum::Ad;
    int offers = 0;
    AnalysisMgr::sink = [&](const std::string& event, auto&) { offers += event == "Ad_WaiterOrderFreeButtonShow"; };
    // Raising click directly skips the finger and its waits. Showing the same order three times
    // must report its offer once.
    for (int i = 0; i < 3; i++)                         // the same note again
        board->GetNode().FindBelow("board")->GetBelow<Button>()->click.Raise();
    EXPECT_EQ(offers, 1);
    EventMgr::watchRewardAdTotalNumberTodayArrive.Raise();
    Run(.1);
    for (Button* note : board->GetNode().FindBelow("board")->GetAllBelow<Button>())
        note->click.Raise();                            // orders that are gone have taken their notes along
    Run(.1);
    OrderSystemDataHandler::instance->UpdateAllOrder();
    // The orders have just been renewed and no frame has run since, so the note may still stand
    // for one that is gone; clicking it must do no harm.
    board->GetNode().FindBelow("board")->GetBelow<Button>()->click.Raise();            // before the board has noticed
    board->CloseWindow();
    Run(1.5);
    EXPECT_TRUE(app->scene.GetRoot().FindBelow("Postman"));
    EXPECT_FALSE(OrderSystemDataHandler::instance->HaveCourier());
}

}
