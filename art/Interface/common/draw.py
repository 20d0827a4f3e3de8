#!/usr/bin/env python3
"""Draws the pictures that Resources/Interface/theme.json uses, and the buttons and backgrounds of rows that the C++
code uses."""
from backdrop import backdrop, mist
from bars import FILLS, MARKS, check_box, check_mark, fill, lock
from buttons import all_buttons, button, tab
from frames import FRAMES, tile
from icons import icons

for name in ("res_player_gold", "res_player_stamina", "res_player_money", "combat"):  # icons on nearly every screen
    icons[name]().save(name)
backdrop().save("backdrop")
mist().save("mist")
for name, draw in (FRAMES | MARKS).items():
    draw().save(name)
for name, drawing in all_buttons():
    drawing.save(name)
for kind, colors in FILLS.items():
    fill(colors).save("bar_" + kind)

for name, tone in {
    "button_sure": "primary", "button_cancel": "plain", "button_buy": "primary", "button_receive": "confirm",
    "button_item_go": "confirm", "button_barrier_single": "primary",
}.items():
    button(tone).save(name)
for name in ("button_label", "button_label_h_all"):
    tab("on").save(name + "_on")
    tab().save(name + "_off")
for name, kind in {"list_bg_on": "card_on", "list_bg_off": "card", "list_bg_disable": "card_off", "captain_bg": "card_on"}.items():
    tile(kind).save(name)
check_box().save("select_bg")
check_mark().save("select_check")
lock().save("select_lock")
