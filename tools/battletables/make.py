#!/usr/bin/env python3
"""Writes cfg_hero, cfg_herobaseprop, cfg_herocrack, cfg_star, cfg_upgrade, cfg_skill, cfg_animation, cfg_buff,
cfg_effect, cfg_assemble, cfg_monster, cfg_barrier, cfg_stage, cfg_elitestage, cfg_elitebarrier, cfg_battlescene,
cfg_attackonfortfield, cfg_virtrialbarrier, cfg_occupy and cfg_arenadummy.

The contents are in heroes.py, monsters.py, buffs.py, stages.py and arena.py, the strength of everything in curves.py.
Run tools/economytables.py afterwards, because it uses names and drops from these tables.
"""
import arena
import buffs
import stages
from curves import *
from heroes import HEROES
from monsters import MODELS
from skills import *
from tables import *


# Skills of monsters that the battle code mentions by their ids: (monster, slot): id of the skill.
SCRIPTED = {(211, 1): 1077, (223, 1): 21202}


def skill_ids(hero):
    """The ids of a hero's skills: the basic attack, which has the hero's id, the ultimate, and slots 2 to 4."""
    if hero.id == 1:
        return [1] + list(range(2901, 2907))
    if hero.id > 200:
        return [hero.id, SCRIPTED.get((hero.id, 1), 1000 + hero.id)]
    fourth = hero.hook or (3000 if hero.aura else 1100) + hero.id
    return [hero.id, 2000 + hero.id, 1000 + hero.id, 1040 + hero.id, fourth]


def factors(hero, stat):
    """The factors of a stat by star level, in hundredths of the base value. They differ a little between heroes."""
    value = JOBS[hero.job][stat] * 10
    if hero.id != 1:
        tilt = (hero.id * 5 % 9 - 4) / 100
        value *= (1 + GRADE_BONUS * (hero.star - 1)) * (1 + tilt if stat in (0, 3, 4) else 1 - tilt)
    return [round(value * star) for star in STAR_GROWTH]


def make_hero(hero):
    ids = skill_ids(hero)
    make_skill(hero, ids[0], hero.attack, 0, basic=True)
    for slot, (id, skill) in enumerate(zip(ids[1:], hero.skills), 1):
        make_skill(hero, id, skill, slot, LEADER_SLOTS if hero.id == 1 else SLOTS if hero.id < 200 else {1: (0, 0, 4)})
    player = hero.id < 200
    stats = {column: factors(hero, stat) for stat, column in
             enumerate(('HpK', 'AttackK', 'SuperAttackK', 'DefendK', 'SuperDefendK'))}
    hero_table.add(
        hero.id, Name=hero.name, Desc=hero.story + ('||' + hero.quote if hero.quote else ''),
        StarLevel=hero.star if player else 1, Vocation=hero.job, HeroSoulId=1000 + hero.id if player else 0,
        HeroSoulCount=(30 if hero.id == 1 else {1: 10, 2: 30, 3: 70}[hero.star]) if player else 0,
        BoneRes=f'hero_{hero.id:02}' if player else f'monster_{hero.id}', BoneHeight=150 if player else 120,
        scale=hero.size, StandID=1000 * hero.row + hero.rank,
        ImgSmallCard=f'card_small_{hero.id:04}.png', energy=int(player),
        **stats, **{column: [rating] * 6 for column, rating in zip(('Present', 'Hedge', 'Fatal', 'Tough'), RATINGS)},
        SkillGiftId=ids, HeroCrackId=[100 * hero.id + stage for stage in range(1, 6)],
        ConnectId=[3 * hero.id - 2 + i for i in range(3)] if player else [0])
    for stage in range(1, 6):
        make_advance(hero, ids, stage)


def cycle(hero, ids, stage):
    """Returns the skills that a hero casts at the start of a battle, and those that he repeats after them. He uses the skill
    in slot 3 from advance level 3 on, the one in slot 4 from advance level 5 on."""
    basic = ids[0]
    if hero.id == 1:
        return [1], [1]
    if hero.id > 200:
        return [], [basic] * 3 if hero.hook else [basic, basic, ids[1]]
    turns = [basic, ids[2], basic]
    if stage >= 3:
        turns += [ids[3], basic]
    if stage >= 5 and not hero.aura and not hero.hook:
        turns += [ids[4], basic]
    return [ids[4]] if hero.aura and stage >= 5 else [], turns


def seal_stats(hero):
    """Returns the stats that the five seals of an advance level raise."""
    main = buffs.SPECIAL if hero.job in (MAGE, HEALER) else buffs.ATTACK
    last = {WARRIOR: buffs.TOUGH, ASSASSIN: buffs.DODGE, MAGE: buffs.HIT, HEALER: buffs.DODGE, ARCHER: buffs.CRIT}
    return [[buffs.HP], [main], [buffs.DEFENCE], [buffs.SPECIAL_DEFENCE], [buffs.HP, last[hero.job]]]


def seal_material(hero, stage, seal):
    first = (5001, 5101, 5201, 5301, 5341)[stage - 1]
    pair = 12 if stage in (3, 4) and seal % 2 else 0
    return first + pair + (hero.id - 1 + 5 * seal + 5 * (stage - 1)) % 12


