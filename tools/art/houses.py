"""The four houses of the resort: lift huts, sculpture studio and rest room.

Look 1 is timber, 2 is painted and has lamps and a chimney, 3 turns violet and flies a flag,
4 wears its zone's colour with golden edges, and a lantern tower. Staff stands between the groups `bottom` and `top`.
"""
from emblems import round_sign, stamp, star_shape
from fittings import Building, counter, door, flag, front_panel, lamps, serving_hatch, side_window, walls, window
from kit import P, disc, lit, rect
from props import firewood, leaning_skis, little_fir
from roofs import awning, chimney, front_gable, saddle, turret

RIMS = None, None, None, 'gold'       # of the roofs, by look


def crown(art, roof, level, pennon, tower='cream'):
    """What each look adds above the roof."""
    if level >= 2:
        chimney(art, roof, roof.left + .55, .22, roof.ridge + .22)
    if level >= 4:
        turret(art, roof.at(.1, .06, .02), tower, pennon)
    if level >= 3:
        flag(art, roof.at(roof.right - .12, 0, .1), pennon, mark='snow', waves=True)


def slope_house(level=1):
    """Hut beside the magic carpets. Nobody serves here; a board for numbers hangs over its door."""
    roof_paint, wall = [('green', 'wood'), ('teal', 'cream'), ('violet', 'cream'), ('green', 'cream')][level - 1]
    base = 'orange' if level == 1 else 'green'
    hu, hv, height = .9, .65, 1.55
    art = Building()
    art.group('bottom')
    art.shadow((10, 12), 180, 88)
    walls(art, hu, hv, height, wall, base, timber=level == 1)
    door(art, hu, -.3, .2, base, 1.12)

    art.group('top')
    front_panel(art, hu, hv, base, timber=level == 1)
    window(art, hv, -.78, .22, .68, 1.32)
    leaning_skis(art, .42, hv, ('coral', 'sky'), 1.05)
    little_fir(art, P(-.74, hv + .22), .8)
    roof = saddle(art, hu, hv, height, .78, roof_paint, wall, seed=2,
                  stripes=[None, 'cream', 'pink', 'cream'][level - 1], rim=RIMS[level - 1])
    if level >= 2:
        lamps(art, roof.eaves(5), ('yellow', 'green'))
    crown(art, roof, level, 'green')
    round_sign(art, 'belt', roof.at(-.1, .62), 'yellow', 36)
    number_board(art, P(hu + .2, -.05, 1.38), base)
    return art


def number_board(art, middle, rim):
    """Hanging board that the game writes on; it faces the viewer."""
    x, y = middle
    art.flush()
    chains = ''.join('M%s %sL%s %s' % (x + dx, y - 16, x + dx, y - 30) for dx in (-26, 26))
    art.path(chains, None, 'ink', 3.5)
    art.path(rect(x - 44, y - 19, 88, 38, 9), ('v', lit(rim, .2), rim))
    art.path(rect(x - 38, y - 13, 76, 26, 6), '#454b82', solid=False)


def cable_house(level=1):
    """Ticket hut of the cable car with a turning wheel on its gable; two serve side by side."""
    roof_paint, wall = [('blue', 'wood'), ('red', 'cream'), ('violet', 'cream'), ('blue', 'cream')][level - 1]
    base = 'sky' if level == 1 else 'blue'
    hu, hv, height = 1, .75, 1.82
    art = Building()
    art.group('bottom')
    art.shadow((10, 14), 200, 100)
    walls(art, hu, hv, height, wall, base, timber=level == 1)
    serving_hatch(art, hv, -.82, .82, frame=wall)
    door(art, hu, -.62, -.14, base, 1.12)

    art.group('top')
    front_panel(art, hu, hv, base, timber=level == 1)
    art.left(hv, -.04, .04, .6, 1.64, wall, solid=False)
    counter(art, hv, -.88, .88)
    ticket_roll(art, P(-.42, hv + .12, .65))
    if level >= 2:
        awning(art, hv, -.92, .92, 1.76, base)
    roof = saddle(art, hu, hv, height, .8, roof_paint, wall, seed=3,
                  stripes=[None, 'snow', 'sky', 'snow'][level - 1], rim=RIMS[level - 1])
    wheel(art, P(hu + .02, .36, 1.02))
    if level >= 2:
        lamps(art, roof.eaves(6), ('yellow', 'sky'))
    crown(art, roof, level, 'blue')
    round_sign(art, 'cable', roof.at(-.05, .62), 'coral', 39)
    return art


def ticket_roll(art, p):
    """A roll of tickets on the counter."""
    stamp(art, disc((0, -11), 11), p, 'coral')
    stamp(art, disc((0, -11), 4), p, 'cream', solid=False)
    stamp(art, 'M4 -2L30 6L30 12L2 2Z', p, 'coral')


