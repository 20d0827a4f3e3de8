#!/usr/bin/env python3
"""Draws the screens on which players buy diamonds: heaps of diamonds that grow with the price, and the backgrounds, a
shop and a stall."""
import sys

EFFECT = __file__.rsplit("/art/", 1)[0] + "/art/Effect/"
sys.path[:0] = [EFFECT + "ground", EFFECT + "kit"]
from icons import icons
from isles import isle
from lights import fan
from paint import *
from riches import *
from scenery import glow, paper_lantern

icons["icon_diamond"]().save("icon_money_s")
icons["res_player_gold"]().save("icon_gold_s")


def product(name):
    def keep(paint):
        d = Drawing(176, 156)
        paint(d)
        d.save("icon_recharge_money_" + name)
    return keep


@product("60")
def one(d):
    shadow(d, 88, 132, 62)
    d.disc(88, 84, 62, fill=d.glow((0, "#d4f6ff", 0.75), (0.5, "#7fd4ff", 0.25), (1, "#7fd4ff", 0)))
    gem(d, 88, 88, 74), twinkle(d, 128, 44, 13), twinkle(d, 44, 66, 8)


@product("300")
def three(d):
    shadow(d, 88, 136, 84)
    cushion(d, 88, 130, 150)
    gem(d, 58, 76, 50, turn=-14), gem(d, 119, 77, 50, turn=14), gem(d, 88, 78, 60), twinkle(d, 88, 26, 10), twinkle(d, 140, 48, 9)


@product("680")
def pouch(d):
    shadow(d, 88, 136, 82)
    d.solid(curve((62, 52, 0.4), (50, 64), (28, 96), (34, 128), (66, 138), (110, 138), (142, 128), (148, 96), (126, 64), (114, 52, 0.4)), "#8a4fc0", line=3.4, rim=3, fill=d.fade("#b57ae6", "#8a4fc0", "#5c2f96", to=(0.7, 1)), shine=0.5)
    d.path("M66 66 C58 84 52 98 54 118 M88 70 C88 90 87 104 88 126 M110 66 C118 84 124 98 122 118", fill="none", stroke="#4a2480", stroke_width=3, stroke_opacity=0.5)
    d.solid(curve((44, 46), (54, 26), (88, 18), (122, 26), (132, 46), (118, 56), (88, 60), (58, 56)), "#a468dc", line=3.4, rim=2.4)
    d.shape("ellipse", cx=88, cy=38, rx=34, ry=12, fill="#3a1a66", stroke=INK, stroke_width=2.6)
    d.group(lambda d: heap(d, 62, 22, [gems(BLUE)], 3, 25, 2), transform="translate(88 36)")
    for cord in ("M54 60 Q88 74 122 60", "M88 66 C70 74 70 90 78 96 M88 66 C106 74 108 88 98 98"):
        d.path(cord, fill="none", stroke=INK, stroke_width=11.4), d.path(cord, fill="none", stroke=LAMP, stroke_width=4.6)
    gem(d, 30, 122, 32, turn=-18), gem(d, 150, 124, 30, turn=16), gem(d, 126, 132, 24, turn=-8), twinkle(d, 120, 14, 9), twinkle(d, 40, 30, 7)


