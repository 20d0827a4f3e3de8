"""Bodies of monsters, with the hip at (0, 0)."""
from beasts import *
from hair import *
from heads import *


def fog_body(p):
    color = "#dfe4f5"
    p.body([(-6, -74), (6, -84), (20, -83), (14, -76), (30, -68), (44, -52), (53, -34), (47, -14), (48, -2), (34, 4), (24, 11), (8, 7), (-8, 12), (-24, 6), (-40, 5), (-47, -8), (-55, -22), (-48, -42), (-40, -58), (-24, -70)], color, rim=2.4, shade=0.22)
    # folds as in the dough of a dumpling
    for fold in (((5, -77), (-14, -71), (-28, -56)), ((6, -74), (-3, -66), (-8, -54)), ((8, -74), (14, -66), (15, -55)), ((12, -76), (28, -64), (34, -50))):
        p.line(*fold, width=2.6, color="#aeb6d6")
    p.line((-37, -26), (-42, -18), (-36, -10), (-29, -15), width=2.4, color="#aeb6d6")
    p.path(curve((-30, -50), (-14, -64), (2, -68), (-8, -56), (-22, -44)), fill=WHITE, opacity=0.5)


def mushroom_cap(p):
    """The cap of a mushroom; (0, 0) is the middle of its lower edge."""
    p.body([(-54, -4, 0.5), (-46, -32), (-24, -56), (2, -66), (24, -58), (46, -32), (56, -4, 0.5), (28, 4), (0, 1), (-28, 4)], "#8a62b5", rim=2.4)
    for x, y, r in ((-28, -20, 8), (2, -38, 10), (30, -22, 7), (-2, -12, 5)):
        p.oval(x, y, r, r * 0.8, "#f7e9cc", stroke=INK, stroke_width=1.6)


def nightcap(p):
    """The long hanging end of a nightcap, with a bobble."""
    p.body([(-19, -12), (17, -12), (16, 8), (9, 30), (5, 52), (-5, 52), (-10, 28), (-18, 6)], "#8a62b5", rim=2)
    p.body([(0, 46), (11, 57), (0, 68), (-11, 57)], "#f7e9cc")


def mushroom_stem(p):
    p.body([(-24, -52), (24, -52), (30, -24), (31, 0), (16, 10), (-16, 10), (-31, 0), (-29, -24)], "#f4e3c4", rim=2)


def stone_lamp_body(p):
    stone = "#8d94ad"
    p.body([(-26, 12, 0.3), (-30, -2, 0.3), (-17, -8, 0.3), (-15, -26, 0.3), (15, -26, 0.3), (17, -8, 0.3), (30, -2, 0.3), (26, 12, 0.3)], stone)
    p.body([(-34, -66, 0.2), (34, -66, 0.2), (31, -27, 0.2), (-31, -27, 0.2)], "#3b4468", line=2)
    for x in (-31, 31):
        p.body([(x - 5, -66, 0.3), (x + 5, -66, 0.3), (x + 5, -27, 0.3), (x - 5, -27, 0.3)], stone, line=1.9)
    p.body([(-44, -30, 0.4), (44, -30, 0.4), (38, -20, 0.4), (-38, -20, 0.4)], stone)


def stone_roof(p):
    """The roof of a stone lantern; (0, 0) is the middle of its lower edge."""
    p.body([(-56, 2, 0.3), (-50, -10), (-18, -22), (-8, -34, 0.4), (0, -44), (8, -34, 0.4), (18, -22), (50, -10), (56, 2, 0.3), (30, -2), (-30, -2)], "#8d94ad", rim=2.2)
    p.body([(-50, -12), (-34, -18), (-18, -26), (-8, -22), (-20, -14), (-26, -4), (-36, -10)], "#7fae4a", line=1.7)


def cold_fire(p):
    """The cold blue flame inside a stone lantern."""
    p.halo(0, 0, 34, "#6fd3f2")
    p.body([(0, -26, 0.1), (6, -11), (12, -17, 0.1), (14, 3), (7, 15), (-7, 15), (-14, 3), (-11, -14, 0.1), (-5, -10)], "#8fe3fa", shine=0.8, line=1.6)


