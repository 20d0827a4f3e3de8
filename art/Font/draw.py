#!/usr/bin/env python3
"""Draws the picture fonts, for example for damage numbers. Each font is a folder with a picture for every sign."""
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
    # margins around the strokes; 1 less at the sides, so that the outlines of neighbouring signs join
    side, top = line / 2 + EDGE - 1, line / 2 + EDGE
    for name, (width, _) in SIGNS.items():
        # in SIGNS, the strokes begin 2.5 from the left edge and 3 below the top
        d = Drawing(round((width - 5 + 2 * side) * scale * 2) / 2, round((28 + 2 * top) * scale * 2) / 2)
        sign(d, name, (side - 2.5) * scale, (top - 3) * scale, scale, upper, lower, line, EDGE).save(f"{font}/{name}")
