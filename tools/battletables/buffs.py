"""Buffs and their effects. Skills name them as "burn2" (strength 2), "stun2s" (2 seconds) or "aura:guard1" (the effects
of "guard1" from the start of a battle until the hero with the skill dies)."""

# Kinds of effects (EffectType_*).
BY_SKILL, FIXED, SPEED, OVER_TIME, SHIELD, REFLECT, BURST, LEECH, REVIVE = 1, 3, 4, 5, 7, 8, 9, 10, 11
HP, ATTACK, SPECIAL, DEFENCE, SPECIAL_DEFENCE, HIT, DODGE, CRIT, TOUGH = range(1, 10)

# name: (buff kind, helpful, milliseconds, stacks, look on the carrier, label of its value or '', effects).
# An effect is (first effect id, name, type, 1 if the amount is a share, stat, (amount, per skill level) for strength 1
# to 3).
# Shares are in 1/10000. Harmful buffs slow the carrier down, damage him over time or change his state. They don't
# lower his stats, which `tools/check data` would report.
FAMILIES = {
    'burn': (1010, 0, 4000, 0, 'fire', '灼烧伤害约%s', [
        (401, '灼烧', OVER_TIME, 0, 0, ((16, 6), (26, 10), (40, 15)))]),
    'poison': (1011, 0, 8000, 1, 'venom', '每层中毒伤害约%s', [
        (411, '中毒', OVER_TIME, 0, 0, ((20, 7), (30, 11), (40, 14)))]),
    'bleed': (1012, 0, 5000, 0, 'blood', '流血约为本次伤害的%s', [
        (421, '流血', OVER_TIME, 1, 0, ((2500, 20), (4000, 30), (5500, 40)))]),
    'regen': (1013, 1, 6000, 0, 'leaf', '', [
        (431, '恢复', OVER_TIME, 0, 0, ((-24, -10), (-40, -16), (-60, -24)))]),
    'might': (1020, 1, 8000, 0, 'might', '攻击 +%s', [
        (441, '攻击', BY_SKILL, 0, ATTACK, ((8, 3), (12, 5), (18, 7))),
        (451, '法术攻击', BY_SKILL, 0, SPECIAL, ((8, 3), (12, 5), (18, 7)))]),
    'guard': (1021, 1, 8000, 0, 'stone', '防御 +%s', [
        (461, '防御', BY_SKILL, 0, DEFENCE, ((6, 2), (9, 3), (14, 5))),
        (471, '法术防御', BY_SKILL, 0, SPECIAL_DEFENCE, ((6, 2), (9, 3), (14, 5)))]),
    'crit': (1022, 1, 8000, 0, 'star', '暴击 +%s', [
        (481, '暴击', BY_SKILL, 0, CRIT, ((10, 1), (20, 1), (40, 1)))]),
    'dodge': (1023, 1, 8000, 0, 'wind', '闪避 +%s', [
        (491, '闪避', BY_SKILL, 0, DODGE, ((15, 1), (30, 1), (50, 1)))]),
    'focus': (1024, 1, 8000, 0, 'star', '命中 +%s', [
        (501, '命中', BY_SKILL, 0, HIT, ((15, 1), (30, 1), (45, 1))),
        (511, '暴击', BY_SKILL, 0, CRIT, ((6, 1), (12, 1), (20, 1)))]),
    'haste': (1040, 1, 6000, 0, 'wind', '速度提升%s', [
        (521, '加速', SPEED, 1, 0, ((-1000, 0), (-2000, 0), (-3000, 0)))]),
    'slow': (1041, 0, 4000, 0, 'frost', '速度降低%s', [
        (531, '减速', SPEED, 1, 0, ((1500, 0), (2500, 0), (4000, 0)))]),
    'shield': (1050, 1, 10000, 0, 'light', '吸收物理、法术伤害各%s', [
        (541, '物理护盾', SHIELD, 0, 1, ((24, 9), (40, 14), (64, 22))),
        (551, '法术护盾', SHIELD, 0, 2, ((24, 9), (40, 14), (64, 22)))]),
    'thorns': (1060, 1, 10000, 0, 'thread', '反弹%s伤害', [
        (561, '反弹', REFLECT, 1, 0, ((1000, 15), (2000, 25), (3500, 35)))]),
    'leech': (1061, 1, 10000, 0, 'thirst', '吸取%s伤害', [
        (571, '吸血', LEECH, 1, 0, ((1000, 15), (2000, 20), (3000, 30)))]),
    'revive': (1070, 1, 100, 0, '', '复活时恢复%s生命', [
        (581, '复活', REVIVE, 0, 0, ((120, 30), (160, 40), (200, 50)))]),
}

