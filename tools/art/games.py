"""Writes what dresses the park for the winter games to assets/art/park: python3 games.py [part of a name]

A flame burns in Grandma's soup pot, on a stage in the square. Carpet, trees, banners and windows of ice follow in the
hall; what the arch wears is drawn with it, in entrance.py.
"""
import math
import sys
from functools import partial

from emblems import ON_LEFT, ON_RIGHT, emblem, stamp, star_shape
from fittings import Building
from kit import P, capsule, dim, disc, lerp, lit, rect, write
from scenery import flame
from season import carpet
from solids import ball, cap_of_snow, drum

SPORTS = 'skis', 'sled', 'skate', 'mitten'
BANNERS = 'coral', 'yellow', 'teal', 'violet'
COPPER = '#e8895a'
POT = 0, -196                                                   # middle of its mouth


# ---- the flame

def flame_stage():
    """Two steps of packed snow, and a soup pot on crossed skis."""
    art = Building()
    art.shadow((6, 8), 138, 66)
    drum(art, (0, 0), 122, 18, 'blue', ry=58)
    for i in range(9):
        a = math.pi * (i + .5) / 9
        stamp(art, star_shape(7), (math.cos(a) * 121, math.sin(a) * 57 - 7), ('yellow', 'snow')[i % 2], solid=False)
    art.path(disc((0, -20), (114, 0), (0, 53)), ('v', 'snow', 'snow2'), solid=False)
    art.flush()
    drum(art, (0, -22), 80, 16, 'sky', ry=37)
    art.path(disc((0, -39), (73, 0), (0, 33)), ('v', 'snow', 'snow2'), solid=False)
    art.flush()
    for side, colour in ((1, 'coral'), (-1, 'yellow')):
        foot, tip = (-50 * side, -30), (84 * side, -238)
        art.path(capsule(foot, tip, 11), ('v', lit(colour, .25), colour))
        for a, b in ((.82, .88), (.1, .14)):
            art.path(capsule(lerp(foot, tip, a), lerp(foot, tip, b), 11), 'snow', solid=False)
        art.flush()
    soup_pot(art)
    for x, y, height, colour in ((-106, -12, 92, 'sky'), (104, -8, 92, 'coral')):
        art.path(capsule((x, y), (x, y - height), 4), 'gold')
        art.path('M%s %sC%s %s %s %s %s %sL%s %sC%s %s %s %s %s %sZ' % (
            x, y - height + 2, x + 16, y - height - 10, x + 28, y - height + 12, x + 48, y - height + 2,
            x + 45, y - height + 32, x + 26, y - height + 42, x + 14, y - height + 22, x, y - height + 34),
            ('h', lit(colour, .15), colour))
        art.path(disc((x, y - height - 3), 6), 'gold')
        art.flush()
    return art


def pot_in_snow():
    """Grandma's pot, forgotten in the snow until its stage is built."""
    art = Building()
    art.shadow((4, 2), 118, 40)
    art.path('M-128 4C-120 -34 -70 -44 -30 -30C20 -46 96 -40 126 0C110 20 -110 22 -128 4Z', ('v', 'snow', 'snow3'))
    art.flush()
    at = 0, -94
    soup_pot(art, at)
    art.path(disc((0, -100), (62, 0), (0, 17)), ('v', 'snow', 'snow2'))
    art.path('M-66 -96C-58 -134 -12 -130 0 -126C24 -136 62 -128 68 -96C54 -82 40 -90 24 -84C4 -76 -8 -88 -26 -82C-44 -76 -58 -84 -66 -96Z',
             ('v', 'snow', 'snow2'))
    art.flush()
    art.path('M-112 8C-104 -22 -66 -22 -48 -10C-26 -28 18 -26 38 -10C60 -26 104 -18 114 8C86 26 -84 26 -112 8Z',
             ('v', 'snow', 'snow3'))
    return art


