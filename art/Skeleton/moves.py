"""The moves (animations) of figures. Times are in frames, 30 per second. The battle relies on BLOW: for each attack,
the frame at which the blow lands or the shot leaves. A fighter who goes to the target for his strike sets off 6 frames
before the first blow, and returns 6 frames after the last one."""
import math

from bodies import REST
from figure import Move
from gestures import *
from rig import flow

BLOW = {1: 12, 2: 15, 3: 18, 4: 15, 5: 30, 6: 24, 7: 30}
WAY = 6
GAP = 6  # frames between the blows of one attack, and between its hits in a battle


class Temper:
    """The character of a figure, which shows in all of its moves. `breath`: frames of one breath; `breaths`: their
    number in the idle move; `heave`: how much the chest moves; `toes`, `sway`: how far the figure rises on its toes and
    sways; `step`: frames of two steps; `jump`, `thrown`, `soft`: factors for the height of jumps, for how far a hit
    throws the figure back, and for how much it is squashed; `skill`: the keys by which a shot of its skills differs
    from its basic shot."""

    def __init__(self, breath, breaths, heave, toes, sway, step, jump, thrown, soft, skill=None):
        self.breath, self.waits, self.heave, self.toes, self.sway = breath, round(breath * breaths), heave, toes, sway
        self.step, self.jump, self.thrown, self.soft, self.skill = step, jump, thrown, soft, skill

    def felt(self, move):
        """The same move, with jumps as high and squashing as strong as this character makes them."""
        def pose(t):
            p = move.pose(t)
            return p | {"y": p["y"] * (self.jump if p["y"] > 0 else 1), "squash": 1 + (p["squash"] - 1) * self.soft}
        return move.posed(pose)


LIGHT = Temper(46, 2, 0.032, 2.4, 1.2, 7, 1.25, 1.35, 1, OUT_OF_A_LEAP)
HEAVY = Temper(176 / 3, 3, 0.065, 1.5, 2.6, 10, 0.75, 0.45, 1.2, WITH_A_STAMP)
CALM = Temper(72, 2, 0.055, 1.2, 3.3, 8, 1, 0.9, 0.8, WITH_A_STRIDE)
SOFT = Temper(58, 2, 0.045, 1, 2, 9, 1.1, 1, 1.6, AFTER_A_HOP)


def keyed(stance, keys, length, shake=()):
    """Interpolates a move: returns the pose as a function of the frame. `keys`: {frame: controls}. The move begins and
    ends with the stance. If a key doesn't name a control, the control is interpolated to the next key that does. An arm
    that was swung over the head completes the circle instead of swinging back, and what it holds returns below the
    body, not across the face. `shake`: the figure trembles more and more from the first of these frames to the second.
    """
    rest, lines = {**REST, **stance}, {}
    busy = {"hold"} if "tilt2" in stance else set()  # the far hand holds something else than the near hand's weapon
    for name in {name for controls in keys.values() for name in controls} - busy:
        line = {frame: controls[name] for frame, controls in keys.items() if name in controls}
        on = line[max(line)] - rest.get(name, 0)
        rounds = round(on / 360) if name in ("near", "far", "turn", "spin", "bank") else (math.ceil((on - 45) / 360) if on > 45 else round(on / 360) if on < -330 else 0) if name == "tilt" else 0
        # the feet leave the ground, or land, in the last two frames before a key, not slowly
        if name == "air" and not any("lying" in controls for controls in keys.values()):
            times = sorted({0, length, *line})
            line |= {after - 2: line.get(before, 0) for before, after in zip(times, times[1:]) if after - before > 3}
        lines[name] = sorted(({0: rest.get(name, 0), length: rest.get(name, 0) + 360 * rounds} | line).items())

    def pose(t):
        p = {**rest, **{name: flow(line, t) for name, line in lines.items()}}
        if shake and shake[0] < t < shake[1]:
            p["x"] += 1.9 * (t - shake[0]) / (shake[1] - shake[0]) * math.sin(t * 2.1)
        return p

    return pose


def wave(t, length, late=0.0):
    return math.sin(2 * math.pi * (t / length - late))


def also(moves, **more):
    """Returns the moves with additions to some of them, by name: {frame: what to add to the controls}."""
    def joined(move, keys):
        names = dict.fromkeys(name for controls in keys.values() for name in controls)
        lines = {name: sorted((frame, controls[name]) for frame, controls in keys.items() if name in controls) for name in names}

        def pose(t):
            p = move.pose(t)
            return p | {name: p.get(name, 0) + flow(line, t) for name, line in lines.items()}
        return move.posed(pose)

    return moves | {name: joined(moves[name], keys) for name, keys in more.items()}


def changing(moves, name, looks):
    """Returns the moves with changes of pictures in the move `name`: (frame, layer, state), from that frame on."""
    move = moves[name]
    return moves | {name: Move(move.length, move.pose, sorted([*move.looks, *looks]), move.events, move.loop)}


def before_him(moves, **spans):
    """Returns the moves for a figure whose near hand holds a weapon behind the body. `spans`: for each move, (first
    frame, last frame) between which the picture of the weapon lies in front of the body."""
    for name, (since, until) in spans.items():
        moves = changing(moves, name, [(frame, layer, state) for frame, state in ((since, "before"), (until, "")) for layer in ("thing", "thing_before")])
    return moves


