#!/usr/bin/env python3
from icons import star
from pen import *

for many in range(1, 7):
    d = Drawing(220, 44)
    for i in range(many):
        star(d, 110 + (i - (many - 1) / 2) * 36, 23, 18)
    d.save(f"icon_bigstar_{many}")
