// Amounts, saved records, tables, texts, dates and chance.

#include "DataFolder.h"

#include "core/BuildingConfigMgr.h"
#include "core/ConfigDownLoadUtil.h"
#include "core/DateUtil.h"
#include "core/DeviceConfigMgr.h"
#include "core/EvaluationSystemConfigMgr.h"
#include "core/GamePlayStorageModel.h"
#include "core/LocalizationMgr.h"
#include "core/MainConfigMgr.h"
#include "core/OrderConfigMgr.h"
#include "core/PlayerStorageModels.h"
#include "core/RandomUtil.h"
#include "core/StoreUtil.h"
#include "engine/Files.h"

#include <gtest/gtest.h>

#include <cmath>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <set>

namespace {

// Below 10000 the fraction is dropped downwards, so 9999.9 gives 9999 and -.5 gives -1. From there
// on a suffix is used, chosen by magnitude, which is why -20000 is -20k.
TEST(BigNumbers, AreShownShort)
{
    // The usual form rounds to two decimals: 12345 is 12.345 thousand, hence 12.35k. The other one
    // cuts instead, giving 12.3k. Rounding does not move a number to the next suffix, so 999999
    // becomes 1000k. After t come A at 1e15 to Z at 1e90, then doubled letters from AA at 1e93 to
    // ZZ at 1e168. Nothing follows ZZ, so 1e171 is 1000ZZ.
    struct { double value; const char* text; const char* threeDigits; } cases[] = {
        {0, "0", "0"},
        {-.5, "-1", "-1"},
        {9999.9, "9999", "9999"},
        {10000, "10k", "10k"},
        {12345, "12.35k", "12.3k"},
        {10045, "10.05k", "10.04k"},
        {123450, "123.45k", "123k"},
        {-20000, "-20k", "-20k"},
        {999999, "1000k", "999k"},
        {1.23e6, "1.23m", "1.23m"},
        {1e9, "1b", "1b"},
        {1e12, "1t", "1t"},
        {1e15, "1A", "1A"},
        {1e90, "1Z", "1Z"},
        {1e93, "1AA", "1AA"},
        {1.5e168, "1.5ZZ", "1.5ZZ"},
        {1e171, "1000ZZ", "1000ZZ"},
        {INFINITY, "inf", "inf"},
    };
    for (auto& [value, text, threeDigits] : cases) {
        EXPECT_EQ(BigNumber(value).GetShowString(), text);
        EXPECT_EQ(BigNumber(value).GetShowString(3), threeDigits);
    }
}

TEST(BigNumbers, CompareAndConvertWithinTheirLimits)
{
    // Comparison has a tolerance: 1e-9 still counts as zero, 1e-8 does not.
    EXPECT_TRUE(BigNumber(1e-9) == 0);
    EXPECT_TRUE(BigNumber(1e-8) > 0);
    EXPECT_TRUE(BigNumber(3e9) > int64_t(2999999999));
    // Infinity less infinity is not a number, so a comparison by difference alone would fail here.
    EXPECT_TRUE(BigNumber(INFINITY) == BigNumber(INFINITY));
    // Values outside the range of int stop at its ends instead of wrapping. Inside it the fraction
    // is cut towards zero, so -1.9 gives -1, whereas the shown text rounds down.
    EXPECT_EQ(BigNumber(3e9).GetIntValue(), 2147483647);
    EXPECT_EQ(BigNumber(-3e9).GetIntValue(), -2147483648);
    EXPECT_EQ(BigNumber(-1.9).GetIntValue(), -1);
    EXPECT_ANY_THROW(BigNumber("12 coins"));

    EXPECT_EQ(ToJson(BigNumber(12345)), R"({"value":12345.0})");
    // JSON has no infinity, so it is saved as zero and does not come back.
    EXPECT_EQ(ToJson(BigNumber(INFINITY)), R"({"value":0.0})");
    EXPECT_EQ(FromJson<BigNumber>(R"({"value":"15.5"})"), 15.5);
    // Unreadable text in a saved amount counts as zero, although the constructor throws on "12
    // coins".
    EXPECT_EQ(FromJson<BigNumber>(R"({"value":"abc"})"), 0);
    EXPECT_EQ(FromJson<BigNumber>("{}"), 0);
}

class SavedRecords : public testing::Test, protected DataFolder
{
protected:
    // The folder has to exist before a test writes into it directly, and Files must point there so
    // that the game's own reading and writing stays inside it.
    SavedRecords()
    {
        std::filesystem::create_directories(folder);
        Files::SetFolder(folder);
    }
};

TEST_F(SavedRecords, KeepTheWholePark)
{
    GamePlayStorageModel park;
    park.buildings = {{parkObjIdEnum::BuildingTicket, 2, true, 1, {{27000, 3}}}};
    park.storeCoinStorages = {{34110, 12.5}};
    park.mainTaskStorage = {{4, 1, 3, TaskStateEnum::InProgress}};
    park.curOrders.resize(1);
    park.curOrders[0].centerPoint = {1.5f, -3};
    // Too large for 32 bits, so a timestamp that passed through an int would come back changed.
    park.lastOnlineTimeStamp = 4102444800123;
    park.isUsedDoubleDiamond = {true};

    std::string text = StoreUtil::SerializeAndEncrypt(park);
    // A brace would mean that the JSON had been left readable.
    EXPECT_EQ(text.find('{'), text.npos);
    std::optional<GamePlayStorageModel> read = StoreUtil::DecryptAndDeserialize<GamePlayStorageModel>(text);
    ASSERT_TRUE(read);
    // Compares what Members writes, so a member that is missing there would go unnoticed; the next
    // line therefore looks at one value directly. Both 1.5 and -3 are exact as floats.
    EXPECT_EQ(ToJson(*read), ToJson(park));
    EXPECT_EQ(read->curOrders[0].centerPoint, (Vec2{1.5f, -3}));

    EXPECT_FALSE(StoreUtil::DecryptAndDeserialize<GamePlayStorageModel>(""));
    // The first two have lost their beginning or their end, and the third is plain JSON that
    // breaks off. Damage must throw, so that it cannot be taken for a save that is merely absent.
    for (const std::string& damaged :
        {text.substr(4), text.substr(0, text.size() - 8), std::string(R"({"buildings":)")})
        EXPECT_ANY_THROW(StoreUtil::DecryptAndDeserialize<GamePlayStorageModel>(damaged));
}

TEST_F(SavedRecords, OfOlderVersionsGetTheDefaults)
{
    // Plain JSON is accepted as well as enciphered text. The member "gone" is unknown and skipped,
    // and null leaves the buildings at their default.
    auto park = StoreUtil::DecryptAndDeserialize<GamePlayStorageModel>(
        R"({"praiseValue":50,"gone":1,"buildings":null,"devices":[{"id":34000,"storeCoin":{"value":5.0}}],
            "snowSculptures":[{"id":53101}]})");
    ASSERT_TRUE(park);
    EXPECT_EQ(park->praiseValue, 50);
    // Defaults are not all zero, so a reader that merely cleared what is absent would break old
    // saves: stages and levels begin at 1, and no bidding is -1.
    EXPECT_EQ(park->curThemeStage, (std::array{1, 1, 1}));
    EXPECT_TRUE(park->isHotSellFreeForFirstTime);
    EXPECT_EQ(park->curBiddingId, -1);
    EXPECT_EQ(park->devices[0].storeCoin, 5);
    EXPECT_EQ(park->snowSculptures[0].level, 1);
    // This one is optional, which keeps "never saved" apart from a list that is empty.
    EXPECT_FALSE(park->mainTaskStorage);
}

