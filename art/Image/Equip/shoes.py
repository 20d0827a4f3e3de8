"""Icons of shoes, one for each equipment set. The toe points to the right."""
from headgear import vanes
from objects import *


def boot(d, color, top=-40, sole=WOOD_DARK, cuff=None, wide=0, heel=0):
    """A boot from the height `top` down to the ground."""
    d.body([(-26, 28, 0.4), (44, 28, 0.4), (45, 41, 0.5), (-4 if heel else -26, 41, 0.3), *([(-8, 36, 0.3), (-10, 41 + heel, 0.3), (-26, 41 + heel, 0.3)] if heel else [])], sole)
    d.body([(-24 - wide, top, 0.3), (9 + wide, top, 0.3), (8, -4), (16, 6), (34, 9), (44, 22), (44, 33, 0.4), (-25, 33, 0.4), (-24, 8)], color, rim=3, shine=0.6)
    if cuff:
        d.body([(-28 - wide, top - 4, 0.4), (13 + wide, top - 4, 0.4), (13 + wide, top + 10, 0.4), (-28 - wide, top + 10, 0.4)], cuff, rim=2.4)


def low(d, color, sole=WOOD_DARK, inside="#5a4a5c", curled=False):
    """A shoe that leaves the ankle free."""
    toe = [(26, 2), (37, 5), (42, -4), (36, -12, 0.1), (47, -12), (50, 4), (43, 20)] if curled else [(36, 2), (46, 16)]
    d.body([(-42, 20, 0.4), (43, 20, 0.4), (42, 32, 0.5), (-41, 32, 0.5)], sole)
    d.body([(-40, -24, 0.5), (-26, -24, 0.4), (-16, -10), (0, -4), (14, -10, 0.4), *toe, (42, 25, 0.4), (-42, 25, 0.4), (-45, 4)], color, rim=3, shine=0.6)
    d.small([(-35, -21), (-27, -19), (-16, -6), (0, 0), (11, -6), (4, 6), (-14, 6), (-32, -4)], inside, shine=0)


def laces(d, x, top, bottom, color=CREAM):
    for y in range(top, bottom, 8):
        d.line((x - 8, y), (x + 6, y + 5), width=3, color=color)


@laid(x=-8, y=-4)
def furnace_boot(d):
    boot(d, "#a8653a", -32, "#4a3a44", "#c98f56", heel=0)
    d.body([(-28, 32, 0.3), (46, 32, 0.3), (46, 45, 0.4), (-28, 45, 0.4)], "#4a3a44")
    d.small([(24, 8), (38, 12), (45, 24), (44, 32, 0.3), (22, 32, 0.3)], COPPER)
    for x in (-18, -2, 14, 30):
        d.line((x, 37), (x, 43), width=3, color="#7d6a80")
    d.at(-8, -6, lambda d: loop(d, 0, 0, 6, BRASS, 3, 1.8))


@laid(x=-5)
def soft_boot(d):
    boot(d, "#7f9a4a", -34, "#6b4a2c")
    d.body([(-30, -40, 0.3), (14, -40, 0.3), (18, -20, 0.1), (8, -26, 0.2), (0, -16, 0.1), (-8, -25, 0.2), (-17, -16, 0.1), (-22, -26, 0.2), (-33, -20, 0.1)], "#a8683a")
    d.cord((-26, 2), (-8, 8), (11, 0), color="#6b4a2c", width=4)
    leaf(d, -6, 8, 18, 44, "#b5e86a"), leaf(d, -8, 8, 14, -30, "#a5d95a")


def straw_sandal(d):
    d.body([(-42, 14), (-24, 4), (10, 8), (34, 2), (46, 14), (34, 28), (8, 30), (-26, 32), (-44, 26)], "#e8c878", rim=3)
    for x in range(-32, 40, 10):
        d.line((x, 10), (x - 3, 26), width=2.6, color="#b98f45")
    d.cord((-36, 14), (-26, -18), (-4, -20), (10, -4), (28, 12), color="#3f8fb8", width=7)
    d.cord((-6, 22), (2, 0), (8, -6), color="#3f8fb8", width=7)
    d.at(-17, -21, lambda d: knot(d, 0, 0, 11, "#6fc3e0"))
    d.line((-40, 40), (-14, 42), (8, 39), (34, 42), width=4, color="#bfeaf7")


