// Saves survive kills, full disks and damaged files.

#include "StateTest.h"
#include "WaitFor.h"

#include <csignal>
#include <dlfcn.h>
#include <sys/resource.h>
#include <sys/wait.h>

namespace fs = std::filesystem;

namespace {

// Stays 0 in the parent, since only a forked child sets it. With 1 the process dies before its
// first change is made; with 3, two changes go through and the third never happens.
std::atomic<int> changesLeft = 0;                       // changes of the disk until the process is killed; 0: never
std::atomic<bool> flushesFolders = true;                // not every disk does

template <class F>
F* Change(const char* name)
{
    if (changesLeft > 0 && --changesLeft == 0)
        raise(SIGKILL);
    // Looks for the next definition after this program's own, which is that of the C library. A
    // plain call by name would land in the wrapper again and never end.
    return reinterpret_cast<F*>(dlsym(RTLD_NEXT, name));
}

}

// Every change of the disk passes through here.
extern "C" {
// Counts as a change too, so a kill can fall between writing and flushing. EINVAL is the answer of
// file systems that can't flush folders; files are still flushed.
int fsync(int file)
{
    struct stat found{};
    if (!flushesFolders && fstat(file, &found) == 0 && S_ISDIR(found.st_mode)) {
        errno = EINVAL;
        return -1;
    }
    return Change<int(int)>("fsync")(file);
}
ssize_t write(int file, const void* data, size_t size)
{
    return Change<ssize_t(int, const void*, size_t)>("write")(file, data, size);
}
int mkdir(const char* path, mode_t mode) noexcept { return Change<int(const char*, mode_t)>("mkdir")(path, mode); }
int rename(const char* from, const char* to) noexcept { return Change<int(const char*, const char*)>("rename")(from, to); }
int unlinkat(int folder, const char* path, int flags) noexcept
{
    return Change<int(int, const char*, int)>("unlinkat")(folder, path, flags);
}
}

namespace {

// Each test plays through `state`, and Start puts a new game in its place that reads what lies in
// `folder`. What a test finds after Start has therefore been on the disk, not just in memory.
class Saves : public StateTest
{
protected:
    // A step changes three files at once, so that a mixture of two saves is noticed.
    void Step()
    {
        state->item.GainItem(ItemId::Coin, 1);
        state->gamePlay.file.record.orderFinishedTimes++;
        state->user.OnUserSeeOnceAd();
    }
    // Takes the adverts seen as the count and holds the other two against it. This fits only while
    // coins come from Step alone; a test that gains or spends others asks GetOwnCoin instead.
    int Steps()
    {
        int steps = state->user.GetUserSeeTime();
        EXPECT_EQ(state->item.GetOwnCoin(), steps);
        EXPECT_EQ(state->gamePlay.file.record.orderFinishedTimes, steps);
        return steps;
    }
    // Goes on from what is on the disk, without clearing it. After PlayAndSave(2) on an empty
    // disk, `current` holds two steps and `last` one, numbers on which the expectations below
    // rest.
    void PlayAndSave(int steps)
    {
        Start();
        for (int i = 0; i < steps; i++) {
            Step();
            state->main.SaveNow();
        }
    }

