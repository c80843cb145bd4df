/*
 * Joins a guest to a queue and turns its call into a wait that yields a reply. The queue holds a
 * LinePlace, moves it up through LineUpMoveToPos and ends the wait through BeCalled. A Waiting
 * object hangs on the same wait and takes the place out of the queue if the wait ends first.
 */
#include "guests/LineUp.h"

#include "engine/Random.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

namespace {

class LinePlace final : public Owner, public ILineUp
{
public:
    LinePlace(Guest& guest, Vec2 ahead, Wait<ServeReply>::Finisher called)
        : guest(&guest), ahead(ahead), called(called)
    {
    }

    void LineUpMoveToPos(const std::vector<Vec2>& points) override
    {
        isInPlace = false;
        walk.Stop();
        // The first walk starts without delay; later ones start .1 to .4 seconds late.
        walk = MoveUp(points, hasJoined ? Random::Range(.1f, .4f) : 0);
        hasJoined = true;
    }

    bool IsInPlace() const override { return isInPlace; }
    Guest* GetGuest() const override { return guest.Get(); }

    void BeCalled(ServeReply reply) override
    {
        // Set before the reply goes out, because the end of the wait runs OwnerEnds, which must
        // not take a called guest out of the line again.
        isCalled = true;
        walk.Stop();
        called(std::move(reply));
    }

    bool isCalled = false;

private:
    // People in a queue do not all set off at once.
    Routine MoveUp(std::vector<Vec2> points, float pause)
    {
        if (pause > 0)
            co_await Seconds(pause);
        // Near its goal the guest skips the way points, which would lead it away and back. The
        // list must not be empty.
        if (Distance(points.back(), guest->GetPosition()) < .1f)
            points = {points.back()};                   // it stands there already
        if (points.size() > 1 && Distance(points.front(), guest->GetPosition()) < .1f)
            points.erase(points.begin());
        PathData path{{}, std::move(points)};
        co_await guest->Walk(std::move(path));
        guest->FaceToPos(guest->GetPosition() + ahead);
        isInPlace = true;
        co_await guest->StandAbout();
    }

    Ref<Guest> guest;
    Vec2 ahead;
    Wait<ServeReply>::Finisher called;
    Routine walk;
    bool hasJoined = false, isInPlace = false;
};

// Takes a guest out of the line when nobody waits for its turn any more.
class Waiting final : Bond
{
public:
    Waiting(Owner& keeper, CommonObjLineUpMgr& line, std::shared_ptr<LinePlace> place) : line(&line), place(place)
    {
        Tie(keeper);
    }

private:
    void OwnerEnds() override
    {
        if (line && !place->isCalled)
            line->Leave(*place);
        place->End();
        // Deletes itself here, so it must be made with `new` and not be used after its keeper
        // ends.
        delete this;
    }

    Ref<CommonObjLineUpMgr> line;
    std::shared_ptr<LinePlace> place;
};

}

Wait<ServeReply> LineUp(Guest& guest, CommonObjLineUpMgr& line)
{
    Wait<ServeReply> turn;
    // Guests face from the second place towards the first: places at (0, 0) and (1, -1) give (-1,
    // 1). A line for one has no second place, hence the fixed direction.
    Vec2 ahead = line.GetMaxLineUpPeopleNum() > 1 ? line.GetFirstPointPos() - line.GetLineUpPosByIndex(1) : Vec2{-1, 1};
    std::shared_ptr<LinePlace> place(new LinePlace(guest, ahead, turn.End()), EndFirst());
    // A full line ends the wait at once with an empty reply, which the caller can test.
    if (line.TryReceivePeople(place))
        new Waiting(turn.Keeper(), line, place);
    else
        turn.End()({});
    return turn;
}
