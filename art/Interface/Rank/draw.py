#!/usr/bin/env python3
"""The first place has a golden row."""
from frames import tile, tinted
from quality import TONES

tile(tinted(TONES["ss"][0], TONES["ss"][2])).save("diyimtiaomubeijing")
tile("card").save("diermingtiaomubeijing")
