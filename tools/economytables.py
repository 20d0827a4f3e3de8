#!/usr/bin/env python3
"""Writes the numbers and all computed rows of cfg_leechdom, cfg_complexitem, cfg_equipment, cfg_smelt, cfg_giftreward
(chests), cfg_prize, cfg_corpsicon, cfg_protectxianmatching and cfg_protectxianreward, the souls (items that summon
heroes) and rare materials in cfg_shopgrop, and the ordinary goods of the common shop in cfg_shoppro.

Edit the names and descriptions of materials and equipment in the CSV files: this script keeps them. The other shop,
price and reward tables are written completely by hand.
"""
import csv
import pathlib

SCP = pathlib.Path(__file__).resolve().parent.parent / 'Resources/Script/Scp'

# --- Numbers ---------------------------------------------------------------------------------------------------

# Materials: each of twelve families has one material of each grade from 1 to 5 (the grade is the quality); the ids of a
# grade begin with 5001, 5101, 5201, 5301 or 5341. Twelve more are made from two neighbouring families, in grades 3 and
# 4, from 5213 and 5313. Materials of grade 5 have fragments, from 5329. The name of a picture consists of family and
# grade.
FAMILIES = 'feather copper amber clay thread wax dew acorn stone leaf shell ember'.split()
PAIRS = 'windbell mirror cup lamp shawl balm kettle box mortar tea stove plume'.split()
MATERIAL_PRICE = {1: 100, 2: 400, 3: 800, 4: 2000, 5: 6000}
TOP_FRAGMENTS = 15  # fragments that make one material of grade 5

# Equipment: the piece of set n for slot s has the id 10000 + 100 s + n, its fragment 1000 more. The strength of a set is
# the attack of its weapon at level 0, and the growth of that attack per level in hundredths.
SETS = {  # set: (quality, attack, growth)
    1: (2, 12, 620), 2: (3, 23, 960), 3: (3, 20, 840), 4: (3, 24, 1040),
    5: (1, 8, 400), 6: (1, 9, 420), 7: (2, 14, 660), 8: (2, 13, 640), 9: (3, 22, 920), 10: (3, 25, 1060),
    11: (4, 31, 1180), 12: (4, 32, 1200), 13: (4, 33, 1240), 14: (4, 34, 1260), 15: (4, 31, 1190),
    16: (5, 42, 1480), 17: (5, 43, 1500), 18: (5, 44, 1520), 19: (5, 46, 1580), 20: (5, 45, 1550),
}
STATS = 'MaxHP PhysicalAttack SpellAttack PhysicalDefense SpellDefense'.split()
SLOTS = [  # the stats of each slot as shares of the set's strength, and the extra attributes that its pieces can have
    ({'PhysicalAttack': 1.0, 'SpellAttack': 1.0}, (2, 3, 8)),    # weapon
    ({'SpellDefense': 0.5}, (5, 1, 9)),                          # helmet
    ({'PhysicalAttack': 0.35, 'SpellAttack': 0.35}, (3, 2, 8)),  # ornament
    ({'PhysicalDefense': 0.5}, (4, 1, 9)),                       # armour
    ({'MaxHP': 4.0}, (1, 5, 7)),                                 # talisman
    ({'MaxHP': 4.0}, (1, 7, 6)),                                 # shoes
]
EXTRAS = {3: (1, 2), 4: (2, 4), 5: (3, 6)}  # extra attributes by quality: number and strength (1 to 8)
MIN_LEVEL = {1: 1, 2: 1, 3: 1, 4: 10, 5: 30}
EQUIP_MONEY = {1: 100, 2: 100, 3: 100, 4: 1000, 5: 5000}
EQUIP_FRAGMENTS = {3: 10, 4: 20, 5: 40}
RAID_FRAGMENTS = 20
FRAGMENT_PRICE = {3: 20, 4: 100, 5: 300}
RAID_SETS = (18, 19, 20)  # only raid bosses drop the fragments of these sets

# Gold for strengthening equipment to a level, by quality 1 to 7; interpolated between these levels.
SMELT = {
    1: (60, 70, 80, 100, 110, 120, 140), 10: (370, 440, 500, 670, 840, 1000, 1200),
    19: (760, 910, 1100, 1500, 2100, 2660, 3100), 40: (2300, 2800, 3500, 5200, 7400, 9400, 11000),
    60: (6500, 8000, 10000, 15500, 22000, 28000, 33000),
}

