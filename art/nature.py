"""Plants, animals, weather and minerals for icons. Most functions draw their object around the point (x, y); r is half
the object's size."""
from still import *


def flame(d, x, y, r, color="#ff8a2c", line=2.4):
    """A flame; r is half its height."""
    d.at(x, y, lambda d: (
        d.body([(2, -46, 0.1), (14, -22), (32, 2), (30, 28), (12, 45), (-12, 45), (-30, 28), (-29, 4), (-18, -12, 0.3), (-12, 2, 0.3), (-3, -20)], color, line * 46 / r, shine=0.7, rim=3),
        d.flat((4, -10, 0.2), (17, 12), (15, 32), (0, 41), (-15, 32), (-13, 16, 0.4), (-6, 20, 0.4), color="#ffd34f"),
        d.flat((3, 10, 0.2), (8, 24), (5, 35), (-5, 35), (-7, 25), color="#fffbe0")), scale=r / 46)


def leaf(d, x, y, long, turn=0, color="#7dbb45", line=2.2, wide=0.5):
    """A leaf that grows upwards from (x, y)."""
    w = long * wide / 2
    d.at(x, y, lambda d: (
        d.small([(0, 0, 0.2), (w, -long * 0.35), (w * 0.75, -long * 0.72), (0, -long, 0.1), (-w * 0.75, -long * 0.72), (-w, -long * 0.35)], color, line),
        d.line((0, -1), (0, -long * 0.74), width=max(1.2, long * 0.05), color=dark(color, 0.4))), turn)


def bloom(d, x, y, r, color=ROSE, heart=LAMP, petals=5, line=2, turn=0):
    """A flower seen from the front."""
    for px, py, a in ring_of(petals, r * 0.56, turn):
        d.oval(x + px, y + py, r * 0.46, r * 0.52, INK, a, stroke=INK, stroke_width=2 * line)
    for px, py, a in ring_of(petals, r * 0.56, turn):
        d.oval(x + px, y + py, r * 0.46, r * 0.52, d.fade(light(color, 0.45), color), a, stroke=dark(color, 0.25), stroke_width=0.9)
    d.oval(x, y, r * 0.3, r * 0.3, heart, stroke=dark(heart, 0.35), stroke_width=1.2)


def feather(d, x, y, long, turn=0, color=CREAM, tip=None, line=2.6, wide=0.36):
    """A feather whose quill ends at (x, y)."""
    w = long * wide / 2

    def paint(d):
        d.line((0, 0), (0, -long * 0.3), width=2.4 + 2 * line)
        shape = [(0, -long * 0.16, 0.3), (w * 0.9, -long * 0.3), (w, -long * 0.62), (w * 0.55, -long * 0.9), (-w * 0.1, -long, 0.2), (-w * 0.7, -long * 0.82), (-w, -long * 0.5),
                 (-w * 0.62, -long * 0.44, 0.1), (-w * 0.95, -long * 0.34), (-w * 0.6, -long * 0.2)]
        d.body(shape, color, line, rim=1.6)
        if tip:
            d.group(lambda d: d.flat((-w * 2, -long * 0.66), (0, -long * 0.74), (w * 2, -long * 0.62), (w * 2, -long * 1.1), (-w * 2, -long * 1.1), color=tip), clip_path=d.clip(curve(*shape)))
        d.line((0, 0), (1, -long * 0.4), (-w * 0.1, -long * 0.86), width=max(1.6, long * 0.028), color=dark(color, 0.35))
        d.line((0, 0), (0, -long * 0.2), width=2.2, color=light(color, 0.5))

    d.at(x, y, paint, turn)


def drop(d, x, y, r, color="#6fc3f2", line=2.8):
    d.body([(x, y - r * 1.45, 0.1), (x + r * 0.62, y - r * 0.5), (x + r, y + r * 0.25), (x, y + r), (x - r, y + r * 0.25), (x - r * 0.62, y - r * 0.5)], color, line, shine=0.8, rim=min(2.4, r * 0.12))
    d.oval(x - r * 0.42, y + r * 0.1, r * 0.17, r * 0.36, "#ffffff", 14, opacity=0.85)