def splash(p):
    """Water that slops out of a pot."""
    p.body([(-26, 6), (-18, -8), (-4, -16), (12, -14), (24, -20, 0.2), (22, -8), (34, -2, 0.2), (24, 4), (28, 14, 0.2), (12, 12), (-2, 16), (-14, 12)], "#8fd0ee", line=1.9, shine=0.8)
    for x, y, r in ((36, -16, 4), (40, 8, 3), (12, -26, 3)):
        p.oval(x, y, r, r * 1.2, "#bfe6f7", stroke=INK, stroke_width=1.5)


def cracks(p):
    """The damage to a pot that has fallen: cracks and a missing piece."""
    def broken(p):
        for line in (((34, -60, 0), (30, -50, 0), (38, -42, 0), (30, -32, 0)), ((34, -12, 0), (24, -6, 0), (27, 6, 0)), ((-46, -22, 0), (-26, -16, 0), (-30, -6, 0), (-18, 4, 0))):
            p.line(*line, width=2.6, color="#5c2a20")
        p.body([(-50, -52, 0.1), (-30, -58, 0.1), (-22, -46, 0.1), (-30, -40, 0.1), (-24, -28, 0.1), (-50, -24, 0.1)], "#4a2430", line=2)
    p.group(broken, clip_path=p.clip(curve((-30, -62), (30, -62), (46, -36), (44, -8), (28, 11), (-28, 11), (-44, -8), (-46, -36))))


def puddle(p):
    p.body([(-40, 0), (-22, -7), (4, -5), (26, -8), (44, -1), (30, 6), (4, 5), (-24, 7)], "#8fd0ee", line=1.8, shine=0.8)


def mirror_shard(size):
    """A piece of a broken mirror."""
    return lambda p: p.body([(x * size, y * size, 0.05) for x, y in ((-10, 12), (-7, -7), (3, -19), (11, 8))], "#a9b8f0" if size < 1.5 else "#5a60a0", line=1.9, shine=0.9)


def glass_cracks(p):
    """The cracks of a mirror that breaks."""
    for way in (((-3, -30, 0), (3, -20, 0), (-4, -12, 0), (5, 2, 0)), ((3, -20, 0), (14, -24, 0)), ((-4, -12, 0), (-15, -8, 0)), ((3, -34, 0), (-8, -46, 0), (0, -56, 0), (-6, -70, 0)), ((-8, -46, 0), (-24, -42, 0)), ((3, -34, 0), (18, -42, 0), (28, -36, 0))):
        p.line(*way, width=2.4, color=WHITE)


def pot_body(p):
    clay = "#c9714a"
    for turn, long in ((-44, 30), (-18, 38), (10, 40), (38, 32)):
        p.group(lambda p: (p.body([(0, 4), (-8, -long * 0.4), (0, -long, 0.1), (8, -long * 0.4)], LEAF, line=1.8), p.line((0, 0), (0, -long * 0.7), width=1.3, color=LEAF_DARK)),
                transform=f"translate({turn * 0.3} -74) rotate({turn})")
    p.body([(-30, -62), (30, -62), (46, -36), (44, -8), (28, 11), (-28, 11), (-44, -8), (-46, -36)], clay, rim=2.4)
    p.body([(-36, -76, 0.4), (36, -76, 0.4), (34, -60, 0.4), (-34, -60, 0.4)], light(clay, 0.2))
    p.path(curve((-43, -16, 0.1), (0, -8), (44, -16, 0.1), (41, -5, 0.1), (0, 3), (-40, -5, 0.1)), fill="#f2d09a", opacity=0.75)


def old_crack(p):
    """A crack beside the face of the pot."""
    p.line((-39, -34, 0), (-30, -26, 0), (-34, -16, 0), (-26, -8, 0), width=2, color="#5b3321")


CACTUS = curve((0, -92), (20, -84), (31, -62), (34, -30), (31, 0), (18, 11), (-18, 11), (-31, 0), (-34, -30), (-31, -62), (-20, -84))


