#!/usr/bin/env python3
"""Draws the icons of all equipment: 20 sets of 6 pieces. The files have the ids of the pieces: those of the third set
are 10003, 10103 ... 10503."""
from charms import CHARMS
from garments import GARMENTS
from headgear import HEADGEAR
from jewels import JEWELS
from objects import laid, save_all
from shoes import SHOES
from weapons import WEAPONS

for slot, (pieces, size) in enumerate(((WEAPONS, 1), (HEADGEAR, 0.97), (JEWELS, 0.97), (GARMENTS, 0.95), (CHARMS, 0.96), (SHOES, 0.97))):
    save_all({f"equ_{10001 + 100 * slot + i}": laid(size=size)(paint) for i, paint in enumerate(pieces)})
