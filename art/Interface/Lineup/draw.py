#!/usr/bin/env python3
"""The two leader skills that were chosen carry their number."""
from digits import sign
from icons import circle
from props import mask
from pen import *

mask(84, 84, circle(42, 42, 41.5)).save("war_icon_skillmask")
for number in "12":
    d = Drawing(40, 40).solid(circle(20, 20, 17), "#e8742c", line=2.5, rim=1.6)
    sign(d, number, 14 if number == "1" else 12.5, 9.5, 0.66, "#ffffff", "#ffe9b0").save("text_skill_" + number)