# Chests 1 to 3 of a chapter: diamonds, gold (multiplied by the chapter) and an item. Elite chests have twice as many
# diamonds and twice the gold.
CHEST_DIAMOND, CHEST_GOLD = (20, 30, 50), (5000, 10000, 20000)
CHEST_PRIZE = (  # item and count in chests 1 to 3, normal and elite, by chapter
    (((2005, 3), (5102, 2), (10002, 1)), ((2008, 8), (5214, 1), (11013, 20))),
    (((2005, 4), (5104, 2), (10109, 1)), ((2008, 13), (5216, 1), (11114, 20))),
    (((2006, 2), (5206, 2), (10210, 1)), ((2009, 8), (5218, 2), (11215, 20))),
    (((2006, 3), (5208, 2), (10311, 1)), ((2009, 10), (5320, 1), (11316, 40))),
    (((2006, 4), (5210, 2), (10413, 1)), ((2009, 13), (5322, 2), (11417, 40))),
    (((2007, 2), (5312, 2), (10512, 1)), ((2010, 8), (5324, 3), (11519, 20))),
)

# Rewards of the gauntlet's stages 1 to 12. The gold is multiplied by a factor for each ten player levels from 30 on.
GAUNTLET_GOLD = (10100, 12200, 16200, 20300, 26400, 34500)  # stages 1 and 2, 3 and 4, ...
GAUNTLET_MOST = 16200  # limit for the gold of one stage, with that factor, because players couldn't spend more
GAUNTLET_MEDAL = (0, 0, 0, 100, 0, 150, 0, 200, 0, 250, 0, 400)
GAUNTLET_TIER = {3: 1.0, 4: 1.3, 5: 1.6, 6: 2.0}

# The common shop sells souls, items that summon a hero or give him a star, for gold. They belong to heroes whom every
# player meets, so that some are always useful.
SHOP_SOULS = {46: 1, 47: 5, 48: 7, 49: 3, 50: 9, 51: 26, 52: 8, 53: 20, 54: 2}  # row of cfg_shopgrop: hero
SOULS, SOUL_GOLD = 3, 3000
LIGHTHOUSE = {112: 5303, 113: 5304, 114: 5305}  # row of cfg_shopgrop: rare material that costs coins of the gauntlet
# By shop, the groups from which it picks its ordinary goods at random; those that are listed more often are picked more
# often. Group n is the rows 6 n - 5 to 6 n of cfg_shopgrop.
GOODS_GROUPS = {1001: (1, 8, 9, 2, 8, 9, 3, 8, 9, 4, 8, 9, 5, 8, 9, 6, 8, 9, 7, 8)}


# --- Reading and writing ---------------------------------------------------------------------------------------

class Table:
    """A CSV file as rows of texts, by key. Cells that aren't set keep their contents."""

    def __init__(self, name):
        self.path = SCP / (name + '.csv')
        with open(self.path, encoding='utf-8-sig', newline='') as file:
            self.columns, self.kinds, *rows = csv.reader(file)
        self.rows = {int(row[0]): dict(zip(self.columns, row)) for row in rows}

    def set(self, key, **cells):
        row = self.rows.setdefault(key, {c: '0' if k == 'int' else '' for c, k in zip(self.columns, self.kinds)})
        row[self.columns[0]] = str(key)
        for column, value in cells.items():
            assert column in row, column
            row[column] = '|'.join(map(str, value)) if not isinstance(value, (int, str)) else str(value)

    def save(self):
        with open(self.path, 'w', encoding='utf-8-sig', newline='') as file:
            out = csv.writer(file, lineterminator='\n')
            out.writerow(self.columns)
            out.writerow(self.kinds)
            out.writerows([self.rows[key][c] for c in self.columns] for key in sorted(self.rows))


# --- Items -----------------------------------------------------------------------------------------------------

CRYSTAL, EQUIP_FRAGMENT, MATERIAL, MATERIAL_FRAGMENT = 2, 4, 5, 6  # types of items: GoodsType_* in GameDef.h
FIRST_HEROES = ('1', '8')  # every player has them from the start, so nobody summons them


def of(grade, family):
    """The id of a material."""
    return (5001, 5101, 5201, 5301, 5341)[grade - 1] + family % 12


def pair(grade, family):
    """The id of a material made from materials of this family and of the next one in FAMILIES."""
    return of(grade, family) + 12


