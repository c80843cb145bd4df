#pragma once

#include "state/HuntRun.h"

#include <functional>
#include <memory>

// The windows at the end of a hunt. The run tells what became of it once they are closed.

using HuntRunPtr = std::shared_ptr<HuntRun>;

void ShowHuntLoss(HuntRunPtr run);                      // buried: dig him out, or lose everything?
void ShowHuntAwards(HuntRunPtr run, std::function<void()> closes);      // all that was found, and paid already
HuntRunPtr MakeSampleHunt();                            // some digs into a hunt, for windows that are only looked at
