"""The backgrounds of battles: a picture, and things that move in the air in front of it. (0, 0) is the middle of the
screen."""
import sys

from hits import *

sys.path.insert(0, __file__.rsplit("/", 1)[0] + "/ground")
from arena import MASTS
from wheat import HUB, MILLS

ROUND, SLOW = 300, 2400


def drift(e, piece, count, low, high, size, speed=220, bob=14, life=ROUND, opacity=1, spin=0, sink=0, **look):
    """Pieces that drift from left to right with the wind, bobbing up and down."""
    for i in range(count):
        x, y = -560 + 1120 * ((i * 0.618 + 0.1) % 1), e.between(low, high)
        big, swing, turn = times(size, e.between(0.7, 1.3)), bob * e.between(0.6, 1.3), e.between(0, 360) if spin else 0
        e.put(piece, round(i * ROUND / count), life, [(s / 4, (x + speed * (s / 4 - 0.5), y - sink * s / 4 + swing * (0, 1, 0, -1, 0)[s])) for s in range(5)], big, [(0, turn), (1, turn + spin)] if spin else 0,
              opacity=[(0, 0), (0.2, opacity), (0.8, opacity), (1, 0)], **look)


def glimmer(e, places, color, size=1.0):
    """The flickering light of lamps at these places."""
    for i, (x, y) in enumerate(places):
        e.put("glow", i * 40, 75, (x, y), [(0, size), (0.4, size * 1.12), (0.7, size * 0.96), (1, size)], color=color, light=True, opacity=[(0, 0.12), (0.4, 0.3), (0.7, 0.16), (1, 0.12)])


def clouds(name, color, strength, *places):
    """Single clouds, which form, drift and dissolve. `places`: x where a cloud begins, its y, size and kind."""
    e = Effect("clouds_" + name, SLOW)
    for i, (x, y, size, kind) in enumerate(places):
        node = e.node(type="sprite", picture=f"Effect/ground/cloud_{kind}", color=color)
        e.move(node, round((i + 0.5) * SLOW / len(places)), SLOW, [(0, (x, y)), (1, (x + 300, y + 6))], size, opacity=[(0, 0), (0.16, strength), (0.84, strength), (1, 0)])
    e.save()


def turning(e, node, key, frames):
    e.tracks.append({"node": node["name"], "key": key, "frames": [[frame, tidy(value)] for frame, value in frames]})


def sails(depth, life=420):
    e = Effect(f"sails_{depth}", life)
    turning(e, e.node(type="sprite", picture=f"Effect/ground/sails_{depth}"), "rotation", [(0, 14), (life, 374)])
    e.save()


def banner(count=6, each=4):
    e = Effect("banner", count * each)
    node = e.node(type="sprite", picture="Effect/ground/banner_1", anchor=(0, 0.5))
    turning(e, node, "picture", [(i * each, f"Effect/ground/banner_{i % count + 1}") for i in range(count + 1)])
    e.save()


