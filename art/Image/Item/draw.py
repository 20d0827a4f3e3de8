#!/usr/bin/env python3
"""Draws the icons of all items in the player's bag. The function for an icon has the file name that the design tables
use."""
import goods
import wares
import wild
import workshop
from objects import save_all

for page in (goods, wares, wild, workshop):
    save_all({name: paint for name, paint in vars(page).items() if name.startswith(("goods_", "item_", "material_"))})
