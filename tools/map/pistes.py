"""Ski pistes: thick banks of groomed snow with tracks and coloured marker dots; tube lanes."""

import math
import random
from dataclasses import dataclass

from layout import inside
from shapes import at, ellipse, grown, lerp, moved, outward, polyline, sampled, smooth

WHITE = "#ffffff"

# The runs whose tracks are drawn, and where each begins: all of them would be a tangle.
TRACKS = {
    "ski_high": {"ski_high1": (8.8, 21.4), "ski_high2": (13.9, 20.3), "ski_high4": (14.3, 20.2)},
    "ski_Low": {"ski_Low3": (16.3, 0.8), "ski_LowJump2": (18.1, 0), "ski_Low4": (19.8, -0.7), "ski_Low8": (22.1, -2.6)},
}


@dataclass
class Piste:
    outline: list  # world positions of the corners
    left: list  # its sides from top to bottom; the groomer drove between them
    right: list
    marker: str
    thickness: callable  # world x -> height of the bank at its lower edge
    lanes: int


def beginners(layout):
    corners = layout.snow["SkiLowZone"]
    top_left, top_right, low_right, foot_right, foot_left = corners

    def thickness(x):
        rise = max(0, min(1, (x - foot_right[0]) / (low_right[0] - foot_right[0])))
        return 0.35 + 2.15 * rise * rise * (3 - 2 * rise)

    right = [lerp(top_right, low_right, 0.6), foot_right]
    return Piste(corners, [top_left, foot_left], right, "#57c262", thickness, 12)


def advanced(layout):
    corners = layout.snow["SkiHighZone"]
    right = corners[1:8]
    left = [corners[0]] + corners[:8:-1] + [corners[8]]
    return Piste(corners, left, right, "#4a87ea", lambda x: 0.35, 9)


def paint_pistes(sheet, layout):
    for piste, clips in ((advanced(layout), "ski_high"), (beginners(layout), "ski_Low")):
        edge = sampled([at(*p) for p in piste.outline], 60)
        paint_bank(sheet, piste, edge)
        paint_top(sheet, edge)
        combed = grown(edge, -34)
        paint_grooming(sheet, piste, combed)
        if clips == "ski_high":
            paint_dips(sheet, piste)
        paint_tracks(sheet, layout, clips)
        paint_markers(sheet, piste)


def paint_bank(sheet, piste, edge):
    """The cut side of the bank, wherever the edge looks towards us, and its shadow on the snow."""
    heights = [piste.thickness(x / 100) * 100 for x, _ in edge]
    foot = [(x + 6, y + h) for (x, y), h in zip(edge, heights)]
    sheet.fill([smooth(grown(moved(foot, 8, 6), 26))], "#bcd2f2", 0.75)
    sheet.fill([smooth(grown(moved(foot, 5, 2), 10))], "#a3bfea")
    sheet.fill([smooth(foot)], "#a9c5ef")

    # Faces between edge and foot: the steeper the bank, the more layers show.
    normals = outward(edge)
    front = [i for i, (_, ny) in enumerate(normals) if ny > 0.12]
    start = next(i for i in front if (i - 1) % len(edge) not in front)
    run = [(start + k) % len(edge) for k in range(len(front))]
    layers = ((0, 1, "#b4cdf2"), (0.0, 0.66, "#c3d8f6"), (0.0, 0.36, "#d6e5fa"))
    rng = random.Random(len(edge))
    for top, bottom, colour in layers:
        upper = [lerp(edge[i], foot[i], top) for i in run]
        lower = [lerp(edge[i], foot[i], bottom * (1 if bottom == 1 else rng.uniform(0.8, 1.15))) for i in run]
        sheet.fill([smooth(upper, False) + [("L", p) for p in lower[::-1]] + [("Z",)]], colour)
    cracks = []
    for i in run[2:-2]:
        if heights[i] > 70 and rng.random() < 0.55:
            x, y = lerp(edge[i], foot[i], rng.uniform(0.3, 0.55))
            cracks.append(smooth([(x, y), (x + 5, y + heights[i] * 0.12), (x - 2, y + heights[i] * 0.26)], False))
    sheet.line(cracks, "#93b3e4", 5, 0.8)

    # hanging lip
    lip = []
    for i in run:
        x, y = edge[i]
        lip.append((x, y + rng.choice((7, 10, 14, 22)) * (1.5 if heights[i] > 70 else 1)))
    sheet.fill([polyline([edge[i] for i in run]) + [("L", p) for p in lip[::-1]] + [("Z",)]], WHITE)


def paint_top(sheet, edge):
    """Brightest in the middle, soft towards the edge."""
    sheet.fill([smooth(edge)], "#f1f6fe")
    sheet.fill([smooth(grown(edge, -26))], "#f8fbff")
    sheet.fill([smooth(grown(edge, -60))], WHITE)


def across(piste, t):
    """The line that lies at t between the left (0) and the right side (1)."""
    return [at(*lerp(a, b, t)) for a, b in zip(piste.left, piste.right)]


