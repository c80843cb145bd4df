// The game behind its windows: whatever is tapped, however fast, is opened, bought and paid once.

#include "GameTest.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/PageHold.h"
#include "core/RemoteConfig.h"
#include "devtools/SampleWindows.h"
#include "effects/EffectMgr.h"
#include "engine/Figure.h"
#include "engine/Image.h"
#include "engine/Painter.h"
#include "engine/PixelImage.h"
#include "engine/Sound.h"
#include "guests/GuestGenMgr.h"
#include "kit/Beside.h"
#include "kit/Motions.h"
#include "materials/MaterialGatherMgr.h"
#include "materials/OrderSystemZone.h"
#include "park/DeviceMascot.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SceneProgressBubble.h"
#include "platform/InterstitialAdMgr.h"
#include "state/AnalysisMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/BottomButtonBar.h"
#include "ui/DeviceDetailWindow.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/Offer.h"
#include "ui/ParkShows.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "ui/QuickUpdateCanvas.h"
#include "ui/RedPoint.h"
#include "ui/TopBar.h"
#include "ui/UpgradeWindow.h"
#include "walkers/Guest.h"

namespace {

class Windows : public GameTest {};

// Reads a window as it is painted: which texts are cut, and which lie under what comes later
struct Reader
{
    struct Seen { std::string text; Box place; };

    bool Reaches(const Box&) const { return true; }

    bool operator()(Node& node, const Painter::State& state)
    {
        if (state.alpha < .5f || node.name == "fade")
            return false;
        auto visual = node.Get<Visual>();
        if (!visual || !visual->shown)
            return true;
        Box place = state.world * GetSeen(*visual);
        if (state.isClipped)
            place = place.Cut(state.clip);
        auto text = dynamic_cast<Text*>(visual);
        auto image = dynamic_cast<Image*>(visual);
        if (text && IsCut(*text))
            faults += "\n  cut: " + text->Get();
        if ((text && !text->Get().empty()) || (image && image->colour.a > .5f))
            for (const Seen& below : texts)
                if (Vec2 shared = place.Cut(below.place).Size(); shared.x > Most && shared.y > Most)
                    faults += "\n  covered: " + below.text + " by " + (text ? text->Get() : image->GetName());
        if (text && !text->Get().empty())
            texts.push_back({text->Get(), place});
        return true;
    }

    // It would take more lines than it has, even as small as it may get.
    static bool IsCut(const Text& text)
    {
        const TextStyle& style = text.GetStyle();
        float width = text.GetNode().GetSize().x, least = std::min(1.f, std::max(style.least / style.size, .8f));
        return width > 0 && text.HeightFor(width / least) > (float(style.lines) + .5f) * style.size * style.lead;
    }

    static constexpr float Most = 6;                    // letters fill less than their lines
    std::vector<Seen> texts;
    std::string faults;
};

TEST_F(Windows, EveryTextCanBeReadInEveryLanguage)
{
    int read = 0;
    AddSampleWindows();
    Give(ItemId::Coin, 9e7);
    Give(ItemId::Exp, 5000);
    Run(8);
    for (LanguageEnum language : AllOf<LanguageEnum>()) {
        LocalizationMgr::instance->SetLanguage(language);
        for (auto& [key, make] : WindowMgr::GetTemplates()) {
            auto window = Open<WindowBase>(key, 1.2);
            if (!window)
                continue;
            Reader reader;
            Painter::Walk(window->GetNode(), {}, reader);
            EXPECT_EQ(reader.faults, "") << NameOf(language) << " " << key;
            window->CloseWindow();
            Run(.4);
            read++;
        }
    }
    EXPECT_GT(read, 140);
}

TEST_F(Windows, EveryOneClosesOnceWhateverIsTapped)
{
    Give(ItemId::Coin, 5000);
    Give(ItemId::Exp, 300);
    Run(8);                                             // new buttons appear on the page
    int opened = 0, closed = 0, all = 0;
    EventMgr::windowOpen.Add(*GameUI::instance, [&](WindowBase&) { opened++; });
    EventMgr::windowClose.Add(*GameUI::instance, [&](WindowBase&) { closed++; });
    for (auto& [key, make] : WindowMgr::GetTemplates()) {
        SCOPED_TRACE(key);
        opened = closed = 0;
        auto window = Open<WindowBase>(key, .04);
        if (!window)
            continue;                                   // there was nothing to show
        std::vector<Ref<Button>> buttons;
        for (Button* button : window->GetNode().GetAllBelow<Button>())
            buttons.push_back(button);
        double coins = Coins();
        window->CloseWindow();
        window->CloseWindow();
        for (auto& button : buttons)
            if (button && closed == 0)
                Tap(*button);
        Run(4);
        EXPECT_EQ(opened, 0);
        EXPECT_EQ(closed, 1);
        EXPECT_GE(Coins(), coins) << "something was bought";
        EXPECT_LT(Coins(), coins + 300) << "more than guests pay in this time";
        EXPECT_FALSE(WindowMgr::instance->Find(key));
        EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
        all++;
    }
    EXPECT_GT(all, 8);
}

TEST_F(Windows, ASecondTapDoesNothing)
{
    const Button& behind = TopBar::instance->GetEvaluationBtn();
    Vec2 at = app->camera.CanvasToPixels(app->camera.WorldToCanvas(behind.GetNode().GetWorldPosition()));
    for (int taps = 0; taps < 3; taps++) {              // all within one frame
        app->input.Press(0, at);
        app->input.Release(0, at);
    }
    Run(.08);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 1);
    Tap(behind);
    Run(.5);
    ASSERT_TRUE(WindowMgr::instance->Find("EvaluationSystemWindow")) << "it did not close at once";
    Tap(behind);
    Run(.26);
    Tap(behind);
    Run(.5);
    EXPECT_FALSE(WindowMgr::instance->GetFront()) << "closed beside it, and not opened again";

    Open<WindowBase>("WarehouseWindow")->CloseWindow();
    Tap(behind);
    Run(.5);
    EXPECT_FALSE(WindowMgr::instance->GetFront()) << "it was still closing";
    ASSERT_TRUE(Open<WindowBase>("CongratulateGainPraiseWindow", .1));
    Tap(behind);
    Run(.5);
    EXPECT_TRUE(WindowMgr::instance->Find("CongratulateGainPraiseWindow"));
    EXPECT_FALSE(WindowMgr::instance->Find("EvaluationSystemWindow"));
    Tap(behind);
    EXPECT_TRUE(WindowMgr::instance->GetFront()) << "first it shows all";
    Tap(behind);
    EXPECT_FALSE(WindowMgr::instance->GetFront());
}

