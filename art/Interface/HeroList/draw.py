#!/usr/bin/env python3
"""Behind a hero in a list, in the colour of the grade; what can be improved: stars, skills, the next stage."""
from frames import tile, tinted
from icons import FLAME, SWORD, circle, star_path
from pen import *
from quality import TONES

# "whilte" is how the game asks for it
for name, grade in {"whilte": "d", "green": "c", "blue": "b", "purple": "a", "orange": "s", "yellow": "ss", "red": "sss", "gray": "gray"}.items():
    tile(tinted(TONES[grade][0], TONES[grade][2])).save("bg_content_" + name)

for name, sign, color in (("star", star_path(50, 52, 48, inner=0.54), "#f2a51e"), ("skill", SWORD, "#3b7fd9"), ("evolve", FLAME, "#b04ee0")):
    for state, tone in (("on", color), ("off", "#5a5f8c")):
        d = Drawing(40, 40).solid(circle(20, 20, 17.5), tone, line=2, rim=1.4)
        place = "translate(8 8) scale(.24)" if sign != SWORD else "rotate(45 20 20) translate(7 7) scale(.26)"
        d.path(sign, fill=WHITE if state == "on" else "#9aa0c4", transform=place).save(f"icon_{name}_{state}")
