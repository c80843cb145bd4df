/*
 * Builds the net of walk nodes from the map and finds ways through it. A request for a path first
 * tries the stored ways, joining three of them when the ends lie in different zones, and falls
 * back on a search. Ids are indices into `nodes` and run through all zones in the map's order, and
 * the stored ways use the same ids, so they have to be made anew when nodes are added or
 * reordered. The same search makes those stored ways and checks the map for faults.
 */
#include "walkers/WalkGraph.h"

#include "engine/Log.h"
#include "engine/Numbers.h"

#include <algorithm>
#include <functional>
#include <limits>
#include <stdexcept>

const WalkGraph& WalkGraph::Get()
{
    static const WalkGraph graph(
        ParkMap::Get().graph, FromJson<ZonePathData>(ParkMap::ReadFile("ZonePathData.json")).value_or(ZonePathData()));
    return graph;
}

WalkGraph::WalkGraph(const MapGraph& map, const ZonePathData& stored)
{
    for (const MapGraph::Zone& zone : map.zones)
        for (const MapNode& node : zone.nodes) {
            nodes.push_back({int(nodes.size()), node.name, zone.zone, node.position, node.isZoneOutNode, {}});
            if (node.isZoneOutNode)
                allZoneOutNodeDict[zone.zone].push_back(nodes.back().nodeId);
        }

    // Adds a neighbour once, even if several chains contain the same link.
    auto link = [this](int from, int to) {
        std::vector<int>& neighbours = nodes[from].connectNode;
        if (std::ranges::find(neighbours, to) == neighbours.end())
            neighbours.push_back(to);
    };
    // Needs all nodes in place, because names are looked up across zones and an unknown one
    // throws. A chain of a, b, c links a with b and b with c, both ways.
    for (const std::vector<std::string>& chain : map.links)
        for (size_t i = 1; i < chain.size(); i++) {
            int a = (*this)[chain[i - 1]].nodeId, b = (*this)[chain[i]].nodeId;
            link(a, b);
            link(b, a);
        }

    // Stored ways that don't fit this map are left out, and searched for instead.
    auto isLinked = [this](int from, int to) {
        // Only `from` needs a range check: an id that doesn't exist is in nobody's list of
        // neighbours.
        return from >= 0 && from < int(nodes.size()) && std::ranges::count(nodes[from].connectNode, to) > 0;
    };
    for (const auto& [key, way] : stored) {
        if (std::ranges::adjacent_find(way.path, std::not_fn(isLinked)) != way.path.end())
            continue;
        size_t comma = key.find(',');
        auto id = [](const std::string& text) { return int(ParseInteger(text).value_or(0)); };
        // The key "12,40" becomes the pair {12, 40}.
        pathDict[{id(key.substr(0, comma)), comma == key.npos ? 0 : id(key.substr(comma + 1))}] = way;
    }
}

const PathFindingNode& WalkGraph::operator[](const std::string& name) const
{
    // The first of several nodes with the same name wins; FindFaults relies on this to discover
    // the others.
    auto found = std::ranges::find(nodes, name, &PathFindingNode::name);
    if (found == nodes.end())
        throw std::runtime_error("the map has no walk node " + name);
    return *found;
}

// ---- finding a way

std::vector<int> WalkGraph::GetIds(const std::vector<std::string>& names) const
{
    std::vector<int> ids;
    for (const std::string& name : names)
        ids.push_back((*this)[name].nodeId);
    return ids;
}

PathData WalkGraph::FindPath(int start, int end) const
{
    // Inside a zone only ways to or from an exit are stored, so a way between two other nodes
    // usually ends up in the search.
    std::optional<PathAndDistance> way =
        nodes[start].zoneTag == nodes[end].zoneTag ? FindStored(start, end) : JoinStored(start, end);
    if (!way)
        way = Search(start, end);
    PathData result;
    result.nodeList = way ? way->path : std::vector{end};       // if there is no way, straight there
    for (int node : result.nodeList)
        result.pointList.push_back(nodes[node].position);
    return result;
}

