"""The grounds of the battles: a picture, and something that moves in the air before it. Their middle is the middle of the
screen, (0, 0)."""
from hits import *

ROUND = 300


def drift(e, piece, count, low, high, size, speed=220, bob=14, life=ROUND, opacity=1, spin=0, sink=0, **look):
    """Goes with the wind, from left to right, and swings."""
    for i in range(count):
        x, y = -560 + 1120 * ((i * 0.618 + 0.1) % 1), e.between(low, high)
        big, swing, turn = times(size, e.between(0.7, 1.3)), bob * e.between(0.6, 1.3), e.between(0, 360) if spin else 0
        e.put(piece, round(i * ROUND / count), life, [(s / 4, (x + speed * (s / 4 - 0.5), y - sink * s / 4 + swing * (0, 1, 0, -1, 0)[s])) for s in range(5)], big, [(0, turn), (1, turn + spin)] if spin else 0,
              opacity=[(0, 0), (0.2, opacity), (0.8, opacity), (1, 0)], **look)


def glimmer(e, places, color, size=1.0):
    """Lamps that are never quite still."""
    for i, (x, y) in enumerate(places):
        e.put("glow", i * 40, 75, (x, y), [(0, size), (0.4, size * 1.12), (0.7, size * 0.96), (1, size)], color=color, light=True, opacity=[(0, 0.12), (0.4, 0.3), (0.7, 0.16), (1, 0.12)])


def mist(e, color, strength=0.3, y=44):
    drift(e, "glow", 4, y - 14, y + 14, (6, 0.7), 260, 5, opacity=strength, color=color)


AIRS = {
    "forest": lambda e: (mist(e, "#d9ffd0", 0.22), drift(e, "mote", 16, -40, 240, 0.36, 90, 26, 150, 0.9, color="#e9ff9a", light=True)),
    "wheat": lambda e: (mist(e, "#fff3d0", 0.25), drift(e, "petal", 7, -30, 210, 0.34, 340, 22, 220, 0.85, 500, 60, color="#fff3b0")),
    "sands": lambda e: (drift(e, "streak", 12, -150, 40, (1.5, 0.4), 420, 3, 110, 0.3, color="#fff0c0")),
    "harbour": lambda e: (mist(e, "#fff6f0", 0.4, 50), mist(e, "#e9e0ff", 0.2, -10)),
    "ridge": lambda e: (mist(e, "#ffffff", 0.3), drift(e, "mote", 26, 140, 340, 0.34, 110, 16, 260, 0.95, sink=420)),
    "star_tower": lambda e: (mist(e, "#d9c9ff", 0.3, 54), drift(e, "spark", 14, 60, 310, 0.42, 6, 2, 80, 1, 40, color="#fff3b8")),
    "lighthouse": lambda e: (glimmer(e, [(128, 196)], "#ffd07a", 2.4), mist(e, "#e9c9e0", 0.3, 40), drift(e, "mote", 12, -40, 220, 0.34, 90, 26, 150, 0.9, color="#ffe0a0", light=True)),
}


def air(place):
    e = Effect("air_" + place, ROUND)
    AIRS[place](e)
    e.save()


def ground(name, picture, place=None):
    name = "war_bg_" + name
    air = [{"type": "vector", "name": "air", "file": "Effect/air_" + place, "fps": 30, "play": True}] if place else []
    write(name, {"root": {"name": name, "children": [{"type": "sprite", "name": "picture", "picture": picture, "size": [1152, 656]}, *air]}})


def grounds():
    """Six places for the stages, each at three times, and those of two modes."""
    for place in AIRS:
        air(place)
    for i in range(18):
        place = list(AIRS)[i // 3]
        ground(f"{i + 1:02}", f"Effect/ground/{place}_{i % 3 + 1}", place)
    ground("lighthouse", "Effect/ground/lighthouse", "lighthouse")
    ground("arena", "Interface/Arena/arena_bg")
