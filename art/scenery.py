"""The world under the open sky: floating islands, houses, trees, banks of cloud. Evening light: warm from lamps and
from the low sun, violet in the shadow."""
from random import Random

from emblem import lantern
from icons import circle
from pen import *

GRASS, ROCK, PLASTER, ROOF, TIMBER = "#5f9d56", "#8a7396", "#f1dcbf", "#4a6fb5", "#a8704a"


def cloud_bank(width, height, tones, seed, size=30, rows=3):
    """Heaps of cloud that go on at the other side: copies beside each other make an endless sea.
    `tones`: of the lit edges, the body, the foot."""
    rng, d = Random(seed), Drawing(width, height)
    lit, body, foot = tones
    puffy = d.fade((0, lit), (0.3, mix(lit, body, 0.55)), (0.75, body), (1, body))

    def puff(d, x, y, r):
        for at in (x - width, x, x + width):
            if -r < at < width + r:
                d.disc(at, y, r, fill=light(lit, 0.5))
                d.disc(at + 0.5, y + 1.3, r, fill=puffy)

    for row in range(rows):
        y, x = height * (0.4 + 0.2 * row), rng.uniform(0, size)
        while x < width + size * 0.4:
            heap = rng.uniform(0.62, 1.2) * size * (1 + row * 0.1)
            for dx, dy, share in ((-1.2, 0.5, 0.5), (1.25, 0.5, 0.46), (-0.6, 0.1, 0.72), (0.72, 0.16, 0.66), (0.08, -0.25, 0.9)):
                puff(d, x + dx * heap, y + dy * heap + rng.uniform(-2, 2), heap * share)
            x += heap * rng.uniform(2.1, 3)
        d.box(0, y + size * 0.4, width, height, fill=d.fade((0, body, 0), (size * 0.5 / height, body), (1, body)))
    d.box(0, 0, width, height, fill=d.fade((0.35, foot, 0), (1, foot)))
    return d


def glow(d, x, y, r, strength=0.7):
    d.disc(x, y, r, fill=d.glow((0, "#ffe9a8", strength), (0.35, LAMP, strength * 0.5), (1, EMBER, 0)))


def ground(d, width, depth, seed=3):
    """A floating island; the middle of its upper edge is at 0, 0."""
    rng, half = Random(seed), width / 2
    low = [(half * x, depth * (1 - abs(x) ** 1.6) * rng.uniform(0.72, 1.05) + 18) for x in (0.86, 0.66, 0.5, 0.3, 0.12, -0.06, -0.24, -0.42, -0.6, -0.84)]
    rock = curve((-half, 6, 0.5), (half, 6, 0.5), *((x, y, 0.35) for x, y in low))
    d.solid(rock, ROCK, line=3, rim=3, fill=d.fade("#a58aa6", "#6f5f92", "#4c467e"), shine=0.25, shade=0.35)

    def facets(d):
        for (x, y), (x2, y2) in zip(low[::2], low[1::2]):
            d.path(f"M{num(x)} {num(y)} L{num((x + x2) / 2)} 12 L{num(x2)} {num(y2)} Z", fill="#3f3b72", fill_opacity=0.22)
        d.path(curve((-half, 0), (half, 0), (half, 26), (0, 40), (-half, 26)), fill="#2f2c60", fill_opacity=0.35)

    d.group(facets, clip_path=d.clip(rock))
    edge, x = [], half
    while x > -half + 14:
        edge += [(x, 8), (x - 9, rng.uniform(16, 27))]
        x -= rng.uniform(20, 30)
    grass = curve((-half - 3, 4), (-half * 0.6, -9, 0.8), (0, -12), (half * 0.6, -9, 0.8), (half + 3, 4), *edge)
    d.solid(grass, GRASS, line=3, rim=2.6, fill=d.fade("#8dc26a", "#5f9d56", "#3f7a58"), shine=0.5)


def window_(d, x, y, width=11, height=14):
    glow(d, x, y, width * 2.1, 0.5)
    d.box(x - width / 2 - 2, y - height / 2 - 2, width + 4, height + 4, 3, fill=INK)
    d.box(x - width / 2, y - height / 2, width, height, 1.5, fill=d.fade("#fff3b8", "#ffb84a"))
    d.path(f"M{num(x)} {num(y - height / 2)} v{height} M{num(x - width / 2)} {num(y)} h{width}", stroke=INK, stroke_width=1.6)


