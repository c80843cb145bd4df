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

// What tutorials change in the park: each change lasts as long as its object exists.

struct LockedView                                       // the player can't move the camera
{
    LockedView();
    ~LockedView();
};

struct QuietPark : LockedView                           // no guests come by themselves, either
{
    QuietPark();
    ~QuietPark();
};

struct QuietPage                                        // the main page takes no taps; the park does
{
    QuietPage();
    ~QuietPage();
    Ref<Node> page;
};

struct StoppedBelts                                     // guests who wait for them go on waiting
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
    explicit Actor(Vec2 place, Itinerary does = {}, int kind = 0);      // kind: index of an unlocked one (or the last), or Anyone
    Actor(Actor&& other) noexcept;
    ~Actor();
    void GoOn(Itinerary itinerary);                     // as an ordinary guest
    Ref<Guest> guest;
};

struct FullQueue                                        // fills all free places of a queue
{
    explicit FullQueue(CommonObjLineUpMgr& queue);
    ~FullQueue();
    Ref<CommonObjLineUpMgr> queue;
    std::vector<Actor> actors;
    std::vector<Queued> places;
};

SeatLift& FirstBelt();

// These end the tutorial when there is no such window.
WindowBase& FindWindow(const char* key);
Node* FindPart(const char* window, const char* name);   // nullptr when the window has no such node
Button* FindButton(const char* window, const char* name);           // on that node or below it
