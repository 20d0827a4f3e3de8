"""Hair and hats, in the coordinates of heads.py. Hair has one part behind the face and one in front of the forehead."""
from shapes import *

BACKS = {
    "short": [(2, -66), (24, -61), (36, -46), (35, -32), (30, -20, 0.3), (5, -12), (-18, -5, 0.3), (-26, -2, 0.2), (-31, -9, 0.4), (-38, -24), (-36, -47), (-21, -62)],
    "bob": [(2, -66), (23, -62), (36, -46), (37, -30), (33, -13, 0.6), (25, -8, 0.2), (10, -10), (-14, -6), (-28, -2, 0.2), (-33, -7, 0.4), (-41, -9, 0.2), (-38, -26), (-37, -46), (-22, -62)],
    "round": [(2, -67), (25, -62), (38, -46), (39, -28), (34, -11), (22, -6), (-10, -3), (-28, -4), (-39, -12), (-41, -28), (-38, -47), (-22, -62)],
    "wild": [(0, -66, 0.4), (6, -76, 0.1), (12, -67, 0.2), (24, -72, 0.1), (26, -61, 0.2), (40, -60, 0.1), (36, -47, 0.3), (42, -36, 0.1), (33, -24, 0.3), (0, -10), (-24, -2, 0.1), (-28, -10, 0.2), (-41, -8, 0.1), (-37, -20, 0.2), (-49, -28, 0.1), (-39, -37, 0.2), (-49, -52, 0.1), (-34, -53, 0.2), (-36, -69, 0.1), (-20, -63, 0.2), (-14, -76, 0.1)],
    "tied": [(2, -65), (23, -60), (34, -46), (34, -32), (28, -20, 0.3), (0, -14), (-20, -9), (-32, -18), (-36, -32), (-34, -49), (-20, -61)],
}
FRONTS = {
    "tufts": [(0, -67), (20, -64), (34, -50), (37, -34, 0.6), (34, -24, 0), (30.5, -33, 0.5), (27, -42, 0.3), (24, -33, 0), (17, -42, 0.3), (12, -33, 0), (4, -45, 0.4), (-4, -33, 0), (-9, -43, 0.4), (-17, -31, 0.3), (-21, -14, 0), (-28, -19, 0.3), (-33, -12, 0), (-38, -26), (-36, -48), (-19, -64)],
    "cut": [(0, -67), (21, -64), (35, -50), (38, -34, 0.6), (36, -14, 0.2), (30, -13, 0.2), (29.5, -33, 0.2), (14, -36.5), (-8, -34, 0.2), (-15, -33, 0.1), (-17, -10, 0.2), (-29, -9, 0.2), (-38, -26), (-36, -48), (-19, -64)],
    "swept": [(-4, -67), (18, -65), (34, -52), (37, -36, 0.6), (34, -22, 0), (31.5, -35, 0.4), (27, -42), (17, -44.5), (2, -47), (-10, -52, 0.2), (-12, -42), (-18, -30, 0.4), (-20, -13, 0), (-28, -17, 0.3), (-34, -10, 0), (-39, -26), (-37, -48), (-22, -63)],
    "parted": [(4, -67), (22, -63), (34, -50), (37, -34, 0.7), (35, -16, 0.1), (30, -28, 0.5), (24, -42), (10, -55, 0.1), (0, -45), (-12, -36), (-18, -26, 0.6), (-21, -10, 0.1), (-30, -14, 0.4), (-37, -26), (-36, -48), (-17, -63)],
    "slick": [(3, -66), (22, -62), (34, -48), (34, -32, 0.3), (29, -40, 0.5), (18, -50), (2, -52), (-12, -46), (-19, -34), (-20, -24, 0.1), (-27, -31), (-31, -18, 0.1), (-36, -30), (-35, -48), (-18, -62)],
    "wild": [(0, -66, 0.4), (16, -69, 0.1), (20, -63, 0.3), (35, -56, 0.1), (33, -46, 0.3), (38, -30, 0), (30, -35, 0.4), (26, -44, 0.2), (21, -30, 0), (14, -43, 0.3), (4, -29, 0), (0, -44, 0.3), (-10, -32, 0), (-13, -42, 0.3), (-20, -24, 0), (-25, -30, 0.3), (-33, -14, 0), (-39, -26), (-37, -48), (-19, -63)],
}


