"""Writes Mitten, the resort's yeti, to assets/art/guest: python3 mascot.py [part of a name]

Each level adds something to wave with or to show off, in one of four colour schemes. What is added belongs to the group
of the limb that carries it, and so moves along.
"""
import math
import sys
from functools import partial

from emblems import stamp
from kit import Art, capsule, dim, disc, lit, pt, write
from shop import animal
from solids import turned

LEVELS = 10
SCHEMES = (('coral', 'red', 'yellow'), ('yellow', 'violet', 'snow'), ('pink', 'blue', 'orange'), ('gold', 'red', 'gold'))
FUR = ('h', lit('teal', .28), 'teal', dim('teal', .2))
RAISED, LOWERED = (-63, -114), (57, -40)                # paws


def cord(art, path, colour, width):
    """A line with a contour of its own."""
    art.path(path, None, 'ink', width + 8)
    art.path(path, None, colour, width)


def end_of_stick(p, out, up):
    """Where a stick ends: above the raised paw, or beside the other one."""
    return (p[0] - out, p[1] - up) if p == RAISED else (p[0] + out + 16, p[1] - up * .15)


def signal_flag(art, p):
    """In two colours, as on airfields."""
    tip = end_of_stick(p, 24, 60)
    art.path(capsule(p, tip, 3.2), 'wood')
    x = -38 if p == RAISED else 38
    stamp(art, 'M0 -4L%d -4L%d 34L0 34Z' % (x, x), tip, ('v', lit('yellow', .2), 'yellow'))
    stamp(art, 'M0 -4L%d -4L0 34Z' % x, tip, 'red', solid=False)
    art.flush()


def windmill(art, p):
    """Paper windmill on a stick."""
    hub = end_of_stick(p, 16, 54)
    art.path(capsule(p, hub, 3.2), 'wood')
    for i, colour in enumerate(('yellow', 'sky', 'red', 'sky')):
        stamp(art, turned('M0 0L32 -10Q34 18 15 14Z', i * 90), hub, ('v', lit(colour, .25), colour))
    art.path(disc(hub, 5), 'snow')
    art.flush()


def pompom(art, p, colour):
    """Cheerleader's ball of paper strips."""
    tuft = lambda i, radius: pt((p[0] + math.cos(i * .698) * radius, p[1] + math.sin(i * .698) * radius))
    art.flush()
    art.path('M' + tuft(0, 25) + ''.join('Q%s %s' % (tuft(i + .5, 42), tuft(i + 1, 25)) for i in range(9)) + 'Z',
             ('v', lit(colour, .3), colour))
    art.path(disc(p, 19), ('v', lit(colour, .45), lit(colour, .1)), solid=False)


def ribbon(art, p):
    """Gymnast's ribbon: it writes loops into the air."""
    tip = (p[0] - 10, p[1] - 46)
    art.path(capsule(p, tip, 3), 'snow')
    art.flush()
    loops = []
    for i in range(34):
        turn, radius = i * .56 - .6, 24 - i * .45
        loops.append(pt((tip[0] - 20 - i * .5 + math.cos(turn) * radius, tip[1] - 6 + i * 2.5 + math.sin(turn) * radius)))
    cord(art, 'M' + 'L'.join(loops), 'yellow', 6)


def megaphone(art, p):
    """Loud enough for the next valley."""
    stamp(art, 'M8 -10L-34 -44L-52 -8L-2 12Z', p, ('v', '#fff0a0', 'gold'))
    stamp(art, disc((-43, -26), (8, -18), (7, 4)), p, 'orange')
    art.flush()


def horn(art):
    """The loudspeaker at the mouth, with the arm that holds it, and what comes out."""
    art.group('horn')
    art.path('M-28 -126L-88 -150L-88 -92L-28 -108Z', ('v', lit('red', .25), 'red', dim('red', .12)))
    art.path('M-54 -136L-68 -142L-68 -98L-54 -102Z', ('v', 'snow', 'snow2'), solid=False)
    art.flush()
    art.path(disc((-89, -121), (9, 0), (0, 31)), ('v', 'snow', 'cream'))
    art.path(disc((-90, -121), (4.5, 0), (0, 18)), dim('red', .3), solid=False)
    art.path(capsule((-26, -125), (-26, -109), 5), 'yellow')
    art.flush()
    art.path(capsule((-42, -72), (-49, -92), 13, 12), FUR)
    art.path(disc((-50, -96), 9), 'cream', solid=False)
    for i in range(3):
        art.group('sound_%d' % (i + 1))
        x, high, bow = -110 - i * 17, 15 + i * 10, 8 + i * 3
        cord(art, 'M%d %dQ%d -121 %d %d' % (x, -121 - high, x - 2 * bow, x, -121 + high), 'yellow', 6)


