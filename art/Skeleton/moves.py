"""How people move. All times are frames of 30 a second. The battle counts on BLOW: the frame on which an attack lands or
its shot leaves. Who strikes beside the target leaves its place 6 frames before and goes back 6 frames after the last blow."""
import math

from bodies import REST
from figure import Move
from rig import flow

BLOW = {1: 12, 2: 15, 3: 18, 4: 15, 5: 30, 6: 24, 7: 30}
WAY = 6
GAP = 4.5  # between the blows of one attack


def keyed(stance, keys, length):
    """A pose that runs smoothly through keys {frame: controls}, from the stance and back to it. Controls that a key does
    not name run on. An arm that went over the top comes home by going on, not by turning back."""
    rest, lines = {**REST, **stance}, {}
    busy = {"hold"} if "tilt2" in stance else set()  # the far hand has a thing of its own
    for name in {name for controls in keys.values() for name in controls} - busy:
        line = {frame: controls[name] for frame, controls in keys.items() if name in controls}
        rounds = round((line[max(line)] - rest[name]) / 360) if name in ("near", "far", "turn") else 0
        lines[name] = sorted(({0: rest[name], length: rest[name] + 360 * rounds} | line).items())
    return lambda t: {**rest, **{name: flow(line, t) for name, line in lines.items()}}


def wave(t, length, late=0.0):
    return math.sin(2 * math.pi * (t / length - late))


def idle(stance, length=72):
    p = {**REST, **stance}

    def pose(t):
        late = wave(t, length, 0.12)
        return {**p, "breath": 0.022 * wave(t, length), "y": p["y"] - 0.8 + 0.6 * late, "lean": p["lean"] + 1.2 * late,
                "nod": p["nod"] + 1.8 * wave(t, length, 0.2), "near": p["near"] - 3 * late, "near2": p["near2"] + 4 * late,
                "far": p["far"] + 2 * late, "far2": p["far2"] - 3 * late, "wind": 14 + 14 * wave(t, length / 2, 0.1)}

    return Move(length, pose, [(50, "face", "closed"), (53, "face", "open")], loop=True)


def run(stance, length=8, ground=0.26):
    """A quick run. A foot is on the ground for a share of each round, and goes back as fast as fighters walk in."""
    p = {**REST, **stance}
    held = p["near"] < -25  # beside the head: it must not swing before the face
    swing, arm, elbow = (12, p["near"], p["near2"]) if held else (42, p["near"] * 0.4, p["near2"] / 2 + 45)

    def pose(t):
        out = {**p, "wind": 420, "lean": p["lean"] + 13 + 2 * wave(t, length / 2), "nod": p["nod"] + 2 * wave(t, length / 2, 0.2),
               "y": 5 - 4.5 * math.cos(4 * math.pi * (t / length - ground / 2)), "near": arm - swing * wave(t, length),
               "near2": elbow, "far": p["far"] * 0.6 + 30 * wave(t, length), "far2": p["far2"] * 0.6 + 30}
        for foot, late in (("foot", 0), ("foot2", 0.5)):
            s = (t / length + late) % 1
            if s < ground:
                x, y, turn = 21 - 44 * s / ground, 0, -14 + 34 * (s / ground) ** 2
            else:
                u = (s - ground) / (1 - ground)
                x, y = -23 + 44 * u * u * (3 - 2 * u), 20 * math.sin(math.pi * u) ** 0.8
                turn = 20 + 46 * math.sin(math.pi * u) - 34 * u
            out |= {foot + "_x": x, foot + "_y": y, foot + "_t": turn}
        return out

    return Move(length, pose, loop=True)


def glide(stance, length=24):
    """Forward without a step: leaning into the wind."""
    p = {**REST, **stance}
    return Move(length, lambda t: {**p, "wind": 380, "lean": p["lean"] + 15 + 2 * wave(t, length), "nod": p["nod"] - 4,
                                   "y": 2 + 2.5 * wave(t, length, 0.2), "far": p["far"] + 8, "near": p["near"] - 25}, loop=True)


def hit(stance):
    """Thrown back at once: the battle freezes the figure after a thirtieth of a second."""
    keys = {1: dict(lean=-20, nod=-12, x=-5, y=-3, near=-50, near2=50, far=70, far2=30, wind=-160, squash=0.95, foot_t=-8),
            4: dict(lean=-14, nod=4, x=-4, y=-2, near=-35, near2=45, far=40, wind=0, squash=1), 8: dict(lean=5, nod=5, x=1, y=-2)}
    return Move(13, keyed(stance, keys, 13), [(0, "face", "hurt"), (10, "face", "open")])


