"""What tells at first sight who somebody is: violet mist about the shoulders of foes, golden light behind the greatest
heroes. Each is one picture that all figures share."""
from figure import Layer
from heads import FAR, LEVEL, NEAR
from people import TRAILS, drawn
from rig import Floating, Place
from shapes import *
from spookheads import glow_eye

MIST = "#7b4fd6"


def mist(p):
    """Rises from a shoulder and curls away from the body, which is on its right."""
    p.disc(-4, -4, 42, fill=p.glow((0, MIST, 0.65), (0.5, MIST, 0.35), (1, MIST, 0), at=(-4, -4), r=42, placed=True))
    far, near = (p.fade((0, a, 1), (0.45, b, 0.95), (1, b, 0), box=(0, top, 0, 26)) for a, b, top in (("#8d62dd", "#6a3fbd", -44), ("#c9adff", "#8a5ce0", -24)))
    p.path(curve((16, 26), (-14, 28), (-30, 18), (-35, 2), (-25, -8, 0.3), (-31, -20), (-26, -36), (-10, -45), (4, -38), (3, -28), (-6, -27), (-8, -33), (-14, -27), (-8, -17), (6, -16), (16, 0)), fill=far)
    p.path(curve((18, 26), (-8, 28), (-20, 20), (-21, 8), (-12, 2, 0.3), (-14, -10), (-4, -18), (6, -14), (5, -6), (-1, -6), (2, 2), (14, 4)), fill=near)


def glory(p):
    p.disc(0, 0, 70, fill=p.glow((0, "#fff3c4", 1), (0.5, "#ffe09a", 0.85), (0.68, "#ffb48a", 0.4), (0.85, "#ff8f9a", 0.12), (1, "#ff7f9a", 0), at=(0, 0), r=70, placed=True))
    ray = p.glow((0, "#fff3c4", 1), (0.6, "#ffe9a8", 0.9), (1, "#ffd08a", 0), at=(0, 0), r=72, placed=True)
    for i in range(10):
        p.group(lambda p: p.path(f"M-5.2 -32 L0 {-72 if i % 2 else -60} L5.2 -32 Z", fill=ray), transform=f"rotate({i * 36})")


def glare(p):
    """Over anybody's eyes."""
    p.scaled(0.9, 0.9, lambda p: [foe_eye(p, x, LEVEL, size, None, far) for x, size, far in ((NEAR, 1, False), (FAR, 0.9, True))])


foe_eye = glow_eye(5.4, 7, 6)
SHARED = {paint.__name__: drawn(paint) for paint in (mist, glory, glare)} | TRAILS
for name, part in SHARED.items():
    part.home, part.soft = "aura/" + name, name != "glare"


def aura(kind, on, at=(0, 0, 0), name=None):
    """It leaves who falls (`dead` in moves.py)."""
    return Layer(name or kind, on, {"": SHARED[kind], "gone": None}, at)


def shoulders(wide, high, size=1.0, x=0):
    """The mist on both sides, so far from the middle and so high above the hip: its layers and how it hovers."""
    return [aura("mist", "mist", (-wide, 0, 0, size, size)), aura("mist", "mist", (wide, 0, 0, -size, size), "mist2")], Floating("chest", x, -high, bob=3, sway=4)


def other_side(figure):
    """How a boss looks, and any hero whom the mist has taken: darker, in more mist, his eyes alight. Gives heroes what is
    then seen of them, hidden; returns what has to be set for it."""
    changed = {layer.name: {"color": "#c4b0e6"} for layer in figure.layers if layer.name not in ("shadow", "face", "mist", "mist2")}
    mists = [layer for layer in figure.layers if layer.name in ("mist", "mist2")]
    if mists:
        changed |= {layer.name: {"scale": [1.35 * size for size in Place(*layer.at).scales()]} for layer in mists}
    else:
        face, body = next(layer for layer in figure.layers if layer.name == "face"), figure.body
        x, y, size = body.shoulders + 12, -body.chest, face.parts[face.first].size / 0.9
        hidden = [aura("mist", "chest", (-x, y)), aura("mist", "chest", (x, y, 0, -1, 1), "mist2"), aura("glare", face.on, (*face.at, size, size))]
        for layer in hidden:
            layer.hidden = True
        figure.layers[1:1] = hidden[:2]
        figure.layers.insert(figure.layers.index(face) + 1, hidden[2])
        changed |= {layer.name: {"visible": True} for layer in hidden} | ({"glory": {"visible": False}} if "glory" in changed else {})
    return {name + ".": to for name, to in changed.items()}
