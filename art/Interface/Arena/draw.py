#!/usr/bin/env python3
"""Draws the screen of the arena: its background, the light on the opponents, arrows for a rank that rose or fell, and a
winner's cup."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
from arena import arena
from icons import star_path
from paint import *


arena(687, still=True).save("arena_bg")  # x of its middle: centred in the space beside the panel on the left

# The light that falls on each of the five opponents. The layout puts it and a stand behind his figure.
d = Drawing(200, 400)
d.soft = True
d.path("M88 0 H112 L182 376 H18 Z", fill=d.fade((0, "#c9b8ff", 0.42), (0.45, "#ffc4d8", 0.3), (1, "#ffe0b0", 0.12)))
d.shape("ellipse", cx=100, cy=376, rx=100, ry=24, fill=d.glow((0, "#fff0b0", 0.8), (0.4, "#fff0b0", 0.34), (1, "#fff0b0", 0)))
d.save("stand_light")
d = Drawing(152, 54)
for y, rx, ry, fill in ((32, 74, 20, INK), (29, 71, 18, d.fade(BRASS, "#8a4f3a")), (22, 71, 18, INK), (21, 68, 16, d.glow((0, "#fffbe0", 1), (0.7, "#f0d0a0", 1), (1, "#c89a7c", 1)))):
    d.shape("ellipse", cx=76, cy=y, rx=rx, ry=ry, fill=fill)
d.save("stand")

for name, color, path in (("add", "#7fd04a", "M16 3 L29 18 H21 V31 H11 V18 H3 Z"), ("reduce", "#e8604a", "M16 31 L29 16 H21 V3 H11 V16 H3 Z"), ("same", "#b9c4ee", "M3 17 L12 8 V13.5 H20 V8 L29 17 L20 26 V20.5 H12 V26 Z")):
    Drawing(32, 34).solid(path, color, line=2.4, rim=1.6).save("button_numerical_" + name)

GOLD, LACQUER = "#ffc232", "#c2453f"
# vertical planes on the surface of the cup: where each begins (-1: left edge, 1: right edge), and how much lighter or
# darker it is than the cup's colour
PLANES = ((-1, -0.2), (-0.86, 0.7), (-0.5, 0.3), (-0.06, 0), (0.36, -0.24), (0.68, -0.46), (0.9, -0.3), (1, 0))


def tone(color, share):
    return light(color, share) if share >= 0 else dark(color, -share)


def turned(d, profile, color, polish=1):
    """A round object, as if made on a lathe, seen a little from above. Its surface consists of the flat strips in
    `PLANES`."""
    at = lambda share, y, wide: (75 + share * wide, y + 0.17 * wide * math.sqrt(1 - share * share))
    side = lambda share: [at(share, *ring) for ring in profile]
    edge = lambda a, b, ring: [at(a + (b - a) * i / 8, *ring) for i in range(9)]

    def part(a, b):
        lines = side(a), edge(a, b, profile[-1]), side(b)[::-1], edge(b, a, profile[0])
        return "M" + " L".join(curve(*line, closed=False)[1:] for line in lines) + " Z"

    d.path(part(-1, 1), fill=INK, stroke=INK, stroke_width=6.8)
    for (a, share), (b, _) in zip(PLANES, PLANES[1:]):
        seen = tone(color, share * polish)
        d.path(part(a, b), fill=seen, stroke=seen, stroke_width=0.4)


def ring(d, y, wide, **look):
    d.shape("ellipse", cx=75, cy=y, rx=wide, ry=0.17 * wide, **look)


def winners_cup():
    d = Drawing(150, 160)
    for side, near in ((-1, 0.1), (1, -0.2)):  # handles
        x = lambda away: num(75 + side * away)
        way = f"M{x(43)} 36 C{x(60)} 24 {x(71)} 42 {x(62)} 57 C{x(55)} 69 {x(42)} 68 {x(31)} 76"
        d.path(way, fill="none", stroke=INK, stroke_width=16)
        d.path(way, fill="none", stroke=tone(GOLD, near - 0.25), stroke_width=9.2)
        d.path(way, fill="none", stroke=tone(GOLD, near + 0.1), stroke_width=5.8, transform="translate(-1 -1.4)")
        d.path(way.replace(" 36 C", " 35.6 C"), fill="none", stroke=tone(GOLD, near + 0.7), stroke_width=2, transform="translate(-2 -2.4)")
    ring(d, 130, 36, fill=INK, stroke=INK, stroke_width=6.8)
    turned(d, ((130, 36), (146, 39)), LACQUER, 0.6)
    ring(d, 130, 36, fill=d.fade(light(LACQUER, 0.5), LACQUER, to=(1, 0.3)))
    turned(d, ((108, 6), (114, 9), (120, 17), (126, 25), (129, 26)), GOLD)
    turned(d, ((95, 7), (100, 13), (105, 13), (110, 7)), GOLD)
    turned(d, ((20, 47), (34, 46), (48, 43), (62, 37), (74, 29), (85, 19), (93, 11), (98, 8)), GOLD)
    ring(d, 20, 47, fill=INK, stroke=INK, stroke_width=6.8)
    ring(d, 20, 47, fill=d.fade(light(GOLD, 0.85), GOLD, dark(GOLD, 0.2), to=(1, 0.2)))
    ring(d, 20.4, 41, fill=d.fade(dark(GOLD, 0.85), dark(GOLD, 0.4), to=(1, 0.2)))
    d.path(star_path(75, 57, 21, inner=0.48), fill=INK, stroke=INK, stroke_width=5.2)
    tips = [(75 + r * math.sin(i * math.pi / 5), 57 - r * math.cos(i * math.pi / 5)) for i, r in enumerate((21, 10.1) * 5)]
    for i, (a, b) in enumerate(zip(tips, tips[1:] + tips[:1])):  # each ray has a lit and a shaded side
        half = "#fffbe6" if i % 2 else "#f0ca84"
        d.path(f"M75 57 L{num(a[0])} {num(a[1])} L{num(b[0])} {num(b[1])} Z", fill=half, stroke=half, stroke_width=0.4)
    return d.path(star_path(40, 13, 9, 4, 0.18), fill="#ffffff")


cup = winners_cup()
cup.save("cup")
cup.sized(1.3, 1).save("cup_large")
