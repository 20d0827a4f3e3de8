"""How those move who are no people: bodies that are their own weapon, many legs, wings, a clockwork."""
from moves import *

# --- strikes: see moves.py
BUMP = dict(lean=-24, squash=1.05, near=-40), dict(lean=32, x=28, squash=0.85, near=-60), dict(lean=16, x=18, squash=1.05, near=-30)  # with all its softness
LAMP_OUT = PUNCH[0] | dict(far=-112, far2=-20, lamp=30), PUNCH[1] | dict(far=-40, far2=0, lamp=0), PUNCH[2] | dict(far=-100, far2=0, lamp=50)  # the other arm wide
BITE = dict(lean=-22, nod=-22, near=-50, far=70), dict(lean=46, nod=2, x=22, near=-74, far=-50, near2=20), dict(lean=40, nod=16, x=20, near=-60)
PRESS = dict(lean=-4, y=46, far=50, near=-40), dict(lean=8, x=24, y=-9, squash=0.76, far=60, near=-30, reach=1.3), dict(lean=4, x=22, squash=1.06)
STING = dict(tail=-30, sting=-30, lean=-14, near=60, far=70), dict(tail=56, sting=-80, lean=16, x=18, near=98, far=124), dict(tail=40, sting=-58, lean=12, x=14)
ANCHOR = dict(turn=-76, lean=-10, near=-40, far=-30), dict(turn=14, lean=10, y=0, x=36, near=-50, far=-40), dict(turn=12, lean=4, y=-2, x=32)
ROLLS = dict(lean=0, y=3, air=1, near=-20), dict(lean=14, x=26, turn=360, squash=0.86, reach=1.3, near=70), dict(lean=8, x=16, turn=360)
SPRING = dict(lean=-24, near=-50, far=-40, nod=-10), dict(lean=10, x=34, near=84, far=96, nod=8, foot_x=-30, foot2_x=-22), dict(lean=6, x=30, near=60, far=74, nod=16)

PINCH = dict(near=200, lean=-14), dict(near=124, near2=0, reach=1.35, lean=18, x=16), dict(near=118, reach=1.15, lean=14)

# --- throws, and casts: see FLICK and RAISE
HELD = dict(far=142, far2=6, tilt2=-8, air=1, foot_t=28, foot2_t=38)  # below a parasol
ALOFT = FLICK[0] | HELD | dict(y=26), FLICK[1] | HELD | dict(y=30, lean=10), FLICK[2] | HELD | dict(y=24), dict(near=5, tilt=150, reach=1, y=9, air=1)
REAR = dict(lean=-32, y=12, rear=1), dict(lean=22, y=-9, x=14, rear=0), dict(lean=18), {}
BEAT = dict(near=-160, far=160, y=20), dict(near=30, far=0, y=2, reach=1.2), dict(near=-140, far=146, y=14, reach=1), dict(near=-40, far=40, y=2)

# --- what else goes on meanwhile: see accented
FLARES = {-8: dict(flare=0), 0: dict(flare=0.5), 5: dict(flare=0.35), 14: dict(flare=0)}
SPILLS = {-2: dict(slop=0), 1: dict(slop=1.4), 7: dict(slop=1), 13: dict(slop=0)}
LOOPS = {-9: dict(turn=0, x=0, y=0), -7: dict(x=18, y=8, turn=-40), -4.8: dict(x=16, y=38, turn=-150), -3: dict(x=-14, y=36, turn=-250), -1.5: dict(x=-14, y=10, turn=-330), 0: dict(turn=-360)}
WHEEL = {-9: dict(turn=0), -1: dict(turn=350), 0: dict(turn=360)}
SOMERSAULT = {-5.5: dict(turn=0, tail=0), -1: dict(turn=360, tail=80), 6: dict(turn=360, tail=-40), 9: dict(turn=360)}
TUMBLES = {-5.5: dict(turn=0), 7: dict(turn=360), 13: dict(turn=0)}


STONY = Temper(96, 0.01, 0.1, 2.6, 11, 0.7, 0.3, 0.2)  # what cannot bend


def act(n, stance, keys, temper=LIGHT, looks=((-10, "closed"), (-1, "shout"), (8, "open")), after=15):
    """An attack from the own place that only he does: {frames after its blow: controls}. What hovers about him goes with it."""
    at = BLOW[n]
    keys = accented({at + frame: pose for frame, pose in keys.items()}, at, SENT)
    return temper.felt(Move(at + after, keyed(STEADY | stance, keys, at + after), [(at + frame, "face", look) for frame, look in looks]))


