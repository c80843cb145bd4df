// Simulates players for some weeks, or plays for a while in the real park, and reports how it went.

#include "Game.h"
#include "core/MainConfigMgr.h"
#include "devtools/ParkPlayer.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "state/HeadlessPlayer.h"
#include "ui/GameUI.h"

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <vector>

#include <unistd.h>

namespace {

// In milliseconds, and 18:00 only in UTC, which is why main sets TZ before anything is played.
const int64_t Evening = 1767290400000; // a day at 18:00

// The rows must stay in ascending order of hours, because one player lives through them all in
// turn. The experience is only printed beside the real figure; nothing fails when it is missed.
struct Goal
{
    // Counted from the start at 18:00, so 26 is 20:00 on the next day.
    double hours;
    const char* after;
    int exp;
};

// The experience that players should have by then, and not much more: something must be left for tomorrow.
const Goal Goals[] = {
    {5. / 60, "5 minutes", 8},
    {.25, "15 minutes", 45},
    {.5, "30 minutes", 80},
    {1, "60 minutes", 140},
    {26, "a day", 220},
    {7 * 24 + 2, "a week", 580},
    {17 * 24 + 2, "17 days", 1100},
    {60 * 24 + 2, "60 days", 1100},
};

// Habits that a row leaves out keep the defaults of HeadlessPlayer::Habits, so a row names only
// what differs.
struct Player
{
    const char* name;
    HeadlessPlayer::Habits habits;
};

const Player Players[] = {
    {"patient, with adverts", {}},
    {"hasty, with adverts", {.followsTasks = false}},
    {"patient, without adverts", {.watchesAdverts = false}},
    {"hasty, without adverts", {.watchesAdverts = false, .followsTasks = false}},
};

// Plays one player through all goals in a single life, so every printed row includes what came
// before it.
void PlayForWeeks(const Player& who)
{
    // Storage is emptied and the clock put back before the state is built, so that no player
    // starts with the progress or the time of the one before.
    Files::DeleteTree("Storage");
    WallClock::Set(Evening);
    GameState state;
    state.account.Init();
    state.main.Init();
    HeadlessPlayer player(who.habits);
    std::printf("\n%s\n  after        experience  goal  income  bought  longest wait  rating\n", who.name);
    for (const Goal& goal : Goals) {
        player.LiveUntil(goal.hours);
        std::printf("  %-12s %10d  %4d  %6.0f  %6d  %8.0f min  %6d\n", goal.after, state.item.GetExpNum().GetIntValue(),
            goal.exp, state.gamePlay.GetEveryMinuteProfit().GetDoubleValue(), player.purchases, player.longestWait,
            state.evaluation.GetEvaluationSystemLevel());
    }
    std::printf("  opens after minutes at the screen, later by day:");
    for (auto& opening : player.openings)
        if (opening.hours < 24)
            std::printf(" %s %.0f,", opening.what.c_str(), opening.played);
        else
            std::printf(" %s on day %.0f,", opening.what.c_str(), opening.hours / 24 + 1);
    std::printf(
        "\n  largest payout %s%s\n", player.largestPayout.GetShowString().c_str(), player.isStuck ? ", STUCK" : "");
}

// Runs the real game offscreen with a ParkPlayer in it, then lists the purchases it recorded.
void PlayInThePark(const std::string& fonts, const std::string& folder, ParkPlayer::Kind kind, bool watchesAdverts,
    double minutes)
{
    AppOptions options{.assets = "assets", .fonts = fonts, .offscreen = true};
    App app(options);
    Game game(app, {.assets = options.assets, .data = folder, .language = LanguageEnum::en});
    // Runs frames until the condition holds, testing it before each one. The wall clock is set
    // from the app's clock before every frame, so both advance together, starting at Evening.
    auto pass = [&app](auto until) {
        for (; !until(); app.clock.Frame())
            WallClock::Set(Evening + int64_t(app.clock.Now() * 1000));
    };
    // The player is made only once the game's UI exists.
    pass([] { return GameUI::instance != nullptr; });
    ParkPlayer player(kind, watchesAdverts);
    // Nothing here calls the player: it acts while the frames run, so it has to live through this
    // pass. The minutes count from the start of the app's clock and so include the loading above.
    pass([&] { return app.clock.Now() > minutes * 60; });

    std::printf(
        "seconds since the purchase before, those without enough coins, those with a task that can't be done\n");
    std::printf("minute  since  poor  blocked  task  experience    price  income  more  bought\n");
    for (const ParkPlayer::Bought& each : player.purchases)
        std::printf("%6.1f  %5.0f  %4.0f  %7.0f  %4d  %10d  %7.0f  %6.0f  %3.0f%%  %s\n", each.minute, each.gap,
            each.poor, each.blocked, each.task, each.exp, each.price, each.incomeAfter,
            100 * (each.incomeAfter / each.incomeBefore - 1), each.what.c_str());
}

}

int main(int count, char** arguments)
{
    int seed = 1;
    double minutes = 45;
    bool isInThePark = false, isHasty = false, watchesAdverts = false;
    for (int i = 1; i < count; i++) {
        std::string argument = arguments[i];
        if (argument == "--park")
            isInThePark = true;
        else if (argument == "--hasty")
            isHasty = true;
        else if (argument == "--seed" && i + 1 < count)
            seed = std::atoi(arguments[++i]);
        else if (argument == "--minutes" && i + 1 < count)
            minutes = std::atof(arguments[++i]);
        else if (argument == "--adverts")
            watchesAdverts = true;
        else
            return std::printf("tools/play [--seed N] [--park [--minutes N] [--hasty] [--adverts]]\n"), 1;
    }

    // Seeded once for the whole run and not for each player, so the order of Players is part of
    // what a seed stands for.
    Random::Seed(seed);
    SetLogEnabled(false);
    setenv("TZ", "UTC", 1);
    // The process number keeps runs at the same time out of each other's saves.
    std::string folder = (std::filesystem::temp_directory_path() / ("economy-" + std::to_string(getpid()))).string();
    if (isInThePark) {
        // The fonts are looked for beside the program: build/play takes build/fonts. The assets,
        // however, are found from the working directory.
        PlayInThePark(std::filesystem::path(arguments[0]).parent_path() / "fonts", folder,
            isHasty ? ParkPlayer::Kind::Hasty : ParkPlayer::Kind::Patient, watchesAdverts, minutes);
    } else {
        // The folder and the configuration have to be in place before the first GameState is made.
        Files::SetFolder(folder);
        MainConfigMgr::Init("assets/config");
        for (const Player& player : Players)
            PlayForWeeks(player);
    }
    // By now the game and its states are destroyed, as they live inside the functions called
    // above.
    std::filesystem::remove_all(folder);
    return 0;
}
