"""Shelves and till of the shop, the gift pile, the order cart, the hunt tent and the piggy bank."""
import math

from emblems import stamp, star_shape
from fittings import Building, flag, lamps
from kit import P, capsule, dim, disc, lerp, lit, rect, shift
from props import crate, fir
from roofs import awning
from solids import drum, heart, strokes

# Goods around the middle of their foot: parts from back to front; None is the colour of the day.
GOODS = {
    'socks': ((None, 'M-12 -24L-2 -24L-2 -11L7 -4C9 2 3 2 -2 1L-12 -5Z'), ('snow', rect(-13, -25, 12, 6, 2))),
    'glove': ((None, 'M-9 -12C-12 -30 8 -32 8 -16C14 -22 19 -15 14 -10L7 -3L-8 -3Z'),
              ('snow', rect(-10, -6, 18, 7, 3))),
    'hat': ((None, 'M-13 -6C-13 -28 13 -28 13 -6Z'), ('snow', rect(-15, -8, 30, 8, 4) + disc((0, -25), 5))),
    'jumper': ((None, 'M-8 -24L8 -24C14 -23 17 -10 19 -3L12 -1L9 -12L10 0'
                      'L-10 0L-9 -12L-12 -1L-19 -3C-17 -10 -14 -23 -8 -24Z'),
               ('snow', 'M-5 -24C-4 -19 4 -19 5 -24ZM12 -5L18 -7L19 -3L12 -1ZM-12 -5L-18 -7L-19 -3L-12 -1Z'
                + rect(-9, -10, 18, 4))),
    'scarf': ((None, 'M-3 -16L7 -16L10 1L-1 1Z' + 'M4 -16L13 -17L18 -5L9 -3Z' + disc((0, -19), (16, 0), (0, 8))),
              ('snow', 'M-1 -6L9 -6L9 -3L-1 -3ZM9 -10L16 -12L17 -9L10 -7Z' + 'M-13 -19L-8 -23L-8 -12L-13 -14Z'),
              ('ink', disc((0, -22), (9, 0), (0, 3)))),
    'goggles': (('ink', rect(-19, -18, 38, 6, 2)), ('snow', rect(-15, -23, 30, 17, 7)),
                (None, rect(-12, -20, 24, 11, 5)), ('snow', 'M-8 -19L-3 -19L-6 -11L-10 -11Z')),
    'globe': (('glass', disc((0, -15), 12)), ('snow', 'M-11 -11C-4 -16 4 -16 11 -11C8 -2 -8 -2 -11 -11Z'),
              (None, rect(-11, -6, 22, 7, 2))),
    'puzzle': ((None, rect(-13, -22, 22, 22, 2) + disc((11, -11), 4) + disc((-2, -24), 4)),
               ('snow', disc((-11, -11), 4) + disc((-2, -2), 4))),
    'mug': ((None, 'M-10 -19L9 -19L8 0L-9 0Z' + disc((11, -10), (5, 0), (0, 6))), ('snow', shift(heart(5), 0, -10))),
    'bear': ((None, disc((0, -13), 11) + disc((-8, -22), 5) + disc((8, -22), 5)),
             ('ink', disc((-4, -14), 1.8) + disc((4, -14), 1.8)), ('cream', disc((0, -9), 4))),
    'box': ((None, rect(-11, -22, 22, 22, 2)), ('snow', rect(-2.5, -22, 5, 22) + rect(-11, -14, 22, 5))),
    'jar': (('glass', rect(-9, -20, 18, 20, 4)), (None, rect(-7, -12, 14, 11, 3)), ('coral', rect(-9, -24, 18, 6, 2))),
}
SPECIALS = 'socks', 'glove', 'hat', 'jumper', 'scarf', 'goggles', 'globe', 'puzzle', 'bear'     # by level
PAINTS = 'red', 'sky', 'yellow', 'green', 'violet', 'coral', 'teal'


def goods(art, p, name, colour, slant=.5, scale=1, solid=False):
    for paint, shape in GOODS[name]:
        stamp(art, shape, p, paint or colour, slant, scale, solid=solid)


