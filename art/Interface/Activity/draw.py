#!/usr/bin/env python3
"""Draws the screen of gifts for new players: the rows of its lists, and the tabs at its side, which are selected, not
selected or locked."""
from bars import padlock
from buttons import side_tab
from frames import tile
from icons import SHIELD, diamond, gold
from pen import *


def gift(d, box="#d9493a", lid="#f07a5a", band=LAMP, line=4):
    d.solid("M14 44 H86 V90 H14 Z", box, line=line, rim=2.5)
    d.solid("M8 28 H92 V48 H8 Z", lid, line=line, rim=2.5)
    d.path("M43 28 H57 V90 H43 Z", fill=band, stroke=INK, stroke_width=line * 0.88)
    d.solid("M50 27 C36 2 12 6 18 20 C21 27 38 28 50 27 C62 28 79 27 82 20 C88 6 64 2 50 27 Z", band, line=line, rim=2)


def sprout(d):
    d.solid("M24 70 H76 L70 94 H30 Z", "#b9794a", line=4, rim=2.5)
    d.path("M50 70 C50 52 52 44 50 34", fill="none", stroke=INK, stroke_width=12)
    d.path("M50 70 C50 52 52 44 50 34", fill="none", stroke="#6ea83c", stroke_width=5.5)
    d.solid("M50 44 C30 48 14 34 12 14 C34 12 48 24 50 44 Z", "#8fd14a", line=4, rim=2)
    d.solid("M50 36 C52 18 66 6 88 6 C88 26 72 40 50 36 Z", "#a8d65a", line=4, rim=2)


tile("card").save("kaifu_bg_off")
tile("card_on").save("kaifu_bg_on")
def money(d):
    d.group(diamond, transform="translate(-4 -6) scale(.72)")
    d.group(gold, transform="translate(40 40) scale(.58)")


for name, sign in (("kflibao", gift), ("growth", sprout), ("single", money)):
    for suffix, state in (("on1", ""), ("on", "on")):  # the suffix "on" is for the selected tab
        d = side_tab(state, 186, 78)
        d.stretch = None
        d.group(sign, transform="translate(14 13) scale(.5)").save(f"kafu_{name}_{suffix}")
d = side_tab("", 186, 78)
d.stretch = None
d.group(padlock, transform="translate(14 9)").save("kafu_kflibao_off")
Drawing(100, 100).group(sprout).save("icon_activity_growing")

# Presents on a cloud, below the tabs at the side.
d = Drawing(200, 120)
puffs = lambda *places: " ".join(f"M{x - r} {y} a{r} {r} 0 1 0 {2 * r} 0 a{r} {r} 0 1 0 {-2 * r} 0" for x, y, r in places)
d.path(puffs((42, 88, 18), (70, 76, 24), (108, 70, 26), (146, 78, 22), (164, 90, 16)), fill=d.fade((0, "#9a86c8"), (1, "#6f63a8"), box=(0, 44, 0, 112)))
for x, y, size, box, lid, band in ((26, 24, 0.54, "#3f8fc0", "#63b4dc", WHITE), (122, 30, 0.5, "#5f9d3a", "#8fd14a", "#ffd98a"), (66, 8, 0.76, "#d9493a", "#f07a5a", LAMP)):
    d.group(lambda d: gift(d, box, lid, band, 2.4 / size), transform=f"translate({x} {y}) scale({size})")
d.path(puffs((20, 99, 10), (40, 94, 15), (66, 98, 15), (94, 95, 17), (122, 98, 15), (150, 94, 16), (176, 99, 11)), fill=d.fade((0, "#b8a4dc"), (0.5, "#8878bc"), (1, "#6a5fa4", 0), box=(0, 78, 0, 116)))
d.save("presents")

d = Drawing(80, 84)  # a shield on which the game writes the level to reach
for size, color in ((0.86, BRASS), (0.71, "#6a58b8")):
    d.group(lambda d: d.solid(SHIELD, color, line=2.4 / size, rim=1.4 / size), transform=f"translate({num(40 - 50 * size)} {num(42.4 - 50 * size)}) scale({size})")
d.save("level")

d = Drawing(72, 76)  # a sheet of a calendar on which the game writes the day
d.solid("M8 14 H64 Q69 14 69 19 V67 Q69 72 64 72 H8 Q3 72 3 67 V19 Q3 14 8 14 Z", "#fff3d6", line=2.4, rim=1.6)
d.path("M8 14 H64 Q69 14 69 19 V31 H3 V19 Q3 14 8 14 Z", fill=d.fade("#f07a5a", CORAL)).path("M3 32.2 H69", stroke=INK, stroke_width=2.4)
for x in (20, 52):
    d.solid(f"M{x - 3.5} 7 Q{x} 3 {x + 3.5} 7 V21 Q{x} 25 {x - 3.5} 21 Z", "#d9dcf2", line=2.4, rim=1)
d.save("day")
