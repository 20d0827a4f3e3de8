"""A figure: a body, what it wears in drawing order, its moves. Writes the file and the pictures that the game loads, or
draws itself in any pose."""
import json
import os

from rig import FPS, thin


class Layer:
    """Pictures that lie on a part of the body, or on what hangs from it: one, or several by state."""

    def __init__(self, name, on, part, at=(0, 0, 0), tint=None):
        self.name, self.on, self.at, self.tint = name, on, at, tint
        self.parts = part if isinstance(part, dict) else {"": part}
        self.first = next(iter(self.parts))


class Move:
    """pose(t) gives the controls at a frame of 30 a second. looks: (frame, layer, state) from there on."""

    def __init__(self, length, pose, looks=(), events=(), loop=False):
        self.length, self.pose, self.looks, self.events, self.loop = length, pose, looks, events, loop


class Figure:
    def __init__(self, body, layers, hangings, moves, look_at=(3, -104, 1)):
        """look_at: the middle of the portrait and how much larger it is."""
        self.body, self.layers, self.hangings, self.moves, self.look_at = body, layers, hangings, moves, look_at

    def run(self, move):
        """Where all parts are at each frame of the file."""
        steps = round(move.length * FPS / 30)
        lead = 2 * steps if move.loop else 90  # until what hangs has come to rest, or into its round
        for hanging in self.hangings.values():
            hanging.start()
        frames = []
        for step in range(-lead, steps + 1):
            pose = move.pose((step % steps if move.loop else max(step, 0)) * 30 / FPS)
            places = self.body.places(pose)
            for name, hanging in self.hangings.items():
                places[name] = hanging.swing(places, pose.get("wind", 0))
            if step >= 0:
                frames.append(places)
        return frames

    def still(self, move, frame=0, run=None, shadow=True):
        """The figure as one drawing."""
        places = (run or self.run(move))[round(frame * FPS / 30)]
        shown = {layer: state for at, layer, state in move.looks if at <= frame}
        drawn = ""
        for layer in self.layers:
            part = layer.parts[shown.get(layer.name, layer.first)]
            if part and (shadow or layer.name != "shadow"):
                p = places[layer.on].then(*layer.at)
                matrix = " ".join(f"{v:.3f}" for v in (p.a, p.b, p.c, p.d, p.x, p.y))
                drawn += f'<g transform="matrix({matrix})">{part.inner()}</g>'
        return drawn

    def portrait(self):
        """100 x 100, cut to what lies inside a frame."""
        x, y, zoom = self.look_at
        frame = "M20 7 L80 7 Q93 7 93 20 L93 74 Q93 93 74 93 L26 93 Q7 93 7 74 L7 20 Q7 7 20 7 Z"
        return (f'<clipPath id="frame"><path d="{frame}"/></clipPath><g clip-path="url(#frame)">'
                f'<g transform="translate({50 - x * zoom:.2f} {50 - y * zoom:.2f}) scale({zoom})">{self.still(self.moves["idle"], shadow=False)}</g></g>')

    # --- as the game loads it

    def save(self, folder, name):
        """folder/name.json and the pictures, each drawn once."""
        os.makedirs(folder, exist_ok=True)
        pictures = {}  # by drawing: its name and its joint

        def picture(layer, state):
            part = layer.parts[state]
            if part and part not in pictures:
                file = layer.name + (f"_{state}" if state else "")
                markup, joint = part.picture()
                with open(os.path.join(folder, file + ".svg"), "w") as out:
                    out.write(markup)
                pictures[part] = f"Skeleton/{name}/{file}", joint
            return pictures[part] if part else None

        runs = {key: self.run(move) for key, move in self.moves.items()}
        start = {layer: settings(runs["idle"][0][layer.on].then(*layer.at), 0) for layer in self.layers}
        nodes = []
        for layer in self.layers:
            first = picture(layer, layer.first)
            drawn = first or next(picture(layer, state) for state, part in layer.parts.items() if part)
            node = dict(type="sprite", name=layer.name, picture=drawn[0], anchor=[round(v, 4) for v in drawn[1]])
            x, y, turn, sx, sy = start[layer]
            node |= dict(pos=[x, y], rotation=turn)
            if (sx, sy) != (1, 1):
                node["scale"] = [sx, sy]
            if layer.tint:
                node["color"] = layer.tint
            if not first:
                node["visible"] = False
            nodes.append(node)
        animations = {key: self.animation(move, runs[key], start, picture) for key, move in self.moves.items()}
        whole = dict(fps=FPS, root=dict(type="node", name="figure", children=nodes), animations=animations)
        with open(os.path.join(folder, name + ".json"), "w") as out:
            json.dump(whole, out, separators=(",", ":"), ensure_ascii=False)

    def animation(self, move, run, start, picture):
        tracks = []
        for layer in self.layers:
            line = [start[layer]]
            for places in run:
                line.append(settings(places[layer.on].then(*layer.at), line[-1][2]))
            rest, line = line[0], line[1:]
            for key, cut, slack in (("pos", slice(0, 2), 0.3), ("rotation", slice(2, 3), 0.6), ("scale", slice(3, 5), 0.008)):
                values = [frame[cut] for frame in line]
                if all(value == rest[cut] for value in values):
                    continue
                frames = thin(values, slack)
                if all(values[i] == values[0] for i in frames):
                    frames = frames[:1]
                tracks.append(dict(node=layer.name, key=key,
                                   frames=[[i, list(values[i]) if key != "rotation" else values[i][0]] for i in frames]))
            looks = [(round(at * FPS / 30), picture(layer, state)) for at, of, state in move.looks if of == layer.name]
            if looks:
                looks = ([] if looks[0][0] == 0 else [(0, picture(layer, layer.first))]) + looks
                if None in layer.parts.values():
                    tracks.append(dict(node=layer.name, key="visible", frames=[[at, bool(drawn)] for at, drawn in looks]))
                if sum(part is not None for part in layer.parts.values()) > 1:
                    tracks.append(dict(node=layer.name, key="picture", frames=[[at, drawn[0]] for at, drawn in looks if drawn]))
        events = [[round(at * FPS / 30), event] for at, event in move.events]
        return dict(length=len(run) - 1, tracks=tracks) | (dict(events=events) if events else {})


def settings(place, turn_before):
    """x, y (up), turn, scales, as a node has them. The turn goes on from the one before, also past 180 degrees."""
    turn = place.turn()
    turn += 360 * round((turn_before - turn) / 360)
    return round(place.x, 1), round(-place.y, 1), round(turn, 1), *(round(s, 3) for s in place.scales())
