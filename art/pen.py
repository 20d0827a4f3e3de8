"""The palette and the drawing functions that all recipes share. A recipe is a script draw.py in any folder of art: it
begins with "from pen import *" and saves its drawings as SVG files. The build sets PYTHONPATH to this folder. Lengths
are design units, y points down as in SVG."""
import math
import os
import re
import sys

OUT = sys.argv[1] if len(sys.argv) > 1 else "."  # the folder for the SVG files; the build passes it

INK, PARCHMENT, PARCHMENT_DEEP = "#3b2a20", "#f7e9cc", "#e8cf9f"
WOOD, WOOD_DARK, BRASS, BRASS_LIGHT = "#8a5a34", "#5b3820", "#d9a441", "#f6d98a"
LAMP, EMBER, CORAL = "#ffcf5c", "#e8742c", "#d9493a"
LEAF, LEAF_DARK, TEAL, SKY = "#6ea83c", "#3f7a2c", "#2f8f8b", "#8fc6df"
DUSK, NIGHT, MIST, WHITE = "#3c3f6e", "#1f2140", "#c9cfe6", "#fffaf0"


def channels(color):
    return [int(color[i : i + 2], 16) for i in (1, 3, 5)]


def mix(a, b, share):
    """The colour `share` of the way from a to b."""
    return "#" + "".join("%02x" % round(x + (y - x) * share) for x, y in zip(channels(a), channels(b)))


def light(color, share=0.3):
    return mix(color, "#fff3d0", share)  # the colour in lamplight


def dark(color, share=0.3):
    """The colour in shadow. It is shifted towards violet, so that yellow becomes orange and not olive."""
    return mix(color, "#" + "".join("%02x" % round(x * tone) for x, tone in zip(channels(color), (0.5, 0.28, 0.48))), share)


def num(value):
    return ("%.2f" % value).rstrip("0").rstrip(".") or "0"


def attributes(given):
    return "".join(
        f' {key.rstrip("_").replace("_", "-")}="{num(v) if isinstance(v, (int, float)) else v}"'
        for key, v in given.items()
        if v is not None
    )


def curve(*points, closed=True):
    """A smooth path through points (x, y). A third value sets how round a point is: from 0, a sharp corner, to 1, the
    default."""
    n = len(points)
    at = lambda i: points[i % n] if closed else points[min(max(i, 0), n - 1)]
    roundness = lambda p: p[2] if len(p) > 2 else 1
    d = f"M{num(points[0][0])} {num(points[0][1])}"
    for i in range(n if closed else n - 1):
        a, b, c, e = at(i - 1), at(i), at(i + 1), at(i + 2)
        reach = math.dist(b[:2], c[:2])

        def handle(before, here, after, sign):
            x, y = after[0] - before[0], after[1] - before[1]
            long = math.hypot(x, y) or 1
            r = reach * 0.36 * roundness(here) * sign
            return here[0] + x / long * r, here[1] + y / long * r

        h, k = handle(a, b, c, 1), handle(b, c, e, -1)
        d += " C" + " ".join(num(v) for v in (*h, *k, *c[:2]))
    return d + (" Z" if closed else "")


def mirror(*points):
    return [(-p[0], *p[1:]) for p in reversed(points)]


STROKE = re.compile(r'd="([^"]*)"([^>]*? stroke="[^"]*" stroke-width=")([\d.]+)')


def lined(markup, share):
    """The markup with its line widths multiplied by `share`, for pictures that are shown larger or smaller than they
    were drawn for. Where a path is stroked twice, the wider stroke is the outline of the narrower one. Then only the
    part of it that is visible beside the narrower one changes."""
    wide = {}
    for way, _, width in STROKE.findall(markup):
        wide.setdefault(way, set()).add(float(width))

    def changed(found):
        core = min(wide[found[1]]) if len(wide[found[1]]) > 1 else 0
        return f'd="{found[1]}"{found[2]}{num(core + (float(found[3]) - core) * share)}'

    return STROKE.sub(changed, markup)


