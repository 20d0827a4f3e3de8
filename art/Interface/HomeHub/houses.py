"""The buildings on the home island, which open screens when they are tapped. Each has its doorstep at (0, 0)."""
from math import cos, pi, sin

from chests import Chest
from icons import FLAME, SHIELD, star_path, swords
from riches import coins, heap
from scenery import *


def shadow(d, rx, ry=9):
    d.path(ellipse(4, 0, rx, ry), fill="#2d2858", fill_opacity=0.4)


def summon(d):
    """The pavilion for summoning heroes, which holds a fallen star."""
    shadow(d, 66)
    d.solid("M-58 0 L-52 -12 H52 L58 0 Z", "#b9a3c9", line=3)
    d.solid("M-48 -12 L-44 -22 H44 L48 -12 Z", "#d2bfdc", line=3)
    side(d, 44, -20, 70, "#c9503c")
    d.path("M-38 -22 V-92 H38 V-22 Z", fill=d.fade("#2b2a5e", "#4b3f86"), stroke=INK, stroke_width=3)
    glow(d, 0, -58, 52, "#ffe38a", 1)
    d.solid(star_path(0, -56, 27, inner=0.52), "#ffd24a", line=3, rim=2.2, shine=0.85)
    d.disc(-5, -62, 3.6, fill="#fff3b8")
    for x in (-44, 34):
        d.solid(f"M{x} -20 V-94 H{x + 10} V-20 Z", "#c9503c", line=3)
    roof(d, 0, -90, 124, 40, "#5a66c8", lift=15)
    roof(d, 0, -130, 74, 30, "#6f7be0", ridge=0.2, lift=11, tiles=5)
    d.solid(star_path(0, -176, 13), "#ffe38a", line=2.6, rim=1.4, shine=0.9)
    for x in (-55, 55):
        paper_lantern(d, x, -86, 0.9)


def arena(d):
    shadow(d, 80)
    wall = "M-76 -4 Q-80 -70 -70 -84 H70 Q80 -70 76 -4 Q0 12 -76 -4 Z"
    for x in (-70, 30):
        d.path(f"M{x} -70 V-136", stroke=INK, stroke_width=7)
        d.path(f"M{x} -70 V-134", stroke=BRASS, stroke_width=3)
        d.solid(f"M{x + 2} -134 Q{x + 18} -142 {x + 34} -132 L{x + 25} -122 L{x + 34} -110 Q{x + 18} -118 {x + 2} -110 Z", "#e0503c", line=2.6)
    d.path(ellipse(0, -84, 72, 15), fill="#7a4d5e", stroke=INK, stroke_width=3)
    d.solid(wall, "#e3b78c", line=3, rim=2.6)
    d.path(wall, fill=d.fade((0.45, "#4a2a5c", 0), (1, "#4a2a5c", 0.62), to=(1, 0)))
    d.path("M-77 -66 Q0 -50 77 -66", fill="none", stroke="#8a5a5c", stroke_width=6)
    d.path("M-77 -68 Q0 -52 77 -68", fill="none", stroke="#ffe2b0", stroke_width=2.5)
    for x, y in ((-54, -10), (54, -10)):
        pane(d, x, y, 20, 18)
    d.path("M-22 4 V-28 A22 22 0 0 1 22 -28 V4 Z", fill="#3a2440", stroke=INK, stroke_width=3.4)
    glow(d, 0, -8, 26, strength=0.8)
    d.solid("M-34 -88 H34 V-62 Q34 -44 0 -36 Q-34 -44 -34 -62 Z", "#3f7fd0", line=3, rim=2)
    d.group(swords, transform="translate(-23 -90) scale(.46)")


def shop(d):
    shadow(d, 72)
    side(d, 58, 0, 84)
    side(d, 66, 0, 27, "#a8683e", 13)
    d.solid("M-58 0 V-86 H58 V0 Z", PLASTER, line=3, rim=2.2)
    d.path("M-56 -52 H56 V-6 H-56 Z", fill=d.fade("#ffdf8a", "#f2a04a"))
    glow(d, 0, -40, 60, "#fff0b8", 0.7)
    for x, y, color in ((-40, -26, "#5cc8f0"), (-22, -26, "#e0607a"), (22, -26, "#8fd14a"), (40, -26, "#b57af0")):
        d.solid(f"M{x - 3} {y - 20} h6 v5 q6 3 6 10 v5 h-18 v-5 q0 -7 6 -10 Z", color, line=2.2, rim=1.2)
    d.group(lambda d: d.solid("M38 12 H62 L58 28 C78 36 88 54 86 72 C85 84 78 90 66 90 H34 C22 90 15 84 14 72 C12 54 22 36 42 28 Z", "#c98a4a", line=6, rim=4), transform="translate(-14 -56) scale(.3)")
    d.solid("M-66 -28 H66 V0 H-66 Z", "#a8683e", line=3, rim=2)
    for x in (-44, -22, 0, 22, 44):
        d.path(f"M{x} -25 V-3", stroke="#6f4028", stroke_width=2.2)
    for i in range(6):
        x = -72 + i * 24
        d.solid(f"M{x} -88 H{x + 24} V-60 A12 12 0 0 1 {x} -60 Z", "#e0503c" if i % 2 == 0 else "#fff4dc", line=2.6, rim=1.5)
    roof(d, 0, -84, 150, 36, "#3f9a8c", lift=13)
    d.solid(circle(0, -128, 18), "#ffc23a", line=3, rim=2, shine=0.8)
    d.path(FLAME, fill="#d97c1e", transform="translate(-13.5 -142) scale(.27)")
    for x in (-68, 68):
        paper_lantern(d, x, -46, 0.9)


