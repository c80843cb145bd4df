"""Where there is room: keeps scenery and snow drifts out of the way of walks, runs, queues and buildings."""

import math
from collections import defaultdict

from layout import between, inside, to_steps, to_world


class Space:
    """Knows every spot that must stay in sight, and every footprint."""

    def __init__(self, layout):
        self.layout = layout
        self.spots = defaultdict(list)
        self.things = [thing for thing in layout.things if thing.solid]
        self._keep_in_sight()

    def _keep_in_sight(self):
        layout = self.layout
        for walk in layout.walks():
            self._add_line([walk.start, walk.end])
        for belt in layout.places["SkiLowZone"]["belts"]:
            foot, top = layout.nodes[belt["foot"]], layout.nodes[belt["top"]]
            for side in (-0.3, 0.3):
                self._add_line([(foot[0], foot[1] + side), (top[0], top[1] + side)])
        for points in layout.runs.values():
            self._add_line(points)
        for _, place in layout.standing_places():
            self._add(place)
        for place in layout.nodes.values():
            self._add(place)
        for thing in self.things:
            self._add((thing.x, thing.y + 0.3))
        self._add_roads()

    def _add_roads(self):
        for name in ("road", "pavement"):
            (u0, u1), (v0, v1) = self.layout.floors[name]["u"], self.layout.floors[name]["v"]
            for v in (v0 * 0.8 + v1 * 0.2, v0 * 0.3 + v1 * 0.7):
                self._add_line([to_world(u0, v), to_world(u1, v)])

    def _add(self, point):
        self.spots[math.floor(point[0]), math.floor(point[1])].append(point)

    def _add_line(self, points):
        for start, end in zip(points, points[1:]):
            steps = max(1, int(math.dist(start, end) / 0.35))
            for i in range(steps + 1):
                self._add(between(start, end, i / steps))

    def hides(self, x, y, reach, height):
        """Would something with its foot at (x, y) stand on or in front of a spot that must be seen?"""
        for column in range(math.floor(x - reach), math.floor(x + reach) + 1):
            for row in range(math.floor(y - 0.45), math.floor(y + height) + 1):
                for spot in self.spots.get((column, row), ()):
                    if abs(spot[0] - x) < reach and -0.45 < spot[1] - y < height:
                        return True
        return False

    def paved(self, x, y, margin=0.35):
        u, v = to_steps((x, y))
        return any(
            floor["u"][0] - margin < u < floor["u"][1] + margin and floor["v"][0] - margin < v < floor["v"][1] + margin
            for floor in self.layout.data["floors"]
        )

    def on_piste(self, x, y, reach=0.5, height=0):
        outlines = [self.layout.snow[name] for name in ("SkiLowZone", "SkiHighZone", "tubeLanes")]
        return any(
            inside((x + dx, y + dy), outline)
            for outline in outlines
            for dx in (-reach, 0, reach)
            for dy in (-0.4, 0, height)
        )

    def built(self, x, y, margin=0.45, height=0, reach=0.5):
        """On the foot of a thing, or so close in front of it that `height` would cover it."""
        u, v = to_steps((x, y))
        for thing in self.things:
            u0, v0 = to_steps((thing.x, thing.y))
            if abs(u - u0) < thing.half[0] + margin and abs(v - v0) < thing.half[1] + margin:
                return True
            front = thing.y - sum(thing.half) / 2
            beside = abs(x - thing.x) > sum(thing.half) / 2 + reach
            if height and not beside and y < thing.y and y + height > front + 0.2:
                return True
        return False

    def in_water(self, x, y, margin=0.5):
        if any(inside((x, y), [tuple(p) for p in shore]) for shore in self.layout.data["water"].values()):
            return True
        brooks = (self.layout.lines["brook"], self.layout.lines["waterfallBrook"])
        return any(near_line((x, y), line, margin) for line in brooks)

    def on_shore(self, x, y, margin=0.5):
        """In the water, or where its rounded shore swells beyond the corners of the map."""
        shores = self.layout.data["water"].values()
        return self.in_water(x, y, margin) or any(near_line((x, y), [*shore, shore[0]], margin) for shore in shores)


def near_line(point, line, distance):
    return any(
        math.dist(point, between(a, b, i / 5)) < distance for a, b in zip(line, line[1:]) for i in range(6)
    )
