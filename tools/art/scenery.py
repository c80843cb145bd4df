"""Writes the scenery of the resort to assets/art/park: python3 scenery.py [part of a name]

Firs, snow, rocks, street furniture, the camp in the snow field, signs in front of closed zones.
"""
import math
import random
import sys
from functools import partial

from emblems import EMBLEMS, emblem, stamp, star_shape
from fittings import Building, pennants
from kit import Art, P, capsule, dim, disc, lerp, lit, mix, poly, pt, rect, shift, write
from props import crate, mound
from solids import ball, cap_of_snow, drum, prism, ski, strokes

ROCK = '#9aa6d8'


# ---- firs

# height and half width of the crown, tiers, colour, how much snow lies on it
FIRS = {1: (150, 58, 3, 'teal', 1), 2: (108, 46, 2, 'green', 1), 3: (204, 64, 4, '#3fa98f', 1),
        4: (178, 47, 4, '#45b3a6', 1.25), 5: (124, 54, 3, 'green', 1.35), 6: (84, 36, 2, 'teal', 1.3)}


def tier(low, top, half):
    """One skirt of branches: pointed above, scalloped below."""
    return 'M%sC%s %s %sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(map(pt, (
        (0, top), (half * .25, top + 8), (half * .62, low - 20), (half, low - 4),
        (half * .9, low + 13), (half * .3, low + 6), (0, low + 14),
        (-half * .3, low + 6), (-half * .9, low + 13), (-half, low - 4),
        (-half * .62, low - 20), (-half * .25, top + 8), (0, top))))


def branch_snow(low, top, half, amount):
    """Snow over the tip of a skirt, further down on its lit side."""
    edge = top + (low - top) * min(.8, .58 * amount)
    return 'M%sC%s %s %sC%s %s %sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(map(pt, (
        (0, top), (half * .2, top + 7), (half * .34, edge - 12), (half * .5, edge + 4),
        (half * .38, edge + 16), (half * .26, edge - 2), (half * .12, edge + 5),
        (0, edge + 20), (-half * .16, edge + 2), (-half * .3, edge + 12),
        (-half * .5, edge + 30), (-half * .72, edge + 14), (-half * .66, edge + 8),
        (-half * .38, edge - 10), (-half * .2, top + 7), (0, top))))


def fir(art, kind):
    """A fir on the anchor; returns its tip."""
    height, width, tiers, colour, snow = FIRS[kind]
    art.path(capsule((0, -26), (0, -4), 8, 9), ('h', 'wood', 'bark'))
    for i in range(tiers):
        half, low = width * (1 - i / tiers * .62), -18 - height * i / tiers * .82
        top = low - height / tiers * 1.42
        art.path(tier(low, top, half), ('h', lit(colour, .18), colour, dim(colour, .3)))
        art.path(branch_snow(low, top, half, snow), ('h', 'snow', 'snow', 'snow2'), solid=False)
    return 0, top


def tree(kind=1, season=''):
    """Firs: 1 middle, 2 small, 3 tall, 4 slim, 5 and 6 deep in snow."""
    art = Building()
    width = FIRS[kind][1]
    art.shadow((8, 3), width * 1.3, width * .6)
    x, top = fir(art, kind)
    if season == 'christmas':
        for i, colour in enumerate(('red', 'yellow', 'sky')):
            spots = [((-1) ** k * (10 + k * 5 % 22), -40 - k * FIRS[kind][0] / 9) for k in range(i, 7, 3)]
            art.path(''.join(disc(p, 6.5) for p in spots), colour)
        stamp(art, star_shape(16), (x, top - 2), 'yellow')
    if season == 'winter':                                      # bunting round it
        height = FIRS[kind][0]
        for level, reach in ((.2, .8), (.52, .52)):
            line = [(width * reach * (t / 2.5 - 1), -30 - height * level + t * (5 - t) * 2) for t in range(6)]
            pennants(art, line, 19)
    return art


# ---- snow, ice and stone

def drift():
    """Snow blown into a heap: white crest, blue lee side, no contour."""
    art = Art(ink=0)
    w, h = 70, 20
    lee = 'M%sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(map(pt, (
        (-w, 0), (-w * .6, -h), (-w * .1, -h * 1.25), (w * .1, -h), (w * .4, -h * .8), (w * .75, -h * .3), (w, 2),
        (w * .5, h * .5), (-w * .5, h * .45), (-w, 0))))
    crest = 'M%sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(map(pt, (
        (-w, 0), (-w * .6, -h), (-w * .1, -h * 1.25), (w * .1, -h), (w * .3, -h * .6), (0, -h * .3), (w * .16, h * .22),
        (-w * .2, h * .3), (-w * .7, h * .2), (-w, 0))))
    art.path(lee, ('h', 'snow2', 'snow3', '#d3e3f7'), solid=False)
    art.path(crest, ('v', 'snow', 'snow2'), solid=False)
    return art


def lobed(rx, ry, seed, lobes=9, depth=.22):
    """A soft outline around (0, 0), as snow or water has it."""
    chance = random.Random(seed)
    points = []
    for i in range(lobes):
        angle = math.tau * (i + chance.uniform(-.25, .25)) / lobes
        reach = 1 - depth * chance.random()
        points.append((rx * reach * math.cos(angle), ry * reach * math.sin(angle)))
    path = ''
    for i, here in enumerate(points):
        before, after, beyond = points[i - 1], points[(i + 1) % lobes], points[(i + 2) % lobes]
        first = (here[0] + (after[0] - before[0]) / 6, here[1] + (after[1] - before[1]) / 6)
        second = (after[0] - (beyond[0] - here[0]) / 6, after[1] - (beyond[1] - here[1]) / 6)
        path += ('' if i else 'M' + pt(here)) + 'C%s %s %s' % (pt(first), pt(second), pt(after))
    return path + 'Z'


def snow_cover(number=1):
    """Deep snow on a floor that nobody clears: flat, with a rim to the front."""
    art = Art(ink=0)
    rx, ry = ((150, 62), (215, 92), (280, 112))[number - 1]
    outline = lobed(rx, ry, number)
    art.path(shift(outline, 3, 13), '#b9cdee', solid=False, op=.75)
    art.path(shift(outline, 0, 7), 'snow3', solid=False)
    art.path(outline, ('v', 'snow', 'snow2'), solid=False)
    for i, (x, y, size) in enumerate(((-.35, -.3, .3), (.3, .1, .36), (-.2, .42, .24), (.42, -.42, .2))):
        art.path(shift(lobed(rx * size, ry * size * .5, 10 * number + i), x * rx, y * ry), 'snow2', solid=False, op=.8)
        art.path(shift(lobed(rx * size * .9, ry * size * .4, 10 * number + i), x * rx, y * ry - 4), 'snow', solid=False)
    return art


