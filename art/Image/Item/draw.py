#!/usr/bin/env python3
"""All items of the bag, by the names that the tables give them."""
import goods
import wares
import wild
import workshop
from objects import save_all

for page in (goods, wares, wild, workshop):
    save_all({name: paint for name, paint in vars(page).items() if name.startswith(("goods_", "item_", "material_"))})
