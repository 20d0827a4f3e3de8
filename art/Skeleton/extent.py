"""Computes the bounding box of an SVG drawing, including the width of its lines."""
import re
import xml.etree.ElementTree as xml

from rig import Place


def placed(outer, transform):
    for kind, text in re.findall(r"(\w+)\(([^)]*)\)", transform or ""):
        v = [float(n) for n in re.split(r"[ ,]+", text.strip())]
        if kind == "translate":
            outer = outer.then(v[0], v[1] if len(v) > 1 else 0)
        elif kind == "scale":
            outer = outer.then(0, 0, 0, v[0], v[-1])
        elif kind == "rotate":
            x, y = v[1:] or (0, 0)
            outer = outer.then(x, y, v[0]).then(-x, -y)
        else:
            raise ValueError("no such transform here: " + kind)
    return outer


def corners(shape, get):
    if shape in ("circle", "ellipse"):
        rx, ry = get("rx") or get("r"), get("ry") or get("r")
        return [(get("cx") + i * rx, get("cy") + j * ry) for i in (-1, 1) for j in (-1, 1)]
    return [(get("x") + i * get("width"), get("y") + j * get("height")) for i in (0, 1) for j in (0, 1)]


def reached(markup, solid=False):
    """Points whose bounding box contains the whole drawing, including the width of lines. `solid` leaves out shapes
    without a line, such as glows. Paths may only use M, L, C, Q and Z; the control points of curves count, too."""
    found = []

    def visit(element, outer):
        tag = element.tag
        if tag == "defs":
            return
        outer = placed(outer, element.get("transform"))
        for child in element:
            visit(child, outer)
        if tag in ("path", "circle", "ellipse", "rect"):
            if tag == "path":
                assert not re.search(r"[^MLCQZ\d\s.,-]", element.get("d")), element.get("d")
                values = [float(n) for n in re.findall(r"-?[\d.]+", element.get("d"))]
                points = zip(values[::2], values[1::2])
            else:
                points = corners(tag, lambda name: float(element.get(name, 0)))
            rim = float(element.get("stroke-width", 1)) / 2 if element.get("stroke") else 0
            for x, y in points if rim or not solid else ():
                x, y = outer.at(x, y)
                found.extend(((x - rim, y - rim), (x + rim, y + rim)))

    visit(xml.fromstring(f"<g>{markup}</g>"), Place())
    return found


def extent(markup, solid=False):
    """The bounding box: left, top, right, bottom."""
    xs, ys = zip(*reached(markup, solid))
    return min(xs), min(ys), max(xs), max(ys)
