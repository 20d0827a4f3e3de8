"""The figures of the heroes. Each function describes one: what he looks like, what he holds and how he moves. The
docstring begins with the hero's name."""
from auras import aura
from kit import *
from rig import Swelling

COURIER, AMBER, CREAM = "#3f5fa0", "#f5a52c", "#f1dfb8"
LUTE = dict(near=2, near2=62) | NECK


def great(*given, **more):
    """Like `person`, for a hero with three stars: adds golden light behind the head."""
    figure = person(*given, **more)
    glory = aura("glory", "head", (-1, figure.body.chest - 66, 0))
    glory.fades, glory.light, glory.tint = 7, True, "#c08a30"
    figure.layers.insert(1, glory)
    return figure


def hero_01():
    """晴灯, the youngest lamp carrier."""
    back, front = hair("bob", "tufts", "#5b3328")
    return person(
        head=[back, skull(FAIR), front, courier_cap(COURIER, AMBER)], face=face(big_eye, "#b5561f", happy),
        chest=[coat(COURIER), bag_strap, scarf(AMBER)], arm=sleeve(COURIER), hand=forearm(COURIER, FAIR, AMBER), leg=trouser(CREAM),
        boot=boot("#7a4a2c"), thing2=wick_bow(),
        hangs=[Hang("tail", streamer(AMBER), "chest", -8, -34, rest=25, loose=0.8), Hang("tail2", streamer(AMBER, 22), "chest", -10, -35, rest=55, loose=0.7), Hang("satchel", satchel, "chest", -15, 4, "head", loose=1, stiff=90, damp=9),
               Hover("letters", letters, "hand", 6, -4, "all", bob=0, sway=0, size=0.02, follow=1, sent=(150, -20)),
               *(Hover(f"post{i}", letter, "ground", -6, -52, z, bob=0, sway=0, turn=turn, size=0.02, sent=(x, y), leaves="drops") for i, (z, turn, x, y) in enumerate((("all", 40, 52, -30), ("end", -130, -36, -58), ("end", -200, 76, -66))))],
        moves=archer((STEPS, LAMPLIGHT), fall=TRIPS, third=(LIFTS, LANTERN), accents={"shot": KICKS_BACK, 5: POST}, habit={8: dict(pull=0), 16: dict(pull=0.8, nod=6, lean=-3), 23: dict(pull=0.85, lean=-5), 26: dict(pull=0, near=-46, lean=3),
              34: dict(near=0, nod=0, lean=0, far=0, far2=0, reach2=0, tilt2=0, y=0, foot_y=0, foot_t=0), 46: dict(far=72, far2=-38, reach2=0.12, tilt2=-20, near=-50, lean=11, nod=-16, y=8, foot_y=22, foot_t=60),
              72: dict(far=78, far2=-38, reach2=0.12, tilt2=-14, near=-56, lean=13, nod=-18, y=8, foot_y=24, foot_t=66), 84: dict(far=0, far2=0, reach2=0, tilt2=0, near=0, lean=0, nod=0, y=0, foot_y=0, foot_t=0)}) | {"atk1": bow_shot(1, STEADY | BOW, 15, KICKS_BACK)})


def hero_02():
    """双桨, who rows the ferry with two oars."""
    back, front = hair("tied", "swept", "#2d3350")
    return person(
        head=[back, skull(TAN), front, headband(CORAL, False)], face=face(keen_eye, TEAL, smirk, "#2d3350", 1),
        chest=[tunic(TEAL, 4, 16), rope, band(CORAL, -8)], arm=sleeve(TAN), hand=bracer(TAN, CORAL), leg=trouser("#e9dcc0"), boot=bare(TAN, "#e9dcc0"),
        thing=oar("#d9493a"), thing2=oar("#3f7fc0"), hangs=[Hang("tail", tail("#2d3350", 44, 10, CORAL), "head", -24, -44, rest=40, loose=0.7)],
        moves=fighter(dict(near=-42, near2=20, tilt=-18, far=62, far2=20, tilt2=24), {1: TWIN, 2: ROWS}, fall=TEETERS, accents={3: {-14.8: dict(near=-60, tilt=-40, far=60, tilt2=50)}}, hits={1: 2, 5: 6}, third=(ROCKS, ROWS), show=(DIPS, ROWS), gaps={1: 22}, habit={46 * i + at: pose for i in (0, 1) for at, pose in (
              (10, dict(far=-10, far2=-10, tilt2=88, lean=13, x=5, y=-4, near=12, tilt=8)), (20, dict(far=-66, far2=16, tilt2=124, lean=-2, x=-3, y=-2, near=0, tilt=-8)),
              (29, dict(far=-56, far2=78, tilt2=40, lean=-10, x=-5, y=0, near=-22, tilt=-28)), (40, dict(far=33, far2=-10, tilt2=-8, lean=5, x=2, y=0, near=-8, tilt=-10)))}))


def hero_03():
    """檐雀, the little thief from under the eaves."""
    back, front = hair("wild", "wild", "#7a4a2c")
    return person(
        head=[back, skull(FAIR), front, sparrow_mask], face=face(big_eye, "#6a8f2f", grin, "#7a4a2c", 1),
        chest=[tunic("#3b4468", 4, 16), band("#b5762f", -7, 6)], arm=sleeve("#3b4468"), hand=forearm("#3b4468", FAIR, "#b5762f"),
        leg=trouser("#2e3556"), boot=slipper("#5b3820"), thing=talon(),
        hangs=[Hang("cape", feathers, "chest", -6, -36, rest=24, loose=0.8, length=40)],
        moves=fighter(dict(near=-30, near2=60, tilt=60, far=40, far2=50, lean=6, y=-2), {1: (SWOOPS, POUNCE), 2: STAB, 5: (SWOOPS, [a_round_on(POUNCE), UPCUT])}, shot=with_arms(*UPCUT, {}), accents={1: {-11: dict(near=-66, near2=0, tilt=74), -9.7: dict(near=-100, near2=0, tilt=-14)}, 2: TUMBLES_IN, 3: FLUTTERS, 5: {-28.3: dict(tilt=86), -25.1: dict(tilt=150)}}, third=(FLOATS, HOVERS), show=(SKIPS, TUCKED), habit={8.5: dict(nod=0), 11: dict(nod=16),
              22: dict(nod=16),
              24.5: dict(nod=-12), 34: dict(nod=-12, lean=0), 36.5: dict(nod=8, lean=8), 48: dict(nod=8, lean=10, y=-5, cape=0, air=0), 50: dict(air=1),
              53: dict(y=15, cape=70, far=50, near=-40, nod=-6), 57: dict(y=-4, cape=20, air=0, lean=4, far=0, near=0), 64: dict(y=0, nod=0, lean=0, cape=0)}) | {"move": run(dict(near=10, near2=40, tilt=40, far=-110, far2=0, lean=20, y=-6), LIGHT)})


def hero_04():
    """补丁, a rag doll that mends itself."""
    cloth = "#ecd9b8"
    return person(
        head=[yarn(CORAL, True), skull(cloth, ear=False), yarn(CORAL, False), patch(-12, -44, "#6fa0c9", 5.5, -14)],
        face=face(button_eye, "#3c6fa0", stitched, mood=-1, brows=0),
        chest=[tunic("#6fa0c9", 8, 19), patch(-6, 0, LAMP), patch(8, -14, "#b5d07a", 4.4, -8)], arm=sleeve(cloth),
        hand=forearm(cloth, cloth, "#b5d07a"), leg=trouser("#e8a13f"), boot=slipper("#8a5230"), thing2=needle_bow(),
        moves=archer((STANDS, BUTTS), temper=SOFT, third=(FLOATS, DANGLE), accents={"shot": FLOPS, 5: LIES_BACK}, habit=by_turns(116, 4, dict(lean=15, nod=-30, near=-40, near2=-30, far=30, tilt2=14, x=6, y=4),
              dict(lean=-13, nod=30, near=26, far=-26, tilt2=-16, x=-6, y=-3))))


