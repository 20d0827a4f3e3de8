"""Vocabulary for heroes.py, monsters.py and stages.py: jobs, lines of the line-up, targets and skills."""

WARRIOR, ASSASSIN, MAGE, HEALER, ARCHER = 1, 2, 3, 4, 5
LEADER, FRONT, MIDDLE, BACK = 0, 1, 2, 3

# The targets of a skill, with their numbers in cfg_skill.
TARGETS = {
    'front': 101, 'middle': 102, 'back': 103, 'rear': 104, 'one': 105, 'two': 106, 'three': 107, 'four': 108,
    'weakest': 109, 'line': 201, 'all': 202, 'front group': 203, 'middle group': 204, 'back group': 205,
    'front row': 206, 'front rows': 207, 'rear rows': 208, 'back row': 209,
    'hurt ally': 501, 'hurt 2': 502, 'hurt 3': 503, 'hurt 4': 504,
    'ally': 505, 'allies 2': 506, 'allies 3': 507, 'allies 4': 508, 'self': 509, 'team': 601,
    'chain 2': 702, 'chain 3': 703, 'chain 4': 704,
}

# Kinds of skills, with the numbers that the battle code uses.
PHYSICAL, MAGIC, CURE, BUFF, RELIVE = 1, 2, 3, 4, 5


class Skill:
    """A skill as heroes.py describes it; skills.py makes the table row from it."""

    def __init__(self, kind, name, text, target, damage, look, buffs='', chance=100, hits=1, **more):
        self.kind, self.name, self.text, self.target, self.damage = kind, name, text, TARGETS[target], damage
        self.look, self.buffs, self.chance, self.hits = look, buffs.split(), chance, hits
        # power (the anger that it costs) and cool (cooldown) are for the leader's skills only; reach: distance from the
        # hero's middle to the target
        self.more = more


def blow(name, text, target, damage, look, buffs='', chance=100, **more):
    """A skill whose damage depends on the stat "physical attack" (blades, fists, arrows)."""
    return Skill(PHYSICAL, name, text, target, damage, look, buffs, chance, **more)


def spell(name, text, target, damage, look, buffs='', chance=100, **more):
    """A skill whose damage depends on the stat "special attack"."""
    return Skill(MAGIC, name, text, target, damage, look, buffs, chance, **more)


def heal(name, text, target, amount, look, buffs='', **more):
    return Skill(CURE, name, text, target, amount, look, buffs, 100, **more)


def gift(name, text, target, buffs, look, chance=100, **more):
    """A skill that gives buffs to its targets, without damage. Buffs that end when their carrier is hit (sleep) need
    such a skill, because its own damage would end them."""
    return Skill(BUFF, name, text, target, 0, look, buffs, chance, **more)


class Hero:
    """A hero, or the model of a monster. `skills`: ultimate, second, third, fourth. `aura`: the fourth skill is cast at
    the start of each battle and ends when the hero dies. `hook`: id of a fourth skill that the battle code casts by a
    rule of its own."""

    def __init__(self, id, name, job, row, rank, star, titles, story, quote, figure, attack, skills, aura=False,
                 hook=0):
        self.id, self.name, self.job, self.row, self.rank, self.star = id, name, job, row, rank, star
        self.titles, self.story, self.quote, self.figure = titles.split('/'), story, quote, figure
        self.attack, self.skills, self.aura, self.hook = attack, skills, aura, hook
