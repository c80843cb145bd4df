// Walkers and the ways they take, on a clock driven by hand.

#include "core/EventMgr.h"
#include "engine/Art.h"
#include "engine/Scene.h"
#include "engine/Touchable.h"
#include "state/HotSell.h"
#include "walkers/Guest.h"
#include "walkers/SkiAniMgr.h"
#include "walkers/WalkGraph.h"

#include <gtest/gtest.h>

#include <string>

namespace {

// ---- ways

// Nodes by name, links as chains, all in one zone.
WalkGraph MakeGraph(std::vector<MapNode> nodes, std::vector<std::vector<std::string>> links)
{
    MapGraph map;
    map.zones.push_back({"Lease", std::move(nodes)});
    map.links = std::move(links);
    return WalkGraph(map);
}

// Node ids serve as indexes into GetNodes here, so a path reads as a short word such as acd.
std::string NamesOf(const WalkGraph& graph, const PathData& path)
{
    std::string result;
    for (int node : path.nodeList)
        result += graph.GetNodes()[node].name;
    return result;
}

TEST(Ways, AreTheShortestAndTheSameEveryTime)
{
    // b and c lie alike between a and d; e is close to the end, but a long way round
    WalkGraph graph = MakeGraph({{"a", {0, 0}, false}, {"b", {2, 1}, false}, {"c", {2, -1}, false}, {"d", {4, 0}, false},
                                 {"e", {3.5f, 3}, false}, {"x", {9, 9}, false}},
                                {{"a", "c", "d"}, {"a", "b", "d"}, {"a", "e", "d"}, {"b", "e"}});
    auto find = [&](const char* from, const char* to) {
        return NamesOf(graph, graph.FindPath(graph[from].nodeId, graph[to].nodeId));
    };
    // By c or by b the way is 2.24 twice, 4.47 in all; by e it is 4.61 + 3.04 = 7.65.
    EXPECT_EQ(find("a", "d"), "acd") << "of two equal ways the one linked first";
    EXPECT_EQ(find("e", "c"), "edc");
    EXPECT_EQ(find("b", "b"), "b");
    EXPECT_EQ(find("a", "x"), "x") << "without a way, straight there";

    EXPECT_EQ(graph.FindClosestNodeByPos({2, 0}), graph["b"].nodeId) << "of two equally close nodes the earlier one";
    // The third argument wins a tie, and in the next line it is the answer because the zone asked
    // for has no nodes.
    EXPECT_EQ(graph.FindClosestNodeByPos({2, 0}, "", graph["c"].nodeId), graph["c"].nodeId);
    EXPECT_EQ(graph.FindClosestNodeByPos({2, 0}, "FoodZone", graph["a"].nodeId), graph["a"].nodeId);
    // Here a is nearest at 1.08 and c follows at 1.17, but the guest is already past a on its way
    // to c, so a is left out. From {-1, 0} a still lies ahead and stays in the path.
    EXPECT_EQ(NamesOf(graph, graph.FindPath(Vec2{1, -.4f}, graph["d"].nodeId)), "cd") << "nobody turns back to the first node";
    EXPECT_EQ(NamesOf(graph, graph.FindPath(Vec2{-1, 0}, graph["d"].nodeId)), "acd");
}

TEST(Ways, OfTheParkAreStoredAsTheMapHasThem)
{
    ParkMap::SetFolder("assets/park");
    const WalkGraph& graph = WalkGraph::Get();
    EXPECT_EQ(graph.FindFaults(), std::vector<std::string>());
    ASSERT_TRUE(ToJson(graph.MakeZonePathData()) == ParkMap::ReadFile("ZonePathData.json"))
        << "the map has changed, so store its ways anew: cmake --build build --target paths && build/paths assets/park";

    // Joined from stored pieces or searched for, a way is as short as it can be
    for (const PathFindingNode& from : graph.GetNodes())
        for (const PathFindingNode& to : graph.GetNodes()) {
            // Every pair is tried, a node with itself too, where the path is one node and its
            // length 0. The distance that Search returns is the measure.
            PathData path = graph.FindPath(from.nodeId, to.nodeId);
            ASSERT_EQ(path.nodeList.front(), from.nodeId);
            ASSERT_EQ(path.nodeList.back(), to.nodeId);
            float length = 0;
            for (size_t i = 1; i < path.pointList.size(); i++)
                length += Distance(path.pointList[i - 1], path.pointList[i]);
            ASSERT_NEAR(length, graph.Search(from.nodeId, to.nodeId)->distance, .001f) << from.name << " to " << to.name;
        }
}

// ---- guests

class Guests : public testing::Test
{
protected:
    // At speed 1 a walk takes as many seconds as it has units, which the times in the tests count
    // on.
    Guests() { guest.SetMoveSpeed(1); }
    ~Guests() override { isInHotSell = false; }

