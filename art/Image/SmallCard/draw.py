#!/usr/bin/env python3
"""A portrait of every figure, for the frames of 100 x 100, and of every hero as the mist leaves him: "foe_..."."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Skeleton")
from auras import taken
from heroes import HEROES
from monsters import MONSTERS
from pen import Drawing

if __name__ == "__main__":
    portraits = {"card_small_" + name.split("_")[1].zfill(4): make().portrait() for name, make in (HEROES | MONSTERS).items()}
    portraits |= {"foe_card_small_" + name.split("_")[1].zfill(4): taken(make()).portrait() for name, make in HEROES.items()}
    for name, portrait in portraits.items():
        Drawing(100, 100).add(portrait).save(name)
