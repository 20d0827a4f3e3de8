#!/usr/bin/env python3
"""The ground on which the team stands; the two leader skills that were chosen carry their number."""
from digits import sign
from icons import circle
from island import *
from props import mask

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

# The isle above the clouds on which it stands, the hub's own one seen from nearer. Its lamps stand beside the cells.
nearer = lambda points, y, tall: [((x - 572) * 0.625 + 290, (high - 400) * tall + y, *bend) for x, high, *bend in points]
top, lamps = nearer(TOP, 166, 1.04), ((32, 176), (548, 200))
d, rng = Evening(580, 372), Random(21)
rock(d, rng, nearer(LOW, 175, 0.83), 186)
lip(d, rng, top)


def meadow(d):
    for x, y, rx, ry, tone in ((110, 80, 90, 18, GRASS_LIT), (470, 84, 80, 16, GRASS_LIT), (60, 190, 50, 22, GRASS_LIT), (520, 190, 50, 22, GRASS_DARK)):
        d.path(ellipse(x, y, rx, ry), fill=tone, fill_opacity=0.3)
    square(d, rng, 290, 174, 232, 88)
    for _ in range(46):
        x, y = rng.uniform(30, 550), rng.uniform(54, 272)
        if ((x - 290) / 246) ** 2 + ((y - 174) / 98) ** 2 > 1.04:
            tuft(d, x, y, rng.uniform(3.5, 6), rng.choice((None, "#ffe9b0", "#ffb3a0", "#d9c4ff")))
    for x, y in lamps:
        d.path(ellipse(x, y + 2, 84, 26), fill=d.glow((0, "#ffe39a", 0.6), (0.5, LAMP, 0.25), (1, LAMP, 0)))


d.group(meadow, clip_path=d.clip(curve(*top)))
d.path(curve(*top), fill="none", stroke="#e9e39a", stroke_opacity=0.55, stroke_width=2.5)
for x, y in lamps:
    lamp_post(d, x, y, 0.8)
d.save("formation")