# What the paws hold: the raised one first
HELD = {5: (signal_flag, signal_flag), 6: (windmill, windmill), 8: (ribbon, None), 9: (ribbon, None), 10: (megaphone, None)}


def paw(art, level, p, radius, colour):
    """Bare at first, then in the mittens from which the name comes."""
    if level == 1:
        art.path(disc(p, radius), 'cream', solid=False)
        return
    x, y = p
    side = -1 if p == RAISED else 1                  # the raised one points up, the other down
    art.path(disc((x - side * 13, y - side * 4), 7), dim(colour, .1))
    art.path(disc((x, y + side * 3), (16, 0), (0, 18)), ('v', lit(colour, .2), colour))
    cuff = (x - side * 8, y - side * 14)
    art.path(capsule((cuff[0] - 9, cuff[1] + 5), (cuff[0] + 9, cuff[1] - 5), 6.5), 'snow')


def bobble_hat(art, colour, tall=False):
    """The tall one shows above a crowd."""
    top = -260 if tall else -214
    if tall:
        art.path('M-37 -168C-36 -204 -18 -258 1 -258C20 -258 38 -204 38 -168Z',
                 ('h', lit(colour, .2), colour, dim(colour, .15)))
        for y, half in ((-198, 30), (-226, 19)):
            art.path('M%d %dQ1 %d %d %d' % (1 - half, y, y + 8, 1 + half, y), None, 'yellow', 9)
    else:
        art.path('M-37 -168C-40 -216 40 -216 38 -168Z', ('h', lit(colour, .2), colour, dim(colour, .15)))
    art.path(capsule((-34, -171), (34, -171), 8), ('v', 'snow', 'snow2'))
    art.path(disc((1, top), 15), ('v', 'snow', 'snow2'))
    art.flush()


def crown(art):
    art.path('M-34 -178L-42 -220L-20 -202L0 -232L20 -202L42 -220L34 -178C14 -170 -14 -170 -34 -178Z',
             ('v', '#fff0a0', 'gold', 'orange'))
    for p, colour in (((-42, -221), 'sky'), ((0, -233), 'red'), ((42, -221), 'sky')):
        art.path(disc(p, 6.5), colour)
    art.flush()


