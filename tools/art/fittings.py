"""What the park's buildings are made of: walls, roofs, doors, windows, signs, lamps and props.

Faces are named as in kit.py: the left face looks to the lower left and is lit, the right face
looks to the lower right and lies in shade. Every function draws on an Art, back to front.
"""
import math
import re
from contextlib import contextmanager

from kit import Art, P, capsule, dim, disc, drips, lerp, lit, poly, pt, rect, shift

ON_LEFT, ON_RIGHT = .5, -.5          # how much a picture slants when it hangs on a wall
INSIDE = '#6a5590'                   # the dusk behind an open counter


class Building(Art):
    """An Art whose blocks add one outline to the contour instead of three faces: files stay small."""

    def box(self, u0, v0, u1, v1, z0, z1, colour, top=None, edge=.5):
        before = len(self.sil)
        super().box(u0, v0, u1, v1, z0, z1, colour, top, edge)
        self.sil[before:] = [poly([P(u0, v1, z0), P(u1, v1, z0), P(u1, v0, z0),
                                   P(u1, v0, z1), P(u0, v0, z1), P(u0, v1, z1)])]
        return self

    def save(self, file, pad=2):
        self.end()
        self.out = [re.sub(r'(?<=<path d=")[^"]*', lambda path: shortened(path[0]), line) for line in self.out]
        return super().save(file, pad)

    @contextmanager
    def standing_at(self, u, v):
        """Everything drawn inside stands at (u, v) instead of the anchor."""
        self.flush()
        start, (dx, dy) = len(self.out), P(u, v)
        outer, self.box_ = self.box_, [1e9, 1e9, -1e9, -1e9]
        yield
        self.flush()
        for i, line in enumerate(self.out[start:], start):
            line = re.sub(r'(?<=<path d=")[^"]*', lambda path: shift(path[0], dx, dy), line)
            self.out[i] = re.sub(r'(?<=matrix\(1 0 0 )(\S+) ([^)]*)',
                                 lambda m: m[1] + ' ' + shift(m[2], dx, dy), line)
        x0, y0, x1, y1 = self.box_
        self.box_ = [min(outer[0], x0 + dx), min(outer[1], y0 + dy), max(outer[2], x1 + dx), max(outer[3], y1 + dy)]

    def edge(self, points):
        """Adds an invisible shape to the contour."""
        self.sil.append(poly(points))


def shortened(path):
    """The same path in whole units and relative steps; it is half as long."""
    text, here, start = '', (0, 0), (0, 0)
    for command, numbers in re.findall(r'([MLQCZ])([^MLQCZ]*)', path):
        if command == 'Z':
            text, here = text + 'z', start
            continue
        values = [round(float(x)) for x in re.findall(r'-?[\d.]+', numbers)]
        points = list(zip(values[::2], values[1::2]))
        stride = {'Q': 2, 'C': 3}.get(command, 1)
        steps = []
        for i in range(0, len(points), stride):
            for x, y in points[i:i + stride]:
                steps += [x - here[0], y - here[1]]
            here = points[i + stride - 1]
        if command == 'M':
            start = here
        text += command.lower() + ' '.join(map(str, steps)).replace(' -', '-')
    return text


# ---- pictures

def stamp(art, shape, at, fill, slant=0, scale=1, **look):
    """Draws a path made around (0, 0) at a point, slanted onto a wall if wanted."""
    def place(match):
        x, y = float(match[1]) * scale, float(match[2]) * scale
        return pt((at[0] + x, at[1] + y + x * slant))
    art.path(re.sub(r'(-?[\d.]+)[ ,](-?[\d.]+)', place, shape), fill, **look)


def star_shape(radius, inner=.5, points=5):
    """Corners of a star around (0, 0) as a path."""
    corners = []
    for i in range(points * 2):
        angle, r = math.radians(i * 180 / points - 90), radius * (inner if i % 2 else 1)
        corners.append(pt((math.cos(angle) * r, math.sin(angle) * r)))
    return 'M' + 'L'.join(corners) + 'Z'


def bar(x0, y0, x1, y1, width):
    """A straight stroke as an outline, so that it can be stamped."""
    return capsule((x0, y0), (x1, y1), width / 2)


