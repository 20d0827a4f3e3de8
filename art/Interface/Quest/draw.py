#!/usr/bin/env python3
"""Draws the icon of the player's experience, and the rows of the quests: unfinished, or with a reward to collect."""
from frames import tile
from icons import FLAG, FLAME
from pen import *

team = Drawing(100, 100)
team.solid(FLAG, "#3b7fd9", line=3.5, rim=2.5)
team.path(FLAME, fill=LAMP, stroke="#234f8a", stroke_width=6, paint_order="stroke", transform="translate(29 9) scale(.46)")
team.save("text_corpsexp_small")
tile("card").save("bg_label_dataling")
tile("card_on").save("bg_daily_canget")
