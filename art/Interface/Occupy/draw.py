#!/usr/bin/env python3
"""Draws the screens of the territory: a meadow, and the map with the places that players can hold."""
import math
import sys
from random import Random

HOME = __file__.rsplit("/art/", 1)[0] + "/art/"
sys.path[:0] = [HOME + "Effect/ground", HOME + "Interface/Treasure"]
from icons import FLAME, circle
from inked import *
from island import lip, rock, smaller
from paint import *
from places import held

d = Ground(29, 0)
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#20265c"), (0.35, "#4a4a96"), (0.55, "#a8749c"), (0.66, "#e8a88c"), (1, "#3c2f5c")))
d.stars(110, 220)
d.clouds(330, 7, ("#5a5498", "#8a78b4", "#d8a8bc"), 46)
d.ridge(d.line(390, 70), "#4a4480", "#8a74a8", foot=HIGH)
d.ridge(d.line(430, 40), "#3a3a66", "#6a6090", foot=HIGH)
for x in range(20, WIDE, 74):
    d.pine(x + d.between(-20, 20), 446 + d.between(0, 10), d.between(0.5, 0.9), ("#27305a", "#3d4a78"))
d.box(0, 440, WIDE, 210, fill=d.fade("#4a5a54", "#2c2f4c"))
d.patches(["#5f7a58", "#2f3a58"], 26, 0.3, top=450)
d.tufts(70, 16, ["#5f8258", "#45624e", "#7a9a62"], calm=False, top=470)
d.frame_()
d.save("occupy_bg")

# the places on the map, drawn in ink; once the player has reached one, the game shows a painted picture in its place
for number in range(1, 7):
    d = Ink(192, 189)
    d.put(island(number), 12, 33)
    d.save(f"place_{number}")


def unrolled(d):
    """The picture of an unrolled map, for the button that opens the map."""
    d.shape("ellipse", cx=95, cy=134, rx=88, ry=12, fill=d.glow((0, "#120f2e", 0.5), (1, "#120f2e", 0)))
    d.solid("M20 24 H170 V126 H20 Z", PARCHMENT, line=2, rim=2.4, fill=d.fade("#fdf3dc", "#f2dfb4", "#d9b67c", to=(1, 1)))
    sheet = Ink(150, 102)
    swirl(sheet, 30, 88, 0.4), swirl(sheet, 118, 14, 0.4, -1)
    sheet.path("M48 76 Q64 92 84 76", fill="none", stroke=CORAL, stroke_width=3, stroke_dasharray="1 7", stroke_linecap="round")
    for number, x, y in ((1, 10, 9), (2, 78, 24)):
        sheet.put(smaller(held(number, 6, sharp=1), 0.27), x, y)
    d.put(sheet, 20, 24)
    for y in (22, 128):
        d.solid(f"M12 {y - 9} H178 Q184 {y} 178 {y + 9} H12 Q6 {y} 12 {y - 9} Z", "#e0b878", line=2, rim=2.4)
        for x in (8, 182):
            d.solid(f"M{x - 6} {y - 6} h12 v12 h-12 Z", "#a8603c", line=2, rim=1.6)


Drawing(228, 180).group(unrolled, transform="scale(1.2)").save("map")


def banner(d):
    """A banner whose pole stands at (172, 124); the cloth flies to the left."""
    pole = "M172 124 V14"
    d.path(pole, stroke=INK, stroke_width=9.8, stroke_linecap="round").path(pole, stroke=d.fade("#ffe39a", "#c98a3c", "#8a5528", to=(1, 0), box=(169, 0, 176, 0)), stroke_width=5)
    cloth = curve((172, 18, 0.2), (150, 12), (124, 23), (100, 15, 0.2), (106, 38), (97, 62, 0.2), (122, 70), (148, 58), (172, 65, 0.2))
    d.solid(cloth, "#d9493a", line=2.4, rim=2.6, fill=d.fade("#f0705a", "#c9382f", "#e25a48", "#b02f30", to=(1, 0.1)))
    d.path(curve((165, 25, 0.2), (149, 20), (126, 30), (109, 24, 0.2), (113, 40), (106, 56, 0.2), (123, 62), (148, 51), (165, 57, 0.2)), fill="none", stroke="#f6d98a", stroke_width=2.4)
    d.group(lambda d: d.path(FLAME, fill="#ffe39a"), transform="translate(118 22) scale(.38)")
    d.solid(circle(172, 12, 7), "#ffd46a", line=2.4, rim=1.6)


