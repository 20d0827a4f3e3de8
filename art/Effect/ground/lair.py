"""The battle ground of the raid bosses: a plateau under a glowing sky, with mist that towers on both sides."""
from paint import *

VIOLET, FAR, BACK = ("#34205f", "#5f3ba0", "#a47fe8"), ("#35204f", "#4a2c70", "#8050a8"), ("#4a2450", "#6f3560", "#b0607a")


def lair():
    d = Ground(71)
    d.box(-EDGE, -EDGE, WIDE + 2 * EDGE, HIGH, fill=d.fade((0, "#1b1538"), (0.3, "#43235a"), (0.66, "#8a3350"), (1, "#d9683e"), box=(0, 0, 0, 300)))
    d.stars(110, 170)
    d.shine(790, 236, 430, "#ff9a5a", 0.8), d.shine(790, 250, 200, "#ffd08a", 0.5)
    d.path("M-20 90 Q200 40 420 84 T860 60 T1180 100 V40 Q900 10 640 34 T-20 20 Z", fill="#2a1846", fill_opacity=0.35)
    for tones, banks in ((BACK, ((330, 262, 170, 70), (560, 266, 150, 44), (980, 262, 150, 66), (760, 272, 170, 30))),
                         (FAR, ((200, 280, 170, 128), (1090, 282, 170, 140), (440, 284, 130, 54), (900, 286, 110, 46), (40, 276, 150, 190))),
                         (VIOLET, ((-10, 300, 170, 150), (1150, 302, 170, 168), (150, 304, 120, 66), (1000, 304, 110, 58), (320, 304, 120, 34), (560, 304, 150, 24), (820, 304, 150, 26)))):
        for x, y, wide, high in banks:
            d.cloud(x, y, wide, high, tones)
    rim = [(x, 296 + 5 * math.sin(x / 90) + d.between(-2, 3), 0.3) for x in range(-40, WIDE + 80, 38)]
    d.ridge(rim, "#82587f", "#e09a86", foot=HIGH + 20)
    d.box(-EDGE, 306, WIDE + 2 * EDGE, HIGH - 306 + EDGE, fill=d.fade((0, "#82587f"), (0.4, "#6d4a78"), (1, "#3a2556")))
    d.patches(["#a8708a", "#4f3468", "#8a5a86"], 30, 0.3, top=312)
    for i in range(15):  # cracks in the stone slabs
        x, y = d.between(20, WIDE - 20), 322 + 290 * d.rng.random()
        size, way = 0.4 + (y - 300) / 300, f"M{num(x)} {num(y)}"
        for _ in range(4):
            x, y = x + d.between(16, 50) * size, y + d.between(-9, 9) * size
            way += f" L{num(x)} {num(y)}"
        d.path(way, fill="none", stroke="#3a2050", stroke_width=2.4 * size + 0.6, stroke_opacity=0.4), d.path(way, fill="none", stroke="#f0a890", stroke_width=1.2, stroke_opacity=0.2, transform="translate(1 2.4)")
    d.strokes(["#b88098", "#4a2f66"], 170, 60, 0.1, 316, opacity=0.2)
    d.pebbles(["#8a6a92", "#74557f"], 50)
    d.pool(790, 380, 460, "#ffb080", 0.36), d.pool(280, 390, 380, "#e8b0d0", 0.22)
    for x, side in ((-14, 1), (WIDE + 14, -1)):  # rocks in the foreground
        d.shade(x, 388, 110, 14)
        d.body(curve((x - 70, 392, 0.2), (x - 58, 250), (x - side * 20 - 20, 120, 0.3), (x + side * 14, 40, 0.2), (x + side * 34, 130, 0.4), (x + side * 50, 260, 0.5), (x + 74, 392, 0.2)), "#3a2658", "#6f4a86", "#231640")
    for x, y, wide, high in ((60, 664, 190, 52), (330, 676, 170, 40), (600, 676, 190, 36), (860, 676, 170, 40), (1090, 664, 200, 56)):
        d.cloud(x, y, wide, high, ("#24163f", "#3c2666", "#6a4a9c"))
    d.frame_("#140f2c", 0.44)
    return d
