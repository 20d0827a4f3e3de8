"""What tells a foe from a friend, whatever it was before the mist took it: violet mist about its shoulders, eyes of pale
light (`foe_face`), a little dusk on its colours."""
import re

from auras import shoulders
from kit import *


def dusk(match):
    """Lamps and fires keep their colour."""
    r, g, b = channels(match[0])
    if match[0] == INK or max(r, g) >= 250 and max(r, g) - b >= 60:
        return match[0]
    return mix("#%02x%02x%02x" % (round(r * 0.95), round(g * 0.88), round(b * 0.99)), "#4a1f9a", 0.05)


def foe(head, face, chest, arm, moves, body=None, mist=(), **more):
    """A person, or whatever else, in the mist; `mist` is where, if not at the ends of its shoulders."""
    body = body or Human()
    figure = person(head, face, chest, arm, moves, body=body, **more)
    for part in {part for layer in figure.layers if layer.name not in ("face", "shadow") for part in layer.parts.values() if part and not part.home}:
        part.parts, part.defs = ([re.sub("#[0-9a-f]{6}", dusk, it) for it in of] for of in (part.parts, part.defs))
    layers, figure.hangings["mist"] = shoulders(*mist or ((body.shoulders + 12) * body.grow, body.chest * body.grow))
    figure.layers[1:1] = layers
    return figure
