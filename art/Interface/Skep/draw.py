#!/usr/bin/env python3
"""Draws the lines that lead from an item down to the one to four materials from which it is crafted."""
from pen import *

CELL, HIGH = 110, 46
for count in range(1, 5):
    gap = 40 if count == 3 else 0
    wide = count * CELL + (count - 1) * gap
    d = Drawing(wide, HIGH)
    for color, width in ((INK, 9), (BRASS, 5), (BRASS_LIGHT, 1.6)):
        for i in range(count):
            x = CELL / 2 + i * (CELL + gap)
            bend = f"M{wide / 2} 2 V18 H{num(x)} V{HIGH - 4}" if abs(x - wide / 2) > 1 else f"M{wide / 2} 2 V{HIGH - 4}"
            d.path(bend, fill="none", stroke=color, stroke_width=width, stroke_linejoin="round", stroke_linecap="round")
    for i in range(count):
        d.disc(CELL / 2 + i * (CELL + gap), HIGH - 6, 5, fill=LAMP, stroke=INK, stroke_width=2)
    d.save(f"knapsack_equip_line_0{count}")
