#!/usr/bin/env python3
"""Behind a piece in a list; the second belongs to a set of the hero."""
from frames import tile

tile("card").save("bg_yingxiong_1")
tile("card_on").save("bg_yingxiong_2")