def arms_first(moves, frames=2.5):
    """Returns the moves with attacks in which the body follows the hands with a short delay."""
    late = lambda move: move.posed(lambda t: move.pose(t) | {part: move.pose(max(t - frames, 0))[part] for part in ("lean", "nod", "x")})
    return {name: late(move) if name.startswith("atk") else move for name, move in moves.items()}


def by_turns(length, count, *poses, since=0):
    """Keys that alternate between poses, for a `habit` (see idle): `count` - 1 keys at equal distances over `length`
    frames, from the frame `since` on. If a pose lacks a control that another one names, its value is 0: no change to
    the stance."""
    names = dict.fromkeys(name for pose in poses for name in pose)
    return {since + length * i / count: {name: poses[(i - 1) % len(poses)].get(name, 0) for name in names} for i in range(1, count)}


def idle(stance, temper=LIGHT, habit=None):
    """The move of a waiting figure: it breathes, and shows its own `habit`. These are keys, {frame: controls}, whose
    values are added to the pose; "face" among the controls is the state of the face."""
    p, length, habit = {**REST, **stance}, temper.waits, habit or {}
    names = {name for controls in habit.values() for name in controls} - {"face"}
    lines = {name: sorted(({0: 0, length: 0} | {frame: controls[name] for frame, controls in habit.items() if name in controls}).items()) for name in names}

    def pose(t):
        breath, late, later = (wave(t, temper.breath, after) for after in (0, 0.12, 0.3))
        out = {**p, "breath": temper.heave * breath, "squash": 1 + 0.014 * (temper.soft - 1) * late, "y": p["y"] + temper.toes * (late - 1),
               "lean": p["lean"] + temper.sway * later, "nod": p["nod"] + 2.4 * wave(t, temper.breath, 0.45), "near": p["near"] - 5 * late, "near2": p["near2"] + 6 * late,
               "far": p["far"] + 4 * late, "far2": p["far2"] - 5 * late, "tilt": p["tilt"] + 3 * later, "tilt2": p["tilt2"] - 3 * later, "wind": 14 + 14 * wave(t, temper.breath / 2, 0.1)}
        for name, line in lines.items():
            out[name] = out.get(name, 0) + flow(line, t)
        return out

    blinks = [length * share for share in ((0.3, 0.82) if temper in (LIGHT, SOFT) else (0.62,))]
    looks = [(frame, "face", controls["face"]) for frame, controls in habit.items() if "face" in controls]
    return Move(length, pose, looks or [look for at in blinks for look in ((at, "face", "closed"), (at + 3, "face", "open"))], loop=True)


# how far a foot on the ground moves back per frame, so that it doesn't slide: the battle moves figures at this speed
PACE = 21.15


def plumb(moves):
    """Returns the moves with an idle move in which the thing in the near hand hangs straight down, however the figure
    leans."""
    move = moves["idle"]
    return moves | {"idle": move.posed(lambda t: move.pose(t) | {"tilt": move.pose(t)["tilt"] - move.pose(t)["lean"]})}


def run(stance, temper=LIGHT, ground=0.26, length=None, high=1.0):
    """A quick run. `ground`: the share of the time in which a foot is on the ground; `length`: frames of two steps;
    `high`: a factor for the height of the steps. SOFT figures hop with both feet."""
    p, length, hops = {**REST, **stance}, length or temper.step, temper is SOFT
    held = p["near"] < -25  # a hand beside the head must not swing across the face
    swing, arm, elbow = (12, p["near"], p["near2"]) if held else (42, p["near"] * 0.4, p["near2"] / 2 + 45)
    reach = PACE * ground * length

    def pose(t):
        lift = math.sin(math.pi * min(max((t / length - ground) / (1 - ground), 0), 1))
        out = {**p, "paced": 1, "wind": 420, "lean": p["lean"] + 13 + 2 * wave(t, length / 2), "nod": p["nod"] + 2 * wave(t, length / 2, 0.2),
               "y": p["y"] * (high < 1) + high * (5 - 4.5 * math.cos(4 * math.pi * (t / length - ground / 2))), "near": arm - swing * wave(t, length),
               "near2": elbow, "far": p["far"] * 0.6 + 30 * wave(t, length), "far2": p["far2"] * 0.6 + 30}
        if hops:
            out |= {"y": 17 * lift - 4, "squash": 0.95 + 0.07 * lift, "lean": p["lean"] + 8 + 9 * wave(t, length, 0.1)}
        for foot, late in (("foot", 0), ("foot2", 0.06 if hops else 0.5)):
            s = (t / length + late) % 1
            if s < ground:
                x, y, turn = reach / 2 - reach * s / ground, 0, -14 + 34 * (s / ground) ** 2
            else:
                u = (s - ground) / (1 - ground)
                x, y = -reach / 2 + reach * u * u * (3 - 2 * u), 20 * high * math.sin(math.pi * u) ** 0.8
                turn = 20 + 46 * high * math.sin(math.pi * u) - 34 * u
            out |= {foot + "_x": x, foot + "_y": y, foot + "_t": turn}
        return out

    return Move(length, pose, loop=True)


