"""Icons of hats and helmets, one for each equipment set."""
from objects import *


def cap(d, color, top=-32, wide=34, low=16, **more):
    """A cap, shaped like a dome; `top` and `low` are the y of its edges, `wide` is half its width."""
    d.body([(-wide, low, 0.4), (-wide, low - 20), (-wide * 0.68, top + 6), (0, top), (wide * 0.68, top + 6), (wide, low - 20), (wide, low, 0.4)], color, **({"rim": 3} | more))


def brim(d, color, y=14, wide=45, high=11):
    d.body([(-wide, y), (-wide * 0.5, y - high * 0.8), (0, y - high), (wide * 0.5, y - high * 0.8), (wide, y), (wide * 0.5, y + high * 0.9), (0, y + high * 1.1), (-wide * 0.5, y + high * 0.9)], color, rim=2.6)


def band(d, color, y=6, wide=34, high=10):
    d.small([(-wide, y - high / 2, 0.2), (0, y - high / 2 + 4), (wide, y - high / 2, 0.2), (wide, y + high / 2, 0.2), (0, y + high / 2 + 4), (-wide, y + high / 2, 0.2)], color)


def goggles(d):
    cap(d, "#a8653a", low=30)
    for s in (-1, 1):
        d.body([(s * 22, 20, 0.3), (s * 35, 18, 0.3), (s * 33, 41), (s * 25, 43)], "#8a4f2e")
    d.line((0, -31), (0, 0), width=3, color="#6b3a22")
    band(d, "#6b3a22", 6, 35, 9)
    for x in (-16, 16):
        d.ball(x, 9, 15, COPPER, 3)
        d.oval(x, 9, 9.4, 9.4, d.fade("#e8fbff", "#7fc3e0"), stroke=INK, stroke_width=2)
        d.line((x - 4, 11), (x + 3, 4), width=2.6, color="#ffffff")


@laid(size=0.95)
def ranger_hood(d):
    d.body([(0, -46, 0.2), (18, -34), (34, -6), (36, 26), (42, 42, 0.3), (0, 46), (-42, 42, 0.3), (-36, 26), (-34, -6), (-18, -34)], "#5f9a45", rim=3)
    d.body([(0, -22, 0.3), (19, -2), (21, 20), (10, 34), (-10, 34), (-21, 20), (-19, -2)], "#2f4a2a", 2.6, shade=0.5, shine=0.1)
    d.oval(-8, 12, 3.4, 4.4, "#ffe88a"), d.oval(8, 12, 3.4, 4.4, "#ffe88a")
    leaf(d, 26, 40, 20, -40, "#a5d95a"), leaf(d, 24, 40, 16, 30, "#8fcf4a")


def fisher_hat(d):
    cap(d, "#4f9ad0", -30, 29, 14)
    band(d, CREAM, 3, 29, 9)
    d.body([(-29, 10, 0.2), (0, 15), (29, 10, 0.2), (45, 34, 0.3), (0, 40), (-45, 34, 0.3)], "#3f84bd", rim=2.6)
    d.cord((12, 2), (16, -10), (27, -8), (24, 2), color=STEEL, width=3, line=1.8)
    for x, y in ((-28, 28), (-16, 33), (30, 28), (4, 30)):
        d.oval(x, y, 2, 2, WHITE)


def felt_hat(d):
    d.halo(0, 18, 34, "#ff9a4a")
    d.body([(-30, 16, 0.4), (-28, -14), (-20, -34), (-6, -30), (4, -36), (22, -32), (28, -12), (30, 16, 0.4)], "#6a5468", rim=3)
    d.line((-2, -28), (0, -12), width=3.4, color="#4a3850")
    band(d, "#f0682e", 6, 30, 11)
    brim(d, "#6a5468", 20, 43, 10)
    flame(d, 19, 0, 12, line=2)


def straw_hat(d):
    cap(d, STRAW, -28, 25, 14)
    for y, w in ((-14, 20), (-4, 24)):
        d.path(f"M{-w} {y} Q0 {y + 6} {w} {y}", fill="none", stroke="#c9963f", stroke_width=2.4)
    band(d, "#d9603f", 6, 26, 9)
    brim(d, STRAW, 20, 45, 14)
    d.path("M-34 20 Q0 33 34 20", fill="none", stroke="#c9963f", stroke_width=2.4)
    d.small([(20, 3, 0.2), (34, -3, 0.2), (31, 6, 0.2), (35, 13, 0.2)], "#d9603f")


