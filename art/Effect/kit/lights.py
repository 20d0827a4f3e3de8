"""White shapes, which each effect shows in its own colour. Most of them are lights, shown with additive blending."""
from random import Random

from icons import FLAME
from nature import *

LIGHTS = {}


def shape(width, height=None, soft=False):
    def keep(draw):
        d = Drawing(width, height or width)
        d.soft = soft
        draw(d)
        LIGHTS[draw.__name__] = d
        return draw

    return keep


def around(x, y, r, turn):
    return x + r * math.sin(math.radians(turn)), y - r * math.cos(math.radians(turn))


def spikes(x, y, places):
    """A closed path around (x, y) through `places`, polar coordinates (distance, angle)."""
    return "M" + " L".join("%.1f %.1f" % around(x, y, r, turn) for r, turn in places) + " Z"


@shape(128, soft=2)
def glow(d):
    d.disc(64, 64, 64, fill=d.glow((0, WHITE, 1), (0.2, WHITE, 0.72), (0.45, WHITE, 0.3), (0.7, WHITE, 0.09), (1, WHITE, 0)))


@shape(160, soft=True)
def ring(d):
    d.disc(80, 80, 79, fill=d.glow((0.62, WHITE, 0), (0.86, WHITE, 0.28), (0.92, WHITE, 0.95), (0.96, WHITE, 0.95), (1, WHITE, 0)))


@shape(32)
def spark(d):
    d.path("M16 0 C17 11 21 15 32 16 C21 17 17 21 16 32 C15 21 11 17 0 16 C11 15 15 11 16 0 Z", fill=WHITE)


@shape(24)
def mote(d):
    d.disc(12, 12, 12, fill=d.glow((0, WHITE, 1), (0.42, WHITE, 1), (0.55, WHITE, 0.4), (1, WHITE, 0)))


@shape(180)
def impact(d):
    """The flash where a blow lands: a star of uneven spikes."""
    rng = Random(11)
    places = []
    for i in range(11):
        turn = i * 360 / 11 + rng.uniform(-6, 6)
        places += [(rng.choice((88, 74, 60)), turn), (rng.uniform(27, 33), turn + 360 / 22)]
    d.path(spikes(90, 90, places), fill=d.glow((0, WHITE, 1), (0.5, WHITE, 1), (1, WHITE, 0.55)))


def fan(d, r, count, color=WHITE, strength=1, seed=3):
    """Rays around (r, r), which fade out inside the edge of the picture. They are slender, have many lengths and soft
    edges, so that they also look good when they are shown much larger."""
    rng, layers = Random(seed), 5
    for i in range(2 * count):
        turn, wide, far = i * 180 / count + rng.uniform(-4, 4), rng.uniform(16, 54) / count, r * rng.choice((0.99, 0.92, 0.8, 0.66))
        shine = d.glow((0, color, 0.3 * strength), (0.25, color, 0.2 * strength), (0.55, color, 0.085 * strength), (0.8, color, 0.02 * strength), (1, color, 0), at=(r, r), r=far, placed=True)
        for k in range(layers):
            share = 1 - k / layers
            d.path(spikes(r, r, ((far, turn - wide * share), (far, turn + wide * share), (0.03 * r * share, turn + 90), (0.03 * r * share, turn - 90))), fill=shine)
    d.disc(r, r, r * 0.5, fill=d.glow((0, mix(color, WHITE, 0.6), min(1, 0.8 * strength)), (0.25, color, 0.42), (0.6, color, 0.12), (1, color, 0)))


@shape(240, soft=1.5)
def rays(d):
    fan(d, 120, 13)


@shape(140, 14)
def streak(d):
    """A streak behind something fast; its head is on the right."""
    d.path("M0 7 C60 5 110 1 131 1 A6 6 0 0 1 131 13 C110 13 60 9 0 7 Z", fill=d.fade((0, WHITE, 0), (0.8, WHITE, 0.9), (1, WHITE, 1), to=(1, 0)))


@shape(160, 48, soft=True)
def trail(d):
    """The glow behind something that flies; its thick end is on the right."""
    for i in range(14):
        half = 23.6 - i * 1.65
        d.path(f"M{i * 5} 24 C60 {24 - half * 0.3:g} 100 {24 - half:g} 136 {24 - half:g} A{half:g} {half:g} 0 0 1 136 {24 + half:g} C100 {24 + half:g} 60 {24 + half * 0.3:g} {i * 5} 24 Z", fill=d.fade((0, WHITE, 0), (0.7, WHITE, 0.03 + 0.012 * i), (1, WHITE, 0.04 + 0.016 * i), to=(1, 0)))


@shape(200, 30)
def thrust(d):
    """The streak of a stab, pointed at both ends."""
    d.path("M0 15 C70 13 120 2 140 2 C160 4 184 12 200 15 C184 18 160 26 140 28 C120 28 70 17 0 15 Z", fill=WHITE)


