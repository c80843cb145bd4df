"""Everything paved: floors with snow banks, tiles, planks and coloured rims, the road, carpets and inlays."""

import math
import random

from layout import queue_places, to_steps
from mountains import blend
from shapes import at, ellipse, floor_rectangle, grown, lerp, on_floor, polygon, polyline, smooth

WHITE = "#ffffff"
BANK_SHADE = "#aac5ed"
SUNK = 7  # how far a floor lies below the snow around it

# Colours and pattern of each floor: surface, second tone, seam, pattern, size of a tile or plank.
LOOKS = {
    "road": ("#a5afd6", "#9aa5cf", "#8c97c6", "road", 0),
    "pavement": ("#f3e0c6", "#ecd4b4", "#e2c6a2", "slabs", 0.8),
    "street": ("#f3e0c6", "#ecd4b4", "#e2c6a2", "slabs", 0.65),
    "forecourt": ("#ffead3", "#ffe1c3", "#f3cfa9", "tiles", 1),
    "hall": ("#fff0dc", "#ffe7cc", "#f1d4b1", "diamonds", 1),
    "changingIn": ("#dccff5", "#d2c3f0", "#b9a6e6", "planks", 0.34),
    "changingOut": ("#dccff5", "#d2c3f0", "#b9a6e6", "planks", 0.34),
    "square": ("#ffead3", "#ffdfc0", "#f3cfa9", "tiles", 1),
    "FoodZone": ("#efb880", "#e8ab70", "#cf9160", "planks", 0.36),
    "ShoppingZone": ("#ffe6e6", "#ffd6da", "#f6bcc6", "checks", 0.8),
    "biddingHall": ("#fff0d2", "#ffe6b8", "#f2cf94", "tiles", 0.8),
    "orderOffice": ("#f0d6b2", "#e9caa1", "#d4ac7c", "planks", 0.4),
    "PlayZone": ("#ffe9a6", "#ffdf86", "#efc65c", "checks", 0.75),
    "summitTerrace": ("#ecba86", "#e4ab74", "#cb9063", "planks", 0.36),
    "SnowSculptureZone": ("#c9effc", "#b6e5f9", "#9bd2f0", "ice", 0),
    "PlaySnowZone": ("#ffe9ef", "#ffdde7", "#f7c3d2", "snow", 0),
    "slideAndSwing": ("#ffe9ef", "#ffdde7", "#f7c3d2", "snow", 0),
    "step": ("#f0dcc0", "#e8cda9", "#dcbd95", "slabs", 0.8),
}


def span(floor):
    (u0, u1), (v0, v1) = floor["u"], floor["v"]
    return u0, v0, u1, v1


def look(floor):
    return LOOKS.get(floor["name"]) or LOOKS[floor["kind"]]


def paint_floors(sheet, layout):
    floors = layout.data["floors"]
    paint_banks(sheet, [floor for floor in floors if floor["kind"] != "step"])
    # all kerbs lie under all floors, so that joined floors grow together
    sheet.fill([floor_rectangle(*span(floor), rounding=24) for floor in floors], "#cfae92")
    for floor in sorted(floors, key=lambda floor: floor["kind"] != "step"):
        paint_surface(sheet, floor)
    for floor in floors:
        paint_far_walls(sheet, layout, floor)
    paint_carpet(sheet, layout)
    paint_queue_marks(sheet, layout)
    mitten_inlay(sheet, on_floor(17.4, 27.1))
    mountain_inlay(sheet, on_floor(24.7, 27.4))
    snowflake_inlay(sheet, on_floor(19.05, 13.35))
    paint_lamp_light(sheet, layout)
    for floor in floors:
        if floor["kind"] != "step":
            paint_near_snow(sheet, layout, floor)


