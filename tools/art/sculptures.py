"""Writes the snow sculptures to assets/art/park: python3 sculptures.py [part of a name]

All are cut from the same clear ice and look to the left. Their foot is the anchor, which the game
puts on top of a pedestal; they are 0.8 to 1.4 units high.
"""
import sys

from emblems import stamp, star_shape
from fittings import Building
from kit import capsule, disc, pt, rect, write

CLEAR = ('d', '#f6fdff', '#c9eafc', '#8fc3ef')       # ice in the light
FAR = ('d', '#cbe8fb', '#94c2ee', '#76a6e2')         # parts that lie behind or within
INSIDE = '#6f9fdd'                                   # carved lines
EYE = '#3f5fa8'


class Ice(Building):
    """A block of ice and the tools to carve it."""

    def __init__(self, half=40):
        super().__init__(ink=4)
        self.shadow((4, 2), half * 1.15, half * .42)

    def block(self, shape, fill=CLEAR):
        """A solid part with its own contour in front of what is there."""
        self.flush()
        return self.path(shape, fill)

    def part(self, shape, fill=CLEAR):
        """A solid part that grows together with its neighbours."""
        return self.path(shape, fill)

    def inlay(self, shape, fill=FAR, op=1):
        return self.path(shape, fill, solid=False, op=op)

    def carve(self, lines, width=4):
        return self.path(lines, None, INSIDE, width, .75)

    def gleam(self, lines, width=6):
        """Light caught in the ice."""
        return self.path(lines, None, 'snow', width, .95)

    def eyes(self, *points, size=3.6):
        return self.path(''.join(disc(p, (size, 0), (0, size * 1.35)) for p in points), EYE, solid=False)

    def sparkle(self, *points):
        for x, y, r in points:
            stamp(self, star_shape(r, .3, 4), (x, y), 'snow', solid=False)


def bunny():
    ice = Ice(42)
    ice.part(capsule((4, -84), (14, -124), 10, 9), FAR)
    ice.part(disc((34, -20), 12))
    ice.part(disc((4, -28), (36, 0), (0, 29)))
    ice.part(disc((-20, -4), (18, 0), (0, 7)) + disc((16, -4), (20, 0), (0, 8)))
    ice.block(capsule((-18, -80), (-24, -128), 11, 9))
    ice.part(disc((-12, -68), (27, 0), (0, 24)))
    ice.inlay(capsule((-19, -92), (-23, -122), 4.5), FAR)
    ice.carve('M8 -44C24 -42 32 -28 26 -12M-16 -57C-14 -53 -9 -53 -7 -57M-16 -57C-18 -53 -23 -53 -25 -57')
    ice.inlay('M-20 -64L-12 -64L-16 -59Z', INSIDE)
    ice.eyes((-26, -71), (-6, -71))
    ice.gleam('M-30 -82C-26 -87 -22 -88 -18 -88M-25 -22C-26 -28 -24 -33 -20 -37')
    ice.sparkle((16, -20, 9))
    return ice


def snowman():
    ice = Ice(38)
    ice.path('M-24 -60L-48 -78M-42 -74L-52 -70M24 -58L48 -74M42 -70L50 -80', None, 'ink', 10)
    ice.path('M-24 -60L-48 -78M-42 -74L-52 -70M24 -58L48 -74M42 -70L50 -80', None, '#a9d3f5', 4)
    ice.part(disc((0, -28), (35, 0), (0, 30)))
    ice.part(disc((0, -82), 26))
    ice.block('M-25 -64C-8 -54 8 -54 25 -64L26 -52C10 -42 -10 -42 -26 -52ZM8 -48L20 -51L24 -24L11 -22Z', FAR)
    ice.block(rect(-18, -142, 36, 36, 5), FAR)
    ice.part(disc((0, -105), (29, 0), (0, 7)), FAR)
    ice.inlay(rect(-18, -121, 36, 8), INSIDE)
    ice.block('M-6 -83L-25 -75L-4 -73Z', FAR)
    ice.eyes((-12, -90), (9, -90), (-2, -34), (-2, -18))
    ice.gleam('M14 -72L17 -76M-26 -36C-24 -42 -20 -46 -14 -48M-10 -136L-10 -128')
    ice.sparkle((20, -28, 9))
    return ice


