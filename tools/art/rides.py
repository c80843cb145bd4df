"""Slide and swing of the snow playground; devices.py writes them.

Guests ride between the layers `back` and `front`. What hangs from the swing's beam is drawn as it rests, and moved by the
game: `seat` lies behind the rider, `rope` before.
"""
from emblems import stamp, star_shape
from fittings import Building, fairy_lights, lamps, pennants
from kit import P, capsule, dim, disc, lerp, lit, pt
from props import mound
from solids import cap_of_snow, heart, strokes

# ---- slide: along v, from the ladder behind to its end in front


def curve(points, steps=3):
    """A smooth curve through all points."""
    for a, b, c, d in zip(points[:1] + points, points, points[1:], points[2:] + points[-1:]):
        for t in (i / steps for i in range(steps)):
            yield tuple(q + ((r - p) * t + (2 * p - 5 * q + 4 * r - s) * t ** 2 + (3 * q - p - 3 * r + s) * t ** 3) / 2
                        for p, q, r, s in zip(a, b, c, d))
    yield points[-1]


RUN = list(curve([(-.4, .98), (-.27, .94), (-.1, .79), (.12, .55), (.34, .34), (.54, .2), (.76, .13), (1, .11)]))    # v, z
HALF, WALL, BOARD = .23, .13, .05                    # half the width of the run, height and thickness of its sides
LEFT, RIGHT = -HALF - BOARD, HALF + BOARD
BACK, FRONT = -.74, -.38                             # of the deck on top
RAINBOW = 'red', 'orange', 'yellow', 'green', 'sky'


def along(u, rise=0):
    return [P(u, v, z + rise) for v, z in RUN]


def band(art, one, other, fill, **look):
    """A strip of the run between two of its long edges."""
    art.poly(one + other[::-1], fill, **look)


def post(art, u, v, z0, z1, colour, width=5.5):
    art.path(capsule(P(u, v, z0), P(u, v, z1), width), ('h', lit(colour, .25), dim(colour, .16)))


def ladder(art, colour):
    rails, rungs, drifts = '', '', ''
    for u in (-.21, .21):
        rails += capsule(P(u, -1.12, .02), P(u, -.76, 1), 4.5)
    for i in range(1, 5):
        left, right = (P(u, -1.12 + .36 * i / 4.7, i / 4.7) for u in (-.21, .21))
        rungs += capsule(left, right, 4)
        drifts += capsule((left[0] + 8, left[1]), (right[0] - 8, right[1] - 8), 3.4)
    art.path(rungs, ('h', lit(colour, .3), colour))
    art.path(drifts, 'snow', solid=False)
    art.path(rails, ('v', lit(colour, .2), dim(colour, .1)))


def tent_roof(art, colour):
    """Striped canvas with lamps along its edge."""
    edge, peak = [P(-.42, -.18, 1.95), P(.42, -.18, 1.95), P(.42, -.94, 1.95)], P(0, -.56, 2.5)
    for start, end, shade in ((edge[0], edge[1], 0), (edge[1], edge[2], .22)):
        for i in range(4):
            p, q = lerp(start, end, i / 4), lerp(start, end, (i + 1) / 4)
            middle = lerp(p, q, .5)
            art.path('M%sL%sQ%s %sZ' % tuple(map(pt, (peak, q, (middle[0], middle[1] + 22), p))),
                     dim(('snow', colour)[i % 2], shade))
    art.flush()
    cap_of_snow(art, (peak[0], peak[1] + 16), 40, 16)
    lamps(art, [lerp(*edge[i:i + 2], t) for i in (0, 1) for t in (.02, .5, .98)], ('yellow', 'sky'), 5.5)


def throat(art):
    """The dark of the dragon's mouth, and its far horn."""
    art.path('M58 -250C52 -276 58 -296 76 -306C78 -288 84 -274 92 -262Z', ('v', 'yellow', 'gold'))
    art.flush()
    art.path('M16 -190C40 -214 84 -226 106 -206L108 -112L52 -128Z', ('v', '#584680', '#8d4a7c'))


