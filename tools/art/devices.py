"""Writes the park's devices to assets/art/park: python3 devices.py [part of a name]

machines.py  arcade, racing game, claw machine, hoops
shop.py      shelves, till, gifts, order cart, hunt tent, piggy bank
lifts.py     magic carpets, chairlift seats, masts
solids.py    round and shaped solids they all share
The rest, furniture of hall and food terrace, snow play and sculpture park, is drawn here.
"""
import math
import sys
from functools import partial

import lifts
import machines
import shop
from emblems import emblem, stamp, star_shape
from fittings import Building, lamps
from kit import P, capsule, dim, disc, lit, pt, rect, write_park
from props import mound
from solids import ball, cap_of_snow, drum, heart, mug, ring, ski, steam, strokes

LOOKS = (1, 2, 3, 4)


def mailbox(level=1):
    """Praise box: first for notes, then for letters, at last for trophies."""
    colour = ('wood', 'red', 'violet', 'gold')[level - 1]
    art = Building(ink=4)
    art.shadow((4, 3), 38, 18)
    art.path(capsule((0, -4), (0, -40), 6), ('h', 'wood', 'bark'))
    mound(art, (0, 3), .42)
    art.flush()
    art.box(-.25, -.17, .25, .17, .34, .7, colour)
    art.left(.17, -.17, .17, .57, .63, 'ink', 2, solid=False)
    stamp(art, heart(9), P(0, .17, .44), 'cream' if level > 1 else 'red', .5, solid=False)
    art.poly([P(-.1, .18, .6), P(.1, .18, .6), P(.1, .18, .7), P(-.1, .18, .7)], 'snow', 2, solid=False)
    if level == 1:
        art.snow(-.27, -.19, .27, .19, .7, .08, 7)
        return art

    # a roof of its own, and the little flag that says "you've got mail"
    art.flush()
    art.poly([P(.25, -.17, .7), P(.25, .17, .7), P(.25, 0, .88)], dim(colour, .25))
    art.poly([P(-.29, 0, .9), P(.29, 0, .9), P(.29, .22, .67), P(-.29, .22, .67)],
             ('v', lit(colour, .3), lit(colour, .1)))
    art.poly([P(-.3, 0, .97), P(.3, 0, .97), P(.3, .12, .8), P(.16, .13, .76), P(0, .11, .8), P(-.14, .14, .75),
              P(-.3, .11, .82)], 'snow', 5)
    art.flush()
    arm = P(.27, .02, .5)
    art.path(capsule(arm, (arm[0], arm[1] - 42), 3), 'metal')
    stamp(art, 'M0 0L22 4L22 18L0 14Z', (arm[0], arm[1] - 44), 'yellow' if level < 4 else 'red')
    top = P(0, 0, .95)
    if level == 3:
        art.flush()
        stamp(art, star_shape(17), (top[0], top[1] - 10), ('v', 'yellow', 'orange'))
    if level == 4:
        art.flush()
        trophy(art, top)
    return art


def trophy(art, p, scale=1):
    """A cup with two handles."""
    stamp(art, 'M-16 -34C-32 -36 -28 -14 -8 -14M16 -34C32 -36 28 -14 8 -14', p, None, line='ink', w=11 * scale,
          scale=scale)
    stamp(art, 'M-16 -34C-32 -36 -28 -14 -8 -14M16 -34C32 -36 28 -14 8 -14', p, None, line='yellow', w=5 * scale,
          scale=scale)
    stamp(art, 'M-18 -42L18 -42C18 -20 10 -12 4 -10L4 -4L12 0L-12 0L-4 -4L-4 -10C-10 -12 -18 -20 -18 -42Z', p,
          ('h', '#ffe58a', 'gold', 'orange'), scale=scale)
    stamp(art, star_shape(8), (p[0], p[1] - 28 * scale), 'snow', scale=scale, solid=False)


SKIS = (('bark', 'wood', 'steel', 'bark'), ('red', 'yellow', 'sky', 'green', 'pink'),
        ('pink', 'sky', 'yellow', 'teal', 'coral', 'snow'), ('violet', 'blue', 'violet', 'blue', 'violet', 'blue'))


