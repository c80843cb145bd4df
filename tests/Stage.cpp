// The finished park for trying things out, on which the benchmark runs, too, and the panel of tools.

#include "GameTest.h"

#include "devtools/DebugPanel.h"
#include "devtools/Stage.h"
#include "engine/Files.h"
#include "guests/GuestGenMgr.h"
#include "park/MainZoneMgr.h"
#include "ui/WindowMgr.h"
#include "walkers/Guest.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <set>

namespace {

// The base DataFolder is built before app and destroyed after it, so whatever it prepares outlasts
// the app.
class StageTest : public testing::Test, protected DataFolder
{
protected:
    App app{Offscreen()};
};

TEST_F(StageTest, IsFullAndQuietAndLeavesNothingBehind)
{
    // The path is asked for while the stage exists but checked again after the inner block has
    // destroyed it, so the string has to live outside that block.
    std::string records;
    {
        Stage stage(app, {.assets = GameAssets});
        records = Files::FullPath("Storage");
        // Ten frames of .1 make one second on the app's own clock, so the limits are checked sixty
        // times in a minute of play and not only at its end.
        for (int second = 0; second < 60; second++) {
            for (int frame = 0; frame < 10; frame++)
                app.clock.Frame(.1);
            EXPECT_GE(GuestGenMgr::instance->GetAllGuestInScene().size(), 175u);
            EXPECT_GT(MainZoneMgr::instance->GetGuestFullRate(), .85f);
            EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
        }
        EXPECT_TRUE(std::filesystem::exists(records));
    }
    EXPECT_FALSE(std::filesystem::exists(records));
}

// Walking guests may cross, but none stays inside another for long.
TEST_F(StageTest, GuestsKeepOutOfEachOther)
{
    Stage stage(app, {.assets = GameAssets});
    std::map<std::pair<int, int>, int> together;        // for how many tenths of a second
    int stuck = 0, walking = 0, covering = 0;
    for (int tenth = 0; tenth < 600; tenth++) {
        app.clock.Frame(.1);
        // Built anew each tenth and then moved into together. A pair that parts for a single tenth
        // is missing here, so its count starts again from 0.
        std::map<std::pair<int, int>, int> still;
        std::set<int> inside;
        const std::vector<Guest*>& guests = GuestGenMgr::instance->GetAllGuestInScene();
        for (size_t i = 0; i < guests.size(); i++)
            for (size_t j = i + 1; j < guests.size(); j++)
                if (guests[i]->GetWay() != Vec2{} && guests[j]->GetWay() != Vec2{}
                    && Distance(guests[i]->GetPosition(), guests[j]->GetPosition()) < .25f) {
                    std::pair pair(guests[i]->GetNode().id, guests[j]->GetNode().id);
                    // A new pair reads 0 from together and gets 1. The comparison with 10 is true
                    // just once in an unbroken meeting, so two guests who overlap for 25 tenths
                    // add 1 to stuck, not 16.
                    stuck += (still[pair] = together[pair] + 1) == 10;
                    inside.insert({pair.first, pair.second});
                }
        // Both sums are in guests times tenths. The set counts a guest who overlaps two others
        // once. With 100 walkers in each of the 600 tenths, walking is 60000 and covering has to
        // stay below 1200.
        walking += int(std::ranges::count_if(guests, [](Guest* guest) { return guest->GetWay() != Vec2{}; }));
        covering += int(inside.size());
        together = std::move(still);
    }
    EXPECT_LT(stuck, 5);                                // for a second; more than a hundred when nobody gives way
    EXPECT_LT(float(covering) / float(walking), .02f);
}

class DebugPanel : public GameTest
{
protected:
    // Needs the node "debug" below GameUI, so AddDebugButton comes first. A failed check here
    // leaves only this method; the test itself goes on.
    void Use(const std::string& label)
    {
        GameUI::instance->GetNode().FindBelow("debug")->Get<Button>()->click.Raise();
        Run(.6);
        WindowBase* panel = WindowMgr::instance->Find("TestWindow");
        ASSERT_TRUE(panel);
        for (Button* button : panel->GetNode().GetAllBelow<Button>())
            for (Text* text : button->GetNode().GetAllBelow<Text>())
                if (text->Get() == label) {
                    button->click.Raise();
                    return panel->CloseWindow();
                }
        FAIL() << "there is no tool " << label;
    }
};

TEST_F(DebugPanel, TriesThePlatform)
{
    ShowPlatformWindow();
    Run(.6);
    WindowBase* page = WindowMgr::instance->Find("PlatformWindow");
    ASSERT_TRUE(page);
    const Text& told = *page->GetNode().GetAllBelow<Text>()[1];           // below the title
    std::map<std::string, Button*> buttons;
    for (Button* button : page->GetNode().GetAllBelow<Button>())
        if (Text* label = button->GetNode().GetBelow<Text>())
            buttons[label->Get()] = button;
    // The order matters, since the banner calls build on each other: showing fails while the list
    // is empty, and works once one is loaded. The text "first" is expected right after the tap and
    // "then" a tenth of a second later; an empty "then" means that the first text stays. Only
    // beginnings are compared, so the system's version may be anything.
    const struct { const char *call, *first, *then; } Cases[] = {
        {"ShowBannerAd", "Banner广告列表为空", ""},
        {"GetBannerAd", "Banner广告开始加载，当前数量：0", "Banner广告加载成功，当前数量: 1"},
        {"ShowBannerAd", "Banner广告开始显示，当前数量: 1", "Banner广告显示完毕，剩余数量: 1"},
        {"CloseBannerAd", "Banner广告开始销毁，当前数量: 0", "Banner广告销毁完毕，剩余数量: 0"},
        {"GetItAdAsync", "TestGetItAdAsync 调用", "TestGetItAdAsync 回调成功\ncode: 0\ndata: {\"num\":\"1\"}"},
        {"GetItAd", "TestGetItAd: 1", ""},
        {"GetVersion", "TestGetVersion: 1.0.2\nGetSystemVersion: ", ""},
        {"EmailBind", "TestEmailBind 调用", "TestEmailFinished 回调成功"},
    };
    EXPECT_TRUE(told.Get().starts_with("TestGoogleLogin 回调成功")) << told.Get();
    for (auto& [call, first, then] : Cases) {
        buttons.at(call)->Tap();
        EXPECT_TRUE(told.Get().starts_with(first)) << told.Get();
        buttons.at(call)->Tap();                        // ignored: the button rests
        Run(.1);
        EXPECT_TRUE(told.Get().starts_with(*then ? then : first)) << told.Get();
    }
    // Unlike the cases above, the answer after the sixth tap is compared as a whole.
    for (int i = 0; i < 6; i++) {
        buttons.at("GetRewardedAd")->Tap();
        Run(.1);
    }
    EXPECT_EQ(told.Get(), "视频广告加载数量已达到最大值");
}

TEST_F(DebugPanel, PlaysAheadAndMeetsWhatRatingsAsk)
{
    AddDebugButton(GameUI::instance->GetNode());
    const GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    Use("An hour ahead");
    Run(1);
    ASSERT_TRUE(GameUI::instance) << "the park is open again";
    EXPECT_GT(ItemDataHandler::instance->GetExpNum().GetIntValue(), 60);
    EXPECT_LE(park.lastOnlineTimeStamp, WallClock::UtcSeconds());

    // The hour ahead has opened the park again, so the new GameUI needs a debug button of its own
    // before Use can find one.
    AddDebugButton(GameUI::instance->GetNode());
    int orders = park.orderFinishedTimes, adverts = UserDataHandler::instance->GetUserSeeTime();
    Use("Meet all ratings");
    EXPECT_EQ(park.orderFinishedTimes, orders + 9999);
    EXPECT_EQ(UserDataHandler::instance->GetUserSeeTime(), adverts + 9999);

    int exp = ItemDataHandler::instance->GetExpNum().GetIntValue();
    Use("Coins");
    // Experience is compared rather than coins, because coins are given by one tool and spent by
    // the other.
    Use("Buys");                                        // buys until it is tapped again
    Run(2);
    EXPECT_GT(ItemDataHandler::instance->GetExpNum().GetIntValue(), exp);
}

}
