#pragma once

#include "core/Layers.h"
#include "core/ParkIds.h"
#include "engine/Moves.h"
#include "engine/Signal.h"
#include "park/CommonObjLineUpMgr.h"
#include "walkers/Headcount.h"
#include "walkers/ParkMap.h"

#include <functional>
#include <string>
#include <vector>

class LoopMover;
class Sprite;

// Seats that go round and carry guests up a slope: a belt or the cable car. A seat that passes the bottom takes the
// first guests of the queue, as many as it has places, if the first one has arrived at the front. They pay as they get
// on:
//
//     ServeReply seat = co_await LineUp(guest, lift.queue);
//     guest.SetParent(*seat.seat, seat.position);
//     co_await lift.ArriveAtTop(*seat.seat);
//
// Closed seats go round empty and unseen.
class SeatLift final : public Owner
{
public:
    struct Kind
    {
        parkObjIdEnum device;                           // what its riders pay for
        std::string drawing;                            // of a seat, without the number of its look
        Layer layer;
        bool isFlat;                                    // lies on the ground
        int bottom, top;                                // the points of the line where riders get on and off
        std::vector<Vec2> places;                       // where riders are on a seat
        bool paysWhereItStood;                          // coins fly where the guest stood; otherwise at the bottom of the lift
    };

    SeatLift(Node& container, const Path& path, int seatCount, const MapQueue& places, Kind kind);

    CommonObjLineUpMgr queue;
    Kind kind;
    bool takesGuests = true;

    void SetSpeed(float unitsPerSecond);
    void SetLook(int look);                             // 0: there are no seats yet
    void SetOpenSeats(const std::function<bool(int)>& isOpen);
    int CountRiders() const { return riders.Get(); }
    Wait<> ArriveAtTop(const Node& seat) const;

    Signal<> moved;                                     // a seat has passed the bottom

private:
    struct Seat
    {
        LoopMover* mover;
        Sprite *picture, *cloth;                        // some looks fly a flag
        bool isOpen = false;
    };

    void Board(Seat& seat);
    bool IsPairAtFront() const;

    Vec2 bottom;
    std::vector<Seat> seats;
    Headcount riders;
};