@laid(x=-7)
def iron_boot(d):
    d.halo(0, 20, 32, "#ff9a4a")
    boot(d, "#6a7194", -40, "#4a4f70", "#565c80")
    for y in (-16, -2):
        d.line((-23, y), (7, y + 3), width=3, color="#454a6b")
    d.line((12, 8), (16, 30), width=3, color="#454a6b"), d.line((27, 10), (31, 30), width=3, color="#454a6b")
    flame(d, -8, 17, 11, line=2)


def cloth_shoe(d):
    low(d, "#7f93b8", "#f0e2c2")
    d.at(25, 9, lambda d: (d.small([(-8, -7, 0.2), (8, -7, 0.2), (8, 7, 0.2), (-8, 7, 0.2)], "#d9a566", 1.6), d.line((-6, -10), (-6, -5), width=2), d.line((4, -10), (4, -5), width=2), d.line((10, 3), (6, 3), width=2)), 24)
    d.line((-36, 28), (38, 28), width=2, color="#c9b48a", stroke_dasharray="5 4")
    d.line((-38, -14), (-38, 6), width=3, color="#5f7399")


@laid(18)
def geta(d):
    d.body([(-22, -36), (0, -45), (22, -36), (27, 0), (23, 38), (0, 46), (-23, 38), (-27, 0)], "#a8683a", rim=2.6)
    d.body([(-21, -40), (0, -46), (21, -40), (25, -4), (21, 32), (0, 39), (-21, 32), (-25, -4)], "#e0a566", rim=2.6)
    for points in (((-14, -30), (-17, 0), (-13, 28)), ((13, -32), (16, 0), (12, 28))):
        d.line(*points, width=2.2, color="#b9793f")
    for s in (-1, 1):
        d.cord((0, -24), (s * 10, -10), (s * 21, 12), color="#e0523f", width=8)
    vanes(d, 0, -22, 15, WHITE, "#5fa8d9")


@laid(x=-2, y=-1, size=0.97)
def dance_shoe(d):
    low(d, "#e8483a", GOLD, "#8a2a2a", True)
    d.path(curve((-42, 13), (-14, 17), (14, 12), (45, 16), closed=False), fill="none", stroke=GOLD, stroke_width=3.4)
    bloom(d, 22, 0, 10, "#ffd98a", CORAL, 5, 2)
    d.ball(36, -14, 5, GOLD, 2.2)
    d.cord((-38, -18), (-30, -34), (-16, -36), color=GOLD, width=4), tassel(d, -15, -38, 20, "#ffb03a", CORAL, 2)


@laid(x=-6)
def fleece_boot(d):
    boot(d, "#b97a4f", -26, "#6b4a34")
    fluff(d, [(x, y, 10) for x, y in ((-28, -26), (-16, -33), (0, -33), (13, -26), (-20, -21), (-5, -20), (8, -20))])
    d.line((14, 8), (20, 30), width=2.6, color="#8a5434"), d.cord((-24, 4), (-6, 10), (11, 4), color=CREAM, width=4)


@laid(x=-8)
def bee_boot(d):
    boot(d, "#ffc93c", -44, "#5b3820")
    d.group(lambda d: [d.path(f"M-40 {y} Q-8 {y + 7} 24 {y} V{y + 9} Q-8 {y + 16} -40 {y + 9} Z", fill="#5b3820") for y in (-30, -12)], clip_path=d.clip(curve((-22, -42, 0.3), (7, -42, 0.3), (6, -4), (10, 6), (-22, 10, 0.3))))
    comb(d, 26, 20, 8, "#ffe08a", 1.6), comb(d, 12, 20, 8, "#ffe08a", 1.6)


