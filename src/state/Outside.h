#pragma once

#include <functional>
#include <string>

enum class DisplayStyleEnum : int;

// What happened to the saves. The player is told on the screen.
enum class Mishap { SaveBefore, FoundAgain, NewGame, Locked, NotSaved, DiskFull };

// What the saved state asks of the code that is built on it, such as the park and the windows. These set the functions
// when they start; until then, and in tests, nothing happens.
struct Outside
{
    static inline std::function<void(const std::string& text)> showToast = [](auto&&...) {};
    static inline std::function<void(const std::string& text)> tellNews = [](auto&&...) {};     // once the page is free
    static inline std::function<void(Mishap)> tellMishap = [](auto) {};
    static inline std::function<void()> welcomeBack = [] {};                           // the machine slept, with the park open
    static inline std::function<void()> quit = [] {};                                  // after the last toast has been read
    static inline std::function<void()> startAgain = [] {};                            // loads what is saved
    static inline std::function<void(DisplayStyleEnum)> restylePark = [](auto) {};
    static inline std::function<void(int)> bringGuests = [](int) {};
    static inline std::function<void()> playPraiseRise = [] {};
    static inline std::function<std::string()> patchVersion = [] { return ""; };       // of configuration and code
};
