"""Writes the park's devices to assets/art/park: python3 devices.py [part of a name]

machines.py  arcade, racing game, claw machine, hoops
shop.py      shelves, till, gifts, order cart, hunt tent, piggy bank
rides.py     slide and swing
lifts.py     magic carpets, chairlift seats, masts
moods.py     what the vending machines carry on their roofs
tables.py    tables, parasols and stools of the food terrace
solids.py    round and shaped solids they all share
Everything else is drawn here: the hall, the bar, snow play and the sculpture park.
"""
import math
import sys
from functools import partial

import lifts
import machines
import moods
import rides
import shop
import tables
from emblems import emblem, stamp, star_shape
from fittings import Building, lamps
from kit import P, capsule, dim, disc, lerp, lit, rect, write
from props import mound
from roofs import awning
from solids import ball, cap_of_snow, drum, heart, mug, ring, ski, steam, strokes, turned

# Drawn for every level; the others have four looks.
LEVELS = {'table': 5, 'party_table': 5, 'fire_table': 5, 'nap_table': 5, 'picnic_table': 1, 'wobbly_table': 1,
          'bar': 6, 'shelf': 9, 'vending': 7, 'cocoa': 6,
          'arcade': 5, 'racing': 5, 'claw': 5, 'basketball': 5,
          'mailbox': 5, 'rack': 8, 'belt': 8, 'belt_upper': 8, 'belt_mat': 8, 'carpet': 8, 'seat': 7, 'piggy': 6,
          'gifts': 5, 'cart': 5, 'tent': 5}


def mailbox(level=1):
    """Praise box: for notes, postcards, letters, parcels, at last for trophies."""
    colour = ('wood', 'wood', 'sky', 'violet', 'red')[level - 1]
    art = Building(ink=4)
    art.shadow((4, 3), 38 if level < 4 else 56, 18 if level < 4 else 25)
    if level > 3:
        shop.parcel(art, -.3, -.12, .14, .24, 0, 'coral', 'yellow')
        art.flush()
    art.path(capsule((0, -4), (0, -40), 6), ('h', 'wood', 'bark'))
    mound(art, (0, 3), .42)
    if level == 2:                                   # a fan of cards behind the roof
        for x, paint in ((-22, 'sky'), (22, 'coral'), (0, 'yellow')):
            art.flush()
            card = [(x - 15, -84), (x * 1.5 - 15, -122 + abs(x) * .4), (x * 1.5 + 15, -122 + abs(x) * .4), (x + 15, -84)]
            art.poly(card, ('v', lit(paint, .35), paint), 3)
            stamp(art, heart(6), (x * 1.45, -110 + abs(x) * .4), 'snow', solid=False)
    art.flush()
    art.box(-.25, -.17, .25, .17, .34, .7, colour)
    art.left(.17, -.17, .17, .57, .63, 'ink', 2, solid=False)
    stamp(art, heart(9), P(0, .17, .44), 'cream' if level > 2 else 'red', .5, solid=False)
    art.poly([P(-.1, .18, .6), P(.1, .18, .6), P(.1, .18, .7), P(-.1, .18, .7)], 'snow', 2, solid=False)
    if level == 1:
        art.snow(-.27, -.19, .27, .19, .7, .08, 7)
        return art

    art.flush()
    art.poly([P(.25, -.17, .7), P(.25, .17, .7), P(.25, 0, .88)], dim(colour, .25))
    art.poly([P(-.29, 0, .9), P(.29, 0, .9), P(.29, .22, .67), P(-.29, .22, .67)],
             ('v', lit(colour, .3), lit(colour, .1)))
    art.poly([P(-.3, 0, .97), P(.3, 0, .97), P(.3, .12, .8), P(.16, .13, .76), P(0, .11, .8), P(-.14, .14, .75),
              P(-.3, .11, .82)], 'snow', 5)
    if level == 2:
        return art
    art.flush()                                      # the little flag that says "you've got mail"
    arm = P(.27, .02, .5)
    art.path(capsule(arm, (arm[0], arm[1] - 42), 3), 'metal')
    stamp(art, 'M0 0L22 4L22 18L0 14Z', (arm[0], arm[1] - 44), 'yellow')
    if level == 3:
        mail_sack(art, (-30, 12))
    top = P(0, 0, .95)
    if level == 4:
        art.flush()
        stamp(art, star_shape(17), (top[0], top[1] - 10), ('v', 'yellow', 'orange'))
    if level > 3:
        shop.parcel(art, .05, .4, .13, .18, 0, 'sky', 'snow')
        shop.parcel(art, .36, .1, .11, .26, 0, 'yellow', 'red')
    if level == 5:
        art.flush()
        trophy(art, top, .95)
        art.flush()
        trophy(art, P(.05, .4, .18), .72)
    return art


