"""Writes guests, staff and the penguin to assets/art/guest: python3 guests.py [part of a name]

They are cut into parts for their bones: one file per skin and view, one group per part.
"""
import sys
from functools import partial

from kit import Art, capsule, dim, disc, lerp, lit, mix, pt, rect, shift, write

INK = 3
DARK, TAN = '#a86b4c', '#f0b58c'


class Up:
    """Draws on b, six units higher."""
    def __init__(s, b):
        s.b = b

    def path(s, d, *a, **k):
        s.b.path(shift(d, 0, -6), *a, **k)


class Skin:
    skin, hair, cut = 'skin', '#6b4436', 'short'
    coat, trim, legs, boot = 'blue', 'yellow', '#454e86', 'bark'
    hat, hatc = 'beanie', 'red'
    extra, hand, back = '', None, 'belt'

    def __init__(s, **k):
        s.__dict__.update(k)


SKINS = {
    60000: Skin(back='pack'),
    60001: Skin(hair='#84506a', cut='plaits', coat='pink', trim='snow', legs='#f4e7f2', boot='violet', hat='pompom',
                hatc='violet'),
    60002: Skin(skin=DARK, hair='#6a4a5c', coat='violet', trim='gold', legs='#3d4275', boot='snow', hat='cap',
                hatc='yellow', extra='chain', back='star'),
    60003: Skin(hair='#5b5488', cut='neat', coat='#56639c', trim='snow', legs='#454e86', boot='ink', hat='muffs',
                hatc='coral', extra='tie', back='pack'),
    60004: Skin(hair='#7a5238', cut='mop', coat='green', trim='snow', legs='#6a78a8', boot='orange', hat='phones',
                hatc='sky', extra='glasses', back='pack'),
    60005: Skin(hair='#b9653a', cut='bob', coat='#e0a24a', trim='bark', legs='bark', boot='ink', hat='beret', hatc='teal',
                extra='scarf'),
    60006: Skin(skin=TAN, hair='#6f4a66', cut='pony', coat='orange', trim='snow', legs='#5c7bb0', boot='bark', hat='cap',
                hatc='teal', extra='camera', back='strap'),
    60007: Skin(skin=TAN, hair='#6d4a4f', coat='snow', trim='red', legs='red', boot='ink', hat='band', hatc='red',
                extra='arms', back='heart'),
    60008: Skin(hair='#e0703c', cut='neat', coat='teal', trim='snow', legs='skin', boot='ink', hat='pompom', hatc='green',
                extra='kilt beard', back='sash'),
    'staff': Skin(hair='#6b4436', cut='bob', coat='red', trim='snow', legs='#454e86', boot='ink', hat='cap', hatc='red',
                  hand='snow'),
    'waiterGirl': Skin(hair='#a65a3a', cut='tails', coat='red', trim='snow', legs='#454e86', boot='ink', hat='cap',
                       hatc='red', hand='snow'),
    'waiterBoy': Skin(hair='#6f4a66', cut='mop', coat='red', trim='snow', legs='#454e86', boot='ink', hat='cap', hatc='red',
                      hand='snow'),
    'miner': Skin(hair='#6b4436', cut='short', coat='#6f8fd6', trim='yellow', legs='#3f5aa6', boot='bark', hat='lamp',
                  hatc='yellow', extra='bib', hand='bark'),
    'fisher': Skin(hair='#b9653a', cut='bob', coat='yellow', trim='orange', legs='#454e86', boot='teal', hat='pompom',
                   hatc='teal', extra='oilskin scarf', hand='snow'),
    'woodcutter': Skin(hair='#8a5a3a', cut='mop', coat='red', trim='snow', legs='#5b6a9c', boot='bark', hat='flaps',
                       hatc='green', extra='checks beard', hand='sand'),
    'postman': Skin(hair='#8d8797', cut='neat', coat='#4a78c9', trim='gold', legs='#34304a', boot='bark', hat='cap',
                    hatc='#4a78c9', extra='bag'),
    'merchant': Skin(hair='#8d8797', cut='neat', coat='#5b4a8a', trim='gold', legs='#454e86', boot='ink', hat='topper',
                     hatc='#5b4a8a', extra='chain'),
    'joker': Skin(hair='#f08a4a', cut='mop', coat='violet', trim='yellow', legs='teal', boot='red', hat='jester',
                  hatc='coral', extra='ruff coins', hand='snow'),
    60100: Skin(hair='#8a5a3a', cut='mop', coat='yellow', trim='blue', legs='blue', boot='red', hat='helmet', hatc='sky',
                back='bear'),
    60101: Skin(hair='#b5653c', cut='tails', coat='red', trim='snow', legs='#f7d7e0', boot='violet', hat='beanie',
                hatc='yellow', back='bear'),
}


