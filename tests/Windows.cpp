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

}
