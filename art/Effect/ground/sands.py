"""The battle ground 琥珀沙海: dunes in the evening, with amber in the rocks. In its three pictures the gate of an old
treasury comes nearer and nearer."""
from paint import *


def dune(d, y, high, tones, crests=3):
    """A row of dunes. The crest of each dune separates its lit side from its shaded one."""
    for i in range(crests):
        x, wide = (i + d.between(0.1, 0.9)) * WIDE / crests, WIDE / crests * d.between(0.9, 1.4)
        top = y - high * d.between(0.6, 1.1)
        left, right, bend = x - wide, x + wide * 0.9, x + wide * 0.16
        d.path(f"M{num(left)} {num(y + 8)} Q{num(x - wide * 0.35)} {num(y)} {num(x)} {num(top)} Q{num(x + wide * 0.4)} {num(y - high * 0.1)} {num(right)} {num(y + 8)} Z", fill=d.fade(tones[1], tones[0]))
        d.path(f"M{num(left)} {num(y + 8)} Q{num(x - wide * 0.35)} {num(y)} {num(x)} {num(top)} Q{num(x - wide * 0.06)} {num(y - high * 0.3)} {num(bend)} {num(y + 8)} Z", fill=d.fade(tones[2], tones[1]))


def amber(d, x, y, s, turn=0):
    d.shine(x, y - 18 * s, 46 * s, "#ffb03c", 0.6)
    for dx, h, w, lean in ((-9, 26, 8, -14), (10, 30, 8, 16), (0, 44, 11, 3)):
        move = f"rotate({lean + turn} {num(x)} {num(y)})"
        px = x + dx * s
        d.path(f"M{num(px - w * s)} {num(y + 2)} L{num(px - w * 0.8 * s)} {num(y - h * 0.7 * s)} L{num(px)} {num(y - h * s)} L{num(px + w * 0.8 * s)} {num(y - h * 0.62 * s)} L{num(px + w * s)} {num(y + 2)} Z", fill=d.fade("#fff0a0", "#ffb03c", "#d9682c", to=(0.8, 1)), transform=move)
        d.path(f"M{num(px)} {num(y - h * s)} L{num(px - 1 * s)} {num(y + 2)} L{num(px + w * s)} {num(y + 2)} L{num(px + w * 0.8 * s)} {num(y - h * 0.62 * s)} Z", fill="#b04a2c", fill_opacity=0.35, transform=move)