def materials():
    """All materials except fragments: (id, look, grade, recipe). Recipes of grades 2 to 4 need, in total, about 5, 15 and
    35 materials of grade 1."""
    for f, look in enumerate(FAMILIES):
        yield of(1, f), look, 1, {}
        yield of(2, f), look, 2, {of(1, f): 3, of(1, f + 1): 2}
        yield of(3, f), look, 3, {of(2, f): 1, of(2, f + 1): 1, of(1, f + 4): 3, of(1, f + 7): 3}
        yield of(4, f), look, 4, {of(3, f): 1, pair(3, f): 1, of(2, f + 5): 1}
        yield of(5, f), look, 5, {of(5, f) - 12: TOP_FRAGMENTS}
    for f, look in enumerate(PAIRS):
        yield pair(3, f), look, 3, {of(2, f): 2, of(2, f + 1): 1}
        yield pair(4, f), look, 4, {pair(3, f): 2, of(2, f + 8): 1}


def items(leechdom, recipes, equipment, heroes):
    for hero in heroes:
        rare = max(3, min(5, int(hero['StarLevel']) + 2)) if int(hero['Id']) > 6 else 3
        leechdom.set(1000 + int(hero['Id']), Name=hero['Name'] + '之魂', Type=CRYSTAL, UseType=1, Quality=rare, Price=100,
                     Desc=f"用来给{hero['Name']}升星。" if hero['Id'] in FIRST_HEROES else
                     f"集齐{hero['HeroSoulCount']}颗就能召唤{hero['Name']}，也可用来升星。",
                     ResourceId=f"card_small_{int(hero['Id']):04}.png", LevelLimit=1)
    for item, look, grade, recipe in materials():
        picture = f'material_{look}_{grade}.png'
        leechdom.set(item, Type=MATERIAL, UseType=1, Quality=grade, Price=MATERIAL_PRICE[grade], ResourceId=picture,
                     LevelLimit=1)
        name = leechdom.rows[item]['Name']
        recipes.set(item, Name=name, Sort=grade, MaterialSpecies=len(recipe), Materials=list(recipe),
                    Count=list(recipe.values()))
        if grade == 5:
            leechdom.set(item - 12, Name=name, Type=MATERIAL_FRAGMENT, UseType=1, Quality=grade, LevelLimit=1,
                         Price=MATERIAL_PRICE[grade] // TOP_FRAGMENTS, ResourceId=picture, TargetItemId=item,
                         Desc=f'集齐{TOP_FRAGMENTS}片，可以合成完整的{name}。')
            recipes.set(item - 12, Name=name, Sort=grade)
    for piece, row in equipment.rows.items():
        quality, name = int(row['Quality']), row['Name']
        if quality not in EQUIP_FRAGMENTS:
            continue
        raid, fragment = piece % 100 in RAID_SETS, piece + 1000
        need = RAID_FRAGMENTS if raid else EQUIP_FRAGMENTS[quality]
        source = '攻打进击据点可以获得。' if raid else ''
        leechdom.set(fragment, Name=name, Type=EQUIP_FRAGMENT, UseType=1, Quality=quality, LevelLimit=1,
                     Price=FRAGMENT_PRICE[quality], ResourceId=row['ResourceId'], TargetItemId=piece,
                     Desc=f'集齐{need}片，可以合成{name}。{source}')
        recipes.set(piece, Name=name, Sort=quality, MaterialSpecies=1, Materials=[fragment], Count=[need])
        recipes.set(fragment, Name=name, Sort=quality)


def sources(recipes, stages):
    """Sets the sources of items without a recipe: campaign stages that drop them and can be fought again. For materials of
    grade 1 only normal stages count, for other items elite stages, too."""
    found = {}
    for stage, row in sorted(stages.items()):
        if row['BarrierType'] != '1' and stage <= 1036:
            for item in row['DropShow'].split('|'):
                found.setdefault(item, []).append(stage)
    for item, row in recipes.rows.items():
        if row['MaterialSpecies'] == '0':
            recipes.set(item, BarrierId=[s for s in found.get(str(item), []) if s <= 1000 or item > 5012])


def pieces(equipment):
    for slot, (stats, extras) in enumerate(SLOTS):
        for number, (quality, attack, growth) in SETS.items():
            piece = 10000 + 100 * slot + number
            count, strength = EXTRAS.get(quality, (0, 0))
            equipment.set(piece, Type=slot, Quality=quality, ResourceId=f'equ_{piece}.png', Money=EQUIP_MONEY[quality],
                          MinLevel=MIN_LEVEL[quality], StrAddLimit=60,
                          AddiAttr1=[20000 + 8 * (stat - 1) + strength for stat in extras[:count]],
                          **{stat: round(attack * stats.get(stat, 0)) for stat in STATS},
                          **{'Grow' + stat: round(growth * stats.get(stat, 0)) for stat in STATS})


