"""Builds monsters. All of them have the same marks, by which players recognise an enemy: violet mist around the
shoulders, pale glowing eyes (`foe_face`), and slightly darker, more violet colours."""
import re

from auras import shoulders
from extent import reached
from people import SHADE
from kit import *


def dusk(match):
    """Makes a colour darker and more violet, except those of lamps and fires."""
    r, g, b = channels(match[0])
    if match[0] == INK or max(r, g) >= 250 and max(r, g) - b >= 60:
        return match[0]
    return mix("#%02x%02x%02x" % (round(r * 0.94), round(g * 0.91), b), "#4a1f9a", 0.045)


def foe(head, face, chest, arm, moves, body=None, mist=(), kind="mist", **more):
    """Builds a monster as `person` does, but in dusky colours and with mist around it. `mist`: the position of the
    mist, if not at the ends of the shoulders. `kind`: the shape of the mist: "mist" curls up, a "bank" lies low,
    "drips" run down, "flames" burn."""
    body = body or Human()
    figure = person(head, face, chest, arm, moves, body=body, **more)
    for part in {part for layer in figure.layers if layer.name not in ("face", "shadow") for part in layer.parts.values() if part and not part.home}:
        part.parts, part.defs = ([re.sub("#[0-9a-f]{6}", dusk, it) for it in of] for of in (part.parts, part.defs))
    layers, figure.hangings["mist"] = shoulders(*mist or ((body.shoulders + 12) * body.grow, body.chest * body.grow), kind=kind)
    figure.layers[1:1] = layers
    figure.firm = {layer.name: reached("".join(part.parts), solid=True) for layer in figure.layers if layer.name in ("chest", "head", "boot", "boot2") for part in [layer.parts[layer.first]]}
    return figure


def from_below(figure):
    """Draws the near arm of a crab behind its chest, the shell."""
    arm = next(layer for layer in figure.layers if layer.name == "arm")
    figure.layers.remove(arm)
    figure.layers.insert(next(i for i, layer in enumerate(figure.layers) if layer.name == "chest"), arm)
    return figure


def forelegs(upper, lower, paw):
    """The layers for the front legs of a Beast, for the parameter `extras` of `person`. The near leg is drawn over the
    chest."""
    parts = dict(arm=drawn(upper), hand=drawn(lower), paw=drawn(paw))
    return [("leg2", Layer(name + "2", name + "2", part, tint=SHADE)) for name, part in parts.items()] + [("head", Layer(name, name, part)) for name, part in parts.items()]


def leg_piece(color, long, thick, thin):
    """One piece of a leg with many joints, hanging down."""
    return lambda p: p.body([(-thick / 2, -1), (0, -thick / 2), (thick / 2, -1), (thin / 2, long - 1), (0, long + thin / 2), (-thin / 2, long - 1)], color, line=1.9)


def crawling(body, color, width=9):
    """The layers for the legs of a Crawler, for the parameter `extras` of `person`. The legs are behind its body and
    taper."""
    thighs = {long: drawn(leg_piece(color, long, width, width * 0.8)) for long in body.thighs}
    shin = drawn(leg_piece(color, body.limb[1], width * 0.8, width * 0.3))
    return [("chest", Layer(f"{name}{i}", f"{name}{i}_", part, tint=SHADE if i % 2 else None)) for i, long in enumerate(body.thighs) for name, part in (("shin", shin), ("leg", thighs[long]))]