def gate(d, x, y, s):
    """A gate, cut into the rock; 150 high at size 1."""
    rock = f"M{num(x - 130 * s)} {num(y + 4)} L{num(x - 112 * s)} {num(y - 70 * s)} L{num(x - 84 * s)} {num(y - 84 * s)} L{num(x - 70 * s)} {num(y - 136 * s)} L{num(x - 24 * s)} {num(y - 152 * s)} L{num(x + 34 * s)} {num(y - 146 * s)} L{num(x + 66 * s)} {num(y - 112 * s)} L{num(x + 92 * s)} {num(y - 104 * s)} L{num(x + 122 * s)} {num(y - 40 * s)} L{num(x + 140 * s)} {num(y + 4)} Z"
    d.path(rock, fill=d.fade((0, "#f2a86a"), (0.4, "#c9785a"), (1, "#8a4f68"), to=(1, 0.25)))
    for a, b, c in (((-84, -84), (-60, -40), (-74, 0)), ((34, -146), (48, -70), (40, 0)), ((92, -104), (84, -50), (98, 0))):
        d.path(f"M{num(x + a[0] * s)} {num(y + a[1] * s)} L{num(x + b[0] * s)} {num(y + b[1] * s)} L{num(x + c[0] * s)} {num(y)} L{num(x + (c[0] + 24) * s)} {num(y)} L{num(x + (b[0] + 15) * s)} {num(y + b[1] * s)} Z", fill="#6a3a5a", fill_opacity=0.28)
    strata = "".join(f"M{num(x + (-118 + k * 5) * s)} {num(y - (22 + 21 * k) * s)} q{num(60 * s)} {num(-9 * s)} {num(108 * s)} {num(2 * s)} t{num((112 - k * 12) * s)} {num(3 * s)}" for k in range(6))
    d.group(lambda d: d.path(strata, fill="none", stroke="#ffd8a8", stroke_width=3 * s, stroke_opacity=0.22), clip_path=d.clip(rock))
    for side in (-1, 1):
        px = x + side * 34 * s
        d.path(f"M{num(px - 10 * s)} {num(y + 3)} v{num(-98 * s)} h{num(20 * s)} v{num(98 * s)} Z", fill=d.fade("#ffd09a", "#d98a62", "#9a5a64", to=(1, 0)))
        d.path(f"M{num(px - 14 * s)} {num(y - 92 * s)} h{num(28 * s)} v{num(-9 * s)} h{num(-28 * s)} Z M{num(px - 14 * s)} {num(y + 3)} h{num(28 * s)} v{num(-9 * s)} h{num(-28 * s)} Z", fill="#ffc48a")
    d.path(f"M{num(x - 52 * s)} {num(y - 101 * s)} L{num(x)} {num(y - 126 * s)} L{num(x + 52 * s)} {num(y - 101 * s)} Z", fill=d.fade("#ffd8a8", "#d98a62", to=(1, 0.4)))
    d.shine(x, y - 40 * s, 120 * s, "#ffb84a", 0.7)
    d.window(x, y + 3, 46 * s, 84 * s, "#ff9a3c")
    d.path(f"M{num(x)} {num(y + 3)} v{num(-80 * s)}", stroke="#8a3f2c", stroke_width=2.4 * s)
    for side in (-1, 1):
        d.disc(x + side * 6 * s, y - 34 * s, 3 * s, fill="#8a3f2c")
        amber(d, x + side * 92 * s, y + 3, 0.62 * s, side * 8)
        d.shine(x + side * 54 * s, y - 72 * s, 30 * s, "#ffd06a", 0.8), d.lantern(x + side * 54 * s, y - 72 * s, 5 * s, frame="#7a3a4a")


def tent(d, x, y, s, color):
    """A round tent: its foot curves towards the viewer."""
    d.shade(x + 16 * s, y + 3 * s, 62 * s, 9 * s)
    cloth = f"M{num(x - 44 * s)} {num(y)} Q{num(x - 12 * s)} {num(y - 22 * s)} {num(x)} {num(y - 56 * s)} Q{num(x + 12 * s)} {num(y - 22 * s)} {num(x + 46 * s)} {num(y)} Q{num(x)} {num(y + 15 * s)} {num(x - 44 * s)} {num(y)} Z"

    def seams(d):
        for k in (-0.5, 0.55):
            d.path(f"M{num(x)} {num(y - 56 * s)} Q{num(x + k * 14 * s)} {num(y - 22 * s)} {num(x + k * 62 * s)} {num(y + 8 * s)} h{num(-13 * s)} Q{num(x + k * 8 * s)} {num(y - 22 * s)} {num(x)} {num(y - 56 * s)} Z", fill="#fff0d0", fill_opacity=0.6)
        d.path(f"M{num(x - 9 * s)} {num(y + 8 * s)} Q{num(x - 3 * s)} {num(y - 16 * s)} {num(x)} {num(y - 34 * s)} Q{num(x + 4 * s)} {num(y - 16 * s)} {num(x + 11 * s)} {num(y + 8 * s)} Z", fill="#ffd06a")

    d.path(cloth, fill=d.fade(light(color, 0.35), color, dark(color, 0.4), to=(1, 0.2)))
    d.group(seams, clip_path=d.clip(cloth))
    d.path(f"M{num(x)} {num(y - 55 * s)} v{num(-16 * s)}", stroke="#6a4050", stroke_width=2 * s), d.path(f"M{num(x)} {num(y - 71 * s)} l{num(17 * s)} {num(5 * s)} l{num(-17 * s)} {num(5 * s)} Z", fill="#e8523c")


