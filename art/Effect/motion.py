"""Animates effects. An effect consists of pieces, pictures from the folder kit. Each piece has a first frame and a
lifetime ("life") in frames, 30 per second, and keyframes ("keys") whose times are shares of that lifetime. Angles are
clockwise from upright, y points up, and (0, 0) is the position of the effect."""
import json
import math
import os
import sys
from contextlib import contextmanager
from random import Random

from pen import OUT

sys.path.insert(0, __file__.rsplit("/", 1)[0] + "/kit")
from widths import WIDTHS

Quick = "cubicOut"


def way(turn, far):
    return far * math.sin(math.radians(turn)), far * math.cos(math.radians(turn))


def tidy(value):
    if isinstance(value, (list, tuple)):
        return [tidy(v) for v in value]
    if isinstance(value, float):
        return int(value) if value == int(value) else round(value, 2)
    return value


def pair(value):
    return value if isinstance(value, (int, float)) or value[0] != value[1] else value[0]


EASINGS = {
    "linear": lambda t: t, "quadIn": lambda t: t * t, "quadOut": lambda t: t * (2 - t), "cubicOut": lambda t: 1 - (1 - t) ** 3,
    "sineInOut": lambda t: (1 - math.cos(math.pi * t)) / 2, "backOut": lambda t: 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2,
}


def blend(a, b, share):
    if isinstance(a, (list, tuple)) or isinstance(b, (list, tuple)):
        return tuple(x + (y - x) * share for x, y in zip(both(a), both(b)))
    return a + (b - a) * share


def both(value):
    return value if isinstance(value, (list, tuple)) else (value, value)


def times(size, factor):
    return tuple(v * factor for v in both(size))


def sample(keys, share):
    """Interpolates keyframes [(share, value[, easing]), ...] at a share of the lifetime."""
    before = keys[0]
    for key in keys:
        if share < key[0]:
            return blend(before[1], key[1], EASINGS[(*key, "linear")[2]]((share - before[0]) / (key[0] - before[0])))
        before = key
    return before[1]


def write(name, file):
    path = os.path.join(OUT, name + ".json")
    os.makedirs(os.path.dirname(path), exist_ok=True)
    with open(path, "w") as out:
        json.dump(file, out, ensure_ascii=False, separators=(",", ":"))
        out.write("\n")


