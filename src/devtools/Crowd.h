#pragma once

#include "devtools/CrowdParts.h"
#include "engine/Component.h"
#include "engine/Moves.h"

#include <map>
#include <set>
#include <string>
#include <vector>

class ParkObject;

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
    void Spread();
    void AddSeats(CrowdLift& lift, const Path& path, int count, const std::string& drawing, Layer layer);
    Guest& AddGuest(Vec2 at);
    Routine KeepFull();
    Routine SendMail();

    int wanted, born = 0;
    std::vector<Ref<Guest>> people;
    std::map<std::pair<int, int>, ParkObject*> things;
};
