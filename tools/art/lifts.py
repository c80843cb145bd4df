"""What carries guests uphill: magic carpets with their mats, the seats and masts of the chairlift."""
import math

from emblems import stamp, star_shape
from fittings import Building, flag, lamps
from kit import P, capsule, dim, disc, lit, n, poly, pt, rect, shift
from solids import ball, cap_of_snow, heart, ski, strokes

# Both carpets run along -v and rise; from foot to top in world units: (10.5, 8) and (11.05, 8.45).
LENGTH, RISE = 10.5, 2.75 / 10.5
UPPER_LENGTH, UPPER_RISE = 11.05, 2.925 / 11.05


def on_slope(rise):
    """Point on a plane that rises towards -v; z 0 is where the riders' skis are."""
    return lambda u, steps, z=0: P(u, -steps, rise * steps + z)


LOOKS = (1, 1, 2, 2, 2, 3, 3, 4)                     # colours of a carpet at each of its levels


def belt(level=1, upper=False):
    """Magic carpet in its full length; the anchor is the middle of its lower end."""
    art = Building()
    if upper:
        lay_belt(art, on_slope(UPPER_RISE), level, UPPER_LENGTH, ('sky', 'blue', 'pink', 'teal'))
    else:
        lay_belt(art, on_slope(RISE), level, LENGTH)
    return art


def lay_belt(art, q, level, length, colours=('orange', 'coral', 'violet', 'green')):
    look = LOOKS[level - 1]
    colour = colours[look - 1]
    a, b = -.22, length + .22
    art.poly([q(-.5, a, -.2), q(.56, a, -.2), q(.56, b, -.2), q(-.5, b, -.2)], 'snow3', 20, solid=False, op=.8)
    art.flush()
    beside_belt(art, q, level, length)
    art.flush()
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
    art.path(arrows, None, ('#b9c4ee', '#ffe08a', '#ffc4d6', '#fff2a8')[look - 1], 6)

    spots = [q(u, i + .5) for i in range(int(length)) for u in (-.365, .365)]
    if look == 1:
        art.path(''.join(disc(p, (6, 0), (0, 3.6)) for p in spots), 'snow', solid=False)
    else:
        lamps(art, spots[::1 if look > 2 else 2], ('yellow', ('sky', 'teal', 'coral')[look - 2]), 5)
    gateway(art, q, look, a)


def beside_belt(art, q, level, length):
    """What lines a carpet on its far side, where it hides no rider: pennants, bunting, lamps, ropes, domes."""
    if level == 5:                                   # as soft as a sheepskin
        art.path(woolly(q, length, .36, .22), ('v', 'snow', '#ffe1ea'))
    if level == 8:                                   # as high as the clouds
        art.path(woolly(q, length, .75, .48), ('v', 'snow', 'snow2'))
    if level == 1:
        return
    art.flush()
    gaps = max(1, round(length / 1.3))
    places = [.3 + (length - .6) * i / gaps for i in range(gaps + 1)]
    height = 52 if level < 6 else 44
    top = lambda s, up=0: (q(-.5, s)[0], q(-.5, s)[1] - height - up)
    posts = [top(s) for s in places]
    if level in (4, 5):
        for p in posts:
            art.glow(p, 26, 26, '#fff0a8:.9', '#ffcf4a:0')
        art.flush()
    art.path(''.join(capsule((x, y + height + 4), (x, y), 3.2) for x, y in posts), 'wood' if level < 6 else 'gold')
    if level == 2:
        for i, colour in enumerate(('red', 'yellow', 'blue')):
            art.path(''.join(shift('M0 0L26 9L0 20Z', *p) for p in posts[i::3]), colour)
    elif level < 6:
        bunting(art, top, places[0], places[-1])
        if level > 3:
            art.path(''.join(disc((x, y - 8), 11) for x, y in posts), ('v', '#fffbe0', 'yellow'))
    else:
        ropes = ''.join('M%sQ%s %s' % (pt(top(s, -6)), pt(top((s + t) / 2, -34)), pt(top(t, -6)))
                        for s, t in zip(places, places[1:]))
        art.path(ropes, None, 'ink', 12)
        art.path(ropes, None, 'red' if level < 8 else 'violet', 5.5)
        knob = disc((0, -2), 8) if level == 6 else 'M-8 6C-22 -6 -14 -20 -4 -24L0 -42L4 -24C14 -20 22 -6 8 6Z'
        paint = 'pink' if level == 7 else 'gold'
        art.path(''.join(shift(knob, *p) for p in posts), ('v', lit(paint, .35), paint))