def boulder(art, x, y, r, lean=0):
    """One stone with three facets and a cap of snow; (x, y) is the middle of its foot, r half its width."""
    corner = lambda a, b: (x + a * r, y + b * r)
    art.flush()
    outline = [corner(-1, -.1), corner(-.94, -.62), corner(-.4 + lean, -1.1), corner(.34, -1.16), corner(.86, -.7),
               corner(1, -.1), corner(.36, .32), corner(-.56, .26)]
    art.poly(outline, ('v', lit(ROCK, .2), ROCK), r * .12)
    art.poly([corner(.1, -.62), corner(.34, -1.16), corner(.86, -.7), corner(1, -.1), corner(.36, .32)],
             dim(ROCK, .22), r * .08, solid=False)
    art.poly([corner(-.94, -.62), corner(-.4 + lean, -1.1), corner(.34, -1.16), corner(.1, -.62), corner(-.5, -.36)],
             lit(ROCK, .4), r * .08, solid=False)
    snow = 'M%sC%s %s %sC%s %s %sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(map(pt, (
        corner(-.98, -.66), corner(-.8, -1.2), corner(-.3, -1.42), corner(.1, -1.4),
        corner(.5, -1.4), corner(.84, -1.1), corner(.92, -.72),
        corner(.7, -.5), corner(.6, -.9), corner(.4, -.72),
        corner(.2, -.5), corner(.1, -.92), corner(-.16, -.7),
        corner(-.4, -.36), corner(-.56, -.8), corner(-.98, -.66))))
    art.path(snow, ('h', 'snow', 'snow', 'snow2'))


def rock(number=1):
    """Boulders under a cap of snow."""
    art = Building(ink=4)
    art.shadow((5, 0), 44 + number * 16, 20 + number * 7)
    stones = (((0, 0, 34, 0),), ((-22, -8, 40, .1), (34, 4, 24, -.1)),
              ((-34, -14, 48, -.1), (30, -20, 40, .1), (8, 12, 24, 0)))
    for x, y, r, lean in stones[number - 1]:
        boulder(art, x, y, r, lean)
    return art


def waterfall():
    """Frozen waterfall between rocks, with a pool of ice at its foot."""
    art = Building()
    art.shadow((0, 14), 240, 74)
    boulder(art, -112, -58, 104, .1)
    boulder(art, 118, -70, 104, -.1)
    art.flush()
    cliff = [(-104, 44), (-98, -196), (-54, -254), (20, -268), (78, -240), (104, -170), (108, 44)]
    art.poly(cliff, ('h', lit(ROCK, .15), ROCK, dim(ROCK, .25)), 26)
    # water that stopped in mid-air
    art.path('M-66 -236C-30 -254 34 -254 62 -232L68 -150L76 -70L82 44C40 66 -44 68 -84 44L-76 -80L-70 -160Z',
             ('v', '#f4fcff', '#c4ecfc', '#8fd3f4'), solid=False)
    columns = ((-56, -224, 24, 'snow'), (-36, -204, 48, '#dff5ff'), (-12, -236, 34, 'snow'),
               (12, -210, 54, '#a9def7'), (34, -232, 26, 'snow'), (54, -196, 40, '#a9def7'))
    for x, top, low, paint in columns:
        art.path(capsule((x, top), (x * 1.16, low), 6, 3), paint, solid=False, op=.85)
    snow = ('M-102 -176C-104 -240 -70 -288 0 -290C70 -290 112 -236 108 -156C98 -150 96 -176 86 -188'
            'C78 -176 74 -214 58 -216C40 -200 26 -238 2 -232C-20 -218 -34 -236 -52 -218'
            'C-64 -206 -72 -222 -80 -196C-88 -188 -94 -168 -102 -176Z')
    art.path(snow, ('v', 'snow', 'snow', 'snow2'))
    boulder(art, -142, 22, 58)
    boulder(art, 146, 14, 62, .1)
    art.flush()
    art.path(disc((0, 58), (132, 0), (0, 34)), '#8fcdf0')
    art.path(disc((0, 53), (132, 0), (0, 34)), ('v', '#c2ebfc', '#e6f8ff'))
    art.path('M-70 48L-20 44M10 66L66 62M-34 70L-8 69', None, 'snow', 5)
    return art


def kicker():
    """Wide jump for three lanes. The anchor is the middle of the edge where skiers take off."""
    art = Building(ink=4)
    half, back, drop = 1.34, 2.1, .5
    curve = ((0, 0), (-.25, -.02), (-.6, -.05), (-1.2, -.03), (-back, 0))
    art.poly([P(half, 0, -drop), P(half + .4, -.25, -drop), P(half, -back, -.06)], '#8db2e2', 6, solid=False, op=.5)
    wall = [P(half, 0, -drop), P(half, 0, 0)] + [P(half, v, z) for v, z in curve[1:]] + [P(half, -back, -.06)]
    art.poly(wall, ('h', '#7fa6dd', '#a9c6ec'))
    art.poly([P(-half, 0, -drop), P(half, 0, -drop), P(half, 0), P(-half, 0)], ('v', '#c2d9f6', '#94b8e6'))
    art.poly([P(-half, v, z) for v, z in curve] + [P(half, v, z) for v, z in reversed(curve)], ('v', '#dbe9fb', 'snow'))
    joints = [[P(-half + i * .446, 0, -.02), P(-half + i * .446, 0, -drop + .02)] for i in range(1, 6)]
    joints.append([P(-half, 0, -.26), P(half, 0, -.26)])
    art.path(strokes(joints), None, '#7fa6dd', 3, .5)
    lanes = [-half + i * .16 for i in range(1, 17)]
    grooves = strokes([P(u, -.3, -.04), P(u, -back + .1, -.01)] for u in lanes)
    art.path(grooves, None, '#c6ddf5', 3, .8)
    side = half / 5                                  # a chequered edge to take off from
    for i in range(10):
        for row in (0, 1):
            u, v = -half + i * side, -row * side
            art.poly([P(u, v), P(u + side, v), P(u + side, v - side), P(u, v - side)],
                     'coral' if (i + row) % 2 else 'snow', 0, solid=False)
    art.flush()
    drift = [disc(P(-half + i * .22, -back + .02), (26 + i % 3 * 5, 0), (0, 9 + i % 2 * 3)) for i in range(13)]
    art.path(''.join(drift), 'snow', solid=False)    # it grows out of the piste
    for u in (-half, half):
        x, y = P(u, -.05)
        art.flush()
        art.path(capsule((x, y), (x, y - 52), 3), 'metal')
        stamp(art, 'M2 0L30 9L2 20Z', (x, y - 52), 'coral')
    return art


