"""The icons of guilds and of quests."""
from motifs import *


def head(d, color, ears="round", muzzle=CREAM, inner=ROSE, nose=INK, extra=None):
    """The head of an animal, seen from the front."""
    d.at(0, 4, lambda d: features(d, color, ears, muzzle, inner, nose, extra), scale=0.86)


def features(d, color, ears, muzzle, inner, nose, extra):
    for s in (-1, 1):
        if ears == "round":
            d.ball(s * 24, -22, 11, color, 3), d.oval(s * 24, -21, 5.4, 5.4, inner)
        elif ears == "long":
            d.body([(s * 7, -16), (s * 6, -40), (s * 14, -46), (s * 20, -38), (s * 18, -14)], color), d.flat((s * 11, -18), (s * 10, -36), (s * 14, -40), (s * 16, -34), (s * 15, -18), color=inner)
        else:
            d.body([(s * 6, -20, 0.3), (s * 28, -40, 0.1), (s * 34, -6, 0.3)], color), d.flat((s * 15, -20, 0.2), (s * 26, -32, 0.1), (s * 28, -12, 0.2), color=inner)
    d.body([(0, -28), (20, -24), (34, -4), (30, 18), (14, 32), (-14, 32), (-30, 18), (-34, -4), (-20, -24)], color, rim=3)
    if extra:
        extra(d)
    d.flat((0, 2), (14, 10), (13, 24), (0, 30), (-13, 24), (-14, 10), color=muzzle)
    for s in (-1, 1):
        d.oval(s * 14, -3, 4.6, 5.6, INK), d.oval(s * 14 - 1.6, -5.4, 1.7, 1.9, WHITE)
    d.small([(-6, 8), (6, 8), (0, 15, 0.2)], nose, 0), d.line((0, 14), (0, 18), width=2.4), d.line((-8, 18), (-4, 22), (0, 18), (4, 22), (8, 18), width=2.4)


def dragon(d):
    for s in (-1, 1):
        d.body([(s * 9, -14, 0.3), (s * 18, -24), (s * 14, -38, 0.1), (s * 28, -26), (s * 22, -6, 0.3)], LAMP), d.cord((s * 12, 22), (s * 28, 30), (s * 39, 18), color=LAMP, width=3.4, line=2)
        d.body([(s * 20, -6, 0.2), (s * 41, -14, 0.1), (s * 34, 0, 0.2), (s * 42, 8, 0.1), (s * 22, 14, 0.2)], "#f0785a", 2.6)
    d.body([(0, -24), (17, -20), (26, -4), (20, 10), (25, 24), (14, 35), (-14, 35), (-25, 24), (-20, 10), (-26, -4), (-17, -20)], "#4fb58f", rim=3)
    d.flat((0, 14), (16, 16), (19, 26), (10, 31), (-10, 31), (-19, 26), (-16, 16), color="#a8ecc9")
    for s in (-1, 1):
        d.oval(s * 7, 21, 2.4, 3, "#2f7f68"), d.oval(s * 11, -4, 5, 6, "#fff08a", stroke=INK, stroke_width=2), d.oval(s * 11, -3, 2, 4, INK)
    for y in (-17, -9):
        d.flat((-4, y), (0, y - 5, 0.1), (4, y), (0, y + 2), color="#2f8f70")


def owl(d):
    d.body([(-28, -36, 0.1), (-12, -28), (12, -28), (28, -36, 0.1), (33, -2), (24, 28), (0, 38), (-24, 28), (-33, -2)], "#a8703f", rim=3)
    for s in (-1, 1):
        d.oval(s * 13, -7, 13, 13, CREAM, stroke=INK, stroke_width=2.8), d.oval(s * 12, -7, 6, 6.4, INK), d.oval(s * 12 - 2, -9.6, 2.2, 2.2, WHITE)
    d.small([(-6, 2, 0.3), (6, 2, 0.3), (0, 14, 0.1)], LAMP)
    for x, y in ((-9, 20), (9, 20), (0, 28)):
        d.line((x - 5, y), (x, y + 4), (x + 5, y), width=3, color="#6b4026")


