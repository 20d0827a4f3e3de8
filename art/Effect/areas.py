"""Effects of skills that hit a whole group: the ground lights up, something large happens to the group, and each
fighter gets a small hit. (0, 0) is the ground in the middle of the group, which is about 320 wide."""
from hits import *
from pen import mix

SPOTS = ((-112, 6), (96, -12), (-28, 34), (36, -34), (128, 40))


def everybody(e, name, start=3, step=2, size=0.55, spots=SPOTS, up=34):
    for i, (x, y) in enumerate(spots):
        with e.group((x, y + up), size, start=start + step * i, share=0.5):
            HITS[name](e)


def standing(e, piece, places, start=0, step=1, life=20, size=1, fade=0.7, grow="backOut", end=1.0, **look):
    """Pieces that shoot up from the ground one after another, but not as high as the fighters' heads. Those in front
    are drawn last."""
    for i, (x, y) in sorted(enumerate(places), key=lambda it: -it[1][1]):
        big = 0.72 * size * e.between(0.85, 1.2)
        e.put(piece, start + step * i, life, (x, y), [(0, (big * 0.5, 0.05)), (0.25, (big, big), grow), (fade, (big, big)), (1, (big * end, big * end))], e.between(-9, 9), fade, foot=(0.5, 0.05), **look)


def field(e, count, wide=150, deep=44):
    """`count` points spread over the ground, from left to right."""
    return [(wide * (2 * (i + 0.5) / count - 1), deep * math.sin(i * 2.4 + 1)) for i in range(count)]


def fire(e):
    standing(e, "blaze", field(e, 9), 1, 1, 19, 1.05, 0.6, end=0.2)
    e.fly("ember", 12, 190, 3, 20, (-80, 80), 0.8, aim=True)


def frost(e):
    standing(e, "shard", field(e, 13, 158), 0, 1, 22, 1.35)
    standing(e, "shard", [(x + 12, y * 0.5 - 14) for x, y in field(e, 9, 120)], 4, 1, 19, 0.85)
    e.fly("frost", 10, 170, 5, 22, (-95, 95), 0.7, spin=140)


def ink(e):
    """Ink wells up out of dark pools."""
    for i, (x, y) in enumerate(((-96, 8), (84, 18), (-4, -22), (-44, 34), (126, -10))):
        e.put("blot", i, 28 - i, (x, y), [(0, (0.2, 0.06)), (0.25, (0.95, 0.3), "backOut"), (1, (1.05, 0.34))], fade=0.7)
    everybody(e, "ink", 3, 3, 0.85, up=44)
    e.fly("inkdrop", 18, 190, 3, 23, (-80, 80), 1.3, fall=140, aim=True)


def leaf(e):
    standing(e, "vine", field(e, 8), 0, 1, 23, 1.35)
    e.fly("leaf", 14, 180, 4, 22, (-95, 95), 0.8, spin=300)
    e.fly("bloom", 6, 130, 6, 20, (-80, 80), 0.7, spin=90)


def light(e):
    for i, (x, y) in enumerate(field(e, 5, 140, 26)):
        e.put("beam", i * 2, 18, (x, y - 8), [(0, (0.2, 0.7)), (0.25, (0.8, 0.66), Quick), (1, (0.1, 0.66), "quadIn")], foot=(0.5, 0.02), color="#ffe28a", light=True, opacity=0.4)
        e.ring("#fff0b0", 0.75, i * 2 + 1, 10, (x, y), 0.36)
    e.fly("spark", 14, 170, 3, 20, (-90, 90), 1, color="#fff3b8")


def sand(e):
    for i in range(15):
        turn, high = i * 47, i * 11
        e.put("puff", i // 3, 24 - i // 3, [(s / 6, ((60 + high * 0.62) * math.cos(math.radians(turn + s * 75)), high + 14 * math.sin(math.radians(turn + s * 75)))) for s in range(7)],
              [(0, 0.3), (0.3, 0.8 + high / 200, Quick), (1, 1.2 + high / 200)], color=("#f5d088", "#e0aa58", "#ffe2a4")[i % 3], fade=0.55, opacity=0.92)
    e.fly("grit", 14, 175, 2, 22, (-90, 90), 0.8, fall=70, spin=240)


