"""Bodies of heroes that are not people. Such a body takes the place of the chest, with the hip at (0, 0), and has the
face on it."""
from functools import partial

from belongings import heart
from heads import *

PALE_INK = "#c9cfe6"  # colour for lines on a dark body


def pale_eye(p, x, y, wide, iris, far):
    """An eye for a dark body, with a white ball."""
    p.oval(x, y, 7.4 * wide, 9.4, WHITE, stroke=INK, stroke_width=1.4)
    p.oval(x + 1.6, y + 0.6, 3.7 * wide, 5.2, INK)
    p.oval(x + 0.4, y - 1.8, 1.4 * wide, 1.8, WHITE)


pale_eye.closed, pale_eye.hurt = (partial(eye, color=PALE_INK) for eye in (closed_eye, hurt_eye))


def ink_smile(p):
    p.line((5, -7), (12, -4.4), (19, -8), width=2.2, color=PALE_INK)


ink_smile.hurt = lambda p: p.line((6, -4), (9, -8), (13, -5), (17, -8.4), (19, -5), width=2.2, color=PALE_INK)


def stub(color):
    """A short arm without a hand."""
    return lambda p: p.body([(0, -7), (7, -3), (7.4, 10), (6, 22), (0, 27), (-6, 22), (-7.4, 10), (-7, -3)], color)


def paw(color):
    """A short foot directly below the body."""
    return lambda p: p.body([(-8, -6, 0.5), (4, -6), (12, -2), (14, 5), (11, 8, 0.4), (-8, 8, 0.4), (-10, 2)], color)


def ink_body(p):
    color = "#3a3f73"
    p.body([(-2, -70), (8, -84), (22, -86, 0.3), (16, -78), (18, -68), (33, -56), (41, -34), (42, -14), (36, 2), (30, 13), (25, 4), (17, 2), (11, 11), (4, 3), (-8, 4), (-16, 14), (-22, 4), (-32, 5), (-38, -4), (-43, -18), (-40, -40), (-26, -60)], color, shine=0.55, rim=2)
    p.line((-28, -46), (-18, -56), (-6, -60), width=4.4, color="#8f97d6", opacity=0.9)


def brush():
    """A writing brush, taller than the hero who holds it."""
    p = Part()
    p.body([(-4, -50, 0.3), (4, -50, 0.3), (4, 22, 0.4), (-4, 22, 0.4)], "#d9a860")
    p.body([(-5.4, -54, 0.3), (5.4, -54, 0.3), (5.4, -44, 0.3), (-5.4, -44, 0.3)], CORAL, line=1.8)
    p.body([(-6, -53, 0.3), (-12, -68), (-9, -82), (2, -97, 0.1), (9, -82), (12, -68), (6, -53, 0.3)], "#f4ead6")
    p.path(curve((-10.6, -74, 0.2), (-8, -83), (2, -95, 0.1), (8, -83), (10.6, -74, 0.2), (4, -78), (-3, -73)), fill="#3a3f73")
    return p