def browband(p):
    """A headband around a whole cactus."""
    p.group(lambda p: p.body([(-40, -84, 0.4), (-20, -78), (0, -76), (20, -78), (40, -84, 0.4), (40, -73, 0.4), (20, -68), (0, -66), (-20, -68), (-40, -73, 0.4)], CORAL, line=1.7), clip_path=p.clip(CACTUS))


def cactus_body(p):
    green = "#6fa84a"
    p.body(CACTUS, green, rim=2.2)
    for x in (-18, 0, 18):
        p.line((x * 0.7, -84), (x * 1.1, -40), (x, 6), width=1.6, color=dark(green, 0.35))
    for x, y in ((-26, -50), (-25, -18), (27, -44), (26, -8), (-9, -80), (9, -2), (-9, -6)):
        p.path(f"M{x} {y} L{x - 3.4} {y - 3.6} M{x} {y} L{x + 3.4} {y - 3.6} M{x} {y} L{x} {y - 5}", stroke=WHITE, stroke_width=1.5)


def fruit_body(p, lit=True):
    """A round fruit with a long fuse, like a bomb."""
    red = "#e0503f"
    p.line((0, -70), (4, -94), (20, -110), width=7.6)
    p.line((0, -70), (4, -94), (20, -110), width=3.6, color="#8a5a34")
    p.body([(0, -70), (20, -84), (46, -74), (55, -46), (42, -12), (17, 11), (-17, 11), (-42, -12), (-55, -46), (-46, -74), (-20, -84)], red, rim=2.6, shine=0.6)
    p.body([(2, -78), (-14, -104), (-50, -106, 0.1), (-34, -84)], LEAF, line=1.9)
    if lit:
        p.halo(23, -114, 15)
        p.body([(24, -130, 0.1), (32, -116), (24, -106), (15, -116)], EMBER, line=1.7, shine=0.8)
    else:
        p.oval(20, -110, 4.4, 4.4, INK)


def wheat(p):
    """The wheat that grows in the mud on a crab's back; (0, 0) is a point in the mud."""
    for x, y, long in ((-27, 0, 18), (-14, -8, 22), (0, -11, 24), (14, -8, 22), (26, -1, 18)):
        p.line((x * 0.8, y + 14), (x * 1.12, y - long), width=3.8)
        p.line((x * 0.8, y + 14), (x * 1.12, y - long), width=1.7, color=LEAF)
        p.group(lambda p: p.body([(0, 8), (-6, -2), (1, -17, 0.1), (7, -2)], LAMP, line=1.8), transform=f"translate({x * 1.12} {y - long}) rotate({x * 0.7})")


def crab_body(p):
    p.body([(-40, -30, 0.3), (-33, -50), (-12, -63), (14, -62), (35, -49), (41, -30, 0.3)], "#8a6243", rim=2)
    p.body([(-52, -20, 0.6), (-41, -38), (-14, -45), (16, -45), (42, -37), (53, -20, 0.6), (38, -1), (0, 7), (-38, -1)], "#d9703f", rim=2.2)


def claw(color, strong=False):
    """An arm with a large claw, in three states: half open, wide, shut."""
    def arm(p):
        if strong:
            return p.body([(-5, -6), (6, -6), (8, 10), (5, 24), (-5, 24), (-8, 10)], dark(color, 0.15))
        p.line((0, -2), (3, 12), (0, 24), width=12)
        p.line((0, -2), (3, 12), (0, 24), width=7.6, color=dark(color, 0.12))

    def opened(tip):
        return lambda p: (arm(p), p.body([(-7, 18), (8, 18), (19, 30), (20 + tip * 0.4, 46), (9 + tip, 64 - tip * 0.3, 0.1), (5 + tip * 0.4, 47, 0.2), (0, 42 - tip * 0.2, 0.2), (-4 - tip * 0.4, 48, 0.2), (-9 - tip, 62 - tip * 0.3, 0.1), (-18 - tip * 0.4, 46), (-17, 30)], color, rim=1.8))

    def shut(p):
        arm(p)
        p.body([(-7, 18), (8, 18), (18, 30), (18, 46), (10, 60, 0.6), (1, 69, 0.1), (-9, 59, 0.6), (-17, 46), (-16, 30)], color, rim=1.8)
        p.line((-2, 40), (2, 48), (0, 57), (1, 68), width=2.4)
    return {"": opened(0), "wide": opened(9), "shut": shut}