class Drawing:
    """Collects shapes. Every call takes SVG attributes, with _ for -: fill_opacity=.5"""

    # For lights without sharp edges, which need fewer pixels. True: one pixel per unit instead of two; a number: that
    # many pixels per unit, for lights that are shown enlarged
    soft = False

    def __init__(self, width, height, stretch=None, prefix="g"):
        self.width, self.height, self.stretch, self.prefix = width, height, stretch, prefix
        self.defs, self.parts = [], []

    def define(self, markup):
        """Puts markup into <defs> and returns a reference to it. Its id goes where the markup has {}; equal markup is
        stored once."""
        if markup not in self.defs:
            self.defs.append(markup)
        return f"url(#{self.prefix}{self.defs.index(markup)})"

    def fade(self, *stops, to=(0, 1), box=None):
        """A linear gradient. Stops are colours, spread evenly, or (offset, colour, opacity). The gradient runs from the
        upper left corner of the shape to `to`, a share of its width and height, or between two points of the drawing,
        `box` (x1, y1, x2, y2)."""
        marks = []
        for i, stop in enumerate(stops):
            offset, color, opacity = (stop + (1,))[:3] if isinstance(stop, tuple) else (i / (len(stops) - 1), stop, 1)
            marks.append(f"<stop{attributes(dict(offset=offset, stop_color=color, stop_opacity=None if opacity == 1 else opacity))}/>")
        x1, y1, x2, y2 = box or (0, 0, *to)
        units = ' gradientUnits="userSpaceOnUse"' if box else ""
        return self.define(f'<linearGradient id="{{}}"{units}{attributes(dict(x1=x1, y1=y1, x2=x2, y2=y2))}>{"".join(marks)}</linearGradient>')

    def glow(self, *stops, at=(0.5, 0.5), r=0.5, placed=False):
        """A radial gradient. `at` and `r` are shares of the shape's size or, if `placed`, coordinates in the drawing;
        for a shape in a rotated group, the group's coordinates."""
        marks = "".join(f"<stop{attributes(dict(offset=o, stop_color=c, stop_opacity=a))}/>" for o, c, a in stops)
        units = ' gradientUnits="userSpaceOnUse"' if placed else ""
        return self.define(f'<radialGradient id="{{}}"{units} cx="{num(at[0])}" cy="{num(at[1])}" r="{num(r)}">{marks}</radialGradient>')

    def clip(self, path, transform=None):
        return self.define(f'<clipPath id="{{}}"><path{attributes(dict(d=path, transform=transform))}/></clipPath>')

    def add(self, markup):
        self.parts.append(markup)
        return self

    def shape(self, tag, **given):
        return self.add(f"<{tag}{attributes(given)}/>")

    def box(self, x, y, width, height, r=0, **given):
        return self.shape("rect", x=x, y=y, width=width, height=height, rx=r or None, **given)

    def disc(self, x, y, r, **given):
        return self.shape("circle", cx=x, cy=y, r=r, **given)

    def path(self, d, **given):
        given.setdefault("stroke_linejoin", "round" if "stroke" in given else None)
        given.setdefault("stroke_linecap", "round" if "stroke" in given else None)
        return self.shape("path", d=d, **given)

    def solid(self, path, color, line=3, rim=1.8, fill=None, shine=0.55, shade=0.4, outline=INK, dusk=None):
        """An outlined shape with the lighting of all objects: its upper left edge is lit, its lower right edge shaded.
        `dusk`: the colour of a light from behind, which tints the shaded edge."""
        body = fill or self.fade(light(color, 0.22), color, dark(color, 0.1))
        def lit(d):
            d.path(path, fill=light(color, shine))
            d.path(path, fill=body, transform=f"translate({num(rim)} {num(rim)})")
        def all_(d):
            d.path(path, fill=mix(dark(color, shade), dusk, 0.45) if dusk else dark(color, shade))
            d.group(lit, clip_path=d.clip(path, f"translate({num(-rim)} {num(-rim * 1.3)})"))
        if line:
            self.path(path, fill=outline, stroke=outline, stroke_width=2 * line)
        return self.group(all_, clip_path=self.clip(path))

    def group(self, draw, **given):
        """Calls `draw` and puts what it draws into a group with these attributes: transform, opacity, clip_path."""
        outer, self.parts = self.parts, []
        draw(self)
        inner, self.parts = self.parts, outer
        return self.add(f"<g{attributes(given)}>{''.join(inner)}</g>")

    def put(self, other, x=0, y=0):
        """Puts another drawing into this one, with its upper left corner at (x, y)."""
        own, new = other.prefix, f"{self.prefix}p{len(self.parts)}_"
        return self.add(other.markup(x, y).strip().replace(f"url(#{own}", f"url(#{new}").replace(f'id="{own}', f'id="{new}'))

    def sized(self, by, lines=1):
        """Enlarges the drawing `by` times, but its lines only `lines` times, because an icon that is simply enlarged
        has lines that are too thick."""
        self.parts = [f'<g transform="scale({num(by)})">{lined("".join(self.parts), lines / by)}</g>']
        self.width, self.height = self.width * by, self.height * by
        return self

    def markup(self, x=None, y=None):
        defs = "".join(d.replace("{}", self.prefix + str(i), 1) for i, d in enumerate(self.defs))
        stretch = " ".join(map(num, self.stretch)) if self.stretch else None
        root = dict(xmlns="http://www.w3.org/2000/svg", x=x, y=y, width=self.width, height=self.height, data_stretch=stretch, data_density=num(float(self.soft)) if self.soft else None)
        return f"<svg{attributes(root)}>{f'<defs>{defs}</defs>' if defs else ''}{''.join(self.parts)}</svg>\n"

    def save(self, name):
        file = os.path.join(OUT, name + ".svg")
        os.makedirs(os.path.dirname(file), exist_ok=True)
        with open(file, "w") as out:
            out.write(self.markup())

