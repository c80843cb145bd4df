#include "park/ParkObject.h"

#include "core/Layers.h"
#include "engine/Art.h"
#include "engine/Figure.h"
#include "engine/Image.h"

#include <algorithm>
#include <cmath>

namespace {

// What is not simply the drawing "<series>_<look>".
struct Series
{
    const char *name, *locked;                          // drawing of the locked look, if it has a name of its own
    struct Staff { const char *skeleton, *skin, *animation; Vec2 at; };
    std::vector<Staff> staff;                           // between the groups "bottom" and "top"
};

const std::vector<Series> AllSeries = {
    {"gate", "lockGateMachine", {}},
    {"vending", "vending_machine0", {}},
    {"tube", "lockedSkiRing", {}},
    {"food_burger", "", {{"waiter", "staff", "stand", {-.72f, -.06f}}}},
    {"food_ramen", "", {{"waiter", "staff", "stand", {-.72f, -.06f}}}},
    {"food_drink", "", {{"waiter", "staff", "stand", {-.72f, -.06f}}}},
    {"food_dessert", "", {{"waiter", "staff", "stand", {-.72f, -.06f}}}},
    {"cable_house", "", {{"waiter", "waiterBoy", "stand", {-1.17f, .13f}}, {"waiter", "waiterGirl", "stand", {-.33f, -.28f}}}},
    {"art_house", "", {{"waiter", "waiterGirl", "stand", {-.75f, -.08f}}}},
    {"rest_house", "", {{"waiter", "waiterBoy", "stand", {-.75f, -.08f}}}},
    {"mascot", "", {{"mascot", "mascot", "1", {}}}},
    {"horse", "", {{"horse_bottom", "horse_1", "stop", {}}, {"horse_top", "horse_1", "stop", {}}}},
};

std::string DrawingOf(const MapThing& thing, const Series* series, int look)
{
    if (look == 0 && series && *series->locked)
        return std::string("park/") + series->locked;
    std::string named = "park/" + thing.drawing + "_" + std::to_string(look);
    return Art::instance->Has(named) ? named : "park/" + thing.drawing;
}

}

void ParkObject::Woken()
{
    Node& node = GetNode();
    node.position = {thing.x, thing.y};
    node.scale = {thing.mirrored ? -thing.scale : thing.scale, thing.scale};
    node.sorting = On(FromName<Layer>(thing.layer).value_or(Layer::Game), OrderAt(thing.y) + thing.order);
    node.tag = thing.tag;
    node.reach = 9;
    Build();
}

void ParkObject::SetLook(int newLook)
{
    if (look == newLook)
        return;
    look = newLook;
    for (auto& child : GetNode().GetChildren())
        child->Destroy();
    Build();
}

void ParkObject::Build()
{
    figures.clear();
    auto series = std::ranges::find_if(AllSeries, [&](auto& each) { return thing.drawing == each.name; });
    const Series* own = series == AllSeries.end() ? nullptr : &*series;
    std::string drawing = DrawingOf(thing, own, look);
    auto add = [&](const std::string& name) { GetNode().AddChild(name).Add<Sprite>(name); };
    if (!thing.group.empty()) {
        add(drawing + "#" + thing.group);
        return;
    }
    if (!own || own->staff.empty() || look == 0) {
        add(drawing);
        return;
    }
    bool drawn = Art::instance->Has(drawing);
    if (drawn)
        add(drawing + "#bottom");
    for (const Series::Staff& staff : own->staff) {
        std::string skin = staff.skin;
        if (thing.drawing == "horse")
            skin = "horse_" + std::to_string(1 + thing.part);
        Node& node = GetNode().AddChild(skin);
        node.position = staff.at;
        Figure& figure = node.Add<Figure>(staff.skeleton, skin);
        figure.Play(staff.animation);
        figures.push_back(&figure);
    }
    if (drawn)
        add(drawing + "#top");
}

namespace {

// A row of pieces one step long, from the lower to the higher end.
void AddFence(Node& park, const MapFence& fence)
{
    bool alongU = fence.u.y > fence.u.x;
    Vec2 range = alongU ? fence.u : fence.v;
    for (int i = 0; i < int(std::lround(range.y - range.x)); i++) {
        float u = fence.u.x + (alongU ? float(i) : 0), v = fence.v.x + (alongU ? 0 : float(i));
        MapThing piece;
        piece.drawing = fence.drawing + (alongU ? "_u" : "_v");
        piece.x = u - v;
        piece.y = -(u + v) / 2;
        park.AddChild(piece.drawing).Add<ParkObject>(piece);
    }
}

// They stand apart from the table, so that guests sit between the two.
void AddChairs(Node& park, const MapThing& table)
{
    for (Vec2 place : ParkMap::Get().Place<std::vector<MapPoint>>("FoodZone", "chairs")) {
        MapThing chair;
        chair.drawing = "chair";
        chair.x = table.x + place.x;
        chair.y = table.y + place.y;
        chair.order = -1;
        park.AddChild(chair.drawing).Add<ParkObject>(chair);
    }
}

}

void BuildPark(Node& park)
{
    const ParkMap& map = ParkMap::Get();
    Node& ground = park.AddChild("Ground");
    ground.sorting = On(Layer::GameSceneBottom, -100000);
    for (const std::string& piece : map.ground)         // their drawings know their places
        ground.AddChild(piece).Add<Sprite>("ground/" + piece);
    Node& things = park.AddChild("Scenery");
    for (const MapFence& fence : map.fences)
        AddFence(things, fence);
    for (const MapThing& thing : map.scenery)
        things.AddChild(thing.drawing).Add<ParkObject>(thing);
    Node& objects = park.AddChild("Objects");
    for (const MapThing& thing : map.objects) {
        objects.AddChild(thing.drawing).Add<ParkObject>(thing);
        if (thing.drawing == "table")
            AddChairs(objects, thing);
    }
}
