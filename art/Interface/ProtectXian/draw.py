#!/usr/bin/env python3
"""Draws the screen of the gauntlet, a series of twelve fights: the lighthouse with a lamp on its wall for each fight,
the terrace where the next opponent waits, and the chests for victories."""
import re
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from island import Evening, Random, lip, terrace
from paint import *
from riches import Chest, full_chest
from scenery import beacon, glow

TOWER, FOOT, SIZE = 226, 612, 1.83
# positions of the twelve lamps, the same as in the layout ProtectXianMain.json
LAMPS = [(TOWER + (-1 if i % 2 else 1) * (98 - i * 2), 560 - i * 25.5) for i in range(12)]

d = Ground(91, 0)
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#12153c"), (0.35, "#2f3178"), (0.6, "#6a4f96"), (0.75, "#b47a9c"), (1, "#4a4086")))
d.stars(190, 330)
d.clouds(360, 6, ("#4d4690", "#7a62a8", "#c89ac0"), 52, 22)
d.clouds(450, 6, ("#5c5098", "#9a78b4", "#e8b8c4"), 60, 16)
d.save("tower_bg")

# the isle with the lighthouse, a separate picture, because it keeps its proportions on every screen
d = Ground(92, 0, size=(460, HIGH))
hill = Evening(460, HIGH)  # the ground of the isle, with the same turf as the terrace
lip(hill, Random(7), [(30, 604, 0.7), (56, 588), (130, 579), (226, 576), (322, 579), (396, 588), (422, 604, 0.7), (396, 617), (322, 625), (226, 628), (130, 625), (56, 617)])
d.group(lambda d: d.put(hill))
d.shade(TOWER, 611, 112, 12, "#1d1a4a", 0.6)
d.group(lambda d: beacon(d, 0, 190), transform=f"translate({TOWER} {FOOT}) scale({SIZE})")
# makes the outlines thinner again, which were enlarged with the lighthouse
d.parts[-1] = re.sub(r'stroke-width="([\d.]+)"', lambda found: f'stroke-width="{num(float(found[1]) / 1.6)}"', d.parts[-1])
for x, y in LAMPS:  # the brackets of the lamps begin at the wall, which leans inwards
    wall = TOWER + (1 if x > TOWER else -1) * (44 + (y - 278) * 0.058)
    for color, wide in ((INK, 7), (BRASS, 3)):
        d.path(f"M{num(wall)} {num(y - 14)} Q{num(x)} {num(y - 30)} {num(x)} {num(y - 18)}", fill="none", stroke=color, stroke_width=wide)
d.save("tower")

d = Ground(93, 0, size=(656, 374))
d.group(lambda d: d.put(terrace()), transform="scale(1.13)")
d.save("terrace")

d = Ground(1, 0, size=(196, 196), sharp=1)  # the moon is a separate picture, so that it is round on every screen
d.moon(98, 98, 24)
d.save("moon")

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
    full_chest(kind, "closed", 260).save(f"baoxiang_{name}_2")
    d = Drawing(300, 320)  # the open chest, at the same position as the closed one
    d.group(lambda d: Chest(kind, 260 / 216, 92).draw(d), transform="translate(146.1 248.4)")
    d.save(f"baoxiang_{name}_4")
