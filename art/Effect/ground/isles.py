"""Floating isles for the chapters' maps, and what leads from one to the next. Like the battle grounds they have no outline,
so that the medallions on them stand out."""
from paint import *

DEEP = "#2f2a5e"  # the shade of everything that hangs in the air


def isle(d, x, y, w, kind, high=0.62):
    """The middle of its upper side is at (x, y), w is half its width. `kind`: ground, lit edge, rock, its shade."""
    top, edge, rock, shade = kind
    flat, deep = w * 0.3, w * high
    low = [(x + w * at, y + deep * (1 - abs(at) ** 1.5) * d.between(0.72, 1.08) + flat * 0.6) for at in (0.8, 0.55, 0.32, 0.08, -0.16, -0.4, -0.62, -0.84)]
    body = "M" + " L".join(f"{num(px)} {num(py)}" for px, py in [(x - w, y), (x + w, y), *low]) + " Z"
    d.path(body, fill=d.fade(light(rock, 0.3), rock, shade, to=(1, 0.5)))
    facets = "".join(f"M{num(a[0])} {num(a[1])} L{num((a[0] + b[0]) / 2 + w * 0.05)} {num(y + flat * 0.5)} L{num(b[0])} {num(b[1])} Z" for a, b in zip(low[::2], low[1::2]))
    d.path(facets, fill=DEEP, fill_opacity=0.2)
    lip, n = [], 9
    for i in range(n + 1):  # the ground hangs over the rock
        at = 1 - 2 * i / n
        bow = y + flat * math.sqrt(max(0, 1 - at * at))
        lip += [(x + w * 1.02 * at, bow + flat * (0.1 if i % 2 or i == 0 else 0.5) * d.between(0.7, 1.2), 0.6)]
    d.path(curve((x - w * 1.02, y, 0.8), (x, y - flat, 1), (x + w * 1.02, y, 0.8), *lip), fill=dark(top, 0.3))
    rim = lambda grow, down: f"M{num(x - w * grow)} {num(y + down)} a{num(w * grow)} {num(flat * grow)} 0 1 1 {num(2 * w * grow)} 0 a{num(w * grow)} {num(flat * grow)} 0 1 1 {num(-2 * w * grow)} 0 Z"
    d.path(rim(1.02, 0), fill=edge)
    d.path(rim(0.99, 1.6), fill=d.fade(light(top, 0.22), top, dark(top, 0.08), to=(0.7, 1)))
    return d


def between(a, b, sag, n=14):
    """Points of something that hangs from a to b."""
    return [(a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t + 4 * sag * t * (1 - t)) for t in (i / n for i in range(n + 1))]


def line_(points, up=0):
    return "M" + " L".join(f"{num(x)} {num(y - up)}" for x, y in points)


def bridge(d, a, b, s, wood="#b9835c", rope="#f6d9a0"):
    """Planks on ropes."""
    way, far = between(a, b, 5 + math.dist(a, b) * 0.05), math.dist(a, b)
    steep = abs(b[1] - a[1]) / (far or 1)
    wide = (12 + 6 * steep) * s
    d.path(line_(way), fill="none", stroke=dark(wood, 0.6), stroke_width=wide + 1.5, transform=f"translate(0 {num(3 * s)})")
    d.path(line_(way), fill="none", stroke=dark(wood, 0.35), stroke_width=wide)
    d.path(line_(way), fill="none", stroke=light(wood, 0.25), stroke_width=wide - 1.5, stroke_dasharray=f"{num(5.4 * s)} {num(1.9 * s)}")
    up = 11 * s
    posts = "".join(f"M{num(x)} {num(y + 1)} v{num(-up - 1)}" for x, y in way[1:-1:3])
    d.path(posts, stroke=dark(wood, 0.45), stroke_width=1.9 * s)
    d.path(line_(way, up), fill="none", stroke=rope, stroke_width=1.7 * s)


def stones(d, a, b, s, kind):
    """Small rocks that float, one step apart."""
    n = max(2, round(math.dist(a, b) / (25 * s)))
    for i, (x, y) in enumerate(between(a, b, 4, n)[1:-1]):
        isle(d, x + d.between(-2, 2), y + (3 if i % 2 else -2), 9.5 * s * d.between(0.9, 1.15), kind, 0.9)


def lanterns(d, a, b, s, colors, post="#5a4258"):
    """A cord with lamps beside the way, between two posts."""
    up = 30 * s
    way = between((a[0], a[1] - up), (b[0], b[1] - up), 7 + math.dist(a, b) * 0.06, 12)
    d.path(line_(way), fill="none", stroke=post, stroke_width=1.5 * s)
    d.path("".join(f"M{num(x)} {num(y - 3 * s)} v{num(up + 5 * s)}" for x, y in (way[0], way[-1])), stroke=post, stroke_width=3 * s, stroke_linecap="round")
    for i, (x, y) in enumerate(way[2:-1:3]):
        color = colors[i % len(colors)]
        d.shine(x, y + 7 * s, 19 * s, color, 0.75)
        d.lantern(x, y + 7 * s, 3.8 * s, color, post)