TEST_F(Windows, EachTapInTheParkIsHeardOnce)
{
    Owner listener;
    std::string heard;
    Sound::instance->asked.Add(listener, [&](const std::string& name) { heard += name + " "; });
    auto tap = [&](Vec2 place) {
        Vec2 pixels = app->camera.CanvasToPixels(app->camera.WorldToCanvas(place));
        app->input.Press(0, pixels);
        Run(.04);
        app->input.Release(0, pixels);
        Run(.04);
        return std::exchange(heard, "");
    };
    DeviceMascot& mascot = *DeviceMascot::instance;
    Vec2 yeti = mascot.object.GetNode().GetWorldPosition() + Vec2{0, .7f};
    Figure& figure = *mascot.object.GetFigures().front();
    float jump = figure.GetSkeleton().Find("2")->Seconds();
    double start = app->clock.Now();
    while (app->clock.Now() < start + jump - .3) {
        EXPECT_EQ(tap(yeti), "ClickMascot ");
        EXPECT_TRUE(figure.IsPlaying("2")) << "one jump, however often he is tapped";
        Run(.1);
    }
    Run(.25);
    EXPECT_FALSE(figure.IsPlaying("2"));

    Vec2 pixels = app->camera.CanvasToPixels(app->camera.WorldToCanvas(yeti));
    app->input.Press(0, pixels);
    Run(.04);
    WindowBase* window = Open<WindowBase>("UpgradeWindow");         // under the finger
    heard.clear();
    app->input.Release(0, pixels);
    Run(.04);
    EXPECT_EQ(heard, "");
    window->CloseWindow();
    Run(.5);
    heard.clear();

    const Node& mailBox = FindParkObject(parkObjIdEnum::MailBox)->GetNode();
    EXPECT_EQ(tap(mailBox.GetWorldPosition() + Vec2{0, .4f}), "CommonClick ");
    EXPECT_NE(mailBox.scale, Vec2(1, 1)) << "what is tapped gives way";
    EXPECT_EQ(tap({-8, -26}), "") << "nothing stands there";

    mascot.SetRemainClickChanceForTutorial(0);
    EXPECT_EQ(tap(yeti), "CommonClick ");
    Run(.5);
    EXPECT_TRUE(WindowMgr::instance->Find("DeviceMascotHandFlushWindow"));
}

TEST_F(Windows, OfflineCoinsAreTakenOnce)
{
    OfflineProfitDataHandler& profit = *OfflineProfitDataHandler::instance;
    profit.UpdateData(3600);
    auto window = Open<WindowBase>("OfflineProfitWindow");
    ASSERT_TRUE(window);
    std::vector<Button*> buttons = window->GetNode().FindBelow("buttons")->GetAllBelow<Button>();
    ASSERT_EQ(buttons.size(), 2u) << "after an hour an advert doubles them";
    double coins = Coins(), due = profit.GetMoneyValue();
    ASSERT_GT(due, 1000);
    for (int i = 0; i < 3; i++)
        Tap(*buttons[0]);
    buttons[1]->click.Raise();
    Run(5);
    EXPECT_NEAR(Coins(), coins + due, 200);
    EXPECT_FALSE(profit.IsOwed());

    profit.UpdateData(3600);
    window = Open<WindowBase>("OfflineProfitWindow");
    ASSERT_TRUE(window);
    profit.OfflineAddMoney(false);                      // by somebody else
    Tap(*window->GetNode().FindBelow("buttons")->GetBelow<Button>());
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->Find("OfflineProfitWindow")) << "nothing else closes it";
}

TEST_F(Windows, WhatWaitsForThePageComesInItsOrder)
{
    std::string order;
    auto wait = [&](MainPageOccupyActionType type, char sign, bool isDelayed = false) {
        MainPageOccupyMgr::instance->AddActionToQueue(type, [&order, sign] { order += sign; }, isDelayed);
    };
    PageHold first(GameUI::instance->GetNode()), second(GameUI::instance->GetNode());
    wait(MainPageOccupyActionType::Tutorial, 't', true);
    wait(MainPageOccupyActionType::NoOccupy, 'n');
    wait(MainPageOccupyActionType::UnlockRightBottomBtnEffect, 'b');
    Run(1);
    first.Release();
    Run(1);
    EXPECT_EQ(order, "") << "who holds the page twice lets go twice";

    isInHotSell = true;
    second.Release();
    Run(.4);
    EXPECT_EQ(order, "");
    Run(.2);
    EXPECT_EQ(order, "n");
    isInHotSell = false;
    EventMgr::hotSellStateChange.Raise(false);
    Run(.2);
    EXPECT_EQ(order, "nbt");

    // An action that takes the page stops the others.
    PageHold taken;
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::UnlockRightBottomBtnEffect, [&] {
        taken = PageHold(GameUI::instance->GetNode());
    });
    wait(MainPageOccupyActionType::Tutorial, 'T');
    Run(1);
    EXPECT_EQ(order, "nbt");
    taken.Release();
    Run(1);
    EXPECT_EQ(order, "nbtT");
}

TEST_F(Windows, NothingBeginsBeforeTheLastShowHasEnded)
{
    bool isTaught = false;
    Prop first = GameUI::instance->LockFullScreen(), second = GameUI::instance->LockFullScreen();
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::Tutorial, [&] { isTaught = true; });
    first = {};
    Run(2);
    Tap(TopBar::instance->GetEvaluationBtn());
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->GetFront());
    EXPECT_FALSE(isTaught);
    Run(10);                                            // the other one is forgotten
    EXPECT_TRUE(isTaught);
    Tap(TopBar::instance->GetEvaluationBtn());
    Run(1);
    EXPECT_TRUE(WindowMgr::instance->GetFront());
}