def trials(d):
    """The entrance to the trials: crystals that show illusions."""
    shadow(d, 64)
    d.lit(crystals)
    d.solid("M-64 0 Q-66 -16 -48 -18 Q-38 -30 -22 -18 Q0 -28 20 -18 Q38 -30 50 -17 Q66 -14 64 0 Q0 10 -64 0 Z", "#8f7aa8", line=3, rim=2.2)
    d.lit(lambda d: glow(d, 0, -16, 60, "#8ff6e6", 0.45))


def crystals(d):
    glow(d, 0, -78, 78, "#6ff0e0", 0.9)
    for path, color in (("M-46 -10 L-62 -58 L-46 -92 L-28 -66 L-24 -10 Z", "#5aa8f0"), ("M46 -10 L64 -50 L50 -84 L32 -60 L26 -10 Z", "#b57af0"), ("M-26 -8 L-32 -92 L0 -146 L32 -92 L26 -8 Z", "#3fc4b2")):
        d.solid(path, color, line=3, rim=2.6, shine=0.8)
    d.path("M0 -140 L13 -90 L4 -12 L-14 -12 L-12 -92 Z", fill="#d4fff4", fill_opacity=0.55)
    d.path("M-46 -86 L-38 -62 L-40 -12 H-46 L-52 -58 Z M50 -78 L56 -50 L42 -12 H38 L44 -54 Z", fill="#ffffff", fill_opacity=0.35)
    for x, y, s in ((-58, -112, 6), (52, -112, 7), (30, -142, 4.5)):
        d.path(f"M{x} {y - s} L{x + s * 0.35} {y - s * 0.35} L{x + s} {y} L{x + s * 0.35} {y + s * 0.35} L{x} {y + s} L{x - s * 0.35} {y + s * 0.35} L{x - s} {y} L{x - s * 0.35} {y - s * 0.35} Z", fill="#e8fffb")


def fort(d):
    """The fort of the raid bosses, a dark tower."""
    isle(d, 140, 52, 5, ("#7f74ac", "#5a5488", "#443c70"), ("#8a6a96", "#5d4a7a", "#40346a"))
    glow(d, 0, -76, 78, "#a24fe0", 0.7)
    tower = "M-34 2 L-28 -92 L-40 -104 L-36 -130 L-24 -116 L-12 -124 L0 -114 L12 -124 L24 -116 L36 -130 L40 -104 L28 -92 L34 2 Q0 10 -34 2 Z"
    for side in (-1, 1):
        d.group(lambda d: d.solid("M30 2 L32 -48 L28 -58 L36 -84 L46 -60 L54 -50 L58 2 Z", "#54457e", line=3, rim=2), transform=None if side > 0 else "scale(-1 1)")
    d.solid(tower, "#65548f", line=3, rim=2.6)
    d.path("M12 -124 L24 -116 L36 -130 L40 -104 L28 -92 L34 2 Q26 5 16 6 L12 -92 L20 -104 Z", fill="#241a4c", fill_opacity=0.5)
    for x, way in ((-13, 1), (13, -1)):
        d.path(f"M{x - 11 * way} -84 L{x + 9 * way} -74 Q{x} -64 {x - 9 * way} -70 Z", fill=d.fade("#fff0a0", "#ff9a3c"), stroke=INK, stroke_width=2.6)
    d.path("M-17 6 V-22 L-12 -32 L-6 -24 L0 -34 L6 -24 L12 -32 L17 -22 V6 Z", fill="#2a1440", stroke=INK, stroke_width=3)
    glow(d, 0, -8, 20, "#ff6ad0", 0.9)
    for x in (-44, 44):
        d.path(f"M{x - 4} -26 a4 6 0 0 1 8 0 v8 h-8 Z", fill="#ffb0f0", stroke=INK, stroke_width=2)


