"""Things in chests and on shop counters: gems, coins, cushions, velvet. Their lines have the same width at any size."""
from random import Random

from chests import *
from icons import circle, star_path

BLUE, ROSE, VIOLET = "#4fb9ea", "#f06aa8", "#c98aff"
FACETS = (("27 16 73 16 66 42 34 42", 0.72), ("27 16 34 42 6 42", 0.42), ("73 16 94 42 66 42", 0.12), ("6 42 34 42 50 92", 0), ("34 42 66 42 50 92", 0.3), ("66 42 94 42 50 92", -0.4))


def gem(d, x, y, wide, color=BLUE, turn=0, line=3.4):
    """A gem with its middle at (x, y)."""
    s = wide / 88

    def draw(d):
        d.path("M27 16 H73 L94 42 L50 92 L6 42 Z", fill=INK, stroke=INK, stroke_width=2 * line / s)
        for points, tone in FACETS:
            tone = mix(color, "#f2feff", tone) if tone >= 0 else dark(color, -tone)
            d.shape("polygon", points=points, fill=tone, stroke=tone, stroke_width=0.8)
        d.path("M33 21 H50 L44 36 H38 Z", fill="#ffffff", fill_opacity=0.9)

    d.group(draw, transform=f"translate({num(x)} {num(y)}) rotate({num(turn)}) scale({num(s)}) translate(-50 -54)")


def coin(d, x, y, wide, line=2.4, color="#ffc23a"):
    """A coin that lies flat."""
    r, thick = wide / 2, wide * 0.13
    body = f"M{num(x - r)} {num(y)} a{num(r)} {num(r / 2)} 0 0 1 {num(2 * r)} 0 v{num(thick)} a{num(r)} {num(r / 2)} 0 0 1 {num(-2 * r)} 0 Z"
    d.path(body, fill=INK, stroke=INK, stroke_width=2 * line)
    d.path(body, fill=d.fade(color, dark(color, 0.45), to=(1, 0.4)))
    d.shape("ellipse", cx=x, cy=y, rx=r, ry=r / 2, fill=d.fade(light(color, 0.75), color, to=(1, 0.6)))
    d.shape("ellipse", cx=x, cy=y, rx=r * 0.66, ry=r * 0.33, fill="none", stroke=dark(color, 0.3), stroke_width=1.6)


# Painters for `heap`, which piles up things. All painters have the same parameters; `gems` returns one.
def coins(d, x, y, size, rng):
    coin(d, x, y, size * 1.15, 2.2)


def gems(*colors):
    return lambda d, x, y, size, rng: gem(d, x, y - size * 0.2, size * 1.1, rng.choice(colors), rng.uniform(-24, 24), 2.4)


def stars(d, x, y, size, rng):
    d.solid(star_path(x, y, size * 0.62, inner=0.54), "#ffd24a", line=2.4, rim=1.4, shine=0.8)


def heap(d, wide, high, kinds, seed=4, size=22, rows=4):
    """A pile of things above the line y = 0."""
    rng = Random(seed)
    for row in range(rows):
        share = 1 - row / rows
        n = max(1, round(wide * share ** 0.6 / size * 1.25))
        for i in range(n):
            at = (i + 0.5) / n * 2 - 1
            y = -high * (1 - share) * (1 - 0.35 * at * at) + rng.uniform(-2, 2)
            kinds[(i + row) % len(kinds)](d, at * wide / 2 * share ** 0.5, y, size * rng.uniform(0.9, 1.15), rng)


def twinkle(d, x, y, r, color="#ffffff"):
    d.path(star_path(x, y, r, 4, 0.18), fill=color)


def shadow(d, x, y, rx, ry=None, strength=0.5):
    """A soft shadow on the ground."""
    d.shape("ellipse", cx=x, cy=y, rx=rx, ry=ry or rx * 0.2, fill=d.glow((0, "#120f2e", strength), (0.6, "#120f2e", strength * 0.7), (1, "#120f2e", 0)))


def rising(d, color, high):
    """Light that comes out of a chest."""
    for i in range(9):
        half = 52 - 5 * i
        d.path(f"M{-half} 6 L{num(-half * 1.2)} {-high} H{num(half * 1.2)} L{half} 6 Z", fill=d.fade((0, color, 0), (0.55, color, 0.05 + 0.008 * i), (1, "#fffdf0", 0.1 + 0.02 * i)))