def roof(d, x, y, width, height, color):
    """Its eaves turn up; y is their line."""
    h = width / 2
    path = (f"M{num(x - h - 10)} {num(y - 4)} Q{num(x - h * 0.62)} {num(y - 6)} {num(x - h * 0.42)} {num(y - height)} H{num(x + h * 0.42)} "
            f"Q{num(x + h * 0.62)} {num(y - 6)} {num(x + h + 10)} {num(y - 4)} Q{num(x + h)} {num(y + 7)} {num(x + h - 8)} {num(y + 6)} H{num(x - h + 8)} Q{num(x - h)} {num(y + 7)} {num(x - h - 10)} {num(y - 4)} Z")
    d.solid(path, color, line=2.6, rim=2.2, shine=0.45)

    def tiles(d):
        for i in range(-4, 5):
            d.path(f"M{num(x + i * h * 0.1)} {num(y - height)} Q{num(x + i * h * 0.15)} {num(y - 8)} {num(x + i * h * 0.26)} {num(y + 8)}", fill="none", stroke=dark(color, 0.5), stroke_width=1.6, stroke_opacity=0.6)

    d.group(tiles, clip_path=d.clip(path))
    d.solid(f"M{num(x - h * 0.5)} {num(y - height - 4)} H{num(x + h * 0.5)} V{num(y - height + 4)} H{num(x - h * 0.5)} Z", light(color, 0.2), line=2.4, rim=1.4)


def house(d, x, width=84, height=46, color=ROOF, storeys=1):
    """Stands on the line y = 0."""
    h, top = width / 2, 0
    for storey in range(storeys):
        wide, y = h * (1 - 0.22 * storey), top
        d.solid(f"M{num(x - wide + 9)} {num(y)} V{num(y - height)} H{num(x + wide - 9)} V{num(y)} Z", PLASTER, line=2.6, rim=2, fill=d.fade("#f4d9b4", "#c79c8e"))
        for post in (x - wide + 12, x + wide - 12):
            d.box(post - 2.4, y - height, 4.8, height, fill=TIMBER, stroke=INK, stroke_width=1.4)
        if storey == 0:
            d.path(f"M{num(x - 10)} {num(y)} V{num(y - 25)} Q{num(x)} {num(y - 33)} {num(x + 10)} {num(y - 25)} V{num(y)} Z", fill=d.fade("#ffd98a", "#d97f3c"), stroke=INK, stroke_width=2.2)
            d.path(f"M{num(x)} {num(y)} V{num(y - 29)}", stroke=INK, stroke_width=1.6)
            places = (-0.56, 0.56) if width > 80 else ()
        else:
            places = (-0.34, 0.34)
        for place in places:
            window_(d, x + place * h, y - height * 0.46)
        roof(d, x, y - height, wide * 2, 26, color)
        top = y - height - 28


def tree(d, x, size=1, tone="#4f8f62"):
    def draw(d):
        d.solid("M-6 2 L-4 -40 H4 L7 2 Z", "#7a5540", line=2.4, rim=1.4)
        for cx, cy, r, share in ((-17, -50, 19, 0.12), (18, -52, 20, 0.12), (0, -72, 25, 0)):
            d.solid(circle(cx, cy, r), dark(tone, share), line=2.6, rim=2.6, shine=0.4)
        for cx, cy, r in ((-17, -50, 17), (18, -52, 18)):
            d.disc(cx, cy, r * 0.8, fill=dark(tone, 0.05))
        d.disc(0, -68, 19, fill=tone)
    d.group(draw, transform=f"translate({num(x)} 0) scale({num(size)})")


def paper_lantern(d, x, y, r, color="#ff9a3c"):
    glow(d, x, y, r * 3.4, 0.55)
    d.shape("ellipse", cx=x, cy=y, rx=r, ry=r * 0.92, fill=d.glow((0, "#fff3b0", 1), (0.6, light(color, 0.35), 1), (1, color, 1)), stroke=INK, stroke_width=1.8)
    for side in (-1, 1):
        d.box(x - r * 0.45, y + side * r * 0.92 - 1.6, r * 0.9, 3.2, 1, fill=BRASS, stroke=INK, stroke_width=1.2)


