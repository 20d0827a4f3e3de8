"""Chests in three-quarter view. Planks, bands and lid are computed in three dimensions, so that a lid can open to any
angle; lines keep their width at any size."""
from math import cos, pi, sin

from icons import FLAME
from pen import *

CHESTS = {  # colour of the wood, the metal and the light inside
    "wood": ("#b3713f", "#9fb0dc", "#ffd98a"),
    "blue": ("#3f82d4", "#d3dcf6", "#bfe6ff"),
    "violet": ("#7a46c6", "#f0b84a", "#e9b4ff"),
    "red": ("#d8443a", "#ffce54", "#ffe48a"),
}
LONG, DEEP = (-0.975, -0.13), (0.62, -0.36)  # screen directions of the chest's length and depth
STRIPS = 14  # number of flat strips that make up the curved lid


def polygon(points, close=True):
    return "M" + " L".join(f"{num(x)} {num(y)}" for x, y in points) + (" Z" if close else "")


def seen(points):
    """Whether the outside of this polygon faces the viewer."""
    return sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(points, points[1:] + points[:1])) < 0


class Chest:
    """A chest, 190 wide at size 1, with the middle of its bottom at (0, 0). `lid`: by how many degrees it is open;
    `light`: whether light shines out of it."""

    def __init__(self, kind, size=1.0, lid=0, light=True, line=3.4):
        self.wood, self.metal, self.shine = CHESTS[kind]
        self.long, self.deep, self.high, self.bow = 140 * size, 78 * size, 58 * size, 34 * size
        self.size, self.open, self.light, self.line = size, lid, light, line
        self.x, self.y = -(LONG[0] * self.long + DEEP[0] * self.deep) / 2, -LONG[1] * self.long / 2

    def at(self, l, d, h):
        return self.x + LONG[0] * l + DEEP[0] * d, self.y + LONG[1] * l + DEEP[1] * d - h

    def over(self, l, t, out=0.0):
        """The screen position of a point on the curved lid. `l`: its distance along the chest; `t`: from 0 at the front
        edge over the top to 1 at the hinge; `out`: its height above the surface."""
        x, y = -self.deep / 2 - (self.deep / 2 + out) * cos(pi * t), (self.bow + out) * sin(pi * t) + 4 * self.size
        turn = self.open * pi / 180
        return self.at(l, self.deep + x * cos(turn) + y * sin(turn), self.high + y * cos(turn) - x * sin(turn))

    def draw(self, d, inside=None):
        """`inside` paints the contents around (0, 0), the middle of the opening."""
        if self.open > 60:
            self.lid(d)
        if self.open:
            self.hollow(d, inside)
        self.body(d)
        if self.open <= 60:
            self.lid(d)
        if not self.open and self.light:
            self.slit(d)
        self.lock(d)
        return d

    def strips(self, a, b, out=0.0):
        return [[self.over(a, i / STRIPS, out), self.over(b, i / STRIPS, out), self.over(b, (i + 1) / STRIPS, out), self.over(a, (i + 1) / STRIPS, out)] for i in range(STRIPS)]

    def lid(self, d):
        wood, metal, s = self.wood, self.metal, self.size
        shell, bands = self.strips(self.long, 0), [self.strips(b, a, 2.2 * s) for a, b in ((0, 14 * s), (self.long - 14 * s, self.long))]
        cap, far = ([self.over(l, i / STRIPS) for i in range(STRIPS + 1)] for l in (0, self.long))
        for part in (*shell, cap, far, *bands[0], *bands[1]):
            d.path(polygon(part), fill=INK, stroke=INK, stroke_width=2 * self.line)
        if self.open:  # the inside of the lid, behind the outside
            d.path(polygon(far), fill=dark(wood, 0.75))
            for i, strip in enumerate(shell):
                if not seen(strip):
                    tone = mix(dark(wood, 0.82), self.shine, (0.16 + 0.34 * (1 - abs(2 * i / STRIPS - 0.7))) if self.light else 0.12)
                    d.path(polygon(strip), fill=tone, stroke=tone, stroke_width=1)
        for i, strip in enumerate(shell):
            if seen(strip):
                tone = mix(dark(wood, 0.3), light(wood, 0.42), max(0, sin(pi * min(1, (i + 0.5) / STRIPS * 1.35))))
                d.path(polygon(strip), fill=tone, stroke=tone, stroke_width=1)
        for i in (3, 5, 7, 9):
            if seen(shell[i]) and seen(shell[i - 1]):
                d.path(polygon([self.over(0, i / STRIPS), self.over(self.long, i / STRIPS)], False), fill="none", stroke=dark(wood, 0.5), stroke_width=1.8, stroke_opacity=0.75)
        for strips in bands:
            outside = [(i, strip) for i, strip in enumerate(strips) if seen(strip)]
            for _, strip in outside:
                d.path(polygon(strip), fill=INK, stroke=INK, stroke_width=4)
            for i, strip in outside:
                tone = mix(dark(metal, 0.25), light(metal, 0.75), max(0, sin(pi * min(1, (i + 0.5) / STRIPS * 1.5))))
                d.path(polygon(strip), fill=tone, stroke=tone, stroke_width=1)
        if seen(cap) or not self.open:  # the right end of the lid, in the shade
            d.path(polygon(cap), fill=d.fade(dark(wood, 0.12), dark(wood, 0.5), to=(1, 1)))
        self.rail(d, cap)

    def rail(self, d, points):
        way = polygon(points, False)
        d.path(way, fill="none", stroke=INK, stroke_width=9.4 * self.size)
        d.path(way, fill="none", stroke=d.fade(light(self.metal, 0.35), dark(self.metal, 0.4), box=(points[0][0], 0, points[-1][0] + 1, 0)), stroke_width=5 * self.size)

    def hollow(self, d, inside):
        rim = [self.at(0, 0, self.high), self.at(self.long, 0, self.high), self.at(self.long, self.deep, self.high), self.at(0, self.deep, self.high)]
        d.path(polygon(rim), fill=INK, stroke=INK, stroke_width=2 * self.line)
        d.path(polygon(rim), fill=mix(dark(self.wood, 0.85), self.shine, 0.35 if self.light else 0))
        x, y = self.at(self.long / 2, self.deep / 2, self.high)
        if self.light:
            d.shape("ellipse", cx=x, cy=y, rx=self.long * 0.75, ry=self.long * 0.55, fill=d.glow((0, "#fffdf0", 0.95), (0.3, self.shine, 0.75), (0.65, self.shine, 0.22), (1, self.shine, 0)))
        if inside:
            d.group(inside, transform=f"translate({num(x)} {num(y)})")

    def body(self, d):
        p, wood, metal, s, long, deep, high = self.at, self.wood, self.metal, self.size, self.long, self.deep, self.high
        front, side = [p(0, 0, 0), p(long, 0, 0), p(long, 0, high), p(0, 0, high)], [p(0, 0, 0), p(0, deep, 0), p(0, deep, high), p(0, 0, high)]
        for part in (front, side):
            d.path(polygon(part), fill=INK, stroke=INK, stroke_width=2 * self.line)
        d.path(polygon(side), fill=d.fade(dark(wood, 0.3), dark(wood, 0.65), box=(0, side[2][1], 0, side[0][1])))
        d.path(polygon(front), fill=d.fade(light(wood, 0.16), wood, dark(wood, 0.3), box=(front[1][0], front[2][1], front[1][0] + 20 * s, front[0][1])))
        seam = lambda a, b, **look: d.path(polygon([a, b], False), fill="none", **look)
        for h in (high / 3, high * 2 / 3):
            seam(p(0, 0, h), p(long, 0, h), stroke=dark(wood, 0.5), stroke_width=1.9, stroke_opacity=0.8)
            seam(p(0, 0, h - 1.9), p(long, 0, h - 1.9), stroke=light(wood, 0.5), stroke_width=1.2, stroke_opacity=0.5)
            seam(p(0, 0, h), p(0, deep, h), stroke=dark(wood, 0.8), stroke_width=1.9, stroke_opacity=0.6)
        for a, b in ((0, 14 * s), (long - 14 * s, long)):
            d.path(polygon([p(a, 0, 0), p(b, 0, 0), p(b, 0, high), p(a, 0, high)]), fill=d.fade(light(metal, 0.55), metal, dark(metal, 0.35), box=(0, p(b, 0, high)[1], 0, p(a, 0, 0)[1])), stroke=INK, stroke_width=2.2)
            for h in (9 * s, high - 10 * s):
                x, y = p((a + b) / 2, 0, h)
                d.disc(x, y + 0.9, 2.9 * s, fill=dark(metal, 0.6)).disc(x, y, 2.5 * s, fill=light(metal, 0.8))
        self.rail(d, [p(0, 2 * s, 2 * s), p(0, deep - 2 * s, 2 * s)])
        self.rail(d, [p(0, deep - 2 * s, 2 * s), p(0, deep - 2 * s, high)])
        if self.open:
            for corner in (p(long, 0, high), p(0, deep, high)):
                seam(p(0, 0, high), corner, stroke=INK, stroke_width=8 * s), seam(p(0, 0, high), corner, stroke=light(metal, 0.55), stroke_width=4 * s)

    def slit(self, d):
        """The light between the lid and the box."""
        high, s = self.high + 2 * self.size, self.size
        near = self.at(0, 0, high)
        for corner, tone in ((self.at(0, self.deep, high), mix(self.shine, "#ff9a4a", 0.3)), (self.at(self.long, 0, high), mix(self.shine, "#ffffff", 0.35))):
            d.path(polygon([near, corner], False), fill="none", stroke=INK, stroke_width=7 * s), d.path(polygon([near, corner], False), fill="none", stroke=tone, stroke_width=3.2 * s)
        x, y = self.at(self.long / 2, 0, high)
        d.shape("ellipse", cx=x, cy=y, rx=self.long * 0.56, ry=26 * s, fill=d.glow((0, self.shine, 0.65), (0.45, self.shine, 0.24), (1, self.shine, 0)), transform=f"rotate(7.6 {num(x)} {num(y)})")

    def lock(self, d):
        """The lock, shaped like a flame, which is lit if the chest shines."""
        x, y = self.at(self.long / 2, 0, self.high - (10 * self.size if self.open else 0))
        s = 0.6 * self.size
        place = f"translate({num(x)} {num(y + 3 * self.size)}) skewY(7.6) scale({num(s)}) translate(-50 -52)"
        if self.light:
            d.disc(x, y + 3, 38 * self.size, fill=d.glow((0, self.shine, 0.85), (0.45, self.shine, 0.3), (1, self.shine, 0)))
        d.path(FLAME, fill=INK, stroke=INK, stroke_width=2 * min(self.line, 6 * self.size) / s, transform=place)
        d.path(FLAME, fill=d.fade("#fffbe0", LAMP, "#f08a2c", box=(0, 14, 0, 84)) if self.light else dark(self.metal, 0.25), transform=place)
        if self.light:
            d.path("M50 75 C41 75 37 67 41 59 C44 53 49 51 50 42 C58 49 63 56 61 65 C60 71 56 75 50 75 Z", fill="#fffdf0", transform=place)
