"""From the road to the snow: arch, gates, rental desk, lockers, changing room."""
import math
from types import SimpleNamespace

from emblems import ON_LEFT, emblem, round_sign, stamp, star_shape
from fittings import Building, door, finial, flag, lamps, pennants, planks, walls
from kit import P, capsule, dim, disc, drips, lerp, lit, poly, pt, rect
from roofs import chimney, saddle

# ---- arch

POST_U, BEAM_U = 2.68, 3.02           # half distance of the posts, half length of the beam


def arch(season=''):
    """Entrance arch along u over the three gates, in layers that are sorted apart; the game waves its flags.
    In winter games it is blue."""
    games = season == 'winter'
    colour = 'blue' if games else 'red'
    art = Building()
    for name, u in (('post_far', -POST_U), ('post_near', POST_U)):
        art.group(name)
        arch_post(art, u, ('sky', 'blue') if games else ('coral', 'red'))
    art.group('beam')
    front, back, low, high, bulge = .22, -.22, 2.4, 2.86, 3.62
    a, b = -BEAM_U, BEAM_U
    art.path('M%sQ%s %sL%sQ%s %sZ' % tuple(map(pt, (         # snow on the bent top
        P(a, front, high), P(0, front, bulge), P(b, front, high),
        P(b, back, high + .1), P(0, back, bulge + .14), P(a, back, high + .1)))), 'snow')
    art.path('M%sL%sL%sQ%s %sZ' % tuple(map(pt, (
        P(a, front, low), P(b, front, low), P(b, front, high), P(0, front, bulge), P(a, front, high)))),
        ('h', lit(colour, .12), colour, dim(colour, .08)))
    art.right(b, back, front, low, high + .04, dim(colour, .3))
    edge = [P(a + (b - a) * t, front, high + 2 * t * (1 - t) * (bulge - high)) for t in (0, .2, .4, .6, .8, 1)]
    art.path('M' + pt(edge[0]) + ''.join(drips(p, q, 15, i, 44) for i, (p, q) in enumerate(zip(edge, edge[1:])))
             + 'Q%s %sZ' % (pt((P(0, front, bulge)[0], P(0, front, bulge)[1] - 3)), pt(edge[0])), 'snow', solid=False)
    art.left(front, a + .1, b - .1, low + .06, low + .13, 'yellow', solid=False)
    for u in (-1.95, -1.2, 1.2, 1.95):
        stamp(art, star_shape(17), P(u, front, 2.76), 'cream', ON_LEFT, solid=False)
    lamps(art, [P(-2.4 + i * .6, front, low) for i in range(9)], ('yellow', 'snow'), 7)
    if games:
        pennants(art, [P(-2.88 + i * .32, front, low - .02) for i in range(19)])
        crossed_skis(art, P(0, front, 2.92))
    round_sign(art, 'mitten' if games else 'peak', P(0, front, 2.92), 'gold', 66)
    for name, u in (('flag_far', a + .2), ('flag_near', b - .2)):
        art.group(name)
        flag(art, P(u, 0, high + .12), 'coral' if games else 'sky', 70, mark='snow')
    return art


def crossed_skis(art, p):
    """Far too long for anybody; the sign hangs where they cross."""
    art.flush()
    for side, colour in ((1, 'coral'), (-1, 'yellow')):
        foot, tip = (p[0] - 74 * side, p[1] + 88), (p[0] + 104 * side, p[1] - 124)
        art.path(capsule(foot, tip, 13), ('v', lit(colour, .25), colour))
        art.path(capsule(lerp(foot, tip, .84), lerp(foot, tip, .9), 13), 'snow', solid=False)
        art.flush()


def arch_post(art, u, stripe):
    art.shadow(P(u + .05, .05), 62, 30)
    art.box(u - .28, -.28, u + .28, .28, 0, .34, 'metal')
    art.snow(u - .28, -.28, u + .28, .28, .34, .06, 6)
    art.box(u - .19, -.19, u + .19, .19, .38, 2.5, 'cream', edge=0)
    stripes = ''
    for i in range(4):                                          # barber stripes that climb round the edge
        z = .62 + i * .48
        stripes += poly([P(u - .19, .19, z), P(u + .19, .19, z + .14), P(u + .19, -.19, z + .28),
                         P(u + .19, -.19, z + .48), P(u + .19, .19, z + .34), P(u - .19, .19, z + .2)])
    art.path(stripes, ('h', stripe[0], dim(stripe[1], .2)), solid=False)


