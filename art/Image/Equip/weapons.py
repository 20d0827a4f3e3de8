"""Icons of weapons, one for each equipment set. Long weapons are drawn upright, then tilted to the right."""
from objects import *


def shaft(d, top, bottom, color="#a8683a", wide=4.0):
    d.body([(-wide, top, 0.3), (wide, top, 0.3), (wide, bottom, 0.5), (-wide, bottom, 0.5)], color, 2.8, rim=1.4)


def wrap(d, top, bottom, color, wide=5.0):
    """The grip of a weapon, wrapped with a band."""
    d.small([(-wide, top, 0.4), (wide, top, 0.4), (wide, bottom, 0.4), (-wide, bottom, 0.4)], color)
    for y in range(int(top) + 4, int(bottom) - 1, 6):
        d.line((-wide, y + 2), (wide, y - 2), width=1.6, color=dark(color, 0.4))


@laid(45, 1, -2, 5)
def short_hammer(d):
    shaft(d, -14, 48, "#b97a46", 5)
    wrap(d, 20, 46, "#8a4a2c", 6)
    d.body([(-25, -36, 0.3), (14, -36, 0.3), (27, -30, 0.4), (27, -16, 0.4), (14, -10, 0.3), (-25, -10, 0.3)], COPPER, shine=0.7)
    d.small([(-31, -39, 0.4), (-21, -39, 0.4), (-21, -7, 0.4), (-31, -7, 0.4)], "#ffc69a")
    d.line((-12, -29), (10, -29), width=4, color="#ffe0c2")


def bow(d, wood, grip, string="#fffaf0", width=8):
    d.line((-17, -54, 0), (-17, 54, 0), width=5), d.line((-17, -54, 0), (-17, 54, 0), width=2.2, color=string)
    d.cord((-18, -55), (-4, -44), (12, -24), (16, 0), (12, 24), (-4, 44), (-18, 55), color=wood, width=width, line=3)
    d.body([(10, -11, 0.4), (21, -11, 0.4), (21, 11, 0.4), (10, 11, 0.4)], grip, 2.4)


def arrow(d, shaft_color, head, feathers):
    d.cord((-36, 0), (34, 0), color=shaft_color, width=3.4, line=2.2)
    d.small([(30, -8, 0.1), (49, 0, 0.1), (30, 8, 0.1), (34, 0, 0.2)], head)
    for s in (-1, 1):
        d.small([(-24, s * 1.6, 0.2), (-30, s * 9, 0.2), (-43, s * 9, 0.2), (-38, s * 1.6, 0.2)], feathers, 2)


@laid(-45, 0.98, 10, -11)
def ranger_bow(d):
    arrow(d, "#d9a566", STEEL, LEAF)
    bow(d, "#7a5a34", "#4f8a3a")
    leaf(d, 6, -36, 18, -60, "#8fcf4a"), leaf(d, 6, 36, 18, -120, "#8fcf4a")


@laid(45)
def harpoon(d):
    shaft(d, -30, 54, "#c9a06a")
    d.cord((4, 6), (18, 16), (8, 30), (22, 40), color=CREAM, width=3)
    for x in (-15, 15):
        d.cord((0, -18), (x, -22), (x, -36), color="#3f9ad0", width=5)
        d.small([(x - 7, -33, 0.1), (x, -50, 0.1), (x + 7, -33, 0.1)], "#bfe6f7")
    d.body([(-9, -36, 0.1), (0, -60, 0.1), (9, -36, 0.1), (4, -34, 0.2), (4, -18, 0.3), (-4, -18, 0.3), (-4, -34, 0.2)], "#bfe6f7", 2.8, shine=0.8)
    wrap(d, -16, 2, "#2f7fc0")


@laid(45, 0.9, 1, -1)
def tongs(d):
    for s in (-1, 1):
        d.cord((s * 12, 54), (s * 9, 16), (0, -8), (-s * 15, -26), (-s * 6, -46), color=IRON, width=7, line=2.8)
    d.ball(0, -8, 6, STEEL, 2.4)
    d.halo(0, -50, 24, "#ff8a3a")
    d.body([(-9, -60, 0.3), (9, -60, 0.3), (9, -40, 0.3), (-9, -40, 0.3)], "#ff9a3a", 2.8, shine=0.9)
    for s in (-1, 1):
        d.small([(s * 7, 34, 0.4), (s * 16, 34, 0.4), (s * 16, 56, 0.4), (s * 8, 56, 0.4)], "#b5502a")


