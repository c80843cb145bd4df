"""Checks the map after a change: python3 tools/map/check.py

Says what is wrong, one fault a line, and ends with 1 if there is any.
"""

import sys

from layout import Layout, inside, to_steps

# Things that must lie wholly on a floor, or on one of several.
HOME = {
    "hall": ["rental", "rack", "vending", "cocoa", "piggy"],
    "changingIn": ["lockers"],
    "changingOut": ["guest_counter"],
    "square": ["food_burger", "food_ramen", "food_drink", "food_dessert"],
    "FoodZone": ["food_burger", "food_ramen", "food_drink", "food_dessert", "table", "party_table",
                 "fire_table", "nap_table", "picnic_table", "wobbly_table", "bar"],
    "PlayZone": ["arcade", "racing", "claw", "basketball"],
    "ShoppingZone": ["shelf", "cashier", "gifts", "cart", "tent", "food_burger", "food_ramen", "food_drink", "food_dessert"],
    "orderOffice": ["order_office"],
    "biddingHall": ["zhaoshang", "bidding_desk"],
    "forecourt": ["mailbox"],
    "summitTerrace": ["lodge"],
    "SnowSculptureZone": ["pedestal"],
    "PlaySnowZone": ["horse"],
    "slideAndSwing": ["slide", "swing"],
}

# The most that the tables can open.
FULL = {
    "ticket queues": ("Entrance", "queues", 3),
    "rental lines": ("Rental", "queues", 4),
    "seats at the bar": ("FoodZone", "barNodes", 6),
    "shelves": ("ShoppingZone", "browsingNodes", 8),
    "belts": ("SkiLowZone", "belts", 2),
    "pedestals": ("SnowSculptureZone", "watchNodes", 5),
}


def crosses(walk, thing):
    """Does the walk enter the thing's footprint? Clips the line against a rectangle in u and v."""
    start, end, centre = to_steps(walk.start), to_steps(walk.end), to_steps((thing.x, thing.y))
    enter, leave = 0, 1
    for a, b, middle, half in zip(start, end, centre, thing.half):
        low, high = middle - half, middle + half
        if abs(b - a) < 1e-9:
            if a <= low or a >= high:
                return False
            continue
        near, far = sorted(((low - a) / (b - a), (high - a) / (b - a)))
        enter, leave = max(enter, near), min(leave, far)
    return enter < leave - 1e-6


def on_floor(point, floor):
    u, v = to_steps(point)
    return floor["u"][0] <= u <= floor["u"][1] and floor["v"][0] <= v <= floor["v"][1]


def lies_on(thing, floor):
    return all(
        floor[axis][0] - 0.01 <= middle - half and middle + half <= floor[axis][1] + 0.01
        for axis, middle, half in zip("uv", to_steps((thing.x, thing.y)), thing.half)
    )


def check_places(layout):
    """Runs stay on their piste, things inside the map and on their floor, nothing overlaps."""
    for clip, points in layout.runs.items():
        piste = {"ski_L": "SkiLowZone", "ski_h": "SkiHighZone", "ski_r": "tubeLanes"}[clip[:5]]
        for point in points:
            if not inside(point, layout.snow[piste]):
                yield f"{clip} leaves {piste} at {point}"

    for name, point, floor in (
        ("first guest", layout.nodes["spawn2"], "pavement"),
        ("pupils", layout.places["Events"]["pupilsGetOff"], "pavement"),
        ("bus stop", layout.places["Events"]["busStops"], "road"),
    ):
        if not on_floor(point, layout.floors[floor]):
            yield f"{name}: {point} is not on the {floor}"

    left, bottom, right, top = layout.data["bounds"]["view"]
    for name, (x, y) in layout.nodes.items():
        if not (left < x < right and bottom < y < top):
            yield f"node {name} is off the map"

    things = [thing for thing in layout.things if thing.solid]
    objects = layout.things[: len(layout.data["objects"])]
    for thing in things:
        reach = sum(thing.half)
        if not (left <= thing.x - reach and thing.x + reach <= right):
            yield f"{thing.name} sticks out of the map to the side"
        if not (bottom <= thing.y - reach / 2 and thing.y + reach / 2 + thing.height <= top + 1):
            yield f"{thing.name} sticks out of the map above or below"
        homes = [floor for floor, drawings in HOME.items() if thing.drawing in drawings and thing in objects]
        if homes and not any(lies_on(thing, layout.floors[floor]) for floor in homes):
            yield f"{thing.name} stands beyond {' and '.join(homes)}"

    for index, one in enumerate(things):
        for other in things[:index]:
            (u1, v1), (u2, v2) = to_steps((one.x, one.y)), to_steps((other.x, other.y))
            over_u = one.half[0] + other.half[0] - abs(u1 - u2)
            over_v = one.half[1] + other.half[1] - abs(v1 - v2)
            if min(over_u, over_v) > 0.02:
                yield f"{one.name} overlaps {other.name}"


