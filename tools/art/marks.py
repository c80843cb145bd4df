"""Writes small things to the folders of assets/art: python3 marks.py [part of a name]

More icons to `ui`, faces over guests' heads to `emoji`, the badges of the park's rating to `rating`, litter to `park`, and
the hammer of what is being built to `effects`.
"""
import math
import sys
from functools import partial

import ui
from emblems import FISH
from kit import capsule, dim, disc, lit, n, poly, rect, star, write
from picture import Picture, alone, shaded


# ---- icons

def queue(art):
    """A rope between two posts."""
    for x in (-21, 21):
        art.front(rect(x - 4, -16, 8, 38, 3), shaded('yellow'))
        art.front(disc((x, -20), 7), ('v', 'yellow', 'orange'))
        art.front(disc((x, 23), (9, 0), (0, 5)), 'orange')
    art.wire('M-19 -9C-12 12 12 12 19 -9', 'red', 7)


def cabin(art):
    art.wire('M-28 -20L28 -27', 'steel', 4)
    art.wire('M0 -23L0 -12', 'steel', 5)
    art.front(rect(-22, -12, 44, 38, 11), shaded('coral'))
    art.inlay(rect(-16, -6, 14, 15, 4) + rect(2, -6, 14, 15, 4), 'glass')
    art.inlay(rect(-22, 14, 44, 5), 'snow')


def limit(art):
    """An arrow that has reached the top."""
    art.front(rect(-24, -28, 48, 9, 4), 'orange')
    with art.placed(0, 5, .9):
        ui.arrow(art, 'green', 0)


def balloon(art):
    art.wire('M-12 7L-7 19M12 7L7 19', 'bark', 2.5)
    art.front(rect(-9, 17, 18, 12, 4), shaded('wood'))
    art.front('M-24 -9C-24 -36 24 -36 24 -9C24 0 14 9 9 13L-9 13C-14 9 -24 0 -24 -9Z', shaded('red'))
    art.inlay('M-10 -27C-15 -16 -13 2 -6 13L6 13C13 2 15 -16 10 -27C4 -30 -4 -30 -10 -27Z', ('v', '#fff1b8', 'yellow'))
    art.gleam('M-18 -13C-17 -19 -15 -22 -12 -24', 3.5)


def mascot(art):
    """Mitten's head."""
    for side in (-1, 1):
        art.path('M%d -18L%d -31L%d -12Z' % (side * 9, side * 20, side * 23), ('v', 'snow', 'sand'))
    art.path('M-24 2C-26 -14 -14 -24 0 -24C14 -24 26 -14 24 2C23 16 12 22 0 22C-12 22 -23 16 -24 2Z',
             shaded('teal', .28, .16))
    art.inlay('M-18 2C-18 -10 -8 -14 0 -10C8 -14 18 -10 18 2C18 13 8 17 0 17C-8 17 -18 13 -18 2Z',
              ('v', 'snow', 'cream'))
    art.eyes((-8, -1), (8, -1), size=3)
    art.inlay('M-7 6C-5 14 5 14 7 6C3 8 -3 8 -7 6Z', '#b3434f').dots([(-14, 6), (14, 6)], 2.6, 'blush')
    art.wire('M-24 -4C-24 -34 24 -34 24 -4', 'yellow', 4)
    art.front(disc((-25, 0), (6, 0), (0, 9)) + disc((25, 0), (6, 0), (0, 9)), shaded('coral'))


def sos(art):
    """A lifebuoy."""
    art.path(disc((0, 0), 28), 'snow')
    for turn in (45, 135, 225, 315):
        with art.placed(0, 0, 1, turn):
            art.inlay('M28 -10C30 -3 30 3 28 10L10 5C12 2 12 -2 10 -5Z', ('v', 'coral', 'red'))
    art.stroke(disc((0, 0), 28), 'ink', 3.5)
    art.inlay(disc((0, 0), 13.5), 'ink').inlay(disc((0, 0), 10), 'glass')


def word(art):
    art.path('M-18 -24L18 -24C26 -24 29 -19 29 -12L29 6C29 14 25 18 18 18L2 18L-12 29L-10 18L-18 18'
             'C-26 18 -29 14 -29 6L-29 -12C-29 -19 -26 -24 -18 -24Z', ('v', 'snow', '#cfe6fb'))
    art.dots([(-13, -3), (0, -3), (13, -3)], 4.6, 'blue')


