#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "state/BubbleLadder.h"
#include "state/Gate.h"
#include "state/GuestBubbleEventDataHandler.h"
#include "ui/DynamicBubbleVessel.h"

// Lets guests carry the bubbles of an event. Those that are tapped fly to its button on the main page, which starts the
// event once there are enough.
class BubbleGatherer final : public Component
{
public:
    struct Event
    {
        const char* name;                               // for the log
        GuestBubbleEnum bubble;
        Signal<>& removed;                              // one of these bubbles has gone: there is room for another
        DynamicBubbleType button;
        const BubbleLadder& ladder;
        const DayCounter& isDue;                        // called, and not over yet: it comes again after a restart
        int needExp;
        const char* tutorial;                           // its key; it comes before the first bubble
        Signal<>& introduced;                           // raised at the end of that tutorial
        Routine (*play)(BubbleGatherer& owner);         // plays the event to its end
    };

    explicit BubbleGatherer(Event event) : event(std::move(event)) {}
    void Woken() override;

private:
    Routine Live();
    Routine Play();
    bool CanPlay() const { return event.isDue.IsMarked() || event.ladder.CanStartEvent(); }
    void ShowButtonIfFull();
    bool AreEnoughOnTheirWay() const;
    void BeginDay();
    Routine Collect(Vec2 place);
    void ShowProgress();

    Event event;
    Gate gate;
    bool isPlaying = false;                             // the next event waits until this one is over
};