def shadow(e):
    e.put("glow", 0, 26, size=[(0, (0.6, 0.2)), (0.25, (3.3, 1.1), Quick), (1, (3, 0.9))], color="#120a26", fade=0.7)
    standing(e, "hand", field(e, 7, 140, 34), 2, 1, 21, 1)
    standing(e, "wisp", field(e, 9, 160), 1, 1, 21, 1.1, end=0.4)


def slash(e):
    for i, (x, y, turn) in enumerate(((-80, 60, 20), (70, 50, -150), (0, 74, 74), (-20, 44, 190), (60, 70, 8))):
        with e.group((x, y), 1.15, turn, start=i * 2):
            e.put("arc", 0, 9, [(0, (-16, 0)), (0.35, (4, 0), Quick), (1, (14, 0))], [(0, (0.3, 0.5)), (0.35, (1.1, 0.8), Quick), (1, (1.3, 0.3))], color="#8fb4ff", fade=0.5)
            e.put("arc", 0, 8, [(0, (-16, 0)), (0.35, (4, 0), Quick), (1, (14, 0))], [(0, (0.3, 0.4)), (0.35, (1, 0.55), Quick), (1, (1.2, 0.1))], fade=0.5)
    e.fly("streak", 12, 190, 3, 16, (-110, 110), 0.7, color="#e6efff", shrink=0.2)


def smash(e):
    e.put("crack", 0, 16, (0, 0), [(0, 0.5), (0.18, 1.5, Quick), (1, 1.55)], fade=0.3, color="#3b2a20")
    e.blow("#ffc04a", 1.9, 0, (0, 40), 9)
    e.ring("#ffe0a0", 2.7, 1, 13, (0, 0), 0.36)
    e.fly("puff", 11, 185, 1, 17, (-100, 100), 0.8, near=0.4, color="#e6d6c4", shrink=1, fade=0.3)
    e.fly("rock", 7, 185, 1, 19, (-80, 80), 0.7, near=0.4, fall=150, spin=300, shrink=0.6, fade=0.6)


def star(e):
    for i, (x, y) in enumerate(((-104, 0), (72, -16), (-20, 22), (130, 26), (20, -34))):
        start = i * 2
        e.put("trail", start, 6, [(0, (x - 110, y + 230)), (1, (x, y + 10))], (1.2, 1.1), 63, 1, color="#ffd23c", light=True, foot=(0.85, 0.5))
        e.put("star", start, 6, [(0, (x - 110, y + 230)), (1, (x, y + 10))], 1.3, [(0, 0), (1, 200)], 1)
        with e.group((x, y + 16), 0.72, start=start + 6, share=0.5):
            HITS["star"](e)


def stone(e):
    for i, (x, y) in enumerate(((-100, 4), (66, -18), (-14, 20), (122, 20), (24, -36))):
        start = i * 2
        e.put("rock", start, 6, [(0, (x - 30, y + 260)), (1, (x, y + 18), "quadIn")], 1.9, [(0, -90), (1, 20)], 1)
        with e.group((x, y + 16), 0.7, start=start + 6, share=0.5):
            HITS["stone"](e)


def sugar(e):
    e.put("glow", 0, 26, size=[(0, (0.6, 0.2)), (0.25, (2.6, 0.8), Quick), (1, (2.7, 0.84))], color="#ff8fc0", fade=0.7)
    everybody(e, "sugar", 1, 3, 0.8, up=26)


def thread(e):
    for i, (x, y) in enumerate(((-150, 120), (150, 130), (-170, 20), (170, 40), (-90, 170), (100, 180))):
        turn = math.degrees(math.atan2(x, y - 30))
        e.put("streak", i, 20 - i, [(0, (x, y)), (0.3, (0, 30), Quick), (1, (0, 30))], [(0, (0.4, 0.22)), (0.3, (2.6, 0.22), Quick), (1, (2.6, 0.1))], turn + 90, 0.6, color="#9c2438")
    for i, (x, y) in enumerate(field(e, 10, 150, 40)):
        e.put("pin", 2 + i, 16, [(0, (x * 1.3, y + 240)), (0.3, (x, y + 34), "quadIn"), (1, (x, y + 32))], 1.05, [(0, 180 + x * 0.06), (1, 180 + x * 0.06)], 0.75)
        e.put("spark", 6 + i, 7, (x, y), [(0, 0.6), (0.3, 2, Quick), (1, 0.2)], color="#ffd9cf")


