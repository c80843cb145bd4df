// The park as it is seen: every look has its drawings, changing looks leaves nothing behind; birds, shows and seats.

#include "effects/BirdAndSnowMgr.h"
#include "engine/Art.h"
#include "engine/Assets.h"
#include "engine/Camera.h"
#include "engine/Figure.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Scene.h"
#include "park/LoopMover.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SceneBuildEffectMgr.h"

#include "StateTest.h"

#include <gtest/gtest.h>

#include <set>
#include <string>

namespace {

// Builds the whole park in a scene, steps the clock by hand, and compares what is drawn before and
// after a change. Warnings logged on the way are gathered in one static set, which some tests
// expect to be empty at the end. SavedPark puts the same park on top of the player's records, so
// that purchases change its looks. The last two tests need no park: each adds one component to an
// empty scene and steps it by known times.
class ParkTest : public testing::Test
{
protected:
    ParkTest()
    {
        // A static inside a function is initialised once, so the listener is added once however
        // many tests build this fixture. It captures no fixture and writes to a static set, so it
        // can outlive each of them.
        static const bool listening = [] {
            AddLogListener([](const std::string& text, const std::string&, LogKind kind) {
                if (kind == LogKind::Warning)
                    warnings.insert(text);
            });
            return true;
        }();
        EXPECT_TRUE(listening);
        // The set still holds what the test before has logged. The members below are built before
        // this body runs, so only warnings from here on count, those of building the park
        // included.
        warnings.clear();
        SetLogEnabled(true);
        ParkMap::SetFolder("assets/park");
        park = &scene.GetRoot().AddChild("Park");
        scene.Build([&] { BuildPark(*park); });
        Run(.1f);
    }

    void Run(float seconds)
    {
        // The end is fixed before the first frame. Frames are whole, so the last one may run a
        // little past it.
        for (double end = clock.Now() + seconds; clock.Now() < end;)
            clock.Frame();
    }

    // The tree is walked anew at each call. The first test relies on getting the same objects in
    // the same order every time.
    std::vector<ParkObject*> GetObjects() const { return park->GetAllBelow<ParkObject>(); }

    // All visible pictures, in order
    std::vector<std::string> GetShown() const
    {
        // Order and repeated names are kept, so two equal lists mean the same pictures in the same
        // sequence, though not the same places.
        std::vector<std::string> result;
        for (Image* image : park->GetAllBelow<Image>())
            if (image->GetNode().IsActive())
                result.push_back(image->GetName());
        return result;
    }

    static inline std::set<std::string> warnings;

