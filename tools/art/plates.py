"""Writes the windows, buttons, bars and boards of the interface to assets/art/ui: python3 plates.py [part of a name]

They are stretched by their data-slice borders.
"""
import math
import sys

from kit import C, Art, dim, disc, drips, n, poly, pt, rect, rrect, write
from ui import INK, TONES, jagged

THEMES = {
    'Ordinary': ('#8fd6ff', '#4aa6f3', '#2f7fd2'), 'Christmas': ('#ff9d8a', '#e9544e', '#b63a48'),
    'WinterOlympics': ('#b9f0f0', '#58c4d8', '#3691b5')}
RIBBONS = {'Ordinary': THEMES['Christmas'], 'Christmas': TONES['green'], 'WinterOlympics': TONES['blue']}


def plate(w, h, r, tone, lip=7, slice=None, gloss=True, ink=INK):
    """Raised plate: contour, lip below, face with a light upper edge."""
    light, colour, shade = tone
    border = r + ink + 2                                        # squares stretch both ways, bars only sideways
    art = Art(ink=0, size=(0, 0, w, h), slice=slice or '%d %d %d %d' % ((border, border if w == h else 0) * 2))

    def layer(inset, down, less, fill):
        art.path(rrect(inset, inset + down, w - 2 * inset, h - 2 * inset - less, max(2, r - inset + ink)), fill, solid=False)

    if ink:
        layer(0, 0, 0, 'ink')
    if lip:
        layer(ink, 0, 0, shade)
    layer(ink, 0, lip, ('v', light, colour) if gloss else colour)
    if gloss:
        art.path(rrect(r * .8, ink + 4, w - r * 1.6, 5, 2.5), 'snow', op=.6, solid=False)
    return art


def panel(w, h, r, layers, slice):
    """Flat plate of nested rounded rectangles: (inset, top, bottom, colour[, opacity])."""
    art = Art(ink=0, size=(0, 0, w, h), slice=slice)
    for inset, top, bottom, fill, *opacity in layers:
        art.path(rrect(inset, top, w - 2 * inset, h - top - bottom, max(2, r - inset)), fill, solid=False,
                 op=opacity[0] if opacity else 1)
    return art


def flat(w, h, r, colour, slice):
    return panel(w, h, r, [(0, 0, 0, colour)], slice)


# ---- windows

def window(tone):
    light, colour, shade = tone
    art = Art(ink=0, size=(0, 0, 260, 260), slice='72 84 72 72')
    layer = lambda inset, top, bottom, r, fill: art.path(
        rrect(inset, top, 260 - 2 * inset, 260 - top - bottom, r), fill, solid=False)
    layer(0, 0, 0, 50, 'ink')
    layer(5, 5, 5, 45, shade)
    layer(5, 5, 14, 45, ('v', light, colour))
    art.path(rrect(40, 11, 180, 6, 3), 'snow', op=.65, solid=False)
    layer(19, 28, 28, 33, shade)
    layer(21, 33, 30, 31, '#fff6e4')
    return art


def ribbon(tone):
    """Carries the title of a window."""
    light, colour, shade = tone
    art = Art(ink=INK, size=(0, 0, 440, 104), slice='96 0 96 0')
    for at in (lambda x: x), (lambda x: 440 - x):
        art.path('M%s 34L%s 34L%s 92L%s 92L%s 63Z' % tuple(n(at(x)) for x in (6, 70, 70, 6, 24)), shade)
        art.path('M%s 78L%s 78L%s 92Z' % tuple(n(at(x)) for x in (44, 70, 70)), dim(shade, .5), solid=False)
    art.flush()
    art.path('M44 12C160 4 280 4 396 12L396 78C280 70 160 70 44 78Z', ('v', light, colour))
    art.path('M58 19C164 12 276 12 382 19', None, 'snow', 4, .6)
    art.path('M56 70C164 63 276 63 384 70', None, shade, 3, .55)
    return art


def top_bar(tone):
    """Behind coins, experience and diamonds, with snow along its lower edge."""
    light, colour, shade = tone
    art = Art(ink=0, size=(0, 0, 750, 132))
    snow = lambda y: 'M0 0L750 0L750 %d' % y + drips((750, y), (0, y), 15, 2, 62) + 'L0 0Z'
    art.path(snow(107), 'ink', solid=False)
    art.path(snow(102), 'snow2', solid=False)
    art.path(snow(96), 'snow', solid=False)
    art.path('M0 0L750 0L750 88C560 94 190 94 0 88Z', ('v', colour, shade), solid=False)
    art.path('M0 0L750 0L750 83C560 89 190 89 0 83Z', ('v', light, colour), solid=False)
    return art


