#!/usr/bin/env python3
"""Draws the login screen and the one before it: islands above a sea of clouds, and the logos of the game and its maker.
"""
import math
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from emblem import lantern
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
    """A bank of clouds that can be repeated seamlessly: each cloud is drawn twice, one picture width apart."""

    def cloud(self, x, y, wide, high, tones):
        super().cloud(x, y, wide, high, tones)
        self.add(f'<g transform="translate({WIDE if x < WIDE / 2 else -WIDE} 0)">{self.parts[-1]}</g>')

    def bank(self, rows, count, size, *tones):
        """Draws rows of clouds, each row lower than the last. `tones`: the colours of their lower edge, their body and
        their lit rim."""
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
x, y, wide = places[1]  # the letter "o", in which a flame burns
title.disc(x + wide / 2, y + 71, 21.5, fill=title.glow((0, "#8a3f3a", 1), (1, "#3b2a20", 1)))
flame(title, x + wide / 2 + 0.5, y + 90, 36)
title.save("title")

def whole(d):
    """Rounds the size of a drawing up to even numbers, so that its edges are sharp on small screens, too, where a pixel
    covers two units."""
    d.width, d.height = (2 * math.ceil(side / 2) for side in (d.width, d.height))
    return d


for name in "Nimbus":  # the letters of the maker's name are separate pictures
    sign = Drawing(LETTERS[name][0] + 40, 140)
    sign.group(lambda d: letter(d, name, "#c9dcff", "#7f90e0", "#4a4d98", line=15 if name == "s" else 17, edge=3.6), transform="translate(20 16)")
    if name == "i":
        flame(sign, 25.5, 42, 32, 3.4)
    whole(sign.sized(0.95, 0.95)).save("logo_" + name.lower())


def puff(d):
    """The cloud of the maker's logo, out of which a lantern rises. The lantern shines on it, and its lobes curl
    inwards."""
    edge = "M-70 20 C-92 20 -92 -8 -68 -8 C-70 -34 -34 -42 -24 -22 C-14 -46 30 -44 32 -18 C50 -34 76 -18 66 -2 C90 -4 90 20 68 20 Z"
    d.path(edge, fill=INK, stroke=INK, stroke_width=3.9)

    def inside(d):
        d.path(edge, fill=d.fade((0, "#f6f5ff"), (0.5, "#e4e5fd"), (0.75, "#cfcdf2"), (1, "#a9a4dc")))
        d.shape("ellipse", cx=4, cy=-40, rx=50, ry=27, fill=d.glow((0, "#ffd08a", 1), (0.5, "#ffc08a", 0.5), (1, "#ffb8a0", 0)))
        d.path(edge, fill="none", stroke=d.fade((0, "#8f88cc", 0), (1, "#8f88cc", 0.9), box=(0, 4, 5, 22)), stroke_width=7)
        d.path(edge, fill="none", stroke=d.fade((0, "#fff6d8"), (0.45, "#fffbea", 0.9), (0.8, "#ffffff", 0), box=(0, -40, 14, 16)), stroke_width=4.4)
        for fold in ("M-25 -24 C-29.5 -13 -28.5 -3 -21 5 C-24.5 -3 -25 -12 -23.2 -24 Z", "M31.8 -20 C31.5 -11 30 -4 24 3 C32 -2 33.6 -9 33.4 -19.2 Z", "M-67.9 -9.5 C-60 -9 -54 -5 -53 3 C-57 -3 -61 -6.4 -69.5 -8 Z", "M66.3 -3.5 C58 -3.5 52 1 51 9 C54 4 59 0.6 67.8 -2.1 Z"):
            d.path(fold, fill="#7d76bc")  # folds that begin at the notches of the outline
        d.path("M24 13 C14 16 4 13 4 5 C4 -2 14 -3 15.5 3 C16 7 11 8 10 5", fill="none", stroke="#a39dd8", stroke_width=1.8)

    d.group(inside, clip_path=d.clip(edge))


cloud = Drawing(330, 130)
cloud.group(puff, transform="translate(167 88) scale(1.75)")
whole(cloud.sized(1.15, 1.15)).save("logo_cloud")

# The clouds below the maker's name are high on both sides, and low where the letters stand.
sea = Ground(8, 0, size=(WIDE, 250), sharp=0.6)
# fills the gaps between the clouds
sea.box(0, 90, WIDE, 160, fill=sea.fade((0, "#f0a898", 0), (0.35, "#d98f9c", 1), (1, "#8a5f98", 1)))
for y, tones, heaps in (
    (112, ("#d98c98", "#f4b09c", "#ffe0b0"), ((60, 100, 50), (215, 80, 34), (400, 90, 30), (570, 80, 24), (740, 90, 32), (905, 80, 38), (1080, 100, 54))),
    (180, ("#b0729a", "#e8a09c", "#ffd6ac"), ((570, 130, 44), (410, 130, 56), (740, 140, 54), (230, 150, 78), (910, 150, 74), (40, 170, 104), (1100, 170, 108))),
    (264, ("#74508f", "#b87aa4", "#ffc4a8"), ((560, 190, 82), (350, 170, 92), (790, 170, 96), (170, 170, 118), (960, 180, 112), (-40, 300, 150), (1170, 200, 156))),
):
    for x, wide, high in heaps:
        sea.cloud(x, y + sea.between(-6, 6), wide, high, tones)
    sea.box(0, y - 30, WIDE, 75, fill=sea.fade((0, tones[0], 0), (0.4, tones[0], 0.5), (1, tones[0], 0)))
sea.save("logo_sea")
lamp = Drawing(110, 160)
lamp.group(lambda d: lantern(d, 2.9), transform="translate(55 12)")
whole(lamp.sized(1.2, 1.2)).save("logo_lantern")
