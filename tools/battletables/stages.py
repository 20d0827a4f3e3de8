"""The stages of campaign, trials, raid and territory: names, monsters and drops. On a big stage, the enemies'
leader is a hero possessed by the fog. His souls drop there, so that the player can get him for his own team."""
from curves import *
from heroes import HEROES
from monsters import MODELS
from tables import *

HERO = {hero.id: hero for hero in HEROES + MODELS}

# Chapter: name, scene, ids of its monsters in the order in which they appear, stages. "name=hero" is a big stage: this
# hero leads the enemies there.
CHAPTERS = [
    ('青麦滩', 2, (201, 213, 209, 205, 204, 203, 210, 202),
     '旧码头=4 浅水湾 麦田小径 空粮仓=7 晒谷场 漏雨棚 稻草阵 信鸽小屋=26 风车脚下 鼠洞口 蜜渍后院 糖水铺=5 芦苇荡 沉船湾 '
     '老渡口=2 打谷机 暮色田埂 熄灯的村口 麦浪尽头=20'),
    ('萤火林', 1, (205, 202, 208, 206, 207, 210),
     '林间入口 苔石阶 藤萝温室=18 迷路萤火 空心树 墨池=6 蛛丝吊桥 漏光的洞 屋檐镇=3 听雨亭 伞匠铺=9 石灯小道 大风口 风筝坡=15 '
     '蜂箱林 熄灭的萤火 蜂后巢=29'),
    ('琥珀沙海', 3, (207, 212, 211, 214, 209, 213),
     '沙海渡头 热浪石滩 辣椒集市=10 骆驼脚印 倒下的路标 驼铃客栈=28 流沙坑 蝎尾峡 锈门石窟 千锁宝库=16 仙人拳馆 树荫绿洲 '
     '蒲扇凉亭=12 狐狸账房 火药车队 烟花坊=17 琥珀矿道 破镜走廊 磨镜台=31'),
    ('雾铃港', 4, (214, 215, 217, 216, 210, 212),
     '雾中栈桥 莲池琴台=11 泡泡澡堂 生锈吊臂 老船坞=21 鱼市夜灯 面具小摊 庙会戏台=33 空酒桶巷 鼓声街 大鼓楼=24 水母湾 贝壳滩 '
     '断缆桩 听潮崖=19 无人剧院 幕布后面 影戏台=13'),
    ('霜钟岭', 5, (216, 218, 219, 220, 207, 208),
     '雪线驿站 冰车小镇=14 结冰的信箱 狼迹坡 猎雾营地=30 断箭崖 雪绒谷 四季石阵=22 温泉裂口 蜡泪洞 不化的雪人 守烛小屋=25 '
     '冰棱回廊 残局石桌 落雪棋亭=32 钟绳绞盘 万级石阶 霜钟=27'),
    ('星垂塔', 6, (220, 221, 222, 223, 224, 218),
     '塔影之下 发条庭院 云鲸浅湾=34 星砂阶梯 停摆的齿轮 潮声大厅=19 果子温室 倒悬书房 千面厅=33 镜子回廊 无影长廊 冷炭壁炉 '
     '冷暖之门=22 遗忘名册 最后的路灯 破晓露台=30 雾海之心 掌灯人旧居 长明灯前=23'),
]
ELITES = [
    '码头夜渡=2 碎布巷=4 深夜灶台=7 迷航信箱=26 苦糖罐=5 枯麦之海=20', '疯长的温室=18 打翻的墨=6 无月的屋檐=3 倒悬之雨=9 断线高空=15 嗡鸣深巢=29',
    '焦味集市=10 回不来的商队=28 锁中之锁=16 蝉声尽头=12 哑火之夜=17 逆流渡口=2', '无弦之曲=11 沉锚之地=21 裂开的鼓=24 六月飞雪=14 断桥=8 无光之幕=13',
    '退潮以后=19 最后一张脸=33 碎镜之间=31 雾中足迹=30 无春之年=22 喑哑大钟=27', '残烛=25 无子之局=32 搁浅的歌=34 自己的影子=1 万灯俱灭=23 无眠之夜=23',
]

