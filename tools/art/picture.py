"""What all pictures of the interface are made with: a frame around (0, 0), layers, small things put into large ones."""
import math
import re
from contextlib import contextmanager

from fittings import shortened
from kit import Art, dim, disc, lit, pt

NUMBERS = re.compile(r'(-?[\d.]+)[ ,](-?[\d.]+)')


def shaded(colour, light=.22, shade=.1):
    """A colour as it looks in the light from above."""
    return 'v', lit(colour, light), dim(colour, shade)


class Picture(Art):
    def __init__(self, half=36, ink=3.5, size=None, slice=None):
        super().__init__(ink, size or (-half, -half, 2 * half, 2 * half), slice)
        self.place = 1, 0, 0, 1, 0, 0                   # where drawn points go: a matrix, columns first

    def moved(self, x, y):
        a, b, c, d, e, f = self.place
        return a * x + c * y + e, b * x + d * y + f

    def path(self, shape, fill=None, line=None, w=0, op=1, solid=None):
        if self.place != (1, 0, 0, 1, 0, 0):
            shape = NUMBERS.sub(lambda m: pt(self.moved(float(m[1]), float(m[2]))), shape)
            w *= math.hypot(*self.place[:2])
        return super().path(shape, fill, line, w, op, solid)

    def glow(self, at, rx, ry, *stops):
        scale = math.hypot(*self.place[:2])
        super().glow(self.moved(*at), rx * scale, ry * scale, *stops)
        return self if self.sil else self.flush()       # contours of what follows lie above it

    @contextmanager
    def placed(self, x, y, scale=1, turn=0, mirrored=False):
        """Whatever is drawn inside stands at (x, y), turned by some degrees; contours keep their width."""
        self.flush()
        outer, (x, y) = self.place, self.moved(x, y)
        cos, sin = (f(math.radians(turn)) * scale for f in (math.cos, math.sin))
        inner = (-cos, -sin, -sin, cos) if mirrored else (cos, sin, -sin, cos)
        a, b, c, d = outer[:4]
        self.place = (a * inner[0] + c * inner[1], b * inner[0] + d * inner[1],
                      a * inner[2] + c * inner[3], b * inner[2] + d * inner[3], x, y)
        yield
        self.flush()
        self.place = outer

    # ---- layers

    def front(self, shape, fill):
        """A part with its own contour, in front of what is there."""
        self.flush()
        return self.path(shape, fill)

    def inlay(self, shape, fill, op=1):
        """Something within a part: it adds nothing to the contour."""
        return self.path(shape, fill, op=op, solid=False)

    def stroke(self, shape, colour, width, op=1):
        return self.path(shape, None, colour, width, op)

    def wire(self, shape, colour, width):
        """A thick line with its own contour."""
        scale = math.hypot(*self.place[:2])
        self.flush()
        self.path(shape, None, 'ink', width + self.ink * 2 / scale)
        self.path(shape, None, colour, width)
        return self.flush()

    def dots(self, points, radius, fill='ink'):
        return self.inlay(''.join(disc(p, radius) for p in points), fill)

    def gleam(self, shape, width=4, op=.85):
        return self.stroke(shape, 'snow', width, op)

    def sparkle(self, *points):
        """Four-pointed lights: (x, y, radius)."""
        for x, y, r in points:
            q = r * .2
            rays = [(x, y - r), (x + q, y - q), (x + r, y), (x + q, y + q), (x, y + r), (x - q, y + q), (x - r, y),
                    (x - q, y - q)]
            self.inlay('M' + 'L'.join(map(pt, rays)) + 'Z', 'snow')
        return self

    def eyes(self, *points, size=2.8):
        """Upright ovals with one light spot."""
        self.inlay(''.join(disc(p, (size, 0), (0, size * 1.35)) for p in points), 'ink')
        return self.inlay(''.join(disc((x - size * .3, y - size * .5), size * .38) for x, y in points), 'snow')

    # ---- whole drawings

    def put(self, drawing, x, y, scale=1, mirrored=False):
        """A finished drawing at (x, y), its contour scaled with it."""
        drawing.end()
        self.flush()
        x, y = self.moved(x, y)
        names = {own: self.paint(paint)[5:-1] for paint, (own, _) in drawing.defs.items()}
        across = -scale if mirrored else scale
        self.out.append('<g transform="matrix(%.3g 0 0 %.3g %s)">' % (across, scale, pt((x, y))))
        for line in drawing.out:
            if not re.match('</?g', line):
                self.out.append(re.sub(r'url\(#(\w+)\)', lambda m: 'url(#%s)' % names[m[1]], line))
        self.out.append('</g>')
        super().flush()
        return self

    def save(self, file):
        self.end()
        grid = .1 if self.size[2] < 100 else .5
        self.out = [re.sub(r'(?<=<path d=")[^"]*', lambda path: shortened(path[0], grid), line) for line in self.out]
        return super().save(file)


def alone(draw, *details, half=36, scale=1):
    """A picture of this one thing."""
    art = Picture(half)
    with art.placed(0, 0, scale):
        draw(art, *details)
    return art
