/*
 * Runs a loop of seats, each moved by its own `LoopMover`, and hands guests from the queue to
 * them. When a mover reports the bottom point, `Board()` releases one or two guests, charges them
 * and sends each a `ServeReply` that names the seat. The rider then waits in `ArriveAtTop()` on
 * that same mover. Looks and open seats can change while the loop runs, since neither touches the
 * movers.
 */
#include "park/SeatLift.h"

#include "effects/EffectMgr.h"
#include "engine/Art.h"
#include "park/LiveSprite.h"
#include "park/LoopMover.h"
#include "park/PayAndShow.h"
#include "park/ServiceLine.h"
#include "walkers/Guest.h"

#include <algorithm>

namespace {

constexpr float RopeHeight = 3.1f, LandingHeight = 1.8f;    // of the rope above the snow, and above the landings at its ends

// The shadow of a seat, on the snow below it or on the landings
class SeatShadow final : public Component
{
public:
    SeatShadow(float lowest, float highest) : lowest(lowest), highest(highest) {}

    void Tick(float) override
    {
        // `way` is the height between the seat and the nearer end. With ends at 0 and 10, a seat
        // at 1 is halfway through the 2 units over which the rope gains its full height, so the
        // shadow lies 2.45 below it; from 2 to 8 it lies 3.1 below.
        float y = GetNode().GetParent()->GetWorldPosition().y, way = std::min(y - lowest, highest - y);
        GetNode().position.y = -Lerp(LandingHeight, RopeHeight, std::clamp(way / 2, 0.f, 1.f));
    }

private:
    float lowest, highest;                              // ends of the line
};

}

SeatLift::SeatLift(Node& container, const Path& path, int seatCount, const MapQueue& places, Kind kind)
    : queue(SlotsOf(places)), kind(std::move(kind)), bottom(path.At(0))
{
    seats.reserve(size_t(seatCount));                   // seats must not move in memory: callbacks refer to them
    for (int i = 0; i < seatCount; i++) {
        Node& node = container.AddChild("seat");
        Node& hanging = node.AddChild("hanging");
        Node& picture = hanging.AddChild("picture");
        LoopMover& mover = node.Add<LoopMover>(path, path.GetLength() * float(i) / float(seatCount));
        // The parameter `kind` has been moved from, so the member must be read here and below.
        mover.layer = this->kind.layer;
        if (this->kind.isFlat) {                        // its rider is drawn among the other guests
            picture.sorting = On(Layer::GameSceneBottom, 50000);
            mover.mat = &picture;
        } else {
            Node& shadow = picture.AddChild("shadow");
            shadow.Add<SeatShadow>(path.At(0).y, path.At(path.GetLength() / 2).y);
            shadow.sorting = On(Layer::GameSceneBottom, 50000);
            shadow.Add<Sprite>("park/seat_shadow");
        }
        Sprite& cloth = picture.AddChild("cloth").Add<LiveSprite>("", Motion::Waves);
        Seat& seat = seats.emplace_back(&mover, &picture.Add<Sprite>(), &cloth);
        mover.reached.Add(*this, [this, &seat](int point) {
            if (point == this->kind.bottom)
                Board(seat);
        });
    }
    SetLook(1);
}

// A second guest who is still on the way to the front takes a later seat.
bool SeatLift::IsPairAtFront() const
{
    const std::vector<Queued>& waiting = queue.GetAllObj();
    Guest* second = waiting.size() > 1 ? waiting[1]->GetGuest() : nullptr;
    return second && Distance(second->GetPosition(), queue.GetFirstPointPos()) < 1.2f;
}

void SeatLift::Board(Seat& seat)
{
    Queued first = queue.GetFirstObj();
    if (seat.isOpen && takesGuests && first && first->IsInPlace()) {
        std::vector<Queued> boarding = kind.places.size() > 1 && IsPairAtFront()
            ? queue.TryReleaseTwoPeople() : std::vector{queue.TryReleaseOnePeople()};
        for (size_t i = 0; i < boarding.size(); i++) {
            Ref<Guest> guest = boarding[i]->GetGuest();
            if (!guest)
                continue;
            PayAndShow(kind.device, *guest, kind.paysWhereItStood ? guest->GetPosition() : bottom);
            float pause = .12f * float(i + 1);          // the nearer guest sits down last, and in front
            // The join travels as the spot of the reply, so the guest counts as a rider until the
            // reply is completed or dropped.
            ServeReply reply(pause, kind.places[i], riders.Join());
            // The hanging node, not the picture: riders attached to it stay visible when
            // `SetOpenSeats()` switches the picture off.
            reply.seat = seat.picture->GetNode().GetParent();
            boarding[i]->BeCalled(std::move(reply));
        }
    }
    // Raised for closed and empty seats, too.
    moved.Raise();
}

void SeatLift::SetSpeed(float unitsPerSecond)
{
    for (Seat& seat : seats)
        seat.mover->speed = unitsPerSecond;
}

void SeatLift::SetLook(int look)
{
    for (Seat& seat : seats) {
        // With the drawing `seat`, look 2 gives `park/seat_2#body` and the flag
        // `park/seat_2#cloth`. Look 0 uses the names of look 1 but hides them, so going from 0 to
        // 1 finds the drawing unchanged and plays no effect.
        std::string name = "park/" + kind.drawing + "_" + std::to_string(std::max(1, look)), flag = name + "#cloth",
                    drawing = kind.isFlat ? name : name + "#body", before = seat.picture->GetName();
        seat.picture->shown = look > 0;
        seat.cloth->shown = look > 0 && Art::instance->Has(flag);
        if (seat.cloth->shown)
            seat.cloth->Set(flag);
        if (before == drawing)
            continue;
        seat.picture->Set(drawing);
        if (!before.empty() && seat.isOpen)
            EffectMgr::instance->PlayDeviceUpgradeTransformEffect(seat.picture, before);
    }
}

void SeatLift::SetOpenSeats(const std::function<bool(int)>& isOpen)
{
    for (size_t i = 0; i < seats.size(); i++) {
        seats[i].isOpen = isOpen(int(i));
        seats[i].picture->GetNode().SetOn(seats[i].isOpen);
    }
}

Wait<> SeatLift::ArriveAtTop(const Node& seat) const
{
    // `seat` must be the node from `ServeReply::seat`, whose parent carries the mover.
    return Raised(seat.GetParent()->Get<LoopMover>()->reached, [top = kind.top](int point) { return point == top; });
}
