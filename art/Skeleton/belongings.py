"""Things that hang from figures, hover beside them or are carried: long hair, capes, bags, small companions. They are
drawn hanging down from (0, 0)."""
from shapes import *


def streamer(color, long=28):
    def paint(p):
        p.body([(5, -2, 0.6), (6.5, 10), (8, long), (3.5, long + 4, 0.2), (0, long - 2, 0.2), (-4.5, long + 3, 0.2), (-7, long - 4), (-5.5, 10), (-4, -2, 0.6)], color, line=2)
    return paint


def kite_tail(p):
    p.body([(-3, -2, 0.3), (3, -2, 0.3), (8, 12), (3, 27), (8, 46, 0.1), (1, 41, 0.2), (-6, 48, 0.1), (-5, 27), (1, 13)], LAMP, line=1.8)


def satchel(p):
    p.body([(-9, -3, 0.4), (9, -3, 0.4), (10, 12, 0.5), (0, 14), (-10, 12, 0.5)], "#9b6236", line=2)
    p.body([(-10, -4, 0.4), (10, -4, 0.4), (9, 5, 0.7), (0, 8), (-9, 5, 0.7)], "#b87844", line=1.6)
    p.oval(0, 6, 1.9, 1.9, BRASS, stroke=INK, stroke_width=1)


def letter(p, turn=0, out=0):
    """A letter whose middle is `out` units above (0, 0); `turn` rotates it about (0, 0)."""
    s, c = math.sin(math.radians(turn)), math.cos(math.radians(turn))
    at = lambda x, y: (x * c - (y - out) * s, x * s + (y - out) * c)
    p.body([(*at(x, y), 0.1) for x, y in ((-8, -11), (8, -11), (8, 11), (-8, 11))], "#fff3d6", line=1.4)
    p.line(*((*at(x, y), 0) for x, y in ((-8, -11), (0, -2), (8, -11))), width=1.2)
    p.oval(*at(0, -1), 2.2, 2.2, CORAL)


def letters(p):
    """Five letters, spread like a fan."""
    for turn in (-64, -32, 0, 32, 64):
        letter(p, turn, 15)


def cape(color, long=56, wide=22):
    """A cape from the neck down the back."""
    return lambda p: p.body([(-8, -3, 0.5), (8, -3, 0.5), (14, 12), (wide, long - 4, 0.3), (wide * 0.4, long - 1), (0, long + 3), (-wide * 0.5, long - 1), (-wide, long - 4, 0.3), (-13, 12)], color)


def mantle(color, trim=BRASS_LIGHT, long=64, wide=30):
    """The wide cape of heroes with three stars, blown back by the wind, with a golden hem."""
    def paint(p):
        hem = [(wide * 0.6, long - 8, 0.3), (wide * 0.1, long - 1), (-wide * 0.45, long), (-wide * 1.05, long - 9), (-wide * 1.4, long - 2, 0.2)]
        p.body([(-9, -4, 0.5), (9, -4, 0.5), (14, 14)] + hem + [(-wide * 1.05, long * 0.55), (-15, 14)], color)
        p.line(*[(x, y - 4.4, *more) for x, y, *more in hem], width=3.4, color=trim)
        p.line((-4, 8), (-10, long * 0.45), (-wide * 0.62, long - 12), width=1.8, color=dark(color, 0.5))
    return paint


def mantle_behind(color, trim=BRASS_LIGHT):
    """The mantle on the back of a figure that is seen from behind."""
    def paint(p):
        hem = [(27, 23, 0.3), (10, 29), (-10, 29), (-27, 23, 0.3)]
        p.body([(0, -39, 0.6), (11, -36, 0.6), (16, -27), (20, -6)] + hem + [(-20, -6), (-16, -27), (-11, -36, 0.6)], color)
        p.line(*[(x, y - 4.4, *more) for x, y, *more in hem], width=3.4, color=trim)
        for side in (-1, 1):
            p.line((side * 4, -24), (side * 6, 0), (side * 10, 18), width=1.8, color=dark(color, 0.5))
    return paint


