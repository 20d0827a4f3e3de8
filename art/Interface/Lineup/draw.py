#!/usr/bin/env python3
"""Draws the screen on which players choose their six fighters: numbers for the two selected leader skills, marks on
heroes and on empty places."""
from digits import sign
from icons import circle
from island import *
from props import mask

mask(84, 84, circle(42, 42, 41.5)).save("war_icon_skillmask")
for number in "12":
    d = Drawing(40, 40).solid(circle(20, 20, 17), "#e8742c", line=2.5, rim=1.6)
    sign(d, number, 14 if number == "1" else 12.5, 9.5, 0.66, "#ffffff", "#ffe9b0").save("text_skill_" + number)

d = Drawing(92, 92)  # the ring around a selected skill
d.disc(46, 46, 40, fill="none", stroke=INK, stroke_width=8).disc(46, 46, 40, fill="none", stroke=LAMP, stroke_width=4.5).save("selected_skill")

d = Drawing(60, 60)  # the tick on portraits of heroes who are already chosen
d.disc(30, 30, 26, fill=INK).disc(30, 30, 23, fill=d.fade("#9fdf5a", "#4f9a3a"))
d.path("M18 31 L27 40 L43 21", fill="none", stroke=INK, stroke_width=11, stroke_linejoin="round", stroke_linecap="round")
d.path("M18 31 L27 40 L43 21", fill="none", stroke=WHITE, stroke_width=6.5, stroke_linejoin="round", stroke_linecap="round").save("selected")

d = Drawing(70, 70)  # the cross on heroes who can't fight any more
d.disc(35, 35, 31, fill=INK, fill_opacity=0.7)
for path in ("M20 20 L50 50", "M50 20 L20 50"):
    d.path(path, fill="none", stroke=INK, stroke_width=15, stroke_linecap="round")
for path in ("M20 20 L50 50", "M50 20 L20 50"):
    d.path(path, fill="none", stroke=CORAL, stroke_width=9, stroke_linecap="round")
d.save("fallen")

d = Drawing(112, 46)  # marks a place where a hero may stand
ring, cross = dict(cx=56, cy=23, rx=46, ry=16.5, fill="none"), "M56 14 V32 M42 23 H70"
# a dark line below the pale one, so that the mark is visible on bright sand, too
d.shape("ellipse", **ring | dict(fill="#2a1c4a", fill_opacity=0.2), stroke="#2a1c4a", stroke_opacity=0.4, stroke_width=5)
d.shape("ellipse", **ring, stroke="#fff3d0", stroke_opacity=0.9, stroke_width=2.5, stroke_dasharray="12 7")
for colour, width in (("#2a1c4a", 9), ("#fff3d0", 5)):
    d.path(cross, fill="none", stroke=colour, stroke_width=width, stroke_linecap="round")
d.save("floor")

terrace().save("formation")
