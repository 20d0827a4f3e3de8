"""Weapons and other things that figures hold. Each is drawn upright, with its grip at (0, 0)."""
from shapes import *


def shaft(p, top, bottom, color="#a8683a", wide=2.6):
    p.body([(-wide, top, 0.3), (wide, top, 0.3), (wide, bottom, 0.3), (-wide, bottom, 0.3)], color, line=1.9)


def oar(color):
    """An oar with a painted blade."""
    p = Part()
    shaft(p, -34, 30, "#c98f56")
    p.body([(-2.6, -28, 0.2), (2.6, -28, 0.2), (8.6, -44), (9, -64), (5, -71), (-5, -71), (-9, -64), (-8.6, -44)], color)
    p.path(curve((-8, -54, 0.1), (8, -60, 0.1), (8.4, -53, 0.1), (-8, -47, 0.1)), fill=WHITE)
    p.body([(-4, 28, 0.4), (4, 28, 0.4), (4, 33, 0.4), (-4, 33, 0.4)], color, line=1.8)
    return p


def dagger(color="#dfe6f2", grip="#7a3b30"):
    p = Part()
    p.body([(-3.4, -5, 0.2), (3.4, -5, 0.2), (5, -22), (0, -35, 0.1), (-4.4, -20)], color, line=2)
    p.line((0.4, -8), (0.4, -26), width=1.2, color="#8a93b5")
    p.body([(-7, -7, 0.4), (7, -7, 0.4), (7, -3, 0.4), (-7, -3, 0.4)], BRASS, line=1.8)
    shaft(p, -3, 7, grip)
    return p


def talon():
    """A curved blade like a claw, as long as an arm."""
    p = Part()
    p.body([(-5, -6, 0.2), (6, -6, 0.2), (10, -24), (18, -44), (30, -66, 0.05), (8, -56), (-5, -40), (-9, -20)], "#dfe6f2", line=2.2, shine=0.7)
    p.line((1, -12), (4, -32), (16, -52), width=1.5, color="#8a93b5")
    p.body([(-9, -9, 0.4), (9, -9, 0.4), (8, -3, 0.4), (-8, -3, 0.4)], BRASS, line=1.8)
    shaft(p, -3, 9, "#7a3b30")
    return p


def ladle(long=48, bowl="#b9c2d8", wood="#9b6236", size=1.0):
    p = Part()
    shaft(p, -long, 26, wood)
    s = size
    p.body([(-3, -long + 4, 0.2), (-14 * s, -long - 3 * s, 0.4), (-13 * s, -long - 14 * s), (0, -long - 21 * s), (13 * s, -long - 14 * s), (14 * s, -long - 3 * s, 0.4), (3, -long + 4, 0.2)], bowl)
    p.oval(0, -long - 10 * s, 9.5 * s, 6.5 * s, dark(bowl, 0.3), stroke=INK, stroke_width=1.5)
    return p


def wok():
    """A pan as a shield, seen from outside."""
    p = Part()
    p.body([(0, -27), (19, -19), (26, 0), (19, 19), (0, 27), (-19, 19), (-26, 0), (-19, -19)], "#59607f")
    p.line((-14, -12), (-4, -19), (8, -18), width=3, color="#8f98bb")
    p.oval(0, 0, 6.5, 6.5, "#474d69", stroke=INK, stroke_width=1.6)
    for y in (-29, 29):
        p.body([(-7, y - 3.4, 0.5), (7, y - 3.4, 0.5), (7, y + 3.4, 0.5), (-7, y + 3.4, 0.5)], "#7d5137", line=1.8)
    return p


