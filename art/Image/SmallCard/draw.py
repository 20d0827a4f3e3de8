#!/usr/bin/env python3
"""A portrait of every figure, for the frames of 100 x 100."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Skeleton")
from heroes import HEROES
from monsters import MONSTERS
from pen import Drawing

if __name__ == "__main__":
    for name, make in (HEROES | MONSTERS).items():
        card = Drawing(100, 100)
        card.add(make().portrait())
        card.save("card_small_" + name.split("_")[1].zfill(4))
