"""The ground of an island, in the coordinates of the screen: meadow, square and paths, rock below. The guild's own one
has the same shape."""
from math import cos, pi, sin
from random import Random

from scenery import *

GRASS, GRASS_LIT, GRASS_DARK = "#6f9f5c", "#a9c468", "#41705e"
STONE, STONE_LIT, STONE_DARK = "#c39a86", "#f0cfa0", "#8a6680"

TOP = [(126, 366, 0.6), (176, 326), (262, 300), (396, 291), (560, 286), (742, 290), (880, 300), (968, 326), (1018, 368, 0.6),
       (988, 424), (912, 458), (826, 486), (716, 498), (604, 512), (480, 505), (356, 494), (262, 468), (168, 430)]


def smaller(drawing, share):
    """What lies behind everything needs fewer pixels; the layout makes it large again."""
    return Drawing(drawing.width * share, drawing.height * share).group(lambda d: d.put(drawing), transform=f"scale({share})")


LOW = [(134, 384), (176, 446), (226, 486), (262, 478, 0.3), (300, 530), (324, 552, 0.3), (352, 526), (392, 544), (424, 592, 0.3), (462, 566), (500, 590),
           (540, 624, 0.2), (588, 598), (624, 628, 0.3), (662, 590), (700, 570), (738, 600, 0.3), (776, 538), (816, 526), (846, 556, 0.3), (884, 504), (934, 484), (976, 446), (1010, 386)]


def rock(d, rng, low=LOW, y=430):
    """Hangs below the meadow, which covers it down to y, in facets that turn to the light or away from it."""
    left, right, deep = low[0][0], low[-1][0], max(point[1] for point in low)
    shape = curve(*low, ((left + right) / 2 - 4, y - 10, 0.4))
    d.path(shape, fill=d.fade((0, "#8a5f84"), (0.4, "#5d4478"), (1, "#3f3468"), box=(0, y + 40, 0, deep + 52)))  # no line: clouds hide parts of it

    def facets(d):
        for x in range(round(left) + 16, round(right) - 10, 58):
            at, long, lean = x + rng.uniform(-14, 14), rng.uniform(80, 170), rng.uniform(-16, 10)
            wide = rng.uniform(20, 40)
            d.path(f"M{num(at)} {num(y)} h{num(wide)} L{num(at + lean + wide * 0.5)} {num(y + 10 + long)} Z", fill="#ffb890", fill_opacity=rng.uniform(0.22, 0.42))
            d.path(f"M{num(at + wide)} {num(y)} h{num(wide * 0.9)} L{num(at + lean + wide * 0.6)} {num(y + 16 + long * 0.9)} Z", fill="#2d2858", fill_opacity=rng.uniform(0.2, 0.36))
        for x, at, *_ in low[5:-3:3]:  # roots
            long = rng.uniform(46, 90)
            d.path(curve((x, at - 76), (x + 6, at - 76 + long * 0.4), (x - 5, at - 76 + long * 0.7), (x + 3, at - 76 + long), closed=False), fill="none", stroke="#4d3358", stroke_width=3.5, stroke_opacity=0.6)
    return d.group(facets, clip_path=d.clip(shape))


def lip(d, rng, top=TOP):
    """Grass hangs over the edge."""
    edge = curve(*top)
    d.path(edge, fill=LINE, stroke=LINE, stroke_width=7, transform="translate(0 9)")
    d.path(edge, fill=GRASS_DARK, transform="translate(0 9)")
    front = top[8:] + top[:1]
    for i in range(len(front) - 1):
        (x1, y1), (x2, y2) = front[i][:2], front[i + 1][:2]
        n = max(2, int(abs(x1 - x2) / 22))
        for k in range(n):
            x, y = x1 + (x2 - x1) * (k + 0.5) / n, y1 + (y2 - y1) * (k + 0.5) / n
            long = rng.uniform(10, 24)
            d.path(f"M{num(x - 13)} {num(y + 3)} Q{num(x - 8)} {num(y + long)} {num(x)} {num(y + long + 4)} Q{num(x + 8)} {num(y + long)} {num(x + 13)} {num(y + 3)} Z", fill=GRASS_DARK, stroke=LINE, stroke_width=2.5)
            d.path(f"M{num(x - 12)} {num(y - 3)} Q{num(x - 7)} {num(y + long - 4)} {num(x)} {num(y + long)} Q{num(x + 8)} {num(y + long - 4)} {num(x + 12)} {num(y - 3)} Z", fill=mix(GRASS_DARK, GRASS, 0.35))
    d.path(edge, fill=d.fade((0, "#5c8a68"), (0.4, GRASS), (1, GRASS_LIT), box=(0, top[3][1] - 5, 0, top[13][1] + 4)))


def way(d, *points, width=26):
    """A trodden path from the square to a door."""
    line = curve(*points, closed=False)
    for color, wide, opacity in ((STONE_DARK, width + 5, 0.5), (STONE, width, 1), (STONE_LIT, width * 0.5, 0.35)):
        d.path(line, fill="none", stroke=color, stroke_width=wide, stroke_opacity=opacity)