def leg(a, k, x, front):
    a.path(capsule((x, -31), (x, -9), 6.5, 6), ('v', k.legs, dim(k.legs, .14)))
    toe = ((-12, 2.5), (-14, -7)) if front else ((-8, 2.5), (-9, -7))
    boot = ((6.5, -13), (8, -2), (7, 1), (1, 1.5), *toe, (-6.5, -9), (-6.5, -13))
    a.path('M%sC%s %s %sC%s %s %sL%sZ' % tuple(pt((x + i, j)) for i, j in boot), ('v', lit(k.boot, .12), dim(k.boot, .1)))


def arm(a, k, x, s, shade):
    e = (x + s * 5, -29)
    c = dim(k.coat, shade)
    sl = k.skin if 'arms' in k.extra else c
    a.path(capsule((x, -42.5), e, 6.4 if 'arms' not in k.extra else 7.4, 5.6), ('v', lit(sl, .1), sl))
    a.path(disc((e[0] + s * .6, e[1] + 3), 6), dim(k.hand or (k.trim if k.trim != 'snow' else k.hatc), shade * .6))


BELT = 'M-16.500 -34C-6 -30 8 -30 17 -34L17 -29.500C8 -25.500 -6 -25.500 -17 -29.500Z'
BRIM = 'M-27 -86C-12 -80 13 -79 28 -85C30 -82 29 -76 27 -75C12 -69 -13 -70 -26 -76C-29 -78 -29 -84 -27 -86Z'
STAR = 'M0 -45L3.5 -38L11 -37L5.5 -32L7 -25L0 -28.5L-7 -25L-5.5 -32L-11 -37L-3.5 -38Z'


def on_back(a, k):
    """What a coat shows from behind."""
    c = k.trim if k.trim != 'snow' else k.hatc
    if k.back == 'belt':
        a.path(BELT, k.trim, solid=False, op=.9)
    if k.back == 'star':
        a.path(STAR, c, solid=False)
    if k.back == 'heart':
        a.path('M0 -26C-14 -35 -8 -44 0 -38C8 -44 14 -35 0 -26Z', c, solid=False)
    if k.back == 'sash':
        a.path('M-15 -46L-8 -51L17 -34L17 -26Z', 'red', solid=False)
        a.line([(-11, -48), (17, -30)], 'yellow', 2, .8)
    if k.back == 'strap':  # the strap of a camera, with its bag
        a.line([(-11, -49), (15, -28)], 'ink', 3.4)
        a.path(rect(6, -36, 13, 11, 3), 'ink')
        a.path(rect(8, -34, 9, 3, 1), 'steel', solid=False)
    if k.back in ('pack', 'bear'):
        a.flush()
        if k.back == 'bear':
            a.path(disc((-12, -44), 5) + disc((12, -44), 5), dim(c, .12))
        a.path('M-13 -42C-13 -50 13 -50 13 -42L14 -28C8 -23 -8 -23 -14 -28Z', ('v', lit(c, .15), dim(c, .12)))
        if k.back == 'bear':
            a.path(disc((0, -32), (6, 0), (0, 4.5)), lit(c, .5), solid=False)
            a.path(disc((-6, -39), 1.8) + disc((6, -39), 1.8) + disc((0, -33.5), 2), 'ink', solid=False)
        else:
            a.path(rect(-9, -36, 18, 9, 3), lit(c, .35), solid=False)
            a.line([(-9, -41), (9, -41)], dim(c, .3), 2)


