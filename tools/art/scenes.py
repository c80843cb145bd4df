"""Writes large pictures to assets/art/scenes: python3 scenes.py [part of a name]

The title, the camp bus in front of the hills, and heaps of coins. They are put together from what stands in the park.
"""
import math
import sys

import guests
import houses
import icons
import landmarks
import scenery
from kit import disc, lerp, poly, rect, rrect, write
from mascot import mascot
from picture import Picture, shaded
from props import fir


def figure(skin):
    return guests.guest(guests.SKINS[skin], True)


def cloud(art, x, y, scale=1, op=.9):
    with art.placed(x, y, scale):
        art.inlay('M-80 12C-96 -8 -70 -26 -52 -18C-44 -46 0 -48 10 -24C30 -40 60 -26 56 -8C84 -10 88 12 70 16'
                  'C40 24 -60 24 -80 12Z', 'snow', op)


def flakes(art, points):
    return art.inlay(''.join(disc((x, y), r) for x, y, r in points), 'snow', .85)


# ---- title

def mitten_mountain(art):
    """The mountain that gave the resort its name: a mitten of snow, its thumb to the right."""
    hand = ('M-420 190C-330 130 -300 20 -262 -90C-228 -190 -196 -282 -112 -318C-44 -346 36 -324 66 -262'
            'C88 -214 96 -168 112 -126'
            'C124 -98 146 -104 160 -130C182 -174 218 -196 252 -178C290 -156 288 -104 300 -56C316 20 352 130 430 190Z')
    art.stroke(hand, '#6f9ae0', 9)
    art.inlay(hand, ('v', 'snow', '#e6f2ff', '#b9d6f5'))
    art.inlay('M66 -262C88 -214 96 -168 112 -126C124 -98 146 -104 160 -130C182 -174 218 -196 252 -178'
              'C290 -156 288 -104 300 -56'
              'C316 20 352 130 430 190L70 190C120 90 30 20 74 -60C98 -110 30 -190 66 -262Z',
              ('v', '#c5dcf8', '#9dc0ee'), .62)
    art.inlay('M160 -130C182 -174 218 -196 252 -178C232 -160 214 -130 200 -96C180 -92 160 -100 160 -130Z', 'snow', .8)
    # pistes down to the village
    art.stroke('M-84 -300C-130 -220 -20 -190 -70 -110C-110 -40 10 -20 -30 70C-50 110 -20 140 10 180', '#a9caf2', 16, .7)
    art.stroke('M-84 -300C-130 -220 -20 -190 -70 -110C-110 -40 10 -20 -30 70C-50 110 -20 140 10 180', 'snow', 9)
    for x, y in ((-118, -226), (-22, -168), (-104, -80), (10, 0)):
        art.stroke('M%d %dL%d %d' % (x, y, x, y - 26), '#6f8fd0', 3.5)
        art.inlay('M%d %dL%d %dL%d %dZ' % (x, y - 28, x + 18, y - 21, x, y - 14), 'red')


def peaks(art, y, colour, tops):
    """A far ridge: (x, height) of its tops."""
    line = 'M-400 %d' % (y + 260)
    for x, height in tops:
        line += 'L%d %dL%d %d' % (x - height * .8, y - height * .1, x, y - height)
    art.inlay(line + 'L400 %dZ' % (y + 260), colour)
    for x, height in tops:
        h = height * .36
        snow = (0, 0), (.75, 1), (.25, .75), (-.2, 1.1), (-.7, .88)
        art.inlay(poly([(x + h * u, y - height + h * v) for u, v in snow]), 'snow', .75)


def valley(art, sky):
    """Mountain and village under a sky, with snow in front."""
    art.inlay(rect(-375, -880, 750, 1200), ('v', *sky))
    art.glow((250, -420), 330, 330, '#fff6cf:.95', '#ffe9a8:.4', '#ffe9a8:0')
    art.inlay(disc((250, -420), 52), '#fff8de')
    for x, y, scale in ((-250, -560, 1.25), (190, -680, 1), (-120, -760, .7), (330, -250, .8), (-330, -300, .9)):
        cloud(art, x, y, scale)
    peaks(art, 60, '#8fb6ec', ((-330, 250), (-190, 190), (350, 270), (240, 180)))
    mitten_mountain(art)

    # the cable car
    art.stroke('M-40 -322L420 70', 'ink', 4)
    for x, y, scale in ((96, -206, .66), (262, -64, .9)):
        with art.placed(x, y + 22 * scale, scale):
            art.wire('M0 -24L0 -12', 'steel', 5)
            art.front(rect(-22, -12, 44, 38, 11), shaded('coral'))
            art.inlay(rect(-16, -6, 14, 15, 4) + rect(2, -6, 14, 15, 4), 'glass')

    # the village
    art.inlay('M-375 150C-250 96 -150 130 -40 150C90 118 230 96 375 160L375 420L-375 420Z', ('v', 'snow', '#cfe3f9'))
    for x, y, height in ((-345, 190, 2), (-300, 150, 1.4), (-90, 170, 1.3), (-56, 186, 1.6), (96, 168, 1.4),
                         (340, 196, 2.1), (300, 170, 1.5)):
        fir(art, (x, y), height)
    art.put(landmarks.lodge(), -222, 262, .66)
    art.put(houses.rest_house(2), 216, 262, .66)
    art.front('M-375 268C-280 232 -200 262 -130 288C-40 318 60 316 140 286C220 258 300 240 375 272L375 880L-375 880Z',
              ('v', 'snow', '#e3effc', '#b9d5f4'))
    art.inlay('M-375 420C-260 388 -170 450 -60 440C60 430 170 380 375 430L375 470C200 430 80 490 -60 486'
              'C-180 482 -260 430 -375 462Z', '#d3e5f9', .8)


