"""The mark of the game: a lantern above the clouds."""
from icons import circle
from pen import *


def lantern(d, line=4.5, lit=True):
    """A lantern, 96 wide and 150 high, that hangs from its ring at (0, 0)."""
    glass = "M-32 36 H32 C46 60 46 92 32 116 H-32 C-46 92 -46 60 -32 36 Z"
    brass = BRASS if lit else "#9a8a9c"
    d.path("M-14 14 A14 14 0 1 1 14 14", fill="none", stroke=INK, stroke_width=7 + 2 * line)
    d.path("M-14 14 A14 14 0 1 1 14 14", fill="none", stroke=brass, stroke_width=7)
    d.solid("M-34 34 L-16 14 H16 L34 34 Z", brass, line=line, rim=2.6, shine=0.8 if lit else 0.5)
    d.path(glass, fill=INK, stroke=INK, stroke_width=2 * line)
    if lit:
        d.path(glass, fill=d.glow((0, "#fffdf0", 1), (0.45, "#ffe38a", 1), (1, "#f28a2e", 1), at=(0.5, 0.6), r=0.62))
        d.path("M0 108 C-17 108 -21 92 -14 80 C-9 72 -4 70 -3 58 C10 66 20 80 17 94 C15 103 9 108 0 108 Z", fill="#ff9a3c", stroke=INK, stroke_width=line * 1.6, paint_order="stroke")
        d.path("M0 106 C-8 106 -10 97 -6 90 C-3 85 0 83 1 76 C8 82 11 90 9 97 C7 103 5 106 0 106 Z", fill="#fffbe0")
    else:
        d.path(glass, fill=d.fade("#5a5a92", "#3c3a70", "#2c2a58", to=(0.7, 1)))
        d.path("M-24 44 C-34 64 -34 86 -26 106", fill="none", stroke="#a9a9dc", stroke_width=4, stroke_opacity=0.6)
        d.disc(0, 101, 15, fill=d.glow((0, "#ff8a4a", 0.8), (1, "#ff8a4a", 0)))
        d.path("M0 110 V101", stroke="#1f1a3c", stroke_width=3.4), d.disc(0, 100, 2.6, fill="#ffb27a")
        d.path("M0 95 C-9 86 10 80 1 70 C-7 61 8 55 2 46", fill="none", stroke="#c9c6ea", stroke_width=3.6, stroke_opacity=0.75)
    for x, bow in ((-15, -23), (15, 23)):
        d.path(f"M{x} 34 C{bow} 60 {bow} 92 {x} 118", fill="none", stroke=INK, stroke_width=line)
    d.solid("M-36 112 H36 L28 130 H-28 Z", brass, line=line, rim=2.6, shine=0.8 if lit else 0.5)


def cloud(d, x, y, scale, tone, line=5):
    """`line`: the width of the outline after scaling."""
    path = "M-70 20 C-92 20 -92 -8 -68 -8 C-70 -34 -34 -42 -24 -22 C-14 -46 30 -44 32 -18 C50 -34 76 -18 66 -2 C90 -4 90 20 68 20 Z"
    # covers the end of the shaded edge on the right lobe, so that the shade tapers off along the outline
    end = "M64.6 -16.5 C66.6 -12 67.2 -8 66.2 -3 L61 -3 V-16 Z"
    d.group(lambda d: d.solid(path, tone, line=line / scale, rim=3, shine=0.7).path(end, fill=tone), transform=f"translate({x} {y}) scale({scale})")


def emblem(size=256):
    def draw(d):
        d.disc(128, 128, 124, fill=INK)
        d.disc(128, 128, 119, fill=d.fade(BRASS_LIGHT, BRASS, "#8f5d26", to=(0.6, 1)))
        d.disc(128, 128, 117, fill="none", stroke=d.fade((0, "#fff", 0.9), (0.5, "#fff", 0), to=(0.6, 1)), stroke_width=3)
        d.disc(128, 128, 107, fill=INK)
        d.disc(128, 128, 103, fill=d.fade("#2b2e5e", "#474a8c", "#8a6aa6"))

        def inside(d):
            for x, y, r in ((62, 82, 2.4), (84, 52, 1.8), (186, 62, 2.6), (204, 104, 1.8), (52, 122, 1.6), (170, 42, 1.6)):
                d.disc(x, y, r, fill="#e8ebff")
            d.disc(128, 118, 96, fill=d.glow((0, "#ffe9a0", 0.95), (0.45, LAMP, 0.4), (1, EMBER, 0)))
            cloud(d, 60, 206, 0.95, "#b9b0dc")
            cloud(d, 200, 204, 0.95, "#b9b0dc")
            d.group(lantern, transform="translate(128 50) scale(1.02)")
            cloud(d, 128, 222, 1.25, "#eceafa")

        d.group(inside, clip_path=d.clip(circle(128, 128, 103)))

    return Drawing(size, size).group(draw, transform=f"scale({num(size / 256)})")