TRIALS = [  # kind of trial, name, weekdays, first stage, ids of the monsters, drops
    (3, '钢筋铁骨', (2, 5, 1), 2001, (207, 216, 213), (2001, 2002, 2003)),
    (4, '心灵能量', (3, 6, 1), 2011, (210, 219, 214), (2004, 2005, 2006, 2007)),
    (5, '奇迹医疗', (4, 7, 1), 2021, (208, 222, 215), (5101, 5105, 5109, 5201, 5207)),
]
TRIAL_LEVELS, ROMAN = (18, 30, 45, 60, 80), ('Ⅰ', 'Ⅱ', 'Ⅲ', 'Ⅳ', 'Ⅴ', 'Ⅵ')
TRIAL_TIMES = 3  # attempts per day; a daily quest and its text have the same number
# The first two trials drop purses or books, from small to large. These are their chances in percent, by difficulty.
TRIAL_CHANCES = ((100, 30, 0, 0), (100, 100, 20, 0), (100, 100, 50, 10), (100, 100, 80, 30), (100, 100, 100, 50))
MATERIAL_CHANCES = (60, 70, 80, 90, 100)  # the same for each material of the third trial

FIRST_RAID_LEVELS = (35, 55, 70, 85, 95, 99)  # player levels for the difficulties of the first boss
# The same for the other bosses. A player with the highest level can fight these in every difficulty.
RAID_LEVELS = (35, 42, 48, 53, 57, 60)
# Drop chances in percent: the boss's soul, fragments of three equipment sets, a material.
RAID_CHANCES = (30, 100, 100, 100, 30)
GIANT = 300  # + hero id: the model of a raid boss
RAIDS = [  # hero, factor for his strength (lower if he hits the whole team), scouts' report, texts of his two skills
    (23, 0.9, '满天的灯都是他熄的，只留下一盏。靠近时请大声报出自己的名字，免得忘了。', '万灯俱寂：重创全体，并可能使人恐惧', '忘川雾漫过后排，使其中毒'),
    (27, 1.3, '大钟失控了，每敲一下，山下就少一户人家醒来。带好耳塞。', '当头棒喝：重击全体，并可能使其眩晕', '金钟罩住自己，短时间内法术不侵'),
    (31, 1.05, '镜子碎成了一座迷宫。打得越狠，疼的越可能是你自己。', '镜中反击：大幅反弹受到的伤害', '晃眼的镜光使前排减速'),
    (34, 1.5, '鲸在找不到家的时候会唱歌，整片云海都跟着翻身。', '万岛同歌：为全队大量疗伤', '甩尾把前排拍上半空'),
]

NODES = [  # places of the territory: name, text, level, gold, hero experience
    ('麦浪粮仓', '守住粮仓，炊烟就不断。金穗和旧账里都有收获。', 15, 1000, 40),
    ('萤火泉眼', '泉水里映着点点的萤火，喝一口，整夜不困。', 30, 1100, 50),
    ('琥珀矿坑', '矿工说，琥珀里都睡着一个下午。', 40, 1200, 60),
    ('雾港货仓', '没人认领的货堆成了山，先到先得。', 50, 1300, 90),
    ('霜钟哨站', '站得高，冷得快，看得也远。', 65, 1600, 120),
    ('星垂前哨', '离星星最近的哨站，夜里要自带灯。', 75, 1800, 150),
]