def rags(color, long=52, wide=20, count=5):
    """A cape whose lower edge hangs in points."""
    def paint(p):
        points = [(-8, -3, 0.5), (8, -3, 0.5), (14, 12)]
        for i in range(count):
            x = wide - 2 * wide * i / (count - 1)
            points += [(x, long + (i % 2) * 3, 0.1)] + ([(x - wide / (count - 1), long - 9, 0.2)] if i < count - 1 else [])
        p.body(points + [(-13, 12)], color)
    return paint


def mane(color, long=46, wide=17, tip=0):
    """Long hair that hangs from the back of the head."""
    def paint(p):
        p.body([(-wide * 0.8, -6), (0, -12), (wide * 0.8, -6), (wide, long * 0.4), (wide * 0.8, long * 0.8), (wide * 0.3, long * 0.88, 0.3), (tip, long, 0.1), (-wide * 0.4, long * 0.9, 0.3), (-wide, long * 0.96, 0.1), (-wide * 1.05, long * 0.45)], color, shade=0.35)
        p.line((-wide * 0.4, 4), (-wide * 0.5, long * 0.4), (-wide * 0.3, long * 0.7), width=1.6, color=dark(color, 0.35))
        p.line((wide * 0.25, 4), (wide * 0.2, long * 0.4), (wide * 0.25, long * 0.65), width=1.6, color=dark(color, 0.35))
    return paint


def tail(color, long=34, wide=9, tie=None):
    """A ponytail or a braid's end."""
    def paint(p):
        p.body([(0, -4), (wide * 0.7, 4), (wide, long * 0.45), (wide * 0.6, long * 0.8), (wide * 0.2, long, 0.1), (-wide * 0.5, long * 0.84), (-wide, long * 0.45), (-wide * 0.7, 4)], color, shade=0.35)
        if tie:
            p.body([(-5, -4, 0.4), (5, -4, 0.4), (5.4, 3, 0.4), (-5.4, 3, 0.4)], tie, line=1.6)
    return paint


def feathers(p):
    """A cape of feathers."""
    for y, n, wide, color in ((46, 5, 24, "#7a4a2c"), (29, 4, 19, "#b5762f"), (12, 3, 13, "#e0b071")):
        for i in range(n):
            x = -wide + 2 * wide * i / (n - 1)
            p.body([(x * 0.7 - 6, y - 18), (x * 0.7 + 6, y - 18), (x + 7, y + 3), (x, y + 14, 0.2), (x - 7, y + 3)], color, line=1.8)
    p.body([(-10, -3), (10, -3), (11, 5), (-11, 5)], "#f1dfb8", line=1.8)


def candy_jar():
    """A large glass jar of sweets, carried on the back."""
    p = Part()
    p.body([(-22, -26, 0.5), (18, -26, 0.5), (24, -10), (23, 16), (16, 26), (-20, 26), (-27, 16), (-28, -10)], "#cfeaf2", shine=0.7, shade=0.15)
    for i, (x, y) in enumerate(((-18, 18), (-7, 20), (4, 19), (14, 17), (-21, 7), (-10, 8), (1, 8), (12, 6), (-16, -4), (-4, -3), (9, -5))):
        p.oval(x, y, 5.6, 5.2, ("#f2607d", "#ffcf5c", "#7cc46a", "#f7a0c0", "#6fb3e0")[i % 5], stroke=INK, stroke_width=1.3)
        p.oval(x - 1.8, y - 1.8, 1.6, 1.2, WHITE, opacity=0.8)
    p.body([(-23, -37, 0.4), (19, -37, 0.4), (21, -26, 0.3), (-25, -26, 0.3)], "#f08aa6")
    p.line((-22, -14), (-23, 6), width=3, color=WHITE, opacity=0.8)
    return p