@laid(size=0.97, x=-5, y=1)
def spiked_boot(d):
    for x in (-20, -4, 12, 28, 41):
        d.small([(x - 5, 36, 0.1), (x + 5, 36, 0.1), (x, 47, 0.1)], SILVER)
    boot(d, "#6fa8dc", -34, "#5a6a9c")
    fluff(d, [(x, y, 9) for x, y in ((-28, -34), (-14, -40), (2, -39), (14, -32), (-20, -28), (-4, -27), (9, -27))], "#dfe9fa")
    snow(d, -8, 4, 12, line=1.8)


@laid(x=-7)
def sea_boot(d):
    boot(d, "#3d5695", -38, "#5b3820", "#5a78bd", wide=3, heel=3)
    d.cord((-26, -28), (-8, -24), (11, -28), color=GOLD, width=4)
    d.at(-7, -4, lambda d: (loop(d, 0, -9, 3, GOLD, 2.4, 1.6), d.cord((0, -5), (0, 12), color=GOLD, width=3, line=1.6), d.cord((-10, 5), (0, 13), (10, 5), color=GOLD, width=3, line=1.6)))
    d.cord((14, 9), (22, 18), (20, 31), color=GOLD, width=3, line=1.8)


def moon_slipper(d):
    low(d, "#cfe3bd", "#8fae7a", "#6a8a5a")
    d.path(curve((-42, 14), (-12, 18), (16, 12), (43, 18), closed=False), fill="none", stroke=GOLD, stroke_width=2.6)
    moon(d, -33, 2, 7, "#fff0b0", 1.8)
    for x, y, r in ((21, 2, 9), (33, 12, 6.4), (9, 11, 5)):
        bloom(d, x, y, r, "#ffb53a", WHITE, 4, 1.5)
    for x, y in ((-30, -36), (2, -28), (34, -22), (-8, -40)):
        bloom(d, x, y, 4.6, "#ffd98a", WHITE, 4, 1.3)


@laid(x=-1, y=-3, size=0.96)
def star_shoe(d):
    d.halo(0, 8, 46, "#b9c0ff")
    d.at(0, -2, lambda d: low(d, "#4a50b8", GOLD, "#2b2e6b", True))
    star(d, 22, 2, 10), d.glint(6, 8, 5), d.glint(-14, 12, 6), d.glint(-34, 4, 5)
    star(d, 37, -16, 7)
    for x, y, r in ((-25, 34, 21), (23, 34, 21), (-1, 37, 19)):
        cloud(d, x, y, r, "#e6eaff", 2.6)


@laid(x=-7)
def thunder_boot(d):
    boot(d, "#7a5ac9", -40, "#3c3460", GOLD)
    d.small([(0, -24, 0.1), (-19, 2, 0.1), (-8, 2, 0.1), (-13, 24, 0.1), (8, -6, 0.1), (-4, -6, 0.1)], "#fff06a", 2.6)
    d.small([(26, 9), (38, 12), (45, 24), (44, 32, 0.3), (24, 32, 0.3)], GOLD)


def dawn_boot(d):
    d.halo(0, 0, 46, "#ffe0a8")
    for turn, long in ((-74, 26), (-54, 32), (-32, 34)):
        feather(d, -20, -2, long, turn, "#fff6ea", "#ffb8a0", 2.2, 0.46)
    boot(d, "#fff1df", -34, "#e88a9a", "#ffb08a")
    d.path("M-18 26 a12 12 0 0 1 24 0 Z", fill="#ff9a5a", stroke=INK, stroke_width=2)
    d.ball(-18, -2, 5, GOLD, 2)


