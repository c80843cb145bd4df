#pragma once

#include "engine/Geometry.h"
#include "engine/Record.h"

#include <map>
#include <string>
#include <vector>

// assets/park/map.json as it is written; its members are explained in tools/map/README.md.

// A point, written as [x, y].
struct MapPoint : Vec2
{
    void ReadJson(const JsonNode& node);
};

struct MapQueue
{
    MapPoint front, step;
    int count = 0;

    Vec2 At(int place) const { return front + step * float(place); }
    void Members(auto& record)
    {
        record("front", front);
        record("step", step);
        record("count", count);
    }
};

// The ground's own axes: u to the lower right, v to the lower left.
inline Vec2 FromSteps(float u, float v) { return {u - v, -(u + v) / 2}; }

// Something that stands in the park. Buildings and devices have the id of their tables.
struct MapThing
{
    int object = 0, part = 0, look = 1, order = 0;
    std::string drawing, group, zone, tag, layer = "Game";
    float x = 0, y = 0, scale = 1;
    bool mirrored = false;

    void Members(auto& record)
    {
        record("object", object);
        record("part", part);
        record("look", look);
        record("drawing", drawing);
        record("group", group);
        record("zone", zone);
        record("x", x);
        record("y", y);
        record("scale", scale);
        record("mirrored", mirrored);
        record("layer", layer);
        record("order", order);
        record("tag", tag);
    }
};

struct MapFence
{
    std::string drawing = "fence", zone;
    MapPoint u, v;                                      // from and to

    void Members(auto& record)
    {
        record("drawing", drawing);
        record("zone", zone);
        record("u", u);
        record("v", v);
    }
};

// The place of a closed zone: a sign, and the floor or piste that is fenced off around it
struct MapLot
{
    std::string zone, floor, drawing;                   // `drawing`: what stands on it while it is closed
    std::vector<MapPoint> rails;                        // from, to, from, to: where they bar a building without a floor
    float x = 0, y = 0;
    int order = 0;                                      // added to the drawing order, as for all things

    void Members(auto& record)
    {
        record("zone", zone);
        record("floor", floor);
        record("drawing", drawing);
        record("rails", rails);
        record("x", x);
        record("y", y);
        record("order", order);
    }
};

struct MapFloor                                         // a rectangle along u and v
{
    std::string name;
    MapPoint u, v;

    void Members(auto& record)
    {
        record("name", name);
        record("u", u);
        record("v", v);
    }
};

struct MapFootprint                                     // half its size along u and v, and its middle from the foot
{
    MapPoint half, at;
    float height = 0;

    void Members(auto& record)
    {
        record("half", half);
        record("at", at);
        record("height", height);
    }
};

struct MapRun
{
    std::string clip, kind;
    std::vector<MapPoint> points;

    void Members(auto& record)
    {
        record("clip", clip);
        record("kind", kind);
        record("points", points);
    }
};

struct MapMark                                          // at a point of the run, or some seconds before its end
{
    std::string name;
    int point = -1;
    float beforeEnd = 0;

    void Members(auto& record)
    {
        record("name", name);
        record("point", point);
        record("beforeEnd", beforeEnd);
    }
};

struct MapRuns
{
    float speed = 2.2f;
    std::map<std::string, std::vector<MapMark>> marks;  // by kind of run
    std::vector<MapRun> clips;

    void Members(auto& record)
    {
        record("speed", speed);
        record("marks", marks);
        record("clips", clips);
    }
};

struct MapNode                                          // written as [name, x, y] or [name, x, y, "out"]
{
    std::string name;
    Vec2 position;
    bool isZoneOutNode = false;

    void ReadJson(const JsonNode& node);
};

struct MapGraph
{
    struct Zone
    {
        std::string zone;
        std::vector<MapNode> nodes;

        void Members(auto& record)
        {
            record("zone", zone);
            record("nodes", nodes);
        }
    };

    std::vector<Zone> zones;
    std::vector<std::vector<std::string>> links;        // chains of neighbours, both ways

    void Members(auto& record)
    {
        record("zones", zones);
        record("links", links);
    }
};

struct MapFocus
{
    int id = 0;
    MapPoint at, offset;
    std::string level;

    void Members(auto& record)
    {
        record("id", id);
        record("at", at);
        record("offset", offset);
        record("level", level);
    }
};

struct MapView                                          // for a thing whose window covers the lower half of the screen
{
    float below = 0;                                    // how much lower than usual the view is centred
    std::string level;

    void Members(auto& record)
    {
        record("below", below);
        record("level", level);
    }
};

struct MapDecoration : MapThing                         // stands there from one level of a theme on, until another one
{
    int stage = 0, level = 0, untilStage = 99, untilLevel = 0;

    void Members(auto& record)
    {
        MapThing::Members(record);
        record("stage", stage);
        record("level", level);
        record("untilStage", untilStage);
        record("untilLevel", untilLevel);
    }
};

struct MapCamera
{
    MapPoint start;
    MapFocus other;                                     // for all that have no entry of their own
    std::vector<MapFocus> focus;
    std::map<std::string, MapView> materials;

    void Members(auto& record)
    {
        record("start", start);
        record("other", other);
        record("focus", focus);
        record("materials", materials);
    }
};

class ParkMap
{
public:
    static const ParkMap& Get();                        // read when first asked for
    static void SetFolder(const std::string& folder);
    static std::string ReadFile(const std::string& name);      // a file beside the map; throws when it is missing

    std::vector<MapThing> objects, scenery;             // what the game can change, and what always stands there
    std::vector<MapFence> fences;
    std::vector<MapLot> locked;
    std::vector<MapFloor> floors;
    std::map<std::string, MapFootprint> footprints;     // by drawing, or by "drawing.group"
    std::map<std::string, std::vector<MapPoint>> snow;  // outlines of pistes and tube lanes
    std::vector<std::string> ground;                    // drawings of its pieces
    std::map<std::string, MapPoint> perches;            // where birds sit, from the foot of what they sit on
    MapGraph graph;
    MapRuns runs;
    std::map<std::string, std::vector<MapDecoration>> seasons;          // by theme
    MapCamera camera;

    // A point, queue or list that a zone of the park asks for by name: Place<MapQueue>("SkiHighZone", "queue")
    template <class T>
    T Place(const std::string& zone, const std::string& name) const
    {
        T result{};
        FindPlace(zone, name).Get(result);
        return result;
    }

    const MapThing* FindObject(int id, int part = 0) const;             // a building or device; none when it has no place
    std::vector<Vec2> GetOutline(const std::string& floor) const;       // corners of a floor or piste

    void Members(auto& record)
    {
        record("objects", objects);
        record("scenery", scenery);
        record("fences", fences);
        record("locked", locked);
        record("floors", floors);
        record("footprints", footprints);
        record("snow", snow);
        record("perches", perches);
        record("graph", graph);
        record("runs", runs);
        record("seasons", seasons);
        record("camera", camera);
    }

private:
    JsonNode FindPlace(const std::string& zone, const std::string& name) const;

    std::shared_ptr<JsonText> text;
};
