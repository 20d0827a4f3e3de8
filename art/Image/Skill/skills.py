"""The icons of the heroes' skills, by the ids of the skills. The four skills of a hero share a background colour and a
motif. The comments above them give the name of the hero and the motif."""
from motifs import *

import beasts

COLORS = {  # the background colour of the skills' icons, by the hero's id
    1: "#5560b8", 2: "#35a39b", 3: "#6f8fd0", 4: "#5fa0c9", 5: "#f59ab4", 6: "#a3aaf0", 7: "#ec8648", 8: "#8fb07a", 9: "#5f9fe0", 10: "#f7a83f", 11: "#3fb0b8",
    12: "#a988d9", 13: "#f5b04f", 14: "#7cc6f0", 15: "#6fc2c9", 16: "#9aab62", 17: "#f7c04a", 18: "#9ccf6a", 19: "#5cc0d9", 20: "#86b04a", 21: "#6a86c4", 22: "#a68fd9",
    23: "#6d6cb0", 24: "#f59a45", 25: "#c9604f", 26: "#7cc2a4", 27: "#4fa39a", 28: "#9a72c4", 29: "#86ba52", 30: "#3f96a0", 31: "#c98ad0", 32: "#e3b56a", 33: "#d05f9c", 34: "#6fa0ee"}