def umbrella(color):
    """An open umbrella of oiled paper."""
    p = Part()
    shaft(p, -78, 16, "#c98f56", 2)
    p.body([(-60, -54, 0.1), (-45, -80), (0, -100, 0.6), (45, -80), (60, -54, 0.1), (46, -59), (30, -51, 0.1), (15, -58), (0, -50, 0.1), (-15, -58), (-30, -51, 0.1), (-46, -59)], color, rim=2)
    for x in (-30, 0, 30):
        p.line((x, -51), (x * 0.74, -78), (0, -99), width=1.4, color=dark(color, 0.4))
    for x, y, s in ((-26, -73, 5.6), (17, -78, 6.4), (40, -67, 4.4), (-44, -64, 3.6)):
        for k in range(5):
            a = math.radians(72 * k)
            p.oval(x + s * 0.62 * math.cos(a), y + s * 0.62 * math.sin(a), s * 0.5, s * 0.5, WHITE)
        p.oval(x, y, s * 0.4, s * 0.4, LAMP)
    p.body([(-3, -99, 0.3), (3, -99, 0.3), (2, -108, 0.4), (-2, -108, 0.4)], "#7a3b30", line=1.8)
    return p


def leaf_fan():
    """A palm leaf as large as its owner."""
    p = Part()
    shaft(p, -20, 20, "#c98f56")
    p.body([(0, -14, 0.2), (-16, -18), (-33, -36), (-34, -62), (-17, -82), (2, -87, 0.6), (20, -81), (35, -61), (33, -36), (16, -18)], "#9cc45a", shade=0.3)
    for x, y in ((-28, -58), (-20, -72), (-8, -81), (5, -82), (19, -74), (29, -58), (-27, -42), (28, -42)):
        p.line((0, -17), (x * 0.62, (y - 17) * 0.55), (x, y), width=1.5, color="#5f8f35")
    p.body([(-6, -20, 0.4), (6, -20, 0.4), (5, -11, 0.4), (-5, -11, 0.4)], CORAL, line=1.8)
    return p


WOLF = [(11, -22, 0.3), (17, -38), (17, -54), (22, -74, 0.1), (9, -64), (2, -78, 0.1), (-5, -60), (-20, -55), (-35, -52, 0.3), (-34, -45, 0.2), (-9, -39, 0.1), (-27, -25, 0.2), (-20, -19), (-7, -19, 0.3)]


def wolf_teeth(p):
    """The teeth of the wolf puppet. Draw them before the upper jaw, which covers their roots."""
    for x, y in ((-28, -44), (-20, -42)):
        p.path(curve((x - 3.6, y - 2, 0.1), (x + 3.6, y - 1, 0.1), (x - 0.6, y + 8.4, 0.2)), fill=PARCHMENT, stroke=INK, stroke_width=1.5)


def wolf_eye(p):
    p.flat((-2, -54, 0), (-11, -51, 0.1), (-4, -49), color=LAMP)


def puppet(kind, side=1):
    """A shadow puppet on a stick, with holes through which light shines. `side`: -1 mirrors the wolf, for an owner who
    is seen from behind."""
    p = Part()

    def shadow(shape, behind=lambda p: None):
        p.path(curve(*shape), fill="none", stroke="#ffb866", stroke_width=6.5)
        behind(p)
        p.body(shape, "#5c4385")

    shaft(p, -30, 22, "#c98f56", 1.8)
    if kind == "wolf":
        p.scaled(side, 1, lambda p: (shadow(WOLF, wolf_teeth), wolf_eye(p)))
    else:
        shadow([(38, -52, 0.1), (20, -46), (15, -34), (2, -25), (-12, -26), (-30, -16, 0.1), (-26, -32, 0.2), (-16, -38), (-30, -52, 0.1), (-24, -56, 0.1), (-30, -68, 0.1), (-20, -68, 0.1), (-20, -80, 0.1), (-2, -64), (3, -50), (6, -60), (15, -65), (23, -60)])
        p.flat((23, -59, 0.1), (37, -52, 0.1), (20, -48, 0.1), color=LAMP)
        p.oval(14.6, -57, 2.4, 2.4, LAMP)
        for x in (-17, -10):
            p.line((x, -64 - x * 0.3), (x + 8, -42), width=2, color=LAMP)
    return p


