"""Tables of the food terrace under their parasols, and the stools around them.

Most tables have a theme, which stands on the tip of the parasol and grows: the sun, a party, a fire, a nap. The picnic and
the table that wobbles never grow.
"""
from emblems import emblem, stamp, star_shape
from fittings import Building, lamps
from kit import capsule, dim, disc, lit, pt, rect
from solids import ball, cap_of_snow, cloud, drum, flame, mug

PARASOLS = {                                         # gores by level
    'sun': (('red', 'snow'), ('teal', 'snow'), ('sky', 'cream'), ('violet', 'yellow'), ('orange', 'snow')),
    'party': (('pink', 'snow'), ('green', 'cream'), ('coral', 'yellow'), ('violet', 'pink'), ('pink', 'cream')),
    'fire': (('orange', 'snow'), ('coral', 'cream'), ('red', 'cream'), ('violet', 'orange'), ('red', 'orange')),
    'nap': (('sky', 'snow'), ('violet', 'snow'), ('teal', 'cream'), ('violet', 'sky'), ('blue', 'sky')),
    'picnic': (('green', 'cream'),), 'wobbly': (('violet', 'yellow'),),
}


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


def table(level=1, theme='sun'):
    """Level 0 is the folded table, before the terrace opens."""
    art = Building(ink=4)
    top = ('wood', 'wood', 'sand', 'cream', 'violet', 'orange')[level]
    drum(art, (0, 3), 20, 5, 'steel')
    art.path(capsule((0, 0), (0, -30), 6), 'steel')
    lean = 0
    if theme == 'wobbly':
        lean = 13
        wobbly_top(art, top)
    else:
        drum(art, (0, -30), 45, 7, lit(top, .12), lit(top, .4))
    if level == 0:
        stamp(art, 'M0 -150C10 -128 17 -76 13 -52L4 -46L-4 -46L-13 -52C-17 -76 -10 -128 0 -150Z', (0, 0),
              ('h', 'snow', 'red', dim('red')))
        art.path('M-14 -72L14 -72', None, 'snow', 5)
        cap_of_snow(art, (0, -138), 26, 12)
        cap_of_snow(art, (-22, -36), 34, 9)
        return art

    if theme == 'picnic':
        picnic(art)
    elif theme == 'wobbly':
        bowls(art, (-23, -27))
    elif level < 3:
        mug(art, (-20, -32), 'sky', .8)
    else:
        emblem(art, ('burger', 'ramen', 'dessert')[level - 3], (-19, -46), scale=.55, solid=True)
    if level > 1:
        mug(art, (21, -30), ('red', 'yellow', 'coral', 'pink')[level - 2], .8)
    art.path(capsule((0, -38), (lean, -140), 3.5), ('h', 'snow', 'steel'))
    art.flush()
    colours = PARASOLS[theme][level - 1]
    rim = parasol(art, (lean, -166), 78, colours)
    tip = lean, -167
    if level > 2:                                    # a second parasol, in case the first one gets too hot
        lamps(art, [(x, y + 7) for x, y in rim], ('yellow', 'coral'), 5)
        art.flush()
        tip = 0, -194
        parasol(art, (0, -193), 42, colours[::-1], drop=22)
    if level > 3:
        for (x, y), paint in zip((rim[0], rim[-1]), ('coral', 'pink')):
            with art.smaller(.76, (x, y + 8)):
                lampion(art, (x, y + 8), paint)
    art.flush()
    if level == 1:
        ball(art, tip, 6, 'yellow')
    else:
        with art.smaller(.8, tip):
            {'sun': sun, 'party': party, 'fire': fire, 'nap': nap}[theme](art, tip, level)
    return art


def picnic(art):
    """A checked cloth and a basket with a loaf."""
    art.path(disc((0, -37), (42, 0), (0, 20)), ('v', lit('red', .2), 'red'), solid=False)
    for x in (-24, 0, 24):
        art.path(f'M{x - 7} -54L{x + 7} -20', None, 'snow', 5, .75)
    for y in (-45, -31):
        art.path(f'M-36 {y}L36 {y}', None, 'snow', 5, .75)
    art.flush()
    art.path(capsule((-31, -58), (-12, -64), 5.5), 'sand')
    art.flush()
    drum(art, (-21, -38), 17, 13, 'wood', dim('wood', .3), ry=6, taper=1.12)
    art.flush()