def cushion(d, x, y, wide, color="#b5365c", trim="#f6c65a", line=3.4):
    """A velvet cushion, seen from a little above; (x, y) is the middle of its lower edge."""
    w, h = wide / 2, wide * 0.19
    at = lambda *points: [(x + px * w, y + py * h, *r) for px, py, *r in points]
    low = curve(*at((-0.98, -0.5, 0.3), (0, -0.9), (0.98, -0.5, 0.3), (0.86, 0.25, 0.8), (0.5, 0.12), (0, 0.22), (-0.5, 0.12), (-0.86, 0.25, 0.8)))
    top = curve(*at((-0.98, -0.6, 0.3), (-0.72, -1.5, 0.8), (-0.3, -1.75), (0.3, -1.75), (0.72, -1.5, 0.8), (0.98, -0.6, 0.3), (0.5, -0.38), (0, -0.26), (-0.5, -0.38)))
    for part in (low, top):
        d.path(part, fill=INK, stroke=INK, stroke_width=2 * line)
    d.path(low, fill=d.fade(color, dark(color, 0.6)))
    d.path(top, fill=d.fade(light(color, 0.42), color, dark(color, 0.15), to=(0.6, 1)))
    d.shape("ellipse", cx=x, cy=y - h * 1.02, rx=w * 0.5, ry=h * 0.5, fill=d.glow((0, dark(color, 0.65), 0.75), (1, dark(color, 0.5), 0)))
    rim = curve(*at((-0.98, -0.55, 0.3), (-0.5, -0.33), (0, -0.21), (0.5, -0.33), (0.98, -0.55, 0.3)), closed=False)
    d.path(rim, fill="none", stroke=INK, stroke_width=7.4), d.path(rim, fill="none", stroke=trim, stroke_width=3.2)
    for px in (x - w * 0.99, x + w * 0.99):
        py = y - h * 0.5
        d.path(f"M{num(px - 3.4)} {num(py + 2)} L{num(px - 5)} {num(py + 14)} H{num(px + 5)} L{num(px + 3.4)} {num(py + 2)} Z", fill=dark(trim, 0.12), stroke=INK, stroke_width=2 * line, paint_order="stroke")
        d.disc(px, py, 5, fill=light(trim, 0.3), stroke=INK, stroke_width=2 * line, paint_order="stroke")


def full_chest(kind, state, wide=100):
    """A square picture of a chest. `state`: "closed", "ready" (light comes out) or "empty"."""
    size = wide / 216

    def draw(d):
        inside = (lambda d: heap(d, 126 * size, 34 * size, [coins], 3, 34 * size, 3)) if state == "ready" else None
        Chest(kind, size, 0 if state == "closed" else 92, state != "empty").draw(d, inside)

    place = f"translate({num(wide * 0.485)} {num(wide * 0.84)})" if state == "closed" else f"translate({num(wide * 0.44)} {num(wide * 0.92)}) scale(0.92)"
    return Drawing(wide, wide).group(draw, transform=place)


def velvet(d, x, y, wide, high, color, folds, seed=2, sway=10):
    """A curtain of velvet: each fold is lit on its left and shaded on its right."""
    rng = Random(seed)
    d.box(x, y, wide, high, fill=d.fade(light(color, 0.1), color, dark(color, 0.35)))
    step = wide / folds
    for i in range(folds + 1):
        at, w, lean = x + (i + rng.uniform(-0.2, 0.2)) * step, step * rng.uniform(0.75, 1.05), rng.uniform(-sway, sway)
        fold = (f"M{num(at)} {num(y)} c{num(lean * 0.3)} {num(high * 0.4)} {num(lean)} {num(high * 0.7)} {num(lean)} {num(high)} h{num(w)} "
                f"c0 {num(-high * 0.3)} {num(-w * 0.2 - lean)} {num(-high * 0.6)} {num(-w * 0.3 - lean)} {num(-high)} Z")
        d.path(fold, fill=d.fade((0, dark(color, 0.75), 0.75), (0.2, dark(color, 0.3), 0.2), (0.45, light(color, 0.45), 0.55), (0.62, color, 0.1), (1, dark(color, 0.6), 0.5), to=(1, 0)))


def niche(width, height):
    """A niche in which a screen shows prizes. Light falls from above on two steps of velvet; the upper step is 48 above
    the lower edge of the picture."""
    d, x, foot = Drawing(width, height), width / 2, height - 10
    wall = f"M10 {foot - 8} V70 Q10 10 70 10 H{width - 70} Q{width - 10} 10 {width - 10} 70 V{foot - 8} Q{width - 10} {foot} {width - 18} {foot} H18 Q10 {foot} 10 {foot - 8} Z"
    brass = d.fade("#ffe39a", BRASS, "#8a5528")
    d.path(wall, fill=INK, stroke=INK, stroke_width=9).path(wall, fill=brass, stroke=brass, stroke_width=3.4)

    def inside(d):
        d.box(10, 10, width - 20, height - 6, fill=d.fade("#6a4596", "#4a3580", "#2a2258"))
        for half, low in ((26, 60), (62, 110), (98, 150)):  # light from above, in three steps
            d.path(f"M{x - half * 0.3} 0 L{x - low} {height - 6} H{x + low} L{x + half * 0.3} 0 Z", fill=d.fade((0, "#ffe9c0", 0.42), (0.5, "#ffb8b0", 0.16), (1, "#ff9ab0", 0.05)))
        d.disc(x, height - 166, 130, fill=d.glow((0, "#ffd9a0", 0.55), (0.5, "#f09aa8", 0.2), (1, "#a58ae6", 0)))
        for y, rx, tone in ((height - 26, x + 10, "#7c2c4e"), (height - 48, x - 14, "#a83c5e")):
            d.path(f"M{x - rx} {y} a{rx} 20 0 0 1 {2 * rx} 0 v22 a{rx} 20 0 0 1 {-2 * rx} 0 Z", fill=d.fade(tone, dark(tone, 0.5)), stroke=INK, stroke_width=3.4)
            d.shape("ellipse", cx=x, cy=y, rx=rx, ry=20, fill=d.fade(light(tone, 0.3), tone, to=(0.6, 1)))
            d.path(f"M{x - rx} {y} a{rx} 20 0 0 0 {2 * rx} 0", fill="none", stroke="#f6c65a", stroke_width=3.2)

    return d.group(inside, clip_path=d.clip(wall))