def body(a, k, front):
    a.path('M-9 -52C-15 -50 -17 -42 -17 -31C-17 -24 -14 -21 0 -21C14 -21 17 -24 17 -31C17 -42 15 -50 9 -52Z',
           ('h', lit(k.coat, .14), k.coat, dim(k.coat, .2)))
    if 'kilt' in k.extra:
        a.path('M-17 -33L17 -33L20 -14C8 -9 -8 -9 -20 -14Z', 'red')
        a.line([(-8, -32), (-9, -12)], 'green', 3, .8)
        a.line([(8, -32), (9, -12)], 'green', 3, .8)
        a.line([(-18, -23), (18, -23)], 'yellow', 2, .8)
    if 'oilskin' in k.extra:  # reaches over the knees
        a.path('M-17 -33L17 -33L22 -13C8 -8 -8 -8 -22 -13Z', ('h', lit(k.coat, .14), k.coat, dim(k.coat, .2)))
        a.path('M-21 -17C-8 -12 8 -12 21 -17', None, k.trim, 3)
    if 'checks' in k.extra:
        a.path('M-11 -50L-12 -22M1 -51L1 -21M12 -50L13 -23M-16 -42C-6 -39 6 -39 16 -42M-17 -30C-6 -27 6 -27 17 -30', None,
               dim(k.coat, .45), 3.4)
    if front:
        if 'bib' in k.extra:  # the bib of his dungarees
            a.path('M-13 -41L8 -41L14 -24C8 -21 -10 -21 -16 -25Z', dim(k.legs, .1), solid=False)
            a.line([(-12, -40), (-10, -51)], dim(k.legs, .1), 4)
            a.line([(7, -40), (6, -51)], dim(k.legs, .1), 4)
            a.path(disc((-11, -40), 2.2) + disc((6, -40), 2.2), 'yellow', solid=False)
        elif 'checks' in k.extra:  # braces
            a.line([(-8, -51), (-10, -22)], 'bark', 3.6)
            a.line([(8, -51), (10, -22)], 'bark', 3.6)
        elif 'tie' in k.extra:
            a.path('M-11 -51L2 -51L-4 -38Z', 'snow', solid=False)
            a.path('M-6.500 -49L-1.500 -49L-1 -35L-4 -31L-7 -35Z', 'red', solid=False)
        elif 'chain' in k.extra:
            a.path('M-13 -49C-10 -34 2 -34 6 -49', None, 'gold', 3)
            a.path(disc((-4, -36), 4.5), 'gold', solid=False)
        elif 'arms' in k.extra:
            a.path('M-10 -52C-8 -42 2 -42 5 -52Z', k.skin, solid=False)
        else:
            a.line([(-5, -50), (-5, -22)], k.trim, 2.6)
            a.path(BELT, k.trim, solid=False, op=.9)
        if 'camera' in k.extra:
            a.path(rect(-14, -41, 19, 13, 3), 'ink', solid=False)
            a.path(disc((-4.5, -34.5), 5), 'glass', solid=False)
    else:
        on_back(a, k)
    if 'bag' in k.extra:  # full of letters; hangs on the far side when seen from behind
        s = 1 if front else -1
        a.line([(10 * s, -50), (-15 * s, -30)], 'bark', 3.4)
        a.path('M%s -36L%s -38L%s -29Z' % (-22 * s, -8 * s, -12 * s), 'snow')
        a.path(rect(-25 if front else 5, -32, 20, 15, 4), ('v', '#c98a55', 'bark'))
        a.path(rect(-18 if front else 12, -28, 6, 5, 2), 'gold', solid=False)
    if 'ruff' in k.extra:  # a jester's collar
        a.flush()
        for i in range(5):
            a.path(disc((-20 + i * 10, -48 + (i in (1, 2, 3)) * 2.5), (7.5, 0), (0, 6.5)), 'snow' if i % 2 else 'yellow')
        return
    c = 'red' if 'scarf' in k.extra else k.trim
    a.path(capsule((-8, -51), (8, -51), 5), c)


def nape(a, k):
    """The head from behind: ears and neck, as far as hair and hat leave them free."""
    if 'beard' in k.extra:
        a.path('M-22 -70C-30 -60 -26 -51 -14 -50L14 -50C26 -51 30 -60 22 -70Z', ('h', lit(k.hair, .12), k.hair))
        a.flush()
    a.path('M-9 -66L9 -66L11 -52C5 -48 -5 -48 -11 -52Z', ('v', dim(k.skin, .3), k.skin))
    a.path(disc((-24, -69), (5, 0), (0, 7)) + disc((24, -69), (5, 0), (0, 7)), ('h', lit(k.skin, .12), k.skin))
    if 'scarf' in k.extra:
        a.flush()
        a.path('M-17 -57C-6 -51 6 -51 17 -57C21 -53 20 -47 17 -45C6 -40 -6 -40 -17 -45C-20 -47 -21 -53 -17 -57Z',
               ('h', lit('red', .2), 'red'))
        a.path('M-9 -52L-10 -43M8 -52L9 -43', None, 'snow', 2.4)


def face(a, k):
    a.path('M0 -96C17 -96 25 -86 25 -72C25 -57 14 -50 -1 -50C-16 -50 -25 -58 -25 -72C-25 -86 -17 -96 0 -96Z',
           ('h', lit(k.skin, .12), k.skin, dim(k.skin, .08)))
    a.path(disc((22, -69), (4.5, 0), (0, 6)), dim(k.skin, .06), solid=False)
    for x in (-20, 11):
        a.path(disc((x, -62), (4, 0), (0, 2.6)), 'blush', solid=False, op=.75)
    if 'beard' in k.extra:
        a.path('M-24 -66C-14 -60 4 -60 22 -66C22 -50 10 -44 -3 -44C-16 -44 -23 -52 -24 -66Z', k.hair)


def eyes(a):
    for x in (-14, 4):
        a.path(disc((x, -69), (3.8, 0), (0, 5.4)), 'ink', solid=False)
        a.path(disc((x - 1.2, -71.2), 1.6), 'snow', solid=False)


def mouth(a, k):
    if 'beard' in k.extra:
        a.path('M-9 -58C-6 -54 -2 -54 1 -58', None, 'snow', 2.5)
    else:
        a.path('M-9 -60C-9 -54 -1 -54 -1 -60Z', '#b3434f', solid=False)


def glasses(a):
    for x in (-14, 4):
        a.path(disc((x, -69), 8), None, 'ink', 2.4)
    a.line([(-6, -71), (-4, -71)], 'ink', 2.4)
    a.line([(12, -71), (22, -73)], 'ink', 2.4)


