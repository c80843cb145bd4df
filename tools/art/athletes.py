"""Writes the animals of the winter games to assets/art/guest, on the guests' rig: python3 athletes.py [part of a name]

A red panda trains for the races: goggles, a bib and tiny skis come with its levels. A hare carries the light through the
evening: first one lantern, then a scarf, a cape and a second lantern.
"""
import sys
from functools import partial

from emblems import stamp, star_shape
from guests import INK, eyes
from kit import Art, capsule, dim, disc, lerp, lit, write

FRAME = -66, -142, 150, 154
RUST, COCOA, FUR = '#ea7a44', '#6b4352', '#f6e2c8'


def legs(art, colour, feet):
    for name, x in (('leg_far', -8), ('leg_near', 8)):
        art.group(name)
        art.path(capsule((x, -20), (x, -8), 6.5), ('v', colour, dim(colour, .14)))
        art.path(disc((x - feet, -3), (9.5, 0), (0, 5.5)), dim(colour, .08))


def arm(art, name, side, colour, shade):
    art.group(name)
    x = 15 * side
    art.path(capsule((x, -43), (x + 6 * side, -28), 6.2, 5.8), ('v', lit(colour, .1), dim(colour, shade)))


def torso(art, colour):
    art.path('M0 -56C15 -56 21 -42 21 -29C21 -14 13 -9 0 -9C-13 -9 -21 -14 -21 -29C-21 -42 -15 -56 0 -56Z',
             ('h', lit(colour, .16), colour, dim(colour, .2)))


def head(art, colour):
    art.path('M0 -95C17 -95 25 -85 26 -72C27 -58 14 -50 0 -50C-14 -50 -27 -58 -26 -72C-25 -85 -17 -95 0 -95Z',
             ('h', lit(colour, .14), colour, dim(colour, .14)))


# ---- red panda

def tail(art, side):
    """Thick and ringed, it stands up beside the body."""
    curve = [(12, -15), (34, -8), (50, -22), (43, -46)]
    at = lambda t: lerp(lerp(lerp(curve[0], curve[1], t), lerp(curve[1], curve[2], t), t),
                        lerp(lerp(curve[1], curve[2], t), lerp(curve[2], curve[3], t), t), t)
    points = [(x * side, y) for x, y in (at(i / 12) for i in range(13))]
    art.line(points, 'ink', 19 + 2 * art.ink)
    art.line(points, RUST, 19)
    for i in (4, 7, 10):
        art.line(points[i:i + 2], '#ffc48f', 19)
        art.line(points[i + 1:i + 3], RUST, 19)
    art.path(disc(points[-1], 9.5), COCOA, solid=False)


def skis(art):
    """A pair for its size, crossed on the back."""
    for side, colour in ((-1, 'sky'), (1, 'blue')):
        foot, tip = (17 * side, -14), (-43 * side, -88)
        art.path(capsule(foot, tip, 4.4), ('v', lit(colour, .2), colour))
        art.path(capsule(lerp(foot, tip, .84), lerp(foot, tip, .92), 4.4), 'snow', solid=False)
        art.flush()


def bib(art, front):
    art.path('M-11 -54L11 -54C15 -50 20 -42 20.500 -33L20 -21C8 -17 -8 -17 -20 -21L-20.500 -33C-20 -42 -15 -50 -11 -54Z',
             ('h', 'snow', 'snow', 'snow2'), solid=False)
    art.path('M-20.500 -27C-8 -22 8 -22 20.500 -27L20 -21C8 -17 -8 -17 -20 -21Z', 'blue', solid=False)
    stamp(art, star_shape(9), (-4 if front else 0, -36), 'gold', solid=False)


def goggles(art, front):
    """Pushed up to the forehead, between the ears."""
    art.group('head')
    art.path('M-25 -86C-10 -80 10 -80 25 -86L26 -79C11 -73 -11 -73 -26 -79Z', 'blue')
    if front:
        art.path('M-22 -94C-14 -97 8 -97 15 -93C19 -86 16 -77 8 -77C2 -77 -1 -80 -4 -80C-7 -80 -11 -77 -17 -77'
                 'C-25 -77 -27 -87 -22 -94Z', 'snow')
        art.path('M-19 -91C-12 -93 6 -93 12 -90C14 -86 12 -80 7 -80C2 -80 0 -84 -4 -84C-8 -84 -11 -80 -16 -80'
                 'C-21 -80 -23 -87 -19 -91Z', ('d', 'yellow', 'coral', 'violet'), solid=False)