def make_advance(hero, ids, stage):
    opening, turns = cycle(hero, ids, stage)
    row = dict(BeginAtkTime=2500 if hero.id == 1 else 2200 + hero.id * 3 % 7 * 400, FirstSkillId=opening, CycleSkill=turns, LevelDemand=SEAL_LEVELS[stage - 1])
    if hero.id > 200:
        stage_of_hero.add(100 * hero.id + stage, Name=hero.name, MaterialDemand=[0] * 5, **row)
        return
    if hero.id == 1:
        row.update(FirstSkillId=[1], CycleSkill=[1])
    title = {2: hero.titles[0], 3: hero.titles[1], 4: hero.titles[1], 5: hero.titles[2]}.get(stage)
    name = (f'{title}·{hero.name}' if title else hero.name) + ('+1' if stage == 4 else '')
    seals = seal_stats(hero)
    earlier = sorted({stat for stats in seals for stat in stats}) if stage > 1 else []
    twice = {stat for stat in earlier if sum(stat in stats for stats in seals) > 1}
    stage_of_hero.add(100 * hero.id + stage, Name=name, CurEffect=[10500 + 200 * (s in twice) + 10 * s + stage for s in earlier],
                      MaterialDemand=[seal_material(hero, stage, seal) for seal in range(5)],
                      **{f'SealEffect{i}': [10000 + 10 * s + stage for s in stats] for i, stats in enumerate(seals, 1)}, **row)


def make_bonuses():
    """Effects that raise stats: those of seals, a hero's upgrades (ids from 10011), of his advance levels (from 10512,
    or from 10712 for stats that two seals raise), and of equipment combinations (from 20001)."""
    for stat, amounts in SEAL.items():
        for stage in range(1, 6):
            effect_table.add(10000 + 10 * stat + stage, Name=STAT_NAMES[stat], Level=stage, Type=buffs.FIXED, Param2=stat,
                             Param3=amounts[stage - 1])
            if stage > 1:
                for seals in (1, 2):
                    effect_table.add(10300 + 200 * seals + 10 * stat + stage, Name=STAT_NAMES[stat], Level=stage,
                                     Type=buffs.FIXED, Param2=stat,
                                     Param3=round(sum(amounts[:stage - 1]) * seals * ADVANCE_BONUS))
    for stat in range(1, 10):
        for strength, share in enumerate(COMBINATION, 1):
            effect_table.add(20000 + 8 * (stat - 1) + strength, Name=f'{STAT_NAMES[stat]} +{share // 100}%', Level=strength,
                             Type=buffs.FIXED, Param1=1, Param2=stat, Param3=share)


def make_combinations():
    """Three equipment combinations for each hero: weapons, a helmet or armour, and shoes or ornaments."""
    for hero in HEROES:
        main = buffs.SPECIAL if hero.job in (MAGE, HEALER) else buffs.ATTACK
        one = lambda stat, strength: 20000 + 8 * (stat - 1) + strength
        pick = lambda slot, n: 10000 + 100 * slot + (hero.id * 3 + n) % 20 + 1
        rows = [([pick(0, 0), pick(0, 7)], [one(main, 6)]),
                ([pick(3 if hero.id % 2 else 1, 3)], [one(buffs.HP, 8), one(buffs.DEFENCE, 4)]),
                ([pick(5 if hero.id % 3 else 2, 5), pick(5 if hero.id % 3 else 2, 12)],
                 [one((buffs.HIT, buffs.DODGE, buffs.CRIT, buffs.TOUGH)[hero.id % 4], 6)])]
        if hero.id == 1:
            rows[0] = ([10010], [20008, 20024])
        if hero.id == 2:
            rows[0] = ([10502, 10511], [20072])
        for place, (pieces, effects) in enumerate(rows):
            combination_table.add(3 * hero.id - 2 + place, AssembleReq=(pieces + [0] * 5)[:5], EffectList=effects)


def make_levels():
    for level in range(1, MAX_LEVEL + 1):
        value, beyond = base(level), level - len(HERO_EXP)
        level_table.add(level, Hp=value, Attack=value, SuperAttack=value, Defend=value, SuperDefend=value,
                        UpgradeExp=HERO_EXP[level - 1] if beyond <= 0 else 500 + HERO_EXP_STEP * (beyond - 1))
        team_table.add(level, Exp=TEAM_EXP[level - 1] if level <= len(TEAM_EXP) else
                       round(between(LATER_TEAM_EXP, level) / 10) * 10,
                       Physical=min(45 + 5 * level, 100), AddStamina=20,
                       MaxHeroLevel=FIRST_HERO_LEVELS[level - 1] if level <= 10 else level)
    for star, need in enumerate((10, 20, 40, 80, 120, 160), 1):
        star_table.add(star, NeedSoulCount=need, GetSoulCount=(7, 20, 40, 40, 40, 40)[star - 1])


def main():
    make_buffs()
    make_bonuses()
    make_combinations()
    make_levels()
    for hero in HEROES + MODELS:
        make_hero(hero)
    stages.make()
    arena.make()
    for table in Table.all.values():
        table.save()


if __name__ == '__main__':
    main()
