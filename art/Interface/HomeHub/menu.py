"""The pictures on the buttons of the home screen, 100 x 100."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Skeleton")
from emblem import cloud
from heroes import HEROES
from icons import FLAG, FLAME, circle, diamond, star_path
from pen import *


def heroes(d):
    """The two heroes with whom every player begins, behind a cloud."""
    for name, x, y, size in (("hero_08", 61, 92, 0.36), ("hero_01", 33, 110, 0.68)):
        hero = HEROES[name]()
        d.add(f'<g transform="translate({x} {y}) scale({size})">{hero.still(hero.moves["idle"], shadow=False)}</g>')
    cloud(d, 50, 96, 0.52, "#9a9ad8")


def bag(d):
    d.solid("M30 26 C30 4 70 4 70 26 L62 28 C62 15 38 15 38 28 Z", "#8a5a34", line=4)
    d.solid("M18 40 Q18 22 36 22 H64 Q82 22 82 40 V84 Q82 93 72 93 H28 Q18 93 18 84 Z", "#c98746", line=4, rim=3)
    d.solid("M26 58 H74 V80 Q74 86 68 86 H32 Q26 86 26 80 Z", "#e0a05c", line=3.5, rim=2.2)
    d.solid("M17 40 Q17 21 36 21 H64 Q83 21 83 40 Q83 54 50 54 Q17 54 17 40 Z", "#a8673a", line=3.5, rim=2.5)
    d.solid("M42 44 H58 V62 Q58 67 50 67 Q42 67 42 62 Z", LAMP, line=3, rim=1.6, shine=0.8)


def quests(d):
    d.solid("M20 12 H76 V80 H20 Z", PARCHMENT, line=4, rim=2.5)
    for y, long in ((30, 26), (46, 26), (62, 18)):
        d.path(f"M40 {y} h{long}", stroke="#b98a58", stroke_width=5, fill="none")
    d.path("M27 29 l3.5 4 l6 -8 M27 45 l3.5 4 l6 -8", fill="none", stroke="#4fa83c", stroke_width=4.5)
    d.solid("M12 78 H68 Q64 92 74 94 H20 Q10 92 12 78 Z", "#e0b878", line=4, rim=2)
    d.solid("M14 6 H84 Q92 8 88 20 H22 Q10 20 14 6 Z", "#e0b878", line=4, rim=2)
    d.solid("M92 34 Q74 44 66 80 L62 92 L70 83 Q94 66 92 34 Z", "#5aa8f0", line=3.5, rim=2)


def guild(d):
    d.path("M50 6 V96", stroke=INK, stroke_width=11)
    d.path("M50 8 V95", stroke=BRASS, stroke_width=5)
    d.solid("M16 16 H84 V72 L50 90 L16 72 Z", "#d9493a", line=4, rim=3)
    d.path("M24 24 H76 V67 L50 80 L24 67 Z", fill="none", stroke=BRASS_LIGHT, stroke_width=3.5)
    d.path(FLAME, fill=LAMP, stroke="#7a2420", stroke_width=6, paint_order="stroke", transform="translate(22 20) scale(.56)")
    d.solid("M10 8 H90 V18 H10 Z", BRASS, line=3.5, rim=1.6)


def sign(d):
    d.solid("M14 18 H86 V88 Q86 92 82 92 H18 Q14 92 14 88 Z", WHITE, line=4, rim=2.5)
    d.solid("M14 18 Q14 12 20 12 H80 Q86 12 86 18 V36 H14 Z", "#e0503c", line=4, rim=2.2)
    for x in (32, 68):
        d.solid(f"M{x - 5} 5 H{x + 5} V24 H{x - 5} Z", MIST, line=3, rim=1.5)
    d.path("M32 62 L45 75 L70 48", fill="none", stroke=INK, stroke_width=17)
    d.path("M32 62 L45 75 L70 48", fill="none", stroke="#6cc04a", stroke_width=10)


def first_charge(d):
    d.solid("M14 46 H86 V90 H14 Z", "#7a5fd0", line=4, rim=2.5)
    d.solid("M8 34 H92 V52 H8 Z", "#9a7ff0", line=4, rim=2.2)
    d.path("M43 35 H57 V90 H43 Z", fill=LAMP, stroke=INK, stroke_width=3.5)
    d.group(diamond, transform="translate(24 -4) scale(.52)")


def activity(d):
    for turn, color in ((0, "#ff7a5c"), (60, "#ffcf5c"), (120, "#6fd6fa"), (180, "#ff7a5c"), (240, "#ffcf5c"), (300, "#6fd6fa")):
        d.path("M50 30 L45 6 Q50 0 55 6 Z", fill=color, stroke=INK, stroke_width=3.5, paint_order="stroke", transform=f"rotate({turn + 30} 50 50)")
        d.disc(50, 9, 5, fill=WHITE, stroke=INK, stroke_width=3, transform=f"rotate({turn} 50 50)")
    d.solid(star_path(50, 52, 31), "#ffc93c", line=4, rim=2.6, shine=0.85)


def mail(d):
    d.solid("M8 24 H92 V82 H8 Z", PARCHMENT, line=4, rim=2.5)
    d.path("M9 81 L40 53 M91 81 L60 53", fill="none", stroke="#c9a36b", stroke_width=4)
    d.path("M9 25 L50 61 L91 25", fill=PARCHMENT_DEEP, stroke=INK, stroke_width=4)
    d.solid(circle(50, 58, 12.5), "#d9493a", line=3.5, rim=1.8)


def talk(d):
    d.solid("M50 12 C78 12 94 28 94 47 C94 66 78 81 50 81 C45 81 40 80.5 36 79.5 L17 93 L21 72 C11 66 6 57 6 47 C6 28 22 12 50 12 Z", "#5cb8e8", line=4, rim=3, shine=0.7)
    for x in (30, 50, 70):
        d.disc(x, 47, 6.4, fill=WHITE, stroke="#2a6f9c", stroke_width=2.5)


MENU = {"hero": heroes, "bag": bag, "task": quests, "legion": guild, "sign": sign, "firstcharge": first_charge, "wonderfulactivity": activity, "mail": mail, "talk": talk}
