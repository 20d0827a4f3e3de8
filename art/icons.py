"""Icons that many screens share, 100 x 100. To be recognisable even at a size of 24, each is one silhouette in one
colour."""
from math import cos, pi, sin

from bars import padlock
from digits import word
from pen import *


def circle(x, y, r):
    return f"M{num(x - r)} {num(y)} a{num(r)} {num(r)} 0 1 1 {num(2 * r)} 0 a{num(r)} {num(r)} 0 1 1 {num(-2 * r)} 0 Z"


def star_path(x, y, r, points=5, inner=0.5):
    corners = []
    for i in range(2 * points):
        turn, far = i * pi / points, r if i % 2 == 0 else r * inner
        corners.append(f"{num(x + far * sin(turn))} {num(y - far * cos(turn))}")
    return "M" + " L".join(corners) + " Z"


FLAME = "M52 16 C57 32 76 40 74 60 C72.5 75 62 82 50 82 C38 82 27.5 75 26 60 C25 47 35 43 38 31 C44 35 46 39 46.5 44 C51 36 53 27 52 16 Z"
BOLT = "M58 6 L20 56 H45 L38 94 L80 40 H54 Z"
DROP = "M50 8 C62 28 80 42 80 62 A30 30 0 0 1 20 62 C20 42 38 28 50 8 Z"
LEAF = "M84 12 C88 52 74 84 40 84 C34 84 29 82 25 79 L17 89 L10 82 L19 72 C8 40 40 16 84 12 Z"
GEM = "M50 6 L76 34 L66 86 L50 95 L34 86 L24 34 Z"
HEART = "M50 88 C20 66 8 50 8 33 C8 19 18 10 30 10 C39 10 46 15 50 22 C54 15 61 10 70 10 C82 10 92 19 92 33 C92 50 80 66 50 88 Z"
SHIELD = "M50 7 C62 15 74 18 88 18 C89 54 78 80 50 94 C22 80 11 54 12 18 C26 18 38 15 50 7 Z"
FLAG = "M20 10 H84 L72 32 L84 54 H30 V92 H20 Z"
PUZZLE = ("M14 30 H38 C32 10 68 10 62 30 H86 V54 C66 48 66 84 86 78 V90 H14 V70 C32 76 32 46 14 52 Z")
SWORD = "M50 -2 L60 12 V58 H76 V69 H57 V88 A7 7 0 0 1 43 88 V69 H24 V58 H40 V12 Z"
HELMET = "M12 82 V56 C12 34 28 22 50 22 C72 22 88 34 88 56 V82 Q88 92 78 92 H22 Q12 92 12 82 Z"
ARMOR = "M30 10 C36 20 64 20 70 10 L92 22 L84 48 L76 46 V90 H24 V46 L16 48 L8 22 Z"
SHOE = "M24 10 H58 L60 48 C66 58 90 58 90 76 V88 H22 C20 70 28 40 24 10 Z"
BAG = "M38 12 H62 L58 28 C78 36 88 54 86 72 C85 84 78 90 66 90 H34 C22 90 15 84 14 72 C12 54 22 36 42 28 Z"
CARD = "M24 8 H76 Q82 8 82 14 V86 Q82 92 76 92 H24 Q18 92 18 86 V14 Q18 8 24 8 Z"
SWIRL = "M10 36 H60 C70 36 70 24 60 24 C54 24 52 28 52 32 H40 C40 18 50 12 61 12 C88 12 88 48 61 48 H10 Z M10 56 H68 C92 56 92 90 67 90 C56 90 48 83 48 73 H60 C60 76 62 78 66 78 C76 78 76 68 67 68 H10 Z"
CROSS = "M38 12 H62 V38 H88 V62 H62 V88 H38 V62 H12 V38 H38 Z"
MOON = "M62 8 A43 43 0 1 0 92 62 A34 34 0 0 1 62 8 Z"

SPEAKER = "M12 36 H30 L54 16 V84 L30 64 H12 Z "

icons = {}


def icon(*names, size=(100, 100)):
    def keep(draw):
        for name in names:
            icons[name] = lambda: (lambda d: draw(d) or d)(Drawing(*size))
        return draw

    return keep


