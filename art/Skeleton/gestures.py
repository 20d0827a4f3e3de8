"""Movements of arms and bodies in attacks, for `fighter` in moves.py. Each hero has a different combination of them. A
pose is a dictionary of controls, which bodies.py explains; `near` and `far` are the angles of the two arms."""


def below(arms, since=1):
    """The same poses, but the weapon swings below the body instead of across the face, from pose number `since` on."""
    return tuple(pose | {"tilt": pose["tilt"] - 360} if i >= since and "tilt" in pose else pose for i, pose in enumerate(arms))


def a_round_on(arms):
    """The same poses for a weapon that has already made a full turn below the body: adds that turn to its angles."""
    return tuple(pose | {"tilt": pose["tilt"] + 360} if "tilt" in pose else pose for pose in arms)


def holding(arms, tilt):
    """The same poses, in which the thing in the near hand always has this angle."""
    return tuple(pose | {"tilt": tilt} for pose in arms)


# --- Arm movements for strikes: the poses before the blow, at the blow and after it. An arm that is raised has negative
# angles, because it swings up backwards and passes beside the head, not across the face.

UP = dict(near=-108, near2=-48, tilt=-8)
SLASH = dict(near=-118, near2=-45, tilt=-60), dict(near=-288, near2=8, tilt=85, reach=1.25), dict(near=-342, near2=12, tilt=150, reach=1)
STAB = dict(near=-45, near2=95, tilt=84), dict(near=88, near2=0, tilt=68, reach=1.4), dict(near=78, near2=12, tilt=70, reach=1.1)
SMASH = dict(near=-125, near2=-40, tilt=-50), dict(near=-298, near2=6, tilt=98, hold=1, reach=1.2), dict(near=-312, near2=8, tilt=112, hold=1, reach=1)
# SPEAR: a stab with a long weapon, which swings below the body, not across the face
SPEAR = tuple(arms | {"tilt": arms["tilt"] - 360} for arms in STAB)
POUNCE = (dict(near=-118, near2=-45, tilt=-60, far=76, far2=0), dict(near=-288, near2=8, tilt=46, reach=1.35, lean=40), dict(near=-298, near2=6, tilt=56, far=72, far2=0, lean=62, nod=-34, y=-17, cape=76, reach=1.15, reach2=1.2))
# MOW: swings the blade past the feet, as in mowing
MOW = (dict(near=-92, near2=0, tilt=-88, lean=-20), dict(near=90, near2=0, tilt=-304, reach=1.25, lean=32, hold=1), dict(near=104, near2=0, tilt=-300, reach=1.1, lean=20, hold=1))
FENCE = (dict(near=-66, near2=60, tilt=-246, far=30, far2=30, tilt2=20), dict(near=88, near2=0, tilt=-270, reach=1.35, far=-50, far2=20, tilt2=140, lean=32),
         dict(near=-56, near2=50, tilt=-246, reach=1, far=92, far2=0, tilt2=84, reach2=1.35))  # strikes with one blade, then with the other
# BASH: strikes with the shield
BASH = (dict(far=-30, far2=30, tilt2=-30, near=-96, near2=0, lean=-24), dict(far=98, far2=0, tilt2=6, reach2=1.5, near=-110, lean=24), dict(far=108, reach2=1.2, tilt2=16))
# SWEEPS: a low and wide swing
SWEEPS = dict(near=-104, near2=0, tilt=-64, lean=-20), dict(near=70, near2=0, tilt=-270, reach=1.2, lean=26), dict(near=84, tilt=-290, reach=1)
CROSS = (dict(near=-50, near2=90, tilt=-290, far=-30, far2=90, tilt2=100), dict(near=84, near2=0, tilt=-264, far=78, far2=0, tilt2=74, reach=1.3, reach2=1.3),
         dict(near=20, tilt=-236, far=130, tilt2=30, reach=1, reach2=1))
# UPPERCUT: a punch that ends above his head
UPPERCUT = dict(near=-30, near2=110, far=-40, far2=130, reach2=1), dict(far=126, far2=0, reach2=1.75, near=-66, near2=40), dict(far=140, reach2=1.4, near=-76)
FANNED = dict(near=-90, near2=0, tilt=-50, far=96, far2=0, tilt2=40), *CROSS[1:]
KICK = (dict(near=-50, near2=60, far=-50, far2=70, foot2_y=14, x=-4), dict(lean=-26, x=34, y=12, air=1, foot2_x=60, foot2_y=36, foot2_t=-76, near=-84, near2=0, far=-64, far2=10, foot_x=6),
        dict(lean=-14, foot2_y=26, x=26, y=0))
PUNCH = dict(near=-62, near2=115, far=70, far2=60), dict(near=92, near2=0, far=-20, far2=70, reach=1.7), dict(near=80, near2=10, reach=1.2)
CHAIN = dict(near=-118, near2=-45, tilt=290), dict(near=-284, near2=0, tilt=452, reach=1.3), dict(near=-320, near2=10, tilt=480, reach=1.1)
TWIN = (dict(near=-118, near2=-45, tilt=-60, far=-30, far2=60, tilt2=150), dict(near=-300, near2=8, tilt=95, far=100, far2=30, tilt2=20, reach=1.2),
        dict(near=-335, near2=16, tilt=118, far=140, far2=20, tilt2=-30, reach=1))

# KNOCK: a short blow
KNOCK = dict(near=-165, near2=-10, tilt=-34, far=30, tilt2=-20), dict(near=-276, near2=0, tilt=66, reach=1.15, far=20), dict(near=-272, near2=0, tilt=34, reach=1.35)
# TAP: a light blow, made only with the wrist
TAP = dict(near=-270, near2=0, tilt=24, reach=1.35), dict(near=-276, near2=0, tilt=76, reach=1.3), dict(near=-290, near2=0, tilt=60, reach=1)
# LASSO: swings the weapon out behind him, then strikes from below
LASSO = dict(near=-104, near2=0, tilt=286, far=80, far2=0), dict(near=84, near2=0, tilt=88, reach=1.6, far=-40, far2=10), dict(near=76, tilt=98, reach=1.3)
# REAPS: strikes from below and hits high up
REAPS = dict(near=-80, near2=0, tilt=-104, far=30), dict(near=92, near2=0, tilt=-322, reach=1.25, hold=1), dict(near=94, near2=0, tilt=-334, reach=1.1, hold=1)
# HEAVE: swings a heavy weapon along the ground
HEAVE = dict(near=-70, near2=0, tilt=-112, far=-60, far2=0), dict(near=80, near2=0, tilt=-284, reach=1.25, far=-20, far2=0), dict(near=70, near2=0, tilt=-268, reach=1.1)
HOOKS = (dict(near=-84, near2=0, tilt=-126, far=60, far2=0, lean=24, y=-9), dict(near=76, near2=0, tilt=-298, reach=1.5, far=-70, far2=0, lean=-12, nod=8, x=16, y=7, squash=1.06), dict(near=80, near2=0, tilt=-310, reach=1.4, lean=-14, x=14, y=2),
         dict(near=40, near2=20, tilt=-270, reach=1))  # a hook from the ground up
MOORS = (dict(near=88, near2=0, tilt=-170, reach=1.2, far=84, far2=0), dict(near=66, near2=0, tilt=-212, reach=1.25, far=60, far2=0, dig=16), dict(near=64, near2=0, tilt=-206, reach=1.2, far=56, dig=16),
         dict(near=40, near2=10, tilt=-190, reach=1, dig=0))  # rams the weapon into the ground in front of him
# RAMS: rams the target with his whole body, which is a bell
RAMS = dict(near=150, near2=0, tilt=10), dict(near=104, near2=0, tilt=60, reach=1.4, lean=32, x=26, squash=0.85), dict(near=98, near2=0, tilt=62, reach=1.2, lean=16, x=18, squash=1.05), dict(near=84, tilt=36, reach=1)
UPCUT = dict(near=-40, near2=60, tilt=110), dict(near=96, near2=0, tilt=36, reach=1.35), dict(near=92, tilt=30, reach=1.1)  # strikes from below
UPSTROKE = dict(near=60, near2=10, tilt=76), dict(near=104, near2=0, tilt=30, reach=1.4), dict(near=120, tilt=12, reach=1.2), dict(near=60, tilt=6, reach=1)
GROUND = dict(near=156, near2=0, tilt=6), dict(near=88, near2=0, tilt=92, reach=1.45), dict(near=84, tilt=92, reach=1.2), dict(near=84, tilt=36, reach=1)
STICKS = SMASH[0], SMASH[1] | dict(dig=24), SMASH[2] | dict(dig=24)
STUCK = {"near": -304, "near2": 0, "tilt": 112, "hold": 1, "dig": 24}
# PULLS: tries to pull out the weapon, which sticks in the ground
PULLS = STUCK | dict(lean=6, x=2, y=-12), STUCK | dict(lean=40, x=16, y=-9), STUCK | dict(lean=20, x=8), dict(dig=0)
# Strikes of fighters whose basic attack is a shot or a cast: with the bow, the head, or the thing that they ride.
LAMPLIGHT = dict(far=146, far2=0, reach2=1.5, tilt2=-50, near=-60), dict(far=74, far2=0, reach2=1.45, tilt2=50, near=-80), dict(far=66, reach2=1.3, tilt2=56)
BUTTS = dict(far=120, far2=0, tilt2=0, near=-120, near2=0, lean=-46, nod=-30, x=-6), dict(far=176, far2=0, tilt2=60, near=-150, near2=0, lean=58, nod=26, x=26), dict(far=160, near=-130, lean=50, nod=36)
SURFS = dict(far=110, far2=0, tilt2=0, near=-100, near2=0, lean=-26, bank=-36, x=-8), dict(far=118, far2=0, reach2=1.2, near=-112, near2=0, lean=10, y=-15, bank=16, x=40, squash=0.88), dict(lean=-6, bank=6, x=36, squash=1)
# STINGS: spins once and stings with her heel
STINGS = (dict(far=70, far2=0, tilt2=10, near=-70, near2=30, y=22, foot2_long=0), dict(far=-112, far2=0, tilt2=-30, near=-80, near2=0, lean=-30, nod=8, x=24, y=2, foot_x=6, foot_y=0, foot2_x=78, foot2_y=44, foot2_t=-70, foot2_long=0.5),
          dict(far=-116, tilt2=-34, lean=-33, x=24, y=2, foot_x=6, foot2_x=76, foot2_y=46, foot2_t=-74, foot2_long=0.4))
