#!/usr/bin/env python3
"""A guild's own small island, its houses, and the banner under which its sign hangs."""
from random import Random

from frames import tile
from island import TOP, lip, rock, smaller, tuft, way
from scenery import *


def lit_hall(d):
    glow(d, 0, -60, 130, "#ffb85c", 0.55)
    d.solid("M87 -70 V-124 H103 V-70 Z", "#b06a5c", line=2.6, rim=2)
    d.solid("M83 -122 V-131 H107 V-122 Z", "#8a5a5c", line=2.6, rim=1.6)
    house(d, 0, 190, 66, "#c9503c", storeys=2)
    for x in (-78, 78):
        paper_lantern(d, x, -40, 1.2)
    d.path(ellipse(0, -2, 78, 16), fill=d.glow((0, "#ffe6a0", 0.85), (0.45, LAMP, 0.4), (1, EMBER, 0)))


HOUSES = {  # room, what stands there; all but the hall wait in the dark, where the layout puts them
    1: (260, 230, lit_hall),
    2: (190, 210, lambda d: (house(d, 0, 110, 50, "#4a6fb5", storeys=2), tree(d, 70, size=0.6, tall=True))),
    3: (200, 120, lambda d: (house(d, -16, 128, 44, "#6f5f92"), house(d, 36, 84, 34, "#4a6fb5"))),
    4: (190, 210, lambda d: (house(d, 0, 104, 58, "#3f9a8c", storeys=2), lamp_post(d, -72, size=0.8))),
    5: (190, 120, lambda d: (house(d, 10, 134, 48, "#5a66c8"), tree(d, -66, size=0.55))),
    6: (190, 284, lambda d: (house(d, 0, 110, 52, "#8a5a8c", storeys=3), tree(d, 66, size=0.55))),
}
for number, (wide, high, draw) in HOUSES.items():
    Evening(wide, high).group(draw, transform=f"translate({wide / 2} {high - 18})").save(f"result_legionname_{number}")


def ground():
    d, rng = Evening(1136, 640), Random(8)
    for x, y, size, tall in ((174, 346, 0.8, True), (306, 306, 1.1, False), (486, 296, 0.9, True), (660, 296, 1, False), (850, 304, 0.9, True), (974, 338, 0.85, False)):
        tree(d, x, y, size, "#3f6a70", tall)
    rock(d, rng)
    lip(d, rng)

    def meadow(d):
        for points in (((236, 366), (330, 410), (568, 440)), ((330, 434), (430, 446), (568, 450)), ((372, 322), (440, 380), (540, 430)),
                       ((764, 322), (700, 390), (590, 440)), ((890, 374), (800, 430), (568, 450))):
            way(d, *points, width=20)
        for x, y, wide, high in ((366, 322, 35, 150), (764, 322, 47, 150), (232, 366, 52, 150), (904, 384, 67, 76), (318, 444, 80, 72), (568, 415, 109, 200)):
            cast(d, x, y, wide, high)
        way(d, (568, 420), (568, 460), (568, 520), width=52)
        for _ in range(80):
            x, y = rng.uniform(140, 1000), rng.uniform(310, 500)
            tuft(d, x, y, rng.uniform(3.5, 6.5), rng.choice((None, None, "#ffe9b0", "#ffb3a0", "#d9c4ff")))
        d.path(ellipse(568, 440, 210, 46), fill=d.glow((0, "#ffe39a", 0.6), (0.5, LAMP, 0.25), (1, LAMP, 0)))
    d.group(meadow, clip_path=d.clip(curve(*TOP)))
    for x in (418, 718):
        lamp_post(d, x, 462)
    return d


smaller(ground(), 0.75).save("island")

d = Drawing(48, 48)  # of smoke
for x, y, r in ((17, 28, 15), (30, 26, 16), (23, 18, 14)):
    d.disc(x, y, r, fill=d.glow((0, "#f0dcec", 0.85), (0.6, "#cdb2d6", 0.5), (1, "#cdb2d6", 0)))
d.save("smoke")

d = Drawing(104, 150)  # of cloth, for the sign
d.path("M6 8 H98", stroke=INK, stroke_width=10, stroke_linecap="round")
d.path("M6 8 H98", stroke=BRASS, stroke_width=5, stroke_linecap="round")
d.solid("M14 10 H90 V138 L52 120 L14 138 Z", "#c9473d", line=3.5, rim=2.5)
d.path("M21 12 V125 L52 111 L83 125 V12", fill="none", stroke="#f6d98a", stroke_width=2.5)
d.save("banner")
d.sized(2, 1).save("banner_large")

d = Drawing(40, 34)  # who leads
d.solid("M4 28 L2 8 L12 17 L20 3 L28 17 L38 8 L36 28 Z", LAMP, line=3, rim=2)
d.save("leads")
d.sized(2, 1.1).save("leads_large")
tile("card").save("bg_legionroom_1")
tile("card_off").save("bg_legionroom_2")
