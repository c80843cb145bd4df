#pragma once

#include "engine/Owner.h"
#include "park/ServeReply.h"

#include <memory>
#include <vector>

class Guest;

// Somebody in a queue. Guests join with LineUp, see guests/LineUp.h.
class ILineUp
{
public:
    virtual ~ILineUp() = default;
    virtual void LineUpMoveToPos(const std::vector<Vec2>& points) = 0;
    virtual bool IsInPlace() const = 0;                 // stands in its slot
    virtual void BeCalled(ServeReply reply) = 0;        // its turn has come
    virtual Guest* GetGuest() const = 0;
};

using Queued = std::shared_ptr<ILineUp>;

// A queue: a row of slots, from front to back. It tells guests where to walk, and moves them up when somebody leaves.
// The counter or lift at its front decides who is served, and when.
class CommonObjLineUpMgr final : public Owner
{
public:
    explicit CommonObjLineUpMgr(std::vector<Vec2> slots) : lineUpPos(std::move(slots)) {}

    bool IsFull() const { return LineUpObjList.size() >= lineUpPos.size(); }
    int GetLineUpPeopleNum() const { return int(LineUpObjList.size()); }
    int GetMaxLineUpPeopleNum() const { return int(lineUpPos.size()); }

    bool TryReceivePeople(const Queued& obj);           // the newcomer walks in from the far end; false when it is full
    Queued TryReleaseOnePeople();                       // none when it is empty
    std::vector<Queued> TryReleaseTwoPeople();          // one when there is only one
    void Leave(const ILineUp& obj);                     // from any slot; does nothing for somebody who isn't in the queue

    // For somebody who is placed in a slot directly: nobody walks or moves up
    void AddObj(const Queued& obj) { LineUpObjList.push_back(obj); }
    void RemoveObj(const ILineUp& obj);

    Queued GetFirstObj() const { return LineUpObjList.empty() ? nullptr : LineUpObjList.front(); }
    Queued GetLastObj() const { return LineUpObjList.empty() ? nullptr : LineUpObjList.back(); }
    const std::vector<Queued>& GetAllObj() const { return LineUpObjList; }

    Vec2 GetLineUpPosByIndex(int index) const { return lineUpPos.at(size_t(index)); }
    Vec2 GetFirstPointPos() const { return lineUpPos.front(); }

private:
    Vec2 SlotAt(size_t index) const { return lineUpPos[std::min(index, lineUpPos.size() - 1)]; }
    void MoveUp(size_t from);

    std::vector<Vec2> lineUpPos;
    std::vector<Queued> LineUpObjList;
};
