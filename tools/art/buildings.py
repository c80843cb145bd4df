"""Writes the park's buildings to assets/art/park: python3 buildings.py [part of a name]

entrance.py  arch, gates, rental desk, changing rooms and their door to the snow
houses.py    lift huts, sculpture studio, rest room
stalls.py    the food stalls; dishes.py what they carry on their roofs
landmarks.py order office, bidding shop, warehouse, lodge, cottages, cable-car stations
harvest.py   forest, frozen lake, mine

They are put together from fittings.py (walls, doors, lamps), roofs.py, emblems.py and props.py.
"""
import sys
from functools import partial

import entrance
import harvest
import houses
import landmarks
import stalls
from kit import write


def drawings():
    """Every building as (name, function that draws it, whether it is frozen to the locked look)."""
    yield 'arch', entrance.arch, False
    yield 'arch_games', partial(entrance.arch, 'winter'), False
    yield 'guest_counter', entrance.guest_counter, False
    yield 'chimney', entrance.chimney_behind, False
    for axis in 'uv':
        yield 'changing_wall_' + axis, partial(entrance.changing_wall, axis), False
    for side in ('left', 'right'):
        for look, angle in enumerate((0, 25, 65, 90), 1):
            yield f'snow_door_{side}_{look}', partial(entrance.snow_door, side, angle), False
    yield 'gate_1', entrance.gate, False                        # as the windows show it
    yield 'lockGateMachine', partial(entrance.gate, snowed=True), True
    for look in (1, 4):                                         # the game shows only the first and the last
        yield f'gate_closed_{look}', partial(entrance.gate, look == 4), False
        yield f'gate_open_{look}', partial(entrance.gate, look == 4, open=True), False
        yield f'rental_{look}', partial(entrance.rental, look == 4), False
    for look in (1, 2, 4):
        yield f'lockers_{look}', partial(entrance.lockers, look), False

    for house in houses.HOUSES:
        for look in (1, 4) if house is houses.rest_house else (1, 2, 3, 4):
            yield f'{house.__name__}_{look}', partial(house, look), False
    yield 'art_house_0', houses.art_house, True

    for kind in stalls.PAINT:
        yield f'food_{kind}_0', partial(stalls.closed_food, kind), True
        for level in range(1, 7):
            yield f'food_{kind}_{level}', partial(stalls.food, kind, level), False

    yield 'order_office', landmarks.order_office, False
    yield 'order_office_0', partial(landmarks.order_office, closed=True), True
    yield 'order_door_open', landmarks.open_order_door, False
    yield 'zhaoshang0', landmarks.bidding_shop, False
    yield 'zhaoshang1', partial(landmarks.bidding_shop, open=True), False
    yield 'bidding_desk', landmarks.bidding_desk, False
    yield 'bidding_post', landmarks.bidding_post, False
    yield 'warehouse', landmarks.warehouse, False
    yield 'lodge', landmarks.lodge, False
    for number in (1, 2, 3):
        yield f'cottage_{number}', partial(landmarks.cottage, number), False
    yield 'station_bottom', landmarks.station, False
    yield 'station_top', partial(landmarks.station, top=True), False

    for place in harvest.PLACES:
        for look, state in enumerate(('locked', 'idle', 'ripe')):
            yield f'{place.__name__}_{look}', partial(place, state), look == 0


if __name__ == '__main__':
    write('park', drawings(), *sys.argv[1:])