def paint_banks(sheet, floors):
    """Shovelled snow all around: uneven, white on top, blue below."""
    rng = random.Random(6)
    banks, shades = [], []
    for floor in floors:
        u0, v0, u1, v1 = span(floor)
        corners = [on_floor(u0, v0), on_floor(u1, v0), on_floor(u1, v1), on_floor(u0, v1)]
        edge, reach = [], []
        for start, end in zip(corners, corners[1:] + corners[:1]):
            steps = max(2, round(math.dist(start, end) / 85))
            edge.extend(lerp(start, end, i / steps) for i in range(steps))
            reach.extend([44] + [rng.uniform(20, 44) for _ in range(steps - 1)])
        heap = grown(edge, lambda i: reach[i])
        banks.append(smooth(heap))
        shades.append(smooth([(x + 4, y + 11) for x, y in heap]))
    sheet.fill(shades, BANK_SHADE)
    sheet.fill(banks, WHITE)


def paint_surface(sheet, floor):
    surface, second, seam, pattern, size = look(floor)
    u0, v0, u1, v1 = span(floor)
    rim = floor.get("rim")
    inset, corner = 0.03, 26
    if floor["kind"] == "step":  # reaches under the floors that it joins
        inset, corner = -0.14, 0
    if rim:
        sheet.fill([floor_rectangle(u0 + inset, v0 + inset, u1 - inset, v1 - inset, SUNK, corner)], rim)
        inset += 0.17
        sheet.fill([floor_rectangle(u0 + inset, v0 + inset, u1 - inset, v1 - inset, SUNK, 18)], "#fffaf0")
        inset += 0.05
        corner = 14
    area = u0 + inset, v0 + inset, u1 - inset, v1 - inset
    sheet.fill([floor_rectangle(*area, SUNK, corner)], surface)
    PATTERNS[pattern](sheet, area, second, seam, size, random.Random(floor["name"]))


def cells(area, size):
    """Tiles of about `size` that fill the area exactly: (column, row, u0, v0, u1, v1)."""
    u0, v0, u1, v1 = area
    columns, rows = max(1, round((u1 - u0) / size)), max(1, round((v1 - v0) / size))
    du, dv = (u1 - u0) / columns, (v1 - v0) / rows
    for i in range(columns):
        for j in range(rows):
            yield i, j, u0 + i * du, v0 + j * dv, u0 + (i + 1) * du, v0 + (j + 1) * dv


def seams(sheet, area, size, colour, width=3):
    u0, v0, u1, v1 = area
    columns, rows = max(1, round((u1 - u0) / size)), max(1, round((v1 - v0) / size))
    lines = []
    for i in range(1, columns):
        u = u0 + (u1 - u0) * i / columns
        lines.append(low_line(u, v0 + 0.04, u, v1 - 0.04))
    for j in range(1, rows):
        v = v0 + (v1 - v0) * j / rows
        lines.append(low_line(u0 + 0.04, v, u1 - 0.04, v))
    sheet.line(lines, colour, width)


def low_line(u0, v0, u1, v1):
    (x0, y0), (x1, y1) = on_floor(u0, v0), on_floor(u1, v1)
    return polyline([(x0, y0 + SUNK), (x1, y1 + SUNK)])


def tiles(sheet, area, second, seam, size, rng):
    """Large square tiles, some a little darker, some brighter."""
    dark, bright = [], []
    for _, _, u0, v0, u1, v1 in cells(area, size):
        chance = rng.random()
        if chance < 0.22:
            dark.append(floor_rectangle(u0, v0, u1, v1, SUNK))
        elif chance > 0.88:
            bright.append(floor_rectangle(u0, v0, u1, v1, SUNK))
    sheet.fill(dark, second)
    sheet.fill(bright, "#fff6ea", 0.8)
    seams(sheet, area, size, seam)


def diamonds(sheet, area, second, seam, size, rng):
    """Tiles with small inlaid squares where their corners meet."""
    tiles(sheet, area, second, seam, size, rng)
    inlays = []
    for i, j, u, v, _, _ in cells(area, size):
        if i and j and (i + j) % 2 == 0:
            inlays.append(floor_rectangle(u - 0.11, v - 0.11, u + 0.11, v + 0.11, SUNK))
    sheet.fill(inlays, blend(seam, "#6fd0c6", 0.45))


