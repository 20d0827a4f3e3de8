#!/usr/bin/env python3
"""The ground on which the team stands; the two leader skills that were chosen carry their number."""
from digits import sign
from icons import circle
from props import mask
from pen import *

mask(84, 84, circle(42, 42, 41.5)).save("war_icon_skillmask")
for number in "12":
    d = Drawing(40, 40).solid(circle(20, 20, 17), "#e8742c", line=2.5, rim=1.6)
    sign(d, number, 14 if number == "1" else 12.5, 9.5, 0.66, "#ffffff", "#ffe9b0").save("text_skill_" + number)

d = Drawing(92, 92)  # around a chosen skill
d.disc(46, 46, 42, fill="none", stroke=INK, stroke_width=8).disc(46, 46, 42, fill="none", stroke=LAMP, stroke_width=4.5).save("selected_skill")

d = Drawing(60, 60)  # on the face of those who stand there already
d.disc(30, 30, 26, fill=INK).disc(30, 30, 23, fill=d.fade("#9fdf5a", "#4f9a3a"))
d.path("M18 31 L27 40 L43 21", fill="none", stroke=INK, stroke_width=11, stroke_linejoin="round", stroke_linecap="round")
d.path("M18 31 L27 40 L43 21", fill="none", stroke=WHITE, stroke_width=6.5, stroke_linejoin="round", stroke_linecap="round").save("selected")

d = Drawing(70, 70)  # who can't fight any more
d.disc(35, 35, 31, fill=INK, fill_opacity=0.7)
for path in ("M20 20 L50 50", "M50 20 L20 50"):
    d.path(path, fill="none", stroke=INK, stroke_width=15, stroke_linecap="round")
for path in ("M20 20 L50 50", "M50 20 L20 50"):
    d.path(path, fill="none", stroke=CORAL, stroke_width=9, stroke_linecap="round")
d.save("fallen")

d = Drawing(112, 46)  # where somebody may stand
d.add(f'<ellipse cx="56" cy="23" rx="53" ry="20" fill="#fff3d0" fill-opacity=".16" stroke="#fff3d0" stroke-opacity=".75" stroke-width="2.5" stroke-dasharray="12 7"/>')
d.path("M56 14 V32 M42 23 H70", fill="none", stroke="#fff3d0", stroke_width=5, stroke_linecap="round").save("floor")

d = Drawing(580, 340)  # an isle above the clouds, seen from the front left
for i, (x, y, r) in enumerate(((90, 296, 44), (170, 310, 52), (270, 318, 56), (380, 312, 54), (480, 298, 46))):
    d.add(f'<ellipse cx="{x}" cy="{y}" rx="{r * 1.7}" ry="{r * 0.42}" fill="#8f8fd0" fill-opacity=".35"/>')
d.path("M18 176 C40 236 96 250 130 284 C170 318 250 300 300 330 C352 306 420 316 456 276 C500 246 548 232 562 170 Z", fill=d.fade("#6a5c92", "#2c2c5c"), stroke=INK, stroke_width=4)
for x, y, h in ((96, 226, 34), (190, 262, 40), (300, 276, 46), (404, 258, 38), (492, 224, 32)):
    d.path(f"M{x - 16} {y} L{x} {y + h} L{x + 18} {y - 4} Z", fill="#4a4478", fill_opacity=0.8)
d.path("M14 166 C14 92 150 40 296 40 C440 40 568 88 566 166 C564 236 430 262 290 262 C150 262 14 238 14 166 Z", fill=d.fade("#8fbf6a", "#5f9a5c", "#3f7a5c"), stroke=INK, stroke_width=4)
d.path("M60 160 C66 106 180 66 294 66 C410 66 518 104 520 160 C520 212 410 236 290 236 C170 236 60 214 60 160 Z", fill=d.fade("#c9b8a0", "#a08f98", "#7a6f92"), fill_opacity=0.9, stroke="#5b4a5c", stroke_width=2.5)
for x in (206, 374):  # three ranks
    d.path(f"M{x + 14} 70 Q{x - 8} 150 {x - 20} 232", fill="none", stroke="#5b4a5c", stroke_width=2, stroke_opacity=0.5, stroke_dasharray="10 8")
for x, y in ((40, 130), (534, 128), (100, 216), (476, 218)):
    d.disc(x, y - 30, 30, fill=d.glow((0, "#ffe9a0", 0.8), (1, LAMP, 0)))
    d.path(f"M{x} {y} V{y - 26}", fill="none", stroke=INK, stroke_width=6)
    d.solid(f"M{x - 8} {y - 42} H{x + 8} V{y - 24} H{x - 8} Z", "#ffe28a", line=2.5, rim=1.2)
d.save("formation")