@laid(x=-8, y=-6)
def amber_boot(d):
    boot(d, "#b5642c", -20, "#6b3a1c", "#e0a050")
    d.body([(-8, -4), (4, 6), (0, 20), (-14, 20), (-18, 6)], AMBER, 2.6, shine=0.95)
    d.line((14, 9), (19, 30), width=3, color="#7a3f1a")
    for x, y in ((30, 18), (36, 26), (25, 27)):
        d.ball(x, y, 3, "#ffd46a", 1.4)


@laid(y=-4)
def surf_boot(d):
    boot(d, "#3f7fd0", -36, "#ff9a8a", "#9ce4fb")
    d.path(curve((-22, -6), (-12, -12), (-2, -4), (8, -10), closed=False), fill="none", stroke="#c9f4ff", stroke_width=4)
    d.path(curve((-22, 8), (-10, 2), (2, 10), (16, 6), (34, 16), closed=False), fill="none", stroke="#c9f4ff", stroke_width=4)
    wave(d, "#6fc6f2", 30)


@laid(x=-3, y=-3, size=0.96)
def root_boot(d):
    for x, bend in ((-26, -14), (-8, -4), (14, 6), (36, 10)):
        d.cord((x, 28), (x + bend * 0.4, 38), (x + bend, 45), color="#7a4f30", width=6)
    boot(d, "#9a6a42", -36, "#7a4f30")
    for points in (((-16, -24), (-18, -4), (-14, 22)), ((-2, -26), (-4, -2), (4, 16), (24, 24))):
        d.line(*points, width=3, color="#6b4026")
    d.body([(-29, -34), (-20, -43), (-6, -38), (6, -43), (15, -34), (12, -24), (3, -28), (-4, -19), (-12, -27), (-20, -20), (-26, -26)], "#8fc04a", 2.6)
    leaf(d, 26, 12, 17, 24), leaf(d, 25, 12, 13, -40, "#a5d95a")


def fire_boot(d):
    d.halo(0, 16, 48, "#ff8a3a")
    for x, y, r in ((-32, 24, 15), (-24, 38, 9), (40, 38, 9)):
        flame(d, x, y, r, "#ff6a2a")
    boot(d, "#d9402f", -40, "#7a1f24", GOLD)
    for x, y, a in ring_of(8, 11):
        d.at(x - 7, y, lambda d: d.flat((-3.4, 4, 0.2), (3.4, 4, 0.2), (0, -5, 0.1), color="#ffd34f"), a)
    d.ball(-7, 0, 7, "#ffe08a", 2)
    d.small([(26, 9), (38, 12), (45, 24), (44, 32, 0.3), (24, 32, 0.3)], GOLD)


def ice_shoe(d):
    d.halo(0, 6, 48, "#9cf0dc")
    d.path("M-40 40 H38 Q47 40 46 31", fill="none", stroke=INK, stroke_width=9), d.path("M-40 40 H38 Q47 40 46 31", fill="none", stroke="#dff6ff", stroke_width=4)
    for x in (-26, 24):
        d.line((x, 28), (x, 38), width=7), d.line((x, 28), (x, 38), width=3, color="#a9bfe8")
    d.body([(-30, -30, 0.3), (4, -30, 0.3), (4, -8), (16, 0), (34, 4), (44, 18), (43, 28, 0.4), (-32, 28, 0.4), (-30, 4)], "#8fd9e0", fill=d.fade("#d9fff6", "#7fe0d0", "#8fa0f5", to=(1, 1)), rim=3)
    laces(d, 2, -20, 4, WHITE)
    crystal(d, -24, -26, 20, "#b08af5", -16, 0.5, 2.2), crystal(d, -10, -28, 17, "#7fe3d0", 8, 0.5, 2.2)
    d.glint(-14, 12, 7), d.glint(28, 16, 5)


SHOES = [furnace_boot, soft_boot, straw_sandal, iron_boot, cloth_shoe, fleece_boot, geta, bee_boot, spiked_boot, dance_shoe,
         sea_boot, moon_slipper, thunder_boot, dawn_boot, amber_boot, star_shoe, surf_boot, root_boot, fire_boot, ice_shoe]
