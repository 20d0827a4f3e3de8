"""Icons of jewellery, one for each equipment set."""
from headgear import vanes
from objects import *


def chain(d, color=GOLD, y=-2):
    """A necklace that hangs down to (0, y)."""
    d.cord((-32, -42), (-24, -18), (0, y), (24, -18), (32, -42), color=color, width=3.6)


def smith_ring(d):
    ring(d, COPPER, lambda d: (d.body([(-16, -11, 0.4), (16, -11, 0.4), (16, 11, 0.4), (-16, 11, 0.4)], "#ffb98a"), star(d, 0, 0, 9, "#e0703a", 1.6)))


@laid(y=7)
def bird_whistle(d):
    d.cord((-8, -14), (-26, -36), (2, -44), (16, -16), color="#5f8a3a", width=3.4)
    d.body([(-44, -2, 0.2), (-32, -8), (-22, -20), (-4, -20), (10, -10), (40, -14, 0.3), (44, 0, 0.3), (24, 10), (8, 28), (-16, 28), (-30, 14)], "#b97a46", rim=3)
    d.body([(-8, -2), (12, -2), (20, 10), (4, 18), (-10, 12)], "#8fc04a", 2.2)
    d.oval(-22, -4, 3.6, 4, INK), d.oval(24, -4, 4, 3, INK)


@laid(y=-6)
def tide_beads(d):
    points = [(x, y + 6) for x, y, _ in ring_of(14, 33)]
    beads(d, points, 8, "#eefaff", "#3f9ad0", "#8fdcf2")
    drop(d, 0, 33, 9, "#5fb8ef")


def ember_pendant(d):
    chain(d, IRON, -8)
    d.halo(0, 18, 36, "#ff9a4a")
    d.ball(0, 18, 17, "#ff8a2e", 3)
    flame(d, 0, 18, 12, "#ffd04a", 0)
    for x in (-1, 0, 1):
        d.path(curve((0, -2), (x * 20, 18), (0, 38), closed=False), fill="none", stroke=INK, stroke_width=5), d.path(curve((0, -2), (x * 20, 18), (0, 38), closed=False), fill="none", stroke=IRON, stroke_width=2.4)
    d.ball(0, -3, 5, IRON), d.ball(0, 39, 4, IRON)


def dial(d, rim, face, needle, turn=24):
    d.ball(0, 6, 37, rim, 3.4)
    d.oval(0, 6, 27, 27, face, stroke=INK, stroke_width=2.6)
    for x, y, a in ring_of(4, 21):
        d.at(x, y + 6, lambda d: d.line((0, -3, 0), (0, 3, 0), width=3.4, color="#8a7a9c"), a)
    d.at(0, 6, lambda d: (d.small([(-6, 0, 0.1), (0, -21, 0.1), (6, 0, 0.1)], needle, 1.8), d.small([(-6, 0, 0.1), (0, 21, 0.1), (6, 0, 0.1)], "#6a7096", 1.8)), turn)
    d.ball(0, 6, 4, GOLD, 1.8)
    loop(d, 0, -38, 6, rim)


def crooked_compass(d):
    dial(d, BRONZE, CREAM, CORAL, -32)
    d.line((14, 22), (20, 28), (18, 32), width=2, color="#8a7a5a")


def sheep_bell(d):
    d.cord((-30, -34), (-10, -26), (10, -26), (30, -34), color="#a8653a", width=8)
    bell(d, 0, 10, 30, "#e0b04a", band="#fff1d6")


def mill_brooch(d):
    d.ball(0, 0, 40, "#5fa8d9", 3.4)
    d.oval(0, 0, 33, 33, "none", stroke="#bfe3f7", stroke_width=3)
    vanes(d, 0, 0, 33, WHITE, CORAL, 15)


def wax_ring(d):
    ring(d, "#ffc23a", lambda d: (comb(d, 0, -4, 19, "#ffb02e", 2.8), d.ball(0, -4, 8, "#ffe9a0", 0)))
    drop(d, 25, 34, 5, "#ffb02e", 2)


def ice_pendant(d):
    chain(d, SILVER, -12)
    d.halo(0, 14, 38, "#d0f2ff")
    snow(d, 0, 15, 29, "#c9f2ff", 3, 5.4)
    d.ball(0, 15, 7, "#6fb8f5", 2)


def festival_tassel(d):
    d.cord((0, -44), (0, -32), color=GOLD, width=3)
    d.halo(0, -14, 34)
    d.body([(-10, -32, 0.4), (10, -32, 0.4), (23, -14), (10, 5, 0.4), (-10, 5, 0.4), (-23, -14)], "#ee4a36", 3, shine=0.8)
    for points in (((0, -30), (0, 4)), ((-8, -30), (-12, -14), (-8, 4)), ((8, -30), (12, -14), (8, 4))):
        d.line(*points, width=2.4, color=LAMP)
    for x in (-10, 10, 0):
        tassel(d, x, 5, 38 - abs(x) * 0.6, "#ee4a36", GOLD)


