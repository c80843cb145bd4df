"""Writes what comes to the park for a while to assets/art/movers: the hot-air balloon
with the pennants of its rush, and the lucky deer.
python3 visitors.py [part of a name]
"""
import math
import sys

from kit import capsule, dim, disc, lit, pt, rect, write
from picture import Picture, shaded


def balloon():
    """It carries the badge of the resort. The anchor is under its basket; the flame is a drawing of its own."""
    art = Picture(ink=4.5, size=(-126, -366, 252, 380))
    for side in (-1, 1):
        art.wire(f'M{side * 34} -112L{side * 24} -46', 'bark', 3)
    art.path('M0 -350C72 -350 112 -300 112 -242C112 -186 66 -142 40 -106L-40 -106C-66 -142 -112 -186 -112 -242'
             'C-112 -300 -72 -350 0 -350Z', ('h', lit('red', .2), 'red', dim('red', .22)))
    for side in (-1, 1):
        with art.placed(0, 0, mirrored=side > 0):
            art.inlay('M0 -350C-58 -340 -84 -296 -82 -242C-80 -190 -46 -146 -28 -106L-13 -106C-24 -146 -42 -190 -43 -242'
                      'C-44 -296 -30 -334 0 -350Z', ('v', '#ffe58a', 'yellow'))
    art.inlay('M-110 -268C-70 -244 70 -244 110 -268C113 -256 113 -246 112 -232C70 -208 -70 -208 -112 -232'
              'C-113 -246 -113 -256 -110 -268Z', ('h', 'snow', 'snow2'))
    art.inlay(disc((0, -234), 33), 'ink').inlay(disc((0, -234), 28.5), ('v', '#ffe58a', 'gold'))
    art.inlay('M-19 -220L-5 -248L3 -235L9 -242L20 -220Z', 'snow')
    art.gleam('M-72 -312C-58 -330 -40 -338 -24 -341', 7, .7)
    for i in range(4):                                  # pennants around its mouth
        x = -42 + i * 21
        art.front(f'M{x} -112L{x + 21} -112L{x + 10.5} -90Z', 'snow' if i % 2 else 'sky')
    art.front(rect(-11, -84, 22, 14, 4), 'steel')
    art.front(rect(-31, -48, 62, 46, 11), ('h', lit('wood', .2), 'wood', dim('wood', .15)))
    for y in (-34, -22, -10):
        art.stroke(f'M-27 {y}L27 {y}', 'bark', 2.5, .6)
    for x in (-15, 0, 15):
        art.stroke(f'M{x} -44L{x} -5', 'bark', 2.5, .6)
    art.front(rect(-35, -55, 70, 13, 6), lit('wood', .35))
    for x in (-35, 35):
        art.front(capsule((x, -34), (x, -20), 7), 'cream')
    return art


def bunting():
    """Pennants on a rope that hangs in bows, across the whole screen and a bit more."""
    art = Picture(ink=4, size=(-400, -16, 800, 100))

    def rope(x):
        return 26 * abs(math.sin(x / 133 * math.pi / 2))

    art.wire('M' + 'L'.join(pt((x, rope(x))) for x in range(-400, 401, 10)), 'cream', 4)
    for i, x in enumerate(range(-392, 380, 49)):
        left, right = (x + 4, rope(x + 4)), (x + 40, rope(x + 40))
        tip = x + 22, (left[1] + right[1]) / 2 + 44
        art.front(f'M{pt(left)}L{pt(right)}L{pt(tip)}Z', shaded(('red', 'yellow', 'sky', 'green', 'violet')[i % 5]))
    return art


FUR, HOOF = '#d9935c', '#6b4a5e'


def deer():
    """The lucky deer, looking to the left, in parts. It carries its coins on its back."""
    art = Picture(ink=4, size=(-124, -214, 248, 226))

    def leg(name, x, far):
        art.group(name)
        art.path(capsule((x, -56), (x - 2, -16), 9, 6.5), shaded(dim(FUR, .24) if far else FUR))
        art.path(capsule((x - 2, -13), (x - 5, -5), 6.5, 7.5), HOOF)

    art.group('tail')
    art.path(disc((50, -90), (11, -9), (5, 7)), 'cream')
    leg('front_far', -24, True)
    leg('back_far', 34, True)
    art.group('body')
    art.path('M-44 -78C-46 -98 -28 -106 0 -104C28 -106 50 -98 50 -78C50 -58 34 -48 2 -48C-30 -48 -43 -58 -44 -78Z',
             shaded(FUR, .25))
    art.inlay('M-36 -62C-20 -50 26 -50 42 -62C34 -48 -24 -46 -36 -62Z', 'cream')
    art.dots([(34, -88), (40, -76), (28, -78)], 4, 'cream')
    art.front('M-24 -105C-10 -111 16 -111 28 -105L32 -68C16 -60 -12 -60 -27 -68Z', shaded('red'))
    art.inlay('M-27 -74L-27 -68C-12 -60 16 -60 32 -68L31.500 -74C16 -66 -12 -66 -27 -74Z', 'yellow')
    art.group('bag')
    art.path('M-20 -108C-26 -130 -10 -142 3 -142C18 -142 32 -130 27 -108C14 -102 -8 -102 -20 -108Z', shaded('wood', .35))
    art.path('M-8 -140C-12 -152 -4 -156 3 -151C10 -157 19 -152 14 -140Z', 'wood')
    art.inlay(disc((3, -122), 12), 'gold').inlay('M-5 -117L2 -128L6 -122L8 -125L13 -117Z', 'snow')
    art.front(disc((-14, -146), 8) + disc((18, -150), 8), ('v', '#ffe58a', 'gold'))
    leg('front_near', -32, False)
    leg('back_near', 24, False)
    art.group('head')
    for side, x in ((.8, -44), (1, -58)):               # antlers
        art.wire(f'M{x} -150C{x + 4} -172 {x + 18} -178 {x + 16} -198M{x + 8} -170C{x - 4} -176 {x - 6} -184 {x - 4} -192',
                 'bark', 6 * side)
    art.path(capsule((-30, -84), (-52, -128), 17, 13), shaded(FUR, .25))
    art.front('M-36 -146C-24 -156 -12 -154 -10 -146C-16 -136 -28 -136 -38 -138Z', FUR)
    art.front('M-52 -158C-34 -158 -28 -144 -32 -132C-36 -120 -54 -116 -72 -114C-90 -112 -100 -120 -96 -130'
              'C-92 -140 -76 -142 -70 -148C-66 -154 -60 -158 -52 -158Z', shaded(FUR, .3))
    art.inlay('M-96 -128C-90 -134 -80 -134 -76 -128C-72 -120 -78 -114 -84 -114C-94 -114 -99 -120 -96 -128Z', 'cream')
    art.eyes((-60, -138), size=4)
    art.dots([(-52, -126)], 5, 'blush')
    art.front(disc((-95, -130), (8, 0), (0, 7)), 'red')
    art.front('M-50 -108C-38 -112 -26 -108 -18 -100L-22 -88C-32 -94 -44 -96 -54 -94Z', shaded('teal'))
    art.front(disc((-46, -90), 8), ('v', '#ffe58a', 'gold'))
    art.inlay(disc((-46, -87), 2.2), 'ink')
    return art


if __name__ == '__main__':
    write('movers', [(draw.__name__, draw) for draw in (balloon, bunting, deer)], *sys.argv[1:])
