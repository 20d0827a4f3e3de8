"""Clothes of figures. Those of the chest are drawn between the hip, (0, 0), and the neck, (0, -36). Those of arms and
legs hang down from their joint at (0, 0): it is 16 to the elbow, 16 from there to the hand, and 30 to the ankle."""
from shapes import *

LEATHER = "#8a5230"


def coat(color, trim=BRASS):
    """A coat to the thigh, with buttons."""
    def paint(p):
        p.body([(0, -38, 0.6), (10, -36, 0.6), (15, -29), (14.5, -16), (17, -2), (19.5, 9, 0.25), (8, 12), (-6, 12), (-18.5, 9, 0.25), (-16, -2), (-13.5, -16), (-14, -29), (-9, -36, 0.6)], color)
        if trim:
            buttons(p, trim)
    return paint


def buttons(p, trim=BRASS):
    p.line((6, -34), (7.5, -14), (8, 11), width=1.5)
    for y in (-22, -12, -2):
        p.oval(11.2, y, 1.8, 1.9, trim, stroke=INK, stroke_width=1)


def strap(color=LEATHER):
    return lambda p: p.path("M-13 -33 L17 1 L14 5 L-15 -27 Z", fill=color, stroke=INK, stroke_width=1.4)


def bag_strap(p):
    """The strap of a bag, from the far shoulder to the near hip, (-15, 4), where the bag covers its end."""
    p.path("M9 -35 L13.4 -31 L-10.4 7 L-17 7 Z", fill=LEATHER, stroke=INK, stroke_width=1.4)


def rope(p):
    """A mooring rope over the shoulder."""
    way = (-13, -31), (-2, -20), (8, -9), (11, -4)
    p.line(*way, width=7.6)
    p.line(*way, width=4.6, color=PARCHMENT)
    for x, y in ((-10, -28), (-5, -23), (0, -18), (5, -13), (10, -7)):
        p.line((x - 0.6, y + 2), (x + 2.4, y - 1.4), width=1.3, color="#b08a58")


def scarf(color):
    def paint(p):
        p.body([(-14, -39), (-3, -43), (11, -42), (18, -37), (16, -30), (5, -27), (-8, -29), (-15, -33)], color)
        p.line((-9, -34), (1, -31), (12, -33), width=1.4, color=dark(color, 0.5))
    return paint


# --- limbs


def sleeve(color):
    return lambda p: p.body([(0, -6.5), (6, -3), (6, 8), (5.6, 16, 0.8), (0, 20), (-5.6, 16, 0.8), (-6, 8), (-6, -3)], color, rim=1.2)


def fist(skin):
    return lambda p: p.body([(0, 9), (5.5, 11), (6, 16), (2.4, 20.4), (-3, 20), (-6, 15.5), (-5, 10.5)], skin, line=2, shade=0.2)


def forearm(color, skin, cuff=None):
    """A forearm without a line at the elbow, so that the arm looks like one piece."""
    def paint(p):
        fist(skin)(p)
        p.line((-5.8, 3.4), (-6.2, 11), width=4.2)
        p.line((5.8, 3.4), (6.2, 11), width=4.2)
        p.path(curve((0, -5.4), (5.2, -1), (6, 8), (6.4, 11.6, 0.2), (0, 12.4), (-6.4, 11.6, 0.2), (-6, 8), (-5.2, -1)), fill=color)
        p.path(curve((3.4, 0), (6, 4), (6.4, 11.6, 0.2), (3.2, 12, 0.2), (3.8, 6)), fill=dark(color, 0.18))
        if cuff:
            p.body([(-6.8, 7.4, 0.2), (0, 9), (6.8, 7.4, 0.2), (7.2, 11.6, 0.3), (0, 13.2), (-7.2, 11.6, 0.3)], cuff, line=1.6)
        else:
            p.line((-6, 11.8), (0, 13), (6, 11.8), width=1.8)
    return paint


def trouser(color):
    return lambda p: p.body([(0, -6), (7, -3), (6.8, 10), (6.2, 26, 0.6), (0, 28), (-6.2, 26, 0.6), (-6.8, 10), (-7, -3)], color)


