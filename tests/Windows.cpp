// What holds for all windows: their texts can be read, and they close once, however fast they are tapped.

#include "GameTest.h"

#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "devtools/SampleWindows.h"
#include "engine/Image.h"
#include "engine/Painter.h"
#include "engine/PixelImage.h"
#include "guests/GuestGenMgr.h"
#include "kit/Beside.h"
#include "park/CameraFocusMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/DayCounter.h"
#include "state/MaterialDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "ui/BottomButtonBar.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "ui/TopBar.h"
#include "walkers/Guest.h"

namespace {

class Windows : public GameTest {};

// Reads a window as it is painted: which texts are cut, and which lie under something painted later
struct Reader
{
    struct Seen { std::string text; Box place; };

    // Accepts each box, so nothing is left out of the reading because of where it lies.
    bool Reaches(const Box&) const { return true; }

    // Nodes arrive in the order of painting, so `texts` holds what lies beneath the present one.
    // State gives each node's place, clipping and transparency as they add up from its parents.
    bool operator()(Node& node, const Painter::State& state)
    {
        // What is more than half transparent neither has to be readable nor hides anything; the
        // "fade" node is passed over too.
        if (state.alpha < .5f || node.name == "fade")
            return false;
        auto visual = node.Get<Visual>();
        if (!visual || !visual->shown)
            return true;
        Box place = state.world * visual->GetSeen();
        // A text scrolled out of its list is cut down to what can be seen of it, so it can't count
        // as covered by what stands beside the list.
        if (state.isClipped)
            place = place.Cut(state.clip);
        auto text = dynamic_cast<Text*>(visual);
        auto image = dynamic_cast<Image*>(visual);
        if (text && IsCut(*text))
            faults += "\n  cut: " + text->Get();
        // Pictures cover as well as texts, but just those whose colour is mostly opaque. An
        // overlap has to exceed 6 both ways: 40 by 5 passes, 40 by 7 is a fault.
        if ((text && !text->Get().empty()) || (image && image->colour.a > .5f))
            for (const Seen& below : texts)
                if (Vec2 shared = place.Cut(below.place).Size(); shared.x > Most && shared.y > Most)
                    faults += "\n  covered: " + below.text + " by " + (text ? text->Get() : image->GetName());
        if (text && !text->Get().empty())
            texts.push_back({text->Get(), place});
        return true;
    }

    // Whether a text would need more lines than it has, even at its smallest size
    static bool IsCut(const Text& text)
    {
        const TextStyle& style = text.GetStyle();
        // The factor by which the text may shrink, kept between .8 and 1: a least size of 18 for a
        // size of 20 gives .9, while 10 for 20 would give .5 and is raised to .8.
        float width = text.GetNode().GetSize().x, least = std::min(1.f, std::max(style.least / style.size, .8f));
        // Without a width there is nothing the text could run out of.
        if (width <= 0)
            return false;
        Node alone("alone");                            // a single word that is too long is never broken
        // Instead of shrinking the letters, the box is widened by the same factor. Half a line is
        // allowed on top: two lines of size 20 with a lead of 1.2 may be 60 high, so two lines
        // with 48 fit and three with 72 don't.
        return text.HeightFor(width / least) > (float(style.lines) + .5f) * style.size * style.lead
            || (style.lines == 1 && alone.Add<Text>(text.Get(), style).GetTextSize().x * least > width + 1);
    }