def rock_body(p):
    """A rock, hewn long ago: planes, cracks, and a cap of moss."""
    stone, moss = "#9aa0b8", "#7fae4a"
    p.body([(-4, -88), (18, -86, 0.5), (38, -74, 0.4), (50, -48, 0.4), (46, -16, 0.4), (34, 8, 0.4), (0, 13), (-34, 8, 0.4), (-48, -16, 0.4), (-51, -48, 0.4), (-36, -76, 0.5)], stone, rim=2)
    p.flat((-40, -66, 0.1), (-16, -76, 0.1), (-20, -46, 0.1), (-33, -30, 0.1), (-47, -44, 0.1), color=light(stone, 0.3), opacity=0.8)
    p.flat((38, -66, 0.1), (46, -46, 0.1), (42, -18, 0.1), (36, -28, 0.1), color=dark(stone, 0.3), opacity=0.7)
    p.flat((-43, -15, 0.1), (-20, -9, 0.1), (4, -15, 0.1), (26, -8, 0.1), (41, -14, 0.1), (31, 5, 0.1), (0, 9), (-31, 5, 0.1), color=dark(stone, 0.25), opacity=0.7)
    for crack in (((-46, -34, 0), (-34, -29, 0), (-36, -20, 0), (-27, -15, 0)), ((-20, -9, 0), (-16, 0, 0), (-20, 8, 0)), ((26, -8, 0), (21, 0, 0), (25, 7, 0)), ((45, -36, 0), (38, -32, 0), (39, -24, 0))):
        p.line(*crack, width=1.9, color=dark(stone, 0.6))
    for x, y, r in ((-30, -52, 2), (-24, -38, 1.4), (-36, -44, 1.3), (2, -3, 1.8), (9, 3, 1.3), (-32, -4, 1.6), (34, -4, 1.5)):
        p.oval(x, y, r * 1.3, r, dark(stone, 0.45))
    p.body([(-55, -50), (-49, -74), (-31, -90), (-6, -97), (20, -95), (41, -83), (53, -62), (54, -46), (48, -46), (44, -60), (37, -58), (33, -72), (24, -77), (16, -72), (8, -80), (-4, -80), (-11, -70), (-19, -76), (-25, -62), (-34, -66), (-40, -50), (-47, -56), (-50, -46)], moss, line=1.9)
    for x, y in ((-40, -72), (-22, -84), (2, -89), (24, -86), (41, -72)):
        p.line((x - 4, y + 1), (x, y - 2), (x + 4, y + 1), width=2, color=light(moss, 0.4))
    for x, turn in ((-2, -38), (2, 34)):
        p.group(lambda p: p.body([(0, 2), (-6, -8), (0, -19, 0.1), (6, -8)], "#a5d15c", line=1.8), transform=f"translate({x} -94) rotate({turn})")


def rock_arm(p):
    p.body([(0, -11), (11, -5), (12, 10), (10, 20), (0, 23), (-10, 20), (-12, 10), (-11, -5)], "#9aa0b8")


def rock_fist(p):
    p.body([(0, -8, 0.7), (13, -3, 0.6), (18, 14, 0.6), (14, 28, 0.6), (0, 32, 0.7), (-14, 28, 0.6), (-18, 13, 0.6), (-13, -3, 0.6)], "#a9afc6")
    for x in (-6, 1, 8):
        p.line((x, 18), (x + 0.6, 27), width=1.7, color="#6f7594")


def rock_leg(p):
    p.body([(-14, -16, 0.4), (14, -16, 0.4), (17, -2, 0.6), (18, 8, 0.3), (-16, 8, 0.3), (-17, -2, 0.6)], "#8a90aa")


GONE_OUT = "#6b6488"  # the glass of a lamp that is out


def hand_lamp(p, lit=True):
    """A lamp on a chain."""
    p.line((0, 0), (0, 12), width=4)
    p.line((0, 0), (0, 12), width=1.6, color=BRASS_LIGHT)
    if lit:
        p.halo(0, 28, 32)
    p.body([(-11, 17, 0.3), (11, 17, 0.3), (13, 28), (10, 40, 0.3), (-10, 40, 0.3), (-13, 28)], LAMP if lit else GONE_OUT, shine=0.8 if lit else 0.3)
    if lit:
        p.flat((0, 21, 0.2), (5, 30), (0, 37), (-5, 30), color=WHITE)
    p.body([(-13, 18, 0.3), (0, 10), (13, 18, 0.3), (12, 21, 0.3), (-12, 21, 0.3)], "#4b4366", line=1.8)
    p.body([(-11, 38, 0.3), (11, 38, 0.3), (9, 43, 0.3), (-9, 43, 0.3)], "#4b4366", line=1.8)


