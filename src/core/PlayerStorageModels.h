/*
 * Holds what is saved about the player: tutorials passed, values kept by day, settings and the
 * account. Each struct hands its fields to a record in Members, and the record sees them in the
 * order of those calls. The first name passed differs from struct to struct and has to stay so, or
 * files could not be told apart.
 */
#pragma once

#include "core/LanguageUtil.h"

#include <map>
#include <string>
#include <vector>

// Declared without their values, which is enough to store them as fields because the underlying
// type gives their size.
enum class BgmEnum : int;
enum class DisplayStyleEnum : int;

// What is saved of the player besides the park and the items: one file for each record. A file is recognised by its
// first member, so new members come after it.

struct TutorialStorageModel
{
    std::vector<std::string> passedTutorialKeyList;

    void Members(auto& record) { record("passedTutorialKeyList", passedTutorialKeyList); }
};

struct EveryDayStorageModel
{
    // The same number comes back every year, so it marks a date only together with lastSaveYear.
    int lastSaveDayOfYear = 0;
    int lastSaveYear = 0;
    int lastHour = 0;
    std::map<std::string, float> storageMap;

    void Members(auto& record)
    {
        record("lastSaveDayOfYear", lastSaveDayOfYear);
        record("lastSaveYear", lastSaveYear);
        record("lastHour", lastHour);
        record("storageMap", storageMap);
    }
};

struct UserStorageModel
{
    bool isBgmOn = true;
    bool isSoundEffectOn = true;
    int seeAdTime = 0;
    int userTicketSeeAdTime = 0;
    int seeInterstitialAdTime = 0;
    LanguageEnum curLanguage = LanguageEnum::en;
    DisplayStyleEnum curDisplayStyle = {};
    BgmEnum curPlayingBgm = {};

    void Members(auto& record)
    {
        record("isBgmOn", isBgmOn);
        record("isSoundEffectOn", isSoundEffectOn);
        record("seeAdTime", seeAdTime);
        record("userTicketSeeAdTime", userTicketSeeAdTime);
        record("seeInterstitialAdTime", seeInterstitialAdTime);
        record("curLanguage", curLanguage);
        record("curDisplayStyle", curDisplayStyle);
        record("curPlayingBgm", curPlayingBgm);
    }
};

struct AccountStorageModel
{
    std::string openId;
    std::string userId;
    bool isFirstLogin = true;

    void Members(auto& record)
    {
        record("openId", openId);
        record("userId", userId);
        record("isFirstLogin", isFirstLogin);
    }
};
