/*
 * Plays the opening of a building step by step: the camera moves there first, then the build
 * effect calls back to shake off the locked look and to change the building's own.
 */
#include "materials/DigOut.h"

#include "effects/EffectMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/LockedLook.h"
#include "park/ParkObject.h"
#include "ui/GameUI.h"

Routine DigOut(ParkObject& building, Ref<Node> lockedLook)
{
    // Held by the coroutine, so the screen stays locked until the effect is over.
    Prop lock = GameUI::instance->LockFullScreen();
    Vec2 place = building.GetNode().GetWorldPosition();
    co_await CameraFocusMgr::instance->FocusByPos(place, FocusLevelEnum::Big);
    IZoneUnlockEffect target;
    target.PlayGuardrailEffect = [lockedLook] {
        if (lockedLook)
            lockedLook->Get<LockedLook>()->PlayEffect();
    };
    // Either node may be gone by the time the effect calls back, hence the references that are
    // checked.
    target.OnZoneUnlockEffectComplete = [self = Ref(&building), lockedLook] {
        if (lockedLook)
            lockedLook->Destroy();
        if (self)
            self->ChangeLook(1, 1);
    };
    co_await EffectMgr::instance->PlayCommonBuildEffect(place, target);
}
