// The player's view of the park: what fingers do to it, and how the camera shows something.

#include "core/EventMgr.h"
#include "engine/Input.h"
#include "engine/Scene.h"
#include "park/CameraFocusMgr.h"
#include "park/InputHandler.h"
#include "park/InputTargetCamera.h"
#include "walkers/ParkMap.h"

#include <gtest/gtest.h>

#include <set>
#include <string>

namespace {

class ViewTest : public testing::Test
{
protected:
    ViewTest()
    {
        ParkMap::SetFolder("assets/park");
        Node& root = scene.GetRoot();
        scene.Build([&] {
            view = &root.Add<InputTargetCamera>();
            InputHandlerMgr::Init(root);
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
        EventMgr::occupyMainPage.Add(keeper, [this](const std::string&) { holds++; });
        EventMgr::releaseOccupyMainPage.Add(keeper, [this](const std::string&) { holds--; });
        Reset();
    }

    void Reset()
    {
        camera.SetHalfHeight(InputTargetCamera::CalculateOrzSize(1.5f));
        camera.SetPosition(Origin);
        told.clear();
        Run(.1f);
    }

    void Run(float seconds)
    {
        for (double end = clock.Now() + seconds - .001; clock.Now() < end;)
            clock.Frame();
    }

    // Fingers, in canvas units
    Vec2 Pixels(Vec2 canvas) const { return {canvas.x + 375, 667 - canvas.y}; }
    void Press(int finger, Vec2 at) { input.Press(finger, Pixels(at)); clock.Frame(); }
    void Move(int finger, Vec2 at) { input.Move(finger, Pixels(at)); clock.Frame(); }
    void Release(int finger, Vec2 at) { input.Release(finger, Pixels(at)); clock.Frame(); }
    void Drag(Vec2 from, Vec2 to)
    {
        Press(0, from);
        for (int i = 1; i <= 4; i++)
            Move(0, Lerp(from, to, float(i) / 4));
        Release(0, to);
        clock.Frame();
    }

    static constexpr Vec2 Origin{0, 0}, Button{0, -500};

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
    struct Case { const char* what; Vec2 from, to; bool locksMove, locksClick; Vec2 moved; const char* told; };
    const Case Cases[] = {
        {"a tap", {0, 0}, {0, 0}, false, false, {0, 0}, "house "},
        {"a tap beside it", {90, 0}, {90, 0}, false, false, {0, 0}, ""},
        {"a long way", {0, 0}, {-200, 100}, false, false, {2.6f, -1.3f}, ""},
        {"a long way, locked", {0, 0}, {-200, 100}, true, false, {0, 0}, ""},
        {"a tap while moves are locked", {0, 0}, {5, 5}, true, false, {0, 0}, "house "},
        {"a tap while taps are locked", {0, 0}, {0, 0}, false, true, {0, 0}, ""},
        {"a tap on a button", Button, Button, false, false, {0, 0}, "button "},
        {"from a button into the park", Button, {0, 0}, false, false, {0, 0}, ""}};
    auto handler = scene.GetRoot().Get<InputHandlerOnPhone>();
    for (auto& each : Cases) {
        Reset();
        handler->SetCameraLockingMove(each.locksMove);
        handler->SetCameraLockingClick(each.locksClick);
        Drag(each.from, each.to);
        EXPECT_LT(Distance(view->GetPos(), each.moved), .001f) << each.what;
        EXPECT_EQ(told, each.told) << each.what;
    }
}

TEST_F(ViewTest, ZoomsWithTwoFingersAndTheWheel)
{
    float size = view->GetOrzSize();
    for (Vec2 first : {Vec2{-50, 0}, Button}) {         // one of them may have begun on a button
        Reset();
        Press(1, first);
        Press(2, {50, 0});
        Move(2, Vec2{50, 0} + (Vec2{50, 0} - first) * (100 / Distance(first, {50, 0})));
        EXPECT_NEAR(view->GetOrzSize(), size - 1, .001f);
        Release(2, {150, 0});
        Move(1, {-300, 200});                           // the finger that stays does nothing any more
        Release(1, {-300, 200});
        Run(.1f);
        EXPECT_LT(Distance(view->GetPos(), Origin), .001f);
        EXPECT_EQ(told, "");
    }

    Reset();
    input.Wheel(2, Pixels({0, 0}));
    input.Wheel(5, Pixels(Button));
    clock.Frame();
    EXPECT_NEAR(view->GetOrzSize(), size - .2f, .001f);
    InputHandlerMgr::LockCameraMove();
    input.Wheel(2, Pixels({0, 0}));
    clock.Frame();
    EXPECT_NEAR(view->GetOrzSize(), size - .2f, .001f);
    InputHandlerMgr::ResumeCameraMove();
}

TEST_F(ViewTest, HearsEveryTapThoughTheGameStutters)
{
    for (int i = 0; i < 3; i++) {
        input.Press(0, Pixels({0, 0}));
        input.Move(0, Pixels({1, 0}));
        input.Release(0, Pixels({0, 0}));
    }
    Run(.5f);
    EXPECT_EQ(told, "house house house ");
    EXPECT_TRUE(input.GetTouches().empty());
}

// A window that loses the focus may miss the end of a touch: the button must not stay pressed.
TEST_F(ViewTest, LetsGoOfAButtonWhoseReleaseGotLost)
{
    auto button = scene.Find("button")->Get<Touchable>();
    button->down.Add(keeper, [this](Vec2) { told += "down "; });
    button->up.Add(keeper, [this](Vec2) { told += "up "; });
    Press(0, Button);
    Press(0, {300, 0});
    Release(0, {300, 0});
    Run(.1f);
    EXPECT_EQ(told, "down up ");
}

TEST_F(ViewTest, TapsWithBothThumbs)
{
    Node& other = scene.Find("canvas")->AddChild("other");
    other.position = {200, -500};
    other.size = {100, 100};
    other.Add<Touchable>().click.Add(keeper, [this] { told += "other "; });
    Press(1, Button);
    Press(2, other.position);
    Release(1, Button);
    Press(1, Button);
    Release(2, other.position);
    Release(1, Button);
    EXPECT_EQ(told, "button other button ");
}

TEST_F(ViewTest, NeverLeavesTheMap)
{
    auto expectOnMap = [&](const char* when) {
        Box seen = camera.GetViewed();
        EXPECT_TRUE(seen.min.x > -18.76f && seen.max.x < 22.56f && seen.min.y > -32.36f && seen.max.y < 32.36f) << when;
    };
    for (Vec2 corner : {Vec2{1, 1}, {1, -1}, {-1, -1}, {-1, 1}}) {
        Reset();
        for (int i = 0; i < 20; i++)
            Drag(corner * 300, corner * -300);
        expectOnMap("dragged");
        view->ScaleCamera(100);
        expectOnMap("zoomed out");
        camera.SetPixels({750, 1800});
        Run(.1f);
        expectOnMap("in a longer window");
        Vec2 before = view->GetPos();
        Drag(corner * -100, corner * 100);
        EXPECT_GT(Distance(view->GetPos(), before), 1) << "and can still be dragged back";
        camera.SetPixels({750, 1334});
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
    EXPECT_GE(ids.size(), 50u);
    for (Vec2 screen : {Vec2{750, 1000}, {750, 1334}, {750, 1666}}) {
        camera.SetPixels(screen);
        for (int id : ids) {
            Routine shows = focus->FocusByParkObjId(parkObjIdEnum(id));
            EXPECT_EQ(holds, 1);
            Run(1);
            EXPECT_FALSE(shows.IsRunning()) << id;
            EXPECT_EQ(holds, 0);
            Vec2 place = camera.WorldToCanvas(CameraFocusMgr::GeFocusItemDataById(parkObjIdEnum(id))->at);
            EXPECT_TRUE(std::abs(place.x) < 330 && place.y > 150 - screen.y / 2 && place.y < screen.y / 2 - 175)
                << id << " at " << place.x << ", " << place.y << " of " << screen.y;
        }
    }
}

TEST_F(ViewTest, ArrivesWhateverThePlayerDoes)
{
    using enum FocusLevelEnum;
    const Vec2 there{5, 6};
    float far = focus->GetOrzSizeByLevel(Level10), near = focus->GetOrzSizeByLevel(Level0);

    Routine moves = focus->FocusByPos(there, Level0, FocusSpeedEnum::Slow);
    Run(1);
    view->ScaleCamera(1);
    view->MoveCamera({-100, 0});
    Run(1.5f);
    EXPECT_FALSE(moves.IsRunning());
    EXPECT_LT(Distance(view->GetPos(), there), .01f);
    EXPECT_NEAR(view->GetOrzSize(), near, .01f);

    // Who only zooms leaves the place to the player, and the other way round
    Routine zooms = focus->TransitionOrzSize(far);
    Run(.1f);
    view->MoveCamera({-100, 0});
    Run(.6f);
    EXPECT_FALSE(zooms.IsRunning());
    EXPECT_LT(Distance(view->GetPos(), there - Vec2{1.3f, 0}), .01f);
    moves = focus->FocusByPos(there, DoNotChange);
    Run(.1f);
    view->ScaleCamera(-2);
    Run(.6f);
    EXPECT_FALSE(moves.IsRunning());
    EXPECT_NEAR(view->GetOrzSize(), far - 2, .01f);

    // Two that pull apart both end; of two objects the first is shown
    Routine left = focus->FocusByPos({-9, 0}, Level0), right = focus->FocusByPos({9, 0}, Level10);
    Run(3.5f);
    EXPECT_FALSE(left.IsRunning() || right.IsRunning());
    Routine first = focus->FocusByParkObjId(parkObjIdEnum::MailBox);
    Routine second = focus->FocusByParkObjId(parkObjIdEnum::Mascot);
    EXPECT_FALSE(second.IsRunning());
    EXPECT_FALSE(focus->FocusByParkObjId(parkObjIdEnum::Airplane).IsRunning());
    Routine over = focus->CameraFocusComplete();
    EXPECT_TRUE(over.IsRunning());
    Run(1);
    EXPECT_FALSE(first.IsRunning() || over.IsRunning());

    // A material building and back
    camera.SetPosition(Origin);
    view->SetOrzSize(far);
    focus->FocusForMaterialGatherEntrance({0, 9}, Level0);
    Run(1);
    EXPECT_LT(Distance(view->GetPos(), {0, 9 - near / 2}), .01f);
    focus->ResumeFocusForMaterialGatherEntrance();
    Run(1);
    EXPECT_LT(Distance(view->GetPos(), Origin), .01f);
    EXPECT_NEAR(view->GetOrzSize(), far, .01f);
    EXPECT_EQ(holds, 0);
}

}