def soup_pot(art, at=POT):
    """Copper, with a mitten on its belly and soot round the mouth."""
    for side in (-1, 1):
        ear = f'M{60 * side} 12C{92 * side} 4 {92 * side} 44 {58 * side} 36'
        stamp(art, ear, at, None, line='ink', w=17)
        stamp(art, ear, at, None, line=COPPER, w=8)
    stamp(art, 'M-66 0C-72 62 -38 84 0 84C38 84 72 62 66 0Z', at, ('h', lit(COPPER, .3), COPPER, dim(COPPER, .3)))
    stamp(art, disc((0, 0), (70, 0), (0, 22)), at, ('h', lit(COPPER, .5), lit(COPPER, .25)))
    stamp(art, disc((0, 1), (58, 0), (0, 16)), at, ('v', '#8a3f4c', '#ff9a4a'), solid=False)
    stamp(art, 'M-56 32C-54 50 -46 62 -34 70', at, None, line='snow', w=5, op=.6)
    stamp(art, disc((2, 51), 25), at, 'cream', solid=False)
    emblem(art, 'mitten', (at[0] + 1, at[1] + 52), scale=.72)
    art.flush()


def soup_flame(phase):
    """One phase of what burns in the pot; it leans out over the rim."""
    art = Building(size=(-150, -470, 300, 310))
    x, y = POT
    art.glow((x, y - 70), 146, 136, '#ffe08a:.6', '#ffc04a:.25', '#ffb04a:0')
    art.flush()
    for side in (-1, 1):
        tongue = flame((phase + 2 + side) % 4)[0]
        stamp(art, tongue, (x + 40 * side, y + 3), ('v', 'orange', 'coral'), scale=1.3)
    outer, inner = flame(phase)
    stamp(art, outer, (x, y + 3), ('v', 'orange', 'red', 'coral'), scale=2)
    stamp(art, inner, (x, y + 1), ('v', 'yellow', '#fff6c8'), scale=2, solid=False)
    art.flush()
    stamp(art, 'M-70 0C-70 29 70 29 70 0L58 1C58 22 -58 22 -58 1Z', POT, ('h', lit(COPPER, .5), lit(COPPER, .25)))
    sparks = ((40, -150), (-52, -132), (50, -120), (-38, -170))
    for i in (phase, (phase + 2) % 4):
        stamp(art, star_shape(7 if i == phase else 5, .4, 4), (x + sparks[i][0], y + sparks[i][1]), 'yellow', solid=False)
    return art


# ---- the hall

def clipped_tree():
    """Two clipped balls in a tub, with a medal round the neck."""
    art = Building(ink=4)
    art.shadow((3, 2), 38, 18)
    stamp(art, 'M-22 -28L22 -28L17 -2C8 7 -8 7 -17 -2Z', (0, 0), ('h', lit('blue', .2), 'blue'))
    stamp(art, rect(-25, -35, 50, 10, 4), (0, 0), 'snow')
    for y, r in ((-62, 31), (-110, 22)):
        ball(art, (0, y), r, 'green')
        for dx, dy in ((-.4, .3), (.35, .1), (0, .55), (.5, -.35)):
            art.path(disc((dx * r, y + dy * r), (4, 0), (0, 2.6)), dim('green', .25), solid=False, op=.6)
        cap_of_snow(art, (0, y - r * .72), r * 1.5, r * .42)
        art.flush()
    ribbon = 'M-17 -93L0 -58L17 -93'
    art.path(ribbon, None, 'ink', 12)
    art.path(ribbon, None, 'coral', 6)
    art.path(disc((0, -52), 13), ('v', '#ffe58a', 'gold'))
    stamp(art, star_shape(7), (0, -52), 'snow', solid=False)
    return art


def banner(number=1):
    """One sport on a swallow-tailed cloth that hangs from a striped pole."""
    colour = BANNERS[number - 1]
    art = Building(ink=4)
    art.shadow((3, 2), 24, 12)
    drum(art, (0, -2), 15, 9, 'steel', ry=7)
    art.path(capsule((0, -10), (0, -262), 5.5), ('h', 'snow', 'snow2'))
    for k in range(6):
        art.line([(-4.5, -28 - k * 40), (4.5, -38 - k * 40)], 'blue', 9)
    art.path(disc((0, -270), 9), ('v', '#ffe58a', 'gold'))
    art.path(capsule((0, -250), (76, -250), 4), 'steel')
    art.path(disc((78, -250), 6), 'gold')
    art.flush()
    art.path('M10 -246L72 -246L72 -118L41 -140L10 -118Z', ('h', lit(colour, .22), colour, dim(colour, .12)))
    art.path('M10 -246L72 -246L72 -234L10 -234Z', 'snow', solid=False)
    art.path(disc((41, -190), 26), 'snow', solid=False)
    emblem(art, SPORTS[number - 1], (41, -190), scale=.74)
    return art


