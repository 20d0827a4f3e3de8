#!/usr/bin/env python3
"""Draws the screen on which a player starts a stage of the campaign: stars, a crown, a wreath, and the niche for
prizes."""
from icons import star, star_path
from pen import *
from riches import *

for name, lit in (("level_details_text_s", True), ("level_details_text_s_gray", False)):
    d = Drawing(84, 84)
    d.solid(star_path(42, 44, 36, inner=0.54), "#ffc93c" if lit else "#5f6494", line=2.8, rim=2.6, shine=0.75 if lit else 0.25)
    d.save(name)

d = Drawing(56, 40)  # a crown above the enemies' boss
d.solid("M6 34 L3 10 L17 20 L28 4 L39 20 L53 10 L50 34 Z", LAMP, line=3, rim=2)
for x, y in ((3, 10), (28, 4), (53, 10)):
    d.disc(x + (3 if x < 9 else -3 if x > 47 else 0), y + 3, 3.4, fill=CORAL, stroke=INK, stroke_width=1.6)
d.save("img_boss")

d = Drawing(130, 100)  # a wreath beside the reward for the first victory with three stars
for side in (-1, 1):
    for i in range(7):
        turn = 0.35 + i * 0.33
        x, y = 65 + side * 50 * math.sin(turn), 50 + 42 * math.cos(turn)
        d.group(lambda d: d.solid("M0 -12 Q8 0 0 12 Q-8 0 0 -12 Z", "#8fbf4a", line=2, rim=1.2), transform=f"translate({num(x)} {num(y)}) rotate({num(side * (70 - i * 24))})")
star(d, 65, 50, 34, True)
d.save("img_first")

d = niche(236, 412)  # shows the prizes of sweeps, victories without a fight
shadow(d, 118, 366, 92, 13, 0.7)
for x, y, r in ((48, 118, 8), (186, 146, 9), (164, 74, 6), (66, 58, 5)):
    twinkle(d, x, y, r, "#fff3c8")
for x, y in ((42, 382), (66, 390), (166, 390)):
    coin(d, x, y, 26)
gem(d, 194, 380, 26, BLUE, 12)
d.save("niche")


def spoils(d):
    heap(d, 92, 30, [coins, gems(BLUE, ROSE)], 5, 27, 3)


d = Drawing(216, 206).group(lambda d: Chest("red", 0.86, 92).draw(d, spoils), transform="translate(102 186)")
d.save("spoils")