PathData WalkGraph::FindPath(Vec2 start, int end) const
{
    PathData result = FindPath(FindClosestNodeByPos(start), end);
    // A path of a single node stays whole, so there is always somewhere to go.
    if (result.pointList.size() < 2)
        return result;
    Vec2 first = result.pointList[0], way = result.pointList[1] - first, gone = start - first;
    // Finds the point between the first two nodes that is closest to the start. With nodes at (0,
    // 0) and (4, 0) and a start at (1, .3), `along` is .25 and the distance .3, so the first node
    // is dropped and the walker doesn't turn back to it.
    float along = std::clamp(Dot(gone, way) / Dot(way, way), 0.f, 1.f);
    constexpr float Beside = .45f;
    if (Distance(gone, way * along) < Beside) {
        result.nodeList.erase(result.nodeList.begin());
        result.pointList.erase(result.pointList.begin());
    }
    return result;
}

// Gives back `startNode`, which is -1 by default, if no node qualifies, so callers that name a
// zone must be ready for -1.
int WalkGraph::FindClosestNodeByPos(Vec2 position, const std::string& zoneTag, int startNode) const
{
    int closest = startNode;
    float least = startNode < 0 ? std::numeric_limits<float>::max() : Distance(position, nodes[startNode].position);
    for (const PathFindingNode& node : nodes) {
        float distance = Distance(position, node.position);
        if (distance >= least || (!zoneTag.empty() && node.zoneTag != zoneTag))
            continue;
        least = distance;
        closest = node.nodeId;
    }
    return closest;
}

// A*. Of equally promising nodes, the one found first is tried first.
std::optional<PathAndDistance> WalkGraph::Search(int start, int end) const
{
    // `from` stays -1 until a node is reached. The start keeps -1 as well, but is done before its
    // neighbours are looked at, so it never gets back into the open list.
    struct Step { float way = std::numeric_limits<float>::max(); int from = -1; bool done = false; };
    std::vector<Step> steps(nodes.size());
    std::vector<int> open{start};
    auto distance = [this](int a, int b) { return Distance(nodes[a].position, nodes[b].position); };
    steps[start].way = 0;
    while (!open.empty()) {
        // The straight distance to the end is never longer than the way there, because links cost
        // their straight length. So a node that has been taken from the list already has its
        // shortest way.
        auto best = std::ranges::min_element(open, {}, [&](int node) { return steps[node].way + distance(node, end); });
        int node = *best;
        open.erase(best);
        // Ends when the end is taken, not when it is first reached, as a shorter way to it may
        // still turn up.
        if (node == end)
            break;
        steps[node].done = true;
        for (int next : nodes[node].connectNode) {
            float way = steps[node].way + distance(node, next);
            if (steps[next].done || way >= steps[next].way)
                continue;
            // Must come before the step is overwritten. A node that is already open stays in the
            // list once, and its better value is read from `steps`.
            if (steps[next].from < 0)
                open.push_back(next);
            steps[next] = {way, node};
        }
    }
    if (start != end && steps[end].from < 0)
        return std::nullopt;
    PathAndDistance result{{end}, steps[end].way};
    // Follows `from` back to the start: 7, 4, 1 is then reversed into 1, 4, 7.
    for (int node = end; node != start; result.path.push_back(node))
        node = steps[node].from;
    std::ranges::reverse(result.path);
    return result;
}

// ---- stored ways

std::optional<PathAndDistance> WalkGraph::FindStored(int start, int end) const
{
    // Ways from a node to itself are not made for storing. JoinStored needs this answer when the
    // start or the end is itself an exit.
    if (start == end)
        return PathAndDistance{{start}, 0};
    if (auto found = pathDict.find({start, end}); found != pathDict.end())
        return found->second;
    auto found = pathDict.find({end, start});
    if (found == pathDict.end())
        return std::nullopt;
    // Links go both ways and cost the same, so the distance holds for the reversed way too.
    PathAndDistance result = found->second;
    std::ranges::reverse(result.path);
    return result;
}

