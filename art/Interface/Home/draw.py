#!/usr/bin/env python3
from buttons import sound

for state in ("on", "off"):
    sound(state).save("button_fighting_sound_" + state)
