"""Writes the signs of the shops that bid for the stall to assets/art/signs: python3 signs.py [part of a name]"""
import sys
from functools import partial

from kit import capsule, dim, disc, lit, poly, rect, rrect, write
from picture import Picture, shaded


def hats(art):
    art.front(disc((0, -22), 8), 'snow')
    art.front('M-24 12C-26 -24 26 -24 24 12Z', shaded('red'))
    for x in (-11, 0, 11):
        art.stroke('M%d -12L%d 8' % (x * .75, x), dim('red', .25), 3, .6)
    art.front(rect(-28, 8, 56, 15, 7), ('v', 'snow', 'snow3'))


def chestnuts(art):
    for x, y in ((-12, -8), (12, -8), (0, -17)):
        with art.placed(x, y):
            art.front('M0 -13C18 -8 14 12 0 12C-14 12 -18 -8 0 -13Z', shaded('#b0603a', .3, .2))
            art.dots([(-4, -3)], 2.6, 'snow')
    art.front('M-24 -3L24 -3L4 28C2 30 -2 30 -4 28Z', ('h', 'snow', 'cream', 'sand'))
    art.stroke('M-13 -1L-3 22M0 -1L0 24M13 -1L3 22', 'red', 4)


def postcards(art):
    with art.placed(4, -4, 1, 12):
        art.front(rect(-24, -17, 48, 34, 4), 'sand')
    with art.placed(-2, 4, 1, -6):
        art.front(rect(-26, -18, 52, 36, 4), 'snow')
        art.inlay(rect(-22, -14, 44, 28, 2), ('v', 'sky', '#c9ecff'))
        art.inlay('M-22 14L-8 -7L2 6L9 -2L22 14Z', 'blue').inlay('M-8 -7L-13 0L-8 -2L-4 1Z', 'snow')
        art.dots([(13, -7)], 4, 'yellow')


def mending(art):
    art.wire('M-20 24C-4 30 6 20 -2 12', 'red', 3.5)
    art.front(disc((-3, 1), 22), ('v', '#9fe6dc', 'teal'))
    art.stroke(disc((-3, 1), 15), dim('teal', .25), 3, .6)
    art.dots([(-9, -5), (3, -5), (-9, 7), (3, 7)], 3.4)
    art.wire('M24 -24L-3 1', 'metal', 3.5)
    art.stroke('M-9 -5L3 7', 'red', 4)


def bakery(art):
    knot = 'M-12 20L10 -4C20 -18 34 -2 22 12C12 24 -12 24 -22 12C-34 -2 -20 -18 -10 -4L12 20'
    art.wire(knot, '#e39a4c', 9)
    art.stroke('M-24 -2C-22 -8 -17 -9 -13 -5M13 -5C17 -9 22 -8 24 -2', '#ffd394', 3)
    art.dots([(-20, 11), (-10, 17), (10, 17), (20, 11)], 2, 'snow')


def toys(art):
    for x in (-17, 17):
        art.front(disc((x, -15), 9), shaded('wood'))
        art.dots([(x, -15)], 4, 'sand')
    art.front(disc((0, 2), (25, 0), (0, 23)), shaded('wood'))
    art.inlay(disc((0, 11), (12, 0), (0, 9)), 'cream')
    art.inlay(disc((0, 7), (5, 0), (0, 3.6)), 'ink').eyes((-10, -2), (10, -2), size=3)
    art.stroke('M0 9L0 13M-4 15C-2 17 2 17 4 15', 'ink', 2.6)


def lanterns(art):
    art.wire('M-8 -20C-8 -30 8 -30 8 -20', 'steel', 4)
    art.front('M-18 -12L-9 -22L9 -22L18 -12Z', shaded('blue'))
    art.front(rect(-15, -12, 30, 32, 3), ('v', '#fff6c4', '#ffc94a'))
    art.inlay('M0 -4C9 5 6 14 0 14C-6 14 -9 5 0 -4Z', 'orange').inlay('M0 4C4 8 3 13 0 13C-3 13 -4 8 0 4Z', '#fff6c4')
    art.stroke('M-15 -12L-15 20M15 -12L15 20', 'blue', 4)
    art.front(rect(-19, 19, 38, 8, 3), 'blue')


def cheese(art):
    art.path('M-28 2C-14 -16 6 -24 24 -22L28 2L28 22L-28 22Z', 'yellow')
    art.inlay('M-28 2L28 2L28 22L-28 22Z', ('v', '#ffd65c', '#ffb03a'))
    art.inlay('M-28 2C-14 -16 6 -24 24 -22L28 2Z', '#ffedaa')
    art.inlay(disc((-12, 13), 5) + disc((4, 9), 3.4) + disc((18, 14), 5.5) + disc((10, -9), (6, 0), (0, 4)), '#e58d25')


def candles(art):
    for x, y, colour in ((-17, 2, 'pink'), (17, -1, 'teal'), (0, -8, 'coral')):
        with art.placed(x, y):
            art.front('M0 -18C8 -9 6 -1 0 -1C-6 -1 -8 -9 0 -18Z', ('v', 'yellow', 'orange'))
        art.front(rect(x - 8, y + 1, 16, 23 - y, 4), shaded(colour))
        art.gleam('M%d %dL%d %d' % (x - 3, y + 7, x - 3, y + 13), 3, .6)
    art.front(rect(-28, 20, 56, 8, 4), 'steel')


