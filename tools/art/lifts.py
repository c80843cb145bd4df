"""What carries guests uphill: magic carpets with their mats, the seats and masts of the chairlift."""
from emblems import stamp, star_shape
from fittings import Building, lamps
from kit import P, capsule, dim, disc, lit, n, rect
from solids import ball, cap_of_snow, strokes

# Both carpets run along -v and rise; from foot to top in world units: (10.5, 8) and (11.05, 8.45).
LENGTH, RISE = 10.5, 2.75 / 10.5
UPPER_LENGTH, UPPER_RISE = 11.05, 2.925 / 11.05


def on_slope(rise):
    """Point on a plane that rises towards -v; z 0 is where the riders' skis are."""
    return lambda u, steps, z=0: P(u, -steps, rise * steps + z)


def belt(level=1, upper=False):
    """Magic carpet in its full length; the anchor is the middle of its lower end."""
    colour = (('orange', 'coral', 'violet', 'gold'), ('sky', 'teal', 'pink', 'yellow'))[upper][level - 1]
    length, rise = (UPPER_LENGTH, UPPER_RISE) if upper else (LENGTH, RISE)
    q = on_slope(rise)
    a, b = -.22, length + .22
    art = Building()
    art.poly([q(-.5, a, -.2), q(.56, a, -.2), q(.56, b, -.2), q(-.5, b, -.2)], 'snow3', 20, solid=False, op=.8)
    art.poly([q(.42, a, -.15), q(.42, b, -.15), q(.42, b), q(.42, a)], dim(colour, .32))
    art.poly([q(-.42, a, -.15), q(.42, a, -.15), q(.42, a), q(-.42, a)], ('v', colour, dim(colour, .1)))
    art.poly([q(-.42, a), q(.42, a), q(.42, b), q(-.42, b)], lit(colour, .25))
    art.line([q(-.42, a), q(.42, a), q(.42, b)], 'snow', 2.5, .5)
    art.poly([q(-.31, a + .1), q(.31, a + .1), q(.31, b - .1), q(-.31, b - .1)], ('v', '#67739f', '#525c97'), 4,
             solid=False)

    ribs = strokes([q(-.28, i / 4 + .1), q(.28, i / 4 + .1)] for i in range(int(length * 4)))
    art.path(ribs, None, '#7f8bc0', 3.5)
    starts = [1 + i * 1.75 + k for i in range(int(length / 1.75)) for k in (0, .18)]
    arrows = strokes([q(-.16, s), q(0, s + .2), q(.16, s)] for s in starts)
    art.path(arrows, None, ('#b9c4ee', '#ffe08a', '#ffc4d6', '#fff2a8')[level - 1], 6)

    spots = [q(u, i + .5) for i in range(int(length)) for u in (-.365, .365)]
    if level == 1:
        art.path(''.join(disc(p, (6, 0), (0, 3.6)) for p in spots), 'snow', solid=False)
    else:
        lamps(art, spots[::1 if level > 2 else 2], ('yellow', ('sky', 'teal', 'coral')[level - 2]), 5)
    gateway(art, q, level, colour, a)
    return art


def drift_on(q, u, v, wide, long):
    """A round heap lying on a slope."""
    x, y = q(u, v)
    (ux, uy), (vx, vy) = q(u + wide, v), q(u, v + long)
    return disc((x, y), (ux - x, uy - y), (vx - x, vy - y))


def buried_belt(upper=False):
    """Where a carpet will run: a few winters of snow on its bed."""
    length, rise = (UPPER_LENGTH, UPPER_RISE) if upper else (LENGTH, RISE)
    q = on_slope(rise)
    a, b = -.22, length + .22
    art = Building(ink=3)
    art.poly([q(-.42, a, -.15), q(.42, a, -.15), q(.42, a), q(.42, b), q(-.42, b), q(-.42, a)], 'steel')
    art.poly([q(-.42, a), q(.42, a), q(.42, b), q(-.42, b)], 'metal')
    art.path(strokes([q(-.3, i / 2 + .3), q(.3, i / 2 + .3)] for i in range(int(length * 2))), None, 'steel', 4)
    for i in range(int(length / 1.15)):
        at, side = i * 1.15 + .5 + .4 * (i % 2), (-.2, .16, 0, .24)[i % 4]
        drift = lambda size: drift_on(q, side, at, (.3 + .09 * (i % 3)) * size, (.5 + .13 * (i * 2 % 3)) * size)
        art.path(drift(1), 'snow3', solid=False)
        art.path(drift(.85), 'snow', solid=False)
    return art


