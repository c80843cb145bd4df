/*
 * Fills a Song handed in by the caller: tempo, length, swing and room first, then the chords bar
 * by bar, then part after part with the bars it plays. Bars count from 1, both ends of a range
 * belong to it, and a pattern shorter than its range starts over until the range is full. Note
 * names stay as written, while stars, digits and letters such as r follow the chords, so a changed
 * chord moves the accompaniment but not the tunes. Each part gets all its bars before the next one
 * is added, so no reference is used across a later Add.
 */
#include "Music.h"

// Three tracks for a decorated park. None quotes a carol: each takes the park's tune, dresses it up, and has one of its
// own that takes turns with it.

// Down the hill with a sleigh: swing, a walking bass, and two boxes of little bells. The park's tune opens and comes
// back in the fourth verse over a climbing bass; the sleigh's own is heard in the second, the sixth and, half asleep,
// the last.
void Christmas1Bgm(Song& song)
{
    // The 56 bars are seven verses of eight. The chord lines start at 1, 9, 17, 25, 33, 41 and 49
    // and fill them without a gap, so a verse more or less means moving every range behind it.
    song.tempo = 104, song.bars = 56, song.swing = .62, song.room = 1.3;

    song.Chords(1, "F69 | Dm7 | Gm7 | C9sus | F69 | Am7 | Bbmaj9 | C9sus");
    // Two chords between bars share one bar, half each. Bar 15 goes from Gm7 to Bbm6, and the
    // written parts turn with it: the glockenspiel has its Db5 on the third beat, the bass its Db3
    // on the fourth.
    song.Chords(9, "F69 | Dm7 | Gm7 | C13 | Am7 | D9 | Gm7 Bbm6 | C9sus");
    song.Chords(17, "Bbmaj9 | Bdim7 | F/C | D9 | Gm7 | G13 | C9sus | C9sus C7");
    // The lowest notes rise bar by bar, F, A, Bb, B, C, D, which is why some chords name another
    // bass after the slash.
    song.Chords(25, "F69 | F/A | Bbmaj9 | Bdim7 | F/C | D9 | G13 | C9sus");
    // Here the lowest notes fall by half steps instead, D, C#, C, B, Bb, A in bars 33 to 38. The
    // clarinet touches two of the notes that make the fall, C#5 in bar 34 and B4 in bar 36.
    song.Chords(33, "Dm | A7/C# | Dm7/C | G13/B | Bbmaj9 | F/A | Gm7 | C9sus");
    song.Chords(41, "Bbmaj9 | Dm7 | Gm7 | C13 | F/A | D9 | G13 | C9sus");
    song.Chords(49, "F69 | Dm7 | Bbmaj9 | Bbm6 | F/A | Abdim7 | Gm9 | C9sus");

    // Leading parts.
    Part& box = song.Add("music box", MusicBox, {.level = -22.5, .pan = -.12, .room = -10, .leads = true});
    box.Play(1, 8, parkTune, .6);
    // A lone dot is a whole bar of rest. The box is silent in bars 18, 20 and 22, and the
    // glockenspiel answers in just those, so the two strings have to be changed together.
    box.Play(17, 24,
        "F5 G5 C6 - - - . . | . | A5 G5 D5 - - - . . | . | D5 E5 A5 - - - . . | . |"
        "G5 F5 C5 - D5 - G5 - | C6 - - - Bb5 - G5 -",
        .6);
    // The glockenspiel's second verse again, but for bar 47: there the chord is G13 instead of Gm7
    // and Bbm6, so B5 G5 E5 D5 replaces Bb5 G5 Db5 F5.
    box.Play(41, 48,
        "C5 D5 G5 - - A5 G5 - | F5 - D5 - . . . . | D5 F5 Bb5 - - A5 G5 - | D5 - G5 - - . . . |"
        "C5 D5 G5 - - A5 C6 - | - - A5 - F#5 - A5 - | B5 - G5 - E5 - D5 - | G5 - - - - . . .",
        .62);
    // A bar that opens with a dash holds the last note over the bar line: the G5 struck at the end
    // of bar 49 sounds on through the first half of bar 50. The G#5 in bar 54 is the Ab of Abdim7.
    box.Play(49, 56,
        ". . C5 - D5 - G5 - | - - - - . . . . | . . F5 - G5 - C6 - | Bb5 - - - G5 - . . |"
        ". . C5 - D5 - A5 - | G#5 - - - F5 - D5 - | D5 - F5 - A5 - - - | G5 - - - - . . .",
        .52);

    Part& bells = song.Add("glockenspiel", Glockenspiel, {.level = -23.5, .pan = .15, .room = -10, .leads = true});
    bells.Play(9, 16,
        "C5 D5 G5 - - A5 G5 - | F5 - D5 - . . . . | D5 F5 Bb5 - - A5 G5 - | D5 - G5 - - . . . |"
        "C5 D5 G5 - - A5 C6 - | - - A5 - F#5 - A5 - | Bb5 - G5 - Db5 - F5 - | G5 - - - - . . .",
        .55);
    // Each answer spells the chord of its bar: D6 F6 G#6 for Bdim7, F#6 E6 C6 for D9, B5 D6 F6 for
    // G13. In bar 23 the bells join the box an octave higher.
    bells.Play(17, 24,
        ". | . . D6 - F6 - G#6 - | . | . . F#6 - E6 - C6 - | . | . . B5 - D6 - F6 - |"
        "G6 F6 C6 - D6 - G6 - | C6 - - - - . . .",
        .5);
    // These fill the last three eighths of bars 42, 44 and 48, where the box rests.
    bells.Play(41, 48, ". | . . . . . F5 A5 D6 | . | . . . . . E5 G5 C6 | . | . | . | . . . . . C6 A5 G5", .5);

    Part& clarinet =
        song.Add("clarinet", Clarinet, {.level = -23.5, .pan = .08, .room = -8, .late = .01, .leads = true});
    clarinet.Play(33, 40,
        "D5 - E5 - A5 - - - | G5 - - - E5 - C#5 - | D5 - F5 - A5 - - - | E5 - D5 - B4 - - - |"
        "D5 - - - F5 - A5 - | C6 - - - A5 - F5 - | D5 - - - Bb4 - D5 - | G5 - - - - - . .",
        .55);

    // Written once because two parts play it, so a change reaches both. The F#5 that ends bar 30
    // belongs to D9 and leads up to the A5 of the next bar.
    const char* climb = "A5 - - G5 - D5 - - | - - . . . C5 - E5 | F5 - - D5 - A4 - - | D5 - - - - . . . |"
                        "A5 - - G5 - D5 - - | - - . C5 - E5 - F#5 | A5 - - F5 - D5 - - | G5 - - - - - . .";
    Part& ocarina = song.Add("ocarina", Ocarina, {.level = -24.5, .pan = .05, .room = -7, .late = .008, .leads = true});
    ocarina.Play(25, 32, climb, .55);
    // Doubles the ocarina an octave up, so its A5 sounds as A6. It is set lower and does not lead,
    // so the ocarina stays the voice that carries the tune.
    Part& twin =
        song.Add("music box high", MusicBox, {.level = -28, .pan = -.2, .room = -8, .lowCut = 300, .octave = 1});
    twin.Play(25, 32, climb, .5);

    // Answering parts.
    Part& sparks = song.Add("bells far", Glockenspiel, {.level = -33, .pan = .5, .room = -5, .lowCut = 300});
    sparks.Play(4, 4, ". . . . . C6 D6 G6", .4);
    sparks.Play(8, 8, ". . . . C6 D6 G6 .", .4);
    // C6 and F6 fall into the ocarina's rest in bar 26; the three notes of bar 28 lie over its
    // long D5.
    sparks.Play(26, 28, ". . . C6 F6 . . . | . | . . G#6 F6 D6 . . .", .4);
    sparks.Play(40, 40, ". . . . . C6 D6 G6", .4);
    // Again in the gaps of the leading box: the last three eighths of bar 50 and the last two of
    // bar 52.
    sparks.Play(50, 52, ". . . . . F6 G6 C7 | . | . . . . . . G6 F6", .35);
    Part& low = song.Add("clarinet low", Clarinet, {.level = -30, .pan = .4, .room = -9, .lowCut = 150});
    // A second voice in written notes, so it has to be kept in step with the chords by hand: G#4
    // over Bdim7, F#4 over D9, B4 over G13.
    low.Play(25, 32,
        "C5 - - - - - . . | A4 - - - F4 - - - | F4 - - - D4 - - - | G#4 - - - - - . . |"
        "A4 - - - C5 - - - | F#4 - - - - - . . | B4 - - - - - . . | Bb4 - - - - . . .",
        .45);
    low.Play(41, 48,
        "D4 - - - - - . . | . . . . A4 - F4 - | G4 - - - Bb4 - - - | A4 - - - - - . . |"
        "A4 - - - F4 - - - | F#4 - - - C5 - - - | B4 - - - A4 - - - | Bb4 - - - - - . .",
        .45);
    Part& ripple =
        song.Add("music box low", MusicBox, {.level = -31, .pan = -.5, .room = -8, .lowCut = 200, .yields = 2});
    // Digits pick notes of the chord, so one bar of pattern serves eight different chords.
    ripple.Play(33, 40, "3 4 5 4 3 4 5 4", .4);
    ripple.Play(41, 46, ". 5 . 4 . 3 . 4", .4);

    // Accompaniment.
    Part& ukulele = song.Add("ukulele", Ukulele,
        {.level = -28, .pan = .1, .width = .5, .room = -13, .lowCut = 200, .strum = .008, .yields = 2});
    ukulele.Play(1, 8, "*? . * . . . * . | . . * . . *? * .", .48);
    ukulele.Play(9, 32, ". . *! . . *? *! . | *? . *! . . . *! *?", .5);
    ukulele.Play(37, 40, ". . * . . . * .", .42);
    ukulele.Play(41, 48, "*? . *! . *? . *! *? | . . *! . . *? *! .", .52);
    ukulele.Play(49, 56, "* - - - . . * . | * - - - . . . .", .42);
    Part& pad = song.Add(
        "pad", Pad, {.level = -33, .width = .85, .room = -8, .lowCut = 180, .highCut = 3500, .strum = 0, .yields = 1});
    pad.Play(33, 40, "* - - -", .45);
    pad.Play(49, 56, "* - - -", .4);

    // The bass strolls, walks, stands still on the bridge and walks on.
    Part& bass = song.Add("bass", Bass, {.level = -24.5, .room = -24, .highCut = 2800, .late = .004});
    bass.Play(1, 8, "r - f . | r - f n", .6);
    // The one verse in which this bass has written pitches, a note to each beat. It doesn't follow
    // a changed chord: bar 14, D2 F#2 A2 C3, is D9 spelled out.
    bass.Play(9, 16,
        "F2 A2 C3 A2 | D3 C3 A2 F2 | G2 Bb2 D3 Bb2 | C3 Bb2 G2 E2 | A2 G2 E2 C2 | D2 F#2 A2 C3 | Bb2 G2 Bb2 Db3 |"
        "C3 Bb2 G2 C2",
        .6);
    bass.Play(17, 24, "r t f t | r t o f", .6);
    // Eight bars for eight bars, so nothing repeats here, unlike the two-bar patterns of the
    // verses around it.
    bass.Play(25, 32, "r t f n | r f t n | r t f t | r f t f | r t f n | r f t n | r t f t | r f t n", .62);
    bass.Play(33, 40, "r - - -", .55);
    bass.Play(41, 48, "r t f n | r f t n", .62);
    bass.Play(49, 56, "r - - . | r - o -", .55);

    Part& sleigh = song.Add("sleigh bells", SleighBells, {.level = -35, .pan = -.35, .room = -12, .lowCut = 1500});
    sleigh.Play(1, 32, "x x? x x?", .5);
    sleigh.Play(33, 40, "x . x? .", .4);
    sleigh.Play(41, 56, "x x? x x?", .5);
    Part& kick = song.Add("kick", Kick, {.level = -31, .room = -20});
    kick.Play(9, 32, "x . . . x . . x? | x . . . x . . .", .5);
    kick.Play(41, 48, "x . . . x . . x? | x . . . x . . .", .5);
    Part& brush = song.Add("brush", Brush, {.level = -34, .pan = .15, .room = -12, .lowCut = 150, .highCut = 9000});
    brush.Play(5, 8, ". . x . . . x . | . . x . . x? x .", .42);
    brush.Play(9, 32, ". . x . . x? x . | . . x . . . x x? | . . x . . x? x . | . . x . x? . x x?", .48);
    // A fill of one bar that brings the band back after the bridge, in which kick and brush are
    // otherwise silent. The swish below stops at bar 39 to make room for it.
    brush.Play(40, 40, ". . . . x? x? x x", .42);
    brush.Play(41, 48, ". . x . . x? x . | . . x . . . x x?", .48);
    Part& swish = song.Add("swish", Swish, {.level = -40, .pan = -.2, .room = -12, .highCut = 8000});
    swish.Play(1, 4, ". x . x", .4);
    swish.Play(33, 39, ". x . x", .4);
    swish.Play(49, 56, ". x . x", .4);
}

