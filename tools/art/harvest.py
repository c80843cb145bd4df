"""Where materials are gathered: forest, frozen lake and mine.

Each has three looks: `locked` (to be frozen), `idle` with nothing to harvest, `ripe` with something.
Workers are figures of their own; the ground in front of hut, ice hole and pit mouth is theirs.
"""
from emblems import ON_LEFT, round_sign, stamp
from fittings import Building, door, flag, lamps, lantern, shutter, walls, warm_window
from kit import P, capsule, dim, disc, lit, pt
from props import barrel, crate, fir, mound
from roofs import chimney, saddle


def hut(art, colour, sign, state, half=(.8, .6), height=1.2):
    """Small timber hut; its window is lit unless it is locked."""
    hu, hv = half
    walls(art, hu, hv, height, 'wood', 'bark', timber=True)
    if state == 'locked':
        shutter(art, hv, -.5, .3, .5, 1.0, 'wood')
    else:
        warm_window(art, hv, -.5, .1, .48, 1.0, 'cream')
    door(art, hu, -.26, .2, colour, 1.08, pane=state != 'locked')
    roof = saddle(art, hu, hv, height, .8, colour, 'wood', seed=3, cover=.8 if state == 'locked' else .56)
    if state != 'locked':
        chimney(art, roof, -.4, .16, roof.ridge + .18)
        lamps(art, roof.eaves(4), ('yellow',), 6)
    round_sign(art, sign, roof.at(.1, .6), 'yellow', 32)


def sparkles(art, points):
    """Something waits to be taken."""
    ray = 'M0 -17C2 -4 4 -2 17 0C4 2 2 4 0 17C-2 4 -4 2 -17 0C-4 -2 -2 -4 0 -17Z'
    for p in points:
        stamp(art, ray, p, '#fff2a8', solid=False)


# ---- forest

def forest_building(state='idle'):
    """Lumber hut among firs, with a stack of logs that grows when there is wood to fetch."""
    art = Building()
    art.shadow((-30, 10), 250, 110)
    for x, y, height in ((-218, -42, 1.9), (-42, -132, 2.1), (44, -104, 1.6)):
        fir(art, (x, y), height)
    with art.standing_at(-.95, -.15):
        hut(art, 'green', 'log', state)
    if state == 'ripe':
        log_stack(art, .38, 1.0, 4)
        sparkles(art, ((96, -34), (172, 40), (6, 62)))
    else:
        log_stack(art, .62, 1.0, 2)
    stump(art, (-152, 74), billet=True)
    stump(art, P(-1.55, .95))
    if state == 'locked':
        mound(art, P(-.4, .75), 1.2)
        mound(art, P(.9, 1.1), 1)
    return art


def log_stack(art, u, v, width):
    """Logs along v, stacked like a roof, their cut ends to the viewer."""
    art.flush()
    ends = rings = ''
    for row in range(width - 1):
        bark = ''
        for i in range(width - row):
            x, z = u + (i + row * .5) * .36, .18 + row * .32
            bark += capsule(P(x, v - .95, z), P(x, v, z), 18)
            ends += disc(P(x, v, z), 16)
            rings += disc(P(x, v, z), 7)
        art.path(bark, ('v', lit('bark', .2 + row * .06), dim('bark', .12)))
    art.path(ends, '#f6d5a5', solid=False)
    art.path(rings, '#dfae74', solid=False)
    top, z = u + (width - 2) * .18, .33 + (width - 2) * .32
    art.path(''.join(capsule(P(x, v - .9, z), P(x, v - .12, z), 8) for x in (top, top + .36)), 'snow', solid=False)


def stump(art, p, billet=False):
    x, y = p
    art.flush()
    art.path(capsule((x, y - 14), (x, y), 17), 'bark')
    art.path(disc((x, y - 20), (17, 0), (0, 9)), '#f6d5a5')
    art.path(disc((x, y - 20), (8, 0), (0, 4)), '#dfae74', solid=False)
    if billet:                                       # the next one to be split
        art.flush()
        art.path(capsule((x, y - 40), (x, y - 24), 11), ('h', lit('bark', .25), 'bark'))
        art.path(disc((x, y - 45), (11, 0), (0, 6)), '#f6d5a5')


