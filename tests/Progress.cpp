// How far the player has come: ratings, tasks, and what opens with experience.

#include "StateTest.h"

#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/ZoneConfigMgr.h"
#include "state/Gate.h"
#include "state/RecoverDataHandler.h"

namespace {

using enum parkObjIdEnum;

// Feeds gains, purchases and events into the player's records and reads ratings, tasks and gates
// from them. A table is replaced before Start, which then works with the new rows. Saving and
// starting again shows what survives in the records, also when the tables have changed in between.
// The last two tests bring a park up to a given experience, and an older park up to fuller tables.
class Progress : public StateTest {};

TEST_F(Progress, TheRatingAsksAndRewards)
{
    Start();
    EXPECT_EQ(state->guest.GetUnlockedGuestList().size(), 3);
    EXPECT_FALSE(state->evaluation.TryUpgradeLevelOfEvaluationSystem());
    state->item.GainItem(ItemId::Exp, 60);
    EXPECT_TRUE(state->evaluation.TryUpgradeLevelOfEvaluationSystem());
    EXPECT_EQ(state->guest.GetUnlockedGuestList().size(), 4);
    EXPECT_GT(Coins(), 0);
    // The new level and then each condition with what is reached and what is needed. Rising
    // doesn't use up experience: all 60 still count towards 110.
    EXPECT_EQ(state->evaluation.GetCurSituationString(), "2|Exp,60/110|Mascot,0/60");
}

TEST_F(Progress, MainTasksLeadFromOneToTheNext)
{
    // As the steps below show, type 3 counts taps on the mascot, type 5 wants an area, type 2 a
    // device at the level in value2, and type 4 an amount of praise.
    Table("main_task_config", R"([
        {"id": 1, "type": 3, "value1": 3, "rewards": [{"itemId": 50000, "num": {"value": 100}}]},
        {"id": 2, "type": 5, "value1": 10001, "rewards": [{"itemId": 50001, "num": {"value": 5}}]},
        {"id": 3, "type": 2, "value1": 34000, "value2": 2, "rewards": []},
        {"id": 4, "type": 4, "value1": 10, "rewards": []}])");
    Start();
    MainTaskDataHandler* tasks = &state->mainTask;
    EXPECT_FALSE(tasks->CompleteTask());
    EventMgr::receivePraise.Raise(5);                   // not what the task asks for
    EventMgr::clickMascotToGenGuest.Raise();
    EventMgr::clickMascotToGenGuest.Raise();
    EXPECT_EQ(tasks->GetCurProgress(), 2);
    // Start makes a new state, so the pointer to the tasks has to be fetched again; the old one
    // leads into the state that is gone.
    auto restart = [&] {
        state->main.SaveNow();
        Start();
        tasks = &state->mainTask;
    };
    restart();
    EXPECT_EQ(tasks->GetCurProgress(), 2);
    EventMgr::clickMascotToGenGuest.Raise();
    // Two saved taps and two more make four, but no more than the three asked for are shown.
    EventMgr::clickMascotToGenGuest.Raise();
    EXPECT_EQ(tasks->GetShownProgress(), std::pair(3, 3));              // one tap too many
    restart();                                          // the reward waits
    EXPECT_EQ(tasks->GetCurProgress(), 3);

    state->item.GainItem(ItemId::Coin, 1000);
    ASSERT_TRUE(state->zone.TryUnlockZone(SkiLowZone));                 // before its task: done as soon as it begins
    // Read after the area has been paid, so the difference below is the reward of the first task
    // alone.
    double coins = Coins();
    EXPECT_TRUE(tasks->CompleteTask());
    EXPECT_EQ(Coins(), coins + 100);
    // The area was opened while another task was running, so this one looks at the records and
    // doesn't wait for an event.
    EXPECT_TRUE(tasks->CompleteTask());
    EXPECT_FALSE(tasks->CompleteTask());
    // The mascot has level 1 and the task wants 2, which is why completing it was refused; one
    // upgrade is missing.
    EXPECT_EQ(tasks->GetCurProgress(), 1);
    state->item.GainItem(ItemId::Coin, 100000);
    state->item.GainItem(ItemId::Exp, 100);
    EXPECT_TRUE(state->device.TryUpgrade(Mascot));
    EXPECT_TRUE(tasks->CompleteTask());
    // Praise may come in fractions and go beyond the 10 that are needed.
    EventMgr::receivePraise.Raise(12.5f);
    // Everything written to the error stream is kept from here until it is read below, so
    // finishing the last task and the restart after it are both covered.
    testing::internal::CaptureStderr();
    EXPECT_TRUE(tasks->CompleteTask());
    EXPECT_FALSE(tasks->GetCurConfig());
    restart();
    EXPECT_FALSE(tasks->GetCurConfig());
    EXPECT_EQ(tasks->GetCurTaskId(), 5) << "who has done all tasks isn't new here";
    EXPECT_FALSE(tasks->CompleteTask());
    EXPECT_EQ(testing::internal::GetCapturedStderr().find("error"), std::string::npos) << "the end is none";

