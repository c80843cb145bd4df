"""The four games of the arcade. All stand on the same floor space; the player stands before the left face.

The joke of each game grows with its look: the bunny becomes a dragon, the snail a comet, the snowball a planet.
"""
from emblems import stamp, star_shape
from fittings import Building, lamps
from kit import P, capsule, dim, disc, lit, poly, rect
from solids import ball, face, panel, prism, strokes

HALF_U, HALF_V = .42, .34

SPRITES = {                               # pixel by pixel, as on the screens of old
    'bunny': ('.#..#.', '.#..#.', '.####.', '##o#o#', '######', '.####.'),
    'yeti': ('#.##.#', '######', '#o##o#', '######', '.#oo#.', '##..##'),
    'dragon': ('..#..#', '.####.', '##o###', '.#####', '#.###.', '.##.##'),
}


def pixels(art, on, name, colour, middle=.5, size=.075):
    """A sprite on the face of a screen."""
    for mark, fill in (('#', colour), ('o', 'ink')):
        shape = ''
        for row, line in enumerate(SPRITES[name]):
            for column, pixel in enumerate(line):
                if pixel == mark:
                    u, t = (column - 3) * size, middle + (2 - row) * size * 1.5
                    corners = on(u, t), on(u + size, t), on(u + size, t + size * 1.5), on(u, t + size * 1.5)
                    shape += poly(corners)
        art.path(shape, fill, solid=False)


def marquee(art, on, colour, level):
    """The lit board on top, framed by bulbs from the second look on."""
    panel(art, on, -.35, .35, .14, .86, ('h', '#fffbe0', lit(colour, .25)), 5)
    if level > 1:
        lamps(art, [on(-.34 + i * .17, .02) for i in range(5)], ('yellow', 'coral'), 5)


def crest(art, level, colour):
    """What the third and fourth look carry above the roof."""
    x, y = P(0, -.1, 1.76)
    if level == 3:
        art.flush()
        stamp(art, star_shape(24), (x, y - 18), ('v', 'yellow', 'orange'))
    if level == 4:
        art.flush()
        stamp(art, 'M-34 0L-40 -32L-18 -16L0 -42L18 -16L40 -32L34 0C14 10 -14 10 -34 0Z', (x, y),
              ('v', 'yellow', 'orange'))
        art.path(disc((x, y - 44), 6) + disc((x - 41, y - 34), 5) + disc((x + 41, y - 34), 5), colour)


def snow_top(art, z=1.74, v0=-.36, v1=0):
    art.snow(-.44, v0, .44, v1, z, .09, 8)


def joystick(art, foot, colour):
    x, y = foot
    art.path(capsule(foot, (x - 2, y - 14), 2.5), 'steel', solid=False)
    ball(art, (x - 2, y - 18), 7, colour)


def arcade(level=1):
    """Pixel game: bunny, yeti, at last the dragon."""
    colour = ('sky', 'blue', 'violet', 'gold')[level - 1]
    second = ('yellow', 'coral', 'teal', 'violet')[level - 1]
    art = Building()
    art.shadow((6, 7), 84, 42)
    art.box(-.44, -.36, .44, .34, 0, .08, 'steel')
    prism(art, [(.26, .08), (.26, .56), (.34, .62), (.34, .72), (.06, .82), (-.06, 1.4), (.12, 1.42), (.14, 1.78),
                (-.34, 1.78), (-.34, .08)], -HALF_U, HALF_U, colour)

    art.left(.26, -.3, .3, .16, .5, ('v', lit(colour, .2), colour), 6, solid=False)
    art.left(.26, -.09, .09, .2, .4, 'ink', 4, solid=False)
    art.left(.26, -.05, -.02, .25, .35, 'yellow', 2, solid=False)
    art.left(.26, .03, .06, .25, .35, 'yellow', 2, solid=False)

    screen = face((.06, .82), (-.06, 1.4))
    panel(art, screen, -.38, .38, .03, .97, 'ink', 8)
    panel(art, screen, -.32, .32, .1, .9, ('v', '#35407c', '#5a4fb0'), 6)
    panel(art, screen, -.32, .32, .1, .2, 'green', 3)
    sprite = ('bunny', 'yeti', 'yeti', 'dragon')[level - 1]
    pixels(art, screen, sprite, ('snow', 'glass', 'pink', 'yellow')[level - 1], .42)
    stars = ''.join(disc(screen(u, t), 2.6) for u, t in ((-.26, .8), (.24, .7), (.05, .85), (-.24, .45), (.27, .4)))
    art.path(stars, 'yellow', solid=False)

    desk = face((.34, .72), (.06, .82))
    panel(art, desk, -.38, .38, .12, .86, dim(colour, .3), 5)
    joystick(art, desk(-.2, .5), 'red')
    for u, paint in ((.06, 'yellow'), (.17, 'green'), (.28, 'coral')):
        art.path(disc(desk(u, .5), (6, 0), (0, 4)), paint, solid=False)

    marquee(art, face((.12, 1.42), (.14, 1.78)), second, level)
    stamp(art, star_shape(12), P(0, .12, 1.59), second, .5, solid=False)
    side = [P(HALF_U, v, z) for v, z in ((.14, .3), (.14, .62), (-.2, 1.3), (-.2, .98))]
    art.poly(side, second, 6, solid=False, op=.8)
    snow_top(art, 1.78)
    crest(art, level, second)
    return art