// What opens over the park isn't a window, but a lesson would lead away from under it all the same.
TEST_F(Windows, LessonsWaitForTheListsOverThePark)
{
    for (Button* opens : {&BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial(),
                          &PraiseAndProfitStateMgr::instance->GetButton()}) {
        bool isTaught = false;
        opens->click.Raise();
        Run(1);
        MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::Tutorial, [&] { isTaught = true; });
        Run(2);
        EXPECT_FALSE(isTaught);
        for (const char* name : {"ConvenientUpgradeDialog", "ProfitDialog"})
            if (Node* list = GameUI::instance->page.Find(name))
                list->Find("veil")->Get<Touchable>()->click.Raise();
        Run(1);
        EXPECT_TRUE(isTaught);
    }
}

TEST_F(Windows, AnAreaIsBoughtByTaps)
{
    Tap(BottomButtonBar::instance->GetUpgradeBtnForTutorial());
    Run(.3);
    auto window = dynamic_cast<UpgradeWindow*>(WindowMgr::instance->Find("UpgradeWindow"));
    ASSERT_TRUE(window);
    Tap(window->GetTagBtn(UpgradeWindow::Areas));
    Button* unlock = window->GetUnlockBtnOfZone(parkObjIdEnum::SkiLowZone);
    ASSERT_TRUE(unlock);
    ItemDataHandler::instance->SpendItem(BigNumItemData{ItemId::Coin, Coins()});
    EventMgr::coinChange.Raise();
    Tap(*unlock);
    EXPECT_FALSE(ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum::SkiLowZone)) << "it costs more than nothing";

    Give(ItemId::Coin, 100);
    double coins = Coins();
    Run(.1);
    Tap(*unlock);
    EXPECT_TRUE(ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum::SkiLowZone));
    EXPECT_NEAR(Coins(), coins - 30, 15);
    EXPECT_FALSE(WindowMgr::instance->Find("UpgradeWindow"));

    for (int i = 0; i < 20 && !WindowMgr::instance->Find("CongratulateUnlockZoneWindow"); i++)
        Run(1);
    WindowBase* page = WindowMgr::instance->Find("CongratulateUnlockZoneWindow");
    ASSERT_TRUE(page) << "the park shows it first";
    page->CloseWindow();
    Run(4);
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
}

TEST_F(Windows, TheNextUpgradeOfABuildingIsOneTapAway)
{
    constexpr parkObjIdEnum Gates = parkObjIdEnum::BuildingTicket;
    PropertyIdEnum property = BuildingConfigMgr::instance->GetBuildingConfig(Gates)->canUpgradeProperty.front();
    auto level = [property] { return BuildingDataHandler::instance->GetBuildingPropertyLevel(Gates, property); };
    Give(ItemId::Coin, 1e6);
    Give(ItemId::Exp, 300);
    Run(8);
    int before = level();
    BuyProperty(Gates, property);
    Run(4);
    ASSERT_TRUE(QuickUpdateCanvas::instance);
    Tap(*QuickUpdateCanvas::instance->GetItem(property));
    EXPECT_EQ(level(), before + 2);
    Run(12);
    EXPECT_FALSE(QuickUpdateCanvas::instance) << "who taps nothing plays on";
}

TEST_F(Windows, ButtonsThatAreFoldedAwayStillTellThatSomethingWaits)
{
    Give(ItemId::Exp, 300);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    Run(12);                                            // orders stand in front, materials and hunts in the column
    const RedPoint& folded = *GameUI::instance->bottom.FindBelow("more")->GetBelow<RedPoint>();
    EXPECT_TRUE(folded.IsShowNow()) << "the first hunts are free";
    for (RedPointPos pos : {RedPointPos::MaterialZoneMainPageButton, RedPointPos::HaveFreeTreasureHuntTimes})
        EventMgr::RedPointClearEvent.Raise(pos);
    EXPECT_FALSE(folded.IsShowNow());
    EveryDayStorageDataHandler::newDay.Raise();
    EXPECT_TRUE(folded.IsShowNow()) << "a morning in the open park may bring new ones";
}

TEST_F(Windows, AMorningLightsRedPointsAgain)
{
    Give(ItemId::Exp, 300);
    Run(12);
    const RedPoint& gift = *GameUI::instance->top.Find("shop")->GetBelow<RedPoint>();
    EXPECT_TRUE(gift.IsShowNow());
    ShopDataHandler::instance->TryGetEveryDayFreeDiamond();
    EXPECT_FALSE(gift.IsShowNow());
    EveryDayStorageDataHandler::instance->file.record.lastSaveYear--;
    Run(2);
    EXPECT_TRUE(gift.IsShowNow());
}

TEST_F(Windows, AMaterialBuildingIsOpenedThenLeadsInside)
{
    Give(ItemId::Exp, 108);
    auto forest = MaterialGatherMgr::instance->GetGatherMaterialArchitectureByType(MaterialZoneIdEnum::GlacierForest);
    Ref<Node> rails = app->scene.GetRoot().FindBelow("NotUnlockGlacierForest");
    EXPECT_TRUE(rails);
    forest->OnClick();
    Run(2);
    forest->OnClick();                                  // waits until it stands there
    EXPECT_FALSE(WindowMgr::instance->Find("GatherMaterialWindow"));
    Run(8);
    EXPECT_FALSE(rails);
    WindowBase* window = WindowMgr::instance->Find("GatherMaterialWindow");
    ASSERT_TRUE(window);
    Tap(*window->GetNode().FindBelow("slot")->Get<Button>());
    EXPECT_TRUE(MaterialDataHandler::instance->IsWorking(MaterialZoneIdEnum::GlacierForest));
    MaterialDataHandler::instance->TryCompleteMaterialForced(MaterialZoneIdEnum::GlacierForest);
    Run(.5);
    EXPECT_EQ(forest->building.GetLook(), 2) << "a heap of logs lies there";
    Tap(*window->GetNode().FindBelow("pit")->Get<Button>());
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(51000), 1);
    window->CloseWindow();
    Run(4);                                             // the main page shows its new button
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
}