def checks(sheet, area, second, seam, size, rng):
    """A chequered floor."""
    dark = [floor_rectangle(u0, v0, u1, v1, SUNK) for i, j, u0, v0, u1, v1 in cells(area, size) if (i + j) % 2]
    sheet.fill(dark, second)
    seams(sheet, area, size, seam, 2.5)


def slabs(sheet, area, second, seam, size, rng):
    """Paving slabs in rows, each row shifted by half a slab."""
    u0, v0, u1, v1 = area
    along_u = u1 - u0 > v1 - v0
    start, end, low, high = (u0, u1, v0, v1) if along_u else (v0, v1, u0, u1)
    rows = max(1, round((high - low) / size))
    depth = (high - low) / rows
    dark, lines = [], []

    def place(a, b):
        return (a, b) if along_u else (b, a)

    for row in range(rows):
        near, far = low + row * depth, low + (row + 1) * depth
        if row:
            lines.append(low_line(*place(start, near), *place(end, near)))
        joint = start + (size * 0.7 if row % 2 else size * 1.4)
        while joint < end - 0.1:
            lines.append(low_line(*place(joint, near), *place(joint, far)))
            if rng.random() < 0.25:
                next_joint = min(end, joint + size * 1.4)
                (a0, b0), (a1, b1) = place(joint, near), place(next_joint, far)
                dark.append(floor_rectangle(a0, b0, a1, b1, SUNK))
            joint += size * 1.4
    sheet.fill(dark, second)
    sheet.line(lines, seam, 2.6)


def planks(sheet, area, second, seam, size, rng):
    """Boards along u with shifted joints and nails."""
    u0, v0, u1, v1 = area
    rows = max(1, round((v1 - v0) / size))
    depth = (v1 - v0) / rows
    dark, bright, lines, nails = [], [], [], []
    for row in range(rows):
        near, far = v0 + row * depth, v0 + (row + 1) * depth
        if row:
            lines.append(low_line(u0, near, u1, near))
        joint = u0
        while joint < u1:
            end = min(u1, joint + rng.uniform(1.6, 3.2))
            if u1 - end < 0.6:
                end = u1
            chance = rng.random()
            if chance < 0.34:
                dark.append(floor_rectangle(joint, near, end, far, SUNK))
            elif chance > 0.8:
                bright.append(floor_rectangle(joint, near, end, far, SUNK))
            if end < u1:
                lines.append(low_line(end, near, end, far))
                x, y = on_floor(end - 0.09, (near + far) / 2)
                nails.append(ellipse((x, y + SUNK), 2.6, 1.6))
            joint = end
    sheet.fill(dark, second)
    sheet.fill(bright, WHITE, 0.22)
    sheet.line(lines, seam, 2.8)
    sheet.fill(nails, blend(seam, "#4b3f92", 0.3))


def ice(sheet, area, second, seam, size, rng):
    """Polished ice: wide reflections, skate curls, fine cracks."""
    u0, v0, u1, v1 = area
    shine, curls = [], []
    for _ in range(16):
        u, v = rng.uniform(u0 + 0.5, u1 - 2), rng.uniform(v0 + 0.4, v1 - 0.8)
        length = rng.uniform(0.8, 1.8)
        shine.append(floor_rectangle(u, v, u + length, v + rng.uniform(0.12, 0.3), SUNK, 8))
    for _ in range(26):
        x, y = on_floor(rng.uniform(u0 + 0.6, u1 - 0.9), rng.uniform(v0 + 0.6, v1 - 0.6))
        size = rng.uniform(24, 60)
        curls.append(smooth([(x - size, y + 4), (x - size * 0.2, y - size * 0.3), (x + size, y - 2)], False))
    for _ in range(14):
        centre = on_floor(rng.uniform(u0 + 0.8, u1 - 0.8), rng.uniform(v0 + 0.8, v1 - 0.8))
        sheet.glow(centre, rng.uniform(70, 170), 0.45, rng.choice((WHITE, WHITE, "#7fc6ee")), 0.6)
    sheet.fill(shine[:8], second, 0.8)
    sheet.fill(shine[8:], "#e6f9ff", 0.8)
    sheet.line(curls, WHITE, 3.5, 0.75)