def racing(level=1):
    """Racing game: a snail, a sledge, a rocket, a comet leads the field."""
    colour = ('coral', 'red', 'violet', 'gold')[level - 1]
    second = ('snow', 'yellow', 'pink', 'red')[level - 1]
    art = Building()
    art.shadow((6, 7), 84, 42)
    prism(art, [(.34, 0), (.34, .14), (.2, .18), (.2, .56), (.3, .6), (.26, .78), (.02, .86), (-.04, 1.42), (.06, 1.74),
                (-.34, 1.74), (-.34, 0)], -HALF_U, HALF_U, colour)
    art.left(.2, -.3, .3, .24, .52, ('v', dim(colour, .3), dim(colour, .16)), 5, solid=False)
    for u in (-.16, .1):
        art.left(.2, u, u + .1, .26, .42, 'metal', 3, solid=False)

    screen = face((.02, .86), (-.04, 1.42))
    panel(art, screen, -.38, .38, .03, .97, 'ink', 8)
    panel(art, screen, -.32, .32, .08, .92, ('v', 'sky', '#d9f5ff'), 6)
    panel(art, screen, -.32, .32, .08, .55, ('v', 'snow', 'snow2'), 4)
    art.poly([screen(-.24, .09), screen(.24, .09), screen(.05, .55), screen(-.05, .55)], '#6a78b8', solid=False)
    dashes = [screen(0, .12), screen(0, .22)], [screen(0, .3), screen(0, .38)]
    art.path(strokes(dashes), None, 'snow', 4)
    for u, t in ((-.25, .57), (.22, .57)):
        x, y = screen(u, t)
        stamp(art, 'M-9 4L0 -18L9 4Z', (x, y), 'teal', .5, solid=False)

    # the wheel stands free before the screen
    art.flush()
    hub = P(0, .34, .86)
    art.path(disc(hub, (24, 9), (-4, -25)), 'ink')
    art.path(disc(hub, (17, 6.5), (-3, -18)), lit(colour, .4), solid=False)
    stamp(art, 'M-17 -6L17 7M0 0L2 18', hub, None, line='ink', w=6)
    art.path(disc(hub, 6), 'yellow', solid=False)

    # a chequered board
    board = face((-.04, 1.42), (.06, 1.74))
    panel(art, board, -.38, .38, .12, .88, 'snow', 3)
    squares = ''
    for column in range(8):
        u, t = -.38 + column * .095, .5 - column % 2 * .38
        squares += poly([board(u, t), board(u + .095, t), board(u + .095, t + .38), board(u, t + .38)])
    art.path(squares, 'ink', solid=False)
    if level > 1:
        lamps(art, [board(-.34 + i * .17, -.02) for i in range(5)], ('yellow', 'green'), 5)
    stripe = [P(HALF_U, v, z) for v, z in ((.18, .2), (.18, .4), (-.34, 1.5), (-.34, 1.3))]
    art.poly(stripe, second, solid=False, op=.85)
    snow_top(art, v1=-.02)
    art.flush()
    (snail, sledge, rocket, comet)[level - 1](art, P(-.02, -.1, 1.8))
    return art


def snail(art, p):
    stamp(art, 'M-30 0C-34 -16 -24 -24 -20 -22C-14 -20 -18 -10 -10 -10L26 -6C34 0 26 4 20 4L-22 4C-28 4 -30 2 -30 0Z',
          p, ('v', 'cream', 'sand'))
    ball(art, (p[0] + 6, p[1] - 18), 18, 'coral')
    stamp(art, 'M4 -18C8 -26 18 -20 14 -12C8 -2 -6 -6 -5 -18C-4 -30 10 -32 17 -26', p, None, line='cream', w=4)
    stamp(art, 'M-26 -20L-32 -36M-20 -21L-18 -37', p, None, line='ink', w=3.5)


