#!/usr/bin/env python3
"""Draws the ranking: its rows, of which the first is golden, and medals for the first three places."""
from frames import tile
from icons import circle
from pen import *

gold = tile("card_on")
gold.box(4, 4, 52, 51, 10, fill=gold.fade((0, "#ffb84a", 0.85), (0.38, "#f09a5a", 0.7), (0.62, "#b8689a", 0.2), (1, "#7a6ad0", 0), to=(1, 0)))
gold.save("diyimtiaomubeijing")
tile("card").save("diermingtiaomubeijing")

for place, (pale, color, ribbon) in enumerate((("#fff0a8", "#f2b02c", "#d9493a"), ("#f4f7ff", "#a9b6d9", "#4a6fb5"), ("#ffd9b0", "#c9783c", "#3f7a2c")), 1):
    d = Drawing(72, 80)
    d.solid("M18 4 H54 L48 36 H24 Z", ribbon, line=3, rim=2)
    d.solid(circle(36, 50, 26), color, line=3.5, rim=2.6, fill=d.fade(pale, color))
    d.path(circle(36, 50, 19), fill="none", stroke=dark(color), stroke_width=2)
    digit = ("M30 44 L38 38 V62", "M28 44 Q30 37 37 38 Q45 40 43 47 Q40 53 28 62 H45", "M28 41 Q34 36 40 39 Q46 44 37 49 Q47 51 43 59 Q37 64 28 59")[place - 1]
    for stroke, width in ((INK, 10), (WHITE, 5)):
        d.path(digit, fill="none", stroke=stroke, stroke_width=width, stroke_linecap="round", stroke_linejoin="round")
    d.save(f"rank_{place}")
