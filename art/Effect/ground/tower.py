"""The battle ground 星垂塔: a terrace among stars that hang from the sky on strings. In its three pictures a tower comes
nearer and nearer."""
from icons import star_path
from paint import *


def tower(d, x, y, s):
    """The tower, 200 high at size 1."""
    d.shine(x, y - 150 * s, 260 * s, "#ffe9a0", 0.55)
    wide = 44
    for i, low in enumerate((0, 46, 86, 120, 148)):
        w, high = (wide - i * 7) * s, (46, 40, 34, 28, 24)[i] * s
        foot = y - low * s + (4 if i == 0 else 0)
        d.path(f"M{num(x - w)} {num(foot)} L{num(x - w * 0.86)} {num(y - low * s - high)} H{num(x + w * 0.86)} L{num(x + w)} {num(foot)} Z", fill=d.fade("#c9b9ee", "#7a6cc0", "#463f8c", to=(1, 0.1)))
        for k in (-0.5, 0, 0.5) if i < 3 else (0,):
            d.window(x + k * w, y - low * s - high * 0.22, 7 * s, 15 * s, "#ffd86a")
        r, top = w * 1.34, y - low * s - high
        d.path(f"M{num(x - r)} {num(top + 3 * s)} Q{num(x - r * 0.6)} {num(top - 1 * s)} {num(x - r * 0.5)} {num(top - 9 * s)} H{num(x + r * 0.5)} Q{num(x + r * 0.6)} {num(top - 1 * s)} {num(x + r)} {num(top + 3 * s)} Q{num(x)} {num(top + 8 * s)} {num(x - r)} {num(top + 3 * s)} Z", fill=d.fade("#7fb0ee", "#3f62b8", "#2c3f8c", to=(1, 0.3)))
    top = y - 184 * s
    d.path(f"M{num(x)} {num(top)} v{num(-14 * s)}", stroke="#ffe9a0", stroke_width=2.4 * s)
    d.shine(x, top - 26 * s, 70 * s, "#fff0a8", 0.95), d.path(star_path(x, top - 26 * s, 17 * s, 5, 0.45), fill="#fffbe0")


def hung(d, x, long, r, color="#ffe28a"):
    """A star on a string."""
    d.path(f"M{num(x)} -10 V{num(long - r)}", stroke="#d9cff5", stroke_width=1, stroke_opacity=0.6)
    d.shine(x, long, r * 5, color, 0.7)
    d.path(star_path(x, long, r, 5, 0.48), fill=d.fade("#fffbe0", color, to=(0.8, 1)))


def isle(d, x, y, s, tones):
    """A floating isle with a lamp, whose light keeps it in the air."""
    rock = f"M{num(x - 60 * s)} {num(y)} L{num(x - 44 * s)} {num(y + 20 * s)} L{num(x - 30 * s)} {num(y + 22 * s)} L{num(x - 14 * s)} {num(y + 46 * s)} L{num(x - 4 * s)} {num(y + 62 * s)} L{num(x + 8 * s)} {num(y + 40 * s)} L{num(x + 26 * s)} {num(y + 32 * s)} L{num(x + 40 * s)} {num(y + 16 * s)} L{num(x + 62 * s)} {num(y)} Z"
    d.path(rock, fill=d.fade(tones[1], tones[0], to=(1, 0.5)))
    for a, b in ((-30, -14), (8, -2), (40, 12)):
        d.path(f"M{num(x + a * s)} {num(y)} L{num(x + b * s)} {num(y + 40 * s)} L{num(x + (a + 16) * s)} {num(y)} Z", fill="#2f2c70", fill_opacity=0.16)
    d.path(f"M{num(x - 63 * s)} {num(y + 3 * s)} Q{num(x)} {num(y - 14 * s)} {num(x + 65 * s)} {num(y + 3 * s)} Q{num(x + 40 * s)} {num(y + 12 * s)} {num(x + 20 * s)} {num(y + 7 * s)} T{num(x - 24 * s)} {num(y + 9 * s)} T{num(x - 63 * s)} {num(y + 3 * s)} Z", fill=d.fade(light(tones[2], 0.4), tones[2], to=(1, 0)))
    d.heap(x - 26 * s, y - 20 * s, 15 * s, 12 * s, (dark(tones[2], 0.3), tones[2], light(tones[2], 0.4)), 0.4, 9)
    d.lamp(x + 16 * s, y - 2 * s, 36 * s, post="#463f7c", pool=False)


def at_star(x, y, r, flat):
    """The outline of a large star in the pattern of the floor."""
    points = [(x + (r if i % 2 == 0 else r * 0.42) * math.sin(i * math.pi / 8), y - (r if i % 2 == 0 else r * 0.42) * math.cos(i * math.pi / 8) * flat) for i in range(16)]
    return "M" + " L".join(f"{num(px)} {num(py)}" for px, py in points) + " Z"


