"""Writes pictures of the resort's areas to assets/art/zones and of the VIP gifts to assets/art/vip:
python3 places.py [part of a name]
"""
import sys
from functools import partial

import icons
import items
import marks
import ui
from emblems import EMBLEMS
from kit import dim, disc, lit, poly, rect, star, write
from picture import Picture, alone, shaded


# ---- areas: one thing to recognise each by, on a hill in the colour of the area

def ticket(art):
    with art.placed(-14, -26, .95, -14):
        art.front('M-26 -14L26 -14L26 -5C20 -4 20 4 26 5L26 14L-26 14L-26 5C-20 4 -20 -4 -26 -5Z',
                  shaded('yellow', .4, .05))
        art.inlay(poly(star(9, .5), 1), 'orange')
    art.front(rect(-40, -8, 26, 38, 5), shaded('blue'))
    art.front(rect(16, -8, 26, 38, 5), shaded('blue'))
    art.inlay(rect(-40, -8, 26, 8, 3) + rect(16, -8, 26, 8, 3), lit('sky', .5))
    art.front('M-14 2L-1 5L-1 23L-14 26Z', shaded('red'))
    art.front('M16 2L3 5L3 23L16 26Z', shaded('red'))


def ski_pair(art, colour):
    for side in (-1, 1):
        with art.placed(0, 0, 1, side * 18):
            art.front('M-6 30L-6 -30C-6 -42 6 -42 6 -30L6 30Z', shaded(colour))
            art.inlay(rect(-6, 0, 12, 10), 'snow').inlay(rect(-6, -18, 12, 4), 'snow')


def primary_Ski(art):
    art.wire('M-32 28L-32 -30', 'metal', 4)
    art.front('M-32 -30L-4 -22L-32 -12Z', shaded('green'))
    with art.placed(10, -4, .92):
        ski_pair(art, 'green')


def senior_Ski(art):
    with art.placed(0, -2, 1.35):
        marks.cabin(art)


def catering(art):
    with art.placed(-14, 2, 1.12):
        for colour, shape in EMBLEMS['burger']:
            art.path(shape, colour)
        art.dots([(-10, -15), (2, -18), (12, -12)], 2, 'cream')
    with art.placed(25, 6, .86):
        for colour, shape in EMBLEMS['drink']:
            art.path(shape, colour)


def video_games(art):
    art.front('M-24 30L-24 -2L-30 -12L-24 -36L24 -36L30 -12L24 -2L24 30Z', shaded('violet'))
    art.inlay(rect(-19, -30, 38, 19, 4), 'ink').inlay(rect(-16, -27, 32, 13, 2), ('v', '#5a63b0', '#8f7bf0'))
    art.inlay('M-11 -16L-6 -22L-2 -18L4 -25L11 -16Z', 'glass')
    art.front('M-28 -4L28 -4L24 8L-24 8Z', shaded('yellow'))
    art.wire('M-10 2L-10 -7', 'steel', 4)
    art.front(disc((-10, -9), 5.5), 'red').dots([(5, 2), (15, 2)], 3.6, 'red')
    art.inlay(rect(-12, 15, 24, 9, 3), dim('violet', .35))


def shopping(art):
    for x, y, scale, colour, motif in ((16, -2, .86, 'sky', 'snow'), (-12, 2, 1, 'pink', 'snow')):
        with art.placed(x, y, scale):
            art.wire('M-9 -14C-9 -34 9 -34 9 -14', 'bark', 3.5)
            art.front('M-22 -16L22 -16L25 28L-25 28Z', shaded(colour))
            art.inlay('M0 18C-16 8 -14 -4 -7 -4C-3 -4 0 -1 0 1C0 -1 3 -4 7 -4C14 -4 16 8 0 18Z', motif)


def sculpture1(art):
    art.front(rect(-30, 16, 60, 14, 4), shaded('steel'))
    art.front('M-30 -14C-28 -34 -6 -38 -4 -20C-3 -8 -14 -4 -10 4C0 -14 22 -18 34 -20C34 2 22 18 2 18'
              'C-16 18 -26 10 -22 -4'
              'C-18 -12 -14 -18 -16 -22C-18 -24 -20 -18 -22 -14C-26 -12 -28 -12 -30 -14Z',
              ('d', '#f6fdff', '#b9e2fb', '#7fb8ee'))
    art.stroke('M8 6C16 4 24 -4 28 -12M6 -2C12 -4 18 -9 21 -13', '#6f9fdd', 3.2, .75)
    art.dots([(-20, -23)], 2.4, '#3f5fa8').sparkle((-2, 8, 8), (26, -27, 8))


