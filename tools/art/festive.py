"""Writes the stages, levels and rewards of the Christmas theme to assets/art/theme, and what stands behind them to
assets/art/ui: python3 festive.py [part of a name]

Every stage dresses up one thing: tree, hall, penguin, gate. A level shows what it adds.
"""
import sys
from functools import partial

import icons
import signs
import ui
from kit import capsule, dim, disc, lit, poly, rect, rrect, star, write
from picture import Picture, alone, shaded

LIGHTS = 'yellow', 'red', 'sky', 'pink'


# ---- decorations

def bauble(art, x, y, r, colour):
    art.front(rect(x - r * .25, y - r - 4, r * .5, 5, 1), 'orange')
    art.front(disc((x, y), r), ('v', lit(colour, .35), colour))
    art.gleam('M%.1f %.1fC%.1f %.1f %.1f %.1f %.1f %.1f' % (
        x - r * .55, y - r * .1, x - r * .5, y - r * .4, x - r * .35, y - r * .5, x - r * .15, y - r * .6), r * .2)


def baubles(art):
    art.stroke('M-15 -33L-12 -12M15 -33L14 0', 'ink', 3.5)
    bauble(art, -12, 3, 15, 'red')
    bauble(art, 14, 13, 13, 'sky')


def canes(art):
    with art.placed(-7, -1, .88, 16):
        icons.candy(art)
    with art.placed(7, -1, .88, -16, mirrored=True):
        icons.candy(art)
    bow(art, 0, 8)


def bow(art, x=0, y=0, colour='green', scale=1):
    with art.placed(x, y, scale):
        art.front('M0 0C-10 -14 -22 -10 -20 2C-18 12 -8 8 0 0C8 8 18 12 20 2C22 -10 10 -14 0 0Z', shaded(colour))
        art.front(disc((0, 0), 5), lit(colour, .2))


def topping(art):
    art.glow((0, 0), 35, 35, '#fff3a0:.8', '#fff3a0:0')
    ui.star_icon(art)


def box(art, x, y, w, h, colour):
    art.front(rect(x - w / 2, y - h, w, h, 3), shaded(colour))
    art.inlay(rect(x - w * .12, y - h, w * .24, h), 'yellow')
    bow(art, x, y - h - 1, 'yellow', w / 50)


def gifts(art):
    art.wire('M-28 -18C-18 -8 -8 -8 0 -16C8 -8 18 -8 28 -18', 'green', 3)
    for x, y, colour in ((-17, -9, 'yellow'), (0, -13, 'red'), (17, -9, 'sky')):
        art.front(disc((x, y), (5, 0), (0, 6.5)), ('v', lit(colour, .5), colour))
    box(art, 12, 28, 28, 20, 'teal')
    box(art, -12, 28, 24, 25, 'coral')


def carpet(art, colour='red', border='green', mark='yellow', back='coral'):
    """Half unrolled; the roll shows its back."""
    art.path('M-30 22L-12 -12L22 -12L30 22Z', shaded(colour))
    art.inlay('M-22 17L-8 -7L18 -7L22 17Z', border).inlay('M-15 12L-5 -2L14 -2L15 12Z', colour)
    art.inlay(poly(star(8, .5, x=3, y=5), 1), mark)
    art.front(capsule((-13, -15), (23, -15), 8), shaded(back))
    art.front(disc((24, -15), (5, 0), (0, 8)), 'cream')
    art.stroke('M26 -15C26 -19 21 -18 22 -14', colour, 2.5)


def potted_fir(art):
    art.path('M-12 14L12 14L8 29L-8 29Z', shaded('red'))
    art.front('M0 -30L12 -12L7 -12L18 3L11 3L24 18C10 23 -10 23 -24 18L-11 3L-18 3L-7 -12L-12 -12Z',
              shaded('green', .2, .14))
    art.inlay('M0 -30L7 -19L1 -15L-7 -19ZM-13 -3L-2 -8L2 0L-8 3Z', 'snow')
    art.dots([(-8, 12), (9, 9)], 3.2, 'red').dots([(2, -5), (0, 14)], 3, 'yellow')


