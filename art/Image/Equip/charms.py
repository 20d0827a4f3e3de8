"""Icons of talismans, one for each equipment set."""
from objects import *


def wax_plaque(d):
    charm(d, "#c98f56")
    d.body([(-2, -8), (12, -6), (17, 6), (13, 20), (0, 25), (-14, 20), (-17, 6), (-11, -5)], "#d9402f", 2.6, shine=0.7)
    d.oval(0, 8, 10, 10, "none", stroke="#8f2a24", stroke_width=2.6)
    star(d, 0, 8, 7, "#ffb09a", 0)


def pine_cone(d):
    d.cord((0, -24), (-9, -38), (0, -45), (9, -38), (0, -24), color=CORAL, width=3.4)
    leaf(d, -4, -20, 24, -78, "#4fa05a", 2, 0.3), leaf(d, 4, -20, 24, 78, "#4fa05a", 2, 0.3), leaf(d, -4, -20, 20, -110, "#5fb06a", 2, 0.3), leaf(d, 4, -20, 20, 110, "#5fb06a", 2, 0.3)
    d.body([(0, -24), (17, -16), (25, 4), (18, 28), (0, 44, 0.3), (-18, 28), (-25, 4), (-17, -16)], "#8a5230", rim=3)
    for row, (y, n) in enumerate(((32, 2), (23, 3), (13, 4), (3, 3), (-7, 4), (-16, 3))):
        for i in range(n):
            x = (i - (n - 1) / 2) * 12
            d.small([(x - 7, y - 4), (x, y - 8), (x + 7, y - 4), (x, y + 7, 0.2)], "#c48a4f", 1.5)


@laid(size=0.95, y=-2)
def buoy(d):
    d.cord((0, -28), (-9, -40), (0, -46), (9, -40), (0, -28), color=HEMP, width=3.4)
    d.ball(0, 4, 32, "#fff8ee", 3.4)
    for a in (45, 135, 225, 315):
        d.at(0, 4, lambda d: d.path("M-8 -31 A32 32 0 0 1 8 -31 L4 -13 A14 14 0 0 0 -4 -13 Z", fill="#e0523f"), a)
    d.oval(0, 4, 13, 13, "#3f84bd", stroke=INK, stroke_width=3.2)
    d.line((-6, 6), (-2, 2), (2, 6), (6, 2), width=2.6, color="#d9f4ff")
    wave(d, "#4fa9e0", 30)


def hearth_plaque(d):
    d.halo(0, 8, 46, "#ffb04a")
    charm(d, "#d9402f", False)
    d.oval(0, 6, 18, 20, "none", stroke=LAMP, stroke_width=3)
    d.ball(0, 6, 12, "#ffd9b0", 2.2)
    d.line((-7, 4), (-3, 4), width=2.6), d.line((3, 4), (7, 4), width=2.6), d.line((-4, 9), (0, 12), (4, 9), width=2.4)
    d.small([(-13, -2, 0.2), (-9, -14), (0, -18), (9, -14), (13, -2, 0.2), (0, -5)], "#5b3820", 2.2), d.oval(0, -11, 3, 3, LAMP)
    for x in (-16, 16):
        flame(d, x, 22, 7, line=1.6)


def safe_knot(d):
    d.cord((0, -45), (0, -32), color=CORAL, width=4)
    for x in (-8, 8):
        tassel(d, x, 24, 21, "#e5483a", LAMP, 2)
    for turn in (45, -45):
        d.at(0, -4, lambda d: [d.cord((x, -20, 0.4), (x, 20, 0.4), color="#e5483a", width=6.4) for x in (-12, 0, 12)], turn)
    for x, y in ((-12, -4), (12, -4), (0, -16), (0, 8)):
        d.at(x, y, lambda d: d.cord((-3, -3), (3, 3), color="#e5483a", width=6.4, line=0), 0)
    for x, y in ((-29, -4), (29, -4), (0, -33), (0, 25)):
        d.oval(x, y, 5, 5, "none", stroke=INK, stroke_width=8), d.oval(x, y, 5, 5, "none", stroke="#e5483a", stroke_width=3.6)


def grass_weave(d):
    d.cord((0, -26), (-9, -40), (0, -46), (9, -40), (0, -26), color="#8a9a3a", width=3.4)
    d.at(0, 4, lambda d: (
        d.body([(-24, -24, 0.3), (24, -24, 0.3), (24, 24, 0.3), (-24, 24, 0.3)], "#7f9a3a"),
        [d.small([(x - 6, y - 6, 0.3), (x + 6, y - 6, 0.3), (x + 6, y + 6, 0.3), (x - 6, y + 6, 0.3)], "#c9d97a" if (i + j) % 2 else "#94b04a", 1) for i, x in enumerate((-18, -6, 6, 18)) for j, y in enumerate((-18, -6, 6, 18))]), 45)
    for turn in (150, 180, 210):
        leaf(d, 0, 34, 15, turn, "#a5c95a", 1.8, 0.3)


