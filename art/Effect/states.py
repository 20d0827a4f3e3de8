"""Looping effects for the states of fighters, such as burning or stunned. Players must see at a glance whether a state
is good or bad. (0, 0) is the middle of the fighter; for effects in `ON_GROUND` it is the ground, for those in
`OVER_HEAD` a point just above the head."""

from hits import *

ROUND = 40


def orbit(e, piece, count, wide, deep=0.3, size=1, at=(0, 0), rounds=1, turn=None, bob=0, **look):
    """Pieces that circle the fighter: larger in front, smaller and paler behind."""
    steps = 12
    for i in range(count):
        angle = lambda s: 2 * math.pi * (i / count + rounds * s / steps)
        near = lambda s: -math.sin(angle(s))
        e.put(piece, life=ROUND, at=[(s / steps, (at[0] + wide * math.cos(angle(s)), at[1] - wide * deep * near(s) + bob * math.sin(4 * math.pi * s / steps + i))) for s in range(steps + 1)],
              size=[(s / steps, times(size, 0.82 + 0.2 * near(s))) for s in range(steps + 1)], turn=turn or 0, opacity=[(s / steps, 0.72 + 0.28 * near(s)) for s in range(steps + 1)], **look)


def steam(e, piece, count, wide, low, high, size, life=ROUND, turn=0, spin=0, **look):
    """Small pictures that rise around a fighter (or fall, if `low` is above `high`) again and again. They pass beside
    his face, not over it."""
    for i in range(count):
        x = wide * (2 * ((i * 0.618) % 1) - 1)
        past = math.copysign(max(abs(x), 0.95 * wide), x)
        first, last = (x, past) if low < high else (past, x)
        a = turn + (e.between(-20, 20) if spin else 0)
        e.put(piece, round(i * ROUND / count), life, [(0, (first, low)), (0.5, (past + e.between(-4, 4), (low + high) / 2)), (1, (last + e.between(-4, 4), high))], [(0, times(size, 0.4)), (0.25, size), (0.7, size), (1, times(size, 0.5))],
              [(0, a), (1, a + spin)] if spin else a, opacity=[(0, 0), (0.15, 1), (0.7, 1), (1, 0)], **look)


def pulse(e, color, size, at=(0, 0), low=0.35, high=0.75, **more):
    e.put("glow", life=ROUND, at=at, size=[(0, size), (0.5, times(size, 1.1), "sineInOut"), (1, size, "sineInOut")], color=color, light=True, opacity=[(0, low), (0.5, high, "sineInOut"), (1, low, "sineInOut")], **more)


def still(e, piece, at=(0, 0), size=1, turn=0, breath=0.04, **look):
    e.put(piece, life=ROUND, at=at, size=[(0, size), (0.5, times(size, 1 + breath), "sineInOut"), (1, size, "sineInOut")], turn=turn, fade=None, **look)


def fire(e):  # the state "burning"
    pulse(e, "#ff7a28", (1.2, 0.9), (0, -34))
    steam(e, "flame", 6, 40, -46, 26, 0.7, 30)
    steam(e, "ember", 5, 44, -30, 66, 0.7, 36)


def venom(e):
    pulse(e, "#6fc41c", (1.3, 1), (0, -20))
    steam(e, "bubble", 5, 46, -44, 24, 0.5, 36)
    steam(e, "poison", 3, 34, 0, -50, 0.8, 22)


def blood(e):
    steam(e, "blood", 7, 34, 26, -54, 1, 24)


def leaf(e):  # the state "healing"
    pulse(e, "#7fe04a", (1.3, 0.8), (0, -44))
    steam(e, "leaf", 3, 50, -52, 30, 0.42, 38, spin=60)
    steam(e, "bloom", 2, 46, -48, 34, 0.42, 36, spin=80)


def stone(e):  # the state "more defence"
    orbit(e, "shield", 3, 56, 0.28, 0.75, (0, -8))


def star(e):  # the state "more critical hits" or "hits more often"
    orbit(e, "star", 4, 56, 0.3, 0.6, (0, 4), bob=5)
    steam(e, "spark", 4, 46, -40, 60, 0.7, 30, color="#fff0a0")