def packed_snow(sheet, area, second, seam, size, rng):
    """Rosy snow, trodden by small hooves."""
    u0, v0, u1, v1 = area
    prints = []
    for _ in range(70):
        x, y = on_floor(rng.uniform(u0 + 0.2, u1 - 0.2), rng.uniform(v0 + 0.2, v1 - 0.2))
        prints.append(ellipse((x, y + SUNK), 6, 3.4))
    for _ in range(10):
        centre = on_floor(rng.uniform(u0 + 0.7, u1 - 0.7), rng.uniform(v0 + 0.7, v1 - 0.7))
        sheet.glow(centre, rng.uniform(50, 90), 0.4, WHITE, 0.8)
    sheet.fill(prints, second)


def road(sheet, area, second, seam, size, rng):
    """Cleared asphalt with snowy wheel tracks, white markings and a bay for the bus."""
    u0, v0, u1, v1 = area
    middle = (v0 + v1) / 2
    for offset in (-0.78, -0.42, 0.42, 0.78):
        steps = range(int((u1 - u0) / 0.8) + 1)
        track = [on_floor(u0 + i * 0.8, middle + offset + rng.uniform(-0.03, 0.03)) for i in steps]
        sheet.line([smooth(track, False)], "#c3cbe8", 13, 0.6)
    dashes, bay = [], []
    u = u0 + 0.3
    while u < u1:
        dashes.append(floor_rectangle(u, middle - 0.05, u + 0.85, middle + 0.05, SUNK, 3))
        u += 1.7
    sheet.fill(dashes, WHITE, 0.95)
    for v in (v0 + 0.12, v1 - 0.12):
        sheet.line([low_line(u0, v, u1, v)], "#dfe5f6", 4, 0.9)
    for u, v in ((16.4, v0 + 0.2), (20.6, v0 + 0.2)):
        bay.append(low_line(u, v, u, v + 0.5))
    bay.append(low_line(16.4, v0 + 0.7, 20.6, v0 + 0.7))
    sheet.line(bay, "#ffd76a", 7)


PATTERNS = {
    "tiles": tiles, "diamonds": diamonds, "checks": checks, "slabs": slabs, "planks": planks,
    "ice": ice, "snow": packed_snow, "road": road,
}  # fmt: skip


def open_stretches(layout, floor, edge, clear_of_walks=False):
    """Parts of one edge of a floor that border on snow: pairs of points, from corner to corner.

    `edge` is "far u", "far v", "near u" or "near v"; near ones lie lower on the screen.
    """
    u0, v0, u1, v1 = span(floor)
    along_v = edge.endswith("u")
    fixed = {"far u": u0, "near u": u1, "far v": v0, "near v": v1}[edge]
    beyond = fixed + (0.3 if edge.startswith("near") else -0.3)
    low, high = (v0, v1) if along_v else (u0, u1)
    steps = max(1, round((high - low) / 0.35))

    def free(t):
        spot = (beyond, t) if along_v else (t, beyond)
        for other in layout.data["floors"]:
            if other is not floor and other["u"][0] - 0.05 <= spot[0] <= other["u"][1] + 0.05:
                if other["v"][0] - 0.05 <= spot[1] <= other["v"][1] + 0.05:
                    return False
        if clear_of_walks:
            for a, b in layout.links:
                start, end = to_steps(layout.nodes[a]), to_steps(layout.nodes[b])
                if distance(spot, start, end) < 0.75:
                    return False
        return True

    stretch = None
    for i in range(steps):
        t0, t1 = low + (high - low) * i / steps, low + (high - low) * (i + 1) / steps
        if free((t0 + t1) / 2):
            stretch = (stretch[0] if stretch else t0, t1)
        elif stretch:
            yield on_edge(fixed, along_v, *stretch)
            stretch = None
    if stretch:
        yield on_edge(fixed, along_v, *stretch)