    static constexpr float Most = 6;                    // letters fill less than their lines
    std::vector<Seen> texts;
    std::string faults;
};

TEST_F(Windows, EveryTextCanBeReadInEveryLanguage)
{
    int read = 0;
    AddSampleWindows();
    // Large amounts make long numbers, which need the most room in the windows.
    Give(ItemId::Coin, 9e7);
    Give(ItemId::Exp, 5000);
    for (const MaterialConfig& material : MaterialConfigMgr::instance->GetAllMaterialConfigs())
        Give(material.itemId, 123456);                  // somebody has gathered for years
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);        // brings orders
    Run(8);
    for (LanguageEnum language : AllOf<LanguageEnum>()) {
        // Set before the windows are opened, so that each is built and laid out in this language.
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
    // Counted over all languages together. Windows that refuse to open are skipped above, so too
    // many of them would otherwise go unnoticed.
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
        // Just .04 seconds, so the window is still appearing when it is told to close.
        auto window = Open<WindowBase>(key, .04);
        if (!window)
            continue;                                   // there was nothing to show
        // Tapping one button can make others go away with the window, and a Ref shows that where a
        // plain pointer would dangle.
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
        // Counted from before Open: a window closed this early must not report itself as open
        // afterwards, and no tap may have opened another one.
        EXPECT_EQ(opened, 0);
        EXPECT_EQ(closed, 1);
        EXPECT_GE(Coins(), coins) << "something was bought";
        EXPECT_LT(Coins(), coins + 300) << "more than guests pay in this time";
        EXPECT_FALSE(WindowMgr::instance->Find(key));
        // A page that still counted as occupied would keep out whatever wants to be shown next.
        EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
        all++;
    }
    EXPECT_GT(all, 8);
}

// Whatever happens behind an open window, it shows what a new one would.
TEST_F(Windows, AnOpenOneStaysTrue)
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    auto spend = [&] { items.SpendItem(Items{{ItemId::Coin, items.GetOwnCoin()}, {ItemId::Diamond, items.GetOwnDiamond()}}); };
    auto earn = [&] { items.GainItems({{ItemId::Coin, 9e7}, {ItemId::Exp, 5}, {ItemId::Diamond, 900}}); };
    // Uses up the day's adverts, so that the next morning has something visible to give back.
    auto useUp = [] { EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(GameConfig::everyDaySeeRewardAdMaxTime); };
    const struct { const char* what; std::function<void()> before, change; } Changes[] = {
        {"all is spent", earn, spend}, {"much is earned", spend, earn}, {"a new day", useUp, [this] { NextMorning(); }}};
    // Collects the visible texts and interface pictures. They are sorted because the comparison of
    // two windows needs it, and because the order of the nodes doesn't matter to the player.
    auto see = [](const WindowBase& window) {
        std::vector<std::string> seen;
        for (const Text* text : window.GetNode().GetAllBelow<Text>())
            if (text->GetNode().IsActive())
                seen.push_back(text->Get());
        for (const Image* image : window.GetNode().GetAllBelow<Image>())
            if (image->GetNode().IsActive() && image->GetName().starts_with("ui/"))
                seen.push_back(image->GetName());
        std::ranges::sort(seen);
        return seen;
    };
    auto closeAll = [this] {
        // Closing one window can bring up the next, so this goes on until none is in front.
        while (WindowBase* front = WindowMgr::instance->GetFront()) {
            front->CloseWindow();
            Run(.5);
        }
    };
    WallClock::Set(WallClock::UtcMilliseconds());       // stops the clock: some windows count real seconds
    AddSampleWindows();
    Give(ItemId::Exp, 700);
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs()) {
        earn();
        ZoneDataHandler::instance->TryUnlockZone(zone.id);          // otherwise the upgrades open on areas that can be bought
    }
    // Gives windows that come by themselves half a minute to appear and be closed, so that they
    // don't get in between later.
    for (int seconds = 0; seconds < 30; seconds++) {
        Run(1);
        closeAll();
    }
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    // Walks through a copy, because removing a guest changes the list itself.
    for (Guest* guest : std::vector(GuestGenMgr::instance->GetAllGuestInScene()))
        guest->RemoveGuestImmediately();                // they would pay meanwhile
    int compared = 0;
    for (auto& [what, before, change] : Changes)
        for (auto& [key, make] : WindowMgr::GetTemplates()) {
            if (key.starts_with("TreasureHunt") || key == "CongratulateGainPraiseWindow" || key == "OfflineProfitWindow"
                || key.ends_with("Ad"))
                continue;                               // what they show is random
            before();
            Ref<WindowBase> window = Open<WindowBase>(key);
            change();
            Run(1);
            std::vector<std::string> seen, anew, differs;
            // The change may rightly have closed the window or put another in front of it; then
            // there is nothing to compare.
            bool isThere = window && !window->IsClosing() && window.Get() == WindowMgr::instance->GetFront();
            if (isThere)
                seen = see(*window);
            closeAll();
            if (isThere && (window = Open<WindowBase>(key, 1.6))) {
                anew = see(*window);
                // Keeps what just one of the two shows: an old window with "5" and "Buy" against a
                // new one with "0" and "Buy" gives "0" and "5".
                std::ranges::set_symmetric_difference(seen, anew, std::back_inserter(differs));
                EXPECT_TRUE(differs.empty()) << key << " after " << what << ": " << testing::PrintToString(differs);
                compared++;
            }
            closeAll();
        }
    EXPECT_GT(compared, 100);
}

