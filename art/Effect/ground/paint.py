"""Drawing functions for the backgrounds of battles ("grounds"): layers of silhouettes without outlines, so that the
outlined fighters stand out. The light comes from the upper left. A ground is 1136 x 640, y points down, and everything
below `HORIZON` is the floor."""
import math
from random import Random

from clouds import cumulus
from pen import *

WIDE, HIGH, HORIZON, EDGE = 1136, 640, 262, 8
# factor for the resolution: grounds are a little blurred, which suits a background and halves the memory
SHARP = 0.75


class Ground(Drawing):
    density = None  # pixels per unit; None: the build's default
    around = None  # while `outlined` draws an outline: its width and colour

    def __init__(self, seed, edge=EDGE, size=(WIDE, HIGH), sharp=SHARP):
        """`edge`: how far the picture extends beyond the screen, so that no gap shows when the screen shakes."""
        super().__init__(*size)
        self.rng, self.edge, self.sharp = Random(seed), edge, sharp

    def markup(self, x=None, y=None):
        wide, high = self.width + 2 * self.edge, self.height + 2 * self.edge
        inner = super().markup()
        inner = inner[inner.index(">") + 1:]
        density = f' data-density="{self.density}"' if self.density else ""
        return f'<svg xmlns="http://www.w3.org/2000/svg"{density} width="{num(wide * self.sharp)}" height="{num(high * self.sharp)}" viewBox="{-self.edge} {-self.edge} {wide} {high}">{inner}'

    def between(self, low, high):
        return self.rng.uniform(low, high)

    def outlined(self, paint, line=2.4, color=INK, **given):
        """Calls `paint` and draws an outline around the whole shape, as icons have. For islands on which the game shows
        icons."""
        state = self.rng.getstate()
        self.around = 2 * line, color
        paint(self)
        self.around = None
        self.rng.setstate(state)
        return self.group(paint, **given)

    def shape(self, tag, **given):
        if self.around:
            fill, wide, color = given.get("fill"), given.get("stroke_width", 0), self.around[1]
            light = fill and fill[:3] == "url" and 'stop-opacity="0"' in self.defs[int(fill[6:-1])]
            if light or given.get("r", 9) < 4 or min(given.get("fill_opacity") or 1, given.get("stroke_opacity") or 1) < 0.6:
                return self
            given |= dict(fill=fill and (fill if fill == "none" else color), stroke=color, stroke_width=wide + self.around[0], stroke_linejoin="round", fill_opacity=None)
        return super().shape(tag, **given)

    # --- the air

    def sky(self, *tones):
        return self.box(-EDGE, -EDGE, WIDE + 2 * EDGE, HIGH, fill=self.fade(*tones, box=(0, 0, 0, HORIZON + 30)))

    def shine(self, x, y, r, color, strength=0.8, flat=1):
        return self.shape("ellipse", cx=x, cy=y, rx=r, ry=r * flat, fill=self.glow((0, color, strength), (0.3, color, strength * 0.5), (0.65, color, strength * 0.13), (1, color, 0)))

    def moon(self, x, y, r, color="#fff6d8"):
        self.shine(x, y, r * 4, color, 0.5)
        return self.path(f"M{num(x + r * 0.5)} {num(y - r * 0.87)} A{r} {r} 0 1 0 {num(x + r * 0.87)} {num(y + r * 0.5)} A{num(r * 0.82)} {num(r * 0.82)} 0 1 1 {num(x + r * 0.5)} {num(y - r * 0.87)} Z", fill=color)

    def stars(self, count, deep=220, color="#fff8e0"):
        for _ in range(count):
            y = deep * self.rng.random() ** 1.5
            self.disc(self.between(0, WIDE), y, self.rng.choice((0.6, 0.8, 1.1, 1.6)), fill=color, fill_opacity=self.between(0.3, 0.95) * (1 - y / deep * 0.7))

    def mist(self, y, high, color, strength=0.7, x=None, wide=None):
        """A bank of mist that is thickest at y."""
        if x is not None:
            return self.shape("ellipse", cx=x, cy=y, rx=wide, ry=high, fill=self.glow((0, color, strength), (0.5, color, strength * 0.45), (1, color, 0)))
        return self.box(-EDGE, y - high, WIDE + 2 * EDGE, 2 * high, fill=self.fade((0, color, 0), (0.5, color, strength), (1, color, 0)))

    # --- heaps of round dabs: clouds, leaves, bushes

    def dabs(self, places, color, opacity=None):
        path = "".join(f"M{num(x - r)} {num(y)} a{num(r)} {num(r)} 0 1 0 {num(2 * r)} 0 a{num(r)} {num(r)} 0 1 0 {num(-2 * r)} 0 " for x, y, r in places)
        return self.path(path, fill=color, fill_opacity=opacity)

    def heap(self, x, y, wide, high, tones, size=0.3, count=16):
        """A heap of round dabs. `tones`: colours from the shaded to the lit ones. Each colour is drawn on smaller dabs
        than the one before, further to the upper left."""
        places = []
        for _ in range(count):
            turn, far = self.between(0, 2 * math.pi), math.sqrt(self.rng.random())
            places.append((x + wide * far * math.cos(turn), y + high * far * math.sin(turn), min(wide, high) * self.between(0.7, 1.25) * size * 2))
        for i, tone in enumerate(tones):
            step = i / max(1, len(tones) - 1)
            kept = places if i == 0 else [p for p in places if (p[0] - x) / wide + 1.4 * (p[1] - y) / high < 1.3 - 1.7 * step]
            self.dabs([(px - r * 0.24 * i, py - r * 0.28 * i, r * (1 - 0.2 * i)) for px, py, r in kept], tone)

    def cloud(self, x, y, wide, high, tones):
        """`tones`: the colours from the cloud's shaded bottom to its lit top."""
        self.group(lambda d: cumulus(d, self.rng, x, y, wide, high, tones[0], tones[len(tones) // 2], tones[-1]))

    def clouds(self, y, count, tones, size=40, spread=16):
        for i in range(count):
            s = size * self.between(0.6, 1.25)
            self.cloud((i + self.between(0.15, 0.85)) * WIDE / count, y + self.between(-spread, spread), s * self.between(1.6, 2.6), s, tones)

    # --- what stands far away

    def line(self, y, high, seed_turns=5, sharp=False, step=None):
        """Points of an uneven horizontal line across the picture, such as a mountain ridge."""
        step = step or (WIDE / 46 if sharp else WIDE / 26)
        waves = [(self.between(0.6, 1.4) * 2 ** i, self.between(0, 7), 0.62 ** i) for i in range(seed_turns)]
        total = sum(w[2] for w in waves)
        points, x = [], -EDGE - step
        while x < WIDE + EDGE + 2 * step:
            share = sum(s * math.sin(x / WIDE * 2 * math.pi * f + p) for f, p, s in waves) / total
            if sharp:
                share = 1 - 2 * abs(share) ** 0.8
            points.append((x, y - high * (0.5 + 0.5 * share), 0.15 if sharp else 1))
            x += step * self.between(0.8, 1.2)
        return points

    def ridge(self, points, color, rim=None, foot=HORIZON + 40, thick=3):
        """Fills the land below a line, with a lit upper edge."""
        edge = curve(*points, closed=False)
        down = f" L{WIDE + 40} {foot} L-40 {foot} Z"
        if rim:
            self.path(edge + down, fill=rim)
            self.path(edge + down, fill=color, transform=f"translate({thick * 0.7:g} {thick})")
        else:
            self.path(edge + down, fill=color)

    # --- the ground

    def floor(self, *tones, y=HORIZON):
        return self.box(-EDGE, y, WIDE + 2 * EDGE, HIGH - y + EDGE, fill=self.fade(*tones))

    def rows(self, tones, count, to=(500, -260), opacity=0.16, top=HORIZON, x=(-700, 1800)):
        """Furrows, planks or tracks that run away from the viewer."""
        share = (HIGH + EDGE - top) / (HIGH + EDGE - to[1])
        at = lambda x: (x + (to[0] - x) * share, top)
        step = (x[1] - x[0]) / count
        for i in range(count):
            a = x[0] + i * step + self.between(-0.1, 0.1) * step
            b = a + step * self.between(0.35, 0.7)
            (x1, y1), (x2, y2) = at(a), at(b)
            self.path(f"M{num(a)} {HIGH + EDGE} L{num(x1)} {num(y1)} L{num(x2)} {num(y2)} L{num(b)} {HIGH + EDGE} Z", fill=self.rng.choice(tones), fill_opacity=opacity)

    def flagstones(self, top, growth, middle, spaces, dark, light):
        """A floor of stone slabs: rows that get higher towards the viewer, and joints that converge in the distance.
        `dark` and `light`: the SVG attributes for the dark and the lit line of each joint."""
        lines, y, step = [], top, 9.0
        while y < HIGH + 20:
            lines.append(f"M-10 {num(y)} H{WIDE + 10}")
            y, step = y + step, step * growth
        share = (HIGH + EDGE - top) / (HIGH + EDGE + 220)
        lines += [f"M{num(low)} {HIGH + EDGE} L{num(low + (middle - low) * share)} {top}" for low in range(*spaces)]
        self.path(" ".join(lines), fill="none", **dark)
        self.path(" ".join(lines), fill="none", stroke="#e8dfff", **light, transform="translate(1 2)")

    def patches(self, tones, count, opacity=0.3, top=HORIZON + 10):
        """Large soft patches, so that the floor has more than one colour."""
        for _ in range(count):
            share = self.rng.random()
            r = 90 + 190 * share
            self.shade(self.between(0, WIDE), top + (HIGH - top) * share, r, r * 0.2, self.rng.choice(tones), opacity)

    def pebbles(self, tones, count, size=5, calm=True):
        """Small stones, but only a few where the fighters stand."""
        for _ in range(count):
            y = HORIZON + 14 + (HIGH - HORIZON - 14) * self.rng.random()
            x = self.between(0, WIDE)
            if calm and 310 < y < 480 and 90 < x < 1060 and self.rng.random() < 0.8:
                continue
            r = size * (0.35 + 1.1 * (y - HORIZON) / (HIGH - HORIZON)) * self.between(0.6, 1.3)
            tone = self.rng.choice(tones)
            self.shape("ellipse", cx=x + r * 0.5, cy=y + r * 0.35, rx=r * 1.5, ry=r * 0.5, fill=dark(tone, 0.6), fill_opacity=0.3)
            self.path(f"M{num(x - r)} {num(y + r * 0.4)} q{num(r * 0.1)} {num(-r * 1.1)} {num(r)} {num(-r * 1.1)} q{num(r)} 0 {num(r * 1.1)} {num(r * 1.1)} Z", fill=self.fade(light(tone, 0.4), tone, to=(0.6, 1)))

    def strokes(self, tones, count, long=46, thick=0.16, top=HORIZON + 6, bottom=HIGH, opacity=0.35, lean=0):
        """Flat horizontal brush strokes, longer towards the viewer."""
        paths = {tone: [] for tone in tones}
        for _ in range(count):
            share = self.rng.random() ** 0.8
            y, size = top + (bottom - top) * share, 0.25 + 1.1 * share
            a, t = long * size * self.between(0.5, 1.4), long * size * thick * self.between(0.5, 1.2)
            x = self.between(-a, WIDE)
            paths[self.rng.choice(tones)].append(f"M{num(x)} {num(y)} q{num(a * 0.4)} {num(-t)} {num(a)} {num(-lean * a)} q{num(-a * 0.5)} {num(t)} {num(-a)} {num(lean * a)} Z")
        for tone, path in paths.items():
            self.path("".join(path), fill=tone, fill_opacity=opacity)

    def blades(self, y, high, tones, count, x=(-EDGE, WIDE + EDGE), lean=0.2, wide=0.09, opacity=None):
        """Grass, reeds or wheat that stand on a line at y, `high` units tall."""
        paths = {tone: [] for tone in tones}
        for i in range(count):
            at, h = x[0] + (x[1] - x[0]) * (i + self.rng.random()) / count, high * self.between(0.55, 1.1)
            w, side = h * wide + 0.7, h * lean * self.between(-0.4, 1.4)
            foot = y + self.between(-2, 3)
            paths[self.rng.choice(tones)].append(f"M{num(at - w)} {num(foot)} Q{num(at - w * 0.4)} {num(foot - h * 0.6)} {num(at + side)} {num(foot - h)} Q{num(at + w)} {num(foot - h * 0.5)} {num(at + w)} {num(foot)} Z")
        for tone, path in paths.items():
            self.path("".join(path), fill=tone, fill_opacity=opacity)

    def tufts(self, count, high, tones, calm=True, top=HORIZON + 24):
        """Tufts of grass, but only a few where the fighters stand."""
        paths = {tone: [] for tone in tones}
        for _ in range(count):
            x, y = self.between(0, WIDE), top + (HIGH - 60 - top) * self.rng.random()
            if calm and 320 < y < 480 and 90 < x < 1060 and self.rng.random() < 0.85:
                continue
            h = high * (0.5 + 1.2 * (y - HORIZON) / (HIGH - HORIZON))
            for k in range(5):
                lean = (k - 2) * 0.3 * h + self.between(-2, 2)
                tall, foot = h * self.between(0.6, 1) * (1 - 0.12 * abs(k - 2)), x + (k - 2) * h * 0.12
                paths[self.rng.choice(tones)].append(f"M{num(foot - h * 0.07)} {num(y)} Q{num(foot)} {num(y - tall * 0.6)} {num(foot + lean)} {num(y - tall)} Q{num(foot + h * 0.14)} {num(y - tall * 0.5)} {num(foot + h * 0.07)} {num(y)} Z")
        for tone, path in paths.items():
            self.path("".join(path), fill=tone, fill_opacity=0.85)

    def track(self, path, tone, opacity=0.5, soft=44):
        """A trodden path whose edges fade into the grass."""
        for i in range(6):
            self.path(path, fill=tone, stroke=tone, stroke_width=soft * (1 - i / 5), opacity=opacity / 5)

    def pool(self, x, y, r, color="#ffd98a", strength=0.45):
        """Light that a lamp throws on the ground."""
        return self.shine(x, y, r, color, strength, 0.3)

    def shade(self, x, y, wide, high, color="#2a2350", strength=0.4):
        return self.shape("ellipse", cx=x, cy=y, rx=wide, ry=high, fill=self.glow((0, color, strength), (0.6, color, strength * 0.6), (1, color, 0)))

    # --- lamps, trees and buildings

    def lamp(self, x, y, high=70, color="#ffcf6a", post="#4a3a5a", arm=True, pool=True):
        """A lamp on a post that stands at (x, y)."""
        s = high / 70
        if pool:
            self.pool(x + 8 * s, y, 120 * s, color, 0.5)
        lx, ly = (x + 13 * s, y - high + 14 * s) if arm else (x, y - high - 6 * s)
        self.shine(lx, ly, 62 * s, color, 0.75)  # the glow lies behind the post
        self.path(f"M{num(x - 2.4 * s)} {num(y)} L{num(x - 1.6 * s)} {num(y - high)} h{num(3.2 * s)} L{num(x + 2.4 * s)} {num(y)} Z", fill=post)
        if arm:
            self.path(f"M{num(x)} {num(y - high + 2 * s)} q{num(7 * s)} {num(-7 * s)} {num(13 * s)} {num(3 * s)}", fill="none", stroke=post, stroke_width=2.6 * s)
        self.lantern(lx, ly, 8 * s, color, post)

    def lantern(self, x, y, r, color="#ffcf6a", frame="#4a3a5a"):
        self.path(f"M{num(x - r * 0.7)} {num(y - r)} h{num(r * 1.4)} l{num(r * 0.25)} {num(r)} l{num(-r * 0.25)} {num(r)} h{num(-r * 1.4)} l{num(-r * 0.25)} {num(-r)} Z", fill=self.fade("#fff8d8", color))
        self.path(f"M{num(x - r)} {num(y - r)} L{num(x)} {num(y - r * 1.7)} L{num(x + r)} {num(y - r)} Z M{num(x - r * 0.8)} {num(y + r)} h{num(r * 1.6)} v{num(r * 0.3)} h{num(-r * 1.6)} Z", fill=frame)

    def tree(self, x, y, s, tones, trunk="#5a4258", count=22):
        """A round, leafy tree; 100 high at size 1."""
        self.shade(x + 14 * s, y, 46 * s, 8 * s)
        self.path(f"M{num(x - 6 * s)} {num(y)} Q{num(x - 2 * s)} {num(y - 24 * s)} {num(x - 4 * s)} {num(y - 56 * s)} h{num(8 * s)} Q{num(x + 3 * s)} {num(y - 22 * s)} {num(x + 7 * s)} {num(y)} Z", fill=trunk)
        self.heap(x, y - 66 * s, 36 * s, 28 * s, tones, 0.4, count)

    def pine(self, x, y, s, tones, snow=None):
        """A pine, 100 high at size 1. `tones`: the colours of its shaded and its lit side."""
        self.shade(x + 10 * s, y, 34 * s, 6 * s)
        self.path(f"M{num(x - 3.5 * s)} {num(y)} v{num(-20 * s)} h{num(7 * s)} v{num(20 * s)} Z", fill="#4d3a52")
        for i, (low, wide, tall) in enumerate(((14, 32, 38), (36, 26, 34), (56, 19, 30), (73, 12, 27))):
            foot, top = y - low * s, y - (low + tall) * s
            self.path(f"M{num(x)} {num(top)} Q{num(x + wide * 0.35 * s)} {num(foot - 10 * s)} {num(x + wide * s)} {num(foot)} Q{num(x)} {num(foot + 7 * s)} {num(x - wide * s)} {num(foot)} Q{num(x - wide * 0.35 * s)} {num(foot - 10 * s)} {num(x)} {num(top)} Z", fill=self.fade(tones[1], tones[0], to=(1, 0.2)))
            if snow:
                self.path(f"M{num(x)} {num(top)} Q{num(x + wide * 0.2 * s)} {num(foot - 16 * s)} {num(x + wide * 0.42 * s)} {num(foot - 8 * s)} Q{num(x)} {num(foot - 14 * s)} {num(x - wide * 0.3 * s)} {num(foot - 4 * s)} L{num(x - wide * 0.96 * s)} {num(foot - 1 * s)} Q{num(x - wide * 0.35 * s)} {num(foot - 11 * s)} {num(x)} {num(top)} Z", fill=snow, fill_opacity=0.92)

    def window(self, x, y, w, h, color="#ffd27a", arch=True):
        top = f"a{num(w / 2)} {num(w / 2)} 0 0 1 {num(w)} 0" if arch else f"h{num(w)}"
        self.path(f"M{num(x - w / 2)} {num(y)} v{num(-h + (w / 2 if arch else 0))} {top} v{num(h - (w / 2 if arch else 0))} Z", fill=self.fade("#fff3c0", color))

    def body(self, path, tone, lit, deep=None, to=(1, 0.25)):
        """Fills the path of an object, brighter on its left side."""
        return self.path(path, fill=self.fade((0, lit), (0.45, tone), (1, deep or dark(tone, 0.35)), to=to))

    def frame_(self, color="#191433", strength=0.42):
        """Darkens the edges of the picture, where the battle screen has its buttons and bars."""
        self.box(-EDGE, -EDGE, WIDE + 2 * EDGE, HIGH + 2 * EDGE, fill=self.glow((0, color, 0), (0.62, color, 0), (1, color, strength), r=0.72))
        return self.box(-EDGE, HIGH - 120, WIDE + 2 * EDGE, 130, fill=self.fade((0, color, 0), (1, color, strength)))


def piece(wide, high, seed=0):
    """A drawing for something that moves in front of a battle's background, with the same resolution as the
    background."""
    d = Ground(seed, 0, size=(wide, high), sharp=1)
    d.density = 1.25
    return d