def cloud(d, x, y, r, color="#eef1fb", line=2.4):
    """A cloud; r is half its width."""
    d.at(x, y, lambda d: d.body([(-30, 14, 0.4), (-46, 4), (-36, -12), (-24, -12, 0.2), (-14, -28), (8, -28), (20, -14, 0.2), (36, -16), (46, 2), (32, 14, 0.4)], color, line * 46 / r, shine=0.6, shade=0.16, rim=3.4), scale=r / 46)


def fluff(d, places, color="#f2e4cc", line=2.8):
    """Wool, fur, fresh snow: balls (x, y, r) with one outline around them all."""
    for x, y, r in places:
        d.oval(x, y, r, r * 0.94, INK, stroke=INK, stroke_width=2 * line)
    for x, y, r in places:
        d.oval(x, y, r, r * 0.94, d.fade("#fffdf8", color))


def snow(d, x, y, r, color="#ffffff", line=2.2, width=None):
    """A crystal of ice."""
    width = width or r * 0.15
    arms = "".join(f"M{num(x)} {num(y)} L{num(x + px)} {num(y + py)} " + "".join(
        f"M{num(x + px * 0.62)} {num(y + py * 0.62)} l{num(r * 0.3 * math.sin(math.radians(a + s)))} {num(-r * 0.3 * math.cos(math.radians(a + s)))} " for s in (-48, 48))
        for px, py, a in ring_of(6, r))
    d.path(arms, fill="none", stroke=INK, stroke_width=width + 2 * line)
    d.path(arms, fill="none", stroke=color, stroke_width=width)


def wheat(d, x, y, long, turn=0, color="#ffc84a", line=2):
    """An ear of wheat on its stalk, which begins at (x, y)."""
    def paint(d):
        d.cord((0, 0), (0, -long * 0.5), color=color, width=long * 0.045, line=line)
        r = long * 0.085
        for i in range(4):
            for s in (-1, 1):
                d.at(s * r * 0.9, -long * (0.5 + 0.12 * i), lambda d: d.small([(0, r * 1.3, 0.4), (r, 0), (s * r * 0.3, -r * 1.9, 0.1), (-r, 0)], color, line), s * 24)
        d.small([(0, -long * 0.88), (r * 0.9, -long * 0.97), (0, -long * 1.1, 0.1), (-r * 0.9, -long * 0.97)], color, line)
    d.at(x, y, paint, turn)


def star(d, x, y, r, color=LAMP, line=2.4, points=5, inner=0.52):
    d.small(star_path(x, y, r, points, inner), color, line, shine=0.75)


def moon(d, x, y, r, color="#ffe9a0", line=2.6, turn=0):
    d.at(x, y, lambda d: d.body(f"M{num(r * 0.3)} {num(-r * 0.95)} A{num(r)} {num(r)} 0 1 0 {num(r * 0.95)} {num(r * 0.3)} A{num(r * 0.78)} {num(r * 0.78)} 0 0 1 {num(r * 0.3)} {num(-r * 0.95)} Z", color, line, shine=0.7), turn)


def gem(d, x, y, r, color=AZURE, line=2.4, turn=0):
    """A gem with facets; r is half its height."""
    def paint(d):
        w = r * 0.82
        d.path(f"M{num(-w * 0.55)} {num(-r)} H{num(w * 0.55)} L{num(w)} {num(-r * 0.35)} L0 {num(r)} L{num(-w)} {num(-r * 0.35)} Z", fill=INK, stroke=INK, stroke_width=2 * line)
        for points, tone in (
            (((-0.55, -1), (0.55, -1), (0.45, -0.35), (-0.45, -0.35)), light(color, 0.72)), (((-0.55, -1), (-0.45, -0.35), (-1, -0.35)), light(color, 0.5)), (((0.55, -1), (1, -0.35), (0.45, -0.35)), light(color, 0.15)),
            (((-1, -0.35), (-0.45, -0.35), (0, 1)), color), (((-0.45, -0.35), (0.45, -0.35), (0, 1)), light(color, 0.28)), (((0.45, -0.35), (1, -0.35), (0, 1)), dark(color, 0.25))):
            d.path("M" + " L".join(f"{num(px * w)} {num(py * r)}" for px, py in points) + " Z", fill=tone, stroke=tone, stroke_width=0.5)
    d.at(x, y, paint, turn)


