#!/usr/bin/env python3
"""The camp from which places are held, and the map that lies on its table."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from inked import *
from island import smaller
from paint import *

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


def tent(x, y, wide, cloth):
    high = wide * 0.78
    d.shade(x, y, wide * 0.8, 12)
    d.body(f"M{x} {y - high} Q{x + wide * 0.2} {y - high * 0.4} {x + wide / 2} {y} H{x - wide / 2} Q{x - wide * 0.2} {y - high * 0.4} {x} {y - high} Z", cloth, light(cloth, 0.35))
    d.path(f"M{x} {y - high * 0.62} Q{x + wide * 0.04} {y - high * 0.3} {x + wide * 0.14} {y} H{x - wide * 0.14} Q{x - wide * 0.04} {y - high * 0.3} {x} {y - high * 0.62} Z", fill=d.fade("#ffe9a8", "#ff9d4a"))
    d.shine(x, y - 16, wide * 0.7, "#ffb45a", 0.5)
    d.path(f"M{x} {y - high} v-26 l26 8 l-26 9", fill=CORAL, stroke="#4a3a5a", stroke_width=2)


tent(110, 520, 190, "#a8586a")
tent(1010, 500, 170, "#5a74b0")
tent(620, 470, 120, "#8a6aa8")
for x, y, high in ((300, 520, 90), (820, 516, 86)):
    d.lamp(x, y, high)
d.tufts(70, 16, ["#5f8258", "#45624e", "#7a9a62"], calm=False, top=470)
d.frame_()
d.save("occupy_bg")

for number in range(1, 7):
    island(number).save(f"place_{number}")


def unrolled(d):
    """The map itself, for the way to it."""
    d.shape("ellipse", cx=95, cy=134, rx=88, ry=12, fill=d.glow((0, "#120f2e", 0.5), (1, "#120f2e", 0)))
    d.solid("M20 24 H170 V126 H20 Z", PARCHMENT, line=3.4, rim=2.4, fill=d.fade("#fdf3dc", "#f2dfb4", "#d9b67c", to=(1, 1)))
    sheet = Ink(150, 102)
    sheet.group(lambda d: d.put(island(1)), transform="translate(4 2) scale(.4)").group(lambda d: d.put(island(6)), transform="translate(78 34) scale(.4)")
    sheet.path("M62 52 Q78 66 92 72", fill="none", stroke=CORAL, stroke_width=3, stroke_dasharray="1 7", stroke_linecap="round")
    swirl(sheet, 36, 84, 0.46), swirl(sheet, 112, 20, 0.46, -1)
    d.put(sheet, 20, 24)
    for y in (22, 128):
        d.solid(f"M12 {y - 9} H178 Q184 {y} 178 {y + 9} H12 Q6 {y} 12 {y - 9} Z", "#e0b878", line=3.4, rim=2.4)
        for x in (8, 182):
            d.solid(f"M{x - 6} {y - 6} h12 v12 h-12 Z", "#a8603c", line=3.4, rim=1.6)


d = Drawing(190, 150)
unrolled(d)
d.save("map")

d = Ink(1070, 530)  # what lies between the places
PLACES = ((138, 178), (382, 152), (272, 392), (542, 362), (682, 162), (892, 342))  # as the layout has them
for edge, width in ((16, 1.8), (21, 1)):
    d.box(edge, edge, 1070 - 2 * edge, 530 - 2 * edge, 8, fill="none", stroke=BROWN, stroke_width=width, stroke_opacity=0.55)
for x, y, rx, ry in ((240, 250, 230, 150), (640, 270, 260, 170), (900, 360, 190, 120)):  # the wash
    d.shape("ellipse", cx=x, cy=y, rx=rx, ry=ry, fill=d.glow((0, WASH, 0.3), (0.7, WASH, 0.12), (1, WASH, 0)))
for (x1, y1), (x2, y2) in zip(PLACES, PLACES[1:]):
    x, y = (x1 + x2) / 2 + (y2 - y1) * 0.14, (y1 + y2) / 2 - (x2 - x1) * 0.14
    d.path(f"M{x1} {y1} Q{x} {y} {x2} {y2}", fill="none", stroke=BROWN, stroke_opacity=0.8, stroke_width=4, stroke_dasharray="1 11", stroke_linecap="round")
for x, y, s, flip in ((86, 458, 0.8, 1), (474, 62, 0.8, -1), (812, 96, 0.9, 1), (420, 470, 0.9, 1), (1000, 470, 0.8, -1), (96, 66, 0.7, 1), (742, 448, 0.7, -1)):
    swirl(d, x, y, s, flip)
smaller(d, 0.75).save("road")

d = Ink(110, 110)
rose(d, 55, 55, 40)
d.save("rose")
