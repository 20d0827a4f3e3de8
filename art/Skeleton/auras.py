"""What tells at first sight who somebody is: violet mist about the shoulders of foes, golden light behind the greatest
heroes. Each is one picture that all figures share."""
from figure import Layer
from heads import FAR, LEVEL, NEAR
from people import drawn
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
    """Half as large as it is shown: it is soft."""
    p.disc(0, 0, 35, fill=p.glow((0, "#fff3c4", 1), (0.5, "#ffe09a", 0.9), (0.68, "#ffb48a", 0.5), (1, "#ff7f9a", 0), at=(0, 0), r=35, placed=True))
    ray = p.glow((0, "#fff3c4", 1), (0.6, "#ffe9a8", 0.9), (1, "#ffd08a", 0), at=(0, 0), r=36, placed=True)
    for i in range(10):
        p.group(lambda p: p.path(f"M-2.6 -16 L0 {-36 if i % 2 else -30} L2.6 -16 Z", fill=ray), transform=f"rotate({i * 36})")


def glare(p):
    """Over anybody's eyes."""
    p.scaled(0.9, 0.9, lambda p: [foe_eye(p, x, LEVEL, size, None, far) for x, size, far in ((NEAR, 1, False), (FAR, 0.9, True))])


foe_eye = glow_eye(5.4, 7, 6)
SHARED = {"aura/" + paint.__name__: drawn(paint) for paint in (mist, glory, glare)}
for name, part in SHARED.items():
    part.home = name


def shoulders(wide, high, size=1.0, x=0):
    """The mist on both sides, so far from the middle and so high above the hip: its layers and how they hover."""
    places = {name: Floating("chest", x - side * wide, -high, bob=2.5, late=0.3 * side, sway=4) for name, side in (("mist", 1), ("mist2", -1))}
    return [Layer(name, name, SHARED["aura/mist"], (0, 0, 0, size if name == "mist" else -size, size)) for name in places], places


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
        hidden = [Layer("mist", "chest", SHARED["aura/mist"], (-x, y)), Layer("mist2", "chest", SHARED["aura/mist"], (x, y, 0, -1, 1)),
                  Layer("glare", face.on, SHARED["aura/glare"], (*face.at, size, size))]
        for layer in hidden:
            layer.hidden = True
        figure.layers[1:1] = hidden[:2]
        figure.layers.insert(figure.layers.index(face) + 1, hidden[2])
        changed |= {layer.name: {"visible": True} for layer in hidden} | ({"glory": {"visible": False}} if "glory" in changed else {})
    return {name + ".": to for name, to in changed.items()}
