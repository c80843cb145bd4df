"""Writes the ice cave around the board of the hunt to assets/art/ground: python3 cave.py

It is quiet on purpose: tones close to each other, two warm lamps, nothing where the board and the texts are.
"""
from kit import capsule, disc, mix, poly, rect, star, write
from picture import Picture

WIDTH, HEIGHT = 750, 1334
WALL, ICE, DEEP = '#3a4c9f', '#9ccbf7', '#2f3d86'

# What froze in long ago, 60 wide
FROZEN = {
    'fish': ('coral', 'M-30 -13C-21 -11 -15 -6 -12 -3C-2 -20 24 -18 30 0C24 18 -2 20 -12 5C-15 9 -21 14 -30 16'
                      'C-24 6 -24 -4 -30 -13Z'),
    'mitten': ('red', 'M-13 28L-15 -8C-16 -30 14 -32 15 -9L15 -2C20 -10 30 -6 27 4C24 12 18 14 15 16L14 28Z'),
    'star': ('yellow', poly(star(30, .52), 4)),
    'key': ('gold', disc((-15, 0), 14) + capsule((-4, 0), (27, 0), 4) + rect(12, 0, 6, 14, 2) + rect(22, 0, 6, 11, 2)),
    'skate': ('violet', 'M-16 -28L4 -28L6 -6C16 -4 25 0 25 10L-18 10ZM-24 17L30 17C32 26 22 25 18 24L-20 24Z'),
    'bone': ('cream', capsule((-17, 0), (17, 0), 6) + ''.join(disc((x, y), 8) for x in (-20, 20) for y in (-7, 7))),
}


def wall(art, side):
    """Rock of ice along one edge, in facets; `side` is -1 for the left one."""
    edge = (0, 76), (190, 50), (330, 92), (520, 40), (700, 72), (860, 34), (1010, 84), (1334, 130)
    x = lambda inset: WIDTH / 2 + side * (WIDTH / 2 - inset)
    art.inlay(poly([(x(0), 0)] + [(x(inset), y) for y, inset in edge] + [(x(0), HEIGHT)], 14), WALL, .6)
    for (y, inset), (below, other) in zip(edge, edge[1:]):
        art.inlay(poly([(x(0), y), (x(inset), y), (x(other * .4), below)], 8), ICE, .13)


def icicles(art):
    for x, width, length in (150, 44, 92), (206, 36, 58), (252, 26, 34), (488, 28, 36), (540, 38, 64), (600, 46, 104):
        art.inlay(poly([(x - width / 2, -4), (x + width / 2, -4), (x + 3, length)], 5), '#5870c4', .6)
        art.inlay(poly([(x - width / 2, -4), (x - width * .1, -4), (x + 3, length)], 3), 'snow', .13)


def block(art, x, y, size, turn, thing=None):
    """An ice block; what is in it shows through."""
    half = size / 2
    with art.placed(x, y, 1, turn):
        art.inlay(rect(-half, -half + 7, size, size, size * .18), DEEP, .5)
        art.inlay(rect(-half, -half, size, size, size * .18), ('d', '#a6d3fa', '#6795de'), .62)
        if thing:
            with art.placed(0, 0, size / 92, -turn * 2):
                colour, shape = FROZEN[thing]
                art.inlay(shape, mix(colour, ICE, .3), .6)
        art.inlay(poly([(-half * .72, -half * .1), (-half * .1, -half * .76), (half * .16, -half * .76), (-half * .72, half * .2)], 4),
                  'snow', .3)
        art.inlay(rect(-half + 5, -half + 4, size - 10, 5, 2.5), 'snow', .35)


def lamp(art, x, y):
    """Somebody left the light on: a lantern that hangs from the ceiling."""
    art.glow((x, y), 150, 150, '#ffd98a:.42', '#ffd98a:.12', '#ffd98a:0')
    art.stroke('M%d -4L%d %d' % (x, x, y - 32), DEEP, 4)
    art.inlay(rect(x - 16, y - 20, 32, 42, 9), DEEP).inlay(rect(x - 11, y - 15, 22, 32, 6), ('v', '#fff3c0', '#ffc65a'))
    art.inlay('M%d %dL%d %dL%d %dZ' % (x - 21, y - 17, x, y - 34, x + 21, y - 17), '#5870c4')
    art.inlay(rect(x - 18, y + 18, 36, 8, 4), '#5870c4')


def cave():
    art = Picture(ink=0, size=(0, 0, WIDTH, HEIGHT))
    art.inlay(rect(0, 0, WIDTH, HEIGHT), ('v', '#2c3573', '#3f5db4', '#5b86d8'))
    art.glow((375, 600), 520, 620, '#8fc4ff:.5', '#8fc4ff:.2', '#8fc4ff:0')
    for side in (-1, 1):
        wall(art, side)
    icicles(art)
    art.inlay('M0 968C150 912 270 1000 400 976C530 950 640 918 750 962L750 1334L0 1334Z', ('v', '#6690de', '#5b86d8'))
    for place in ((52, 420, 96, -9, 'fish'), (704, 566, 100, 8, 'mitten'),
                  (74, 896, 104, -5, 'key'), (676, 884, 108, 6, 'star'),
                  (66, 1262, 112, 5, 'skate'), (690, 1258, 116, -6, 'bone')):
        block(art, *place)
    for x, y in (70, 286), (684, 366):
        lamp(art, x, y)
    return art


if __name__ == '__main__':
    write('ground', [('cave', cave)])
