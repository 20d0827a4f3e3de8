#!/usr/bin/env python3
"""Draws pictures that tables and many screens use: frames for each quality, and icons of money, kinds of items, classes
and stars."""
from emblem import emblem
from icons import icons
from quality import pictures

for name, drawing in pictures():
    drawing.save(name)
for name, draw in icons.items():
    draw().save(name)
emblem().save("emblem")