def hero_05():
    """糖罐, who heals with a spoonful of sugar."""
    pink = "#f08aa6"
    back, front = hair("round", "cut", pink)
    return person(
        head=[bun(-26, -66, 13, pink, WHITE), bun(24, -70, 13, pink, WHITE), back, skull(ROSY), front],
        face=face(merry_eye, mouth=happy, brow="#b5506a", blush=0.6), chest=[dress("#fff1e2", 12, 22, pink), apron("#f7b0bf", 9)],
        arm=sleeve("#fff1e2"), hand=forearm("#fff1e2", ROSY, pink), leg=trouser(WHITE), boot=slipper("#c9506a"),
        thing=ladle(40, "#f6d98a", "#c98f56"), extras=[("all", Layer("jar", "chest", candy_jar(), (-30, -20, -6)))], broad=(1.16, 0.94),
        limb=(1.1, 0.95), skull=0.94, look_at=TALL, hangs=[gift()], body=Human(half=42),
        moves=fighter(STAFF, (STEPS, SPOONS), shot=with_arms(*GIVING), first="shot", ultimate=(ROCKS, STIRS), third=(STEPS, FEEDS), accents={3: {-15.3: dict(tilt=-36), -10.8: dict(tilt=-140), 0: dict(far=124, far2=0, reach2=1.4), 3: dict(far=118, reach2=1.25)}, 5: {-24.6: dict(near=-80, tilt=-50)}}, temper=SOFT, fall=-62, habit=by_turns(116, 8,
              dict(lean=11, x=4, y=3, tilt=4, near=10, heart=0.3, foot_y=13, foot_t=30), dict(lean=-11, x=-5, y=0, tilt=-14, near=-12, heart=0, foot2_y=13, foot2_t=-20))))


def hero_06():
    """墨团, a blob of ink that crept out of an inkwell."""
    ink = "#3a3f73"
    return person(
        None, face(pale_eye, mouth=ink_smile, brow="#8f97d6", mood=-1, blush=0.5, scale=1), [ink_body], stub(ink), boot=paw(ink), thing2=brush(), nape=(),
        face_at=(2, -14, 0), body=Human(legs=14, shoulders=33, chest=40, arm=11, wide=15, grow=1.22, half=44), broad=(1.05, 1.05), look_at=(2, -76, 0.72),
        moves=also(fighter(dict(near=-24, near2=20, far=44, far2=34, tilt2=6), (LIFTS, UPSTROKE), shot=with_arms(*DABS), far_hand=True, first="shot", ultimate=(ROCKS, PAINTS), third=(SPINS, PAINTS), temper=SOFT,
              habit={18: dict(far=10, tilt2=-30, lean=-7), 32: dict(far=52, tilt2=34, lean=8), 46: dict(far=20, tilt2=66, lean=5),
              58: dict(far=-6, tilt2=20, lean=-5), 70: dict(far=0, tilt2=0, lean=0, squash=0), 76: dict(squash=-0.08), 84: dict(squash=0.06), 92: dict(squash=0)}), dead={10: dict(tilt2=0), 24: dict(tilt2=38)}) | {"move": run(dict(near=-24, near2=20, far=110, far2=20, tilt2=16), SOFT)})


def hero_07():
    """铁勺, the cook of a cloud ship."""
    back, front = hair("short", "parted", "#8a3b26")
    return person(
        head=[back, skull(TAN, "broad"), front, kerchief(WHITE)], face=face(keen_eye, "#7a4a2c", grin, "#8a3b26", 2),
        chest=[dress("#d9603f", 14, 21), apron(WHITE, 12)], arm=sleeve("#d9603f"), hand=bracer(TAN, "#fff1e2"), leg=trouser("#7d4a34"),
        boot=boot("#5b3820"), thing=ladle(52, size=1.25), thing2=wok(), broad=(1.34, 1), limb=(1.22, 1), body=Human(shoulders=17, wide=8),
        moves=also(fighter(dict(near=-46, near2=24, tilt=-8, far=70, far2=30, tilt2=0), {1: (SNEAKS, [KNOCK, TAP]), 2: BASH, 5: [BASH, SMASH, BASH]}, temper=HEAVY, third=(LIFTS, TOSSES), show=(BEATS, TOSSES), habit={
              24 + 28 * i + at: pose for i in range(5) for at, pose in ((0, dict(far=-36, far2=-10, y=-7, lean=8, tilt=0)), (6, dict(far=36, far2=20, y=6, lean=-9, tilt=-24)),
                                                                        (14, dict(far=-8, far2=0, y=-4, lean=3)))} | {16: dict(far=0, far2=0, y=0, lean=0, tilt=0), 162: dict(far=0, y=0, lean=0, tilt=0)}), dead={8: dict(near=0, tilt=0), 11: dict(near=-6, tilt=-44), 14: dict(near=22, tilt=-34), 18: dict(near=0, tilt=0)}))


def hero_08():
    """石墩, a stone golem, once the pillar of a bridge."""
    return person(
        None, face(dot_eye, mouth=smile, brow="#6f7594", mood=-1.5, blush=0.6, scale=1.1, brows=3), [rock_body], rock_arm, hand=rock_fist,
        boot=rock_leg, face_at=(2, -22, 0), body=Human(legs=18, shoulders=44, chest=68, wide=17, arm=20, grow=1.16, half=56), look_at=(2, -84, 0.66),
        hangs=[Hang("lamp", hand_lamp, "hand", 0, 22, "hand", loose=1, stiff=60, damp=5, iron=True)],
        moves=fighter(dict(near=-14, near2=14, far=30, far2=40), {1: LAMP_OUT, 2: ROLLS, 5: POUNDS}, far_hand=True, temper=HEAVY, accents={2: ROLLING}, third=(STAMPS, POUNDS), show=(STAMPS, POUNDS),
              habit=over(by_turns(176, 4, dict(lean=-9, near=-44, far=16),
              dict(lean=7, near=4, far=-14)), by_turns(176, 12, dict(lamp=7), dict(lamp=-7)))))


def hero_09():
    """纸伞, the umbrella maker's daughter."""
    back, front = hair("bob", "cut", "#3d3a5c")
    return person(
        head=[back, skull(FAIR), front, flower(-24, -50, "#f08aa6", 8)], face=face(big_eye, "#3f8fc0", smile, "#3d3a5c", -1),
        chest=[robe("#5fa8d3", "#fff1e2", sash="#e3647f")], arm=sleeve("#5fa8d3"), hand=wide("#5fa8d3", FAIR, "#fff1e2"), leg=trouser(WHITE),
        boot=slipper("#e3647f"), thing=umbrella("#d9435a"), behind=True,
        hangs=[gift(), Hang("mane", mane("#3d3a5c", 56, 16), "head", -10, -30, loose=0.7, length=45)],
        moves=fighter(dict(near=-44, near2=96, tilt=-10, far=22, far2=55), (LUNGES, STOMPS), shot=with_arms(*THRUST), first="shot", ultimate=(FLOATS, PARASOL), accents={5: SEED}, third=(STEPS, PARASOL), temper=CALM, habit=by_turns(144,
              6, dict(tilt=-26, near=-12, lean=-6, nod=-6), dict(tilt=12, near=6, lean=5, nod=8, heart=0.25)) | {74: dict(y=0, air=0), 80: dict(y=-11, air=0), 82: dict(air=1),
              87: dict(y=30, foot_t=24, foot2_t=30), 93: dict(y=1, air=1, foot_t=0, foot2_t=0), 95: dict(y=-10, air=0), 102: dict(y=0)}))


def hero_10():
    """辣子, a boxer fuelled by chillies."""
    back, front = hair("wild", "wild", "#e0452f")
    return person(
        head=[back, skull(TAN), front], face=face(keen_eye, "#d9603f", grin, "#a12a22", 3, blush=0.7), chest=[vest("#f08a2b", "#fff1e2"), chillies],
        arm=sleeve(TAN), hand=gauntlet(TAN, "#b5433a", 1.4), leg=trouser("#4a4468"), boot=boot("#7a3b30", LAMP),
        moves=fighter(dict(near=-12, near2=85, far=48, far2=80, lean=6, y=-2, foot_x=-4, foot2_x=5), {1: (DUCKS, UPPERCUT), 2: KICK, 5: ROARS}, accents={2: {6: dict(foot2_y=0, foot2_t=0)}}, shot=with_arms(*SPITS), fall=HEAVY, third=(BLOWS, FURY), show=(BEATS, BOXES), habit=by_turns(46, 6, dict(y=9, x=7, lean=-7, foot_y=9),
              dict(y=-3, x=-7, lean=8, foot2_y=9)) | {50: dict(far=0, far2=0, reach2=0, lean=0), 54: dict(far=46, far2=-76, reach2=0.25, lean=12, x=5, y=0), 59: dict(far=0, far2=0, reach2=0, lean=2),
              63: dict(far=46, far2=-76, reach2=0.25, lean=14, x=7), 68: dict(far=0, far2=0, reach2=0, lean=0, x=0), 72: dict(y=0), 80: dict(y=7), 86: dict(y=-2)}) | {"move": run(dict(near=-14, near2=0, far=48, far2=40, lean=8))})