def teapot():
    ice = Ice(48)
    ice.path('M34 -62C70 -76 74 -22 36 -22', None, 'ink', 21)
    ice.path('M34 -62C70 -76 74 -22 36 -22', None, '#a9d3f5', 13)
    ice.part('M-28 -28C-50 -28 -50 -62 -64 -72L-52 -80C-34 -74 -38 -54 -24 -52Z')
    ice.part('M-42 -42C-42 -74 42 -74 42 -42C42 -14 28 0 0 0C-28 0 -42 -14 -42 -42Z')
    ice.block('M-28 -64C-24 -86 24 -86 28 -64C12 -58 -12 -58 -28 -64Z', FAR)
    ice.part(disc((0, -87), 9))
    for x, y in ((0, -44), (10, -37), (6, -25), (-6, -25), (-10, -37)):
        ice.inlay(disc((x, y), 6.5), FAR)
    ice.inlay(disc((0, -33), 5), 'snow')
    ice.gleam('M-33 -42C-33 -52 -26 -58 -18 -60M-34 -28L-33 -24M-46 -64L-41 -54', 6)
    ice.sparkle((30, -50, 8))
    return ice


def hedgehog():
    ice = Ice(50)
    spikes = [(-24, -20), (-34, -54), (-18, -52), (-20, -78), (-4, -64), (4, -88), (14, -66), (32, -80), (32, -58),
              (54, -62), (46, -42), (64, -34), (50, -22), (62, -8), (46, -2), (-20, -2)]
    ice.part('M' + 'L'.join(map(pt, spikes)) + 'Z', FAR)
    ice.carve('M0 -52L6 -66M20 -50L28 -62M32 -34L46 -40M12 -32L22 -42M-8 -38L-6 -50M32 -16L46 -18M14 -14L26 -20')
    ice.part(disc((-10, -2), (11, 0), (0, 6)) + disc((32, -2), (11, 0), (0, 6)))
    ice.block('M-62 -18C-52 -24 -46 -44 -26 -46C-4 -46 4 -26 0 -10C-4 0 -30 2 -44 -4C-52 -8 -60 -10 -62 -18Z')
    ice.inlay(disc((-61, -19), 6), EYE)
    ice.inlay(disc((-8, -36), 8), FAR)
    ice.eyes((-34, -28))
    ice.carve('M-46 -12C-42 -8 -36 -8 -32 -11')
    ice.gleam('M-34 -38C-30 -41 -26 -42 -22 -41')
    ice.block(disc((14, -84), 14), CLEAR)               # an apple it picked up
    ice.carve('M14 -96C14 -102 18 -106 22 -106')
    ice.sparkle((9, -87, 7))
    return ice


def boot():
    ice = Ice(44)
    ice.part('M-8 -84L34 -84L36 -8C36 0 -52 0 -54 -6C-58 -34 -26 -38 -16 -46C-10 -54 -8 -66 -8 -84Z')
    ice.block('M-55 -12L38 -12L38 0C38 4 -52 4 -54 0Z', FAR)
    ice.block('M-18 -100C-20 -108 -8 -112 -2 -106C4 -114 16 -114 20 -106C28 -112 42 -108 42 -98C48 -90 40 -80 32 -82'
              'C26 -74 14 -74 10 -81C4 -74 -10 -74 -12 -82C-22 -84 -24 -96 -18 -100Z')
    for y, x in ((-66, -10), (-50, -14)):
        ice.block(rect(x, y, 32, 9, 4), FAR)
        ice.inlay(rect(x + 20, y - 2, 9, 13, 3), 'snow')
    ice.carve('M-30 -34C-24 -30 -18 -26 -16 -20M-42 -4L-42 -8M-26 -4L-26 -8M-10 -4L-10 -8M6 -4L6 -8M22 -4L22 -8')
    ice.gleam('M-46 -22C-44 -28 -38 -31 -32 -33M-10 -96C-8 -100 -4 -101 0 -100')
    ice.sparkle((26, -28, 9))
    return ice