def star_tower(depth):
    d = Ground(180 + depth)
    d.sky(*(("#2c3a86", "#5f62b8", "#b08fd0", "#ffc9c0"), ("#232e74", "#4a4fa8", "#8f78c8", "#e8a8c4"), ("#181f56", "#343a8c", "#6a5cb4", "#c08acb"))[depth - 1])
    d.stars(230, 260)
    d.path("M-20 190 Q300 60 620 100 T1160 -30 L1160 60 Q900 110 640 150 T-20 260 Z", fill=d.fade((0, "#ffffff", 0), (0.5, "#e8dcff", 0.2), (1, "#ffffff", 0)))
    d.shine(230, 110, 320, "#fff0d0", 0.7)
    d.moon(230, 104, 36)
    tones = (("#7a6fc0", "#b79ad8", "#ffd8d8"), ("#5f5cb0", "#9580cc", "#eeb9d4"), ("#423f94", "#6f62b4", "#b48fd0"))[depth - 1]
    d.clouds(228, 8, tones, 58, 6)
    stone = (mix("#5a4f98", tones[0], 0.4), mix("#8f80c4", tones[1], 0.3), mix("#8fc0b4", tones[1], 0.4))
    for x, y, s in ((420, 150, 0.5), (560, 206, 0.75), (1050, 130, 0.8), (84, 196, 0.7)):
        isle(d, x, y, s, stone)
    tower(d, (880, 820, 740)[depth - 1], (258, 264, 272)[depth - 1], (0.62, 1, 1.42)[depth - 1])
    d.clouds(268, 9, tones, 40, 4)
    floor = (("#b3a8dc", "#9d95d0", "#716cb4"), ("#a39ad4", "#8a84c4", "#625ea8"), ("#8f88c8", "#7873b8", "#524f98"))[depth - 1]
    d.path(f"M-10 276 H{WIDE + 10} V292 H-10 Z", fill=light(floor[0], 0.35))
    d.floor(*floor, y=284)
    d.flagstones(284, 1.34, 560, (-900, 2100, 128), dict(stroke="#4a4490", stroke_width=2, stroke_opacity=0.32), dict(stroke_width=1.6, stroke_opacity=0.22))
    d.patches([light(floor[0], 0.3), floor[2], "#c9a8dc"], 22, 0.28)
    for r, opacity in ((300, 0.16), (232, 0.2)):
        d.shape("ellipse", cx=560, cy=410, rx=r, ry=r * 0.3, fill="none", stroke="#fff0c0", stroke_width=5, stroke_opacity=opacity * 2)
    d.path(at_star(560, 410, 222, 0.3), fill="#ffe9b0", fill_opacity=0.26)
    d.strokes([light(floor[0], 0.4), floor[2]], 160, 60, opacity=0.2)
    d.pool(300, 380, 420, "#fff0d8", 0.36)
    for x in (54, 1082):
        d.shade(x + 8, 322, 40, 8)
        d.body(f"M{x - 17} 324 V306 H{x - 12} V226 H{x + 12} V306 H{x + 17} V324 Z", "#a99ad8", "#e8dcff", "#5a5298")
        d.body(f"M{x - 18} 230 H{x + 18} V220 H{x - 18} Z", "#b9aae6", "#f6eeff", "#6a62a8")
        d.shine(x, 198, 90, "#ffe28a", 0.9), d.path(star_path(x, 198, 18, 5, 0.48), fill=d.fade("#fffbe0", "#ffd24a", to=(0.8, 1)))
    for x, long, r in ((140, 92, 8), (330, 60, 6), (470, 118, 9), (640, 44, 6), (980, 84, 8), (1100, 150, 10), (24, 140, 9)):
        hung(d, x, long + 14 * depth, r + depth)
    for x, side in ((18, 1), (WIDE - 18, -1)):  # pillars of the hall where the viewer stands
        d.shade(x, 376, 80, 12)
        d.body(f"M{x - 30} 376 V352 H{x - 24} V-10 H{x + 24} V352 H{x + 30} V376 Z", "#3d3680", "#7a6fc4", "#25205c")
        d.path("".join(f"M{x + k} -10 V350" for k in (-12, 0, 12)), stroke="#221d56", stroke_width=3, stroke_opacity=0.5)
        d.body(f"M{x - 33} 86 H{x + 33} V74 H{x - 33} Z M{x - 33} 356 H{x + 33} V346 H{x - 33} Z", "#5a50a8", "#a89ae6", "#332c74")
        cloth = f"M{x - side * 30} -10 H{x + side * 200} Q{x + side * 150} 34 {x + side * 96} 30 Q{x + side * 60} 64 {x + side * 36} 150 Q{x + side * 30} 96 {x + side * 8} 60 H{x - side * 30} Z"
        d.path(cloth, fill=d.fade("#2f2a72", "#5a4aa0", box=(0, 0, 0, 150)))
        d.path(f"M{x + side * 200} -10 Q{x + side * 150} 34 {x + side * 96} 30 Q{x + side * 60} 64 {x + side * 36} 150", fill="none", stroke="#ffe28a", stroke_width=3, stroke_opacity=0.7)
    for x in range(-20, 1200, 62):  # a balustrade in the foreground
        d.body(f"M{x - 7} 660 V626 Q{x - 13} 612 {x - 5} 602 H{x + 5} Q{x + 13} 612 {x + 7} 626 V660 Z", "#4f4894", "#8a80c8", "#332e70")
    d.body(f"M-10 604 V590 H{WIDE + 10} V604 Z", "#6f66b4", "#b0a4e6", "#4a4490", to=(0, 1))
    d.frame_("#15163e", 0.4)
    return d
