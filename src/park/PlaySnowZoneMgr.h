#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "park/ServiceLine.h"
#include "park/ServicePlaces.h"
#include "walkers/Headcount.h"

#include <functional>

// A queue before an area that holds only so many guests. Once a second the first of them is let in if there is room; it
// counts as inside for as long as it keeps its reply.
class GuardedArea final : public Owner
{
public:
    GuardedArea(const std::string& name, std::function<int()> capacity);    // as the map calls its places

    int CountInside() const { return guests.Get(); }

    CommonObjLineUpMgr queue;
    int queueEnterNode, leaveNode;
    Vec2 enterInsidePoint;

private:
    void ReleaseGuestIfNotFull();

    std::function<int()> capacity;
    Headcount guests;
};

// The snow playground: rides for one guest each, and tubes that slide down a lane each.
class PlaySnowZoneMgr final : public Component
{
public:
    static inline PlaySnowZoneMgr* instance = nullptr;

    PlaySnowZoneMgr();
    ~PlaySnowZoneMgr() override { instance = nullptr; }

    GuardedArea easyPlay, skiRing;
    ServicePlaces rides;                                // rocking horses, slide and swing

    // The tubes. Whoever has slid down pays, and hands it back.
    struct SkiRing
    {
        Node* node;
        Vec2 startSkiPosition;
        int walkNode;                                   // beside it
    };
    std::vector<SkiRing> rings;
    Places ringPlaces;
    Routine Ski(int ring);                              // over at the end of its lane
    Routine PullBack(Spot ring, ServeReply place);      // back at its start it is free again, and the next guest is let in
};
