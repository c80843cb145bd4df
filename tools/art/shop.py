"""Shelves and till of the shop, the gift pile, the order cart, the hunt tent and the piggy bank."""
from emblems import stamp, star_shape
from fittings import Building, flag, lamps
from kit import P, capsule, dim, disc, lit, rect, shift
from props import crate
from roofs import awning
from solids import drum, heart

# Goods around the middle of their foot: parts from back to front; None is the colour of the day.
GOODS = {
    'hat': ((None, 'M-13 -6C-13 -28 13 -28 13 -6Z'), ('snow', rect(-15, -8, 30, 8, 4) + disc((0, -25), 5))),
    'socks': ((None, 'M-12 -24L-2 -24L-2 -11L7 -4C9 2 3 2 -2 1L-12 -5Z'), ('snow', rect(-13, -25, 12, 6, 2))),
    'mug': ((None, 'M-10 -19L9 -19L8 0L-9 0Z' + disc((11, -10), (5, 0), (0, 6))), ('snow', shift(heart(5), 0, -10))),
    'globe': (('glass', disc((0, -15), 12)), ('snow', 'M-11 -11C-4 -16 4 -16 11 -11C8 -2 -8 -2 -11 -11Z'),
              (None, rect(-11, -6, 22, 7, 2))),
    'bear': ((None, disc((0, -13), 11) + disc((-8, -22), 5) + disc((8, -22), 5)),
             ('ink', disc((-4, -14), 1.8) + disc((4, -14), 1.8)), ('cream', disc((0, -9), 4))),
    'box': ((None, rect(-11, -22, 22, 22, 2)), ('snow', rect(-2.5, -22, 5, 22) + rect(-11, -14, 22, 5))),
    'jar': (('glass', rect(-9, -20, 18, 20, 4)), (None, rect(-7, -12, 14, 11, 3)), ('coral', rect(-9, -24, 18, 6, 2))),
    'scarf': ((None, rect(-13, -13, 26, 12, 5)), ('snow', rect(-6, -13, 4, 12) + rect(3, -13, 4, 12))),
}
RANGE = (('socks', 'hat', 'socks', 'box'), ('scarf', 'hat', 'mug', 'socks'), ('bear', 'globe', 'mug', 'jar'),
         ('globe', 'bear', 'box', 'jar'))
PAINTS = 'red', 'sky', 'yellow', 'green', 'violet', 'coral', 'teal'


def goods(art, p, name, colour, slant=.5, scale=1):
    for paint, shape in GOODS[name]:
        stamp(art, shape, p, paint or colour, slant, scale, solid=False)


def shelf(level=1):
    """Shop shelf: socks, scarves, toys, wonders."""
    colour = ('wood', 'pink', 'violet', 'gold')[level - 1]
    art = Building()
    art.shadow((7, 7), 108, 52)
    art.box(-.8, -.2, .8, .2, 0, 1.14, colour)
    art.left(.2, -.74, .74, .08, 1.08, ('v', dim(colour, .3), dim(colour, .16)), 4, solid=False)
    for row, z in enumerate((.1, .43, .76)):
        art.left(.2, -.74, .74, z - .04, z + .01, lit(colour, .45), solid=False)
        for i, u in enumerate((-.6, -.2, .2, .6) if level == 1 else (-.61, -.38, -.15, .15, .38, .61)):
            if level == 1 and (i + row) % 4 == 3:
                continue                             # sold out
            kind = RANGE[level - 1][(i + row * 3) % 4]
            goods(art, P(u, .2, z + .01), kind, PAINTS[(i * 2 + row * 3 + level) % 7], scale=1 if level == 1 else .92)
    if level > 1:
        art.left(.2, -.03, .03, .08, 1.08, colour, solid=False)
    if level == 2:
        awning(art, .2, -.84, .84, 1.3, 'pink', drop=.14, out=.16)
        art.snow(-.84, -.2, .84, .2, 1.2, .1, 6)
    elif level < 4:
        art.snow(-.82, -.22, .82, .22 if level == 1 else .05, 1.14, .08, 8)
    if level > 2:
        lamps(art, [P(-.7 + i * .28, .21, 1.12) for i in range(6)], ('yellow', 'coral'), 5.5)
    if level == 3:
        art.flush()
        x, y = P(0, 0, 1.34)
        art.path(disc((x, y), 25), ('v', 'yellow', 'orange'))
        art.path(disc((x, y), 18), 'cream', solid=False)
        stamp(art, heart(12), (x, y), 'red', solid=False)
    if level == 4:                                   # a bow with the sky in it
        art.snow(-.82, -.22, .82, .02, 1.14, .07, 6)
        art.flush()
        x, y = P(0, 0, 1.2)
        stamp(art, 'M-52 -8C-44 -82 60 -60 52 34Z', (x, y), ('v', 'violet', 'pink'))
        stamp(art, star_shape(19), (x + 2, y - 34), 'yellow', solid=False)
        stamp(art, star_shape(7) , (x - 26, y - 22), 'snow', solid=False)
        stamp(art, star_shape(7), (x + 32, y - 14), 'snow', solid=False)
    return art


