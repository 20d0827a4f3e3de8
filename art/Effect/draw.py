#!/usr/bin/env python3
"""Draws all effects of the battle, most of them in every element."""
from areas import AREAS, area
from flights import FLIGHTS, LOBS, fly, lobbed
from gifts import AIDS, MARKS, aid, cast, revive
from grounds import grounds
from hits import HITS, hit
from signs import signs
from states import STATES, state

for made, names in ((hit, HITS), (area, AREAS), (fly, FLIGHTS), (lobbed, LOBS), (cast, MARKS), (aid, AIDS), (state, STATES)):
    for name in names:
        made(name)
revive()
signs()
grounds()
