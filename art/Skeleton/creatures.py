"""Moves of figures that are not people: some fight with their whole body, others have many legs, wings or clockwork."""
from figure import Layer
from moves import *
from people import drawn
from rig import Pinned
from spooks import mirror_shard

# --- strikes: arm movements for `strike` in moves.py

# BUMP: bumps the target with its whole soft body
BUMP = dict(lean=-24, squash=1.05, near=-40), dict(lean=32, x=28, squash=0.85, near=-60), dict(lean=16, x=18, squash=1.05, near=-30)
# LAMP_OUT: punches, and holds the lamp in the other hand out of the way
LAMP_OUT = PUNCH[0] | dict(far=-112, far2=-20, lamp=30), PUNCH[1] | dict(far=-40, far2=0, lamp=0), PUNCH[2] | dict(far=-100, far2=0, lamp=50)
PRESS = dict(lean=-4, y=46, far=50, near=-40), dict(lean=8, x=24, y=-9, squash=0.76, far=60, near=-30, reach=1.3), dict(lean=4, x=22, squash=1.06)
ROLLS = dict(lean=0, y=3, air=1, near=-20), dict(lean=10, x=30, turn=360, squash=1.12, reach=1.3, near=70), dict(lean=8, x=16, turn=360)

# --- arm movements for throws and casts, like FLICK and RAISE in gestures.py
# HELD: hangs in the air from a parasol
HELD = dict(far=142, far2=6, tilt2=-8, air=1, foot_t=28, foot2_t=38)
ALOFT = (HELD | dict(near=-60, near2=10, tilt=-248, y=26, lean=-20, x=-10), HELD | dict(near=88, near2=0, tilt=-284, reach=1.55, y=30, x=14, lean=14), HELD | dict(near=84, tilt=-280, reach=1.3, y=24, x=14),
         dict(near=10, near2=40, tilt=-200, reach=1, y=9, air=1))
REAR = dict(lean=-32, y=12, rear=1), dict(lean=22, y=-9, x=14, rear=0), dict(lean=18), {}
BEAT = dict(near=-160, far=160, y=20), dict(near=30, far=0, y=2, reach=1.2), dict(near=-140, far=146, y=14, reach=1), dict(near=-40, far=40, y=2)

# --- accents: changes to a standard attack, {frames after the blow: controls}, see `accented` in moves.py
LOOPS = {-9: dict(turn=0, x=0, y=0), -7: dict(x=18, y=8, turn=-40), -4.8: dict(x=10, y=38, turn=-140), -3: dict(x=-14, y=42, turn=-220), -1.5: dict(x=-4, y=34, turn=-272), 0: dict(x=40, y=8, turn=-288, wind=380), 3: dict(x=42, y=6, turn=-290), 9: dict(x=0, y=0, turn=-360, wind=0)}
WHEEL = {-9: dict(turn=0), -1: dict(turn=350), 0: dict(turn=360)}
SOMERSAULT = {-7.5: dict(turn=0, tail=0), -0.5: dict(turn=360, tail=80), 6: dict(turn=360, tail=-40), 9: dict(turn=360)}
TUMBLES = {-9: dict(turn=0), 0: dict(turn=360), 7: dict(turn=360), 13: dict(turn=0)}


# JOLT: a stiff figure that is hit only tips back
JOLT = {1: dict(turn=-13, x=-4), 4: dict(turn=7, x=-2), 7: dict(turn=-3, x=0), 10: dict(turn=0)}


STONY = Temper(96, 2, 0.01, 0.1, 2.6, 11, 0.7, 0.3, 0.2)  # how figures move that can't bend, such as stone ones


def act(n, stance, keys, temper=LIGHT, looks=((-10, "closed"), (-1, "shout"), (8, "open")), after=15):
    """Makes an attack for one certain fighter, who stays in his place. `keys`: {frames after the blow: controls}.
    Things that hover beside the fighter fly at the target."""
    at = BLOW[n]
    keys = accented({at + frame: pose for frame, pose in keys.items()}, at, SENT)
    return temper.felt(Move(at + after, keyed(STEADY | stance, keys, at + after), [(at + frame, "face", look) for frame, look in looks]))


