#!/usr/bin/env python3
"""The hand that shows where to tap, and the way past the lesson."""
from buttons import disc
from pen import *

hand = Drawing(150, 170)
hand.solid("M52 10 C62 4 72 10 73 22 L77 66 C82 58 94 58 97 68 C104 61 115 64 117 74 C125 69 135 74 135 86 V112 C135 142 118 160 92 160 "
           "C68 160 58 150 46 132 L18 92 C10 80 24 68 36 76 L51 90 L42 24 C41 17 45 12 52 10 Z", "#ffdcb4", line=4.5, rim=3, shine=0.8)
hand.path("M77 66 L80 88 M97 68 L99 90 M117 74 L117 92", fill="none", stroke=INK, stroke_width=4)
hand.solid("M48 138 C70 160 112 162 134 130 L143 148 C122 172 70 174 42 156 Z", "#d9493a", line=4.5)
hand.path("M47 148 C72 166 114 166 138 141", fill="none", stroke=LAMP, stroke_width=4)
hand.save("bu_dialogue_hand")

disc("plain", "", 96, "M18 26 L48 50 L18 74 Z M50 26 L80 50 L50 74 Z M80 26 H90 V74 H80 Z").save("button_newbieguide_jump")
