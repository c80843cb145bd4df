// The player's view of the park: what fingers do to it, and how the camera shows something.

#include "GameTest.h"

#include "core/EventMgr.h"
#include "core/PageHold.h"
#include "engine/Input.h"
#include "engine/Scene.h"
#include "guests/BadBehaviourObj.h"
#include "park/CameraFocusMgr.h"
#include "park/InputHandler.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "ui/MainPageOccupyMgr.h"
#include "walkers/ParkMap.h"

#include <gtest/gtest.h>

#include <cmath>
#include <set>
#include <string>

namespace {

// Builds a small park around one scene: a house that can be tapped at the world's origin and a
// button on the canvas, both noting their name in told. Tests feed fingers in through input, let
// frames pass on clock, then compare told with what should have been tapped and view with where
// the camera should stand. Nothing reaches the scene until a frame runs, so each helper below ends
// with one.
class ViewTest : public testing::Test
{
protected:
    // The constructor's last step is Reset, which runs frames and so needs the finished scene.
    // view and focus have no value before Build has run its function.
    ViewTest()
    {
        ParkMap::SetFolder("assets/park");
        Node& root = scene.GetRoot();
        scene.Build([&] {
            view = &root.Add<InputTargetCamera>();
            InputHandlerMgr::Init(root);
            root.Add<MainPageOccupyMgr>();
            focus = &root.Add<CameraFocusMgr>();
            Node& canvas = root.AddChild("canvas");
            camera.MakeCanvas(canvas);
            Node& button = canvas.AddChild("button");
            button.position = Button;
            button.size = {100, 100};
            button.Add<Touchable>().click.Add(keeper, [this] { told += "button "; });
            Node& house = root.AddChild("house");
            house.position = Origin;
            house.Add<TapArea>(Box::Around({}, {1, 1})).click.Add(keeper, [this] { told += "house "; });
        });
        // Every hold on the main page adds one and every release takes one away, so holds is 0
        // exactly when the two balance. TearDown checks this after each test, so a test that
        // starts a flight has to let it end.
        EventMgr::occupyMainPage.Add(keeper, [this](const std::string&) { holds++; });
        EventMgr::releaseOccupyMainPage.Add(keeper, [this](const std::string&) { holds--; });
        Reset();
    }

    void TearDown() override { EXPECT_EQ(holds, 0) << "somebody still waits for the main page"; }

    // Places the camera directly, without a flight, and then lets the scene catch up for a tenth
    // of a second. It lifts no fingers and leaves holds alone: a test must release what it pressed
    // before it calls this in a loop.
    void Reset()
    {
        // At 1.5 one canvas unit covers .015 world units, the scale behind the distances expected
        // in these tests: 200 canvas units are 3 units of ground.
        camera.SetHalfHeight(InputTargetCamera::CalculateOrthoSize(1.5f));
        camera.SetPosition(Origin);
        told.clear();
        Run(.1f);
    }

    void Run(float seconds)
    {
        // The millisecond taken off keeps a rounding error in the summed frame times from costing
        // one frame more than asked for.
        for (double end = clock.Now() + seconds - .001; clock.Now() < end;)
            clock.Frame();
    }

    // Fingers, in canvas units
    Vec2 Pixels(Vec2 canvas) const { return {canvas.x + 375, 667 - canvas.y}; }
    // Press, Move and Release each run one frame, so two of them never fall into the same frame.
    // Tests that want several events in one frame call input directly and pass the place through
    // Pixels, which turns canvas units with the origin in the middle and y upwards into pixels
    // from the top left: Button at {0, -500} becomes {375, 1167}. That sum holds only for a window
    // of 750 x 1334.
    void Press(int finger, Vec2 at) { input.Press(finger, Pixels(at)); clock.Frame(); }
    void Move(int finger, Vec2 at) { input.Move(finger, Pixels(at)); clock.Frame(); }
    void Release(int finger, Vec2 at) { input.Release(finger, Pixels(at)); clock.Frame(); }
    // Goes the way in four equal steps of a frame each and rests before lifting. With from equal
    // to to it is a plain tap, since a touch held for .4 seconds still counts as one.
    void Drag(Vec2 from, Vec2 to)
    {
        Press(0, from);
        for (int i = 1; i <= 4; i++)
            Move(0, Lerp(from, to, float(i) / 4));
        Run(.4f);                                       // so that the view doesn't run on
        Release(0, to);
        clock.Frame();
    }

    static constexpr Vec2 Origin{0, 0}, Button{0, -500};

