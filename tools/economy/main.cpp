// Lets a player without hands play for some weeks and tells how it went.

#include "core/MainConfigMgr.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "state/GameState.h"
#include "state/HeadlessPlayer.h"

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string>

namespace {

struct Expected
{
    double hours;
    const char* after;
    int exp, income;
};

// How the game should feel: see the notes on pacing.
const Expected Progression[] = {
    {5. / 60, "5 minutes", 8, 130},
    {.25, "15 minutes", 45, 340},
    {.5, "30 minutes", 80, 1000},
    {1, "60 minutes", 140, 2100},
    {26, "a day", 220, 3500},
    {7 * 24 + 2, "a week", 580, 17000},
    {17 * 24 + 2, "17 days", 1100, 63000},
};

void Report(const HeadlessPlayer& player, const Expected& expected)
{
    int exp = ItemDataHandler::instance->GetExpNum().GetIntValue();
    double income = GamePlayDataHandler::instance->GetEveryMinuteProfit().GetDoubleValue();
    std::printf("%-12s %5d (%4d)  %7.0f (%5d)  %5d bought, longest wait %3.0f min, rating %d\n", expected.after, exp,
        expected.exp, income, expected.income, player.purchases, player.longestWait,
        EvaluationSystemDataHandler::instance->GetEvaluationSystemLevel());
}

}

int main(int count, char** arguments)
{
    std::string tables = "assets/config";
    bool watchesAdverts = true;
    for (int i = 1; i < count; i++) {
        std::string argument = arguments[i];
        if (argument == "--no-adverts")
            watchesAdverts = false;
        else if (std::filesystem::is_directory(argument))
            tables = argument;
        else
            return std::printf("economy [--no-adverts] [FOLDER OF TABLES]\n"), 1;
    }

    SetLogEnabled(false);
    setenv("TZ", "UTC", 1);
    Files::SetFolder((std::filesystem::temp_directory_path() / "economy").string());
    Files::DeleteTree("Storage");
    WallClock::Set(1767290400000);                      // a day at 18:00
    MainConfigMgr::Init(tables);
    GameState state;
    state.account.Init();
    state.main.Init();

    HeadlessPlayer player(watchesAdverts);
    std::printf("after          exp  goal   income  goal\n");
    for (const Expected& expected : Progression) {
        player.LiveUntil(expected.hours);
        Report(player, expected);
    }

    std::printf("\nminutes played  day  opens\n");
    for (auto& opening : player.openings)
        std::printf("%14.0f %4.1f  %s\n", opening.played, opening.hours / 24, opening.what.c_str());
    std::printf(
        "\nlargest payout %s%s\n", player.largestPayout.GetShowString().c_str(), player.isStuck ? ", STUCK" : "");
    return 0;
}