SKILLS = {
    # the leading hero, 晴灯: light
    2901: lambda d: (lantern(d, 0, 0, 37, BRASS, "#d9ffb0", "#b5f08a"), leaf(d, -14, 32, 24, -60), leaf(d, 14, 32, 24, 60), plus(d, 26, -20, 10)),
    2902: lambda d: (d.halo(0, 0, 44), [d.body([(s * 3, 0, 0.3), (s * 22, s * 24), (s * 20, s * 30, 0.3), (-s * 20, s * 30, 0.3), (-s * 22, s * 24), (-s * 3, 0, 0.3)], "#e6f3fb", shine=0.9) for s in (-1, 1)], d.flat((-16, 28), (0, 12), (16, 28), color=LAMP), d.flat((-11, -13), (11, -13), (0, -2, 0.1), color=LAMP),
                     d.line((0, -4), (0, 14), width=2.4, color=LAMP), [d.small([(-25, y - 5, 0.5), (25, y - 5, 0.5), (25, y + 5, 0.5), (-25, y + 5, 0.5)], BRASS) for y in (-32, 32)]),
    2903: lambda d: (cloud(d, 6, 4, 31), rush(d, 14, -12, 50, 50, LAMP), d.at(14, -12, lambda d: d.small([(0, -22, 0.1), (13, 4, 0.2), (0, -2), (-13, 4, 0.2)], "#fff08a"), 50), [(d.halo(x, y, 12, "#eaff9a"), d.oval(x, y, 3.4, 3.4, "#fbffd0")) for x, y in ((-26, -18), (-12, 28), (24, 20), (-34, 8), (-2, -30))]),
    2904: lambda d: (flame(d, 0, 10, 20), guard(d, "#ffe39a", 33), d.small([(-24, 30, 0.5), (24, 30, 0.5), (28, 40, 0.5), (-28, 40, 0.5)], BRASS), loop(d, 0, -36, 5, BRASS)),
    2905: lambda d: (ripples(d, 0, 2, 44, "#fff0b0", 3, 179, 0), cloud(d, 0, 2, 33), heart(d, 0, 2, 12, "#ffb53a")),
    2906: lambda d: [bulb(d, x, y, r, color) for x, y, r, color in ((-26, -24, 7, "#ffd98a"), (28, -16, 8, "#ffd98a"), (-20, 14, 11, "#ffe9a8"), (22, 20, 10, "#ffd98a"), (2, -8, 15, "#fff3c4"), (-2, 34, 7, "#ffd98a"))],

    # the hero 双桨: two oars
    1002: lambda d: (wave(d, "#bfeef5", 22), held(d, things.oar("#d9493a"), -10, 10, 58, 1.15), arrow_up(d, -20, -22, 8, WHITE)),
    1042: lambda d: (boat(d, 0, 0, 34, turn=166), wave(d, "#bfeef5", 22), dizzy(d, 2, -26, 20)),
    2002: lambda d: ([held(d, things.oar("#d9493a" if i % 2 else "#3f7fc0"), 0, 0, 60 * i, 0.62) for i in range(6)], burst(d, 0, 0, 13)),
    3002: lambda d: (boat(d, 0, 24, 32), d.small([(-2, 16, 0.1), (-2, -30, 0.1), (-26, 10, 0.1)], WHITE), d.small([(3, 16, 0.1), (3, -24, 0.1), (22, 10, 0.1)], "#ffd9c9"), note(d, -28, -16, 11), note(d, 25, -20, 13, LAMP, pair=True)),

    # the hero 檐雀: a sparrow
    1003: lambda d: (sparrow(d, -8, -4, 32), burst(d, 28, -4, 10, "#ffb09a"), bleed(d, (24, 20, 5), (32, 12, 4), (14, 30, 4.4))),
    1043: lambda d: (pouch(d, -6, -6, 26), coin(d, -28, -22, 6), coin(d, 14, -30, 6), hand(d, 22, 28, 26, -42, "#3b4468")),
    2003: lambda d: ([slash(d, "#dfeaff", t, 36, 9, 0, y) for t, y in ((0, -6), (12, 10), (-14, 22))], held(d, things.dagger(), -12, 18, 48, 1.5), bleed(d, (28, 22, 5), (20, 33, 4))),
    3003: lambda d: (breeze(d, (-34, 16, 40), (-24, 32, 34)), feather(d, -18, 26, 66, 38, "#f6e0c0", "#9a6238", 2.8, 0.46)),

    # the hero 补丁: needle and thread
    1004: lambda d: (d.oval(0, 20, 38, 14, "#2b2e5a", opacity=0.75), [(d.line((x - 6, 13), (x + 6, 27), width=4.6, color=CORAL), d.line((x + 6, 13), (x - 6, 27), width=4.6, color=CORAL)) for x in (-25, -8)], d.cord((4, 26), (14, 34), (30, 20), (26, -2), color=CORAL, width=2.6, line=1.7), needle(d, 4, 22, 50, 206)),
    1044: lambda d: (d.cord((8, 6), (30, 20), (10, 32), (-20, 26), (-36, 38), color=CORAL, width=3.4, line=2), d.ball(-2, -4, 23, "#f6d98a", 3), d.oval(-2, -4, 15, 15, "none", stroke="#b98a3a", stroke_width=3), [d.oval(-2 + x, -4 + y, 3, 3, INK) for x, y in ((-5, -5), (5, -5), (-5, 5), (5, 5))], bleed(d, (26, -22, 5), (32, -8, 4))),
    2004: lambda d: [needle(d, x, y, 34, t) for x, y, t in ((-26, 8, 200), (-8, 24, 196), (10, 6, 200), (24, 26, 196), (30, -8, 200), (-28, 34, 196))],
    3004: lambda d: (heart(d, 0, 2, 34, "#ec6a5a"), d.line((0, -18), (-5, -2), (4, 12), (0, 30), width=3), [d.line((x - 7, y), (x + 7, y + 2), width=3.4, color=CREAM) for x, y in ((-2, -10), (-3, 0), (2, 10), (1, 20))]),

    # the hero 糖罐: sweets
    1005: lambda d: (held(d, things.ladle(48, "#f6d98a", "#c98f56"), -14, 30, 42, 1.1), heart(d, 22, -18, 15, "#ff5f7f"), d.sparks((-20, -16, 6), (30, 14, 5))),
    1045: lambda d: (d.body([(-60, -60), (60, -60), (60, -8), (38, -12), (32, 18), (22, 18), (16, -6), (6, -4), (2, 30), (-10, 30), (-14, -6), (-24, -8), (-28, 10), (-36, 8), (-60, -14)], "#e8912f", shine=0.85), d.line((-6, -4), (-5, 18), width=4, color="#ffe0a0"), arrow_up(d, 22, 30, 8, down=True), d.line((-30, -28), (20, -26), width=5, color="#ffd08a")),
    2005: lambda d: (steam(d, -14, -16), steam(d, 14, -16), d.body([(-36, -6, 0.3), (36, -6, 0.3), (32, 24), (18, 36), (-18, 36), (-32, 24)], "#fff1e2"), d.oval(0, -6, 36, 10, "#c9506a", stroke=INK, stroke_width=3), [d.ball(x, -7, 5, c, 1.6) for x, c in ((-18, "#ffcf5c"), (-4, "#7cc46a"), (12, "#fff4ee"), (24, "#f7a0c0"))], heart(d, 0, 16, 11)),
    3005: lambda d: (shield(d, 0, 0, 36, "#ffd0de"), d.at(0, -2, lambda d: ([d.small([(s * 11, 0, 0.2), (s * 24, -10, 0.2), (s * 24, 10, 0.2)], LAMP) for s in (-1, 1)], d.ball(0, 0, 13, "#e8486a"), d.line((-6, 9), (8, -7), width=4, color=WHITE)), -20)),

    # the hero 墨团: ink
    1006: lambda d: (swirl(d, -6, 6, 33, "#343a78", 9, line=False), held(d, beasts.brush(), 32, -44, 205, 0.84)),
    1046: lambda d: ([needle(d, x, y, 44, t, "#343a78") for x, y, t in ((0, -34, 0), (-24, -22, -30), (24, -22, 30))], d.body([(0, -8), (14, 2), (32, -2), (28, 14), (36, 28), (14, 28), (0, 40), (-14, 28), (-36, 28), (-28, 14), (-32, -2), (-14, 2)], "#343a78", shine=0.4), venom(d, (-12, 14, 5), (8, 22, 6), (14, 8, 4))),
    2006: lambda d: d.at(0, 1, lambda d: tiger(d), 0, 0.9),
    1106: lambda d: d.at(0, 0, lambda d: (d.body([(-19, -38, 0.2), (19, -38, 0.2), (19, 36, 0.2), (0, 32), (-19, 36, 0.2)], "#ffe48a"), d.line((-11, -27), (11, -27), width=4, color="#d9402f"), d.line((0, -32), (0, -14), width=4, color="#d9402f"), d.line((-12, -2), (12, 20), width=8, color="#343a78"), d.line((12, -2), (-12, 20), width=8, color="#343a78")), -10),

    # the hero 铁勺: ladle and pan
    1007: lambda d: (ripples(d, -4, 6, 44, "#fff0c0", 3, 60, -20, 5), d.at(-4, 12, lambda d: d.add(things.wok().inner()), 90, 1.02), held(d, things.ladle(44, size=1.2), 38, 30, -50, 0.8), burst(d, 1, 1, 12)),
    1047: lambda d: (d.at(0, 0, lambda d: (d.cord((0, 14), (0, 34), color=CREAM, width=8), d.ball(-5, 36, 6, CREAM), d.ball(5, 36, 6, CREAM), d.body([(0, -34), (18, -26), (22, -4), (10, 16), (0, 20), (-10, 16), (-22, -4), (-18, -26)], "#c9702f", shine=0.7), d.line((-11, -12), (-8, -22), (0, -26), width=4, color="#ffd9a0")), 36), plus(d, -22, -20, 11)),
    2007: lambda d: (flame(d, -18, 30, 14), flame(d, 18, 30, 14), flame(d, 0, 32, 14), steam(d, -16, -22), steam(d, 16, -22), d.body([(-34, -8, 0.3), (34, -8, 0.3), (36, 12), (20, 28), (-20, 28), (-36, 12)], "#59607f"), d.oval(0, -10, 36, 10, "#d9603f", stroke=INK, stroke_width=3), d.ball(-14, -12, 7, "#8fc04a"), d.ball(4, -14, 8, "#ffcf5c"), d.ball(20, -11, 6, "#fff1e2")),
    3007: lambda d: (d.oval(0, -6, 28, 22, "#fffdf6", stroke=INK, stroke_width=5.4), [d.line((x, y), (x + 4, y - 2), width=2.6, color="#d9cdb4") for x, y in ((-16, -10), (-2, -20), (10, -12), (-6, -6), (16, -4))], d.body([(-34, -2, 0.3), (34, -2, 0.3), (24, 26), (12, 34, 0.4), (-12, 34, 0.4), (-24, 26)], "#3f7fc0"), d.line((-28, 8), (0, 13), (28, 8), width=4, color=WHITE), arrow_up(d, 25, -24, 10, "#ffd23a")),

    # the hero 石墩: stone
    1008: lambda d: (shield(d, 0, 0, 37, "#8f97bb"), rock(d, 0, 1, 18, "#b9c0dc"), leaf(d, -4, -8, 13, -30, line=1.8), leaf(d, -2, -8, 15, 24, line=1.8)),
    1048: lambda d: (rush(d, 0, 0, 48, 80, "#f4efd9", 16), rock(d, 10, 2, 28, "#8f97bb", 24), cracks(d, 14, 6, 13, "#5f668a"), d.line((-30, 35), (36, 35), width=5)),
    2008: lambda d: (burst(d, 0, 27, 40, "#ffd98a", 12), d.body([(-17, -60, 0.1), (17, -60, 0.1), (18, -18, 0.3), (-18, -18, 0.3)], "#9aa2c4"), d.body([(-28, -20), (26, -20), (31, 0), (27, 18), (-27, 18), (-31, 0)], "#9aa2c4"), [d.small([(x - 6.4, -6, 0.6), (x + 6.4, -6, 0.6), (x + 6.4, 23, 0.7), (x - 6.4, 23, 0.7)], "#aab2d2", 2.4) for x in (-21, -7, 7, 21)], cracks(d, 0, 36, 26), leaf(d, 8, -32, 15, 50, line=1.8), leaf(d, 4, -32, 12, -30, line=1.8)),
    3000: lambda d: (d.body([(-60, -8, 0.2), (0, -24), (60, -8, 0.2), (60, 24, 0.1), (24, 24, 0.1), (18, 4), (0, -4), (-18, 4), (-24, 24, 0.1), (-60, 24, 0.1)], "#9aa2c4", rim=3), [d.line(*p, width=2.4, color="#5f668a") for p in (((-28, -12), (-26, 2)), ((28, -12), (26, 2)), ((-10, -18), (-8, -6)), ((10, -18), (8, -6)), ((-40, 8), (-25, 8)), ((40, 8), (25, 8)))], wave(d, "#7fd0e8", 30), plus(d, 0, -31, 8)),

    # the hero 纸伞: umbrella and rain
    1009: lambda d: (cloud(d, 0, -22, 28, "#dfe8ff"), [drop(d, x, y, 5, "#dff6ff", 2) for x, y in ((-20, 8), (0, 2), (20, 8), (-28, 26), (28, 26))], leaf(d, 0, 38, 22, -46, "#a5e05a", 2.4, 0.6), leaf(d, 0, 38, 25, 40, "#8fcf4a", 2.4, 0.6)),
    1049: lambda d: (rain(d), held(d, things.umbrella("#d9435a"), 0, 34, 0, 0.72), heart(d, 0, 24, 9)),
    2009: lambda d: (guard(d, "#ffd9e6", 41), held(d, things.umbrella("#d9435a"), 0, 40, 0, 0.74)),
    3009: lambda d: (umbrella_top(d, "#e8b060"), [drop(d, x, y, 5, "#dff6ff", 2) for x, y in ((-28, -24), (29, -20), (-16, 28), (26, 24))]),

    # the hero 辣子: chillies
    1010: lambda d: (burst(d, 2, 26, 30, "#ff8a2e", 12), d.at(4, -6, lambda d: d.body([(-16, -40, 0.3), (8, -40, 0.3), (7, 0), (26, 10), (30, 26, 0.4), (-18, 26, 0.4), (-16, 0)], "#a8483a")), flame(d, -28, 12, 10), flame(d, 34, 4, 9)),
    1050: lambda d: (flame(d, 4, -4, 36, "#ff8a2e"), chilli(d, 0, 6, 32, 20), arrow_up(d, -26, -20, 8, "#ffe13a")),
    2010: lambda d: (d.body([(-44, -2, 0.1), (-10, -16), (14, -34, 0.2), (18, -20, 0.2), (44, -22, 0.2), (34, -4, 0.2), (50, 4, 0.2), (32, 12, 0.2), (40, 30, 0.2), (14, 20, 0.2), (4, 34, 0.2), (-8, 14)], "#ff5a24", shine=0.8), d.flat((-38, -1), (0, -10), (30, -8, 0.2), (22, 2, 0.2), (32, 10, 0.2), (4, 12), color="#ffc93a"), d.flat((-30, 0), (2, -4), (16, 1), (2, 6), color="#fffbe0"), chilli(d, -26, 26, 13, 60)),
    1110: lambda d: (bottle(d, 0, 2, 36, "#e8301f", cork="#5fa04a"), d.at(0, 18, lambda d: flame(d, 0, 0, 13, "#ff9a2e", 1.8)), bleed(d, (28, -18, 4), (-28, -16, 5))),

    # the hero 琴鲤: a lute and a koi
    1011: lambda d: (wave(d, "#bff0f5", 24), koi(d, 2, -8, 34, -38), [drop(d, x, y, 4.4, "#dff8ff", 1.9) for x, y in ((-28, -2), (30, 14), (-20, -26))]),
    1051: lambda d: (held(d, things.lute(), -4, 16, 34, 0.9), note(d, -26, -14, 14, "#b58ae0", 40), d.path("M8 -36 L14 -26 L6 -20 L18 -8", fill="none", stroke="#ff6a5a", stroke_width=4), arrow_up(d, 28, 20, 8, down=True)),
    2011: lambda d: (moon(d, 2, -6, 27, "#fff0b0", 3, -10), cloud(d, 4, 26, 30), note(d, -26, -20, 13, "#ffffff", -8), note(d, 27, -24, 12, LAMP, 10, True), d.line((-9, 24), (-4, 27), (1, 24), width=3), d.line((8, 24), (13, 27), (18, 24), width=3)),
    3011: lambda d: (d.body([(-9, -60, 0.1), (9, -60, 0.1), (9, 60, 0.1), (-9, 60, 0.1)], "#c9553a"), [d.path(f"M{-30} {y} q30 {14} 60 -10", fill="none", stroke=INK, stroke_width=7) for y in (-18, 14)], [d.path(f"M{-30} {y} q30 {14} 60 -10", fill="none", stroke=WHITE, stroke_width=3.4) for y in (-18, 14)], note(d, -24, -26, 12, LAMP), note(d, 24, -6, 13, WHITE, pair=True), note(d, -22, 16, 12, "#ffd0c0")),

    # the hero 蒲扇婆婆: a leaf to fan with
    1012: lambda d: (heart(d, 8, 6, 27), d.at(8, 6, lambda d: (d.small([(-19, -6, 0.5), (19, -6, 0.5), (19, 6, 0.5), (-19, 6, 0.5)], "#ffe0b8", 2), [d.oval(x, 0, 1.6, 1.6, "#c98f5a") for x in (-4, 0, 4)]), 40), breeze(d, (-40, -14, 26), (-38, 2, 16))),
    1052: lambda d: (held(d, things.leaf_fan(), -16, 30, 12, 0.72), breeze(d, (2, 14, 26), (0, -2, 34)), star(d, 27, -22, 9, "#fff6a8"), d.line((12, -8), (20, -16), width=3, color=WHITE)),
    2012: lambda d: (moon(d, -18, -20, 14, "#fff0b0", 2.6), held(d, things.leaf_fan(), 8, 34, 24, 0.74), breeze(d, (-40, 14, 26), (-34, 30, 24)), [(d.halo(x, y, 10, "#eaff9a"), d.oval(x, y, 3, 3, "#fbffd0")) for x, y in ((-30, 2), (0, -32))]),
    1112: lambda d: (d.body([(-38, -12, 0.2), (0, -4, 0.2), (38, -12, 0.2), (38, 24, 0.2), (0, 32, 0.2), (-38, 24, 0.2)], "#8a5a9c"), [d.body([(0, -3, 0.1), (s * 14, -11), (s * 34, -13, 0.2), (s * 34, 19, 0.2), (s * 14, 20), (0, 27, 0.1)], CREAM, 2, shade=0.15) for s in (-1, 1)], [d.line((s * 8, y), (s * 27, y - 3), width=2.6, color="#c9ab84") for s in (-1, 1) for y in (2, 10)], heart(d, -10, -24, 10), heart(d, 14, -28, 8, "#ffb0c0")),

    # the hero 影戏: shadows on a bright cloth
    1013: lambda d: (d.at(0, -31, lambda d: (d.cord((-24, 3), (24, 3), color="#a8683a", width=5), d.cord((-3, -12), (3, 12), color="#a8683a", width=5))), [d.line((x, -28), (u, v), width=2.4, color="#fffbe0") for x, u, v in ((-22, -22, 2), (0, 0, 0), (22, 22, 2))], marionette(d, 0, 18, 34)),
    1053: lambda d: ([hand(d, x, y, r, t) for x, y, r, t in ((-22, 12, 25, -16), (22, 8, 26, 14), (0, 2, 30, 0))], d.body([(-60, 22), (-30, 14), (0, 20), (30, 14), (60, 22), (60, 60), (-60, 60)], "#41305e")),
    2013: lambda d: [soldier(d, x, y, r) for x, y, r in ((-24, -10, 24), (22, -10, 24), (-1, -8, 27), (-17, 22, 30), (16, 22, 30))],
    1113: lambda d: (held(d, things.puppet("wolf"), -2, 34, 0, 0.7), [d.body([(s * 60, -60, 0.1), (s * 6, -60, 0.1), (s * 10, -20), (s * 16, 6), (s * 26, 16), (s * 30, 60, 0.1), (s * 60, 60, 0.1)], "#c9353a", rim=3) for s in (-1, 1)], [d.line((s * x, -40), (s * (x + 5), 0), (s * (x + 8), 40), width=3, color="#8a1f2a") for s in (-1, 1) for x in (18, 29)], [d.cord((s * 15, 8), (s * 28, 16), (s * 44, 14), color=GOLD, width=4) for s in (-1, 1)]),

    # the hero 霜糖: ice
    1014: lambda d: ([burst(d, x, y, r, "#e8f8ff", 6, 2) for x, y, r in ((-18, -14, 9), (0, -28, 8), (18, -14, 9), (-7, -10, 13), (9, -10, 13))], d.body([(-32, -2, 0.3), (32, -2, 0.3), (22, 22), (8, 28, 0.4), (14, 37, 0.4), (-14, 37, 0.4), (-8, 28, 0.4), (-22, 22)], "#f7a8bb"), d.flat((-14, -18), (0, -32), (14, -18), (8, -8), (2, -14), (-6, -6), color="#ff6f86"), d.ball(0, -32, 5, CORAL, 2)),
    1054: lambda d: (ghost(d, 0, 4, 17, "#ffd9a8"), ice_cube(d, 0, 2, 29)),
    2014: lambda d: ([(d.body([(x - 13, y, 0.1), (x + 13, y, 0.1), (x + 13, 50, 0.1), (x - 13, 50, 0.1)], c), d.body([(x - 18, y + 2, 0.2), (x, y - 15, 0.2), (x + 18, y + 2, 0.2), (x, y - 2)], WHITE), d.small([(x - 4, y + 9, 0.2), (x + 4, y + 9, 0.2), (x + 4, y + 18, 0.2), (x - 4, y + 18, 0.2)], LAMP, 1.8)) for x, y, c in ((-24, 10, "#8a6fb0"), (24, 8, "#b5706a"), (0, 16, "#5f86b8"))], snow(d, 0, -16, 19, line=2.4), snow(d, -28, -14, 7, line=1.6), snow(d, 28, -18, 8, line=1.6)),
    1114: lambda d: (shield(d, 0, 0, 36, "#6fb3f0"), d.body([(-15, -14, 0.3), (15, -14, 0.3), (15, 14, 0.3), (-15, 14, 0.3)], "#dff6ff", 2.6, shine=0.9), plus(d, 0, 0, 9, "#4fa8ef", 0)),

    # the hero 阿筝: a kite and the wind
    1015: lambda d: (rush(d, -8, -10, 40, 130, spread=13), held(d, things.swallow_kite(), 6, 8, 42, 0.62)),
    1055: lambda d: (d.small([(-16, -22, 0.4), (16, -22, 0.4), (16, 22, 0.4), (-16, 22, 0.4)], "#f6ecd2"), [d.line((-17, y), (17, y + 5), width=3.4, color=CORAL) for y in range(-18, 20, 6)], [d.small([(-22, y - 5, 0.5), (22, y - 5, 0.5), (22, y + 5, 0.5), (-22, y + 5, 0.5)], "#b97a46") for y in (-25, 25)], d.cord((17, 8), (38, 0), (30, -26), (0, -36), (-30, -22), (-36, 10), (-22, 34), (10, 38), color=CORAL, width=3, line=2)),
    2015: lambda d: (swirl(d, 0, 0, 40, "#ffffff", 6, line=False), [d.at(x, y, lambda d: shot(d, 30), t) for x, y, t in ((-2, -24, 80), (25, 2, 170), (0, 26, 260), (-25, -2, 350))]),
    3015: lambda d: (breeze(d, (-42, 22, 44), (-38, -26, 16)), d.cord((-16, 40), (-16, -32), color="#c98f56", width=5), d.body([(-13, -32, 0.2), (6, -27), (20, -33), (38, -28, 0.1), (28, -16), (38, -4, 0.1), (20, -8), (6, -2), (-13, -6, 0.2)], CORAL), star(d, 8, -17, 7)),

    # the hero 铜锁: locks
    1016: lambda d: (links(d, [(x * 1.0, y) for x, y in ((-44, -24), (-28, -14), (-12, -6), (4, -4), (20, -8), (34, -18), (48, -30))], "#e0b04a"), d.at(0, -32, lambda d: belongings.padlock(d), 0, 1.06)),
    1056: lambda d: (d.body([(-34, -30, 0.3), (12, -36, 0.3), (16, 30, 0.3), (-30, 34, 0.3)], "#a9b4d6"), d.path("M2 -36 L-6 -14 L6 -4 L-4 14 L8 32", fill="none", stroke=INK, stroke_width=7), d.at(18, 6, lambda d: d.cord((-22, -6), (-10, 2), (10, 0), (28, 2), color="#8a5230", width=7), 44), burst(d, 0, -4, 12)),
    2016: lambda d: [(d.oval(x, y, 12, 12, "none", stroke=INK, stroke_width=9), d.oval(x, y, 12, 12, "none", stroke=c, stroke_width=4.4)) for x, y, c in ((0, -24, GOLD), (19, -15, "#f0963a"), (25, 4, GOLD), (15, 21, "#f0963a"), (-6, 25, GOLD), (-22, 13, "#f0963a"), (-24, -7, GOLD), (-14, -20, "#f0963a"), (0, 0, "#ffe9a8"))],
    3016: lambda d: [d.at(x, y, lambda d: d.at(0, -46, lambda d: belongings.padlock(d)), t, s) for x, y, t, s in ((-21, -4, -16, 1), (21, -4, 16, 1), (0, 12, 0, 1.2))],

    # the hero 炮仗: fireworks
    1017: lambda d: (burst(d, 20, -18, 19, "#ff7a4a", 10), rush(d, 2, 8, 34, 42, "#ffffff", 8), d.at(4, 0, lambda d: (d.cord((0, 8), (0, 42), color="#c98f56", width=3), firecracker(d, 0, 0, 15), d.small([(-9, -13, 0.2), (0, -28, 0.1), (9, -13, 0.2)], "#3f7fc0")), 42)),
    1057: lambda d: (burst(d, 0, 0, 40, "#fffbe0", 12), d.ball(0, 6, 17, "#4a4868", 3), d.cord((4, -12), (10, -24), (20, -24), color=HEMP, width=3), star(d, 22, -24, 8, "#ff8a2e", points=8)),
    2017: lambda d: ([firecracker(d, x, y, 9, t) for x, y, t in ((-28, -30, 70), (-10, -24, -60), (-24, -12, 66), (-6, -4, -62), (-18, 8, 70), (2, 14, -60))], burst(d, 14, 22, 26, "#ff7a2e", 12), burst(d, 26, -18, 14, "#ffd34f", 8)),
    1117: lambda d: (d.ball(0, 8, 26, "#4a4868", 3), d.cord((8, -16), (14, -28), color=HEMP, width=3.4), steam(d, 12, -22, 0.8), d.path("M-7 2 C-7 -8 9 -8 8 2 C8 9 1 8 1 15", fill="none", stroke=LAMP, stroke_width=5), d.oval(1, 23, 3, 3, LAMP), cracks(d, -14, 18, 7, "#ff8a3a")),

    # the hero 青藤: a garden
    1018: lambda d: (held(d, things.water_can(), -10, -30, 20, 1.08), [drop(d, x, y, 4.4, "#dff6ff", 2) for x, y in ((24, 6), (17, 20), (29, 21))], leaf(d, 12, 42, 13, -34), leaf(d, 12, 42, 14, 36)),
    1058: lambda d: (heart(d, 0, 2, 15), [d.cord(circle(0, 0, 29), color="#6fae4a", width=6), [d.at(x, y, lambda d: d.small([(-4, 2, 0.1), (0, -12, 0.1), (4, 2, 0.1)], "#c9dd8a", 1.9), a) for x, y, a in ring_of(9, 32)]]),
    2018: lambda d: (climber(d, -22, 56, -1, "#5a9a3f"), climber(d, 22, 60, 1, "#5a9a3f"), climber(d, -2, 80, 1), d.body([(-60, 36), (-20, 30), (20, 33), (60, 30), (60, 60), (-60, 60)], "#6b4a34")),
    1118: lambda d: (leaf(d, 0, 36, 30, -64, wide=0.6), leaf(d, 0, 36, 30, 64, "#8fcf4a", wide=0.6), d.cord((0, 38), (0, 12), color="#6fae4a", width=5), bloom(d, 0, -6, 27, "#ff9ac0", LAMP, 6, 2.8), d.ball(24, 22, 8, "#ff6a4a"), d.ball(-23, 24, 7, "#ff6a4a")),

    # the hero 听潮: the tide
    1019: lambda d: big_wave(d),
    1059: lambda d: (heart(d, 0, -8, 21), wave(d, "#8fe4f7", 16), d.sparks((-28, -22, 6), (28, -18, 7))),
    2019: lambda d: ([cloud(d, x, y, r, c) for x, y, r, c in ((-22, -30, 26, "#ffffff"), (22, -30, 26, "#ffffff"), (0, -20, 26, "#eef4ff"))], [d.line((x, -8), (x * 1.08, 24), width=w, color=c) for x, w, c in ((-20, 15, INK), (0, 15, INK), (20, 15, INK), (-20, 10, "#bfeefb"), (0, 10, "#e8faff"), (20, 10, "#bfeefb"))], [cloud(d, x, 34, 18, "#dff3ff") for x in (-26, 26, 0)]),
    1119: lambda d: (swirl(d, 0, 2, 41, "#dff8ff", 10, line=False), swirl(d, 0, 2, 41, "#2f7fb0", 4, 20, False), conch(d, 0, 0, 13, line=2.4)),

    # the hero 大麦: wheat and a scythe
    1020: lambda d: (wheat(d, 27, 44, 46, 6), wheat(d, 14, 46, 44, -2), held(d, things.scythe(), -17, 28, -6, 0.8), d.line((-4, 34), (34, 28), width=4, color=WHITE, opacity=0.9)),
    1060: lambda d: (wheat(d, -26, 40, 56, -12), wheat(d, 28, 40, 50, 14), d.body([(-20, 10, 0.4), (-14, -14), (0, -21), (14, -14), (20, 10, 0.4)], STRAW), d.small([(-20, 3, 0.2), (0, 8), (20, 3, 0.2), (21, 12, 0.2), (0, 17), (-21, 12, 0.2)], "#d9603f"), d.body([(-36, 18), (-18, 10), (0, 15), (18, 10), (36, 18), (16, 28), (-16, 28)], STRAW), plus(d, 22, -25, 9)),
    2020: lambda d: ([d.body([(-60, y), (-36, y - 10), (-14, y + 2), (8, y - 10), (30, y + 2), (60, y - 8), (60, 60), (-60, 60)], c) for y, c in ((-10, "#ffe08a"), (8, "#ffc93c"), (26, "#f0a52e"))], slash(d, "#ffffff", -4, 42, 10, 0, 6), wheat(d, -20, 22, 30, -20), wheat(d, 20, 22, 30, 24)),
    3020: lambda d: ([wheat(d, t * 0.2, 36, 66, t) for t in (-30, 30, -14, 14, 0)], heart(d, 0, 18, 13, "#e8404a")),

    # the hero 铁锚: an anchor
    1021: lambda d: (shield(d, 0, 0, 37, "#4f74b5"), held(d, things.anchor("#e6ecfb"), 0, -4, 180, 0.56)),
    1061: lambda d: (links(d, [(-46, -38), (-34, -28), (-22, -18), (-10, -8)], "#c9d2ec"), held(d, things.anchor("#aab4d6"), -3, -2, 135, 0.74), d.cord((34, -6), (26, -28), (2, -32), color=LAMP, width=4.4), d.small([(5, -42, 0.1), (-10, -31, 0.1), (6, -21, 0.1)], LAMP)),
    2021: lambda d: (burst(d, 0, 24, 36, "#ffd98a", 12), held(d, things.anchor("#aab4d6"), 0, -10, 180, 0.7), cracks(d, 0, 34, 26)),
    3021: lambda d: ([d.at(0, 0, lambda d: (d.cord((0, 0), (0, -37), color="#a8683a", width=6), d.ball(0, -37, 4, BRASS, 2)), 45 * i) for i in range(8)], d.cord(circle(0, 0, 23), color="#c98f56", width=8), d.ball(0, 0, 9, GOLD)),

    # the hero 冷暖: two swords, two seasons
    1022: lambda d: (half(d, "#8fcdf5", "#c9e8ff"), slash(d, "#bfe9ff", 8, 40, 12, 0, 4), slash(d, "#bfe9ff", 40, 38, 10, -2, 14), held(d, things.sword("#c9ecff", "#6fb3e8"), -16, 24, 44, 1.06), bloom(d, 26, 20, 9, "#ffb8d0"), snow(d, -24, -22, 10, line=1.8)),
    1062: lambda d: (half(d, "#e8703a", "#ffb03a"), d.ball(19, -20, 15, "#fff08a"), slash(d, "#fff3c4", 4, 40, 13, 0, 14), held(d, things.sword("#ff7a3a", "#ffe08a"), -20, 28, 48, 1.06), leaf(d, 24, 36, 20, 10, "#e0402f"), leaf(d, -22, -6, 17, -30, "#e0402f")),
    2022: lambda d: (half(d, "#5fa8ef", "#f0623a"), flame(d, 28, 2, 16), snow(d, -27, 0, 14, line=2), held(d, things.sword("#c9ecff", "#6fb3e8"), 18, 28, -38, 1.02), held(d, things.sword("#ff9a4a", "#ffe08a"), -18, 28, 38, 1.02)),
    1122: lambda d: ([d.path(f"M0 0 L0 -60 L60 -60 L60 0 Z", fill=c, transform=f"rotate({t})") for t, c in ((0, "#ffd0e0"), (90, "#9ad45a"), (180, "#f0963a"), (270, "#9fd8ff"))], d.path("M0 -50 V50 M-50 0 H50", stroke=INK, stroke_width=4), bloom(d, 20, -19, 13, ROSE), d.ball(20, 20, 11, LAMP), leaf(d, -26, 32, 27, 30, "#d9402f"), snow(d, -20, -20, 14, line=1.8)),

    # the hero 无眠: mist, and the only lamp that he left burning
    1023: lambda d: (d.at(2, -8, lambda d: lantern(d, 0, 0, 33, "#3f3860", "#8f9ad6", lit=False)), flame(d, 2, 2, 11, "#7fa8ff", 2), [cloud(d, x, y, r, "#e3e7fb") for x, y, r in ((-24, 26, 22), (26, 28, 22), (0, 34, 24))], venom(d, (-30, -8, 6), (-24, -24, 4), (30, -10, 6))),
    1063: lambda d: (ghost(d, 0, 2, 36, "#d9ddf7"), [d.cord((-s * 9, 7), (s * 9, 21), color=CORAL, width=5) for s in (-1, 1)]),
    2023: lambda d: ([(d.body([(x - 6, y, 0.3), (x + 6, y, 0.3), (x + 6, 50, 0.2), (x - 6, 50, 0.2)], "#c9c3de"), d.line((x, y), (x, y - 5), width=2.6), d.path(f"M{x} {y - 7} c-8 -7 8 -12 0 -20 c-5 -6 3 -9 2 -13", fill="none", stroke="#dfe2f7", stroke_width=4, opacity=0.8)) for x, y in ((-26, 14), (26, 14), (-9, 4), (11, 8))], fog(d, (-14, 40, 30), (20, 42, 30))),
    3023: lambda d: (d.halo(0, -8, 44), flame(d, 0, -10, 19), [d.body([(s * 2, 12, 0.2), (s * 12, 10), (s * 26, -8, 0.3), (s * 33, -6, 0.4), (s * 32, 12), (s * 18, 32), (s * 2, 36, 0.2)], "#cfc2e8") for s in (-1, 1)], d.small([(-14, 6, 0.3), (14, 6, 0.3), (9, 16), (-9, 16)], BRASS)),

    # the hero 咚咚: a drum
    1024: lambda d: (drum(d, 0, 12, 32), [held(d, things.drumstick(), s * 30, -14, s * -52, 1) for s in (-1, 1)], [arrow_up(d, x, -27, 8, "#ffe13a") for x in (-12, 12)]),
    1064: lambda d: (ripples(d, -14, 0, 54, "#fffbe0", 4, 50, 90, 5), d.at(-18, 0, lambda d: drum(d, 0, 0, 27), 78), dizzy(d, 22, -24, 13)),
    2024: lambda d: (ripples(d, 0, 0, 46, "#fff6c0", 3, 179, 0), peak(d, -26, 40, 22, "#b5603a"), peak(d, 26, 40, 22, "#b5603a"), drum(d, 0, 6, 30), d.sparks((-26, -20, 7), (26, -20, 7))),
    1124: lambda d: (heart(d, 0, 4, 32, "#ef5a4a"), d.oval(0, 2, 14, 12, "#fff1d6", stroke=INK, stroke_width=2.6), note(d, -28, -24, 11, WHITE), note(d, 27, -26, 12, LAMP, pair=True)),

    # the hero 烛泪: candles
    1025: lambda d: (candle(d, -15, 40, 36, 17), d.at(27, 6, lambda d: candle(d, 0, 18, 30, 14), -42), plus(d, 24, -24, 9)),
    1065: lambda d: ([flame(d, x, y, r, "#ff5a3a") for x, y, r in ((-22, 4, 20), (22, 4, 20), (0, -6, 27))], d.body([(-32, 26, 0.4), (32, 26, 0.4), (26, 40), (-26, 40)], CREAM)),
    2025: lambda d: (flame(d, 0, -4, 41, "#ff7a2e", 3), heart(d, 0, 14, 16, "#fff0d2")),
    3025: lambda d: (moon(d, 17, -22, 12, "#fff0b0", 2.4), [candle(d, x, 44, h, 12) for x, h in ((-24, 24), (0, 34), (24, 24))]),

    # the hero 胖咕: a postman with wings
    1026: lambda d: (rush(d, -2, 2, 42, 70), [d.at(x, y, lambda d: letter(d, 21), t) for x, y, t in ((-4, -16, -8), (8, 14, 10))]),
    1066: lambda d: (burst(d, 0, 34, 32, "#ffd98a", 12), d.at(-2, 36, lambda d: (beasts.pigeon_body(d), d.oval(4, -72, 4, 5.4, INK), d.oval(22, -72, 3.6, 5.4, INK), d.body([(8, -66, 0.3), (22, -66, 0.3), (16, -54, 0.1)], LAMP, 1.8), beasts.post_cap(d)), 0, 0.62), arrow_up(d, 34, -10, 7, down=True)),
    2026: lambda d: (d.body([(-34, -8, 0.2), (-26, -30), (0, -38), (26, -30), (34, -8, 0.2), (18, -13), (0, -9), (-18, -13)], CORAL), d.flat((-8, -11), (-7, -30), (0, -36), (7, -30), (8, -11), (0, -9), color=CREAM), d.line((-32, -8), (-12, 12), width=2.4), d.line((32, -8), (12, 12), width=2.4), d.body([(-19, 10, 0.2), (19, 10, 0.2), (19, 38, 0.2), (-19, 38, 0.2)], "#d9a566"), d.line((0, 10), (0, 38), width=5, color=CORAL), d.line((-19, 23), (19, 23), width=5, color=CORAL)),
    1126: lambda d: (d.ball(0, 4, 29, "#e0a050", 3), [d.oval(x, y, 4, 4, "#7a4526") for x, y in ((-12, -6), (4, 14), (-8, 18), (8, -2))], [d.oval(x, y, 9, 9, dark("#7cc2a4", 0.06), stroke=INK, stroke_width=3) for x, y in ((22, -20), (31, -8))], d.disc(30, -22, 13, fill=dark("#7cc2a4", 0.06)), plus(d, -24, -24, 9), arrow_up(d, 28, 26, 8)),

    # the hero 铜钟: a bell
    1027: lambda d: (bell(d, 0, 0, 25, "#ffc93c"), guard(d, "#ffe08a", 40)),
    1067: lambda d: ([ripples(d, 0, 2, 44, "#fff6c0", 3, 38, t, 5) for t in (-90, 90)], bell(d, 0, 0, 28, BRONZE)),
    2027: lambda d: (bell(d, -9, 0, 29, BRONZE), burst(d, 20, -10, 17, "#fff08a", 10), held(d, beasts.clapper(), 38, 34, -14, 0.86)),
    3027: lambda d: (d.ball(0, 4, 32, BRONZE, 3), d.oval(0, 4, 24, 24, CREAM, stroke=INK, stroke_width=2.4), [d.line((x * 0.86, y * 0.86 + 4), (x, y + 4), width=3.4, color="#8a5a34") for x, y, _ in ring_of(12, 21)], d.line((0, 4), (0, -11), width=5), d.line((0, 4), (10, 9), width=5), d.oval(0, 4, 3.4, 3.4, CORAL), bell(d, 0, -32, 10, GOLD, 2.2)),

    # the hero 驼铃: sand
    1028: lambda d: ([d.oval(0, 12 + i * 3, 46 - i * 11, 26 - i * 6, c, stroke="#b5843a", stroke_width=2.4) for i, c in enumerate(("#f2d08a", "#e8be6f", "#d9a855", "#b98540"))], hand(d, 0, 4, 17, 8, "#f2c9a0"), arrow_up(d, -28, -24, 8, down=True)),
    1068: lambda d: (d.body([(-60, 22), (-20, 12), (20, 18), (60, 10), (60, 60), (-60, 60)], "#f2d08a"), d.oval(2, 26, 24, 7, "#6fd0e8", stroke=INK, stroke_width=2.4), d.cord((4, 20), (0, -2), (6, -18), color="#a8683a", width=5), [leaf(d, 6, -18, 25, t, "#5fb04a", 2.2, 0.34) for t in (-100, -55, -10, 40, 85)], swirl(d, -27, -20, 10, "#fff", 3)),
    2028: lambda d: (d.body([(-20, -34), (8, -39), (32, -22), (37, 6), (24, 32), (-4, 39), (-32, 26), (-37, -4)], AMBER, shine=0.9), ghost(d, 0, 2, 21, "#b5642c"), d.flat((-28, 16), (-10, 22), (12, 18), (32, 10), (22, 29), (-4, 35), (-27, 24), color="#ffd98a", opacity=0.7), d.line((-28, -6), (-22, -20), (-12, -28), width=5, color="#ffffff", opacity=0.85)),
    1128: lambda d: (d.body([(-42, 0, 0.1), (-22, -20), (0, -26), (22, -20), (42, 0, 0.1), (22, 20), (0, 26), (-22, 20)], "#c9cfe3"), d.ball(0, 0, 18, "#e0a03a"), d.small([(0, -14, 0.1), (4.6, 0), (0, 14, 0.1), (-4.6, 0)], INK, 0), cracks(d, 30, -10, 9, "#7a80a6"), cracks(d, -30, 8, 8, "#7a80a6")),

    # the hero 阿蜂: bees
    1029: lambda d: ([d.at(x, y, lambda d: (d.small([(-17, 4, 0.1), (-28, 6, 0.1), (-15, -3, 0.1)], INK, 0), bee(d, 0, 0, 19)), t, flip=f) for x, y, t, f in ((-8, -14, 140, True), (10, 18, -18, False))], venom(d, (-28, 22, 6), (30, -20, 6))),
    1069: lambda d: (steam(d, -4, -24, 0.9), d.cord((20, -6), (36, -2), (30, 16), (18, 18), color="#fff1d6", width=5), d.body([(-26, -16, 0.3), (22, -16, 0.3), (19, 28, 0.5), (12, 34, 0.5), (-16, 34, 0.5), (-23, 28, 0.5)], "#fff1d6"), d.oval(-2, -16, 23, 7, "#ffb52e", stroke=INK, stroke_width=2.6), comb(d, -2, 10, 11, "#ffc93c", 2), plus(d, -28, -28, 8)),
    2029: lambda d: (d.body([(0, -34), (14, -30), (22, -18), (27, -2), (24, 16), (12, 28), (-12, 28), (-24, 16), (-27, -2), (-22, -18), (-14, -30)], "#f0b03a"), [d.line((-w, y), (0, y + 4), (w, y), width=3, color="#a8702a") for y, w in ((-18, 21), (-4, 26), (10, 25))], d.oval(0, 16, 7, 8, INK), [bee(d, x, y, r, t) for x, y, r, t in ((-30, -22, 8, 20), (32, -18, 9, -20), (-32, 20, 8, -10), (30, 24, 9, 20), (8, 34, 8, 0))]),
    1129: lambda d: (bee(d, 0, 8, 28, -8), d.at(14, -20, lambda d: d.small([(-12, 6, 0.1), (-14, -10, 0.1), (-5, -2, 0.1), (0, -14, 0.1), (5, -2, 0.1), (14, -10, 0.1), (12, 6, 0.1)], GOLD), 12), d.small([(5, -2, 0.1), (-5, 12, 0.1), (1, 12, 0.1), (-3, 24, 0.1), (9, 7, 0.1), (3, 7, 0.1)], "#fff06a", 0), venom(d, (-28, -22, 5))),

    # the hero 追雾: arrows into the mist
    1030: lambda d: (d.cord(circle(0, 0, 27), color=CORAL, width=5), [d.at(0, 0, lambda d: d.cord((0, -18), (0, -38), color=CORAL, width=5), t) for t in (0, 90, 180, 270)], ghost(d, 0, 2, 17), bleed(d, (24, 26, 5), (32, 16, 4))),
    1070: lambda d: (breeze(d, (-40, 30, 50)), [d.at(x, y, lambda d: shot(d, 54), 52) for x, y in ((-14, -14), (0, 2), (14, 18))]),
    2030: lambda d: (d.body([(-60, 20, 0.1), (60, 20, 0.1), (60, 60, 0.1), (-60, 60, 0.1)], "#5a5f9f"), [d.at(0, 20, lambda d: d.path("M-4 -24 L0 -48 L4 -24 Z", fill="#fff0a0"), t) for t in (-72, -36, 0, 36, 72)], d.path("M-22 20 A22 22 0 0 1 22 20 Z", fill=LAMP, stroke=INK, stroke_width=4), d.halo(8, -8, 30), d.at(2, -2, lambda d: shot(d, 74, "#fff8c9", GOLD), 56)),
    1130: lambda d: (ghost(d, 14, -8, 25), [d.at(x, y, lambda d: shot(d, 36), t) for x, y, t in ((-20, -18, 96), (-22, -2, 84), (-18, 14, 66), (-6, 26, 46), (10, 32, 20))]),

    # the hero 菱花: mirrors
    1031: lambda d: (held(d, things.mirror_shield(), -8, 8, 0, 0.84), burst(d, 14, -14, 20, "#fffbe0", 8), d.line((20, -20), (44, -40), width=5, color="#fffbe0")),
    1071: lambda d: [d.at(x, y, lambda d: (d.cord((0, 14), (0, 36), color=GOLD, width=7), d.ball(0, 0, 18, GOLD), d.oval(0, 0, 12, 12, "#bfe8fa", stroke=INK, stroke_width=2.2), d.line((-5, 4), (4, -6), width=3.4, color=WHITE)), t) for x, y, t in ((-16, -10, 18), (16, -2, -18))],
    2031: lambda d: (held(d, things.mirror_shield(), 6, 2, 0, 1.04), d.cord((-42, -24, 0), (2, -2, 0), (-26, 22, 0), color=CORAL, width=5), d.small([(-20, 12, 0.1), (-36, 31, 0.1), (-13, 27, 0.1)], CORAL), burst(d, 3, -2, 9, "#fffbe0")),
    3031: lambda d: (d.path("M-12 0 L-36 60 H36 L12 0 Z", fill="#fffbe0", opacity=0.5), d.cord((-44, -32), (44, -32), color="#a8483a", width=8), d.line((0, -30), (0, -18), width=3), d.ball(0, 2, 21, GOLD, 3), d.oval(0, 2, 15, 15, "#dff4ff", stroke=INK, stroke_width=2.2), d.line((-7, 6), (5, -7), width=4, color=WHITE), d.line((0, 11), (8, 2), width=3, color=WHITE)),

    # the hero 落子: the board game go
    1032: lambda d: (grid(d), stone(d, 0, 0, 11, True), [stone(d, x, y, 11, False) for x, y in ((0, -20), (20, 0), (0, 20), (-20, 0))]),
    1072: lambda d: (grid(d), stone(d, -11, 0, 13, True), stone(d, 13, 0, 13, False), [d.at(1, 0, lambda d: (d.cord((-22, -16), (0, -32), (18, -24), color=CORAL, width=4), d.small([(14, -32, 0.1), (27, -16, 0.1), (9, -17, 0.1)], CORAL)), t) for t in (0, 180)]),
    2032: lambda d: (d.at(0, 20, lambda d: (d.body([(-30, -12, 0.1), (30, -12, 0.1), (34, 14, 0.1), (-34, 14, 0.1)], "#c98f4a"), d.path("M-10 -12 L-12 14 M10 -12 L12 14 M-32 0 H32", stroke="#7a4a22", stroke_width=2.4)), -24), [stone(d, x, y, r, b) for x, y, r, b in ((-26, -14, 9, True), (-8, -28, 8, False), (12, -10, 10, True), (28, -26, 8, False), (32, 2, 7, True), (-4, -4, 8, False))]),
    3032: lambda d: (grid(d), d.halo(0, 0, 42, "#fffbe0"), stone(d, 0, 0, 16, True), stone(d, 20, -20, 8, False), d.sparks((-20, -20, 8), (-22, 20, 6), (22, 22, 6))),

    # the hero 百面: masks
    1033: lambda d: (mask(d, 0, 0, 33, "#fffaf0", CORAL), d.group(lambda d: mask(d, 0, 0, 33, "#7fd0c9", "#3b4468", False), clip_path=d.clip("M0 -60 H60 V60 H0 Z")), d.line((0, -34), (0, 36), width=3), arrow_up(d, -33, -22, 7, "#ffe13a")),
    1073: lambda d: (sheep(d), [d.sparks((x, y, r)) for x, y, r in ((-30, -22, 7), (30, -24, 8), (32, 22, 6))]),
    2033: lambda d: (slash(d, "#ffffff", 16, 42, 9, 0, 14), mask(d, -22, 6, 19, "#f5c542", "#b5433a"), mask(d, 22, 6, 19, "#7fd0c9", "#3b4468", False), mask(d, 0, -6, 24, "#fffaf0", CORAL), held(d, things.blade_fan("#8a3a9c"), 0, 40, 0, 0.66)),
    1133: lambda d: (mask(d, -10, -4, 27, "#fffaf0", CORAL), slash(d, "#ffffff", 70, 42, 9, 4, 0), held(d, things.dagger(), 18, 34, 22, 1.3)),

    # the hero 鲸歌: a small whale
    1034: lambda d: (moon(d, 20, -22, 12, "#fff0b0", 2.4), whale(d, 0, -2, 25, "#4a5fc0", 2.6), cloud(d, 0, 24, 36), heart(d, -26, -22, 8)),
    1074: lambda d: (d.body([(0, 40, 0.2), (-7, 10), (-12, -6), (-38, -12, 0.2), (-34, -28), (-14, -30), (0, -16, 0.3), (14, -30), (34, -28), (38, -12, 0.2), (12, -6), (7, 10)], "#4a5fc0"), wave(d, "#bfe6ff", 26), [drop(d, x, y, 5, "#e6f8ff", 2) for x, y in ((-28, 10), (28, 10), (20, -2))]),
    2034: lambda d: (ripples(d, 0, 10, 44, "#ffffff", 3, 60, 0), [(peak(d, x, 24, 11, "#8fcf6a"), cloud(d, x, 26, 12, line=2)) for x in (-28, 28)], whale(d, 2, 10, 27, "#4a5fc0", 2.8), note(d, -16, -24, 11, WHITE), note(d, 16, -27, 12, LAMP, pair=True)),
    3034: lambda d: (d.path("M2 -20 L60 -46 V2 Z", fill=d.fade((0, "#fff3a8", 0.95), (1, "#fff3a8", 0.3), to=(1, 0))), lighthouse(d, 0, 30, 56), wave(d, "#bfe6ff", 30)),
}