def mascot(level=1, shouts=False):
    """Turquoise fur, cream belly, ear muffs and a scarf. The anchor lies between the feet."""
    scheme = (level - 1) // 3
    muffs, scarf, band = SCHEMES[scheme]
    held = HELD.get(level, (None, None))
    art = Art(ink=4.5, size=(-110, -230, 220, 262) if level == 1 and not shouts else None)
    art.group('shadow')
    art.shadow((3, 0), 66, 26)
    if level > 8:                                    # a small dog beside it
        art.group('friend')
        art.shadow((-94, 6), 30, 12)
        animal(art, (-94, 6))
    for name, x in (('foot_far', -22), ('foot_near', 22)):
        art.group(name)
        art.path(disc((x, -8), (20, 0), (0, 11)), FUR)
        for i in range(3):
            art.path(disc((x - 10 + i * 9, -2), 3.6), 'cream', solid=False)

    if not shouts:
        art.group('arm_far')
        if held[0]:
            held[0](art, RAISED)
        art.path(capsule((-38, -78), (-62, -112), 13, 12), FUR)
        paw(art, level, RAISED, 9, scarf)
    if level == 7:
        pompom(art, (-68, -122), 'yellow')

    art.group('body')
    if level == 10:                                  # cloak with a hem of snow
        art.path('M-34 -98C-62 -70 -78 -40 -80 -14C-40 0 40 0 80 -14C78 -40 62 -70 34 -98Z', ('v', 'red', dim('red', .2)))
        art.path(capsule((-76, -17), (-40, -8), 8) + capsule((76, -17), (40, -8), 8), 'snow')
        art.flush()
    art.path('M0 -104C34 -104 50 -74 48 -42C47 -16 28 -6 0 -6C-28 -6 -47 -16 -48 -42C-50 -74 -34 -104 0 -104Z', FUR)
    art.path('M-4 -82C20 -82 32 -64 30 -42C29 -24 16 -15 -4 -15C-24 -15 -35 -26 -35 -43C-35 -66 -24 -82 -4 -82Z',
             ('v', 'snow', 'cream'), solid=False)
    if scheme == 2:
        tutu(art, muffs)
    if level == 9:                                   # whistle
        art.line([(-14, -88), (-10, -66), (-2, -88)], 'red', 3.5)
        art.flush()
        art.path(disc((-12, -60), 8) + capsule((-10, -64), (6, -64), 3.6), ('v', '#fff0a0', 'gold'))

    art.group('arm_near')
    if held[1]:
        held[1](art, LOWERED)
    art.path(capsule((38, -76), (56, -44), 13, 12), FUR)
    paw(art, level, LOWERED, 8, scarf)
    if scheme == 2:
        pompom(art, (66, -32), 'yellow')

    art.group('head')
    for side in (-1, 1):
        ear = ((16, -176), (18, -192), (30, -198), (38, -196), (42, -184), (38, -172), (30, -168))
        art.path('M%sC%s %s %sC%s %s %sZ' % tuple(pt((side * x, y)) for x, y in ear), ('v', 'snow', 'sand'))
    art.path('M-8 -186L-2 -196L6 -187L16 -190L18 -180C42 -176 54 -156 52 -134C51 -110 30 -98 0 -98'
             'C-30 -98 -51 -110 -52 -134C-54 -158 -40 -180 -8 -186Z', FUR)
    art.path('M-8 -164C2 -172 30 -168 33 -142C35 -118 18 -108 -8 -108C-32 -108 -46 -118 -45 -140'
             'C-43 -166 -18 -172 -8 -164Z',
             ('v', 'snow', 'cream'), solid=False)
    for x in (-36, 23):
        art.path(disc((x, -130), (7, 0), (0, 4.5)), 'blush', solid=False, op=.8)
    art.path(disc((-7, -136), (4.5, 0), (0, 3)), 'violet', solid=False)
    art.group('eyes')
    for x in (-26, 12):
        art.path(disc((x, -143), (6, 0), (0, 8.5)), 'ink', solid=False)
        art.path(disc((x - 2, -147), 2.6), 'snow', solid=False)
    art.group('mouth')
    art.path('M-20 -131C-18 -116 4 -116 6 -131C-2 -127 -12 -127 -20 -131Z', '#b3434f', solid=False)
    art.path('M-14 -129L-8 -128L-11 -122Z', 'snow', solid=False)

    art.group('muffs')
    cord(art, 'M-50 -150C-52 -204 52 -204 52 -150', band, 7)
    if level == 10:
        crown(art)
    elif level > 1:
        bobble_hat(art, scarf, tall=level == 3)
    for x in (-52, 52):
        art.path(disc((x, -142), (12, 0), (0, 17)), ('h', lit(muffs, .1), muffs, dim(muffs, .15)))

    art.group('scarf_end')
    if level < 4:
        art.path('M16 -92L36 -90L40 -58L20 -56Z', ('v', scarf, dim(scarf, .14)))
        art.line([(20, -66), (38, -68)], 'snow', 4)
    else:                                            # long enough to fly
        art.path('M22 -108C44 -112 58 -102 78 -114C90 -122 98 -130 108 -130L114 -106'
                 'C104 -104 98 -92 84 -86C62 -76 46 -84 26 -84Z',
                 ('h', scarf, lit(scarf, .2)))
        art.path('M82 -112L89 -90M94 -121L101 -99', None, 'snow', 5)
    art.group('scarf')
    art.path('M-38 -108C-18 -96 20 -96 40 -108C46 -102 44 -92 40 -89C18 -78 -18 -78 -39 -89C-44 -94 -44 -102 -38 -108Z',
             ('h', lit(scarf, .15), scarf))
    if shouts:
        horn(art)
    return art


def tutu(art, colour):
    """Stiff little skirt in two layers: dancing needs one."""
    for reach, low, paint in ((78, -8, dim(colour, .08)), (70, -18, lit(colour, .35))):
        hem = 'L%s' % pt((-reach, low - 24))
        for i in range(7):
            x0, x1 = -reach + i * reach * 2 / 7, -reach + (i + 1) * reach * 2 / 7
            drop = lambda x: low - 24 + 16 * (1 - (x / reach) ** 2)
            hem += 'C%s %s %s' % (pt((x0 + 2, drop(x0) + 13)), pt((x1 - 2, drop(x1) + 13)), pt((x1, drop(x1))))
        art.flush()
        art.path('M-44 -58' + hem + 'L44 -58C20 -48 -20 -48 -44 -58Z', ('v', lit(paint, .3), paint))


def drawings():
    yield 'mascot', mascot
    for level in range(2, LEVELS + 1):
        yield f'mascot_{level}', partial(mascot, level)
    yield 'mascot_shouting', partial(mascot, shouts=True)


if __name__ == '__main__':
    write('guest', drawings(), *sys.argv[1:])