    // Another version: a task moved to the front, one is new, and this park's own is gone.
    Table("main_task_config", R"([
        {"id": 3, "type": 2, "value1": 34000, "value2": 2, "rewards": []},
        {"id": 9, "type": 2, "value1": 34000, "value2": 3, "rewards": []},
        {"id": 2, "type": 5, "value1": 10001, "rewards": []}])");
    restart();
    // The saved number 5 isn't in this table. Tasks 3 and 2 were done before, so the first open
    // one in the new order is 9, although it has the highest number.
    EXPECT_EQ(tasks->GetCurTaskId(), 9);
}

TEST_F(Progress, GatesOpenOnce)
{
    Start();
    std::string told;
    Gate early, late;
    // A gate at 0 is open already and says so at once. The other one stays silent at 21, tells its
    // opening at 22, and doesn't repeat it at 23.
    early.Watch(0, [&](Gate::Opening opening) { told += opening == Gate::WasOpen ? "was " : "now "; });
    late.Watch(22, [&](Gate::Opening opening) { told += opening == Gate::WasOpen ? "was " : "now "; });
    state->item.GainItem(ItemId::Exp, 21);
    EXPECT_FALSE(late.IsOpen());
    state->item.GainItem(ItemId::Exp, 1);
    state->item.GainItem(ItemId::Exp, 1);
    EXPECT_EQ(told, "was now ");
}

// A rebuilt park has everything that players usually have at its experience, and nothing else.
TEST_F(Progress, AParkIsRebuiltFromItsExperience)
{
    Start();
    RecoverDataHandler::TryRecoverData(500, 220);
    // The coins are exactly those passed in; what is rebuilt isn't charged to them.
    EXPECT_EQ(Coins(), 500);
    EXPECT_EQ(state->item.GetExpNum(), 220);
    // Compared in both directions: an area missing at this experience fails as well as one too
    // many.
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        EXPECT_EQ(state->zone.IsZoneUnlock(zone.id), zone.expectExp <= 220);
    // Each row is one level of a device. The level is asked for only if the device is unlocked,
    // and a higher level fulfils the lower rows too.
    for (const DeviceConfig& row : DeviceConfigMgr::instance->GetAllDeviceConfigs())
        EXPECT_EQ(state->device.IsDeviceUnlock(row.deviceId) && state->device.GetDeviceLevel(row.deviceId) >= row.level,
                  row.expectExp <= 220) << row.id;
    EXPECT_GT(state->building.GetBuildingPropertyLevel(BuildingTicket, PropertyIdEnum::LineNum), 1);

    // A single gain has an upper limit of 100 million, so the 180 million come in two halves.
    for (int i = 0; i < 2; i++)
        state->item.GainItem(ItemId::Coin, 9e7);
    RecoverDataHandler::TryRecoverData(Coins(), 140);   // exactly where its last area opens
    state->main.SaveNow();
    Start();
    // The large sum has to survive the rebuilding, the saving and the loading without losing a
    // coin.
    EXPECT_EQ(Coins(), 1.8e8 + 500);
    EXPECT_TRUE(state->zone.IsZoneUnlock(SkiHighZone) && state->building.IsBuildingUnlock(BuildingSkiHigh));
}

TEST_F(Progress, AParkFromBeforeGetsWhatAReleaseAdds)
{
    // The first start sees small tables: one building with a single property, and a single reward
    // for the rating. The park saved from it lacks the rest.
    Table("building_config", R"([{"buildingId": 20000, "unlockCondition": ["-1"], "canUpgradeProperty": [27000]}])");
    Table("evaluation_system_config", R"([{"level": 1, "reward": ["2,60000"]}])");
    Start();
    // Removed from the records too, so that the park looks as if this device had never come with
    // its area.
    std::erase_if(state->gamePlay.file.record.devices, [](auto& device) { return device.id == PiggyBank; });
    state->main.SaveNow();
    // The full tables replace the small ones in the test's folder. Without the option to
    // overwrite, copying onto an existing file is an error.
    for (const char* table : {"building_config", "evaluation_system_config"})
        std::filesystem::copy_file("assets/config/" + std::string(table) + ".json", folder + "/config/" + table + ".json",
                                   std::filesystem::copy_options::overwrite_existing);
    // Loads the old records with the full tables; what is missing has to be added now.
    Start();
    state->item.GainItem(ItemId::Coin, 10000);
    EXPECT_TRUE(state->building.TryUpgrade(BuildingTicket, PropertyIdEnum::LineNum)) << "a property";
    EXPECT_TRUE(state->device.IsDeviceUnlock(PiggyBank)) << "what comes with an area";
    EXPECT_EQ(state->guest.GetUnlockedGuestList().size(), 3) << "guests";
}

}
