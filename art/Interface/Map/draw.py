#!/usr/bin/env python3
"""Draws the campaign's maps and the stages and chests on them, and writes their layouts. The numbers in file names
begin with 1. They mean passed, current, locked for the frames of portraits (touxiangkuang); locked, open for small
stages (xiaoguan); closed, ready, empty for chests (baoxiang)."""
from chapters import chapters
from icons import circle
from pages import pages
from props import *
from riches import full_chest

for name, kind in (("l", "wood"), ("r", "blue"), ("z", "red")):
    for number, state in enumerate(("closed", "ready", "empty"), 1):
        full_chest(kind, state).save(f"baoxiang_{name}_{number}")

OFF = ("#eceffc", "#aeb4d8", "#6a6f9c")
for name, passed in (("putongdaguan", (BRASS_LIGHT, BRASS, "#8f5d26")), ("jingyingdaguan", ("#eab8ff", "#b04ee0", "#62249c"))):
    medallion(*passed).save(name + "touxiangkuang_1")
    medallion("#fff3b8", "#ff9a2e", "#c4471c").save(name + "touxiangkuang_2")
    medallion(*OFF).save(name + "touxiangkuang_3")
mask(76, 76, circle(38, 38, 37)).save("daguantouxiangkuang_bg")

for lit in (1, 2, 3):
    rated(lit).save(f"icon_mapname_stars_0{lit}")
for number, color in ((1, "#7b80a6"), (2, "#ff9a2e")):
    d = Drawing(56, 48)
    d.add(f'<ellipse cx="28" cy="28" rx="26" ry="18" fill="{INK}"/><ellipse cx="28" cy="28" rx="23" ry="15.5" fill="{dark(color, 0.5)}"/>')
    d.add(f'<ellipse cx="28" cy="22" rx="26" ry="18" fill="{INK}"/><ellipse cx="28" cy="22" rx="23" ry="15.5" fill="{d.fade(light(color, 0.5), color)}"/>')
    d.add(f'<ellipse cx="28" cy="22" rx="13" ry="8.5" fill="{light(color, 0.75)}" fill-opacity=".8"/>')
    d.save(f"xiaoguan_{number}")

d = Drawing(200, 90)  # the light on isles that can be reached
d.soft = True
d.shape("ellipse", cx=100, cy=45, rx=100, ry=45, fill=d.glow((0, "#fffbd0", 0.95), (0.35, "#fff0a0", 0.55), (0.6, "#ffee9a", 0.15), (0.8, "#ffee9a", 0)))
d.save("light")

pages()
chapters()