TEST_F(SavedRecords, EncipherOwnedAmounts)
{
    ItemStorageModel items;
    for (double amount : {0., 12.25, 1e20, 123456789012345.678, -3., double(INFINITY)})
        items.encryptItems.push_back({{{ItemId::Coin, amount}, 7}});
    std::string text = ToJson(items);
    // The amount must not be findable in the saved text.
    EXPECT_EQ(text.find("12.25"), text.npos);
    auto read = FromJson<ItemStorageModel>(text);
    ASSERT_TRUE(read);
    // Amounts keep 15 significant digits, so 123456789012345.678 returns as 123456789012346.
    // Infinity returns as 0, as it does for a plain BigNumber.
    double expected[] = {0, 12.25, 1e20, 123456789012346, -3, 0};
    for (size_t i = 0; i < std::size(expected); i++) {
        EXPECT_EQ(read->encryptItems[i].num.GetDoubleValue(), expected[i]);
        EXPECT_EQ(read->encryptItems[i].uuid, 7);
    }
    // A numStr that was not enciphered makes the entire record unreadable; it is not taken as 12.
    EXPECT_FALSE(FromJson<ItemStorageModel>(R"({"encryptItems":[{"uuid":1,"numStr":"12","itemId":50000}]})"));
}

TEST_F(SavedRecords, RemoteFilesAnswerOnceAndAreKept)
{
    Clock clock;
    struct Asker : Owner {} asker;
    std::string answers;
    auto keep = [&](std::optional<RemoteConfig::Values> values) {
        // Each call adds one word, so the final string shows both the order of the answers and how
        // many there were.
        answers += values ? values->begin()->second + " " : "none ";
    };
    ConfigDownLoadUtil::LoadConfig(asker, "Config/a", "", keep);
    // The answer must wait for a frame, so callers can finish their own work before the callback
    // runs.
    EXPECT_TRUE(answers.empty());
    for (const char* stored : {R"({"Banner":"0"})", R"({"error":"no such file"})", "<html>", "[[["}) {
        // These 180 frames deliver the answer to the request before, and would also bring out a
        // second one. Only then is the file replaced, so each answer belongs to its own content.
        for (int i = 0; i < 45 * 4; i++)
            clock.Frame();
        Files::Write("Config/a", stored);
        ConfigDownLoadUtil::LoadConfig(asker, "Config/a", "", keep);
    }
    clock.Frame();
    // The first "none" comes from the time when no file existed, and "0" from the Banner. The
    // error object is valid JSON and yet counts as none, like the two damaged texts.
    EXPECT_EQ(answers, "none 0 none none none ");
}