def hanging_stars(art):
    art.stroke('M-17 -33L-17 -10M17 -33L17 -2M0 -33L0 4', 'ink', 3.5)
    for x, y, r, colour in ((-17, -5, 13, 'yellow'), (17, 4, 13, 'coral'), (0, 15, 15, 'sky')):
        art.front(poly(star(r, .52, x=x, y=y), 2), ('v', lit(colour, .4), colour))


def hat(art):
    """Knitted in red, with white wool."""
    art.path('M-23 12C-22 -14 -6 -30 9 -27C22 -24 27 -12 26 2L21 12Z', shaded('red'))
    art.stroke('M11 -15C17 -9 18 -2 18 5', dim('red', .3), 3, .6)
    art.front(disc((22, 3), 7.5), 'snow')
    art.front(rect(-28, 9, 54, 15, 7.5), ('v', 'snow', 'snow3'))


def scarf(art, colour='green', stripes='red'):
    art.path('M6 0L22 -2L25 27L9 29Z', shaded(colour))
    art.stroke('M9 13L23 11M10 20L24 18', 'snow', 3.5)
    art.front('M-28 -12C-14 -2 14 -2 28 -12C32 -4 30 4 26 7C12 15 -12 15 -26 7C-30 4 -32 -4 -28 -12Z', shaded(colour))
    art.stroke('M-14 -3L-15 9M0 0L0 12M14 -3L15 9', stripes, 4.5)


def sweets(art):
    with art.placed(11, -12, .62, 18):
        icons.candy(art)
    art.front(disc((-9, -15), 9), 'snow')
    art.stroke('M-9 -15C-9 -19 -4 -18 -4 -14C-4 -9 -13 -8 -14 -14', 'pink', 3)
    art.front('M-18 -8L18 -8C30 8 28 28 15 28L-15 28C-28 28 -30 8 -18 -8Z', shaded('pink'))
    art.front(rect(-21, -12, 42, 8, 4), 'yellow')
    art.inlay('M0 21C-12 13 -10 4 -5 4C-2 4 0 7 0 8C0 7 2 4 5 4C10 4 12 13 0 21Z', 'snow')


def twig_wreath(art):
    art.wire(disc((0, 1), 20), 'green', 11)
    art.stroke('M-20 -7L-13 -3M-12 -17L-8 -10M8 -17L9 -9M20 -6L13 -5M22 7L14 7M12 19L9 12M-22 7L-14 8M-12 19L-9 12',
               dim('green', .35), 3)
    art.dots([(-18, 1), (-9, -15), (9, -15), (18, 1)], 3.4, 'red').dots([(0, -19), (-14, 12), (14, 12)], 3, 'yellow')
    bow(art, 0, 20, 'red', .8)


def bells(art):
    for x, turn in ((-12, 14), (12, -14)):
        with art.placed(x, 4, .9, turn):
            art.front(disc((0, 21), 6), 'orange')
            art.front('M0 -19C14 -19 13 2 16 12L19 19L-19 19L-16 12C-13 2 -14 -19 0 -19Z', ('v', '#ffe777', '#ffa82a'))
            art.gleam('M-7 -8C-9 -2 -9 4 -10 8', 3.5)
    bow(art, 0, -16, 'red', .95)


def glowing_fir(art):
    art.glow((0, 0), 35, 35, '#fff3a0:.9', '#ffe27a:.4', '#ffe27a:0')
    potted_fir(art)
    art.front(poly(star(9, .5, y=-25), 1.5), 'yellow')
    art.sparkle((-8, 12, 9), (10, 8, 9), (2, -6, 8))


# ---- what is dressed up: 0 is bare, 1 has everything

