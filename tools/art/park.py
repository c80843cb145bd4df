"""Park objects: ground, fences, trees, buildings, devices."""
import os, sys
from kit import *
OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'assets', 'art', 'park')
def f(name): return os.path.join(OUT, name + '.svg')

WOOD, STONE = 'wood', 'metal'


def awning(a, v, u0, u1, z, drop, out, c1, c2='snow', k=5):
    """Striped awning on the left face: k stripes, scalloped front."""
    for i in range(k):
        p, q = u0 + (u1 - u0) * i / k, u0 + (u1 - u0) * (i + 1) / k; c = c1 if i % 2 == 0 else c2
        A, B, D, E = P(p, v, z), P(q, v, z), P(q, v + out, z - drop), P(p, v + out, z - drop); m = lerp(D, E, .5)
        a.path('M%sL%sL%sC%s %s %sZ' % (pt(A), pt(B), pt(D), pt((D[0] - 2, D[1] + 17)), pt((E[0] + 2, E[1] + 17)), pt(E)), ('v', lit(c, .12), dim(c, .08)))
    a.poly([P(u1, v, z), P(u1, v + out, z - drop), P(u1, v, z - drop)], dim(c1, .34))


def window(a, v, u0, u1, z0, z1, frame='snow', glass=True):
    a.left(v, u0, u1, z0, z1, frame, 5, solid=False)
    a.left(v, u0 + .05, u1 - .05, z0 + .05, z1 - .05, ('d', 'glass', 'blue') if glass else '#5a4a7d', 4, solid=False)
    if glass: a.poly([P(u0 + .12, v, z1 - .07), P(u0 + .24, v, z1 - .07), P(u0 + .12, v, z0 + .14), P(u0 + .07, v, z0 + .14), P(u0 + .07, v, z1 - .3)], 'snow', op=.55)


def lamp(a, p, r=7, c='yellow'):
    a.glow(p, r * 2.4, r * 2.4, lit(c, .3) + ':.7', c + ':0'); a.path(disc(p, r), ('r', '#fffbe0', c))


def star(c, r, k=.5, rot=-90, pts=5):
    return [(c[0] + math.cos(math.radians(rot + i * 180 / pts)) * r * (k if i % 2 else 1), c[1] + math.sin(math.radians(rot + i * 180 / pts)) * r * (k if i % 2 else 1)) for i in range(pts * 2)]


def pennants(a, pts):
    """Winter-games bunting along points."""
    a.line(pts, 'snow', 4)
    for i, (p, q) in enumerate(zip(pts, pts[1:])): m = lerp(p, q, .5); a.path('M%sL%sL%sZ' % (pt(lerp(p, q, .12)), pt(lerp(p, q, .88)), pt((m[0], m[1] + 24))), ('sky', 'snow', 'coral', 'yellow')[i % 4])


def lights(a, pts):
    """Christmas fairy lights along points."""
    a.line(pts, 'green', 4)
    for i, p in enumerate(pts): a.path(disc((p[0], p[1] + 6), 6.5), ('red', 'yellow', 'sky')[i % 3])


def vending(level=1):
    a = Art(); c = ('red', 'blue', 'violet', 'gold')[level - 1]; a.shadow((5, 6), 85, 42)
    a.box(-.42, -.34, .42, .34, 0, .1, 'steel'); a.box(-.4, -.32, .4, .32, .1, 1.62, c)
    a.left(.32, -.33, .18, .62, 1.48, 'snow', 6, solid=False); a.left(.32, -.3, .15, .65, 1.45, ('d', '#d9f5ff', 'sky'), 5, solid=False)
    for r in range(3):
        z = .72 + r * .25
        for i in range(3):
            b = P(-.22 + i * .15, .32, z); a.path(capsule((b[0], b[1] - 2), (b[0], b[1] - 12), 4.6), ('red', 'yellow', 'green', 'orange', 'violet')[(i + r * 2) % 5], solid=False)
        a.line([P(-.28, .32, z - .02), P(.13, .32, z - .02)], 'snow', 3)
    a.left(.32, .22, .34, .98, 1.3, 'ink', 3, solid=False); a.left(.32, .24, .32, 1.16, 1.27, 'green', 2, solid=False)
    for z in (.88, .8): a.path(disc(P(.28, .32, z), 3.4), 'yellow', solid=False)
    a.left(.32, -.28, .12, .26, .46, 'ink', 6, solid=False); a.left(.32, -.26, .1, .26, .34, 'steel', 3, solid=False)
    a.right(.4, -.2, .2, .5, 1.2, dim(c, .14), 12, solid=False); a.poly(star(P(.4, 0, .85), 15), 'snow', 2, op=.85)
    a.snow(-.42, -.34, .42, .34, 1.62, .1, 10)
    return a


