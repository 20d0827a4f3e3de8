"""Outdoor scenery after sunset: floating islands, houses and trees with a violet tint, and lit lamps. Things stand on
the line y = 0."""
import re
from random import Random

from icons import circle
from pen import *

# LINE, softer than INK, is the outline of scenery behind the heroes
PLASTER, BEAM, LINE = "#f3dcb6", "#7a4b32", "#3a2a3c"


class Evening(Drawing):
    """A drawing that gives all colours a violet tint, except those of lamps and fires (much red, little blue). While
    `shines` is set, no colour is tinted: for lights of other colours."""

    shines = False

    def toned(self, markup):
        def tone(match):
            r, g, b = channels(match[0])
            if r >= 250 and r - b >= 48 or match[0] == INK:
                return match[0]
            return mix("#%02x%02x%02x" % (round(r * 0.84), round(g * 0.74), round(b * 0.98)), "#40388a", 0.1)
        return markup if self.shines else re.sub("#[0-9a-f]{6}(?![0-9a-f])", tone, markup)

    def define(self, markup):
        return super().define(self.toned(markup))

    def shape(self, tag, **given):
        return super().shape(tag, **{key: self.toned(value) if isinstance(value, str) else value for key, value in given.items()})

    def lit(self, draw):
        """Calls `draw` without tinting its colours."""
        self.shines = True
        draw(self)
        self.shines = False
        return self


def glow(d, x, y, r, color=LAMP, strength=0.8):
    d.disc(x, y, r, fill=d.glow((0, color, strength), (0.4, color, strength * 0.4), (1, color, 0)))


def ellipse(x, y, rx, ry):
    return f"M{num(x - rx)} {num(y)} a{num(rx)} {num(ry)} 0 1 1 {num(2 * rx)} 0 a{num(rx)} {num(ry)} 0 1 1 {num(-2 * rx)} 0 Z"


def isle(d, width, depth, seed=3, grass=("#8dc26a", "#5f9d56", "#3f7a58"), rock=("#b08aa2", "#6f5f92", "#4c467e")):
    """A floating island; the middle of its upper edge is at 0, 0."""
    rng, half = Random(seed), width / 2
    low = [(half * x, depth * (1 - abs(x) ** 1.6) * rng.uniform(0.72, 1.05) + 18) for x in (0.86, 0.66, 0.5, 0.3, 0.12, -0.06, -0.24, -0.42, -0.6, -0.84)]
    body = curve((-half, 6, 0.5), (half, 6, 0.5), *((x, y, 0.35) for x, y in low))
    d.solid(body, rock[1], line=3, rim=3, fill=d.fade(*rock), shine=0.35, shade=0.35)

    def facets(d):
        for (x, y), (x2, y2) in zip(low[::2], low[1::2]):
            d.path(f"M{num(x)} {num(y)} L{num((x + x2) / 2)} 12 L{num(x2)} {num(y2)} Z", fill="#3f3b72", fill_opacity=0.22)
        d.path(curve((-half, 0), (half, 0), (half, 26), (0, 40), (-half, 26)), fill="#2f2c60", fill_opacity=0.35)

    d.group(facets, clip_path=d.clip(body))
    edge, x = [], half
    while x > -half + 14:
        edge += [(x, 8), (x - 9, rng.uniform(16, 27))]
        x -= rng.uniform(20, 30)
    meadow = curve((-half - 3, 4), (-half * 0.6, -9, 0.8), (0, -12), (half * 0.6, -9, 0.8), (half + 3, 4), *edge)
    d.solid(meadow, grass[1], line=3, rim=2.6, fill=d.fade(*grass), shine=0.5)


def side(d, x, y, high, color=PLASTER, deep=17):
    """The side wall of a house, turned away from the light. It stands to the right of a front whose lower right corner
    is (x, y)."""
    shape = f"M{num(x)} {num(y)} l{num(deep)} {num(-deep * 0.45)} v{num(-high)} l{num(-deep)} {num(deep * 0.45)} Z"
    d.path(shape, fill=d.fade(dark(color, 0.72), dark(color, 0.5)), stroke=INK, stroke_width=5, paint_order="stroke")