def owl():
    ice = Ice(40)
    ice.part('M-34 -92L-38 -116L-16 -106C-6 -110 6 -110 16 -106L38 -116L34 -92C42 -66 40 -10 0 -8'
             'C-40 -10 -42 -66 -34 -92Z')
    ice.block('M30 -74C48 -58 46 -28 26 -18C22 -36 22 -58 30 -74Z', FAR)
    ice.block('M-30 -74C-48 -58 -46 -28 -26 -18C-22 -36 -22 -58 -30 -74Z', CLEAR)
    for row, y in enumerate((-50, -38, -26)):
        for x in (-12, 0, 12) if row % 2 == 0 else (-6, 6):
            ice.carve('M%d %dC%d %d %d %d %d %d' % (x - 5, y, x - 3, y + 7, x + 3, y + 7, x + 5, y), 3.5)
    for x in (-15, 15):
        ice.block(disc((x, -80), 17), 'snow')
        ice.inlay(disc((x, -80), 12), FAR)
        ice.eyes((x - 1, -80), size=6)
        ice.inlay(disc((x - 3, -84), 2.5), 'snow')
    ice.block('M-6 -74L6 -74L0 -60Z', FAR)
    ice.block(capsule((-38, -4), (38, -4), 6), FAR)
    ice.part(disc((-12, -9), (8, 0), (0, 5)) + disc((12, -9), (8, 0), (0, 5)))
    ice.gleam('M-26 -102L-20 -99')
    return ice


def duck():
    ice = Ice(46)
    ice.part('M-36 -36C-14 -50 14 -40 28 -46C40 -52 48 -62 58 -60C60 -38 56 -2 8 0C-34 2 -46 -22 -36 -36Z')
    ice.block(disc((-20, -68), 27))
    ice.part('M-30 -92C-34 -106 -18 -108 -16 -94Z')
    ice.block('M-42 -72C-56 -76 -68 -70 -66 -64C-70 -58 -54 -52 -42 -56Z', FAR)
    ice.carve('M-64 -64L-46 -65M0 -28C10 -18 32 -20 40 -34')
    ice.inlay('M-2 -30C12 -40 34 -36 42 -44C42 -24 20 -8 4 -16C-2 -20 -4 -26 -2 -30Z', FAR, .8)
    ice.eyes((-27, -74), size=4.4)
    ice.inlay(disc((-28.5, -77), 1.8), 'snow')
    ice.gleam('M-16 -88C-10 -87 -5 -84 -2 -79M-34 -24C-33 -18 -29 -12 -24 -9')
    ice.sparkle((24, -28, 9))
    return ice


def cupcake():
    ice = Ice(40)
    ice.part('M-36 -46L36 -46L26 0C10 5 -10 5 -26 0Z', FAR)
    ice.carve('M-24 -42L-17 0M-8 -42L-6 2M8 -42L6 2M24 -42L17 0', 4.5)
    for y, w, h in ((-48, 44, 17), (-68, 33, 16), (-86, 21, 14)):
        ice.block(capsule((-w + h, y), (w - h, y - 3), h))
    ice.part('M-14 -92C-12 -108 -2 -108 4 -116C12 -110 18 -100 14 -90Z')
    ice.block(disc((2, -118), 11), FAR)
    ice.carve('M4 -128C6 -136 12 -140 18 -140')
    ice.gleam('M-33 -50C-33 -56 -29 -59 -24 -60M-22 -71C-21 -76 -17 -78 -13 -79M-3 -122L-1 -124')
    ice.sparkle((20, -50, 8), (12, -70, 7))
    return ice


def swan():
    ice = Ice(50)
    ice.part('M-34 -36C-28 -60 -14 -66 -16 -84C-18 -98 -36 -96 -40 -86C-46 -78 -58 -84 -54 -96C-46 -118 -2 -122 2 -88'
             'C4 -70 -6 -60 0 -48'
             'C20 -58 40 -50 60 -64C62 -34 50 0 8 0C-26 0 -40 -16 -34 -36Z')
    ice.block('M-42 -92L-72 -78L-46 -78Z', FAR)
    ice.inlay(disc((-44, -90), 4), EYE)
    ice.block('M-8 -26C-4 -62 30 -58 42 -96C54 -82 56 -66 50 -54C62 -58 66 -60 70 -62C70 -34 40 -10 12 -12'
              'C0 -12 -8 -18 -8 -26Z')
    ice.carve('M10 -32C26 -38 38 -50 42 -70M16 -22C34 -26 48 -36 56 -48')
    ice.gleam('M-14 -106C-6 -104 -4 -96 -4 -88M-24 -36C-25 -26 -20 -16 -12 -12')
    ice.sparkle((12, -40, 9))
    return ice


