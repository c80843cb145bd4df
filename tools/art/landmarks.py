"""Houses that stand alone: order office, bidding shop, warehouse, lodge, cottages, cable-car stations."""
import math

from emblems import ON_LEFT, emblem, round_sign, stamp, star_shape
from fittings import (
    CLOTH, Building, counter, door, finial, flag, front_panel, lamps, planks, serving_hatch, shutter, side_window, walls,
    warm_window)
from kit import P, capsule, dim, disc, drips, lerp, lit, pt, rect
from props import barrel, crate, firewood, little_fir, mound
from roofs import awning, chimney, front_gable, saddle
from solids import drum, strokes

# ---- orders

OFFICE = (1.25, .95)                  # half sizes in u and v
OFFICE_DOOR = (-.34, .3, 1.24)        # from, to, top on its left face


def order_office(closed=False):
    """Parcel office under one big timber roof; open_order_door() lays an open door over the shut one."""
    hu, hv = OFFICE
    height = 1.6
    art = Building()
    art.shadow((10, 16), 250, 124)
    walls(art, hu, hv, height, 'wood', 'bark', timber=True)
    art.left(hv, -hu, hu, .1, .44, ('v', 'bark', dim('bark', .12)), solid=False)
    u0, u1, top = OFFICE_DOOR
    art.left(hv, u0 - .08, u1 + .08, .1, top + .08, 'cream', 5, solid=False)
    shut_door(art)
    warm_window(art, hv, -1.08, -.56, .66, 1.22, 'cream')
    warm_window(art, hv, .56, 1.08, .66, 1.22, 'cream')
    side_window(art, hu, -.4, .4, .7, 1.26, 'cream', ('v', '#fff2b8', 'yellow'))
    roof = front_gable(art, hu, hv, height, 1.3, 'bark', 'wood', seed=3, cover=.56)
    chimney(art, roof, .5, -.4, roof.ridge + .1, 'coral', .14)
    round_sign(art, 'parcel', P(0, hv + .1, 2.08), 'orange', 46)
    lamps(art, roof.rake(3), ('yellow',), 7)
    art.flush()
    crate(art, 1.0, hv + .34, .2, 'wood', snow=True)
    art.flush()
    crate(art, .62, hv + .46, .15, 'orange')
    art.flush()
    little_fir(art, P(-1.05, hv + .3))
    if closed:                                                  # not yet open: door shut, boards, drifts
        art.flush()
        art.left(hv, u0, u1, .1, top, 'wood', 3, solid=False)
        for z0, z1 in ((.4, .96), (.96, .4)):
            art.path(capsule(P(u0 - .14, hv, z0), P(u1 + .14, hv, z1), 8), lit('wood', .4))
        mound(art, P(0, hv + .26), 1.1)
    return art


def shut_door(art):
    u0, u1, top = OFFICE_DOOR
    hv = OFFICE[1]
    art.left(hv, u0, u1, .1, top, ('v', 'coral', 'red'), 4, solid=False)
    art.left(hv, u0 + .12, u1 - .12, .7, top - .14, ('d', '#d9f5ff', 'sky'), 4, solid=False)
    art.path(disc(P(u1 - .1, hv, .56), 4.5), 'gold', solid=False)


def open_order_door():
    """The door of the order office, swung out towards the viewer; same anchor as the office."""
    u0, u1, top = OFFICE_DOOR
    hv = OFFICE[1]
    art = Building(ink=3.5)
    art.left(hv, u0, u1, .1, top, ('v', '#fff2b8', 'yellow'), 3, solid=False)
    art.right(u0, hv, hv + .5, .1, top, ('h', 'red', dim('red', .2)), 4)
    art.right(u0, hv + .1, hv + .4, .7, top - .14, 'glass', 4, solid=False)
    return art


# ---- bidding

