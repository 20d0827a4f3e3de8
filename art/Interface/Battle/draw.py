#!/usr/bin/env python3
"""Draws what the battle screen shows over the battle: hp and anger bars, buttons, and signs for victory and defeat."""
from bars import FILLS, fill, track
from buttons import disc, sound
from emblem import lantern
from icons import circle
from props import mask
from pen import *

# the white bar behind an hp bar, which shrinks slowly, so that players see how much hp was just lost
WHITE_BAR = ("#ffffff", "#d5d9f0")
# colours of an hp bar: when it is full, half empty or nearly empty, and of the white bar behind it
BANDS = (FILLS["hp"], FILLS["stamina"], FILLS["hp_enemy"], WHITE_BAR)
for name, width, height in (("res2", 74, 8), ("res1", 200, 18)):  # res2: above each fighter; res1: the leading hero's
    for number, colors in enumerate(BANDS, 1):
        fill(colors, width, height).save(f"bg_war_blood_{name}" + (f"_{number}" if number > 1 else ""))
fill(FILLS["hp_enemy"], 420, 22).save("bg_war_blood_res")  # the hp bar of a boss
fill(WHITE_BAR, 420, 22).save("bg_war_blood_res_2")
fill(FILLS["anger"], 92, 8).save("bg_war_exp_res2")
fill(FILLS["anger"], 200, 12).save("bg_war_anger_res_1")
track(80, 14).save("fight_progressbar_mask2")

mask(84, 84, circle(42, 42, 41.5)).save("war_icon_skill_mask")
Drawing(84, 84).disc(42, 42, 42, fill="#12132b", fill_opacity=0.72).save("war_bg_skill_black")
for state in ("on", "off"):
    sound(state, 92).save("button_fighting_sound_" + state)
PAUSE = "M27 22 H43 V78 H27 Z M57 22 H73 V78 H57 Z"
PLAY = "M32 18 L80 50 L32 82 Z"
# two arrows in a circle, for automatic fighting
AUTO = "M50 18 A32 32 0 0 1 80 39 L90 35 L79 60 L58 48 L68 44 A20 20 0 0 0 50 31 Z M50 82 A32 32 0 0 1 20 61 L10 65 L21 40 L42 52 L32 56 A20 20 0 0 0 50 69 Z"
RETREAT = "M26 14 H36 V20 C50 12 62 28 82 18 V56 C62 66 50 50 36 58 V88 H26 Z"  # a white flag, for the button that gives up
disc("plain", "", 68, PAUSE).save("button_pause")
disc("plain", "", 68, AUTO).save("button_auto")
disc("primary", "", 68, AUTO).save("button_auto_on")
disc("danger", "", 92, RETREAT).save("button_fighting_stop")
disc("confirm", "", 92, PLAY).save("button_fighting_continue")
touched = Drawing(112, 112)
touched.disc(56, 56, 52, fill="none", stroke=LAMP, stroke_width=6, stroke_opacity=0.45)
touched.disc(56, 56, 51, fill="none", stroke="#fff3c0", stroke_width=2.5).save("frame_fighting")
Drawing(100, 100).solid("M54 8 L94 50 L54 92 V68 H12 V32 H54 Z", LAMP, line=4, rim=3, shine=0.8).save("button_BattleNext")

ring = Drawing(96, 96)  # the ring around a skill that the player can start
ring.disc(48, 48, 47, fill=INK)
ring.disc(48, 48, 45, fill=ring.fade(BRASS_LIGHT, BRASS, "#a8742c"))
ring.disc(48, 48, 42.5, fill="#2b2e5a").save("skill_ring")

d = Drawing(40, 40)  # the mark on the portrait of a hero who has gained a level
d.solid(circle(20, 20, 16.5), LEAF, line=2.4, rim=1.8, shine=0.6)
d.path("M20 8 L31 20 H24.6 V31 H15.4 V20 H9 Z", fill="#fffbe0", stroke=dark(LEAF, 0.75), stroke_width=2.4, paint_order="stroke").save("risen")

d = Drawing(110, 190)  # a lantern that has gone out, for the screen after a defeat
for y in range(-4, 44, 11):
    d.shape("ellipse", cx=55, cy=y, rx=4, ry=6.5, fill="none", stroke=INK, stroke_width=6).shape("ellipse", cx=55, cy=y, rx=4, ry=6.5, fill="none", stroke="#a99ab0", stroke_width=2)
d.group(lambda d: lantern(d, 3.4, lit=False), transform="translate(55 46)").save("lantern_out")


def laurel(d):
    """The right half of a laurel wreath, which begins at (0, 0) and curves outwards and up."""
    at = lambda t: (18 + 196 * math.sin(t * 1.5), -(8 + 150 * (1 - math.cos(t * 1.5))) + 12)
    stem = curve(*(at(i / 8) for i in range(9)), closed=False)
    d.path(stem, fill="none", stroke=INK, stroke_width=9).path(stem, fill="none", stroke="#c98a2c", stroke_width=2.6)
    for i in range(9):
        t = 0.12 + 0.88 * i / 8
        (x, y), (x2, y2) = at(t), at(t + 0.02)
        turn = math.degrees(math.atan2(y2 - y, x2 - x))
        for lean, size, color in ((-38, 1, "#ffc94a"), (38, 0.88, "#f0a53a")) if i < 8 else ((0, 1, "#ffc94a"),):
            if i == 0 and lean > 0:
                continue  # the leaf would stick out below the ribbon
            size *= 1 - 0.25 * t
            d.group(lambda d: d.solid("M0 0 C8 -11 26 -11 36 0 C26 11 8 11 0 0 Z", color, line=3.4 / size, rim=1.6, shine=0.85), transform=f"translate({num(x)} {num(y)}) rotate({num(turn + lean)}) scale({num(size)})")


Drawing(235, 190).group(laurel, transform="translate(0 170)").save("laurel")
