"""Where materials are gathered: forest, frozen lake and mine.

Each has three looks: `locked` (to be frozen), `idle` with nothing to harvest, `ripe` with something.
Workers are figures of their own; the ground in front of hut, ice hole and pit mouth is theirs.
"""
from emblems import FISH, ON_LEFT, round_sign, stamp
from fittings import Building, door, flag, lamps, lantern, shutter, walls, warm_window
from kit import P, capsule, dim, disc, drips, lit, n, pt
from props import barrel, crate, fir, mound
from roofs import chimney, saddle
from solids import strokes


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
    """They show that something waits to be collected."""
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
        stamp(art, FISH, (x + dx, y + dy),
              ('v', lit(colour, .35), colour), scale=.9)
        eyes += disc((x + dx - 12, y + dy - 3), 4)
    art.path(eyes, 'snow', solid=False)


# ---- mine

MOUTH = (-.55, .75, 1.0, 1.3)         # u from, u to, v, height
STONE = '#aeb9e6'


def mine_building(state='idle'):
    """Pit mouth in a snowy rock; rails lead out of it to the sled track of the ground."""
    art = Building()
    art.shadow((44, 62), 300, 110)
    rock(art)
    for x, y, scale in ((-232, -66, .8), (104, 102, 1.15), (214, -28, .9)):
        crystals(art, (x, y), scale)
    pit_mouth(art, is_lit=state != 'locked')
    snow_at_foot(art, ((-268, 20, 56), (-192, 22, 50), (74, 104, 40), (126, 118, 44), (186, 124, 54), (264, 80, 56),
                       (232, 112, 46)))
    if state == 'locked':
        art.flush()
        u0, u1, v, top = MOUTH
        for z0, z1 in ((.3, .95), (.95, .3)):
            art.path(capsule(P(u0, v + .14, z0), P(u1, v + .14, z1), 10), lit('wood', .2))
        mound(art, P(.1, v + .4), 1.3)
        return art
    cart(art, full=state == 'ripe')
    ore_heap(art, (66, 138), state == 'ripe')
    if state == 'ripe':
        sparkles(art, ((-330, 86), (-236, 74), (112, 104)))
    return art


def pit_mouth(art, is_lit):
    """A timbered opening with a lamp at each post; the rails go on into the dark."""
    u0, u1, v, top = MOUTH
    art.left(v, u0, u1, 0, top, ('v', '#3b3168', '#5a4a8d'), 10, solid=False)
    inside = lambda u, depth: P(u, v - depth)
    floor = [inside(u0, 0), inside(u1, 0), inside(u1 - .5, .5), inside(u0 + .1, .75), inside(u0, .4)]
    art.poly(floor, ('v', '#6d5a97', '#a08fb4'), solid=False)
    if is_lit:
        art.glow(P((u0 + u1) / 2, v, .55), 62, 60, '#ffd27a:.8', '#ffcf4a:0')
    art.path(strokes([inside(-.12, d), inside(.46, d)] for d in (.08, .28, .48)), None, '#b58a78', 8)
    art.path(strokes([inside(u, 0), inside(u, .66)] for u in (-.02, .36)), None, '#f0dcc4', 5)
    art.flush()
    for u in (u0, u1):
        art.box(u - .1, v - .06, u + .1, v + .12, 0, top, 'wood')
    art.box(u0 - .24, v - .1, u1 + .24, v + .18, top, top + .22, 'wood')
    icicles = ''
    for i, length in enumerate((20, 32, 15, 26, 18, 30, 14, 22)):
        x, y = P(u0 + .14 + i * .18, v + .18, top)
        icicles += 'M%s %sL%s %sL%s %sZ' % tuple(map(n, (x - 6, y - 4, x + 6, y + 2, x + 1, y + length)))
    art.path(icicles, ('v', 'snow', 'glass'))
    art.snow(u0 - .24, v - .1, u1 + .24, v + .18, top + .22, .1, 9)
    round_sign(art, 'gem', P((u0 + u1) / 2, v + .18, top + .22), 'yellow', 33)
    if is_lit:
        for u in (u0, u1):
            lantern(art, P(u, v + .14, top - .34), ON_LEFT)


def rock(art):
    """A mountain of steps, lit from the left, with snow on each of them."""
    crag(art, 6, 20, 178, 372, 3)
    crag(art, -176, 10, 120, 246, 1)
    crag(art, 172, 60, 124, 262, 2)
    art.flush()
    crag(art, -40, 84, 176, 268, 4, .4)
    crag(art, 138, 124, 92, 168, 5)
    crag(art, 236, 70, 70, 116, 1)
    crag(art, -250, 20, 56, 104, 2)


