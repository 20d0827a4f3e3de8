"""The places of the territory as ink drawings on a map: brown lines, and a brown wash on shaded parts."""
from random import Random

from icons import star_path
from pen import *

BROWN, WASH, PAPER = "#6b4226", "#c99a62", "#f9eed4"


class Ink(Drawing):
    def solid(self, path, color, **_):
        """Draws the shape with the brown wash, which is stronger for dark colours."""
        tone = sum(channels(color)) / 765
        self.path(path, fill=PAPER)

        def wash(d):
            d.path(path, fill=WASH, fill_opacity=0.25 + 0.4 * (1 - tone))
            d.path(path, fill=PAPER, fill_opacity=tone, transform="translate(-6 -3)")

        self.group(wash, clip_path=self.clip(path))
        return self.line(path)

    def line(self, path, width=2, opacity=None):
        return self.path(path, fill="none", stroke=BROWN, stroke_width=width, stroke_opacity=opacity)


def hatch(d, points, long=9, lean=5):
    d.line("".join(f"M{num(x)} {num(y)} l{num(-lean)} {num(long)}" for x, y in points), 1.2, 0.6)


def hut(d, x, y, w, h, roof):
    d.solid(f"M{x - w / 2} {y} V{y - h} H{x + w / 2} V{y} Z", "#ffffff")
    d.solid(f"M{x - w / 2 - 6} {y - h} L{x - w / 6} {y - h - roof} H{x + w / 6} L{x + w / 2 + 6} {y - h} Z", "#804020")
    d.path(f"M{x - 4} {y} v-10 q4 -5 8 0 v10", fill=BROWN, fill_opacity=0.55, stroke=BROWN, stroke_width=1.4)


def tree(d, x, y, s=1.0):
    d.line(f"M{x} {y} v{num(-12 * s)}")
    d.solid(curve((x - 11 * s, y - 16 * s), (x - 8 * s, y - 27 * s), (x, y - 33 * s), (x + 9 * s, y - 27 * s), (x + 11 * s, y - 16 * s), (x, y - 10 * s)), "#9a8a5a")
    hatch(d, [(x + (2 + 3 * k) * s, y - (26 - 4 * k) * s) for k in range(3)], 6 * s, 3 * s)


def granary(d):
    d.solid("M52 92 L58 46 H78 L84 92 Z", "#ffffff").solid("M54 46 Q68 26 82 46 Z", "#804020")
    for turn in (18, 108, 198, 288):
        d.group(lambda d: d.line("M68 44 v-32 M69 36 h9 v-24 h-9 M69 30 h9 M69 22 h9", 1.7), transform=f"rotate({turn} 68 44)")
    hut(d, 112, 94, 30, 20, 18)
    for x in (34, 42, 138, 146):
        d.line(f"M{x} 98 v-14 m-3 4 l3 -5 l3 5 m-6 4 l3 -5 l3 5", 1.6)


def spring(d):
    tree(d, 52, 92, 1.5), tree(d, 74, 88)
    d.shape("ellipse", cx=112, cy=94, rx=30, ry=8, fill=WASH, fill_opacity=0.5, stroke=BROWN, stroke_width=2)
    d.line("M94 94 q5 -4 10 0 t10 0 M108 98 q5 -4 10 0", 1.4)
    d.line("".join(f"M{x} {y - 5} v10 M{x - 5} {y} h10" for x, y in ((100, 66), (122, 52), (134, 74), (112, 38))), 1.5)


def mine(d):
    d.solid("M36 96 L46 62 L62 56 L74 30 L96 24 L110 46 L122 54 L134 96 Z", "#b08a6a")
    hatch(d, [(112 + 4 * k, 62 + 7 * k) for k in range(4)], 14, -4), hatch(d, [(98 + 3 * k, 36 + 4 * k) for k in range(3)], 12, -3)
    d.path("M68 96 V72 q16 -18 32 0 V96 Z", fill=BROWN, fill_opacity=0.7, stroke=BROWN, stroke_width=2)
    for x, y, s in ((38, 98, 11), (134, 98, 13), (148, 100, 8)):
        d.solid(f"M{x} {num(y - 2 * s)} L{num(x + s * 0.7)} {num(y - s * 1.2)} L{num(x + s * 0.6)} {y} H{num(x - s * 0.6)} L{num(x - s * 0.7)} {num(y - s * 1.3)} Z", "#ffe0a0")


