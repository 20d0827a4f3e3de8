"""The effects of hits, one for each element: a bright flash, one clear shape, then pieces that fly off. (0, 0) is the
middle of the target. Effects with a direction point to the right."""
from motion import *

# for each element, the colours of its glow and of the flash with which a hit begins
COLORS = {
    "fire": ("#ff7a28", "#ffe27a"), "frost": ("#58b8ff", "#d6f3ff"), "ink": ("#5f68d8", "#c3c9ff"), "leaf": ("#6fd038", "#e6ffb0"),
    "light": ("#ffd24a", "#fff6c0"), "sand": ("#f0ae48", "#ffe6a8"), "shadow": ("#8a48e8", "#d9b8ff"), "star": ("#ffc42c", "#fff0a0"),
    "stone": ("#c9b59a", "#fff2da"), "sugar": ("#ff78b4", "#ffd9ea"), "thread": ("#ff6a5a", "#ffd9cf"), "thunder": ("#8f7aff", "#fff7a0"),
    "venom": ("#7fd42c", "#e4ff9c"), "water": ("#3fa8ff", "#d3f1ff"), "wind": ("#5fdcc0", "#e2fff6"), "slash": ("#9fc0ff", "#ffffff"),
    "smash": ("#ffb03c", "#fff2c0"), "stab": ("#ff8a78", "#ffffff"),
}


def fire(e):
    e.fly("flame", 7, 62, life=14, fan=(-105, 105), size=0.95, aim=True, shrink=0.2, foot=(0.5, 0.2))
    e.put("flame", 0, 13, [(0, (0, -14)), (1, (0, 26), Quick)], [(0, 0.9), (0.3, 1.7, "backOut"), (1, (0.3, 1.2), "quadIn")], foot=(0.5, 0.2))
    e.blow("#ffd23c", 0.8)
    e.fly("ember", 8, 100, 1, 15, (-130, 130), 0.7, aim=True)


def frost(e):
    for i in range(9):
        turn, far = i * 40 + e.between(-8, 8), e.between(0.7, 1.1) * (1.1 if i % 2 else 0.75)
        e.put("shard", i % 3, 14 - i % 3, way(turn, 10), [(0, (0.5, 0.2)), (0.2, (far, far), "backOut"), (0.7, far), (1, far * 1.06)], turn, 0.72, foot=(0.5, 0.04))
    e.blow("#9fdcff", 0.75)
    e.fly("flake", 7, 96, 2, 16, size=0.62, spin=120, shrink=0.5)


def ink(e):
    e.put("blot", 0, 15, [(0.5, (0, 0)), (1, (0, -12), "quadIn")], [(0, 0.35), (0.2, 0.96, "backOut"), (0.6, 0.9), (1, (0.84, 0.96))], e.between(0, 360), 0.6)
    e.blow("#aab2ff", 0.62)
    e.fly("inkdrop", 10, 92, 0, 15, (-140, 140), 0.95, fall=44, aim=True, shrink=0.5)
    e.fly("splat", 3, 78, 1, 13, (-110, 110), 0.8, near=0.5)


def leaf(e):
    e.put("swirl", 0, 12, size=[(0, 0.6), (1, 1.25, Quick)], turn=[(0, -30), (1, 150, Quick)], color="#c9ff8a")
    e.put("swirl", 0, 12, size=[(0, 0.6), (1, 1.25, Quick)], turn=[(0, 150), (1, 330, Quick)], color="#9be85a")
    e.blow("#c6f58a", 0.7)
    e.fly("leaf", 9, 92, 0, 16, size=0.8, spin=260, shrink=0.5)
    e.fly("petal", 5, 74, 1, 16, size=0.8, spin=200, shrink=0.6)


def light(e):
    e.put("impact", 0, 10, size=[(0, 0.9), (0.3, 1.3, Quick), (1, 0.6)], color="#ff9a2c", fade=0.5)
    e.put("rays", 0, 13, size=[(0, 0.4), (0.3, 0.95, Quick), (1, 1.1)], turn=[(0, 0), (1, 35)], color="#ffe08a", light=True, fade=0.4)
    e.put("spark", 0, 11, size=[(0, 1.8), (0.3, (5.6, 4.6), Quick), (1, (7, 0.3), "quadIn")], color="#ffd24a", light=True)
    e.put("spark", 0, 10, size=[(0, 1.2), (0.3, (3.4, 2.9), Quick), (1, (4, 0.2), "quadIn")])
    e.fly("spark", 8, 92, 1, 15, size=0.8, shrink=0.1, color="#fff0b0")