def check_walks(layout):
    """No walk meets an obstacle, except for gates, which guests pass, and the stairs by which they arrive."""
    obstacles = [thing for thing in layout.things if thing.solid] + list(layout.fence_things())
    for walk in layout.walks():
        through_gate = walk.kind == "gate" or walk.name in ("front1 to behind1",) or " to behind" in walk.name
        for thing in obstacles:
            if thing.drawing == "gate" and through_gate:
                continue
            if thing.drawing == "stairs" and walk.name.startswith("spawn"):
                continue
            if crosses(walk, thing):
                yield f"{walk.kind}: {walk.name} {walk.start} {walk.end} meets {thing.name}"


def check_graph(layout):
    """One piece, no link twice, every border marked as a way out."""
    neighbours = {name: set() for name in layout.nodes}
    for a, b in layout.links:
        if b in neighbours[a]:
            yield f"the link {a} to {b} is there twice"
        neighbours[a].add(b)
        neighbours[b].add(a)

    reached, waiting = set(), [next(iter(layout.nodes))]
    while waiting:
        name = waiting.pop()
        if name not in reached:
            reached.add(name)
            waiting.extend(neighbours[name])
    for name in layout.nodes.keys() - reached:
        yield f"node {name} cannot be reached"

    for name, near in neighbours.items():
        border = any(layout.zone_of[other] != layout.zone_of[name] for other in near)
        if border and name not in layout.exits:
            yield f"node {name} has a neighbour in another zone, so it needs \"out\""
        if not border and name in layout.exits:
            yield f"node {name} is marked \"out\" but has no neighbour in another zone"


def check_names(layout):
    """Every text in `places` is a walk node, and every device with one stands on the map."""

    def texts(value):
        if isinstance(value, str):
            yield value
        elif isinstance(value, list):
            for item in value:
                yield from texts(item)
        elif isinstance(value, dict):
            for key, item in value.items():
                if key != "level":
                    yield from texts(item)

    for zone, places in layout.places.items():
        for name in texts(places):
            if name not in layout.nodes:
                yield f"{zone} names a node {name} that does not exist"
        for place in places.values():
            for device in filter(str.isdigit, place if isinstance(place, dict) else ()):
                if not any(str(thing.get("object")) == device for thing in layout.data["objects"]):
                    yield f"{zone} has a node for {device}, which stands nowhere"


def check_counts(layout):
    """As many lines, seats and pedestals as the tables can open."""
    for what, (zone, member, count) in FULL.items():
        found = len(layout.places[zone][member])
        if found != count:
            yield f"there are {found} {what} instead of {count}"


def main():
    layout = Layout()
    faults = []
    for check in (check_places, check_walks, check_graph, check_names, check_counts):
        faults.extend(check(layout))
    for fault in dict.fromkeys(faults):
        print(fault)
    walks = sum(1 for _ in layout.walks())
    print(f"{len(layout.things)} things, {len(layout.nodes)} nodes, {len(layout.links)} links, {walks} walks: ", end="")
    print(f"{len(faults)} faults" if faults else "all is well")
    return 1 if faults else 0


if __name__ == "__main__":
    sys.exit(main())