def themed():
    for theme, tone in THEMES.items():
        yield 'window_' + theme, window(tone)
        yield 'ribbon_' + theme, ribbon(RIBBONS[theme])
        yield 'topbar_' + theme, top_bar(tone)
        yield 'topbar_above_' + theme, flat(40, 20, 2, tone[0], '4 4 4 4')      # behind round corners of long screens
        yield 'property_' + theme, plate(176, 48, 20, ('#ffffff', '#f1f7ff', tone[2]), 4, gloss=False, ink=3.5)


# ---- buttons

def round_plate(r, tone):
    """With a light on its upper left."""
    light, colour, shade = tone
    size = r + 7
    art = Art(ink=INK, size=(-size, -size, 2 * size, 2 * size))
    art.path(disc((0, 0), r), shade)
    art.path(disc((0, -r * .07), r * .93), ('v', light, colour), solid=False)
    art.path('M%s %sC%s %s %s %s %s %s' % tuple(n(r * x) for x in (-.7, -.42, -.5, -.75, -.2, -.84, .05, -.85)), None,
             'snow', r * .09, .9)
    return art


def close():
    light, colour, shade = TONES['red']
    art = Art(ink=INK, size=(-38, -38, 76, 76))
    art.path(disc((0, 0), 32), shade)
    art.path(disc((0, -3), 29), ('v', light, colour), solid=False)
    art.line([(-10, -13), (10, 7)], 'snow', 9)
    art.line([(10, -13), (-10, 7)], 'snow', 9)
    return art


def switch(on):
    art = plate(116, 60, 26, TONES['green' if on else 'grey'], 0, gloss=False)
    knob = 84 if on else 32, 30
    art.path(disc(knob, 27), 'ink', solid=False)
    art.path(disc(knob, 23), ('v', 'snow', 'snow2'), solid=False)
    return art


def buttons():
    for name, tone in TONES.items():
        yield 'btn_' + name, plate(200, 88, 30, tone)
    yield 'btn_violet', plate(200, 88, 30, ('#b79bff', '#8a6bf0', '#6145bd'))
    yield 'btn_white', plate(200, 88, 30, ('#fffdf8', '#f6efe2', '#d8c9ac'), gloss=False)
    yield 'tab_on', plate(220, 84, 26, ('#fffaf0', '#fff6e4', '#fff6e4'), 0, gloss=False)
    yield 'tab_off', plate(220, 84, 26, ('#7cc2f5', '#5aa8ec', '#3c86cf'), 5, gloss=False)
    yield 'switch_on', switch(True)
    yield 'switch_off', switch(False)
    yield 'close', close()
    yield 'round', round_plate(43, ('#ffffff', '#d9ecfc', '#9cc4ec'))
    yield 'round_big', round_plate(66, ('#ffe98f', '#ffbe3b', '#dd8a1f'))
    yield 'round_grey', round_plate(43, TONES['grey'])
    yield 'round_yellow', round_plate(43, ('#fff3b8', '#ffcf5a', '#dd8a1f'))
    yield 'round_violet', round_plate(43, ('#d9ccff', '#a48bf2', '#6145bd'))
    yield 'round_red', round_plate(43, ('#ffd0c6', '#ff9384', '#c53d46'))
    yield 'round_blue', round_plate(43, ('#9edcff', '#6fc0fb', '#2a6fc6'))
    yield 'round_green', round_plate(43, ('#c4f2a0', '#86d96e', '#33943f'))


# ---- what rows, tiles and facts lie on

def tile(tone):
    light, colour, shade = tone
    return panel(140, 140, 26, [(0, 0, 0, shade), (0, 0, 7, ('v', light, colour)), (5, 5, 12, '#ffffff', .35),
                                (9, 9, 16, ('v', light, colour))], '30 30 30 34')


def fade():
    """At the lower edge of a list that goes on."""
    art = Art(ink=0, size=(0, 0, 100, 44), slice='10 0 10 0')
    art.path(rect(0, 0, 100, 44), ('v', '#fff6e4:0', '#fff6e4:.5', '#fff6e4:.9', '#fff6e4'), solid=False)
    art.path(rect(0, 43, 100, 3), '#fff6e4', solid=False)       # to its very end: most sizes fill the last pixels in part
    return art


