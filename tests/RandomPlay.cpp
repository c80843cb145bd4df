// Finds what nobody thought of: a random player presses whatever can be pressed, leaves at any moment and comes back days
// later, while services, adverts and the disk fail now and then.
//
// Each test run plays one short game. For long ones, say with which game to begin, and for how many hours of game time:
//     RANDOM_PLAY="100 25" build-sanitize/tests --gtest_filter=RandomPlay.*
// A failure names the number of its game; RANDOM_PLAY="117 0" plays that one again.

#include "CloudService.h"
#include "DataFolder.h"
#include "Offscreen.h"
#include "RandomPlayer.h"

#include "core/MainConfigMgr.h"
#include "core/RemoteConfig.h"
#include "devtools/Stage.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "events/HotSellAirBall.h"
#include "events/HotSellMgr.h"
#include "events/JokerMgr.h"
#include "events/SchoolBus.h"
#include "events/SchoolGuestMgr.h"
#include "platform/TarvikSdkMgr.h"
#include "state/BubbleLadder.h"
#include "state/HeadlessPlayer.h"
#include "state/HotSell.h"
#include "themes/ThemeMgr.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"

#include <gtest/gtest.h>

#include <csignal>
#include <filesystem>
#include <sstream>
#include <sys/resource.h>

#ifdef __SANITIZE_ADDRESS__
// Memory that graphics drivers keep until the end would be reported as lost once they are unloaded.
extern "C" int dlclose(void*) { return 0; }
#endif

namespace {

// Filled by a listener that outlasts the single game. Life's constructor empties it, and Play
// stops at the first entry and reports what it holds.
std::vector<std::string> errors;                        // logged by the game

void ListenForErrors()
{
    // One listener serves the whole process; another one for each game would record the same error
    // several times.
    static bool listens = false;
    if (!std::exchange(listens, true))
        AddLogListener([](const std::string& text, const std::string&, LogKind kind) {
            // Not the game's faults: nonsense from services, refused purchases, and cloud copies whose key went with their park
            bool isExpected = text.starts_with("DeserializeFromString fail") || text.ends_with("(in restoring)")
                || text.ends_with("失败!");
            if (kind != LogKind::Plain && kind != LogKind::Warning && !isExpected)
                errors.push_back("logged: " + text);
        });
}

// One player's time with the game, from the first start on.
class Life : DataFolder
{
public:
    // The number seeds this class and the game's own Random, and being odd or even it picks the
    // configuration, so a failed game can be played again. Folder, wall clock and seed are set
    // before Prepare, which may already save a park.
    explicit Life(unsigned number)
        : number(number)
        , random(number)
    {
        setenv("TZ", "UTC", 1);
        ListenForErrors();
        errors.clear();
        RemoteConfig::Set({});
        if (number % 2)
            RemoteConfig::Set({{"Banner", "1"}, {"Interstitial", "1"}, {"InterstitialCD", "20"}});
        Files::SetFolder(folder);
        WallClock::Set(now);
        Random::Seed(number);
        // One game in three has a cloud service. In the others `cloud` stays empty, and
        // ChangeTheWorld asks for it before changing its mood.
        if (Draw(3) == 0)
            cloud.emplace();
        // FillDisk works by limiting the size of files. A write beyond the limit raises SIGXFSZ,
        // which by default ends the process; once that is ignored, the write just fails, as on a
        // full disk.
        signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &normal);
        SetLogEnabled(false);
        Prepare();
    }
    // The file size limit, the quit handler and the clock belong to the process and would outlast
    // this game. The handler set in Play also captures `this`, which is about to go.
    ~Life()
    {
        FillDisk(false);
        Outside::quit = [] {};
        isInHotSell = false;
        WallClock::Reset();
    }

