// Guests visit the resort: one by one, for an hour, and while it grows around them.

#include "Launcher.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/ParkObjects.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Random.h"
#include "engine/Touchable.h"
#include "events/HotSellAirBall.h"
#include "guests/BadBehaviourObj.h"
#include "guests/Behaviours.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "guests/GuestGenMgr.h"
#include "guests/Mood.h"
#include "guests/PlaygroundRides.h"
#include "guests/Visit.h"
#include "kit/Beside.h"
#include "park/FoodZoneMgr.h"
#include "park/InputTargetCamera.h"
#include "park/LeaseZoneMgr.h"
#include "park/LiveSprite.h"
#include "park/LockedLook.h"
#include "park/MainZoneMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "park/PlaySnowZoneMgr.h"
#include "park/PlayZoneMgr.h"
#include "park/SavedLooks.h"
#include "park/ShoppingZoneMgr.h"
#include "park/SkiHighZoneMgr.h"
#include "park/SkiLowZoneMgr.h"
#include "park/SnowSculptureZoneMgr.h"
#include "park/TicketZoneMgr.h"
#include "state/GuestBubbleEventDataHandler.h"
#include "state/HeadlessPlayer.h"
#include "state/PraiseDataHandler.h"
#include "state/Purchase.h"
#include "state/ShopDataHandler.h"
#include "ui/BadBehaviourExclamationMark.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/WindowBase.h"
#include "walkers/HeadSign.h"
#include "walkers/WalkGraph.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

using enum GuestBehaviorEnum;

namespace {

// Each test runs in a game of its own and moves game time itself by calling Frame, mostly through
// Pass. Being an Owner lets the fixture stand as the first argument of Add when a test listens to
// an event.
class Park : public testing::Test, public Owner, protected Launcher
{
protected:
    Park()
    {
        // Seeded before the launch, so that whatever the launch already draws from Random starts
        // from the same state in each test.
        Random::Seed(5);
        Launch();
    }
    ~Park() override
    {
        Leave();
        // The wall clock is reached through static calls and outlives the fixture, so a time set
        // during one test would otherwise last into the next.
        WallClock::Reset();
    }

    void Launch()
    {
        Launcher::Launch(true);
        // The launch is not finished when Launcher::Launch returns. Frames have to run until the
        // guest generator exists, because the tests use the managers through their instance
        // pointers straight away.
        while (!GuestGenMgr::instance)
            app->clock.Frame();
    }
    void Leave()
    {
        End();
        Launcher::Leave();
    }

    void OpenTheFinishedPark()
    {
        // Unlocking changes the saved game; the restart then builds the park from it, with
        // everything open from the start. Take references to managers, guests or nodes after this
        // call, not before, since the scene is built anew.
        GamePlayDataHandler::instance->UnlockAllParkObj();
        Leave();
        Launch();
    }

    void Pass(double seconds)
    {
        // The end is fixed first and time goes on in steps of a tenth, so a wait can run over by a
        // part of a step: Pass(.25) takes three frames and ends at .3. Pass(0) runs no frame at
        // all.
        for (double end = app->clock.Now() + seconds; app->clock.Now() < end;)
            app->clock.Frame(.1);
    }

    // Lets nobody in any more, not even to misbehave. Soon everybody has gone home, and all places are free.
    void CloseTheGates()
    {
        GuestGenMgr::instance->SetCanAutoGenGuest(false);
        // Misbehaving guests don't come from the automatic generator, so switching that off is not
        // enough. This flag holds them back as well.
        TutorialDataHandler::instance->isInHardTutorial = true;
        // The minute gives those already sent out to fall the time to arrive and lie down. Raised
        // any earlier, the event below would miss somebody who is still walking.
        Pass(60);
        EventMgr::tutorialEnd.Raise();                  // whoever had set out to fall lies there until then
        // With the minute above this makes a quarter of an hour, meant to be longer than any visit
        // that has already begun. Whoever is still there afterwards counts as stuck.
        Pass(14 * 60);
        // Mishaps pause during lessons, except during their own.
        std::erase(TutorialDataHandler::instance->file.record.passedTutorialKeyList, "badBehaviour");
        // Behaviour, place and state are printed together, because they tell at which point of the
        // route a guest hangs.
        for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene())
            ADD_FAILURE() << "stuck: " << NameOf(guest->GetNode().Get<Visit>()->GetCurBehaviour()) << " at "
                          << guest->GetPosition().x << ", " << guest->GetPosition().y << " "
                          << NameOf(guest->GetCurState());
        EXPECT_EQ(MainZoneMgr::instance->GetNumInPark(), 0);

