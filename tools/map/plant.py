"""Plants the forest, sets the piste flags and lets water glint: python3 tools/map/plant.py

Writes assets/park/scenery.json. The same map always gives the same forest.
"""

import json
import math
import random

from layout import PARK, Layout, inside
from pistes import advanced, beginners
from shapes import at, grown, sampled
from space import Space, near_line

# Fir drawings: height over the foot, half width, tag of those that birds sit on.
FIRS = {
    "tree_1": (1.8, 0.55, "Tree1"),
    "tree_2": (1.5, 0.5, None),
    "tree_3": (2.3, 0.6, "Tree2"),
    "tree_4": (2.0, 0.45, None),
    "tree_5": (1.5, 0.55, None),
    "tree_6": (1.2, 0.4, None),
}
TALL = ["tree_3", "tree_3", "tree_3", "tree_1", "tree_1", "tree_4"]
SMALL = ["tree_1", "tree_1", "tree_2", "tree_2", "tree_5", "tree_6"]

# Landmarks that firs must not cover: reach to each side, below and above their foot.
KEEP_FREE = {
    "lodge": (2.9, 2.2, 1.7),
    "waterfall": (2.6, 2.2, 1.0),
    "cottage_1": (1.5, 2.0, 0.8),
    "cottage_2": (1.5, 2.0, 0.8),
    "cottage_3": (1.5, 2.0, 0.8),
    "groomer": (1.4, 2.0, 0.8),
    "igloo": (1.6, 2.4, 0.9),
    "campfire": (1.6, 2.4, 0.9),
    "snowman_1": (1.2, 2.2, 0.7),
    "forest_building": (3.0, 3.0, 2.2),
    "mine_building": (3.4, 3.2, 2.6),
    "warehouse": (2.4, 2.6, 1.2),
    "cable_house": (1.9, 2.4, 1.0),
    "station_bottom": (1.7, 4.2, 0.5),
    "snow_fort": (1.6, 2.4, 0.8),
    "resort_map": (1.2, 2.2, 0.6),
    "footbridge": (1.7, 2.4, 0.8),
    "snowed_car": (1.6, 2.4, 0.8),
    "ski_stand": (0.9, 2.2, 1.7),
    "slide": (1.6, 2.2, 0.8),
    "swing": (1.4, 2.2, 0.8),
    "bird_house": (0.7, 2.2, 0.5),
    "doe": (1.1, 2.3, 0.5),
    "fox": (0.9, 2.3, 0.4),
    "hare": (0.8, 2.3, 0.4),
}


# Left, bottom, right, top of places that stay open: between rows of guests, and where the tubes run out.
GLADES = [(-3.6, 7.2, 4.2, 12.2), (5.2, 10.6, 8.4, 13.8)]


def wanted(x, y):
    """How dense the forest is here, 0 to 1: groups with glades, thick only along the edges of the map."""
    wave = math.sin(x * 0.95 + 1.3 * math.sin(y * 0.55)) * math.sin(y * 1.15 + 1.1 * math.sin(x * 0.6) + 0.6)
    edge = max(0, (x - 17) / 4, (-12.5 - x) / 5, (-26.5 - y) / 3, (y - 18.5) / 4 if x < 5 else 0)
    density = 0.38 + 0.42 * wave + min(0.2, edge * 0.3)
    if -5.8 < x < 4.6 and -9 < y < 8.4:
        density -= 0.3  # the snow field stays open
    return density


