#pragma once

#include "core/PlayerStorageModels.h"
#include "core/StoragePaths.h"
#include "engine/Owner.h"
#include "state/SaveFile.h"

#include <functional>
#include <string>

// The player's settings and how many adverts were watched. Switches and counts reach the file with the next save;
// language and style ask for one.
class UserDataHandler : public Owner
{
public:
    static inline UserDataHandler* instance = nullptr;

    SaveFile<UserStorageModel> file{StoragePaths::User};

    void Init();

    // Tells the cloud service that the player is here. Calls back once, whatever it answers.
    void Login(std::function<void()> complete);
    const std::string& GetUserId() const;
    bool IsFirstLogin() const;                          // the first tutorial is still to come

    bool SwitchBgm() { return file.record.isBgmOn = !file.record.isBgmOn; }
    bool SwitchSoundEffect() { return file.record.isSoundEffectOn = !file.record.isSoundEffectOn; }
    bool IsBgmOn() const { return file.record.isBgmOn; }
    bool IsEffectSoundOn() const { return file.record.isSoundEffectOn; }
    void SetCommonBgm(BgmEnum bgm) { file.record.curPlayingBgm = bgm; }
    BgmEnum GetCommonBgm() const { return file.record.curPlayingBgm; }

    LanguageEnum GetCurLanguage() const { return file.record.curLanguage; }
    void SetCurLanguage(LanguageEnum language);
    DisplayStyleEnum GetCurDisplayStyle() const { return file.record.curDisplayStyle; }
    void SetCurDisplayStyle(DisplayStyleEnum style);

    void OnUserSeeOnceAd() { file.record.seeAdTime++; }
    void OnUserSeeOnceInterstitialAd() { file.record.seeInterstitialAdTime++; }
    void OnUserUseAdTicketSeeOnceAd() { file.record.userTicketSeeAdTime++; }
    int GetUserSeeTime() const { return file.record.seeAdTime; }
    int GetUserUseNoAdTicketSeeAdTime() const { return file.record.userTicketSeeAdTime; }
    int GetSeeInterstitialAdTime() const { return file.record.seeInterstitialAdTime; }
};