def tree(art, dressed):
    art.path(rect(-6, 36, 12, 16, 2), 'bark')
    for y, half in ((38, 38), (14, 30), (-9, 21)):
        art.front('M0 %dC%d %d %d %d %d %dC%d %d %d %d %d %dC%d %d %d %d 0 %dZ' % (
            y - 42, half * .3, y - 28, half * .7, y - 10, half, y - 2, half * .4, y + 7, -half * .4, y + 7, -half, y - 2,
            -half * .7, y - 10, -half * .3, y - 28, y - 42), ('h', lit('green', .18), 'green', 'teal'))
        art.inlay('M%d %dC%d %d %d %d %d %dC%d %d %d %d %d %dZ' % (
            -half, y - 2, -half * .75, y - 8, -half * .6, y - 12, -half * .5, y - 17, -half * .3, y - 10, -half * .3, y - 4,
            -half, y - 2), 'snow')
    if dressed:
        for i, p in enumerate(((-16, 30), (4, 35), (22, 31), (-9, 8), (12, 10), (0, -13), (-24, 38), (-2, 20))):
            art.front(disc(p, 4.6), LIGHTS[i % 4])
        art.front(poly(star(14, .52, y=-48), 2), ('v', '#fff3a8', '#ffbe3b'))
        box(art, -30, 54, 20, 16, 'coral')
        box(art, 30, 54, 18, 20, 'sky')


def hall(art, dressed):
    """A room with a fireplace; a stocking waits beside it when it is dressed."""
    art.path(rrect(-52, -46, 104, 96, 16), ('v', '#ffe3b8', '#f4c48f'))
    art.inlay('M-52 24L52 24L52 34C52 44 46 50 36 50L-36 50C-46 50 -52 44 -52 34Z', ('v', '#c98a58', '#a5694a'))
    art.front(rect(-24, -8, 48, 36, 4), shaded('coral'))
    art.inlay('M-14 28L-14 8C-14 -2 14 -2 14 8L14 28Z', '#6a4560')
    art.inlay('M0 8C11 17 8 28 0 28C-8 28 -11 17 0 8Z', 'orange')
    art.inlay('M0 17C5 21 4 28 0 28C-4 28 -5 21 0 17Z', '#fff0a0')
    art.front(rect(-29, -14, 58, 9, 3), shaded('wood'))
    art.front(disc((0, -28), 10), 'glass')
    art.stroke('M0 -38L0 -18M-10 -28L10 -28', 'snow', 2.6)
    if dressed:
        art.front('M-34 33L34 33L44 45L-44 45Z', shaded('red'))
        art.inlay('M-28 36L28 36L33 42L-33 42Z', 'green')
        for x in (-39, 39):
            with art.placed(x, 14, .58):
                potted_fir(art)
        art.wire('M-48 -40C-34 -24 -18 -26 0 -40C18 -26 34 -24 48 -40', 'green', 5)
        for i, x in enumerate((-36, -18, 18, 36)):
            art.front(poly(star(8, .52, x=x, y=-24), 1), LIGHTS[i % 3])
        art.front('M-20 -5L-11 -5L-11 5L-4 9C-3 14 -8 15 -12 13L-20 9Z', 'green')


def penguin(art, dressed):
    for x in (-15, 15):
        art.front(disc((x, 49), (14, 0), (0, 6)), 'orange')
    for side in (-1, 1):
        with art.placed(side * 32, 14, 1, side * -24):
            art.front(disc((0, 4), (9, 0), (0, 21)), shaded('#55609f'))
    art.front('M0 -46C26 -46 29 -22 31 -2C36 30 26 50 0 50C-26 50 -36 30 -31 -2C-29 -22 -26 -46 0 -46Z',
              shaded('#5d69ab'))
    art.inlay('M0 -24C6 -34 24 -32 23 -14C22 -6 25 4 25 16C25 36 16 45 0 45C-16 45 -25 36 -25 16C-25 4 -22 -6 -23 -14'
              'C-24 -32 -6 -34 0 -24Z', ('v', 'snow', 'cream'))
    art.eyes((-11, -17), (11, -17), size=4)
    art.front('M-8 -10C-4 -14 4 -14 8 -10C5 -3 -5 -3 -8 -10Z', shaded('orange'))
    art.dots([(-18, -8), (18, -8)], 3.6, 'blush')
    if dressed:
        with art.placed(1, 8, .98):
            scarf(art)
        with art.placed(2, -51, .8):
            hat(art)
        with art.placed(-32, 32, .6):
            sweets(art)