    void Run(float seconds)
    {
        // The end is set a little early so that rounding in the sum of frames doesn't add one
        // more. A negative time runs no frame.
        for (float end = float(clock.Now()) + seconds - .001f; float(clock.Now()) < end;)
            clock.Frame(.025);
    }
    void SetHotSell(bool on)
    {
        isInHotSell = on;
        EventMgr::hotSellStateChange.Raise(on);
    }
    std::string StateOf() { return std::string(NameOf(guest.GetCurState())); }

    Clock clock;
    Scene scene{clock};
    Art art{"assets/art"};
    Figures figures{clock, "assets/motion"};
    Guest& guest = Guest::Create(scene.GetRoot(), 60000, {0, 0});
    std::string told;
};

TEST_F(Guests, LookToTheQuarterOfTheScreenThatTheyFace)
{
    // The cases fit one rule: x of 0 or more gives Up or Right, less gives Left or Down, and y
    // above 0 picks Up and Left, otherwise Right and Down. So {0, 1} is Up and {-1, 0} is Down.
    struct Case { Vec2 target; Direction direction; bool front, left; };
    for (const Case& c : {Case{{1, 1}, Direction::Up, false, false}, {{0, 1}, Direction::Up, false, false},
                          {{-1, 1}, Direction::Left, false, true}, {{-1, 0}, Direction::Down, true, true},
                          {{-1, -1}, Direction::Down, true, true}, {{1, 0}, Direction::Right, true, false}}) {
        // Without this the second of two cases with the same direction would find the guest turned
        // already, and FaceToPos would return false.
        guest.FaceByDirection(Direction::None);
        EXPECT_TRUE(guest.FaceToPos(c.target));
        EXPECT_FALSE(guest.FaceToPos(c.target * 3)) << "it looks there already";
        EXPECT_EQ(guest.GetFacingDirection(), c.direction) << c.target.x << ", " << c.target.y;
        EXPECT_EQ(guest.GetActiveSke().GetSkeleton().Find("put1") == nullptr, c.front) << "only backs are seen at counters";
        EXPECT_EQ(guest.GetIsFacingLeft(), c.left);
    }
    guest.FaceToPos({0, 0});
    EXPECT_EQ(guest.GetFacingDirection(), Direction::Right) << "where it stands itself";
}

TEST_F(Guests, AreIdleWhenTheyHaveArrived)
{
    // Writes the state at the moment the wait ends, so the text shows whether the guest is Idle
    // before those who waited are told.
    auto tell = [this](const char* name) { return [this, name] { told += name + StateOf() + " "; }; };
    Wait<> nowhere = guest.Walk(Vec2{0, 0});
    nowhere.Then(tell("nowhere"));
    Run(.05f);
    EXPECT_EQ(told, "nowhereIdle ");

    told = "";
    Wait<> first = guest.Walk(Vec2{5, 0}), second;
    first.Then(tell("first"));
    // After 1 second the guest is at {1, 0} with 3 units to go. 1.5 seconds later 1.5 units are
    // left, which at triple speed take .5 seconds: not over after .45, over after .55. What was to
    // follow the first walk is dropped without a word.
    Run(1);
    second = guest.Walk(Vec2{1, 3});
    second.Then(tell("second"));
    Run(1.5f);
    SetHotSell(true);                                   // half of the way is left
    EXPECT_EQ(StateOf(), "Walk");
    Run(.45f);
    EXPECT_EQ(told, "");
    Run(.1f);
    EXPECT_EQ(told, "secondIdle ") << "the second walk took the place of the first";
    EXPECT_LT(Distance(guest.GetPosition(), {1, 3}), .001f);

    guest.Walk(Vec2{5, 3});
    Run(.5f);
    guest.Stand(1, "stand2");
    Vec2 place = guest.GetPosition();
    Run(1);
    EXPECT_EQ(guest.GetPosition(), place) << "who is to stand doesn't glide on";
}

TEST_F(Guests, PushThemselvesForwardOnSkis)
{
    guest.SetWalkAnimState(WalkAnimState::SkiForWalking);
    struct Case { float way, seconds; };                // a stroke for every two units begun, each 40 frames long
    // The strokes set the time, not the exact length: 3.9 units begin two strokes of 1.67 seconds,
    // 4.1 begin three. For .005 the first Run gets a negative time, so that walk must be over
    // before a single frame has passed.
    for (const Case& c : {Case{3.9f, 3.34f}, {4.1f, 5.01f}, {.005f, .01f}}) {
        Vec2 end = guest.GetPosition() + Vec2{c.way, 0};
        Wait<> walk = guest.Walk(end);
        Run(c.seconds - .1f);
        EXPECT_EQ(walk.IsOver(), c.seconds < .1f) << c.way;
        Run(.15f);
        EXPECT_TRUE(walk.IsOver()) << c.way;
        EXPECT_LT(Distance(guest.GetPosition(), end), .01f);
    }

    guest.Walk(Vec2{-9, 0});                            // nobody waits for it
    Run(3);
    guest.SwitchState(GuestStateEnum::Idle);
    Vec2 stopped = guest.GetPosition();
    EXPECT_LT(stopped.x, 7);
    Run(3);
    EXPECT_EQ(guest.GetPosition(), stopped);
}

TEST_F(Guests, SkiDownEveryRun)
{
    ParkMap::SetFolder("assets/park");
    SkiAniMgr::RegisterRuns(ParkMap::Get().runs);
    for (const MapRun& run : ParkMap::Get().runs.clips)
        for (bool falls : {false, true}) {
            if (run.kind == "ring")                     // a run for tubes, not for skis
                continue;
            // The guest is put at the first point at once, before a frame has run. With a fall or
            // without, the way down takes more than 4 and at most 20 seconds.
            Wait<> down = guest.Ski(run.clip, falls);
            EXPECT_LT(Distance(guest.GetPosition(), run.points.front()), .01f) << run.clip;
            Run(4);
            EXPECT_FALSE(down.IsOver()) << run.clip;
            Run(16);
            EXPECT_TRUE(down.IsOver()) << run.clip;
            EXPECT_LT(Distance(guest.GetPosition(), run.points.back()), .01f) << run.clip;
        }
}

TEST_F(Guests, AreServedWhileTheBarRuns)
{
    guest.showProgressBarEvent.Add(guest, [this](bool on) { told += on ? "shown " : "hidden "; });
    Wait<> served = guest.BeServed(6, "stand2");
    served.Then([this] { told += "served" + StateOf(); });
    Run(3);
    // 3 of the 6 seconds are left and take 1 at triple speed, so the bar is still there after .9
    // and gone after 1.1.
    SetHotSell(true);
    Run(.9f);
    EXPECT_EQ(told, "shown ");
    Run(.2f);
    EXPECT_EQ(told, "shown hidden servedIdle");

    told = "";
    Wait<> cut = guest.BeServed(6, "stand2");
    cut.Then([this] { told += "served"; });
    // Walking off ends the service for good: neither the hiding nor the end is told, even when the
    // 6 seconds have long passed.
    guest.Walk(Vec2{1, 0});
    Run(10);
    EXPECT_EQ(told, "shown ") << "who is called away is not served";
}

TEST_F(Guests, WaitForOneTap)
{
    Wait<> tapped = guest.Click("stand2");
    Run(5);
    EXPECT_FALSE(tapped.IsOver());
    // The wait ends within the click itself; the tap area goes with the frames after it.
    guest.GetNode().GetBelow<TapArea>()->click.Raise();
    EXPECT_TRUE(tapped.IsOver());
    Run(.1f);
    EXPECT_EQ(guest.GetNode().GetBelow<TapArea>(), nullptr);
    EXPECT_EQ(StateOf(), "StandAndWaitForClick") << "until it is led on";
}

}
