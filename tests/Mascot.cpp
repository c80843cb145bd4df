// Mitten beside the gates: each tap is felt and heard, and tires the yeti, who then rests.

#include "GameTest.h"

#include "core/EventMgr.h"
#include "engine/Figure.h"
#include "engine/Input.h"
#include "engine/Sound.h"
#include "park/DeviceMascot.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "ui/UpgradeWindow.h"

namespace {

class Mascot : public GameTest {};

TEST_F(Mascot, MittenFeelsATapFromHeadToFoot)
{
    Node& mitten = DeviceMascot::instance->object.GetNode();
    InputTargetCamera::instance->SetPos(mitten.GetWorldPosition());
    // The heights are in the yeti's own space: a little below its origin, the middle and the head.
    // FindInPark wants canvas coordinates, so each point goes from local to world to canvas.
    for (float height : {-.3f, .8f, 2.2f}) {
        Vec2 at = Camera::instance->WorldToCanvas(mitten.ToWorld({0, height}));
        EXPECT_EQ(Input::instance->FindInPark(at), mitten.Get<TapArea>()) << height;
    }
}

TEST_F(Mascot, WhoTapsOnWhenMittenIsTiredPaysForNoNap)
{
    Give(ItemId::AdCard, 1);
    ASSERT_TRUE(Open<WindowBase>("DeviceMascotHandFlushWindow"));
    // The window is opened first to learn where its button lies. The finger goes 100 pixels left
    // of the centre, so that a second thumb 56 further right, 44 from the centre, has the button
    // beneath it too.
    Vec2 finger = PixelsOf(*GetAnswers("DeviceMascotHandFlushWindow").at(0)) - Vec2{100, 0};
    WindowMgr::instance->GetFront()->CloseWindow();
    Run(1);
    DeviceMascot& mascot = *DeviceMascot::instance;
    Vec2 yeti = mascot.object.GetNode().GetWorldPosition() + Vec2{0, 1};
    // The difference of the two CanvasToWorld results is the finger's offset from the canvas
    // origin, free of where the camera stands now. Taking it from the yeti's place brings the yeti
    // under the finger.
    app->camera.SetPosition(yeti - app->camera.CanvasToWorld(app->camera.PixelsToCanvas(finger)) + app->camera.CanvasToWorld({}));
    for (float aside : {0.f, 56.f}) {                   // by one thumb, and by two in turn
        // One chance is left, so the yeti tires at once and the rest of the twelve taps fall where
        // the window comes up. The card count shows whether one of them pressed its button.
        mascot.SetRemainClickChanceForTutorial(1);
        for (int taps = 0; taps < 12; taps++) {
            TapPixels(finger + Vec2{taps % 2 ? aside : 0, 0});
            Run(.1);
        }
        ASSERT_TRUE(WindowMgr::instance->Find("DeviceMascotHandFlushWindow")) << "with its button under the finger";
        EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), 1);
        WindowMgr::instance->GetFront()->CloseWindow();
        Run(1);
    }
}

TEST_F(Mascot, EachTapInTheParkIsHeardOnce)
{
    Owner listener;
    std::string heard;
    Sound::instance->asked.Add(listener, [&](const std::string& name) { heard += name + " "; });
    // Taps, lets .04 seconds pass and hands back the sounds heard since the last call. The
    // exchange empties the record, so a sound that comes twice shows up as two names.
    auto tap = [&](Vec2 place) {
        TapAt(place);
        Run(.04);
        return std::exchange(heard, "");
    };
    DeviceMascot& mascot = *DeviceMascot::instance;
    Vec2 yeti = mascot.object.GetNode().GetWorldPosition() + Vec2{0, .7f};
    Figure& figure = *mascot.object.GetFigures().front();
    float jump = figure.GetSkeleton().Find("2")->Seconds();
    double start = app->clock.Now();
    // The last pass begins more than .3 seconds before the jump is over, which leaves time for a
    // tap before the check. Had a later tap begun the jump anew, it would still play after the
    // loop.
    while (app->clock.Now() < start + jump - .3) {
        EXPECT_EQ(tap(yeti), "ClickMascot ");
        EXPECT_TRUE(figure.IsPlaying("2")) << "one jump, however often he is tapped";
        Run(.1);
    }
    Run(.25);
    EXPECT_FALSE(figure.IsPlaying("2"));

    Vec2 pixels = app->camera.CanvasToPixels(app->camera.WorldToCanvas(yeti));
    // The press lands on the yeti, but a window covers it by the time of the release, so this must
    // not count as a tap. The record is cleared in between because opening may have a sound of its
    // own.
    app->input.Press(0, pixels);
    Run(.04);
    WindowBase* window = Open<WindowBase>("UpgradeWindow");         // it opens under the finger
    heard.clear();
    app->input.Release(0, pixels);
    Run(.04);
    EXPECT_EQ(heard, "");
    window->CloseWindow();
    Run(.5);
    heard.clear();

    const Node& mailBox = FindParkObject(parkObjIdEnum::MailBox)->GetNode();
    EXPECT_EQ(tap(mailBox.GetWorldPosition() + Vec2{0, .4f}), "CommonClick ");
    EXPECT_NE(mailBox.scale, Vec2(1, 1)) << "what is tapped gives way";
    EXPECT_EQ(tap({-8, -26}), "") << "nothing stands there";

    mascot.SetRemainClickChanceForTutorial(0);
    EXPECT_EQ(tap(yeti), "CommonClick ");
    Run(.5);
    EXPECT_TRUE(WindowMgr::instance->Find("DeviceMascotHandFlushWindow"));
}