# ---- gates

def gate(golden=False, open=False, snowed=False):
    """Ticket gate, one step wide; guests walk through along v. Its flaps swing aside when it opens."""
    colour = 'red' if golden else 'sky'
    art = Building()
    art.shadow((4, 6), 84, 40)
    for u, inward in ((-.5, 1), (.3, -1)):
        art.box(u, -.36, u + .2, .36, 0, .66, colour)
        art.left(.36, u + .03, u + .17, .12, .56, 'snow', 5, solid=False)
        signal = P(u + .1, .36, .42)
        if open:
            stamp(art, 'M-5 3L0 -5L5 3L5 10L0 2L-5 10Z', signal, 'green', ON_LEFT, solid=False)
        else:
            stamp(art, rect(-5, -1, 10, 5, 1), signal, 'red', ON_LEFT, solid=False)
        art.box(u - .03, -.39, u + .23, .39, .66, .74, 'gold' if golden else lit(colour, .5))
        if snowed:
            art.snow(u - .03, -.39, u + .23, .39, .74, .12, 8)
        else:
            art.path(disc(P(u + .1, .16, .74), (9, 0), (0, 5)), 'ink', solid=False)
            art.path(disc(P(u + .1, .16, .75), (5, 0), (0, 3)), 'green' if open else 'yellow', solid=False)
        if golden:
            x, y = P(u + .1, -.2, .74)
            stamp(art, star_shape(15), (x, y - 13), ('v', '#ffe680', 'orange'))
        art.flush()
        if inward < 0:
            continue
        if open:                                                # only the far flap shows, beside its post
            art.poly([P(-.16, .3), P(0, .12), P(.16, .3), P(.16, .44), P(0, .26), P(-.16, .44)], 'green', solid=False)
            art.right(-.27, -.06, .26, .18, .58, ('h', 'coral', 'red'), 8)
        else:
            art.left(.28, -.3, -.01, .18, .58, ('h', 'coral', 'red'), 9)
            art.left(.28, .01, .3, .18, .58, ('h', 'red', 'coral'), 9)
        art.flush()
    return art


# ---- rental

def rental(golden=False):
    """One of the three pieces of the rental desk; they stand end to end along u."""
    front, side, top = ('teal', lit('teal', .25), 'gold') if golden else ('wood', 'teal', 'cream')
    hu = 1.065
    art = Building()
    art.shadow((6, 8), 150, 66)
    art.box(-hu, -.3, hu, .32, 0, .68, front)
    if not golden:
        planks(art, (-hu, hu), (-.3, .32), .0, .68, front, .17)
    for u in (-.53, .53):                                       # canvas or panels with a boot between them
        art.left(.32, u - .42, u + .42, .12, .58, ('v', lit(side, .15), dim(side, .08)), 7, solid=False)
    boot(art, P(-.53, .32, .33), 'coral')
    stamp(art, star_shape(17), P(.53, .32, .34), 'yellow', ON_LEFT, solid=False)
    art.box(-hu, -.36, hu, .42, .68, .78, top, lit('teal', .65) if golden else None)
    art.flush()
    screen(art, P(-.62, .1, .78))
    for u, colour in ((.1, 'red'), (.3, 'red')):
        standing_boot(art, P(u, .1, .78), colour)
    helmet(art, P(.78, .06, .78), 'sky')
    if golden:
        desk_pennants(art, hu)
    return art


def boot(art, p, colour):
    """Ski boot as a badge on the front."""
    stamp(art, disc((0, 0), 21), p, 'snow', ON_LEFT, solid=False)
    stamp(art, 'M-9 -13L2 -13L3 -2C11 -3 14 2 13 8L-9 8Z', p, colour, ON_LEFT, solid=False)


