"""Motifs for the icons of skills that show what a skill does: blows, shots, healing, sounds. `field` draws the round
background of every icon."""
from objects import *

GOOD, BAD, BLOOD, POISON, HEAL = "#8fe05a", "#f0624a", "#d9302f", "#9a5ad0", "#7fd94f"


def held(d, thing, x=0, y=0, turn=0, scale=1.25, flip=False):
    """Draws an object that a hero holds, as it looks on his figure."""
    d.at(x, y, lambda d: d.add(thing.inner()), turn, scale, flip)


def slash(d, color="#ffffff", turn=0, r=38, wide=13, x=0, y=0):
    """The trail of a blade, bulging to the upper right."""
    def paint(d):
        path = f"M{num(-r * 0.92)} {num(r * 0.4)} Q{num(-r * 0.5)} {num(-r * 0.86)} {num(r * 0.92)} {num(-r * 0.4)} Q{num(-r * 0.3)} {num(-r * 0.86 + wide * 2.2)} {num(-r * 0.92)} {num(r * 0.4)} Z"
        d.path(path, fill=light(color, 0.4), stroke=INK, stroke_width=4.6, paint_order="stroke")
        d.path(path, fill=d.fade((0, color, 0), (1, color, 1), to=(0.3, 1)))
    d.at(x, y, paint, turn)


def burst(d, x, y, r, color=LAMP, points=8, line=2.6):
    """The star-shaped flash where a blow lands."""
    d.path(star_path(x, y, r, points, 0.56), fill=color, stroke=INK, stroke_width=2 * line, paint_order="stroke")
    d.path(star_path(x, y, r * 0.62, points, 0.56), fill=light(color, 0.75))


def rush(d, x, y, long, turn=45, color="#ffffff", spread=11):
    """Speed lines behind an object at (x, y) that flies in the direction `turn`, in degrees clockwise from up."""
    def paint(d):
        for dx, a, b in ((-spread, 0.3, 0.9), (0, 0.1, 1), (spread, 0.26, 0.8)):
            d.line((dx, long * a), (dx * 0.9, long * b), width=4.2, color=color, opacity=0.8)
    d.at(x, y, paint, turn)


def ripples(d, x, y, r, color="#ffffff", count=3, span=60, turn=90, width=4):
    """Sound waves in the direction `turn`, in degrees clockwise from up."""
    def paint(d):
        for i in range(count):
            far = r * (i + 1) / count
            a = math.radians(span)
            d.path(f"M{num(-far * math.sin(a))} {num(-far * math.cos(a))} A{num(far)} {num(far)} 0 0 1 {num(far * math.sin(a))} {num(-far * math.cos(a))}",
                   fill="none", stroke=color, stroke_width=width, opacity=1 - 0.22 * i)
    d.at(x, y, paint, turn)


def dizzy(d, x, y, r, count=3, color=LAMP):
    """Stars that circle a dazed head."""
    d.oval(x, y, r, r * 0.36, "none", stroke=INK, stroke_width=6), d.oval(x, y, r, r * 0.36, "none", stroke="#fff3c0", stroke_width=2.6)
    for px, py, _ in ring_of(count, r, 60, 0.36):
        star(d, x + px, y + py, r * 0.32, color, 2)


def heart(d, x, y, r, color="#ff6f86", line=2.6, turn=0):
    d.at(x, y, lambda d: (d.body([(0, 44, 0.2), (-42, 4), (-38, -30), (-16, -38), (0, -20, 0.2), (16, -38), (38, -30), (42, 4)], color, line * 46 / r, shine=0.8, rim=5),
                          d.oval(-20, -16, 8, 11, "#ffffff", 36, opacity=0.8)), turn, r / 46)


def plus(d, x, y, r, color=HEAL, line=2.4):
    w = r * 0.36
    d.small(f"M{num(x - w)} {num(y - r)} H{num(x + w)} V{num(y - w)} H{num(x + r)} V{num(y + w)} H{num(x + w)} V{num(y + r)} H{num(x - w)} V{num(y + w)} H{num(x - r)} V{num(y - w)} H{num(x - w)} Z", color, line, shine=0.8)


def arrow_up(d, x, y, r, color=GOOD, down=False):
    """An arrow for an attribute that rises or, if `down`, falls."""
    d.at(x, y, lambda d: d.small([(0, -r, 0.1), (r, r * 0.1, 0.1), (r * 0.42, r * 0.1, 0.1), (r * 0.42, r, 0.1), (-r * 0.42, r, 0.1), (-r * 0.42, r * 0.1, 0.1), (-r, r * 0.1, 0.1)], BAD if down else color, 2.4, shine=0.8), 180 if down else 0)


def guard(d, color="#9fdcff", r=40):
    """A protective bubble of light with the radius `r`."""
    d.disc(0, 0, r, fill=d.glow((0, color, 0), (0.7, color, 0.12), (1, color, 0.75)))
    d.disc(0, 0, r, fill="none", stroke=light(color, 0.6), stroke_width=3)
    d.path(f"M{num(-r * 0.76)} {num(-r * 0.2)} A{num(r * 0.8)} {num(r * 0.8)} 0 0 1 {num(-r * 0.2)} {num(-r * 0.76)}", fill="none", stroke="#ffffff", stroke_width=5, opacity=0.9)


