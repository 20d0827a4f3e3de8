#!/usr/bin/env python3
"""Draws the figures of all heroes and monsters."""
import json
import os
import sys
import traceback
from multiprocessing import Pool

from auras import SHARED, other_side
from bosses import BOSSES, SPEAKERS, boss, speaker
from heroes import HEROES
from monsters import MONSTERS

FIGURES = HEROES | MONSTERS


def save(name):
    """Writes the files of a figure. If its function fails, returns the error and the line, otherwise nothing."""
    try:
        figure = FIGURES[name]()
        foe = "foe_" + name.split("_")[1]
        write(f"{foe}/{foe}.json", json.dumps(dict(base=name, set=other_side(figure))))
        figure.save(os.path.join(sys.argv[1], name), name)
        for names, kind, enlarge in ((BOSSES, "boss", boss), (SPEAKERS, "speaker", speaker)):
            if name in names:
                large = f"{kind}_{name.split('_')[1]}"
                enlarge(FIGURES[name]()).save(os.path.join(sys.argv[1], large), large)
    except Exception as problem:
        steps = traceback.extract_tb(problem.__traceback__)
        page = next((step for step in steps if step.name == name), steps[-1])
        return f"{page.filename}:{page.lineno}: error: {name}: {problem}"


def write(name, text):
    file = os.path.join(sys.argv[1], name)
    os.makedirs(os.path.dirname(file), exist_ok=True)
    with open(file, "w") as out:
        out.write(text)


if __name__ == "__main__":
    for part in SHARED.values():
        write(part.home + ".svg", part.picture()[0])
    # the whale hero without a shadow, for scenes above the clouds
    write("aloft_34/aloft_34.json", json.dumps(dict(base="hero_34", set={"shadow.": dict(visible=False)})))
    with Pool(4) as pool:
        sys.exit("\n".join(filter(None, pool.map(save, FIGURES, chunksize=1))) or None)
