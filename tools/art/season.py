"""Writes what dresses the park for Christmas to assets/art/park: python3 season.py [part of a name]

The great tree grows with the first stage of the theme; carpet, firs and stars follow in the hall, garland and bells at
the arch. Each is drawn around the thing it hangs on.
"""
import math
import sys
from functools import partial

from emblems import ON_LEFT, stamp, star_shape
from entrance import BEAM_U
from fittings import Building
from kit import Art, P, dim, disc, lerp, lit, pt, rect, shift, star, write
from scenery import branch_snow, christmas_tree_base, tier

COLOURS = 'red', 'yellow', 'sky', 'pink'
TWIGS = '#3fa95c'
TIERS = ((-46, -176, 138), (-118, -236, 116), (-186, -292, 94), (-248, -342, 70), (-302, -392, 46))
TIP = (0, -392)


def on_tiers(count, lift=0):
    """Points along the hem of each skirt, none behind another."""
    for i, (low, top, half) in enumerate(TIERS):
        steps = max(2, round(count * half / 138))
        for k in range(steps):
            t = (k + .5) / steps * 2 - 1
            yield i, k, (t * half * .8, low - 4 + 12 * (1 - t * t) - lift - abs(t) * 12)


def cane(art, p):
    x, y = p
    hook = 'M%s %sL%s %sC%s %s %s %s %s %s' % (x, y + 13, x, y - 6, x, y - 17, x + 13, y - 17, x + 13, y - 6)
    art.path(hook, None, 'ink', 11)
    art.path(hook, None, 'snow', 6)
    for dy in (8, 0, -7):
        art.line([(x - 3, y + dy + 2), (x + 3, y + dy - 2)], 'red', 3.4)


def great_tree(level=1, lights=0):
    """On its stage in the square. Levels add baubles, canes, the star, then lights and gifts."""
    art = christmas_tree_base()
    art.flush()
    with_shift = lambda d: shift(d, 0, -6)
    for low, top, half in TIERS:
        art.path(with_shift(tier(low, top, half)), ('h', lit(TWIGS, .2), TWIGS, dim(TWIGS, .3)))
        art.path(with_shift(branch_snow(low, top, half, 1.1)), ('h', 'snow', 'snow', 'snow2'), solid=False)
    if level >= 5:
        for low, top, half in TIERS[:4]:                        # a string of lights round each skirt
            a, b = (-half * .78, low - 34), (half * .78, low - 42)
            string = a, (-half * .3, low + 4), (half * .35, low + 2), b
            art.path('M%sC%s %s %s' % tuple(map(pt, string)), None, '#2c6f4a', 3)
            for k in range(7):
                t = (k + .5) / 7
                x, y = lerp(a, b, t)
                y += 4 * t * (1 - t) * 30
                on = (k + lights) % 2 == 0
                if lights and on:
                    art.glow((x, y), 17, 17, '#fff0a8:.95', '#ffcf4a:0')
                art.path(disc((x, y), 5.5), ('#fffbe0' if on else '#ffe27a') if lights else 'yellow', solid=False)
    if level >= 2:
        for i, k, p in on_tiers(5):
            if (i + k) % 2 == 0:
                colour = COLOURS[(i + k * 2) % 4]
                art.path(disc(p, 10), ('v', lit(colour, .35), colour))
                art.path(disc((p[0] - 3, p[1] - 4), 2.6), 'snow', solid=False)
    if level >= 3:
        for i, k, p in on_tiers(5, 6):
            if (i + k) % 2 == 1 and i < 4:
                cane(art, p)
    if level >= 4:
        x, y = TIP
        art.glow((x, y - 10), 62, 62, '#fff3a0:.8', '#fff3a0:0')
        stamp(art, star_shape(34), (x, y - 10), ('v', '#fff0a0', 'gold'))
    if level >= 5:
        art.flush()
        for x, y, w, h, colour in ((-78, 8, 44, 34, 'coral'), (-34, 26, 36, 26, 'sky'), (70, 14, 46, 30, 'violet'),
                                   (28, 30, 32, 36, 'yellow')):
            art.path(rect(x - w / 2, y - h, w, h), ('h', lit(colour, .25), colour))
            art.path(rect(x - 4, y - h, 8, h), 'snow', solid=False)
            art.path(disc((x - 7, y - h - 3), (7, 0), (0, 5)) + disc((x + 7, y - h - 3), (7, 0), (0, 5)), 'red')
    return art


