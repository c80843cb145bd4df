// Looks and music of the season.

#include "core/EventMgr.h"
#include "engine/Sound.h"
#include "kit/AudioMgr.h"
#include "kit/DisplayStyleMgr.h"
#include "state/Outside.h"

#include "StateTest.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <memory>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

// The followers write down what their callbacks last received while each row of the table goes
// through Outside::restylePark. With Christmas and an incomplete theme the NeverWaits follower
// shows Christmas and the WaitsForAll one keeps Ordinary; as soon as isThemeAllMax answers true,
// both show Christmas.
TEST(DisplayStyle, FollowersKeepTheirRules)
{
    DisplayStyleMgr styles;
    struct Follower : Owner { DisplayStyleEnum shown = DisplayStyleEnum::None; int calls = 0; };
    Follower park, window;
    auto gone = std::make_unique<Follower>();
    auto follow = [&](Follower& follower, StyleRule rule) {
        styles.AddObjToListAndSetCurStyle(follower, rule, [&follower](DisplayStyleEnum style) {
            follower.shown = style;
            follower.calls++;
        });
    };
    follow(park, StyleRule::NeverWaits);
    follow(park, StyleRule::NeverWaits);                // again: still once on the list
    follow(window, StyleRule::WaitsForAll);
    follow(*gone, StyleRule::WaitsForAll);
    // Destroyed while still on the list. Its callback holds a reference to it, so the restyling
    // below must not reach that callback any more, or it would write into freed memory.
    gone.reset();

    using enum DisplayStyleEnum;
    const struct { DisplayStyleEnum style; bool isComplete; DisplayStyleEnum park, window; } Cases[] = {
        {Christmas, false, Christmas, Ordinary},
        {Christmas, true, Christmas, Christmas},
        {WinterOlympics, false, WinterOlympics, Ordinary},
        {WinterOlympics, true, WinterOlympics, WinterOlympics},
        {Ordinary, false, Ordinary, Ordinary}};
    for (auto& each : Cases) {
        // The lambda refers to the row of this pass, so it has to be replaced on the next pass and
        // once more after the loop, because the static hook outlives both.
        DisplayStyleMgr::isThemeAllMax = [&](ThemeTypeEnum) { return each.isComplete; };
        park.calls = 0;
        Outside::restylePark(each.style);
        EXPECT_EQ(park.calls, 1);
        EXPECT_EQ(park.shown, each.park);
        EXPECT_EQ(window.shown, each.window);
    }
    DisplayStyleMgr::isThemeAllMax = [](auto) { return false; };

    EXPECT_TRUE(styles.RemoveObjFromStyleObjList(park));
    EXPECT_FALSE(styles.RemoveObjFromStyleObjList(park));
}

TEST(Sounds, ThatStartAgainSilenceTheirOlderCopies)
{
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    Sound sound{"assets/sound"};
    sound.Open();
    for (int i = 0; i < 5; i++) {
        sound.Play("UnlockZoneHammer");                 // three seconds long
        SDL_Delay(25);                                  // started at the same moment they would count as one
    }
    // Waits about two seconds at most, which is less than the sound lasts, so a count that falls
    // to one means that the older copies were cut off and did not simply end.
    for (int wait = 0; wait < 200 && Mix_Playing(-1) > 1; wait++)
        SDL_Delay(10);
    EXPECT_EQ(Mix_Playing(-1), 1);
}

TEST(Sounds, AMusicThatDoesNotLoopIsOverSomeTime)
{
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    Sound sound{"assets/sound"};
    sound.Open();
    for (bool loops : {true, false}) {
        sound.PlayMusic("CommonClick", loops);
        EXPECT_FALSE(sound.IsMusicOver());
        // A looping piece is watched for half a second and must still be playing then; the other
        // gets up to five seconds, and the wait ends as soon as it is over.
        for (int wait = 0; wait < (loops ? 50 : 500) && !sound.IsMusicOver(); wait++)
            SDL_Delay(10);
        EXPECT_NE(sound.IsMusicOver(), loops);
    }
}

TEST(Sounds, ThatCannotBeReadAtFirstAreHeardLater)
{
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    const fs::path folder = fs::temp_directory_path() / ("sounds-" + std::to_string(getpid()));
    fs::create_directories(folder);
    Sound sound{folder};
    sound.Open();
    // The same Sound goes through both passes. In the first one the folder is empty, and that
    // failed read must not be remembered as final, or the second pass would stay silent.
    for (bool areThere : {false, true}) {               // the game starts while its files are still being copied
        sound.Play("Close");
        sound.PlayMusic("Close");
        EXPECT_EQ(Mix_Playing(-1) > 0, areThere);
        EXPECT_EQ(sound.IsMusicOver(), !areThere);
        fs::copy_file("assets/sound/Close.ogg", folder / "Close.ogg", fs::copy_options::overwrite_existing);
    }
    fs::remove_all(folder);
}

class Music : public StateTest
{
protected:
    Music()
    {
        Start();
        state->tutorial.RecordTutorialPass("Newer1");
        audio.Init();
    }
    // The hook is static and one test leaves it answering true, which would change the season for
    // whatever test runs after it.
    ~Music() override { DisplayStyleMgr::isThemeAllMax = [](auto) { return false; }; }