# Emblems fill a circle of radius 26: (colour, path) from back to front.
EMBLEMS = {
    'burger': [
        (('v', 'orange', 'wood'), 'M-23 -4C-21 -28 21 -28 23 -4Z'),
        ('green', rect(-24, -4, 48, 7, 3)),
        ('bark', rect(-22, 2, 44, 8, 4)),
        ('orange', rect(-22, 10, 44, 10, 5))],
    'ramen': [
        (('v', 'red', dim('red')), 'M-23 0C-19 27 19 27 23 0Z'),
        ('yellow', disc((0, 0), (23, 0), (0, 7))),
        ('snow', disc((-5, -1), (8, 0), (0, 4))),
        ('bark', bar(4, -2, 18, -25, 4) + bar(11, 0, 25, -20, 4))],
    'drink': [
        ('blue', bar(2, -14, 10, -30, 5)),
        (('v', 'coral', 'red'), 'M-15 -12L15 -12L11 24L-11 24Z'),
        ('snow2', rect(-18, -16, 36, 7, 3))],
    'dessert': [
        ('wood', 'M-14 2L14 2L0 29Z'),
        (('v', 'snow', 'pink'), disc((0, -8), 17)),
        ('red', disc((3, -25), 6))],
    'belt': [
        ('green', 'M-20 2L0 -16L20 2L20 -9L0 -27L-20 -9Z'),
        ('teal', 'M-20 22L0 4L20 22L20 11L0 -7L-20 11Z')],
    'cable': [
        ('steel', bar(-23, -14, 23, -24, 4) + bar(0, -19, 0, -8, 4)),
        (('v', 'coral', 'red'), rect(-18, -9, 36, 30, 7)),
        ('glass', rect(-13, -3, 11, 12, 2) + rect(2, -3, 11, 12, 2))],
    'crystal': [
        ('sky', 'M-4 21L-22 13L-21 -6L-13 -13L-4 -3ZM4 21L21 13L22 -2L14 -9L4 0Z'),
        (('v', '#d6f4ff', 'sky'), 'M0 -27L11 -14L9 23L-9 23L-11 -14Z'),
        ('blue', 'M0 -27L11 -14L9 23L3 23L3 -12Z')],
    'cup': [
        ('red', 'M13 -6C28 -8 28 12 12 12L12 6C20 6 20 -1 13 0Z'),
        (('v', 'coral', 'red'), 'M-19 -11L15 -11C15 10 11 20 -2 20C-15 20 -19 10 -19 -11Z'),
        ('snow', 'M-2 12C-14 4 -12 -6 -6 -6C-3 -6 -2 -3 -2 -2C-2 -3 -1 -6 2 -6C8 -6 10 4 -2 12Z'),
        ('bark', rect(-19, -14, 34, 6, 3))],
    'parcel': [
        (('v', 'wood', 'bark'), rect(-21, -15, 42, 35, 4)),
        ('yellow', rect(-5, -15, 10, 35, 0)),
        ('red', 'M0 -14C-18 -30 -20 -12 0 -14C20 -12 18 -30 0 -14Z')],
    'shop': [
        ('orange', rect(-18, -4, 36, 24, 3)),
        ('cream', rect(-11, 4, 22, 16, 2)),
        (('v', 'coral', 'red'), 'M-16 -20L16 -20L23 -3C16 6 8 6 8 -3C8 6 -8 6 -8 -3C-8 6 -16 6 -23 -3Z')],
    'skis': [
        ('sky', bar(-14, 22, 12, -24, 8)),
        ('red', bar(14, 22, -12, -24, 8))],
    'guests': [
        ('teal', disc((0, -13), 10) + 'M-15 20C-15 -6 15 -6 15 20Z')],
    'peak': [
        ('sky', 'M-25 17L-5 -20L6 -2L12 -10L26 17Z'),
        ('snow', 'M-5 -20L-13 -5L-6 -8L-1 -3L3 -7Z')],
    'star': [('gold', star_shape(24))],
    'log': [
        ('bark', disc((0, 0), 25)),
        ('#f6d5a5', disc((0, 0), 20)),
        ('wood', disc((0, 0), 13)),
        ('#f6d5a5', disc((0, 0), 8))],
    'fish': [
        (('v', 'sky', 'blue'), 'M-25 1C-14 -18 6 -17 14 -3L26 -14L24 14L14 4C4 18 -14 17 -25 1Z'),
        ('snow', disc((-13, -3), 4)),
        ('glass', 'M-3 -8C4 -4 4 6 -3 10C-1 4 -1 -2 -3 -8Z')],
    'gem': [
        (('v', 'pink', 'violet'), 'M-14 -18L14 -18L25 -4L0 24L-25 -4Z'),
        ('#ffd3e2', 'M-14 -18L-4 -18L-9 -4L-25 -4Z'),
        ('#7159cf', 'M9 -4L25 -4L0 24Z')],
}