def keys(p):
    p.oval(0, 4, 4.6, 4.6, "none", stroke=INK, stroke_width=4)
    p.oval(0, 4, 4.6, 4.6, "none", stroke=BRASS, stroke_width=1.8)
    for turn in (-24, 4, 30):
        p.group(lambda p: (p.line((0, 0, 0), (0, 13, 0), width=4.4), p.line((0, 11, 0), (4, 11, 0), width=4), p.line((0, 0, 0), (0, 13, 0), width=1.9, color=BRASS_LIGHT),
                           p.line((0, 11, 0), (4, 11, 0), width=1.6, color=BRASS_LIGHT)), transform=f"translate(0 8) rotate({turn})")


def links(p):
    for y in (3, 12, 21):
        p.oval(0, y, 3.2, 5.6, "none", stroke=INK, stroke_width=5)
        p.oval(0, y, 3.2, 5.6, "none", stroke=BRASS_LIGHT, stroke_width=2.3)


def padlock(p):
    """A padlock that hangs from the hand, (0, 0), on a chain; the chain itself is drawn separately."""
    p.path(curve((-8, 44, 0.3), (-8, 34), (0, 28), (8, 34), (8, 44, 0.3), closed=False), fill="none", stroke=INK, stroke_width=7.6)
    p.path(curve((-8, 44, 0.3), (-8, 34), (0, 28), (8, 34), (8, 44, 0.3), closed=False), fill="none", stroke="#c9cfe0", stroke_width=3.6)
    p.body([(-14, 41, 0.4), (14, 41, 0.4), (15, 54), (13, 66, 0.5), (-13, 66, 0.5), (-15, 54)], BRASS)
    p.oval(0, 51, 3.2, 3.2, INK)
    p.body([(-1.6, 51, 0.2), (1.6, 51, 0.2), (2.6, 60, 0.2), (-2.6, 60, 0.2)], INK, line=0)


def drum(p):
    """A drum on a strap in front of the belly, its skin seen from above."""
    p.line((-24, -18), (-19, -32), (-11, -41), width=7.4)
    p.line((-24, -18), (-19, -32), (-11, -41), width=3.6, color="#8a5a34")
    p.body([(-28, -16, 0.3), (28, -16, 0.3), (27, 4), (23, 19, 0.3), (0, 25), (-23, 19, 0.3), (-27, 4)], CORAL)
    p.line((-23.4, 15.6), (-12, 20), (0, 21.4), (12, 20), (23.4, 15.6), width=7.6)
    p.line((-23.4, 15.6), (-12, 20), (0, 21.4), (12, 20), (23.4, 15.6), width=3.8, color=BRASS)
    for y, rx, ry, color in ((-14, 29.4, 10.4, BRASS), (-17, 29.4, 10.4, "#fff6e4")):
        p.oval(0, y, rx, ry, color, stroke=INK, stroke_width=2)
    p.oval(0, -16, 12, 4, "#f0d3a6")
    for x in (-23, -14, -4.6, 4.6, 14, 23):
        p.oval(x, -5.6 - (x / 29) ** 2 * 6, 1.9, 1.9, LAMP, stroke=INK, stroke_width=1.1)
    p.group(lambda p: p.body(HEART, LAMP, line=1.5), transform="translate(0 7) scale(0.86)")


def vine(p):
    p.line((0, -2), (3, 12), (-2, 26), (2, 40), width=5)
    p.line((0, -2), (3, 12), (-2, 26), (2, 40), width=2.2, color=LEAF)
    for x, y, turn in ((4, 8, 60), (-1, 18, -70), (0, 29, 70), (2, 40, 170)):
        p.group(lambda p: p.body([(0, 3), (-5, -4), (0, -12, 0.1), (5, -4)], "#8fc04f", line=1.6), transform=f"translate({x} {y}) rotate({turn})")


