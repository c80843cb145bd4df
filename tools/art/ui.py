"""What the interface is drawn with, and its commonest icons: python3 ui.py [part of a name]

plates.py draws windows, buttons and bars; icons.py the other icons.
"""
import math
import sys

from kit import Art, capsule, dim, disc, lit, poly, rect, write

INK = 4                              # width of the contour of plates
TONES = {                            # light, colour, shade
    'pale': ('#ffffff', '#e9f1fb', '#b9cbe6'), 'green': ('#a5e86a', '#58c24e', '#33943f'),
    'blue': ('#7fd0ff', '#3f9df2', '#2a6fc6'), 'yellow': ('#ffe071', '#ffb52e', '#d9821a'),
    'grey': ('#dfe5ef', '#b3bed1', '#8591ab'), 'red': ('#ff9a86', '#f2574d', '#bd3946')}


def jagged(r, r2, count, at=(0, 0), turn=0):
    """Corners of a star or a cog, r and r2 from its middle by turns."""
    corners = []
    for i in range(count):
        far, t = r2 if i % 2 else r, math.radians(turn + i * 360 / count)
        corners.append((at[0] + math.cos(t) * far, at[1] + math.sin(t) * far))
    return corners


def icon(draw, size=64):
    art = Art(ink=3.5, size=(-size // 2, -size // 2, size, size))
    draw(art)
    return art


def coin(a, r=27):
    a.path(disc((0, 0), r), ('v', '#ffe27a', '#f0982a'))
    a.path(disc((0, -1), r * .78), ('v', '#ffb638', '#ffd65c'), solid=False)
    a.path('M-15 9L-5 -9L0 -2L5 -12L16 9Z', '#fff6d6', solid=False)
    a.path('M5 -12L16 9L6 9L3 0Z', '#ffdf8e', solid=False)
    a.path('M-17 -14C-13 -19 -8 -21 -3 -22', None, 'snow', 4, .9)


def exp(a):
    a.path('M0 -28L22 -18L20 8C17 18 9 24 0 28C-9 24 -17 18 -20 8L-22 -18Z', ('v', '#b79bff', '#6d52d6'))
    a.path('M0 -21L16 -13.500L14 6C12 13 6 17 0 20Z', '#8d72ea', solid=False)
    for y in (-6, 5):
        a.path('M-10 %d L0 %d L10 %d' % (y + 4, y - 5, y + 4), None, 'snow', 5.5)


def diamond(a):
    a.path('M-14 -22L14 -22L27 -6L0 26L-27 -6Z', ('v', '#9af0ff', '#3d8df0'))
    a.path('M-14 -22L-9 -6L0 26L-27 -6Z', '#6fcbfa', solid=False)
    a.path('M14 -22L9 -6L27 -6Z', '#62b9f7', solid=False)
    a.path('M-14 -22L14 -22L9 -6L-9 -6Z', '#d6fbff', solid=False)
    a.path('M9 -6L27 -6L0 26Z', '#3a80e0', solid=False)
    a.path('M-17 -13L-13 -18', None, 'snow', 4)


def star_icon(a, c=('#ffe777', '#ffae25'), r=29):
    a.path(poly(jagged(r, r * .56, 10, (0, 2), -90), 7), ('v', *c))
    a.path('M-9 -5C-7 -10 -4 -12 -1 -13', None, 'snow', 4.5, .9)


def praise(a):
    a.path(
        'M0 26C-16 15 -28 4 -28 -9C-28 -20 -20 -26 -12 -26C-6 -26 -2 -23 0 -19C2 -23 6 -26 12 -26'
        'C20 -26 28 -20 28 -9C28 4 16 15 0 26Z',
        ('v', '#ffb1c6', '#f2598a'))
    for x in (-9, 9):
        a.path(disc((x, -7), (3.4, 0), (0, 4.6)), 'ink', solid=False)
    a.path('M-9 2C-6 11 6 11 9 2Z', 'snow', None, 3.5, solid=False)
    a.path('M-21 -13C-20 -17 -17 -20 -14 -20', None, 'snow', 4, .8)


def arrow(a, c, rot):
    turned = lambda x, y: (x * math.cos(rot) - y * math.sin(rot), x * math.sin(rot) + y * math.cos(rot))
    outline = (0, -25), (23, 0), (10, 0), (10, 23), (-10, 23), (-10, 0), (-23, 0)
    a.poly([turned(*p) for p in outline], ('v', *TONES[c][:2]))


def upgrade(a):
    a.path('M-30 30L-30 2L0 -22L30 2L30 30Z', ('v', 'cream', 'sand'))
    a.path('M-40 4L0 -32L40 4L33 12L0 -17L-33 12Z', ('v', 'coral', 'red'))
    a.path('M0 -32L40 4L36 8C28 2 24 4 20 -2C12 -4 10 -14 0 -18C-10 -14 -12 -4 -20 -2C-24 4 -28 2 -36 8L-40 4Z', 'snow')
    a.path('M10 4L28 22L19 22L19 40L1 40L1 22L-8 22Z', ('v', TONES['green'][0], TONES['green'][1]))


def order(a):
    a.path(rect(-19, -22, 38, 48, 6), ('v', 'wood', 'bark'))
    a.path(rect(-14, -14, 28, 35, 3), 'cream', solid=False)
    a.path(rect(-9, -28, 18, 11, 4), 'yellow')
    for y in (-5, 4):
        a.line([(-8, y), (8, y)], 'wood', 4)
    a.path('M-7 14L-2 18L8 10', None, 'green', 4.5)


def hunt(a):
    a.path('M-27 -17L-9 -23L9 -17L27 -23L27 17L9 23L-9 17L-27 23Z', ('h', 'cream', 'sand', 'cream', 'sand'))
    a.path('M-19 10C-10 0 -2 12 8 2', None, 'red', 4)
    a.line([(9, -10), (19, 0)], 'red', 5)
    a.line([(19, -10), (9, 0)], 'red', 5)


def book(a):
    a.path('M-26 -20C-16 -24 -6 -22 0 -17C6 -22 16 -24 26 -20L26 19C16 15 6 17 0 22C-6 17 -16 15 -26 19Z',
           ('h', 'teal', lit('teal', .2), 'teal'))
    a.path('M-21 -17C-14 -19 -6 -17 -1 -13L-1 15C-6 11 -14 10 -21 12Z', 'cream', solid=False)
    a.path('M21 -17C14 -19 6 -17 1 -13L1 15C6 11 14 10 21 12Z', 'sand', solid=False)
    a.path(poly([(-11 + x, -2 + y) for x, y in ((0, -7), (6, 0), (0, 7), (-6, 0))]), 'coral', solid=False)


def gear(a):
    p = [(math.cos(math.radians(i * 11.25 + 5.6)) * (27 if (i // 2) % 2 else 20),
          math.sin(math.radians(i * 11.25 + 5.6)) * (27 if (i // 2) % 2 else 20)) for i in range(32)]
    a.path(poly(p, 2), ('v', '#dfe8f8', '#8fa0c6'))
    a.path(disc((0, 0), 9), 'ink', solid=False)


def bag(a):
    a.path('M-9 -18C-9 -29 9 -29 9 -18', None, 'ink', 11)
    a.path('M-9 -18C-9 -29 9 -29 9 -18', None, 'bark', 5)
    a.path(rect(-28, 0, 56, 20, 6), 'bark')
    a.flush()
    a.path('M-21 22C-23 -4 -18 -20 0 -20C18 -20 23 -4 21 22C14 27 -14 27 -21 22Z', ('v', 'coral', 'red'))
    a.path(rect(-14, 9, 28, 14, 5), 'orange', solid=False)
    a.path('M-21 -2C-19 -14 -12 -20 0 -20C12 -20 19 -14 21 -2C16 5 -16 5 -21 -2Z', dim('red', .12), solid=False)
    a.path(rect(-4, -1, 8, 13, 2), 'yellow', solid=False)
    a.path('M-14 -9C-11 -13 -7 -15 -3 -15', None, 'snow', 3.5, .7)


def pick(a):
    a.path(capsule((-18, 22), (12, -10), 5), ('h', 'wood', 'bark'))
    a.path('M-8 -24C8 -28 28 -12 25 8C20 -4 6 -16 -8 -24Z', ('v', 'snow2', 'steel'))


def lock(a):
    a.group('shackle')  # it springs open
    a.path('M-11 -4L-11 -12C-11 -26 11 -26 11 -12L11 -4', None, 'ink', 13)
    a.path('M-11 -4L-11 -12C-11 -26 11 -26 11 -12L11 -4', None, 'metal', 6)
    a.group('case')
    a.path(rect(-20, -6, 40, 30, 8), ('v', 'yellow', 'orange'))
    a.path(disc((0, 6), 4.5), 'ink', solid=False)
    a.line([(0, 7), (0, 13)], 'ink', 4.5)
    a.end()


def tick(a, c='green'):
    a.path('M-18 0L-6 13L19 -14', None, 'ink', 20)
    a.path('M-18 0L-6 13L19 -14', None, c, 12)


def ad(a):
    a.path(rect(-27, -19, 54, 38, 9), ('v', 'violet', dim('violet', .3)))
    a.path('M-7 -11L12 0L-7 11Z', 'snow', solid=False)


def badge(a):
    """The rating of the resort; the game puts its number or emblem on it."""
    a.path('M-30 8L-38 46L-22 40L-12 50L-4 14Z', 'red')
    a.path('M30 8L38 46L22 40L12 50L4 14Z', dim('red', .2))
    a.path(poly(jagged(37, 43, 24, (0, -10)), 4), ('v', '#ffe37a', '#f2a02e'))
    a.path(disc((0, -10), 28), ('v', '#5aa8ec', '#3569c4'), solid=False)
    a.path(disc((0, -10), 28), None, '#fff0b8', 3)


def more(a):
    a.path('M-18 -9L0 10L18 -9', None, 'ink', 19).path('M-18 -9L0 10L18 -9', None, 'sky', 11)


ICONS = {
    'coin': coin, 'exp': exp, 'diamond': diamond, 'star': star_icon, 'praise': praise, 'order': order, 'hunt': hunt,
    'book': book, 'setting': gear, 'bag': bag, 'material': pick, 'more': more, 'lock': lock, 'ok': tick,
    'done': lambda a: tick(a, 'snow'), 'ad': ad, 'rose': lambda a: arrow(a, 'green', 0),
    'star_off': lambda a: star_icon(a, ('#c9d4ea', '#a9b7d6'))}


def drawings():
    for name, draw in ICONS.items():
        yield 'icon_' + name, icon(draw)
    yield 'icon_upgrade', icon(upgrade, 96)
    art = Art(ink=INK, size=(-52, -56, 104, 112))
    badge(art)
    yield 'badge', art


if __name__ == '__main__':
    write('ui', drawings(), *sys.argv[1:])
