"""Floating isles for the maps of the campaign, and the bridges, stones and lanterns between them. They have no
outlines, so that the outlined portraits on them stand out."""
from paint import *

DEEP = "#2f2a5e"  # colour of the shaded parts of everything that hangs in the air


def isle(d, x, y, w, kind, high=0.62):
    """An isle. The middle of its upper side is at (x, y), w is half its width. `kind`: colours of the ground, its lit
    edge, the rock and the rock's shade. Every isle looks different: the rock ends in one to three tips."""
    top, edge, rock, shade = kind
    flat, deep = w * 0.3, w * high
    tips = [(d.between(-0.3, 0.3), 1, d.between(0.75, 1))]
    tips += [(side * d.between(0.4, 0.6), d.between(0.5, 0.85), 0.5) for side in (-1, 1) if d.rng.random() < 0.6]
    share = lambda at: max(0.16, *(tall * (1 - (abs(at - middle) / wide) ** 1.35) for middle, tall, wide in tips))
    ends = sorted([middle for middle, _, _ in tips] + [d.between(-0.06, 0.06) + at for at in (-0.82, -0.5, -0.2, 0.14, 0.46, 0.8)])
    bow = lambda at: y + flat * 0.9 * math.sqrt(max(0, 1 - at * at))
    low = [(-0.97, y + flat * 0.2), *((at, bow(at) + deep * share(at) * d.between(0.82, 1.06)) for at in ends), (0.97, y + flat * 0.2)]
    points = lambda path: "M" + " L".join(f"{num(x + w * at)} {num(py)}" for at, py in path) + " Z"
    d.path(points(low), fill=d.fade(light(rock, 0.18), rock, shade, to=(0.75, 1)))
    lit, dim = "", ""
    for (a, ay), (b, by) in zip(low, low[1:]):  # facets that face the light are bright
        ledge = (a + b) * 0.45 + 0.03, (bow(a) + ay) / 2
        facet, upper = points([(a, ay), (b, by), ledge]), points([(a * 0.9, bow(a)), (b * 0.9, bow(b)), ledge])
        lit, dim = (lit + facet, dim + upper) if by > ay else (lit + upper, dim + facet)
    d.path(lit, fill=light(rock, 0.5), fill_opacity=0.2), d.path(dim, fill=DEEP, fill_opacity=0.22)
    lip, n = [], 9
    for i in range(n + 1):  # the edge of the ground hangs over the rock
        at = 1 - 2 * i / n
        lip += [(x + w * 1.02 * at, y + flat * math.sqrt(max(0, 1 - at * at)) + flat * (0.1 if i % 2 or i == 0 else 0.5) * d.between(0.7, 1.2), 0.6)]
    hem = curve((x - w * 1.02, y, 0.8), (x, y - flat, 1), (x + w * 1.02, y, 0.8), *lip)
    d.group(lambda d: d.path(hem, fill=DEEP, fill_opacity=0.35, transform=f"translate(0 {num(flat * 0.2)})"), clip_path=d.clip(points(low)))
    d.path(hem, fill=dark(top, 0.3))
    rim = lambda grow, down: f"M{num(x - w * grow)} {num(y + down)} a{num(w * grow)} {num(flat * grow)} 0 1 1 {num(2 * w * grow)} 0 a{num(w * grow)} {num(flat * grow)} 0 1 1 {num(-2 * w * grow)} 0 Z"
    d.path(rim(1.02, 0), fill=edge)
    d.path(rim(0.99, 1.6), fill=d.fade(light(top, 0.22), top, dark(top, 0.08), to=(0.7, 1)))
    return d


def shore(isle, other, far=0.86):
    """The point at the edge of `isle` (x, y, half its width) from which a bridge leads to the isle `other`."""
    (x, y, w), dx, dy = isle, other[0] - isle[0], (other[1] - isle[1]) / 0.3
    long = math.hypot(dx, dy) or 1
    return x + far * w * dx / long, y + far * w * 0.3 * dy / long


def between(a, b, sag, n=14):
    """Points on a line that hangs between the points a and b, `sag` lower in the middle."""
    return [(a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t + 4 * sag * t * (1 - t)) for t in (i / n for i in range(n + 1))]


def line_(points, up=0):
    return "M" + " L".join(f"{num(x)} {num(y - up)}" for x, y in points)


def bridge(d, a, b, s, wood="#b9835c", rope="#f6d9a0"):
    """A bridge of planks on ropes from a to b. Both ends lie on the ground, between posts."""
    way, far = between(a, b, 4 + math.dist(a, b) * 0.06), math.dist(a, b)
    steep = abs(b[1] - a[1]) / (far or 1)
    wide, up, side = (10 + 7 * steep) * s, 9 * s, (5 - 2 * steep) * s
    posts = lambda down, every: "".join(f"M{num(x)} {num(y + down)} v{num(-up)}" for x, y in every)
    rail = lambda down: (d.path(posts(down, way[2:-2:3]), stroke=dark(wood, 0.45), stroke_width=1.6 * s), d.path(line_(way, up - down), fill="none", stroke=rope, stroke_width=1.5 * s), d.path(posts(down + 1, (way[0], way[-1])), stroke=dark(wood, 0.55), stroke_width=3.4 * s, stroke_linecap="round"))
    rail(-side)
    d.path(line_(way[1:-1]), fill="none", stroke=dark(wood, 0.6), stroke_width=wide, transform=f"translate(0 {num(3 * s)})")
    d.path(line_(way), fill="none", stroke=dark(wood, 0.35), stroke_width=wide)
    d.path(line_(way), fill="none", stroke=light(wood, 0.25), stroke_width=wide - 1.5, stroke_dasharray=f"{num(5.4 * s)} {num(1.9 * s)}")
    rail(side)


def stones(d, a, b, s, kind):
    """Stepping stones from a to b: small floating rocks, one step apart."""
    n = max(2, round(math.dist(a, b) / (25 * s)))
    for i, (x, y) in enumerate(between(a, b, 4, n)[1:-1]):
        isle(d, x + d.between(-2, 2), y + (3 if i % 2 else -2), 9.5 * s * d.between(0.9, 1.15), kind, 0.9)


def lanterns(d, a, b, s, colors, post="#5a4258"):
    """A cord with lamps beside the path from a to b, between two posts."""
    up = 30 * s
    way = between((a[0], a[1] - up), (b[0], b[1] - up), 7 + math.dist(a, b) * 0.06, 12)
    d.path(line_(way), fill="none", stroke=post, stroke_width=1.5 * s)
    d.path("".join(f"M{num(x)} {num(y - 3 * s)} v{num(up + 5 * s)}" for x, y in (way[0], way[-1])), stroke=post, stroke_width=3 * s, stroke_linecap="round")
    for i, (x, y) in enumerate(way[2:-1:3]):
        color = colors[i % len(colors)]
        d.shine(x, y + 7 * s, 19 * s, color, 0.75)
        d.lantern(x, y + 7 * s, 3.8 * s, color, post)