def hero_11():
    """琴鲤, a koi who plays everybody to sleep."""
    back, front = hair("bob", "parted", "#ef7a35")
    return person(
        head=[back, skull(FAIR), front, flower(-24, -52, WHITE, 7)], face=face(calm_eye, "#3f8fc0", smile, "#b5502a", -1.5), nape=nape("#ef7a35", 56),
        chest=[robe("#fff6ea", "#ef7a35", 2, wide=16), strap("#b5502a")], arm=sleeve("#fff6ea"), hand=wide("#fff6ea", FAIR, "#ef7a35"),
        body=Rider(lift=16, bed=12, long=40, tips=0.25),
        hangs=[Swell("breaker", breaker(1.6), "ride", -8, 2, size=0.02), Swell("wave", breaker(2.6), "ride", -31, -3, size=0.42), Swell("wave2", breaker(2.6), "ride", 21, -5, size=0.34),
               *(Hover(name, drop, "ride", x, -17, "end", bob=9, late=late, sway=2, rounds=3, follow=1, leaves="drops") for name, x, late in (("drop", -38, 0), ("drop2", 33, 0.4))), Piece("lute", lambda p: p.group(lute_belly, transform="rotate(62)"), "chest", 2, -5, "arm"), Hang("mane", mane("#ef7a35", 58, 17, 6), "head", -8, -30, loose=0.6, length=45), Hang("koi", koi_tail, "chest", 0, 0, "chest", loose=0.6, stiff=50, most=35, length=45)],
        extras=[("koi", Layer("pool", "ride", drawn(pool(False)), (0, 2, 0))), ("end", Layer("pool2", "ride", drawn(pool(True)), (0, 2, 0)))],
        look_at=(3, -116, 1),
        moves=also(fighter(LUTE, shot=with_arms(*STRUM), first="shot", ultimate=(ROCKS, STRUM), temper=CALM, accents={1: STRUMS, 3: FISH, 4: over(STRUMS, WHIRLS), 5: WAVE}, gesture=STRUM, habit=over(by_turns(144, 12, dict(y=13, lean=9, bank=6, koi=26),
              dict(y=0, lean=-8, bank=-6, koi=-6)), by_turns(144, 24, dict(near=8, near2=34), dict(near=-4, near2=-30)))) | {"move": surf(LUTE, koi=38)}, dead={9: dict(lute_t=0), 18: dict(lute_t=96), 24: dict(lute_t=88)}))


def hero_12():
    """蒲扇婆婆, everybody's grandmother."""
    gray = "#d5d3e3"
    back, front = hair("tied", "slick", gray)
    return person(
        head=[bun(-20, -66, 13, gray, CORAL), back, skull(ROSY, "round"), front],
        face=face(merry_eye, mouth=smile, brow="#a9a6c0", mood=-2, under=wrinkles, over=glasses("#7a5a3b")),
        chest=[robe("#a77fc2", LAMP, 18, sash="#6f4f95", wide=20)], arm=sleeve("#a77fc2"), hand=wide("#a77fc2", ROSY, LAMP), leg=trouser("#6f4f95"),
        boot=slipper("#4b3a63"), thing=leaf_fan(), behind=True, body=Human(legs=22), skull=1, hangs=[gift()],
        moves=fighter(dict(near=-46, near2=30, tilt=-16, far=20, far2=60, lean=5), (DUCKS, SWATS), shot=with_arms(*SWEEP), first="shot", ultimate=GALES, third=(BLOWS, OFFER), temper=CALM,
              gesture=SWEEP,
              habit=by_turns(144, 10, dict(tilt=30, near=10, nod=4), dict(tilt=-26, near=-10, nod=-4)))
              | {"move": run(dict(near=-46, near2=30, tilt=-16, far=20, far2=60, lean=20, nod=-12, y=-3), CALM, 0.42, 5, 0.25)})


def hero_13():
    """影戏, a puppeteer, master of the shadows on the wall."""
    coat_color = "#3a2f55"
    back, front = hair("bob", "parted", "#2b2540")
    return great(
        head=[back, skull(PALE, "long"), front, gauze_hat("#2b2540", "#a33a5c")], face=face(calm_eye, "#b5568f", smirk, "#2b2540", 1, blush=0),
        chest=[robe(coat_color, "#a33a5c", 27, inner=PARCHMENT)], arm=sleeve(coat_color), hand=wide(coat_color, PALE, "#a33a5c"),
        leg=trouser("#2b2540"), boot=slipper("#2b2540"), thing={"": puppet("wolf"), "turned": puppet("wolf", -1)}, thing2=puppet("crow"), look_at=TALL,
        hangs=[Hang("cape", mantle("#7d2347"), "chest", -6, -34, rest=6, loose=0.8, length=50), Hover("wisp", wisp, "chest", -46, -76, "all", bob=4, sent=(150, 20)), Hover("wisp2", wisp, "chest", 46, -12, "all", bob=4, late=0.5, sent=(70, -20)),
               Hover("shade", shade, "chest", -8, -10, "all", bob=0, sway=0, size=0.02, follow=1, sent=(60, 0), leaves=None)],
        moves=changing(fighter(dict(near=-64, near2=10, tilt=-16, far=72, far2=36, tilt2=8), {1: (SNEAKS, CLAPS), 2: (SNEAKS, JAWS)}, accents={2: {4.5: dict(near=78, tilt=-322, reach=1.4)}, 5: TALKS}, shot=with_arms(*TOSS), first="shot", ultimate=(BOWS, OPENS), third=(STANDS, OPENS), temper=CALM, habit=by_turns(144, 6,
              dict(tilt2=42, far=16, tilt=0, near=-4, lean=5), dict(tilt=-34, near=-22, tilt2=-4, far=-4, lean=-5))), "atk2", [(14, "thing", "turned"), (24, "thing", "")]))


def hero_14():
    """霜糖, who sells ice all year."""
    ice = "#7cc3e6"
    back, front = hair("bob", "cut", "#f2f4ff")
    return person(
        head=[back, skull(FAIR), front, fur_hat(WHITE, ice)], face=face(big_eye, "#4a8fd9", happy, "#a9b4d6"), nape=nape("#f2f4ff"),
        chest=[dress(ice, 12, 22), fur(WHITE, 7, 22, 7), fur(WHITE, -38, 13, 8)], arm=sleeve(ice), hand=forearm(ice, "#f7a8bb", WHITE),
        leg=trouser("#dfe8fa"), boot=bladed(boot("#f7a8bb", WHITE)), thing=scoop_wand(), look_at=TALL,
        moves=fighter(STAFF, (STRIDES, SERVES), shot=with_arms(*PITCH), first="shot", ultimate=(SPINS, SERVES), fall={1: dict(tilt=66, near=24), 2: dict(tilt=80, near=30), 5: dict(tilt=106, near=40), 8: dict(tilt=140, near=24), 12: dict(tilt=172, near=10), 16: dict(tilt=176), 24: dict(tilt=178)}, accents={3: {-17: dict(reach2=1), -1: dict(reach2=1)}, 5: ON_ONE_LEG}, third=(BEATS, SPREAD), habit=by_turns(30, 10, dict(x=1.8, far=46, far2=50), dict(x=-1.8, far=48, far2=52), since=12)
              | {10: dict(far=0, far2=0, x=0), 44: dict(x=0, far=0, far2=0, y=0, near=0, air=0), 50: dict(y=-10, lean=12, air=0), 52: dict(air=1),
              57: dict(y=26, near=-70, near2=-20, far=90, far2=-40, foot_x=-14, foot2_x=16, lean=-6), 63: dict(y=0, air=1),
              65: dict(y=-9, air=0, near=0, near2=0, far=0, foot_x=0, foot2_x=0, lean=6), 72: dict(y=0, lean=0, far2=0)}) | {"move": skate(STAFF)})


