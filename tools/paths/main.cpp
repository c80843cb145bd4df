// paths PARK: checks the walk graph of the map in the folder PARK and writes its stored ways beside it.

#include "walkers/WalkGraph.h"

#include <cstdio>
#include <fstream>

namespace {

// In the order in which guests come to them
const char* const Zones[] = {"TicketOffice", "Lease", "DressEnter", "DressLeave", "PlayZone", "FoodZone", "BusinessZone",
                             "SnowSculptureZone", "SkiLow", "PlaySnowZone"};

// Counts the ways by formula from nodes and exits, without searching the graph, and prints them by
// zone and in total.
void PrintSums(const WalkGraph& graph)
{
    struct Sum { int nodes = 0, exits = 0, inside = 0; };
    std::map<std::string, Sum> zones;
    // Creates every entry beforehand, so that a zone without nodes is printed with zeros and the
    // search below can tell an unknown tag.
    for (const char* zone : Zones)
        zones[zone];
    Sum all;
    for (const PathFindingNode& node : graph.GetNodes()) {
        auto zone = zones.find(node.zoneTag);
        if (zone == zones.end()) {
            fprintf(stderr, "warning: %s lies outside all zones\n", node.name.c_str());
            continue;
        }
        zone->second.nodes++;
        zone->second.exits += node.isZoneOutNode;
        // The exits are summed here already, because the second loop needs their full total from
        // its first zone on.
        all.exits += node.isZoneOutNode;
    }
    int between = 0;
    for (const char* tag : Zones) {
        Sum& zone = zones[tag];
        // From each exit to every other node of its zone: 2 exits among 5 nodes make 2 * 4 = 8.
        zone.inside = zone.exits * (zone.nodes - 1);
        printf("%-18s %3d nodes, %2d exits, %4d ways inside\n", tag, zone.nodes, zone.exits, zone.inside);
        all.nodes += zone.nodes;
        all.inside += zone.inside;
        // Each pair of exits counts once for either direction: zones with 2 and 3 exits give 2 * 3
        // + 3 * 2 = 12.
        between += zone.exits * (all.exits - zone.exits);
    }
    printf("%-18s %3d nodes, %2d exits, %4d ways inside\n", "all zones", all.nodes, all.exits, all.inside);
    printf("%d ways from exit to exit between zones, %d ways altogether\n", between, all.inside + between);
}

}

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
    // Stops before the file is opened, so a faulty graph leaves the stored ways as they were.
    if (!faults.empty())
        return 1;

    PrintSums(graph);
    WalkGraph::ZonePathData ways = graph.MakeZonePathData();
    std::ofstream file(std::string(words[1]) + "/ZonePathData.json", std::ios::binary);
    file << ToJson(ways);
    // Flushing brings out errors that would otherwise stay in the buffer; a file that couldn't be
    // opened ends here too.
    if (!file.flush()) {
        fprintf(stderr, "can't write ZonePathData.json in %s\n", words[1]);
        return 1;
    }
    printf("%zu of them are stored: one for both directions\n", ways.size());
}
