"""Icons of items that players craft from two materials, each in two qualities (_3 and _4)."""
from objects import *


def windbell(d, roof, glass, feathers):
    d.cord((0, -45), (0, -30), color=CORAL, width=3)
    for i, (x, color) in enumerate(feathers):
        d.line((x, -12), (x, 12), width=2.4)
        d.at(x, 12, lambda d: feather(d, 0, 0, 30 - abs(x) * 0.2, 180, WHITE, color, 2.2, 0.5))
    d.body([(-5, -31, 0.4), (5, -31, 0.4), (28, -10, 0.4), (30, -2, 0.4), (-30, -2, 0.4), (-28, -10, 0.4)], roof)
    d.at(0, 0, glass)


def material_windbell_3(d):
    """羽坠风铃: a wind chime with feathers"""
    windbell(d, "#5fb0d9", lambda d: None, ((-20, "#5fb0d9"), (20, "#5fb0d9"), (0, "#e8742c")))
    bell(d, 0, 4, 13, COPPER, 2.2)


def material_windbell_4(d):
    """千羽风铃: a wind chime with a thousand feathers"""
    d.halo(0, -6, 46, "#e0d0ff")
    windbell(d, PLUM, lambda d: None, ((-25, "#8d5fc4"), (25, "#8d5fc4"), (-13, "#f08aa6"), (13, "#f08aa6"), (0, "#ffc93c")))
    for x in (-19, 0, 19):
        bell(d, x, 3, 10, GOLD, 2)


def mirror(d, metal, studs, face, turn=16):
    def paint(d):
        d.cord((0, 18), (0, 42), color=metal, width=9)
        d.ball(0, -9, 32, metal, 3.4)
        for x, y, _ in ring_of(8, 27.4, 22):
            d.oval(x, y - 9, 2.8, 2.8, studs, stroke=INK, stroke_width=1.4)
        d.oval(0, -9, 22, 22, d.fade("#f2fbff", "#9fd0ef", to=(0.7, 1)), stroke=INK, stroke_width=2.4)
        face(d)
    d.at(0, 0, paint, turn)


def material_mirror_3(d):
    """嵌珀铜镜: a copper mirror set with amber"""
    mirror(d, COPPER, AMBER, lambda d: d.path("M-14 -4 L4 -26 L11 -22 L-9 2 Z M-3 6 L15 -15 L18 -10 L2 9 Z", fill="#ffffff", opacity=0.85))


def material_mirror_4(d):
    """照心铜镜: a mirror that shows the heart"""
    d.halo(0, 0, 50, "#ffd9f0")
    mirror(d, GOLD, CORAL, lambda d: (d.at(0, -8, lambda d: d.body([(0, 13, 0.2), (-13, 1), (-12, -9), (-5, -11), (0, -6, 0.2), (5, -11), (12, -9), (13, 1)], "#ff7a94", 2, shine=0.8)), d.line((-16, -14), (-12, -21), (-6, -26), width=3, color="#ffffff")), 0)


def cup(d, color, tea, band):
    d.oval(0, 36, 36, 8, INK, stroke=INK, stroke_width=5), d.oval(0, 35, 36, 7.4, d.fade(light(color, 0.5), color))
    d.body([(-29, -12, 0.3), (29, -12, 0.3), (25, 14), (13, 30, 0.5), (-13, 30, 0.5), (-25, 14)], color, rim=3, shine=0.7)
    d.path(curve((-26, 6, 0.1), (0, 13), (26, 6, 0.1), (23, 15, 0.1), (0, 21), (-23, 15, 0.1)), fill=band)
    d.oval(0, -12, 30, 10, INK, stroke=INK, stroke_width=3), d.oval(0, -12, 29, 9, tea, stroke=light(color, 0.6), stroke_width=3)


def material_cup_3(d):
    """珀釉茶盏: a teacup with amber glaze"""
    steam(d, -9, -20), steam(d, 10, -20)
    cup(d, "#f0963a", "#b5522a", "#ffd98a")


def material_cup_4(d):
    """流霞茶盏: a teacup that holds the sunset"""
    d.halo(0, -14, 44, "#ffb8c9")
    d.line((-26, -16), (-18, -34), (2, -26), (12, -42), width=9, color="#ff9ab5", opacity=0.8), d.line((-10, -16), (4, -16), (20, -28), (32, -26), width=7, color="#ffd27a", opacity=0.9)
    cup(d, PLUM, d.fade("#ffd27a", "#ff7a94"), GOLD)
    d.sparks((-33, -30, 6), (34, -38, 5))


