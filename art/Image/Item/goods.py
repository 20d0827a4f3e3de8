"""Icons of items that players use up to get gold, experience or stamina."""
from objects import *


def goods_gold_1(d):
    """零钱袋: a purse of small change"""
    for x, y in ((-22, 32), (24, 34), (36, 26)):
        coin(d, x, y, 9)
    pouch(d, 0, -2, 40)
    d.at(0, 14, lambda d: d.path(FLAME, fill=LAMP, stroke="#8a5430", stroke_width=6, paint_order="stroke", transform="translate(-20 -24) scale(.4)"))


@laid(size=0.88, y=5)
def goods_gold_2(d):
    """金穗束: a sheaf of golden wheat"""
    for turn in (-34, 34, -17, 17, 0):
        wheat(d, turn * 0.18, 38, 80, turn * 0.72, "#ffc93c")
    knot(d, 0, 16, 15)


def goods_gold_3(d):
    """满月金匣: a golden casket with the full moon"""
    d.halo(0, -8, 46, "#fff2b8")
    d.body([(-34, -12, 0.3), (34, -12, 0.3), (30, -36, 0.5), (-30, -36, 0.5)], "#5a4a9c")
    d.oval(0, -24, 9, 9, "#fff2b8", stroke=INK, stroke_width=2)
    for x, y in ((-22, -10), (22, -10), (-8, -14), (9, -13), (0, -7)):
        coin(d, x, y, 10)
    d.body([(-38, -4, 0.3), (38, -4, 0.3), (36, 34, 0.5), (28, 40, 0.5), (-28, 40, 0.5), (-36, 34, 0.5)], "#6a58b4")
    d.small([(-40, -7, 0.4), (40, -7, 0.4), (40, 3, 0.4), (-40, 3, 0.4)], GOLD)
    d.small([(-7, -2, 0.4), (7, -2, 0.4), (7, 13), (0, 17), (-7, 13)], GOLD)
    for x in (-25, 25):
        moon(d, x, 22, 8, line=2)


@laid(x=-8, y=-2)
def goods_book_1(d):
    """见闻小记: notes of a journey"""
    d.at(4, 2, lambda d: (
        d.body([(-30, -36, 0.2), (28, -36, 0.2), (28, 36, 0.2), (-30, 36, 0.2)], CREAM),
        [d.line((-14, y), (20 if y < 20 else 6, y), width=3, color="#b99a6b") for y in (-22, -10, 2, 14, 26)],
        d.cord((-30, -24), (-22, -24), color=CORAL, width=3), d.cord((-30, 0), (-22, 0), color=CORAL, width=3), d.cord((-30, 24), (-22, 24), color=CORAL, width=3)), -8)
    feather(d, 4, 38, 74, 36, "#8fc6df")


def goods_book_2(d):
    """旅行手札: a traveller's notebook"""
    book(d, "#b5703c", sign=lambda d: (
        d.ball(0, -4, 17, CREAM), d.small([(0, -19, 0.1), (5, -4, 0.1), (0, 11, 0.1), (-5, -4, 0.1)], CORAL, 0), d.flat((0, -4, 0.1), (5, -4, 0.1), (0, 11, 0.1), (-5, -4, 0.1), color="#6a7096")))
    d.cord((-34, 26), (0, 22), (34, 14), color=LEAF, width=6)


def goods_book_3(d):
    """远征日志: the logbook of an expedition"""
    book(d, "#2f63a8", GOLD, sign=lambda d: d.at(-1, -3, lambda d: (
        loop(d, 0, -17, 4, GOLD, 3, 1.8), d.cord((0, -12), (0, 15), color=GOLD, width=4, line=1.8), d.cord((-8, -7), (8, -7), color=GOLD, width=4, line=1.8),
        d.cord((-14, 4, 0.2), (-9, 14), (0, 17), (9, 14), (14, 4, 0.2), color=GOLD, width=4, line=1.8))))
    d.small([(12, 28, 0.2), (22, 26, 0.2), (23, 44, 0.1), (18, 39, 0.1), (13, 45, 0.1)], CORAL)


def goods_book_4(d):
    """贤者书卷: the scroll of a sage"""
    d.halo(0, 0, 48, "#d9b8ff")
    scroll(d, "#f3e6ff", PLUM, GOLD, lambda d: (star(d, 0, -2, 15, GOLD), d.line((-18, 16), (18, 16), width=2.6, color="#b59ad6")))
    d.sparks((-34, -30, 8), (36, 30, 7))