def hourglass(art):
    art.path('M-17 -22L17 -22C17 -8 6 -6 4 0C6 6 17 8 17 22L-17 22C-17 8 -6 6 -4 0C-6 -6 -17 -8 -17 -22Z',
             ('h', '#e6f8ff', '#a8d8f8'))
    art.inlay('M-12 -12C-8 -6 -3 -4 0 0C3 -4 8 -6 12 -12ZM-1.500 0L1.500 0L2 11C8 12 13 15 13 22L-13 22'
              'C-13 15 -8 12 -2 11Z', ('v', 'yellow', 'orange'))
    for y in (-28, 20):
        art.front(rect(-22, y, 44, 8, 4), shaded('wood'))


def cup(art):
    """The cup of a winner."""
    for side in (-1, 1):
        art.wire('M%d -18C%d -20 %d 2 %d 2' % (side * 16, side * 32, side * 26, side * 12), 'orange', 5)
    art.front(rect(-13, 20, 26, 9, 3), shaded('wood'))
    art.front(rect(-4, 6, 8, 16, 0), 'orange')
    art.front('M-19 -25L19 -25C20 -4 12 10 0 10C-12 10 -20 -4 -19 -25Z', ('v', '#ffe777', '#ffa82a'))
    art.inlay(poly(star(9, .5, y=-9), 1), 'snow')
    art.gleam('M-13 -19C-13 -12 -12 -8 -10 -5', 3.5)


def wish(art):
    """A light bulb."""
    for x, y in ((-27, -16), (27, -16), (-21, 10), (21, 10)):
        art.stroke('M%d %dL%d %d' % (x, y, x * 1.16, y - 2 if y < 0 else y + 3), 'orange', 5)
    art.front(rect(-9, 12, 18, 14, 5), 'steel')
    art.front('M-9 13C-10 4 -19 0 -19 -11C-19 -22 -11 -29 0 -29C11 -29 19 -22 19 -11C19 0 10 4 9 13Z',
              ('v', '#fff3a8', 'yellow'))
    art.stroke('M-6 11L-6 -3C-10 -10 -2 -10 0 -4C2 -10 10 -10 6 -3L6 11', 'orange', 3)
    art.gleam('M-13 -13C-13 -18 -10 -21 -6 -23', 3.5)


def axe(art):
    art.front(capsule((-18, 24), (12, -20), 5), ('h', 'wood', 'bark'))
    art.front('M3 -27L17 -9C10 0 2 7 -8 8C-16 0 -20 -10 -18 -20C-10 -18 -4 -21 3 -27Z', ('v', 'snow2', 'steel'))
    art.gleam('M-14 -14C-13 -7 -11 -2 -7 3', 3.5)


def rod(art):
    """With a fish on its line."""
    art.stroke('M23 -25L23 -4', 'ink', 3)
    art.front(capsule((-23, 26), (23, -25), 4.5, 2.5), ('h', 'wood', 'orange'))
    art.front(disc((-8, 16), 7), shaded('red'))
    with art.placed(18, 12, .72, 90):
        art.front(FISH, ('v', 'sky', 'blue'))
        art.dots([(-13, -3)], 4, 'snow')


def quarrel(art):
    """A small thunderstorm."""
    art.front('M2 4L-13 20L-3 20L-9 34L13 14L3 14L10 4Z', ('v', '#ffe777', '#ffae25'))
    art.front('M-23 11C-35 9 -35 -8 -23 -9C-22 -23 -5 -27 1 -17C9 -27 25 -19 22 -8C34 -7 34 10 22 11'
              'C15 15 8 12 3 11C-5 16 -15 15 -23 11Z', ('v', '#8f8fd0', '#565b9c'))
    art.stroke('M-15 -9L-7 -5M15 -9L7 -5', 'ink', 4)
    art.dots([(-8, 0), (8, 0)], 2.8)
    art.gleam('M-25 -1C-25 -4 -23 -5 -20 -5', 3.5)


ICONS = queue, cabin, limit, balloon, mascot, sos, word, hourglass, cup, wish, axe, rod, quarrel


# ---- faces

def face(art, colour, light):
    art.path(disc((0, 0), 27), ('v', light, colour))
    art.gleam('M-19 -10C-16 -16 -12 -19 -7 -21', 4, .8)


def happy(art):
    face(art, '#ffb52e', '#ffe88a')
    art.stroke('M-15 -4C-13 -10 -7 -10 -5 -4M5 -4C7 -10 13 -10 15 -4', 'ink', 4)
    art.inlay('M-13 4C-11 20 11 20 13 4C6 7 -6 7 -13 4Z', '#a33b4a')
    art.inlay('M-7 13C-4 10 4 10 7 13C4 17 -4 17 -7 13Z', 'pink')


def excite(art):
    face(art, '#ff8f4a', '#ffd07a')
    for x in (-10, 10):
        art.inlay(poly(star(10, .5, x=x, y=-5), 1.5), 'snow')
    art.inlay('M-12 7C-10 21 10 21 12 7C6 9 -6 9 -12 7Z', '#a33b4a')


