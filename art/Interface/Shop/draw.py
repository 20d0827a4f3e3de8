#!/usr/bin/env python3
"""Draws the shop: a stall with an awning, lamps at both sides and two shelves for the goods, and the stamp on goods
that are sold."""
from pen import *
from scenery import glow

d = Drawing(1136, 640)
d.box(0, 0, 1136, 640, fill=d.fade("#3a2a4d", "#4b3350", "#2a1f3d"))
for x in range(0, 1136, 71):  # boards of the back wall
    d.path(f"M{x} 60 V560", fill="none", stroke="#241a36", stroke_width=3, opacity=0.55)
glow(d, 250, 250, 330, LAMP, 0.35)
glow(d, 886, 250, 330, LAMP, 0.35)
for y in (326, 548):
    d.solid(f"M26 {y} H1110 V{y + 22} H26 Z", WOOD, line=4, rim=3)
    d.path(f"M30 {y + 24} H1106", fill="none", stroke="#000000", stroke_width=10, opacity=0.22)
for i in range(16):  # the stripes of the awning end in arcs
    x = i * 71
    color = "#c9473d" if i % 2 == 0 else "#f2dfbd"
    d.path(f"M{x} 70 H{x + 71} V100 A35.5 20 0 0 1 {x} 100 Z", fill=color, stroke=INK, stroke_width=3)
d.box(0, 70, 1136, 14, fill="#000000", opacity=0.25)
d.save("shop_bg")

d = Drawing(72, 150)  # a lamp that hangs from the awning
glow(d, 36, 92, 36, LAMP, 0.5)
d.path("M36 0 V58", fill="none", stroke=INK, stroke_width=5)
d.path("M36 0 V58", fill="none", stroke=BRASS, stroke_width=2)
d.solid("M22 66 C8 74 8 110 22 118 H50 C64 110 64 74 50 66 Z", "#e8553c", line=2.4, rim=2, fill=d.glow((0, "#fff0b0", 1), (0.5, "#ffb04a", 1), (1, "#e8553c", 1)))
d.path("M29 67 C20 78 20 106 29 117 M43 67 C52 78 52 106 43 117 M36 66 V118", fill="none", stroke="#b5402c", stroke_opacity=0.5, stroke_width=1.6)
d.solid("M24 58 H48 V67 H24 Z", BRASS, line=2.4, rim=1.4)
d.solid("M24 117 H48 V125 H24 Z", BRASS, line=2.4, rim=1.4)
d.path("M36 126 V146 M32 126 V141 M40 126 V141", fill="none", stroke="#ffcf5c", stroke_width=2)
d.save("shop_lantern")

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

d = Drawing(1000, 460)  # a white light, which each kind of shop shows in its own colour
d.soft = True
d.path("M500 230 m-500 0 a500 230 0 1 0 1000 0 a500 230 0 1 0 -1000 0", fill=d.glow((0, "#ffffff", 0.34), (0.6, "#ffffff", 0.12), (1, "#ffffff", 0)))
d.save("shop_light")
