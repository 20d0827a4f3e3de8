#!/usr/bin/env python3
"""Draws the screens of the raids: the lair of a boss, with mist under a glowing sky, the cards of later bosses, and the
cards of the difficulties. The boss stands on the left of his lair, with the loot at his feet."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from bars import padlock
from paint import *

VIOLET, FAR = ("#34205f", "#5f3ba0", "#a47fe8"), ("#35204f", "#4a2c70", "#8050a8")  # colours of the near and the distant mist, from shaded to lit


d = Ground(71, 0)
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#1b1538"), (0.35, "#43235a"), (0.62, "#8a3350"), (0.8, "#c9563e"), (1, "#6a2c44")))
d.stars(90, 200)
d.shine(330, 330, 430, "#ff8a4a", 0.75)
d.box(0, 468, WIDE, 180, fill=d.fade("#3a1d46", "#1d1230"))
d.shape("ellipse", cx=330, cy=506, rx=330, ry=54, fill=d.glow((0, "#ff9a5a", 0.7), (0.6, "#c9563e", 0.3), (1, "#c9563e", 0)))
d.patches(["#5a2a52", "#2a1738"], 22, 0.3, top=480)
for _ in range(60):  # sparks
    x, y = d.between(20, 720), d.between(90, 480)
    d.disc(x, y, d.between(1, 3), fill="#ffc070", fill_opacity=d.between(0.3, 0.9))
for x, y in ((40, 300), (620, 300)):  # mist that towers on both sides of the boss
    d.shine(x, y, 330, VIOLET[1], 0.75)
for x, y, wide, high, tones in ((335, 490, 150, 116, FAR), (900, 480, 200, 200, FAR), (1110, 484, 190, 230, FAR), (20, 470, 190, 236, FAR), (640, 470, 200, 250, FAR), (180, 484, 150, 130, FAR), (490, 484, 150, 136, FAR), (-20, 500, 170, 160, VIOLET), (110, 506, 130, 84, VIOLET), (690, 500, 190, 170, VIOLET), (560, 506, 130, 90, VIOLET), (330, 512, 190, 46, VIOLET)):
    d.cloud(x, y, wide, high, tones)
d.save("boss_bg")

d = Ground(38, 0, size=(660, 120))  # the mist on the ground in front of the boss
for i in range(5):
    s = d.between(46, 66) * (0.6 if i in (0, 4) else 1)
    d.cloud(106 + i * 112 + d.between(-10, 10), 100 + d.between(-6, 10), s * 1.9, s, VIOLET)
d.save("mist")

d = Ground(12, 0, size=(304, 84), sharp=0.8)  # the mist that hides the feet of the bosses of the next days
for x, y, wide, high in ((54, 72, 54, 32), (250, 72, 54, 32), (98, 70, 68, 54), (206, 70, 68, 52), (152, 74, 96, 46)):
    d.cloud(x, y, wide, high, VIOLET)
d.save("mist_feet")


# The background on the card of a boss of the next days: he is a dark shape against the moonlight.
d = Ground(9, 0, size=(318, 458), sharp=0.6)
d.box(0, 0, 318, 458, fill=d.fade((0, "#101a46"), (0.26, "#23417e"), (0.5, "#4a8cb0"), (0.7, "#a6e0d8"), (0.76, "#3a6c8c"), (1, "#141c40")))
d.stars(34, 170)
d.shine(159, 236, 260, "#8fe6e2", 0.5)
d.shine(159, 236, 180, "#f8ffe4", 1)
for tones, banks in ((("#3f7f9c", "#6fb4c0", "#c4f0e4"), ((20, 300, 80, 44), (300, 306, 84, 50))), (("#274f78", "#3f7896", "#7fc0c8"), ((-4, 334, 92, 70), (322, 336, 92, 78), (90, 340, 60, 26), (236, 342, 60, 26)))):
    for x, y, wide, high in banks:
        d.cloud(x, y, wide, high, tones)
d.box(0, 330, 318, 128, fill=d.fade((0, "#1c3058", 0), (0.3, "#1c3058", 0.9), (1, "#141c40")))
d.shine(159, 352, 150, "#bff0e0", 0.5, 0.2)
d.save("den")


def lair(lit):
    """The card of a difficulty: the mist in the boss's lair, with a lock unless it is `lit`."""
    frame = "M16 4 H168 Q180 4 180 16 V132 Q180 144 168 144 H16 Q4 144 4 132 V16 Q4 4 16 4 Z"
    d = Ground(12, 0, size=(184, 148), sharp=1)
    d.path(frame, fill=INK, stroke=INK, stroke_width=5).path(frame, fill=d.fade("#ffe39a", BRASS, "#8a5528") if lit else "#7a7fb4")

    def inside(d):
        d.box(0, 0, 184, 148, fill=d.fade("#2a1846", "#8a3350", "#e0683f") if lit else d.fade("#23264f", "#3a3d72", "#5a5f98"))
        d.shine(92, 84, 84, "#ffa05a" if lit else "#8f96d0", 0.7)
        tones, near = (FAR, VIOLET) if lit else (("#2c2f5c", "#3f4378", "#5f649c"), ("#33376a", "#4c5188", "#767cb4"))
        for x, y, wide, high, of in ((20, 112, 54, 74, tones), (164, 112, 54, 78, tones), (92, 116, 62, 62, tones), (30, 136, 60, 46, near), (150, 138, 60, 48, near), (92, 142, 60, 34, near)):
            d.cloud(x, y, wide, high, of)
        d.box(0, 84, 184, 64, fill=d.fade((0, "#140f2c", 0), (1, "#140f2c", 0.8)))

    d.group(inside, clip_path=d.clip("M17 8 H167 Q176 8 176 17 V131 Q176 140 167 140 H17 Q8 140 8 131 V17 Q8 8 17 8 Z"))
    if not lit:
        d.group(lambda d: padlock(d, "#c9a25c"), transform="translate(142 12) scale(.52)")
    return d


lair(True).save("lair")
lair(False).save("lair_off")

d = Drawing(96, 44)  # the eyes in the mist on a difficulty's card; the layout shows them larger for higher difficulties
for side in (-1, 1):
    d.disc(48 + side * 19, 22, 21, fill=d.glow((0, "#fff3d0", 0.6), (0.5, "#fff3d0", 0.2), (1, "#fff3d0", 0)))
    d.path(f"M{48 + side * 8} 28 L{48 + side * 34} 12 Q{48 + side * 32} 30 {48 + side * 18} 33 Q{48 + side * 10} 33 {48 + side * 8} 28 Z", fill="#fffbe8", stroke="#3a1f5c", stroke_width=2.4)
    d.disc(48 + side * 20, 25, 3, fill="#c9483c")
d.save("eyes")