def tortoise(d):
    """A tortoise that carries an island."""
    d.ball(30, 16, 10, "#8fc06a", 3), d.oval(33, 13, 2.2, 2.6, INK)
    for x in (-20, 14):
        d.small([(x - 7, 18, 0.4), (x + 7, 18, 0.4), (x + 6, 33, 0.4), (x - 6, 33, 0.4)], "#8fc06a")
    d.body([(-35, 20, 0.4), (-28, -4), (-4, -16), (18, -6), (26, 20, 0.4)], "#b97a46", rim=3)
    for x, y in ((-16, 8), (6, 6), (-5, -5)):
        d.line((x - 8, y), (x, y - 6), (x + 8, y), (x, y + 7), (x - 8, y), width=2.6, color="#7a4a2c")
    tree(d, -6, -26, 12, "#5fa84a")


def crane(d):
    d.ball(4, 0, 33, "#f0563a", 0, shade=0.1)
    d.body([(-36, 20, 0.2), (-22, -6), (0, -14), (10, -20), (10, -34), (20, -38), (27, -32), (20, -26), (20, -12), (12, 8), (-6, 22)], "#fffdf6", rim=2.6)
    d.small([(24, -36, 0.2), (43, -30, 0.1), (26, -28, 0.2)], LAMP), d.flat((14, -37), (22, -38), (22, -34), (15, -33), color=CORAL), d.oval(22, -32, 1.8, 1.8, INK)
    d.small([(-38, 22, 0.1), (-24, 2), (-4, 10), (-14, 26), (-28, 32, 0.1)], "#3c3f6e")
    d.line((2, 20), (4, 42), width=3.6), d.line((-6, 21), (-8, 42), width=3.6)


def phoenix(d):
    for turn in (152, 180, 208):
        feather(d, 0, 10, 32, turn, "#ffcf4a", "#e8402f", 2.2, 0.4)
    for s in (-1, 1):
        for turn, long in ((100, 30), (76, 37), (52, 41), (28, 38)):
            feather(d, s * 3, 8, long, s * turn, "#ff9a3a", "#e8402f", 2.2, 0.36)
    d.body([(0, -30), (10, -22), (12, 0), (6, 18), (-6, 18), (-12, 0), (-10, -22)], "#ffb53a"), flame(d, 0, -32, 9, "#ff5a2a", 1.8)
    d.oval(-4, -16, 2, 2.6, INK), d.oval(4, -16, 2, 2.6, INK), d.small([(-4, -11), (4, -11), (0, -4, 0.1)], CORAL, 1.6)


def lotus(d):
    for turn, color in ((-72, "#f08aa6"), (72, "#f08aa6"), (-38, "#f7a9c0"), (38, "#f7a9c0"), (0, "#ffd0de")):
        leaf(d, 0, 24, 50 if abs(turn) < 60 else 40, turn, color, 2.6, 0.62)
    d.body([(-38, 24), (0, 18), (38, 24), (20, 34), (-20, 34)], "#5fa84a")


def wheel_rose(d):
    for i in range(8):
        d.at(0, 0, lambda d: d.small([(0, -38 if i % 2 == 0 else -25, 0.1), (7, -7, 0.1), (0, 0, 0.1), (-7, -7, 0.1)], CORAL if i == 0 else CREAM if i % 2 == 0 else GOLD, 2.4), 45 * i)
    d.ball(0, 0, 7, GOLD)


def butterfly(d):
    for s in (-1, 1):
        d.body([(s * 2, 0, 0.2), (s * 14, -30), (s * 36, -28), (s * 34, -4), (s * 10, 6)], "#7f8cf0"), d.body([(s * 2, 2, 0.2), (s * 24, 6), (s * 28, 26), (s * 10, 28)], "#f7a0c0")
        d.oval(s * 24, -17, 5, 5, "#ffe88a"), d.oval(s * 17, 17, 3.4, 3.4, "#fffaf0"), d.cord((0, -14), (s * 5, -28), (s * 11, -33), color=INK, width=1, line=1)
    d.small([(0, -18), (5, 0), (0, 24), (-5, 0)], "#5b3820")


def key(d):
    d.at(0, 0, lambda d: (d.cord(circle(0, -20, 12), color=GOLD, width=7, line=3), d.cord((0, -8), (0, 34), color=GOLD, width=7, line=3), d.cord((0, 32, 0), (13, 32, 0), color=GOLD, width=6, line=3), d.cord((0, 20, 0), (10, 20, 0), color=GOLD, width=6, line=3), gem(d, 0, -20, 6, CORAL, 1.8)), 40)