def sky_compass(d):
    d.halo(0, 4, 48, "#cfe6ff")
    dial(d, GOLD, d.fade("#6fb3e8", "#dff0ff"), CORAL, 40)
    cloud(d, 11, 21, 10, WHITE, 1.6)


def moon_earring(d):
    for x, y, s in ((-17, -12, 0.9), (17, -4, 1)):
        d.at(x, y, lambda d: (d.cord((0, -10), (-5, -26), (6, -29), (7, -20), color=SILVER, width=3, line=2), moon(d, 0, 4, 15, "#fff0b0", 2.8, 10), d.line((0, 19), (0, 26), width=2),
                              bloom(d, 0, 32, 8.6, "#ffb53a", WHITE, 4, 1.8)), scale=s)


def thunder_bracer(d):
    d.body([(-36, -18, 0.3), (0, -8), (36, -18, 0.3), (30, 26, 0.3), (0, 36), (-30, 26, 0.3)], "#7a5ac9", rim=3)
    d.oval(0, -19, 36, 12, "#4a3a86", stroke=INK, stroke_width=3.4)
    for y, w in ((-8, 35), (28, 30)):
        d.cord((-w, y - 8), (0, y + 2), (w, y - 8), color=GOLD, width=5, line=2)
    d.small([(6, -6, 0.1), (-14, 13, 0.1), (-2, 13, 0.1), (-6, 31, 0.1), (14, 7, 0.1), (3, 7, 0.1)], "#fff06a", 2.6)


def dawn_badge(d):
    d.halo(0, 0, 48, "#ffe0a8")
    for x, y, a in ring_of(12, 34, 15):
        d.at(x, y, lambda d: d.small([(-6, 8, 0.2), (6, 8, 0.2), (0, -10, 0.1)], GOLD, 2.4), a)
    d.ball(0, 0, 29, "#fff3dd", 3)
    d.group(lambda d: (d.oval(0, 8, 15, 15, "#ff9a5a"), d.flat((-40, 8, 0.1), (40, 8, 0.1), (40, 40, 0.1), (-40, 40, 0.1), color="#f7b8c0"), d.line((-16, 15), (16, 15), width=2.6, color=WHITE)), clip_path=d.clip(circle(0, 0, 25)))
    d.oval(0, 0, 25, 25, "none", stroke=GOLD, stroke_width=3)


def amber_bracelet(d):
    points = [(x, y) for x, y, _ in ring_of(11, 34, squash=0.84)]
    beads(d, points, 10, AMBER, "#e8742c", "#ffc95a", thread="#8a5230")
    leaf(d, 0, 36, 9, 20, "#8a7a2f", 1.2)


def star_ring(d):
    d.halo(0, -20, 36, "#c9c6ff")
    ring(d, "#6a70d9", lambda d: (d.at(0, -4, lambda d: star(d, 0, 0, 21, GOLD, 3))))
    for x, y, _ in ring_of(5, 27, 60):
        if y > -16:
            d.glint(x, y + 12, 6)


def conch_pendant(d):
    chain(d, "#7fd0f0", -14)
    conch(d, 0, 14, 30, "#a9dcf7", 14, "#ff8f9c")


def tree_ring(d):
    ring(d, "#8a5a34", lambda d: (d.ball(0, -4, 20, "#d9a566", 3), [d.oval(0, -4, r, r * 0.94, "none", stroke="#8f5a30", stroke_width=2.2) for r in (14, 9, 4)]), width=10)
    leaf(d, 14, -30, 20, 24), leaf(d, 15, -28, 16, 80, "#a5d95a")


def sun_earrings(d):
    for x, y in ((-19, 6), (20, 14)):
        d.cord((x, y - 18), (x - 5, y - 34), (x + 6, y - 37), (x + 7, y - 28), color=GOLD, width=3, line=2)
        for px, py, a in ring_of(8, 17):
            d.at(x + px, y + py, lambda d: d.small([(-5, 5, 0.2), (5, 5, 0.2), (0, -7, 0.1)], "#ff7a2e", 2), a)
        d.ball(x, y, 12.5, GOLD, 2.4)


def aurora_bangle(d):
    d.halo(0, 0, 48, "#a8f5e0")
    d.oval(0, 2, 33, 29, "none", stroke=INK, stroke_width=20)
    d.oval(0, 2, 33, 29, "none", stroke=d.fade("#8ff5d9", "#6fb8f5", "#b78af5", to=(1, 1)), stroke_width=13.4)
    d.oval(0, 1, 36, 32, "none", stroke="#ffffff", stroke_width=2.4, opacity=0.7)
    d.glint(-28, -14, 8), d.glint(26, 22, 7), d.glint(20, -22, 5)


JEWELS = [smith_ring, bird_whistle, tide_beads, ember_pendant, crooked_compass, sheep_bell, mill_brooch, wax_ring, ice_pendant, festival_tassel,
          sky_compass, moon_earring, thunder_bracer, dawn_badge, amber_bracelet, star_ring, conch_pendant, tree_ring, sun_earrings, aurora_bangle]