STAGE_COLUMNS = ('int:Id text:Name int:BeChapter,BarrierType,Stamina,ActorExp,CardExp,Money,Diamond,BarrierDayNum,'
                 'BarrierNum,GroupNum,ZoneCall ints:MonsterGroup1,MonsterGroup2,MonsterGroup3,MonsterInfo,DropShow '
                 'text:Depict int:FailureStamina,DropProbability1,DropProbability2,DropProbability3,DropProbability4,'
                 'DropProbability5 ints:DropCardGroup1,DropCardGroup2,DropCardGroup3,DropCardGroup4,DropCardGroup5,'
                 'FirstPerfectPastDrop,AddedDrop int:AddedDropProbability')
monster_table = Table('cfg_monster', 'int:Id text:Name int:Type,Level,HeroId,HeroCrackId,Hp,Attack,SuperAttack,Defend,'
                      'SuperDefend,Present,Hedge,Fatal,Tough,CreatePower')
normal_table = Table('cfg_barrier', STAGE_COLUMNS + ',BigBarrierSequence,SmallBarrierNum')
elite_table = Table('cfg_elitebarrier', STAGE_COLUMNS)
chapter_table = Table('cfg_stage', 'int:Id text:Name int:LevelLimits ints:BarrierGroup,AchieveAmountS '
                      'int:Treasure1,Treasure2,Treasure3')
elite_chapter_table = Table('cfg_elitestage', 'int:Id text:Name int:LevelLimits ints:BarrierGroup,AchieveAmountS '
                            'int:Treasure1,Treasure2,Treasure3')
scene_table = Table('cfg_battlescene', 'int:Id text:Initial,Middle,Finish,Music')
trial_table = Table('cfg_virtrialbarrier', 'int:Id text:Name,HardName int:BarrierType,LimitLevel,elitebarrierId '
                    'ints:OpenTime')
raid_table = Table('cfg_attackonfortfield', 'int:Id text:Name,HardName int:HeroId,LimitLevel,elitebarrierId '
                   'text:DetectInfo,SkillDesc1,SkillDesc2')
node_table = Table('cfg_occupy', 'int:Level text:Name,Desc int:NeedLevel,Intruder,Barrier,GainGold,GainDiamonde,HeroExp')


# --- Monsters --------------------------------------------------------------------------------------------------

def add_monster(id, model, level, rank, factor=1.0, anger=None, name=None, weight=None, gear=None):
    """Adds a monster with this model. If the model is a hero, the monster is this hero, possessed by the fog."""
    hero = HERO[model]
    health, attack = RANKS[rank]
    hp, physical, special, defence, special_defence = expected(hero.job, level, gear)
    weight = weight or AS_MONSTER.get(model, 1.0)
    tough, strong = getattr(hero, 'tough', weight), getattr(hero, 'strong', weight)
    stage = 1 if model > 200 or level < 14 else 2 if level < 24 else 3 if level < 40 else 4 if level < 50 else 5
    monster_table.add(
        id, Name=name or (('大' if rank == CAPTAIN else '') if model > 200 or rank == RAID else '雾中的') + hero.name,
        Type=(0, 1, 1, 2, 2)[rank], Level=level, HeroId=model, HeroCrackId=100 * model + stage,
        Hp=round(hp * MONSTER_HEALTH * health * factor * tough),
        Attack=round(physical * MONSTER_ATTACK * attack * strong * factor ** 0.5),
        SuperAttack=round(special * MONSTER_ATTACK * attack * strong * factor ** 0.5),
        Defend=round(defence * MONSTER_DEFENCE), SuperDefend=round(special_defence * MONSTER_DEFENCE),
        Present=RATINGS[0], Hedge=RATINGS[1], Fatal=RATINGS[2], Tough=RATINGS[3],
        CreatePower=anger if anger is not None else 40 if model < 200 else 0)
    return id


TUTORIAL_GEAR = 1.375  # replaces EXPECTED_GEAR in the tutorial battle, which is planned blow by blow


