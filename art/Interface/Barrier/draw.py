#!/usr/bin/env python3
from icons import star
from pen import *

for name, lit in (("level_details_text_s", True), ("level_details_text_s_gray", False)):
    d = Drawing(84, 84)
    star(d, 42, 44, 36, lit)
    d.save(name)
