#pragma once

#include "engine/Owner.h"
#include "engine/Signal.h"

#include <functional>

// Something that opens with experience, once and for good.
class Gate : public Owner
{
public:
    enum Opening { WasOpen, JustNow };

    // Calls `open` once: before this returns if the experience is there already, else when it is reached.
    void Watch(int needExp, std::function<void(Opening)> open);
    bool IsOpen() const { return isOpen; }

private:
    Subscription listener;
    bool isOpen = false;
};