def gate(art, dressed):
    for x in (-40, 40):
        art.front(rect(x - 8, -22, 16, 72, 3), ('v', 'snow', 'snow2'))
        for y in range(-14, 50, 16):
            art.inlay('M%d %dL%d %dL%d %dL%d %dZ' % (x - 8, y + 5, x + 8, y - 3, x + 8, y + 5, x - 8, y + 13), 'red')
        art.front(rect(x - 12, 43, 24, 10, 3), 'steel')
    art.front('M-54 -14C-30 -40 30 -40 54 -14L54 -30C30 -56 -30 -56 -54 -30Z', shaded('blue'))
    art.front(disc((0, -38), 15), shaded('yellow'))
    art.inlay(disc((0, -38), 11), 'sky').inlay('M-9 -32L-2 -44L3 -38L5 -40L9 -32C5 -27 -5 -27 -9 -32Z', 'snow')
    if dressed:
        art.wire('M-42 -20C-28 2 -14 -18 0 -18C14 -18 28 2 42 -20', 'green', 7)
        for i, (x, y) in enumerate(((-30, -9), (-16, -13), (16, -13), (30, -9))):
            art.front(disc((x, y), 4.5), LIGHTS[i])
        for x in (-20, 20):
            with art.placed(x, 33, .66):
                glowing_fir(art)
        with art.placed(0, -10, .56):
            bells(art)
    art.front('M-54 -30C-40 -46 -30 -49 -20 -52C-14 -46 -20 -40 -28 -41C-36 -36 -46 -26 -54 -30ZM54 -30'
              'C40 -46 30 -49 20 -52C16 -45 24 -42 30 -42C38 -36 46 -26 54 -30Z', 'snow')


STAGES = tree, hall, penguin, gate
LEVELS = ((baubles, canes, topping, gifts), (carpet, potted_fir, hanging_stars), (hat, scarf, sweets),
          (twig_wreath, bells, glowing_fir))


# ---- one sign for each stage, to be read at the size of a coin

def fir_sign(art):
    art.path(rect(-5, 18, 10, 14, 2), 'bark')
    art.front('M0 -27L17 -6L11 -6L26 20C10 26 -10 26 -26 20L-11 -6L-17 -6Z', shaded('green', .25, .1))
    art.dots([(-10, 13), (10, 4)], 4.5, 'red').dots([(10, 17), (-5, -3)], 4.5, 'yellow')
    art.front(poly(star(10, .52, y=-25), 1.5), 'yellow')


def fire_sign(art):
    art.path('M-27 30L-27 -14L27 -14L27 30L14 30L14 12C14 -4 -14 -4 -14 12L-14 30Z', shaded('coral'))
    art.inlay('M-14 30L-14 12C-14 -4 14 -4 14 12L14 30Z', '#6a4560')
    art.inlay('M0 3C14 15 10 30 0 30C-10 30 -14 15 0 3Z', 'orange').inlay('M0 15C6 20 5 30 0 30C-5 30 -6 20 0 15Z', '#fff0a0')
    art.front(rect(-32, -24, 64, 13, 5), shaded('green'))


def penguin_sign(art):
    art.path(disc((0, 6), 26), shaded('#5d69ab'))
    art.inlay('M0 -4C5 -12 20 -9 20 6C20 20 11 28 0 28C-11 28 -20 20 -20 6C-20 -9 -5 -12 0 -4Z', 'snow')
    art.eyes((-9, 6), (9, 6), size=4)
    art.front('M-9 14C-4 9 4 9 9 14C5 23 -5 23 -9 14Z', shaded('orange'))
    art.front('M-24 -9C-22 -34 12 -38 24 -9Z', shaded('red'))
    art.front(rect(-28, -14, 56, 11, 5), 'snow')