def fox():
    ice = Ice(46)
    ice.part('M14 -2C44 6 72 -14 66 -50C64 -66 52 -76 46 -84C46 -66 30 -56 20 -40Z', FAR)
    ice.inlay('M46 -84C52 -76 64 -66 66 -50C56 -48 46 -54 42 -64C45 -70 46 -78 46 -84Z', 'snow')
    ice.block('M-22 -60C-30 -30 -26 -4 -20 0L24 0C34 -24 24 -50 10 -62Z')
    ice.carve('M-6 0L-6 -28M8 -2C20 -4 22 -22 12 -30')
    ice.inlay('M-16 -56C-14 -36 -4 -34 2 -56Z', 'snow')
    ice.block('M-42 -116L-20 -100C-12 -103 -2 -103 6 -100L28 -116L26 -82C22 -64 2 -52 -8 -48C-18 -52 -38 -64 -42 -82Z')
    ice.inlay('M-36 -106L-26 -98L-36 -88ZM22 -106L12 -98L22 -88Z', FAR)
    ice.inlay('M-41 -82C-28 -82 -16 -72 -8 -60C0 -72 12 -82 25 -82C20 -64 2 -52 -8 -48C-18 -52 -36 -64 -41 -82Z',
              'snow')
    ice.inlay(disc((-8, -52), (5.5, 0), (0, 4)), EYE)
    ice.path('M-28 -80C-25 -85 -20 -85 -17 -80M1 -80C4 -85 9 -85 12 -80', None, EYE, 4)
    ice.gleam('M-22 -94L-14 -95M-22 -30L-22 -16')
    ice.sparkle((50, -28, 9))
    return ice


def whale():
    ice = Ice(54)
    ice.part('M-62 -34C-62 -72 -10 -78 14 -56C30 -44 40 -44 44 -62C30 -68 24 -82 26 -92C38 -92 48 -86 51 -76'
             'C58 -86 70 -88 80 -84'
             'C78 -70 68 -62 58 -60C60 -24 40 0 0 0C-36 0 -62 -8 -62 -34Z')
    ice.inlay('M-61 -26C-30 -22 -6 -12 14 -2C-8 2 -58 2 -61 -26Z', 'snow', .9)
    ice.carve('M-54 -14L-30 -12M-44 -6L-18 -5', 3.5)
    ice.block('M-12 -22C-8 -6 8 2 20 0C20 -12 10 -24 -4 -28Z', FAR)
    ice.eyes((-40, -36), size=4)
    ice.carve('M-60 -28C-52 -24 -44 -24 -36 -27', 4)
    ice.block('M-22 -72C-20 -92 -26 -98 -36 -98C-52 -98 -52 -80 -44 -78C-52 -114 -22 -116 -16 -100'
              'C-10 -116 20 -114 12 -78C20 -80 20 -98 4 -98C-6 -98 -12 -92 -10 -72Z')
    ice.gleam('M-50 -48C-46 -56 -38 -61 -28 -63')
    ice.sparkle((26, -26, 9), (-16, -50, 7))
    return ice


def carousel():
    ice = Ice(54)
    ice.part('M-52 -12C-52 -22 52 -22 52 -12L52 -2C40 12 -40 12 -52 -2Z', FAR)
    ice.part(disc((0, -14), (52, 0), (0, 13)))
    ice.block(rect(-6, -92, 12, 80), FAR)
    for x, y, scale in ((-30, -34, 1), (30, -42, 1)):
        ice.block(capsule((x, y + 20), (x, -88), 2.5), 'snow')
        horse = ('M-14 2C-16 -6 -18 -12 -19 -17L-29 -12L-33 -18L-21 -31L-19 -36L-15 -32C-8 -28 -6 -20 -4 -14'
                 'L10 -15C18 -16 22 -10 24 0L19 1L17 -5L18 13L11 13L8 2L-6 2L-9 13L-16 13Z')
        ice.flush()
        stamp(ice, horse, (x + 3, y), CLEAR, scale=scale)
    ice.flush()
    for i, x in enumerate((-60, -30, 0, 30)):           # canvas with scallops
        fill = CLEAR if i % 2 == 0 else FAR
        ice.part('M0 -134C%d -124 %d -108 %d -92Q%d -76 %d -92C%d -108 %d -124 0 -134Z' % (
            x * .4, x * .8, x, x + 15, x + 30, (x + 30) * .8, (x + 30) * .4), fill)
    ice.block('M-3 -134L-3 -152L24 -145L3 -138L3 -134Z', FAR)
    ice.gleam('M-44 -99C-38 -106 -32 -111 -26 -115M-40 -8L-30 -5')
    ice.sparkle((16, -108, 8))
    return ice


