"""Motifs for the icons of skills, quests and guilds: animals, things that people use, landscapes."""
from deeds import *  # must come first, because it extends sys.path for the other imports

import belongings
import things


def boat(d, x, y, r, color="#b97a46", turn=0):
    d.at(x, y, lambda d: (d.body([(-44, -10, 0.2), (0, -4), (44, -10, 0.2), (28, 20), (-28, 20)], color, 3 * 44 / r, rim=4), d.line((-36, 2), (0, 7), (36, 2), width=4, color=light(color, 0.5))), turn, r / 44)


def sparrow(d, x, y, r, flip=False):
    d.at(x, y, lambda d: (
        d.body([(24, -12, 0.2), (46, -4, 0.1), (24, 6, 0.2)], LAMP, 4),
        d.body([(-46, 14, 0.2), (-26, -6), (-4, -26), (20, -26), (30, -8), (20, 16), (-6, 26), (-24, 20), (-44, 26, 0.2)], "#9a6238", 4.4, rim=4),
        d.flat((4, -4), (24, -8), (18, 14), (-2, 22), (-10, 12), color="#f6e0c0"), d.body([(-28, 2), (-6, -6), (6, 6), (-10, 18), (-34, 20, 0.2)], "#6f4426", 3.4), d.oval(14, -13, 4.4, 5, INK), d.oval(12.6, -15, 1.6, 1.6, WHITE)), 0, r / 46, flip)


def needle(d, x, y, long, turn=0, thread=CORAL):
    """A needle with thread; its point is at (x, y)."""
    d.at(x, y, lambda d: (
        d.cord((0, long * 0.86), (7, long * 1.02), (-5, long * 1.16), (4, long * 1.36), color=thread, width=2.6, line=1.7), d.small([(0, 0, 0.1), (2.6, long * 0.3), (3.6, long * 0.86), (0, long), (-3.6, long * 0.86), (-2.6, long * 0.3)], "#eef3ff", 2),
        d.line((0, long * 0.78), (0, long * 0.92), width=2.4)), turn)


def koi(d, x, y, r, turn=0):
    d.at(x, y, lambda d: (
        d.body([(-20, 0, 0.3), (-46, -18, 0.1), (-38, 0), (-46, 18, 0.1)], "#ff8a4a", 4), d.body([(-6, -12), (4, -30, 0.2), (16, -14)], "#ff8a4a", 3.4),
        d.body([(-26, 0, 0.3), (-6, -17), (24, -16), (44, 0), (24, 16), (-6, 17)], "#fff6ea", 4.2, rim=4), d.flat((-8, -14), (12, -16), (14, -2), (0, 4), (-14, 0), color="#f0682e"), d.flat((20, -14), (30, -12), (30, -2), (20, -4), color="#f0682e"),
        d.oval(32, 2, 3, 3.4, INK)), turn, r / 46)


def peak(d, x, y, r, color):
    d.body([(x - r, y, 0.1), (x - r * 0.3, y - r * 0.8, 0.2), (x, y - r * 1.05, 0.2), (x + r * 0.4, y - r * 0.7, 0.2), (x + r, y, 0.1)], color, 2.6)


def soldier(d, x, y, r):
    """A shadow with a spear."""
    color = "#41305e"
    d.at(x, y, lambda d: (
        d.cord((20, 40), (20, -40), color=color, width=4, line=3), d.small([(12, -34, 0.1), (20, -52, 0.1), (28, -34, 0.1)], color, 3), d.body([(-22, 44, 0.1), (-18, 4), (0, -4), (18, 4), (22, 44, 0.1)], color, 4),
        d.body([(-15, -4, 0.2), (-15, -22), (0, -38, 0.2), (15, -22), (15, -4, 0.2)], color, 4), d.oval(-5, -14, 2.8, 3.2, LAMP), d.oval(6, -14, 2.8, 3.2, LAMP), d.line((-12, 18), (12, 18), width=4, color=LAMP)), scale=r / 44)


def stone(d, x, y, r, black):
    d.ball(x, y, r, "#3a3a52" if black else "#fffaf0", 2.6)


def grid(d, step=20):
    d.path("".join(f"M{i} -50 V50 M-50 {i} H50 " for i in range(-40, 41, step)), stroke="#8a5a2a", stroke_width=2.6, opacity=0.75)