def pigeon_body(p):
    gray = "#8f9dc4"
    p.body([(6, -96), (24, -90), (32, -74), (31, -58), (44, -38), (46, -14), (32, 6), (4, 12), (-28, 8), (-46, -10), (-62, -18, 0.2), (-60, -28, 0.3), (-48, -36), (-36, -54), (-20, -66), (-16, -84)], gray, rim=2)
    p.flat((-12, -60), (8, -50), (30, -60), (34, -52), (20, -42), (0, -42), (-18, -50), color="#6fb59a", opacity=0.9)
    p.flat((-19, -53), (2, -43), (22, -44), (36, -52), (38, -44), (18, -36), (-4, -36), (-24, -46), color="#a77fc2", opacity=0.8)
    p.flat((4, -34), (32, -34), (38, -14), (26, 2), (6, 6), (-14, 2), (-18, -16), color="#c9d2ea", opacity=0.9)


def post_strap(p):
    """The strap of a bag that hangs in front of the belly; it runs around the back."""
    for path in ("M-27.5 -61 L-20 -66.5 L17 -21 L10 -16 Z", "M26 -21 L45 -32 L46 -25 L26 -14 Z"):
        p.path(path, fill="#8a5230", stroke=INK, stroke_width=1.5)


def post_cap(p):
    p.body([(-20, -88, 0.3), (-18, -104), (4, -112), (26, -105), (31, -88, 0.3), (6, -92)], "#3f5fa0")
    p.body([(10, -91, 0.3), (30, -90), (44, -84, 0.4), (30, -82), (12, -85, 0.3)], "#2b3f73", line=1.9)
    p.body([(-21, -92, 0.2), (6, -96), (32, -92, 0.2), (32, -86, 0.2), (6, -89.6), (-21, -86, 0.2)], "#f5a52c", line=1.5)
    p.oval(14, -100, 4.4, 4.4, LAMP, stroke=INK, stroke_width=1.5)


def beak(color=LAMP, at=(13, -11), size=1.0):
    """A beak in place of a mouth."""
    def paint(p):
        x, y = at
        p.body([(x - 7 * size, y - 4 * size), (x + 2 * size, y - 7 * size), (x + 15 * size, y + 1 * size, 0.1), (x + 2 * size, y + 4 * size)], color, line=1.7)

    def opened(p):
        x, y = at
        p.body([(x - 7 * size, y - 3 * size), (x + 4 * size, y - 1 * size), (x + 12 * size, y + 8 * size, 0.1), (x + 2 * size, y + 9 * size), (x - 5 * size, y + 4 * size)], dark(color, 0.2), line=1.7)
        p.flat((x - 4 * size, y - 2 * size), (x + 8 * size, y - 1 * size), (x + 4 * size, y + 4 * size), (x - 2 * size, y + 3 * size), color="#8c2f2a")
        p.body([(x - 8 * size, y - 5 * size), (x + 2 * size, y - 9 * size), (x + 16 * size, y - 5 * size, 0.1), (x + 3 * size, y - 1 * size)], color, line=1.7)

    paint.opened = opened
    return paint


def wing(color, tip):
    def paint(p):
        p.body([(-8, -8), (6, -9), (13, 4), (12, 20), (6, 34, 0.3), (1, 30, 0.3), (-4, 40, 0.2), (-8, 32, 0.3), (-14, 36, 0.2), (-15, 18), (-14, 2)], color)
        p.flat((9, 16), (5, 30, 0.3), (0, 27, 0.3), (-5, 36, 0.2), (-8, 28, 0.3), (-12, 31, 0.2), (-12, 18), color=tip)
    return paint


def great_wing(color, tip):
    """A spread wing, from the shoulder down."""
    def paint(p):
        feathers = [(-10, -10), (8, -10), (17, 8), (20, 34), (16, 62, 0.1), (8, 52, 0.2), (3, 66, 0.1), (-3, 52, 0.2), (-10, 60, 0.1), (-12, 46, 0.2), (-20, 48, 0.1), (-19, 24), (-16, 2)]
        p.body(feathers, color)
        p.flat((16, 32), (13.6, 54, 0.1), (7, 46, 0.2), (3, 58, 0.1), (-3, 46, 0.2), (-8.6, 53, 0.1), (-11, 40, 0.2), (-16, 40, 0.1), (-15, 28), color=tip)
    return paint


