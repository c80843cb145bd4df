"""Writes large pictures to assets/art/scenes: python3 scenes.py [part of a name]

The title, the adverts of the resort's own shops, and the pages that explain the rules. They are put together from what
stands in the park.
"""
import math
import sys

import festive
import guests
import houses
import icons
import items
import landmarks
import scenery
import sculptures
import signs
import ui
from kit import dim, disc, lerp, n, poly, rect, rrect, write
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


# ---- pages of a window

def page(width=578, height=380, sky=('#7cc8fa', '#c3e8ff'), ground=110):
    """Sky and snow with round corners, like the stage of a window."""
    w, h = width / 2, height / 2
    art = Picture(size=(-w, -h, width, height), ink=4)
    art.inlay(rrect(-w, -h, width, height, 28), ('v', *sky))
    top = h - ground
    art.inlay('M%s %sC%s %s %s %s %s %sL%s %sC%s %s %s %s %s %sL%s %sC%s %s %s %s %s %sZ' % tuple(map(n, (
        -w, top + 14, -w * .5, top - 16, w * .5, top - 16, w, top + 14, w, h - 28, w, h - 12, w - 12, h, w - 28, h,
        -w + 28, h, -w + 12, h, -w, h - 12, -w, h - 28))), ('v', 'snow', '#d4e8fb'))
    return art


def rays(art, x, y, radius):
    """A sunburst behind what it is all about."""
    art.glow((x, y), radius, radius, 'snow:.95', 'snow:.45', 'snow:0')


def arrow(art, x, y, scale=1, turn=0):
    with art.placed(x, y, scale, turn):
        art.front('M-26 -9L4 -9L4 -22L28 0L4 22L4 9L-26 9Z', ('v', '#ffe58a', '#ffb52e'))


def note(art, x, y, draw, scale=1.1):
    """Something on a white plate."""
    art.front(rrect(x - 42, y - 42, 84, 84, 20), ('v', 'snow', 'cream'))
    with art.placed(x, y, scale):
        draw(art)


def strip(width, height, low, high):
    """What lies on a round plate between two lines that run to the lower right, as roads do. They are told by their height
    in the middle."""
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


# ---- adverts of the resort's own shops

def mitten(art, colour, heart=True):
    art.front('M-34 30C-40 -10 -44 -66 0 -68C26 -68 32 -42 34 -20C42 -34 62 -30 60 -10C58 8 44 22 32 30Z',
              shaded(colour))
    art.gleam('M-24 -20C-24 -36 -20 -48 -8 -54', 6, .5)
    if heart:
        art.inlay('M0 8C-24 -8 -22 -28 -10 -28C-4 -28 0 -24 0 -20C0 -24 4 -28 10 -28C22 -28 24 -8 0 8Z', 'snow')
    art.front(rect(-42, 26, 84, 30, 13), ('v', 'snow', 'snow3'))
    art.stroke('M-26 33L-26 49M-13 33L-13 49M0 33L0 49M13 33L13 49M26 33L26 49', 'snow4', 4, .5)


def advert_1():
    art = page(578, 560, ('#7c5fe6', '#ffb1c6'), 150)
    rays(art, 0, -60, 250)
    art.wire('M-120 70C-60 160 60 160 120 70', 'red', 7)
    for x, turn, mirrored in ((-104, -10, False), (104, 10, True)):
        with art.placed(x, -26, 1.7, turn, mirrored):
            mitten(art, 'red')
    art.shadow((0, 232), 80, 20)
    art.put(mascot(), 0, 232, .9)
    return art.sparkle((-226, -190, 22), (216, -206, 26), (242, 20, 16), (-240, 30, 14))


def advert_2():
    art = page(578, 560, ('#f58a4b', '#ffe3a8'), 150)
    rays(art, 0, -50, 250)
    art.shadow((6, 196), 190, 34)
    with art.placed(10, 12, 6.4):
        signs.cocoa(art)
    for skin, x in ((60005, -214), (60101, 226)):
        art.shadow((x, 236), 44, 14)
        art.put(figure(skin), x, 236, 1.25, mirrored=x < 0)
    return art.sparkle((-214, -196, 22), (204, -170, 24))


def advert_3():
    art = page(578, 560, ('#3f95ee', '#c9ecff'), 170)
    art.front(rect(-196, -250, 230, 420, 8), shaded('cream', .2, .04))
    art.front(rect(-158, -214, 154, 384, 10), shaded('red'))
    art.inlay(rect(-138, -190, 114, 120, 10), 'glass')
    art.inlay(rect(-86, -190, 10, 120) + rect(-138, -136, 114, 10), dim('red', .1))
    art.front(disc((-24, 56), 11), shaded('yellow'))
    art.front('M-190 166L30 166L56 206L-216 206Z', shaded('green'))
    with art.placed(-80, -16, 1.9):
        festive.twig_wreath(art)
    art.shadow((130, 214), 120, 26)
    art.front(rect(52, 70, 156, 138, 12), shaded('wood'))
    art.inlay(rect(116, 70, 28, 138), 'yellow')
    with art.placed(130, 62, 3.1):
        items.snow(art)
    art.put(sculptures.snowman(), 130, 30, .62)
    return flakes(art, [((i * 197) % 540 - 270, (i * 131) % 330 - 262, 3 + i % 4 * 1.6) for i in range(26)])


