#pragma once

// Keys and service addresses, which a release sets and the sources do not contain. A release names a header of its own
// with cmake -DSETTINGS=FILE, which defines some of these. Without them the game plays offline: requests to an empty
// address fail at once.
#ifdef SETTINGS
#    include SETTINGS
#endif

#ifndef SAVE_KEY
#    define SAVE_KEY ""              // 16 characters; needed for taking saves to another machine
#endif
#ifndef PATCH_KEY
#    define PATCH_KEY ""             // public key (PEM) that checks the signatures of code patches
#endif
#ifndef FUNCTION_HOST
#    define FUNCTION_HOST ""         // https://...: sign-in, progress, cloud saves
#endif
#ifndef REPORT_HOST
#    define REPORT_HOST ""           // error reports and feedback
#endif
#ifndef FILE_HOST
#    define FILE_HOST ""             // remote configuration, with a slash at the end
#endif
#ifndef CONFIG_FOLDER
#    define CONFIG_FOLDER "config/"
#endif
#ifndef PATCH_HOST
#    define PATCH_HOST ""            // code patches, with a slash at the end
#endif
#ifndef REWARD_AD
#    define REWARD_AD ""             // the publisher's name for our rewarded adverts
#endif
#ifndef INTERSTITIAL_AD
#    define INTERSTITIAL_AD ""       // the publisher's name for our full-screen adverts
#endif
#ifndef BANNER_AD
#    define BANNER_AD ""             // the publisher's name for our banners
#endif

namespace BuildSettings
{
    constexpr const char* SaveKey = SAVE_KEY;
    constexpr const char* PatchKey = PATCH_KEY;
    constexpr const char* FunctionHost = FUNCTION_HOST;
    constexpr const char* ReportHost = REPORT_HOST;
    constexpr const char* FileHost = FILE_HOST;
    constexpr const char* ConfigFolder = CONFIG_FOLDER;
    constexpr const char* PatchHost = PATCH_HOST;
    constexpr const char* RewardAdId = REWARD_AD;
    constexpr const char* InterstitialAdId = INTERSTITIAL_AD;
    constexpr const char* BannerAdId = BANNER_AD;
}