def hair(back, front, color, shine=0.35):
    """Returns two painters: for the hair behind the face, and for the hair in front of it."""
    def behind(p):
        p.body(BACKS[back], color, shade=0.35)

    def before(p):
        p.body(FRONTS[front], color, line=1.8, shade=0.25)
        p.line((-27, -49), (-12, -59), (6, -61), color=light(color, shine), width=2.8, opacity=0.85)
        p.line((14, -60.4), (19, -58.6), color=light(color, shine), width=2.8, opacity=0.85)
        for points in (((-33, -40), (-33, -29), (-29, -20)), ((-4, -58), (-14, -50), (-20, -40)), ((17, -56), (24, -50), (28, -43))):
            p.line(*points, color=dark(color, 0.3), width=1.5, opacity=0.7)

    return behind, before


def nape(color, high=42):
    """The hair on the back of the head, seen from behind; `high`: the height of the hat's edge, where it ends."""
    def paint(p):
        p.flat((-31, -33, 0.3), (-14, -high), (14, -high), (33.5, -34, 0.3), (33, -18), (25, -5), (10, 1), (-7, 0), (-22, -8), (-30, -22), color=dark(color, 0.05))
        p.line((33.5, -34), (33, -18), (25, -5), (10, 1), (-7, 0), (-22, -8), (-30, -22), width=1.9)
        for points in (((-14, -34), (-15, -22), (-9, -9)), ((3, -36), (3, -22), (4, -7)), ((20, -34), (20, -22), (15, -9))):
            p.line(*points, color=dark(color, 0.35), width=1.5, opacity=0.7)
    return paint


def courier_cap(color, trim):
    def paint(p):
        p.body([(-31, -50, 0.3), (-36, -62), (-22, -77), (2, -80), (25, -75), (35, -60), (33, -48, 0.3), (14, -53), (-10, -54)], color)
        p.body([(10, -53.5, 0.3), (24, -52), (36, -46), (45, -42, 0.5), (43, -38, 0.4), (30, -41), (14, -45.5), (6, -48, 0.3)], dark(color, 0.35), line=2)
        p.body([(-32, -54, 0.2), (-10, -58.5), (14, -57), (34, -51.5, 0.2), (33.5, -45.5, 0.2), (14, -51), (-10, -52), (-31, -47.5, 0.2)], trim, line=1.5)
        p.body([(15, -74), (21.5, -67), (19, -58.5), (10.5, -58.5), (8, -67)], BRASS, line=1.5)
        p.oval(14.6, -65.4, 3, 4, LAMP)
        p.oval(14.6, -64.8, 1.5, 2.3, WHITE)
    return paint


def kerchief(color, knot=True):
    def paint(p):
        p.body([(-36, -30, 0.3), (-37, -48), (-22, -64), (2, -68), (23, -63), (35, -48), (34, -38, 0.2), (14, -49), (-12, -47), (-27, -30, 0.3)], color, line=1.9)
        if knot:
            p.body([(-34, -32), (-44, -40, 0.3), (-50, -30, 0.2), (-42, -24), (-50, -14, 0.2), (-38, -14, 0.3), (-30, -24)], color, line=1.9)
    return paint


def headband(color, knot=True):
    def paint(p):
        if knot:
            p.body([(-36, -38), (-46, -46, 0.3), (-52, -38, 0.2), (-45, -33), (-52, -24, 0.2), (-42, -24, 0.3), (-34, -32)], color, line=1.9)
        p.body([(-37, -43, 0.2), (-12, -50), (14, -49), (36, -42, 0.2), (35.6, -34, 0.2), (14, -41.4), (-12, -42), (-36, -34, 0.2)], color, line=1.8)
    return paint


def loupe_strap(p):
    p.line((-36.6, -38), (-12, -46), (14, -45.4), (36, -38), width=7.4)
    p.line((-36.6, -38), (-12, -46), (14, -45.4), (36, -38), width=3.8, color="#7a4a2c")


def loupe(p):
    """A magnifying lens on a strap, pushed up onto the forehead."""
    loupe_strap(p)
    p.body([(17, -60), (27, -50), (17, -39), (7, -50)], BRASS, line=1.8)
    p.oval(17, -49.6, 6, 6.4, "#bfe6f2", stroke=INK, stroke_width=1.4)
    p.line((13.6, -50), (17, -53.4), width=2, color=WHITE)