def wind(e):  # the state "faster" or "dodges more often"
    for i, (y, wide) in enumerate(((-56, 0.42), (-42, 0.5), (-28, 0.4))):
        e.put("ring", life=ROUND, at=(0, y), size=[(0, (wide, wide * 0.3)), (0.5, (wide * 1.2, wide * 0.36)), (1, (wide, wide * 0.3))], color="#9ff0dc", opacity=0.5, fade=None)
    orbit(e, "swirl", 2, 44, 0.3, 0.36, (0, -44), 2, color="#eafffa")


def frost(e):  # the state "slower"
    pulse(e, "#58b8ff", (1.2, 0.7), (0, -44))
    for x, turn, size in ((-34, -24, 0.5), (-16, -8, 0.62), (14, 8, 0.56), (34, 22, 0.5)):
        still(e, "shard", (x, -62), size, turn, foot=(0.5, 0.05))
    steam(e, "flake", 4, 50, 30, -50, 0.42, 38, spin=120)


def light(e):  # a shield, shown as the glass of a lamp around the fighter
    e.put("dome", life=ROUND, at=(0, -4), size=[(0, 1), (0.5, 1.03, "sineInOut"), (1, 1, "sineInOut")], opacity=[(0, 0.35), (0.5, 0.55, "sineInOut"), (1, 0.35, "sineInOut")])
    orbit(e, "spark", 3, 70, 0.3, 0.9, (0, -4), color="#fff3b8")


def thread(e):  # the state "thorns", which hurts attackers
    steps = 8
    for i in range(8):
        turn = i * 45
        e.put("pin", life=ROUND, at=[(s / steps, way(turn + 45 * s / steps, 62 + 4 * (s % 2))) for s in range(steps + 1)], size=0.46, turn=[(0, turn), (1, turn + 45)], fade=None)


def stun(e):
    e.put("ring", life=ROUND, at=(0, 8), size=(0.56, 0.17), color="#fff3c0", opacity=0.7, fade=None)
    orbit(e, "star", 4, 42, 0.3, 0.62, (0, 8), turn=[(0, 0), (1, 360)])


def cage(e):
    for x, size in ((0, (1, 1.2)),):
        still(e, "bars", (x, -2), size, 0, 0.01)
    still(e, "lock", (0, 2), 0.9, 0, 0.05)


def thunder(e):  # the state "paralysed"
    for i, (x, y, turn) in enumerate(((-30, 26, 60), (28, 10, -50), (-22, -30, 10), (26, -40, 40), (4, 48, 90))):
        e.put("zig", i * 8, 8, (x, y), [(0, 0.5), (0.3, (0.62, 0.9)), (0.6, (0.6, -0.8)), (1, 0.5)], turn, opacity=[(0, 0), (0.1, 1), (0.8, 1), (1, 0)], color="#fff27a" if i % 2 else "#d3c4ff")
    pulse(e, "#8f7aff", 1.2)


def sand(e):  # the state "caught in a trap of sand"
    for i in range(6):
        e.put("puff", life=ROUND, at=(-50 + i * 20, -58 + 5 * (i % 2)), size=[(0, (0.8, 0.5)), (0.5, (0.95, 0.62), "sineInOut"), (1, (0.8, 0.5), "sineInOut")], color="#e8bc6a" if i % 2 else "#f5d088", fade=None)
    steam(e, "grit", 5, 46, -48, -14, 0.55, 26, spin=90)


def sleep(e):
    for i in range(3):
        e.put("snore", round(i * ROUND / 3), ROUND, [(0, (8, -4)), (0.5, (26, 22)), (1, (22, 52))], [(0, 0.3), (0.6, 0.85), (1, 1.05)], [(0, -10), (0.5, 12), (1, -6)], opacity=[(0, 0), (0.15, 1), (0.7, 1), (1, 0)])


def shadow(e):  # the state "afraid"
    e.put("glow", life=ROUND, at=(0, -10), size=(1.25, 1.4), color="#20123c", opacity=0.6, fade=None)
    orbit(e, "ghost", 3, 54, 0.3, 0.8, (0, 10), bob=7)
    steam(e, "wisp", 5, 44, -58, 20, 0.5, 34)


