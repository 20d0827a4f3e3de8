"""The battle ground 霜钟岭: snow under a cold sun. In its three pictures the great bell at the top of a stairway comes
nearer and nearer."""
from paint import *

SNOW = "#f6fbff"


def peak(d, x, y, wide, high, tones):
    """A mountain, lit from the left. Snow covers it down to an uneven line."""
    w, top = wide / 2, (x, y - high)
    down = lambda side, steps: [(x + side * w * (share + d.between(-0.04, 0.04)), y - high * (1 - share) ** 1.12 + d.between(-0.05, 0.05) * high) for share in steps]
    left, right = down(-1, (0.2, 0.38, 0.62)), down(1, (0.16, 0.4, 0.58, 0.8))
    fold = [(x + w * d.between(0.02, 0.14), y - high * 0.66), (x + w * d.between(-0.06, 0.06), y - high * 0.4), (x + w * d.between(0.12, 0.3), y)]
    line = lambda *points: "M" + " L".join(f"{num(px)} {num(py)}" for px, py in points) + " Z"
    whole = line((x - w, y), *left[::-1], top, *right, (x + w, y))
    d.path(whole, fill=d.fade(tones[2], tones[1]))
    shaded = line(top, *right, (x + w, y), *fold[::-1])
    d.path(shaded, fill=d.fade(tones[0], mix(tones[0], tones[1], 0.5)))
    snow = [(x - w, y - high * 0.5)]
    for i in range(1, 13):
        snow.append((x - w + wide * i / 12, y - high * (0.62 if i % 2 else 0.44) + d.between(-0.08, 0.08) * high))
    cap = line((x - w, y - high - 5), *snow, (x + w, y - high - 5))
    d.group(lambda d: d.path(whole, fill=SNOW), clip_path=d.clip(cap)), d.group(lambda d: d.path(shaded, fill=mix(tones[2], "#9fbcec", 0.6)), clip_path=d.clip(cap))


def frost_bell(d, x, y, s):
    """The great bell in its house on a rock, with stairs; 170 high at size 1."""
    d.shine(x, y - 110 * s, 190 * s, "#d9f0ff", 0.7)
    d.path(f"M{num(x - 110 * s)} {num(y + 4)} L{num(x - 82 * s)} {num(y - 34 * s)} L{num(x - 64 * s)} {num(y - 60 * s)} H{num(x + 66 * s)} L{num(x + 88 * s)} {num(y - 30 * s)} L{num(x + 118 * s)} {num(y + 4)} Z", fill=d.fade("#a9bede", "#6a7fb4", "#4f5f98", to=(1, 0.3)))
    d.path(f"M{num(x - 84 * s)} {num(y - 32 * s)} L{num(x - 64 * s)} {num(y - 62 * s)} H{num(x + 66 * s)} L{num(x + 82 * s)} {num(y - 38 * s)} Q{num(x + 50 * s)} {num(y - 52 * s)} {num(x + 24 * s)} {num(y - 48 * s)} T{num(x - 34 * s)} {num(y - 46 * s)} Z", fill=SNOW)
    for i in range(7):
        w = (15 + i * 2.6) * s
        d.path(f"M{num(x - w)} {num(y - (56 - i * 8.6) * s)} h{num(2 * w)} v{num(8.8 * s)} h{num(-2 * w)} Z", fill=("#f0f7ff", "#c3d6f2")[i % 2])
    for side in (-1, 1):
        d.body(f"M{num(x + side * 42 * s - 4.5 * s)} {num(y - 60 * s)} v{num(-74 * s)} h{num(9 * s)} v{num(74 * s)} Z", "#8a5a6c", "#d98f7c", "#5a3f68")
    d.shine(x, y - 96 * s, 60 * s, "#fff0c0", 0.6)
    d.path(f"M{num(x - 12 * s)} {num(y - 121 * s)} Q{num(x)} {num(y - 131 * s)} {num(x + 12 * s)} {num(y - 121 * s)} Q{num(x + 19 * s)} {num(y - 86 * s)} {num(x + 28 * s)} {num(y - 73 * s)} H{num(x - 28 * s)} Q{num(x - 19 * s)} {num(y - 86 * s)} {num(x - 12 * s)} {num(y - 121 * s)} Z", fill=d.fade("#f4fcff", "#8fc4ee", "#5a7fc4", to=(1, 0.3)))
    d.path(f"M{num(x - 22 * s)} {num(y - 82 * s)} Q{num(x)} {num(y - 78 * s)} {num(x + 22 * s)} {num(y - 82 * s)}", fill="none", stroke="#ffffff", stroke_width=2.4 * s)
    d.disc(x, y - 69 * s, 5 * s, fill="#5a7fc4")
    d.path(f"M{num(x - 66 * s)} {num(y - 128 * s)} Q{num(x - 34 * s)} {num(y - 134 * s)} {num(x - 20 * s)} {num(y - 158 * s)} H{num(x + 20 * s)} Q{num(x + 34 * s)} {num(y - 134 * s)} {num(x + 66 * s)} {num(y - 128 * s)} Q{num(x)} {num(y - 118 * s)} {num(x - 66 * s)} {num(y - 128 * s)} Z", fill=d.fade("#6a86c4", "#4a5a9c", to=(1, 0.4)))
    d.path(f"M{num(x - 60 * s)} {num(y - 130 * s)} Q{num(x - 34 * s)} {num(y - 136 * s)} {num(x - 20 * s)} {num(y - 160 * s)} Q{num(x)} {num(y - 166 * s)} {num(x + 20 * s)} {num(y - 160 * s)} Q{num(x + 26 * s)} {num(y - 150 * s)} {num(x + 34 * s)} {num(y - 143 * s)} Q{num(x + 14 * s)} {num(y - 150 * s)} {num(x + 4 * s)} {num(y - 142 * s)} Q{num(x - 14 * s)} {num(y - 146 * s)} {num(x - 24 * s)} {num(y - 134 * s)} Q{num(x - 42 * s)} {num(y - 136 * s)} {num(x - 60 * s)} {num(y - 130 * s)} Z", fill=SNOW)


