"""Writes the tubs in which materials are gathered to assets/art/pits: python3 pits.py [part of a name]

A tub is locked, empty, at work or heaped with one of the materials. The game shows what is being
gathered in front of a tub at work.
"""
import sys
from functools import partial

import items
import ui
from kit import C, dim, disc, lit, mix, write
from picture import Picture

SIZE = -76, -70, 152, 136


def frozen(colour):
    return mix(colour, '#cfe2f8', .62)


class Tub(Picture):
    def __init__(self, wood='wood', hoop='steel'):
        super().__init__(size=SIZE)
        self.wood, self.hoop = C[wood] if wood in C else wood, hoop
        self.shadow((3, 50), 74, 15)
        self.path(disc((0, -2), (60, 0), (0, 19)), dim(self.wood, .1))
        self.inlay(disc((0, 0), (51, 0), (0, 13)), ('v', '#6a5590', '#8d75a8'))

    def close(self):
        """The side towards the viewer, in front of what lies inside."""
        self.front('M-60 -2C-52 22 52 22 60 -2L50 42C40 58 -40 58 -50 42Z',
                   ('h', lit(self.wood, .25), self.wood, dim(self.wood, .25)))
        for x in (-34, -12, 12, 34):
            self.stroke('M%d %dL%d %d' % (x, 16 if abs(x) < 20 else 11, x * .86, 51 if abs(x) < 20 else 47),
                        dim(self.wood, .35), 2.6, .55)
        self.stroke('M-55 21C-40 41 40 41 55 21', self.hoop, 6)
        self.stroke('M-57 3C-44 21 44 21 57 3', 'snow', 3, .5)
        return self

    def drift(self):
        """Snow around its foot."""
        self.front('M-68 56C-66 42 -52 40 -46 48C-38 44 -30 50 -28 56C-20 50 4 52 8 57C20 48 34 50 40 54'
                   'C48 42 66 46 68 57'
                   'C40 66 -40 66 -68 56Z', ('v', 'snow', 'snow2'))
        return self


def pit_idle():
    return Tub().close().drift()


def pit_working():
    art = Tub()
    with art.placed(42, -28, .9, 24):
        ui.pick(art)
    return art.close().drift()


def pit_locked():
    """Frozen over, with a lid of snow."""
    art = Tub(frozen('wood'), frozen('steel')).close()
    art.front('M-64 -4C-68 -24 -44 -34 -30 -30C-18 -44 22 -44 32 -30C48 -34 68 -22 64 -4C60 8 50 4 46 10'
              'C40 20 28 14 22 18'
              'C14 24 4 14 -6 18C-16 24 -26 14 -36 14C-48 14 -60 8 -64 -4Z', ('v', 'snow', 'snow', '#cfe2f8'))
    return art.drift()


def pit_ready(material):
    art = Tub()
    heap = (-24, -24, .86, -14), (25, -23, .86, 14), (0, -10, .98, 0), (0, -38, .92, 0)
    few = material in (items.crabs, items.minnows)      # they make a heap of their own
    for x, y, scale, turn in sorted(heap[:3 if few else 4], key=lambda place: (place[1] > -20, place[0] == 0)):
        with art.placed(x, y, scale, turn):
            material(art)
    art.close().drift()
    return art.sparkle((-56, -44, 9), (54, -50, 11), (66, -24, 6))


def drawings():
    for draw in pit_idle, pit_working, pit_locked:
        yield draw.__name__, draw
    for material in items.MATERIALS:
        yield 'pit_' + material.__name__, partial(pit_ready, material)


if __name__ == '__main__':
    write('pits', drawings(), *sys.argv[1:])
