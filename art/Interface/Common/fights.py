"""Makes overviews for developers, which tools/shot shows: every battle effect on a fighter (Common/Effects), a battle
on each background, one for each number of --frame (Common/Fight), and the light effects of the screens
(Common/Shows)."""
import json
import os
import sys

sys.path[:0] = [__file__.rsplit("/art/", 1)[0] + folder for folder in ("/art/Effect", "/art/VectorAnimation")]
from areas import AREAS
from flights import FLIGHTS, LOBS
from gifts import AIDS, MARKS
from frames import SHEETS
from hits import COLORS
from pen import OUT
from shows import SHOWS
from states import ON_GROUND, OVER_HEAD, STATES

HIGH = 128  # height of a fighter


def save(name, root, **more):
    with open(os.path.join(OUT, name + ".json"), "w") as out:
        json.dump({"size": [1136, 640], "root": {"type": "panel", "name": name, "fill": "dusk", "children": root}, **more}, out, ensure_ascii=False)


def fighter(hero, x, y, scale=0.85, flip=False, children=()):
    return {"pos": [x, y], "scale": [-scale if flip else scale, scale], "children": [{"type": "figure", "figure": hero, "animation": "idle"}, *children]}


def effect(name, y):
    return {"type": "vector", "file": "Effect/" + name, "fps": 30, "play": True, "pos": [0, y]}


def effects():
    rows = [("hit", COLORS, HIGH / 2), ("area", AREAS, 0), ("cast", MARKS, 0), ("aid", AIDS, 0), ("fly", FLIGHTS, HIGH / 2), ("lob", LOBS, HIGH / 2), ("on", STATES, None)]
    cells = []
    for kind, names, place in rows:
        for name in names:
            y = place if place is not None else HIGH if name in OVER_HEAD else 0 if name in ON_GROUND else HIGH / 2
            cells.append((kind, kind + "_" + name, y))
    wide, deep = 18, 7
    root = []
    for i, (kind, name, y) in enumerate(cells):
        x, top = 32 + 1136 / wide * (i % wide) - 1, 640 - 640 / deep * (i // wide + 1)
        hero = {"type": "figure", "figure": f"hero_{1 + i * 7 % 34:02}", "animation": "idle", "opacity": 0 if name == "on_sheep" else 255}
        under = kind == "aid"
        shown = [effect(name, y), hero] if under else [hero, effect(name, y)]
        root += [{"pos": [x, top + 24], "scale": 0.17 if kind == "area" else 0.3, "children": shown}, {"type": "text", "style": "hint", "fontSize": 9, "text": name, "pos": [x, top + 9]}]
    save("Effects", root)


OWN = {1: ("hero_21", 478, 319), 3: ("hero_24", 418, 185), 4: ("hero_05", 237, 327), 5: ("hero_01", 337, 279), 6: ("hero_14", 267, 178), 8: ("hero_34", 187, 269)}
ENEMY = {10: ("monster_203", 740, 260), 12: ("monster_207", 800, 195), 13: ("monster_213", 855, 285), 15: ("monster_218", 940, 185), 17: ("hero_30", 1000, 265), 18: ("monster_220", 1060, 210)}


def fight():
    grounds = [{"type": "include", "file": f"Effect/war_bg_{i:02}", "name": f"ground{i}", "pos": [568, 320], "visible": False} for i in range(1, 19)]
    people = sorted([(y, fighter(hero, x, y)) for hero, x, y in OWN.values()] + [(y, fighter(hero, x, y, flip=True)) for hero, x, y in ENEMY.values()], key=lambda it: -it[0])
    tracks = [{"node": f"ground{i}", "key": "visible", "frames": [[0, i == 1], *([[i - 1, True]] if i > 1 else []), [i, False]]} for i in range(1, 19)]
    save("Fight", grounds + [node for _, node in people], tracks=tracks)


def shows():
    """The overview of all light effects of the screens."""
    cells = [(name.split("/")[1], {"type": "vector", "file": "VectorAnimation/" + name, "play": True}) for name in SHOWS]
    cells += [(name, {"type": "sprite", "picture": f"VectorAnimation/{name}/{name}{count // 3:04}"}) for name, (count, _, _) in SHEETS.items()]
    root = []
    for i, (name, node) in enumerate(cells):
        x, y = 71 + 142 * (i % 8), 590 - 100 * (i // 8)
        node |= {"pos": [0, 4], "scale": 0.13 if "task_can" in name or name == "prize_shines" else 0.19 if name.startswith("hero_") and name.endswith("di") else 0.5}
        root.append({"pos": [x, y], "children": [node, {"type": "text", "style": "hint", "fontSize": 12, "text": name, "pos": [0, -42]}]})
    save("Shows", root)
