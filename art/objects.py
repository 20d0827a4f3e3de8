"""Objects made by people, for icons. Most functions draw their object around the point (x, y); r is half the object's
height."""
from nature import *


def coin(d, x, y, r, color=GOLD, line=2.4):
    d.ball(x, y, r, color, line)
    d.oval(x, y, r * 0.62, r * 0.62, "none", stroke=dark(color, 0.3), stroke_width=r * 0.13)


def knot(d, x, y, r, color=CORAL, line=2.2):
    """A bow of ribbon."""
    for s in (-1, 1):
        d.small([(x, y, 0.3), (x + s * r * 0.75, y + r * 0.95, 0.2), (x + s * r * 0.2, y + r * 0.9, 0.2)], dark(color, 0.12), line)
        d.small([(x, y, 0.2), (x + s * r * 0.6, y - r * 0.55), (x + s * r, y - r * 0.1), (x + s * r * 0.6, y + r * 0.3)], color, line)
    d.small([(x - r * 0.2, y - r * 0.24), (x + r * 0.2, y - r * 0.24), (x + r * 0.2, y + r * 0.24), (x - r * 0.2, y + r * 0.24)], light(color, 0.2), line)


def tassel(d, x, y, long, color=CORAL, cap=LAMP, line=2.2):
    """A tassel that hangs from (x, y)."""
    w = long * 0.17
    d.small([(x - w * 0.7, y + long * 0.2, 0.3), (x + w * 0.7, y + long * 0.2, 0.3), (x + w * 1.2, y + long, 0.2), (x + w * 0.4, y + long * 0.93, 0.2), (x, y + long * 1.02, 0.2), (x - w * 0.4, y + long * 0.93, 0.2), (x - w * 1.2, y + long, 0.2)], color, line)
    d.line((x, y + long * 0.4), (x, y + long * 0.84), width=1.3, color=dark(color, 0.35))
    d.ball(x, y + long * 0.14, w * 0.95, cap, line)


def bell(d, x, y, r, color=GOLD, line=3, band=None):
    """A bell; r is half its height. Its clapper shows at the bottom."""
    def paint(d):
        d.ball(0, 36, 8, dark(color, 0.15), line)
        d.body([(-8, -38, 0.5), (8, -38, 0.5), (19, -30), (25, -6), (28, 16), (39, 31, 0.3), (-39, 31, 0.3), (-28, 16), (-25, -6), (-19, -30)], color, line * 46 / r, shine=0.7, rim=2.6)
        d.path(curve((-29, 15, 0.2), (0, 20), (29, 15, 0.2), (32, 23, 0.2), (0, 28), (-32, 23, 0.2)), fill=band or dark(color, 0.25))
        d.line((-13, -24), (-17, 6), width=4.4, color="#ffffff", opacity=0.6)
    d.at(x, y, paint, scale=r / 46)


def loop(d, x, y, r, color=BRASS, width=4, line=2.4):
    """A ring to hang things up."""
    d.cord(circle(x, y, r), color=color, width=width, line=line)


def lantern(d, x, y, r, frame=BRASS, glass="#ffd978", light_=LAMP, line=2.8, lit=True):
    """A lantern; r is half its height, including the ring at the top."""
    def paint(d):
        wide = line * 46 / r
        if lit:
            d.halo(0, 10, 52, light_)
        d.cord((-13, -26), (-11, -42), (11, -42), (13, -26), color=frame, width=5, line=wide * 0.85)
        d.body([(-21, -16, 0.3), (21, -16, 0.3), (27, 8), (21, 33, 0.3), (-21, 33, 0.3), (-27, 8)], glass, wide, shine=0.8, shade=0.2)
        if lit:
            flame(d, 0, 12, 17, line=1.6)
        d.line((-12, -14), (-15, 8), (-12, 32), width=2.6, color=dark(frame, 0.35))
        d.line((12, -14), (15, 8), (12, 32), width=2.6, color=dark(frame, 0.35))
        d.body([(-9, -30, 0.4), (9, -30, 0.4), (27, -15, 0.4), (-27, -15, 0.4)], frame, wide * 0.9)
        d.body([(-25, 31, 0.4), (25, 31, 0.4), (21, 42, 0.4), (-21, 42, 0.4)], frame, wide * 0.9)
    d.at(x, y, paint, scale=r / 46)


def candle(d, x, y, high, wide, color=CREAM, line=2.8):
    """A burning candle that stands on (x, y)."""
    d.halo(x, y - high - wide * 0.6, wide * 1.3)
    d.body([(x - wide / 2, y - high + 2, 0.5), (x - wide * 0.1, y - high - 1), (x + wide / 2, y - high + 2, 0.5), (x + wide / 2, y, 0.3), (x - wide / 2, y, 0.3)], color, line, shade=0.25)
    d.flat((x + wide * 0.1, y - high + 1), (x + wide * 0.42, y - high + 1), (x + wide * 0.44, y - high * 0.55), (x + wide * 0.26, y - high * 0.42), (x + wide * 0.12, y - high * 0.62), color=light(color, 0.7))
    d.line((x, y - high), (x, y - high - wide * 0.3), width=2.4)
    flame(d, x, y - high - wide * 0.75, wide * 0.55, line=2)


