#!/usr/bin/env python3
"""Boxes to draw heroes from, closed and opened; the light behind a prize, which turns."""
from math import cos, pi, sin

from pen import *
from props import chest

for kind in ("blue", "purple", "red"):
    chest(kind, "closed", 2.2).save(f"button_drawcard_{kind}_01")
    chest(kind, "ready", 2.2).save(f"button_drawcard_{kind}_02")

for name, color in {"blue": "#5cc8ff", "purple": "#c878ff", "orange": "#ff9a3c", "yellow": "#ffd84a", "red": "#ff5a48"}.items():
    d = Drawing(220, 220)
    rays = ""
    for i in range(12):
        turn, half = i * pi / 6, pi / (22 if i % 2 else 34)
        rays += f"M110 110 L{num(110 + 110 * sin(turn - half))} {num(110 - 110 * cos(turn - half))} L{num(110 + 110 * sin(turn + half))} {num(110 - 110 * cos(turn + half))} Z "
    d.path(rays, fill=d.glow((0, "#ffffff", 0.9), (0.35, color, 0.65), (1, color, 0), r=0.5))
    d.disc(110, 110, 108, fill=d.glow((0, "#ffffff", 0.95), (0.25, color, 0.7), (0.6, color, 0.25), (1, color, 0)))
    d.save("bg_light_" + name)
