#!/usr/bin/env python3
from icons import vip
from pen import *
from scenery import glow

for level in range(13):
    d = Drawing(150, 57)
    d.group(vip(level), transform="scale(1.5)").save(f"text_vip_{level}")

d = Drawing(1136, 640)  # curtains of the box in the theatre
d.box(0, 0, 1136, 640, fill=d.fade("#2a2258", "#4a3078", "#2c2252"))
glow(d, 568, 300, 460, "#f0a0a8", 0.42)
for side in (1, -1):
    at = lambda x: x if side == 1 else 1136 - x
    for i, (x, color) in enumerate(((210, "#6a2f5e"), (160, "#8a3a66"), (104, "#a8486a"), (52, "#8a3a66"))):
        d.path(f"M{at(-10)} 60 H{at(x + 60)} C{at(x + 40)} 260 {at(x - 30)} 360 {at(x - 60)} 420 C{at(x - 40)} 500 {at(x - 20)} 580 {at(x)} 650 H{at(-10)} Z", fill=color, stroke=INK, stroke_width=3)
    d.path(f"M{at(-10)} 410 Q{at(90)} 440 {at(160)} 404", fill="none", stroke=INK, stroke_width=17)
    d.path(f"M{at(-10)} 410 Q{at(90)} 440 {at(160)} 404", fill="none", stroke=BRASS, stroke_width=10)
d.save("vip_bg")
