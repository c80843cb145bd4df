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

// An entry of the settings' list of music.
struct BgmItem
{
    BgmEnum bgmEnum;
    const char* name;                                   // key of its text
};

// Music and sounds as the player has switched them. There is one piece of music at a time; a new one waits for the old
// one to fade. The player's chosen track is kept, whatever plays meanwhile. The ordinary park has two tunes, Origin and
// Afternoon, which take turns.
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
    void ChangeBgm(BgmEnum bgm);                        // becomes the player's choice, if it is one of the list's kind
    void PlayCurCommonBgm();                            // or that of a hot sell, as long as it lasts
    void PlayBgm(BgmEnum bgm, bool isLoop);             // leaves the choice alone
    void BgmFadeOut(float seconds);                     // it goes on in silence

    void PlayEffectSound(EffectSoundEnum sound);
    void StopEffectSound(EffectSoundEnum sound);        // what it goes with is over
    void PreLoadEffectSound(EffectSoundEnum sound);
    void PlayCommonClickSound() { PlayEffectSound(EffectSoundEnum::CommonClick); }

private:
    void UpdateBgmState();
    void PlayParkTune();
    void OnStyleChange(DisplayStyleEnum style);
    void OnLevelUp(ThemeTypeEnum theme);
    void FadeTo(float volume, float seconds, std::function<void()> then = nullptr);
    void StepBack(float seconds);                       // for so long the music leaves room for an effect

    BgmEnum wanted = {};                                // the latest, also while the one before it fades
    bool isParkTune = false, isAfternoon = false;       // one of the two plays; the second one is next
    TweenPtr fade, comesBack;
    float faded = 1, room = 1;                          // the music's volume: what fades made of it, what effects leave it
};
