"""Outlines for the ground, in drawing units: 100 to a world unit, y downwards.

A path is a list of segments: ("M", p), ("L", p), ("C", handle, handle, p), ("Z",).
"""

import math

from layout import to_world


def at(x, y):
    """World position -> drawing."""
    return x * 100, -y * 100


def on_floor(u, v, z=0):
    """Floor axes and height -> drawing."""
    x, y = to_world(u, v)
    return x * 100, -y * 100 - z * 100


def lerp(a, b, t):
    return a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t


def moved(points, dx=0, dy=0):
    return [(x + dx, y + dy) for x, y in points]


def polygon(points, rounding=0):
    """Closed outline; `rounding` cuts that much off each side of a corner."""
    if not rounding:
        return [("M", points[0])] + [("L", p) for p in points[1:]] + [("Z",)]
    path = []
    for i, corner in enumerate(points):
        before, after = points[i - 1], points[(i + 1) % len(points)]
        enter = lerp(corner, before, min(0.5, rounding / (math.dist(corner, before) or 1)))
        leave = lerp(corner, after, min(0.5, rounding / (math.dist(corner, after) or 1)))
        path.append(("L" if path else "M", enter))
        path.append(("C", lerp(enter, corner, 0.67), lerp(leave, corner, 0.67), leave))
    return path + [("Z",)]


def polyline(points):
    return [("M", points[0])] + [("L", p) for p in points[1:]]


def smooth(points, closed=True, tension=0.5):
    """A curve through all points."""
    count = len(points)
    path = [("M", points[0])]
    for i in range(count if closed else count - 1):
        if closed:
            before, start, end, after = (points[(i + k) % count] for k in (-1, 0, 1, 2))
        else:
            before, start, end, after = (points[max(0, min(count - 1, i + k))] for k in (-1, 0, 1, 2))
        k = tension / 3
        path.append(
            (
                "C",
                (start[0] + (end[0] - before[0]) * k, start[1] + (end[1] - before[1]) * k),
                (end[0] - (after[0] - start[0]) * k, end[1] - (after[1] - start[1]) * k),
                end,
            )
        )
    return path + [("Z",)] if closed else path


def sampled(points, spacing, closed=True, tension=0.5):
    """Points along the same curve as `smooth`, about `spacing` apart."""
    result, start = [], None
    for segment in smooth(points, closed, tension):
        if segment[0] == "M":
            start = segment[1]
            result.append(start)
        elif segment[0] == "C":
            a, b, end = segment[1:]
            steps = max(1, round(math.dist(start, end) / spacing))
            for i in range(1, steps + 1):
                t = i / steps
                s = 1 - t
                weights = s**3, 3 * s * s * t, 3 * s * t * t, t**3
                result.append(
                    tuple(sum(w * p[k] for w, p in zip(weights, (start, a, b, end))) for k in (0, 1))
                )
            start = end
    return result[:-1] if closed else result


def dab(x, y, length=4):
    """A line so short that a round brush leaves a dot."""
    return [("M", (x - length / 2, y)), ("L", (x + length / 2, y))]


def ellipse(centre, rx, ry):
    x, y = centre
    k = 0.5523
    return [
        ("M", (x + rx, y)),
        ("C", (x + rx, y + ry * k), (x + rx * k, y + ry), (x, y + ry)),
        ("C", (x - rx * k, y + ry), (x - rx, y + ry * k), (x - rx, y)),
        ("C", (x - rx, y - ry * k), (x - rx * k, y - ry), (x, y - ry)),
        ("C", (x + rx * k, y - ry), (x + rx, y - ry * k), (x + rx, y)),
        ("Z",),
    ]


def outward(points):
    """Unit normals of a closed outline, pointing away from its inside."""
    area = sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(points, points[1:] + points[:1]))
    side = 1 if area > 0 else -1
    normals = []
    for i in range(len(points)):
        (x0, y0), (x1, y1) = points[i - 1], points[(i + 1) % len(points)]
        length = math.hypot(x1 - x0, y1 - y0) or 1
        normals.append((side * (y1 - y0) / length, -side * (x1 - x0) / length))
    return normals


def grown(points, distance):
    """The closed outline moved outwards; a function of the index may stand for the distance."""
    reach = distance if callable(distance) else lambda _: distance
    return [
        (x + nx * reach(i), y + ny * reach(i)) for i, ((x, y), (nx, ny)) in enumerate(zip(points, outward(points)))
    ]


def ribbon(points, width):
    """Closed outline of a band along an open line; `width` may be a function of the index."""
    half = (lambda i: width(i) / 2) if callable(width) else (lambda _: width / 2)
    left, right = [], []
    for i, (x, y) in enumerate(points):
        (x0, y0), (x1, y1) = points[max(0, i - 1)], points[min(len(points) - 1, i + 1)]
        length = math.hypot(x1 - x0, y1 - y0) or 1
        nx, ny = (y1 - y0) / length, -(x1 - x0) / length
        left.append((x + nx * half(i), y + ny * half(i)))
        right.append((x - nx * half(i), y - ny * half(i)))
    return left + right[::-1]


def floor_rectangle(u0, v0, u1, v1, down=0, rounding=0):
    corners = [on_floor(u0, v0), on_floor(u1, v0), on_floor(u1, v1), on_floor(u0, v1)]
    return polygon(moved(corners, 0, down), rounding)