def shelf(level=1):
    """Shop shelf: socks, gloves, hats and so on to wonders. What is new stands on top, as large as a child."""
    colour = ('wood', 'orange', 'sky', 'green', 'teal', 'coral', 'violet', 'blue', 'pink')[level - 1]
    art = Building()
    art.shadow((7, 7), 108, 52)
    art.box(-.8, -.2, .8, .2, 0, 1.14, colour)
    art.left(.2, -.74, .74, .08, 1.08, ('v', dim(colour, .3), dim(colour, .16)), 4, solid=False)
    offer = (SPECIALS[level - 1], SPECIALS[level - 2], SPECIALS[level - 1], 'box' if level < 5 else 'mug')
    for row, z in enumerate((.1, .43, .76)):
        art.left(.2, -.74, .74, z - .04, z + .01, lit(colour, .45), solid=False)
        for i, u in enumerate((-.6, -.2, .2, .6) if level == 1 else (-.61, -.38, -.15, .15, .38, .61)):
            if level == 1 and (i + row) % 4 == 3:
                continue                             # sold out
            kind = 'socks' if level == 1 else offer[(i + row * 3) % 4]
            goods(art, P(u, .2, z + .01), kind, PAINTS[(i * 2 + row * 3 + level) % 7], scale=1 if level == 1 else .92)
    if level > 1:
        art.left(.2, -.03, .03, .08, 1.08, colour, solid=False)
    if 3 < level < 7:
        awning(art, .2, -.84, .84, 1.3, colour, drop=.14, out=.16)
        art.snow(-.84, -.2, .84, .2, 1.2, .1, 6)
    else:
        art.snow(-.82, -.22, .82, .22 if level < 4 else .05, 1.14, .08, 8)
    if level in (2, 3) or level > 6:
        lamps(art, [P(-.7 + i * .28, .21, 1.12) for i in range(6)], ('yellow', 'coral'), 5.5)
    art.flush()
    with art.smaller(.8, P(0, -.06, 1.32)):
        newest(art, P(0, -.06, 1.32), level)
    return art


def newest(art, p, level):
    """What the last delivery brought, large enough to be seen from the hall."""
    x, y = p
    if level == 9:                                   # a bow with the sky in it
        stamp(art, 'M-52 -8C-44 -82 60 -60 52 34Z', (x, y + 12), ('v', 'violet', 'pink'), scale=1.1)
        stamp(art, star_shape(21), (x + 2, y - 26), 'yellow', solid=False)
        stamp(art, star_shape(8), (x - 28, y - 12), 'snow', solid=False)
        stamp(art, star_shape(8), (x + 34, y), 'snow', solid=False)
        art.flush()
        goods(art, (x - 50, y - 26), 'bear', 'coral', 0, 1.7, True)
    elif level > 1:
        if level > 6:                                # in front of a lit board
            art.path(disc((x, y - 28), 46), ('v', 'yellow', 'orange'))
            art.path(disc((x, y - 28), 37), 'cream', solid=False)
            rim = [(x + math.cos(i * .785) * 41, y - 28 + math.sin(i * .785) * 41) for i in range(8)]
            lamps(art, rim, ('snow',), 4)
        goods(art, p, SPECIALS[level - 1], ('coral', 'red', 'violet', 'red', 'pink', 'red', 'violet')[level - 2], 0,
              2.2 if level > 6 else 2.6, True)


def crates(mirrored=False):
    """They stand where a shelf is not bought yet."""
    art = Building()
    art.shadow((6, 7), 96, 46)
    side = -1 if mirrored else 1
    for u, size, colour in sorted(((-.5 * side, .26, 'wood'), (.1 * side, .22, 'sand'), (.56 * side, .2, 'wood'))):
        art.flush()
        crate(art, u, 0, size, colour, snow=size < .25)
    art.flush()
    crate(art, -.5 * side, -.02, .19, 'bark', z=.42, snow=True)
    return art


def cashier():
    """Till of the shop; the seller stands between `bottom` and `top`, .1 steps behind the anchor."""
    art = Building()
    art.group('bottom')
    art.shadow((8, 9), 96, 48)
    art.box(-.52, -.42, .52, .42, 0, .08, 'pink')
    for u in (-.5, .42):
        art.box(u, -.4, u + .08, -.32, .08, 1.66, 'cream')
    art.box(-.42, -.4, .42, -.34, .08, .7, 'coral')

    art.group('top')
    art.box(-.52, .12, .52, .42, .08, .66, 'pink')
    art.left(.42, -.44, .44, .16, .56, ('v', 'cream', '#ffd9e4'), 6, solid=False)
    stamp(art, heart(13), P(0, .42, .35), 'red', .5, solid=False)
    art.box(-.58, .06, .58, .48, .66, .74, 'cream')
    till(art)
    art.flush()
    for u in (-.5, .42):
        art.box(u, .34, u + .08, .42, .74, 1.66, 'cream')
    art.flush()
    awning(art, .1, -.62, .62, 1.95, 'coral', drop=.26, out=.42, stripes=7)
    art.poly([P(-.62, -.44, 1.78), P(-.62, .1, 1.95), P(.62, .1, 1.95), P(.62, -.44, 1.78)], 'snow3')
    ridge = [P(-.64, .16, 1.94), P(.64, .16, 1.94), P(.64, -.05, 2.03), P(-.64, -.05, 2.03)]
    art.poly(ridge, 'snow', 9)
    return art