# How a fighter returns from his target: {frames after he leaves it: controls}. Fighters without such keys hop back.
WALKS = {-1: dict(y=-4, lean=2, air=0, wind=0), 1: dict(foot2_x=-4, foot2_y=9, y=-2), 3: dict(x=0, lean=-6, foot_x=-14, foot_y=8, foot2_x=-6, foot2_y=0), 5: dict(foot_y=0, foot2_y=7), 7: dict(foot_x=0, foot2_x=0, foot2_y=0, lean=4, y=-3)}
DRIFTS = {-1: dict(lean=6), 2: dict(lean=-16, x=0, y=7, wind=-160), 6: dict(lean=-8, y=4, wind=0), 9: dict(lean=4, y=-3)}
# TIPS: rocks from one edge of its foot to the other
TIPS = {-1: dict(y=0, x=6, lean=4, air=0), 1: dict(lean=-15, y=3, x=0), 3: dict(lean=13, y=0), 5: dict(lean=-12, y=3), 7: dict(lean=9, y=0), 9.5: dict(lean=-4)}


def assault(n, stance, keys, temper=LIGHT, home=WALKS, hits=1, cut=None, looks=((-6, "shout"), (10, "open"))):
    """Makes an attack for one certain fighter, who goes to his target. `keys`: {frames after the first blow: controls};
    `home`: the same for his way back; `cut`: for each blow that leaves a trail, the direction of the blade, 1 or -1."""
    at, last = BLOW[n], BLOW[n] + GAP * (hits - 1)
    back, end = last + WAY, last + 2 * WAY + 7
    keys = accented({at + frame: pose for frame, pose in keys.items()} | {back + frame: pose for frame, pose in home.items()}, at, SENT)
    move = Move(end, keyed(READY | stance, keys, end), [(at + frame, "face", look) for frame, look in looks], [(at - WAY, "moveTarget"), (back, "moveBackTarget")])
    return temper.felt(trailed(move, {round(at + GAP * hit): side for hit, side in enumerate(cut)}) if cut else move)


GATHERS = {-24: dict(y=-6, squash=0.92, lean=8), -18: dict(y=0, squash=1.06, lean=-8), -14: dict(squash=0.95, lean=3)}


def shouts(hits):
    return (-6, "shout"), (10, "open")


def bites(hits):
    """Changes of the face (`looks`) for jaws that open before each blow and snap shut at it."""
    return [(round(GAP * hit) + after, look) for hit in range(hits) for after, look in ((-2 if hit else -6, "shout"), (0, "open"))]


def attacks(stance, keys, second, fourth=None, temper=LIGHT, home=WALKS, shot=False, hits=1, cuts=(None, None), looks=shouts):
    """Makes the attacks of one certain fighter: the basic one (`keys`), the `second` one, the `fourth` one, for which
    he stays in his place, and the ultimate: the second one after a longer wind-up. `shot`: he stays in his place for
    the basic one, too."""
    near, own = lambda n, keys, hits=1: assault(n, stance, keys, temper, home, hits, cuts[n == 2], looks(hits)), lambda n, keys: act(n, stance, keys, temper, looks(1))
    return {"atk1": (own if shot else near)(1, keys), "atk2": near(2, second, hits), "atk5": (own if shot else near)(5, GATHERS | second)} | ({"atk4": own(4, fourth)} if fourth else {})


def snapping(moves, *blows, clicks=()):
    """Returns the moves with claws that open wide before each blow and close at it. `blows`: (attack, claw, frames for
    which it stays closed). `clicks`: (frame, claw) at which claws click while the figure waits."""
    moves = changing(moves, "idle", [(at + frame, claw, look) for at, claw in clicks for frame, look in ((0, "wide"), (3, "shut"), (6, ""))])
    for n, claw, after in blows:
        moves = changing(moves, f"atk{n}", [(BLOW[n] + frame, claw, look) for frame, look in ((-9, "wide"), (0, "shut"), (after, ""))])
    return moves


def changed(move, change):
    """The same move with changed poses: change(pose, frame) returns the controls to replace."""
    def pose(t):
        p = move.pose(t)
        return p | change(p, t)
    return move.posed(pose)


def march(stance):
    """Walks on legs without knees."""
    length = HEAVY.step
    return changed(run(stance, HEAVY), lambda p, t: dict(lean=13 * wave(t, length, 0.1), nod=-10 * wave(t, length, 0.2), y=1 + 2 * wave(t, length / 2), near=stance.get("near", 0),
                                                         far=stance.get("far", 0) + 12 * wave(t, length), far2=0, foot_y=p["foot_y"] * 0.5, foot2_y=p["foot2_y"] * 0.5, foot_t=0, foot2_t=0))


