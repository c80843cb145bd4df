"""The map as the tools see it: named nodes, things with their footprints, and every straight walk."""

import json
import math
from dataclasses import dataclass
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
PARK = ROOT / "assets" / "park"


def to_steps(point):
    """World position -> (u, v), the axes of the floors."""
    x, y = point
    return x / 2 - y, -x / 2 - y


def to_world(u, v):
    return u - v, -(u + v) / 2


def between(a, b, t):
    return a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t


def inside(point, outline):
    """Even-odd test of a point against a closed outline."""
    x, y = point
    result = False
    for (x1, y1), (x2, y2) in zip(outline, outline[1:] + outline[:1]):
        if (y1 > y) != (y2 > y) and x < (x2 - x1) * (y - y1) / (y2 - y1) + x1:
            result = not result
    return result


def queue_places(queue):
    (x, y), (dx, dy) = queue["front"], queue["step"]
    return [(x + i * dx, y + i * dy) for i in range(queue["count"])]


@dataclass(frozen=True)
class Thing:
    """Something placed on the map; `half` is half its size along u and v."""

    name: str
    drawing: str
    x: float
    y: float
    half: tuple
    height: float
    mirrored: bool = False
    layer: str = "Game"
    order: int = 0

    @property
    def solid(self):
        return self.half != (0, 0)


@dataclass(frozen=True)
class Walk:
    """A straight way that somebody takes. `kind` groups them: link, gate, landing and so on."""

    kind: str
    name: str
    start: tuple
    end: tuple


