#!/usr/bin/env python3
"""The sound switch; the light around the chosen portrait; a card for each way to prove oneself, with room for its name on the ribbon."""
from buttons import sound
from frames import popup, title
from icons import BAG, SHIELD, circle, star_path, swords
from pen import *
from props import chest

for state in ("on", "off"):
    sound(state).save("button_fighting_sound_" + state)

d = Drawing(120, 120)
for width, opacity in ((14, 0.16), (10, 0.24), (6, 0.5)):
    d.box(9, 9, 102, 102, 18, fill="none", stroke=LAMP, stroke_width=width, stroke_opacity=opacity)
d.box(9, 9, 102, 102, 18, fill="none", stroke="#fff6d8", stroke_width=3)
d.save("portrait_chosen")


def boss(d):
    d.solid("M14 12 C10 34 16 44 24 48 C22 76 36 92 50 92 C64 92 78 76 76 48 C84 44 90 34 86 12 C78 22 70 26 62 27 H38 C30 26 22 22 14 12 Z", "#7a4fc4", line=3.5, rim=2.5)
    for x, way in ((37, 1), (63, -1)):
        d.path(f"M{x - 11 * way} 46 L{x + 8 * way} 56 L{x - 6 * way} 62 Z", fill=LAMP, stroke=INK, stroke_width=2.5)
    d.path("M34 74 L40 70 L45 75 L50 70 L55 75 L60 70 L66 74 L60 80 H40 Z", fill=WHITE, stroke=INK, stroke_width=2.5)


def lighthouse(d):
    d.disc(50, 24, 30, fill=d.glow((0, "#fff6c9", 0.95), (0.4, LAMP, 0.5), (1, LAMP, 0)))
    d.solid("M36 92 L41 36 H59 L64 92 Z", "#f2ead8", line=3.5, rim=2.5)
    d.path("M39.4 54 H60.6 L61.8 67 H38.2 Z M37.2 79 H62.8 L64 92 H36 Z", fill="#d9493a")
    d.solid("M34 30 H66 V38 H34 Z", "#8a5a34", line=3)
    d.solid("M40 14 H60 V30 H40 Z", "#ffe9a0", line=3)
    d.solid("M34 16 L50 2 L66 16 Z", "#d9493a", line=3)


def shop(d):
    d.solid("M18 44 H82 V90 H18 Z", PARCHMENT_DEEP, line=3.5, rim=2.5)
    d.solid("M40 58 H60 V90 H40 Z", WOOD, line=3)
    for i in range(5):
        d.solid(f"M{10 + i * 16} 16 H{26 + i * 16} V40 A8 8 0 0 1 {10 + i * 16} 40 Z", "#d9493a" if i % 2 == 0 else WHITE, line=2.5, rim=1.4)


def box(d):
    d.put(chest("purple", "ready"))


def arena(d):
    d.solid(SHIELD, "#3b7fd9", line=3.5, rim=2.5)
    d.group(swords, transform="translate(14 12) scale(.72)")


def island(d):
    d.solid("M8 54 C26 42 74 42 92 54 C88 68 70 70 62 80 C56 90 44 90 38 80 C30 70 12 68 8 54 Z", "#a5714a", line=3.5, rim=2.5)
    d.solid("M7 54 C26 40 74 40 93 54 C82 62 64 58 50 62 C36 66 18 62 7 54 Z", "#7cbf4a", line=3, rim=2)
    d.path("M46 50 V14", fill="none", stroke=INK, stroke_width=9)
    d.path("M46 50 V14", fill="none", stroke=WOOD, stroke_width=4)
    d.solid("M48 10 H82 L74 21 L82 32 H48 Z", "#d9493a", line=3)


def crystal(d):
    d.solid("M50 4 L72 30 L64 88 H36 L28 30 Z", "#3fb8a8", line=3.5, rim=2.5)
    d.path("M50 6 L60 32 L50 86 L40 32 Z", fill="#b8fff0", fill_opacity=0.7)
    d.solid("M14 46 L24 58 L22 90 H8 L4 58 Z", "#5cc8f0", line=3, rim=2)
    d.solid("M86 46 L96 58 L92 90 H78 L76 58 Z", "#b57af0", line=3, rim=2)


for tag, (draw, color) in enumerate(((boss, "#e0607a"), (lighthouse, "#6f9df0"), (shop, "#f0b45a"), (box, "#c07af0"), (arena, "#f08a4a"), (island, "#5cc0d8"), (crystal, "#6ad0a8")), 1):
    d = popup(210, 290, 0)
    d.stretch = None
    d.box(9, 9, 192, 270, 11, fill=d.fade(dark(color, 0.2), dark(color, 0.5), dark(color, 0.85)))
    d.disc(105, 122, 88, fill=d.glow((0, "#ffffff", 0.55), (0.6, color, 0.3), (1, color, 0)))
    d.group(draw, transform="translate(35 44) scale(1.4)")
    d.put(title(204), 3, 216).save(f"button_{tag}")