def parade(stance):
    """Marches upright, on stiff legs that are thrown forward one after the other."""
    def steps(p, t):
        out = dict(lean=2.5 * wave(t, LIGHT.step), nod=0, y=1 + 3 * abs(wave(t, LIGHT.step, 0.1)), near=stance["near"], near2=stance["near2"], far=50 * wave(t, LIGHT.step), far2=0)
        for foot in ("foot", "foot2"):
            high = p[foot + "_y"]
            out |= {foot + "_x": p[foot + "_x"] + 0.9 * high, foot + "_y": 1.1 * high, foot + "_t": -1.6 * high}
        return out
    return changed(run(stance, LIGHT, 0.2), steps)


def sleepwalk(stance):
    """Walks with its arms held out and its eyes closed."""
    move = changed(run(stance, SOFT), lambda p, t: dict(far=104 + 8 * wave(t, SOFT.step), far2=0, reach2=1.2, near=-30, lean=p["lean"] - 16))
    move.looks = [(0, "face", "closed")]
    return move


def trundle(stance, length=16):
    """Moves by turning on the rim of its foot, as people move heavy pots."""
    return changed(glide(stance, length), lambda p, t: dict(spin=360 * t / length, turn=20 * abs(wave(t, length, -0.25)), lean=0, y=2 + 3 * abs(wave(t, length)), air=1, near=-50, far=50))


def heave(stance, length=12, ground=3):
    """Moves in heavy hops: lands with a thud, rocks back, and tips over forwards again."""
    def pose(t):
        down, up = min(t / ground, 1), max((t - ground) / (length - ground), 0)
        turn = 12 - 22 * (down - up) - 16 * math.sin(2 * math.pi * up)
        # the last term is needed because the body turns about its middle, which moves the foot
        far = PACE * ground * (0.5 - down + up * up * (3 - 2 * up)) + 36 * math.sin(math.radians(turn))
        return {**REST, **stance, "air": 1, "x": far, "y": 26 * math.sin(math.pi * up), "turn": turn,
                "squash": 1 - 0.07 * math.sin(math.pi * down) + 0.03 * math.sin(math.pi * up), "near": -30 - 50 * math.sin(math.pi * up), "far": 30 + 40 * math.sin(math.pi * up)}
    return Move(length, pose, loop=True)


def mince(stance):
    """Walks with small prim steps and the chest out, ringing a bell at each step."""
    return changed(run(stance, LIGHT, 0.12), lambda p, t: dict(lean=-9, nod=-4, y=1.5 * abs(wave(t, LIGHT.step)), foot_y=0.4 * p["foot_y"], foot2_y=0.4 * p["foot2_y"],
                                                         foot_t=0, foot2_t=0, far=-24, far2=8, tilt=stance["tilt"] + 17 * wave(t, LIGHT.step, 0.1)))


def creep(stance, length=10):
    """Crawls on curled arms, one after the other."""
    arms = lambda t: {f"sucker{i}": 34 * wave(t, length, late) for i, late in enumerate((0, 0.5, 0.25, 0.75))}
    return changed(glide(stance, length), lambda p, t: dict(lean=10 + 5 * wave(t, length / 2), y=2 + 3 * wave(t, length / 2), squash=1 + 0.05 * wave(t, length / 2), near=stance["near"] + 10 * wave(t, length), far=stance["far"]) | arms(t))


def sailing(stance, length=24):
    """Sails along below a parasol."""
    return changed(glide(stance, length), lambda p, t: HELD | dict(y=17 + 5 * wave(t, length), lean=16 + 6 * wave(t, length, 0.2), far=128, tilt2=18 + 8 * wave(t, length), near=-40,
                                                                   foot_x=-8 + 5 * wave(t, length / 2), foot2_x=-4 - 5 * wave(t, length / 2)))


def sneak(stance):
    """Runs bent low, with both arms behind."""
    return changed(run(stance), lambda p, t: dict(lean=47 + 3 * wave(t, LIGHT.step), nod=-30, y=p["y"] - 7, near=-44, near2=-20, far=-30, far2=-20, tilt=-105, tail=16 * wave(t, LIGHT.step)))