def sweep(e, at):
    """The two rotating beams of the lighthouse. They turn once while the other movements repeat twice. A beam that
    points at the viewer is short, broad and bright."""
    steps = 24
    for half in (0, 180):
        pose = []
        for i in range(steps + 1):
            turn = math.radians(half + 180 * i / steps)
            x, near = math.cos(turn), math.sin(turn)
            down = 0.2 * near
            to = math.degrees(math.atan2(-down, -x)) % 360
            pose.append((i * ROUND // steps, to + 360 * (bool(pose) and to < pose[-1][1] - 180), math.hypot(x, down), near))
        node = e.node(type="sprite", picture="Effect/ground/beam", light=True, anchor=(1, 0.5), pos=at)
        turning(e, node, "rotation", [(frame, to) for frame, to, _, _ in pose])
        turning(e, node, "scale", [(frame, (2.5 * far, 1.9 + 0.8 * near)) for frame, _, far, near in pose])
        turning(e, node, "opacity", [(frame, round(170 - 40 * near - 90 * near ** 8)) for frame, _, _, near in pose])
    e.put("glow", 0, ROUND, at, [(0, 1.4), (0.36, 1.6), (0.5, 2.8, "sineInOut"), (0.64, 1.6, "sineInOut"), (1, 1.4)], color="#ffe9b0", light=True, opacity=[(0, 0.2), (0.36, 0.25), (0.5, 0.6), (0.64, 0.25), (1, 0.2)])
    e.put("glow", 0, ROUND, [(0, (420, -60)), (0.3, (420, -60)), (0.7, (-280, -60)), (1, (-280, -60))], (8, 1.5), color="#ffdca0", light=True, opacity=[(0, 0), (0.3, 0), (0.5, 0.24), (0.7, 0), (1, 0)])


def crowd(e, within=ROUND, count=11):
    """Spectators who get up and jump. `within`: the number of frames over which they start, few for a sudden cheer."""
    for y, size in ((148, 0.74), (120, 0.9)):
        for i in range(count):
            x = 1160 * ((i + e.between(0.2, 0.8)) / count - 0.5)
            foot = y - 46 * (1 - (x / 687) ** 2)
            node = e.node(type="sprite", picture="Effect/ground/cheering", color=e.rng.choice(("#6a62b0", "#7a66b8", "#8a62a8", "#6272b0")), anchor=(0.5, 0), pos=(x, foot))
            up = [(0, (size, 0)), (0.12, (size, size * 1.1), Quick), (0.2, (size, size * 0.9))]
            for hop in range(3):
                up += [(0.3 + 0.2 * hop, (size, size * 1.16), Quick), (0.4 + 0.2 * hop, (size, size * 0.9), "quadIn")]
            e.change(node, "scale", [*up, (1, (size, 0))], round(e.between(0, within)), round(e.between(44, 70)))


def storm(e):
    """Lightning in the mist, and sparks that rise."""
    for start, x, y, size in ((40, -400, 130, (5, 3)), (52, -330, 150, (3, 2)), (150, 460, 150, (5, 3.4)), (236, 130, 100, (6, 2.2)), (246, 200, 110, (3, 2))):
        e.put("glow", start, 22, (x, y), size, color="#d9b0ff", light=True, opacity=[(0, 0), (0.1, 0.4), (0.25, 0.12), (0.4, 0.46), (1, 0)])
    drift(e, "mote", 18, 0, 300, 0.36, 130, 20, 170, 0.9, sink=-160, color="#ffb070", light=True)


def mist(e, color, strength=0.3, y=44):
    drift(e, "glow", 4, y - 14, y + 14, (6, 0.7), 260, 5, opacity=strength, color=color)


AIRS = {
    "forest": lambda e: (mist(e, "#d9ffd0", 0.22), drift(e, "mote", 16, -40, 240, 0.36, 90, 26, 150, 0.9, color="#e9ff9a", light=True)),
    "wheat": lambda e: (mist(e, "#fff3d0", 0.25), drift(e, "petal", 7, -30, 210, 0.34, 340, 22, 220, 0.85, 500, 60, color="#fff3b0")),
    "sands": lambda e: (drift(e, "glow", 12, -150, 40, (2.2, 0.2), 420, 3, 110, 0.6, color="#fff0c0")),
    "harbour": lambda e: (mist(e, "#fff6f0", 0.4, 50), mist(e, "#e9e0ff", 0.2, -10)),
    "ridge": lambda e: (mist(e, "#ffffff", 0.3), drift(e, "mote", 26, 140, 340, 0.34, 110, 16, 260, 0.95, sink=420)),
    "star_tower": lambda e: (mist(e, "#d9c9ff", 0.3, 54), drift(e, "spark", 14, 60, 310, 0.42, 6, 2, 80, 1, 40, color="#fff3b8")),
    "lighthouse": lambda e: (sweep(e, (128, 196)), mist(e, "#e9c9e0", 0.3, 40), drift(e, "mote", 12, -40, 220, 0.34, 90, 26, 150, 0.9, color="#ffe0a0", light=True)),
    "arena": crowd,
    "lair": lambda e: (storm(e), mist(e, "#b58ae8", 0.3, 20), mist(e, "#8a5ac8", 0.3, -262)),
    "trial": lambda e: (glimmer(e, [(-114, 203), (114, 203)], "#ffd07a", 1.6), mist(e, "#d9c9ff", 0.3, 34), drift(e, "mote", 14, -20, 240, 0.36, 60, 26, 150, 0.9, color="#cfe8ff", light=True)),
}
SKIES = {
    "wheat_1": ("#ffffff", 0.95, (-470, 200, 0.9, 1), (-250, 246, 0.7, 2), (-60, 176, 0.8, 2), (130, 232, 1, 1)),
    "wheat_2": ("#ffe6dc", 0.95, (-470, 200, 0.9, 1), (-250, 246, 0.7, 2), (-60, 196, 0.8, 2), (130, 250, 0.9, 1)),
    "wheat_3": ("#e8a8ac", 0.9, (-470, 196, 0.9, 1), (-300, 246, 0.7, 2), (-170, 190, 0.8, 2)),
    "lighthouse": ("#8f74ac", 0.8, (-480, 190, 0.8, 2), (-300, 236, 0.6, 2), (210, 246, 0.7, 1)),
    "arena": ("#8f74ac", 0.8, (-480, 226, 0.8, 2), (-60, 246, 0.7, 1), (160, 214, 0.6, 2)),
    "lair": ("#7a4478", 0.75, (-500, 200, 1.4, 1), (-240, 250, 1.2, 2), (0, 216, 1.3, 1), (180, 262, 1.4, 2)),
    "trial": ("#8f7cc0", 0.8, (-480, 216, 0.8, 1), (180, 240, 0.7, 2)),
}


def air(place):
    e = Effect("air_" + place, ROUND)
    AIRS[place](e)
    e.save()


def excited():
    e = Effect("crowd")
    crowd(e, 18, 20)
    e.last = 90
    e.save()


def ground(name, place, depth=None):
    picture = f"{place}_{depth}" if depth else place
    moving = lambda file, at=(0, 0): {"type": "vector", "file": "Effect/" + file, "fps": 30, "play": True, "pos": tidy(at)}
    parts = [{"type": "sprite", "name": "picture", "picture": "Effect/ground/" + picture, "size": [1152, 656]}]
    if picture in SKIES:
        parts.append(moving("clouds_" + picture))
    if place == "wheat":
        x, y, size = MILLS[depth - 1]
        parts.append(moving(f"sails_{depth}", (x - HUB[0] * size - 568, 320 - y + HUB[1] * size)))
    if place == "arena":
        parts += [moving("banner", (x + 2, 169)) for x in MASTS]
        parts.append(moving("crowd") | dict(name="crowd", play=False))
    parts.append(moving("air_" + place))
    write("war_bg_" + name, {"root": {"name": "war_bg_" + name, "children": parts}})


def grounds():
    """Saves the battle grounds: six places at three times of the day each, and the grounds of the other game modes."""
    for place in AIRS:
        air(place)
    for name, sky in SKIES.items():
        clouds(name, *sky)
    for depth in (1, 2, 3):
        sails(depth)
    banner()
    excited()
    for i in range(18):
        ground(f"{i + 1:02}", list(AIRS)[i // 3], i % 3 + 1)
    for mode in ("lighthouse", "arena", "lair", "trial"):
        ground(mode, mode)