def bunting(art, top, start, end):
    """Coloured triangles on a cord."""
    art.path(strokes([[top(start), top(end)]]), None, 'ink', 4)
    flags = [start + .3 * i for i in range(int((end - start) / .3))]
    for i, colour in enumerate(('red', 'yellow', 'sky', 'snow')):
        art.path(''.join(poly([top(s), top(s + .24), top(s + .12, -25)]) for s in flags[i::4]), colour)


def woolly(q, length, step, out):
    """Outline of something soft below a belt; it shows on both sides."""
    places = [length * i / round(length / step) for i in range(round(length / step) + 1)]

    def edge(u, places):
        far = u + math.copysign(out, u)
        curve = lambda s, t: ((far, s - (t - s) * .2), (far, t + (t - s) * .2), (u, t))
        return ''.join('C%s %s %s' % tuple(pt(q(*p, -.1)) for p in curve(s, t)) for s, t in zip(places, places[1:]))
    return 'M%s%sL%s%sZ' % (pt(q(-.4, 0, -.1)), edge(-.4, places), pt(q(.4, length, -.1)), edge(.4, places[::-1]))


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


def gateway(art, q, look, start):
    """Red and green light at the foot: wait, go. Better looks add stars."""
    for u, light in ((-.42, 'red'), (.42, 'green')):
        x, y = q(u, start + .1)
        art.flush()
        art.path(capsule((x, y + 6), (x, y - 40), 5), ('h', 'metal', 'steel'))
        ball(art, (x, y - 46), 9, light)
        if look > 2:
            stamp(art, star_shape(12), (x, y - 64), 'yellow')
        else:
            cap_of_snow(art, (x, y - 51), 17, 5)


# Cloth and edge of each level: doormat, bath mat, kitchen rug, hall runner, bedside rug, red, palace and flying carpet
MATS = (('sand', 'wood'), ('sky', 'snow'), ('snow', 'red'), ('green', 'cream'), ('#ffd3e0', 'snow'), ('red', 'gold'),
        ('violet', 'pink'), ('teal', 'gold'))


def belt_mat(level=1):
    """The mat below each rider."""
    art = Building(ink=3)
    lay_mat(art, on_slope(RISE), level)
    return art


def lay_mat(art, q, level, middle=0, half=.3):
    """A mat on a belt; the longer it is, the more often its pattern repeats."""
    colour, edge = MATS[level - 1]
    lift = .05 if level == 8 else 0
    at = lambda u, s: q(u, middle + s, lift)
    corners = lambda u, s: [at(-u, -s), at(u, -s), at(u, s), at(-u, s)]
    if level == 8:
        art.poly([(x, y + 9) for x, y in corners(.27, half)], '#39406f', 4, solid=False, op=.45)
    if level == 5:                                   # shaggy all round
        rows = round(half * 2 / .2)
        wool = [(u, s) for s in (-half, half) for u in (-.2, 0, .2)]
        wool += [(u, half * (2 * (i + .5) / rows - 1)) for i in range(rows) for u in (-.26, .26)]
        art.path(''.join(disc(at(u, s), (13, 0), (0, 9)) for u, s in wool), edge)
    art.poly(corners(.27, half), edge, 14 if level == 2 else 4)
    art.poly(corners(.21, half - .06), ('v', lit(colour, .2), colour), 10 if level == 2 else 3, solid=False)

    middles = [(i - (round(half / .3) - 1) / 2) * .5 for i in range(round(half / .3))]
    if level == 1:
        art.path(strokes([at(-.15, s + k), at(.15, s + k)] for s in middles for k in (-.1, .1)), None, edge, 4)
    elif level == 2:                                 # bubbles
        bubbles = ((-.1, -.1, 7), (.1, -.02, 9), (-.06, .12, 6))
        art.path(''.join(disc(at(u, s + k), (r, 0), (0, r * .62)) for s in middles for u, k, r in bubbles), 'snow',
                 solid=False)
    elif level == 3:                                 # checks
        size = .12
        rows = round((half - .06) / size)
        checks = [(i, k) for i in range(-2, 2) for k in range(-rows, rows) if (i + k) % 2]
        corners = (0, 0), (1, 0), (1, 1), (0, 1)
        art.path(''.join(poly([at((i + a) * .105, (k + b) * size) for a, b in corners]) for i, k in checks), lit(edge, .15),
                 solid=False)
    elif level == 5:
        for s in middles:
            stamp(art, heart(13), at(0, s), 'pink', solid=False)
    elif level == 6:
        art.path(strokes([at(u, -half + .1), at(u, half - .1)] for u in (-.15, .15)), None, edge, 4)
        for s in middles:
            stamp(art, star_shape(11), at(0, s), edge, solid=False)
    else:
        for s in middles:
            art.poly([at(0, s - .16), at(.13, s), at(0, s + .16), at(-.13, s)], edge, 2, solid=False)
            if level == 7:
                art.poly([at(0, s - .08), at(.065, s), at(0, s + .08), at(-.065, s)], 'yellow', 2, solid=False)
    if level in (4, 6, 7, 8):                        # fringes
        fringe = strokes([at(u, s), at(u, s + math.copysign(.06, s))]
                         for s in (-half, half) for u in (-.22, -.11, 0, .11, .22))
        art.path(fringe, None, lit(edge, .4), 3.5)