def clay_lamp(d, color, glow):
    """A clay lamp that shines through holes in its side."""
    d.halo(0, 10, 50, glow)
    d.cord((-22, -12), (0, -45), (22, -12), color=HEMP, width=3.4)
    d.body([(-15, -15, 0.4), (15, -15, 0.4), (33, 8), (26, 33), (13, 41, 0.5), (-13, 41, 0.5), (-26, 33), (-33, 8)], color, rim=3)
    d.small([(-18, -20, 0.5), (18, -20, 0.5), (18, -11, 0.5), (-18, -11, 0.5)], light(color, 0.15))


def material_lamp_3(d):
    """悬绳陶灯: a clay lamp on a cord"""
    clay_lamp(d, CLAY, LAMP)
    for x, y in ((-19, 10), (19, 10), (-10, 26), (10, 26)):
        d.oval(x, y, 4.6, 5, "#ffe88a", stroke=INK, stroke_width=2.2)
    flame(d, 0, 8, 10, line=2)


def material_lamp_4(d):
    """引路陶灯: a clay lamp that shows the way"""
    d.path("M8 -6 L50 -28 V44 L8 26 Z", fill=d.fade((0, "#fff0a8", 1), (1, "#fff0a8", 0), to=(1, 0)))
    clay_lamp(d, "#7a5ab0", "#fff0a8")
    d.small([(-10, -3, 0.1), (22, 11, 0.1), (-10, 26, 0.1), (-2, 11, 0.1)], "#ffe88a")


def shawl(d, color, pattern):
    d.body([(-42, -24, 0.2), (0, -34), (42, -24, 0.2), (30, 4), (12, 26), (0, 40, 0.2), (-12, 26), (-30, 4)], color, rim=3)
    for x, y in ((-38, -14), (-30, 4), (-20, 17), (-10, 29), (38, -14), (30, 4), (20, 17), (10, 29), (0, 39)):
        d.line((x, y), (x * 1.13, y + 7), width=6), d.line((x, y), (x * 1.13, y + 7), width=2.6, color=CREAM)
    d.path(curve((-34, -22, 0.2), (0, -14), (34, -22, 0.2), closed=False), fill="none", stroke=CREAM, stroke_width=3)
    pattern(d)


def material_shawl_3(d):
    """蜡染披巾: a batik shawl"""
    shawl(d, "#3f6fc0", lambda d: (bloom(d, 0, 4, 13, WHITE, "#8fc6ff", 6, 0), bloom(d, -20, -7, 7, WHITE, "#8fc6ff", 5, 0), bloom(d, 20, -7, 7, WHITE, "#8fc6ff", 5, 0), bloom(d, 0, 24, 6, WHITE, "#8fc6ff", 5, 0)))


def material_shawl_4(d):
    """蓝月披巾: a shawl with a blue moon"""
    d.halo(0, 0, 50, "#a9c6ff")
    shawl(d, "#4a4fb0", lambda d: (moon(d, 0, 5, 15, "#9fd8ff", 2), d.glint(-21, -6, 7), d.glint(21, -6, 7), d.glint(3, 28, 5)))


def tin(d, color, balm, lid):
    """A round tin of balm, with its lid leaning against the back."""
    d.at(14, -14, lambda d: (d.ball(0, 0, 26, lid, 3), d.oval(0, 0, 18, 18, "none", stroke=light(lid, 0.5), stroke_width=2.4)))
    d.body([(-40, 10, 0.3), (24, 10, 0.3), (23, 32, 0.3), (-8, 41), (-39, 32, 0.3)], color, rim=2.6)
    d.oval(-8, 10, 32, 12, INK, stroke=INK, stroke_width=4), d.oval(-8, 10, 31, 11, balm, stroke=light(color, 0.55), stroke_width=3.4)
    d.line((-22, 10), (-10, 6), (2, 11), width=3.4, color="#ffffff", opacity=0.75)


def material_balm_3(d):
    """花露香膏: flower balm"""
    tin(d, "#f0a0b8", "#ffe3ec", "#f08aa6")
    bloom(d, 14, -14, 13, WHITE, LAMP)


def material_balm_4(d):
    """百花香膏: a balm of a hundred flowers"""
    d.halo(0, 0, 50, "#ffd0ea")
    tin(d, GOLD, "#fff0f8", PLUM)
    for x, y, r, color in ((14, -18, 10, ROSE), (4, -6, 7, WHITE), (25, -6, 8, "#ffc93c"), (28, 22, 9, ROSE), (17, 33, 7, WHITE)):
        bloom(d, x, y, r, color, heart="#fff0a8" if color == "#ffc93c" else LAMP)


