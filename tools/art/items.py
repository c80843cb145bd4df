"""Writes what can be owned to assets/art/items: python3 items.py [part of a name]

Materials, cards and the pieces of the ice hunt. All stand around (0, 0) and fill a circle of radius 30,
so that one fits where another did.
"""
import sys
from functools import partial

import icons
import ui
from kit import capsule, dim, disc, lit, poly, rect, star, write
from picture import alone, shaded


# ---- materials of the forest

def logs(art):
    for x, y in ((-13, 14), (13, 14), (0, -8)):
        art.front(capsule((x + 5, y - 5), (x - 1, y + 1), 12.5), shaded('bark'))
        art.inlay(disc((x - 1, y + 1), 10.5), '#f6d5a5')
        art.stroke(disc((x - 1, y + 1), 5.5), 'wood', 3)
    art.front('M2 -18C8 -30 20 -30 27 -25C23 -16 12 -12 2 -18Z', shaded('green'))
    art.stroke('M4 -18C12 -20 18 -23 24 -25', dim('green', .35), 2.5)


def cone(art):
    """One pine cone: rows of scales, each lying on the one below."""
    for y, half, scales in ((17, 10, 2), (8, 16, 3), (-3, 18, 4), (-13, 13, 3)):
        step = half * 2 / scales
        edge = ''.join('C%.1f %.1f %.1f %.1f %.1f %d' % (x, y + 11, x - step, y + 11, x - step, y)
                       for x in (half - i * step for i in range(scales)))
        art.path('M%d %dC%d %d %d %d %d %d%sZ' % (-half, y, -half, y - 15, half, y - 15, half, y, edge),
                 ('v', dim('bark', .38), dim('bark', .1), '#e9ad72'))


def cones(art):
    art.front('M-2 -20C-16 -16 -26 -18 -30 -26C-20 -31 -8 -30 -2 -20Z', shaded('green'))
    art.front('M0 -20C14 -14 26 -16 30 -24C22 -31 6 -32 0 -20Z', shaded('teal'))
    with art.placed(13, 4, .86, -16):
        cone(art)
    with art.placed(-11, 4, .98, 12):
        cone(art)


def berries(art):
    art.front('M-1 -12C-22 -8 -29 -20 -28 -29C-14 -31 -2 -26 -1 -12Z', shaded('green'))
    art.front('M1 -12C3 -26 16 -31 28 -26C27 -12 14 -7 1 -12Z', shaded('teal'))
    for x, y in ((14, 6), (-14, 4), (0, 16)):
        art.front(disc((x, y), 13), ('v', '#ff9a86', '#e5404a'))
        art.dots([(x - 5, y - 5)], 3, 'snow')
    art.stroke('M-8 -13C-4 -10 4 -10 8 -13', dim('green', .35), 3)


def mushroom(art, cap):
    art.front('M-8 0L8 0C7 10 9 16 11 22C6 26 -6 26 -11 22C-9 16 -7 10 -8 0Z', ('v', 'sand', 'snow'))
    art.front('M-23 4C-25 -28 25 -28 23 4C14 10 -14 10 -23 4Z', shaded(cap))
    art.dots([(-12, -3)], 4, 'snow').dots([(1, -11)], 5, 'snow').dots([(13, -1)], 3.5, 'snow')


def mushrooms(art):
    with art.placed(13, 4, .72, 12):
        mushroom(art, 'orange')
    with art.placed(-8, 2, 1.02, -6):
        mushroom(art, 'red')


def amber(art):
    """With a gnat inside."""
    art.path(poly([(-24, -8), (-10, -27), (13, -25), (27, -5), (21, 19), (1, 28), (-22, 18)], 9),
             ('v', '#ffe27a', '#ff9a2e'))
    art.inlay(poly([(-18, -7), (-8, -20), (9, -19), (0, -4)], 4), '#fff3bd', .75)
    art.inlay(disc((7, 2), (9, -5), (2.5, 4.5)) + disc((2, 9), (8, 5), (-2, 4)), '#fff0b0', .8)
    art.inlay(disc((2, 4), (6.5, 6.5), (-2.6, 2.6)) + disc((-4, -3), 3.6), '#8c4a1e')
    art.stroke('M3 9L0 14M7 10L7 16M-5 -6L-9 -8', '#8c4a1e', 2)


# ---- materials of the frozen lake

def ice(art):
    art.path('M0 -28L26 -15L26 14L0 28L-26 14L-26 -15Z', '#a9dcfa')
    art.inlay('M-26 -15L0 -2L0 28L-26 14Z', ('v', '#d8f3ff', '#8ccbf6'))
    art.inlay('M26 -15L0 -2L0 28L26 14Z', ('v', '#8cc6f5', '#5b9fe6'))
    art.inlay('M0 -28L26 -15L0 -2L-26 -15Z', '#f2fcff')
    art.gleam('M-20 -6L-20 6M-13 -2L-13 0', 4).sparkle((12, 8, 8))


