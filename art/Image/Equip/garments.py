"""Icons of clothes and armour, one for each equipment set."""
from headgear import vanes
from objects import *


def shirt(d, color, sleeve=None, long=38, neck="#5a4a5c"):
    for s in (-1, 1):
        d.body([(s * 14, -36, 0.3), (s * 28, -33), (s * 46, -2, 0.3), (s * 33, 9, 0.3), (s * 20, -8, 0.3)], sleeve or color, rim=2.6)
    d.body([(-20, -37, 0.3), (0, -33), (20, -37, 0.3), (25, -10), (28, long, 0.3), (0, long + 4), (-28, long, 0.3), (-25, -10)], color, rim=3)
    d.small([(-12, -38, 0.3), (12, -38, 0.3), (8, -29), (0, -26), (-8, -29)], neck, shine=0)


def plate(d, color, edge, shoulder=None):
    """A breastplate with shoulder pieces."""
    d.body([(-23, -30, 0.3), (-11, -37, 0.3), (0, -27), (11, -37, 0.3), (23, -30, 0.3), (30, -8), (22, 16), (27, 38, 0.3), (0, 45), (-27, 38, 0.3), (-22, 16), (-30, -8)], color, rim=3.2, shine=0.65)
    d.path(curve((-23, 17, 0.2), (0, 25), (23, 17, 0.2), closed=False), fill="none", stroke=edge, stroke_width=5)
    for s in (-1, 1):
        d.body([(s * 18, -30), (s * 28, -40), (s * 42, -30), (s * 46, -8, 0.3), (s * 31, -3), (s * 20, -14)], shoulder or color, rim=2.6, shine=0.65)
        d.line((s * 30, -7), (s * 43, -12), width=3.4, color=edge)


def robe(d, color, edge, sash, wide=34, sleeve=None):
    for s in (-1, 1):
        d.body([(s * 12, -37, 0.3), (s * 26, -33), (s * 46, 14, 0.2), (s * 28, 23, 0.2), (s * 17, -6)], sleeve or color, rim=2.6)
        d.line((s * 29, 19), (s * 43, 12), width=4, color=edge)
    d.body([(-19, -38, 0.3), (19, -38, 0.3), (22, -2), (wide, 42, 0.2), (0, 45), (-wide, 42, 0.2), (-22, -2)], color, rim=3)
    d.path(f"M{-wide + 1} 38 Q0 43 {wide - 1} 38", fill="none", stroke=edge, stroke_width=4.4)
    d.line((-13, -38), (8, -4), width=9, color=INK), d.line((13, -38), (-8, -4), width=9, color=INK), d.line((-13, -37), (7, -5), width=5, color=edge), d.line((13, -37), (-8, -4), width=5, color=edge)
    d.small([(-23, -6, 0.3), (0, -3), (23, -6, 0.3), (24, 6, 0.3), (0, 9), (-24, 6, 0.3)], sash)


def cloak(d, color, fill=None):
    d.body([(-16, -32, 0.3), (16, -32, 0.3), (32, -4), (44, 40, 0.2), (24, 36), (0, 45), (-24, 36), (-44, 40, 0.2), (-32, -4)], color, rim=3, fill=fill)
    for s in (-1, 1):
        d.line((s * 6, -20), (s * 13, 8), (s * 16, 35), width=3, color=dark(color, 0.3))


def apron(d):
    for s in (-1, 1):
        d.cord((s * 13, -24), (s * 11, -42), (0, -45), color="#7a4526", width=4), d.cord((s * 28, 2), (s * 44, -4), (s * 46, 6), color="#7a4526", width=4)
    d.body([(-17, -28, 0.3), (17, -28, 0.3), (20, -8), (32, 2, 0.4), (33, 38, 0.4), (0, 43), (-33, 38, 0.4), (-32, 2, 0.4), (-20, -8)], "#b5703c", rim=3)
    d.small([(-19, 10, 0.3), (19, 10, 0.3), (17, 32), (0, 35), (-17, 32)], "#8a4a26")
    d.at(4, 10, lambda d: (d.cord((0, 6), (0, -14), color=CREAM, width=4), d.small([(-12, -23, 0.4), (10, -23, 0.4), (12, -11, 0.4), (-12, -11, 0.4)], STEEL)), 14)
    d.oval(-10, -14, 3.4, 2.6, "#7a4526"), d.oval(27, 26, 3, 4, "#7a4526")


