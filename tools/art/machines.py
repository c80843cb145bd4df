"""The four games of the arcade. All stand on the same floor space; the player stands in front of the left face.

The joke of each game grows with its level: the bunny becomes a dragon, the snail a comet, the snowball a planet.
"""
import math

from dishes import duck
from emblems import stamp, star_shape
from fittings import Building, lamps
from kit import P, capsule, dim, disc, lerp, lit, poly, rect
from solids import ball, face, panel, prism, strokes

HALF_U, HALF_V = .42, .34

SPRITES = {                               # pixel by pixel, as on the screens of old
    'bunny': ('.#..#.', '.#..#.', '.####.', '##o#o#', '######', '.####.'),
    'penguin': ('..###..', '.#o#o#.', '.##y##.', '##www##', '##www##', '.#www#.', '.yy.yy.'),
    'yeti': ('.#####.', 'y#o#o#y', 'y##w##y', '.#www#.', '##www##', '.#www#.', '.##.##.'),
    'whale': ('.w.w....', '..w.....', '.####..#', '######.#', '#o######', 'wwww###.', '.www##..'),
    'dragon': ('..y.y....', '.#####y..', '##o###...', '######y..', '...####.y', '..ww###.#', '..ww#####', '..##.##..'),
}


def pixels(art, on, name, colour, middle=.5, size=.075, **look):
    """A sprite on a face."""
    rows = SPRITES[name]
    for mark, fill in (('#', colour), ('o', 'ink'), ('w', 'snow'), ('y', 'orange')):
        shape = ''
        for row, line in enumerate(rows):
            for column, pixel in enumerate(line):
                if pixel == mark:
                    u, t = (column - len(line) / 2) * size, middle + (len(rows) / 2 - 1 - row) * size * 1.5
                    corners = on(u, t), on(u + size, t), on(u + size, t + size * 1.5), on(u, t + size * 1.5)
                    shape += poly(corners)
        if shape:
            art.path(shape, fill, **{'solid': False, **look})


def marquee(art, on, colour, level):
    """The lit board on top, framed by bulbs from the second look on."""
    panel(art, on, -.35, .35, .14, .86, ('h', '#fffbe0', lit(colour, .25)), 5)
    if level > 1:
        lamps(art, [on(-.34 + i * .17, .02) for i in range(5)], ('yellow', 'coral'), 5)


def snow_top(art, z=1.74, v0=-.36, v1=0):
    art.snow(-.44, v0, .44, v1, z, .09, 8)


def joystick(art, foot, colour):
    x, y = foot
    art.path(capsule(foot, (x - 2, y - 14), 2.5), 'steel', solid=False)
    ball(art, (x - 2, y - 18), 7, colour)


def arcade(level=1):
    """Pixel game: bunny, penguin, yeti, whale, dragon. From the second on the star of the game stands on top."""
    colour = ('sky', 'teal', 'blue', 'violet', 'red')[level - 1]
    second = ('yellow', 'yellow', 'coral', 'teal', 'yellow')[level - 1]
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
    sprite = tuple(SPRITES)[level - 1]
    pixels(art, screen, sprite, ('snow', 'sky', 'teal', 'sky', 'green')[level - 1], .42)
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
    if level > 1:
        art.flush()
        x, y = P(0, -.08, 1.86)
        size = 10
        pixels(art, lambda u, t: (x + u * size, y - t * size / 1.5), sprite,
               (None, 'blue', 'teal', 'sky', 'green')[level - 1], len(SPRITES[sprite]) * .75, 1, solid=True)
    return art


def racing(level=1):
    """Racing game: a snail, a duck, a sledge, a rocket, a comet leads the field."""
    colour = ('coral', 'teal', 'red', 'violet', 'blue')[level - 1]
    second = ('snow', 'yellow', 'yellow', 'pink', 'yellow')[level - 1]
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

    # the wheel stands free in front of the screen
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
    with art.smaller(.8, P(-.02, -.1, 1.8)):
        (snail, duck, sledge, rocket, comet)[level - 1](art, P(-.02, -.1, 1.8))
    return art


