#!/usr/bin/env python3
"""What a player sees first: the islands above the sea of clouds, and the marks of game and maker."""
from emblem import cloud, lantern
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

for name, tones, height, seed, size in (
    ("far", ("#ffe0b0", "#e2979a", "#a26f9e"), 80, 4, 15),
    ("mid", ("#ffc4a8", "#9a6ea6", "#5d4f8e"), 110, 9, 24),
    ("near", ("#b79ad0", "#5d5596", "#2c2e60"), 130, 2, 34),
):
    cloud_bank(568, height, tones, seed, size).save("clouds_" + name)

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

for name in "Nimbus":  # the maker's name, letter by letter
    sign = Drawing(LETTERS[name][0] + 40, 140)
    sign.group(lambda d: letter(d, name, "#c9dcff", "#7f90e0", "#4a4d98", edge=3.6), transform="translate(20 16)")
    if name == "i":
        flame(sign, 25.5, 42, 34)
    sign.save("logo_" + name.lower())
puff = Drawing(330, 130)
cloud(puff, 167, 88, 1.75, "#e9ecff", 3.4)
puff.save("logo_cloud")
lamp = Drawing(110, 160)
lamp.group(lambda d: lantern(d, 2.9), transform="translate(55 12)")  # shown larger
lamp.save("logo_lantern")
