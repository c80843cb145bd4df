"""Writes what fills the quiet corners of the resort to assets/art/park: python3 corners.py [part of a name]

Animals of the forest, a snow fort, a bridge, a snowed-in car, and the lights that the game lets glint.
"""
import math
import sys
from functools import partial

from emblems import emblem, stamp, star_shape
from fittings import Building
from kit import Art, P, capsule, dim, disc, lit, pt, rect, write
from props import fir, little_fir, mound
from solids import ball, cap_of_snow, drum, ski

FUR = '#eef4ff'


# ---- animals: they look to the lower left

def eye(art, x, y, size=3.2):
    art.path(disc((x, y), (size, 0), (0, size * 1.35)), 'ink', solid=False)
    art.path(disc((x - 1, y - 1.6), size * .38), 'snow', solid=False)


def hare(colour=FUR):
    art = Building(ink=3.2)
    art.shadow((4, 1), 34, 14)
    art.path(disc((27, -12), 8), 'snow')
    art.path('M-16 0C-20 -20 0 -36 18 -26C34 -17 32 2 20 2L-10 2Z', ('v', lit(colour, .4), dim(colour, .16)))
    art.flush()
    for x, lean in (-2, 7), (-14, -1):
        art.path(capsule((x, -40), (x + lean, -66), 6, 5), colour)
        art.path(capsule((x, -42), (x + lean * .9, -62), 2.6, 2), 'pink', solid=False)
    art.path(disc((-11, -31), (16, 0), (0, 14)), ('v', lit(colour, .5), dim(colour, .08)))
    eye(art, -17, -33)
    art.path(disc((-25, -28), 2.6), 'pink', solid=False)
    art.path(disc((-8, -26), 3.4), 'blush', solid=False, op=.5)
    art.path(capsule((-13, -4), (-10, 1), 5), colour)
    return art


def fox():
    art = Building(ink=3.4)
    art.shadow((8, 1), 50, 19)
    art.path('M16 -2C36 8 66 -4 62 -30C60 -44 48 -44 46 -32C44 -20 34 -18 22 -20Z', ('h', 'orange', '#f08a3c'))
    art.path('M62 -30C60 -44 48 -44 46 -32C50 -26 57 -25 62 -30Z', 'snow', solid=False)
    art.flush()
    art.path('M-14 2C-18 -26 -8 -48 8 -46C26 -42 34 -14 28 2Z', ('v', '#ffb061', '#f08a3c'))
    art.path('M-13 -4C-15 -24 -10 -36 -3 -38C2 -26 0 -10 -4 0Z', 'snow', solid=False)
    for x in (-9, 4):
        art.path(capsule((x, -12), (x - 1, 0), 5), '#6a5590')
    art.flush()
    art.path('M-25 -64L-24 -90L-8 -76ZM14 -66L15 -92L-2 -77Z', '#f08a3c')
    art.path('M-21 -70L-20 -82L-12 -75ZM10 -71L11 -84L2 -76Z', '#6a5590', solid=False)
    art.path('M-29 -58C-30 -80 16 -82 18 -58C14 -46 0 -42 -12 -36C-20 -42 -28 -48 -29 -58Z', ('v', '#ffb061', '#f7994a'))
    art.path('M-29 -57C-20 -62 -14 -56 -12 -48C-8 -56 6 -62 18 -57C13 -46 0 -42 -12 -36C-20 -42 -27 -47 -29 -57Z', 'snow',
             solid=False)
    eye(art, -20, -61)
    eye(art, 3, -62)
    art.path(disc((-13, -43), (5, 0), (0, 4)), 'ink', solid=False)
    return art