# ---- streets

def gate_lantern():
    """Hangs beside the way in and burns all year. The group `glow` may breathe."""
    art = Building(ink=3.8)
    art.group('glow')
    art.glow((0, -18), 58, 58, '#ffe9a0:.7', '#ffd76a:.3', '#ffcf4a:0')
    art.group('lamp')
    art.path('M0 -62C-9 -62 -9 -50 0 -50C9 -50 9 -62 0 -62', None, 'ink', 9)
    art.path('M0 -62C-9 -62 -9 -50 0 -50C9 -50 9 -62 0 -62', None, 'gold', 3.5)
    stamp(art, rect(-14, -34, 28, 34, 3), (0, 0), ('v', 'yellow', '#fffbe0', 'orange'))
    stamp(art, 'M0 -27C9 -18 8 -6 0 -6C-8 -6 -9 -18 0 -27Z', (0, 0), 'orange', solid=False)
    for x in (-13, 13):
        art.path(capsule((x, -32), (x, -2), 2.5), '#5d6796', solid=False)
    stamp(art, 'M-22 -32C-18 -44 -8 -50 0 -52C8 -50 18 -44 22 -32Z', (0, 0), '#5d6796')
    stamp(art, rect(-18, -3, 36, 8, 3), (0, 0), '#5d6796')
    return art


def lamp(season=''):
    """Street lamp with two lanterns. The group `glow` may breathe."""
    art = Building(ink=3.8)
    art.group('lamp')
    art.shadow((4, 2), 30, 14)
    drum(art, (0, -1), 15, 12, '#5d6796', ry=7)
    art.path(capsule((0, -12), (0, -252), 5), ('h', '#8b95c4', '#5d6796'))
    art.path('M-35 -240C-30 -256 -12 -246 0 -232C12 -246 30 -256 35 -240', None, 'ink', 13)
    art.path('M-35 -240C-30 -256 -12 -246 0 -232C12 -246 30 -256 35 -240', None, '#7883b4', 5)
    for x in (-35, 35):
        stamp(art, 'M-13 -34L13 -34L9 -6L-9 -6Z', (x, -212), ('v', '#fffbe0', 'yellow'))
        stamp(art, 'M-17 -33L-8 -44L8 -44L17 -33Z', (x, -212), '#5d6796')
        stamp(art, rect(-8, -8, 16, 6, 2), (x, -212), '#5d6796')
        cap_of_snow(art, (x, -256), 26, 8)
    ball(art, (0, -258), 7, 'gold')
    if season == 'christmas':
        art.path(disc((0, -196), 20), 'green')
        art.path(disc((0, -196), 9), 'snow2', solid=False)
        art.path(disc((-13, -203), 4) + disc((12, -186), 4) + disc((13, -205), 4) + disc((-11, -185), 4), 'red',
                 solid=False)
        stamp(art, 'M0 0C-20 -14 -20 8 0 0C20 -14 20 8 0 0Z', (0, -177), 'red')
    if season == 'winter':
        art.flush()
        art.path(capsule((0, -204), (0, -194), 8), 'gold')
        art.path('M-19 -200L19 -200L19 -128L0 -142L-19 -128Z', ('h', lit('blue', .25), 'blue'))
        art.path(rect(-19, -200, 38, 9), 'snow', solid=False)
        stamp(art, star_shape(12), (0, -168), 'yellow', solid=False)
    art.group('glow')
    for x in (-35, 35):
        art.glow((x, -232), 58, 58, '#ffe9a0:.6', '#ffd76a:.25', '#ffcf4a:0')
    return art


def bench():
    art = Building(ink=3.8)
    art.shadow((3, 4), 64, 31)
    for u in (-.42, .34):
        art.box(u, -.18, u + .08, .14, 0, .2, 'steel')
    for v in (-.14, .01):
        art.box(-.5, v, .5, v + .13, .2, .26, 'wood')
    for z in (.32, .46):
        art.box(-.5, -.2, .5, -.15, z, z + .11, 'wood')
    art.snow(-.5, -.21, .5, -.13, .57, .06, 6)
    return art


def fence(axis='u'):
    """One step of fence, from the anchor along u or v."""
    art = Building(ink=3.5)
    at = (lambda t, z: P(t, 0, z)) if axis == 'u' else (lambda t, z: P(0, t, z))
    colour = 'wood' if axis == 'u' else dim('wood', .16)
    for z in (.2, .4):
        art.poly([at(0, z - .05), at(1, z - .05), at(1, z + .05), at(0, z + .05)], ('v', lit(colour, .2), colour))
    for t in (.02, .5, .98):
        x, y = at(t, 0)
        art.path(capsule((x, y - 5), (x, y - 50), 5.5), ('h', lit(colour, .15), dim(colour, .1)))
        art.path(disc((x, y - 53), (8, 0), (0, 5)), 'snow')
    return art


def flag(colour='red'):
    """Piste flag; birds sit on its knob. The game waves its `cloth`."""
    art = Building(ink=3.5)
    art.group('cloth')
    art.path('M2 -66C14 -74 24 -58 40 -64L38 -40C24 -34 14 -50 2 -42Z', ('h', lit(colour, .15), colour))
    art.path('M14 -69C18 -68 22 -62 26 -62L25 -39C21 -40 17 -44 13 -44Z', dim(colour, .12), solid=False, op=.6)
    art.group('pole')
    art.shadow((3, 1), 20, 9)
    cap_of_snow(art, (0, 1), 22, 6)
    art.path(capsule((0, -4), (0, -66), 3), ('h', 'snow', 'steel'))
    art.path(disc((0, -68), 4.5), 'gold')
    return art