def treasure_isle(d):
    isle(d, 138, 44, 4)
    d.path("M-44 -4 V-84", stroke=INK, stroke_width=7)
    d.path("M-44 -4 V-82", stroke=BRASS, stroke_width=3)
    d.solid("M-42 -82 Q-24 -92 -4 -80 L-12 -69 L-4 -56 Q-22 -66 -42 -56 Z", "#3f9ad9", line=2.8, rim=1.8)
    d.path(ellipse(20, -8, 46, 9), fill="#2d2858", fill_opacity=0.35)


def treasure_chest(d):
    """The chest on the treasure island. It is a picture of its own, because it hops."""
    d.lit(lambda d: Chest("red", 0.46, 92).draw(d, lambda d: heap(d, 56, 16, [coins], 3, 16, 3)))


def treasure(d):
    treasure_isle(d)
    d.group(treasure_chest, transform="translate(16 -8)")


def portal(d):
    """The stone ring of the gate to the challenges. The whirl inside it is a separate, moving picture."""
    shadow(d, 92, 12)
    d.solid("M-92 2 L-82 -14 H82 L92 2 Q0 14 -92 2 Z", "#b9a3c9", line=3, rim=2.2)
    d.lit(lambda d: (glow(d, 0, -92, 112, "#7f9cff", 0.75), d.path(circle(0, -92, 74), fill=d.glow((0, "#7a6af0", 1), (0.7, "#3a2f86", 1), (1, "#241f5c", 1)))))
    ring = f"{circle(0, -92, 88)} {circle(0, -92, 66)}"
    d.path(circle(7, -95, 87), fill="#54406e", stroke=INK, stroke_width=6, paint_order="stroke")
    d.path(ring, fill=INK, stroke=INK, stroke_width=6, fill_rule="evenodd")
    for i in range(14):
        a, b = 2 * pi * (i - 0.46) / 14 - pi / 2, 2 * pi * (i + 0.46) / 14 - pi / 2
        far = 91 if i % 2 == 0 else 87
        at = lambda r, t: f"{num(r * cos(t))} {num(-92 + r * sin(t))}"
        d.solid(f"M{at(far, a)} A{far} {far} 0 0 1 {at(far, b)} L{at(66, b)} A66 66 0 0 0 {at(66, a)} Z", "#c9b2d6" if i % 2 == 0 else "#a994c2", line=0, rim=2)
    for i in (2, 5, 9, 12):
        t = 2 * pi * i / 14 - pi / 2
        x, y = 78 * cos(t), -92 + 78 * sin(t)
        d.lit(lambda d: (glow(d, x, y, 15, "#8fe8ff", 0.9), d.path(f"M{num(x)} {num(y - 7)} l5 7 l-5 7 l-5 -7 Z", fill="#d4fbff", stroke=INK, stroke_width=1.6)))
    d.solid("M-21 -196 H21 L17 -164 H-17 Z", BRASS, line=3, rim=2)
    d.path(FLAME, fill="#fff0b0", stroke=INK, stroke_width=7, paint_order="stroke", transform="translate(-15 -197) scale(.3)")


def lighthouse(d):
    """The lighthouse, which players defend in the gauntlet."""
    isle(d, 132, 46, 6)
    d.group(lambda d: beacon(d, 0, 200), transform="scale(.74)")


def doorstep(d, x, y, wide=44):
    """Lamplight that falls out of a door."""
    d.path(ellipse(x, y, wide, wide * 0.24), fill=d.glow((0, "#ffe6a0", 0.85), (0.45, LAMP, 0.4), (1, EMBER, 0)))
    glow(d, x, y - wide * 0.3, wide, "#ffb85c", 0.4)


# painter, width, height, the part of the height below the doorstep, size (near buildings are larger), and the position
# and width of the lamplight in front of the door
PLACES = {
    "summon": (summon, 166, 214, 16, 1.14, (0, -4, 52)), "arena": (arena, 176, 166, 16, 0.86, (0, 2, 44)), "shop": (shop, 176, 176, 16, 1.1, (0, 0, 74)), "trials": (trials, 160, 176, 14, 0.88, None),
    "lighthouse": (lighthouse, 150, 314, 70, 1, (0, -14, 30)), "fort": (fort, 160, 216, 80, 0.92, None), "treasure": (treasure, 156, 174, 68, 1.06, None), "portal": (portal, 204, 224, 18, 1, None),
}


def place(name, only=None):
    draw, width, height, below, size, door = PLACES[name]

    def paint(d):
        (only or draw)(d)
        if door:
            doorstep(d, *door)

    return Evening(width * size, height * size).group(paint, transform=f"translate({num(width / 2 * size)} {num((height - below) * size)}) scale({size})")