def emblem(art, name, at, slant=0, scale=1, solid=False):
    """An emblem; a solid one stands by itself and gets a contour."""
    for colour, shape in EMBLEMS[name]:
        stamp(art, shape, at, colour, slant, scale, solid=solid)


def round_sign(art, name, at, rim, radius=40):
    """A round board with an emblem; it faces the viewer, so that it reads from afar."""
    art.flush()
    art.path(disc(at, radius), ('v', lit(rim, .2), rim))
    art.path(disc(at, radius * .8), ('v', 'snow', 'cream'), solid=False)
    emblem(art, name, at, scale=radius / 41)


# ---- walls

def planks(art, u, v, z0, z1, colour, step=.2):
    """Joints between boards on both visible faces of a block that ends at u[1] and v[1]."""
    left = right = ''
    z = z0 + step
    while z < z1 - .05:
        left += 'M%sL%s' % (pt(P(u[0], v[1], z)), pt(P(u[1], v[1], z)))
        right += 'M%sL%s' % (pt(P(u[1], v[1], z)), pt(P(u[1], v[0], z)))
        z += step
    art.path(left, None, dim(colour, .2), 2.5, .6)
    art.path(right, None, dim(colour, .42), 2.5, .5)


def walls(art, hu, hv, height, wall, base, timber=False, slab=.12):
    """Foundation and four walls of a house, centred on its anchor; base colours the lower band."""
    art.box(-hu - slab, -hv - slab, hu + slab, hv + slab, 0, .1, 'metal')
    art.box(-hu, -hv, hu, hv, .1, height, wall, edge=0)
    if timber:
        planks(art, (-hu, hu), (-hv, hv), .1, height, wall)
    art.right(hu, -hv, hv, .1, .58, dim(base, .28), solid=False)


def front_panel(art, hu, hv, base, timber=False):
    """Lower front wall; it hides the legs of those who serve behind it."""
    art.left(hv, -hu, hu, .1, .6, ('v', base, dim(base, .14)), solid=False)
    if timber:
        joints = ''.join('M%sL%s' % (pt(P(-hu, hv, z)), pt(P(hu, hv, z))) for z in (.27, .44))
        art.path(joints, None, dim(base, .26), 2.5, .6)


def serving_hatch(art, hv, u0, u1, z0=.6, z1=1.6, frame='cream'):
    """The opening in which staff is seen, with a shelf of cups and tins at the back."""
    art.left(hv, u0 - .06, u1 + .06, z0 - .04, z1 + .06, dim(frame, .12), 6, solid=False)
    art.left(hv, u0, u1, z0, z1, ('v', '#584680', INSIDE), 5, solid=False)
    art.left(hv, u0, u1, z0 + .36, z0 + .41, '#a58fce', solid=False)
    for i, colour in enumerate(('yellow', 'coral', 'green', 'sky')):
        foot = P(u0 + .12 + i * .13, hv, z0 + .46)
        art.path(capsule(foot, (foot[0], foot[1] - 9), 5), colour, solid=False)


def shutter(art, hv, u0, u1, z0=.6, z1=1.46, colour='steel'):
    """The hatch of a closed house, rolled down."""
    art.left(hv, u0 - .06, u1 + .06, z0 - .04, z1 + .06, dim(colour, .1), 6, solid=False)
    art.left(hv, u0, u1, z0, z1, colour, 4, solid=False)
    slats = ''.join('M%sL%s' % (pt(P(u0, hv, z0 + i * .12)), pt(P(u1, hv, z0 + i * .12))) for i in range(1, 7))
    art.path(slats, None, dim(colour, .3), 3.5, .8)


