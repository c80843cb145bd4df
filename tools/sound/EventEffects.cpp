#include "Effects.h"
#include "Foley.h"

#include <array>
#include <tuple>

// Two party poppers, and the paper sails down.
Sound HotSellBigGuns()
{
    Sound sound;
    Random random(31);
    for (auto [at, pan] : {std::pair{0., -.6}, {.14, .6}}) {
        sound.Add(Pop(340, 110, .16, .8), at, 1, pan);
        sound.Add(Air(random, {2200, 700, .6, .003, .1}, .7), at, 1, pan);
    }
    sound.Add(Air(random, {4200, 1300, .6, .15, .9}, .1), .16);
    for (int paper = 0; paper < 45; paper++) {
        double way = (random.Next() + 1) / 2, hertz = 4800 - 3000 * way;
        sound.Add(Air(random, {hertz, hertz * .8, 1.5, .006, .03}, .3 * (1.1 - way)), .2 + way, 1, random.Next());
    }
    double at = .26, pan = -.4;
    for (double pitch : {C6, D6, G6}) {
        sound.Add(Glockenspiel({pitch, 1, .32, random}), at, 1, pan);
        at += .12, pan += .4;
    }
    AddRoom(sound, .9, -9);
    return sound;
}

// Toot, toot: a rubber ball on a brass horn.
Sound BusSound()
{
    Sound sound;
    Random random(32);
    for (auto [at, length] : {std::pair{0., .13}, {.23, .3}})
        for (double pitch : {G4, D5})
            sound.Add(ToyHorn({pitch, length, pitch == G4 ? .6 : .45, random}), at, 1, pitch == G4 ? -.15 : .15);
    AddRoom(sound, .7, -11);
    return sound;
}

// Seven pupils who have seen the snow. Each voice starts low, shoots up and wobbles with joy.
Sound StudentSound()
{
    Sound sound;
    Random random(33);
    auto cheer = [&](double pitch, double seconds) {
        Wave wave(size_t(seconds * rate));
        double top = Note{pitch, seconds, 1, random}.Hertz(), phase = 0, wobble = 6.5 + random.Next();
        for (size_t i = 0; i < wave.size(); i++) {
            double t = i / rate, way = t / seconds;
            double up = 1 - .35 * std::exp(-t / .07) - .12 * way * way;
            phase += top * up * (1 + .025 * std::sin(2 * pi * wobble * t)) / rate;
            // The mouth opens: from "ee" to "ah" the overtones come in.
            double open = std::min(1., t / .15), loud = std::sin(pi * std::sqrt(way));
            wave[i] = float(loud
                * (std::sin(2 * pi * phase) + .7 * open * std::sin(4 * pi * phase)
                    + .5 * open * std::sin(6 * pi * phase)));
        }
        return wave;
    };
    double at = 0, pan = -.7;
    for (double pitch : {G4, D5, A4, G5, C5, A5, D5}) {
        sound.Add(cheer(pitch + .25 * random.Next(), .5 + .12 * random.Next()), at, .2 + .03 * random.Next(), pan);
        at += .07 + .03 * random.Next(), pan = -pan * .85;
    }
    sound.Add(Air(random, {1800, 3600, .6, .25, .5}, .2), .1);
    AddRoom(sound, .6, -9);
    End(sound, 1.2, .12);
    return sound;
}

// Two reels turn, the second 0.2 s behind the first; each digit that falls into place is a tooth. With the last one, at
// 4.05 s, a bell. The times of their steps are those of the window.
Sound Publicity()
{
    constexpr double steps[] = {.3,  .2,  .15, .1,  .05, .03, .03, .03, .03, .03, .03, .03,
                                .03, .03, .03, .05, .1,  .15, .2,  .25, .3,  .4,  .55, .75};
    Sound sound;
    Random random(34);
    double at = 0;
    for (auto [start, pitch, pan] : {std::tuple{0., D5, -.2}, {.2, G5, .2}}) {
        at = start;
        for (double step : steps) {
            at += step;
            // The quicker, the higher and the lighter.
            double pace = .03 / step;
            sound.Add(WoodBlock({pitch + 7 * std::sqrt(pace), .05, .55 - .25 * pace, random}), at, 1, pan);
        }
    }
    sound.Add(Air(random, {500, 900, .7, .5, 2.6}, .05), 0);
    for (double pitch : {G5, D6, G6})
        sound.Add(Glockenspiel({pitch, .5, pitch == G5 ? .5 : .3, random}), at, 1, (pitch - D6) * .05);
    AddRoom(sound, .5, -12);
    End(sound, 4.7, .3);
    return sound;
}