def tree(kind=1, season=''):
    a = Art(); a.shadow((8, 3), (74, 62, 84)[kind - 1], (34, 30, 38)[kind - 1])
    h, w, k, g = ((1.0, 58, 3, 'teal'), (.72, 46, 2, 'green'), (1.36, 64, 4, '#3fa98f'))[kind - 1]
    a.path(capsule((0, -26), (0, -4), 8, 9), ('h', 'wood', 'bark'))
    H = h * 150; y0 = -18
    for i in range(k):
        t = i / k; r = w * (1 - t * .62); b = y0 - H * t * .82; top = b - H / k * 1.42
        a.path('M%s C%s %s %sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(pt(q) for q in (
            (0, top), (r * .25, top + 8), (r * .62, b - 20), (r, b - 4), (r * .9, b + 13), (r * .3, b + 6), (0, b + 14), (-r * .3, b + 6), (-r * .9, b + 13), (-r, b - 4), (-r * .62, b - 20), (-r * .25, top + 8), (0, top))), ('h', lit(g, .16), g, dim(g, .3)))
        # snow lies on the lit side and over the tip
        q = top + (b - top) * .58
        a.path('M%sC%s %s %sC%s %s %sC%s %s %sC%s %s %sC%s %s %sZ' % tuple(pt(z) for z in (
            (0, top), (r * .2, top + 7), (r * .34, q - 12), (r * .5, q + 4), (r * .38, q + 16), (r * .26, q - 2), (r * .12, q + 5), (0, q + 20), (-r * .16, q + 2), (-r * .3, q + 12), (-r * .5, q + 30), (-r * .72, q + 14), (-r * .66, q + 8), (-r * .38, q - 10), (-r * .2, top + 7), (0, top))), ('h', 'snow', 'snow', 'snow2'), solid=False)
    if season == 'christmas':
        for i in range(7): a.path(disc(((-1) ** i * (10 + i * 5 % 22), -40 - i * H / 9), 6.5), ('red', 'yellow', 'sky')[i % 3])
        a.poly(star((0, top - 2), 16), 'yellow', 3)
    return a


def fence(axis='u'):
    """One step of fence, from the anchor along u or v."""
    a = Art(ink=3.5); q = (lambda t, z: P(t, 0, z)) if axis == 'u' else (lambda t, z: P(0, t, z))
    c = dim('wood', .0 if axis == 'u' else .16)
    for z in (.2, .4): a.poly([q(0, z - .05), q(1, z - .05), q(1, z + .05), q(0, z + .05)], ('v', lit(c, .2), c))
    for t in (.02, .5, .98):
        b = q(t, 0); a.path(capsule((b[0], b[1] - 5), (b[0], b[1] - 50), 5.5), ('h', lit(c, .15), dim(c, .1))); a.path(disc((b[0], b[1] - 53), (8, 0), (0, 5)), 'snow')
    return a


def belt(level=1, steps=4):
    """Moving carpet up the slope: rises .5 per step toward -v; anchor at its lower end."""
    a = Art(); c = ('orange', 'sky', 'violet')[level - 1]; k = .3; L = steps; q = lambda u, v, z=0: P(u, v, -v * k + z)
    a.poly([q(.5, .1, 0), q(.5, -L, 0), q(.5, -L, .2), q(.5, .1, .2)], dim(c, .34))
    a.poly([q(-.5, .1, 0), q(.5, .1, 0), q(.5, .1, .2), q(-.5, .1, .2)], c)
    a.poly([q(-.5, .1, .2), q(.5, .1, .2), q(.5, -L, .2), q(-.5, -L, .2)], lit(c, .25))
    a.poly([q(-.34, .1, .2), q(.34, .1, .2), q(.34, -L, .2), q(-.34, -L, .2)], ('v', '#5f6aa0', '#4a5288'))
    for i in range(L * 3): a.line([q(-.3, -i / 3, .2), q(.3, -i / 3, .2)], '#7f8bc0', 4)
    for i in range(L):
        for u in (-.42, .42): a.path(disc(q(u, -i - .4, .2), (7, 0), (0, 4)), 'snow', solid=False)
    for u in (-.5, .5):
        b = q(u, .1, .2); a.path(capsule((b[0], b[1] + 14), (b[0], b[1] - 46), 6), 'steel'); a.path(disc((b[0], b[1] - 50), 9), 'yellow' if u < 0 else 'green')
    return a


