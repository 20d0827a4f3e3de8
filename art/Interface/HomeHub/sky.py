"""The background of the home screen: a sea of clouds at dusk, distant isles, and clouds that drift. The sun has just
set on the left."""
from random import Random

from clouds import bank
from pen import *

FAR, MIDDLE, NEAR = ("#ffd9ae", "#d98fa6", "#9a6a9e"), ("#f6b9a8", "#a878ad", "#6d5796"), ("#b99cc9", "#7d6cae", "#4b4684")


def isle(d, x, y, scale, tone, lamp=True):
    """A distant isle with a house; with `lamp`, its window is lit."""
    def draw(d):
        d.path(curve((-34, 0, 0), (-16, -7), (6, -5), (34, 0, 0), (20, 9), (10, 12), (5, 30, 0.3), (-2, 22), (-8, 34, 0.3), (-13, 13), (-24, 9)), fill=tone)
        d.path("M-9 -4 V-20 L0 -30 L9 -20 V-4 Z M12 -4 V-13 L18 -19 L24 -13 V-2 Z", fill=tone)
        if lamp:
            d.disc(0, -15, 15, fill=d.glow((0, LAMP, 0.85), (0.35, LAMP, 0.3), (1, LAMP, 0)))
            d.box(-2.6, -18, 5.2, 6.4, 1.4, fill="#fff0b8")
    return d.group(draw, transform=f"translate({x} {y}) scale({scale})")


def sky(width=568, height=320):
    d, rng = Drawing(width, height), Random(8)
    d.box(0, 0, width, height, fill=d.fade((0, "#232452"), (0.2, "#39397c"), (0.36, "#6a4f93"), (0.47, "#b26c97"), (0.55, "#f09c80"), (0.6, "#ffc98a"), (1, "#ffc98a")))
    d.box(0, 0, width, height, fill=d.glow((0, "#fff0c0", 0.95), (0.25, "#ffd08a", 0.6), (0.6, "#ff9a70", 0.2), (1, "#ff9a70", 0), at=(0.27, 0.56), r=0.42))
    for _ in range(90):
        x, y = rng.uniform(0, width), rng.uniform(0, 128) ** 1.0
        d.disc(x, y, rng.choice((0.4, 0.6, 0.6, 1)), fill="#eef0ff", fill_opacity=rng.uniform(0.3, 0.95) * (1 - y / 150))
    for x, y, long, tone in ((110, 116, 120, "#ffb890"), (250, 134, 150, "#ffc79a"), (420, 122, 130, "#d98aa6"), (330, 104, 70, "#c07aa6")):
        d.path(curve((x - long, y, 0), (x - long * 0.3, y - 4), (x + long * 0.4, y - 3), (x + long, y, 0), (x + long * 0.3, y + 3.5), (x - long * 0.4, y + 3)), fill=tone, fill_opacity=0.4)
    isle(d, 300, 158, 0.5, "#a3688f")
    isle(d, 508, 150, 0.62, "#8a5a8c")
    isle(d, 40, 154, 0.66, "#b8728e")
    bank(d, rng, -10, width + 10, 182, 15, FAR)
    return d


def moon():
    d = Drawing(184, 184)
    d.disc(92, 92, 92, fill=d.glow((0, "#fff6dc", 0.5), (0.4, "#e9dcff", 0.16), (1, "#e9dcff", 0)))
    d.disc(92, 92, 29, fill=d.fade("#fffbee", "#f3ddc4", to=(0.8, 1)))
    for x, y, r in ((82, 84, 6.4), (102, 100, 8), (100, 80, 3.6)):
        d.disc(x, y, r, fill="#e6c9b8", fill_opacity=0.55)
    return d


def clouds(width, y, size, tones, seed, depth=110, scale=0.5):
    """A bank of clouds, wider than the screen, because it drifts sideways."""
    d = Drawing(width * scale, (y + depth) * scale)
    return d.group(lambda d: bank(d, Random(seed), 0, width, y, size, tones, depth), transform=f"scale({scale})")