def glide(stance, length=24):
    """Glides forward without a step, leaning into the wind."""
    p = {**REST, **stance}
    return Move(length, lambda t: {**p, "wind": 380, "lean": p["lean"] + 15 + 2 * wave(t, length), "nod": p["nod"] - 4,
                                   "y": 2 + 2.5 * wave(t, length, 0.2), "far": p["far"] + 8, "near": p["near"] - 25}, loop=True)


def surf(stance, length=24, **beats):
    """Rides on something that floats and pitches, and keeps its balance. `beats`: controls that swing to and fro by
    these amounts, twice as fast as the pitching."""
    forward = glide(stance, length)

    def pose(t):
        p, pitch, late = forward.pose(t), wave(t, length), wave(t, length, 0.2)
        return p | {name: far * wave(t, length / 2) for name, far in beats.items()} | {
            "bank": 13 * pitch - 4, "y": 7 + 8 * wave(t, length, 0.25), "lean": p["lean"] - 4 - 11 * late, "nod": p["nod"] + 8 * late, "wind": 380 + 170 * wave(t, length / 2, 0.1)}

    return Move(length, pose, loop=True)


def skate(stance, length=26):
    """Skates, pushing off with one foot after the other."""
    forward = glide(stance, length)

    def pose(t):
        out, side = forward.pose(t), wave(t, length)
        out |= {"lean": 20 + 5 * abs(side), "y": -5 + 5 * abs(side), "near": -74 - 30 * side, "near2": 10, "tilt": -24, "far": 30 - 60 * side, "far2": 10}
        for foot, push in (("foot", side), ("foot2", -side)):
            push = max(push, 0)
            out |= {foot + "_x": 8 - 42 * push, foot + "_y": 15 * push, foot + "_t": 56 * push}
        return out

    return Move(length, pose, loop=True)


def swim(stance):
    """Swims, driven by the tail."""
    forward = glide(stance)
    return Move(24, lambda t: forward.pose(t) | {"tail": 64 * wave(t, 24), "lean": 4 + 7 * wave(t, 24, 0.3)}, loop=True)


def hit(stance, thrown=1.0):
    """The reaction to a hit. The figure is thrown back in the first frame, because the battle then freezes it for a
    moment. What it holds must not cover the face."""
    p = {**REST, **stance}
    arm, across = p["near"], 24 * (40 < p["tilt"] < 100)
    keys = {1: dict(lean=-20 * thrown, nod=-12, x=-5 * thrown, y=-3, near=arm - 34, tilt=p["tilt"] + across, far=70, far2=30, wind=-160, squash=0.94, foot_t=-8 * thrown),
            4: dict(lean=-14 * thrown, nod=4, x=-4 * thrown, y=-2, near=arm - 20, tilt=p["tilt"] + across, far=40, wind=0, squash=1.02), 8: dict(lean=5, nod=5, x=1, y=-2, squash=1)}
    return Move(13, keyed(stance, keys, 13), [(0, "face", "hurt"), (10, "face", "open")])


def stunned(stance, length=40):
    """A stunned figure: it sways, and its head follows the stars that circle above it."""
    p = {**REST, **stance}

    def pose(t):
        round_, late = wave(t, length), wave(t, length, 0.15)
        return {**p, "x": p["x"] + 3 * wave(t, length, 0.25), "y": -6 + 1.6 * wave(t, length / 2), "lean": p["lean"] * 0.3 + 10 * round_, "nod": 3 + 12 * late,
                "near": p["near"] + 9 * late, "near2": p["near2"] * 0.8, "tilt": p["tilt"] + 9 * late, "far": 22 + 16 * late, "far2": 44, "tilt2": p["tilt2"] + 16, "hold": 0,
                "foot_x": -7, "foot2_x": 7}

    return Move(length, pose, [(0, "face", "hurt")], loop=True)


