"""Figures for screens that show them twice as large as in a fight, with finer lines: the raid bosses, in their own
colours and without mist around the shoulders, because they stand in mist; and the two heroes who speak in the story."""
from auras import other_side
from figure import Move
from pen import NIGHT, lined
from people import drawn

BOSSES = ("hero_23", "hero_27", "hero_31", "hero_34")
SPEAKERS = ("hero_01", "hero_08")
FINER = 0.6  # factor for the width of the speakers' lines
SLOWER = 1.6  # factor for the length of a boss's fall, because large things seem to fall slowly


def finer(figure, share=FINER):
    for part in {part for layer in figure.layers for part in layer.parts.values() if part and not part.home}:
        part.parts, part.large = [lined("".join(part.parts), share)], True


def speaker(figure):
    finer(figure)
    figure.moves = {"idle": figure.moves["idle"]}
    return figure


def on_clouds(p):
    """The shadow of a boss on the clouds below him. It has no sharp edge, which would look like a line across them."""
    p.oval(0, 0, 46, 11, p.glow((0, NIGHT, 0.5), (0.4, NIGHT, 0.32), (1, NIGHT, 0)))


def heavily(fall):
    """The same fall, slower."""
    return Move(fall.length * SLOWER, lambda t: fall.pose(t / SLOWER), [(frame * SLOWER, *look) for frame, *look in fall.looks],
                [(frame * SLOWER, event) for frame, event in fall.events])


def boss(figure):
    figure.moves = figure.moves | {"dead": heavily(figure.moves["dead"])}
    looks = next(layer for layer in figure.layers if layer.name == "face").parts
    looks["lost"], turns = looks["lost"].glaring(), looks["lost"].turns
    looks["lost"].turns = turns
    finer(figure, 0.76)
    shadow = next(layer for layer in figure.layers if layer.name == "shadow")
    shadow.parts[shadow.first] = drawn(on_clouds)
    shadow.parts[shadow.first].soft = True
    changed = other_side(figure)
    for layer in figure.layers:
        layer.hidden = not changed.get(layer.name + ".", {}).get("visible", not layer.hidden)
    moves = figure.moves.values()
    seen = {layer.name for layer in figure.layers if layer.parts[layer.first]} | {name for move in moves for _, name, _ in move.looks}
    figure.layers = [layer for layer in figure.layers if not layer.hidden and layer.name in seen - {"mist", "mist2"}]
    for move in moves:
        move.looks = [look for look in move.looks if look[1] in [layer.name for layer in figure.layers]]
    return figure
