"""Writes plates, buttons and icons of the interface to assets/art/ui: python3 ui.py

Plates and buttons are stretched by their data-slice borders.
"""
from kit import *

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'assets', 'art', 'ui')
W, K = 4, 'ink'  # contour width of plates
COL = dict(pale=('#ffffff', '#e9f1fb', '#b9cbe6'), green=('#a5e86a', '#58c24e', '#33943f'),
           blue=('#7fd0ff', '#3f9df2', '#2a6fc6'), yellow=('#ffe071', '#ffb52e', '#d9821a'),
           grey=('#dfe5ef', '#b3bed1', '#8591ab'), red=('#ff9a86', '#f2574d', '#bd3946'))
THEME = dict(Ordinary=('#8fd6ff', '#4aa6f3', '#2f7fd2'), Christmas=('#ff9d8a', '#e9544e', '#b63a48'),
             WinterOlympics=('#b9f0f0', '#58c4d8', '#3691b5'))


def save(a, name):
    a.save(os.path.join(OUT, name + '.svg'), 0)


def R(a, x, y, w, h, r, f, **k):
    return a.path(rect(x, y, w, h, r), f, solid=False, **k)


def rrect(x, y, w, h, r):
    """True round corners."""
    k = r * .4477
    X, Y = x + w, y + h
    q = lambda *v: ' '.join(map(n, v))
    return 'M%sL%sC%sL%sC%sL%sC%sL%sC%sZ' % (
        q(x + r, y), q(X - r, y), q(X - k, y, X, y + k, X, y + r), q(X, Y - r), q(X, Y - k, X - k, Y, X - r, Y),
        q(x + r, Y), q(x + k, Y, x, Y - k, x, Y - r), q(x, y + r), q(x, y + k, x + k, y, x + r, y))


def plate(w, h, r, c, lip=7, slice=None, gloss=True, ink=W):
    """Raised plate: contour, lip below, face with a light upper edge."""
    b = r + ink + 2  # squares stretch both ways, bars only sideways
    a = Art(ink=0, size=(0, 0, w, h), slice=slice or '%d %d %d %d' % ((b, b if w == h else 0) * 2))

    def p(i, dy, hh, f):
        a.path(rrect(i, i + dy, w - 2 * i, h - 2 * i - hh, max(2, r - i + ink)), f, solid=False)

    if ink:
        p(0, 0, 0, K)
    if lip:
        p(ink, 0, 0, c[2])
    p(ink, 0, lip, ('v', c[0], c[1]) if gloss else c[1])
    if gloss:
        a.path(rrect(r * .8, ink + 4, w - r * 1.6, 5, 2.5), 'snow', op=.6, solid=False)
    return a


def round_plate(name, r, c):
    """Writes a round button with a light on its upper left."""
    s = r + 7
    a = Art(ink=W, size=(-s, -s, 2 * s, 2 * s))
    a.path(disc((0, 0), r), c[2])
    a.path(disc((0, -r * .07), r * .93), ('v', c[0], c[1]), solid=False)
    a.path('M%s %sC%s %s %s %s %s %s' % tuple(n(r * x) for x in (-.7, -.42, -.5, -.75, -.2, -.84, .05, -.85)), None,
           'snow', r * .09, .9)
    save(a, name)


def jagged(r, r2, count, at=(0, 0), turn=0):
    """Corners of a star or a cog, r and r2 from its middle by turns."""
    corners = []
    for i in range(count):
        far, t = r2 if i % 2 else r, math.radians(turn + i * 360 / count)
        corners.append((at[0] + math.cos(t) * far, at[1] + math.sin(t) * far))
    return corners