def rubble(d, sand):
    """Rocks that fell off a cliff, and sand that the wind piled up at its foot."""
    for x, y, r in ((138, 380, 12), (112, 378, 17), (12, 384, 15)):
        d.shade(x + r * 0.6, y + 3, r * 1.9, r * 0.45)
        d.path(f"M{num(x - r)} {y + 4} L{num(x - r * 0.8)} {num(y - r * 0.6)} L{num(x - r * 0.1)} {num(y - r)} L{num(x + r * 0.7)} {num(y - r * 0.5)} L{num(x + r)} {y + 4} Z", fill=d.fade("#b8685c", "#6a3a56", to=(1, 0.6)))
        d.path(f"M{num(x - r * 0.8)} {num(y - r * 0.6)} L{num(x - r * 0.1)} {num(y - r)} L{num(x + r * 0.7)} {num(y - r * 0.5)} L{num(x)} {num(y - r * 0.35)} Z", fill="#e8a070", fill_opacity=0.7)
    drift = "M-10 384 Q14 370 38 379 Q58 386 78 377 Q100 367 122 377 Q146 386 186 388 Q120 412 -10 414 Z"
    d.path(drift, fill=d.fade((0, light(sand[1], 0.34), 1), (0.35, light(sand[1], 0.1), 0.95), (1, sand[1], 0)))


def cliff(d, depth, sand):
    """A dark cliff in the foreground, at the left edge: ledges above each other, with sunlit rims, and amber at the
    foot."""
    d.shade(60, 378, 130, 16)
    ledges = ((-10, 26, 76), (26, 70, 60), (70, 104, 88), (104, 152, 70), (152, 196, 50), (196, 232, 78), (232, 286, 64), (286, 336, 92), (336, 379, 124))
    for i, (top, foot, wide) in reversed([*enumerate(ledges)]):
        x, high = wide * (0.85 + 0.09 * depth) + d.between(-4, 4), foot - top
        edge = [(x - 9, top), (x - 1, top + 5), (x + d.between(-4, 1), top + high * 0.45), (x + 2, foot - 9), (x - 5, foot + 3)]
        rock = f"M-10 {top} L" + " L".join(f"{num(px)} {num(py)}" for px, py in edge) + f" L-10 {foot + 3} Z"

        def face(d):
            """The surface of a ledge: planes, some of them sunlit, with cracks between them. The ledge above throws its
            shadow on it."""
            at = x
            for k in range(4):
                step = d.between(12, 30)
                d.path(f"M{num(at)} {top - 2} L{num(at - step)} {top - 2} L{num(at - step - d.between(-5, 8))} {foot + 4} L{num(at - d.between(-3, 6))} {foot + 4} Z", fill="#ffa868" if k % 2 == 0 else "#2a173f", fill_opacity=(0.5, 0.2, 0.2, 0.26)[k])
                at -= step
            over = ledges[i - 1][2] - wide if i else -20
            d.box(-10, top, x + 14, 12, fill=d.fade((0, "#24123a", 0.6 if over > 0 else 0.3), (1, "#24123a", 0)))

        d.path(rock, fill=d.fade("#44264f", "#6f3d58", "#b0645a", box=(0, 0, x, 0)))
        d.group(face, clip_path=d.clip(rock))
        sunny = f"M{num(x - 34)} {num(top + 1)} L" + " L".join(f"{num(px)} {num(py)}" for px, py in edge[:-1])
        d.path(sunny, fill="none", stroke=d.fade((0, "#ffc88a", 0), (0.5, "#ffc88a", 0.9), (1, "#ffe0a8", 1), to=(1, 0), box=(x - 34, 0, x, 0)), stroke_width=2.4, stroke_linejoin="round")
    amber(d, 34, 384, 1.1, -8), amber(d, 78, 380, 0.7, 6)
    rubble(d, sand)


