/*
 * Sends the player's progress and copies of the saves to the service on one repeating timer.
 * Report builds the progress from the live records and handlers, with Materials and Theme packing
 * nested data into short texts. SaveRemoteStorage instead sends the texts of the save files as
 * they were last written or read. The replies only reach the log, so no game state depends on
 * them.
 */
#include "state/RemoteData.h"

#include "core/GameConfig.h"
#include "core/HttpMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/Seasons.h"
#include "core/TimeMgr.h"
#include "core/UrlConfig.h"
#include "engine/Log.h"
#include "state/AccountDataHandler.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/EvaluationSystemDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/UserDataHandler.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>

namespace {

const float ReportInterval = 30;
const int ReportsForACopy = 6;

std::string Text(int number)
{
    return std::to_string(number);
}

// "1,3|2,-1|": the pits that are open in each zone, -1 for a locked one
std::string Materials(const GamePlayStorageModel& park)
{
    std::string text;
    for (const MaterialZoneConfig& zone : MaterialConfigMgr::instance->GetAllMaterialZoneConfigs()) {
        // A zone that has no saved entry yet is reported like a locked one.
        const MaterialZoneStorageModel* saved = First(park.materialZones, &MaterialZoneStorageModel::id, zone.id);
        bool isOpen = saved && saved->isUnlock;
        // The saved pits of all zones lie in one list, so each is matched to its zone through its
        // config row; a pit without a row is not counted.
        auto pits = std::ranges::count_if(park.materialPits, [&](const MaterialPitStorageModel& pit) {
            const MaterialPitConfig* row = MaterialConfigMgr::instance->GetMaterialPitConfigById(pit.id);
            return row && row->zoneId == zone.id && pit.state != MaterialPitStateEnum::Locked;
        });
        // An open zone whose pits are all locked gives 0, which keeps it apart from the -1 of a
        // locked zone. Zone 1 with three open pits and a locked zone 2 give "1,3|2,-1|".
        text += Text(int(zone.id)) + "," + Text(isOpen ? int(pits) : -1) + "|";
    }
    return text;
}

std::string Theme(const GamePlayStorageModel& park)
{
    // The numeric value of the theme is the index into both curThemeStage and curThemeLevel, so
    // the order of the enum and these arrays must agree.
    size_t theme = size_t(park.curThemeType);
    return NameOf(park.curThemeType) + "," + Text(park.curThemeStage[theme]) + "," + Text(park.curThemeLevel[theme]);
}

HttpFields Report()
{
    const GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    const UserDataHandler& user = *UserDataHandler::instance;
    ItemDataHandler& items = *ItemDataHandler::instance;
    // Every value is sent as text. The keys are the contract with the service and don't always
    // match the field behind them: isDoubleProfit comes from isResortManager, for example.
    return {
        {"exp", Text(items.GetExpNum().GetIntValue())},
        {"coin", Text(items.GetOwnCoin().GetIntValue())},
        {"diamond", Text(items.GetOwnDiamond().GetIntValue())},
        {"channel", GameConfig::channel},
        {"unlockedZone", ZoneDataHandler::instance->GetUnlockZoneIdForReport()},
        {"buildingProperty", BuildingDataHandler::instance->GetBuildingPropertyForReport()},
        {"buildingLevel", BuildingDataHandler::instance->GetBuildingLevelForReport()},
        {"deviceLevel", DeviceDataHandler::instance->GetDeviceLevelDataForReport()},
        {"biddingCompleteTime", Text(park.biddingFinishTimes)},
        {"mainTaskId", Text(park.mainTaskStorage ? park.mainTaskStorage->taskId : 0)},
        {"seeAdTime", Text(user.GetUserSeeTime())},
        {"version", GameConfig::version},
        {"userId", user.GetUserId()},
        {"material", Materials(park)},
        {"finishOrderNum", Text(park.orderFinishedTimes)},
        {"snowSculpture", Text(SnowSculptureDataHandler::instance->GetSnowSculptureCurNum())},
        {"funcCardState", NameOf(park.functionCardUseCondition)},
        {"illustratedTime", Text(park.openIllustratedBookWindowTimes)},
        {"evaluation", EvaluationSystemDataHandler::instance->GetCurSituationString()},
        {"patchVersion", Outside::patchVersion()},
        {"seeAd2Time", Text(user.GetSeeInterstitialAdTime())},
        {"christmas", Theme(park)},
        {"isVip", park.isVipPrivilege ? "1" : "0"},
        {"isDoubleProfit", park.isResortManager ? "1" : "0"},
        {"noAdTickUseTime", Text(user.GetUserUseNoAdTicketSeeAdTime())},
    };
}

}

void RemoteData::Start()
{
    // The timer is left out only when both addresses are empty. With one of them set it runs, and
    // both requests are still made in their turn.
    if (UrlConfig::REFRESH_DATA.empty() && UrlConfig::SAVE_STORAGE.empty())
        return;
    TimeMgr::instance->IntervalByTimer(*this, ReportInterval, [this] {
        Log("刷新远程数据");
        ReportRemoteData();
        // The counter goes from 1 to 5 without a copy; the sixth report resets it and sends one.
        // It is reset before the upload, so a copy that fails or is not permitted waits for six
        // more reports.
        if (++saveRemoteCount < ReportsForACopy)
            return;
        saveRemoteCount = 0;
        SaveRemoteStorage();
    });
}

void RemoteData::ReportRemoteData()
{
    HttpMgr::instance->Post<HttpNoResponseData>(
        *this, UrlConfig::REFRESH_DATA, Report(), [](auto&) { Log("刷新数据成功"); },
        [](int code, const std::string& message) { Log("fail, code is " + Text(code) + ", msg is " + message); });
}

void RemoteData::SaveRemoteStorage()
{
    Log("-------- start report remote date");
    if (!MainDataHandler::instance->CanUpload())
        return;
    // These are the stored texts, not the live records, so progress since the last save is not in
    // the copy. The five data keys are those that HttpRecoverDataResponseData reads back, and
    // Restore refuses a set in which one of them is empty, so a renamed key has to change in both
    // places.
    HttpFields texts = {{"userId", UserDataHandler::instance->GetUserId()},
                        {"openId", AccountDataHandler::instance->GetOpenId()},
                        {"everyDay", EveryDayStorageDataHandler::instance->file.text},
                        {"gamePlay", GamePlayDataHandler::instance->file.text},
                        {"itemData", ItemDataHandler::instance->file.text},
                        {"tutorialData", TutorialDataHandler::instance->file.text},
                        {"userData", UserDataHandler::instance->file.text}};
    HttpMgr::instance->Post<HttpNoResponseData>(
        *this, UrlConfig::SAVE_STORAGE, texts, [](auto&) { Log("-------- 刷新远程储存成功"); },
        [](int code, const std::string& message) {
            Log("-------- fail, code is " + Text(code) + ", msg is " + message);
        });
}