def wool_hat(d):
    for s in (-1, 1):
        d.body([(s * 26, 6, 0.3), (s * 42, 4), (s * 46, 16), (s * 36, 26), (s * 24, 20, 0.3)], "#e8c9b0")
    fluff(d, ((-24, -2, 14), (24, -2, 14), (-16, -18, 14), (16, -18, 14), (0, -25, 15), (0, -4, 18), (-14, 8, 14), (14, 8, 14)), line=3.2)
    for x, y in ((-20, -10), (2, -26), (16, -10), (-3, -6), (-14, -22), (18, 4), (-18, 6)):
        d.path(f"M{x - 5} {y} a5 5 0 1 1 7 5", fill="none", stroke="#d9c0a0", stroke_width=2.6)
    d.body([(-34, 14, 0.4), (0, 20), (34, 14, 0.4), (33, 34, 0.5), (0, 40), (-33, 34, 0.5)], "#7fa8c9", rim=2.6)
    for x in (-22, -11, 0, 11, 22):
        d.line((x, 20), (x, 35), width=2.6, color="#5a7fa3")


def vanes(d, x, y, r, color=WHITE, hub=CORAL, turn=12):
    """A toy windmill."""
    for i in range(4):
        d.at(x, y, lambda d: d.small([(0, 0, 0.1), (0, -r, 0.1), (r * 0.56, -r * 0.72, 0.2)], color if i % 2 else light(hub, 0.35), 2.2), turn + 90 * i)
    d.ball(x, y, r * 0.2, hub, 1.8)


def miller_cap(d):
    d.body([(20, 18, 0.3), (38, 22, 0.2), (44, 42, 0.2), (30, 36, 0.2), (24, 44, 0.2), (14, 26, 0.3)], "#eef3ff")
    cap(d, "#f4f7ff", -34, 34, 18)
    d.line((-12, -24), (-20, -2), width=3, color="#b9c6e6"), d.line((10, -26), (18, -6), width=3, color="#b9c6e6")
    band(d, "#5fa8d9", 14, 35, 13)
    vanes(d, -4, 10, 23)


@laid(size=0.97, y=-4)
def bee_veil(d):
    d.body([(-30, 2, 0.3), (30, 2, 0.3), (37, 40), (0, 46), (-37, 40)], "#f2f6ff")
    d.path("M-30 14 H31 M-33 26 H34 M-35 37 H36 M-18 5 L-22 43 M-6 5 L-8 44 M6 5 L8 44 M18 5 L22 43", fill="none", stroke="#8b92b8", stroke_width=1.8)
    cap(d, "#ffd45a", -38, 24, -2)
    band(d, "#5b3820", -9, 24, 9)
    brim(d, "#ffd45a", 2, 45, 10)
    bee(d, 24, 26, 10, -20)


@laid(size=0.96)
def fox_hat(d):
    for s in (-1, 1):
        d.body([(s * 12, -24, 0.3), (s * 30, -46, 0.1), (s * 36, -12, 0.3)], "#f08a3c")
        d.flat((s * 20, -24, 0.2), (s * 29, -37, 0.1), (s * 31, -16, 0.2), color=CREAM)
        d.body([(s * 24, 12, 0.3), (s * 40, 12, 0.3), (s * 40, 36), (s * 30, 45), (s * 22, 36)], "#f08a3c")
    cap(d, "#f08a3c", -32, 34, 18)
    d.body([(-41, 4), (-32, -4), (-20, -8), (-8, -4), (4, -9), (16, -5), (30, -7), (41, 3), (39, 18), (26, 22), (12, 19), (0, 24), (-14, 20), (-28, 23), (-40, 17)], "#fffdf6", shade=0.16)
    d.oval(-10, -17, 3, 3.6, INK), d.oval(10, -17, 3, 3.6, INK), d.oval(0, -10, 3.4, 2.4, INK)


def fox_mask(d):
    for s in (-1, 1):
        d.cord((s * 32, -4), (s * 42, 14), (s * 36, 34), color=CORAL, width=4)
        d.body([(s * 8, -22, 0.3), (s * 27, -46, 0.1), (s * 36, -8, 0.3)], "#fffaf0")
        d.flat((s * 17, -24, 0.2), (s * 26, -37, 0.1), (s * 30, -14, 0.2), color=CORAL)
    d.body([(0, -26), (20, -22), (37, -6), (28, 14), (10, 32), (0, 42, 0.3), (-10, 32), (-28, 14), (-37, -6), (-20, -22)], "#fffaf0", shade=0.2, rim=2.6)
    for s in (-1, 1):
        d.flat((s * 6, 4, 0.1), (s * 15, -7), (s * 27, -6, 0.1), (s * 17, 4), color=INK)
        d.line((s * 12, 14), (s * 24, 10), width=3, color=CORAL), d.line((s * 10, 21), (s * 20, 19), width=3, color=CORAL)
    d.flat((0, -24, 0.2), (7, -14), (0, -2, 0.1), (-7, -14), color=LAMP), d.oval(0, 32, 4.4, 3.4, INK)


