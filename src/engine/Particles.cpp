/*
 * Throws and draws particles whose flight is a formula of their age, so nothing is moved step by
 * step. Emit works out from the clock which throws are due; Renew calls it and then drops the
 * expired. Without a space, Draw renews, and only when in view; with one, a layout step does so
 * and each particle keeps the emitter's place at its birth.
 */
#include "engine/Particles.h"

#include "engine/Art.h"
#include "engine/Node.h"

#include <algorithm>
#include <cmath>

namespace {

// The value at `way`, 0 to 1, between values that are evenly spread.
template <class T>
T Along(const std::vector<T>& values, float way)
{
    // values must not be empty. With three of them, a way of .75 gives 1.5: halfway between the
    // second and the third.
    float at = way * float(values.size() - 1);
    size_t i = size_t(at);
    return i + 1 < values.size() ? Lerp(values[i], values[i + 1], at - float(i)) : values.back();
}

}

Particles::Particles(ParticleStyle given, bool starts)
    : style(std::move(given)), starts(starts)
{
    static uint32_t count = 0;
    seed = ++count * 0x9e3779b9u;
    style.duration = std::max(style.duration, .02f);        // with 0, Emit would never end
    float largest = 0;
    for (const std::string& name : style.pictures)
        if (PictureRef picture = Art::instance->Get(name)) {
            pictures.push_back(picture);
            largest = std::max(largest, picture->Size().Length() * DrawingUnit);
        }
    float life = style.life.max;
    // An upper bound for the distance from the emitter. Drag is left out, as it can only shorten
    // the flight. Speed 2, life 3 and gravity 1 give 6 + 4.5 before the rest is added.
    reach = style.speed.max * life + style.gravity.Length() * life * life / 2 + style.area.Length() / 2 + style.sway
        + largest * style.size.max * std::ranges::max(style.sizes);
}

void Particles::Play()
{
    playing = !pictures.empty();
    startTime = Clock::instance->Now();
    thrown = 0;
}

void Particles::Stop()
{
    Emit();
    playing = false;
}

void Particles::Clear()
{
    playing = false;
    particles.clear();
}

// A trail needs to know where the emitter has been, so it is laid in every frame, once everything has moved.
void Particles::SetSpace(Node* node)
{
    // Their emitter places were measured in the old space.
    particles.clear();
    space = node;
    step.Stop();
    if (node)
        step = Clock::instance->layout.Add(*this, [this](float) { Renew(); });
}

void Particles::Woken()
{
    if (starts)
        Play();
}

void Particles::Switched(bool on)
{
    if (!on)
        Clear();
    else if (starts || playing)
        Play();
}

float Particles::Chance()
{
    seed = seed * 1664525 + 1013904223;
    // 24 bits fit a float exactly, so the result stays below 1 and oneOf in Throw stays within its
    // list.
    return float(seed >> 8) / float(1 << 24);
}

// Throws all particles that are due. After a long time out of view, only those that would still fly count.
void Particles::Emit()
{
    if (!playing)
        return;
    double now = Clock::instance->Now() - startTime;
    int inTurn = style.burst + int(style.rate * style.duration);
    // A loop skips the turns whose particles are all gone: with now 13, longest life 3 and turns
    // of 2, the first five.
    if (style.loop)
        thrown = std::max(thrown, int((now - style.life.max) / style.duration) * inTurn);
    while (inTurn > 0) {
        // later is negative within the burst, which is due as the turn begins. With a burst of 5,
        // a rate of 10 and turns of 2, a turn has 25: thrown 27 gives turn 1 and later -3, due at
        // 2; thrown 30 gives later 0, due at 2.05.
        int turn = thrown / inTurn, later = thrown % inTurn - style.burst;
        double due = double(turn) * style.duration + (later < 0 ? 0 : (later + .5f) / style.rate);
        if (turn > 0 && !style.loop)
            playing = false;
        if (due > now || !playing)
            return;
        thrown++;
        if (due + style.life.max > now) {
            float side = Chance();
            // A burst shares out the spread: of 4, each gets a random place in its own quarter.
            Throw(startTime + due, later < 0 ? (float(later + style.burst) + side) / float(style.burst) : side);
        }
    }
}

void Particles::Renew()
{
    Emit();
    double now = Clock::instance->Now();
    std::erase_if(particles, [=](auto& particle) { return now >= particle.born + particle.life; });
}

void Particles::Throw(double time, float side)
{
    float angle = (style.angle + style.spread * (side - .5f)) * Degree, speed = Pick(style.speed);
    auto oneOf = [this](const auto& things) { return things[size_t(Chance() * float(things.size()))]; };
    Particle particle{.born = time, .life = Pick(style.life),
                      .start = style.area * Vec2{Chance() - .5f, Chance() - .5f},
                      .speed = Vec2{std::cos(angle), std::sin(angle)} * speed,
                      .size = Pick(style.size), .turn = Pick(style.turn), .spin = Pick(style.spin), .phase = Chance(),
                      .picture = oneOf(pictures).get(), .tint = oneOf(style.tints), .emitter = {}};
    if (space)
        particle.emitter = space->GetWorld().Inverse() * GetNode().GetWorld();
    particles.push_back(particle);
}

void Particles::Draw(DrawList& list, const Transform& world, float alpha)
{
    Transform place = space ? space->GetWorld() : world;
    Box around = world * Box::Around({}, {2 * reach, 2 * reach});
    if (space && !particles.empty()) {                      // from the emitter to the end of its trail
        // Particles are added in order of birth, so the first is the oldest.
        Box end = place * particles.front().emitter * Box::Around({}, {2 * reach, 2 * reach});
        around.Include(end.min);
        around.Include(end.max);
    }
    if (!list.IsInView(around))
        return;

    if (!space)
        Renew();
    double now = Clock::instance->Now();
    list.SetShining(style.shines);
    for (const Particle& particle : particles) {
        float age = float(now - particle.born), way = age / particle.life;
        // Speed fades with e^(-drag * age), and this is its sum over time: with a drag of 2 it
        // never exceeds half a second's flight. Zero would divide by zero.
        float glide = style.drag > 0 ? (1 - std::exp(-style.drag * age)) / style.drag : age;
        Vec2 at = particle.start + particle.speed * glide + style.gravity * (glide * age / 2);
        if (style.sway > 0)
            at.x += style.sway * std::sin(2 * age + 2 * Pi * particle.phase);
        float size = particle.size * Along(style.sizes, way) * DrawingUnit;
        Colour colour = Along(style.colours, way) * particle.tint;
        Transform own = Transform::Place(at, particle.turn + particle.spin * age, {size, -size});
        list.Add(*particle.picture, (space ? place * particle.emitter : place) * own,
                 colour.WithAlpha(colour.a * alpha));
    }
}