// Tests write the few small tables that they need; all others are missing.
class SmallTables : public SavedRecords
{
protected:
    void Write(const std::string& name, const std::string& text)
    {
        // The stream is a temporary, so the file is closed and complete when this statement ends.
        std::ofstream(folder + "/" + name + ".json") << text;
    }
    // Call it after the tables are written, since Init reads them at that moment.
    void Read() { MainConfigMgr::Init(folder); }
};

TEST_F(SmallTables, DeviceLevelsArePlacesInOrder)
{
    // Rows stand out of order on purpose: the level decides the place, not the position in the
    // file. A "-1" among the first row's conditions opens the device by default, while "1001,5"
    // still gives its experience. As the sole property, "-1" means none.
    Write("device_config", R"([
        {"id": 3, "deviceId": 34000, "level": 3, "unlockCondition": ["1001,30"], "baseProperty": ["-1"]},
        {"id": 1, "deviceId": 34000, "level": 1, "unlockCondition": ["1001,5", "-1"], "baseProperty": ["36000,6", "36002,2.5"]},
        {"id": 2, "deviceId": 34000, "level": 2, "unlockCondition": ["1001"]}])");
    Read();
    auto devices = DeviceConfigMgr::instance;
    EXPECT_EQ(devices->GetDeviceMaxLevel(parkObjIdEnum::Mascot), 3);
    // A level above the highest gets the highest row, so 7 answers with id 3. Level 0 has no such
    // fallback and gives null.
    for (auto [level, id] : {std::pair(1, 1), std::pair(2, 2), std::pair(3, 3), std::pair(7, 3)})
        EXPECT_EQ(devices->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, level)->id, id);
    EXPECT_FALSE(devices->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, 0));
    EXPECT_FALSE(devices->GetFirstLevelConfigById(parkObjIdEnum::MailBox));

    const DeviceConfig* first = devices->GetFirstLevelConfigById(parkObjIdEnum::Mascot);
    EXPECT_TRUE(first->IsDefaultUnlock());
    EXPECT_EQ(first->GetUnlockExp(), 5);
    EXPECT_EQ(*first->GetPropertyValue(PropertyIdEnum::MascotMaxClickCount), 2.5);
    const DeviceConfig* second = devices->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, 2);
    // "1001" lacks its number. It is kept as a damaged condition, so the device stays locked
    // instead of opening for free.
    EXPECT_EQ(second->unlockCondition[0].kind, ParkUnlockCondition::Damaged);
    EXPECT_FALSE(second->IsDefaultUnlock());
    EXPECT_TRUE(devices->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, 3)->GetAllPropertyType().empty());
}