@product("1980")
def bowl(d):
    shadow(d, 88, 138, 76)
    d.disc(88, 66, 65, fill=d.glow((0, "#d4f6ff", 0.6), (0.6, "#7fd4ff", 0.2), (1, "#7fd4ff", 0)))
    d.path("M14 72 Q88 50 162 72 Q88 92 14 72 Z", fill="#8f5526", stroke=INK, stroke_width=6.8, stroke_linejoin="round", paint_order="stroke")
    d.group(lambda d: heap(d, 124, 44, [gems(BLUE)], 8, 30, 3), transform="translate(88 70)")
    d.solid("M72 112 H104 L116 130 Q118 138 108 138 H68 Q58 138 60 130 Z", "#e0a63c", line=3.4, rim=2.4, shine=0.7)
    d.solid("M14 72 Q88 92 162 72 Q158 116 88 118 Q18 116 14 72 Z", "#f0b84a", line=3.4, rim=3, fill=d.fade("#ffe9a0", "#f0b84a", "#a8642c", to=(0.8, 1)), shine=0.85)
    d.path("M22 88 Q88 106 154 88", fill="none", stroke="#8f5526", stroke_width=2.6)
    for x, y in ((48, 99), (88, 104), (128, 99)):
        d.disc(x, y, 5.4, fill="#e04a6a", stroke=INK, stroke_width=2.4).disc(x - 1.4, y - 1.6, 1.6, fill="#ffd0da")
    twinkle(d, 52, 20, 9), twinkle(d, 134, 26, 11)


def chest(d, kind, lid, light, *inside):
    shadow(d, 84, 136, 84, 14)
    fill = lambda d: (d.disc(0, -10, 52, fill=d.glow((0, "#fffdf0", 0.9), (0.4, light, 0.5), (1, light, 0))), heap(d, *inside))
    d.group(lambda d: Chest(kind, 0.66, lid).draw(d, fill), transform="translate(82 130)")


@product("3280")
def filled(d):
    chest(d, "violet", 98, "#c9ecff", 78, 24, [gems(BLUE)], 5, 24, 3)
    gem(d, 20, 132, 26, turn=-14), gem(d, 146, 136, 22, turn=12), twinkle(d, 28, 70, 9), twinkle(d, 62, 46, 7)


@product("6480")
def fountain(d):
    chest(d, "red", 98, "#ffdf8a", 78, 28, [gems(BLUE), coins, gems(BLUE, ROSE)], 6, 24, 3)
    for x, y, wide, turn in ((50, 38, 20, -24), (84, 20, 24, 8), (116, 36, 17, 30), (26, 66, 15, -40)):
        gem(d, x, y, wide, turn=turn, line=2.6)
    gem(d, 18, 132, 26, turn=-14), coin(d, 146, 134, 26), coin(d, 156, 126, 24), twinkle(d, 106, 12, 8), twinkle(d, 30, 24, 9)


@product("month")
def golden_pass(d):
    shadow(d, 84, 132, 60, 9)

    # the month card, with room below it for the text that says how long it is valid
    def card(d):
        d.solid("M-46 -60 H46 Q54 -60 54 -52 V52 Q54 60 46 60 H-46 Q-54 60 -54 52 V-52 Q-54 -60 -46 -60 Z", "#f2bd4a", line=3.4, rim=3, fill=d.fade("#fff0b8", "#f2bd4a", "#b5702c", to=(0.7, 1)), shine=0.9)
        d.box(-44, -50, 88, 100, 6, fill=d.fade("#3a3a86", "#6a4fa8", "#a86aa8"), stroke=INK, stroke_width=2.6)
        for x, y, r in ((-30, -36, 1.6), (26, -38, 2), (34, -10, 1.5), (-34, 4, 1.8), (20, 18, 1.4)):
            d.disc(x, y, r, fill="#fff3d0")
        d.disc(0, -8, 38, fill=d.glow((0, "#fff0b0", 0.85), (0.5, LAMP, 0.3), (1, LAMP, 0)))
        d.group(lambda d: d.solid("M62 8 A43 43 0 1 0 92 62 A34 34 0 0 1 62 8 Z", "#ffe08a", line=5.6, rim=4, shine=0.9), transform="translate(-29 -38) scale(.58)")
        d.path("M-44 34 q10 -12 22 -4 q8 -12 22 -2 q12 -10 22 2 q12 -6 22 6 V50 H-44 Z", fill="#c9b0e0", fill_opacity=0.85)

    d.group(card, transform="translate(84 68) rotate(-7) scale(.92)")
    d.solid("M118 80 L111 122 L124 113 L135 124 L136 84 Z", "#c9303f", line=3.4, rim=2).solid("M134 80 L144 119 L151 109 L163 112 L148 76 Z", "#e0503c", line=3.4, rim=2)
    d.solid(circle(132, 82, 16), "#e8443a", line=3.4, rim=2.2).solid(star_path(132, 83, 9.4), "#ffe9a0", line=0, rim=0.8)


