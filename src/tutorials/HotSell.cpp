#include "core/LocalizationMgr.h"
#include "events/HotSellAirBall.h"
#include "events/HotSellMgr.h"
#include "park/CameraFocusMgr.h"
#include "state/HotSell.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"

// The first balloon comes, and its offer opens. What the player answers is up to him.
Routine HotSell(Guide& guide)
{
    if (isInHotSell)
        throw Guide::Missing();                         // the balloon has left already
    LockedView still;
    Ref<HotSellAirBall> balloon = &HotSellMgr::instance->ShowAirBallForTutorial();
    co_await guide.Explain(GetText("tutorialHotSell2"));
    Vec2 middle = balloon->GetNode().GetWorldPosition() + Vec2{0, 1.8f};
    co_await CameraFocusMgr::instance->FocusByPos(middle, FocusLevelEnum::DoNotChange);
    co_await guide.Show(&balloon->GetNode(), GetText("tutorialHotSell1"), -300, middle);
    balloon->click.Raise();
    co_await guide.Expect("HotSellPage");
}
