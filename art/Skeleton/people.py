"""Builds figures from heads, hair, clothes and things to hold."""
import math

from bodies import Human
from extent import extent, reached
from figure import Figure, Layer
from rig import Beating, Dripping, Floating, Hanging, Linking, Pinned, Place, Swelling, Trail, Winding
from shapes import *

SHADE = "#d9d6ee"  # tint of the arm and the leg on the far side, so that they look shaded


def drawn(*painters, scale=(1, 1)):
    part = Part()
    part.scaled(*scale, lambda p: [paint(p) for paint in painters if paint])
    return part


def states(painters, scale=(1, 1)):
    """Calls painters to make a drawing. For a dictionary of painters, by state, returns a dictionary of drawings."""
    if isinstance(painters, dict):
        return {state: states(painter, scale) for state, painter in painters.items()}
    return drawn(*([painters] if callable(painters) else painters), scale=scale)


def trail(long, wide, strong):
    """The trail of a swung blade, shaped like a sickle around (0, 0), the shoulder. Its bright end is on the right, 60
    from the shoulder."""
    def paint(p):
        at = lambda i, r: (r * math.cos(math.radians(long * i / 18)), -r * math.sin(math.radians(long * i / 18)))
        way = [at(i, 60) for i in range(19)] + [at(i, 60 - 2.8 * wide * (i / 18) ** 0.5 * (1 - i / 18) ** 1.3) for i in range(17, 0, -1)]
        p.path("M" + " L".join(f"{num(x)} {num(y)}" for x, y in way) + " Z", fill=p.fade((0, "#fff6dc", 0), (0.5, "#fff6dc", strong * 0.6), (1, WHITE, strong), box=(*at(18, 60), *at(0, 60))))
        p.line(*(at(i, 59) for i in range(round(4 + 8 * strong))), width=2.6 * strong, color=WHITE)
    return drawn(paint)


TRAILS = {"trail": trail(150, 26, 0.9), "trail_thin": trail(110, 12, 0.6)}


class Hang:
    """Something that hangs from a part and swings. `z`: the layer behind which it is drawn ("arm2", "leg2", "chest",
    "head", "arm" ...), "all" to draw it behind all layers, or "end" in front of all."""

    way = Hanging

    def __init__(self, name, paint, on, x, y, z="all", **more):
        self.name, self.paint, self.z, self.hanging = name, paint, z, self.way(on, x, y, **more)


class Hover(Hang):
    """Something that hovers beside a part."""

    way = Floating


class Wings(Hang):
    """The wings of something that hovers, a Hover, which must come before them in the list `hangs`."""

    way = Beating


class Wound(Hang):
    """Something that turns on a shaft, such as a wind-up key."""

    way = Winding


class Piece(Hang):
    """A piece of the figure that can fall off."""

    way = Pinned


class Drip(Hang):
    """A falling drop of something that the figure pours."""

    way = Dripping


class Links(Hang):
    """The chain between a part and a Hang. The Hang must come before the chain in the list `hangs`."""

    way = Linking


class Swell(Hang):
    """Something that can grow, fixed to a part."""

    way = Swelling


def held(layers, hangs):
    """For each hand, the outermost points, in twelve directions, of the thing that it holds and of everything fixed to
    that thing."""
    points = {}
    for layer in layers:
        on = [] if not layer.parts[layer.first] else [Place()] if layer.on in ("thing", "thing2") else [Place(hang.hanging.x, hang.hanging.y, hang.hanging.rest) for hang in hangs if hang.name == layer.on and hang.hanging.on == "thing" and getattr(hang.hanging, "loose", 1) == 0]
        if on:
            reach = [on[0].at(*at) for at in reached("".join(layer.parts[layer.first].parts))]
            points.setdefault("thing2" if layer.on == "thing2" else "thing", set()).update(
                max(reach, key=lambda at: at[0] * math.cos(way * math.pi / 6) + at[1] * math.sin(way * math.pi / 6)) for way in range(12))
    return points