TEST_F(Windows, ASecondTapDoesNothing)
{
    const Button& behind = TopBar::instance->GetEvaluationBtn();
    // The place is worked out once, so that the presses go to the same pixel whatever has opened
    // over the button meanwhile.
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
    // This tap closes the window by hitting beside it. The one .26 seconds later meets a window
    // that is just going, and must not reach the button to open it again.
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
    // These taps are spent on finishing what the window is still showing; it takes a later,
    // separate tap to close it.
    TapQuickly(behind, 3);
    EXPECT_TRUE(WindowMgr::instance->GetFront()) << "first it shows all";
    Run(.5);
    Tap(behind);
    EXPECT_FALSE(WindowMgr::instance->GetFront());

    ASSERT_TRUE(Open<WindowBase>("UnlockNewGuestWindow"));
    // Two fingers are down at once and are lifted one after the other. Neither release may count
    // as the tap that sends the guest away.
    const Vec2 thumbs[] = {PixelsOf(behind), app->camera.GetPixels() / 2};
    for (int i : {0, 1})
        app->input.Press(i, thumbs[i]);
    Run(.04);
    for (int i : {0, 1}) {
        app->input.Release(i, thumbs[i]);
        Run(.06);
    }
    TapQuickly(behind, 3);
    EXPECT_TRUE(WindowMgr::instance->GetFront()) << "the guest only begins to speak";
    Run(.5);
    Tap(behind);
    EXPECT_FALSE(WindowMgr::instance->GetFront());

    GamePlayDataHandler::instance->file.record.isVipPrivilege = true;          // a VIP needs no advert
    WindowBase* joker = Open<WindowBase>("JokerWindow");
    Button& accept = *GetAnswers("JokerWindow").back();
    // The first tap accepts and starts the laughter; the second, right behind it, must not skip
    // that.
    Tap(accept);
    Tap(accept);
    EXPECT_FALSE(joker->IsClosing()) << "his laughter comes now";
    Run(.4);
    const Node& title = *joker->GetNode().FindBelow("ribbon");
    // The ribbon is a title and no button, so it stands for a tap anywhere in the window.
    TapAt(title.ToWorld(title.GetRectangle().Middle()));
    EXPECT_TRUE(joker->IsClosing()) << "a tap anywhere goes on";
}

TEST_F(Windows, WhoGoesOnTappingOnAButtonSeesWhatItOpens)
{
    const Button& beside = TopBar::instance->GetEvaluationBtn();
    for (int taps = 0; taps < 8; taps++) {              // four a second
        Tap(beside);
        Run(.2);
        ASSERT_TRUE(WindowMgr::instance->Find("EvaluationSystemWindow")) << taps;
    }
    // After half a second without a tap the next one counts as a new decision, and so it closes
    // the window.
    Run(.5);
    Tap(beside);
    EXPECT_FALSE(WindowMgr::instance->GetFront()) << "that tap is meant";

    for (Button* opens : {&BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial(),
                          &PraiseAndProfitStateMgr::instance->GetButton()})
        for (int taps : {1, 3}) {
            Run(1);
            TapQuickly(*opens, taps);
            Run(.3);                                    // half a second after the last one
            EXPECT_TRUE(MainPageOccupyMgr::instance->IsMainPageOccupy()) << "by a list over the park";
            TapQuickly(beside, taps);
            Run(.1);
            EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy()) << "closed, and nothing opened instead";
        }
}

