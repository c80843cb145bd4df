#pragma once

#include "engine/Component.h"

#include <functional>
#include <string>

// Minors may play only at the hours that the law of their country allows. A service that checks names knows who is a minor
// and which hours these are; without one, everybody is an adult. Asks every five minutes.
class AntiAddictionMgr final : public Component
{
public:
    static bool IsMinor(const std::string& birthday);   // as "19950614"; true without a valid one
    static void CheckAndQuitGame();                     // outside the legal hours: saves, and shows a page that can only quit

    static inline std::function<std::string()> getBirthday = [] { return "19950614"; };
    static inline std::function<bool()> isCurTimeLegal = [] { return false; };

    void Started() override;
};
