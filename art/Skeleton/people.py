"""Puts people together from what heads, hair, clothes and things have."""
from bodies import Human
from figure import Figure, Layer
from rig import Hanging
from shapes import *

SHADE = "#d9d6ee"  # on the far arm and leg


def drawn(*painters, scale=(1, 1)):
    part = Part()
    part.scaled(*scale, lambda p: [paint(p) for paint in painters if paint])
    return part


class Hang:
    """Something that swings. `z` says before what it is drawn: "all", "arm2", "leg2", "chest", "head", "arm", or "end"."""

    def __init__(self, name, paint, on, x, y, z="all", **way):
        self.name, self.paint, self.z, self.hanging = name, paint, z, Hanging(on, x, y, **way)


def person(head, face, chest, arm, hand, leg, boot, moves, body=None, hangs=(), thing=None, thing2=None, extras=(), skull=0.9, broad=(1, 1), limb=(1, 1)):
    """Painters for each part; `thing` and `thing2` are drawings in the near and the far hand. `broad`, `limb` and `skull`
    widen and lengthen chest, limbs and head."""
    body = body or Human()
    shadow = Part()
    shadow.oval(0, 0, 32 * max(broad[0], 1), 7, NIGHT, opacity=0.3)
    arm, hand = drawn(arm, scale=limb), drawn(hand, scale=limb)
    leg, boot = drawn(leg, scale=limb), drawn(boot, scale=(limb[0], 1))
    layers = [("shadow", Layer("shadow", "shadow", shadow))]
    layers += [("thing2", Layer("thing2", "thing2", thing2))] if thing2 else []
    layers += [("arm2", Layer("arm2", "arm2", arm, tint=SHADE)), ("hand2", Layer("hand2", "hand2", hand, tint=SHADE)),
               ("leg2", Layer("leg2", "leg2", leg, tint=SHADE)), ("boot2", Layer("boot2", "boot2", boot, tint=SHADE)),
               ("leg", Layer("leg", "leg", leg)), ("boot", Layer("boot", "boot", boot)),
               ("chest", Layer("chest", "chest", drawn(*chest, scale=broad))),
               ("head", Layer("head", "head", drawn(*head, scale=(skull, skull)))), ("face", Layer("face", "head", face))]
    layers += [("thing", Layer("thing", "thing", thing))] if thing else []
    layers += [("arm", Layer("arm", "arm", arm)), ("hand", Layer("hand", "hand", hand))]
    order = [name for name, _ in layers]
    added = [(hang.z, Layer(hang.name, hang.name, drawn(hang.paint))) for hang in hangs] + list(extras)
    for z, layer in added:
        at = {"all": 1, "end": len(layers)}.get(z)
        layers.insert(at if at is not None else next(i for i, (name, _) in enumerate(layers) if name == z), (layer.name, layer))
    return Figure(body, [layer for _, layer in layers], {hang.name: hang.hanging for hang in hangs}, moves)
