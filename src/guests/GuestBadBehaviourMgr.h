#pragma once

#include "core/GuestBehaviorEnum.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "park/Places.h"
#include "walkers/ParkMap.h"

class BadBehaviourObj;

// From time to time somebody falls on the slope, quarrels or leaves litter behind; the better the resort's name, the
// more often. While that goes on, the main page shows an exclamation mark that leads there.
class GuestBadBehaviourMgr final : public Component
{
public:
    static inline GuestBadBehaviourMgr* instance = nullptr;

    GuestBadBehaviourMgr();
    ~GuestBadBehaviourMgr() override { instance = nullptr; }
    void Woken() override { Run(); }

    void GenOneBadBehaviour(GuestBehaviorEnum kind);    // Fall, Quarrel or ThrowRubbish

    bool HasRunningBadBehaviour() const { return !running.empty(); }
    BadBehaviourObj* GetFirstBehaviourObj() const { return running.empty() ? nullptr : running[0]; }    // the oldest
    Signal<bool> change;                                // true with each that begins, false when the last one is over

    // Moves the view to the oldest, and points at it.
    void OnExclamationMarkClick();

    // Called by the markers themselves.
    void StartBadBehaviour(BadBehaviourObj& marker);
    void BehaviourFinish(BadBehaviourObj& marker);

private:
    Routine Run();
    bool CanMisbehave() const;
    Spot TakePlace();
    Routine BringQuarreller(Spot place);
    Routine DropRubbish(Spot place);

    std::vector<MapPoint> places;                       // beside the ways
    Places free;                                        // where nobody quarrels and nothing lies
    std::vector<BadBehaviourObj*> running;
};