# PIKES: stabs with the bow as if it were a spear
PIKES = dict(far=-84, far2=0, reach2=1.4, tilt2=94, near=70, near2=0), dict(far=90, far2=0, reach2=1.6, tilt2=88, near=-110, near2=0), dict(far=88, reach2=1.5, tilt2=84, near=-100)
# MIRRORED: strikes with the mirror and holds it out, so that it doesn't hide her feet
MIRRORED = dict(far=122, far2=0, tilt2=-14, near=-110, near2=0, lean=-22, x=-14), dict(far=116, far2=0, tilt2=-20, reach2=1.45, near=-104, lean=24), dict(far=112, reach2=1.25, tilt2=-10)
STOMPS = dict(near=-138, near2=0, tilt=10, far=70, far2=0, y=46, air=1), dict(near=-150, tilt=0, far=60, y=16, x=16, air=1, lean=-24, foot_x=26, foot2_x=36, foot_t=-60, foot2_t=-66), dict(near=-146, y=10, x=14, lean=-16)
CLAPS = dict(near=-104, near2=0, tilt=-60, far=150, far2=0, tilt2=-30), dict(near=74, near2=0, tilt=-266, reach=1.35, far=84, far2=0, tilt2=80, reach2=1.35), dict(near=66, tilt=-260, far=90, tilt2=70)
# JAWS: the wolf puppet in one hand bites from below, the crow puppet in the other stays above
JAWS = (CLAPS[0], dict(near=70, near2=0, tilt=-338, reach=1.5, far=156, far2=0, tilt2=-34), dict(near=80, near2=0, tilt=-328, reach=1.45, far=146, tilt2=-24), dict(near=30, near2=0, tilt=-236, reach=1.1, far=110))
HURLS = dict(near=-96, near2=0, tilt=40, far=70, far2=0, reach=1.2), dict(near=92, near2=0, tilt=-40, reach=1.5, far=60, far2=0), dict(near=84, tilt=-20, reach=1.3)
# LAMPS: swings the lamp over the head
LAMPS = dict(near=-96, near2=0, tilt=-34, reach=1.15, far=70, far2=0), dict(near=80, near2=0, tilt=66, reach=1.5, far=-60, far2=10, lamp=-30), dict(near=66, near2=0, tilt=60, reach=1.3, far=-50, lamp=40)
# HERDS: sends the camel at the enemy with a wave of the arm
HERDS = dict(far=150, far2=0, reach2=1.1, near=-60, near2=10, tilt=-20), dict(far=132, far2=0, reach2=1.4, near=-100, near2=0, tilt=-44), dict(far=138, reach2=1.25, near=-96, tilt=-40)
# MUZZLE: pushes the muzzle of the gun into the target's belly
MUZZLE = dict(near=-36, near2=70, tilt=58, hold=1), dict(near=70, near2=0, tilt=58, hold=1, reach=1.35, lean=30, x=30), dict(near=56, near2=10, tilt=62, hold=1, reach=1.15, lean=6, x=16)
SPOONS = tuple(pose | dict(far=70, far2=0, hold=0) for pose in SMASH)
# MALLET: strikes with the mallet, and holds the shield behind her back
MALLET = tuple(pose | dict(far=-92, far2=0, reach2=1.14, tilt2=10, hold=0) for pose in SMASH)
SWATS = dict(near=-100, near2=0, tilt=-76, far=84, far2=0), dict(near=76, near2=0, tilt=-282, reach=1.4, far=60), dict(near=80, tilt=-296, reach=1.2), dict(near=10, tilt=-340)  # from below
FLARES = dict(squash=0.9, near=-40, near2=0, far=70, far2=0, lean=20), dict(squash=1.16, near=-150, near2=0, far=126, far2=0, reach2=1.3, lean=4, x=24, y=6), dict(squash=1.08, near=-140, far=118)
# --- Gestures before an ultimate strike, for the parameter `show`: body movements, whose keys have times, and the poses
# of the arms for them.
CROUCHES = ((-0.8, 0, dict(y=3, lean=-8, nod=6, foot_x=-6, foot2_x=6)), (-0.58, 0, dict(y=5, lean=-14, nod=10, squash=1.05)), (-0.36, 1, dict(y=-6, lean=8, nod=-4, foot_x=-14, foot2_x=14, squash=1)),
            (-0.12, 2, dict(y=-17, lean=28, nod=-16, x=-10, foot_x=-24, foot2_x=20, squash=0.95)))
SKIPS = tuple((-0.92 + 0.155 * i, i % 2, dict(y=(-10, 15)[i % 2], x=(-7, 7, 0, 0)[i % 4], lean=(16, 4)[i % 2], nod=(-12, 14)[i % 2], squash=(0.88, 1.06)[i % 2], cape=(0, 80)[i % 2], air=i % 2, foot_t=20 * (i % 2), foot2_t=30 * (i % 2))) for i in range(6))
# TUCKED: holds the blade behind him
TUCKED = dict(near=-40, near2=10, tilt=236, far=-20, far2=30), dict(near=-76, near2=0, tilt=262, far=100, far2=0)
DRAWN = (dict(near=-146, near2=0, tilt=-14, far=140, far2=0, tilt2=18), dict(near=-120, near2=0, tilt=-64, far=112, far2=0, tilt2=56),
         dict(near=-76, near2=0, tilt=-106, far=-50, far2=0, tilt2=-110))  # both blades: raised, spread, behind him
SCISSORS = dict(near=-84, near2=0, tilt=-100, far=-30, far2=0, tilt2=-70), dict(near=70, near2=0, tilt=-268, reach=1.3, far=124, far2=0, tilt2=40, reach2=1.35), dict(near=100, near2=0, tilt=-284, reach=1.2, far=50, far2=0, tilt2=130, reach2=1.2)
STILL = {after: dict(y=-16, x=18, lean=4, nod=-4, near=-94, near2=0, tilt=-92, far=92, far2=0, tilt2=92, foot_x=-26, foot2_x=36, reach=1.15, reach2=1.15) for after in (16.5, 20, 24)}
DANCES = ((-0.87, 0, dict(lean=-18, x=-5, y=2, foot2_y=24, foot2_x=16, foot2_t=-30, foot_x=0)), (-0.72, 0, dict(lean=-20, x=-5, y=3, foot2_y=24, foot2_x=16)),
          (-0.62, 1, dict(lean=20, x=6, y=2, foot2_y=0, foot2_x=6, foot2_t=0, foot_y=28, foot_x=-28, foot_t=70)), (-0.4, 1, dict(lean=22, x=6, foot_y=28, foot_x=-28, foot_t=70)),
          (-0.3, 2, dict(lean=0, x=0, y=-16, foot_y=0, foot_x=-24, foot_t=0, foot2_x=24)), (-0.16, 2, dict(lean=0, y=-17, foot_x=-24, foot2_x=24)))
POSES = dict(near=-150, near2=0, tilt=-26, far=40, far2=0, tilt2=120), dict(near=-70, near2=0, tilt=-110, far=150, far2=0, tilt2=-10), dict(near=-106, near2=0, tilt=-70, far=106, far2=0, tilt2=70)
FANS = dict(near=-100, near2=0, tilt=-80, far=30, far2=60, tilt2=30), dict(far=96, far2=0, tilt2=80, reach2=1.5, near=-110, near2=0, tilt=-90), dict(far=120, far2=0, tilt2=40, reach2=1.2, near=-96, near2=0, tilt=-60)
BOTH_FANS = FANS[0], dict(far=112, far2=0, tilt2=60, reach2=1.5, near=64, near2=0, tilt=-256, reach=1.4), dict(far=126, far2=0, tilt2=30, reach2=1.3, near=44, near2=0, tilt=-236, reach=1.2)
# MASKS: puts on one mask after the other
MASKS = {-27: dict(mask=0, mask2=0), -25: dict(mask=-0.98), -18: dict(mask=-0.98, mask2=0), -16: dict(mask=0, mask2=-0.98), -10: dict(mask2=-0.98), -8: dict(mask2=0)}
# --- Arm movements for throws: the poses when drawn back, at the release, after it, and on the way back, which passes
# below the face. Some of them also move the body.

FLICK = dict(near=-80, near2=87, tilt=-58, far=80, far2=10), dict(near=88, near2=0, tilt=62, far=-20, far2=50, reach=1.35), dict(near=98, tilt=80, reach=1.12), dict(near=5, near2=20, tilt=150, reach=1)
# GIVING: a healer throws, while his other hand keeps his heart of light away from the face
GIVING = below((FLICK[0], FLICK[1] | dict(far=112, far2=0, reach2=1.6), FLICK[2] | dict(far=110, reach2=1.4), FLICK[3] | dict(reach2=1)))
TOSS = (dict(far=166, far2=0, reach2=1.25, tilt2=-34, lean=-20, x=-8, y=-5), dict(far=104, far2=0, reach2=1.6, tilt2=70, lean=20, x=16, y=-5, foot2_x=28),
        dict(far=112, reach2=1.25, tilt2=60, lean=12, x=14, y=-3), dict(reach2=1))
SCOOP = (dict(near=-92, near2=0, tilt=-40, far=10, far2=0, reach2=1.3, lean=36, nod=-8, y=-15, foot_x=-14, foot2_x=12), dict(near=-80, far=146, far2=0, reach2=1.6, lean=20, nod=-6, x=18, y=-5, foot2_x=30),
         dict(far=150, reach2=1.4, lean=24, x=18), dict(reach2=1))
BOWL = (dict(near=-74, near2=0, tilt=44, lean=-10, x=-8, far=60, far2=40), dict(near=96, near2=0, tilt=-50, reach=1.3, lean=14, x=12, far=112, far2=0),
        dict(near=92, tilt=-26, reach=1.25, lean=12), dict(near=50, tilt=0, reach=1.1, far=60, far2=30))
PITCH = below((FLICK[0] | dict(near=-112, near2=-30, foot2_y=30, foot2_x=12, foot2_t=-40, lean=-26, y=3), FLICK[1], FLICK[2] | dict(foot_y=14, foot_t=40, lean=30), FLICK[3]))
NODS = dict(near=-70, near2=10, lean=-24, nod=-14, y=4, far=50), dict(near=-96, near2=0, lean=38, nod=20, y=-6, far=80, far2=0, reach2=1.6), dict(near=-80, lean=32, nod=14, y=-6, far=80, reach2=1.3), dict(reach2=1)
SPITS = (NODS[0] | dict(near=-40, near2=80, lean=-30, nod=-20, far=30, far2=110), NODS[1] | dict(near=70, near2=0, reach=1.5, far=104, far2=0, reach2=1.6, lean=22, nod=-6, x=14),
         dict(near=66, near2=6, reach=1.4, far=100, lean=24, nod=-8, x=12), dict(near=-20, reach=1, reach2=1))
# ROARS: leans forward with both fists thrown back
ROARS = SPITS[0], dict(near=-112, near2=0, far=-84, far2=0, lean=38, nod=8, x=24), dict(near=-104, far=-76, lean=34, nod=10, x=22)
FEEDS = dict(near=10, near2=50, tilt=-276, far=80), dict(near=76, near2=0, tilt=-284, reach=1.5, far=-20), dict(near=80, tilt=-278, reach=1.3), dict(near=8, near2=30, tilt=-220, reach=1)
THRUST = dict(near=-40, near2=100, tilt=70), dict(near=92, near2=0, tilt=62, reach=1.3, far=112, far2=0, reach2=1.6), dict(near=88, tilt=64, reach=1.1, far=110, reach2=1.4), dict(near=40, tilt=24, reach=1, reach2=1)
SHINES = (dict(near=-84, near2=10, tilt=-58, lean=-14, y=3), dict(near=84, near2=0, tilt=48, reach=1.4, lean=14, x=18, y=-6, foot_x=-16, foot2_x=32), dict(near=80, near2=0, tilt=54, reach=1.35, lean=16, x=18, foot_x=-16, foot2_x=32),
          dict(near=30, near2=20, tilt=20, reach=1))  # swings the lamp over the head and holds it out
SNAP = (dict(far=150, far2=0, reach2=1.35, lean=-18, x=-7, y=3, nod=-10, foot2_y=12, foot2_x=14, near=-70), dict(far=84, far2=0, reach2=1.7, lean=20, x=18, foot2_x=36, foot2_y=0, y=-11, nod=6, near=-96),
        dict(far=78, reach2=1.35, lean=20, x=18, y=-10), {})
HORN = (dict(near=-14, near2=70, tilt=-296, lean=-27, nod=-12, y=3, squash=1.05), dict(near=56, near2=10, tilt=-300, reach=1.45, lean=13, nod=2, x=5, y=-8),
        dict(near=60, tilt=-294, reach=1.35, lean=16, x=5), dict(near=4, near2=50, tilt=-220, reach=1))