def carpet(level=1):
    """A magic carpet from close by, as shops show it: a piece of its slope with the mat of that level."""
    length, wide, low, high, foot = 1.8, .7, -.5, 2.05, -.4
    q = on_slope(RISE)
    art = Building()
    art.shadow((60, 20), 180, 76)
    if level < 8:
        art.poly([q(-wide, low), q(wide, low), P(wide, -low, foot), P(-wide, -low, foot)], ('v', 'snow2', 'snow3'))
        art.poly([q(wide, low), q(wide, high), P(wide, -high, foot), P(wide, -low, foot)], ('v', 'snow3', 'snow4'))
        art.poly([q(-wide, low), q(wide, low), q(wide, high), q(-wide, high)], ('v', 'snow', '#eef6ff'))
        art.flush()
    lay_belt(art, q, level, length)
    lay_mat(art, q, level, length / 2 + .2, .6)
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
    """Two benches, two padded seats, then three closed cabins. Riders are drawn over the open ones."""
    art = Building(ink=4).group('body')
    if level < 3:
        grip(art, [(0, 30), (30, 50), (30, 78)])
        bench(art, swings=level == 2)
    elif level < 5:
        grip(art, [(0, 58)])
        with art.smaller(.84, (0, 0)):               # so that they pass each other, and turn below the station's roof
            lounge(art, padded=level == 4)
    else:
        grip(art, [(0, 70)])
        with art.smaller(.6, (0, 0)):
            cabin(art, level - 4)
    return art


def bench(art, swings):
    """Two planks for two; the seat is 1.14 below the rope."""
    u0, u1, z = -.33, .5, -1.14
    art.flush()
    if swings:                                       # balloons, and bunting below the seat
        knot = P(u1, -.18, z + .3)
        for x, y, paint in ((26, -62, 'yellow'), (46, -34, 'sky')):
            art.line([knot, (knot[0] + x, knot[1] + y)], 'ink', 3)
            stamp(art, 'M0 22C-20 10 -18 -20 0 -20C18 -20 20 10 0 22L5 28L-5 28Z', (knot[0] + x, knot[1] + y - 18),
                  ('d', lit(paint, .5), paint))
            art.flush()
        for i, paint in enumerate(('yellow', 'sky', 'yellow', 'sky')):
            u = u0 + .01 + i * .205
            art.poly([P(u, .14, z - .03), P(u + .2, .14, z - .03), P(u + .1, .14, z - .3)], paint)
        art.flush()
    for low in (.08, .24):
        art.box(u0, -.2, u1, -.15, z + low, z + low + .12, 'coral')
    for u in (u0 + .05, u1 - .1):
        art.box(u, -.2, u + .05, -.15, z, z + .4, 'steel', edge=0)
    art.box(u0, -.17, u1, .14, z - .07, z, 'red')
    art.line([P(u0 + .03, -.01, z), P(u1 - .03, -.01, z)], dim('red', .15), 3, .7)
    art.snow(u0, -.21, u1, -.14, z + .36, .04, 4)


