#!/usr/bin/env python3
"""Where a trial's hero stands, lit on its day; the plates of the names."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from frames import GREY, popup, title
from paint import *


EDGES = (60, 74, 60, 66)  # a pillar's width, and what lies below and above its shaft


def niche(d, lit):
    """Between two pillars; on its day light falls on whoever stands there."""
    right, low = d.width, d.height
    if lit:
        d.box(0, 0, right, low, fill=d.glow((0, "#ffd98a", 0.75), (0.3, "#d98aa8", 0.5), (1, "#7a5fc4", 0.15), at=(0.5, 0.7), r=0.75))
    else:
        d.box(0, 0, right, low, fill=d.fade("#15173a", "#20234e", "#2a2c5c"))
    shaft = ((0, "#c9b4f0", 0.5), (0.4, "#8f7ad0", 0.35), (1, "#3f2f80", 0.5)) if lit else ("#3f437c", "#2f3266", "#1c1e46")
    stone, strength = ("#b8a0e6", 0.55) if lit else ("#484c86", 1)
    d.box(0, 0, right, 48, fill=d.fade(*shaft), fill_opacity=0.6)  # the beam that they carry
    for x in (34, right - 34):
        d.box(x - 15, 52, 30, low - 100, fill=d.fade(*shaft, to=(1, 0)))
        d.box(x - 22, low - 54, 44, 12, 3, fill=stone, fill_opacity=strength)
        d.box(x - 22, 48, 44, 10, 3, fill=stone, fill_opacity=strength)
    if lit:
        for wide, foot, strength in ((16, 50, 0.4), (28, 70, 0.22), (40, 88, 0.12)):
            d.path(f"M{right / 2 - wide} 0 L{right / 2 - foot} {low - 72} H{right / 2 + foot} L{right / 2 + wide} 0 Z", fill=d.fade((0, "#fff0c8", strength), (0.6, "#ffc8a8", strength * 0.5), (1, "#ffb8a0", strength * 0.3)))
    d.box(0, low - 48, right, 60, fill=d.fade((0, "#3f2f70", 0.6), (1, "#241b48", 0.85)) if lit else d.fade("#242650", "#15173a"))


def stand(d, lit):
    """What keeps its shape however wide the niche is: where one stands, and the dust above it."""
    d.add(f'<ellipse cx="106" cy="269" rx="104" ry="26" fill="{INK}"/>')
    d.add(f'<ellipse cx="106" cy="264" rx="101" ry="24" fill="{d.fade(BRASS_LIGHT, BRASS) if lit else d.fade("#7f84ac", "#565a84")}"/>')
    d.add(f'<ellipse cx="106" cy="262" rx="84" ry="18" fill="{"#8a5a34" if lit else "#3d4070"}"/>')
    if lit:
        for x, y, r in ((52, 39, 2.4), (160, 15, 3), (76, 129, 2), (142, 99, 2.4), (182, 169, 2.2), (30, 181, 2.6)):
            d.disc(x, y, r * 3.4, fill=d.glow((0, "#fff3c0", 0.5), (1, "#ffd98a", 0)))
            d.disc(x, y, r, fill="#fff6d8")


for state, lit in (("on", True), ("off", False)):
    d = popup(300, 420, scene=lambda d: niche(d, lit))
    d.stretch = EDGES
    d.save("bg_active_base_" + state)
    d = Drawing(212, 300)
    stand(d, lit)
    d.save("stand_" + state)
title(300).save("bg_active_title_on")
title(300, cloth=GREY).save("bg_active_tiltle_off")

hall = Ground(37, 0)  # an open hall above the clouds, at night: two rows of pillars, a crystal's light at its end
hall.box(0, 0, WIDE, HIGH, fill=hall.fade((0, "#171a45"), (0.4, "#34367e"), (0.66, "#7a62b0"), (0.78, "#c08ab4"), (1, "#4a4088")))
hall.stars(150, 300)
hall.shine(568, 330, 420, "#8fe0ff", 0.6)
hall.clouds(430, 6, ("#4f4690", "#7f68b0", "#c09ac8"), 64, 14)
hall.path("M-10 650 L330 470 H806 L1146 650 Z", fill=hall.fade("#a99ad8", "#5f5aa4", "#35356e"))
for i in range(1, 8):  # its floor
    x = 330 + 476 * i / 8
    hall.path(f"M{num(x)} 470 L{num(-10 + 1156 * i / 8)} 650", stroke="#3a3878", stroke_width=2.4, stroke_opacity=0.5)
for y in (478, 494, 520, 560, 616):
    hall.path(f"M0 {y} H1136", stroke="#3a3878", stroke_width=2, stroke_opacity=0.35)
hall.shade(568, 560, 420, 60, "#bfe8ff", 0.5)
for x, foot, size in ((356, 474, 0.5), (780, 474, 0.5), (262, 512, 0.72), (874, 512, 0.72), (66, 600, 1.16), (1070, 600, 1.16)):
    s = size
    body = f"M{num(x - 30 * s)} {foot} V-10 H{num(x + 30 * s)} V{foot} Z"
    hall.shade(x + 20 * s, foot + 4 * s, 80 * s, 12 * s, "#1d1a4a", 0.6)
    hall.path(body, fill=hall.fade((0, "#a9b0ee"), (0.3, "#7f84d0"), (0.75, "#4a4a98"), (1, "#35347a"), to=(1, 0)))
    for k in (-0.45, 0.05, 0.5):
        hall.path(f"M{num(x + 30 * s * k)} -10 V{foot}", stroke="#3a3880", stroke_width=3.4 * s, stroke_opacity=0.4)
    for high, wide in ((0, 44), (-14, 37)):
        hall.box(x - wide * s, foot + (high - 14) * s, 2 * wide * s, 15 * s, 3 * s, fill=hall.fade("#b9c0f4", "#6a6cb8", "#45458f", to=(1, 0.3)))
    if s > 1:  # beside the cards, which would cut the others
        x += 20 if x > 568 else -20
        hall.shine(x, foot - 190 * s, 110 * s, "#ffd08a", 0.5)
        hall.lantern(x, foot - 190 * s, 13 * s)
hall.clouds(650, 6, ("#5a4f9c", "#8a78c0", "#c9b0dc"), 46, 6)
hall.save("trial_bg")