NECK = dict(far=66, far2=44, reach2=1)  # keeps the far hand on the neck of the lute
# STRUM: one great stroke across the strings of the lute
STRUM = tuple(pose | NECK for pose in (dict(near=-146, near2=0, reach=1.35), dict(near=8, near2=34, reach=1.1), dict(near=40, near2=96, reach=1.1), dict(reach=1)))
POUR = dict(near=-60, near2=30, tilt=16, far=70, far2=20), dict(near=88, near2=0, tilt=-20, reach=1.25, far=104, far2=0), dict(near=84, tilt=-6, reach=1.2, far=100), dict(near=40, tilt=0, reach=1)
# DRUM: both drumsticks hit the drum and bounce off
DRUM = (dict(near=-108, near2=-50, tilt=-44, far=122, far2=10, tilt2=44), dict(near=-27, near2=-136, tilt=112, far=50, far2=97, tilt2=-112, drum=0.09),
        dict(near=-78, near2=-80, tilt=-34, far=100, far2=34, tilt2=34, drum=0), {})

# --- Arm movements for casts: the poses while the spell gathers, at its release, after it, and on the way back.

RAISE = dict(far=122, far2=0, reach2=1.15, **UP), dict(near=-274, near2=0, tilt=52, far=62, far2=0, reach=1.2, reach2=1.25), dict(near=-282, tilt=60, far=60, reach=1, reach2=1), dict(near=-350, tilt=150)
MIRROR = dict(far=128, far2=20, tilt2=-16, near=-70, near2=30), dict(far=92, far2=0, tilt2=6, reach2=1.3, near=-64), dict(far=112, reach2=1.15, tilt2=-6), dict(reach2=1, far=76, tilt2=0)
SWEEP = dict(near=-146, near2=0, tilt=-40, far=100, far2=0, lean=-26), dict(near=92, near2=0, tilt=54, far=112, far2=0, reach=1.3, reach2=1.6), dict(near=94, tilt=62, far=110, reach=1.1, reach2=1.4), dict(near=30, tilt=28, reach=1, reach2=1)
# OFFER: holds out the free far hand; the near one hardly moves
OFFER = dict(far=146, far2=0, near=-70), dict(far=90, far2=0, reach2=1.5, near=-80), dict(far=86, reach2=1.2), dict(reach2=1)
LANTERN = dict(far=84, far2=20, tilt2=36, near=-30), dict(far=126, far2=0, tilt2=-4, reach2=1.6, near=-84, near2=0), dict(far=122, reach2=1.4), {}
DANGLE = dict(near=-104, near2=104, far=100, far2=-100), dict(near=-138, near2=0, far=138, far2=0, reach=1.15, reach2=1.15), dict(near=-80, near2=70, far=90, far2=-70), {}
OPENS = (dict(near=-84, near2=0, far=50, far2=40), dict(near=-128, near2=0, tilt=-26, far=128, far2=0, tilt2=16, reach=1.15, reach2=1.15),
         dict(near=-112, tilt=-20, far=112, reach=1, reach2=1), {})
SERVES = OPENS[0] | dict(tilt=-64), dict(near=88, near2=0, tilt=-290, reach=1.6, far=-50, far2=0), dict(near=96, tilt=-280, reach=1.3), dict(near=20, near2=20, tilt=-210, reach=1)
STIRS = dict(near=-100, near2=0, tilt=-76, far=100, far2=0), dict(near=78, near2=0, tilt=-286, far=62, far2=0, reach=1.3), dict(near=60, tilt=-250, far=60, reach=1.1), dict(near=10, near2=30, tilt=-200, reach=1)
SPREAD = dict(near=-86, near2=0, far=92, far2=0), dict(near=-70, near2=0, far=96, far2=0, reach2=1.4), dict(near=-60, far=88, reach2=1.1), {}
POUNDS = dict(near=140, near2=0, far=-100), dict(near=44, near2=0, far=-24, reach=1.3), dict(near=50, reach=1.1), {}
ROWS = (dict(near=-78, near2=0, tilt=-60, far=10, far2=10, tilt2=70), dict(near=44, near2=0, tilt=-236, far=96, far2=0, tilt2=118, reach=1.2), dict(near=20, tilt=-210, far=70, tilt2=100), {})
PAINTS = dict(near=150, near2=0, tilt=-34, reach=1.2), dict(near=70, near2=0, tilt=58, reach=1.4), dict(near=58, near2=0, tilt=72), dict(near=50, tilt=40, reach=1)
# DABS: swings the brush over the head and down, then back the same way
DABS = PAINTS[0] | dict(near=160, tilt=-46), *FLICK[1:3], dict(near=50, near2=20, tilt=40, reach=1)
TOSSES = dict(far=24, far2=10, tilt2=26, near=-60), dict(far=126, far2=0, tilt2=-30, reach2=1.2, near=-90, near2=0), dict(far=104, reach2=1), {}
PARASOL = dict(near=-96, near2=-10, tilt=-6, far=30, far2=30), dict(near=-138, near2=0, tilt=10, far=112, far2=0, reach=1.25), dict(near=-134, tilt=6, far=100), dict(near=-110)
FINS = dict(near=-70, far=70), dict(near=24, far=10, reach=1.2, reach2=1.2), dict(near=16, far=20, reach=1, reach2=1), {}
FURY = dict(near=-70, near2=60, far=-40, far2=90), dict(near=66, near2=0, far=104, far2=0, reach=1.35, reach2=1.5, nod=8), dict(near=62, far=98, reach=1.25, reach2=1.35, nod=4), dict(near=-20, reach=1, reach2=1)
# HOVERS: holds the weapon below him while he floats
HOVERS = dict(near=-30, near2=20, tilt=100, far=70, far2=0), dict(near=-50, near2=0, tilt=104, far=132, far2=0, reach=1.15, reach2=1.2), dict(near=-44, tilt=100, far=110, reach=1, reach2=1), {}
HAMMER = dict(near=-92, near2=0, tilt=270, far=80, far2=0), dict(near=84, near2=0, tilt=78, reach=1.3, far=-20), dict(near=76, tilt=96, reach=1.2), dict(near=-10, tilt=180)
WINGS = dict(near=-100, near2=0, far=110, far2=0), dict(near=-40, near2=0, far=50, far2=0), dict(near=-110, far=120), {}
BOXES = dict(near=-40, near2=80, reach=1, far=80, far2=0, reach2=1.4), dict(near=66, near2=0, reach=1.35, far=40, far2=90, reach2=1), dict(near=0, near2=70), {}
SENDS = dict(near=-100, near2=-30), dict(near=80, near2=0, reach=1.5), dict(near=84, reach=1.2), dict(reach=1)
# CALLS: sends the falcon at the enemy
CALLS = dict(far=142, far2=0, reach2=1.5, tilt2=-14, near=-50, near2=70), dict(far=126, far2=0, reach2=1.6, tilt2=-28, near=-112, near2=0), dict(far=124, reach2=1.5, tilt2=-30), dict(reach2=1)
CHIMES = dict(near=-116, near2=0, tilt=-62, far=30, far2=20), dict(near=-96, near2=0, tilt=-8, far=150, far2=0, reach2=1.2), dict(near=-104, tilt=-30, far=140, reach2=1), {}

# TOLLING: strikes himself, a bell, with the mallet
TOLLING = dict(near=112, near2=0, tilt=30, reach=1.1, far=-60), dict(near=66, near2=70, tilt=-30, reach=1.1, far=-20), dict(near=100, near2=20, tilt=10), dict(reach=1)
SCATTERS = dict(near=-104, near2=0, tilt=-70, reach=1.2, far=-40, far2=0), dict(near=88, near2=0, tilt=80, reach=1.6, far=112, far2=0, reach2=1.3), dict(near=84, tilt=96, reach=1.3, far=120, reach2=1.1), dict(near=10, tilt=160, reach=1, reach2=1)
# --- Body movements for casts. A key is (time, number of the pose of the arms, controls). Negative times are shares of
# the time before the spell is released (-0.5 is halfway), positive ones are frames after that. Players recognise a hero
# by these movements from a distance: one leaps, others whirl, float, stamp or hardly move.

LANDED = dict(air=0, foot_t=0, foot2_t=0, foot_y=0, foot2_y=0)
WIDE = dict(foot_x=-12, foot2_x=14)
LEAPS = ((-0.78, None, dict(y=-10, lean=16, squash=0.9, nod=-8)),
         (-0.5, 0, dict(y=8, lean=-8, nod=4, squash=1.05, air=1, foot_t=24, foot2_t=30, wind=-40)),
         (-0.12, 0, dict(y=16, lean=-19, nod=8, squash=1.07, air=1, foot_t=34, foot2_t=40, foot_y=-3, foot2_y=5, wind=-60)),
         (0, 1, dict(y=-12, x=11, lean=29, nod=-10, squash=0.84, foot_x=-9, foot2_x=17, wind=160) | LANDED),
         (2.5, 2, dict(y=-7, lean=27, squash=1.04, wind=0)), (6, 2, dict(y=-8, x=10, lean=22, squash=0.98)), (11, 3, dict(x=3, lean=5, foot2_x=10, squash=1)))
SPINS = ((-0.8, None, dict(y=-11, lean=10, squash=0.88, spin=0, foot_x=-5, foot2_x=5)),
         (-0.6, 0, dict(y=4, lean=-3, squash=1.07, spin=30, foot_x=0, foot2_x=0, foot_t=30, foot2_t=30, wind=-120)),
         (-0.06, 0, dict(y=9, lean=-4, squash=1.05, spin=330, foot_t=34, foot2_t=34, wind=-160)),
         (0, 1, dict(y=-9, x=8, lean=15, nod=-6, squash=0.9, spin=360, wind=120, foot_x=-10, foot2_x=18) | LANDED),
         (3, 2, dict(y=-6, lean=12, squash=1.04, wind=0)), (8, 2, dict(y=-7, x=7, lean=9, squash=0.99)), (13, 3, dict(x=2, foot2_x=10, squash=1)))
FLOATS = ((-0.85, None, dict(y=-10, lean=10, squash=0.9, nod=-4)),
          (-0.45, 0, dict(y=15, lean=4, nod=14, air=1, squash=1, foot_t=26, foot2_t=34, wind=-30)),
          (-0.12, 0, dict(y=24, lean=10, nod=18, squash=0.95, foot_t=30, foot2_t=40)),
          (0, 1, dict(y=30, air=1, lean=-15, nod=-16, squash=1.1, foot_t=44, foot2_t=52, foot_x=-6, wind=-140)),
          (5, 2, dict(y=29, lean=-11, nod=-10, squash=1.02, wind=-20)), (11, 3, dict(y=9, air=1, lean=-2, foot_t=14, foot2_t=16)),
          (13.5, 3, dict(y=-8, lean=7, nod=2, squash=0.93, foot_x=-6) | LANDED))
# LIFTS: lifts a heavy load, which doesn't move yet at -0.5
LIFTS = ((-0.75, 0, dict(y=-12, lean=32, nod=-12, squash=0.93, foot_x=-8, foot2_x=9)), (-0.5, 0, dict(y=-4, x=-4, lean=17, nod=2, squash=1.06)),
         (-0.3, 0, dict(y=-14, x=0, lean=36, nod=-16, squash=0.96)), (-0.1, 0, dict(y=-18, lean=38, squash=0.9)),
         (0, 1, dict(y=12, lean=-13, nod=-14, squash=1.13, air=1, foot_t=24, foot2_t=24, wind=-140)),
         (3.5, 2, dict(y=-5, lean=-10, nod=-10, squash=0.95, wind=0) | LANDED), (9, 2, dict(y=0, lean=-9, nod=-8, squash=1.02)), (14, 3, dict(lean=2, nod=0, squash=1)))