def firecracker(d, x, y, r, turn=0):
    d.at(x, y, lambda d: (d.cord((0, -r), (r * 0.3, -r * 1.3), (0, -r * 1.6), color=CREAM, width=2.4, line=1.8), d.small([(-r * 0.42, -r, 0.3), (r * 0.42, -r, 0.3), (r * 0.42, r, 0.3), (-r * 0.42, r, 0.3)], "#e8402f"),
                          d.line((-r * 0.36, -r * 0.6), (r * 0.36, -r * 0.6), width=3, color=LAMP), d.line((-r * 0.36, r * 0.6), (r * 0.36, r * 0.6), width=3, color=LAMP)), turn)


def ghost(d, x, y, r, color="#e3e6fb"):
    """A ghost made of mist."""
    d.at(x, y, lambda d: (d.body([(-30, 36, 0.2), (-32, -6), (-16, -32), (16, -32), (32, -6), (30, 36, 0.2), (16, 26), (0, 38, 0.2), (-16, 26)], color, 4, shade=0.2, rim=4), d.oval(-11, -6, 5, 7, "#4a4a7a"), d.oval(11, -6, 5, 7, "#4a4a7a"), d.oval(0, 10, 5, 4, "#4a4a7a")), scale=r / 40)


def bulb(d, x, y, r, color="#ffe9a8", heat=LAMP):
    """A paper lantern that floats in the sky."""
    d.halo(x, y, r * 1.9, heat)
    d.small([(x - r * 0.5, y - r, 0.6), (x + r * 0.5, y - r, 0.6), (x + r * 0.85, y), (x + r * 0.5, y + r, 0.3), (x - r * 0.5, y + r, 0.3), (x - r * 0.85, y)], color, 2.4, shine=0.9)
    d.oval(x, y + r * 0.7, r * 0.34, r * 0.26, "#ff8a2c")


def rain(d, color="#e6f6ff"):
    for x, y in ((-34, -28), (-14, -36), (10, -32), (32, -24), (-38, -4), (38, 2), (-30, 22), (30, 26)):
        d.line((x, y), (x - 5, y + 12), width=3.4, color=color, opacity=0.85)


def umbrella_top(d, color):
    """An oiled umbrella, seen from above."""
    edge = [(x, y, 0.2 if i % 2 else 0.7) for i, (x, y, _) in enumerate(ring_of(16, 35)) for x, y in ((x * (1 if i % 2 else 0.93), y * (1 if i % 2 else 0.93)),)]
    d.body(edge, color, rim=3, shine=0.75)
    for x, y, _ in ring_of(8, 34, 22.5):
        d.line((0, 0), (x, y), width=2.2, color=dark(color, 0.35))
    d.oval(0, 0, 20, 20, "none", stroke=CORAL, stroke_width=4)
    d.ball(0, 0, 5, "#7a3b30", 2)


def chilli(d, x, y, r, turn=0):
    d.at(x, y, lambda d: (d.cord((0, -30), (4, -42), color="#5fa04a", width=6, line=3 * 40 / r), d.body([(-15, -28), (0, -33), (15, -28), (17, -4), (10, 20), (-12, 42, 0.1), (-2, 14), (-14, -4)], "#e8301f", 3 * 40 / r, shine=0.85, rim=4),
                          d.small([(-16, -26), (0, -36), (16, -26), (8, -21), (0, -25), (-8, -21)], "#6fae4a", 2.4 * 40 / r), d.line((-7, -14), (-6, 2), width=5, color="#ffc0a8")), turn, r / 40)


def hand(d, x, y, r, turn=0, color="#41305e"):
    """A hand that reaches up."""
    d.at(x, y, lambda d: d.body([(-13, 60, 0.1), (-15, 18), (-29, -2, 0.5), (-23, -8), (-13, 2, 0.2), (-16, -30, 0.5), (-8, -32), (-4, -8, 0.2), (-2, -38, 0.5), (6, -38), (5, -8, 0.2), (12, -31, 0.5), (19, -28), (14, -2, 0.3), (26, -12, 0.5), (29, -5), (16, 20), (13, 60, 0.1)], color, 3 * 40 / r, rim=2.6),
         turn, r / 40)