        SnowSculptureZoneMgr& sculptures = *SnowSculptureZoneMgr::instance;
        // An empty line is not enough: one that still believes it is serving somebody who has left
        // would never call the next guest.
        for (auto* lines : {&TicketZoneMgr::instance->queueList, &LeaseZoneMgr::instance->queueList})
            for (auto& line : *lines)
                EXPECT_TRUE(line->GetCount() == 0 && !line->IsServing());
        EXPECT_TRUE(sculptures.ticketLine.GetCount() == 0 && !sculptures.ticketLine.IsServing());
        EXPECT_EQ(sculptures.visitors.Get(), 0);

        // Those waiting and those riding are added to check both at once. As counts of people they
        // don't go below zero, so a sum of 0 means that nobody is in either.
        for (SkiLowZoneBelt& belt : SkiLowZoneMgr::instance->conveyorBelt)
            EXPECT_EQ(belt.GetQueueGuestNum() + belt.lift->CountRiders(), 0);
        SeatLift& cableCar = *SkiHighZoneMgr::instance->cableCar;
        EXPECT_EQ(cableCar.queue.GetLineUpPeopleNum() + cableCar.CountRiders(), 0);

        PlaySnowZoneMgr& snow = *PlaySnowZoneMgr::instance;
        for (GuardedArea* area : {&snow.easyPlay, &snow.skiRing})
            EXPECT_EQ(area->queue.GetLineUpPeopleNum() + area->CountInside(), 0);
        for (Places* places : {&TicketZoneMgr::instance->standPlaces, &snow.ringPlaces})
            for (int place = 0; place < places->GetCount(); place++)
                EXPECT_TRUE(places->IsFree(place));
        for (ServicePlaces* places : {&snow.rides, &sculptures.watchPoints, &FoodZoneMgr::instance->chairs,
                                      &PlayZoneMgr::instance->machines, &ShoppingZoneMgr::instance->shelves,
                                      &ShoppingZoneMgr::instance->cashier}) {
            // Without an open place the next comparison would hold as 0 == 0 and prove nothing.
            EXPECT_GT(places->CountOpen(), 0);
            // Service places can be closed as well as taken, so the free ones are compared with
            // the open ones and not with all: 5 open and 4 free means that somebody has left
            // without giving a place back.
            EXPECT_EQ(int(places->GetFree().size()), places->CountOpen());
        }
    }

    // Asks a guest for its wish.
    void Hear(Guest& guest)
    {
        EXPECT_EQ(guest.guestId, guest.GetNode().Get<Visit>()->data.wish->GetGuestTipConfig()->guestId) << "who speaks";
        // Without a tap area nothing is clicked here, yet the window is still required below: it
        // must then have opened by itself.
        if (TapArea* area = guest.GetNode().GetBelow<TapArea>()) {
            // The height is taken from the guest's own position, and the tested point lies .1
            // below the upper edge: seen up to 3 while standing at 1 gives a top of 2 and a tap at
            // 1.9.
            float top = GetSeen(guest.GetNode()).max.y - guest.GetNode().position.y;
            EXPECT_TRUE(area->Covers({0, top - .1f})) << "with all of its bubble";
            area->click.Raise();
        }
        Pass(1);
        WindowBase* window = WindowMgr::instance->Find("GuestWishWindow");
        // A failed ASSERT leaves just this helper, not the test that called it. It keeps the null
        // window from being used.
        ASSERT_TRUE(window);
        window->CloseWindow();
        Pass(1);
    }
};

TEST_F(Park, GuestsStandApartOutsideAndTurnRound)
{
    TicketZoneMgr& entrance = *TicketZoneMgr::instance;
    std::vector<Spot> taken;
    for (int i = 0; i < 30; i++) {
        // Places are never given back here, so each of the thirty has to be a new one. Each is
        // compared with all taken before it, 435 pairs in the end.
        taken.push_back(entrance.TakeStandPlace());
        for (int j = 0; j < i; j++)
            EXPECT_GT(Distance(entrance.GetStandPos(taken[i].number), entrance.GetStandPos(taken[j].number)), .6f);
    }

    Guest& guest = Guest::Create(GuestGenMgr::instance->GetNode(), GameConfig::defaultGuestId, {});
    // A reference into the node, so it follows the turn from frame to frame without being read
    // again.
    const float& width = guest.GetNode().Find("body")->scale.x;     // mirrored when the guest looks to the right
    guest.FaceByDirection(Direction::Down);
    Pass(.3);
    EXPECT_EQ(width, 1);
    guest.FaceByDirection(Direction::Right);
    // No frame has run since the call. The picture is mirrored at once, but still narrow, and
    // widens to -1 during the next .3 seconds.
    EXPECT_TRUE(width < 0 && width > -.9f) << "within one picture";
    Pass(.3);
    EXPECT_EQ(width, -1);
}

