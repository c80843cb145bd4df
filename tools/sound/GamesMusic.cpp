/*
 * Writes two pieces into a Song handed in by the caller: settings first, then the chords for the
 * whole length, then one part after another with its mix settings and patterns. Play takes a first
 * and a last bar, a pattern and a force. In a pattern | parts the bars, and the symbols of a bar
 * share it evenly, be they one, four, eight, sixteen or thirty-two. Tunes spell out their pitches,
 * while guitars, piano, pad and bass use symbols that lean on the chords, so after changing a
 * chord the spelled-out notes above it need another look. Each Part reference is used only until
 * the next Add.
 */
#include "Music.h"

// The winter games: a march for people in mittens. Horn and clarinet call in fifths, so that the lift becomes a
// fanfare without ever being loud; what the band then marches to is the park's tune, with a skip in its step. It
// returns for the parade. The middle part moves to B flat, as marches do.
void WinterOlympics(Song& song)
{
    song.tempo = 112, song.bars = 64, song.room = 1.6;

    // Eight rows of eight bars fill bars 1 to 64 without a gap, so each row starts eight after the
    // one before, and song.bars must agree with their end. The C9sus of bar 64 leads back to the
    // F69 of bar 1.
    song.Chords(1, "F69 | F69 | Bb69 | C9sus | F69 | Dm7 | Gm7 | C9sus");
    song.Chords(9, "F | C/E | Dm7 | Gm7 | Bbmaj9 | Am7 | Gm9 | C9sus");
    song.Chords(17, "F69 | Am7 | Bbmaj9 | C13 | Am7 | D9 | Gm7 | C9sus");
    song.Chords(25, "Bb | F/A | Gm7 | Dm7 | Ebmaj9 | Bb/D | Cm7 | F9sus");
    song.Chords(33, "Ebmaj9 | F9 | Dm7 | Gm7 | Cm7 | F13 | Bb69 | C9sus");
    song.Chords(41, "Dm7 | Dm7 | Bbmaj9 | Bbmaj9 | Gm7 | Gm7 | C9sus | C9sus");
    // Bar 54, the sixth here, holds two chords. The parade is written for that split: its F#5
    // falls on the last eighth, under D9.
    song.Chords(49, "F | C/E | Dm7 | Bbmaj9 | F/A | Am7 D9 | Gm7 | C9sus");
    song.Chords(57, "Bbmaj9 | C9 | Am7 | Dm7 | Gm7 | C9sus | F69 | C9sus");

    // Leading parts.
    const char* march = "A5 - - G5 D5 - - - | - - . . C5 - - E5 | F5 - - D5 A4 - - - | D5 - - - - . . . |"
                        "A5 - - G5 D5 - - - | - - . . C5 - E5 G5 | A5 - - F5 D5 - - - | G5 - - - - - . .";
    // Differs from the march in two bars. The fourth gains C5 D5 as a pickup; the sixth ends on
    // F#5, the third of D9, instead of G5, because bar 54 has Am7 D9 where bar 14 has Am7 alone.
    const char* parade = "A5 - - G5 D5 - - - | - - . . C5 - - E5 | F5 - - D5 A4 - - - | D5 - - - - . C5 D5 |"
                         "A5 - - G5 D5 - - - | - - . . C5 - E5 F#5 | A5 - - F5 D5 - - - | G5 - - - - - . .";

    // Designated initializers must stand in the order in which the members are declared, or this
    // does not compile; members left out keep their defaults.
    Part& horn = song.Add("horn", Horn, {.level = -23.5, .pan = -.18, .room = -6, .late = .01, .leads = true});
    // In bars 2 and 4 the horn holds for half a bar and then rests. Glockenspiel and brush ruff
    // enter in exactly that half, so the gaps must stay open.
    horn.Play(1, 8,
        "C4 - D4 - G4 - - - | - - - - . . . . | F4 - G4 - C5 - - - | - - - - . . . . |"
        "C4 - D4 - G4 - A4 - | C5 - A4 - F4 - - - | G4 - F4 - D4 - - - | G4 - - - - - . .",
        .6);
    horn.Play(25, 32,
        "F4 - - - G4 - - - | C5 - - - A4 - F4 - | Bb4 - - - D5 - - - | C5 - - - - - A4 - |"
        "G4 - - - Bb4 - D5 - | F5 - - - D5 - Bb4 - | C5 - - - Eb5 - - - | C5 - - - - - . .",
        .5);

    Part& clarinet =
        song.Add("clarinet", Clarinet, {.level = -24.5, .pan = .15, .room = -8, .late = .008, .leads = true});
    // The horn's rhythm a fifth higher, C4 D4 G4 becoming G4 A4 D5. Only the last note of bar 7
    // departs: a fifth above D4 would be A4, but Gm7 wants its third, Bb4.
    clarinet.Play(1, 8,
        "G4 - A4 - D5 - - - | - - - - . . . . | C5 - D5 - G5 - - - | - - - - . . . . |"
        "G4 - A4 - D5 - E5 - | G5 - E5 - C5 - - - | D5 - C5 - Bb4 - - - | D5 - - - - - . .",
        .55);
    clarinet.Play(9, 16, march, .55);

    Part& marimba = song.Add("marimba", Marimba, {.level = -22.5, .pan = -.1, .room = -12, .leads = true});
    // Bar 22 is the sixth of the pattern and takes F#5, since its chord is D9; an F there would
    // rub against the chord's third.
    marimba.Play(17, 24,
        "C5 . D5 . G5 . . G5 | A5 . G5 . E5 . . . | D5 . F5 . A5 . . A5 | G5 . E5 . D5 . . . |"
        "E5 . G5 . C6 . . C6 | A5 . F#5 . E5 . . . | D5 F5 G5 . Bb5 . G5 . | F5 . G5 . C5 - . .",
        .65);

    Part& ocarina = song.Add("ocarina", Ocarina, {.level = -24, .pan = .08, .room = -7, .late = .008, .leads = true});
    // The first bar keeps the rhythm of the march, three eighths, one and four, on other notes: G5
    // F5 D5 instead of A5 G5 D5.
    ocarina.Play(33, 40,
        "G5 - - F5 D5 - - - | A5 - - G5 Eb5 - - - | F5 - - - A5 - C6 - | Bb5 - - - - - G5 - |"
        "Eb5 - - G5 Bb5 - - - | A5 - - - G5 - D5 - | F5 - - - G5 - - - | C6 - - - - - . .",
        .52);

    // At the starting gate everybody holds their breath.
    Part& kalimba = song.Add("kalimba", Kalimba, {.level = -23, .pan = -.12, .room = -7, .leads = true});
    // Each phrase starts after a quarter rest and is held over the bar line, which is what the
    // dashes at the start of the next bar do. The last bar climbs A5 Bb5 C6 into the parade.
    kalimba.Play(41, 48,
        ". . D5 E5 A5 - - - | - - . . G5 - E5 - | . . F5 G5 C6 - - - | - - . . A5 - F5 - |"
        ". . D5 F5 Bb5 - - - | - - . . A5 - F5 - | . . C5 D5 G5 - - - | - - A5 - Bb5 - C6 -",
        .6);

    Part& high = song.Add("clarinet high", Clarinet, {.level = -24.5, .pan = .1, .room = -8, .leads = true});
    high.Play(49, 56, parade, .6);
    Part& brass = song.Add("horn low", Horn, {.level = -26, .pan = -.2, .room = -6, .leads = true, .octave = -1});
    // The same string as the clarinet's, set lower only by .octave, so a change to the parade
    // moves both parts together.
    brass.Play(49, 56, parade, .6);

    // F5 G5 C6 rises by 2 and then 5 semitones, like C D G. The last bar is empty but for C5 D5,
    // which lead back to the opening, where the horn begins with C4 D4 G4.
    const char* medals = "F5 G5 C6 - - - A5 - | G5 - E5 - D5 - . . | E5 G5 C6 - - - G5 - | A5 - F5 - D5 - . . |"
                         "D5 F5 Bb5 - - - G5 - | F5 - G5 - C6 - . . | A5 - - - - - . . | . . . . . . C5 D5";
    Part& box = song.Add("music box", MusicBox, {.level = -23.5, .pan = .1, .room = -8, .leads = true});
    box.Play(57, 64, medals, .55);
    Part& vibes =
        song.Add("vibraphone", Vibraphone, {.level = -26, .pan = -.1, .room = -9, .leads = true, .octave = -1});
    vibes.Play(57, 64, medals, .5);

    // Answering parts.
    Part& bells = song.Add("glockenspiel", Glockenspiel, {.level = -31, .pan = .45, .room = -6, .lowCut = 300});
    bells.Play(2, 4, ". . . . C6 D6 G6 . | . | . . . . F6 D6 C6 .", .4);
    // C6 D6 G6 fills the end of the phrase; bar 32 has the same figure a fourth higher, F6 G6 C7,
    // for the part in B flat.
    bells.Play(16, 16, ". . . . . C6 D6 G6", .4);
    bells.Play(17, 24, "G6 . . . . . . . | . . . . . . E6 .", .35);
    bells.Play(32, 32, ". . . . . F6 G6 C7", .35);
    bells.Play(40, 40, ". . . . G6 F6 C6 .", .35);
    // The first literal breaks off inside a bar: its last five symbols and the three dots of the
    // next make eight. The space before the quote keeps the dots apart once the literals are
    // joined.
    bells.Play(49, 55,
        "C6 . . . F6 . . . | . . G6 . . . . . | F6 . . . D6 . . . | . . . C6 D6 . . . | C6 . . . F6 . . . | . . E6 . . "
        ". . . |"
        "D6 . . . G6 . . .",
        .4);
    bells.Play(56, 56, ". . . . C6 D6 G6 .", .42);
    Part& far = song.Add("horn far", Horn, {.level = -29, .pan = -.5, .room = -2, .lowCut = 150, .highCut = 3000});
    far.Play(33, 40,
        "Bb4 - - - - - . . | C5 - - - - - . . | A4 - - - F4 - - - | G4 - - - - - . . |"
        "G4 - - - - - . . | A4 - - - - - . . | D4 - - - F4 - - - | G4 - - - - - . .",
        .4);
    // Seven bars, from 42 to 48, where a lone dot is a whole bar of rest. So F4 C5 sounds in bar
    // 44, with C5 held into 45, and C4 G4 in bar 48.
    far.Play(42, 48, ". . . . . . . . | . | . . . . F4 - C5 - | - - . . . . . . | . | . | . . . . C4 - G4 -", .45);
    far.Play(58, 64, "G4 - - - - - . . | . | F4 - - - - - . . | . | F4 - - - G4 - - - | . | . . . . C4 - D4 -", .42);

    // Accompaniment: afterbeats, as a small band plays them.
    Part& guitar = song.Add(
        "guitar", Guitar, {.level = -28, .pan = .45, .room = -12, .lowCut = 140, .strum = .006, .yields = 1.5});
    // The chords fall on the third and seventh of eight symbols, which are beats two and four. The
    // ukulele takes the even ones, the eighths between the beats.
    guitar.Play(9, 16, ". . * . . . * . | . . * . . . * *?", .5);
    guitar.Play(25, 40, "1 . 3 . 4 . 3 . | 1 . 3 . 2 . 3 .", .45);
    guitar.Play(41, 48, "1 . 1 3 . 1 4 .", .45);
    // Guitar, ukulele, kick and brush steps all stop at bar 62, so that the last two bars thin out
    // before the piece begins again.
    guitar.Play(49, 62, ". . *! . . . *! . | . . *! . . *? *! *?", .52);
    Part& ukulele = song.Add("ukulele", Ukulele,
        {.level = -28, .pan = -.4, .width = .3, .room = -12, .lowCut = 200, .strum = .007, .yields = 1.5});
    ukulele.Play(17, 24, ". * . * . * . *", .48);
    ukulele.Play(49, 62, ". * . * . * *? *", .48);
    Part& piano = song.Add(
        "piano", FeltPiano, {.level = -28, .pan = -.4, .room = -10, .lowCut = 120, .strum = .012, .yields = 1.5});
    piano.Play(1, 8, "* - - - - - - -", .45);
    piano.Play(25, 32, "* - - - - - * -", .42);
    piano.Play(57, 64, ". . * - . . * - | . . * - . . * .", .45);
    Part& pad = song.Add("pad", Pad,
        {.level = -31.5, .width = .85, .room = -8, .lowCut = 180, .highCut = 3500, .strum = 0, .yields = 1});
    pad.Play(5, 8, "* - - -", .45);
    // The pad goes on through bar 49 with the same pattern; the range is split there only to play
    // the parade a little softer.
    pad.Play(25, 48, "* - - -", .5);
    pad.Play(49, 56, "* - - -", .45);

    Part& bass = song.Add("bass", Bass, {.level = -24, .room = -24, .highCut = 2800});
    bass.Play(1, 8, "r - - - . . . . | r - - - . . f -", .58);
    bass.Play(9, 16, "r - . . o - . .", .62);
    bass.Play(17, 24, "r - . . f - . . | r - . . f - n .", .62);
    bass.Play(25, 40, "r - - - - - o - | r - - - o - - -", .55);
    bass.Play(41, 46, "r . r? . r . r? .", .5);
    // Four roots in bar 47, then eight in bar 48: together with the brush roll this doubling
    // drives into the parade.
    bass.Play(47, 48, "r . r . r . r . | r r r r r r r r", .52);
    bass.Play(49, 56, "r - . . o - . . | r - . r o - r .", .66);
    bass.Play(57, 64, "r - . . r - . . | r - . . r - f .", .6);

    // The drum of the march is a snare with brushes; its rolls swell like breath.
    Part& kick = song.Add("kick", Kick, {.level = -30, .room = -20});
    kick.Play(1, 8, "x . . . . . . . | x . . . x . . .", .5);
    kick.Play(9, 24, "x . . . x . . . | x . . . x . x? .", .55);
    kick.Play(41, 48, "x . x? . . . . .", .45);
    kick.Play(49, 62, "x . . . x . . . | x . . . x . x? .", .58);
    // Four bars of sixteen symbols each. The ranges that use it need not be multiples of four:
    // bars 5 to 7 take only the first three.
    const char* steps = ". . . . x . . . . . x? x? x . . . | . . . . x . x? x? x . x? . x . x? x? |"
                        ". . . . x . . . . . x? x? x . . . | . . x? . x . x? x? x? x? x? x? x . . .";
    Part& brush = song.Add("brush", Brush, {.level = -34, .pan = .12, .room = -11, .lowCut = 150, .highCut = 9500});
    brush.Play(5, 7, steps, .42);
    // Stops at bar 23 because the ruff has bar 24. The steps likewise leave bars 8 and 40 to the
    // rolls.
    brush.Play(9, 23, steps, .48);
    brush.Play(33, 39, ". . . . x . . . . . . . x . x? x?", .38);
    brush.Play(49, 62, steps, .52);
    // Thirty-two strokes in one bar, eight at each of four strengths. Every question mark makes a
    // stroke softer, so dropping one each quarter of the bar gives the swell.
    const char* roll = "x??? x??? x??? x??? x??? x??? x??? x??? x?? x?? x?? x?? x?? x?? x?? x??"
                       " x? x? x? x? x? x? x? x? x x x x x x x x";
    // The same swell in half the time: sixteen rests, then four strokes at each strength. The
    // rests keep it clear of the horn's held note in bars 2 and 4.
    const char* ruff = ". . . . . . . . . . . . . . . . x??? x??? x??? x??? x?? x?? x?? x?? x? x? x? x? x x x x";
    Part& rolls =
        song.Add("brush rolls", Brush, {.level = -35.5, .pan = .12, .room = -9, .lowCut = 150, .highCut = 9000});
    rolls.Play(2, 2, ruff, .4);
    rolls.Play(4, 4, ruff, .45);
    rolls.Play(8, 8, roll, .45);
    rolls.Play(24, 24, ruff, .4);
    rolls.Play(40, 40, roll, .38);
    rolls.Play(48, 48, roll, .5);
    rolls.Play(64, 64, roll, .42);
    Part& block = song.Add("wood block", WoodBlock, {.level = -36, .pan = -.5, .room = -9, .lowCut = 300});
    block.Play(17, 24, ". . G5 . . . D5 . | . . G5 . . G5 D5 .", .45);
    block.Play(41, 48, "D5 . G4 . D5 . G4 .", .4);
    Part& sleigh = song.Add("sleigh bells", SleighBells, {.level = -37, .pan = -.4, .room = -11, .lowCut = 1500});
    // Four symbols to the bar, so these are quarters: here beats two and four, then one and three,
    // and in the parade all four.
    sleigh.Play(17, 24, ". x . x", .45);
    sleigh.Play(25, 40, "x . x? .", .4);
    sleigh.Play(49, 64, "x x? x x?", .5);
}