def first_monsters():
    """Monsters with fixed ids: those of the first two stages, the first elite stage and the tutorial battle."""
    weak = between(PARTY, 1)
    for id, model in enumerate((201, 213, 209, 205, 210), 1):
        add_monster(id, model, 1, COMMON, weak)
    for id, hero in ((6, 7), (7, 4), (8, 6)):
        add_monster(id, hero, 1, LEADER, weak)
    for id, model, rank in ((576, 201, COMMON), (577, 204, COMMON), (581, 2, LEADER)):
        add_monster(id, model, 20, rank, ELITE_FACTORS[0][1])
    # The player's side in the tutorial. Anger and strength make them act in the order in which the dialogue names them.
    own = ((5001, 8, 75, 1), (5002, 7, 80, 1), (5003, 1, 45, 1), (5004, 17, 54, 1), (5005, 13, 42, 0.85), (5006, 6, 10, 1))
    for id, hero, anger, weight in own:
        add_monster(id, hero, 30, BOSS, anger=anger, name=HERO[hero].name, weight=weight, gear=TUTORIAL_GEAR)
    for id, model in ((5007, 221), (5008, 216), (5009, 224), (5010, 222), (5011, 23), (5012, 215)):
        add_monster(id, model, 30, BOSS if model == 23 else LEADER, anger=0, name=HERO[model].name, weight=0.9,
                    gear=TUTORIAL_GEAR)
    for id in range(5001, 5013):  # the tutorial has its own times for the first attacks
        row = monster_table.rows[id]
        known, row['HeroCrackId'] = row['HeroCrackId'], 100 * row['HeroId'] + 9
        begins = 2500 if row['HeroId'] == 1 else 2200 + row['HeroId'] * 3 % 7 * 100
        stage_of_hero.add(row['HeroCrackId'], **stage_of_hero.rows[known] | dict(Id=row['HeroCrackId'], BeginAtkTime=begins))
    # The enemy leader is meant to win soon after the last dialogue. The other enemies are weak, so that the battle lasts
    # until then.
    for id in range(5007, 5013):
        row, factor = monster_table.rows[id], 3 if id == 5011 else 0.5
        row.update(Attack=round(row['Attack'] * factor), SuperAttack=round(row['SuperAttack'] * factor))
    boss = monster_table.rows[5011]
    boss.update(Hp=90000, SuperAttack=boss['SuperAttack'] * 2)


# By line: the cells in which monsters stand. In the other cells figures would cover each other.
CELLS = {FRONT: (2, 3), MIDDLE: (6, 5), BACK: (9, 8)}


def wave(members):
    """Places monsters in nine cells: each in a free cell of its line, or of another line if that is full."""
    cells = [0] * 9
    for id in members:
        row = HERO[monster_table.rows[id]['HeroId']].row or MIDDLE
        order = CELLS[row] + CELLS[MIDDLE] + CELLS[BACK] + CELLS[FRONT]
        cells[next(cell for cell in order if not cells[cell - 1]) - 1] = id
    return cells


def fight(stage, models, level, leader, rank, waves, factor, size):
    """Returns the monsters of a stage. models[0] is the kind that the player should get to know on this stage."""
    first = 100000 + 10 * stage
    kinds = [add_monster(first + i, model, level, COMMON, factor) for i, model in enumerate(models, 1)]
    head = add_monster(first + 9, leader, level, rank, factor)
    groups = []
    for number in range(waves):
        last = number == waves - 1
        members = [kinds[(i * (number + 1)) % len(kinds)] for i in range(size - last)]
        groups.append(wave(([head] if last else []) + members))
    used = [kind for kind in kinds if any(kind in group for group in groups)]
    return dict(GroupNum=waves, MonsterInfo=(used[:4] + [0] * 4)[:4] + [head],  # the leader is the fifth
                **{f'MonsterGroup{i + 1}': groups[i] if i < waves else [0] * 9 for i in range(3)})


# --- Stages ----------------------------------------------------------------------------------------------------

