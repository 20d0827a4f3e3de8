#!/usr/bin/env python3
"""Draws the tutorial: the hand that shows where to tap, the button that skips a lesson, parts of the speech bubbles."""
from buttons import TONES
from pen import *

hand = Drawing(150, 180)
hand.solid("M52 10 C62 4 72 10 73 22 L77 66 C82 58 94 58 97 68 C104 61 115 64 117 74 C125 69 135 74 135 86 V112 C135 142 118 160 92 160 "
           "C68 160 58 150 46 132 L18 92 C10 80 24 68 36 76 L51 90 L42 24 C41 17 45 12 52 10 Z", "#ffdcb4", line=4.5, rim=3, shine=0.8)
hand.path("M77 66 L80 88 M97 68 L99 90 M117 74 L117 92", fill="none", stroke=INK, stroke_width=4)
hand.solid("M48 138 C70 160 112 162 134 130 L143 148 C122 172 70 174 42 156 Z", "#d9493a", line=4.5)
hand.path("M47 148 C72 166 114 166 138 141", fill="none", stroke=LAMP, stroke_width=4)
hand.save("bu_dialogue_hand")

skip = Drawing(150, 80)  # the skip button, a board that fills the corner of the screen
upper, lower, edge = TONES["plain"]
board = lambda x, y: f"M{x} -20 V{y - 30} Q{x} {y} {x + 30} {y} H190 V-20 Z"
skip.path(board(1, 79), fill=INK)
skip.path(board(4, 76), fill=edge)
skip.path(board(4, 71), fill=skip.fade(upper, lower))
skip.path(board(10, 65), fill="none", stroke=BRASS_LIGHT, stroke_opacity=0.7, stroke_width=2)
for x in (90, 108):
    skip.path(f"M{x} 22 L{x + 16} 35 L{x} 48 Z", fill=WHITE, stroke=INK, stroke_width=4, paint_order="stroke")
skip.save("button_newbieguide_jump")

name = Drawing(60, 44, (22, 20, 22, 20))  # the plate for the speaker's name, on the edge of the parchment
name.box(1, 1, 58, 42, 21, fill=INK)
name.box(3.4, 3.4, 53.2, 37.2, 18.6, fill=BRASS)
name.box(5.8, 5.8, 48.4, 32.4, 16.2, fill=name.fade("#4b4f8c", DUSK))
name.save("name")

# the tail of a speech bubble; its left part, 5 wide, covers the bubble's edge
tail = Drawing(25, 34)
tail.path("M4 3 L22 17 L4 31", fill=PARCHMENT, stroke=INK, stroke_width=2.5)
tail.box(0, 4.6, 5, 24.8, fill=PARCHMENT)
tail.save("tail")

following = Drawing(34, 26)
following.solid("M5 5 H29 Q33 6 30 10 L20 22 Q17 25 14 22 L4 10 Q1 6 5 5 Z", EMBER, line=2.5)
following.save("next")

# a dark strip behind the speaker at the bottom of the screen; hides the buttons there, which he would cover only in
# part
foot = Drawing(16, 130)
foot.soft = True
foot.box(0, 0, 16, 130, fill=foot.fade((0, NIGHT, 0), (0.5, NIGHT, 0.75), (0.8, NIGHT, 0.98), (1, NIGHT, 0.99)))
foot.save("foot")

spot = Drawing(400, 400)  # darkens all except a circle in the middle; the game enlarges it twenty times
spot.box(0, 0, 400, 400, fill=spot.glow((0.031, NIGHT, 0), (0.044, NIGHT, 0.5)))
spot.save("spot")
