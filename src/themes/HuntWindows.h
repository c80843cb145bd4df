#pragma once

#include "state/HuntRun.h"

#include <functional>
#include <memory>

// The windows at the end of a hunt. The run tells what became of it once they are closed.

// While one exists the start of a hunt costs nothing. The tutorial opens the hunt itself.
struct FreeHunt
{
    FreeHunt() { isOn = true; }
    FreeHunt(const FreeHunt&) = delete;
    ~FreeHunt() { isOn = false; }
    static inline bool isOn = false;
};

using HuntRunPtr = std::shared_ptr<HuntRun>;

void ShowHuntLoss(HuntRunPtr run);                      // buried: dig him out, or lose everything?
void ShowHuntAwards(HuntRunPtr run, std::function<void()> closes);      // all that was found, and paid already
