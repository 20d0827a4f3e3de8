#!/usr/bin/env python3
"""Draws the hero's screen: big stars, and round frames for his skills and seals (upgrades that he needs for the next
advance level)."""
from bars import padlock
from icons import FLAME, circle, star
from props import mask
from pen import *
from quality import TONES

for many in range(1, 7):
    d = Drawing(220, 44)
    for i in range(many):
        star(d, 110 + (i - (many - 1) / 2) * 36, 23, 18)
    d.save(f"icon_bigstar_{many}")

mask(84, 84, circle(42, 42, 41.5)).save("war_icon_skill_mask")
mask(76, 76, circle(38, 38, 37.5)).save("icon_skill_mask_white")
Drawing(76, 76).disc(38, 38, 38, fill="#2b2e5a").group(padlock, transform="translate(14 10)").save("icon_frame_lock")

# Round frames for skills and seals, in the colour of their quality.
RIMS = [(BRASS_LIGHT, BRASS, "#8f5d26"), *(TONES[grade][:3] for grade in ("c", "b", "a", "s"))]
for quality, rim in enumerate(RIMS, 1):
    d = Drawing(92, 92)
    d.disc(46, 46, 45, fill=INK).disc(46, 46, 42.5, fill=d.fade(*rim, to=(0.5, 1)))
    d.disc(46, 46, 38.5, fill=INK).disc(46, 46, 37, fill="#2b2e5a").save(f"icon_skill_bg_{quality}")

# The ring around a seal that the hero already has.
d = Drawing(92, 92)
d.disc(46, 46, 42, fill="none", stroke=LAMP, stroke_width=6, stroke_opacity=0.35)
d.disc(46, 46, 42.5, fill="none", stroke="#fff3c4", stroke_width=3).save("seal_ring")

# The button between the five seals, which raises the hero's advance level.
d = Drawing(128, 128)
d.disc(64, 64, 62, fill=INK).disc(64, 64, 59, fill=d.fade(BRASS_LIGHT, BRASS, "#8f5d26", to=(0.5, 1)))
d.disc(64, 64, 51, fill=INK).disc(64, 64, 49, fill=d.glow((0, "#8a5ad8", 1), (1, "#3a2a78", 1)))
d.path(FLAME, fill=d.fade("#ffe9a0", LAMP, "#e8742c"), stroke=INK, stroke_width=3, transform="translate(34 14) scale(.6)").save("evolve")