def changed(move, change):
    """The same with a change to its poses: change(pose, frame)."""
    def pose(t):
        p = move.pose(t)
        return p | change(p, t)
    return move.posed(pose)


def march(stance):
    """On legs without knees."""
    length = HEAVY.step
    return changed(run(stance, HEAVY), lambda p, t: dict(lean=13 * wave(t, length, 0.1), nod=-10 * wave(t, length, 0.2), y=1 + 2 * wave(t, length / 2), near=stance.get("near", 0),
                                                         far=stance.get("far", 0) + 12 * wave(t, length), far2=0, foot_y=p["foot_y"] * 0.5, foot2_y=p["foot2_y"] * 0.5, foot_t=0, foot2_t=0))


def sleepwalk(stance):
    """Arms held out, and nobody looks where it goes."""
    move = changed(run(stance, SOFT), lambda p, t: dict(far=104 + 8 * wave(t, SOFT.step), far2=0, reach2=1.2, near=-30, lean=p["lean"] - 16))
    move.looks = [(0, "face", "closed")]
    return move


def waddle(stance):
    """From edge to edge of its foot."""
    return changed(run(stance, HEAVY), lambda p, t: dict(lean=21 * wave(t, HEAVY.step), x=5 * wave(t, HEAVY.step), y=3 + 5 * abs(wave(t, HEAVY.step)), near=-20 - 30 * wave(t, HEAVY.step), far=30 - 30 * wave(t, HEAVY.step)))


def creep(stance, length=16):
    """On curled arms, one after the other."""
    arms = lambda t: {f"sucker{i}": 34 * wave(t, length, late) for i, late in enumerate((0, 0.5, 0.25, 0.75))}
    return changed(glide(stance, length), lambda p, t: dict(lean=10 + 5 * wave(t, length / 2), y=2 + 3 * wave(t, length / 2), squash=1 + 0.05 * wave(t, length / 2), near=stance["near"] + 10 * wave(t, length), far=stance["far"]) | arms(t))


def slide(stance, length=20):
    """Over the ice, on one foot."""
    return changed(glide(stance, length), lambda p, t: dict(lean=17 + 4 * wave(t, length), y=1 + 2 * wave(t, length / 2), foot_x=-30 + 5 * wave(t, length), foot_y=14, foot_t=50, near=stance["near"] - 30,
                                                            tilt=stance["tilt"] + 30 * wave(t, length / 2), far=90 + 10 * wave(t, length), far2=0))


def sailing(stance, length=24):
    """Below his parasol."""
    return changed(glide(stance, length), lambda p, t: HELD | dict(y=17 + 5 * wave(t, length), lean=16 + 6 * wave(t, length, 0.2), far=128, tilt2=18 + 8 * wave(t, length), near=-40,
                                                                   foot_x=-8 + 5 * wave(t, length / 2), foot2_x=-4 - 5 * wave(t, length / 2)))


def sneak(stance):
    """Bent low, both arms behind."""
    return changed(run(stance), lambda p, t: dict(lean=47 + 3 * wave(t, LIGHT.step), nod=-30, y=p["y"] - 7, near=-44, near2=-20, far=-30, far2=-20, tilt=-105, tail=16 * wave(t, LIGHT.step)))


def flits(stance, length=16):
    """As one seen between mirrors: in one stride, then at once in another."""
    def stride(p, t):
        s = 1 if t % length < length / 2 else -1
        return dict(lean=20 + 4 * s, y=5, foot_x=-17 * s, foot2_x=17 * s, foot_t=26 * (s > 0), foot2_t=26 * (s < 0), near=stance["near"] - 30 * s, far=stance["far"] - 34 * s)
    return changed(glide(stance, length), stride)


def scuttle(stance, length=8):
    """On many legs: one group steps, then the other; the body keeps level."""
    p = {**REST, **stance}
    return Move(length, lambda t: {**p, "wind": 160, "lean": 4 * wave(t, length), "x": 2 * wave(t, length), "y": 2 * wave(t, length / 2),
                                   "foot_y": 20 * max(wave(t, length), 0), "foot2_y": 20 * max(-wave(t, length), 0), "foot_x": -34 * wave(t, length, 0.25),
                                   "foot2_x": 34 * wave(t, length, 0.25), "near": p["near"] + 10 * wave(t, length), "far": p["far"] - 10 * wave(t, length)}, loop=True)


