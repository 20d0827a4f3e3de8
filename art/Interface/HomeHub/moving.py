"""Parts of the home screen that always move: the whirl in the gate to the challenges, the boat to the campaign, lights.
"""
from math import cos, pi, sin

from digits import word
from icons import FLAME
from scenery import *


def swirl(size=136, arms=5, color="#8fe8ff", turn=1.5):
    """The whirl of light that turns in the gate to the challenges."""
    d, c = Drawing(size, size), size / 2
    shine = d.glow((0, "#ffffff", 0.45), (0.4, color, 0.24), (1, color, 0.02), r=0.9)
    for arm in range(arms):
        for layer in range(5):  # five layers make soft edges, because one screen shows the picture four times as large
            edge = []
            for side, wide in ((1, 0), (-1, 0.47)):
                for share in [k / 12 for k in range(1, 13)][::side]:
                    far = c * 0.97 * share
                    at = 2 * pi * arm / arms + (turn + wide) * share + side * min(0.8 * layer / far, 0.2 * share)
                    edge.append((c + far * cos(at), c + far * sin(at)))
            d.path(curve((c, c), *edge, closed=False) + " Z", fill=shine)
    return d


def light_spot(color, size=64):
    d = Drawing(size, size)
    return d.disc(size / 2, size / 2, size / 2, fill=d.glow((0, "#fffbe6", 1), (0.18, color, 0.75), (0.5, color, 0.25), (1, color, 0)))


def hull():
    """The hull of a boat that floats on clouds."""
    d = Drawing(250, 104)
    d.solid("M8 22 Q30 36 60 36 H196 Q226 34 242 10 Q250 44 226 70 Q204 96 150 98 H96 Q40 96 20 62 Q10 44 8 22 Z", "#b9713c", line=3.5, rim=3)
    d.path("M17 50 Q60 62 124 62 Q196 62 236 44 M26 70 Q70 81 124 81 Q190 81 222 68", fill="none", stroke="#7a4326", stroke_width=3)
    d.solid("M3 16 Q30 31 60 31 H196 Q228 29 240 3 L249 8 Q236 42 198 42 H58 Q24 42 1 25 Z", BRASS, line=3, rim=2)
    for x in (76, 112, 148, 184):
        glow(d, x, 64, 17, strength=0.55)
        d.disc(x, 61, 7.5, fill="#ffe9a0", stroke=INK, stroke_width=3)
    d.solid("M214 48 Q236 40 240 26 Q250 44 232 62 Z", "#e0503c", line=2.6)
    return d


def sail():
    """The boat's sail. It stands on the deck, its mast on the lower edge of the picture."""
    d = Drawing(150, 150)
    d.path("M64 148 V6", stroke=INK, stroke_width=12)
    d.path("M64 148 V8", stroke="#a8673a", stroke_width=6)
    d.solid("M70 16 Q136 34 142 112 Q106 98 70 118 Z", "#fff0d2", line=3.5, rim=3)
    d.path("M75 40 Q112 44 130 62 M74 72 Q112 70 138 88", fill="none", stroke="#e0b88a", stroke_width=3)
    d.path(FLAME, fill="#f2903c", stroke="#8a4420", stroke_width=5, paint_order="stroke", transform="translate(72 42) scale(.55)")
    d.solid("M58 30 Q16 62 8 110 Q34 100 58 112 Z", "#ef7a54", line=3.5, rim=3)
    d.solid("M64 2 Q84 -2 98 8 Q84 12 66 16 Z", "#d9493a", line=2.6)
    return d


def boat_lamp():
    d = Drawing(60, 76)
    return d.group(lambda d: paper_lantern(d, 0, 0, 1.35), transform="translate(30 34)")


def sparkle(frame, frames=14, size=44):
    """One picture of an animation: a star that flashes on a coin, then a pause."""
    d = Drawing(size, size)
    share = sin(pi * min(frame / 8, 1))
    if share > 0.02:
        r, c = size * 0.48 * share, size / 2
        d.disc(c, c, r * 0.75, fill=d.glow((0, "#ffffff", 0.7), (1, "#ffffff", 0)))
        thin = r * 0.16
        d.path(f"M{num(c)} {num(c - r)} L{num(c + thin)} {num(c - thin)} L{num(c + r)} {num(c)} L{num(c + thin)} {num(c + thin)} L{num(c)} {num(c + r)} L{num(c - thin)} {num(c + thin)} L{num(c - r)} {num(c)} L{num(c - thin)} {num(c - thin)} Z",
               fill="#ffffff", transform=f"rotate({num(frame * 9)} {num(c)} {num(c)})")
    return d


def sky_lantern():
    """A sky lantern, which floats up past the island."""
    d = Drawing(48, 60)
    d.disc(24, 30, 24, fill=d.glow((0, LAMP, 0.8), (0.45, EMBER, 0.28), (1, EMBER, 0)))
    return d.path("M15 16 Q24 10 33 16 L36 36 Q24 43 12 36 Z", fill=d.fade("#ffb35c", "#ffe9a0", "#ffc860"), stroke="#a8543c", stroke_width=1.6)


def vip():
    """The VIP badge; the game shows the level to its right."""
    d = Drawing(84, 34)
    d.solid("M8 2 H76 L82 17 L76 32 H8 L2 17 Z", "#e8742c", line=2.2, rim=1.6, shine=0.6)
    return word(d, ["V", "I", "P"], 29, 8.5, 0.5, "#fffbe0", "#ffdf8a", gap=7, line=6, edge=3.2) and d
