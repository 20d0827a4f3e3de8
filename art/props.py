"""Pictures that several screens use: masks, frames for portraits on maps, ratings with stars."""
from icons import circle, star
from pen import *


def mask(width, height, path):
    """A white shape to which the game clips a portrait or an icon."""
    return Drawing(width, height).path(path, fill="#ffffff")


def medallion(pale, color, deep, mark=None):
    """A pin for a map, 92 x 102. The game puts a round portrait, 76 wide, on its middle."""
    d = Drawing(92, 102)
    d.path("M30 84 L46 101 L62 84 Z", fill=deep, stroke=INK, stroke_width=3)
    d.disc(46, 49, 45, fill=INK)
    d.disc(46, 49, 42.5, fill=d.fade(pale, color, deep, to=(0.5, 1)))
    d.disc(46, 49, 41.4, fill="none", stroke=d.fade((0, "#fff", 0.9), (0.5, "#fff", 0), to=(0.5, 1)), stroke_width=1.8)
    d.disc(46, 49, 38.5, fill=INK)
    d.disc(46, 49, 36.5, fill=d.glow((0, "#5a5f9f", 1), (1, "#2b2e5a", 1)))
    if mark:
        mark(d)
    return d


def rated(lit, of=3, r=13):
    """A rating of `of` stars in an arc, the middle one larger. The first `lit` ones shine."""
    d = Drawing(of * r * 2.1, r * 2.9)
    for i in (0, 2, 1):
        big = 1.22 if i == 1 else 1
        star(d, d.width / 2 + (i - 1) * r * 1.95, r * (1.42 if i == 1 else 1.75), r * 0.86 * big, i < lit)
    return d
