"""What the two machines of the hall carry on their roofs: one shows its mood, the other how hot its cocoa is."""
from emblems import emblem, stamp
from kit import capsule, dim, disc, lit, rect
from solids import ball, cloud, flame, mug, steam


def snacks(art, p, level):
    x, y = p
    if level == 2:                                   # grumpy
        cloud(art, (x, y - 18), 'steel')
        stamp(art, 'M-22 -12L-6 -4M18 -12L4 -4', (x - 4, y - 18), None, line='ink', w=4.5)
        art.path(disc((x - 16, y - 16), 3.2) + disc((x + 8, y - 16), 3.2), 'ink', solid=False)
    if level == 3:                                   # forgets that it has served you
        for dx, dy in ((-22, -34), (24, -24)):
            emblem(art, 'drink', (x + dx, y + dy), scale=1.15, solid=True)
            art.flush()
    if level == 4:                                   # lifts its hat
        stamp(art, rect(-26, -62, 52, 54, 5), p, ('h', lit('violet', .1), dim('violet', .25)))
        stamp(art, disc((0, -8), (44, 0), (0, 11)), p, ('h', lit('violet', .1), dim('violet', .25)))
        stamp(art, 'M-26 -28C-10 -20 10 -20 26 -28L26 -12C10 -4 -10 -4 -26 -12Z', p, 'yellow', solid=False)
    if level == 5:                                   # asks about your day
        stamp(art, 'M-40 -70L40 -70C52 -70 56 -64 56 -54L56 -32C56 -22 50 -18 40 -18L4 -18L-12 4L-14 -18L-40 -18'
              'C-52 -18 -56 -22 -56 -32L-56 -54C-56 -64 -52 -70 -40 -70Z', p, ('v', 'snow', 'snow2'))
        stamp(art, disc((-26, -44), 7) + disc((0, -44), 7) + disc((26, -44), 7), p, 'coral', solid=False)
    if level == 6:                                   # one bag for now, one for the way home
        for dx, dy, scale in ((-26, -32, 1.25), (30, -22, 1.1)):
            emblem(art, 'parcel', (x + dx, y + dy), scale=scale, solid=True)
            art.flush()
    if level == 7:                                   # sings
        note = capsule((-18, -8), (-18, -50), 4) + capsule((18, -18), (18, -60), 4) + 'M-22 -52L22 -64L22 -48L-22 -36Z'
        stamp(art, note + disc((-25, -8), (12, -3), (2, 9)) + disc((11, -18), (12, -3), (2, 9)), (x + 2, y - 4),
              ('v', 'coral', 'red'), scale=1.2)
        art.flush()
        note = 'M0 -32C6 -24 14 -24 14 -12C10 -18 4 -18 0 -20Z'
        note += capsule((0, 0), (0, -30), 3) + disc((-6, 0), (8, -2), (1, 6))
        stamp(art, note, (x + 52, y - 22), 'violet')


def cocoa(art, p, level):
    x, y = p
    if level == 2:                                   # cosy
        stamp(art, 'M-36 -6C-36 -58 36 -58 36 -6Z', p, ('h', lit('red'), 'red'))
        stamp(art, 'M-30 -30C-10 -22 10 -22 30 -30L33 -20C10 -12 -10 -12 -33 -20Z', p, 'yellow', solid=False)
        stamp(art, rect(-41, -12, 82, 16, 8), p, 'snow')
        ball(art, (x, y - 52), 12, 'snow')
    if level in (3, 4):
        scale = level - .6
        mug(art, (x - 4, y), 'red' if level == 4 else 'sky', scale)
        art.flush()
        if level == 3:
            steam(art, (x - 4, y - 64), 30, 1)
        else:                                        # fogs up all goggles
            cloud(art, (x, y - 98), scale=.8)
    if level == 5:                                   # sizzling
        flame(art, p)
    if level == 6:                                   # the marshmallows wear helmets
        stamp(art, 'M-58 2L-20 -58L20 -58L58 2C30 16 -30 16 -58 2Z', p, ('h', lit('bark', .2), dim('bark', .2)))
        lava = ('M-22 -58C-8 -50 8 -50 22 -58L34 -36C28 -30 24 -40 16 -38C12 -14 2 -18 0 -36'
                'C-6 -40 -10 -30 -16 -32C-22 -30 -28 -34 -32 -40Z')
        stamp(art, lava, p, ('v', 'yellow', 'orange'), solid=False)
        art.flush()
        for dx, dy, paint in ((-30, -84, 'red'), (4, -100, 'sky'), (38, -80, 'green')):
            stamp(art, rect(-11, -10, 22, 20, 5), (x + dx, y + dy), 'snow')
            stamp(art, 'M-13 -6C-12 -24 12 -24 13 -6Z', (x + dx, y + dy), paint)
            art.path(disc((x + dx - 4, y + dy + 1), 2) + disc((x + dx + 4, y + dy + 1), 2), 'ink', solid=False)
