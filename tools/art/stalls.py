"""The four food stalls. The colours, the sign and the dish on the roof tell what is cooked there."""
from dishes import DISHES
from emblems import emblem, round_sign
from fittings import Building, counter, door, flag, front_panel, lamps, planks, serving_hatch, shutter, walls
from kit import P, disc
from props import mound
from roofs import awning, chimney, saddle

# kind: body, then roof and its stripes for each level
PAINT = {
    'burger': ('yellow', ('red', None), ('coral', 'cream'), ('yellow', 'coral'),
               ('green', 'yellow'), ('violet', 'coral'), ('red', 'yellow')),
    'ramen': ('coral', ('orange', None), ('orange', 'cream'), ('red', 'cream'),
              ('teal', 'cream'), ('violet', 'orange'), ('orange', 'cream')),
    'drink': ('sky', ('blue', None), ('blue', 'snow'), ('sky', 'snow'),
              ('teal', 'snow'), ('violet', 'sky'), ('blue', 'sky')),
    'dessert': ('pink', ('violet', None), ('coral', 'snow'), ('pink', 'snow'),
                ('sky', 'pink'), ('violet', 'pink'), ('pink', 'snow')),
}
RIM = {'burger': 'green', 'ramen': 'yellow', 'drink': 'sky', 'dessert': 'pink'}
HALF_U, HALF_V, WALL, RISE = 1, .72, 1.8, .8


def food(kind, level=1):
    """A stall at work; the cook stands between `bottom` and `top`."""
    body, paint = PAINT[kind][0], PAINT[kind][level]
    art = Building()
    art.group('bottom')
    art.shadow((10, 14), 205, 102)
    walls(art, HALF_U, HALF_V, WALL, 'cream', body if level > 2 else 'cream')
    if level < 3:
        planks(art, (-HALF_U, HALF_U), (-HALF_V, HALF_V), .1, .7, 'cream')
    serving_hatch(art, HALF_V, -.78, .78, frame=body)
    door(art, HALF_U, -.34, .16, 'wood' if level < 3 else body)

    art.group('top')
    front_panel(art, HALF_U, HALF_V, body if level > 2 else 'cream', timber=True)
    counter(art, HALF_V, -.9, .9)
    dish(art, kind, P(.4, HALF_V + .12, .66))
    if level > 2:
        awning(art, HALF_V, -.9, .9, 1.74, body)
    roof = roof_of(art, kind, paint, rim='gold' if level == 6 else None)
    lamps(art, roof.eaves(4 + level), ('yellow', 'coral'))
    if level > 2:
        chimney(art, roof, -.72, .2, roof.ridge + .2)
    if level > 4:
        flag(art, roof.at(roof.right - .12, 0, .1), body, mark='snow', waves=True)
    if level > 1:
        art.flush()
        place = roof.at(.28, .08)
        with art.smaller(.84, place):
            DISHES[kind](art, place, level)
    round_sign(art, kind, roof.at(0, .6), RIM[kind])
    return art


def roof_of(art, kind, paint, cover=.54, rim=None):
    roof = saddle(art, HALF_U, HALF_V, WALL, RISE, paint[0], 'cream', stripes=paint[1], cover=cover, seed=len(kind),
                  rim=rim)
    window = P(HALF_U, 0, WALL + .26)
    art.path(disc(window, (14, -7), (0, -19)), 'yellow', solid=False)
    art.path(disc(window, (8, -4), (0, -11)), ('v', 'glass', 'blue'), solid=False)
    return roof


def dish(art, kind, p):
    """What is served, steaming on the counter unless it is cold."""
    x, y = p
    emblem(art, kind, (x, y - 16), scale=.72, solid=True)
    if kind in ('burger', 'ramen'):
        steam = ''.join('M%d %dC%d %d %d %d %d %d' % (
            x + i, y - 38, x + i + 8, y - 45, x + i - 6, y - 50, x + i + 2, y - 58) for i in (-7, 5))
        art.path(steam, None, 'snow', 4.5, .85)


def closed_food(kind):
    """The stall before it opens: shutter down, snowed in. To be frozen."""
    art = Building()
    art.group('top')
    art.shadow((10, 14), 205, 102)
    walls(art, HALF_U, HALF_V, WALL, 'cream', 'cream')
    front_panel(art, HALF_U, HALF_V, 'cream', timber=True)
    shutter(art, HALF_V, -.78, .78, z1=1.6)
    door(art, HALF_U, -.34, .16, 'wood', pane=False)
    counter(art, HALF_V, -.9, .9)
    art.snow(-.9, HALF_V, .9, HALF_V + .24, .65, .1, 8)
    art.flush()
    mound(art, P(-.55, HALF_V + .3), .9)
    roof = roof_of(art, kind, PAINT[kind][1], cover=.8)
    round_sign(art, kind, roof.at(0, .6), RIM[kind])
    return art
