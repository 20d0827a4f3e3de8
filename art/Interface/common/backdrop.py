"""The background of all screens that have none of their own: a sea of clouds at dusk. It is drawn at half size, and the
layout enlarges it. It has no single objects, because cards and frames would cover parts of them."""
from random import Random

from frames import BOARD
from pen import *


def cloud(x, y, width, rng):
    """The outline of a bank of clouds: bumps above a flat lower edge."""
    d, at = f"M{num(x)} {num(y + 60)} V{num(y)}", x
    while at < x + width:
        step = rng.choice((18, 26, 44, 60)) * rng.uniform(0.8, 1.2)
        d += f" A{num(step * 0.52)} {num(step * rng.uniform(0.4, 0.55))} 0 0 1 {num(at + step)} {num(y + rng.uniform(-9, 9))}"
        at += step
    return d + f" V{num(y + 60)} Z"


def mist(width=400, height=80):
    """Clouds for the lower edge of a large window with little in it. They hide where the pattern on its background
    ends."""
    d, rng = Drawing(width, height), Random(11)

    def fading(share):
        ends = d.fade((0, "#fff", 0), (share, "#fff", 1), (1 - share, "#fff", 1), (1, "#fff", 0), to=(1, 0))
        return d.define(f'<mask id="{{}}"><rect width="{width}" height="{height}" fill="{ends}"/></mask>')

    banks = [(cloud(-20, y, width + 40, rng), y, tone, opacity) for y, tone, opacity in ((30, "#7379c4", 0.32), (50, "#868cd6", 0.3))]
    d.group(lambda d: d.path(banks[0][0], fill=d.fade((0, BOARD), (0.9, BOARD), (1, BOARD, 0), box=(0, 0, 0, height))), mask=fading(0.025))
    return d.group(lambda d: [d.path(bank, fill=d.fade((0, tone, opacity), (1, tone, 0), box=(0, y - 26, 0, height))) for bank, y, tone, opacity in banks], mask=fading(0.12))


def backdrop(width=568, height=320):
    d, rng = Drawing(width, height), Random(5)
    d.box(0, 0, width, height, fill=d.fade((0, "#262852"), (0.45, "#3d3f78"), (0.75, "#6a5a94"), (1, "#8d6a96")))
    for _ in range(46):
        x, y = rng.uniform(0, width), rng.uniform(0, 150)
        d.disc(x, y, rng.choice((0.5, 0.7, 1.1)), fill="#dfe3ff", fill_opacity=rng.uniform(0.25, 0.8))
    for y, tone, top in ((212, "#5a528e", "#a088b8"), (243, "#474580", "#8676ac"), (277, "#35366c", "#6b629e")):
        d.path(cloud(rng.uniform(-60, -20), y, width + 90, rng), fill=d.fade((0, top), (0.55, tone), (1, tone)))
    d.box(0, 0, width, height, fill=d.fade((0, NIGHT, 0.35), (0.4, NIGHT, 0.12), (1, NIGHT, 0.3)))
    return d
