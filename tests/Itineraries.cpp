// Where guests go and in what order they are served, as plain rules.

#include "engine/Random.h"
#include "guests/GuestBehaviourMgr.h"
#include "park/SkiLowZoneMgr.h"
#include "walkers/SkiPaths.h"

#include <gtest/gtest.h>

#include <map>

using enum GuestBehaviorEnum;

namespace {

// Checks the rules for queues, belt seats, ski runs and guest itineraries by calling the managers
// directly, without launching the game. Most tests walk a table whose rows hold the input and the
// expected result. Waiter takes a guest's place in the line: the queue tells it where to walk, and
// it keeps that as a string of digits. Itineraries are plain lists, so what the functions make of
// them is compared whole.
struct Waiter : ILineUp
{
    void LineUpMoveToPos(const std::vector<Vec2>& points) override
    {
        // Only the latest order is kept. When two are released from four, the third in line ends
        // with 10 and not 210, so the line has to move up one slot at a time.
        way.clear();
        for (Vec2 point : points)
            way += std::to_string(int(point.x));
    }
    bool IsInPlace() const override { return true; }
    void BeCalled(ServeReply) override {}
    Guest* GetGuest() const override { return nullptr; }

    std::string way;                                    // the slots it was last sent through
};

TEST(Queues, MoveUp)
{
    // The ways stand in the order of joining, with a dash for whoever was refused. Somebody
    // released or gone gets no further orders and keeps the old way, like 4321 in the last row.
    const struct { int slots, people; const char* what; std::string ways; int left; } Cases[] = {
        {5, 3, "join", "43210 4321 432", 3},            // whoever joins walks in from the far end
        {1, 2, "join", "0 -", 1},
        {5, 3, "one", "43210 10 21", 2},
        {5, 4, "two", "43210 4321 10 21", 2},
        {5, 1, "two", "43210", 0},
        {5, 3, "middle", "43210 4321 21", 2}};
    for (const auto& test : Cases) {
        SCOPED_TRACE(std::string(test.what) + " of " + std::to_string(test.people));
        std::vector<Vec2> slots;
        for (int i = 0; i < test.slots; i++)
            slots.push_back({float(i), 0});
        CommonObjLineUpMgr queue(slots);
        std::vector<std::shared_ptr<Waiter>> people;
        for (int i = 0; i < test.people; i++) {
            people.push_back(std::make_shared<Waiter>());
            if (!queue.TryReceivePeople(people.back()))
                people.back()->way = "-";
        }
        std::string what = test.what;
        if (what == "one")
            EXPECT_EQ(queue.TryReleaseOnePeople(), people[0]);
        else if (what == "two")
            EXPECT_EQ(queue.TryReleaseTwoPeople().size(), size_t(std::min(2, test.people)));
        else if (what == "middle")
            queue.Leave(*people[1]);
        std::string ways;
        for (auto& each : people)
            ways += (ways.empty() ? "" : " ") + each->way;
        EXPECT_EQ(ways, test.ways);
        EXPECT_EQ(queue.GetLineUpPeopleNum(), test.left);
    }
}

// An odd seat goes to the first belt: 5 open seats are split into 3 and 2, and 12 fill the six
// seats of both.
TEST(Queues, BeltsShareTheSeats)
{
    const struct { int count, first, second; } Cases[] = {{0, 0, 0}, {1, 1, 0}, {2, 1, 1}, {5, 3, 2}, {12, 6, 6}};
    for (const auto& test : Cases)
        for (int belt : {0, 1}) {
            int seats = 0;
            for (int seat = 0; seat < 6; seat++)
                seats += SkiLowZoneMgr::IsSeatOpen(belt, seat, test.count);
            EXPECT_EQ(seats, belt == 0 ? test.first : test.second) << test.count << " seats";
        }
}

// The 26 draws must use each of the 13 runs once before one comes twice: draw 12 expects a count
// of 12 / 13 + 1 = 1, draw 13 a count of 2.
TEST(Queues, SkiersSpreadOverTheRuns)
{
    constexpr int Runs = 13;
    SkiLowPathMgr slope;
    std::map<std::string, int> skiers;
    // Holds what was drawn to the end of the test, so that no run is given back in between.
    std::vector<SkiAniData> taken;
    for (int i = 0; i < 2 * Runs; i++) {
        taken.push_back(slope.GetSkiAni(false));
        taken.push_back(taken.back());                  // a copy still counts as the same skier
        EXPECT_EQ(++skiers[taken.back().aniName], i / Runs + 1);
    }
}

TEST(Itineraries, AreFramedAndJoined)
{
    // DoSkiingLow and SnowRing are neighbours and share one visit to the changing room, while Play
    // between DoSkiingLow and SnowSculpture makes it two.
    const std::pair<Itinerary, Itinerary> Cases[] = {
        {{DoSkiingLow}, {DressingEnter, SkiLow, DoSkiingLow, DressingLeave}},
        {{DoSkiingLow, SnowRing}, {DressingEnter, SkiLow, DoSkiingLow, SnowRing, DressingLeave}},
        {{SkiHigh, Shopping}, {DressingEnter, SkiLow, SkiHigh, DressingLeave, Shopping}},
        {{Food, DoSkiingLow, Play, SnowSculpture},
         {Food, DressingEnter, SkiLow, DoSkiingLow, DressingLeave, Play, DressingEnter, SnowSculpture, DressingLeave}}};
    for (const auto& [drawn, joined] : Cases) {
        Itinerary expected = {TicketOffice, LeasingOffice};
        expected.insert(expected.end(), joined.begin(), joined.end());
        expected.insert(expected.end(), {LeavePark, FinalLeaveAndComplete});
        EXPECT_EQ(GuestBehaviourMgr::TryAddConnectEventToList(GuestBehaviourMgr::AddFixedEventInToList(drawn)), expected);
    }

    // A fixed seed repeats the same draws in each run of the test.
    Random::Seed(1);
    for (int i = 0; i < 200; i++) {                     // everybody skis
        Itinerary drawn = GuestBehaviourMgr::GetBehaviourListByNum({Play, Food, DoSkiingLow, VendingMachine}, 2 + i % 3);
        EXPECT_EQ(drawn.size(), size_t(2 + i % 3));
        EXPECT_TRUE(std::ranges::count(drawn, DoSkiingLow));
    }
}

TEST(Itineraries, ChangeWhenQueuesAreFull)
{
    Itinerary high = {SkiLow, SkiHigh, DressingLeave};
    GuestBehaviourMgr::FixSkiHighBehaviourToSkiLowCauseQueueIsFull(high);
    EXPECT_EQ(high, Itinerary({SkiLow, SkiHigh, DoSkiingLow, DressingLeave}));

    // Whatever is left out, the guest goes on with the changing room.
    const struct { Itinerary list; int phase; Itinerary left; } Cases[] = {
        {{DressingEnter, SkiLow, DoSkiingLow, SkiLow, SkiHigh, DressingLeave}, 1, {DressingEnter, SkiLow, DressingLeave}},
        {{DressingEnter, SkiLow, DoSkiingLow, SkiLow, SkiHigh, DressingLeave}, 3, {DressingEnter, SkiLow, DressingLeave}},
        {{DressingEnter, SkiLow, DoSkiingLow, Fall, DressingLeave}, 1, {DressingEnter, SkiLow, DressingLeave}}};
    // Works on copies, since the calls change the list and the phase too: in the second row
    // DressingLeave ends up at index 2, so the phase has to go from 3 to 1.
    for (auto [list, phase, left] : Cases) {
        GuestBehaviourMgr::FixSkiLowWhenSkiLowBeltQueueFull(list, phase);
        GuestBehaviourMgr::RemoveFallBadBehaviourIfQueueFull(list, phase);
        EXPECT_EQ(list, left);
        EXPECT_EQ(list.at(size_t(phase + 1)), DressingLeave);
    }
}

}
