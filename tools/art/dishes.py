"""What the food stalls carry on their roofs. Every level serves more: from the double burger to a summit with a flag,
from a teacup to a bathtub.

All are drawn around the middle of their foot.
"""
import math
from itertools import cycle

from emblems import stamp, star_shape
from kit import capsule, dim, disc, lerp, lit, rect
from solids import ball, cloud, drum, mug, steam


def burger(art, p, level):
    """Double, tall, leaning, wobbling; the last one is a mountain."""
    x, y = p
    lean, sway = {4: (8, 0), 5: (0, 9)}.get(level, (0, 0))
    layers = level + (level > 4)

    def layer(i, height, out, fill):
        half = 45 - (i * 3.6 if level == 6 else 0) + out
        middle = x + lean * i + sway * math.sin(i * 1.9)
        art.path(rect(middle - half, y - height, half * 2, height + 2, height / 2), fill)
        return middle, half

    layer(0, 16, 0, ('v', 'orange', 'wood'))
    y -= 15
    for i in range(layers):
        layer(i, 11, -2, 'bark')
        y -= 10
        layer(i, 8, 2, ('green', 'yellow', 'green', 'red')[i % 4])
        y -= 7
    x, half = layer(layers, 4, -2, 'wood')
    lid = 'M-36 0C-38 -36 38 -36 36 0C30 6 -30 6 -36 0Z'
    stamp(art, lid, (x, y), ('v', lit('orange', .25), 'wood'), scale=half / 36)
    seeds = ''.join(disc((u, v), 2.4) for u, v in ((-17, -13), (-4, -20), (9, -12), (18, -16)))
    stamp(art, seeds, (x, y), 'cream', scale=half / 36, solid=False)
    if level == 6:
        pennant(art, (x, y - 16), 'red')


def pennant(art, foot, colour, height=40):
    """A small flag on a stick."""
    x, y = foot
    art.flush()
    art.path(capsule(foot, (x, y - height), 2.6), 'snow')
    stamp(art, 'M2 0L34 11L2 22Z', (x, y - height), colour)


def bowl(art, p, colour, scale=1):
    """Noodle soup with two chopsticks in it."""
    x, y = p
    art.path(capsule((x + 8 * scale, y - 30 * scale), (x + 34 * scale, y - 66 * scale), 3.4), 'bark')
    art.path(capsule((x + 18 * scale, y - 30 * scale), (x + 46 * scale, y - 60 * scale), 3.4), 'bark')
    stamp(art, 'M-40 -32C-34 10 34 10 40 -32Z', p, ('v', lit(colour), dim(colour)), scale=scale)
    stamp(art, disc((0, -32), (40, 0), (0, 11)), p, 'cream', scale=scale)
    stamp(art, disc((0, -31), (33, 0), (0, 7)), p, 'yellow', scale=scale, solid=False)
    eggs = disc((-10, -32), (11, 0), (0, 5)) + disc((12, -29), (8, 0), (0, 3.5))
    stamp(art, eggs, p, 'snow', scale=scale, solid=False)


def noodles(art, p, level):
    """The louder the soup, the more stands around it: steam, an echo, a drum, at last a thunderstorm."""
    x, y = p
    if level == 4:                                   # smaller bowls: the echo
        for dx, colour, scale in ((76, 'violet', .6), (36, 'sky', .9)):
            bowl(art, (x + dx, y + dx * .14 - 8), colour, scale)
            art.flush()
        x -= 22
    if level > 4:
        drum(art, (x, y - 4), 42, 36, 'red', 'cream', ry=13)
        art.line([(x + i * 20, y - (30, -2, 24, -2, 30)[i + 2]) for i in range(-2, 3)], 'yellow', 5)
        art.flush()
        y -= 40
    bowl(art, (x, y), ('yellow', 'teal', 'red', 'violet', 'blue')[level - 2], (1.15, 1.3, 1.2, 1.1, 1.1)[level - 2])
    if level in (3, 4, 5):
        steam(art, (x - 12, y - 48), 34 + 4 * level, 1)
    if level == 6:
        art.flush()
        stamp(art, 'M4 6L-12 34L0 34L-8 58L20 26L8 26L18 6Z', (x - 18, y - 84), 'yellow', scale=1.2)
        cloud(art, (x - 4, y - 84), 'steel')


