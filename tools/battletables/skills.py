"""Makes the rows of the tables for buffs, effects, skills and their animations."""
import re

import buffs
from curves import *
from tables import *

# --- Buffs and effects -----------------------------------------------------------------------------------------

ENDS_WITH_FIGHT_OR_CARRIER, ENDS_WHEN_HIT = 7, 8


def look_of(look):
    return 10010 + buffs.LOOKS.index(look) if look else 0


def make_buffs():
    for first, helpful in ((101, 0), (105, 1)):  # slowness and haste in steps of 5 %
        for step in range(4):
            amount = 500 * (step + 1) * (-1 if helpful else 1)
            effect_table.add(first + step, Name='加速' if helpful else '减速', Type=buffs.SPEED, Level=step + 1, Param1=1,
                             Param3=amount)
    for id, amount, more in ((201, 200, 60), (202, 200, 60), (203, -100, -60)):
        effect_table.add(id, Name='持续伤害' if amount > 0 else '持续恢复', Type=buffs.OVER_TIME, Level=1, Param3=amount,
                         Param5=more)
    for step in range(3):
        effect_table.add(301 + step, Name='攻击', Type=buffs.BY_SKILL, Level=step + 1, Param2=buffs.ATTACK, Param3=100,
                         Param5=12)
    for id, time, helpful, effect in buffs.SLOW_AND_QUICK:
        buff_table.add(id, Name='加速' if helpful else '减速', Level=id % 10, Bouts=time, EndType=7, Helpful=helpful,
                       EffectList=[effect], EffectAdd=0 if helpful else 10009, EffectLyer=1)

    for name, (kind, helpful, time, stacks, look, _, effects) in buffs.FAMILIES.items():
        for strength in (1, 2, 3):
            for first, title, type, share, stat, amounts in effects:
                amount, more = amounts[strength - 1]
                effect_table.add(first + strength - 1, Name=title, Level=strength, Type=type, Param1=share, Param2=stat,
                                 Param3=amount, Param5=more)
            buff_table.add(10 * kind + strength, Name=effects[0][1], Level=strength, Bouts=time, EndType=7,
                           Helpful=helpful, Overlapped=stacks, EffectList=[e[0] + strength - 1 for e in effects],
                           EffectAdd=look_of(look), EffectLyer=0)
    for name, (number, look) in buffs.STATES.items():
        for seconds in range(1, 6):
            buff_table.add(13000 + 10 * number + seconds, Name=buffs.STATE_NAMES[name], Type=100 + number, Level=seconds,
                           Bouts=1000 * seconds, EndType=15 if name in buffs.ENDS_WHEN_HIT else 7,
                           Helpful=int(name in buffs.HELPFUL_STATES), EffectAdd=look_of(look))
    for id, (name, time, helpful, look, effects) in buffs.HOOKS.items():
        for effect, title, type, share, stat, amount, more in effects:
            effect_table.add(effect, Name=title, Level=1, Type=type, Param1=share, Param2=stat, Param3=amount, Param5=more)
        buff_table.add(id, Name=name, Level=0, Bouts=time, EndType=7, Helpful=helpful, EffectList=[e[0] for e in effects],
                       EffectAdd=look_of(look))

    for id, look in [(10009, 'frost')] + [(10010 + i, look) for i, look in enumerate(buffs.LOOKS)]:
        animation_table.add(id, Name='状态：' + look, AmHit='on_' + look, HitPosition=PLACES.get(look, 1))


PLACES = dict(stun=7, sleep=7, daze=7, mute=7, charm=7, sheep=6, statue=6)  # 7: over the head, 6: on the ground