// The shortest way that leads to an exit of the first zone, on to an exit of the second, and from there to the end
std::optional<PathAndDistance> WalkGraph::JoinStored(int start, int end) const
{
    // A zone without exits gives an empty list, and then nothing can be joined.
    auto exits = [this](int node) {
        auto found = allZoneOutNodeDict.find(nodes[node].zoneTag);
        return found == allZoneOutNodeDict.end() ? std::vector<int>() : found->second;
    };
    std::optional<PathAndDistance> best;
    const std::vector<int> ends = exits(end);
    for (int out : exits(start)) {
        std::optional<PathAndDistance> toExit = FindStored(start, out);
        for (int in : ends) {
            auto between = toExit ? FindStored(out, in) : std::nullopt;
            auto fromExit = between ? FindStored(in, end) : std::nullopt;
            if (!fromExit)
                continue;
            // Only a strictly shorter way replaces the best one, so the earlier pair of exits wins
            // a tie.
            float distance = between->distance + toExit->distance + fromExit->distance;
            if (best && distance >= best->distance)
                continue;
            best = toExit;
            best->distance = distance;
            // Each part begins with the node that ended the one before, which is skipped: {3, 8},
            // {8, 20} and {20, 25} become {3, 8, 20, 25}.
            best->path.insert(best->path.end(), between->path.begin() + 1, between->path.end());
            best->path.insert(best->path.end(), fromExit->path.begin() + 1, fromExit->path.end());
        }
    }
    // Not fatal, since FindPath goes on to search.
    if (!best)
        LogWarning("no stored way from " + nodes[start].name + " to " + nodes[end].name);
    return best;
}

WalkGraph::ZonePathData WalkGraph::MakeZonePathData() const
{
    ZonePathData result;
    for (const PathFindingNode& from : nodes)
        for (const PathFindingNode& to : nodes) {
            bool isStored = from.isZoneOutNode && (to.isZoneOutNode || from.zoneTag == to.zoneTag);
            // Between two exits only the way from the lower id is kept. For exits 3 and 8 that is
            // "3,8", and FindStored reverses it for the way from 8 to 3.
            bool isStoredBackwards = to.isZoneOutNode && to.nodeId < from.nodeId;
            if (!isStored || isStoredBackwards || from.nodeId == to.nodeId)
                continue;
            // Pairs without a way between them are left out.
            if (auto way = Search(from.nodeId, to.nodeId))
                result.emplace_back(std::to_string(from.nodeId) + "," + std::to_string(to.nodeId), std::move(*way));
        }
    return result;
}

std::vector<std::string> WalkGraph::FindFaults() const
{
    std::vector<std::string> faults;
    for (const PathFindingNode& node : nodes) {
        if ((*this)[node.name].nodeId != node.nodeId)
            faults.push_back("two nodes are called " + node.name);
        // One start is enough: links go both ways, so if node 0 reaches every node, they all reach
        // each other.
        if (!Search(0, node.nodeId))
            faults.push_back("there is no way to " + node.name);
        for (int next : node.connectNode) {
            const PathFindingNode& other = nodes[next];
            if (next == node.nodeId)
                faults.push_back(node.name + " is linked to itself");
            if (std::ranges::find(other.connectNode, node.nodeId) == other.connectNode.end())
                faults.push_back("the link from " + node.name + " to " + other.name + " goes one way only");
            // JoinStored changes zones only between marked exits. The node on the other side is
            // checked in its own turn.
            if (other.zoneTag != node.zoneTag && !node.isZoneOutNode)
                faults.push_back(node.name + " leads to another zone and must be marked as an exit");
        }
    }
    return faults;
}

// ---- what the map names

int NodeOf(const std::string& zone, const std::string& name)
{
    // Throws if the map names a node that doesn't exist.
    return WalkGraph::Get()[ParkMap::Get().Place<std::string>(zone, name)].nodeId;
}

std::vector<int> NodesOf(const std::string& zone, const std::string& name)
{
    return WalkGraph::Get().GetIds(ParkMap::Get().Place<std::vector<std::string>>(zone, name));
}

std::vector<DeviceNode> DeviceNodesOf(const std::string& zone, const std::string& name)
{
    std::vector<DeviceNode> nodes;
    // The devices come in the order of their keys as text, and a key that doesn't begin with a
    // number throws.
    for (auto& [device, node] : ParkMap::Get().Place<std::map<std::string, std::string>>(zone, name))
        nodes.push_back({parkObjIdEnum(std::stoi(device)), WalkGraph::Get()[node].nodeId});
    return nodes;
}
