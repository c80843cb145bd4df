"""What the park's buildings share: walls, hatches, windows, doors, lamps and flags.

Faces are named as in kit.py: the left face looks to the lower left and is lit, the right face
looks to the lower right and lies in shade. Every function draws on an Art, back to front.
"""
import re
from contextlib import contextmanager

from emblems import ON_RIGHT, stamp, star_shape
from kit import Art, P, capsule, dim, disc, lerp, lit, n, poly, pt, rect, shift

INSIDE = '#6a5590'                   # the dusk behind an open counter


class Building(Art):
    """An Art whose blocks add one outline to the contour instead of three faces: files stay small."""
    near = None
    hangs = None                                     # draws the cloth that waves, above all other layers

    def box(self, u0, v0, u1, v1, z0, z1, colour, top=None, edge=.5):
        before = len(self.sil)
        super().box(u0, v0, u1, v1, z0, z1, colour, top, edge)
        self.sil[before:] = [self.placed(poly([P(u0, v1, z0), P(u1, v1, z0), P(u1, v0, z0),
                                               P(u1, v0, z1), P(u0, v0, z1), P(u0, v1, z1)]))]
        return self

    def save(self, file):
        if self.hangs:
            self.group('cloth')
            self.hangs()
        self.end()
        self.out = [re.sub(r'(?<=<path d=")[^"]*', lambda path: shortened(path[0]), line) for line in self.out]
        return super().save(file)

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

    @contextmanager
    def smaller(self, scale, p):
        """Everything drawn inside is brought closer to p; its contour stays as thick as all others."""
        self.near = p, scale
        yield
        self.near = None

    def placed(self, d):
        if not self.near:
            return d
        p, scale = self.near
        return re.sub(r'(-?[\d.]+)[ ,](-?[\d.]+)', lambda m: pt(lerp(p, (float(m[1]), float(m[2])), scale)), d)

    def path(self, d, *paint, **look):
        return super().path(self.placed(d), *paint, **look)

    def glow(self, c, rx, ry, *stops):
        p, scale = self.near or (c, 1)
        return super().glow(lerp(p, c, scale), rx * scale, ry * scale, *stops)

    def edge(self, points):
        """Adds an invisible shape to the contour."""
        self.sil.append(poly(points))
        self.grow(self.sil[-1], self.ink)


def shortened(path, grid=1):
    """The same path on a grid and in relative steps; in whole units it is half as long."""
    text, here, start = '', (0, 0), (0, 0)
    for command, numbers in re.findall(r'([MLQCZ])([^MLQCZ]*)', path):
        if command == 'Z':
            text, here = text + 'z', start
            continue
        values = [round(float(x) / grid) * grid for x in re.findall(r'-?[\d.]+', numbers)]
        points = list(zip(values[::2], values[1::2]))
        stride = {'Q': 2, 'C': 3}.get(command, 1)
        steps = []
        for i in range(0, len(points), stride):
            for x, y in points[i:i + stride]:
                steps += [x - here[0], y - here[1]]
            here = points[i + stride - 1]
        if command == 'M':
            start = here
        text += command.lower() + ' '.join(map(n, steps)).replace(' -', '-')
    return text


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


CLOTH = 'M2 2C20 -12 34 12 58 0L54 36C36 46 20 24 2 38Z'      # of a flag, beside its pole


def flag(art, foot, colour, height=92, pole='gold', mark=None, waves=False):
    """Pole with a flag. One that waves in the game has its cloth in a layer of its own, `cloth`."""
    x, y = foot
    art.flush()
    art.path(capsule(foot, (x, y - height), 3.5), pole)
    art.path(disc((x, y - height - 4), 6), 'gold')

    near = art.near

    def hang():
        art.near = near
        stamp(art, CLOTH, (x, y - height + 2), ('h', lit(colour, .12), colour))
        if mark:
            stamp(art, star_shape(11), (x + 28, y - height + 21), mark, solid=False)

    if waves:
        art.hangs = hang
    else:
        hang()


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


def pennants(art, points, length=24):
    """Bunting for the winter games along an edge."""
    art.line(points, 'snow', 4)
    colours = ('sky', 'snow', 'coral', 'yellow')
    for i, (p, q) in enumerate(zip(points, points[1:])):
        tip = lerp(p, q, .5)
        art.poly([lerp(p, q, .12), lerp(p, q, .88), (tip[0], tip[1] + length)], colours[i % 4])