def square(d, rng, x=568, y=414, rx=344, ry=74):
    """Where everybody meets: rings of stones around the sign of the lamp."""
    d.path(ellipse(x, y + 5, rx + 5, ry + 4), fill=GRASS_DARK, fill_opacity=0.55)
    d.path(ellipse(x, y + 3, rx, ry), fill=STONE_DARK)
    d.path(ellipse(x, y, rx, ry), fill=d.fade((0, mix(STONE, STONE_DARK, 0.2)), (1, STONE_LIT), box=(0, y - ry, 0, y + ry)))
    rings = (1, 0.8, 0.6, 0.4, 0.22)
    for ring, (outer, inner) in enumerate(zip(rings, rings[1:])):
        d.path(ellipse(x, y, rx * outer, ry * outer), fill="none", stroke=STONE_DARK, stroke_width=2, stroke_opacity=0.55)
        n = (34, 26, 18, 10)[ring]
        for i in range(n):
            a = 2 * pi * (i + 0.5 * (ring % 2)) / n
            d.path(f"M{num(x + rx * outer * cos(a))} {num(y + ry * outer * sin(a))} L{num(x + rx * inner * cos(a))} {num(y + ry * inner * sin(a))}",
                   stroke=STONE_DARK, stroke_width=2, stroke_opacity=0.5)
            if rng.random() < 0.3:  # a stone that is paler or darker than the others
                b = a + 2 * pi / n
                corner = lambda far, turn: f"{num(x + rx * far * cos(turn))} {num(y + ry * far * sin(turn))}"
                d.path(f"M{corner(outer, a)} L{corner(outer, b)} L{corner(inner, b)} L{corner(inner, a)} Z", fill=rng.choice(("#fff0c8", STONE_DARK)), fill_opacity=0.16)
    d.path(ellipse(x, y, rx * 0.22, ry * 0.22), fill="#8f6a86", stroke=STONE_DARK, stroke_width=2)
    d.path(ellipse(x, y, rx * 0.19, ry * 0.18), fill=d.glow((0, "#fff2c0", 1), (0.5, LAMP, 0.9), (1, "#e8925c", 0.9)))


def tuft(d, x, y, size, flower=None):
    d.path(f"M{num(x - size)} {num(y)} Q{num(x - size * 0.7)} {num(y - size)} {num(x - size * 0.8)} {num(y - size * 1.3)} Q{num(x - size * 0.2)} {num(y - size * 0.8)} {num(x)} {num(y - size * 1.7)} "
           f"Q{num(x + size * 0.3)} {num(y - size * 0.7)} {num(x + size * 0.9)} {num(y - size * 1.2)} Q{num(x + size * 0.7)} {num(y - size * 0.5)} {num(x + size)} {num(y)} Z", fill=GRASS_DARK, fill_opacity=0.75)
    if flower:
        for dx, dy in ((-0.7, -1.5), (0.2, -2), (0.9, -1.4)):
            d.disc(x + dx * size, y + dy * size, size * 0.36, fill=flower)


POSTS = [(184, 416), (950, 416)]
HOUSES = [(226, 339, 66, 200), (405, 306, 66, 84), (568, 324, 84, 190), (738, 306, 54, 120), (904, 338, 66, 130)]  # what stands on the hub: how wide to both sides, how high


def bridge(d, x1, y1, x2, y2, sag=16):
    """Planks on ropes to the next isle."""
    n = max(5, int(math.dist((x1, y1), (x2, y2)) / 9))
    at = lambda t, up=0: (x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t) - up)
    rope = lambda up: "M" + " L".join(f"{num(x)} {num(y)}" for x, y in (at(i / n, up) for i in range(n + 1)))
    for i in range(n + 1):
        x, y = at(i / n)
        d.path(f"M{num(x - 3)} {num(y - 4)} h7 l2 9 h-9 Z", fill="#b9794a", stroke=LINE, stroke_width=2)
        if i % 3 == 0:
            d.path(f"M{num(x)} {num(y - 3)} v-17", stroke=LINE, stroke_width=3.4)
    d.path(rope(19), fill="none", stroke=LINE, stroke_width=4.4)
    d.path(rope(19), fill="none", stroke=BRASS, stroke_width=1.8)


