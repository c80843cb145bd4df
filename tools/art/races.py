"""Writes the stages, levels and rewards of the winter games to assets/art/theme, and their marks to assets/art/ui:
python3 races.py [part of a name]

Every stage has one hero: the panda, the hall, the flame, the hare. A level shows what it adds.
"""
import math
import sys
from functools import partial

import icons
import marks
import signs
import ui
from athletes import hare, lantern, panda
from emblems import emblem
from festive import carpet, scarf, season
from games import BANNERS, COPPER, SPORTS
from kit import capsule, dim, disc, lit, poly, rect, rrect, star, write
from picture import Picture, alone, shaded
from scenery import flame


# ---- what the levels bring

def goggles(art):
    art.path('M-30 -14C-12 -6 12 -6 30 -14L30 4C12 11 -12 11 -30 4Z', shaded('blue'))
    art.front('M-21 -17C-12 -21 12 -21 21 -17C29 -8 26 15 13 15C5 15 3 8 0 8C-3 8 -5 15 -13 15C-26 15 -29 -8 -21 -17Z',
              'snow')
    art.inlay('M-17 -12C-10 -15 10 -15 17 -12C22 -5 19 9 12 9C6 9 4 2 0 2C-4 2 -6 9 -12 9C-19 9 -22 -5 -17 -12Z',
              ('d', 'yellow', 'coral', 'violet'))
    art.gleam('M-13 -6L-9 -10', 4)


def bib(art):
    art.path('M-12 -27L-5 -27C-4 -19 4 -19 5 -27L12 -27L22 -17L17 -8L20 25L-20 25L-17 -8L-22 -17Z', ('v', 'snow', 'snow2'))
    art.inlay('M-18.500 10L18.500 10L19.500 19L-19.500 19Z', 'blue')
    art.inlay(poly(star(11, .5, y=-3), 1), ('v', '#ffe58a', 'gold'))


def skis(art):
    for side, colour in ((1, 'coral'), (-1, 'yellow')):
        foot, tip = (-17 * side, 25), (17 * side, -24)
        art.front(capsule(foot, tip, 6), shaded(colour))
        art.inlay(capsule((11 * side, -15), (8 * side, -10), 6), 'snow')


def medal(art, y=0, ribbon='coral'):
    art.front(f'M-19 {y - 28}L-8 {y - 28}L4 {y + 2}L-6 {y + 4}Z', shaded(ribbon))
    art.front(f'M19 {y - 28}L8 {y - 28}L-4 {y + 2}L6 {y + 4}Z', shaded(ribbon))
    art.front(disc((0, y + 11), 16.5), ('v', '#ffe777', '#ffa82a'))
    art.inlay(poly(star(9.5, .5, y=y + 11), 1), '#fff6d6')


def clipped(art):
    art.path('M-13 13L13 13L9 29L-9 29Z', shaded('blue'))
    for y, r in ((3, 15), (-18, 10.5)):
        art.front(disc((0, y), r), ('d', lit('green', .3), 'green', dim('green', .25)))
    art.inlay('M-9 -22C-8 -32 8 -32 9 -22C5 -19 3 -24 0 -21C-3 -18 -6 -23 -9 -22Z', 'snow')
    with art.placed(0, 2, .5):
        medal(art)


def banners(art):
    art.wire('M-31 -27L31 -27', 'yellow', 4)
    for x, number in ((-15, 0), (15, 3)):
        art.front('M%d -25L%d -25L%d 26L%d 17L%d 26Z' % (x - 12, x + 12, x + 12, x, x - 12), shaded(BANNERS[number]))
        art.inlay(disc((x, -3), 10), 'snow')
        emblem(art, SPORTS[number], (x, -3), scale=.3)


def pot(art, burns=True, stands=True):
    """The soup pot, on its crossed skis when it stands."""
    with art.placed(0, 11, .84):
        for side, colour in ((1, 'coral'), (-1, 'yellow')) if stands else ():
            art.front(capsule((-18 * side, 17), (26 * side, -22), 4.6), shaded(colour))
        if burns:
            fire(art, -15, .38)
        for side in (-1, 1):
            art.wire('M%d -8C%d -11 %d 4 %d 2' % (19 * side, 29 * side, 29 * side, 18 * side), COPPER, 3.5)
        art.front('M-21 -14C-23 8 -12 13 0 13C12 13 23 8 21 -14Z', ('h', lit(COPPER, .3), COPPER, dim(COPPER, .25)))
        art.front(capsule((-20, -14), (20, -14), 4), lit(COPPER, .4))
        art.inlay(disc((0, 1), 8.5), 'cream')
        emblem(art, 'mitten', (0, 1), scale=.25)