def daze(e):
    for i, (x, size) in enumerate(((-20, 0.62), (18, 0.8))):
        e.put("what", life=ROUND, at=[(0, (x, -10)), (0.5, (x, -4), "sineInOut"), (1, (x, -10), "sineInOut")], size=size, turn=[(0, 0), (1, 360 if i else -360)], fade=None)


def ice(e):
    still(e, "block", (0, -8), 1, 0, 0)
    steam(e, "spark", 4, 44, -40, 50, 0.9, 22)


def mute(e):  # the state "silenced"; shown beside the head, because there are numbers above it
    e.put("muzzle", life=ROUND, at=[(0, (52, -22)), (0.5, (52, -17), "sineInOut"), (1, (52, -22), "sineInOut")], size=0.85, fade=None)


def charm(e):
    for i in range(4):
        x = (-24, 20, -6, 30)[i]
        e.put("heart", i * 10, ROUND, [(0, (x, -10)), (0.5, (x + 10, 18)), (1, (x, 48))], [(0, 0.2), (0.3, 0.8, "backOut"), (1, 0.9)], [(0, -14), (0.5, 14), (1, -10)], opacity=[(0, 0), (0.15, 1), (0.7, 1), (1, 0)])
    pulse(e, "#ff5f9f", (0.9, 0.6))


def vine(e):  # the state "held fast"
    for x, turn, flip in ((-26, 6, None), (4, -4, True), (30, -8, None)):
        still(e, "vine", (x, -68), (0.7, 0.74), turn, 0.03, foot=(0.5, 0.03), flip=flip)
    for y, flip in ((-48, None), (-22, True)):
        still(e, "vine", (0, y), (0.7, 1.05), 84, 0.03, flip=flip)


def might(e):  # the state "stronger"; shown beside the fighter, so that his face stays visible
    pulse(e, "#ff5a28", (1.1, 1.3), (0, -4), 0.3, 0.6)
    for side in (-1, 1):
        with e.group((58 * side, 0)):
            steam(e, "chevron", 3, 6, -54, 30, 0.62, 32)


def thirst(e):  # the state "drains hp from others"
    orbit(e, "blood", 5, 58, 0.3, 1.1, (0, -4), bob=5)
    pulse(e, "#ff2a4a", (1.1, 1), (0, -6))


def sheep(e):  # a sheep, which the game shows instead of the transformed fighter
    e.put("sheep", life=ROUND, at=[(0, (0, 0)), (0.5, (0, 0)), (0.62, (0, 12), "quadOut"), (0.74, (0, 0), "quadIn"), (1, (0, 0))], size=[(0, (1, 1)), (0.24, (1.03, 0.97), "sineInOut"), (0.5, (1.05, 0.92), "sineInOut"), (0.6, (0.96, 1.06)), (0.76, (1.07, 0.92)), (0.88, (1, 1)), (1, (1, 1))], foot=(0.5, 0.08), fade=None)


def statue(e):  # the state "turned to stone"
    for x, y, size, turn in ((-36, 2, 0.62, 20), (34, 0, 0.7, -30), (-14, -5, 0.5, 60), (14, -6, 0.44, 0)):
        still(e, "rock", (x, y), size, turn, 0)
    for i in range(3):
        e.put("puff", i * 13, 30, [(0, (-40 + i * 38, 4)), (1, (-48 + i * 46, 34))], [(0, 0.3), (1, 0.7)], color="#cfcbdc", opacity=[(0, 0), (0.2, 0.7), (1, 0)])


STATES = {f.__name__: f for f in (fire, venom, blood, leaf, stone, star, wind, frost, light, thread, stun, cage, thunder, sand, sleep, shadow, daze, ice, mute, charm, vine, might, thirst, sheep, statue)}
OVER_HEAD, ON_GROUND = {"stun", "sleep", "daze", "mute", "charm"}, {"sheep", "statue"}


def state(name):
    e = Effect("on_" + name, ROUND)
    STATES[name](e)
    e.save()