def plain(color, path, *names, **look):
    icon(*names)(lambda d: d.solid(path, color, line=3.5, **look))


def stamped(d, path, color, scale=0.62, y=50):
    """Draws a path as if it were stamped into a coin."""
    place = f"translate({num(50 - 50 * scale)} {num(y - 50 * scale)}) scale({num(scale)})"
    d.path(path, fill=light(color, 0.6), transform=f"translate(1.4 1.8) {place}")
    d.path(path, fill=dark(color, 0.42), transform=place)


def coin(d, color):
    d.solid(circle(50, 50, 44), color, line=4, rim=3, shine=0.75)
    d.disc(50, 50, 34, fill="none", stroke=dark(color, 0.35), stroke_width=3)
    d.disc(50.8, 51, 34, fill="none", stroke=light(color, 0.6), stroke_width=1.5)


@icon("res_player_gold")
def gold(d):
    coin(d, "#ffc23a")
    stamped(d, FLAME, "#f5a623", 0.72)


@icon("super")
def super_coin(d):
    coin(d, "#b06be8")
    stamped(d, star_path(50, 52, 46), "#9a52d6", 0.56)


@icon("icon_diamond", "res_player_money")
def diamond(d):
    d.path("M27 16 H73 L94 42 L50 92 L6 42 Z", fill=INK, stroke=INK, stroke_width=8)
    for points, tone in (
        ("27 16 73 16 66 42 34 42", "#c9f6ff"), ("27 16 34 42 6 42", "#8be3fb"), ("73 16 94 42 66 42", "#5cc8f0"),
        ("6 42 34 42 50 92", "#4fb9ea"), ("34 42 66 42 50 92", "#6fd6fa"), ("66 42 94 42 50 92", "#2f8fd0"),
    ):
        d.shape("polygon", points=points, fill=tone, stroke=tone, stroke_width=0.6)
    d.path("M33 21 H50 L44 36 H38 Z", fill="#ffffff", fill_opacity=0.85)


@icon("honor")
def medal(d):
    d.solid("M24 4 H50 L58 40 H38 Z", "#d9493a", line=3.5)
    d.solid("M76 4 H50 L42 40 H62 Z", "#f07a5a", line=3.5)
    d.solid(circle(50, 64, 31), "#f2c14a", line=3.5, rim=2.5, shine=0.75)
    d.solid(star_path(50, 65, 20), "#fff2c0", line=2, rim=1, outline="#a8641c")


@icon("res_card_exp")
def hero_experience(d):
    d.solid(star_path(43, 55, 38, 4, 0.38), "#5cc3f2", line=3.5, rim=2.5, shine=0.75)
    d.solid(star_path(79, 22, 15, 4, 0.4), "#a8e6ff", line=3, rim=1)


plain("#ffb52e", BOLT, "icon_strength", "res_player_stamina", rim=2.6, shine=0.8)

# Icons of the elements and of the heroes' classes: a white sign on a coloured disc, recognisable at a size of 28.
ON_DISC = {
    "icon_nature_land": ("#8a9a3a", LEAF), "icon_nature_water": ("#2f93d6", DROP),
    "icon_nature_fire": ("#e3552e", FLAME), "icon_nature_wind": ("#2fa79a", SWIRL),
    "icon_occ_warrior": ("#d9493a", SWORD), "icon_occ_assassin": ("#7a4fc4", None),
    "icon_occ_mage": ("#3b7fd9", MOON), "icon_occ_treatment": ("#4fa83c", HEART), "icon_occ_striker": ("#e8862c", None),
}


def on_disc(color, sign):
    def draw(d):
        d.solid(circle(50, 50, 44), color, line=4.5, rim=3)
        white = dict(fill=WHITE, stroke=dark(color, 0.55), stroke_width=9, paint_order="stroke")
        if color == "#7a4fc4":  # the assassin's two daggers
            for turn in (-45, 45):
                d.path("M50 2 L59 20 V60 H70 V70 H56 V90 H44 V70 H30 V60 H41 V20 Z", transform=f"rotate({turn} 50 50) translate(18 18) scale(.64)", **white)
        elif color == "#e8862c":  # the striker's bow and arrow
            d.path("M22 30 C52 20 80 48 70 78", fill="none", stroke=white["stroke"], stroke_width=14)
            d.path("M22 30 C52 20 80 48 70 78", fill="none", stroke=WHITE, stroke_width=7.5)
            d.path("M78 22 L74 46 L66 38 L34 70 L33 77 L24 76 L23 67 L30 66 L62 34 L54 26 Z", **(white | {"stroke_width": 6}))
        else:
            turn = "rotate(45 50 50) " if sign == SWORD else ""
            d.path(sign, transform=turn + ("translate(16 15) scale(.68)" if turn else "translate(18 18) scale(.64)"), **white)

    return draw