def standing_boot(art, p, colour):
    stamp(art, 'M-9 -27L5 -24L6 -9C15 -8 18 -3 17 4L-9 -4Z', p, ('v', lit(colour, .2), colour))
    stamp(art, 'M-9 -27L5 -24L5 -19L-9 -22Z', p, 'snow', solid=False)


def screen(art, p):
    """The till."""
    stamp(art, rect(-15, -27, 30, 22, 5), p, 'ink', ON_LEFT)
    stamp(art, rect(-11, -23, 22, 14, 3), p, 'glass', ON_LEFT, solid=False)


def helmet(art, p, colour):
    stamp(art, 'M-16 0C-18 -26 16 -30 17 2C8 8 -6 6 -16 0Z', p, ('h', lit(colour, .25), colour))
    stamp(art, 'M-10 -3C2 3 10 3 17 0L17 6C8 9 -2 7 -11 2Z', p, 'ink', solid=False)


def desk_pennants(art, hu):
    """Along the front edge, and a star at each end: nothing hides the faces behind the counter."""
    art.flush()
    for i in range(8):
        u = -hu + (i + .5) * hu / 4
        art.poly([P(u - .11, .43, .7), P(u + .11, .43, .7), P(u, .43, .54)], ('coral', 'yellow', 'sky')[i % 3])
    for u in (-hu, hu):
        stamp(art, star_shape(16), P(u, .43, .73), ('v', '#ffe680', 'orange'), ON_LEFT)


# ---- changing rooms

def lockers(level=1):
    """Row of lockers with a bench; one stands open and shows a coat."""
    body, trim = {1: ('wood', 'violet'), 2: ('violet', 'cream'), 4: ('violet', 'gold')}[level]
    doors = ('yellow', 'coral', 'sky', 'green', 'pink')
    front = .14
    art = Building().group('body')
    art.shadow((6, 8), 150, 74)
    art.box(-1, -.28, 1, front, 0, 1.5, body)
    if level == 1:
        planks(art, (-1, 1), (-.28, front), 0, 1.5, body, .25)
    vents = knobs = ''
    for i, colour in enumerate(doors):
        u = -.93 + i * .38
        art.left(front, u, u + .34, .12, 1.4, '#584680' if i == 1 else ('v', lit(colour, .2), colour), 4, solid=False)
        if i == 1:
            coat(art, P(u + .17, front, 1.2))
            continue
        for z in (1.12, 1.2, 1.28):
            vents += 'M%sL%s' % (pt(P(u + .09, front, z)), pt(P(u + .25, front, z)))
        knobs += disc(P(u + .28, front, .74), 4)
    art.path(vents, None, 'ink', 3, .4)
    art.path(knobs, 'snow', solid=False)
    art.box(-1.04, -.32, 1.04, front + .06, 1.5, 1.6, trim)
    art.snow(-1.04, -.32, 1.04, front + .06, 1.6, .1, 9)
    art.flush()
    art.box(-.82, .3, .82, .44, .2, .28, 'wood')                # bench with boots below
    for u in (-.7, .6):
        art.box(u, .32, u + .08, .42, 0, .2, 'steel')
    art.flush()
    if level >= 2:
        lamps(art, [P(-.96 + i * .32, front + .06, 1.5) for i in range(7)], ('yellow', 'pink'), 6)
    if level == 4:
        flag(art, P(.92, -.1, 1.68), 'pink', 66, mark='snow', waves=True)
    round_sign(art, 'skis', P(-.1, front, 1.78), 'violet' if level != 2 else 'pink', 30 + level)
    if level == 4:
        finial(art, P(-.92, -.1, 1.7))
    return art


def coat(art, p):
    """Coat on a hanger inside an open locker."""
    stamp(art, 'M-4 -2L4 -2L13 8L12 50L-12 50L-13 8Z', p, ('v', 'coral', 'red'), ON_LEFT, solid=False)
    stamp(art, rect(-2, 0, 4, 50), p, 'yellow', ON_LEFT, solid=False)