def dragon(art, colour):
    """A head with its mouth wide open; guests slide out of it, on its tongue."""
    art.path('M96 -262C96 -290 108 -308 128 -314C126 -294 130 -278 132 -258Z', ('v', 'yellow', 'gold'))
    art.flush()
    art.path('M66 -84C86 -96 92 -124 92 -150C92 -176 82 -192 62 -194C36 -196 6 -182 -18 -172'
             'C-40 -164 -60 -172 -62 -192C-64 -214 -46 -226 -26 -224C-18 -250 10 -276 54 -278'
             'C106 -280 136 -252 138 -206C140 -156 132 -104 104 -78C92 -70 74 -72 66 -84Z',
             ('v', lit(colour, .32), dim(colour, .08)))
    art.path('M92 -150C92 -176 82 -192 62 -194C36 -196 6 -182 -18 -172L-14 -180C10 -192 40 -204 64 -202'
             'C90 -200 98 -176 96 -150Z', dim(colour, .3), solid=False)
    art.path(disc((-46, -204), (5, 0), (1, 6)), 'ink', solid=False)
    art.path(disc((30, -236), (15, 0), (0, 18)), 'snow', solid=False)
    art.path(disc((25, -232), (7.5, 0), (0, 11)), 'ink', solid=False)
    art.path(disc((22, -237), 3), 'snow', solid=False)
    art.path('M10 -254C20 -264 36 -264 48 -254', None, dim(colour, .35), 5)
    art.path(disc((62, -216), (11, 0), (0, 7)), 'pink', solid=False, op=.8)
    art.path(disc((96, -238), 5) + disc((110, -218), 6) + disc((102, -200), 4) + disc((112, -126), 5)
             + disc((104, -108), 4), dim(colour, .14), solid=False)
    art.flush()
    art.path('M-50 -171L-38 -169L-47 -153ZM-30 -170L-17 -174L-22 -155ZM-8 -177L6 -183L2 -163Z', 'snow')


def sunrise(art):
    """The sun behind the cloud in which the rainbow begins."""
    sun = 74, -204
    stamp(art, star_shape(58, .76, 12), sun, ('v', 'yellow', 'orange'))
    art.path(disc(sun, 38), ('v', '#ffe58a', 'yellow'), solid=False)
    art.path(disc((62, -212), (4, 0), (0, 6)) + disc((84, -212), (4, 0), (0, 6)), 'ink', solid=False)
    art.path('M66 -200C70 -194 76 -194 80 -200', None, 'ink', 3.5)
    art.flush()
    art.path('M4 -116C-10 -140 10 -158 28 -150C34 -176 74 -180 84 -156C108 -168 134 -146 122 -122L110 -96L20 -100Z',
             ('v', 'snow', 'snow2'))


def near_cloud(art):
    art.flush()
    art.path('M60 -92C46 -104 54 -124 72 -120C78 -138 108 -138 114 -120C136 -124 146 -100 128 -90C120 -78 100 -78 94 -86'
             'C86 -78 68 -80 60 -92Z', ('v', 'snow', 'snow2'))


def slide(level=1):
    """An icy plank, a tent, a dragon that sticks out its tongue, the end of a rainbow."""
    frame, sides, bed = (('wood', 'wood', '#c2ebfc'), ('sky', 'yellow', 'coral'), ('violet', 'violet', 'red'),
                         ('gold', 'snow', 'pink'))[level - 1]
    tall = (1.3, 1.95, .9, .9)[level - 1]
    art = Building().group('back')
    art.shadow((6, 4), 120, 62)
    post(art, LEFT, FRONT - .02, 0, tall, frame)
    if level < 3:
        post(art, LEFT, BACK + .04, .9, tall, frame)
    if level == 3:
        throat(art)
    if level == 4:
        sunrise(art)
    art.flush()
    art.box(LEFT, BACK, RIGHT, FRONT + .04, .88, .98, frame)
    band(art, along(LEFT, WALL), along(-HALF, WALL), lit(sides, .42))
    band(art, along(-HALF, WALL), along(-HALF), ('v', dim(sides, .24), dim(sides, .14)))
    band(art, along(-HALF), along(HALF), ('v', bed, lit(bed, .35)))
    for i, paint in enumerate(RAINBOW if level == 4 else ()):
        band(art, *(along(HALF * (k * .4 - 1)) for k in (i, i + 1)), lit(paint, .15), solid=False)
    if level < 4:
        gleams = strokes([[P(u, v, z + .01) for v, z in RUN[a:b]] for u, a, b in ((-.1, 4, 11), (.06, 7, 17))])
        art.path(gleams, None, 'snow', 4, .6)
    if level == 1:
        for v in (BACK + .04, FRONT - .02):
            cap_of_snow(art, P(LEFT, v, tall + .04), 22, 9)
    mound(art, P(-.1, 1.16), .6)

    art.group('front')
    ladder(art, frame)
    art.flush()
    if level < 3:
        post(art, RIGHT, BACK + .04, .9, tall, frame)
    post(art, RIGHT, FRONT - .02, 0, tall, frame)
    post(art, RIGHT, .34, 0, .3, frame)
    art.right(RIGHT, BACK, FRONT + .04, .88, .98, dim(frame, .26))
    if level == 3:
        art.flush()
        dragon(art, frame)
        art.flush()
    band(art, along(RIGHT, WALL), along(RIGHT, -.05), ('v', dim(sides, .12), dim(sides, .26)))
    band(art, along(HALF, WALL), along(RIGHT, WALL), lit(sides, .42))
    art.poly([P(LEFT, 1, .06), P(RIGHT, 1, .06), P(RIGHT, 1, .11), P(LEFT, 1, .11)], dim(bed, .1))
    if level == 1:
        for v in (BACK + .04, FRONT - .02):
            cap_of_snow(art, P(RIGHT, v, tall + .04), 22, 9)
    if level == 2:
        tent_roof(art, 'coral')
    if level == 4:
        near_cloud(art)
    return art