def on_edge(fixed, along_v, t0, t1):
    return tuple(on_floor(fixed, t) if along_v else on_floor(t, fixed) for t in (t0, t1))


def distance(point, start, end):
    """From a point to a line between two others."""
    dx, dy = end[0] - start[0], end[1] - start[1]
    t = ((point[0] - start[0]) * dx + (point[1] - start[1]) * dy) / (dx * dx + dy * dy or 1)
    return math.dist(point, lerp(start, end, max(0, min(1, t))))


def paint_far_walls(sheet, layout, floor):
    """The cut face of the snow behind a floor, with its shadow on the floor."""
    if floor["kind"] == "step":
        return
    for edge, face in (("far u", "#a9c3ec"), ("far v", "#cbdcf6")):
        walls, shadows = [], []
        for start, end in open_stretches(layout, floor, edge):
            walls.append(polygon([start, end, (end[0], end[1] + SUNK + 2), (start[0], start[1] + SUNK + 2)]))
            inward = (14, 7) if edge == "far u" else (-8, 4)
            top = [(start[0], start[1] + SUNK), (end[0], end[1] + SUNK)]
            shadows.append(polygon(top + [(x + inward[0], y + inward[1]) for x, y in top[::-1]]))
        sheet.fill(shadows, "#8a74b8", 0.2)
        sheet.fill(walls, face)


def paint_near_snow(sheet, layout, floor):
    """Snow that has slid over the front edges, except where people walk."""
    rng = random.Random(floor["name"] + "snow")
    lips, shades = [], []
    for edge in ("near u", "near v"):
        for start, end in open_stretches(layout, floor, edge, clear_of_walks=True):
            length = math.dist(start, end)
            if length < 110:
                continue
            start, end = lerp(start, end, 24 / length), lerp(end, start, 24 / length)
            steps = max(3, round(length / 46))
            inside, outside = [], []
            for i in range(steps + 1):
                x, y = lerp(start, end, i / steps)
                creep = 0 if i in (0, steps) else rng.choice((2, 4, 6, 10, 15))
                inside.append((x, y + SUNK + 4 - creep))
                outside.append((x, y + SUNK + 20))
            lips.append(smooth(inside, False)[:] + [("L", p) for p in outside[::-1]] + [("Z",)])
            shades.append(smooth([(x - 1, y - 3) for x, y in inside[1:-1]], False))
    sheet.line(shades, "#8a74b8", 3, 0.22)
    sheet.fill(lips, WHITE)


def paint_carpet(sheet, layout):
    """The blue line leads guests from the pavement through gate, hall and changing room to the belts."""
    corners = [to_steps(p) for p in layout.lines["blueLine"]]
    edge, carpet, chevrons = [], [], []
    for (u0, v0), (u1, v1) in zip(corners, corners[1:]):
        for half, group in ((0.3, edge), (0.245, carpet)):
            low, high = (min(u0, u1) - half, min(v0, v1) - half), (max(u0, u1) + half, max(v0, v1) + half)
            group.append(floor_rectangle(*low, *high, SUNK))
        length = abs(u1 - u0) + abs(v1 - v0)
        du, dv = (u1 - u0) / length, (v1 - v0) / length
        place = 0.75
        while place < length - 0.4:
            u, v = u0 + du * place, v0 + dv * place
            arrow = [(-0.1, -0.14), (0.07, 0), (-0.1, 0.14)]
            points = [on_floor(u + du * a + dv * b, v + dv * a + du * b) for a, b in arrow]
            chevrons.append(polyline([(x, y + SUNK) for x, y in points]))
            place += 0.8
    sheet.fill(edge, "#4f9fe6")
    sheet.fill(carpet, "#84c9f7")
    sheet.line(chevrons, WHITE, 7)