def flits(stance):
    """Runs in long light strides, both blades trailing."""
    return changed(run(stance, ground=0.32), lambda p, t: dict(lean=30 + 3 * wave(t, LIGHT.step), nod=-12, near=-58 + 10 * wave(t, LIGHT.step), near2=0, tilt=-130, far=-40 - 10 * wave(t, LIGHT.step), far2=0, tilt2=-130))


def scuttle(stance, length=7, ground=0.2):
    """Runs on many legs, which step one after another, while the body stays level."""
    p = {**REST, **stance}
    return Move(length, lambda t: {**p, "wind": 160, "walk": t / length, "ground": ground, "stride": PACE * ground * length, "lean": 4 * wave(t, length), "x": 2 * wave(t, length), "y": 2 * wave(t, length / 2),
                                   "near": p["near"] + 10 * wave(t, length), "far": p["far"] - 10 * wave(t, length)}, loop=True)


def flap(stance, length=24):
    return changed(glide(stance, length), lambda p, t: dict(near=-96 + 56 * wave(t, 12), far=96 - 56 * wave(t, 12), y=4 + 7 * wave(t, 12, 0.3)))


def rolling(stance, length=16):
    return changed(glide(stance, length), lambda p, t: dict(turn=360 * t / length, lean=0, y=3 + 5 * abs(wave(t, length))))


def gallop(length=9):
    """Gallops: the front legs touch the ground together, then the hind legs. In between the body is in the air, first
    stretched, then drawn up."""
    def pose(t):
        front, hind = wave(t, length, 0.75), wave(t, length, 0.25)
        return {**REST, "wind": 380, "air": 1, "y": 5 - 5 * wave(t, length / 2, 0.25), "lean": 9 * wave(t, length) - 3, "nod": 6 * wave(t, length, 0.1),
                "near": 6 + 62 * front, "far": 12 + 62 * wave(t, length, 0.79), "paws": 17 * max(wave(t, length, 0.5), 0),
                "foot_x": 31 * hind, "foot2_x": 31 * wave(t, length, 0.3), "foot_y": 13 * max(wave(t, length), 0), "foot2_y": 13 * max(wave(t, length, 0.05), 0),
                "foot_t": 34 * max(-hind, 0), "foot2_t": 34 * max(-hind, 0)}
    return Move(length, pose, loop=True)


def falling(stance, keys, looks=()):
    """Makes the fall of one certain figure. `keys`: {frame: controls}; the last key is the pose in which it stays."""
    pose = keyed(stance, {2: dict(lean=-18, x=-5, wind=-180, hold=0), 5: dict(gone=0), 27: dict(gone=1)} | keys, 60)
    return Move(28, lambda t: pose(min(t, 24)) | {"gone": pose(t)["gone"]}, dead(stance).looks + list(looks))


def goes_out(layer, at):
    """Changes of a layer (`looks`) for a light that flickers and goes out."""
    return [(at + after, layer, state) for after, state in ((0, "out"), (1, ""), (3, "out"), (5, ""), (6, "out"))]


def shining(paint):
    """The two states of something that shines: lit, and "out"."""
    return {"": paint, "out": lambda p: paint(p, False)}


def collapse(stance):
    """The fall of a figure on four legs: its legs slip away, it lands on its belly, and the head comes down last."""
    down = dict(tail=-40, near=84, far=92, rear=1, foot_x=-34, foot2_x=-26, lean=4)
    return falling(stance, {2: dict(lean=-20, y=4, near=-20, far=40, x=-5, wind=-160), 6: dict(y=15, air=1, near=-40, far=-20, lean=-10, nod=-20, x=-12),
                            11: dict(y=-27, air=0, nod=-24, x=-18, wind=0, squash=0.9) | down, 14: dict(y=-18, squash=1.03, nod=10), 18: dict(y=-28, squash=0.96, nod=24),
                            21: dict(nod=18), 24: dict(y=-27, nod=24, squash=1, x=-18) | down})


def melt(stance, flat=0.54, **more):
    """The fall of a soft figure: it is thrown up, then flattens like a puddle."""
    return falling(stance, {2: dict(lean=-16, x=-5, squash=0.92, wind=-160), 7: dict(y=20, air=1, squash=1.2, lean=-10, x=-14, wind=0), 11: dict(y=0, lean=0, squash=0.55, lying=more.get("lying", 0)),
                            14: dict(squash=0.78), 19: dict(squash=flat * 0.9), 22: dict(squash=flat * 1.15), 24: dict(squash=flat, lean=0, y=0, x=-16, air=1, near=-60, far=60) | more})