def spider_body(p):
    p.body([(-52, -30), (-44, -56), (-18, -66), (4, -52), (10, -30), (0, -8), (-24, 0), (-46, -10)], "#5d9a3a", rim=2.2)
    for a, b, c in (((-48, -40), (-24, -44), (2, -38)), ((-48, -22), (-22, -26), (4, -20)), ((-32, -62), (-28, -34), (-34, -4)), ((-12, -62), (-10, -34), (-14, -4))):
        p.line(a, b, c, width=2, color="#9cc45a")
    p.body([(-20, -64), (-42, -84), (-66, -80, 0.1), (-50, -64), (-34, -56)], "#8fc04f", line=1.9)
    p.body([(0, -62), (27, -65), (45, -44), (43, -19), (24, -4), (0, -8), (-12, -33)], "#6fae48", rim=2)


def scorpion_body(p):
    sand, plate = "#d9964a", "#b5702f"
    for x, r in ((-25, 16), (-8, 19)):
        p.body([(x, -18 - r), (x + r, -18), (x, -18 + r), (x - r, -18)], plate, rim=1.8)
    p.body([(-4, -34), (14, -43), (34, -38), (47, -22), (42, -5), (20, 3), (-2, -1), (-10, -17)], sand, rim=2.4)
    p.line((-1, -31), (4, -17), (0, -3), width=1.8, color=dark(sand, 0.5))


def scorpion_tail(p):
    """A tail that goes up behind the scorpion; an hourglass hangs at its end."""
    for x, y, r in ((0, -66, 7.4), (-11, -54, 8.8), (-17, -38, 10.4), (-15, -20, 12), (-4, -4, 14)):
        p.body([(x, y - r), (x + r, y), (x, y + r), (x - r, y)], "#d9964a", rim=1.8)


def hourglass(p):
    """The end of a scorpion's tail, with a sting."""
    p.body([(-11, 9, 0.2), (11, 9, 0.2), (8, 20), (3, 26, 0.3), (8, 32), (11, 43, 0.2), (-11, 43, 0.2), (-8, 32), (-3, 26, 0.3), (-8, 20)], "#cfeaf2", shine=0.8, shade=0.12)
    p.path(curve((-7, 16, 0.2), (7, 16, 0.2), (0, 25, 0.1)), fill=LAMP)
    p.path(curve((-9, 41, 0.2), (0, 32, 0.2), (9, 41, 0.2)), fill=LAMP)
    for y in (7, 45):
        p.body([(-15, y - 3.6, 0.4), (15, y - 3.6, 0.4), (15, y + 3.6, 0.4), (-15, y + 3.6, 0.4)], "#7a4a2c", line=1.8)
    p.body([(-6, 49, 0.3), (6, 49, 0.3), (5, 58), (-3, 69, 0.1), (-1, 58)], "#5b2f6b", line=1.8)


def jelly_body(p):
    p.body([(0, -92), (32, -84), (50, -60), (53, -34), (44, -26, 0.4), (34, -33), (22, -24, 0.4), (10, -32), (-1, -24, 0.4), (-12, -32), (-24, -24, 0.4), (-35, -33), (-45, -26, 0.4), (-53, -36), (-50, -60), (-32, -84)], "#c79be6", rim=3, shine=0.8, shade=0.22)
    for x, y, r in ((-24, -72, 5), (0, -80, 6), (25, -71, 5)):
        p.oval(x, y, r * 1.2, r, "#f1dcff", opacity=0.8)


def tentacle(color, bell=True, long=44):
    def paint(p):
        points = (0, -4), (6, long * 0.3), (-4, long * 0.65), (3, long)
        p.line(*points, width=9)
        p.line(*points, width=5, color=color)
        if bell:
            p.body([(3, long - 4), (10, long + 3), (12, long + 13, 0.2), (-6, long + 13, 0.2), (-4, long + 3)], LAMP, line=1.8, shine=0.7)
            p.oval(3, long + 15, 2.6, 2.6, BRASS, stroke=INK, stroke_width=1.2)
    return paint