    // Members are built in this order and destroyed in reverse. scene is given clock, and input is
    // given clock and camera, so these must stay above them; keeper, named in every subscription,
    // goes last of all.
    Owner keeper;
    Clock clock;
    Camera camera{{750, 1334}};
    Scene scene{clock};
    Input input{clock, camera};
    InputTargetCamera* view;
    CameraFocusMgr* focus;
    std::string told;
    int holds = 0;
};

TEST_F(ViewTest, FollowsTheFingerAndTapsWhatLiesUnderIt)
{
    // moved is where the view should end, counted from the origin. It runs against the finger, as
    // the ground goes along with it: {-200, 100} on the canvas at .015 gives {3, -1.5}. The rows
    // also fence in what a tap is: a way of about 14 canvas units in the park still taps, 24 no
    // longer does, while a button forgives 30 but not 60, which lies outside its half width of 50.
    struct Case { const char* what; Vec2 from, to; bool locksMove; Vec2 moved; const char* told; };
    const Case Cases[] = {
        {"a tap", {0, 0}, {0, 0}, false, {0, 0}, "house "},
        {"a tap that trembles", {0, 0}, {10, 10}, false, {-.15f, -.15f}, "house "},
        {"a tap beside it", {90, 0}, {90, 0}, false, {0, 0}, ""},
        {"a short way", {0, 0}, {0, -24}, false, {0, .36f}, ""},
        {"a long way", {0, 0}, {-200, 100}, false, {3, -1.5f}, ""},
        {"a long way, locked", {0, 0}, {-200, 100}, true, {0, 0}, ""},
        {"a tap while moves are locked", {0, 0}, {5, 5}, true, {0, 0}, "house "},
        {"a tap on a button", Button, Button, false, {0, 0}, "button "},
        {"a thumb that rolls on a button", Button, Button + Vec2{30, 0}, false, {0, 0}, "button "},
        {"a way off a button", Button, Button + Vec2{60, 0}, false, {0, 0}, ""},
        {"from a button into the park", Button, {0, 0}, false, {0, 0}, ""}};
    auto handler = scene.GetRoot().Get<InputHandlerOnPhone>();
    for (auto& each : Cases) {
        Reset();
        // Set for each row, locked or not, because Reset doesn't touch the lock and it would
        // otherwise last into the next row.
        handler->SetCameraLockingMove(each.locksMove);
        Drag(each.from, each.to);
        EXPECT_LT(Distance(view->GetPos(), each.moved), .001f) << each.what;
        EXPECT_EQ(told, each.told) << each.what;
    }
}

TEST_F(ViewTest, WhoWalksOnUnderAFingerIsTapped)
{
    Press(0, {0, 0});
    // Two world units are about 133 canvas units, more than the 90 that already miss the house in
    // the table above. The tap still counts, so the target must be settled when the finger comes
    // down and not looked up again when it lifts.
    scene.GetRoot().Find("house")->position.x += 2;
    Run(.4f);
    Release(0, {0, 0});
    EXPECT_EQ(told, "house ");
}

// How far the ground under a place of the screen has moved away from it, in canvas units.
#define EXPECT_STICKS(world, canvas) EXPECT_LT(Distance(camera.WorldToCanvas(world), canvas), .1f)

TEST_F(ViewTest, TheGroundSticksToTheFingersAndRunsOnEvenly)
{
    for (float t : {1.f, 1.5f, 2.f}) {
        Reset();
        view->SetOrthoSize(InputTargetCamera::CalculateOrthoSize(t));
        // The piece of ground is noted before the finger lands, so a jump on the press or on the
        // first move would show as well.
        Vec2 at{50, -100}, world = camera.CanvasToWorld(at);
        Press(0, at);
        for (int i = 0; i < 12; i++) {
            at += {8, -15};
            Move(0, at);
            EXPECT_STICKS(world, at);
        }
        Release(0, at);
        // Each step is a little shorter than the one before, and after a second the view stands still
        float last = Distance(Vec2{8, -15}, {}) * camera.GetWidth() / 750, whole = 0;
        for (int i = 0; i < 80; i++) {
            Vec2 before = view->GetPos();
            clock.Frame();
            float step = Distance(view->GetPos(), before);
            EXPECT_LE(step, last * 1.001f);
            // A step may lose at most 15 percent against the one before. The .01 taken off lets
            // the last small steps drop to zero, which the ratio alone would forbid.
            EXPECT_GT(step, last * .85f - .01f);
            // Assigns from the right: last takes the new step first, and then whole grows by it.
            whole += last = step;
        }
        EXPECT_GT(whole, 2 * t / 1.5f);
        EXPECT_EQ(last, 0);
    }

    // A finger that stops the view doesn't tap, and one that rests before it lifts doesn't throw it
    Reset();
    for (Vec2 at : {Vec2{200, 300}, {200, 200}, {200, 100}})
        at.y == 300 ? Press(0, at) : Move(0, at);
    Release(0, {200, 100});
    Run(.05f);
    // The view is still gliding, so the house's place on the screen has to be worked out at this
    // moment. The finger then lands right on it, and an empty told means that the tap was withheld
    // and not that it missed.
    Vec2 house = camera.WorldToCanvas(Origin);
    Press(0, house);
    Release(0, house);
    Vec2 stopped = view->GetPos();
    Run(.5f);
    EXPECT_EQ(view->GetPos(), stopped);
    EXPECT_EQ(told, "");
}

TEST_F(ViewTest, ZoomsRoundTheFingers)
{
    float size = view->GetOrthoSize();
    for (Vec2 first : {Vec2{-50, 0}, Button}) {         // one of them may have begun on a button
        Reset();
        // A quarter of the distance between the fingers, so the first move takes them from 1 to
        // 1.25 times as far apart, whichever start is used. For {-50, 0} that is from 100 to 125
        // canvas units.
        Vec2 second{50, 0}, way = (second - first) / 4;
        Press(1, first);
        Press(2, second);
        Move(2, second + way);                          // until now both might have been taps
        float begun = view->GetOrthoSize(), apart = Distance(first, second + way);
        // Counting the whole first move would bring the size to 1 / 1.25 = .8 at once. A bound of
        // .82 shows that the stretch in which both fingers might still have tapped is not made up
        // for in one go.
        EXPECT_GT(begun, size * .82f) << "it begins without a jump";
        Vec2 world = camera.CanvasToWorld((first + second + way) / 2);
        Move(2, second + way * 2);
        // From here the size follows the distance exactly: from 125 to 150 canvas units leaves 125
        // / 150 = .83 of it, and the ground halfway between the fingers stays halfway between
        // them.
        EXPECT_NEAR(view->GetOrthoSize(), begun * apart / Distance(first, second + way * 2), .001f);
        EXPECT_STICKS(world, (first + second + way * 2) / 2);
        Release(2, second + way * 2);
        Vec2 place = view->GetPos(), under = camera.CanvasToWorld(first);
        Move(1, {-300, 200});                           // the finger that stays goes on dragging what it is on
        // A finger that began on the button helps to zoom but never takes hold of the ground, so
        // once alone it moves nothing.
        if (first == Button)
            EXPECT_EQ(view->GetPos(), place);
        else
            EXPECT_STICKS(under, Vec2(-300, 200));
        Release(1, {-300, 200});
        Run(.1f);
        EXPECT_EQ(told, "");
    }

    Press(1, Button);                                   // a thumb that rests on the button does not press it
    Press(2, {50, 0});
    Run(.2f);
    // The second finger's move makes this a zoom, and that takes the press away from the button
    // although the thumb on it never moved.
    Move(2, {50, 100});
    Release(2, {50, 100});
    Release(1, Button);
    EXPECT_EQ(told, "");
}

TEST_F(ViewTest, TwoFingersOnAButtonDoNotMeanThePark)
{
    float size = view->GetOrthoSize();
    Press(1, Button);
    // Both fingers land on the button, 30 being within its half width of 50. Neither began in the
    // park, so spreading them must not zoom.
    Press(2, Button + Vec2{30, 0});
    Move(2, Button + Vec2{300, 0});
    EXPECT_EQ(view->GetOrthoSize(), size);
    Release(2, Button);
    Release(1, Button);

    Press(1, {-200, 0});                                // and then a window opens
    Node& window = scene.GetRoot().FindBelow("canvas")->AddChild("window");
    // Covers the whole canvas, so the second finger lands on the window and not on the park, and
    // can't join the first one in a zoom.
    window.size = {750, 1334};
    window.Add<Touchable>();
    Press(2, {200, 0});
    Move(2, {200, 300});
    EXPECT_EQ(view->GetOrthoSize(), size);
    // Taken while both fingers are down: when the one in the park lifts, the view must neither
    // glide on nor jump to the finger left on the window.
    Vec2 place = view->GetPos();
    Release(1, {-200, 0});
    Run(.1f);
    EXPECT_EQ(view->GetPos(), place);
    Release(2, {200, 300});
}

TEST_F(ViewTest, FingersMayComeAndGo)
{
    float size = view->GetOrthoSize();
    Vec2 fingers[] = {{-100, 0}, {100, 0}, {300, 400}}, place = view->GetPos();
    for (int i = 0; i < 3; i++)
        Press(i + 1, fingers[i]);
    Release(1, fingers[0]);
    Run(.1f);                                           // nobody has moved
    EXPECT_EQ(view->GetPos(), place);
    EXPECT_EQ(view->GetOrthoSize(), size);
    // Fingers 2 and 3 go from about 447 to 1000 canvas units apart, which asks for less than half
    // the size. That is beyond the closest zoom, the size at 1; it may be passed only while
    // fingers hold it, and Run below gives it time to settle exactly there.
    Move(3, {700, 800});                                // the zoom gives way past its limit, and comes back
    Release(3, {700, 800});
    EXPECT_LT(view->GetOrthoSize(), InputTargetCamera::CalculateOrthoSize(1) - .1f);
    Release(2, fingers[1]);
    Run(1);
    EXPECT_FLOAT_EQ(view->GetOrthoSize(), InputTargetCamera::CalculateOrthoSize(1));

    place = view->GetPos();
    Press(1, fingers[0]);
    // Goes to input directly, so that both fingers arrive in one frame, and below two leave in one
    // frame. fingers counts from 0 and finger numbers from 1. The view must not take the change
    // from finger 1 to finger 3 for a movement of 400 units.
    for (int finger : {2, 3})                           // a whole hand comes down, and one finger of it stays
        input.Press(finger, Pixels(fingers[finger - 1]));
    clock.Frame();
    for (int finger : {1, 2})
        input.Release(finger, Pixels(fingers[finger - 1]));
    Run(.1f);
    EXPECT_EQ(view->GetPos(), place);
    Release(3, fingers[2]);
}

TEST_F(ViewTest, ZoomsRoundThePointer)
{
    float size = view->GetOrthoSize();
    for (float notches : {1.f, -1.f, .1f}) {            // a touchpad turns in small steps
        Reset();
        Vec2 at{-200, 400}, world = camera.CanvasToWorld(at);
        // Both turns come before the next frame and must add up: for one notch each, .88 * .88 =
        // .774 of the size. The turn of 5 over the button must not count, or it would show in the
        // same result.
        for (int i = 0; i < 2; i++)
            input.Wheel(notches, Pixels(at));
        input.Wheel(5, Pixels(Button));
        // The zoom is spread over several frames, and the ground under the pointer has to stay put
        // in each of them, not just at the end.
        for (int i = 0; i < 20; i++) {
            clock.Frame();
            EXPECT_STICKS(world, at);
        }
        EXPECT_NEAR(view->GetOrthoSize(), size * std::pow(.88f, 2 * notches), .01f);
    }
    float now = view->GetOrthoSize();
    // While moves are locked, wheel and pinch must be dropped and not saved up. The fingers stay
    // down across the unlocking, so that a late zoom would show.
    InputHandlerMgr::LockCameraMove();
    input.Wheel(2, Pixels({0, 0}));
    Press(1, {-50, 0});
    Press(2, {50, 0});
    Move(2, {90, 0});
    EXPECT_EQ(view->GetOrthoSize(), now);
    InputHandlerMgr::ResumeCameraMove();
    Run(.2f);
    EXPECT_EQ(view->GetOrthoSize(), now) << "what the fingers did meanwhile is forgotten";
}

TEST_F(ViewTest, HearsEveryTapThoughTheGameStutters)
{
    // All nine events arrive before a single frame runs. Run then gives the input time to deal
    // with them, and afterwards no touch may be left over.
    for (int i = 0; i < 3; i++) {
        input.Press(0, Pixels({0, 0}));
        input.Move(0, Pixels({1, 0}));
        input.Release(0, Pixels({0, 0}));
    }
    Run(.5f);
    EXPECT_EQ(told, "house house house ");
    EXPECT_TRUE(input.GetTouches().empty());

    told.clear();                                       // two places in turn: the screen takes both thumbs for one finger
    // The last place, {300, 0}, is 4.5 world units from the house and hits nothing, so four
    // touches give three entries.
    for (Vec2 at : {Vec2{0, 0}, Button, Vec2{0, 0}, Vec2{300, 0}}) {
        input.Press(0, Pixels(at));
        input.Release(0, Pixels(at));
    }
    Run(.5f);
    EXPECT_EQ(told, "house button house ");
}

// A window that loses the focus may miss the end of a touch: the button must not stay pressed.
TEST_F(ViewTest, LetsGoOfAButtonWhoseReleaseGotLost)
{
    auto button = scene.GetRoot().FindBelow("button")->Get<Touchable>();
    button->down.Add(keeper, [this](Vec2) { told += "down "; });
    button->up.Add(keeper, [this](Vec2) { told += "up "; });
    Press(0, Button);
    // A second press of the same finger without a release between them stands for the lost one.
    // The button has to report up, but without a click, since nobody lifted the finger on it.
    Press(0, {300, 0});
    Release(0, {300, 0});
    Run(.1f);
    EXPECT_EQ(told, "down up ");

    // The button is up while the finger is beside it, and still counts when the finger comes back
    told.clear();
    for (Vec2 at : {Button, Button + Vec2{70, 0}, Button})
        at == Button && told.empty() ? Press(0, at) : Move(0, at);
    Release(0, Button);
    EXPECT_EQ(told, "down up down up button ");

    // A touch that breaks off in the park is no tap either
    told.clear();
    Press(0, Origin);
    input.Leave();
    Run(.1f);
    EXPECT_EQ(told, "");
}

// What lies beside the game can't be seen, and no window covers it.
TEST_F(ViewTest, NothingIsTouchedBesideTheGameInAWideWindow)
{
    constexpr Vec2 Beside{450, 0};
    // Shifts the camera by -450 * .015 = -6.75 units in x, which puts the house exactly at Beside,
    // outside the half width of 375.
    camera.SetPosition(camera.GetPosition() + camera.CanvasToWorld({0, 0}) - camera.CanvasToWorld(Beside));
    Run(.1f);
    Vec2 place = camera.GetPosition();
    float size = view->GetOrthoSize();
    // Makes sure that there is something to hit at that place. Otherwise the empty told further
    // down would prove nothing.
    ASSERT_TRUE(input.FindInPark(Beside));
    Press(0, Beside);
    Release(0, Beside);
    Drag(Beside, {600, 300});
    input.Wheel(3, Pixels(Beside));
    Run(1);
    EXPECT_EQ(told, "");
    EXPECT_EQ(camera.GetPosition(), place);
    EXPECT_EQ(view->GetOrthoSize(), size);
}

TEST_F(ViewTest, TapsWithBothThumbs)
{
    Node& other = scene.GetRoot().FindBelow("canvas")->AddChild("other");
    other.position = {200, -500};
    other.size = {100, 100};
    other.Add<Touchable>().click.Add(keeper, [this] { told += "other "; });
    // The two thumbs overlap all the time: each comes down before the other has lifted. Every lift
    // must click its own button, in the order of the lifts.
    Press(1, Button);
    Press(2, other.position);
    Release(1, Button);
    Press(1, Button);
    Release(2, other.position);
    Release(1, Button);
    EXPECT_EQ(told, "button other button ");

    // The same in the park, which stays where it is
    told.clear();
    float size = view->GetOrthoSize();
    Vec2 left{-30, 0}, right{30, 0}, place = view->GetPos();
    Press(1, left);
    Press(2, right);
    // Takes the fingers from 60 to 63 canvas units apart. This is a trembling thumb and not a
    // pinch, so the size has to stay exactly the same and all three taps must still count.
    Move(2, right + Vec2{3, 0});
    Release(1, left);
    Press(1, left);
    Release(2, right + Vec2{3, 0});
    Release(1, left);
    EXPECT_EQ(told, "house house house ");
    EXPECT_EQ(view->GetOrthoSize(), size);
    EXPECT_LT(Distance(view->GetPos(), place), .1f);

    // A hand that rests on the screen meanwhile means nothing
    told.clear();
    Press(1, left);
    // After a whole second the first finger no longer counts as a tap when it lifts, so two lifts
    // give one entry.
    Run(1);
    Press(2, right);
    Release(2, right);
    Release(1, left);
    EXPECT_EQ(told, "house ");
}

// The ground is drawn one unit beyond the map, since the view gives way that far under a finger.
TEST_F(ViewTest, NeverLeavesTheMap)
{
    // Checks all four edges of what the camera sees. beyond is how far the view may give way at
    // the moment: .9 under a finger or just after it, which stays below the one unit of ground
    // drawn there, and nothing at rest. The .01 is for rounding.
    auto expectOnMap = [&](const char* when, float beyond = 0) {
        Box seen = camera.GetViewed();
        float rim = beyond + .01f;
        EXPECT_TRUE(seen.min.x > -18.75f - rim && seen.max.x < 22.55f + rim
                    && seen.min.y > -32.35f - rim && seen.max.y < 32.35f + rim)
            << when << " in a window of " << camera.GetPixels().x << " x " << camera.GetPixels().y;
    };
    for (Vec2 window : {Vec2{750, 1334}, {750, 1624}, {900, 1200}, {1200, 500}, {300, 1600}, {200, 2400}})
        for (Vec2 corner : {Vec2{1, 1}, {1, -1}, {-1, -1}, {-1, 1}}) {
            camera.SetPixels({750, 1334});
            Reset();
            // Asks the camera for the conversion, since the fixture's Pixels fits only the first
            // of these windows.
            auto pixels = [&](Vec2 canvas) { return camera.CanvasToPixels(canvas); };
            // Each stroke covers 600 canvas units, 9 units of ground, so twelve of them ask for
            // 108. The map is less than 65 high, so the view is pushed against its rim from
            // wherever it starts.
            for (int i = 0; i < 12; i++) {
                input.Press(0, pixels(corner * 300));
                for (float way = 300; way > -300; way -= 60) {
                    input.Move(0, pixels(corner * way));
                    clock.Frame();
                    expectOnMap("dragged", .9f);
                }
                input.Release(0, pixels(corner * -300));
                for (int frame = 0; frame < 10; frame++) {
                    clock.Frame();
                    expectOnMap("let go", .9f);
                }
            }
            Run(.5f);
            expectOnMap("at rest");
            // The view now stands in a corner of the map. A window of another shape sees more on
            // one side, and this has to be put right within one frame.
            camera.SetPixels(window);
            clock.Frame();
            expectOnMap("in another window");
            for (float notches : {9.f, -9.f}) {
                // Zooming keeps the place under the pointer, which near a corner would carry the
                // view past the rim when it goes out again. Here no excess is allowed, even
                // halfway.
                input.Wheel(notches, pixels(corner * 80));
                for (int frame = 0; frame < 20; frame++) {
                    clock.Frame();
                    expectOnMap("zoomed");
                }
            }
        }
}

// ---- shown by the camera

TEST_F(ViewTest, ShowsEveryObjectClearOfTheInterface)
{
    const ParkMap& map = ParkMap::Get();
    std::set<int> ids;
    for (const MapFocus& entry : map.camera.focus)
        ids.insert(entry.id);
    for (const MapThing& thing : map.objects)
        ids.insert(thing.object);
    ids.erase(0);
    // Guards the loop below: with an empty map it would pass without having checked a thing.
    EXPECT_GE(ids.size(), 50u);
    for (Vec2 screen : {Vec2{750, 1000}, {750, 1334}, {750, 1666}}) {
        camera.SetPixels(screen);
        for (int id : ids) {
            Routine shows = focus->FocusByParkObjId(parkObjIdEnum(id));
            EXPECT_EQ(holds, 1);
            // Gives up after 1.1 seconds, so a flight that never ends fails the check after the
            // loop and doesn't hang the test.
            for (double end = clock.Now() + 1.1; shows.IsRunning() && clock.Now() < end;)
                clock.Frame();
            EXPECT_FALSE(shows.IsRunning()) << id;
            EXPECT_EQ(holds, 0);
            Vec2 place = camera.WorldToCanvas(CameraFocusMgr::GetFocusItemDataById(parkObjIdEnum(id))->at);
            // Keeps 45 units clear at each side, 150 at the bottom and 175 at the top. On 1334
            // that leaves y from -517 to 492.
            EXPECT_TRUE(std::abs(place.x) < 330 && place.y > 150 - screen.y / 2 && place.y < screen.y / 2 - 175)
                << id << " at " << place.x << ", " << place.y << " of " << screen.y;
        }
    }
}

TEST_F(ViewTest, FliesOnOneCurve)
{
    using enum FocusLevelEnum;
    struct Case { Vec2 to; FocusLevelEnum level; float least, most; };
    const Case Cases[] = {
        {{1, 0}, DoNotChange, .35f, .5f}, {{5, 6}, Level0, .5f, .75f}, {{-18, 32}, Level10, .8f, 1.05f}};
    for (const Case& each : Cases) {
        Reset();
        float fromSize = view->GetOrthoSize(), toSize = focus->GetOrthoSizeByLevel(each.level), last = 0;
        Vec2 from = view->GetPos(), to = InputTargetCamera::GetCameraFinalPosByWorldPos(each.to, toSize);
        Routine flight = focus->FocusByPos(each.to, each.level);
        double begin = clock.Now();
        while (flight.IsRunning()) {
            clock.Frame();
            float way = Distance(view->GetPos(), from) / Distance(to, from);
            // way is the part of the distance covered so far. The size must have covered the same
            // part of its own change, so moving and zooming run on one curve; way may not go back
            // nor leap by .09 in a frame.
            EXPECT_NEAR(view->GetOrthoSize(), Lerp(fromSize, toSize, way), .01f);
            EXPECT_GE(way, last);
            EXPECT_LT(way - last, .09f);
            last = way;
        }
        EXPECT_EQ(view->GetPos(), to);
        EXPECT_GE(clock.Now() - begin, each.least);
        EXPECT_LE(clock.Now() - begin, each.most);
    }
}

// A newer flight ends the one before, and so does the player's hand; each reports its end.
TEST_F(ViewTest, TheLatestMoveCounts)
{
    using enum FocusLevelEnum;
    Routine left = focus->FocusByPos({-9, 0}, Level0);
    Run(.2f);
    Routine right = focus->FocusByPos({9, 0}, Level10);
    Run(.2f);
    EXPECT_FALSE(left.IsRunning());
    Run(1);
    EXPECT_FALSE(right.IsRunning());
    EXPECT_LT(Distance(view->GetPos(), {9, 0}), .01f);
    Routine ended = focus->FocusByPos({5, 6}, Level0, FocusSpeedEnum::Slow);
    Run(.3f);
    Vec2 at{0, 0}, world;
    Press(0, at);
    for (int i = 0; i < 10; i++) {
        // The ground is noted only at the fourth move, 60 canvas units on, when this is clearly no
        // tap and the hand has taken the view over from the flight. From there on it must stick.
        Move(0, at += {0, 15});
        if (i == 3)
            world = camera.CanvasToWorld(at);
    }
    EXPECT_STICKS(world, at);
    Release(0, at);
    EXPECT_FALSE(ended.IsRunning());

    Press(0, {-350, 0});                                // one hand rests there while the other one plays
    Run(1);
    Routine asked = focus->FocusByPos({5, 6}, Level0);
    Run(1);
    EXPECT_LT(Distance(view->GetPos(), {5, 6}), .01f);
    Release(0, {-350, 0});
}

// It comes back as soon as nobody holds the page, whatever happens on the way
TEST_F(ViewTest, TheZoomBelongsToThePlayer)
{
    using enum FocusLevelEnum;
    const Vec2 there{5, 6};
    const float far = focus->GetOrthoSizeByLevel(Level10), close = focus->GetOrthoSizeByLevel(Level0);
    const std::function<void()> meanwhile[] = {
        [] {}, [&] { Drag({}, {0, 50}); }, [&] { focus->FocusByPos(there, DoNotChange); },
        [&] { focus->FocusByPos(there, Level0); }};
    for (auto& happens : meanwhile) {
        // The distance from the array's start is the row's number, 0 to 3, and names the row in a
        // failure.
        SCOPED_TRACE(&happens - meanwhile);
        view->SetOrthoSize(far);
        PageHold hold(scene.GetRoot());
        focus->FocusByPos({-5, 0}, Level0);
        Run(1);
        // By now the view already stands at close. The size to come back to must still be the one
        // from before the first flight, or the player would be left with close.
        focus->FocusByPos(there, Level0);
        Run(2);
        EXPECT_FLOAT_EQ(view->GetOrthoSize(), close) << "for as long as it is shown";
        hold.Release();
        Run(.1f);
        happens();
        Run(2);
        EXPECT_FLOAT_EQ(view->GetOrthoSize(), far);
        EXPECT_LT(Distance(view->GetPos(), there), 1) << "where the view stands";
    }

    PageHold hold(scene.GetRoot());
    focus->FocusByPos(Origin, Level0);
    Run(1);
    // The wheel is turned while the page is held. The size it leads to takes the place of the
    // remembered one, so the release changes nothing.
    input.wheel.Raise(-1, {});
    Run(1);
    float own = view->GetOrthoSize();
    hold.Release();
    Run(1);
    EXPECT_FLOAT_EQ(view->GetOrthoSize(), own) << "he has chosen another";

    // A short drag during the flight ends the showing, and the size goes back to close. After two
    // seconds a drag of 300 keeps the place in sight and far stays, while 900 leaves it behind.
    // The sixty seconds of StayUntil outlast each round, so time alone never ends it.
    struct { float after, way; bool stays; } drags[] = {{.2f, 50, false}, {2, 300, true}, {2, 900, false}};
    for (auto [after, way, stays] : drags) {
        view->SetOrthoSize(close);
        focus->FocusByPos(there, Level10);
        focus->StayUntil(Seconds(60));
        Run(after);
        Drag({100, -way / 2}, {100, way / 2});
        Run(1);
        EXPECT_FLOAT_EQ(view->GetOrthoSize(), stays ? far : close) << "until he turns away from it";
    }

    // Nor does it show too much when the window has become wider meanwhile
    view->SetOrthoSize(far);
    focus->FocusByPos(Origin, Level0);
    Run(.2f);
    Vec2 window = camera.GetPixels();
    camera.SetPixels({window.y * .75f, window.y});
    Run(2);
    EXPECT_LE(view->GetOrthoSize(), InputTargetCamera::CalculateOrthoSize(InputTargetCamera::MaxT) + .001f);
    camera.SetPixels(window);
}

TEST_F(ViewTest, OfTwoObjectsTheFirstIsShown)
{
    Routine first = focus->FocusByParkObjId(parkObjIdEnum::MailBox);
    Routine second = focus->FocusByParkObjId(parkObjIdEnum::Mascot);
    // A second object is turned down while the first is being shown, and its routine comes back
    // already ended. CameraFocusComplete is the way to wait for the one under way. FocusOn further
    // down does take over.
    EXPECT_FALSE(second.IsRunning());
    EXPECT_FALSE(focus->FocusByParkObjId(parkObjIdEnum::Airplane).IsRunning());
    Routine over = focus->CameraFocusComplete();
    EXPECT_TRUE(over.IsRunning());
    Run(1.1f);
    EXPECT_FALSE(first.IsRunning() || over.IsRunning());

    focus->FocusByParkObjId(parkObjIdEnum::MailBox);    // who asks for something meanwhile sees that
    Run(.1f);
    EXPECT_TRUE(focus->FocusOn(parkObjIdEnum::Mascot).IsRunning());
    // Lets the flight finish, so that its hold on the page is gone before TearDown counts.
    Run(1.1f);
}

TEST_F(ViewTest, WhatWasShownFromFarStaysInSight)
{
    using enum FocusLevelEnum;
    const float far = focus->GetOrthoSizeByLevel(Level10), close = focus->GetOrthoSizeByLevel(Level0);
    const Vec2 corner{12, -24};
    for (bool isAboveItsWindow : {true, false}) {
        view->SetOrthoSize(close);
        PageHold window(scene.GetRoot());
        if (isAboveItsWindow)
            focus->FocusForMaterialGatherEntrance({0, 9}, Level10);
        else
            focus->FocusByPos(corner, Level10);
        Run(1);
        EXPECT_FLOAT_EQ(view->GetOrthoSize(), far);
        // The size is half the height seen, so standing far / 2 lower puts the place halfway
        // between the middle and the upper edge. After the release the same must hold with close,
        // so the position has to change along with the zoom.
        EXPECT_TRUE(!isAboveItsWindow || Distance(view->GetPos(), {0, 9 - far / 2}) < .01f);
        Drag({100, 100}, {105, 100});                   // a tap that trembles
        window.Release();
        Run(2);
        EXPECT_FLOAT_EQ(view->GetOrthoSize(), close);
        EXPECT_LT(Distance(view->GetPos(), isAboveItsWindow ? Vec2{0, 9 - close / 2} : corner), .01f);
    }
}

TEST_F(ViewTest, APinchBeginsAtTheZoomThatIsSeen)
{
    Press(0, {-100, 0});
    Press(1, {100, 0});
    focus->FocusByPos(Origin, FocusLevelEnum::Level10);
    Run(1);
    float seen = view->GetOrthoSize();
    // From 200 to 225 canvas units apart would change the size by 11 percent if all of it counted.
    // Within 5 percent of seen means that the pinch starts from the zoom the flight has reached,
    // not from the one at which the fingers came down.
    Move(1, {125, 0});
    EXPECT_NEAR(view->GetOrthoSize(), seen, .05f * seen);
    Release(0, {-100, 0});
    Release(1, {125, 0});
    Run(1);
}

// Plays in the whole game through app, where ViewTest has only its own small scene.
class PlayedView : public GameTest {};

TEST_F(PlayedView, AMishapIsTappedWhateverStandsBeforeIt)
{
    Node& place = app->scene.GetRoot().AddChild("behind");
    place.position = FindParkObject(parkObjIdEnum::VendingMachine1)->GetNode().GetWorldPosition() + Vec2{0, .3f};
    // Sorted by its own y like the things of the park, and .3 above the machine's place, so that
    // the machine is drawn before it. The tap has to get through to the mishap all the same.
    place.sorting = On(Layer::Game, OrderAt(place.position.y));
    BadBehaviourObj& mishap = BadBehaviourObj::Create(place, .7f, GuestBehaviorEnum::ThrowRubbish);
    InputTargetCamera::instance->SetPos(place.position);
    Run(1);
    TapAt(place.position + Vec2{0, .7f});
    EXPECT_TRUE(mishap.HasClicked());
}

}