def doe():
    """A young deer in the snow."""
    coat, dark = '#d9975f', '#b87748'
    art = Building(ink=3.6)
    art.shadow((8, 2), 62, 23)
    for x, y in (6, -4), (40, -6):
        art.path(capsule((x, -42), (x - 1, y), 5.5, 4), dark)
    art.flush()
    art.path('M52 -66C62 -76 66 -66 58 -56Z', 'snow')
    art.path('M-16 -48C-16 -76 6 -74 24 -72C48 -74 62 -62 54 -42C46 -30 6 -28 -8 -34Z', ('v', lit(coat, .2), coat))
    for x in (-6, 46):
        art.path(capsule((x, -40), (x - 1, 0), 6, 4.5), coat)
        art.path(capsule((x - 1, -3), (x - 1, 1), 4.6), '#6a4a52', solid=False)
    for x, y in (16, -62), (28, -56), (38, -64), (22, -48):
        art.path(disc((x, y), (4, 0), (0, 3)), 'cream', solid=False)
    art.path(capsule((-4, -54), (-22, -92), 12, 9), ('v', lit(coat, .25), lit(coat, .06)))
    art.flush()
    art.path('M-12 -108C-2 -126 12 -122 8 -112C4 -104 -4 -100 -10 -100ZM-34 -110C-44 -126 -54 -120 -48 -112C-44 -106 -38 -102 -32 -102Z',
             coat)
    art.path(disc((-22, -100), (17, 0), (0, 16)), ('v', lit(coat, .3), coat))
    art.path(disc((-28, -90), (11, 0), (0, 9)), 'cream')
    art.path(disc((-33, -94), (5, 0), (0, 3.6)), 'ink', solid=False)
    eye(art, -32, -105)
    eye(art, -14, -105)
    art.path(disc((-10, -96), 3.6), 'blush', solid=False, op=.6)
    return art


def duck(colour='green'):
    art = Building(ink=3)
    art.path(disc((2, 3), (30, 0), (0, 9)), 'snow', solid=False, op=.5)
    art.path('M-18 -2C-20 -16 0 -20 12 -16L28 -24C30 -8 20 4 2 4C-8 4 -16 4 -18 -2Z', ('v', 'cream', 'wood'))
    art.path('M-2 -10C8 -16 20 -10 20 -4C12 0 2 -2 -2 -10Z', 'bark', solid=False)
    art.flush()
    art.path('M-24 -24L-35 -19L-24 -16Z', 'yellow')
    art.path(capsule((-14, -8), (-15, -22), 7, 9.5), ('v', lit(colour, .2), colour))
    art.path(rect(-21, -12, 14, 4, 2), 'snow', solid=False)
    eye(art, -18, -25, 2.4)
    return art


# ---- where people have been

def bird_house():
    """On a pole in the snow; somebody small and red lives there."""
    art = Building(ink=3.6)
    art.shadow((4, 1), 30, 13)
    mound(art, (0, 0), .5)
    art.path(capsule((0, -2), (0, -92), 5), ('h', 'wood', 'bark'))
    art.flush()
    with art.standing_at(0, 0):
        art.box(-.26, -.22, .26, .26, .88, .94, 'bark')
        art.box(-.18, -.16, .18, .18, .94, 1.32, 'sky')
    art.path(disc(P(0, .18, 1.12), (9, 4.5), (0, -10)), 'ink', solid=False)
    art.flush()
    art.poly([P(-.28, .28, 1.28), P(.28, .28, 1.28), P(.28, 0, 1.58), P(-.28, 0, 1.58)], 'coral')
    art.poly([P(.28, .28, 1.28), P(.28, -.26, 1.28), P(.28, 0, 1.58)], dim('coral', .3))
    art.poly([P(-.3, .2, 1.42), P(.3, .16, 1.46), P(.3, 0, 1.64), P(-.3, 0, 1.64)], 'snow')
    art.flush()
    x, y = P(-.12, .34, .96)
    stamp(art, 'M-11 0C-13 -22 9 -24 11 -8L22 -6L10 0Z', (x, y), 'red')
    art.path(disc((x - 4, y - 5), 5), 'cream', solid=False)
    eye(art, x - 5, y - 14, 2.2)
    return art


