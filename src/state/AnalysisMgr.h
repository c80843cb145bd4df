#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

enum class AdBtnPosEnum : int;
enum class parkObjIdEnum : int;
class Owner;

// The steps of a player's first minutes.
namespace TarvikLogEnum
{
constexpr const char *tutorialGameLoad = "ftue_00_gameLoad", *tutorialOpeningPlotEnter = "ftue_05_openingPlotEnter",
                     *tutorialMainMenuEnter = "ftue_10_mainMenuEnter", *tutorialBuildClick = "ftue_15_buildClick",
                     *tutorialExtensionLearning = "ftue_20_extensionLearning",
                     *tutorialConveyorBuy = "ftue_25_conveyorBuy",
                     *tutorialTouristSolicitation = "ftue_30_touristSolicitation",
                     *tutorialTaskClick = "ftue_35_taskClick", *tutorialQuickBuildClick = "ftue_40_quickBuildClick",
                     *tutorialNumberClick = "ftue_45_numberClick",
                     *tutorialSatisfactionClick = "ftue_50_satisfactionClick",
                     *tutorialMailClick = "ftue_55_mailClick", *tutorialTouristBusClick = "ftue_60_touristBusClick",
                     *tutorialEnd = "ftue_end";
}

// Tells the publisher what players do. An event has a name and a few texts; the player's id is added.
//
//     AnalysisMgr::LogEvent("GamePlay_CompleteOrder");
struct AnalysisMgr
{
    using Data = std::vector<std::pair<std::string, std::string>>;

    static inline std::function<void(const std::string& event, const std::string& json)> sink = [](auto&&...) {};

    static void LogEvent(const std::string& event, Data data = {});
    static void LogEventOnceADay(const std::string& event);         // its name begins with "GamePlay_"

    // Sends us a message from the player; the callback tells whether it arrived.
    static void FeedBack(Owner& owner, const std::string& content, std::function<void(bool isSent)> complete);

    // These events are the publisher's own, and don't name the player.
    static void LogTarvikTutorial(const char* step);    // a TarvikLogEnum
    static void LogTarvikParkObjUpgrade(parkObjIdEnum id);
    static void LogTarvikAdWatch(AdBtnPosEnum position, bool isComplete);
};
