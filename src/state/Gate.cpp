/*
 * Compares the player's experience with the needed amount at once and, if it falls short, again at
 * each change until it suffices.
 */
#include "state/Gate.h"

#include "core/EventMgr.h"
#include "state/ItemDataHandler.h"

void Gate::Watch(int needExp, std::function<void(Opening)> open)
{
    listener.Stop();
    isOpen = ItemDataHandler::instance->IsExpEnough(needExp);
    if (isOpen)
        return open(WasOpen);
    listener = EventMgr::expChange.Add(*this, [this, needExp, open = std::move(open)] {
        if (isOpen || !ItemDataHandler::instance->IsExpEnough(needExp))
            return;
        // Set before the call, so IsOpen is already true inside `open`.
        isOpen = true;
        listener.Stop();
        open(JustNow);
    });
}