def sands(depth):
    d = Ground(90 + depth)
    d.sky(*(("#6fa8d0", "#c9cfc0", "#ffdf9a", "#ffc46a"), ("#8a7ab8", "#e39a8f", "#ffb870", "#ffdc8a"), ("#40407e", "#8f5a92", "#ee7f6a", "#ffc06a"))[depth - 1])
    sun = (220, max(214, 150 + 30 * depth))  # low enough not to be covered by the bars at the top of a wide screen
    d.shine(*sun, 380, "#fff0b0", 0.9), d.disc(*sun, 38, fill="#fffbe0")
    if depth == 3:
        d.stars(80, 150)
    d.clouds(110, 3, (("#f2d8b8", "#fff0d8", "#ffffff"), ("#d98f96", "#f7bf9c", "#ffe8c0"), ("#7a4f8a", "#c4708a", "#ffb48a"))[depth - 1], 22, 40)
    far = ("#e8b98a", "#d98f78", "#8f5a80")[depth - 1]
    d.ridge(d.line(250, 74, sharp=True), far, light(far, 0.5), thick=4)
    d.mist(244, 34, "#ffdca0", 0.6)
    dune(d, 262, 46, (dark(far, 0.12), light(far, 0.12), light(far, 0.5)), crests=4)
    gate(d, (884, 830, 742)[depth - 1], (258, 264, 272)[depth - 1], (0.5, 0.92, 1.55)[depth - 1])
    sand = (("#d99a5a", "#edb870", "#ffe0a0"), ("#c98258", "#e3a268", "#ffd08f"), ("#9a5f6a", "#c07f6c", "#f0ab7a"))[depth - 1]
    dune(d, 280, 30, sand, crests=3)
    d.floor(light(sand[1], 0.22), sand[1], dark(sand[0], 0.08), y=284)
    d.mist(285, 15, light(sand[1], 0.22), 0.9)  # hides the edge where the dunes end
    d.patches([sand[2], sand[0], sand[1]], 26, 0.4)
    ripples = []
    for i in range(90):  # ripples that the wind has drawn
        share = d.rng.random() ** 0.8
        x, y, long = d.between(-60, WIDE), 296 + 330 * share, (90 + 200 * share) * d.between(0.6, 1.3)
        a, b = 2 + 7 * share, d.between(-3, 3)
        ripples.append(f"M{num(x)} {num(y)} q{num(long * 0.25)} {num(-a)} {num(long * 0.5)} {num(b)} t{num(long * 0.5)} {num(-b)}")
    for tone, opacity, down in ((dark(sand[0], 0.2), 0.24, 0), (sand[2], 0.4, -2.6)):
        d.path(" ".join(ripples), fill="none", stroke=tone, stroke_width=2.2, stroke_opacity=opacity, transform=f"translate(0 {down})" if down else None)
    d.strokes([sand[2], sand[0]], 240, 70, opacity=0.24)
    d.pool(300, 380, 420, "#fff0b8", 0.35)
    if depth == 1:
        tent(d, 152, 290, 0.8, "#e0603c"), tent(d, 986, 292, 0.86, "#3f8f9a")  # the tents stand beside the cliffs
    else:
        amber(d, 60, 316, 1.5 if depth == 2 else 1.9, -6), amber(d, 118, 304, 0.9), amber(d, 1080, 314, 1.7, 8), amber(d, 1020, 302, 0.9)
    for side in (1, -1):
        d.group(lambda d: cliff(d, depth, sand), transform=None if side > 0 else f"matrix(-1 0 0 1 {WIDE} 6)")
    d.pebbles(["#c98f6a", "#b07f70", "#ffb84a"], 50)
    d.ridge(d.line(636, 40, 3), dark(sand[0], 0.42), dark(sand[1], 0.1), 700, 3)
    d.frame_("#3a1c40", 0.36)
    return d
