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

enum class FocusSpeedEnum { Normal, Slow };

// Shows the player something in the park: the camera glides there and zooms. The latest move counts, and the player's
// hand is one, too: the move before it ends where it is. So every move ends; meanwhile it holds the main page.
//
//     co_await CameraFocusMgr::instance->FocusByParkObjId(id);
class CameraFocusMgr final : public Component
{
public:
    static inline CameraFocusMgr* instance = nullptr;

    CameraFocusMgr() { instance = this; }
    ~CameraFocusMgr() override { instance = nullptr; }

    void Woken() override;
    void Init(bool isFirstLogin);                       // the zoom when the park opens

    // What is looked at when a zone, building or device is shown; upgrade effects play there too.
    static std::optional<MapFocus> GetFocusItemDataById(parkObjIdEnum id);

    // A zone, building or device, by its entry on the map: at the zoom of that or, with any other level, at the present
    // one. While one such move runs, another ends at once.
    Routine FocusByParkObjId(parkObjIdEnum id, FocusLevelEnum level = FocusLevelEnum::None);
    Routine FocusOn(parkObjIdEnum id, FocusLevelEnum level = FocusLevelEnum::None);     // but what a tap asks for comes
    Routine FocusByPos(Vec2 world, FocusLevelEnum level, FocusSpeedEnum speed = FocusSpeedEnum::Normal);
    // Something to tap, at the present zoom, or closer where the buttons below would cover it: until `done`.
    Routine FocusToTap(Vec2 world, Signal<>& done);
    Routine TransitionOrthoSize(float size);            // back to one that was the player's, after several moves
    void ResumeCamera();                                // back to the zoom from before; a move goes on to its place
    void ResumeCameraAfter(float seconds);              // unless another move comes before, which gives back the same

    // The view of a material building, which leaves the lower half to its window; and the way back.
    Routine FocusForMaterialGatherEntrance(Vec2 world, FocusLevelEnum level);
    Routine ResumeFocusForMaterialGatherEntrance();

    Routine CameraFocusComplete();                      // until nothing moves it, whoever began

    void LockCameraAtSth(Node& target);                 // stays on something that moves
    void ResumeCameraLocking() { following.Stop(); }

    float GetOrthoSizeByLevel(FocusLevelEnum level) const;

private:
    float GetOwnSize() const;
    Routine DoFocus(float size, Vec2 world, FocusSpeedEnum speed);
    Routine Glide(float size, Vec2 world, FocusSpeedEnum speed);
    Routine ResumeLater(float seconds);
    Routine ResumeOnce(Wait<> done);
    Routine Follow(Ref<Node> target);

    std::optional<float> originT;                       // the zoom from before, until the player chooses another
    Vec2 originPos;                                     // from before a material building was shown
    Headcount running, runningToObjects;                // moves
    int latest = 0;
    std::optional<Vec2> goal;                           // of the latest, until it is there
    Routine following, resuming;
};