def hero_15():
    """阿筝, who rides a kite."""
    back, front = hair("tied", "tufts", "#4a3426")
    return person(
        head=[back, skull(FAIR), front, headband(CORAL)], face=face(big_eye, "#3f8f5c", grin, "#4a3426", 1),
        chest=[tunic("#7cb55a", 6, 18), band(WHITE, -9, 6)], arm=sleeve("#7cb55a"), hand=forearm("#7cb55a", FAIR, WHITE), leg=trouser(CREAM),
        boot=boot("#a8683a"), thing2=ribbon_bow(), extras=[("leg2", Layer("kite", "ride", swallow_kite()))],
        hangs=[Hang("braid", tail("#4a3426", 48, 7, CORAL), "head", -24, -30, rest=30, loose=0.75),
               Hang("ribbon", kite_tail, "ride", -58, 1, rest=74, loose=0.4, stiff=70, drag=0.4, most=50, length=40)], body=Rider(string=(-26, 0), bed=22, long=40),
        look_at=(5, -126, 1),
        moves=archer((LEAPS, SURFS), "shot", fall=CRASHES, third=(FLOATS, LANTERN), accents=DIVES, habit=over(by_turns(92, 4,
              dict(lean=12, near=-46, bank=8, y=5), dict(lean=-12, near=10, bank=-9, y=-2)), by_turns(92, 10, dict(ribbon=18), dict(ribbon=-18)))) | {"move": surf(BOW, ribbon=24)})


def hero_16():
    """铜锁, the silent locksmith."""
    back, front = hair("short", "tufts", "#b8643c")
    return person(
        head=[back, skull(FAIR), front, loupe], face=face(keen_eye, "#7d8f35", flat, "#7a3b26", 2, blush=0.15), nape=nape("#b8643c"),
        rear=dict(head=[back, skull(FAIR), front, loupe_strap], chest=[coat("#5c7048", None), band("#3b2f2a", -8, 7), scarf("#4a3a66")], keys=None),
        chest=[coat("#5c7048", BRASS), band("#3b2f2a", -8, 7), scarf("#4a3a66")], arm=sleeve("#5c7048"), hand=forearm("#5c7048", "#4a3a33"), leg=trouser("#3b3a4a"),
        boot=boot("#4a3a33"),
        hangs=[Hang("keys", keys, "chest", 9, 0, "arm", loose=1, stiff=90), Hang("lock", lambda p: p.group(padlock, transform="translate(0 -15) scale(1.32)"), "thing", 0, 0, "hand", rest=180, loose=0, stiff=2200, damp=70, most=120, length=55, iron=True), Links("links", links, "thing", 0, 0, "hand", to="lock", at=(0, 24), long=24)],
        moves=plumb(fighter(dict(near=-70, near2=-35, tilt=180, far=20, far2=45), {1: (BRACES, LASSO), 2: CHAIN, 5: CHAIN}, hits={5: 3}, temper=CALM, third=(SPINS, HAMMER), show=(SPINS, HAMMER),
              accents={1: {-1: dict(near=52, tilt=126)}, 2: {-1.3: dict(near=-176, tilt=392)} | WHIRLS, 3: {-2.5: HAMMER[0], -1: dict(near=66, near2=0, tilt=110, far=0)}, 5: {-9: dict(spin=360), -1.3: dict(near=-176, tilt=392), 9: dict(reach=1.6, lean=12, nod=-14)}}, habit={36 * i + at: pose for i in range(4) for at, pose in (
                  (5, dict(near=-24)), (9, dict(lock=34, x=4, y=1)), (12, dict(lean=7)), (18, dict(y=-5)), (22, dict(near=0)), (27, dict(lock=-20, x=-4, y=0)), (30, dict(lean=-6)), (35.9, dict(y=-5)))}))
              | also({"move": run(dict(near=-62, near2=-10, tilt=156, far=20, far2=45, lean=5), CALM, length=10)}, move={
                  0: dict(lock=10, near=10, y=0), 1.5: dict(near=-8, y=-4), 2.5: dict(lock=38), 5: dict(lock=12, near=8, y=0), 6.5: dict(near=-10, y=-4), 7.5: dict(lock=34), 10: dict(lock=10, near=10, y=0)}))


def hero_17():
    """炮仗, the menace of the fireworks yard."""
    back, front = hair("wild", "tufts", "#3a3340")
    return person(
        head=[back, skull(TAN), front, headband(LAMP)], face=face(big_eye, "#d9603f", grin, brows=0, under=soot),
        chest=[vest(CORAL, "#ffd98a"), band("#3a3340", -6, 6)], arm=sleeve("#ffd98a"), hand=forearm("#ffd98a", TAN, CORAL), leg=trouser("#59507a"),
        boot=slipper("#3b2a20"), thing=bamboo_gun(), skull=0.95,
        moves=fighter(dict(near=20, near2=52, tilt=58, far=30, far2=60, hold=1), (CHARGES, MUZZLE), gun, "shot", "sky", fall=SLIDES, third=(BEATS, SHAKES), accents={4: {1.5: dict(tilt=84, near=14, near2=36), 5: dict(tilt=80)}, 5: over(TREMBLES, ROLLS_BACK)}, habit=by_turns(46, 6, dict(y=11, lean=-6, tilt=-3, foot_t=20, foot2_t=24), dict(y=-6, lean=6, tilt=6, foot_t=0, foot2_t=0))
              | {48: dict(y=0, lean=0, nod=0, tilt=0), 56: dict(lean=15, nod=16, tilt=34, near=-10, y=-4), 76: dict(lean=16, nod=18, tilt=36, near=-10, y=-4),
              80: dict(lean=-9, nod=-10, tilt=0, near=0, y=0), 86: dict(lean=0, nod=0)}) | {"move": run(dict(near=0, near2=-10, tilt=66, hold=1))}, body=Human(grip=-22))


def hero_18():
    """青藤, a gardener in no hurry."""
    return person(
        head=[leaves(True), skull(FAIR, "long"), leaves(False), flower(-26, -54, "#f7b0d0", 7)], face=face(calm_eye, "#5d9a3a", smile, "#4c7a30", -2),
        chest=[tunic("#f1e3bd", 6, 17), apron("#7a6a45", 12)], arm=sleeve("#f1e3bd"), hand=forearm("#f1e3bd", FAIR, LEAF), leg=trouser("#8a9a58"),
        boot=bare(FAIR, "#8a9a58"), thing=water_can(), body=Human(legs=35),
        hangs=[gift(), *(Drip(f"drop{i}", large_drop, "thing", 37, 12, "end", late=late) for i, late in enumerate((3, 9))), Hang("vine", vine, "head", -26, -20, rest=12, loose=0.85), Hang("vine2", vine, "head", -16, -12, rest=2, loose=0.85)],
        moves=fighter(dict(near=-40, near2=66, far=16, far2=40), (DRAGS, HURLS), shot=with_arms(*BOWL), first="shot", accents={"shot": LOW, 3: pours(-0.5, 7), 4: pours(2, 5), 5: pours(-27, -4)}, ultimate=(NURTURES, WATERS), third=STANDS, temper=CALM, gesture=POUR,
              habit={30: dict(near=0, near2=0, reach=0, tilt=0, lean=0, far=0, far2=0), 42: dict(pours=0), 44: dict(pours=1), 50: dict(near=104, near2=-60, reach=0.12, tilt=20, lean=13, nod=10, far=48, far2=-24),
              66: dict(near=94, near2=-56, reach=0.12, tilt=32, lean=14, nod=10, far=48, far2=-24), 82: dict(near=106, near2=-60, reach=0.12, tilt=20, lean=14, nod=12, far=48, far2=-24), 84: dict(pours=1), 86: dict(pours=0),
              104: dict(near=0, near2=0, reach=0, tilt=0, lean=0, nod=0, far=0, far2=0, x=0)} | {frame: dict(lean=side * 6, nod=side * -8, x=side * 4, tilt=side * 14, near=side * 7) for frame, side in ((0, 1), (122, -1), (144, 1))}))


def hero_19():
    """听潮, who hears the tide of the clouds."""
    sea = "#4fb5c9"
    back, front = hair("bob", "parted", sea)
    return great(
        head=[back, skull(FAIR), front, flower(-22, -54, "#ffd9c2", 7)], face=face(big_eye, "#2f8f8b", small, "#2f7f95", -1),
        chest=[dress("#e8f6fa", 18, 22, "#3f8fc0"), shawl("#3f8fc0")], arm=sleeve("#e8f6fa"), hand=wide("#e8f6fa", FAIR, sea), leg=trouser(FAIR),
        boot=bare(FAIR), thing=conch_staff(), hangs=[Hang("cape", mantle("#2f6fb5", WHITE), "chest", -6, -34, rest=6, loose=0.8, length=50), Hover("pearl", pearl, "chest", 46, -84, "all", bob=5, sent=(90, 40), leaves="drops"), Hover("pearl2", pearl, "chest", -54, -14, "all", bob=5, late=0.5, sent=(180, -20), leaves="drops"), Hang("mane", mane(sea, 66, 19, 8), "head", -8, -30, loose=0.65, length=50)],
        moves=fighter(STAFF | dict(near=-56, tilt=-12), (DRAGS, SWEEPS), shot=with_arms(*HORN), first="shot", ultimate=(LEAPS, STIRS), accents={4: swells("pearl", "pearl2"), 5: TIDES}, third=(FLOATS, OPENS), temper=CALM, habit=by_turns(144, 4,
              dict(lean=19, x=9, y=-5, near=16, far=50, far2=-30, pearl=0.5), dict(lean=-17, x=-9, near=-20, far=-10, pearl2=0.5, foot2_y=9, foot2_t=-16))))