TEST_F(SmallTables, MissingRowsAndTablesAnswerNothing)
{
    Write("building_phase_config",
        R"([{"buildingId": 20000, "phase": 1}, {"buildingId": 20000, "phase": 2}, {"buildingId": 20010, "phase": 1}])");
    // Here "-1" stands before another condition and the building is not open by default, unlike
    // the device above whose "-1" stands last.
    Write("building_config",
        R"([{"buildingId": 20000, "unlockCondition": ["-1", "1001,3"], "baseProperty": [{"id": 27000, "value1": "2.5"}]}])");
    // Broken JSON in one table must not keep Init from reading the others.
    Write("zone_config", "[{");
    Write("evaluation_system_config", R"([{"level": 2, "condition": ["1,60", "-1"], "reward": ["2,60004"]}])");
    Read();
    auto buildings = BuildingConfigMgr::instance;
    // Phase 9 does not exist, so the last phase of this building answers, untouched by the row of
    // 20010.
    EXPECT_EQ(buildings->GetBuildingPhaseConfig(parkObjIdEnum::BuildingTicket, 9)->phase, 2);
    // With no upgrade table the highest level is 0, so a loop from level 1 up to it does nothing.
    EXPECT_EQ(buildings->GetPropertyMaxLevel(PropertyIdEnum::LineNum), 0);
    const BuildingConfig* office = buildings->GetBuildingConfig(parkObjIdEnum::BuildingTicket);
    EXPECT_FALSE(office->IsDefaultUnlock());
    EXPECT_EQ(office->GetBasePropertyValue(PropertyIdEnum::LineDuration), 2.5);
    EXPECT_EQ(office->GetBasePropertyValue(PropertyIdEnum::LineNum), 0);

    auto rating = EvaluationSystemConfigMgr::instance;
    // The "-1" empties the whole dictionary, even though "1,60" beside it is readable.
    EXPECT_TRUE(rating->GetEvaluationConditionDictionaryByLevel(2).empty());
    EXPECT_EQ(rating->GetLevel2EvaluationNeedExpForTutorial(), -1);
    EXPECT_EQ(rating->GetEvaluationRewardDictionaryByLevel(2)[0].value, 60004);
}

TEST_F(SmallTables, OrdersGrowWithThePits)
{
    // PIT stands for the number handed to For. With 3 pits "PIT+2" is 5 and "PIT+PIT" is 6; in
    // "x+3" the unknown term adds nothing, which leaves 3.
    Write("order_material_type_config", R"([
        {"orderQuality": 1, "materialIdRange": [7], "materialNumRange": ["1", "PIT+2"]},
        {"orderQuality": 1, "materialIdRange": [9, 8], "materialNumRange": ["PIT+PIT", "x+3"]}])");
    Write("order_num_config",
        R"([{"unlockedMaterialNum": 1, "orderMaxNum": 2}, {"unlockedMaterialNum": 3, "orderMaxNum": 4}])");
    Read();
    auto orders = OrderConfigMgr::instance;
    // The answer is the first id listed in the second row, not the smallest one.
    EXPECT_EQ(orders->GetFirstMaterialIdOfOrderQuality(OrderQualityEnum::Medium), 9);
    auto rows = ReadTable<OrderMaterialTypeConfig>("order_material_type_config");
    EXPECT_EQ(rows[0].materialNumRange[1].For(3), 5);
    EXPECT_EQ(rows[1].materialNumRange[0].For(3), 6);
    EXPECT_EQ(rows[1].materialNumRange[1].For(3), 3);
    // The row with the largest count not above the given one decides: 2 materials still use the
    // row for 1, 9 use the row for 3, and 0 lie below both rows and give 0.
    for (auto [materials, number] : {std::pair(0, 0), std::pair(2, 2), std::pair(9, 4)})
        EXPECT_EQ(orders->GetOrderNumByUnlockedMaterialNum(materials), number);
}

TEST_F(SmallTables, TextsFollowTheLanguage)
{
    Write("language", R"({"steps": {"cn": "{0}步", "en": "{0} of {1}\\nsteps", "tc": "{0}步"}})");
    auto texts = LocalizationMgr::instance;
    texts->Init(folder + "/language.json");
    texts->SetLanguage(LanguageEnum::en);
    // The JSON holds a backslash followed by an n, two characters that are returned as they are.
    // GetText turns them into a line break and also fills in the numbered places.
    EXPECT_EQ(texts->GetTextString("steps"), "{0} of {1}\\nsteps");
    EXPECT_EQ(LocalizationMgr::GetText("steps", {"3", "10"}), "3 of 10\nsteps");
    // An unknown key gives a visible mark instead of an exception.
    EXPECT_EQ(LocalizationMgr::GetText("stairs"), "???");
    texts->SetLanguage(LanguageEnum::cn);
    // The new language applies to the next lookup, without another Init.
    EXPECT_EQ(LocalizationMgr::GetText("steps", {"3"}), "3步");
}