for name, (color, sign) in ON_DISC.items():
    icon(name, name.replace("icon_nature", "card_nature"))(on_disc(color, sign))

# Marks for the kinds of items, shown in the corner of an item's cell and in empty equipment slots.
plain("#8fd14a", PUZZLE, "icon_debris", "logo_debris")


def line(d, path, color, width=3.5, **look):
    d.path(path, fill="none", stroke=color, stroke_width=width, **look)


@icon("icon_soul", "logo_soul")
def soul(d):
    d.solid(GEM, "#a866ee", line=3.5)
    d.path("M50 9 L62 36 L50 91 L38 36 Z", fill="#dcb4ff", fill_opacity=0.75)
    d.path("M50 9 L38 36 L50 42 L62 36 Z", fill="#ffffff", fill_opacity=0.6)


@icon("icon_article")
def bag(d):
    d.solid(BAG, "#c98f5a", line=3.5)
    line(d, "M40 29 H60", INK, 11)
    line(d, "M40 29 H60", LAMP, 5)
    d.path(FLAME, fill=LAMP, stroke="#8a5430", stroke_width=5, paint_order="stroke", transform="translate(28 38) scale(.44)")


@icon("icon_armor", "logo_armor")
def armor(d):
    d.solid(ARMOR, "#8fa3d9", line=3.5)
    line(d, "M34 15 C40 30 60 30 66 15", LAMP, 5)
    line(d, "M50 30 V60 M27 62 C40 70 60 70 73 62 M27 77 C40 85 60 85 73 77", "#56659e")
    d.path("M50 36 L58 46 L50 58 L42 46 Z", fill=LAMP, stroke=INK, stroke_width=2.5)


@icon("logo_helmet")
def helmet(d):
    d.solid("M42 30 C34 6 56 2 86 14 C74 16 64 22 60 34 Z", "#d9493a", line=3.5)
    d.solid(HELMET, "#a3b1dc", line=3.5)
    d.path("M24 54 Q50 44 76 54 V64 H57 L55 84 H45 L43 64 H24 Z", fill=INK)
    line(d, "M50 27 V46", "#6474ad", 5)


@icon("logo_shoe")
def shoe(d):
    d.solid(SHOE, "#b9794a", line=3.5)
    line(d, "M24 20 H58", LAMP, 7)
    line(d, "M23 80 H88", "#7a4526", 7)
    line(d, "M50 50 L60 46 M54 60 L64 54", WHITE, 4)


@icon("icon_weapon")
def weapon(d):
    d.group(lambda d: d.solid(SWORD, "#cfd8f0", line=3.5), transform="rotate(45 50 50)")


@icon("icon_card")
def card(d):
    d.solid(CARD, "#6f86d9", line=3.5)
    d.path("M50 26 A14 14 0 1 1 49.9 26 M27 78 C27 56 73 56 73 78 Z", fill=WHITE)


@icon("icon_jewelry", "logo_ring")
def jewel(d):
    d.disc(50, 62, 26, fill="none", stroke=INK, stroke_width=18)
    d.disc(50, 62, 26, fill="none", stroke=d.fade(BRASS_LIGHT, BRASS, "#a8642c"), stroke_width=11)
    d.solid("M36 8 H64 L74 22 L50 46 L26 22 Z", "#f0608a", line=3.5)


@icon("icon_amulet", "logo_amulet")
def amulet(d):
    d.path("M16 8 C22 34 36 44 50 46 C64 44 78 34 84 8", fill="none", stroke=INK, stroke_width=13)
    d.path("M16 8 C22 34 36 44 50 46 C64 44 78 34 84 8", fill="none", stroke=BRASS, stroke_width=6)
    d.solid(circle(50, 66, 24), "#3fb8a8", line=3.5, rim=2.5, shine=0.7)
    d.solid(star_path(50, 66, 13, 4, 0.4), WHITE, line=0, rim=0.5)