def backgrounds():
    yield 'row', plate(160, 160, 26, ('#fffdf7', '#ffffff', '#e9d3ab'), 7, gloss=False, ink=0)
    yield 'row_ink', plate(160, 92, 34, ('#ffffff', '#fffaf0', '#e2d2b4'), 6, gloss=False, slice='44 0 44 0')
    yield 'slot', plate(160, 160, 24, ('#f8e9cd', '#f8e9cd', '#e6cfa4'), 6, gloss=False, ink=0)
    yield 'slot_using', plate(160, 160, 24, ('#e2f7cf', '#d6f3bd', '#8fcf6f'), 6, gloss=False, ink=0)
    yield 'slot_locked', plate(160, 160, 24, ('#ece2d4', '#e8ddcd', '#d0c0aa'), 6, gloss=False, ink=0)
    yield 'tile_gold', tile(('#fff0b5', '#ffd76a', '#e9a93a'))
    yield 'tile_green', tile(('#def7cb', '#b9e89d', '#86c766'))
    yield 'tile_grey', tile(('#eef1f8', '#d5dcea', '#a9b5cd'))
    yield 'well', flat(120, 120, 26, '#f3e2c0', '28 28 28 28')                 # sunk area for lists and facts
    yield 'well_dark', flat(120, 120, 26, '#454c85', '28 28 28 28')
    yield 'toast', flat(120, 120, 26, '#3d4275', '28 28 28 28')
    yield 'line', flat(60, 4, 2, '#e3cfa8', '4 0 4 0')
    yield 'line_dark', flat(60, 4, 2, '#5a6299', '4 0 4 0')
    yield 'label', plate(120, 36, 15, ('#fffaf0', '#fff6e4', '#fff6e4'), 0, gloss=False, ink=3, slice='18 0 18 0')
    yield 'pill', panel(120, 40, 20, [(0, 0, 0, '#3d4275', .78)], '20 0 20 0')
    yield 'fade', fade()
    yield 'vip', plate(240, 92, 28, ('#a98cff', '#7c5fe6', '#5a41b8'))
    yield 'vip_box', plate(240, 150, 34, ('#b79bff', '#7c5fe6', '#5a41b8'), 8, slice='44 0 44 0')
    yield 'blue_box', plate(240, 150, 34, ('#8fd9ff', '#4aa6f3', '#2a6fc6'), 8, slice='44 0 44 0')
    yield 'dock', panel(120, 160, 52, [(0, 0, 0, 'ink'), (4, 4, 4, '#9cc4ec'), (4, 4, 4, ('v', '#d6e9fb', '#c2dbf5'))],
                        '54 54 54 54')
    yield 'dock_foot', panel(120, 160, 30, [(0, 0, 0, 'ink'), (4, 4, 0, '#ffffff'), (4, 9, 0, ('v', '#f1f8ff', '#cfe5fa'))],
                             '54 54 54 54')


def bars():
    yield 'bar_track', plate(120, 34, 13, ('#5a6396', '#5a6396', '#5a6396'), 0, gloss=False)
    for name, tone in {'green': ('#c4f27e', '#63c94f', '#45a843'), 'red': ('#ff9f8f', '#ee5650', '#c53d46'),
                       'yellow': ('#ffe58a', '#ffbe3b', '#dd8a1f'), 'blue': ('#8fd9ff', '#3f9df2', '#2a6fc6')}.items():
        yield 'bar_' + name, plate(120, 26, 13, tone, 4, ink=0, slice='14 0 14 0')
    notch = Art(ink=0, size=(-3, -17, 6, 34))
    notch.path(rect(-2, -17, 4, 34, 1), 'ink', op=.55, solid=False)
    yield 'notch', notch


# ---- bubbles and small marks

def shape(outline, fill='snow', ink=INK, **look):
    art = Art(ink=ink, **look)
    art.path(outline, fill)
    return art


def bubble():
    art = shape('M0 0L-13 -20C-34 -24 -46 -40 -46 -62C-46 -90 -26 -106 0 -106C26 -106 46 -90 46 -62C46 -40 34 -24 13 -20Z',
                ('v', 'snow', '#dcecfb'), size=(-52, -112, 104, 116))
    art.path('M-35 -72C-32 -86 -22 -95 -9 -97', None, 'snow', 5)
    return art


def red_point():
    art = Art(ink=3, size=(-16, -16, 32, 32))
    art.path(disc((0, 0), 12), ('v', '#ff8d7d', '#ea3f45'))
    art.line([(0, -6), (0, 1)], 'snow', 4)
    art.path(disc((0, 6), 2.2), 'snow', solid=False)
    return art