def rack(level=1):
    """Ski rack behind the rental desk, from Grandpa's skis to moonlit ones."""
    colour = ('wood', 'teal', 'violet', 'gold')[level - 1]
    art = Building()
    art.shadow((6, 6), 108, 52)
    art.box(-.8, -.16, .8, .14, 0, .1, dim(colour, .12))
    if level == 1:                                   # two posts and two poles
        for u in (-.76, .68):
            art.box(u, -.12, u + .08, -.04, .1, 1, colour)
        for z in (.42, .86):
            art.box(-.8, -.1, .8, -.04, z, z + .09, colour)
    else:
        art.box(-.78, -.14, .78, -.04, .1, 1, colour)
        art.left(-.04, -.72, .72, .18, .92, ('v', lit(colour, .35), lit(colour, .12)), 6, solid=False)
    art.snow(-.8, -.16, .8, -.02, 1, .07, 7)
    art.flush()

    skis = SKIS[level - 1]
    for i, paint in enumerate(skis):
        u = -.66 + i * 1.24 / (len(skis) - 1)
        lean = .06 if level == 1 and i == 2 else 0       # one always falls over
        height = 1.26 - i % 2 * .08
        for k in (-.045, .045):
            ski(art, P(u + k, .08, .1), P(u + k + lean, -.02, height), paint, 'yellow' if level == 4 else 'snow')
    art.flush()
    art.box(-.8, .04, .8, .1, .36, .44, lit(colour, .15))

    if level > 1:
        lamps(art, [P(-.66 + i * .33, .1, .4) for i in range(5)], ('yellow',), 5)
    if level > 2:
        art.flush()
        x, y = P(0, -.08, 1.36)
        art.path(disc((x, y), 27), ('v', lit(colour, .2), colour))
        art.path(disc((x, y), 21), '#4a4a94' if level == 4 else 'cream', solid=False)
        if level == 4:
            stamp(art, 'M4 -15C-18 -14 -18 14 4 15C-7 8 -7 -8 4 -15Z', (x + 2, y), '#ffe58a', solid=False)
            stamp(art, star_shape(5), (x + 9, y - 2), 'snow', solid=False)
        else:
            emblem(art, 'skis', (x, y), scale=.62)
    return art


def parasol(art, hub, radius, colours, drop=42):
    """Open parasol in eight gores, four of them seen; hub is its tip. Returns points along the rim."""
    x, y = hub
    rim = lambda t: (x + t * radius, y + drop + 12 * (1 - t * t))
    edges = (-1, -.53, 0, .53, 1)
    for i in range(4):
        a, b = rim(edges[i]), rim(edges[i + 1])
        low = max(a[1], b[1]) + 10
        gore = 'M%sC%s %s %sQ%s %sC%s %s %sZ' % tuple(map(pt, (
            hub, (x + edges[i] * radius * .5, y + 4), (a[0], y + 22), a, ((a[0] + b[0]) / 2, low), b,
            (b[0], y + 22), (x + edges[i + 1] * radius * .5, y + 4), hub)))
        paint = colours[i % 2]
        art.path(gore, ('v', lit(paint, .18 - .05 * i), dim(paint, .04 * i)))
    return [rim(t) for t in (-.98, -.62, -.24, .24, .62, .98)]


def table(level=1):
    """A table of the food terrace under its parasol; 0 is the folded one before the terrace opens."""
    art = Building(ink=4)
    top = ('wood', 'wood', 'cream', 'violet', 'gold')[level]
    drum(art, (0, 3), 20, 5, 'steel')
    art.path(capsule((0, 0), (0, -30), 6), 'steel')
    drum(art, (0, -30), 45, 7, lit(top, .12), lit(top, .4))
    if level == 0:
        stamp(art, 'M0 -150C10 -128 17 -76 13 -52L4 -46L-4 -46L-13 -52C-17 -76 -10 -128 0 -150Z', (0, 0),
              ('h', 'snow', 'red', dim('red')))
        art.path('M-14 -72L14 -72', None, 'snow', 5)
        cap_of_snow(art, (0, -138), 26, 12)
        cap_of_snow(art, (-22, -36), 34, 9)
        return art

    if level == 1:
        mug(art, (-20, -32), 'sky', .8)
    else:
        emblem(art, ('burger', 'ramen', 'dessert')[level - 2], (-19, -46), scale=.55, solid=True)
        mug(art, (21, -30), ('yellow', 'coral', 'pink')[level - 2], .8)
    art.path(capsule((0, -38), (0, -140), 3.5), ('h', 'snow', 'steel'))
    art.flush()
    colours = (('red', 'snow'), ('sky', 'cream'), ('violet', 'yellow'), ('orange', 'gold'))[level - 1]
    rim = parasol(art, (0, -166), 78, colours)
    if level > 1:
        lamps(art, [(x, y + 7) for x, y in rim], ('yellow', 'coral'), 5)
    if level < 3:
        ball(art, (0, -167), 6, 'yellow')
    if level == 3:
        art.flush()
        stamp(art, star_shape(17), (0, -178), ('v', 'yellow', 'orange'))
    if level == 4:                                   # the setting sun, with a bite of cloud
        art.flush()
        stamp(art, star_shape(28, .72, 9), (0, -186), 'yellow')
        art.path(disc((0, -186), 16), ('v', '#fff2a8', 'orange'), solid=False)
        stamp(art, 'M-16 8C-18 0 -8 -2 -6 2C-4 -6 10 -6 10 2C18 0 18 8 12 9Z', (8, -182), 'snow')
    return art