def snow_fort():
    """Two walls of snow blocks, a flag, and more snowballs than anybody can throw."""
    art = Building(ink=4)
    art.shadow((4, 10), 150, 66)
    with art.standing_at(0, 0):
        for u, top in (-.9, .62), (-.45, .5), (0, .62), (.45, .5):       # the wall behind
            art.box(u, -.62, u + .45, -.34, 0, top, '#dbe9fb', edge=.9)
        art.flush()
        for v, top in (-.34, .5), (.1, .62):
            art.box(-.9, v, -.62, v + .44, 0, top, '#dbe9fb', edge=.9)
    art.flush()
    foot = P(.72, -.48, .5)
    art.path(capsule(foot, (foot[0], foot[1] - 74), 3.5), 'wood')
    stamp(art, 'M2 0C18 -10 28 10 48 0L46 28C28 36 18 18 2 28Z', (foot[0], foot[1] - 72), ('h', lit('violet', .2), 'violet'))
    stamp(art, star_shape(9), (foot[0] + 24, foot[1] - 56), 'yellow', solid=False)
    art.flush()
    for i, (x, y) in enumerate(((-14, 34), (10, 36), (34, 34), (-2, 20), (22, 20), (10, 6))):
        ball(art, (x, y), 13, '#e4effd')
        if i in (2, 4):
            art.flush()
    art.flush()
    x, y = P(.62, .42)                                                   # a red bucket, for towers
    drum(art, (x, y), 15, 24, 'coral', 'snow', taper=1.2)
    return art


def ski_stand():
    """Skis that wait in a heap of snow while their owners warm up."""
    art = Building(ink=3.4)
    art.shadow((5, 2), 66, 26)
    for x, lean, colour in (-36, -6, 'coral'), (-20, -2, 'coral'), (4, 3, 'sky'), (20, 6, 'sky'), (42, 10, 'yellow'):
        ski(art, (x, -2), (x + lean, -112 - abs(x) % 9), colour)
        art.flush()
    art.path('M-62 6C-64 -10 -46 -18 -32 -12C-22 -24 -4 -22 2 -14C14 -24 32 -22 38 -13C52 -18 64 -6 60 6C40 16 -40 16 -62 6Z',
             ('v', 'snow', 'snow2'))
    return art


def footbridge():
    """A small humpback of planks over the brook, along u."""
    art = Building(ink=4)
    top = lambda u: .12 + .34 * (1 - (u / 1.15) ** 2)
    steps = [-1.15 + i * .23 for i in range(11)]
    art.shadow((4, 14), 130, 58)

    def railing(v):
        art.flush()
        for u in (-1.05, 0, 1.05):
            art.path(capsule(P(u, v, top(u)), P(u, v, top(u) + .46), 4.5), ('h', 'wood', 'bark'))
        line = [P(u, v, top(u) + .42) for u in steps]
        art.path('M' + 'L'.join(map(pt, line)), None, 'ink', 15)
        art.path('M' + 'L'.join(map(pt, line)), None, 'wood', 7)
        art.path('M' + 'L'.join(map(pt, [(x, y - 5) for x, y in line[2:-2]])), None, 'snow', 5)

    railing(-.42)
    art.flush()
    art.poly([P(u, .42, top(u)) for u in steps] + [P(u, .42, top(u) - .16) for u in steps[::-1]], 'bark')
    art.poly([P(u, -.42, top(u)) for u in steps] + [P(u, .42, top(u)) for u in steps[::-1]], '#eebf8c')
    art.path(''.join('M%sL%s' % (pt(P(u, -.42, top(u))), pt(P(u, .42, top(u)))) for u in steps[1:-1]), None, '#cf9663', 3, .8)
    art.path(disc(P(.5, -.1, top(.5)), (30, 10), (-9, 7)), 'snow', solid=False, op=.8)
    railing(.42)
    return art


def car(colour='teal', drives=False):
    """Snowed in since last winter, or on its way up the road, seen from behind."""
    art = Building(ink=4)
    art.shadow((8, 14), 140, 62)
    for u in (-.58, .5):
        art.path(disc(P(u, .46, .16), (17, 8), (0, -19)), 'ink')
        art.path(disc(P(u, .47, .16), (8, 4), (0, -9)), 'metal', solid=False)
    art.box(-1, -.44, 1, .44, .14, .56, colour)
    art.left(.44, -.94, .94, .38, .44, 'cream', solid=False)
    for v in (-.3, .3):
        art.path(disc(P(1, v, .36), (6, -3), (0, 7)), '#e0263f' if drives else 'yellow', solid=False)
    art.right(1, -.14, .14, .28, .38, 'metal', 2, solid=False)
    if not drives:
        art.snow(.44, -.42, 1, .42, .56, .09, 9, 2)
    art.flush()
    front, back = (-.42, .94) if drives else (-.72, .42)
    art.box(front, -.4, back, .4, .56, .98, colour)
    for u in (front + .08, (front + back) / 2 + .04):
        art.left(.4, u, u + (back - front) / 2 - .12, .64, .92, ('d', '#e6f8ff', 'glass'), 5, solid=False)
    art.right(back, -.34, .34, .64, .92, ('d', 'sky', 'blue'), 5, solid=False)
    art.flush()
    for v, paint in (-.16, 'coral'), (.1, 'yellow'):
        ski(art, P(front - .18, v, 1.08 if drives else 1.16), P(back + .2, v, 1.08 if drives else 1.2), paint)
    art.flush()
    if not drives:
        art.snow(-.76, -.43, .44, .43, .98, .17, 12)
    return art