    // Plays for some minutes, and leaves. False if something went wrong.
    bool Play(double minutes)
    {
        static const std::pair<int, int> Windows[]
            = {{750, 1334}, {750, 1624}, {900, 1200}, {1080, 1920}, {320, 480}, {400, 1000}, {1400, 900}};
        AppOptions options = Offscreen();
        std::tie(options.width, options.height) = Windows[Draw(std::size(Windows))];
        // Drawn for each visit, so a park saved in one language may be opened in another.
        LanguageEnum language = AllOf<LanguageEnum>()[size_t(Draw(int(AllOf<LanguageEnum>().size())))];
        std::vector<std::string> did, faults;
        leaves = false;
        bool draws = Draw(6) == 0;                      // drawing takes longer
        {
            // The block ends game and app before `errors` is read and before StayAway moves the
            // time. The next visit builds both again from the folder.
            App app(options);
            Game game(app, {.assets = GameAssets, .data = folder, .language = language, .knowsTheGame = knowsTheGame});
            Outside::quit = [this] { leaves = true; };
            // Moves the game's clock and the wall clock together. Waits below one second run in
            // frames of 1/60 s, others in frames of 0.1 s, about 300 of them for pass(30). pass(0)
            // runs no frame, which lets the player press and release within the same one.
            auto pass = [&](double seconds) {
                for (double end = app.clock.Now() + seconds; app.clock.Now() < end;) {
                    double frame = seconds < 1 ? 1. / 60 : .1;
                    now += int64_t(frame * 1000);
                    WallClock::Set(now);
                    app.clock.Frame(frame);
                }
            };
            for (int i = 0; i < 100 && !GameUI::instance; i++)
                pass(.02);
            SetLogEnabled(true);
            pass(.5);
            // Its constructor counts the purse at once, so the game has to be loaded by now.
            RandomPlayer player(app, random(), pass);
            std::vector<double> found = RandomPlayer::CountPurse();
            // Finding more than was saved is fine, finding less is a loss. Of 1000000 saved coins
            // at least 999999.999 must be there. An empty `saved` skips the comparison.
            for (size_t i = 0; i < saved.size(); i++)
                if (found[i] < saved[i] * (1 - 1e-9))          // saving rounds them
                    player.faults.push_back("saved were " + std::to_string(saved[i]) + ", found " + std::to_string(found[i]));
            // The visit ends with its time, when the game asks to quit, or at the first fault, so
            // that the last steps in the report are those that led to it.
            for (double next = 120; app.clock.Now() < minutes * 60 && !leaves && player.faults.empty() && errors.empty();) {
                player.DoSomething();
                if (draws && Draw(10) == 0)
                    app.Shoot("");
                if (Draw(100) == 0)
                    player.done.push_back(ChangeTheWorld(app));
                // BringSomething doesn't ask whether the main page is occupied, so it is asked
                // here.
                if (Draw(15) == 0 && !MainPageOccupyMgr::instance->IsMainPageOccupy())
                    player.done.push_back(BringSomething());
                // The first way back is due after two minutes, later ones 60 to 600 s after the
                // one before, as Draw(10) gives 0 to 9.
                if (app.clock.Now() > next && !leaves) {
                    player.GetBackToThePark();
                    next = app.clock.Now() + 60 * (1 + Draw(10));
                }
            }
            played += app.clock.Now();
            TarvikSdkMgr::instance->GetBridge().advertsBreakOff = false;
            // Brings the real activity back into the bridge, so that the next visit starts with
            // isPlatformGone and otherPlatform in step.
            LosePlatform(false);
            SetLogEnabled(false);
            bool saves = Draw(3);                       // otherwise the game is killed
            if (saves)
                app.quitting.Raise();
            bool isNewGame = !std::filesystem::exists(folder + "/Storage/svr");         // the player started over
            // Remembered when the purse should have reached the disk: after a regular end, with
            // room on the disk and a saved game in the folder. Otherwise it becomes empty and the
            // next visit compares nothing.
            saved = saves && !isDiskFull && !leaves && !isNewGame ? RandomPlayer::CountPurse() : std::vector<double>();
            did = player.done;
            faults = player.faults;
        }
        faults.insert(faults.end(), errors.begin(), errors.end());
        StayAway();
        if (!faults.empty())
            ADD_FAILURE() << Tell(faults, did);
        return faults.empty();
    }

