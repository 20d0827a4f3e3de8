"""Shots that fly from one fighter to another. They fly for only 0.3 seconds, so they are fully visible from the first
frame. The head of a shot is at (0, 0) and points to the right. Lobbed shots tumble, so they have no front."""
from hits import *

ROUND = 12


def tail(e, color, long=1.0, wide=1.0):
    for shade, size, y in ((color, 1, 0), ("#ffffff", 0.62, 0), (color, 0.55, 13), (color, 0.5, -13)):
        far = (long * size, wide * size * (1 if y == 0 else 0.5))
        e.put("trail", life=ROUND, at=(12, y * wide), size=[(0, far), (0.5, times(far, 0.88)), (1, far)], color=shade, light=True, foot=(0.9, 0.5), fade=None)


def head(e, piece, size, turn=90, at=(0, 0), **look):
    e.put(piece, life=ROUND, at=at, size=[(0, size), (0.5, times(size, 1.1)), (1, size)], turn=turn, fade=None, **look)


def shed(e, piece, count, size=0.5, wide=16, long=92, spin=0, **look):
    """Pieces that a shot loses on its way."""
    for i in range(count):
        y, y2 = e.between(-0.6, 0.6) * wide, e.between(-1.5, 1.5) * wide
        turn = e.between(0, 360) if spin else -90
        e.put(piece, round(i * ROUND / count), ROUND, [(0, (-8, y)), (1, (-long * e.between(0.8, 1.15), y2))], [(0, size), (1, size * 0.3)], [(0, turn), (1, turn + spin)] if spin else turn, 0.5, **look)


FLIGHTS = {
    "fire": lambda e: (tail(e, "#ff8a30", 1.1, 1.3), shed(e, "ember", 5, 0.8), head(e, "fireball", 0.85, -90, (-14, 0))),
    "frost": lambda e: (tail(e, "#7fd0ff"), shed(e, "flake", 4, 0.5, spin=160), head(e, "shard", 1.05)),
    "ink": lambda e: (shed(e, "inkdrop", 6, 0.9), head(e, "inkdrop", (1.9, 2.9), -90, (-22, 0)), head(e, "splat", 0.9, 0)),
    "leaf": lambda e: (tail(e, "#9be85a"), shed(e, "leaf", 5, 0.5, 22, spin=240), head(e, "leaf", 1.05), head(e, "petal", 0.7, 60, (-18, 16)), head(e, "petal", 0.7, 120, (-18, -16))),
    "light": lambda e: (tail(e, "#ffd24a", 1.25, 1.5), head(e, "thrust", (0.62, 0.9), 0), head(e, "spark", 2.2, 0, (22, 0), color="#fff3b8", light=True), shed(e, "spark", 5, 0.6, 18, color="#ffe58a")),
    "sand": lambda e: (shed(e, "puff", 6, 0.8, 14, 104, 90, color="#f0c878"), shed(e, "grit", 4, 0.6, 22, spin=160), head(e, "puff", 0.85, 0, color="#ffe2a0"), head(e, "grit", 0.8, 0, (8, 0))),
    "shadow": lambda e: (tail(e, "#8a48e8", 1, 1.8), shed(e, "wisp", 5, 0.5, 20), head(e, "wisp", 1.1, -90, (-12, 0))),
    "star": lambda e: (tail(e, "#ffc42c", 1.2, 1.6), shed(e, "spark", 5, 0.7, 18, color="#fff3a8"), e.put("star", life=ROUND, size=1.1, turn=[(0, 0), (1, 144)], fade=None)),
    "stone": lambda e: (tail(e, "#c9b59a", 0.7), shed(e, "pebble", 4, 0.55, 18, spin=240), e.put("rock", life=ROUND, size=0.85, turn=[(0, 0), (1, 360)], fade=None)),
    "sugar": lambda e: (tail(e, "#ff8fc4"), shed(e, "spark", 5, 0.7, 18, color="#ffd0e6"), e.put("candy", life=ROUND, size=1.05, turn=[(0, 0), (1, 360)], fade=None)),
    "thread": lambda e: (tail(e, "#ff7a6a", 1.4, 0.55), head(e, "pin", 1.05), e.put("pin", life=ROUND, at=(-26, 15), size=0.7, turn=90, fade=None), e.put("pin", life=ROUND, at=(-26, -15), size=0.7, turn=90, fade=None)),
    "thunder": lambda e: (tail(e, "#a48cff", 1, 1.4), [e.put("zig", life=ROUND, at=(4, 0), size=[(0, (0.9, a)), (0.24, (0.9, a)), (0.25, (1.1, -a)), (0.49, (1.1, -a)), (0.5, (0.8, b)), (0.74, (0.8, b)), (0.75, (1.05, -b)), (1, (1.05, -b))], foot=(0.92, 0.5), color=c, fade=None) for a, b, c in ((0.9, 0.5, "#cdbcff"), (0.5, -0.9, "#fff7b0"))],
                          head(e, "spark", 1.7, 45, color="#fff7b0")),
    "venom": lambda e: (tail(e, "#8fe03a", 0.9, 1.3), shed(e, "bubble", 5, 0.5, 20, spin=1), head(e, "poison", (1.7, 2.1), -90, (-14, 0))),
    "water": lambda e: (tail(e, "#58b4f0", 1, 1.5), shed(e, "drop", 5, 0.75), shed(e, "soap", 3, 0.4, 22), head(e, "drop", (1.8, 2.2), -90, (-16, 0))),
    "wind": lambda e: (tail(e, "#9ff0dc", 1.1), [e.put("arc", life=ROUND, at=(x, 0), size=[(0, s), (0.5, s * 1.12), (1, s)], turn=62, color=c, foot=(0.6, 0.8), fade=None) for x, s, c in ((-30, 0.24, "#9ff0dc"), (-12, 0.3, "#c9fff0"), (10, 0.36, "#ffffff"))]),
}


def lob(e, piece, size, *more):
    with e.group(life=ROUND, moves={"rotation": [(0, 0), (1, 360)]}):
        e.put(piece, life=ROUND, size=size, fade=None)
        for name, at, big, look in more:
            e.put(name, life=ROUND, at=at, size=[(0, big), (0.25, big * 0.6), (0.5, big * 1.1), (0.75, big * 0.7), (1, big)], fade=None, **look)


LOBS = {
    "fire": lambda e: lob(e, "cracker", 0.95, ("spark", (2, 26), 1.1, {"color": "#ffe27a"})),
    "light": lambda e: lob(e, "jar", 1),
    "stone": lambda e: lob(e, "parcel", 0.9),
}


def fly(name):
    e = Effect("fly_" + name, ROUND)
    e.put("glow", life=ROUND, size=0.95, color=COLORS[name][0], light=True, fade=None)
    FLIGHTS[name](e)
    e.save()


def lobbed(name):
    e = Effect("lob_" + name, ROUND)
    e.put("glow", life=ROUND, size=[(0, 0.9), (0.5, 1.1), (1, 0.9)], color=COLORS[name][0], light=True, fade=None)
    LOBS[name](e)
    e.save()