TEST_F(Park, ThereIsATubeForWhoeverIsLetIn)
{
    OpenTheFinishedPark();
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    GuardedArea& tubes = PlaySnowZoneMgr::instance->skiRing;
    // Fills the line exactly to its limit, so that the ring stays in demand and tubes change hands
    // as quickly as they can.
    for (int i = 0; i < tubes.queue.GetMaxLineUpPeopleNum(); i++)
        GuestGenMgr::instance->GenOneGuest({.guestEventList = {SnowRing}}, WalkGraph::Get().GetPosition(tubes.queueEnterNode));
    for (int i = 0; i < 500; i++) {
        Pass(.2);
        const Places& places = PlaySnowZoneMgr::instance->ringPlaces;
        int free = 0;
        for (int place = 0; place < places.GetCount(); place++)
            free += places.IsFree(place);
        // Each taken tube must belong to somebody inside: with 6 tubes and 2 guests inside, at
        // least 4 have to be free. A tube kept for somebody who is gone would leave the next guest
        // let in without one.
        ASSERT_GE(free, places.GetCount() - tubes.CountInside()) << "who is let in now has to leave again";
    }
}

TEST_F(Park, TheDoorToTheSnowOpensForWhoeverComes)
{
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    const ParkObject& door = *FindParkObject("snow_door_right");
    Guest& guest = GuestGenMgr::instance->GenOneGuest({.guestEventList = {DressingEnter}},
                                                      WalkGraph::Get()["in.door"].position);
    // Follows the guest until it stands a little beyond the door, for 20 seconds at most, so a
    // guest who gets stuck fails the check below instead of hanging the test.
    for (int i = 0; i < 200 && guest.GetPosition().y < door.GetNode().position.y + .4f; i++)
        Pass(.1);
    EXPECT_EQ(door.GetLook(), 4);
    // The guest vanishes on the threshold instead of walking on. The door has to notice that too,
    // and go back from look 4 to look 1, or it would stay open for good.
    guest.RemoveGuestImmediately();
    Pass(2);
    EXPECT_EQ(door.GetLook(), 1);
}

// In a new park the ways lead past most areas.
TEST_F(Park, NobodyWalksThroughTheRailsOfAClosedArea)
{
    Pass(1);
    std::vector<LockedLook*> lots = app->scene.GetRoot().GetAllBelow<LockedLook>();
    // Lots without a "snow" node have no surface to test against, and the loop below uses that
    // node without asking whether it is there.
    std::erase_if(lots, [](LockedLook* lot) { return !lot->GetNode().Find("snow"); });
    // Makes sure that enough lots are left; with an empty list the whole walk would pass without
    // testing anything.
    EXPECT_GT(lots.size(), 4);
    const Itinerary list{VendingMachine, DressingEnter, DressingLeave, VendingMachine, LeavePark, FinalLeaveAndComplete};
    for (int i = 0; i < 600; i++) {
        // A new guest every 20 rounds of .4 seconds, which is one every 8 seconds and 30 in all,
        // so that guests are spread along the whole way at any moment.
        if (i % 20 == 0)
            GuestGenMgr::instance->GenOneGuest({.guestId = GameConfig::defaultGuestId, .guestEventList = list}, {-2, -18});
        Pass(.4);
        for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene())
            for (LockedLook* lot : lots) {
                Vec2 place = guest->GetPosition(), middle = lot->GetNode().Find("padlock")->position;
                // Moves the tested point away from the padlock by 6 percent. With the edge 2 away
                // from the middle, a guest at 1.9 is tested at 2.014 and passes, while one at 1.5
                // is tested at 1.59 and fails.
                place += (place - middle) * .06f;       // the rails stand a little inside the edge
                ASSERT_FALSE(lot->GetNode().Find("snow")->Get<TapArea>()->Covers(place)) << lot->GetNode().name;
            }
    }
}