class Effect:
    def __init__(self, name, loop=0, aura=None):
        """`loop`: the length in frames if the effect repeats; then each piece must end as it begins. `aura`: the colour
        of the light behind coloured pieces."""
        self.aura = aura
        self.name, self.loop, self.first = name, loop, 0
        self.rng = Random(name)
        self.root = {"name": name, "children": []}
        self.into, self.after, self.tracks, self.count, self.last, self.share = self.root, 0, [], 0, 0, 1

    def then(self, loop):
        """Ends the part that plays once, the sequence "step1". The pieces that follow belong to "step2", which repeats
        every `loop` frames."""
        self.loop, self.first = loop, self.last
        self.into = self.node(visible=False, children=[])
        self.tracks.append({"node": self.into["name"], "key": "visible", "frames": [[0, False], [self.first, True]]})

    def node(self, **properties):
        self.count += 1
        node = {"name": f"n{self.count}", **{key: tidy(value) for key, value in properties.items() if value is not None}}
        self.into["children"].append(node)
        return node

    def change(self, node, key, keys, start, life):
        """Animates a property of a node. `keys`: a single value, or keyframes (share of the lifetime, value[, easing]).
        """
        if not isinstance(keys, list):
            node[key] = tidy(keys)
            return
        node[key] = tidy(keys[0][1])
        if self.loop:
            self.tracks.append({"node": node["name"], "key": key, "frames": self.round(keys, self.after + start, life)})
        elif len(keys) > 1:
            frames = {}  # if two keyframes fall on the same frame, the later one counts
            for share, value, *ease in keys:
                frames[self.after + start + round(share * life)] = [tidy(value), *ease]
            self.tracks.append({"node": node["name"], "key": key, "frames": [[frame, *rest] for frame, rest in sorted(frames.items())]})

    def round(self, keys, start, life):
        """Keyframes for one picture in a looping effect. If it lives beyond the end of the loop, it goes on at the
        loop's start."""
        start %= self.loop
        at = lambda frame: sample(keys, min(1, (frame - start) % self.loop / life))
        frames = sorted({*range(0, self.loop, max(2, self.loop // 40)), self.loop, start, (start - 1) % self.loop})
        values = [both(at(frame % self.loop)) for frame in frames]
        needed = [i for i in range(len(frames)) if i in (0, len(frames) - 1) or any(
            abs(a + (c - a) * (frames[i] - frames[i - 1]) / (frames[i + 1] - frames[i - 1]) - b) > 0.004 * max(1, abs(b))
            for a, b, c in zip(values[i - 1], values[i], values[i + 1]))]
        return [[self.first + frames[i], tidy(at(frames[i] % self.loop))] for i in needed]

    def put(self, piece, start=0, life=12, at=(0, 0), size=1, turn=0, fade=0.6, opacity=1, color=None, light=None, foot=None, flip=None):
        """Adds a piece of the kit. `foot` is its anchor: (0.5, 0) is the middle of its lower edge. If the effect has an
        `aura`, coloured pieces get a light of that colour behind them."""
        look = dict(type="sprite", picture="Effect/kit/" + piece, color=color, light=light, anchor=foot, flipX=flip)
        if self.aura and piece in WIDTHS:
            glow = dict(type="sprite", picture="Effect/kit/glow", color=self.aura, light=True, scale=tidy(WIDTHS[piece] / 64), opacity=70)
            node = self.node(children=[glow, {key: tidy(value) for key, value in look.items() if value is not None}])
        else:
            node = self.node(**look)
        return self.move(node, start, life, at, size, turn, fade, opacity)

    def move(self, node, start=0, life=12, at=(0, 0), size=1, turn=0, fade=0.6, opacity=1):
        """Moves a node. `at`, `size` and `turn` are single values or keyframes. The node has the `opacity` until the
        share `fade` of its lifetime, then it fades out; if `fade` is None, it never fades."""
        self.change(node, "pos", at, start, life)
        self.change(node, "scale", size, start, life)
        self.change(node, "rotation", turn, start, life)
        if fade is not None:
            if not isinstance(opacity, list):
                opacity = [(0, opacity), (min(fade, 1), opacity), (1, 0, *["hold"] * (fade >= 1))]
            self.change(node, "opacity", [(share, round(value * 255), *ease) for share, value, *ease in opacity], start, life)
            if self.after + start and not self.loop:  # hides the node before its start
                frames = self.tracks[-1]["frames"]
                frames[:0] = [[0, 0]]
                frames[1] = [*frames[1][:2], "hold"]
                node["opacity"] = 0
        self.last = max(self.last, self.after + start + life)
        return node

    @contextmanager
    def group(self, at=(0, 0), size=1, turn=0, start=0, life=12, moves=None, share=1):
        """Puts the pieces that are added inside the `with` block into a node of their own, and starts them `start`
        frames later. `moves`: keyframes of that node, by property. `share`: a factor for the number of pieces that `fly`
        adds there."""
        outer, earlier, self.share = self.into, self.after, share
        self.into = self.node(pos=at, scale=pair(size) if size != 1 else None, rotation=turn or None, children=[])
        self.after += start
        for key, keys in (moves or {}).items():
            self.change(self.into, key, keys, 0, life)
        yield self.into
        self.into, self.after, self.share = outer, earlier, 1

    def between(self, low, high):
        return self.rng.uniform(low, high)

    def fly(self, piece, count, reach, start=0, life=12, fan=(0, 360), size=1, near=0.2, fall=0, spin=0, aim=False, shrink=0.35, late=1, sway=0.3, **look):
        """Adds pieces that fly off in all directions between the two angles of `fan` and shrink. `fall`: how far they
        have dropped at the end; `aim`: they point in the direction of their flight; `spin`: by how many degrees they
        turn; `late`: how many frames after the first piece the last one starts."""
        a, b = fan
        count = math.ceil(count * self.share)
        for i in range(count):
            share = i / count if b - a == 360 else (i + 0.5) / count
            turn = a + (b - a) * (share + self.between(-sway, sway) / count)
            far, big, begin = reach * (0.62, 1, 0.8)[i % 3] * self.between(0.85, 1.1), size * self.between(0.8, 1.15), start + round(late * self.between(0, 1))
            (x, y), (x2, y2) = way(turn, reach * near), way(turn, far)
            node = self.put(piece, begin, life, (x, y), [(0, big * 0.6), (0.18, big, Quick), (0.55, big), (1, big * shrink)],
                            [(0, turn if aim else self.between(-30, 30)), (1, (turn if aim else 0) + spin * self.rng.choice((-1, 1)))] if spin else turn if aim else self.between(-25, 25), **look)
            if fall:
                top = min(0.5, 0.2 + max(y2, 0) / (fall + 1) * 0.3)
                self.change(node, "x", [(0, x), (1, x2, "quadOut")], begin, life)
                self.change(node, "y", [(0, y), (top, max(y2, y), "quadOut"), (1, y2 - fall, "quadIn")], begin, life)
            else:
                self.change(node, "pos", [(0, (x, y)), (1, (x2, y2), Quick)], begin, life)

    def glow(self, color, size, start=0, life=12, at=(0, 0), strength=1, **more):
        self.put("glow", start, life, at, [(0, size * 0.6), (0.25, size, Quick), (1, size * 0.8)], color=color, light=True, opacity=strength, fade=0.3, **more)

    def ring(self, color, size, start=0, life=9, at=(0, 0), flat=1, strength=1, turn=0):
        """A ring that grows, like a shock wave. With `flat` below 1 it lies on the ground."""
        self.put("ring", start, life, at, [(0, (size * 0.3, size * 0.3 * flat)), (1, (size, size * flat), Quick)], turn, color=color, light=True, opacity=strength, fade=0.25)

    def blow(self, color, size=1, start=0, at=(0, 0), life=6):
        """The flash with which a hit begins. It is no wider than the target, because neighbours may be hit, too."""
        turn = self.between(0, 360)
        self.put("glow", start, 3, at, [(0, 1.5 * size), (1, 1.8 * size)], light=True, opacity=0.7, fade=0.5)
        self.put("impact", start, life, at, [(0, size), (0.34, size * 1.2, Quick), (1, size * 0.5)], turn, color=color, fade=0.5)
        self.put("impact", start, life - 1, at, [(0, size * 0.8), (0.34, size * 0.9, Quick), (1, size * 0.2)], turn + 14, fade=0.6)

    def save(self):
        def plain(node):
            if not node.get("children", True):
                del node["children"]
            for child in node.get("children", []):
                plain(child)

        plain(self.root)
        file = {"fps": 30, "root": self.root, "tracks": self.tracks}
        if self.first:
            file["sequences"] = [["step1", 0, self.first], ["step2", self.first, self.first + self.loop]]
        elif not self.loop:
            file["events"] = [[self.last, "end"]]
        write(self.name, file)