GIVEN_DROPS = {1: [5001, 5004, 5010], 2: [5008], 1001: [5001, 5004, 5008]}
# Drop chances in percent, by stage. The first item always drops, because a new player needs it for the first seal, an
# upgrade of his hero.
FIRST_CHANCES = {1: (100, 60, 60)}
GIVEN_REWARD = {1: (10, 400), 2: (10, 400), 1001: (54, 1300)}  # hero experience and gold
RARE_MATERIALS = {5001: (30, 60, 100), 5002: (4, 39, 75), 5011: (19, 36, 73)}
COMMON_MATERIALS = (5003, 5004, 5005, 5006, 5007, 5008, 5009, 5010, 5012)
# Souls (items that summon a hero) of a big stage's leader, for the first win with three stars. 10 summon a hero of one
# star.
FIRST_SOULS = 10
WHOLE_PIECES = (5, 6, 1, 8, 7, 2)  # by chapter, from weak to strong: the equipment set of which big stages drop pieces
# By chapter: the equipment sets whose fragments elite stages drop.
FRAGMENT_SETS = ((2, 3), (4, 9), (10, 11), (12, 13), (14, 15), (16, 17))


def normal_drops(stage, chapter, big, hero):
    if stage in GIVEN_DROPS:
        return GIVEN_DROPS[stage]
    drops = [item for item, stages in RARE_MATERIALS.items() if stage in stages]
    drops += [COMMON_MATERIALS[(stage * 2 + i) % 9] for i in range(1 + bool(big) - len(drops))]
    if big:
        drops += [10000 + 100 * (big - 1) + WHOLE_PIECES[chapter], 1000 + hero]
        drops += {3: [1008], 6: [1001]}.get(big, [])  # souls of the two heroes whom every player has from the start
        drops += {4: [10005]}.get(stage, [])  # stage 1 has fixed drops, so stage 4 also drops its weapon
    return drops


def elite_drops(stage, chapter, place, hero):
    if stage in GIVEN_DROPS:
        return GIVEN_DROPS[stage]
    material = 5101 + (stage * 5) % 12 if chapter < 2 else 5201 + stage - 1013  # for seals of advance level 2 or 3
    # stage 1001 has fixed drops, so these stages also drop its weapon fragments
    weapon = {1002: [11002], 1003: [11003]}.get(stage, [])
    return [1000 + hero] + [11000 + 100 * place + number for number in FRAGMENT_SETS[chapter]] + [material] + weapon


def chance_of(item):
    """Returns the drop chance in percent: of souls, materials up to the third grade, fragments of equipment, other items."""
    return 30 if item < 2000 else 60 if 5000 < item < 5300 else 40 if item > 11000 else 20


def payment(stamina, level, drops, elite=False, stage=0, chances=()):
    """Returns the columns for the cost and the rewards of a stage. `chances`: in percent, one for each of `drops`."""
    exp, gold = GIVEN_REWARD.get(stage) or reward(min(level, MAX_LEVEL), elite)
    shown = [item for i, item in enumerate(drops) if not chances or chances[i]]
    row = dict(Stamina=stamina, ActorExp=2 * stamina, CardExp=exp, Money=gold, DropShow=shown, FailureStamina=1)
    for i, item in enumerate(drops[:5], 1):
        row[f'DropProbability{i}'] = chances[i - 1] if chances else chance_of(item)
        row[f'DropCardGroup{i}'] = [item]
    return row