def till(art):
    art.flush()
    art.box(-.47, .14, -.22, .36, .74, .88, 'teal')
    art.left(.36, -.43, -.26, .77, .85, '#b8f3c9', 2, solid=False)


PARCELS = (                                          # u, v, half size, height, foot, colour, ribbon
    (-.26, -.14, .2, .3, 0, 'coral', 'yellow'), (.2, -.2, .22, .36, 0, 'teal', 'snow'),
    (0, .2, .2, .26, 0, 'violet', 'pink'),
    (.06, -.12, .15, .22, .36, 'yellow', 'red'), (-.24, -.1, .12, .18, .3, 'sky', 'snow'),
    (.44, .12, .13, .2, 0, 'pink', 'snow'), (-.4, .3, .12, .2, 0, 'green', 'yellow'))


def parcel(art, u, v, half, height, z, colour, ribbon):
    """A gift with ribbon and bow."""
    art.flush()
    art.box(u - half, v - half, u + half, v + half, z, z + height, colour)
    width = half * .28
    art.left(v + half, u - width, u + width, z, z + height, ribbon, solid=False)
    art.right(u + half, v - width, v + width, z, z + height, dim(ribbon, .2), solid=False)
    top = z + height
    art.poly([P(u - width, v - half, top), P(u + width, v - half, top), P(u + width, v + half, top),
              P(u - width, v + half, top)], ribbon, solid=False)
    art.poly([P(u - half, v - width, top), P(u - half, v + width, top), P(u + half, v + width, top),
              P(u + half, v - width, top)], ribbon, solid=False)
    x, y = P(u, v, top)
    stamp(art, 'M0 0C-22 -20 -24 4 0 0C22 -20 24 4 0 0Z', (x, y), ribbon, scale=max(.7, half * 5))


def lump(art, p, size=1):
    """Something soft in brown paper."""
    art.flush()
    stamp(art, 'M-24 -2C-32 -22 -22 -34 -8 -32C6 -42 26 -32 24 -18C32 -4 18 8 2 6C-10 10 -22 8 -24 -2Z',
          p, ('v', lit('sand', .3), 'wood'), scale=size)
    stamp(art, 'M-27 -14C-10 -6 10 -6 26 -14M2 6C-2 -8 -2 -22 2 -36', p, None, line='red', w=4, scale=size)
    stamp(art, 'M2 -36C-14 -50 -16 -32 2 -36C18 -50 20 -32 2 -36Z', p, 'red', scale=size)


def gifts(level=1):
    """Gift pile: lumpy, rattling, giggling, hopping, glowing."""
    art = Building(ink=4)
    art.shadow((5, 6), 66 + 4 * level, 32 + 2 * level)
    if level == 5:
        art.glow((0, -50), 112, 96, '#fff0a8:.5', '#ffcf4a:0')
        art.flush()
    if level == 1:
        for x, y, size in ((-24, -2, 1), (24, -6, 1.1), (2, 14, .9)):
            lump(art, (x, y), size)
        return art
    for entry in PARCELS[:(2, 4, 5, 7)[level - 2]]:
        parcel(art, *entry)
    if level == 2:
        lump(art, P(-.04, -.2, .42), .85)
        lump(art, P(.02, .26), 1)
        return art
    for u, v, z in ((0, .4, .14), (-.26, .06, .14)):     # laughing faces
        x, y = P(u, v, z)
        stamp(art, disc((-7, -3), 2.6) + disc((7, 3), 2.6), (x, y), 'ink', solid=False)
        stamp(art, 'M-6 4C-3 12 5 13 6 8Z', (x, y), 'ink', solid=False)
    if level > 3:                                    # a gift that hops
        x, y = P(.06, -.12, .58)
        art.line([(x - 20, y - 12), (x - 20, y - 24)], 'snow', 5)
        art.line([(x + 20, y - 12), (x + 20, y - 24)], 'snow', 5)
        parcel(art, .06, -.12, .13, .2, .88, 'pink', 'violet')
        for side, colour in ((-1, 'red'), (1, 'green')):
            candy_cane(art, (-62 if side < 0 else 68, -16 if side < 0 else -8), side, colour)
    if level == 5:
        art.flush()
        for x, y, r in ((-62, -104, 13), (56, -110, 15), (4, -178, 21), (-34, -142, 9), (40, -150, 9)):
            stamp(art, star_shape(r, .38, 4), (x, y), 'yellow')
    return art


