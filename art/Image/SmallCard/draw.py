#!/usr/bin/env python3
"""Draws the portraits of all figures, 100 x 100, and second portraits of the heroes, "foe_...", in which they are
enemies, taken by the mist."""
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