def mail_sack(art, p):
    """More letters than the box can hold."""
    art.flush()
    for x, paint in ((-9, 'snow'), (8, 'cream')):
        stamp(art, 'M%d -30L%d -48L%d -44L%d -26Z' % (x - 9, x - 5, x + 14, x + 10), p, paint)
    stamp(art, 'M-17 -30C-8 -25 8 -25 17 -30C24 -16 24 -4 16 2C6 7 -6 7 -16 2C-24 -4 -24 -16 -17 -30Z', p,
          ('h', lit('sand', .3), 'wood'))


def trophy(art, p, scale=1):
    """A cup with two handles."""
    stamp(art, 'M-16 -34C-32 -36 -28 -14 -8 -14M16 -34C32 -36 28 -14 8 -14', p, None, line='ink', w=11 * scale,
          scale=scale)
    stamp(art, 'M-16 -34C-32 -36 -28 -14 -8 -14M16 -34C32 -36 28 -14 8 -14', p, None, line='yellow', w=5 * scale,
          scale=scale)
    stamp(art, 'M-18 -42L18 -42C18 -20 10 -12 4 -10L4 -4L12 0L-12 0L-4 -4L-4 -10C-10 -12 -18 -20 -18 -42Z', p,
          ('h', '#ffe58a', 'gold', 'orange'), scale=scale)
    stamp(art, star_shape(8), (p[0], p[1] - 28 * scale), 'snow', scale=scale, solid=False)


# Frame and skis of each level
RACKS = (('wood', ('bark', 'wood', 'steel', 'bark')),
         ('wood', ('sand', 'wood', 'sand', 'wood', 'sand')),
         ('teal', ('red', 'yellow', 'sky', 'green', 'pink')),
         ('teal', ('coral', 'yellow', 'sky', 'yellow', 'coral')),
         ('violet', ('pink', 'sky', 'yellow', 'teal', 'coral', 'sky')),
         ('violet', ('snow2', 'pink', 'snow2', 'pink', 'snow2', 'pink')),
         ('blue', ('sky', 'snow', 'coral', 'sky', 'snow', 'coral')),
         ('teal', ('violet', 'blue', 'violet', 'blue', 'violet', 'blue')))