# The boards behind the goods in the shop. The month card, a kind of subscription, has a board in its own colour.
for name, upper, lower, shine in (("product", "#5b62ad", "#33386f", "#a9c8ff"), ("month", "#9a6fe0", "#4f2f8f", "#ffd98a")):
    d = Drawing(206, 390)
    d.box(2, 4, 202, 384, 22, fill=NIGHT, fill_opacity=0.45)
    d.box(2, 2, 202, 382, 20, fill=INK)
    d.box(5, 5, 196, 376, 17, fill=d.fade(BRASS_LIGHT, BRASS, "#9a682c"))
    d.box(9, 9, 188, 368, 14, fill=INK)
    d.box(11, 11, 184, 364, 12, fill=d.fade(upper, lower))
    d.disc(103, 148, 90, fill=d.glow((0, shine, 0.62), (0.5, shine, 0.22), (1, shine, 0)))
    d.box(12, 12, 182, 362, 12, fill="none", stroke=d.fade((0, WHITE, 0.6), (0.3, WHITE, 0.1), (1, WHITE, 0)), stroke_width=2)
    d.save("card_" + name)

d = Drawing(128, 36)  # the ribbon on goods that give more at the first purchase
d.solid("M4 4 H124 L116 18 L124 32 H4 L12 18 Z", CORAL, line=2.5, rim=1.8, fill=d.fade("#f0705a", CORAL, "#a82f3c"), shine=0.6)
d.save("first_ribbon")

d = Drawing(44, 520)  # the shop's posts, one on each side
d.solid("M8 -8 H36 V514 H8 Z", "#9a6040", line=3.4, rim=3, fill=d.fade("#c4875c", "#8f5a3c", "#5f3a3c", to=(1, 0)))
d.solid("M3 486 H41 V516 H3 Z", "#8f5a3c", line=3.4, rim=2)
d.disc(22, 260, 11, fill=INK).disc(22, 260, 8.6, fill="#7a4c3a")
d.save("shelf_post")

d = Drawing(24, 24)  # a shining knob on a post beside the list of goods; shows which end of the list is reached
d.disc(12, 12, 11, fill=INK).disc(12, 12, 8.6, fill=d.fade(BRASS_LIGHT, BRASS))
d.save("shelf_end")


def shop():
    """The background of the shop: velvet, and in front of it the board on which the goods stand, 64 above the lower
    edge."""
    d, top = Ground(17, 0, sharp=0.66), 568
    velvet(d, 0, 0, WIDE, top, "#563a9c", 19, sway=6)
    for x in (190, 568, 946):
        d.shine(x, 130, 290, "#ff6a9a", 0.42)
    d.box(0, 380, WIDE, top - 380, fill=d.fade((0, "#1a1338", 0), (1, "#1a1338", 0.7)))
    d.solid(f"M-10 {top} H1146 V{top + 26} H-10 Z", "#a8683f", line=3.4, rim=3, fill=d.fade("#e0a871", "#a8683f"))
    d.solid(f"M-10 {top + 26} H1146 V660 H-10 Z", "#7a4636", line=3.4, rim=2, fill=d.fade("#8f5a40", "#4f2c44"))
    for x in range(-45, WIDE, 94):
        d.box(x, top + 37, 82, 60, 6, fill=d.fade("#6a3c34", "#4a2a3a"), stroke="#2f1a30", stroke_width=2.4)
        d.path(f"M{x + 4} {top + 41} h74", stroke="#c98a60", stroke_width=1.8, stroke_opacity=0.5)
    d.shape("ellipse", cx=568, cy=top + 10, rx=560, ry=16, fill=d.glow((0, "#ffe0a0", 0.55), (1, "#ffe0a0", 0)))
    return d.frame_("#120e2c", 0.5)