TEST_F(Windows, AnOrderIsDeliveredAndSomebodyLeavesWithIt)
{
    Give(ItemId::Exp, 108);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    Give(ItemId::Exp, 20);
    for (int material = 51000; material < 51015; material++)
        Give(material, 20);
    OrderSystemZone& office = *OrderSystemZone::instance;
    office.OnClick();                                   // it lies under snow
    Run(8);
    EXPECT_FALSE(WindowMgr::instance->Find("OrderSystemWindow"));
    office.OnClick();
    Run(.6);
    WindowBase* board = WindowMgr::instance->Find("OrderSystemWindow");
    ASSERT_TRUE(board);
    Tap(*board->GetNode().FindBelow("order")->GetBelow<Button>());
    Run(.8);
    WindowBase* reward = WindowMgr::instance->Find("GuestUpgradeWindow");
    ASSERT_TRUE(reward);
    double coins = Coins();
    const Button& take = *reward->GetNode().FindBelow("buttons")->GetBelow<Button>();
    Tap(take);
    EXPECT_GT(Coins(), coins);
    EXPECT_EQ(GamePlayDataHandler::instance->file.record.orderFinishedTimes, 1);
    Run(.8);
    board = WindowMgr::instance->Find("OrderSystemWindow");
    ASSERT_TRUE(board) << "it comes back for the next order";
    GamePlayDataHandler::instance->file.record.curOrders[0].orderType = OrderTypeEnum::Ad;
    int offers = 0;
    AnalysisMgr::sink = [&](const std::string& event, auto&) { offers += event == "Ad_WaiterOrderFreeButtonShow"; };
    for (int i = 0; i < 3; i++)                         // the same note again
        board->GetNode().FindBelow("board")->GetBelow<Button>()->click.Raise();
    AnalysisMgr::sink = [](auto&&...) {};
    EXPECT_EQ(offers, 1);
    EventMgr::watchRewardAdTotalNumberTodayArrive.Raise();
    Run(.1);
    for (Button* note : board->GetNode().FindBelow("board")->GetAllBelow<Button>())
        note->click.Raise();                            // those that are gone took their notes along
    Run(.1);
    OrderSystemDataHandler::instance->UpdateAllOrder();
    board->GetNode().FindBelow("board")->GetBelow<Button>()->click.Raise();            // before the board has looked
    board->CloseWindow();
    Run(1.5);
    EXPECT_TRUE(app->scene.GetRoot().FindBelow("Postman"));
    EXPECT_FALSE(OrderSystemDataHandler::instance->HaveCourier());
}

TEST_F(Windows, ATiredMascotIsStrongAfterABreak)
{
    DeviceMascot& mascot = *DeviceMascot::instance;
    for (int i = 0; i < 11; i++)
        mascot.OnClick();
    Run(.4);
    WindowBase* window = WindowMgr::instance->Find("DeviceMascotHandFlushWindow");
    ASSERT_TRUE(window) << "the last tap finds it tired";
    Button& rest = *window->GetNode().FindBelow("buttons")->GetBelow<Button>();
    Tap(rest);
    Run(.3);
    EXPECT_FALSE(WindowMgr::instance->Find("MockAd")) << "one more was still for the mascot";
    Tap(rest);
    Run(5);
    EXPECT_EQ(mascot.GetRemainClickCount(), 30);
    EXPECT_EQ(MascotDataHandler::instance->GetRemainWatchAdTime(), 9);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
}

// Stars that bring praise and losses cross each other: in the end the strip shows what there is.
TEST_F(Windows, ThePraiseStripEndsOnWhatThereIs)
{
    const std::vector<std::vector<float>> Changes = {{81, 3, -5, -1, 3}, {50, 3, -18}, {39, -1, 3, -3, 3}, {97, 3}, {100, -61},
                                                  {50, 0, 0, 4}, {50, 0, 0, 0, 0, 0, 0, 0, -4}};
    PraiseDataHandler& praise = *PraiseDataHandler::instance;
    const Node& strip = *GameUI::instance->GetNode().FindBelow("praise");
    const Image* bar = strip.FindBelow("bar_green")->Get<Image>();
    for (const std::vector<float>& changes : Changes) {
        praise.AddPraise(-GameConfig::maxPraise);
        for (float change : changes) {
            praise.AddPraise(change);
            if (change > 0)
                PraiseAndProfitStateMgr::instance->ShowPraiseValueRiseEffect(false);
            Run(.3);
        }
        Run(5);
        std::string paid = std::to_string(std::lround(praise.GetCurPraiseValueParkProfitTimes() * 100)) + "% ";
        EXPECT_TRUE(strip.GetBelow<Text>()->Get().starts_with(paid)) << "at " << praise.GetPraiseValue();
        EXPECT_EQ(bar->amount, PraiseAndProfitStateMgr::TransformPraiseToContinuous(praise.GetPraiseValue()));
    }
}

TEST_F(Windows, WhoBuysAnAreaSeesItOpenWhateverHeTapsMeanwhile)
{
    Give(ItemId::Coin, 1e6);
    Give(ItemId::Exp, 200);
    Run(30);                                            // new buttons are presented
    auto* window = Open<UpgradeWindow>("UpgradeWindow");
    Tap(*window->GetUnlockBtnOfZone(parkObjIdEnum::SkiLowZone));
    for (int i = 0; i < 20; i++) {
        Tap(*TopBar::instance->GetNode().FindBelow("add")->Get<Button>());
        Tap(BottomButtonBar::instance->GetUpgradeBtnForTutorial());
    }
    Run(5);
    ASSERT_TRUE(WindowMgr::instance->GetFront());
    EXPECT_EQ(WindowMgr::instance->GetFront()->GetKey(), "CongratulateUnlockZoneWindow");
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 1);
}

TEST_F(Windows, AVipLeavesTheShopWithAShow)
{
    EXPECT_FALSE(ShopDataHandler::instance->IsShopUnlocked());
    Give(ItemId::Exp, 200);
    EXPECT_TRUE(ShopDataHandler::instance->IsShopUnlocked());
    ASSERT_TRUE(Open<WindowBase>("ShopWindow"));
    WindowBase* window = Open<WindowBase>("ShopVIPWindow");
    ASSERT_TRUE(window);
    Button& get = *window->GetNode().FindBelow("buttons")->GetBelow<Button>();
    for (int i = 0; i < 3; i++)
        Tap(get);
    Run(1);
    EXPECT_EQ(ItemDataHandler::instance->GetOwnDiamond(), 50);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0) << "the shop closes, too";
    Node& root = app->scene.GetRoot();
    EXPECT_TRUE(root.FindBelow("ShopVIPGainEffect"));
    Run(6);
    EXPECT_FALSE(root.FindBelow("ShopVIPGainEffect"));
}

