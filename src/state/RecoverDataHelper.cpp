/*
 * Asks the service for the five saved texts of this player and puts them in place of the local
 * saves. Restore checks them, passes each through Renew and hands the full set to MainDataHandler;
 * its result is a fault text, or null on success. The caller hears the outcome through complete,
 * and only a success leads to the toast and to quitting.
 */
#include "state/RecoverDataHelper.h"

#include "core/HttpMgr.h"
#include "core/LocalizationMgr.h"
#include "core/UrlConfig.h"
#include "state/AccountDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"
#include "state/TutorialDataHandler.h"
#include "state/UserDataHandler.h"

#include <algorithm>

namespace {

struct HttpRecoverDataResponseData
{
    int result = 0;                                     // 0: the service has no saves of this player
    std::string everyDay, gamePlay, itemData, tutorialData, userData;

    void Members(auto& record)
    {
        record("result", result);
        record("everyDay", everyDay);
        record("gamePlay", gamePlay);
        record("itemData", itemData);
        record("tutorialData", tutorialData);
        record("userData", userData);
    }
};

// Reads a text as the record that it should be, and returns it in the form in which this installation saves it.
template <class T>
std::string Renew(const std::string& text)
{
    // An empty result stands for a text without a readable record; Restore looks for it after all
    // five are done.
    std::optional<T> record = StoreUtil::DecryptAndDeserialize<T>(text);
    return record ? StoreUtil::SerializeAndEncrypt(*record) : "";
}

const char* Restore(const HttpRecoverDataResponseData& data)
{
    if (data.result == 0)
        return "no data";
    // One missing text refuses the whole set, since records from different moments would not fit
    // together.
    for (auto* text : {&data.everyDay, &data.gamePlay, &data.itemData, &data.tutorialData, &data.userData})
        if (text->empty())
            return "data invalid 1001";

    // The new texts are collected here first, so a fault in the last one still leaves the disk as
    // it was.
    SaveFolder::Texts texts;
    bool isReadable = Guarded("restoring", [&] {
        texts[StoragePaths::User] = Renew<UserStorageModel>(data.userData);
        texts[StoragePaths::Tutorial] = Renew<TutorialStorageModel>(data.tutorialData);
        texts[StoragePaths::EveryDay] = Renew<EveryDayStorageModel>(data.everyDay);
        texts[StoragePaths::GamePlay] = Renew<GamePlayStorageModel>(data.gamePlay);
        texts[StoragePaths::Item] = Renew<ItemStorageModel>(data.itemData);
    });
    if (!isReadable)
        return "data invalid 1003";
    if (std::ranges::any_of(texts, [](auto& entry) { return entry.second.empty(); }))
        return "data invalid 1002";
    return MainDataHandler::instance->ReplaceData(texts) ? nullptr : "data could not be written";
}

}

void RecoverDataHelper::RecoverDataFromRemote(Owner& owner, std::function<void(bool, const std::string&)> complete)
{
    HttpFields fields = {
        {"userId", UserDataHandler::instance->GetUserId()}, {"OpenId", AccountDataHandler::instance->GetOpenId()}};

    // The callbacks hold complete by value, so they don't depend on this function's parameter
    // after it has returned. The code and message of the service go to the log, while the caller
    // gets one fixed text.
    auto fail = [complete](int code, const std::string& message) {
        Log("fail, code is " + std::to_string(code) + ", msg is " + message);
        complete(false, "data invalid 1004");
    };
    // A reply can arrive without data; it then takes the same path as a failed request.
    auto succeed = [complete, fail](const BaseResult<HttpRecoverDataResponseData>& reply) {
        if (!reply.data)
            return fail(reply.code, reply.msg);
        Log("开始恢复数据");
        if (const char* fault = Restore(*reply.data))
            return complete(false, fault);
        // The caller is told before the game is asked to quit, so its reaction must not count on
        // the restored state being in memory.
        complete(true, "recover data succ");
        Outside::showToast(LocalizationMgr::GetText("showToast_RecoverDatae"));
        Outside::quit();
    };
    HttpMgr::instance->Post<HttpRecoverDataResponseData>(owner, UrlConfig::GET_STORAGE, fields, succeed, fail);
}