def panda(level, front=True, ink=INK):
    art = Art(ink, FRAME)
    legs(art, COCOA, 3 if front else 0)
    arm(art, 'arm_far', -1, COCOA, .06)
    if not front:
        arm(art, 'arm_near', 1, COCOA, .16)
    art.group('body')
    if front:
        tail(art, 1)
        if level > 3:
            skis(art)
    torso(art, RUST)
    if front:
        art.path(disc((-3, -29), (14, 0), (0, 18)), COCOA, solid=False)
    if level > 2:
        bib(art, front)
    if not front:
        if level > 3:
            art.flush()
            skis(art)
        art.flush()
        tail(art, -1)
    art.group('face')
    for side in (-1, 1):
        colour = ('v', 'snow', 'cream') if front else ('v', lit(RUST, .1), RUST)
        art.path(disc((19 * side, -92), (10.5, -5 * side), (5 * side, 11)), colour)
        if front:
            art.path(disc((19 * side, -92), (6, -3 * side), (3 * side, 7)), COCOA, solid=False)
    art.flush()
    head(art, RUST)
    if front:
        art.path('M-24 -66C-20 -72 -14 -66 -12 -62C-8 -67 0 -67 3 -62C7 -67 16 -70 22 -64C20 -54 10 -50 -1 -50'
                 'C-12 -50 -21 -55 -24 -66Z', ('v', 'snow', 'cream'), solid=False)
        art.path(disc((-17, -79), (5, 1), (-1, 3.2)) + disc((8, -79), (5, -1), (1, 3.2)), 'cream', solid=False)
        art.path(disc((-19, -60), (3.6, 0), (0, 2.4)) + disc((12, -60), (3.6, 0), (0, 2.4)), 'blush', solid=False, op=.8)
        art.group('eyes')
        eyes(art)
        art.group('mouth')
        art.path('M-9 -64C-7 -67 -2 -67 0 -64C-1 -60 -8 -60 -9 -64Z', 'ink', solid=False)
        art.path('M-9 -57C-7 -54 -2 -54 0 -57', None, 'ink', 2)
    if level > 1:
        goggles(art, front)
    if front:
        arm(art, 'arm_near', 1, COCOA, .16)
    return art


# ---- hare with lanterns

def lantern(art, x, y, size=1):
    """Paper round a flame; (x, y) is the hook it hangs on."""
    art.glow((x, y + 17 * size), 22 * size, 22 * size, '#ffe9a0:.9', '#ffd76a:.3', '#ffcf4a:0')
    art.flush()
    art.path(disc((x, y + 17 * size), (12 * size, 0), (0, 11.5 * size)), ('v', '#fff0a0', 'yellow', 'orange'))
    for dx in (-5, 5):
        rib = (dx, 8), (dx * 1.3, 17), (dx, 26)
        art.line([(x + across * size, y + down * size) for across, down in rib], 'orange', 1.6, .6)
    for dy in (5, 27):
        art.path(capsule((x - 5 * size, y + dy * size), (x + 5 * size, y + dy * size), 2.4 * size), 'red')
    art.line([(x, y + 29 * size), (x, y + 36 * size)], 'red', 3 * size)
    art.flush()


def carried(art, level, side):
    """The stick in its paw, with what hangs on it."""
    if level < 4:
        art.path(capsule((21 * side, -22), (29 * side, -76), 2.2), ('v', lit('wood', .2), 'wood'))
        art.path(capsule((29 * side, -76), (41 * side, -74), 2), 'wood')
        art.flush()
        lantern(art, 41 * side, -72, .95)
    else:
        art.path(capsule((21 * side, -22), (33 * side, -96), 2.2), ('v', lit('wood', .2), 'wood'))
        art.path(capsule((19 * side, -95), (48 * side, -91), 2), 'wood')
        art.flush()
        lantern(art, 46 * side, -89, 1.05)
        lantern(art, 40 * side, -50, .75)