def tea(art, p, level):
    """Teacup, jug, bucket, basin, bathtub."""
    x, y = p
    if level == 2:
        art.path(disc((x, y - 3), (44, 0), (0, 11)), 'snow')
        mug(art, (x, y - 6), 'coral', 2.6, cream=False)
        steam(art, (x - 2, y - 56), 26, 1)
    if level == 3:
        stamp(art, 'M26 -62C60 -66 60 -12 24 -16L24 -26C44 -26 44 -52 26 -51Z', p, dim('coral', .1), scale=1.15)
        stamp(art, 'M-26 -74L-44 -80L-30 -54Z'
              'M-28 -72L28 -72C20 -56 34 -36 30 -14C28 4 -28 4 -30 -14C-34 -36 -20 -56 -28 -72Z',
              p, ('h', lit('coral'), dim('coral', .12)), scale=1.15)
        stamp(art, disc((0, -72), (28, 0), (0, 8)), p, 'bark', scale=1.15)
        stamp(art, star_shape(14), (x, y - 34), 'snow', solid=False)
    if level == 4:
        art.path(capsule((x + 10, y - 56), (x + 36, y - 108), 4.5), 'wood')
        drum(art, (x, y - 5), 34, 62, 'coral', 'bark', ry=11, taper=1.28)
        art.path(f'M{x - 38} {y - 30}C{x - 16} {y - 14} {x + 16} {y - 14} {x + 38} {y - 30}', None, 'snow', 6)
    if level == 5:
        for side in (-1, 1):
            art.path(disc((x + side * 59, y - 36), 8), 'yellow')
        drum(art, (x, y - 7), 45, 36, 'coral', 'bark', ry=12, taper=1.28)
        for dx, height in ((-28, 30), (0, 40), (28, 30)):
            steam(art, (x + dx, y - 50), height, 1)
    if level == 6:                                   # a bathtub with a duck and foam
        for side in (-1, 1):
            art.path(disc((x + side * 36, y - 4), 9), 'gold')
        duck(art, (x + 20, y - 54), .9)
        for dx, dy, radius in ((-34, -58, 14), (-12, -64, 11), (-50, -56, 8)):
            ball(art, (x + dx, y + dy), radius, 'snow')
        tub = ('M-62 -58C-58 -64 -54 -56 -50 -54L52 -54C58 -56 60 -62 64 -56'
               'C60 -20 48 -2 30 -2L-28 -2C-46 -2 -58 -20 -62 -58Z')
        stamp(art, tub, p, ('v', lit('coral', .15), dim('coral', .08)))
        art.line([(x - 54, y - 51), (x + 56, y - 51)], 'snow', 5)
    art.flush()


def duck(art, p, scale=1):
    """A rubber duck that looks to the left."""
    body = 'M-24 -24C-34 -4 -18 6 4 5C26 6 38 -10 36 -32C26 -22 12 -24 2 -24Z'
    stamp(art, body, p, ('v', lit('yellow', .2), 'gold'), scale=scale)
    stamp(art, disc((-16, -34), 17), p, ('d', lit('yellow'), 'gold'), scale=scale)
    stamp(art, 'M-30 -36L-46 -30L-29 -25Z', p, 'orange', scale=scale)
    stamp(art, disc((-21, -38), 3), p, 'ink', scale=scale, solid=False)


SCOOPS = {                                           # row by row from below, as (how many, radius)
    2: ((1, 25), (1, 21)), 3: ((2, 20), (1, 22)), 4: ((1, 21), (1, 20), (1, 18), (1, 17), (1, 15)),
    5: ((4, 18), (3, 18), (2, 18)), 6: ((3, 21), (3, 19), (2, 19), (2, 17), (1, 19))}


def ice_cream(art, p, level):
    """Two, three, five, nine scoops, and a tower with a ladder."""
    x, y = p
    many, radius = SCOOPS[level][0]
    half = many * radius * .85 + 3
    cone = (x - half, y - 42), (x + half, y - 42), (x + half * .35, y), (x - half * .35, y)
    art.poly(cone, ('h', lit('wood', .3), 'wood'), 5)
    for t in (.35, .7):
        art.line([lerp(cone[0], cone[3], t), lerp(cone[1], cone[2], t)], dim('wood', .25), 3, .6)
    y -= 44
    flavours = cycle(('pink', 'cream', 'teal', 'violet', 'snow', 'coral'))
    for many, radius in SCOOPS[level]:
        for i in range(many):
            ball(art, (x + (i - (many - 1) / 2) * radius * 1.7, y - radius * .6), radius, next(flavours))
        y -= radius * 1.32
    art.flush()
    ball(art, (x, y - 11), 9, 'red')
    if level == 6:
        art.flush()
        foot, top = (x + 76, p[1] + 16), (x + 26, y + 12)
        for side in (-11, 11):
            art.path(capsule((foot[0] + side, foot[1]), (top[0] + side, top[1]), 3.5), 'orange')
        for i in range(1, 8):
            rung = lerp(foot, top, i / 8)
            art.path(capsule((rung[0] - 11, rung[1]), (rung[0] + 11, rung[1]), 3), 'yellow')


DISHES = {'burger': burger, 'ramen': noodles, 'drink': tea, 'dessert': ice_cream}
