"""Icons of materials that players find, each in five grades: dew, acorns, stones, leaves, shells and embers."""
from objects import *


def material_dew_1(d):
    """晨露: morning dew"""
    d.body([(-44, 26, 0.2), (-22, -4), (12, -22), (44, -24, 0.1), (22, -2), (-6, 22)], "#7dbb45", rim=2.6)
    d.line((-36, 20), (-10, 0), (28, -17), width=3, color="#4c8a30")
    drop(d, 3, 16, 20, "#8fdcf7")
    drop(d, -22, 2, 7, "#8fdcf7", 2.2), drop(d, 24, -18, 6, "#8fdcf7", 2.2)


def material_dew_2(d):
    """花露瓶: a bottle of flower dew"""
    bottle(d, 0, 2, 42, "#f7a0c0")
    bloom(d, 12, 24, 12, "#f2607d"), bloom(d, -10, 32, 8, WHITE)
    leaf(d, 22, 34, 15, 80, line=1.8)


def material_dew_3(d):
    """月光露: moonlight dew"""
    d.halo(0, 8, 46, "#cfe0ff")
    bottle(d, 0, 2, 42, "#7f8ff0", "#eef2ff", SILVER)
    moon(d, 0, 20, 12, "#fff2b8", 2)
    d.sparks((33, -20, 7), (-34, -14, 5))


def material_dew_4(d):
    """星泉水: water from the spring of stars"""
    d.cord((14, 8), (30, -14), (42, -38), color="#a8683a", width=6)
    d.body([(-38, 0, 0.3), (22, 0, 0.3), (18, 24), (4, 38), (-20, 38), (-34, 24)], "#b97a46")
    d.oval(-8, 0, 31, 11, INK, stroke=INK, stroke_width=4)
    d.oval(-8, 0, 30, 10, d.fade("#5f7af0", "#b9d6ff"), stroke="#e3ad78", stroke_width=3)
    star(d, -8, -12, 12, "#ffe88a"), star(d, -26, -28, 6, "#ffe88a"), star(d, 6, -34, 8, "#ffe88a")
    d.glint(-22, 2, 5), d.glint(8, 2, 5)


def material_dew_5(d):
    """初雪甘霖: the water of the first snow"""
    d.halo(0, 0, 50, "#cfeeff")
    drop(d, 0, 9, 33, "#6fb8f5", 3.4)
    snow(d, 2, 12, 20, line=0, width=4)
    d.sparks((-32, -26, 7), (34, -22, 8))


def acorn(d, x, y, r, turn=0, nut="#d98f3f", cup="#8a5a34"):
    def paint(d):
        d.cord((0, -28), (4, -42), color=cup, width=5, line=3 * 46 / r)
        d.body([(-25, -8), (25, -8), (23, 18), (9, 36), (0, 44, 0.1), (-9, 36), (-23, 18)], nut, 3 * 46 / r, shine=0.7, rim=3)
        d.body([(-32, -8, 0.6), (-28, -22), (-10, -31), (10, -31), (28, -22), (32, -8, 0.6), (0, -1)], cup, 3 * 46 / r, rim=3)
        for px, py in ((-18, -14), (-6, -17), (6, -17), (18, -14), (-12, -23), (0, -25), (12, -23)):
            d.line((px - 4, py), (px, py + 3.6), (px + 4, py), width=2.4, color=dark(cup, 0.45))
    d.at(x, y, paint, turn, r / 46)


def material_acorn_1(d):
    """橡果: acorns"""
    leaf(d, 8, -18, 34, 74, wide=0.6), leaf(d, -4, -22, 30, -66, "#9cc45a", wide=0.6)
    acorn(d, 0, 6, 38, 14)


def pot(d, color="#c9704a", y=8):
    d.body([(-21, y + 5, 0.3), (21, y + 5, 0.3), (15, y + 34, 0.4), (-15, y + 34, 0.4)], color)
    d.body([(-26, y - 4, 0.4), (26, y - 4, 0.4), (25, y + 8, 0.4), (-25, y + 8, 0.4)], color)


def material_acorn_2(d):
    """嫩芽盆栽: a seedling in a pot"""
    d.cord((0, 8), (2, -8), (0, -20), color="#8fc04f", width=5)
    leaf(d, 0, -16, 34, -58, "#a5d95a", 2.8, 0.62), leaf(d, 0, -18, 38, 48, "#8fcf4a", 2.8, 0.62)
    pot(d)


def material_acorn_3(d):
    """常青枝: an evergreen branch"""
    d.cord((-34, 38), (-8, 10), (26, -34), color="#8a5a34", width=6)
    for x, y, turn, long in ((-22, 26, -40, 26), (-14, 16, 92, 28), (-6, 8, -44, 30), (4, -4, 86, 32), (10, -12, -42, 28), (18, -22, 80, 26), (26, -32, 22, 15)):
        leaf(d, x, y, long, turn, "#3f9a5c", 2.4, 0.5)
    d.ball(-16, 30, 6, CORAL, 2.2), d.ball(6, 12, 6, CORAL, 2.2), d.ball(-2, 20, 5, CORAL, 2.2)


