#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "state/Gate.h"

class SchoolBus;

// While the park has room, a bus comes every few minutes and offers a class of pupils. If they are let in, they get off
// one after the other; then the bus goes, and the wait for the next one begins.
class SchoolGuestMgr final : public Component
{
public:
    static inline SchoolGuestMgr* instance = nullptr;

    SchoolGuestMgr() { instance = this; }
    ~SchoolGuestMgr() override { instance = nullptr; }
    void Woken() override;

    SchoolBus& StartSchoolGuestEventNowForTutorial();   // at once, whatever the clock and limits say
    SchoolBus* GetBus() const { return bus.Get(); }     // the one that waits for an answer
    void OnBubbleOrBusClick();
    Routine Accept();                                   // the camera goes to the bus first

private:
    Routine Live(bool isTutorial);
    Routine ReleaseSchoolGuest(Vec2 place);

    Ref<SchoolBus> bus;
    Routine life;
    Gate gate;
};