def snail(art, p):
    stamp(art, 'M-30 0C-34 -16 -24 -24 -20 -22C-14 -20 -18 -10 -10 -10L26 -6C34 0 26 4 20 4L-22 4C-28 4 -30 2 -30 0Z',
          p, ('v', 'cream', 'sand'))
    ball(art, (p[0] + 6, p[1] - 18), 18, 'coral')
    stamp(art, 'M4 -18C8 -26 18 -20 14 -12C8 -2 -6 -6 -5 -18C-4 -30 10 -32 17 -26', p, None, line='cream', w=4)
    stamp(art, 'M-26 -20L-32 -36M-20 -21L-18 -37', p, None, line='ink', w=3.5)


def sledge(art, p):
    runner = capsule((-30, -2), (28, -2), 4) + capsule((-30, -2), (-38, -14), 4)
    stamp(art, runner + capsule((-18, -4), (-18, -14), 3) + capsule((16, -4), (16, -14), 3), p, 'steel', scale=1.25)
    stamp(art, rect(-30, -22, 60, 10, 4), p, ('v', lit('wood'), 'wood'), scale=1.25)
    stamp(art, rect(-18, -46, 36, 25, 4), p, ('v', 'sky', 'blue'), scale=1.25)
    stamp(art, rect(-4, -46, 8, 25), p, 'yellow', scale=1.25, solid=False)
    stamp(art, 'M0 -46C-22 -66 -24 -42 0 -46C22 -66 24 -42 0 -46Z', p, 'yellow', scale=1.25)


def rocket(art, p):
    for shape, fill, look in (
            ('M-8 -2C-30 4 -34 -6 -50 -4C-40 -14 -42 -22 -34 -24C-26 -30 -16 -24 -8 -20Z',
             ('h', 'yellow', 'orange'), {}),
            ('M-12 -4L-26 10L6 -2ZM-12 -24L-24 -42L8 -26Z', 'coral', {}),
            ('M-14 -22C10 -34 32 -30 46 -14C32 2 10 4 -14 -4Z', ('v', 'snow', 'snow3'), {}),
            ('M26 -27C34 -24 41 -19 46 -14C41 -9 34 -4 26 -1C30 -10 30 -18 26 -27Z', 'coral', {'solid': False}),
            (disc((10, -14), 7), 'blue', {'solid': False})):
        stamp(art, shape, p, fill, scale=1.4, **look)


def comet(art, p):
    x, y = p
    stamp(art, 'M-34 -22C0 -52 20 -52 52 -62C32 -42 30 -36 48 -30C22 -26 10 -4 -20 -2Z', p,
          ('h', 'sky', 'violet'), scale=1.35)
    stamp(art, star_shape(32, .68, 7), (x - 24, y - 24), ('v', 'yellow', 'orange'))
    for dx, dy, radius in ((64, -50, 11), (24, -88, 9)):
        stamp(art, star_shape(radius), (x + dx, y + dy), 'yellow')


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
    """Claw machine: a glass box of soft toys. What it likes best lies on top: a feather, a bear, a penguin, a crown."""
    colour = ('coral', 'sky', 'orange', 'violet', 'pink')[level - 1]
    second = ('yellow', 'coral', 'teal', 'yellow', 'yellow')[level - 1]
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
    stamp(art, prongs, (hook[0], hook[1] + 20), None, line='metal' if level < 5 else 'yellow', w=4)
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
    art.flush()
    with art.smaller(.8, P(0, -.08, 1.85)):
        favourite(art, P(0, -.08, 1.85), level)
    return art


def favourite(art, p, level):
    x, y = p
    if level == 2:
        feather(art, (x + 20, y + 6))
    if level == 3:
        plush(art, p, 'yellow')
    if level == 4:
        plush(art, p, 'blue', penguin=True)
    if level == 5:
        for dx, colour, scale in ((-42, 'pink', .8), (42, 'teal', .8), (0, 'coral', 1)):
            plush(art, (x + dx, y + dx / 4), colour, scale)
            art.flush()
        stamp(art, 'M-34 0L-40 -32L-18 -16L0 -42L18 -16L40 -32L34 0C14 10 -14 10 -34 0Z', (x, y - 68),
              ('v', 'yellow', 'orange'), scale=.7)


def feather(art, p):
    stamp(art, 'M0 0C-30 -20 -54 -54 -46 -84C-16 -84 14 -52 0 0Z', p, ('v', lit('pink', .3), 'coral'))
    stamp(art, 'M4 8C-4 -22 -20 -48 -36 -66', p, None, line='snow', w=4)