def material_acorn_4(d):
    """森语木雕: a carving that speaks for the forest"""
    d.body([(-30, -36, 0.2), (-14, -30), (14, -30), (30, -36, 0.2), (33, -8), (29, 24), (16, 41, 0.5), (-16, 41, 0.5), (-29, 24), (-33, -8)], "#a8703f", rim=3)
    for s in (-1, 1):
        d.oval(s * 13, -8, 12, 12, "#d9a566", stroke="#6b4026", stroke_width=3)
        d.oval(s * 12, -8, 4.6, 5, INK), d.oval(s * 12 - 1.6, -10, 1.6, 1.6, WHITE)
        d.line((s * 29, 4), (s * 24, 22), (s * 16, 30), width=3, color="#6b4026")
    d.small([(-5, 0, 0.3), (5, 0, 0.3), (0, 10, 0.1)], LAMP)
    for x, y in ((-7, 18), (7, 18), (0, 26)):
        d.line((x - 5, y), (x, y + 5), (x + 5, y), width=3, color="#6b4026")
    leaf(d, 2, -32, 16, 30), leaf(d, 0, -32, 13, -40)


HEARTED = [(0, 40, 0.2), (-36, 6), (-34, -24), (-14, -32), (0, -16, 0.2), (14, -32), (34, -24), (36, 6)]


def material_acorn_5(d):
    """古树之心: the heart of an ancient tree"""
    d.halo(0, 0, 50, "#c9f08a")
    d.body(HEARTED, "#9a6238", 3.4, rim=3)
    for s, color in ((0.72, "#c48a4f"), (0.46, "#8fd14a"), (0.22, "#f2ffb8")):
        d.path(curve(*[(x * s, y * s + 1, *r) for x, y, *r in HEARTED]), fill=color)
    leaf(d, 2, -22, 22, 26, line=2.4), leaf(d, -2, -22, 18, -44, "#a5d95a", 2.4)


def material_stone_1(d):
    """鹅卵石: pebbles"""
    rock(d, 20, 12, 24, "#b5bbd6"), rock(d, -16, 18, 27, "#8f9bc4"), rock(d, 0, -16, 22, "#d9c7a8", 8)


def material_stone_2(d):
    """刻纹石: a carved stone"""
    rock(d, 0, 0, 42, "#9aa4cc")
    for x in (-13, 11):
        d.line((x, -8), (x, 0), width=6, color="#454a75")
    d.line((-18, 10), (-8, 19), (6, 19), (16, 9), width=5.4, color="#454a75")


def material_stone_3(d):
    """黄昏符石: a rune stone of dusk"""
    d.halo(0, 0, 48, "#ffb07a")
    d.body([(-22, -38, 0.4), (14, -42, 0.4), (30, -20, 0.4), (28, 34, 0.4), (8, 42, 0.4), (-26, 38, 0.4), (-30, -8, 0.4)], "#6a5a9c", rim=3)
    rune = "M0 -26 V26 M-14 -10 L0 4 L14 -10 M-12 22 H12"
    d.path(rune, fill="none", stroke="#ff9a4a", stroke_width=9, opacity=0.5), d.path(rune, fill="none", stroke="#ffe6a0", stroke_width=4.6)


def material_stone_4(d):
    """地脉石: a stone with veins of light"""
    d.halo(0, 0, 48, "#8ff0c0")
    rock(d, 0, 0, 43, "#5a6390")
    veins = "M-30 14 L-12 4 L-4 -14 L12 -22 M-12 4 L4 14 L2 30 M4 14 L22 6 L34 12 M12 -22 L24 -12"
    d.path(veins, fill="none", stroke="#3fd99a", stroke_width=9, opacity=0.45), d.path(veins, fill="none", stroke="#c9ffdf", stroke_width=3.6)


def material_stone_5(d):
    """山岳之心: the heart of a mountain"""
    d.halo(0, 2, 50, "#ffc98a")
    d.body([(-44, 36, 0.2), (-30, 4, 0.2), (-20, 8, 0.2), (-4, -40, 0.1), (10, -18, 0.2), (18, -26, 0.1), (44, 36, 0.2), (0, 41)], "#5f689c", rim=3)
    d.flat((-14, -14, 0.1), (-4, -38, 0.1), (8, -18, 0.1), (2, -12, 0.1), (-4, -19, 0.1), color=WHITE)
    d.at(2, 14, lambda d: d.body(HEARTED, "#ff8a4a", 6, shine=0.9, rim=4), scale=0.5)
    d.sparks((-30, -20, 6), (32, -30, 6))


