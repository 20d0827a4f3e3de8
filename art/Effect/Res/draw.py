#!/usr/bin/env python3
"""Small signs above the portraits in battle for what is wrong with a fighter."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Image/Skill")
from motifs import *


def charmed(d):
    heart(d, 0, 2, 29, "#ff5f8f")
    d.cord((-26, -24), (-12, -34), color=WHITE, width=3, line=1.8), d.cord((26, -24), (12, -34), color=WHITE, width=3, line=1.8)


def trap(d):
    for s in (-1, 1):
        d.cord((s * 30, 24), (s * 30, -8), (s * 10, -24), color=STEEL, width=7)
        for x, y, turn in ((30, 8, -90), (28, -8, -112), (17, -20, -140)):
            d.at(s * x, y, lambda d: d.small([(-6, 0, 0.1), (6, 0, 0.1), (0, -13, 0.1)], WHITE, 2.2), s * turn)
    d.cord((-32, 26), (32, 26), color=STEEL, width=8)


def scared(d):
    ghost(d, 0, 2, 34, "#c9d9ff")
    d.oval(0, 13, 8, 9, INK)


def silent(d):
    d.body([(-32, -4), (-24, -24), (0, -30), (24, -24), (32, -4), (22, 14), (2, 18), (-14, 32, 0.1), (-14, 15), (-26, 10)], "#fffaf0")
    for s in (-1, 1):
        d.line((-s * 11, -17), (s * 11, 5), width=8, color=CORAL)


def asleep(d):
    moon(d, -6, 4, 29, "#fff0a8", 3)
    for x, y, r in ((14, -4, 8), (26, -22, 6)):
        for width, color in ((9, INK), (4.4, WHITE)):
            d.path(f"M{x - r} {y - r} H{x + r} L{x - r} {y + r} H{x + r}", fill="none", stroke=color, stroke_width=width)


def stony(d):
    rock(d, 0, 2, 33, "#b5bbd6")
    cracks(d, 4, 4, 17, "#5f668a")


def wrapped(d):
    for y in (-20, 0, 20):
        d.cord((-32, y + 7), (-10, y + 9), (12, y), (32, y - 8), color="#8fcf4a", width=8)
    leaf(d, 14, -18, 20, 20, "#b5ec7a"), leaf(d, -18, 6, 18, -30, "#b5ec7a"), leaf(d, 12, 22, 17, 120, "#b5ec7a")


SIGNS = {
    "war_yun": ("#8a5ad0", lambda d: (swirl(d, 0, 6, 27, "#fff3c0", 6), star(d, -24, -18, 10), star(d, 24, -20, 10), star(d, 0, -31, 9))),
    "war_imprisonment": ("#c98a2c", lambda d: d.at(0, -58, lambda d: belongings.padlock(d), 0, 1.3)),
    "war_paralysis": ("#4a4fa8", lambda d: d.small([(10, -38, 0.1), (-22, 6, 0.1), (-3, 6, 0.1), (-11, 38, 0.1), (23, -10, 0.1), (5, -10, 0.1)], "#fff04a", 3.4, shine=0.8)),
    "war_trap": ("#a8503a", trap),
    "war_hypnotize": ("#3f4a9c", asleep),
    "war_fear": ("#5a3f86", scared),
    "war_mixture": ("#d9702c", lambda d: (swirl(d, 0, 0, 33, "#ffffff", 7))),
    "war_trapping": ("#3f7a3c", wrapped),
    "war_floating": ("#4fa0e0", lambda d: (cloud(d, 0, 20, 33), arrow_up(d, 0, -14, 19, LAMP))),
    "war_frezening": ("#3f84d9", lambda d: snow(d, 0, 0, 35, line=3, width=6.5)),
    "war_petrifaction": ("#7a7fa6", stony),
    "war_sheep": ("#7fbf5a", lambda d: d.at(0, -2, lambda d: sheep(d), 0, 1.05)),
    "fly_confuse_2": ("#c9407f", charmed),
    "fly_forbidden_2": ("#3fa39a", silent),
}


def badge(color, paint):
    def draw(d):
        d.disc(0, 0, 48, fill=INK)
        d.disc(0, 0, 44, fill=d.fade(light(color, 0.6), color))
        d.disc(0, 0, 40, fill=d.glow((0, light(color, 0.35), 1), (1, color, 1), at=(0.4, 0.35), r=0.7))
        paint(d)
    return draw


save_all({name: badge(color, paint) for name, (color, paint) in SIGNS.items()}, size=56)