def clocks(art):
    art.wire('M-7 20L-7 29M7 20L7 26', 'bark', 3.5)
    art.front(rect(-19, -10, 38, 32, 3), shaded('wood'))
    art.front(poly([(-28, -6), (0, -29), (28, -6), (22, 0), (0, -17), (-22, 0)], 3), shaded('green'))
    art.front(disc((0, 6), 12), 'cream')
    art.stroke('M0 -1L0 6L5 9', 'ink', 3.2)


def books(art):
    for y, x, wide, colour in ((19, 0, 54, 'blue'), (5, -4, 44, 'coral'), (-9, 3, 46, 'green')):
        art.front(rect(x - wide / 2, y - 7, wide, 14, 4), shaded(colour))
        art.inlay(rect(x - wide / 2 + 9, y - 3.500, wide - 9, 7, 1), 'cream')
    art.front('M-10 -16C-4 -22 0 -20 0 -18C0 -20 4 -22 10 -16L10 -26C4 -30 0 -28 0 -26C0 -28 -4 -30 -10 -26Z', 'snow')


def photos(art):
    art.front(rect(-12, -23, 24, 14, 4), 'steel')
    art.front(rect(-28, -15, 56, 39, 8), shaded('violet'))
    art.inlay(rect(-28, -4, 56, 7), lit('violet', .45))
    art.front(disc((0, 5), 15), 'snow')
    art.inlay(disc((0, 5), 10), ('v', 'blue', 'ink')).dots([(-3, 1)], 3, 'snow').dots([(20, -9)], 3, 'yellow')


def honey(art):
    art.wire('M4 -14L20 -30', 'wood', 4.5)
    art.front('M-20 -6C-26 0 -26 22 -18 26L18 26C26 22 26 0 20 -6Z', ('v', '#ffdc6b', '#ff9d2b'))
    art.front(rect(-20, -14, 40, 10, 4), 'cream')
    art.inlay('M-14 -6L8 -6L8 4C8 9 2 9 2 4C2 0 -3 0 -3 4L-3 9C-3 15 -10 15 -10 9L-10 0Z', '#ffb52e')
    art.front(poly([(11, 6), (18, 10), (18, 18), (11, 22), (4, 18), (4, 10)], 1), 'snow')
    art.dots([(11, 14)], 3, 'orange')


def soap(art):
    for x, y, r in ((-16, -16, 8), (2, -21, 6), (17, -14, 10)):
        art.front(disc((x, y), r), ('d', 'snow', '#bfe9ff'))
        art.stroke('M%.1f %.1fL%.1f %.1f' % (x - r * .5, y - r * .1, x - r * .1, y - r * .5), 'sky', 2.5)
    art.front(rect(-27, -4, 54, 30, 12), shaded('pink'))
    art.stroke(rect(-18, 3, 36, 16, 7), 'snow', 3.5, .75)


def music(art):
    art.path(capsule((-12, 16), (-12, -16), 3) + capsule((17, 10), (17, -22), 3), 'violet')
    art.path('M-15 -17L20 -26L20 -13L-15 -4Z', 'violet')
    for x, y in ((-19, 17), (10, 11)):
        art.path(disc((x, y), (10, -3), (2.5, 8)), ('v', '#b79bff', 'violet'))
    art.gleam('M-11 -12L16 -19', 3, .6)


def cocoa(art):
    for x in (-12, 2):
        art.wire('M%d -18C%d -24 %d -24 %d -30' % (x, x - 5, x + 5, x), 'snow', 3.5)
    art.wire('M16 0C30 -2 30 17 13 16', 'coral', 6)
    art.front('M-23 -10L17 -10C17 16 13 27 -3 27C-19 27 -23 16 -23 -10Z', shaded('coral'))
    art.front(disc((-3, -10), (20, 0), (0, 7)), '#8c5236')
    art.inlay(rect(-13, -14, 10, 7, 3) + rect(0, -12, 9, 6, 2.5), 'snow')
    art.inlay('M-3 19C-15 11 -13 2 -8 2C-5 2 -3 5 -3 6C-3 5 -1 2 2 2C7 2 9 11 -3 19Z', 'snow')


SHOPS = {
    'hats': (hats, 'sky'), 'chestnuts': (chestnuts, 'green'), 'postcards': (postcards, 'coral'), 'mending': (mending,
        'orange'),
    'bakery': (bakery, 'teal'), 'toys': (toys, 'red'), 'lanterns': (lanterns, 'violet'), 'cheese': (cheese, 'blue'),
    'candles': (candles, 'sky'), 'clocks': (clocks, 'coral'), 'books': (books, 'orange'), 'photos': (photos, 'yellow'),
    'honey': (honey, 'green'), 'soap': (soap, 'teal'), 'music': (music, 'pink'), 'cocoa': (cocoa, 'blue'),
}


def sign(draw, colour):
    """A board with the goods on it, under last night's snow."""
    art = Picture(48)
    art.path(rrect(-43, -39, 86, 83, 19), shaded(colour, .2, .12))
    art.inlay(rrect(-36, -32, 72, 69, 13), ('v', 'snow', '#fff0d2'))
    with art.placed(0, 9, .92):
        draw(art)
    art.front('M-43 -27C-48 -35 -38 -44 -30 -41C-24 -46 -10 -45 -6 -41C2 -46 12 -44 16 -40C24 -45 48 -41 43 -27'
              'C39 -20 33 -27 30 -30C26 -26 20 -25 18 -30C10 -26 0 -28 -4 -30C-10 -24 -18 -25 -20 -30'
              'C-26 -25 -38 -20 -43 -27Z',
              ('v', 'snow', 'snow2'))
    return art


def drawings():
    for name, look in SHOPS.items():
        yield 'sign_' + name, partial(sign, *look)


if __name__ == '__main__':
    write('signs', drawings(), *sys.argv[1:])