def dead(stance, fall=-90, temper=None, own=None):
    """The fall of a defeated figure onto its back, turned by `fall` degrees, while things that hover beside it leave.
    LIGHT figures somersault, HEAVY ones fall like a tree, CALM ones first sink to their knees; all others are thrown a
    little and bounce. What the hands held falls beside the legs. `own`: keys that only this figure has."""
    p = {**REST, **stance}
    falls = [{name: p[name] + (end - p[name]) * share for name, end in (("tilt", 186 if p["tilt"] > 20 else -174), ("tilt2", 202))} for share in (0.8, 1, 1)]
    struck = dict(lean=-18, x=-4, y=2, near=p["near"] - 20, far=95, far2=10, turn=-8, wind=-200, hold=0, squash=0.93)
    lies = fall + 8  # the angle at which he lies on the ground with his head and his heels
    low = dict(turn=lies - 3, x=-24, y=1, lying=1, lean=0, near=-10, near2=10, far=70, far2=10, nod=-10, foot2_x=4, wind=0, squash=0.9, air=1, **falls[0])
    bounces = {15.5: dict(turn=lies + 5, y=13, near=24, far=104, foot_x=8, foot2_x=14, squash=1.03, nod=6), 19.5: dict(turn=lies - 1, y=-1, near=-8, far=50, foot_x=-6, foot2_x=0, squash=0.95, **falls[1]),
               21.5: dict(turn=lies + 2, y=2)}
    keys = {2: struck, 7: dict(turn=fall * 0.53, x=-14, y=24, air=1, near=-60, lying=0.2, far=130, nod=10, squash=1.05), 12: low} | bounces
    if temper is LIGHT and fall == -90:
        lies -= 360
        keys |= {7: dict(turn=-250, x=-20, y=44, air=1, near=-80, far=120, nod=10, lying=0.2, squash=1.04, foot_t=20, foot2_t=50), 12: low | dict(turn=lies - 3, x=-34, foot_t=0, foot2_t=0)}
        keys |= {frame: controls | {"turn": controls["turn"] - 360} for frame, controls in bounces.items()}
    elif temper is HEAVY:
        keys = {2: struck | dict(turn=0, y=0, lean=-9), 5: dict(turn=5, lean=8, x=2, near=-70, far=120, foot2_y=8), 8: dict(turn=-4, air=0, lying=0, y=0, lean=0, near=-100, far=140, foot2_y=0, nod=10),
                10: dict(near2=84), 11.5: dict(near=40, near2=40), 14: low | dict(x=-18), 16.5: dict(turn=lies + 3, y=6, near=20, far=100, squash=1.02), 19.5: dict(turn=lies - 1, y=-1, squash=0.96)}
    elif temper is CALM:
        lowered = 44 if 40 < p["tilt"] < 100 else -16  # a weapon held across the body is lowered below the chin
        keys = {2: struck | dict(turn=0), 7: dict(turn=0, lean=14, nod=24, y=-17, x=-6, near=min(p["near"], 8) - 12, tilt=p["tilt"] + lowered, tilt2=p["tilt2"] + 14, far=16, far2=10, foot_x=-16, foot2_x=8, squash=0.97, wind=0),
                11: dict(turn=0, lean=4, nod=10, y=-18, air=0, lying=0, near=min(p["near"], 8) - 16, tilt=p["tilt"] + lowered), 14: dict(near=40, near2=30), 17: low | dict(near=16, squash=0.95), 19.5: dict(turn=lies + 3, y=3, squash=1.01)}
    keys |= {5.1: dict(gone=0), 24: dict(turn=lies, y=-2, lying=1, lean=0, nod=-14, near=-14, near2=24, far=14, far2=4, foot_x=-9, foot_t=-24, foot2_x=-2, foot2_t=4, air=1, hold=0, x=-26, squash=1, **falls[2]), 27: dict(gone=1)}
    pose = keyed(stance, over(keys, own), 60)
    return Move(28, lambda t: pose(min(t, 24)) | {"gone": pose(t)["gone"]}, [(0, "face", "hurt")] + [(9, aura, "gone") for aura in ("mist", "mist2", "glory")])


# --- strikes, for which the fighter goes to the target; gestures.py has the arm movements


def over(keys, others):
    """Adds `others` to `keys`. If both name a control, its `keys` between the first and the last frame of the others
    are left out, because a mixture of both would make the figure tremble."""
    keys, others = keys or {}, others or {}
    for name in {name for controls in others.values() for name in controls}:
        frames = [frame for frame, controls in others.items() if name in controls]
        keys = {frame: {key: value for key, value in controls.items() if key != name or not min(frames) - 0.4 < frame < max(frames) + 0.4} for frame, controls in keys.items()}
    for frame, controls in others.items():
        frame = next((known for known in keys if abs(known - frame) < 0.4), frame)
        keys[frame] = keys.get(frame, {}) | controls
    return keys


def accented(keys, at, accent):
    """Adds an accent, a fighter's own change to a standard attack, to its keys. `at`: the frame of the blow; `accent`:
    {frames after the blow: controls}."""
    return over(keys, {at + after: controls for after, controls in (accent or {}).items()})


def joined(swing):
    """Splits a `swing` into the movement of the body and a list of arm movements. A swing may consist of the arms only.
    """
    body, arms = (LUNGES, swing) if isinstance(swing, list) or isinstance(swing[1], dict) else swing
    return body, arms if isinstance(arms, list) else [arms]


def wound_up(arms):
    """The same arm movement, but the arms have their normal length until the blow. Otherwise they would slowly grow."""
    return dict(reach=1, reach2=1) | arms[0], *arms[1:]


TURNS = "near", "far", "tilt", "tilt2"