def wheel(art, p):
    """Pulley on the shaded wall with a piece of rope."""
    art.flush()
    art.path(disc(p, (19, -9.5), (0, 25)), 'red')
    art.path(disc(p, (12, -6), (0, 16)), 'cream', solid=False)
    art.path(disc(p, (5, -2.5), (0, 7)), 'steel', solid=False)


def art_house(level=1):
    """Studio of the ice sculptors: crystals grow on its ridge, a half-finished block waits outside."""
    roof_paint, wall = [('violet', 'wood'), ('sky', 'cream'), ('pink', 'cream'), ('sky', 'cream')][level - 1]
    base = 'sky' if level != 2 else 'violet'
    hu, hv, height = 1, .75, 1.82
    art = Building()
    art.group('bottom')
    art.shadow((10, 14), 200, 100)
    walls(art, hu, hv, height, wall, base, timber=level == 1)
    serving_hatch(art, hv, -.6, .6, frame=wall)
    door(art, hu, -.3, .2, 'violet', 1.12)

    art.group('top')
    front_panel(art, hu, hv, base, timber=level == 1)
    counter(art, hv, -.7, .7)
    ice_block(art, P(.8, hv + .34))
    if level >= 2:
        awning(art, hv, -.72, .72, 1.76, 'violet', 'snow')
    roof = saddle(art, hu, hv, height, .8, roof_paint, wall, seed=4,
                  stripes=[None, 'snow', 'violet', 'blue'][level - 1], rim=RIMS[level - 1])
    ice_crest(art, roof, level)
    if level >= 2:
        lamps(art, roof.eaves(6), ('sky', 'yellow'))
    if level >= 3:
        flag(art, roof.at(roof.right - .12, 0, .1), 'sky', mark='snow', waves=True)
    round_sign(art, 'crystal', roof.at(-.05, .62), 'sky', 39)
    return art


def ice_crest(art, roof, level):
    """A cluster of crystals that bursts from the ridge; it grows with the look."""
    foot, size = roof.at(-.1, .04, .02), .8 + level * .14
    art.flush()
    for lean, height, colour in ((-34, 40, 'sky'), (34, 44, 'blue'), (-15, 62, 'glass'), (17, 56, 'sky')):
        x, tip = lean * .45, lean * 1.1
        crystal = 'M%d 12L%d %dL%d %dL%d %dL%d 12Z' % (
            x - 11, tip - 12, -height * .66, tip, -height, tip + 10, -height * .6, x + 11)
        stamp(art, crystal, foot, ('h', '#eefbff', colour), scale=size)
    drift = 'M-42 6C-30 -8 -18 4 -8 -4C4 4 16 -6 26 4C34 0 44 8 46 22C20 22 -20 18 -42 6Z'
    stamp(art, drift, foot, 'snow', scale=size, solid=False)


def ice_block(art, p):
    """A star coming out of a block of ice, with the chisel beside it."""
    art.flush()
    stamp(art, 'M-26 -6L0 7L0 -22L-26 -36Z', p, ('v', '#e9faff', 'glass'))
    stamp(art, 'M26 -6L0 7L0 -22L26 -36Z', p, 'sky')
    stamp(art, 'M-26 -36L0 -49L26 -36L0 -22Z', p, 'snow')
    stamp(art, star_shape(20), (p[0], p[1] - 54), ('v', '#e9faff', 'glass'))


def rest_house(level=1):
    """Rest room of the staff: a warm gable with a steaming cup over the hatch. In the park it skips looks 2 and 3."""
    wall, base = 'wood' if level == 1 else 'cream', 'pink'
    hu, hv, height = 1, .75, 1.8
    art = Building()
    art.group('bottom')
    art.shadow((10, 14), 200, 100)
    walls(art, hu, hv, height, wall, base, timber=level == 1)
    serving_hatch(art, hv, -.56, .56, frame=wall)
    side_window(art, hu, -.3, .3, .72, 1.28, glass=('v', '#fff2b8', 'yellow'))

    art.group('top')
    front_panel(art, hu, hv, base, timber=level == 1)
    counter(art, hv, -.66, .66)
    if level >= 2:
        awning(art, hv, -.66, .66, 1.76, base)
    firewood(art, .62, hv + .36, (3, 2))
    little_fir(art, P(-.9, hv + .26), .8)
    roof = front_gable(art, hu, hv, height, 1.0, 'coral', wall, seed=2, rim=RIMS[level - 1])
    chimney(art, roof, .42, -.3, roof.ridge + .12)
    if level >= 2:
        lamps(art, roof.rake(3), ('yellow', 'coral'))
    round_sign(art, 'cup', P(0, hv + .1, height + .42), 'pink', 37)
    x, y = roof.peak
    if level == 4:
        flag(art, (x, y - 14), 'pink', 74, mark='snow', waves=True)
        turret(art, P(0, .05, roof.ridge + .1), 'cream', 'pink')
    return art


HOUSES = (slope_house, cable_house, art_house, rest_house)
