/*
 * Turns what happens in the game into a name and a list of texts, and hands both to the sink as
 * JSON. LogEvent puts the user id in front of the caller's texts, while the Tarvik events go
 * straight to Send without it. Feedback takes another way, as an HTTP post with its own callback.
 */
#include "state/AnalysisMgr.h"

#include "core/AdPositions.h"
#include "core/HttpMgr.h"
#include "core/ParkIds.h"
#include "core/UrlConfig.h"
#include "engine/Log.h"
#include "state/BuildingDataHandler.h"
#include "state/DayCounter.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/UserDataHandler.h"

namespace {

std::string GetExpStr() { return std::to_string(ItemDataHandler::instance->GetExpNum().GetIntValue()); }

// The publisher's platform may fail. Then only the event is lost, and the game goes on.
void Send(const std::string& event, const AnalysisMgr::Data& data)
{
    try {
        AnalysisMgr::sink(event, ToJson(data));
    } catch (const std::exception& error) {
        LogWarning("The event " + event + " could not be sent: " + error.what());
    }
}

}

void AnalysisMgr::LogEvent(const std::string& event, Data data)
{
    data.insert(data.begin(), {"userId", UserDataHandler::instance->GetUserId()});
    Send(event, data);
}

void AnalysisMgr::LogEventOnceADay(const std::string& event)
{
    // The part after the first underscore makes the key: "GamePlay_ChooseBiddingMan" becomes
    // "analysisChooseBiddingMan". Names that differ only before it would share one mark. Without
    // an underscore the whole name is used.
    std::string key = "analysis" + event.substr(event.find('_') + 1);
    DayCounter sent(key.c_str(), DayCounter::WithTheNextSave);
    if (sent.IsMarked())
        return;
    // Marked before sending, so an event that fails to go out isn't tried again that day.
    sent.Mark();
    LogEvent(event);
}

void AnalysisMgr::LogTarvikTutorial(const char* step)
{
    Send("ftue", {{"ftueFunnel", step}});
}

void AnalysisMgr::LogTarvikParkObjUpgrade(parkObjIdEnum id)
{
    parkObjIdEnum zone = IsDevice(id) ? DeviceDataHandler::instance->GetZoneIdDeviceBelong(id)
                                      : BuildingDataHandler::instance->GetZoneIdBuildingBelong(id);
    Send("itemBuild", {{"facilities", std::to_string(int(id))},
                       {"zone", std::to_string(int(zone))},
                       {"heart", GetExpStr()}});
}

void AnalysisMgr::LogTarvikAdWatch(AdBtnPosEnum position, bool isComplete)
{
    Send("adWatch", {{"adUnit", NameOf(position)},
                     {"adComplete", isComplete ? "complete" : "incomplete"},
                     {"heart", GetExpStr()}});
}

void AnalysisMgr::FeedBack(Owner& owner, const std::string& content, std::function<void(bool)> complete)
{
    HttpFields form{{"userId", UserDataHandler::instance->GetUserId()}, {"content", content}};
    // Only a reply with code 0 counts as arrived. Another code and a failed request both report
    // false.
    HttpMgr::instance->Post<HttpNoResponseData>(
        owner, UrlConfig::REPORT_ERR, form, [complete](auto& reply) { complete(reply.code == 0); },
        [complete](int, auto&) { complete(false); });
}
