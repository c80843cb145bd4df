/*
 * Holds the table that breaks an object of the park into the pieces it is drawn from, and looks it
 * up by the object's name. Small helpers make one PartLook each for a common kind of piece; House,
 * Stall, Table, Flag and ArchInMotion join pieces into lists for things built alike, and AllLooks
 * gathers the results. The order within a list matters, since it runs from back to front. The
 * table does not change after start-up, so pointers into it stay good.
 */
#include "park/PartLook.h"

#include "engine/Particles.h"

#include <map>

namespace {

using enum Shown;
using enum Motion;

// The table stores the address of a style and not a copy, so the chimneys that use this one change
// together.
const ParticleStyle Smoke = {
    .pictures = {"effects/puff"}, .rate = .9f, .duration = 20, .life = {4, 5.5f},
    .speed = {.28f, .36f}, .angle = 78, .spread = 14, .drag = .12f, .sway = .05f,
    .size = {1.1f, 1.5f}, .sizes = {.3f, .75f, 1.1f, 1.4f}, .turn = {-40, 40}, .spin = {-9, 9},
    .colours = {{1, 1, 1, 1}, {1, 1, 1, .9f}, {1, 1, 1, .55f}, {1, 1, 1, 0}}};

const ParticleStyle Spray = {
    .pictures = {"effects/puff"}, .rate = 9, .life = {.9f, 1.4f},
    .speed = {.1f, .35f}, .angle = 90, .spread = 120, .area = {1.1f, .12f},
    .size = {.35f, .6f}, .sizes = {.5f, 1, 1.2f}, .colours = {{1, 1, 1, .8f}, {1, 1, 1, 0}}};

const ParticleStyle FreshSnow = {
    .pictures = {"effects/puff"}, .rate = 11, .life = {1.3f, 2},
    .speed = {1.6f, 2.4f}, .angle = 152, .spread = 18, .gravity = {0, -.8f}, .drag = .5f,
    .size = {.7f, 1.1f}, .sizes = {.3f, 1, 1.5f, 1.8f}, .turn = {-40, 40},
    .colours = {{1, 1, 1, 1}, {1, 1, 1, .85f}, {1, 1, 1, 0}}};

const ParticleStyle Droplets = {
    .pictures = {"effects/dot"}, .rate = 16, .life = {.9f, 1.2f},
    .speed = {.7f, .9f}, .angle = 270, .spread = 2, .area = {1, .5f}, .gravity = {0, -1.2f},
    .size = {.3f, .5f}, .colours = {{1, 1, 1, 0}, {1, 1, 1, .9f}, {1, 1, 1, .7f}, {1, 1, 1, 0}}};

const ParticleStyle SnowUnderGlass = {
    .pictures = {"effects/dot"}, .rate = 7, .duration = 20, .life = {2.2f, 3.2f},
    .speed = {.1f, .2f}, .angle = 270, .spread = 40, .area = {.95f, .7f}, .sway = .05f,
    .size = {.25f, .45f}, .colours = {{1, 1, 1, 0}, {1, 1, 1, 1}, {1, 1, 1, 1}, {1, 1, 1, 0}}};

// The lake and the waterfall share everything but area and rate.
ParticleStyle GlitterOn(Vec2 area, float rate)
{
    return {.pictures = {"effects/spark"}, .rate = rate, .duration = 20, .life = {.9f, 1.5f}, .speed = 0, .area = area,
            .size = {.3f, .5f}, .sizes = {0, 1, 0}, .turn = {0, 45}, .spin = 25};
}

// Both need a name: With keeps the address of its style, and a call to GlitterOn written straight
// into the table would leave it with the address of a temporary that is gone by the end of the
// expression.
const ParticleStyle LakeGlitter = GlitterOn({4.6f, 1.7f}, 1.6f), FallGlitter = GlitterOn({1.5f, 2.6f}, 2.2f);

const std::vector<std::string> Horses = {           // four horses with three levels each
    "horse_1", "horse_2", "horse_3", "horse_4", "horse_5", "horse_6",
    "horse_7", "horse_8", "horse_9", "horse_10", "horse_11", "horse_12"};
const std::vector<std::string> Mascots = {"mascot", "mascot_2", "mascot_3", "mascot_4", "mascot_5", "mascot_6", "mascot_7",
                                          "mascot_8", "mascot_9", "mascot_10"};

using Parts = std::vector<PartLook>;

// Without `at` the picture stands at the object's foot. A part that also needs a motion or an
// order is written out in full in the table, as the tube is.
PartLook When(Shown shown, const char* picture, Vec2 at = {})
{
    return {.picture = picture, .shown = shown, .at = at};
}

// Leaves `shown` at Always, so the part is there in the locked look too.
PartLook Moving(Motion motion, const std::string& picture)
{
    return {.picture = picture, .motion = motion};
}

// The flag that comes with some looks.
PartLook ClothOf(const std::string& name)
{
    // For a cart in look 2 this names cart_2#cloth. `isRare` marks a drawing that some looks lack,
    // so a new look may come without a flag.
    return {.picture = name + "_*#cloth", .motion = Waves, .isRare = true};
}

// `particles` must outlive the table, because only its address is kept; the styles above do, as
// constants of this file.
PartLook With(const ParticleStyle& particles, Vec2 at, Shown shown = Always)
{
    return {.shown = shown, .at = at, .particles = &particles};
}

PartLook Sign(float letters, Vec2 at)
{
    // The height of the letters is what makes this part a sign, so it has to differ from the
    // default 0; a part with neither figure, particles, sign nor picture counts as the picture
    // with the object's own name.
    return {.at = at, .letters = letters};
}

PartLook Staff(Vec2 at, const char* skin = "staff")
{
    // The one skin serves for all looks, and `Unlocked` keeps the place empty while the object is
    // locked.
    return {.shown = Unlocked, .at = at, .figure = {"waiter", {skin}, "stand"}};
}

// Gathers something, when there is something to do.
PartLook Worker(Vec2 at, const char* skin)
{
    return {.shown = Unlocked, .at = at, .figure = {"worker", {skin}, "stop"}};
}

// Staff stands between the two layers of its house; `above` lies on top.
Parts House(const std::string& name, Parts staff, Parts above = {})
{
    // `staff` is taken by value and becomes the list itself, with the bottom put in front of it.
    // For rest_house in look 2 the order is rest_house_2#bottom, the waiter, rest_house_2#top,
    // rest_house_2#cloth and then the smoke. With top and staff swapped, the staff would be drawn
    // over the front of the house.
    Parts parts = std::move(staff);
    parts.insert(parts.begin(), {.picture = name + "_*#bottom"});
    parts.push_back({.picture = name + "_*#top"});
    parts.push_back(ClothOf(name));
    parts.insert(parts.end(), above.begin(), above.end());
    return parts;
}

// The top picture of a closed stall shows all of it.
Parts Stall(const std::string& name)
{
    // In look 0 the bottom and the staff drop out and food_ramen_0#top has to stand for the stall;
    // in look 1 the staff appears between food_ramen_1#bottom and food_ramen_1#top.
    return {{.picture = name + "_*#bottom", .shown = Unlocked}, Staff({-.72f, -.06f}), {.picture = name + "_*#top"},
            ClothOf(name)};
}

// Guests sit between chairs and table.
Parts Table(const std::string& name)
{
    // The level picks the shadow and the look picks the table: a nap_table in look 2 at level 3
    // gets table_shadow, two chairs and nap_table_2. The orders -1 and 1 are added to the object's
    // own and leave room at 0 for a guest. While locked, the different kinds of table share
    // table_0 and have no chairs.
    return {{.picture = "table_shadow", .shown = OddLevel, .isFlat = true},
            {.picture = "table_shadow2", .shown = EvenLevel, .isFlat = true},
            {.picture = "chair", .shown = Unlocked, .at = {-.52f, 0}, .order = -1},
            {.picture = "chair", .shown = Unlocked, .at = {.5f, 0}, .order = -1},
            {.picture = "table_0", .shown = Locked, .order = 1},
            {.picture = name + "_*", .shown = Unlocked, .order = 1}};
}

Parts Flag(const std::string& name)
{
    // The cloth is listed before the pole and so is drawn behind it.
    return {Moving(Waves, name + "#cloth"), {.picture = name + "#pole"}};
}

// The flags of the arch, and its lamps, which light up one after the other
Parts ArchInMotion()
{
    Parts parts = {Moving(Waves, "arch#flag_far"), Moving(Waves, "arch#flag_near")};
    for (int i = 0; i < 9; i++) {
        // The nine bulbs lie on a straight line: x grows by .6 and y falls by .3 each time, from
        // (-2.62, 3.49) for the first to (2.18, 1.09) for the last. The position is set on
        // `back()` right after the push because Moving takes none.
        parts.push_back(Moving(Glints, "bulb_glow"));
        parts.back().at = {-2.62f + .6f * float(i), 3.49f - .3f * float(i)};
    }
    return parts;
}

// With no picture given, a part uses the object's own name, so six kinds of fir share this list
// and tree_4 still shows tree_4.
const Parts Fir = {{.motion = Sways}};

// Built once at start-up. It copies Horses, Mascots and Fir, and such constants of one file are
// initialised from top to bottom, so what an entry copies has to be defined above this line. A
// name entered twice would silently keep just one of its lists.
const std::map<std::string, Parts> AllLooks = {
    // the way in
    {"gate", {When(Locked, "lockGateMachine"), When(Shut, "gate_closed_*"), When(Open, "gate_open_*")}},
    {"mascot", {{.figure = {"mascot", Mascots, "1"}}}},
    {"waiter", {{.figure = {"waiter", {"staff"}, "stand"}}}},
    {"rack", {When(Unlocked, "rack_*")}},
    {"lockers", {{.picture = "lockers_*#body"}, ClothOf("lockers")}},
    {"vending", {When(Locked, "vending_machine0"), When(Unlocked, "vending_*")}},
    {"cocoa", {When(Locked, "vending_machine0"), When(Unlocked, "cocoa_*")}},
    {"piggy", {When(Unlocked, "chair", {-.62f, .1f}), When(Unlocked, "piggy_*"), When(Unlocked, "chair", {.6f, -.18f})}},
    {"guest_counter", {{.picture = "chimney", .at = {.74f, 1.3f}}, {.picture = "guest_counter"}, With(Smoke, {.74f, 2.25f}),
                       Sign(.18f, {.055f, 2.06f})}},
    {"order_office", {{.picture = "order_office_*"}, When(Open, "order_door_open"), With(Smoke, {.9f, 3.2f}, Unlocked)}},

    // food and shops
    {"food_burger", Stall("food_burger")},
    {"food_ramen", Stall("food_ramen")},
    {"food_drink", Stall("food_drink")},
    {"food_dessert", Stall("food_dessert")},
    {"table", Table("table")},
    {"party_table", Table("party_table")},
    {"fire_table", Table("fire_table")},
    {"nap_table", Table("nap_table")},
    {"picnic_table", Table("picnic_table")},
    {"wobbly_table", Table("wobbly_table")},
    {"shelf", {When(Locked, "crates_*"), When(Unlocked, "shelf_*")}},
    {"cashier", {{.picture = "cashier#bottom"}, Staff({-.17f, .3f}), {.picture = "cashier#top"}}},
    {"gifts", {When(Unlocked, "gifts_*")}},
    {"cart", {When(Unlocked, "cart_*#body"), ClothOf("cart")}},
    {"tent", {When(Unlocked, "tent_*#body"), ClothOf("tent")}},
    {"zhaoshang", {When(Shut, "zhaoshang0"), When(Open, "zhaoshang1#body"),
                   {.picture = "zhaoshang1#cloth", .shown = Open, .motion = Waves}}},

    // slopes and snow
    {"slope_house", House("slope_house", {}, {Sign(.22f, {1.15f, .86f})})},
    {"cable_house", House("cable_house", {Staff({-1.17f, .13f}, "waiterBoy"), Staff({-.33f, -.28f}, "waiterGirl")})},
    {"art_house", House("art_house", {Staff({-.75f, -.08f}, "waiterGirl")})},
    {"rest_house", House("rest_house", {Staff({-.75f, -.08f}, "waiterBoy")}, {With(Smoke, {.72f, 3.1f})})},
    {"horse", {{.shown = Unlocked, .figure = {"horse_bottom", Horses, "stop"}},     // the rider sits between the two
               {.shown = Unlocked, .figure = {"horse_top", Horses, "stop"}}}},
    {"slide", {{.picture = "slide_*#back"}, {.picture = "slide_*#front", .order = 1}}},
    {"swing", {{.picture = "swing_*#back"}, Moving(Hangs, "swing_*#seat"),
               {.picture = "swing_*#rope", .motion = Hangs, .order = 1}, {.picture = "swing_*#front", .order = 1}}},
    {"tube", {When(Locked, "lockedSkiRing"), {.picture = "tube_*", .shown = Unlocked, .motion = Bobs}}},
    {"pedestal", {When(Unlocked, "pedestal_*"),
                  {.picture = "add", .shown = Unlocked, .rise = {.16f, .341f, .35f, .615f}, .isStand = true}}},

    // scenery
    {"lamp", {{.picture = "lamp#lamp"}, Moving(Glows, "lamp#glow")}},
    {"arch_in_motion", ArchInMotion()},
    {"campfire", {{.picture = "campfire#seats"}, {.picture = "campfire#fire"}, Moving(Flickers, "campfire_flame_0")}},
    {"soup_flame", {Moving(Flickers, "soup_flame_0")}},
    {"little_tree", {Moving(Blinks, "littleTree1")}},
    {"gate_lantern", {Moving(Glows, "gate_lantern#glow"), {.picture = "gate_lantern#lamp"}}},
    {"door_light", {Moving(Glows, "door_light#glow"), {.picture = "door_light#lamp"}}},
    {"pennant", {{.figure = {"flag", {"flag_red", "flag_blue", "flag_yellow"}, "1", true}}}},
    {"flag_red", Flag("flag_red")},
    {"flag_blue", Flag("flag_blue")},
    {"flag_green", Flag("flag_green")},
    {"waterfall", {{.picture = "waterfall"}, With(Droplets, {0, 1.9f}), With(Spray, {0, -.3f}), With(FallGlitter, {0, .8f})}},
    {"snow_cannon", {With(FreshSnow, {-.36f, .78f}), {.picture = "snow_cannon"}}},
    {"snow_globe", {{.picture = "snow_globe"}, With(SnowUnderGlass, {0, 1.4f})}},
    {"lodge", {{.picture = "lodge#house"}, Moving(Waves, "lodge#flag"), With(Smoke, {.8f, 2.8f})}},
    {"forest_building", {{.picture = "forest_building_*"}, With(Smoke, {-1.46f, 2.65f}, Unlocked),
                         Worker({-.98f, -.76f}, "woodcutter")}},
    {"lake_building", {{.picture = "lake_building_*#body"}, ClothOf("lake_building"), With(Smoke, {1.78f, 3.49f}, Unlocked),
                       With(LakeGlitter, {-.4f, -.4f}, Unlocked), Worker({.98f, .8f}, "fisher")}},
    {"mine_building", {{.picture = "mine_building_*"}, Worker({1.3f, -1.5f}, "miner")}},
    {"cottage_1", {{.picture = "cottage_1"}, With(Smoke, {-.74f, 2.8f})}},
    {"cottage_2", {{.picture = "cottage_2"}, With(Smoke, {.76f, 2.7f})}},
    {"cottage_3", {{.picture = "cottage_3"}, With(Smoke, {.26f, 2.3f})}},
    {"tree_1", Fir}, {"tree_2", Fir}, {"tree_3", Fir}, {"tree_4", Fir}, {"tree_5", Fir}, {"tree_6", Fir},
    {"glint", {{.motion = Glints}}},
    {"hare", {{.motion = Hops}}},
    {"doe", {{.motion = Breathes}}},
    {"fox", {{.motion = Breathes}}},
    {"car_1", {{.motion = Drives}}},
    {"car_2", {{.motion = Drives}}},
    {"duck_1", {{.motion = Bobs}}},
    {"duck_2", {{.motion = Bobs}}},
    {"cloud_1", {Moving(Drifts, "cloud_1")}},
    {"cloud_2", {Moving(Drifts, "cloud_2")}},
    {"cloud_3", {Moving(Drifts, "cloud_3")}},
};

}

const std::vector<PartLook>* FindPartLooks(const std::string& object)
{
    // An unknown name is normal here and means a single picture. The pointer leads into the table
    // itself and not to a copy, which lets ParkObject keep pointers to single parts.
    auto found = AllLooks.find(object);
    return found == AllLooks.end() ? nullptr : &found->second;
}