def straw_hat(color, band=EMBER, wide=54, tall=22):
    """A straw hat with a wide brim; `tall`: the height of its crown."""
    def paint(p):
        p.body([(-wide, -43, 0.2), (-30, -60), (0, -64), (32, -59), (wide + 2, -41, 0.2), (30, -42), (2, -47), (-28, -45)], color)
        p.body([(-29, -58, 0.3), (-22, -64 - tall, 0.8), (2, -70 - tall), (24, -63 - tall, 0.8), (31, -56, 0.3), (14, -60), (-12, -61)], light(color, 0.2))
        p.body([(-29.6, -64, 0.2), (-12, -67.6), (14, -67), (31, -62.6, 0.2), (31.6, -55.6, 0.2), (14, -60), (-12, -61), (-30, -57.4, 0.2)], band, line=1.6)
        for x in (-40, -24, 26, 41):
            p.line((x, -47 + abs(x) * 0.06), (x * 0.86, -54 + abs(x) * 0.03), width=1.2, color=dark(color, 0.35))
    return paint


def cone_hat(color):
    def paint(p):
        p.body([(-52, -37, 0.15), (-22, -66), (2, -90, 0.4), (26, -65), (55, -34, 0.15), (28, -36), (2, -42), (-26, -39)], color)
        for x0, x1 in ((-34, -4), (-14, 0), (12, 4), (34, 9)):
            p.line((x0, -43 + abs(x0) * 0.06), ((x0 + x1) / 2 + 1, -62), (x1, -80), width=1.3, color=dark(color, 0.35))
    return paint


def bun(x, y, r, color, tie=None):
    def paint(p):
        p.body([(x, y - r), (x + r, y), (x, y + r), (x - r, y)], color, shade=0.35)
        p.line((x - r * 0.5, y - r * 0.1), (x, y - r * 0.55), (x + r * 0.4, y - r * 0.3), width=1.6, color=light(color, 0.35))
        if tie:
            p.body([(x - r * 0.7, y + r * 0.5, 0.3), (x + r * 0.7, y + r * 0.5, 0.3), (x + r * 0.5, y + r * 1.15, 0.3), (x - r * 0.5, y + r * 1.15, 0.3)], tie, line=1.5)
    return paint


def fur_hat(color, top):
    def paint(p):
        p.body([(-30, -52), (-30, -74), (2, -84), (31, -73), (33, -52)], top)
        edge = [(-38, -44), (-36, -57), (-26, -60), (-16, -64), (-4, -64), (8, -65), (20, -62), (30, -59), (38, -52), (38, -42), (31, -40), (20, -46), (8, -48), (-4, -49), (-16, -47), (-27, -41)]
        p.body(edge, color, shade=0.2)
        p.body([(-41, -40), (-31, -42), (-26, -30), (-29, -14), (-37, -11), (-42, -22)], color, shade=0.2)
        p.body([(2, -96), (11, -88), (3, -79), (-7, -87)], color, shade=0.2)
    return paint


def flower(x, y, color, size=7):
    def paint(p):
        for k in range(5):
            a = math.radians(72 * k - 90)
            p.oval(x + size * 0.7 * math.cos(a), y + size * 0.7 * math.sin(a), size * 0.55, size * 0.55, color, stroke=INK, stroke_width=1.2)
        p.oval(x, y, size * 0.42, size * 0.42, LAMP)
    return paint


def sparrow_mask(p):
    """A mask like a sparrow's head, pushed up onto the hair."""
    p.body([(-16, -56), (-8, -74), (12, -80), (30, -70), (47, -63, 0.1), (31, -56), (12, -51), (-6, -50)], "#a8683a")
    p.body([(-4, -54), (2, -62), (16, -62), (24, -56), (10, -52)], "#f1dfb8", line=1.3)
    p.body([(28, -69, 0.3), (48, -62.6, 0.1), (30, -57, 0.3)], LAMP, line=1.7)
    for x in (5, 20):
        p.oval(x, -67, 3.6, 4.2, INK)
        p.oval(x - 1, -68.4, 1.2, 1.4, WHITE)