@shape(220, 150)
def arc(d):
    """The trail of a blade from the lower left over the top to the right."""
    path = "M4 146 C6 60 66 4 130 4 C170 4 202 24 216 52 C190 36 162 32 132 38 C80 48 30 84 4 146 Z"
    d.path(path, fill=d.fade((0, WHITE, 0), (0.25, WHITE, 0.65), (0.6, WHITE, 1), (1, WHITE, 1), to=(1, 0)))


@shape(110, 300, soft=True)
def beam(d):
    """A column of light that stands on the ground."""
    for i in range(20):
        half = 54 - i * 2.6
        d.path(f"M{55 - half:g} {290 - i * 0.4:g} L{55 - half * 0.8:g} 0 H{55 + half * 0.8:g} L{55 + half:g} {290 - i * 0.4:g} Q55 {300 + half * 0.1:g} {55 - half:g} {290 - i * 0.4:g} Z",
               fill=d.fade((0, WHITE, 0), (0.4, WHITE, 0.03 + 0.004 * i), (0.86, WHITE, 0.04 + 0.007 * i), (0.95, WHITE, 0.02 + 0.003 * i), (1, WHITE, 0)))


@shape(260)
def seal(d):
    """A magic circle with lamps and clouds, seen from above."""
    pen = dict(fill="none", stroke=WHITE)
    d.disc(130, 130, 126, **pen, stroke_width=2.8)
    d.disc(130, 130, 98, **pen, stroke_width=1.8)
    d.disc(130, 130, 56, **pen, stroke_width=1.8)
    for i in range(8):
        turn = i * 45
        x, y = around(130, 130, 112, turn)
        d.path(FLAME, fill=WHITE, transform=f"rotate({turn} {num(x)} {num(y)}) translate({num(x - 12)} {num(y - 12)}) scale(.24)")
        (x, y), (x2, y2) = around(130, 130, 98, turn + 22.5), around(130, 130, 56, turn - 22.5)
        d.path(f"M{num(x)} {num(y)} L{num(x2)} {num(y2)}", **pen, stroke_width=1.4)
        (x, y), (x2, y2) = around(130, 130, 98, turn - 22.5), around(130, 130, 56, turn + 22.5)
        d.path(f"M{num(x)} {num(y)} L{num(x2)} {num(y2)}", **pen, stroke_width=1.4)


@shape(120)
def footing(d):
    """A ring that turns on the ground below a hero. It has few and thick lines, because it is shown flattened, where
    thin lines would be narrower than a pixel."""
    d.disc(60, 60, 55, fill="none", stroke=WHITE, stroke_width=6)
    for i in range(8):
        d.disc(*around(60, 60, 38, i * 45), 5.5, fill=WHITE)


@shape(72)
def puff(d):
    """A puff of dust, smoke or steam. Its lower right is grey, so that it looks shaded in any colour."""
    for x, y, r in ((25, 30, 18), (46, 26, 17), (52, 46, 17), (32, 50, 19), (38, 38, 20)):
        d.disc(x, y, r, fill="#b9b4cc")
    for x, y, r in ((24, 29, 16), (44, 25, 15), (49, 43, 14), (31, 47, 16), (36, 36, 18)):
        d.disc(x, y, r, fill="#ebe8f2")
    for x, y, r in ((23, 27, 11), (42, 22, 10), (31, 38, 12)):
        d.disc(x, y, r, fill="#ffffff")


@shape(150, 90)
def swirl(d):
    """A gust of wind that curls up at its end."""
    for path, width, fade in (("M4 66 C50 78 120 74 132 42 C140 18 108 6 98 26 C92 38 104 48 114 40", 8, 1), ("M24 46 C56 54 86 52 98 42", 5, 0.8), ("M34 84 C74 90 112 84 134 66", 5, 0.7)):
        d.path(path, fill="none", stroke=d.fade((0, WHITE, 0), (0.4, WHITE, fade), to=(1, 0), box=(4, 0, 140, 0)), stroke_width=width)


@shape(220, 90)
def crack(d):
    """Cracks in the ground, seen at a low angle."""
    rng = Random(6)
    for i in range(9):
        turn, far = i * 40 + rng.uniform(-9, 9), rng.uniform(70, 108)
        bend = rng.uniform(-14, 14)
        (x1, y1), (x2, y2), (x3, y3), (x4, y4) = around(0, 0, 12, turn - 26), around(0, 0, far * 0.5, turn + bend), around(0, 0, far, turn), around(0, 0, 12, turn + 26)
        (x5, y5) = around(0, 0, far * 0.5 + 5, turn + bend + 9)
        d.path("M" + " L".join(f"{num(110 + x)} {num(45 + y * 0.4)}" for x, y in ((x1, y1), (x2, y2), (x3, y3), (x5, y5), (x4, y4))) + " Z", fill=WHITE)


@shape(120, 60)
def zig(d):
    """An arc of lightning from left to right."""
    d.path("M0 30 L22 16 L30 34 L52 10 L60 38 L82 20 L90 40 L120 28 L92 50 L84 32 L62 50 L54 24 L32 46 L24 26 Z", fill=WHITE)
