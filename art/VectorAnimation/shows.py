"""Light effects of the screens: things that shine, turn and burst. Each effect is centred on (0, 0) and has no size, so
the code that plays it positions its middle. They run at 24 frames per second, unless that code sets another rate."""
import sys

sys.path.insert(0, __file__.rsplit("/art/", 1)[0] + "/art/Effect")
from motion import *

GOLD, WHITE_ = "#ffd24a", "#fff3b8"


SHOWS = {}  # by file name: the frames of the loop, 0 if it plays once, and the function that makes the effect


def show(name, loop=0):
    def keep(paint):
        SHOWS[name if "/" in name else f"{name}/{name}"] = loop, paint
        return paint
    return keep


def save_shows():
    for name, (loop, paint) in SHOWS.items():
        e = Effect(name, loop)
        paint(e)
        e.save()


def around(e, wide, high, color=GOLD, runners=2, life=48, long=110):
    """Lights that run along the edge of a button, a cell or a row. Each light consists of short pieces. Near a corner
    they become shorter, so that none sticks out."""
    x, y, pieces, r = wide / 2, high / 2, 5, min(8, high / 4)
    corners = [(-x + r, y, 0), (x - r, y, 0), (x, y - r, 90), (x, -y + r, 90), (x - r, -y, 180), (-x + r, -y, 180), (-x, -y + r, 270), (-x, y - r, 270), (-x + r, y, 360)]
    edges = [(here, there, math.dist(here[:2], there[:2])) for here, there in zip(corners, corners[1:])]
    total = sum(edge[2] for edge in edges)

    def way(reach, thick):
        """Keyframes for the position and the size of a piece of a light that extends `reach` to both sides of its
        middle, or less near a corner. A piece is never rotated, because it would cut across the corner."""
        stops, gone = [], 0
        for (ax, ay, turn), (bx, by, then), far in edges:
            room = min(reach - r, far / 2) if turn == then else 0
            for part in (0, room, far - room) if room > 0 else (0,):
                share = part / far
                stops.append((gone + part, (ax + (bx - ax) * share, ay + (by - ay) * share), turn, (r + min(room, part)) / 64))
            gone += far
        stops.append((gone, corners[-1][:2], 360, r / 64))
        keys = lambda what: [(stop[0] / total, what(stop)) for stop in stops]
        return keys(lambda stop: stop[1]), keys(lambda stop: (thick, stop[3]) if stop[2] % 180 else (stop[3], thick))

    # frames by which each piece of a light follows the one before; each piece is fainter than the one before
    later = max(1, round(long / pieces * life / total))
    far = later * total / life / 2
    for i in range(runners * pieces):
        runner, behind = divmod(i, pieces)
        tail = "#" + "".join(f"{round(int(color[k:k + 2], 16) * (1 - 0.17 * behind)):02x}" for k in (1, 3, 5))
        for reach, thick, tone in [(2.4 * far, 0.2 - 0.02 * behind, tail)] + [(1.6 * far, 0.1, "#fff0c0")] * (behind == 0):
            e.put("glow", round(runner * life / runners) + behind * later, life, *way(reach, thick), color=tone, light=True, fade=None)


def twinkle(e, places, size=0.9, color=WHITE_, life=None):
    life = life or e.loop
    for i, at in enumerate(places):
        e.put("spark", round(i * life / len(places)), round(life * 0.45), at, [(0, 0.1), (0.5, size), (1, 0.1)], [(0, 0), (1, 60)], color=color, opacity=[(0, 0), (0.3, 1), (0.7, 1), (1, 0)])


def breathe(e, piece, size, color, at=(0, 0), low=0.4, high=0.9, turn=0, spread=1.08):
    e.put(piece, life=e.loop, at=at, size=[(0, size), (0.5, times(size, spread), "sineInOut"), (1, size, "sineInOut")], turn=turn, color=color, light=True,
          opacity=[(0, low), (0.5, high, "sineInOut"), (1, low, "sineInOut")])