def ranger_vest(d):
    shirt(d, "#a8683a", "#5f8f45", 36)
    d.line((0, -24), (0, 8), width=3, color="#6b3a22")
    for y in (-18, -8, 2):
        d.line((-7, y), (7, y + 7), width=2.8, color=CREAM), d.line((7, y), (-7, y + 7), width=2.8, color=CREAM)
    d.small([(-27, 12, 0.3), (27, 12, 0.3), (28, 22, 0.3), (-28, 22, 0.3)], "#6b3a22"), d.small([(-6, 10, 0.3), (6, 10, 0.3), (6, 24, 0.3), (-6, 24, 0.3)], LAMP)
    leaf(d, 15, -10, 15, 30, "#8fcf4a", 1.8)


def scale_coat(d):
    shirt(d, "#4fb0c9", "#3f8fb8", 38)
    d.group(lambda d: [d.path(f"M{x - 7} {y} a7 8 0 0 0 14 0", fill="#7fd6e6" if (row + i) % 3 else "#b5f0f2", stroke="#2a6f8f", stroke_width=2)
                       for row, y in enumerate(range(34, -24, -9)) for i, x in enumerate(range(-28 + (row % 2) * 7, 36, 14))],
            clip_path=d.clip(curve((-20, -24, 0.2), (20, -24, 0.2), (23, -10), (26, 36, 0.3), (0, 40), (-26, 36, 0.3), (-23, -10))))


def forged_plate(d):
    d.halo(0, 6, 46, "#ff9a4a")
    plate(d, "#6a7194", "#ff9a3a", "#565c80")
    flame(d, 0, -4, 15, line=2.2)
    for x, y in ((-18, 31), (18, 31), (0, 36), (-36, -24), (36, -24)):
        d.oval(x, y, 2.6, 2.6, "#c9d0ea")


def coarse_shirt(d):
    shirt(d, "#dcc49a", long=38)
    for x, y, turn, color in ((-10, 20, -8, "#7fa8d9"), (14, -4, 10, "#d9805a"), (12, 28, 4, "#8fae5a")):
        d.at(x, y, lambda d: (d.small([(-8, -8, 0.2), (8, -8, 0.2), (8, 8, 0.2), (-8, 8, 0.2)], color, 1.8),
                              [d.line((a, b), (a * 1.45, b * 1.45), width=2) for a, b in ((-7, -7), (7, -7), (7, 7), (-7, 7), (0, -8), (0, 8))]), turn)


def sweater(d):
    shirt(d, "#fff3df", long=36, neck="#c9a98a")
    d.path("M-25 -6 l6 -7 l6 7 l6 -7 l7 7 l6 -7 l6 7 l6 -7 l6 7", fill="none", stroke="#d9705a", stroke_width=4)
    d.path("M-26 4 H27", stroke="#7fa8c9", stroke_width=4)
    for x in (-18, -9, 0, 9, 18):
        d.line((x, 30), (x, 38), width=2.6, color="#c9a98a")
    cloud(d, 0, 18, 13, "#ffffff", 2), d.oval(11, 17, 4.4, 4.4, INK)


def canvas_vest(d):
    shirt(d, "#efe0bd", "#d9c292", 37)
    for points in (((-15, -30), (-15, 38)), ((15, -30), (15, 38))):
        d.line(*points, width=2.4, color="#a88a54", stroke_dasharray="5 4")
    vanes(d, 0, 5, 20, WHITE, "#e0523f")


