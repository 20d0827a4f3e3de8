"""Icons of craft materials, each in five grades, from common to legendary: feathers, copper, amber, clay, thread and
wax."""
from objects import *


def material_feather_1(d):
    """绒羽: a downy feather"""
    def plume(d):  # slender and bent, because a broad feather with veins would look like a leaf
        d.cord((8, 52), (2, 38), (0, 26), color="#f3dfb4", width=3.4)
        d.body([(0, 32, 0.3), (9, 33), (12, 26), (9, 22, 0.1), (17, 20), (17, 10), (13, 7, 0.1), (19, 0), (19, -16), (16, -20, 0.1), (19, -26), (12, -42), (-8, -54, 0.2), (-7, -44), (-13, -28),
                (-15, -8), (-9, -4, 0.1), (-16, 0), (-15, 12), (-8, 16, 0.1), (-15, 19), (-12, 29)], "#ffffff", shade=0.16)
        d.line((0, 32), (1, 0), (2, -24), (-4, -46), width=2.4, color="#8f9ccc")
        for x, y, to_x, to_y in ((13, 7, 3, 16), (16, -20, 4, -8), (-9, -4, 0, 8), (9, 22, 2, 28), (-8, 16, 0, 24)):
            d.line((x, y), (to_x, to_y), width=2, color="#aab6dc")
    d.at(1, 1, plume, 34, 0.92)


def material_feather_2(d):
    """轻羽笔: a quill pen"""
    d.body([(8, 12, 0.3), (36, 12, 0.3), (40, 34, 0.5), (34, 41, 0.5), (10, 41, 0.5), (4, 34, 0.5)], "#4f6fb8", shine=0.7)
    d.small([(11, 5, 0.4), (33, 5, 0.4), (33, 13, 0.4), (11, 13, 0.4)], BRASS)
    feather(d, 21, 12, 70, -42, "#e8f4ff", "#6fb3e8")


@laid(size=0.93, y=7)
def material_feather_3(d):
    """风信羽饰: an ornament of feathers"""
    feather(d, 0, 22, 70, -38, "#e8f4ff", "#3fa7a0")
    feather(d, 0, 22, 72, 34, "#ffe6c9", "#e8742c")
    feather(d, 0, 22, 78, -2, WHITE, "#8d5fc4")
    d.ball(0, 22, 17, BRASS, 3.2)
    gem(d, 0, 23, 9, "#3fb8c8")


def fan(d, count, spread, long, paint, grip, y=36):
    """A fan of `count` blades around a grip, over `spread` degrees."""
    for i in range(count):
        paint(d, 0, y - 10, long, -spread / 2 + spread * i / (count - 1))
    grip(d)


@laid(size=0.88, y=-4)
def material_feather_4(d):
    """云鹤羽扇: a fan of crane feathers"""
    fan(d, 7, 108, 62, lambda d, x, y, long, turn: feather(d, x, y, long, turn, WHITE, "#3c3f6e", wide=0.4), lambda d: (
        d.cord((0, 26), (0, 43), color="#a8683a", width=7), cloud(d, 0, 20, 17, "#cfe0fb"), d.oval(0, 20, 4, 4, CORAL, stroke=INK, stroke_width=1.6)))


def material_feather_5(d):
    """逐云羽衣: a cloak of feathers"""
    d.halo(0, 0, 48, "#cfe8ff")
    for y, wide, color in ((20, 34, "#ffffff"), (4, 28, "#cfe6fb"), (-12, 20, "#9ccaf2")):
        for i in (-2, 2, -1, 1, 0):
            d.body([(i * wide * 0.34 - 9, y - 18), (i * wide * 0.34 + 9, y - 18), (i * wide * 0.46 + 9, y + 10), (i * wide * 0.5, y + 23 - abs(i) * 3, 0.2), (i * wide * 0.46 - 9, y + 10)], color, 2.6, shade=0.2)
    d.body([(-22, -20), (-14, -38, 0.4), (0, -30), (14, -38, 0.4), (22, -20), (0, -14)], GOLD)
    gem(d, 0, -20, 8, "#4f9fe0")


def material_copper_1(d):
    """赤铜块: copper ingots"""
    for x, y, s in ((-17, 24, 1), (19, 24, 1), (1, -6, 1.08)):
        d.at(x, y, lambda d: (d.body([(-14, -13, 0.1), (14, -13, 0.1), (21, 13, 0.2), (-21, 13, 0.2)], COPPER, shine=0.7),
                              d.flat((-11, -11, 0.1), (11, -11, 0.1), (14, -3, 0.1), (-14, -3, 0.1), color="#ffc69a")), scale=s)


