"""The six chapters as maps: `chapter_1` to `chapter_6`, painted with the brushes of the battle grounds and, like them, drawn
coarser than they are shown: their node needs the size 1136 x 640. A road leads through each; `stops` says where the stages
lie on it."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect/ground")
import forest
import harbour
import ridge
import sands
import tower
import wheat
from paint import *

BENDS = ((96, 508), (330, 470), (560, 520), (800, 482), (980, 500), (1046, 420), (950, 348), (720, 372), (480, 328), (250, 366), (110, 300), (170, 210), (380, 196), (600, 232), (790, 188), (960, 214))


def road(number):
    """Points two units apart or so; each chapter bends in its own way."""
    rng = Random(number)
    bends = [(x + rng.uniform(-22, 22), y + rng.uniform(-24, 24)) for x, y in BENDS]
    points = []
    for i in range(len(bends) - 1):
        a, b, c, e = (bends[min(max(k, 0), len(bends) - 1)] for k in (i - 1, i, i + 1, i + 2))
        for t in (k / 60 for k in range(60)):
            points.append(tuple(0.5 * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t * t + (3 * q - p - 3 * r + s) * t ** 3) for p, q, r, s in zip(a, b, c, e)))
    return points + [bends[-1]]


def stops(number, count):
    """Places of so many stages, evenly along a chapter's road; y points up, as in layouts."""
    points = road(number)
    far = [0]
    for p, q in zip(points, points[1:]):
        far.append(far[-1] + math.dist(p, q))
    places = []
    for i in range(count):
        at = next(k for k, way in enumerate(far) if way >= far[-1] * i / (count - 1) - 1e-6)
        places.append((round(points[at][0]), round(HIGH - points[at][1])))
    return places


def scatter(d, way, count, room, paint, top=150, bottom=610):
    """Things beside the road, those in front last."""
    places = []
    for _ in range(count * 40):
        x, y = d.between(20, WIDE - 20), d.between(top, bottom)
        if len(places) < count and all(math.dist((x, y - 16), p) > room for p in way) and all(math.dist((x, y), p) > room * 0.8 for p in places):
            places.append((x, y))
    return [(y, lambda x=x, y=y: paint(x, y)) for x, y in places]


def chapter(number, tones, clouds, path, things, end):
    """`things`: (count, free room, paint(d, x, y)); `end`: what stands where the road ends."""
    d = Ground(300 + number, edge=0)
    d.box(-EDGE, -EDGE, WIDE + 2 * EDGE, HIGH + 2 * EDGE, fill=d.fade(*tones[:3]))
    for i in range(60):
        r = d.between(60, 190)
        d.shade(d.between(0, WIDE), d.between(120, HIGH), r, r * 0.4, d.rng.choice(tones), 0.34)
    d.strokes([tones[0], tones[2], light(tones[1], 0.3)], 420, 46, top=130, opacity=0.25)
    way = road(number)[::6]
    line = curve(*way, closed=False)
    for tone, wide, opacity, down in ((dark(tones[2], 0.4), 34, 0.3, 5), (dark(path, 0.28), 28, 1, 0), (path, 22, 1, -1)):
        d.path(line, fill="none", stroke=tone, stroke_width=wide, stroke_opacity=opacity, transform=f"translate(0 {down})")
    d.path(line, fill="none", stroke=light(path, 0.55), stroke_width=3, stroke_dasharray="1 18", stroke_opacity=0.9)
    standing = [(214, lambda: end(d, 1040, 196))]
    for count, room, paint in things:
        standing += scatter(d, way, count, room, lambda x, y, paint=paint: paint(d, x, y))
    d.clouds(104, 8, clouds, 62, 10), d.box(-EDGE, -EDGE, WIDE + 2 * EDGE, 120, fill=d.fade((0, clouds[0], 0.9), (0.5, clouds[1], 0.5), (1, clouds[1], 0)))
    for _, paint in sorted(standing, key=lambda it: it[0]):
        paint()
    d.clouds(668, 8, clouds, 78, 8)
    d.frame_("#231f4a", 0.32)
    d.save(f"chapter_{number}")