class Planter:
    def __init__(self, layout):
        self.layout, self.space = layout, Space(layout)
        self.landmarks = [(t.x, t.y, *KEEP_FREE[t.drawing]) for t in layout.things if t.drawing in KEEP_FREE]
        high = layout.places["SkiHighZone"]
        self.ropes = [tuple(p) for p in high["risePathPoint"] + high["fallPathPoint"]]
        self.firs = []

    def free(self, x, y, height, reach):
        """Room for the foot, and nothing behind that must stay in sight."""
        space, lines = self.space, self.layout.lines
        if any(abs(x - a) < 0.72 and abs(y - b) < 0.4 for _, a, b in self.firs):
            return False
        if any(abs(x - a) < 0.3 and abs(y - b) < 1.1 for _, a, b in self.firs):
            return False  # right behind another fir only its outline would show
        if any(abs(x - a) < side and -below < y - b < above for a, b, side, below, above in self.landmarks):
            return False
        if any(left < x < right and bottom < y < top for left, bottom, right, top in GLADES):
            return False
        if any(abs(x - a) < 1.2 and -0.5 < b - y < 3 for a, b in self.ropes):
            return False
        if near_line((x, y), lines["sledTrack"], 1.0) or near_line((x, y + 1), lines["sledTrack"], 0.6):
            return False
        if space.in_water(x, y, 0.95) or self.before_water(x, y, height):
            return False
        if space.paved(x, y, 0.5) or self.before_floor(x, y, height) or self.on_bank(x, y, height):
            return False
        if space.on_piste(x, y, reach + 0.3, height * 0.75):
            return False
        return not space.built(x, y, 0.5, height, reach) and not space.hides(x, y, reach, height)

    def before_water(self, x, y, height):
        lake = [tuple(p) for p in self.layout.data["water"]["lake"]]
        pond = [tuple(p) for p in self.layout.data["water"]["pond"]]
        return any(inside((x + side, y + height * 0.7), shore) for shore in (lake, pond) for side in (-0.4, 0.4))

    def before_floor(self, x, y, height):
        """Whether more of a tree than its tip covers a floor."""
        return self.space.paved(x, y + height * 0.62, -0.1)

    def on_bank(self, x, y, height):
        """The high side of the beginners' piste."""
        piste = beginners(self.layout)
        return any(
            inside((x + side, y + height * 0.85 + piste.thickness(x) * part), piste.outline)
            for side in (-0.5, 0, 0.5)
            for part in (0, 0.3, 0.7)
        )

    def plant(self):
        rng = random.Random(11)
        spots = [(rng.uniform(-19, 22.9), rng.uniform(-32.8, 22.1)) for _ in range(22000)]
        for x, y in spots:
            density = wanted(x, y)
            if rng.random() > (density - 0.4) * 3.2:
                continue
            inner = density > 0.66  # tall firs in the middle of a group, small ones at its edge
            drawing = rng.choice(TALL if inner else SMALL)
            height, reach, _ = FIRS[drawing]
            if self.free(x, y, height, reach):
                self.firs.append((drawing, round(x, 2), round(y, 2)))
        return sorted(self.firs, key=lambda fir: -fir[2])

    def rocks(self):
        """A boulder here and there, between the firs and the open snow."""
        rng, placed = random.Random(17), []
        for _ in range(4000):
            x, y = rng.uniform(-18, 22), rng.uniform(-31, 21)
            apart = all(math.dist((x, y), (rock["x"], rock["y"])) > 5 for rock in placed)
            if apart and 0.3 < wanted(x, y) < 0.5 and self.free(x, y, 0.9, 0.9):
                drawing = f"rock_{rng.randint(1, 3)}"
                placed.append({"drawing": drawing, "x": round(x, 2), "y": round(y, 2)})
        return placed


def with_perches(firs, rng):
    """Scenery entries. Some firs, well apart, carry a tag: birds sit on them, so they keep their drawn size."""
    perches = []
    for drawing, x, y in firs:
        tag = FIRS[drawing][2]
        entry = {"drawing": drawing, "x": x, "y": y}
        if tag and all(other != tag or math.dist((x, y), place) > 9 for other, place in perches):
            perches.append((tag, (x, y)))
            entry["tag"] = tag
        else:
            entry["scale"] = round(rng.uniform(0.9, 1.1), 2)
        yield entry


def flags(layout, space):
    """Flags just outside the pistes: green for beginners, blue and red for the others."""
    for piste, colours, every in ((beginners(layout), ["green"], 380), (advanced(layout), ["blue", "red"], 320)):
        outline = sampled([at(*p) for p in piste.outline], 20)
        travelled, count = every / 2, 0
        for a, b, (fx, fy) in zip(outline, outline[1:], grown(outline, 14)[1:]):
            travelled += math.dist(a, b)
            x, y = fx / 100, -fy / 100
            if travelled < every or space.hides(x, y, 0.4, 0.5) or space.paved(x, y, 0.3):
                continue
            travelled, count = 0, count + 1
            drawing = f"flag_{colours[count % len(colours)]}"
            yield {"drawing": drawing, "x": round(x, 2), "y": round(y, 2), "tag": "Flag"}


def glints(layout):
    """Where the sun flashes up on open water."""
    rng = random.Random(5)
    for name in ("brook", "waterfallBrook"):
        for x, y in sampled(layout.lines[name], 1.1, closed=False)[1:-1]:
            yield x + rng.uniform(-0.25, 0.25), y
    for shore in layout.data["water"].values():
        xs, ys = zip(*shore)
        for _ in range(30):
            x, y = rng.uniform(min(xs), max(xs)), rng.uniform(min(ys), max(ys))
            if all(inside((x + dx, y + dy), shore) for dx, dy in ((-0.7, 0), (0.7, 0), (0, -0.5), (0, 0.5))):
                yield x, y


def main():
    layout = Layout()
    planter = Planter(layout)
    scenery = list(with_perches(planter.plant(), random.Random(4)))
    firs, rocks = len(scenery), planter.rocks()
    scenery += rocks
    scenery += flags(layout, planter.space)
    others = len(scenery)
    scenery += [
        {"drawing": "glint", "x": round(x, 2), "y": round(y, 2), "layer": "GameSceneBottom"} for x, y in glints(layout)
    ]
    lines = ",\n    ".join(json.dumps(entry) for entry in scenery)
    (PARK / "scenery.json").write_text('{\n  "scenery": [\n    ' + lines + "\n  ]\n}\n")
    print(f"{firs} firs, {len(rocks)} rocks, {others - firs - len(rocks)} flags, {len(scenery) - others} glints")


if __name__ == "__main__":
    main()
