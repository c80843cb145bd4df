"""Brooks, the frozen lake and the pond."""

import math
import random

from shapes import at, ellipse, grown, moved, polygon, polyline, ribbon, sampled, smooth

WHITE = "#ffffff"

# On the lake: x, y, size. Between the floes fish jump.
FLOES = [(-11.7, 20.2, 0.85), (-12.2, 18.9, 0.55), (-10.4, 18.75, 0.45), (-9.3, 16.75, 0.5), (-11.7, 16.8, 0.6)]
GLINTS = [(-12.6, 20.1, 0.5), (-9.6, 18.6, 0.6), (-11.4, 17.6, 0.45), (-13.3, 18.6, 0.4), (-8.7, 17.6, 0.35)]


def paint_brook(sheet, points, width=62):
    """Ice-blue water between snowy banks, with stones and a few ripples."""
    rng = random.Random(len(points))
    fine = sampled([at(*p) for p in points], 55, closed=False)

    def band(extra, down=0, wobble=0.0):
        return [smooth(ribbon(moved(fine, 0, down), lambda _: (width + extra) * (1 + rng.uniform(-wobble, wobble))))]

    sheet.fill(band(74, 8, 0.06), "#bdd3f2")
    sheet.fill(band(64, 0, 0.07), WHITE)
    sheet.fill(band(10, -3), "#8fb9e6")
    sheet.fill(band(0, 4), "#8fd2f3")
    sheet.fill(band(-22, 5, 0.12), "#b4e5fa")
    ripples, stones = [], []
    for i in range(2, len(fine) - 2):
        x, y = fine[i]
        if i % 2 == 0:
            dx = rng.uniform(-12, 12)
            ripples.append(smooth([(x + dx - 9, y - 12), (x + dx + 3, y), (x + dx - 4, y + 13)], False))
        if i % 5 == 3:
            stones.append((x + rng.choice((-1, 1)) * width * 0.42, y + rng.uniform(-8, 8), rng.uniform(9, 15)))
    sheet.line(ripples, WHITE, 4, 0.85)
    for x, y, size in stones:
        stone(sheet, x, y, size)


def stone(sheet, x, y, size):
    sheet.fill([ellipse((x, y + 2), size * 1.1, size * 0.62)], "#8b97cc")
    sheet.fill([ellipse((x - 1, y - size * 0.25), size, size * 0.55)], "#b3bde2")
    sheet.fill([ellipse((x - 2, y - size * 0.42), size * 0.86, size * 0.42)], WHITE)


def paint_lake(sheet, layout):
    """Deep blue with a rim of ice and thick floes; the shore is higher on the far side."""
    shore = sampled([at(*p) for p in layout.data["water"]["lake"]], 60)
    rng = random.Random(4)
    sheet.fill([smooth(moved(grown(shore, lambda _: rng.uniform(42, 60)), 4, 14))], "#a9c4ec")
    sheet.fill([smooth(grown(shore, lambda _: rng.uniform(40, 58)))], WHITE)
    sheet.fill([smooth(grown(shore, 4))], "#9dbbe8")
    sheet.fill([smooth(moved(grown(shore, -2), 0, 12))], ("down", "#3f8fd3", "#59b0e8", "#7fcdf3"))
    inner = moved(grown(shore, -40), 0, 10)
    sheet.fill([smooth(inner)], ("down", "#3b86cc", "#4fa6e2", "#6dc1ef"), 0.8)
    # a broken rim of thin ice
    rim = grown(shore, -14)
    pieces = []
    for start in range(0, len(rim), 7):
        part = moved(rim[start : start + rng.randint(3, 6)], 0, 12)
        if len(part) > 2:
            pieces.append(smooth(ribbon(part, lambda i, n=len(part): 6 + 20 * math.sin(math.pi * (i + 0.5) / n)), True))
    sheet.fill(pieces, "#d5f1fd", 0.85)
    glints = []
    for x, y, size in GLINTS:
        for i in range(3):
            px, py = at(x + i * 0.14, y - i * 0.15)
            glints.append(polyline([(px - size * 50 + i * 14, py), (px + size * 50 - i * 10, py)]))
    sheet.line(glints, "#a5def8", 5, 0.75)
    for x, y, size in FLOES:
        floe(sheet, x, y, size, rng)


def floe(sheet, x, y, size, rng):
    px, py = at(x, y)
    corners = []
    for i in range(7):
        angle = math.tau * (i + rng.uniform(-0.25, 0.25)) / 7
        reach = size * rng.uniform(85, 108)
        corners.append((px + math.cos(angle) * reach, py + math.sin(angle) * reach * 0.42))
    sheet.fill([polygon(moved(corners, 4, 20), 16)], "#3577bd", 0.45)
    sheet.fill([polygon(moved(corners, 0, 13), 16)], "#9fd3f3")
    sheet.fill([polygon(corners, 16)], ("slanted", WHITE, "#f3faff", "#d8ecfb"))
    crack = [(px - size * 40, py - size * 8), (px - size * 4, py + size * 2), (px + size * 8, py + size * 18)]
    sheet.line([polyline(crack)], "#c0e0f6", 4)


def paint_pond(sheet, layout):
    """A small frozen pond with skate marks, beside the village."""
    shore = sampled([at(*p) for p in layout.data["water"]["pond"]], 60)
    rng = random.Random(9)
    sheet.fill([smooth(moved(grown(shore, lambda _: rng.uniform(26, 40)), 3, 9))], "#b5cdf0")
    sheet.fill([smooth(grown(shore, lambda _: rng.uniform(26, 38)))], WHITE)
    sheet.fill([smooth(grown(shore, 2))], "#96c6ea")
    sheet.fill([smooth(moved(grown(shore, -3), 0, 8))], ("slanted", "#c9effd", "#a9def7", "#c4ecfc"))
    # skaters went round and round: parts of shrinking rounds
    marks = []
    for inset, start, length in ((26, 0.05, 0.3), (34, 0.5, 0.36), (46, 0.12, 0.26), (52, 0.62, 0.3), (62, 0.9, 0.2)):
        ring = grown(shore, -inset)
        first, count = int(start * len(ring)), max(3, int(length * len(ring)))
        marks.append(smooth([(ring + ring)[first + i] for i in range(count)], False))
    sheet.line(marks, WHITE, 4, 0.8)
