#!/usr/bin/env python3
"""What a player sees first: the islands above the sea of clouds, and the marks of game and maker."""
import math
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from emblem import cloud, lantern
from paint import WIDE, Ground
from scenery import *
from title import flame, letter, LETTERS, word

sky = Drawing(8, 320)
sky.box(0, 0, 8, 320, fill=sky.fade((0, "#191b3a"), (0.3, "#2f3268"), (0.52, "#5b4d8c"), (0.68, "#a5678f"), (0.8, "#e8957e"), (0.9, "#ffc98a"), (1, "#ffe0a6")))
sky.save("sky")

stars, rng = Drawing(568, 160), Random(8)
for _ in range(90):
    x, y = rng.uniform(2, 566), rng.uniform(2, 158) ** 1.0
    stars.disc(x, y, rng.choice((0.4, 0.5, 0.7, 1)), fill="#f3f0ff", fill_opacity=rng.uniform(0.25, 0.95) * (1 - y / 180))
stars.save("stars")


class Sea(Ground):
    """A bank of clouds, painted as the maps' are, that goes on at its other side: copies beside each other have no end."""

    def cloud(self, x, y, wide, high, tones):
        super().cloud(x, y, wide, high, tones)
        self.add(f'<g transform="translate({WIDE if x < WIDE / 2 else -WIDE} 0)">{self.parts[-1]}</g>')

    def bank(self, rows, count, size, *tones):
        """`tones`: of the foot, the body, the lit rim."""
        first, step = size * 1.5, (self.height - size * 1.4) / rows
        for row in range(rows):
            y = first + row * step
            self.clouds(y, count, tones, size * (0.8 + 0.25 * row), size * 0.16)
            self.box(0, y - size * 0.3, WIDE, self.height - y + size * 0.3, fill=self.fade((0, tones[0], 0), (min(0.9, size * 0.5 / (self.height - y + size * 0.3)), tones[0], 0.7), (1, tones[0], 1 if row == rows - 1 else 0.7)))
        return self


for name, height, seed, rows, count, size, tones in (
    ("far", 160, 4, 3, 9, 54, ("#b07a9c", "#eba59c", "#ffdcb0")),
    ("mid", 220, 9, 3, 7, 78, ("#6a5594", "#a87cae", "#ffc8b0")),
    ("near", 260, 2, 3, 6, 104, ("#34336a", "#6f62a6", "#c2a4d8")),
):
    Sea(seed, 0, (WIDE, height), 0.5).bank(rows, count, size, *tones).save("clouds_" + name)

home = Evening(520, 510)


def harbour(d):
    isle(d, 440, 120)
    tree(d, -172, 0, 0.8)
    house(d, 86, 96, 42, storeys=2)
    beacon(d, -20)
    tree(d, 190, 0, 0.72, "#5a8a6e")
    lamp_post(d, 148, 0, 0.72)


home.group(harbour, transform="translate(260 340)")
home.save("island_home")
beam().save("beam")

ledge = Evening(430, 210)
ledge.group(lambda d: (isle(d, 400, 150, 8), d.path(ellipse(20, 2, 170, 9), fill=d.fade((0, LAMP, 0.1), (1, LAMP, 0.5), to=(1, 0)))), transform="translate(212 30)")
ledge.save("ledge")

sky_lantern = Drawing(120, 130)
glow(sky_lantern, 60, 66, 60, strength=0.75)
sky_lantern.path("M38 36 Q60 22 82 36 L90 78 Q60 98 30 78 Z", fill=sky_lantern.fade("#f5813c", "#ffb45a", "#fff0a8"), stroke=INK, stroke_width=3)
sky_lantern.path("M52 30 L47 86 M69 30 L74 86", stroke="#a8481f", stroke_width=2, stroke_opacity=0.6)
sky_lantern.save("sky_lantern")

title, places = word("Corvala", arch=16)
x, y, wide = places[1]  # a flame burns in the "o"
title.disc(x + wide / 2, y + 71, 21.5, fill=title.glow((0, "#8a3f3a", 1), (1, "#3b2a20", 1)))
flame(title, x + wide / 2 + 0.5, y + 90, 36)
title.save("title")

def whole(d):
    """Its edges lie on pixels: so it is sharp on small screens, too."""
    d.width, d.height = (2 * math.ceil(side / 2) for side in (d.width, d.height))
    return d


for name in "Nimbus":  # the maker's name, letter by letter
    sign = Drawing(LETTERS[name][0] + 40, 140)
    sign.group(lambda d: letter(d, name, "#c9dcff", "#7f90e0", "#4a4d98", edge=3.6), transform="translate(20 16)")
    if name == "i":
        flame(sign, 25.5, 42, 32, 3.4)
    whole(sign.sized(0.95, 0.95)).save("logo_" + name.lower())
puff = Drawing(330, 130)
cloud(puff, 167, 88, 1.75, "#e9ecff", 3.4)


def billows(d):
    """The lamp shines on it, and each heap rolls in on itself."""
    d.box(0, 84, 330, 46, fill=d.fade((0, "#a9a6e0", 0), (1, "#a9a6e0", 0.75)))
    d.shape("ellipse", cx=170, cy=16, rx=92, ry=44, fill=d.glow((0, "#ffd98a", 0.95), (0.5, "#ffc08a", 0.4), (1, "#ffb0a0", 0)))
    for roll in ("M126 33 C136 42 140 54 136 66", "M224 41 C216 50 214 60 218 70", "M53 61 C62 60 70 65 73 73", "M214 98 C196 104 176 98 176 84 C176 72 194 70 196 81 C197 88 188 90 186 84"):
        d.path(roll, fill="none", stroke="#a3a0d8", stroke_width=3, stroke_linecap="round")


inner = "M-70 18 C-88 18 -88 -6 -67 -6 C-68 -32 -34 -39 -24.5 -19 C-14 -43 29 -41 30.5 -15.5 C49 -31 73.5 -17 64 -0.5 C86 -2 86 18 68 18 Z"
puff.group(billows, clip_path=puff.clip(inner, "translate(167 88) scale(1.75)"))
whole(puff.sized(1.15, 1.15)).save("logo_cloud")

# The sea of clouds below the maker's name, painted as the maps' are.
sea = Ground(37, 0, size=(WIDE, 250), sharp=0.6)
sea.box(0, 120, WIDE, 130, fill=sea.fade((0, "#e39a9c", 0), (0.35, "#c9879c", 1), (1, "#8a5f98", 1)))  # no sky between them
for y, count, tones, size in ((120, 8, ("#c97f96", "#f0a89a", "#ffd9a8"), 46), (172, 7, ("#a56a94", "#e39a9c", "#ffd0a8"), 66), (232, 6, ("#7a5590", "#c486a4", "#ffc4a8"), 86)):
    sea.clouds(y, count, tones, size, 12)
    sea.box(0, y - size * 0.3, WIDE, 250, fill=sea.fade((0, tones[0], 0), (0.5, tones[0], 0.55), (1, tones[0], 0.75), box=(0, y - size * 0.3, 0, y + size * 1.3)))
sea.save("logo_sea")
lamp = Drawing(110, 160)
lamp.group(lambda d: lantern(d, 2.9), transform="translate(55 12)")
whole(lamp.sized(1.2, 1.2)).save("logo_lantern")