def koi_tail(p):
    """A fish tail in place of legs. It hangs from the hip and curls to the front."""
    p.body([(-15, -8), (0, -12), (15, -8), (17, 8), (12, 22), (14, 31), (24, 36, 0.3), (41, 30, 0.1), (35, 38), (38, 46, 0.1), (22, 45), (8, 44), (-3, 35), (-10, 21), (-17, 8)], "#fff6ea")
    p.flat((-14, -6), (-2, -10), (12, -7), (14, 4), (2, 9), (-11, 5), color="#ef7a35")
    p.flat((0, 17), (9, 14), (9, 25), (2, 31), (-4, 25), color="#ef7a35")
    p.path(curve((20, 37), (39, 32, 0.1), (33, 38), (36, 44, 0.1), (22, 43)), fill="#ef7a35")
    for x, y in ((-8, 12), (2, 12), (9, 10), (-3, 20), (5, 33), (11, 36)):
        p.line((x - 3, y), (x, y + 3), (x + 3, y), width=1.2, color="#c9926a")


WATER, FOAM = "#6cc4e6", "#effbff"


def pool(front):
    """The floating pool in which the koi hero swims: its surface or, if `front`, the wave in front of her."""
    def behind(p):
        p.body([(-53, 1, 0.4), (-47, -9), (-33, -10), (-18, -15), (-4, -12), (12, -16), (27, -11), (42, -11), (53, 1, 0.4), (38, 11), (0, 15), (-38, 11)], WATER, line=1.6, shine=0.7)
        p.oval(0, 0, 48, 10.6, "#c4eef8", fill_opacity=0.92)
        for x, rx, ry in ((4, 21, 4.2), (2, 35, 7.4)):
            p.oval(x, 1, rx, ry, "none", stroke=WHITE, stroke_width=1.5, stroke_opacity=0.85)

    def before(p):
        rim = [(-44, 7.5), (-33, 4), (-19, 11), (-6, 5), (9, 12), (23, 5), (34, 9.5), (45, 4)]
        p.body([(-53, 1, 0.4), *rim, (53, 1, 0.4), (49, 10), (32, 17.6), (0, 21), (-32, 17.6), (-49, 10)], WATER, line=1.6, shine=0.8)
        p.line(*((x * 0.95, y + 4.2) for x, y in rim), width=2.2, color=FOAM)
        p.line((-30, 14.4), (-14, 17), (2, 17.4), width=1.5, color=FOAM, opacity=0.7)
    return before if front else behind


def breaker(line):
    """A wave that curls forward."""
    def paint(p):
        p.body([(-31, 6, 0.5), (-27, -10), (-18, -36), (0, -54), (22, -57), (38, -44), (37, -33, 0.1), (28, -39), (17, -36), (12, -24), (16, -8), (25, 6, 0.5), (0, 9)], WATER, line=line, shine=0.6)
        p.flat((17, -36), (28, -39), (37, -33, 0.1), (34, -41), (20, -45), (8, -36), (6, -20), (12, 0), (16, -8), (12, -24), color="#3a86c4", fill_opacity=0.55)
        p.line((-21, -14), (-12, -35), (3, -48), (20, -50), (33, -42), width=3.4, color=FOAM)
        p.line((-14, 0), (-8, -18), (0, -30), width=2.2, color=FOAM, opacity=0.75)
    return paint


def drop(p):
    p.body([(0, -7, 0.1), (4, 0), (0, 4.4), (-4, 0)], "#7fd0ea", line=1.5, shine=0.8)


def large_drop(p):
    p.group(drop, transform="scale(1.7)")


def stone(color):
    def paint(p):
        p.body([(0, -8), (10, 0), (0, 8), (-10, 0)], color, shine=0.7)
    return paint


def bee(p):
    p.body([(-8, 0), (0, -5.4), (8, -1), (7, 4), (0, 6), (-7, 4)], LAMP, line=1.8)
    p.line((-2.4, -4), (-2.8, 5), width=2.4)
    p.line((2, -4), (1.8, 5), width=2.4)
    p.oval(6, 0, 1.2, 1.4, INK)