def combed_line(piste, t, area):
    """A groomer's line from edge to edge of the combed area; only its longest stretch if an edge bends inwards."""
    line = across(piste, t)
    first, last = beyond(line[1], line[0], 300), beyond(line[-2], line[-1], 300)
    stretches = [[]]
    for point in sampled([first, *line, last], 15, closed=False):
        if inside(point, area):
            stretches[-1].append(point)
        elif stretches[-1]:
            stretches.append([])
    return max(stretches, key=len)


def beyond(start, end, distance):
    """The point at this distance behind `end`, seen from `start`."""
    return lerp(start, end, 1 + distance / math.dist(start, end))


def paint_grooming(sheet, piste, area):
    """Lanes combed by the groomer: every other one a little darker, with fine ridges."""
    lanes, ridges = [], []
    step = 1.08 / piste.lanes
    for lane in range(piste.lanes):
        start = -0.04 + lane * step
        if lane % 2 == 0:
            left, right = combed_line(piste, start, area), combed_line(piste, start + step, area)
            if len(left) > 9 and len(right) > 9:
                lanes.append(smooth(left[::9] + left[-1:] + right[-1:] + right[-9::-9] + right[:1], tension=0.4))
        for i in range(1, 5):
            line = combed_line(piste, start + step * i / 5, area)
            if len(line) > 20:
                ridges.append(smooth(line[:-9:18] + line[-1:], False))
    sheet.fill(lanes, "#f2f7fe", 0.9)
    sheet.line(ridges, "#e4edfa", 3, 0.9)


def paint_dips(sheet, piste):
    """The long run rolls: a dip lies in soft shade, and behind it begins a bright rise."""
    sides = [sampled([at(*p) for p in side], 10, closed=False) for side in (piste.left, piste.right)]
    for way, depth in ((0.3, 74), (0.57, 84), (0.82, 66)):
        ends = [side[int(way * (len(side) - 1))] for side in sides]
        bow = [math.sin(math.pi * i / 10) for i in range(11)]

        def across_at(share):
            return [
                (x, y + 16 * b + depth * share * b**0.4)
                for (x, y), b in zip((lerp(*ends, 0.03 + 0.094 * i) for i in range(11)), bow)
            ]

        def band(upper, lower):
            return smooth(across_at(upper), False) + [("L", p) for p in across_at(lower)[::-1]] + [("Z",)]

        for layer in range(6):
            sheet.fill([band(layer / 6, 1)], "#bdd2f2", 0.09)
        for layer in range(3):
            sheet.fill([band(1, 1.45 - layer * 0.15)], WHITE, 0.4)


def paint_tracks(sheet, layout, clips):
    """Tracks of some runs from the upper edge down; the wind has blown over their ends."""
    for clip, begin in TRACKS[clips].items():
        curve = sampled([at(*p) for p in (begin, *layout.runs[clip])], 12, closed=False, tension=0.9)
        for tone, end in (("#eef4fd", 0.94), ("#e2ecfb", 0.84), ("#d3e2f8", 0.74), ("#c9daf5", 0.64)):
            line = curve[: round(len(curve) * end)]
            sheet.line([smooth(moved(line[::4] + line[-1:], side, side * 0.3), False) for side in (-7, 7)], tone, 4.5)


def paint_markers(sheet, piste):
    """Small coloured discs, an equal way apart."""
    edge = sampled([at(*p) for p in piste.outline], 20)
    dots, shadows, shine = [], [], []
    travelled = 0
    for a, b in zip(edge, edge[1:] + edge[:1]):
        travelled += math.dist(a, b)
        if travelled > 72:
            travelled = 0
            x, y = b
            shadows.append(ellipse((x + 4, y + 3), 16, 8))
            dots.append(ellipse((x, y - 2), 13, 7.5))
            shine.append(ellipse((x - 3, y - 4), 6, 3))
    sheet.fill(shadows, "#9db9e8", 0.7)
    sheet.fill(dots, piste.marker)
    sheet.fill(shine, WHITE, 0.5)


def paint_tube_lanes(sheet, layout):
    """Three polished channels between banks of snow."""
    tints = (("#ffb3cd", "#ffe0ea"), ("#ffd45e", "#fff1bd"), ("#7cc6f6", "#d5eefc"))
    rings = [points for clip, points in layout.runs.items() if clip.startswith("ski_ring")]
    lines = []
    for start, end in rings:
        a, b = at(*start), at(*end)
        lines.append((lerp(a, b, -0.06), lerp(a, b, 1.04)))

    def lanes(down=0):
        return [polyline(moved(line, 0, down)) for line in lines]

    sheet.line(lanes(24), "#b3cbf0", 128)
    sheet.line(lanes(14), "#c6d9f5", 122)
    sheet.line(lanes(), WHITE, 120)
    for (edge, bed), line in zip(tints, lines):
        path = [polyline(line)]
        sheet.line([polyline(moved(line, 0, -3))], "#b9d0f2", 82)
        sheet.line([polyline(moved(line, 0, 2))], edge, 74)
        sheet.line([polyline(moved(line, 0, 3))], bed, 58)
        a, b = line
        for offset in (-12, 0, 12):
            streak = [lerp(a, b, 0.08 + offset / 300), lerp(a, b, 0.94 + offset / 400)]
            sheet.line([polyline(moved(streak, offset * 0.5, -offset + 3))], WHITE, 4, 0.9)