def boot(color, cuff=None):
    def paint(p):
        p.body([(-6.6, -13, 0.2), (0, -12), (6.6, -13, 0.2), (6.8, -4, 0.6), (14, -1), (16.5, 5), (14, 8, 0.4), (-6, 8, 0.4), (-8, 4), (-7, -5)], color)
        p.body([(-7.6, -14, 0.3), (0, -12.6), (7.6, -14, 0.3), (7.6, -9.5, 0.3), (0, -8), (-7.6, -9.5, 0.3)], cuff or light(color, 0.3), line=1.6)
    return paint


def bladed(boot):
    """The same boot with a blade to skate on."""
    def paint(p):
        p.line((-9, 10), (13, 10.6), (18, 6), width=4.2)
        p.line((-9, 10), (13, 10.6), (18, 6), width=1.6, color="#dfe8fa")
        p.group(boot, transform="translate(0 -3)")
    return paint


def slipper(color):
    return lambda p: p.body([(-6, -5, 0.4), (3, -5), (12, -1), (15, 5), (13, 8, 0.4), (-5, 8, 0.4), (-7.4, 3)], color)


def bare(skin, trouser=None):
    """A bare foot, and above it the rolled end of a trouser leg."""
    def paint(p):
        p.body([(-5.4, -12, 0.2), (5.4, -12, 0.2), (5.4, -3, 0.7), (12, 0.4), (14.6, 5), (12.6, 8, 0.4), (-5, 8, 0.4), (-6.6, 3), (-5.6, -4)], skin, shade=0.2)
        p.line((10.6, 4.6), (12.4, 6.6), width=1.1, color=dark(skin, 0.5))
        if trouser:
            p.body([(-7.6, -16, 0.3), (7.6, -16, 0.3), (7.8, -9, 0.3), (0, -7.6), (-7.8, -9, 0.3)], trouser, line=1.8)
    return paint


def wide(color, skin, trim=None):
    """A forearm in a sleeve that becomes wider towards the hand."""
    def paint(p):
        fist(skin)(p)
        p.body([(-5, 0, 0.3), (5, 0, 0.3), (9, 9), (10.5, 15, 0.2), (0, 17.4), (-10.5, 15, 0.2), (-9, 9)], color)
        p.path(curve((0, -5.4), (5.3, -1), (6.4, 5, 0.3), (-6.4, 5, 0.3), (-5.3, -1)), fill=color)
        if trim:
            p.body([(-9.8, 11.4, 0.2), (0, 13.6), (9.8, 11.4, 0.2), (10.6, 15, 0.2), (0, 17.6), (-10.6, 15, 0.2)], trim, line=1.4)
    return paint


def bracer(skin, color):
    """A bare arm with a band."""
    def paint(p):
        forearm(skin, skin)(p)
        p.body([(-6.4, 5, 0.2), (6.4, 5, 0.2), (6.6, 11, 0.3), (0, 12), (-6.6, 11, 0.3)], color, line=1.6)
    return paint


# --- clothes for the chest


def tunic(color, long=8, wide=18):
    return lambda p: p.body([(0, -38, 0.6), (10, -36, 0.6), (15, -29), (14, -14), (15.5, 0), (wide, long - 2, 0.25), (0, long + 1), (-wide, long - 2, 0.25), (-15, 0), (-13.5, -14), (-14, -29), (-9, -36, 0.6)], color)


def robe(color, trim, long=26, sash=None, inner=WHITE, wide=21):
    """A long robe whose sides overlap in front. `long`: how far it reaches below the hip."""
    def paint(p):
        p.body([(0, -38, 0.6), (10, -36, 0.6), (15, -29), (13.5, -14), (15, 0), (wide, long - 2, 0.2), (8, long + 2), (-8, long + 2), (-wide, long - 2, 0.2), (-15, 0), (-13, -14), (-14, -29), (-9, -36, 0.6)], color)
        p.path(curve((-5, -37, 0.1), (10, -36, 0.1), (5, -27, 0.1), (2, -24, 0.1)), fill=inner)
        p.line((10.5, -36, 0), (-3, -12, 0), width=6.4)
        p.line((-6, -37, 0), (3, -25, 0), width=6.4)
        p.line((-6, -37, 0), (3, -25, 0), width=3.6, color=trim)
        p.line((10.5, -36, 0), (-3, -12, 0), width=3.6, color=trim)
        p.line((2, -4), (6, 10), (7, long), width=1.5)
        band(sash or trim)(p)
    return paint