def strike(n, swing, stance, hits=1, gap=GAP, accent=None, show=None):
    """Attack number `n`, a strike for which the fighter goes to the target. `swing`: an arm movement, a list of them,
    one for each blow, or a pair of a body and an arm movement. The body moves in the 12 frames before the blow.
    `show`: such a pair for the gesture before an ultimate."""
    body, series = joined(swing)
    series = [wound_up(arms) for arms in series]
    swing = wound, blow, after, *_ = series[0]
    # an arm that is swung over the head makes a full circle for each blow; others swing to and fro
    over = blow.get("near", 0) < -180
    if len(series) == 1:
        series = [(after, blow, wound) if hit % 2 and not over else swing for hit in range(hits)]
    at, last = BLOW[n], BLOW[n] + gap * (len(series) - 1)
    leave, back, end = at - WAY, last + WAY, last + 2 * WAY + 7
    keys, up = {}, UP | {"tilt": UP["tilt"] + 360 * (stance.get("tilt", 0) > 150)}
    if leave > 12 and show:
        keys = {(leave - 3) * (1 + when): controls | (show[1][arms] if arms is not None else {}) for when, arms, controls in show[0] if when < 0}
    elif leave > 12:  # there is time to raise the weapon first
        keys = {5: dict(y=-6, lean=8, squash=0.94), 10: dict(y=2, lean=-12, nod=6, far=60, far2=10, squash=1.04, **up),
                leave - 6: dict(y=1, lean=-16, far=64, far2=8, wind=-60, **up)}
    for when, arms, controls in body:
        if when < 4:
            high = {"y": controls["y"] * 1.9} if n == 5 and controls.get("y", 0) > 20 else {}
            soon = when == 2 and len(series) > 1 and gap <= 8
            keys[at + (12 * when if when < 0 else 1.2 if soon else when)] = controls | (swing[arms] if arms is not None else {}) | high
    if over:
        # the arm passes beside the head, not across the face
        keys[at - 1] = dict(near=blow["near"] + 130, near2=-10, tilt=blow["tilt"] - 105) | (dict(y=4, lean=-4) if body is LUNGES else {})
    # each further blow begins where the last one ended; of two ways there that are about equal, the weapon takes the
    # one below the body
    for hit, (wound, blow, ends, *_) in enumerate(series[1:], 1):
        now, on = at + gap * hit, {name: 360 * round((after.get(name, value) - value) / 360 + 0.04 * name.startswith("tilt")) for name, value in wound.items() if name in TURNS}
        for frame, controls, arms in ((now - gap * 0.33, dict(lean=12, x=7, y=-4), wound), (now, dict(lean=26, x=13, y=-7), blow), (now + gap * 0.28, dict(lean=20, x=9), ends)):
            keys[frame] = controls | {name: value + on.get(name, 0) for name, value in arms.items()}
        after = keys[frame]
        if wound.get("near", 0) - blow.get("near", 0) > 90:  # swings over the head: passes it within a frame
            keys[math.ceil(now) - 1] = dict(near=keys[now]["near"] + 130, near2=-10, tilt=keys[now]["tilt"] - 105)
    # a fighter who hopped to the target hops back, others walk
    hops = any(controls.get("y", 0) > 9 for _, _, controls in body)
    keys |= {
        back - 1: dict(y=-9, x=4, lean=16, squash=0.93, foot_x=-8, foot2_x=14, foot_t=0, air=0, wind=0),
        back + 1: dict(air=1, wind=-250) if hops else dict(foot2_x=-4, foot2_y=9, wind=-160, y=-3),
        back + 3: dict(y=18, x=0, lean=2, squash=1.04, foot_x=2, foot2_x=0, foot2_t=14) if hops else dict(y=0, x=0, lean=-6, foot_x=-14, foot_y=8, foot2_x=-6, foot2_y=0),
        back + 5.2: dict(y=6) if hops else dict(foot_y=0, foot2_y=7),
        back + 6: dict(y=-7, lean=12, nod=-4, squash=0.92, air=0, wind=0, foot_x=0, foot2_x=0, foot2_y=0, foot2_t=0),
        back + 9: dict(y=1, lean=-2, nod=2, squash=1.01),
    }
    if len(series[-1]) > 3:
        keys[back + 1] |= series[-1][3]
    looks = [(leave, "face", "shout"), (back + 6, "face", "open")]
    move = Move(end, keyed(stance, accented(keys, at, accent), end), looks, [(leave, "moveTarget"), (back, "moveBackTarget")])
    return swept(move, series, [math.ceil(at + gap * hit) for hit in range(len(series))])


def swept(move, series, blows):
    """The same move with a trail behind the weapon at each blow. `series`: the arm movements; `blows`: their frames."""
    cuts = {}
    for (wound, reached, after, *_), blow in zip(series, blows):
        way = max((pose.get("tilt", 0) - wound.get("tilt", 0) for pose in (reached, after)), key=abs)
        if abs(way) >= 100 and abs(reached.get("near", 0)) >= 40:  # thrusts, fists and drumsticks leave no trail
            cuts[blow] = math.copysign(1, way)
    return trailed(move, cuts) if cuts else move


def trailed(move, cuts):
    """The same move with the trail of a blade. `cuts`: {frame of a blow: 1, or -1 for a swing in the other
    direction}."""
    pose = move.pose
    looks = {blow + after: look for blow in cuts for after, look in ((0, "on"), (1, "thin"), (3, ""))}
    move.looks += [(frame, "trail", look) for frame, look in sorted(looks.items())]
    return move.posed(lambda t: pose(t) | {"cut": next((side for blow, side in cuts.items() if blow <= t < blow + 3), 0)})


def swinging(moves, **blows):
    """Adds a trail behind the weapon to moves that have none by default, such as throws and casts. `blows`: by move,
    the frame of its blow."""
    for name, blow in blows.items():
        moves[name] = trailed(moves[name], {blow: 1})
    return moves