def rack(level=1):
    """Ski rack behind the rental desk, from Grandpa's skis to moonlit ones. What stands on top can be seen above the desk."""
    colour, skis = RACKS[level - 1]
    art = Building()
    art.shadow((6, 6), 108, 52)
    art.box(-.8, -.16, .8, .14, 0, .1, dim(colour, .12))
    if level < 3:                                    # two posts and two poles
        for u in (-.76, .68):
            art.box(u, -.12, u + .08, -.04, .1, 1, colour)
        for z in (.42, .86):
            art.box(-.8, -.1, .8, -.04, z, z + .09, colour)
    else:
        art.box(-.78, -.14, .78, -.04, .1, 1, colour)
        art.left(-.04, -.72, .72, .18, .92, ('v', lit(colour, .35), lit(colour, .12)), 6, solid=False)
    if level == 1:
        art.snow(-.8, -.16, .8, -.02, 1, .07, 7)
    else:
        for u in (-.78, .7):
            art.box(u, -.12, u + .08, -.04, 1, 1.26, colour)
        art.box(-.84, -.16, .84, -.02, 1.26, 1.36, 'gold' if level == 8 else colour)
        art.snow(-.84, -.17, .84, -.03, 1.36, .06, 6)
        if level == 5:
            art.flush()
            awning(art, -.16, -.9, .9, 1.78, 'violet', 'yellow', drop=.24, out=.3, stripes=9)
            art.poly([P(-.92, -.1, 1.76), P(.92, -.1, 1.76), P(.92, -.2, 1.84), P(-.92, -.2, 1.84)], 'snow', 8)
        else:
            with art.smaller(.72, P(0, -.1, 1.4)):
                top_of_rack(art, level)
    art.flush()

    for i, paint in enumerate(skis):
        u = -.66 + i * 1.24 / (len(skis) - 1)
        lean = .06 if level == 1 and i == 2 else 0       # one always falls over
        height = 1.26 - i % 2 * .08
        for k in (-.045, .045):
            foot, tip = P(u + k, .08, .1), P(u + k + lean, -.02, height)
            ski(art, foot, tip, paint, 'yellow' if level == 8 else 'snow' if paint[:4] != 'snow' else 'coral')
            for t in (.3, .44, .86) if level == 5 else ():
                art.path(capsule(lerp(foot, tip, t), lerp(foot, tip, t + .04), 6), 'snow', solid=False)
    art.flush()
    art.box(-.8, .04, .8, .1, .36, .44, lit('gold' if level == 8 else colour, .15))
    if level > 3:
        lamps(art, [P(-.66 + i * .33, .1, .4) for i in range(5)], ('yellow',), 5)
    return art


def top_of_rack(art, level):
    """What stands on the upper board, and can be seen above the desk."""
    art.flush()
    places = [P(u, -.1, 1.4) for u in (-.6, -.2, .2, .6)]
    if level == 2:                                   # hats left to dry
        for p, paint in zip(places[::3], ('red', 'yellow')):
            stamp(art, 'M-17 0C-18 -34 18 -34 17 0Z', p, ('v', lit(paint, .2), paint))
            stamp(art, capsule((-16, -1), (16, -1), 5.5) + disc((0, -30), 8), p, 'snow')
    if level == 3:                                   # paint that ran over
        for (x, y), paint in zip(places, ('red', 'yellow', 'sky')):
            drum(art, (x + 12, y + 8), 17, 27, 'metal', lit(paint, .1))
            run = 'M-17 -27C-10 -17 10 -17 17 -27L17 -14C12 -18 10 -2 4 -4C0 -4 0 -14 -5 -14C-10 -14 -12 -8 -17 -16Z'
            stamp(art, run, (x + 12, y + 8), paint, solid=False)
    if level == 4:                                   # wax candles
        for i, (x, y) in enumerate(places):
            height = 26 + i % 2 * 14
            art.glow((x, y - height - 14), 30, 30, '#fff0a8:.9', '#ffcf4a:0')
            art.flush()
            art.path(capsule((x, y), (x, y - height), 9), ('h', 'snow', 'sand'))
            stamp(art, 'M0 -24C12 -8 9 3 0 3C-9 3 -12 -8 0 -24Z', (x, y - height - 9), ('v', 'yellow', 'orange'))
    if level == 6:                                   # feathers, as on a hat
        x, y = P(0, -.1, 1.4)
        for angle, paint in ((34, 'sky'), (10, 'snow'), (-16, 'pink')):
            art.flush()
            feather(art, (x, y), angle, paint)
    if level == 7:
        for p in places[1:]:
            swallow(art, p)
    if level == 8:                                   # the moon itself, and some stars
        x, y = P(0, -.1, 1.4)
        art.glow((x, y - 44), 80, 70, '#fff0a8:.5', '#ffcf4a:0')
        art.flush()
        stamp(art, 'M14 -88C-46 -92 -52 -2 8 4C34 6 46 -8 48 -18C18 -4 -14 -44 14 -88Z', (x - 6, y),
              ('d', '#fff6c4', 'gold'))
        for i, r in ((0, 15), (2, 11), (3, 16)):
            star = places[i][0] + (10 if i == 2 else 0), places[i][1] - 34 + i % 2 * 8
            stamp(art, star_shape(r), star, 'yellow')