def castle(d):
    d.body([(-30, -14, 0.1), (-14, -14, 0.1), (-14, -2, 0.1), (14, -2, 0.1), (14, -14, 0.1), (30, -14, 0.1), (30, 34, 0.1), (-30, 34, 0.1)], "#c9cfe6")
    for x in (-22, 22):
        d.small([(x - 12, -14, 0.1), (x, -34, 0.1), (x + 12, -14, 0.1)], CORAL), d.small([(x - 3, 0, 0.4), (x + 3, 0, 0.4), (x + 3, 10, 0.2), (x - 3, 10, 0.2)], LAMP, 1.8)
    d.small([(-9, 34, 0.1), (-9, 16), (0, 8), (9, 16), (9, 34, 0.1)], "#5b3820"), d.line((0, -2), (0, -26), width=3.4), d.small([(1, -28, 0.1), (16, -22, 0.1), (1, -15, 0.1)], GOLD, 2)


def comet(d):
    for w, color in ((20, "#ff9a4a"), (12, "#ffd34f"), (5, "#fffbe0")):
        d.path(f"M-44 38 L{14 - w * 0.7} {-14 - w * 0.7} L{14 + w * 0.7} {-14 + w * 0.7} Z", fill=color, stroke=INK if w == 20 else color, stroke_width=4 if w == 20 else 0, paint_order="stroke")
    star(d, 14, -13, 22, "#ffe88a", 3)


def sun(d):
    for x, y, a in ring_of(12, 30):
        d.at(x, y, lambda d: d.small([(-6, 7, 0.2), (6, 7, 0.2), (0, -10, 0.1)], "#ff9a2e", 2.4), a)
    d.ball(0, 0, 24, GOLD, 3), d.line((-11, -3), (-8, -6), (-4, -3), width=3), d.line((4, -3), (8, -6), (11, -3), width=3), d.line((-8, 6), (0, 11), (8, 6), width=3)


def clover(d):
    d.cord((0, 4), (4, 24), (14, 38), color="#5fa84a", width=5)
    for turn in (45, 135, 225, 315):
        d.at(0, -4, lambda d: heart(d, 0, -17, 15, "#6fc04a"), turn)


def vanes(d):
    d.body([(-12, 0, 0.2), (12, 0, 0.2), (18, 44, 0.1), (-18, 44, 0.1)], "#f2e3c4"), d.small([(-5, 44, 0.1), (-5, 30), (5, 30), (5, 44, 0.1)], "#8a5a34")
    for i in range(4):
        d.at(0, -6, lambda d: (d.line((0, 0), (0, -36), width=5), d.small([(1, -8, 0.1), (12, -9, 0.1), (12, -34, 0.1), (1, -35, 0.1)], WHITE if i % 2 else "#f0765a", 2.4)), 22 + 90 * i)
    d.ball(0, -6, 6, BRASS)


def ship(d):
    d.body([(-36, 12, 0.2), (-20, 16), (20, 16), (38, 8, 0.2), (26, 34), (-24, 34)], "#a8683a"), d.line((0, 14), (0, -36), width=4.4)
    d.body([(-22, -24, 0.2), (0, -30), (22, -24, 0.2), (26, 0), (22, 9, 0.2), (0, 4), (-22, 9, 0.2), (-18, -6)], "#fff6e0"), flame(d, 2, -10, 12, line=1.8)
    d.small([(0, -42, 0.1), (16, -37, 0.1), (0, -32, 0.1)], CORAL, 2), wave(d, "#8fd0f2", 32)


def swords(d):
    for s in (-1, 1):
        held(d, things.sword("#e6eefb", "#9fb4dc"), s * 21, 27, -s * 42, 1.06)