# --- attacks without moving to the target. Things that hover beside the fighter fly there with the shot.


def bow_shot(n, stance, at=None, accent=None):
    """The far arm holds the bow out; the near hand draws the string and flies back when the arrow leaves."""
    at = at or BLOW[n]
    end, aim = at + 16, dict(far=84, far2=2, tilt2=2)
    keys = {
        at * 0.2: dict(y=-5, lean=6, squash=0.95, pull=0, near=-30, near2=40),  # takes an arrow from the quiver at the hip
        at * 0.42: dict(lean=-6, nod=4, y=-2, pull=1, squash=1, **aim),
        at - 1: dict(lean=-13, nod=6, y=-4, x=-6, pull=1, foot_x=-9, foot2_x=9, **aim),
        at: dict(pull=1, lean=-13, reach2=1),
        at + 1: dict(pull=0, lean=10, x=4, near=-85, near2=20, far=92, far2=0, tilt2=14, wind=-150, reach2=1.12),
        at + 4: dict(near=-66, near2=10, lean=3, x=2, y=0, far=80, tilt2=4, wind=0, reach2=1),
        at + 9: dict(lean=0, nod=0, foot_x=-7, foot2_x=6),
    }
    keys = accented(keys, at, over(SENT, accent))
    looks = [(nocked(keys), "thing2", "drawn"), (at, "thing2", "rest"), (at, "face", "shout"), (at + 6, "face", "open")]
    return Move(end, keyed(stance, keys, end, (at * 0.45, at)), looks)


def nocked(keys):
    """The frame at which the arrow is on the string."""
    return round(min(frame for frame, controls in keys.items() if controls.get("pull", 0) == 1))


def sky_shot(n, stance, accent=None):
    """Shoots into the sky. At the frame of the blow the arrow comes down, and the hand follows it downwards."""
    at = BLOW[n]
    end, go, up = at + 16, at - 10, dict(far=104, far2=2, tilt2=-22)
    keys = {
        at * 0.15: dict(y=-11, lean=16, nod=-4, squash=0.9, far=40, pull=0, near=-30, near2=40),
        at * 0.35: dict(y=2, lean=-18, nod=-8, pull=1, squash=1.05, foot_x=-10, foot2_x=10, **up),
        go - 1: dict(y=-4, x=-5, lean=-27, nod=-16, pull=1, squash=0.98, **up),
        go: dict(pull=1, lean=-27),
        go + 1: dict(pull=0, y=4, x=0, lean=-16, near=-80, near2=10, far=112, tilt2=-30, wind=-200, squash=1.06, reach2=1.2),
        go + 5: dict(near=-95, near2=0, y=2, lean=-18, nod=-18, far=100, tilt2=-16, wind=0, squash=1, reach2=1),
        at - 2.5: dict(near=-80, near2=20, reach=1, lean=-20, y=4, far=96, tilt2=-8),
        at: dict(near=80, near2=0, y=-10, x=7, lean=24, nod=-6, far=70, tilt2=16, squash=0.88, foot_x=-8, foot2_x=16, reach=1.3, wind=100),
        at + 4: dict(near=76, y=-7, lean=20, squash=1, reach=1.1, wind=0),
        at + 10: dict(near=10, x=2, lean=4, nod=0, foot2_x=9, reach=1),
    }
    keys = accented(keys, at, over(SENT, accent))
    looks = [(nocked(keys), "thing2", "drawn"), (go, "thing2", "rest"), (go, "face", "shout"), (at + 9, "face", "open")]
    return Move(end, keyed(stance, keys, end, (at * 0.4, go)), looks)


def throw(n, stance, at=None, accent=None, arms=FLICK):
    """The near hand flicks what it holds, and throws something at the enemy with it."""
    at = at or BLOW[n]
    end, (back, blow, after, home) = at + 15, wound_up(arms)
    keys = {
        at * 0.3: dict(y=-6, lean=8, squash=0.94),
        at * 0.6: dict(lean=-17, x=-7, y=1, nod=8, foot_x=-6, foot2_y=7, foot2_x=4, hold=0, squash=1.04) | back,
        at - 1.5: dict(lean=-21, x=-8) | back,
        at: dict(lean=23, x=10, y=-7, nod=-6, foot2_x=17, foot2_y=0, wind=120, hold=0, squash=0.9) | blow,
        at + 3: dict(lean=25, x=11, wind=0, squash=1) | after,
        at + 8: dict(lean=6, x=3, foot2_x=9, y=-2) | home,
    }
    move = Move(end, keyed(stance, accented(keys, at, over(SENT, accent)), end), [(round(at * 0.6), "face", "shout"), (at + 7, "face", "open")])
    return swept(move, [arms], [at])


def with_arms(*arms):
    """Returns a function like `throw`, with another arm movement."""
    def thrown(n, stance, at=None, accent=None):
        return throw(n, stance, at, accent, arms)

    thrown.arms = arms
    return thrown


