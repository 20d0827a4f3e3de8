#!/usr/bin/env python3
"""Where a trial's hero stands, lit on its day; the plates of the names."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from frames import plate, popup, title
from paint import *

for state, lit in (("on", True), ("off", False)):
    d = popup(300, 420, 0)
    d.stretch = None
    if lit:
        d.box(9, 9, 282, 400, 11, fill=d.glow((0, "#ffd98a", 0.75), (0.3, "#d98aa8", 0.5), (1, "#7a5fc4", 0.15), at=(0.5, 0.7), r=0.75))
    d.add(f'<ellipse cx="150" cy="350" rx="104" ry="26" fill="{INK}"/>')
    d.add(f'<ellipse cx="150" cy="345" rx="101" ry="24" fill="{d.fade(BRASS_LIGHT, BRASS) if lit else d.fade("#8489ad", "#5c6088")}"/>')
    d.add(f'<ellipse cx="150" cy="343" rx="84" ry="18" fill="{"#8a5a34" if lit else "#3d4070"}"/>')
    d.save("bg_active_base_" + state)
title(300).save("bg_active_title_on")
plate(300, 50).save("bg_active_tiltle_off")

hall = Ground(37, 0)  # mist between the pillars of a hall that isn't there
hall.box(0, 0, WIDE, HIGH, fill=hall.fade((0, "#1a1c44"), (0.5, "#3d3f86"), (0.8, "#7a6cb8"), (1, "#4a4590")))
hall.stars(120, 260)
hall.shine(568, 330, 460, "#9fd8ff", 0.5)
for x in (60, 250, 886, 1076):
    hall.path(f"M{x - 34} 640 L{x - 26} 130 H{x + 26} L{x + 34} 640 Z", fill=hall.fade("#8f9ae0", "#565cae", "#3a3c80", to=(1, 0.2)), fill_opacity=0.65)
    hall.path(f"M{x - 42} 130 H{x + 42} V108 H{x - 42} Z", fill="#a9b4f0", fill_opacity=0.7)
    hall.shine(x, 92, 90, "#bfe6ff", 0.7)
for y, strength in ((420, 0.25), (520, 0.45), (610, 0.6)):
    hall.mist(y, 90, "#cfd6ff", strength)
hall.save("trial_bg")
