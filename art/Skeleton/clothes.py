"""What people wear. The chest stands on the hip (0, 0) and ends at the neck (0, -36); arms and legs hang from their
joint: 16 to the elbow, 16 to the hand, 30 to the ankle."""
from shapes import *

LEATHER = "#8a5230"


def coat(color, trim=BRASS):
    """To the thigh, with buttons."""
    def paint(p):
        p.body([(0, -38, 0.6), (10, -36, 0.6), (15, -29), (14.5, -16), (17, -2), (19.5, 9, 0.25), (8, 12), (-6, 12), (-18.5, 9, 0.25), (-16, -2), (-13.5, -16), (-14, -29), (-9, -36, 0.6)], color)
        p.line((6, -34), (7.5, -14), (8, 11), width=1.5)
        for y in (-22, -12, -2):
            p.oval(11.2, y, 1.8, 1.9, trim, stroke=INK, stroke_width=1)
    return paint


def strap(color=LEATHER):
    return lambda p: p.path("M-13 -33 L17 1 L14 5 L-15 -27 Z", fill=color, stroke=INK, stroke_width=1.4)


def scarf(color):
    def paint(p):
        p.body([(-14, -39), (-3, -43), (11, -42), (18, -37), (16, -30), (5, -27), (-8, -29), (-15, -33)], color)
        p.line((-9, -34), (1, -31), (12, -33), width=1.4, color=dark(color, 0.5))
    return paint


def streamer(color, long=28):
    def paint(p):
        p.body([(5, -2, 0.6), (6.5, 10), (8, long), (3.5, long + 4, 0.2), (0, long - 2, 0.2), (-4.5, long + 3, 0.2), (-7, long - 4), (-5.5, 10), (-4, -2, 0.6)], color, line=2)
    return paint


def satchel(p):
    p.body([(-9, -3, 0.4), (9, -3, 0.4), (10, 12, 0.5), (0, 14), (-10, 12, 0.5)], "#9b6236", line=2)
    p.body([(-10, -4, 0.4), (10, -4, 0.4), (9, 5, 0.7), (0, 8), (-9, 5, 0.7)], "#b87844", line=1.6)
    p.oval(0, 6, 1.9, 1.9, BRASS, stroke=INK, stroke_width=1)


# --- limbs


def sleeve(color):
    return lambda p: p.body([(0, -6.5), (6, -3), (6, 8), (5.6, 16, 0.8), (0, 20), (-5.6, 16, 0.8), (-6, 8), (-6, -3)], color, rim=1.2)


def fist(skin):
    return lambda p: p.body([(0, 9), (5.5, 11), (6, 16), (2.4, 20.4), (-3, 20), (-6, 15.5), (-5, 10.5)], skin, line=2, shade=0.2)


def forearm(color, skin, cuff=None):
    """Without a line at the elbow, so that the arm is one piece."""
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