def gun(n, stance, at=None, up=0, accent=None):
    """Both hands hold the gun low; the shot throws the fighter back. `up`: how far above the enemy's head it aims."""
    at = at or BLOW[n]
    end = at + 19
    keys = {
        at * 0.5: dict(y=-9, lean=14 - up, nod=-4 - up * 0.2, tilt=70 - up * 0.3, near=14 + up * 0.6, near2=58 - up * 1.6, foot_x=-9, foot2_x=11, squash=0.94),
        at - 2: dict(y=-11, lean=18 - up * 1.2, nod=-8 - up * 0.2, tilt=66 - up * 0.3, squash=0.92),
        at: dict(y=-8, x=0, lean=12 - up, tilt=58 - up * 0.3, foot_x=-9, foot2_x=11, air=0),
        at + 1.5: dict(y=16, x=-34, lean=-38, nod=18, tilt=70 - up, near=22 + up * 0.4, squash=1.07, air=1, wind=-320, foot_x=6, foot2_x=26, foot_y=2, foot2_y=12, foot_t=-40, foot2_t=-56),
        # lands on his seat
        at + 5: dict(y=-21, x=-54, lean=-22, nod=6, tilt=62, near=20, air=0, wind=0, squash=0.86, foot_x=-34, foot2_x=-22, foot_y=2, foot2_y=4, foot_t=-50, foot2_t=-50),
        at + 7.5: dict(y=-20, x=-54, lean=-8, nod=-4, squash=0.98, foot_x=-34, foot2_x=-22),
        # back on the feet, and home in one leap
        at + 9.5: dict(y=-11, x=-50, lean=20, air=0, foot_x=-62, foot2_x=-44, foot_y=0, foot2_y=0, foot_t=0, foot2_t=0, squash=0.92),
        at + 12.5: dict(y=20, x=-26, lean=4, air=1, foot_x=-4, foot2_x=4, foot_t=16, foot2_t=22, squash=1.05),
        at + 15.5: dict(y=-7, x=-4, lean=12, near=20, air=0, foot_x=-9, foot2_x=10, foot_t=0, foot2_t=0, squash=0.94),
    }
    if up:  # first leaps into a firm stance
        keys |= {at * 0.12: dict(y=-9, squash=0.88, lean=12), at * 0.27: dict(y=26, air=1, foot_t=24, foot2_t=36, lean=-14, squash=1.06, wind=-60), at * 0.4: dict(y=-11, air=0, foot_t=0, foot2_t=0, squash=0.86, wind=60)}
    return Move(end, keyed(stance, accented(keys, at, accent), end, (at * 0.5, at)), [(round(at * 0.5), "face", "closed"), (at, "face", "shout"), (at + 9, "face", "open")])


def cast(n, stance, gesture=RAISE, accent=None, body=LEAPS):
    """Casts a spell: the fighter gathers strength, trembling more and more, then releases it. In an ultimate, attack 5,
    all movements are larger. `gesture`: the arm movement; `body`: that of the body."""
    at, keys, gesture = BLOW[n], {}, wound_up(gesture)
    end, grand = at + max(16, round(body[-1][0]) + 5), n == 5
    for when, arms, controls in body:
        keys[at + (when * at if when < 0 else when)] = controls | dict(hold=0) | (
            {name: value * (2 if name == "spin" else 1.6 if name == "y" and value > 0 else 1) for name, value in controls.items()} if grand else {}) | (
            dict(far=30, near=stance.get("near", -8) + 16) if arms is None else gesture[arms])
    # an arm that swings over the head passes the face within about a frame
    if gesture[1].get("near", 0) < -180 and body is not FLOATS:
        keys[at - 1.1] = dict(near=-150, near2=0)
    move = Move(end, keyed(stance, accented(keys, at, over(SENT, accent)), end, (at * 0.42, at - 1.5)),
                [(round(at * 0.3), "face", "closed"), (at - 1, "face", "shout"), (at + 8, "face", "open")])
    return swept(move, [gesture], [at]) if grand else move


def summon(n, stance):
    """Casts a spell that lets something rise from the ground: both hands go down, then up with it."""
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


def leap(n, stance, swing, accent=None):
    """Leaps high up, turns once around and comes down with full force."""
    at = BLOW[n]
    end, (wound, blow, after, *_) = at + 18, joined(swing)[1][0]
    keys = {
        at * 0.3: dict(y=-13, lean=18, nod=-6, squash=0.88),
        at * 0.4: dict(air=1, turn=0, wind=0),
        at * 0.66: dict(y=66, lean=-6, squash=1.04, foot_y=6, foot2_y=9, foot_t=25, foot2_t=10) | wound,
        at - 4: dict(y=62, turn=360) | wound,
        at - 1: dict(y=14, air=1, turn=360, lean=-4),
        at: dict(y=-11, x=6, lean=26, nod=-10, squash=0.88, air=0, turn=360, foot_x=-8, foot_y=0, foot2_y=0, foot_t=0, foot2_t=0, foot2_x=14) | blow,
        at + 3: dict(y=-10, squash=0.96) | after,
        at + 10: dict(y=-4, x=3, lean=12, squash=1, foot_x=-6, foot2_x=10),
    }
    return Move(end, keyed(stance, accented(keys, at, accent), end), [(round(at * 0.4), "face", "shout"), (at + 9, "face", "open")])


# --- all moves of a fighter