def expect(art):
    face(art, '#4fc4b4', '#d6f8ea')
    for x in (-10, 10):
        art.inlay(disc((x, -4), (6.5, 0), (0, 8)), 'ink')
        art.dots([(x - 2, -7)], 2.8, 'snow').dots([(x + 2, 0)], 1.6, 'snow')
    art.stroke('M-5 11C-2 14 2 14 5 11', 'ink', 3.6).dots([(-18, 7), (18, 7)], 3.2, '#f0597f')


def scare(art):
    face(art, '#7fb4ee', '#e4f4ff')
    for x in (-10, 10):
        art.front(disc((x, -6), 7.5), 'snow')
        art.dots([(x, -6)], 2.4)
    art.inlay(disc((0, 13), (6, 0), (0, 8)), 'ink')
    art.front('M21 -23C28 -13 27 -8 22 -8C17 -8 16 -13 21 -23Z', ('v', 'glass', 'blue'))


def hungry(art):
    face(art, '#8fd06a', '#e4f7b4')
    art.eyes((-10, -5), (10, -5), size=3.8)
    art.stroke('M-11 6C-6 12 6 12 11 6', 'ink', 3.8)
    art.front('M-1 10L10 8C13 20 1 24 -1 10Z', 'red')


def boring(art):
    face(art, '#a99bdc', '#e9e3fb')
    art.stroke('M-16 -6L-5 -6M5 -6L16 -6', 'ink', 4.4)
    art.inlay('M-14 -4C-13 1 -8 1 -7 -4ZM7 -4C8 1 13 1 14 -4Z', 'ink')
    art.stroke('M-7 11L8 8', 'ink', 4)


def angry(art):
    face(art, '#ee5a52', '#ff9a76')
    art.inlay(disc((-10, -2), (3.8, 0), (0, 5)) + disc((10, -2), (3.8, 0), (0, 5)), 'ink')
    art.stroke('M-18 -13L-5 -7M18 -13L5 -7', 'ink', 4.6)
    art.stroke('M-9 14C-5 8 5 8 9 14', 'ink', 4)


def cry(art):
    face(art, '#ffc24a', '#fff0a8')
    art.stroke('M-17 -5C-14 -1 -9 -1 -6 -5M6 -5C9 -1 14 -1 17 -5M-16 -14L-8 -17M16 -14L8 -17', 'ink', 3.8)
    art.inlay('M-8 17C-7 7 7 7 8 17C4 15 -4 15 -8 17Z', '#a33b4a')
    art.inlay('M-16 2C-21 9 -21 14 -16 15C-11 14 -11 9 -16 2ZM16 2C11 9 11 14 16 15C21 14 21 9 16 2Z', '#4aa8f0')


FACES = happy, excite, expect, scare, hungry, boring, angry, cry


# ---- rating

METALS = ('#ffc79a', '#c9713f', '#8f4a2c'), ('#ffffff', '#a9b9d8', '#6c7ca6'), ('#ffe98a', '#f5a32c', '#b8701a')
RIBBONS = 'teal', 'blue', 'red'


def badge(level):
    """Bronze, silver, gold, each with one to three stars."""
    metal, stars = (level - 1) // 3, (level - 1) % 3 + 1
    light, tone, dark = METALS[metal]
    art = Picture(size=(-52, -56, 104, 112), ink=4)
    ribbon = RIBBONS[metal]
    art.path('M-30 8L-40 47L-23 41L-13 51L-4 14Z', ribbon)
    art.path('M30 8L40 47L23 41L13 51L4 14Z', dim(ribbon, .2))
    points = 24 + metal * 4
    rim = [(math.cos(i * 2 * math.pi / points) * r, -8 + math.sin(i * 2 * math.pi / points) * r)
           for i in range(points) for r in (42 if i % 2 else 36,)]
    art.front(poly(rim, 4), ('v', light, tone))
    art.inlay(disc((0, -8), 28), dark).inlay(disc((0, -8), 25.5), ('v', '#62b4f2', '#3569c4'))
    art.inlay('M-22 5L-9 -13L-3 -6L6 -24L22 5C18 13 10 17.500 0 17.500C-10 17.500 -18 13 -22 5Z', 'snow')
    art.inlay('M6 -24L22 5C16 7 12 4 11 0L8 -4L10 -11Z', 'snow3')
    art.inlay('M-9 -13L-3 -6L-6 0L-9 -3Z', 'snow3')
    for i in range(stars):
        x = (i - (stars - 1) / 2) * 19
        art.front(poly(star(11.5, .52, x=x, y=26 - abs(x) * .16), 2), ('v', '#fff3a8', '#ffbe3b'))
    return art