def hero_20():
    """大麦, the reaper of the wheat shore."""
    back, front = hair("short", "tufts", "#3b2f2a")
    return person(
        head=[back, skull(BROWN, "broad"), front, cone_hat("#e8c15a")], face=face(keen_eye, "#5b3820", wheat_grin, "#3b2f2a", 1),
        chest=[tunic("#b5633a", 6, 17), straw("#e8c15a", -38, 24, 26), band("#7a3b30", -6, 7)], arm=sleeve("#b5633a"), hand=bracer(BROWN, "#e8c15a"),
        leg=trouser("#59607f"), boot=boot("#7a4a2c"), thing=scythe(), behind=True, broad=(1.3, 1), limb=(1.2, 1), body=Human(shoulders=17, wide=8),
        look_at=TALL,
        moves=before_him(fighter(dict(near=-56, near2=30, tilt=-42, far=20, far2=40), {1: (STRIDES, MOW), 2: (DUCKS, REAPS), 5: MOW}, accents={5: {-19.5: dict(near=96, tilt=-312)}}, hits={5: 3}, temper=HEAVY, third=(STAMPS, OPENS), show=(SOWS, SWEEPS), habit=by_turns(80, 8, dict(nod=7, lean=5, tilt=-9), dict(nod=-4, lean=-5, tilt=5))
              | {84: dict(lean=0, near=0, near2=0, tilt=0, y=0), 102: dict(near=-34, near2=-30, tilt=-50, lean=-14),
              111: dict(near2=76, y=2), 118: dict(near=130, near2=-24, tilt=-254, lean=17, y=-5), 128: dict(near=142, near2=-24, tilt=-262, lean=15, y=-5), 136: dict(near2=76, y=2),
              150: dict(near=0, near2=0, tilt=0, lean=0, y=0)}), atk1=(12, 25), atk2=(15, 28), atk5=(30, 53)))


def hero_21():
    """铁锚, a captain on leave."""
    navy = "#33436f"
    return person(
        head=[skull(TAN, "broad"), captain_hat(navy)], face=face(keen_eye, "#3f6fa0", no_mouth, "#eef0f8", 2, under=beard("#eef0f8", 24), over=moustache("#eef0f8"), brows=3.6),
        chest=[coat(navy), patch(-9, 0, "#7a8fc0", 4.6)], arm=sleeve(navy), hand=forearm(navy, TAN, BRASS), leg=trouser("#e8e3d5"),
        boot=boot("#3b2f2a"), thing=anchor(), behind=True, broad=(1.4, 1.02), limb=(1.25, 1), body=Human(shoulders=18, wide=8), look_at=TALL,
        moves=before_him(fighter(dict(near=-46, near2=14, tilt=-34, far=24, far2=60), {1: (DRAGS, HEAVE), 2: (BRACES, SMASH), 5: [STICKS, PULLS, PULLS]}, shot=with_arms(*HOOKS), temper=HEAVY, third=(LEAPS, MOORS), accents={3: {-9: dict(y=34), -3: dict(y=62), -1: dict(y=40), 0: dict(y=-12)}}, show=(STAMPS, OPENS),
              habit={30: dict(y=0, lean=0, near=0, near2=0, tilt=0, far=0), 46: dict(y=-10, lean=16, near=20),
              62: dict(y=4, lean=-10, near=-84, near2=-30, tilt=0, far=100, far2=-50)} | by_turns(36, 8, dict(x=1.2), dict(x=-1.2), since=62)
              | {100: dict(y=3, lean=-12, near=-88, near2=-30, far=104, far2=-50, x=0), 108: dict(y=-12, lean=14, near=14, near2=0, tilt=-8, far=0, far2=0),
              126: dict(y=0, lean=0, near=0, tilt=0), 140: dict(near=14, tilt=-9, lean=6, y=-4), 146: dict(near=-14, tilt=7, lean=-7, y=5), 156: dict(y=0, lean=0, near=0, tilt=0)}), atk1=(11, 26), atk2=(15, 26), atk3=(5, 32), atk4=(13, 27), atk5=(30, 52)))


def hero_22():
    """冷暖, with a blade of ice and one of embers."""
    cold, warm = "#dfeefb", "#d9432f"
    (back, front), (back2, front2) = hair("wild", "tufts", cold), hair("wild", "tufts", warm)
    return great(
        head=[split(back, back2), skull(FAIR), split(front, front2)], face=face(keen_eye, "#8f5fc0", flat, INK, 2),
        chest=[split(coat("#5f9fd9", WHITE), coat("#e0662f", WHITE), 1), band(INK, -9, 6)], arm=sleeve("#5f9fd9"),
        hand=forearm("#5f9fd9", FAIR, cold), leg=trouser("#3b3a52"), boot=boot("#4a3f5c", WHITE), thing=sword("#bfe6fb", WHITE),
        thing2=sword("#ff8a3c", LAMP), hangs=[Hang("cape", mantle("#3b3a6e", WHITE), "chest", -6, -34, rest=6, loose=0.8, length=50), Hang("tail", tail(cold, 50, 9, INK), "head", -26, -34, rest=35, loose=0.7)],
        moves=swinging(fighter(dict(near=-44, near2=14, tilt=-128, far=66, far2=30, tilt2=28), {1: (STRIDES, FENCE), 2: CROSS, 5: (STRIDES, SCISSORS)}, accents={5: STILL}, show=(CROUCHES, DRAWN), hits={1: 2, 2: 4, 5: 4}, gaps={5: 5}, temper=CALM, habit={0: dict(x=-5, lean=-6, near=-8, far=8), 30: dict(tilt=0, lean=0, x=0, near=0, far=0),
              44: dict(tilt=-200, lean=-6, near=-14), 54: dict(tilt=-360, lean=4, near=0), 80: dict(tilt2=0, far=0, lean=0, x=0, y=0, foot2_x=0, foot_x=0), 96: dict(tilt2=64, far=20, lean=17, x=11, y=-8, foot2_x=12, foot_x=-8), 107: dict(tilt2=54, far=26, lean=13),
              118: dict(tilt2=64, far=18, lean=18, x=11, y=-8, foot2_x=12, foot_x=-8), 130: dict(tilt2=0, far=0, lean=0, x=0, y=0, foot2_x=0, foot_x=0), 144: dict(tilt=-360, x=-5, lean=-6, near=-8, far=8)}), atk3=18))


def hero_23():
    """无眠, who put out all lamps but one."""
    robe_color = "#565078"
    behind, before = hood(robe_color, "#2b2745")
    back, front = hair("short", "parted", "#c9c6dc")
    return great(
        head=[behind, skull(PALE, "long", ear=False), front, before], face=face(calm_eye, "#7f8fd0", flat, "#a9a6c4", -2.4, blush=0, under=beard("#c9c6dc", 22), over=moustache("#c9c6dc"), brows=3.4),
        chest=[robe(robe_color, "#aeb6d6", 30, inner="#2b2745", wide=23), small_lamp], arm=sleeve(robe_color), hand=wide(robe_color, PALE, "#aeb6d6"),
        leg=trouser("#2b2745"), boot=slipper("#2b2745"), thing=lantern_staff(), behind=True, body=Human(legs=32),
        hangs=[Hang("lamp", mist_lamp, "thing", -21, -62, "all", loose=1, stiff=160, damp=14, most=35, length=60), Hover("moth", moth, "chest", -66, -84, "all", bob=6, rounds=2, sent=(120, 20), leaves=(-40, -60)), Wings("wings", moth_wings, "moth", 0, 0, frames=10), Hover("moth2", moth, "chest", 40, -96, "all", bob=7, late=0.4, sent=(60, 40), leaves=(60, -50)), Wings("wings2", moth_wings, "moth2", 0, 0, frames=8, late=3), Hang("cape", rags("#3d3860", 70, 25), "chest", -4, -34, rest=6, loose=0.85, length=50)],
        moves=arms_first(fighter(STAFF, (STRIDES, LAMPS), accents={"shot": OVERHEAD_LAMP, 2: SWINGS_OVER, 5: BLOWS_ON | {-4: dict(moth=0, moth2=0), 1: dict(moth=1.2, moth2=1.2), 5: dict(sent=1.6), 14: dict(moth=0, moth2=0)}}, shot=with_arms(*SHINES), first="shot", ultimate=(VIGIL, EMBERS), third=(STANDS, PARASOL), temper=CALM, habit={0: dict(face="open"), 30: dict(face="closed", nod=0, lean=0, y=0),
              84: dict(nod=30, lean=15, y=-7, near=10, far=-10), 92: dict(nod=32, lean=16, y=-8, near=10, far=-10), 95: dict(face="open"),
              97: dict(nod=-10, lean=-9, y=2, near=-12, far=30), 112: dict(nod=0, lean=0, y=0, near=0, far=0)})))


