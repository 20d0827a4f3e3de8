#!/usr/bin/env python3
"""A guild's own small island, its houses, and the banner under which its sign hangs."""
from frames import tile
from scenery import *


def lit_hall(d):
    glow(d, 0, -60, 130, "#ffb85c", 0.55)
    house(d, 0, 190, 66, "#c9503c", storeys=2)
    for x in (-78, 78):
        paper_lantern(d, x, -40, 1.2)
    d.path(ellipse(0, -2, 78, 16), fill=d.glow((0, "#ffe6a0", 0.85), (0.45, LAMP, 0.4), (1, EMBER, 0)))


HOUSES = {  # width, what stands there; all but the hall wait in the mist, where the layout puts them
    1: lit_hall,
    2: lambda d: (house(d, 0, 110, 50, "#4a6fb5", storeys=2), tree(d, 70, size=0.6, tall=True)),
    3: lambda d: (house(d, 0, 128, 44, "#6f5f92"), house(d, 40, 60, 30, "#4a6fb5")),
    4: lambda d: (house(d, 0, 104, 58, "#3f9a8c", storeys=2), lamp_post(d, -72, size=0.8)),
    5: lambda d: (house(d, 0, 134, 48, "#5a66c8"), tree(d, -76, size=0.7)),
    6: lambda d: (house(d, 0, 100, 52, "#8a5a8c", storeys=3), tree(d, 66, size=0.55)),
}
for number, draw in HOUSES.items():
    wide, high = (260, 230) if number == 1 else (190, 210)
    Evening(wide, high).group(draw, transform=f"translate({wide / 2} {high - 18})").save(f"result_legionname_{number}")


def island(d):
    isle(d, 940, 190, 11)
    for x, size in ((-420, 0.8), (-250, 0.6), (262, 0.62), (428, 0.85)):
        tree(d, x, -4, size, tall=x % 4 == 0)
    for x in (-150, 150):
        lamp_post(d, x, 2, 0.9)


Evening(1000, 340).group(island, transform="translate(500 112)").save("island")

d = Drawing(104, 150)  # of cloth, for the sign
d.path("M6 8 H98", stroke=INK, stroke_width=10, stroke_linecap="round")
d.path("M6 8 H98", stroke=BRASS, stroke_width=5, stroke_linecap="round")
d.solid("M14 10 H90 V138 L52 120 L14 138 Z", "#c9473d", line=3.5, rim=2.5)
d.path("M21 12 V125 L52 111 L83 125 V12", fill="none", stroke="#f6d98a", stroke_width=2.5)
d.save("banner")

d = Drawing(40, 34)  # who leads
d.solid("M4 28 L2 8 L12 17 L20 3 L28 17 L38 8 L36 28 Z", LAMP, line=3, rim=2)
d.save("leads")
tile("card").save("bg_legionroom_1")
tile("card_off").save("bg_legionroom_2")