def flap(stance, length=24):
    return changed(glide(stance, length), lambda p, t: dict(near=-96 + 56 * wave(t, 12), far=96 - 56 * wave(t, 12), y=4 + 7 * wave(t, 12, 0.3)))


def rolling(stance, length=16):
    return changed(glide(stance, length), lambda p, t: dict(turn=360 * t / length, lean=0, y=3 + 5 * abs(wave(t, length))))


def gallop(length=9):
    """The front legs together, then the hind ones."""
    def pose(t):
        front, hind = wave(t, length), wave(t, length, 0.45)
        return {**REST, "wind": 380, "near": 18 + 62 * front, "far": 26 + 62 * wave(t, length, 0.06), "lean": -13 * wave(t, length, 0.2), "nod": 8 * wave(t, length, 0.3),
                "y": 6 + 8 * wave(t, length, 0.15), "air": 1, "foot_x": 24 * hind, "foot2_x": 24 * wave(t, length, 0.51), "foot_y": 9 * max(-hind, 0), "foot2_y": 9 * max(-hind, 0),
                "foot_t": 34 * max(-hind, 0), "foot2_t": 34 * max(-hind, 0)}
    return Move(length, pose, loop=True)


def collapse(stance):
    """Down on its belly, the legs from under it, the head last."""
    down = dict(near=88, far=98, foot_x=-34, foot2_x=-26, lean=4)
    keys = {2: dict(lean=-20, y=4, near=-20, far=40, x=-5, wind=-160), 6: dict(y=15, air=1, near=-40, far=-20, lean=-10, nod=-20, x=-12),
            11: dict(y=-21, air=0, nod=-24, x=-18, wind=0, squash=0.9) | down, 14: dict(y=-12, squash=1.03, nod=10), 18: dict(y=-22, squash=0.96, nod=34),
            21: dict(nod=26), 24: dict(y=-21, nod=34, squash=1, x=-18) | down}
    pose = keyed(stance, keys, 60)
    return Move(28, lambda t: pose(min(t, 24)), dead(stance).looks)


def melt(stance, flat=0.54, **more):
    """Thrown up once, then it runs out into a puddle."""
    keys = {2: dict(lean=-16, x=-5, squash=0.92, wind=-160), 5: dict(gone=0), 7: dict(y=20, air=1, squash=1.2, lean=-10, x=-14, wind=0),
            11: dict(y=0, lean=0, squash=0.55, lying=0), 14: dict(squash=0.78), 19: dict(squash=flat * 0.9), 22: dict(squash=flat * 1.15),
            24: dict(squash=flat, lean=0, y=0, x=-16, air=1, near=-60, far=60) | more, 27: dict(gone=1)}
    pose = keyed(stance, keys, 60)
    return Move(28, lambda t: pose(min(t, 24)) | {"gone": pose(t)["gone"]}, dead(stance).looks)


def flutter(stance):
    """Down from side to side like a leaf, and flat."""
    keys = {2: dict(lean=-20, x=-8, wind=-200), 5: dict(gone=0), 6: dict(y=34, turn=-38, x=-22), 11: dict(y=20, turn=34, x=16), 16: dict(y=6, turn=-26, x=-20, squash=0.8, lying=0.4),
            20: dict(turn=10, x=-6), 24: dict(y=0, turn=0, lean=0, x=-12, squash=0.5, lying=1), 27: dict(gone=1)}
    pose = keyed(stance, keys, 60)
    return Move(28, lambda t: pose(min(t, 24)) | {"gone": pose(t)["gone"]}, dead(stance).looks)


def blown(stance):
    """Bald at one blow; his seeds sail off."""
    fall = also({"dead": dead(stance, temper=CALM)}, dead={4: dict(seed0=0, seed1=0, seed2=0), 6: dict(seed0=1, seed1=1, seed2=1)})["dead"]
    fall.looks = [*fall.looks, (4, "puff", "gone")]
    return fall


def prowler(**more):
    """All moves of one on four legs."""
    stance = dict(near=0, near2=0, far=0, far2=0)
    return fighter(stance, SPRING, **more) | {"move": gallop(), "dead": collapse(stance)}


def ticking(moves, step=3):
    """A clockwork: it stands, jerks on and stands again, and is where it has to be when it strikes."""
    def at(t):
        whole, part = divmod(t, step)
        return step * (whole + max(part / step * 2 - 1, 0))
    return {name: it.posed(lambda t, pose=it.pose: pose(at(t))) for name, it in moves.items()}
