// Calls to the publisher's platform, and its answers.

#include "GameTest.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "platform/AntiAddictionMgr.h"
#include "platform/TarvikPlaySdk.h"
#include "state/AccountDataHandler.h"

#include <thread>

// Plays the platform's part in signing in and checks what the game makes of its answers. A call
// passes a key among its arguments, and a JSON reply with that key as its payload goes to the
// handler given with the call. The tests of the running game then let an answer come late, and
// from another thread. The age check is tried with birthdays on a fixed day, and at last the page
// it opens has to stay readable.
TEST(TarvikPlaySdk, GivesEachCallItsOwnAnswerOnce)
{
    std::string method, key, told;
    SetLogEnabled(false);
    // Notes what was called and keeps the second argument, which is the key; a call with fewer
    // arguments leaves it empty. What this returns is what Call gives back.
    TarvikPlaySdk sdk("Main", "MessageHandler", [&](const std::string& name, const TarvikPlaySdk::Texts& arguments) {
        method = name;
        key = arguments.size() > 1 ? arguments[1] : "";
        return "answer";
    });
    // Code 0 means success, as a number or as a text. Other fields are handed on by name, and
    // values that aren't texts as their JSON, so 5 becomes "more=5"; the payload isn't handed on.
    // An empty expectation means that the handler must not be called at all.
    const struct { std::string reply, told; } Cases[] = {
        {R"({"code": 0, "payload": "KEY", "unionId": "u7"})", "yes code=0 unionId=u7 "},
        {R"({"code": "1", "payload": "KEY"})", "no code=1 "},
        {R"({"code": "0", "payload": "KEY", "data": {"id": [1]}, "more": 5})", R"(yes code=0 data={"id":[1]} more=5 )"},
        {R"({"code": "0", "payload": "somebody else's"})", ""},
        {R"({"code": "0"})", ""},
        {R"({"payload": "KEY"})", ""},
        {"nonsense", ""},
    };
    for (const auto& test : Cases) {
        SCOPED_TRACE(test.reply);
        told.clear();
        sdk.Call(SdkCall::GoogleLogin, {}, [&](bool success, const auto& data) {
            told += success ? "yes " : "no ";
            for (auto& [name, value] : data)
                told += name + "=" + value + " ";
        });
        EXPECT_EQ(method, "googlePlayLogin");
        std::string reply = test.reply;
        // The key is known only once the call has been made, so it is put into the reply here.
        if (size_t at = reply.find("KEY"); at != reply.npos)
            reply.replace(at, 3, key);
        // The same reply is sent twice. The expected text holds one answer, so the second must
        // find no handler any more.
        sdk.NativeMessageHandler(reply);
        sdk.NativeMessageHandler(reply);
        EXPECT_EQ(told, test.told);
    }
    EXPECT_EQ(sdk.Call(SdkCall::GetItAd), "answer");
    EXPECT_EQ(method, "getItAdInt");
    // The switch is shared by all tests of the process.
    SetLogEnabled(true);
}

class SignIn : public GameTest {};

TEST_F(SignIn, CountsAlsoWhenItTakesLong)
{
    const AccountDataHandler& account = *AccountDataHandler::instance;
    // Without this the last check could hold without any new sign-in.
    ASSERT_EQ(account.GetOpenId(), account.GetUserId());
    float& pause = TarvikSdkMgr::instance->GetBridge().pause;
    // The pause counts for the call made while it is set: this sign-in is answered after 8 seconds
    // although the value is put back at once. After 6 seconds the login has given up, and by 9 the
    // answer has come and still counts.
    pause = 8;
    Routine login = TarvikSdkMgr::instance->Login();
    pause = 0;
    Run(6);
    EXPECT_FALSE(login.IsRunning()) << "nobody waits for it any longer";
    EXPECT_EQ(account.GetOpenId(), "null");
    Run(3);
    EXPECT_EQ(account.GetOpenId(), account.GetUserId());
}

TEST_F(SignIn, IsHeardFromAnyThread)
{
    TarvikPlaySdk& platform = TarvikSdkMgr::instance->GetBridge();
    const TarvikPlaySdk::Activity standIn = platform.activity;
    platform.activity = [&](const std::string&, const TarvikPlaySdk::Texts& arguments) {
        // The account is a JSON text inside another JSON text, so its quotes keep their
        // backslashes in the raw string.
        std::string account = R"({\"id\": \"1\", \"name\": \"Ada\", \"avatar\": \"\"})";
        // The thread is joined before the call returns, so the reply is in while Login is still
        // being started. It may only be kept then, and is acted upon in a later frame.
        std::thread([&] {
            platform.NativeMessageHandler(R"({"code": 0, "payload": ")" + arguments[1] + R"(", "data": ")" + account + "\"}");
        }).join();
        return "";
    };
    Routine login = TarvikSdkMgr::instance->Login();
    platform.activity = standIn;
    EXPECT_TRUE(login.IsRunning()) << "the game is in the middle of something else";
    Run(.02);
    EXPECT_EQ(AccountDataHandler::instance->GetOpenId(), "Ada");
}

TEST(AntiAddictionMgr, KnowsWhoIsAMinor)
{
    setenv("TZ", "UTC", 1);                             // elsewhere it may be the next day already
    WallClock::Set(1781438400000);                      // noon of 14 June 2026
    // On this day someone born on 14 June 2008 turns 18 and is no minor, while one day later still
    // is. A birthday that isn't eight digits counts as a minor's.
    const struct { const char* birthday; bool isMinor; } Cases[] = {
        {"19950614", false}, {"20080614", false}, {"20080615", true}, {"0", true}, {"", true}, {"1995-6-4", true}};
    for (const auto& test : Cases)
        EXPECT_EQ(AntiAddictionMgr::IsMinor(test.birthday), test.isMinor) << test.birthday;
    // The clock is shared, so later tests get the real time back.
    WallClock::Reset();
}

class Minor : public GameTest {};

TEST_F(Minor, CanReadWhyTheGameEndsAlsoWhenCoinsHaveWaited)
{
    AntiAddictionMgr::CheckAndQuitGame();
    Run(1);
    const WindowBase* page = WindowMgr::instance->Find("AntiAdditionWindow");
    ASSERT_TRUE(page);
    // The second window opens over the page, whose body must stay fully visible all the same.
    ASSERT_TRUE(Open<WindowBase>("OfflineProfitWindow", 1));
    EXPECT_EQ(page->GetNode().Find("body")->alpha, 1);
}