// The treasure hunt: D minor on tiptoe. The kalimba asks, the clarinet answers, and in between one hears the ice. What
// they pass to each other is the park's tune, turned to the minor; in the cave it floats by in its own light.
void TreasureHunter(Song& song)
{
    song.tempo = 100, song.bars = 48, song.swing = .54, song.room = 1.8;

    // Six rows of eight bars make the 48. Each ends on A7, the dominant of D minor, and the next
    // row resolves it, except at bar 25, where Bbmaj9 comes instead and opens the cave. Bar 48
    // resolves into bar 1.
    song.Chords(1, "Dm | A7 | Dm | Gm7 | Dm | C9 | Bbmaj9 | A7");
    song.Chords(9, "Dm | Dm6 | Gm7 | A7 | Dm | Bb | Em7b5 | A7");
    song.Chords(17, "Dm | Bb/D | Dm6 | Bb/D | Gm7 | C9 | F69 | A7");
    song.Chords(25, "Bbmaj9 | Am7 | Gm9 | Dm7 | Bbmaj9 | Am7 | Gm9 | A7");
    song.Chords(33, "Dm7 | G13 | Bbmaj9 | A7 | Dm7 | G13 | Em7b5 | A7");
    song.Chords(41, "Dm | Gm7 | C9 | F69 | Bbmaj9 | Gm7 | Em7b5 | A7");

    Part& kalimba = song.Add("kalimba", Kalimba, {.level = -22, .pan = -.2, .room = -7, .leads = true});
    // The calls stand in bars 1, 5 and 7; the empty bars are room for the clarinet, which answers
    // from bar 2 and again in bars 6 and 8.
    kalimba.Play(1, 8, "A5 . . G5 . D5 - - | . | . | . | A5 . . G5 . D5 - - | . | A5 . . F5 . D5 - - | .", .62);
    kalimba.Play(9, 16, ". D5 E5 A5 - - . . | . | . | . | . D5 E5 A5 - . C6 . | Bb5 - - . . . . . | . | .", .62);
    // Four bars of calls that end by the middle of the bar, with the top note following the chord:
    // B5 for G13, C#6 for A7. From bar 37 the clarinet joins instead of answering.
    kalimba.Play(33, 40,
        ". D5 E5 A5 . . . . | . D5 F5 B5 . . . . | . F5 G5 C6 . . . . | . E5 G5 C#6 . . . . |"
        ". D5 E5 A5 - G5 - D5 | - - . . E5 D5 B4 . | . Bb4 D5 G5 - E5 - D5 | C#5 - . . . . . .",
        .62);

    Part& clarinet =
        song.Add("clarinet", Clarinet, {.level = -23.5, .pan = .18, .room = -7, .late = .01, .leads = true});
    clarinet.Play(2, 8,
        ". . . . . C#5 . E5 | F5 . . D5 . A4 - - | D5 - - . . . . . | . | . . . C5 . E5 . G5 | . | G5 - - - . . . .",
        .52);
    // The answer turns the call upside down: the kalimba rises D5 E5 A5, by 2 and 5 semitones, and
    // this falls D5 C5 G4 by the same steps.
    clarinet.Play(
        11, 16, ". D5 C5 G4 - - . . | . . . . . . E4 . | . | . | . G4 Bb4 D5 - - . . | C#5 - A4 - . . . .", .52);
    // In bars 33 to 35 the clarinet waits until the sixth eighth, after the kalimba's last note.
    // In bars 37 and 39 both play the same line an octave apart, so change them together.
    clarinet.Play(33, 39,
        ". . . . . A4 G4 D4 | . . . . . B4 A4 E4 | . . . . . C5 A4 F4 | . |"
        ". D4 E4 A4 - G4 - D4 | . | . Bb3 D4 G4 - E4 - D4",
        .5);

    Part& marimba = song.Add("marimba", Marimba, {.level = -22, .pan = -.08, .room = -10, .leads = true});
    // B4 in bar 19 is the sixth of Dm6, and the closing C#5 is the third of A7; both would be
    // wrong over a plain Dm.
    marimba.Play(17, 24,
        "D5 . A4 . D5 E5 F5 . | . . D5 . F5 . . . | D5 . B4 . D5 F5 A5 . | . . F5 . D5 . . . |"
        "G5 . D5 . F5 G5 Bb5 . | . . G5 . E5 . . . | A5 . G5 . C5 D5 G5 . | . . G5 . E5 . C#5 .",
        .62);

    // The cave: the floor falls away, everything hangs in the air.
    Part& vibes = song.Add("vibraphone", Vibraphone, {.level = -24.5, .pan = .1, .room = -5, .leads = true});
    // The shared tune unaltered, its eight bars just filling the range. Guitar, low marimba, wood
    // block, brush and shaker are all silent here, and the bass only holds roots.
    vibes.Play(25, 32, parkTune, .5);

    Part& strings = song.Add("guitar solo", Guitar, {.level = -22.5, .pan = .15, .room = -9, .leads = true});
    // The two-bar phrase moves down a step each time, from A4 to G4 to F4. The fourth spells out
    // Em7b5 as E4 G4 Bb4 D5 and lands on C#5 for A7.
    strings.Play(41, 48,
        "A4 . D5 . E5 . F5 . | D5 - - . . . . . | G4 . C5 . D5 . E5 . | C5 - - . . . . . |"
        "F4 . Bb4 . C5 . D5 . | Bb4 - - . . . . . | E4 . G4 . Bb4 . D5 . | C#5 - - . . . . .",
        .6);

    // On tiptoe.
    Part& toes = song.Add("guitar", Guitar, {.level = -28, .pan = .45, .room = -13, .lowCut = 140, .strum = .004});
    // Four bars of sixteen symbols. Chords fall on the fifth and thirteenth, beats two and four,
    // but in the second bar the later one comes early, on the eleventh, and in the fourth it is
    // missing.
    toes.Play(1, 16,
        ". . . . * . . . . . . . * . . . | . . . . * . . . . . * . . . . . |"
        ". . . . * . . . . . . . * . . . | . . . . * . . . . . . . . . . .",
        .5);
    toes.Play(17, 24, ". . * . . . * . . . * . . . * .", .45);
    toes.Play(33, 40, ". . . . * . . . . . . . * . . . | . . . . * . . . . . * . . . *? .", .5);
    toes.Play(41, 47, ". . . . . . . . . . . . * . . .", .42);
    Part& heels = song.Add("marimba low", Marimba, {.level = -27, .pan = -.4, .room = -12, .lowCut = 100, .octave = 1});
    heels.Play(1, 16, "r . . . f . . . | r . . r t . f .", .5);
    heels.Play(17, 24, "r . f . t . f .", .5);
    heels.Play(33, 48, "r . . . f . . . | r . . r t . f .", .5);

    Part& bass = song.Add("bass", Bass, {.level = -25, .room = -22, .highCut = 2600});
    bass.Play(1, 16, "r . . . f . . . | r . . . r? . f .", .6);
    bass.Play(17, 24, "r . . r f . . . | r . . . f . r? .", .62);
    bass.Play(25, 32, "r - - - - - . .", .5);
    bass.Play(33, 40, "r . . . f . . . | r . . r? f . . .", .62);
    bass.Play(41, 48, "r - . . . . . . | r - . . f . . .", .55);

    Part& pad = song.Add(
        "pad", Pad, {.level = -29.5, .width = .9, .room = -6, .lowCut = 180, .highCut = 3500, .strum = 0, .yields = 1});
    pad.Play(25, 32, "* - - -", .5);
    pad.Play(41, 48, "* - - -", .4);

    // Drops, glints, steps on the ice.
    Part& drops = song.Add("glockenspiel", Glockenspiel, {.level = -33, .pan = .55, .room = -2, .lowCut = 300});
    // The glints wait for the tune to pause: in bar 8 the clarinet holds G5 for four eighths, and
    // E6 enters on the fifth.
    drops.Play(4, 8, ". . . . . . A6 . | . | . | . | . . . . E6 . . A6", .35);
    drops.Play(16, 16, ". . . . . . . E7", .3);
    drops.Play(25, 32,
        ". . . . . . . D6 | . . . C6 . . . . | . . . . . . . A6 | . . D6 . . . F6 A6 | . . . . . . . F6 | . . . E6 . . "
        ". . | . . . . . . D6 . | . . . . E6 . . A6",
        .35);
    drops.Play(36, 40, ". . . . . . E6 A6 | . | . | . | . . . . . . . A6", .35);
    drops.Play(48, 48, ". . . . E6 . . A6", .3);
    Part& block = song.Add("wood block", WoodBlock, {.level = -33, .pan = -.5, .room = -7, .lowCut = 250});
    block.Play(1, 16, ". . . . . . . . | . . . G4 . . D5 . | . . . . . . . . | . . D5 . G4 . D5? .", .5);
    block.Play(17, 24, ". . G4 . . . D5 . | . . G4 . . D5? D5 .", .45);
    block.Play(33, 48, ". . . . . . D5? . | . . . G4 . . D5 .", .5);
    Part& brush = song.Add("brush", Brush, {.level = -37, .pan = .2, .room = -10, .lowCut = 150, .highCut = 9500});
    brush.Play(9, 16, ". . x . . . x? .", .4);
    brush.Play(17, 24, ". . x . . x? x .", .42);
    brush.Play(33, 40, ". . x . . . x x?", .42);
    Part& shaker = song.Add("shaker", Shaker, {.level = -40, .pan = .5, .room = -13, .lowCut = 1800});
    shaker.Play(1, 24, "x . x? . x . x? x?", .42);
    shaker.Play(33, 48, "x . x? . x . x? x?", .42);
    Part& wind = song.Add("swish", Swish, {.level = -37, .width = .8, .room = -5, .lowCut = 1200});
    // Sounds in the cave only, where the shaker and brush have dropped out.
    wind.Play(25, 32, "x - . x?", .4);
}