def material_leaf_1(d):
    """薄荷叶: mint leaves"""
    for turn, long in ((-74, 40), (74, 40), (-34, 52), (38, 50), (2, 60)):
        leaf(d, 0, 32, long, turn, "#4fbf8a" if abs(turn) > 50 else "#74d9a0", 2.8, 0.56)


@laid(x=-7, y=-3)
def material_leaf_2(d):
    """清凉茶包: a bag of cooling tea"""
    d.cord((2, -18), (18, -34), (34, -30), color=HEMP, width=2.4, line=1.8)
    d.body([(-20, -18, 0.2), (10, -22, 0.2), (24, -6, 0.3), (26, 36, 0.3), (-26, 40, 0.3), (-30, -4, 0.3)], "#f6ecd2", shade=0.2)
    d.flat((-22, 12), (0, 6), (21, 10), (21, 31), (-21, 35), color="#9ec46a", opacity=0.75)
    leaf(d, -4, 30, 20, -24, "#4fa05a", 1.6), leaf(d, 6, 30, 20, 26, "#4fa05a", 1.6)
    d.at(36, -26, lambda d: d.small([(-8, -8, 0.3), (8, -8, 0.3), (8, 8, 0.3), (-8, 8, 0.3)], "#4fbf8a"), 14)


def material_leaf_3(d):
    """安神香囊: a calming sachet"""
    d.cord((0, -24), (-7, -38), (0, -45), (7, -38), (0, -24), color=LAMP, width=3)
    d.body([(0, -26), (12, -22), (31, 2), (24, 24), (0, 30), (-24, 24), (-31, 2), (-12, -22)], PLUM, rim=3)
    moon(d, 0, 3, 12, "#fff0b8", 2)
    d.line((-15, -18), (0, -14), (15, -18), width=4, color=LAMP)
    for x in (-11, 11):
        tassel(d, x, 24, 20, "#c9a0ef", LAMP, 2)


@laid(size=0.9, y=-5)
def material_leaf_4(d):
    """百草香炉: an incense burner for herbs"""
    steam(d, -9, -20, 0.9), steam(d, 10, -20, 0.9)
    for s in (-1, 1):
        d.cord((s * 28, 2), (s * 42, -2), (s * 40, 14), (s * 30, 16), color=BRONZE, width=5)
        d.body([(s * 14, 26, 0.3), (s * 26, 24, 0.3), (s * 24, 43, 0.3), (s * 15, 43, 0.3)], BRONZE)
    d.body([(-33, -2, 0.3), (33, -2, 0.3), (30, 20), (14, 32), (-14, 32), (-30, 20)], BRONZE, rim=3)
    d.body([(-30, -4, 0.5), (-18, -18), (18, -18), (30, -4, 0.5)], "#4f9a6a")
    d.ball(0, -20, 6, LAMP)
    leaf(d, -2, 24, 17, -34, "#8fd98a", 1.6), leaf(d, 2, 24, 17, 34, "#8fd98a", 1.6)


def material_leaf_5(d):
    """四季花冠: a wreath of the four seasons"""
    d.halo(0, 0, 48, "#ffe0ef")
    d.oval(0, 4, 31, 27, "none", stroke=INK, stroke_width=13), d.oval(0, 4, 31, 27, "none", stroke="#5fa04a", stroke_width=7)
    for i, (x, y, turn) in enumerate(ring_of(16, 32, 11, 0.87)):
        leaf(d, x, y + 4, 13, turn + (50 if i % 2 else -50), ("#8fcf4a", "#4fa05a")[i % 2], 1.9)
    for (x, y, turn), color in zip(ring_of(8, 32, 0, 0.87), ("#f7a0c0", "#ffc93c", "#ef6a4a", "#ffffff") * 2):
        bloom(d, x, y + 4, 10.5, color, heart="#fff0a8" if color != "#ffffff" else LAMP)


def material_shell_1(d):
    """贝壳: a shell"""
    scallop(d, 0, 0, 41)


def material_shell_2(d):
    """小珍珠: a small pearl"""
    open_shell(d, "#b98fe0", lambda d: (d.oval(0, 12, 32, 11, "#f6e3ff"), d.ball(0, 4, 14, "#fff6f0", 3)))


@laid(x=13)
def material_shell_3(d):
    """潮音海螺: a conch that sounds of the tide"""
    conch(d, 0, 0, 43, turn=24)
    for r in (9, 17):
        d.path(f"M{-30 - r * 0.3} {-10 - r} A{r + 6} {r + 6} 0 0 0 {-30 - r * 0.3} {10 + r * 0.6}", fill="none", stroke="#e8f8ff", stroke_width=3.4)


