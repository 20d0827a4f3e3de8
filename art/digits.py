"""Digits and signs as strokes, for picture fonts and badges. They are 32 high, with lines 4 to 8 thick."""
from pen import *

SIGNS = {  # name: width, SVG path of the strokes
    "0": (22, "M11 3 C4 3 2.5 9 2.5 16 C2.5 23 4 29 11 29 C18 29 19.5 23 19.5 16 C19.5 9 18 3 11 3 Z"),
    "1": (12, "M2.5 8.5 L9 3.5 V29"),
    "2": (22, "M3 10.5 C3 5.5 6.5 3 11 3 C16 3 19 6 19 10 C19 16.5 5 21 3 29 H19.5"),
    "3": (22, "M3.5 6.5 C5.5 4 8 3 11 3 C15.5 3 18.5 5.5 18.5 9.3 C18.5 13 15.5 15.3 11 15.3 C16 15.3 19.5 18 19.5 22 C19.5 26.3 16 29 11 29 C7.5 29 4.5 27.8 2.5 25"),
    "4": (22, "M15.5 29 V3 L2.5 21.5 H20"),
    "5": (22, "M18 3 H6 L4.6 13.8 C6.2 12.6 8.6 12 11 12 C16 12 19.5 15.3 19.5 20.5 C19.5 25.8 16 29 11 29 C7 29 4.2 27.8 2.5 25.2"),
    "6": (22, "M17 4.2 C10 .8 2.5 6 2.5 18 C2.5 25 6 29 11.2 29 C16.2 29 19.5 25.8 19.5 21 C19.5 16.2 16 13.3 11.5 13.3 C7 13.3 3.5 16 2.6 19.5"),
    "7": (21, "M2.5 3 H18.5 C13.5 11 10 19 8.5 29"),
    "8": (22, "M11 15.3 C6 15.3 3.6 12.5 3.6 9.2 C3.6 5.5 6.5 3 11 3 C15.5 3 18.4 5.5 18.4 9.2 C18.4 12.5 16 15.3 11 15.3 C5.6 15.3 2.4 18.3 2.4 22.2 C2.4 26.4 6 29 11 29 C16 29 19.6 26.4 19.6 22.2 C19.6 18.3 16.4 15.3 11 15.3 Z"),
    "9": (22, "M5 27.8 C12 31.2 19.5 26 19.5 14 C19.5 7 16 3 10.8 3 C5.8 3 2.5 6.2 2.5 11 C2.5 15.8 6 18.7 10.5 18.7 C15 18.7 18.5 16 19.4 12.5"),
    # the digit 0 for texts with letters, such as "VIP 10": narrower than "0", so that nobody reads it as an O
    "nought": (17, "M8.5 3 C3.5 3 2.5 8 2.5 16 C2.5 24 3.5 29 8.5 29 C13.5 29 14.5 24 14.5 16 C14.5 8 13.5 3 8.5 3 Z"),
    "plus": (20, "M10 8.5 V24.5 M2.5 16.5 H17.5"),
    "minus": (18, "M3 16.5 H15"),
    "slash": (17, "M3 29 L14 3"),
    "comma": (7, "M4 26 L2.5 30.2"),
    "dot": (8, "M4 28.8 V28.9"),
    "colon": (8, "M4 11 V11.1 M4 24 V24.1"),
    "percent": (28, "M6.5 3 A4 4 0 1 1 6.4 3 M21.5 21 A4 4 0 1 1 21.4 21 M6 29 L22 3"),
    "x": (19, "M3 13 L16 28 M16 13 L3 28"),
    "V": (21, "M3 3 L10.5 29 L18 3"),
    "I": (6, "M3 3 V29"),
    "P": (20, "M3 29 V3 H10 C20 3 20 17.5 10 17.5 H3"),
    "LV": (42, "M3 3 V29 H15 M20 3 L29 29 L38 3"),
}


def sign(d, name, x, y, scale, upper, lower, line=7, edge=3, outline=INK):
    """Draws a sign with its upper left corner at (x, y), in a gradient from `upper` to `lower`."""
    strokes = SIGNS[name][1]

    def draw(d):
        pen = dict(fill="none")
        d.path(strokes, stroke=outline, stroke_width=line + 2 * edge, **pen)
        d.path(strokes, stroke=outline, stroke_width=line + 2 * edge, transform="translate(0 1.6)", **pen)
        d.path(strokes, stroke=dark(lower, 0.45), stroke_width=line, transform="translate(0 1.2)", **pen)
        d.path(strokes, stroke=d.fade(upper, lower, box=(0, 0, 0, 32)), stroke_width=line, **pen)
        shine = d.fade((0, WHITE, 0.9), (0.75, WHITE, 0), box=(0, 0, 0, 32))
        d.path(strokes, stroke=shine, stroke_width=line * 0.2, transform=f"translate({num(-line * 0.2)} {num(-line * 0.24)})", **pen)

    return d.group(draw, transform=f"translate({num(x)} {num(y)}) scale({num(scale)})")


def word(d, names, x, y, scale, *colors, gap=3, **look):
    """Draws several signs in a row, centred at x."""
    left = x - scale * (sum(SIGNS[n][0] + gap for n in names) - gap) / 2
    for name in names:
        sign(d, name, left, y, scale, *colors, **look)
        left += scale * (SIGNS[name][0] + gap)
    return d