def padded_coat(d):
    shirt(d, "#ffc93c", long=38)
    d.group(lambda d: d.path("".join(f"M{x} -40 L{x + 90} 50 M{x + 40} -40 L{x - 50} 50 " for x in range(-100, 60, 15)), stroke="#c98a1c", stroke_width=2.4),
            clip_path=d.clip(curve((-20, -30, 0.2), (20, -30, 0.2), (23, -10), (26, 36, 0.3), (0, 40), (-26, 36, 0.3), (-23, -10))))
    d.small([(-21, -40, 0.5), (21, -40, 0.5), (19, -28, 0.5), (-19, -28, 0.5)], "#6b4128")
    for y in (-14, 4, 22):
        d.ball(0, y, 4, "#6b4128", 1.6)


def snow_cloak(d):
    cloak(d, "#8fc9f2")
    for x, y in ((-22, 18), (23, 12), (0, 26)):
        snow(d, x, y, 7, line=0, width=2)
    fluff(d, [(x, y, 10) for x, y in ((-24, -28), (24, -28), (-14, -36), (14, -36), (0, -38), (-13, -24), (13, -24), (0, -20))], "#dfe9fa")
    d.ball(0, -24, 6, "#4f7fc0", 2.2)


def festival_robe(d):
    robe(d, "#e8483a", GOLD, "#f5a52c")
    for x, y in ((-16, 24), (16, 24)):
        d.small([(x - 4, y - 7, 0.4), (x + 4, y - 7, 0.4), (x + 8, y), (x + 4, y + 7, 0.4), (x - 4, y + 7, 0.4), (x - 8, y)], "#ffe08a", 1.8)
    bloom(d, 0, 29, 6, "#ffe9b0", CORAL, 5, 1.4)


def greatcoat(d):
    shirt(d, "#33508f", "#2c4480", 41)
    for s in (-1, 1):
        d.small([(s * 3, -26, 0.2), (s * 16, -37, 0.2), (s * 22, -22, 0.2), (s * 12, -8, 0.1)], "#4a6ab5")
        d.line((s * 34, 4), (s * 43, -3), width=4, color=GOLD)
        for y in (2, 15, 28):
            d.oval(s * 9, y, 3.4, 3.4, GOLD, stroke=INK, stroke_width=1.4)
    d.line((0, -24), (0, 43), width=2.6, color=INK)


def moon_robe(d):
    robe(d, "#dcebd0", "#9cc08a", "#ffdf8a", 36)
    moon(d, 0, 24, 9, "#fff0b0", 2)
    bloom(d, -18, 28, 6, "#ffb53a", WHITE, 4, 1.4), bloom(d, 18, 30, 6, "#ffb53a", WHITE, 4, 1.4)


def thunder_plate(d):
    plate(d, "#7a5ac9", GOLD, "#5f45a8")
    d.ball(0, -3, 17, "#fff1d6", 2.6)
    d.small([(4, -17, 0.1), (-10, 0, 0.1), (-2, 0, 0.1), (-4, 12, 0.1), (10, -5, 0.1), (2, -5, 0.1)], "#ffc93c", 2)


def dawn_plate(d):
    d.halo(0, 0, 48, "#ffe0a8")
    plate(d, "#fff6ea", GOLD, "#ffd9b8")
    d.group(lambda d: [d.at(0, 8, lambda d: d.flat((-3, -15, 0.1), (3, -15, 0.1), (0, -25, 0.1), color=GOLD), a) for a in (-72, -36, 0, 36, 72)])
    d.path("M-13 8 a13 13 0 0 1 26 0 Z", fill="#ff9a5a", stroke=INK, stroke_width=2.4)