def crates(mirrored=False):
    """What waits on the place of a shelf that is not bought yet."""
    art = Building()
    art.shadow((6, 7), 96, 46)
    side = -1 if mirrored else 1
    for u, size, colour in sorted(((-.5 * side, .26, 'wood'), (.1 * side, .22, 'sand'), (.56 * side, .2, 'wood'))):
        art.flush()
        crate(art, u, 0, size, colour, snow=size < .25)
    art.flush()
    crate(art, -.5 * side, -.02, .19, 'bark', z=.42, snow=True)
    return art


def cashier(level=1):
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
    (.08, -.1, .1, .16, .58, 'pink', 'violet'))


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


def gifts(level=1):
    """Gift pile: lumpy, tied, giggling, glowing."""
    art = Building(ink=4)
    art.shadow((5, 6), 66, 32)
    if level == 4:
        art.glow((0, -50), 110, 100, '#fff0a8:.9', '#ffcf4a:0')
    if level == 1:                                   # three lumps in brown paper
        for x, y, size in ((-24, -2, 1), (24, -6, 1.1), (2, 14, .9)):
            art.flush()
            stamp(art, 'M-24 -2C-32 -22 -22 -34 -8 -32C6 -42 26 -32 24 -18C32 -4 18 8 2 6C-10 10 -22 8 -24 -2Z',
                  (x, y), ('v', lit('sand', .3), 'wood'), scale=size)
            stamp(art, 'M-27 -14C-10 -6 10 -6 26 -14M2 6C-2 -8 -2 -22 2 -36', (x, y), None, line='red', w=4, scale=size)
            stamp(art, 'M2 -36C-14 -50 -16 -32 2 -36C18 -50 20 -32 2 -36Z', (x, y), 'red', scale=size)
        return art
    for entry in PARCELS[:2 + level]:
        parcel(art, *entry)
    if level > 2:                                    # somebody in there is having fun
        for u, v, z in ((0, .4, .14), (-.26, .06, .14)):
            x, y = P(u, v, z)
            stamp(art, disc((-7, -3), 2.6) + disc((7, 3), 2.6), (x, y), 'ink', solid=False)
            stamp(art, 'M-6 4C-3 12 5 13 6 8Z', (x, y), 'ink', solid=False)
    if level == 4:
        art.flush()
        for x, y, r in ((-52, -66, 11), (54, -74, 13), (0, -130, 15), (-30, -108, 8)):
            stamp(art, star_shape(r, .38, 4), (x, y), 'yellow')
    return art


def wheel(art, p, radius=18, colour='red'):
    """Spoked wheel on the left side of a vehicle."""
    art.path(disc(p, (radius * .9, radius * .45), (0, -radius)), 'ink')
    art.path(disc(p, (radius * .66, radius * .33), (0, -radius * .74)), colour, solid=False)
    art.path(disc(p, (radius * .26, radius * .13), (0, -radius * .3)), 'yellow', solid=False)