# States: name: (number of the state, look on the carrier). The id of the buff is 13000 + 10 x number + seconds: a stun
# doesn't replace one whose id ends with a higher digit, which is longer.
STATES = {
    'stun': (1, 'stun'), 'cage': (2, 'cage'), 'numb': (3, 'thunder'), 'trap': (4, 'sand'), 'sleep': (5, 'sleep'),
    'fear': (6, 'shadow'), 'daze': (7, 'daze'), 'vine': (8, 'vine'), 'float': (9, 'wind'), 'freeze': (10, 'ice'),
    'petrify': (11, 'statue'), 'sheep': (12, 'sheep'), 'mute': (13, 'mute'), 'charm': (14, 'charm'), 'unseen': (15, ''),
    'steady': (16, 'light'), 'untouchable': (17, 'light'), 'bladeproof': (18, 'stone'), 'spellproof': (19, 'star'),
}
STATE_NAMES = dict(zip(STATES, '眩晕 禁锢 麻痹 陷阱 催眠 恐惧 混乱 缠绕 浮空 冰冻 石化 变羊 沉默 魅惑 隐身 免疫控制 无敌 '
                       '物理免疫 法术免疫'.split()))
HELPFUL_STATES = {'unseen', 'steady', 'untouchable', 'bladeproof', 'spellproof'}
ENDS_WHEN_HIT = {'sleep'}

# The looks of buffs: effects that are shown on the carrier. Each has a row of cfg_animation, from 10010 on. Row 10009
# is for the slowing buffs in SLOW_AND_QUICK.
LOOKS = ('fire venom blood leaf stone star wind frost light thread stun cage thunder sand sleep shadow daze ice mute '
         'charm vine might thirst sheep statue').split()

# Buffs that the battle code gives to the caster of certain skills: buff id: (name, milliseconds, helpful, look, effects).
# An effect is (effect id, name, type, 1 if the amount is a share, stat, amount, per skill level).
HOOKS = {
    10020: ('寒来暑往', 6000, 1, 'wind', [(601, '加速', SPEED, 1, 0, -2500, 0)]),
    11180: ('蚀咬', 4000, 1, 'thirst', [(602, '吸血', LEECH, 1, 0, 5000, 20)]),
    11220: ('影潮', 6000, 1, 'wind', [(603, '闪避', BY_SKILL, 0, DODGE, 60, 1)]),
    11250: ('倒春寒', 6000, 1, 'star', [(604, '暴击', BY_SKILL, 0, CRIT, 45, 1)]),
    11290: ('燃尽自己', 6000, 0, 'fire', [(605, '燃烧', OVER_TIME, 0, 0, 40, 14)]),
    11400: ('破晓', 8000, 1, 'might', [(606, '攻击', BY_SKILL, 0, ATTACK, 25, 9)]),
}

# Simple slowness and haste: (buff id, milliseconds, helpful, effect id).
SLOW_AND_QUICK = [(10000, 3000, 0, 101), (10001, 3000, 0, 102), (10002, 3000, 0, 103), (10003, 6000, 0, 102),
                  (10004, 6000, 0, 103), (10005, 3000, 1, 105), (10006, 3000, 1, 107)]