@laid(45)
def walking_stick(d):
    d.cord((0, 56), (-3, 30), (3, 4), (-2, -22), (2, -42), color="#a8703f", width=9, line=3)
    d.ball(2, -46, 11, "#c48a54", 3)
    d.cord((2, 4), (14, -6), (18, -14), color="#a8703f", width=5)
    d.small([(-9, -22, 0.4), (9, -28, 0.4), (10, -16, 0.4), (-8, -10, 0.4)], "#5f8fc9")
    d.small([(-6, -15, 0.3), (-20, -2, 0.2), (-12, 4, 0.2), (0, -12, 0.3)], "#5f8fc9")


@laid(45, 0.9, -6, -5)
def crook(d):
    d.cord((0, 56), (0, 10), (0, -24), (10, -50), (30, -44), (26, -24), (16, -28), color="#b97a46", width=8, line=3)
    wrap(d, -6, 14, WHITE, 6)
    d.at(16, -18, lambda d: bell(d, 0, 8, 12, GOLD, 2.2), -45)


@laid(45, 0.9, -10, 1)
def sickle(d):
    d.body([(-8, -4, 0.2), (-16, -30), (-2, -54), (24, -58), (44, -38, 0.1), (20, -44), (4, -34), (4, -6, 0.2)], "#dfe8f7", shine=0.85, rim=2.6)
    shaft(d, -10, 50, "#d9603f", 5)
    d.small([(-8, -14, 0.4), (8, -14, 0.4), (8, -4, 0.4), (-8, -4, 0.4)], GOLD)
    for turn in (0, 90, 180, 270):  # a little windmill
        d.at(0, 26, lambda d: d.small([(0, 0, 0.1), (0, -17, 0.1), (10, -12, 0.2)], WHITE, 1.9), turn + 10)
    d.oval(0, 26, 3, 3, LAMP, stroke=INK, stroke_width=1.6)


def smoker(d):
    for x, y, r in ((-20, -34, 12), (-34, -22, 8), (-4, -40, 8)):
        cloud(d, x, y, r, "#e6e9f7", 2)
    d.body([(16, -10, 0.3), (34, -18, 0.3), (42, 34, 0.3), (18, 36, 0.3)], "#8a5230")
    d.line((24, -8), (30, 30), width=3, color="#5f3a26")
    d.body([(-20, 0, 0.3), (-28, -16, 0.3), (-38, -18, 0.3), (-34, -26, 0.3), (-22, -26, 0.3), (10, -8, 0.3), (18, 0, 0.3)], "#b8c3e0")
    d.body([(-22, 0, 0.4), (18, 0, 0.4), (18, 40, 0.4), (-22, 40, 0.4)], "#ffc23a", rim=3, shine=0.75)
    for x, y in ((-9, 14), (5, 14), (-2, 26), (12, 26), (-16, 26)):
        comb(d, x, y, 7.4, "#ffdf7a", 1)


@laid(45, 0.9, -11, 4)
def ice_pick(d):
    shaft(d, -30, 50, "#7fa8d9")
    wrap(d, 20, 46, WHITE, 6)
    d.body([(-42, -20, 0.1), (-24, -42), (0, -48), (18, -46, 0.3), (36, -52, 0.2), (40, -32, 0.2), (18, -32, 0.3), (0, -32), (-20, -30)], "#c9f0ff", shine=0.9, rim=2.6)
    d.small([(-7, -52, 0.4), (7, -52, 0.4), (7, -26, 0.4), (-7, -26, 0.4)], "#4f7fc0")
    snow(d, 0, 4, 12, line=1.8)


@laid(45)
def bamboo_spear(d):
    shaft(d, -30, 56, "#9cc45a", 4.4)
    for y in (-14, 8, 30):
        d.line((-5, y), (5, y), width=3, color="#5f8a35")
    d.body([(-10, -32, 0.2), (0, -62, 0.1), (10, -32, 0.2), (0, -24)], SILVER, 2.8, shine=0.8)
    d.small([(-8, -26, 0.4), (8, -26, 0.4), (8, -18, 0.4), (-8, -18, 0.4)], CORAL)
    d.at(5, -16, lambda d: (d.line((0, 0), (0, 10), width=2.4), d.halo(0, 22, 22), d.body([(-7, 9, 0.4), (7, 9, 0.4), (14, 21), (7, 34, 0.4), (-7, 34, 0.4), (-14, 21)], "#f0533a", 2.6, shine=0.8),
                            d.line((0, 11), (0, 33), width=2, color=LAMP), d.line((-6, 11), (-8, 21), (-6, 33), width=1.8, color=LAMP), d.line((6, 11), (8, 21), (6, 33), width=1.8, color=LAMP),
                            tassel(d, 0, 33, 12, LAMP, LAMP, 1.8)), -45)