def scroll(d, paper, rod, knob, sign):
    """A scroll, unrolled between two rods; `sign` paints what is on it."""
    d.body([(-24, -26, 0.2), (24, -26, 0.2), (24, 26, 0.2), (-24, 26, 0.2)], paper, shade=0.15)
    sign(d)
    for y in (-30, 30):
        for x in (-36, 36):
            d.ball(x, y, 6, knob)
        d.body([(-32, y - 7, 0.5), (32, y - 7, 0.5), (32, y + 7, 0.5), (-32, y + 7, 0.5)], rod)


def goods_food_1(d):
    """姜糖: ginger candy"""
    d.at(0, 0, lambda d: (
        [d.body([(s * 17, 0, 0.2), (s * 40, -17, 0.2), (s * 35, -5, 0.2), (s * 43, 2, 0.2), (s * 35, 8, 0.2), (s * 40, 18, 0.2)], "#ffd98a") for s in (-1, 1)],
        d.body([(-22, -15), (0, -22), (22, -15), (26, 0), (22, 15), (0, 22), (-22, 15), (-26, 0)], "#f2922f", shine=0.7),
        d.flat((-8, -21), (2, -21), (12, 0), (6, 20), (-4, 20), (4, 0), color="#ffe3a0"), d.flat((-20, -15), (-13, -17), (-6, 0), (-13, 17), (-18, 14), (-13, 0), color="#ffe3a0")), -32)


def goods_food_2(d):
    """热汤面: hot noodle soup"""
    for x in (-18, 2, 20):
        d.line((x, -22), (x + 6, -30), (x - 2, -37), (x + 4, -45), width=4.4, color="#ffffff", opacity=0.75)
    d.oval(0, -4, 39, 15, INK, stroke=INK, stroke_width=6)
    d.oval(0, -4, 39, 15, "#c9502f", stroke=CREAM, stroke_width=3)
    d.oval(0, -2, 33, 10.5, "#f2b04a")
    for y, s in ((-6, 0), (-2, 3), (2, -2)):
        d.line((-26 + s, y + 2), (-12, y - 3), (2, y + 3), (16, y - 2), (26 + s, y + 2), width=3, color="#fff0c2")
    d.oval(-12, -6, 9, 5.6, WHITE, stroke="#c98f56", stroke_width=1.4)
    d.oval(-12, -6, 4.4, 3, LAMP)
    leaf(d, 10, 0, 15, 60, line=1.6)
    d.cord((8, -6), (40, -36), color="#a8683a", width=3.4)
    d.cord((16, -3), (44, -28), color="#a8683a", width=3.4)
    d.body([(-40, -2, 0.3), (0, 12), (40, -2, 0.3), (34, 20), (17, 35, 0.4), (14, 42, 0.4), (-14, 42, 0.4), (-17, 35, 0.4), (-34, 20)], "#d9553a")
    d.line((-30, 15), (-15, 23), (0, 25), (15, 23), (30, 15), width=3.4, color=CREAM)


def goods_food_4(d):
    """丰收大餐: a harvest feast"""
    d.oval(0, 24, 44, 14, INK, stroke=INK, stroke_width=5)
    d.oval(0, 22, 44, 14, d.fade("#ffffff", "#c9d3ee"))
    for x, y, r, c in ((-31, 10, 11, "#d9493a"), (33, 11, 10, "#8d5fc4"), (26, 2, 9, "#8d5fc4")):
        d.ball(x, y, r, c)
    leaf(d, -30, 0, 12, 30, line=1.8)
    d.cord((26, -2), (36, -18), color="#c9502f", width=5)
    d.body([(-28, 14), (-26, -8), (-10, -24), (10, -24), (28, -6), (27, 14), (14, 24), (-14, 24)], "#d9803a", rim=3, shine=0.65)
    for s in (-1, 1):
        d.cord((s * 23, 4), (s * 33, -22), color=CREAM, width=6)
        d.ball(s * 35, -26, 4, CREAM), d.ball(s * 30, -28, 4, CREAM)
        d.small([(s * 6, 14), (s * 12, 0), (s * 26, -4), (s * 28, 8), (s * 20, 18)], "#e8964a")
    d.line((-9, -15), (0, -18), (9, -15), width=3.4, color="#ffd9a0")
    for x in (-10, 4, 18):
        leaf(d, x - 4, 26, 13, -70 + x * 5, line=1.8)


def item_vitadebris(d):
    """卡牌经验: hero experience"""
    d.add(icons["res_card_exp"]().markup(-50, -50).strip())
