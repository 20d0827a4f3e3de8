"""Behind the screens that have no place of their own: the sea of clouds at dusk. Half size, the layout stretches it."""
from random import Random

from pen import *


def cloud(x, y, width, rng):
    """A bank of cloud: bumps on a flat bottom."""
    d, at = f"M{num(x)} {num(y + 60)} V{num(y)}", x
    while at < x + width:
        step = rng.choice((18, 26, 44, 60)) * rng.uniform(0.8, 1.2)
        d += f" A{num(step * 0.52)} {num(step * rng.uniform(0.4, 0.55))} 0 0 1 {num(at + step)} {num(y + rng.uniform(-9, 9))}"
        at += step
    return d + f" V{num(y + 60)} Z"


def island(d, x, y, scale, tone, lit=True):
    def draw(d):
        d.path("M-30 0 C-18 -6 18 -6 30 0 C24 10 14 12 8 24 C4 32 -4 32 -7 24 C-14 12 -24 10 -30 0 Z", fill=tone)
        d.path("M-7 -2 L-5 -24 H5 L7 -2 Z M-9 -24 H9 V-28 H-9 Z M-6 -28 V-36 H6 V-28 Z M-9 -36 L0 -45 L9 -36 Z", fill=tone)
        if lit:
            d.disc(0, -32, 17, fill=d.glow((0, LAMP, 0.8), (0.3, LAMP, 0.28), (1, LAMP, 0)))
            d.box(-3.4, -35, 6.8, 6.4, 1, fill="#ffe9a8")
    d.group(draw, transform=f"translate({x} {y}) scale({scale})")


def lantern(d, x, y, size):
    d.disc(x, y, size * 4.5, fill=d.glow((0, LAMP, 0.5), (0.35, EMBER, 0.16), (1, EMBER, 0)))
    d.path(f"M{num(x - size * 0.7)} {num(y - size)} H{num(x + size * 0.7)} L{num(x + size)} {num(y + size * 0.5)} Q{num(x)} {num(y + size * 1.5)} {num(x - size)} {num(y + size * 0.5)} Z", fill=d.fade("#ffe9a0", "#f59a3c"))


def mist(width=400, height=80):
    """Clouds at the foot of a large window that would else be bare. They fade out below."""
    d, rng = Drawing(width, height), Random(11)
    ends = d.fade((0, "#fff", 0), (0.12, "#fff", 1), (0.88, "#fff", 1), (1, "#fff", 0), to=(1, 0))
    mask = d.define(f'<mask id="{{}}"><rect width="{width}" height="{height}" fill="{ends}"/></mask>')

    def banks(d):
        for y, tone, opacity in ((30, "#7379c4", 0.32), (50, "#868cd6", 0.3)):
            d.path(cloud(-20, y, width + 40, rng), fill=d.fade((0, tone, opacity), (1, tone, 0), box=(0, y - 26, 0, height)))

    return d.group(banks, mask=mask)


def backdrop(width=568, height=320):
    d, rng = Drawing(width, height), Random(5)
    d.box(0, 0, width, height, fill=d.fade((0, "#262852"), (0.45, "#3d3f78"), (0.75, "#6a5a94"), (1, "#8d6a96")))
    for _ in range(46):
        x, y = rng.uniform(0, width), rng.uniform(0, 150)
        d.disc(x, y, rng.choice((0.5, 0.7, 1.1)), fill="#dfe3ff", fill_opacity=rng.uniform(0.25, 0.8))
    island(d, 92, 176, 0.8, "#2c2e60")
    island(d, 486, 150, 0.6, "#34356a")
    for y, tone, top in ((212, "#5a528e", "#a088b8"), (243, "#474580", "#8676ac"), (277, "#35366c", "#6b629e")):
        d.path(cloud(rng.uniform(-60, -20), y, width + 90, rng), fill=d.fade((0, top), (0.55, tone), (1, tone)))
    for x, y, size in ((150, 96, 4), (196, 60, 2.6), (404, 84, 3.2), (440, 48, 2.2), (330, 40, 1.8), (52, 66, 2.4), (520, 100, 4.4)):
        lantern(d, x, y, size)
    d.box(0, 0, width, height, fill=d.fade((0, NIGHT, 0.35), (0.4, NIGHT, 0.12), (1, NIGHT, 0.3)))
    return d