def add():
    art = Art(ink=3, size=(-22, -22, 44, 44))
    art.path(disc((0, 0), 18), ('v', *TONES['green'][:2]))
    art.line([(-8, 0), (8, 0)], 'snow', 6)
    art.line([(0, -8), (0, 8)], 'snow', 6)
    return art


def lamp(*colours):
    art = Art(ink=3, size=(-12, -12, 24, 24))
    art.path(disc((0, 0), 8), ('v', *colours))
    art.path(disc((-2.5, -3), 2), 'snow', op=.8)
    return art


def marks():
    yield 'bubble', bubble()
    yield 'bubble_fill', shape(
        'M0 -5L-10 -23C-31 -27 -42 -42 -42 -62C-42 -87 -24 -102 0 -102C24 -102 42 -87 42 -62C42 -42 31 -27 10 -23Z',
        ('v', '#ffe58a', '#ffbe3b'), ink=0, size=(-52, -112, 104, 116))
    yield 'speech', shape('M26 5L154 5C168 5 175 13 175 25L175 47C175 59 168 67 154 67L62 67L46 86L42 67L26 67C12 67 5 59 5 47'
                          'L5 25C5 13 12 5 26 5Z', size=(0, 0, 180, 92), slice='40 34 60 44')
    yield 'speech_left', shape('M40 6L170 6C186 6 194 14 194 30L194 62C194 78 186 86 170 86L44 86C28 86 22 78 22 62L22 58L5 48'
                               'L22 40L22 30C22 14 28 6 40 6Z', size=(0, 0, 200, 92), slice='52 62 40 26')
    yield 'speech_plain', shape(rrect(6, 6, 108, 80, 24), size=(0, 0, 120, 92), slice='40 40 40 40')
    yield 'redpoint', red_point()
    yield 'add', add()
    yield 'lamp', lamp('#fff7cf', '#ffc531')
    yield 'lamp_off', lamp('#d9a07a', '#a5694a')
    yield 'sticker', shape(poly(jagged(31, 37, 22), 3), ('v', '#ff9a86', '#ee4f4b'), size=(-44, -44, 88, 88))


# ---- behind the one picture that a window is about

def stage():
    """Sky and a snow bank."""
    art = Art(ink=0, size=(0, 0, 300, 260), slice='40 30 40 90')
    art.path(rrect(0, 0, 300, 260, 28), ('v', '#7cc8fa', '#c3e8ff'), solid=False)
    art.path('M0 196C70 176 230 176 300 196L300 232C300 250 290 260 272 260L28 260C10 260 0 250 0 232Z',
             ('v', 'snow', '#d4e8fb'), solid=False)
    return art


def rays(colour='snow', count=14, strength=.75):
    """Sunburst behind what is won or sold; it turns slowly in the game."""
    r = 200
    art = Art(ink=0, size=(-r, -r, 2 * r, 2 * r))
    beams = ''
    for i in range(count):
        middle, half = i * 2 * math.pi / count, math.pi / count * .5
        beams += 'M0 0L%sL%sZ' % tuple(pt((math.cos(t) * r, math.sin(t) * r)) for t in (middle - half, middle + half))
    colour = C[colour]
    fill = art.paint(('r', f'{colour}:{strength}', f'{colour}:{strength * .55}', f'{colour}:0'))
    art.out.append('<path d="%s" fill="%s"/>' % (beams, fill))
    art.glow((0, 0), r * .62, r * .62, colour + ':.8', colour + ':.35', colour + ':0')
    return art


def backdrops():
    yield 'stage', stage()
    yield 'rays', rays()
    yield 'rays_gold', rays('yellow', 16, .8)
    shade = Art(ink=0, size=(-90, -24, 180, 48))
    shade.shadow((0, 0), 90, 24, .45)
    yield 'shade', shade


# ---- board of orders

def board():
    """A wooden frame round planks, deep in snow."""
    art = panel(650, 572, 40, [(0, 0, 0, 'ink'), (4, 4, 4, '#a5694a'), (4, 4, 11, ('v', '#e3a870', '#c98a58')),
                               (22, 22, 28, '#b07a4e'), (24, 30, 30, '#f3d6a8')], '60 60 60 60')
    for i in range(1, 5):
        art.path('M26 %d L624 %d' % (30 + i * 102, 30 + i * 102), None, '#e2bd88', 3)
    for i in range(10):
        art.path('M%d %d l%d 0' % (60 + i * 137 % 520, 62 + (i * 3 % 5) * 102 + i * 29 % 50, 30 + i * 17 % 50), None,
                 '#e9c795', 3)
    snow = 'M4 32C2 2 30 -8 62 -8L588 -8C620 -8 648 2 646 32' + drips((646, 32), (4, 32), 15, 3, 70) + 'Z'
    art.path(snow, None, 'ink', 8)
    art.path(snow, 'snow', solid=False)
    art.size, art.slice = (-4, -14, 658, 590), None
    return art


