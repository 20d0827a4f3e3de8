"""The canvas for icons of items: 100 x 100 with a margin of 4; (0, 0) is its middle. `objects.py` and `nature.py` have
objects to draw on it. A script that draws icons has a function for each picture, with the picture's name, and saves all
pictures with `save_all`."""
import math
import sys

sys.path.insert(0, __file__.rsplit("/", 1)[0] + "/Skeleton")
from icons import FLAME, circle, icons, star_path
from shapes import *

GOLD, SILVER, STEEL, IRON, COPPER, BRONZE = "#ffc93c", "#d3dcf0", "#aab6d8", "#6f789c", "#e08a4f", "#c98a3a"
CLAY, STRAW, HEMP, AMBER, CREAM, ROSE, PLUM, AZURE, MINT = "#c97a50", "#f0cf72", "#dcb878", "#f5a52c", "#fff1d6", "#f08aa6", "#8d5fc4", "#4f9fe0", "#7fd6b4"


def ring_of(count, r, start=0.0, squash=1.0):
    """Yields points on a circle around (0, 0): x, y and the angle in degrees."""
    for i in range(count):
        turn = start + 360 * i / count
        yield r * math.sin(math.radians(turn)), -r * squash * math.cos(math.radians(turn)), turn


class Icon(Part):
    def __init__(self, size=100):
        # restarts the ids of gradients, so that the SVG file of an icon doesn't depend on what was drawn before it
        Part.counter = 0
        super().__init__()
        self.width = self.height = size

    def body(self, shape, color, line=3.2, shine=0.5, shade=0.35, rim=2, **more):
        return super().body(shape, color, line, shine, shade, rim, **more)

    def small(self, shape, color, line=2.2, **more):
        """Like `body`, with thinner lines, for a small part of an object."""
        return self.body(shape, color, line, **({"rim": 1.2} | more))

    def at(self, x, y, paint, turn=0, scale=1, flip=False, **more):
        """Calls `paint`, which draws around (0, 0), and moves the result to (x, y)."""
        move = f"translate({num(x)} {num(y)})" + (f" rotate({num(turn)})" if turn else "")
        if flip or scale != 1:
            move += f" scale({num(-scale if flip else scale)} {num(scale)})"
        return self.group(paint, transform=move, **more)

    def cord(self, *points, color=HEMP, width=5, line=2.4, closed=False):
        """Anything long and thin with an outline: a rope, a handle, a rim. Takes points or an SVG path."""
        path = points[0] if isinstance(points[0], str) else curve(*points, closed=closed)
        pen = dict(fill="none")
        self.path(path, stroke=INK, stroke_width=width + 2 * line, **pen)
        self.path(path, stroke=dark(color, 0.3), stroke_width=width, **pen)
        self.path(path, stroke=color, stroke_width=width * 0.62, transform=f"translate({num(-width * 0.12)} {num(-width * 0.16)})", **pen)
        return self.path(path, stroke=light(color, 0.6), stroke_width=width * 0.2, transform=f"translate({num(-width * 0.2)} {num(-width * 0.26)})", **pen)

    def halo(self, x, y, r, color=LAMP):
        """The glow of a lamp, made smaller where the edge of the picture would cut it off."""
        return super().halo(x, y, min(r, max(0.7 * r, 49 - max(abs(x), abs(y)))), color)

    def ball(self, x, y, r, color, line=2.6, **more):
        self.body(circle(x, y, r), color, line, **({"shine": 0.7, "rim": min(2, r * 0.16)} | more))
        return self.oval(x - r * 0.36, y - r * 0.42, r * 0.3, r * 0.2, "#ffffff", -35, opacity=0.85)

    def glint(self, x, y, r=7, color="#ffffff"):
        """A spark of light."""
        return self.path(star_path(x, y, r, 4, 0.24), fill=color)

    def sparks(self, *places, color="#fff6c9"):
        for x, y, r in places:
            self.path(star_path(x, y, r, 4, 0.3), fill=color, stroke=INK, stroke_width=3.4, paint_order="stroke")
        return self

    def markup(self, x=None, y=None):
        return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{self.width}" height="{self.height}" viewBox="-50 -50 100 100">'
                f"{self.inner()}</svg>\n")


def laid(turn=0, size=1, x=0, y=0):
    """A decorator: turns, scales and moves everything that an icon's function paints."""
    return lambda paint: lambda d: d.at(x, y, paint, turn, size)


def save_all(pictures, prefix="", size=100):
    """`pictures`: functions that paint an icon, by name."""
    for name, paint in pictures.items():
        icon = Icon(size)
        paint(icon)
        icon.save(prefix + name)
