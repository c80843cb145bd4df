#pragma once

#include "engine/Clock.h"
#include "engine/Visual.h"

#include <string>
#include <vector>

// A random value between the two, chosen for each particle.
struct Range
{
    Range(float value) : min(value), max(value) {}
    Range(float min, float max) : min(min), max(max) {}
    float min, max;
};

// What an emitter gives off. As with figures, 100 units of a drawing are one of the node, and under the canvas the node
// needs scale 100. The node's scale and turn apply to everything here.
struct ParticleStyle
{
    std::vector<std::string> pictures = {};                 // each particle gets one; "~flat" ones can be tinted
    float rate = 10;                                        // particles a second, for the duration
    int burst = 0;                                          // particles thrown at once at the start, evenly over the fan
    float duration = 1;
    bool loop = true;                                       // begins again after the duration

    Range life = 1;
    Range speed = 1;
    float angle = 90, spread = 360;                         // direction, 0 right and 90 up, and width of the fan
    Vec2 area = {};                                         // the rectangle in which they begin
    Vec2 gravity = {};
    float drag = 0;                                         // 1 loses two thirds of the speed in a second
    float sway = 0;                                         // how far they swing sideways, like snow

    Range size = 1;
    std::vector<float> sizes = {1};                         // factors over the life, evenly spread
    Range turn = 0, spin = 0;                               // degrees, and degrees a second
    std::vector<Colour> colours = {{}};                     // over the life, evenly spread
    std::vector<Colour> tints = {{}};                       // each particle gets one
    bool shines = false;                                    // adds light instead of covering
};

// An emitter of particles. It starts by itself when its node is on, unless told otherwise; a node that goes off clears
// it. Each particle is thrown once and its flight worked out when it is drawn, so emitters out of view cost nothing.
class Particles final : public Visual
{
public:
    explicit Particles(ParticleStyle style, bool starts = true);

    void Play();                                            // from the beginning; particles in flight go on
    void Stop();                                            // particles in flight go on
    void Clear();                                           // all gone at once
    bool IsPlaying() const { return playing; }

    // Lets particles live in another node, such as the park or the canvas, so that an emitter that moves leaves a trail;
    // none: in its own node. Particles in flight are removed.
    void SetSpace(Node* node);

    void Woken() override;
    void Switched(bool on) override;
    void Draw(DrawList& list, const Transform& world, float alpha) override;

private:
    struct Particle
    {
        double born;
        float life;
        Vec2 start, speed;
        float size, turn, spin, phase;
        const Picture* picture;
        Colour tint;
        Transform emitter;                                  // where the emitter was, in the coordinates of `space`
    };

    void Renew();                                           // throws particles that are due, drops those that are over
    void Emit();
    void Throw(double time, float side);                    // `side`: 0 to 1, across the fan
    float Pick(const Range& range) { return range.min + (range.max - range.min) * Chance(); }
    float Chance();                                         // its own source: the game's must not depend on drawing

    ParticleStyle style;
    std::vector<PictureRef> pictures;
    float reach = 0;                                        // how far particles get

    bool starts, playing = false;
    double startTime = 0;
    int thrown = 0;                                         // since the start
    std::vector<Particle> particles;
    uint32_t seed;
    Ref<Node> space;
    Subscription step;
};
