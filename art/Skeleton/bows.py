"""Bows, held upright in the far hand. Each has two pictures: at rest and drawn."""
from shapes import *

PULL = 18  # how far the string of a drawn bow is pulled back


def bow(wood, tip, string=WHITE, at=-9, reach=38, arrow=BRASS_LIGHT, long=24, glows=False):
    """Returns the drawings of a bow at rest and drawn. `wood` paints the bow without its string; `tip` paints the ends
    of the arrow and gets the x of its rear end."""
    def draw(pull):
        p = Part()
        ends = (at, -reach, 0), (at - pull, 0, 0), (at, reach, 0)
        if glows:
            p.line(*ends, width=4.4, color=EMBER, opacity=0.55)
        p.line(*ends, width=2, color=string)
        wood(p)
        if pull:
            p.line((at - pull, 0), (long, 0), width=4.7)
            p.line((at - pull, 0), (long, 0), width=2.1, color=arrow)
            tip(p, at - pull)
        return p
    return {"rest": draw(0), "drawn": draw(PULL)}


def wick_bow():
    """A bow whose string is a burning wick."""
    def wood(p):
        p.body([(-11, -42, 0.3), (-6, -44, 0.4), (3, -31), (6, -12), (6, 12), (3, 31), (-6, 44, 0.4), (-11, 42, 0.3), (-4, 28), (0, 10), (0, -10), (-4, -28)], "#b06a35")
        for y in (-30, 30):
            p.body([(-5.5, y - 3, 0.2), (4.5, y - 3, 0.2), (4.5, y + 3, 0.2), (-5.5, y + 3, 0.2)], BRASS, line=1.4)
        p.body([(-2, -8, 0.4), (7.5, -8, 0.4), (7.5, 8, 0.4), (-2, 8, 0.4)], BRASS, line=1.6)

    return bow(wood, lambda p, nock: p.body([(12, -6, 0), (28, 0, 0.2), (12, 6, 0), (15, 0, 0.2)], LAMP), LAMP, reach=40, long=16, glows=True)


def needle_bow():
    """A bent needle, strung with red yarn."""
    def wood(p):
        p.body([(-12, -43, 0.1), (-4, -38), (5, -20), (7.4, 0), (5, 20), (-2, 35), (-9, 43, 0.5), (-14, 37), (-5, 24), (0, 0), (-3, -20)], "#cfd8ea")
        p.line((-8.6, 36.6), (-6.8, 33.6), width=2.4)
        p.body([(-2, -7, 0.4), (9, -7, 0.4), (9, 7, 0.4), (-2, 7, 0.4)], "#7fb0c9", line=1.6)

    thread = lambda p, nock: p.line((nock, 0), (nock - 9, 5), (nock - 13, 1), (nock - 19, 6), width=1.8, color=CORAL)
    return bow(wood, thread, CORAL, arrow="#eef3fb", long=28)


def ribbon_bow():
    def wood(p):
        p.body([(-13, -45, 0.1), (-2, -37), (5, -20), (0, -6), (6, 0), (0, 6), (5, 20), (-2, 37), (-13, 45, 0.1), (-6, 33), (-2, 18), (-5, 0), (-2, -18), (-6, -33)], CORAL)
        for y in (-29, 29):
            p.body([(-5, y - 4, 0.2), (6, y - 4, 0.2), (6, y + 4, 0.2), (-5, y + 4, 0.2)], LAMP, line=1.5)

    def ends(p, nock):
        p.body([(20, -5, 0), (33, 0, 0.2), (20, 5, 0)], WHITE, line=1.8)
        p.body([(nock, 0), (nock - 8, -6, 0.2), (nock - 16, -5, 0.1), (nock - 10, 0), (nock - 16, 5, 0.1), (nock - 8, 6, 0.2)], TEAL, line=1.6)

    return bow(wood, ends, at=-8, reach=40, long=27)


def comb_bow():
    """A bow of wax, with the cells of a honeycomb."""
    def wood(p):
        p.body([(-14, -41, 0.4), (-5, -44, 0.4), (7, -32), (13, -12), (13, 12), (7, 32), (-5, 44, 0.4), (-14, 41, 0.4), (-6, 28), (-1, 10), (-1, -10), (-6, -28)], "#f2a93b")
        for x, y in ((-4, -37), (2, -28), (5, -18), (7, -8), (7, 8), (5, 18), (2, 28), (-4, 37)):
            p.path(f"M{x - 3.6} {y} L{x - 1.8} {y - 3.4} L{x + 1.8} {y - 3.4} L{x + 3.6} {y} L{x + 1.8} {y + 3.4} L{x - 1.8} {y + 3.4} Z", fill="#ffe08a", stroke="#a8601c", stroke_width=1.3)

    return bow(wood, lambda p, nock: p.body([(17, -6, 0.3), (33, 0, 0.1), (17, 6, 0.3)], LAMP, line=1.8), arrow="#5b3820")


def bone_bow():
    """A bow of white bone, longer than others, with a lamp beside the arrow."""
    def wood(p):
        p.body([(-18, -50, 0.1), (-8, -49), (2, -36), (3, -22), (9, -12), (4, 0), (9, 12), (3, 22), (2, 36), (-8, 49), (-18, 50, 0.1), (-6, 34), (-4, 18), (-1, 0), (-4, -18), (-6, -34)], "#f3eee0")
        p.halo(13, 13, 15)
        p.body([(8, 7, 0.3), (19, 7, 0.3), (20, 18, 0.3), (7, 18, 0.3)], LAMP, line=1.8, shine=0.8)
        p.body([(6, 7.6, 0.3), (13.4, 2), (21, 7.6, 0.3)], "#4b4366", line=1.5)

    return bow(wood, lambda p, nock: p.body([(21, -5.4, 0), (36, 0, 0.2), (21, 5.4, 0), (24, 0, 0.2)], WHITE, line=1.8), "#bfe6fb", at=-11, reach=47, arrow="#bfe6fb", long=28)
