#!/usr/bin/env python3
"""Days of the opening gift; what the side of the activities shows: chosen, not chosen, not there yet."""
from bars import padlock
from buttons import side_tab
from frames import tile
from icons import diamond, gold
from pen import *
from scenery import glow, paper_lantern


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
def money(d):
    d.group(diamond, transform="translate(-4 -6) scale(.72)")
    d.group(gold, transform="translate(40 40) scale(.58)")


for name, sign in (("kflibao", gift), ("growth", sprout), ("single", money)):
    for suffix, state in (("on1", ""), ("on", "on")):  # the second one is chosen
        d = side_tab(state, 186, 78)
        d.stretch = None
        d.group(sign, transform="translate(14 13) scale(.5)").save(f"kafu_{name}_{suffix}")
d = side_tab("", 186, 78)
d.stretch = None
d.group(padlock, transform="translate(69 9)").save("kafu_kflibao_off")
Drawing(100, 100).group(sprout).save("icon_activity_growing")

# The square of the new town on the evening of its opening: strings of lanterns over dark roofs.
d = Drawing(1136, 640)
d.box(0, 0, 1136, 640, fill=d.fade("#2f2b66", "#5a3f7e", "#3a2a5e"))
glow(d, 568, 250, 520, "#f2869a", 0.3)
for x, y, wide in ((-30, 470, 330), (250, 520, 260), (480, 490, 300), (760, 525, 240), (930, 470, 300)):
    d.path(f"M{x} 640 V{y} L{x + wide / 2} {y - 74} L{x + wide} {y} V640 Z", fill="#2a2350", stroke=INK, stroke_width=3)
for y, sag in ((82, 90), (70, 190)):
    d.path(f"M-10 {y} Q568 {y + 2 * sag} 1146 {y}", fill="none", stroke=INK, stroke_width=3)
    for i in range(1, 12):
        t = i / 12
        x, hang = 1156 * t - 10, y + 4 * sag * t * (1 - t)
        glow(d, x, hang + 26, 60, LAMP, 0.4)
        paper_lantern(d, x, hang + 22, 0.62, ("#e8553c", "#f2a23c", "#c95fa8")[i % 3])
d.save("activity_bg")