def smelt(table):
    marks = sorted(SMELT)
    for low, high in zip(marks, marks[1:]):
        for level in range(low, high + 1):
            part = (level - low) / (high - low)
            gold = [round((a + (b - a) * part) / 10) * 10 for a, b in zip(SMELT[low], SMELT[high])]
            table.set(level, NeedGold=gold, NeedStone=[0] * 7)


# --- Rewards ---------------------------------------------------------------------------------------------------

def chests(gifts):
    for chapter, prizes in enumerate(CHEST_PRIZE, 1):
        for elite, title in enumerate(('', '精英')):
            for chest, (item, count) in enumerate(prizes[elite]):
                gifts.set(201 + 100 * elite + 3 * (chapter - 1) + chest,
                          Name=f"{title}第{'一二三四五六'[chapter - 1]}章{'铜银金'[chest]}宝箱",
                          GainDiamond=CHEST_DIAMOND[chest] * (1 + elite),
                          GainGold=CHEST_GOLD[chest] * (1 + elite) * chapter, Prize=[item], Totality=[count])


def gauntlet(rewards, matching):
    row = 0
    for tier, factor in GAUNTLET_TIER.items():
        for stage in range(1, 13):
            row += 1
            rewards.set(row, Level=tier, BarrierCount=stage, GainMedal=GAUNTLET_MEDAL[stage - 1],
                        GainGold=min(GAUNTLET_MOST, round(GAUNTLET_GOLD[(stage - 1) // 2] * factor / 100) * 100),
                        DropProbability1=100, DropCardGroup1=range(5101, 5113),
                        DropProbability2=10 * tier, DropCardGroup2=range(5201, 5225),
                        DropProbability3=3 * stage, DropCardGroup3=[11000 + 100 * s + 11 for s in range(6)],
                        DropProbability4=30, DropCardGroup4=[2008, 2009])
    for row in range(1, 72):
        level = row + 29
        low = level - 2 if level <= 60 else level - 8 if level <= 68 else 60
        weak = min(3000 + 125 * (level - 30), 5500 + 100 * (level - 50)) if level < 55 else 6000
        matching.set(row, Level=level, LowerLevel=low, HighLevel=min(level + 10, 70), LowerFC=weak,
                     HighFC=min(4500 + 275 * (level - 30), 10000))


def shops(goods, shelves):
    for row, hero in SHOP_SOULS.items():
        goods.set(row, ItemId=1000 + hero, ItemNumber=SOULS, PayType=1, SellPrice=SOULS * SOUL_GOLD)
    for row, item in LIGHTHOUSE.items():
        goods.set(row, ItemId=item, ItemNumber=1, PayType=3, SellPrice=350)
    for shop, groups in GOODS_GROUPS.items():
        shelves.set(shop, OrdinaryItemId=groups)


def main():
    names = ('cfg_leechdom cfg_complexitem cfg_equipment cfg_smelt cfg_giftreward cfg_prize cfg_corpsicon '
             'cfg_protectxianreward cfg_protectxianmatching cfg_shopgrop cfg_shoppro').split()
    tables = {name: Table(name) for name in names}
    leechdom, recipes, equipment, smelting, gifts, prizes, icons, rewards, matching, goods, shelves = tables.values()
    heroes = [row for key, row in Table('cfg_hero').rows.items() if int(row['HeroSoulId'])]  # monsters have no soul

    pieces(equipment)
    items(leechdom, recipes, equipment, heroes)
    sources(recipes, Table('cfg_barrier').rows | Table('cfg_elitebarrier').rows)
    smelt(smelting)
    chests(gifts)
    gauntlet(rewards, matching)
    shops(goods, shelves)
    for hero in heroes:
        key = int(hero['Id'])
        prizes.set(key, Explanatory=hero['Name'] + '的灵魂石', PrizeMod=1, Totality=1, ResourceId=[1000 + key] + [0] * 19,
                   ResourceChance=[10000] + [0] * 19)
    for icon in range(1, 133):
        picture = 999 + icon if icon <= 89 else 1910 + icon if icon <= 122 else 2877 + icon
        icons.set(icon, Icon=f'skill_{picture}.png')
    for table in tables.values():
        table.save()


if __name__ == '__main__':
    main()
