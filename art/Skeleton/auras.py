"""Marks by which players recognise a figure at first sight: violet mist around enemies, in several kinds, and golden
light behind heroes with three stars. All figures share one picture of each."""
import re

from figure import Layer, Setting
from people import TRAILS, drawn
from rig import Clinging, Floating, Place
from shapes import *

MIST, TAKEN = "#7b4fd6", "#c4b0e6"


def mist(p):
    """Mist that rises from a shoulder and curls away from the body, which is on its right."""
    p.disc(-4, -4, 42, fill=p.glow((0, MIST, 0.65), (0.5, MIST, 0.35), (1, MIST, 0), at=(-4, -4), r=42, placed=True))
    far, near = (p.fade((0, a, 1), (0.45, b, 0.95), (1, b, 0), box=(0, top, 0, 26)) for a, b, top in (("#8d62dd", "#6a3fbd", -44), ("#c9adff", "#8a5ce0", -24)))
    p.path(curve((16, 26), (-14, 28), (-30, 18), (-35, 2), (-25, -8, 0.3), (-31, -20), (-26, -36), (-10, -45), (4, -38), (3, -28), (-6, -27), (-8, -33), (-14, -27), (-8, -17), (6, -16), (16, 0)), fill=far)
    p.path(curve((18, 26), (-8, 28), (-20, 20), (-21, 8), (-12, 2, 0.3), (-14, -10), (-4, -18), (6, -14), (5, -6), (-1, -6), (2, 2), (14, 4)), fill=near)


def bank(p):
    """Low fog that rolls over the ground around (0, 0)."""
    p.disc(0, -10, 50, fill=p.glow((0, MIST, 0.6), (0.55, MIST, 0.28), (1, MIST, 0), at=(0, -10), r=50, placed=True))
    far, near = (p.fade((0, a, 1), (0.5, b, 0.9), (1, b, 0), box=(0, top, 0, 12)) for a, b, top in (("#8d62dd", "#6a3fbd", -46), ("#c9adff", "#8a5ce0", -24)))
    p.path(curve((46, 12), (-44, 12), (-56, 0), (-50, -14), (-36, -15), (-37, -32), (-20, -44), (-3, -36), (0, -26), (12, -33), (28, -28), (33, -14), (48, -12), (54, 2)), fill=far)
    p.path(curve((40, 12), (-34, 12), (-42, 2), (-34, -9), (-23, -8), (-18, -21), (-3, -22), (4, -11), (18, -15), (29, -4), (42, 0)), fill=near)


def drips(p):
    """Mist that runs down from a shoulder and falls in drops; the body is on its right."""
    p.disc(-2, 6, 46, fill=p.glow((0, MIST, 0.6), (0.5, MIST, 0.3), (1, MIST, 0), at=(-2, 6), r=46, placed=True))
    far, near = (p.fade((0, b, 0.3), (0.35, b, 1), (1, a, 1), box=(0, top, 0, low)) for a, b, top, low in (("#8d62dd", "#6a3fbd", -34, 46), ("#c9adff", "#8a5ce0", -24, 26)))
    p.path(curve((22, -26), (4, -34), (-20, -28), (-34, -12), (-36, 12), (-34, 26), (-28, 26), (-25, 10), (-19, 8), (-17, 26), (-16, 44), (-8, 46), (-5, 30), (-4, 12), (2, 10), (5, 24), (12, 24), (16, 4)), fill=far)
    p.path(curve((18, -18), (0, -24), (-16, -16), (-24, 0), (-23, 12), (-18, 12), (-14, 0), (-9, 2), (-9, 20), (-3, 24), (1, 12), (4, 0), (14, -4)), fill=near)
    for x, y, r in ((-31, 38, 4.2), (8, 37, 3.8), (-12, 58, 3.4)):
        p.path(curve((x, y - r * 2, 0.1), (x + r, y), (x, y + r), (x - r, y)), fill="#b794f6")


def flames(p):
    """Mist like flames that rise from a shoulder, away from the body, which is on its right."""
    p.disc(-4, -8, 48, fill=p.glow((0, MIST, 0.65), (0.5, MIST, 0.32), (1, MIST, 0), at=(-4, -8), r=48, placed=True))
    far, near = (p.fade((0, a, 1), (0.55, b, 0.95), (1, b, 0), box=(0, top, 0, 28)) for a, b, top in (("#9a6bec", "#6a3fbd", -56), ("#d6bdff", "#8a5ce0", -30)))
    p.path(curve((18, 28), (-16, 28), (-32, 14), (-36, -6), (-46, -24, 0.1), (-28, -18), (-25, -38), (-32, -58, 0.1), (-10, -42), (-4, -26), (0, -40), (-2, -54, 0.1), (12, -36), (18, -8)), fill=far)
    p.path(curve((16, 28), (-8, 28), (-20, 16), (-22, 2), (-28, -10, 0.1), (-14, -6), (-12, -20), (-17, -32, 0.1), (-1, -18), (4, -2), (10, -14, 0.1), (14, 8)), fill=near)