def garland(d, x1, y1, x2, y2, sag, colors=("#ff9a3c", "#ff6f5e", "#ffc95c")):
    """Lanterns on a string."""
    d.path(f"M{x1} {y1} Q{(x1 + x2) / 2} {max(y1, y2) + sag} {x2} {y2}", fill="none", stroke=INK, stroke_width=1.8)
    count = max(2, round(abs(x2 - x1) / 34))
    for i in range(1, count):
        t = i / count
        x = (1 - t) ** 2 * x1 + 2 * t * (1 - t) * (x1 + x2) / 2 + t * t * x2
        y = (1 - t) ** 2 * y1 + 2 * t * (1 - t) * (max(y1, y2) + sag) + t * t * y2
        paper_lantern(d, x, y + 8, 6.5, colors[i % len(colors)])


def lamp_post(d, x, height=70):
    d.solid(f"M{num(x - 3)} 2 V{-height} H{num(x + 3)} V2 Z", TIMBER, line=2.2, rim=1.2)
    d.path(f"M{num(x)} {num(6 - height)} Q{num(x - 20)} {num(-height - 8)} {num(x - 24)} {num(8 - height)}", fill="none", stroke=INK, stroke_width=5)
    glow(d, x - 24, 30 - height, 40, 0.6)
    d.group(lantern, transform=f"translate({num(x - 24)} {num(6 - height)}) scale(.28)")


def beacon(d, x, height=190):
    """The lamp tower: what keeps an island in the air."""
    low, high = 34, 24
    for y, wide in ((0, low + 8), (-10, low + 3)):
        d.solid(f"M{num(x - wide)} {y} V{y - 10} H{num(x + wide)} V{y} Z", "#b3a0b5", line=2.6, rim=2)
    body = f"M{num(x - low)} -18 L{num(x - high)} {-height} H{num(x + high)} L{num(x + low)} -18 Z"
    d.solid(body, PLASTER, line=3, rim=3, fill=d.fade("#ffe8c0", "#d8ab98", to=(1, 0.3)), shine=0.5)

    def bands(d):
        for share in (0.3, 0.62):
            y = -18 - (height - 18) * share
            d.box(x - 50, y - 13, 100, 20, fill="#d9604a", fill_opacity=0.9)
            d.box(x - 50, y + 5, 100, 2.4, fill=INK, fill_opacity=0.25)
        d.box(x + 8, -height, 40, height, fill="#4c467e", fill_opacity=0.22)

    d.group(bands, clip_path=d.clip(body))
    d.path(f"M{num(x - 11)} -18 V-42 Q{num(x)} -54 {num(x + 11)} -42 V-18 Z", fill=d.fade("#ffd98a", "#d97f3c"), stroke=INK, stroke_width=2.4)
    for share in (0.45, 0.78):
        window_(d, x - 2, -18 - (height - 18) * share, 10, 13)
    d.solid(f"M{num(x - high - 14)} {-height} V{-height - 9} H{num(x + high + 14)} V{-height} Z", TIMBER, line=2.8, rim=2)
    for post in range(-3, 4):
        d.box(x + post * 11.4 - 1.3, -height - 22, 2.6, 14, fill=INK)
    d.path(f"M{num(x - high - 13)} {-height - 22} H{num(x + high + 13)}", stroke=INK, stroke_width=4.5)
    glow(d, x, -height - 40, 92, 0.85)
    room = f"M{num(x - 19)} {-height - 9} V{-height - 54} H{num(x + 19)} V{-height - 9} Z"
    d.path(room, fill=d.glow((0, "#fffdf0", 1), (0.5, "#ffe38a", 1), (1, "#f59a3c", 1), r=0.7), stroke=INK, stroke_width=3)
    d.path(f"M{num(x - 7)} {-height - 9} V{-height - 54} M{num(x + 7)} {-height - 9} V{-height - 54}", stroke=INK, stroke_width=2.4)
    d.path(f"M{num(x - high - 13)} {-height - 20} H{num(x + high + 13)}", stroke=BRASS, stroke_width=2)
    roof(d, x, -height - 54, 58, 24, "#d9604a")
    d.solid(circle(x, -height - 88, 6), BRASS, line=2.2, rim=1.4, shine=0.8)
