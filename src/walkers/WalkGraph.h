#pragma once

#include "core/ParkIds.h"
#include "walkers/ParkMap.h"

#include <map>
#include <optional>
#include <string>
#include <utility>
#include <vector>

// A place in the park that walkers pass. Its id is its index in the map's list of nodes.
struct PathFindingNode
{
    int nodeId = 0;
    std::string name, zoneTag;
    Vec2 position;
    bool isZoneOutNode = false;                         // the zone may be left here
    std::vector<int> connectNode;                       // neighbours
};

// A way to walk: the nodes it passes, and the points, to which callers may add their own.
struct PathData
{
    std::vector<int> nodeList;
    std::vector<Vec2> pointList;
};

struct PathAndDistance
{
    std::vector<int> path;                              // node ids, both ends included
    float distance = 0;

    void Members(auto& record)
    {
        record("path", path);
        record("distance", distance);
    }
};

// Where people can walk, and the shortest ways there.
//
// Ways that leave a zone, enter one or lead from one to another are stored beside the map, so that they need no search:
// from every exit to all nodes of its zone and to all other exits, under "from,to". `tools/paths` updates them.
class WalkGraph
{
public:
    using ZonePathData = std::vector<std::pair<std::string, PathAndDistance>>;

    static const WalkGraph& Get();                      // of the park, read when first asked for

    explicit WalkGraph(const MapGraph& map, const ZonePathData& stored = {});

    const std::vector<PathFindingNode>& GetNodes() const { return nodes; }
    const PathFindingNode& operator[](const std::string& name) const;
    std::vector<int> GetIds(const std::vector<std::string>& names) const;
    Vec2 GetPosition(int node) const { return nodes[size_t(node)].position; }

    // From a position the path begins with the closest node, unless the position is on the way to the next one.
    PathData FindPath(int start, int end) const;
    PathData FindPath(Vec2 start, int end) const;

    // Of the nodes in a zone, or of all. `startNode`, if given, is always a candidate and wins a tie, as does the
    // earlier of two nodes.
    int FindClosestNodeByPos(Vec2 position, const std::string& zoneTag = "", int startNode = -1) const;

    std::optional<PathAndDistance> Search(int start, int end) const;
    std::optional<PathAndDistance> FindStored(int start, int end) const;    // in either direction

    ZonePathData MakeZonePathData() const;
    std::vector<std::string> FindFaults() const;        // what is wrong with the map, in words

private:
    std::optional<PathAndDistance> JoinStored(int start, int end) const;

    std::vector<PathFindingNode> nodes;
    std::map<std::string, std::vector<int>> allZoneOutNodeDict;
    std::map<std::pair<int, int>, PathAndDistance> pathDict;
};

// What the map names under `places`: a walk node, a list of them, or those of devices, written as {"34080": "stall1"}.
struct DeviceNode
{
    parkObjIdEnum device;
    int node;
};
int NodeOf(const std::string& zone, const std::string& name);
std::vector<int> NodesOf(const std::string& zone, const std::string& name);
std::vector<DeviceNode> DeviceNodesOf(const std::string& zone, const std::string& name);