def candy_cane(art, p, side, colour):
    """As tall as the pile; it leans outwards."""
    x, y = p
    cane = 'M%d %dL%d %dC%d %d %d %d %d %d' % (
        x, y, x + side * 8, y - 56, x + side * 11, y - 84, x + side * 40, y - 78, x + side * 34, y - 56)
    art.path(cane, None, 'ink', 19)
    art.path(cane, None, 'snow', 11)
    for t in (.1, .4, .7):
        middle = (x + side * 8 * t, y - 56 * t)
        art.line([(middle[0] - 4, middle[1] + 3), (middle[0] + 4, middle[1] - 5)], colour, 6)
    art.flush()


def wheel(art, p, radius=18, colour='red'):
    """Spoked wheel on the left side of a vehicle."""
    art.path(disc(p, (radius * .9, radius * .45), (0, -radius)), 'ink')
    art.path(disc(p, (radius * .66, radius * .33), (0, -radius * .74)), colour, solid=False)
    art.path(disc(p, (radius * .26, radius * .13), (0, -radius * .3)), 'yellow', solid=False)


def cart(level=1):
    """Order cart: it squeaks, is oiled, and at last somebody else pulls it."""
    colour = ('wood', 'wood', 'teal', 'violet', 'pink')[level - 1]
    art = Building().group('body')
    art.shadow((6, 9), 96, 44)
    art.box(-.5, -.28, .5, .28, .2, .5, colour)
    art.left(.28, -.44, .44, .26, .44, lit(colour, .3), 5, solid=False)
    art.flush()
    crate(art, -.26, -.06, .17, 'sand', z=.5)
    crate(art, .14, -.1, .14, 'coral', z=.5)
    if level > 1:
        crate(art, .34, .1, .11, 'sky', z=.5)
    art.flush()
    for u in (-.3, .3):
        wheel(art, P(u, .3, .17), 19, ('red', 'orange', 'orange', 'red', 'red')[level - 1])
    for u in (-.46, .42):
        art.box(u, .22, u + .06, .28, .5, 1.34, 'cream')
    art.flush()
    awning(art, -.1, -.58, .58, 1.62, ('yellow', 'green', 'coral', 'pink', 'red')[level - 1], drop=.22, out=.46, stripes=6)
    art.poly([P(-.6, -.06, 1.6), P(.6, -.06, 1.6), P(.6, -.22, 1.68), P(-.6, -.22, 1.68)], 'snow', 7)
    if level == 1:
        return art

    if level > 3:                                    # what no longer fits inside
        parcel(art, .2, -.16, .15, .24, 1.66, 'sky', 'snow')
        if level == 5:
            parcel(art, -.14, -.18, .18, .3, 1.66, 'violet', 'pink')
            parcel(art, .04, -.18, .11, .17, 1.94, 'coral', 'yellow')
    flag(art, P(-.52, -.14, 1.66), ('green', 'yellow', 'pink', 'red')[level - 2], height=54, waves=True)
    art.flush()
    if level == 2:                                   # the can that ended the squeaking
        oil_can(art, P(.66, .2))
    else:
        animal(art, P(.78, .26), ('dog', 'pony', 'reindeer')[level - 3])
    if level > 3:
        lamps(art, [P(-.54 + i * .21, .38, 1.38) for i in range(6)], ('yellow', 'red'), 6)
    return art


