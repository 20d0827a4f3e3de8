"""Heads, hats and faces that only monsters have, in the coordinates of heads.py."""
from heads import *


def glow_eye(slant, high, wide=5.0):
    """The eye of all monsters: it glows, has no pupil, and its lid slopes down towards the nose by `slant`."""
    def eye(p, x, y, size, iris, far):
        w, s = wide * size, -1 if far else 1
        p.disc(x, y, 12, fill=p.glow((0, "#b79bff", 0.75), (0.5, "#9a78f0", 0.35), (1, "#9a78f0", 0), at=(x, y), r=12, placed=True))
        path = curve((x - s * w, y - high * 0.8 - slant * 0.3, 0.3), (x + s * w, y - high * 0.8 + slant, 0.2), (x + s * w * 0.7, y + high * 0.6), (x, y + high), (x - s * w * 0.85, y + high * 0.5))
        p.path(path, fill="#f1f4ff", stroke="#23123f", stroke_width=2.6, paint_order="stroke")
    return eye


ROUND, KEEN, SLEEPY = glow_eye(2.4, 6.2), glow_eye(5.4, 5), glow_eye(0.6, 3.6, 5.4)


def foe_face(eye=KEEN, mouth=flat, brow=INK, mood=2, brows=0, blush=0, **more):
    return face(eye, WHITE, mouth, brow, mood, blush=blush, brows=brows, **more)


def eyeballs(p):
    """The eyes of a crab, which stand on its shell."""
    for x in (NEAR, FAR):
        p.body([(x - 9.4, LEVEL), (x, LEVEL - 9.8), (x + 9.4, LEVEL), (x, LEVEL + 9.6)], "#e8895a")


def fangs(p):
    p.line((6, -10.4), (12.6, -8.6), (20, -11.4), width=1.8)
    for x in (9.4, 15.6):
        p.body([(x - 2, -9.6, 0.2), (x + 2, -9.4, 0.2), (x, -4.6, 0.1)], WHITE, line=1.1)


def many_eyes(p):
    for x, y, r in ((5, -31, 3), (13, -34, 3.4), (21, -31.6, 2.8)):
        p.oval(x, y, r, r, INK)
        p.oval(x - 0.8, y - 0.8, 1, 1, WHITE)


def sack_head(p):
    p.body(SKULLS["round"], "#e3c48a", line=1.9)
    p.line((-20, -30), (-12, -34), (-6, -30), width=1.3, color="#a8824a")
    p.body([(-20, -2), (2, -6), (24, -2), (22, 5, 0.2), (12, 2), (4, 7, 0.2), (-6, 2), (-16, 6, 0.2)], LAMP, line=1.7)


def pot_helmet(p):
    """A pot, worn upside down as a helmet."""
    p.body([(-33, -42, 0.4), (-30, -66, 0.5), (-10, -76), (16, -75), (34, -62, 0.5), (36, -40, 0.4), (14, -45), (-12, -46)], "#8f98bb")
    p.body([(-40, -46, 0.5), (42, -44, 0.5), (42, -37, 0.5), (14, -40), (-12, -41), (-40, -39, 0.5)], "#aab2cc", line=1.9)
    p.body([(34, -60, 0.4), (52, -66, 0.5), (55, -60, 0.5), (36, -52, 0.4)], "#5b3820", line=1.9)


def mouse_head(p):
    fur = "#a98f7f"
    for x, y, r in ((-29, -58, 22), (27, -67, 18)):
        p.body([(x, y - r), (x + r, y), (x, y + r), (x - r, y)], fur)
        p.oval(x + 1, y + 1, r * 0.6, r * 0.62, "#f0b0a8")
    p.body([(4, -56), (22, -50), (31, -34), (41, -18), (36, -9), (20, -2), (0, 0), (-18, -6), (-28, -24), (-22, -46)], fur)
    p.flat((10, -14), (36, -18), (34, -9), (18, -3), (2, -2), color="#e9d8c4")
    p.oval(40, -17, 4, 3.4, "#e06a6a", stroke=INK, stroke_width=1.6)


