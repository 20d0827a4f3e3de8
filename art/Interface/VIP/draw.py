#!/usr/bin/env python3
from icons import vip
from pen import *

for level in range(13):
    d = Drawing(150, 57)
    d.group(vip(level), transform="scale(1.5)").save(f"text_vip_{level}")
