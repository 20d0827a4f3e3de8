"""Effects around a fighter who casts an ultimate, and around fighters who are healed or strengthened. (0, 0) is the
ground under the fighter, who is about 130 high."""
from hits import *

# for each element, the large and the small picture in Effect/kit that stand for it
MARKS = {
    "fire": ("flame", "ember"), "frost": ("frost", "flake"), "ink": ("splat", "inkdrop"), "leaf": ("leaf", "petal"), "light": ("spark", "mote"), "sand": ("grit", "pebble"),
    "shadow": ("wisp", "wisp"), "star": ("star", "spark"), "stone": ("rock", "pebble"), "sugar": ("candy", "heart"), "thread": ("stitch", "pin"), "thunder": ("zig", "spark"),
    "venom": ("bubble", "poison"), "water": ("drop", "soap"), "wind": ("swirl", "leaf"), "slash": ("streak", "spark"), "smash": ("rock", "star"), "stab": ("streak", "spark"),
}
SIZES = {"splat": 0.9, "spark": 1.4, "mote": 1.2, "swirl": 0.5, "bubble": 0.9, "inkdrop": 1.2, "flame": 0.7, "frost": 0.8, "puff": 0.5, "pin": 0.6, "soap": 0.6, "streak": 0.6, "rock": 0.6, "zig": 0.6, "drop": 1.4, "poison": 1.2}


AIDS = [name for name in MARKS if name not in ("slash", "smash", "stab")]


def cast(name):
    """The start of an ultimate: a circle opens on the ground, pieces of the element gather from all sides, then burst.
    """
    e, (glow, flash) = Effect("cast_" + name), COLORS[name]
    large, small = MARKS[name]
    tint = flash if large in ("spark", "mote", "swirl", "streak", "zig") else None
    with e.group((0, 2), (1, 0.36)):
        e.put("glow", 0, 30, size=[(0, 0.8), (0.3, 2.5, Quick), (1, 2.2)], color=glow, light=True, fade=0.7)
        e.put("seal", 0, 30, size=[(0, 0.3), (0.3, 0.86, "backOut"), (0.8, 0.9), (1, 1.15)], turn=[(0, -60), (1, 90)], color=flash, fade=0.75)
    e.put("beam", 12, 18, (0, 0), [(0, (0.4, 0.3)), (0.3, (1.7, 0.9), Quick), (1, (0.7, 1))], foot=(0.5, 0), color=glow, light=True, opacity=0.4, fade=0.3)
    for i in range(12):
        turn, far = i * 30 + e.between(-10, 10), e.between(100, 135)
        piece = large if i % 2 else small
        size = SIZES.get(piece, 0.8)
        x, y = way(turn, far)
        x2, y2 = way(turn + 70, far * 0.6)
        e.put(piece, i % 4, 14 - i % 4, [(0, (x, 62 + y * 0.8)), (0.55, (x2, 62 + y2 * 0.8), "quadIn"), (1, (0, 62), "quadIn")], [(0, 0.1), (0.3, size), (1, size * 0.4)], [(0, turn), (1, turn + 90)], 0.9, color=tint if piece == large else flash if piece in ("spark", "mote") else None)
    e.put("rays", 13, 14, (0, 62), [(0, 0.3), (0.3, 0.9, Quick), (1, 1.05)], [(0, 0), (1, 40)], color=flash, light=True, opacity=0.4, fade=0.3)
    e.ring(flash, 1.3, 13, 11, (0, 62))
    with e.group((0, 62), start=13):
        e.fly(large, 8, 118, life=16, size=SIZES.get(large, 0.8) * 1.1, spin=140, near=0.4, color=tint)
        e.fly("spark", 7, 96, life=14, size=0.8, color=flash)
    e.save()


def rising(e, piece, count, size, start=0, life=20, wide=62, high=150, **look):
    """Pieces that float up around a fighter, swaying."""
    for i in range(count):
        x = wide * math.cos(i * 2.4 + 0.6) * e.between(0.8, 1.1)
        y, top, side = e.between(0, 26), high * e.between(0.75, 1.1), e.between(8, 16) * e.rng.choice((-1, 1))
        begin = start + round(i * 9 / count)
        e.put(piece, begin, life, [(0, (x, y)), (0.35, (x + side, y + (top - y) * 0.5), "quadOut"), (0.7, (x - side, y + (top - y) * 0.85)), (1, (x, top))],
              [(0, size * 0.3), (0.25, size, "backOut"), (0.7, size), (1, size * 0.5)], [(0, e.between(-30, 0)), (1, e.between(0, 40))], 0.65, **look)


def aid(name):
    """Light and small pictures of the element `name` rise behind a fighter who is healed or strengthened. They are
    faint, because a skill may help all six fighters at once, and each of them twice."""
    e, (glow, flash) = Effect("aid_" + name), COLORS[name]
    large, small = MARKS[name]
    white = ("spark", "mote", "swirl", "zig", "streak")
    e.put("beam", 0, 26, (0, -6), [(0, (0.4, 0.1)), (0.2, (1.3, 0.66), Quick), (0.6, (1.2, 0.68)), (1, (0.3, 0.72), "quadIn")], foot=(0.5, 0), color=glow, light=True, opacity=0.35, fade=0.6)
    e.put("glow", 0, 22, (0, 70), [(0, 0.6), (0.25, 1.9, Quick), (1, 1.5)], color=glow, light=True, opacity=0.2, fade=0.3)
    e.ring(flash, 0.95, 0, 10, (0, 2), 0.36)
    e.ring(flash, 0.8, 6, 11, (0, 2), 0.36)
    rising(e, large, 4, SIZES.get(large, 0.8) * 0.75, wide=52, high=92, color=flash if large in white else None)
    rising(e, small, 4, SIZES.get(small, 0.8) * 0.75, 3, wide=58, high=80, color=flash if small in white else None)
    rising(e, "spark", 5, 0.7, 2, 18, 50, 140, color=flash)
    e.save()


def revive():
    """The revival of a fallen fighter: a beam lifts him up, a lamp is lit, and wings of light open."""
    e = Effect("aid_revive")
    e.put("beam", 0, 36, (0, -6), [(0, (0.2, 1)), (0.2, (2.4, 0.9), Quick), (0.7, (2.2, 0.9)), (1, (0.2, 1), "quadIn")], foot=(0.5, 0), color="#ffd24a", light=True, opacity=0.5)
    e.put("rays", 4, 30, (0, 84), [(0, 0.3), (0.3, 1.15, Quick), (1, 1.25)], [(0, 0), (1, 60)], color="#ffe28a", light=True, fade=0.5)
    for s in (-1, 1):
        for i in range(5):
            e.put("feather", 5 + i, 28 - i, (s * 16, 76), [(0, 0.2), (0.3, 1.15 - 0.1 * i, "backOut"), (1, 1.2 - 0.1 * i)], [(0, s * 10), (0.3, s * (38 + i * 23), "backOut"), (0.6, s * (32 + i * 20)), (1, s * (48 + i * 24))], 0.65, foot=(0.5, 0.02))
    e.put("jar", 0, 32, [(0, (0, 20)), (0.4, (0, 150), Quick), (1, (0, 164))], [(0, 0.4), (0.3, 1.05, "backOut"), (1, 1.1)], fade=0.7)
    rising(e, "spark", 9, 0.9, 4, 24, 74, 170, color="#fff3b8")
    e.ring("#fff0b0", 1.2, 0, 12, (0, 2), 0.36)
    e.save()