GUILDS = {  # by id: the colour of the background, and the painter of the sign; new guilds have the first one
    1000: ("#4a56a8", lambda d: (lantern(d, 0, -4, 34), cloud(d, -20, 34, 22), cloud(d, 22, 34, 22))),
    1001: ("#4f9fd0", ship),
    1035: ("#5f6fc0", lambda d: (moon(d, -24, -20, 9), d.path("M2 -28 L60 -52 V2 Z", fill="#fff3a8", opacity=0.7), lighthouse(d, 0, 32, 60), wave(d, "#8fc6f2", 30))),
    1036: ("#f2e0c0", crane),
    1037: ("#5fa08f", lambda d: head(d, "#f08a3c", "sharp", "#fffaf0", "#5b3820")),
    1038: ("#4f56a0", owl),
    1039: ("#7fc9d9", tortoise),
    1040: ("#7fae6a", lambda d: ([(d.cord((s * 9, -8), (s * 19, -22), (s * 15, -36), color="#a8764a", width=4), d.cord((s * 18, -22), (s * 30, -27), color="#a8764a", width=4)) for s in (-1, 1)], d.at(0, 10, lambda d: head(d, "#c98f56", "sharp", "#fff1dc", "#f2c9a0"), 0, 0.86))),
    1041: ("#f0a0b0", lambda d: head(d, "#6a6f94", "sharp", "#f4f4ff", ROSE, CORAL, lambda d: [d.line((x, -24), (x, -13), width=4, color="#454a70") for x in (-8, 0, 8)])),
    1075: ("#e0b05a", lambda d: head(d, "#8a5a3c", "round", "#f2d9b8", "#c98f6a")),
    1076: ("#6f7fd0", lambda d: (moon(d, 16, -14, 24, line=0), d.at(-2, 8, lambda d: head(d, "#fffaf4", "long", "#ffffff", ROSE, CORAL), 0, 0.8))),
    1077: ("#8f6fc4", dragon),
    1078: ("#8a3f5a", phoenix),
    1079: ("#5fb0b8", lotus),
    1080: ("#f2a86a", lambda d: (d.ball(12, -14, 17, "#ffe08a"), peak(d, -14, 36, 30, "#6a74b0"), peak(d, 20, 38, 24, "#8a94cc"), d.flat((-24, 14, 0.1), (-14, 5), (-5, 14, 0.1), (-10, 18), (-15, 13), (-20, 18), color=WHITE), cloud(d, 0, 38, 26))),
    1081: ("#9fc9e8", lambda d: (d.cord((0, 42), (0, 20), color="#8a5a34", width=7), [d.body([(0, y - 18, 0.1), (w, y + 8, 0.3), (0, y + 12), (-w, y + 8, 0.3)], "#3f8f5f") for y, w in ((18, 31), (2, 25), (-14, 18))], cloud(d, -24, 36, 20), cloud(d, 25, 37, 20))),
    1082: ("#c9504a", lambda d: (shield(d, 0, 2, 33, "#f2c14a"), swords(d))),
    1083: ("#7a4fb0", lambda d: (d.body([(-34, 24, 0.2), (-38, -16, 0.1), (-18, 2, 0.2), (0, -30, 0.1), (18, 2, 0.2), (38, -16, 0.1), (34, 24, 0.2), (0, 30)], GOLD, rim=3, shine=0.7), [d.ball(x, y, 5, CORAL, 2.2) for x, y in ((-37, -18), (0, -32), (37, -18))], gem(d, 0, 12, 10, "#4f9fe0"), d.ball(-20, 14, 4, "#fff4ee", 1.8), d.ball(20, 14, 4, "#fff4ee", 1.8))),
    1084: ("#5a8a9c", key),
    1085: ("#3f6fb0", wheel_rose),
    1086: ("#3a3f88", comet),
    1087: ("#e8e0a0", clover),
    1088: ("#a8d98a", butterfly),
    2000: ("#4fa0e0", sun),
    2001: ("#3f4590", lambda d: (moon(d, -3, 2, 32), star(d, 18, -12, 13), d.glint(-28, -28, 6), d.glint(28, 26, 6))),
    3001: ("#8fb4e0", castle),
    3006: ("#8fd0f0", vanes),
    3008: ("#b07fd0", lambda d: (d.at(0, 4, lambda d: gem(d, 0, 0, 34, "#5fd0e8", 3)), d.sparks((-28, -26, 7), (30, -22, 8)))),
}


def bowl(d, light_):
    steam(d, -10, -16, 0.9), steam(d, 9, -16, 0.9), light_(d)
    d.oval(0, 2, 32, 10, "#f2b04a", stroke=INK, stroke_width=3.4), d.oval(-10, 1, 7, 4, WHITE), d.oval(-10, 1, 3, 2, LAMP), leaf(d, 8, 5, 12, 70, line=1.6)
    d.body([(-34, 3, 0.3), (0, 13), (34, 3, 0.3), (26, 26), (12, 35, 0.4), (-12, 35, 0.4), (-26, 26)], "#d9553a"), d.line((-24, 16), (0, 23), (24, 16), width=3.4, color=CREAM)


def person(d, x, y, r, hair, coat):
    d.at(x, y, lambda d: (d.body([(-26, 44, 0.1), (-24, 16), (0, 6), (24, 16), (26, 44, 0.1)], coat, 3 * 36 / r), d.ball(0, -8, 19, "#ffdcb8", 3 * 36 / r, shine=0.3), d.body([(-21, -6, 0.2), (-20, -24), (0, -32), (20, -24), (21, -6, 0.2), (8, -15), (-10, -14)], hair, 2.6 * 36 / r),
                          d.oval(-7, -3, 2.6, 3.4, INK), d.oval(7, -3, 2.6, 3.4, INK)), scale=r / 36)


