#pragma once

#include "core/ParkIds.h"
#include "engine/Component.h"
#include "engine/Enum.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "walkers/Headcount.h"
#include "walkers/ParkMap.h"

#include <optional>

// How close the camera comes.
NAMED_ENUM(FocusLevelEnum, DoNotChange, None, Normal = 5, Middle = 7, Big = 10, GlacierForest = 12, VeryBig = 13,
           FoodLevel = 20, ShoppingLevel, PlayerLevel, SkiLowLevelSize, SkiHighLevelSize,
           Level0 = 100, Level1, Level2, Level3, Level4, Level5, Level6, Level7, Level8, Level9, Level10);

enum class FocusSpeedEnum { Normal, Slow, AtOnce };

// Shows the player something in the park: the camera glides there and zooms. A new move, or the player's hand, ends the
// move before it. While it moves, the camera holds the main page.
//
// The zoom belongs to the player: it comes back by itself as soon as nothing holds the page any more, round what was shown,
// or wherever he has moved the view meanwhile. So hold the page (PageHold) while there is something to see, or say how long
// the view has to stay (StayUntil).
//
//     co_await CameraFocusMgr::instance->FocusByParkObjId(id);
class CameraFocusMgr final : public Component
{
public:
    static inline CameraFocusMgr* instance = nullptr;

    CameraFocusMgr() { instance = this; }
    ~CameraFocusMgr() override { instance = nullptr; }

    void Woken() override;
    void Tick(float seconds) override;
    void Init(bool isFirstLogin);                       // the zoom when the park opens

    // What is looked at when a zone, building or device is shown; upgrade effects play there too.
    static std::optional<MapFocus> GetFocusItemDataById(parkObjIdEnum id);

    // A zone, building or device, by its entry on the map: at the zoom of that or, with any other level, at the player's.
    // While one such move runs, another ends at once.
    Routine FocusByParkObjId(parkObjIdEnum id, FocusLevelEnum level = FocusLevelEnum::None);
    Routine FocusOn(parkObjIdEnum id, FocusLevelEnum level = FocusLevelEnum::None);     // the same, but always moves
    Routine FocusByPos(Vec2 world, FocusLevelEnum level, FocusSpeedEnum speed = FocusSpeedEnum::Normal);

    // The view of a material building, which leaves the lower half to its window.
    Routine FocusForMaterialGatherEntrance(Vec2 world, FocusLevelEnum level);

    // Keeps the view after a move, although the page is free: until `done`, until the next move, or until the player turns
    // away from the place that was shown.
    void StayUntil(Wait<> done);
    // Shows a thing that the player is to tap, until he does, it is gone, or he turns to something else: at his own zoom, or
    // closer where the buttons below would cover it.
    Routine FocusToTap(Node& thing, Signal<>& done);

    Headcount players;                                  // holders of the page that leave the view to the player

    Routine CameraFocusComplete();                      // waits until no move is running

    void LockCameraAtSth(Node& target);                 // follows something that moves
    void ResumeCameraLocking() { following.Stop(); }

    float GetOrthoSizeByLevel(FocusLevelEnum level) const;

private:
    struct Shown
    {
        Vec2 at;
        float above = 0;                                // the middle of the screen, in half its height
        Vec2 GetView(float size) const { return at - Vec2{0, above * size}; }
    };

    float GetOwnSize() const;
    bool HasPlayerMoved() const;
    Routine DoFocus(float size, Shown what, FocusSpeedEnum speed);
    Routine Glide(float size, Vec2 world, FocusSpeedEnum speed);
    Routine Follow(Ref<Node> target);

    std::optional<float> ownT;                          // the player's zoom, while the view has another one
    Shown shown;                                        // by the latest move
    Vec2 shownFrom;                                     // where the view stands then
    Headcount running, runningToObjects;                // moves
    int latest = 0;
    Routine staying, following;
};
