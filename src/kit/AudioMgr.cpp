/*
 * Chooses and fades the music and plays the sound effects. Requests for a track go to PlayBgm,
 * which notes it in wanted, fades out the old one and starts the new one when that fade ends. The
 * volume is the product of faded, which FadeTo drives, and room, which StepBack lowers for a loud
 * effect; both set the product, so neither cancels the other. Events about the settings, the
 * park's style, theme levels and the treasure hunt change the music, and a timer lets the two park
 * tunes alternate.
 */
#include "kit/AudioMgr.h"

#include "core/EventMgr.h"
#include "core/ThemeConfigMgr.h"
#include "engine/Clock.h"
#include "engine/Sound.h"
#include "kit/DisplayStyleMgr.h"
#include "state/GamePlayDataHandler.h"
#include "state/HotSell.h"
#include "state/UserDataHandler.h"

namespace {

constexpr BgmItem CommonBgm[] = {
    {BgmEnum::Origin, "Tune_Origin"},
    {BgmEnum::Christmas1Bgm, "Tune_Christmas1"},
    {BgmEnum::Christmas2Bgm, "Tune_Christmas2"},
    {BgmEnum::Christmas3Bgm, "Tune_Christmas3"},
    {BgmEnum::WinterOlympics, "Tune_WinterOlympics"},
};

UserDataHandler& User() { return *UserDataHandler::instance; }

}

void AudioMgr::Init()
{
    using enum EffectSoundEnum;
    for (EffectSoundEnum sound :
         {CommonClick, Close, GetResWhenFly, GetResWhenFly1, UpgradeDevice, UpgradeBuildingProperty, ClickMascot, GetPraiseValue,
          NoEnoughResWhenUpgrade, UnlockZoneHammer, UnlockZoneFireWorks, HotSellBigGuns, TreasureHuntClickIce,
          TreasureHuntBomb, TreasureHuntGetStar, TreasureHuntGetItem})
        PreLoadEffectSound(sound);
    if (!User().IsFirstLogin()) {                       // the opening story has music of its own
        // Decides which park tune comes first: from 12 o'clock on Afternoon, before that Origin.
        isAfternoon = WallClock::Now().hour >= 12;
        PlayBgm(User().GetCommonBgm(), true);
    }
    // Park tunes are played without looping, so their end has to be noticed here, at most about
    // half a second late.
    Clock::instance->Every(*this, .5f, [this] {
        if (isParkTune && Sound::instance->IsMusicOver())
            PlayParkTune();
    });

    // The value passed along is ignored; UpdateBgmState reads the setting itself.
    EventMgr::switchBgmEvent.Add(*this, [this](bool) { UpdateBgmState(); });
    EventMgr::changeDisplayStyle.Add(*this, [this](DisplayStyleEnum style) { OnStyleChange(style); });
    EventMgr::themeLevelUp.Add(*this, [this](ThemeTypeEnum theme) { OnLevelUp(theme); });
    EventMgr::treasureHuntStartOrEnd.Add(*this, [this](bool starts) {
        // After a hunt this returns to the player's track, or to the hot-sell music if a sale is
        // on.
        starts ? ChangeBgm(BgmEnum::TreasureHunter) : PlayCurCommonBgm();
    });
}

void AudioMgr::SwitchBgm()
{
    User().SwitchBgm();
    UpdateBgmState();
}

void AudioMgr::SwitchSoundEffect()
{
    User().SwitchSoundEffect();
}

void AudioMgr::UpdateBgmState()
{
    if (User().IsBgmOn())
        PlayCurCommonBgm();
    else
        FadeTo(0, .2f, [this] {                         // cutting it off would click
            // Cleared along with stopping, or the timer would take the silence for the end of a
            // tune and start the next.
            isParkTune = false;
            Sound::instance->StopMusic();
        });
}

std::span<const BgmItem> AudioMgr::GetAllCommonBgm()
{
    return CommonBgm;
}

void AudioMgr::ChangeBgm(BgmEnum bgm)
{
    if (bgm != BgmEnum::TreasureHunter)
        User().SetCommonBgm(bgm);
    PlayBgm(bgm, true);
}

void AudioMgr::PlayCurCommonBgm()
{
    PlayBgm(isInHotSell ? BgmEnum::HotSellBgm : User().GetCommonBgm(), true);
}

