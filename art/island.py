"""The ground of the home island, which is the hub of the game, in screen coordinates: a meadow with a square and paths,
and the rock below it. The guild's island has the same shape."""
from math import cos, pi, sin
from random import Random

from scenery import *

GRASS, GRASS_LIT, GRASS_DARK = "#6aa35e", "#93c96c", "#41705e"
STONE, STONE_LIT, STONE_DARK = "#c39a86", "#f0cfa0", "#8a6680"

TOP = [(126, 366, 0.6), (176, 326), (262, 300), (396, 291), (560, 286), (742, 290), (880, 300), (968, 326), (1018, 368, 0.6),
       (988, 424), (912, 458), (826, 486), (716, 498), (604, 512), (480, 505), (356, 494), (262, 468), (168, 430)]


def smaller(drawing, share):
    """Shrinks a background picture to save pixels. The layout enlarges it again."""
    return Drawing(drawing.width * share, drawing.height * share).group(lambda d: d.put(drawing), transform=f"scale({share})")


LOW = [(152, 384), (192, 430), (238, 466), (262, 482, 0.3), (300, 530), (324, 552, 0.3), (352, 526), (392, 544), (424, 592, 0.3), (462, 566), (500, 590),
           (540, 624, 0.2), (588, 598), (624, 628, 0.3), (662, 590), (700, 570), (738, 600, 0.3), (776, 538), (816, 526), (846, 556, 0.3), (884, 500), (926, 466), (966, 430), (996, 386)]


def rock(d, rng, low=LOW, y=430, line=3, outline=LINE):
    """The rock that hangs below the meadow. The meadow covers it down to y. `low`: the points of its lower edge."""
    left, right, deep = low[0][0], low[-1][0], max(point[1] for point in low)
    shape = curve(*low, ((left + right) / 2 - 4, y - 10, 0.4))
    d.solid(shape, "#5d4478", line=line, rim=3, outline=outline, fill=d.fade((0, "#8a5f84"), (0.4, "#5d4478"), (1, "#3f3468"), box=(0, y + 40, 0, deep + 52)), shine=0.3, shade=0.3)

    def facets(d):  # from each tip of the rock a ridge runs up, lit on its left and dark on its right
        for (ax, ay, *_), (x, at, *_), (bx, by, *_) in ((low[i - 1], low[i], low[i + 1]) for i in range(1, len(low) - 1) if low[i][2:] and low[i][2] < 0.35):
            ridge = x + (at - y) * rng.uniform(-0.12, 0.16)
            d.path(f"M{num(x)} {num(at + 4)} L{num(ridge)} {num(y)} H{num(ax)} V{num(ay + 4)} Z", fill="#ffb890", fill_opacity=rng.uniform(0.16, 0.26))
            d.path(f"M{num(x)} {num(at + 4)} L{num(ridge)} {num(y)} H{num(bx)} V{num(by + 4)} Z", fill="#2d2858", fill_opacity=rng.uniform(0.26, 0.38))
            for side, tone in ((-0.4, "#2d2858"), (0.36, "#ffb890")):  # smaller facets near the meadow
                foot = x + (x - ax if side < 0 else bx - x) * side
                d.path(f"M{num(foot)} {num(at - 26)} L{num(foot - 9)} {num(y)} h{num(rng.uniform(12, 22))} Z", fill=tone, fill_opacity=0.14)
        # the shadow of the turf on the rock
        d.path(f"M{num(left)} {num(y - 20)} H{num(right)} V{num(y + 44)} H{num(left)} Z", fill=d.fade((0, "#241f54", 0.6), (0.4, "#241f54", 0.5), (1, "#241f54", 0)))
    return d.group(facets, clip_path=d.clip(shape))


def along(path, parts=6):
    """Points along a path that `curve` made, `parts` for each of its segments."""
    values = [float(value) for value in re.findall(r"-?[\d.]+", path)]
    here, points = values[:2], []
    for i in range(2, len(values) - 5, 6):
        hold, reach, there = values[i : i + 2], values[i + 2 : i + 4], values[i + 4 : i + 6]
        for t in (part / parts for part in range(parts)):
            points.append(tuple((1 - t) ** 3 * a + 3 * t * (1 - t) ** 2 * b + 3 * t * t * (1 - t) * c + t ** 3 * e for a, b, c, e in zip(here, hold, reach, there)))
        here = there
    return points + [tuple(here)]


