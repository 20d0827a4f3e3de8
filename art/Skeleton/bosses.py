"""The bosses of the raid as its pages show them, twice as large as in a fight: with finer lines, in their own colours, and the
mist behind them."""
import re

from auras import other_side

BOSSES = ("hero_23", "hero_27", "hero_31", "hero_34")
FINER = 0.6  # of the lines that a figure has in a fight
STROKE = re.compile(r'd="([^"]*)"([^>]*? stroke="#\w+" stroke-width=")([\d.]+)')


def finer(markup):
    """A line that is drawn over a wider one in ink has an outline: that is what gets finer then."""
    wide = {}
    for way, _, width in STROKE.findall(markup):
        wide.setdefault(way, set()).add(float(width))

    def thin(found):
        core = min(wide[found[1]]) if len(wide[found[1]]) > 1 else 0
        return f'd="{found[1]}"{found[2]}{core + (float(found[3]) - core) * FINER:.2f}'

    return STROKE.sub(thin, markup)


def boss(figure):
    for part in {part for layer in figure.layers for part in layer.parts.values() if part and not part.home}:
        part.parts = [finer("".join(part.parts))]
    changed = other_side(figure)
    for layer in figure.layers:
        layer.hidden = not changed.get(layer.name + ".", {}).get("visible", not layer.hidden)
    figure.layers = [layer for layer in figure.layers if not layer.hidden]
    idle = figure.moves["idle"]
    idle.looks = [look for look in idle.looks if look[1] in [layer.name for layer in figure.layers]]
    figure.moves = {"idle": idle}
    return figure
