#!/usr/bin/env python3
"""Bars of the fighters and what lies around them."""
from bars import FILLS, fill, track
from buttons import sound
from icons import circle
from props import mask
from pen import *

WHITE_BAR = ("#ffffff", "#d5d9f0")  # follows slowly behind
BANDS = (FILLS["hp"], FILLS["stamina"], FILLS["hp_enemy"], WHITE_BAR)  # full, half, nearly dead
for name, width, height in (("res2", 92, 10), ("res1", 200, 18)):  # of a fighter, of the player
    for number, colors in enumerate(BANDS, 1):
        fill(colors, width, height).save(f"bg_war_blood_{name}" + (f"_{number}" if number > 1 else ""))
fill(FILLS["hp_enemy"], 420, 22).save("bg_war_blood_res")  # of a boss
fill(WHITE_BAR, 420, 22).save("bg_war_blood_res_2")
fill(FILLS["anger"], 92, 8).save("bg_war_exp_res2")
fill(FILLS["anger"], 200, 12).save("bg_war_anger_res_1")
track(98, 16).save("fight_progressbar_mask2")

mask(84, 84, circle(42, 42, 41.5)).save("war_icon_skill_mask")
Drawing(84, 84).disc(42, 42, 42, fill="#12132b", fill_opacity=0.72).save("war_bg_skill_black")
for state in ("on", "off"):
    sound(state).save("button_fighting_sound_" + state)
Drawing(100, 100).solid("M54 8 L94 50 L54 92 V68 H12 V32 H54 Z", LAMP, line=4, rim=3, shine=0.8).save("button_BattleNext")