def stairs():
    """Stairs up from the valley station, out towards -v; the railings stay low, so that they hide nobody."""
    art = Building(ink=3.8)
    u1, v0, v1 = .54, -.42, .4
    art.group('floor')
    art.box(-.66, -.5, .66, .5, -.06, .02, 'metal', 'snow2')
    art.poly([P(-u1, v0), P(u1, v0), P(u1, v1), P(-u1, v1)], '#414a88', solid=False)
    for i in range(5):                               # the part of each step that the near rims leave visible
        depth, far = .02 + i * .09, v0 + i * .14
        near, right = min(far + .14, v1 - depth), u1 - depth
        if near <= far:
            break
        tone = mix('#f3f7ff', '#5d69aa', i / 3.5)
        art.poly([P(-u1, far, -depth), P(right, far, -depth), P(right, near, -depth), P(-u1, near, -depth)], tone,
                 solid=False)
        art.line([P(-u1 + .03, near - .02, -depth), P(right - .03, near - .02, -depth)], 'yellow', 4)
    for u, name in ((-.6, 'far'), (.6, 'near')):    # guests walk between them
        art.group(name)
        far, near = P(u, -.42), P(u, .44)
        for height, width, paint in ((17, 2.5, 'sky'), (36, 4, 'blue')):
            art.path(capsule((far[0], far[1] - height), (near[0], near[1] - height), width), paint)
        for x, y in (far, near):
            art.path(capsule((x, y), (x, y - 38), 4.5), 'blue')
            art.path(disc((x, y - 43), (6, 0), (0, 4)), 'snow')
        if name == 'far':
            art.flush()
            x, y = P(u, .5)
            art.path(disc((x, y - 22), 15), ('v', 'sky', 'blue'))
            stamp(art, 'M-10 6L-2 -8L2 -2L5 -5L10 6Z', (x, y - 22), 'snow', solid=False)
    return art


def signpost(number=1):
    """Arrows of wood that show the way."""
    art = Building(ink=4)
    art.shadow((3, 2), 26, 12)
    art.path(capsule((0, -4), (0, -138), 6), ('h', 'wood', 'bark'))
    mound(art, (0, 3), .5)
    boards = ((('green', 'belt', 1, -118), ('orange', 'burger', -1, -78)),
              (('blue', 'cable', 1, -118), ('pink', 'shop', 1, -78)))[number - 1]
    for colour, picture, side, y in boards:
        art.flush()
        stamp(art, 'M%d -16L%d -16L%d 0L%d 16L%d 16Z' % tuple(side * x for x in (-30, 30, 46, 30, -30)), (0, y),
              ('v', lit(colour, .2), colour))
        art.path(disc((0, y), 14), 'cream', solid=False)
        emblem(art, picture, (0, y), scale=.42)
        stamp(art, 'M-31 -14C-20 -26 20 -24 31 -14C20 -10 12 -14 0 -12C-12 -10 -20 -14 -31 -14Z', (0, y - 2), 'snow')
    cap_of_snow(art, (0, -141), 22, 8)
    return art


def bus_stop():
    """Shelter with a bench and the sign of the school bus."""
    art = Building()
    art.shadow((8, 10), 140, 68)
    art.box(-1.1, -.42, 1.1, .4, 0, .08, 'metal')
    art.box(-1.05, -.4, 1.05, -.34, .08, 1.62, 'sky')
    art.left(-.34, -.98, 1, .5, 1.5, ('d', '#e6f8ff', 'glass'), 6, solid=False)
    for u in (-.33, .33):
        art.left(-.34, u - .03, u + .03, .5, 1.5, 'sky', solid=False)
    art.poly([P(-.8, -.34, 1.4), P(-.6, -.34, 1.4), P(-.85, -.34, .7), P(-.95, -.34, .7)], 'snow', solid=False, op=.6)
    art.flush()
    for u in (-.7, .6):
        art.box(u, -.24, u + .08, .02, .08, .34, 'steel')
    art.box(-.85, -.28, .85, .06, .34, .42, 'wood')
    art.flush()
    for u in (-1.05, .98):
        art.box(u, .3, u + .07, .37, .08, 1.62, 'blue')
    art.flush()
    art.box(-1.2, -.5, 1.2, .48, 1.62, 1.74, 'blue')
    art.snow(-1.2, -.5, 1.2, .48, 1.74, .12, 10)
    art.flush()
    x, y = P(1.3, .62)
    art.path(capsule((x, y), (x, y - 178), 4.5), 'steel')
    art.path(disc((x, y - 196), 27), ('v', '#ffe58a', 'gold'))
    stamp(art, rect(-15, -11, 30, 20, 4), (x, y - 196), 'ink', solid=False)
    stamp(art, rect(-11, -7, 9, 7, 1) + rect(2, -7, 9, 7, 1), (x, y - 196), 'glass', solid=False)
    stamp(art, disc((-7, 10), 4) + disc((7, 10), 4), (x, y - 196), 'ink', solid=False)
    return art


