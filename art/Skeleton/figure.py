"""The class of figures, the animated heroes and monsters. A figure has a body, layers (the pictures on it, in drawing
order), and moves. It writes the files that the game loads, or draws itself in any pose."""
import json
import math
import os

from extent import extent
from rig import FPS, GROUND, Clinging, Floating, Hanging, Place, laid, on_chain, solid, thin


class Layer:
    """A picture on a part of the body or on something that hangs from it. It may have several states, each with a
    picture of its own, such as the faces "open" and "hurt"."""

    hidden = False  # True: invisible until the game shows it
    fades = 0  # frames in which it fades out before its state becomes "gone"
    light = False  # additive blending, so the layer disappears while the game shows the figure as a dark shape

    def __init__(self, name, on, part, at=(0, 0, 0), tint=None):
        self.name, self.on, self.at, self.tint = name, on, at, tint
        self.parts = part if isinstance(part, dict) else {"": part}
        self.first = next(iter(self.parts))
        drawn = [part for part in self.parts.values() if part]
        for part in drawn:
            part.turns = part.turns or drawn


class Move:
    """An animation of a figure. `pose(t)` returns the controls (see bodies.py) at frame t, at 30 frames per second.
    `looks`: (frame, layer, state) changes the picture of a layer from that frame on."""

    def __init__(self, length, pose, looks=(), events=(), loop=False):
        self.length, self.pose, self.looks, self.events, self.loop = length, pose, looks, events, loop

    def posed(self, pose):
        """The same move with another pose function."""
        return Move(self.length, pose, self.looks, self.events, self.loop)