def band(color, y=-11, high=8, wide=14.4):
    return lambda p: p.body([(-wide, y, 0.2), (0, y + 1.4), (wide + 0.4, y, 0.2), (wide + 0.8, y + high, 0.2), (0, y + high + 1.6), (-wide, y + high, 0.2)], color, line=1.7)


def dress(color, long=20, wide=24, trim=None):
    def paint(p):
        p.body([(0, -38, 0.6), (10, -36, 0.6), (14, -29), (12.5, -14), (18, 4), (wide, long - 2, 0.25), (9, long + 2), (-9, long + 2), (-wide, long - 2, 0.25), (-17, 4), (-12, -14), (-13.5, -29), (-9, -36, 0.6)], color)
        if trim:
            p.path(curve((-wide + 1, long - 6, 0.2), (-8, long - 3), (8, long - 3), (wide - 1, long - 6, 0.2), (wide - 0.4, long - 2.4, 0.2), (8, long + 1.4), (-8, long + 1.4), (-wide + 0.4, long - 2.4, 0.2)), fill=trim)
    return paint


def apron(color, long=16):
    def paint(p):
        p.line((-8, -35), (-6, -24), width=3.6)
        p.line((10, -34), (10, -24), width=3.6)
        p.body([(-8, -26, 0.3), (11, -26, 0.3), (13, -10), (19, long - 4, 0.5), (10, long), (-8, long), (-15, long - 4, 0.5), (-12, -10)], color, line=1.8)
        p.body([(-5, -4, 0.3), (11, -4, 0.3), (10, 6, 0.6), (-4, 6, 0.6)], color, line=1.2)
    return paint


def vest(color, shirt):
    """A vest that is open in front."""
    def paint(p):
        tunic(shirt, 4, 16)(p)
        p.body([(-9, -37, 0.4), (-2, -36, 0.3), (-1, -20), (-3, 4, 0.3), (-17, 3, 0.3), (-14, -12), (-14.5, -28)], color, line=1.7)
        p.body([(6, -37, 0.3), (11, -36, 0.4), (15.4, -28), (14.6, -12), (17, 3, 0.3), (10, 4, 0.3), (9, -20)], color, line=1.7)
    return paint


def patch(x, y, color, size=5, turn=10):
    def paint(p):
        p.group(lambda p: (p.body([(-size, -size, 0.2), (size, -size, 0.2), (size, size, 0.2), (-size, size, 0.2)], color, line=1.2),
                           p.path(f"M{-size + 2} {-size - 1} L{-size + 2} {-size + 2} M{size - 2} {-size - 1} L{size - 2} {-size + 2} M{-size + 2} {size - 2} L{-size + 2} {size + 1} M{size - 2} {size - 2} L{size - 2} {size + 1}",
                                  stroke=INK, stroke_width=1.1)), transform=f"translate({x} {y}) rotate({turn})")
    return paint


def chillies(p):
    """A necklace of chillies."""
    p.line((-12, -35), (-4, -26), (5, -24), (13, -33), width=3)
    for x, y, turn in ((-11, -31, 24), (-6, -26, 12), (0, -23, 0), (6, -23.4, -12), (11, -29, -26)):
        p.group(lambda p: (p.body([(-2.4, 0), (2.6, 0), (2.4, 6), (-0.6, 12, 0.1), (-2.4, 6)], CORAL, line=1.5), p.oval(0, 0, 2.4, 1.6, LEAF, stroke=INK, stroke_width=1)),
                transform=f"translate({x} {y}) rotate({turn})")


def gauntlet(skin, color, size=1.0):
    """A glove of iron, larger than the arm."""
    def glove(p):
        p.body([(-5.6, -4, 0.3), (5.6, -4, 0.3), (6, 5), (-6, 5)], skin, line=2)
        p.body([(-9, 3, 0.3), (9, 3, 0.3), (12, 12), (10.5, 23, 0.7), (0, 27), (-10.5, 23, 0.7), (-12, 12)], color)
        p.body([(-10, 1, 0.3), (10, 1, 0.3), (10.5, 8, 0.3), (-10.5, 8, 0.3)], BRASS, line=1.7)
        for x in (-5, 0.6, 6):
            p.line((x, 15), (x, 21), width=1.5, color=dark(color, 0.5))
    return lambda p: p.scaled(size, size, glove)