def oil_can(art, p):
    x, y = p
    art.path('M%d %dC%d %d %d %d %d %d' % (x - 13, y - 18, x - 34, y - 20, x - 32, y + 2, x - 13, y - 4), None, 'ink', 12)
    art.path('M%d %dC%d %d %d %d %d %d' % (x - 13, y - 18, x - 34, y - 20, x - 32, y + 2, x - 13, y - 4), None, 'yellow', 5)
    art.path(capsule((x + 6, y - 14), (x + 32, y - 42), 4, 3), 'steel')
    drum(art, p, 17, 22, 'red')
    stamp(art, 'M-12 -24L12 -24L5 -38L-5 -38Z', p, ('h', 'metal', 'steel'))


ANIMALS = dict(dog=('snow2', 'ink'), pony=('sand', 'bark'), reindeer=('wood', 'red'))     # coat, nose


def animal(art, p, kind='dog'):
    """Small dog, pony or reindeer in harness; looks to the lower right."""
    coat, nose = ANIMALS[kind]
    for x in (-14, -6, 8, 15):
        stamp(art, capsule((x, -16), (x, 0), 4), p, dim(coat, .2))
    stamp(art, 'M-20 -18C-22 -34 -8 -36 6 -32L18 -26C24 -16 16 -10 6 -10L-10 -10C-18 -10 -20 -12 -20 -18Z', p,
          ('v', lit(coat, .2), coat))
    x, y = p[0] + 18, p[1] - 40
    if kind == 'pony':
        stamp(art, 'M-18 -30C-34 -36 -40 -22 -36 -4C-28 -6 -26 -16 -16 -22Z', p, 'coral')
        stamp(art, 'M-10 -8L-12 -22L-1 -13ZM8 -10L13 -22L2 -14Z', (x, y), dim(coat, .1))
    else:
        stamp(art, 'M-20 -24C-32 -36 -30 -44 -24 -42C-18 -36 -16 -30 -14 -28Z', p,
              'snow' if kind == 'reindeer' else dim(coat, .1))
    if kind == 'reindeer':
        antlers = 'M-4 -10L-12 -28M-9 -20L-18 -22M4 -10L10 -28M7 -20L16 -22'
        stamp(art, antlers, (x, y), None, line='ink', w=9)
        stamp(art, antlers, (x, y), None, line='bark', w=4)
    if kind == 'dog':
        stamp(art, 'M-10 -6L-13 -20L-2 -12ZM10 -6L13 -20L2 -12Z', (x, y), dim('steel', .1))
    stamp(art, disc((0, 0), 14), (x, y), ('v', lit(coat, .25), coat))
    stamp(art, disc((4, 5), (8, 0), (0, 6)), (x, y), 'cream', solid=False)
    stamp(art, disc((6, 3), 3.6), (x, y), nose, solid=False)
    stamp(art, disc((-4, -3), 2) + disc((7, -4), 2), (x, y), 'ink', solid=False)
    if kind == 'pony':                               # a fringe and a mane
        stamp(art, 'M2 -17C-14 -22 -24 -8 -20 12C-12 12 -10 4 -10 -4C-6 -8 0 -8 4 -6Z', (x, y), 'coral')
    stamp(art, 'M-2 -32C4 -24 4 -16 0 -10', p, None, line='red', w=5)


PATCHES = (('yellow', 50, -20), ('orange', -60, -6), ('pink', 26, 18), ('sky', 22, -62), ('coral', 22, -24),
           ('cream', -34, -44))


