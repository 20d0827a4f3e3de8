"""Imports everything that heroes.py and monsters.py use to describe figures."""
from beasts import *
from belongings import *
from bodies import Beast, Crawler, Human, Melting, Rider, Round, Tin
from bows import *
from clothes import *
from creatures import *
from figure import Layer
from hair import *
from heads import *
from moves import *
from people import Drip, Hang, Hover, Links, Piece, Swell, Wings, Wound, TRAILS, drawn, person
from spookheads import *
from spooks import *
from things import *

TALL = 3, -110, 0.9  # `look_at`, the section that the portrait shows, for a figure with a high hat
STAFF = dict(near=-48, near2=22, tilt=-6, far=18, far2=45)


def gift():
    """A heart of light above the free hand. Players recognise healers by it."""
    return Hover("heart", heart, "thing2", 8, -19, "end", bob=3, sway=3, follow=0.6)


def camel_legs(side):
    """The two legs of the camel on one side, "near" or "far". The first part of a leg's name is "fore" or "hind"."""
    color, places = (CAMEL, (("hind", -18), ("fore", 12))) if side == "near" else (dark(CAMEL, 0.3), (("fore", -11), ("hind", 20)))
    return [Hang(f"{pair}_{side}", camel_leg(color), "camel", x, 0, loose=0, stiff=900, damp=50, drag=0) for pair, x in places]
