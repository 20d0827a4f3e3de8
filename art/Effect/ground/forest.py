"""The battle ground 萤火林: a wood at night, full of small lights. In its three pictures a tree with windows comes nearer
and nearer."""
from paint import *

GLOW = "#d9ff8a"


def trunk(d, x, y, wide, tones, top=-20):
    """A trunk that continues above the picture, with roots spread on the ground."""
    w = wide / 2
    d.shade(x + w * 0.6, y + 2, wide * 1.5, wide * 0.26)
    path = (f"M{num(x - w * 2.1)} {num(y + 4)} Q{num(x - w * 1.1)} {num(y - 8)} {num(x - w)} {num(y - wide * 0.9)} Q{num(x - w * 0.7)} {num(y * 0.4)} {num(x - w * 0.9)} {top} H{num(x + w * 0.9)} "
            f"Q{num(x + w * 0.6)} {num(y * 0.4)} {num(x + w)} {num(y - wide * 0.8)} Q{num(x + w * 1.2)} {num(y - 6)} {num(x + w * 2)} {num(y + 4)} Q{num(x + w * 0.8)} {num(y - wide * 0.14)} {num(x + w * 0.2)} {num(y + 6)} Q{num(x - w * 0.9)} {num(y - wide * 0.12)} {num(x - w * 2.1)} {num(y + 4)} Z")
    d.path(path, fill=d.fade((0, tones[2]), (0.3, tones[1]), (1, tones[0]), to=(1, 0)))
    bark = "".join(f"M{num(x + k * w)} {num(y - wide * 0.3)} Q{num(x + k * w * 0.6)} {num(y * 0.5)} {num(x + k * w * 0.9)} {top} " for k in (-0.55, -0.15, 0.25, 0.6))
    d.path(bark, fill="none", stroke=tones[0], stroke_width=wide * 0.035, stroke_opacity=0.55)


def mushroom(d, x, y, s, color="#7fe0d0"):
    d.shine(x, y - 12 * s, 34 * s, color, 0.5)
    d.path(f"M{num(x - 3 * s)} {num(y)} q{num(1.5 * s)} {num(-8 * s)} 0 {num(-13 * s)} h{num(6 * s)} q{num(-1.5 * s)} {num(6 * s)} 0 {num(13 * s)} Z", fill="#e0f4ea")
    d.path(f"M{num(x - 12 * s)} {num(y - 11 * s)} Q{num(x - 10 * s)} {num(y - 24 * s)} {num(x)} {num(y - 25 * s)} Q{num(x + 10 * s)} {num(y - 24 * s)} {num(x + 12 * s)} {num(y - 11 * s)} Q{num(x)} {num(y - 7 * s)} {num(x - 12 * s)} {num(y - 11 * s)} Z", fill=d.fade(light(color, 0.6), color, to=(0.7, 1)))


def old_tree(d, x, y, s, tones, leaves):
    """A tree in which somebody lives; 190 high at size 1."""
    d.shine(x, y - 90 * s, 190 * s, "#ffdf8a", 0.55)
    path = f"M{num(x - 62 * s)} {num(y + 3)} Q{num(x - 30 * s)} {num(y - 14 * s)} {num(x - 27 * s)} {num(y - 60 * s)} Q{num(x - 34 * s)} {num(y - 104 * s)} {num(x - 66 * s)} {num(y - 126 * s)} L{num(x - 18 * s)} {num(y - 112 * s)} L{num(x - 4 * s)} {num(y - 150 * s)} L{num(x + 14 * s)} {num(y - 112 * s)} L{num(x + 64 * s)} {num(y - 132 * s)} Q{num(x + 30 * s)} {num(y - 100 * s)} {num(x + 27 * s)} {num(y - 58 * s)} Q{num(x + 32 * s)} {num(y - 12 * s)} {num(x + 66 * s)} {num(y + 3)} Q{num(x)} {num(y - 6 * s)} {num(x - 62 * s)} {num(y + 3)} Z"
    for at in ((-58, -140, 44, 26), (56, -144, 46, 28), (0, -168, 58, 32)):
        d.heap(x + at[0] * s, y + at[1] * s, at[2] * s, at[3] * s, leaves, 0.36, 26)
    d.path(path, fill=d.fade((0, tones[2]), (0.4, tones[1]), (1, tones[0]), to=(1, 0.1)))
    d.window(x, y - 2 * s, 20 * s, 34 * s)
    d.window(x - 10 * s, y - 62 * s, 10 * s, 15 * s), d.window(x + 11 * s, y - 82 * s, 10 * s, 15 * s)
    for lx, ly in ((-46, -100), (44, -98), (-24, -122), (70, -118), (-74, -112)):
        d.path(f"M{num(x + lx * s)} {num(y + (ly - 20) * s)} v{num(14 * s)}", stroke=tones[0], stroke_width=1.2 * s)
        d.shine(x + lx * s, y + ly * s, 34 * s, "#ffcf6a", 0.7), d.lantern(x + lx * s, y + ly * s, 5 * s)
    for at in ((-34, -158, 30, 14), (32, -164, 30, 14)):
        d.heap(x + at[0] * s, y + at[1] * s, at[2] * s, at[3] * s, leaves, 0.36, 12)