TEST_F(Windows, TheOpenShopFollowsANewDay)
{
    ShopDataHandler& shop = *ShopDataHandler::instance;
    Give(ItemId::Diamond, 1000);
    shop.DeliverVipPrivilege();
    Run(8);
    shop.CheckAndDeliverVipEveryDayGift();
    ASSERT_TRUE(shop.TryPayNoAdCard(3));
    auto window = Open<WindowBase>("ShopWindow");
    ASSERT_TRUE(window);
    auto count = [&](const std::string& text) {
        return std::ranges::count(window->GetNode().GetAllBelow<Text>(), text, &Text::Get);
    };
    auto collect = count(GetText("Common_Collect"));
    EXPECT_EQ(count(GetText("Common_SoldOut")), 1);
    EveryDayStorageDataHandler::instance->file.record.lastSaveYear--;
    Run(2);
    EXPECT_EQ(count(GetText("Common_SoldOut")), 0);
    EXPECT_EQ(count(GetText("Common_Collect")), collect + 1) << "the gift of the day";
}

TEST_F(Windows, TheGameMayEndWhileAPhotoIsRubbed)
{
    GameUI::instance->page.AddChild("photo").Add<PixelImage>("ui/icon_coin");
    app->Shoot("");                                     // what it left behind shows with --sanitize
}

TEST_F(Windows, ThingsComeBackToTheirSizeHoweverTheyAreTapped)
{
    Node& node = GameUI::instance->page.AddChild("tapped");
    node.size = {100, 100};
    Button& button = node.Add<Button>();
    int taps = 0;
    button.click.Add(node, [&] { taps++; });
    for (float pause : {.02f, .1f, .2f, .28f}) {
        Pop(node);
        Run(pause);
        Tap(button);
        Run(.06);
        Swell(node);
        Run(pause);
        Tap(button);
        Tap(button);
        Run(2);
        EXPECT_NEAR(node.scale.x, 1, .001f) << "tapped after " << pause;
    }
    EXPECT_EQ(taps, 12);
}

TEST_F(Windows, WhatIsKnockedAtKeepsItsSizeAndThatOfItsRider)
{
    ParkObject& horse = *FindParkObject(parkObjIdEnum::RockingHorse1);
    Guest& rider = Guest::Create(GuestGenMgr::instance->GetNode(), 10001, horse.GetNode().GetWorldPosition());
    auto knock = [&] {
        Squash(horse.GetNode());
        Run(.06);
    };
    knock();
    rider.SetParent(horse.GetNode(), {});
    Run(1);
    knock();
    rider.SetParentToOrigin();
    EXPECT_EQ(rider.GetNode().scale, Vec2(1, 1));
    Run(1);
    horse.SetLook(0);
    knock();
    horse.ChangeLook(1, 1);                             // it drops into its place
    Run(3);
    EXPECT_NEAR(horse.GetNode().scale.y, 1, .001f);
}

TEST_F(Windows, AnEmptiedBubbleComesBackEmpty)
{
    SceneProgressBubble& bubble = SceneProgressBubble::Create(*FindParkObject(parkObjIdEnum::MailBox), {}, "coin");
    bubble.Show(1);
    Run(.1);
    bubble.Hide();
    Run(1);
    bubble.Show(.1f);
    Run(.02);
    EXPECT_LE(bubble.GetNode().FindBelow("bubble_fill")->Get<Image>()->amount, .1f);
}

TEST_F(Windows, WhatTheDayHadRefusedIsOfferedAgainInTheMorning)
{
    MaterialDataHandler& materials = *MaterialDataHandler::instance;
    Give(ItemId::Exp, 108);
    materials.TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    ASSERT_TRUE(materials.TryStartGatherMaterial(51000));
    Run(12);                                            // the main page shows its new buttons
    for (const char* key : {"ResidentAdWindow", "GoTreasureHuntWindow", "GatherMaterialWindow",
                            "DeviceMascotHandFlushWindow"}) {
        ResidentAdDataHandler::instance->ProcessWatchAdSucc();          // the first one is free
        while (TreasureHuntDataHandler::instance->TryUseFreeStartOneTime()) {}
        EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(GameConfig::everyDaySeeRewardAdMaxTime);
        EveryDayStorageKey::forcedRewardGlacierForestZoneMaterialTimes.Set(GameConfig::materialForcedRewardMaxTimesEveryDay);
        WindowBase* window = Open<WindowBase>(key);
        ASSERT_TRUE(window);
        EXPECT_TRUE(window->GetNode().GetAllBelow<AdButtonFunction>().empty()) << key;
        EveryDayStorageDataHandler::instance->file.record.lastSaveYear--;
        Run(2);
        EXPECT_FALSE(window->GetNode().GetAllBelow<AdButtonFunction>().empty()) << key;
        window->CloseWindow();
        Run(1);
    }
}

TEST_F(Windows, AdvertsAreCountedEachTimeAndToldOnceInFiveSeconds)
{
    using enum AdBtnPosEnum;
    Give(ItemId::Exp, 50);
    std::string told;
    AnalysisMgr::sink = [&](const std::string& event, const std::string&) {
        if (event.find("Watch") != event.npos)
            told += event + " ";
    };
    int heard = 0, paid = 0;
    EventMgr::watchAdSuccessEvent.Add(*GameUI::instance, [&](AdBtnPosEnum) { heard++; });
    auto watch = [&](AdBtnPosEnum position) {
        AdMgr::instance->WatchRewardAd(position, [&] { paid++; }, [] {});
    };
    Run(100);
    EXPECT_LE(InterstitialAdMgr::instance->GetCdTime(), 80);
    for (AdBtnPosEnum position : {AddStar, AddStar, Airplane}) {
        watch(position);
        Run(3.2);
    }
    EXPECT_EQ(paid, 3);
    EXPECT_EQ(heard, 2);
    EXPECT_EQ(UserDataHandler::instance->GetUserSeeTime(), 3);
    EXPECT_GT(InterstitialAdMgr::instance->GetCdTime(), 230) << "who has just seen one is left in peace for longer";

    TarvikSdkMgr::instance->GetBridge().advertsBreakOff = true;
    watch(SupplyOrder);
    Run(.1);
    GamePlayDataHandler::instance->file.record.isVipPrivilege = true;
    watch(GuestUpgradeDouble);
    AnalysisMgr::sink = [](auto&&...) {};
    EXPECT_EQ(paid, 4);
    EXPECT_EQ(heard, 3);
    EXPECT_EQ(EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Get(), 4);
    EXPECT_EQ(told, "WatchAd_AddStar WatchAdSucc_AddStar adWatch WatchAd_AddStar adWatch WatchAd_Airplane "
                    "WatchAdSucc_Airplane adWatch WatchAd_SupplyOrder WatchAdFail_SupplyOrder adWatch "
                    "WatchAd_GuestUpgradeDouble WatchVipAdSucc_GuestUpgradeDouble ");
}

