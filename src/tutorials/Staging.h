#pragma once

#include "engine/Button.h"
#include "guests/GuestData.h"
#include "park/SeatLift.h"

#include <string>
#include <vector>

class Guest;
class WindowBase;

// What a tutorial says, by number, and the report that the player has passed a step.
struct Lines
{
    const char *words, *steps;
    std::string operator()(int number) const;
    void Passed(int step) const;
};

// What tutorials change in the park, each for as long as it exists.

struct LockedView                                       // the player can't move it
{
    LockedView();
    ~LockedView();
};

struct QuietPark : LockedView                           // and nobody comes by himself
{
    QuietPark();
    ~QuietPark();
};

struct QuietPage                                        // its buttons take no taps; the park does
{
    QuietPage();
    ~QuietPage();
    Ref<Node> page;
};

struct StoppedBelts                                     // whoever waits before them stays there
{
    StoppedBelts() { LetGuestsOn(false); }
    ~StoppedBelts() { Release(); }
    void Release() { LetGuestsOn(true); }

private:
    static void LetGuestsOn(bool takesGuests);
};

struct Actor                                            // a guest who does only what he is told
{
    static constexpr int Anyone = -1;
    explicit Actor(Vec2 place, Itinerary does = {}, int kind = 0);      // of the kinds that come, or the last of them
    Actor(Actor&& other) noexcept;
    ~Actor();
    void GoOn(Itinerary itinerary);                     // as a guest like all others
    Ref<Guest> guest;
};

struct FullQueue                                        // all its free places are taken
{
    explicit FullQueue(CommonObjLineUpMgr& queue);
    ~FullQueue();
    Ref<CommonObjLineUpMgr> queue;
    std::vector<Actor> actors;
    std::vector<Queued> places;
};

SeatLift& FirstBelt();

// Both end the tutorial when there is no such window.
WindowBase& FindWindow(const char* key);
Node* FindPart(const char* window, const char* name);   // a node in it; none when it isn't there
Button* FindButton(const char* window, const char* name);           // on that node or below it
