#!/usr/bin/env python3
"""Draws parts of the settings and of the choice of challenges: the sound switch, the light around the selected
portrait, and a card for each kind of challenge, with a ribbon for its name."""
import sys
from math import cos, pi, sin

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Interface/HomeHub")
from clouds import bank
from frames import popup, title
from houses import PLACES, doorstep
from icons import star_path
from island import smaller
from scenery import *

for state, sign in (("on", "M58 36 Q68 50 58 64 L65 69 Q80 50 65 31 Z M72 25 Q90 50 72 75 L79 80 Q101 50 79 20 Z"),
                    ("off", "M60 39 L67 32 L76 42 L85 32 L92 39 L82 50 L92 61 L85 68 L76 58 L67 68 L60 61 L70 50 Z")):
    d = Drawing(56, 56)  # only shows whether sound is on; the check box beside it is the switch
    d.group(lambda d: (d.solid("M12 38 H28 L50 18 V82 L28 62 H12 Z", LAMP if state == "on" else "#8a8fb8", line=4.6, shine=0.7),
                       d.path(sign, fill=WHITE if state == "on" else MIST, stroke=INK, stroke_width=9, paint_order="stroke")), transform="scale(.54)")
    d.save("button_fighting_sound_" + state)

d = Drawing(26, 30)  # a musical note, beside the loudspeaker for the music
note = "M9 23 V6 L22 3 V20"
for color, wide in ((INK, 6.4), (LAMP, 2.8)):
    d.path(note, fill="none", stroke=color, stroke_width=wide, stroke_linecap="round")
    for x, y in ((6.5, 23), (19.5, 20)):
        d.disc(x, y, 3.2, fill=color, stroke=color, stroke_width=wide - 2.4)
d.save("note")

d = Drawing(120, 120)
for width, opacity in ((14, 0.16), (10, 0.24), (6, 0.5)):
    d.box(9, 9, 102, 102, 18, fill="none", stroke=LAMP, stroke_width=width, stroke_opacity=opacity)
d.box(9, 9, 102, 102, 18, fill="none", stroke="#fff6d8", stroke_width=3)
d.save("portrait_chosen")


WIDE, HIGH = 226, 406  # the size of a card; wider ones would cover the names of their neighbours in the row
CARDS = (  # building of the home screen, colour of the sky, scale of the building, height of its foot on the card
    ("fort", "#9a4fc4", 1.1, 128), ("lighthouse", "#4f78dc", 0.98, 122), ("shop", "#e0708a", 1.06, 150), ("summon", "#8a5ae0", 1.1, 150),
    ("arena", "#d05a7a", 1.04, 150), ("treasure", "#3fa0c8", 1.24, 140), ("trials", "#3fae94", 1.16, 150),
)


def scene(d, name, color, size, foot):
    """The picture of a card that leads to a game mode: its building on the home screen, at dusk above the clouds.
    `color` tints the sky."""
    rng, tinted = Random(name), lambda tone, share: mix(tone, color, share)
    d.box(9, 9, WIDE - 18, HIGH - 18, fill=d.fade(tinted("#222452", 0.34), tinted("#4a4590", 0.4), tinted("#a06a9c", 0.26), tinted("#f0a890", 0.1), "#ffd0a0", box=(0, 9, 0, 300)))
    for _ in range(34):
        d.disc(rng.uniform(14, WIDE - 14), rng.uniform(12, 130), rng.choice((0.8, 1, 1.5)), fill="#fff6e0", fill_opacity=rng.uniform(0.3, 0.9))
    glow(d, WIDE / 2, 200, 150, "#ffe0b0", 0.55)
    bank(d, rng, 0, WIDE + 6, 256, 30, ("#ffd9bc", "#c98fb0", "#8a6aa6"), 60)
    draw, *_, door = PLACES[name]

    def stands(d):
        if name in ("summon", "arena", "shop", "trials"):
            isle(d, 186, 56, 7)
        draw(d)
        if door:
            doorstep(d, *door)

    d.put(Evening(WIDE, HIGH).group(stands, transform=f"translate({WIDE / 2} {HIGH - foot}) scale({size})"))
    bank(d, rng, 0, WIDE + 6, 322, 30, ("#e6c4dc", "#9a7cb4", "#5a4a8a"), 60)
    d.box(9, 300, WIDE - 18, 100, fill=d.fade((0, "#2a2458", 0), (1, "#2a2458", 0.85)))


for tag, card in enumerate(CARDS, 1):
    d = popup(WIDE, HIGH, 0)
    d.group(lambda d: scene(d, *card), clip_path=d.clip(f"M20 9 H{WIDE - 20} Q{WIDE - 9} 9 {WIDE - 9} 20 V384 Q{WIDE - 9} 395 {WIDE - 20} 395 H20 Q9 395 9 384 V20 Q9 9 20 9 Z"))
    d.box(10.5, 10.5, WIDE - 21, 383, 10, fill="none", stroke=d.fade((0, WHITE, 0.5), (0.3, WHITE, 0.05), (1, WHITE, 0)), stroke_width=2)
    d.put(title(214, gems=False), 6, HIGH - 92)
    smaller(d, 0.82).save(f"button_{tag}")  # saves pixels, because there are seven cards


def half_gate(d, r=300, stones=30):
    """The right half of the gate, whose middle is at (0, r + 40): the layout shows it twice."""
    at = lambda far, turn: f"{num(far * sin(turn))} {num(r + 40 - far * cos(turn))}"
    arc = lambda far: f"M0 {r + 40 - far} A{far} {far} 0 0 1 0 {r + 40 + far}"
    d.path(f"{arc(r - 46)} Z", fill=d.glow((0, "#7a6af0", 1), (0.6, "#3f34a0", 1), (1, "#1d1850", 1), at=(0, r + 40), r=r - 46, placed=True))
    d.path(f"{arc(r + 9)} L0 {2 * r + 40 - 50} A{r - 50} {r - 50} 0 0 0 0 {90} Z", fill=INK)
    for i in range(stones // 2 + 1):
        a, b = (2 * pi * (i + side) / stones for side in (-0.47, 0.47))
        far, near = r + (6 if i % 2 == 0 else 1), r - 47
        tone = "#a48cc4" if i % 2 == 0 else "#8672ac"
        d.solid(f"M{at(far, a)} A{far} {far} 0 0 1 {at(far, b)} L{at(near, b)} A{near} {near} 0 0 0 {at(near, a)} Z", tone, line=0, rim=2.4)
        if i % 3 == 1:
            x, y = (r - 22) * sin(2 * pi * i / stones), r + 40 - (r - 22) * cos(2 * pi * i / stones)
            glow(d, x, y, 34, "#8fe8ff", 0.9)
            d.path(f"M{num(x)} {num(y - 13)} l9 13 l-9 13 l-9 -13 Z", fill="#d4fbff", stroke=INK, stroke_width=2.6)
    d.solid("M-60 26 H34 L27 98 H-60 Z", BRASS, line=2.6, rim=2.4)
    d.solid(star_path(0, 59, 20), "#fff0b0", line=2.4, rim=1.6)


d = Drawing(312, 652)
half_gate(d)
smaller(d, 0.7).save("gate")
