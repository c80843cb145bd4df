// The whole start, from the command to the park, whatever the services answer and whatever lies on the disk.

#include "CloudService.h"
#include "DataFolder.h"
#include "Game.h"
#include "Offscreen.h"
#include "WaitFor.h"

#include "core/GameConfig.h"
#include "core/RemoteConfig.h"
#include "engine/Files.h"
#include "engine/Secrets.h"
#include "platform/HotFixMgr.h"
#include "state/AnalysisMgr.h"
#include "ui/GameUI.h"
#include "ui/WindowBase.h"

#include <gtest/gtest.h>

#include <csignal>
#include <filesystem>
#include <fstream>
#include <sys/wait.h>

namespace fs = std::filesystem;

namespace {

// Has no App of its own: each Launch builds an App and a Game and destroys both, so a test can
// start the game several times on the same data folder and see what one start leaves to the next.
class StartUp : public testing::Test, protected DataFolder
{
protected:
    // The sink is static and may hold a lambda with references to a test's local variables, which
    // are gone by now. An empty one keeps later tests from calling it.
    ~StartUp() override { AnalysisMgr::sink = [](auto&&...) {}; }

    // Starts the game, plays for a moment in the park, and leaves. Returns what was printed on the terminal.
    std::string Launch(std::function<void()> play = [] {}, bool knowsTheGame = true)
    {
        // The consent has to lie on the disk before the Game is made. Errors are ignored on
        // purpose, as data may be a path where no directory can be created.
        if (hasAgreed) {
            std::error_code ignored;
            fs::create_directories(data + "/Storage", ignored);
            std::ofstream(data + "/Storage/consent");
        }
        App app(Offscreen());
        // Capturing ends only after the inner block, so what the Game prints while it is being
        // destroyed is returned, too.
        testing::internal::CaptureStderr();
        {
            Game game(app, {.assets = GameAssets, .data = data, .language = LanguageEnum::en, .knowsTheGame = knowsTheGame});
            // Counts the app's clock, not real time. The park has to be there within about fifty
            // of these short steps; the limit of 20 seconds only keeps a failing start from
            // looping for ever.
            for (waited = 0; app.scene.GetName() != "Game" && waited < 20; waited += .002)
                app.clock.Frame(.002);
            EXPECT_LT(waited, .1);                      // even if a service is silent
            EXPECT_EQ(app.scene.GetName(), "Game");
            EXPECT_TRUE(app.scene.GetRoot().FindBelow("Park"));
            play();
            for (int i = 0; i < 90; i++)
                app.clock.Frame();
            // Raised inside the block, while the Game still exists to hear it.
            app.quitting.Raise();
        }
        return testing::internal::GetCapturedStderr();
    }

    static void Earn() { ItemDataHandler::instance->GainItem(ItemId::Coin, 5); }
    // What was earned beyond the coins a new park is given, so a fresh start has 0 and two starts
    // with Earn have 10. Like Earn, it needs a running Game behind ItemDataHandler::instance.
    static int Earned() { return ItemDataHandler::instance->GetOwnCoin().GetIntValue() - GameConfig::initGiveCoin; }

