#!/usr/bin/env python3
"""Six places on floating islands that can be held; those that are locked lie in the mist."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from frames import plate
from paint import *

HOUSE, ROOF = "#f2d9a8", "#d9493a"


def barn(d):
    d.solid("M52 66 H108 V112 H52 Z", "#d96a4a", line=3)
    d.solid("M42 70 L80 34 L118 70 Z", "#8a5a34", line=3)
    d.solid("M70 84 H90 V112 H70 Z", PARCHMENT_DEEP, line=2.5)
    d.solid("M118 112 C116 92 122 84 132 84 C142 84 148 92 146 112 Z", "#ffd25c", line=3)


def spring(d):
    d.add(f'<ellipse cx="82" cy="104" rx="46" ry="14" fill="{INK}"/><ellipse cx="82" cy="103" rx="42" ry="11" fill="#5cc8e8"/>')
    for x, y, r in ((60, 70, 5), (86, 52, 6), (108, 76, 4.5), (74, 86, 3.5)):
        d.disc(x, y, r * 3, fill=d.glow((0, "#f8ffb0", 0.9), (1, "#b8f060", 0)))
        d.disc(x, y, r * 0.8, fill="#fbffd0")
    d.path("M124 106 C122 84 128 70 136 62 M132 106 C134 88 140 80 148 78", fill="none", stroke="#3f7a2c", stroke_width=5)


def mine(d):
    d.solid("M40 112 C44 74 62 46 84 44 C108 46 124 76 128 112 Z", "#a8683c", line=3)
    d.path("M66 112 V90 Q66 74 83 74 Q100 74 100 90 V112 Z", fill="#2b1d2c", stroke=INK, stroke_width=3)
    for x, y, s in ((50, 102, 13), (116, 98, 15), (84, 58, 9)):
        d.solid(f"M{x} {y - s} L{x + s * .7} {y - s * .2} L{x + s * .4} {y + s * .8} L{x - s * .5} {y + s * .7} L{x - s * .7} {y - s * .3} Z", "#ffb52e", line=2.5)


def harbour(d):
    for x, y, color in ((44, 84, "#3f86d9"), (80, 84, "#d9a441"), (62, 56, "#d9493a"), (112, 84, "#6ea83c")):
        d.solid(f"M{x} {y} h32 v28 h-32 Z", color, line=3)
        d.path(f"M{x + 4} {y + 14} h24", fill="none", stroke=dark(color, 0.5), stroke_width=2.5)
    d.path("M124 84 V32 L96 40", fill="none", stroke=INK, stroke_width=7)
    d.path("M124 84 V32 L96 40", fill="none", stroke=WOOD, stroke_width=3)


def bell(d):
    d.path("M56 112 L66 46 H100 L110 112", fill="none", stroke=INK, stroke_width=11)
    d.path("M56 112 L66 46 H100 L110 112", fill="none", stroke=WOOD, stroke_width=5.5)
    d.solid("M50 48 L83 24 L116 48 Z", "#7fa8d9", line=3)
    d.solid("M83 54 C96 56 94 76 102 84 H64 C72 76 70 56 83 54 Z", LAMP, line=3)


def tower(d):
    d.solid("M68 112 L72 50 H94 L98 112 Z", "#dfe3f7", line=3)
    d.solid("M62 50 H104 V40 H62 Z", "#8d7fd0", line=3)
    d.disc(83, 28, 26, fill=d.glow((0, "#fff6c9", 0.9), (1, LAMP, 0)))
    d.solid("M83 8 L88 22 L102 22 L91 31 L95 45 L83 36 L71 45 L75 31 L64 22 L78 22 Z", LAMP, line=3)


def island(place):
    d = Drawing(166, 160)
    d.solid("M10 112 C30 100 136 100 156 112 C150 130 122 132 108 146 C98 158 70 158 60 146 C46 132 16 130 10 112 Z", "#a5714a", line=3.5, rim=2.5)
    d.solid("M8 112 C30 98 136 98 158 112 C146 122 130 118 118 124 C104 130 92 120 78 125 C62 130 50 120 36 123 C22 124 12 120 8 112 Z", "#7cbf4a", line=3, rim=2)
    place(d)
    return d


for number, place in enumerate((barn, spring, mine, harbour, bell, tower), 1):
    island(place).save(f"icon_earth_{number}")
    d = island(place)
    d.parts = [f'<g opacity=".55">{"".join(d.parts)}</g>']
    for x, y, r in ((34, 122, 22), (66, 130, 26), (104, 128, 26), (134, 120, 20)):
        d.disc(x, y, r, fill=d.fade("#dfe3f7", "#a9aed6"), fill_opacity=0.95)
    d.save(f"icon_earth_{number}_1")
d = plate(60, 38)
d.box(1.75, 1.75, 56.5, 34.5, 17, fill="none", stroke=BRASS, stroke_width=2.5).save("bg_huangsekuang")
plate(60, 38).save("bg_huangsekuang_2")

shine = Drawing(260, 260)  # behind an island that has something to give
shine.disc(130, 130, 130, fill=shine.glow((0, "#fff0a8", 0.85), (0.45, LAMP, 0.4), (1, LAMP, 0)))
shine.save("light")

sky = Ground(53, 0)
sky.box(0, 0, WIDE, HIGH, fill=sky.fade((0, "#232a66"), (0.4, "#5b5aa8"), (0.7, "#c78fb8"), (1, "#ffd0a0")))
sky.stars(150, 300)
sky.moon(1010, 120, 34)
for y, count, tones, size in (
    (250, 6, ("#6a63ae", "#9a86c8", "#d9b0d4"), 54),
    (430, 6, ("#7f6fb4", "#b896cc", "#f2c4d0"), 66),
    (600, 6, ("#a084bc", "#e0b0c8", "#ffe6dc"), 84),
    (660, 7, ("#b898c8", "#f0c8d0", "#fff4ea"), 90),
):
    sky.clouds(y, count, tones, size, 20)
sky.save("treasure_bg")
