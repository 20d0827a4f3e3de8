#!/usr/bin/env python3
"""The lighthouse that is held through twelve fights: a lamp on its wall for each. Beside it the terrace where the next
opponent waits. And the chests that wait behind a victory."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from paint import *
from riches import full_chest
from scenery import beacon, ellipse, glow

TOWER, FOOT, SIZE = 226, 612, 1.83
LAMPS = [(TOWER + (-1 if i % 2 else 1) * (98 - i * 2), 560 - i * 25.5) for i in range(12)]  # as the layout has them

d = Ground(91, 0)
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#12153c"), (0.35, "#2f3178"), (0.6, "#6a4f96"), (0.75, "#b47a9c"), (1, "#4a4086")))
d.stars(190, 330)
d.moon(480, 150, 24)
d.path("M226 200 L1160 20 V250 Z", fill=d.fade((0, "#ffe2c0", 0.7), (0.4, "#ffb8c8", 0.34), (1, "#c9a0ff", 0.08), to=(1, 0)))  # its beam
d.clouds(360, 6, ("#4d4690", "#7a62a8", "#c89ac0"), 52, 22)
d.clouds(450, 6, ("#5c5098", "#9a78b4", "#e8b8c4"), 60, 16)
d.shade(TOWER, 606, 250, 30, "#1d1a4a", 0.5)
for x, y, r in ((80, 614, 60), (160, 622, 74), (300, 622, 70), (390, 618, 52)):  # the rock that it stands on
    d.path(f"M{x - r} {HIGH + 10} q{num(r * 0.2)} {num(-r * 0.9)} {num(r)} {num(-r * 0.9)} q{num(r * 0.9)} 0 {num(r)} {num(r * 0.95)} Z", fill=d.fade("#8a7ab0", "#3a3468"))
d.group(lambda d: beacon(d, 0, 190), transform=f"translate({TOWER} {FOOT}) scale({SIZE})")
for x, y in LAMPS:  # what they hang on
    side = 1 if x > TOWER else -1
    d.path(f"M{num(TOWER + side * 46)} {num(y - 14)} Q{num(x)} {num(y - 30)} {num(x)} {num(y - 18)}", fill="none", stroke=INK, stroke_width=7)
    d.path(f"M{num(TOWER + side * 46)} {num(y - 14)} Q{num(x)} {num(y - 30)} {num(x)} {num(y - 18)}", fill="none", stroke=BRASS, stroke_width=3)
rock = curve((452, 408, 0.5), (1104, 408, 0.5), (1050, 490), (980, 570), (930, 700), (630, 700), (576, 570), (500, 486))
d.solid(rock, "#6f5f92", line=3.5, rim=4, fill=d.fade("#b08aa2", "#6f5f92", "#4c467e"), shine=0.35)
d.solid(ellipse(778, 402, 334, 98), "#5f9d56", line=3.5, rim=4, fill=d.fade("#8dc26a", "#5f9d56", "#3f7a58"), shine=0.5)
d.shape("ellipse", cx=778, cy=398, rx=290, ry=78, fill=d.fade("#e0b8b0", "#a888a8"), stroke="#6a5080", stroke_width=4)
d.shape("ellipse", cx=778, cy=398, rx=214, ry=55, fill="none", stroke="#8a6a90", stroke_width=3, stroke_opacity=0.6)
for turn in range(12):  # its flagstones
    x, y = math.cos(turn * math.pi / 6), math.sin(turn * math.pi / 6)
    d.path(f"M{num(778 + x * 214)} {num(398 + y * 55)} L{num(778 + x * 288)} {num(398 + y * 76)}", fill="none", stroke="#8a6a90", stroke_width=3, stroke_opacity=0.6)
for x in (470, 1082):
    d.lamp(x, 404, 110, post="#4a3a5a")
d.pool(778, 400, 300, "#ffe0a0", 0.6)
d.save("tower_bg")

for state in ("on", "off"):
    lamp, lit = Drawing(64, 64), state == "on"
    if lit:
        glow(lamp, 32, 34, 32, strength=1)
    lamp.solid("M20 18 H44 L48 34 L42 50 H22 L16 34 Z", "#ffe08a" if lit else "#555a90", line=2.6, rim=1.4, shine=0.9 if lit else 0.2,
               fill=lamp.glow((0, "#fffdf0", 1), (0.6, "#ffd860", 1), (1, "#f59a3c", 1)) if lit else None)
    lamp.solid("M16 19 L32 7 L48 19 Z", BRASS if lit else "#6d6f9c", line=2.6, rim=1.4)
    lamp.solid("M22 49 H42 V55 H22 Z", BRASS if lit else "#6d6f9c", line=2.6, rim=1.2)
    lamp.save("lamp_" + state)

for name, kind in (("l", "blue"), ("r", "red")):
    full_chest(kind, "ready", 260).save(f"baoxiang_{name}_2")