// Each ride moves in its own way; then it stands still again, with the guest on the ground beside it.
TEST_F(Park, GuestsTakeEveryRideOfThePlayground)
{
    using enum parkObjIdEnum;
    OpenTheFinishedPark();
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    std::set<parkObjIdEnum> paid;
    interactCompleteEvent.Add(*this, [&](parkObjIdEnum object, BigNumber) { paid.insert(object); });
    const GuardedArea& area = PlaySnowZoneMgr::instance->easyPlay;
    // As many guests as there are rides in the check below, where each ride has to be paid for at
    // least once within the minute.
    for (int i = 0; i < 6; i++)
        GuestGenMgr::instance->GenOneGuest({.guestEventList = {EasyPlay}}, WalkGraph::Get().GetPosition(area.queueEnterNode));
    const LiveSprite& rope = *FindParkObject(Swing)->GetNode().GetBelow<LiveSprite>();
    float highest = 0;
    for (int i = 0; i < 600; i++) {
        Pass(.1);
        // The rope swings to and fro, so its widest angle has to be caught on the way. At the end
        // the angle must be 0 again, which alone would also hold for a swing that never moved.
        highest = std::max(highest, rope.swung);
    }
    for (parkObjIdEnum ride : {Slide, Swing, RockingHorse1, RockingHorse2, RockingHorse3, RockingHorse4})
        EXPECT_TRUE(paid.contains(ride)) << NameOf(ride);
    EXPECT_GT(highest, 25);
    EXPECT_EQ(rope.swung, 0);
    // A ride tilts its guest along with it; whoever got off must not walk on aslant.
    for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene())
        EXPECT_EQ(guest->GetLean(), 0);
}

// When the ride ends, its bar goes, too, and what the guest carries over its head is seen again.
TEST_F(Park, GuestsGetOffTheHorseAlsoWhenItIsRebuilt)
{
    using enum parkObjIdEnum;
    OpenTheFinishedPark();
    for (bool isRebuilt : {false, true}) {
        SCOPED_TRACE(isRebuilt ? "rebuilt under the guest" : "to the end");
        // This guest has no Visit, so nothing but TakeRide moves it, and what it does afterwards
        // is the doing of the ride alone.
        Guest& guest = Guest::Create(GuestGenMgr::instance->GetNode(), GameConfig::defaultGuestId, PlaceOf(RockingHorse1));
        Prop bubble = PutOverHead(guest);
        Routine ride = TakeRide(guest, RockingHorse1, 10);
        int inTheAir = 0;
        for (int i = 0; i < 600; i++) {
            // After 150 frames of .02 seconds, so 3 seconds into the 12 that are watched, while
            // the guest is on the horse.
            if (i == 150 && isRebuilt)
                EventMgr::deviceUpgradeEvent.Raise(RockingHorse1);
            app->clock.Frame(.02);
            // Counts the frames in which the guest already counts as idle but still has the riding
            // pose. The frames are short because even a single wrong picture would be seen as a
            // flicker.
            inTheAir += guest.GetCurState() == GuestStateEnum::Idle && guest.GetActiveSke().GetAnimation() == "horse";
        }
        EXPECT_FALSE(ride.IsRunning());
        EXPECT_EQ(inTheAir, 0) << "nobody sits where no horse is";
        EXPECT_TRUE(bubble->IsOn());
    }
}

// Each guest shows a face at one moment, chosen at random, for as long as that lasts; never too many guests do at once.
TEST_F(Park, GuestsShowWhatTheyFeel)
{
    using enum GuestEmojiMoment;
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    std::vector<Guest*> guests;
    // Tells all guests of the same moment at once, waits, and counts those with a sign over their
    // heads.
    auto raise = [&](GuestEmojiMoment moment, double seconds) {
        for (Guest* guest : guests)
            guest->guestMomentEvent.Raise(moment);
        Pass(seconds);
        return std::ranges::count_if(guests, [](Guest* guest) { return guest->GetNode().Find("sign") != nullptr; });
    };
    for (int i = 0; i < 60; i++) {
        Guest& guest = Guest::Create(GuestGenMgr::instance->GetNode(), GameConfig::defaultGuestId, {});
        ShowMood(guest.GetNode().Add<Visit>(guest, GuestData{.guestEventList = {TicketOffice, Food, Play}}));
        guests.push_back(&guest);
    }
    // All sixty are told together, so more of them want to show a face than may. The limit has to
    // be reached, but not passed.
    EXPECT_EQ(raise(GoingEating, .2), GameConfig::maxEmojiNum);
    // The next moment ends the faces of the one before, and neither this one nor the following
    // brings new ones to these guests.
    EXPECT_EQ(raise(ProgressBar, .2), 0);
    EXPECT_EQ(raise(GoingPlayMachine, .2), 0);
    // Eating has ended, but these faces are still there after 2.5 seconds. It takes another
    // moment, here None, to clear them.
    EXPECT_EQ(raise(EatFinish, 2.5), GameConfig::maxEmojiNum);
    EXPECT_EQ(raise(None, 1), 0);
}