BLOWS = ((-0.85, None, dict(y=-6, lean=12, nod=4) | WIDE), (-0.4, 0, dict(y=1, x=-5, lean=-19, nod=-12, breath=0.1, squash=1.04)),
         (-0.1, 0, dict(y=2, x=-8, lean=-27, nod=-17, breath=0.2, squash=1.07)),
         (0, 1, dict(y=-10, x=9, lean=25, nod=-14, breath=-0.05, squash=0.9, wind=120)), (2, 2, dict(lean=33, squash=0.97, wind=0)),
         (4, 2, dict(lean=27)), (6, 2, dict(lean=33)), (8, 2, dict(lean=27)), (10, 2, dict(lean=31, x=8, nod=-12, breath=-0.05)), (14.5, 3, dict(lean=4, x=2, nod=4, breath=0)))
STAMPS = ((-0.8, 0, dict(y=2, x=-6, lean=-12, foot2_y=26, foot2_x=8, foot2_t=-24, foot_x=-7)),
          (-0.58, 2, dict(y=-14, x=4, lean=13, squash=0.94, foot2_y=0, foot2_x=15, foot2_t=0)),
          (-0.16, 0, dict(y=3, x=7, lean=-14, nod=-6, squash=1.07, foot_y=30, foot_x=-6, foot_t=30)),
          (0, 1, dict(y=-14, x=2, lean=16, nod=-10, squash=0.82, foot_x=-14, wind=100) | LANDED), (2.5, 2, dict(y=-7, squash=1.05, wind=0)),
          (5, 2, dict(y=-10, lean=12, squash=0.96)), (12, 3, dict(lean=3, foot_x=-8, foot2_x=10, squash=1, y=-2)))
ROCKS = ((-0.82, 2, dict(lean=18, x=6, y=-7)), (-0.6, 0, dict(lean=-20, x=-9, y=0)), (-0.36, 1, dict(lean=22, x=9, y=-8)),
         (-0.12, 0, dict(lean=-30, x=-14, y=2, nod=-8, squash=1.06) | WIDE), (0, 1, dict(lean=33, x=15, y=-11, nod=-12, squash=0.87, wind=140)),
         (3, 2, dict(lean=30, squash=1.02, wind=0)), (8, 2, dict(lean=-8, x=3, y=-2)), (12.5, 3, dict(lean=5, x=0)))
BOWS = ((-0.62, 0, dict(lean=46, nod=16, x=-8, y=-6, foot_x=-14, foot2_x=12)), (-0.22, 0, dict(lean=50, nod=20, x=-9, y=-9, squash=0.96)),
        (0, 1, dict(lean=-15, nod=-14, x=5, y=5, squash=1.1, wind=-120)), (3, 2, dict(lean=-10, y=-1, squash=0.98, wind=0)),
        (9, 2, dict(lean=-12, nod=-10, squash=1.01)), (14, 3, dict(lean=2, nod=0, x=0, squash=1)))
BEATS = (*((-0.9 + 0.14 * i, i % 2, dict(y=(1, -7)[i % 2] + i * 0.5, lean=(-6 - i, 9)[i % 2], nod=(8, -6)[i % 2], squash=(1.04, 0.95)[i % 2])) for i in range(6)),
         (-0.1, 0, dict(y=16, air=1, lean=-20, nod=8, squash=1.08, foot_t=34, foot2_t=40)), (0, 1, dict(y=-13, x=6, lean=24, nod=-12, squash=0.83, wind=120) | WIDE | LANDED),
         (3, 2, dict(y=-7, squash=1.05, wind=0)), (7, 2, dict(y=-8, lean=14, squash=0.98)), (13, 3, dict(lean=3, x=0, squash=1)))
STEPS = ((-0.85, 0, dict(x=0, lean=-7, foot2_y=13, foot2_x=16)), (-0.6, 0, dict(x=11, lean=8, y=-5, foot2_y=0, foot2_x=26, foot_x=-4)),
         (-0.36, 0, dict(x=17, lean=-5, y=-1, foot_y=12, foot_x=12)), (-0.14, 0, dict(x=16, lean=-15, nod=6, y=-3, squash=1.03, foot_y=0, foot_x=10, foot2_x=28)),
         (0, 1, dict(x=32, lean=22, nod=-6, y=-9, squash=0.92, foot2_x=44, wind=100)), (3, 2, dict(x=33, lean=24, squash=1.01, wind=0)), (8, 2, dict(x=31, lean=18)),
         (11, 3, dict(x=18, lean=-4, foot2_x=18, foot2_y=9, foot_x=8)), (14, 3, dict(x=6, lean=-3, foot2_y=0, foot2_x=12, foot_x=0, foot_y=7)))
STANDS = ((-0.74, 0, dict(lean=-9, nod=-8, x=-4, y=1)), (-0.44, 0, dict(lean=11, nod=9, x=5, y=-6, squash=0.97)), (-0.1, 0, dict(lean=-13, nod=-10, x=-5, y=3, squash=1.04)), (0, 1, dict(lean=21, nod=6, x=7, y=-8, squash=0.93, wind=80)),
          (2, 2, dict(lean=24, wind=0, squash=1)), (6, 2, dict(lean=15, nod=2, y=-4)), (10, 2, dict(lean=23, nod=8, x=7, y=-8)), (15, 3, dict(lean=3, nod=0, x=0)))

# DIPS: one long pull of the oars
DIPS = (-0.8, 0, dict(lean=-14, x=-5, y=2)), (-0.5, 1, dict(lean=20, x=7, y=-10, nod=-8) | WIDE), (-0.2, 0, dict(lean=-22, x=-8, y=1, nod=8))
# SOWS: leans forward once, then far back, as in sowing
SOWS = (-0.85, 0, dict(lean=-14, x=-5, y=1)), (-0.5, 1, dict(lean=16, x=5, y=-7, squash=0.97)), (-0.2, 0, dict(lean=-22, x=-9, y=-3, nod=6) | WIDE)
# Body movements for the ultimates of single heroes.
# VIGIL: kneels over the lamp, then rises with it
VIGIL = ((-0.8, 0, dict(y=-15, lean=30, nod=14, foot_x=-20, foot_t=40, foot2_x=12)), (-0.34, 0, dict(y=-18, lean=38, nod=22, foot_x=-24, foot_t=50, foot2_x=12, squash=0.95)),
         (-0.12, 0, dict(y=-18, lean=40, nod=24, squash=0.9)), (0, 1, dict(y=10, air=1, lean=-14, nod=-22, squash=1.12, foot_t=40, foot2_t=50, foot_x=-4, foot2_x=4, wind=-160)),
         (5, 2, dict(y=16, lean=-12, nod=-20, squash=1.04, wind=-60)), (11, 2, dict(y=12, lean=-8, nod=-12, wind=0)), (15, 3, dict(y=-7, lean=8, nod=4, squash=0.94) | LANDED), (18, 3, dict(y=0, squash=1)))
EMBERS = dict(near=30, near2=20, tilt=64, far=60, far2=10), dict(near=-146, near2=0, tilt=-6, reach=1.5, far=146, far2=0, reach2=1.5), dict(near=-140, tilt=-10, far=140), dict(near=-60, near2=20, reach=1, reach2=1)
NURTURES = ((-0.84, 0, dict(y=-13, x=-4, lean=26, nod=8, heart=0, squash=0.92, foot_x=-12, foot2_x=12)), (-0.68, 1, dict(y=2, x=-9, lean=-14, nod=6, heart=0.3, squash=1.05, foot_x=-26, foot_y=22, foot_t=50)), (-0.54, 0, dict(y=-14, x=-2, lean=28, heart=0.4, squash=0.9, foot_x=-12, foot_y=0, foot_t=0)),
            (-0.38, 1, dict(y=3, x=-10, lean=-18, heart=0.8, squash=1.06, foot2_x=22, foot2_y=22, foot2_t=-30)), (-0.24, 0, dict(y=-15, x=-2, lean=28, heart=1, squash=0.9, foot2_x=12, foot2_y=0, foot2_t=0)), (-0.08, 0, dict(y=-18, x=-4, lean=32, nod=10, heart=1.1, squash=0.8)),
            (0, 2, dict(y=26, x=4, lean=-10, nod=-16, heart=1.8, squash=1.13, air=1, foot_x=-16, foot2_x=18, foot_t=40, foot2_t=-20, wind=-160)),
            (5, 2, dict(y=22, lean=-8, heart=1.7, squash=1.04, wind=0)), (9, 3, dict(y=-11, x=2, lean=10, nod=0, heart=1, squash=0.88) | LANDED | WIDE), (14, 3, dict(y=-2, lean=2, heart=0, squash=1)))  # waters the heart until it grows
WATERS = dict(near=58, near2=0, reach=1.2, tilt=-10, far=40, far2=0, reach2=1.5), dict(near=60, near2=0, reach=1.25, tilt=46, far=34, far2=0, reach2=1.6), dict(near=-104, near2=0, reach=1.2, tilt=-20, far=112, far2=0, reach2=1.6), dict(near=-50, near2=20, reach=1, far=90, reach2=1.2, tilt=0)
# GALES: raises a storm with one stroke of the fan after the other
GALES = (*((-0.92 + 0.18 * i, i % 2, dict(y=(2, -8)[i % 2] + i, x=(-6, 7)[i % 2], lean=(-14 - 3 * i, 20 + 2 * i)[i % 2], nod=(4, -8)[i % 2], wind=(-80, 160)[i % 2], squash=(1.05, 0.94)[i % 2]) | WIDE) for i in range(4)),
         (-0.12, 0, dict(y=6, x=-10, lean=-34, nod=-4, squash=1.08, foot2_y=26, foot2_x=20, foot2_t=-30)), (0, 1, dict(y=-13, x=16, lean=32, nod=-12, squash=0.86, foot2_y=0, foot2_x=30, foot2_t=0, wind=220)),
         (3, 2, dict(lean=28, squash=1.02, wind=0)), (9, 2, dict(lean=24, x=14)), (14, 3, dict(lean=4, x=2, foot2_x=10)))
RULES = ((-0.8, 0, dict(lean=-8, nod=-8, y=3)), (-0.46, 0, dict(lean=10, nod=6, x=4, y=-5)), (-0.1, 0, dict(lean=-9, nod=-10, x=-3, y=4)), (0, 1, dict(y=-17, x=12, lean=34, nod=-10, squash=0.94, foot_x=-22, foot_t=34, foot2_x=26, wind=100)),
         (2, 2, dict(lean=37, squash=1, wind=0)), (12, 2, dict(y=-17, x=12, lean=36, nod=-16, foot_x=-22, foot_t=34, foot2_x=26)), (17, 3, dict(lean=4, nod=0, x=0, y=-1, foot_x=-6, foot_t=0, foot2_x=9)))
FINGER = dict(far=142, far2=0, reach2=1.2, near=-40, near2=70, tilt=-30), dict(far=58, far2=0, reach2=1.6, near=-110, near2=0, tilt=-50), dict(far=56, reach2=1.35, near=-104), dict(reach2=1, near=-46, near2=60)

# --- Body movements for strikes, on the way to the target. Their keys are like those for casts, but negative times are
# shares of the 12 frames before the blow. LUNGES is the default.

LUNGES = ((-8 / 12, None, dict(y=-9, lean=12, nod=-4, squash=0.9, air=0, wind=0)), (-5 / 12, None, dict(air=1, wind=300)),
          (-3.5 / 12, 0, dict(y=24, lean=-16, nod=10, squash=1.07, foot_x=-6, foot_t=30, foot2_x=6, foot2_y=5, foot2_t=-10)),
          (-2 / 12, 0, dict(y=9, lean=-14, nod=6, squash=1.03)),
          (0, 1, dict(y=-8, x=13, lean=28, nod=-8, air=0, wind=150, squash=0.9, foot_x=-10, foot_t=14, foot2_x=22, foot2_y=0, foot2_t=0)),
          (2, 2, dict(y=-9, x=13, lean=30, nod=-10, wind=0, squash=0.97)))

