// Saves go to the cloud and come back, whatever the service answers.

#include "CloudService.h"
#include "StateTest.h"
#include "WaitFor.h"

#include "engine/Record.h"
#include "engine/Secrets.h"

namespace {

// Runs the game's state against a CloudService that records requests and can be told how to
// answer. Saves travel up along with the regular reports, and come back through Recover, which
// replaces the files on the disk; a new Start then reads them, and Records makes the states before
// and after comparable. Answers arrive outside the simulated time of Pass, so tests use WaitFor
// before they look at them.
class Cloud : public StateTest
{
protected:
    // Everything that is saved, except for the account
    std::string Records()
    {
        return ToJson(state->user.file.record) + ToJson(state->gamePlay.file.record)
            + std::to_string(state->item.GetExpNum().GetDoubleValue())
            + std::to_string(state->item.GetOwnCoin().GetDoubleValue()) + ToJson(state->tutorial.file.record)
            + ToJson(state->everyDay.file.record);
    }

    std::pair<bool, std::string> Recover()
    {
        std::pair<bool, std::string> answer;
        int answers = 0;
        state->main.RecoverData([&](bool succeeded, const std::string& message) {
            answer = {succeeded, message};
            answers++;
        });
        // The callback writes into local variables, so the method must not return before the
        // answer has come.
        WaitFor([&] { return answers > 0; });
        EXPECT_EQ(answers, 1);
        return answer;
    }
};

TEST_F(Cloud, KeepsSavesAsTheyAre)
{
    CloudService cloud;
    Start();
    state->item.GainItem(ItemId::Coin, 1e6);
    state->item.GainItem(ItemId::Exp, 40);
    EXPECT_TRUE(state->zone.TryUnlockZone(parkObjIdEnum::FoodZone));
    state->tutorial.RecordTutorialPass("Newer1");
    Pass(1);
    std::string player = state->user.GetUserId(), records = Records();

    // With the second above this makes 149 s, which is too early for an upload. The next 32 s lead
    // past 180 s, the time of the sixth report.
    Pass(148);
    EXPECT_TRUE(cloud.Asked("save_storage").empty());
    Pass(32);                                           // a report every 30 s, and the saves with the sixth one
    WaitFor([&] { return cloud.Asked("refresh_data").size() == 6 && cloud.Asked("save_storage").size() == 1; });
    auto report = cloud.Asked("refresh_data")[0].fields;
    EXPECT_EQ(report.size(), 25);
    EXPECT_EQ(report["unlockedZone"], "10000|10003|");
    EXPECT_EQ(report["userId"], player);
    auto copy = cloud.copy;

    // The saves on the disk are lost; what is left of them must not replace the copy in the cloud.
    for (const char* save : {"svr", "svr.last"})
        std::ofstream(folder + "/Storage/" + save + "/item_data.json") << "x";
    Start();
    // The coins and the experience are lost with the item data, while the player's id lives in
    // another file and survives.
    EXPECT_NE(Records(), records);
    EXPECT_EQ(state->user.GetUserId(), player);
    state->tutorial.RecordTutorialPass("Newer1");
    // Time for six more reports, which do arrive; but the count of uploads must stay at 1, as the
    // damaged state may not replace the copy.
    Pass(190);
    WaitFor([&] { return cloud.Asked("refresh_data").size() == 12; });
    EXPECT_EQ(cloud.Asked("save_storage").size(), 1);

    EXPECT_EQ(Recover(), std::pair(true, std::string("recover data succ")));
    state->item.GainItem(ItemId::Coin, 5);              // the old state goes on for a moment, but is no longer saved
    state->main.SaveNow();
    // Reads the files again, which shows that the SaveNow above has not written the old state over
    // the recovered one.
    Start();
    EXPECT_EQ(Records(), records);
    EXPECT_EQ(state->user.GetUserId(), player);
    EXPECT_TRUE(state->main.CanUpload());
    EXPECT_EQ(cloud.copy, copy);
}

TEST_F(Cloud, ReplacesSavesOnlyByAWholeCopy)
{
    CloudService cloud;
    Start();
    state->item.GainItem(ItemId::Coin, 2);
    state->main.SaveNow();
    const std::string records = Records();
    // Taken after SaveNow, so the texts match `records`, and even the successful recovery at the
    // end of the cases leaves the same state.
    std::map<std::string, std::string> whole = {{"everyDay", state->everyDay.file.text},
        {"gamePlay", state->gamePlay.file.text}, {"itemData", state->item.file.text},
        {"tutorialData", state->tutorial.file.text}, {"userData", state->user.file.text}};
    // Gives a complete copy with one part exchanged, so that a refusal can be traced to that part.
    auto with = [&](const char* name, const std::string& text) {
        auto copy = whole;
        copy[name] = text;
        return copy;
    };
    struct
    {
        std::map<std::string, std::string> copy;
        CloudService::Mood mood;
        const char* answer;
    } cases[] = {
        {{}, CloudService::Helpful, "no data"},
        {with("itemData", ""), CloudService::Helpful, "data invalid 1001"},
        {with("gamePlay", AESUtils::Encrypt("null")), CloudService::Helpful, "data invalid 1002"},
        {with("tutorialData", "null"), CloudService::Helpful, "data invalid 1003"},
        {with("userData", AESUtils::Encrypt("[1")), CloudService::Helpful, "data invalid 1003"},
        {with("everyDay", "{}"), CloudService::Helpful, "data invalid 1003"},
        {whole, CloudService::Failing, "data invalid 1004"},
        {whole, CloudService::Babbling, "data invalid 1004"},
        {whole, CloudService::Late, "recover data succ"},
    };
    for (auto& [copy, mood, answer] : cases) {
        cloud.copy = copy;
        cloud.mood = mood;
        EXPECT_EQ(Recover().second, answer);
        // The state is loaded from the disk again, so the comparison covers the files and not just
        // what was in memory.
        Start();
        EXPECT_EQ(Records(), records) << answer;
    }
}

TEST_F(Cloud, TheStartNeverWaitsForIt)
{
    Start();
    auto login = [this] {
        int answers = 0;
        state->user.Login([&] { answers++; });
        WaitFor([&] { return answers > 0; });
        // Leaves time for a second answer, which the count below would reveal.
        Pass(1);
        EXPECT_EQ(answers, 1);
    };
    // The service is created after this login, which must be answered all the same.
    login();                                            // without a service
    CloudService cloud;
    for (auto mood : {CloudService::Helpful, CloudService::Late, CloudService::Failing, CloudService::Babbling}) {
        cloud.mood = mood;
        login();
    }
    auto fields = cloud.Asked("login")[0].fields;
    EXPECT_EQ(fields["openId"], "null");
    EXPECT_EQ(fields["channel"], "tarvik");
}

}
