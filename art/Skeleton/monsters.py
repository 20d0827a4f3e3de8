"""The models that only monsters have. They are made like heroes."""
from clothes import *
from heroes import *
from spooks import *