def shield(d, x, y, r, color=STEEL, line=3.2):
    d.at(x, y, lambda d: (d.body([(0, -45, 0.2), (18, -36), (38, -34, 0.2), (37, 4), (22, 32), (0, 46, 0.2), (-22, 32), (-37, 4), (-38, -34, 0.2), (-18, -36)], color, line * 46 / r, rim=4, shine=0.7),
                          d.path(curve((0, -32, 0.2), (14, -26), (27, -24, 0.2), (26, 2), (15, 23), (0, 33, 0.2), (-15, 23), (-26, 2), (-27, -24, 0.2), (-14, -26)), fill="none", stroke=light(color, 0.5), stroke_width=4)), scale=r / 46)


def bleed(d, *places):
    for x, y, r in places:
        drop(d, x, y, r, BLOOD, 2)


def venom(d, *places):
    for x, y, r in places:
        d.ball(x, y, r, POISON, 2)


def note(d, x, y, r, color="#ffffff", turn=0, pair=False):
    """A note of music."""
    def paint(d):
        path = "M-6 14 V-16 L14 -20 V10" if pair else "M4 14 V-20 Q8 -12 16 -10"
        for width, tone in ((9.6, INK), (4.4, color)):
            d.path(path, fill="none", stroke=tone, stroke_width=width)
            for hx, hy in ((-11, 14), (9, 10)) if pair else ((-1, 14),):
                d.oval(hx, hy, 6.4 + (width - 4.4) / 2, 5 + (width - 4.4) / 2, tone, -20)
    d.at(x, y, paint, turn, r / 20)


def links(d, points, color=BRASS, r=7):
    """A chain from point to point."""
    for i, ((x, y), (u, v)) in enumerate(zip(points, points[1:])):
        turn = math.degrees(math.atan2(v - y, u - x))
        long = math.dist((x, y), (u, v))
        d.at((x + u) / 2, (y + v) / 2, lambda d: d.cord(curve((-long * 0.62, 0), (0, -r * (0.72 if i % 2 else 0.36)), (long * 0.62, 0), (0, r * (0.72 if i % 2 else 0.36))), color=color, width=r * 0.42, line=1.9), turn)


def cracks(d, x, y, r, color=INK):
    for i, (px, py, a) in enumerate(ring_of(7, r, 10)):
        d.line((x, y), (x + px * 0.5 + (5 if i % 2 else -4), y + py * 0.4), (x + px, y + py * 0.7), width=3.4, color=color)


def swirl(d, x, y, r, color="#ffffff", width=5, turn=0, line=True):
    """A spiral, for confusion and whirlwinds."""
    points = [(r * t * math.cos(t * 11), r * t * math.sin(t * 11)) for t in [i / 16 for i in range(2, 17)]]
    path = curve(*points, closed=False)
    d.at(x, y, lambda d: ([d.path(path, fill="none", stroke=INK, stroke_width=width + 4.6)] if line else [], d.path(path, fill="none", stroke=color, stroke_width=width)), turn)


def breeze(d, *rows, color="#ffffff", width=4.4):
    """Gusts of wind that curl at their ends. `rows`: (x, y, length) of each gust."""
    for x, y, long in rows:
        d.path(f"M{x} {y} h{long} c10 0 10 -13 1 -13 c-6 0 -8 5 -5 8", fill="none", stroke=color, stroke_width=width, opacity=0.85)


def fog(d, *places, color="#dfe4fb"):
    for x, y, r in places:
        d.path(f"M{x - r} {y} q{r * 0.1:g} {-r * 0.5:g} {r * 0.5:g} {-r * 0.4:g} q{r * 0.3:g} {-r * 0.5:g} {r * 0.7:g} {-r * 0.1:g} q{r * 0.6:g} {-r * 0.1:g} {r * 0.7:g} {r * 0.5:g} Z", fill=color, opacity=0.8)


# The round background of a skill's icon: the metal of its rim shows the kind of skill, the colour inside it the hero.

METAL = {"skill": ("#eef2ff", "#8f99c6"), "ultimate": ("#fff3b0", "#e0922a"), "aura": ("#d9ffe6", "#3fa58a"), "guild": ("#ffe6b0", "#a8682c"), "quest": ("#ffdca8", "#9a5a34")}


def field(color, rank, paint):
    """An icon: a round background on which `paint` draws. The rim cuts off whatever extends beyond it."""
    upper, lower = METAL[rank]

    def back(d):
        d.disc(0, 0, 44, fill=d.glow((0, light(color, 0.42), 1), (0.55, color, 1), (1, dark(color, 0.42), 1), at=(0.42, 0.36), r=0.72))
        if rank == "ultimate":
            for x, y, a in ring_of(12, 1, 8):
                d.path("M0 0 L-6 -60 H6 Z", fill="#fff6c0", opacity=0.3, transform=f"rotate({num(a)})")
        elif rank == "aura":
            for r in (22, 31, 40):
                d.disc(0, 0, r, fill="none", stroke="#ffffff", stroke_width=2, opacity=0.3)

    def draw(d):
        d.disc(0, 0, 49.6, fill=INK)
        d.disc(0, 0, 47.6, fill=d.fade(upper, lower, to=(0.7, 1)))
        d.disc(0, 0, 43.6, fill=INK)
        d.group(lambda d: (back(d), paint(d)), clip_path=d.clip(circle(0, 0, 42.2)))
    return draw