def sand(e):
    e.fly("puff", 8, 88, 0, 13, (-100, 100), 0.62, near=0.35, color="#f0c878", shrink=0.9, spin=30, fade=0.3)
    e.blow("#ffe09a", 0.72)
    e.fly("grit", 8, 100, 0, 16, (-95, 95), 0.75, fall=52, spin=200, shrink=0.7)


def shadow(e):
    e.put("glow", 0, 15, size=[(0, 2.3), (0.35, 1.2, Quick), (1, 0.4)], color="#1a1030", fade=0.5)
    e.fly("wisp", 8, 72, 1, 14, size=0.85, aim=True, shrink=0.2, near=0.35)
    e.put("claw", 0, 12, [(0, (-20, 34)), (0.3, (6, -4), Quick), (1, (12, -14))], [(0, (0.66, 0.26)), (0.3, 0.9, Quick), (1, (0.8, 1))], 24, 0.5)
    e.put("claw", 0, 9, [(0, (-20, 34)), (0.3, (6, -4), Quick), (1, (12, -14))], [(0, (0.5, 0.2)), (0.3, (0.53, 0.8), Quick), (1, (0.26, 0.93))], 24, 0.4, color="#ffffff", light=True)


def star(e):
    e.put("bigstar", 0, 12, size=[(0, 0.4), (0.25, 0.92, "backOut"), (1, 1.05)], turn=[(0, -30), (1, 14, Quick)], fade=0.35)
    e.blow("#ffe680", 0.55)
    e.fly("star", 7, 96, 0, 17, size=0.7, spin=240, shrink=0.4)
    e.fly("spark", 6, 70, 2, 13, size=0.7, color="#fff3a8")


def stone(e):
    e.blow("#ffe6c0", 0.95)
    e.fly("puff", 5, 74, 0, 11, (-110, 110), 0.6, near=0.4, color="#d9cdbf", shrink=0.9, fade=0.3)
    e.fly("rock", 5, 104, 0, 14, (-100, 100), 0.6, near=0.4, fall=60, spin=260, fade=0.55)
    e.fly("pebble", 4, 118, 1, 14, (-80, 80), 0.8, near=0.5, fall=60, spin=260, fade=0.55)


def sugar(e):
    e.put("syrup", 0, 12, [(0, (0, 8)), (0.4, (0, 0)), (1, (0, -34), "quadIn")], [(0, 0.5), (0.25, 1.2, "backOut"), (1, (1, 1.4))], fade=0.4)
    e.blow("#ffc0dc", 0.6)
    e.fly("candy", 6, 98, 0, 17, (-120, 120), 0.8, fall=34, spin=220, shrink=0.7, fade=0.75)
    e.fly("spark", 5, 76, 2, 13, size=0.7, color="#ffe3f0")


def thread(e):
    e.put("stitch", 3, 12, size=[(0, 2.6), (0.3, 1.7, "backOut"), (1, 1.7)], fade=0.65)
    e.blow("#ffc4b8", 0.5, 2)
    for i, turn in enumerate((52, 128, -52, -128)):
        e.put("pin", 0, 14, [(0, way(turn, 112)), (0.28, way(turn, 38), Quick), (1, way(turn, 34))], 0.9, turn + 180, 0.7)


def thunder(e):
    e.put("bolt", 0, 9, (2, 6), [(0, (1, 1.5)), (0.3, (1.25, 1.55)), (0.4, (0.8, 1.5)), (0.6, (1.15, 1.55)), (1, (0.2, 1.6))], foot=(0.42, 0.06), opacity=[(0, 1), (0.3, 1), (0.36, 0.3), (0.5, 1), (0.7, 0.9), (1, 0)])
    e.blow("#fff27a", 0.75)
    for i in range(6):
        turn = i * 60 + e.between(-16, 16)
        e.put("zig", 1 + i % 3 * 2, 6, way(turn, 26), [(0, (0.5, 0.9)), (0.5, (0.85, 0.8), Quick), (1, (0.8, 0.2))], turn - 90, 0.5, foot=(0, 0.5), color="#fff7b0" if i % 2 else "#cdbcff")
    e.fly("spark", 7, 96, 1, 12, size=0.7, color="#fff7a0", shrink=0.1)


def venom(e):
    e.fly("puff", 6, 78, 0, 12, size=0.6, near=0.35, color="#a8dc5a", shrink=0.9, fade=0.25)
    e.blow("#d3ff7a", 0.66)
    e.fly("bubble", 7, 96, 0, 15, (-100, 100), 0.65, near=0.4, shrink=0.8, fade=0.6)
    e.fly("poison", 8, 96, 0, 15, (-120, 120), 0.95, fall=46, aim=True, shrink=0.5)