def kettle(d, color, sign):
    d.cord((-14, -18), (-10, -42), (16, -42), (20, -18), color=BRASS, width=5)
    d.body([(-24, 14, 0.3), (-35, -10, 0.3), (-46, -12, 0.2), (-41, -20, 0.3), (-27, -18, 0.3), (-14, 2, 0.3)], color)
    d.body([(-22, -16, 0.5), (26, -16, 0.5), (34, 8), (32, 34), (22, 40, 0.5), (-16, 40, 0.5), (-26, 32), (-28, 6)], color, rim=3)
    d.small([(-20, -21, 0.5), (24, -21, 0.5), (24, -12, 0.5), (-20, -12, 0.5)], BRASS)
    sign(d)


@laid(size=0.97, x=5, y=3)
def material_kettle_3(d):
    """润芽水壶: a watering can for seedlings"""
    for x, y in ((-39, 0), (-43, 13), (-35, 12)):
        drop(d, x, y, 3.6, line=1.8)
    kettle(d, "#5aa7a0", lambda d: (leaf(d, 3, 28, 23, -34, "#b5e86a"), leaf(d, 3, 28, 26, 36, "#b5e86a")))


@laid(size=0.97, x=5, y=3)
def material_kettle_4(d):
    """春泉水壶: a watering can with spring water"""
    d.halo(0, 4, 50, "#c9ffe0")
    for x, y, r in ((-40, 0, 5), (-41, 18, 5.6), (-33, 33, 5)):
        drop(d, x, y, r, "#8fdcf7", 2)
    kettle(d, "#3f9ad0", lambda d: (leaf(d, 12, 20, 15, 110, line=1.8), leaf(d, -4, 20, 15, -110, line=1.8), bloom(d, 4, 12, 15, "#ffc0d6")))


def casket(d, wood, metal, sign):
    d.body([(-36, -12, 0.3), (-30, -32, 0.5), (30, -32, 0.5), (36, -12, 0.3)], light(wood, 0.1), rim=2.6)
    d.body([(-38, -10, 0.3), (38, -10, 0.3), (37, 32, 0.4), (-37, 32, 0.4)], wood, rim=2.6)
    for y in (4, 18):
        d.line((-33, y), (33, y), width=2.2, color=dark(wood, 0.35))
    for x in (-28, 28):
        d.small([(x - 5, -32, 0.4), (x + 5, -32, 0.4), (x + 5, 33, 0.4), (x - 5, 33, 0.4)], metal, 2)
    d.line((-36, -11), (36, -11), width=3)
    sign(d)


def material_box_3(d):
    """石纹木匣: a wooden box with a stone inlay"""
    casket(d, "#a8703f", "#7d86b0", lambda d: rock(d, 0, -4, 13, "#c9d0ea", line=2.4))


def material_box_4(d):
    """记忆木匣: a wooden box of memories"""
    d.halo(0, -14, 48, "#ffe9a8")
    d.body([(-33, -8, 0.3), (-38, -38, 0.5), (38, -38, 0.5), (33, -8, 0.3)], "#6b4026")
    d.path("M-28 -8 L-32 -33 H32 L28 -8 Z", fill=d.fade("#ffb53a", "#fffbe0"))
    for x, y, r, color in ((-17, -17, 8, ROSE), (1, -21, 7, "#8fc6ff"), (18, -16, 8, MINT)):
        d.ball(x, y, r, color, 2)
    d.body([(-38, -10, 0.3), (38, -10, 0.3), (37, 34, 0.4), (-37, 34, 0.4)], "#a8703f", rim=2.6)
    for x in (-29, 29):
        d.small([(x - 5, -10, 0.4), (x + 5, -10, 0.4), (x + 5, 34, 0.4), (x - 5, 34, 0.4)], GOLD, 2)
    d.at(0, 14, lambda d: d.body([(0, 15, 0.2), (-15, 1), (-14, -10), (-6, -13), (0, -7, 0.2), (6, -13), (14, -10), (15, 1)], CORAL, 2.4))


def mortar(d, color, herb, band=None):
    d.cord((6, 0), (26, -36), color="#c9b08a", width=11)
    d.ball(28, -38, 6, "#c9b08a", 0)
    leaf(d, -14, -4, 26, -30, herb), leaf(d, -8, -4, 28, 6, light(herb, 0.25)), leaf(d, -20, -2, 20, -62, herb)
    d.body([(-36, -6, 0.3), (36, -6, 0.3), (30, 16), (18, 28, 0.4), (22, 41, 0.4), (-22, 41, 0.4), (-18, 28, 0.4), (-30, 16)], color, rim=3)
    d.small([(-40, -9, 0.5), (40, -9, 0.5), (39, 1, 0.5), (-39, 1, 0.5)], light(color, 0.2))
    if band:
        d.path("M-29 12 Q0 22 29 12", fill="none", stroke=band, stroke_width=4)