def thunder(e):
    for i, (x, y) in enumerate(((-100, 0), (80, -14), (-10, 26), (130, 20))):
        with e.group((x, y + 10), 1, start=i * 2, share=0.6):
            HITS["thunder"](e)
            e.ring("#cdbcff", 0.9, 0, 9, (0, -6), 0.36)


def venom(e):
    e.put("glow", 0, 28, size=[(0, (0.6, 0.2)), (0.25, (3, 0.9), Quick), (1, (3, 0.9))], color="#4f8a1c", fade=0.7)
    e.fly("puff", 12, 150, 0, 26, (-95, 95), 1.3, color="#a8dc5a", shrink=1.5, fade=0.3)
    standing(e, "bubble", field(e, 11, 150), 1, 1, 17, 1.25, 0.85, end=1.5)
    for i in range(7):
        turn = i * 0.9
        e.put("bee", i, 26 - i, [(s / 6, (150 * math.cos(turn + s * 0.8), 74 + 56 * math.sin(turn * 2 + s * 1.2))) for s in range(7)], 1.15, fade=0.8)


def water(e):
    """Waves roll over the group one after another, from left to right. The hit takes effect after 12 frames, when all
    fighters stand in the water."""
    for i, (y, size) in enumerate(((24, 0.82), (0, 0.96), (-26, 0.86))):
        e.put("billow", i * 3, 17, [(0, (-270, y)), (1, (290, y))], [(0, (size * 0.7, 0.3)), (0.25, (size, size), "backOut"), (0.8, (size * 1.05, size)), (1, (size * 1.2, 0.2), "quadIn")], foot=(0.5, 0.08), fade=0.85)
    standing(e, "crown", field(e, 5, 150, 30)[::-1], 11, 2, 13, 0.9, 0.6, end=1.3)
    e.fly("drop", 20, 190, 9, 21, (-80, 80), 1.2, fall=130, aim=True)


def wind(e):
    for i in range(7):
        high = i * 25
        e.put("arc", i, 22 - i, [(0, (-20, high)), (0.5, (14, high + 4)), (1, (50, high + 14))], [(0, (0.3, 0.2)), (0.3, (0.55 + i * 0.13, 0.3 + i * 0.02), Quick), (0.5, (-0.55 - i * 0.13, -0.3)), (0.75, (0.6 + i * 0.13, 0.34)), (1, (-0.7 - i * 0.13, -0.3))],
              color=("#ffffff", "#9ff0dc", "#c9fff0")[i % 3], fade=0.7)
    for i, (x, y) in enumerate(((-70, 30), (-30, 100), (-90, 150))):
        e.put("swirl", 2 + i * 2, 18, [(0, (x, y)), (1, (x + 170, y + 10), Quick)], 1.2, color="#eafffa", fade=0.5)
    e.fly("leaf", 8, 180, 2, 22, (-95, 95), 0.6, spin=400)


AREAS = {f.__name__: f for f in (fire, frost, ink, leaf, light, sand, shadow, slash, smash, star, stone, sugar, thread, thunder, venom, water, wind)}


def area(name):
    glow, flash = COLORS[name]
    e = Effect("area_" + name, aura=glow)
    # first darkens the ground, because the lights are added to it and would hardly show on a bright one
    e.put("glow", 0, 30, size=[(0, (1.4, 0.5)), (0.12, (4.6, 1.6), Quick), (1, (4.6, 1.6))], color=mix(glow, "#140a2c", 0.86), opacity=0.85, fade=0.7)
    e.put("glow", 0, 20, size=[(0, (1.4, 0.5)), (0.2, (4, 1.4), Quick), (1, (3.4, 1.1))], color=glow, light=True, opacity=0.35, fade=0.4)
    e.ring(flash, 2.3, 0, 11, flat=0.36)
    AREAS[name](e)
    e.save()
