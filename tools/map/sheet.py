"""One large drawing that is saved in pieces.

Everything is drawn once, in order. A piece keeps what touches it, so shapes run on from piece to piece without a seam.
Pieces overlap a little, and each bears the same origin: placed at the world's origin they fall into place.
"""

import re
from pathlib import Path

OVERLAP = 4  # drawing units that a piece reaches beyond its right and lower edge


def box_of(path):
    xs = [p[0] for segment in path for p in segment[1:]]
    ys = [p[1] for segment in path for p in segment[1:]]
    return min(xs), min(ys), max(xs), max(ys)


def path_text(path):
    """Path data in whole units, relative to the last point: that is shortest."""
    text, x, y, last = "", 0, 0, ""
    for kind, *points in path:
        if kind == "Z":
            text += "z"
            last = ""
            continue
        places = [(round(px), round(py)) for px, py in points]
        if kind == "M":
            text += "M%d %d" % places[0]
        else:
            numbers = " ".join("%d %d" % (px - x, py - y) for px, py in places)
            text += (" " if last == kind else kind.lower()) + numbers
        (x, y), last = places[-1], kind
    return re.sub(r" (?=-)", "", text)


class Mark:
    """A group of paths painted alike."""

    def __init__(self, paths, style, reach=0):
        self.parts = [(box_of(path), path_text(path)) for path in paths]
        self.style, self.reach = style, reach

    def svg(self, area, paint):
        left, top, right, bottom = area
        r = self.reach
        text = "".join(
            data
            for (x0, y0, x1, y1), data in self.parts
            if x1 + r > left and x0 - r < right and y1 + r > top and y0 - r < bottom
        )
        return f'<path d="{text}"{self.style(paint)}/>' if text else ""


class Glow:
    """A soft round spot, squashed onto the ground."""

    def __init__(self, centre, radius, squash, colour, strength):
        (self.x, self.y), self.radius, self.squash = centre, radius, squash
        self.gradient = ("round", f"{colour}:{strength:.2g}", f"{colour}:{strength * 0.55:.2g}", f"{colour}:0")

    def svg(self, area, paint):
        left, top, right, bottom = area
        width, height = self.radius, self.radius * self.squash
        if self.x + width < left or self.x - width > right or self.y + height < top or self.y - height > bottom:
            return ""
        place = f"matrix(1 0 0 {self.squash:.2g} {self.x:.0f} {self.y:.0f})"
        return f'<circle r="{self.radius:.0f}" transform="{place}" fill="{paint(self.gradient)}"/>'


class Palette:
    """Gives the gradients of one piece their ids."""

    def __init__(self):
        self.ids, self.definitions = {}, []

    def __call__(self, paint):
        if isinstance(paint, str):
            return paint
        if paint not in self.ids:
            self.ids[paint] = f"g{len(self.ids)}"
            self.definitions.append(self.define(self.ids[paint], paint))
        return f"url(#{self.ids[paint]})"

    @staticmethod
    def define(name, paint):
        kind, *colours = paint
        stops = ""
        for i, stop in enumerate(colours):
            colour, _, opacity = stop.partition(":")
            opacity = f' stop-opacity="{opacity}"' if opacity else ""
            stops += f'<stop offset="{i / (len(colours) - 1):.2g}" stop-color="{colour}"{opacity}/>'
        if kind == "round":
            return f'<radialGradient id="{name}">{stops}</radialGradient>'
        x, y = {"down": (0, 100), "right": (100, 0), "slanted": (100, 100)}[kind]
        return f'<linearGradient id="{name}" x2="{x}%" y2="{y}%">{stops}</linearGradient>'


class Sheet:
    def __init__(self, left, top, right, bottom):
        self.area = left, top, right, bottom
        self.marks = []

    def fill(self, paths, paint, opacity=1):
        """`paint`: a colour, or ("down" | "right" | "slanted", colour, colour, ...); a colour may end in :opacity.

        A gradient spans the whole shape, so each path gets its own.
        """
        if not paths:
            return
        see_through = f' opacity="{opacity:.2g}"' if opacity != 1 else ""
        groups = [paths] if isinstance(paint, str) else [[path] for path in paths]
        for group in groups:
            self.marks.append(Mark(group, lambda use: f' fill="{use(paint)}"{see_through}'))

    def line(self, paths, colour, width, opacity=1):
        if not paths:
            return
        see_through = f' opacity="{opacity:.2g}"' if opacity != 1 else ""
        style = f' fill="none" stroke="{colour}" stroke-width="{width:.3g}" stroke-linecap="round"{see_through}'
        style += ' stroke-linejoin="round"'
        self.marks.append(Mark(paths, lambda use: style, width / 2))

    def glow(self, centre, radius, squash, colour, strength):
        self.marks.append(Glow(centre, radius, squash, colour, strength))

    def svg(self, left, top, width, height):
        palette = Palette()
        area = left, top, left + width, top + height
        body = [text for text in (mark.svg(area, palette) for mark in self.marks) if text]
        head = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}"'
        head += f' viewBox="{left} {top} {width} {height}">'
        defs = f"<defs>{''.join(palette.definitions)}</defs>" if palette.definitions else ""
        return "\n".join([head, defs, *body, "</svg>"]) + "\n"

    def save(self, folder, columns, rows):
        """Writes ground_<column>_<row>.svg, counted from the upper left; returns name and area of each piece."""
        left, top, right, bottom = self.area
        folder = Path(folder)
        folder.mkdir(parents=True, exist_ok=True)
        pieces = []
        for row in range(rows):
            for column in range(columns):
                x0, x1 = (round(left + (right - left) * (column + k) / columns) for k in (0, 1))
                y0, y1 = (round(top + (bottom - top) * (row + k) / rows) for k in (0, 1))
                width, height = min(x1 + OVERLAP, right) - x0, min(y1 + OVERLAP, bottom) - y0
                name = f"ground_{column}_{row}"
                (folder / f"{name}.svg").write_text(self.svg(x0, y0, width, height))
                pieces.append((name, x0, y0, width, height))
        return pieces