def fish(art, colour, spots=False):
    """A fish that swims to the left."""
    art.path('M28 -13C23 -6 18 -3 14 -1C2 -18 -20 -15 -29 0C-20 15 2 17 14 3C18 5 23 9 28 15C24 6 24 -5 28 -13Z',
             shaded(colour, .35))
    art.path('M-4 -13C0 -22 10 -22 14 -18L6 -8Z', shaded(colour, 0, .2))
    art.inlay('M-26 3C-18 12 -2 14 10 5C2 6 -14 7 -26 3Z', 'snow', .75)
    art.stroke('M-13 -9C-9 -3 -9 3 -13 8', dim(colour, .35), 2.6)
    if spots:
        art.dots([(-1, -6), (6, -4), (2, 0)], 2, dim(colour, .4))
    art.eyes((-20, -2), size=2.9)


def minnows(art):
    for x, y, turn in ((7, -17, 6), (-7, 0, -3), (9, 17, 4)):
        with art.placed(x, y, .66, turn):
            fish(art, 'metal')


def trout(art):
    art.wire('M-26 22C-20 27 -14 27 -9 22C-4 27 3 27 8 22C13 27 20 27 25 22', 'glass', 4.5)
    with art.placed(0, -3, 1.02, 24):
        fish(art, 'blue', spots=True)


def crabs(art):
    for side in (-1, 1):
        art.wire('M%d 4C%d 4 %d -2 %d -9' % (side * 14, side * 22, side * 25, side * 23), 'coral', 5)
        for y, x in ((13, 27), (20, 22)):
            art.wire('M%d %dL%d %d' % (side * 12, y - 4, side * x, y + 2), 'coral', 3.5)
        with art.placed(side * 21, -16, 1, 0, side < 0):
            art.front('M-8 7C-14 -4 -8 -14 1 -14L0 -5L8 -12C13 -4 9 8 0 9Z', shaded('coral'))
    art.front('M-20 8C-20 -8 -10 -12 0 -12C10 -12 20 -8 20 8C16 22 -16 22 -20 8Z', ('v', '#ffb39a', 'red'))
    for x in (-7, 7):
        art.front(disc((x, -12), 5.5), 'snow')
        art.dots([(x, -12)], 2.6)
    art.stroke('M-6 5C-3 10 3 10 6 5', 'ink', 3)
    art.dots([(-13, 4), (13, 4)], 2.6, 'blush')


def pearls(art):
    art.path('M-12 10C-26 2 -32 -8 -28 -15C-24 -20 -20 -19 -18 -18C-18 -26 -10 -29 -6 -25C-4 -31 4 -31 6 -25'
             'C10 -29 18 -26 18 -18C20 -19 24 -20 28 -15C32 -8 26 2 12 10Z', shaded('pink', .2))
    art.inlay('M-10 8C-20 0 -24 -7 -22 -11C-12 -22 12 -22 22 -11C24 -7 20 0 10 8Z', ('v', '#fff0f6', '#ffc9dc'))
    art.stroke('M-4 2L-6 -17M4 2L6 -17M-10 2L-17 -11M10 2L17 -11', '#ff9dc0', 2.6, .6)
    art.front('M-29 8C-20 2 20 2 29 8C28 22 14 27 0 27C-14 27 -28 22 -29 8Z', shaded('pink', .1, .14))
    art.inlay('M-24 9C-14 5 14 5 24 9C14 13 -14 13 -24 9Z', '#ffe3ee')
    art.stroke('M-14 17L-11 22M14 17L11 22M0 18L0 23', dim('pink', .3), 3)
    art.front(disc((0, 0), 10.5), ('d', 'snow', '#f4eaff', '#b9c9f2'))
    art.dots([(-4, -4)], 2.6, 'snow')


# ---- materials of the mine

def lump(art, x, y, r, colour):
    outline = (-.95, .25), (-.6, -.65), (.1, -.95), (.85, -.5), (.98, .4), (.35, .9), (-.55, .85)
    corners = [(x + r * a, y + r * b) for a, b in outline]
    art.front(poly(corners, r * .22), shaded(colour, .2, .2))
    art.inlay(poly([corners[1], corners[2], (x + r * .25, y - r * .2), (x - r * .35, y - r * .1)], r * .1),
              lit(colour, .45), .75)