def counter(art, hv, u0, u1, colour='wood', z=.6, depth=.24):
    art.box(u0, hv, u1, hv + depth, z - .06, z + .05, colour)


def window(art, v, u0, u1, z0, z1, frame='snow'):
    """Glazed window on the left face: frame, panes with a gleam, snow on the sill."""
    middle = (u0 + u1) / 2
    art.left(v, u0, u1, z0, z1, frame, 5, solid=False)
    art.left(v, u0 + .05, u1 - .05, z0 + .05, z1 - .05, ('d', '#d9f5ff', 'sky'), 4, solid=False)
    art.left(v, middle - .02, middle + .02, z0 + .05, z1 - .05, frame, solid=False)
    art.path(capsule(P(u0 - .03, v, z0 - .01), P(u1 + .03, v, z0 - .01), 5), 'snow', solid=False)


def warm_window(art, v, u0, u1, z0, z1, frame='wood'):
    """A window with a lamp lit behind it."""
    art.left(v, u0, u1, z0, z1, frame, 5, solid=False)
    art.left(v, u0 + .05, u1 - .05, z0 + .05, z1 - .05, ('v', '#fff2b8', 'yellow'), 4, solid=False)
    cross = [P((u0 + u1) / 2, v, z0 + .05), P((u0 + u1) / 2, v, z1 - .05)]
    beam = [P(u0 + .05, v, (z0 + z1) / 2), P(u1 - .05, v, (z0 + z1) / 2)]
    art.path('M%sL%sM%sL%s' % tuple(map(pt, cross + beam)), None, frame, 5)
    art.path(capsule(P(u0 - .03, v, z0 - .01), P(u1 + .03, v, z0 - .01), 5), 'snow', solid=False)


def side_window(art, u, v0, v1, z0, z1, frame='snow2', glass=('d', 'sky', 'blue')):
    """Glazed window on the right face."""
    art.right(u, v0, v1, z0, z1, frame, 5, solid=False)
    art.right(u, v0 + .05, v1 - .05, z0 + .05, z1 - .05, glass, 4, solid=False)


def door(art, u, v0, v1, colour='wood', top=1.2, pane=True):
    """Door on the right face, as high as a guest with a hat."""
    art.right(u, v0 - .05, v1 + .05, .1, top + .06, dim('cream', .2), 4, solid=False)
    art.right(u, v0, v1, .1, top, ('v', dim(colour, .1), dim(colour, .3)), 4, solid=False)
    if pane:
        art.right(u, v0 + .1, v1 - .1, .62, top - .12, '#8fc4ec', 4, solid=False)
    art.path(disc(P(u, v1 - .08, .52), 4), 'gold', solid=False)


# ---- roofs

class Roof:
    """A saddle roof with its ridge along u. Knows where things on it belong."""

    def __init__(self, hu, hv, z, rise, over):
        self.left, self.right = -hu - over, hu + over
        self.eave, self.ridge = hv + over, z + rise
        self.low = z - over * rise / hv

    def height(self, u, v):
        return self.ridge + (self.low - self.ridge) * abs(v) / self.eave

    def at(self, u, t, up=0):
        """Point of the lit plane: t is 0 on the ridge and 1 on the eave."""
        return P(u, self.eave * t, self.ridge + (self.low - self.ridge) * t + up)

    def eaves(self, count, inset=.12):
        """Points for lamps or pennants along the lower edge."""
        a, b = self.left + inset, self.right - inset
        return [P(a + (b - a) * i / (count - 1), self.eave, self.low - .04) for i in range(count)]


class FrontRoof:
    """A saddle roof with its ridge along v; the peak of its gable looks to the lower left."""

    def __init__(self, hu, hv, z, rise, over):
        self.side, self.front, self.ridge = hu + over, hv + over, z + rise
        self.low = z - over * rise / hu
        self.peak = P(0, self.front, self.ridge)

    def height(self, u, v):
        return self.ridge + (self.low - self.ridge) * abs(u) / self.side

    def rake(self, count):
        """Points for lamps or pennants up and down the gable, from the left eave to the right one."""
        across = [i / count * self.side for i in range(-count, count + 1)]
        return [P(u, self.front, self.height(u, 0) - .07) for u in across]