// A thin sheet breaks under a finger. Tapped dozens of times, so it is over at once.
Sound TreasureHuntClickIce(int version)
{
    struct Crack
    {
        double splinters[3], pause, ring;
    };
    constexpr Crack cracks[] = {
        {{G5, D6, A5}, .013, A6}, {{A5, G5, D6}, .011, G6}, {{D6, A5, C6}, .015, D6 + 12}, {{C6, G5, A5}, .012, C7}};
    const Crack& crack = cracks[version];
    Sound sound;
    Random random(35 + 100 * version);
    double at = 0;
    for (double pitch : crack.splinters) {
        sound.Add(WoodBlock({pitch, .05, .5, random}), at, 1, at * 20 - .2);
        at += crack.pause;
    }
    sound.Add(Glockenspiel({crack.ring, .1, .22, random}), .012, 1, .2);
    sound.Add(Air(random, {3000, 1300, 1.1, .004, .1}, .22), .01);
    AddRoom(sound, .3, -14);
    return sound;
}

// Oops. A snow-covered drum falls over, and something wooden rolls down the stairs.
Sound TreasureHuntBomb()
{
    Sound sound;
    Random random(36);
    Wave thump;
    Slide(thump, 180, 60, .16, .4, .9);
    Slide(thump, 360, 120, .16, .25, .35); // the part of it that phones can play
    Soften(thump, .004);
    sound.Add(thump, 0);
    sound.Add(Air(random, {900, 260, .9, .012, .45}, .6), 0);
    double at = .16, force = .6;
    for (double pitch : {A5, G5, D5, C5, A4, G4, D4}) {
        sound.Add(Marimba({pitch, .1, force, random}), at, 1, at - .4);
        at += .07 + .03 * at, force *= .93;
    }
    AddRoom(sound, .7, -11);
    return sound;
}

Sound TreasureHuntGetStar()
{
    Sound sound;
    Random random(37);
    double at = 0;
    for (double pitch : {C5, D5, G5}) {
        sound.Add(MusicBox({pitch, 1, .6, random}), at, 1, at * 2 - .2);
        sound.Add(MusicBox({pitch + 12, 1, .3, random}), at + .008, 1, .2 - at * 2);
        at += .1;
    }
    for (int spark = 0; spark < 8; spark++)
        sound.Add(Glockenspiel({std::array{G6, C7, A6, D6}[spark % 4], .3, .3 - .025 * spark, random}),
            .32 + .06 * spark, 1, random.Next() * .8);
    AddRoom(sound, 1, -8);
    return sound;
}

Sound TreasureHuntGetItem()
{
    Sound sound;
    Random random(38);
    sound.Add(Kalimba({D5, .5, .6, random}), 0, 1, -.15);
    sound.Add(Kalimba({G5, .8, .65, random}), .1, 1, .15);
    AddRoom(sound, .7, -10);
    return sound;
}

// Shake, shake, shake: the needles rustle, the bells on them ring, and a cushion of snow comes down.
Sound ShakeTree()
{
    Sound sound;
    Random random(39);
    double at = 0;
    for (double pan : {-.3, .3, -.1}) {
        sound.Add(Air(random, {3000, 2300, 1.3, .03, .07}, .3), at, 1, pan);
        at += .12;
    }
    sound.Add(Pop(230, 120, .14, .4), .47);
    sound.Add(Air(random, {1300, 420, .9, .012, .25}, .7), .46);
    // Snow swallows what would hiss.
    Filter soft[2] = {Filter::LowPass(4500), Filter::LowPass(4500)};
    sound.Run([&](float& l, float& r) { l = float(soft[0](l)), r = float(soft[1](r)); });

    for (double late : {.02, .14, .26})
        sound.Add(SleighBells({0, .1, .5, random}), late, .35, .5 - 3 * late);
    AddRoom(sound, .6, -10);
    return sound;
}

// Nine stripes of cloth come down from left to right, each with a soft note, and go on down at 0.75 s.
Sound ThemeCurtain()
{
    Sound sound;
    Random random(40);
    double at = 0, pan = -.6;
    for (double pitch : {C5, D5, G5, A5, C6, D6, G6, A6, C7}) {
        sound.Add(Air(random, {1900, 600, .8, .08, .14}, .3), at, 1, pan);
        sound.Add(Kalimba({pitch - 12, .4, .3, random}), at + .1, 1, pan);
        sound.Add(Air(random, {500, 1300, .8, .2, .1}, .4), at + .75, 1, pan);
        at += .025, pan += .15;
    }
    AddRoom(sound, .6, -11);
    return sound;
}