def hair_back(a, k, front):
    """Hair that hangs and swings."""
    g = 'v', lit(k.hair, .14), dim(k.hair, .08)
    if k.cut == 'bob':
        a.path('M-24 -86C-30 -66 -28 -56 -22 -51L22 -51C29 -56 29 -68 23 -86Z', dim(k.hair, .1))
    if k.cut == 'pony':
        a.path('M14 -84C30 -92 42 -78 39 -60C38 -52 34 -46 27 -44C30 -50 24 -56 20 -62Z', g)
    for s in (-1, 1):
        if k.cut == 'tails':
            tail = ((18, -72), (30, -78), (39, -68), (37, -56), (36, -50),
                    (32, -46), (26, -45), (28, -50), (20, -52), (18, -60))
            a.path('M%sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(pt((x * s, y)) for x, y in tail), g)
            a.path(disc((24 * s, -70), 4), k.hatc)
        if k.cut == 'plaits':
            x = s * (25 if front else 18)
            a.path(capsule((x, -47), (x, -44), 3.2, 4), k.hair)
            for y, r in ((-51, 5.6), (-58, 6.8), (-66, 7.5)):
                a.path(disc((x, y), (r, 0), (0, r * .85)), ('v', lit(k.hair, .2), lit(k.hair, .08), dim(k.hair, .16)))
            a.path(capsule((x - 2.5, -46), (x + 2.5, -46), 2.6), 'yellow')


# Hair from behind, right to left: where its locks end and, between them, where they part
LOCKS = dict(
    short=((23, -72), (15, -58), (10, -62), (4, -56), (-1, -61), (-7, -56), (-11, -62), (-17, -58), (-23, -72)),
    neat=((23, -72), (13, -59), (0, -57), (-13, -59), (-23, -72)),
    mop=((26, -74), (29, -57), (19, -61), (13, -53), (7, -60), (0, -52), (-7, -60), (-14, -53), (-19, -61), (-29, -57),
         (-26, -74)),
    bob=((27, -74), (30, -56), (20, -57), (9, -52), (-1, -56), (-11, -52), (-20, -57), (-30, -56), (-27, -74)),
    tails=((23, -72), (13, -57), (0, -62), (-13, -57), (-23, -72)))
LOCKS['plaits'], LOCKS['pony'] = LOCKS['tails'], LOCKS['neat']


def hair_behind(a, k):
    ends = LOCKS[k.cut]
    shine = mix(k.hair, '#ffdcc4', .34)
    d = 'M%sC-28 -88 -18 -99 1 -99C20 -99 29 -88 %s' % (pt(ends[-1]), pt(ends[0]))
    for p, q in zip(ends, ends[1:]):  # round on the way down, straight on the way up
        d += 'Q%s %s' % (pt((p[0], (p[1] + 3 * q[1]) / 4) if q[1] > p[1] else lerp(p, q, .5)), pt(q))
    a.path(d + 'Z', ('h', lit(k.hair, .12), k.hair))
    for x, y in ends[2:-2:2]:
        a.path('M%sQ%s %s' % (pt((x, y - 1)), pt((x * 1.3, y - 12)), pt((x * 1.1, -79))), None, dim(k.hair, .3), 2)
    a.path(
        'M-20 -75C-12 -69 4 -68 15 -72C12 -68 8 -67 5 -67C2 -64 0 -64 -2 -66C-6 -62 -8 -62 -10 -66'
        'C-14 -65 -18 -69 -20 -75Z',
        shine, solid=False)
    a.path('M-15 -88C-11 -93 -5 -95 2 -95', None, shine, 4)
    if k.cut == 'pony':  # comes out below the hat
        a.flush()
        a.path('M-5 -80C-13 -70 -13 -56 -6 -48C-2 -43 4 -39 13 -40C9 -45 12 -52 12 -60C12 -69 9 -76 6 -80Z',
               ('h', shine, lit(k.hair, .08)))
        a.path('M-1 -76C-6 -66 -4 -54 3 -47M4 -74C6 -68 6 -60 5 -55', None, dim(k.hair, .1), 2)


def hair(a, k):
    d = dict(
        short='M-24 -74C-27 -92 -14 -100 2 -99C19 -98 28 -86 25 -70C21 -72 20 -78 18 -82C8 -78 -6 -78 -15 -84'
              'C-18 -80 -21 -78 -24 -74Z',
        neat='M-24 -76C-27 -94 -12 -101 4 -99C21 -97 28 -84 25 -68C20 -72 20 -80 16 -85C2 -84 -8 -88 -14 -90'
             'C-17 -84 -21 -82 -24 -76Z',
        mop='M-25 -72C-30 -94 -14 -103 2 -101C20 -101 30 -86 25 -68C20 -70 19 -74 17 -78C12 -74 8 -76 4 -80'
            'C0 -75 -5 -75 -9 -79C-13 -74 -19 -74 -25 -72Z',
        tails='M-25 -70C-28 -92 -14 -100 1 -99C19 -98 28 -88 25 -66C19 -70 19 -76 14 -84C6 -76 -12 -76 -17 -82'
              'C-18 -78 -21 -72 -25 -70Z'
    )
    d['pony'] = d['neat']
    d['plaits'] = d['bob'] = d['tails']
    a.path(d[k.cut], ('h', lit(k.hair, .12), k.hair))


def hat(b, k, front):
    a = Up(b)
    c = k.hatc
    g = ('h', lit(c, .18), c, dim(c, .18))
    if k.hat in ('beanie', 'pompom', 'helmet'):
        a.path('M-25 -82C-25 -102 -13 -109 1 -109C16 -109 27 -101 26 -81C12 -76 -12 -77 -25 -82Z', g)
        if k.hat == 'helmet':
            a.path('M-14 -103C-6 -108 8 -108 14 -104L12 -97C6 -100 -6 -100 -12 -97Z', 'snow', solid=False, op=.7)
            a.path(capsule((-24, -82), (25, -81), 3.5), dim(c, .3))
        else:
            a.path(BRIM,
                   ('h', lit(c, .45), lit(c, .3)))
        if not front:  # a sticker, or a seam with a label
            if k.hat == 'helmet':
                a.path(shift(STAR, 1, -59), 'yellow', solid=False)
            else:
                a.path('M2 -87C5 -94 4 -101 1 -106', None, dim(c, .25), 2.2)
            if k.hat == 'beanie':
                a.path(rect(-4, -82, 10, 8, 2), 'snow', solid=False)
        if k.hat == 'pompom':
            a.path(disc((1, -112), 8), ('v', 'snow', 'snow2'))
        elif k.hat == 'beanie':
            a.path(disc((1, -110), 5), lit(c, .3))
    if k.hat == 'cap':
        a.path('M-24 -83C-24 -102 -12 -107 2 -107C17 -107 27 -99 26 -80C12 -76 -10 -78 -24 -83Z', g)
        if front:
            a.path('M-23 -85C-10 -80 4 -79 12 -80C4 -72 -20 -70 -36 -77C-37 -81 -30 -84 -23 -85Z', dim(c, .2))
        else:  # its strap with a buckle, and hair in the gap above
            a.path('M-10 -80C-12 -96 14 -96 12 -80Z', k.hair, dim(c, .25), 2.4)
            a.path(disc((1, -107), 3), dim(c, .12))
            a.path('M-24 -84C-10 -79 12 -78 26 -82L26 -76C12 -72 -10 -73 -24 -78Z', dim(c, .12))
            a.path(rect(-3, -81, 8, 7, 2), 'snow', solid=False)
    if k.hat == 'lamp':  # a miner's helmet
        a.path('M-25 -82C-25 -103 -13 -111 1 -111C16 -111 27 -102 26 -81C12 -76 -12 -77 -25 -82Z', g)
        a.path('M-4 -111C-9 -102 -10 -92 -9 -82L5 -82C6 -92 6 -102 6 -111Z', lit(c, .45), solid=False)
        a.path(capsule((-30, -82), (29, -80), 4.2), dim(c, .22))
        if front:
            b.flush()
            b.glow((-9, -102), 22, 22, '#fff6c9:.9', '#ffe58a:0')
            a.path(disc((-9, -96), 9), 'steel')
            a.path(disc((-9.5, -96), 6), '#fffbe0', solid=False)
    if k.hat == 'flaps':  # fur keeps brow and ears warm
        a.path('M-26 -82C-27 -104 -13 -112 1 -112C16 -112 29 -103 27 -81C12 -76 -12 -77 -26 -82Z', g)
        fur = 'v', lit('sand', .4), 'sand'
        for x in (-27, 27):
            a.path(capsule((x, -78), (x * 1.05, -58), 6, 5), fur)
        a.path('M-29 -87C-20 -92 18 -92 29 -87C32 -82 31 -77 28 -75C12 -70 -14 -70 -28 -75C-31 -78 -32 -83 -29 -87Z', fur)
    if k.hat == 'beret':
        a.path('M-28 -86C-30 -100 -12 -108 6 -106C24 -104 33 -94 29 -85C14 -78 -14 -78 -28 -86Z', g)
        a.path(capsule((4, -106), (7, -112), 2.4), c)
    if k.hat == 'topper':  # a tall hat with a ribbon
        a.path('M-21 -82L-23 -122C-8 -129 12 -129 26 -121L23 -81C10 -76 -10 -77 -21 -82Z', g)
        a.path('M-21.500 -92C-8 -86 12 -86 23.500 -91L23 -81C10 -76 -10 -77 -21 -82Z', 'gold', solid=False)
        a.path('M-33 -84C-14 -76 16 -75 36 -83C39 -79 38 -75 34 -73C14 -66 -16 -67 -32 -75C-36 -77 -36 -81 -33 -84Z',
               dim(c, .12))
    if k.hat == 'jester':  # two horns with bells
        for s, c in ((1, 'sky'), (-1, k.hatc)):
            horn = ((-2, -78), (2, -104), (20, -124), (44, -116), (48, -92), (40, -100), (33, -99), (26, -80), (16, -76),
                    (8, -75), (-2, -78))
            a.path('M%sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(pt((1 + x * s, y)) for x, y in horn[:10]),
                   ('v', lit(c, .2), c))
            b.flush()
            a.path(disc((1 + 48 * s, -89), 6), ('v', '#ffe58a', 'gold'))
            a.path(disc((1 + 48 * s, -87), 1.8), 'ink', solid=False)
        a.path(BRIM,
               ('h', '#ffe58a', 'yellow'))
    if k.hat == 'band':
        if not front:
            a.path('M7 -80L9 -49L15 -53L20 -49L16 -80ZM12 -80L26 -55L29 -61L36 -62L20 -82Z', g)
            a.path(disc((12, -76), 5), lit(c, .2))
        a.path('M-26 -84C-12 -78 13 -77 27 -83L27 -76C12 -70 -12 -71 -25 -77Z', g)
    if k.hat in ('muffs', 'phones'):
        a.path('M-22 -76C-22 -103 24 -103 25 -74', None, 'ink', 9.5)
        a.path('M-22 -76C-22 -103 24 -103 25 -74', None, 'snow' if k.hat == 'muffs' else c, 4)
        for x in ((24,) if front else (-24, 24)):
            a.path(disc((x, -66), (7, 0), (0, 10)), g)


def guest(k, front):
    sizes = dict(jester=(-62, -130, 124, 142), topper=(-48, -140, 96, 152))
    a = Art(ink=INK, size=sizes.get(k.hat, (-48, -130, 96, 142)))
    a.group('leg_far')
    leg(a, k, *((-7, 1) if front else (-7, 0)))
    a.group('leg_near')
    leg(a, k, *((7, 1) if front else (7, 0)))
    a.group('arm_far')
    arm(a, k, -13, -1, .06)
    if not front:
        a.group('arm_near')
        arm(a, k, 13, 1, .16)  # both reach away from us, behind the body
    if front and k.cut in ('plaits', 'tails', 'pony', 'bob'):
        a.group('hair_back')
        hair_back(a, k, front)
    a.group('body')
    body(a, k, front)
    if 'scarf' in k.extra:
        a.group('scarf')
        a.path(capsule((8, -50), (12, -33), 4, 5), 'red')
        a.line([(8, -37), (15, -38)], 'snow', 2.4)
    a.group('face')
    face(a, k) if front else nape(a, k)
    if front:
        a.group('eyes')
        eyes(a)
        a.group('mouth')
        mouth(a, k)
    if not front and k.cut in ('plaits', 'tails'):
        a.group('hair_back')
        hair_back(a, k, front)
    a.group('hair')
    if front and 'glasses' in k.extra:
        glasses(a)
    hair(a, k) if front else hair_behind(a, k)
    a.group('head')
    hat(a, k, front)
    if front:
        a.group('arm_near')
        arm(a, k, 13, 1, .16)  # passes in front of the face when it is raised
    if front and 'coins' in k.extra:  # to juggle with
        for i in (1, 2, 3):
            a.group('coin_%d' % i)
            a.path(disc((0, 0), 8), ('v', '#ffe58a', 'gold'))
            a.path(disc((0, 0), 4.5), 'orange', solid=False)
    return a


def penguin(level, front):
    """Comes with Christmas, on the guests' rig: first bare, then with a woolly hat, a scarf and a bag of sweets."""
    a = Art(ink=INK, size=(-48, -130, 96, 142))
    coat = ('h', lit('#4c62b8', .16), '#4c62b8', dim('#4c62b8', .22))
    for name, x in (('leg_far', -9), ('leg_near', 9)):
        a.group(name)
        a.path(disc((x - (4 if front else 0), -3), (10, 0), (0, 5.5)), ('v', '#ffb84d', 'orange'))
        a.path(capsule((x, -16), (x, -7), 4.5), 'orange')

    def flipper(name, x, s):
        a.group(name)
        a.path(
            'M%s -47C%s -44 %s -32 %s -21C%s -20 %s -30 %s -39Z' %
            (x, x + 9 * s, x + 13 * s, x + 10 * s, x + 3 * s, x - 2 * s, x - 2 * s), coat)

    flipper('arm_far', -15, -1)
    if not front:
        flipper('arm_near', 15, 1)
    a.group('body')
    a.path('M0 -56C17 -56 23 -42 23 -28C23 -13 14 -7 0 -7C-14 -7 -23 -13 -23 -28C-23 -42 -17 -56 0 -56Z', coat)
    if front:
        a.path('M-3 -50C10 -50 15 -38 15 -28C15 -16 8 -11 -3 -11C-14 -11 -19 -18 -19 -28C-19 -40 -14 -50 -3 -50Z',
               ('v', 'snow', 'cream'), solid=False)
    if level > 2:
        a.group('scarf')
        a.path('M-20 -55C-8 -48 10 -48 21 -55C24 -50 23 -46 20 -44C8 -38 -8 -38 -20 -44C-23 -47 -23 -51 -20 -55Z', 'green')
        a.path('M8 -45L18 -46L20 -27L10 -26Z', ('v', 'green', dim('green', .16)))
        a.line([(10, -33), (19, -34)], 'snow', 2.6)
    a.group('face')
    a.path('M0 -95C16 -95 24 -84 24 -71C24 -57 13 -50 0 -50C-14 -50 -24 -57 -24 -71C-24 -84 -16 -95 0 -95Z', coat)
    if front:
        a.path('M-4 -80C0 -88 16 -84 17 -69C17 -58 8 -54 -4 -54C-16 -54 -23 -59 -22 -70C-21 -84 -8 -88 -4 -80Z',
               ('v', 'snow', 'cream'), solid=False)
        for x in (-17, 10):
            a.path(disc((x, -61), (3.8, 0), (0, 2.4)), 'blush', solid=False, op=.8)
        a.group('eyes')
        eyes(a)
        a.group('mouth')
        a.path('M-13 -64C-9 -69 0 -69 3 -64C0 -58 -10 -58 -13 -64Z', ('v', '#ffc04d', 'orange'))
    a.group('hair')
    a.path('M-3 -93C-5 -100 0 -103 4 -102C3 -99 6 -98 8 -99C8 -95 4 -92 1 -92Z', coat)
    if level > 1:
        a.group('head')
        hat(a, Skin(hat='pompom', hatc='red'), front)
    if front:
        flipper('arm_near', 15, 1)
    if level > 3:
        a.path(
            'M16 -24C28 -26 34 -16 31 -8C28 -3 14 -3 11 -8C9 -16 12 -22 16 -24Z' if front else
            'M-16 -24C-28 -26 -34 -16 -31 -8C-28 -3 -14 -3 -11 -8C-9 -16 -12 -22 -16 -24Z', ('v', lit('pink', .2), 'pink'))
        a.line([((13 if front else -29), -23), ((29 if front else -13), -24)], 'yellow', 4)
    return a


def games_cap(a, front):
    """What everybody wears when the winter games are complete: a blue cap over their own hat, with goggles pushed up."""
    a.path('M-30 -88C-32 -110 -16 -119 1 -119C18 -119 33 -110 31 -87C14 -80 -14 -81 -30 -88Z',
           ('h', lit('blue', .22), 'blue', dim('blue', .2)))
    a.path('M-7 -118C-12 -108 -13 -96 -12 -84L13 -84C14 -96 12 -108 8 -118Z', 'snow', solid=False)
    a.path(disc((1, -122), 9), ('v', '#ffe58a', 'gold'))
    a.flush()
    a.path('M-31 -93C-13 -86 14 -85 32 -92C35 -88 34 -80 31 -78C14 -72 -15 -73 -30 -79C-34 -82 -34 -90 -31 -93Z',
           ('h', 'snow', 'snow2'))
    if front:
        a.flush()
        a.path(
            'M-26 -103C-18 -107 10 -107 18 -102C22 -94 19 -84 10 -84C3 -84 -1 -88 -4 -88C-7 -88 -11 -84 -19 -84'
            'C-28 -84 -31 -95 -26 -103Z',
            'coral')
        a.path(
            'M-23 -100C-15 -103 8 -103 14 -99C17 -93 15 -88 9 -88C3 -88 0 -92 -4 -92C-8 -92 -12 -88 -18 -88'
            'C-25 -88 -27 -95 -23 -100Z',
            ('d', '#fff3b0', 'yellow', 'orange'), solid=False)
        a.line([(-19, -97), (-15, -99)], 'snow', 3)
    else:
        a.path('M-30 -99C-12 -92 14 -91 32 -98L32 -91C14 -85 -14 -86 -31 -92Z', 'coral')


def gear(front):
    """What all guests share: shadow, skis under the feet and on the shoulder, poles, things in the hand, seasonal hats."""
    a = Art(ink=INK, size=(-72, -140, 144, 176))
    a.group('shadow')
    a.shadow((2, 1), 27, 11, .5)
    s = 1 if front else -1
    for name, x in (('ski_far', -7), ('ski_near', 9)):  # along the way the guest looks
        a.group(name)
        p = lambda t, o=0: (x + t * -1, (t * .5 if front else -t * .5) + 1 + o)
        a.path(capsule(p(-30), p(40), 3.8), ('h', lit('red', .15), 'red'))
        e = p(40)
        a.path(capsule(e, (e[0] - 7, e[1] - 5), 3.6, 2.8), 'yellow')
    for name, d in (('pole_far', -1), ('pole', 1)):
        a.group(name)
        a.path(capsule((17 * d, -27), (24 * d, 6), 1.8), 'metal')
        a.path(disc((23 * d, 1), (5, 0), (0, 2.4)), 'ink')
    a.group('skis')  # carried on the near shoulder
    for o in (0, 8):
        p, e = (-3 + o, -26 + o * .3), (33 + o, -103 + o * .3)
        q = lerp(p, e, .93)
        a.path(capsule(p, e, 3.6), ('v', lit('red', .15), 'red'))
        a.path(capsule(q, (e[0] + 4, e[1] - 4), 3.6, 2.8), 'yellow')
    a.group('banner')  # carried upright in front of a group
    a.path(capsule((18, -14), (18, -104), 2), 'snow2')
    a.path('M20 -102C32 -110 42 -94 56 -101L56 -74C42 -67 32 -83 20 -75Z', ('h', lit('red', .12), 'red'))
    a.path('M29 -81L37 -94L41 -88L44 -91L50 -81C42 -77 35 -83 29 -81Z', 'snow', solid=False)
    a.path(disc((18, -106), 4), 'gold')
    a.group('flash')
    a.path('M-6 -96L0 -80L14 -84L6 -71L22 -64L4 -60L8 -44L-6 -54L-20 -44L-16 -60L-34 -64L-18 -71L-26 -84L-12 -80Z', 'snow',
           op=.9)
    if front:
        a.group('food')
        a.path('M8 -25C8 -36 30 -36 30 -25Z', 'orange')
        a.path(rect(7, -25, 24, 4, 2), 'green')
        a.path('M8 -21L30 -21C30 -14 8 -14 8 -21Z', lit('orange', .2))
        a.line([(14, -29), (17, -30)], 'cream', 2.4)
        a.group('camera')
        a.path(rect(-19, -74, 28, 18, 4), 'ink')
        a.path(rect(-11, -79, 12, 7, 2), 'ink')
        a.path(disc((-6, -65), 7), 'metal', solid=False)
        a.path(disc((-6, -65), 5), 'sky', solid=False)
    else:
        a.group('ball')
        a.path(disc((0, -70), 11), ('d', lit('orange', .3), 'orange', 'coral'))
        a.line([(-10, -73), (0, -69), (10, -73)], 'ink', 2)
        a.line([(0, -80), (0, -60)], 'ink', 2)
    a.group('head_c')
    b, a = a, Up(a)
    a.path(
        'M-25 -82C-24 -104 -10 -116 8 -116C24 -116 36 -104 38 -88C32 -92 28 -96 24 -98C27 -92 27 -86 26 -81'
        'C12 -76 -12 -77 -25 -82Z',
        ('h', lit('red', .1), 'red', dim('red', .2)))
    a.path('M-28 -87C-12 -80 13 -79 29 -86C33 -82 31 -74 28 -73C12 -67 -14 -68 -27 -75C-31 -78 -31 -84 -28 -87Z',
           ('h', 'snow', 'snow2'))
    a.path(disc((38, -84), 7), 'snow')
    a = b
    for name in ('goggles', 'head_g'):
        a.group(name)
        games_cap(a, front)
    return a


def tools():
    """Tools of the gatherers, in their near hand: to the left of it, ready to swing."""
    a = Art(ink=INK, size=(-92, -130, 140, 176))
    for tool, head in (('axe', 'M-13 -33L-12 -22C-13 -14 -18 -8 -26 -5C-31 -13 -32 -24 -29 -36Z'),
                       ('pick', 'M-16 -33C-15 -46 -21 -55 -29 -60C-25 -48 -25 -40 -25 -28C-25 -16 -25 -6 -29 4'
                                'C-21 0 -15 -9 -16 -23Z')):
        a.group(tool)
        a.path(capsule((32, -26), (-24, -28), 3), ('v', 'orange', 'wood'))
        a.path(head, ('h', 'snow', 'metal'))
    a.group('rod')
    a.line([(-62, -86), (-64, 28)], 'snow', 1.8)
    a.path(disc((-64, 33), (13, 0), (0, 5)), None, 'snow', 2, .8)
    a.path(disc((-64, 30), 5), ('v', 'red', 'snow'))
    a.path(capsule((30, -18), (-62, -86), 2.6, 1.3), ('h', 'orange', 'wood'))
    a.path(disc((10, -28), 5), 'red')
    return a


AT_WORK = 'staff', 'waiterGirl', 'waiterBoy', 'miner', 'fisher', 'woodcutter', 'merchant'      # never seen from behind


def drawings():
    for name, skin in SKINS.items():
        yield f'{name}_front', partial(guest, skin, 1)
        if name not in AT_WORK:
            yield f'{name}_back', partial(guest, skin, 0)
    for level in (1, 2, 3, 4):
        yield f'penguin_{level}_front', partial(penguin, level, 1)
        yield f'penguin_{level}_back', partial(penguin, level, 0)
    yield 'tools', tools
    yield 'gear_front', partial(gear, 1)
    yield 'gear_back', partial(gear, 0)


if __name__ == '__main__':
    write('guest', drawings(), *sys.argv[1:])