def tent(level=1):
    """Hunt tent: leaky, patched, full of maps, sure of the north, at last secret."""
    colour = ('green', 'green', 'coral', 'violet', 'blue')[level - 1]
    art = Building().group('body')
    art.shadow((5, 7), 112, 52)
    if level == 5:                                   # hidden between firs
        fir(art, P(-.72, .02), 1.4)
        fir(art, P(.36, -.34), 1.15)
        art.flush()
    peak = (0, -152)
    left, front, right = P(-.62, .3), P(.3, .62), P(.62, -.3)
    art.poly([left, front, peak], ('v', lit(colour, .25), colour))
    art.poly([front, right, peak], ('v', dim(colour, .14), dim(colour, .3)))
    if level > 2:                                    # one gore of each side in another colour
        second = ('cream', 'yellow', 'violet')[level - 3]
        art.poly([lerp(front, right, .34), lerp(front, right, .68), peak], dim(second, .16), solid=False)
        art.poly([lerp(left, front, .1), lerp(left, front, .36), peak], second, solid=False)
    # entrance on the lit side, one flap folded back
    mouth = [(-50, 25), (-20, 40), (-5, -88)]
    art.poly(mouth, '#584680', 3, solid=False)
    art.poly([(-20, 40), (-5, -88), (8, 20), (0, 44)], lit(colour, .5), 3, solid=False)
    art.poly([(-22, 38), (-10, -24), (-28, 34)], '#ffd98a', 3, solid=False, op=.8)
    for paint, x, y in PATCHES[:(2, 6, 0, 0, 0)[level - 1]]:
        half, slope = (12, -.25) if x > 0 else (8, .9)
        on = lambda dx, dy: (x + dx, y + dy + dx * slope)
        art.poly([on(-half, -11), on(half, -11), on(half, 11), on(-half, 11)], paint, solid=False)
        art.path(strokes([[on(side * half - 4, dy), on(side * half + 4, dy)] for side in (-1, 1) for dy in (-6, 6)]), None,
                 'snow', 2.5)
    art.path('M0 -160L16 -118L8 -108L2 -116L-8 -104L-14 -114L-20 -110Z', 'snow')
    art.flush()
    if level == 1:
        art.path(capsule((0, -156), (0, -176), 3), 'wood')
    elif level != 4:
        flag(art, (0, -152), ('pink', 'yellow', None, 'gold')[level - 2], height=52, waves=True)
    if level < 3:                                    # a bucket for the drips
        drum(art, (30, 58), 11, 16, 'steel', '#bfeafc', taper=1.2)
    if level == 2:                                   # and a line to dry the socks
        washing_line(art, P(.66, .16), P(1.1, -.28))
    if level in (3, 4):                              # a map on a stand
        art.flush()
        x, y = 62, 36
        art.path(capsule((x - 15, y - 4), (x - 11, y - 40), 3) + capsule((x + 15, y - 4), (x + 11, y - 40), 3), 'wood')
        stamp(art, 'M-22 -52L-8 -48L8 -52L22 -48L22 -16L8 -20L-8 -16L-22 -20Z', (x, y), 'cream')
        stamp(art, 'M-14 -26C-6 -40 2 -24 8 -36', (x, y), None, line='red', w=3.5)
        stamp(art, 'M9 -44L17 -36M17 -44L9 -36', (x, y), None, line='red', w=3.5)
    if level == 4:
        compass(art, (0, -188))
        lamps(art, [(-62, 0), (-44, -40), (-26, -80), (26, -78), (46, -40), (64, -6)], ('yellow', 'coral'), 6)
    if level == 5:                                   # stars on the cloth, a treasure chest outside
        for x, y, r in ((34, -58, 8), (22, -14, 6), (52, -16, 9), (-46, -8, 6)):
            stamp(art, star_shape(r), (x, y), 'yellow', solid=False)
        art.flush()
        art.box(.62, .28, .98, .5, 0, .2, 'bark')
        art.box(.6, .26, 1, .52, .2, .32, 'wood')
        art.left(.52, .76, .84, .14, .25, 'gold', 2, solid=False)
    return art


def washing_line(art, a, b):
    art.flush()
    for x, y in (a, b):
        art.path(capsule((x, y), (x, y - 74), 3.5), 'wood')
    rope = lambda t: lerp((a[0], a[1] - 68), (b[0], b[1] - 68), t)
    art.flush()
    art.line([rope(0), rope(1)], 'ink', 4)
    for t, colour in ((.2, 'red'), (.5, 'yellow'), (.8, 'sky')):
        stamp(art, 'M-6 -2L6 -2L6 14L14 20C14 28 4 28 0 24L-6 18Z', rope(t), ('v', lit(colour, .2), colour))


def compass(art, p):
    """Large enough to be seen from the slope."""
    art.flush()
    art.path(capsule((p[0], p[1] + 20), (p[0], p[1] + 44), 4), 'gold')
    art.path(disc(p, 31), ('v', '#ffe58a', 'gold'))
    art.path(disc(p, 23), 'cream', solid=False)
    stamp(art, 'M12 -17L6 6L-6 -4Z', p, 'red', solid=False)
    stamp(art, 'M-12 17L6 6L-6 -4Z', p, 'blue', solid=False)
    art.path(disc((p[0], p[1] - 36), 6), 'gold')


