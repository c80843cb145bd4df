"""Writes the particles of effects to assets/art/effects: python3 particles.py [part of a name]

All are small, soft and without contours, and white where the game tints them.
"""
import math
import sys

from kit import C, disc, n, poly, pt, write


class Particle:
    """Its shapes lie around (0, 0), and reach so far from there."""
    def __init__(self, reach, body):
        self.reach, self.body = math.ceil(reach), body

    def save(self, file):
        r = self.reach
        with open(file, 'w') as f:
            f.write('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="%d %d %d %d">\n%s\n</svg>\n' % (
                2 * r, 2 * r, -r, -r, 2 * r, 2 * r, self.body))


def soft(r, inner=.25, colour='#ffffff'):
    """A round light that fades to its edge."""
    stops = ((0, 1), (inner, .9), ((1 + inner) / 2, .32), (1, 0))
    return r, ''.join(['<defs><radialGradient id="a" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="%s">' % n(r),
                       *('<stop offset="%s" stop-color="%s" stop-opacity="%s"/>' % (n(o), colour, a) for o, a in stops),
                       '</radialGradient></defs><path d="%s" fill="url(#a)"/>' % disc((0, 0), r)])


def puff():
    """A ball of powder snow: bright above, blue below."""
    balls = ((-9, 3, 11), (9, 4, 10), (0, -5, 13), (1, 5, 11))
    below = ''.join('<path d="%s" fill="%s"/>' % (disc((x, y + 2), r), C['snow3']) for x, y, r in balls)
    return 24, below + ''.join('<path d="%s" fill="#ffffff"/>' % disc((x - .5, y - 1), r - .8) for x, y, r in balls)


def flake():
    """Six arms with two twigs each."""
    d = ''
    for i in range(6):
        a = i * math.pi / 3
        at = lambda r, t=0: (math.cos(a + t) * r, math.sin(a + t) * r)
        d += 'M0 0L%s' % pt(at(17)) + 'M%sL%sL%s' % (pt(at(13, -.42)), pt(at(9)), pt(at(13, .42)))
    style = 'fill="none" stroke="#ffffff" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"'
    return 20, '<path d="%s" %s/>' % (d, style)


def star(points, r, r2, fill='#ffffff', bend=0):
    """Rays from r2 to r; with `bend` their sides curve inwards, like a glint."""

    def at(i):
        turn, far = i * math.pi / points, r if i % 2 == 0 else r2
        return far * math.sin(turn), -far * math.cos(turn)

    if not bend:
        return r + 3, '<path d="%s" fill="%s"/>' % (poly([at(i) for i in range(2 * points)], 5), fill)
    d = 'M' + pt(at(0)) + ''.join('Q%s %s' % (pt(at(i)), pt(at(i + 1))) for i in range(1, 2 * points, 2)) + 'Z'
    return r + 1, '<path d="%s" fill="%s"/>' % (d, fill)


def ring():
    """A wave that runs outwards."""
    line = '<path d="%s" fill="none" stroke="#ffffff" stroke-width="%s" stroke-opacity="%s"/>'
    return 40, ''.join(line % (disc((0, 0), 34), w, o) for w, o in ((10, .25), (5, .5), (2, 1)))


def edge():
    """Light that comes in over an edge at the right."""
    stops = ((0, 0), (35, .07), (60, .25), (80, .55), (100, 1))
    return 32, ''.join(['<defs><linearGradient id="a" x1="0%" y1="0%" x2="100%" y2="0%">',
                        *('<stop offset="%s%%" stop-color="#ffffff" stop-opacity="%s"/>' % stop for stop in stops),
                        '</linearGradient></defs><path d="M-32 -32H32V32H-32Z" fill="url(#a)"/>'])


def shard():
    """A splinter of ice, lit from the left."""
    return 14, ('<path d="M-9 -8L7 -11L11 3L-3 12Z" fill="#8fd0f8"/><path d="M-9 -8L7 -11L0 0L-3 12Z" fill="#dff5ff"/>')


DRAWINGS = {
    'glow': soft(40, .1), 'dot': soft(12, .5), 'puff': puff(), 'flake': flake(), 'ring': ring(),
    'shard': shard(), 'edge': edge(),
    'spark': star(4, 26, 3, bend=1), 'star': star(5, 20, 10, C['gold']),
    'confetti': (13, '<path d="%s" fill="#ffffff"/>' % poly([(-10, -5), (10, -5), (10, 5), (-10, 5)], 2)),
}

if __name__ == '__main__':
    write('effects', ((name, Particle(*drawing)) for name, drawing in DRAWINGS.items()), *sys.argv[1:])