def gateway(art, q, level, colour, start):
    """Red and green light at the foot: wait, go. Better looks add stars."""
    for u, light in ((-.42, 'red'), (.42, 'green')):
        x, y = q(u, start + .1)
        art.flush()
        art.path(capsule((x, y + 6), (x, y - 40), 5), ('h', 'metal', 'steel'))
        ball(art, (x, y - 46), 9, light)
        if level > 2:
            stamp(art, star_shape(12), (x, y - 64), 'yellow')
        else:
            cap_of_snow(art, (x, y - 51), 17, 5)


def belt_mat(level=1):
    """The mat below each rider: doormat, hall runner, at last a flying carpet."""
    colour, edge = (('sand', 'wood'), ('red', 'yellow'), ('violet', 'pink'), ('teal', 'gold'))[level - 1]
    q = on_slope(RISE)
    art = Building(ink=3)
    lift = .05 if level == 4 else 0
    corners = lambda u, s: [q(-u, -s, lift), q(u, -s, lift), q(u, s, lift), q(-u, s, lift)]
    if level == 4:
        art.poly([(x, y + 9) for x, y in corners(.27, .3)], '#39406f', 4, solid=False, op=.45)
    art.poly(corners(.27, .3), edge, 4)
    art.poly(corners(.21, .24), ('v', lit(colour, .2), colour), 3, solid=False)
    if level == 1:
        art.path(strokes([q(-.15, s), q(.15, s)] for s in (-.1, .1)), None, edge, 4)
    else:
        art.poly([q(0, -.16, lift), q(.13, 0, lift), q(0, .16, lift), q(-.13, 0, lift)], edge, 2, solid=False)
    if level > 1:                                    # fringes
        fringe = strokes([q(u, s, lift), q(u, s * 1.2, lift)] for s in (-.3, .3) for u in (-.22, -.11, 0, .11, .22))
        art.path(fringe, None, lit(edge, .4), 3.5)
    return art


# ---- chairlift: the anchor of a seat is its grip on the rope

def grip(art, down):
    """Clamp on the rope and the bar that hangs from it."""
    art.path(capsule((0, 0), down[0], 4.5), 'steel')
    for a, b in zip(down, down[1:]):
        art.path(capsule(a, b, 4.5), 'steel')
    art.path(rect(-15, -7, 30, 14, 6), 'metal')
    art.path(disc((-7, 0), 3) + disc((7, 0), 3), 'ink', solid=False)


def seat(level=1):
    """Chilly bench, padded seat, then two closed cabins."""
    art = Building(ink=4)
    if level == 1:
        grip(art, [(0, 30), (30, 50), (30, 78)])
        bench(art)
    if level == 2:
        grip(art, [(0, 58)])
        lounge(art)
    if level > 2:
        grip(art, [(0, 92)])
        cabin(art, level)
    return art


def bench(art):
    """Two planks for two; the seat is 1.14 below the rope."""
    u0, u1, z = -.33, .5, -1.14
    art.flush()
    for low in (.08, .24):
        art.box(u0, -.2, u1, -.15, z + low, z + low + .12, 'coral')
    for u in (u0 + .05, u1 - .1):
        art.box(u, -.2, u + .05, -.15, z, z + .4, 'steel', edge=0)
    art.box(u0, -.17, u1, .14, z - .07, z, 'red')
    art.line([P(u0 + .03, -.01, z), P(u1 - .03, -.01, z)], dim('red', .15), 3, .7)
    art.snow(u0, -.21, u1, -.14, z + .36, .04, 4)