def bird_foot(color="#ef8a3c"):
    def paint(p):
        p.line((0, -12), (0, 3), width=6.4)
        p.body([(-6, 3), (2, 1), (15, 4), (14, 8, 0.4), (-8, 8, 0.4)], color, line=2)
        p.line((0, -12), (0, 3), width=2.8, color=color)
    return paint


def slingshot():
    """A slingshot, at rest and drawn."""
    def draw(pull):
        p = Part()
        for x in (-13, 13):
            p.line((0, 0), (x * 0.7, -10), (x, -26), width=8.4)
        p.line((0, 14), (0, -2), width=8.4)
        for x in (-13, 13):
            p.line((0, 0), (x * 0.7, -10), (x, -26), width=4.2, color="#a8683a")
        p.line((0, 14), (0, -2), width=4.2, color="#a8683a")
        pouch = (-42, -8, 0) if pull else (0, -17)
        p.line((-13, -24), pouch, (13, -24), width=4)
        p.line((-13, -24), pouch, (13, -24), width=2, color=CORAL)
        if pull:
            p.body([(-42, -14), (-36, -8), (-42, -2), (-48, -8)], "#8a90aa", line=1.8)
        return p
    return {"rest": draw(False), "drawn": draw(True)}


def parcel(p):
    """The parcel that the pigeon hero drops on an enemy."""
    p.body([(-14, -12, 0.2), (14, -12, 0.2), (14, 12, 0.2), (-14, 12, 0.2)], "#d9a566")
    for a, b in (((0, -12, 0), (0, 12, 0)), ((-14, 0, 0), (14, 0, 0))):
        p.line(a, b, width=3, color=CORAL)
    p.body([(0, -12), (-9, -20), (-7, -11)], CORAL, line=1.6)
    p.body([(0, -12), (9, -20), (7, -11)], CORAL, line=1.6)


def bell_body(p):
    bronze = "#c98a3a"
    p.path(curve((-11, -84, 0.3), (-12, -100), (0, -107), (12, -100), (11, -84, 0.3), closed=False), fill="none", stroke=INK, stroke_width=11)
    p.path(curve((-11, -84, 0.3), (-12, -100), (0, -107), (12, -100), (11, -84, 0.3), closed=False), fill="none", stroke=BRASS_LIGHT, stroke_width=6.4)
    p.body([(0, -90), (22, -84), (34, -66), (38, -36), (42, -12), (52, 6, 0.3), (30, 13), (0, 15), (-30, 13), (-52, 6, 0.3), (-42, -12), (-38, -36), (-34, -66), (-22, -84)], bronze, rim=2.4, shine=0.7)
    for y, w in ((-68, 33), (-4, 44.6)):
        p.path(curve((-w, y, 0.1), (0, y + 5), (w, y, 0.1), (w + 1, y + 5, 0.1), (0, y + 10), (-w - 1, y + 5, 0.1)), fill=BRASS_LIGHT)
    for x in (-36, -18, 0, 18, 36):
        p.oval(x, 3.6 - abs(x) * 0.07, 2.4, 2.4, dark(bronze, 0.3))
    frost = [(-53, 4, 0.3), (-30, 10), (0, 12), (30, 10), (53, 4, 0.3), (50, 14), (42, 11), (36, 22, 0.1), (28, 14), (20, 18), (10, 16), (2, 25, 0.1), (-6, 16), (-18, 18), (-26, 24, 0.1), (-34, 14), (-44, 16)]
    p.body(frost, "#e4f3fc", line=1.9, shade=0.15)


def clapper():
    p = Part()
    p.body([(-3.4, -34, 0.3), (3.4, -34, 0.3), (3.4, 14, 0.4), (-3.4, 14, 0.4)], "#7a5a6b")
    p.body([(0, -66), (17, -56), (18, -42), (8, -31), (-8, -31), (-18, -42), (-17, -56)], "#a9733a", shine=0.6)
    return p


WHALE = "#3f4f9c"