def fire(art, y=27, scale=.66):
    with art.placed(0, y, scale):
        outer, inner = flame(0)
        for side in (-1, 1):
            with art.placed(20 * side, 0, .68):
                art.front(outer, shaded('orange'))
        art.front(outer, ('v', 'orange', 'red', 'coral'))
        art.inlay(inner, ('v', 'yellow', '#fff6c8'))


def podium(art):
    art.path(disc((0, 22), (31, 0), (0, 11)), shaded('blue')).inlay(disc((0, 18), (27, 0), (0, 8)), 'snow')
    with art.placed(0, -7, .95):
        pot(art, burns=False)


def flames(art):
    art.glow((0, 0), 35, 35, '#fff3a0:.9', '#ffe27a:.4', '#ffe27a:0')
    fire(art)
    art.sparkle((-22, -14, 7), (21, -19, 8))


def gate(art):
    for x in (-23, 23):
        art.front(rect(x - 5, -8, 10, 36, 2), ('v', 'snow', 'snow2'))
        for y in (-2, 9, 20):
            art.inlay('M%d %dL%d %dL%d %dL%d %dZ' % (x - 5, y + 4, x + 5, y - 1, x + 5, y + 4, x - 5, y + 9), 'sky')
    art.front('M-32 -4C-16 -20 16 -20 32 -4L32 -14C16 -31 -16 -31 -32 -14Z', shaded('blue'))
    for i, x in enumerate((-22, -12, 12, 22)):
        art.front('M%d %dL%d %dL%d %dZ' % (x - 4, -9, x + 4, -9, x, 1), ('yellow', 'coral')[i % 2])
    art.front(disc((0, -14), 13), ('v', '#ffe58a', 'gold'))
    art.inlay(disc((0, -14), 10), 'snow')
    emblem(art, 'mitten', (0, -14), scale=.3)


def cape(art):
    art.path('M0 -26C16 -26 24 -4 30 20C12 28 -12 28 -30 20C-24 -4 -16 -26 0 -26Z',
             ('h', lit('violet', .25), 'violet', dim('violet', .2)))
    art.front('M-30 16C-12 24 12 24 30 16L31 23C12 31 -12 31 -31 23Z', 'snow')
    art.front(capsule((-9, -23), (9, -23), 6), 'snow')
    art.inlay(poly(star(9, .5, y=3), 1), ('v', '#ffe58a', 'gold'))


def lanterns(art):
    art.wire('M-30 -26C-12 -31 12 -31 30 -26', 'wood', 4.5)
    for x, y, scale in ((-12, -22, 1.05), (16, -23, .85)):
        lantern(art, x, y, scale)


# ---- the stages

def hall(art, dressed):
    """Ice and timber; a runner, banners and trees when it is dressed."""
    art.path(rrect(-52, -46, 104, 96, 16), ('v', '#d9f2ff', '#a5d6f5'))
    art.inlay('M-52 22L52 22L52 34C52 44 46 50 36 50L-36 50C-46 50 -52 44 -52 34Z', ('v', '#f3dfc3', '#dfbd92'))
    art.front(rrect(-19, -27, 38, 40, 12), 'snow')
    art.inlay(rrect(-14, -22, 28, 30, 8), ('d', '#fff1b8', 'yellow') if dressed else ('d', 'glass', 'sky'))
    art.stroke('M0 -22L0 8M-14 -7L14 -7', 'snow', 4)
    if dressed:
        art.front('M-12 23L12 23L24 50L-24 50Z', shaded('blue'))
        art.inlay(poly(star(7, .5, y=37), 1), 'yellow')
        for x, number in ((-36, 0), (36, 2)):
            art.front('M%d -36L%d -36L%d 4L%d -4L%d 4Z' % (x - 11, x + 11, x + 11, x, x - 11), shaded(BANNERS[number]))
            art.inlay(disc((x, -20), 8.5), 'snow')
            emblem(art, SPORTS[number], (x, -20), scale=.25)
            with art.placed(x, 28, .72):
                clipped(art)