def camp(d):
    """The camp in which guild members wait for help, with their tent, fire and banner."""
    rng = Random(4)
    rock(d, rng, [(18, 120), (42, 144), (66, 164, 0.1), (88, 158, 0.4), (122, 179, 0.1), (154, 160, 0.4), (180, 167, 0.1), (202, 142), (222, 120)], 128, 2.4, INK)
    lip(d, rng, [(8, 120, 0.7), (30, 106), (74, 99), (120, 97), (166, 99), (210, 106), (232, 120, 0.7), (210, 134), (166, 141), (120, 143), (74, 141), (30, 134)], 2.4, INK, 0.62)
    d.shape("ellipse", cx=120, cy=122, rx=92, ry=13, fill=d.glow((0, "#ffe39a", 0.8), (0.6, LAMP, 0.3), (1, LAMP, 0)))
    banner(d)
    d.solid("M72 44 Q84 82 116 126 H28 Q60 82 72 44 Z", "#5a74c8", line=2.4, rim=3, fill=d.fade("#9fb4f0", "#5a74c8", "#3f4f9c", to=(1, 0.3)))
    d.path("M72 46 Q75 84 88 125 H56 Q69 84 72 46 Z", fill=d.fade("#ffb04a", "#ffe9a8"), stroke=INK, stroke_width=2.6)
    d.path("M72 46 Q75 84 100 125 H88 Q75 84 72 46 Z", fill="#8fa4e8", stroke=INK, stroke_width=2.6)
    d.disc(136, 118, 26, fill=d.glow((0, "#ffdc8a", 0.9), (0.5, "#ff9a4a", 0.3), (1, "#ff7a4a", 0)))
    for turn in (-16, 16):
        d.group(lambda d: d.solid("M-19 -4 H19 V4 H-19 Z", "#9a5f3c", line=2.4, rim=1.2), transform=f"translate(136 128) rotate({turn})")
    d.group(lambda d: d.solid(FLAME, "#ff8a2c", line=5.4, rim=3), transform="translate(114 84) scale(.44)")
    d.group(lambda d: d.path(FLAME, fill="#fff0a8"), transform="translate(126.5 103) scale(.2)")


d = Drawing(240, 182)
camp(d)
d.save("camp")

# the flag on places of the map that the player has already passed
Drawing(98, 132).group(banner, transform="translate(-86 0)").sized(0.62, 0.8).save("flag")

ROADS = (  # curves from isle to isle, or to the name below an isle: start, control point, end
    ((234, 182), (268, 196), (300, 158)), ((404, 268), (408, 336), (358, 372)), ((362, 386), (412, 404), (458, 372)),
    ((626, 352), (668, 344), (682, 292)), ((768, 164), (822, 186), (822, 330)),
)
d = Ink(1070, 530)  # all roads, in one picture with the coordinates of the map, so that they fit its isles
for a, hold, b in ROADS:
    at = lambda t: tuple((1 - t) ** 2 * x + 2 * t * (1 - t) * y + t * t * z for x, y, z in zip(a, hold, b))
    steps = round(sum(math.dist(at(i / 20), at(i / 20 + 0.05)) for i in range(20)) / 11)
    for step in range(steps + 1):
        d.disc(*at(step / steps), 2.3, fill=BROWN, fill_opacity=0.85)
smaller(d, 0.75).save("road")

d = smaller(Ink(1070, 530).group(lambda d: [d.shape("ellipse", cx=x, cy=y, rx=rx, ry=ry, fill=d.glow((0, WASH, 0.3), (0.7, WASH, 0.12), (1, WASH, 0)))
                                            for x, y, rx, ry in ((240, 250, 230, 150), (640, 270, 260, 170), (880, 360, 190, 120))]), 0.25)
d.soft = True
d.save("wash")

d = Drawing(80, 80, (36, 36, 36, 36))  # the lines along the edge of the map
for edge, width in ((16, 1.8), (21, 1)):
    d.box(edge, edge, 80 - 2 * edge, 80 - 2 * edge, 8, fill="none", stroke=BROWN, stroke_width=width, stroke_opacity=0.55)
d.save("border")

d = Ink(90, 56)
swirl(d, 45, 30, 0.8)
d.save("cloud")

d = Ink(110, 110)
rose(d, 55, 55, 40)
d.save("rose")
