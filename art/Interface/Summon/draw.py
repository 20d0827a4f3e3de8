#!/usr/bin/env python3
"""Draws the screens for summoning heroes: chests from which they are drawn, closed and opened, on stones of an isle at
night, and the light that turns behind a prize."""
import re
import sys

HOME = __file__.rsplit("/art/", 1)[0] + "/art/Effect/"
sys.path[:0] = [HOME + "ground", HOME + "kit", HOME + "../Skeleton"]
from emblem import cloud
from heroes import HEROES
from isles import isle
from lights import fan, spikes
from paint import *
from riches import *

for name, kind, closed, opened, holds in (("blue", "wood", 0, 98, [coins, stars]), ("purple", "violet", 0, 98, [stars, gems(VIOLET, ROSE), stars]), ("red", "red", 26, 104, [stars, coins, gems(ROSE, BLUE), stars])):
    for number, lid in ((1, closed), (2, opened)):
        def inside(d):
            if lid > 60:
                rising(d, CHESTS[kind][2], 100)
            heap(d, 118, 26 if lid > 60 else 12, holds, 7, 30, 3 if lid > 60 else 2)

        Drawing(248, 220).group(lambda d: Chest(kind, 1, lid).draw(d, inside), transform="translate(118 204)").save(f"button_drawcard_{name}_0{number}")


def isle_(d, x, y, w, h, line=3.4):
    """A floating isle with its rock hanging down; the middle of its meadow is at (x, y)."""
    rng, deep = Random(5), w * 0.065
    at = lambda *points: [(x + w * px, y + h * py, *r) for px, py, *r in points]
    low = ((0.45, 0.34), (0.38, 0.44), (0.3, 0.7), (0.2, 0.56), (0.09, 1), (0.02, 0.76), (-0.09, 0.9), (-0.18, 0.58), (-0.28, 0.72), (-0.37, 0.42), (-0.45, 0.36))
    body = curve(*at((-0.5, 0.02, 0.5), (0.5, 0.02, 0.5), *((px, py, 0.25) for px, py in low)))
    d.solid(body, "#6a5f9c", line=line, rim=2.6)

    def facets(d):
        """Draws a lit and a dark side on each tip of the rock."""
        for right, tip, left in zip(low[1:-2:2], low[2:-1:2], low[3::2]):
            for (px, py), tone in ((left, "#9187c4"), (right, "#4b427c")):
                d.path(polygon(at((px * 1.02, 0), (px, py + 0.1), (tip[0], tip[1] + 0.1), (tip[0] * 0.92 - 0.02, 0))), fill=tone)
        # the shadow of the turf on the rock
        d.box(x - w / 2, y, w, h, fill=d.fade((0, "#1d1845", 0.7), (1, "#1d1845", 0), box=(0, y + deep + 10, 0, y + deep + 38)))

    d.group(facets, clip_path=d.clip(body))
    front, n = [], 2 * round(w / 32) + 1
    for i in range(n + 1):
        side = 1 - 2 * i / n
        front.append((x + w * 0.52 * side, y + deep * math.sqrt(1 - side * side) + (8 if i % 2 else rng.uniform(15, 24)), 0.8))
    d.solid(curve((x - w * 0.52, y, 0.8), (x - w * 0.3, y - deep * 0.9), (x, y - deep * 1.2), (x + w * 0.3, y - deep * 0.9), (x + w * 0.52, y, 0.8), *front), "#5f9a6c", line=line, rim=2.4, fill=d.fade("#a3d08a", "#5f9a6c", "#2f6a60"), shine=0.6)
    d.shape("ellipse", cx=x + 4, cy=y + 2, rx=w * 0.36, ry=deep * 0.8, fill=d.glow((0, "#12304a", 0.6), (0.7, "#12304a", 0.35), (1, "#12304a", 0)))
    for px, py in ((-0.44, 2), (-0.39, 7), (0.42, 3), (0.36, 8)):
        d.path(f"M{num(x + w * px)} {num(y + py)} l-3 -9 l4 6 l2 -10 l2 10 l4 -7 l-2 10 Z", fill="#8fd08a")


d = Drawing(300, 112)
isle_(d, 150, 26, 268, 80)
d.save("stone")

d = Drawing(460, 130)  # the isle on which a hero arrives
isle_(d, 230, 38, 376, 72, 4.2)
d.save("landing")


def promise(name, wide, x, side, *sparks, without=()):
    """The picture of a hero who may be in the chest, on a cloud beside it. There are two such pictures, just small
    enough to share a page of the atlas."""
    def paint(d):
        for at, y, r in sparks:
            twinkle(d, at, y, r, "#fff3c8")
        hero = HEROES[name]()
        hero.layers = [layer for layer in hero.layers if layer.name not in ("glory", *without)]
        d.add(f'<g transform="translate({x} 168) scale({side} 1)">{hero.still(hero.moves["idle"], shadow=False)}</g>')
        cloud(d, 62, 188, 0.6, "#b9a4e0", 2.6)

    Drawing(wide, 212).group(paint).save(f"promise_{name[5:]}")


promise("hero_25", 128, 71, 1, (22, 20, 8))
promise("hero_23", 124, 39, -1, (112, 16, 9), without=["moth2", "wings2"])

