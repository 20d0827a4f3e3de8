#!/usr/bin/env python3
"""Draws the icons of the heroes' skills, and of guilds and quests. They are round, because the screens show them in
round frames."""
from deeds import field
from marks import GUILDS, QUESTS
from objects import save_all
from skills import COLORS, SKILLS

RANKS = {1: "skill", 2: "ultimate", 3: "aura"}


def owner(skill):
    """The id of the hero who has this skill. Hero 2 has the skills 1002, 1042, 2002 and 3002, for example; the leading
    hero, 1, has 2901 to 2906."""
    return 1 if skill // 100 == 29 else 8 if skill == 3000 else (skill - 40 if 1040 < skill < 1100 else skill) % 100


pictures = {f"skill_{skill}": field(COLORS[owner(skill)], RANKS[skill // 1000], paint) for skill, paint in SKILLS.items()}
pictures |= {f"skill_{mark}": field(color, "guild", paint) for mark, (color, paint) in GUILDS.items()}
pictures |= {f"quest_{name}": field(color, "quest", paint) for name, (color, paint) in QUESTS.items()}
save_all(pictures, size=84)