def flutter(stance):
    """The fall of a kite: it swings down from side to side like a leaf, and lies flat."""
    return falling(stance, {2: dict(lean=-20, x=-8, wind=-200), 6: dict(y=34, turn=-38, x=-22), 11: dict(y=20, turn=34, x=16), 16: dict(y=6, turn=-26, x=-20, squash=0.8, lying=0.4, string=-56),
                            20: dict(turn=10, x=-6, string=-116), 24: dict(y=0, turn=0, lean=0, x=-12, squash=0.5, lying=1, string=-136)})


# for each shard of a broken figure: x where it finally lies, the height from which it falls, its size and its angle
SHARDS = ((-48, 34, 0.9, -78), (-30, 88, 2.2, 208), (-16, 12, 1.1, -40), (-2, 60, 1.5, -96), (6, 104, 2.5, 28), (20, 34, 1.2, 264), (30, 84, 1.9, 310), (42, 12, 0.8, 96), (52, 56, 1.4, 62), (66, 98, 0.9, 440))


def bursting(at=12):
    """Keyframes for the shards of a figure that breaks when it falls: from frame `at` on they fly out, drop and
    bounce."""
    keys = {at: {}, at + 3: {}, at + 8: {}, at + 10: {}, 24: {}}
    for i, (x, high, size, turn) in enumerate(SHARDS):
        # `lies`: the height of the shard's middle at the end, which is larger for shards that come to rest upright
        lies = 5 + 9 * size * abs(math.cos(math.radians(turn)))
        for frame, far, y, round_ in zip(keys, (0.4, 0.7, 0.95, 0.98, 1), (high, high + 24, lies, lies + 7, lies), (0, 0.4, 0.9, 1.06, 1)):
            keys[frame] |= {f"shard{i}_x": x * far, f"shard{i}_y": y, f"shard{i}_t": turn * round_}
    return keys


def shattered(figure, at=12):
    """Changes the fall of a figure that bursts like glass: only shards and the things that it held remain."""
    fall = figure.moves["dead"]
    for layer in figure.layers:
        if layer.name not in ("shadow", "cracks", "trail", "mist", "mist2", "thing", "thing2") and "splinter" not in layer.name:
            layer.parts = layer.parts | {"gone": None}
            fall.looks.append((at, layer.name, "gone"))
    fall.looks += [(7, "cracks", "on"), (at, "cracks", "")]
    for i, (_, _, size, _) in enumerate(SHARDS):
        figure.hangings[f"shard{i}"] = Pinned("shadow", 0, 0)
        figure.layers.append(Layer(f"shard{i}", f"shard{i}", {"": None, "on": drawn(mirror_shard(size))}))
        fall.looks.append((at, f"shard{i}", "on"))
    return figure


def blown(stance):
    """The fall of a dandelion: it loses all seeds at once and sinks to the ground, hanging from the last one."""
    fall = falling(stance, {5: HELD | dict(y=44, x=-20, lean=-14, seed0=1, seed1=1, seed2=1), 10: dict(y=32, x=4, turn=16, tilt=-120), 15: dict(y=12, x=-22, turn=-14, near=-20), 19: dict(y=-14, turn=0, air=0, foot_t=0, foot2_t=0, foot_x=10, foot2_x=24, squash=0.9),
                            24: dict(y=-17, x=-16, lean=14, nod=26, near=-10, near2=0, tilt=-100, far=74, far2=10, tilt2=70, air=0, foot_x=10, foot2_x=24, squash=0.96, puff=-1), 3: dict(puff=0), 4: dict(puff=-1)})
    return fall


