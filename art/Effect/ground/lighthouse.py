"""The battle ground of the gauntlet, 守护灯塔 (guard the lighthouse): a terrace on top of a rock above a sea of clouds, at
night. The lighthouse stands on an isle behind it."""
import re

from island import GRASS_DARK, GRASS_LIT, STONE, STONE_DARK, STONE_LIT
from paint import *
from scenery import beacon
from tower import isle

MIDDLE, LAMP_AT = 696, 124


def rim(x, down=0):
    """The y of the far edge of the terrace at x; the edge is round."""
    return 284 + down + 40 * ((x - WIDE / 2) / (WIDE / 2)) ** 2


def ground(d, down, fill):
    points = [(x, rim(x, down)) for x in range(-40, WIDE + 60, 40)]
    return d.path("M" + " L".join(f"{num(x)} {num(y)}" for x, y in points) + f" V{HIGH + 20} H-40 Z", fill=fill)


def unlined(d, paint, x, y, size=1):
    """Removes the outlines from an object that other pictures show with them, because scenery has none."""
    d.group(paint, transform=f"translate({x} {y}) scale({size})")
    d.parts[-1] = re.sub(f' stroke="{INK}"', ' stroke="none"', re.sub(f'<path[^>]*fill="{INK}" stroke="{INK}"[^>]*/>', "", d.parts[-1]))


def tower(d, size):
    """The lighthouse as on the screen of the gauntlet, a game mode, but without outlines."""
    unlined(d, lambda d: beacon(d, 0, 190), MIDDLE, 288, size)
    for high in (91, 148):
        d.window(MIDDLE - 2 * size, 289 - high * size, 15 * size, 24 * size, "#e8743c")


def paving(d):
    at = lambda share, turn: (568 + 640 * share * math.cos(turn), 424 + 148 * share * math.sin(turn))
    joints = []
    for share, count in ((1, 34), (0.76, 26), (0.52, 18), (0.28, 0)):
        d.shape("ellipse", cx=568, cy=424, rx=640 * share, ry=148 * share, fill="none", stroke=STONE_DARK, stroke_width=2.4, stroke_opacity=0.5)
        for i in range(count):
            turn = 2 * math.pi * (i + 0.5 * (count % 4 > 1)) / count
            joints.append("M{:.1f} {:.1f} L{:.1f} {:.1f}".format(*at(share, turn), *at(share - 0.24, turn)))
            # some stones are paler or darker; not at the sides, where their upright edges would look like seams
            if d.rng.random() < 0.34 and abs(math.cos(turn)) > 0.3:
                a, b = turn, turn + 2 * math.pi / count
                corners = " L".join(f"{num(x)} {num(y)}" for x, y in (at(share, a), at(share, (a + b) / 2), at(share, b), at(share - 0.24, b), at(share - 0.24, a)))
                d.path(f"M{corners} Z", fill=d.rng.choice((STONE_LIT, "#4a3a78")), fill_opacity=0.13)
    d.path(" ".join(joints), fill="none", stroke=STONE_DARK, stroke_width=2, stroke_opacity=0.55)
    # the light in the middle of the terrace, which the heroes guard
    for rx, fill, opacity in ((104, "#4a3a78", 0.5), (92, STONE_DARK, 0.8), (80, d.glow((0, "#ffe9b0", 0.8), (0.5, "#f0a860", 0.7), (1, "#a8604a", 0.55)), None)):
        d.shape("ellipse", cx=568, cy=424, rx=rx, ry=rx * 0.26, fill=fill, fill_opacity=opacity)


