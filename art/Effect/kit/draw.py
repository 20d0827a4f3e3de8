#!/usr/bin/env python3
"""What effects are put together from. Their nodes colour and turn these pieces."""
from icons import FLAME
from pen import *

WHITE, LAMP, EMBER = "#fffaf0", "#ffcf5c", "#e8742c"

glow = Drawing(128, 128)
glow.disc(64, 64, 64, fill=glow.glow((0, WHITE, 1), (0.25, WHITE, 0.75), (0.6, WHITE, 0.2), (1, WHITE, 0)))
glow.save("glow")

ring = Drawing(128, 128)
ring.disc(64, 64, 62, fill=ring.glow((0.8, WHITE, 0), (0.95, WHITE, 0.8), (0.97, WHITE, 0.8), (1, WHITE, 0)))
ring.save("ring")

flame = Drawing(60, 76)
flame.group(lambda d: d.path(FLAME, fill=d.fade(EMBER, "#d9493a")), transform="translate(-20 -10)")
flame.group(lambda d: d.path(FLAME, fill=d.fade(LAMP, EMBER)), transform="translate(-4.5 13) scale(.69)")
flame.group(lambda d: d.path(FLAME, fill=WHITE, fill_opacity=0.9), transform="translate(12 38) scale(.36)")
flame.save("flame")

spark = Drawing(32, 32)
spark.path("M16 0 C17 11 21 15 32 16 C21 17 17 21 16 32 C15 21 11 17 0 16 C11 15 15 11 16 0 Z", fill=WHITE)
spark.save("spark")