    std::string data = folder;
    bool hasAgreed = true;                              // the player lets the game talk to its services
    double waited = 0;                                  // seconds until the park was there
};

TEST_F(StartUp, NeedsNoNetwork)
{
    int firstStarts = 0;
    AnalysisMgr::sink = [&](const std::string& event, const std::string& json) {
        // The sum of strings is compared first, and the result adds 1 or 0. Only this exact event
        // with this exact content counts.
        firstStarts += event + json == R"(ftue{"ftueFunnel":"ftue_00_gameLoad"})";
    };
    EXPECT_EQ(Launch([] { EXPECT_TRUE(UserDataHandler::instance->IsFirstLogin()); }, false), "");
    EXPECT_EQ(firstStarts, 1);
    EXPECT_EQ(Launch(), "");
    EXPECT_EQ(Launch([] { EXPECT_FALSE(UserDataHandler::instance->IsFirstLogin()); }, false), "");
    EXPECT_EQ(firstStarts, 1);
}

TEST_F(StartUp, EndsWhateverTheServicesAnswer)
{
    CloudService cloud;
    // The number of logins so far is taken when the lambda is made, before the Game starts. A
    // login that arrives before play is called is therefore still seen as new.
    auto launchAndSignIn = [&](bool isHeard) {
        RemoteConfig::Set({});
        return Launch([&, asked = cloud.Asked("login").size()] {
            WaitFor([&] { return cloud.Asked("login").size() > asked; });
            if (isHeard)
                WaitFor([] { return RemoteConfig::Get("InterstitialCD") == 60 && Files::Exists("Patch/p1"); });
        });
    };
    // Each mood starts from an empty folder, so both moods that are heard have to fetch the patch
    // and the configuration again. That is why getFiles finds each name exactly twice after the
    // loop.
    for (auto mood : {CloudService::Failing, CloudService::Babbling, CloudService::Nesting, CloudService::Silent,
                      CloudService::Late, CloudService::Helpful}) {
        SCOPED_TRACE(mood);
        fs::remove_all(folder);
        cloud.mood = mood;
        bool isHeard = mood == CloudService::Late || mood == CloudService::Helpful;
        size_t patches = cloud.Asked("patch/p1").size();
        // With the silent service no login is waited for; the limit on the starting time inside
        // Launch is the test.
        std::string said = mood == CloudService::Silent ? Launch() : launchAndSignIn(isHeard);
        EXPECT_EQ(RemoteConfig::Get("InterstitialCD"), isHeard ? 60 : 180);
        EXPECT_EQ(HotFixMgr::instance->GetPatchVersionForReport(), isHeard ? "conf:c1patch:p1" : "");
        EXPECT_EQ(said, "");
        EXPECT_EQ(cloud.Asked("patch/p1").size(), patches + isHeard);
    }
    auto getFiles = [&] {
        std::string files;
        for (const CloudService::Request& request : cloud.Asked())
            if (request.name.ends_with("1"))
                files += request.name + " ";
        return files;
    };
    EXPECT_EQ(getFiles(), "patch/p1 config/c1 patch/p1 config/c1 ");
    launchAndSignIn(true);
    EXPECT_EQ(getFiles(), "patch/p1 config/c1 patch/p1 config/c1 ") << "they were kept";

    HotFixMgr::instance->patchKey.clear();
    EXPECT_NE(launchAndSignIn(true).find("p1 is not signed by us"), std::string::npos);
}

TEST_F(StartUp, NothingIsSentBeforeThePlayerAgrees)
{
    CloudService cloud;
    hasAgreed = false;
    Launch([&] {
        // Forty seconds on the game's clock, but also at least .4 real seconds, so that a request
        // sent too early has time to reach the service.
        for (int i = 0; i < 400; i++) {                 // longer than it takes to report for the first time
            Clock::instance->Frame(.1);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_TRUE(cloud.Asked().empty());
        WindowBase* page = WindowMgr::instance->Find("PrivacyPolicyWindow");
        ASSERT_TRUE(page);
        page->GetNode().FindBelow("buttons")->GetAllBelow<Button>()[1]->click.Raise();
        WaitFor([&] { return !cloud.Asked("login").empty(); });
    });
    // hasAgreed is still false, so Launch writes no consent. If the page stays away, it is because
    // the game itself has kept the answer given above.
    Launch([] { EXPECT_FALSE(WindowMgr::instance->Find("PrivacyPolicyWindow")) << "once is enough"; });
}

// In a process of its own: the game goes on until it is told to end, or until its display has gone.
TEST_F(StartUp, AClosedTerminalOrDisplayLosesNothing)
{
    for (bool isDisplay : {false, true}) {
        // The child writes a byte one second after the park is loaded, when its coins are earned,
        // and the parent waits for it before it sends the signal. In the round with the display
        // the child exits without writing, so read returns 0 and nothing is sent.
        int ready[2];
        ASSERT_EQ(pipe(ready), 0);
        pid_t player = fork();
        if (player == 0) {
            signal(SIGHUP, SIG_DFL);                    // the tests may run under nohup
            App app(Offscreen());
            Game game(app, {.assets = GameAssets, .data = data, .language = LanguageEnum::en, .knowsTheGame = true});
            app.scene.loaded.Add(game, [&] {
                if (app.scene.GetName() != "Game")
                    return;
                app.clock.After(game, 1, [&] {
                    Earn();
                    // Leaves app and game undestroyed, as exit does not unwind the stack. The
                    // coins can only be found later if they are saved on this way out as well.
                    if (isDisplay)
                        exit(0);
                    (void)!write(ready[1], "", 1);
                });
            });
            app.Run();
            // Ends the child without destructors or exit handlers, so it does not run on into the
            // tests of its parent. The save has to be complete when Run returns.
            _exit(0);
        }
        // If the parent kept this end open, its read would never see the end of the pipe when the
        // child exits without writing.
        close(ready[1]);
        char byte;
        if (read(ready[0], &byte, 1) == 1)
            kill(player, SIGHUP);
        close(ready[0]);
        int status = -1;
        waitpid(player, &status, 0);
        // A child killed by the signal would give a status other than 0, so this asks for an
        // orderly end. The folder is kept between the rounds: 5 coins after the first, 10 after
        // the second.
        EXPECT_EQ(status, 0);
        Launch([&] { EXPECT_GE(Earned(), isDisplay ? 10 : 5); });
    }
}

TEST_F(StartUp, LettersAndErrorsReachUs)
{
    CloudService cloud;
    std::string answers;
    Launch([&] {
        Guarded("a test", [] {
            try {
                (void)std::vector<int>().at(7);
            } catch (...) {
                EXPECT_ANY_THROW(throw 0);              // another exception comes and goes before the first is reported
                throw;
            }
        });
        // Waits for the answer before it returns, so the mood can be changed between two letters
        // and the answers stay in order.
        auto send = [&] {
            bool isAnswered = false;
            AnalysisMgr::FeedBack(*GameUI::instance, "More snow!", [&](bool isSent) {
                answers += isSent ? "sent " : "lost ";
                isAnswered = true;
            });
            WaitFor([&] { return isAnswered; });
        };
        send();
        cloud.mood = CloudService::Failing;
        send();
    });
    EXPECT_EQ(answers, "sent lost ");
    auto asked = cloud.Asked("report_err");
    // The error and both letters: the one that came back as lost had reached the service, too.
    ASSERT_EQ(asked.size(), 3u);
    std::string error = asked[0].fields["errMsg"];
    EXPECT_TRUE(error.starts_with("std::out_of_range\n")) << error;
    EXPECT_NE(error.find(" (in a test)"), error.npos) << error;
#ifndef __SANITIZE_ADDRESS__
    EXPECT_NE(error.find("\ntests+0x"), error.npos) << "no callers in: " << error;
#endif
    EXPECT_EQ(asked[1].fields["content"], "More snow!");
}

TEST_F(StartUp, GoesOnWithWhatTheDiskHolds)
{
    const fs::path current = folder + "/Storage/svr", last = current.string() + ".last";
    auto write = [](const fs::path& file, const std::string& text) { std::ofstream(file) << text; };
    struct
    {
        const char* what;
        std::function<void()> happens;
        int coins;                                      // the last save has 10, the one before it 5
        const char* says;
    } cases[] = {
        {"nothing", [] {}, 10, ""},
        {"a truncated file", [&] { fs::resize_file(current / "item_data.json", 40); }, 5, "The last save is damaged"},
        {"somebody else's file", [&] { write(current / "user_data.json", "[1, 2]"); }, 5, "The last save is damaged"},
        {"both are damaged",
            [&] {
                // Neither save can be read: the newer is no JSON, and the older is encrypted with
                // another key. The park starts anew, with 0 coins earned.
                write(current / "item_data.json", "x");
                write(last / "item_data.json", Secrets::Encrypt("{}", "another machine!"));
            },
            0, "The saves are damaged. They are kept in"},
        {"strange values",
            [&] {
                // Readable files with impossible values do not count as damaged. The coins are in
                // item_data.json, which is left alone, so all 10 are still there and nothing is
                // printed.
                write(current / "user_data.json",
                    R"({"isBgmOn": true, "curLanguage": 77, "curDisplayStyle": -5, "curPlayingBgm": 99, "seeAdTime": null})");
                write(current / "game_play_data.json",
                    R"({"curThemeType": 9, "praiseValue": 1e30, "evaluationSystemLevel": -3, "lastOnlineTimeStamp": -1,
                        "devices": [{"id": 34000, "isUnlock": true}, {"id": 5, "isUnlock": true, "level": 900}],
                        "buildings": [{"id": 20000, "isUnlocked": true, "phase": -7}, {}],
                        "zones": [{"zoneId": 3}, {"zoneId": 10000, "isUnlock": true}]})");
            },
            10, ""},
    };
    for (auto& [what, happens, coins, says] : cases) {
        SCOPED_TRACE(what);
        fs::remove_all(folder);
        Launch(Earn);
        Launch(Earn);
        happens();
        // A value that no case expects, so a start that never calls play fails.
        int found = -1;
        std::string said = Launch([&] { found = Earned(); });
        EXPECT_EQ(found, coins);
        EXPECT_TRUE(*says ? said.find(says) != said.npos : said.empty()) << said;
        // The start after the damage has to leave a whole save behind, with the same coins and no
        // more complaints.
        EXPECT_EQ(Launch([&] { EXPECT_EQ(Earned(), coins); }), "");      // all is well again
    }
}

TEST_F(StartUp, SaysWhenNothingCanBeSaved)
{
    fs::create_directories(folder);
    std::ofstream(folder + "/file") << "in the way";
    // A path below a plain file, where no directory can be made. Launch still expects the park to
    // open.
    data = folder + "/file";
    EXPECT_NE(Launch(Earn).find("Nothing can be saved"), std::string::npos);

}

// With half a table, the player would lose whatever the other half describes.
TEST_F(StartUp, AGameThatIsNotWholeTouchesNoSave)
{
    fs::create_directories(folder);
    for (const char* part : {"config", "park", "language.json"})
        fs::copy(GameAssets + "/" + part, folder + "/" + part, fs::copy_options::recursive);
    // One file is cut at a time, first to nothing and then to half, and is written back whole
    // before the next, so the message can only be about the file named here.
    for (std::string file : {"config/main_task_config.json", "config/device_config.json", "language.json"}) {
        std::ifstream whole(folder + "/" + file);
        const std::string text(std::istreambuf_iterator<char>(whole), {});
        for (size_t left : {size_t(0), text.size() / 2}) {
            SCOPED_TRACE(file + " with " + std::to_string(left) + " letters");
            std::ofstream(folder + "/" + file) << text.substr(0, left);
            App app(Offscreen());
            testing::internal::CaptureStderr();
            EXPECT_THROW(Game(app, {.assets = folder, .data = data + "/saves", .language = {}}), std::runtime_error);
            EXPECT_NE(testing::internal::GetCapturedStderr().find(file + " is missing or damaged"), std::string::npos);
            // The constructor has to find the damage before it creates anything in the data
            // folder.
            EXPECT_FALSE(fs::exists(data + "/saves"));
        }
        std::ofstream(folder + "/" + file) << text;
    }
}

}
