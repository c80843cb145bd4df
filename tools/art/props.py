"""Small things that stand beside a house."""
from emblems import stamp
from kit import P, capsule, dim, disc, lit


def barrel(art, p, colour='wood'):
    x, y = p
    stamp(art, 'M-17 -34C-23 -22 -23 -12 -17 0C-8 7 8 7 17 0C23 -12 23 -22 17 -34Z', p,
          ('h', lit(colour, .2), dim(colour, .2)))
    hoop = 'M%s %sC%s %s %s %s %s %s' % (x - 20, y - 11, x - 9, y - 4, x + 9, y - 4, x + 20, y - 11)
    art.path(hoop, None, 'steel', 4)
    art.path(disc((x, y - 35), (17, 0), (0, 8)), 'snow')


def crate(art, u, v, size=.2, colour='wood', z=0, snow=False):
    art.box(u - size, v - size, u + size, v + size, z, z + size * 1.6, colour)
    art.left(v + size, u - size * .65, u + size * .65, z + size * .35, z + size * 1.25, lit(colour, .3), 3, solid=False)
    if snow:
        art.snow(u - size, v - size, u + size, v + size, z + size * 1.6, .06, 6)


def leaning_skis(art, u, v, colours=('red', 'sky'), height=1.15):
    """Pairs of skis that lean against the left face."""
    for i, colour in enumerate(colours):
        for k in (0, .1):
            foot, tip = P(u + i * .26 + k, v + .16, .04), P(u + i * .26 + k, v + .02, height - i * .1)
            art.path(capsule(foot, tip, 5), ('v', lit(colour, .25), colour))


def little_fir(art, p, scale=1):
    """Potted fir beside a door."""
    stamp(art, 'M-11 -14L11 -14L8 0C4 4 -4 4 -8 0Z', p, ('h', 'coral', 'red'), scale=scale)
    stamp(art, 'M0 -72L13 -48L8 -48L19 -28L12 -28L22 -12C8 -6 -8 -6 -22 -12L-12 -28L-19 -28L-8 -48L-13 -48Z', p,
          ('h', lit('green', .1), dim('green', .18)), scale=scale)
    stamp(art, 'M0 -72L8 -56L0 -52L-8 -56ZM-14 -32L-6 -38L2 -30L-8 -27Z', p, 'snow', scale=scale, solid=False)


def firewood(art, u, v, rows=(4, 3), z=0):
    """A stack of logs whose cut ends look to the left."""
    bark, ends = '', ''
    for row, count in enumerate(rows):
        for i in range(count):
            end = P(u + (i + row * .5) * .17, v, z + .09 + row * .15)
            bark += capsule(P(u + (i + row * .5) * .17, v - .35, z + .09 + row * .15), end, 9)
            ends += disc(end, 7.5)
    art.path(bark, 'bark')
    art.path(ends, '#f0cb98', solid=False)


def mound(art, p, width=1):
    """A heap of snow that the broom left at a wall."""
    stamp(art, 'M-50 0C-50 -20 -34 -28 -20 -20C-12 -38 20 -38 26 -18C40 -24 52 -12 50 2C30 14 -30 14 -50 0Z', p,
          ('v', 'snow', 'snow2'), scale=width)


def fir(art, p, height=1.6):
    """A tall fir with snow on its lit side."""
    art.flush()
    scale = height / 1.6
    stamp(art, 'M-8 -24L8 -24L9 0L-9 0Z', p, 'bark', scale=scale)
    stamp(art, 'M0 -162L22 -116L13 -117L38 -72L24 -72L52 -22'
               'C20 -10 -20 -10 -52 -22L-24 -72L-38 -72L-13 -117L-22 -116Z', p,
          ('h', lit('teal', .16), 'teal', dim('teal', .3)), scale=scale)
    stamp(art, 'M0 -162L13 -134L4 -126L-3 -134L-12 -126L-14 -132ZM-14 -104L2 -92L-8 -88L-16 -76L-22 -84L-34 -78Z'
               'M-24 -58L-2 -46L-16 -38L-26 -28L-32 -36L-46 -30Z', p, 'snow', scale=scale, solid=False)