def icon(name, draw, s=64, ink=3.5):
    a = Art(ink=ink, size=(-s // 2, -s // 2, s, s))
    draw(a)
    save(a, name)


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
    m = lambda x, y: pt((x * math.cos(rot) - y * math.sin(rot), x * math.sin(rot) + y * math.cos(rot)))
    a.path('M%sL%sL%sL%sL%sL%sL%sZ' % (m(0, -25), m(23, 0), m(10, 0), m(10, 23), m(-10, 23), m(-10, 0), m(-23, 0)),
           ('v', COL[c][0], COL[c][1]))


def upgrade(a):
    a.path('M-30 30L-30 2L0 -22L30 2L30 30Z', ('v', 'cream', 'sand'))
    a.path('M-40 4L0 -32L40 4L33 12L0 -17L-33 12Z', ('v', 'coral', 'red'))
    a.path('M0 -32L40 4L36 8C28 2 24 4 20 -2C12 -4 10 -14 0 -18C-10 -14 -12 -4 -20 -2C-24 4 -28 2 -36 8L-40 4Z', 'snow')
    a.path('M10 4L28 22L19 22L19 40L1 40L1 22L-8 22Z', ('v', COL['green'][0], COL['green'][1]))


def order(a):
    a.path(rect(-19, -22, 38, 48, 6), ('v', 'wood', 'bark'))
    R(a, -14, -14, 28, 35, 3, 'cream')
    a.path(rect(-9, -28, 18, 11, 4), 'yellow')
    [a.line([(-8, y), (8, y)], 'wood', 4) for y in (-5, 4)]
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
    R(a, -4, -1, 8, 13, 2, 'yellow')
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


def main():
    for k, c in COL.items():
        save(plate(200, 88, 30, c), 'btn_' + k)
    for k, c in THEME.items():  # bottomBg / ribbon / top bar by display style
        a = Art(ink=0, size=(0, 0, 260, 260), slice='72 84 72 72')
        q = lambda i, t, b, r, f: a.path(rrect(i, t, 260 - 2 * i, 260 - t - b, r), f, solid=False)
        q(0, 0, 0, 50, K)
        q(5, 5, 5, 45, c[2])
        q(5, 5, 14, 45, ('v', c[0], c[1]))
        a.path(rrect(40, 11, 180, 6, 3), 'snow', op=.65, solid=False)
        q(19, 28, 28, 33, c[2])
        q(21, 33, 30, 31, '#fff6e4')
        save(a, 'window_' + k)
        r = c if k == 'Christmas' else (THEME['Christmas'] if k == 'Ordinary' else COL['blue'])
        r = COL['green'] if k == 'Christmas' else r
        a = Art(ink=W, size=(0, 0, 440, 104), slice='96 0 96 0')
        for s in (0, 1):
            X = lambda x: 440 - x if s else x
            a.path('M%s 34L%s 34L%s 92L%s 92L%s 63Z' % tuple(n(X(x)) for x in (6, 70, 70, 6, 24)), r[2])
            a.path('M%s 78L%s 78L%s 92Z' % tuple(n(X(x)) for x in (44, 70, 70)), dim(r[2], .5), solid=False)
        a.flush()
        a.path('M44 12C160 4 280 4 396 12L396 78C280 70 160 70 44 78Z', ('v', r[0], r[1]))
        a.path('M58 19C164 12 276 12 382 19', None, 'snow', 4, .6)
        a.path('M56 70C164 63 276 63 384 70', None, r[2], 3, .55)
        save(a, 'ribbon_' + k)
        a = Art(ink=0, size=(0, 0, 750, 132))
        d = lambda y: 'M0 0L750 0L750 %d' % y + drips((750, y), (0, y), 15, 2, 62) + 'L0 0Z'
        a.path(d(107), K, solid=False)
        a.path(d(102), 'snow2', solid=False)
        a.path(d(96), 'snow', solid=False)
        a.path('M0 0L750 0L750 88C560 94 190 94 0 88Z', ('v', c[1], c[2]), solid=False)
        a.path('M0 0L750 0L750 83C560 89 190 89 0 83Z', ('v', c[0], c[1]), solid=False)
        save(a, 'topbar_' + k)
        a = plate(176, 48, 20, ('#ffffff', '#f1f7ff', c[2]), 4, gloss=False, ink=3.5)
        save(a, 'property_' + k)
    save(plate(220, 84, 26, ('#fffaf0', '#fff6e4', '#fff6e4'), 0, gloss=False), 'tab_on')
    save(plate(220, 84, 26, ('#7cc2f5', '#5aa8ec', '#3c86cf'), 5, gloss=False), 'tab_off')
    save(plate(160, 160, 26, ('#fffdf7', '#ffffff', '#e9d3ab'), 7, gloss=False, ink=0), 'row')
    save(plate(160, 160, 24, ('#f8e9cd', '#f8e9cd', '#e6cfa4'), 6, gloss=False, ink=0), 'slot')
    save(plate(160, 160, 24, ('#e2f7cf', '#d6f3bd', '#8fcf6f'), 6, gloss=False, ink=0), 'slot_using')
    save(plate(160, 160, 24, ('#ece2d4', '#e8ddcd', '#d0c0aa'), 6, gloss=False, ink=0), 'slot_locked')
    save(plate(120, 34, 13, ('#5a6396', '#5a6396', '#5a6396'), 0, gloss=False), 'bar_track')
    a = plate(120, 26, 13, ('#c4f27e', '#63c94f', '#45a843'), 4, ink=0, slice='14 0 14 0')
    save(a, 'bar_green')
    for on in (0, 1):
        a = plate(116, 60, 26, COL['green'] if on else COL['grey'], 0, gloss=False)
        x = 84 if on else 32
        a.path(disc((x, 30), 27), K, solid=False)
        a.path(disc((x, 30), 23), ('v', 'snow', 'snow2'), solid=False)
        save(a, 'switch_' + ('on' if on else 'off'))
    a = Art(ink=W, size=(-38, -38, 76, 76))
    a.path(disc((0, 0), 32), COL['red'][2])
    a.path(disc((0, -3), 29), ('v', COL['red'][0], COL['red'][1]), solid=False)
    a.line([(-10, -13), (10, 7)], 'snow', 9)
    a.line([(10, -13), (-10, 7)], 'snow', 9)
    save(a, 'close')
    for name, r, c in (('round', 43, ('#ffffff', '#d9ecfc', '#9cc4ec')),
                       ('round_big', 66, ('#ffe98f', '#ffbe3b', '#dd8a1f')), ('round_grey', 43, COL['grey'])):
        round_plate(name, r, c)
    a = Art(ink=W, size=(-52, -112, 104, 116))
    a.path('M0 0L-13 -20C-34 -24 -46 -40 -46 -62C-46 -90 -26 -106 0 -106C26 -106 46 -90 46 -62C46 -40 34 -24 13 -20Z',
           ('v', 'snow', '#dcecfb'))
    a.path('M-35 -72C-32 -86 -22 -95 -9 -97', None, 'snow', 5)
    save(a, 'bubble')
    a = Art(ink=W, size=(0, 0, 180, 92), slice='40 34 60 44')
    a.path(
        'M26 5L154 5C168 5 175 13 175 25L175 47C175 59 168 67 154 67L62 67L46 86L42 67L26 67C12 67 5 59 5 47'
        'L5 25C5 13 12 5 26 5Z',
        'snow')
    save(a, 'speech')
    a = Art(ink=3, size=(-16, -16, 32, 32))
    a.path(disc((0, 0), 12), ('v', '#ff8d7d', '#ea3f45'))
    a.line([(0, -6), (0, 1)], 'snow', 4)
    a.path(disc((0, 6), 2.2), 'snow', solid=False)
    save(a, 'redpoint')
    a = Art(ink=3, size=(-22, -22, 44, 44))
    a.path(disc((0, 0), 18), ('v', COL['green'][0], COL['green'][1]))
    a.line([(-8, 0), (8, 0)], 'snow', 6)
    a.line([(0, -8), (0, 8)], 'snow', 6)
    save(a, 'add')
    for k, c in (('lamp', ('#fff7cf', '#ffc531')), ('lamp_off', ('#d9a07a', '#a5694a'))):
        a = Art(ink=3, size=(-12, -12, 24, 24))
        a.path(disc((0, 0), 8), ('v', *c))
        a.path(disc((-2.5, -3), 2), 'snow', op=.8)
        save(a, k)
    for nme, d in dict(
            coin=coin, exp=exp, diamond=diamond, star=star_icon, praise=praise, order=order, hunt=hunt, book=book,
            setting=gear, bag=bag, material=pick,
            more=lambda a: a.path('M-18 -9L0 10L18 -9', None, 'ink', 19).path('M-18 -9L0 10L18 -9', None, 'sky', 11),
            lock=lock, ok=tick, done=lambda a: tick(a, 'snow'), ad=ad, rose=lambda a: arrow(a, 'green', 0)).items():
        icon('icon_' + nme, d)
    icon('icon_star_off', lambda a: star_icon(a, ('#c9d4ea', '#a9b7d6')))
    icon('icon_upgrade', upgrade, 96)
    a = Art(ink=W, size=(-52, -56, 104, 112))
    a.path('M-30 8L-38 46L-22 40L-12 50L-4 14Z', 'red')
    a.path('M30 8L38 46L22 40L12 50L4 14Z', dim('red', .2))
    a.path(poly(jagged(37, 43, 24, (0, -10)), 4), ('v', '#ffe37a', '#f2a02e'))
    a.path(disc((0, -10), 28), ('v', '#5aa8ec', '#3569c4'), solid=False)
    a.path(disc((0, -10), 28), None, '#fff0b8', 3)
    save(a, 'badge')


if __name__ == '__main__':
    main()