def bidding_shop(open=False):
    """Shop to let: boarded up, or with lights, awning and a merchant's sign."""
    hu, hv, height = 1, .75, 1.8
    art = Building().group('body')
    art.shadow((10, 14), 200, 100)
    walls(art, hu, hv, height, 'cream', 'orange')
    front_panel(art, hu, hv, 'orange')
    if open:
        serving_hatch(art, hv, -.76, .76, frame='orange')
        counter(art, hv, -.86, .86)
        for u, colour in ((-.5, 'pink'), (-.2, 'sky'), (.3, 'yellow')):
            p = P(u, hv + .12, .65)
            art.path(rect(p[0] - 12, p[1] - 24, 24, 24, 5), colour)
    else:
        shutter(art, hv, -.76, .76, z1=1.6, colour='wood')
        for z in ((.72, 1.26), (1.26, .72)):                    # two boards nailed across
            art.path(capsule(P(-.66, hv, z[0]), P(.66, hv, z[1]), 8), lit('wood', .25), solid=False)
    door(art, hu, -.3, .2, 'coral' if open else 'wood', pane=open)
    if open:
        awning(art, hv, -.92, .92, 1.74, 'coral', 'yellow')
    roof = saddle(art, hu, hv, height, .8, 'gold' if open else 'wood', 'cream', seed=5,
                  stripes='orange' if open else None, cover=.54 if open else .72)
    if open:
        lamps(art, roof.eaves(6), ('yellow', 'coral'))
        flag(art, roof.at(roof.right - .12, 0, .1), 'coral', mark='snow', waves=True)
        round_sign(art, 'shop', roof.at(-.05, .6), 'orange')
    else:
        mound(art, P(-.6, hv + .3), .9)
        for_rent(art, roof.at(-.05, .66))
    return art


def for_rent(art, p):
    """Wooden sign of a shop that still looks for its merchant."""
    art.flush()
    art.path(disc(p, 38), lit('wood', .2))
    art.path(disc(p, 30), 'cream', solid=False)
    emblem(art, 'shop', p, scale=.8)


def bidding_desk():
    """Desk of the bidding man with papers and a hammer."""
    art = Building(ink=4)
    art.shadow((4, 5), 100, 48)
    art.box(-.7, -.26, .7, .26, 0, .6, 'wood')
    art.left(.26, -.62, .62, .08, .5, ('v', 'coral', 'red'), 6, solid=False)
    stamp(art, star_shape(16), P(0, .26, .29), 'yellow', ON_LEFT, solid=False)
    art.box(-.76, -.32, .76, .34, .6, .69, 'cream')
    art.flush()
    for u, colour in ((-.42, 'snow'), (-.34, 'yellow')):
        art.poly([P(u, .14, .69), P(u + .26, .14, .69), P(u + .26, -.18, .69), P(u, -.18, .69)], colour, 3)
    art.flush()
    p = P(.36, .02, .69)
    art.path(capsule((p[0] - 6, p[1] - 8), (p[0] + 26, p[1] - 2), 4), 'wood')
    art.path(capsule((p[0] - 8, p[1] - 16), (p[0] - 4, p[1] - 1), 9), ('v', 'orange', 'bark'))
    return art


def bidding_post():
    """Signpost that invites merchants."""
    art = Building(ink=4)
    art.shadow((3, 3), 34, 16)
    art.path(capsule((0, -4), (0, -112), 6), ('h', 'wood', 'bark'))
    art.flush()
    art.path('M-40 -108L34 -108L50 -88L34 -68L-40 -68Z', ('v', lit('orange', .2), 'orange'))
    emblem(art, 'shop', (-4, -87), scale=.6)
    art.flush()
    art.path('M38 -60L-30 -60L-44 -46L-30 -32L38 -32Z', ('v', lit('sky', .2), 'sky'))
    stamp(art, star_shape(10), (2, -46), 'snow', solid=False)
    art.path('M-44 -106C-34 -122 24 -122 38 -106C20 -100 -26 -100 -44 -106Z', 'snow')
    return art


# ---- snow field and village