    double played = 0;                                  // seconds

private:
    // A park that is new, known, half-way or finished
    void Prepare()
    {
        int kind = Draw(4);
        knowsTheGame = kind > 0;
        if (kind == 3)
            Stage::SaveFinishedPark(GameAssets);
        if (kind != 2)
            return;
        MainConfigMgr::Init(GameAssets + "/config");
        GameState state;
        state.account.Init();
        state.main.Init();
        // Spread evenly over the powers of ten: draws of 0, 13 and 26 give about 0.5, 10 and 200,
        // so early parks come up as often as late ones.
        HeadlessPlayer().LiveUntil(std::pow(10, Draw(27) / 10. - .3));
        state.main.SaveNow();
        // Takes over the wall clock's present time; otherwise the first frame in Play would set it
        // back to Noon.
        now = WallClock::UtcMilliseconds();
    }

    // Returns a line for the player's record, indented to stand apart from the player's own steps.
    // Draws of 5 and 6, and of 2 in a game without cloud, end in a leap of the clock.
    std::string ChangeTheWorld(App& app)
    {
        const int64_t Hour = 3600 * 1000, Leaps[] = {Hour, 9 * Hour, 24 * Hour, 400 * 24 * Hour};
        int what = Draw(7);
        if (what == 0) {
            bool& fail = TarvikSdkMgr::instance->GetBridge().advertsBreakOff;
            fail = !fail;
            return fail ? "        adverts fail" : "        adverts play";
        }
        if (what == 1) {
            FillDisk(!isDiskFull);
            return isDiskFull ? "        the disk is full" : "        the disk has room";
        }
        if (what == 2 && cloud) {
            // Draws from 0 up to and including Silent; a mood with a higher value would not come
            // up.
            cloud->mood = CloudService::Mood(Draw(CloudService::Silent + 1));
            return "        the services change their mood to " + std::to_string(cloud->mood);
        }
        if (what == 3) {
            Vec2 pixels = Display::PartOf({float(300 + Draw(1500)), float(300 + Draw(1500))}).Size();
            app.camera.SetPixels(pixels);
            return "        the window has " + std::to_string(int(pixels.x)) + " x " + std::to_string(int(pixels.y));
        }
        if (what == 4) {
            LosePlatform(!isPlatformGone);
            return isPlatformGone ? "        the publisher's platform has gone" : "        the publisher's platform is back";
        }
        int64_t leap = Leaps[Draw(std::size(Leaps))] * (Draw(2) ? 1 : -1);
        // Time goes back no further than 1000 days before Noon: from Noon, two leaps of 400 days
        // reach 800 days back, and a third stops at 1000. The wall clock follows with the next
        // frame of `pass`.
        now = std::max(now + leap, Noon - 1000 * 24 * Hour);
        return "        the clock leaps by hours: " + std::to_string(leap / Hour);
    }

    // Brings something for which players usually wait a long time.
    std::string BringSomething()
    {
        auto call = [](const BubbleLadder& bubbles, DynamicBubbleType button) {
            bubbles.Fill();
            DynamicBubbleVessel::instance->SetBubbleOutView(button, true, false);
            DynamicBubbleVessel::instance->Get(button).btn.click.Raise();
        };
        switch (Draw(6)) {
        case 0:
            if (!isInHotSell)
                HotSellMgr::instance->ShowAirBallForTutorial().click.Raise();
            return "        the balloon is there";
        case 1: call(AirplaneBubbles, DynamicBubbleType::AirplaneBubble); return "        the deer comes";
        case 2: call(PublicityBubbles, DynamicBubbleType::PublicityBubble); return "        the megaphone is there";
        case 3: SchoolGuestMgr::instance->StartSchoolGuestEventNowForTutorial(); return "        the bus is there";
        case 4: JokerMgr::instance->CreateJoker(); return "        a joker comes";
        }
        ThemeTypeEnum season = ThemeTypeEnum(1 + Draw(2));
        if (ThemeDataHandler::instance->IsThemeUnlock() && ThemeDataHandler::instance->GetCurThemeType() != season)
            ThemeMgr::instance->SwitchStyle(season);
        // Progress is added in single steps, needNum times for a task, first for the normal tasks
        // and then for the challenges.
        for (bool isChallenge : {false, true})
            for (const ThemeTaskDTO& task : ThemeDataHandler::instance->GetThemeTaskDTOs(season, isChallenge))
                for (int i = 0; i < task.needNum; i++)
                    ThemeDataHandler::instance->AddThemeTaskCurNum(season, task.task);
        return "        the tasks of a season are done";
    }

