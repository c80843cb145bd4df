#include "platform/TarvikSdkMgr.h"

#include "engine/Clock.h"
#include "engine/Record.h"
#include "state/AccountDataHandler.h"

namespace {

// What the platform says of a player who signed in.
struct Account
{
    std::string id, name, avatar;

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("avatar", avatar);
    }
};

}

Routine TarvikSdkMgr::Login()
{
    constexpr float Patience = 5;
    std::string openId;
    Wait<> reply;
    auto answer = [&openId, waiting = Ref<Owner>(&reply.Keeper()), end = reply.End()](bool, const auto& data) {
        if (!waiting)                                   // a late answer does not start the game a second time
            return;
        auto text = data.find("data");
        if (auto account = FromJson<Account>(text == data.end() ? "" : text->second))
            openId = account->name;
        end();
    };
    GetBridge().Call(SdkCall::GoogleLogin, {}, answer);
    co_await First(std::move(reply), Seconds(Patience));
    AccountDataHandler::instance->SetOpenId(openId);
}

TarvikPlaySdk& TarvikSdkMgr::GetBridge()
{
    return bridge ? *bridge : bridge.emplace("MainMgr", "MessageHandler");
}