def saddle(art, hu, hv, z, rise, colour, wall, stripes=None, over=.15, thick=.13, cover=.54, seed=1):
    """Roof with the ridge along u: lit plane to the left, gable to the right, snow from the ridge down."""
    roof = Roof(hu, hv, z, rise, over)
    a, b, e, low, top = roof.left, roof.right, roof.eave, roof.low, roof.ridge
    art.poly([P(hu, -hv, z), P(hu, hv, z), P(hu, 0, top)], ('v', dim(wall, .14), dim(wall, .22)), solid=False)
    art.poly([P(b, -e, low), P(b, 0, top), P(b, e, low),
              P(b, e, low - thick), P(b, 0, top - thick), P(b, -e, low - thick)], dim(colour, .34))
    art.poly([P(a, e, low), P(b, e, low), P(b, e, low - thick), P(a, e, low - thick)], dim(colour, .16))
    art.poly([roof.at(a, 0), roof.at(b, 0), roof.at(b, 1), roof.at(a, 1)], ('v', lit(colour, .12), colour))
    if stripes:                                     # painted boards from ridge to eave
        width, bands = (b - a) / 9, ''
        for i in range(1, 9, 2):
            u = a + i * width
            bands += 'M%sL%sL%sL%sZ' % tuple(map(pt, (
                roof.at(u, cover * .7), roof.at(u + width, cover * .7), roof.at(u + width, 1), roof.at(u, 1))))
        art.path(bands, stripes, solid=False)
    else:                                           # rows of shingles
        rows = ''.join('M%sL%s' % (pt(roof.at(a, t)), pt(roof.at(b, t))) for t in (.64, .76, .88))
        art.path(rows, None, dim(colour, .25), 2.5, .55)
    raised = lambda p: (p[0], p[1] - 12)
    left, right = roof.at(a, cover), roof.at(b, cover * .9)
    art.edge([raised(roof.at(a, 0)), raised(roof.at(b, 0)), right, left])
    art.path('M%sL%s%sL%sZ' % (pt(raised(roof.at(a, 0))), pt(left), drips(left, right, 16, seed, 40),
                               pt(raised(roof.at(b, 0)))), ('v', 'snow', 'snow', 'snow2'), solid=False)
    soft = disc(roof.at(a + .55, cover * .35), (40, 20), (-9, 15)) + disc(roof.at(b - .5, cover * .5), (30, 15), (-7, 11))
    art.path(soft, 'snow2', solid=False, op=.7)
    peak, back = roof.at(b, 0), P(b, -e * .5, top + (low - top) * .5)
    art.path('M%sL%sL%sL%sL%sL%sZ' % tuple(map(pt, (
        raised(peak), right, (right[0] + 3, right[1] + 9), (peak[0], peak[1] + 5),
        (back[0], back[1] + 7), back))), 'snow3')
    return roof


def front_gable(art, hu, hv, z, rise, colour, wall, over=.16, thick=.14, cover=.62, seed=1):
    """Roof with the ridge along v: the gable looks to the left, over the entrance."""
    roof = FrontRoof(hu, hv, z, rise, over)
    a, b, e, f, top, low = -roof.side, roof.side, roof.front, -roof.front, roof.ridge, roof.low
    art.poly([P(-hu, hv, z), P(hu, hv, z), P(0, hv, top)], ('v', lit(wall, .1), wall))
    side = lambda v, t: P(b * t, v, top + (low - top) * t)
    art.poly([side(f, 0), side(e, 0), side(e, 1), side(f, 1)], ('v', dim(colour, .12), dim(colour, .26)))
    rows = ''.join('M%sL%s' % (pt(side(e, t)), pt(side(f, t))) for t in (.7, .82, .93))
    art.path(rows, None, dim(colour, .42), 2.5, .55)
    left, right = side(e, cover), side(f, cover * 1.05)
    raised = lambda p, h=12: (p[0], p[1] - h)
    art.edge([raised(side(e, 0)), left, right, raised(side(f, 0))])
    art.path('M%sL%s%sL%sZ' % (pt(raised(side(e, 0))), pt(left), drips(left, right, 15, seed, 40),
                               pt(raised(side(f, 0)))), ('v', '#e6f0fc', '#c6daf4'), solid=False)
    # the rim over the gable, thick with snow on its lit half
    rim = [P(a, e, low), P(0, e, top), P(b, e, low), P(b, e, low - thick), P(0, e, top - thick * 1.25), P(a, e, low - thick)]
    art.poly(rim, ('v', lit(colour, .12), colour))
    peak, foot = P(0, e, top), P(a * .9, e, low + (top - low) * .1)
    half = lerp(peak, side(e, 1), cover)
    art.path('M%sL%sL%sL%sL%sL%sZ' % tuple(map(pt, (
        raised(foot, 15), raised(peak, 17), raised(half, 6), (half[0], half[1] + 5), (peak[0], peak[1] + 9),
        (foot[0] + 4, foot[1] + 4)))), 'snow')
    return roof