def cabin(level=1):
    """Cable-car cabin hanging under the rope; anchor at the grip on the rope."""
    a = Art(); c = ('red', 'blue', 'violet', 'gold')[level - 1]
    a.path(capsule((0, 0), (0, 80), 5), 'steel'); a.path(rect(-20, -7, 40, 13, 6), 'ink', solid=False); a.path(rect(-17, -5, 34, 9, 4), 'metal')
    t = -1.95
    a.box(-.46, -.34, .46, .34, t, t + .5, c); a.box(-.46, -.34, .46, .34, t + .5, t + .98, 'cream', edge=0)
    a.left(.34, -.38, -.03, t + .47, t + .9, ('d', '#d9f5ff', 'sky'), 6, solid=False); a.left(.34, .03, .38, t + .47, t + .9, ('d', '#d9f5ff', 'sky'), 6, solid=False)
    a.right(.46, -.27, .27, t + .47, t + .9, ('d', 'sky', 'blue'), 6, solid=False)
    a.left(.34, -.46, .46, t + .2, t + .28, 'snow', solid=False); a.right(.46, -.34, .34, t + .2, t + .28, 'snow3', solid=False)
    a.box(-.52, -.4, .52, .4, t + .98, t + 1.08, c); a.snow(-.5, -.38, .5, .38, t + 1.08, .08, 9)
    return a


def mast(h=3.2):
    a = Art(); a.shadow((4, 5), 62, 30); a.box(-.26, -.26, .26, .26, 0, .22, 'metal'); a.snow(-.26, -.26, .26, .26, .2, .05, 5)
    a.path('M-13 -20L13 -20L8 %sL-8 %sZ' % (n(-h * 100), n(-h * 100)), ('h', lit('red', .2), 'red', dim('red', .3)))
    for z in (.9, 1.7, 2.5): a.poly([(-12 + z, -z * 100), (12 - z, -z * 100), (12 - z, -z * 100 - 24), (-12 + z, -z * 100 - 24)], ('h', 'snow', 'snow2', 'snow4'), solid=False)
    a.path(capsule(P(-.62, 0, h), P(.62, 0, h), 8), ('h', 'metal', 'steel'))
    for u in (-.56, .56): a.path(disc(P(u, 0, h), 12), 'steel'); a.path(disc(P(u, 0, h), 5), 'snow', solid=False)
    p = (0, -h * 100 - 7); a.path('M-16 %sC-14 %s 14 %s 16 %sZ' % (n(p[1]), n(p[1] - 16), n(p[1] - 16), n(p[1])), 'snow')
    return a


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


def slope(w=4, L=4, k=.3):
    """Piste: a groomed plane rising k per step toward -v, with its shaded snow side; anchor at the lower left corner."""
    a = Art(ink=0); q = lambda u, v, z=0: P(u, v, -v * k + z)
    a.path('M%sL%sL%sZ' % (pt(q(w, 0)), pt(q(w, -L)), pt(P(w, -L))), ('v', 'snow3', 'snow4'))
    a.path('M' + pt(q(0, 0, .1)) + 'L' + pt(q(0, 0)) + drips(q(0, 0), q(w, 0), 9, 2, 90) + 'L' + pt(q(w, 0, .1)) + 'Z', 'snow3')
    a.poly([q(0, 0, .1), q(w, 0, .1), q(w, -L, .1), q(0, -L, .1)], ('v', '#dcebfb', '#f2f8ff', 'snow'))
    d = ''
    for i in range(int(w * 2)): u = i / 2 + .25; d += 'M' + pt(q(u, -.25, .1)) + 'L' + pt(q(u, -L, .1))     # combed by the groomer
    a.path(d, None, '#dbe9f9', 4, .6)
    for i in range(int(w / 3)):
        u, s = 3 * i + 1.6, (-1) ** i * .22; d = ''
        for o in (0, .14): d += 'M' + 'L'.join(pt(q(u + o + s * math.sin(j * .75), -j * L / (L * 3) - .2, .1)) for j in range(int(L * 3)))
        a.path(d, None, '#c6ddf5', 4.5)
    for i in range(int(w * L / 7)):
        u, v = (i * 2.6 + .8) % (w - 1) + .4, -((i * 1.7) % (L - 1)) - .5; c = q(u, v, .1); r = 26 + i % 3 * 9
        a.path(disc((c[0] + 5, c[1] + 5), (r, 0), (0, r * .34)), '#cfe1f6'); a.path(disc(c, (r, 0), (0, r * .34)), 'snow')
    return a