def crystal(d, x, y, long, color, turn=0, wide=0.4, line=2.6):
    """A column of a mineral that stands on (x, y)."""
    w, h = long * wide / 2, long
    def paint(d):
        d.path(f"M{num(-w)} 0 L{num(-w)} {num(-h * 0.7)} L{num(-w * 0.1)} {num(-h)} L{num(w)} {num(-h * 0.66)} L{num(w)} 0 L0 {num(h * 0.07)} Z", fill=INK, stroke=INK, stroke_width=2 * line)
        for points, tone in ((((-1, 0), (-1, -0.7), (-0.2, -0.6), (-0.2, 0.05)), light(color, 0.45)), (((-0.2, 0.05), (-0.2, -0.6), (1, -0.66), (1, 0), (0, 0.07)), color),
                             (((0.45, 0.04), (0.45, -0.63), (1, -0.66), (1, 0)), dark(color, 0.25)), (((-1, -0.7), (-0.1, -1), (1, -0.66), (-0.2, -0.6)), light(color, 0.75))):
            d.path("M" + " L".join(f"{num(px * w)} {num(py * h)}" for px, py in points) + " Z", fill=tone, stroke=tone, stroke_width=0.5)
    d.at(x, y, paint, turn)


def scallop(d, x, y, r, color="#ffb9a0", line=3):
    """A scallop shell with its hinge at the bottom."""
    edge = [(x + r * 0.22, y + r * 0.72, 0.3)]
    for i in range(11):
        a, far = math.radians(112 - 22.4 * i), r * (1 if i % 2 else 0.94)
        edge.append((x + far * math.sin(a), y + r * 0.08 - far * math.cos(a), 0.7))
    d.small([(x - r * 0.42, y + r * 0.62, 0.4), (x + r * 0.42, y + r * 0.62, 0.4), (x + r * 0.34, y + r * 0.94, 0.4), (x - r * 0.34, y + r * 0.94, 0.4)], dark(color, 0.12), line)
    d.body([*edge, (x - r * 0.22, y + r * 0.72, 0.3)], color, line, shine=0.6)
    for a in (-62, -31, 0, 31, 62):
        d.line((x + r * 0.12 * math.sin(math.radians(a)), y + r * 0.55), (x + r * 0.8 * math.sin(math.radians(a)), y + r * 0.08 - r * 0.8 * math.cos(math.radians(a))), width=r * 0.07, color=dark(color, 0.28))


def bee(d, x, y, r, turn=0):
    d.at(x, y, lambda d: (
        d.oval(-3, -8, 4.4, 7, "#eef7ff", -24, stroke=INK, stroke_width=1.6), d.oval(4, -8, 4, 6.4, "#eef7ff", 20, stroke=INK, stroke_width=1.6),
        d.small([(-10, 0), (0, -6.4), (9, -2), (9, 4), (0, 7)], LAMP, 1.9), d.line((-3, -5), (-3.4, 6), width=2.8), d.line((2.6, -5), (2.4, 6), width=2.8), d.oval(7, 0, 1.5, 1.8, INK)), turn, r / 10)