# --- bars and portraits in a battle

@show("combat_angry", 16)
def flame_on_the_bar(e):
    e.put("glow", life=16, size=0.42, color="#ff8a30", light=True, fade=None)
    e.put("flame", life=16, at=(0, 4), size=[(0, (0.5, 0.5)), (0.25, (0.44, 0.64)), (0.5, (0.52, 0.48)), (0.75, (0.46, 0.6)), (1, (0.5, 0.5))], fade=None)
    for i in range(3):
        e.put("ember", i * 5, 16, [(0, (0, 4)), (1, (-14 - 6 * i, 16 + 5 * i))], [(0, 0.5), (1, 0.15)], opacity=[(0, 0), (0.2, 1), (1, 0)])


@show("combat_angry_full", 40)
def full_anger(e):
    breathe(e, "glow", (1.9, 0.36), "#ff7a28")
    around(e, 204, 16, "#ffb03c", 2, 40, 80)
    for i in range(9):
        e.put("ember", i * 9 % 40, 24, [(0, (-92 + 23 * i, 2)), (1, (-88 + 23 * i, 30))], [(0, 0.3), (0.3, 0.7), (1, 0.2)], opacity=[(0, 0), (0.2, 1), (0.6, 1), (1, 0)])


@show("skill_energy_new", 40)
def ready_hero(e):
    """The flames around the portrait of a hero whose skill is ready. They are too faint to tint the face, and no wider
    than the portrait, because the next portrait may have flames, too."""
    breathe(e, "glow", 1.05, "#ff8a30", low=0.1, high=0.23)
    around(e, 70, 70, "#ff9a3c", 2, 40, 80)
    for i in range(6):
        x = -24 + 9 * i
        e.put("flame", i * 13 % 40, 22, [(0, (x, 38)), (1, (x + 3, 64))], [(0, 0.2), (0.3, 0.5), (1, 0.1)], opacity=[(0, 0), (0.2, 1), (0.6, 1), (1, 0)])


@show("enegy_line_full_s_1")
def line_fills(e):
    e.put("glow", 0, 14, size=[(0, (0.2, 0.3)), (0.3, (1.3, 0.5), Quick), (1, (1.5, 0.1))], color=GOLD, light=True)
    e.put("thrust", 0, 12, [(0, (-46, 0)), (0.6, (20, 0), Quick), (1, (40, 0))], (0.5, 0.5))
    e.fly("spark", 6, 46, 2, 12, size=0.5, color=WHITE_)


@show("enegy_line_full_s_2", 30)
def line_is_full(e):
    breathe(e, "glow", (0.62, 0.2), "#ffb03c")
    e.put("trail", 0, 30, [(0, (-30, 0)), (1, (38, 0))], (0.3, 0.16), color="#ffffff", light=True, foot=(0.9, 0.5), opacity=[(0, 0), (0.2, 1), (0.8, 1), (1, 0)])


# --- victory

def stars(e, places, start=0):
    """The stars of a victory, which fall onto their places one after another."""
    for i, (x, y, size) in enumerate(places):
        at = start + i * 7
        e.put("bigstar", at, 60 - at, [(0, (x * 1.6, y + 160)), (0.09, (x, y), "quadIn"), (1, (x, y))], [(0, size * 2.6), (0.09, size * 0.84, "quadIn"), (0.16, size * 1.12), (0.22, size), (1, size)], [(0, -140), (0.09, 0), (1, 0)], fade=None, opacity=1)
        e.put("glow", at + 5, 16, (x, y), [(0, 0.5), (0.3, 2, Quick), (1, 1.6)], color=GOLD, light=True)
        e.ring(WHITE_, 1.2 * size, at + 5, 11, (x, y))
        with e.group((x, y), start=at + 5):
            e.fly("spark", 8, 110 * size, life=16, size=0.9, color=WHITE_)


THREE = ((-124, -8, 0.84), (0, 14, 1.08), (124, -8, 0.84))