def coal(art):
    for x, y, r in ((-13, 12, 15), (14, 11, 16), (0, -10, 17)):
        lump(art, x, y, r, '#4d5584')


def copper(art):
    for x, y, r in ((-13, 12, 15), (14, 11, 16), (0, -10, 17)):
        lump(art, x, y, r, '#ee7f4d')
    art.dots([(18, 17)], 4, 'teal').dots([(-18, 17)], 2.6, 'teal').sparkle((5, -15, 8))


def bar(art, x, y, colour):
    """An ingot, seen from its end."""
    art.front('M%d %dL%d %dL%d %dL%d %dZ' % (x - 10, y - 9, x + 10, y - 9, x + 16, y + 9, x - 16, y + 9),
              shaded(colour, .3, .12))
    art.inlay('M%d %dL%d %dL%d %dL%d %dZ' % (x - 7, y - 6, x + 7, y - 6, x + 8, y - 2, x - 8, y - 2), 'snow', .85)


def silver(art):
    for x, y in ((-15, 15), (15, 15), (0, -6)):
        bar(art, x, y, '#c6d3ea')
    art.sparkle((5, -14, 9), (23, 8, 6))


def amethyst(art):
    art.path(poly([(-20, 24), (-29, 4), (-20, -8), (-6, 6), (-2, 24)], 2), ('d', '#d6c6ff', 'violet'))
    art.path(poly([(20, 24), (29, 2), (19, -12), (6, 4), (2, 24)], 2), ('d', '#b79bff', '#6d52d6'))
    art.front(poly([(-10, 25), (-13, -14), (1, -29), (13, -14), (10, 25)], 2), ('h', '#c9b5ff', 'violet'))
    art.inlay('M1 -27L-11 -14L-8 23L-1 23Z', '#e7dcff', .8)
    art.inlay('M13 -14L10 24L5 24L5 -12Z', '#6d52d6', .6).sparkle((-20, 4, 6))


def stars(art):
    """Grey stones with a light in them that is still on."""
    lump(art, 15, 13, 14, '#8f8fd8')
    art.front(poly([(-28, 4), (-18, -20), (2, -27), (20, -14), (20, 8), (4, 24), (-18, 22)], 6),
              shaded('#7f84d6', .25, .2))
    art.glow((-4, -1), 24, 24, '#fff3a0:.9', '#ffe27a:.4', '#ffe27a:0')
    art.inlay(poly(star(18, .55, x=-4), 4), ('v', '#fff6c4', '#ffc531'))
    art.inlay(poly(star(6, .55, x=17, y=14), 1), '#ffe27a').sparkle((-10, -7, 5))


MATERIALS = logs, cones, berries, mushrooms, amber, ice, minnows, trout, crabs, pearls, coal, copper, silver, amethyst, stars


# ---- cards: one ticket, four pictures; the game adds how many minutes one is worth

def ticket(art, colour):
    art.front('M-30 -19C-30 -24 -27 -26 -23 -26L23 -26C27 -26 30 -24 30 -19L30 -8C22 -7 22 7 30 8L30 19'
             'C30 24 27 26 23 26L-23 26C-27 26 -30 24 -30 19L-30 8C-22 7 -22 -7 -30 -8Z', ('v', lit(colour, .35), colour))


def card(art, colour, tile, picture, scale=.52):
    ticket(art, colour)
    art.inlay(rect(-17, -18, 34, 36, 9), tile)
    art.gleam('M-24 -18C-24 -20 -23 -21 -21 -21L-14 -21', 3)
    for y in (-13, 0, 13):
        art.inlay(disc((-23 if y else -20, y), 1.8) + disc((23 if y else 20, y), 1.8), 'snow', .8)
    ink, art.ink = art.ink, 2.6
    with art.placed(0, 0, scale):
        picture(art)
    art.ink = ink


def play(art):
    art.inlay(poly([(-17, -26), (28, 0), (-17, 26)], 8), 'snow')


CARDS = {
    'ad_card': ('#ffb52e', 'violet', play),
    'coin_card': ('green', '#3f9d49', ui.coin),
    'guest_card': ('sky', '#3578cf', icons.people),
    'hunt_card': ('coral', '#c94a52', ui.hunt),
}


def fan(art, *look):
    """Five cards in a hand."""
    for turn in (-38, -19, 0, 19, 38):
        with art.placed(0, 26, .46, turn):
            with art.placed(0, -56):
                card(art, *look)


def stack(art, *look):
    """Twelve cards in two piles."""
    for x, y, count in (10, 8, 7), (-9, 14, 5):
        for _ in range(count - 1):
            with art.placed(x, y, .62):
                ticket(art, look[0])
            y -= 4
        with art.placed(x, y, .62):
            card(art, *look)


