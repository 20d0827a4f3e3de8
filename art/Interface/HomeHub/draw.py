#!/usr/bin/env python3
"""Draws the hub, the game's home screen: the sky, the island with its buildings, the pictures on the buttons."""
import houses
import menu
import moving
import sky
from island import garland, ground, smaller
from scenery import *


sky.sky().save("sky")
sky.moon().save("moon")
sky.clouds(1500, 60, 30, sky.MIDDLE, 4, 240).save("clouds_far")
sky.clouds(1700, 62, 44, sky.NEAR, 9).save("clouds_near")
smaller(ground(), 0.75).save("ground")
smaller(garland(), 0.75).save("garland")
beam().save("beam")
for name in houses.PLACES:
    houses.place(name, houses.treasure_isle if name == "treasure" else None).save("place_" + name)
Evening(120, 120).group(houses.treasure_chest, transform="translate(58 110) scale(1.06)").save("chest")
for name, draw in menu.MENU.items():
    d = Drawing(100, 100 if name == "talk" else 116)  # all but "talk" have 16 more at the bottom, for the button's name
    draw(d)
    d.save("menu_" + name)

# pictures for the advice after a defeat, to summon heroes or look into the bag, and for "all quests done"
Evening(200, 200).group(houses.summon, transform="translate(100 196)").sized(0.6, 0.8).save("way_summon")
Evening(100, 100).group(menu.bag).sized(1.2, 0.68).save("way_bag")
Drawing(100, 100).group(menu.quests).sized(1.7, 0.85).save("all_done")
opens = {name: houses.place(name) for name in ("arena", "trials", "treasure", "lighthouse", "fort")}
opens = {name: d.sized(92 / max(d.width, d.height), 0.7) for name, d in opens.items()} | {"guild": Drawing(100, 100).group(menu.guild).sized(0.92, 0.8)}
# Small pictures for the message that a place is open now. The light behind them separates dark walls from the message's
# dark background.
for name, d in opens.items():
    lit = Drawing(150, 100)
    lit.path(ellipse(75, 50, 75, 50), fill=lit.glow((0, "#ffe6c0", 0.95), (0.45, "#ffc0a0", 0.6), (1, "#d08ac0", 0)))
    lit.put(d, (150 - d.width) / 2, (100 - d.height) / 2).save("opens_" + name)

moving.swirl().save("swirl")
moving.swirl(arms=3, color="#c9a0ff", turn=-2.2).save("swirl_back")
moving.hull().save("boat")
moving.sail().save("boat_sail")
moving.boat_lamp().save("boat_lamp")
moving.light_spot(LAMP).save("light")
moving.light_spot("#8fe8ff").save("light_blue")
moving.sky_lantern().save("sky_lantern")
moving.vip().save("vip")
