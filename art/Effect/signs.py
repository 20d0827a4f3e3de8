"""Floating words and numbers in a battle, and the effects with which fighters appear and fall. The game's code finds
nodes by name and writes the numbers into them."""
from gifts import rising
from hits import *

# words that float above a fighter, their colour, and the picture from Effect/kit that is shown with them
WORDS = {
    "04": ("闪避", "#7df0ff", None), "06": ("物理免疫", "#dfe6fa", "shield"), "07": ("法术免疫", "#d9c9ff", "shield"),
    "08": ("吸收", "#fff0b0", None), "09": ("免疫控制", "#fff0b0", "shield"), "10": ("击破！", "#ffe9a0", "impact"), "12": ("怒气上升", "#ff8a4a", "ember"),
}
STATES = {"13": ("减速", "#9fdcff"), "15": ("加速", "#a9f0a0"), "17": ("沉默", "#d9c9ff"), "19": ("致盲", "#d9c9ff"), "21": ("隐身", "#bff3e6"), "23": ("魅惑", "#ff9ac4")}


# Heights above the ground of the texts over a fighter: damage, gains, and words. They don't cover the hp bar or each
# other.
NUMBERS, GAINS, TOLD = 194, 238, 266


LANDS = [(0, 1.3), (0.14, 0.94, "quadIn"), (0.22, 1), (1, 1)]


def text(e, words, color, size):
    return e.node(type="text", style="title", fontSize=size, text=words, color=color)


def word(number, words, color, piece=None, above=TOLD):
    """A word that starts large and shrinks, because letters that grow are blurred. Then it stands still to be read, and
    floats away."""
    e, life = Effect("war_text_" + number), 32
    with e.group((0, above), 0.65 if above else 1), e.group(life=life, moves={"pos": [(0, (0, -6)), (0.2, (0, 0), Quick), (0.7, (0, 4)), (1, (0, 24), "quadIn")], "scale": LANDS}):
        if piece == "impact":
            e.put(piece, 0, life, size=[(0, (0.5, 0.3)), (0.14, (1, 0.5), Quick), (0.3, (0.86, 0.42)), (1, (0.86, 0.42))], turn=-6, color="#e8412f", fade=0.7)
        elif piece:
            e.put(piece, 0, life, (-14 * len(words) - 18, 0), 0.6, fade=0.7)
        e.move(text(e, words, color, 28), 0, life, fade=0.7)
    e.save()


def critical():
    """The burst behind the number of a critical hit."""
    e, life = Effect("war_text_03"), 36
    with e.group((0, NUMBERS), 0.6) as place, e.group(life=life, moves=JUMP):
        place["name"] = "war_critical"
        e.put("impact", 0, life, size=[(0, (0.5, 0.3)), (0.14, (1.3, 0.64), Quick), (0.3, (1.15, 0.54)), (1, (1.15, 0.54))], turn=-4, color="#c8281e", fade=0.75)
        e.move(text(e, "暴击", "#ffd23c", 26), 0, life, (0, 30), fade=0.75)
    e.save()


JUMP = {"y": [(0, -10), (0.2, 10, "quadOut"), (0.35, -3, "quadIn"), (0.75, 0), (1, 24, "quadIn")], "scale": LANDS}


def number(number, holder, label, font, sample, height, above=None):
    """A number that jumps up from the fighter and falls back a little, as if it were heavy."""
    e, life = Effect("war_text_" + number), 36
    with e.group((0, height), 0.6), e.group(life=life, moves=JUMP):
        e.into["name"] = holder
        e.tracks[-1]["node"] = e.tracks[-2]["node"] = holder
        if above:
            e.move(text(e, above, "#ffe9a0", 24), 0, life, (0, 44), fade=0.75)
        shown = e.move(e.node(type="number", font=font, text=sample), 0, life, fade=0.75)
        e.tracks[-1]["node"] = shown["name"] = label
    e.save()


def appears():
    """A fighter appears out of closing mist."""
    e = Effect("battleshow_01")
    e.fly("puff", 9, 62, 0, 20, size=1.05, color="#e3dcfa", shrink=1.5, fade=0.3, near=0.9)
    with e.group((0, 60)):
        e.fly("puff", 9, 70, 0, 18, size=1.15, color="#f4f0ff", shrink=1.4, fade=0.35, near=0.3)
    e.put("beam", 5, 15, (0, -4), [(0, (0.3, 0.4)), (0.3, (1.5, 0.62), Quick), (1, (0.2, 0.7), "quadIn")], foot=(0.5, 0), color="#d9c9ff", light=True)
    e.ring("#f0e8ff", 1.1, 5, 11, (0, 2), 0.36)
    rising(e, "spark", 6, 0.8, 5, 16, 50, 130, color="#ffffff")
    e.save()


