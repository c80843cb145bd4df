"""Ground tiles for small single patches, and a demonstration of joined floors."""
import os
from kit import *
OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'assets', 'art', 'park')
def f(name): return os.path.join(OUT, name + '.svg')


def tile(kind):
    """One 2 x 2 step floor tile; tiles touch edge to edge, no contour."""
    a = Art(ink=0); q = [P(0, 0), P(2, 0), P(2, 2), P(0, 2)]
    c, seam = dict(snow=('#f3f9ff', None), path=('#f3dfc3', '#e2c6a2'), plaza=('#ffe9cf', '#f3cfa9'), deck=('#e2ad78', '#c98f5c'), ice=('#bfeafc', None))[kind]
    a.path(poly(q), c, c, 1.2)
    if kind in ('path', 'plaza'):
        for i in (0, 1): a.line([P(i, 0), P(i, 2)], seam, 2.5, .8); a.line([P(0, i), P(2, i)], seam, 2.5, .8)
        if kind == 'plaza': a.poly([P(.14, .14), P(.86, .14), P(.86, .86), P(.14, .86)], lit(c, .4), 8); a.poly([P(1.14, 1.14), P(1.86, 1.14), P(1.86, 1.86), P(1.14, 1.86)], lit(c, .4), 8)
    if kind == 'deck':
        for i in range(8): a.line([P(0, i / 4), P(2, i / 4)], seam, 2.5, .9)
    if kind == 'ice':
        for p in ((.4, .5, .8), (1.1, .7, .5), (.7, 1.4, .7)): a.line([P(p[0], p[1]), P(p[0] + p[2], p[1])], 'snow', 6, .6); a.line([P(p[0] + .1, p[1] + .12), P(p[0] + p[2] * .6, p[1] + .12)], 'snow', 4, .5)
    if kind == 'snow':
        for p in ((.5, .6), (1.4, 1.2)): a.path(disc(P(*p), (34, 0), (0, 9)), 'snow2', op=.55)
    return a


def ground(rects, size, seed=3):
    """A piece of the park's floor as one drawing: snow, then all rims, then all floors, so that joined rectangles grow together."""
    import random; R = random.Random(seed); a = Art(ink=0, size=size); x, y, w, h = size
    a.path(rect(x, y, w, h), '#e3effc', solid=False)
    for _ in range(int(w * h / 42000)):
        c = (x + R.random() * w, y + R.random() * h); r = 50 + R.random() * 120
        a.path(disc(c, (r, 0), (0, r * .3)), R.choice(('snow', 'snow', '#d6e7f9')), op=.7)
    col = dict(path=('#f3dfc3', '#e6cba9'), plaza=('#ffe7cc', '#f5d3ae'), deck=('#e5b483', '#cf9663'), ice=('#c2ebfc', '#a5dcf6'))
    quad = lambda r, g=0, dy=0: poly([(p[0], p[1] + dy) for p in (P(r[0] - g, r[1] - g), P(r[2] + g, r[1] - g), P(r[2] + g, r[3] + g), P(r[0] - g, r[3] + g))], 30)
    a.path(''.join(quad(r, .2, 5) for r in rects), 'snow3', solid=False)            # bank: shade, then white
    a.path(''.join(quad(r, .17) for r in rects), 'snow', solid=False)
    a.path(''.join(quad(r) for r in rects), dim('sand', .2), solid=False)           # thickness under the upper bank
    for k in ('path', 'plaza', 'deck', 'ice'):
        rs = [r for r in rects if r[4] == k]
        if not rs: continue
        a.path(''.join(quad(r, -.03, 7) for r in rs), col[k][0], solid=False)
        d = ''
        for r in rs:
            if k in ('path', 'plaza'):
                s = 1
                i = math.ceil(r[0] + .3)
                while i < r[2] - .1: d += 'M' + pt(P(i, r[1] + .12)) + 'L' + pt(P(i, r[3] - .05)); i += s
                i = math.ceil(r[1] + .3)
                while i < r[3] - .1: d += 'M' + pt(P(r[0] + .12, i)) + 'L' + pt(P(r[2] - .05, i)); i += s
            if k == 'deck':
                i = r[1] + .3
                while i < r[3] - .1: d += 'M' + pt(P(r[0] + .1, i)) + 'L' + pt(P(r[2] - .05, i)); i += .3
            if k == 'ice':
                for _ in range(9):
                    u, v = r[0] + .4 + R.random() * (r[2] - r[0] - 1.4), r[1] + .4 + R.random() * (r[3] - r[1] - .8); d += 'M' + pt(P(u, v)) + 'L' + pt(P(u + .3 + R.random() * .5, v))
        a.path(d, None, 'snow' if k == 'ice' else col[k][1], 6 if k == 'ice' else 3, .8)
    return a


DEMO = [(1.5, 6.5, 14, 8.2, 'deck'), (9.4, 8, 11, 22, 'path'), (5, 10.9, 22, 12.6, 'path'), (11, 9.5, 17.8, 12.4, 'plaza'), (5.4, 13.2, 9, 17.4, 'ice'), (13, 12, 14.8, 27, 'path'), (11, 17.4, 24, 19.2, 'path')]


def main():
    ground(DEMO, (-605, 0, 1212, 2152)).save(f('ground_demo'), 0)
    for k in ('snow', 'path', 'plaza', 'deck', 'ice'): tile(k).save(f('ground_' + k), 0)


if __name__ == '__main__': main()