def embers(e):
    """Twelve embers that fall once, over the whole screen."""
    for i in range(12):
        x, lean = -440 + 80 * i, 26 * (-1) ** i
        e.put("ember", 4 + i * 5 % 16, 42, [(0, (x, 130)), (0.3, (x + lean, -40)), (0.65, (x - lean, -250)), (1, (x + lean, -450))], [(0, 0.75), (1, 0.3)], [(0, -20), (0.5, 25), (1, -15)],
              opacity=[(0, 0), (0.1, 1), (0.7, 0.9), (1, 0)])


def hidden_until(e):
    """Hides each star until it begins to fall."""
    for track in [t for t in e.tracks if t["key"] == "pos" and t["frames"][0][0] > 0]:
        e.tracks.append({"node": track["node"], "key": "visible", "frames": [[0, False], [track["frames"][0][0], True]]})


for many in (1, 2, 3):
    @show("combat_3S_1" if many == 3 else f"combat_{many}S")
    def rated(e, many=many):
        if many == 3:  # the rays behind the stars; they stay to the end
            e.put("rays", 36, 24, (0, 14), 1.6, [(0, -18), (1, 0)], color=GOLD, light=True, opacity=[(0, 0), (1, 1)])
        for x, y, size in THREE[many:]:
            e.put("nostar", 0, 60, (x, y), size * 0.94, fade=None)
        stars(e, THREE[:many])
        embers(e)
        hidden_until(e)


@show("combat_3S_2", 60)
def rated_best(e):
    e.put("rays", life=60, at=(0, 14), size=1.6, turn=[(0, 0), (1, 45)], color=GOLD, light=True, opacity=0.5, fade=None)
    for x, y, size in THREE:
        e.put("bigstar", life=60, at=(x, y), size=[(0, size), (0.5, size * 1.05, "sineInOut"), (1, size, "sineInOut")], fade=None)
    twinkle(e, ((-150, 24), (-30, 58), (96, 20), (34, -30), (-96, -40), (154, -34), (0, 76)), 1.3)


@show("combat_get/combat_get_sth")
def item_appears(e):
    e.put("rays", 0, 24, size=[(0, 0.1), (0.4, 0.62, Quick), (1, 0.7)], turn=[(0, 0), (1, 50)], color=GOLD, light=True, fade=0.4)
    e.put("glow", 0, 26, size=[(0, 0.3), (0.4, 1.3, Quick), (1, 1)], color=WHITE_, light=True, fade=0.4)
    e.ring(WHITE_, 0.9, 8, 16)
    e.fly("spark", 8, 78, 10, 18, size=0.8, color=WHITE_)


def rises(e, color=GOLD):
    """Light and arrows that rise when somebody or something has got better."""
    e.put("beam", 0, 30, (0, -52), [(0, (0.4, 0.1)), (0.2, (1.2, 0.5), Quick), (0.7, (1.1, 0.52)), (1, (0.2, 0.56), "quadIn")], foot=(0.5, 0), color=color, light=True)
    for i, x in enumerate((-30, 26, -8, 36, -40, 8)):
        e.put("chevron", i * 3, 20, [(0, (x, -46)), (1, (x, 54), Quick)], [(0, 0.3), (0.3, 0.8, "backOut"), (1, 0.6)])
    e.ring(WHITE_, 1, 0, 12, (0, -46), 0.36)
    e.fly("spark", 10, 90, 3, 20, (-70, 70), 0.9, color=WHITE_)


@show("combat_upgrade")
def level_up(e):
    """A ring and sparks around a face. They cover neither the face nor its level in the upper left corner."""
    e.put("ring", 0, 14, size=[(0, 0.5), (1, 1.05, Quick)], color=GOLD, light=True, opacity=[(0, 0.8), (1, 0)])
    for i, x in enumerate((50, -50, 46, -54, 52)):
        e.put("spark", i * 4, 16, [(0, (x, -40)), (1, (x * 1.1, 20 + 5 * i), Quick)], [(0, 0.2), (0.4, 0.7), (1, 0.1)], color=WHITE_)