def wobbly_top(art, colour):
    """It leans, in spite of the book under its foot."""
    art.path('M4 9L28 1L35 6L35 12L11 20L4 15Z', 'teal')
    art.path('M6 14L11 18L34 10', None, 'snow', 2.5)
    art.flush()
    art.path(disc((0, -28), (44, 10), (-2, 22)), dim(colour, .12))
    art.path(disc((0, -36), (44, 10), (-2, 22)), lit(colour, .4))


def bowls(art, p):
    """A stack of bowls that holds the table down."""
    x, y = p
    for i, paint in enumerate(('coral', 'sky', 'yellow', 'teal')):
        art.path(f'M{x - 15} {y - 15 - i * 9}L{x + 15} {y - 15 - i * 9}C{x + 14} {y - 2 - i * 9} {x - 14} {y - 2 - i * 9} '
                 f'{x - 15} {y - 15 - i * 9}Z', ('h', lit(paint, .3), paint))
        art.flush()


def sun(art, p, level):
    """Half behind a cloud at first, later with sunglasses."""
    x, y = p[0], p[1] - (10, 17, 20, 23)[level - 2]
    size = .5 + level * .11
    stamp(art, star_shape(30, .72, 9), (x, y), 'yellow', scale=size)
    stamp(art, disc((0, 0), 17), (x, y), ('v', '#fff2a8', 'orange'), scale=size, solid=False)
    if level == 2:
        art.flush()
        cloud(art, (x, y + 10), scale=.5)
    if level == 4:
        glasses = disc((-7, -2), (7, 0), (0, 6)) + disc((8, -2), (7, 0), (0, 6)) + rect(-16, -6, 32, 4, 2)
        stamp(art, glasses, (x, y), 'ink', solid=False)
        stamp(art, 'M-5 8C-2 12 4 12 7 8', (x, y), None, line='ink', w=2.6)
    if level == 5:
        stamp(art, 'M-16 8C-18 0 -8 -2 -6 2C-4 -6 10 -6 10 2C18 0 18 8 12 9Z', (x + 8, y + 4), 'snow')


def party(art, p, level):
    """One balloon for every guest, as far as they go."""
    x, y = p
    balloons = ((0, -52, 'red'), (-25, -38, 'yellow'), (25, -40, 'sky'), (-12, -74, 'green'), (16, -78, 'violet'))
    for dx, dy, paint in balloons[:level]:
        art.path(f'M{x + dx} {y + dy + 16}C{x + dx / 2} {y - 12} {x} {y - 10} {x} {y}', None, 'ink', 3)
        art.path(disc((x + dx, y + dy), (15, 0), (0, 18)), ('d', lit(paint, .35), paint))
        art.flush()


def fire(art, p, level):
    """From a candle to a bonfire."""
    x, y = p
    if level == 2:
        art.path(capsule((x, y), (x, y - 16), 7), 'cream')
        art.flush()
        flame(art, (x, y - 22), .32)
    else:
        drum(art, (x, y - 4), 6 + level * 3, 9, 'steel', ry=5, taper=1.2)
        art.flush()
        flame(art, (x, y - 12), .1 + level * .14)


def nap(art, p, level):
    """The moon rises, and a cloud tucks it in."""
    x, y = p
    size = .5 + level * .13
    moon = 'M10 -52C-34 -50 -34 2 10 4C20 4 28 0 32 -6C4 -4 -4 -38 16 -50Z'
    stamp(art, moon, (x - 4 * size, y - 2), ('v', '#fff2a8', 'gold'), scale=size)
    stamp(art, 'M-15 -24C-12 -20 -8 -20 -5 -24', (x - 4 * size, y - 2), None, line='ink', w=2.6, scale=size)
    art.flush()
    if level > 3:
        stamp(art, star_shape(11), (x + 22, y - 40), 'yellow')
    if level == 5:
        stamp(art, star_shape(8), (x - 40, y - 48), 'yellow')
    if level > 2:
        cloud(art, (x, y - 4), scale=.4 + level * .06)


def lampion(art, p, colour):
    """A paper lantern that hangs from p."""
    x, y = p
    art.glow((x, y + 13), 30, 30, lit(colour, .4) + ':.6', colour + ':0')
    art.flush()
    art.path(disc((x, y + 13), (12, 0), (0, 14)), ('v', '#fff2b8', colour))
    art.path(rect(x - 6, y - 3, 12, 5, 2) + rect(x - 6, y + 24, 12, 5, 2), 'yellow')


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