TEST_F(Windows, AfterEachAdvertTheNextOneIsReady)
{
    Run(3);
    int paid = 0;
    for (int i = 0; i < 12; i++) {
        AdMgr::instance->WatchRewardAd(AdBtnPosEnum::None, [&] { paid++; }, [] {});
        Run(3.2);
    }
    EXPECT_EQ(paid, 12);
}

TEST_F(Windows, AdvertsThatNobodyAskedForComeWhereTheyAreSwitchedOn)
{
    const InterstitialAdMgr& pauses = *InterstitialAdMgr::instance;
    std::string seen;
    auto visitTasks = [&] {
        WindowBase* tasks = Open<WindowBase>("MainTaskWindow");
        seen = GameUI::instance->GetNode().Find("BannerAd") ? "banner " : "";
        tasks->CloseWindow();
        EffectMgr::instance->PlayFlyCoinToCoinUIEffect(Vec2());
        Run(1.1);
        EXPECT_FALSE(WindowMgr::instance->Find("InterstitialAd")) << "it would hide what was earned";
        Run(1.4);
        seen += GameUI::instance->GetNode().Find("BannerAd") ? "still " : "";
        WindowBase* advert = WindowMgr::instance->Find("InterstitialAd");
        if (!advert)
            return;
        seen += "advert ";
        EXPECT_FALSE(advert->GetNode().GetBelow<Button>()) << "it can't be closed at once";
        Run(2.5);
        Tap(*advert->GetNode().GetBelow<Button>());
        Run(.5);
    };
    Give(ItemId::Exp, 50);
    Run(200);
    visitTasks();
    EXPECT_EQ(seen, "");

    RemoteConfig::Set({{"Banner", "1"}, {"Interstitial", "1"}, {"InterstitialCD", "60"}, {"InterstitialFinalCD", "90"},
                       {"InterstitialEveryDayTimes", "2"}});
    EXPECT_EQ(pauses.GetCdTime(), 60) << "from the first countdown on";
    Run(30);
    visitTasks();
    EXPECT_EQ(seen, "banner ");
    Run(30);
    visitTasks();
    EXPECT_EQ(seen, "banner advert ");
    TarvikSdkMgr::instance->GetBridge().advertsBreakOff = true;
    Run(61);
    visitTasks();
    EXPECT_EQ(seen, "");
    TarvikSdkMgr::instance->GetBridge().advertsBreakOff = false;
    Run(91);
    EXPECT_TRUE(WindowMgr::instance->Find("InterstitialAd")) << "this one is due";
    Run(4);
    Tap(*WindowMgr::instance->Find("InterstitialAd")->GetNode().GetBelow<Button>());
    Run(.1);
    EXPECT_EQ(UserDataHandler::instance->GetSeeInterstitialAdTime(), 2);
    Run(100);
    EXPECT_FALSE(WindowMgr::instance->Find("InterstitialAd")) << "enough for today";
    EXPECT_EQ(pauses.GetFinalCdTime(), 0);
    GamePlayDataHandler::instance->file.record.isVipPrivilege = true;
    visitTasks();
    EXPECT_EQ(seen, "");
    RemoteConfig::Set({});
}

TEST_F(Windows, AMachineThatSleptFindsCoinsAndANewDay)
{
    using EveryDayStorageKey::jokerTodaySuccessTimes;
    jokerTodaySuccessTimes.Set(3);
    for (int minutes : {20, 7 * 24 * 60}) {             // the second time with the window open
        WallClock::Set(WallClock::UtcMilliseconds() + minutes * 60000ll);
        Run(4);
        WindowBase* window = WindowMgr::instance->Find("OfflineProfitWindow");
        ASSERT_TRUE(window);
        std::string due = BigNumber(OfflineProfitDataHandler::instance->GetMoneyValue()).GetShowString();
        EXPECT_EQ(std::ranges::count(window->GetNode().GetAllBelow<Text>(), due, &Text::Get), 1) << due;
    }
    EXPECT_EQ(jokerTodaySuccessTimes.Get(), 0);
    WallClock::Reset();
}

TEST_F(Windows, AnotherLanguageStartsTheGameAgain)
{
    int starts = 0;
    Outside::startAgain = [&] { starts++; };
    for (size_t answer : {0, 1}) {
        EXPECT_EQ(UserDataHandler::instance->GetCurLanguage(), LanguageEnum::en) << "only asked";
        ASSERT_TRUE(Open<WindowBase>("LanguageSettingWindow"));
        std::vector<Button*> languages = WindowMgr::instance->GetFront()->GetNode().GetAllBelow<Button>();
        for (Button* language : languages)
            if (Text* name = language->GetNode().GetBelow<Text>(); name && name->Get() == "繁體中文")
                Tap(*language);
        Run(1);
        WindowBase* window = WindowMgr::instance->Find("LanguageChangeWindow");
        ASSERT_TRUE(window);
        Tap(*window->GetNode().FindBelow("buttons")->GetAllBelow<Button>()[answer]);
        Run(1);
    }
    EXPECT_EQ(starts, 1);
    EXPECT_EQ(UserDataHandler::instance->GetCurLanguage(), LanguageEnum::tc);
    Outside::startAgain = [] {};
}

