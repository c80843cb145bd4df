/*
 * Holds the shared steps of the visits: short ways to the walk graph and to random values, queues,
 * lift seats and places that one guest at a time may hold. A guest counts in `coming` on its way
 * to a line and in `people` once it stands there, and Leave wakes the others so that they move up.
 */
#include "devtools/CrowdParts.h"

#include "engine/Random.h"
#include "guests/WalkGraph.h"
#include "park/LoopMover.h"

#include <algorithm>

int Id(const std::string& node) { return WalkGraph::Get()[node].nodeId; }
Vec2 At(const std::string& node) { return WalkGraph::Get()[node].position; }
const std::string& OneOf(const Names& names) { return names[Random::Range(0, int(names.size()))]; }
float Between(float least, float most) { return Random::Range(least, most); }

Wait<> WalkNear(Guest& guest, const std::string& node, float spread)
{
    PathData path = WalkGraph::Get().FindPath(guest.GetPosition(), Id(node));
    // Spreads half as far up and down as sideways: .7 gives up to .7 across and .35 in height.
    path.pointList.back() += {Between(-spread, spread), Between(-spread, spread) / 2};
    return guest.Walk(path);
}

int ChooseLine(std::vector<Owned<CrowdLine>>& lines)
{
    // Three standing and one coming make 4 and lose to two and one. The first wins a tie, and
    // `lines` must not be empty. The caller has to lower `coming` again.
    auto best = std::ranges::min_element(lines, {}, [](auto& line) { return line->coming + int(line->people.size()); });
    (*best)->coming++;
    return int(best - lines.begin());
}

Routine LineUp(Guest& guest, CrowdLine& line)
{
    line.people.push_back(&guest);
    // Compares the place before it waits, so a guest who left during the walk or the pause is
    // still noticed. From place 2 it walks up to 1, then 0, where the loop ends.
    for (int place = -1; place != 0;) {
        int now = int(std::ranges::find(line.people, &guest) - line.people.begin());
        if (now == place) {
            co_await Raised(line.moved);
            co_await Seconds(Between(.1f, .4f));        // they do not set off as one
            continue;
        }
        place = now;
        co_await guest.Walk(line.places.At(place));
        guest.FaceToPos(guest.GetPosition() - line.places.step);
    }
}

Routine Join(Guest& guest, CrowdLine& line, std::string entrance)
{
    line.coming++;
    co_await guest.Walk(Id(entrance));
    line.coming--;
    co_await LineUp(guest, line);
}

void CrowdLine::Leave(Guest& guest)
{
    std::erase(people, &guest);
    moved.Raise();
}

CrowdLift::Seat* CrowdLift::GetOpenSeat()
{
    for (Seat& seat : seats)
        if (float way = seat.mover->GetWay(); way > .1f && way < .9f && seat.riders < places)
            return &seat;
    return nullptr;
}

Spot::Spot(std::set<int>& taken, std::vector<int> places)
    : taken(taken)
{
    // When nothing is left `place` stays -1, which is never put into the set, so the destructor
    // then erases nothing.
    std::erase_if(places, [&](int each) { return taken.contains(each); });
    if (!places.empty())
        taken.insert(place = places[Random::Range(0, int(places.size()))]);
}

Spot::Spot(std::set<int>& taken, const Names& nodes)
    : Spot(taken, [&] {
          std::vector<int> places;
          for (const std::string& node : nodes)
              places.push_back(Id(node));
          return places;
      }())
{
}