SNEAKS = ((-9 / 12, None, dict(y=-3, lean=10, foot2_x=20, foot2_y=10)), (-6.5 / 12, None, dict(y=0, x=6, lean=2, foot2_x=18, foot2_y=0, foot_y=9, foot_x=4)),
          (-3.5 / 12, 0, dict(y=5, x=14, lean=-9, nod=8, squash=1.06, foot_x=2, foot_y=0, foot2_x=20)), (-1.6 / 12, 0, dict(y=6, x=15, lean=-11, nod=8)),
          (0, 1, dict(y=-4, x=24, lean=13, nod=-4, squash=0.93, wind=60)), (2, 2, dict(y=-3, x=24, lean=8, wind=0, squash=1)))
STRIDES = ((-9 / 12, None, dict(y=-8, x=-4, lean=-6, foot2_x=24, foot2_y=12)), (-5 / 12, 0, dict(y=-12, x=4, lean=-14, nod=4, squash=0.94, foot2_x=34, foot2_y=0, foot_x=-16)),
           (-2 / 12, 0, dict(y=-13, x=8, lean=-16)), (0, 1, dict(y=-15, x=24, lean=20, nod=-6, squash=0.9, foot_x=-24, foot_t=24, foot2_x=40, wind=120)), (2, 2, dict(y=-14, x=25, lean=24, wind=0, squash=0.97)))
DUCKS = ((-9 / 12, None, dict(y=-10, lean=16, squash=0.9, foot2_x=16)), (-5.5 / 12, 0, dict(y=-16, x=4, lean=26, nod=-6, squash=0.88, foot_x=-8, foot2_x=26)), (-2 / 12, 0, dict(y=-18, x=8, lean=30)),
         (0, 1, dict(y=3, x=24, lean=-4, nod=6, squash=1.1, foot_x=-14, foot_t=40, foot2_x=30, wind=60)), (2, 2, dict(y=2, x=24, lean=2, wind=0, squash=1.02)))  # ducks, then comes up
CHARGES = ((-9 / 12, None, dict(y=-7, x=-10, lean=-20, squash=0.95, foot_x=-10, foot2_x=4)), (-6.5 / 12, 0, dict(y=-2, x=-6, lean=10, foot2_x=18, foot2_y=9)), (-4 / 12, 0, dict(x=0, lean=-12, foot2_y=0, foot_x=6, foot_y=9)),
           (-2 / 12, 0, dict(y=-4, x=4, lean=-22, squash=1.05, foot_y=0, foot2_x=16)), (0, 1, dict(y=-9, nod=-8, foot_x=-16, foot2_x=28, wind=150)), (2, 2, dict(y=-7, wind=0)))
DRAGS = ((-9 / 12, 0, dict(y=-9, x=-8, lean=20, squash=0.93, foot_x=-16, foot2_x=8)), (-5 / 12, 0, dict(y=-4, x=-3, lean=-22, nod=6, foot2_x=22, foot2_y=8)), (-2 / 12, 0, dict(y=2, x=2, lean=-28, nod=8, squash=1.05, foot2_y=0, foot2_x=18)),
         (0, 1, dict(y=-13, x=16, lean=34, nod=-12, squash=0.85, foot_x=-12, foot2_x=26, wind=120)), (2, 2, dict(y=-12, x=24, lean=44, nod=-16, wind=0, foot_y=9, foot_t=40)), (3.8, 2, dict(y=-10, x=16, lean=26, foot_y=0, foot_t=0)))
BRACES = ((-9 / 12, 0, dict(y=-8, lean=4, foot_x=-14, foot2_x=14, tilt=240)), (-6 / 12, 0, dict(lean=-4, near=-30, tilt=150)), (-3.5 / 12, 0, dict(y=-6, x=-2, lean=10, nod=-2)), (-1.5 / 12, 0, dict(y=-9, x=-4, lean=14, squash=0.95)),
          (0, 1, dict(y=-5, x=10, lean=-15, nod=10, squash=1.06, foot_x=-22, foot2_x=22, wind=-60)), (2, 2, dict(y=-6, x=8, lean=-17, wind=0, squash=1)))
SWOOPS = ((-9 / 12, None, dict(y=-12, lean=20, squash=0.86)), (-5.5 / 12, 0, dict(y=28, lean=-4, nod=4, air=1, wind=-200, cape=40, foot_t=50, foot2_t=60)), (-2.4 / 12, 0, dict(y=36, lean=-22, nod=4, cape=90, squash=1.05, foot_t=70, foot2_t=80)),
          (0, 1, dict(y=-12, x=16, air=0, nod=-14, foot_t=20, foot2_t=0, foot_x=-20, foot2_x=20, squash=0.84, wind=160)), (2, 2, dict(x=16, y=-17, wind=0, squash=0.95)))
ARABESQUE = ((-9 / 12, None, dict(y=-10, lean=10, squash=0.9)), (-5 / 12, 0, dict(y=14, air=1, lean=-12, foot_t=40, foot2_t=20, squash=1.06)), (-2 / 12, 0, dict(y=8, x=8, lean=-6)),
             (0, 1, dict(y=3, x=22, air=0, lean=30, nod=-14, squash=1.02, foot_x=-34, foot_y=34, foot_t=80, foot2_x=24, foot2_t=0, wind=100)), (2, 2, dict(y=3, x=22, lean=26, wind=0)))  # lands on one leg, with the other high behind her
# --- Accents: a fighter's own changes to a standard attack, {frames after the blow: controls}.

# GONG: catches light with the mirror here and there, then strikes the mirror with the hammer, and both ring
GONG = {-23.3: dict(y=-6, x=-4, air=0, foot_t=0, foot2_t=0, lean=10, far=54, far2=0, tilt2=20), -18.5: dict(y=3, x=4, lean=-14, nod=-10, far=132, tilt2=-20, near=-110), -14: dict(y=-7, x=-4, lean=14, nod=4, far=56, tilt2=20, near=-50, near2=0, tilt=-30, gong=0),
        -9: dict(y=-11, x=-4, air=0, lean=-6, nod=0, squash=0.94, far=104, far2=0, reach2=1.1, tilt2=0, near=-90, tilt=-70, reach=1, foot_x=-16, foot2_x=16, foot_y=0, foot2_y=0),
        -3: dict(y=0, x=-14, lean=-26, nod=-8, squash=1.05, far=122, reach2=1.2, tilt2=8, near=-112, near2=0, tilt=-104, reach=1.1, foot2_y=20, foot2_x=12, foot2_t=-26), -1: dict(near=-20, tilt=-180, gong=0),
        0: dict(y=-9, x=12, lean=12, nod=-6, squash=0.92, air=0, far=104, reach2=1.45, tilt2=0, near=84, near2=0, tilt=-300, reach=1.2, foot_x=-20, foot2_x=32, foot2_y=0, foot_t=0, foot2_t=0, gong=1.1),
        2: dict(y=-6, x=9, lean=-8, nod=6, squash=1.03, far=112, reach2=1.4, tilt2=-20, near=30, tilt=-236, gong=1.2), 4: dict(far=102, tilt2=16, lean=0, gong=0.9), 6: dict(far=110, tilt2=-12, lean=-6, near=-30, tilt=-150, reach=1.1, gong=0.5),
        8: dict(far=104, tilt2=8, lean=-1, gong=0), 10: dict(far=106, tilt2=-5, lean=-3, near=-66, near2=10, tilt=-60, reach=1, reach2=1.3), 12: dict(y=-4, x=4, nod=0, far=92, tilt2=0, lean=4, squash=1, reach2=1.1, foot_x=-10, foot2_x=14)}
TIDES = {-23.3: dict(x=-10, y=-3, air=0, foot_t=0, foot2_t=0, lean=-16, near=-60, tilt=-40, far=100, pearl=0, pearl2=0), -18: dict(x=11, y=-9, lean=20, nod=-8, near=-112, tilt=-96, far=30, pearl=0.9, pearl2=0), -13: dict(x=-11, y=-2, lean=-20, nod=6, near=-60, tilt=-40, far=124, pearl=0, pearl2=0.9),
         -8.5: dict(x=9, y=-13, air=0, foot_t=0, foot2_t=0, lean=24, nod=-8, squash=0.9, near=-112, near2=0, tilt=-96, far=30), -4: dict(x=-6, y=30, air=1, foot_t=34, foot2_t=40, lean=-20, squash=1.06, near=-100, tilt=-76, far=110, pearl=0.9), 0: dict(pearl=1, pearl2=1), 12: dict(pearl=0, pearl2=0)}  # sways like ebb and flow
# SEED: drifts to and fro like a seed in the wind
SEED = {-16: dict(x=-10, lean=-18, nod=10), -10.5: dict(x=12, lean=22, nod=-4, y=32), -5: dict(x=-10, lean=-16, nod=10), 0: dict(x=0), 4: dict(x=0)}
SWINGS_OVER = {-4: LAMPS[0], -1.2: dict(near=-146, near2=0, tilt=-22, lean=-4), 0: LAMPS[1] | dict(near=-280), 2: LAMPS[2] | dict(near=-292), 6: dict(near=-284, near2=0, tilt=50, lamp=0, reach=1.25), 7: dict(near=-264, tilt=38), 8.1: dict(near=-152, tilt=-6, reach=1.15), 11: dict(near=-84, near2=10, tilt=-26, reach=1)}
# FLOPS_DOWN: drops onto the target with the whole weight of a whale
FLOPS_DOWN = {-5: dict(turn=-34, tail=-46), -2: dict(turn=-38, tail=-40), 0: dict(turn=22, tail=60), 4: dict(turn=14, tail=-20), 10: dict(turn=0, tail=0)}
# OVERHEAD_LAMP: swings the lamp over the head, and back the same way
OVERHEAD_LAMP = {-4.8: SHINES[0], -1.2: dict(near=-146, near2=0, tilt=-22, lean=-2, x=4), 0: SHINES[1] | dict(near=-276), 3: SHINES[2] | dict(near=-280), 7: dict(near=-276, near2=0, tilt=46, reach=1.3), 8: dict(near=-262, tilt=36), 9.1: dict(near=-152, tilt=-6, reach=1.15), 12: dict(near=-84, near2=10, tilt=-30, reach=1)}
ON_ONE_LEG = {0: dict(y=-3, x=18, lean=26, nod=-10, foot_x=-34, foot_y=34, foot_t=80, foot2_x=22), 4: dict(y=-2, x=20, lean=24, foot_x=-34, foot_y=36, foot_t=84, foot2_x=24), 9: dict(y=-2, foot_x=-30, foot_y=24, foot_t=60), 13: dict(foot_x=-8, foot_y=0, foot_t=0)}
FISH = {-10: dict(turn=0, bank=0, koi=-30), -6: dict(y=26, turn=-26, koi=50), -3: dict(y=36, turn=10, koi=60), -1: dict(y=14, turn=30, koi=-20), 0: dict(y=-10, turn=0, bank=20, koi=40), 9: dict(bank=0, koi=0)}
WAVE = {-24: dict(breaker=0, wave=0, wave2=0), -19: dict(wave=0.4, bank=-14), -14: dict(wave=0, wave2=0.3), -10: dict(breaker=0.5, bank=-10), -4: dict(breaker=1.25, bank=16, y=26, koi=40, wave2=0), -1.5: dict(breaker=1.35, y=34, koi=40), 0: dict(breaker=0.9, wave2=0.9, y=-8, bank=-6, koi=-20), 3: dict(breaker=0, wave=0.3, wave2=0.75), 9: dict(wave=0), 14: dict(wave2=0, bank=0, koi=0)}
# TREMBLES: trembles until the firework goes off
TREMBLES = {-16 + 2 * i: dict(y=(-9, -14)[i % 2], x=(2, -2)[i % 2], squash=(0.96, 0.9)[i % 2]) for i in range(8)} | {0: dict(near=44, near2=6, tilt=68), 1.5: dict(tilt=92, near=20, near2=30), 5: dict(tilt=84, near=10)}
ROLLS_BACK = {0: dict(turn=0, x=0, y=-8, squash=0.94), 1.5: dict(y=26, x=-34, turn=-60), 4.5: dict(y=34, x=-54, turn=-215, air=1, foot_x=0, foot2_x=6, foot_t=0, foot2_t=0), 7: dict(y=-16, x=-66, turn=-360, air=0, squash=0.86, lean=-20, foot_x=-44, foot2_x=-32, foot_t=-50, foot2_t=-50),
              8.5: dict(y=-19, x=-66, turn=-360, squash=0.97, foot_x=-44, foot2_x=-32), 10.5: dict(y=-12, x=-62, lean=20, air=0, squash=0.93, foot_x=-72, foot2_x=-54, foot_t=0, foot2_t=0), 11.5: dict(y=-10, x=-58, air=0, foot_x=-72, foot2_x=-54),
              14.5: dict(y=24, x=-30, lean=4, air=1, squash=1.05, foot_x=-4, foot2_x=4, foot_t=16, foot2_t=22), 17: dict(y=-6, x=-4, lean=10, air=0, squash=0.95, foot_x=-9, foot2_x=10, foot_t=0, foot2_t=0)}  # head over heels
