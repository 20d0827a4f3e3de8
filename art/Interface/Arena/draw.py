#!/usr/bin/env python3
"""The arena in the evening: the stands are full, and lamps throw their light on a stand for whoever may be challenged. Arrows for a rank that rose or fell; what shines behind a new best rank."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from icons import star_path
from paint import *


def tier(d, y, color, rim, heads, size):
    """A row of seats that bends towards the viewer, and who sits there."""
    at = lambda x: y + 46 * (1 - ((x - 687) / 687) ** 2)
    for i in range(heads):
        x = (i + d.between(0.2, 0.8)) * WIDE / heads
        tone = d.rng.choice(("#2d2a62", "#37306c", "#452f6a", "#2a3468"))
        d.path(f"M{num(x - size)} {num(at(x) + 6)} q0 {num(-size * 1.5)} {num(size)} {num(-size * 1.5)} q{num(size)} 0 {num(size)} {num(size * 1.5)} Z", fill=tone)
        d.disc(x, at(x) - size * 1.45, size * 0.66, fill=light(tone, 0.12))
    edge = f"M-20 {num(at(-20))} Q687 {num(y + 96)} 1400 {num(at(1400))} V{HIGH} H-20 Z"
    d.path(edge, fill=rim)
    d.path(edge, fill=d.fade(color, dark(color, 0.25), box=(0, y, 0, y + 110)), transform="translate(0 4)")


d = Ground(83, 0)
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#171a45"), (0.16, "#34357c"), (0.3, "#7a5a9c"), (0.4, "#d08f9a"), (1, "#5a4680")))
d.stars(110, 150)
d.moon(600, 158, 19)
d.clouds(196, 7, ("#5c4f92", "#8f6fa4", "#e0a8b4"), 30, 10)
for x in (286, 466, 908, 1088):  # banners behind the stands
    d.path(f"M{x} 250 V134", stroke="#3a2f5c", stroke_width=5, fill="none")
    d.path(f"M{x + 2} 136 h38 l-10 15 l10 15 h-38 Z", fill=d.fade("#e8604a", "#a83c4c"))
    d.disc(x, 132, 5, fill=BRASS_LIGHT)
tier(d, 172, "#4a4288", "#8a78b8", 46, 9)
tier(d, 200, "#5a4b92", "#a088c0", 38, 11)
tier(d, 232, "#6d5aa0", "#d0a8c0", 0, 12)
for i in range(13):  # lamps on the wall
    x = 40 + i * 90
    y = 244 + 46 * (1 - ((x - 687) / 687) ** 2)
    d.shine(x, y, 46, "#ffcf6a", 0.7)
    d.lantern(x, y, 7)
d.path(f"M-20 322 Q687 300 1400 322 V{HIGH} H-20 Z", fill=d.fade("#c99a8c", "#8a6a8c", "#5a4a7c", box=(0, 320, 0, HIGH)))
for rx, ry, tone, strength in ((560, 150, "#ffd9a8", 0.28), (420, 108, "#7a5a80", 0.3), (400, 100, "#ffd9a8", 0.2)):
    d.shape("ellipse", cx=687, cy=440, rx=rx, ry=ry, fill=tone, fill_opacity=strength)
d.strokes(("#6a5080", "#e0b0a0"), 90, 60, 0.1, 350, 620, 0.2)
d.save("arena_bg")

# Where one of the five stands, and the light that falls on him: the layout puts them under the figures.
d = Drawing(200, 400)
d.soft = True
d.path("M88 0 H112 L182 376 H18 Z", fill=d.fade((0, "#c9b8ff", 0.42), (0.45, "#ffc4d8", 0.3), (1, "#ffe0b0", 0.12)))
d.shape("ellipse", cx=100, cy=376, rx=100, ry=24, fill=d.glow((0, "#fff0b0", 0.8), (0.4, "#fff0b0", 0.34), (1, "#fff0b0", 0)))
d.save("stand_light")
d = Drawing(152, 54)
for y, rx, ry, fill in ((32, 74, 20, INK), (29, 71, 18, d.fade(BRASS, "#8a4f3a")), (22, 71, 18, INK), (21, 68, 16, d.glow((0, "#fffbe0", 1), (0.7, "#f0d0a0", 1), (1, "#c89a7c", 1)))):
    d.shape("ellipse", cx=76, cy=y, rx=rx, ry=ry, fill=fill)
d.save("stand")

for name, color, path in (("add", "#7fd04a", "M16 3 L29 18 H21 V31 H11 V18 H3 Z"), ("reduce", "#e8604a", "M16 31 L29 16 H21 V3 H11 V16 H3 Z"), ("same", "#fbeec0", "M13.5 4 H18.5 V11 H25.5 V16 H18.5 V23 H13.5 V16 H6.5 V11 H13.5 Z M6.5 26.5 H25.5 V31.5 H6.5 Z")):
    Drawing(32, 34).solid(path, color, line=2.4, rim=1.6).save("button_numerical_" + name)


cup = Drawing(150, 160)
for side in (-1, 1):
    cup.path(f"M{75 + side * 42} 34 C{75 + side * 78} 30 {75 + side * 70} 84 {75 + side * 28} 84", fill="none", stroke=INK, stroke_width=15)
    cup.path(f"M{75 + side * 42} 34 C{75 + side * 78} 30 {75 + side * 70} 84 {75 + side * 28} 84", fill="none", stroke="#ffc93c", stroke_width=8)
cup.solid("M58 118 H92 L100 138 H50 Z", "#ffb52e", line=3.5, rim=2.4)
cup.solid("M40 136 H110 V154 H40 Z", WOOD, line=3.5, rim=2.4)
cup.solid("M68 92 H82 V122 H68 Z", "#ffc93c", line=3.5, rim=2)
cup.solid("M28 16 H122 C122 66 106 102 75 102 C44 102 28 66 28 16 Z", "#ffc93c", line=3.5, rim=3, shine=0.85)
cup.solid(star_path(75, 52, 24), "#fff4c0", line=2.6, rim=1.6, shine=0.9)
cup.save("cup")
cup.sized(1.3, 1).save("cup_large")