def chimney(art, roof, u, v, top, colour='coral', size=.12, smoke=False):
    """Brick chimney that grows out of a roof and ends at the height top."""
    left, right, front, back = u - size, u + size, v + size, v - size
    art.flush()
    art.poly([P(left, front, roof.height(left, front)), P(right, front, roof.height(right, front)),
              P(right, front, top), P(left, front, top)], ('v', lit(colour, .1), colour))
    art.poly([P(right, front, roof.height(right, front)), P(right, back, roof.height(right, back)),
              P(right, back, top), P(right, front, top)], dim(colour, .28))
    cap = size + .05
    art.box(u - cap, v - cap, u + cap, v + cap, top, top + .08, 'metal')
    art.snow(u - cap, v - cap, u + cap, v + cap, top + .08, .07, 6)
    if smoke:
        x, y = P(u, v, top + .3)
        art.path(disc((x + 4, y - 2), 12) + disc((x + 17, y - 22), 16), 'snow', op=.75)


def awning(art, v, u0, u1, z, colour, second='snow', drop=.13, out=.24, stripes=7):
    """Striped canvas on the left face with a scalloped front."""
    art.flush()
    for offset, paint in ((0, colour), (1, second)):
        shape = ''
        for i in range(offset, stripes, 2):
            p, q = u0 + (u1 - u0) * i / stripes, u0 + (u1 - u0) * (i + 1) / stripes
            right, left = P(q, v + out, z - drop), P(p, v + out, z - drop)
            middle = lerp(right, left, .5)
            shape += 'M%sL%sL%sQ%s %sZ' % tuple(map(pt, (
                P(p, v, z), P(q, v, z), right, (middle[0], middle[1] + 20), left)))
        art.path(shape, ('v', lit(paint, .12), dim(paint, .1)))
    art.poly([P(u1, v, z), P(u1, v + out, z - drop), P(u1, v, z - drop)], dim(colour, .34))


# ---- lamps, flags, festoons

def lamps(art, points, colours=('yellow',), radius=6.5):
    """A row of bulbs, each with its glow."""
    for i, p in enumerate(points):
        colour = colours[i % len(colours)]
        art.glow(p, radius * 2.4, radius * 2.4, lit(colour, .3) + ':.7', colour + ':0')
    for i in range(len(colours)):
        art.path(''.join(disc(p, radius) for p in points[i::len(colours)]), lit(colours[i], .25), solid=False)


def lantern(art, p, slant=ON_RIGHT):
    """Wall lantern on a bracket."""
    art.glow((p[0], p[1] + 8), 30, 30, '#ffe9a0:.8', '#ffcf4a:0')
    stamp(art, rect(-8, -3, 16, 20, 5), p, ('v', '#fffbe0', 'yellow'), slant)
    stamp(art, 'M-12 -2L0 -11L12 -2Z', p, 'steel', slant)


def flag(art, foot, colour, height=92, pole='gold', mark=None):
    """Pole with a waving flag."""
    x, y = foot
    art.flush()
    art.path(capsule(foot, (x, y - height), 3.5), pole)
    art.path(disc((x, y - height - 4), 6), 'gold')
    cloth = 'M2 2C20 -12 34 12 58 0L54 36C36 46 20 24 2 38Z'
    stamp(art, cloth, (x, y - height + 2), ('h', lit(colour, .12), colour))
    if mark:
        stamp(art, star_shape(11), (x + 28, y - height + 21), mark, solid=False)