# ---- frozen lake

def lake_building(state='idle'):
    """Fishing hut on a pier at the far shore; the lake itself belongs to the ground. Anchor: its middle."""
    art = Building().group('body')
    with art.standing_at(-.12, -2.0):
        pier(art)
        with art.standing_at(.1, -.35):
            hut(art, 'sky', 'fish', state, (.7, .5), 1.1)
        if state == 'locked':
            mound(art, P(-.5, .6), .9)
        if state == 'ripe':
            fish_crate(art, .34, .66)
            fish_crate(art, .94, .7)
            sparkles(art, ((-72, -4), (12, 2), (54, 52)))
        else:
            art.flush()
            barrel(art, P(.62, .7))
    if state == 'ripe':
        flag(art, P(1.04, -1.8, .1), 'coral', 90, mark='snow', waves=True)
    return art


def pier(art):
    """Planks on piles, with ice around the feet."""
    for u, v in ((-1.1, .95), (0, .95), (1.2, .95), (1.2, -.2)):
        art.path(capsule(P(u, v, 0), P(u, v, -.26), 8), ('h', 'wood', 'bark'))
        art.path(disc(P(u, v, -.3), (19, 0), (0, 8)), '#d5f1fd', solid=False)
    art.box(-1.25, -1, 1.3, 1, -.08, .08, 'wood', '#eebf8c')
    joints = ''.join('M%sL%s' % (pt(P(u / 4, -1, .08)), pt(P(u / 4, 1, .08))) for u in range(-4, 6))
    art.path(joints, None, '#cf9663', 3, .8)
    art.path(disc(P(-.9, -.5, .08), (30, 15), (-8, 8)), 'snow', solid=False, op=.85)


def fish_crate(art, u, v):
    """A crate heaped with fish."""
    art.flush()
    art.box(u - .26, v - .2, u + .26, v + .2, .08, .34, 'wood')
    art.left(v + .2, u - .2, u + .2, .14, .28, 'cream', 3, solid=False)
    x, y = P(u, v, .42)
    eyes = ''
    for dx, dy, colour in ((-14, -2, 'sky'), (16, 4, 'coral'), (2, -16, 'blue')):
        stamp(art, 'M-25 1C-14 -18 6 -17 14 -3L26 -14L24 14L14 4C4 18 -14 17 -25 1Z', (x + dx, y + dy),
              ('v', lit(colour, .35), colour), scale=.9)
        eyes += disc((x + dx - 12, y + dy - 3), 4)
    art.path(eyes, 'snow', solid=False)


# ---- mine

MOUTH = (-.55, .75, 1.0, 1.3)         # u from, u to, v, height


def mine_building(state='idle'):
    """Pit mouth in a snowy rock; the sled track of the ground begins at the cart."""
    art = Building()
    art.shadow((0, 40), 330, 120)
    rock(art)
    u0, u1, v, top = MOUTH
    art.left(v, u0, u1, 0, top, ('v', '#3b3168', '#5a4a8d'), 10, solid=False)
    if state != 'locked':
        art.glow(P((u0 + u1) / 2, v, .5), 60, 56, '#ffd27a:.75', '#ffcf4a:0')
    art.flush()
    for u in (u0, u1):
        art.box(u - .1, v - .06, u + .1, v + .12, 0, top, 'wood')
    art.box(u0 - .24, v - .1, u1 + .24, v + .18, top, top + .22, 'wood')
    art.snow(u0 - .24, v - .1, u1 + .24, v + .18, top + .22, .1, 9)
    round_sign(art, 'gem', P((u0 + u1) / 2, v + .18, top + .22), 'yellow', 33)
    if state == 'locked':
        art.flush()
        for z0, z1 in ((.3, .95), (.95, .3)):
            art.path(capsule(P(u0, v + .14, z0), P(u1, v + .14, z1), 10), lit('wood', .2))
        mound(art, P(.1, v + .4), 1.3)
        return art
    for u in (u0, u1):
        lantern(art, P(u, v + .14, top - .3), ON_LEFT)
    cart(art, full=state == 'ripe')
    art.flush()
    crate(art, 1.3, 1.3, .2, 'wood', snow=state == 'idle')
    if state == 'ripe':
        gems(art, P(1.3, 1.3, .36))
        sparkles(art, ((-190, 10), (-104, -20), (32, 84)))
    return art