def warehouse():
    """Where sleds bring the harvest: a long roof, an open gate, crates and logs."""
    hu, hv, height = 1.6, 1.1, 1.6
    art = Building()
    art.shadow((10, 18), 300, 150)
    walls(art, hu, hv, height, 'wood', 'steel', timber=True)
    art.left(hv, -hu, hu, .1, .4, ('v', 'steel', dim('steel', .14)), solid=False)
    art.left(hv, -.66, .66, .1, 1.4, 'cream', 4, solid=False)
    art.left(hv, -.58, .58, .1, 1.34, ('v', '#4c3d75', '#6a5590'), 3, solid=False)
    for u, z, colour in ((-.5, .1, 'coral'), (-.12, .1, 'yellow'), (.22, .1, 'teal'),
                         (-.3, .42, 'sky'), (.1, .42, 'orange')):
        art.left(hv, u, u + .32, z, z + .3, ('v', lit(colour, .1), dim(colour, .12)), 3, solid=False)
    for u in (-1.24, .86):                                      # doors pushed aside
        art.left(hv, u, u + .4, .1, 1.36, 'violet', 4, solid=False)
        cross = tuple(map(pt, (P(u + .05, hv, .18), P(u + .35, hv, 1.28), P(u + .35, hv, .18), P(u + .05, hv, 1.28))))
        art.path('M%sL%sM%sL%s' % cross, None, lit('violet', .4), 5)
    side_window(art, hu, -.7, -.2, .76, 1.24)
    side_window(art, hu, .2, .7, .76, 1.24)
    roof = saddle(art, hu, hv, height, 1.1, 'violet', 'wood', seed=6, cover=.58)
    lamps(art, roof.eaves(7), ('yellow',), 7)
    round_sign(art, 'parcel', roof.at(0, .62), 'violet', 44)
    art.flush()
    firewood(art, 1.0, hv + .5, (4, 3, 2))
    art.flush()
    crate(art, -1.2, hv + .34, .2, 'orange', snow=True)
    art.flush()
    barrel(art, P(-.82, hv + .42))
    return art


def lodge():
    """Summit lodge: the goal one sees from afar. Gold roof, clock tower, sun terrace; `flag` may wave."""
    hu, hv, height = 1.5, 1.0, 1.7
    art = Building()
    art.group('house')
    art.shadow((10, 18), 300, 150)
    pole = tower(art)
    art.flush()
    walls(art, hu, hv, height, 'cream', 'blue')
    front_panel(art, hu, hv, 'blue')
    for u in (-1.34, -.78, .3, .86):
        warm_window(art, hv, u, u + .46, .72, 1.36, 'wood')
    art.left(hv, -.2, .2, .1, 1.3, ('v', 'coral', 'red'), 5, solid=False)
    art.left(hv, -.1, .1, .7, 1.16, '#fff2b8', 4, solid=False)
    side_window(art, hu, -.66, -.16, .74, 1.34, 'wood', ('v', '#fff2b8', 'yellow'))
    side_window(art, hu, .16, .66, .74, 1.34, 'wood', ('v', '#fff2b8', 'yellow'))
    roof = saddle(art, hu, hv, height, 1.2, 'gold', 'cream', stripes='orange', seed=2, cover=.5)
    chimney(art, roof, 1.0, .2, roof.ridge + .26)
    lamps(art, roof.eaves(8), ('yellow', 'coral'), 7)
    round_sign(art, 'peak', roof.at(.1, .6), 'blue', 46)
    art.group('flag')
    stamp(art, CLOTH, pole, ('h', 'sky', 'blue'), scale=1.2)
    return art


