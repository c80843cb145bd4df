/*
 * Puts decorations that shine: rays that turn without end, and garlands and rows of lamps whose
 * lights blink. Blinking lights are dealt out alternately to two sibling nodes, and TakeTurns
 * switches these two instead of the single lights.
 */
#include "kit/Lights.h"

#include "engine/Clock.h"
#include "engine/Moves.h"
#include "kit/Place.h"

namespace {

// One half of the lights is on while the other is off.
void TakeTurns(Node& first, Node& second, float seconds)
{
    // A tick only flips both halves, so they stay opposite just because they start that way.
    second.SetOn(false);
    Clock::instance->Every(*first.GetParent(), seconds, [&first, &second] {
        for (Node* half : {&first, &second})
            half->SetOn(!half->IsOn());
    });
}

}

Node& PutRays(Node& parent, Vec2 at, float scale, const std::string& picture)
{
    Node& rays = PutImage(parent, picture, at, scale).GetNode();
    TurnBy(rays, -360, 24, {.repeat = Repeat::FromStart});
    return rays;
}

Node& PutGarland(Node& parent, Vec2 at, float scale, const std::string& style)
{
    struct Bulb { Vec2 at; Colour glow; };
    constexpr Bulb Bulbs[] = {{{30, 29}, Colour::Hex(0xffc84a)}, {{75, 40}, Colour::Hex(0xff7a6a)},
                              {{120, 29}, Colour::Hex(0x6cc0ff)}};       // the same in each of its five arcs
    Node& garland = PutImage(parent, "garland_" + style, at, scale).GetNode();
    if (style != "Christmas")                           // pennants have no lights
        return garland;
    Node &even = garland.AddChild("lights"), &odd = garland.AddChild("lights");
    for (int i = 0; i < 15; i++) {
        const Bulb& bulb = Bulbs[i % 3];
        // Light 7 goes to the odd half, in arc 7 / 3 = 2, as bulb 7 % 3 = 1: at x = 75 + 300 =
        // 375.
        Node& glow = Put(i % 2 ? odd : even, bulb.at + Vec2{150 * float(i / 3), 0}, {54, 54});
        glow.Add<Image>("effects/glow", bulb.glow).shines = true;
    }
    TakeTurns(even, odd, .8f);
    return garland;
}

Node& PutLamps(Node& parent, Vec2 leftMiddle, float width, int count, float seconds)
{
    Node& lamps = Put(parent, leftMiddle, {}, "lamps");
    Put(lamps, {width / 2, 0}, {width + 16, 4}).Add<Image>("", Tone::Ink);
    // The unlit lamps stay on all the time and lie under the lit ones. Needs a count of at least
    // 2, as count - 1 divides the width.
    for (int i = 0; i < count; i++)
        PutImage(lamps, "lamp_off", {width * float(i) / float(count - 1), 0});
    Node &even = lamps.AddChild("lights"), &odd = lamps.AddChild("lights");
    for (int i = 0; i < count; i++) {
        Node& light = Put(i % 2 ? odd : even, {width * float(i) / float(count - 1), 0});
        Put(light, {}, {56, 56}).Add<Image>("effects/glow", Colour::Hex(0xffe27a));
        PutImage(light, "lamp", {});
    }
    TakeTurns(even, odd, seconds);
    return lamps;
}
