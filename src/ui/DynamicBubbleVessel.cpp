/*
 * Runs a column of buttons that slide out of the left edge while something needs them. For each
 * kind, eventCount holds the showings still open: SetBubbleOutView adds one, a timer takes one
 * away, and hiding by hand sets it to zero. At zero the button slides back, and only when it has
 * arrived is its slot given up, so no other button can come out on top of it.
 */
#include "ui/DynamicBubbleVessel.h"

#include "core/LocalizationMgr.h"
#include "engine/Clock.h"
#include "kit/Motions.h"
#include "kit/Parts.h"

#include <algorithm>

namespace {

constexpr float HiddenX = -65, Out = 135;               // how far a button slides out
constexpr float FullPlate = .87f, EmptyPlate = .13f;    // how full the round plate is when it looks full or empty

Node& PutBody(Node& place)
{
    Node& body = Put(place, {}, {96, 96}, "body");
    PutImage(body, "round", {48, 48}, 1.12f);
    return body;
}

// Put between the plain plate and the icon, so that the water rises over the plate but not over
// the picture.
Image& PutWater(Node& body, const char* icon, const char* tone)
{
    Image& water = PutImage(body, std::string("round_") + tone, {48, 48}, 1.12f);
    PutPicture(body, icon, {48, 44}, 62);
    return water;
}

}

// ---- a button

BubbleButton::BubbleButton(Node& area, const char* icon, const char* tone)
    : place(Put(area, {HiddenX, DynamicBubbleVessel::FirstY}, {}, icon))
    , body(PutBody(place))
    , btn(body.Add<Button>())
    , water(PutWater(body, icon, tone))
    , count(PutLabel(body, " ", {48, 93}))
    , time(PutPill(body, " ", {48, 93}, {.size = 18}))
{
    // The references are bound in the order of their declaration in the class: place, then body,
    // which hangs on it, then the parts that hang on body. That order has to stay.
    water.fill = Fill::Up;
    water.amount = 0;
    btn.margin = 14;                                    // covers all of its label
    count.GetNode().SetOn(false);
    time.GetNode().SetOn(false);
    body.SetOn(false);
}

void BubbleButton::SetProAndNeedNum(int proNum, int needNum)
{
    isFull = proNum >= needNum;
    count.GetNode().SetOn(true);
    count.Set(isFull ? Tinted(GetText("Common_Go"), Tone::Good)
                     : std::to_string(proNum) + " / " + std::to_string(needNum));
    // With 3 of 6 collected, the plate is filled to .13 + .74 * .5 = .5. If both numbers are 0 the
    // button counts as full, so the division is not reached.
    FillTo(water, isFull ? FullPlate : EmptyPlate + (FullPlate - EmptyPlate) * float(proNum) / float(needNum), FillTime);
    Pulse(body, isFull, 1.1f);
}

void BubbleButton::SetText(const std::string& text)
{
    time.GetNode().SetOn(!text.empty());
    time.Set(text);
}

// Measured from place, which stays still while body slides, so the answer is right even before the
// button has come out.
Vec2 BubbleButton::GetOutPlace() const { return place.ToWorld({Out, 0}); }

// ---- the column

DynamicBubbleVessel::DynamicBubbleVessel(Node& area)
{
    instance = this;
    const char* const Looks[Kinds][2] = {{"megaphone", "green"}, {"deer", "blue"}, {"deer", "yellow"}, {"mark", "red"}};
    for (size_t i = 0; i < Kinds; i++)
        buttons[i] = std::make_unique<BubbleButton>(area, Looks[i][0], Looks[i][1]);
    // The array has no initial value of its own, and TakeSlot searches it for None, so the slots
    // must be marked as free first.
    bubblePlaces.fill(DynamicBubbleType::None);
}

// A kind that still has a slot keeps it, so showing it again doesn't move it. The first slot lies
// at -457, the second at -589.
void DynamicBubbleVessel::TakeSlot(DynamicBubbleType type)
{
    auto slot = std::ranges::find(bubblePlaces, type);
    if (slot == bubblePlaces.end())
        slot = std::ranges::find(bubblePlaces, DynamicBubbleType::None);
    *slot = type;                                       // always found: there are as many slots as kinds
    Get(type).place.position.y = -(FirstY + SlotHeight * float(slot - bubblePlaces.begin()));
}

void DynamicBubbleVessel::TryClearPlaceOccupy(DynamicBubbleType type)
{
    int& count = eventCount[size_t(type)];
    if (count > 0)
        return;
    count = 0;
    std::ranges::replace(bubblePlaces, type, DynamicBubbleType::None);
}

void DynamicBubbleVessel::SetBubbleOutView(DynamicBubbleType type, bool isAnimation, bool isHide)
{
    TakeSlot(type);
    // Showings without isHide count as well, and no timer takes them away again. If a button is
    // shown that way and then once with isHide, the count goes from 2 to 1 and the button stays
    // out until it is hidden by hand.
    eventCount[size_t(type)]++;
    Node& body = Get(type).body;
    body.SetOn(true);
    MoveXTo(body, Out, isAnimation ? .5f : 0, {.ease = Ease::OutBack});
    if (!isHide)
        return;
    // The timer remembers the turn in which it was started. If the button was hidden by hand
    // since, the numbers differ, and the old timer can't cut a later showing short. The slide's
    // half second is added, so that the button stands still for the full HideTime.
    Clock::instance->After(*this, HideTime + (isAnimation ? .5f : 0), [this, type, isAnimation, turn = turns[size_t(type)]] {
        if (turn == turns[size_t(type)] && --eventCount[size_t(type)] <= 0)
            GoBack(type, isAnimation);
    });
}

void DynamicBubbleVessel::ManuallyHideBubbleByType(DynamicBubbleType type, bool isAnimation)
{
    eventCount[size_t(type)] = 0;
    turns[size_t(type)]++;
    GoBack(type, isAnimation);
}

void DynamicBubbleVessel::GoBack(DynamicBubbleType type, bool isAnimation)
{
    MoveXTo(Get(type).body, 0, isAnimation ? .5f : 0, {.ease = Ease::InBack})->then = [this, type] {
        // The button may have been shown again while it was sliding back. The count is then above
        // zero, so the body stays on and the slot stays taken.
        Get(type).body.SetOn(eventCount[size_t(type)] > 0);
        TryClearPlaceOccupy(type);
    };
}