def sledge(art, p):
    x, y = p
    art.path(capsule((x - 30, y - 2), (x + 28, y - 2), 4) + capsule((x - 30, y - 2), (x - 38, y - 14), 4), 'steel')
    art.path(capsule((x - 18, y - 4), (x - 18, y - 14), 3) + capsule((x + 16, y - 4), (x + 16, y - 14), 3), 'steel')
    stamp(art, rect(-30, -22, 60, 10, 4), p, ('v', lit('wood'), 'wood'))
    stamp(art, rect(-10, -38, 22, 17, 4), p, ('v', 'sky', 'blue'))
    stamp(art, rect(-2, -38, 6, 17), p, 'yellow', solid=False)


def rocket(art, p):
    stamp(art, 'M-8 -2C-30 4 -34 -6 -50 -4C-40 -14 -42 -22 -34 -24C-26 -30 -16 -24 -8 -20Z', p,
          ('h', 'yellow', 'orange'))
    stamp(art, 'M-12 -4L-26 6L2 -4ZM-12 -24L-22 -36L4 -26Z', p, 'coral')
    stamp(art, 'M-14 -22C10 -32 32 -28 46 -14C32 0 10 2 -14 -4Z', p, ('v', 'snow', 'snow3'))
    stamp(art, 'M26 -26C34 -24 41 -19 46 -14C41 -9 34 -4 26 -2C30 -10 30 -18 26 -26Z', p, 'coral', solid=False)
    stamp(art, disc((10, -14), 7), p, 'blue', solid=False)


def comet(art, p):
    x, y = p
    stamp(art, 'M-34 -22C0 -52 20 -52 52 -62C32 -42 30 -36 48 -30C22 -26 10 -4 -20 -2Z', p, ('h', 'sky', 'violet'))
    ball(art, (x - 20, y - 18), 19, 'yellow')


TOYS = (('pink', 'M-9 -12C-14 -30 -5 -30 -3 -14ZM9 -12C14 -30 5 -30 3 -14Z'),       # bunny
        ('teal', 'M-13 -6L-11 -20L-3 -12ZM13 -6L11 -20L3 -12Z'),                    # cat
        ('yellow', disc((-10, -11), 5) + disc((10, -11), 5)),                       # bear
        ('sky', disc((0, -16), 5)),                                                 # bobble hat
        ('coral', disc((-10, -11), 5) + disc((10, -11), 5)))


def toy(art, p, kind, size=1):
    """A plush head with two eyes."""
    colour, ears = TOYS[kind]
    stamp(art, ears + disc((0, 0), 14), p, ('v', lit(colour, .25), colour), scale=size, solid=False)
    stamp(art, disc((-5, -2), 2) + disc((5, -2), 2), p, 'ink', scale=size, solid=False)


def claw(level=1):
    """Claw machine: a glass box of soft toys."""
    colour = ('pink', 'coral', 'violet', 'gold')[level - 1]
    second = ('yellow', 'teal', 'yellow', 'pink')[level - 1]
    art = Building()
    art.shadow((6, 7), 84, 42)
    art.box(-HALF_U, -HALF_V, HALF_U, HALF_V, 0, .66, colour)
    art.box(-.4, -.32, .4, .32, .66, 1.42, '#cdeefc', edge=0)
    art.left(.32, -.4, .4, .66, 1.42, ('v', '#7f9be0', '#c9e9fb'), solid=False)
    art.right(.4, -.32, .32, .66, 1.42, ('v', '#6b85cf', '#9cc2ec'), solid=False)

    hook = P(.06, .32, 1.42)
    art.path(capsule(hook, (hook[0], hook[1] + 22), 3), 'steel', solid=False)
    prongs = 'M0 0L-13 10L-9 25M0 0L13 10L9 25M0 0L0 22'
    stamp(art, prongs, (hook[0], hook[1] + 20), None, line='ink', w=7)
    stamp(art, prongs, (hook[0], hook[1] + 20), None, line='metal' if level < 4 else 'yellow', w=4)
    for i, u in enumerate((-.3, -.1, .1, .3)):
        toy(art, P(u, .32, .78), (i + level) % 5)
    for i, u in enumerate((-.2, .02, .24) if level > 1 else (-.2,)):
        toy(art, P(u, .32, .98 - i % 2 * .03), (i * 2 + level + 1) % 5)
    for i, v in enumerate((.16, -.06, -.24)):
        toy(art, P(.4, v, .78), (i + level + 2) % 5, .85)

    gleam = [P(-.36, .32, 1.2), P(-.36, .32, 1.38), P(-.2, .32, 1.38), P(-.36, .32, 1.08)]
    art.poly(gleam, 'snow', solid=False, op=.7)
    art.poly([P(.22, .32, 1.38), P(.34, .32, 1.38), P(-.04, .32, .7), P(-.16, .32, .7)], 'snow', op=.22)
    for u, v in ((-.4, .32), (.4, .32), (.4, -.32)):
        art.path(capsule(P(u, v, .66), P(u, v, 1.42), 4.5), lit(colour, .25))
    art.box(-HALF_U, -HALF_V, HALF_U, HALF_V, 1.42, 1.76, colour)
    marquee(art, face((.34, 1.42), (.34, 1.76)), second, level)
    for u in (-.18, 0, .18):
        stamp(art, 'M0 6C-10 -1 -7 -9 0 -4C7 -9 10 -1 0 6Z', P(u, .34, 1.59), 'red', .5, solid=False)

    # chute, shelf with joystick
    art.left(.34, .02, .34, .12, .42, 'ink', 6, solid=False)
    art.left(.34, .05, .31, .12, .24, dim(second, .1), 3, solid=False)
    art.left(.34, -.34, -.08, .12, .42, lit(colour, .3), 5, solid=False)
    art.flush()
    art.box(-.32, .34, .32, .5, .56, .64, second)
    joystick(art, P(-.08, .42, .64), 'red')
    art.path(disc(P(.16, .42, .645), (6, 0), (0, 4)), 'green', solid=False)
    art.snow(-.44, -.36, .44, .2, 1.76, .09, 7)
    crest(art, level, 'red')
    return art