# Stances with the feet apart and the weight on the rear foot. READY, for strikes, leans towards the enemy; STEADY, for
# shots and casts, is upright.
READY = dict(x=-2, y=-3, lean=8, nod=-3, foot_x=-8, foot2_x=10, foot2_t=-5)
STEADY = dict(x=-3, y=-2.5, lean=2, nod=1, foot_x=-6, foot2_x=9, foot2_t=-6)


HANDS = {"near": "far", "near2": "far2", "tilt": "tilt2", "reach": "reach2"}
HANDS |= {far: near for near, far in HANDS.items()}


def other_hand(pose):
    return {HANDS.get(name, name): value for name, value in pose.items()}


def fighter(stance, swing=SLASH, shot=throw, first="strike", ultimate="strike", hits=None, gaps=None, fall=-90, far_hand=False, temper=LIGHT, habit=None,
            gesture=RAISE, accents=None, third=LEAPS, show=None):
    """Returns all moves of a fighter with this stance.

    swing     the arm movement of his strikes, or a dictionary with one for each attack, by its number
    first     the kind of his basic attack: "strike" (beside the target), "shot" or "cast"
    ultimate  the same for his ultimate, or a pair of a body and an arm movement for a cast, such as (SPINS, SWEEP)
    third     the cast of his third attack: such a pair, or a body movement alone
    gesture   the arm movement of casts for which only a body movement is given
    show      the gesture before an ultimate strike: also a pair of a body and an arm movement
    shot      the function for his shots, such as throw or gun
    hits      how often an attack strikes, by its number
    gaps      frames between the blows of an attack, by its number, if not GAP
    temper    the character of his movements
    habit     what he does while he waits (see idle)
    accents   what he does differently in each "strike", "shot" or "cast", or in the attack with a number (see accented)
    far_hand  True: he strikes with the far hand, because the near one would cross the face on his body
    fall      by how many degrees he turns as he falls, or a temper, to fall as its heroes do, or keys of his own"""
    if far_hand:
        def swap(pose):
            it = other_hand(pose)
            return it | {"near": min(it["near"], stance["near"] + 12)}

        moves = fighter({"tilt2": 0} | other_hand(stance), swing, shot, first, ultimate, hits, gaps, fall, False, temper, other_hands(habit), gesture, accents, third, show)
        return {name: it.posed(lambda t, pose=it.pose: swap(pose(t))) for name, it in moves.items()}
    hits, gaps, accents, stance = hits or {}, gaps or {}, accents or {}, (READY if first == "strike" else STEADY) | stance
    swings, own = swing if isinstance(swing, dict) else {1: swing}, lambda kind, n: over(accents.get(kind), accents.get(n))

    def pair(how):
        return how if isinstance(how[1][0], dict) else (how, gesture)

    def casts(n, how):
        body, arms = pair(how)
        return cast(n, stance, arms, own("cast", n), body)

    # a fighter whose basic attack is a shot or a cast strikes with the arm movement of that shot
    if first != "strike" and swing is SLASH:
        swings = {1: (pair(third)[0], getattr(shot, "arms", BASH if shot is bow_shot else FLICK))}
    # a fighter whose basic attack is a strike throws with the arm movement of his cast
    if first == "strike" and shot is throw:
        shot = with_arms(*pair(third)[1])

    def again(n):
        """A shot for attack `n`. The shot of the skill, attack 4, has an accent (a change), so that it differs from the
        basic one."""
        if n == 4 and shot is gun:
            return gun(n, stance, up=14, accent=own("shot", n))
        return shot(n, stance, accent=own("shot", n) if n != 4 else over(accents.get("shot"), over(temper.skill, accents.get(n))))

    kinds = {"strike": lambda n: strike(n, swings.get(n, swings[1]), stance, hits.get(n, 1), gaps.get(n, GAP), own("strike", n), show),
             "shot": again if first == "shot" else lambda n: shot(n, stance, accent=own("shot", n)), "cast": lambda n: casts(n, LEAPS),
             "sky": lambda n: gun(n, stance, up=30, accent=own("sky", n)) if shot is gun else sky_shot(n, stance, own("sky", n))}
    moves = {"idle": idle(stance, temper, habit), "move": run(stance, temper), "hit": hit(stance, temper.thrown), "dead": dead(stance, -90, fall) if isinstance(fall, Temper) else dead(stance, own=fall) if isinstance(fall, dict) else dead(stance, fall, temper),
             "stunned": stunned(stance), "atk1": kinds[first](1), "atk2": kinds["strike"](2), "atk3": casts(3, third), "atk4": kinds["shot"](4),
             "atk5": kinds[ultimate](5) if isinstance(ultimate, str) else casts(5, ultimate), "atk6": summon(6, stance), "atk7": leap(7, stance, swings[1], accents.get(7))}
    return {name: temper.felt(move) for name, move in moves.items()}


def other_hands(habit):
    return {frame: other_hand(controls) for frame, controls in (habit or {}).items()}


BOW = dict(near=-10, near2=35, far=48, far2=40, tilt2=4)


def archer(swing, ultimate="sky", **more):
    return fighter(BOW, swing, bow_shot, "shot", ultimate, **more) | {"move": run(BOW | dict(tilt2=36), more.get("temper", LIGHT))}
