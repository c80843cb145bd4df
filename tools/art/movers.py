"""Writes what moves by bones to assets/art/movers: python3 movers.py [part of a name]

Rocking horses, flags, birds and the barriers in front of closed zones. One group per part.
"""
import math
import sys
from functools import partial

from kit import Art, P, capsule, dim, disc, lit, pt, write


def leaf(a, b, w):
    """A feather from a to b, w to each side."""
    L = math.dist(a, b)
    x, y = (b[1] - a[1]) / L * w, (a[0] - b[0]) / L * w
    q = lambda t, s: pt((a[0] + (b[0] - a[0]) * t + x * s, a[1] + (b[1] - a[1]) * t + y * s))
    return 'M%sC%s %s %sC%s %s %sZ' % (pt(a), q(.35, 1), q(.8, 1.5), pt(b), q(.8, -1.5), q(.35, -1), pt(a))


def horse(c, c2, level=1):
    """Rocking horse, saddle 43 above the ground: naps, trots, flies. `neck` is in front of the rider, the rest behind."""
    a = Art(ink=3.5, size=(-92, -136, 190, 170))
    far = dim(c, .24)
    a.group('shadow')
    a.shadow((3, 2), 66, 26)
    a.group('rocker_far')
    a.path('M-50 -24C-26 -6 42 -6 66 -24L62 -30C38 -15 -22 -15 -46 -30Z', dim('wood', .25))
    for p, q in (((-14, -32), (-18, -16)), ((28, -32), (36, -16))):
        a.path(capsule(p, q, 6, 5), far)
    a.group('tail')
    a.path('M30 -44C46 -54 60 -44 58 -22C52 -14 46 -18 46 -26C46 -34 40 -36 30 -34Z', ('v', lit(c2), c2))
    a.group('horse')
    if level == 3:  # wings, spread behind the rider
        a.path(
            'M2 -44C-2 -70 14 -108 44 -120C42 -112 44 -108 52 -108C48 -102 52 -96 62 -94C56 -88 58 -82 68 -78'
            'C58 -68 40 -48 24 -40Z',
            ('h', 'snow2', 'snow3'))
        a.flush()
        a.path(
            'M6 -38C10 -62 30 -88 62 -92C58 -85 60 -80 68 -79C62 -74 64 -67 74 -64C66 -60 66 -54 74 -48'
            'C60 -40 36 -28 14 -30Z',
            ('h', 'snow', 'snow2'))
        a.path('M22 -42C32 -54 44 -64 56 -70M28 -38C40 -46 50 -52 62 -54', None, 'snow4', 3)
        a.flush()
    a.path('M-30 -46C-20 -50 24 -52 36 -46C44 -38 40 -22 30 -20C10 -16 -16 -16 -28 -20C-40 -26 -40 -40 -30 -46Z',
           ('v', lit(c, .25), c))
    for p, q in (((-24, -26), (-32, -8)), ((24, -26), (32, -8))):
        a.path(capsule(p, q, 7, 6), ('v', c, dim(c, .1)))
    a.path('M-10 -50C-4 -44 12 -44 20 -51L24 -34C14 -28 0 -28 -10 -34Z', ('v', lit(c2), c2), solid=False)
    a.group('rocker_near')
    a.path('M-62 -16C-34 7 34 7 62 -16L57 -23C30 -4 -30 -4 -57 -23Z', ('v', lit('wood', .2), 'wood'))
    a.group('neck')
    a.path(capsule((-26, -38), (-40, -68), 11, 9), ('v', lit(c, .25), c))
    a.path('M-36 -80L-34 -94L-26 -80Z', c)
    a.path(capsule((-40, -71), (-56, -60), 11, 8.5), ('v', lit(c, .3), c))
    a.path('M-38 -84C-22 -84 -14 -66 -14 -46C-20 -46 -24 -50 -26 -56C-30 -66 -32 -74 -40 -78Z', ('v', lit(c2), c2))
    if level == 1:
        a.path('M-50 -69C-47 -65 -43 -65 -40 -69', None, 'ink', 2.6)
    else:
        a.path(disc((-45, -70), (2.6, 0), (0, 4)), 'ink', solid=False)
    a.path(disc((-60, -59), 1.6), 'ink', solid=False)
    a.path(capsule((-40, -56), (-26, -60), 3), 'cream')
    a.flush()
    hat = 'pink' if c2 == 'snow' else c2  # all headgear leaves the rider's face free
    if level == 1:  # a nightcap
        a.path('M-30 -80C-30 -102 -62 -110 -78 -86C-80 -78 -74 -76 -70 -80C-66 -86 -60 -88 -54 -84Z',
               ('h', hat, dim(hat, .12)))
        a.path(capsule((-55, -82), (-31, -79), 5), 'snow')
        a.path(disc((-75, -75), 7.5), 'snow')
    else:  # feathers
        for tip, light in (((-84, -98), 0), ((-74, -118), .2), ((-54, -126), .4)):
            a.path(leaf((-44, -86), tip, 11), ('v', lit(hat, light), hat))
            a.flush()
        a.path(disc((-44, -86), 5.5), 'gold')
    return a