@laid(y=5)
def material_copper_2(d):
    """小铜铃: a small copper bell"""
    d.cord((-10, -22), (-16, -42), (4, -44), (10, -22), color=CORAL, width=4)
    d.ball(0, 8, 30, COPPER, 3.4)
    d.path(curve((-30, 8, 0.2), (0, 15), (30, 8, 0.2), closed=False), fill="none", stroke=INK, stroke_width=9)
    d.path(curve((-29, 7, 0.2), (0, 14), (29, 7, 0.2), closed=False), fill="none", stroke="#ffc69a", stroke_width=4)
    d.cord((0, 21), (0, 32), color=INK, width=2, line=1.6)
    d.oval(0, 21, 5, 5, INK)
    loop(d, 0, -24, 5, COPPER)


def material_copper_3(d):
    """鸣风铜锣: a copper gong"""
    d.cord((-36, 40, 0.2), (-34, -34, 0.2), (34, -34, 0.2), (36, 40, 0.2), color="#a8503a", width=6)
    for x in (-14, 14):
        d.line((x, -33), (x * 0.9, -16), width=3.4, color=CREAM)
    d.ball(0, 8, 27, COPPER, 3)
    d.oval(0, 8, 18, 18, "none", stroke=dark(COPPER, 0.3), stroke_width=3)
    d.ball(0, 8, 8, "#ffc69a", 1.6)
    d.cord((14, 40), (34, 18), color="#c98f56", width=4)
    d.ball(36, 15, 8, CREAM)


def material_copper_4(d):
    """守夜铜钟: the bell of the night watch"""
    d.cord((-42, -38), (42, -38), color="#7a4a2c", width=8)
    loop(d, 0, -28, 6, IRON)
    bell(d, 0, 8, 36, BRONZE)
    moon(d, 0, 4, 9, "#fff0b8", 2)


def material_copper_5(d):
    """晨曦金钟: a golden bell like the dawn"""
    for x, y, turn in ring_of(12, 40, 15):
        d.at(x, y, lambda d: d.flat((-5, 8, 0.1), (5, 8, 0.1), (0, -7, 0.1), color="#fff0a8"), turn)
    d.halo(0, 0, 46, "#fff0a8")
    loop(d, 0, -32, 7, GOLD)
    bell(d, 0, 4, 38, "#ffbe2e", band=CORAL)
    d.at(0, -5, lambda d: (d.flat((-10, 6, 0.2), (-8, -3), (0, -7), (8, -3), (10, 6, 0.2), color="#fff6cf"), d.line((-14, 6), (14, 6), width=2.6, color="#a8601c")))


def material_amber_1(d):
    """松脂: resin"""
    for turn in (-64, -40, 40, 64):
        leaf(d, -16 if turn < 0 else 18, -26, 27, turn + 180, "#5fa04a", 2, 0.26)
    drop(d, 0, 16, 24, AMBER, 3.4)
    d.flat((-8, 30), (4, 35), (15, 26), (18, 14), (6, 24), color="#ffe08a")
    d.body([(-44, -26, 0.3), (-10, -34), (12, -32), (43, -42, 0.3), (44, -30, 0.3), (14, -20), (4, -10), (-5, -10), (-12, -20), (-43, -14, 0.3)], "#8a5a3a")
    d.line((-30, -22), (-14, -26), (4, -26), width=3, color="#5f3a26")


def material_amber_2(d):
    """琥珀珠: an amber bead"""
    d.cord((-34, -36), (-16, -8), (16, -8), (34, -36), color=CORAL, width=4)
    for x in (-26, 26):
        d.ball(x, -16, 7, LAMP)
    d.ball(0, 12, 27, AMBER, 3.4)
    d.flat((-10, 22), (2, 28), (16, 20), (18, 10), (6, 18), color="#ffe08a")


def nugget(d, color, line=3.4):
    """A polished, translucent lump of amber."""
    d.body([(-22, -28), (6, -38), (30, -24), (38, 4), (26, 30), (-4, 37), (-32, 24), (-38, -4)], color, line, shine=0.85, rim=3)