def ice_cube(d, x, y, r):
    """A transparent cube of ice: whatever was painted before shows inside it."""
    d.at(x, y, lambda d: (
        d.path("M-36 -20 L-8 -38 L38 -28 V24 L10 40 L-36 28 Z", fill="#a8e2ff", fill_opacity=0.55, stroke=INK, stroke_width=5), d.path("M-36 -20 L10 -12 L38 -28 L-8 -38 Z", fill="#ffffff", fill_opacity=0.6),
        d.path("M-36 -20 L10 -12 L38 -28 M10 -12 V40", fill="none", stroke="#ffffff", stroke_width=3.4), d.line((-28, -6), (-28, 14), width=5, color="#ffffff", opacity=0.9)), scale=r / 38)


def tree(d, x, y, r, color):
    d.cord((x, y + r * 0.8), (x, y), color="#8a5a34", width=r * 0.24)
    d.body([(x, y - r), (x + r * 0.7, y - r * 0.6), (x + r * 0.86, y), (x + r * 0.3, y + r * 0.34), (x - r * 0.3, y + r * 0.34), (x - r * 0.86, y), (x - r * 0.7, y - r * 0.6)], color, 2.8, rim=2.4)


def big_wave(d, color="#3f9fd9"):
    d.body([(-60, 30, 0.2), (-34, -4), (-8, -30), (22, -30), (36, -10), (30, 8, 0.3), (22, -6), (8, -6), (4, 10), (20, 24), (60, 26, 0.2), (60, 60), (-60, 60)], color, rim=3, shine=0.7)
    d.body([(-34, -8), (-10, -34), (20, -36), (40, -14), (34, 12, 0.3), (30, 0), (24, 6, 0.3), (20, -6), (12, -2, 0.3), (8, -16), (-8, -16)], "#f4fcff", 2.6, shade=0.15)
    d.line((-34, 24), (-10, 14), (-2, 26), width=4, color="#bfeafb"), d.line((-12, 38), (16, 34), (34, 38), width=4, color="#bfeafb")


def half(d, left, right):
    """Divides the background into two colours, for skills with two elements or seasons."""
    d.path("M-60 -60 H24 L-24 60 H-60 Z", fill=left, opacity=0.85), d.path("M24 -60 H60 V60 H-24 Z", fill=right, opacity=0.85)


def drum(d, x, y, r, color="#e0523f"):
    d.at(x, y, lambda d: (d.body([(-38, -16, 0.3), (38, -16, 0.3), (43, 6), (36, 28, 0.4), (0, 37), (-36, 28, 0.4), (-43, 6)], color, 3 * 40 / r, rim=4), d.oval(0, -16, 39, 14, "#fff1d6", stroke=INK, stroke_width=5),
                          [d.oval(a, 3 + (1 - (a / 34) ** 2) * 5, 3.4, 3.4, LAMP, stroke=INK, stroke_width=1.6) for a in (-30, -15, 0, 15, 30)], d.line((-30, 22), (0, 29), (30, 22), width=4, color=LAMP)), scale=r / 40)


def letter(d, r, color=CREAM):
    d.at(0, 0, lambda d: (d.body([(-34, -22, 0.2), (34, -22, 0.2), (34, 22, 0.2), (-34, 22, 0.2)], color, 3 * 36 / r, shade=0.2), d.line((-32, -20, 0), (0, 6, 0), (32, -20, 0), width=4, color="#b98a54"), d.ball(0, 6, 8, CORAL, 2.6)), scale=r / 34)


def shot(d, long, color="#c98f56", head=STEEL):
    """An arrow that flies up, its middle at (0, 0)."""
    h = long / 2
    d.cord((0, -h + 6, 0), (0, h, 0), color=color, width=3, line=2)
    d.small([(0, -h - 4, 0.1), (8, -h + 11, 0.1), (0, -h + 7), (-8, -h + 11, 0.1)], head, 2, shine=0.8)
    for s in (-1, 1):
        d.small([(s, h - 10, 0.1), (s * 8, h - 4, 0.1), (s * 8, h + 5, 0.1), (s, h - 1, 0.1)], CORAL, 1.8)


def mask(d, x, y, r, color, mark, smiling=True):
    d.at(x, y, belongings.mask(color, mark, smiling), scale=r / 15)


