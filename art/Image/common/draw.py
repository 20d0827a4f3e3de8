#!/usr/bin/env python3
"""The pictures that the tables and many screens name: frames by quality, money, kinds, jobs, stars."""
from emblem import emblem
from icons import icons
from quality import pictures

for name, drawing in pictures():
    drawing.save(name)
for name, draw in icons.items():
    draw().save(name)
emblem().save("emblem")
