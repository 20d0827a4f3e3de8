"""All numbers that make the game easier or harder: how heroes, skills, monsters and stages grow."""
import buffs
from words import *

MAX_LEVEL = 60

# Stats at level 1 with one star: hit points, attack, special attack, defence, special defence.
JOBS = {
    WARRIOR: (430, 72, 30, 26, 20),
    ASSASSIN: (330, 88, 30, 17, 16),
    MAGE: (310, 30, 88, 14, 22),
    HEALER: (340, 30, 74, 16, 22),
    ARCHER: (340.2, 80.9, 30, 16, 16),
}
STAR_GROWTH = [k / 3402 for k in (3402, 5184, 6480, 8586, 10789, 12960)]  # factors for stats, for 1 to 6 stars
GRADE_BONUS = 0.03  # heroes who join with more than one star have 3 % higher stats for each further star
RATINGS = (130, 130, 30, 30)  # hit, dodge, critical, toughness


def base(level):
    """Returns the base value of a level. The health, attack and defence of heroes are proportional to it."""
    return (10, 11, 12, 12)[level - 1] if level <= 4 else 12 + (level - 4) * 11 // 16


HERO_EXP = (10, 30, 40, 50, 50, 60, 110, 190, 200, 220, 240, 250, 270, 290, 300, 320, 380, 410, 420, 450)
TEAM_EXP = (10, 40, 50, 50, 50, 50, 80, 130, 130, 130) + (150,) * 6 + (170,) * 6 + (200,) * 4 + (250, 300)
HERO_EXP_STEP = 400  # each level after those in HERO_EXP needs this much more than the one before
# (player level, experience for the next level): players gain about half a level per day
LATER_TEAM_EXP = ((28, 300), (33, 5000), (60, 5200))
FIRST_HERO_LEVELS = (5, 6, 7, 7, 8, 8, 9, 9, 9, 10)  # highest level of heroes at player levels 1 to 10

# Skills by slot (1 is the ultimate): how many levels the skill stays below its hero, gold for an upgrade, additional
# damage per skill level.
SLOTS = {1: (0, 40, 9), 2: (0, 40, 5), 3: (10, 60, 7), 4: (20, 80, 9)}
LEADER_SLOTS = {1: (0, 40, 5), 2: (0, 40, 5), 3: (5, 60, 6), 4: (5, 60, 6), 5: (10, 80, 8), 6: (10, 80, 8)}

# Milliseconds from the start of an attack animation until the blow lands or the shot leaves: 1 basic attack, 2 strike
# beside the target, 3 cast, 4 shot, 5 ultimate. For a strike beside the target, the figure leaves its place (moveTarget)
# 200 ms before the first blow and goes back (moveBackTarget) 200 ms after the last one.
RELEASE = {1: 400, 2: 500, 3: 600, 4: 500, 5: 1000}
FLIGHT, RECOIL, PAUSE = 300, 100, 3000

# Advance levels 1 to 5: hero levels that their five seals (upgrades) require, and the bonus of a seal by stat.
SEAL_LEVELS = ((1, 1, 1, 1, 1), (5, 9, 14, 19, 24), (14, 20, 27, 34, 40), (20, 27, 35, 42, 50), (21, 40, 42, 46, 51))
SEAL = {buffs.HP: (30, 60, 100, 160, 240), buffs.ATTACK: (6, 12, 20, 32, 48), buffs.SPECIAL: (6, 12, 20, 32, 48),
        buffs.DEFENCE: (2, 4, 7, 11, 16), buffs.SPECIAL_DEFENCE: (2, 4, 7, 11, 16), buffs.HIT: (2, 3, 4, 5, 6),
        buffs.DODGE: (2, 3, 4, 5, 6), buffs.CRIT: (1, 2, 3, 4, 5), buffs.TOUGH: (1, 2, 3, 4, 5)}
ADVANCE_BONUS = 1.25  # the next advance level keeps the bonuses of the seals, multiplied by this

# Bonuses for wearing certain pieces of equipment together, by strength 1 to 8, in ten-thousandths of the stat's base
# value.
COMBINATION = (200, 300, 400, 500, 600, 800, 1000, 1200)

STAT_NAMES = ('', '生命', '物理攻击', '法术攻击', '物理防御', '法术防御', '命中', '闪避', '暴击', '韧性')

# Monsters: shares of the stats that a player's hero with the same job and level is expected to have. Health and attack
# are also multiplied by factors for the monster's rank (RANKS) and for the strength of the player's team at that stage
# (PARTY).
MONSTER_HEALTH, MONSTER_ATTACK, MONSTER_DEFENCE = 0.85, 0.85, 0.80
COMMON, CAPTAIN, LEADER, BOSS, RAID = range(5)
RANKS = {COMMON: (1.0, 1.0), CAPTAIN: (1.7, 1.1), LEADER: (2.4, 1.25), BOSS: (4.0, 1.4), RAID: (9.0, 1.3)}  # health, attack
PARTY = (  # (stage, factor for the monsters' health), interpolated; attack gets the square root of the factor
    (1, 0.32), (4, 0.6), (8, 0.9), (13, 1.3), (20, 1.5), (36, 1.52),
    (42, 1.65), (50, 1.27), (58, 1.03), (66, 0.87), (74, 0.9), (80, 1.2), (86, 1.55), (92, 1.75), (98, 1.95), (104, 2.55), (110, 3.2))