SHAKES = dict(near=20, near2=40, tilt=84, hold=1), dict(near=34, near2=30, tilt=66, hold=1), dict(near=24, tilt=64, hold=1), {}
SENT = {-1: dict(sent=0), 5: dict(sent=1), 7: dict(sent=0.9), 14: dict(sent=0)}
TUMBLES_IN = {-7: dict(turn=0), -1.5: dict(turn=360), 9: dict(turn=360)}  # head over heels, towards his target
# WHIRLS: spins on the way to the target, long enough to be seen
WHIRLS = {-9.5: dict(spin=0), -7.6: dict(spin=70), -2.9: dict(spin=290), -1: dict(spin=360)}
ROLLING = {-11: dict(turn=0, y=-8), -8: dict(turn=60, y=26), -5: dict(turn=180, y=62), -2: dict(turn=320, y=26)}
FLUTTERS = {-10: dict(cape=0), -7.5: dict(cape=80), -5: dict(cape=20, y=26), -2.5: dict(cape=84, y=34), 2: dict(cape=40), 8: dict(cape=0)}
LOW = {0: dict(far=70, far2=0, reach2=1.5), 3: dict(far=66, reach2=1.4)}  # a healer's heart of light, before the chest
# SLINGS: draws the slingshot across the breast, below the beak
SLINGS = {-12: dict(far=60), -8: dict(far=60, far2=0, reach2=1.2, tilt2=6, lean=-8, x=-3), -4: dict(lean=-20, x=-9, y=-4), -1: dict(far=72, far2=0, reach2=1.3, tilt2=8, lean=-28, x=-14, y=-6, foot2_y=12, foot2_t=-24), 0: dict(far=72, far2=0, reach2=1.3, lean=-28, x=-14),
          1: dict(far=96, far2=0, reach2=1.4, tilt2=20, near=-120, lean=14, x=6, y=4, foot2_y=0, foot2_t=0), 4: dict(far=84, reach2=1.2, near=-130, lean=36, nod=-10, x=14, y=2, foot_y=18, foot_t=50), 8: dict(lean=16, x=7, foot_y=6, foot_t=16), 11: dict(foot_y=0, foot_t=0)}
# FLAPS: flaps like a bird that is too fat to fly
FLAPS = ((-0.92, None, dict(y=-14, lean=14, squash=0.88)), *((-0.8 + 0.07 * i, i % 2, dict(y=(6, 15)[i % 2] + i, x=(-3, 3)[i % 2], lean=(-9, 12)[i % 2], squash=(0.94, 1.1)[i % 2], air=1, foot_t=(60, 10)[i % 2], foot2_t=(10, 60)[i % 2], foot_x=(-5, 3)[i % 2], foot2_x=(3, -5)[i % 2])) for i in range(11)),
         (0, 1, dict(y=30, air=1, lean=-15, nod=-16, squash=1.1, foot_t=44, foot2_t=52, foot_x=-6, foot2_x=0, wind=-140)), (3, 0, dict(y=22, squash=0.96)), (5, 1, dict(y=26, squash=1.06)), (7.5, 0, dict(y=14, lean=-6, squash=0.96)), (9.5, 1, dict(y=16, squash=1.04)),
         (12, 0, dict(y=5, air=1, lean=0, foot_t=14, foot2_t=16)), (14.5, 3, dict(y=-10, lean=7, nod=2, squash=0.93, foot_x=-6) | LANDED))
BEATING = dict(near=-156, near2=0, far=150, far2=0, reach=1.3), dict(near=-26, near2=0, far=40, far2=0, reach=1.3), {}, dict(reach=1)
DROPS = {-6: dict(parcel=0), -3: dict(parcel=1.1), 4: dict(parcel=1.1), 6: dict(parcel=0)}
TALKS = {**{-20 + 4 * i: dict(lean=(38, 48)[i % 2], nod=(10, 22)[i % 2], near=(-112, -70)[i % 2], tilt=(8, -44)[i % 2], far=(96, 44)[i % 2], far2=(0, 40)[i % 2], tilt2=(-24, 34)[i % 2]) for i in range(4)}, -9: dict(shade=0),
         -4: dict(shade=0.7), 0: dict(shade=1.05), 7: dict(shade=1), 12: dict(shade=0)}  # lets his shadow puppets snap at each other, and their shadow grow
# BLOWS_ON: blows on the embers
BLOWS_ON = {-21 + 4 * i: dict(lean=(22, 42)[i % 2], nod=(-2, 26)[i % 2], far=(104, 50)[i % 2], near=(44, 26)[i % 2], squash=(1.04, 0.93)[i % 2]) for i in range(5)}
# PONDERS: tries several places before he sets the stone, as in a board game
PONDERS = {-25: dict(far=70, far2=0, reach2=1.1, lean=8, x=3, nod=-4, y=-3, tilt=-20, stone2=0), -21: dict(far=64, reach2=1.45, lean=17, x=8, y=-9, nod=4, tilt=-54, stone2=0.7), -17.5: dict(far=92, reach2=1.1, lean=-4, x=0, y=0, nod=-6, tilt=-14, stone2=0, stone1=0),
           -14: dict(far=106, reach2=1.5, lean=12, x=7, y=-4, nod=2, tilt=-54, stone1=0.7), -10.5: dict(far=140, far2=0, reach2=1.1, lean=-14, x=-5, y=2, nod=-14, tilt=-14, stone1=0, stone0=0), -5: dict(far=158, reach2=1.4, lean=-20, x=-8, y=6, nod=-14, tilt=-50, stone0=0.7),
           0: dict(stone0=0.7, stone1=0.7, stone2=0.7, stone0_y=0), 2: dict(stone0_y=26), 5: dict(sent=1.7), 9: dict(stone0_y=26), 14: dict(stone0=0, stone1=0, stone2=0, stone0_y=0)}
# MELTS: kneels and fans her flames, then jumps up like a flame
MELTS = {-22.5: dict(y=-15, nod=-4, squash=0.9, foot_x=-18, foot2_x=16), **{-19 + 4 * i: dict(y=(-17, -19)[i % 2], nod=(-4, 14)[i % 2], lean=(20, 44)[i % 2], squash=(1.03, 0.94)[i % 2], near=(-128, -60)[i % 2], far=(118, 40)[i % 2], far2=(0, 50)[i % 2],
         **{f"flame{n}": (0, 0.3 + 0.2 * i)[(n + i) % 2] for n in range(3)}) for i in range(4)}, -3: dict(y=-19, nod=12, lean=42, squash=0.97, foot_x=-18, foot2_x=16), -1.3: dict(squash=0.87), 0: dict(squash=1.14, y=2, foot_x=-4, foot2_x=4), 4: dict(squash=1.04, flame0=0.7, flame1=0.7, flame2=0.7),
         9: dict(squash=1.03), 13: dict(flame0=0, flame1=0, flame2=0)}
TOLLS = {-13: dict(lean=20), -9: dict(lean=-24), -5.5: dict(lean=22), -2.5: dict(lean=-28)}
# STRUMS: the water of her pool rises while she plays
STRUMS = {-9: dict(wave=0, wave2=0), -3: dict(bank=-20, koi=-30, y=10, wave=0.5), 0: dict(bank=24, koi=36, y=-4, wave=0.1, wave2=0.7), 4: dict(bank=10, koi=20, wave2=0.55), 9: dict(bank=0, koi=0, wave=0, wave2=0)}
# DIVES: changes to the attacks of the hero who stands on a kite: in attack 3 the kite rises in the wind, in attack 4 it
# turns over below her
DIVES = {"shot": {-9.5: dict(bank=14, y=-8, lean=10, hop=0), -5.5: dict(bank=-28, y=16, lean=-18, hop=16), -1.5: dict(bank=18, y=-13, lean=2, hop=0), 0: dict(bank=10, y=-15, lean=2, hop=0), 3: dict(bank=-22, y=6, lean=-14, hop=8), 6: dict(hop=0), 9: dict(bank=-4, y=3, lean=0)}, 3: {-15.3: dict(y=-10, bank=8, soar=0), -8.1: dict(y=-12, lean=14, bank=-26, soar=10), -2.2: dict(y=-14, lean=18, bank=-30, soar=24), 0: dict(y=1, lean=-10, bank=-4, soar=36, reach2=1.3),
             5: dict(y=0, lean=-8, bank=8, soar=34, reach2=1.2), 11: dict(y=-6, lean=4, bank=18, soar=8), 13.5: dict(y=-10, lean=8, bank=-6, soar=0), 16: dict(bank=0)},
         2: {-10: dict(foot_x=-10, foot2_x=-2), -6: dict(foot_x=-20, foot2_x=-12), -2: dict(foot_x=-20, foot2_x=-12)},
         4: {-13: dict(y=-12, bank=18, hop=0, lean=14, air=0, squash=0.94), -7.5: dict(y=22, bank=-36, hop=20, lean=-20, squash=1.04), -2: dict(y=-14, bank=28, hop=0, lean=6, squash=0.94), 0: dict(y=-16, bank=12, hop=0, lean=4, squash=0.97), 3.5: dict(y=12, bank=-34, hop=16, lean=-18, squash=1), 7: dict(hop=0), 11: dict(y=2, bank=0, lean=0, air=0)}, 5: {-24: dict(bank=20, y=-6, hop=0), -19: dict(bank=-30, y=20, hop=30, lean=16), -15: dict(bank=-180, y=26, hop=46, lean=10), -11: dict(bank=-350, y=16, hop=34), -8: dict(bank=-360, y=-6, hop=0, lean=22),
             -2: dict(bank=-384, y=10), 2: dict(bank=-340, y=-4), 9: dict(bank=-366, y=3), 15: dict(bank=-360)}}