def stall():
    """The background for the gifts of the first purchase: a stall among the islands. The gifts stand on its counter,
    240 above the lower edge, and their names are on the velvet below."""
    d, top = Ground(61, 0, sharp=0.64), 405
    d.box(0, 0, WIDE, HIGH, fill=d.fade((0, "#1f2050"), (0.3, "#383480"), (0.5, "#6f4c98"), (0.62, "#b5648e"), (0.7, "#e88c8c"), (1, "#e88c8c"), box=(0, 0, 0, 560)))
    d.stars(110, 260)
    for x, y, w in ((42, 262, 32), (1096, 236, 30)):
        isle(d, x, y, w, ("#7a6aa0", "#f0b0a8", "#7a5a94", "#5f4a86"))
        d.tree(x - w * 0.4, y - 2, w / 80, ("#5a4f8c", "#7d669c", "#c48aa8"), "#5a4678", 12)
        d.lamp(x + w * 0.3, y, w * 0.6, post="#5a4678", pool=False)
    d.clouds(340, 7, ("#5a4590", "#8f62a0", "#d98aa4"), 44, 10)
    d.clouds(396, 6, ("#74509a", "#b070a4", "#f0a8a8"), 58, 8)
    for x in (104, 1032):
        d.solid(f"M{x - 15} 60 H{x + 15} V{top} H{x - 15} Z", "#9a6040", line=3.4, rim=3, fill=d.fade("#c4875c", "#8f5a3c", "#5f3a3c", to=(1, 0)))
        d.solid(f"M{x - 22} {top - 60} H{x + 22} V{top - 34} H{x - 22} Z", BRASS, line=3.4, rim=2)
    for x in (230, 906):
        d.path(f"M{x} 130 V180", stroke=INK, stroke_width=2.4)
    wide = WIDE / 16
    stripes = [(f"M{num(i * wide)} 40 h{num(wide)} V128 a{num(wide / 2)} {num(wide * 0.42)} 0 0 1 {num(-wide)} 0 Z", "#d9483f" if i % 2 else "#fbe6c8") for i in range(16)]
    for cloth, _ in stripes:
        d.path(cloth, fill=INK, stroke=INK, stroke_width=6.8)
    for cloth, tone in stripes:
        d.path(cloth, fill=d.fade(dark(tone, 0.55), dark(tone, 0.15), tone, light(tone, 0.3), box=(0, 60, 0, 158)), stroke=INK, stroke_width=2.2)
    for x in (230, 906):
        glow(d, x, 204, 120, LAMP, 0.7)
        paper_lantern(d, x, 204, 1.9)
    d.box(0, top - 38, WIDE, 46, fill=INK)
    d.box(0, top - 34, WIDE, 36, fill=d.fade("#7d2f5c", "#a8456e", "#c45a7c"))
    d.shape("ellipse", cx=568, cy=top - 16, rx=560, ry=22, fill=d.glow((0, "#ffd9a0", 0.55), (0.6, "#ff9a9a", 0.2), (1, "#ff9a9a", 0)))
    velvet(d, 0, top + 4, WIDE, HIGH - top, "#8f3262", 22)
    d.box(0, top + 4, WIDE, 40, fill=d.fade((0, "#1f0f38", 0.55), (1, "#1f0f38", 0)))
    d.box(0, 470, WIDE, 66, fill=d.fade((0, "#1f0f38", 0), (1, "#1f0f38", 0.6)))
    d.box(-10, 534, WIDE + 20, 120, fill=INK).box(-10, 537.4, WIDE + 20, 120, fill=d.fade("#a86a4c", "#6f4048", "#3f2440"))
    for i in range(-12, 13):  # the floor in front of the stall, on which two heroes stand
        d.path(f"M{num(568 + i * 74)} 538 L{num(568 + i * 104)} 650", stroke="#3a2038", stroke_width=2.2, stroke_opacity=0.55)
    d.box(-10, 537.4, WIDE + 20, 4, fill="#e0a878", fill_opacity=0.8)
    d.shape("ellipse", cx=568, cy=590, rx=420, ry=40, fill=d.glow((0, "#ffd9a0", 0.4), (1, "#ffb08a", 0)))
    d.box(0, top - 1, WIDE, 13, fill=INK).box(0, top + 1.5, WIDE, 7.5, fill=d.fade("#fff0b0", BRASS, "#a8642c"))
    for i in range(48):
        x = (i + 0.5) * WIDE / 48
        d.path(f"M{num(x - 5)} {top + 12} h10 l-2 12 h-6 Z", fill=BRASS, stroke="#5b2a3c", stroke_width=1.6)
    return d.frame_("#16102e", 0.42)