def bottle(d, x, y, r, liquid, glass="#e6f3fb", cork="#b97a46", line=2.8, full=0.1):
    """A round bottle with a neck; r is half its height."""
    def paint(d):
        shape = [(-9, -30, 0.3), (9, -30, 0.3), (10, -14, 0.4), (29, 2), (31, 24), (18, 42, 0.6), (-18, 42, 0.6), (-31, 24), (-29, 2), (-10, -14, 0.4)]
        wide = line * 46 / r
        d.body([(-8, -44, 0.4), (8, -44, 0.4), (9, -26, 0.4), (-9, -26, 0.4)], cork, wide)
        d.body(shape, glass, wide, shine=0.9, shade=0.2)
        level = 42 - 46 * (1 - full)
        d.group(lambda d: (d.path(f"M-40 {level} Q-18 {level - 5} 0 {level} T40 {level} V50 H-40 Z", fill=d.fade(light(liquid, 0.3), liquid, dark(liquid, 0.2))),
                           d.path(f"M-40 {level} Q-18 {level - 5} 0 {level} T40 {level}", fill="none", stroke=light(liquid, 0.75), stroke_width=2.4)), clip_path=d.clip(curve(*shape)))
        d.small([(-13, -31, 0.4), (13, -31, 0.4), (13, -24, 0.4), (-13, -24, 0.4)], glass, wide * 0.8)
        d.line((-21, 6), (-23, 20), (-18, 32), width=4.6, color="#ffffff", opacity=0.8)
    d.at(x, y, paint, scale=r / 46)


def pouch(d, x, y, r, color="#c98f5a", tie=LAMP, line=3):
    """A pouch, tied at the top."""
    def paint(d):
        wide = line * 46 / r
        d.body([(-17, -40, 0.2), (-6, -35), (6, -42, 0.2), (18, -36, 0.2), (9, -20), (-9, -20)], color, wide)
        d.body([(-9, -20), (9, -20), (30, -2), (38, 24), (26, 41), (0, 44), (-26, 41), (-38, 24), (-30, -2)], color, wide, rim=2.8)
        d.cord((-12, -20), (0, -17), (12, -20), color=tie, width=5.4, line=wide * 0.7)
    d.at(x, y, paint, scale=r / 46)


def book(d, color, trim=LAMP, sign=None, turn=-10, line=3.2):
    """A closed book, its pages to the right; `sign` is painted on the cover."""
    def paint(d):
        d.body([(-26, -38, 0.3), (32, -38, 0.3), (34, 38, 0.3), (-26, 38, 0.3)], dark(color, 0.3), line)
        d.path("M-24 -34 H31 V34 H-24 Z", fill=CREAM)
        d.path("M27 -34 V34 M31 -34 V34", stroke="#cdb58a", stroke_width=1.4)
        d.body([(-32, -34, 0.3), (-26, -39, 0.4), (24, -39, 0.3), (24, 34, 0.3), (-26, 34, 0.4), (-32, 39, 0.3)], color, line)
        d.line((-23, -37), (-23, 33), width=2.4, color=dark(color, 0.4))
        for px, py, turn in ((23, -38, 0), (23, 33, 90)):
            d.at(px, py, lambda d: d.small([(1, -1, 0.3), (1, 12, 0.1), (-12, -1, 0.1)], trim, 1.8), turn)
        if sign:
            d.at(1, -2, sign)
    d.at(0, 0, paint, turn)


def ring(d, color=GOLD, stone=None, r=27, y=12, width=9):
    """A ring for a finger; `stone` is painted on its top."""
    d.cord(circle(0, y, r), color=color, width=width, line=3.2)
    if stone:
        d.at(0, y - r - 2, stone)


def beads(d, points, r, *colors, line=2.2, thread=INK):
    """A string of beads through these points."""
    d.line(*points, width=2.2, color=thread)
    for i, (x, y) in enumerate(points):
        d.ball(x, y, r, colors[i % len(colors)], line)


def charm(d, color, hole=True, ribbon=CORAL, line=3.2):
    """A plaque on a ribbon, worn on the belt. It is 50 x 60 with its middle at (0, 6)."""
    d.cord((0, -22), (-9, -38), (0, -45), (9, -38), (0, -22), color=ribbon, width=3.4, line=2.2)
    d.body([(-16, -24, 0.5), (16, -24, 0.5), (25, -12, 0.4), (25, 30, 0.6), (17, 36, 0.6), (-17, 36, 0.6), (-25, 30, 0.6), (-25, -12, 0.4)], color, line)
    if hole:
        d.oval(0, -17, 3.4, 3.4, INK)