d = Drawing(32, 32)  # a clock beside the time until the next free draw
d.disc(16, 16, 14, fill=INK).disc(16, 16, 11, fill="#fff3d0")
d.path("M16 9.5 V16.5 L20.5 19", fill="none", stroke=INK, stroke_width=3, stroke_linecap="round", stroke_linejoin="round").save("clock")

d = Drawing(100, 100)  # the light behind the heroes beside the chests
d.soft = True
d.disc(50, 50, 50, fill=d.glow((0, "#ff9a5a", 1), (0.2, "#ff9a5a", 0.75), (0.45, "#ff9a5a", 0.32), (0.7, "#ff9a5a", 0.1), (1, "#ff9a5a", 0)))
d.save("halo")

d = Ground(71, 0, sharp=0.5)  # the background of the screen
d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#12143a"), (0.22, "#23265e"), (0.42, "#46408a"), (0.56, "#7a5a9c"), (0.62, "#8a6aa4"), (1, "#2a3050")))
d.shine(200, 160, 460, "#8f86e6", 0.5)
d.stars(170, 330)
for x, y, w in ((34, 262, 50), (1090, 284, 44)):
    isle(d, x, y, w, ("#3f4a7c", "#8a86c4", "#4a4488", "#35306e"))
    d.tree(x - w * 0.3, y - 2, w / 90, ("#2f3a70", "#46528c", "#6f74b4"), "#3a3468", 12)
    d.lamp(x + w * 0.35, y, w * 0.62, post="#35306e", pool=False)
d.clouds(352, 7, ("#3f3a7c", "#5f569c", "#9a86c4"), 44, 10)
d.clouds(400, 6, ("#39376f", "#5a5496", "#8a7cbc"), 60, 8)
d.ridge(d.line(400, 22, 3), d.fade((0, "#3f6f74"), (0.25, "#2f5560"), (1, "#1f2c4a")), "#8fc4a0", foot=HIGH + 10, thick=3)
d.blades(402, 15, ("#2f5a62", "#3f7472", "#5a9480"), 150, opacity=0.9)
d.patches(["#4a8478", "#233a58"], 20, 0.3, top=420)
d.strokes(["#4f8a7c", "#26405c"], 160, 50, top=420, opacity=0.28)
d.tufts(60, 14, ["#4f8a7a", "#3a6a6c", "#7ab494"], calm=False, top=430)
for x, y, size in ((18, 446, 1.7), (1122, 452, 1.8)):
    d.tree(x, y, size, ("#1f3c58", "#2f5a66", "#5f9484"), "#2f2a52", 24)
for x in (66, 1058):  # lamps that stand beside the chests, however many chests there are
    d.lamp(x, 470, 104, post="#2f2a52")
for _ in range(26):  # fireflies
    x, y, r = d.between(0, WIDE), d.between(380, 620), d.between(1.2, 2.6)
    d.shine(x, y, r * 8, "#e8ff9a", 0.7)
    d.disc(x, y, r, fill="#fbffd8")
d.frame_("#0f1030", 0.5).save("night")

# The moon is a separate picture, so that each screen can show it where nothing covers it. Its dark side hides stars.
d = Ground(71, 0, (210, 210), 0.5)
d.disc(105, 105, 27, fill=d.glow((0, "#514e97", 1), (0.85, "#514e97", 1), (1, "#514e97", 0)))
d.moon(105, 105, 25)
d.save("moon")

# The light behind a prize: the rarer it is, the more rays.
for name, color, rays in (("blue", "#5cc8ff", 12), ("purple", "#c878ff", 14), ("orange", "#ff9a3c", 15), ("yellow", "#ffd84a", 16), ("red", "#ff5a48", 17)):
    d = Drawing(220, 220)
    d.soft = True
    fan(d, 110, rays, color, 2.4)
    d.save("bg_light_" + name)

# The light behind a summoned hero: slender rays of many lengths, which fade from amber through rose. It is drawn on
# black, because the game shows it with additive blending.
d, r, rng = Drawing(480, 480), 240, Random(12)
d.soft = 1.5
d.box(0, 0, 480, 480, fill="#000000")
d.disc(r, r, r, fill=d.glow((0, "#ffb46a", 0.75), (0.3, "#c9605a", 0.42), (0.62, "#7a3a78", 0.2), (1, "#3a2060", 0)))
for i in range(26):
    turn, far, wide = i * 360 / 26 + rng.uniform(-4, 4), r * rng.choice((0.99, 0.9, 0.78, 0.66)), rng.uniform(1.4, 4.2)
    tone = d.glow((0, "#fff0c0", 0.3), (0.3, "#ffc878", 0.2), (0.62, "#f08a6a", 0.08), (1, "#c05a80", 0), at=(r, r), r=far, placed=True)
    for k in range(4):
        d.path(spikes(r, r, ((far, turn - wide * (1 - k / 4)), (far, turn + wide * (1 - k / 4)), (4, turn + 90), (4, turn - 90))), fill=tone)
d.disc(r, r, r * 0.42, fill=d.glow((0, "#fff6d8", 0.9), (0.4, "#ffd08a", 0.45), (1, "#ff9a6a", 0)))
d.save("glory")
