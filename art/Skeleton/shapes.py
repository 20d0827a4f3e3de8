"""The drawing class for the body parts and belongings of figures. Each part is drawn upright or hanging down, with its
joint at (0, 0); y points down. The size of the picture is computed from what is drawn."""
import math
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art")
from extent import extent
from pen import *

LINE = 2.1  # width of the outlines, for figures 150 units high
DUSKLIGHT = "#ff86a8"  # colour of the evening sky, which tints the right edges of figures


class Part(Drawing):
    counter = 0
    home = None  # the file of this picture if many figures share it
    large = False  # True: shown twice as large as in a fight, so it gets more pixels
    # The drawings for all states of a layer (see figure.py). Their pictures have the same size, so that the joint
    # (0, 0) keeps its position when the state changes
    turns = ()

    def __init__(self):
        Part.counter += 1
        super().__init__(0, 0, prefix=f"p{Part.counter}_")

    def body(self, shape, color, line=LINE, shine=0.3, shade=0.3, rim=1.5, **more):
        """Draws a lit and outlined shape, given as points or as an SVG path."""
        path = shape if isinstance(shape, str) else curve(*shape)
        return self.solid(path, color, line=line, rim=rim, shine=shine, shade=shade, dusk=DUSKLIGHT, **more)

    def line(self, *points, color=INK, width=1.4, **more):
        return self.path(curve(*points, closed=False), fill="none", stroke=color, stroke_width=width, **more)

    def flat(self, *points, color, **more):
        return self.path(curve(*points), fill=color, **more)

    def oval(self, x, y, rx, ry, color, turn=0, **more):
        return self.shape("ellipse", cx=x, cy=y, rx=rx, ry=ry, fill=color,
                          transform=f"rotate({num(turn)} {num(x)} {num(y)})" if turn else None, **more)

    def halo(self, x, y, r, color=LAMP):
        """The glow around a lamp."""
        return self.disc(x, y, r, fill=self.glow((0, color, 0.75), (0.45, color, 0.4), (1, color, 0), at=(x, y), r=r, placed=True))

    def scaled(self, x, y, paint):
        """Calls `paint` with its width and height scaled."""
        return self.group(paint, transform=f"scale({num(x)} {num(y)})" if (x, y) != (1, 1) else None)

    def inner(self):
        defs = "".join(d.replace("{}", self.prefix + str(i), 1) for i, d in enumerate(self.defs))
        return (f"<defs>{defs}</defs>" if defs else "") + "".join(self.parts)

    def picture(self):
        """Returns the drawing as an SVG file, and the position of the joint, (0, 0), about which it turns, as shares of
        the picture's size (y up)."""
        edges = list(zip(*(extent("".join(part.parts)) for part in self.turns or [self])))
        left, top, right, bottom = min(edges[0]), min(edges[1]), max(edges[2]), max(edges[3])
        left, top = math.floor(left) - 1, math.floor(top) - 1
        width, height = math.ceil(right) + 1 - left, math.ceil(bottom) + 1 - top
        density = ' data-density="1"' if self.soft else ' data-density="4" data-turns="yes"' if self.large else ' data-turns="yes"'
        root = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="{left} {top} {width} {height}"{density}>'
        # replaces the unique ids, so that equal drawings become equal files and are packed only once
        inner = self.inner().replace(self.prefix, "p_")
        return f"{root}{inner}</svg>\n", (-left / width, 1 + top / height)
