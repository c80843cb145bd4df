"""The open snow: soft hollows, drifts, wind ripples, and the trails that guests tread into it."""

import math
import random

from shapes import at, dab, ellipse, lerp, moved, polyline, ribbon, sampled, smooth
from space import near_line
from water import stone

WHITE = "#ffffff"
SNOW = ("down", "#cfe2f9", "#d9e8fb", "#e0ecfc", "#e5effc", "#e9f2fc")  # bluest below the mountains
SHADE = "#b3cbee"
TRAIL, TRAIL_EDGE, TRODDEN = "#d0dff5", "#f3f8fe", "#bdd1ef"

SNOW_ZONES = {"SkiLow", "PlaySnowZone", "SnowSculptureZone", "DressEnter", "DressLeave"}


def paint_snow(sheet, space):
    left, top, right, bottom = sheet.area
    corners = [(left, top), (right, top), (right, bottom), (left, bottom)]
    sheet.fill([polyline(corners) + [("Z",)]], SNOW)
    soft_patches(sheet, space)
    ripples(sheet, space)


def soft_patches(sheet, space):
    """Wide hollows and swells, so that no stretch of snow is flat."""
    rng = random.Random(3)
    for row in range(-17, 13):
        for column in range(-7, 9):
            x = column * 2.9 + rng.uniform(-1.2, 1.2) + (row % 2) * 1.4
            y = row * 1.9 + rng.uniform(-0.7, 0.7)
            if space.paved(x, y, -1):
                continue
            shaded = rng.random() < 0.45
            radius = rng.uniform(130, 300)
            sheet.glow(at(x, y), radius, 0.34, SHADE if shaded else WHITE, 0.4 if shaded else 0.75)


def ripples(sheet, space):
    """Groups of short wind marks."""
    rng = random.Random(8)
    lights, shades = [], []
    for _ in range(420):
        x, y = rng.uniform(-18.5, 22.5), rng.uniform(-32, 23)
        if space.paved(x, y, 0.6) or space.on_piste(x, y, 0.8) or space.in_water(x, y, 0.8):
            continue
        for i in range(rng.randint(2, 4)):
            px, py = at(x + rng.uniform(-0.25, 0.25), y - i * 0.13)
            width = rng.uniform(16, 46)
            bend = (px - width / 3, py - 7), (px + width / 3, py - 7)
            arc = [("M", (px - width, py)), ("C", *bend, (px + width, py + 1))]
            shades.append(arc)
            lights.append([(kind, *moved(points, 0, 4)) for kind, *points in arc])
    sheet.line(lights, WHITE, 4, 0.8)
    sheet.line(shades, "#c6d9f4", 3, 0.8)


def drift(sheet, x, y, size):
    """A low dune: white towards the light, blue behind its crest."""
    px, py = at(x, y)
    width, height = size * 110, size * 25

    def shape(*points):
        places = [(px + a * width, py + b * height) for a, b in points]
        return [("M", places[0])] + [("C", *places[i : i + 3]) for i in range(1, len(places), 3)] + [("Z",)]

    sheet.glow((px + width * 0.25, py + height * 0.2), width * 1.15, 0.3, "#8fb0e2", 0.55)
    crest = (0, -1), (0.4, -1), (0.7, -0.2), (1, 0.1)
    whole = shape((-1, 0.1), (-0.7, -0.15), (-0.45, -1), *crest, (0.6, 0.45), (-0.6, 0.5), (-1, 0.1))
    sheet.fill([whole], ("down", WHITE, "#fbfdff", "#e3eefc"))
    lee = shape(*crest, (0.85, 0.22), (0.6, 0.3), (0.4, 0.34), (0.5, 0), (0.3, -0.5), (0, -1))
    sheet.fill([lee], ("slanted", "#dbe8fa", "#b9d0f1"))


