"""Progress bars, check boxes, and small marks such as the red dot."""
from pen import *

FILLS = {
    "hp": ("#b8ec62", "#5fae35"),
    "hp_enemy": ("#ff8f70", "#d23f34"),
    "exp": ("#7fe0f5", "#2d93c4"),
    "stamina": ("#ffe07a", "#f0a02c"),
    "anger": ("#ffb05a", "#e0552a"),
    "loading": ("#fff0b0", "#f2a53a"),
}


def track(width=44, height=26):
    """The groove in which a progress bar lies. The bar itself is 6 less wide and high."""
    d = Drawing(width, height, (14, 0, 14, 0))
    r = height / 2
    d.box(0, 0, width, height, r, fill=d.fade("#6468a8", "#9ca2e6"))
    d.box(1.3, 1.3, width - 2.6, height - 2.9, r - 1.4, fill=INK)
    return d.box(2.6, 2.9, width - 5.2, height - 5.8, r - 2.9, fill=d.fade("#1b1d40", "#3a3e76"))


def fill(colors, width=24, height=20):
    """The fill of a progress bar. The part that is stretched is only 2 wide, because in a nearly empty bar a wider one
    would be compressed and show as a seam."""
    d = Drawing(width, height, (height / 2 + 1, 0, height / 2 + 1, 0))
    upper, lower = colors
    d.box(0, 0, width, height, height / 2, fill=dark(lower, 0.25))
    d.box(0, 0, width, height - 2.5, height / 2 - 1.2, fill=d.fade(upper, mix(upper, lower, 0.55), lower))
    return d.box(height * 0.3, height * 0.15, width - height * 0.6, height * 0.18, height * 0.09, fill=WHITE, fill_opacity=0.5)


def check_box(size=46):
    d = Drawing(size, size)
    d.box(2, 2, size - 4, size - 4, 11, fill=INK)
    d.box(4, 4, size - 8, size - 8, 9, fill=d.fade(BRASS_LIGHT, BRASS, "#a8742c"))
    d.box(7.5, 7.5, size - 15, size - 15, 6, fill=INK)
    return d.box(8.5, 9.5, size - 17, size - 18, 5, fill="#2b2e5a")


def check(d):
    return d.solid("M9 24 L16 17 L21 23 L35 6 L42 12 L22 37 Z", "#8fd14a", line=2, rim=1.4, shine=0.7)


def check_mark():
    return check(Drawing(46, 46))


def red_dot(size=26):
    d = Drawing(size, size)
    c = size / 2
    d.disc(c, c, c - 0.5, fill=INK)
    d.disc(c, c, c - 1.8, fill="#ffffff")  # a white rim, to see the dot in sunlight and with red-green blindness
    d.disc(c, c, c - 4, fill=d.fade("#ff8468", "#d8352c"))
    return d.add(f'<ellipse cx="{c - 2}" cy="{c - 4}" rx="4" ry="2.6" fill="#fff" fill-opacity=".75"/>')


def badge(width=34, height=30):
    """The red background of a number."""
    d = Drawing(width, height, (15, 14, 15, 14))
    d.box(1, 1, width - 2, height - 2, 14, fill=INK)
    return d.box(3, 3, width - 6, height - 6, 12, fill=d.fade("#ff8468", "#d8352c"))


def ring(size=96):
    """The loading ring, which the game rotates: a lamp with a trail that fades."""
    d = Drawing(size, size)
    c = size / 2
    from math import cos, pi, sin
    for i in range(10):
        turn, share = i * pi / 5, i / 9
        r = 3.5 + 4.5 * share
        d.disc(c + (c - 12) * sin(turn), c - (c - 12) * cos(turn), r, fill=mix("#8388cf", LAMP, share), fill_opacity=0.25 + 0.75 * share)
    return d


def padlock(d, color=BRASS):
    d.path("M15 26 V17 A9 9 0 0 1 33 17 V26", fill="none", stroke=INK, stroke_width=11)
    d.path("M15 26 V17 A9 9 0 0 1 33 17 V26", fill="none", stroke=MIST, stroke_width=6)
    d.solid("M10 25 H38 Q42 25 42 29 V47 Q42 51 38 51 H10 Q6 51 6 47 V29 Q6 25 10 25 Z", color, line=2.5, shine=0.7)
    return d.path("M24 33 a4 4 0 0 1 2.4 7.2 L27.5 45 H20.5 L21.6 40.2 A4 4 0 0 1 24 33 Z", fill=INK)


def lock():
    d = Drawing(48, 56)
    return padlock(d)


def up():
    """The green arrow that marks heroes and items that can be improved."""
    d = Drawing(36, 40)
    return d.solid("M18 4 L32 19 H24 V35 H12 V19 H4 Z", "#7ccf45", line=2.5, shine=0.7)


MARKS = {"track": track, "check_box": check_box, "check_mark": check_mark, "red_dot": red_dot, "badge": badge, "ring": ring, "lock": lock, "up": up}
