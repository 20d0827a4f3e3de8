#!/usr/bin/env python3
"""Where a trial's hero stands, lit on its day; the plates of the names."""
from frames import plate, popup, title
from pen import *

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