def prowler(**more):
    """All moves of a figure on four legs. Its basic attack: it springs, rears up and strikes with both paws."""
    stance = dict(near=0, near2=0, far=0, far2=0, lean=-7)
    claws = {-9: dict(y=-9, lean=9, nod=-10, near=34, far=44, x=-8, squash=0.95), -5: dict(y=20, air=1, lean=-34, rear=1, near=40, far=56, foot_x=-26, foot2_x=-16, foot_t=50, foot2_t=50), -2: dict(y=26, lean=-44, near=100, far=120, nod=10),
             0: dict(y=-2, x=36, air=0, lean=-6, rear=1, near=70, far=88, nod=16, foot_x=-14, foot2_x=-4, foot_t=0, foot2_t=0), 2.5: dict(lean=-3, near=64, far=82, nod=18, x=38), 6: dict(lean=-10, rear=0, near=10, far=20, nod=10)}
    # tears: runs in low and bites twice
    tears = {-9: dict(y=-10, lean=10, nod=-12, x=-10, near=-10, far=8, foot_x=-8, foot2_x=-4), -4: dict(y=-12, lean=12, nod=-16, x=-16, near=-16, far=4), -1: dict(y=-6, lean=4, x=22, near=44, far=58), 0: dict(y=-2, lean=-14, nod=-16, x=42, near=30, far=44, foot_x=-14, foot2_x=-6), 2: dict(nod=-34, lean=-20, x=34),
             4.5: dict(nod=26, lean=9, x=46, y=-8, near=36, far=50), 6.5: dict(nod=2, lean=0, x=34), 8.5: dict(nod=24, lean=6, x=30), 11: dict(nod=0, lean=-4, x=10, near=0, far=0)}
    howls = {-10: dict(lean=6, nod=14, y=-6, tail=20), -3: dict(lean=12, nod=34, y=-12, x=-6, near=10, far=20), 0: dict(lean=-13, nod=-46, y=0, x=6, tail=-44, near=0, far=8, squash=1.03), 3: dict(nod=-54, lean=-15), 6: dict(nod=-48, lean=-13), 9: dict(nod=-44, lean=-12, tail=-20), 12: dict(nod=0, lean=-7, x=0, tail=0)}
    # shakes: shakes the snow out of its fur
    shakes = {-15: dict(y=-8, lean=4, nod=16, near=10, far=20)} | {1.9 * i - 12: dict(nod=(30, -26)[i % 2], lean=(6, -15)[i % 2], tail=(50, -40)[i % 2], x=(4, -5)[i % 2], squash=(0.95, 1.04)[i % 2]) for i in range(6)} | {
        0: dict(nod=24, lean=11, x=16, y=-8, tail=50, squash=0.95, near=30, far=44), 3: dict(nod=8, lean=4, squash=1.02), 6: dict(nod=20, lean=7, tail=-20), 10: dict(nod=0, lean=-7, x=3, near=0, far=0, tail=0)}
    return fighter(stance, **more) | attacks(stance, claws, tears, None, LIGHT, TIPS, hits=2, looks=bites) | {"atk3": act(3, stance, shakes, looks=((-15, "closed"), (-2, "shout"), (9, "open"))), "atk4": act(4, stance, howls, looks=((-1, "shout"), (11, "open"))), "move": gallop(), "dead": collapse(stance)}


def wound(move):
    """The same move, in which the wind-up key in the figure's back turns in small steps. It makes a whole number of
    half turns, so that it ends as it began."""
    length = round(move.length)
    halves, clicks = max(round(length / 22), 1), max(round(length / 3), 4)
    return changed(move, lambda p, t: dict(key=180 * halves * math.floor(min(t / length, 1) * clicks + 0.001) / clicks))


def ticking(moves, step=3):
    """Makes the moves of a clockwork figure: it jerks from pose to pose and stands still in between, but its blows land
    in time. When it runs, its feet move smoothly, so that they don't slide. The second attack, the ultimate and the
    reaction to a hit are smooth, too."""
    steps = {foot + way for foot in ("foot", "foot2") for way in ("_x", "_y", "_t")}
    def at(t):
        whole, part = divmod(t, step)
        return step * (whole + max(part / step * 2 - 1, 0))
    ticks = {name: it.posed(lambda t, pose=it.pose: pose(at(t)) | {"gone": pose(t).get("gone", 0)}) for name, it in moves.items() if name not in ("hit", "move", "atk2", "atk5")}
    ticks["move"] = changed(moves["move"], lambda p, t: {name: value for name, value in moves["move"].pose(at(t)).items() if name not in steps})
    return {name: wound(it) for name, it in (moves | ticks).items()}


# how the layers of the tin soldier change while it spins: (layer, state, first angle, last angle)
SIDES = (("face", "gone", 68, 250), ("badge", "gone", 68, 250), ("nape", "on", 68, 250), ("sash", "back", 68, 250), ("key", "gone", 100, 250), ("end", "on", 100, 250),
         ("thing", "gone", 180, 360), ("thing_behind", "on", 180, 360), ("ring", "on", 160, 200))


def goes_round(figure):
    """Makes a figure with a `Tin` body look right from all sides when it spins."""
    return figure.shows(*SIDES)