def octopus_body(p):
    pink = "#e8788a"
    p.body([(0, -96), (32, -88), (46, -62), (40, -36), (28, -22), (-28, -22), (-40, -36), (-46, -62), (-32, -88)], pink, rim=2.6, shine=0.6)
    for x, y, r in ((-26, -76, 5), (-33, -62, 3.4), (30, -74, 4)):
        p.oval(x, y, r, r, light(pink, 0.5))
    p.body([(-30, -84), (-14, -96), (10, -100), (28, -92), (20, -84), (0, -88), (-16, -84)], WHITE, line=1.8, shade=0.15)


def thread(p):
    """The thread from which a spider hangs upside down."""
    p.line((0, 0), (-320, 0), width=3.4, color="#8fc04f")
    p.line((0, 0), (-320, 0), width=1.4, color="#e4f7c2")


def coil(color):
    """The end of an octopus arm, curled around the thing that it holds. It has no line where it joins the arm."""
    way = (-6.8, 2), (-6.6, 7), (-10, 12), (-10.4, 19), (-5, 25), (3, 26), (10, 22), (11, 14), (7.4, 8), (6.8, 2)

    def paint(p):
        p.line(*way, width=2 * LINE)
        p.path(curve(*way, (0, -4)), fill=p.fade((0, light(color, 0.1), 1), (0.5, color, 1), (1, dark(color, 0.16), 1), box=(0, -4, 0, 26)))
        p.line((10, 15), (4, 10), (-3, 12), (-5, 18), (0, 21), (4.6, 18), (2, 15.4), width=2, color=dark(color, 0.42))
    return paint


def curled(color, side):
    """An arm that ends in a curl to that side."""
    def paint(p):
        p.body([(x * side, y, *more) for x, y, *more in ((-10, -6), (10, -6), (12, 10), (15, 22), (25, 20), (28, 27), (20, 36), (6, 34), (-5, 22))], color, line=2)
        for x, y in ((1, 12), (6, 24)):
            p.oval(x * side, y, 2.6, 2.2, light(color, 0.5))
    return paint


def bubble(p):
    p.oval(0, 0, 9, 9, "#d8f1fb", fill_opacity=0.55, stroke="#7fb0d0", stroke_width=1.6)
    p.oval(-3, -3.4, 2.4, 1.7, WHITE)


def kite_body(p):
    paper = "#f4e3c4"
    p.body([(4, -108, 0.15), (30, -80, 0.3), (60, -62, 0.15), (34, -30, 0.3), (2, 6, 0.15), (-28, -30, 0.3), (-56, -60, 0.15), (-26, -80, 0.3)], paper, rim=2.4)
    p.path(curve((4, -102, 0.1), (26, -78, 0.3), (-20, -78, 0.3)), fill=CORAL)
    p.path(curve((2, 0, 0.1), (28, -34, 0.3), (-23, -34, 0.3)), fill=TEAL)
    # bars of the kite's frame, which end at the face
    for a, b in (((3, -104, 0), (3, -78, 0)), ((2, -34, 0), (2, 3, 0)), ((-52, -60, 0), (-24, -60.5, 0)), ((36, -61.6, 0), (56, -62, 0))):
        p.line(a, b, width=1.9, color="#a8683a")
    p.body([(38, -74, 0.1), (46, -60, 0.1), (58, -62, 0.1), (50, -50, 0.1), (42, -40, 0.1), (38, -52, 0.1), (28, -56, 0.1)], "#8a90b8", line=1.6)


def bows(color, long=70):
    """A string with ribbons tied to it."""
    def paint(p):
        p.line((0, -2), (7, long * 0.3), (-5, long * 0.65), (4, long), width=2.6)
        for x, y, c in ((5, long * 0.25, color), (-3, long * 0.58, LAMP), (3, long * 0.92, color)):
            p.body([(x, y), (x - 12, y - 7, 0.2), (x - 11, y + 7, 0.2), (x, y), (x + 12, y + 7, 0.2), (x + 11, y - 7, 0.2)], c, line=1.7)
    return paint


