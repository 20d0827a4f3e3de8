#!/usr/bin/env python3
"""The sound switch; the light around the chosen portrait; a card for each way to prove oneself, with room for its name on the ribbon."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Interface/HomeHub")
from buttons import sound
from frames import popup, title
from houses import PLACES, doorstep
from scenery import *
from sky import bank

for state in ("on", "off"):
    sound(state).save("button_fighting_sound_" + state)

d = Drawing(120, 120)
for width, opacity in ((14, 0.16), (10, 0.24), (6, 0.5)):
    d.box(9, 9, 102, 102, 18, fill="none", stroke=LAMP, stroke_width=width, stroke_opacity=opacity)
d.box(9, 9, 102, 102, 18, fill="none", stroke="#fff6d8", stroke_width=3)
d.save("portrait_chosen")


WIDE, HIGH = 294, 406
CARDS = (  # the hub's own house, what colours its sky, its size, how high it stands
    ("fort", "#9a4fc4", 1.2, 122), ("lighthouse", "#4f78dc", 0.98, 116), ("shop", "#e0708a", 1.22, 140), ("summon", "#8a5ae0", 1.2, 140),
    ("arena", "#d05a7a", 1.3, 140), ("treasure", "#3fa0c8", 1.5, 128), ("trials", "#3fae94", 1.34, 140),
)


def scene(d, name, color, size, foot):
    """At dusk, above the clouds. Only the sky has a colour of its own."""
    rng, tinted = Random(name), lambda tone, share: mix(tone, color, share)
    d.box(9, 9, WIDE - 18, HIGH - 18, fill=d.fade(tinted("#222452", 0.34), tinted("#4a4590", 0.4), tinted("#a06a9c", 0.26), tinted("#f0a890", 0.1), "#ffd0a0", box=(0, 9, 0, 300)))
    for _ in range(34):
        d.disc(rng.uniform(14, 280), rng.uniform(12, 130), rng.choice((0.8, 1, 1.5)), fill="#fff6e0", fill_opacity=rng.uniform(0.3, 0.9))
    glow(d, 147, 200, 170, "#ffe0b0", 0.55)
    bank(d, rng, 0, 300, 256, 30, ("#ffd9bc", "#c98fb0", "#8a6aa6"), 60)
    draw, *_, door = PLACES[name]

    def stands(d):
        if name in ("summon", "arena", "shop", "trials"):
            isle(d, 186, 56, 7)
        draw(d)
        if door:
            doorstep(d, *door)

    d.put(Evening(WIDE, HIGH).group(stands, transform=f"translate(147 {HIGH - foot}) scale({size})"))
    bank(d, rng, 0, 300, 322, 30, ("#e6c4dc", "#9a7cb4", "#5a4a8a"), 60)
    d.box(9, 300, WIDE - 18, 100, fill=d.fade((0, "#2a2458", 0), (1, "#2a2458", 0.85)))


for tag, card in enumerate(CARDS, 1):
    d = popup(WIDE, HIGH, 0)
    d.group(lambda d: scene(d, *card), clip_path=d.clip("M20 9 H274 Q285 9 285 20 V384 Q285 395 274 395 H20 Q9 395 9 384 V20 Q9 9 20 9 Z"))
    d.box(10.5, 10.5, 273, 383, 10, fill="none", stroke=d.fade((0, WHITE, 0.5), (0.3, WHITE, 0.05), (1, WHITE, 0)), stroke_width=2)
    d.put(title(268), 13, HIGH - 92)
    small = Drawing(210, 290)  # drawn smaller than it is shown, in a row of seven
    small.group(lambda whole: whole.put(d), transform=f"scale({210 / WIDE:.4f})").save(f"button_{tag}")