def cast(d, x, y, wide, high):
    """The shadow of an object at (x, y). It is long and falls to the right, because the sun has just set on the left.
    `wide`: half the width of the object."""
    run, drop = high * 0.8, high * 0.26
    d.path(f"M{num(x - wide)} {num(y + 3)} L{num(x + wide)} {num(y - 7)} L{num(x + wide * 0.5 + run)} {num(y + drop - 4)} L{num(x - wide * 0.2 + run)} {num(y + drop + 5)} Z",
           fill=d.fade((0, "#1c1450", 0.62), (0.6, "#1c1450", 0.5), (1, "#1c1450", 0.12), box=(x - wide, y, x + wide * 0.5 + run, y + drop)))


def pane(d, x, y, w, h, arch=True):
    """A window with light behind it."""
    top = f"a{num(w / 2)} {num(w / 2)} 0 0 1 {num(w)} 0" if arch else f"h{num(w)}"
    glow(d, x, y - h / 2, max(w, h) * 1.15, strength=0.55)
    d.path(f"M{num(x - w / 2)} {num(y)} v{num(-h)} {top} v{num(h)} Z", fill=d.fade("#fff3b8", "#ffb347"), stroke=INK, stroke_width=3)
    d.path(f"M{num(x)} {num(y)} v{num(-h - (w / 2 if arch else 0))} M{num(x - w / 2)} {num(y - h * 0.5)} h{num(w)}", stroke=BEAM, stroke_width=2.2, fill="none")


def roof(d, x, y, wide, high, color, ridge=0.42, lift=13, tiles=7):
    """A roof whose eaves turn up at their ends; y is the height of the eaves."""
    w, r, top = wide / 2, wide / 2 * ridge, -high
    shape = (f"M{num(-w)} {num(-lift)} Q{num(-w * 0.86)} 3 {num(-w * 0.5)} 3 H{num(w * 0.5)} Q{num(w * 0.86)} 3 {num(w)} {num(-lift)} "
             f"Q{num(w * 0.62)} {num(-lift - 2)} {num(r)} {num(top)} H{num(-r)} Q{num(-w * 0.62)} {num(-lift - 2)} {num(-w)} {num(-lift)} Z")

    def rows(d):
        for i in range(1, tiles):
            at = -1 + 2 * i / tiles
            d.path(f"M{num(r * at)} {num(top)} Q{num(w * 0.62 * at)} {num(-lift)} {num(w * 0.9 * at)} 4", fill="none", stroke=dark(color, 0.45), stroke_width=2, stroke_opacity=0.6)
        d.path(f"M{num(-w)} -1 H{num(w)}", stroke=dark(color, 0.5), stroke_width=5, stroke_opacity=0.45)

    def paint(d):
        d.solid(shape, color, line=3, rim=2.2)
        d.group(rows, clip_path=d.clip(shape))
        d.path(f"M{num(r)} {num(top)} Q{num(w * 0.62)} {num(-lift - 2)} {num(w)} {num(-lift)} Q{num(w * 0.9)} 0 {num(w * 0.66)} 3 Q{num(w * 0.5)} {num(-lift)} {num(r)} {num(top)} Z", fill=dark(color, 0.75), fill_opacity=0.6)
        d.solid(f"M{num(-r - 6)} {num(top + 4)} Q{num(-r - 8)} {num(top - 7)} {num(-r - 12)} {num(top - 8)} H{num(r + 12)} Q{num(r + 8)} {num(top - 7)} {num(r + 6)} {num(top + 4)} Z", BRASS, line=2.6, rim=1.5)

    d.group(paint, transform=f"translate({num(x)} {num(y)})")