// By the fire. The calmest of all: the park's tune as a ballad. When the clarinet remembers it in the fourth verse, it
// slips into F minor half way and comes back. What the vibraphone tells in the second verse, the piano repeats at the
// end.
void Christmas2Bgm(Song& song)
{
    song.tempo = 76, song.bars = 48, song.swing = .56, song.room = 2;

    song.Chords(1, "Fmaj9 | Dm9 | Bbmaj9 | C9sus | Fmaj9 | Am7 | Gm9 | C9sus");
    // Bar 13 changes to D9 half way, and the vibraphone's F#5 comes exactly on that half.
    song.Chords(9, "Fmaj9 | Am7 | Bbmaj9 | Eb9 | Fmaj9 D9 | Gm7 | Dbmaj9 | C9sus");
    song.Chords(17, "Bbmaj9 | Bbm6 | F/A | Abdim7 | Gm7 | Gm7b5 | Bbmaj9 | C9sus");
    song.Chords(25, "Fmaj9 | Dm9 | Bbmaj9 | Bbm6 | F/A | Cm7 | Db69 | C9sus");
    song.Chords(33, "Fmaj9 | Dbmaj9 | Gm9 | C9sus | Fmaj9 | Dbmaj9 | Bbmaj9 Bbm6 | C9sus");
    // The last two bars change chords twice as fast. The piano solo goes from E5 to D5 with the
    // change in bar 47, then holds Bb4 through bar 48, since Gm7 and C9sus both contain it.
    song.Chords(41, "Fmaj9 | Dm9 | Bbmaj9 | Bbm6 | Fmaj9 | Bbm6 | Am7 Abdim7 | Gm7 C9sus");

    // Leading parts.
    Part& solo =
        song.Add("piano solo", FeltPiano, {.level = -22.5, .pan = -.1, .room = -9, .late = .01, .leads = true});
    solo.Play(1, 8, parkTune, .55);
    // The first four bars are the vibraphone's from bar 9. Its G5 F5 Db5 lay over Eb9 there and
    // lies over Bbm6 here; all three notes belong to both chords. A plus strikes two notes at
    // once, here octaves.
    solo.Play(41, 48,
        "C5 - D5 - G5 - - - | - - E5 - C5 - - - | D5 - E5 - A5 - - - | G5 - - - F5 - Db5 - |"
        "C4+C5 - E4+E5 - G4+G5 - - - | . . Db5 - F5 - G5 - | E5 - - - D5 - - - | Bb4 - - - - - . .",
        .48);

    Part& vibes =
        song.Add("vibraphone", Vibraphone, {.level = -23, .pan = .12, .room = -8, .late = .01, .leads = true});
    vibes.Play(9, 16,
        "C5 - D5 - G5 - - - | - - E5 - C5 - - - | D5 - E5 - A5 - - - | G5 - - - F5 - Db5 - |"
        "C5 - E5 - F#5 - A5 - | Bb5 - - - G5 - F5 - | Ab5 - - - F5 - Eb5 - | D5 - - - - - . .",
        .5);
    // Two short replies, in bars 42 and 45, each while the piano holds a long note.
    vibes.Play(42, 46, ". . . . . . A5 E5 | . | . | . . . . . . C6 A5 | .", .4);

    Part& strings =
        song.Add("guitar solo", Guitar, {.level = -23, .pan = .18, .room = -9, .late = .008, .leads = true});
    // The line follows the chords down in half steps: D5 over Gm7 in bar 21 becomes Db5 over Gm7b5
    // in bar 22. The B4 in bar 20 belongs to Abdim7.
    strings.Play(17, 24,
        ". . D5 - F5 - A5 - | G5 - - - - - F5 - | . . C5 - F5 - G5 - | F5 - - - D5 - B4 - |"
        ". . Bb4 - D5 - F5 - | Db5 - - - - - Bb4 - | C5 - D5 - G5 - F5 - | G5 - - - - - . .",
        .55);

    Part& clarinet =
        song.Add("clarinet", Clarinet, {.level = -24, .pan = .05, .room = -7, .late = .012, .leads = true});
    // The flats are those of the chords: Db5 over Bbm6 in bar 28, Eb5 over Cm7 in bar 30, Ab5 and
    // Db5 over Db69 in bar 31. Bar 29 keeps its A5, because F/A stands between them.
    clarinet.Play(25, 32,
        "A5 - - G5 - D5 - - | - - . . . C5 - E5 | F5 - - D5 - A4 - - | Db5 - - - - - . . |"
        "A5 - - G5 - D5 - - | - . . C5 - Eb5 - G5 | Ab5 - - F5 - Db5 - - | G5 - - - - - . .",
        .45);

    Part& box = song.Add("music box", MusicBox, {.level = -24, .pan = -.08, .room = -5, .late = .008, .leads = true});
    // The G5 at the end of bar 36 is held through the first half of bar 37. In bar 39 D5 turns to
    // Db5 just as Bbmaj9 turns to Bbm6.
    box.Play(33, 40,
        ". . C6 - A5 - G5 - | Ab5 - - - Eb5 - - - | . . A5 - F5 - D5 - | C5 - - - D5 - G5 - |"
        "- - - - A5 - C6 - | Ab5 - - - F5 - Eb5 - | D5 - - - Db5 - - - | C5 - - - - - . .",
        .48);

    // The piano under the others, its pedal down.
    Part& piano = song.Add("piano", FeltPiano,
        {.level = -28, .pan = -.35, .room = -10, .lowCut = 120, .strum = .018, .yields = 2, .pedal = true});
    piano.Play(1, 8, "* - - - - - - - | * - - - . . 3 -", .4);
    piano.Play(9, 16, "* - - - . 3 4 . | * - - - . . 2 .", .4);
    piano.Play(17, 24, "* - - - - - - -", .38);
    // The piano picks single notes while the guitar rests. From bar 33 the guitar picks and the
    // piano goes back to whole chords, so the two don't ripple at once.
    piano.Play(25, 32, "1 2 3 4 . . 3 . | 1 2 3 4 . . . .", .42);
    piano.Play(33, 40, "* - - - - - - -", .36);
    piano.Play(41, 48, "* - - - - - - -", .4);

    Part& guitar =
        song.Add("guitar", Guitar, {.level = -31, .pan = .5, .room = -10, .lowCut = 140, .yields = 2, .pedal = true});
    guitar.Play(9, 16, ". . 1 . 3 . 4 .", .4);
    guitar.Play(33, 40, "1 . 3 . 4 . 3 . | 1 . 3 . 2 . . .", .42);

    Part& pad = song.Add("pad", Pad,
        {.level = -31.5, .width = .85, .room = -8, .lowCut = 180, .highCut = 3500, .strum = 0, .yields = 1.5});
    pad.Play(5, 8, "* - - -", .4);
    // Enters in the middle of the second verse and stays to bar 40. In the first and last verses,
    // too, it joins only for the second half.
    pad.Play(13, 40, "* - - -", .48);
    pad.Play(45, 48, "* - - -", .4);

    Part& bells = song.Add("glockenspiel", Glockenspiel, {.level = -35, .pan = .5, .room = -3, .lowCut = 300});
    bells.Play(8, 8, ". . . . . C6 D6 G6", .3);
    bells.Play(24, 24, ". . . . . G6 F6 C6", .3);
    bells.Play(36, 36, ". . . . . . C7 G6", .25);
    bells.Play(40, 40, ". . . . . C6 D6 G6", .3);

    Part& bass = song.Add("bass", Bass, {.level = -24.5, .room = -22, .highCut = 2500, .late = .006});
    bass.Play(1, 8, "r - - - - - . .", .5);
    bass.Play(9, 16, "r - - - - f - -", .52);
    bass.Play(17, 24, "r - - - - - o - | r - - - - - . .", .5);
    bass.Play(25, 32, "r - - - - f - - | r - - - f - - -", .55);
    bass.Play(33, 40, "r - - - - - r? -", .52);
    bass.Play(41, 48, "r - - - - - - .", .48);

    // Brushes only, and now and then a sleigh outside.
    Part& swish = song.Add("swish", Swish, {.level = -39, .pan = -.2, .width = .3, .room = -12, .highCut = 8000});
    // Percussion comes in by layers, swish at bar 3, brush at 9, sleigh at 17, and leaves again
    // after bar 40. The swish alone goes on to bar 46, and the last two bars have none.
    swish.Play(3, 16, ". x . x", .4);
    swish.Play(17, 24, ". . . x", .35);
    swish.Play(25, 40, "x? x x? x", .4);
    swish.Play(41, 46, ". x . x", .35);
    Part& brush = song.Add("brush", Brush, {.level = -38, .pan = .15, .room = -11, .lowCut = 150, .highCut = 9000});
    brush.Play(9, 40, ". . x . . . x . | . . x . . . x x? | . . x . . . x . | . . x . . x? x .", .35);
    Part& sleigh = song.Add("sleigh bells", SleighBells, {.level = -39, .pan = -.5, .room = -5, .lowCut = 1500});
    sleigh.Play(17, 40, "x . . . | . . x? .", .3);
}