# ---- pieces of the ice hunt

def extra_dig(art):
    with art.placed(-4, 2, .98):
        ui.pick(art)
    art.front(disc((16, 16), 13), ('v', '#a5e86a', '#58c24e'))
    art.gleam('M9 16L23 16M16 9L16 23', 5, 1)


def pliers(art):
    for side in (-1, 1):
        art.wire('M0 -6C%d 4 %d 14 %d 26' % (side * 11, side * 14, side * 12), 'red', 8)
    for side in (-1, 1):
        art.front('M0 0C%d 0 %d -8 %d -16C%d -22 %d -27 %d -29L%d -12L0 -8Z' % tuple(
            side * x for x in (9, 14, 13, 12, 8, 3, 2)), ('v', 'snow2', 'steel'))
    art.front(disc((0, -3), 6), ('v', '#ffe58a', 'gold'))


def muddle(art):
    """Two tiles change places."""
    for x, y, paint in ((-11, -9, ('d', '#e9f9ff', '#86cdf6')), (11, 11, ('d', '#ffe9a8', '#ffb52e'))):
        art.front(rect(x - 14, y - 13, 28, 26, 7), paint)
        art.gleam('M%d %dL%d %d' % (x - 7, y - 1, x - 1, y - 7), 4)
    for turn in (0, 180):
        with art.placed(0, 0, 1, turn):
            art.wire('M9 -24C17 -24 23 -19 23 -12', 'violet', 5)
            art.front(poly([(14, -13), (32, -13), (23, -3)], 2), 'violet')


def snow(art):
    art.path('M-29 17C-31 5 -23 -2 -14 0C-12 -16 12 -18 15 -3C25 -6 31 6 29 17C20 25 -20 25 -29 17Z',
             ('v', 'snow', '#c3ddf7'))
    art.dots([(-12, 12), (3, 4), (15, 13)], 3, '#a9cbee')


def bomb1(art):
    """Defused: the fuse is cut, and it has dozed off."""
    art.wire('M8 -15C9 -20 11 -22 15 -24', 'sand', 5)
    art.front(disc((-2, 5), 22), ('v', '#8d97cf', '#5a639f'))
    art.front(rect(1, -21, 13, 9, 3), 'steel')
    art.gleam('M-17 -2C-15 -9 -10 -12 -5 -13', 4.5, .8)
    art.stroke('M-14 5C-12 9 -7 9 -5 5M3 5C5 9 10 9 12 5M-3 15L2 15', 'snow', 3.4)


HUNT = extra_dig, pliers, muddle, snow, bomb1


# ---- the chest of the sculpture book

def hoops(art, top, bottom):
    for x in (-23, 15):
        art.inlay(rect(x, top, 8, bottom - top, 1), ('v', '#ffe58a', 'gold'))


def chest(art, is_open=False):
    if is_open:
        art.front('M-29 -6L-24 -25C-23 -29 -21 -30 -17 -30L17 -30C21 -30 23 -29 24 -25L29 -6Z', ('v', '#8a5439', '#6f4030'))
        art.glow((0, -8), 34, 22, '#fff3a0:1', '#ffe27a:.5', '#ffe27a:0')
        for x, y, r in ((-15, -6, 8), (14, -6, 8), (0, -10, 9)):
            art.front(disc((x, y), r), ('v', '#ffe58a', 'gold'))
    else:
        art.front('M-29 -3L-29 -8C-29 -20 -22 -26 -12 -26L12 -26C22 -26 29 -20 29 -8L29 -3Z', ('v', '#d58a5c', 'bark'))
        hoops(art, -25, -4)
    art.front(rect(-29, -3, 58, 29, 5), ('v', '#c57b50', '#8f5638'))
    hoops(art, -2, 25)
    art.inlay(rect(-29, -3, 58, 5, 1), ('v', '#ffe58a', 'gold'))
    art.front(rect(-7, -6, 14, 16, 4), ('v', '#fff0b0', 'gold'))
    art.inlay(disc((0, 1), 2.6), '#7a4a1a')
    if not is_open: art.gleam('M-16 -19C-14 -21 -12 -21 -8 -21', 4, .7)


def chest_open(art): chest(art, True)


CHEST = chest, chest_open


def drawings():
    for draw in MATERIALS + HUNT + CHEST:
        yield draw.__name__, partial(alone, draw)
    for name, look in CARDS.items():
        yield name, partial(alone, card, *look)
    for draw in fan, stack:
        yield f'ad_card_{draw.__name__}', partial(alone, draw, *CARDS['ad_card'])


if __name__ == '__main__':
    write('items', drawings(), *sys.argv[1:])