def card(d, x, y, r, turn, color, sign):
    d.at(x, y, lambda d: (d.body([(-20, -28, 0.3), (20, -28, 0.3), (20, 28, 0.3), (-20, 28, 0.3)], color, 3 * 30 / r), d.path("M-14 -22 H14 V22 H-14 Z", fill="none", stroke=light(color, 0.55), stroke_width=2.6), sign(d)), turn, r / 30)


def gained(color, mark):
    """A medal with a ribbon, for quests about heroes of a certain quality; `color` is that of the quality."""
    return lambda d: ([d.small([(s * 4, -4, 0.2), (s * 20, -2, 0.2), (s * 26, 40, 0.1), (s * 15, 33, 0.1), (s * 6, 41, 0.1)], dark(color, 0.15)) for s in (-1, 1)], d.ball(0, -8, 27, color, 3), d.oval(0, -8, 20, 20, "none", stroke=light(color, 0.6), stroke_width=2.6), d.at(0, -8, mark))


QUESTS = {
    "day_02": ("#6a9fd0", lambda d: (d.body([(-60, 14), (-20, 8), (4, 18), (30, 10), (60, 16), (60, 60), (-60, 60)], "#8fc06a"), d.cord((-2, 22), (-2, -32), color="#c98f56", width=4.4), d.small([(0, -32, 0.2), (14, -27), (32, -31, 0.1), (26, -20), (32, -9, 0.1), (14, -13), (0, -10, 0.2)], CORAL), [d.oval(x, y, 4.6, 3, "#f6e0b8", -20, stroke="#5f8a3f", stroke_width=1.8) for x, y in ((-26, 36), (-14, 28), (8, 34), (20, 26))])),
    "day_03": ("#8a5ab0", lambda d: (flame(d, 0, -4, 34, "#ff7a3a"), swords(d))),
    "day_04": ("#c9603f", lambda d: (d.at(0, 2, lambda d: swords(d), 0, 0.86), [leaf(d, s * x, y, 15, s * t, "#ffd34f", 2) for s in (-1, 1) for x, y, t in ((8, 38, 80), (22, 32, 50), (31, 20, 20), (35, 5, -6), (32, -10, -30))])),
    "day_06": ("#4f8fc0", lambda d: (d.at(-2, 4, lambda d: book(d, "#3f63b0", sign=lambda d: star(d, -1, -2, 14)), 0, 0.78), arrow_up(d, 23, -10, 15))),
    "day_07": ("#6a5fc0", lambda d: (card(d, -13, 4, 26, -16, "#4f74c9", lambda d: star(d, 0, 0, 11)), card(d, 13, 4, 27, 12, "#e8743c", lambda d: flame(d, 0, 0, 14, "#ffcf4a", 1.8)), d.sparks((0, -32, 8), (-30, -24, 6)))),
    "day_10": ("#7fc0e8", lambda d: bowl(d, lambda d: (d.halo(26, -24, 20), d.ball(26, -24, 10, GOLD)))),
    "day_11": ("#4a4f98", lambda d: bowl(d, lambda d: (moon(d, 25, -24, 11), d.glint(-30, -22, 6)))),
    "day_12": ("#c9405a", lambda d: (head_cat(d), coin(d, 0, 33, 11))),
    "day_13": ("#7f9a5a", lambda d: (d.cord((0, 44), (0, 10), color="#a8683a", width=7), d.cord((-30, 8), (30, 8), color="#a8683a", width=6), d.body([(-18, -4, 0.4), (18, -4, 0.4), (15, 30, 0.4), (-15, 30, 0.4)], STRAW), d.ball(0, -20, 15, STRAW, 3), d.oval(0, 12, 9, 9, WHITE, stroke=CORAL, stroke_width=4), d.oval(0, 12, 3, 3, CORAL), d.line((-9, -24), (-3, -18), width=3), d.line((-3, -24), (-9, -18), width=3), d.line((3, -24), (9, -18), width=3), d.line((9, -24), (3, -18), width=3))),
    "day_14": ("#8a3f4a", lambda d: ([d.body([(s * 18, -14, 0.3), (s * 32, -20), (s * 30, -40, 0.1), (s * 44, -22), (s * 34, 2, 0.3)], CREAM) for s in (-1, 1)], d.body([(0, -26), (24, -20), (31, 2), (22, 26), (0, 36), (-22, 26), (-31, 2), (-24, -20)], "#6a4f8f", rim=3), [d.small([(s * 5, -2, 0.1), (s * 22, -10, 0.1), (s * 18, 4)], "#ffe13a", 2) for s in (-1, 1)], d.small([(-14, 14, 0.2), (14, 14, 0.2), (8, 24), (-8, 24)], "#3a1f3a", 1.8), [d.flat((x - 3, 14, 0.1), (x + 3, 14, 0.1), (x, 21, 0.1), color=WHITE) for x in (-8, 0, 8)])),
    "day_15": ("#7a5fd0", lambda d: (moon(d, -4, 0, 32), gem(d, 12, 6, 17, "#5fd0f5"))),
    "effort_01": ("#d98a3a", lambda d: (d.cord((-20, 42), (-20, -34), color="#8a5a34", width=5), d.body([(-17, -34, 0.2), (34, -34, 0.2), (25, -16, 0.2), (34, 4, 0.2), (-17, 4, 0.2)], "#3b7fd9"), star(d, 4, -15, 12))),
    "effort_02": ("#c95a8a", lambda d: (d.body([(-29, -2, 0.2), (29, -2, 0.2), (26, 34, 0.2), (-26, 34, 0.2)], "#f2c14a"), d.line((0, 0), (0, 33), width=9, color=CORAL), d.body([(-34, -14, 0.2), (34, -14, 0.2), (34, 0, 0.2), (-34, 0, 0.2)], "#ffd76a"), d.line((0, -13), (0, -1), width=9, color=CORAL), knot(d, 0, -16, 17), gem(d, 0, 16, 13, "#5fd0f5"))),
    "effort_03": ("#5f9a8a", lambda d: (person(d, -20, 4, 24, "#5b3328", "#3f9a8f"), person(d, 20, 4, 24, "#e0b04a", "#b0509a"), person(d, 0, 10, 30, "#7a3b2a", "#3f5fa0"))),
    "effort_04": ("#4f6fb8", lambda d: (d.path("M2 -20 L60 -46 V8 Z", fill="#fff3a8", opacity=0.75), d.body([(-32, 38), (-20, 24), (0, 20), (22, 24), (34, 38), (0, 46)], "#8fb06a"), lighthouse(d, 0, 26, 54))),
    "effort_05": ("#3f4590", lambda d: (pouch(d, 0, 12, 29, "#7f6fc4"), star(d, 0, -22, 15), star(d, -22, -16, 9), star(d, 23, -20, 10), star(d, 0, 22, 9, "#ffe88a", 2))),
    "effort_10": ("#4fa8c9", lambda d: (gem(d, -15, -6, 14, "#5fd0f5"), gem(d, 14, -8, 14, "#b58af5"), gem(d, 0, -16, 17, "#5fb0f5"), boat(d, 0, 16, 36), wave(d, "#bfe9f5", 32))),
    "effort_12": ("#d9e3a8", gained("#58b848", lambda d: (leaf(d, 0, 11, 23, -36, "#d0f59a"), leaf(d, 0, 11, 25, 32, "#b5ec7a")))),
    "effort_13": ("#c9dcf2", gained("#3fa0e8", lambda d: drop(d, 0, 3, 9.5, "#dff6ff"))),
    "effort_14": ("#ecd0f2", gained("#b04ee0", lambda d: gem(d, 0, 1, 13, "#f0b8ff"))),
    "effort_15": ("#5a6088", lambda d: ([cloud(d, x, y, r, "#8f97c4") for x, y, r in ((-18, -28, 19), (18, -30, 19))], d.small([(26, -22, 0.1), (12, -4, 0.1), (20, -4, 0.1), (15, 12, 0.1), (31, -9, 0.1), (23, -9, 0.1)], "#fff06a"), boat(d, -4, 16, 28, turn=-10), d.at(-6, 10, lambda d: d.small([(0, 0, 0.1), (-2, -34, 0.1), (-22, -4, 0.1)], CREAM), -6), wave(d, "#6f9fd9", 28))),
}


def head_cat(d):
    """A cat that waves its paw for money."""
    d.cord((27, 18), (36, 2), (33, -14), color=WHITE, width=10, line=3)
    d.at(-3, -2, lambda d: head(d, "#fffaf2", "sharp", "#ffffff", ROSE, CORAL), 0, 0.86)
    d.cord((-24, 24), (0, 30), (20, 24), color=CORAL, width=5)