def crystal_crown():
    ice = Ice(48)
    ice.part('M-52 -10C-58 -28 -44 -30 -38 -28L38 -28C44 -30 58 -28 52 -10C58 4 46 4 38 2L-38 2C-46 4 -58 4 -52 -10Z',
             FAR)
    ice.carve('M-40 -14C-16 -4 16 -4 40 -14')
    ice.block('M-42 -36L-54 -86L-30 -62L-22 -104L-8 -70L0 -118L8 -70L22 -104L30 -62L54 -86L42 -36'
              'C20 -22 -20 -22 -42 -36Z')
    ice.inlay('M0 -118L8 -70L0 -32L-2 -34ZM22 -104L30 -62L24 -30L18 -40ZM54 -86L42 -36L34 -32L36 -56Z', FAR, .8)
    ice.block('M-43 -44C-20 -30 20 -30 43 -44L41 -30C20 -16 -20 -16 -41 -30Z', FAR)
    for x, y in ((-24, -31), (0, -27), (24, -31)):
        ice.inlay('M%d %dL%d %dL%d %dL%d %dZ' % (x, y - 7, x + 8, y, x, y + 7, x - 8, y), 'snow')
    for x, y, r in ((-54, -88, 7), (-22, -107, 7), (0, -122, 9), (22, -107, 7), (54, -88, 7)):
        ice.block(disc((x, y), r))
    ice.gleam('M-44 -66L-40 -52M-21 -86L-18 -66M-2 -96L-4 -74', 5)
    return ice


def ice_castle():
    ice = Ice(56)

    def tower(x, top, width, foot=0, fill=CLEAR):
        ice.flush()
        ice.part(rect(x - width, top, width * 2, foot - top), fill)
        ice.part('M%d %dL%d %dL%d %dZ' % (x - width - 5, top, x, top - width * 2.7, x + width + 5, top), FAR)
        ice.inlay('M%d %dL%d %dL%d %dZ' % (x - width - 3, top, x, top - width * 2.6, x - width * .3, top), 'snow', .6)
        ice.inlay(capsule((x, top + 20), (x, top + 13), 4), EYE)

    tower(-24, -86, 11, -40, FAR)
    tower(26, -80, 11, -40, FAR)
    tower(0, -104, 15, -40)
    ice.block('M-50 -52L-50 -62L-40 -62L-40 -54L-28 -54L-28 -62L-18 -62L-18 -54L-6 -54L-6 -62L6 -62L6 -54L18 -54'
              'L18 -62L28 -62L28 -54L40 -54L40 -62L50 -62L50 0L-50 0Z')
    ice.inlay('M-14 0L-14 -22C-14 -40 14 -40 14 -22L14 0Z', EYE)
    ice.carve('M-7 0L-7 -31M0 0L0 -34M7 0L7 -31M-14 -12L14 -12', 2.8)
    ice.carve('M-34 -40L-22 -40M22 -30L32 -30M-32 -18L-22 -18M24 -44L34 -44', 3.5)
    tower(-50, -62, 13, 3)
    tower(50, -58, 13, 3)
    ice.gleam('M-58 -46L-58 -24M-9 -94L-9 -78M42 -42L42 -22', 5)
    return ice


