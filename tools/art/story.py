"""Writes the pictures of the opening story to assets/art/story: python3 story.py [part of a name]"""
import random
import sys

import guests
from guests import Skin
from kit import lit, rect, write
from mascot import mascot
from picture import Picture, shaded
from props import fir
from scenes import flakes, people, valley

SIZE = -375, -880, 750, 1760
GRANDMA = Skin(hair='#ece7f2', cut='bob', coat='teal', trim='snow', legs='#454e86', boot='bark', hat='beret', hatc='red',
               extra='glasses scarf')


def sleeping_head():
    """Mitten's head with its eyes shut; the mouth is under the blanket."""
    head = mascot().end()
    head.out = head.out[head.out.index('<g id="head">'):head.out.index('<g id="scarf_end">')]
    eyes, mouth = head.out.index('<g id="eyes">'), head.out.index('<g id="muffs">')
    del head.out[eyes:mouth]
    for x in (-26, 12):
        head.path('M%d -142C%d -134 %d -134 %d -142' % (x - 9, x - 6, x + 6, x + 9), None, 'ink', 4)
    return head


def mitten(art):
    art.front('M-34 30C-40 -10 -44 -66 0 -68C26 -68 32 -42 34 -20C42 -34 62 -30 60 -10C58 8 44 22 32 30Z',
              shaded('red'))
    art.gleam('M-24 -20C-24 -36 -20 -48 -8 -54', 6, .5)
    art.front(rect(-42, 26, 84, 30, 13), ('v', 'snow', 'snow3'))
    art.stroke('M-26 33L-26 49M-13 33L-13 49M0 33L0 49M13 33L13 49M26 33L26 49', 'snow4', 4, .5)


def winter(sleeper=True):
    """A night many winters later: everything sleeps under the snow, Mitten in a lost mitten."""
    art = Picture(size=SIZE, ink=4.5)
    valley(art, ('#3f95ee', '#6fc0fb', '#bfe6ff', '#d9e6ff'))
    art.flush()
    art.front('M-375 196C-300 150 -250 214 -170 206C-90 196 -60 250 20 236C110 214 150 186 230 208C300 226 330 190 375 200'
              'L375 880L-375 880Z', ('v', 'snow', '#dbe9fb', '#b4cff2'))
    art.flush()
    art.inlay(rect(-375, -880, 750, 1760), ('v', '#141a4a', '#26347c', '#3b4a98', '#2b367c'), .74)
    art.glow((250, -420), 260, 260, '#fff6cf:.5', '#cfdcff:.22', '#cfdcff:0')
    art.inlay('M222 -463C262 -484 302 -454 302 -420C302 -386 262 -356 222 -377C254 -380 274 -398 274 -420'
              'C274 -442 254 -460 222 -463Z', '#fffbe8')
    chance = random.Random(8)                           # scattered, as stars are
    flakes(art, [(chance.randint(-370, 370), chance.randint(-860, -440), 1.6 + i % 3) for i in range(40)])
    if sleeper:
        art.glow((0, 300), 330, 210, '#fff3cf:.5', '#ffe9b8:.2', '#ffe9b8:0')
        art.shadow((0, 452), 170, 34)
        art.put(sleeping_head(), 0, 480, 1.7)
        with art.placed(6, 414, 2.6, 180):
            mitten(art)
    art.front('M-375 470C-300 440 -230 470 -150 462C-80 452 40 476 110 462C190 446 290 440 375 474L375 880L-375 880Z',
              ('v', '#e8f1ff', '#b9c9ee', '#7f93cc', '#5a6db0'))
    for x, y, height in ((-352, 560, 2.6), (356, 580, 2.5)):
        fir(art, (x, y), height)
    return art


def valley_at_night():
    """The same without Mitten, behind the photo and its words."""
    return winter(False)


def photo():
    """The last good winter. Grandma stands in the middle, with something small and turquoise beside her."""
    art = Picture(size=(-320, -250, 640, 500), ink=4)
    with art.placed(0, -96, .86):
        valley(art, ('#3f95ee', '#6fc0fb', '#bfe6ff', '#fff0dc'))
    people(art, (60004, -246, 176, 1.25), (60001, -170, 196, 1.3), (60002, 176, 196, 1.3), (60007, 250, 178, 1.25))
    art.shadow((0, 208), 56, 18)
    art.put(guests.guest(GRANDMA, True), 0, 208, 1.65)
    art.put(mascot(), 88, 214, .48)
    people(art, (60101, -88, 214, 1.05))
    art.stroke('M-312 -242L312 -242L312 242L-312 242Z', '#fffaf0', 26)
    return art


def morning():
    """The path is clear, the shovel rests, and somebody has come."""
    art = Picture(size=SIZE, ink=4.5)
    valley(art, ('#5c9df0', '#a5cdf9', '#ffdcc4', '#ffe9b8'))
    art.inlay('M-60 300C-10 316 40 316 84 302C110 420 210 640 330 880L-250 880C-170 640 -90 420 -60 300Z',
              ('v', '#e9d9b8', '#f5e6c6', '#e6cfa0'), .75)
    people(art, (60000, 24, 348, 1))
    art.shadow((-160, 560), 130, 34)
    art.put(mascot(), -150, 560, 1.9, mirrored=True)
    with art.placed(96, 500, 1.7, 12):                  # the shovel
        art.wire('M0 -150L0 20', 'wood', 9)
        art.wire('M-20 -152L20 -152', 'red', 9)
        art.front('M-34 10L34 10L30 70C14 84 -14 84 -30 70Z', ('v', lit('sky', .3), 'blue'))
        art.gleam('M-20 22L-17 58', 5, .6)
    art.front('M20 640C40 596 90 590 130 600C170 586 214 604 226 640C170 664 70 664 20 640Z', ('v', 'snow', '#cfe0f8'))
    for x, y, height in ((-352, 420, 2.2), (356, 520, 2.6)):
        fir(art, (x, y), height)
    return flakes(art, [((i * 197) % 740 - 370, (i * 331) % 1100 - 860, 2 + i % 4) for i in range(20)])


if __name__ == '__main__':
    write('story', [(draw.__name__, draw) for draw in (winter, valley_at_night, photo, morning)], *sys.argv[1:])
