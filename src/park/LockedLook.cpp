/*
 * Builds the look of closed zones out of what the map says about their lots. At program start a
 * builder is registered with Assets for each key; when it runs, MakeLockedLook adds one node and
 * FillLot furnishes it for each lot of that zone. Rails made on the way are collected in the
 * LockedLook, so that PlayEffect can later move them all together.
 */
#include "park/LockedLook.h"

#include "core/Layers.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Assets.h"
#include "engine/Figure.h"
#include "engine/Touchable.h"
#include "park/Knock.h"
#include "park/ParkObject.h"
#include "walkers/ParkMap.h"

#include <algorithm>
#include <cmath>

namespace {

// The thing is filled in before the ParkObject is added, because ParkObject::Woken takes place,
// scale and sorting from it. `at` is relative to the parent.
void AddThing(Node& parent, const std::string& drawing, Vec2 at, int look = 1, float scale = 1, int order = 0)
{
    MapThing thing;
    thing.drawing = drawing;
    thing.look = look;
    thing.scale = scale;
    thing.order = order;
    // Snow lies on the ground layer, beneath crates, signs and rails.
    if (drawing.starts_with("snow_cover"))
        thing.layer = "GameSceneBottom";
    thing.x = at.x;
    thing.y = at.y;
    parent.AddChild(drawing).Add<ParkObject>(thing);
}

// A house on the edge of a lot takes the place of its rails.
bool HasHouse(Vec2 at)
{
    return std::ranges::any_of(ParkMap::Get().objects, [at](const MapThing& thing) {
        Vec2 way = at - Vec2{thing.x, thing.y};
        // The area round a house is a diamond twice as wide as high. A rail 2 to the side and .5
        // above gives 1 + .5 = 1.5, which is under 1.6, so it is left out.
        return thing.drawing.ends_with("_house") && std::abs(way.x) / 2 + std::abs(way.y) < 1.6f;
    });
}

// Rails one step long from point to point, along u or v.
void AddRails(LockedLook& look, Vec2 from, Vec2 to, int order = 0)
{
    Vec2 way = to - from;
    // Counts by the width alone, one rail per unit, and at least one, which also avoids a division
    // by zero below.
    int count = std::max(1, int(std::lround(std::abs(way.x))));
    for (int i = 0; i < count; i++) {
        // Each rail stands in the middle of its step: a way 3 units wide gets rails at .5, 1.5 and
        // 2.5.
        Vec2 at = from + way * ((float(i) + .5f) / float(count));
        if (HasHouse(at))
            continue;
        Node& node = look.GetNode().AddChild("rail");
        node.position = at;
        node.sorting = On(Layer::Game, OrderAt(node.position.y) + order);
        node.reach = 1.5f;
        // The two drawings slope in opposite directions; the sign of the product tells them apart
        // whichever end the way starts from.
        look.rails.push_back(&node.Add<Figure>("guardrail", way.x * way.y < 0 ? "guardrail_u" : "guardrail_v"));
    }
}

// What lies about on a closed lot; `u` and `v` are shares of the length of its sides.
constexpr struct { const char* drawing; float u, v; bool isSnow = false; } Clutter[] = {
    {"snow_cover_3", .28f, .3f, true}, {"snow_cover_2", .74f, .26f, true}, {"snow_cover_3", .7f, .72f, true},
    {"snow_cover_2", .25f, .75f, true}, {"snow_cover_1", .5f, .5f, true},
    {"crate_pile", .82f, .24f}, {"rock_1", .2f, .74f}, {"logs_1", .77f, .78f}, {"sled", .25f, .24f}};

// Says nothing for the order office, which isn't an area and answers taps itself.
void TellWhatOpens(const std::string& zone)
{
    auto id = FromName<parkObjIdEnum>(zone).value_or(parkObjIdEnum::None);
    if (const ZoneConfig* config = ZoneConfigMgr::instance->GetZoneConfigById(id))
        SayWhatOpens(*config);
}

// A lot takes one of three forms: with rails of its own it gets just those and a sign; without an
// outline it is an entrance; otherwise it is a floor to be fenced in and covered.
void FillLot(LockedLook& look, const MapLot& lot)
{
    Node& node = look.GetNode();
    Vec2 sign{lot.x, lot.y};
    AddThing(node, "locked_lot_" + lot.zone, sign, 1, 1, lot.order);
    // The points come in pairs, 0 to 1, 2 to 3 and so on, with no rail between pairs; an odd last
    // point is ignored.
    for (size_t i = 1; i < lot.rails.size(); i += 2)
        AddRails(look, lot.rails[i - 1], lot.rails[i], lot.order);
    if (!lot.rails.empty())                             // its building stands there already, and answers taps
        return;
    std::vector<Vec2> corners = ParkMap::Get().GetOutline(lot.floor);
    // Holds its own copy of the zone's name, as it runs on taps long after this function has
    // returned.
    auto tell = [zone = lot.zone] { TellWhatOpens(zone); };
    Node& padlock = node.AddChild("padlock");
    padlock.position = sign;
    padlock.sorting = On(Layer::Game, OrderAt(sign.y));
    padlock.Add<TapArea>(Box{{-1.1f, -.3f}, {1.1f, 2}}).click.Add(look, tell);
    if (!corners.empty())
        node.AddChild("snow").Add<TapArea>(corners).click.Add(look, tell);
    if (corners.empty()) {                              // an entrance, barred on both sides of the sign
        // Leaves 1.8 steps free in the middle for the sign.
        AddRails(look, sign + FromSteps(-2.9f, 0), sign + FromSteps(-.9f, 0));
        AddRails(look, sign + FromSteps(.9f, 0), sign + FromSteps(2.9f, 0));
        return;
    }
    // From here on the outline must have four corners in order round the lot, so that 0 and 2 lie
    // opposite each other.
    Vec2 middle = (corners[0] + corners[2]) / 2;
    // Drawn in by 6 percent towards the middle, so the fence stands just inside the floor's edge;
    // the remainder closes the ring from corner 3 to corner 0.
    for (size_t i = 0; i < 4; i++)
        AddRails(look, Lerp(corners[i], middle, .06f), Lerp(corners[(i + 1) % 4], middle, .06f));
    if (!lot.drawing.empty())
        AddThing(node, lot.drawing, middle, 0);
    Vec2 u = corners[1] - corners[0], v = corners[3] - corners[0];
    // The shorter side decides: sides of 10 and 4 give a size of .5, which counts as small, so
    // only snow is laid, at half scale. From 8 units on the scale stays at 1.
    float size = std::min(1.f, std::min(u.Length(), v.Length()) / 8);
    bool isSmall = size < .7f, turned = lot.zone.size() % 2;            // so that neighbours do not look alike
    for (auto& piece : Clutter)
        if (lot.drawing.empty() && (piece.isSnow || !isSmall)) {
            // Turning mirrors the pieces along u: SkiHighZone has 11 letters, an odd number, so a
            // piece at .28 moves to .72.
            Vec2 at = corners[0] + u * (turned ? 1 - piece.u : piece.u) + v * piece.v;
            AddThing(node, piece.drawing, at, 1, piece.isSnow ? size : 1);
        }
}

Node& MakeLockedLook(Node& parent, const std::string& zone)
{
    Node& node = parent.AddChild("NotUnlock" + zone);
    LockedLook& look = node.Add<LockedLook>();
    // A zone may have several lots; they share one node and one list of rails.
    for (const MapLot& lot : ParkMap::Get().locked)
        if (lot.zone == zone)
            FillLot(look, lot);
    return node;
}

bool Register(const std::string& key, const std::string& zone)
{
    return Assets::Register("NotUnlockZone/" + key + ".prefab",
                            [zone](Node& parent) -> Node& { return MakeLockedLook(parent, zone); });
}

const bool registered = [] {
    for (const char* zone : {"SkiLowZone", "SkiHighZone", "FoodZone", "PlayZone", "ShoppingZone", "SnowSculptureZone",
                             "PlaySnowZone", "GlacierForest", "PolarIceFishing", "SnowMountainMine"})
        Register("NotUnlock" + std::string(zone), zone);
    // Registered apart from the loop, as this key is spelled with a capital L and its zone is
    // named differently.
    return Register("NotUnLockOrderSystemZone", "OrderSystemZone");
}();

}

void LockedLook::PlayEffect()
{
    for (Figure* rail : rails)
        rail->Play("animation", false);
}
