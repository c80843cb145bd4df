#pragma once

#include "state/HuntRun.h"

#include <functional>
#include <memory>

// The windows at the end of a hunt. Once they are closed, the run tells what the player chose.

// While one exists, starting a hunt costs nothing, and the tutorial opens the hunt itself.
struct FreeHunt
{
    FreeHunt() { isOn = true; }
    FreeHunt(const FreeHunt&) = delete;
    ~FreeHunt() { isOn = false; }
    static inline bool isOn = false;
};

using HuntRunPtr = std::shared_ptr<HuntRun>;

void ShowHuntLoss(HuntRunPtr run);                      // the hunter is buried: dig him out, or lose everything
void ShowHuntAwards(HuntRunPtr run, std::function<void()> closes);      // all that was found; it is paid already