def make_aura(hero, place, word):
    """Adds a buff that has the effects named by `word` for the whole battle, and returns its id. Each aura is a buff kind
    of its own, so that several add up."""
    id = 10 * (1200 + 40 * place + hero.id)
    if word in buffs.STATES:
        number, look = buffs.STATES[word]
        buff_table.add(id, Name=buffs.STATE_NAMES[word], Type=100 + number, Bouts=-1, EndType=7, Helpful=1)
    else:
        _, helpful, _, _, _, _, effects = buffs.FAMILIES[word[:-1]]
        buff_table.add(id, Name=effects[0][1], Bouts=-1, EndType=7, Helpful=helpful,
                       EffectList=[e[0] + int(word[-1]) - 1 for e in effects])
    return id


def buff_id(hero, place, word, target):
    """Returns the id of the buff for one word in a skill's buffs, and the text that shows the buff's value in the
    skill's description, or ''."""
    aura = word.startswith('aura:')
    word = word.removeprefix('aura:')
    state = word.rstrip('0123456789s') if not aura else word
    if state in buffs.STATES:
        id = make_aura(hero, place, word) if aura else 13000 + 10 * buffs.STATES[state][0] + int(word[len(state):-1])
        return id, ''
    kind, _, _, _, _, label, effects = buffs.FAMILIES[word[:-1]]
    strength = int(word[-1])
    _, _, effect, _, _, amounts = effects[0]
    if effect in (buffs.REFLECT, buffs.LEECH) and target != TARGETS['self']:
        # These two grow with the carrier's own level of the skill, so teammates always get the basic share.
        label += f'，队友{amounts[strength - 1][0] // 100}%%'
    return make_aura(hero, place, word) if aura else 10 * kind + strength, label


# --- Skills ----------------------------------------------------------------------------------------------------

AT_ALLIES, GROUPS = range(501, 602), range(203, 210)
FALLING = dict(stone=300, star=300, thread=300, water=400)  # things that fall from above: how long, in ms
LAST_BURST = 21202  # skill of a dying monster; its effects are shown before its hit, which removes the monster


def make_skill(hero, id, skill, slot, slots=SLOTS, basic=False):
    way, _, element = skill.look.rpartition(' ')
    harms = skill.target < 500
    ultimate = slot == 1 and slots is SLOTS or id in (2905, 2906)
    action = 1 if basic else 5 if ultimate else {'jump': 2, 'shot': 4, 'lob': 4}.get(way, 3)
    release, flight = RELEASE[action], FLIGHT if way in ('shot', 'lob') else 0
    gap = 0 if skill.hits == 1 else 733 if id == 2 else 150
    if id == 1:
        release = 633
    level_gap, gold, growth = (0, 0, 0) if basic else slots[slot]

    special = skill.kind == MAGIC or skill.kind == CURE
    acts = skill.kind in (PHYSICAL, MAGIC, CURE)
    words = sorted((buff_id(hero, i, word, skill.target) for i, word in enumerate(skill.buffs)), key=lambda it: not it[1])
    lines = ['治疗 +%s' if skill.kind == CURE else '伤害 +%s'] if acts and not basic else []
    codes = [1] * len(lines)
    for _, label in words:
        if label:
            lines.append(label)
            codes.append(3)
    if harms and any(not label for _, label in words):
        lines.append('超过%s级的敌人更难中招')
        codes.append(2)
    if 'grows' in skill.more:  # a text for the buff that follows those with a value
        lines.append(skill.more['grows'])
        codes.append(3)
    assert basic or codes, f'{skill.name} has no value to show'

    skill_table.add(
        id, Name=skill.name, Desc=skill.text + ('||' + '|'.join(lines) if lines else ''),
        Icon='' if basic or hero.id > 200 else f'skill_{id}.png', Type=skill.kind, Target=skill.target, Damage=skill.damage,
        AttackK=100 if acts and not special else 0, SuperAttackK=100 if special else 0, CountAttack=skill.hits,
        IntervalAttack=[0] + [gap] * (skill.hits - 1), HitDelay=[RECOIL if harms else 0] * skill.hits,
        AccumulateTime=release, FlyTime=flight, SustainedTime=release + flight + gap * (skill.hits - 1) + 400,
        IntervalTime=pause_after(hero) if basic else PAUSE, CoolTime=skill.more.get('cool', 0),
        Power=skill.more.get('power', 0), Effect=id, SkillAction=action, Buff=[id for id, _ in words] or [0],
        BuffProb=100 * skill.chance if words else 0, ParamEffect=[1, 2, 0, 0],
        Param1=growth if acts and not special else 0, Param2=growth if special else 0, LevelMax=level_gap, ReqMoney=gold,
        DescType=codes)
    make_animation(id, skill, way, element, release, flight, harms, ultimate)