def basketball(level=1):
    """Hoops: throw a snowball, a pompom, a planet."""
    colour = ('orange', 'teal', 'violet', 'gold')[level - 1]
    thing = ('snow', 'pink', 'pink', 'orange')[level - 1]
    art = Building()
    art.shadow((6, 7), 84, 42)
    # the board at the back
    art.box(-HALF_U, -.34, HALF_U, -.24, 0, 1.7, colour)
    art.left(-.24, -.35, .35, .94, 1.62, ('v', 'snow', 'snow2'), 6, solid=False)
    art.left(-.24, -.18, .18, 1.1, 1.42, colour, 4, solid=False)
    art.left(-.24, -.13, .13, 1.15, 1.37, 'snow', 3, solid=False)
    art.snow(-.44, -.36, .44, -.22, 1.7, .08, 7)
    art.flush()

    # ramp with balls, side walls
    prism(art, [(.34, 0), (.34, .52), (-.24, .82), (-.24, 0)], -HALF_U, HALF_U, colour)
    ramp = face((.34, .52), (-.24, .82))
    panel(art, ramp, -.36, .36, .06, .96, ('v', '#5a6cb0', '#7f8fd0'), 4)
    art.left(.34, -.32, .32, .1, .42, lit(colour, .3), 6, solid=False)
    stamp(art, star_shape(15), P(0, .34, .26), colour, .5, solid=False)
    art.flush()
    for i, (u, t) in enumerate(((-.24, .16), (.02, .14), (.26, .16), (-.1, .42))[:2 + level // 2 + level // 4]):
        q = ramp(u, t)
        ball(art, (q[0], q[1] - 9), 13, thing)
        if level == 4:
            art.path(disc((q[0], q[1] - 9), (20, -5), (-1, 5)), None, 'violet', 4)
    # hoop and net
    x, y = P(0, -.06, 1.14)
    stamp(art, 'M-22 0L-13 32L13 32L22 0Z', (x, y), 'snow', solid=False, op=.45)
    stamp(art, 'M-22 0L-4 32M-8 6L13 32M8 6L-13 32M22 0L4 32', (x, y), None, line='snow', w=3)
    art.path(disc((x, y), (24, 0), (0, 11)), None, 'ink', 13)
    art.path(disc((x, y), (24, 0), (0, 11)), None, 'red', 6)
    if level > 1:
        lamps(art, [P(-.4 + i * .2, -.24, 1.68) for i in range(5)], ('yellow', 'coral'), 5)
    if level > 2:
        art.flush()
        x, y = P(0, -.29, 1.82)
        ball(art, (x, y - 22), 25, thing)
    if level == 4:                                   # its ring passes behind the upper half
        ring = disc((x, y - 22), (42, -12), (-2, 9))
        art.path(ring, None, 'ink', 11)
        art.path(ring, None, 'violet', 5)
        stamp(art, 'M-25 -24C-20 -56 20 -56 25 -26C24 -30 8 -16 -10 -14L-25 -18Z', (x, y), 'orange', solid=False)
    return art


MACHINES = arcade, racing, claw, basketball