def cart(level=1):
    """Order cart: it squeaks, then a dog pulls it, at last a reindeer."""
    colour = ('wood', 'teal', 'violet', 'gold')[level - 1]
    art = Building()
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
        wheel(art, P(u, .3, .17), 19, 'red' if level != 2 else 'orange')
    for u in (-.46, .42):
        art.box(u, .22, u + .06, .28, .5, 1.34, 'cream')
    art.flush()
    awning(art, -.1, -.58, .58, 1.62, ('yellow', 'coral', 'pink', 'red')[level - 1], drop=.22, out=.46, stripes=6)
    art.poly([P(-.6, -.06, 1.6), P(.6, -.06, 1.6), P(.6, -.22, 1.68), P(-.6, -.22, 1.68)], 'snow', 7)
    if level == 1:
        return art
    art.flush()
    animal(art, P(.78, .26), reindeer=level > 2)
    if level == 4:
        lamps(art, [P(-.54 + i * .21, .38, 1.38) for i in range(6)], ('yellow', 'red'), 6)
    return art


def animal(art, p, reindeer=False):
    """A small dog or reindeer in harness; looks to the lower right."""
    coat = 'wood' if reindeer else 'snow2'
    for x in (-14, -6, 8, 15):
        stamp(art, capsule((x, -16), (x, 0), 4), p, dim(coat, .2))
    stamp(art, 'M-20 -18C-22 -34 -8 -36 6 -32L18 -26C24 -16 16 -10 6 -10L-10 -10C-18 -10 -20 -12 -20 -18Z', p,
          ('v', lit(coat, .2), coat))
    stamp(art, 'M-20 -24C-32 -36 -30 -44 -24 -42C-18 -36 -16 -30 -14 -28Z', p, 'snow' if reindeer else dim(coat, .1))
    x, y = p[0] + 18, p[1] - 40
    if reindeer:
        antlers = 'M-4 -10L-12 -28M-9 -20L-18 -22M4 -10L10 -28M7 -20L16 -22'
        stamp(art, antlers, (x, y), None, line='ink', w=9)
        stamp(art, antlers, (x, y), None, line='bark', w=4)
    else:
        stamp(art, 'M-10 -6L-13 -20L-2 -12ZM10 -6L13 -20L2 -12Z', (x, y), dim('steel', .1))
    stamp(art, disc((0, 0), 14), (x, y), ('v', lit(coat, .25), coat))
    stamp(art, disc((4, 5), (8, 0), (0, 6)), (x, y), 'cream', solid=False)
    stamp(art, disc((6, 3), 3.6), (x, y), 'red' if reindeer else 'ink', solid=False)
    stamp(art, disc((-4, -3), 2) + disc((7, -4), 2), (x, y), 'ink', solid=False)
    stamp(art, 'M-2 -32C4 -24 4 -16 0 -10', p, None, line='red', w=5)