def dead(stance, fall=-90):
    """Thrown up and down again, turned by `fall`: people land on their backs."""
    keys = {2: dict(lean=-18, x=-4, y=2, near=-40, near2=30, far=95, far2=10, turn=-8, wind=-200, hold=0),
            7: dict(turn=fall * 0.53, x=-14, y=22, air=1, near=-60, lying=0.2, far=130, nod=10, squash=1),
            13: dict(turn=fall, x=-26, y=0, lying=1, lean=0, near=-10, near2=10, far=70, far2=10, nod=-6, foot2_x=4, wind=0),
            17: dict(turn=fall * 0.93, y=6, near=10, foot_x=5, foot2_x=10),
            21: dict(turn=fall, y=0, lying=1, near=-4, near2=20, far=56, foot_x=0, foot2_x=4, air=1, hold=0, x=-26)}
    pose = keyed(stance, keys, 60)
    return Move(28, lambda t: pose(min(t, 21)), [(0, "face", "hurt")] + [(9, aura, "gone") for aura in ("mist", "mist2", "glare", "glory")])


# --- strikes beside the target: arms when wound up, at the blow, after it. An arm that is up goes backwards: so it is
# beside the head and not before the face.

UP = dict(near=-108, near2=-48, tilt=-8)
SLASH = dict(near=-118, near2=-45, tilt=-60), dict(near=-288, near2=8, tilt=85), dict(near=-342, near2=12, tilt=150)
STAB = dict(near=-45, near2=95, tilt=84), dict(near=88, near2=0, tilt=92), dict(near=78, near2=12, tilt=88)
SMASH = dict(near=-125, near2=-40, tilt=-50), dict(near=-298, near2=6, tilt=98, hold=1), dict(near=-312, near2=8, tilt=112, hold=1)
PUNCH = dict(near=-62, near2=115, far=70, far2=60), dict(near=92, near2=0, far=-20, far2=70), dict(near=80, near2=10)
TWIN = (dict(near=-118, near2=-45, tilt=-60, far=-30, far2=60, tilt2=150), dict(near=-300, near2=8, tilt=95, far=100, far2=30, tilt2=20),
        dict(near=-335, near2=16, tilt=118, far=140, far2=20, tilt2=-30))


def strike(n, swing, stance, hits=1, gap=GAP):
    wound, blow, after = swing
    at = BLOW[n]
    leave, last = at - WAY, at + gap * (hits - 1)
    back, end = last + WAY, last + 2 * WAY + 7
    keys = {}
    if leave > 12:  # time to swing the weapon up and shine
        keys = {5: dict(y=-6, lean=8, squash=0.94), 10: dict(y=2, lean=-12, nod=6, far=60, far2=10, squash=1.04, **UP),
                leave - 6: dict(y=1, lean=-14, far=64, far2=8, wind=-60, **UP)}
    keys |= {
        leave - 2: dict(y=-8, lean=10, nod=-4, squash=0.92, air=0, wind=0),
        leave + 1: dict(air=1, wind=300),
        leave + 2.5: dict(y=24 if n != 5 else 46, lean=-14, nod=10, squash=1.05, foot_x=-6, foot_t=30, foot2_x=6, foot2_y=5, foot2_t=-10, **wound),
        at - 1.3: dict(y=6, lean=-10, nod=6, squash=1, **wound),
        at: dict(y=-7, x=8, lean=24, nod=-8, air=0, wind=150, foot_x=-8, foot_t=14, foot2_x=20, foot2_y=0, foot2_t=0, **blow),
        at + 2: dict(y=-8, x=9, lean=27, nod=-10, wind=0, **after),
    }
    for hit in range(1, hits):
        now, other = at + gap * hit, hit % 2
        keys[now - gap * 0.4] = dict(lean=8, x=6, y=-4, **(after if other else wound))
        keys[now] = dict(lean=24, x=10, y=-7, **blow)
        keys[now + gap * 0.28] = dict(lean=20, x=9, **(wound if other else after))
    keys |= {
        back - 1: dict(y=-9, x=4, lean=16, squash=0.93, foot_x=-8, foot2_x=14, foot_t=0, air=0, wind=0),
        back + 1: dict(air=1, wind=-250),
        back + 3: dict(y=18, x=0, lean=2, squash=1.04, foot_x=2, foot2_x=0, foot2_t=14),
        back + 5.2: dict(y=6),
        back + 6: dict(y=-7, lean=12, nod=-4, squash=0.93, air=0, wind=0, foot_x=0, foot2_x=0, foot2_t=0),
        back + 9: dict(y=1, lean=-2, nod=2, squash=1.01),
    }
    looks = [(leave, "face", "shout"), (back + 6, "face", "open")]
    return Move(end, keyed(stance, keys, end), looks, [(leave, "moveTarget"), (back, "moveBackTarget")])