def lip(d, rng, top=TOP, line=3, outline=LINE, size=1):
    """The fringe of turf that hangs over the front edge of an island, shorter towards both ends. `size` scales its
    leaves. `top` lists the edge clockwise, from the left end along the back."""
    edge = curve(*top)
    rim = along(edge)
    right, left = rim.index(max(rim)), rim.index(min(rim))
    front = rim[right:] + rim[: left + 1] if left < right else rim[right : left + 1]
    back = rim[left : right + 1] if left < right else rim[left:] + rim[: right + 1]

    def low(x):
        for (x1, y1), (x2, y2) in zip(front, front[1:]):
            if x2 <= x <= x1 and x1 > x2:
                return y1 + (y2 - y1) * (x1 - x) / (x1 - x2)
        return front[-1][1]

    # no fringe where the edge runs steeply, because the turf is seen from the side there
    steep = lambda i: abs(front[i + 1][1] - front[i][1]) > 0.8 * abs(front[i + 1][0] - front[i][0])
    first = next(i for i in range(len(front)) if not steep(i))
    last = next(i for i in reversed(range(len(front) - 1)) if not steep(i)) + 1
    fringe, (x, _), (end, _) = [], front[first], front[last]
    while x > end + 16 * size:
        wide = rng.uniform(23, 33) * size
        grown = min(size, (front[first][0] - x) / 80 + 0.2 * size, (x - end) / 80)
        fringe += [(x, low(x) + 7 * grown, 0.8), (x - wide * 0.45, low(x - wide * 0.45) + (7 + rng.uniform(9, 18)) * grown)]
        x -= wide
    whole = curve(*back[::4], *front[1:first:3], *fringe, *front[last + 1 :: 3])
    d.solid(whole, GRASS_DARK, line=line, rim=2.4, outline=outline, fill=d.fade((0, mix(GRASS_DARK, GRASS, 0.5)), (1, GRASS_DARK)), shine=0.4)
    highest, lowest = min(y for _, y in rim), max(y for _, y in rim)
    return d.path(edge, fill=d.fade((0, "#5c8a68"), (0.4, GRASS), (1, GRASS_LIT), box=(0, highest, 0, lowest)))


def way(d, *points, width=26):
    """A path, trodden by feet, from the square to a door."""
    line = curve(*points, closed=False)
    for color, wide, opacity in ((STONE_DARK, width + 5, 0.5), (STONE, width, 1), (STONE_LIT, width * 0.5, 0.35)):
        d.path(line, fill="none", stroke=color, stroke_width=wide, stroke_opacity=opacity)


def square(d, rng, x=568, y=414, rx=344, ry=74):
    """The square in the middle of the island: rings of stones around the sign of the lamp."""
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
# buildings of the home screen: x and y of the middle of their foot, half the width, height
HOUSES = [(226, 339, 66, 200), (405, 306, 66, 84), (568, 324, 84, 190), (738, 306, 54, 120), (904, 338, 66, 130)]


def bridge(d, x1, y1, x2, y2, sag=16):
    """A bridge of planks on ropes; `sag`: how low it hangs in the middle."""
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
    """Strings of lanterns: from eaves to poles, from the gate's keystone to the nearest tree, from the shop to the
    tower."""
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


# where the six heroes of a team stand on the terrace; the layouts use the same positions
PLACES = [(x, y) for y, wide in ((82, 138), (182, 148)) for x in (290 - wide, 290, 290 + wide)]