def feather(art, root, degrees, colour):
    """A plume that leans by so many degrees, its vane notched."""
    vane = 'M-2 -14C-15 -18 -20 -30 -19 -42L-14 -46L-22 -50C-22 -72 -8 -90 6 -96' \
           'C18 -84 20 -74 18 -66L9 -60L18 -54C20 -36 14 -20 2 -14Z'
    stamp(art, turned(vane, degrees), root, ('v', lit(colour, .4), colour))
    stamp(art, turned('M0 0C-3 -30 -2 -56 4 -78', degrees), root, None, line=dim(colour, .3), w=3.5)


def swallow(art, p):
    """Small and round, with a red throat and a forked tail."""
    art.flush()
    stamp(art, 'M8 -22L44 -40L34 -27L48 -25L16 -6Z', p, dim('blue', .15))
    stamp(art, 'M-24 -36L-38 -30L-24 -25Z', p, 'yellow')
    stamp(art, disc((0, -19), (21, 0), (0, 19)) + disc((-13, -34), 15), p, ('v', lit('blue', .25), 'blue'))
    stamp(art, 'M-26 -28C-20 -24 -8 -22 -2 -14C2 -4 -6 0 -10 -2C-20 -6 -26 -18 -26 -28Z', p, 'cream', solid=False)
    stamp(art, disc((-19, -26), (7, 3), (-2, 5)), p, 'red', solid=False)
    stamp(art, disc((-16, -37), 3.4), p, 'ink', solid=False)
    stamp(art, 'M0 -24C10 -28 22 -20 28 -10C16 -6 2 -10 0 -24Z', p, '#4a5bb5', solid=False)