// A tap on a bubble brings what it shows, once; while four guests carry one, nobody else does.
TEST_F(Park, BubblesBringWhatTheyShow)
{
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    PraiseDataHandler& praise = *PraiseDataHandler::instance;
    // Each row holds what one tap has to add. The coins are asked for here, before any time
    // passes, so the expected sum is the one valid when the guests arrive. Word stands twice to
    // make up the four carriers.
    const struct { GuestBubbleEnum kind; float praise; BigNumber coins; } Cases[] = {
        {GuestBubbleEnum::Coin, 0, GuestBubbleEventDataHandler::instance->GetCoin()},
        {GuestBubbleEnum::PraiseValue, GameConfig::guestBubbleFixedAddPraiseValue, 0},
        {GuestBubbleEnum::Word, 0, 0},
        {GuestBubbleEnum::Word, 0, 0}};
    std::vector<Guest*> carriers;
    for (const auto& test : Cases)                      // their bubbles appear at the first pleasure, the changing room
        carriers.push_back(&GuestGenMgr::instance->GenOneGuest(
            {.guestBubble = test.kind, .guestEventList = {DressingEnter, LeavePark, FinalLeaveAndComplete}}, {6, -10}));
    // The answer may depend on chance, so a single None would prove little; a hundred in a row
    // show that the limit is at work.
    for (int i = 0; i < 100; i++)
        EXPECT_EQ(GuestBubbleMgr::ShouldShowGuestBubbleWhenGenGuest(), GuestBubbleEnum::None);
    // The four already count as carriers although none of their bubbles can be seen yet, so there
    // is nothing to lead the player to.
    EXPECT_FALSE(GuestBubbleMgr::GetActiveBubbleGuest());
    while (!std::ranges::all_of(carriers, [](Guest* guest) { return guest->GetNode().Find("bubble"); }))
        Pass(1);
    EXPECT_TRUE(GuestBubbleMgr::GetActiveBubbleGuest());
    EXPECT_FALSE(GuestBubbleMgr::GetActiveBubble(GuestBubbleEnum::AirPlane));   // there is no bubble for the deer
    size_t told = 0;
    EventMgr::clickBubble.Add(*this, [&told] { told++; });
    for (size_t i = 0; i < carriers.size(); i++) {
        SCOPED_TRACE(NameOf(Cases[i].kind));
        BigNumber coins = ItemDataHandler::instance->GetOwnCoin();
        float before = praise.GetPraiseValue();
        TapArea* bubble = carriers[i]->GetNode().Find("bubble")->Get<TapArea>();
        // Both taps come without a frame between them, so the first has to close the matter at
        // once and can't leave it to the bubble's disappearance.
        bubble->click.Raise();
        bubble->click.Raise();
        EXPECT_EQ(praise.GetPraiseValue(), before + Cases[i].praise);
        EXPECT_EQ(ItemDataHandler::instance->GetOwnCoin() - coins, Cases[i].coins);
        EXPECT_EQ(told, i + 1) << "tasks count it";
    }
}

TEST_F(Park, TheViewArrivesAlsoWhenItsBubbleIsTappedOnTheWay)
{
    const Vec2 There{6, -10};
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    Guest& guest = GuestGenMgr::instance->GenOneGuest({.guestBubble = GuestBubbleEnum::Coin}, There);
    // Shows the bubble right away instead of waiting until the guest's route reaches a place where
    // it would appear.
    GuestBubbleMgr::StartGuestBubble(*guest.GetNode().Get<Visit>());
    // About 34 units from the guest, far enough that the view is still on its way after .2
    // seconds.
    InputTargetCamera::instance->SetPos({-10, 20});
    TapArea& bubble = *GuestBubbleMgr::GetActiveBubbleGuest();
    GuestBubbleMgr::GoTo(bubble);
    Pass(.2);
    // Takes away the bubble the view is heading for. The journey must therefore rest on the place
    // and not on the bubble still being there.
    bubble.click.Raise();
    Pass(2);
    EXPECT_LT(Distance(InputTargetCamera::instance->GetPos(), There), .01f);
}