class Figure:
    firm = {}  # by part: points of its outline that must stay above the ground
    slung = ()  # iron things in the near hand, which circle the figure when it spins

    def __init__(self, body, layers, hangings, moves, look_at=(3, -104, 1)):
        """`look_at`: the section that the portrait shows: x and y of its middle, and the zoom."""
        self.body, self.layers, self.hangings, self.moves, self.look_at = body, layers, hangings, moves, look_at

    def corners(self):
        """For each hanging part, the corners of the box around its picture, which must not go through the ground."""
        found = {}
        for layer in self.layers:
            part = layer.parts[layer.first]
            if part and not part.home and isinstance(self.hangings.get(layer.on), Hanging):
                left, top, right, bottom = extent("".join(part.parts), solid=True)
                found.setdefault(layer.on, []).extend((x, y) for x in (left, right) for y in (top, bottom))
        return found

    def run(self, move, until=math.inf):
        """Simulates a move. Returns the places of all parts at each step, or up to the step `until`."""
        steps = round(move.length * FPS / 30)
        # steps that are simulated before the move begins, so that hanging parts come to rest or settle into the rhythm
        # of the loop
        lead = 2 * steps if move.loop else 90
        for hanging in self.hangings.values():
            hanging.start(steps if move.loop else 0)
        # `beside`: the parts that don't turn when the figure spins
        frames, beside = [], {"shadow", "under", "ground", "way", None}
        corners = self.corners()
        for name, hanging in self.hangings.items():
            beside |= {name} if hanging.on in beside or isinstance(hanging, Clinging) else set()
        stands = {}  # cache: a loop runs three times, and other moves begin with many equal steps
        for step in range(-lead, min(steps, until) + 1):
            at = step % steps if move.loop else max(step, 0)
            if at not in stands:
                stands[at] = self.stand(move.pose(at * 30 / FPS))
            pose, places = stands[at][0], dict(stands[at][1])
            for name, hanging in self.hangings.items():
                place = hanging.swing(places, pose, name)
                iron = getattr(hanging, "iron", False)
                places[name] = on_chain(place, corners[name], self.body.grow) if iron else laid(place, corners[name], pose.get("lying", 0)) if name in corners else place
            if pose.get("spin") and self.body.paper:
                turning = {name: place for name, place in places.items() if name not in beside}
                places = places | spun(turning, pose) | self.about(turning, pose)
                places |= {name: solid(places[name], self.body.grow) for name, hanging in self.hangings.items() if getattr(hanging, "iron", False)}
                for name, hanging in self.hangings.items():
                    if name in self.slung and pose["spin"] % 360:
                        places |= slung(turning, places, name, pose["spin"])
                    elif getattr(hanging, "to", None) in self.slung:
                        places[name] = hanging.swing(places, pose, name)
            if pose.get("beside_spin"):
                friend = next(name for name, hanging in self.hangings.items() if hanging.on == "ground")
                places |= spun({name: places[name] for name in beside & set(self.hangings)}, dict(x=places[friend].x, spin=pose["beside_spin"]))
            if step >= 0:
                frames.append(places)
        return frames

    def about(self, places, pose):
        """The places of things that hover beside a spinning figure, and of everything fixed to them. They circle the
        figure, but keep their width."""
        x, flat, moved = pose.get("x", 0), math.cos(math.radians(pose["spin"])), {}
        for name, hanging in self.hangings.items():
            if name in places and (isinstance(hanging, Floating) or hanging.on in moved):
                moved[name] = moved.get(hanging.on, (places[name].x - x) * (flat - 1))
        return {name: Place(-by, 0).seen(places[name]) for name, by in moved.items()}

    def shows(self, *sides):
        """Makes layers change while the figure spins, because it looks different from other sides. Each of `sides` is
        (layer, state, first angle, last angle). Returns the figure."""
        layers = {layer.name: layer for layer in self.layers}
        sides = [side for side in sides if side[0] in layers]
        for name, look, *_ in sides:
            if look == "gone":
                layers[name].parts = layers[name].parts | {"gone": None}
        for move in self.moves.values():
            spins = [move.pose(t).get("spin", 0) % 360 for t in range(round(move.length) + 1)]
            for name in {name for name, *_ in sides} if any(spins) else ():
                usual = [(0, name, layers[name].first)] + [look for look in move.looks if look[1] == name]
                shown = [next((look for of, look, since, until in sides if of == name and since <= spin < until), [look for at, _, look in usual if at <= t][-1]) for t, spin in enumerate(spins)]
                move.looks = [look for look in move.looks if look[1] != name] + [(t, name, look) for t, look in enumerate(shown) if look != (shown[t - 1] if t else layers[name].first)]
        return self

    def stand(self, pose):
        """Returns the pose and the places of all parts except hanging ones."""
        places = self.body.places(pose)
        if self.firm:
            keep_above(places, self.firm)
        # things in the hands of a fallen figure lie on the ground; while it stands, its body lifts them above the
        # ground
        for name, edge in self.body.held.items() if pose.get("lying") else ():
            places[name] = laid(places[name], edge, pose["lying"])
        return pose, places

    def still(self, move, frame=0, shadow=True):
        """Draws one frame of a move as SVG."""
        places = self.run(move, round(frame * FPS / 30))[-1]
        shown = {layer: state for at, layer, state in move.looks if at <= frame}
        drawn = ""
        for layer in self.layers:
            part = layer.parts[shown.get(layer.name, layer.first)]
            if part and not layer.hidden and (shadow or layer.name != "shadow"):
                p = places[layer.on].then(*layer.at)
                matrix = " ".join(f"{v:.3f}" for v in (p.a, p.b, p.c, p.d, p.x, p.y))
                drawn += f'<g transform="matrix({matrix})">{part.inner()}</g>'
        return drawn

    def portrait(self):
        """The portrait as SVG, 100 x 100. The game covers its edges with a frame."""
        x, y, zoom = self.look_at
        frame = "M15 1 L85 1 Q99 1 99 15 L99 85 Q99 99 85 99 L15 99 Q1 99 1 85 L1 15 Q1 1 15 1 Z"
        return (f'<clipPath id="frame"><path d="{frame}"/></clipPath><g clip-path="url(#frame)">'
                f'<g transform="translate({50 - x * zoom:.2f} {50 - y * zoom:.2f}) scale({zoom})">{self.still(self.moves["idle"], shadow=False)}</g></g>')

    # --- the files that the game loads

    def save(self, folder, name):
        """Writes the figure to folder/name.json, and its pictures beside it. Equal pictures are written only once."""
        os.makedirs(folder, exist_ok=True)
        pictures = {None: ("", (0.5, 0.5))}  # for each drawing, the name of its picture and the position of its joint

        def picture(layer, state):
            part = layer.parts[state]
            if part not in pictures:
                file = layer.name + (f"_{state}" if state else "")
                markup, joint = part.picture()
                if not part.home:
                    with open(os.path.join(folder, file + ".svg"), "w") as out:
                        out.write(markup)
                pictures[part] = f"Skeleton/{part.home or name + '/' + file}", [round(v, 4) for v in joint]
            return pictures[part]

        bones = self.bones()
        runs = {key: bone_lines(self.run(move), bones) for key, move in self.moves.items()}
        start = {bone: line[0] for bone, line in runs["idle"].items()}
        nodes = {bone: dict(name=bone, **start[bone].properties(), children=[]) for bone in bones}
        for z, layer in enumerate(self.layers, 1):
            drawn, joint = picture(layer, layer.first)[0], picture(layer, next(state for state, part in layer.parts.items() if part))[1]
            node = dict(type="sprite", name=layer.name + ".", picture=drawn, anchor=joint, z=z, **Setting(Place(*layer.at)).properties())
            node |= (dict(color=layer.tint) if layer.tint else {}) | (dict(light=True) if layer.light else {})
            nodes[layer.on]["children"].append(node | (dict(visible=False) if layer.hidden else {}))
        for bone, parent in bones.items():
            if parent:
                nodes[parent]["children"].append(nodes[bone])
        animations = {key: self.animation(move, runs[key], start, picture) for key, move in self.moves.items()}
        whole = dict(fps=30, root=dict(name="figure", children=[nodes[bone] for bone, parent in bones.items() if not parent]), animations=animations)
        with open(os.path.join(folder, name + ".json"), "w") as out:
            out.write(json.dumps(whole, separators=(",", ":"), ensure_ascii=False))  # json.dumps is three times as fast as json.dump

    def bones(self):
        """Returns the bones (parts that become nodes in the file), each with its parent. Parents come first."""
        # mist (`Clinging`) and iron things have no parent, because a squashed body would squash them, too
        free = lambda hanging: isinstance(hanging, Clinging) or getattr(hanging, "iron", False)
        parents = self.body.parents | {name: None if free(hanging) else hanging.on for name, hanging in self.hangings.items()}
        needed = {}

        def need(bone):
            if bone not in needed:
                if parents.get(bone):
                    need(parents[bone])
                needed[bone] = parents.get(bone)

        for layer in self.layers:
            need(layer.on)
        return needed

    def swapped(self, bone, line, move):
        """The frames at which a bone is suddenly mirrored, changes its picture, or changes places with its twin, such
        as the other arm. There must be no interpolation to these frames."""
        steps = list(enumerate(zip(line, line[1:]), 1))
        mirrored = {i for i, (before, now) in steps if math.prod(before.scale + now.scale) < 0}
        if bone not in self.body.swaps:
            return mirrored
        pictures = {round(at) for at, name, _ in move.looks for layer in self.layers if (layer.name, layer.on) == (name, bone)}
        return mirrored | pictures | {i for i, (before, now) in steps if abs(now.pos[0] - before.pos[0]) > 20}

    def animation(self, move, run, start, picture):
        tracks = []
        for bone, line in run.items():
            swapped = self.swapped(bone, line, move)
            for key, slack in (("pos", 0.35), ("rotation", 1.0), ("scale", 0.025)):
                values = [getattr(setting, key) for setting in line]
                if any(value != getattr(start[bone], key) for value in values):
                    frames = thin(values, slack)
                    frames = sorted({*frames, *(at - 1 for at in swapped if at and at in frames)})
                    if all(values[i] == values[0] for i in frames):
                        frames = frames[:1]
                    keyed = [[i, values[i] if len(values[i]) > 1 else values[i][0]] for i in frames]
                    for frame in keyed[1:]:
                        if frame[0] in swapped:
                            frame.append("hold")  # no interpolation to a frame with a sudden change
                    tracks.append(dict(node=bone, key=key, frames=keyed))
        for layer in self.layers:
            looks = [[round(at), picture(layer, state)[0]] for at, of, state in move.looks if of == layer.name]
            if looks:
                tracks.append(dict(node=layer.name + ".", key="picture", frames=([] if looks[0][0] == 0 else [[0, picture(layer, layer.first)[0]]]) + looks))
            gone = next((at for at, of, state in move.looks if layer.fades and (of, state) == (layer.name, "gone")), None)
            if gone:
                tracks.append(dict(node=layer.name + ".", key="opacity", frames=[[gone - layer.fades, 255], [gone, 0]]))
        return dict(length=round(move.length), tracks=tracks) | (dict(events=[[round(at), event] for at, event in move.events]) if move.events else {})


