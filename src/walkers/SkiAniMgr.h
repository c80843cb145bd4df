#pragma once

#include "engine/Component.h"
#include "engine/Prop.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

#include <string>

class ClipPlayer;
class Guest;
struct MapRuns;

// Takes a skier down a slope: a motion clip carries the guest, and where the clip has its marks the guest turns, jumps,
// and at last brakes or falls.
class SkiAniMgr final : public Component
{
public:
    static void RegisterRuns(const MapRuns& runs);      // makes the clips of the park's runs and tube lanes

    SkiAniMgr(Node& node, Guest& guest);

    // The wait ends with the run. Braking, or lying in the snow, takes the guest a little longer.
    Wait<> PlaySkiAni(const std::string& run, bool isSkiFallDown);
    void Stop();
    Routine ChangeSkis(std::string animation);          // see Guest

private:
    void OnMark(const std::string& mark);
    void Turn(bool right);
    void Jump();
    void Lean(float seconds);

    Guest& guest;
    ClipPlayer& animator;
    Subscription leaning;
    bool isSkiFallDown = false, isBraking = false;
    Prop trail, fall, puff;                             // the snow that the skier throws up
};