# --- Accents (changes) for the shots of skills, so that these differ from basic shots.
STANDS_AGAIN = dict(air=0, foot_x=-8, foot2_x=8, foot_y=0, foot2_y=0, foot_t=0, foot2_t=0)
# OUT_OF_A_LEAP: lands before the shot, because the game starts shots at the place where the fighter stands
OUT_OF_A_LEAP = {-12: dict(y=-13, squash=0.86, lean=14), -8.5: dict(y=26, air=1, foot_t=40, foot2_t=20, squash=1.06), -5.5: dict(y=34, air=1, foot_x=-10, foot_t=60, foot2_x=10, foot2_y=8, foot2_t=-20), -1.5: STANDS_AGAIN | dict(y=-10, squash=0.9),
                 0: dict(y=-9, air=0, foot_x=-12, foot2_x=14, squash=0.93), 4: dict(y=-7, squash=1, foot_x=-12, foot2_x=14), 10: dict(y=-3, squash=1)}
WITH_A_STAMP = {-9: dict(y=-4, lean=-10), -3: dict(y=3, lean=-26, foot2_y=34, foot2_x=16, foot2_t=-34), -1: dict(foot2_y=34, foot2_x=22), 0: dict(y=-14, x=16, foot2_y=0, foot2_x=32, foot2_t=0, foot_x=-16, squash=0.84), 3: dict(y=-10, x=16, foot2_x=32, squash=1.04)}
WITH_A_STRIDE = {-9: dict(x=-16, y=-6, lean=-16, foot_x=-24, foot2_x=0), -4: dict(x=-20, y=-8, foot_x=-26, foot2_x=4, foot2_y=14, foot2_t=-24), 0: dict(x=32, y=-15, foot_x=-14, foot_t=30, foot2_x=50, foot2_y=0, foot2_t=0), 3: dict(x=34, y=-15, foot_x=-14, foot_t=30, foot2_x=50),
                 8: dict(x=18, y=-6, foot_x=0, foot_t=0, foot2_x=30)}
# AFTER_A_HOP: hops, then stands still and aims
AFTER_A_HOP = {-13.5: dict(y=-10, squash=0.93, air=0), -10.5: dict(y=24, air=1, squash=1.04, foot_t=30, foot2_t=30), -7.5: dict(y=-10, air=0, foot_t=0, foot2_t=0, squash=0.93), -5.5: dict(y=-5, squash=1), -1: dict(y=-6, squash=1), 0: dict(y=-8, squash=0.94), 3: dict(y=-2, squash=1.02), 8: dict(y=-3, squash=1)}
# --- Accents for archers: they kick, hang on the string, hop or kneel as they shoot.
KICKS_BACK = {-13.4: dict(far=10, far2=0, tilt2=40, lean=16, x=2), -11: dict(far=96, far2=0, tilt2=2, reach2=1.1, lean=-12, x=-8, y=3, foot2_x=18, foot2_y=16, foot2_t=-20), -8: dict(far=88, reach2=1.2, lean=-6, x=-4, y=-7, foot_x=-18, foot2_x=20, foot2_y=0, foot2_t=0),
              -4: dict(far=88, reach2=1.25, lean=-20, x=-13, y=-9), -1: dict(far=88, reach2=1.28, lean=-25, x=-17, y=-11, foot_x=-20, foot2_x=20), 0: dict(far=88, reach2=1.28, lean=-25, x=-17),
              1: dict(y=-4, far=86, far2=0, tilt2=4, reach2=1.26, lean=-10, x=-9), 2.5: dict(y=4, far=76, tilt2=18, lean=16, x=8), 4.5: dict(y=5, far=52, far2=0, reach2=1.2, tilt2=44, lean=30, nod=-12, x=18, foot_x=-20, foot_y=30, foot_t=76, foot2_x=20), 8: dict(far=44, tilt2=36, lean=18, x=10, foot_y=14, foot_x=-12), 12: dict(foot_y=0, foot_t=0)}
FLOPS = {-7: dict(lean=-16, nod=-14, far=74), -1: dict(lean=-32, nod=-26, x=-8, far=66), 0: dict(lean=-32, far=66), 1: dict(lean=20, nod=20, near=-40, near2=-30, far=50, far2=40, tilt2=50),
         4: dict(lean=38, nod=40, near=10, near2=0, far=26, far2=0, tilt2=70, y=-9), 7: dict(lean=30, nod=44, near=-14, far=40, y=-5), 11: dict(lean=-8, nod=-10, far=30, y=0)}
HOPS = {-10.5: dict(y=-10, squash=0.9, lean=10), -7: dict(y=26, air=1, foot_t=34, foot2_t=44, squash=1.05), -3.5: STANDS_AGAIN | dict(y=-9, squash=0.9), -1: STANDS_AGAIN | dict(y=-4, squash=1), 0: STANDS_AGAIN | dict(y=-4),
        2.5: dict(y=14, x=-9, air=1, foot_t=20, foot2_t=30), 5.5: STANDS_AGAIN | dict(y=-9, squash=0.92), 10: dict(y=0, squash=1)}  # shoots from the place where she lands
HOPS_TWICE = {-14: dict(y=-10, squash=0.9), -11.5: dict(y=16, air=1, foot_t=24, foot2_t=34, squash=1.04), -9: STANDS_AGAIN | dict(y=-11, squash=0.88), -6: dict(y=36, air=1, foot_t=50, foot2_t=20, squash=1.06), -2.5: STANDS_AGAIN | dict(y=-12, squash=0.87),
              -1: STANDS_AGAIN | dict(y=-7, squash=0.98), 0: STANDS_AGAIN | dict(y=-6)} | {after: pose for after, pose in HOPS.items() if after > 0}
KNEELS = {-8: dict(y=-17, foot_x=-25, foot_t=30, foot2_x=20, lean=4, far=88, far2=0, reach2=1.22), -4: dict(far=88, reach2=1.3, lean=-8), -1: dict(y=-19, foot_x=-25, foot_t=34, foot2_x=22, lean=-14, x=-9, far=88, reach2=1.32), 0: dict(lean=-14, x=-9, far=88, reach2=1.32),
          1: dict(y=-14, lean=16, x=2, near=-112, near2=0, far=92, reach2=1.35), 4: dict(y=-9, lean=22, x=9, near=-104, near2=0, far=98, far2=0, reach2=1.3, tilt2=30), 9: dict(y=-9, lean=14, x=5, near=-60, foot_x=-25, foot_t=30, foot2_x=18, far=84, tilt2=20)}

# --- Accents (changes) for shots into the sky (`sky_shot`). The arrow leaves ten frames before it comes down.
# POST: shoots all letters from his bag at once
POST = {-26: dict(lean=22, nod=18, y=-7, near=-34, near2=50, far=26, far2=10, tilt2=24, pull=0), -23: dict(near2=74), -20.5: dict(near2=46), -18: dict(lean=28, nod=24, y=-9, near=-34, near2=72, far=26, tilt2=26, pull=0),
        -14.5: dict(lean=-12, nod=-8, y=2, x=-2, far=102, far2=2, tilt2=-18, pull=1, foot2_y=0, foot2_t=0), -11: dict(lean=-28, nod=-16, y=4, x=-5, far=104, pull=1, foot2_x=16, foot2_y=26, foot2_t=-30), -10: dict(lean=-28, x=-5, pull=1),
        -9: dict(letters=0, pull=0, lean=-20, near=-84, near2=0, far=108, tilt2=-30, foot2_y=24, foot2_x=16), -7: dict(near=6, near2=16, far=40, lean=20, nod=14, y=-12, x=-6), -5.5: dict(letters=0), -2.5: dict(near=-112, near2=0, far=84, far2=0, lean=-34, nod=-8, x=-20, y=2, foot2_x=6, foot2_y=24, foot2_t=-30, letters=1.1),
        -1: dict(sent=0), 0: dict(sent=0.3, near=98, near2=0, reach=1.5, far=-50, far2=0, tilt2=-60, lean=32, x=24, y=-13, foot_x=-26, foot_t=34, foot2_x=40, foot2_y=0, foot2_t=0, letters=1.7), 4: dict(near=94, reach=1.3, far=-56, tilt2=-60, lean=30, x=24, y=-12, foot_x=-26, foot2_x=40),
        5: dict(sent=1, letters=2), 7: dict(sent=1.3, letters=0), 10: dict(x=6, foot2_x=12, foot_x=-6, foot_t=0), 14: dict(sent=0)}
LIES_BACK = {-25: dict(lean=-16, nod=-10, y=-4), -20.5: dict(lean=-66, nod=-46, y=-22, x=-14, foot_x=6, foot2_x=18, foot_y=8, foot2_y=20, foot_t=-40, foot2_t=-50), -11: dict(lean=-70, nod=-50, y=-22, x=-14, foot_x=8, foot2_x=20, foot_y=12, foot2_y=26, foot_t=-44, foot2_t=-56), -10: dict(lean=-70, y=-22), **{-18 + 2.4 * i: dict(foot_y=(26, 8)[i % 2], foot2_y=(8, 28)[i % 2], foot_t=-44, foot2_t=-54) for i in range(3)},
             -9: dict(lean=-60, y=-20, foot_y=18, foot2_y=32), -5: dict(lean=-62, nod=-46, y=-22, x=-12, foot_x=0, foot2_x=14, foot_y=0, foot2_y=6, foot_t=0, foot2_t=-10), -2.5: dict(lean=-26, y=-4, x=-4, foot2_y=0, foot2_t=0), 0: dict(lean=38, nod=36), 4: dict(lean=34, nod=42), 10: dict(lean=-6, nod=-8)}
# SPRINGS: ducks as if in high grass, then springs up
SPRINGS = {-25: dict(y=-12, lean=20, far=60, far2=0, tilt2=0, pull=0), -20: dict(y=-21, lean=34, nod=-26, squash=0.96, far=74, far2=0, tilt2=-14, pull=1, foot_x=-16, foot2_x=16), -14: dict(y=-22, lean=36, nod=-26, far=74, tilt2=-14, air=0), -11: dict(y=42, air=1, lean=-22, nod=-14, squash=1.06, far=104, tilt2=-24, foot_x=-6, foot2_x=8, foot_t=40, foot2_t=50),
           -10: dict(y=46, air=1, lean=-24, squash=1), -8: dict(y=42, air=1, lean=-14), -5: dict(y=-11, air=0, foot_t=0, foot2_t=0, lean=6, squash=0.92), -2.5: dict(y=6, lean=-20, squash=1.04), 0: dict(lean=24, y=-10, squash=0.9)}
# HUNTS: shoots, and the falcon dives with the arrow, growing as it comes nearer
HUNTS = {-25: dict(y=-16, lean=14, nod=-8, near=30, near2=50, far=50, far2=0, tilt2=14, pull=0, foot_x=-25, foot_t=32, foot2_x=18, reach2=1.2), -20.5: dict(y=-19, lean=16, nod=-10, far=66, far2=0, tilt2=10, pull=1, reach2=1.35), -17: dict(lean=13, far=68, tilt2=8), -12: dict(lean=-24, nod=-16, far=104, tilt2=-22), -11: dict(y=-18, foot_x=-25, foot_t=32, foot2_x=18, reach2=1.35),
         -10: dict(y=-18, lean=-26, far=104, tilt2=-22, pull=1, reach2=1.35)} | {  # now the arrow follows the falcon
    -11.5: dict(falcon_y=0), -9: dict(y=-14, near=-80, near2=10, foot_x=-25, foot2_x=18, far=104, tilt2=-10, falcon=0, falcon_y=24, sent=0), -6: dict(y=2, lean=-20, nod=-14, near=-60, near2=20, far=112, far2=0, reach2=1.45, tilt2=24, foot_x=-14, foot_t=0, foot2_x=14, falcon=0.1, falcon_y=46, sent=0.1),
    -2.5: dict(y=6, lean=-26, nod=-12, near=-44, far=118, reach2=1.5, tilt2=28, falcon=0.6, falcon_y=62, sent=0.24), -1: dict(sent=0.36, falcon_y=50), 0: dict(y=-15, x=22, lean=26, nod=-8, near=-118, near2=0, reach=1, far=114, far2=0, reach2=1.6, tilt2=-22, foot_x=-30, foot_t=34, foot2_x=40, falcon=1.4, falcon_y=30, sent=0.55),
    4: dict(y=-14, x=22, lean=26, near=-112, near2=0, reach=1, far=116, reach2=1.4, tilt2=-24, foot_x=-30, foot_t=34, foot2_x=40, falcon=1.5, falcon_y=0), 5: dict(sent=1.1), 9: dict(falcon=0.6), 10: dict(x=6, near=-40, far=70, reach2=1.1, tilt2=0, foot_x=-8, foot_t=0, foot2_x=14), 14: dict(falcon=0, sent=0)}

