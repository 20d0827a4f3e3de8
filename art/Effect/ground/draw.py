#!/usr/bin/env python3
"""Draws the backgrounds of battles: six places with three pictures each, in which a landmark comes nearer; one picture
for each other game mode; and the things that move in front of them."""
import sys
from multiprocessing import Pool

from arena import arena, banner, cheering
from forest import forest
from harbour import harbour
from lair import lair
from lighthouse import lighthouse
from paint import piece
from ridge import ridge
from sands import sands
from scenery import beam
from tower import star_tower
from trial import trial
from wheat import MILLS, sails, wheat

PLACES = [forest, wheat, sands, harbour, ridge, star_tower]
MODES = [lighthouse, arena, lair, trial]
WAVES = 6  # number of pictures of a waving banner


def small():
    for depth, (_, _, size) in enumerate(MILLS, 1):
        sails(size).save(f"sails_{depth}")
    for i in range(WAVES):
        d = piece(40, 40)
        banner(d, 0, 5, i / WAVES)
        d.save(f"banner_{i + 1}")
    cheering().save("cheering")
    light = beam(260, 78)
    light.soft = True
    light.save("beam")
    # white clouds, which the layout colours for the time of the day
    for i, (wide, high) in enumerate(((100, 44), (74, 26)), 1):
        d = piece(2 * wide + 8, high + 14, 4 + i)
        d.cloud(wide + 4, high + 6, wide, high, ("#b9c0d8", "#dfe2ee", "#ffffff"))
        d.save(f"cloud_{i}")


def paint(task):
    place, *depth = task
    place(*depth).save("_".join([place.__name__, *map(str, depth)]))


if __name__ == "__main__":
    with Pool(4) as pool:
        pool.map(paint, [(place, depth) for place in PLACES for depth in (1, 2, 3)] + [(place,) for place in MODES], chunksize=1)
    small()
