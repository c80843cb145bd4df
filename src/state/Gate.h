#pragma once

#include "engine/Owner.h"
#include "engine/Signal.h"

#include <functional>

// Something that opens once the player has enough experience, and stays open.
class Gate : public Owner
{
public:
    enum Opening { WasOpen, JustNow };

    // Calls `open` once: immediately if the experience is there already, otherwise when it is reached.
    void Watch(int needExp, std::function<void(Opening)> open);
    bool IsOpen() const { return isOpen; }

private:
    Subscription listener;
    bool isOpen = false;
};