def whale_body(p):
    """A whale that floats with its head to the right."""
    p.body([(20, -72), (48, -62), (66, -40), (66, -16), (50, 2), (18, 10), (-18, 6), (-46, -10), (-70, -22), (-72, -34), (-54, -38), (-30, -56), (-6, -69)], WHALE, rim=2.4, shine=0.5)
    light_of_tower = p.glow((0, "#ffd98a", 0.6), (0.5, "#f09a8a", 0.22), (1, "#f09a8a", 0), at=(0, 0), r=1, placed=True)
    p.group(lambda p: p.disc(0, 0, 1, fill=light_of_tower), transform="translate(-2 -58) rotate(-16) scale(29 10)")
    p.path(curve((66, -28, 0.2), (64, -12), (48, 1), (18, 8), (-16, 4), (-35, -5, 0.4), (-20, -6), (8, -10), (36, -20)), fill=p.fade("#fffaf0", "#f3eefb", "#b9b4e2"))
    for a, b, c, d in (((57, -4.6), (42, -3.4), (26, 1), (6, 3.4)), ((50, -1), (38, 2), (26, 5), (12, 6.4)), ((30, -15), (10, -8), (-8, -3), (-26, -3.4)), ((34, -10), (20, -5.4), (4, -1.4), (-12, 1))):
        p.line(a, b, c, d, width=1.3, color="#9c9cd0")
    for a, b, c in (((-57, -33), (-53, -27), (-54, -19)), ((-49, -37), (-44, -28), (-46, -15)), ((-14, -28), (-10, -19), (-14, -11))):
        p.line(a, b, c, width=1.5, color=dark(WHALE, 0.4))  # folds of the skin
    p.line((33, -66), (47, -58), (57, -45), width=2, color=light(WHALE, 0.45))
    for x, y, s in ((-10, -48, 3.4), (-34, -38, 2.6), (6, -60, 2.2), (-24, -24, 2.8), (-2, -34, 2.2), (24, -64, 1.8)):
        p.path(f"M{x} {y - s} L{x + s * 0.3} {y - s * 0.3} L{x + s} {y} L{x + s * 0.3} {y + s * 0.3} L{x} {y + s} L{x - s * 0.3} {y + s * 0.3} L{x - s} {y} L{x - s * 0.3} {y - s * 0.3} Z", fill=BRASS_LIGHT)


FLUKE = [(7.4, -4, 0.4), (6.4, 10), (12, 17), (28, 17), (42, 33, 0.1), (20, 31), (0, 24, 0.3), (-20, 31), (-42, 33, 0.1), (-28, 17), (-12, 17), (-6.4, 10), (-7.4, -4, 0.4)]


def whale_tail(p):
    """The whale's tail. It is drawn over the end of the body without an outline, so that both look like one piece; the
    outline, `tail_line`, is drawn behind them."""
    p.path(curve((-6, -13, 0.6), (6, -13, 0.6), *FLUKE), fill=p.fade((0, WHALE, 0), (0.22, WHALE, 1), (0.7, light(WHALE, 0.12), 1), (1, dark(WHALE, 0.25), 1), box=(0, -13, 0, 33)))
    for flip in (1, -1):
        p.line((3 * flip, 13), (14 * flip, 21), (34 * flip, 29), width=1.4, color=dark(WHALE, 0.4))
        p.line((14 * flip, 18.4), (27 * flip, 18.6), (37 * flip, 28), width=1.7, color=light(WHALE, 0.42))


def tail_line(p):
    p.path(curve(*FLUKE), fill=INK, stroke=INK, stroke_width=2 * LINE)


def fin(color):
    return lambda p: p.body([(0, -8), (10, -2), (11, 14), (4, 34, 0.2), (-6, 26), (-10, 10), (-8, -4)], color)


def brow_lamp(p):
    """A lamp on a thin stalk, shaped like a heart."""
    p.line((0, 0), (1, 16), (0, 24), width=4.6)
    p.line((0, 0), (1, 16), (0, 24), width=2.2, color="#6f7fc9")
    p.group(heart, transform="translate(0 33) rotate(180)")