def school_bus(pupils=((0, 'red'), (2, 'violet'), (4, 'green')), waving=''):
    """The school bus; it drives to the lower right. Pupils are (window, hat), some with a waving arm of a colour."""
    art = Building()
    art.shadow((10, 18), 250, 112)
    for u in (-1.25, 1.2):                           # wheels on the far side and arches
        art.path(disc(P(u, .56, .26), (26, 13), (0, -29)), 'ink')
    art.box(-1.9, -.58, 1.9, .58, .24, 1.02, 'yellow')
    art.box(-1.9, -.58, 1.55, .58, 1.02, 1.74, 'yellow', edge=0)
    art.left(.58, -1.8, 1.48, 1.02, 1.6, dim('orange', .05), 6, solid=False)
    for i in range(6):
        u = -1.74 + i * .53
        art.left(.58, u, u + .45, 1.08, 1.54, ('d', '#e6f8ff', 'sky'), 6, solid=False)
    # pupils at the windows
    for i, hat in pupils:
        x, y = P(-1.5 + i * .53, .58, 1.24)
        art.path(disc((x, y + 2), 15), 'skin', solid=False)
        stamp(art, 'M-16 0C-17 -20 17 -20 16 2C10 -6 -8 -8 -16 0Z', (x, y), hat, solid=False)
        art.path(disc((x - 5, y + 4), 2) + disc((x + 5, y + 6), 2), 'ink', solid=False)
    art.left(.58, -1.9, 1.9, .64, .72, 'ink', solid=False)
    art.left(.58, -1.9, 1.9, .8, .88, 'coral', solid=False)
    art.left(.58, 1.5, 1.82, .36, .94, dim('yellow', .12), 5, solid=False)

    # front: windscreen, bonnet, lamps
    art.right(1.55, -.5, .5, 1.1, 1.62, ('d', 'sky', 'blue'), 7, solid=False)
    art.poly([P(1.55, .42, 1.5), P(1.55, .2, 1.58), P(1.55, .36, 1.16), P(1.55, .44, 1.16)], 'snow', solid=False, op=.5)
    art.right(1.9, -.34, .34, .5, .86, dim('ink', 0), 6, solid=False)
    art.path(strokes([P(1.9, -.28, z), P(1.9, .28, z)] for z in (.59, .68, .77)), None, 'metal', 4)
    for v in (-.45, .45):
        art.path(disc(P(1.9, v, .72), (9, -4.5), (0, -11)), '#fff6c8', solid=False)
    art.flush()
    art.box(1.86, -.62, 2, .62, .22, .36, 'steel')
    art.flush()
    for u in (-1.25, 1.2):
        wheel = P(u, .6, .27)
        art.path(disc(wheel, (25, 12.5), (0, -28)), '#454e86')
        art.path(disc(wheel, (12, 6), (0, -14)), 'metal', solid=False)
    art.flush()
    art.snow(-1.92, -.6, 1.57, .6, 1.74, .13, 11)
    for v in (-.34, .34):
        ball(art, P(1.42, v, 1.94), 9, 'red')
    # two pairs of skis on the roof
    art.flush()
    for v, colour in ((-.12, 'red'), (.04, 'sky'), (.2, 'green')):
        ski(art, P(-1.3, v, 1.97), P(.3, v, 1.97), colour, 'snow', 5.5)
    for (i, hat), sleeve in zip(pupils, waving.split()):
        x, y = P(-1.5 + i * .53, .6, 1.24)
        art.flush()
        lean = 10 if i % 2 else 4
        art.path(capsule((x + 17, y + 20), (x + 17 + lean, y + 3), 6), sleeve)
        art.path(disc((x + 18 + lean, y - 5), 8) + disc((x + 9 + lean, y - 2), 4), hat)
    return art


def christmas_tree_base():
    """Round stage in the square for the great tree, with the first gifts on it."""
    art = Building()
    art.shadow((6, 6), 118, 58)
    drum(art, (0, 0), 104, 18, 'red', ry=50)
    for i in range(7):
        a = math.pi * (i + .5) / 7
        art.path(disc((math.cos(a) * 103, math.sin(a) * 49 - 8), 5.5), ('yellow', 'snow')[i % 2], solid=False)
    art.path(disc((0, -20), (96, 0), (0, 45)), ('v', 'snow', 'snow2'), solid=False)
    art.flush()
    drum(art, (0, -20), 26, 26, 'wood', '#6a4a62', ry=12)
    return art


def little_tree(lit_up=0):
    """Potted fir for the posts of the arch; its lights alternate between the two lit looks."""
    art = Building(ink=4, size=(-50, -150, 100, 172))
    art.shadow((3, 2), 36, 17)
    stamp(art, 'M-20 -26L20 -26L15 -2C8 6 -8 6 -15 -2Z', (0, 0), ('h', 'coral', 'red'))
    stamp(art, rect(-23, -32, 46, 9, 4), (0, 0), 'gold')
    for low, top, half in ((-32, -88, 36), (-62, -112, 28), (-88, -132, 19)):
        art.path(tier(low, top, half), ('h', lit('green', .15), 'green', dim('green', .25)))
        art.path(branch_snow(low, top, half, .8), 'snow', solid=False)
    spots = ((-22, -38), (4, -30), (24, -42), (-10, -56), (14, -66), (-14, -80), (6, -90), (0, -108))
    for i, p in enumerate(spots):
        bright = lit_up and i % 2 == lit_up - 1
        if bright:
            art.glow(p, 20, 20, '#fff0a8:.9', '#ffcf4a:0')
        art.path(disc(p, 5), '#fff6c8' if bright else ('red', 'yellow', 'sky')[i % 3], solid=False)
    stamp(art, star_shape(13), (0, -134), ('v', '#ffe58a', 'gold'))
    return art


# ---- the camp in the snow field and what stands about

def seat_shadow():
    """The shadow below a seat of the lift."""
    return Building().shadow((0, 0), 70, 32, .5)


def igloo():
    """Igloo with its door to the lower left, a lamp inside."""
    art = Building()
    art.shadow((8, 6), 124, 52)
    art.path('M-84 10C-92 -112 92 -112 88 10C40 44 -40 44 -84 10Z', ('h', 'snow', '#e6f1fe', '#a9c5ee'))
    joints = ('M-83 -24C-40 2 40 2 86 -24M-68 -56C-30 -36 34 -36 72 -56M-20 30L-20 -6M34 32L36 -6M0 -10L0 -42'
              'M52 -16L48 -46M20 -44L16 -74M-24 -44L-18 -74M-52 -16L-46 -46')
    art.path(joints, None, '#a9c5ee', 3.5, .8)
    art.flush()
    art.path('M-84 34C-90 -36 -20 -40 -16 38C-36 54 -66 52 -84 34Z', ('h', 'snow', '#cfe1f7'))
    art.path('M-72 35C-76 -20 -32 -22 -28 37C-42 47 -60 46 -72 35Z', ('v', '#6a5590', '#ffb765'), solid=False)
    art.path('M-85 18L-73 16M-82 -4L-69 -2M-62 -20L-57 -8M-34 -14L-40 -4M-19 6L-31 10', None, '#a9c5ee', 3.5)
    art.flush()
    art.path(capsule((28, -76), (28, -118), 3), 'wood')
    stamp(art, 'M2 0C12 -6 18 8 32 2L30 20C18 24 10 12 2 20Z', (28, -120), 'coral')
    return art


