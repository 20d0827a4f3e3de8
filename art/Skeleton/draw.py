#!/usr/bin/env python3
"""All figures: heroes and the models of monsters."""
import os
import sys
import traceback
from multiprocessing import Pool

from heroes import HEROES
from monsters import MONSTERS

FIGURES = HEROES | MONSTERS


def save(name):
    """Says what is wrong, and on which line of its page, or nothing."""
    try:
        FIGURES[name]().save(os.path.join(sys.argv[1], name), name)
    except Exception as problem:
        steps = traceback.extract_tb(problem.__traceback__)
        page = next((step for step in steps if step.name == name), steps[-1])
        return f"{page.filename}:{page.lineno}: error: {name}: {problem}"


if __name__ == "__main__":
    with Pool(4) as pool:
        sys.exit("\n".join(filter(None, pool.map(save, FIGURES, chunksize=1))) or None)
