"""The background of arena battles, in the evening: full stands, and lamps on the wall around the sand."""
from paint import *

SEATS = (172, 46, 9), (200, 38, 11)  # for each row of seats: the y of its ends, the number of people, their size
CLOTHS = ("#2d2a62", "#37306c", "#452f6a", "#2a3468")
MASTS = -401, -221, 221, 401  # x of the masts, from the middle


def bend(x, middle):
    """How much lower the stands appear at x, because the arena's wall is round."""
    return 46 * (1 - ((x - middle) / 687) ** 2)


def sitting(x, y, size):
    return f"M{num(x - size)} {num(y + 6)} q0 {num(-size * 1.5)} {num(size)} {num(-size * 1.5)} q{num(size)} 0 {num(size)} {num(size * 1.5)} Z"


def tier(d, middle, y, color, rim, heads=0, size=0):
    """A row of seats with the people on it."""
    for i in range(heads):
        x = (i + d.between(0.2, 0.8)) * WIDE / heads
        tone, foot = d.rng.choice(CLOTHS), y + bend(x, middle)
        d.path(sitting(x, foot, size), fill=tone)
        d.disc(x, foot - size * 1.45, size * 0.66, fill=light(tone, 0.12))
    points = [(x, y + bend(x, middle)) for x in range(-40, WIDE + 80, 40)]
    edge = "M" + " L".join(f"{num(a)} {num(b)}" for a, b in points) + f" V{HIGH} H-40 Z"
    d.path(edge, fill=rim)
    d.path(edge, fill=d.fade(color, dark(color, 0.25), box=(0, y, 0, y + 110)), transform="translate(0 4)")


def banner(d, x, y, wave=None):
    """A banner, 38 long, on its mast at (x, y). `wave`: the moment of its waving, from 0 to 1, when it repeats."""
    edge = lambda at, down: (x + at, y + down + (0 if wave is None else 3.4 * at / 38 * math.sin(2 * math.pi * (at / 34 - wave))))
    top, low = [edge(at, 0) for at in range(0, 39, 4)], [edge(at, 30) for at in range(36, -1, -4)]
    cloth = "M" + " L".join(f"{num(a)} {num(b)}" for a, b in (*top, edge(38, 0), edge(28, 15), edge(38, 30), *low)) + " Z"
    d.path(cloth, fill=d.fade("#e8604a", "#a83c4c"))
    for fold in () if wave is None else (0, 1):
        at = 34 * (wave + fold) - 8
        if 2 < at < 30:
            (a, b), (c, e) = edge(at, 1), edge(at, 29)
            d.path(f"M{num(a)} {num(b)} L{num(c)} {num(e)}", fill="none", stroke="#7a2c48", stroke_width=5, stroke_opacity=0.34 * min(1, at / 12))


def arena(middle=WIDE / 2, still=False):
    """`middle`: x of the middle of the arena. `still`: paints the banners, too, which otherwise are animated."""
    d = Ground(83, 0 if still else EDGE)
    d.box(-EDGE, -EDGE, WIDE + 2 * EDGE, HIGH + 2 * EDGE, fill=d.fade((0, "#171a45"), (0.16, "#34357c"), (0.3, "#7a5a9c"), (0.4, "#d08f9a"), (1, "#5a4680")))
    d.stars(110, 150)
    d.moon(middle - 87, 158, 19)
    d.clouds(196, 7, ("#5c4f92", "#8f6fa4", "#e0a8b4"), 30, 10)
    for x in MASTS:  # masts behind the stands
        d.path(f"M{middle + x} 250 V134", stroke="#3a2f5c", stroke_width=5, fill="none")
        if still:
            banner(d, middle + x + 2, 136)
        d.disc(middle + x, 132, 5, fill=BRASS_LIGHT)
    for (y, heads, size), tones in zip(SEATS, (("#4a4288", "#8a78b8"), ("#5a4b92", "#a088c0"))):
        tier(d, middle, y, *tones, heads, size)
    tier(d, middle, 232, "#6d5aa0", "#d0a8c0")
    for i in range(-8, 9):  # lamps on the wall
        x = middle + i * 90
        y = 244 + bend(x, middle)
        d.shine(x, y, 46, "#ffcf6a", 0.7)
        d.lantern(x, y, 7)
    d.path(f"M{middle - 707} 322 Q{middle} 300 {middle + 713} 322 V{HIGH + EDGE} H{middle - 707} Z", fill=d.fade("#c99a8c", "#8a6a8c", "#5a4a7c", box=(0, 320, 0, HIGH)))
    for rx, ry, tone, strength in ((560, 150, "#ffd9a8", 0.28), (420, 108, "#7a5a80", 0.3), (400, 100, "#ffd9a8", 0.2)):
        d.shape("ellipse", cx=middle, cy=440, rx=rx, ry=ry, fill=tone, fill_opacity=strength)
    d.strokes(("#6a5080", "#e0b0a0"), 90, 60, 0.1, 350, 620, 0.2)
    return d


def cheering():
    """A spectator who cheers with both arms in the air. It is nearly white, because the layout colours it."""
    d = piece(30, 40)
    for side in (-1, 1):
        d.path(f"M{15 + side * 6} 27 Q{15 + side * 12} 20 {15 + side * 11} 6", fill="none", stroke="#e4e0f0", stroke_width=5)
    d.path("M6 40 V30 q0 -9 9 -9 q9 0 9 9 V40 Z", fill="#e4e0f0")
    d.disc(15, 14, 6.6, fill="#ffffff")
    return d