def material_mortar_3(d):
    """研草石臼: a stone mortar for herbs"""
    mortar(d, "#8f99c0", "#6fb04a")


def material_mortar_4(d):
    """回春石臼: a mortar for healing herbs"""
    d.halo(-6, -12, 46, "#c9ff9a")
    mortar(d, "#5f7f9c", "#7fe05a", "#c9ff9a")
    d.sparks((-34, -30, 6), (4, -40, 6), (-14, -38, 4), color="#eaffb8")


def material_tea_3(d):
    """贝盒香茶: scented tea in a shell"""
    open_shell(d, "#f7a98a", lambda d: (d.oval(0, 12, 32, 11, "#5f8a3f"), [leaf(d, x - 4, y + 3, 12, turn, "#9cc45a", 1.4) for x, y, turn in ((-18, 12, 60), (-6, 16, 100), (4, 10, 40), (14, 15, 110), (22, 11, 70), (-10, 8, 80))]))


def material_tea_4(d):
    """听潮香茶: scented tea that sounds of the sea"""
    d.halo(0, -10, 48, "#c9f0ff")
    steam(d, -17, -24, 0.8), steam(d, 18, -24, 0.8)
    d.oval(0, 37, 37, 7, INK, stroke=INK, stroke_width=5), d.oval(0, 36, 37, 6.6, d.fade("#ffffff", "#b9d3ef"))
    d.body([(-33, -14, 0.3), (33, -14, 0.3), (27, 16), (13, 32, 0.5), (-13, 32, 0.5), (-27, 16)], "#f4f8ff", rim=3, shade=0.25)
    d.path("M-28 10 C-20 0 -14 2 -12 8 C-6 16 0 12 2 6 C8 -2 14 0 15 6 C18 12 24 10 27 6 L22 22 L0 28 L-20 22 Z", fill="#4f9fe0")
    d.oval(0, -14, 34, 11, INK, stroke=INK, stroke_width=3), d.oval(0, -14, 33, 10, "#7fc98a", stroke="#ffffff", stroke_width=3)
    d.path("M-18 -13 q6 -6 12 0 q6 6 12 0 q6 -5 11 -1", fill="none", stroke="#eaffef", stroke_width=3)


def material_stove_3(d):
    """螺壳暖炉: a hand stove made of a conch"""
    d.halo(4, 10, 46, "#ffb04a")
    d.body([(-40, 10), (-32, -18), (-6, -32), (22, -24), (38, 0), (34, 28), (10, 40), (-22, 36)], "#f0b88a", rim=3)
    d.path("M-28 20 C-34 -8 -8 -26 12 -16 C30 -8 28 16 12 20", fill="none", stroke="#b5704a", stroke_width=4)
    d.small([(-12, 26), (-14, 6), (4, -4), (18, 6), (16, 26), (2, 33)], "#7a3b30")
    flame(d, 2, 14, 15, line=1.6)


def material_stove_4(d):
    """鲸歌暖炉: a hand stove with a singing whale"""
    d.halo(0, 14, 48, "#ffb04a")
    d.line((-14, -24), (-22, -38), width=5, color="#c9f0ff"), d.line((-14, -24), (-6, -38), width=5, color="#c9f0ff")
    whale(d, -2, -2, 36)
    d.body([(-32, 16, 0.3), (32, 16, 0.3), (27, 36, 0.4), (18, 42, 0.4), (-18, 42, 0.4), (-27, 36, 0.4)], BRONZE)
    for x in (-16, 0, 16):
        flame(d, x, 28, 8, line=1.6)


def material_plume_3(d):
    """焰尾羽签: a bookmark made of a fiery feather"""
    d.cord((-20, 28), (-32, 34), (-30, 44), color=CORAL, width=3)
    feather(d, -20, 30, 84, 38, "#ff9a4a", "#d9402f", wide=0.42)
    d.ball(-21, 30, 6, LAMP)


def material_plume_4(d):
    """朝阳火羽: a feather of fire and sunrise"""
    d.halo(0, 0, 50, "#ffc04a")
    for x, y, r in ((-22, -12, 13), (18, 22, 12), (-2, -30, 11)):
        flame(d, x, y, r, "#ff7a2a", 2.2)
    feather(d, -26, 38, 94, 38, "#ffcf4a", "#ff5a2a", 3, 0.4)