def shade(p):
    """The shadow that the wolf puppet throws on the wall, as high as a house."""
    p.soft = True
    wolf = WOLF[1:-1] + [(-4, -18), (-2, 4), (16, 4), (14, -20)]
    p.group(lambda p: (wolf_teeth(p), p.path(curve(*wolf), fill=p.fade((0, "#2a1c4c", 0.9), (0.75, "#2a1c4c", 0.85), (1, "#2a1c4c", 0))), wolf_eye(p)), transform="scale(-2.3 2.3)")


def scoop_wand():
    """A wand like an ice cream cone with three scoops."""
    p = Part()
    shaft(p, -26, 28, "#8fc6df")
    p.body([(-12, -44, 0.2), (12, -44, 0.2), (3, -18, 0.2), (-3, -18, 0.2)], "#e3a95c")
    p.path("M-8 -43 L2 -22 M0 -43 L6 -28 M8 -43 L-2 -22 M0 -43 L-6 -28", stroke=dark("#e3a95c", 0.4), stroke_width=1.2)
    for x, y, r, color in ((-9, -51, 11, "#f7a8bb"), (9, -51, 11, "#a6e3cf"), (0, -65, 12, "#fff6e6")):
        p.body([(x, y - r), (x + r, y), (x, y + r), (x - r, y)], color, shade=0.22)
    p.body([(0, -82), (4.6, -78), (0, -73), (-4.6, -78)], CORAL, line=1.7)
    return p


def bamboo(p):
    p.body([(-10, 24, 0.3), (-10.6, 0), (-10, -34, 0.3), (10, -34, 0.3), (10.6, 0), (10, 24, 0.3)], "#a9b84f")
    for y in (-14, 8):
        p.body([(-11.4, y - 2.6, 0.4), (11.4, y - 2.6, 0.4), (11.4, y + 2.6, 0.4), (-11.4, y + 2.6, 0.4)], "#7d8f35", line=1.5)
    p.body([(-12.6, -40, 0.3), (12.6, -40, 0.3), (12.6, -31, 0.3), (-12.6, -31, 0.3)], CORAL)
    p.oval(0, -40, 9.4, 3, INK)
    p.body([(-11, 22, 0.3), (11, 22, 0.3), (8, 31, 0.5), (-8, 31, 0.5)], CORAL)
    p.line((9, 16), (17, 12), (18, 4), width=3)
    p.line((9, 16), (17, 12), (18, 4), width=1.4, color=PARCHMENT)
    p.oval(18, 2, 3.6, 4.2, LAMP, stroke=EMBER, stroke_width=1.6)


def bamboo_gun():
    p = Part()
    p.scaled(1.4, 1.3, bamboo)
    return p


def swallow_kite():
    """A kite to stand on: its head to the right, one wing towards the viewer."""
    p = Part()
    p.body([(10, -6, 0.3), (-8, -13), (-38, -20, 0.1), (-27, -8), (-18, -2)], "#27325c", line=1.9)
    p.body([(66, -1), (58, -8), (38, -8), (8, -7), (-22, -4), (-42, -9), (-70, -14, 0.1), (-54, -3), (-46, 1, 0.2), (-58, 6), (-74, 12, 0.1), (-44, 9), (-18, 8), (20, 9), (50, 7), (62, 4)], "#2f3f78")
    p.body([(30, 4, 0.3), (22, 16), (0, 27), (-34, 30, 0.1), (-20, 19), (-12, 8), (-4, 3, 0.3)], "#2f3f78")
    p.path(curve((24, 7, 0.3), (16, 15), (-2, 23), (-22, 26, 0.1), (-12, 17), (-4, 8, 0.3)), fill=CORAL)
    p.path(curve((18, 8, 0.3), (11, 13), (-2, 18), (-8, 17), (0, 9, 0.3)), fill=LAMP)
    p.path(curve((-24, 0), (4, -3), (36, -3), (44, 2), (8, 4), (-20, 4)), fill=WHITE)
    p.oval(55, -2, 3.6, 3, WHITE, stroke=INK, stroke_width=1.4)
    p.oval(56, -1.8, 1.5, 1.5, INK)
    p.body([(63, -3, 0.3), (73, 1, 0.1), (62, 4, 0.3)], LAMP, line=1.6)
    return p