def people(art, *places):
    """Guests on the snow: (skin, x, y, scale)."""
    for skin, x, y, scale in places:
        art.shadow((x, y), 36 * scale, 13 * scale)
        art.put(figure(skin), x, y, scale, mirrored=x < 0)


def title():
    """Mitten welcomes the guests. Sky for the name above, snow for the bar below."""
    art = Picture(size=(-375, -880, 750, 1760), ink=4.5)
    valley(art, ('#3f95ee', '#6fc0fb', '#bfe6ff', '#fff0dc'))
    people(art, (60001, -238, 372, 1.5), (60004, 262, 380, 1.5), (60100, 178, 424, 1.25))
    art.put(mascot(), 0, 424, 1.75, mirrored=True)
    for x, y, height in ((-352, 520, 2.6), (356, 540, 2.5)):
        fir(art, (x, y), height)
    return flakes(art, [((i * 197) % 740 - 370, (i * 331) % 1100 - 860, 3 + i % 4 * 1.4) for i in range(46)])


# ---- for windows

def strip(width, height, low, high):
    """The part of a rounded plate between two lines that run to the lower right, like a road. `low` and `high` are the
    heights of these lines in the middle."""
    w, h, r = width / 2, height / 2, 28
    corners = ((w - r, h - r, 0), (r - w, h - r, 90), (r - w, r - h, 180), (w - r, r - h, 270))
    points = [(x + r * math.cos(math.radians(turn + i * 15)), y + r * math.sin(math.radians(turn + i * 15)))
              for x, y, turn in corners for i in range(7)]
    for line, side in ((low, 1), (high, -1)):
        above = [side * (y - x / 2 - line) for x, y in points]
        kept = []
        for i, (p, here, before) in enumerate(zip(points, above, above[-1:] + above)):
            if here * before < 0:
                kept.append(lerp(points[i - 1], p, before / (before - here)))
            if here >= 0:
                kept.append(p)
        points = kept
    return poly(points)


def school_bus():
    """It arrives: children wave, and Mitten waves back."""
    width, height, scale = 578, 320, .69
    art = Picture(size=(-width / 2, -height / 2, width, height), ink=4)
    art.inlay(rrect(-width / 2, -height / 2, width, height, 28), ('v', 'snow', '#dcebfc'))
    art.inlay(strip(width, height, -38, 122), '#8db2e2')
    art.inlay(strip(width, height, -30, 122), ('d', '#a5afd6', '#b4bde0'))
    for y in (8, 88):
        art.inlay(strip(width, height, y, y + 10), '#c3cbe8', .7)
    art.inlay(strip(width, height, 122, 132), 'snow')
    art.inlay(strip(width, height, 132, 140), '#c5dcf6')
    for x, y, size in ((126, -72, .75), (250, -48, .85), (188, -44, 1.05), (232, -6, .9)):
        fir(art, (x, y), size)
    art.put(scenery.school_bus(tuple(enumerate(('red', 'yellow', 'violet', 'sky', 'green'))), 'teal coral green violet red'),
            10, 66, scale)
    art.shadow((-206, 136), 44, 14)
    art.put(mascot(), -206, 138, .56, mirrored=True)
    return art


def coins(columns, foot):
    """A heap for a stage: the icon's coins, large, with fine contours and the mountain on each face."""
    scale = 2.2
    art = Picture(size=(-72 * scale, -50 * scale, 144 * scale, (50 + foot) * scale), ink=4.5)
    with art.placed(0, 0, scale):
        icons.coins(art, columns, minted=True)
    return art


def coins_2():
    return coins(3, 35)


def coins_3():
    return coins(6, 50)


PAGES = (title, school_bus, coins_2, coins_3)

if __name__ == '__main__':
    write('scenes', [(draw.__name__, draw) for draw in PAGES], *sys.argv[1:])
