#pragma once

#include "engine/Component.h"
#include "engine/Moves.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "guests/Guest.h"
#include "park/ParkMap.h"

#include <map>
#include <set>
#include <string>
#include <vector>

class LoopMover;
class ParkObject;

// A queue of the crowd. Whoever joins stands in the next place and moves up when somebody leaves.
struct CrowdLine : Owner
{
    explicit CrowdLine(const MapQueue& places) : places(places) {}

    bool IsFull() const { return int(people.size()) >= places.count; }
    void Leave(Guest& guest);

    MapQueue places;
    std::vector<Guest*> people;
    int coming = 0;
    Signal<> moved;
};

// A belt or the cable car.
struct CrowdLift
{
    struct Seat { LoopMover* mover; int riders; };

    Seat* GetOpenSeat();                                // one that has just left the bottom and has room

    std::vector<Seat> seats;
    int places = 1;                                     // on a seat
};

// People who fill the park without rules or money: they buy tickets, ski, eat, play, look around and leave, and others
// come. For the stage and the benchmark.
class Crowd final : public Component
{
public:
    explicit Crowd(int wanted) : wanted(wanted) {}

    void Woken() override;

    ParkObject& GetThing(int id, int part = 0) const { return *things.at({id, part}); }

    // What the visits share
    std::vector<Owned<CrowdLine>> tickets, rentals, belts;
    Owned<CrowdLine> cableCar, horses, tubes, sculptures;
    CrowdLift belt[2], cable;
    std::set<int> taken;                                // walk nodes where somebody stands or sits

private:
    void AddSeats(CrowdLift& lift, const Path& path, int count, const std::string& drawing, Layer layer);
    Guest& AddGuest(Vec2 at);
    Routine KeepFull();
    Routine SendMail();

    int wanted;
    std::vector<Ref<Guest>> people;
    std::map<std::pair<int, int>, ParkObject*> things;
};