def tent(level=1):
    """Hunt tent: leaky, then full of maps, at last secret."""
    colour = ('green', 'coral', 'violet', 'blue')[level - 1]
    art = Building()
    art.shadow((5, 7), 112, 52)
    peak = (0, -152)
    left, front, right = P(-.62, .3), P(.3, .62), P(.62, -.3)
    art.poly([left, front, peak], ('v', lit(colour, .25), colour))
    art.poly([front, right, peak], ('v', dim(colour, .14), dim(colour, .3)))
    # entrance on the lit side, one flap folded back
    mouth = [(-50, 25), (-20, 40), (-5, -88)]
    art.poly(mouth, '#584680', 3, solid=False)
    art.poly([(-20, 40), (-5, -88), (8, 20), (0, 44)], lit(colour, .5), 3, solid=False)
    art.poly([(-22, 38), (-10, -24), (-28, 34)], '#ffd98a', 3, solid=False, op=.8)
    if level == 1:                                   # patches, and a bucket for the drips
        art.poly([(40, -30), (58, -38), (62, -16), (44, -8)], 'yellow', 3, solid=False)
        art.path('M38 -26L46 -28M60 -26L66 -28M44 -42L46 -34', None, 'snow', 3)
        art.poly([(-66, 6), (-52, -4), (-48, 10), (-62, 18)], 'orange', 3, solid=False)
    else:                                            # one gore of each side in another colour
        along = lambda a, b, t: (a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t)
        second = ('cream', 'yellow', 'violet')[level - 2]
        art.poly([along(front, right, .34), along(front, right, .68), peak], dim(second, .16), solid=False)
        art.poly([along(left, front, .1), along(left, front, .36), peak], second, solid=False)
    snow = 'M0 -160L16 -118L8 -108L2 -116L-8 -104L-14 -114L-20 -110Z'
    art.path(snow, 'snow')
    art.flush()
    if level == 1:
        art.path(capsule((0, -156), (0, -176), 3), 'wood')
        bucket = 30, 58
        drum(art, bucket, 11, 16, 'steel', '#bfeafc', taper=1.2)
    else:
        flag(art, (0, -152), ('yellow', 'yellow', 'gold')[level - 2], height=52)
    if level in (2, 3):                              # a map on a stand
        art.flush()
        x, y = 62, 36
        art.path(capsule((x - 15, y - 4), (x - 11, y - 40), 3) + capsule((x + 15, y - 4), (x + 11, y - 40), 3), 'wood')
        stamp(art, 'M-22 -52L-8 -48L8 -52L22 -48L22 -16L8 -20L-8 -16L-22 -20Z', (x, y), 'cream')
        stamp(art, 'M-14 -26C-6 -40 2 -24 8 -36', (x, y), None, line='red', w=3.5)
        stamp(art, 'M9 -44L17 -36M17 -44L9 -36', (x, y), None, line='red', w=3.5)
    if level == 4:                                   # stars on the cloth, a treasure chest outside
        stars = ((34, -58, 8), (22, -14, 6), (52, -16, 9), (-46, -8, 6))
        for x, y, r in stars:
            stamp(art, star_shape(r), (x, y), 'yellow', solid=False)
        art.flush()
        art.box(.62, .28, .98, .5, 0, .2, 'bark')
        art.box(.6, .26, 1, .52, .2, .32, 'wood')
        art.left(.52, .76, .84, .14, .25, 'gold', 2, solid=False)
    if level == 3:
        lamps(art, [(-62, 0), (-44, -40), (-26, -80), (26, -78), (46, -40), (64, -6)], ('yellow', 'coral'), 6)
    return art


def piggy(level=1):
    """Piggy bank: hungry, round, rolling in coins."""
    colour = ('pink', 'coral', 'violet', 'gold')[level - 1]
    size = (.82, 1, 1.08, 1.16)[level - 1]
    art = Building()
    art.shadow((5, 4), 62 * size, 28 * size)
    at = (0, 0)

    def part(shape, fill, **look):
        stamp(art, shape, at, fill, scale=size, **look)

    for x in (-24, 22):
        part(capsule((x, -16), (x, 0), 9), dim(colour, .18))
    part('M40 -44C58 -52 60 -34 50 -36', None, line=dim(colour, .2), w=5)
    part(disc((0, -38), (46, 0), (0, 33)), ('d', lit(colour, .35), colour, dim(colour, .16)))
    art.flush()
    for x in (-34, 12):
        part(capsule((x, -10), (x, 4), 9), ('v', colour, dim(colour, .12)))
    part('M-34 -58C-40 -80 -26 -82 -16 -66ZM0 -66C2 -86 18 -82 14 -60Z', colour)
    part(disc((-20, -36), (15, 0), (0, 12)), lit(colour, .25), solid=False)
    part(disc((-25, -36), (3, 0), (0, 4.5)) + disc((-15, -36), (3, 0), (0, 4.5)), dim(colour, .4), solid=False)
    part(disc((-34, -50), (3.4, 0), (0, 5)) + disc((-6, -52), (3.4, 0), (0, 5)), 'ink', solid=False)
    part(disc((-36, -37), 5) + disc((1, -41), 5), lit('red', .2), solid=False, op=.5)
    part(capsule((10, -69), (26, -64), 3), 'ink', solid=False)
    # a coin on its way in
    art.flush()
    for coin in ((18, -86), (42, -106), (-6, -112))[:level]:
        part(disc(coin, 14), ('v', '#ffe58a', 'gold'))
        part(disc(coin, 9), 'orange', solid=False)
    if level > 2:                                    # and the overflow on the ground
        for x, y in ((-54, 8), (-38, 16), (46, 14), (60, 6), (2, 20))[:level + 1]:
            drum(art, (x, y), 12, 5, 'gold', '#ffe58a')
    return art
