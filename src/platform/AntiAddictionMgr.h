#pragma once

#include "engine/Component.h"

#include <functional>
#include <string>

// Minors play only at the hours that the law of their country allows. Who is one, and which hours these are, is known
// to a service that checks names; without one everybody is an adult. Asks every five minutes.
class AntiAddictionMgr final : public Component
{
public:
    static bool IsMinor(const std::string& birthday);   // as "19950614"; who tells none counts as one
    static void CheckAndQuitGame();                     // at any other hour: saves, and shows a page that only lets go

    static inline std::function<std::string()> getBirthday = [] { return "19950614"; };
    static inline std::function<bool()> isCurTimeLegal = [] { return false; };

    void Started() override;
};