# --- maps and stages

@show("level_go_fight", 48)
def go_and_fight(e):
    around(e, 186, 60)
    twinkle(e, ((-80, 24), (62, 28), (84, -20), (-52, -26)), 0.9)


@show("level_shine")
def more_reward(e):
    e.put("rays", 0, 20, size=[(0, 0.1), (0.5, 1, Quick), (1, 0.8)], turn=[(0, -60), (1, 0, Quick)], color=GOLD, light=True, fade=1)
    e.put("impact", 0, 9, size=[(0, 0.3), (0.4, 1, Quick), (1, 0.3)])
    e.fly("star", 7, 120, 2, 18, size=0.7, spin=200)
    e.then(60)
    e.put("rays", life=60, size=0.8, turn=[(0, 0), (1, 45)], color=GOLD, light=True, fade=None)
    breathe(e, "glow", 1.5, GOLD)
    twinkle(e, ((-50, 30), (44, 38), (58, -24), (-40, -38)), 1.2)


def here(e, color, flame):
    """A lamp that hovers over the next stage on the map."""
    e.put("ring", life=36, at=(0, -46), size=[(0, (0.16, 0.06)), (1, (0.62, 0.22))], color=color, light=True, opacity=[(0, 1), (1, 0)])
    bob = lambda y: [(0, (0, y)), (0.5, (0, y + 12), "sineInOut"), (1, (0, y), "sineInOut")]
    e.put("glow", life=36, at=bob(0), size=0.9, color=color, light=True, fade=None)
    e.put("chevron", life=36, at=bob(-26), size=(0.62, -0.62), fade=None)
    e.put(flame, life=36, at=bob(8), size=0.92, fade=None)


show("pt_guanqiaxz", 36)(lambda e: here(e, GOLD, "jar"))
show("jy_guanqiaxz", 36)(lambda e: here(e, "#e6d0ff", "wisp"))

for name, size in (("6_baoxiang", 0.46), ("12_baoxiang", 0.5), ("18_baoxiang", 0.54)):
    @show(name, 60)
    def chest_waits(e, size=size):
        e.put("rays", life=60, size=size, turn=[(0, 0), (1, 45)], color=GOLD, light=True, opacity=0.6, fade=None)
        # sparkles beside the chest, because behind it they would look like splinters
        twinkle(e, ((-46, 10), (46, 20), (-43, 23), (48, 4)), 0.8)


# --- quests, gifts, guide

@show("task_cantake", 72)
def quest_is_done(e):
    around(e, 1000, 88, GOLD, 2, 72, 220)


@show("gift_cantake", 72)
def gift_is_ready(e):
    around(e, 812, 124, GOLD, 2, 72, 200)


@show("task_item")
def gift_appears(e):
    item_appears(e)


@show("NewbieGuide/guideframe")
def look_here(e):
    def edge(size, **more):
        for x, y in ((-1, 1), (1, 1), (1, -1), (-1, -1)):
            e.put("corner", at=[(share, (x * 97 * s, y * 97 * s), *ease) for share, s, *ease in size], size=1, turn={(-1, 1): 0, (1, 1): 90, (1, -1): 180, (-1, -1): 270}[x, y], fade=None, **more)

    # the corners of the frame start further inside and move outwards, so that all four are on the screen from the start
    edge([(0, 0.6), (0.7, 1.06, Quick), (1, 1)], life=12, opacity=[(0, 0), (0.3, 1)])
    e.put("glow", 0, 12, size=[(0, 3), (1, 1.9)], color=GOLD, light=True, opacity=[(0, 0), (1, 0.12)])
    for track in e.tracks:
        # hides these corners when the loop begins, because the loop has its own
        if track["key"] == "pos":
            e.tracks.append({"node": track["node"], "key": "visible", "frames": [[0, True], [12, False]]})
    e.then(30)
    edge([(0, 1), (0.5, 1.04, "sineInOut"), (1, 1, "sineInOut")], life=30)
    breathe(e, "glow", 1.9, GOLD, low=0.12, high=0.22)