def sleepy_dragon():
    ice = Ice(64)
    ice.part('M-20 -34L-12 -62L2 -48L14 -72L26 -50L42 -64L46 -42L62 -46L58 -24Z', FAR)
    ice.part('M-44 -6C-46 -44 -8 -58 20 -54C54 -50 74 -26 62 -8C54 4 -36 6 -44 -6Z')
    ice.block('M0 -40C2 -72 26 -98 56 -96C48 -86 52 -78 60 -72C50 -70 48 -60 52 -50C42 -52 34 -46 34 -36'
              'C22 -44 10 -40 0 -40Z', FAR)
    ice.carve('M4 -42C16 -64 32 -82 52 -93M12 -41C26 -54 40 -66 56 -71M24 -40C32 -48 40 -52 50 -52', 3.5)
    ice.block('M62 -20C80 -6 62 15 34 13L22 12L14 21L0 4L18 -8L23 1C36 2 44 -4 50 -13C54 -18 58 -22 62 -20Z')
    ice.block('M-24 -42L-10 -64L-8 -40ZM-36 -44L-30 -68L-20 -46Z', FAR)
    ice.block('M-72 -18C-74 -30 -56 -32 -50 -36C-42 -48 -14 -50 -8 -34C-2 -18 -12 -6 -30 -6L-60 -6'
              'C-68 -6 -72 -10 -72 -18Z')
    ice.path('M-40 -28C-36 -22 -28 -22 -24 -28', None, EYE, 4.5)
    ice.carve('M-70 -14C-58 -10 -46 -11 -38 -14', 3.5)
    ice.inlay(disc((-64, -24), 2.4), EYE)
    ice.block(disc((-78, -33), 13))                     # a bubble of sleep
    ice.gleam('M-46 -37C-42 -41 -36 -43 -30 -43M34 2C42 1 48 -2 52 -6', 5)
    ice.sparkle((14, -26, 8), (-82, -37, 5))
    return ice


def giant_mitten():
    """The mascot in ice, with ear muffs and scarf."""
    ice = Ice(50)
    ice.part(disc((-20, -5), (19, 0), (0, 9)) + disc((20, -5), (19, 0), (0, 9)), FAR)
    ice.part(capsule((-36, -58), (-56, -84), 12, 10))
    ice.part(capsule((36, -58), (50, -32), 12, 10))
    ice.part('M0 -78C38 -78 46 -44 42 -22C38 -4 20 -4 0 -4C-20 -4 -38 -4 -42 -22C-46 -44 -38 -78 0 -78Z')
    ice.inlay(disc((-3, -32), (27, 0), (0, 25)), 'snow', .85)
    ice.block('M-38 -112L-40 -142L-18 -130C-8 -133 8 -133 18 -130L40 -142L38 -112C50 -78 28 -68 0 -68'
              'C-28 -68 -50 -78 -38 -112Z')
    ice.inlay('M-35 -133L-24 -127L-35 -118ZM35 -133L24 -127L35 -118Z', FAR)
    ice.inlay(disc((-2, -90), (31, 0), (0, 20)), 'snow', .85)
    ice.path('M-43 -98C-44 -136 44 -136 43 -98', None, 'ink', 12)
    ice.path('M-43 -98C-44 -136 44 -136 43 -98', None, '#8fc0ee', 5)
    ice.block(disc((-43, -94), (11, 0), (0, 14)) + disc((43, -94), (11, 0), (0, 14)), FAR)
    ice.eyes((-15, -96), (12, -96), size=4.4)
    ice.path('M-8 -86C-5 -80 3 -80 6 -86', None, EYE, 4)
    ice.inlay(disc((-1, -91), (4, 0), (0, 3)), EYE)
    ice.block('M-36 -74C-14 -62 14 -62 36 -74L38 -60C14 -48 -14 -48 -38 -60ZM8 -56L24 -59L28 -28L12 -26Z', FAR)
    ice.gleam('M-28 -116C-24 -121 -20 -123 -14 -124M-34 -34C-35 -26 -33 -20 -30 -15')
    ice.sparkle((28, -16, 8))
    return ice


SCULPTURES = {
    53100: bunny, 53101: snowman, 53102: teapot, 53103: hedgehog, 53104: boot, 53105: owl, 53106: duck, 53107: cupcake,
    53200: swan, 53201: fox, 53202: whale, 53203: carousel, 53204: crystal_crown,
    53300: ice_castle, 53301: sleepy_dragon, 53302: giant_mitten}


def drawings():
    for number, draw in SCULPTURES.items():
        yield str(number), draw


if __name__ == '__main__':
    write('park', drawings(), *sys.argv[1:])