def ice_bird_body(p):
    ice = "#9fd4f2"
    for turn, long in ((-112, 50), (-128, 58), (-146, 48)):
        p.group(lambda p: p.body([(-6, 0), (-7, -long * 0.6), (0, -long, 0.05), (7, -long * 0.6), (6, 0)], "#d5eefb", line=1.9), transform=f"translate(-24 -30) rotate({turn + 20})")
    p.body([(18, -90), (36, -80), (42, -62), (38, -40), (26, -18), (0, -8), (-26, -16), (-38, -32), (-26, -50), (-8, -62), (0, -80)], ice, rim=2.4, shine=0.7)
    for x, turn in ((8, -24), (18, -4), (27, 16)):
        p.group(lambda p: p.body([(-4, 2), (0, -18, 0.05), (4, 2)], "#e9f7fe", line=1.7), transform=f"translate({x} -88) rotate({turn})")


def star_body(p, lit=True):
    """A star, painted around its middle, with a plaster on the arm that it fell on."""
    points = []
    for i in range(10):
        a, r = math.radians(36 * i - 90), 36 if i % 2 else 66
        points.append((r * math.cos(a), r * math.sin(a) - 12, 0.9 if i % 2 else 0.5))
    if lit:
        p.halo(0, -12, 74, "#ffe27a")
    p.body(points, "#ffd55c" if lit else "#b99a78", rim=3, shine=0.9 if lit else 0.3, shade=0.3)
    for turn, long in ((-54, 13), (36, 10.5)):
        p.group(lambda p: p.body([(-long, -4.6, 0.5), (long, -4.6, 0.5), (long, 4.6, 0.5), (-long, 4.6, 0.5)], "#f3b6a4", line=1.6), transform=f"translate(-20 16) rotate({turn})")
    for x, y, r in ((-34, -22, 2.4), (34, -24, 2), (26, 20, 2.4), (0, -56, 2.4), (-36, 34, 1.8), (37, 33, 1.8), (-48, -28, 1.8)):
        p.oval(x, y, r, r, WHITE)


def firefly(p, lit=True):
    """A firefly with its light at the rear end."""
    if lit:
        p.halo(-18, -4, 46, "#f2ff8a")
    p.body([(-2, -22), (-20, -23), (-38, -10), (-40, 4), (-24, 13), (-2, 8), (6, -6)], "#f0ff7a" if lit else "#85829c", shine=0.9 if lit else 0.3, rim=3)
    if lit:
        p.oval(-22, -5, 10, 8, "#ffffff", -14, opacity=0.9)
    p.line((12, -32), (14, -46), (24, -50), width=2.2)
    p.line((20, -30), (29, -40), (38, -38), width=2.2)
    p.body([(0, -30), (18, -35), (32, -23), (32, -6), (16, 5), (-4, 5), (-12, -8), (-10, -22)], "#5b4a86", rim=2)


def firefly_wings(p):
    for x, y, turn in ((-19, -10, -62), (-8, -20, -22)):
        p.oval(x, y, 9, 22, "#c9d2f5", turn, stroke=INK, stroke_width=1.8, fill_opacity=0.85)


def small_wing(p):
    p.oval(-3, -6, 3.8, 8.4, "#c9d2f5", -30, stroke=INK, stroke_width=1.3, fill_opacity=0.85)


def small_firefly(p):
    p.halo(-3, 2, 22, "#f2ff8a")
    p.body([(4, -4), (-6, -6), (-13, 1), (-8, 8), (4, 6)], "#f6ffb0", line=1.7, shine=0.9)
    p.body([(4, -5), (9, -2), (9, 4), (4, 6), (1, 1)], "#5b4a86", line=1.7, rim=1)


def grain(p):
    p.path("M0 -8 L2.4 -2.4 L8 0 L2.4 2.4 L0 8 L-2.4 2.4 L-8 0 L-2.4 -2.4 Z", fill=BRASS_LIGHT, stroke=INK, stroke_width=1.5)


def splinter(p):
    p.body([(-4, 9, 0.1), (-6, -4, 0.1), (2, -13, 0.05), (6, 3, 0.1)], "#a9b8f0", line=1.7, shine=0.9)