def can(p):
    p.path(curve((-9, 12, 0.3), (-14, 0), (0, -3), (14, 1), (10, 13, 0.3), closed=False), fill="none", stroke=INK, stroke_width=7.4)
    p.path(curve((-9, 12, 0.3), (-14, 0), (0, -3), (14, 1), (10, 13, 0.3), closed=False), fill="none", stroke=BRASS_LIGHT, stroke_width=3.4)
    p.body([(11, 26, 0.3), (24, 10, 0.3), (29, 12, 0.3), (14, 36, 0.3)], "#5aa7a0")
    p.body([(20, 8, 0.4), (33, 8, 0.4), (30, 15, 0.4), (23, 14, 0.4)], BRASS, line=1.8)
    p.body([(-14, 11, 0.3), (14, 11, 0.3), (16, 34, 0.4), (0, 37), (-16, 34, 0.4)], "#5aa7a0")
    p.body([(-15, 17, 0.2), (0, 19), (15, 17, 0.2), (15.4, 22, 0.2), (0, 24), (-15.4, 22, 0.2)], BRASS, line=1.4)


def water_can():
    p = Part()
    p.scaled(1.3, 1.3, can)
    return p


def conch_staff():
    p = Part()
    shaft(p, -40, 34, "#c9a06a")
    p.body([(-4, -32, 0.2), (-17, -42), (-20, -56, 0.4), (-14, -60), (-15, -68, 0.4), (-9, -71), (-9, -78, 0.4), (-4, -80), (0, -91, 0.1), (4, -80), (9, -78, 0.4), (9, -71), (15, -67, 0.4), (14, -59), (21, -54, 0.4), (18, -40), (5, -32, 0.2)], "#ffd2b5")
    p.body([(3, -34, 0.2), (4, -48), (14, -55, 0.4), (18, -44), (12, -36)], "#ef7f86", line=1.5)
    for a, b, c in (((-19, -55), (-2, -52), (19, -57)), ((-14, -67), (0, -64), (14, -68)), ((-9, -77), (0, -75), (9, -78))):
        p.line(a, b, c, width=1.7, color="#c97a5c")
    return p


def scythe():
    p = Part()
    shaft(p, -66, 38, "#a8683a")
    p.line((1, 4), (10, 2), width=5.4)
    p.line((1, 4), (10, 2), width=2.6, color="#a8683a")
    p.body([(-4, -60, 0.2), (-4, -70, 0.3), (20, -76), (44, -68), (60, -48, 0.05), (38, -60), (16, -63), (3, -59, 0.2)], "#d8e0f0")
    p.line((6, -67), (28, -68.6), (46, -60), width=1.6, color="#8a93b5")
    p.body([(-5, -73, 0.4), (5, -73, 0.4), (5, -56, 0.4), (-5, -56, 0.4)], BRASS, line=1.8)
    return p


def anchor(color="#6f7390"):
    """An anchor, held by its ring."""
    def paint(p):
        p.oval(0, 36, 7, 7, "none", stroke=INK, stroke_width=7.4)
        p.oval(0, 36, 7, 7, "none", stroke=light(color, 0.2), stroke_width=3.4)
        p.body([(-5, 30, 0.3), (5, 30, 0.3), (6, -40), (-6, -40)], color)
        p.body([(-20, 16, 0.5), (20, 16, 0.5), (20, 23, 0.5), (-20, 23, 0.5)], "#8a5a34")
        p.body([(-6, -52), (6, -52), (22, -48), (32, -34), (40, -37, 0.1), (37, -16, 0.1), (20, -27, 0.1), (26, -31), (16, -38), (6, -38, 0.3), (-6, -38, 0.3), (-16, -38), (-26, -31), (-20, -27, 0.1), (-37, -16, 0.1), (-40, -37, 0.1), (-32, -34), (-22, -48)], color)
        for x, y, s in ((-16, -43, 4), (20, -40, 3), (1, -8, 3.4), (-1, 8, 2.4)):
            p.flat((x - s, y), (x, y - s), (x + s, y + 1), (x, y + s), color="#b5633a", opacity=0.8)
    p = Part()
    p.group(paint, transform="translate(0 -32) scale(0.94)")
    return p