def wheat_charm(d):
    d.cord((0, -30), (-8, -41), (0, -46), (8, -41), (0, -30), color=CORAL, width=3.4)
    loop(d, 0, -2, 27, "#d9a040", 6, 3)
    for turn in (-24, 24, 0):
        wheat(d, turn * 0.1, 42, 66, turn, "#ffc84a", 2)
    knot(d, 0, 24, 12, "#5fa8d9")


def honey_jar(d):
    d.cord((-14, -24), (0, -46), (14, -24), color=HEMP, width=3.4)
    d.body([(-20, -18, 0.4), (20, -18, 0.4), (32, 2), (28, 32), (15, 42, 0.5), (-15, 42, 0.5), (-28, 32), (-32, 2)], "#ffb02e", rim=3, shine=0.85)
    d.small([(-25, -27, 0.5), (25, -27, 0.5), (25, -14, 0.5), (-25, -14, 0.5)], "#fff1d6")
    d.body([(-26, -16, 0.2), (26, -16, 0.2), (22, -6), (16, 4), (10, -6), (2, -5), (-4, 12), (-11, -5), (-19, -7)], "#ffe08a", 2, shade=0.2)
    bee(d, 5, 21, 13, -14)


def sleigh_bells(d):
    d.cord((-38, -32), (-24, -2), (0, 10), (24, -2), (38, -32), color="#b5432f", width=11, line=3)
    for x, y, r in ((-32, -8, 12), (32, -8, 12), (-15, 14, 14), (15, 14, 14)):
        d.ball(x, y, r, "#dfe8f7", 2.8)
        d.line((x - r * 0.7, y + 2), (x, y + 4), (x + r * 0.7, y + 2), width=2.6), d.line((x, y + 5), (x, y + r * 0.75), width=2.6)
    snow(d, 0, -20, 12, line=1.8)


def riddle_slip(d):
    d.cord((0, -45), (0, -36), color=GOLD, width=3)
    d.halo(0, -20, 30)
    d.body([(-11, -38, 0.4), (11, -38, 0.4), (21, -23), (11, -8, 0.4), (-11, -8, 0.4), (-21, -23)], "#ee4a36", 3, shine=0.8)
    for points in (((0, -36), (0, -9)), ((-8, -36), (-12, -23), (-8, -9)), ((8, -36), (12, -23), (8, -9))):
        d.line(*points, width=2.4, color=LAMP)
    d.body([(-13, -5, 0.2), (13, -5, 0.2), (12, 40, 0.2), (0, 45), (-12, 40, 0.2)], "#fff1c9", shade=0.15)
    d.path("M-6 8 C-6 -1 7 -1 6 8 C5 14 0 13 0 20", fill="none", stroke="#c9402f", stroke_width=4), d.oval(0, 28, 2.8, 2.8, "#c9402f")


def anchor_charm(d):
    d.cord((-4, -28), (-20, -14), (8, 2), (-14, 20), color=HEMP, width=3.4)
    loop(d, 0, -33, 8, GOLD, 5, 3)
    d.cord((0, -24), (0, 30), color=GOLD, width=8, line=3)
    d.cord((-17, -12), (17, -12), color=GOLD, width=7, line=3)
    d.cord((-32, 10), (-24, 28), (0, 36), (24, 28), (32, 10), color=GOLD, width=8, line=3)
    for s in (-1, 1):
        d.body([(s * 33, -6, 0.1), (s * 44, 14, 0.1), (s * 22, 14, 0.1)], GOLD, 3)
    d.ball(0, -12, 5, "#4f9fe0", 2)


def scent_beads(d):
    points = [(x, y - 6) for x, y, _ in ring_of(13, 28)]
    beads(d, points, 8, "#a8764a", "#c9965f")
    bloom(d, 0, 23, 13, "#ffb53a", WHITE, 4)
    tassel(d, 0, 31, 16, "#8fb07a", GOLD, 2)


def thunder_charm(d):
    d.cord((0, -20), (0, -38), color=STEEL, width=5)
    d.ball(0, -40, 6, GOLD)
    d.body([(-16, -24, 0.5), (16, -24, 0.5), (26, -12, 0.4), (26, 32, 0.6), (17, 39, 0.6), (-17, 39, 0.6), (-26, 32, 0.6), (-26, -12, 0.4)], "#7a5ac9", rim=3)
    d.path("M-19 -10 V30 H19 V-10", fill="none", stroke="#c9b0ff", stroke_width=2.6)
    d.small([(6, -16, 0.1), (-13, 10, 0.1), (-2, 10, 0.1), (-6, 31, 0.1), (14, 2, 0.1), (3, 2, 0.1)], "#fff06a", 2.6)


def dew_charm(d):
    d.halo(0, 6, 46, "#fff0c0")
    d.cord((0, -28), (-8, -40), (0, -46), (8, -40), (0, -28), color=ROSE, width=3.4)
    loop(d, 0, 7, 31, GOLD, 7, 3)
    drop(d, 0, 13, 17, "#9ce0f7", 3)
    leaf(d, -24, 28, 17, -70, "#8fcf4a", 2), leaf(d, -22, 28, 15, 0, "#a5d95a", 2)


