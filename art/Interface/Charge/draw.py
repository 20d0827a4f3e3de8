#!/usr/bin/env python3
"""Money, and heaps of diamonds that grow with the price."""
from icons import diamond, icons
from pen import *
from props import chest

icons["icon_diamond"]().save("icon_money_s")
icons["res_player_gold"]().save("icon_gold_s")

HEAPS = {  # places of the diamonds from behind to the front: x, y, size
    "60": [(60, 52, 60)],
    "300": [(42, 44, 48), (88, 46, 48), (64, 74, 56)],
    "680": [(64, 26, 44), (36, 50, 48), (92, 50, 48), (50, 80, 52), (86, 82, 50)],
    "1980": [(46, 20, 42), (84, 20, 42), (26, 48, 46), (64, 44, 48), (104, 48, 46), (40, 80, 50), (88, 80, 50), (64, 92, 50)],
}


def heap(d, places):
    for x, y, size in places:
        d.group(diamond, transform=f"translate({x + 11 - size / 2} {y + 6 - size / 2}) scale({size / 100})")


for name, places in HEAPS.items():
    d = Drawing(150, 130)
    heap(d, places)
    d.save("icon_recharge_money_" + name)
for name, kind in (("3280", "blue"), ("6480", "red")):
    d = Drawing(150, 130).put(chest(kind, "ready", 1.3), 10)
    heap(d, [(28, 92, 44), (112, 94, 44)] + ([(66, 104, 46)] if name == "6480" else []))
    d.save("icon_recharge_money_" + name)

card = Drawing(150, 130)
card.solid("M34 10 H116 Q124 10 124 18 V112 Q124 120 116 120 H34 Q26 120 26 112 V18 Q26 10 34 10 Z", "#7a5fd0", line=4, rim=3)
card.disc(75, 58, 34, fill=card.glow((0, "#fff6c9", 0.9), (1, LAMP, 0)))
card.group(lambda d: d.solid("M62 8 A43 43 0 1 0 92 62 A34 34 0 0 1 62 8 Z", LAMP, line=5), transform="translate(44 26) scale(.62)")
card.path("M40 102 H110", fill="none", stroke=BRASS_LIGHT, stroke_width=4).save("icon_recharge_money_month")
