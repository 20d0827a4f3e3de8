#!/usr/bin/env python3
"""Big stars; skills and seals lie in round frames."""
from bars import padlock
from icons import circle, star
from props import mask
from pen import *

for many in range(1, 7):
    d = Drawing(220, 44)
    for i in range(many):
        star(d, 110 + (i - (many - 1) / 2) * 36, 23, 18)
    d.save(f"icon_bigstar_{many}")

mask(84, 84, circle(42, 42, 41.5)).save("war_icon_skill_mask")
mask(76, 76, circle(38, 38, 37.5)).save("icon_skill_mask_white")
Drawing(76, 76).disc(38, 38, 38, fill="#2b2e5a").group(padlock, transform="translate(14 10)").save("icon_frame_lock")
d = Drawing(92, 92)
d.disc(46, 46, 45, fill=INK).disc(46, 46, 42.5, fill=d.fade(BRASS_LIGHT, BRASS, "#8f5d26", to=(0.5, 1)))
d.disc(46, 46, 38.5, fill=INK).disc(46, 46, 37, fill="#2b2e5a").save("icon_skill_bg_1")