def guest_counter():
    """Changing cabins with the board that counts the guests; the game writes on the dark field."""
    hu, hv = .75, .5
    art = Building()
    art.shadow((8, 10), 150, 74)
    walls(art, hu, hv, 1.4, 'cream', 'violet')
    art.left(hv, -hu, hu, .1, 1.4, 'cream', solid=False)
    for u, colour in ((-.66, 'violet'), (.04, 'pink')):
        curtain(art, hv, u, u + .62, colour)
    art.left(hv, -hu, hu, 1.28, 1.36, 'wood', solid=False)
    saddle(art, hu, hv, 1.4, .62, 'violet', 'cream', over=.13, seed=1)
    door(art, hu, -.26, .18, 'violet', 1.1)
    x, y = P(0, .1, 2.1)                                        # the board stands on the roof
    art.flush()
    art.path(capsule((x - 34, y + 16), (x - 34, y + 44), 4) + capsule((x + 34, y + 16), (x + 34, y + 44), 4), 'steel')
    art.path(rect(x - 62, y - 27, 124, 52, 12), ('v', lit('violet', .25), 'violet'))
    art.path(rect(x - 24, y - 19, 78, 36, 7), '#454b82', solid=False)
    art.path(disc((x - 41, y - 1), 15), 'cream', solid=False)
    emblem(art, 'guests', (x - 41, y - 1), scale=.5)
    art.path(capsule((x - 52, y - 28), (x + 52, y - 28), 7), 'snow')
    return art


def chimney_behind():
    """The chimney of the changing cabins, behind their board."""
    art = Building()
    chimney(art, SimpleNamespace(height=lambda u, v: .205 - 1.2 * v), 0, 0, .69)
    return art


def curtain(art, v, u0, u1, colour):
    """Striped canvas that hangs in folds in front of a changing cabin; two feet show below."""
    art.left(v, u0, u1, .12, 1.3, '#584680', solid=False)
    step = (u1 - u0) / 6
    for offset, paint in ((0, colour), (1, 'cream')):
        folds = ''
        for i in range(offset, 6, 2):
            a, b = u0 + i * step, u0 + (i + 1) * step
            tip = P((a + b) / 2, v, .22)
            folds += 'M%sL%sL%sQ%s %sZ' % tuple(map(pt, (P(a, v, 1.3), P(b, v, 1.3), P(b, v, .32), tip, P(a, v, .32))))
        art.path(folds, ('v', lit(paint, .1), dim(paint, .14)), solid=False)


def changing_wall(axis='u'):
    """One step of the low wall behind the changing rooms, from the anchor along u or v."""
    art = Building(ink=4)
    block = (0, -.07, 1, .07) if axis == 'u' else (-.07, 0, .07, 1)
    art.box(*block, 0, .5, 'violet', edge=0)
    if axis == 'u':
        art.left(.07, .08, .92, .1, .42, lit('violet', .3), 6, solid=False)
    else:
        art.right(.07, .08, .92, .1, .42, dim('violet', .05), 6, solid=False)
    art.box(*block, .5, .58, 'cream')
    art.snow(*block, .58, .05, 6)
    return art


def snow_door(side, angle):
    """One wing of the low door to the snow and its post, which is the anchor; it swings out by so many degrees."""
    along = (1 if side == 'left' else -1) * math.cos(math.radians(angle))
    out = -math.sin(math.radians(angle))
    art = Building(ink=4)

    def panel(a, b, z0, z1, fill, r=0, **look):
        art.poly([P(along * a, out * a, z0), P(along * b, out * b, z0), P(along * b, out * b, z1),
                  P(along * a, out * a, z1)], fill, r, **look)

    colour = dim('pink', .24 * angle / 90)                      # turned away from the light
    panel(.06, .88, .09, .5, ('v', lit(colour, .1), dim(colour, .08)))
    panel(.14, .8, .17, .42, lit(colour, .4), 6, solid=False)
    panel(.06, .88, .5, .58, dim('cream', .1 * angle / 90))
    art.flush()
    art.box(-.07, -.07, .07, .07, 0, .7, 'violet', edge=0)
    art.snow(-.09, -.09, .09, .09, .7, .07, 4)
    return art
