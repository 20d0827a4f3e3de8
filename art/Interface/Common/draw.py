#!/usr/bin/env python3
"""Makes overviews for developers, which tools/shot shows: all icons with their names from the tables, and all effects.
See art/GUIDE.md."""
import csv
import json
import sys

from fights import effects, fight, shows

WIDTH, HEIGHT = 1136, 640
TABLES = __file__.rsplit("/art/", 1)[0] + "/Resources/Script/Scp/"


def table(name):
    with open(f"{TABLES}{name}.csv", encoding="utf-8-sig") as file:
        names, _, *rows = csv.reader(file)
        return [dict(zip(names, row)) for row in rows]


def framed(row, folder):
    """An item as it looks in the player's bag: returns its name and the pictures with their scales."""
    grade = "dcbas"[int(row["Quality"]) - 1]
    return row["Name"], [(f"Image/common/frame_bg_{grade}", 1), (f"Image/{folder}/{row['ResourceId']}", 0.8), (f"Image/common/frame_{grade}", 1)]


def plain(name, picture):
    return name, [(picture, 1)]


def sheet(name, cells, columns):
    rows = -(-len(cells) // columns)
    wide, high = WIDTH / columns, HEIGHT / rows
    side = min(wide - 4, high - 16)
    nodes = []
    for i, (label, pictures) in enumerate(cells):
        images = [{"type": "image", "picture": picture, "size": [side * share] * 2, "pos": [0, 8]} for picture, share in pictures]
        text = {"type": "text", "style": "name", "text": label, "scale": min(0.5, 4 / len(label) * wide / 100), "pos": [0, 4 - side / 2]}
        nodes.append({"pos": [(i % columns + 0.5) * wide, HEIGHT - (i // columns + 0.5) * high], "children": images + [text]})
    with open(f"{sys.argv[1]}/{name}.json", "w", encoding="utf-8") as out:
        json.dump({"size": [WIDTH, HEIGHT], "root": {"type": "panel", "name": name, "fill": "dusk", "children": nodes}}, out, ensure_ascii=False)


items, worn, skills = table("cfg_leechdom"), table("cfg_equipment"), {row["Id"]: row for row in table("cfg_skill")}
sheet("Icons", [framed(row, "Item") for row in items if row["Type"] in "57"], 14)
sheet("IconsWorn", [framed(row, "Equip") for row in sorted(worn, key=lambda row: (row["Type"], row["Id"]))], 20)

own = [skills[i] for hero in table("cfg_hero") for i in hero["SkillGiftId"].split("|") if i in skills and skills[i]["Icon"]]
sheet("IconsSkills", [plain(row["Name"], "Image/Skill/" + row["Icon"]) for row in own], 18)

known = {row["Icon"] for row in own}
guilds = [(row["Icon"], row["Id"]) for row in table("cfg_corpsicon") if row["Icon"] not in known]
quests = {row["Icon"]: row["Name"] for kind in ("effort", "day") for row in reversed(table(f"cfg_{kind}quest"))}
states = {row["Type"]: row["Name"] for row in table("cfg_buff")}  # by type: 101, 102 ...
signs = ("war_yun war_imprisonment war_paralysis war_trap war_hypnotize war_fear war_mixture war_trapping war_floating war_frezening "
         "war_petrifaction war_sheep fly_forbidden_2 fly_confuse_2")
sheet("IconsMarks", [plain(name, "Image/Skill/" + icon) for icon, name in guilds + sorted(quests.items())]
      + [plain(states[str(i)], "Effect/Res/" + sign) for i, sign in enumerate(signs.split(), 101)], 12)

effects()
fight()
shows()