class Layout:
    def __init__(self, path=PARK / "map.json"):
        self.data = json.loads(Path(path).read_bytes())
        self.floors = {floor["name"]: floor for floor in self.data["floors"]}
        self.snow = {name: [tuple(p) for p in outline] for name, outline in self.data["snow"].items()}
        self.lines = {name: [tuple(p) for p in line] for name, line in self.data["lines"].items()}
        self.places = self.data["places"]
        self.runs = {run["clip"]: [tuple(p) for p in run["points"]] for run in self.data["runs"]["clips"]}
        self._read_graph()
        self.things = [self._thing(entry) for entry in self.data["objects"] + self.data["scenery"]]

    def _read_graph(self):
        self.nodes, self.zone_of, self.exits = {}, {}, set()
        for zone in self.data["graph"]["zones"]:
            for name, x, y, *out in zone["nodes"]:
                self.nodes[name] = (x, y)
                self.zone_of[name] = zone["zone"]
                if out:
                    self.exits.add(name)
        chains = self.data["graph"]["links"]
        self.links = [link for chain in chains for link in zip(chain, chain[1:])]

    def _thing(self, entry):
        drawing = entry["drawing"]
        group = entry.get("group")
        footprints = self.data["footprints"]
        footprint = footprints.get(f"{drawing}.{group}") or footprints.get(drawing, {"half": [0, 0], "height": 0})
        half, (dx, dy) = tuple(footprint["half"]), footprint.get("at", (0, 0))
        mirrored = entry.get("mirrored", False)
        part = entry.get("part")
        return Thing(
            name=" ".join(str(word) for word in (drawing, group, part) if word is not None),
            drawing=drawing,
            x=entry["x"] + dx,
            y=entry["y"] + dy,
            half=half[::-1] if mirrored else half,
            height=footprint["height"],
            mirrored=mirrored,
            layer=entry.get("layer", "Game"),
            order=entry.get("order", 0),
        )

    def nearest_node(self, point):
        return min(self.nodes, key=lambda name: math.dist(self.nodes[name], point))

    def waiting_places(self):
        """A grid over the waiting place in front of the ticket queues."""
        left_up, right_up, left_down, _ = self.places["Entrance"]["waitingPlace"]
        along = right_up[0] - left_up[0], right_up[1] - left_up[1]
        down = left_down[0] - left_up[0], left_down[1] - left_up[1]
        return [
            (left_up[0] + along[0] * i / 4 + down[0] * j / 2, left_up[1] + along[1] * i / 4 + down[1] * j / 2)
            for i in range(5)
            for j in range(3)
        ]

    def queues(self):
        """Every queue of the park, by the zone it belongs to."""
        for zone, places in self.places.items():
            for value in places.values():
                for queue in value if isinstance(value, list) else [value]:
                    if isinstance(queue, dict) and "step" in queue:
                        yield zone, queue_places(queue)

    def run_ends(self, kind):
        return sorted({self.runs[run["clip"]][-1] for run in self.data["runs"]["clips"] if run["kind"] == kind})

    def standing_places(self):
        """Wherever a guest stands, sits or lands before walking on: name and position."""
        for zone, places in self.queues():
            for place in places:
                yield f"queue in {zone}", place
        for kind in ("low", "high", "ring"):
            for end in self.run_ends(kind):
                yield f"end of a {kind} run", end
        yield "staged fall", tuple(self.places["SkiLowZone"]["stagedFall"])

    def walks(self):
        """Every straight walk of the park, links first."""
        node, places = self.nodes, self.places
        for a, b in self.links:
            yield Walk("link", f"{a} to {b}", node[a], node[b])

        entrance = places["Entrance"]
        ticket_queues = [queue_places(queue) for queue in entrance["queues"]]
        waiting = self.waiting_places()
        tails = [queue[-1] for queue in ticket_queues]
        arrivals = [node[name] for name in entrance["enterQueueTailPointList"]]
        arrivals.append(tuple(places["Events"]["pupilsGetOff"]))
        for start in arrivals:
            for end in waiting + tails:
                yield Walk("entrance", "arrival to a place in the forecourt", start, end)
        for start in waiting:
            for end in tails:
                yield Walk("entrance", "waiting place to a ticket queue", start, end)

        rental_tails = [queue_places(queue)[-1] for queue in places["Rental"]["queues"]]
        for queue, behind in zip(ticket_queues, entrance["queueEnterLeaseOfficeList"]):
            yield Walk("gate", f"gate to {behind}", queue[0], node[behind])
            for tail in rental_tails:
                yield Walk("rental", f"{behind} to a rental line", node[behind], tail)

        low, high = places["SkiLowZone"], places["SkiHighZone"]
        low_starts = [points[0] for clip, points in self.runs.items() if clip.startswith("ski_Low")]
        high_starts = [points[0] for clip, points in self.runs.items() if clip.startswith("ski_high")]
        belt_tops = [belt["top"] for belt in low["belts"]]
        for name in belt_tops + [high["ToSkiLowEndNode"]]:
            for start in low_starts:
                yield Walk("slope", f"{name} to a beginners' run", node[name], start)
        for name in belt_tops:
            yield Walk("slope", f"{name} to the cable car", node[name], tuple(high["queueEnterPoint"]))
        for point in [tuple(high["enterPoint1"]), tuple(high["enterPoint2"])] + high_starts:
            yield Walk("summit", "cable car to an advanced run", tuple(high["getOff"]), point)

        art, play = places["SnowSculptureZone"], places["PlaySnowZone"]
        yield Walk("queue", "sculptures", tuple(art["queue"]["front"]), node[art["internalEnterPoint"]])
        yield Walk("queue", "horses", tuple(play["horseQueue"]["front"]), node[play["horseInternalEnterPoint"]])
        to_art = [("in.snow1", node["in.snow1"]), ("horses", node[play["horseLeavePoint"]])]
        to_art += [(f"{kind} run", end) for kind in ("low", "high", "ring") for end in self.run_ends(kind)]
        for name, start in to_art:
            yield Walk("sculptures", f"{name} to art.in", start, node["art.in"])

        for name, place in self.standing_places():
            nearest = self.nearest_node(place)
            if math.dist(place, node[nearest]) > 0.01:
                yield Walk("first step", f"{name} to {nearest}", place, node[nearest])

    def fence_things(self):
        """Fences as obstacles."""
        for fence in self.data["fences"]:
            (u0, u1), (v0, v1) = fence["u"], fence["v"]
            x, y = to_world((u0 + u1) / 2, (v0 + v1) / 2)
            half = ((u1 - u0) / 2 + 0.03, (v1 - v0) / 2 + 0.03)
            yield Thing(f"fence ({fence['name']})", "fence", x, y, half, 0.5)
