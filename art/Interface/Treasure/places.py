"""The six treasure islands, which players can occupy. They look like those on the campaign's maps, but have an outline,
because the game shows icons on them."""
import sys

HOME = __file__.rsplit("/art/", 1)[0] + "/art/"
sys.path[:0] = [HOME + "Effect/ground", HOME + "Interface/Map"]
import forest
import harbour
import ridge
import sands
import tower
import wheat
from chapters import corn, cottage
from isles import isle
from paint import *

WIDE_, HIGH_, FLOOR = 240, 236, 146


class Piece(Ground):
    """A small `Ground`, whose lights fade out before the edge of the picture."""

    def shine(self, x, y, r, color, strength=0.8, flat=1):
        return super().shine(x, y, max(6, min(r, x, WIDE_ - x, y, HIGH_ - y)), color, strength, flat)


def crate(d, x, y, s, color):
    d.path(f"M{num(x - s)} {num(y)} v{num(-1.5 * s)} h{num(2 * s)} v{num(1.5 * s)} Z", fill=d.fade(light(color, 0.3), color, dark(color, 0.35), to=(1, 0.5)))
    d.path(f"M{num(x - s)} {num(y - 1.5 * s)} l{num(0.5 * s)} {num(-0.4 * s)} h{num(1.8 * s)} l{num(-0.3 * s)} {num(0.4 * s)} Z", fill=light(color, 0.5))
    d.path(f"M{num(x - s)} {num(y - 0.75 * s)} h{num(2 * s)} M{num(x)} {num(y)} v{num(-1.5 * s)}", stroke=dark(color, 0.5), stroke_width=1.3, stroke_opacity=0.6)


def granary(d, x, y):
    wheat.mill(d, x - 38, y - 12, 0.94, 20)
    cottage(d, x + 30, y - 4, 1.5)
    for k in range(3):
        corn(d, x + 70 - k * 8, y - 2 + k * 7, 0.9)
    for px, py, s in ((-2, 8, 0.62), (-76, 4, 0.6), (12, 13, 0.5)):
        wheat.sheaf(d, x + px, y + py, s)


def spring(d, x, y):
    forest.old_tree(d, x - 36, y - 8, 0.6, ("#3a3350", "#6a5568", "#a88a7a"), ("#1f4a4a", "#3f7a58", "#8fc46a", "#cfe88a"))
    d.shape("ellipse", cx=x + 36, cy=y + 6, rx=40, ry=11, fill="#e4ffd0").shape("ellipse", cx=x + 36, cy=y + 7, rx=37, ry=9.4, fill=d.fade("#2f8f9a", "#8ff0d8"))
    d.shine(x + 36, y + 4, 60, "#b9ffc8", 0.6, 0.7)
    for px, py, s, color in ((76, 0, 1.3, "#7fe0d0"), (64, -10, 0.9, "#ffb98a"), (-4, 14, 1.1, "#9fe88a")):
        forest.mushroom(d, x + px, y + py, s, color)
    for px, py, r in ((18, -28, 2.4), (48, -44, 3), (62, -26, 2), (34, -62, 2.2), (80, -58, 2.4), (8, -8, 2)):
        d.shine(x + px, y + py, r * 6, "#e8ff8a", 0.9)
        d.disc(x + px, y + py, r, fill="#fbffd8")


def mine(d, x, y):
    sands.gate(d, x - 6, y - 6, 0.62)
    sands.amber(d, x + 78, y + 2, 0.8, 6), sands.amber(d, x - 80, y + 4, 0.62, -6), sands.amber(d, x - 28, y + 5, 0.34)
    crate(d, x - 28, y + 15, 8, "#b9794a")


def stores(d, x, y):
    harbour.drum_tower(d, x - 44, y - 8, 0.72)
    cottage(d, x + 22, y - 6, 1.5, ("#e6cfd0", "#8f80a8"), "#4a6ab0")
    for px, py, s, color in ((64, 2, 11, "#c9705a"), (84, 6, 10, "#5a86b8"), (72, -14, 10, "#d9a85a"), (-6, 14, 9, "#7fa070")):
        crate(d, x + px, y + py, s, color)
    harbour.ship(d, x + 76, y + 58, 0.46)


def watch(d, x, y):
    for px, py, s in ((-82, 0, 0.72), (76, -10, 0.8), (90, 4, 0.6), (-66, -12, 0.56)):
        d.pine(x + px, y + py, s, ("#41789a", "#86b9c9"), ridge.SNOW)
    ridge.frost_bell(d, x - 4, y + 2, 0.66)


def outpost(d, x, y):
    for px, py, s in ((-72, 0, 0.62), (74, -6, 0.54)):
        d.tree(x + px, y + py, s, ("#3f5a9a", "#6a8fc4", "#b4dce6"), count=14)
    tower.tower(d, x, y - 4, 0.58)
    for px, high in ((-44, 40), (46, 46)):
        d.lamp(x + px, y + 8, high, "#ffe28a", "#463f7c")


# For each place its painter, the colours of the ground, the ground's lit edge, the rock and the rock's shade, and the
# height of the rock, chosen so that all tips end at the same height above the names.
PLACES = (
    (granary, ("#86b558", "#e0e494", "#a8867e", "#64507c"), 0.68), (spring, ("#3f8a6c", "#a3dc96", "#5f6a86", "#2c3560"), 0.62), (mine, ("#e3a862", "#ffe6a8", "#c07a62", "#7a4468"), 0.78),
    (stores, ("#a98a8c", "#ffe0c4", "#7a6a90", "#453a70"), 0.65), (watch, ("#dfeafa", "#ffffff", "#8aa3d0", "#4f5f9c"), 0.64), (outpost, ("#8a7fcc", "#dccdff", "#6a5cac", "#332c74"), 0.78),
)


def held(number, line=2.4, locked=False, sharp=0.75):
    """Island `number` with everything on it. `line`: the width of the outline, which is larger for pictures that are
    shown small. A `locked` island is covered by mist."""
    place, kind, deep = PLACES[number - 1]
    d = Piece(80 + number, 0, (WIDE_, HIGH_), sharp)
    size = 0.91 if line < 4 else 0.87  # smaller if the outline is thick, so that it fits
    whole = lambda d: (isle(d, 120, FLOOR, 104, kind, deep), place(d, 120, FLOOR))
    # moves the drawing so that the tops of trees and the tip of the rock are inside the picture
    paint = lambda d: d.group(whole, transform=f"translate({num(120 * (1 - size))} {num(9 + 30 * (0.91 - size))}) scale({size})")
    if not locked:
        return d.outlined(paint, line / size)
    d.outlined(paint, line / size, "#4a4488", opacity=0.5)
    for y, size, tones in ((FLOOR + 12, 24, ("#8f88c4", "#b8aedc", "#e4dcf4")), (FLOOR + 48, 28, ("#8078b8", "#aaa0d4", "#dcd2f0"))):
        for x in (62, 120, 178):
            d.cloud(x + d.between(-8, 8), y + d.between(-6, 6), size * 1.8, size, tones)
    return d
