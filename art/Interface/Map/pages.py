"""Writes the layouts of both maps, for normal and for elite stages: six pages each, with the stages on the isles of the
pictures, and the screen around them."""
import json
import sys

from chapters import WHOLE, kinds, near, stops

WIDTH, HEIGHT = 1136, 640
FRAMES = {"Map": "Map/putongdaguantouxiangkuang_3", "EliteMap": "Map/jingyingdaguantouxiangkuang_3"}
LIGHT = {"Map": "#ffffff", "EliteMap": "#ecd2ee"}  # tint of the picture: the map of the elite stages lies in dusk


def save(name, root, **more):
    with open(f"{sys.argv[1]}/{name}.json", "w", encoding="utf-8") as out:
        json.dump({"size": [WIDTH, HEIGHT], "root": root, **more}, out, ensure_ascii=False)


def face(k, x, y, frame):
    """The layout of a stage with a portrait: its frame, and the stars and the name below. Stages further back in the
    landscape are smaller."""
    scale = round(max(0.86, near(HEIGHT - y)), 2)
    meadow = near(HEIGHT - y) / scale
    return {"type": "panel", "name": f"Panel_barrier{k}", "size": [92, 102], "pos": [x, y], "scale": scale, "squeeze": "evenly", "children": [
        # the light behind the name of a stage that the player can start
        {"type": "panel", "name": "img_name", "size": [128, 30], "pos": [46, -29], "children": [
            {"type": "image", "picture": "Map/light", "size": [round(200 * meadow), round(64 * meadow)], "pos": [64, round(95 - 34 / scale)]},
            {"type": "panel", "style": "plate", "size": [128, 30], "pos": [64, 15]}]},
        {"type": "button", "style": "icon", "name": f"btn_barrier{k}", "normal": frame, "size": [92, 102], "pos": [46, 51]},
        {"type": "text", "style": "name", "fontSize": 22, "outline": {"color": "#000000", "width": 1}, "name": f"lab_name{k}", "pos": [46, -29]},
        {"type": "image", "name": f"img_star{k}", "picture": "Map/icon_mapname_stars_03", "scale": 0.86, "pos": [46, 3]}]}


def small(j, x, y):
    return {"type": "button", "style": "icon", "name": f"btn_s{j}", "normal": "Map/xiaoguan_1", "pos": [x, y], "scale": round(near(HEIGHT - y), 2), "squeeze": "evenly"}


def page(kind, number):
    faces = kinds(number)
    if kind == "EliteMap":
        places = [(place, True) for place in stops(number, sum(faces))]
    else:
        places = list(zip(stops(number, len(faces)), faces))
    nodes, big, little = [], 0, 0
    for (x, y), is_face in places:
        if is_face:
            big += 1
            nodes.append((y, face(big, x, y, FRAMES[kind])))
        else:
            little += 1
            nodes.append((y, small(little, x, y)))
    nodes = [node for _, node in sorted(nodes, key=lambda it: -it[0])]  # near stages are in front of distant ones
    # On screens wider or higher than the picture, mirrored copies continue its clouds. It overlaps them, because its
    # outermost pixels are darker.
    aside, away = WHOLE[0] - 6, WHOLE[1] - 6
    grounds = [{"type": "image", "name": name, "color": LIGHT[kind], "size": WHOLE, "pos": [WIDTH / 2 + x, HEIGHT / 2 + y], "scale": scale}
               for name, x, y, scale in (("img_left", -aside, 0, [-1, 1]), ("img_right", aside, 0, [-1, 1]), ("img_above", 0, away, [1, -1]),
                                         ("img_below", 0, -away, [1, -1]), ("img_ground", 0, 0, 1))]
    save(f"{kind}{number}", {"type": "panel", "name": f"map{number}", "clip": True, "children": [
        {"type": "node", "name": "Node_land", "squeeze": "evenly", "size": [WIDTH, HEIGHT], "pos": [WIDTH / 2, HEIGHT / 2],
         "children": grounds + nodes}]})


def chest(name, picture, x):
    return {"type": "image", "name": name, "picture": picture, "size": [66, 66], "pos": [x, 609], "touch": True, "squeeze": "evenly", "children": [
        {"type": "text", "style": "count", "fontSize": 18, "name": "lab_need", "pos": [63, 5]}]}


def around():
    """The screen around the pages, which each show a chapter. The maps of the normal and of the elite stages share this
    layout; the game's code sets which tab is lit."""
    bar = 752, 1072
    at = lambda share: bar[0] + (bar[1] - bar[0]) * share
    save("MapMain", {"type": "layer", "name": "MapMain", "children": [
        {"type": "pages", "name": "pageview", "size": [WIDTH, HEIGHT], "pos": [WIDTH / 2, HEIGHT / 2]},
        {"type": "panel", "style": "bar", "pos": [568, 602]},
        {"type": "text", "style": "title", "name": "lab_chat", "anchor": [0, 0.5], "pos": [92, 604]},
        {"type": "button", "style": "tab", "name": "btn_common", "size": [112, 56], "pos": [398, 598], "text": "普通"},
        {"type": "button", "style": "tab", "name": "btn_elite", "size": [112, 56], "pos": [514, 598], "text": "精英"},
        {"type": "panel", "style": "track", "size": [bar[1] - bar[0] + 8, 24], "pos": [sum(bar) / 2, 607]},
        {"type": "bar", "style": "loading", "name": "LoadingBar_1", "size": [bar[1] - bar[0], 18], "pos": [sum(bar) / 2, 607]},
        {"type": "node", "pos": [614, 604], "squeeze": "evenly", "children": [
            {"type": "image", "picture": "Barrier/level_details_text_s", "size": [42, 42], "pos": [0, 1]},
            {"type": "text", "style": "titleSmall", "name": "lab_stars", "anchor": [0, 0.5], "pos": [26, 0]}]},
        {"type": "node", "name": "Node_sparkles"},
        chest("img_6", "Map/baoxiang_l_1", at(1 / 3)), chest("img_12", "Map/baoxiang_r_1", at(2 / 3)), chest("img_18", "Map/baoxiang_z_1", at(1)),
        # the ribbon that covers the star bar when the chapter is complete
        {"type": "panel", "style": "title", "name": "img_wanmei", "size": [392, 64], "pos": [sum(bar) / 2 + 6, 599], "visible": False, "children": [
            {"type": "text", "style": "titleSmall", "text": "本章圆满", "pos": [196, 37]}]},
        {"type": "panel", "name": "Panel_LeftTop", "size": [10, 10], "pos": [5, 635], "children": [
            {"type": "button", "style": "back", "name": "btn_close", "pos": [46, -26]},
            {"type": "button", "style": "left", "name": "btn_last", "pos": [40, -330]}]},
        {"type": "panel", "name": "Panel_RightBottom", "size": [10, 10], "pos": [1131, 5], "children": [
            {"type": "button", "style": "right", "name": "btn_next", "pos": [-30, 300]}]}]})


def pages():
    for number in range(1, 7):
        for kind in FRAMES:
            page(kind, number)
    around()
