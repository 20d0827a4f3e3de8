"""The heroes. Each is a page of data: what it looks like, what it holds and how it fights."""
from bodies import Human
from clothes import *
from hair import *
from heads import *
from moves import *
from people import Hang, person
from things import *

COURIER, AMBER, CREAM = "#3f5fa0", "#f5a52c", "#f1dfb8"


def hero_01():
    """晴灯, the youngest courier of the lamp post."""
    back, front = hair("bob", "tufts", "#5b3328")
    return person(
        head=[back, skull(FAIR), front, courier_cap(COURIER, AMBER)], face=face(big_eye, "#b5561f", happy),
        chest=[coat(COURIER), strap(), scarf(AMBER)], arm=sleeve(COURIER), hand=forearm(COURIER, FAIR, AMBER),
        leg=trouser(CREAM), boot=boot("#7a4a2c"), thing2=wick_bow(),
        hangs=[Hang("tail", streamer(AMBER), "chest", -8, -34, rest=25, loose=0.8),
               Hang("tail2", streamer(AMBER, 22), "chest", -10, -35, rest=55, loose=0.7),
               Hang("satchel", satchel, "chest", -15, 4, "head", loose=1, stiff=90, damp=9)],
        body=Human(string=(-27, 0)), moves=archer() | {"atk1": bow_shot(1, BOW, 19)})


HEROES = {"hero_01": hero_01}
