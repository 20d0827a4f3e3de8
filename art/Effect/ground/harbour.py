"""The battle ground 雾铃港: a pier in the evening mist, with bells that call ships home. In its three pictures the drum
tower comes nearer and nearer."""
from paint import *

POST = "#43395e"


def ship(d, x, y, s, hull="#6a4f6a", sail="#f0d8c0"):
    """A sailing ship, 100 high at size 1."""
    for mast, high in ((-18, 84), (16, 100)):
        d.path(f"M{num(x + mast * s)} {num(y - 10 * s)} v{num(-high * s)}", stroke=dark(hull, 0.3), stroke_width=2.2 * s)
        for low, tall, wide in ((22, 26, 17), (50, 24, 13)):
            mx, top = x + mast * s, y - (low + tall) * s
            d.path(f"M{num(mx - wide * s)} {num(y - low * s)} Q{num(mx - wide * 0.5 * s)} {num(top + 13 * s)} {num(mx - wide * 0.8 * s)} {num(top)} H{num(mx + wide * 0.8 * s)} Q{num(mx + wide * 1.3 * s)} {num(top + 13 * s)} {num(mx + wide * s)} {num(y - low * s)} Z", fill=d.fade(light(sail, 0.4), dark(sail, 0.25), to=(1, 0.3)))
    d.path(f"M{num(x - 46 * s)} {num(y - 18 * s)} Q{num(x)} {num(y - 8 * s)} {num(x + 48 * s)} {num(y - 20 * s)} Q{num(x + 38 * s)} {num(y + 3 * s)} {num(x + 24 * s)} {num(y + 4 * s)} H{num(x - 28 * s)} Q{num(x - 42 * s)} {num(y)} {num(x - 46 * s)} {num(y - 18 * s)} Z", fill=d.fade(light(hull, 0.25), dark(hull, 0.3)))
    for k in (-24, -4, 16):
        d.disc(x + k * s, y - 7 * s, 2.2 * s, fill="#ffd27a")


def roofs(d, x, y, s, tones):
    """A row of houses with lit windows."""
    at = x
    for _ in range(5):
        wide, high = d.between(26, 40) * s, d.between(30, 58) * s
        d.path(f"M{num(at)} {num(y)} v{num(-high)} h{num(wide)} v{num(high)} Z", fill=d.fade(tones[1], tones[0], to=(1, 0.2)))
        d.path(f"M{num(at - 5 * s)} {num(y - high + 2 * s)} Q{num(at + wide * 0.22)} {num(y - high - 5 * s)} {num(at + wide * 0.36)} {num(y - high - 19 * s)} H{num(at + wide * 0.64)} Q{num(at + wide * 0.78)} {num(y - high - 5 * s)} {num(at + wide + 5 * s)} {num(y - high + 2 * s)} Z", fill=d.fade(light(tones[2], 0.25), tones[2], to=(1, 0.6)))
        for k in range(2):
            if d.rng.random() < 0.75:
                d.window(at + wide * (0.3 + 0.4 * k), y - high * 0.42, 6 * s, 10 * s)
        at += wide + d.between(-2, 7) * s


def drum_tower(d, x, y, s):
    """The drum tower, 130 high at size 1."""
    d.shine(x, y - 90 * s, 170 * s, "#ffc46a", 0.6)
    d.body(f"M{num(x - 40 * s)} {num(y + 3)} L{num(x - 31 * s)} {num(y - 58 * s)} H{num(x + 31 * s)} L{num(x + 40 * s)} {num(y + 3)} Z", "#a07a8a", "#e8b9a0", "#5f4a78")
    d.path("".join(f"M{num(x - 37 * s)} {num(y - k * 13 * s)} h{num(74 * s)}" for k in range(1, 5)), stroke="#5f4a78", stroke_width=1.4 * s, stroke_opacity=0.35)
    d.window(x, y + 3, 22 * s, 34 * s)

    def roof(low, wide, high, color="#b8485a"):
        d.path(f"M{num(x - wide * s)} {num(y - low * s)} Q{num(x - wide * 0.55 * s)} {num(y - (low + 4) * s)} {num(x - wide * 0.36 * s)} {num(y - (low + high) * s)} H{num(x + wide * 0.36 * s)} Q{num(x + wide * 0.55 * s)} {num(y - (low + 4) * s)} {num(x + wide * s)} {num(y - low * s)} Q{num(x)} {num(y - (low - 8) * s)} {num(x - wide * s)} {num(y - low * s)} Z", fill=d.fade(light(color, 0.45), color, dark(color, 0.45), to=(1, 0.3)))

    roof(56, 52, 16)
    for k in (-24, -8, 8, 24):
        d.path(f"M{num(x + k * s)} {num(y - 70 * s)} v{num(-30 * s)}", stroke="#7a4a5e", stroke_width=3.4 * s)
    d.shape("ellipse", cx=x, cy=y - 84 * s, rx=13 * s, ry=13 * s, fill="#ffe9c0", stroke="#c4523c", stroke_width=4 * s)
    roof(98, 44, 24)
    d.disc(x, y - 126 * s, 4 * s, fill="#ffd27a")
    for side in (-1, 1):
        for k, low in ((46, 50), (38, 92)):
            d.path(f"M{num(x + side * k * s)} {num(y - (low + 6) * s)} v{num(7 * s)}", stroke=POST, stroke_width=1 * s)
            d.shine(x + side * k * s, y - (low - 4) * s, 24 * s, "#ff9a5c", 0.8), d.lantern(x + side * k * s, y - (low - 4) * s, 4.4 * s, "#ff8a4a")