TEST(Language, IsThatOfTheMachinesWords)
{
    // LANGUAGE goes before LC_ALL, and LC_ALL before LANG. Of a list such as "zh_CN:en" the first
    // entry counts, and "C", which names no language, gives English.
    struct { const char *language, *all, *lang; LanguageEnum spoken; } machines[] = {
        {"", "", "zh_CN.UTF-8", LanguageEnum::cn},
        {"", "zh_TW.UTF-8", "en_GB.UTF-8", LanguageEnum::tc},
        {"en_GB:zh_CN", "", "zh_CN.UTF-8", LanguageEnum::en},
        {"zh_CN:en", "", "en_GB.UTF-8", LanguageEnum::cn},
        {"", "", "C", LanguageEnum::en},
    };
    unsetenv("LC_MESSAGES");                            // whoever runs the tests may have set it
    for (auto& [language, all, lang, spoken] : machines) {
        setenv("LANGUAGE", language, true);
        setenv("LC_ALL", all, true);
        setenv("LANG", lang, true);
        EXPECT_EQ(LanguageUtil::GetSystemLanguage(), spoken) << language << " " << all << " " << lang;
    }
    // These variables belong to the whole process, so later tests would otherwise inherit the last
    // machine.
    for (const char* name : {"LANGUAGE", "LC_ALL", "LANG"})
        unsetenv(name);
}

TEST_F(SmallTables, WhatIsReadOftenVaries)
{
    Write("language", R"({"hello": {"en": "a"}, "hello1": {"en": "b"}, "hello2": {"en": "c"}, "bye": {"en": "d"}})");
    LocalizationMgr::instance->Init(folder + "/language.json");
    LocalizationMgr::instance->SetLanguage(LanguageEnum::en);
    std::set<std::string> heard;
    // Ends once all three texts that begin with "hello" were heard. The same one must not come
    // twice in a row, while "bye" has a single text and has to repeat it.
    for (std::string before, now; heard.size() < 3; before = now) {
        now = GetAnyText("hello");
        EXPECT_NE(now, before);
        heard.insert(now);
        EXPECT_EQ(GetAnyText("bye"), "d");
    }
}

TEST(Times, AreToldInMinutesAndHours)
{
    EXPECT_EQ(DateUtil::SecToFormatMinStr(65), "01:05");
    // Minutes do not roll over into hours here: 6000 seconds are 100 minutes.
    EXPECT_EQ(DateUtil::SecToFormatMinStr(6000), "100:00");
    EXPECT_EQ(DateUtil::SecToFormatHourStr(3725), "01:02:05");
    // Seconds are dropped, so ten hours look just like ten minutes in the minute format.
    EXPECT_EQ(DateUtil::SecToFormatHourAndMinStr(36000), "10:00");
}

TEST(Chance, FollowsTheWeights)
{
    // A fixed seed makes each run draw the same numbers, so the bounds below cannot fail by luck.
    Random::Seed(3);
    std::vector<int> drawn(3);
    for (int i = 0; i < 1000; i++) {
        drawn[size_t(RandomUtil::GetIndexByInputWeight({0, 30, 70}))]++;
        // Two equal weights still give index 0 each time, which fits a draw of 0 or 1 where the
        // boundary falls to the earlier index.
        EXPECT_EQ(RandomUtil::GetIndexByInputWeight({1, 1}), 0);
        std::vector<int> some = RandomUtil::RandomMoreInList(std::vector{1, 2, 3, 4, 5}, 2, 3);
        EXPECT_TRUE(some.size() == 2 || some.size() == 3);
        // A set drops duplicates, so equal sizes prove that no element was taken twice.
        EXPECT_EQ(std::set<int>(some.begin(), some.end()).size(), some.size());
    }
    EXPECT_EQ(drawn[0], 0);
    // By the same boundary rule 31 of 100 numbers, 0 to 30, fall to index 1, hence about 310 of
    // 1000 and not 300.
    EXPECT_NEAR(drawn[1], 310, 50);
    // Without any weight the first index is the answer, so callers always get one that they can
    // use.
    EXPECT_EQ(RandomUtil::GetIndexByInputWeight({0, 0}), 0);
    // Asking for more than the list holds gives the entire list.
    EXPECT_EQ(RandomUtil::RandomMoreInList(std::vector{1, 2}, 3, 3).size(), 2);
}

}
