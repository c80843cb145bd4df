/*
 * Builds the pieces from which effects are put together: single waves for the caller to place, and
 * steps that write straight into a Sound. Room is worked out from what the sound already holds, so
 * it comes after the dry notes, and the cut to length comes last. Drawing from the shared Random
 * in another order changes the sounds that follow.
 */
#include "Foley.h"

#include <utility>

Wave Pop(double from, double to, double ring, double level)
{
    Wave wave;
    Slide(wave, from, to, ring / 3, ring, level);
    Soften(wave, .002);
    return wave;
}

Wave Air(Random& random, const Puff& puff, double level)
{
    Wave wave;
    Blow(wave, random, puff, level);
    return wave;
}

Wave Coin(Random& random, double pitch, double force)
{
    Wave wave = Glockenspiel({pitch, .5, force, random});
    for (double hertz : {3720., 5130., 6890.})
        Ring(wave, hertz * (1 + .03 * random.Next()), .05 * force, .09);
    Soften(wave, .0015);
    return wave;
}

double AddCall(Sound& sound, Random& random, double at, double eighth, double force)
{
    // The lengths 3, 2 and 3 add up to eight eighths, so with an eighth of .07 s the call returns
    // a time .56 s after its start, where the chord of AddTriumph begins.
    for (auto [pitch, eighths] : {std::pair{A5, 3}, {G5, 2}, {D5, 3}}) {
        sound.Add(Kalimba({pitch, 1, force, random}), at);
        sound.Add(Glockenspiel({pitch + 12, 1, force * .4, random}), at + .004, 1, .25);
        at += eighth * eighths;
    }
    return at;
}

void AddTriumph(Sound& sound, Random& random, double at)
{
    at = AddCall(sound, random, at, .07, .7);
    constexpr double F3 = 53;
    double pan = -.5;
    for (double pitch : {F3, C4, A4, C5, G5, A5, C6}) {
        sound.Add(Vibraphone({pitch, 1.6, .42, random}), at, 1, pan);
        sound.Add(Kalimba({pitch, 1.6, .35, random}), at + .01, 1, pan);
        at += .02, pan += .16;
    }
    for (double pitch : {G6, C7, A6, G6, D6, C6})
        sound.Add(Glockenspiel({pitch, 1, .16, random}), at += .11, 1, random.Next() * .7);
}

void AddRoom(Sound& sound, double seconds, double decibels)
{
    sound.Add(Room(sound, seconds), 0, Ratio(decibels));
}

void End(Sound& sound, double seconds, double fade)
{
    for (Wave* side : {&sound.left, &sound.right}) {
        side->resize(size_t(seconds * rate));
        Damp(*side, seconds - fade, fade / 2);
    }
}