TEST_F(Windows, StartingOverLeavesNothing)
{
    MainDataHandler::instance->SaveNow();
    ASSERT_TRUE(Files::Exists("Storage/svr"));
    ASSERT_TRUE(Open<WindowBase>("MainSettingWindow"));
    WindowBase* window = Open<WindowBase>("GameDataResetConfirmWindow");
    ASSERT_TRUE(window);
    std::vector<Button*> answers = window->GetNode().FindBelow("buttons")->GetAllBelow<Button>();
    Tap(*answers[0]);
    Run(3);
    EXPECT_TRUE(Files::Exists("Storage/svr")) << "thought better of it";

    int starts = 0;
    Outside::startAgain = [&] { starts++; };
    window = Open<WindowBase>("GameDataResetConfirmWindow");
    Tap(*window->GetNode().FindBelow("buttons")->GetAllBelow<Button>()[1]);
    app->quitting.Raise();
    EXPECT_FALSE(Files::Exists("Storage/svr"));
    EXPECT_EQ(starts, 1);
    Outside::startAgain = [] {};
}

TEST_F(Windows, AClosedAreaSaysWhatOpensIt)
{
    const MapLot& lot = *std::ranges::find(ParkMap::Get().locked, "FoodZone", &MapLot::zone);
    auto tap = [&] {
        Vec2 sign{lot.x, lot.y + .5f};
        InputTargetCamera::instance->SetPos(sign);
        Run(1);
        Vec2 pixels = app->camera.CanvasToPixels(app->camera.WorldToCanvas(sign));
        app->input.Press(0, pixels);
        Run(.04);
        app->input.Release(0, pixels);
        Run(.2);
    };
    auto says = [&](const std::string& text) {
        return std::ranges::any_of(app->scene.GetRoot().GetAllBelow<Text>(),
                                   [&](const Text* shown) { return shown->Get().find(text) != std::string::npos; });
    };
    tap();
    EXPECT_TRUE(says("opens at 26 experience"));
    Give(ItemId::Exp, 26);
    Run(8);
    tap();
    EXPECT_TRUE(says("tap Upgrade to open it"));
}

TEST_F(Windows, WhatIsFreeCostsNoCard)
{
    Give(ItemId::AdCard, 2);
    for (bool showsAdvert : {false, true}) {
        int given = 0;
        Button& button = PutButton(GameUI::instance->top, {}, {375, 600}, 200);
        AddOffer(button, {.grant = [&given] { return ++given > 0; }, .showsAdvert = showsAdvert});
        button.click.Raise();
        EXPECT_EQ(given, 1);
        EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), showsAdvert ? 1 : 2);
        button.GetNode().Destroy();
    }
}

TEST_F(Windows, MessagesAtOnceStandAboveEachOther)
{
    for (const char* text : {"first", "second\nwith another line", "third", "third"}) {   // told twice, read once
        WindowMgr::instance->ShowToast(text);
        Run(.06);
    }
    Run(.3);
    std::vector<float> edges;                           // upper and lower ones, downwards
    for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
        if (Node& toast = *text->GetNode().GetParent(); toast.name == "toast")
            for (float y : {toast.GetRectangle().max.y, toast.GetRectangle().min.y})
                edges.push_back(toast.ToWorld({0, y}).y);
    ASSERT_EQ(edges.size(), 6u);
    EXPECT_TRUE(std::ranges::is_sorted(edges, std::greater())) << testing::PrintToString(edges);
}

TEST_F(Windows, MessagesLeaveTheTitleOfALowWindowInSight)
{
    WindowBase* window = Open<WindowBase>("GatherMaterialWindow");
    WindowMgr::instance->ShowToast("a message");
    Run(.3);
    const Node& ribbon = *window->GetNode().Find("body/column/ribbon");
    for (Text* text : app->scene.GetRoot().GetAllBelow<Text>())
        if (Node& toast = *text->GetNode().GetParent(); toast.name == "toast") {
            EXPECT_GT(toast.ToWorld(toast.GetRectangle().min).y, ribbon.ToWorld(ribbon.GetRectangle().max).y);
        }
}

TEST_F(Windows, NothingCanBeTappedWhileAServiceWorksForThePlayer)
{
    auto opens = [this] {
        Run(.1);
        Tap(*GameUI::instance->bottom.FindBelow("upgradeButton")->Get<Button>());
        Run(.6);
        WindowBase* window = WindowMgr::instance->Find("UpgradeWindow");
        if (window)
            window->CloseWindow();
        Run(.6);
        return window != nullptr;
    };
    WindowMgr::instance->ShowLoadingMask();
    EXPECT_FALSE(opens());
    WindowMgr::instance->HideLoadingMask();
    EXPECT_TRUE(opens());
    WindowMgr::instance->ShowLoadingMask(2);
    EXPECT_FALSE(opens());
    Run(1);
    EXPECT_TRUE(opens()) << "the time is over";
}

TEST_F(Windows, OffersStandBesideTheUnfoldedMenuOnAnyScreen)
{
    GamePlayDataHandler::instance->UnlockAllParkObj();
    TutorialDataHandler::instance->RecordTutorialPass("treasureHunt");
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    park.isUnlockMaterialSystem = park.isUnlockOrderSystem = park.isUnlockTreasureHunt = true;
    const struct { Vec2 screen; bool isNew; } Cases[] = {
        {{750, 1334}, true}, {{900, 1200}, true}, {{750, 1334}, false}, {{900, 1200}, false}};     // or the window changes
    for (auto [screen, isNew] : Cases) {
        app->camera.SetPixels(screen);
        if (isNew)
            app->scene.Load("Game");
        Run(1);
        Node& menu = *GameUI::instance->bottom.Find("rightBottom/column");
        if (isNew)
            Tap(*menu.Find("more")->Get<Button>());
        Run(1);
        Box column = menu.Find("dock")->GetRectangle();
        for (const char* name : {"shop", "crown", "residentAd", "deal"}) {
            const Node& offer = *GameUI::instance->top.Find(name);
            Vec2 corner = menu.Find("dock")->ToLocal(offer.ToWorld({offer.GetRectangle().max.x, offer.GetRectangle().min.y}));
            EXPECT_TRUE(corner.x <= column.min.x || corner.y >= column.max.y) << name << " on " << screen.y;
        }
    }
}