def leaf_bookmark(d):
    d.halo(0, 0, 46)
    d.cord((-14, 26), (-24, 34), (-20, 45), color=CORAL, width=4)
    d.body([(-18, 30, 0.2), (-28, 4), (-16, -20), (6, -34), (34, -42, 0.1), (34, -14), (22, 12), (2, 28)], AMBER, 3.4, shine=0.9, rim=3)
    d.line((-16, 28), (4, 0), (28, -34), width=3.4, color="#a8561c")
    for a, b in (((-6, 14), (-16, 2)), ((-2, 8), (14, 10)), ((4, 0), (-4, -14)), ((10, -8), (24, -10)), ((14, -15), (10, -28))):
        d.line(a, b, width=2.4, color="#c9702a")


@laid(-28)
def spyglass(d):
    d.halo(36, 0, 26, "#c9c6ff")
    for x, wide, high, color in ((-32, 20, 9, "#4a50b8"), (-8, 26, 12, "#5f66d0"), (20, 30, 16, "#4a50b8")):
        d.body([(x - wide / 2, -high, 0.2), (x + wide / 2, -high - 2, 0.2), (x + wide / 2, high + 2, 0.2), (x - wide / 2, high, 0.2)], color, rim=2.6)
    for x, high in ((-43, 10), (-20, 12), (6, 17), (36, 20)):
        d.small([(x - 3.6, -high, 0.4), (x + 3.6, -high, 0.4), (x + 3.6, high, 0.4), (x - 3.6, high, 0.4)], GOLD)
    star(d, 21, 0, 9, "#ffe88a", 2)


def bubble(d):
    d.halo(0, 0, 50, "#a8ecff")
    d.oval(0, 0, 40, 40, d.glow((0, "#bfeeff", 0.55), (0.75, "#6fc6f2", 0.75), (1, "#3f8fd9", 0.95)), stroke=INK, stroke_width=3.4)
    whale(d, 0, 4, 24, "#4a6fd0", 2.4)
    d.line((-29, -8), (-23, -22), (-11, -31), width=6, color="#ffffff", opacity=0.9)
    d.oval(27, 19, 4, 6, "#ffffff", 40, opacity=0.7)
    for x, y, r in ((-12, 26, 3), (16, -20, 4), (22, -10, 2.4)):
        d.oval(x, y, r, r, "none", stroke="#ffffff", stroke_width=1.8)


def seed(d):
    d.halo(0, 4, 50, "#d0f58a")
    d.cord((0, -6), (2, -20), (0, -30), color="#8fcf4a", width=5)
    leaf(d, 0, -26, 22, -62, "#a5d95a", 2.6, 0.6), leaf(d, 0, -26, 24, 56, "#8fcf4a", 2.6, 0.6)
    d.body([(0, -12, 0.3), (20, 0), (26, 20), (12, 38), (0, 43, 0.3), (-12, 38), (-26, 20), (-20, 0)], "#9a6238", 3.4, rim=3, shine=0.7)
    d.path("M-9 8 q9 -9 18 0 M-13 18 q13 -9 26 0 M-9 28 q9 -8 18 0", fill="none", stroke="#d6f59a", stroke_width=3.4)


def fire_feather(d):
    d.halo(0, 0, 48, "#ff9a4a")
    d.cord((0, -30), (-8, -41), (0, -46), (8, -41), (0, -30), color=GOLD, width=3.4)
    for turn in (-30, 30):
        d.at(0, -24, lambda d: feather(d, 0, 0, 52, 180, "#ff7a2e", "#d9302a", 2.6, 0.46), turn)
    d.at(0, -24, lambda d: feather(d, 0, 0, 68, 180, "#ffcf4a", "#ff6a2a", 3, 0.42))
    d.ball(0, -24, 10, GOLD, 3)
    flame(d, 0, -25, 6.4, "#e8402f", 0)


def crystals(d):
    d.halo(0, 0, 50, "#a8f5e0")
    for x, long, turn, color in ((-15, 44, -34, "#7fe3d0"), (16, 46, 32, "#b08af5"), (-6, 60, -12, "#8fd0ff"), (9, 66, 10, "#a3b4ff"), (-22, 24, -62, "#b08af5"), (24, 24, 60, "#7fe3d0")):
        crystal(d, x * 0.7, 28, long, color, turn, 0.36, 3)
    d.body([(-34, 30), (-18, 24), (0, 28), (18, 24), (34, 30), (26, 42, 0.5), (-26, 42, 0.5)], "#6f78a8", rim=2.6)
    d.glint(-9, -18, 7), d.glint(22, -14, 6)


CHARMS = [wax_plaque, pine_cone, buoy, hearth_plaque, safe_knot, grass_weave, wheat_charm, honey_jar, sleigh_bells, riddle_slip,
          anchor_charm, scent_beads, thunder_charm, dew_charm, leaf_bookmark, spyglass, bubble, seed, fire_feather, crystals]
