#!/usr/bin/env python3
"""Six places, each in three depths: what stands far away in the first fight is near in the last. And that of the lighthouse, where there is but one."""
import sys
from multiprocessing import Pool

from forest import forest
from harbour import harbour
from lighthouse import lighthouse
from ridge import ridge
from sands import sands
from tower import star_tower
from wheat import wheat

PLACES = [forest, wheat, sands, harbour, ridge, star_tower]


def paint(task):
    place, *depth = task
    place(*depth).save("_".join([place.__name__, *map(str, depth)]))


if __name__ == "__main__":
    with Pool(4) as pool:
        pool.map(paint, [(place, depth) for place in PLACES for depth in (1, 2, 3)] + [(lighthouse,)], chunksize=1)