def Snowmen(art):
    art.front(disc((-6, 12), 19), ('v', 'snow', 'snow3'))
    art.front(disc((-6, -13), 14), ('v', 'snow', 'snow2'))
    art.front(rect(-17, -27, 22, 5, 2) + rect(-13, -40, 14, 14, 3), shaded('blue'))
    art.eyes((-11, -15), (-2, -15), size=2)
    art.front('M-7 -11L-22 -7L-7 -6Z', 'orange').dots([(-6, 8), (-6, 17)], 2.4)
    art.front(rect(-18, -3, 25, 7, 3), 'red')
    art.front(disc((19, 18), (20, 0), (0, 12)), shaded('coral'))
    art.front(disc((19, 16), (8, 0), (0, 4)), dim('coral', .4))
    art.dots([(6, 16), (13, 25), (27, 24), (33, 15)], 2.4, 'yellow')


ZONES = {ticket: 'red', primary_Ski: 'green', senior_Ski: 'blue', catering: 'orange', video_games: 'yellow',
         shopping: 'pink', sculpture1: 'violet', Snowmen: 'coral'}


def zone(draw, colour):
    art = Picture(56, ink=4)
    art.path(disc((0, 0), 51), ('v', lit(colour, .35), colour))
    art.inlay(disc((0, 0), 43), ('v', '#8fd6ff', '#dff3ff'))
    art.inlay('M-37 22C-30 2 -20 -6 -12 2C-4 -12 10 -14 18 0C24 -4 32 6 37 22Z', 'snow', .7)
    art.inlay('M-42 9C-22 14 20 14 42 9C40 32 22 43 0 43C-22 43 -40 32 -42 9Z', ('v', 'snow', '#c9e0f7'))
    with art.placed(0, 3, .84):
        draw(art)
    return art


# ---- what VIP guests get

def twice(art):
    """An arrow up, for all that grows."""
    with art.placed(25, 16, .62):
        ui.arrow(art, 'green', 0)


def vip_coins(art):
    for x, y in ((12, -8), (-8, 4)):
        with art.placed(x, y, .86):
            ui.coin(art)
    twice(art)


def vip_orders(art):
    with art.placed(-5, 0, 1.1):
        ui.order(art)
    twice(art)


def vip_materials(art):
    with art.placed(-6, 0, 1):
        items.logs(art)
    with art.placed(24, 10, .72):
        icons.speed(art)


def vip_helper(art):
    with art.placed(-3, 3, 1.05):
        marks.mascot(art)
    art.front('M14 30C8 20 14 12 20 16L24 8C28 4 33 8 31 13L36 18C40 28 26 38 14 30Z', shaded('teal', .35, .1))


def gift(art, colour, draw, places):
    """An open box, and what jumps out of it."""
    for x, y, scale, turn in places:
        with art.placed(x, y, scale, turn):
            draw(art)
    art.front(rect(-42, 2, 84, 46, 8), shaded(colour))
    art.inlay(rect(-9, 2, 18, 46), 'yellow')
    art.front(rect(-49, -8, 98, 17, 6), ('v', lit(colour, .45), colour))
    art.inlay(rect(-10, -8, 20, 17), lit('yellow', .3))
    art.front('M0 10C-14 -8 -30 0 -24 12C-18 20 -6 14 0 10C6 14 18 20 24 12C30 0 14 -8 0 10Z', shaded('yellow'))
    art.sparkle((-44, -36, 10), (44, -40, 12), (50, -18, 7))


JUMPING = (-27, -22, .72, -14), (27, -22, .72, 14), (0, -32, .88, 0)
GIFTS = {'vip_gift_coins': ('violet', ui.coin, JUMPING), 'vip_gift_diamonds': ('pink', ui.diamond, JUMPING)}


if __name__ == '__main__':
    wanted = sys.argv[1:]
    write('zones', [(draw.__name__, partial(zone, draw, colour)) for draw, colour in ZONES.items()], *wanted)
    privileges = vip_coins, vip_orders, vip_materials, vip_helper
    write('vip', [(draw.__name__, partial(alone, draw, half=44)) for draw in privileges], *wanted)
    write('vip', [(name, partial(alone, gift, *look, half=60)) for name, look in GIFTS.items()], *wanted)