def sword(color, glow):
    p = Part()
    p.body([(-4, -6, 0.2), (4, -6, 0.2), (6, -34), (4, -50), (-1, -60, 0.1), (-5, -46), (-4.4, -24)], color, line=2.2, shine=0.8)
    p.line((0.6, -10), (1, -44), width=2.2, color=glow)
    p.body([(-10, -9, 0.4), (10, -9, 0.4), (8, -3, 0.4), (-8, -3, 0.4)], BRASS, line=1.8)
    shaft(p, -3, 10, "#4a3a33")
    return p


def lantern_staff():
    p = Part()
    shaft(p, -66, 38, "#4b4366")
    hook = curve((0, -64, 0.2), (-6, -76), (-20, -74), (-21, -62, 0.2), closed=False)
    p.path(hook, fill="none", stroke=INK, stroke_width=7)
    p.path(hook, fill="none", stroke="#6b6190", stroke_width=3)
    return p


def mist_lamp(p):
    """A lamp that has gone out, with mist in its glass."""
    p.body([(-13, 7, 0.2), (13, 7, 0.2), (16, 22), (11, 38, 0.2), (-11, 38, 0.2), (-16, 22)], "#aeb6d6", shine=0.7)
    p.flat((-10, 28), (-5, 18), (3, 22), (10, 16), (11, 30), (1, 35), (-8, 33), color=WHITE, opacity=0.75)
    for x in (-8, 8):
        p.line((x, 8), (x * 0.9, 37), width=1.8)
    p.body([(-16, 6, 0.3), (0, -3), (16, 6, 0.3), (14, 10, 0.3), (-14, 10, 0.3)], "#4b4366", line=1.9)
    p.body([(-13, 36, 0.3), (13, 36, 0.3), (10, 42, 0.3), (-10, 42, 0.3)], "#4b4366", line=1.9)


def drumstick():
    p = Part()
    shaft(p, -26, 8, "#e0b071", 2.2)
    p.oval(0, -28, 5.4, 5.4, CORAL, stroke=INK, stroke_width=2)
    return p


def candle_stick():
    """A burning wick on a little plate."""
    p = Part()
    p.body([(-15, -7, 0.4), (15, -7, 0.4), (10, 0), (-10, 0)], BRASS)
    p.body([(-7, -30, 0.3), (6, -32, 0.3), (7, -7, 0.2), (-7, -7, 0.2)], "#fff3da")
    p.halo(0, -42, 23)
    p.body([(0, -58, 0.1), (7, -46), (5, -37), (0, -34), (-6, -37), (-7, -45)], "#ff9a3c", line=1.9, shine=0.7)
    p.flat((0, -49, 0.2), (3, -42), (0, -37), (-3.4, -42), color="#fff3b0")
    shaft(p, 0, 8, BRASS)
    return p


def lute():
    p = Part()
    lute_belly(p)
    return p


def lute_belly(p):
    """A round lute with a long neck. The middle of its body is at (0, 0)."""
    shaft(p, -56, -14, "#7a3b30", 3)
    p.body([(-5, -56, 0.3), (5, -56, 0.3), (7, -68, 0.5), (0, -73), (-7, -68, 0.5)], "#7a3b30", line=1.9)
    for y in (-60, -66):
        p.line((-10, y), (10, y), width=3)
    p.body([(0, -20), (16, -14), (22, 2), (15, 18), (0, 24), (-15, 18), (-22, 2), (-16, -14)], "#e0a050")
    p.oval(0, 2, 6, 6, "#7a3b30", stroke=INK, stroke_width=1.5)
    for x in (-2.4, 0, 2.4):
        p.line((x, -56), (x, 16), width=0.9, color=WHITE)


