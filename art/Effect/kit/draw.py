#!/usr/bin/env python3
"""Draws the pieces from which effects are made: coloured ones with an outline, and white lights (lights.py)."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Image/Skill")
from lights import *
from motifs import ghost, hand, sheep
from objects import lantern
from riches import full_chest
from widths import WIDTHS

ICE, WATER, VENOM, SHADE, INKY, SAND_, SUGAR, STEEL_ = "#a9e2ff", "#58b4f0", "#9be04a", "#7a4fc0", "#454a8c", "#e8b85c", "#ff9ac4", "#dfe8ff"


def shard(d):
    """A splinter of ice that stands on its foot."""
    d.path("M0 -46 L13 -14 L8 36 L0 46 L-8 36 L-13 -14 Z", fill=dark(ICE, 0.75), stroke=dark(ICE, 0.75), stroke_width=5)
    d.path("M0 -46 L13 -14 L8 36 L0 46 L3 -12 Z", fill="#78c0ee")
    d.path("M0 -46 L3 -12 L0 46 L-8 36 L-13 -14 Z", fill="#e4f8ff")
    d.path("M0 -46 L3 -12 L-13 -14 Z", fill="#ffffff")


def cut_star(d, color, shine=1):
    """A star with facets, lit from the upper left."""
    star(d, 0, 3, 44, color, 2.4)
    corners = [(r * math.sin(i * math.pi / 5), 3 - r * math.cos(i * math.pi / 5)) for i in range(11) for r in ((19.5, 37)[i % 2 == 0],)]
    for i, (a, b) in enumerate(zip(corners, corners[1:])):
        lit = math.cos((i + 0.5) * math.pi / 5 + math.pi / 4 + (-0.75 if i % 2 else 0.75))
        d.path(f"M0 3 L{num(a[0])} {num(a[1])} L{num(b[0])} {num(b[1])} Z", fill=WHITE if lit > 0 else dark(color, 0.5), fill_opacity=round(abs(lit) * (0.5 if lit > 0 else 0.4) * shine, 2))


def fireball(d):
    """A fireball that flies down; its flames trail above it."""
    d.body([(2, -47, 0.1), (9, -22, 0.7), (21, -36, 0.1), (24, -10), (29, 16), (14, 40), (-14, 40), (-29, 16), (-24, -8), (-17, -32, 0.1), (-8, -18, 0.7)], "#ff7a2c", 2.4, shine=0.7, rim=3)
    d.flat((0, -26, 0.1), (8, -4), (17, 10), (12, 32), (-12, 32), (-17, 10), (-8, -2), color="#ffcf3f"), d.flat((0, -6, 0.2), (9, 16), (6, 28), (-6, 28), (-9, 16), color="#fffbe0")


def blaze(d):
    """A tall fire that stands on the ground."""
    d.body([(3, -48, 0.1), (10, -22), (22, -32, 0.1), (24, -4), (33, -12, 0.1), (31, 22), (18, 44, 0.4), (-18, 44, 0.4), (-31, 20), (-30, -14, 0.1), (-21, -2), (-17, -30, 0.1), (-8, -18)], "#ff7a2c", 1.5, shine=0.7, rim=2)
    d.flat((1, -26, 0.1), (9, -2), (18, 10), (15, 34), (0, 42), (-15, 34), (-18, 8), (-8, 2), color="#ffcf3f"), d.flat((1, 0, 0.2), (9, 20), (6, 36), (-6, 36), (-9, 22), color="#fffbe0")


def blot(d):
    rng = Random(5)
    edge = []
    for i in range(13):
        turn = i * 360 / 13
        edge += [(*around(0, 0, rng.uniform(30, 47), turn), 0.9), (*around(0, 0, 21, turn + 360 / 26), 0.7)]
    d.body(edge, INKY, 1.5, shine=0.45, rim=1.5)
    d.oval(-9, -10, 7, 4, "#aab2f0", -30, opacity=0.9)


def wisp(d):
    """A tongue of shadow."""
    d.body([(4, -46, 0.1), (12, -20), (24, 0), (20, 28), (4, 44, 0.3), (-14, 34), (-22, 10), (-14, -6, 0.3), (-10, 6, 0.4), (-4, -20)], SHADE, 2.4, shine=0.45, rim=2.4, fill=d.fade("#a678ea", "#5a3796", "#35235f"))
    d.flat((6, -8, 0.2), (11, 14), (2, 30), (-8, 18), (0, 10), color="#1f1740")


def claw(d):
    """Three fingers of shadow."""
    for x, turn in ((-20, -12), (0, 0), (20, 12)):
        d.at(x, 0, lambda d: d.body([(0, -46, 0.1), (8, -8), (5, 44, 0.1), (-5, 8)], SHADE, 1.5, rim=1.2, shine=0.6), turn)


def candy(d):
    for s in (-1, 1):
        d.small([(s * 16, 0, 0.2), (s * 40, -16, 0.2), (s * 34, 0, 0.3), (s * 40, 16, 0.2)], "#fff0f6")
    d.ball(0, 0, 22, SUGAR)
    d.path("M-14 -16 C0 -8 4 8 -4 21 M6 -21 C16 -8 18 6 12 18", fill="none", stroke="#fff6fb", stroke_width=6)


def syrup(d):
    d.body([(-44, -4), (-26, -20), (0, -24), (28, -20), (44, -4), (38, 14, 0.6), (30, 2, 0.6), (22, 34), (12, 6, 0.6), (0, 26), (-10, 6, 0.6), (-20, 42), (-28, 4, 0.6), (-38, 14)], SUGAR, 2.6, shine=0.8)
    d.oval(-18, -10, 10, 4, "#ffffff", -12, opacity=0.9)


def pin(d):
    """A needle with its thread. It points upwards."""
    d.cord((0, 30), (9, 38), (-8, 42), (2, 45), color=CORAL, width=2.8, line=1.6)
    d.small([(0, -46, 0.1), (4, -10), (5, 30), (0, 36), (-5, 30), (-4, -10)], "#f2f6ff", 2)
    d.line((0, 22), (0, 30), width=2.6)


def stitch(d):
    for turn in (-45, 45):
        d.at(0, 0, lambda d: d.cord((0, -36), (0, 36), color=CORAL, width=9, line=2.6), turn)


def bolt(d):
    """A bolt of lightning that points downwards."""
    d.path("M19 -46 L-18 0 L-2 -3 L-14 46 L20 -11 L4 -8 Z", fill="#5a3fb0", stroke="#5a3fb0", stroke_width=6)
    d.path("M19 -46 L-18 0 L-2 -3 L-14 46 L20 -11 L4 -8 Z", fill=d.fade("#fffbe0", "#ffe14a", "#fff3a0"))


def bubble(d):
    d.disc(0, 0, 44, fill=d.glow((0, VENOM, 0.25), (0.7, VENOM, 0.5), (1, "#5aa82c", 0.95)), stroke="#33641f", stroke_width=4)
    d.oval(-15, -18, 12, 7, "#ffffff", -38, opacity=0.95), d.oval(17, 19, 6, 4, "#f4ffd0", -38, opacity=0.8)


def soap(d):
    d.disc(0, 0, 44, fill=d.glow((0, "#dff4ff", 0.1), (0.75, "#9bd8ff", 0.35), (1, "#ffffff", 0.95)), stroke="#3f7fc0", stroke_width=3)
    d.oval(-15, -18, 13, 7, "#ffffff", -38, opacity=0.95)


def crown(d):
    """Water that splashes up in the shape of a crown."""
    d.body([(-28, 42, 0.4), (-44, 18), (-49, -14, 0.3), (-39, 0), (-30, 8, 0.6), (-29, -18), (-20, -40, 0.3), (-17, -16), (-9, 2, 0.6), (-5, -26), (4, -47, 0.3), (7, -24), (13, 3, 0.6), (19, -16), (31, -34, 0.3), (27, -8), (31, 9, 0.6), (41, 2), (49, -8, 0.3), (44, 20), (28, 42, 0.4), (0, 48)],
           WATER, 1.8, shine=0.8, rim=2, fill=d.fade("#f4fcff", "#8fd0f8", "#3f8fd8"))
    d.line((-17, 34), (-22, 14), width=3, color="#ffffff"), d.line((6, 36), (6, 12), width=3, color="#ffffff"), d.line((25, 30), (29, 16), width=2.4, color="#ffffff")
    for x, y, r in ((-36, -24, 4.5), (17, -44, 3.6), (43, -26, 4)):
        d.ball(x, y, r, WATER, 1.6)


def billow(d):
    """A breaking wave that runs to the right. Its lower edge fades out."""
    deep = d.fade((0, "#d9f5ff", 1), (0.3, "#7cc6f5", 1), (0.7, "#3f8fe0", 0.95), (1, "#3f8fe0", 0), box=(0, -36, 0, 42))
    back = (-49, 40), (-44, 18), (-30, -8), (-8, -28), (16, -36), (36, -30), (46, -14), (44, 2)
    d.path(curve(*back, (36, -10), (22, -14), (12, -2), (14, 16), (28, 32), (46, 42), (0, 44)), fill=deep)
    d.line(*back, width=2.2, color="#2a5fa8")
    d.line((44, 2), (36, -10), (22, -14), (12, -2), (14, 16), (24, 28), width=2, color="#2a5fa8")
    for points in (((-36, 30), (-24, 4), (-4, -14)), ((-20, 34), (-10, 12), (2, -2)), ((0, 36), (3, 18), (4, 6))):
        d.line(*points, width=2.4, color="#e9f9ff", opacity=0.85)
    for x, y, r in ((30, -31, 6), (40, -25, 7), (47, -14, 6.4), (45, -2, 5.6), (38, -9, 5), (40, 8, 3.4), (30, -20, 5), (20, -34, 4.6)):
        d.disc(x * 0.88, y, r + 1.1, fill="#2a5fa8")
    for x, y, r in ((30, -31, 6), (40, -25, 7), (47, -14, 6.4), (45, -2, 5.6), (38, -9, 5), (40, 8, 3.4), (30, -20, 5), (20, -34, 4.6)):
        d.disc(x * 0.88, y, r, fill="#ffffff")


def vine(d):
    """A vine that winds upwards."""
    d.cord((-4, 44), (12, 26), (-10, 5), (10, -14), (1, -32), color="#6fb03a", width=6, line=2.2)
    for x, y, turn in ((10, 24, 70), (-8, 7, -80), (9, -12, 60), (0, -27, -10)):
        leaf(d, x, y, 20, turn, "#9bd957", 2)


def heart(d):
    d.body([(0, 42, 0.2), (-40, 4), (-36, -28), (-15, -36), (0, -19, 0.2), (15, -36), (36, -28), (40, 4)], "#ff5f8f", 3, shine=0.8, rim=4)
    d.oval(-19, -15, 8, 11, "#ffffff", 36, opacity=0.85)


def snore(d):
    for width, color in ((22, "#2f3268"), (11, "#fffaf0")):
        d.path("M-24 -26 H24 L-24 26 H24", fill="none", stroke=color, stroke_width=width)


def bars(d):
    """One side of a cage."""
    for y in (-44, 42):
        d.cord((-42, y), (0, y + 5), (42, y), color="#b9c2dc", width=6, line=2)
    for x in (-36, -12, 12, 36):
        d.cord((x, -44), (x, 44), color="#cfd6ea", width=4.6, line=2)


def lock(d):
    d.cord((-18, 0), (-18, -22), (0, -38), (18, -22), (18, 0), color=STEEL_, width=8, line=3)
    d.body([(-30, -4, 0.3), (30, -4, 0.3), (30, 40, 0.4), (-30, 40, 0.4)], GOLD, 3)
    d.oval(0, 14, 6, 6, INK), d.line((0, 16), (0, 28), width=6)


def muzzle(d):
    """A crossed-out speech bubble, for fighters who are silenced."""
    d.body([(-44, -8), (-34, -32), (0, -40), (34, -32), (44, -8), (32, 18), (4, 23), (-20, 44, 0.1), (-20, 20), (-36, 14)], "#fffaf0", 3)
    for s in (-1, 1):
        d.line((-s * 15, -23), (s * 15, 7), width=11, color=CORAL)


def what(d):
    """A spiral, for fighters who are dazed."""
    for width, color in ((19, INK), (9, "#ffd34f")):
        d.path("M-2 0 C8 0 8 12 -4 12 C-20 12 -22 -10 -6 -16 C16 -24 32 -4 26 14 C20 34 -10 40 -26 26", fill="none", stroke=color, stroke_width=width)


def petal(d):
    d.small([(0, -44, 0.1), (20, -16), (18, 20), (0, 42), (-18, 20), (-20, -16)], "#ffb3c8")


def jar(d):
    """A lamp that a fighter throws."""
    lantern(d, 0, 0, 34)


def cracker(d):
    d.cord((0, -26), (8, -36), (2, -47), color=CREAM, width=3.4, line=2)
    d.small([(-14, -26, 0.3), (14, -26, 0.3), (14, 32, 0.3), (-14, 32, 0.3)], "#f0452f", 3)
    for y in (-16, 22):
        d.line((-12, y), (12, y), width=5, color=LAMP)


def grit(d):
    for x, y, r in ((-26, 8, 12), (-4, -14, 15), (22, 4, 13), (0, 20, 11), (-22, -22, 7), (26, -22, 6), (28, 28, 7)):
        d.oval(x, y, r + 2.4, r * 0.85 + 2.4, "#8a5a2c")
    for x, y, r in ((-26, 8, 12), (-4, -14, 15), (22, 4, 13), (0, 20, 11), (-22, -22, 7), (26, -22, 6), (28, 28, 7)):
        d.oval(x, y, r, r * 0.85, SAND_), d.oval(x - r * 0.3, y - r * 0.3, r * 0.45, r * 0.3, "#fff0b8")


def shield_(d):
    d.path("M0 -46 C14 -36 28 -33 42 -33 C43 6 32 30 0 46 C-32 30 -43 6 -42 -33 C-28 -33 -14 -36 0 -46 Z", fill=d.fade("#d6dcf2", "#8f9ac6"), stroke=INK, stroke_width=5)
    d.path("M0 -38 V38 C-26 24 -35 4 -35 -27 C-22 -28 -10 -31 0 -38 Z", fill="#ffffff", fill_opacity=0.45)


def chevron(d):
    """An arrow that points upwards, for fighters who get stronger."""
    d.small([(0, -34, 0.1), (38, 4, 0.1), (38, 28, 0.1), (0, -8, 0.1), (-38, 28, 0.1), (-38, 4, 0.1)], "#ff7a3c", 3, shine=0.8)


def parcel(d):
    d.body([(-38, -34, 0.2), (38, -34, 0.2), (38, 34, 0.2), (-38, 34, 0.2)], "#c98f56", 3, rim=3)
    d.cord((0, -34), (0, 34), color="#fff1d6", width=7, line=2), d.cord((-38, 0), (38, 0), color="#fff1d6", width=7, line=2)
    d.ball(0, 0, 11, CORAL)


def dome(d):
    """A dome like the glass of a lamp, large enough for a fighter."""
    d.disc(0, 0, 47, fill=d.glow((0, "#fff3b8", 0.04), (0.72, "#ffe28a", 0.16), (0.93, "#ffd24a", 0.55), (1, "#fff6d0", 0.95)))
    d.path("M-34 -22 A41 41 0 0 1 -8 -40", fill="none", stroke="#ffffff", stroke_width=4, stroke_opacity=0.9), d.path("M36 18 A41 41 0 0 1 22 34", fill="none", stroke="#ffffff", stroke_width=2.6, stroke_opacity=0.7)


def block(d):
    """A block of ice, transparent, because a fighter is frozen in it."""
    d.path("M-34 -38 L-6 -46 L32 -42 L40 -6 L36 40 L-4 46 L-38 38 L-42 -4 Z", fill=d.fade((0, "#e4f8ff", 0.55), (1, "#58b0f0", 0.62), to=(0.6, 1)), stroke="#2f5fa8", stroke_width=2.2)
    d.path("M-34 -38 L-6 -46 L32 -42 L4 -34 Z", fill="#ffffff", fill_opacity=0.75), d.path("M4 -34 L32 -42 L40 -6 L36 40 L-4 46 L6 0 Z", fill="#3f8fd8", fill_opacity=0.25)
    d.path("M-34 -38 L4 -34 L6 0 L-4 46", fill="none", stroke="#ffffff", stroke_width=1.4, stroke_opacity=0.9)
    d.path("M-30 -24 L-33 6 M-24 -22 L-26 -8 M24 12 L20 30", fill="none", stroke="#ffffff", stroke_width=2.4, stroke_opacity=0.9)


def corner(d):
    """The upper left corner of the frame with which the tutorial highlights a part of the screen."""
    for width, color in ((17, INK), (10, LAMP), (3.4, "#fffbe0")):
        d.path("M-26 26 V-14 Q-26 -26 -14 -26 H26", fill="none", stroke=color, stroke_width=width)


def reaching(d):
    """A hand that reaches up out of a pool of shadow."""
    hand(d, 0, -8, 32, 0, "#6a46b4")
    d.oval(0, 41.5, 31, 7, "#35235f"), d.oval(0, 40.5, 22, 4, "#5a3796")


PIECES = {  # what draws each piece: at most 47 from the middle with its outline, or the picture's edge cuts it off
    "flame": lambda d: flame(d, 0, 0, 46, "#ff7a2c", 2.4), "blaze": blaze, "fireball": fireball, "ember": lambda d: flame(d, 0, 0, 42, "#ffb04a", 3.4),
    "shard": shard, "flake": lambda d: snow(d, 0, 0, 42, "#ffffff", 3.4, 8), "frost": lambda d: snow(d, 0, 0, 44, "#c4ecff", 2.4, 6),
    "blot": blot, "splat": blot, "inkdrop": lambda d: drop(d, 0, 6, 30, INKY, 3.6),
    "leaf": lambda d: leaf(d, 0, 46, 92, 0, "#8fd14a", 3, 0.52), "petal": petal, "vine": vine, "bloom": lambda d: bloom(d, 0, 0, 40, line=2.6),
    "grit": grit, "wisp": wisp, "claw": claw, "star": lambda d: star(d, 0, 3, 42, "#ffd23c", 3.4), "bigstar": lambda d: cut_star(d, "#ffd23c"),
    "nostar": lambda d: cut_star(d, "#4a4f8c", 0.4), "rock": lambda d: rock(d, 0, 0, 42, "#9aa0c4", line=3.2), "pebble": lambda d: rock(d, 0, 0, 40, "#b9a58c", 30, 4.6),
    "candy": candy, "syrup": syrup, "pin": pin, "stitch": stitch, "bolt": bolt, "bubble": bubble, "soap": soap,
    "poison": lambda d: drop(d, 0, 6, 30, VENOM, 3.6), "drop": lambda d: drop(d, 0, 6, 30, WATER, 3.4), "crown": lambda d: d.at(0, 1, crown, 0, 0.94), "billow": lambda d: d.at(1, 0, billow, 0, 0.94),
    "blood": lambda d: drop(d, 0, 6, 30, "#e8343c", 3.6), "heart": heart, "snore": snore, "bars": lambda d: d.at(0, 0, bars, 0, 0.95), "lock": lock, "muzzle": muzzle,
    "what": what, "jar": jar, "cracker": cracker, "bee": lambda d: bee(d, 0, 4, 30), "parcel": parcel, "feather": lambda d: feather(d, 0, 47, 92, 0, "#fff3c9", "#ffc95c", 2.4), "shield": shield_, "chevron": chevron,
    "corner": corner, "dome": dome, "block": block, "ghost": lambda d: ghost(d, 0, 0, 44), "hand": reaching, "sheep": lambda d: d.at(0, 2, lambda d: sheep(d), 0, 1.1),
}

full_chest("red", "closed").save("chest")
for name, paint in PIECES.items():
    save_all({name: paint}, size=WIDTHS[name])
for name, drawing in LIGHTS.items():
    drawing.save(name)
