/*
 * Supplies the pieces that several shows share: golden particle styles, and helpers that add
 * particles or rays to a show's node, fade its parts or let something float off. The helpers start
 * their motions and return without waiting, so a caller that needs the end of one has to pause for
 * that long itself.
 */
#include "effects/ShowParts.h"

#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/Place.h"

const ParticleStyle Trail = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 50, .life = {.4f, .8f}, .speed = {.1f, .5f},
    .area = {.2f, .2f}, .gravity = {0, -.8f}, .size = {.4f, .8f}, .sizes = {1, .8f, 0}, .spin = {-90, 90}, .colours = Gold};

// A rate of 0 with a burst and no loop gives 14 particles at one go, unlike Trail and Twinkle,
// which keep making new ones.
const ParticleStyle Burst = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 0, .burst = 14, .loop = false, .life = {.35f, .65f},
    .speed = {2, 4}, .drag = 2.5f, .size = {.35f, .7f}, .sizes = {.3f, 1, .8f, 0}, .turn = {0, 360}, .spin = {-120, 120},
    .colours = Gold};

const ParticleStyle Twinkle = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 9, .life = {.7f, 1.4f}, .speed = .1f, .area = {5, 4.4f},
    .size = {.5f, 1.1f}, .sizes = {0, 1, 0}, .spin = {-60, 60}, .colours = Gold};

ParticleStyle Confetti(int count, Range speed, float angle, float spread)
{
    return {.pictures = {"effects/confetti~flat"}, .rate = 0, .burst = count, .loop = false, .life = {1.2f, 2.2f},
            .speed = speed, .angle = angle, .spread = spread, .gravity = {0, -5.5f}, .drag = .8f, .size = {.6f, 1},
            .sizes = {1, 1, 1, 0}, .turn = {0, 360}, .spin = {-300, 300},
            .tints = {Colour::Hex(0xff8f70), Colour::Hex(0xffc531), Colour::Hex(0x58c24e), Colour::Hex(0x4fb4f5),
                      Colour::Hex(0xb28bf0)}};
}

Particles& Throw(Node& show, const ParticleStyle& style, Vec2 place)
{
    Node& particles = show.AddChild("particles");
    particles.position = place;
    // Styles are written in park units, so Confetti's speed of {3, 8} becomes 300 to 800 screen
    // units a second.
    particles.scale = {100, 100};
    return particles.Add<Particles>(style);
}

Node& PutLight(Node& show, float scale)
{
    Node& light = PutRays(show, {}, scale);
    Pop(light);
    return light;
}

void FadeAllBut(Node& show, const Node* kept)
{
    // Compares direct children alone: a node deeper inside fades with its parent even if it is
    // passed as kept.
    for (auto& part : show.GetChildren())
        if (part.get() != kept)
            FadeTo(*part, 0, .2f);
}

void FloatAway(Node& thing, float way)
{
    Pop(thing);
    MoveLocalBy(thing, {0, way}, 1, {.ease = Ease::Linear});      // so that no text catches up with the one before it
    // .75 of delay and .25 of fading end together with the rise of 1 second. The node is then
    // unseen but still there; removing it is up to others.
    FadeTo(thing, 0, .25f, {.ease = Ease::InQuad, .delay = .75f});
}
