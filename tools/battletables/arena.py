"""The computer opponents of the arena and the gauntlet; row 1 is the strongest."""
from curves import *
from heroes import HEROES
from tables import *

STATS = 'HpK AttackK SuperAttackK DefendK SuperDefendK'.split()
dummy_table = Table('cfg_arenadummy', f'int:Id,Level,Ranking,{",".join(STATS)},AttackNum '
                    'ints:Lineup,LineupHeroStarLevel,LineupHeroCrack,LineupHeroSkill')

GIVEN_LEVELS = (43, 42, 42, 43, 41, 41)  # levels of the opponents on ranks 1 to 6, who have 180 % of the normal stats
LAST = 999


def stats_of(hero, level, star, stage):
    """The stats of a hero without equipment: the base values of five stats, and the bonuses of his advance level for
    all nine."""
    row, values = hero_table.rows[hero], level_table.rows[level]
    base = [row[factor][star - 1] * values[stat] // 100 for factor, stat in
            zip(STATS, ('Hp', 'Attack', 'SuperAttack', 'Defend', 'SuperDefend'))]
    added = [0] * 9
    for effect in stage_of_hero.rows[100 * hero + stage].get('CurEffect', ()):
        added[effect_table.rows[effect]['Param2'] - 1] += effect_table.rows[effect]['Param3']
    return base, added


def power(heroes, level, star, stage, factors):
    """The fight power of the heroes, calculated like in the game."""
    total = 0
    for hero in heroes:
        base, added = stats_of(hero, level, star, stage)
        hp, *others = (value + more + value * (factor - 100) // 100 for value, more, factor in zip(base, added, factors))
        total += int(sum(others) / 5 + hp / 20) + sum(RATINGS) + sum(added[5:])
    return total


def factors_for(heroes, level, star, stage, wanted):
    """The percentages for the five stats that come closest to the wanted fight power without exceeding it."""
    of = lambda factors: power(heroes, level, star, stage, factors)
    low, high = of([100] * 5), of([200] * 5)
    factors = [int(100 + 100 * (wanted - low) / (high - low)) - 1] * 5
    for place in (1, 2, 3, 4, 0) * 3:
        more = factors[:place] + [factors[place] + 1] + factors[place + 1:]
        if of(more) <= wanted:
            factors = more
    return factors


def make():
    rows = {row: [hero.id for hero in HEROES if hero.row == row] for row in (FRONT, MIDDLE, BACK)}
    for id in range(1, LAST + 1):
        wanted = ARENA_POWER[0] + (ARENA_POWER[1] - ARENA_POWER[0]) * (id - 7) / (LAST - 7)
        level = GIVEN_LEVELS[id - 1] if id <= 6 else round(between(ARENA_LEVELS, wanted))
        pick = lambda row, n: rows[row][(id * 3 + n) % len(rows[row])]
        lineup = [0, pick(FRONT, 0), pick(FRONT, 1), 0, 1, pick(MIDDLE, id), 0, pick(BACK, 0), pick(BACK, 2)]
        if id == 1:
            lineup = [0, 8, 21, 0, 1, 19, 0, 4, 12]
        star, stage = (3, 4) if level > 38 else (2, 3) if level > 32 else (2, 2) if level > 16 else (1, 1)
        heroes = [hero for hero in lineup if hero]
        factors = [180] * 5 if id <= 6 else factors_for(heroes, level, star, stage, wanted)
        assert min(factors) >= 100, f'{id} is weaker than his level: a card takes no less'
        displayed_power = 4586 + 140 * (level - 41) + id % 2 if id <= 6 else power(heroes, level, star, stage, factors)
        per_hero = lambda value: [value if hero else 0 for hero in lineup]
        dummy_table.add(id, Level=level, Ranking=id, AttackNum=displayed_power, Lineup=lineup, LineupHeroStarLevel=per_hero(star),
                        LineupHeroCrack=per_hero(stage),
                        LineupHeroSkill=per_hero(level if id <= 6 else round(level * between(ARENA_SKILL, level))),
                        **dict(zip(STATS, factors)))