def tower(art):
    """Clock tower behind the roof, with a red spire and a flagpole; returns where the flag hangs."""
    u, v, s, top = -.85, -.35, .36, 4.2
    art.box(u - s, v - s, u + s, v + s, 1.6, top, 'cream', edge=0)
    planks(art, (u - s, u + s), (v - s, v + s), 1.6, top, 'cream', .3)
    clock = P(u, v + s, 3.6)
    art.path(disc(clock, (23, 11.5), (0, 25)), 'blue', solid=False)
    art.path(disc(clock, (17, 8.5), (0, 19)), 'snow', solid=False)
    art.line([(clock[0], clock[1] - 13), clock, (clock[0] + 9, clock[1] + 6)], 'ink', 4)
    art.right(u + s, v - .14, v + .14, 3.3, 3.85, ('v', '#fff2b8', 'yellow'), 8, solid=False)
    art.box(u - s - .06, v - s - .06, u + s + .06, v + s + .06, top, top + .1, 'blue')
    b, base = s + .14, top + .1
    tip = P(u, v, 5.6)
    art.flush()
    art.poly([P(u - b, v + b, base), P(u + b, v + b, base), tip], ('v', 'coral', 'red'))
    art.poly([P(u + b, v + b, base), P(u + b, v - b, base), tip], dim('red', .24))
    snow = [lerp(tip, P(u + du, v + dv, base), t)
            for du, dv, t in ((-b, b, .44), (0, b, .34), (b, b, .5), (b, 0, .32), (b, -b, .44))]
    art.poly([tip] + snow, 'snow', solid=False)
    art.path(capsule((tip[0], tip[1] + 6), (tip[0], tip[1] - 84), 4), 'gold')
    return tip[0], tip[1] - 80


COTTAGES = (('coral', 'red'), ('sky', 'blue'), ('yellow', 'orange'))


def cottage(number=1):
    """Cottages of the village by the road, lights on: one with the ridge across, two along."""
    wall, roof_paint = COTTAGES[number - 1]
    hu, hv, height = 1.1, .8, 1.24
    art = Building()
    art.shadow((10, 14), 210, 104)
    walls(art, hu, hv, height, lit(wall, .55), wall)
    front_panel(art, hu, hv, wall)
    if number == 2:
        warm_window(art, hv, -.78, -.26, .6, 1.1, 'snow')
        warm_window(art, hv, .26, .78, .6, 1.1, 'snow')
        door(art, hu, -.24, .24, 'red', 1.12)
        roof = front_gable(art, hu, hv, height, 1.14, roof_paint, lit(wall, .55), seed=4)
        warm_window(art, hv, -.18, .18, 1.48, 1.84, 'snow')
        chimney(art, roof, .46, -.3, roof.ridge + .12)
    else:
        warm_window(art, hv, -.86, -.34, .56, 1.06, 'snow')
        warm_window(art, hv, .3, .82, .56, 1.06, 'snow')
        door(art, hu, -.26, .22, 'wood', 1.12)
        roof = saddle(art, hu, hv, height, .95, roof_paint, lit(wall, .55), seed=number + 2)
        side, brick = (-.5, 'wood') if number == 1 else (.5, 'coral')
        chimney(art, roof, side, .24, roof.ridge + .2, brick)
    art.flush()
    little_fir(art, P(-.9, hv + .3))
    mound(art, P(.3, hv + .26), .7)
    return art


# ---- cable car

def station(top=False):
    """An open round pavilion in which the cable car turns; the anchor is the wheel's centre on the rope. Cabins hang in
    front of `wheel` and below `roof`; at the summit they pass behind the column, which belongs to the roof there."""
    colour = 'blue' if top else 'red'
    art = Building()
    art.group('floor')
    art.shadow((8, 182), 168, 84, .5)
    if not top:
        art.box(-.32, .78, .32, 1.2, -1.98, -1.86, 'metal')      # a step for waiting guests
        art.flush()
    drum(art, (0, 184), 130, 14, 'metal')
    art.path(disc((0, 170), (119, 0), (0, 59.5)), '#e5b483', solid=False)
    half = 1.19 / math.sqrt(2)
    chords = ((v / 6, math.sqrt(half ** 2 - (v / 6) ** 2)) for v in range(-4, 5))
    art.path(strokes([P(-u, v, -1.7), P(u, v, -1.7)] for v, u in chords), None, dim('wood', .1), 3, .7)
    art.path(disc((0, 170), (119, 0), (0, 59.5)), None, 'yellow', 7)

    art.group('wheel')
    if not top:
        column(art, colour)
    drum(art, (0, 9), 65, 12, 'steel', 'metal')
    art.path(disc((0, -3), (50, 0), (0, 25)), ('v', '#6f7cab', 'steel'), solid=False)
    art.path(strokes([(-x, -3 - y), (x, y - 3)] for x, y in ((50, 0), (25, 21), (-25, 21))), None, 'metal', 7)

    art.group('roof')                                           # above rope and seats
    if top:
        column(art, colour)
        art.flush()
    pavilion_roof(art, colour)
    return art