def bell_staff():
    p = Part()
    shaft(p, -58, 36, "#a8683a")
    p.body([(-22, -58, 0.5), (22, -58, 0.5), (22, -53, 0.5), (-22, -53, 0.5)], BRASS, line=1.9)
    p.body([(-4, -58, 0.3), (4, -58, 0.3), (5, -68), (0, -75, 0.2), (-5, -68)], CORAL, line=1.9)
    for x, s in ((-17, 1), (0, 1.25), (17, 1)):
        p.body([(x, -53), (x + 6 * s, -46), (x + 8.4 * s, -36 - 4 * (s - 1), 0.2), (x - 8.4 * s, -36 - 4 * (s - 1), 0.2), (x - 6 * s, -46)], BRASS_LIGHT if s == 1 else LAMP, line=1.9)
        p.oval(x, -34, 2.6, 2.6, BRASS, stroke=INK, stroke_width=1.3)
    return p


def mirror_shield():
    p = Part()
    p.body([(0, -36), (25, -26), (34, 0), (25, 26), (0, 36), (-25, 26), (-34, 0), (-25, -26)], BRASS)
    p.body([(0, -27), (19, -19), (26, 0), (19, 19), (0, 27), (-19, 19), (-26, 0), (-19, -19)], "#bfe3f2", line=1.8, shine=0.8)
    p.path("M-16 6 L4 -20 L11 -17 L-12 13 Z M-4 16 L14 -8 L17 -5 L0 19 Z", fill=WHITE, opacity=0.8)
    for k in range(8):
        a = math.radians(45 * k + 22)
        p.oval(30 * math.cos(a), 31.6 * math.sin(a), 2.2, 2.2, CORAL, stroke=INK, stroke_width=1)
    return p


def hammer():
    p = Part()
    shaft(p, -32, 14, "#8a5a34")
    p.body([(-15, -46, 0.4), (15, -46, 0.4), (16, -29, 0.4), (-16, -29, 0.4)], "#aab2cc")
    p.body([(-18, -47, 0.4), (-12, -47, 0.4), (-12, -28, 0.4), (-18, -28, 0.4)], BRASS, line=1.8)
    return p


def blade_fan(color=CORAL):
    """An open fan with an edge of steel."""
    p = Part()
    p.body([(0, 4, 0.2), (-30, -26, 0.2), (-17, -41), (0, -46), (17, -41), (30, -26, 0.2)], "#dfe6f2")
    p.path(curve((0, 3, 0.2), (-24, -22, 0.2), (-13, -33), (0, -37), (13, -33), (24, -22, 0.2)), fill=color)
    for x, y in ((-15, -32), (-5, -37), (5, -37), (15, -32)):
        p.line((0, 2), (x, y), width=1.4, color=dark(color, 0.45))
    p.oval(0, -24, 4.6, 4.6, LAMP)
    p.oval(0, 2, 3, 3, BRASS, stroke=INK, stroke_width=1.5)
    return p


def paper_fan():
    """A fan of jade, with a black and a white stone of the game go."""
    p = Part()
    p.body([(0, 8, 0.2), (-32, -22, 0.2), (-18, -38), (0, -43), (18, -38), (32, -22, 0.2)], "#3fa587")
    p.body([(-32, -22, 0.2), (-18, -38), (0, -43), (18, -38), (32, -22, 0.2), (23, -14, 0.2), (13, -25), (0, -28.6), (-13, -25), (-23, -14, 0.2)], "#c8f0dc", line=1.8)
    for x, y in ((-20, -14), (-10.6, -24), (0, -27), (10.6, -24), (20, -14)):
        p.line((0, 5), (x, y), width=1.4, color="#1f6a5a")
    p.oval(-11.6, -33, 4.8, 4.8, INK)
    p.oval(11.6, -33, 4.4, 4.4, WHITE, stroke=INK, stroke_width=1.8)
    return p


