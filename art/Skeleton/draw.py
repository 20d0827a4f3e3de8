#!/usr/bin/env python3
"""All figures: heroes and the models of monsters."""
import os
import sys
from multiprocessing import Pool

from heroes import HEROES


def save(name):
    HEROES[name]().save(os.path.join(sys.argv[1], name), name)


if __name__ == "__main__":
    with Pool(4) as pool:
        pool.map(save, HEROES, chunksize=1)