def column(art, colour):
    """What the roof of a station rests on; it has a lamp lit inside."""
    drum(art, (0, 176), 34, 14, 'steel')
    drum(art, (0, 164), 25, 212, colour)
    for y in (142, 60):
        band = 'M-25 %dC-25 %d 25 %d 25 %dL25 %dC25 %d -25 %d -25 %dZ' % (
            y, y + 16, y + 16, y, y + 15, y + 31, y + 31, y + 15)
        art.path(band, ('h', 'snow', 'snow2', 'snow3'), solid=False)
    art.glow((-4, 112), 34, 34, '#ffe9a0:.7', '#ffcf4a:0')
    art.path(rect(-15, 94, 22, 34, 10), ('v', '#fff2b8', 'yellow'), 'cream', 4, solid=False)


def pavilion_roof(art, colour, radius=122, rim=-58, rise=84):
    """A round canopy with a striped valance, deep in snow."""
    at = lambda degrees, share=1, lower=0: (
        radius * share * math.cos(math.radians(degrees)),
        rim + lower + radius * share * .5 * math.sin(math.radians(degrees)) - rise * (1 - share))
    ends = [at(180 - i * 18) for i in range(11)]                # along the front, from left to right
    for offset, paint in ((0, colour), (1, 'snow')):
        cloth = ''
        for p, q in list(zip(ends, ends[1:]))[offset::2]:
            cloth += 'M%sL%sL%sQ%s %sZ' % tuple(map(pt, (
                p, q, (q[0], q[1] + 16), ((p[0] + q[0]) / 2, (p[1] + q[1]) / 2 + 34), (p[0], p[1] + 16))))
        art.path(cloth, ('h', lit(paint, .15), paint, dim(paint, .2)))
    cone = 'M%sC%s %s %sC%s %s %s' % tuple(map(pt, (
        at(180), (-radius * .8, rim - rise * .6), (-radius * .35, rim - rise), (0, rim - rise - 8),
        (radius * .35, rim - rise), (radius * .8, rim - rise * .6), at(0))))
    front = ''.join('L%s' % pt(at(i * 9)) for i in range(1, 21))
    art.path(cone + front + 'Z', ('h', lit(colour, .15), colour, dim(colour, .2)))
    for i in range(1, 10, 2):
        art.poly([at(180 - i * 18, .5), at(162 - i * 18, .5), at(162 - i * 18), at(180 - i * 18)], 'snow', solid=False)
    edge = [at(i * 22.5, .84) for i in range(9)]
    art.path(cone + ''.join(drips(p, q, 13, i, 30) for i, (p, q) in enumerate(zip(edge, edge[1:]))) + 'Z',
             ('h', 'snow', 'snow', 'snow2'), solid=False)
    art.path(disc((-52, rim - 36), (30, -9), (9, 9)) + disc((60, rim - 30), (22, 9), (-8, 8)), 'snow2', solid=False, op=.7)
    lamps(art, [at(180 - i * 18, 1, 3) for i in range(1, 10)], ('yellow',), 6)
    round_sign(art, 'cable', (0, rim - 18), 'yellow', 31)
    finial(art, (0, rim - rise - 2))