// Otherwise the guest's bubble would take taps meant for what stands behind the car.
TEST_F(Park, WhoRidesInAClosedCarCannotBeTapped)
{
    for (bool closesOnTheWay : {false, true}) {
        SCOPED_TRACE(closesOnTheWay ? "rebuilt on the way" : "closed from the start");
        GamePlayDataHandler::instance->UnlockAllParkObj();
        // The level is set in the saved game before the restart, so the car starts out open and is
        // one upgrade away from the closed one.
        for (DeviceStorageModel& device : GamePlayDataHandler::instance->file.record.devices)
            if (device.id == parkObjIdEnum::DeviceCableCar && closesOnTheWay)
                device.level = 4;
        Leave();
        Launch();
        GuestGenMgr::instance->SetCanAutoGenGuest(false);
        Guest& guest = GuestGenMgr::instance->GenOneGuest(
            {.guestBubble = GuestBubbleEnum::Coin, .guestEventList = {SkiHigh, DressingLeave, LeavePark, FinalLeaveAndComplete}},
            SkiHighZoneMgr::instance->queueEnterPoint);
        Pass(1);
        GuestBubbleMgr::StartGuestBubble(*guest.GetNode().Get<Visit>());
        EXPECT_TRUE(GuestBubbleMgr::GetActiveBubbleGuest());
        if (closesOnTheWay) {
            // The upgrade has to come while the guest is already sitting in the car. Done earlier,
            // it would just repeat the first case.
            while (guest.GetCurState() != GuestStateEnum::CableCarSit)
                Pass(1);
            EXPECT_TRUE(DeviceDataHandler::instance->TryUpgrade(parkObjIdEnum::DeviceCableCar, true));
        }
        // Waits first until the guest is no longer fully visible, then until it is again, up to
        // 100 seconds each. Taps and the search for a bubble must follow both changes, or the
        // guest could never be tapped after the ride.
        for (bool isSeen : {false, true}) {
            for (int i = 0; i < 100 && (guest.GetNode().alpha == 1) != isSeen; i++)
                Pass(1);
            EXPECT_EQ(guest.GetNode().takesTaps, isSeen);
            EXPECT_EQ(GuestBubbleMgr::GetActiveBubbleGuest() != nullptr, isSeen);
        }
        EXPECT_NE(guest.GetCurState(), GuestStateEnum::CableCarSit);
    }
}

// Each misbehaviour takes praise until it is over, which is sooner when the player taps on it. It leaves nothing behind.
TEST_F(Park, MisbehaviourEndsSoonerWithHelp)
{
    OpenTheFinishedPark();
    // With an empty park, the praise lost and the signs seen below come from the culprits alone.
    CloseTheGates();
    GuestBadBehaviourMgr& manager = *GuestBadBehaviourMgr::instance;
    // The losses fit 3 points at the start and 3 more every 5 seconds: 30 and 27 seconds both hold
    // six such moments, so 18; 6 seconds hold two, so 6; and what ends at once still costs 3.
    const struct { GuestBehaviorEnum kind; int taps; double seconds; float loss; bool isGlad; } Cases[] = {
        {Fall, 0, 30, 18, false}, {Fall, 1, 27, 18, true}, {Quarrel, 0, 30, 18, false}, {Quarrel, 8, 6, 6, true},
        {ThrowRubbish, 0, 30, 18, false}, {ThrowRubbish, 10, 0, 3, false}};
    for (const auto& test : Cases) {
        SCOPED_TRACE(NameOf(test.kind) + " with " + std::to_string(test.taps) + " taps");
        // Fills the account before listening begins, so that there is enough to lose and the gift
        // itself isn't seen by the handler.
        PraiseDataHandler::instance->AddPraise(100);
        float lost = 0;
        Subscription losses = EventMgr::praiseChange.Add(*this, [&](float before, float now) {
            // Just the drops are summed: from 100 to 97 adds 3, and from 97 back to 99 adds
            // nothing.
            lost += std::max(0.f, before - now);
        });
        manager.GenOneBadBehaviour(test.kind);
        // The culprits first have to come to their place. The time is taken from the moment the
        // misbehaviour really runs, not from the order to begin.
        while (!manager.HasRunningBadBehaviour())
            Pass(.1);
        EXPECT_TRUE(BadBehaviourExclamationMark::instance->IsView());
        double start = app->clock.Now();
        for (int i = 0; i < test.taps; i++)
            manager.GetFirstBehaviourObj()->OnClick();
        while (manager.HasRunningBadBehaviour())
            Pass(.1);
        EXPECT_NEAR(app->clock.Now() - start, test.seconds, .5);
        EXPECT_FLOAT_EQ(lost, test.loss);
        // The handler writes to `lost`, which belongs to this round alone, so it must not be
        // called any more once the round is over.
        losses.Stop();
        EXPECT_FALSE(BadBehaviourExclamationMark::instance->IsView());
        for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene())
            EXPECT_EQ(guest->GetNode().Find("sign") != nullptr, test.isGlad);
        // Three minutes for the culprits to go home, so that the next case starts with an empty
        // park again.
        Pass(180);
        EXPECT_TRUE(GuestGenMgr::instance->GetAllGuestInScene().empty());
    }
    EXPECT_FALSE(manager.GetNode().Find("Rubbish"));

    manager.GenOneBadBehaviour(ThrowRubbish);
    Pass(2);
    ShopDataHandler::instance->DeliverVipPrivilege();   // a VIP's helper also ends what has begun
    // Together with the 2 seconds above this makes 20, well short of the 30 that littering lasts
    // when nobody helps.
    Pass(18);
    EXPECT_FALSE(manager.HasRunningBadBehaviour());
}