def keep_above(places, firm):
    """Lifts a body that rolls or tips over, so that it doesn't sink into the ground."""
    sunk = max(places[name].lowest(points) for name, points in firm.items()) - GROUND
    for name, place in places.items():
        if sunk > 0 and name not in ("shadow", "under", "ground", "way"):
            place.y -= sunk


def spun(places, pose):
    """The places of the parts of a figure that spins about its upright axis. They keep at least three quarters of their
    width, or the figure would look like a sheet of paper."""
    x, flat = pose.get("x", 0), math.cos(math.radians(pose["spin"]))
    back = Place(x, 0, 0, 1 / math.copysign(0.74 + 0.26 * abs(flat), flat)).then(-x, 0)
    return {name: back.seen(place) for name, place in places.items()}


def slung(before, places, name, spin):
    """The places of the near arm and of `name`, the iron thing that hangs from its hand, while the figure spins. Both
    circle the figure, seen a little from above: they are larger in front of it, smaller behind it."""
    cos, sin = math.cos(math.radians(spin)), math.sin(math.radians(spin))

    def turned(place, length):
        way = place.c * length, place.d * length
        return way[0] * cos, way[1] - 0.3 * way[0] * sin, -way[0] * sin

    out, at = {}, (places["arm"].x, places["arm"].y)
    for part, length in (("arm", 16), ("hand", 16), (name, 50)):
        x, y, near = turned(before[part], length)
        long, size = math.hypot(x, y), before[part].scales()[1]
        turn, share = math.degrees(math.atan2(-x, y)), long / (length * size)
        # the iron thing keeps its shape and becomes larger near the viewer; the length of its chain doesn't change
        if part == name:
            size *= 1 + 0.12 * near / length
            out[part] = Place(at[0] + x * (1 - 1 / share), at[1] + y * (1 - 1 / share) + before[part].y - before["thing"].y, turn, size, size)
        else:
            if part == "hand":  # the shorter the arm appears, the straighter it is drawn
                turn = upper[0] + math.remainder(turn - upper[0], 360) * min(max(upper[1] - 0.45, 0) / 0.55, 1)
            upper = turn, share
            out[part] = Place(*at, turn, math.copysign(size, cos), size * max(share, 0.45))
            at = out[part].at(0, length)
    return out | {"thing": Place(*at, out[name].turn())}