def yarn(color, back):
    """The hair of a rag doll: loops of thick wool."""
    def paint(p):
        spots = [(-33, -16, 9), (-37, -32, 10), (-34, -48, 10), (-22, -61, 11), (-4, -67, 11), (14, -66, 11), (28, -57, 10), (36, -44, 9), (38, -29, 8)]
        if not back:
            spots = [(-28, -42, 8), (-17, -52, 9), (-2, -55, 9), (13, -54, 9), (26, -47, 8), (-30, -28, 7)]
        for x, y, r in spots:
            p.body([(x, y - r), (x + r, y), (x, y + r), (x - r, y)], color, line=1.8)
            p.line((x - r * 0.5, y - r * 0.2), (x, y - r * 0.5), (x + r * 0.5, y), width=1.3, color=dark(color, 0.35))
    return paint


def gauze_hat(color, trim):
    """The stiff black hat of a showman: a box on a wide flat brim."""
    def paint(p):
        p.body([(-47, -46, 0.4), (-20, -54), (18, -54), (48, -44, 0.4), (22, -42), (-16, -43)], color)
        p.body([(-24, -50, 0.3), (-22, -82, 0.3), (2, -86), (25, -81, 0.3), (28, -49, 0.3), (2, -53)], color)
        p.body([(-24.4, -58, 0.2), (2, -61), (27.6, -57, 0.2), (28.2, -49, 0.2), (2, -53), (-24.6, -50, 0.2)], trim, line=1.6)
    return paint


def leaves(back):
    """Vines with leaves in place of hair."""
    def paint(p):
        spots = [(-34, -14, 200), (-40, -30, 240), (-38, -47, 270), (-28, -61, 300), (-12, -69, 330), (6, -70, 0), (22, -65, 30), (34, -53, 60), (39, -38, 90), (38, -24, 120)] if back else [
            (-30, -36, 215), (-22, -50, 190), (-8, -56, 175), (7, -57, 180), (21, -52, 160), (31, -42, 150)]
        if back:
            p.body(BACKS["round"], LEAF_DARK)
        for i, (x, y, turn) in enumerate(spots):
            p.group(lambda p: (p.body([(0, 7), (-8, -2), (0, -16, 0.1), (8, -2)], (LEAF, "#8fc04f", "#5d9a3a")[i % 3], line=1.8), p.line((0, 5), (0, -9), width=1.3, color=LEAF_DARK)),
                    transform=f"translate({x} {y}) rotate({turn})")
    return paint


def captain_hat(color, trim=BRASS):
    def paint(p):
        p.body([(-48, -40, 0.3), (-40, -62), (-18, -66), (2, -88), (24, -66), (42, -60), (50, -38, 0.3), (28, -48), (2, -52), (-26, -49)], color)
        p.line((-45, -43), (-37, -59), (-17, -63), (2, -83), (22, -63), (39, -57), (46.6, -41), width=2.2, color=trim)
        p.oval(3, -66, 6.4, 6.4, trim, stroke=INK, stroke_width=1.6)
        p.path("M3 -70 L3 -62 M-0.6 -64.4 L3 -61.6 L6.6 -64.4 M0.6 -68 L5.4 -68", fill="none", stroke=INK, stroke_width=1.5)
    return paint


def hood(color, lining):
    """A deep hood that is open towards the right."""
    back = [(4, -76, 0.4), (26, -69), (40, -50), (41, -28), (34, -8), (18, 2), (-14, 4), (-32, -2), (-42, -20), (-42, -44), (-28, -66)]

    def behind(p):
        p.body(back, lining)

    def before(p):
        ring = [(4, -77, 0.4), (26, -70), (41, -50), (42, -28), (35, -7), (33, -12, 0.3), (33, -32), (24, -51), (4, -58), (-14, -51), (-21, -32), (-18, -13), (-10, 0, 0.3), (-16, 6), (-33, 0), (-44, -20), (-44, -45), (-29, -67)]
        p.body(ring, color)
    return behind, before


