#!/usr/bin/env python3
"""Draws the rows of the list of heroes, and the signs for what can be improved: stars, skills, the advance level."""
from frames import tile
from icons import FLAME, SWORD, circle, star_path
from pen import *
from quality import TONES


def row(pale, middle, deep, _):
    """The row of a hero. It is night-blue, so that names in any colour can be read on it. Only its edge and a faint
    light behind the portrait show the hero's quality."""
    d = tile(("#3a3f78", "#5a60a4", "#2a2d5c"), 190, 60, left=150)
    d.box(2.5, 4, 146, 50.5, 10.5, fill=d.fade((0, middle, 0.42), (0.45, middle, 0.2), (1, middle, 0), to=(1, 0)))
    return d.box(2.6, 2.6, 184.8, 54.8, 11.4, fill="none", stroke=mix(middle, deep, 0.25), stroke_width=2.4)


# "whilte" is misspelled in the file names that the game asks for
for name, grade in {"whilte": "d", "green": "c", "blue": "b", "purple": "a", "orange": "s", "yellow": "ss", "red": "sss", "gray": "gray"}.items():
    row(*TONES[grade]).save("bg_content_" + name)

for name, sign, color in (("star", star_path(50, 52, 48, inner=0.54), "#f2a51e"), ("skill", SWORD, "#3b7fd9"), ("evolve", FLAME, "#b04ee0")):
    for state, tone in (("on", color), ("off", "#5a5f8c")):
        d = Drawing(40, 40).solid(circle(20, 20, 17.5), tone, line=2, rim=1.4)
        place = "translate(8 8) scale(.24)" if sign != SWORD else "rotate(45 20 20) translate(7 7) scale(.26)"
        d.path(sign, fill=WHITE if state == "on" else "#9aa0c4", transform=place).save(f"icon_{name}_{state}")