# ---- swing: to and fro along v, under a beam along u

BEAM, SEAT, REACH = 1.86, .44, .78                   # heights of beam and seat, half the way between the posts


def birch(art, u):
    x, y = P(u, 0, 0)
    art.path(capsule((x, y - 9), (x, y - BEAM * 100 - (10 if u > 0 else 0)), 9), ('h', 'snow', 'cream', dim('cream', .22)))
    bark = ''
    for i, (side, length) in enumerate(((-8, 9), (8, -6), (-8, 6), (8, -10), (-8, 10), (8, -7), (-8, 7))):
        bark += 'M%d %dL%d %d' % (x + side, y - 20 - i * 25, x + side + length, y - 19 - i * 25)
    art.path(bark, None, dim('bark', .45), 4.5)


def striped(art, u, colour, second):
    x, y = P(u, 0, 0)
    art.path(capsule((x, y - 9), (x, y - BEAM * 100 - (10 if u > 0 else 0)), 9), ('h', lit(colour, .25), dim(colour, .16)))
    art.path(''.join('M%d %dL%d %dL%d %dL%d %dZ' % (x - 9, h, x + 9, h - 9, x + 9, h - 23, x - 9, h - 14)
                     for h in range(int(y) - 22, int(y) - 180, -36)), second, solid=False)


def moon(art):
    """Hangs by its tips; the rider sits in the curve."""
    at = P(0, 0, SEAT)
    stamp(art, 'M-50 -70C-66 -22 -36 22 0 22C36 22 66 -22 50 -70C44 -30 28 -4 0 -4C-28 -4 -44 -30 -50 -70Z', at,
          ('d', '#ffe58a', 'gold'), .5)
    stamp(art, disc((-40, -14), 4) + disc((30, 4), 5) + disc((42, -20), 3.5), at, dim('gold', .14), .5, solid=False)


def mitten(art):
    """It closes around the guest who sits in it."""
    at = P(0, -.08, SEAT)
    stamp(art, 'M40 0C52 -52 48 -116 6 -118C-24 -118 -34 -96 -35 -68C-44 -84 -66 -82 -65 -62C-62 -38 -46 -20 -38 0Z', at,
          ('d', 'coral', 'red'), .5)
    stamp(art, heart(16), (at[0] + 7, at[1] - 78), 'snow', .5, solid=False)
    art.flush()
    art.box(-.44, -.14, .42, .12, SEAT - .13, SEAT, 'snow2')


def swing(level=1):
    """Birches and a board, a bench under pennants, the moon among stars, a mitten to sit in."""
    colour, second, cord = (('wood', 'wood', 'sand'), ('yellow', 'snow', 'coral'), ('violet', 'pink', 'snow2'),
                            ('green', 'snow', 'gold'))[level - 1]
    spread, end = (.49, SEAT + .68) if level == 3 else (.36 if level == 4 else .26, SEAT)

    def stand(u):
        birch(art, u) if level == 1 else striped(art, u, colour, second)
        mound(art, P(u, .03), .42)

    def rope(u):
        art.path(capsule(P(u, 0, BEAM), P(u, 0, end), 2.8), ('v', lit(cord, .2), dim(cord, .08)))

    art = Building(ink=4).group('back')
    art.shadow((4, 4), 108, 54)
    stand(-REACH)

    art.group('seat')
    rope(-spread)
    if level == 4:
        mitten(art)
    elif level == 3:
        moon(art)
    else:
        if level == 2:
            for z in (.58, .76):
                art.left(-.08, -.29, .29, z, z + .11, ('v', lit('coral', .2), 'coral'), 4)
            art.flush()
        art.box(-.32, -.1, .32, .1, SEAT - .06, SEAT, ('wood', 'coral')[level - 1])

    art.group('rope')
    rope(spread)

    art.group('front')
    a, b = P(-REACH - .14, 0, BEAM), P(REACH + .14, 0, BEAM)
    art.path(capsule(a, b, 8), ('v', lit(colour, .3), dim(colour, .1)))
    hooks = [lerp(a, b, t) for t in (.14, .26, .38, .5, .62, .74, .86)]
    if level == 2:
        pennants(art, [(x, y + 7) for x, y in hooks], 20)
    if level == 3:
        for (x, y), length in zip(hooks[:5:2], (26, 16, 30)):
            art.line([(x, y), (x, y + length)], 'snow', 3)
            stamp(art, star_shape(11), (x, y + length + 8), 'yellow')
    if level == 4:
        fairy_lights(art, [(x, y + 5) for x, y in hooks])
    art.flush()
    stand(REACH)
    art.flush()
    art.path(capsule((a[0] + 4, a[1] - 8), (b[0] - 26, b[1] - 23), 5.5), ('v', 'snow', 'snow2'))
    if level > 2:
        for u in (-REACH, REACH):
            stamp(art, star_shape(15), P(u, 0, BEAM + .28), 'gold')
    return art