void AudioMgr::PlayBgm(BgmEnum bgm, bool isLoop)
{
    wanted = bgm;
    // Since a new fade drops the callback of the old one, several requests in quick succession
    // start just the last track. The new fade sets out from the volume reached so far.
    FadeTo(0, .5f, [this, bgm, isLoop] {
        isParkTune = false;
        // Asked when the fade is over, not when the track was requested, so switching the music
        // off in between still counts.
        if (!User().IsBgmOn()) {
            Sound::instance->StopMusic();
            return;
        }
        if (bgm == BgmEnum::Origin)
            PlayParkTune();
        else
            Sound::instance->PlayMusic(NameOf(bgm), isLoop);
        FadeTo(1, 2);
    });
}

void AudioMgr::PlayParkTune()
{
    Sound::instance->PlayMusic(NameOf(isAfternoon ? BgmEnum::Afternoon : BgmEnum::Origin), false);
    isParkTune = true;
    // Started at 14 o'clock, the order is Afternoon, Origin, Afternoon and so on.
    isAfternoon = !isAfternoon;
}

void AudioMgr::BgmFadeOut(float seconds)
{
    FadeTo(0, seconds);
}

// A new fade replaces one that is still under way, whose `then` is never called. Music rises quickly at first, so that
// its first notes are heard.
void AudioMgr::FadeTo(float volume, float seconds, std::function<void()> then)
{
    if (fade)
        fade->Stop();
    fade = Animate(*this, faded, volume, seconds, std::function<void(float)>([this](float now) {
        faded = now;
        // With faded at .5 and room at .35 the music plays at .175.
        Sound::instance->SetMusicVolume(faded * room);
    }), {.ease = volume > 0 ? Ease::OutQuart : Ease::Linear});
    fade->then = std::move(then);
}

// A celebration has a chord of its own, which seldom fits the music that is playing.
void AudioMgr::StepBack(float seconds)
{
    std::function<void(float)> set = [this](float now) {
        room = now;
        Sound::instance->SetMusicVolume(faded * room);
    };
    // Both halves of the dip are kept in comesBack, so a second effect can break off either one.
    // It then goes on from the present value of room, without a jump.
    if (comesBack)
        comesBack->Stop();
    comesBack = Animate(*this, room, .35f, .1f, set);
    comesBack->then = [this, set, seconds] {
        // For 2 seconds the whole dip takes 3: .1 down, 2 held at .35 and .9 back up.
        comesBack = Animate(*this, .35f, 1, .9f, set, {.ease = Ease::InOutSine, .delay = seconds});
    };
}

void AudioMgr::OnStyleChange(DisplayStyleEnum style)
{
    ThemeTypeEnum theme = GetThemeOfStyle(style);
    // A season's music needs all of its theme at the maximum; any other style gets the ordinary
    // park tunes.
    BgmEnum music = DisplayStyleMgr::isThemeAllMax(theme) ? GetSeason(theme).music : BgmEnum::Origin;
    User().SetCommonBgm(music);
    if (!isInHotSell && music != wanted)                // otherwise it comes after the hot sell, or plays already
        PlayBgm(music, true);
}

// The last gift of a season holds its tune: it becomes the player's choice now, and plays once the park has changed its look.
void AudioMgr::OnLevelUp(ThemeTypeEnum theme)
{
    // Levels gained in a theme other than the current one leave the choice alone. Nothing is
    // played here; OnStyleChange sees to that.
    if (theme == GamePlayDataHandler::instance->file.record.curThemeType && DisplayStyleMgr::isThemeAllMax(theme))
        User().SetCommonBgm(GetSeason(theme).music);
}

void AudioMgr::PlayEffectSound(EffectSoundEnum sound)
{
    // Comes before StepBack, so that the music isn't lowered for an effect nobody hears.
    if (!User().IsEffectSoundOn())
        return;
    if (sound == EffectSoundEnum::UnlockZoneFireWorks || sound == EffectSoundEnum::EvaluationUpgrade)
        StepBack(2);
    Sound::instance->Play(NameOf(sound));
}

void AudioMgr::StopEffectSound(EffectSoundEnum sound) { Sound::instance->FadeOut(NameOf(sound)); }

void AudioMgr::PreLoadEffectSound(EffectSoundEnum sound)
{
    Sound::instance->Load(NameOf(sound));
}