# Stars for ratings: a single one, lit or dark, and rows of stars in pictures of equal width.
def star(d, x, y, r, on=True):
    d.solid(star_path(x, y, r, inner=0.54), "#ffc93c" if on else "#5f6494", line=r * 0.16, rim=r * 0.08, shine=0.75 if on else 0.25)


icon("star_list_on", size=(40, 40))(lambda d: star(d, 20, 21.5, 16))
icon("star_list_off", size=(40, 40))(lambda d: star(d, 20, 21.5, 16, False))
for many in range(1, 7):
    icon(f"icon_star_{many}", size=(120, 24))(lambda d, many=many: [star(d, 60 + (i - (many - 1) / 2) * 19.5, 13, 10) for i in range(many)] and None)
for many in (3, 4, 5):
    icon(f"card_show_{many}star", size=(260, 60))(lambda d, many=many: [star(d, 130 + (i - (many - 1) / 2) * 48, 32, 24) for i in range(many)] and None)


def vip(level):
    def draw(d):
        color = "#8d92b3" if level == 0 else "#e8742c" if level < 7 else "#b04ee0"
        d.solid("M10 4 H90 L97 19 L90 34 H10 L3 19 Z", color, line=2.5, shine=0.6)
        d.path("M12.5 8 H87.5 L92.5 19 L87.5 30 H12.5 L7.5 19 Z", fill="none", stroke=BRASS_LIGHT, stroke_opacity=0.8, stroke_width=1.5)
        look = dict(gap=8, line=6, edge=3.2)
        digits = ["nought" if digit == "0" else digit for digit in str(level)]
        half = 7.5 * len(digits)  # half the width of the digits
        word(d, ["V", "I", "P"], 46.5 - half, 10, 0.55, "#fffbe0", "#ffe9b0", **look)
        word(d, digits, 70.5 if len(digits) == 1 else 67.5, 10, 0.55, "#fff0a0", "#ffb52e", **look)

    return draw


for level in range(13):
    icon(f"icon_vip_{level}", size=(100, 38))(vip(level))


# Crossed swords for a fight, open or locked; badges in three colours for the strength of the enemy; arrows for the
# speed of a battle.
def swords(d, color="#cfd8f0"):
    for turn in (45, -45):
        d.group(lambda d: d.solid(SWORD, color, line=4), transform=f"rotate({turn} 50 50) translate(4 0) scale(.92)")


@icon("combat")
def fight(d):
    swords(d)


@icon("combat_suo")
def fight_closed(d):
    d.group(lambda d: swords(d, "#8489ad"), opacity=0.85)
    d.group(padlock, transform="translate(22 18) scale(1.15)")


for name, color in (("bg_creeps", "#6f8fd9"), ("bg_boss", "#b04ee0"), ("bg_ultimateboss", "#e8412f")):
    plain(color, "M50 4 L88 22 V64 L50 96 L12 64 V22 Z", name, rim=3)


@icon("icon_expedite_01", size=(64, 48))
def speed_1(d):
    d.solid("M20 8 L46 24 L20 40 Z", LAMP, line=3)


@icon("icon_expedite_02", size=(64, 48))
def speed_2(d):
    d.solid("M8 8 L32 24 L8 40 Z", LAMP, line=3)
    d.solid("M32 8 L56 24 L32 40 Z", "#ff9d4a", line=3)


@icon("item_evolution_01")
def seal_stone(d):
    d.solid("M50 5 L88 27 V73 L50 95 L12 73 V27 Z", "#3fa8a0", line=3.5, rim=3, shine=0.7)
    stamped(d, FLAME, "#2f8f8b", 0.66)


@icon("item_evolution_02")
def seal_shard(d):
    d.solid("M34 8 L82 26 L90 66 L56 92 L46 66 L14 56 Z", "#3fa8a0", line=3.5, rim=3, shine=0.7)
    d.path("M40 20 L72 32 M58 70 L80 60", fill="none", stroke=WHITE, stroke_opacity=0.6, stroke_width=4)