d = Drawing(80, 62, (30, 20, 30, 20))  # the board with the offer for a player's first purchase
d.solid("M12 2 H68 Q78 2 78 12 V50 Q78 60 68 60 H12 Q2 60 2 50 V12 Q2 2 12 2 Z", "#8a5a34", line=2.4, rim=2.4, fill=d.fade("#b5794a", "#8a5a34", "#5b3820"))
d.box(11, 11, 58, 40, 5, fill=d.fade("#33386f", "#23264f"), stroke=INK, stroke_width=2.4)
for x in (16.5, 63.5):
    for y in (17, 45):
        d.disc(x, y, 2.2, fill=BRASS_LIGHT)
d.save("first_board")

d = Drawing(60, 44, (20, 14, 20, 14))  # the plate for a gift's name, on the golden edge of the counter
d.solid("M9 2 H51 Q58 2 58 9 V35 Q58 42 51 42 H9 Q2 42 2 35 V9 Q2 2 9 2 Z", "#8a5a34", line=2.4, rim=1.6, fill=d.fade("#c48652", "#8a5a34", "#5b3820"))
d.box(5.5, 6, 49, 32, 4, fill=d.fade("#33386f", "#23264f"), stroke=INK, stroke_width=1.6)
d.save("first_name")

d = Ground(3, 0, (300, 256), 0.75)  # one chest with all the gifts
d.shape("ellipse", cx=146, cy=232, rx=146, ry=20, fill=d.glow((0, "#3f0c34", 0.85), (0.6, "#3f0c34", 0.6), (1, "#3f0c34", 0)))
inside = lambda d: (d.disc(0, -20, 100, fill=d.glow((0, "#fffdf0", 0.9), (0.4, "#ffdf8a", 0.5), (1, "#ffdf8a", 0))), heap(d, 150, 52, [gems(BLUE), coins, gems(BLUE, ROSE), gems(BLUE)], 6, 40, 4))
d.group(lambda d: Chest("red", 1.2, 98, line=2.6).draw(d, inside), transform="translate(140 230)")
for x, y, wide, turn in ((58, 84, 34, -24), (120, 34, 40, 8), (186, 60, 28, 30), (30, 136, 24, -40)):
    gem(d, x, y, wide, turn=turn, line=2.6)
gem(d, 34, 226, 44, turn=-14, line=2.6), coin(d, 250, 236, 40), coin(d, 264, 224, 38), gem(d, 226, 234, 30, ROSE, 12, 2.6)
for x, y, r in ((166, 18, 12), (34, 56, 14), (268, 40, 10), (92, 18, 8)):
    twinkle(d, x, y, r)
d.save("first_chest")

d = Drawing(240, 240)  # rays behind the chest
d.soft = True
d.disc(120, 120, 120, fill=d.glow((0, "#ff8a70", 0.5), (0.5, "#ff7a70", 0.2), (1, "#ff7a70", 0)))
fan(d, 120, 13)
d.save("first_rays")

d = Drawing(190, 34)  # the shadow of a gift on the counter
shadow(d, 95, 17, 93, 15, 0.75)
d.save("first_shadow")
shop().save("charge_bg")
stall().save("first_bg")