def storey(d, x, y, half, height, sunk=0, post=2.4):
    """The walls of one storey, between corner posts. The walls of an upper storey reach down behind the roof below them
    by `sunk`."""
    side(d, x + half, y + sunk, height + sunk)
    d.solid(f"M{num(x - half)} {num(y + sunk)} V{num(y - height)} H{num(x + half)} V{num(y + sunk)} Z", PLASTER, line=2.6, rim=2, fill=d.fade("#f4d9b4", "#c79c8e"))
    for at in (x - half + post + 0.6, x + half - post - 0.6):
        d.box(at - post, y - height, 2 * post, height + sunk, fill=BEAM, stroke=INK, stroke_width=1.4)


def house(d, x, width=84, height=46, color="#4a6fb5", storeys=1):
    """A house that stands on the line y = 0."""
    for at in reversed(range(storeys)):  # from the top down: a roof covers the foot of the storey above it
        wide, y = width / 2 * (1 - 0.22 * at), -at * (height + 28)
        storey(d, x, y, wide - 9, height, 28 if at else 0)
        if at == 0:
            d.path(f"M{num(x - 10)} {num(y)} V{num(y - 25)} Q{num(x)} {num(y - 33)} {num(x + 10)} {num(y - 25)} V{num(y)} Z", fill=d.fade("#ffd98a", "#d97f3c"), stroke=INK, stroke_width=2.2)
            d.path(f"M{num(x)} {num(y)} V{num(y - 29)}", stroke=INK, stroke_width=1.6)
            places = (-0.56, 0.56) if width > 80 else ()
        else:
            places = (-0.36, 0.36) if wide > 36 else (0,)
        for place in places:
            pane(d, x + place * wide, y - height * (0.4 if at else 0.3), 12, 11)
        roof(d, x, y - height, wide * 2 + 20, 28, color, lift=9)


def tree(d, x, y=0, size=1, tone="#4a7a6c", tall=False):
    """A tree with a few lights in it."""
    def draw(d):
        d.path("M-5 2 L-3 -34 H4 L6 2 Z", fill="#6b4a5c", stroke=LINE, stroke_width=3)
        crown = (curve((0, -128, 0.5), (15, -92), (20, -52), (10, -20), (-10, -20), (-20, -52), (-15, -92)) if tall else
                 curve((-36, -44), (-40, -66), (-24, -84), (-8, -104), (16, -100), (30, -84), (42, -62), (36, -38), (14, -28), (-14, -26)))
        d.solid(crown, tone, line=3, rim=3.4, shine=0.42, outline=LINE)
        lights = ((2, -96), (-6, -66), (7, -42)) if tall else ((-20, -62), (6, -82), (22, -54), (-2, -42))
        for at, high in lights:
            d.disc(at, high, 9, fill=d.glow((0, LAMP, 0.8), (0.4, LAMP, 0.3), (1, LAMP, 0)))
            d.disc(at, high, 2.4, fill="#fff3c0")
    d.group(draw, transform=f"translate({x} {y}) scale({size})")


def lamp_post(d, x, y=0, size=1):
    """A lamp post, 95 high, without the glow around its lamp. If the lamp flickers, its glow is a separate picture."""
    def draw(d):
        d.path(ellipse(0, 2, 14, 4.5), fill="#2d2858", fill_opacity=0.35)
        d.path("M-5 2 L-2.6 -52 H2.6 L5 2 Z", fill="#6b4a5c", stroke=LINE, stroke_width=3.4, paint_order="stroke")
        d.path("M-9 -52 H9 L6.5 -58 H-6.5 Z", fill=BRASS, stroke=LINE, stroke_width=3, paint_order="stroke")
        d.path("M-10 -82 H10 L8 -58 H-8 Z", fill=d.glow((0, "#fff6c4", 1), (0.5, "#ffe08a", 1), (1, "#ff9a3c", 1)), stroke=LINE, stroke_width=3.4, paint_order="stroke")
        d.path("M-14 -82 L0 -95 L14 -82 Z", fill=BRASS, stroke=LINE, stroke_width=3.4, paint_order="stroke")
    d.group(draw, transform=f"translate({x} {y}) scale({size})")


