"""The battle ground 青麦滩: wheat fields above a sea of clouds. In its three pictures a windmill comes nearer and
nearer."""
from forest import trunk
from paint import *


HUB = 3, 76  # the axle of the sails on a mill of size 1: its distance to the left of the middle, and above the foot
MILLS = (900, 246, 0.62), (846, 254, 1.15), (770, 268, 2.05)


def mill(d, x, y, s, sail=14):
    """A windmill that stands on (x, y), 100 high at size 1. `sail`: the angle of its sails, or None to leave them out,
    because the game animates them."""
    d.shade(x + 16 * s, y, 60 * s, 9 * s)
    body = f"M{num(x - 21 * s)} {num(y)} L{num(x - 13 * s)} {num(y - 74 * s)} H{num(x + 13 * s)} L{num(x + 21 * s)} {num(y)} Z"
    d.body(body, "#c99a86", "#ffe3b8", "#7a5a80")
    for share in (0.3, 0.62):
        half = (21 - 8 * share) * s
        d.path(f"M{num(x - half)} {num(y - 74 * s * share)} h{num(2 * half)} v{num(-4 * s)} h{num(-2 * half)} Z", fill="#8a5f7a", fill_opacity=0.5)
    d.window(x, y, 11 * s, 20 * s)
    d.window(x - 1 * s, y - 46 * s, 7 * s, 11 * s)
    d.body(f"M{num(x - 17 * s)} {num(y - 73 * s)} Q{num(x - 12 * s)} {num(y - 92 * s)} {num(x)} {num(y - 97 * s)} Q{num(x + 12 * s)} {num(y - 92 * s)} {num(x + 17 * s)} {num(y - 73 * s)} Z", "#c4604e", "#f59a6a", "#7a3a5a")
    if sail is not None:
        cross(d, x - HUB[0] * s, y - HUB[1] * s, s, sail)


def cross(d, x, y, s, sail):
    for i in range(4):
        turn = f"rotate({sail + 90 * i} {num(x)} {num(y)})"
        d.path(f"M{num(x)} {num(y)} v{num(-64 * s)}", fill="none", stroke="#6b4656", stroke_width=2.6 * s, transform=turn)
        d.path(f"M{num(x + 1 * s)} {num(y - 14 * s)} h{num(13 * s)} v{num(-48 * s)} h{num(-13 * s)} Z", fill="#fff0d2" if i < 2 else "#e0bfae", fill_opacity=0.92, transform=turn)
        d.path("".join(f"M{num(x)} {num(y - (18 + 9 * k) * s)} h{num(14 * s)}" for k in range(5)), fill="none", stroke="#8a6070", stroke_width=1 * s, transform=turn)
    d.disc(x, y, 4 * s, fill="#6b4656")


def sails(s):
    wide = 2 * math.ceil(66 * s) + 4
    d = piece(wide, wide)
    cross(d, wide / 2, wide / 2, s, 0)
    return d


def sheaf(d, x, y, s):
    d.shade(x + 6 * s, y, 22 * s, 5 * s)
    d.path(f"M{num(x - 13 * s)} {num(y)} Q{num(x - 4 * s)} {num(y - 20 * s)} {num(x - 15 * s)} {num(y - 44 * s)} Q{num(x)} {num(y - 54 * s)} {num(x + 15 * s)} {num(y - 44 * s)} Q{num(x + 4 * s)} {num(y - 20 * s)} {num(x + 13 * s)} {num(y)} Z", fill=d.fade("#ffe79a", "#d99a4a", to=(0.6, 1)))
    d.path(f"M{num(x - 7 * s)} {num(y - 21 * s)} h{num(14 * s)} v{num(4 * s)} h{num(-14 * s)} Z", fill="#b0563c")


def field(d, y, high, tones, count):
    """A row of wheat: stalks, and ears that catch the light."""
    d.blades(y, high, tones[:2], count, lean=0.12, wide=0.05)
    ears = [(d.between(-8, WIDE + 8), y - high * d.between(0.62, 1.05)) for _ in range(count)]
    r = high * 0.055 + 0.8
    d.path("".join(f"M{num(x)} {num(y + 2.6 * r)} q{num(-r * 1.3)} {num(-2.6 * r)} {num(r * 0.5)} {num(-5.2 * r)} q{num(r * 1.6)} {num(2.6 * r)} {num(-r * 0.5)} {num(5.2 * r)} Z" for x, y in ears), fill=tones[2])


