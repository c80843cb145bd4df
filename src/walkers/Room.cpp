/*
 * Works out how much free ground lies to the right of a straight walk. The first call turns the
 * map's objects, scenery and fences into footprints and keeps them, so later changes to the map
 * have no effect here. Places and half sizes are first stretched to the view from above, where
 * plain dot products measure true distances along the walk and across it.
 */
#include "walkers/Room.h"

#include "walkers/ParkMap.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

// The ground is drawn half as high as it is wide. Seen from above, u and v meet at right angles.
Vec2 FromAbove(Vec2 place) { return {place.x, place.y * 2}; }

struct Footprint { Vec2 middle, alongU, alongV; };      // seen from above; `alongU` and `alongV` lead to its edges

Footprint MakeFootprint(Vec2 middle, float halfU, float halfV)
{
    return {FromAbove(middle), FromAbove(FromSteps(halfU, 0)), FromAbove(FromSteps(0, halfV))};
}

std::vector<Footprint> FindFootprints()
{
    const ParkMap& map = ParkMap::Get();
    std::vector<Footprint> result;
    for (const std::vector<MapThing>* things : {&map.objects, &map.scenery})
        for (const MapThing& thing : *things) {
            // An entry for the drawing together with its group goes before one for the drawing
            // alone. Things without an entry, or with a half size of zero, block nobody.
            auto found = map.footprints.find(thing.drawing + "." + thing.group);
            if (found == map.footprints.end())
                found = map.footprints.find(thing.drawing);
            if (found == map.footprints.end() || (found->second.half == Vec2{}))
                continue;
            auto [half, at, height] = found->second;
            // Mirroring left to right exchanges the u and v axes, and with them the two half
            // sizes.
            if (thing.mirrored)
                std::swap(half.x, half.y);
            result.push_back(MakeFootprint(Vec2{thing.x, thing.y} + at, half.x, half.y));
        }
    for (const MapFence& fence : map.fences)
        result.push_back(MakeFootprint(FromSteps((fence.u.x + fence.u.y) / 2, (fence.v.x + fence.v.y) / 2),
                                       (fence.u.y - fence.u.x) / 2, (fence.v.y - fence.v.x) / 2));
    return result;
}

}

float RoomBeside(Vec2 from, Vec2 to)
{
    constexpr float Shoulder = .2f;
    static const std::vector<Footprint> footprints = FindFootprints();
    Vec2 start = FromAbove(from), way = FromAbove(to) - start;
    float length = way.Length(), room = std::numeric_limits<float>::max();
    if (length < .01f)
        return room;
    way = way / length;
    Vec2 right{way.y, -way.x};
    for (const Footprint& each : footprints) {
        // Half the width of the footprint as seen along an axis, whichever way its sides run.
        auto reach = [&each](Vec2 axis) { return std::abs(Dot(each.alongU, axis)) + std::abs(Dot(each.alongV, axis)); };
        Vec2 there = each.middle - start;
        float ahead = Dot(there, way), aside = Dot(there, right);
        // Counts only what overlaps the walk lengthwise and lies at least partly to its right.
        // With its middle 1 aside and a reach of .5, it leaves 1 - .5 - .2 = .3; if it straddles
        // the line, the result is clamped to 0.
        if (std::abs(ahead - length / 2) < length / 2 + reach(way) && aside + reach(right) > 0)
            room = std::min(room, std::max(0.f, aside - reach(right) - Shoulder));
    }
    return room;
}
