#!/usr/bin/env python3
"""The pieces of the interface that Resources/Interface/theme.json names."""
import sys

sys.path.insert(0, __file__.split("/art/")[0] + "/art")
from bars import FILLS, MARKS, fill
from buttons import all_buttons
from frames import FRAMES

if __name__ == "__main__":
    for name, draw in (FRAMES | MARKS).items():
        draw().save(name)
    for name, drawing in all_buttons():
        drawing.save(name)
    for kind in FILLS:
        fill(kind).save("bar_" + kind)