def plush(art, p, colour, scale=1, penguin=False):
    """A soft toy that sits on the machine."""
    def part(shape, fill, **look):
        stamp(art, shape, p, fill, scale=scale, **look)

    if not penguin:
        part(disc((-19, -62), 10) + disc((19, -62), 10), dim(colour, .08))
    part(disc((0, -18), (27, 0), (0, 24)) + disc((-22, -2), 10) + disc((22, -2), 10), ('v', colour, dim(colour, .12)))
    part(disc((0, -46), 26), ('v', lit(colour, .25), colour))
    part(disc((0, -16), (17, 0), (0, 16)), 'cream', solid=False)
    if penguin:                                      # with a scarf, as it means to stay
        part(disc((-9, -44), 11) + disc((9, -44), 11), 'cream', solid=False)
        part('M-8 -40L8 -40L0 -31Z', 'orange', solid=False)
        scarf = 'M-24 -30C-10 -22 10 -22 24 -30L25 -22C10 -13 -10 -13 -25 -22Z'
        part(scarf + rect(8, -24, 10, 24, 3), 'red', solid=False)
    else:
        part(disc((0, -39), (7, 0), (0, 5)), 'cream', solid=False)
    part(disc((-9, -48), 3.4) + disc((9, -48), 3.4), 'ink', solid=False)


def basketball(level=1):
    """Hoops: throw a snowball, an orange, a pompom, a balloon, a planet."""
    colour = ('orange', 'green', 'sky', 'violet', 'teal')[level - 1]
    thing = ('snow', 'orange', 'pink', 'coral', 'orange')[level - 1]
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
    for i, (u, t) in enumerate(((-.24, .16), (.02, .14), (.26, .16), (-.1, .42))[:2 + level // 2]):
        q = ramp(u, t)
        ball(art, (q[0], q[1] - 9), 13, thing)
        if level == 5:
            art.path(disc((q[0], q[1] - 9), (20, -5), (-1, 5)), None, 'violet', 4)
    # hoop and net
    x, y = P(0, -.06, 1.14)
    stamp(art, 'M-22 0L-13 32L13 32L22 0Z', (x, y), 'snow', solid=False, op=.45)
    stamp(art, 'M-22 0L-4 32M-8 6L13 32M8 6L-13 32M22 0L4 32', (x, y), None, line='snow', w=3)
    art.path(disc((x, y), (24, 0), (0, 11)), None, 'ink', 13)
    art.path(disc((x, y), (24, 0), (0, 11)), None, 'red', 6)
    if level > 1:
        lamps(art, [P(-.4 + i * .2, -.24, 1.68) for i in range(5)], ('yellow', 'coral'), 5)
    if level > 1:
        art.flush()
        x, y = P(0, -.29, 1.84)
        y -= 22
    if level == 2:
        ball(art, (x, y), 27, thing)
        stamp(art, 'M0 -26C4 -46 24 -50 36 -42C30 -28 14 -22 0 -26Z', (x, y), 'green')
    if level == 3:
        threads = [(x + math.cos(i * .484) * 27, y + math.sin(i * .484) * 27) for i in range(13)]
        art.path(''.join(disc(q, 7) for q in threads) + disc((x, y), 28), ('d', lit(thing, .35), thing))
        art.path(strokes([lerp((x, y), q, .3 + i % 2 * .25), lerp((x, y), q, .95)] for i, q in enumerate(threads)),
                 None, lit(thing, .6), 3)
    if level == 4:                                   # three balloons on strings
        for dx, dy, paint in ((-30, -42, 'yellow'), (32, -36, 'sky'), (0, -66, thing)):
            art.path(f'M{x + dx} {y + dy}C{x + dx / 2} {y} {x} {y} {x} {y + 20}', None, 'ink', 3)
            art.flush()
            ball(art, (x + dx, y + dy), 25, paint)
    if level == 5:                                   # a planet, whose ring passes behind the upper half
        ball(art, (x, y), 30, thing)
        ring = disc((x, y), (50, -14), (-2, 10))
        art.path(ring, None, 'ink', 12)
        art.path(ring, None, 'violet', 6)
        stamp(art, 'M-30 -2C-26 -42 26 -42 30 -5C28 -8 8 6 -12 9L-22 4Z', (x, y), 'orange', solid=False)
        ball(art, (x + 46, y - 36), 9, 'snow')
        ball(art, (x - 42, y - 28), 7, 'sky')
    return art


MACHINES = arcade, racing, claw, basketball
