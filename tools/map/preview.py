"""Shows a view of the resort as the game will: python3 tools/map/preview.py X Y WIDTH OUT.png [PIXELS HEIGHT]

X and Y are the middle of the view, WIDTH its world units; without PIXELS and HEIGHT it is a phone screen, 750 x 1334.
COMPOSE names the program that places drawings on a picture. Things without a drawing show as plain blocks.
"""

import json
import os
import random
import re
import subprocess
import sys
import tempfile
from pathlib import Path

from layout import PARK, ROOT, Layout, between, to_world

sys.path.insert(0, str(ROOT / "tools" / "art"))
from kit import Art  # noqa: E402

ART = ROOT / "assets" / "art"
LAYERS = {"GameSceneBottom": 0, "Game": 1, "GameSceneTop0": 2}
SKINS = ["60000", "60001", "60002", "60003", "60004", "60005", "60006", "60007", "60008", "60100", "60101"]
BLOCK_COLOURS = ["teal", "coral", "yellow", "sky", "violet", "green", "pink", "orange"]


class Scene:
    def __init__(self, folder):
        self.folder, self.items, self.blocks = Path(folder), [], {}
        self.rng = random.Random(5)

    def put(self, file, x, y, layer=1, order=0, mirrored=False, scale=1.0, lift=0.0):
        """`lift` raises the picture without changing what it covers."""
        self.items.append((layer, -1000 * y + order, str(file), x, y + lift, int(mirrored), scale))

    def drawing(self, name, half=(0, 0), height=0, group=None):
        """The first look of a drawing or of one of its groups, or a block of the same size; None for no size."""
        for file in ("park/{}_1", "park/{}_closed_1", "park/{}1", "park/{}", "ground/{}", "guest/{}"):
            file = ART / (file.format(name) + ".svg")
            if file.exists():
                return self.group_of(file, group) if group else file
        if half == (0, 0):
            return None
        if name not in self.blocks:
            colour = BLOCK_COLOURS[len(self.blocks) % len(BLOCK_COLOURS)]
            u, v = half
            art = Art()
            art.shadow((5, 6), 110 * (u + v), 55 * (u + v))
            art.box(-u, -v, u, v, 0, max(0.2, height * 0.8), colour)
            art.snow(-u, -v, u, v, max(0.2, height * 0.8), 0.1, 9)
            self.blocks[name] = self.folder / f"{name}.svg"
            art.save(str(self.blocks[name]))
        return self.blocks[name]

    def group_of(self, file, group):
        """A file with only that group of the drawing."""
        text = file.read_text()
        part = re.search(rf'<g id="{group}">.*?</g>', text, re.S)
        if not part:
            return file
        alone = self.folder / f"{file.stem}_{group}.svg"
        alone.write_text(text[: text.index("<g id=")] + part[0] + "\n</svg>\n")
        return alone

    def guest(self, place, back=True, mirrored=True):
        skin = self.rng.choice(SKINS)
        file = ART / "guest" / f"{skin}_{'back' if back else 'front'}.svg"
        self.put(file, *place, mirrored=mirrored, scale=0.8 if skin.startswith("601") else 1)


def place_things(scene, layout):
    scenery = PARK / "scenery.json"
    planted = json.loads(scenery.read_text())["scenery"] if scenery.exists() else []
    for entry in layout.data["objects"] + layout.data["scenery"] + planted:
        footprint = layout.data["footprints"].get(entry["drawing"], {"half": [0, 0], "height": 0})
        file = scene.drawing(entry["drawing"], tuple(footprint["half"]), footprint["height"], entry.get("group"))
        if not file:
            continue
        scene.put(
            file,
            entry["x"],
            entry["y"],
            LAYERS[entry.get("layer", "Game")],
            entry.get("order", 0),
            entry.get("mirrored", False),
            entry.get("scale", 1),
        )
    for fence in layout.data["fences"]:
        (u0, u1), (v0, v1) = fence["u"], fence["v"]
        along_u = u1 > u0
        length = max(u1 - u0, v1 - v0)
        pieces = max(1, round(length))
        for i in range(pieces):
            u, v = (u0 + i * length / pieces, v0) if along_u else (u0, v0 + i * length / pieces)
            name = fence.get("drawing", "fence") + ("_u" if along_u else "_v")
            scene.put(scene.drawing(name) or scene.drawing("fence_u"), *to_world(u, v))


def place_guests(scene, layout):
    for zone, places in layout.queues():
        to_the_right = zone in ("Entrance", "Rental", "SkiLowZone", "SkiHighZone")
        for place in places[: scene.rng.randint(3, 7)]:
            scene.guest(place, back=True, mirrored=to_the_right)
    for run in layout.runs.values():
        t = scene.rng.random()
        i = scene.rng.randrange(len(run) - 1)
        scene.guest(between(run[i], run[i + 1], t), back=False, mirrored=False)
    for a, b in layout.links:
        if scene.rng.random() < 0.3:
            place = between(layout.nodes[a], layout.nodes[b], scene.rng.random())
            scene.guest(place, scene.rng.random() < 0.5, scene.rng.random() < 0.5)


def render(x, y, width, out, pixels=750, height=1334, guests=True):
    layout = Layout()
    scale = pixels / width
    x0, y0, x1, y1 = layout.data["bounds"]["ground"]
    x = max(x0 + width / 2, min(x1 - width / 2, x))
    y = max(y0 + height / scale / 2, min(y1 - height / scale / 2, y))
    left, top = x - width / 2, y + height / scale / 2
    with tempfile.TemporaryDirectory() as folder:
        scene = Scene(folder)
        place_things(scene, layout)
        if guests:
            place_guests(scene, layout)
        commands = []
        for piece in json.loads((PARK / "ground.json").read_text())["pieces"]:
            if piece["x"] < left + width and piece["x"] + piece["width"] > left:
                if piece["y"] > top - height / scale and piece["y"] - piece["height"] < top:
                    file = ART / "ground" / f"{piece['drawing']}.svg"
                    commands.append(f"svg {file} {-left * scale:.2f} {top * scale:.2f} {scale / 100:.5f}")
        for _, _, file, px, py, mirrored, size in sorted(scene.items, key=lambda item: item[:2]):
            if left - 4 < px < left + width + 4 and top - height / scale - 7 < py < top + 4:
                place = f"{(px - left) * scale:.2f} {(top - py) * scale:.2f} {scale / 100 * size:.5f} {mirrored}"
                commands.append(f"svg {file} {place}")
        plan = Path(folder) / "plan.txt"
        plan.write_text("\n".join(commands) + "\n")
        subprocess.run([os.environ["COMPOSE"], plan, out, str(pixels), str(height)], check=True)


def main():
    if len(sys.argv) < 5:
        sys.exit(__doc__)
    x, y, width = map(float, sys.argv[1:4])
    render(x, y, width, sys.argv[4], *map(int, sys.argv[5:7]))


if __name__ == "__main__":
    main()
