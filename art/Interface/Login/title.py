"""The names of the game and of its maker, drawn as strokes. All other words in the game are texts, except on badges such
as VIP (digits.py)."""
from icons import FLAME
from pen import *

LETTERS = {  # width, SVG path of the strokes; capitals are 100 high, with lines about 16 thick
    "C": (74, "M69 20 C58 4 36 0 21 12 C1 28 0 72 18 89 C34 103 58 99 71 81"),
    "o": (62, "M31 41 C13 41 2 54 2 70.5 C2 87 13 100 31 100 C49 100 60 87 60 70.5 C60 54 49 41 31 41 Z"),
    "r": (40, "M5 42 V100 M5 66 C8 48 22 38 37 44"),
    "v": (56, "M3 42 L28 99 L53 42"),
    "a": (60, "M55 70.5 C55 54 44 41 29 41 C12 41 2 54 2 70.5 C2 87 12 100 29 100 C44 100 55 87 55 70.5 M55 43 V100"),
    "l": (10, "M5 2 V100"),
    "N": (66, "M5 100 V3 L61 100 V3"),
    "i": (10, "M5 43 V100"),
    "m": (88, "M5 43 V100 M5 64 C8 36 44 32 44 64 V100 M44 64 C47 36 83 32 83 64 V100"),
    "b": (60, "M5 2 V100 M5 70.5 C5 54 16 41 31 41 C48 41 58 54 58 70.5 C58 87 48 100 31 100 C16 100 5 87 5 70.5"),
    "u": (56, "M4 43 V76 C4 106 51 106 51 74 M51 43 V100"),
    "s": (52, "M47 50 C40 34 6 33 6 52 C6 71 48 61 48 81 C48 106 10 108 1 91"),
}


def letter(d, name, upper, middle, lower, line=17, edge=6, deep=7):
    strokes = LETTERS[name][1]
    pen = dict(fill="none")
    for y in (deep, 0):
        d.path(strokes, stroke=INK, stroke_width=line + 2 * edge, transform=f"translate(0 {y})", **pen)
    for y in range(deep, 0, -2):
        d.path(strokes, stroke=dark(lower, 0.42), stroke_width=line, transform=f"translate(0 {y})", **pen)
    d.path(strokes, stroke=d.fade(upper, middle, lower, box=(0, -4, 0, 106)), stroke_width=line, **pen)
    shine = d.fade((0, "#ffffff", 0.95), (0.8, "#ffffff", 0.1), box=(0, 0, 0, 100))
    d.path(strokes, stroke=shine, stroke_width=line * 0.2, transform=f"translate({num(-line * 0.2)} {num(-line * 0.22)})", **pen)


def word(names, gap=21, arch=0, colors=("#fffbe6", "#ffd766", "#f58f36"), pad=20):
    """Draws letters on an arc, `arch` higher in the middle. Returns the drawing and (x, y, width) of each letter."""
    width = sum(LETTERS[n][0] + gap for n in names) - gap
    d, x, places = Drawing(width + 2 * pad, 112 + arch + 2 * pad), 0, []
    for name in names:
        wide = LETTERS[name][0]
        share = (x + wide / 2) / width * 2 - 1
        y, turn = arch * share * share, share * arch * 0.42
        places.append((pad + x, pad + y, wide))
        d.group(lambda d: letter(d, name, *colors), transform=f"translate({num(pad + x)} {num(pad + y)}) rotate({num(turn)} {num(wide / 2)} 50)")
        x += wide + gap
    return d, places


def flame(d, x, y, size, line=0):
    """A flame with its lower end at (x, y)."""
    if line:
        s = size / 70
        d.path(FLAME, fill=INK, stroke=INK, stroke_width=2 * line / s, transform=f"translate({num(x - 50 * s)} {num(y - 83 * s)}) scale({num(s)})")
    for scale, fill in ((1, d.fade("#ffb14a", "#ee6a2e")), (0.62, d.fade("#fff0a0", "#ffd05c")), (0.32, "#fffdf0")):
        s = size * scale / 70
        d.path(FLAME, fill=fill, transform=f"translate({num(x - 50 * s)} {num(y - 83 * s - (1 - scale) * size * 0.06)}) scale({num(s)})")