    // Members are built in this order, and the figures and the scene need the clock. The park node
    // belongs to the scene's tree, so nothing here deletes it.
    Clock clock;
    Art art{"assets/art"};
    Figures figures{clock, "assets/motion"};
    Camera camera{{750, 1334}};
    Scene scene{clock};
    Node* park;
};

TEST_F(ParkTest, EveryLookIsDrawnAndSwitchingLeavesNothingBehind)
{
    std::vector<std::string> shown = GetShown();
    size_t nodes = scene.CountNodes();
    std::vector<int> looks;
    for (ParkObject* object : GetObjects())
        looks.push_back(object->GetLook());

    // The empty season comes last, look 0 is the last look and closed the last state, so every
    // object leaves these loops with look 0, closed and without a season.
    for (const char* season : {"christmas", ""})
        for (int look = 4; look >= 0; look--)
            for (bool isOpen : {true, false})
                for (ParkObject* object : GetObjects()) {
                    object->SetLook(look, look);
                    object->SetOpen(isOpen);
                    object->SetSeason(season);
                }
    // If the park looked the same now, the comparison at the end would prove nothing.
    EXPECT_NE(GetShown(), shown);
    // Only the looks are put back, matched by index. Closed and without a season stay as they are,
    // so the park as built has to show the same pictures in that state.
    for (size_t i = 0; i < looks.size(); i++)
        GetObjects()[i]->SetLook(looks[i]);
    Run(.1f);

    EXPECT_EQ(GetShown(), shown);
    EXPECT_EQ(scene.CountNodes(), nodes);
    EXPECT_EQ(warnings, std::set<std::string>());
}

TEST_F(ParkTest, ClosedZonesHaveTheirLots)
{
    size_t nodes = scene.CountNodes();
    for (const char* zone : {"NotUnlockSkiLowZone", "NotUnlockSkiHighZone", "NotUnlockFoodZone", "NotUnlockPlayZone",
                             "NotUnlockShoppingZone", "NotUnlockSnowSculptureZone", "NotUnlockPlaySnowZone",
                             "NotUnLockOrderSystemZone", "NotUnlockGlacierForest", "NotUnlockPolarIceFishing",
                             "NotUnlockSnowMountainMine"}) {
        // The names are keys and have to match letter by letter, as in NotUnLockOrderSystemZone
        // with its capital L.
        Node* lot = Assets::Make("NotUnlockZone/" + std::string(zone) + ".prefab", *park);
        // Ends the test at once, because the next lines use the lot.
        ASSERT_TRUE(lot) << zone;
        EXPECT_GE(lot->GetAllBelow<Figure>().size(), 3u) << zone;
        EXPECT_GE(lot->GetAllBelow<ParkObject>().size(), 1u) << zone;
        lot->Destroy();
    }
    Run(.1f);
    EXPECT_EQ(scene.CountNodes(), nodes);
    EXPECT_EQ(warnings, std::set<std::string>());
}

TEST_F(ParkTest, OneBirdAtATimeAndOnlyInView)
{
    // A fixed seed gives the same chances in every run, so the counts below hold each time.
    Random::Seed(7);
    camera.SetHalfHeight(13);
    scene.Build([&] { park->Add<BirdAndSnowMgr>(); });
    int birds = 0, longest = 0;
    bool wasThere = false;
    // Counts in frames: 5 minutes are 300 seconds, divided by the length of a frame and cut to a
    // whole number.
    auto watch = [&](float minutes) {
        for (int i = 0; i < int(minutes * 60 / float(Clock::FrameSeconds)); i++) {
            clock.Frame();
            int now = 0;
            for (auto& child : park->GetChildren())
                now += child->name == "Bird";
            // Adds one only in the frame in which a bird appears, not for each frame that it
            // stays. The next line keeps the highest number of birds seen at once, not a time.
            birds += now && !wasThere;
            longest = std::max(longest, now);
            wasThere = now;
        }
    };
    camera.SetPosition({-8, 8});
    watch(5);
    EXPECT_GE(birds, 10);
    EXPECT_EQ(longest, 1);

    // A bird that is already flying gets 18 seconds to leave before the count starts again.
    camera.SetPosition({0, 90});
    watch(.3f);
    birds = 0;
    watch(2);
    EXPECT_EQ(birds, 0);
}

// The player's records decide what stands in the park.
class SavedPark : public StateTest
{
protected:
    int LookOf(parkObjIdEnum id, int part = 0) const { return FindParkObject(id, part)->GetLook(); }