def short(value, digits):
    """Rounds a number for the file, which has 2 instead of 2.0."""
    value = round(value, digits)
    return int(value) if value == int(value) else value


class Setting:
    """A place as the properties of a node in the file: y points up, and the rotation continues from the one `before`,
    beyond 180 degrees if needed, so that interpolation doesn't turn the wrong way."""

    def __init__(self, place, before=0):
        turn, scales = place.turn(), place.scales()
        # half a turn more with both scales negated is the same place, but with a rotation nearer to the one `before`
        if scales[1] < 0 and abs(math.remainder(turn - before, 360)) > 90:
            turn, scales = turn + 180, (-scales[0], -scales[1])
        turn += 360 * round((before - turn) / 360)
        self.pos, self.rotation = [short(place.x, 1), short(-place.y, 1)], [short(turn, 1)]
        # a scale near 0 becomes 0, because a speck would remain visible
        self.scale = [short(s, 3) if max(map(abs, scales)) > 0.03 else 0 for s in scales]

    def properties(self):
        return {key: value for key, value, plain in (("pos", self.pos, [0, 0]), ("rotation", self.rotation[0], 0), ("scale", self.scale, [1, 1])) if value != plain}


def bone_lines(run, bones):
    """For each bone, its properties relative to its parent in every frame."""
    lines = {bone: [] for bone in bones}
    for places in run[:: FPS // 30]:
        for bone, parent in bones.items():
            place = places[parent].seen(places[bone]) if parent else places[bone]
            before = lines[bone][-1].rotation[0] if lines[bone] else 0
            lines[bone].append(Setting(place, before))
    return lines