TEST_F(Park, NobodyGoesHomeOnRentedSkis)
{
    OpenTheFinishedPark();
    CloseTheGates();
    // One guest for each misbehaviour place on the map, so that the way home is tried from all of
    // them, also from where skis are worn.
    for (Vec2 place : ParkMap::Get().Place<std::vector<MapPoint>>("Misbehaviour", "places"))
        GuestGenMgr::instance->GenOneBadBehaviourGuest(Quarrel, place);
    int onSkis = 0, onTheirWayHome = 0;
    for (int i = 0; i < 300; i++) {
        Pass(.5);
        for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene()) {
            bool hasSkis = guest->GetActiveSke().GetAnimation().find("board") != std::string::npos;
            bool goesHome = guest->GetNode().Get<Visit>()->GetCurBehaviour() == FinalLeaveAndComplete;
            EXPECT_FALSE(hasSkis && goesHome);
            onSkis += hasSkis;
            onTheirWayHome += goesHome;
        }
    }
    // Both have to have been seen, or the check in the loop would have held for want of skis or of
    // people going home.
    EXPECT_GT(onSkis, 0);
    EXPECT_GT(onTheirWayHome, 0);
    EXPECT_TRUE(GuestGenMgr::instance->GetAllGuestInScene().empty());
}

// An hour of the finished resort: everybody goes home, nothing stays taken, and each payment arrives once.
TEST_F(Park, AnHour)
{
    OpenTheFinishedPark();
    std::map<Guest*, double> came;
    std::map<parkObjIdEnum, BigNumber> stored;
    BigNumber earned, before = ItemDataHandler::instance->GetOwnCoin();
    double stays = 0, longest = 0, fill = 0;
    int gone = 0, measured = 0;
    EventMgr::guestGen.Add(*this, [&](Guest& guest) { came[&guest] = app->clock.Now(); });
    EventMgr::guestRemove.Add(*this, [&](Guest& guest) {
        double stay = app->clock.Now() - came[&guest];
        // The pointer is the key, and a later guest may get the same address, so the entry goes as
        // soon as the guest does.
        came.erase(&guest);
        stays += stay;
        longest = std::max(longest, stay);
        gone++;
    });
    interactCompleteEvent.Add(*this, [&](parkObjIdEnum object, BigNumber coins) {
        // A payment of nothing is accepted just where the store of that object is full.
        EXPECT_TRUE(coins > 0 || GamePlayDataHandler::instance->IsStoreCoinFull(object)) << NameOf(object);
        // The event tells the coins with the profit rate, while the store holds them without it:
        // at a rate of 2, a payment of 100 lets the store grow by 50.
        if (ShouldStoreCoin(object) && IsDevice(object))
            coins = coins / ParkProfitCalculateHelper::GetCurProfitRate();  // the rate counts when they are collected
        else if (object >= parkObjIdEnum::PlayZoneGameMachine1 && object <= parkObjIdEnum::PlayZoneGameMachine4)
            coins *= 2;                                 // game and machine
        // There are two accounts: a store for each object that keeps its coins, and the player's
        // purse for all others. Each is then set to what is really there, so a difference is
        // reported once and rounding doesn't pile up.
        BigNumber owed = ShouldStoreCoin(object) ? stored[object] : earned;
        BigNumber now = ShouldStoreCoin(object) ? GamePlayDataHandler::instance->GetStoreCoinNumById(object)
                                                : ItemDataHandler::instance->GetOwnCoin() - before;
        // Allows one coin for rounding and a billionth of the total for the limits of large
        // numbers: with 1e12 coins the payment may be off by 1001.
        EXPECT_LT(std::abs((now - owed - coins).GetDoubleValue()), 1 + 1e-9 * now.GetDoubleValue())
            << NameOf(object) << " " << now.ToString() << " after " << owed.ToString() << " and " << coins.ToString();
        (ShouldStoreCoin(object) ? stored[object] : earned) = now;
    });

    for (int minute = 0; minute < 60; minute++) {
        Pass(60);
        for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene()) {
            // A guest on foot hangs below the generator's node, a rider below the thing that
            // carries it. A rider with an order of its own could be drawn in front of the side of
            // its car.
            bool isRiding = guest->GetNode().GetParent() != &GuestGenMgr::instance->GetNode();
            EXPECT_NE(isRiding, guest->GetNode().sorting.has_value()) << "riders are drawn with what carries them";
        }
        // The park is still filling during the first ten minutes, so the average is taken from the
        // fifty after them.
        if (minute >= 10) {
            fill += MainZoneMgr::instance->GetGuestFullRate();
            measured++;
        }
    }
    std::cout << gone << " guests stayed " << int(stays / gone) << " s, " << int(longest) << " s at most; the park was "
              << int(fill / measured * 100) << " % full\n";
    EXPECT_GT(gone, 600);

    CloseTheGates();
}

