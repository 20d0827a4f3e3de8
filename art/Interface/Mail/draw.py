#!/usr/bin/env python3
"""Draws the player's mailbox: letters, closed and opened, an enclosed parcel, an inkwell and a stamp."""
from icons import circle
from pen import *

d = Drawing(100, 100).solid("M8 24 H92 V80 H8 Z", PARCHMENT, line=3.5, rim=2.5)
d.path("M9 80 L40 52 M91 80 L60 52", fill="none", stroke="#c9a36b", stroke_width=3.5)
d.path("M9 25 L50 60 L91 25", fill=PARCHMENT_DEEP, stroke=INK, stroke_width=3.5)
d.solid(circle(50, 58, 12), "#d9493a", line=3, rim=1.6).save("icon_mail_on")
d = Drawing(100, 100).solid("M8 42 L50 10 L92 42 V88 H8 Z", "#b9a78c", line=3.5, rim=2.5)
d.solid("M20 26 H80 V70 H20 Z", WHITE, line=3, rim=1.5)
d.path("M29 38 H71 M29 49 H60", fill="none", stroke="#c9a36b", stroke_width=4)
d.solid("M8 44 L50 72 L92 44 V88 H8 Z", "#d9c6a3", line=3.5, rim=2.2).save("icon_mail_off")

d = Drawing(100, 100).solid("M16 44 H84 V90 H16 Z", "#d9493a", line=3.5, rim=2.5)  # a parcel, for mails with enclosed items
d.solid("M10 30 H90 V48 H10 Z", "#e8742c", line=3.5, rim=2.2)
d.solid("M42 30 H58 V90 H42 Z", BRASS, line=3, rim=1.8)
d.solid("M50 30 C30 30 20 8 34 8 C46 8 50 22 50 30 C50 22 54 8 66 8 C80 8 70 30 50 30 Z", LAMP, line=3.5, rim=1.8)
d.save("gift")

d = Drawing(150, 130)  # an inkwell and a quill, for the page on which players write letters
d.shape("ellipse", cx=62, cy=118, rx=52, ry=8, fill=d.glow((0, "#7a5238", 0.5), (1, "#7a5238", 0)))
d.solid("M34 66 H82 V78 Q96 84 96 100 V108 Q96 118 86 118 H30 Q20 118 20 108 V100 Q20 84 34 78 Z", "#4a6fb5", line=3.4, rim=2.6, fill=d.fade("#8fb0ee", "#4a6fb5", "#33458c", to=(0.7, 1)))
d.solid("M30 58 H86 V70 H30 Z", BRASS, line=3.4, rim=2)
d.shape("ellipse", cx=58, cy=58, rx=24, ry=6, fill="#1f1a3c", stroke=INK, stroke_width=3)
d.solid(curve((56, 62, 0.2), (68, 40), (88, 18), (126, 4, 0.3), (132, 22), (120, 44), (94, 54), (72, 56)), "#fff6e0", line=3.4, rim=2.6, fill=d.fade("#ffffff", "#f4e2c4", "#e0a27a", to=(0.4, 1)))
d.path("M56 62 Q84 36 122 12", fill="none", stroke="#a8603c", stroke_width=3)
d.path("M88 44 l14 2 M98 34 l16 0 M80 50 l10 4", fill="none", stroke="#d9a880", stroke_width=2.4)
d.save("quill")

d = Drawing(92, 108)  # a stamp on an opened letter: the lighthouse, and the postmark of the post among the clouds
stamp = "M6 8 " + " ".join(f"a3.5 3.5 0 0 0 7 0 h1.9" for _ in range(8)) + " H84 V96 " + " ".join("a3.5 3.5 0 0 0 -7 0 h-1.9" for _ in range(8)) + " H6 Z"
def picture(d):
    d.path(stamp, fill="#fffaf0", stroke="#a8744a", stroke_width=1.6)
    d.box(14, 18, 62, 70, 3, fill=d.fade("#3c3f7e", "#8a5a9c", "#f0a070"))
    d.path("M48 34 L14 24 V42 Z", fill="#ffe9a0", fill_opacity=0.55)
    d.path("M42 42 H54 L58 80 H38 Z", fill="#fff3dc", stroke=INK, stroke_width=1.8)
    d.path("M41 52 H55 L56 61 H40 Z", fill=CORAL)
    d.path("M40 42 H56 V39 L48 28 L40 39 Z", fill=CORAL, stroke=INK, stroke_width=1.8)
    d.disc(48, 38, 3.2, fill="#fff3b0")
    d.path("M14 80 Q22 70 30 78 Q38 70 48 78 Q58 70 66 78 Q72 74 76 78 V88 H14 Z", fill="#e8d8f4")
d.group(picture, transform="rotate(5 46 54)")
mark = dict(fill="none", stroke="#5a4a8c", stroke_opacity=0.6)
d.disc(24, 84, 19, **mark, stroke_width=2), d.disc(24, 84, 13, **mark, stroke_width=1.4)
d.path("M16 84 H32 M18 79 H30 M18 89 H30", **mark, stroke_width=1.6)
d.save("stamp")
