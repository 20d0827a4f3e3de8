#!/usr/bin/env python3
"""Draws the light effects of the screens (shows.py, frames.py) and, as numbered pictures, the sparkles on the bar with
the player's money: a star that flashes, then a pause."""
from math import pi, sin

from frames import save_sheets
from pen import *
from shows import save_shows

FLASH, ALL, SIZE = 10, 45, 62


def sparkle(frame, color):
    """One frame of a sparkle on the icon of a currency. The game puts the middle of the picture on the corner of the
    icon's plus sign, so the star is in the upper left part of the picture, where it covers the icon's edge and not the
    sign."""
    d, c, most = Drawing(SIZE, SIZE), 14, 14
    if frame >= FLASH:
        return d
    r = most * sin(pi * (frame + 1) / (FLASH + 1))
    thin = r * 0.16
    d.disc(c, c, r * 0.8, fill=d.glow((0, color, 0.8), (1, color, 0)))
    corners = ((0, -r), (thin, -thin), (r, 0), (thin, thin), (0, r), (-thin, thin), (-r, 0), (-thin, -thin))
    star = "M" + " L".join(f"{num(c + x)} {num(c + y)}" for x, y in corners) + " Z"
    return d.path(star, fill="#ffffff", transform=f"rotate({frame * 9} {c} {c})")


for name, color in (("jinbi", "#fff0a0"), ("tili", "#ffd27a"), ("zuanshi", "#b8f4ff")):
    for frame in range(ALL):
        sparkle(frame, color).save(f"{name}/{name}{frame + 1:04}")
save_sheets()
save_shows()