TEST_F(Windows, EscapeClosesTheFrontOneAndReachesNothingBehind)
{
    ASSERT_TRUE(Open<WindowBase>("WarehouseWindow"));
    ASSERT_TRUE(Open<WindowBase>("KnapsackWindow"));
    auto left = [this] {
        app->input.typed.Raise(Input::Escape);
        Run(.6);
        return WindowMgr::instance->GetCurShowingWindowNum();
    };
    // While the mask is up, Escape must not close anything, so both windows are still counted.
    WindowMgr::instance->ShowLoadingMask();
    EXPECT_EQ(left(), 2);
    WindowMgr::instance->HideLoadingMask();
    Run(.6);
    EXPECT_EQ(left(), 1);
    EXPECT_TRUE(WindowMgr::instance->Find("WarehouseWindow"));
    EXPECT_EQ(left(), 0);
    ASSERT_TRUE(Open<WindowBase>("CongratulateGainPraiseWindow", 3));
    EXPECT_EQ(left(), 0) << "it goes on by a tap anywhere";
}

// A player who is still tapping Mitten must not give away what a rush has brought.
TEST_F(Windows, QuickFingersDontAnswerWhatComesByItself)
{
    HotSellDataHandler::instance->StartHotSell(true);
    ASSERT_TRUE(Open<WindowBase>("HotSellFinishWindow", .3));
    // Only .3 seconds after opening, such taps were meant for what was there before. The profit
    // still owed shows that none of them was taken as an answer.
    for (Button* answer : GetAnswers("HotSellFinishWindow"))
        Tap(*answer);
    EXPECT_GT(HotSellDataHandler::instance->GetOwedProfit(), 0);
    Run(.2);
    Tap(*GetAnswers("HotSellFinishWindow")[0]);
    EXPECT_EQ(HotSellDataHandler::instance->GetOwedProfit(), 0);
    for (const char* window : {"PrivacyPolicyWindow", "AntiAdditionWindow"}) {          // answers here can end the game
        Run(.5);
        ASSERT_TRUE(Open<WindowBase>(window, .3));
        // Just asks which widget a tap would meet, since a real tap could end the game and the
        // test with it.
        for (Button* answer : GetAnswers(window))
            EXPECT_NE(app->input.FindWidget(app->camera.PixelsToCanvas(PixelsOf(*answer))), answer) << window;
    }
}

TEST_F(Windows, ATapOnAnotherButtonLeavesWhatHasJustOpened)
{
    BottomButtonBar& bar = *BottomButtonBar::instance;
    TapQuickly(bar.GetUpgradeBtnForTutorial(), 1);
    TapQuickly(bar.GetQuickUpgradeBtnForTutorial(), 1);       // the window has just covered this button
    EXPECT_TRUE(WindowMgr::instance->Find("UpgradeWindow"));
}

TEST_F(Windows, ACalmTapAnswersWhatOneInTheParkHasOpened)
{
    const Vec2 storehouse = FindParkObject("warehouse")->GetNode().ToWorld({0, .5f});
    // The storehouse has to be in view, and the camera at rest, before its place can be turned
    // into a pixel to tap.
    CameraFocusMgr::instance->FocusByPos(storehouse, FocusLevelEnum::Normal);
    Run(2);
    TapAt(storehouse);
    // Still early, but a single tap opened this window, so the next one is taken as meant.
    Run(.46);
    ASSERT_TRUE(WindowMgr::instance->Find("WarehouseWindow"));
    Tap(*WindowMgr::instance->GetFront()->GetNode().FindBelow("closeBtn")->Get<Button>());
    EXPECT_FALSE(WindowMgr::instance->GetFront());
}

TEST_F(Windows, TheBagSaysWhenItsLastCardIsUsed)
{
    constexpr int CoinCard = 52300;
    ItemDataHandler::instance->GainItem(CoinCard, 1);
    // The same open window is looked at before and after. No frame runs in between, so it has to
    // react to the use of the card itself.
    Node& bag = Open<WindowBase>("KnapsackWindow")->GetNode();
    EXPECT_FALSE(bag.FindBelow("empty")->IsOn());
    ASSERT_TRUE(ItemDataHandler::instance->UseItem({CoinCard, 1}).result);
    EXPECT_TRUE(bag.FindBelow("empty")->IsOn());
}