def pours(since, until):
    return {since - 1: dict(pours=0), since: dict(pours=1), until: dict(pours=1), until + 1: dict(pours=0)}


def swells(*names):
    """An accent (change) for the shots of skills: the things `names`, which hover beside the fighter, grow as they fly
    to the target."""
    return {after: dict.fromkeys(names, size) for after, size in ((-6, 0), (0, 0.6), (7, 0.7), (14, 0))}


# LOOKS_UP: watches the falcon fly up
LOOKS_UP = {-8: dict(falcon=0, lean=4), -4: dict(lean=-8), -1: dict(lean=-14), 0: dict(lean=-14), 1: dict(lean=2, near=-112, near2=0, far=104, far2=0, reach2=1.4, tilt2=0), 4: dict(lean=-18, nod=-12, near=-70, near2=20, far=122, far2=0, reach2=1.5, tilt2=20, falcon=0.7),
            9: dict(lean=-14, nod=-8, near=-40, far=112, far2=0, tilt2=16, falcon=0.5), 14: dict(lean=0, nod=0, falcon=0)}
# SOARS: the falcon rises, out of the way of the raised bow
SOARS = {-17: dict(falcon_y=0), -12: dict(falcon_y=40), 0: dict(falcon_y=44), 6: dict(falcon_y=12), 14: dict(falcon_y=0)}

# --- The camel beside its master: keys that are added to his moves. `beside` is its distance from him.


def camel_steps(fore, hind):
    return dict(fore_near=fore, fore_far=fore, hind_near=hind, hind_far=hind)


TROTS = {0: dict(camel=-6, camel_head=8, beside_y=0) | camel_steps(34, -34), 2: dict(beside_y=6), 4: dict(camel=6, camel_head=-8, beside_y=0) | camel_steps(-34, 34), 6: dict(beside_y=6),
         8: dict(camel=-6, camel_head=8, beside_y=0) | camel_steps(34, -34)}


def trots_home(since, until, way):
    """The camel turns round, trots back to its master and turns again at his side."""
    steps = {since + 2 + 2 * i: dict(beside_y=(0, 6)[i % 2]) | camel_steps(*((34, -34), (-34, 34))[i % 2]) for i in range(round((until - since - 4) / 2))}
    keys = {since: dict(beside=way, beside_spin=0, beside_y=0), since + 2: dict(beside=way - 4, beside_spin=180), until - 3: dict(beside=12, beside_spin=180, camel=0, camel_head=0), until: dict(beside=0, beside_spin=360, beside_y=0) | camel_steps(0, 0)}
    return {frame: steps.get(frame, {}) | keys.get(frame, {}) for frame in steps | keys}


def hops_home(since, until):
    """Keys for a hero's camel that hops back to his side in one leap, its legs together."""
    middle = (since + until) / 2
    return {since: dict(beside_y=-3, camel=-4, camel_head=10) | camel_steps(24, 24), middle: dict(beside_y=17, camel=-12, camel_head=-14) | camel_steps(-22, -22),
            until - 1: dict(beside=0, beside_y=-3, camel=4, camel_head=12) | camel_steps(12, 12), until + 2: dict(beside=0, beside_y=0, camel=0, camel_head=0) | camel_steps(0, 0)}


def butts(at, way=76):
    """The camel butts the enemy at the moment of its master's blow. It is so far ahead of him that his sleeve doesn't
    hide its head."""
    keys = {-7: dict(beside=0, beside_y=0, camel=0, camel_head=0) | camel_steps(0, 0), -3: dict(beside=-9, camel=-9, camel_head=-26) | camel_steps(16, 16), 0: dict(beside=way, beside_y=5, camel=12, camel_head=40) | camel_steps(-40, 40),
            3: dict(beside=way - 4, beside_y=0, camel=4, camel_head=30) | camel_steps(10, 0)} | (trots_home(4, 15, way - 4) if way > 90 else hops_home(5, 12))
    return {at + after: controls for after, controls in keys.items()}


LISTENS = {5: dict(beside=0, beside_y=0, camel_head=0), 9: dict(beside=22, beside_y=6, camel_head=-16), 13: dict(beside=38, beside_y=0, camel_head=14), 18: dict(beside=58, beside_y=12, camel_head=-24), 22: dict(beside=56, beside_y=0, camel_head=6)} | trots_home(23, 33, 56)
FOLDED = dict(fore_near=78, hind_near=-78, fore_far=-78, hind_far=78)
KNEELS_DOWN = {3: dict(beside=0, beside_y=0, camel=0, camel_head=0) | camel_steps(0, 0), 8: dict(beside=34, beside_y=3, camel_head=-10) | camel_steps(24, -24), 12: dict(beside=44, beside_y=-16, camel=4, camel_head=-6) | FOLDED, **{15 + 3 * i: dict(camel=0, camel_head=(14, -14)[i % 2]) for i in range(3)},
               24: dict(beside=44, beside_y=-16, camel=0, camel_head=-4) | FOLDED, 27: dict(beside_y=14, camel=-36, camel_head=-10, beside=48) | camel_steps(-30, 36), 30: dict(beside_y=16, camel=12, camel_head=44, beside=96) | camel_steps(-44, 40), 32: dict(beside_y=0, camel=4, camel_head=30, beside=108) | camel_steps(10, 0)} | trots_home(33, 46, 108)
# WHISPERS: whispers into the camel's ear, then pats its neck
WHISPERS = {-19: dict(far=108, far2=0, reach2=1.4, lean=36, nod=26, x=-6, foot_x=-16, foot2_x=8, tilt=-40), **{-16 + 3 * i: dict(far=(88, 112)[i % 2], lean=(31, 39)[i % 2], nod=(18, 30)[i % 2], tilt=(-22, -52)[i % 2], y=(-7, -11)[i % 2]) for i in range(4)},
            -3: dict(far=96, lean=36, foot_x=-16, foot2_x=8, tilt=-40), 0: dict(reach2=1.1)}
CHARGES_TOO = {7: dict(beside=0, beside_y=0, camel=0, camel_head=0) | camel_steps(0, 0), 11.5: dict(beside=14, beside_y=10, camel=-34, camel_head=-12) | camel_steps(-30, 34), 15: dict(beside=74, beside_y=6, camel=14, camel_head=40) | camel_steps(-44, 40),
               18: dict(beside=68, beside_y=0, camel=2, camel_head=26) | camel_steps(0, 0)} | hops_home(20, 27)
SHIES = {0: dict(beside=0, beside_y=0, camel=0, camel_head=0) | camel_steps(0, 0), 1: dict(beside=20, beside_y=9, camel=-16, camel_head=-30) | camel_steps(-30, 24), 5: dict(beside=22, beside_y=0, camel=-4, camel_head=-24) | camel_steps(0, 0), 9: dict(beside=14, beside_y=4, camel_head=10),
         13: dict(beside=0, beside_y=0, camel=0, camel_head=0)}  # shies when its master is hit
# WORRIES: steps from foot to foot while its master is stunned
WORRIES = {5 * i: dict(beside_y=(0, 4)[i % 2], camel=(0, -7, 0, 7)[i % 4], camel_head=(10, -26, 10, 44)[i % 4]) | camel_steps(*((0, 0), (24, -24), (0, 0), (-24, 24))[i % 4]) for i in range(9)}
MOURNS = {4: dict(beside=0, beside_y=0, camel=0, camel_head=0) | camel_steps(0, 0), 10: dict(beside=32, beside_y=6, camel_head=-24) | camel_steps(30, -30), 15: dict(beside=62, beside_y=0, beside_spin=0, camel_head=0) | camel_steps(0, 0),
          18: dict(beside_spin=180, camel_head=-10), 24: dict(beside=66, beside_spin=180, camel=7, camel_head=30)}

# --- How single heroes fall when they are defeated: keys that replace parts of the usual fall.

# TRIPS: stumbles and falls head first, and the letters fly out of the bag
TRIPS = {2: dict(turn=0, lean=14, nod=8, x=4, y=0, near=50, far=60, foot2_x=-14), 4.5: dict(turn=30, lean=20, x=12, y=2, near=120, far=140, sent=0, post0=0, post1=0, post2=0), 6.5: dict(post0=1, post1=1, post2=1), 7: dict(turn=104, x=14, y=20), 9.5: dict(turn=186, lean=0, x=8, y=48, near=150), 12: dict(turn=244, x=0, y=24),
         14.5: dict(turn=275, x=-8, y=1), 17: dict(turn=284, y=9), 20: dict(turn=276, y=-1), 16: dict(sent=1), 24: dict(turn=278, x=-10, sent=1, post0=1, post1=1, post2=1)}
TEETERS = {2: dict(turn=0, lying=0, air=0, lean=-16, x=-3, y=0, near=-76, tilt=-60, far=92, tilt2=70, foot2_y=18, foot2_x=16, foot_x=0, squash=1), 5.5: dict(turn=4, lean=17, x=4, y=-3, near=-60, tilt=-100, far=100, tilt2=30, foot2_y=0, foot2_x=6, foot_y=18, foot_x=-18),
           9.5: dict(turn=-6, lying=0, air=0, lean=-22, x=-7, y=0, near=-96, tilt=-50, far=80, tilt2=96, foot_y=0, foot_x=0, foot2_y=24, foot2_x=20), 12: dict(turn=-26, lean=-10), 15: dict(turn=-85, lying=1, lean=0, x=-18, y=1, squash=0.9, foot2_y=0, air=1), 17.5: dict(turn=-77, y=9, squash=1.03), 20.5: dict(turn=-83, y=-1, squash=0.96)}
SLIDES = {2: dict(turn=-12, lean=-26, x=-8, y=4, tilt=98), 4.5: dict(turn=-76, tilt=148, lean=0, x=-30, y=12, lying=0.9, air=1, near=16, far=110, foot_y=14, foot2_y=22, foot_t=-30, foot2_t=-40), 7: dict(turn=-86, tilt=172, near=30, x=-44, y=-1, lying=1, squash=0.9, foot_y=16, foot2_y=26), 12: dict(turn=-80, tilt=168, near=16, x=-56, y=1, squash=1),
          16: dict(turn=-83, tilt=171, near=2, x=-61, y=-1, foot_y=0, foot2_y=0, foot_t=-24, foot2_t=4), 24: dict(x=-62, tilt=171, near=-8)}
CRASHES = {2: dict(turn=0, lean=-14, y=4, bank=0, hop=0), 6: dict(hop=54, bank=-70), 7: dict(turn=-22, lean=0, x=-40, y=8, near=-140, far=150, lying=0), 9: dict(hop=42, bank=-150), 11: dict(turn=-30, x=-42, y=8, bank=-176), 13: dict(hop=0, turn=-34, lying=0.4, y=-6, squash=0.84, near=-120, far=130, bank=-196), 16.5: dict(turn=-86, lying=1, x=-22, y=2, squash=0.95, bank=-172), 19: dict(turn=-78, y=6), 21.5: dict(turn=-83, y=-1, bank=-184), 24: dict(bank=-180)}