def material_amber_3(d):
    """暖光琥珀: amber with a warm light"""
    d.halo(0, 0, 50)
    nugget(d, "#f59a2c")
    d.group(lambda d: (d.oval(0, 12, 17, 17, "#fff0a8"), d.flat((-50, 12, 0.1), (50, 12, 0.1), (50, 44, 0.1), (-50, 44, 0.1), color="#d9603a"), d.line((-14, 19), (14, 19), width=2.6, color="#ffc56a"), d.line((-8, 26), (8, 26), width=2.6, color="#ffc56a")),
            clip_path=d.clip(curve((-20, -26), (6, -35), (28, -22), (35, 4), (24, 28), (-4, 34), (-30, 22), (-35, -4))))
    d.line((-24, -8), (-20, -20), (-8, -27), width=5, color="#ffffff", opacity=0.8)


def material_amber_4(d):
    """封蜜琥珀: amber with a bee and honey"""
    nugget(d, "#ffb52e")
    d.flat((-28, 16), (-10, 10), (10, 16), (32, 8), (24, 28), (-4, 34), (-28, 24), color="#ffdf7a")
    bee(d, 2, -2, 18, -14)
    d.line((-28, -6), (-24, -18), (-16, -24), width=5, color="#ffffff", opacity=0.8)


def material_amber_5(d):
    """千年琥珀: amber, a thousand years old"""
    d.halo(0, 0, 50)
    shape = [(-6, -43), (20, -34), (34, -8), (28, 20), (6, 34), (-20, 30), (-34, 8), (-28, -26)]
    d.body(shape, "#e8801f", 3.4, shine=0.85, rim=3)
    d.group(lambda d: [d.path(f"M-50 {y} Q-20 {y - 14} 4 {y - 2} T50 {y - 12} V{y + 4} Q26 {y + 12} 2 {y + 9} T-50 {y + 13} Z", fill=color)
                       for y, color in ((-26, "#ffd76a"), (-9, "#fff0b0"), (8, "#ffc04a"), (24, "#b5521c"))], clip_path=d.clip(curve(*[(x * 0.9, -4 + (y + 4) * 0.9) for x, y in shape])))
    leaf(d, 7, 8, 29, -24, "#6f8f2f", 2)
    d.line((-24, -8), (-20, -22), (-8, -33), width=4.6, color="#ffffff", opacity=0.75)
    d.cord((-25, 22), (-14, 38), (14, 38), (25, 22), color=GOLD, width=6)


def material_clay_1(d):
    """陶土: clay"""
    d.body([(-40, 22), (-30, 0), (-12, -12), (-4, -28), (14, -30), (24, -12), (38, 6), (42, 28), (22, 38), (-24, 38)], CLAY, rim=3)
    d.line((-22, 8), (-8, 2), (6, 6), width=4, color=dark(CLAY, 0.3)), d.line((4, 22), (18, 17), (28, 21), width=4, color=dark(CLAY, 0.3))
    d.line((-2, -18), (8, -22), width=4.4, color="#f0b48f")


def material_clay_2(d):
    """小陶哨: a small clay whistle"""
    d.body([(-44, -4, 0.2), (-30, -10), (-20, -26), (-2, -30), (12, -16), (26, -8), (44, -16, 0.3), (40, 8), (22, 26), (-4, 30), (-24, 18), (-32, 4)], CLAY, rim=3)
    d.oval(-14, -14, 4, 4.4, INK), d.oval(-15.4, -15.6, 1.4, 1.4, WHITE)
    for x, y in ((4, 2), (16, 4)):
        d.oval(x, y, 4.4, 4.4, dark(CLAY, 0.55))
    d.line((-8, 16), (6, 20), (20, 14), width=3.4, color=CREAM), d.line((34, -6), (32, 6), width=3.4, color=CREAM)


def jar(d, color, band, lid=None):
    d.body([(-16, -34, 0.3), (16, -34, 0.3), (17, -24, 0.4), (34, -4), (32, 24), (18, 42, 0.4), (-18, 42, 0.4), (-32, 24), (-34, -4), (-17, -24, 0.4)], color, rim=3, shine=0.65)
    d.path(curve((-33, 0, 0.1), (0, 7), (33, 0, 0.1), (33, 15, 0.1), (0, 22), (-33, 15, 0.1)), fill=band)
    d.small([(-20, -38, 0.5), (20, -38, 0.5), (20, -28, 0.5), (-20, -28, 0.5)], lid or color)


def material_clay_3(d):
    """彩釉陶罐: a jar with coloured glaze"""
    jar(d, "#3fa7a0", "#ffd98a")
    d.path("M-30 7 L-22 15 L-14 9 L-6 18 L2 10 L10 18 L18 9 L26 14 L31 7", fill="none", stroke=CORAL, stroke_width=4)
    d.flat((-15, -24), (0, -22), (15, -24), (20, -12), (12, -2), (6, -12), (-2, 0), (-8, -12), (-18, -6), color="#f2f8ff", opacity=0.85)