AS_MONSTER = {  # factor for health and attack of a hero as monster; lower if his skills are stronger against the player
    1: 0.8, 2: 1.1, 4: 1.2, 5: 1.1, 6: 1.2, 7: 1.15, 9: 1.25, 10: 1.1, 11: 1.06, 12: 0.65, 13: 0.47, 14: 0.57,
    15: 0.9, 16: 0.7, 17: 1.09, 18: 1.3, 19: 0.65, 20: 1.1, 21: 1.22, 22: 0.8, 23: 0.72, 24: 0.88, 25: 0.5,
    27: 0.85, 28: 1.14, 30: 0.58, 31: 0.85, 32: 0.65, 33: 0.4, 34: 0.56,
}
COMPANY = {  # by stage: factor for all its monsters, because some are stronger together; measured with `battles weigh`
    37: 0.9, 38: 1.25, 40: 1.1, 41: 1.15, 42: 1.1, 43: 0.95, 44: 1.05, 45: 0.9, 46: 1.05, 47: 1.1, 48: 0.95, 49: 1.15,
    50: 1.1, 51: 0.9, 52: 0.9, 53: 0.95, 54: 0.9, 56: 1.05, 58: 1.05, 59: 1.05, 61: 1.15, 62: 0.85, 63: 0.9, 64: 0.9,
    65: 0.9, 66: 1.05, 67: 0.9, 68: 0.95, 69: 1.05, 70: 0.9, 71: 0.85, 72: 1.05, 73: 0.85, 74: 0.95, 75: 0.95,
    76: 0.95, 77: 1.05, 79: 0.95, 80: 1.25, 82: 1.05, 83: 0.95, 84: 0.9, 85: 0.9, 86: 0.85, 87: 0.95, 88: 0.95,
    89: 1.05, 90: 1.05, 91: 0.95, 92: 0.7, 93: 0.8, 94: 0.8, 95: 0.75, 96: 0.9, 97: 0.85, 98: 0.85, 99: 0.95,
    100: 0.9, 101: 0.85, 102: 1.2, 103: 0.95, 104: 0.85, 105: 1.1, 107: 0.9, 108: 1.1, 109: 0.95, 110: 0.8, 1032: 0.8,
}
# (elite stage, factor for health), compared with the normal stage that elite_place() returns
ELITE_FACTORS = ((1001, 1.1), (1036, 1.6))
CHALLENGE_FACTOR, ALONE_FACTOR = 1.6, 1.4

# The arena's computer opponents: the fight power of ranks 7 and 999, levels by fight power, and skill levels as a share
# of the level.
ARENA_POWER = (5810, 2215)
ARENA_LEVELS = ((2215, 1), (2260, 2), (2350, 8), (2600, 13), (3000, 18), (3700, 29), (4900, 38), (5810, 41))
ARENA_SKILL = ((10, 1), (20, 0.88), (30, 0.53), (38, 0.75), (43, 0.75))  # (hero level, skill level as a share of it)


def between(marks, at):
    """Returns the value at position `at`, interpolated linearly between the points (position, value)."""
    for (x0, y0), (x1, y1) in zip(marks, marks[1:]):
        if at <= x1:
            return y0 + (y1 - y0) * (at - x0) / (x1 - x0)
    return marks[-1][1]


def stage_level(stage):
    """Returns the level of the monsters on a normal stage. Players are expected to have the same level there."""
    return round(1 + 55 * ((stage - 1) / 109) ** 0.95 if stage <= 36 else between(LATER_LEVELS, stage))


LATER_LEVELS = ((36, 20), (57, 35), (110, 60))


def elite_place(stage):
    """The normal stage that is about as hard as an elite stage."""
    return 37 + (stage - 1001) * 73 / 35


EXPECTED_STARS = ((1, 1), (8, 1.2), (15, 2), (30, 3), (45, 4), (60, 5))  # (level, stars)
EXPECTED_GEAR = ((1, 1.0), (10, 1.2), (20, 1.35), (60, 1.75))


def expected(job, level, gear=None):
    """The five stats of a hero with the stars and the equipment that players are expected to have at this level."""
    stars = between(EXPECTED_STARS, level)
    low = int(stars)
    star = STAR_GROWTH[low - 1] + (STAR_GROWTH[min(low, 5)] - STAR_GROWTH[low - 1]) * (stars - low)
    value = base(min(level, MAX_LEVEL)) / 10 * star * (gear or between(EXPECTED_GEAR, level))
    return [stat * value for stat in JOBS[job]]


# Stages: stamina cost by chapter, and the rewards of a win.
STAMINA = (5, 5, 6, 6, 7, 7)
ELITE_STAMINA = 10


def reward(level, elite):
    """Returns the reward for winning a stage with monsters of this level: the experience for each hero, and the
    gold."""
    return (14 if elite else 10) + 2 * level, round((400 + 30 * (level - 1)) * (1.3 if elite else 1) / 10) * 10