def water(e):
    e.put("crown", 0, 13, [(0, (0, -34)), (1, (0, -40))], [(0, (0.6, 0.3)), (0.28, (0.9, 0.85), "backOut"), (1, (1.3, 0.2), "quadIn")], foot=(0.5, 0.06), fade=0.7)
    e.blow("#bfe8ff", 0.62)
    e.fly("drop", 12, 100, 0, 16, (-85, 85), 1, fall=78, aim=True, shrink=0.6)
    e.ring("#7fd0ff", 1.15, 1, 10, (0, -30), 0.36)


def wind(e):
    for i in range(3):
        e.put("arc", i, 12 - i, size=[(0, 0.35), (0.5, 0.62 + 0.1 * i, Quick), (1, 0.86 + 0.1 * i)], turn=[(0, i * 120), (1, i * 120 + 200, Quick)], color=("#ffffff", "#9ff0dc", "#c9fff0")[i], fade=0.4, foot=(0.5, 0.1))
    e.blow("#c9fff0", 0.5)
    e.put("swirl", 1, 14, [(0, (-30, 0)), (1, (46, 12), Quick)], [(0, 0.5), (1, 1.05, Quick)], color="#eafffa", fade=0.5)
    e.fly("streak", 7, 104, 0, 12, size=0.5, shrink=0.2, color="#dffff6")


def slash(e):
    e.put("arc", 0, 11, [(0, (-16, 8)), (0.3, (4, 2), Quick), (1, (10, 0))], [(0, (0.3, 0.5)), (0.3, (1.12, 0.9), Quick), (1, (1.25, 0.5))], 28, 0.4, color="#8fb4ff")
    e.put("arc", 0, 9, [(0, (-16, 8)), (0.3, (4, 2), Quick), (1, (10, 0))], [(0, (0.3, 0.4)), (0.3, (1.04, 0.7), Quick), (1, (1.2, 0.2))], 28, 0.5)
    e.put("thrust", 2, 8, (2, -4), [(0, (0.2, 0.8)), (0.35, (1.15, 1), Quick), (1, (1.3, 0.05), "quadIn")], 52, 0.6)
    e.blow("#c9dcff", 0.5, 1, (6, -2))
    e.fly("streak", 7, 96, 1, 11, (30, 150), 0.5, shrink=0.2, color="#e6efff")


def smash(e):
    e.put("crack", 0, 11, (0, -52), [(0, 0.4), (0.14, 1.05, Quick), (1, 1.08)], fade=0.4, color="#3b2a20")
    e.blow("#ffc04a", 1.25, 0, (0, -4), 8)
    e.ring("#ffe0a0", 1.5, 1, 10, (0, -48), 0.36)
    e.fly("puff", 6, 92, 0, 16, (-100, 100), 0.75, color="#e6d6c4", shrink=1.4, fade=0.3)
    e.fly("star", 4, 104, 0, 15, (-70, 70), 0.62, spin=220)


def stab(e):
    e.put("thrust", 0, 9, [(0, (-64, 0)), (0.35, (10, 0), Quick), (1, (34, 0))], [(0, (0.6, 1.7)), (0.35, (1.35, 1.3), Quick), (1, (1.2, 0.05), "quadIn")], color="#ff9a86")
    e.put("thrust", 0, 8, [(0, (-64, 0)), (0.35, (10, 0), Quick), (1, (34, 0))], [(0, (0.6, 1)), (0.35, (1.3, 0.7), Quick), (1, (1.2, 0.02), "quadIn")])
    e.put("spark", 1, 9, (12, 0), [(0, 1.6), (0.3, 4.2, Quick), (1, 0.4)], [(0, 0), (1, 60)])
    e.fly("streak", 6, 112, 1, 11, (62, 118), 0.62, shrink=0.2, color="#ffe0d6")
    e.fly("spark", 5, 90, 1, 13, (30, 150), 0.6, color="#ffd2c4")


HITS = {f.__name__: f for f in (fire, frost, ink, leaf, light, sand, shadow, star, stone, sugar, thread, thunder, venom, water, wind, slash, smash, stab)}


def hit(name):
    glow, _ = COLORS[name]
    e = Effect("hit_" + name, aura=glow)
    e.glow(glow, 1.8, strength=0.55)
    HITS[name](e)
    e.save()