def bell(d, x, y, s):
    """A bell in a frame that stands on (x, y); 80 high at size 1."""
    d.shade(x, y + 2, 46 * s, 8 * s)
    for side in (-1, 1):
        d.body(f"M{num(x + side * 30 * s - 4 * s)} {num(y)} L{num(x + side * 24 * s - 3 * s)} {num(y - 76 * s)} h{num(7 * s)} L{num(x + side * 30 * s + 5 * s)} {num(y)} Z", "#6a5070", "#a98088")
    d.body(f"M{num(x - 38 * s)} {num(y - 74 * s)} Q{num(x)} {num(y - 92 * s)} {num(x + 38 * s)} {num(y - 74 * s)} v{num(8 * s)} Q{num(x)} {num(y - 82 * s)} {num(x - 38 * s)} {num(y - 66 * s)} Z", "#6a5070", "#b08a90")
    d.path(f"M{num(x)} {num(y - 78 * s)} v{num(14 * s)}", stroke=POST, stroke_width=3 * s)
    d.path(f"M{num(x - 7 * s)} {num(y - 64 * s)} Q{num(x)} {num(y - 71 * s)} {num(x + 7 * s)} {num(y - 64 * s)} Q{num(x + 12 * s)} {num(y - 40 * s)} {num(x + 18 * s)} {num(y - 29 * s)} H{num(x - 18 * s)} Q{num(x - 12 * s)} {num(y - 40 * s)} {num(x - 7 * s)} {num(y - 64 * s)} Z", fill=d.fade("#ffe6a0", "#d99a4a", "#8a5a5a", to=(1, 0.3)))
    d.disc(x, y - 26 * s, 4 * s, fill="#8a5a5a")