def lounge(art):
    """A padded seat with a roof; the seat is 1.51 below the rope."""
    z = -1.51
    art.flush()
    art.box(-.44, -.2, .44, -.12, z - .1, -.58, 'blue')
    art.left(-.12, -.38, .38, z + .04, -.66, ('v', 'snow2', 'sky'), 8, solid=False)
    for u in (-.13, .13):
        art.line([P(u, -.12, z + .06), P(u, -.12, -.7)], 'blue', 3, .5)
    art.box(-.44, -.12, .44, .36, z - .14, z - .03, 'blue')
    art.box(-.4, -.12, .4, .33, z - .03, z, 'snow2')
    art.box(-.46, -.12, -.4, .34, z, z + .17, 'yellow')
    art.flush()
    art.box(.4, -.12, .46, .34, z, z + .17, 'yellow')
    art.flush()
    art.box(-.48, -.24, .48, .12, -.66, -.56, 'blue')
    art.snow(-.48, -.24, .48, .12, -.56, .08, 7)


def cabin(art, level):
    """Closed cabin, fit for a cloud; its floor is 2 below the rope."""
    colour, trim = (('violet', 'yellow'), ('gold', 'sky'))[level - 3]
    z = -2
    art.flush()
    art.box(-.4, -.3, .4, .3, z - .07, z, 'steel')
    art.box(-.46, -.34, .46, .34, z, z + .5, colour)
    art.box(-.46, -.34, .46, .34, z + .5, z + 1, 'cream', edge=0)
    pane = ('d', '#e6f8ff', 'sky')
    for u0, u1 in ((-.4, -.03), (.03, .4)):
        art.left(.34, u0, u1, z + .46, z + .93, pane, 7, solid=False)
        art.poly([P(u0 + .06, .34, z + .66), P(u0 + .06, .34, z + .87), P(u0 + .17, .34, z + .87)], 'snow',
                 solid=False, op=.7)
    art.right(.46, -.27, .27, z + .46, z + .93, ('d', 'sky', 'blue'), 7, solid=False)
    art.left(.34, -.46, .46, z + .19, z + .28, trim, solid=False)
    art.right(.46, -.34, .34, z + .19, z + .28, dim(trim, .2), solid=False)
    art.left(.34, -.02, .02, z + .05, z + .93, dim(colour, .2), solid=False)
    art.box(-.52, -.4, .52, .4, z + 1, z + 1.11, colour)
    art.snow(-.5, -.38, .5, .38, z + 1.11, .08, 9)
    if level == 3:
        stamp(art, star_shape(12), P(.46, 0, z + .23), 'yellow', -.5, solid=False)
    if level == 4:                                   # it rides on a cloud
        art.flush()
        puffs = ((-.5, .3, 15), (-.3, .42, 20), (-.02, .4, 17), (.24, .46, 22), (.48, .4, 19), (.52, .1, 21),
                 (.5, -.16, 16), (.46, -.36, 14))
        art.path(''.join(disc(P(u, v, z + .02), r) for u, v, r in puffs), ('v', 'snow', 'snow2'))


def mast(height=3.2):
    """Mast between the two ropes; its arm reaches further to the rope that comes down."""
    art = Building()
    art.shadow((4, 5), 62, 30)
    art.box(-.26, -.26, .26, .26, 0, .22, 'metal')
    art.snow(-.26, -.26, .26, .26, .2, .05, 5)
    top = -height * 100
    art.path('M-13 -20L13 -20L8 %sL-8 %sZ' % (n(top), n(top)), ('h', lit('red', .2), 'red', dim('red', .3)))
    for i in (1, 3, 5, 7):
        y, w = top * i / 9 - 6, 12.4 - i * .5
        art.poly([(-w, y), (w, y), (w, y - 34), (-w, y - 34)], ('h', 'snow', 'snow2', 'snow4'), solid=False)

    left, right = -.84, .5
    art.flush()
    brace = [P(left * .55, 0, height - .02), (0, top + 44), P(right * .6, 0, height - .02)]
    art.line(brace, 'ink', 13)
    art.line(brace, 'steel', 5)
    art.path(capsule(P(left, 0, height), P(right, 0, height), 8), ('h', 'metal', 'steel'))
    for u in (left, right):                          # a pair of rollers on each rope
        x, y = P(u, 0, height)
        art.path(capsule((x, y - 14), (x, y + 14), 9), 'yellow')
        art.path(disc((x, y - 13), 5) + disc((x, y + 13), 5), 'ink', solid=False)
    art.path('M-19 %sC-14 %s 14 %s 19 %sZ' % tuple(map(n, (top - 8, top - 27, top - 24, top - 1))), 'snow')
    return art