def crag(art, x, y, wide, high, seed, slant=0):
    """A step of rock: a lit face, a dark one, and snow on top. (x, y) is the middle of its foot, which may slant."""
    jag = lambda i: ((seed * 7 + i * 5) % 9 - 4) / 60
    place = lambda points: [(x + a * wide, y - b * high) for a, b in points]
    left = [(-1, slant), (-1 + jag(1), .42 + slant / 4), (-.8, .72 + jag(2)), (-.56, .9 + jag(3))]
    top = [(-.1, 1 + jag(4) / 2), (.36, .95 + jag(5) / 2)]
    right = [(.74, .78 + jag(6)), (.94 + jag(7), .4), (1, -slant / 4)]
    crest = [(.2 + jag(8), 0), (.34 + jag(9), .34), (.12 + jag(10), .58), (.3, .95)]
    art.poly(place(left + top + right), ('h', lit(STONE, .5), STONE), 8)
    art.poly(place([crest[3], *right, *crest[:3]]), ('v', '#97a2d8', '#7b85c4'), 8, solid=False)
    art.path(shards([(x - wide * .5, y - high * .3, 26 + seed * 3), (x - wide * .2, y - high * .5, 22)], -1), '#eef2fe',
             solid=False)
    art.path(shards([(x + wide * .66, y - high * .36, 24 + seed * 3)], 1), '#6571b5', solid=False)
    ends = place([left[2], (-.3, .7), (.1, .66), (.44, .62), right[0]])
    snow = 'M' + 'L'.join(map(pt, [ends[-1], *place([top[1], top[0], left[3]]), ends[0]]))
    art.path(snow + ''.join(drips(p, q, 16, seed + i, 30) for i, (p, q) in enumerate(zip(ends, ends[1:]))) + 'Z',
             ('h', 'snow', 'snow', 'snow2'), solid=False)


def crystals(art, p, scale):
    """They grow out of the rock, and tell from afar what is found here."""
    art.flush()
    for lean, height, colour in ((-20, 34, 'sky'), (22, 36, 'violet'), (2, 54, 'pink')):
        shape = 'M%d 4L%d %dL%d %dL%d %dL%d 4Z' % (
            lean * .5 - 9, lean - 10, -height * .68, lean * 1.2, -height, lean + 9, -height * .62, lean * .5 + 9)
        stamp(art, shape, p, ('h', lit(colour, .6), colour), scale=scale)


def snow_at_foot(art, heaps):
    """Snow blown against the rock, so that it does not end in a line: (x, y, half width) each."""
    art.flush()
    for x, y, r in heaps:
        heap = 'M%s %sC%s %s %s %s %s %sC%s %s %s %s %s %sZ' % tuple(map(n, (
            x - r, y + 4, x - r * .6, y - r * .62, x + r * .5, y - r * .66, x + r, y + 2,
            x + r * .7, y + r * .6, x - r * .7, y + r * .6, x - r, y + 4)))
        art.path(heap, ('v', 'snow', 'snow', '#f3f8fe', '#dbe8fa:.7', '#d3e2f7:0'), solid=False)


def ore_heap(art, p, full):
    """What was hewn off, with a few gems in it."""
    x, y = p
    art.flush()
    stones = ((-30, 2, 20), (26, 4, 22), (-4, -14, 24), (4, 10, 20))
    for dx, dy, r in stones:
        stone = [(-r, 2), (-r * .7, -r * .7), (r * .1, -r), (r * .8, -r * .5), (r, r * .3), (r * .2, r * .7)]
        art.poly([(x + dx + a, y + dy + b) for a, b in stone], ('h', lit(STONE, .3), dim(STONE, .2)), 4)
    if full:
        gems(art, (x, y - 12), 1.25)
    else:
        for dx, dy, colour in ((-18, -8, 'pink'), (16, 2, 'sky')):
            gem(art, (x + dx, y + dy), colour)


def shards(places, lean):
    """Slanting cracks of light or shade, pointed at both ends: (x, y, half length) each."""
    return ''.join('M%d %dQ%d %d %d %dQ%d %d %d %dZ' % (
        x - r, y - lean * r * .6, x + r * .1, y - lean * r * .5, x + r, y + lean * r * .6,
        x - r * .4, y + lean * r * .35, x - r, y - lean * r * .6) for x, y, r in places)


def cart(art, full):
    """Mine cart where the sled track begins, empty or heaped with gems."""
    with art.standing_at(.1, 2.95):
        art.shadow((2, 4), 60, 28)
        for v in (-.2, .24):
            art.path(disc(P(.3, v, .1), (8, -4), (0, 12)), 'steel')
        art.box(-.32, -.42, .32, .42, .14, .2, 'steel')
        art.box(-.3, -.4, .3, .4, .2, .58, 'orange')
        inside = lambda z: [P(-.23, -.33, z), P(.23, -.33, z), P(.23, .33, z), P(-.23, .33, z)]
        art.poly(inside(.58), ('d', '#4b3f72', '#7b5f8c'), 3, solid=False)
        art.left(.4, -.3, .3, .2, .25, 'steel', solid=False)
        art.right(.3, -.4, .4, .2, .25, dim('steel', .3), solid=False)
        for u in (-.2, .2):                          # iron bands
            art.left(.4, u - .035, u + .035, .2, .58, 'steel', solid=False)
        for v in (-.25, .25):
            art.right(.3, v - .035, v + .035, .2, .58, dim('steel', .3), solid=False)
        if full:
            gems(art, P(0, .05, .62), 1.5)


def gem(art, p, colour, scale=1):
    stamp(art, 'M-11 -2L-5 -11L6 -11L11 -2L0 11Z', p, ('v', lit(colour, .4), colour), scale=scale)


def gems(art, p, scale=1):
    """A heap of coloured stones."""
    art.flush()
    for x, y, colour in ((-14, -12, 'violet'), (13, -14, 'sky'), (0, -24, 'pink'),
                         (-20, 0, 'sky'), (19, 1, 'violet'), (0, -3, 'teal')):
        gem(art, (p[0] + x * scale, p[1] + y * scale), colour, scale)


PLACES = (forest_building, lake_building, mine_building)