def bee_wings(p):
    p.oval(-4, -7, 4.4, 8, "#e8f4fb", -30, stroke=INK, stroke_width=1.3, fill_opacity=0.9)
    p.oval(4, -6.6, 4, 7.6, "#e8f4fb", 26, stroke=INK, stroke_width=1.3, fill_opacity=0.9)


def mask(color, mark, smiling=True):
    """A mask to put on."""
    def paint(p):
        p.body([(0, -15), (11, -11), (12, 2), (5, 13), (0, 15), (-5, 13), (-12, 2), (-11, -11)], color, line=1.9, shine=0.7)
        for x in (-5, 5):
            p.path(curve((x - 3.4, -1, 0.2), (x, -4.4), (x + 3.4, -1, 0.2), (x, 0)), fill=INK)
        p.line((-4, 7 if smiling else 9), (0, 9 if smiling else 7), (4, 7 if smiling else 9), width=1.7)
        p.flat((-2.4, -13), (0, -6, 0.1), (2.4, -13), color=mark)
    return paint


CAMEL = "#e0b071"


def camel(p):
    """The trunk of a small camel that walks beside its owner; (0, 0) is its belly. Head and legs are separate parts."""
    p.body([(-25, -4), (-20, -15), (-11, -19), (-5, -32), (3, -34), (9, -21), (18, -18), (28, -12), (27, -4), (18, 4), (0, 7), (-18, 5)], CAMEL)
    p.body([(-14, -18, 0.3), (0, -22), (13, -18, 0.3), (14, 1, 0.3), (0, 3), (-15, 1, 0.3)], CORAL, line=1.8)
    p.line((-13, -4), (0, -2), (12.6, -4), width=2.6, color=LAMP)


def camel_leg(color):
    return lambda p: p.body([(-4.6, -5), (4.6, -5), (3.6, 14), (5.2, 25, 0.4), (-4.6, 25, 0.4), (-3.6, 14)], color, line=1.8)


def camel_head(p):
    """The head and neck of the camel. The trunk covers the lower end of the neck."""
    p.body([(0, -15), (1, -28), (3, -38), (10, -43), (21, -38), (24, -31), (19, -26), (12, -26), (11, -14), (8, 2), (0, 9), (-9, 6), (-8, -6)], CAMEL)
    p.body([(2, -38), (-2, -47, 0.2), (7, -42)], CAMEL, line=1.7)
    p.oval(11.5, -35, 2, 2.7, INK)
    p.line((23, -31), (19, -29.4), (15, -30.6), width=1.4)
    p.line((-0.4, -17), (6, -13), (12, -16), width=3, color="#7a4fa8")
    p.body([(7, -14), (12, -6, 0.3), (2, -6, 0.3)], LAMP, line=1.7)


def note(p):
    """A musical note, which flies from the drum to the team."""
    for color, more in ((INK, 3.6), (LAMP, 0)):
        p.line((4, 6, 0), (4, -12, 0), (11, -6), width=3 + more, color=color)
        p.oval(0, 7, 5 + more / 2, 4 + more / 2, color, -18)


def wisp(p):
    """The small violet light that hovers beside the shadow puppeteer."""
    p.halo(0, 0, 17, "#c58aff")
    p.body([(1, -13, 0.1), (7, -2), (5, 6), (0, 9), (-6, 5), (-6, -3)], "#c58aff", line=1.8, shine=0.8)
    p.flat((0, -4, 0.2), (3, 2), (0, 6), (-3, 2), color=WHITE)


HEART = [(0, 10, 0.2), (-11, 0), (-10, -8), (-4, -10), (0, -5, 0.2), (4, -10), (10, -8), (11, 0)]