def flag(c='red'):
    a = Art(ink=3.5); a.shadow((3, 1), 18, 8); a.path(capsule((0, -2), (0, -66), 3), 'metal')
    a.path('M2 -66C14 -74 24 -58 40 -64L38 -40C24 -34 14 -50 2 -42Z', ('h', lit(c, .1), c)); return a


def mailbox():
    a = Art(); a.shadow((3, 3), 36, 18); a.path(capsule((0, -4), (0, -44), 6), ('h', 'wood', 'bark'))
    a.box(-.24, -.16, .24, .16, .42, .74, 'red'); a.left(.16, -.15, .15, .6, .65, 'ink', 2); a.snow(-.25, -.17, .25, .17, .74, .08, 7); return a


def bench():
    a = Art(ink=3.8); a.shadow((2, 4), 62, 30)
    for u in (-.4, .34): a.box(u, -.12, u + .08, .14, 0, .2, 'steel')
    a.box(-.5, -.14, .5, .16, .2, .27, 'wood'); a.box(-.5, -.2, .5, -.14, .34, .56, 'wood'); a.snow(-.5, -.21, .5, -.13, .56, .05, 6); return a


def table(c='red'):
    """Food table: round top, parasol, two stools."""
    a = Art(ink=4); a.shadow((3, 4), 84, 40)
    for x, y in ((-52, -2), (50, 4)): a.path(capsule((x, y), (x, y - 14), 7), 'bark'); a.path(disc((x, y - 18), (19, 0), (0, 9)), 'orange')
    a.path(capsule((0, 2), (0, -34), 6), 'steel'); a.path(disc((0, -34), (44, 0), (0, 21)), dim('wood', .2)); a.path(disc((0, -39), (44, 0), (0, 21)), lit('wood', .35))
    a.path(capsule((0, -40), (0, -126), 3.5), 'metal')
    xs = [-76, -40, 0, 40, 76]
    for i in range(4):
        x0, x1 = xs[i], xs[i + 1]; q = c if i % 2 == 0 else 'snow'; y = lambda x: -104 + 12 * (1 - (x / 76) ** 2)
        a.path('M0 -146C%s %s %s %s %s %sQ%s %s %s %sC%s %s %s %s 0 -146Z' % tuple(map(n, (x0 * .5, -142, x0, -124, x0, y(x0), (x0 + x1) / 2, max(y(x0), y(x1)) + 9, x1, y(x1), x1, -124, x1 * .5, -142))), ('h', lit(q, .1), dim(q, .05 * i)))
    a.path(disc((0, -147), 6), 'yellow'); return a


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
    ground(DEMO, (-605, 0, 1212, 2152)).save(f('ground_demo'), 0); slope(10, 8).save(f('slope_demo'), 0)     # as in park.png
    for i in (1, 2, 3): tree(i).save(f('tree_%d' % i))
    tree(1, 'christmas').save(f('tree_1_christmas'))
    [belt(i).save(f('belt_%d' % i)) for i in (1, 2, 3)]; [cabin(i).save(f('cabin_%d' % i)) for i in (1, 2, 3, 4)]; mast().save(f('mast'))
    [vending(i).save(f('vending_%d' % i)) for i in (1, 2, 3, 4)]; locked(f('vending_1'), f('vending_0'))
    fence('u').save(f('fence_u')); fence('v').save(f('fence_v')); slope().save(f('slope'), 0)
    for k in ('snow', 'path', 'plaza', 'deck', 'ice'): tile(k).save(f('ground_' + k), 0)
    flag().save(f('flag_red')); flag('blue').save(f('flag_blue')); mailbox().save(f('mailbox_1')); bench().save(f('bench')); table().save(f('table_1'))


if __name__ == '__main__': main()