def conch(d, x, y, r, color="#ffcfa8", turn=0, mouth="#ef7f86", line=3):
    """A spiral shell with its tip at the top."""
    def paint(d):
        wide = line * 46 / r
        d.body([(3, -45, 0.2), (10, -32), (18, -26, 0.4), (16, -17), (28, -10, 0.4), (25, 0), (38, 10, 0.4), (30, 28), (8, 45, 0.2), (-14, 34), (-28, 12, 0.4), (-19, 2), (-23, -9, 0.4), (-12, -16), (-14, -26, 0.4), (-4, -32)], color, wide, rim=3)
        d.body([(4, 42, 0.2), (2, 22), (12, 8), (27, 8), (28, 24), (16, 36)], mouth, wide * 0.6, shade=0.5)
        for a, b, c in (((-20, 3), (2, 6), (24, -1)), ((-12, -15), (2, -12), (15, -18)), ((-5, -31), (3, -29), (9, -33))):
            d.line(a, b, c, width=3, color=dark(color, 0.3))
    d.at(x, y, paint, turn, r / 46)


def comb(d, x, y, r, color="#ffb52e", line=2.2):
    """One cell of a honeycomb."""
    points = " L".join(f"{num(x + px)} {num(y + py)}" for px, py, _ in ring_of(6, r))
    d.body(f"M{points} Z", color, line)
    d.path("M" + " L".join(f"{num(x + px)} {num(y + py)}" for px, py, _ in ring_of(6, r * 0.55)) + " Z", fill=dark(color, 0.3))


def wave(d, color="#4fa9e0", y=22):
    """A wave that curls over from both sides at the foot of an icon."""
    d.body([(-44, y - 2, 0.3), (-30, y - 12), (-20, y - 6), (-24, y + 2, 0.2), (-8, y + 4), (8, y - 4), (20, y - 12), (32, y - 8), (28, y, 0.2), (44, y, 0.3), (38, y + 18, 0.4), (-38, y + 18, 0.4)], color, rim=2.6, shine=0.7)
    d.line((-28, y + 10), (-12, y + 12), (0, y + 8), width=3, color="#e8f8ff"), d.line((10, y + 10), (24, y + 8), width=3, color="#e8f8ff")


def rock(d, x, y, r, color, turn=0, line=3):
    d.at(x, y, lambda d: (d.body([(-34, -10), (-14, -30), (16, -28), (36, -6), (32, 20), (8, 30), (-24, 26), (-38, 10)], color, line * 36 / r, rim=3.4, shine=0.6),
                          d.line((-22, -6), (-12, -17), (0, -20), width=5, color="#ffffff", opacity=0.6)), turn, r / 36)


def whale(d, x, y, r, color="#4a5fc0", line=2.8):
    def paint(d):
        wide = line * 46 / r
        d.body([(26, -4, 0.3), (34, -18), (30, -30, 0.2), (42, -26, 0.4), (54, -32, 0.2), (50, -14), (40, 2)], color, wide)
        d.body([(-44, 6), (-34, -14), (-10, -22), (16, -14), (42, -6, 0.3), (32, 16), (6, 28), (-26, 26), (-40, 16)], color, wide, rim=3)
        d.flat((-42, 10), (-20, 14), (10, 10), (22, 12), (6, 25), (-24, 24), (-37, 17), color="#eef4ff")
        d.oval(-24, 0, 3.4, 3.8, INK), d.small([(-8, 12), (4, 12), (-2, 28), (-12, 22)], color, wide * 0.7)
    d.at(x, y, paint, scale=r / 46)


def steam(d, x, y, s=1.0):
    d.line((x, y), (x + 5 * s, y - 8 * s), (x - 3 * s, y - 16 * s), (x + 3 * s, y - 24 * s), width=4.4 * s, color="#ffffff", opacity=0.8)


def open_shell(d, color, inside):
    """An open shell; `inside` is painted between its halves."""
    d.at(0, -10, lambda d: scallop(d, 0, 0, 36, light(color, 0.35)))
    d.oval(0, 12, 33, 12, INK, stroke=INK, stroke_width=4)
    inside(d)
    d.body([(-34, 14, 0.4), (0, 24), (34, 14, 0.4), (24, 36), (0, 41), (-24, 36)], color)
    for x in (-14, 0, 14):
        d.line((x, 26 - abs(x) * 0.1), (x * 0.7, 36), width=2.6, color=dark(color, 0.3))