def fork():
    p = Part()
    shaft(p, -40, 34)
    for x in (-11, 0, 11):
        p.body([(x - 2.2, -42, 0.3), (x - 2, -62), (x, -70, 0.1), (x + 2, -62), (x + 2.2, -42, 0.3)], "#aab2cc", line=1.9)
    p.body([(-14, -45, 0.5), (14, -45, 0.5), (14, -39, 0.5), (-14, -39, 0.5)], "#8f98bb", line=1.9)
    return p


def saber(color="#dfe6f2"):
    p = Part()
    # curved backwards, because a saber cuts with its outer edge
    p.body([(-4, -6, 0.2), (4, -6, 0.2), (10, -19), (10, -34), (-3, -48, 0.05), (0, -27)], color, line=2.1, shine=0.7)
    p.body([(-8, -8, 0.4), (8, -8, 0.4), (8, -3, 0.4), (-8, -3, 0.4)], BRASS, line=1.8)
    shaft(p, -3, 8, "#4a3a33")
    return p


def seed_parasol(size=1.0):
    """A dandelion seed, held like a parasol."""
    p = Part()
    p.scaled(size, size, seed)
    return p


def seed(p):
    p.line((0, 14), (0, -44), width=4.6)
    p.line((0, 14), (0, -44), width=2, color="#9cc45a")
    edge = [(0, -40, 0.2)]
    for i in range(19):
        a, r = math.radians(-160 + 140 / 18 * i), 36 if i % 2 else 30
        edge.append((r * math.cos(a), -40 + r * math.sin(a), 0.3))
    p.body(edge, "#f4f7ff", shade=0.12, line=1.9)
    for i in range(9):
        a = math.radians(-152 + 124 / 8 * i)
        p.line((0, -41), (30 * math.cos(a), -41 + 30 * math.sin(a)), width=1.3, color="#9aa3c9")


def thorn_spear():
    p = Part()
    shaft(p, -40, 30, "#6fa84a", 2.2)
    p.body([(-5, -38, 0.3), (0, -64, 0.05), (5, -38, 0.3)], "#b5433a", line=1.9)
    p.body([(2, -14), (11, -20, 0.1), (2, -6)], "#6fa84a", line=1.7)
    return p


def scrubber():
    p = Part()
    shaft(p, -26, 16, "#c98f56")
    p.body([(-14, -38, 0.4), (14, -38, 0.4), (14, -27, 0.4), (-14, -27, 0.4)], "#6fb0d9")
    p.body([(-13, -48, 0.2), (13, -48, 0.2), (13, -38, 0.2), (-13, -38, 0.2)], WHITE, line=1.9)
    for x in (-7, 0, 7):
        p.line((x, -47), (x, -39), width=1.3, color="#8a90b8")
    return p


def hand_bell():
    p = Part()
    shaft(p, -18, 10, "#7a3b30")
    p.body([(-5, -18, 0.4), (5, -18, 0.4), (12, -30), (17, -42, 0.2), (0, -46), (-17, -42, 0.2), (-12, -30)], LAMP, shine=0.7)
    p.oval(0, -47, 4, 4, BRASS, stroke=INK, stroke_width=1.6)
    return p


def shard():
    """A splinter of a mirror."""
    p = Part()
    p.body([(-6, 6, 0.1), (-9, -12, 0.1), (-3, -30, 0.1), (3, -52, 0.05), (8, -24, 0.1), (6, 2, 0.1)], "#c5d3f7", line=2, shine=0.9)
    p.path("M-3 -4 L3 -38 L4 -10 Z", fill=WHITE, opacity=0.7)
    return p
