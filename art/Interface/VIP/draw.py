#!/usr/bin/env python3
"""Draws the screen of the VIP levels: the sign of each level, a gift, and the background, a box in a theatre."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from icons import vip
from paint import *
from riches import *

for level in range(13):
    d = Drawing(150, 57)
    d.group(vip(level), transform="scale(1.5)").save(f"text_vip_{level}")

CLOTH = "#a03a5c"


def curtain(d, side, folds=7, wide=226, waist=96, y=424):
    """A curtain, gathered by a golden cord."""
    at = (lambda x: x) if side > 0 else (lambda x: WIDE - x)
    edge = lambda s: [(at(-12 + (wide + 12) * s), 40), (at(-10 + (wide * 0.92 + 10) * s), 190), (at(-8 + (waist * 1.12 + 8) * s), y - 70), (at(-6 + (waist + 6) * s), y), (at(-8 + (waist * 1.2 + 8) * s), y + 74), (at(-10 + (waist * 1.62 + 10) * s), 656)]
    whole = curve(*edge(1), closed=False) + f" L{at(-20)} 656 L{at(-20)} 40 Z"
    d.path(whole, fill=INK, stroke=INK, stroke_width=6.8)
    for i in range(folds):
        lit = 0.62 - 0.05 * abs(i - 4)
        tones = [dark(CLOTH, 0.78), dark(CLOTH, 0.35), light(CLOTH, lit * 0.5), light(CLOTH, lit * 0.22), dark(CLOTH, 0.5)]
        strip = curve(*edge(i / folds), closed=False) + " L" + curve(*reversed(edge((i + 1.06) / folds)), closed=False)[1:] + " Z"
        d.path(strip, fill=d.fade(*zip((0, 0.26, 0.5, 0.68, 1), tones[::side]), to=(1, 0)))

    def shades(d):
        d.box(0, 40, WIDE, 130, fill=d.fade((0, "#1a0f30", 0.7), (1, "#1a0f30", 0)))
        d.box(0, 520, WIDE, 130, fill=d.fade((0, "#1a0f30", 0), (1, "#1a0f30", 0.6)))
        d.shade(at(waist * 0.4), y + 22, waist, 34, "#1a0f30", 0.55)

    d.group(shades, clip_path=d.clip(whole))
    cord, x = f"M{at(-10)} {y + 4} Q{num(at(waist * 0.5))} {y + 22} {at(waist + 8)} {y - 6}", at(waist + 2)
    d.path(cord, fill="none", stroke=INK, stroke_width=18.8).path(cord, fill="none", stroke=d.fade("#ffe9a0", BRASS, "#9a5f2c"), stroke_width=12)
    d.solid(f"M{x - 8} {y + 24} h16 l5 34 h-26 Z", BRASS, line=3.4, rim=2, shine=0.8).solid(circle(x, y + 18, 10), "#ffd46a", line=3.4, rim=1.8)
    d.path(f"M{x - 4} {y + 34} v22 M{x + 4} {y + 34} v22", stroke="#9a5f2c", stroke_width=1.8)


d = Ground(31, 0)
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#1f1d4c"), (0.35, "#46387f"), (0.62, "#8a5a9c"), (0.78, "#d98fa0"), (1, "#5a3f78")))
d.stars(120, 260)
d.shine(568, 400, 460, "#ffc8a0", 0.65)
d.clouds(470, 6, ("#7a5fa0", "#b088b8", "#f0bcc0"), 50, 12)
d.clouds(540, 6, ("#5f4a8c", "#9472ac", "#dca8bc"), 66, 12)
d.box(-10, 566, WIDE + 20, 90, fill=d.fade("#5a3250", "#2c1c40"))
d.box(-10, 560, WIDE + 20, 10, fill=d.fade("#ffe0a0", BRASS, "#8a5528"), stroke=INK, stroke_width=3)
for side in (1, -1):
    curtain(d, side)
wide = WIDE / 9
for i in range(9):
    x = i * wide
    swag, hem = f"M{num(x - 2)} 30 H{num(x + wide + 2)} V96 Q{num(x + wide / 2)} 176 {num(x - 2)} 96 Z", f"M{num(x - 2)} 96 Q{num(x + wide / 2)} 176 {num(x + wide + 2)} 96"
    d.path(swag, fill=INK, stroke=INK, stroke_width=6.8)
    d.path(swag, fill=d.fade(dark(CLOTH, 0.5), CLOTH, light(CLOTH, 0.25), dark(CLOTH, 0.3), box=(0, 60, 0, 146)))
    for k in (0.3, 0.6):
        d.path(f"M{num(x)} {num(70 + 40 * k)} Q{num(x + wide / 2)} {num(84 + 76 * k)} {num(x + wide)} {num(70 + 40 * k)}", fill="none", stroke=dark(CLOTH, 0.6), stroke_width=2.4, stroke_opacity=0.5)
    d.path(hem, fill="none", stroke=INK, stroke_width=9).path(hem, fill="none", stroke=BRASS, stroke_width=4)
d.frame_("#120c2c", 0.4).save("vip_bg")


def gift(d):
    """A gift, drawn at the size at which the screen shows it."""
    shadow(d, 146, 252, 116, 15, 0.7)
    d.solid("M52 146 H184 V238 Q184 248 174 248 H62 Q52 248 52 238 Z", "#7a4fc4", line=3.4, rim=3).solid("M184 146 L220 128 V216 L184 244 Z", "#5c3a9c", line=3.4, rim=1.4)
    d.solid("M40 118 H190 V152 H40 Z", "#9a6ce0", line=3.4, rim=2.6).solid("M190 118 L230 100 V133 L190 152 Z", "#6f48b4", line=3.4, rim=1.4).solid("M40 118 L82 100 H230 L190 118 Z", "#b58af0", line=3.4, rim=1.8)
    d.path("M100 118 H124 V248 H100 Z", fill=d.fade("#ffe9a0", LAMP, "#d9893c"), stroke=INK, stroke_width=3.4).path("M100 118 L138 100 H162 L124 118 Z", fill="#ffe9a0", stroke=INK, stroke_width=3.4)
    d.path("M202 112 L210 108 V234 L202 240 Z", fill="#d9893c", stroke=INK, stroke_width=3.4)
    for flip in (1, -1):
        def bow(d):
            d.solid("M0 6 L44 30 L34 34 L36 44 L4 16 Z", "#f0a53a", line=3.4, rim=1.8)
            d.solid("M0 0 C12 -40 62 -48 66 -22 C68 0 30 10 0 0 Z", "#ffcf5c", line=3.4, rim=2.6, shine=0.85)
            d.path("M10 -6 C26 -22 44 -28 52 -20", fill="none", stroke="#b8681f", stroke_width=2.6, stroke_linecap="round")

        d.group(bow, transform=f"translate(132 104) scale({flip} 1)")
    d.solid(circle(132, 102, 13), "#ffb83c", line=3.4, rim=2)


def medal(d):
    d.solid("M196 146 H226 L240 200 H212 Z", "#d9443a", line=3.4, rim=2.2).solid("M262 146 H232 L218 200 H246 Z", "#f0705a", line=3.4, rim=2.2)
    d.solid(star_path(229, 222, 48, 12, 0.86), "#f0b03c", line=3.4, rim=2.8, shine=0.8).solid(circle(229, 222, 32), "#ffd76a", line=2.6, rim=2.4, shine=0.9)
    d.solid(star_path(229, 223, 22), "#fff6d0", line=2.6, rim=1.2, outline="#a8641c")


d = niche(280, 316)
d.parts = [lined("".join(d.group(lambda d: [gift(d), d.group(medal, transform="translate(-12 0)")], transform="translate(-6 20)").parts), 0.72)]
for x, y, wide, turn in ((52, 282, 30, -14), (94, 294, 24, 10)):
    gem(d, x, y, wide, BLUE, turn)
for x, y in ((150, 288), (176, 294), (164, 282)):
    coin(d, x, y, 30)
for x, y, r in ((44, 92, 9), (242, 110, 10), (206, 60, 7), (72, 52, 6)):
    twinkle(d, x, y, r, "#fff3c8")
d.save("gifts")

d = Drawing(26, 26)  # the star in front of each advantage in the list
d.solid(star_path(13, 13.6, 10.6, 5, 0.52), "#ffcf5c", line=2, rim=1.2, shine=0.85).save("mark")