def tree(*tones):
    return lambda d, x, y: d.tree(x, y, d.between(0.42, 0.6), tones, count=14)


def corn(d, x, y):
    tones = ("#8a9a3c", "#b9b04a", "#f4dc7a")
    for k in range(4):
        d.blades(y - 12 + 7 * k, 17, tones, 16, (x - 46 + 5 * k, x + 40 + 5 * k), 0.12, 0.09)


def chapters():
    white = ("#b9c4e0", "#e6e9f6", "#ffffff")
    chapter(1, ("#b9d07a", "#9cc268", "#7fae5e", "#d9d98a"), white, "#ead2a0", (
        (12, 60, corn), (16, 50, tree("#4f8a56", "#7fb45c", "#bfdc80")), (9, 44, lambda d, x, y: wheat.sheaf(d, x, y, 0.6))), lambda d, x, y: wheat.mill(d, x, y, 0.95, 20))
    chapter(2, ("#4f9a86", "#3f8676", "#2f6e6c", "#7fc08a"), ("#3f6a86", "#6fa6a6", "#b9e0c4"), "#c9c79a", (
        (30, 50, tree("#24564f", "#3f8660", "#8fcf7a")), (14, 42, lambda d, x, y: forest.mushroom(d, x, y, 0.9, d.rng.choice(("#7fe0d0", "#ffb98a")))), (5, 58, lambda d, x, y: d.lamp(x, y, 46, post="#3a3350"))),
        lambda d, x, y: forest.old_tree(d, x, y, 0.62, ("#3a3350", "#6a5568", "#a88a7a"), ("#1f4a4a", "#3f7a58", "#8fc46a", "#cfe88a")))
    chapter(3, ("#f4cf86", "#e8b468", "#d39355", "#ffe2a4"), ("#d9a08a", "#f7cfa0", "#fff0d0"), "#fff0c4", (
        (14, 58, lambda d, x, y: sands.dune_small(d, x, y)), (10, 54, lambda d, x, y: sands.tent(d, x, y, 0.55, d.rng.choice(("#e0603c", "#3f8f9a", "#d99a2c")))), (12, 48, lambda d, x, y: sands.amber(d, x, y, 0.7))),
        lambda d, x, y: sands.gate(d, x - 6, y, 0.56))
    wall = ("#5f5a8c", "#a08fb4", "#4a5a94")
    chapter(4, ("#8f9ac4", "#7480b4", "#5a64a0", "#b0b4d8"), ("#8f8ab8", "#c4bfe0", "#f4eefa"), "#c9a58c", (
        (9, 62, lambda d, x, y: harbour.ship(d, x, y, 0.62)), (7, 66, lambda d, x, y: harbour.roofs(d, x - 48, y, 0.5, wall)), (6, 58, lambda d, x, y: d.lamp(x, y, 46))), lambda d, x, y: harbour.drum_tower(d, x, y, 0.74))
    chapter(5, ("#eef6ff", "#d6e4f6", "#b3c8e8", "#ffffff"), ("#9fb4dc", "#d3e0f4", "#ffffff"), "#b9a5b4", (
        (34, 48, lambda d, x, y: d.pine(x, y, d.between(0.5, 0.75), ("#4f86a0", "#8fc0cc"), ridge.SNOW)), (5, 92, lambda d, x, y: ridge.peak(d, x, y, 150, 84, ("#7f9cca", "#a9c0e3", "#d9e6f6")))), lambda d, x, y: ridge.frost_bell(d, x, y, 0.6))
    stone = ("#5a4f98", "#8f80c4", "#8fc0b4")
    chapter(6, ("#5f5cb4", "#4a48a0", "#38388a", "#8a7fd0"), ("#6f62b4", "#a48fd4", "#e6cdf0"), "#d9cdf6", (
        (12, 62, lambda d, x, y: tower.isle(d, x, y - 14, 0.5, stone)), (22, 40, lambda d, x, y: (d.shine(x, y, 40, "#ffe28a", 0.7), d.path(tower.star_path(x, y, 9, 5, 0.48), fill="#fff3b8")))), lambda d, x, y: tower.tower(d, x, y, 0.66))