def flame_hair(back):
    def paint(p):
        if back:
            p.body([(-2, -66), (8, -86), (3, -104, 0.1), (26, -84), (30, -70), (41, -76, 0.1), (38, -52), (39, -32), (32, -12), (10, -8), (-18, -4), (-34, -8), (-42, -22), (-50, -40, 0.1), (-39, -44), (-40, -62, 0.2), (-46, -78, 0.1), (-26, -66), (-16, -84, 0.1)], "#f0792a", shine=0.6)
            p.flat((2, -68), (12, -80), (12, -92, 0.1), (22, -76), (31, -60), (33, -34), (0, -20), (-32, -30), (-34, -52), (-30, -62, 0.2), (-16, -64), color="#ffb63c")
        else:
            p.body([(2, -66), (16, -72, 0.1), (22, -60), (34, -50), (36, -28, 0), (29, -40, 0.4), (23, -44), (18, -34, 0), (10, -45, 0.4), (2, -33, 0), (-5, -46, 0.4), (-15, -32, 0), (-20, -14, 0), (-29, -22, 0.4), (-34, -36), (-32, -52), (-18, -64)], "#ffcf5c", line=1.8, shine=0.8)
    return paint


def turban(color, jewel):
    def paint(p):
        p.body([(-38, -42, 0.4), (-42, -60), (-24, -80), (4, -86), (30, -78), (42, -58), (38, -40, 0.4), (16, -48), (-12, -47)], color)
        for a, b, c in (((-39, -50), (-6, -62), (36, -74)), ((-34, -68), (0, -66), (39, -52)), ((-14, -80), (10, -72), (38, -64))):
            p.line(a, b, c, width=1.8, color=dark(color, 0.4))
        p.body([(16, -74), (23, -65), (16, -56), (9, -65)], jewel, line=1.9, shine=0.8)
        p.body([(14, -74, 0.4), (8, -92), (16, -106, 0.2), (24, -94), (19, -74, 0.4)], WHITE, line=1.9, shade=0.2)
    return paint


def scholar_cap(color, trim):
    def paint(p):
        p.body([(-31, -48, 0.3), (-27, -76, 0.4), (0, -82), (28, -75, 0.4), (32, -47, 0.3), (14, -52), (-12, -52)], color)
        p.body([(-32, -55, 0.2), (-12, -60), (14, -60), (32.6, -54, 0.2), (33, -46, 0.2), (14, -51.6), (-12, -51.6), (-33, -47, 0.2)], trim, line=1.6)
        p.oval(16, -56, 4.4, 4.4, "#6fc0a6", stroke=INK, stroke_width=1.5)
    return paint


def cap_wing(color, long):
    """One of the two long flaps on a scholar's cap, drawn hanging down."""
    return lambda p: p.body([(-3, -2, 0.2), (3, -2, 0.2), (5, long - 5, 0.5), (0, long, 0.5), (-5, long - 5, 0.5)], color, line=1.9)


def veil_hat(color, band):
    """The hat of a beekeeper: its veil hangs all around."""
    def behind(p):
        p.body([(-44, -44), (44, -42), (43, -6), (20, 4), (-18, 4), (-42, -6)], "#fff3d0", line=1.6, fill="#fff3d0", shade=0.1)

    def before(p):
        p.path(curve((-44, -44), (44, -42), (43, -6), (20, 4), (-18, 4), (-42, -6)), fill="#fff8e0", fill_opacity=0.3, stroke=INK, stroke_width=1.5)
        for x in (-30, -18, 33):
            p.line((x, -42), (x * 1.04, -20), (x, 0), width=1, color=WHITE, opacity=0.8)
        straw_hat(color, band, 50, 16)(p)
    return behind, before


def veil_nape(p):
    p.flat((-42, -39, 0.3), (-16, -43.6), (16, -43), (42.4, -37, 0.3), (42, -8), (20, 2.6), (-18, 2.6), (-41, -7.6), color="#fff3d0")
    for x in (-26, -8, 10, 28):
        p.line((x, -38), (x * 1.04, -20), (x * 0.98, -3), width=1.2, color="#e8cf9c")


def loops(color, tie):
    """Two rings of hair on top of the head."""
    def paint(p):
        for x, turn in ((-18, -20), (18, 18)):
            for stroke, width in ((INK, 13), (color, 8.6)):
                p.oval(x, -74, 9, 13, "none", turn, stroke=stroke, stroke_width=width)
            p.oval(x * 0.86, -61, 5, 4, tie, stroke=INK, stroke_width=1.5)
    return paint


def ribbons(color, other):
    def paint(p):
        for x, y, c in ((-36, -66, color), (-48, -48, other), (-46, -30, color)):
            p.body([(-24, -52, 0.3), (x, y - 6), (x - 10, y - 12, 0.1), (x - 7, y + 3), (x, y + 4), (-24, -44, 0.3)], c, line=1.8)
    return paint