def hero_24():
    """咚咚, who drums all night."""
    back, front = hair("tied", "slick", "#3a2c2a")
    return person(
        head=[bun(-2, -76, 11, "#3a2c2a", LAMP), back, skull(TAN, "broad"), front, headband(CORAL, False)],
        face=face(big_eye, "#7a4a2c", grin, "#4a3426", 1, blush=0.6), chest=[vest(LAMP, WHITE)], arm=sleeve("#ffd98a"), hand=bracer(TAN, CORAL),
        leg=trouser("#d9603f"), boot=slipper("#5b3820"),
        # the drumsticks, behind her face and in front of the drum
        extras=[("head", Layer(hand, hand, drumstick())) for hand in ("thing", "thing2")],
        hangs=[Swell("drum", drum, "chest", 4, 2, "head"), Hover("note", note, "chest", -46, -76, "all", bob=4, sent=(120, 0)), Hover("note2", note, "chest", 48, -86, "all", bob=4, late=0.5, sent=(70, 30))], broad=(1.28, 0.95), limb=(1.15, 0.95), skull=0.94,
        body=Human(shoulders=16, wide=8),
        moves=fighter(dict(near=-84, near2=-72, tilt=-24, far=103, far2=30, tilt2=24), {1: (STAMPS, CLAPS)}, shot=with_arms(*DRUM), first="shot", ultimate=BEATS, fall=SOFT, third=STAMPS, gesture=DRUM,
              habit=by_turns(92, 12, dict(near=57, near2=-64, tilt=136, far=8, y=-2, lean=3, drum=0.06),
              dict(far=-53, far2=67, tilt2=-136, near=-10, y=3, lean=-3, note=0.2, drum=0.06))))


def hero_25():
    """烛泪, a candle that burns for others."""
    wax = "#fff0d2"
    return great(
        head=[flame_hair(True), skull(wax), flame_hair(False)], face=face(big_eye, "#e8742c", smile, "#c9682c", -1.5, blush=0.5), chest=[wax_dress],
        arm=sleeve(wax), hand=forearm(wax, wax, "#ffcf8a"), leg=trouser(wax), boot=slipper("#f5a52c"), thing=candle_stick(), look_at=TALL,
        hangs=[gift(), Hang("cape", mantle("#e8742c"), "chest", -6, -34, rest=6, loose=0.8, length=50)] + [Hover(f"flame{i}", small_flame, "chest", x, y, "all", bob=4, late=i * 0.3, sent=(110, 10)) for i, (x, y) in enumerate(((-50, -70), (44, -96), (-46, -12)))],
        moves=fighter(dict(near=-58, near2=52, far=26, far2=60), (LEAPS, FLARES), shot=with_arms(*NODS), first="shot", ultimate=(LIFTS, OPENS), accents={4: swells("flame0", "flame1", "flame2"), 5: MELTS}, third=(STEPS, GIVING), temper=SOFT, habit=by_turns(40, 8,
              dict(squash=0.03, lean=3), dict(squash=-0.03, lean=-3)) | {44: dict(squash=0, lean=0, near=0), 74: dict(squash=-0.13, near=26, far=-16, nod=14),
              84: dict(squash=0.07, near=-18, far=24, nod=-8, flame1=0.5), 94: dict(squash=0, near=0, far=0, nod=0)}))


def hero_26():
    """胖咕, a fat pigeon and postman who has never lost a letter."""
    return person(
        None, face(big_eye, "#e8742c", beak(size=0.9), brows=0, blush=0, scale=0.82), [pigeon_body, post_strap, post_cap], wing("#7482b5", "#4b5685"),
        boot=bird_foot(), extras=[("end", Layer("thing2", "thing2", slingshot()))], face_at=(-2, -55, 0),
        body=Human(legs=16, shoulders=24, chest=46, wide=11, arm=19, half=50, string=(-42, -8)), look_at=(0, -84, 0.8),
        hangs=[Hang("satchel", satchel, "chest", 18, -18, "arm", loose=1, stiff=90, damp=9), Hover("parcel", parcel, "chest", 10, 26, "all", bob=0, sway=0, size=0.02, follow=1, sent=(110, 18))],
        moves=fighter(dict(near=-30, near2=-10, far=84, far2=30, tilt2=14), PRESS, bow_shot, first="shot", accents={"shot": SLINGS, 5: DROPS}, ultimate=(FLAPS, BEATING), third=(BEATS, WINGS), temper=SOFT, fall=-116, habit=by_turns(60, 8,
              dict(lean=11, x=5, foot_y=11, foot_t=20), dict(lean=-5, x=-3, foot2_y=11, foot2_t=-20)) | {64: dict(lean=0, squash=0, x=0), 76: dict(squash=0.08, far=60, near=-30, lean=-8),
              80: dict(squash=0.05, far=40, near=-20), 84: dict(squash=0.08, far=60, near=-30, lean=-8), 98: dict(squash=0, far=0, near=0, lean=0)}))


def hero_27():
    """铜钟, a bell that never sleeps in."""
    bronze = "#c98a3a"
    return great(
        None, face(keen_eye, "#5b3820", yell, INK, 2.5, blush=0.3, scale=1, brows=3.4), [bell_body], sleeve(bronze), hand=gauntlet(bronze, "#a9733a"),
        boot=paw("#8a5a34"), thing2=clapper(), face_at=(1, -10, 0), body=Human(legs=18, shoulders=38, chest=58, wide=15, grow=1.12, half=51),
        broad=(0.98, 1), look_at=(0, -80, 0.68), hangs=[Hang("cape", mantle("#a12a3c", long=88, wide=44), "chest", -10, -72, rest=8, loose=0.8, length=60)],
        moves=also(fighter(dict(near=-36, near2=30, far=50, far2=50, tilt2=10), {1: (CHARGES, RAMS), 2: (STANDS, GROUND)}, far_hand=True, ultimate=(BEATS, TOLLING), third=(ROCKS, POUNDS), temper=HEAVY, fall=-115, accents={3: TOLLS},
              habit=by_turns(176, 6,
              dict(lean=13, x=4, y=8, far=-16, tilt2=-30, near=16), dict(lean=-13, x=-4, y=5, far=18, tilt2=34, near=-16))), dead={0: dict(far=0, tilt2=0), 2: dict(far=20), 5: dict(far=150, tilt2=20), 8: dict(far=175, tilt2=95), 10: dict(tilt2=90), 11.5: dict(far=20), 12.5: dict(tilt2=0), 14: dict(far=0)}))