def flame(phase):
    """Outline of the camp fire in one of four phases, and its bright heart."""
    sway = (0, 6, -2, -7)[phase]
    high = (0, 8, -6, 4)[phase]
    outer = 'M-26 -6C-38 -36 %d %d %d %dC%d -64 %d -58 22 -44C36 -30 34 -14 26 -5C12 6 -14 6 -26 -6Z' % (
        -14 + sway, -50 - high, -4 + sway * 2, -88 - high, 6 + sway, 16 - sway)
    inner = 'M-12 -4C-18 -22 %d -30 %d %dC14 -32 20 -14 12 -4C6 2 -6 2 -12 -4Z' % (-4 + sway, 1 + sway, -48 - high)
    return outer, inner


def burn(art, phase):
    outer, inner = flame(phase)
    art.path(outer, ('v', 'orange', 'red', 'coral'))
    art.path(inner, ('v', 'yellow', '#fff6c8'), solid=False)
    x, y = ((18, -84), (-24, -70), (24, -66), (-18, -92))[phase]
    art.path(disc((x, y), 3.5) + disc((-x * .7, y - 22), 2.6), 'yellow', solid=False)


CAMPFIRE = -150, -150, 300, 210


def campfire():
    """Camp fire between log seats; hide the group `flame` to show the phases instead."""
    art = Building(size=CAMPFIRE)
    art.group('seats')
    art.glow((0, 0), 148, 56, '#ffd27a:.7', '#ffd27a:.3', '#ffd27a:0')
    for x, y, w in ((-92, -14, 20), (-8, -46, 24), (88, -18, 20)):
        art.path(capsule((x - w, y - 9), (x + w, y - 9), 12), ('v', lit('bark', .2), 'bark'))
        art.path(disc((x - w, y - 9), (9, 0), (0, 11)), '#f0cb98', solid=False)
        cap_of_snow(art, (x + 6, y - 18), w * 1.5, 7)
    art.group('fire')
    stones = [(math.cos(a * math.pi / 5) * 38, math.sin(a * math.pi / 5) * 18) for a in range(10)]
    art.path(disc((0, 0), (36, 0), (0, 17)), '#5a4a7d')
    for x, y in sorted(stones, key=lambda p: p[1]):
        art.path(disc((x, y - 3), (11, 0), (0, 8)), ('v', lit('steel', .35), 'steel'))
    art.path(capsule((-22, 4), (18, -12), 7) + capsule((22, 4), (-18, -12), 7), ('v', 'wood', 'bark'))
    art.group('flame')
    burn(art, 0)
    return art


def campfire_flame(phase):
    """One phase of the flame alone, in the frame of the camp fire."""
    art = Building(size=CAMPFIRE)
    burn(art, phase)
    return art


def snowman(number=1):
    """One with a top hat, one with a bobble hat and a broom."""
    colour = ('red', 'teal')[number - 1]
    art = Building(ink=4)
    art.shadow((5, 2), 46, 20)
    body = ('d', 'snow', '#e6f1fe', '#a9c5ee')
    for side in (-1, 1):
        art.path('M%d -50L%d -66L%d -76M%d -66L%d -62' % tuple(side * x for x in (22, 44, 50, 44, 55)), None, 'ink', 9)
        art.path('M%d -50L%d -66L%d -76M%d -66L%d -62' % tuple(side * x for x in (22, 44, 50, 44, 55)), None, 'bark', 4)
    art.path(disc((0, -26), (31, 0), (0, 28)), body)
    art.path(disc((0, -74), 24), body)
    art.path(disc((-3, -34), 3) + disc((-3, -22), 3) + disc((-11, -80), 3.4) + disc((6, -80), 3.4), 'ink', solid=False)
    art.path('M-13 -64C-8 -58 4 -58 9 -64', None, 'ink', 3)
    art.path(disc((-16, -70), 4) + disc((13, -70), 4), 'blush', solid=False, op=.6)
    art.path('M-4 -76L-28 -69L-3 -69Z', 'orange')
    art.flush()
    art.path('M-24 -56C-8 -46 10 -46 24 -56L25 -46C10 -36 -8 -36 -25 -46ZM8 -44L20 -46L24 -20L11 -18Z',
             ('v', lit(colour, .15), colour))
    art.flush()
    if number == 1:
        art.path(rect(-17, -124, 34, 30, 4), ('h', '#6f7bb8', '#4a5288'))
        art.path(rect(-17, -104, 34, 8), 'red', solid=False)
        art.path(disc((0, -94), (27, 0), (0, 7)), '#5a6399')
    else:
        art.path('M-25 -88C-24 -118 24 -118 25 -88Z', ('h', lit('teal', .2), 'teal'))
        art.path(rect(-27, -95, 54, 12, 6), 'snow2')
        ball(art, (0, -113), 9, 'snow')
        art.flush()
        art.path(capsule((47, -4), (53, -96), 3), 'wood')
        art.path('M38 4L60 6L54 -26L46 -27Z', ('v', 'yellow', 'orange'))
    return art


def groomer():
    """Snow groomer on wide tracks, blade to the lower right."""
    art = Building()
    art.shadow((10, 12), 150, 72)
    art.box(-1.12, -.5, -.86, .5, .06, .3, 'orange')             # tiller
    art.flush()
    for v0, v1 in ((-.52, -.24), (.26, .54)):
        art.box(-.84, v0, .7, v1, .02, .36, '#5f6aa0')
        if v1 > 0:
            plates = strokes([P(-.78 + i * .16, v1, .04), P(-.78 + i * .16, v1, .34)] for i in range(1, 10))
            art.path(plates, None, '#8591cc', 4)
            wheels = ''.join(disc(P(u, v1, .19), (9, 4.5), (0, -10)) for u in (-.62, -.26, .1, .46))
            art.path(wheels, 'metal', solid=False)
    art.flush()
    art.box(-.84, -.42, .68, .44, .36, .66, 'red')
    art.left(.44, -.78, .62, .42, .5, 'snow', solid=False)
    art.box(-.8, -.34, -.2, .36, .66, .86, 'coral')
    slots = strokes([P(-.7 + i * .11, .36, .7), P(-.7 + i * .11, .36, .82)] for i in range(5))
    art.path(slots, None, dim('red', .3), 4)
    art.snow(-.8, -.34, -.2, .36, .86, .06, 6)
    art.flush()
    art.box(-.16, -.38, .5, .4, .66, 1.28, 'red')
    art.left(.4, -.1, .18, .74, 1.2, ('d', '#e6f8ff', 'sky'), 6, solid=False)
    art.left(.4, .22, .45, .74, 1.2, ('d', '#e6f8ff', 'sky'), 6, solid=False)
    art.right(.5, -.32, .34, .76, 1.2, ('d', 'sky', 'blue'), 6, solid=False)
    art.box(-.2, -.42, .56, .44, 1.28, 1.35, 'coral')
    art.snow(-.2, -.42, .56, .44, 1.35, .08, 8)
    x, y = P(.2, 0, 1.46)
    art.path(capsule((x, y), (x, y - 8), 8), 'orange')
    for v in (-.26, .28):
        art.path(disc(P(.68, v, .52), (8, -4), (0, -10)), '#fff6c8')
    art.flush()
    art.box(.68, -.2, .9, .24, .16, .28, 'steel')
    art.flush()
    prism(art, [(.7, .02), (.7, .46), (-.66, .46), (-.66, .02)], .9, 1.02, 'yellow')
    stripes = ''.join(poly([P(1.02, v, .12), P(1.02, v - .14, .12), P(1.02, v - .24, .38), P(1.02, v - .1, .38)])
                      for v in (.58, .24, -.1, -.42))
    art.path(stripes, 'ink', solid=False, op=.75)
    mound(art, P(1.18, .3), .8)
    return art