def paint_drifts(sheet, layout, space):
    """Drifts lie where nobody walks, well apart."""
    rng = random.Random(21)
    placed = []
    for _ in range(3000):
        x, y = rng.uniform(-18, 22), rng.uniform(-31.5, 21.5)
        size = rng.choice((0.45, 0.6, 0.8, 1.1))
        if any(math.dist((x, y * 1.6), (a, b * 1.6)) < size + other + 1.6 for a, b, other in placed):
            continue
        if space.paved(x, y, 0.7) or space.on_piste(x, y, size + 0.4, 0.5) or space.in_water(x, y, size + 0.8):
            continue
        if near_line((x, y), layout.lines["sledTrack"], size + 0.8):
            continue
        if space.hides(x, y, size + 0.35, 0.4) or space.built(x, y, 0.8):
            continue
        placed.append((x, y, size))
    for x, y, size in sorted(placed, key=lambda place: -place[1]):
        drift(sheet, x, y, size)


def paint_trifles(sheet, space):
    """What makes open snow worth a closer look: grass in the wind, half-buried stones, the tracks of hares."""
    rng = random.Random(31)
    blades, tips, holes, tracks = [], [], [], []
    for _ in range(700):
        x, y = rng.uniform(-18.5, 22.3), rng.uniform(-32, 21.5)
        blocked = space.paved(x, y, 0.7) or space.on_piste(x, y, 0.8, 0.3) or space.in_water(x, y, 0.9)
        if blocked or space.built(x, y, 0.5) or near_line((x, y), space.layout.lines["sledTrack"], 0.9):
            continue
        if space.hides(x, y, 0.55, 0.35):
            continue
        px, py = at(x, y)
        kind = rng.random()
        if kind < 0.3:
            holes.append(ellipse((px, py + 1), 17, 6))
            for lean, height in ((-13, 19), (-5, 29), (4, 24), (12, 16)):
                blade = [(px + lean * 0.4, py), (px + lean * 0.7, py - height * 0.6), (px + lean * 1.5, py - height)]
                (tips if lean in (-5, 12) else blades).append(smooth(blade, False))
        elif kind < 0.5:
            stone(sheet, px, py, rng.uniform(10, 18))
            stone(sheet, px + rng.uniform(16, 26), py + rng.uniform(2, 9), rng.uniform(6, 10))
        elif kind < 0.62:
            tracks.extend(hare_track(px, py, rng, space))
    sheet.line(tracks, "#b9cdee", 5)
    sheet.fill(holes, "#c3d6f3")
    sheet.line(blades, "#c9a877", 4)
    sheet.line(tips, "#e3c794", 4)


def hare_track(x, y, rng, space):
    """Two small prints behind, two long ones ahead, along a gentle curve; none on water."""
    angle, prints = rng.uniform(0, math.tau), []
    for _ in range(rng.randint(5, 9)):
        dx, dy = math.cos(angle), math.sin(angle) * 0.5
        if not space.on_shore(x / 100, -y / 100):
            for along, side, length in ((0, 0, 1), (9, 1, 1), (20, -5, 4), (21, 6, 4)):
                prints.append(dab(x + dx * along - dy * side * 2, y + dy * along + dx * side * 0.6, length))
        x, y = x + dx * 52, y + dy * 52
        angle += rng.uniform(-0.35, 0.35)
    return prints


def trodden_lines(layout):
    """Links on snow as straight lines; links that run on in the same direction become one."""
    lines = []
    for a, b in layout.links:
        on_snow = {layout.zone_of[a], layout.zone_of[b]} <= SNOW_ZONES
        on_belt = a.startswith("belt") and b.endswith(("top", "foot"))
        if not on_snow or on_belt:
            continue
        start, end = at(*layout.nodes[a]), at(*layout.nodes[b])
        if lines and lines[-1][1] == start and abs(direction(*lines[-1]) - direction(start, end)) < 0.12:
            lines[-1] = lines[-1][0], end
        else:
            lines.append((start, end))
    return lines


def direction(start, end):
    return math.atan2(end[1] - start[1], end[0] - start[0])


