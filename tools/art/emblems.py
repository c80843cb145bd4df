"""Signs and emblems, and how a picture is put on a wall."""
import re

from kit import capsule, dim, disc, lit, poly, pt, rect, star

ON_LEFT, ON_RIGHT = .5, -.5          # how much a picture slants when it hangs on a wall


def stamp(art, shape, at, fill, slant=0, scale=1, **look):
    """Draws a path made around (0, 0) at a point, slanted onto a wall if wanted."""
    def place(match):
        x, y = float(match[1]) * scale, float(match[2]) * scale
        return pt((at[0] + x, at[1] + y + x * slant))
    art.path(re.sub(r'(-?[\d.]+)[ ,](-?[\d.]+)', place, shape), fill, **look)


def star_shape(radius, inner=.5, points=5):
    return poly(star(radius, inner, points))


def bar(x0, y0, x1, y1, width):
    """A straight stroke as an outline, so that it can be stamped."""
    return capsule((x0, y0), (x1, y1), width / 2)


FISH = 'M-25 1C-14 -18 6 -17 14 -3L26 -14L24 14L14 4C4 18 -14 17 -25 1Z'

# Emblems fill a circle of radius 26: (colour, path) from back to front.
EMBLEMS = {
    'burger': [
        (('v', 'orange', 'wood'), 'M-23 -4C-21 -28 21 -28 23 -4Z'),
        ('green', rect(-24, -4, 48, 7, 3)),
        ('bark', rect(-22, 2, 44, 8, 4)),
        ('orange', rect(-22, 10, 44, 10, 5))],
    'ramen': [
        (('v', 'red', dim('red')), 'M-23 0C-19 27 19 27 23 0Z'),
        ('yellow', disc((0, 0), (23, 0), (0, 7))),
        ('snow', disc((-5, -1), (8, 0), (0, 4))),
        ('bark', bar(4, -2, 18, -25, 4) + bar(11, 0, 25, -20, 4))],
    'drink': [
        ('blue', bar(2, -14, 10, -30, 5)),
        (('v', 'coral', 'red'), 'M-15 -12L15 -12L11 24L-11 24Z'),
        ('snow2', rect(-18, -16, 36, 7, 3))],
    'dessert': [
        ('wood', 'M-14 2L14 2L0 29Z'),
        (('v', 'snow', 'pink'), disc((0, -8), 17)),
        ('red', disc((3, -25), 6))],
    'belt': [
        ('green', 'M-20 2L0 -16L20 2L20 -9L0 -27L-20 -9Z'),
        ('teal', 'M-20 22L0 4L20 22L20 11L0 -7L-20 11Z')],
    'cable': [
        ('steel', bar(-23, -14, 23, -24, 4) + bar(0, -19, 0, -8, 4)),
        (('v', 'coral', 'red'), rect(-18, -9, 36, 30, 7)),
        ('glass', rect(-13, -3, 11, 12, 2) + rect(2, -3, 11, 12, 2))],
    'crystal': [
        ('sky', 'M-4 21L-22 13L-21 -6L-13 -13L-4 -3ZM4 21L21 13L22 -2L14 -9L4 0Z'),
        (('v', '#d6f4ff', 'sky'), 'M0 -27L11 -14L9 23L-9 23L-11 -14Z'),
        ('blue', 'M0 -27L11 -14L9 23L3 23L3 -12Z')],
    'cup': [
        ('red', 'M13 -6C28 -8 28 12 12 12L12 6C20 6 20 -1 13 0Z'),
        (('v', 'coral', 'red'), 'M-19 -11L15 -11C15 10 11 20 -2 20C-15 20 -19 10 -19 -11Z'),
        ('snow', 'M-2 12C-14 4 -12 -6 -6 -6C-3 -6 -2 -3 -2 -2C-2 -3 -1 -6 2 -6C8 -6 10 4 -2 12Z'),
        ('bark', rect(-19, -14, 34, 6, 3))],
    'parcel': [
        (('v', 'wood', 'bark'), rect(-21, -15, 42, 35, 4)),
        ('yellow', rect(-5, -15, 10, 35, 0)),
        ('red', 'M0 -14C-18 -30 -20 -12 0 -14C20 -12 18 -30 0 -14Z')],
    'shop': [
        ('orange', rect(-18, -4, 36, 24, 3)),
        ('cream', rect(-11, 4, 22, 16, 2)),
        (('v', 'coral', 'red'), 'M-16 -20L16 -20L23 -3C16 6 8 6 8 -3C8 6 -8 6 -8 -3C-8 6 -16 6 -23 -3Z')],
    'skis': [
        ('sky', bar(-14, 22, 12, -24, 8)),
        ('red', bar(14, 22, -12, -24, 8))],
    'sled': [
        ('bark', bar(-20, 16, 12, 16, 5) + 'M10 13.500C20 14 25 6 20 -4L15 -2C19 5 16 9 10 9Z'),
        ('wood', bar(-12, 4, -12, 15, 4) + bar(7, 4, 7, 15, 4)),
        (('v', 'coral', 'red'), rect(-21, -5, 36, 9, 4))],
    'skate': [
        ('steel', bar(-17, 20, 19, 20, 5) + rect(-11, 11, 5, 8) + rect(7, 11, 5, 8)),
        (('v', '#8fe0d6', 'teal'), 'M-16 -23L2 -23L3 -7C14 -7 20 0 19 12L-16 12Z'),
        ('snow', rect(-18, -25, 22, 7, 3))],
    'mitten': [
        (('v', 'coral', 'red'), capsule((-3, -11), (-3, 10), 13) + capsule((8, 9), (19, -5), 6)),
        ('yellow', rect(-18, 12, 30, 11, 4))],
    'guests': [
        ('teal', disc((0, -13), 10) + 'M-15 20C-15 -6 15 -6 15 20Z')],
    'peak': [
        ('sky', 'M-25 17L-5 -20L6 -2L12 -10L26 17Z'),
        ('snow', 'M-5 -20L-13 -5L-6 -8L-1 -3L3 -7Z')],
    'star': [('gold', star_shape(24))],
    'log': [
        ('bark', disc((0, 0), 25)),
        ('#f6d5a5', disc((0, 0), 20)),
        ('wood', disc((0, 0), 13)),
        ('#f6d5a5', disc((0, 0), 8))],
    'fish': [
        (('v', 'sky', 'blue'), FISH),
        ('snow', disc((-13, -3), 4)),
        ('glass', 'M-3 -8C4 -4 4 6 -3 10C-1 4 -1 -2 -3 -8Z')],
    'gem': [
        (('v', 'pink', 'violet'), 'M-14 -18L14 -18L25 -4L0 24L-25 -4Z'),
        ('#ffd3e2', 'M-14 -18L-4 -18L-9 -4L-25 -4Z'),
        ('#7159cf', 'M9 -4L25 -4L0 24Z')],
}


def emblem(art, name, at, slant=0, scale=1, solid=False):
    """An emblem; a solid one stands by itself and gets a contour."""
    for colour, shape in EMBLEMS[name]:
        stamp(art, shape, at, colour, slant, scale, solid=solid)


def round_sign(art, name, at, rim, radius=40):
    """A round board with an emblem; it faces the viewer, so that it reads from afar."""
    art.flush()
    art.path(disc(at, radius), ('v', lit(rim, .2), rim))
    art.path(disc(at, radius * .8), ('v', 'snow', 'cream'), solid=False)
    emblem(art, name, at, scale=radius / 41)