def hero_28():
    """驼铃, a guide who has never been lost."""
    return person(
        head=[skull(BROWN, "long"), turban("#7a4fa8", "#4fb5c9")], face=face(keen_eye, "#5b3820", grin, "#2e2424", -1, under=beard("#2e2424", 8, moustache("#2e2424"))),
        chest=[robe("#f2d7a0", "#7a4fa8", 24, sash=CORAL)], arm=sleeve("#f2d7a0"), hand=wide("#f2d7a0", BROWN, "#7a4fa8"), leg=trouser("#c98f56"),
        boot=slipper("#7a4fa8"), thing=bell_staff(), hangs=[Hang("camel", camel, "ground", 30, -24, loose=0, stiff=300, damp=14, drag=0), *camel_legs("near"), Hang("camel_head", camel_head, "camel", 21, -7, loose=0, stiff=90, damp=9, drag=0), *camel_legs("far")], look_at=TALL,
        extras=[("all", Layer("camel_shadow", "way", drawn(lambda p: p.oval(32, 0, 30, 5, NIGHT, opacity=0.3))))],
        moves=also(fighter(STAFF | dict(near=-60, near2=16, far=6, far2=60), (STANDS, HERDS), shot=with_arms(*SCOOP), first="shot", ultimate=(BOWS, holding(SPREAD, -40)), accents={5: WHISPERS}, third=(ROCKS, CHIMES), temper=CALM,
              habit={24: dict(tilt=0, y=0)} | by_turns(32,
              8, dict(tilt=8, y=5, lean=8, x=5), dict(tilt=-28, y=-4, lean=-8, x=-5), since=24) | {56: dict(tilt=0, y=0, lean=0, x=0), 70: dict(far=0, far2=0, near=0, y=0, foot_y=0, foot2_y=0),
              76: dict(far=88, far2=-60, near=-30, y=-6)} | by_turns(28, 4, dict(lean=-15, nod=6, x=-6, y=4, foot2_y=13), dict(lean=11, nod=-6, x=6, y=4, foot_y=13), since=78)
              | {108: dict(far=88, far2=-60, near=-30, y=-6, lean=0, nod=0, x=0, foot_y=0, foot2_y=0), 122: dict(far=0, far2=0, near=0, y=0)}),
                   idle=by_turns(144, 8, dict(camel=7, camel_head=20), dict(camel=-6, camel_head=-18)) | {0: dict(camel=0, camel_head=0),
              144: dict(camel=0, camel_head=0)},
                   move=TROTS, atk1=butts(12), atk2=CHARGES_TOO, atk3=LISTENS, atk4=butts(15, 104), atk5=KNEELS_DOWN, hit=SHIES, stunned=WORRIES, dead=MOURNS))


def hero_29():
    """阿蜂, a beekeeper whose bees fight for her."""
    back, front = hair("short", "tufts", "#8a4a26")
    behind, before = veil_hat("#f2d27a", "#5b3820")
    return person(
        head=[behind, back, skull(FAIR), front, before], face=face(big_eye, "#a8601c", smile, "#8a4a26", blush=0.5), nape=veil_nape,
        chest=[stripes("#ffc93f", "#4a3426")], arm=sleeve("#fff3d0"), hand=forearm("#fff3d0", "#8a5230", "#ffc93f"), leg=trouser("#fff3d0"),
        boot=boot("#6b4128"), thing2=comb_bow(), look_at=TALL,
        moves=archer((LUNGES, STINGS), third=(STEPS, SENDS), fall=CALM, accents={"shot": HOPS, 4: HOPS_TWICE, 2: {-6.5: dict(spin=0), 0: dict(spin=360)}, 5: SPRINGS}, habit={10: dict(near=0, near2=0)} | by_turns(40, 6, dict(near=-118, near2=-40, lean=-7, nod=-8), dict(near=-84, near2=-10, lean=-2, nod=4),
              since=10) | {50: dict(near=-50, near2=0, far=0, lean=0, nod=0, x=0, y=0, foot_y=0, foot2_y=0, bee_x=0, bee_y=0, bee2_x=0, bee2_y=0)}
              | by_turns(34, 10, dict(near=-96, near2=-30, far=46, lean=13, nod=-9, x=7, y=3, foot_y=11), dict(near=-66, near2=-30, far=30, lean=-11, nod=9, x=-5, y=3, foot2_y=11), since=52)
              # dances like a bee to show the others the way
              | {59: dict(bee_x=44, bee_y=72), 68: dict(bee_x=98, bee_y=0, bee2_x=-94, bee2_y=0), 72: dict(bee_x=98, bee_y=0, bee2_x=-94, bee2_y=0), 80: dict(bee2_x=-44, bee2_y=46), 89: dict(near=0, near2=0, far=0, lean=0, nod=0, x=0, y=0, foot_y=0, foot2_y=0, bee_x=0, bee_y=0, bee2_x=0, bee2_y=0)}),
        hangs=[Hover("bee", bee, "chest", -48, -66, "all", bob=5, sent=(190, 0), leaves=(-50, -70), looks=True), Wings("wings", bee_wings, "bee", 0, -1, frames=4, closed=(1.25, 0.4)), Hover("bee2", bee, "chest", 46, -92, "all", bob=6, late=0.4, rounds=2, sent=(120, 40), leaves=(70, -60), looks=True), Wings("wings2", bee_wings, "bee2", 0, -1, frames=4, closed=(1.25, 0.4), late=1), Hover("bee3", bee, "chest", -40, -20, "all", bob=5, late=0.7, rounds=2, sent=(170, -40), leaves=(10, -110), looks=True), Wings("wings3", bee_wings, "bee3", 0, -1, frames=4, closed=(1.25, 0.4), late=2)])


def hero_30():
    """追雾, who hunts the mist."""
    back, front = hair("tied", "swept", "#e9e6f2")
    return great(
        head=[back, skull(TAN, "long"), front], face=face(keen_eye, "#3fa0a8", flat, "#8a86a8", 2, blush=0, under=scar),
        chest=[coat("#2f6a70", "#e9e6f2"), scarf("#b5433a")], arm=sleeve("#2f6a70"), hand=forearm("#2f6a70", TAN, "#8a5230"), leg=trouser("#3b3a52"),
        boot=boot("#5b3820"), thing2=bone_bow(), body=Human(string=(-29, 0)),
        moves=archer((STRIDES, PIKES), temper=CALM, third=(RULES, CALLS), accents={"shot": over(KNEELS, {-9: dict(falcon_y=0), -6: dict(falcon_y=26), 2: dict(falcon_y=26), 9: dict(falcon_y=0)}), 3: SOARS, 4: LOOKS_UP, 5: HUNTS}, habit={30: dict(lean=0, y=0), 48: dict(lean=26, y=-15, nod=-18, x=7, far=24, far2=-10, tilt2=44, foot_x=-14, foot2_x=8),
              96: dict(lean=28, y=-15, nod=-22, x=8, far=24, far2=-10, tilt2=44, foot_x=-14, foot2_x=8), 112: dict(lean=0, y=0, nod=0, x=0, far=0, far2=0, tilt2=0, foot_x=0, foot2_x=0)}),
        hangs=[Hang("cape", mantle("#b5433a"), "chest", -6, -34, rest=10, loose=0.85, length=45), Hover("falcon", falcon, "chest", 44, -104, "all", bob=6, sent=(250, 50), leaves=(150, -90), looks=True),
               Wings("wing", falcon_wing("#a87a4f", 24), "falcon", -2, -3, "cape", frames=16, closed=(1, -0.7)), Wings("wing2", falcon_wing("#c9a27a", -4), "falcon", 6, -4, frames=16, closed=(1, -0.7)), Hang("braid", tail("#e9e6f2", 52, 7, "#b5433a"), "head", -24, -28, rest=18, loose=0.8)])


def hero_31():
    """菱花, a girl whose shield is a mirror."""
    back, front = hair("bob", "parted", "#7a4a6b")
    figure = great(
        head=[loops("#7a4a6b", LAMP), back, skull(FAIR), front], face=face(calm_eye, "#b5568f", smile, "#7a4a6b", 0), nape=nape("#7a4a6b", 56), rear=dict(chest=[mantle_behind("#8a3f7f")], cape=None),
        chest=[robe("#d98ac0", "#fff1f6", 22, sash="#7f4f95")], arm=sleeve("#d98ac0"), hand=forearm("#7f4f95", FAIR, BRASS), leg=trouser("#fff1f6"),
        boot=boot("#7f4f95", BRASS), thing=hammer(), extras=[("chest", Layer("mirror", "thing2", mirror_shield()))], look_at=TALL,
        hangs=[Hang("cape", mantle("#8a3f7f"), "chest", -6, -34, rest=6, loose=0.8, length=50)],
        moves=fighter(dict(near=-48, near2=20, tilt=-12, far=72, far2=18, tilt2=0), {1: MIRRORED, 2: MALLET}, ultimate=LEAPS, accents={5: GONG}, third=SPINS, temper=CALM, gesture=MIRROR,
              habit={0: dict(x=4, lean=6, far=-10, nod=-4), 20: dict(far=0, far2=0, nod=0, lean=0, tilt2=0, x=0), 40: dict(far=62, far2=6, tilt2=-16, nod=-12, lean=-14),
              58: dict(far=60, far2=10, tilt2=12, nod=6, lean=-10), 76: dict(far=62, far2=6, tilt2=-16, nod=-12, lean=-14),
              96: dict(far=0, far2=0, tilt2=0, nod=0, lean=0, near=0, tilt=0), 112: dict(near=-40, near2=-20, tilt=-44, lean=-6),
              126: dict(near=0, near2=0, tilt=0, lean=0, far=0, nod=0, x=0), 144: dict(x=4, lean=6, far=-10, nod=-4)}))
    figure.hangings["gong"] = Swelling("thing2", 0, 0, size=0.02)
    light = aura("glory", "gong", name="gong")
    light.light, light.tint = True, "#8fb8d8"
    figure.layers.insert(2, light)
    return figure


