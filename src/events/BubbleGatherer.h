#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "state/BubbleLadder.h"
#include "state/Gate.h"
#include "state/GuestBubbleEventDataHandler.h"
#include "ui/DynamicBubbleVessel.h"

// Lets guests carry the bubbles of an event. Those that are tapped fly to its button on the main page, which starts the
// event once they are enough.
class BubbleGatherer final : public Component
{
public:
    struct Event
    {
        const char* name;                               // in what is logged
        GuestBubbleEnum bubble;
        Signal<>& removed;                              // one of these bubbles: there is room for another
        DynamicBubbleType button;
        const BubbleLadder& ladder;
        const DayCounter& isDue;                        // called, and not over yet: a restart calls it again
        int needExp;
        const char* tutorial;                           // that comes before the first bubble,
        Signal<>& introduced;                           // and ends with this
        Routine (*play)(BubbleGatherer& owner);         // until it is over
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
    bool isPlaying = false;                             // the next one waits until it is over
};