def lamp_glass(p):
    """A stolen lamp's glass as a helmet."""
    p.body([(-22, -46, 0.4), (-26, -64), (-14, -84), (6, -90), (24, -82), (32, -62), (27, -44, 0.4), (4, -50)], "#ffe9a8", shine=0.9, shade=0.15, line=1.9)
    p.line((-16, -60), (-10, -76), width=3, color=WHITE)
    p.body([(-24, -50, 0.4), (4, -55), (29, -48, 0.4), (29, -42, 0.4), (4, -48), (-24, -43, 0.4)], BRASS, line=1.7)
    p.body([(-4, -89, 0.3), (10, -89, 0.3), (9, -96, 0.3), (-3, -96, 0.3)], BRASS, line=1.7)


FOX_EARS = (([(-30, -40), (-38, -78, 0.1), (-8, -58)], [(-28, -48), (-33, -69, 0.1), (-16, -57)]), ([(10, -58), (32, -82, 0.1), (34, -44)], [(17, -57), (29, -73, 0.1), (30, -50)]))


def fox_nape(p):
    p.body([(4, -58), (24, -51), (32, -34), (45, -16, 0.3), (36, -8), (20, -2), (2, 0), (-20, -4), (-42, -8, 0.1), (-31, -22), (-24, -46)], "#e39a4f")


def fox_behind(p):
    for ear, _ in FOX_EARS:
        p.body(ear, "#e39a4f")
    fox_nape(p)


def fox_head(p):
    for ear, inner in FOX_EARS:
        p.body(ear, "#e39a4f")
        p.path(curve(*inner), fill="#5b3820")
    fox_nape(p)
    p.path(curve((2, -12), (20, -20), (42, -16, 0.3), (34, -8), (18, -3), (2, -1), (-18, -4), (-38, -8, 0.1), (-16, -14)), fill="#fff1dc")
    p.oval(43, -16, 4, 3.2, INK)


def snow_head(p):
    p.body(SKULLS["round"], "#f4f8ff", line=1.9, shade=0.14)


def carrot(p):
    """A carrot as a nose, the same in all states of the face."""
    p.body([(8.6, -17), (13, -17.2), (34, -13, 0.1), (12, -11), (8, -13)], "#ef8a3c", line=1.7)


def pillbox(color):
    def paint(p):
        p.body([(-16, -50, 0.3), (-18, -70, 0.4), (4, -75), (26, -69, 0.4), (28, -48, 0.3), (6, -53)], color)
        p.line((-17, -56), (5, -60), (27, -55), width=3, color=LAMP)
        p.oval(5, -75, 4, 3, LAMP, stroke=INK, stroke_width=1.5)
    return paint


def tin_head(p):
    p.body([(-22, -48, 0.5), (4, -54), (29, -46, 0.5), (30, -10, 0.5), (6, -1), (-20, -8, 0.5)], "#f2d3b0", line=1.9)
    p.body([(-27, -44, 0.3), (-30, -88, 0.4), (4, -95), (36, -86, 0.4), (34, -42, 0.3), (6, -49)], "#b5433a")
    p.body([(-28, -52, 0.2), (6, -57), (34.6, -50, 0.2), (40, -40, 0.4), (8, -46), (-28, -42, 0.2)], "#2b3050", line=1.8)


def tin_badge(p):
    p.body([(14, -79), (21, -70), (14, -61), (7, -70)], LAMP, line=1.7)


def hat_fires(p):
    """The muzzle flash of the gun in the tin soldier's hat."""
    for size, color in ((1.25, "#ffb347"), (0.8, "#fff2b8")):
        flame = [(0, 6), (-13, -2, 0.1), (-7, -9), (-19, -22, 0.1), (-6, -20), (0, -40, 0.1), (6, -20), (19, -22, 0.1), (7, -9), (13, -2, 0.1)]
        p.path(curve(*((x * size, y * size, *sharp) for x, y, *sharp in flame)), fill=color)


def tin_nape(p):
    """The hair painted on the back of the tin soldier's head."""
    p.body([(-21.5, -43, 0.2), (5, -46.5), (29.5, -42, 0.2), (30, -17, 0.2), (5, -13), (-20.5, -16, 0.2)], "#6b4030", line=1.7)