def ears(art, front):
    art.group('hair')
    for side, lean in ((-1, -5), (1, 7)):
        x = 11 * side
        ear = 'M%s -88C%s -104 %s -134 %s -137C%s -138 %s -112 %s -90Z' % (
            x - 7, x - 11 + lean * .6, x - 6 + lean, x + lean, x + 9 + lean, x + 9 + lean * .6, x + 7)
        art.path(ear, ('h', lit(FUR, .3), FUR, dim(FUR, .12)))
        if front:
            art.path(capsule((x, -94), (x + lean * .8, -124), 3.6, 3), 'pink', solid=False, op=.75)
        art.path(disc((x + lean, -133), (5, 0), (0, 4.4)), COCOA, solid=False)


def scarf(art, front):
    art.group('scarf')
    art.path('M-20 -56C-8 -49 10 -49 21 -56C24 -51 23 -46 20 -44C8 -38 -8 -38 -20 -44C-23 -47 -23 -52 -20 -56Z',
             ('h', lit('teal', .2), 'teal'))
    end = 'M-14 -45L-4 -44L-6 -22L-17 -24Z' if front else 'M4 -45L14 -46L17 -22L6 -21Z'
    art.path(end, ('v', 'teal', dim('teal', .16)))
    art.line([(-15, -29), (-6, -28)] if front else [(6, -28), (16, -29)], 'snow', 2.6)


def cape(art, front):
    art.path('M0 -55C16 -55 24 -38 27 -17C10 -10 -10 -10 -27 -17C-24 -38 -16 -55 0 -55Z',
             ('h', lit('violet', .2), 'violet', dim('violet', .22)))
    art.path('M-27 -19C-10 -12 10 -12 27 -19L27.500 -13C10 -6 -10 -6 -27.500 -13Z', ('h', 'snow', 'snow2'))
    if front:
        art.line([(-4, -50), (-5, -12)], dim('violet', .4), 2.4, .6)
    else:
        stamp(art, star_shape(9), (0, -32), 'gold', solid=False)


def hare(level, front=True, ink=INK):
    art = Art(ink, FRAME)
    legs(art, FUR, 4 if front else 0)
    arm(art, 'arm_far', -1, FUR, .06)
    if not front:
        arm(art, 'arm_near', 1, FUR, .12)
        art.flush()
        carried(art, level, 1)
    art.group('body')
    torso(art, FUR)
    if front:
        art.path(disc((-3, -28), (13, 0), (0, 16)), 'snow', solid=False)
    else:
        art.path(disc((0, -14), 8), ('v', 'snow', 'snow2'))
    if level > 2:
        art.flush()
        cape(art, front)
    if level > 1:
        scarf(art, front)
    art.group('face')
    head(art, FUR)
    if front:
        art.path('M-20 -62C-16 -68 -8 -66 -5 -62C-2 -66 8 -68 12 -62C13 -53 4 -51 -4 -51C-13 -51 -20 -54 -20 -62Z', 'snow',
                 solid=False)
        art.path(disc((-19, -62), (4, 0), (0, 2.6)) + disc((12, -62), (4, 0), (0, 2.6)), 'blush', solid=False, op=.85)
        art.group('eyes')
        eyes(art)
        art.group('mouth')
        art.path('M-8 -65C-6 -67 -3 -67 -1 -65C-2 -61 -7 -61 -8 -65Z', 'coral', solid=False)
        art.path('M-9 -58C-8 -55 -5 -55 -4.500 -58C-4 -55 -1 -55 0 -58', None, 'ink', 2)
    ears(art, front)
    if front:
        arm(art, 'arm_near', 1, FUR, .12)
        art.flush()
        carried(art, level, 1)
    return art


def drawings():
    for kind in panda, hare:
        for level in (1, 2, 3, 4):
            for view in ('back', 'front'):
                yield f'{kind.__name__}_{level}_{view}', partial(kind, level, view == 'front')


if __name__ == '__main__':
    write('guest', drawings(), *sys.argv[1:])