def slalom_gate(colour):
    """Two poles with a cloth between them, across the run; nobody has to go through it."""
    art = Building(ink=3.5)
    art.shadow((4, 3), 46, 20)
    for u in (-.27, .27):
        cap_of_snow(art, P(u, 0), 18, 5)
        art.path(capsule(P(u, 0, .03), P(u, 0, .86), 3), ('h', 'snow', 'steel'))
    art.flush()
    art.left(0, -.27, .27, .4, .8, ('h', lit(colour, .2), colour))
    art.left(0, -.27, .27, .54, .66, 'snow', solid=False)
    art.flush()
    for u in (-.27, .27):
        art.path(disc(P(u, 0, .88), 4.5), 'gold')
    return art


def snow_cannon():
    """It blows to the upper left, from three legs."""
    art = Building(ink=4)
    art.shadow((6, 4), 62, 28)
    for foot in ((-30, -2), (30, -8), (4, 12)):
        art.path(capsule((0, -44), foot, 4), 'steel')
        cap_of_snow(art, foot, 24, 6)
    art.flush()
    rear, mouth, side = (30, -48), (-30, -76), (11, -24)
    edge = lambda p, t: (p[0] + side[0] * t, p[1] + side[1] * t)
    art.path(disc(rear, (9, 4), side), dim('orange', .2))
    art.poly([edge(rear, 1), edge(mouth, 1.12), edge(mouth, -1.12), edge(rear, -1)],
             ('v', lit('yellow', .25), 'yellow', 'orange'))
    band = [lerp(rear, mouth, t) for t in (.3, .5)]
    art.poly([edge(band[0], 1.03), edge(band[1], 1.06), edge(band[1], -1.06), edge(band[0], -1.03)], 'blue', solid=False)
    art.flush()
    art.path(disc(mouth, (10, 5), (side[0] * 1.14, side[1] * 1.14)), ('v', 'snow', 'metal'))
    art.path(disc(mouth, (7, 3.5), (side[0] * .84, side[1] * .84)), '#5f6aa0', solid=False)
    for t in (-.55, 0, .55):
        art.path(disc(edge(mouth, t), 3), 'glass', solid=False)
    cap_of_snow(art, (9, -88), 44, 9)
    return art


def cord_reel():
    """It winds up the cord that draws a tube to the top of its lane."""
    art = Building(ink=3.6)
    art.shadow((3, 4), 30, 14)
    drum(art, (0, 4), 19, 6, 'steel')
    drum(art, (0, -2), 11, 9, 'orange')
    drum(art, (0, -11), 19, 5, 'yellow')
    art.path(disc((0, -16), (6, 0), (0, 3)), 'red', solid=False)
    return art


def safety_net():
    """Along the outer edge of the summit run's first bend."""
    art = Building(ink=3)
    posts, height = ((-111, -184), (-60, -64), (0, 0), (59, 52), (111, 122)), 58
    for (x0, y0), (x1, y1) in zip(posts, posts[1:]):
        art.path(poly([(x0, y0 - 8), (x1, y1 - 8), (x1, y1 - height), (x0, y0 - height)]), 'orange', solid=False, op=.22)
        count = max(3, round(math.dist((x0, y0), (x1, y1)) / 14))
        up = [[(x0 + (x1 - x0) * i / count, y0 + (y1 - y0) * i / count - z) for z in (8, height)] for i in range(1, count)]
        along = [[(x0, y0 - z), (x1, y1 - z)] for z in (8, 20, 33, 46, height)]
        art.path(strokes(up + along), None, 'orange', 2.5)
    art.flush()
    for x, y in posts:
        cap_of_snow(art, (x, y), 22, 6)
        art.path(capsule((x, y - 4), (x, y - height - 6), 3), ('v', 'red', 'red'))
    return art


def logs():
    """A pile of logs whose cut ends look to the left."""
    art = Building(ink=4)
    rows = 3, 2, 1
    art.shadow((6, 5), 26 * rows[0] + 20, 13 * rows[0] + 14)
    for row, count in enumerate(rows):
        for i in range(count):
            u, z = (i - rows[0] / 2 + .5 + row * .5) * .3, .14 + row * .25
            end = P(u, .34, z)
            art.path(capsule(P(u, -.34, z), end, 14), ('v', lit('bark', .2), 'bark'))
            art.path(disc(end, 12.5), '#f0cb98', solid=False)
            art.path(disc(end, 7), 'wood', solid=False)
            art.path(disc(end, 4), '#f0cb98', solid=False)
    top = len(rows) - 1
    for i in range(rows[top]):
        u = (i - rows[0] / 2 + .5 + top * .5) * .3
        x, y = P(u, 0, .14 + top * .25 + .13)
        art.path(capsule((x + 24, y - 14), (x - 22, y + 9), 7), 'snow')
    return art


