#!/usr/bin/env python3
"""The stall from inside: an awning, lamps at both sides, two boards for the goods. And the seal on what is sold."""
from pen import *
from scenery import glow, paper_lantern

d = Drawing(1136, 640)
d.box(0, 0, 1136, 640, fill=d.fade("#3a2a4d", "#4b3350", "#2a1f3d"))
for x in range(0, 1136, 71):  # boards of the back wall
    d.path(f"M{x} 60 V560", fill="none", stroke="#241a36", stroke_width=3, opacity=0.55)
glow(d, 250, 250, 330, LAMP, 0.35)
glow(d, 886, 250, 330, LAMP, 0.35)
for y in (326, 548):
    d.solid(f"M26 {y} H1110 V{y + 22} H26 Z", WOOD, line=4, rim=3)
    d.path(f"M30 {y + 24} H1106", fill="none", stroke="#000000", stroke_width=10, opacity=0.22)
for i in range(16):  # the awning's stripes end in bows
    x = i * 71
    color = "#c9473d" if i % 2 == 0 else "#f2dfbd"
    d.path(f"M{x} 70 H{x + 71} V112 A35.5 26 0 0 1 {x} 112 Z", fill=color, stroke=INK, stroke_width=3)
d.box(0, 70, 1136, 14, fill="#000000", opacity=0.25)
for x in (34, 1102):
    d.path(f"M{x} 84 V150", fill="none", stroke=WOOD_DARK, stroke_width=4)
    paper_lantern(d, x, 176, 1.5)
d.save("shop_bg")

d = Drawing(96, 96)
d.group(
    lambda s: (
        s.path("M48 6 A42 42 0 1 1 47.9 6 Z", fill="none", stroke=CORAL, stroke_width=7),
        s.path("M48 16 A32 32 0 1 1 47.9 16 Z", fill=CORAL, fill_opacity=0.25, stroke=CORAL, stroke_width=3),
        s.path("M30 49 L43 62 L68 34", fill="none", stroke=CORAL, stroke_width=9, stroke_linecap="round", stroke_linejoin="round"),
    ),
    transform="rotate(-12 48 48)",
)
d.save("shop_sold")

d = Drawing(1000, 460)  # takes the colour of its shop
d.soft = True
d.path("M500 230 m-500 0 a500 230 0 1 0 1000 0 a500 230 0 1 0 -1000 0", fill=d.glow((0, "#ffffff", 0.34), (0.6, "#ffffff", 0.12), (1, "#ffffff", 0)))
d.save("shop_light")
