"""The numbers that make the game easier or harder: how heroes, skills, monsters and stages grow. All of them stand here."""
import buffs
from words import *

MAX_LEVEL = 60

# What a hero has at level 1 with one star: hit points, attack, special attack, defence, special defence.
JOBS = {
    WARRIOR: (430, 72, 30, 26, 20),
    ASSASSIN: (330, 88, 30, 17, 16),
    MAGE: (310, 30, 88, 14, 22),
    HEALER: (340, 30, 74, 16, 22),
    ARCHER: (340.2, 80.9, 30, 16, 16),
}
STAR_GROWTH = [k / 3402 for k in (3402, 5184, 6480, 8586, 10789, 12960)]  # 1 to 6 stars
GRADE_BONUS = 0.03  # for each star that a hero brings along when it joins
RATINGS = (130, 130, 30, 30)  # hit, dodge, critical, toughness


def base(level):
    """The value that every stat of a hero grows with."""
    return (10, 11, 12, 12)[level - 1] if level <= 4 else 12 + (level - 4) * 11 // 16


HERO_EXP = (10, 30, 40, 50, 50, 60, 110, 190, 200, 220, 240, 250, 270, 290, 300, 320, 380, 410, 420, 450)
TEAM_EXP = (10, 40, 50, 50, 50, 50, 80, 130, 130, 130) + (150,) * 6 + (170,) * 6 + (200,) * 4 + (250, 300)
EXP_GROWTH = 1.14  # of a hero, a level after the last one above
TEAM_EXP_STEP = 200  # of the team, likewise
FIRST_HERO_LEVELS = (5, 6, 7, 7, 8, 8, 9, 9, 9, 10)  # the highest hero level at team levels 1 to 10

# Skills by slot (1 is the ultimate): gap to the hero's level, gold, damage a skill level adds.
SLOTS = {1: (0, 40, 9), 2: (0, 40, 5), 3: (10, 60, 7), 4: (20, 80, 9)}
LEADER_SLOTS = {1: (0, 40, 5), 2: (0, 40, 5), 3: (5, 60, 6), 4: (5, 60, 6), 5: (10, 80, 8), 6: (10, 80, 8)}

# Milliseconds from the start of a figure's attack animation until the blow lands or the shot leaves: 1 the basic
# attack, 2 a strike beside the target, 3 a cast, 4 a shot, 5 the ultimate. In an animation that strikes beside its target,
# the figure leaves its place (moveTarget) 200 ms before the blow and goes back (moveBackTarget) 200 ms after the last.
RELEASE = {1: 400, 2: 500, 3: 600, 4: 500, 5: 1000}
FLIGHT, RECOIL, PAUSE = 300, 100, 3000

# Advance stages 1 to 5: hero levels that the seals ask for, and what a seal gives.
SEAL_LEVELS = ((1, 1, 1, 1, 1), (5, 9, 14, 19, 24), (14, 20, 27, 34, 40), (20, 27, 35, 42, 50), (21, 40, 42, 46, 51))
SEAL = {buffs.HP: (30, 60, 100, 160, 240), buffs.ATTACK: (6, 12, 20, 32, 48), buffs.SPECIAL: (6, 12, 20, 32, 48),
        buffs.DEFENCE: (2, 4, 7, 11, 16), buffs.SPECIAL_DEFENCE: (2, 4, 7, 11, 16), buffs.HIT: (2, 3, 4, 5, 6),
        buffs.DODGE: (2, 3, 4, 5, 6), buffs.CRIT: (1, 2, 3, 4, 5), buffs.TOUGH: (1, 2, 3, 4, 5)}
ADVANCE_BONUS = 1.25  # an advanced hero keeps what its seals gave, and a quarter more

# Equipment combinations: ten-thousandths of the base value, strength 1 to 8.
COMBINATION = (200, 300, 400, 500, 600, 800, 1000, 1200)

STAT_NAMES = ('', '生命', '物理攻击', '法术攻击', '物理防御', '法术防御', '命中', '闪避', '暴击', '韧性')

# Monsters. A common monster has this share of what a hero of its job and level has who is equipped and promoted as
# expected; then come its rank and how many heroes a player has by then.
MONSTER_HEALTH, MONSTER_ATTACK, MONSTER_DEFENCE = 0.85, 0.85, 0.80
COMMON, CAPTAIN, LEADER, BOSS, RAID = range(5)
RANKS = {COMMON: (1.0, 1.0), CAPTAIN: (1.7, 1.1), LEADER: (2.4, 1.25), BOSS: (4.0, 1.4), RAID: (9.0, 1.3)}  # health, attack
PARTY = (  # (stage, health), even in between; attack rises with its root
    (1, 0.32), (4, 0.6), (8, 0.9), (13, 1.3), (20, 1.5), (60, 1.55), (90, 1.4), (110, 1.2))
AS_MONSTER = {  # health and attack of a hero as monster: less where its skills weigh more against the player
    1: 0.8, 2: 1.1, 4: 1.2, 5: 1.1, 6: 1.2, 7: 1.15, 9: 1.25, 11: 1.15, 12: 0.9, 13: 0.75, 14: 0.65, 15: 0.9,
    16: 0.9, 18: 1.3, 19: 0.9, 20: 1.1, 21: 1.15, 22: 0.85, 23: 1.1, 24: 1.05, 25: 1.2, 27: 1.2, 30: 0.8,
    31: 1.3, 33: 0.6,
}
ELITE_FACTOR, CHALLENGE_FACTOR = 1.1, 1.9


def between(marks, at):
    """The value at a place on a line through marks."""
    for (x0, y0), (x1, y1) in zip(marks, marks[1:]):
        if at <= x1:
            return y0 + (y1 - y0) * (at - x0) / (x1 - x0)
    return marks[-1][1]


def stage_level(stage):
    """The team level at which a player is expected at a normal stage: 1 at the first, 56 at the last."""
    return round(1 + 55 * ((stage - 1) / 109) ** 0.95)


EXPECTED_STARS = ((1, 1), (8, 1.2), (15, 2), (30, 3), (45, 4), (60, 5))  # (level, stars)
EXPECTED_GEAR = ((1, 1.0), (10, 1.2), (20, 1.35), (60, 1.75))


def expected(job, level, gear=None):
    """The five stats of a hero of that level as a player has it."""
    stars = between(EXPECTED_STARS, level)
    low = int(stars)
    star = STAR_GROWTH[low - 1] + (STAR_GROWTH[min(low, 5)] - STAR_GROWTH[low - 1]) * (stars - low)
    value = base(min(level, MAX_LEVEL)) / 10 * star * (gear or between(EXPECTED_GEAR, level))
    return [stat * value for stat in JOBS[job]]


# Stages: stamina by chapter, and what a win pays.
STAMINA = (5, 5, 6, 6, 7, 7)
ELITE_STAMINA = 10


def reward(level, elite):
    """Experience for each hero, and gold."""
    return (14 if elite else 10) + 2 * level, round((400 + 30 * (level - 1)) * (1.3 if elite else 1) / 10) * 10