def table_shadow(wide=False):
    """Shadow of table and chairs; the wide one belongs to every second level."""
    art = Building()
    art.shadow((4, 5), 92 if wide else 84, 44 if wide else 40)
    return art


def chair():
    """Log stool with a cushion, 18 high: guests can face both ways on it."""
    art = Building(ink=3.8)
    art.shadow((2, 2), 26, 12)
    drum(art, (0, 0), 15, 10, 'wood', ry=7)
    art.path('M-14 -4C-8 2 8 2 14 -4', None, dim('bark', .1), 2.5, .6)
    drum(art, (0, -11), 20, 5, 'coral', ry=9)
    return art


def bar(level=1):
    """Cocoa bar for six: whispers, gossip, tall tales. One more pair of stools with each look."""
    colour = ('wood', 'orange', 'violet', 'gold')[level - 1]
    art = Building()
    art.shadow((8, 8), 152, 74)
    art.box(-1.08, -.26, 1.08, .24, 0, .64, colour)
    for i in range(5):
        u = -1.02 + i * .415
        art.left(.24, u, u + .37, .1, .54, ('v', lit(colour, .3), lit(colour, .1)), 5, solid=False)
    if level > 1:
        art.path(''.join(disc(P(-.835 + i * .415, .24, .32), (10, 5), (0, -11)) for i in range(5)), 'cream',
                 solid=False)
    art.flush()
    art.box(-1.14, -.32, 1.14, .34, .64, .73, 'cream' if level > 1 else 'sand')

    # what stands on the counter
    urn = P(-.82, -.1, .73)
    drum(art, urn, 19, 34, 'coral' if level != 2 else 'teal', ry=9)
    ball(art, (urn[0], urn[1] - 42), 5, 'yellow')
    art.path(capsule((urn[0] + 2, urn[1] - 4), (urn[0] + 2, urn[1] + 3), 3.5), 'steel')
    for i, u in enumerate((-.42, -.1, .22, .54, .86)[:2 + level]):
        mug(art, P(u, .1 - i % 2 * .16, .73), ('red', 'sky', 'green', 'pink', 'violet')[i], .95)
    steam(art, (P(-.42, .1, .73)[0], P(-.42, .1, .73)[1] - 26), 22)
    if level == 4:                                   # the tallest tale: a mug as large as a child
        art.flush()
        big = P(.1, -.22, .73)
        mug(art, big, 'red', 3.1)
        steam(art, (big[0], big[1] - 78), 38)

    # stools, tucked in front
    art.flush()
    seats = min(6, level * 2)
    for i in range(seats):
        x, y = P(-.855 + i * .342, .44)
        art.path(capsule((x, y - 2), (x, y - 30), 3.5), 'steel')
        drum(art, (x, y - 30), 15, 5, 'red' if level < 3 else 'yellow', ry=7)
    if level > 1:
        lamps(art, [P(-1.08 + i * .24, .34, .67) for i in range(10)], ('yellow', 'coral'), 4.5)
    return art


