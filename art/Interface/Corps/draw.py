#!/usr/bin/env python3
"""Draws the guild's screens: its island with the houses, and the banner that shows its sign."""
from random import Random

from frames import tile
from icons import FLAME
from island import TOP, lip, rock, smaller, tuft, way
from scenery import *


def banner(d, x, y, wide, high):
    d.solid(f"M{num(x - wide / 2)} {num(y + 2)} h{num(wide)} v{num(high)} l{num(-wide / 2)} {num(-wide * 0.4)} l{num(-wide / 2)} {num(wide * 0.4)} Z", "#f0b040", line=2.4, rim=1.6)
    d.path(FLAME, fill="#d8453a", transform=f"translate({num(x - wide * 0.36)} {num(y + high * 0.08)}) scale({num(wide * 0.0072)})")
    d.path(f"M{num(x - wide / 2 - 4)} {num(y)} h{num(wide + 8)}", stroke=INK, stroke_width=7)
    d.path(f"M{num(x - wide / 2 - 4)} {num(y)} h{num(wide + 8)}", stroke=BRASS, stroke_width=2.6)


def gate(d, high=60, half=27):
    """A gate with two open wings, through which light falls."""
    arch = lambda half, high: f"M{num(-half)} 0 V{num(-high + half * 0.7)} Q{num(-half)} {num(-high)} 0 {num(-high)} Q{num(half)} {num(-high)} {num(half)} {num(-high + half * 0.7)} V0 Z"
    d.solid(arch(half + 7, high + 7), "#8a5a4c", line=2.6, rim=2)
    d.path(arch(half, high), fill=d.fade((0, "#fff6c8"), (0.6, "#ffd070"), (1, "#f0964a")), stroke=INK, stroke_width=2.6)
    for way in (-1, 1):
        inner = half * 0.5
        d.path(f"M{num(way * half)} 0 V{num(-high + half * 0.7)} Q{num(way * half * 0.94)} {num(-high + 10)} {num(way * inner)} {num(-high + 10)} V-7 Z", fill="#b04a3a", stroke=INK, stroke_width=2.2)
        for y in (-16, -28, -40):
            d.disc(way * half * 0.76, y, 1.9, fill=BRASS_LIGHT)


def railing(d, y, half, high=13):
    for i in range(13):
        d.box(-half + i * half / 6 - 1.4, y - high, 2.8, high, fill="#c4543c", stroke=INK, stroke_width=1.6)
    for color, width in ((INK, 7), ("#d9705a", 3)):
        d.path(f"M{num(-half - 3)} {num(y - high)} H{num(half + 3)}", stroke=color, stroke_width=width)


def lit_hall(d):
    red = "#c9503c"
    glow(d, 0, -70, 140, "#ffb85c", 0.5)
    d.solid("M104 -90 V-146 H119 V-90 Z", "#b06a5c", line=2.6, rim=2)
    d.solid("M100 -144 V-153 H123 V-144 Z", "#8a5a5c", line=2.6, rim=1.6)
    storey(d, 0, -114, 70, 70, 34, post=3.4)
    for x in (-43, 43):
        pane(d, x, -144, 17, 14)
    railing(d, -121, 70)
    banner(d, 0, -173, 36, 48)
    roof(d, 0, -184, 186, 34, red, lift=12)
    for x in (-48, 48):
        d.solid(circle(x, -230, 5), BRASS, line=2.4, rim=1.2)
    storey(d, 0, 0, 104, 76, post=3.8)
    d.box(-104, -72, 208, 7, fill=BEAM, stroke=INK, stroke_width=1.6)
    for x in (-70, 70):
        pane(d, x, -24, 22, 20)
    d.box(-104, -8, 208, 8, fill="#a98a9a", stroke=INK, stroke_width=2.4)  # the stone foot of the hall
    gate(d)
    roof(d, 0, -76, 258, 40, red, ridge=0.5, lift=14, tiles=11)
    for x in (-48, 48):
        paper_lantern(d, x, -58, 1.1)
    for wide, y in ((84, 8), (72, 2)):
        d.solid(f"M{num(-wide / 2)} {y} v-6 h{wide} v6 Z", "#c3a3ac", line=2.2, rim=1.2)
    d.path(ellipse(0, 4, 84, 16), fill=d.glow((0, "#ffe6a0", 0.8), (0.45, LAMP, 0.35), (1, EMBER, 0)))


def long_house(d):
    """A house with a wide door for goods, and a striped awning over the door."""
    storey(d, 0, 0, 70, 46)
    for x in (-48, -22):
        pane(d, x, -15, 13, 12)
    d.box(4, -31, 52, 31, fill=d.fade("#ffd98a", "#d97f3c"), stroke=INK, stroke_width=2.4)
    d.box(4, -13, 52, 13, fill="#8a5a4c", stroke=INK, stroke_width=2.4)
    roof(d, 0, -46, 178, 30, "#6f5f92", ridge=0.5, lift=9, tiles=9)
    for i in range(6):
        d.path(f"M{2 + i * 9.4:.1f} -37 h9.4 l1.6 13 q-5.4 6 -10.8 0 Z", fill=("#e8734f", "#fff0d0")[i % 2], stroke=INK, stroke_width=1.8)
    for x, size in ((72, 13), (60, 9)):
        d.solid(f"M{x} 4 v{-size} h{size} v{size} Z", "#b9794a", line=2.2, rim=1.4)