def puff(p):
    """The seeds of a dandelion clock, which all fly off at once."""
    edge = []
    for i in range(44):
        a, r = math.radians(360 / 44 * i), 46 if i % 2 else 40
        edge.append((2 + r * math.cos(a), -35 + r * 0.95 * math.sin(a), 0.3))
    p.body(edge, "#f4f7ff", shade=0.12, line=1.9)
    for i in range(22):
        a = math.radians(360 / 22 * (i + 0.5))
        x, y = math.cos(a), math.sin(a) * 0.95
        p.line((2 + 24 * x, -35 + 24 * y), (2 + 41 * x, -35 + 41 * y), width=1.3, color="#9aa3c9")


def bald_head(p):
    p.body([(2, -62), (26, -54), (34, -34), (27, -12), (4, -4), (-20, -12), (-28, -34), (-20, -54)], "#fdf7e6", line=1.8)


def bald_behind(p):
    """The back of a dandelion's head: all fluff."""
    p.oval(2, -35, 31, 29, "#f4f7ff")
    for i in range(22):
        a = math.radians(360 / 22 * (i + 0.5))
        x, y, start = math.cos(a), math.sin(a) * 0.95, (5, 13)[i % 2]
        p.line((2 + start * x, -35 + start * y), (2 + 30 * x, -35 + 30 * y), width=1.3, color="#9aa3c9")


def shard_head(p):
    """The head of a figure made of mirror glass, without a face."""
    dark_glass = "#4a4f86"
    p.body([(4, -68, 0.1), (24, -62, 0.1), (38, -48, 0.1), (33, -34, 0.1), (39, -20, 0.1), (26, -6, 0.1), (8, 0, 0.1), (-12, -4, 0.1), (-34, -8, 0.1), (-28, -24, 0.1), (-42, -38, 0.1), (-26, -50, 0.1), (-24, -66, 0.1), (-8, -60, 0.1)], dark_glass, shine=0.8, rim=2)
    p.path("M-12 -52 L8 -60 L-4 -30 Z M14 -50 L26 -42 L12 -16 Z", fill="#a9b8f0", opacity=0.6)


def wolf_head(p):
    fur = "#eef2fb"
    for points, inner in (([(-26, -40), (-30, -76, 0.1), (-4, -56)], [(-22, -48), (-26, -66, 0.1), (-11, -56)]), ([(12, -57), (30, -80, 0.1), (33, -44)], [(18, -56), (28, -71, 0.1), (29, -50)])):
        p.body(points, fur, shade=0.2)
        p.path(curve(*inner), fill="#b5c3e6")
    p.body([(4, -57), (24, -51), (33, -35), (47, -18, 0.4), (42, -5), (24, -1), (8, 4, 0.2), (0, -1, 0.3), (-12, 8, 0.2), (-18, -2, 0.3), (-34, 2, 0.1), (-30, -12, 0.3), (-43, -16, 0.1), (-32, -28), (-24, -47)], fur, shade=0.2)
    p.oval(45, -18, 4.4, 3.6, INK)


def wolf_mouth(p):
    p.line((18, -9), (28, -7), (38, -9), width=1.9)
    p.body([(24, -7.4, 0.2), (28, -7, 0.2), (26, -1.4, 0.1)], WHITE, line=1.2)


def wolf_jaws(p):
    """The open mouth of a wolf: the lower jaw, and between the jaws teeth and the tongue."""
    p.body([(10, -4), (20, -8), (40, -8), (43, 5, 0.4), (38, 13), (26, 14), (14, 7)], "#dad5f6", shade=0.2, line=1.9)
    p.path(curve((16, -8, 0.2), (28, -7), (46, -10, 0.3), (42, 1), (36, 6, 0.4), (25, 5)), fill="#8c2f2a", stroke=INK, stroke_width=1.6)
    p.path(curve((22, 0), (30, -2), (38, 2), (35, 5, 0.4), (26, 4)), fill="#e06a5a")
    for x, y, way in ((24, -7, 7), (41, -9, 8), (37, 4, -6)):
        p.body([(x - 2.4, y, 0.2), (x + 2.4, y, 0.2), (x, y + way, 0.1)], WHITE, line=1.1)


def wolf_whine(p):
    p.line((18, -7), (23, -9.6), (28, -7), (33, -9.6), (38, -8), width=1.9)


wolf_mouth.opened, wolf_mouth.hurt = wolf_jaws, wolf_whine