def hero_32():
    """落子, a player of the board game go, who never takes back a move."""
    back, front = hair("tied", "slick", "#2b2a3d")
    return great(
        head=[back, skull(FAIR, "long"), front, scholar_cap("#2b2a3d", "#f4efe2")], face=face(keen_eye, "#4f8f7a", smirk, "#2b2a3d", 1, blush=0.15),
        chest=[go_robe], arm=sleeve("#f4efe2"), hand=wide("#f4efe2", FAIR, INK), leg=trouser("#383650"), boot=slipper("#2b2a3d"), thing=paper_fan(),
        hangs=[Hang("cape", mantle("#4f8f7a", WHITE), "chest", -6, -34, rest=6, loose=0.8, length=50)] + [Hang(name, cap_wing("#2b2a3d", long), "head", x, -50, "head", rest=rest, loose=0, stiff=700, damp=12, drag=0.1, most=16, length=long) for name, x, rest, long in (("wing", -27, 94, 38), ("wing2", 28, -94, 28))] + [Hover(f"stone{i}", stone(color), "chest", x, y, "all", bob=5, late=i * 0.27, sent=(110, 30 - 54 * (x < 0)), leaves="drops") for i, (x, y, color) in enumerate(((-54, -124, "#2b2a3d"), (88, -106, WHITE), (78, -40, "#2b2a3d")))],
        moves=fighter(dict(near=-66, near2=30, tilt=-40, far=24, far2=70), (STANDS, SLASH), shot=with_arms(*SNAP), first="shot", ultimate=(RULES, FINGER), accents={4: swells("stone0", "stone1", "stone2"), 5: PONDERS}, third=(STEPS, below(SCATTERS)), temper=CALM, habit=by_turns(72, 8,
              dict(tilt=28, near=6),
              dict(tilt=-24, near=-6)) | {76: dict(far=0, far2=0, reach2=0, tilt=0, near=0, lean=0, nod=0, y=0), 90: dict(far=122, far2=-70, reach2=0.5, lean=-10, nod=-10, y=3, stone1=0.6),
              97: dict(far=108, far2=-60, lean=-5, nod=-2), 104: dict(far=128, far2=-70, reach2=0.5, lean=-13, nod=-14, y=3, stone1=0.6), 108: dict(far=44, far2=-70, reach2=0.3, lean=17, nod=9, y=-6, stone1=0),
              124: dict(far=44, far2=-70, reach2=0.25, lean=16, nod=10, y=-6), 138: dict(far=0, far2=0, reach2=0, lean=0, nod=0, y=0)}))


def hero_33():
    """百面, a masked dancer whose face nobody knows."""
    back, front = hair("wild", "slick", "#6b2a6f")
    worn = lambda *colors: face(slit_eye, LAMP, mask_smile, brows=0, blush=0, under=masked(*colors))
    return great(
        head=[ribbons("#f5c542", "#e0457f"), back, skull(FAIR), front],
        face=worn("#fffaf0", CORAL, "#4f8fd9") | {"gold": worn("#f5c542", "#b5433a", "#b5433a")["open"], "green": worn("#7fd0c9", "#3b4468", "#fffaf0")["shout"]}, nape=nape("#6b2a6f", 56), rear=dict(chest=[mantle_behind("#3b2a7a")], cape=None),
        chest=[tunic("#e0457f", 8, 21), band("#f5c542", -9, 7)], arm=sleeve("#6b2a6f"), hand=forearm("#6b2a6f", FAIR, "#f5c542"),
        leg=trouser("#6b2a6f"), boot=slipper("#f5c542"), thing=blade_fan("#e0457f"), thing2=blade_fan("#6b2a6f"),
        hangs=[Hang("cape", mantle("#3b2a7a"), "chest", -6, -34, rest=6, loose=0.8, length=50), Hover("mask", mask("#f5c542", "#b5433a"), "chest", -62, -112, bob=6, sent=(130, 50), leaves="drops"), Hover("mask2", mask("#7fd0c9", "#3b4468", False), "chest", 48, -100, bob=6, late=0.5, sent=(50, 50), leaves="drops"), Hang("sash", streamer("#f5c542", 40), "chest", -12, -4, rest=30, loose=0.8)],
        moves=changing(also(fighter(dict(near=-52, near2=30, tilt=-40, far=70, far2=40, tilt2=30), {1: FANNED, 2: FENCE, 5: (ARABESQUE, [FANS, BOTH_FANS, FANS])}, third=(SPINS, SPREAD), show=(DANCES, POSES), fall=CALM, accents={1: SENT | WHIRLS, 2: SENT, 5: over(SENT, MASKS)},
              habit={14: dict(near=0, far=0, lean=0), 17: dict(near=-64, near2=-40, tilt=-20, far=34, far2=-30, tilt2=-50, lean=-15, nod=-10, x=-4),
              40: dict(near=-64, near2=-40, tilt=-20, far=34, far2=-30, tilt2=-50, lean=-15, nod=-10, x=-4),
              43: dict(near=10, near2=0, tilt=-60, far=-30, far2=40, tilt2=70, lean=16, nod=14, x=5, y=-7),
              68: dict(near=10, near2=0, tilt=-60, far=-30, far2=40, tilt2=70, lean=16, nod=14, x=5, y=-7),
              72: dict(near=0, near2=0, tilt=0, far=0, far2=0, tilt2=0, lean=0, nod=0, x=0, y=0)}), dead={1: dict(spin=0), 8: dict(mask_x=0, mask_y=0), 10: dict(spin=360), 13: dict(mask_x=56, mask_y=46), 19: dict(mask_x=150, mask_y=0)}),
                       "atk5", [(5, "face", "gold"), (13, "face", "green"), (21, "face", "open")]))


def hero_34():
    """鲸歌, a little whale that remembers every island."""
    return great(
        None, face(big_eye, "#3f6fc9", smile, brows=0, blush=0.6, scale=0.9), [whale_body], fin("#3f4f9c"), face_at=(30, 2, 0),
        body=Rider(lift=26, legs=20, shoulders=12, chest=20, half=20), look_at=(4, -78, 0.66),
        extras=[("chest", Layer("tail_line", "tail", drawn(tail_line)))],
        hangs=[Piece("isle", isle, "chest", 2, -66, "chest", lies=86), Hang("tail", whale_tail, "chest", -66, -29, "face", rest=106, loose=0.2, stiff=40, damp=5, length=50, most=34), Hang("lamp", brow_lamp, "chest", 34, -66, "end", rest=214, loose=0.3, stiff=50, damp=5)],
        moves=also(fighter(dict(near=-24, near2=0, far=20, far2=0), (LUNGES, FINS), shot=with_arms(*FINS), gesture=FINS, first="shot", ultimate="cast", third=SPINS, fall=-12, temper=SOFT,
              accents={2: FLOPS_DOWN, 5: {-16: dict(turn=0), -1.5: dict(turn=360)}} | dict(shot={-6: dict(tail=-40), 0: dict(tail=46), 4: dict(tail=-30), 9: dict(tail=16)}, cast={-10: dict(tail=-20), -2: dict(tail=-22), 1: dict(tail=34), 6: dict(tail=-20)}), habit=by_turns(116, 8, dict(tail=34, lean=5, y=6, near=-24, far=16), dict(tail=-34, lean=-5, y=-2, near=10, far=-10))) | {"move": swim({})},
                   # the whale lies belly up, with the tower of the island on its back beside it
                   dead={4: dict(turn=0, y=0, isle_lost=0), 12: dict(turn=-130, y=52), 14: dict(isle_lost=1), 17: dict(turn=-186, y=20), 21: dict(turn=-160, y=30), 24: dict(turn=-168, y=24)}))


HEROES = {name: make for name, make in sorted(globals().items()) if name.startswith("hero_")}
