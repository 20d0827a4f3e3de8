"""The battle ground of the trials: a terrace in front of their gate."""
from lighthouse import unlined
from paint import *
from scenery import trial_gate


def trial():
    d = Ground(37)
    d.sky("#171a45", "#2f3176", "#6a58a6", "#c08ab0")
    d.stars(170, 230)
    d.shine(568, 230, 460, "#8fd8ff", 0.4)
    dusk = ("#4f4690", "#7f68b0", "#c09ac8")
    d.clouds(236, 9, dusk, 56, 12)
    d.clouds(284, 8, ("#5c5098", "#9078b8", "#d8b0d0"), 34, 5)
    floor = "#9486cc", "#7a70b8", "#5a5298", "#3c3878"
    d.path(f"M-10 288 H{WIDE + 10} V302 H-10 Z", fill="#c4b4e8")
    d.floor(*floor, y=296)
    d.flagstones(296, 1.36, 568, (-952, 2200, 152), dict(stroke="#3a3878", stroke_width=2, stroke_opacity=0.34), dict(stroke_width=1.4, stroke_opacity=0.16))
    d.patches(["#b0a4e0", "#4a4490", "#c9a8dc"], 22, 0.24, top=306)
    d.shine(568, 190, 260, "#ffe0b0", 0.5)
    d.shade(568, 312, 190, 14)
    unlined(d, lambda d: trial_gate(d, True), 568 - 145, 312 - 254)
    d.pool(568, 330, 300, "#ffe9c0", 0.6), d.pool(568, 420, 460, "#ffe0c8", 0.24)
    d.strokes(["#c4b8ee", "#4a4490"], 150, 60, opacity=0.16, top=310)
    for x, side in ((20, 1), (WIDE - 20, -1)):  # dark pillars in the foreground, like those of the gate
        d.shade(x, 380, 84, 12)
        d.body(f"M{x - 32} 380 V356 H{x - 25} V-10 H{x + 25} V356 H{x + 32} V380 Z", "#453d88", "#8478cc", "#292462")
        d.path("".join(f"M{x + k} -10 V354" for k in (-12, 0, 12)), stroke="#26215a", stroke_width=3, stroke_opacity=0.5)
        d.body(f"M{x - 35} 360 H{x + 35} V350 H{x - 35} Z M{x - 35} 120 H{x + 35} V108 H{x - 35} Z", "#6258ae", "#b0a4ea", "#38317a")
        d.shine(x + side * 42, 150, 90, "#ffd98a", 0.8), d.path(f"M{x + side * 24} 116 q{side * 18} -8 {side * 18} 14", fill="none", stroke="#c98a4a", stroke_width=4), d.lantern(x + side * 42, 150, 11, "#ffcf6a", "#4a3a5a")
    d.frame_("#15163e", 0.4)
    return d