// The feast: B flat major, the whole band, every tune in octaves, and the bells always want the last word. The park's
// tune opens the evening and comes back when everybody plays; the dance comes back when the chairs are put up.
void Christmas3Bgm(Song& song)
{
    song.tempo = 120, song.bars = 64, song.swing = .54, song.room = 1.4;

    song.Chords(1, "Bb69 | Gm7 | Cm7 | F13 | Bb69 | Dm7 | Ebmaj9 | F9sus");
    song.Chords(9, "Ebmaj9 | F9 | Dm7 | Gm7 | Cm7 | F9sus | Bb69 | Bb9");
    song.Chords(17, "Ebmaj9 | Dm7 | Cm7 | F6 | Ebmaj9 | Dm7 G9 | Cm7 | F9sus");
    song.Chords(25, "Bb | Bb9 | Ebmaj9 | Ebm6 | Bb/F | G9 | C13 | F9sus");
    song.Chords(33, "Gm9 | Ebmaj9 | Cm9 | F9sus | Gm9 | Ebmaj9 | Abmaj9 | F9sus");
    song.Chords(41, "Cm7 | Dm7 | Ebmaj9 | F13 | Dm7 | Gm7 | C13 | F9sus");
    song.Chords(49, "Bb69 | Ebmaj9 | Bb/D | F13 | Gm7 | Dm7 | C9 | F9sus");
    song.Chords(57, "Ebmaj9 | Ebm6 | Dm7 | G9 | Cm7 | F9 | Bb69 | F9sus");

    // The tunes.
    const char* tune = "D6 - - C6 - G5 - - | - - . . . F5 - A5 | Bb5 - - G5 - D5 - - | G5 - - - - . . . |"
                       "D6 - - C6 - G5 - - | - - . F5 - A5 - C6 | D6 - - Bb5 - G5 - - | C6 - - - - . . .";
    // The rests in bars 18 and 20 are where the bells answer. In bar 22 the chord turns from Dm7
    // to G9, and the B5 near its end is the third of G9.
    const char* toast = "F5 G5 C6 - Bb5 - G5 - | F5 - D5 - . . . . | Eb5 F5 Bb5 - G5 - F5 - | G5 - D5 - . . . . |"
                        "F5 G5 C6 - D6 - C6 - | A5 - F5 - G5 - B5 - | C6 - Bb5 G5 - - Eb5 - | F5 - - - . . . .";
    const char* dance = "G5 - - F5 - - D5 - | C5 - - - Eb5 - G5 - | A5 - - F5 - - C5 - | D5 - - - . . . . |"
                        "Eb5 - - G5 - - Bb5 - | C6 - - Bb5 - - G5 - | F5 - - - D5 - F5 - | Ab5 - - - . . . .";
    // Notes outside B flat major follow the chords: Ab5 for Bb9, Gb5 for Ebm6, B5 for G9, E5 for
    // C13.
    const char* stroll = "D5 - - - F5 - Bb5 - | Ab5 - - - F5 - D5 - | G5 - - - - - F5 - | Gb5 - - - Eb5 - . . |"
                         "F5 - G5 - C6 - - - | B5 - - - A5 - F5 - | E5 - - - G5 - A5 - | Bb5 - G5 - F5 - . .";
    // The first four bars lift one short figure step by step, from C5 D5 G5 to F5 G5 C6. The gaps
    // after them belong to the bells.
    const char* climb = "C5 D5 G5 - . . . . | D5 E5 A5 - . . . . | Eb5 F5 Bb5 - . . . . | F5 G5 C6 - - - . . |"
                        "F5 G5 C6 - A5 - F5 - | D5 F5 Bb5 - A5 - G5 - | E5 G5 A5 - D6 - A5 - | C6 - Bb5 - G5 - F5 -";
    // The opening tune with two gaps closed: F5 G5 at the end of its fourth bar and Bb5 G5 at the
    // end of its eighth lead on.
    const char* again = "D6 - - C6 - G5 - - | - - . . . F5 - A5 | Bb5 - - G5 - D5 - - | G5 - - - - . F5 G5 |"
                        "D6 - - C6 - G5 - - | - - . F5 - A5 - C6 | D6 - - Bb5 - G5 - - | C6 - - - Bb5 - G5 -";
    // The dance with a new ending. Its first, third and fifth bars are unchanged; the second takes
    // Gb5 for Ebm6 and the fourth B4 for G9.
    const char* home = "G5 - - F5 - - D5 - | Eb5 - - - Gb5 - Bb5 - | A5 - - F5 - - C5 - | D5 - - - B4 - D5 - |"
                       "Eb5 - - G5 - - Bb5 - | A5 - - - G5 - C5 - | F5 - - - - - G5 - | C6 - Bb5 - G5 - . .";

    // Leading parts, always two, an octave apart.
    Part& marimba = song.Add("marimba", Marimba, {.level = -22, .pan = -.12, .room = -12, .leads = true});
    marimba.Play(1, 8, tune, .65);
    marimba.Play(49, 56, again, .7);
    Part& bells =
        song.Add("glockenspiel", Glockenspiel, {.level = -29, .pan = .15, .room = -9, .lowCut = 300, .octave = 1});
    bells.Play(1, 8, tune, .4);
    bells.Play(49, 56, again, .45);

    Part& ocarina = song.Add("ocarina", Ocarina, {.level = -23, .pan = .1, .room = -8, .leads = true});
    ocarina.Play(9, 16, dance, .55);
    Part& clarinet =
        song.Add("clarinet", Clarinet, {.level = -26, .pan = -.1, .room = -8, .leads = true, .octave = -1});
    clarinet.Play(9, 16, dance, .5);

    Part& box = song.Add("music box", MusicBox, {.level = -23, .pan = .08, .room = -8, .leads = true});
    box.Play(17, 24, toast, .55);
    box.Play(57, 64, home, .5);
    Part& tines = song.Add("kalimba", Kalimba, {.level = -25, .pan = -.1, .room = -10, .leads = true, .octave = -1});
    tines.Play(17, 24, toast, .6);
    Part& vibes =
        song.Add("vibraphone", Vibraphone, {.level = -25, .pan = -.08, .room = -9, .leads = true, .octave = -1});
    vibes.Play(57, 64, home, .5);

    Part& reed = song.Add("clarinet high", Clarinet, {.level = -24.5, .pan = .05, .room = -8, .leads = true});
    reed.Play(25, 32, stroll, .5);
    Part& horn = song.Add("horn", Horn, {.level = -26, .pan = -.15, .room = -7, .leads = true, .octave = -1});
    horn.Play(25, 32, stroll, .5);
    // With marimba and glockenspiel this puts the tune in three octaves: the D6 it starts on
    // sounds as D5, D6 and D7.
    horn.Play(49, 56, again, .55);

    Part& piano = song.Add("piano solo", FeltPiano, {.level = -23, .pan = -.05, .room = -8, .leads = true});
    piano.Play(33, 40,
        ". . D5 - F5 - A5 - | G5 - - - - - F5 - | . . D5 - G5 - Bb5 - | C6 - - - - - G5 - |"
        ". . A5 - F5 - D5 - | F5 - - - G5 - Bb5 - | C6 - - - Bb5 - Eb5 - | F5 - - - - - . .",
        .58);
    Part& climber = song.Add("kalimba high", Kalimba, {.level = -22.5, .pan = -.15, .room = -10, .leads = true});
    climber.Play(41, 48, climb, .62);
    Part& twin = song.Add("music box high", MusicBox, {.level = -29, .pan = .2, .room = -8, .octave = 1});
    // A copy of the last four bars of climb, not the shared string, so a change there has to be
    // made here too.
    twin.Play(45, 48, "F5 G5 C6 - A5 - F5 - | D5 F5 Bb5 - A5 - G5 - | E5 G5 A5 - D6 - A5 - | C6 - Bb5 - G5 - F5 -", .4);

    // The bells' last word.
    Part& answer = song.Add("bells", Glockenspiel, {.level = -29, .pan = .45, .room = -6, .lowCut = 300});
    answer.Play(1, 8, ". | . | . | . . . . C6 D6 G6 . | . | . | . | . . . . C6 D6 G6 .", .45);
    answer.Play(12, 16, ". . . . F6 D6 C6 . | . | . | . | . . . . F6 D6 C6 .", .42);
    answer.Play(18, 20, ". . . . F6 D6 C6 . | . | . . . . G6 D6 C6 .", .4);
    answer.Play(28, 32, ". . . . . . Eb6 Gb6 | . | . | . | . . . . . C6 D6 G6", .4);
    answer.Play(34, 40, ". . . . . . D6 G6 | . | . | . | . | . | . . . . C6 D6 G6 .", .32);
    answer.Play(41, 44, ". . . . C6 D6 G6 . | . . . . D6 E6 A6 . | . . . . F6 G6 C7 . | . . . . . C7 G6 D6", .42);
    // Bar 52 is done before the tune's F5 G5, and bar 56 before its Bb5 G5, so the bells stay out
    // of the notes that lead on.
    answer.Play(50, 56, ". . Bb5 F6 . . . . | . | . . . C6 D6 G6 . . | . | . | . | . . C6 F6 . . . .", .42);
    answer.Play(63, 64, ". . . . C6 D6 G6 . | .", .35);

    // A second voice where the band is fullest.
    Part& second = song.Add("clarinet low", Clarinet, {.level = -29, .pan = .35, .room = -9, .lowCut = 150});
    // In the last two bars E5, the third of C9, slips down to Eb5, the seventh of F9sus.
    second.Play(49, 56,
        "F5 - - - D5 - - - | Bb4 - - - - - . . | F5 - - - - - . . | D5 - - - - - . . | Bb4 - - - D5 - - - |"
        "C5 - - - - - . . | Bb4 - - - E5 - - - | Eb5 - - - - - . .",
        .5);

    // Accompaniment.
    Part& ukulele = song.Add("ukulele", Ukulele,
        {.level = -28, .pan = .1, .width = .5, .room = -13, .lowCut = 200, .strum = .007, .yields = 2});
    // Ukulele and guitar take turns and never overlap: ukulele in bars 1 to 16, 25 to 32 and 45 to
    // 56, guitar in all the others. Moving one range means moving its neighbour.
    ukulele.Play(1, 16, "*! . * *? . *? * . | *! . * *? . *? * *?", .5);
    ukulele.Play(25, 32, ". . *! . . . *! *?", .5);
    ukulele.Play(45, 56, "*! . * *? . *? * *? | *! . * *? *? *? * *?", .52);
    Part& keys = song.Add(
        "piano", FeltPiano, {.level = -29, .pan = -.45, .room = -11, .lowCut = 120, .strum = .01, .yields = 2});
    keys.Play(9, 16, ". * - . . * - . | . * - . * - . .", .45);
    keys.Play(17, 24, "* - - . . * - . | . . * - . . * .", .45);
    keys.Play(33, 40, "* - - - - - - -", .4);
    keys.Play(49, 64, ". * - . . * - . | . * - . * - . .", .45);
    Part& guitar = song.Add("guitar", Guitar, {.level = -30, .pan = .55, .room = -11, .lowCut = 140, .yields = 2});
    guitar.Play(17, 24, "1 . 3 2 4 . 3 2 | 1 . 3 2 4 . 2 .", .48);
    guitar.Play(33, 44, "1 2 3 4 . 3 2 3 | 1 . 3 4 . 2 3 .", .45);
    guitar.Play(57, 64, "1 . 3 2 4 . 3 2 | 1 . 3 2 4 . 2 .", .45);
    Part& pad = song.Add("pad", Pad,
        {.level = -32, .width = .85, .room = -8, .lowCut = 180, .highCut = 3500, .strum = 0, .yields = 1.5});
    pad.Play(25, 40, "* - - -", .48);
    pad.Play(49, 56, "* - - -", .45);

    Part& bass = song.Add("bass", Bass, {.level = -24.5, .room = -24, .highCut = 2800});
    bass.Play(1, 8, "r - . r f - . . | r - . r f - n .", .62);
    bass.Play(9, 16, "r t f t | r t f n", .62);
    bass.Play(17, 24, "r - - . r - . . | r - - . o - . .", .58);
    bass.Play(25, 32, "r - . r o - . . | r - . r o - r .", .6);
    bass.Play(33, 40, "r - - - - - . .", .52);
    // A named pitch, so the bass stays on F2 while the chords climb over it from Cm7 to F13. The
    // next line keeps the four strokes but lets them follow the chords.
    bass.Play(41, 44, "F2 . F2 . F2 . F2 .", .5);
    bass.Play(45, 48, "r . r . r . r . | r . r . r . n .", .58);
    bass.Play(49, 56, "r t f t | r f t f | r t f t | r f t f | r t f t | r f t n | r t f t | r f t n", .65);
    bass.Play(57, 64, "r - . r f - . . | r - . r f - . .", .58);

    Part& kick = song.Add("kick", Kick, {.level = -30, .room = -21});
    kick.Play(1, 32, "x . . . x . . . | x . . x x . . .", .55);
    kick.Play(41, 44, "x . . . . . . .", .45);
    kick.Play(45, 48, "x . x . x . x .", .5);
    // Kick and shaker both stop after bar 62, so the last two bars are left to brush and sleigh
    // bells.
    kick.Play(49, 62, "x . . . x . . . | x . . x x . . .", .58);
    Part& clap = song.Add("clap", Clap, {.level = -35, .pan = -.1, .width = .2, .room = -9});
    clap.Play(1, 8, ". . x . . . x .", .45);
    // Takes over from the brush, which stops at bar 46, and crowds its strokes at the end of bar
    // 48 to lead into the full band.
    clap.Play(47, 48, ". . x . . . x . | . . x . x . x x", .48);
    clap.Play(49, 56, ". . x . . . x . | . . x . . . x x?", .5);
    Part& brush = song.Add("brush", Brush, {.level = -34, .pan = .15, .room = -12, .lowCut = 150, .highCut = 9000});
    brush.Play(9, 32, ". . x . . x? x . | . . x . . . x x?", .48);
    brush.Play(41, 46, ". . . . x . . . | . . . . x . x? x?", .4);
    brush.Play(57, 64, ". . x . . x? x . | . . x . . . x .", .42);
    Part& shaker = song.Add("shaker", Shaker, {.level = -39, .pan = .5, .room = -15, .lowCut = 1800});
    shaker.Play(9, 24, "x? x? x x? x? x? x x?", .45);
    shaker.Play(45, 62, "x? x? x x? x? x? x x?", .45);
    Part& sleigh = song.Add("sleigh bells", SleighBells, {.level = -35, .pan = -.45, .room = -11, .lowCut = 1500});
    sleigh.Play(1, 32, "x x? x x?", .5);
    sleigh.Play(33, 40, "x . x? .", .4);
    sleigh.Play(41, 64, "x x? x x?", .5);
}