def long_tail(color):
    """The tail of a mouse, curled at its end."""
    def paint(p):
        points = (0, -4), (4, 18), (-5, 40), (3, 60), (18, 62), (19, 50), (11, 49)
        p.line(*points, width=9)
        p.line(*points, width=4.8, color=color)
    return paint


def fox_tail(p):
    p.body([(-6, -4), (6, -4), (14, 14), (16, 32), (9, 46), (0, 56, 0.1), (-9, 46), (-15, 30), (-12, 12)], "#e39a4f")
    p.path(curve((13.6, 34, 0.2), (8, 45), (0, 53.6, 0.1), (-8, 45), (-13, 33, 0.2), (-6, 39, 0.2), (0, 33, 0.2), (7, 39, 0.2)), fill="#fff1dc")


def chain_arm(p):
    for i in range(4):
        p.oval(0, 1 + i * 7, 4 + 1.6 * (i % 2), 5.4, "none", stroke=INK, stroke_width=6.4)
        p.oval(0, 1 + i * 7, 4 + 1.6 * (i % 2), 5.4, "none", stroke="#8f98bb", stroke_width=2.8)


def anchor_body(p):
    """A rusty anchor with seaweed on its crossbar."""
    iron, rust = "#7389ab", "#d0703a"
    p.oval(0, -98, 12, 12, "none", stroke=INK, stroke_width=12)
    p.oval(0, -98, 12, 12, "none", stroke=rust, stroke_width=6.6)
    p.body([(-46, -85, 0.5), (46, -85, 0.5), (46, -69, 0.5), (-46, -69, 0.5)], "#8a5a34", rim=2)
    for x in (-36, 36):
        p.body([(x - 5, -88, 0.4), (x + 5, -88, 0.4), (x + 5, -66, 0.4), (x - 5, -66, 0.4)], rust, line=1.7)
    shape = [(-22, -88, 0.4), (22, -88, 0.4), (26, -40), (30, -14), (46, -22), (42, -36, 0.3), (62, -34, 0.1), (60, -4), (34, 12), (0, 20, 0.4), (-34, 12), (-60, -4), (-62, -34, 0.1), (-42, -36, 0.3), (-46, -22), (-30, -14), (-26, -40)]
    p.body(shape, iron, rim=2.6, shine=0.5)
    def eaten(p):
        for side in (-1, 1):
            p.flat((side * 66, -42), (side * 40, -42), (side * 44, -24), (side * 38, -10), (side * 27, 0), (side * 12, 8), (side * 20, 24), (side * 70, 10), color=rust)
        p.flat((12, -22), (21, -27), (23, -16), (15, -12), color=rust)
    p.group(eaten, clip_path=p.clip(curve(*shape)))
    for x, long in ((-47, 34), (-37, 24), (41, 30)):
        p.body([(x - 4.6, -80), (x + 4.6, -80), (x + 6, -80 + long * 0.6), (x, -80 + long, 0.2), (x - 6, -80 + long * 0.5)], "#4fa56a", line=1.8)


def wolf_trunk(p):
    fur = "#eef2fb"
    p.body([(-20, -20), (-8, -32), (16, -32), (36, -40), (54, -36), (62, -20), (56, 0), (46, 9, 0.2), (41, 5, 0.3), (34, 10, 0.2), (28, 4, 0.3), (18, 3), (9, 12), (-4, 17), (-17, 12), (-22, -2)], fur, rim=2.2, shade=0.2)
    p.line((3, -18), (13, -9), (14, 4), (9, 12), width=1.9)  # the thigh
    for x, y, turn in ((24, -36, -30), (38, -42, -12), (51, -40, 6)):
        p.group(lambda p: p.body([(-6, 6, 0.3), (0, -20, 0.05), (6, 6, 0.3)], "#9fd4f2", line=1.8), transform=f"translate({x} {y}) rotate({turn})")


def wolf_leg(p):
    p.body([(-8, -10), (8, -10), (8, 6), (5.6, 24, 0.6), (-5.6, 24, 0.6), (-9, 6)], "#e3e8f6", shade=0.2)


