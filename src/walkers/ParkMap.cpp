/*
 * Loads the park's JSON files into one constant map and answers lookups in it. SetFolder has to
 * come before the first Get, which reads everything once; a later folder changes only what
 * ReadFile opens. Records fill themselves through Members or ReadJson, while named places stay in
 * the JSON text until FindPlace is asked for one.
 */
#include "walkers/ParkMap.h"

#include "core/ConfigTable.h"
#include "engine/Files.h"

#include <stdexcept>

namespace {

std::string folder;

struct Planted
{
    std::vector<MapThing> scenery;
    void Members(auto& record) { record("scenery", scenery); }
};

struct Ground
{
    struct Piece
    {
        std::string drawing;
        void Members(auto& record) { record("drawing", drawing); }
    };
    std::vector<Piece> pieces;
    void Members(auto& record) { record("pieces", pieces); }
};

// These files are edited by hand, so errors say where they are.
template <class T>
T Read(const char* name)
{
    try {
        return FromJsonOrThrow<T>(ParkMap::ReadFile(name)).value();
    } catch (const std::exception& reason) {
        throw std::runtime_error(folder + "/" + name + ": " + reason.what());
    }
}

}

void MapPoint::ReadJson(const JsonNode& node)
{
    node[0].Get(x);
    node[1].Get(y);
}

void MapNode::ReadJson(const JsonNode& node)
{
    node[0].Get(name);
    node[1].Get(position.x);
    node[2].Get(position.y);
    // A fourth element marks the node whatever it says; only the number of elements is checked.
    isZoneOutNode = node.Size() > 3;
}

void ParkMap::SetFolder(const std::string& newFolder)
{
    folder = newFolder;
}

std::string ParkMap::ReadFile(const std::string& name)
{
    std::string text = Files::ReadAsset(folder + "/" + name);
    // An empty file counts as missing too.
    if (text.empty())
        throw std::runtime_error("the park's " + name + " is missing in " + folder);
    return text;
}

const ParkMap& ParkMap::Get()
{
    // If reading throws, the map stays unbuilt and the next call tries again.
    static const ParkMap map = [] {
        ParkMap result = Read<ParkMap>("map.json");
        // Kept beside the records because Members doesn't cover "places", whose type is known only
        // to the caller of Place.
        result.text = std::make_shared<JsonText>(ReadFile("map.json"));
        const Ground ground = Read<Ground>("ground.json");
        for (const Ground::Piece& piece : ground.pieces)
            result.ground.push_back(piece.drawing);
        auto planted = Read<Planted>("scenery.json").scenery;
        // Added behind the scenery that map.json itself lists.
        result.scenery.insert(result.scenery.end(), planted.begin(), planted.end());
        return result;
    }();
    return map;
}

const MapThing* ParkMap::FindObject(int id, int part) const
{
    return First(objects, &MapThing::object, id, &MapThing::part, part);
}

std::vector<Vec2> ParkMap::GetOutline(const std::string& name) const
{
    // Snow comes first, so it wins over a floor of the same name. For a floor, x and y of u and v
    // are from and to: u [0, 4] and v [0, 2] give (0, 0), (4, -2), (2, -3), (-2, -1). An unknown
    // name gives an empty outline.
    if (auto outline = snow.find(name); outline != snow.end())
        return {outline->second.begin(), outline->second.end()};
    for (const MapFloor& floor : floors)
        if (floor.name == name)
            return {FromSteps(floor.u.x, floor.v.x), FromSteps(floor.u.y, floor.v.x),
                    FromSteps(floor.u.y, floor.v.y), FromSteps(floor.u.x, floor.v.y)};
    return {};
}

JsonNode ParkMap::FindPlace(const std::string& zone, const std::string& name) const
{
    auto places = text->Root().Find("places");
    auto found = places ? places->Find(zone.c_str()) : std::nullopt;
    // A missing step stays empty up to the one check below, so a wrong zone and a wrong name throw
    // the same error.
    found = found ? found->Find(name.c_str()) : std::nullopt;
    if (!found)
        throw std::runtime_error("the map has no place " + zone + "." + name);
    return *found;
}