def paint_trails(sheet, layout):
    """Every walk on snow is a trodden trail with soft, uneven edges and footprints."""
    rng = random.Random(5)
    lines = trodden_lines(layout)

    def trails(width, unevenness, down=0):
        outlines = []
        for start, end in lines:
            steps = max(2, round(math.dist(start, end) / 60))
            points = [lerp(start, end, i / steps) for i in range(steps + 1)]
            uneven = unevenness if steps > 2 else 0
            band = ribbon(moved(points, 0, down), lambda _: width * (1 + rng.uniform(-uneven, uneven)))
            outlines.append(smooth(band))
            outlines.extend(ellipse((x, y + down), width / 2, width / 2.4) for x, y in (start, end))
        return outlines

    sheet.fill(trails(122, 0.16), "#e9f1fc")
    sheet.fill(trails(96, 0.1), "#dde9fa")
    sheet.fill(trails(72, 0.12, 2), TRAIL)
    heaps(sheet, lines, rng)

    prints = []
    for start, end in lines:
        length = math.dist(start, end)
        if length < 70:
            continue
        along = (end[0] - start[0]) / length, (end[1] - start[1]) / length
        for lane in (-14, 12):
            place = rng.uniform(10, 40)
            while place < length - 8:
                side = lane + (7 if int(place) % 2 else -7) * 0.8
                x = start[0] + along[0] * place - along[1] * side
                y = start[1] + along[1] * place + along[0] * side * 0.6
                prints.append(dab(x, y))
                place += rng.uniform(22, 30)
    sheet.line(prints, TRODDEN, 6)


def heaps(sheet, lines, rng):
    """Small lumps of snow that feet have pushed aside."""
    lumps, shades = [], []
    for start, end in lines:
        length = math.dist(start, end)
        if length < 150:
            continue
        across = -(end[1] - start[1]) / length, (end[0] - start[0]) / length
        place = rng.uniform(50, 90)
        while place < length - 50:
            x, y = lerp(start, end, place / length)
            side = rng.choice((-1, 1)) * rng.uniform(46, 58)
            x, y, size = x + across[0] * side, y + across[1] * side * 0.9, rng.uniform(9, 22)
            shades.append(ellipse((x + 3, y + size * 0.22), size * 1.08, size * 0.42))
            lumps.append(ellipse((x, y), size, size * 0.4))
            place += rng.uniform(50, 170)
    sheet.fill(shades, "#b9cff0")
    sheet.fill(lumps, WHITE)


def paint_sled_track(sheet, layout):
    """Packed snow with two grooves, from the mine to the warehouse."""
    points = [at(*p) for p in layout.lines["sledTrack"]]
    fine = sampled(points, 70, closed=False)
    rng = random.Random(2)
    ends = fine[0], fine[-1]
    edge = [ellipse(p, 59, 40) for p in ends]
    sheet.fill([smooth(ribbon(fine, lambda _: rng.uniform(112, 128)))] + edge, TRAIL_EDGE)
    edge = [ellipse(p, 44, 28) for p in ends]
    sheet.fill([smooth(ribbon(fine, lambda _: rng.uniform(84, 94)))] + edge, "#ecdfce")
    sheet.fill([smooth(ribbon(moved(fine, 0, 3), 70))], "#f3e8d9")
    sleepers = []
    for (x0, y0), (x1, y1) in zip(sampled(points, 42, False), sampled(points, 42, False)[1:]):
        length = math.dist((x0, y0), (x1, y1)) or 1
        nx, ny = (y1 - y0) / length, -(x1 - x0) / length
        sleepers.append(polyline([(x0 - nx * 26, y0 - ny * 26), (x0 + nx * 26, y0 + ny * 26)]))
    sheet.line(sleepers, "#e2cfb6", 7)
    for side in (-19, 19):
        groove = ribbon(fine, 2 * abs(side))
        half = groove[: len(fine)] if side > 0 else groove[len(fine) :]
        sheet.line([smooth(moved(half, 0, 3), False)], WHITE, 5, 0.9)
        sheet.line([smooth(half, False)], "#bfa184", 5)