def turret(art, p, colour, roof, size=.27, height=.36):
    """A small lantern tower for the top of a roof; p is the middle of its foot on the screen."""
    x, y = p
    w, h, d = size * 100, height * 100, size * 50
    art.flush()
    stamp(art, 'M%d %dL0 %dL0 %dL%d %dZ' % (-w, 0, d, d - h, -w, -h), p, ('v', colour, dim(colour, .08)))
    stamp(art, 'M%d %dL0 %dL0 %dL%d %dZ' % (w, 0, d, d - h, w, -h), p, dim(colour, .28))
    stamp(art, rect(-w * .72, -h * .74, w * .44, h * .6, 3), (x, y + d * .62), 'yellow', solid=False)
    b = w * 1.35
    stamp(art, 'M%d %dL0 %dL0 %dZ' % (-b, -h, d * 1.35 - h, -h - b * 1.5), p, ('v', lit(roof, .15), roof))
    stamp(art, 'M%d %dL0 %dL0 %dZ' % (b, -h, d * 1.35 - h, -h - b * 1.5), p, dim(roof, .26))
    stamp(art, 'M%d 4C%d %d %d %d %d 4L0 %dZ' % (-w * 1.15, -w, d * 1.7, w, d * 1.7, w * 1.15, d * .72), p, 'snow', solid=False)
    tip = (x, y - h - b * 1.5)
    stamp(art, 'M0 -6L%d 24C%d 34 %d 24 0 34C%d 26 %d 32 %d 22Z' % (w * .55, w * .4, w * .2, -w * .2, -w * .4, -w * .5), tip, 'snow')
    return tip


def finial(art, p, colour='gold'):
    """A star on a short pole."""
    art.flush()
    art.path(capsule(p, (p[0], p[1] - 16), 3), 'gold')
    stamp(art, star_shape(16), (p[0], p[1] - 28), colour)


def fairy_lights(art, points):
    """Christmas lights along an edge."""
    art.line(points, 'green', 4)
    for i, colour in enumerate(('red', 'yellow', 'sky')):
        art.path(''.join(disc((x, y + 6), 6.5) for x, y in points[i::3]), colour)


def pennants(art, points):
    """Bunting for the winter games along an edge."""
    art.line(points, 'snow', 4)
    colours = ('sky', 'snow', 'coral', 'yellow')
    for i, (p, q) in enumerate(zip(points, points[1:])):
        tip = lerp(p, q, .5)
        art.poly([lerp(p, q, .12), lerp(p, q, .88), (tip[0], tip[1] + 24)], colours[i % 4])


def festoon(art, season, points):
    """Dresses an edge for the season; nothing in ordinary times."""
    if season == 'christmas':
        fairy_lights(art, points)
    if season == 'winter':
        pennants(art, points)


# ---- props beside a house

def barrel(art, p, colour='wood'):
    x, y = p
    stamp(art, 'M-17 -34C-23 -22 -23 -12 -17 0C-8 7 8 7 17 0C23 -12 23 -22 17 -34Z', p, ('h', lit(colour, .2), dim(colour, .2)))
    art.path('M%s %sC%s %s %s %s %s %s' % (x - 20, y - 11, x - 9, y - 4, x + 9, y - 4, x + 20, y - 11), None, 'steel', 4)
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
    stamp(art, 'M0 -162L22 -116L13 -117L38 -72L24 -72L52 -22C20 -10 -20 -10 -52 -22L-24 -72L-38 -72L-13 -117L-22 -116Z', p,
          ('h', lit('teal', .16), 'teal', dim('teal', .3)), scale=scale)
    stamp(art, 'M0 -162L13 -134L4 -126L-3 -134L-12 -126L-14 -132ZM-14 -104L2 -92L-8 -88L-16 -76L-22 -84L-34 -78Z'
               'M-24 -58L-2 -46L-16 -38L-26 -28L-32 -36L-46 -30Z', p, 'snow', scale=scale, solid=False)