TEST_F(Mascot, TheStrengthOfAnUpgradeLastsAlsoWhenMittenIsWellRested)
{
    EventMgr::watchAdToRecoverMascot.Raise();
    // Read after the recovery, so this is the count of a rested yeti; the two upgrades must add
    // their 5 on top of it.
    int rested = DeviceMascot::instance->GetRemainClickCount();
    ItemDataHandler::instance->GainItems({{ItemId::Exp, 100}, {ItemId::Coin, 100000}});
    for (int level : {2, 3})
        ASSERT_TRUE(DeviceDataHandler::instance->TryUpgrade(parkObjIdEnum::Mascot)) << level;
    Run(1);
    EXPECT_EQ(DeviceMascot::instance->GetRemainClickCount(), rested + 5);
    Restart();
    EXPECT_EQ(DeviceMascot::instance->GetRemainClickCount(), rested + 5);
    while (DeviceMascot::instance->GetRemainClickCount() > 0)
        DeviceMascot::instance->OnClick();
    ASSERT_TRUE(DeviceDataHandler::instance->TryUpgrade(parkObjIdEnum::Mascot));
    Run(3);
    EXPECT_TRUE(DeviceMascot::instance->object.GetFigures().front()->IsPlaying("3")) << "tired in new clothes, too";
    Restart();
    EXPECT_EQ(DeviceMascot::instance->GetRemainClickCount(), 15) << "strong again";
}

TEST_F(Mascot, MittenRestsWhileTheMachineSleeps)
{
    DeviceMascot& mascot = *DeviceMascot::instance;
    while (mascot.GetRemainClickCount() > 0)
        mascot.OnClick();
    // 160 seconds, ten more than the two and a half minutes that bring back half, 5 of 10. The
    // wall clock jumps while the game's clock does not, and Run then gives the mascot a second to
    // notice.
    WallClock::Set(WallClock::UtcMilliseconds() + 160000);
    Run(1.1);
    EXPECT_EQ(mascot.GetRemainClickCount(), 5) << "half of it in two minutes and a half";
    WallClock::Set(WallClock::UtcMilliseconds() + 3600000);
    Run(1.1);
    EXPECT_TRUE(mascot.IsRested());
}

TEST_F(Mascot, ATiredMascotIsStrongAfterABreak)
{
    DeviceMascot& mascot = *DeviceMascot::instance;
    // Ten taps use up its strength and the eleventh finds it tired, which opens the window.
    for (int i = 0; i < 11; i++)
        mascot.OnClick();
    Run(.4);
    ASSERT_TRUE(WindowMgr::instance->Find("DeviceMascotHandFlushWindow")) << "the last tap finds it tired";
    Button& rest = *GetAnswers("DeviceMascotHandFlushWindow").at(0);
    Tap(rest);
    Run(.3);
    EXPECT_FALSE(WindowMgr::instance->Find("MockAd")) << "one more was still for the mascot";
    Tap(rest);
    Run(5);
    EXPECT_EQ(mascot.GetRemainClickCount(), 30);
    EXPECT_EQ(MascotDataHandler::instance->GetRemainWatchAdTime(), 9);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
}

}
