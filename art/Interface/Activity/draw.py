#!/usr/bin/env python3
"""Days of the opening gift; what the side of the activities shows: chosen, not chosen, not there yet."""
from bars import padlock
from buttons import side_tab
from frames import tile
from pen import *


def gift(d):
    d.solid("M14 44 H86 V90 H14 Z", "#d9493a", line=4, rim=2.5)
    d.solid("M8 28 H92 V48 H8 Z", "#f07a5a", line=4, rim=2.5)
    d.path("M43 28 H57 V90 H43 Z", fill=LAMP, stroke=INK, stroke_width=3.5)
    d.solid("M50 27 C36 2 12 6 18 20 C21 27 38 28 50 27 C62 28 79 27 82 20 C88 6 64 2 50 27 Z", LAMP, line=4, rim=2)


def sprout(d):
    d.solid("M24 70 H76 L70 94 H30 Z", "#b9794a", line=4, rim=2.5)
    d.path("M50 70 C50 52 52 44 50 34", fill="none", stroke=INK, stroke_width=12)
    d.path("M50 70 C50 52 52 44 50 34", fill="none", stroke="#6ea83c", stroke_width=5.5)
    d.solid("M50 44 C30 48 14 34 12 14 C34 12 48 24 50 44 Z", "#8fd14a", line=4, rim=2)
    d.solid("M50 36 C52 18 66 6 88 6 C88 26 72 40 50 36 Z", "#a8d65a", line=4, rim=2)


tile("card").save("kaifu_bg_off")
tile("card_on").save("kaifu_bg_on")
for name, tab, sign in (("on1", "on", gift), ("on", "", gift), ("off", "", padlock)):
    d = side_tab(tab, 150, 84)
    d.stretch = None
    d.group(sign, transform="translate(45 8) scale(.6)" if sign is gift else "translate(51 12)").save("kafu_kflibao_" + name)
Drawing(100, 100).group(sprout).save("icon_activity_growing")