def material_shell_4(d):
    """深海明珠: a pearl from the deep sea"""
    d.halo(0, -6, 50, "#c9f4ff")
    for s in (-1, 1):
        d.cord((s * 20, 30), (s * 30, 10), (s * 27, -8), color="#f2706a", width=6), d.cord((s * 29, 12), (s * 39, 2), color="#f2706a", width=5)
    d.ball(0, -8, 28, "#dff0ff", 3.2)
    d.flat((6, 12), (18, 6), (23, -8), (26, 0), (16, 15), color="#f2b8e0", opacity=0.7)
    wave(d, "#2f7fc0", 24)


def material_shell_5(d):
    """潮汐宝珠: the orb of the tides"""
    d.halo(0, 0, 50, "#9ce8ff")
    d.ball(0, -2, 37, "#3f8fd9", 3.6)
    d.group(lambda d: (d.flat((-44, 12), (-24, 0), (-8, 6), (8, -10), (26, -12), (28, 2), (16, 2), (22, 14), (44, 10), (40, 44), (-40, 44), color="#9ce4fb"),
                       d.flat((-44, 22), (-20, 14), (4, 22), (26, 20), (44, 24), (40, 44), (-40, 44), color="#e6fbff")), clip_path=d.clip(circle(0, -2, 35.4)))
    moon(d, -6, -18, 9, "#fff2b8", 0)
    d.line((-27, -8), (-23, -20), (-13, -29), width=5, color="#ffffff", opacity=0.75)
    d.cord((-24, 36), (0, 41), (24, 36), color=GOLD, width=6)


def material_ember_1(d):
    """木炭: charcoal"""
    for x, y, turn in ((-10, 22, -12), (12, 16, 16), (-2, -8, -28)):
        d.at(x, y, lambda d: (d.body([(-28, -11, 0.4), (26, -11, 0.4), (30, 0), (26, 11, 0.4), (-28, 11, 0.4)], "#4c4868", rim=2.6, shine=0.4),
                              d.oval(-28, 0, 6, 11, "#8f6a74", stroke=INK, stroke_width=2.4), d.oval(-28, 0, 2.6, 5, "#ff9a4a"), d.line((-10, -4), (6, -5), width=3, color="#7d7aa6"), d.line((2, 5), (18, 4), width=2.6, color="#ff7a3a")), turn)


def material_ember_2(d):
    """打火石: a flint and steel"""
    rock(d, -12, 16, 28, "#7d86b0", -10)
    d.cord((8, -36), (34, -34), (38, -10), (16, -6), color=IRON, width=9)
    for turn, long in ((-70, 18), (-35, 24), (0, 16), (-105, 14)):
        d.at(2, -8, lambda d: d.small([(-3, -8, 0.1), (3, -8, 0.1), (0, -8 - long, 0.1)], LAMP, 1.9), turn)
    star(d, 2, -8, 11, "#ffe88a", points=8)


def material_ember_3(d):
    """余烬提灯: a lantern full of embers"""
    lantern(d, 0, 0, 44, IRON, "#d96a3a", "#ff8a4a", lit=False)
    d.halo(0, 22, 24, "#ffb04a")
    for x, y, r in ((-10, 22, 6), (2, 23, 7), (12, 22, 5)):
        d.oval(x, y, r, r * 0.8, "#ffc04a", stroke="#a83a2a", stroke_width=2.2)
    d.sparks((-4, 2, 4), (8, -5, 3.4), color="#ffe08a")


def material_ember_4(d):
    """炉心火种: the fire from the heart of a furnace"""
    d.halo(0, -8, 50, "#ff9a4a")
    flame(d, 0, -12, 33)
    d.body([(-36, 4, 0.3), (36, 4, 0.3), (32, 24), (16, 37), (-16, 37), (-32, 24)], "#5f6690", rim=3)
    d.small([(-40, 0, 0.5), (40, 0, 0.5), (40, 9, 0.5), (-40, 9, 0.5)], "#7d86b0")
    for x in (-16, 0, 16):
        d.small([(x - 4, 17, 0.5), (x + 4, 17, 0.5), (x + 4, 27, 0.5), (x - 4, 27, 0.5)], "#ff9a4a", 1.8)


def material_ember_5(d):
    """朝阳炉心: a furnace heart like the rising sun"""
    for x, y, turn in ring_of(10, 37, 18):
        d.at(x, y, lambda d: d.small([(-7, 7, 0.3), (7, 7, 0.3), (2, -9, 0.1)], "#ffb02e", 2.4), turn)
    d.ball(0, 0, 28, "#ff8a2e", 3.2)
    d.oval(0, 0, 19, 19, d.glow((0, "#ffffff", 1), (0.6, "#fff0a0", 1), (1, "#ffc23a", 1)))
    flame(d, 0, 0, 14, "#ff7a2a", 0)