def planter():
    """A fir in a tub, with berries at its foot."""
    art = Building(ink=3.8)
    art.shadow((4, 2), 40, 18)
    drum(art, (0, 0), 24, 26, 'wood', '#6a4a52', taper=1.15)
    little_fir(art, (0, -24), 1.1)
    art.flush()
    art.path(''.join(disc(p, 5) for p in ((-20, -28), (-10, -24), (3, -23), (14, -25), (22, -29))), 'red')
    return art


def resort_map():
    """Panorama board: pistes, lift and forest, and a red point that says: here."""
    art = Building()
    art.shadow((6, 6), 84, 38)
    for u in (-.62, .54):
        art.box(u, -.04, u + .08, .04, 0, 1.4, 'wood')
        mound(art, P(u + .04, .04), .34)
    art.flush()
    art.box(-.78, .02, .78, .1, .5, 1.32, 'wood')
    at = lambda u, z: P(u, .1, z)
    art.left(.1, -.71, .71, .56, 1.26, ('v', 'sky', '#a9dcf8'), 6, solid=False)
    art.poly([at(-.71, .56), at(-.71, .84), at(-.4, 1.14), at(-.14, .9), at(.2, 1.22), at(.5, .92), at(.71, 1.04), at(.71, .56)],
             'snow', solid=False)
    art.poly([at(-.4, 1.14), at(-.14, .9), at(-.28, .78)], '#a9c5ee', solid=False)
    art.poly([at(.2, 1.22), at(.5, .92), at(.3, .8)], '#a9c5ee', solid=False)
    art.poly([at(-.71, .56), at(-.71, .72), at(-.55, .78), at(-.42, .66), at(-.2, .7), at(.02, .6), at(.3, .66), at(.52, .62),
              at(.71, .74), at(.71, .56)], 'teal', solid=False)
    art.line([at(.14, 1.08), at(.04, .94), at(.16, .82), at(.06, .7)], 'red', 6)
    art.line([at(-.44, 1), at(-.54, .88), at(-.42, .76)], 'blue', 6)
    art.line([at(.56, 1.14), at(.46, .7)], 'ink', 3)
    art.path(disc(at(.51, .92), 6), 'yellow', solid=False)
    art.path(disc(at(-.12, .66), 8), 'yellow', solid=False)
    art.snow(-.82, -.02, .82, .14, 1.32, .09, 9)
    return art