def heart(p):
    """The warm light that healers give away."""
    p.halo(0, 0, 19, "#ff9db0")
    p.body(HEART, "#ff6f86", line=1.9, shine=0.8)
    p.oval(-4.6, -4.4, 2, 2.6, WHITE, 30)


def moth(p):
    """The body of a moth, which circles a lamp."""
    p.body([(0, -6), (2.6, 0), (0, 9), (-2.6, 0)], "#5b4a86", line=1.3)


def moth_wings(p):
    for s in (-1, 1):
        p.body([(0, 0), (s * 6, -10), (s * 15, -9), (s * 13, 0), (s * 7, 3)], "#e9e4ff", line=1.6)
        p.body([(0, 1), (s * 8, 3), (s * 9, 10), (s * 3, 9)], "#b9aee6", line=1.5)


def small_flame(p):
    p.halo(0, 0, 17)
    p.body([(1, -13, 0.1), (7, -2), (5, 7), (0, 10), (-6, 7), (-7, -2)], EMBER, line=1.8, shine=0.8)
    p.flat((0, -4, 0.2), (3.4, 3), (0, 8), (-3.4, 3), color="#fff0a8")


def falcon(p):
    """The body of a falcon, which finds what hides in the mist."""
    p.body([(-16, 6), (-30, 10, 0.2), (-27, 2, 0.2), (-12, -3), (4, -8), (14, -8), (16, 0), (6, 8), (-6, 9)], "#f2e7d5", line=1.9)
    p.body([(15, -6), (24, -1, 0.1), (15, 2)], LAMP, line=1.4)
    p.oval(11, -4, 1.7, 2, INK)


def falcon_wing(color, back):
    """A raised wing with a dark tip; `back`: how far it is swept back."""
    lean = lambda *points: [(x + back * y / 46, y, *more) for x, y, *more in points]

    def paint(p):
        p.body(lean((8, 2), (9, -14), (7, -30), (0, -47, 0.05), (-3, -36, 0.3), (-8, -34, 0.05), (-8, -24, 0.3), (-13, -20, 0.05), (-11, -9), (-7, 4)), color, line=1.8)
        p.flat(*lean((5, -29), (0, -42, 0.1), (-1, -33), (-5, -31, 0.1), (-5, -25), (1, -24)), color=dark(color, 0.45))
    return paint


def pearl(p):
    p.halo(0, 0, 20, "#c9f6ff")
    p.body([(0, -8), (8, 0), (0, 8), (-8, 0)], "#f2fbff", line=1.8, shine=0.9)
    p.oval(-2.4, -2.6, 2.2, 1.6, WHITE)


def isle(p):
    """The island on the whale's back: a tower with a lit window, on a bit of green."""
    p.body([(-24, 2), (-14, -8), (2, -10), (18, -6), (25, 3), (10, 7), (-10, 7)], "#6fae48", line=2)
    p.halo(2, -42, 26)
    p.body([(-7, -6, 0.3), (-5, -33, 0.3), (9, -33, 0.3), (11, -6, 0.3)], "#f7e9cc", line=1.9)
    p.body([(-5, -46, 0.3), (9, -46, 0.3), (9, -34, 0.3), (-5, -34, 0.3)], LAMP, line=1.8, shine=0.9)
    p.body([(-9, -45, 0.3), (2, -57, 0.2), (13, -45, 0.3)], CORAL, line=1.9)
    p.path("M-6 -18 L10 -18 L10.4 -12 L-6.4 -12 Z", fill=CORAL)
    p.line((-16, -2), (-16, -14), width=5)
    p.line((-16, -2), (-16, -14), width=2.2, color="#8a5a4a")
    p.body([(-16, -30), (-9, -26), (-6.5, -19), (-11, -12), (-19, -11), (-26, -15), (-25, -22)], "#4f8f3a", line=1.7, shine=0.6)
    p.oval(-18, -23, 3.6, 2.6, "#a9d070"), p.oval(-13, -16, 3, 2, "#3a7040")