def vending(level=1):
    """Snack machine: greedy, polite, at last it sings."""
    colour = ('red', 'blue', 'violet', 'gold')[level - 1]
    art = Building()
    art.shadow((6, 7), 85, 42)
    art.box(-.42, -.34, .42, .34, 0, .1, 'steel')
    art.box(-.4, -.32, .4, .32, .1, 1.62, colour)
    art.left(.32, -.34, .19, .6, 1.5, 'snow', 7, solid=False)
    art.left(.32, -.3, .15, .65, 1.45, ('d', '#eefaff', 'sky'), 5, solid=False)
    goods = ('red', 'yellow', 'green', 'orange', 'violet')
    for row in range(3):
        z = .72 + row * .25
        for i in range(3):
            x, y = P(-.22 + i * .15, .32, z)
            bottle = capsule((x, y - 2), (x, y - 12), 4.8) if (row + level) % 2 else rect(x - 5.5, y - 16, 11, 17, 3)
            art.path(bottle, goods[(i + row * 2 + level) % 5], solid=False)
        art.line([P(-.28, .32, z - .02), P(.13, .32, z - .02)], 'snow', 3)
    gleam = [P(-.26, .32, 1.24), P(-.26, .32, 1.41), P(-.14, .32, 1.41)]
    art.poly(gleam, 'snow', solid=False, op=.75)

    art.left(.32, .22, .35, .84, 1.42, dim(colour, .28), 4, solid=False)
    art.left(.32, .24, .33, 1.24, 1.36, '#b8f3c9', 2, solid=False)
    art.path(''.join(disc(P(u, .32, z), 2.8) for u in (.255, .315) for z in (1.14, 1.06, .98)), 'yellow', solid=False)
    art.left(.32, -.3, .14, .24, .47, 'ink', 6, solid=False)
    art.left(.32, -.27, .11, .25, .35, 'steel', 3, solid=False)
    art.right(.4, -.22, .22, .42, 1.28, dim(colour, .13), 14, solid=False)
    emblem(art, ('drink', 'burger', 'dessert', 'drink')[level - 1], P(.4, 0, .87), -.5, .8)
    art.snow(-.42, -.34, .42, .34, 1.62, .1, 10)

    if level > 1:
        lamps(art, [P(-.36 + i * .175, .33, 1.53) for i in range(5)], ('yellow', 'coral'), 5)
    if level == 3:
        art.flush()
        emblem(art, 'drink', (0, -196), scale=1.05, solid=True)
    if level == 4:                                   # it sings
        art.flush()
        note = capsule((-18, -8), (-18, -50), 4) + capsule((18, -18), (18, -60), 4) + 'M-22 -52L22 -64L22 -48L-22 -36Z'
        stamp(art, note + disc((-25, -8), (12, -3), (2, 9)) + disc((11, -18), (12, -3), (2, 9)), (2, -178),
              ('v', 'coral', 'red'))
    return art


def pedestal(level=1):
    """Where a sculpture stands: step, stone, stage, throne. Its top lies as high as the sculpture's foot."""
    art = Building()
    art.shadow((6, 6), 108, 54)
    if level == 1:
        art.box(-.6, -.6, .6, .6, 0, .16, '#cfe2f8', 'snow')
        art.path(disc(P(0, 0, .16), (66, 0), (0, 31)), 'snow2', solid=False)
    if level == 2:
        art.box(-.62, -.62, .62, .62, 0, .341, '#a9c9ef', '#eaf4ff')
        front = [((u, z), (u, z + .17)) for u, z in ((-.2, 0), (.24, 0), (-.4, .17), (.04, .17), (.44, .17))]
        front.append(((-.62, .17), (.62, .17)))
        joints = strokes([P(u, .62, z) for u, z in line] for line in front)
        joints += strokes([P(.62, -u, z) for u, z in line] for line in front)
        art.path(joints, None, dim('sky', .3), 3, .5)
        art.path(disc(P(0, 0, .341), (68, 0), (0, 32)), 'snow', solid=False)
    if level == 3:
        art.box(-.64, -.64, .64, .64, 0, .14, 'violet')
        art.box(-.58, -.58, .58, .58, .14, .35, lit('violet', .25), '#efeaff')
        art.path(disc(P(0, 0, .35), (64, 0), (0, 30)), 'snow', solid=False)
        spots = [P(-.5 + i * .25, .58, .25) for i in range(5)] + [P(.58, .33 - i * .27, .25) for i in range(4)]
        lamps(art, spots, ('yellow',), 6)
    if level == 4:
        art.box(-.64, -.64, .64, .64, 0, .18, 'blue')
        art.box(-.56, -.56, .56, .56, .18, .4, 'violet')
        art.box(-.48, -.48, .48, .48, .4, .615, 'gold', '#fff6d8')
        art.path(disc(P(0, 0, .615), (52, 0), (0, 25)), 'snow', solid=False)
        for u in (-.3, 0, .3):
            stamp(art, star_shape(9), P(u, .48, .51), 'snow', .5, solid=False)
            stamp(art, star_shape(9), P(.48, -u, .51), '#ffe9a0', -.5, solid=False)
        lamps(art, [P(-.5 + i * .25, .56, .3) for i in range(5)] + [P(.56, .38 - i * .27, .3) for i in range(4)],
              ('teal', 'pink'), 5.5)
    return art