def pause_after(hero):
    """Milliseconds between two basic attacks; heavy fighters are slower."""
    first = {1: 3000, 2: 4000, 3: 3200, 4: 3160}
    return first.get(hero.id, 3000 + hero.id * 7 % 10 * 40 + (300 if hero.job == WARRIOR else 0))


def kind_of_aid(skill):
    given = {re.match('(aura:)?([a-z]+)', word)[2] for word in skill.buffs}
    if skill.kind == CURE or given & {'regen', 'revive'}:
        return 'heal'
    return 'guard' if given & ({'guard', 'shield', 'thorns', 'dodge'} | buffs.HELPFUL_STATES) else 'boost'


def make_animation(id, skill, way, element, release, flight, harms, ultimate):
    """Adds the animation of a skill. The names of its effect files consist of a type and an element, such as hit_fire. The
    types are hit_, area_, fly_, lob_, cast_ and aid_."""
    row = dict(Name=skill.name, HitRotation=1, soundStart=f'skill_{"ultimate" if ultimate else way or "cast"}.mp3')
    if way == 'jump':
        place = 5 if skill.target == 202 else 3 if skill.target in GROUPS else 2 if skill.target == 201 else 1
        row.update(MoveType=2, ActionPosition=place, AtkSpan=skill.more.get('reach', 80), MoveTime=166, MoveBackTime=200)
    else:
        row.update(MoveType=1, ActionPosition=0)
    if way in ('shot', 'lob'):
        row.update(AmFly=('fly_' if way == 'shot' else 'lob_') + element, FlyDelay=release, FlyTime=flight, FlyType=int(way == 'lob'),
                   FlyRotation=int(way == 'shot'), Flynumber=skill.hits, IntervalFlyTime=200 * (skill.hits > 1), FlySpan=[50, 60])
    if ultimate:
        row.update(AmStart='cast_' + element, AmStartRotation=1, AmStartSpan=[0, 0], Shake=1)

    if not harms:
        revives = any('revive' in word for word in skill.buffs)
        row.update(AmHit='aid_revive' if revives else 'aid_' + element, HitPosition=6, AmHitDelay=release, HurtNum=int(skill.hits == 1),
                   soundName=f'aid_{kind_of_aid(skill)}.mp3')
    elif skill.target in GROUPS or skill.target in (201, 202):
        place = {201: 3, 202: 4}.get(skill.target, 2)
        falls = FALLING.get(element, 0)
        row.update(AmHit='area_' + element, HitType=1, HitPosition=place, AmHitDelay=release + flight - falls,
                   HurtNum=int(skill.hits == 1 and not falls), soundName=f'hit_{element}.mp3', soundNum=int(falls > 0))
    else:
        row.update(AmHit='hit_' + element, HitPosition=1, AmHitDelay=release + flight, HurtNum=1,
                   soundName=f'hit_{element}.mp3', soundNum=int(skill.hits > 1))
    if id == LAST_BURST:
        row.update(AmStart='area_' + element, AmStartDelay=150, AmStartSpan=[0, 0], AmFly='fly_' + element, FlyDelay=150,
                   FlyTime=release - 200, FlyRotation=1, Flynumber=1, FlySpan=[0, 60], AmHit='hit_' + element, HitType=0, HitPosition=1,
                   AmHitDelay=release - 50, HurtNum=0)
    if harms:
        row.update(HitAction=[1] * skill.hits, FrameTime=[100] * skill.hits)
    animation_table.add(id, **row)
