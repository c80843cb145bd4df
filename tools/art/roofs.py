"""Snowy roofs and what grows out of them."""
from emblems import stamp
from kit import P, dim, disc, drips, lerp, lit, poly, pt, rect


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


def saddle(art, hu, hv, z, rise, colour, wall, stripes=None, over=.15, thick=.13, cover=.54, seed=1, rim=None):
    """Roof with the ridge along u: lit plane to the left, gable to the right, snow from the ridge down."""
    rim = rim or colour
    roof = Roof(hu, hv, z, rise, over)
    a, b, e, low, top = roof.left, roof.right, roof.eave, roof.low, roof.ridge
    art.poly([P(hu, -hv, z), P(hu, hv, z), P(hu, 0, top)], ('v', dim(wall, .14), dim(wall, .22)), solid=False)
    art.poly([P(b, -e, low), P(b, 0, top), P(b, e, low),
              P(b, e, low - thick), P(b, 0, top - thick), P(b, -e, low - thick)], dim(rim, .34 if rim == colour else .14))
    art.poly([P(a, e, low), P(b, e, low), P(b, e, low - thick), P(a, e, low - thick)], dim(rim, .16 if rim == colour else 0))
    art.poly([roof.at(a, 0), roof.at(b, 0), roof.at(b, 1), roof.at(a, 1)], ('v', lit(colour, .12), colour))
    if stripes:                                     # painted boards from ridge to eave
        width, bands = (b - a) / 9, ''
        for i in range(1, 9, 2):
            u = a + i * width
            bands += poly([roof.at(u, cover * .7), roof.at(u + width, cover * .7), roof.at(u + width, 1), roof.at(u, 1)])
        art.path(bands, stripes, solid=False)
    else:                                           # rows of shingles
        rows = ''.join('M%sL%s' % (pt(roof.at(a, t)), pt(roof.at(b, t))) for t in (.64, .76, .88))
        art.path(rows, None, dim(colour, .25), 2.5, .55)
    raised = lambda p: (p[0], p[1] - 12)
    left, right = roof.at(a, cover), roof.at(b, cover * .9)
    art.edge([raised(roof.at(a, 0)), raised(roof.at(b, 0)), right, left])
    art.path('M%sL%s%sL%sZ' % (pt(raised(roof.at(a, 0))), pt(left), drips(left, right, 16, seed, 40),
                               pt(raised(roof.at(b, 0)))), ('v', 'snow', 'snow', 'snow2'), solid=False)
    soft = (disc(roof.at(a + .55, cover * .35), (40, 20), (-9, 15))
            + disc(roof.at(b - .5, cover * .5), (30, 15), (-7, 11)))
    art.path(soft, 'snow2', solid=False, op=.7)
    peak, back = roof.at(b, 0), P(b, -e * .5, top + (low - top) * .5)
    art.poly([raised(peak), right, (right[0] + 3, right[1] + 9), (peak[0], peak[1] + 5), (back[0], back[1] + 7), back],
             'snow3')
    return roof


def front_gable(art, hu, hv, z, rise, colour, wall, over=.16, thick=.14, cover=.62, seed=1, rim=None):
    """Roof with the ridge along v: the gable looks to the left, over the entrance."""
    roof = FrontRoof(hu, hv, z, rise, over)
    a, b, e, f, top, low = -roof.side, roof.side, roof.front, -roof.front, roof.ridge, roof.low
    art.poly([P(-hu, hv, z), P(hu, hv, z), P(0, hv, top)], ('v', lit(wall, .1), wall))
    side = lambda v, t: P(b * t, v, top + (low - top) * t)
    art.poly([side(f, 0), side(e, 0), side(e, 1), side(f, 1)], ('v', dim(colour, .06), dim(colour, .2)))
    rows = ''.join('M%sL%s' % (pt(side(e, t)), pt(side(f, t))) for t in (.7, .82, .93))
    art.path(rows, None, dim(colour, .42), 2.5, .55)
    left, right = side(e, cover), side(f, cover * 1.05)
    raised = lambda p, h=12: (p[0], p[1] - h)
    art.edge([raised(side(e, 0)), left, right, raised(side(f, 0))])
    art.path('M%sL%s%sL%sZ' % (pt(raised(side(e, 0))), pt(left), drips(left, right, 15, seed, 40),
                               pt(raised(side(f, 0)))), ('v', '#e6f0fc', '#c6daf4'), solid=False)
    # the rim over the gable, thick with snow on its lit half
    edge = [P(a, e, low), P(0, e, top), P(b, e, low),
           P(b, e, low - thick), P(0, e, top - thick * 1.25), P(a, e, low - thick)]
    art.poly(edge, ('v', lit(rim or colour, .12), rim or colour))
    peak, foot = P(0, e, top), P(a * .9, e, low + (top - low) * .1)
    half = lerp(peak, side(e, 1), cover)
    art.poly([raised(foot, 15), raised(peak, 17), raised(half, 6), (half[0], half[1] + 5), (peak[0], peak[1] + 9),
              (foot[0] + 4, foot[1] + 4)], 'snow')
    return roof


def chimney(art, roof, u, v, top, colour='coral', size=.12):
    """Brick chimney that grows out of a roof and ends at the height top. Its smoke rises in the game."""
    left, right, front, back = u - size, u + size, v + size, v - size
    art.flush()
    art.poly([P(left, front, roof.height(left, front)), P(right, front, roof.height(right, front)),
              P(right, front, top), P(left, front, top)], ('v', lit(colour, .1), colour))
    art.poly([P(right, front, roof.height(right, front)), P(right, back, roof.height(right, back)),
              P(right, back, top), P(right, front, top)], dim(colour, .28))
    cap = size + .05
    art.box(u - cap, v - cap, u + cap, v + cap, top, top + .08, 'metal')
    art.snow(u - cap, v - cap, u + cap, v + cap, top + .08, .07, 6)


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
    drift = 'M%d 4C%d %d %d %d %d 4L0 %dZ' % (-w * 1.15, -w, d * 1.7, w, d * 1.7, w * 1.15, d * .72)
    stamp(art, drift, p, 'snow', solid=False)
    tip = (x, y - h - b * 1.5)
    cap = 'M0 -6L%d 24C%d 34 %d 24 0 34C%d 26 %d 32 %d 22Z' % (w * .55, w * .4, w * .2, -w * .2, -w * .4, -w * .5)
    stamp(art, cap, tip, 'snow')
    return tip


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