def piggy(level=1):
    """Piggy bank: hungry, nibbling, full, round, stuck in a door, rolling in coins."""
    colour = ('coral', 'coral', 'orange', 'orange', 'violet', 'pink')[level - 1]
    size = (.8, .86, .94, 1.02, 1.08, 1.16)[level - 1]
    belly = (0, 0, 0, 3, 3, 7)[level - 1]
    art = Building()
    art.shadow((5, 4), 62 * size, 28 * size)

    def part(shape, fill, **look):
        stamp(art, shape, (0, 0), fill, scale=size, **look)

    for x in (-24, 22):
        part(capsule((x, -16), (x, 0), 9), dim(colour, .18))
    part('M40 -44C58 -52 60 -34 50 -36', None, line=dim(colour, .2), w=5)
    if level == 5:                                   # half of it is through the door
        part(disc((20, -48), (40, 0), (0, 32)), dim(colour, .2))
        art.flush()
        door_frame(art)
    part(disc((0, -38 - belly * .6), (46 + belly, 0), (0, 33 + belly)), ('d', lit(colour, .35), colour, dim(colour, .16)))
    art.flush()
    for x in (-34, 12):
        part(capsule((x, -10), (x, 4), 9), ('v', colour, dim(colour, .12)))
    part('M-34 -58C-40 -80 -26 -82 -16 -66ZM0 -66C2 -86 18 -82 14 -60Z', colour)
    part(disc((-20, -36), (15, 0), (0, 12)), lit(colour, .25), solid=False)
    part(disc((-25, -36), (3, 0), (0, 4.5)) + disc((-15, -36), (3, 0), (0, 4.5)), dim(colour, .4), solid=False)
    part(disc((-34, -50), (3.4, 0), (0, 5)) + disc((-6, -52), (3.4, 0), (0, 5)), 'ink', solid=False)
    part(disc((-36, -37), 5) + disc((1, -41), 5), lit('red', .2), solid=False, op=.5)
    part(capsule((10, -69), (26, -64), 3), 'ink', solid=False)
    art.flush()
    if level == 2:                                   # a bowl to nibble from
        x, y = -40, 20
        art.path(''.join(disc((x + dx, y - dy), 9) for dx, dy in ((-9, 17), (9, 17), (0, 23))), ('v', '#ffe58a', 'gold'))
        drum(art, (x, y), 17, 12, 'sky', 'gold', taper=1.25)
    if level == 3:                                   # dinner is over
        for i in range(4):                           # plates, and one last crumb
            drum(art, (50, 26 - i * 8), 17, 5, 'sky', 'snow', taper=1.45)
            art.flush()
        art.path(disc((50, -3), (15, 0), (0, 7.5)), 'snow2', solid=False)
        art.path(disc((53, -4), 3), 'gold', solid=False)
        part('M-36 -26C-24 -16 -8 -16 4 -26L-4 2L-18 10L-30 2Z', 'snow')
        part(disc((-18, -10), 3) + disc((-10, -4), 3) + disc((-24, -2), 3), 'red', solid=False)
    if level == 4:
        part('M-32 -72C-34 -104 8 -108 10 -76Z', ('v', lit('teal', .25), 'teal'))
        part(capsule((-31, -72), (9, -76), 7) + disc((-14, -104), 10), 'snow')
    if level == 6:
        part('M-32 -76L-38 -108L-22 -96L-12 -114L-2 -98L14 -110L10 -80C-4 -74 -20 -72 -32 -76Z', ('v', '#fff0a0', 'orange'))
        part(disc((-38, -109), 5) + disc((-12, -115), 5) + disc((14, -111), 5), 'red')
    # coins on their way in
    art.flush()
    for coin in ((24, -86), (48, -106), (30, -128))[:(1, 1, 2, 2, 3, 3)[level - 1]]:
        part(disc(coin, 14), ('v', '#ffe58a', 'gold'))
        part(disc(coin, 9), 'orange', solid=False)
    if level > 4:                                    # and the overflow on the ground
        heap = ((-54, 8), (-38, 16), (46, 14), (60, 6), (2, 20), (-46, 2), (53, 0), (-22, 22), (24, 20))
        for x, y in heap[:5 if level == 5 else 9]:
            drum(art, (x, y), 12, 5, 'gold', '#ffe58a')
    return art


def door_frame(art):
    """The door in which it got stuck."""
    for u in (-.52, .4):
        art.box(u, -.06, u + .12, .06, 0, 1.02, 'cream')
    art.box(-.6, -.09, .6, .09, 1.02, 1.15, 'cream')
    art.snow(-.6, -.09, .6, .09, 1.15, .06, 6)
    art.flush()
