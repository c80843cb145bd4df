"""Sky, far peaks in the haze, near peaks with an inked ridge, and the dim forest at their feet."""

import math
import random

from shapes import at, lerp, moved, polygon, polyline, smooth

WHITE, INK = "#ffffff", "#3d4275"
FOOT = "#d3e4fa"  # what the snow field is here, so that peaks run out into it

# x, y of the foot, half width, height, seed
FAR = [
    (-17.6, 24.2, 4.6, 5.2, 1), (-11.2, 24.4, 4.4, 6.0, 2), (-4.6, 24.4, 3.6, 4.6, 3), (-0.4, 24.4, 5.2, 6.9, 4),
    (5.0, 24.6, 3.4, 4.8, 5), (9.8, 24.6, 5.0, 6.6, 6), (14.6, 24.6, 3.0, 4.4, 7), (19.4, 24.4, 4.6, 6.4, 8),
]  # fmt: skip
NEAR = [
    (21.5, 22.0, 4.4, 6.6, 11), (-15.0, 22.4, 4.6, 6.2, 12), (5.2, 23.2, 3.8, 5.6, 13), (14.6, 22.7, 4.4, 6.5, 14),
    (-7.6, 23.3, 3.9, 5.3, 15),
]  # fmt: skip


def paint_sky(sheet):
    left, top, right, _ = sheet.area
    horizon = at(0, 23.4)[1]
    corners = [(left, top), (right, top), (right, horizon), (left, horizon)]
    sheet.fill([polygon(corners)], ("down", "#6fbcf2", "#97d2f8", "#c6e6fc", FOOT))
    sheet.glow(at(2, 28.5), 900, 0.5, "#ffffff", 0.55)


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


def peak(sheet, x, y, half, height, seed, haze=0.0):
    rng = random.Random(seed)
    outline, tip = ridge(rng, (x, y), half, height)
    base = [at(x + half * 0.6, y - 0.5), at(x - half * 0.6, y - 0.5)]

    def tone(colour):
        return blend(colour, "#dcebfc", haze)

    if not haze:
        sheet.line([polyline(outline)], INK, 9)
    sheet.fill([polygon(outline + base, 24)], ("down", tone(WHITE), tone("#f2f8ff"), tone("#e1edfc"), FOOT))

    # the side away from the light, parted from the lit one by a crooked spine
    top = outline[tip]
    foot = at(x + half * 0.1, y - 0.3)
    spine = [top]
    for t, bend in ((0.2, 0.1), (0.36, -0.09), (0.55, 0.1), (0.74, -0.03)):
        px, py = lerp(top, foot, t)
        spine.append((px + bend * half * 100, py))
    spine.append(foot)
    sheet.fill(
        [polygon(spine[::-1] + outline[tip + 1 :] + [base[0]], 12)],
        ("down", tone("#8fa5e0"), tone("#a3b9ec"), tone("#c2d5f6"), FOOT),
    )
    # bright gullies in the shade, blue gullies in the light
    gullies, shades = [], []
    for t, reach, drop in ((0.3, 0.2, 0.16), (0.52, 0.34, 0.2), (0.7, 0.42, 0.16)):
        px, py = lerp(top, foot, t)
        px += half * 100 * reach * 0.45
        gullies.append(shard(px, py, half * 100 * 0.2, height * 100 * drop, 1))
        px, py = lerp(top, foot, t + 0.05)
        px -= half * 100 * reach * 0.75
        shades.append(shard(px, py, half * 100 * 0.17, height * 100 * drop, -1))
    sheet.fill(gullies, tone("#c6d6f7"), 0.9)
    sheet.fill(shades, tone("#d3e1f8"), 0.95)
    rocks(sheet, rng, top, foot, half, height, tone)


def shard(x, y, width, height, side):
    """A slanted sliver along the slope."""
    return polygon(
        [(x, y - height), (x + side * width * 0.5, y - height * 0.2), (x + side * width, y + height), (x + side * width * 0.2, y + height * 0.35)],
        8,
    )


def rocks(sheet, rng, top, foot, half, height, tone):
    """Bare rock where the slope is too steep for snow."""
    light, dark = [], []
    for side, places in ((-1, ((0.36, 0.16), (0.56, 0.36), (0.72, 0.5), (0.64, 0.12))), (1, ((0.3, 0.12), (0.48, 0.3), (0.66, 0.46), (0.78, 0.22)))):
        for t, reach in places:
            px, py = lerp(top, foot, t + rng.uniform(-0.03, 0.03))
            px += side * half * 100 * (reach + rng.uniform(-0.02, 0.02))
            size = half * rng.uniform(6.5, 10.5)
            crag = [(-1, 0.9), (-0.75, -0.3), (-0.2, -1.15), (0.25, -0.6), (0.6, -0.85), (1, 0.35), (0.55, 0.75), (0.1, 0.35), (-0.35, 1)]
            corners = [(px - side * a * size, py + b * size) for a, b in crag]
            (light if side < 0 else dark).append(polygon(corners, 5))
    sheet.fill(light, tone("#a9b5e4"))
    sheet.fill(dark, tone("#7c88cb"))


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
        trees.append(
            polyline(
                [(px, py - tall), (px + wide * 0.6, py - tall * 0.5), (px + wide * 0.35, py - tall * 0.5), (px + wide, py),
                 (px - wide, py), (px - wide * 0.35, py - tall * 0.5), (px - wide * 0.6, py - tall * 0.5)]
            ) + [("Z",)]
        )  # fmt: skip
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
    bumps = [(-1, 0), (-0.94, -0.34), (-0.6, -0.36), (-0.42, -0.78), (0.06, -0.86), (0.34, -0.5), (0.66, -0.58), (0.96, -0.22), (1, 0)]
    points = [(a * width, b * width * 0.52) for a, b in bumps]
    sheet.fill([smooth(points, True, 0.9)], ("down", WHITE, WHITE, "#dbeafb"))
    sheet.fill([smooth(moved([(a * 0.6, b * 0.45 - width * 0.04) for a, b in points], -width * 0.1), True, 0.9)], WHITE, 0.7)
