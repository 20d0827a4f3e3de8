#!/usr/bin/env python3
"""Draws the screen of the trials: a gate for each trial, which is lit on the days when the trial is open, and plates
for the names."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from frames import GREY, popup, title
from paint import *
from scenery import trial_gate


def place(d, lit):
    """The sky and the floor around a gate, the part of the picture that may be stretched."""
    right, low, ground = d.width, d.height, 154
    sky, floor = (("#2c2870", "#4b3f9a", "#8a68b6"), ("#c98a9a", "#7a5298", "#4a3a80")) if lit else (("#171a42", "#1f2250", "#2c3066"), ("#2d3164", "#20234c", "#191b3e"))
    d.box(0, 0, right, low, fill=d.fade(*sky))
    d.box(0, ground, right, low, fill=d.fade(*floor, box=(0, ground, 0, low)))
    d.box(0, ground, right, 3, fill="#ffd8b0" if lit else "#3d4278", fill_opacity=0.6)


def stand(d, lit):
    """The part of the picture that is never stretched: the gate, two round steps in front of it, and dust in the air.
    """
    trial_gate(d, lit)
    d.group(lambda d: steps(d, lit), transform="translate(39 54)")


def steps(d, lit):
    rim, wall, top = (("#fff0b8", BRASS), ("#c9793a", "#7a3f4a"), ("#b5708a", "#7d4a86")) if lit else (("#8a90c0", "#5c608f"), ("#3d4174", "#262954"), ("#4a4e84", "#383c6c"))
    d.shape("ellipse", cx=106, cy=276, rx=106, ry=22, fill=d.glow((0, "#0e0c2c", 0.7), (0.8, "#0e0c2c", 0.5), (1, "#0e0c2c", 0)))
    for y, rx, ry, high in ((262, 98, 20, 12), (247, 80, 15.5, 12)):
        drum = f"M{106 - rx} {y} V{y + high} A{rx} {ry} 0 0 0 {106 + rx} {y + high} V{y} Z"
        d.path(drum, fill=d.fade(*wall, to=(1, 0.3)), stroke=INK, stroke_width=5, paint_order="stroke")
        d.shape("ellipse", cx=106, cy=y, rx=rx, ry=ry, fill=d.fade(*rim, to=(1, 0.4)), stroke=INK, stroke_width=2.4)
        d.shape("ellipse", cx=106, cy=y, rx=rx - 6, ry=ry - 3, fill=d.fade(*top))
    if lit:
        d.shape("ellipse", cx=106, cy=247, rx=70, ry=11, fill=d.glow((0, "#fff0c0", 0.75), (0.6, "#ffd08a", 0.3), (1, "#ffd08a", 0)))
        for x, y, r in ((62, 62, 2.4), (134, 38, 3), (40, 124, 2), (172, 90, 2.4), (178, 152, 2.2), (36, 178, 2.6)):
            d.disc(x, y, r * 3.4, fill=d.glow((0, "#fff3c0", 0.5), (1, "#ffd98a", 0)))
            d.disc(x, y, r, fill="#fff6d8")


for state, lit in (("on", True), ("off", False)):
    d = popup(160, 240, scene=lambda d: place(d, lit))
    d.stretch = (60, 60, 60, 66)
    d.save("bg_active_base_" + state)
    d = Drawing(290, 354)
    stand(d, lit)
    d.save("stand_" + state)
title(300).save("bg_active_title_on")
title(300, cloth=GREY).save("bg_active_tiltle_off")

# The background: a terrace above the clouds at night, with the light of a crystal at its end. It has no single objects,
# because cards and windows would cover parts of them.
hall = Ground(37, 0)
hall.box(0, 0, WIDE, HIGH, fill=hall.fade((0, "#171a45"), (0.4, "#2f3176"), (0.66, "#6a58a6"), (0.78, "#a87aac"), (1, "#4a4088")))
hall.stars(150, 300)
hall.shine(568, 330, 420, "#8fe0ff", 0.5)
dusk = ("#4f4690", "#7f68b0", "#c09ac8")
hall.clouds(430, 9, dusk, 64, 14)
# this cloud hides the tip of another one, which would look like a stain beside the last card
hall.cloud(1136, 442, 90, 56, dusk)
hall.path("M-10 650 L330 470 H806 L1146 650 Z", fill=hall.fade("#9486cc", "#524d98", "#2f2f68"))
for i in range(1, 8):  # the joints of the floor
    x = 330 + 476 * i / 8
    hall.path(f"M{num(x)} 470 L{num(-10 + 1156 * i / 8)} 650", stroke="#3a3878", stroke_width=2.4, stroke_opacity=0.5)
for y in (478, 494, 520, 560, 616):
    hall.path(f"M0 {y} H1136", stroke="#3a3878", stroke_width=2, stroke_opacity=0.35)
hall.shade(568, 560, 420, 60, "#bfe8ff", 0.4)
hall.save("trial_bg")