def floor(d, rng, x=290, y=132, rx=230, ry=95):
    """The paving on which a team stands in two rows of three, with a round slab for each hero. Its rings of stones are
    squarer than circles, and wider towards the viewer."""
    def at(share, turn):
        square = lambda value: math.copysign(abs(value) ** 0.62, value)
        u, v = square(cos(turn)) * share, square(sin(turn)) * share
        return x + rx * u * (1 + 0.05 * v), y + ry * v

    ring = lambda share: "M" + " L".join(f"{num(px)} {num(py)}" for px, py in (at(share, i * pi / 40) for i in range(80))) + " Z"
    edge = ring(1)
    d.path(edge, fill=GRASS_DARK, stroke=GRASS_DARK, stroke_width=7, fill_opacity=0.55, stroke_opacity=0.55, transform="translate(0 5)")
    d.path(edge, fill=STONE_DARK, transform="translate(0 4)")
    d.path(edge, fill=d.fade((0, mix(STONE, STONE_DARK, 0.25)), (1, STONE_LIT), box=(0, y - ry, 0, y + ry)))
    joints = dict(fill="none", stroke=STONE_DARK, stroke_width=1.8, stroke_opacity=0.5)
    rings = ((1, 32), (0.76, 24), (0.5, 16), (0.26, 0))
    for row, ((outer, count), (inner, _)) in enumerate(zip(rings, rings[1:])):
        for i in range(count):
            a, b = (2 * pi * (i + side + 0.5 * (row % 2)) / count for side in (0, 1))
            if rng.random() < 0.34:  # a stone that is paler or darker than the others
                corners = " L".join(f"{num(px)} {num(py)}" for px, py in (at(outer, a), at(outer, (a + b) / 2), at(outer, b), at(inner, b), at(inner, a)))
                d.path(f"M{corners} Z", fill=rng.choice(("#fff0c8", STONE_DARK)), fill_opacity=0.18)
            (x1, y1), (x2, y2) = at(outer, a), at(inner, a)
            d.path(f"M{num(x1)} {num(y1)} L{num(x2)} {num(y2)}", **joints)
        d.path(ring(inner), **joints)
    d.path(edge, **joints)
    for px, py in PLACES:
        d.path(ellipse(px, py + 2, 55, 21), fill=STONE_DARK, fill_opacity=0.9)
        d.path(ellipse(px, py, 55, 21), fill=d.fade(mix(STONE, STONE_DARK, 0.1), mix(STONE, STONE_LIT, 0.6)))
        d.path(ellipse(px, py, 49, 18), **joints)
    d.path(ellipse(x, y, 44, 17), fill="#8f6a86", stroke=STONE_DARK, stroke_width=2)  # a disc that glows like a lamp
    d.path(ellipse(x, y, 38, 13.5), fill=d.glow((0, "#fff2c0", 1), (0.5, LAMP, 1), (1, "#f0a050", 1)))


def terrace():
    """The island on which a team stands, 580 wide."""
    top = [(6, 128, 0.7), (22, 72), (84, 30), (180, 14), (290, 10), (400, 14), (496, 30), (558, 72), (574, 128, 0.7), (560, 184), (500, 226), (400, 248), (290, 254), (180, 248), (80, 226), (20, 184)]
    low = [(36, 170), (58, 216), (96, 262, 0.1), (132, 256, 0.4), (178, 298, 0.1), (216, 284, 0.4), (288, 326, 0.1), (344, 284, 0.4), (392, 306, 0.1), (436, 258, 0.4), (478, 268, 0.1), (520, 216), (544, 170)]
    d, rng = Evening(580, 330), Random(21)
    rock(d, rng, low, 190)
    lip(d, rng, top)
    lamps = ((38, 152), (542, 152))

    def meadow(d):
        for x, y, rx, ry, tone in ((110, 44, 90, 14, GRASS_LIT), (470, 46, 80, 12, GRASS_LIT), (60, 190, 50, 22, GRASS_LIT), (520, 190, 50, 22, GRASS_DARK)):
            d.path(ellipse(x, y, rx, ry), fill=tone, fill_opacity=0.3)
        floor(d, rng)
        for x, y, size, flower in ((76, 62, 5, "#d9c4ff"), (134, 35, 4.5, "#ffe9b0"), (330, 26, 4, "#ffb3a0"), (500, 62, 5, "#ffe9b0"), (548, 184, 6, "#d9c4ff"), (56, 200, 6, "#ffb3a0"), (386, 244, 6, "#ffe9b0")):
            tuft(d, x, y, size, flower)
        for x, y in lamps:
            d.path(ellipse(x, y + 2, 84, 26), fill=d.glow((0, "#ffe39a", 0.6), (0.5, LAMP, 0.25), (1, LAMP, 0)))

    d.group(meadow, clip_path=d.clip(curve(*top)))
    for x, y in lamps:
        lamp_post(d, x, y, 0.8)
    return d