# --- heroes

@show("arry_gofight", 48)
def to_battle(e):
    go_and_fight(e)


@show("herowait_under", 60)
def stands(e):
    with e.group((0, 0), (1, 0.36)):
        e.put("glow", life=60, size=1.2, color="#6fb0ff", light=True, fade=None)
        e.put("footing", life=60, size=0.92, turn=[(0, 0), (1, 45)], color="#d3e8ff", fade=None)


@show("herowait_light")
def steps_in(e):
    e.put("beam", 0, 16, (0, -6), [(0, (0.2, 0.8)), (0.3, (1, 0.6), Quick), (1, (0.7, 0.5))], foot=(0.5, 0), color="#9fd0ff", light=True)
    e.ring("#ffffff", 0.8, 0, 12, (0, 0), 0.36)
    e.then(60)
    for i in range(7):
        x = 44 * math.cos(i * 2.4)
        e.put("spark", i * 60 // 7, 44, [(0, (x, 0)), (1, (x * 0.8, 92))], [(0, 0.2), (0.3, 0.6), (1, 0.1)], color="#d3e8ff", opacity=[(0, 0), (0.2, 1), (0.7, 0.8), (1, 0)])


for name, color in (("bai", "#dfe3f7"), ("lv", "#5fe08a"), ("lan", "#4fb0ff"), ("zi", "#c06bff"), ("ju", "#ff9a3c"), ("jin", "#ffd24a"), ("red", "#ff4a3c")):
    @show(f"hero_{name}di", 240)
    def behind_a_hero(e, color=color):
        breathe(e, "glow", 4.4, color, low=0.4, high=0.6)
        e.put("rays", life=240, size=2.1, turn=[(0, 0), (1, 90)], color=color, light=True, opacity=0.45, fade=None)
        e.put("seal", life=240, size=1.35, turn=[(0, 0), (1, -45)], color=color, opacity=0.26, fade=None)
        for i in range(10):
            x = 170 * math.cos(i * 2.4)
            e.put("mote", i * 24, 120, [(0, (x, -150)), (0.5, (x + 18, 0)), (1, (x, 170))], [(0, 0.3), (0.5, 0.8), (1, 0.2)], color=color, light=True, opacity=[(0, 0), (0.2, 1), (0.7, 1), (1, 0)])


@show("prize_shines", 240)
def prize_shines(e):
    """The light behind a prize."""
    breathe(e, "glow", 5.2, "#b8542c", low=0.3, high=0.5)
    e.put("rays", life=240, size=2.8, turn=[(0, 0), (1, 90)], color="#e89a4a", light=True, opacity=0.5, fade=None)
    for i in range(12):
        x = 210 * math.cos(i * 2.4)
        e.put("mote", i * 20, 120, [(0, (x, -150)), (0.5, (x + 18, 0)), (1, (x, 170))], [(0, 0.3), (0.5, 0.8), (1, 0.2)], color=GOLD, light=True, opacity=[(0, 0), (0.2, 1), (0.7, 1), (1, 0)])


@show("hero_arrives")
def arrives(e):
    """Light gathers for half a second, then comes a flash, out of which a new hero appears."""
    for i in range(16):
        far = way(i * 137.5, 190 + 50 * (i % 3))
        e.put("mote", i // 3, 12 - i // 3, [(0, far), (1, (0, 0), "quadIn")], [(0, 0.4), (0.7, 1.3), (1, 0.6)], color=WHITE_, light=True, opacity=[(0, 0), (0.3, 1), (1, 1)])
    e.put("ring", 0, 12, size=[(0, 2.4), (1, 0.2, "quadIn")], color=GOLD, light=True, opacity=[(0, 0), (1, 0.9)])
    e.put("glow", 0, 12, size=[(0, 0.4), (1, 2.4, "quadIn")], color=GOLD, light=True, opacity=[(0, 0.2), (1, 1)])
    e.put("glow", 12, 16, size=[(0, 2.2), (0.2, 2.6, Quick), (1, 1.8)], light=True, opacity=[(0, 1), (0.3, 0.9), (1, 0)])
    e.put("rays", 12, 26, size=[(0, 0.4), (0.35, 2, Quick), (1, 2.3)], turn=[(0, 0), (1, 30)], color=GOLD, light=True, fade=0.3)
    # a ring that becomes visible only when it is larger than the flash
    e.put("ring", 12, 16, size=[(0, 0.7), (1, 3, Quick)], color="#ff9a5a", light=True, opacity=[(0, 0), (0.4, 0), (0.7, 0.4), (1, 0)])
    e.fly("spark", 14, 210, 12, 20, size=1.2, color=WHITE_)


@show("hero_jihuo", 40)
def can_be_lit(e):
    """The light on a seal, an upgrade of a hero that the player can make now; it lies over the seal's icon."""
    breathe(e, "glow", 1.7, GOLD)
    e.put("ring", life=40, size=[(0, 0.66), (1, 0.88)], color=GOLD, light=True, opacity=[(0, 1), (1, 0)])
    twinkle(e, ((-42, 32), (40, 36), (50, -18), (-48, -22)), 0.9)


@show("hero_jihuo1")
def was_lit(e):
    e.blow(GOLD, 0.9, 0, (0, 0), 8)
    e.put("rays", 0, 26, size=[(0, 0.2), (0.3, 0.9, Quick), (1, 1)], turn=[(0, 0), (1, 60)], color=GOLD, light=True, fade=0.4)
    e.ring(WHITE_, 1.1, 1, 12)
    e.fly("flame", 8, 84, 1, 18, size=0.6, aim=True)
    e.fly("spark", 8, 110, 2, 18, size=0.9, color=WHITE_)


show("skill_+")(rises)


@show("arrow", 30)
def better(e):
    for i, y in enumerate((-12, 12)):
        e.put("chevron", life=30, at=[(0, (0, y)), (0.5, (0, y + 12), "sineInOut"), (1, (0, y), "sineInOut")], opacity=[(0, 1 - 0.5 * i), (0.5, 0.5 + 0.5 * i), (1, 1 - 0.5 * i)])


# --- crafting and chests

@show("skep_choose", 40)
def chosen(e):
    around(e, 98, 98, GOLD, 2, 40, 80)


@show("bg_move", 240)
def workshop(e):
    """The light behind an item that can be crafted. It ends above the lines to the materials, so that it crosses none.
    """
    for turn in (45, -45):
        e.put("rays", life=240, size=1.05, turn=[(0, 0), (1, turn)], color=GOLD, light=True, opacity=0.4, fade=None)
    breathe(e, "glow", 2.4, "#ffb03c", low=0.4, high=0.6)
    twinkle(e, ((-76, 42), (80, 18), (-82, -16), (74, -40)), 0.8)


@show("chest_opens")
def chest_opens(e):
    """The opening of a chest: a flash at its rim, then light and sparks that rise with the contents."""
    e.put("glow", 0, 18, size=[(0, 0.8), (0.2, 3, Quick), (1, 1.8)], color=GOLD, light=True, opacity=[(0, 0.9), (0.25, 0.7), (1, 0)])
    e.put("glow", 0, 10, size=[(0, 0.5), (0.3, 1.6, Quick), (1, 0.6)], color=WHITE_, light=True)
    for i in range(14):
        x = -150 + 300 * (i * 5 % 14) / 13
        e.put("spark", i // 3, 13, [(0, (x * 0.3, 0)), (1, (x, 210 - abs(x) * 0.7 + 30 * (i % 3)), Quick)], [(0, 0.3), (0.4, 0.9 - 0.2 * (i % 3)), (1, 0.2)], [(0, 0), (1, 80)], color=WHITE_)