TEST_F(Windows, OfflineCoinsAreTakenOnce)
{
    OfflineProfitDataHandler& profit = *OfflineProfitDataHandler::instance;
    profit.UpdateData(3600);
    ASSERT_TRUE(Open<WindowBase>("OfflineProfitWindow"));
    auto buttons = GetAnswers("OfflineProfitWindow");
    ASSERT_EQ(buttons.size(), 2u) << "after an hour an advert doubles them";
    double coins = Coins(), due = profit.GetMoneyValue();
    // The sum must be far above the 200 allowed below for what guests pay meanwhile, or a second
    // payout could hide in that margin.
    ASSERT_GT(due, 1000);
    for (int i = 0; i < 3; i++)
        Tap(*buttons[0]);
    // Raised directly, past all that keeps taps away from a closing window, so the profit itself
    // has to refuse a second payout.
    buttons[1]->click.Raise();
    Run(5);
    EXPECT_NEAR(Coins(), coins + due, 200);
    EXPECT_FALSE(profit.IsOwed());

    profit.UpdateData(3600);
    ASSERT_TRUE(Open<WindowBase>("OfflineProfitWindow"));
    profit.OfflineAddMoney(false);                      // paid out somewhere else
    Tap(*GetAnswers("OfflineProfitWindow").at(0));
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->Find("OfflineProfitWindow")) << "nothing else closes it";
}

TEST_F(Windows, TheStickerOnAnOfferHidesNoCards)
{
    // With cards in hand the offer has a count to show, which the sticker could lie on.
    Give(ItemId::AdCard, 3);
    OfflineProfitDataHandler::instance->UpdateData(3600);
    ASSERT_TRUE(Open<WindowBase>("OfflineProfitWindow"));
    const Node& offer = GetAnswers("OfflineProfitWindow").at(1)->GetNode();
    auto placeOf = [&](const char* part) { return app->camera.WorldToCanvas(offer.FindBelow(part)->GetWorldPosition()); };
    EXPECT_GT(Distance(placeOf("count"), placeOf("sticker")), 60);
}

TEST_F(Windows, TheGameMayEndWhileAPhotoIsRubbed)
{
    // Nothing is expected here in words: the test is about the game ending with this picture still
    // on the page.
    GameUI::instance->page.AddChild("photo").Add<PixelImage>("ui/icon_coin");
    app->Shoot("");                                     // memory errors show with --sanitize
}

TEST_F(Windows, AMachineThatSleptFindsCoinsAndANewDay)
{
    using EveryDayStorageKey::jokerTodaySuccessTimes;
    jokerTodaySuccessTimes.Set(3);
    // Twenty minutes, then a week. The first window is left open, so at the second jump it has to
    // show the new sum itself.
    for (int minutes : {20, 7 * 24 * 60}) {             // the second time with the window open
        WallClock::Set(WallClock::UtcMilliseconds() + minutes * 60000ll);
        Run(4);
        WindowBase* window = WindowMgr::instance->Find("OfflineProfitWindow");
        ASSERT_TRUE(window);
        std::string due = BigNumber(OfflineProfitDataHandler::instance->GetMoneyValue()).GetShowString();
        EXPECT_EQ(Count(window->GetNode(), due), 1) << due;
    }
    EXPECT_EQ(jokerTodaySuccessTimes.Get(), 0);
}

TEST_F(Windows, NothingCanBeTappedWhileAServiceWorksForThePlayer)
{
    // Tries the button and tells whether its window came. It closes that window again, so each
    // call starts from the same page.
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
    // One try takes about 1.3 seconds, so it falls within the 2 of the mask. With the second that
    // follows, 2.3 have passed and the mask has gone without being hidden.
    WindowMgr::instance->ShowLoadingMask(2);
    EXPECT_FALSE(opens());
    Run(1);
    EXPECT_TRUE(opens()) << "the time is over";
}

}
