"""Draws the ground of the whole resort: python3 tools/map/ground.py

Writes the pieces into assets/art/ground/ and lists them in assets/park/ground.json.
"""

import json

from floors import paint_floors
from layout import PARK, ROOT, Layout, between
from mountains import cloud, paint_mountains, paint_sky
from pistes import paint_pistes, paint_tube_lanes
from shapes import at, polyline, smooth
from sheet import Sheet
from snowfield import paint_drifts, paint_sled_track, paint_snow, paint_trails, paint_trifles
from space import Space
from water import paint_brook, paint_lake, paint_pond

ART = ROOT / "assets" / "art" / "ground"
COLUMNS, ROWS = 5, 8


def draw(layout):
    left, bottom, right, top = (round(edge * 100) for edge in layout.data["bounds"]["ground"])
    sheet = Sheet(left, -top, right, -bottom)
    space = Space(layout)
    paint_snow(sheet, space)
    paint_sky(sheet)
    paint_mountains(sheet)
    paint_trails(sheet, layout)
    paint_sled_track(sheet, layout)
    paint_brook(sheet, layout.lines["brook"])
    paint_brook(sheet, layout.lines["waterfallBrook"])
    paint_lake(sheet, layout)
    paint_pond(sheet, layout)
    paint_trifles(sheet, space)
    paint_drifts(sheet, layout, space)
    paint_pistes(sheet, layout)
    paint_tube_lanes(sheet, layout)
    paint_floors(sheet, layout)
    return sheet


def in_short_pieces(points):
    """The renderer misses the ends of long steep lines by a little, which would show where two of them meet."""
    return polyline([between(a, b, i / 8) for a, b in zip(points, points[1:]) for i in range(8)] + points[-1:])


def draw_ropes(layout):
    """The loop of the cable car, seen from where the map places it; it hangs above everything that stands."""
    high = layout.places["SkiHighZone"]
    anchor = next(thing for thing in layout.things if thing.drawing == "ropes")
    rising, falling = (
        [at(x - anchor.x, y - anchor.y) for x, y in high[way]] for way in ("risePathPoint", "fallPathPoint")
    )
    xs, ys = zip(*rising, *falling)
    sheet = Sheet(round(min(xs)) - 10, round(min(ys)) - 10, round(max(xs)) + 10, round(max(ys)) + 10)
    top, way_down, bottom = smooth(falling[:3], False), in_short_pieces(falling[2:8]), smooth(falling[7:], False)
    sheet.line([in_short_pieces(rising), top, way_down, bottom], "#3d4275", 5)
    return sheet


def write_list(pieces):
    """Positions in world units: the upper left corner and the size."""
    lines = [
        json.dumps({"drawing": name, "x": x / 100, "y": -y / 100, "width": width / 100, "height": height / 100})
        for name, x, y, width, height in pieces
    ]
    (PARK / "ground.json").write_text('{\n  "pieces": [\n    ' + ",\n    ".join(lines) + "\n  ]\n}\n")


def write(sheet, name):
    left, top, right, bottom = sheet.area
    (ART / f"{name}.svg").write_text(sheet.svg(left, top, right - left, bottom - top))


def main():
    pieces = draw(Layout()).save(ART, COLUMNS, ROWS)
    write_list(pieces)
    write(draw_ropes(Layout()), "ropes")
    for index, width in enumerate((110, 150, 200), 1):
        sheet = Sheet(round(-width * 1.3), round(-width * 0.5), round(width * 1.3), round(width * 0.1))
        cloud(sheet, width)
        write(sheet, f"cloud_{index}")
    sizes = [(ART / f"{piece[0]}.svg").stat().st_size for piece in pieces]
    print(f"{len(pieces)} pieces, {sum(sizes) // 1000} kB, the largest {max(sizes) // 1000} kB")


if __name__ == "__main__":
    main()