def fallen():
    """The light that rises from a fallen fighter of the player's side. The game then makes another light fly to the
    leading hero, who gets anger."""
    e = Effect("skill_energy_cs")
    e.ring("#ffd27a", 1.2, 0, 12, (0, 10), 0.36)
    e.put("glow", 0, 22, [(0, (0, 20)), (1, (0, 78), "sineInOut")], [(0, 2), (0.5, 1, "sineInOut"), (1, 0.9)], color="#ffb03c", light=True, fade=0.8)
    e.put("flame", 2, 20, [(0, (0, 20)), (1, (0, 78), "sineInOut")], [(0, 0.2), (0.4, 0.9, "backOut"), (1, 0.8)], fade=0.85)
    rising(e, "ember", 8, 0.8, 0, 16, 46, 110)
    e.save()
    e, life = Effect("skill_Par_energy"), 40
    e.put("glow", 0, life, (0, 78), [(0, 0.9), (0.25, 1.1), (0.5, 0.9), (0.75, 1.1), (1, 0.9)], color="#ffb03c", light=True, fade=0.95)
    for i in range(5):
        e.put("ember", 0, life, [(s / 12, (24 * math.cos(s * 1.3 + i * 1.26), 78 + 24 * math.sin(s * 1.3 + i * 1.26))) for s in range(13)], 0.7, fade=0.95)
    e.put("flame", 0, life, (0, 78), [(0, 0.8), (0.25, 0.92), (0.5, 0.8), (0.75, 0.92), (1, 0.8)], fade=0.95)
    e.save()


def banner():
    """The name of a skill of the leading hero, between two lines of light at the top of the screen."""
    e, life = Effect("float_skill"), 46
    with e.group((0, -18)):
        e.put("glow", 0, life, size=[(0, (1, 0.2)), (0.12, (7, 1.1), Quick), (0.85, (7.4, 1)), (1, (9, 0.1))], color="#1f2140", fade=0.85)
        e.put("rays", 1, life - 1, size=[(0, 0.3), (0.16, (1.9, 0.9), Quick), (1, (2.1, 1))], turn=[(0, 0), (1, 30)], color="#ffd24a", light=True, opacity=0.6, fade=0.7)
        for y in (-28, 28):
            e.put("thrust", 0, life, [(0, (-400 if y > 0 else 400, y)), (0.16, (0, y), Quick), (0.85, (20 if y > 0 else -20, y)), (1, (400 if y > 0 else -400, y), "quadIn")], (2.4, 0.22), color="#ffd98a", fade=0.9)
        with e.group(life=life, moves={"scale": [(0, 1.3), (0.14, 0.92, "quadIn"), (0.2, 1.06), (0.26, 1), (1, 1)]}):
            e.into["name"] = e.tracks[-1]["node"] = "skill_click"
            image = e.move(e.node(type="image", picture="Image/UiRes/text_skill_barrier"), 0, life, fade=0.85)
            e.tracks[-1]["node"] = image["name"] = "skill_image"
        e.fly("spark", 10, 260, 5, 18, (-110, 110), 1, color="#fff0b0")
    e.save()


def drop():
    """A chest that an enemy dropped. It floats above the portraits until the player collects it."""
    e, life = Effect("war_drop", 40), 40
    with e.group((0, 40)):
        e.put("rays", life=life, size=0.62, turn=[(0, 0), (1, 45)], color="#ffd24a", light=True, opacity=0.8, fade=None)
        e.put("glow", life=life, size=[(0, 1), (0.5, 1.15), (1, 1)], color="#ffc42c", light=True, fade=None)
        chest = e.move(e.node(type="image", picture="Effect/kit/chest", touch=True), 0, life, [(0, (0, 0)), (0.5, (0, 5), "sineInOut"), (1, (0, 0), "sineInOut")], 0.72, fade=None)
        for track in e.tracks:
            if track["node"] == chest["name"]:
                track["node"] = "icon_chest_shine"
        chest["name"] = "icon_chest_shine"
        for i, (x, y) in enumerate(((-30, 24), (32, 12), (8, 38))):
            e.put("spark", i * 13, 14, (x, y), [(0, 0.1), (0.5, 1), (1, 0.1)], color="#fffbe0", opacity=[(0, 0), (0.3, 1), (0.7, 1), (1, 0)])
    e.save()


def signs():
    for place, (words, color, piece) in WORDS.items():
        word(place, words, color, piece, TOLD if place not in ("10", "12") else 0)
    for place, (words, color) in STATES.items():
        for of_side in (int(place), int(place) + 1):
            word(str(of_side), words, color)
    number("01", "war_red", "font_red", "damage", "-128", NUMBERS)
    number("02", "war_green", "font_green", "heal", "+96", GAINS)
    number("05", "war_totaldamage", "font_red_Copy", "crit", "-1024", TOLD, "总伤害")
    for make in (critical, appears, fallen, banner, drop):
        make()
