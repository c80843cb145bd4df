#pragma once

#include <functional>
#include <string>

enum class DisplayStyleEnum : int;

// What happened to the saves. The player hears of it on the screen.
enum class Mishap { SaveBefore, FoundAgain, NewGame, Locked, NotSaved, DiskFull };

// What the saved state asks of the rooms that stand on it. They fill this in when they start; until then, and in
// tests, nothing happens.
struct Outside
{
    static inline std::function<void(const std::string& text)> showToast = [](auto&&...) {};
    static inline std::function<void(const std::string& text)> tellNews = [](auto&&...) {};     // once the page is free
    static inline std::function<void(Mishap)> tellMishap = [](auto) {};
    static inline std::function<void()> welcomeBack = [] {};                           // the machine slept, the park didn't
    static inline std::function<void()> quit = [] {};                                  // when the last toast was read
    static inline std::function<void()> startAgain = [] {};                            // with what is saved
    static inline std::function<void(DisplayStyleEnum)> restylePark = [](auto) {};
    static inline std::function<void(int)> bringGuests = [](int) {};
    static inline std::function<void()> playPraiseRise = [] {};
    static inline std::function<std::string()> patchVersion = [] { return ""; };       // of configuration and code
};