    // A save is written to `next`; then `current` becomes `last` and `next` becomes `current`. The
    // order of declaration matters, as `next` and `last` are made from `current`.
    const fs::path current = folder + "/Storage/svr", next = current.string() + ".new",
                   last = current.string() + ".last", key = folder + "/Storage/save.key";
};

TEST_F(Saves, ComeBackWholeFromEveryDisaster)
{
    // Returns the deed instead of doing it, since the table is built before there is a save to
    // damage. The text is copied into a string because the one of 200000 brackets is a temporary
    // that is gone by the time its case runs.
    auto damage = [this](const char* file, const char* text) {
        return [=, this, text = std::string(text)] { std::ofstream(current / file) << text; };
    };
    struct
    {
        const char* what;
        std::function<void()> disaster;
        int steps;                                      // left of the two that were saved
    } cases[] = {
        {"a kill while the next save is written",
            [&] {
                fs::create_directory(next);
                std::ofstream(next / "user_data.json") << "ab";
            },
            2},
        {"a kill between the renames",
            [&] {
                // The moment when `current` has already become `last` and the finished `next`
                // hasn't yet taken its place. Both hold two steps, so 2 is right whichever of them
                // is read.
                fs::remove_all(last);
                fs::copy(current, next);
                fs::rename(current, last);
            },
            2},
        {"the folder is gone", [&] { fs::remove_all(current); }, 1},
        {"a file is gone", [&] { fs::remove(current / "item_data.json"); }, 1},
        {"a file is empty", damage("game_play_data.json", ""), 1},
        {"a file is rubbish", damage("tutorial_data.json", "no save at all"), 1},
        {"a file is half of one", damage("user_data.json", R"({"seeAdTime": 7)"), 1},
        {"a file is of another record",
            [&] {
                fs::copy(current / "user_data.json", current / "item_data.json", fs::copy_options::overwrite_existing);
            },
            1},
        {"a file says nothing", damage("game_play_data.json", "{}"), 1},
        {"a file is all brackets", damage("item_data.json", std::string(200000, '[').c_str()), 1},
        {"the key is gone", [&] { fs::remove(key); }, 2},
        {"one bit of the key is wrong",
            [&] {
                // Flips the lowest bit of the first byte and keeps the length. Nothing may be
                // lost, as the folder of the save has a save.key of its own.
                std::string wrong = Files::Read("Storage/save.key").value();
                wrong.at(0) ^= 1;
                std::ofstream(key) << wrong;
            },
            2},
        {"the key is another one", [&] { std::ofstream(key) << "0123456789abcdef"; }, 2},
        {"the key of the save is damaged", damage("save.key", "0123456789abcdef"), 2},
        {"both saves are damaged",
            [&] {
                // Another file is damaged in each save. The good ones would still make up a full
                // set, but of two moments, so the game has to begin anew rather than mix them.
                damage("item_data.json", "x")();
                std::ofstream(last / "user_data.json") << "x";
            },
            0},
    };
    for (auto& [what, disaster, steps] : cases) {
        SCOPED_TRACE(what);
        fs::remove_all(folder + "/Storage");
        PlayAndSave(2);
        std::string player = state->user.GetUserId();
        disaster();
        Start();
        EXPECT_EQ(Steps(), steps);
        EXPECT_EQ(state->user.GetUserId(), player);
        EXPECT_FALSE(steps < 2 && state->main.CanUpload());             // the cloud may have more

        Step();                                         // and the game goes on from there
        state->main.SaveNow();
        // After a fallback one save is enough to allow uploads again. A game that began anew from
        // damaged saves stays barred even then, so that it can't replace a longer one in the
        // cloud.
        EXPECT_EQ(state->main.CanUpload(), steps > 0);
        Start();
        EXPECT_EQ(Steps(), steps + 1);
    }
}

// A long game that can't be read for a while comes back, and replaces the short ones played meanwhile.
TEST_F(Saves, ThatCantBeReadComeBackWhenTheyCan)
{
    auto swap = [](const fs::path& save) {              // replaces files by folders, which can't be read, and back again
        for (const char* name : {"item_data.json", "user_data.json"}) {
            fs::path file = save / name, aside = file.string() + ".aside";
            bool isLocked = fs::exists(aside);
            isLocked ? fs::remove(file) : (fs::rename(file, aside), fs::create_directory(file));
            // Asks the value from before the exchange: `aside` exists by now in either case, so a
            // fresh look would undo the locking at once.
            if (isLocked)
                fs::rename(aside, file);
        }
    };
    auto damage = [this] {
        for (const fs::path& save : {current, last})
            std::ofstream(save / "item_data.json") << "";
    };
    auto place = [this](int number) {
        return fs::path(current.string() + ".damaged" + (number > 1 ? std::to_string(number) : ""));
    };

    PlayAndSave(2);
    damage();
    PlayAndSave(9);                                     // a new game, and a longer one
    std::string player = state->user.GetUserId(), key = *Files::Read("Storage/save.key");
    for (const fs::path& save : {current, last})
        swap(save);
    // The saves of nine and eight steps are laid aside as numbers 3 and 4, since the first game
    // has taken 1 and 2, and a new game begins.
    PlayAndSave(3);
    EXPECT_EQ(Steps(), 3);
    EXPECT_FALSE(state->main.CanUpload());
    Start();
    EXPECT_EQ(Steps(), 3);

    for (int number : {3, 4})
        swap(place(number));
    Start();
    EXPECT_EQ(Steps(), 9);
    EXPECT_EQ(state->user.GetUserId(), player);
    Step();
    state->main.SaveNow();
    Start();
    EXPECT_EQ(Steps(), 10);
    EXPECT_TRUE(fs::exists(place(1)) && fs::exists(place(2))) << "the first game lies where it was";

    state->item.GainItem(ItemId::Exp, 5);
    state->main.SaveNow();
    // A copy with ten coins at place 7, from the same player and just one save old. It must not
    // win over the game that has spent them, nor come back after DeleteAllData below.
    fs::copy(current, place(7));
    state->item.SpendItem({ItemId::Coin, 10});
    state->main.SaveNow();
    Start();
    EXPECT_EQ(state->item.GetOwnCoin(), 0) << "who spends coins doesn't go back to where there were more";
    state->main.DeleteAllData();
    Start();
    EXPECT_EQ(Steps(), 0);
}

// A disk is mounted late, another machine shares the folder, or somebody puts back a copy while the game is open.
TEST_F(Saves, ThatComeWhileTheGameIsOpenAreKept)
{
    const fs::path storage = folder + "/Storage", away = folder + "/away";
    PlayAndSave(9);
    std::string player = state->user.GetUserId();
    fs::rename(storage, away);
    PlayAndSave(2);
    fs::remove_all(storage);
    fs::rename(away, storage);
    // Two saves would be enough to push the nine steps out: the first moves them to `last`, the
    // second replaces `last`. So they must be put aside at the first save, before anything is
    // written over them.
    for (int i = 0; i < 3; i++) {
        Step();
        state->main.SaveNow();
    }
    EXPECT_EQ(Steps(), 5);
    Start();
    EXPECT_EQ(Steps(), 9);
    EXPECT_EQ(state->user.GetUserId(), player);
}

// A game that was once run as root leaves such files.
TEST_F(Saves, AreNotStoppedByFilesOfAnotherUser)
{
    if (geteuid() != 0)
        GTEST_SKIP() << "only an administrator can make them";
    const uid_t Ann = 65534;
    auto give = [](const fs::path& save, uid_t user) {
        EXPECT_EQ(chown(save.c_str(), user, user), 0);
        for (auto& file : fs::directory_iterator(save))
            EXPECT_EQ(chown(file.path().c_str(), user, user), 0);
    };
    give(folder, Ann);
    PlayAndSave(4);
    // Changes the effective user only. The real one stays root, which is why seteuid(0) can take
    // the rights back later; setuid would give them up for good.
    ASSERT_EQ(seteuid(Ann), 0);
    Start();
    EXPECT_EQ(Steps(), 4) << "they are hers, whoever saved them";

    ASSERT_EQ(seteuid(0), 0);
    fs::copy(last, current.string() + ".old");
    for (const char* name : {"", ".last", ".old"})
        give(current.string() + name, 0);
    ASSERT_EQ(seteuid(Ann), 0);
    PlayAndSave(2);
    Start();
    EXPECT_EQ(Steps(), 2);
    ASSERT_EQ(seteuid(0), 0);
    Start();
    EXPECT_EQ(Steps(), 4) << "they can be opened again";
}

// The child plays and saves without end until it is killed at some moment, and the parent then
// reads what is left. Each round goes on from the save that the last one left, so the steps may
// grow but never shrink.
TEST_F(Saves, AreOfOneMomentWhereverTheGameIsKilled)
{
    PlayAndSave(1);
    int before = 1;
    for (int round = 0; round < 12 || (before == 1 && round < 100); round++) {      // longer on a busy disk
        pid_t game = fork();
        if (game == 0) {
            for (;;) {
                Step();
                state->main.SaveNow();
            }
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(5 + round * 5));
        kill(game, SIGKILL);
        // kill only sends the signal. Without waiting, the child could still be writing while
        // Start reads.
        waitpid(game, nullptr, 0);
        Start();
        int steps = Steps();
        EXPECT_GE(steps, before);
        before = steps;
    }
    EXPECT_GT(before, 1);
}

// The game is killed at every single change of the disk: while it writes a save, and while it brings back another one.
TEST_F(Saves, AreWholeAfterAKillAtAnyChange)
{
    const fs::path storage = folder + "/Storage", before = folder + "/before", longer = folder + "/longer";
    PlayAndSave(5);
    const std::string earlierPlayer = state->user.GetUserId();
    fs::rename(current, longer);
    fs::remove_all(storage);
    PlayAndSave(2);
    const std::string player = state->user.GetUserId();
    fs::rename(storage, before);

    auto damage = [this] { std::ofstream(current / "item_data.json") << "x"; };
    auto unlock = [&] { fs::copy(longer, current.string() + ".damaged"); };
    struct { const char* what; std::function<void()> happens; int saved; std::string player; } cases[] = {
        {"saving", nullptr, 2, player},
        {"the save before comes back", damage, 1, player},
        {"a longer game can be read again", unlock, 5, earlierPlayer},
    };
    // Change 1, 2, 3 and so on is the fatal one, until a child gets through all its changes and
    // exits by itself. The limit of 200 ends the loop should that never happen.
    for (auto& [what, happens, saved, whose] : cases) {
        bool isDone = false;
        int change = 0;
        while (!isDone && change < 200) {
            fs::remove_all(storage);
            fs::copy(before, storage, fs::copy_options::recursive);
            if (happens)
                happens();
            change++;
            pid_t game = fork();
            if (game == 0) {
                // Saving alone is to be counted in the first case, so the game starts before the
                // count. In the others Start itself changes the disk as it brings back a save, and
                // is counted too.
                if (!happens)
                    Start();
                changesLeft = change;
                if (happens)
                    Start();
                Step();
                state->main.SaveNow();
                // Leaves without destructors or exit handlers, which belong to the parent's test
                // run and could change the disk.
                _exit(0);
            }
            int status = 0;
            waitpid(game, &status, 0);
            isDone = WIFEXITED(status);
            Start();
            SCOPED_TRACE(std::string(what) + ", change " + std::to_string(change));
            int steps = Steps();
            EXPECT_TRUE(steps == saved || steps == saved + 1) << steps;
            EXPECT_TRUE(steps == saved + 1 || !isDone);
            EXPECT_EQ(state->user.GetUserId(), whose);
        }
        EXPECT_TRUE(isDone);
        // Shows that the wrappers really are called: if not, the first child would get through and
        // `change` would be 1.
        EXPECT_GT(change, 20);
    }
}

// Only single payments of guests wait for the next save.
TEST_F(Saves, HoldWhatAnActionHasPaidAtTheEndOfItsFrame)
{
    Start();
    state->item.GainItem(ItemId::Coin, 1000);
    const std::map<std::string, std::function<void()>> payments = {
        {"a tap on the deer", [this] { state->airplane.AddCoinByClick(); }},
        {"its second load", [this] { state->airplane.TryRewardTheSecondMoney(); }},
        {"the joker", [this] { state->joker.Reward(100); }},
        {"a rush", [this] { state->hotSell.AcceptHotSellProfit(false); }},
        {"a gift from the tree", [this] { state->theme.GainChristmasTreeDroppedGiftCoin(); }},
        {"a pack of coins", [this] { state->shop.TryPayGold(1); }}};
    for (auto& [name, pay] : payments) {
        // Prepares for all payments alike, though each needs just a part of it, and saves. What is
        // missing after the restart can then only be the payment itself.
        state->item.GainItem(ItemId::Diamond, 100);
        state->airplane.SetCurProfitFormula();
        state->airplane.OfferTheSecondMoney();
        state->hotSell.StartHotSell(true);
        state->main.SaveNow();
        BigNumber before = state->item.GetOwnCoin();
        pay();
        BigNumber paid = state->item.GetOwnCoin();
        EXPECT_GT(paid, before) << name;
        clock.Frame(.02);
        Start();
        EXPECT_EQ(state->item.GetOwnCoin(), paid) << name;
    }
}

// What was paid for with a tap or an advert arrives exactly once, whenever the game was killed.
TEST_F(Saves, HoldWhatIsOwed)
{
    Start();
    auto restart = [this] {
        clock.Frame(.02);
        Start();
    };
    BigNumber rush = state->hotSell.StartHotSell(false);
    restart();
    EXPECT_EQ(state->hotSell.GetOwedProfit(), rush);
    BigNumber before = state->item.GetOwnCoin();
    EXPECT_TRUE(state->hotSell.AcceptHotSellProfit(true));
    restart();
    EXPECT_EQ(state->item.GetOwnCoin(), before + rush * 2);
    EXPECT_FALSE(state->hotSell.AcceptHotSellProfit(true));

    // Sets the amount without offering it, so a restart forgets it. Only OfferTheSecondMoney turns
    // it into a debt that lasts.
    state->airplane.SetCurProfitFormula();
    BigNumber deer = state->airplane.GetCoinNumTotal();
    restart();
    EXPECT_EQ(state->airplane.GetOfferedProfit(), 0) << "only to who got all taps in";
    state->airplane.SetCurProfitFormula();
    state->airplane.OfferTheSecondMoney();
    restart();
    before = state->item.GetOwnCoin();
    EXPECT_EQ(state->airplane.GetOfferedProfit(), deer);
    EXPECT_TRUE(state->airplane.TryRewardTheSecondMoney());
    restart();
    EXPECT_EQ(state->item.GetOwnCoin(), before + deer);
    EXPECT_FALSE(state->airplane.TryRewardTheSecondMoney());
}

TEST_F(Saves, SurviveAFullDisk)
{
    PlayAndSave(2);
    std::string uploaded = state->user.file.text;
    // A write past the limit sends this signal, which would end the test. Ignored, the write just
    // fails with an error, as on a full disk.
    signal(SIGXFSZ, SIG_IGN);
    rlimit normal{};
    getrlimit(RLIMIT_FSIZE, &normal);
    rlimit small = {1000, normal.rlim_max};             // some of the files fit, others do not
    setrlimit(RLIMIT_FSIZE, &small);
    Step();
    state->main.SaveNow();
    setrlimit(RLIMIT_FSIZE, &normal);
    EXPECT_EQ(state->user.file.text, uploaded);
    Start();
    EXPECT_EQ(Steps(), 2);

    // A disk that was full at the first start: what is saved later can still be deciphered at the next one.
    fs::remove_all(folder + "/Storage");
    rlimit nothing = {0, normal.rlim_max};
    setrlimit(RLIMIT_FSIZE, &nothing);
    PlayAndSave(1);
    setrlimit(RLIMIT_FSIZE, &normal);
    Step();
    state->main.SaveNow();
    Start();
    EXPECT_EQ(Steps(), 2);
}

TEST_F(Saves, AreKeptOnADiskThatFlushesNoFolders)
{
    flushesFolders = false;
    PlayAndSave(3);
    flushesFolders = true;
    Start();
    EXPECT_EQ(Steps(), 3);
}

TEST_F(Saves, AreWrittenOnceAFrame)
{
    Start();
    Pass(1);
    WaitFor([&] { return state->main.CanUpload(); });                 // until it is known who plays
    EXPECT_TRUE(fs::exists(current));
    fs::remove_all(current);
    state->item.GainItem(ItemId::Coin, 50);             // guests pay all the time: no reason to save
    Pass(1);
    EXPECT_FALSE(fs::exists(current));
    clock.scale = 0;                                    // a stopped game saves as well
    EXPECT_TRUE(state->item.SpendItem(Items{{ItemId::Coin, 20}}));
    EXPECT_FALSE(fs::exists(current));
    clock.Frame();
    Start();                                            // the old game waits for the disk before it ends
    // 50 - 20: the coins of the guests, which were no reason to save, went along with the next
    // save.
    EXPECT_EQ(state->item.GetOwnCoin(), 30);
}

TEST_F(Saves, GoOnInAReleaseThatHasAKey)
{
    PlayAndSave(3);
    AESUtils::releaseKey = "sixteen letters!";
    // The files were written with the key on the disk and must still open. Uploads wait until a
    // save is made with the release key.
    Start();
    EXPECT_EQ(Steps(), 3);
    EXPECT_FALSE(state->main.CanUpload()) << "nobody else could read that";
    Step();
    state->main.SaveNow();
    EXPECT_TRUE(state->main.CanUpload());
    fs::remove(key);
    Start();
    EXPECT_EQ(Steps(), 4);
    EXPECT_TRUE(state->main.CanUpload());
    AESUtils::releaseKey.clear();
}

TEST_F(Saves, NeedNoKeyFromBefore)
{
    fs::create_directories(key.parent_path());
    std::ofstream(key) << "~~~";                        // all that a damaged disk has left
    PlayAndSave(2);
    Start();
    EXPECT_EQ(Steps(), 2);
}

TEST_F(Saves, KeepPlainAndStrangeFilesReadable)
{
    fs::create_directories(current);
    // Plain text, a field nobody knows, the coins in two entries and none of the other files: it
    // still counts as a save, with 300 + 200 coins.
    std::ofstream(current / "item_data.json")
        << R"({"curUUid": 4, "colour": "red", "ownItems": [{"itemId": 50000, "num": {"value": 300}, "uuid": 1},
                                                           {"itemId": 50000, "num": {"value": 200}, "uuid": 2}]})";
    Start();
    EXPECT_EQ(state->item.GetOwnCoin(), 500);
    state->gamePlay.file.record.storeCoinStorages = {{34080, INFINITY}, {34081, NAN}};
    state->main.SaveNow();
    Start();
    EXPECT_EQ(state->item.GetOwnCoin(), 500);
    EXPECT_EQ(state->gamePlay.GetStoreCoinNumById(parkObjIdEnum::WestFoodShop), 0);

    GamePlayStorageModel& park = state->gamePlay.file.record;           // of another version, or changed by hand
    park.curThemeStage = {1, 99, 1};
    park.curThemeLevel = {0, 0, -1};
    park.curMaxOrderQuality = OrderQualityEnum(1 << 30);
    state->user.SetCommonBgm(BgmEnum(99));
    state->main.SaveNow();
    Start();
    for (ThemeTypeEnum theme : AllOf<ThemeTypeEnum>()) {
        EXPECT_LE(state->theme.GetCurThemeStage(theme), GameConfig::themeMaxStage);
        EXPECT_GE(state->theme.GetSchedule(theme), 0);
    }
    EXPECT_EQ(state->gamePlay.file.record.curMaxOrderQuality, OrderQualityEnum::Difficulty);
    EXPECT_EQ(state->user.GetCommonBgm(), BgmEnum::Origin) << "there is always music";
}

TEST_F(Saves, UnpaidAbsencesAreStillThereNextTime)
{
    PlayAndSave(1);
    // Both times count from Noon, so the absences are 1200 and then 2400 seconds. The save made in
    // between must not start the count anew, as nothing has been paid yet.
    for (int minutes : {20, 40}) {                      // the player looks in and leaves again
        WallClock::Set(Noon + minutes * 60000);
        Start();
        EXPECT_EQ(state->offlineProfit.GetOfflineTimeSec(), minutes * 60);
        state->main.SaveNow();
    }
    state->offlineProfit.OfflineAddMoney(false);
    state->main.SaveNow();
    Start();
    EXPECT_EQ(state->offlineProfit.GetOfflineTimeSec(), 0);
}

TEST_F(Saves, AreGoneWhenThePlayerWantsIt)
{
    PlayAndSave(2);
    std::string player = state->user.GetUserId();
    state->main.DeleteAllData();
    // The game is still open after the deletion. What it does and saves from then on must not
    // reach the next one, which begins with another player.
    Step();
    state->main.SaveNow();
    Start();
    EXPECT_EQ(Steps(), 0);
    EXPECT_NE(state->user.GetUserId(), player);
}

}