def garland():
    """Fir twigs and lights along the upper edge of the screen, in Christmas style."""
    art = Picture(size=(0, -10, 750, 74))
    arcs = [(i * 150, (i + 1) * 150) for i in range(5)]
    rope = 'M0 2' + ''.join('C%d 42 %d 42 %d 2' % (a + 40, b - 40, b) for a, b in arcs)
    art.wire(rope, dim('green', .3), 13)
    needles = ''
    for a, b in arcs:
        for k in range(11):
            t = (k + .5) / 11
            x, y = a + 150 * t + 12 * math.sin(2 * math.pi * t) * -.6, 2 + 120 * t * (1 - t)
            lean = -9 if k % 2 else 9
            needles += 'M%s %sL%s %s' % (n(x - lean * .5), n(y - 7), n(x + lean * .5), n(y + 7))
    art.stroke(needles, 'green', 5)
    for i, (a, b) in enumerate(arcs):
        for t, colour in ((.2, 'yellow'), (.5, 'red'), (.8, 'sky')):
            x, y = a + 150 * t, 10 + 120 * t * (1 - t)
            art.front(disc((x, y), (7, 0), (0, 8.5)), ('v', lit(colour, .5), colour))
        if i:
            art.front('M%d 4C%d -14 %d -10 %d 4C%d 18 %d 22 %d 4ZM%d 4C%d -14 %d -10 %d 4C%d 18 %d 22 %d 4Z' % (
                a, a - 16, a - 24, a - 22, a - 24, a - 16, a, a, a + 16, a + 24, a + 22, a + 24, a + 16, a), shaded('red'))
            art.front(disc((a, 4), 6), 'coral')
    return art


def rubbish():
    """A lost lunch: cup, banana skin, paper."""
    art = Picture(size=(-56, -46, 108, 64), ink=4)
    art.inlay(disc((0, 2), (44, 0), (0, 13)), '#5d6da8', .22)
    with art.placed(-24, -7, 1, -68):
        art.wire('M2 -16L8 -31L15 -32', 'coral', 4)
        art.front('M-11 -15L11 -15L8 14C4 17 -4 17 -8 14Z', ('h', 'snow', '#cfdcf2'))
        art.inlay('M-10 -6L10 -6L9 4L-9 4Z', 'red')
        art.front(rect(-13, -19, 26, 6, 3), 'snow')
    art.front('M18 -25L27 -31L38 -24L41 -11L33 -3L20 -4L12 -13Z', ('v', 'snow', '#c9d6ee'))
    art.stroke('M21 -22L28 -15L25 -8M28 -15L37 -17', '#9fb0d6', 3)
    art.front('M-3 -19C1 -23 7 -22 8 -18C12 -9 22 -3 32 2C24 9 12 6 6 -2C6 6 2 12 -5 14C-8 8 -6 2 -4 -3'
              'C-12 3 -20 4 -28 0C-18 -4 -9 -10 -3 -19Z', ('v', '#fff09a', 'yellow'))
    art.inlay('M-2 -20C1 -23 6 -22 7 -19L3 -15Z', 'bark')
    return art


def hammer():
    """It swings around the end of its handle where something is built."""
    art = Picture(size=(-30, -120, 150, 150), ink=4.5)
    with art.placed(34, 12):
        art.path('M-8 6L-8 -74L8 -74L8 6C8 14 -8 14 -8 6Z', ('v', '#f0b27a', '#c97f4c'))
        art.path('M-38 -104L38 -104C46 -104 46 -64 38 -64L-38 -64C-46 -64 -46 -104 -38 -104Z', ('v', 'coral', '#e8574f'))
        art.inlay('M-38 -104L-22 -104L-22 -64L-38 -64C-46 -64 -46 -104 -38 -104Z'
                  'M22 -104L38 -104C46 -104 46 -64 38 -64L22 -64Z', '#ffd98a')
        art.inlay(rect(-18, -98, 36, 6), 'snow', .5)
    return art


if __name__ == '__main__':
    wanted = sys.argv[1:]
    write('ui', [('icon_' + draw.__name__, partial(alone, draw)) for draw in ICONS], *wanted)
    write('ui', [('garland_Christmas', garland)], *wanted)
    write('park', [('rubbish', rubbish)], *wanted)
    write('effects', [('hammer', hammer)], *wanted)
    write('emoji', [(draw.__name__.capitalize(), partial(alone, draw, half=32)) for draw in FACES], *wanted)
    write('rating', [('No_%d' % level, partial(badge, level)) for level in range(1, 10)], *wanted)