def pin(art):
    art.path(disc((60, 11), 10), 'ink', solid=False)
    art.path(disc((60, 10), 6.5), 'red', solid=False)
    art.path(disc((58, 8), 2), 'snow', solid=False)


def note(paper, foot, chosen):
    art = Art(ink=0, size=(0, 0, 120, 130))
    edge = 6 if chosen else 3.5
    art.path(rrect(6 - edge, 12 - edge, 108 + 2 * edge, 112 + 2 * edge, 18 + edge), '#ffae25' if chosen else 'ink', solid=False)
    if chosen:
        art.path(rrect(3, 9, 114, 118, 20), 'ink', solid=False)
    art.path(rrect(6, 12, 108, 112, 17), foot, solid=False)
    art.path(rrect(6, 12, 108, 106, 17), paper, solid=False)
    art.path('M6 88L114 88L114 101C114 112 108 118 97 118L23 118C12 118 6 112 6 101Z', foot, op=.55, solid=False)
    pin(art)
    return art


def stub(chosen):
    """What is left of a note that was torn off."""
    paper = ('M23 12L97 12C106.4 12 114 19.6 114 29L114 50L101 42L88 53L74 42L61 54L46 43L32 55L18 44L6 52L6 29'
             'C6 19.6 13.6 12 23 12Z')
    art = Art(ink=0, size=(0, 0, 120, 130))
    art.path(rrect(8, 20, 104, 102, 16), '#b07a4e', op=.3 if chosen else .18, solid=False)
    if chosen:
        art.path(paper, None, '#ffae25', 12, solid=False)
    art.path(paper, None, 'ink', 7, solid=False)
    art.path(paper, '#ffffff', solid=False)
    pin(art)
    return art


def orders():
    yield 'board', board()
    for ending, chosen in ('', False), ('_on', True):
        yield 'note_open' + ending, note('#ffffff', '#d9c7a4', chosen)
        yield 'note_ready' + ending, note('#dff6cf', '#86c766', chosen)
        yield 'note_ad' + ending, note('#e9e1ff', '#a48bea', chosen)
        yield 'note_gone' + ending, stub(chosen)


# ---- hunt: board and tiles; cave.py draws what is around them

def hunt_tile(tone):
    light, colour, shade = tone
    return panel(90, 90, 20, [(0, 0, 0, 'ink'), (3, 3, 3, shade), (3, 3, 11, ('v', light, colour))], '0 0 0 0')


def hunt():
    yield 'hunt_board', panel(300, 300, 74, [(20, 24, 10, 'ink'), (24, 28, 14, '#8db2e2'),
                                             (24, 28, 26, ('v', '#ffffff', '#e3effc'))], '100 100 100 100')
    yield 'hunt_pit', panel(160, 160, 34, [(0, 0, 0, '#a9c8ee'), (0, 5, 0, '#5876bd'), (0, 13, 0, '#6a8ad0')], '40 44 40 40')
    yield 'tile_hunt_up', hunt_tile(('#fff6e4', '#f8e2b8', '#d9b783'))
    yield 'tile_hunt_coin', hunt_tile(('#fff0a8', '#ffd25a', '#e39a2c'))
    yield 'tile_hunt_red', hunt_tile(('#ffb3a3', '#f4695c', '#bd3946'))
    yield 'tile_hunt_blank', hunt_tile(('#8fb0e6', '#7b9ddb', '#6b8bcb'))
    ice = hunt_tile(('#d3f3ff', '#86cdf6', '#4a95dc'))
    ice.path('M14 30L30 12L40 12L14 42Z', 'snow', op=.75, solid=False)
    ice.path('M14 52L50 12L56 12L14 60Z', 'snow', op=.55, solid=False)
    yield 'tile_hunt_ice', ice


def drawings():
    for group in themed, buttons, backgrounds, bars, marks, backdrops, orders, hunt:
        yield from group()


if __name__ == '__main__':
    write('ui', drawings(), *sys.argv[1:])
