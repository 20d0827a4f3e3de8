#!/usr/bin/env python3
"""The camp from which places are held, and the map that lies on its table."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from paint import *

d = Ground(29, 0)
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#20265c"), (0.35, "#4a4a96"), (0.55, "#a8749c"), (0.66, "#e8a88c"), (1, "#3c2f5c")))
d.stars(110, 220)
d.clouds(330, 7, ("#5a5498", "#8a78b4", "#d8a8bc"), 46)
d.ridge(d.line(390, 70), "#4a4480", "#8a74a8", foot=HIGH)
d.ridge(d.line(430, 40), "#3a3a66", "#6a6090", foot=HIGH)
for x in range(20, WIDE, 74):
    d.pine(x + d.between(-20, 20), 446 + d.between(0, 10), d.between(0.5, 0.9), ("#27305a", "#3d4a78"))
d.box(0, 440, WIDE, 210, fill=d.fade("#4a5a54", "#2c2f4c"))
d.patches(["#5f7a58", "#2f3a58"], 26, 0.3, top=450)


def tent(x, y, wide, cloth):
    high = wide * 0.78
    d.shade(x, y, wide * 0.8, 12)
    d.body(f"M{x} {y - high} Q{x + wide * 0.2} {y - high * 0.4} {x + wide / 2} {y} H{x - wide / 2} Q{x - wide * 0.2} {y - high * 0.4} {x} {y - high} Z", cloth, light(cloth, 0.35))
    d.path(f"M{x} {y - high * 0.62} Q{x + wide * 0.04} {y - high * 0.3} {x + wide * 0.14} {y} H{x - wide * 0.14} Q{x - wide * 0.04} {y - high * 0.3} {x} {y - high * 0.62} Z", fill=d.fade("#ffe9a8", "#ff9d4a"))
    d.shine(x, y - 16, wide * 0.7, "#ffb45a", 0.5)
    d.path(f"M{x} {y - high} v-26 l26 8 l-26 9", fill=CORAL, stroke="#4a3a5a", stroke_width=2)


tent(110, 520, 190, "#a8586a")
tent(1010, 500, 170, "#5a74b0")
tent(620, 470, 120, "#8a6aa8")
for x, y, high in ((300, 520, 90), (820, 516, 86)):
    d.lamp(x, y, high)
d.tufts(70, 16, ["#5f8258", "#45624e", "#7a9a62"], calm=False, top=470)
d.frame_()
d.save("occupy_bg")

d = Drawing(190, 150)  # unrolled, a place marked
d.solid("M22 26 L70 14 L122 28 L170 16 V118 L122 132 L70 118 L22 130 Z", PARCHMENT_DEEP, line=4)
d.path("M70 14 V118 M122 28 V132", fill="none", stroke="#c79a62", stroke_width=3)
d.path("M40 108 C60 84 76 96 88 78 S120 86 140 50", fill="none", stroke=CORAL, stroke_width=4.5, stroke_dasharray="9 8", stroke_linecap="round")
d.path("M34 54 q8 -14 16 0 q9 -12 15 2 M88 112 q7 -12 15 0", fill="none", stroke=LEAF_DARK, stroke_width=3.5, stroke_linecap="round")
d.solid("M142 54 C130 38 126 32 126 24 A16 16 0 0 1 158 24 C158 32 154 38 142 54 Z", CORAL, line=3.5)
d.disc(142, 24, 6, fill=WHITE)
d.save("map")

d = Drawing(1070, 530)  # from one place to the next, on paper
PLACES = ((138, 178), (382, 152), (272, 392), (542, 362), (682, 162), (892, 342))  # as the layout has them
for (x1, y1), (x2, y2) in zip(PLACES, PLACES[1:]):
    x, y = (x1 + x2) / 2 + (y2 - y1) * 0.14, (y1 + y2) / 2 - (x2 - x1) * 0.14
    d.path(f"M{x1} {y1} Q{x} {y} {x2} {y2}", fill="none", stroke="#b5804c", stroke_width=7, stroke_dasharray="2 17", stroke_linecap="round")
for x, y in ((70, 450), (106, 462), (980, 110), (1014, 122), (800, 470)):  # hills
    d.path(f"M{x - 26} {y} q26 -44 52 0", fill="none", stroke="#c79a62", stroke_width=4, stroke_linecap="round")
for x, y in ((520, 70), (560, 86), (110, 330), (1000, 250), (420, 480)):  # waves
    d.path(f"M{x - 24} {y} q12 -12 24 0 t24 0", fill="none", stroke="#a9b4b8", stroke_width=4, stroke_linecap="round")
d.save("road")