    // The clock is inherited from StateTest, so it is there before these members and outlives
    // them.
    Art art{"assets/art"};
    Figures figures{clock, "assets/motion"};
    Camera camera{{750, 1334}};
    Scene scene{clock};
};

TEST_F(SavedPark, OpensPieceByPiece)
{
    using enum parkObjIdEnum;
    // The records have to be there before the park is built, since the looks come from them.
    Start();
    ParkMap::SetFolder("assets/park");
    Node& park = scene.GetRoot().AddChild("Park");
    scene.Build([&] { BuildPark(park); });
    Pass(1);
    EXPECT_EQ(LookOf(BuildingTicket, 0), 1);
    EXPECT_EQ(LookOf(BuildingTicket, 2), 0);            // a second row of gates is bought later
    EXPECT_EQ(LookOf(VendingMachine2), 0);
    EXPECT_FALSE(FindParkObject(WestFoodShop)->GetNode().IsActive());
    EXPECT_TRUE(scene.GetRoot().FindBelow("NotUnlockFoodZone"));

    // Far more than the purchases cost, so that neither experience nor coins can be the reason for
    // a refusal.
    state->item.GainItem(ItemId::Exp, 100000);
    state->item.GainItem(ItemId::Coin, 100000000);
    for (parkObjIdEnum zone : {SkiLowZone, FoodZone, ShoppingZone})
        EXPECT_TRUE(state->zone.TryUnlockZone(zone));
    // A refused upgrade ends the test here; otherwise the level would stay below 3 and the loop
    // would never end.
    while (state->device.GetDeviceLevel(ShopShelves) < 3)
        ASSERT_TRUE(state->device.TryUpgrade(ShopShelves));
    Pass(1);
    // The park follows the purchases while it runs; it isn't built again.
    EXPECT_TRUE(FindParkObject(WestFoodShop)->GetNode().IsActive());
    EXPECT_FALSE(scene.GetRoot().FindBelow("NotUnlockFoodZone"));
    // The device has level 3, yet its parts show looks 2, 3 and 0: a part's look is its own and
    // not simply the level.
    EXPECT_EQ(LookOf(ShopShelves, 1), 2);
    EXPECT_EQ(LookOf(ShopShelves, 2), 3);
    EXPECT_EQ(LookOf(ShopShelves, 7), 0);               // still crates
}

TEST(Shows, OnlyTheMostImportantOfAMomentPlays)
{
    Clock clock;
    Scene scene{clock};
    auto& shows = scene.GetRoot().Add<SceneBuildEffectMgr>();
    std::string told;
    // Notes the name when an answer comes, be it yes or no, and hands the wait back so that the
    // caller can keep it and take the answer later.
    auto ask = [&](const char* name, Wait<bool> answer) {
        answer.Then([&told, name] { told += name; });
        return answer;
    };
    auto first = ask("a", shows.TryPlayDeviceEffect()), second = ask("b", shows.TryPlayDeviceEffect());
    clock.Frame(.05);
    auto zone = ask("c", shows.TryPlayZoneEffect());
    ask("gone", shows.TryPlayZoneEffect());             // nobody waits for this one any more
    EXPECT_EQ(told, "");
    // .05 and .06 make .11 seconds since the first request. The zone has waited only .06 and is
    // answered with the others: one moment is shared by all who ask within it.
    clock.Frame(.06);
    EXPECT_EQ(told, "abc");
    EXPECT_FALSE(first.Take() || second.Take());
    EXPECT_TRUE(zone.Take());

    // Among equals the one who asked first plays. The earlier round is over and doesn't hold this
    // one back.
    auto next = ask("d", shows.TryPlayDeviceEffect()), other = ask("e", shows.TryPlayDeviceEffect());
    clock.Frame(.11);
    EXPECT_TRUE(next.Take());
    EXPECT_FALSE(other.Take());
}

TEST(Seats, PassEveryPointInLongFrames)
{
    Clock clock;
    Scene scene{clock};
    // The path is 3.2 long, with two pieces of only .2. At speed 4 a frame of .25 seconds moves
    // the seat by 1, so it can pass several points in one frame, and each has to be told in order.
    auto& seat = scene.GetRoot().AddChild("seat").Add<LoopMover>(Path::Straight({{0, 0}, {.2f, 0}, {3, 0}, {3.2f, 0}}), .1f);
    seat.speed = 4;
    std::string points;
    seat.reached.Add(seat, [&](int point) { points += std::to_string(point); });
    for (int i = 0; i < 14; i++)
        clock.Frame(.25);
    // Four rounds of 3.2 are 12.8, within the 14 that the frames cover. What is told after them
    // isn't compared.
    EXPECT_EQ(points.substr(0, 16), "1230123012301230");
    EXPECT_LT(seat.GetNode().position.x, 3.2f);
}

}