def amber_vest(d):
    d.body([(-24, -37, 0.3), (-10, -38, 0.3), (0, -14, 0.2), (10, -38, 0.3), (24, -37, 0.3), (22, -16), (30, -2), (30, 36, 0.3), (0, 43), (-30, 36, 0.3), (-30, -2), (-22, -16)], "#b5642c", rim=3)
    d.line((0, -12), (0, 41), width=3)
    for s in (-1, 1):
        d.line((s * 9, -34), (s * 2, -14), width=4, color=LAMP)
        d.body([(s * 15, 4), (s * 24, 14), (s * 20, 28), (s * 10, 28), (s * 6, 14)], AMBER, 2.4, shine=0.95)
    for y in (-2, 12, 26):
        d.ball(0, y, 3.6, "#ffd46a", 1.6)


def star_robe(d):
    d.halo(0, 0, 48, "#b9c0ff")
    robe(d, "#3f45a8", GOLD, "#6a70d9", 37)
    d.path("M-20 18 L-8 28 L6 16 L20 26", fill="none", stroke="#b9c6ff", stroke_width=2)
    for x, y in ((-20, 18), (-8, 28), (6, 16), (20, 26)):
        d.glint(x, y, 6, "#ffe88a")
    for x, y in ((-34, 8), (34, 8)):
        d.glint(x, y, 5)


def ripple_plate(d):
    plate(d, "#3f7fd0", "#a8ecff", "#2f62b0")
    for r in (6, 12, 18):
        d.oval(0, -3, r, r * 0.9, "none", stroke="#c9f4ff", stroke_width=3, opacity=1.1 - r * 0.035)
    d.ball(0, -3, 4, "#ff9a8a", 1.6)


def bark_plate(d):
    plate(d, "#9a6a42", "#6b4026", "#7f5535")
    for points in (((-14, -22), (-17, -4), (-12, 12)), ((-4, -18), (-6, 0), (-3, 16)), ((9, -24), (6, -6), (9, 14)), ((17, -14), (16, 4))):
        d.line(*points, width=3, color="#6b4026")
    for s in (-1, 1):
        d.small([(s * 18, -34), (s * 28, -43), (s * 41, -35), (s * 44, -24), (s * 36, -28), (s * 30, -20), (s * 24, -28)], "#8fc04a")
    leaf(d, 6, 4, 15, 40, "#a5d95a", 1.8), leaf(d, 4, 4, 12, -30, "#8fcf4a", 1.8)


def sun_plate(d):
    d.halo(0, 0, 48, "#ff8a3a")
    for s in (-1, 1):
        flame(d, s * 33, -34, 12, "#ff6a2a")
    plate(d, "#d9402f", GOLD, "#ff7a2e")
    for x, y, a in ring_of(8, 13):
        d.at(x, y - 3, lambda d: d.flat((-4, 4, 0.2), (4, 4, 0.2), (0, -5, 0.1), color="#ffd34f"), a)
    d.ball(0, -3, 8, "#ffe08a", 2)


def aurora_cape(d):
    d.halo(0, 0, 48, "#9cf0dc")
    cloak(d, "#7fc9d9", d.fade("#b9fff0", "#5fd6c4", "#6f8cf0", "#b57af0"))
    for points in (((-20, 2), (-28, 34)), ((0, -8), (0, 38)), ((20, 2), (28, 34))):
        d.line(*points, width=4, color="#ffffff", opacity=0.5)
    d.body([(-22, -27, 0.3), (-14, -40, 0.4), (0, -33), (14, -40, 0.4), (22, -27, 0.3), (0, -20)], SILVER)
    gem(d, 0, -27, 8, "#a98af0")
    d.glint(-15, 16, 6), d.glint(13, 6, 5), d.glint(17, 28, 6)


GARMENTS = [apron, ranger_vest, scale_coat, forged_plate, coarse_shirt, sweater, canvas_vest, padded_coat, snow_cloak, festival_robe,
            greatcoat, moon_robe, thunder_plate, dawn_plate, amber_vest, star_robe, ripple_plate, bark_plate, sun_plate, aurora_cape]