def forest(depth):
    d = Ground(70 + depth)
    d.sky(*(("#27406e", "#3f7a8c", "#8fc9a0", "#d9eaa8"), ("#20335e", "#2f6478", "#5fa890", "#b9dc98"), ("#1b2750", "#28506a", "#4a8f84", "#a0cf90"))[depth - 1])
    d.stars(60, 160, "#e8ffe0")
    d.shine(250, 120, 300, "#e8ffd0", 0.6)
    back, mid, front = ("#5f9a90", "#3f7678", "#2c5664") if depth == 1 else ("#4a8784", "#33666c", "#254a5a") if depth == 2 else ("#3f7a7c", "#2c5a66", "#203f52")
    for tone, y, count, size in ((back, 258, 15, 30), (mid, 264, 9, 50)):
        for i in range(count):
            x = (i + d.between(0.1, 0.9)) * WIDE / count
            trunk(d, x, y, size * d.between(0.5, 0.9), (tone, light(tone, 0.08), light(tone, 0.25)))
        for i in range(count):
            d.heap((i + 0.5) * WIDE / count, -4, 96, 34 + size, (tone,), 0.2, 70)
        d.mist(y - 14, 60, "#c9f0b8", 0.42)
    # moonlight that falls through the leaves
    for x, wide, lean in ((250, 60, 130), (370, 34, 120), (560, 52, 110), (700, 26, 100)):
        d.path(f"M{x} -10 h{wide} L{x + wide * 1.7 + lean} 290 H{x + lean} Z", fill=d.fade((0.2, "#eaffd0", 0.26), (1, "#eaffd0", 0), box=(0, 0, 0, 290)))
    leaves = (dark(front, 0.15), mix(front, "#5fa05a", 0.5), "#8fc46a", "#cfe88a")
    old_tree(d, (868, 800, 716)[depth - 1], (262, 268, 276)[depth - 1], (0.55, 0.92, 1.42)[depth - 1], ("#3a3350", "#6a5568", "#a88a7a"), leaves)
    d.ridge(d.line(276, 10), "#4f8f6a", "#a8d884", thick=2)
    d.floor("#7fae7a", "#6a9a74", "#4c7a6a", y=280)
    d.mist(280, 16, "#b9e49a", 0.5)
    d.patches(["#8fbf7a", "#4f8676", "#a3c98a"], 28, 0.34)
    door, half = (868, 800, 716)[depth - 1], (10, 18, 30)[depth - 1]
    d.track(f"M{door - half} 284 Q{door - 40} 318 {door - 190} 360 T330 680 H900 Q{door + 10} 470 {door - 10} 380 T{door + half} 284 Z", "#cfc89c", 0.62, 36)
    d.strokes(["#a3cf84", "#568a70", "#c3dc98"], 420, 44, opacity=0.3)
    d.tufts(90, 17, ["#5f9a66", "#8fc476", "#4f8664"])
    d.pebbles(["#8fa39c", "#7a8f94"], 40)
    for x, y, s in ((60, 318, 0.8), (84, 324, 1.1), (1064, 316, 1), (1090, 326, 0.7), (24, 520, 1.3), (1112, 508, 1.4)):
        mushroom(d, x, y, s, "#7fe0d0" if x % 4 else "#ffb98a")
    if depth > 1:
        d.lamp(122, 306, 92, post="#3a3350"), d.lamp(1010, 308, 92, post="#3a3350")
    for x, wide in ((-22, 130), (1160, 120)):
        trunk(d, x, 372, wide * (1 + 0.12 * depth), ("#1d2a44", "#2c4258", "#5a8a7a"))
    for _ in range(60):
        x, y, r = d.between(0, WIDE), d.between(40, 330), d.between(1, 2.6)
        d.shine(x, y, r * 6, GLOW, 0.7), d.disc(x, y, r * 0.8, fill="#fbffe0")
    d.blades(646, 60, ["#24465a", "#2f5a60", "#3f7468"], 110, lean=0.4, wide=0.07)
    d.frame_("#101c38", 0.42)
    return d