def paper_lantern(d, x, y, size=1, color="#e8553c"):
    """A paper lantern. Its lines are thinner at sizes below 1, but never thicker."""
    line = 2.4 * min(size, 1)
    at = lambda *points: " ".join(f"{num(px * size)} {num(py * size)}" for px, py in points)

    def draw(d):
        d.path(f"M{at((0, -15))} L{at((0, -8))}", stroke=INK, stroke_width=line)
        d.path(f"M{at((-1.4, 10))} L{at((1.4, 10), (2.4, 19), (-2.4, 19))} Z", fill=d.fade(LAMP, "#d9603c"), stroke=INK, stroke_width=line)
        d.path(f"M{at((-5, -8))} Q{at((-11, -6), (-11, 1))} Q{at((-11, 8), (-5, 10))} L{at((5, 10))} Q{at((11, 8), (11, 1))} Q{at((11, -6), (5, -8))} Z",
               fill=d.glow((0, "#fff6c8", 1), (0.45, "#ffb850", 1), (1, color, 1), r=0.58), stroke=INK, stroke_width=line)
        for bend in (-5.6, 0, 5.6):  # the lantern's ribs
            d.path(f"M{at((bend * 0.55, -7))} Q{at((bend * 1.5, 1), (bend * 0.55, 9))}", fill="none", stroke=dark(color, 0.25), stroke_width=line * 0.55, stroke_opacity=0.6)
        for edge in (-8, 10):
            d.path(f"M{at((-5.4, edge - 1.5))} L{at((5.4, edge - 1.5), (5.4, edge + 1.5), (-5.4, edge + 1.5))} Z", fill=BRASS, stroke=INK, stroke_width=line)
    glow(d, x, y, 22 * size, strength=0.5)
    d.group(draw, transform=f"translate({num(x)} {num(y)})")


def beacon(d, x, height=190):
    """The lamp tower, whose light keeps an island in the air."""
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
        pane(d, x - 2, -14 - (height - 18) * share, 12, 10)
    d.solid(f"M{num(x - high - 14)} {-height} V{-height - 9} H{num(x + high + 14)} V{-height} Z", BEAM, line=2.8, rim=2)
    glow(d, x, -height - 32, 92, strength=0.85)
    room = f"M{num(x - 19)} {-height - 9} V{-height - 54} H{num(x + 19)} V{-height - 9} Z"
    d.path(room, fill=d.glow((0, "#fff8c8", 1), (0.5, "#ffe38a", 1), (1, "#ff9a3c", 1), r=0.7), stroke=INK, stroke_width=3)
    d.path(f"M{num(x - 7)} {-height - 9} V{-height - 54} M{num(x + 7)} {-height - 9} V{-height - 54}", stroke=INK, stroke_width=2.4)
    for post in range(-3, 4):  # the posts of the railing, in front of the light
        d.box(x + post * 11.4 - 1.3, -height - 20, 2.6, 12, fill=INK)
    d.path(f"M{num(x - high - 13)} {-height - 20} H{num(x + high + 13)}", stroke=INK, stroke_width=5.5)
    d.path(f"M{num(x - high - 13)} {-height - 20} H{num(x + high + 13)}", stroke=BRASS, stroke_width=2.4)
    roof(d, x, -height - 52, 78, 26, "#d9604a", ridge=0.2, lift=9, tiles=5)
    d.solid(circle(x, -height - 90, 6), BRASS, line=2.2, rim=1.4, shine=0.8)


def beam(width=180, height=54):
    """The beam of light from the tower, from the middle of the right edge to the left; the layout enlarges it. It is
    drawn on black and shown with additive blending, because many thin transparent layers would be visible as steps."""
    d, count = Drawing(width, height), 30
    d.box(0, 0, width, height, fill="#000000")
    for i in range(count):
        share, glow = 1 - i / count, math.sin((i + 1) / count * math.pi / 2) ** 2
        tone = lambda strength: mix("#000000", "#ffd07a", strength * glow)
        half = height / 2 * share
        d.path(f"M{width} {num(height / 2 - 1.7 * share)} L0 {num(height / 2 - half)} V{num(height / 2 + half)} L{width} {num(height / 2 + 1.7 * share)} Z",
               fill=d.fade((0, "#000000"), (0.4, tone(0.36)), (0.8, tone(0.7)), (1, tone(1)), box=(0, 0, width, 0)))
    return d


