#!/usr/bin/env python3
"""Draws the two backgrounds for rows in a list of equipment. The one in a warm light is for pieces from one of the
hero's sets."""
from frames import tile
from pen import *

tile("card").save("bg_yingxiong_1")
d = tile("card", 190, 60, left=150)
d.box(2.5, 4, 146, 50.5, 10.5, fill=d.fade((0, "#ffb36a", 0.5), (0.45, "#e884a0", 0.2), (1, "#8f86e6", 0), to=(1, 0)))
d.box(2.5, 2.5, 185, 55, 11.5, fill="none", stroke="#c99a5a", stroke_width=2).save("bg_yingxiong_2")