def medallion(sheet, centre, radius, ring):
    for reach, colour in ((radius, ring), (radius - 12, "#fff8ea"), (radius - 24, "#8ecdf6"), (radius - 31, "#a6dafa")):
        sheet.fill([ellipse(centre, reach, reach / 2)], colour)


def paint_queue_marks(sheet, layout):
    """Painted footprints where guests line up for tickets and skis."""
    prints = []
    for zone in ("Entrance", "Rental"):
        for queue in layout.places[zone]["queues"]:
            for x, y in queue_places(queue):
                px, py = at(x, y)
                for side in (-9, 7):
                    sole = [(-7, 5), (-1, -1), (8, -6), (11, -2), (4, 4), (-4, 8)]
                    prints.append(smooth([(px + side + a, py + b - side * 0.4) for a, b in sole]))
    sheet.fill(prints, "#f0b79a", 0.75)


def mitten_inlay(sheet, centre):
    """The resort's sign, in the place where guests wait."""
    x, y = centre[0], centre[1] + SUNK
    medallion(sheet, (x, y), 178, "#ffa394")

    def flat(points):
        return [(x + a * 1.25 - 8, y + b * 0.62 - 6) for a, b in points]

    fingers = [(-46, 62), (-52, 0), (-46, -50), (-18, -84), (18, -84), (38, -52)]
    thumb = [(42, -14), (62, -36), (84, -34), (84, -8), (56, 28), (42, 62)]
    hand = fingers + thumb
    cuff = [(-58, 56), (54, 56), (54, 92), (-58, 92)]
    sheet.fill([smooth([(a + 4, b + 6) for a, b in flat(hand)])], "#79bdee")
    sheet.fill([smooth(flat(hand))], "#f4695c")
    sheet.fill([polygon(flat(cuff), 12)], WHITE)
    zigzag = [(-44, 10), (-28, -8), (-12, 10), (4, -8), (20, 10), (36, -8)]
    sheet.line([polyline(flat(zigzag))], "#ffd9c9", 7)


def mountain_inlay(sheet, centre):
    x, y = centre[0], centre[1] + SUNK
    medallion(sheet, (x, y), 152, "#ffa394")
    low = [(99, 26), (64, 42), (22, 50), (-22, 50), (-64, 42), (-99, 26)]
    for tip, left, right in (((38, -26), low[4], low[0]), ((-24, -44), low[5], low[1])):
        foot = [p for p in low if right[0] >= p[0] >= left[0]]
        shade = [p for p in foot if p[0] > tip[0]]
        ridge = [(tip[0] + 10, 30), (tip[0] - 6, 8), (tip[0] + 6, -10)]
        sheet.fill([polygon([(x + a, y + b) for a, b in [tip, *foot]], 5)], WHITE)
        sheet.fill([polygon([(x + a, y + b) for a, b in [tip, *shade, *ridge]], 4)], "#c9def8")


def snowflake_inlay(sheet, centre):
    x, y = centre[0], centre[1] + SUNK
    medallion(sheet, (x, y), 152, "#ffd98a")
    arms, barbs = [], []
    for i in range(6):
        angle = math.radians(60 * i + 30)

        def spot(turn, reach, start=(0, 0)):
            return start[0] + math.cos(angle + turn) * reach, start[1] + math.sin(angle + turn) * reach / 2

        arms.append(polyline([(x, y), (x + spot(0, 108)[0], y + spot(0, 108)[1])]))
        for reach, size in ((46, 24), (74, 30)):
            root = spot(0, reach)
            for turn in (-0.6, 0.6):
                tip = spot(turn, size, root)
                barbs.append(polyline([(x + root[0], y + root[1]), (x + tip[0], y + tip[1])]))
    sheet.line(arms, WHITE, 10)
    sheet.line(barbs, WHITE, 7)


def paint_lamp_light(sheet, layout):
    for thing in layout.things:
        if thing.drawing == "lamp":
            sheet.glow(at(thing.x, thing.y), 210, 0.48, "#ffdc8f", 0.42)