def snow_globe():
    """The whole resort under glass, taller than a guest: here people wait for each other. The game lets it snow inside."""
    art = Building()
    art.shadow((10, 12), 104, 50)
    drum(art, (0, 0), 80, 10, 'metal', 'snow')
    art.flush()
    drum(art, (0, -12), 64, 36, 'red', 'gold', taper=.94)
    art.path('M-64 -10C-54 20 54 20 64 -10', None, 'gold', 6)
    art.flush()

    glass, radius = (0, -126), 78

    def rim(start, end, inner=0, steps=20):
        """Points along the glass, in degrees from the right by way of the bottom."""
        turns = (math.radians(start + (end - start) * i / steps) for i in range(steps + 1))
        return [(glass[0] + math.cos(t) * (radius - inner), glass[1] + math.sin(t) * (radius - inner)) for t in turns]

    art.path(disc(glass, radius), ('v', '#8fd0fa', '#d9f1ff'))
    for x, y, left, right in ((-32, -30, -69, 11), (18, -51, -27, 66)):
        stamp(art, f'M{x} {y}L{right} 24L{left} 24Z', glass, ('v', '#b9cdf2', '#8fabdf'), solid=False)
        stamp(art, 'M0 0L15 23L5 19L-3 30L-17 25Z', (glass[0] + x, glass[1] + y), 'snow', solid=False)
    art.poly([*rim(14, 166), (-44, -114), (0, -119), (44, -114)], ('v', 'snow', 'snow2'), solid=False)
    art.flush()
    fir(art, (-41, -91), .46)
    fir(art, (43, -94), .53)
    art.flush()
    stamp(art, 'M-18 23L-18 44L7 53L7 32Z', glass, 'cream')
    stamp(art, 'M7 32L7 53L23 44L23 25L15 12Z', glass, dim('cream', .16))
    stamp(art, 'M-24 25L-11 0L15 9L8 36Z', glass, 'coral')
    stamp(art, 'M-20 18L-11 0L15 9L10 28L2 23L-5 27L-12 20Z', glass, 'snow', solid=False)
    art.path(rect(-10, -94, 10, 10, 2), 'yellow', solid=False)
    art.flush()
    art.poly(rim(14, 166, 4) + rim(166, 14, 14), '#7fb4ea', op=.35)
    art.line(rim(188, 240, 14), 'snow', 8, .9)
    art.line(rim(252, 257, 14, 2), 'snow', 8, .9)
    cap_of_snow(art, (0, glass[1] - radius + 5), 58, 12)
    art.flush()
    art.path(disc((0, -8), 19), 'gold')
    art.path(disc((0, -8), 15), 'cream', solid=False)
    emblem(art, 'mitten', (1, -8), scale=.5)
    return art


def globe_hat(season):
    """The hat of the snow globe in a season's last stage: the one that all guests wear once it is complete."""
    art = Building(ink=4)
    top = (0, -198)
    if season == 'christmas':
        stamp(art, 'M-36 -4C-34 -48 -8 -70 18 -68C46 -66 62 -46 62 -20C54 -32 46 -36 38 -34C40 -24 38 -14 36 -4Z', top,
              ('h', lit('red', .16), 'red', dim('red', .16)))
        art.flush()
        ball(art, (62, top[1] - 14), 13, 'snow')
    else:
        stamp(art, 'M-37 -2C-40 -62 40 -62 37 -2Z', top, ('h', lit('blue', .2), 'blue', dim('blue', .16)))
        stamp(art, 'M-36 -18C-18 -8 18 -8 36 -18L32 -32C16 -24 -16 -24 -32 -32Z', top, 'snow', solid=False)
        art.flush()
        ball(art, (0, top[1] - 54), 13, 'yellow')
    art.flush()
    stamp(art, 'M-42 -8C-20 4 20 4 42 -8C50 -8 52 8 44 12C20 24 -20 24 -44 12C-52 8 -50 -8 -42 -8Z', top, ('v', 'snow', 'snow2'))
    return art


# ---- lights

def glint():
    """Sun on water, for a moment."""
    art = Art(ink=0)
    art.glow((0, 0), 17, 17, 'snow:.8', 'snow:0')
    art.path(star_shape(15, .2, 4), 'snow', solid=False)
    return art


def bulb_glow():
    art = Art(ink=0)
    art.glow((0, 0), 30, 30, '#fffbe0:1', '#ffe27a:.7', '#ffcf4a:0')
    return art


def drawings():
    for draw in (hare, fox, doe, bird_house, snow_fort, ski_stand, footbridge, planter, resort_map, snow_globe, glint,
                 bulb_glow):
        yield draw.__name__, draw
    yield 'snowed_car', car
    for season in 'christmas', 'winter':
        yield f'globe_hat_{season}', partial(globe_hat, season)
    for number, colour in enumerate(('red', 'yellow'), 1):
        yield f'car_{number}', partial(car, colour, drives=True)
    for number, colour in enumerate(('green', 'bark'), 1):
        yield f'duck_{number}', partial(duck, colour)


if __name__ == '__main__':
    write('park', drawings(), *sys.argv[1:])