@laid(45, 0.87, -2, -4)
def cutlass(d):
    d.body([(-6, 22, 0.2), (-10, -10), (-4, -38), (14, -62, 0.1), (15, -34), (10, -6), (7, 22, 0.2)], "#e3edfb", shine=0.9, rim=2.6)
    d.line((-2, 14), (-4, -12), (2, -36), width=3, color="#9fb0d6")
    d.cord((-9, 24), (-22, 32), (-18, 50), (-2, 54), color=GOLD, width=5)
    shaft(d, 24, 52, "#2f4f8f", 5)
    d.small([(-14, 18, 0.5), (13, 18, 0.5), (13, 27, 0.5), (-14, 27, 0.5)], GOLD)
    d.ball(0, 54, 6, CORAL)


@laid(45, 0.96, -3, 3)
def moon_staff(d):
    d.halo(0, -36, 36, "#fff2b8")
    shaft(d, -16, 56, "#8fae7a")
    moon(d, 0, -37, 23, "#ffeaa0", 3, -45)
    for y, turn in ((10, -60), (14, 62), (24, -64)):
        leaf(d, 0, y, 16, turn, "#6fae5a", 2)
    for x, y, r in ((-9, -12, 8), (9, -14, 8), (0, -8, 8)):
        bloom(d, x, y, r, "#ffb53a", WHITE, 4, 1.8)


@laid(45, 0.87, -8, 8)
def thunder_hammer(d):
    shaft(d, -14, 54, "#6b4f9c", 5)
    wrap(d, 24, 52, "#3c3f6e", 6)
    d.body([(-29, -46, 0.4), (29, -46, 0.4), (34, -28), (29, -8, 0.4), (-29, -8, 0.4), (-34, -28)], "#7a5ac9", rim=3)
    for x in (-31, 31):
        d.body([(x - 5, -50, 0.5), (x + 5, -50, 0.5), (x + 6, -27), (x + 5, -4, 0.5), (x - 5, -4, 0.5), (x - 6, -27)], GOLD, 2.8)
    d.at(0, -28, lambda d: d.small([(4, -16, 0.1), (-10, 3, 0.1), (-1, 3, 0.1), (-4, 16, 0.1), (10, -4, 0.1), (1, -4, 0.1)], "#fff06a", 2.2), -30)


@laid(45)
def dawn_sword(d):
    d.halo(0, -20, 44, "#ffe0a8")
    d.body([(-8, 18, 0.2), (-9, -36, 0.2), (0, -62, 0.1), (9, -36, 0.2), (8, 18, 0.2)], "#fff8ec", shine=0.9, rim=2.4)
    d.line((0, 14), (0, -42), width=4, color="#ffc06a")
    shaft(d, 22, 50, "#e88a9a", 5)
    d.body([(-26, 14, 0.2), (-10, 18), (10, 18), (26, 14, 0.2), (18, 28), (0, 26), (-18, 28)], GOLD, 2.8)
    d.ball(0, 21, 8, "#ff9a5a", 2.2), d.ball(0, 53, 6, GOLD)


@laid(45)
def amber_dagger(d):
    d.body([(-11, 4, 0.2), (-13, -24), (0, -58, 0.1), (13, -24), (11, 4, 0.2)], "#ffd98a", shine=0.9, rim=2.6)
    d.line((0, 0), (0, -40), width=3.4, color="#e0963a")
    d.body([(-22, 2, 0.5), (22, 2, 0.5), (18, 12, 0.5), (-18, 12, 0.5)], BRONZE, 2.8)
    d.body([(-8, 12, 0.4), (8, 12, 0.4), (11, 30), (8, 46, 0.5), (-8, 46, 0.5), (-11, 30)], AMBER, 2.8, shine=0.9)
    d.ball(0, 30, 6, "#e0402f", 1.6), d.line((0, 25), (0, 36), width=1.4), d.oval(0, 24, 3, 2.4, INK)
    d.ball(0, 50, 5.4, BRONZE)