def carpet(colour='red', mark=TWIGS):
    """A runner along u with a star in its middle; people walk on it."""
    art = Art(ink=0, size=(-330, -170, 660, 340))
    quad = lambda half_u, half_v, u=0: [P(u - half_u, -half_v), P(u + half_u, -half_v), P(u + half_u, half_v),
                                        P(u - half_u, half_v)]
    art.poly(quad(2.5, .52), colour, solid=False)
    art.poly(quad(2.42, .44), 'yellow', solid=False)
    art.poly(quad(2.36, .38), ('h', lit(colour, .12), colour), solid=False)
    for u in (-1.7, -.85, .85, 1.7):
        art.poly(quad(.12, .12, u), mark, solid=False)
    art.poly([P(u, v) for u, v in star(.3, .14 / .3)], 'cream', solid=False)
    for u in (-2.5, 2.5):
        for k in range(6):
            v = -.45 + k * .18
            art.line([P(u, v), P(u + math.copysign(.13, u), v)], 'cream', 4)
    return art


def star_line():
    """Fir twigs with stars along the front edge of one piece of the rental counter."""
    art = Building()
    swags, half, front, top = 3, 1.065, .44, .72
    corners = [P(-half + 2 * half * i / swags, front, top) for i in range(swags + 1)]
    curves = ''.join('M%sQ%s %s' % (pt(p), pt((lerp(p, q, .5)[0], lerp(p, q, .5)[1] + 26)), pt(q))
                     for p, q in zip(corners, corners[1:]))
    for colour, width in (('ink', 20), (TWIGS, 12), (lit(TWIGS, .28), 4)):
        art.path(curves, None, colour, width)
    for i, (p, q) in enumerate(zip(corners, corners[1:])):
        x, y = lerp(p, q, .5)
        colour = ('yellow', 'coral', 'sky')[i]
        stamp(art, star_shape(19), (x, y + 20), ('v', lit(colour, .35), colour), ON_LEFT)
    art.path(''.join(disc(p, 6) for p in corners), 'red')
    return art


def arch_garland():
    """Twigs with berries along the beam of the arch, and a bow at each hook."""
    art = Building()
    half, swags = BEAM_U - .2, 6
    hooks = [P(-half + 2 * half * i / swags, .24, 2.42) for i in range(swags + 1)]
    curves = []
    for p, q in zip(hooks, hooks[1:]):
        x, y = lerp(p, q, .5)
        curves.append('M%sQ%s %s' % (pt(p), pt((x, y + 44)), pt(q)))
        art.path(curves[-1], None, 'ink', 25)
    for curve, p, q in zip(curves, hooks, hooks[1:]):
        art.path(curve, None, TWIGS, 16)
        art.path(curve, None, lit(TWIGS, .28), 5)
        for k in range(4):
            t = (k + .5) / 4
            x, y = lerp(p, q, t)
            art.path(disc((x, y + 4 * t * (1 - t) * 22 + 2), 5), ('red', 'yellow')[k % 2], solid=False)
    for hook in hooks:
        stamp(art, 'M0 0C-12 -16 -26 -10 -22 4C-18 14 -6 8 0 0Z', hook, 'red')
        stamp(art, 'M0 0C12 -16 26 -10 22 4C18 14 6 8 0 0Z', hook, 'red')
        art.path(disc(hook, 6), lit('red', .25))
    return art


def arch_bells():
    """A pair of sleigh bells under the sign of the arch."""
    art = Building()
    x, y = P(0, .26, 2.3)
    for side in (-1, 1):
        bell = x + 20 * side, y
        art.line([(x, y), (bell[0], y + 16)], 'ink', 4)
        stamp(art, 'M-20 52C-12 40 -18 12 0 12C18 12 12 40 20 52Z', bell, ('h', '#ffe58a', 'gold', '#e09a1e'))
        art.path(disc((bell[0], y + 55), 6), 'orange')
    art.path(disc((x - 13, y), (13, 0), (0, 10)) + disc((x + 13, y), (13, 0), (0, 10)), 'red')
    art.path(disc((x, y), 7), lit('red', .25))
    return art


def drawings():
    for level in range(1, 6):
        yield f'great_tree_{level}', partial(great_tree, level)
    for lights in (1, 2):
        yield f'great_tree_5_lit{lights}', partial(great_tree, 5, lights)
    yield 'carpet_red', carpet
    for draw in star_line, arch_garland, arch_bells:
        yield draw.__name__, draw


if __name__ == '__main__':
    write('park', drawings(), *sys.argv[1:])
