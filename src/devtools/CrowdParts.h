#pragma once

#include "engine/Routine.h"
#include "engine/Signal.h"
#include "guests/Guest.h"
#include "park/ParkMap.h"

#include <set>
#include <string>
#include <vector>

// What the visits of the crowd are made of.

class LoopMover;

using Names = std::vector<std::string>;                 // of walk nodes

int Id(const std::string& node);
Vec2 At(const std::string& node);
const std::string& OneOf(const Names& names);
float Between(float least, float most);

// Along the walks, and to a place of one's own near the end.
Wait<> WalkNear(Guest& guest, const std::string& node, float spread = .4f);

// A queue of the crowd. Whoever joins stands in the next place and moves up when somebody leaves.
struct CrowdLine : Owner
{
    explicit CrowdLine(const MapQueue& places) : places(places) {}

    bool IsFull() const { return int(people.size()) >= places.count; }
    bool HasRoom() const { return int(people.size()) + coming < places.count; }     // also for who is on the way
    void Leave(Guest& guest);

    MapQueue places;
    std::vector<Guest*> people;
    int coming = 0;
    Signal<> moved;
};

// The one where fewest stand or come to. Whoever chooses it counts in `coming` until it gets there, or everybody would
// choose the same one.
int ChooseLine(std::vector<Owned<CrowdLine>>& lines);

// Ends at the front; the guest still stands in the line until it leaves it.
Routine LineUp(Guest& guest, CrowdLine& line);

// The same from afar, by a walk node where the line is entered.
Routine Join(Guest& guest, CrowdLine& line, std::string entrance);

// A belt or the cable car.
struct CrowdLift
{
    struct Seat { LoopMover* mover; int riders; };

    Seat* GetOpenSeat();                                // one that has just left the bottom and has room

    std::vector<Seat> seats;
    int places = 1;                                     // on a seat
};

// A place that nobody else takes while this exists; none when all are taken.
class Spot
{
public:
    Spot(std::set<int>& taken, std::vector<int> places);
    Spot(std::set<int>& taken, const Names& nodes);
    Spot(const Spot&) = delete;
    ~Spot() { taken.erase(place); }

    explicit operator bool() const { return place >= 0; }
    int place = -1;

private:
    std::set<int>& taken;
};