def rock(art):
    """Rock of broad facets, lit from the left, with snow on all that is flat."""
    art.poly([(-300, -20), (-290, -120), (-232, -176), (-176, -262), (-96, -300), (-20, -352), (70, -316), (138, -236),
              (220, -190), (286, -96), (300, 10), (210, 92), (100, 150), (-40, 84), (-170, 20)],
             ('h', '#cdd6f5', '#aeb9e6'), 26)
    shade = [(-20, -352), (70, -316), (138, -236), (220, -190), (286, -96), (300, 10), (210, 92), (100, 150), (126, 40),
             (80, -40), (122, -130), (40, -220)]
    art.poly(shade, ('v', '#97a2d8', '#7b85c4'), 18, solid=False)
    bright = ((-250, -110, 44), (-206, -60, 38), (-140, -204, 40), (-60, -176, 46), (-240, -24, 26))
    dark = ((170, -112, 50), (238, -58, 40), (168, 30, 46), (236, 24, 30), (92, -196, 30), (112, 92, 30))
    art.path(shards(bright, -1), '#eef2fe', solid=False)
    art.path(shards(dark, 1), '#6571b5', solid=False)
    art.path('M-234 -174L-176 -264L-96 -302L-20 -354L70 -318L138 -238L220 -190'
             'C206 -170 188 -196 172 -176C156 -156 148 -206 126 -200C112 -176 96 -250 72 -240C58 -206 30 -268 8 -250C-8 -206 -30 -262 -54 -240C-70 -204 -92 -246 -112 -224'
             'C-128 -186 -150 -226 -170 -204C-186 -166 -206 -196 -234 -174Z', ('h', 'snow', 'snow', 'snow2'))


def shards(places, lean):
    """Slanting cracks of light or shade, pointed at both ends: (x, y, half length) each."""
    return ''.join('M%d %dQ%d %d %d %dQ%d %d %d %dZ' % (
        x - r, y - lean * r * .6, x + r * .1, y - lean * r * .5, x + r, y + lean * r * .6,
        x - r * .4, y + lean * r * .35, x - r, y - lean * r * .6) for x, y, r in places)


def cart(art, full):
    """Mine cart where the sled track begins, empty or heaped with gems."""
    with art.standing_at(-.28, 1.72):
        art.shadow((2, 4), 60, 28)
        for v in (-.2, .24):
            art.path(disc(P(.3, v, .1), (7, -3.5), (0, 10)), 'steel')
        art.box(-.32, -.42, .32, .42, .14, .2, 'steel')
        art.box(-.3, -.4, .3, .4, .2, .58, 'orange', top='#6a4a72')
        art.left(.4, -.3, .3, .34, .42, 'cream', solid=False)
        art.right(.3, -.4, .4, .34, .42, dim('cream', .3), solid=False)
        if full:
            gems(art, P(0, .05, .62), 1.5)


def gems(art, p, scale=1):
    """A heap of coloured stones."""
    art.flush()
    stone = 'M-11 -2L-5 -11L6 -11L11 -2L0 11Z'
    for x, y, colour in ((-14, -12, 'violet'), (13, -14, 'sky'), (0, -24, 'pink'),
                         (-20, 0, 'sky'), (19, 1, 'violet'), (0, -3, 'teal')):
        place = (p[0] + x * scale, p[1] + y * scale)
        stamp(art, stone, place, ('v', lit(colour, .4), colour), scale=scale)


PLACES = (forest_building, lake_building, mine_building)
