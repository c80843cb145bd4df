#include "kit/AudioMgr.h"

#include "core/EventMgr.h"
#include "core/ThemeConfigMgr.h"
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
    if (!User().IsFirstLogin())                         // the first time the story has music of its own
        PlayBgm(User().GetCommonBgm(), true);

    EventMgr::changeDisplayStyle.Add(*this, [this](DisplayStyleEnum style) { OnStyleChange(style); });
    EventMgr::themeLevelUp.Add(*this, [this](ThemeTypeEnum theme) {
        if (theme == GamePlayDataHandler::instance->file.record.curThemeType && DisplayStyleMgr::isThemeAllMax(theme))
            OnStyleChange(GetStyleOfTheme(theme));
    });
    EventMgr::treasureHuntStartOrEnd.Add(*this, [this](bool starts) {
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
        Sound::instance->StopMusic();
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
    FadeTo(0, .5f, [this, bgm, isLoop] {
        if (!User().IsBgmOn())
            return;
        Sound::instance->PlayMusic(std::string(NameOf(bgm)), isLoop);
        FadeTo(1, 2);
    });
}

void AudioMgr::BgmFadeOut(float seconds)
{
    FadeTo(0, seconds);
}

// The latest wish counts: a fade that is still under way ends without what it would have led to. Music comes quickly and
// then grows, so that its first notes are heard.
TweenPtr AudioMgr::FadeTo(float volume, float seconds, std::function<void()> then)
{
    if (fade)
        fade->Stop();
    fade = Animate(*this, faded, volume, seconds, std::function<void(float)>([this](float now) {
        faded = now;
        Sound::instance->SetMusicVolume(faded * room);
    }), {.ease = volume > 0 ? Ease::OutQuart : Ease::Linear});
    fade->then = std::move(then);
    return fade;
}

// A celebration brings a chord of its own, which seldom is the one the music has just now.
void AudioMgr::StepBack(float seconds)
{
    auto set = [this](float now) {
        room = now;
        Sound::instance->SetMusicVolume(faded * room);
    };
    if (comesBack)
        comesBack->Stop();
    set(.35f);
    comesBack = Animate(*this, .35f, 1, .9f, std::function<void(float)>(set), {.ease = Ease::InOutSine, .delay = seconds});
}

void AudioMgr::OnStyleChange(DisplayStyleEnum style)
{
    BgmEnum music = GetSeason(GetThemeOfStyle(GetEffectiveStyle(style, StyleRule::WaitsForAll))).music;
    if (isInHotSell)
        User().SetCommonBgm(music);                     // it comes afterwards
    else if (music != User().GetCommonBgm())            // else it plays on
        ChangeBgm(music);
}

void AudioMgr::PlayEffectSound(EffectSoundEnum sound, float volume)
{
    if (!User().IsEffectSoundOn())
        return;
    if (sound == EffectSoundEnum::UnlockZoneFireWorks || sound == EffectSoundEnum::EvaluationUpgrade)
        StepBack(2);
    Sound::instance->Play(std::string(NameOf(sound)), volume);
}

void AudioMgr::StopEffectSound(EffectSoundEnum sound) { Sound::instance->FadeOut(std::string(NameOf(sound))); }

void AudioMgr::PreLoadEffectSound(EffectSoundEnum sound)
{
    Sound::instance->Load(std::string(NameOf(sound)));
}
