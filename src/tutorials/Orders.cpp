/*
 * Introduces the order office: it is freed from snow if need be, entered by a tap, and its notes
 * are explained. Then the player closes the window and is shown the button for orders. The steps
 * run in one coroutine, which looks for parts of the window only after Expect has seen it.
 */
#include "kit/Lift.h"
#include "materials/OrderSystemZone.h"
#include "park/CameraFocusMgr.h"
#include "park/ParkObject.h"
#include "state/OrderSystemDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/RightBottomButtonMgr.h"
#include "ui/WindowMgr.h"

#include <algorithm>

// The order office is dug out, and its board is full of notes.
Routine Orders(Guide& guide)
{
    const Lines Word{"tutorialOrder", "TutorialOrder"};
    const char* const Window = "OrderSystemWindow";
    LockedView still;
    Word.Passed(0);
    co_await guide.Explain(Word(1));
    Word.Passed(1);

    OrderSystemZone& office = *OrderSystemZone::instance;
    Node& building = office.building.GetNode();
    Vec2 door = building.GetWorldPosition() + Vec2{0, .6f};
    co_await CameraFocusMgr::instance->FocusByParkObjId(parkObjIdEnum::BuildingOrder);
    co_await Seconds(.2f);
    if (office.IsUnderSnow()) {                         // otherwise the player was quicker
        co_await guide.Show(&building, Word(2), -250, door);
        Word.Passed(2);
        co_await office.UnLockAndViewEffect();
    }

    {
        Lift shown(building, UIOrder::Explained);
        const Guide::Place walls{door, 350};
        // A tap on the walls goes through the office's own OnClick, and the step ends when the
        // office raises onClick, not with the touch itself.
        auto knock = [&office] { office.OnClick(); };
        co_await guide.LetTap(walls, knock, Raised(office.onClick), Word(3), Guide::HeightOf(door) - 250);
    }
    Word.Passed(3);
    co_await guide.Expect(Window);

    // Deleted orders can still be in the list, so its length says nothing: three orders that are
    // all deleted give false, just as an empty list does, and steps 4 and 5 are left out.
    auto hangs = [](const Order& order) { return order.orderState != OrderStateEnum::Delete; };
    if (std::ranges::any_of(OrderSystemDataHandler::instance->GetCurOrders(), hangs)) {     // otherwise all notes are torn off
        co_await guide.Show(FindPart(Window, "chosenNote"), Word(4), -200);
        Word.Passed(4);
        co_await guide.Show(FindPart(Window, "order"), Word(5), 200);
        Word.Passed(5);
    }
    co_await guide.Press(FindButton(Window, "closeBtn"), Word(6), -500);
    Word.Passed(6);
    co_await guide.Show(&RightBottomButtonMgr::instance->GetBtnByType(RightBottomButtonType::Order)->GetNode(), Word(7), 200);
    Word.Passed(7);
}