    void StayAway()
    {
        const int64_t Minute = 60 * 1000, Times[] = {0, Minute, 30 * Minute, 600 * Minute, 5000 * Minute};
        now += Times[Draw(std::size(Times))];
        WallClock::Set(now);
        FillDisk(false);
    }

    void LosePlatform(bool gone)
    {
        // The real activity waits in otherPlatform while the throwing one takes its place. Asking
        // for the state that already holds must not swap, or the two would be the wrong way round.
        if (gone != isPlatformGone)
            std::swap(TarvikSdkMgr::instance->GetBridge().activity, otherPlatform);
        isPlatformGone = gone;
    }

    void FillDisk(bool full)
    {
        isDiskFull = full;
        // On a full disk a file may have 1000 bytes, so short ones are still written. The hard
        // limit stays as it is, because an ordinary process can't raise it again.
        rlimit limit = {full ? 1000 : normal.rlim_cur, normal.rlim_max};
        setrlimit(RLIMIT_FSIZE, &limit);
    }

    std::string Tell(const std::vector<std::string>& faults, const std::vector<std::string>& did) const
    {
        std::string text = "game " + std::to_string(number) + ", left after " + std::to_string(int(played)) + " s\n";
        for (const std::string& fault : faults)
            text += fault + "\n";
        // Tells the last 60 steps: of 250 it begins with index 190. The size is compared first,
        // since subtracting 60 from a smaller unsigned number would wrap around.
        for (size_t i = did.size() > 60 ? did.size() - 60 : 0; i < did.size(); i++)
            text += did[i] + "\n";
        return text;
    }

    // Gives 0 to count - 1, so count must be at least 1.
    int Draw(int count) { return std::uniform_int_distribution(0, count - 1)(random); }

    static constexpr int64_t Noon = 1767268800000;      // 1 January 2026, 12:00 UTC
    const unsigned number;
    std::mt19937 random;
    std::optional<CloudService> cloud;
    int64_t now = Noon;
    std::vector<double> saved;                          // the purse after the last regular end, otherwise empty
    bool knowsTheGame = false, isDiskFull = false, isPlatformGone = false, leaves = false;
    TarvikPlaySdk::Activity otherPlatform = [](auto&&...) -> std::string { throw std::runtime_error("no platform"); };
    rlimit normal{};
};

TEST(RandomPlay, BreaksNothing)
{
    const char* asked = getenv("RANDOM_PLAY");
    std::istringstream wish(asked ? asked : "1 .1");
    unsigned first = 1;
    double hours = 0, played = 0;
    // Hours that are left out stay 0, which plays the first game and no other.
    wish >> first >> hours;
    for (unsigned number = first; number == first || played < hours; number++) {
        Life life(number);
        // The visits share one Life, and so its folder and clock. Without RANDOM_PLAY they are cut
        // to half a minute, 2.8 minutes together. A failed visit ends the game, as later ones
        // would build on a broken park.
        for (double minutes : {1., .2, 11., .1, 21., .5, 31.})          // some leave in the middle of the first show
            if (!life.Play(asked ? minutes : std::min(minutes, .5)))
                break;
        played += life.played / 3600;
        if (asked)
            std::printf("game %u over, %.2f hours\n", number, played), std::fflush(stdout);
    }
}

}