def flag(c, phases=8):
    """Pennant on a tall mast, drawn in each phase of its wave; one phase is shown at a time."""
    a = Art(ink=3.5, size=(-20, -176, 110, 190))
    a.group('mast')
    a.shadow((3, 1), 20, 9)
    a.path(capsule((0, -2), (0, -160), 3.4), ('h', 'metal', 'steel'))
    a.path(disc((0, -164), 6), 'gold')
    for k in range(phases):
        a.group('wave%d' % k)
        wave = lambda x: math.sin(x / 11.5 - k * 2 * math.pi / phases) * min(7, x * .2)
        y = lambda x, o: -156 + o * (44 - x * .16) + x * .08 + wave(x)
        xs = list(range(3, 76, 6))
        top = [(x, y(x, 0)) for x in xs]
        low = [(x + 2, y(x + 2, 1)) for x in xs]
        tip = [(64, y(64, .5))]
        a.poly(top + tip + low[::-1], c)
        for x0 in range(3, 60, 3):  # the side of a wave that turns away from the light
            if math.cos((x0 + 1.5) / 11.5 - k * 2 * math.pi / phases) < -.25:
                a.poly([(x0, y(x0, 0)), (x0 + 3.2, y(x0 + 3.2, 0)), (x0 + 5.2, y(x0 + 5, 1)), (x0 + 2, y(x0 + 2, 1))],
                       dim(c, .16), solid=False)
    return a


def bird(c, belly):
    """Small bird that looks to the left; its feet are at the anchor."""
    a = Art(ink=2.6, size=(-40, -50, 80, 62))
    a.group('wing_far')
    a.path('M-2 -16C4 -34 18 -40 26 -36C24 -24 14 -14 4 -10Z', dim(c, .25))
    a.group('tail')
    a.path('M8 -12L26 -17L27 -10L10 -5Z', dim(c, .15))
    a.group('feet')
    a.line([(-3, -5), (-4, 0)], 'orange', 2.2)
    a.line([(3, -5), (2, 0)], 'orange', 2.2)
    a.group('bird')
    a.path('M-12 -14C-12 -24 4 -24 11 -15C15 -8 8 -3 0 -3C-8 -3 -12 -7 -12 -14Z', ('v', lit(c), c))
    a.path('M-11 -15C-8 -18 0 -12 2 -4C-6 -2 -12 -7 -11 -15Z', belly, solid=False)
    a.group('head')
    a.path(disc((-8, -23), 9.5), ('h', lit(c, .2), c))
    a.path('M-16 -25L-24 -21L-16 -19Z', 'yellow')
    a.path(disc((-12, -21), (4.5, 0), (0, 4)), belly, solid=False)
    a.path(disc((-10, -25), 2.2), 'ink', solid=False)
    a.group('wing')
    a.path('M-3 -16C4 -20 13 -15 18 -7C10 -5 0 -6 -3 -16Z', dim(c, .1))
    a.group('wing_near')
    a.path('M0 -14C2 -32 14 -42 24 -42C26 -28 18 -14 8 -8Z', ('v', lit(c, .2), dim(c, .1)))
    return a


def guardrail(axis):
    """Barrier in front of a locked zone, one step long, centred on its anchor."""
    a = Art(ink=3.5, size=(-90, -90, 180, 130))
    q = (lambda t, z: P(t, 0, z)) if axis == 'u' else (lambda t, z: P(0, t, z))
    a.group('shadow')
    a.shadow((3, 2), 60, 28, .3)
    for name, t in (('post_far', -.46), ('post_near', .46)):
        b = q(t, 0)
        a.group(name)
        a.path(capsule((b[0], b[1] - 4), (b[0], b[1] - 54), 6), ('h', lit('wood', .15), dim('wood', .1)))
        a.path(disc((b[0], b[1] - 57), (8.5, 0), (0, 5.5)), 'snow')
    for name, z in (('rail_low', .17), ('rail_top', .4)):
        a.group(name)
        a.poly([q(-.58, z - .07), q(.58, z - .07), q(.58, z + .07), q(-.58, z + .07)], 'snow')
        for i in range(4):
            t = -.5 + i * .29
            a.poly([q(t, z - .07), q(t + .13, z - .07), q(t + .2, z + .07), q(t + .07, z + .07)], 'red', solid=False)
    return a


def drawings():
    for i, colours in enumerate((('coral', 'yellow'), ('sky', 'snow'), ('yellow', 'violet'), ('violet', 'pink'))):
        for level in (1, 2, 3):
            yield f'horse_{i * 3 + level}', partial(horse, *colours, level)
    for colour in ('red', 'blue', 'yellow'):
        yield 'flag_' + colour, partial(flag, colour)
    yield 'bird_1', partial(bird, 'sky', 'cream')
    yield 'bird_2', partial(bird, 'wood', 'coral')
    for axis in 'uv':
        yield 'guardrail_' + axis, partial(guardrail, axis)


if __name__ == '__main__':
    write('movers', drawings(), *sys.argv[1:])