# --- attacks from the own place


def bow_shot(n, stance, at=None):
    """The far arm holds the bow out, the near hand draws the string and flies back when it leaves."""
    at = at or BLOW[n]
    end, aim, up = at + 16, dict(far=84, far2=2, tilt2=2), 12 if n == 5 else 0
    keys = {
        at * 0.35: dict(lean=-5, nod=4, y=-2, pull=0.9, **aim),
        at * 0.5: dict(pull=1, lean=-2 - up, tilt2=-up),
        at - 1: dict(lean=-9 - up, nod=5, y=-3, x=-3, pull=1, foot_x=-7, foot2_x=6, **aim | dict(tilt2=-up)),
        at: dict(pull=1, lean=-9 - up),
        at + 1: dict(pull=0, lean=6, x=1, near=-75, near2=30, far=90, far2=0, tilt2=12, wind=-150),
        at + 4: dict(near=-60, near2=15, lean=1, y=0, far=80, tilt2=4, wind=0),
        at + 9: dict(lean=0, nod=0, foot_x=-7, foot2_x=6),
    }
    drawn = round(at * 0.35)
    looks = [(drawn, "thing2", "drawn"), (at, "thing2", "rest"), (at, "face", "shout"), (at + 6, "face", "open")]
    return Move(end, keyed(stance, keys, end), looks)


def throw(n, stance, at=None):
    """The near hand, with what it holds, flicks something at the enemy."""
    at = at or BLOW[n]
    end = at + 15
    keys = {
        at * 0.6: dict(lean=-14, x=-4, y=-3, nod=8, near=-70, near2=85, tilt=-50, far=75, far2=10, foot_x=-6, hold=0),
        at - 1.5: dict(lean=-15, near=-75, near2=88, tilt=-60),
        at: dict(lean=18, x=5, y=-4, nod=-6, near=88, near2=4, tilt=62, far=10, far2=50, foot2_x=12, wind=120, hold=0),
        at + 3: dict(lean=20, x=6, near=98, near2=0, tilt=75, wind=0),
        at + 8: dict(lean=5, x=2, foot2_x=8, y=-2, near=5, tilt=86),  # home below the face
    }
    return Move(end, keyed(stance, keys, end), [(round(at * 0.6), "face", "shout"), (at + 7, "face", "open")])


def gun(n, stance, at=None):
    """Both hands hold it low; it kicks when it goes off."""
    at = at or BLOW[n]
    end = at + 17
    keys = {
        at * 0.5: dict(y=-8, lean=12, nod=-4, tilt=70, near=14, near2=58, foot_x=-9, foot2_x=10, squash=0.96),
        at - 2: dict(y=-9, lean=14, nod=-8, tilt=66),
        at: dict(y=-6, lean=10, tilt=58, foot_x=-9),
        at + 1.5: dict(y=-2, x=-9, lean=-20, nod=10, tilt=60, near=26, squash=1, wind=-200, foot_x=-14),
        at + 6: dict(y=-4, x=-8, lean=-6, nod=2, tilt=56, wind=0),
        at + 11: dict(x=-2, foot_x=-5, foot2_x=3, lean=2),
    }
    return Move(end, keyed(stance, keys, end), [(round(at * 0.5), "face", "closed"), (at, "face", "shout"), (at + 9, "face", "open")])


def cast(n, stance):
    """What the near hand holds goes up, gathers, and comes down on the beat; for the ultimate the caster rises."""
    at = BLOW[n]
    end, high, air = at + 16, *((16, 1) if n == 5 else (2, 0))
    busy = "tilt2" in stance  # the far hand holds something too
    keys = {
        at * 0.2: dict(y=-6, lean=9, squash=0.94, nod=-4, hold=0),
        at * 0.5: dict(y=high, lean=-9, nod=8, far=70, far2=25, squash=1.03, air=air, foot_t=18, foot2_t=24, wind=-40, **UP),
        at - 3: dict(y=high + 3, lean=-13, nod=10, far=88, far2=20, foot_t=22, foot2_t=28, air=air, hold=0, **UP),
        at: dict(y=-6, x=4, lean=17, nod=-7, near=-276, near2=4, tilt=48, far=80 if busy else -15, far2=25, squash=0.94, air=0, foot_t=0, foot2_t=0, foot2_x=8, wind=80),
        at + 4: dict(y=-5, lean=15, near=-280, tilt=44, squash=1, wind=0),
        at + 9: dict(x=2, lean=6, foot2_x=8, near=-355, tilt=86),
    }
    return Move(end, keyed(stance, keys, end), [(round(at * 0.5), "face", "closed"), (at - 1, "face", "shout"), (at + 8, "face", "open")])