def stores(d):
    hut(d, 64, 94, 44, 26, 24)
    for x, y in ((104, 94), (124, 94), (114, 78)):
        d.solid(f"M{x - 9} {y} v-15 h18 v15 Z", "#c08a5a").line(f"M{x - 9} {y - 8} h18", 1.3)
    d.line("M146 94 V40 L120 50 v8 M146 52 L134 46", 2.4)


def bell(d):
    d.line("M56 94 V42 M112 94 V42", 4)
    d.solid("M40 44 Q62 40 72 22 H96 Q106 40 128 44 Q84 52 40 44 Z", "#804020").solid("M84 50 C97 52 95 70 104 80 H64 C73 70 71 52 84 50 Z", "#ffe9c0")
    d.disc(84, 84, 3.4, fill=BROWN)
    for x in (32, 138):
        d.solid(f"M{x} 54 L{x + 13} 94 H{x - 13} Z", "#8a8a7a")
        hatch(d, [(x + 2 + 2 * k, 66 + 8 * k) for k in range(3)], 7, 3)


def tower(d):
    for w, y in ((24, 94), (20, 72), (15, 52)):
        d.solid(f"M{num(84 - w * 0.8)} {y} V{y - 18} H{num(84 + w * 0.8)} V{y} Z", "#ffffff")
        d.solid(f"M{77 - w} {y - 16} Q{num(84 - w * 0.6)} {y - 18} {num(84 - w * 0.5)} {y - 24} H{num(84 + w * 0.5)} Q{num(84 + w * 0.6)} {y - 18} {91 + w} {y - 16} Z", "#804020")
        d.path(f"M81 {y - 3} v-7 h6 v7", fill=BROWN, fill_opacity=0.5, stroke=BROWN, stroke_width=1.2)
    d.solid(star_path(84, 16, 12), "#ffe9a0")
    tree(d, 38, 94, 0.9), tree(d, 132, 94)


PLACES = granary, spring, mine, stores, bell, tower


def island(number):
    d, rng = Ink(168, 156), Random(number)
    low = [(84 + 74 * at, (1 - abs(at) ** 1.5) * rng.uniform(0.8, 1.05)) for at in (0.86, 0.6, 0.4, 0.16, -0.06, -0.3, -0.52, -0.8)]
    deepest = max(y for _, y in low)  # scaled to the same depth below, so that all isles end above their names
    low = [(x, 98 + 46 * y / deepest) for x, y in low]
    d.solid(curve((8, 98, 0.3), (160, 98, 0.3), *((x, y, 0.2) for x, y in low)), "#a07a5a")
    for x, y in low[1:7]:
        hatch(d, [(x + 3 * k, 106 + 2 * k) for k in range(4)], max(6, (y - 108) * 0.7), -2)
    d.solid(curve((6, 97, 0.7), (44, 87), (84, 84), (124, 87), (162, 97, 0.7), (140, 106), (120, 103), (98, 109), (74, 104), (50, 109), (28, 103)), "#f0e4c0")
    PLACES[number - 1](d)
    return d


def swirl(d, x, y, s=1.0, flip=1):
    """A cloud of curled lines, as on old maps."""
    d.group(lambda d: d.line("M-46 8 H40 C54 8 56 -10 42 -12 C32 -13 28 -2 36 0 M40 -12 C38 -30 12 -34 6 -18 C2 -6 18 -2 18 -10 M6 -18 C0 -28 -20 -26 -20 -12 C-20 -4 -10 -2 -8 -8 M-20 -12 C-34 -18 -46 -4 -34 2 M-30 16 H24 M-8 23 H34", 1.7, 0.6), transform=f"translate({x} {y}) scale({num(s * flip)} {num(s)})")


def rose(d, x, y, r):
    """A compass rose."""
    d.path(f"M{x - r} {y} a{r} {r} 0 1 0 {2 * r} 0 a{r} {r} 0 1 0 {-2 * r} 0", fill=WASH, fill_opacity=0.14, stroke=BROWN, stroke_width=1.6, stroke_opacity=0.7)
    for turn in range(0, 360, 45):
        long, wide = (r * 1.24, r * 0.2) if turn % 90 == 0 else (r * 0.8, r * 0.14)
        place = f"rotate({turn} {x} {y})"
        d.path(f"M{x} {y} L{num(x - wide)} {num(y - wide)} L{x} {num(y - long)} Z", fill=PAPER, stroke=BROWN, stroke_width=1.4, transform=place)
        d.path(f"M{x} {y} L{num(x + wide)} {num(y - wide)} L{x} {num(y - long)} Z", fill=BROWN, fill_opacity=0.75, stroke=BROWN, stroke_width=1.4, transform=place)