# ---- how things work

def help_theme_1():
    """Tasks bring candy canes, and those bring Christmas."""
    art = page()
    for y, draw in ((-104, icons.deer), (-8, ui.order), (88, ui.hunt)):
        note(art, -220, y, draw)
    arrow(art, -146, 0, .8)
    for x, turn in ((-82, -12), (-44, 10)):
        with art.placed(x, 4, 1.5, turn):
            icons.candy(art)
    arrow(art, 28, 0, .8)
    rays(art, 168, 0, 150)
    art.shadow((168, 146), 110, 22)
    with art.placed(168, 14, 2.3):
        festive.tree(art, True)
    return art


def help_theme_2():
    """Four stages, one after the other."""
    art = page()
    for i, draw in enumerate(festive.STAGES):
        x, y = (-142, 142)[i % 2], (-88, 92)[i // 2]
        rays(art, x, y, 110)
        art.shadow((x, y + 76), 84, 14)
        with art.placed(x, y, 1.26):
            draw(art, True)
    arrow(art, 0, -84)
    arrow(art, 0, 8, 1, 148)
    arrow(art, 0, 100)
    return art


def help_guest_1():
    """Orders make friends, and friends pay more."""
    art = page()
    note(art, -214, -50, items.logs)
    note(art, -214, 50, ui.order)
    rays(art, 0, -20, 170)
    arrow(art, -134, 0)
    art.shadow((0, 136), 76, 20)
    art.put(figure(60004), 0, 136, 2.1)
    with art.placed(76, -116, 1.5, 12):
        ui.praise(art)
    arrow(art, 116, 0, .85)
    with art.placed(206, 40, 1.15):
        icons.coins(art, 6)
    with art.placed(206, -50, 1.2):
        ui.arrow(art, 'green', 0)
    return art


def help_sculpture_1():
    """The same one twice makes it grow."""
    art = page()
    for x in (-222, -96):
        art.put(sculptures.bunny(), x, 96, .95)
    art.front(disc((-158, 34), 21), ('v', '#a5e86a', '#58c24e'))
    art.gleam('M-169 34L-147 34M-158 23L-158 45', 7, 1)
    arrow(art, -8, 34, 1.2)
    rays(art, 152, -10, 190)
    art.put(sculptures.bunny(), 152, 130, 1.95)
    return art.sparkle((52, -96, 18), (250, -110, 22), (258, 40, 14))


def help_sculpture_2():
    """The more kinds, the bigger the chest."""
    art = page()
    for draw, x, y in ((sculptures.owl, -222, 10), (sculptures.teapot, -116, 10), (sculptures.duck, -222, 142),
                       (sculptures.swan, -110, 142)):
        art.put(draw(), x, y, .82)
    arrow(art, -8, 14, 1.2)
    rays(art, 156, 0, 180)
    art.shadow((156, 116), 130, 26)
    for x, y, draw in ((104, -72, ui.coin), (208, -72, ui.diamond), (156, -98, ui.coin)):
        with art.placed(x, y, 1.25):
            draw(art)
    with art.placed(156, 28, 3.4):
        icons.store(art)
    return art


# ---- how to dig, in three steps

TILES = {'up': ('#fff6e4', '#f8e2b8', '#d9b783'), 'ice': ('#d3f3ff', '#86cdf6', '#4a95dc'),
         'red': ('#ffb3a3', '#f4695c', '#bd3946'),
         'coin': ('#fff0a8', '#ffd25a', '#e39a2c')}


def tiles(*row):
    """Three tiles of the board: (kind, picture or none)."""
    art = Picture(size=(-165, -60, 330, 120), ink=3.5)
    for i, (kind, draw) in enumerate(row):
        x, (light, tone, edge) = (i - 1) * 104, TILES[kind]
        art.front(rrect(x - 45, -45, 90, 90, 20), edge)
        art.inlay(rrect(x - 45, -45, 90, 82, 20), ('v', light, tone))
        if kind == 'ice':
            art.inlay('M%d -14L%d -32L%d -32L%d -2Z' % (x - 32, x - 14, x - 4, x - 32), 'snow', .75)
        if draw:
            with art.placed(x, -4, 1.05):
                draw(art)
    return art


def help_hunt_1():
    return tiles(('coin', ui.coin), ('red', icons.bomb), ('up', items.amethyst))


def help_hunt_2():
    art = tiles(('ice', None), ('ice', None), ('ice', None))
    for x in (-52, 52):
        for turn in (0, 180):
            with art.placed(x, 0, 1, turn):
                art.wire('M-30 -12C-18 -34 14 -36 26 -18', 'yellow', 6)
                art.front(poly([(14, -16), (38, -18), (30, 2)], 2), 'yellow')
    return art


def help_hunt_3():
    art = tiles(('up', items.amethyst), ('ice', None), ('ice', None))
    with art.placed(8, 4, 1.25):
        ui.pick(art)
    return art.sparkle((-140, -36, 13), (-70, -30, 10))


PAGES = (title, school_bus, coins_2, coins_3, advert_1, advert_2, advert_3, help_theme_1, help_theme_2, help_guest_1,
         help_sculpture_1, help_sculpture_2,
         help_hunt_1, help_hunt_2, help_hunt_3)

if __name__ == '__main__':
    write('scenes', [(draw.__name__, draw) for draw in PAGES], *sys.argv[1:])