def lounge(art, padded):
    """A seat with arms and a roof; the seat is 1.51 below the rope."""
    z = -1.51
    arms = 'pink' if padded else 'yellow'
    art.flush()
    art.box(-.44, -.2, .44, -.12, z - .1, -.58, 'blue')
    art.left(-.12, -.38, .38, z + .04, -.66, ('v', 'snow2', 'sky'), 8, solid=False)
    for u in (-.13, .13):
        art.line([P(u, -.12, z + .06), P(u, -.12, -.7)], 'blue', 3, .5)
    art.box(-.44, -.12, .44, .36, z - .14, z - .03, 'blue')
    art.box(-.4, -.12, .4, .33, z - .03, z, 'snow2')
    if padded:                                       # a quilt that hangs over the edge
        art.flush()
        quilt = [P(-.42, .37, z), P(.42, .37, z), P(.42, .37, z - .34)]
        scallops = ''.join('Q%s %s' % (pt(P(.42 - (i + .5) * .21, .37, z - .52)), pt(P(.42 - (i + 1) * .21, .37, z - .34)))
                           for i in range(4))
        art.path('M' + 'L'.join(map(pt, quilt)) + scallops + 'Z', ('v', lit('pink', .3), 'pink'))
        for i in range(4):
            stamp(art, heart(6), P(-.315 + i * .21, .37, z - .2), 'snow', .5, solid=False)
    for u in (-.46, .4):
        art.flush()
        art.box(u, -.12, u + .06, .34, z, z + .17, arms)
        if padded:                                   # bolsters
            art.path(capsule(P(u + .03, -.06, z + .22), P(u + .03, .32, z + .22), 13), ('v', lit('pink', .5), 'pink'))
    art.flush()
    art.box(-.48, -.24, .48, .12, -.66, -.56, 'blue')
    art.snow(-.48, -.24, .48, .12, -.56, .08, 7)
    if padded:
        flag(art, P(.36, -.16, -.48), 'pink', height=44, waves=True)
        lamps(art, [P(-.4 + i * .2, .13, -.62) for i in range(5)], ('yellow',), 5.5)


def cabin(art, look):
    """Closed cabins of glass, with sofas, fit for a cloud."""
    colour, trim = (('violet', 'yellow'), ('violet', 'pink'), ('blue', 'yellow'))[look - 1]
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
        if look > 1:                                 # curtains
            art.poly([P(u0, .34, z + .93), P(u1, .34, z + .93), P(u1, .34, z + .84), P((u0 + u1) / 2, .34, z + .88),
                      P(u0 + .09, .34, z + .62), P(u0, .34, z + .56)], 'coral', 3, solid=False)
    art.right(.46, -.27, .27, z + .46, z + .93, ('d', 'sky', 'blue'), 7, solid=False)
    art.left(.34, -.46, .46, z + .19, z + .28, trim, solid=False)
    art.right(.46, -.34, .34, z + .19, z + .28, dim(trim, .2), solid=False)
    art.left(.34, -.02, .02, z + .05, z + .93, dim(colour, .2), solid=False)
    art.box(-.52, -.4, .52, .4, z + 1, z + 1.11, colour)
    art.snow(-.5, -.38, .5, .38, z + 1.11, .08, 9)
    art.flush()                                      # skis ride outside
    for v, paint in ((-.06, 'red'), (-.27, 'yellow')):
        art.flush()
        for k in (0, .08):
            ski(art, P(.56, v - k, z + .08), P(.56, v - k, z + 1.42), paint)
    art.flush()
    art.box(.52, -.4, .6, .04, z + .28, z + .36, 'steel')
    if look == 1:
        return

    for u in (-.24, .24):                            # window boxes
        art.flush()
        art.box(u - .17, .34, u + .17, .45, z + .33, z + .45, 'wood')
        for k, paint in enumerate(('red', 'yellow', 'pink')):
            x, y = P(u - .11 + k * .11, .4, z + .51)
            art.path(disc((x, y), 7.5), paint)
            art.path(disc((x, y), 2.6), 'snow', solid=False)
    art.flush()                                      # a chimney: there is a stove, too
    art.box(-.08, -.34, .08, -.18, z + 1.15, z + 1.46, 'coral')
    art.box(-.11, -.37, .11, -.15, z + 1.46, z + 1.53, 'snow')
    if look == 3:
        flag(art, P(-.38, .2, z + 1.16), 'sky', height=48, mark='snow', waves=True)
        lamps(art, [P(-.44 + i * .22, .41, z + 1.05) for i in range(5)], ('coral', 'yellow'), 5.5)
        art.flush()                                  # it rides on a cloud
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
