#pragma once

#include "engine/Enum.h"
#include "engine/Owner.h"
#include "engine/Tween.h"

#include <functional>
#include <span>
#include <string>

enum class BgmEnum : int;
enum class DisplayStyleEnum : int;
enum class ThemeTypeEnum : int;

// Sounds of the game; files and addresses are named after them.
NAMED_ENUM(EffectSoundEnum, CommonClick, Close, GetResWhenFly, GetResWhenFly1, UpgradeDevice, UpgradeBuildingProperty,
           UpgradeBuildingPhase, ClickMascot, GetPraiseValue, UnlockZone, GetPraiseValuePhase, NoEnoughResWhenUpgrade,
           UnlockZoneHammer, UnlockZoneFireWorks, HotSellBigGuns, TreasureHuntClickIce, TreasureHuntBomb,
           TreasureHuntGetStar, TreasureHuntGetItem, BusSound, StudentSound, Publicity, EvaluationUpgrade, ShakeTree,
           ThemeCurtain)

// An entry in the settings' list of music.
struct BgmItem
{
    BgmEnum bgmEnum;
    const char* name;                                   // key of its text
};

// Music and sounds, each on or off as the player has set it. One piece of music plays at a time; a new one waits for
// the old one to fade. The player's chosen track is kept, whatever plays in the meantime. The ordinary park has two
// tunes, Origin and Afternoon, which take turns.
class AudioMgr : public Owner
{
public:
    static inline AudioMgr* instance = nullptr;

    AudioMgr() { instance = this; }
    ~AudioMgr() override { instance = nullptr; }

    void Init();                                        // after the saves are loaded

    void SwitchBgm();
    void SwitchSoundEffect();

    static std::span<const BgmItem> GetAllCommonBgm();
    void ChangeBgm(BgmEnum bgm);                        // becomes the player's choice, except the music of the treasure hunt
    void PlayCurCommonBgm();                            // the player's choice; during a hot sell, the hot-sell music
    void PlayBgm(BgmEnum bgm, bool isLoop);             // doesn't change the player's choice
    void BgmFadeOut(float seconds);                     // the music plays on in silence

    void PlayEffectSound(EffectSoundEnum sound);
    void StopEffectSound(EffectSoundEnum sound);        // fades it out: what it belongs to is over
    void PreLoadEffectSound(EffectSoundEnum sound);
    void PlayCommonClickSound() { PlayEffectSound(EffectSoundEnum::CommonClick); }

private:
    void UpdateBgmState();
    void PlayParkTune();
    void OnStyleChange(DisplayStyleEnum style);
    void OnLevelUp(ThemeTypeEnum theme);
    void FadeTo(float volume, float seconds, std::function<void()> then = nullptr);
    void StepBack(float seconds);                       // lowers the music for that long, to leave room for an effect

    BgmEnum wanted = {};                                // the latest music asked for, even while the previous one fades
    bool isParkTune = false, isAfternoon = false;       // one of the park's two tunes plays; Afternoon is next
    TweenPtr fade, comesBack;
    float faded = 1, room = 1;                          // factors of the music's volume: for fades, and for effects
};