def lighthouse():
    d = Ground(210)
    d.sky("#161a4a", "#33357f", "#73559e", "#d28fa6")
    d.stars(230, 230)
    d.shine(232, 120, 260, "#cfc4ff", 0.4), d.moon(232, 118, 26)
    d.clouds(214, 7, ("#4d4690", "#7a62a8", "#c89ac0"), 44, 8)
    stone = ("#4f4790", "#8a74b4", "#5f8f86")
    for x, y, s in ((402, 168, 0.55), (966, 184, 0.62), (96, 196, 0.5)):
        isle(d, x, y, s, stone)
    d.clouds(256, 7, ("#5c5098", "#9a78b4", "#e8b8c4"), 46, 6)
    d.shine(MIDDLE, LAMP_AT, 210, "#ffd98a", 0.6)
    isle(d, MIDDLE, 286, 2.2, stone)
    tower(d, 0.75)
    near = ("#6a5aa0", "#a884ba", "#f0c4cc")
    d.clouds(300, 8, near, 34, 5)
    for x, wide in ((MIDDLE - 64, 72), (MIDDLE + 84, 64)):
        d.cloud(x, 298, wide, 34, near)

    ground(d, -3, mix(GRASS_LIT, "#ffd0b0", 0.3))
    ground(d, 0, d.fade(mix(GRASS_LIT, "#5a4a90", 0.4), mix(GRASS_DARK, "#3a3078", 0.35), box=(0, 284, 0, 380)))
    tone = lambda color, share=0.42: mix(color, "#5a4690", share)
    ground(d, 17, tone(STONE_DARK, 0.6))
    ground(d, 20, d.fade((0, tone(STONE)), (0.45, tone(STONE, 0.5)), (1, tone(STONE_DARK, 0.62)), box=(0, 300, 0, HIGH)))
    d.group(paving, clip_path=d.clip("M-40 304 " + " ".join(f"L{x} {num(rim(x, 20))}" for x in range(-40, WIDE + 60, 40)) + f" V{HIGH + 20} H-40 Z"))
    d.patches(["#e8b0b0", "#5a4690", "#c99ac0"], 20, 0.2)
    d.strokes([STONE_LIT, "#5a4690"], 110, 60, 0.1, 320, opacity=0.14)
    d.pool(300, 390, 420, "#ffe0c0", 0.3), d.pool(820, 390, 420, "#ffd0c0", 0.18)
    for x in range(0, WIDE, 16):
        d.blades(rim(x, 2), 11, (tone(GRASS_LIT, 0.2), tone(GRASS_DARK, 0.2)), 3, (x, x + 16))
    # at both sides a dark wall in the foreground, with the lamps of earlier keepers
    for x, side in ((16, 1), (WIDE - 16, -1)):
        d.shade(x + 14, 397, 128, 24, "#1f1b4c", 0.85)
        d.body(f"M{x - 40} 384 L{x - side * 4 - 32} -10 H{x - side * 4 + 32} L{x + 40} 384 Z", "#39316e", "#665aa6", "#231f55")
        d.path("".join(f"M{x - side * 40} {y} H{num(x + side * (27 + y * 0.034))}" for y in range(26, 380, 44)), stroke="#1f1b4c", stroke_width=3, stroke_opacity=0.5)
        for y in (126, 232):
            d.path(f"M{x + side * 30} {y - 20} q{side * 22} -16 {side * 34} 4", fill="none", stroke="#c98a4a", stroke_width=4)
            d.shine(x + side * 64, y + 4, 62, "#ffcf6a", 0.8), d.lantern(x + side * 64, y + 4, 10, "#ffcf6a", "#4a3a5a")
        for wide, top, foot in ((47, 350, 374), (57, 371, 398)):  # the wall stands on two round steps
            d.path(f"M{x - wide} {top} Q{x} {top + 7} {x + wide} {top} L{x + wide + 2} {foot - 3} Q{x} {foot + 8} {x - wide - 2} {foot - 3} Z", fill=d.fade("#4d4488", "#2a2560"))
            d.path(f"M{x - wide} {top} Q{x} {top + 7} {x + wide} {top}", fill="none", stroke="#8478bc", stroke_width=2.4, stroke_opacity=0.8)
    d.ridge(d.line(646, 26, 3), "#2b2560", "#5a4f96", 700, 3)
    d.blades(HIGH + 6, 46, ("#262158", "#352e6e"), 130)
    for x in (16, WIDE - 16):
        d.blades(402, 15, (tone(GRASS_LIT, 0.5), tone(GRASS_DARK, 0.4)), 22, (x - 62, x + 62))
    d.frame_("#15163e", 0.4)
    return d