// Somebody who begins with nothing buys the whole resort while guests are in it: each thing opens, grows and is rebuilt
// under their feet.
TEST_F(Park, GrowsAroundItsGuests)
{
    HeadlessPlayer player;                              // passes the first tutorials
    ItemDataHandler::instance->GainItem(53102, 1);      // a sculpture
    ItemDataHandler::instance->UseItem({53102, 1});
    std::set<GuestBehaviorEnum> seen;
    int purchases = 0;
    // The offers are asked for again after each purchase, because buying one thing can open
    // others. The loop ends when nothing is for sale.
    for (std::vector<Purchase> offers; !(offers = Purchase::All()).empty(); purchases++) {
        const Purchase& next = *std::ranges::min_element(offers, {}, &Purchase::price);
        // Gives exactly the price, so the order of purchases follows from the prices and not from
        // what guests happen to pay.
        ItemDataHandler::instance->GainItem(ItemId::Coin, next.price);
        Pass(purchases % 4 ? 0 : 20);                   // now and then several at once
        ASSERT_TRUE(next.buy().result) << NameOf(next.object);
        Guest* wishing = nullptr;
        for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene()) {
            seen.insert(guest->GetNode().Get<Visit>()->GetCurBehaviour());
            // Just remembered here and heard after the loop: Hear lets time pass, in which guests
            // come and go and would change the list being walked through.
            if (guest->GetCurState() == GuestStateEnum::StandAndWaitForClick)
                wishing = guest;
        }
        if (wishing)
            Hear(*wishing);
    }
    std::cout << purchases << " purchases in " << int(app->clock.Now() / 60) << " minutes\n";
    EXPECT_TRUE(Purchase::IsNothingLeft());
    // Each kind of behaviour has to have been met during the growth, otherwise the test would say
    // nothing about what building does to it.
    for (const GuestBehaviour& behaviour : GuestBehaviours)
        EXPECT_TRUE(seen.contains(behaviour.kind)) << NameOf(behaviour.kind);
    CloseTheGates();

    // However the shows got in each other's way, everything stands as it would after a restart.
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        EXPECT_FALSE(app->scene.GetRoot().FindBelow("NotUnlock" + NameOf(zone.id)));
    for (ParkObject* object : app->scene.GetRoot().GetAllBelow<ParkObject>()) {
        const MapThing& thing = object->GetThing();
        auto id = parkObjIdEnum(thing.object);
        if (!(IsDevice(id) || IsBuilding(id)) || id == parkObjIdEnum::BuildingOrder)
            continue;
        SCOPED_TRACE(thing.drawing + " " + std::to_string(thing.part));
        const Node& node = object->GetNode();
        // The look on the screen was reached step by step through the shows; the saved one is what
        // a restart would bring. Both must agree.
        EXPECT_EQ(object->GetLook(), SavedLooks::GetLook(id, thing.part));
        // A show that was cut off halfway would leave its thing hidden, half faded, squeezed or,
        // as the next check would find, out of its place.
        EXPECT_TRUE(node.IsActive() && node.alpha == 1 && node.scale.y == thing.scale);
        EXPECT_LT(Distance(node.position, {thing.x, thing.y}), .01f);
    }
}

// Starting the game again and again doesn't bring the balloon any sooner.
TEST_F(Park, TheBalloonComesAfterItsPause)
{
    OpenTheFinishedPark();
    auto isThere = [this] { return app->scene.GetRoot().GetBelow<HotSellAirBall>() != nullptr; };
    // The game has just been started for the second time in this test, so a pause skipped at a
    // restart would bring the balloon before this wait is over.
    Pass(GameConfig::hotSellCdSec - 5);
    EXPECT_FALSE(isThere());
    Pass(60);
    EXPECT_TRUE(isThere());
}

}
