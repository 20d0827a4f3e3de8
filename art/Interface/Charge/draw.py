#!/usr/bin/env python3
"""Money, and heaps of diamonds that grow with the price."""
from icons import diamond, icons
from pen import *
from props import chest
from scenery import glow, paper_lantern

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

# The cards of the shelf; that of the month card has its own colour.
for name, upper, lower, shine in (("product", "#5b62ad", "#33386f", "#a9c8ff"), ("month", "#9a6fe0", "#4f2f8f", "#ffd98a")):
    d = Drawing(206, 356)
    d.box(2, 4, 202, 350, 22, fill=NIGHT, fill_opacity=0.45)
    d.box(2, 2, 202, 348, 20, fill=INK)
    d.box(5, 5, 196, 342, 17, fill=d.fade(BRASS_LIGHT, BRASS, "#9a682c"))
    d.box(9, 9, 188, 334, 14, fill=INK)
    d.box(11, 11, 184, 330, 12, fill=d.fade(upper, lower))
    d.disc(103, 140, 88, fill=d.glow((0, shine, 0.62), (0.5, shine, 0.22), (1, shine, 0)))
    d.box(12, 12, 182, 328, 12, fill="none", stroke=d.fade((0, WHITE, 0.6), (0.3, WHITE, 0.1), (1, WHITE, 0)), stroke_width=2)
    d.save("card_" + name)

d = Drawing(30, 372)  # a post: the shelf ends here
d.solid("M8 14 H22 V358 H8 Z", "#8f5d36", line=3, rim=2)
for y in (4, 346):
    d.solid(f"M3 {y} H27 V{y + 20} H3 Z", BRASS, line=2.5, rim=2)
d.save("shelf_end")

# The vault behind the shop: niches in the wall, and the board on which the cards stand.
d = Drawing(1136, 640)
d.box(0, 0, 1136, 640, fill=d.fade("#262250", "#46346e", "#2c2350"))
for x in range(20, 1136, 219):
    d.path(f"M{x} 560 V260 A98 98 0 0 1 {x + 196} 260 V560 Z", fill=d.fade("#1f1b44", "#35285c"), stroke="#191536", stroke_width=4)
    glow(d, x + 98, 330, 150, "#f2a08a", 0.22)
d.solid("M-10 566 H1146 V596 H-10 Z", WOOD, line=4, rim=3)
d.path("M0 602 H1136", fill="none", stroke="#000000", stroke_width=12, opacity=0.25)
for x in (12, 1124):
    glow(d, x, 210, 190, LAMP, 0.4)
    paper_lantern(d, x, 190, 1.2)
d.save("charge_bg")

# Lamplight falls on four stands.
d = Drawing(1136, 640)
d.box(0, 0, 1136, 640, fill=d.fade("#2a2456", "#583a78", "#34265c"))
for i in range(-5, 6):
    d.path(f"M568 40 L{568 + i * 190 - 52} 640 H{568 + i * 190 + 52} Z", fill=d.fade((0, "#ffd9a0", 0.34), (1, "#f08aa0", 0)))
glow(d, 568, 120, 430, "#ffb98a", 0.55)
d.shape("ellipse", cx=568, cy=470, rx=520, ry=96, fill=d.glow((0, "#ffc9a0", 0.5), (0.6, "#c47ab8", 0.25), (1, "#8a5ab0", 0)))
d.save("first_bg")

d = Drawing(180, 64)  # what each of its four gifts stands on
d.solid("M8 14 H172 L158 56 H22 Z", WOOD, line=4, rim=3)
d.shape("ellipse", cx=90, cy=15, rx=84, ry=12, fill="#c48954", stroke=INK, stroke_width=4)
d.save("first_stand")