def material_clay_4(d):
    """唤雨陶埙: a clay flute that calls the rain"""
    cloud(d, 0, -24, 32, "#c9d6f2")
    for x in (-30, 32):
        drop(d, x, 6, 5)
    d.body([(-4, -24), (6, -24), (22, -4), (25, 20), (12, 38, 0.6), (-12, 38, 0.6), (-25, 20), (-22, -4)], "#9c5f44", rim=3, shine=0.6)
    d.oval(1, -20, 5, 2.6, INK)
    for x, y in ((-10, 4), (10, 4), (-12, 18), (12, 18), (0, 11)):
        d.oval(x, y, 3.6, 3.6, INK)
    d.line((-17, 29), (0, 33), (17, 29), width=3.4, color=CREAM)


def material_clay_5(d):
    """大地陶鼓: a clay drum of the earth"""
    d.halo(0, -10, 46)
    d.body([(-38, -16, 0.3), (38, -16, 0.3), (28, 12), (20, 34, 0.3), (26, 43, 0.4), (-26, 43, 0.4), (-20, 34, 0.3), (-28, 12)], "#b8603f", rim=3)
    d.path("M-31 3 L-24 14 L-16 5 L-8 16 L0 6 L8 16 L16 5 L24 14 L31 3", fill="none", stroke=LAMP, stroke_width=4)
    d.line((-20, 31), (0, 35), (20, 31), width=4, color="#3fa7a0")
    d.oval(0, -18, 40, 15, INK, stroke=INK, stroke_width=4)
    d.oval(0, -18, 39, 14, d.fade("#fff6dd", "#f0d5a3"), stroke=GOLD, stroke_width=4)
    d.at(0, -18, lambda d: d.path(circle(0, 0, 7) + circle(0, 0, 14), fill="none", stroke="#c97a50", stroke_width=2.6), scale=1)


def material_thread_1(d):
    """麻线: hemp yarn"""
    d.ball(-3, 0, 34, HEMP, 3.4)
    for turn in (20, 75, 128):
        d.at(-3, 0, lambda d: [d.path(curve((-31, y * 0.6), (0, y - 5), (31, y * 0.6), closed=False), fill="none", stroke=dark(HEMP, 0.32), stroke_width=2.6) for y in ((-14, -4, 6) if turn != 75 else (-6, 6))], turn)
    d.cord((22, 22), (36, 30), (30, 42), (8, 41), color=HEMP, width=5)


@laid(y=-8)
def material_thread_2(d):
    """编绳手环: a braided bracelet"""
    d.oval(0, 4, 33, 27, "none", stroke=INK, stroke_width=19)
    for i in range(18):
        for s, color in ((0, "#e0524a"), (1, "#3fa7a0")):
            a = math.radians(20 * i + 10 * s)
            d.at(33 * math.sin(a), 4 - 27 * math.cos(a), lambda d: d.small([(-5, -5), (5, -2), (5, 5), (-5, 2)], color if i % 3 else LAMP, 0.8), math.degrees(a) + 24)
    tassel(d, 14, 26, 20, LAMP, CORAL)


def material_thread_3(d):
    """同心绳结: a knot that joins two hearts"""
    d.cord((0, -44), (0, -30), color=CORAL, width=4)
    path = "M0 -30 C26 -30 30 -6 0 0 C-30 6 -26 26 0 24 C26 26 30 6 0 0 C-30 -6 -26 -30 0 -30 M-26 -3 C-44 -16 -34 -34 -14 -22 M26 -3 C44 -16 34 -34 14 -22"
    d.cord(path, color="#e5483a", width=7)
    d.ball(0, -2, 8, GOLD)
    for x in (-8, 8):
        tassel(d, x, 22, 22, "#e5483a", GOLD, 2)


def material_thread_4(d):
    """织星绶带: a sash woven with stars"""
    d.body([(-36, -36, 0.3), (-12, -40, 0.3), (6, -8), (30, 10), (40, 36, 0.2), (24, 32, 0.1), (16, 43, 0.2), (6, 22), (-16, 4), (-30, -14)], "#4a4aa0", rim=2.8)
    d.path(curve((-31, -32, 0.2), (-22, -10), (2, 10), (15, 34, 0.2), closed=False), fill="none", stroke=GOLD, stroke_width=3)
    d.path(curve((-16, -35, 0.2), (0, -6), (24, 14), (34, 32, 0.2), closed=False), fill="none", stroke=GOLD, stroke_width=3)
    star(d, -17, -18, 8), star(d, 2, 3, 9), star(d, 19, 21, 8)
    d.sparks((24, -22, 8), (-26, 22, 7), (36, -6, 5))


