#!/usr/bin/env python3
"""Behind a hero in a list, in the colour of the grade."""
from frames import tile, tinted
from quality import TONES

# "whilte" is how the game asks for it
for name, grade in {"whilte": "d", "green": "c", "blue": "b", "purple": "a", "orange": "s", "yellow": "ss", "red": "sss", "gray": "gray"}.items():
    tile(tinted(TONES[grade][0], TONES[grade][2])).save("bg_content_" + name)