# by the number in the file name: width, height, size, painter. The layout places the houses and darkens all except the
# hall
HOUSES = {
    1: (300, 262, 1, lit_hall),
    2: (190, 210, 0.95, lambda d: (house(d, 0, 110, 50, "#4a6fb5", storeys=2), tree(d, 70, size=0.6, tall=True))),
    3: (200, 120, 1, long_house),
    4: (190, 210, 0.9, lambda d: (house(d, 0, 104, 58, "#3f9a8c", storeys=2), lamp_post(d, 78, size=0.8))),
    5: (190, 120, 1, lambda d: (house(d, 10, 134, 48, "#5a66c8"), tree(d, -66, size=0.55))),
    6: (190, 284, 0.64, lambda d: (house(d, 0, 110, 52, "#8a5a8c", storeys=3), tree(d, 66, size=0.55))),
}
for number, (wide, high, size, draw) in HOUSES.items():
    Evening(wide, high).group(draw, transform=f"translate({wide / 2} {high - 18})").sized(size).save(f"result_legionname_{number}")


def ground():
    d, rng = Evening(1136, 640), Random(8)
    for x, y, size, tall in ((174, 346, 0.8, True), (306, 306, 1.1, False), (486, 296, 0.9, True), (660, 296, 1, False), (850, 304, 0.9, True), (974, 338, 0.85, False)):
        tree(d, x, y, size, "#3f6a70", tall)
    rock(d, rng)
    lip(d, rng)

    def meadow(d):
        for points in (((214, 446), (300, 440), (400, 420)), ((400, 420), (590, 380), (780, 404)), ((585, 346), (588, 370), (592, 394)),
                       ((780, 356), (786, 380), (780, 404)), ((780, 404), (870, 420), (934, 442)), ((440, 500), (510, 500), (585, 486))):
            way(d, *points, width=20)
        for x, y, wide, high in ((372, 352, 80, 148), (585, 342, 44, 126), (782, 352, 74, 66), (214, 440, 45, 142), (585, 478, 67, 76), (934, 436, 37, 157)):
            cast(d, x, y, wide, high)
        way(d, (372, 356), (384, 430), (446, 530), width=44)
        for _ in range(80):
            x, y = rng.uniform(140, 1000), rng.uniform(310, 500)
            tuft(d, x, y, rng.uniform(3.5, 6.5), rng.choice((None, None, "#ffe9b0", "#ffb3a0", "#d9c4ff")))
        d.path(ellipse(372, 368, 150, 36), fill=d.glow((0, "#ffe39a", 0.6), (0.5, LAMP, 0.25), (1, LAMP, 0)))
    d.group(meadow, clip_path=d.clip(curve(*TOP)))
    for x in (474, 724):
        lamp_post(d, x, 456)
    return d


smaller(ground(), 0.75).save("island")

d = Drawing(48, 48)  # a puff of smoke
for x, y, r in ((17, 28, 15), (30, 26, 16), (23, 18, 14)):
    d.disc(x, y, r, fill=d.glow((0, "#f0dcec", 0.85), (0.6, "#cdb2d6", 0.5), (1, "#cdb2d6", 0)))
d.save("smoke")

d = Drawing(104, 150)  # a banner of cloth for the guild's sign
d.path("M6 8 H98", stroke=INK, stroke_width=10, stroke_linecap="round")
d.path("M6 8 H98", stroke=BRASS, stroke_width=5, stroke_linecap="round")
d.solid("M14 10 H90 V138 L52 120 L14 138 Z", "#c9473d", line=3.5, rim=2.5)
d.path("M21 12 V125 L52 111 L83 125 V12", fill="none", stroke="#f6d98a", stroke_width=2.5)
d.save("banner")
d.sized(2, 1).save("banner_large")

d = Drawing(40, 34)  # the crown of the guild's leader
d.solid("M4 28 L2 8 L12 17 L20 3 L28 17 L38 8 L36 28 Z", LAMP, line=3, rim=2)
d.save("leads")
d.sized(2, 1.1).save("leads_large")
tile("card").save("bg_legionroom_1")
# the background of every second row in a list: darker, but not as dark as a row that is disabled
tile(("#42478a", "#6a70ba", "#2e3266")).save("bg_legionroom_2")

d = Drawing(100, 100)  # the rim around a guild's sign; covers the rim in the sign's own picture
for r, stroke, wide in ((46.2, INK, 7.6), (46.2, d.fade("#fff3c8", BRASS, "#a8742c"), 4)):
    d.disc(50, 50, r, fill="none", stroke=stroke, stroke_width=wide)
d.save("sign_rim")
