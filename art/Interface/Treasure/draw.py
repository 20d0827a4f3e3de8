#!/usr/bin/env python3
"""Draws the screen of the treasure islands: six islands, each open and locked, the sky, and the plates for names."""
from frames import plate
from places import *

for number in range(1, len(PLACES) + 1):
    held(number).save(f"icon_earth_{number}")
    held(number, locked=True).save(f"icon_earth_{number}_1")
    held(number, 5.4, sharp=0.5).save(f"icon_small_{number}")  # with thicker lines, for lists, where it is small

# the plates for the names are opaque, because the tips of the isles above reach behind them
d = plate(60, 38, 1)
d.box(1.75, 1.75, 56.5, 34.5, 17, fill="none", stroke=BRASS, stroke_width=2.5).save("bg_huangsekuang")
plate(60, 38, 1).save("bg_huangsekuang_2")

shine = Drawing(260, 260)  # the light behind an island that the player can occupy, or whose reward is ready
shine.disc(130, 130, 130, fill=shine.glow((0, "#fff0a8", 0.85), (0.45, LAMP, 0.4), (1, LAMP, 0)))
shine.soft = True
shine.save("light")

lit = Piece(5, 0, (60, 90))  # a lamp for places where a team stands
lit.lamp(24, 84, 62, pool=False)
lit.save("lamp")

sky = Ground(53, 0)
sky.box(0, 0, WIDE, HIGH, fill=sky.fade((0, "#232a66"), (0.4, "#5b5aa8"), (0.7, "#c78fb8"), (1, "#ffd0a0")))
sky.stars(150, 300)
sky.moon(588, 176, 26)  # at a position between two islands on every screen
for y, count, tones, size in (
    (250, 6, ("#6a63ae", "#9a86c8", "#d9b0d4"), 54),
    (430, 6, ("#7f6fb4", "#b896cc", "#f2c4d0"), 66),
    (600, 6, ("#a084bc", "#e0b0c8", "#ffe6dc"), 84),
    (660, 7, ("#b898c8", "#f0c8d0", "#fff4ea"), 90),
):
    sky.clouds(y, count, tones, size, 20)
sky.save("treasure_bg")

d = Ground(17, 0, size=(744, 252), sharp=0.8)  # the ground on which the guardians of an island stand, in mist
edge = "M14 2 H730 Q742 2 742 14 V238 Q742 250 730 250 H14 Q2 250 2 238 V14 Q2 2 14 2 Z"


def glade(d):
    d.box(0, 0, 744, 252, fill=d.fade((0, "#25265e"), (0.36, "#5a4a94"), (0.58, "#b8789c"), (0.66, "#e0a090")))
    d.stars(40, 90)
    d.shine(372, 150, 330, "#ffc8a0", 0.5, 0.5)
    for x, y, wide, high in ((60, 150, 120, 62), (250, 154, 110, 44), (520, 154, 130, 50), (700, 150, 110, 66)):
        d.cloud(x, y, wide, high, ("#5a4a8c", "#7f68ac", "#b890bc"))
    for x, s in ((24, 1.1), (86, 0.8), (150, 0.6), (618, 0.65), (680, 0.9), (734, 1.15)):
        d.pine(x, 166, s, ("#2c3560", "#46527c"))
    d.box(0, 158, 744, 96, fill=d.fade("#5f7a6c", "#3a4a60", "#2a3050"))
    d.shade(372, 206, 330, 40, "#ffd8a0", 0.3)
    for x, y, rx, tone in ((150, 180, 150, "#7a9478"), (560, 184, 160, "#7a9478"), (330, 236, 220, "#26304c"), (640, 236, 140, "#26304c")):
        d.shade(x, y, rx, 12, tone, 0.5)
    d.blades(160, 11, ("#4f6f68", "#6a8a74", "#8aa884"), 90, x=(0, 744), opacity=0.9)
    d.blades(252, 30, ("#1f2a44", "#2f4256", "#3f5a60"), 60, x=(0, 744), opacity=0.95)
    d.box(0, 0, 744, 252, fill=d.glow((0, "#14102c", 0), (0.6, "#14102c", 0), (1, "#14102c", 0.5), r=0.75))


d.group(glade, clip_path=d.clip(edge))
d.path(edge, fill="none", stroke="#1b1d3d", stroke_width=4)
d.save("glade")
