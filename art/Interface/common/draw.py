#!/usr/bin/env python3
"""The pieces of the interface that the theme names: buttons, windows, bars, fields."""
import sys

sys.path.insert(0, __file__.split("/art/")[0] + "/art")
from pen import *

# of a button: upper and lower tone of its face, its thick lower edge
TONES = {
    "primary": ("#ffc25e", "#ee7a2b", "#a3421c"),
    "confirm": ("#a8d65a", "#5c9c34", "#35662a"),
    "plain": ("#c08c5c", "#8a5a34", "#55341e"),
    "danger": ("#f58467", "#cf4234", "#862a2a"),
    "off": ("#8489ad", "#666a91", "#43466b"),
}


def button(tone, state="normal", width=72, height=64, radius=17):
    d = Drawing(width, height, (26, 26, 26, 26))
    upper, lower, edge = TONES["off" if state == "disabled" else tone]
    top, bottom, depth = 3, height - 1, 5
    if state == "pressed":
        top, depth = 6, 2
        upper, lower = mix(upper, lower, 0.55), dark(lower, 0.12)
    high = bottom - top - 4 - depth
    d.box(1, top, width - 2, bottom - top, radius, fill=INK)
    d.box(3, top + 2, width - 6, bottom - top - 4, radius - 2, fill=edge)
    d.box(3, top + 2, width - 6, high, radius - 2, fill=d.fade(upper, mix(upper, lower, 0.45), lower))
    d.box(4, top + 3, width - 8, high - 2, radius - 3, fill="none", stroke_width=2,
          stroke=d.fade((0, WHITE, 0.75), (0.35, WHITE, 0.2), (1, WHITE, 0.08)))
    return d


def window(width=150, height=150):
    d = Drawing(width, height, (60, 60, 60, 60))
    d.box(2, 5, width - 4, height - 5, 24, fill=NIGHT, fill_opacity=0.35)
    d.box(2, 1, width - 4, height - 6, 23, fill=INK)
    d.box(4.5, 3.5, width - 9, height - 11, 20.5, fill=d.fade("#b47a48", "#8a5a34", "#6b4226"))
    d.box(5.5, 4.5, width - 11, height - 13, 19.5, fill="none", stroke=d.fade((0, "#e9b27a", 0.9), (0.3, "#e9b27a", 0)), stroke_width=1.5)
    d.box(12, 11, width - 24, height - 26, 14, fill=INK)
    d.box(13.5, 12.5, width - 27, height - 29, 12.5, fill=d.fade(BRASS_LIGHT, BRASS, "#a8742c"))
    d.box(16.5, 15.5, width - 33, height - 35, 9.5, fill=INK)
    d.box(18, 17, width - 36, height - 38, 8, fill="#363a6b")
    return d


if __name__ == "__main__":
    for tone in TONES:
        if tone != "off":
            for state in ("normal", "pressed"):
                button(tone, state).save(f"button_{tone}" + ("" if state == "normal" else "_" + state))
    button("off", "disabled").save("button_off")
    window().save("window")
