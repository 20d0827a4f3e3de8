"""Glows that the game plays as numbered pictures, like a flip book. They are small to save memory; many are shown
enlarged."""
from math import cos, pi, sin

from icons import star_path
from pen import *


SHEETS = {}  # by name: the number of pictures, their size, and the function that paints them


def sheet(name, count, size):
    def keep(paint):
        SHEETS[name] = count, size, paint
        return paint
    return keep


def save_sheets():
    for name, (count, size, paint) in SHEETS.items():
        for i in range(count):
            d = Drawing(*size)
            paint(d, i / count, size[0] / 2, size[1] / 2)
            d.save(f"{name}/{name}{i + 1:04}")


def wedge(d, x, y, turn, wide, far, color, strength):
    a, b = turn - wide, turn + wide
    d.path(f"M{num(x)} {num(y)} L{num(x + far * sin(a))} {num(y - far * cos(a))} L{num(x + far * sin(b))} {num(y - far * cos(b))} Z", fill=d.define(
        f'<radialGradient id="{{}}" gradientUnits="userSpaceOnUse" cx="{num(x)}" cy="{num(y)}" r="{num(far)}"><stop offset="0.1" stop-color="{color}" stop-opacity="{strength}"/><stop offset="1" stop-color="{color}" stop-opacity="0"/></radialGradient>'))


def sparks(d, share, places, color="#fffbe0"):
    for i, (x, y, r) in enumerate(places):
        size = r * max(0, sin(2 * pi * (share + i / len(places))))
        if size > 0.5:
            d.path(star_path(x, y, size, 4, 0.2), fill=color)


@sheet("sixf_skill", 16, (112, 112))
def ready(d, share, x, y):
    """The glow around a round skill button, 84 wide."""
    d.soft = True
    d.disc(x, y, 55, fill=d.glow((0.7, "#ffb03c", 0), (0.8, "#ffc95c", 0.75), (1, "#ff8a30", 0)))
    for i in range(6):
        a = 2 * pi * (i + share) / 6
        px, py = x + 45 * sin(a), y - 45 * cos(a)
        d.disc(px, py, 9, fill=d.glow((0, "#fffbe0", 1), (0.4, "#ffe27a", 0.7), (1, "#ffb03c", 0)))


@sheet("lesder", 24, (200, 44))
def title_glints(d, share, x, y):
    sparks(d, share, ((16, 12, 8), (28, 33, 6), (184, 11, 8), (172, 34, 6)))  # on both sides of the title


@sheet("hero_guang", 20, (110, 110))
def light_above(d, share, x, y):
    for i in range(8):
        wedge(d, x, y, 2 * pi * (i + share) / 8, 0.13 + 0.04 * sin(i * 2.1), 54, "#fff6d0", 0.4)


@sheet("hero_up", 16, (130, 70))
def can_grow(d, share, x, y):
    for i in range(4):  # arrows on both sides of the word in the middle
        at = (share + i // 2 / 2) % 1
        px, py, fade = (17, 113)[i % 2], 54 - 34 * at, sin(pi * at)
        d.path(f"M{px} {num(py - 8)} l10 10 v7 l-10 -9 l-10 9 v-7 Z", fill="#ffe27a", fill_opacity=num(fade), stroke="#b0562c", stroke_width=1.6, stroke_opacity=num(fade))


@sheet("jx_", 16, (120, 120))
def evolves(d, share, x, y):
    d.disc(x, y, 58, fill=d.glow((0, "#ffffff", 1 - share), (0.3 + 0.5 * share, "#ffe27a", 0.9 * (1 - share)), (1, "#ff9a3c", 0)))
    for i in range(12):
        wedge(d, x, y, 2 * pi * (i + share * 0.4) / 12, 0.1, 20 + 39 * min(1, share * 2.4), "#fff6d0", round(0.95 * (1 - share), 2))
    for i in range(8):
        a, far = 2 * pi * (i + 0.5) / 8, 54 * (1 - (1 - share) ** 3)
        d.path(star_path(x + far * sin(a), y - far * cos(a), 6 * (1 - share) + 0.5, 4, 0.25), fill="#ffffff")


@sheet("herodetail_skillbox", 14, (110, 110))
def new_skill(d, share, x, y):
    side = 44 + 9 * share
    d.box(x - side, y - side, 2 * side, 2 * side, 12, fill="none", stroke="#ffe27a", stroke_width=5 * (1 - share) + 0.4, stroke_opacity=round(1 - share * 0.8, 2))
    d.box(x - 44, y - 44, 88, 88, 10, fill="#fffbe0", fill_opacity=round(max(0, 0.85 - 1.6 * share), 2))
    sparks(d, share / 2, ((20, 22, 11), (92, 30, 9), (84, 90, 11), (26, 84, 8)))


# The background of a row in the list of heroes, at three quarters of its size; the game enlarges it.
@sheet("herolist_jihuo", 12, (357, 96))
def can_be_called(d, share, x, y):
    glow = 0.5 + 0.12 * sin(2 * pi * share)
    d.box(0.8, 0.8, 355.4, 94.4, 9.8, fill="#22254b")
    d.box(2, 2, 353, 92, 8.6, fill=d.fade("#4a437e", "#3d3a72", "#2a2d5c"))
    d.box(2, 2, 353, 92, 8.6, fill=d.fade((0, "#ffcf5c", glow), (0.4, "#e07a5c", glow * 0.5), (1, "#7a4a9c", 0), to=(1, 0)))
    d.box(2.4, 2.4, 352.2, 91.2, 8.4, fill="none", stroke=d.fade("#ffe9a0", "#ffcf5c", "#d9943c"), stroke_width=2.4)
    sparks(d, share, ((112, 49, 5), (337, 49, 6), (318, 86, 6), (124, 86, 5), (228, 48, 5)))