@laid(size=0.95, y=2)
def tricorne(d):
    feather(d, 14, -6, 46, 42, "#ffffff", "#6fb3e8", 2.4, 0.5)
    cap(d, "#33487f", -28, 24, 12)
    d.body([(-46, 4, 0.1), (-28, -12), (-10, 4), (0, -6, 0.3), (10, 4), (28, -12), (46, 4, 0.1), (30, 26), (0, 36), (-30, 26)], "#3d5695", rim=3)
    d.path(curve((-40, 5, 0.2), (-27, -5), (-10, 11), (0, 2, 0.3), (10, 11), (27, -5), (40, 5, 0.2), closed=False), fill="none", stroke=GOLD, stroke_width=4)
    d.ball(0, 18, 8, GOLD)


def laurel(d):
    moon(d, 0, -6, 17, "#fff0b0", 2.8, 20)
    for s in (-1, 1):
        d.cord((s * 4, 40), (s * 30, 24), (s * 36, -6), (s * 24, -32), color="#5f8a4a", width=4)
        for i, (x, y, turn) in enumerate(((10, 38, 60), (22, 31, 20), (31, 20, -4), (36, 6, -16), (35, -8, -30), (31, -21, -44))):
            leaf(d, s * x, y, 20, s * (turn + 44), "#7fb56a", 2.2, 0.5), leaf(d, s * x, y, 17, s * (turn - 34), "#a5d08a", 2.2, 0.5)
            if i % 2:
                bloom(d, s * x, y - 2, 6.4, "#ffb53a", WHITE, 4, 1.6)


@laid(size=0.88, y=1)
def horned_helm(d):
    for s in (-1, 1):
        d.body([(s * 25, 2, 0.3), (s * 40, -8), (s * 36, -28), (s * 24, -45, 0.1), (s * 46, -32), (s * 48, -4), (s * 32, 18, 0.3)], CREAM, rim=2.6)
    cap(d, "#7a5ac9", -26, 31, 40)
    d.flat((-20, 10), (0, 4), (20, 10), (18, 22), (6, 22), (5, 42), (-5, 42), (-6, 22), (-18, 22), color=INK)
    band(d, GOLD, 2, 31, 9)
    d.small([(-4, -30, 0.4), (4, -30, 0.4), (6, 4), (0, 10), (-6, 4)], GOLD)
    d.small([(5, -47, 0.1), (-9, -30, 0.1), (-1, -30, 0.1), (-4, -16, 0.1), (10, -34, 0.1), (2, -34, 0.1)], "#fff06a", 2.2)


def winged_helm(d):
    d.halo(0, -14, 46, "#ffe0a8")
    for s in (-1, 1):
        for turn, long in ((44, 27), (24, 38), (4, 44)):
            d.at(s * 25, 14, lambda d: feather(d, 0, 0, long, 0, "#fff6ea", "#ffb8a0", 2.2, 0.44), s * turn)
    cap(d, "#fff3dd", -26, 29, 40)
    d.flat((-19, 12), (0, 6), (19, 12), (17, 23), (6, 23), (5, 42), (-5, 42), (-6, 23), (-17, 23), color=INK)
    band(d, GOLD, 3, 29, 9)
    d.ball(0, 4, 7, "#ff9a5a", 2.2)
    d.flat((-16, -6), (0, -21), (16, -6), (0, -10), color="#ffcf7a")


def circlet(d):
    d.halo(0, 2, 44)
    d.oval(0, -4, 37, 17, "none", stroke=INK, stroke_width=12), d.oval(0, -4, 37, 17, "none", stroke="#c98a3a", stroke_width=6)
    d.body([(-41, 0, 0.3), (-20, 8), (-12, -8), (0, -28, 0.2), (12, -8), (20, 8), (41, 0, 0.3), (36, 16), (14, 25), (0, 27), (-14, 25), (-36, 16)], GOLD, rim=2.6, shine=0.7)
    d.body([(0, -14), (11, 0), (9, 14), (0, 20), (-9, 14), (-11, 0)], AMBER, 2.6, shine=0.95)
    d.ball(-26, 11, 5, AMBER, 2), d.ball(26, 11, 5, AMBER, 2)
    drop(d, 0, 36, 5.6, AMBER, 2)


@laid(size=0.97, y=5)
def star_hat(d):
    d.body([(-28, 20, 0.3), (-17, -10), (-4, -34), (24, -46, 0.2), (14, -26), (20, -2), (28, 20, 0.3)], "#4a4fb8", rim=3)
    brim(d, "#3a3f9c", 24, 45, 13)
    band(d, GOLD, 14, 27, 9)
    star(d, -2, -2, 11), star(d, 24, -42, 8)
    d.glint(8, -22, 5), d.glint(-16, 5, 4), d.glint(14, 3, 4)