def summon(n, stance):
    """Both hands down to the ground, then up with what comes out of it."""
    at = BLOW[n]
    end = at + 20
    keys = {
        at * 0.35: dict(y=-11, lean=30, nod=-14, near=25, near2=5, tilt=60, far=45, far2=5, squash=0.95, hold=0, foot_x=-5, foot2_x=5),
        at * 0.7: dict(y=-12, lean=33, near=30, far=50, tilt=64, hold=0),
        at: dict(y=9, lean=-12, nod=14, far=140, far2=14, squash=1.06, air=1, foot_t=20, foot2_t=20, wind=-80, **UP),
        at + 4: dict(y=-4, lean=-8, nod=10, far=132, squash=0.96, air=0, foot_t=0, foot2_t=0, wind=0),
        at + 11: dict(y=-1, lean=-6, far=125, squash=1, hold=0, foot_x=-5, foot2_x=5, **UP),
    }
    return Move(end, keyed(stance, keys, end), [(round(at * 0.35), "face", "closed"), (at, "face", "shout"), (at + 12, "face", "open")])


def leap(n, stance, swing):
    """High up, once around, and down with everything."""
    at = BLOW[n]
    end, (wound, blow, after) = at + 18, swing
    keys = {
        at * 0.3: dict(y=-13, lean=18, nod=-6, squash=0.88),
        at * 0.4: dict(air=1, turn=0, wind=0),
        at * 0.66: dict(y=66, lean=-6, squash=1.04, foot_y=6, foot2_y=9, foot_t=25, foot2_t=10, **wound),
        at - 4: dict(y=62, turn=360, **wound),
        at - 1: dict(y=14, air=1, turn=360, lean=-4),
        at: dict(y=-11, x=6, lean=26, nod=-10, squash=0.88, air=0, turn=360, foot_x=-8, foot_y=0, foot2_y=0, foot_t=0, foot2_t=0, foot2_x=14, **blow),
        at + 3: dict(y=-10, squash=0.96, **after),
        at + 10: dict(y=-4, x=3, lean=12, squash=1, foot_x=-6, foot2_x=10),
    }
    return Move(end, keyed(stance, keys, end), [(round(at * 0.4), "face", "shout"), (at + 9, "face", "open")])


# --- who fights how


# Feet apart, the weight on the one behind. Who strikes leans towards the enemy, who shoots or casts keeps upright.
READY = dict(x=-2, y=-3, lean=8, nod=-3, foot_x=-8, foot2_x=10, foot2_t=-5)
STEADY = dict(x=-3, y=-2.5, lean=2, nod=1, foot_x=-6, foot2_x=9, foot2_t=-6)


HANDS = {"near": "far", "near2": "far2", "tilt": "tilt2"}
HANDS |= {far: near for near, far in HANDS.items()}


def other_hand(pose):
    return {HANDS.get(name, name): value for name, value in pose.items()}


def fighter(stance, swing=SLASH, shot=throw, first="strike", ultimate="strike", hits=None, gap=GAP, fall=-90, far_hand=False):
    """All moves of one who stands so. `first` is the basic attack, `hits` how often an attack strikes, by its number. Whose
    face is on the body strikes with the `far_hand`: the near one would cross it."""
    if far_hand:
        def swap(pose):
            it = other_hand(pose)
            return it | {"near": min(it["near"], stance["near"] + 12)}

        moves = fighter({"tilt2": 0} | other_hand(stance), swing, shot, first, ultimate, hits, gap, fall)
        return {name: Move(it.length, lambda t, pose=it.pose: swap(pose(t)), it.looks, it.events, it.loop) for name, it in moves.items()}
    hits, stance = hits or {}, (READY if first == "strike" else STEADY) | stance
    kinds = {"strike": lambda n: strike(n, swing, stance, hits.get(n, 1), gap if n == 1 else GAP), "shot": lambda n: shot(n, stance),
             "cast": lambda n: cast(n, stance)}
    return {"idle": idle(stance), "move": run(stance), "hit": hit(stance), "dead": dead(stance, fall), "atk1": kinds[first](1),
            "atk2": kinds["strike"](2), "atk3": cast(3, stance), "atk4": shot(4, stance), "atk5": kinds[ultimate](5),
            "atk6": summon(6, stance), "atk7": leap(7, stance, swing)}


BOW = dict(near=-10, near2=35, far=48, far2=40, tilt2=4)


def archer(ultimate="cast"):
    return fighter(BOW, PUNCH, bow_shot, "shot", ultimate)
