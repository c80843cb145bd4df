#include "platform/TarvikSdkMgr.h"

#include "engine/Clock.h"
#include "state/AccountDataHandler.h"

Routine TarvikSdkMgr::Login()
{
    constexpr float Patience = 5;
    std::optional<Account> account;
    Wait<> reply;
    auto answer = [&account, waiting = Ref<Owner>(&reply.Keeper()), end = reply.End()](std::optional<Account> answered) {
        if (!waiting)                                   // a late answer does not start the game a second time
            return;
        account = std::move(answered);
        end();
    };
    if (signIn)
        signIn(answer);
    else
        SignInLocally(answer);
    co_await First(std::move(reply), Seconds(Patience));
    AccountDataHandler::instance->SetOpenId(account ? account->name : "");
}

void TarvikSdkMgr::SignInLocally(Answer answer)
{
    std::string userId = AccountDataHandler::instance->GetUserId();
    Clock::instance->After(*this, 0, [=] { answer(Account{userId, userId, ""}); });
}