def sheep(d):
    for s in (-1, 1):
        d.cord((s * 10, 24), (s * 10, 37), color="#5a4a5c", width=6)
    fluff(d, [(x, y + 4, 11) for x, y, _ in ring_of(9, 21, 0, 0.8)] + [(0, 4, 18)], "#fffaf0")
    d.body([(-11, -6), (0, -11), (11, -6), (9, 12), (0, 19), (-9, 12)], "#6a5568", 2.6)
    for s in (-1, 1):
        d.small([(s * 9, -4), (s * 22, -6), (s * 20, 2), (s * 10, 2)], "#6a5568", 2.2), d.oval(s * 4.4, 2, 2, 2.6, WHITE)
    cloud(d, 0, -12, 11, "#fffaf0", 1.6)


def lighthouse(d, x, y, high, color=CORAL):
    d.at(x, y, lambda d: (
        d.body([(-11, -52, 0.1), (11, -52, 0.1), (17, 8, 0.1), (-17, 8, 0.1)], "#fffaf0", 3 * 70 / high), d.path("M-12 -40 H12.4 L14 -25 H-14 Z M-15 -10 H15.6 L17 5 H-17 Z", fill=color), d.line((-19, -53), (19, -53), width=7),
        d.halo(0, -62, 26), d.small([(-9, -70, 0.2), (9, -70, 0.2), (9, -54, 0.2), (-9, -54, 0.2)], "#ffe88a", 2.4 * 70 / high), d.small([(-13, -69, 0.2), (0, -82, 0.2), (13, -69, 0.2)], color, 2.4 * 70 / high)), scale=high / 70)


def tiger(d):
    """The head of a tiger, painted in ink."""
    d.body([(0, -28), (16, -26), (32, -36, 0.2), (34, -12), (32, 14), (16, 32), (0, 36), (-16, 32), (-32, 14), (-34, -12), (-32, -36, 0.2), (-16, -26)], "#3a4084", rim=3, shine=0.4)
    for points in (((0, -24), (0, -10)), ((-9, -22), (-7, -12)), ((9, -22), (7, -12)), ((-32, 0), (-22, 3)), ((32, 0), (22, 3)), ((-29, 12), (-20, 12)), ((29, 12), (20, 12))):
        d.line(*points, width=5, color="#c9cff7")
    d.small([(-11, 12), (0, 8), (11, 12), (9, 26), (-9, 26)], "#e8495a", 1.6)
    for s in (-1, 1):
        d.small([(s * 6, -1, 0.1), (s * 15, -9), (s * 22, -3, 0.1), (s * 14, 4)], "#fff08a", 0), d.oval(s * 13, -2, 2.6, 4, INK)
        d.flat((s * 8, 13, 0.1), (s * 3, 13, 0.1), (s * 5, 20, 0.1), color=WHITE)


def marionette(d, x, y, r, color="#41305e"):
    """A puppet whose hands and head hang on strings."""
    def paint(d):
        for s in (-1, 1):
            d.cord((s * 6, 18), (s * 12, 32), (s * 9, 46), color=color, width=7, line=2.4), d.cord((s * 8, -6), (s * 22, -4), (s * 27, -20), color=color, width=6, line=2.4)
        d.body([(-11, -10), (11, -10), (14, 20), (-14, 20)], color), d.ball(0, -24, 15, color, 3)
        d.oval(-5, -25, 2.6, 3, LAMP), d.oval(6, -25, 2.6, 3, LAMP), d.line((-9, 6), (9, 6), width=3.4, color=LAMP)
    d.at(x, y, paint, scale=r / 44)


def climber(d, x, high, turn=1, color="#6fb04a"):
    """A vine, `high` units tall, whose tip curls."""
    top = 44 - high
    d.cord((x, 50), (x - turn * 7, 32), (x + turn * 4, top + high * 0.4), (x - turn * 4, top + 12), (x + turn * 5, top), (x + turn * 15, top + 6), (x + turn * 11, top + 15), (x + turn * 6, top + 10), color=color, width=6)
    for share, side in ((0.25, 1), (0.45, -1), (0.65, 1)):
        leaf(d, x + turn * side * 2, 46 - high * share, 17, side * turn * 62, light(color, 0.3))
