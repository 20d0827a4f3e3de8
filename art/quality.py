"""Frames and backgrounds ("grounds") for items and heroes, in the colour of their quality, all 100 x 100. A cell shows
the ground, then the picture, then the frame."""
from digits import word
from pen import *

TONES = {  # by quality: light, middle and deep tone of the metal frame; the background of the item's picture
    "d": ("#ffffff", "#b9bfd6", "#7d83a3", "#6a7096"),
    "c": ("#c9f7a8", "#58b848", "#2b7a3a", "#3f8a56"),
    "b": ("#b5f0ff", "#3fa0e8", "#2460b4", "#3a74bb"),
    "a": ("#f3c6ff", "#b04ee0", "#6d27a8", "#7b4bb0"),
    "s": ("#ffdca3", "#f58a2b", "#b44a12", "#b96a35"),
    "ss": ("#fff6b8", "#f7c02c", "#b37a10", "#b8902f"),
    "sss": ("#ffc2a8", "#e8412f", "#96192a", "#a83a3f"),
    "gray": ("#c3c7dc", "#8489ad", "#555a80", "#4b4f78"),
}
# The qualities s and ss have a background like embers in the dark: on plain orange, brown items look like cardboard.
EMBERS = {"s": ("#ffa04a", "#d9453f"), "ss": ("#ffdc6a", "#d9862c")}
GRADES = [f"{grade}{'' if plus == 0 else f'_{plus}'}" for grade, most in
          (("d", 0), ("c", 0), ("b", 1), ("a", 1), ("s", 2), ("ss", 3), ("sss", 0)) for plus in range(most + 1)]


def ring(outer, inner):
    return outer + " " + inner


def rounded(inset, r):
    a, b = inset, 100 - inset
    return f"M{a + r} {a} H{b - r} A{r} {r} 0 0 1 {b} {a + r} V{b - r} A{r} {r} 0 0 1 {b - r} {b} H{a + r} A{r} {r} 0 0 1 {a} {b - r} V{a + r} A{r} {r} 0 0 1 {a + r} {a} Z"


def chipped(inset, r):
    """The outline for fragments of items: a square with two corners broken off."""
    a, b, cut = inset, 100 - inset, 20 - inset * 0.4
    return f"M{a + cut} {a} H{b - r} A{r} {r} 0 0 1 {b} {a + r} V{b - cut} L{b - cut} {b} H{a + r} A{r} {r} 0 0 1 {a} {b - r} V{a + cut} Z"


SHAPES = {  # by kind of frame: its outline, `inset` units inside the edge of the picture
    "frame": lambda inset: rounded(inset, max(16 - inset, 5)),
    "debris": lambda inset: chipped(inset, max(16 - inset, 5)),
    "soul": lambda inset: rounded(inset, 38 - inset),
}


def gem(d, x, y, size, color):
    d.solid(f"M{x} {y - size} L{x + size * 0.8} {y} L{x} {y + size} L{x - size * 0.8} {y} Z", color, line=2, rim=1.2, shine=0.85)


def frame(kind, grade):
    name, _, plus = grade.partition("_")
    pale, middle, deep, _ = TONES[name]
    d, shape = Drawing(100, 100), SHAPES[kind]
    hollow = dict(fill_rule="evenodd")
    d.path(ring(shape(1), shape(11)), fill=INK, **hollow)
    d.path(ring(shape(3), shape(9)), fill=d.fade(pale, middle, deep, to=(0.6, 1)), **hollow)
    d.path(shape(3.9), fill="none", stroke=d.fade((0, "#ffffff", 0.95), (0.55, "#ffffff", 0), to=(0.7, 1)), stroke_width=1.6)
    # the higher qualities also have caps on their corners, for players who can't tell blue from violet
    if kind == "frame" and name in ("a", "s", "ss", "sss"):
        for turn in range(4) if name != "a" else (0, 2):
            cap = lambda d: d.path("M2 26 V17 A15 15 0 0 1 17 2 H26 L20 11 H16 Q11 11 11 16 V20 Z", fill=d.fade(pale, middle, box=(2, 2, 24, 24)), stroke=INK, stroke_width=2)
            d.group(cap, transform=f"rotate({90 * turn} 50 50)" if turn else None)
    for i in range(int(plus or 0)):
        gem(d, 50 + (i - (int(plus) - 1) / 2) * 14, 91, 6.5, middle)
    if name == "sss":
        flame = "M50 3 C54 9 61 11 60 18 C59 23 55 25 50 25 C45 25 41 23 40 18 C39.5 13 43 12 44 9 C46 10 47 11 47.5 12 C49 9 50 7 50 3 Z"
        d.solid(flame, LAMP, line=2, rim=1.2)
    return d


def ground(kind, grade):
    pale, middle, deep, ground = TONES[grade]
    d, shape = Drawing(100, 100), SHAPES[kind]
    if grade in EMBERS:
        near, far = EMBERS[grade]
        d.path(shape(4), fill="#34173f")
        d.path(shape(4), fill=d.glow((0, near, 0.95), (0.35, far, 0.75), (0.72, "#6b2050", 0.6), (1, "#34173f", 0), at=(0.5, 0.88), r=0.8))
        return d
    d.path(shape(4), fill=ground)
    d.path(shape(4), fill=d.glow((0, pale, 0.6), (0.5, mix(middle, pale, 0.3), 0.4), (1, mix(deep, NIGHT, 0.4), 0.8), at=(0.5, 0.42), r=0.72))
    return d


def pictures():
    for grade in GRADES:
        yield "frame_" + grade, frame("frame", grade)
    for grade in TONES:
        if grade != "gray":
            yield "frame_bg_" + grade, ground("frame", grade)
    yield "frame_icon_gray", frame("frame", "gray")
    yield "frame_bg_dark", ground("frame", "gray")
    for kind in ("debris", "soul"):
        for grade in "dcbas":
            yield f"{kind}_{grade}", frame(kind, grade)
            yield f"{kind}_bg_{grade}", ground(kind, grade)
    # The back of a hero's card (ground_big_..., named by its colour) and the ground below the card (card_base_...).
    for name, grade in {"gray": "d", "orange": "s", "green": "c", "blue": "b", "purple": "a"}.items():
        yield "ground_big_" + name, ground("frame", grade)
    for grade in "dcbas":
        yield "card_base_" + grade, ground("soul", grade)