def ice_window(number=1):
    """A pane of coloured ice, one step wide, on each wall of the changing room: three along u, four along v."""
    colour = ('coral', 'yellow', 'teal', 'violet')[number % 4]
    along_u = number < 4
    art = Building(ink=4)
    low, high = .6, 1.46
    block = (.05, -.06, .95, .06) if along_u else (-.06, .05, .06, .95)
    art.box(*block, low, high, '#7cc3ee')
    wall, slant = (partial(art.left, .06), ON_LEFT) if along_u else (partial(art.right, .06), ON_RIGHT)
    wall(.13, .87, low + .09, high - .08, ('d', lit(colour, .72), lit(colour, .12)), 9, solid=False)
    middle = P(.5, .06, (low + high) / 2) if along_u else P(.06, .5, (low + high) / 2)
    stamp(art, disc((0, 0), 27), middle, 'snow', slant, solid=False)
    emblem(art, SPORTS[number % 4], middle, slant, .8)
    stamp(art, 'M-30 -22L-17 -36M-30 -8L-6 -35', middle, None, slant, line='snow', w=4, op=.9)
    art.snow(*block, high, .07, 9, number)
    return art


# ---- the gate

def ice_stopper():
    """Blocks of ice that hold the doors open, with a finish flag."""
    art = Building(ink=4)
    art.shadow((4, 4), 52, 25)
    art.box(-.24, -.22, .24, .22, 0, .32, '#9ed4f6')
    art.box(-.15, -.2, .17, .12, .32, .56, '#c2ebfc')
    for p in (P(-.16, .22, .22), P(-.06, .12, .46)):
        art.line([p, (p[0] + 9, p[1] - 9)], 'snow', 4, .9)
    art.snow(-.15, -.2, .17, .12, .56, .05, 6)
    art.flush()
    x, y = P(0, -.04, .6)
    art.path(capsule((x, y), (x, y - 74), 3.5), 'gold')
    art.path(rect(x + 2, y - 74, 48, 36), 'snow')
    checks = ''.join(rect(x + 2 + i % 4 * 12, y - 74 + i // 4 * 12, 12, 12) for i in range(12) if (i + i // 4) % 2 == 0)
    art.path(checks, 'blue', solid=False)
    art.path(disc((x, y - 77), 5.5), 'gold')
    return art


def door_light():
    """A little pot of fire on a bracket. The group `glow` breathes."""
    art = Building(ink=4)
    art.group('glow')
    art.glow((0, -34), 66, 66, '#ffe9a0:.8', '#ffc45a:.35', '#ffb04a:0')
    art.group('lamp')
    art.path(capsule((-12, 12), (12, 12), 4), 'steel')
    for side in (-1, 1):
        art.path(disc((21 * side, -9), (6, 0), (0, 7)), COPPER)
    copper = 'h', lit(COPPER, .3), COPPER, dim(COPPER, .25)
    art.path('M-21 -20L21 -20C23 2 13 10 0 10C-13 10 -23 2 -21 -20Z', copper)
    stamp(art, flame(1)[0], (0, -17), ('v', 'orange', 'red'), scale=.6)
    stamp(art, flame(1)[1], (0, -18), ('v', 'yellow', '#fff6c8'), scale=.6, solid=False)
    art.path(capsule((-21, -20), (21, -20), 4), lit(COPPER, .4))
    return art


def drawings():
    yield 'carpet_blue', partial(carpet, 'blue', '#a5dcff')
    for draw in flame_stage, pot_in_snow, clipped_tree, ice_stopper, door_light:
        yield draw.__name__, draw
    for phase in range(4):
        yield f'soup_flame_{phase}', partial(soup_flame, phase)
    for number in range(1, 5):
        yield f'banner_{number}', partial(banner, number)
    for number in range(1, 8):
        yield f'ice_window_{number}', partial(ice_window, number)


if __name__ == '__main__':
    write('park', drawings(), *sys.argv[1:])