def wheat(depth):
    d = Ground(40 + depth)
    sky = ((("#7fb6d8", "#bcd3d0", "#ffe9b0", "#ffd08a"), "#fff0b8"), (("#6f8fc8", "#c9a9c0", "#ffc79a", "#ffdf9a"), "#ffdf9a"), (("#434a8c", "#8a6aa6", "#ef9a8a", "#ffcf8a"), "#ffbf7a"))[depth - 1]
    d.sky(*sky[0])
    d.shine(230, 196 + 10 * depth, 330, sky[1], 0.95)
    d.disc(230, 196 + 10 * depth, 27, fill="#fff8dc")
    if depth == 3:
        d.stars(70, 150)
    lit, shade = (("#fffaf0", "#dfe0e0", "#c2cfd8"), ("#ffeeda", "#efc3b4", "#c9a0b4"), ("#ffd9b8", "#c98aa0", "#8a6aa0"))[depth - 1], None
    d.clouds(244, 8, lit[::-1], 62, 6)
    d.mist(244, 34, lit[0], 0.85)
    far = ("#9fc09a", "#b5b08a", "#8f7a94")[depth - 1]
    d.ridge(d.line(252, 30), mix(far, lit[0], 0.35), light(far, 0.6))
    mill(d, *MILLS[depth - 1], None)
    leaves = (("#5f8a5a", "#86b060", "#c9d884"), ("#7a7a50", "#a89a56", "#f0cf86"), ("#54507a", "#7a6a80", "#d99a86"))[depth - 1]
    for x, y, size in ((34, 276, 0.95), (-6, 282, 1.3), (1104, 276, 0.8), (1142, 284, 1.2)):
        d.tree(x, y, size, leaves)
    near = ("#86ad62", "#9fa35c", "#8a8460")[depth - 1]
    d.ridge(d.line(268, 18), near, light(near, 0.6))
    stalk = (("#6f9a4a", "#8fb55a", "#e9dc86"), ("#8a8f44", "#b0a850", "#ffdf86"), ("#7a6f52", "#a08a56", "#ffcf7a"))[depth - 1]
    for y, high, count in ((272, 14, 330), (282, 20, 280), (296, 27, 220)):
        field(d, y, high, stalk, count)
    path = (("#efcf8c", "#e0b06e", "#b9835a"), ("#eebf84", "#d99a68", "#a3705c"), ("#c99a8c", "#a87a80", "#6f5872"))[depth - 1]
    d.floor(*path, y=290)
    d.mist(292, 10, stalk[1], 0.8)
    d.patches([stalk[2], light(path[0], 0.3), path[2]], 26, 0.34)
    d.rows([light(path[0], 0.4), dark(path[1], 0.2)], 26, opacity=0.13, top=290)
    d.strokes([light(path[0], 0.35), path[2], mix(path[1], stalk[2], 0.6)], 420, 60, opacity=0.3)
    d.tufts(80, 17, [stalk[0], stalk[1], dark(stalk[0], 0.2)])
    d.pebbles(["#b9a79a", "#a3968f"], 46)
    d.pool(300, 380, 420, "#fff0b8", 0.4)
    if depth == 1:
        for x, y, s in ((70, 318, 0.9), (1040, 322, 1), (1086, 330, 1.15)):
            sheaf(d, x, y, s)
    else:
        for x, y, high in ((64, 330, 96), (1070, 334, 104)):
            d.lamp(x, y, high, post="#6b4656")
    bark, crown = ("#33284a", "#54405a", "#a87a6a"), (("#1f3f4e", "#2f5f54", "#5a8a5a"), ("#3a3050", "#5f4a58", "#a06f5a"), ("#2a2450", "#43386a", "#7f5f86"))[depth - 1]
    for x, y, wide, side in ((-20, 366, 92, 1), (1158, 372, 100, -1)):  # old trees in the foreground
        trunk(d, x, y, wide * (1 + 0.1 * depth), bark)
        for across, down, r, high in ((30, -6, 120, 46), (150, -16, 110, 34), (20, 44, 62, 30)):
            d.heap(x + side * across, down, r, high, crown, 0.34, 34)
    for y, high, count in ((622, 46, 120), (652, 62, 110)):
        field(d, y, high, [dark(t, 0.32 if y < 640 else 0.5) for t in stalk], count)
    d.frame_("#2a2350", 0.34)
    return d
