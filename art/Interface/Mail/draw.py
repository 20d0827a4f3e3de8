#!/usr/bin/env python3
"""A letter, closed or opened."""
from icons import circle
from pen import *

d = Drawing(100, 100).solid("M8 24 H92 V80 H8 Z", PARCHMENT, line=3.5, rim=2.5)
d.path("M9 80 L40 52 M91 80 L60 52", fill="none", stroke="#c9a36b", stroke_width=3.5)
d.path("M9 25 L50 60 L91 25", fill=PARCHMENT_DEEP, stroke=INK, stroke_width=3.5)
d.solid(circle(50, 58, 12), "#d9493a", line=3, rim=1.6).save("icon_mail_on")
d = Drawing(100, 100).solid("M8 42 L50 10 L92 42 V88 H8 Z", "#b9a78c", line=3.5, rim=2.5)
d.solid("M20 26 H80 V70 H20 Z", WHITE, line=3, rim=1.5)
d.path("M29 38 H71 M29 49 H60", fill="none", stroke="#c9a36b", stroke_width=4)
d.solid("M8 44 L50 72 L92 44 V88 H8 Z", "#d9c6a3", line=3.5, rim=2.2).save("icon_mail_off")

d = Drawing(100, 100).solid("M16 44 H84 V90 H16 Z", "#d9493a", line=3.5, rim=2.5)  # something lies in it
d.solid("M10 30 H90 V48 H10 Z", "#e8742c", line=3.5, rim=2.2)
d.solid("M42 30 H58 V90 H42 Z", BRASS, line=3, rim=1.8)
d.solid("M50 30 C30 30 20 8 34 8 C46 8 50 22 50 30 C50 22 54 8 66 8 C80 8 70 30 50 30 Z", LAMP, line=3.5, rim=1.8)
d.save("gift")
