/*
 * Keeps waiting guests in step with a fixed row of slots: the guest at index i of LineUpObjList
 * belongs in slot i, so whoever is taken out of the row leaves a gap that MoveUp closes.
 */
#include "park/CommonObjLineUpMgr.h"

#include <algorithm>

bool CommonObjLineUpMgr::TryReceivePeople(const Queued& obj)
{
    if (IsFull())
        return false;
    // The path runs from the last slot to the first free one: with 5 slots and 2 guests waiting it
    // is 4, 3, 2.
    std::vector<Vec2> way(lineUpPos.rbegin(), lineUpPos.rend() - std::ptrdiff_t(LineUpObjList.size()));
    LineUpObjList.push_back(obj);
    obj->LineUpMoveToPos(way);
    return true;
}

Queued CommonObjLineUpMgr::TryReleaseOnePeople()
{
    if (LineUpObjList.empty())
        return nullptr;
    Queued first = LineUpObjList.front();
    LineUpObjList.erase(LineUpObjList.begin());
    MoveUp(0);
    return first;
}

std::vector<Queued> CommonObjLineUpMgr::TryReleaseTwoPeople()
{
    auto end = LineUpObjList.begin() + std::ptrdiff_t(std::min<size_t>(2, LineUpObjList.size()));
    std::vector<Queued> released(LineUpObjList.begin(), end);
    LineUpObjList.erase(LineUpObjList.begin(), end);
    MoveUp(0);
    return released;
}

void CommonObjLineUpMgr::Leave(const ILineUp& obj)
{
    auto found = std::ranges::find(LineUpObjList, &obj, &Queued::get);
    if (found == LineUpObjList.end())
        return;
    // Taken before erasing, which makes the iterator invalid. Afterwards the same index is the
    // guest behind.
    size_t index = size_t(found - LineUpObjList.begin());
    LineUpObjList.erase(found);
    MoveUp(index);
}

void CommonObjLineUpMgr::RemoveObj(const ILineUp& obj)
{
    std::erase_if(LineUpObjList, [&obj](const Queued& each) { return each.get() == &obj; });
}

void CommonObjLineUpMgr::MoveUp(size_t from)
{
    std::vector<Queued> waiting = LineUpObjList;        // a copy: a guest who moves up may make another one leave
    for (size_t i = from; i < waiting.size(); i++)
        waiting[i]->LineUpMoveToPos({SlotAt(i + 1), SlotAt(i)});
}