def add():
    """Plus over an empty pedestal."""
    art = Building(ink=4)
    art.shadow((0, 0), 26, 12)
    art.path(disc((0, -46), 31), ('v', 'snow', 'snow2'))
    art.path(disc((0, -46), 24), ('v', '#8fe08a', 'green'), solid=False)
    art.path(capsule((-12, -46), (12, -46), 4.5) + capsule((0, -58), (0, -34), 4.5), 'snow', solid=False)
    return art


def tube(level=1):
    """Snow tube: a ring of sugar, of jam, of every colour, with the rider in the hole."""
    dough, icing = (('orange', 'snow'), ('wood', 'red'), ('gold', 'pink'), ('violet', 'snow'))[level - 1]
    art = Building(ink=4)
    art.shadow((4, 5), 66, 31)
    ring(art, (0, 0), 52, 25, dough, 17)
    middle = (0, -11)
    wavy = []
    for i in range(24):                              # icing runs down the outside a little
        a = i * math.pi / 12
        r = 46 + (4 if i % 3 else -3)
        wavy.append((middle[0] + math.cos(a) * r, middle[1] + math.sin(a) * r * .5 + 1))
    hole = disc((0, -9), (24, 0), (0, 11))
    art.poly(wavy, ('v', lit(icing, .4), icing), 8, solid=False)
    for radius, paint in ((42, 'coral'), (37, 'yellow'), (32, 'green'), (27, 'sky')) if level == 4 else ():
        art.path(disc(middle, (radius, 0), (0, radius * .5)), lit(paint, .1), solid=False)
    art.path(hole, ('v', '#584680', '#7a66a8'), solid=False)
    for k in range(3):                               # sprinkles
        marks = ''
        for i in range(k, 12, 3):
            a = i * math.pi / 6 + .25
            x, y = math.cos(a) * 35, middle[1] + math.sin(a) * 17
            marks += capsule((x - 3 * math.cos(i), y - 1.5), (x + 3 * math.cos(i), y + 1.5), 2.2)
        art.path(marks, ('sky', 'yellow', 'coral')[k] if level != 1 else ('snow3', 'pink', 'snow4')[k], solid=False)
    for x in (-47, 47) if level > 1 else ():
        art.path('M%d -16C%d -26 %d -26 %d -12' % (x - 7, x - 9, x + 9, x + 7), None, 'ink', 9)
        art.path('M%d -16C%d -26 %d -26 %d -12' % (x - 7, x - 9, x + 9, x + 7), None, 'yellow', 4)
    return art


def locked_tube():
    """The tubes before they are for hire: two in a heap, snowed in."""
    art = Building(ink=4)
    art.shadow((4, 5), 66, 31)
    ring(art, (0, 0), 52, 25, 'pink', 17)
    art.flush()
    ring(art, (5, -17), 48, 23, 'yellow', 17)
    cap_of_snow(art, (3, -32), 86, 16)
    return art


# ---- what is written

SERIES = {
    'mailbox': mailbox, 'rack': rack, 'table': table, 'bar': bar, 'vending': vending, 'pedestal': pedestal,
    'tube': tube,
    'shelf': shop.shelf, 'gifts': shop.gifts, 'cart': shop.cart, 'tent': shop.tent, 'piggy': shop.piggy,
    'belt': lifts.belt, 'belt_upper': partial(lifts.belt, upper=True), 'belt_mat': lifts.belt_mat, 'seat': lifts.seat,
    **{machine.__name__: machine for machine in machines.MACHINES}}


def drawings():
    """All devices as (name, function that draws it, whether it is frozen to the locked look)."""
    for name, draw in SERIES.items():
        for look in LOOKS:
            yield f'{name}_{look}', partial(draw, look), False
    yield 'table_0', partial(table, 0), True
    yield 'bar_0', bar, True
    yield 'vending_machine0', vending, True
    yield 'lockedSkiRing', locked_tube, True
    yield 'belt_0', lifts.buried_belt, True
    yield 'belt_upper_0', partial(lifts.buried_belt, upper=True), True
    for machine in machines.MACHINES:
        yield machine.__name__ + '_0', machine, True

    yield 'table_shadow', table_shadow, False
    yield 'table_shadow2', partial(table_shadow, wide=True), False
    yield 'chair', chair, False
    yield 'add', add, False
    yield 'crates_1', shop.crates, False
    yield 'crates_2', partial(shop.crates, mirrored=True), False
    yield 'cashier', shop.cashier, False
    yield 'mast', lifts.mast, False


if __name__ == '__main__':
    write_park(drawings(), *sys.argv[1:])
