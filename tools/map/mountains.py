"""Sky, far peaks in the haze, near peaks with an inked ridge, and the dim forest at their feet."""

import math
import random

from shapes import at, lerp, polygon, ribbon, sampled, smooth

WHITE, INK = "#ffffff", "#3d4275"
FOOT = "#d3e4fa"  # the colour of the snow field here, into which the peaks fade

# x, y of the foot, half width, height, seed
FAR = [
    (-17.6, 24.2, 4.6, 5.2, 1), (-11.2, 24.4, 4.4, 6.0, 2), (-4.6, 24.4, 3.6, 4.6, 3), (-0.4, 24.4, 5.2, 6.9, 4),
    (5.0, 24.6, 3.4, 4.8, 5), (9.8, 24.6, 5.0, 6.6, 6), (14.6, 24.6, 3.0, 4.4, 7), (19.4, 24.4, 4.6, 6.4, 8),
]  # fmt: skip
NEAR = [
    (21.5, 22.0, 4.4, 6.6, 11), (-15.0, 22.4, 4.6, 6.2, 12), (5.2, 23.2, 3.8, 5.6, 13), (14.6, 22.7, 4.4, 6.5, 14),
    (-7.6, 23.3, 3.9, 5.3, 15),
]  # fmt: skip

# How far below the tip, and how far out from the spine.
LIT_LEDGES = [(0.5, 0.45), (0.66, 0.2), (0.7, 0.62), (0.84, 0.4)]
SHADED_LEDGES = [(0.5, 0.4), (0.66, 0.6), (0.74, 0.25)]


def paint_sky(sheet):
    left, top, right, _ = sheet.area
    horizon = at(0, 23.4)[1]
    corners = [(left, top), (right, top), (right, horizon), (left, horizon)]
    sheet.fill([polygon(corners)], ("down", "#6fbcf2", "#97d2f8", "#c6e6fc", FOOT))
    sheet.glow(at(2, 26), 2400, 0.22, "#ffffff", 0.5)


def ridge(rng, foot, half, height):
    """Silhouette from the left foot over the tip to the right foot, and the index of the tip."""
    x, y = foot
    lean = rng.uniform(-0.12, 0.12) * half
    left = [(-1, 0), (-0.8, 0.2), (-0.62, 0.4), (-0.47, 0.5), (-0.3, 0.72), (-0.16, 0.84), (0, 1)]
    right = [(0.13, 0.87), (0.25, 0.76), (0.37, 0.66), (0.53, 0.44), (0.72, 0.27), (1, 0)]
    points = []
    for a, h in left + right:
        wobble = 0 if h in (0, 1) else rng.uniform(-0.03, 0.03)
        points.append(at(x + lean * h + (a + wobble) * half, y + (h + wobble) * height))
    return points, len(left) - 1


def zigzag(start, end, depths):
    """A jagged snow line between two points; `depths` are its teeth, in drawing units."""
    count = len(depths) + 1
    return [start] + [
        (lerp(start, end, (i + 1) / count)[0], lerp(start, end, (i + 1) / count)[1] + depth)
        for i, depth in enumerate(depths)
    ] + [end]


def peak(sheet, x, y, half, height, seed, haze=0.0):
    """Rock that fades into the snow below, white cap, ledges; lit from the left."""
    rng = random.Random(seed)
    outline, tip = ridge(rng, (x, y), half, height)
    base = [at(x + half * 0.6, y - 0.5), at(x - half * 0.6, y - 0.5)]

    def tone(colour):
        return blend(colour, "#dcebfc", haze)

    if not haze:
        line = sampled(outline, 30, closed=False, tension=0)
        sheet.fill([polygon(ribbon(line, lambda i: 9 * min(1, 3 * i / len(line), 3 * (1 - (i + 1) / len(line)))))], INK)
    sheet.fill([polygon(outline + base, 10)], ("down", tone("#c3d1f5"), tone("#bccef4"), tone("#cfdff8"), FOOT))

    # the side away from the light, parted from the lit one by a crooked spine
    top, foot = outline[tip], at(x + half * 0.1, y - 0.3)
    spine = [top]
    for t, bend in ((0.2, 0.08), (0.38, -0.07), (0.56, 0.1), (0.76, -0.03)):
        px, py = lerp(top, foot, t)
        spine.append((px + bend * half * 100, py))
    spine.append(foot)
    shaded = spine[::-1] + outline[tip + 1 :] + [base[0]]
    sheet.fill([polygon(shaded, 8)], ("down", tone("#8798da"), tone("#93a8e4"), tone("#b5caf3"), FOOT))

    unit = height * 100
    crags(sheet, rng, outline, spine, tip, unit, tone)

    # snow cap: down both ridges, then back to the spine along a jagged line
    teeth = [unit * rng.uniform(0.9, 1.1) * d for d in (0.09, -0.03, 0.12, 0.0)]
    lit_cap = outline[tip - 3 : tip + 1] + spine[1:3]
    sheet.fill([polygon(lit_cap + zigzag(spine[2], outline[tip - 3], teeth)[1:-1], 7)], tone(WHITE))
    teeth = [unit * rng.uniform(0.9, 1.1) * d for d in (0.1, -0.02, 0.08)]
    shaded_cap = [top] + outline[tip + 1 : tip + 4]
    back = zigzag(outline[tip + 3], spine[2], teeth)[1:]
    sheet.fill([polygon(shaded_cap + back + [spine[1]], 7)], tone("#d3e0f9"))


