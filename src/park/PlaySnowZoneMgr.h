#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "park/ServiceLine.h"
#include "park/ServicePlaces.h"
#include "walkers/Headcount.h"

#include <functional>

// A queue in front of an area with limited room. Once a second the first guest is let in if there is room, and counts
// as inside for as long as it keeps its reply.
class GuardedArea final : public Owner
{
public:
    GuardedArea(const std::string& name, std::function<int()> capacity);    // `name`: prefix of its places on the map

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

    // The tubes. A guest who has slid down pays, and hands the tube back.
    struct SkiRing
    {
        Node* node;
        Vec2 startSkiPosition;
        int walkNode;                                   // beside the tube
    };
    std::vector<SkiRing> rings;
    Places ringPlaces;
    Routine Ski(int ring);                              // ends when the tube is at the end of its lane
    Routine PullBack(Spot ring, ServeReply place);      // back at its start the tube is free, and the next guest is let in
};