def ground():
    d, rng = Evening(1136, 640), Random(21)
    for x, y, size, tone, tall in ((168, 330, 0.9, "#3f6a70", True), (306, 306, 1.25, "#44716c", False), (482, 300, 1.0, "#3f6a70", True), (652, 300, 1.05, "#3f6a70", True),
                                   (838, 306, 1.2, "#44716c", False), (976, 330, 0.95, "#3f6a70", True), (210, 318, 0.75, "#4a7a6c", False)):
        tree(d, x, y, size, tone, tall)
    bridge(d, 196, 330, 128, 286)
    bridge(d, 150, 400, 96, 412, 8)
    bridge(d, 952, 336, 1016, 318)
    rock(d, rng)
    lip(d, rng)

    def meadow(d):
        for x, y, rx, ry, tone, opacity in ((330, 330, 150, 20, GRASS_LIT, 0.35), (820, 334, 130, 18, GRASS_LIT, 0.25), (200, 400, 70, 22, GRASS_LIT, 0.4), (960, 400, 70, 22, GRASS_DARK, 0.3)):
            d.path(ellipse(x, y, rx, ry), fill=tone, fill_opacity=opacity)
        for points in (((226, 300), (250, 340), (320, 372)), ((401, 292), (408, 330), (450, 356)), ((568, 290), (568, 320), (568, 360)),
                       ((752, 292), (736, 330), (690, 356)), ((908, 300), (884, 340), (814, 372)), ((128, 396), (180, 396), (250, 404))):
            way(d, *points)
        square(d, rng)
        for x, y, wide, high in HOUSES:
            cast(d, x, y, wide, high)
        for _ in range(70):
            x, y = rng.uniform(140, 1000), rng.uniform(310, 500)
            if ((x - 568) / 362) ** 2 + ((y - 414) / 86) ** 2 > 1.05:
                tuft(d, x, y, rng.uniform(3.5, 6.5), rng.choice((None, None, "#ffe9b0", "#ffb3a0", "#d9c4ff")))
        for x, y in POSTS:
            d.path(ellipse(x, y + 2, 120, 30), fill=d.glow((0, "#ffe39a", 0.6), (0.5, LAMP, 0.25), (1, LAMP, 0)))
    d.group(meadow, clip_path=d.clip(curve(*TOP)))
    d.path(curve(*TOP), fill="none", stroke="#e9e39a", stroke_opacity=0.55, stroke_width=2.5)
    for x, y in POSTS:
        lamp_post(d, x, y)
    return d


CORDS = [((105, 150), (157, 224)), ((296, 224), (339, 190)), ((341, 190), (424, 190)), ((426, 190), (546, 134)), ((590, 134), (652, 170)), ((950, 200), (1032, 158))]


def garland():
    """Lanterns from eaves to poles, from the gate's keystone to the nearest tree, from the shop to the tower."""
    d = Drawing(1136, 640)
    for (x1, y1), (x2, y2) in CORDS:
        low = 12 + abs(x2 - x1) * 0.14
        at = lambda t: (x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + low * 4 * t * (1 - t))
        n = 12
        d.path("M" + " L".join(f"{num(x)} {num(y)}" for x, y in (at(i / n) for i in range(n + 1))), fill="none", stroke=LINE, stroke_width=2.2)
        count = max(3, round(math.dist((x1, y1), (x2, y2)) / 20))
        for i in range(1, count):
            x, y = at(i / count)
            color = ("#ffd35c", "#ff8a5c", "#8fe8ff")[i % 3]
            d.disc(x, y + 5, 13, fill=d.glow((0, color, 0.85), (0.4, color, 0.32), (1, color, 0)))
            d.disc(x, y + 4, 3.6, fill=mix(color, "#ffffff", 0.5), stroke=LINE, stroke_width=1.4)
    return d


def terrace():
    """The isle on which a team stands, 580 wide: the hub's own one seen from nearer. Its lamps stand beside the cells."""
    nearer = lambda points, y, tall: [((x - 572) * 0.625 + 290, (high - 400) * tall + y, *bend) for x, high, *bend in points]
    top, lamps = nearer(TOP, 166, 1.04), ((32, 176), (548, 200))
    d, rng = Evening(580, 372), Random(21)
    rock(d, rng, nearer(LOW, 175, 0.83), 186)
    lip(d, rng, top)

    def meadow(d):
        for x, y, rx, ry, tone in ((110, 80, 90, 18, GRASS_LIT), (470, 84, 80, 16, GRASS_LIT), (60, 190, 50, 22, GRASS_LIT), (520, 190, 50, 22, GRASS_DARK)):
            d.path(ellipse(x, y, rx, ry), fill=tone, fill_opacity=0.3)
        square(d, rng, 290, 174, 232, 88)
        for _ in range(46):
            x, y = rng.uniform(30, 550), rng.uniform(54, 272)
            if ((x - 290) / 246) ** 2 + ((y - 174) / 98) ** 2 > 1.04:
                tuft(d, x, y, rng.uniform(3.5, 6), rng.choice((None, "#ffe9b0", "#ffb3a0", "#d9c4ff")))
        for x, y in lamps:
            d.path(ellipse(x, y + 2, 84, 26), fill=d.glow((0, "#ffe39a", 0.6), (0.5, LAMP, 0.25), (1, LAMP, 0)))

    d.group(meadow, clip_path=d.clip(curve(*top)))
    d.path(curve(*top), fill="none", stroke="#e9e39a", stroke_opacity=0.55, stroke_width=2.5)
    for x, y in lamps:
        lamp_post(d, x, y, 0.8)
    return d