def glory(p):
    p.disc(0, 0, 70, fill=p.glow((0, "#fff3c4", 1), (0.5, "#ffe09a", 0.85), (0.68, "#ffb48a", 0.4), (0.85, "#ff8f9a", 0.12), (1, "#ff7f9a", 0), at=(0, 0), r=70, placed=True))
    ray = p.glow((0, "#fff3c4", 1), (0.6, "#ffe9a8", 0.9), (1, "#ffd08a", 0), at=(0, 0), r=72, placed=True)
    for i in range(10):
        p.group(lambda p: p.path(f"M-5.2 -32 L0 {-72 if i % 2 else -60} L5.2 -32 Z", fill=ray), transform=f"rotate({i * 36})")


SHARED = {paint.__name__: drawn(paint) for paint in (mist, bank, drips, flames, glory)} | TRAILS
for name, part in SHARED.items():
    part.home, part.soft = "aura/" + name, True


def aura(kind, on, at=(0, 0, 0), name=None):
    """A layer with a picture that all figures share. It disappears when the figure falls (see `dead` in moves.py)."""
    return Layer(name or kind, on, {"": SHARED[kind], "gone": None}, at)


def shoulders(wide, high, size=1.0, x=0, kind="mist"):
    """The mist at both shoulders: returns its layers, and the object that moves it with the body. `wide`: its distance
    from the middle of the body; `high`: its height above the hip. The kind "bank" lies on the ground instead."""
    at = Floating("shadow", x, 2, bob=1.5, sway=3, leaves="fades") if kind == "bank" else Clinging("chest", x, -high)
    return [aura(kind, "mist", (-wide, 0, 0, size, size), "mist"), aura(kind, "mist", (wide, 0, 0, -size, size), "mist2")], at


def other_side(figure):
    """Prepares the second look of a figure: darker, in more mist, with glowing eyes. Monsters have it as bosses, heroes
    as enemies. Adds the layers that heroes need for it, hidden. Returns the properties that the game must set to show
    this look."""
    changed = {layer.name: {"color": TAKEN} for layer in figure.layers if layer.name not in ("shadow", "face", "mist", "mist2")}
    mists = [layer for layer in figure.layers if layer.name in ("mist", "mist2")]
    if mists:
        changed |= {layer.name: {"scale": [1.35 * size for size in Setting(Place(*layer.at)).scale]} for layer in mists}
    else:
        face, body = next(layer for layer in figure.layers if layer.name == "face"), figure.body
        x, y, size = body.shoulders + 17, -body.chest, 1.2
        lost = Layer("lost", face.on, {"": face.parts["lost"], "hurt": face.parts["hurt"], "gone": None}, face.at)
        hidden = [aura("mist", "chest", (-x, y, 0, size, size)), aura("mist", "chest", (x, y, 0, -size, size), "mist2"), lost]
        for layer in hidden:
            layer.hidden = True
        figure.layers[1:1] = hidden[:2]
        figure.layers.insert(figure.layers.index(face) + 1, lost)
        for move in figure.moves.values():  # "lost" has no states except "hurt" and "gone"
            move.looks = [*move.looks, *((at, "lost", look if look in ("hurt", "gone") else "") for at, of, look in move.looks if of == "face" and {"hurt", "gone"} & {it for _, name, it in move.looks if name == "face"})]
        changed |= {layer.name: {"visible": True} | ({"color": TAKEN} if layer is lost else {}) for layer in hidden} | {"face": {"visible": False}} | ({"glory": {"visible": False}} if "glory" in changed else {})
    return {name + ".": to for name, to in changed.items()}


def taken(figure):
    """Returns the figure in its darker look as an enemy or a boss (see `other_side`), for portraits."""
    tint = lambda found: "#%02x%02x%02x" % tuple(a * b // 255 for a, b in zip(channels(found[0]), channels(TAKEN)))
    changed = other_side(figure)
    for layer in figure.layers:
        to = changed.get(layer.name + ".", {})
        layer.hidden = not to.get("visible", not layer.hidden)
        for part in [part for part in layer.parts.values() if part and not part.home and "color" in to]:
            part.parts, part.defs = ([re.sub("#[0-9a-f]{6}", tint, it) for it in of] for of in (part.parts, part.defs))
    return figure