def person(head, face, chest, arm, moves, hand=None, leg=None, boot=None, body=None, hangs=(), thing=None, thing2=None, behind=False, extras=(),
           skull=0.9, broad=(1, 1), limb=(1, 1), face_at=(0, 0, 0), face_on=None, nape=None, rear=None, **more):
    """Builds a figure from painters for each part. `thing` and `thing2` are drawings: what the near and the far hand
    hold. `broad`, `limb` and `skull` scale the chest, the limbs and the head. `behind`: the thing in the near hand is
    drawn behind the body (see before_him). Without a `head`, the face is on the chest. `nape`: the painter of the back
    of the head for a figure that spins, or () if the head looks right from behind as soon as the face is hidden.
    `rear`: by layer, painters for other parts that look different from behind, or None to hide a part."""
    body = body or Human()
    shadow = Part()
    shadow.oval(0, 0, 32 * max(broad[0], 1), 7, NIGHT, opacity=0.3)
    layers = [Layer("shadow", "under", shadow)]

    parts = {name: states(painter, scale) for name, painter, scale in
             (("arm", arm, limb), ("hand", hand, limb), ("leg", leg, limb), ("boot", boot, (limb[0], 1))) if painter}
    near = {name: Layer(name, name, part) for name, part in parts.items()}
    far = {name: Layer(name + "2", name + "2", part, tint=SHADE) for name, part in parts.items()}
    layers += [Layer("thing2", "thing2", thing2)] if thing2 else []
    layers += [*far.values()] + [near[name] for name in ("leg", "boot") if name in near]
    layers += [Layer("chest", "chest", states(chest, broad))]
    if head:
        layers.append(Layer("head", "head", drawn(*head, scale=(skull, skull))))
        # a figure that falls on its back lies higher if it has thick hair or a hat
        if math.sin(math.radians(moves["dead"].pose(28)["turn"])) < -0.5:
            body.half += min(max(-extent("".join(layers[-1].parts[""].parts))[0] - 8 - body.half, 0), 9)
    layers += [Layer("face", face_on or ("head" if head else "chest"), face, face_at)]
    if thing and behind:
        layers.insert(1, Layer("thing", "thing", {"": thing, "before": None}))
        layers.insert(next(i for i, it in enumerate(layers) if it.name in ("head", "face")), Layer("thing_before", "thing", {"": None, "before": thing}))
    elif thing:
        layers.append(Layer("thing", "thing", thing))
    layers += [near[name] for name in ("arm", "hand") if name in near]
    for z, layer in [(hang.z, Layer(hang.name, hang.name, states(hang.paint))) for hang in hangs] + list(extras):
        at = {"all": 1, "end": len(layers)}.get(z)
        layers.insert(next(i for i, it in enumerate(layers) if it.name == z) if at is None else at, layer)
    body.held = held(layers, hangs)
    hangings = {hang.name: hang.hanging for hang in hangs}
    if any(layer == "trail" for move in moves.values() for _, layer, _ in move.looks):
        blades = [("arm" + layer.on[5:], layer.on, min(reached("".join(layer.parts[layer.first].parts)), key=lambda at: at[1])) for layer in layers if layer.name in ("thing", "thing2")]
        blades += [("arm", hang.name, (0, hang.hanging.length)) for hang in hangs if hang.hanging.on == "thing" and isinstance(hang.hanging, Hanging)]
        if blades:
            # the trail of the blade lies behind the body
            layers.insert(1, Layer("trail", "trail", {"": None, "on": TRAILS["trail"], "thin": TRAILS["trail_thin"]}))
            hangings["trail"] = Trail(*min(blades, key=lambda blade: blade[0]))
    figure = Figure(body, layers, hangings, moves, **more)
    if nape is None:
        return figure
    if nape:
        layers.insert(next(i for i, it in enumerate(layers) if it.name == "face"), Layer("nape", "head", {"": None, "on": drawn(nape, scale=(skull, skull))}))
    sides, scales = dict(face="gone", nape="on", lute="gone"), dict(chest=broad, head=(skull, skull))
    for layer in layers:
        if layer.name in (rear or {}):
            painters = rear[layer.name]
            sides[layer.name] = "rear" if painters else "gone"
            layer.parts = layer.parts | ({"rear": drawn(*painters, scale=scales.get(layer.name, (1, 1)))} if painters else {})
    figure.slung = [hang.name for hang in hangs if hang.hanging.on == "thing" and getattr(hang.hanging, "iron", False)]
    behind_him = []
    for layer in [layer for layer in layers if layer.name in figure.slung or getattr(hangings.get(layer.on), "to", None) in figure.slung]:
        layers.insert(1, Layer(layer.name + "_behind", layer.on, {"": None, "on": layer.parts[""]}))
        behind_him += [(layer.name, "gone", 215, 325), (layer.name + "_behind", "on", 215, 325), ("arm", "gone", 245, 295), ("hand", "gone", 245, 295)]
    return figure.shows(*((name, look, 90, 270) for name, look in sides.items()), *behind_him)