def coral_crown(d):
    d.halo(0, -10, 46, "#9ce8ff")
    for points in (((-26, 12), (-32, -10), (-40, -26)), ((-30, -6), (-22, -20), (-26, -32)), ((26, 12), (32, -10), (40, -26)), ((30, -6), (22, -20), (26, -32)), ((0, 12), (0, -14), (-8, -38)), ((0, -12), (9, -26), (7, -40))):
        d.cord(*points, color="#ff8072", width=7)
    d.body([(-35, 8, 0.3), (0, 16), (35, 8, 0.3), (32, 32, 0.3), (0, 40), (-32, 32, 0.3)], "#3f84d0", rim=2.6)
    d.path("M-29 22 q7 -9 14 1 q7 9 15 1 q8 -8 15 0 q6 6 13 -3", fill="none", stroke="#bfeaff", stroke_width=4)
    for x, y in ((-16, 8), (0, 12), (16, 8)):
        d.ball(x, y, 6, "#fff4ee", 2.2)


def moss_crown(d):
    d.halo(0, -10, 46, "#d0f28a")
    for s in (-1, 1):
        d.cord((s * 25, 14), (s * 34, -12), (s * 26, -36), color="#8a5a34", width=6), d.cord((s * 33, -8), (s * 43, -24), color="#8a5a34", width=5), d.cord((s * 31, -18), (s * 18, -26), color="#8a5a34", width=4)
    leaf(d, 0, 8, 28, -26, "#a5d95a"), leaf(d, 0, 8, 32, 20, "#7dbb45")
    d.body([(-36, 8, 0.3), (0, 16), (36, 8, 0.3), (33, 32, 0.3), (0, 40), (-33, 32, 0.3)], "#9a6a3f", rim=2.6)
    d.body([(-39, 10), (-26, 2), (-12, 8), (0, 5), (13, 9), (27, 2), (39, 10), (33, 20), (22, 17), (12, 26), (2, 19), (-10, 27), (-20, 18), (-32, 22)], "#8fc04a", 2.6)
    for x, y in ((-12, -30), (13, -36), (42, -38), (-42, -36)):
        d.halo(x, y, 11, "#fff59a"), d.oval(x, y, 3.6, 3.6, "#fffbd0", stroke="#a8962f", stroke_width=1.4)


@laid(size=0.96)
def sun_helm(d):
    flame(d, 0, -24, 23, "#ff5a2a", 3)
    cap(d, "#d9432f", -16, 32, 42)
    for s in (-1, 1):
        d.small([(s * 30, 4, 0.2), (s * 46, -14, 0.1), (s * 36, 20, 0.2)], GOLD)
    d.flat((-21, 14), (0, 8), (21, 14), (18, 26), (6, 26), (5, 43), (-5, 43), (-6, 26), (-18, 26), color=INK)
    d.small([(-33, 0, 0.2), (-14, 3), (0, -14, 0.1), (14, 3), (33, 0, 0.2), (33, 11, 0.2), (0, 15), (-33, 11, 0.2)], GOLD)
    d.ball(0, 4, 6, "#fff0a0", 2)


def aurora_veil(d):
    d.halo(0, 0, 48, "#9cf0dc")
    d.body([(0, -38), (25, -28), (34, 0), (44, 38, 0.2), (27, 34), (14, 43, 0.2), (0, 36), (-14, 43, 0.2), (-27, 34), (-44, 38, 0.2), (-34, 0), (-25, -28)], "#7fd9d0",
           fill=d.fade("#c9fff0", "#6fdcc9", "#7f9cf0", "#b08af0"), rim=3)
    for points in (((-12, -14), (-20, 10), (-26, 30)), ((0, -10), (0, 12), (-1, 32)), ((12, -14), (20, 10), (26, 30))):
        d.line(*points, width=4, color="#ffffff", opacity=0.6)
    d.cord((-27, -16), (0, -8), (27, -16), color=SILVER, width=5)
    d.at(0, -10, lambda d: gem(d, 0, 0, 10, "#a98af0"))
    d.glint(-14, 6, 5), d.glint(17, 14, 6), d.glint(-8, 26, 4)


HEADGEAR = [goggles, ranger_hood, fisher_hat, felt_hat, straw_hat, wool_hat, miller_cap, bee_veil, fox_hat, fox_mask,
            tricorne, laurel, horned_helm, winged_helm, circlet, star_hat, coral_crown, moss_crown, sun_helm, aurora_veil]