def make_campaign():
    stage = 0
    for number, (chapter, scene, models, plan) in enumerate(CHAPTERS):
        stages = plan.split()
        first, big = stage + 1, 0
        for place, word in enumerate(stages):
            stage += 1
            name, _, hero = word.partition('=')
            hero = int(hero or 0)
            big += bool(hero)
            level = stage_level(stage)
            known = min(len(models), 2 + place * len(models) // len(stages))
            cast = [models[(known - 1 - i) % known] for i in range(min(3, known))]
            rank = BOSS if hero and big == 6 else LEADER if hero else CAPTAIN
            waves = 1 if not hero and stage > 2 and place % 3 == 1 else 3 if hero and (number > 1 or big == 6) else 2
            size = 3 + (stage > 5) + (stage > 12) + (waves == 1 or stage > 60 and bool(hero))
            health = between(PARTY, stage) * (1 if hero or stage <= 36 else ALONE_FACTOR) * COMPANY.get(stage, 1)
            if stage == 1:
                fighters = dict(GroupNum=2, MonsterGroup1=[0, 1, 1, 0, 0, 3, 0, 0, 0], MonsterInfo=[1, 3, 7],
                                MonsterGroup2=[0, 3, 3, 0, 0, 7, 0, 1, 0], MonsterGroup3=[0] * 9)
            elif stage == 2:
                fighters = dict(GroupNum=2, MonsterGroup1=[0, 2, 2, 0, 0, 4, 0, 0, 0], MonsterInfo=[2, 4, 8],
                                MonsterGroup2=[0, 2, 2, 0, 0, 4, 0, 0, 8], MonsterGroup3=[0] * 9)
            else:
                fighters = fight(stage, cast, level, hero or cast[0], rank, waves, health, size)
            souls = [1000 + hero] * FIRST_SOULS if hero and stage > 1 else []
            normal_table.add(stage, Name=name, BeChapter=number + 1, BarrierType=2 if hero else 1,
                             FirstPerfectPastDrop=souls,
                             Diamond=20 if hero else 0, BarrierDayNum=10 if hero else 1, BarrierNum=-1 if hero else 1,
                             ZoneCall=scene, **fighters,
                             **payment(STAMINA[number], level, normal_drops(stage, number, hero and big, hero), stage=stage,
                                       chances=FIRST_CHANCES.get(stage, ())))
        group = list(range(first, stage + 1))
        add_chapter(chapter_table, number, chapter, (group + [0] * 21)[:21], 200)


def add_chapter(table, number, name, group, chests):
    table.add(number + 1, Name=name, LevelLimits=1, BarrierGroup=group, AchieveAmountS=[6, 12, 18],
              **{f'Treasure{i}': chests + 3 * number + i for i in (1, 2, 3)})


def make_elites():
    stage = 1000
    for number, plan in enumerate(ELITES):
        chapter, scene, models, _ = CHAPTERS[number]
        for place, word in enumerate(plan.split()):
            stage += 1
            name, _, hero = word.partition('=')
            normal_stage = elite_place(stage)
            level = stage_level(normal_stage)
            if stage == 1001:
                fighters = dict(GroupNum=2, MonsterGroup1=[0, 576, 576, 0, 0, 577, 0, 0, 0], MonsterInfo=[576, 577, 581],
                                MonsterGroup2=[0, 577, 577, 0, 0, 581, 0, 576, 0], MonsterGroup3=[0] * 9)
            else:
                cast = [models[(place + i) % len(models)] for i in range(3)]
                fighters = fight(stage, cast, level, int(hero), BOSS if place == 5 else LEADER, 2 + (place > 2),
                                 between(ELITE_FACTORS, stage) * between(PARTY, normal_stage) * COMPANY.get(stage, 1), 5)
            elite_table.add(stage, Name=name, BeChapter=number + 1, BarrierType=3, Diamond=10, BarrierDayNum=3,
                            FirstPerfectPastDrop=[1000 + int(hero)] * FIRST_SOULS if stage > 1001 else [],
                            BarrierNum=-1, ZoneCall=1 if stage == 1001 else scene, **fighters,
                            **payment(ELITE_STAMINA, level, elite_drops(stage, number, place, int(hero)), True, stage))
        add_chapter(elite_chapter_table, number, chapter, list(range(stage - 5, stage + 1)), 300)


def add_challenge(id, name, stamina, times, level, leader, rank, cast, waves, drops, scene, factor=CHALLENGE_FACTOR,
                  chances=()):
    fighters = fight(id, cast, level, leader, rank, waves, factor, 5)
    elite_table.add(id, Name=name, BeChapter=1, BarrierType=2, BarrierDayNum=times, BarrierNum=1, ZoneCall=scene,
                    **fighters, **payment(stamina, level, drops, elite=True, chances=chances))


def add_giant(hero, story):
    """Adds the model of a raid boss: the same hero, much larger, with the figure that the raid's pages show."""
    row = hero_table.rows[hero]
    hero_table.add(GIANT + hero, **row | dict(Id=GIANT + hero, Name='大' + row['Name'], Desc=story, HeroSoulId=0,
                                              HeroSoulCount=0, BoneRes=f'boss_{hero}', scale=160,
                                              ImgSmallCard='foe_' + row['ImgSmallCard']))


def make_challenges():
    row = 0
    for kind, name, days, first, cast, drops in TRIALS:
        for difficulty, limit in enumerate(TRIAL_LEVELS):
            row += 1
            trial_table.add(row, Name=name, HardName='难度' + ROMAN[difficulty], BarrierType=kind, LimitLevel=limit,
                            elitebarrierId=first + difficulty, OpenTime=days)
            add_challenge(first + difficulty, name + ROMAN[difficulty], 10, TRIAL_TIMES, limit, cast[0], BOSS, cast, 2, list(drops),
                          6, chances=TRIAL_CHANCES[difficulty] if kind != 5 else [MATERIAL_CHANCES[difficulty]] * len(drops))
    row = 0
    for hero, weight, scouts, *skills in RAIDS:
        add_giant(hero, scouts)
        for difficulty, limit in enumerate(RAID_LEVELS if row else FIRST_RAID_LEVELS):
            row += 1
            stage = 2030 + row
            raid_table.add(row, Name=HERO[hero].name, HardName='难度' + ROMAN[difficulty], HeroId=hero, LimitLevel=limit,
                           elitebarrierId=stage, DetectInfo=scouts, SkillDesc1=skills[0], SkillDesc2=skills[1])
            drops = [1000 + hero] + [11000 + 100 * difficulty + number for number in (18, 19, 20)] + [5300 + row]
            add_challenge(stage, f'{HERO[hero].name}{ROMAN[difficulty]}', 10, 2, limit, hero, RAID, (221, 222, 224), 1, drops, 6, weight,
                          RAID_CHANCES)
            boss = 100000 + 10 * stage + 9
            monster_table.rows[boss]['HeroId'] = GIANT + hero
            elite_table.rows[stage]['MonsterGroup1'] = [0, boss - 8, boss - 8, 0, 0, boss, 0, boss - 7, boss - 6]
    for node, (name, text, level, gold, exp) in enumerate(NODES, 1):
        _, scene, models, _ = CHAPTERS[node - 1]
        node_table.add(node, Name=name, Desc=text, NeedLevel=level, Intruder=level, Barrier=2300 + node, GainGold=gold,
                       GainDiamonde=1, HeroExp=exp)
        add_challenge(2300 + node, name, 5, 0, level, models[-1], BOSS, models[:3], 1, [2001, 2004, 5000 + node], scene)


def make():
    for scene in range(6):
        scene_table.add(scene + 1, Music='bgm_fight.mp3', **{
            wave: f'war_bg_{3 * scene + i:02}.csb' for i, wave in enumerate(('Initial', 'Middle', 'Finish'), 1)})
    first_monsters()
    make_campaign()
    make_elites()
    make_challenges()
    for hero, row in Table.all['cfg_hero'].rows.items():
        row['GetWay'] = [stage for table in (normal_table, elite_table) for stage, it in sorted(table.rows.items())
                         if stage <= 1036 and 1000 + hero in it['DropShow']]