def crate_pile():
    """Supplies under a little snow."""
    art = Building(ink=4)
    art.shadow((6, 6), 74, 36)
    for u, v, size, colour, z in ((-.22, -.1, .24, 'wood', 0), (.3, -.12, .2, 'sand', 0), (.02, .32, .18, 'wood', 0),
                                  (-.2, -.12, .16, 'coral', .38)):
        art.flush()
        crate(art, u, v, size, colour, z, snow=z > 0 or u > 0)
    return art


def sled():
    """A wooden sled, waiting."""
    art = Building(ink=3.8)
    art.shadow((4, 4), 62, 28)
    for v in (-.16, .16):
        x0, y0 = P(-.46, v, .03)
        x1, y1 = P(.36, v, .03)
        runner = 'M%d %dL%d %dC%d %d %d %d %d %d' % (x0, y0, x1, y1, x1 + 20, y1 + 9, x1 + 24, y1 - 14, x1 + 8, y1 - 22)
        art.path(runner, None, 'ink', 13)
        art.path(runner, None, 'red', 5)
        art.flush()
    for u in (-.3, .2):
        art.box(u, -.16, u + .05, .18, .04, .16, 'bark', edge=0)
    for v in (-.19, -.05, .09):
        art.box(-.48, v, .38, v + .12, .16, .21, 'wood')
    stamp(art, 'M0 0C40 8 22 40 -18 24', P(.44, -.1, .2), None, line='yellow', w=4)
    return art


# ---- signs in front of zones that are still closed

PLAY = [('violet', rect(-22, 2, 44, 20, 7)), ('steel', rect(-3, -14, 6, 18, 3)), ('red', disc((0, -17), 10)),
        ('yellow', disc((13, 11), 4) + disc((-13, 11), 4))]
RING = [('pink', disc((0, 0), (25, 0), (0, 21))), ('cream', disc((0, 0), (10, 0), (0, 8))),
        ('yellow', disc((-16, -6), 3) + disc((14, 9), 3) + disc((0, -15), 3)),
        ('sky', disc((15, -8), 3) + disc((-12, 11), 3))]
CLOSED = {
    'SkiLowZone': ('green', EMBLEMS['belt']), 'SkiHighZone': ('blue', EMBLEMS['cable']),
    'FoodZone': ('orange', EMBLEMS['burger']), 'PlayZone': ('yellow', PLAY), 'ShoppingZone': ('pink', EMBLEMS['shop']),
    'SnowSculptureZone': ('sky', EMBLEMS['crystal']), 'PlaySnowZone': ('coral', RING),
    'OrderSystemZone': ('wood', EMBLEMS['parcel']), 'GlacierForest': ('green', EMBLEMS['log']),
    'PolarIceFishing': ('sky', EMBLEMS['fish']), 'SnowMountainMine': ('violet', EMBLEMS['gem'])}


def padlock(art, p, scale=1):
    art.flush()
    stamp(art, 'M-10 -20L-10 -30C-10 -46 10 -46 10 -30L10 -20', p, None, line='ink', w=14 * scale, scale=scale)
    stamp(art, 'M-10 -20L-10 -30C-10 -46 10 -46 10 -30L10 -20', p, None, line='metal', w=6 * scale, scale=scale)
    stamp(art, rect(-19, -22, 38, 30, 7), p, ('v', '#ffe58a', 'gold'), scale=scale)
    stamp(art, disc((0, -10), 4.5) + rect(-2, -9, 4, 11, 1), p, 'ink', scale=scale, solid=False)


def locked_lot(zone):
    """Board that tells what will be built here."""
    colour, picture = CLOSED[zone]
    art = Building()
    art.shadow((6, 6), 92, 44)
    for u in (-.62, .54):
        art.box(u, -.05, u + .08, .03, 0, 1.3, 'wood')
        mound(art, P(u + .04, .04), .42)
    art.flush()
    art.box(-.78, .02, .78, .1, .42, 1.24, 'wood')
    art.left(.1, -.72, .72, .48, 1.18, ('v', lit(colour, .3), colour), 8, solid=False)
    middle = P(-.08, .1, .83)
    art.path(disc(middle, (34, 17), (0, -32)), 'cream', solid=False)
    for paint, shape in picture:
        stamp(art, shape, middle, paint, .5, .92, solid=False)
    art.snow(-.8, -.02, .8, .12, 1.24, .09, 9)
    padlock(art, P(.52, .12, .42), .95)
    # a shovel, for somebody is going to start soon
    art.flush()
    x, y = P(-.92, .16)
    art.path(capsule((x + 14, y - 74), (x + 3, y - 22), 3.5), 'wood')
    stamp(art, 'M-11 -26L11 -22L10 -2C4 8 -6 6 -10 -4Z', (x, y), ('h', 'metal', 'steel'))
    return art


def drawings():
    """All scenery as (name, function that draws it)."""
    for kind in FIRS:
        yield f'tree_{kind}', partial(tree, kind)
        for season in ('christmas', 'winter'):
            yield f'tree_{kind}_{season}', partial(tree, kind, season)
    for number in (1, 2, 3):
        for draw in snow_cover, rock:
            yield f'{draw.__name__}_{number}', partial(draw, number)
    for number in (1, 2):
        for draw in signpost, snowman:
            yield f'{draw.__name__}_{number}', partial(draw, number)
    yield 'drift_1', drift
    yield 'logs_1', logs
    for axis in 'uv':
        yield f'fence_{axis}', partial(fence, axis)
    for colour in ('red', 'blue', 'green'):
        yield f'flag_{colour}', partial(flag, colour)
    for draw in (waterfall, kicker, lamp, gate_lantern, bench, stairs, bus_stop, school_bus,
                 igloo, campfire, groomer, crate_pile, sled, snow_cannon, cord_reel, safety_net):
        yield draw.__name__, draw
    for colour in ('red', 'blue'):
        yield f'slalom_{colour}', partial(slalom_gate, colour)
    for season in ('christmas', 'winter'):
        yield f'lamp_{season}', partial(lamp, season)
    yield 'seat_shadow', seat_shadow
    for phase in range(4):
        yield f'campfire_flame_{phase}', partial(campfire_flame, phase)
    yield 'treeBase', little_tree
    for look in (1, 2):
        yield f'littleTree{look}', partial(little_tree, look)
    for zone in CLOSED:
        yield f'locked_lot_{zone}', partial(locked_lot, zone)


if __name__ == '__main__':
    write('park', drawings(), *sys.argv[1:])
