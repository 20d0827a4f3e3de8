#!/usr/bin/env python3
"""Draws the calendar of daily rewards: the tick on collected days, and the ribbon on days with more for VIP players."""
from bars import check
from digits import word
from pen import *

tick = Drawing(70, 70).group(check, transform="scale(1.5)")
tick.save("checkek")
crown = lambda d: d.solid("M2 34 L10 14 L22 26 L35 6 L48 26 L60 14 L68 34 V46 H2 Z", LAMP, line=4)
tick.group(crown, transform="translate(34 0) scale(.5)").save("icon_portrait_tick_vip")
for level in range(1, 13):
    d = Drawing(64, 64)
    d.path("M2 2 H40 L62 24 V62 Z", fill=INK)
    d.path("M7 4 H39 L60 25 V57 Z", fill=d.fade("#ff9a5c", "#d9493a", to=(1, 1)))
    d.group(lambda d: word(d, ["V", *str(level)], 0, -9, 0.52, "#ffffff", "#fff0b0", gap=8), transform="translate(42 22) rotate(45)")
    d.save(f"attendance_vip_{level}")
