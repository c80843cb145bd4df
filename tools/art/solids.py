"""Round and shaped solids for devices, sculptures and scenery; they complete the blocks of kit.py."""
import math
import re

from emblems import stamp
from kit import P, capsule, dim, disc, lerp, lit, pt


def strokes(lines):
    """Many lines as one path; each is a list of points."""
    return ''.join('M' + 'L'.join(map(pt, points)) for points in lines)


def turned(shape, degrees):
    """A path turned clockwise around (0, 0)."""
    c, s = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))

    def place(match):
        x, y = float(match[1]), float(match[2])
        return pt((x * c - y * s, x * s + y * c))
    return re.sub(r'(-?[\d.]+)[ ,](-?[\d.]+)', place, shape)


def face(near, far):
    """Maps (u, t) to the screen on a tilted face that runs from near = (v, z) at t 0 to far at t 1."""
    return lambda u, t: P(u, near[0] + (far[0] - near[0]) * t, near[1] + (far[1] - near[1]) * t)


def panel(art, on, u0, u1, t0, t1, fill, r=0, **look):
    """A rectangle on a tilted face."""
    art.poly([on(u0, t0), on(u1, t0), on(u1, t1), on(u0, t1)], fill, r, **{'solid': False, **look})


def prism(art, side, u0, u1, colour, side_fill=None):
    """A block with a shaped side: side is its outline in (v, z), counter-clockwise, drawn out from u0 to u1."""
    facets = []
    for (v, z), (w, y) in zip(side, side[1:] + side[:1]):
        out_v, out_z = y - z, v - w                       # points away from the block
        if out_v + out_z > 1e-6:
            facets.append((v + w + z + y, (v, z), (w, y), out_z / (abs(out_v) + abs(out_z))))
    for _, near, far, upward in sorted(facets):
        on = face(near, far)
        fill = lit(colour, .34 * upward) if upward > 0 else dim(colour, .04 - .3 * upward)
        art.poly([on(u0, 0), on(u1, 0), on(u1, 1), on(u0, 1)], fill)
    outline = [P(u1, v, z) for v, z in side]
    art.poly(outline, side_fill or ('v', dim(colour, .2), dim(colour, .32)))


def drum(art, foot, rx, height, colour, top=None, ry=None, taper=1, **look):
    """An upright cylinder; foot is the middle of its base on the screen. taper widens or narrows the upper end."""
    x, y = foot
    ry, tx = ry or rx / 2, rx * taper
    body = 'M%sL%sC%s %s %sL%sZ' % tuple(map(pt, (
        (x - tx, y - height), (x - rx, y), (x - rx, y + ry * 1.33), (x + rx, y + ry * 1.33), (x + rx, y),
        (x + tx, y - height))))
    art.path(body, ('h', lit(colour, .2), colour, dim(colour, .24)), **look)
    art.path(disc((x, y - height), (tx, 0), (0, ry * taper)), top or lit(colour, .34), **look)


def ball(art, middle, radius, colour, **look):
    """A round thing, lit from the upper left."""
    art.path(disc(middle, radius), ('d', lit(colour, .3), colour, dim(colour, .24)), **look)


def ring(art, middle, rx, thick, colour, height=15, hole='#6a5590'):
    """A fat tyre that lies on the ground: its rim is height above the ground, thick is its breadth."""
    x, y = middle
    drum(art, middle, rx, height * .5, colour, ry=rx * .52)
    art.path(disc((x, y - height * .62), (rx * .97, 0), (0, rx * .5)), ('v', lit(colour, .42), colour), solid=False)
    art.path(disc((x, y - height * .5), (rx - thick, 0), (0, (rx - thick) * .5)), ('v', dim(hole, .3), hole),
             solid=False)


def cap_of_snow(art, p, width, height=10):
    """A soft heap on something round or narrow; p is the middle of its lower edge."""
    stamp(art, 'M-50 3C-54 -12 -30 -22 0 -22C30 -22 54 -12 50 3C40 14 30 2 22 8C12 18 0 4 -12 10C-26 18 -38 4 -50 3Z'
          .replace('-22', str(-height * 100 / width)), p, ('v', 'snow', 'snow2'), scale=width / 100)


def heart(size):
    """A heart around (0, 0) as a path."""
    def at(x, y):
        return pt((x * size / 20, y * size / 20))
    left = 'C%s %s %s' % (at(-26, 2), at(-20, -16), at(-10, -16)) + 'C%s %s %s' % (at(-4, -16), at(0, -12), at(0, -8))
    right = 'C%s %s %s' % (at(0, -12), at(4, -16), at(10, -16)) + 'C%s %s %s' % (at(20, -16), at(26, 2), at(0, 18))
    return 'M' + at(0, 18) + left + right + 'Z'


def ski(art, foot, tip, colour, accent='snow', width=6):
    """One upright ski with a painted tip."""
    art.path(capsule(foot, tip, width), ('v', lit(colour, .25), colour))
    art.path(capsule(lerp(foot, tip, .62), lerp(foot, tip, .72), width), accent, solid=False)


def steam(art, p, height=26, op=.85):
    """Two curls over something hot."""
    x, y = p
    curls = ''.join('M%d %dC%d %d %d %d %d %d' % (
        x + i, y, x + i + 9, y - height * .35, x + i - 7, y - height * .6, x + i + 2, y - height) for i in (-6, 6))
    art.path(curls, None, 'snow', 4.5, op)


def mug(art, p, colour='red', scale=1, cream=True):
    """Cocoa with a blob of cream."""
    stamp(art, 'M9 -14C22 -16 22 2 8 0L8 -4C14 -4 15 -11 9 -10Z', p, dim(colour, .1), scale=scale)
    stamp(art, 'M-11 -17L11 -17L10 0C6 5 -6 5 -10 0Z', p, ('h', lit(colour, .15), dim(colour, .12)), scale=scale)
    stamp(art, disc((0, -17), (11, 0), (0, 4.5)), p, 'bark', scale=scale)
    if cream:
        stamp(art, disc((-3, -20), 5) + disc((4, -19), 4.5), p, 'snow', scale=scale)


def cloud(art, p, colour='snow', scale=1):
    """A small cloud around p."""
    shape = ('M-46 12C-64 6 -56 -18 -38 -14C-34 -38 0 -40 6 -22'
             'C22 -36 48 -20 40 -4C54 4 42 18 30 14C10 20 -24 20 -46 12Z')
    stamp(art, shape, p, ('v', lit(colour, .4), dim(colour, .08)), scale=scale)


def flame(art, p, scale=1):
    """A fire that stands on p."""
    stamp(art, 'M-34 -10C-48 -40 -26 -52 -28 -76C-10 -66 -10 -54 -8 -46C0 -60 -2 -84 10 -98C14 -76 34 -70 30 -48'
          'C38 -52 38 -60 36 -66C52 -44 46 -22 34 -10C16 4 -16 4 -34 -10Z', p, ('v', 'orange', 'red'), scale=scale)
    stamp(art, 'M-18 -10C-26 -30 -8 -36 2 -56C6 -40 24 -34 20 -12C10 0 -8 0 -18 -10Z', p, ('v', 'yellow', 'orange'),
          scale=scale, solid=False)
