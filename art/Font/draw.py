#!/usr/bin/env python3
"""Picture fonts: a folder each, with a picture for every sign."""
from digits import *

FONTS = {  # height of a digit, upper and lower colour, thickness of the line
    "damage": (40, "#fff6e6", "#ff8a6e", 7),
    "crit": (60, "#fff27a", "#ff5a1f", 8),
    "heal": (40, "#e9ffb0", "#5fd03c", 7),
    "anger": (28, "#ffe9a0", "#ff9a3c", 6.5),
    "number": (30, "#ffffff", "#dfe3f7", 6),
    "gold": (34, "#fff3a8", "#ffb52e", 6.5),
    "text_shop_price": (24, "#fff3a8", "#ffc042", 5.5),
    "text_shop_blue": (24, "#e2fbff", "#6fd0ff", 5.5),
    "stroke_number": (24, "#e3e5f2", "#a3a7c4", 5.5),
}

EDGE = 2.6
for font, (height, upper, lower, line) in FONTS.items():
    scale = height / (32 + 2 * EDGE)
    side, top = line / 2 + EDGE - 1, line / 2 + EDGE  # the outlines of neighbours run into each other
    for name, (width, _) in SIGNS.items():
        # strokes begin 2.5 inside their width and 3 below the top
        d = Drawing(round((width - 5 + 2 * side) * scale * 2) / 2, round((28 + 2 * top) * scale * 2) / 2)
        sign(d, name, (side - 2.5) * scale, (top - 3) * scale, scale, upper, lower, line, EDGE).save(f"{font}/{name}")