def bar(level=1):
    """Cocoa bar: whispers, weather, gossip, jokes, debates, tall tales. Every second level brings a pair of stools."""
    colour = ('wood', 'coral', 'yellow', 'teal', 'violet', 'orange')[level - 1]
    art = Building()
    art.shadow((8, 8), 152, 74)
    art.box(-1.08, -.26, 1.08, .24, 0, .64, colour)
    for i in range(5):
        u = -1.02 + i * .415
        art.left(.24, u, u + .37, .1, .54, ('v', lit(colour, .3), lit(colour, .1)), 5, solid=False)
    if level > 2:
        art.path(''.join(disc(P(-.835 + i * .415, .24, .32), (10, 5), (0, -11)) for i in range(5)), 'cream',
                 solid=False)
    art.flush()
    art.box(-1.14, -.32, 1.14, .34, .64, .73, 'gold' if level == 6 else 'cream' if level > 2 else 'sand', lit('cream'))

    # lights over the counter
    if level > 2:
        art.flush()
        string = [P(u, -.26, 1.62 + .22 * u * u) for u in [-1.06 + i * .265 for i in range(9)]]
        for u in (-1.06, 1.06):
            art.path(capsule(P(u, -.26, .73), P(u, -.26, 1.92), 4), colour)
            art.path(disc(P(u, -.26, 1.96), 7), 'gold')
        art.line(string, 'ink', 4)
        art.flush()
        art.path(''.join(disc((x, y + 8), 7.5) for x, y in string[1:-1]), 'yellow')
        lamps(art, [(x, y + 8) for x, y in string[1:-1]], ('yellow', 'coral'), 7)
        art.flush()

    # what stands on the counter
    urn = P(-.82, -.1, .73)
    drum(art, urn, 19, 34, 'coral' if level != 3 else 'teal', ry=9)
    ball(art, (urn[0], urn[1] - 42), 5, 'yellow')
    art.path(capsule((urn[0] + 2, urn[1] - 4), (urn[0] + 2, urn[1] + 3), 3.5), 'steel')
    mugs = (3, 3, 4, 3, 2, 1)[level - 1]
    for i, u in enumerate((-.42, -.1, .22, .54, .86)[:mugs]):
        mug(art, P(u, .1 - i % 2 * .16, .73), ('red', 'sky', 'green', 'pink', 'violet')[i], .95)
    steam(art, (P(-.42, .1, .73)[0], P(-.42, .1, .73)[1] - 26), 22)
    art.flush()
    if level == 2:
        weather(art, P(.1, -.24, .73))
    if level == 4:
        snowman(art, P(.72, -.16, .73))
    if level == 5:                                   # two large mugs, for a debate
        for u, paint in ((.24, 'red'), (.76, 'sky')):
            mug(art, P(u, -.06, .73), paint, 2.2)
            art.flush()
    if level == 6:                                   # the tallest tale: a mug as large as a child, and a bear
        big = P(.06, -.16, .73)
        mug(art, big, 'red', 2.6)
        steam(art, (big[0], big[1] - 66), 34)
        art.flush()
        machines.plush(art, P(.88, -.1, .73), 'wood', 1.05)

    # stools, tucked in front
    art.flush()
    for i in range((level + 1) // 2 * 2):
        x, y = P(-.855 + i * .342, .44)
        art.path(capsule((x, y - 2), (x, y - 30), 3.5), 'steel')
        drum(art, (x, y - 30), 15, 5, 'red' if level < 5 else 'yellow', ry=7)
    if level > 2:
        lamps(art, [P(-1.08 + i * .24, .34, .67) for i in range(10)], ('yellow', 'coral'), 4.5)
    return art


def weather(art, p):
    """A board that shows today's weather: some of each."""
    x, y = p
    art.path(capsule(p, (x, y - 50), 4), 'wood')
    art.flush()
    stamp(art, star_shape(30, .74, 9), (x + 12, y - 78), 'yellow')
    cloud = 'M-40 14C-54 10 -50 -10 -34 -8C-32 -28 -4 -30 2 -14C18 -22 32 -4 22 8C18 14 10 14 6 14Z'
    art.flush()
    stamp(art, cloud, (x, y - 62), ('v', 'snow', 'snow3'))


def snowman(art, p):
    """A regular, with a hat and a mug of iced cocoa."""
    x, y = p
    ball(art, (x, y - 18), 25, 'snow2')
    ball(art, (x, y - 54), 19, 'snow')
    art.path(disc((x - 8, y - 58), 2.8) + disc((x + 4, y - 59), 2.8), 'ink', solid=False)
    stamp(art, 'M-2 -53L-24 -48L-2 -46Z', p, 'orange')
    stamp(art, 'M-20 -40C-8 -32 10 -32 20 -40L21 -32C10 -23 -10 -23 -21 -32Z', p, 'red', solid=False)
    art.flush()
    stamp(art, rect(-15, -94, 30, 26, 3) + rect(-24, -71, 48, 7, 3), p, 'violet')
    stamp(art, rect(-15, -79, 30, 7), p, 'yellow', solid=False)


def vending(level=1, cocoa=False):
    """Snack machine: greedy, grumpy, forgetful and so on; at last it sings. Its neighbour sells cocoa."""
    colours = ('bark', 'teal', 'coral', 'blue', 'violet', 'red') if cocoa else (
        'red', 'orange', 'sky', 'teal', 'violet', 'pink', 'blue')
    colour = colours[level - 1]
    art = Building()
    art.shadow((6, 7), 85, 42)
    art.box(-.42, -.34, .42, .34, 0, .1, 'steel')
    art.box(-.4, -.32, .4, .32, .1, 1.62, colour)
    art.left(.32, -.34, .19, .6, 1.5, 'gold' if level == len(colours) else 'snow', 7, solid=False)
    art.left(.32, -.3, .15, .65, 1.45, ('v', '#fff2cf', 'sand') if cocoa else ('d', '#eefaff', 'sky'), 5, solid=False)
    if cocoa:
        emblem(art, 'cup', P(-.08, .32, 1), .5, 1.1)
        x, y = P(-.09, .32, 1.2)
        steam(art, (x, y + 2), 20, 1)
    else:
        goods = ('red', 'yellow', 'green', 'orange', 'violet')
        for row in range(3):
            z = .72 + row * .25
            for i in range(3):
                x, y = P(-.22 + i * .15, .32, z)
                bottle, box = capsule((x, y - 2), (x, y - 12), 4.8), rect(x - 5.5, y - 16, 11, 17, 3)
                art.path(bottle if (row + level) % 2 else box, goods[(i + row * 2 + level) % 5], solid=False)
            art.line([P(-.28, .32, z - .02), P(.13, .32, z - .02)], 'snow', 3)
    gleam = [P(-.26, .32, 1.24), P(-.26, .32, 1.41), P(-.14, .32, 1.41)]
    art.poly(gleam, 'snow', solid=False, op=.75)

    art.left(.32, .22, .35, .84, 1.42, dim(colour, .28), 4, solid=False)
    art.left(.32, .24, .33, 1.24, 1.36, '#b8f3c9', 2, solid=False)
    art.path(''.join(disc(P(u, .32, z), 2.8) for u in (.255, .315) for z in (1.14, 1.06, .98)), 'yellow', solid=False)
    art.left(.32, -.3, .14, .24, .47, 'ink', 6, solid=False)
    art.left(.32, -.27, .11, .25, .35, 'steel', 3, solid=False)
    art.right(.4, -.22, .22, .42, 1.28, dim(colour, .13), 14, solid=False)
    emblem(art, 'cup' if cocoa else ('drink', 'burger', 'dessert')[level % 3 - 1], P(.4, 0, .87), -.5, .8)
    art.snow(-.42, -.34, .42, .34, 1.62, .1, 10)
    if level > 2:
        lamps(art, [P(-.36 + i * .175, .33, 1.53) for i in range(5)], ('yellow', 'coral'), 5)
    art.flush()
    with art.smaller(.84, P(0, 0, 1.74)):
        (moods.cocoa if cocoa else moods.snacks)(art, P(0, 0, 1.74), level)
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
    'mailbox': mailbox, 'rack': rack, 'bar': bar, 'vending': vending, 'cocoa': partial(vending, cocoa=True),
    'pedestal': pedestal, 'tube': tube, 'table': tables.table,
    **{theme + '_table': partial(tables.table, theme=theme) for theme in ('party', 'fire', 'nap', 'picnic', 'wobbly')},
    'shelf': shop.shelf, 'gifts': shop.gifts, 'cart': shop.cart, 'tent': shop.tent, 'piggy': shop.piggy,
    'belt': lifts.belt, 'belt_upper': partial(lifts.belt, upper=True), 'belt_mat': lifts.belt_mat, 'carpet': lifts.carpet,
    'seat': lifts.seat, 'slide': rides.slide, 'swing': rides.swing,
    **{machine.__name__: machine for machine in machines.MACHINES}}


def drawings():
    """All devices as (name, function that draws it, whether it is frozen to the locked look)."""
    for name, draw in SERIES.items():
        for level in range(1, LEVELS.get(name, 4) + 1):
            yield f'{name}_{level}', partial(draw, level), False
    yield 'table_0', partial(tables.table, 0), True
    yield 'bar_0', bar, True
    yield 'vending_machine0', vending, True
    yield 'lockedSkiRing', locked_tube, True
    yield 'slide_0', rides.slide, True
    yield 'swing_0', rides.swing, True
    yield 'belt_0', lifts.buried_belt, True
    yield 'belt_upper_0', partial(lifts.buried_belt, upper=True), True
    for machine in machines.MACHINES:
        yield machine.__name__ + '_0', machine, True

    yield 'table_shadow', tables.table_shadow, False
    yield 'table_shadow2', partial(tables.table_shadow, wide=True), False
    yield 'chair', tables.chair, False
    yield 'add', add, False
    yield 'crates_1', shop.crates, False
    yield 'crates_2', partial(shop.crates, mirrored=True), False
    yield 'cashier', shop.cashier, False
    yield 'mast', lifts.mast, False


if __name__ == '__main__':
    write('park', drawings(), *sys.argv[1:])