@laid(size=0.94)
def star_codex(d):
    d.halo(0, -10, 48, "#b9c6ff")
    d.body([(-45, -12, 0.2), (0, -4, 0.2), (45, -12, 0.2), (45, 32, 0.2), (0, 40, 0.2), (-45, 32, 0.2)], "#3a3f9c", rim=2.6)
    for s in (-1, 1):
        d.body([(0, -2, 0.1), (s * 14, -12), (s * 40, -14, 0.2), (s * 40, 26, 0.2), (s * 14, 26), (0, 34, 0.1)], "#f4f0ff", 2, shade=0.15)
    d.path("M-30 -2 L-20 8 L-26 18 M-20 8 L-10 6 M10 16 L20 6 L32 12 M20 6 L24 -4", fill="none", stroke="#6a70c9", stroke_width=2.4)
    for x, y in ((-30, -2), (-20, 8), (-26, 18), (-10, 6), (10, 16), (20, 6), (32, 12), (24, -4)):
        d.glint(x, y, 5, "#e8912f")
    star(d, 0, -27, 14, GOLD), star(d, -24, -30, 7, GOLD), star(d, 25, -32, 8, GOLD)


@laid(size=0.9, x=-4, y=2)
def whale_harp(d):
    for x, top, low in ((-20, -14, 32), (-10, -20, 30), (0, -22, 24), (10, -22, 16), (20, -24, 6)):
        d.line((x, top), (x, low), width=4.4), d.line((x, top), (x, low), width=1.9, color="#dff6ff")
    d.cord((-32, 42), (-10, 40), (18, 14), (33, -22), color="#2f5fb0", width=9, line=3)
    d.cord((-32, 42), (-33, 14), (-30, -14), color="#2f5fb0", width=8, line=3)
    whale(d, 0, -24, 40, "#3f6fd0", 3)
    d.ball(-32, 38, 7, "#ff8a7a")


@laid(45, 0.83, -8, 8)
def tree_axe(d):
    d.cord((0, 56), (-3, 26), (3, 0), (0, -52), color="#8a5a34", width=9, line=3)
    for s in (-1, 1):
        d.body([(s * 4, -18, 0.2), (s * 4, -44, 0.2), (s * 22, -54, 0.2), (s * 41, -48, 0.1), (s * 37, -30), (s * 41, -10, 0.1), (s * 22, -10, 0.2)], "#a9b98a", shine=0.7, rim=2.6)
        d.line((s * 34, -42), (s * 31, -30), (s * 34, -16), width=3.4, color="#eef6d9")
    d.small([(-10, -48, 0.4), (10, -48, 0.4), (10, -14, 0.4), (-10, -14, 0.4)], "#7a4f30")
    leaf(d, 4, 10, 18, 60), leaf(d, -3, 24, 16, -66, "#a5d95a"), leaf(d, 0, -48, 16, 10, "#a5d95a")


@laid(45)
def sun_sword(d):
    d.halo(0, -20, 48, "#ff8a3a")
    d.body([(-12, 18, 0.2), (-16, -4), (-10, -16), (-17, -32), (-10, -44), (0, -64, 0.1), (10, -44), (17, -32), (10, -16), (16, -4), (12, 18, 0.2)], "#ff7a2e", shine=0.9, rim=2.8)
    d.flat((-5, 16, 0.2), (-8, -4), (-4, -16), (-8, -32), (0, -52, 0.1), (8, -32), (4, -16), (8, -4), (5, 16, 0.2), color="#ffe38a")
    shaft(d, 24, 52, "#8a2a2a", 5)
    d.body([(-28, 12, 0.1), (-12, 18), (12, 18), (28, 12, 0.1), (20, 28), (-20, 28)], GOLD, 2.8)
    d.ball(0, 22, 7, CORAL, 2.2), d.ball(0, 54, 6, GOLD)


@laid(-45, 0.8, 4, -4)
def aurora_bow(d):
    d.halo(8, 0, 48, "#8ff0dc")
    arrow(d, "#e8fbff", "#b9a6ff", "#7fe8d0")
    bow(d, "#5fd9c9", "#8d7ae8", "#d9fff6", 7)
    for x, y in ((-18, -55), (-18, 55), (7, -34), (7, 34)):
        gem(d, x, y, 8, "#a98af5", 2.2)


WEAPONS = [short_hammer, ranger_bow, harpoon, tongs, walking_stick, crook, sickle, smoker, ice_pick, bamboo_spear,
           cutlass, moon_staff, thunder_hammer, dawn_sword, amber_dagger, star_codex, whale_harp, tree_axe, sun_sword, aurora_bow]