def ridge(depth):
    d = Ground(150 + depth)
    d.sky(*(("#6fa6dc", "#a9cff0", "#e3eefa", "#fff0e0"), ("#6f8fd0", "#b0b8e6", "#f0cfdc", "#ffe3c4"), ("#2f3f86", "#6a74b8", "#b99acc", "#ffc9b4"))[depth - 1])
    d.shine(230, 120, 340, "#ffffff", 0.85), d.disc(230, 120, 26, fill="#ffffff")
    if depth == 3:
        d.stars(110, 190)
    rock = (("#7f9cca", "#a9c0e3", "#d9e6f6"), ("#8088c0", "#b0b0da", "#e3d6ea"), ("#4f5a9c", "#7f7fbc", "#b09ac8"))[depth - 1]
    for x, wide, high in ((250, 300, 96), (480, 260, 104), (800, 340, 110), (90, 420, 168), (640, 480, 200), (1030, 460, 158), (370, 300, 124)):
        peak(d, x + d.between(-30, 30), 262, wide, high, rock)
    d.mist(236, 50, "#ffffff" if depth < 3 else "#c9b9e6", 0.7)
    pines = (("#4f86a0", "#8fc0cc"), ("#5a70a8", "#98a8d0"), ("#3a4a86", "#6f7fb8"))[depth - 1]
    for i in range(26):
        d.pine(i * 46 + d.between(-16, 16), 266, d.between(0.3, 0.55), pines, SNOW)
    d.ridge(d.line(266, 14), "#c3d6f0", SNOW)
    frost_bell(d, (880, 820, 736)[depth - 1], (262, 268, 276)[depth - 1], (0.55, 0.95, 1.5)[depth - 1])
    d.ridge(d.line(280, 9), "#b9cdec", SNOW)
    snow = (("#bcd0ec", "#a3bce2", "#8099ca"), ("#bdbce2", "#a6abd8", "#7f88c2"), ("#a3a5d8", "#8a90ca", "#6a72b4"))[depth - 1]
    d.floor(*snow, y=286)
    d.patches([light(snow[0], 0.3), snow[2], snow[1]], 34, 0.4)
    d.strokes([SNOW, snow[2]], 170, 90, 0.11, opacity=0.2)
    for x, y, lean in ((360, 330, 0.5), (700, 420, -0.4), (210, 500, 0.7)):  # footprints
        for i in range(9):
            r = 3 + (y - 280) / 60
            px, py = x + i * r * 5, y + i * lean * r + (i % 2) * r
            d.shape("ellipse", cx=px, cy=py, rx=r * 1.3, ry=r * 0.5, fill="#7f98cc", fill_opacity=0.4)
    d.pool(300, 380, 420, "#fffaf0", 0.3)
    for x, y, s in ((44, 326, 1.25), (104, 312, 0.85), (1096, 326, 1.35), (1036, 310, 0.8), (-16, 350, 1.6)):
        d.pine(x, y, s, pines, SNOW)
    if depth > 1:
        d.lamp(166, 308, 78, post="#4a4a7a"), d.lamp(968, 308, 78, post="#4a4a7a")
    dusk = [mix(tone, "#1f2a5c", 0.62) for tone in pines]
    for x, y, s in ((-34, 384, 4.1), (30, 396, 1.7), (WIDE + 30, 388, 4.3), (WIDE - 34, 398, 1.8)):  # dark pines in the foreground
        d.pine(x, y, s, dusk, mix(dusk[1], "#dfeaff", 0.45))
    for _ in range(130):
        d.disc(d.between(0, WIDE), d.between(0, 460), d.between(0.8, 2.4), fill="#ffffff", fill_opacity=d.between(0.4, 0.95))
    d.ridge(d.line(640, 34, 3), mix(snow[2], "#6a7fc0", 0.35), SNOW, 700, 4)
    d.frame_("#26336e", 0.34)
    return d