def foreleg(part):
    """A piece of a wolf's front leg: `part` 0 is the upper half, 1 the lower one. There are no lines where they join
    the chest and each other."""
    fur, (top, end), long = "#e3e8f6", ((8, 6.6), (6.2, 6))[part], 17.6
    def paint(p):
        side = lambda way: ((way * top * 0.98, 5 - 2 * part), (way * (top + end) / 2, long * 0.6), (way * end, long))
        p.line(*side(-1), (0, long + end), *side(1)[::-1], width=2 * LINE)
        shape = curve((0, -top), (top, 0), *side(1)[1:], (0, long + end), *side(-1)[:0:-1], (-top, 0))
        p.path(shape, fill=fur if part else p.fade((0, "#e6eaf5", 0), (0.4, "#e6eaf5", 1), (0.7, fur, 1), box=(0, -top, 0, long)))
    return paint


def wolf_paw(p):
    p.body([(-6.4, -6, 0.4), (5, -6), (12, -1), (13, 5), (10, 8, 0.4), (-6, 8, 0.4), (-8, 2)], "#d5def2", shade=0.2)


def fluffy_tail(p):
    """The wolf's tail. It has no line at its root, so that it looks like one piece with the body."""
    fur = "#eef2fb"
    p.body([(-9, -3), (9, -3), (17, 12), (20, 30), (14, 45, 0.2), (16, 54, 0.2), (2, 72, 0.1), (-4, 58, 0.2), (-11, 59, 0.2), (-12, 46, 0.2), (-19, 42, 0.2), (-18, 24), (-12, 8)], fur, shade=0.2)
    p.oval(0, -1, 11.4, 9, fur)


def wool_scarf(p):
    p.body([(-10, -64), (12, -57), (38, -62), (43, -53), (28, -44), (4, -43), (-14, -52)], CORAL, line=1.9)
    p.body([(-4, -50, 0.3), (8, -47, 0.3), (6, -22, 0.2), (-8, -24, 0.2)], CORAL, line=1.9)
    for y in (-32, -28):
        p.line((-5, y), (4, y + 1), width=1.4, color=WHITE)


def snow_chest(p):
    p.body([(0, -38), (20, -32), (29, -12), (24, 8), (10, 16), (-10, 16), (-24, 8), (-29, -12), (-20, -32)], "#f4f8ff", rim=2, shade=0.16)
    p.body([(-19, -33, 0.3), (-5, -35, 0.3), (-2, -14), (-6, 8, 0.3), (-25, 6, 0.3), (-29, -12)], "#b5433a", line=1.9)
    p.body([(19, -33, 0.3), (9, -35, 0.3), (9, -14), (13, 8, 0.3), (25, 6, 0.3), (29, -12)], "#b5433a", line=1.9)
    for y in (-22, -8, 5):
        p.oval(4, y, 2.4, 2.4, INK)


def belts(p):
    p.path("M-13 -32 L16 -2 L13 3 L-15 -26 Z M13 -32 L-14 0 L-11 4 L15 -26 Z", fill=WHITE, stroke=INK, stroke_width=1.4)


def buckled(p):
    belts(p)
    p.oval(1, -15, 4, 4, LAMP, stroke=INK, stroke_width=1.5)


def key_end(p):
    """The key in a figure's back when it points at the viewer."""
    for x in (-15, 15):
        p.oval(x, 0, 13.5, 13.5, "none", stroke=INK, stroke_width=10.4)
        p.oval(x, 0, 13.5, 13.5, "none", stroke=BRASS, stroke_width=5.8)
    p.oval(0, 0, 6, 6, BRASS, stroke=INK, stroke_width=2.2)


def wind_key(p):
    """The key in a figure's back, seen from the side."""
    p.line((0, 0), (-25, 0), width=9.6)
    p.line((0, 0), (-25, 0), width=5, color=BRASS)
    for y in (-14, 14):
        p.oval(-33, y, 12.5, 12.5, "none", stroke=INK, stroke_width=10)
        p.oval(-33, y, 12.5, 12.5, "none", stroke=BRASS, stroke_width=5.4)
