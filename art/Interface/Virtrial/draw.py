#!/usr/bin/env python3
"""Where a trial's hero stands, lit on its day; the plates of the names."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from frames import GREY, popup, title
from paint import *



def lit_niche(d):
    """Between two pillars; light falls on whoever stands there."""
    for x in (34, 266):
        d.box(x - 15, 0, 30, 372, fill=d.fade((0, "#c9b4f0", 0.5), (0.4, "#8f7ad0", 0.35), (1, "#3f2f80", 0.5), to=(1, 0)))
        d.box(x - 22, 366, 44, 12, 3, fill="#b8a0e6", fill_opacity=0.55)
        d.box(x - 22, 48, 44, 10, 3, fill="#b8a0e6", fill_opacity=0.45)
    for wide, low, strength in ((16, 66, 0.4), (30, 96, 0.22), (46, 124, 0.12)):
        d.path(f"M{150 - wide} 0 L{150 - low} 348 H{150 + low} L{150 + wide} 0 Z", fill=d.fade((0, "#fff0c8", strength), (0.6, "#ffc8a8", strength * 0.5), (1, "#ffb8a0", strength * 0.3)))
    for x, y, r in ((96, 120, 2.4), (204, 96, 3), (120, 210, 2), (186, 180, 2.4), (226, 250, 2.2), (74, 262, 2.6), (160, 66, 1.8)):
        d.disc(x, y, r * 3.4, fill=d.glow((0, "#fff3c0", 0.5), (1, "#ffd98a", 0)))
        d.disc(x, y, r, fill="#fff6d8")
    d.box(0, 372, 300, 60, fill=d.fade((0, "#3f2f70", 0.6), (1, "#241b48", 0.85)))


for state, lit in (("on", True), ("off", False)):
    d = popup(300, 420, 0)
    d.stretch = None
    if lit:
        d.box(9, 9, 282, 400, 11, fill=d.glow((0, "#ffd98a", 0.75), (0.3, "#d98aa8", 0.5), (1, "#7a5fc4", 0.15), at=(0.5, 0.7), r=0.75))
        d.group(lit_niche, clip_path=d.clip("M20 9 H280 Q291 9 291 20 V398 Q291 409 280 409 H20 Q9 409 9 398 V20 Q9 9 20 9 Z"))
    d.add(f'<ellipse cx="150" cy="350" rx="104" ry="26" fill="{INK}"/>')
    d.add(f'<ellipse cx="150" cy="345" rx="101" ry="24" fill="{d.fade(BRASS_LIGHT, BRASS) if lit else d.fade("#8489ad", "#5c6088")}"/>')
    d.add(f'<ellipse cx="150" cy="343" rx="84" ry="18" fill="{"#8a5a34" if lit else "#3d4070"}"/>')
    d.save("bg_active_base_" + state)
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