def pointed(x, ground, half, high, out=0):
    """A pointed arch of two arcs; `out`: its distance from the edge of the opening."""
    r = 1.3 * half
    rise = ((r + out) ** 2 - (r - half) ** 2) ** 0.5
    spring = ground - high + (r ** 2 - (r - half) ** 2) ** 0.5
    left, right, r = num(x - half - out), num(x + half + out), num(r + out)
    return f"M{left} {ground} V{num(spring)} A{r} {r} 0 0 1 {x} {num(spring - rise)} A{r} {r} 0 0 1 {right} {num(spring)} V{ground} Z"


def trial_gate(d, lit):
    """The gate of a trial, 290 wide; the ground is at y = 254. `lit`: light falls through the gate and its lamps burn,
    because the trial is open today."""
    x, ground = 145, 250
    deep, edge, seam, step = (("#5a3f94", "#b0688f", "#f2b088"), "#2a2260", "#f6c98a", ("#dccdfc", "#8a74cc")) if lit else (("#12142f", "#191c40", "#23264f"), "#0e1028", "#3d4278", ("#555a9a", "#333768"))
    shaft = ("#c3b2f4", "#8f7ad6", "#5a479c") if lit else ("#474c8c", "#343870", "#212450")
    for at, y, r in ((22, 26, 1.6), (64, 44, 1.2), (92, 10, 2), (190, 16, 1.4), (214, 52, 1.8), (262, 12, 1.3), (284, 40, 1.9), (8, 92, 1.4), (282, 108, 1.3)):
        d.disc(at, y, r, fill="#fff4d8", fill_opacity=0.8 if lit else 0.35)
    d.shape("ellipse", cx=x + 5, cy=ground + 12, rx=140, ry=9, fill="#14123a", fill_opacity=0.4)
    d.path(pointed(x, ground, 84, 214, 10), fill=d.fade(*shaft, to=(1, 0.3)), stroke=INK, stroke_width=2.4)
    opening = pointed(x, ground, 84, 214)
    d.path(opening, fill=d.fade(*deep), stroke=edge, stroke_width=4)
    if lit:
        # the light from above, and its patch on the ground
        for y, rx, ry, strength in ((ground - 212, 60, 190, 0.5), (ground - 42, 110, 90, 0.55)):
            d.shape("ellipse", cx=x, cy=y, rx=rx, ry=ry, fill=d.glow((0, "#fff0c8", strength), (0.5, "#ffe0b8", strength * 0.4), (1, "#ffd0b0", 0)), clip_path=d.clip(opening))
    d.path(pointed(x, ground, 84, 214, 3), fill="none", stroke=seam, stroke_width=2)
    for at in (x - 114, x + 114):
        d.box(at - 15, 80, 30, ground - 76, fill=d.fade(*shaft, to=(1, 0)), stroke=INK, stroke_width=2.4)
        for groove in (-6, 2, 9):
            d.box(at + groove - 1.2, 88, 2.4, ground - 92, fill=dark(shaft[2], 0.3), fill_opacity=0.4)
        for y, wide, high in ((72, 20, 12), (ground - 6, 20, 9), (ground + 3, 24, 10)):
            d.box(at - wide, y, 2 * wide, high, 3, fill=d.fade(*step, to=(1, 0.4)), stroke=INK, stroke_width=2.4)
        if lit:
            d.disc(at, 59, 28, fill=d.glow((0, "#ffe2a0", 0.7), (0.5, "#ffb870", 0.3), (1, "#ffb870", 0)))
        d.disc(at, 59, 12, fill=d.glow((0, "#fff8dc", 1), (0.6, "#ffdc8a", 1), (1, "#ffb35c", 1)) if lit else "#2b2f62", stroke=INK, stroke_width=2.4)