def flame_stage(art, dressed):
    """Before its stage is built the pot lies forgotten in the snow."""
    art.path(disc((0, 44), (50, 0), (0, 14)), shaded('blue') if dressed else ('v', 'snow', 'snow3'))
    art.inlay(disc((0, 39), (46, 0), (0, 11)), 'snow')
    if dressed:
        art.glow((0, -24), 58, 46, '#ffe9a0:.9', '#ffd76a:.4', '#ffcf4a:0')
    with art.placed(0, 8, 1.7):
        pot(art, dressed, dressed)
    if not dressed:
        art.front('M-32 8C-30 -10 30 -10 32 8C22 16 14 8 6 13C-2 18 -10 9 -16 14C-23 18 -29 14 -32 8Z', 'snow')
        art.front('M-50 46C-40 30 -22 34 -14 42C-4 34 10 36 16 43C26 34 42 34 50 46C34 60 -34 60 -50 46Z',
                  ('v', 'snow', 'snow3'))


def figure(draw, art, dressed):
    x, scale = (-4, 1.02) if draw is panda else (-3, .84)
    scale *= math.hypot(*art.place[:2])                         # its contour is as wide as all others
    art.put(draw(4 if dressed else 1, ink=art.ink / scale), x, 56, scale)


STAGES = partial(figure, panda), hall, flame_stage, partial(figure, hare)
SIGNS = skis, banners, pot, lanterns                            # to be read at the size of a coin
LEVELS = ((goggles, bib, skis), (partial(carpet, colour='blue', border='yellow', mark='snow', back='sky'), clipped, banners),
          (gate, podium, flames), (partial(scarf, colour='teal', stripes='snow'), cape, lanterns))


# ---- what waits at the very end

def caps(art):
    """Blue, with goggles: everybody wears one."""
    art.path('M-25 12C-29 -15 -15 -23 0 -23C15 -23 29 -15 25 12Z', ('h', lit('blue', .22), 'blue', dim('blue', .2)))
    art.inlay('M-8 -22C-12 -11 -11 0 -10 12L10 12C11 0 12 -11 8 -22Z', 'snow')
    art.front(disc((0, -25), 6.5), ('v', '#ffe58a', 'gold'))
    art.front(rect(-29, 11, 58, 15, 7.5), ('v', 'snow', 'snow3'))
    with art.placed(0, 0, .78):
        goggles(art)


def window(art):
    """Windows and bars in the colours of the games."""
    art.path(rrect(-28, -20, 56, 49, 10), shaded('#58c4d8'))
    art.inlay(rrect(-21, -12, 42, 34, 5), '#fff6e4')
    for i in range(5):
        x = -20 + i * 8
        art.front(f'M{x} -10L{x + 8} -10L{x + 4} 0Z', ('coral', 'snow', 'yellow')[i % 3])
    art.front('M-25 -27C-10 -31 10 -31 25 -27L25 -12C10 -16 -10 -16 -25 -12Z', shaded('blue'))
    art.inlay(poly(star(10, .5, y=11), 1), ('v', '#ffe58a', 'gold'))


def music(art):
    with art.placed(-3, 3, .95):
        signs.music(art)
    with art.placed(16, -14, .55):
        medal(art)


# ---- marks of the interface

def games(art):
    """On the button that opens the season."""
    pot(art)


def rosette(draw, art):
    """A task of the games: its usual picture on a ribbon."""
    for side in (-1, 1):
        art.path('M%d 8L%d 33L%d 28L%d 33L%d 10Z' % (4 * side, 8 * side, 15 * side, 23 * side, 20 * side), shaded('coral'))
    art.front(poly(star(29, .88, 12, y=-4), 3), shaded('sky'))
    art.inlay(disc((0, -4), 21.5), 'snow')
    with art.placed(0, -4, .62):
        draw(art)


TASKS = dict(airplane=icons.deer, mishap=marks.sos, order=ui.order, hunt=ui.hunt, advert=ui.ad, hunt_win=marks.cup)