@laid(size=0.95)
def material_thread_5(d):
    """银河长巾: a scarf like the Milky Way"""
    d.halo(0, 0, 50, "#a9b6ff")
    for x, y, s in [(-40, y, -1) for y in (-12, -2, 8, 18)] + [(40, y, 1) for y in (-26, -16, -6, 4)]:
        d.line((x, y), (x + 6 * s, y + 3), width=7), d.line((x, y), (x + 6 * s, y + 3), width=3, color=GOLD)
    d.body([(-40, -16, 0.2), (-20, -28), (2, -16), (22, -26), (40, -32, 0.2), (41, 8, 0.2), (22, 16), (2, 26), (-20, 16), (-41, 24, 0.2)], "#343a94", rim=3, shine=0.6)
    d.path(curve((-37, 4), (-18, -8), (2, 5), (22, -5), (38, -11), closed=False), fill="none", stroke="#7f95f2", stroke_width=15, opacity=0.6)
    d.path(curve((-37, 4), (-18, -8), (2, 5), (22, -5), (38, -11), closed=False), fill="none", stroke="#c9d6ff", stroke_width=5, opacity=0.8)
    for x, y, r in ((-28, -12, 6), (-14, 8, 7), (2, -6, 8), (16, 8, 6), (28, -18, 7), (30, 2, 5), (-30, 14, 5), (6, 17, 5)):
        d.glint(x, y, r)


def material_wax_1(d):
    """蜂蜡: beeswax"""
    for x, y in ((-25, -14), (0, -28), (25, -14), (-25, 14), (25, 14), (0, 0), (0, 28)):
        comb(d, x, y, 15.5, "#ffc044" if (x, y) != (0, 0) else "#ffe08a", 2.6)
    bee(d, 26, -30, 11, 20)


def material_wax_2(d):
    """小蜡烛: a small candle"""
    d.oval(0, 34, 32, 9, INK, stroke=INK, stroke_width=5), d.oval(0, 33, 32, 8.6, d.fade(BRASS_LIGHT, BRASS))
    d.cord((28, 30), (42, 26), (38, 38), (26, 37), color=BRASS, width=3.6)
    candle(d, 0, 34, 44, 22)


@laid(size=0.94, y=4)
def material_wax_3(d):
    """蜜香蜡烛: a candle that smells of honey"""
    candle(d, 0, 0, 16, 26, "#ffd98a")
    d.body([(-26, -8, 0.3), (26, -8, 0.3), (30, 4), (29, 34), (22, 41, 0.5), (-22, 41, 0.5), (-29, 34), (-30, 4)], "#ffb52e", shine=0.8, rim=3)
    for x, y in ((-12, 10), (8, 10), (-2, 26), (18, 26), (-22, 26)):
        comb(d, x, y, 8, "#ffd46a", 1.2)
    d.line((-23, 0), (-24, 20), width=4, color="#ffffff", opacity=0.8)


def material_wax_4(d):
    """长明烛台: a candlestick that never goes out"""
    d.cord((-28, 4), (-24, 20), (0, 22), (24, 20), (28, 4), color=GOLD, width=5)
    d.cord((0, 4), (0, 36), color=GOLD, width=6)
    d.small([(-18, 43, 0.3), (-12, 34), (12, 34), (18, 43, 0.3)], GOLD)
    for x, y in ((-28, 2), (28, 2), (0, -6)):
        d.small([(x - 11, y - 1, 0.5), (x + 11, y - 1, 0.5), (x + 6, y + 7), (x - 6, y + 7)], GOLD)
        candle(d, x, y - 1, 17, 12, "#fff1d6", 2.4)


@laid(size=0.95)
def material_wax_5(d):
    """不夜灯: the lamp that ends the night"""
    d.halo(0, 6, 50, "#ffe48a")
    lantern(d, 0, -2, 44, GOLD, "#fff0b0", "#ffe48a")
    tassel(d, 0, 33, 13, CORAL, GOLD, 1.8)
    d.sparks((-36, -16, 7), (37, -22, 8), (34, 26, 6), (-35, 28, 5))
