// paths PARK: checks the walk graph of the map in the folder PARK and writes its stored ways beside it.

#include "walkers/WalkGraph.h"

#include <cstdio>
#include <fstream>

int main(int count, char** words)
{
    if (count != 2) {
        puts("usage: paths assets/park");
        return 2;
    }
    ParkMap::SetFolder(words[1]);
    const WalkGraph graph(ParkMap::Get().graph);
    const std::vector<std::string> faults = graph.FindFaults();
    for (const std::string& fault : faults)
        fprintf(stderr, "%s\n", fault.c_str());
    if (!faults.empty())
        return 1;

    struct Zone { int nodes = 0, exits = 0; };
    std::map<std::string, Zone> zones;
    for (const PathFindingNode& node : graph.GetNodes()) {
        zones[node.zoneTag].nodes++;
        zones[node.zoneTag].exits += node.isZoneOutNode;
    }
    for (const auto& [tag, zone] : zones)
        printf("%-18s %3d nodes, %2d exits, %3d ways inside\n", tag.c_str(), zone.nodes, zone.exits,
               zone.exits * (zone.nodes - 1));

    WalkGraph::ZonePathData ways = graph.MakeZonePathData();
    std::ofstream file(std::string(words[1]) + "/ZonePathData.json", std::ios::binary);
    file << ToJson(ways);
    if (!file.flush()) {
        fprintf(stderr, "can't write ZonePathData.json in %s\n", words[1]);
        return 1;
    }
    printf("%zu ways between %zu nodes\n", ways.size(), graph.GetNodes().size());
}