def crags(sheet, rng, outline, spine, tip, unit, tone):
    """Slanted ledges of snow on the rock, each with a dark edge of rock above."""
    for lit, places in ((True, LIT_LEDGES), (False, SHADED_LEDGES)):
        snow, rock = [], []
        for depth, part in places:
            depth += rng.uniform(-0.03, 0.03)
            inner = lerp(spine[0], spine[-1], depth)
            side = outline[0] if lit else outline[-1]
            outer = lerp(outline[tip], side, depth)
            x, y = lerp(inner, outer, part)
            run = (outer[0] - inner[0]) * rng.uniform(0.16, 0.24)
            rise = unit * rng.uniform(0.05, 0.075)
            sliver = [(-1, -0.9), (0, -0.2), (1, 1), (0.2, 0.8), (-0.5, 0.1)]
            ledge = [(x + a * run, y + b * rise) for a, b in sliver]
            snow.append(polygon(ledge, 5))
            rock.append(polygon([(px + run * 0.1, py - rise * 0.75) for px, py in ledge], 5))
        sheet.fill(rock, tone("#9fb1e6" if lit else "#7686cd"))
        sheet.fill(snow, tone("#f7faff" if lit else "#c3d3f6"))


def blend(colour, other, t):
    parts = [(int(colour[i : i + 2], 16), int(other[i : i + 2], 16)) for i in (1, 3, 5)]
    return "#" + "".join(f"{round(a + (b - a) * t):02x}" for a, b in parts)


def far_forest(sheet, y, colour, height, seed):
    """A row of small firs without detail: the forest seen from afar."""
    rng = random.Random(seed)
    trees, x = [], -19.2
    while x < 23:
        px, py = at(x, y + 0.35 * math.sin(x * 0.7 + seed) + rng.uniform(-0.08, 0.08))
        tall = height * rng.uniform(0.7, 1.15) * 100
        wide = tall * 0.3
        half = [(0, 1), (0.6, 0.5), (0.35, 0.5), (1, 0)]
        outline = half + [(-a, b) for a, b in half[:0:-1]]
        trees.append(polygon([(px + a * wide, py - b * tall) for a, b in outline]))
        x += rng.choice((0.24, 0.3, 0.36, 0.5, 1.1))
    sheet.fill(trees, colour)


def paint_mountains(sheet):
    for x, y, half, height, seed in FAR:
        peak(sheet, x, y, half, height, seed, haze=0.62)
    sheet.glow(at(2, 24.2), 2600, 0.07, "#e9f3fe", 0.9)
    for x, y, half, height, seed in NEAR:
        peak(sheet, x, y, half, height, seed)
    far_forest(sheet, 22.75, "#b5d3ee", 0.75, 1)
    far_forest(sheet, 22.2, "#9cc7e2", 0.9, 2)


def cloud(sheet, width):
    """A cloud around the origin, drawn by itself since clouds drift."""
    left = [(-1, 0), (-0.94, -0.34), (-0.6, -0.36), (-0.42, -0.78)]
    bumps = left + [(0.06, -0.86), (0.34, -0.5), (0.66, -0.58), (0.96, -0.22), (1, 0)]
    points = [(a * width, b * width * 0.52) for a, b in bumps]
    sheet.fill([smooth(points, True, 0.9)], ("down", WHITE, WHITE, "#dbeafb"))
    inner = [(a * 0.6 - width * 0.1, b * 0.45 - width * 0.04) for a, b in points]
    sheet.fill([smooth(inner, True, 0.9)], WHITE, 0.7)
