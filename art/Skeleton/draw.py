#!/usr/bin/env python3
"""All figures: heroes and the models of monsters."""
import os
import sys
from multiprocessing import Pool

from heroes import HEROES
from monsters import MONSTERS

FIGURES = HEROES | MONSTERS


def save(name):
    FIGURES[name]().save(os.path.join(sys.argv[1], name), name)


if __name__ == "__main__":
    with Pool(4) as pool:
        pool.map(save, FIGURES, chunksize=1)