def fur(color, y, wide, high=8):
    def paint(p):
        n = 7
        top = [(-wide + 2 * wide * i / n, y - (i % 2) * 1.6) for i in range(n + 1)]
        low = [(wide - 2 * wide * i / n, y + high + (i % 2) * 2) for i in range(n + 1)]
        p.body(top + low, color, line=1.9, shade=0.2)
    return paint


def straw(color, y, wide, long=20, n=9):
    """A fringe of straw around the body, at the height `y`."""
    def paint(p):
        low = []
        for i in range(n):
            x = wide - 2 * wide * i / (n - 1)
            low += [(x, y + long + (i % 2) * 3, 0.1)] + ([(x - wide / (n - 1), y + long - 5, 0.2)] if i < n - 1 else [])
        p.body([(-wide * 0.55, y, 0.4), (0, y - 2), (wide * 0.55, y, 0.4)] + low, color)
        for i in range(1, n - 1):
            x = -wide + 2 * wide * i / (n - 1)
            p.line((x * 0.6, y + 5), (x * 0.9, y + long - 6), width=1.1, color=dark(color, 0.35))
    return paint


def shawl(color, foam=WHITE):
    """A shawl like a wave around the shoulders."""
    def paint(p):
        p.body([(-15, -38), (0, -41), (14, -38), (21, -24), (24, -12, 0.2), (15, -15), (8, -9, 0.2), (0, -15), (-8, -9, 0.2), (-16, -15), (-24, -10, 0.2), (-21, -26)], color)
        p.line((22, -15), (15, -19), (8, -13), (0, -19), (-8, -13), (-16, -19), (-22, -14), width=2.6, color=foam)
    return paint


def wax_dress(p):
    """A dress of wax, which drips."""
    color = "#fff3da"
    p.body([(0, -38, 0.6), (10, -36, 0.6), (14, -29), (12.5, -14), (18, 4), (23, 20), (21, 27), (17, 21), (12, 30), (7, 22), (1, 27), (-4, 21), (-10, 30), (-15, 21), (-20, 26), (-23, 18), (-17, 4), (-12, -14), (-13.5, -29), (-9, -36, 0.6)], color)
    p.body([(-14, -33, 0.4), (0, -38), (14, -33, 0.4), (15, -24), (11, -15), (8, -24), (4, -22), (1, -8), (-3, -22), (-7, -24), (-11, -12), (-15, -24)], "#ffc96b", line=1.6)


def small_lamp(p):
    """A small lit lamp on the belt of hero_23."""
    p.halo(2, -8, 16)
    p.body([(-4, -13, 0.3), (8, -13, 0.3), (8, -2, 0.3), (-4, -2, 0.3)], LAMP, line=1.7, shine=0.8)
    p.body([(-5.4, -14, 0.3), (2, -18), (9.4, -14, 0.3)], BRASS, line=1.5)


def go_robe(p):
    """A robe that is black on one side and white on the other, with the lines of a board for go."""
    split(robe("#f4efe2", INK, 27, sash="#6fc0a6"), robe("#383650", INK, 27, sash="#6fc0a6"), 3)(p)
    for y in (6, 14):
        p.line((-16, y), (2, y), width=1.1, color="#b9ad94")
    for x in (-12, -5):
        p.line((x, 1), (x - 1, 22), width=1.1, color="#b9ad94")


def split(painter, other, at=6):
    """Combines two painters: to the left of x = `at` shows the first, to the right the other."""
    def paint(p):
        painter(p)
        p.group(other, clip_path=p.clip(f"M{at} -120 L90 -120 L90 60 L{at} 60 Z"))
    return paint


def stripes(color, dark_color):
    """A dress with the stripes of a bee."""
    def paint(p):
        dress(color, 14, 22)(p)
        for y, w in ((-20, 12.4), (-6, 15.4), (7, 20)):
            p.path(curve((-w, y, 0.2), (0, y + 2), (w, y, 0.2), (w + 1.4, y + 6, 0.2), (0, y + 8), (-w - 1.4, y + 6, 0.2)), fill=dark_color)
    return paint