    BgmEnum Chosen() const { return state->user.GetCommonBgm(); }

    Sound sound{"assets/sound"};
    AudioMgr audio;
};

TEST_F(Music, FollowsThePlayerAndTheSeason)
{
    using enum BgmEnum;
    audio.ChangeBgm(Christmas2Bgm);
    EventMgr::treasureHuntStartOrEnd.Raise(true);
    EXPECT_EQ(Chosen(), Christmas2Bgm) << "the hunt's music is nobody's choice";
    EventMgr::treasureHuntStartOrEnd.Raise(false);
    EXPECT_EQ(Chosen(), Christmas2Bgm);

    const struct { DisplayStyleEnum style; bool isComplete; BgmEnum chosen; } Cases[] = {
        {DisplayStyleEnum::Christmas, false, Origin},
        {DisplayStyleEnum::Christmas, true, Christmas3Bgm},
        {DisplayStyleEnum::WinterOlympics, true, WinterOlympics},
        {DisplayStyleEnum::Ordinary, true, Origin}};
    for (auto& each : Cases) {
        DisplayStyleMgr::isThemeAllMax = [&](ThemeTypeEnum) { return each.isComplete; };
        EventMgr::changeDisplayStyle.Raise(each.style);
        EXPECT_EQ(Chosen(), each.chosen);
    }

    DisplayStyleMgr::isThemeAllMax = [](ThemeTypeEnum) { return false; };
    // The level-ups below count just for the theme in progress, so one has to be set:
    // WinterOlympics then changes nothing, Christmas does.
    state->gamePlay.file.record.curThemeType = ThemeTypeEnum::Christmas;
    audio.ChangeBgm(Christmas1Bgm);
    EventMgr::themeLevelUp.Raise(ThemeTypeEnum::Christmas);
    EXPECT_EQ(Chosen(), Christmas1Bgm) << "the season isn't complete";
    Pass(1);

    std::vector<std::string> begun;
    Owner ear;
    sound.asked.Add(ear, [&](const std::string& name) { begun.push_back(name); });
    DisplayStyleMgr::isThemeAllMax = [](ThemeTypeEnum) { return true; };
    EventMgr::themeLevelUp.Raise(ThemeTypeEnum::WinterOlympics);
    EXPECT_EQ(Chosen(), Christmas1Bgm) << "not the theme in progress";
    // The choice changes with the level-up, but the piece is not asked for until the style
    // changes, so begun stays empty up to the loop below.
    EventMgr::themeLevelUp.Raise(ThemeTypeEnum::Christmas);
    Pass(1);
    EXPECT_EQ(Chosen(), Christmas3Bgm);
    EXPECT_TRUE(begun.empty()) << "the gift with the music is still wrapped";
    for (int i = 0; i < 2; i++) {                       // the second time the music just plays on
        EventMgr::changeDisplayStyle.Raise(DisplayStyleEnum::Christmas);
        Pass(1);
        EXPECT_EQ(begun, std::vector<std::string>{"Christmas3Bgm"});
    }
}

TEST_F(Music, OfTheParkTakesTurns)
{
    std::vector<std::string> begun;
    Owner ear;
    sound.asked.Add(ear, [&](const std::string& name) { begun.push_back(name); });
    for (BgmEnum each : {BgmEnum::Origin, BgmEnum::HotSellBgm, BgmEnum::Origin, BgmEnum::Origin}) {
        audio.PlayBgm(each, true);
        Pass(1);
    }
    // Sorting brings equal names together for unique. One piece for HotSellBgm and three for
    // Origin, divided between Origin and Afternoon, must leave three different names, so both of
    // the latter had a turn.
    std::ranges::sort(begun);                           // which piece comes first depends on the hour
    EXPECT_EQ(std::ranges::count(begun, "Origin") + std::ranges::count(begun, "Afternoon"), 3);
    EXPECT_EQ(std::ranges::unique(begun).begin() - begun.begin(), 3);
}

TEST_F(Music, FadesFromOnePieceToTheNext)
{
    audio.PlayBgm(BgmEnum::HotSellBgm, true);
    // The volume sinks before it rises: nearly silent at half a second, above .9 at one and a
    // half.
    Pass(.5);
    EXPECT_LT(sound.GetMusicVolume(), .01f);
    Pass(1);
    EXPECT_GT(sound.GetMusicVolume(), .9f);             // the first notes are heard
    audio.PlayBgm(BgmEnum::Origin, true);               // in the middle of the fade
    Pass(2.5);
    EXPECT_EQ(sound.GetMusicVolume(), 1);

    audio.SwitchBgm();                                  // off: whatever is asked for stays silent
    audio.PlayBgm(BgmEnum::Origin, true);
    Pass(5);
    EXPECT_EQ(sound.GetMusicVolume(), 0);
    // SwitchBgm is a toggle, and this second call brings the volume back without another PlayBgm.
    audio.SwitchBgm();
    Pass(2.5);
    EXPECT_EQ(sound.GetMusicVolume(), 1);
}

}