def bunting():
    """Pennants along the upper edge of the screen and of windows."""
    art = Picture(size=(0, -10, 750, 74))
    arcs = [(i * 150, (i + 1) * 150) for i in range(5)]
    art.wire('M0 2' + ''.join('C%d 14 %d 14 %d 2' % (a + 40, b - 40, b) for a, b in arcs), 'snow', 4)
    for a, b in arcs:
        for k, colour in enumerate(('coral', 'snow', 'yellow', 'sky')):
            t = (k + .5) / 4
            x, y = a + 12 + 126 * t, 4 + 34 * t * (1 - t)
            art.front('M%.1f %.1fL%.1f %.1fL%.1f %.1fZ' % (x - 12, y, x + 12, y, x, y + 22), shaded(colour))
    for a, b in arcs[1:]:
        art.front(disc((a, 3), 7), ('v', '#ffe58a', 'gold'))
    return art


def falling_ski(colour):
    """One of the skis that fall in front of the park, tip first, while its season changes. Its middle stretches."""
    art = Picture(ink=4, size=(0, 0, 120, 400), slice='0 130 0 130')
    art.path('M4 34C4 12 16 4 34 4L86 4C104 4 116 12 116 34L116 318C116 362 90 396 60 396C30 396 4 362 4 318Z',
             ('h', lit(colour, .15), colour, dim(colour, .1)))
    art.inlay('M44 4L76 4L76 306C76 324 44 324 44 306Z', 'snow' if colour == 'blue' else 'sky', .6)
    art.inlay(poly(star(20, .5, x=60, y=354), 2), 'yellow')
    return art


def piste():
    """Behind the levels of the season's window: a run between flags, which sags like the row of levels."""
    art = Picture(ink=3.5, size=(0, 0, 650, 252))
    art.inlay(rrect(0, 0, 650, 252, 28), ('v', '#6fc3f7', '#c9ebff'))
    for x, y, half in ((110, 44, 160), (548, 36, 170), (330, 64, 160)):
        low = 190
        art.inlay(f'M{max(0, x - half)} {low}L{x} {y}L{min(650, x + half)} {low}Z', '#a9d3f5')
        art.inlay(f'M{x - half * .3:.0f} {y + (low - y) * .3:.0f}L{x} {y}L{x + half * .3:.0f} {y + (low - y) * .3:.0f}'
                  f'L{x + half * .1:.0f} {y + (low - y) * .2:.0f}L{x - half * .06:.0f} {y + (low - y) * .36:.0f}Z', 'snow')
    art.inlay('M0 74C180 146 470 146 650 74L650 224C650 243 641 252 622 252L28 252C9 252 0 243 0 224Z',
              ('v', 'snow', '#cfe5fa'))
    art.stroke('M64 118C200 201 450 201 586 118', '#b5d0f0', 46).stroke('M64 118C200 201 450 201 586 118', '#dcebfb', 38)
    for shift in (-7, 7):
        art.stroke(f'M66 {118 + shift}C200 {201 + shift} 450 {201 + shift} 584 {118 + shift}', '#9fc0ea', 3.5)
    for x, y, colour in ((146, 128, 'coral'), (250, 152, 'blue'), (400, 152, 'coral'), (504, 128, 'blue')):
        art.front(capsule((x, y), (x, y - 36), 2.4), 'snow')
        art.front(f'M{x + 2} {y - 37}L{x + 25} {y - 29}L{x + 2} {y - 20}Z', shaded(colour))
    return art


def drawings():
    yield from season(STAGES, SIGNS, LEVELS, 'games_stage', 'games')
    for draw in caps, window, music:
        yield f'games_{draw.__name__}', partial(alone, draw)
    for name, draw in TASKS.items():
        yield f'games_task_{name}', partial(alone, partial(rosette, draw), scale=.95)


if __name__ == '__main__':
    wanted = sys.argv[1:]
    write('theme', drawings(), *wanted)
    write('ui', [('icon_medal', partial(alone, medal)), ('icon_games', partial(alone, games)),
                    ('garland_WinterOlympics', bunting), ('stage_WinterOlympics', piste)], *wanted)
    skis_by_colour = dict(blue='blue', white='#eef7ff')
    write('effects', [(f'ski_{name}', partial(falling_ski, colour)) for name, colour in skis_by_colour.items()], *wanted)