TEST_F(Windows, TopAndBottomKeepClearOfRoundCornersAlsoWhenThePhoneIsTurned)
{
    const Node& page = GameUI::instance->page;
    for (const char* name : {"topBar", "shop", "upgradeButton"}) {
        const Node* part = page.FindBelow(name);
        bool isLow = name == std::string("upgradeButton");
        auto getDepth = [&](Vec2 screen) {
            app->camera.SetPixels(screen);
            Run(.1);
            float height = app->camera.WorldToCanvas(part->GetWorldPosition()).y;
            return app->camera.GetCanvasSize().y / 2 + (isLow ? height : -height);
        };
        float usual = getDepth({750, 1334}), onLong = getDepth({750, 1624});
        EXPECT_GT(GetTopGap(), 0);
        EXPECT_NEAR(onLong, usual + (isLow ? GetBottomGap() : GetTopGap()), 1);
        EXPECT_NEAR(getDepth({750, 1334}), usual, 1);
    }
}

TEST_F(Windows, APageFitsAlsoWhenThePhoneIsTurned)
{
    WindowBase* hunt = Open<WindowBase>("TreasureHuntWindow");
    ASSERT_TRUE(hunt);
    for (Vec2 screen : {Vec2{900, 1200}, Vec2{750, 1500}}) {
        app->camera.SetPixels(screen);
        Run(.1);
        EXPECT_NEAR(hunt->GetNode().Find("body")->scale.y * 1334, std::min(app->camera.GetCanvasSize().y, 1334.f), 1);
    }
}

TEST_F(Windows, WhatADeviceStillCostsFollowsTheCoins)
{
    const DeviceConfig& next = *DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, 2);
    auto says = [&](double missing) {
        std::string text = GetText("UI_DeviceDetail_CoinsShort", {std::to_string(int(missing))});
        return std::ranges::any_of(app->scene.GetRoot().GetAllBelow<Text>(),
                                   [&](const Text* shown) { return shown->Get() == text; });
    };
    double price = next.GetUnlockCoin().GetDoubleValue();
    ItemDataHandler::instance->SpendItem(BigNumItemData::GetCoin(Coins()));
    Give(ItemId::Coin, price - 2 * GamePlayDataHandler::instance->GetEveryMinuteProfit().GetDoubleValue());
    Give(ItemId::Coin, std::floor(Coins()) + .6 - Coins());
    ShowDeviceDetail(next);
    Run(.1);
    EXPECT_TRUE(says(price - std::floor(Coins()))) << "as the player would reckon";
    Give(ItemId::Coin, 7);
    EXPECT_TRUE(says(price - std::floor(Coins())));
}

// An hour's income is less than the last digit of the number.
TEST_F(Windows, AFullPurseStillMoves)
{
    auto shows = [](const std::string& text) {
        return std::ranges::any_of(TopBar::instance->GetNode().GetAllBelow<Text>(),
                                   [&](const Text* one) { return one->Get() == text; });
    };
    const struct { double coins; const char *number, *rest; } Steps[] = {
        {9.9e8, "990m", ""}, {1.7439e9, "1.74b", "+3.9m"}, {1.7488e9, "1.74b", "+8.8m"}, {1.7532e9, "1.75b", "+3.2m"}};
    for (auto& step : Steps) {
        while (step.coins - Coins() > 5e7)
            Give(ItemId::Coin, 5e7);
        Give(ItemId::Coin, step.coins + 100 - Coins());
        Run(.6);
        EXPECT_TRUE(shows(step.number)) << step.number;
        EXPECT_TRUE(shows(step.rest)) << step.number << step.rest;
    }
}

TEST_F(Windows, ABoostMayEndBeforeTheEyesOfThePlayer)
{
    ResidentAdDataHandler::instance->ProcessWatchAdSucc();
    WindowBase* window = Open<WindowBase>("ResidentAdWindow");
    GamePlayDataHandler::instance->file.record.adProfitEndTime = 1;
    Run(1.5);
    std::vector<Text*> texts = window->GetNode().GetAllBelow<Text>();
    EXPECT_EQ(std::ranges::count(texts, GetText("UI_ResidentAd_Title"), &Text::Get), 1);
    EXPECT_EQ(std::ranges::count(texts, GetText("UI_ResidentAd_Desc"), &Text::Get), 1);
    Tap(*window->GetNode().FindBelow("closeBtn")->Get<Button>());
    Run(1);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
}

TEST_F(Windows, AnOfferIsPaidForOnceAndOnlyWhenItGives)
{
    struct Case { const char* name; int cards; bool isVip, fails, gives; int grants, cardsLeft, counted; int seenToday = 0; };
    const Case Cases[] = {{"an advert", 0, false, false, true, 1, 0, 1},
                          {"no advert there", 0, false, true, true, 0, 0, 0},
                          {"a card comes first", 2, false, false, true, 1, 1, 0},
                          {"but not for a VIP", 2, true, false, true, 1, 2, 1},
                          {"as long as the day has adverts", 2, true, false, true, 1, 1, 0, GameConfig::everyDaySeeRewardAdMaxTime},
                          {"nothing to give costs no card", 2, false, false, false, 0, 2, 0},
                          {"a VIP sees none", 0, true, false, true, 1, 0, 1}};
    for (const Case& c : Cases) {
        SCOPED_TRACE(c.name);
        int owned = ItemDataHandler::instance->GetItemNum(ItemId::AdCard).GetIntValue();
        if (owned > 0)
            ItemDataHandler::instance->SpendItem(BigNumItemData{ItemId::AdCard, owned});
        if (c.cards > 0)
            Give(ItemId::AdCard, c.cards);
        GamePlayDataHandler::instance->file.record.isVipPrivilege = c.isVip;
        TarvikSdkMgr::instance->GetBridge().advertsBreakOff = c.fails;
        EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(c.seenToday);

        int grants = 0, counted = 0, failures = 0;
        Node& parent = GameUI::instance->page.AddChild("offer");
        parent.size = {400, 200};
        Button& button = PutButton(parent, OfferLook(""), {200, 100}, 300);
        AddOffer(button, {.position = AdBtnPosEnum::JokerGainCoin, .text = "Double",
                          .grant = [&] { return c.gives && ++grants; }, .count = [&] { counted++; },
                          .failed = [&] { failures++; }});
        Run(.1);
        button.click.Raise();
        if (!c.cards && !c.isVip)
            button.click.Raise();
        Run(5);
        parent.Destroy();
        EXPECT_EQ(grants, c.grants);
        EXPECT_EQ(counted, c.counted);
        EXPECT_EQ(failures, c.fails);
        EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard).GetIntValue(), c.cardsLeft);
    }
}

}