def harbour(depth):
    d = Ground(120 + depth)
    d.sky(*(("#6f8fb8", "#a9b3cc", "#e0c9cf", "#ffe0bf"), ("#55629c", "#8f86b4", "#d9a5b4", "#ffcfa8"), ("#2f3568", "#5f5a94", "#a87fa8", "#eeb09a"))[depth - 1])
    d.shine(240, 150, 360, "#fff0d0", 0.75), d.disc(240, 150, 30, fill="#fff8e6", fill_opacity=0.9)
    if depth == 3:
        d.stars(80, 150)
    tones = (("#a9a5c9", "#d9d3e6", "#fff6ee"), ("#8f84b8", "#c9aecb", "#ffe0cf"), ("#5f5a94", "#8f7aae", "#d9a8b4"))[depth - 1]
    d.clouds(96, 3, tones, 26, 36), d.clouds(232, 7, tones, 52, 6)
    d.mist(226, 40, tones[2], 0.6)
    for x, s in ((330, 0.8), (520, 0.6), (112, 0.66)):
        ship(d, x + 30 * depth, 246, s + 0.12 * depth, mix("#6a4f6a", tones[1], 0.4), mix("#f0d8c0", tones[2], 0.4))
    d.mist(250, 26, tones[2], 0.75)
    wall = (mix("#6a5a80", tones[0], 0.4), mix("#a98f9c", tones[1], 0.4), mix("#4a5a8c", tones[0], 0.3))
    x = (908, 846, 770)[depth - 1]
    roofs(d, x - 190, 262, 0.9, wall), roofs(d, x + 70, 262, 1, wall)
    d.mist(256, 20, tones[2], 0.5)
    drum_tower(d, x, 268, (0.7, 1.15, 1.75)[depth - 1])
    d.path(f"M-10 276 H{WIDE + 10} v12 H-10 Z", fill="#5f4a68")
    wood = ("#b79a94", "#a98886", "#7f6a80") if depth < 3 else ("#9a8496", "#8a7288", "#665a80")
    d.floor(*wood, y=282)
    d.rows([light(wood[0], 0.35), dark(wood[1], 0.18), wood[2]], 60, (520, -200), 0.24, 282)
    seams, share = [], (HIGH + EDGE - 282) / (HIGH + EDGE + 200)
    for i in range(58):  # planks
        low = -700 + i * 2500 / 58
        seams.append(f"M{num(low)} {HIGH + EDGE} L{num(low + (520 - low) * share)} 282")
    d.path(" ".join(seams), stroke="#4a3a60", stroke_width=2, stroke_opacity=0.3)
    d.path(" ".join(f"M{num(x)} {num(y)} h{num(24 + (y - 282) * 0.16)}" for x, y in ((d.between(0, WIDE), 290 + 350 * d.rng.random()) for _ in range(60))), stroke="#4a3a60", stroke_width=2, stroke_opacity=0.28)
    d.patches(["#ffd8b0", "#6f5f8c", "#c9a8a0"], 16, 0.24)
    d.strokes([light(wood[0], 0.4), wood[2]], 160, 60, opacity=0.2)
    d.pool(320, 390, 420, "#ffe9c0", 0.36)
    bell(d, 62, 324, (0.9, 1.15, 1.35)[depth - 1])
    for x in (190, 960):
        d.lamp(x, 296, 78, post=POST)
    for x, y, s in ((1080, 322, 1.2), (1042, 312, 0.9)):  # barrels
        d.shade(x + 10, y, 40 * s, 8 * s)
        d.body(f"M{num(x - 17 * s)} {num(y)} Q{num(x - 24 * s)} {num(y - 22 * s)} {num(x - 17 * s)} {num(y - 44 * s)} H{num(x + 17 * s)} Q{num(x + 24 * s)} {num(y - 22 * s)} {num(x + 17 * s)} {num(y)} Z", "#9a6a5c", "#d9a07c", "#5a4058")
        d.path(f"M{num(x - 21 * s)} {num(y - 11 * s)} h{num(42 * s)} M{num(x - 21 * s)} {num(y - 33 * s)} h{num(42 * s)}", stroke=POST, stroke_width=3 * s, stroke_opacity=0.8)
    d.mist(300, 44, tones[2], 0.28), d.mist(470, 40, tones[2], 0.1)
    for x, side in ((24, 1), (WIDE - 26, -1)):  # masts of the ships in the harbour
        d.shade(x, 372, 60, 10)
        d.body(f"M{x - 17} 372 L{x - 12} -10 H{x + 12} L{x + 17} 372 Z", "#3a3058", "#7a6284", "#231d42")
        for y in (64, 70, 214, 220, 226, 330):
            d.path(f"M{x - 17} {y} q17 7 34 0", fill="none", stroke="#b08f86", stroke_width=4.4)
        d.path(f"M{x} 20 Q{x + side * 70} 40 {x + side * 236} -10 M{x} 30 Q{x + side * 40} 150 {x - side * 60} 300", fill="none", stroke="#2f2850", stroke_width=3)
        sail = f"M{x - side * 40} -10 H{x + side * 212} Q{x + side * 190} 20 {x + side * 150} 16 Q{x + side * 124} 44 {x + side * 92} 30 Q{x + side * 62} 62 {x + side * 30} 44 Q{x} 70 {x - side * 40} 56 Z"
        d.path(sail, fill=d.fade("#4a3c68", "#6f5680", box=(0, 0, 0, 60)))
        d.path(f"M{x + side * 14} 108 h{side * 24} v12", fill="none", stroke="#231d42", stroke_width=4)
        d.shine(x + side * 38, 132, 92, "#ffc46a", 0.75), d.lantern(x + side * 38, 132, 11, "#ffb84a", "#2f2850")
    for x in (40, 330, 620, 910, 1130):  # the near edge of the pier
        d.body(f"M{num(x - 15)} 660 V604 Q{num(x)} 594 {num(x + 15)} 604 V660 Z", "#41365c", "#7a6484", "#2a2348")
    for a in (40, 330, 620, 910):
        d.path(f"M{a} 616 Q{a + 145} 652 {a + 290} 616", fill="none", stroke="#8a6f7a", stroke_width=7), d.path(f"M{a} 614 Q{a + 145} 650 {a + 290} 614", fill="none", stroke="#c9a08f", stroke_width=2.4)
    d.frame_("#1f1a40", 0.38)
    return d