def gate_sign(art):
    for x in (-22, 22):
        art.front(rect(x - 6, -8, 12, 39, 3), 'snow')
        art.inlay(rect(x - 6, 2, 12, 8) + rect(x - 6, 18, 12, 8), 'red')
    art.front('M-32 -2C-20 -24 20 -24 32 -2L32 -14C20 -36 -20 -36 -32 -14Z', shaded('red'))
    art.front(disc((0, 21), 5), 'orange')
    art.front('M0 -9C10 -9 9 6 11 13L14 18L-14 18L-11 13C-9 6 -10 -9 0 -9Z', ('v', '#ffe777', '#ffa82a'))
    bow(art, 0, -11, 'green', .62)


SIGNS = fir_sign, fire_sign, penguin_sign, gate_sign


# ---- what waits at the very end

def final_hats(art):
    for x, y, scale, turn in ((9, -8, .8, 12), (-5, 6, .92, -8)):
        with art.placed(x, y, scale, turn):
            hat(art)


def final_gate(art):
    with art.placed(0, 0, .57):
        gate(art, False)
    with art.placed(0, 4, .5):
        twig_wreath(art)


def final_music(art):
    with art.placed(-3, 3, .95):
        signs.music(art)
    bow(art, 14, -18, 'red', .8)


def slope():
    """Behind the levels of the season's window: hills at dusk with firs, and a sky that waits for the lights."""
    art = Picture(ink=3.5, size=(0, 0, 650, 252))
    art.inlay(rrect(0, 0, 650, 252, 28), ('v', '#5d86d6', '#bfe0ff'))
    for x, y, r in ((52, 66, 3), (118, 32, 4), (236, 70, 3), (410, 66, 3), (470, 26, 4), (556, 96, 3), (184, 104, 3),
                    (330, 96, 3)):
        art.inlay(disc((x, y), r), '#fff6c8')
    art.inlay('M0 150C120 104 250 150 340 138C450 122 560 112 650 146L650 200L0 200Z', '#a9cdf3')
    for x, y, size in ((28, 152, 1), (70, 144, .8), (590, 140, .8), (628, 150, 1.05), (300, 148, .6), (346, 146, .7)):
        art.inlay('M%s %sL%s %sL%s %sZ' % (x, y - 52 * size, x + 19 * size, y, x - 19 * size, y), '#6fae9d')
        art.inlay('M%s %sL%s %sL%s %sZ' % (x, y - 52 * size, x + 8 * size, y - 30 * size, x - 8 * size, y - 30 * size), 'snow')
    art.inlay('M0 176C150 150 500 150 650 176L650 224C650 243 641 252 622 252L28 252C9 252 0 243 0 224Z', ('v', 'snow', '#cfe5fa'))
    return art


def season(stages, signs, levels, stage='stage', level='level', scale=1.0, sign=.95):
    """The drawings of a season by the names of its stages and levels: the hero bare and dressed, its sign, what is added."""
    for number, (dress, mark, added) in enumerate(zip(stages, signs, levels), 1):
        yield f'{stage}_{number}', partial(alone, dress, True, half=66, scale=scale)
        yield f'{stage}_{number}_sign', partial(alone, mark, scale=sign)
        yield f'{level}_{number}_0', partial(alone, dress, False, scale=.54)
        for step, draw in enumerate(added, 1):
            yield f'{level}_{number}_{step}', partial(alone, draw, scale=.95)


def drawings():
    yield from season(STAGES, SIGNS, LEVELS, scale=.84, sign=.92)
    for draw in final_hats, final_gate, final_music:
        yield draw.__name__, partial(alone, draw)


if __name__ == '__main__':
    wanted = sys.argv[1:]
    write('theme', drawings(), *wanted)
    write('ui', [('stage_Christmas', slope)], *wanted)
