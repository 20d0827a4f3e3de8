"""The figures of monsters. Each function describes one; its docstring begins with the monster's name."""
from foes import *

LOW = dict(near=-18, near2=22, far=30, far2=26)  # a stance for monsters with empty hands


def monster_201():
    """雾团子, a dumpling of fog that hardly keeps its shape."""
    puffs = {-11: dict(squash=0.74, near=-90, far=90), -8: dict(squash=0.8), -3: dict(squash=0.64, near=-104, far=104, y=-2), 0: dict(squash=1.28, y=22, air=1, near=-150, far=150, foot_t=30, foot2_t=-30), 3: dict(y=20, squash=1.16), 6: dict(squash=0.78, y=-3, air=0, near=-70, far=70, foot_t=0, foot2_t=0), 9: dict(squash=1.08), 12: dict(squash=0.97)}
    # flops: falls on its face
    flops = {-14: dict(lean=-18, near=-50), -10: dict(lean=20, x=4), -6.5: dict(lean=-28, x=-6, far=60), -2.5: dict(lean=-34, x=-10, squash=1.08, near=-130, far=130), 0: dict(lean=66, x=16, y=2, squash=0.94, near=-100, far=90), 2.5: dict(squash=1.04, lean=58), 5: dict(lean=64, squash=0.97), 9: dict(lean=-12, x=2, squash=1.05), 12: dict(lean=6, squash=0.97)}
    return foe(
        None, foe_face(ROUND, frown, scale=1.1), [fog_body], stub("#dfe4f5"), boot=paw("#c9d0ea"), face_at=(0, -16, 0),
        body=Human(legs=12, shoulders=40, chest=38, wide=15, grow=1.12, half=48, middle=54), look_at=(0, -56, 0.74), mist=(58, 48, 1.1),
        moves=fighter(LOW, {1: BUMP, 2: ROLLS}, temper=SOFT, accents={2: TUMBLES}, habit=by_turns(76, 6, dict(squash=0.08, lean=10, near=20), dict(squash=-0.1, lean=-9, near=-20))
              | {78: dict(squash=-0.1, y=0, near=0), 85: dict(y=20, squash=0.14, near=-60), 92: dict(y=0, squash=-0.14), 100: dict(squash=0.08), 108: dict(squash=0, near=0)})
              | {"atk3": act(3, LOW, flops), "atk4": act(4, LOW, puffs), "dead": melt(LOW)})


def monster_202():
    """打盹菇, a mushroom that yawns."""
    yawn = {-15: dict(lean=8, squash=0.96, near=0), -9: dict(lean=-26, squash=1.1, near=-130, far=130, y=2), -3: dict(lean=-31, squash=1.14, near=-150, far=150, y=4),
            0: dict(lean=4, x=6, squash=0.82, near=-104, far=104, y=-5), 4: dict(lean=9, squash=0.92, near=-80, far=84), 9: dict(lean=16, squash=1, near=0, far=20)}
    flicks = {-9: dict(lean=-24, x=-7, squash=1.05, bobble=-16, near=10), -3: dict(lean=-30, x=-9, bobble=-10), -2.2: dict(lean=-14, bobble=80), -1: dict(lean=16, bobble=150), 0: dict(lean=38, x=16, y=-4, squash=0.9, bobble=150, near=-40, far=10),
              3: dict(lean=42, bobble=140), 7: dict(lean=26, bobble=90, squash=1), 11: dict(lean=-6, bobble=-10, x=0)}
    plumps = {-9: dict(squash=0.9, y=-5, near=-40, far=50), -4.5: dict(y=38, air=1, squash=1.05, near=-130, far=130, foot_t=30, foot2_t=-20), -2: dict(y=44, x=14, cap_y=4), 0: dict(y=-5, air=0, x=26, squash=0.72, near=-80, far=84, cap_y=24, foot_t=0, foot2_t=0), 2.5: dict(squash=1, cap_y=17), 4.5: dict(cap_y=0, squash=0.86), 8: dict(squash=1, near=-20, far=30)}
    greets = {-10: dict(squash=0.94, near=-90, near2=0, far=90, far2=0, y=-3), -3: dict(squash=0.88, near=-120, far=120, lean=4), 0: dict(cap_y=34, cap_t=-12, squash=1.08, near=-158, far=158, reach=1.25, reach2=1.25, lean=-6, y=3), 3: dict(cap_y=40, cap_t=9), 6.5: dict(cap_y=0, cap_t=0, squash=0.86, near=-130, far=130, reach=1, reach2=1), 10: dict(squash=1, near=-30, far=40)}
    topples = {6: dict(turn=-34, y=14, x=-14, air=1, near=-50, far=80, cap_t=-10, cap_y=10, bobble=30), 10: dict(turn=-84, y=20, lying=1, lean=0, x=-20, near=-10, far=90, squash=0.94, cap_y=12, cap_x=0, cap_t=0),
               13: dict(turn=-92, y=21, cap_t=8), 17: dict(turn=-91, y=0, squash=0.97, cap_y=2, cap_x=-22, cap_t=74, bobble=20), 20: dict(cap_t=62), 24: dict(turn=-90, lying=1, y=0, lean=0, x=-22, air=1, near=-6, far=12, squash=1, cap_y=-6, cap_x=-24, cap_t=70, bobble=-20)}
    return foe(
        None, foe_face(SLEEPY, small, scale=0.95), [mushroom_stem], stub("#f4e3c4"), boot=paw("#e3cda8"),
        face_at=(-6, 0, 0), body=Human(legs=10, shoulders=27, chest=34, wide=12, half=30), look_at=(0, -64, 0.7), mist=(52, 42),
        hangs=[Piece("cap", mushroom_cap, "chest", 0, -46, "end"), Hang("bobble", nightcap, "cap", -6, -52, "chest", rest=104, loose=0.15, stiff=900, damp=30, length=60, most=70)],
        moves=fighter(LOW, PUNCH, far_hand=True, first="shot", temper=SOFT, habit={0: dict(face="closed"), 10: dict(lean=0),
              60: dict(lean=30, squash=-0.07, near=10), 70: dict(lean=33, squash=-0.08), 73: dict(face="open"), 76: dict(lean=-18, squash=0.09, near=-70, y=8, far=60),
              86: dict(lean=4, squash=-0.03, near=0, y=0, far=0), 94: dict(lean=0, squash=0), 104: dict(face="closed")})
              | attacks(LOW, flicks, plumps, greets, SOFT, TIPS, shot=True) | {"move": sleepwalk(LOW), "atk3": act(3, LOW, yawn, looks=((-10, "shout"), (8, "open"))), "dead": falling(LOW, topples)})


def monster_203():
    """稻草卫, a scarecrow who forgot what he guards, and still stands as if on his pole."""
    sack, cross = "#e3c48a", dict(near=-86, near2=0, tilt=0, reach=1.1, far=86, far2=0, reach2=1.2, foot_x=4, foot2_x=-4)
    bound = {-14: dict(lean=-8, near=-70, far=70), -9: dict(near=-10, far=10, lean=10, squash=0.94, tilt=-10), -6: dict(lean=-10), -3.5: dict(lean=10, y=-6, squash=0.9),
             0: dict(near=-96, far=96, reach=1.25, reach2=1.35, lean=0, y=8, squash=1.1, air=1), 3: dict(y=-3, squash=0.97, air=0), 7: dict(lean=4, tilt=6), 9.5: dict(near=-90, far=90, squash=1, reach=1.1, reach2=1.1, lean=-4, tilt=-6), 12.5: dict(lean=3, tilt=3)}
    vaults = {-1: dict(near=58, near2=0, tilt=-270, y=-3, lean=14, air=0, foot_x=0, foot2_x=0), 1: dict(y=38, tilt=-224, air=1), 2: dict(y=58, air=1, near=16, near2=60, tilt=-186, lean=-14, far=120, reach=1), 5: dict(y=34, near=-50, near2=20, tilt=-120, foot_t=30, foot2_t=40), 7.5: dict(y=-6, air=0, near=-86, tilt=-20, foot_t=0, foot2_t=0, squash=0.94), 10: dict(y=0, squash=1)}
    thrusts = {-10: dict(near=-76, tilt=-70, y=-4), -7: dict(near=-10, near2=60, tilt=-176, y=58, air=1, foot_t=30, far=120), -4.5: dict(near=-30, near2=40, tilt=-250, lean=-14, y=10), -3: dict(near=-40, near2=30, lean=-20, y=2, air=0, tilt=-262, foot2_y=22, foot2_x=14, x=-8, foot_t=0), 0: dict(near=92, near2=0, tilt=-302, reach=1.5, lean=34, x=20, y=-4, foot2_x=26, foot2_y=0, foot_x=-20, foot_y=14, foot_t=50, far=-60),
               3: dict(lean=37, tilt=-300, near=90, foot_y=12), 10.5: dict(near2=0, reach=1, foot_y=0, foot_t=0)}
    mows = {-9: dict(near=-96, near2=0, tilt=-78, lean=-14, x=-8, far=70), -3: dict(near=-106, tilt=-92, lean=-24, x=-13, y=-3), 0: dict(near=92, tilt=-312, reach=1.35, lean=-4, x=28, y=0, far=-70, foot_x=-14, foot2_x=26), 3: dict(near=96, tilt=-308, lean=-9), 8: dict(near=60, tilt=-345, reach=1, lean=0, foot_x=0), 11: dict(tilt=-360, near=-40)}
    whirls = over(WHIRLS, {-10: dict(y=-5, lean=-5, squash=0.95), -3: dict(y=7, lean=-7, near=-98, far=98, reach=1.2, reach2=1.3), 0: dict(lean=30, x=16, y=-4, near=-64, tilt=-18, far=104, reach2=1.5, foot2_x=26, foot_x=-8), 3: dict(lean=35, far=108), 6: dict(lean=-14, x=2, reach2=1.2, tilt=10), 9: dict(lean=7, far=90, foot2_x=-4, foot_x=4, reach=1.1), 12: dict(lean=-4)})
    empty = {5: dict(lean=9, x=-2, near=-100, far=100, y=2), 8: dict(lean=-7, near=-110, far=120, pot_y=5), 12: dict(y=-25, lean=6, squash=0.62, nod=8, near=-34, far=34, tilt=-84, foot_x=-24, foot2_x=24, foot_t=-60, foot2_t=60, pot_y=-4),
             15: dict(squash=0.76, y=-21, near=-50, far=50, pot_y=8), 19: dict(squash=0.62, y=-25, pot_y=-22, pot_t=8), 24: dict(squash=0.64, y=-25, lean=-5, nod=12, near=-24, near2=0, far=26, far2=0, tilt=-88, x=-8, reach=1, foot_x=-24, foot2_x=24, foot_t=-60, foot2_t=60, pot_y=-21, pot_t=9)}
    return foe(
        [sack_head], foe_face(KEEN, stitched),
        [tunic("#7a8f5a", 6, 18), patch(-5, -2, CORAL), straw(LAMP, 2, 18, 10, 7), band("#8a5a34", -10, 6)], sleeve("#7a8f5a"),
        hand=forearm("#7a8f5a", LAMP, LAMP), leg=trouser("#8a6a4a"), boot=boot("#5b3820", LAMP), thing=fork(), nape=(), body=Human(grow=0.88, wide=4),
        look_at=(3, -90, 1.06), hangs=[Piece("pot", lambda p: p.scaled(0.9, 0.9, pot_helmet), "head", 0, 0, "end", hard=True)],
        kind="bank",
        moves=also(fighter(cross, SPEAR, temper=HEAVY, habit={9: dict(lean=-5, tilt=5, far=-6, near=-4, nod=0), 20: dict(lean=5, tilt=-5, far=7, near=4), 30: dict(lean=0, tilt=0, nod=0, far=0, far2=0), 33: dict(lean=-13, nod=16, tilt=13, far2=-80, near=0), 39: dict(lean=-7, tilt=7, far2=-50), 46: dict(lean=-13, tilt=13, far2=-90),
              53: dict(lean=-9, tilt=9, far2=-60), 60: dict(lean=-13, nod=16, tilt=13, far2=-90), 63: dict(lean=12, nod=-14, tilt=-12, far=-14, far2=-70, near=10), 69: dict(lean=6, tilt=-6, far2=-40), 77: dict(lean=12, tilt=-12, far2=-80), 88: dict(lean=7, tilt=-7, far2=-50), 100: dict(lean=12, nod=-14, tilt=-12, far=-14, far2=-80, near=10),
              103: dict(lean=-5, nod=8, tilt=5, far=4, far2=0, near=0), 110: dict(lean=1, tilt=0), 119: dict(lean=-5, tilt=5), 133: dict(lean=2, nod=0, tilt=-2, far=4), 147: dict(lean=-5, tilt=5, far=-6), 161: dict(lean=5, tilt=-5, far=8, nod=4)}), hit=JOLT)
              | attacks(cross, thrusts, mows, whirls, HEAVY, vaults) | {"move": march(STEADY | cross), "atk3": act(3, cross, bound, HEAVY, looks=((-12, "closed"), (0, "open"))), "dead": falling(cross, empty)})


def monster_204():
    """偷灯鼠, a rat that steals lamps for their oil."""
    fur, sly = "#a98f7f", dict(near=-26, near2=56, far=84, far2=40, lean=10, y=-3)
    swings = {-10: dict(far=-40, far2=0, lamp=60, lean=-8, y=-5), -6: dict(far=-104, lamp=118, lean=-20, y=3, x=-6, tail=30, reach2=1.5), -2.4: dict(far=-140, far2=0, lamp=170, lean=-22), 0: dict(far=-240, far2=0, lamp=282, reach2=1.5, lean=26, x=18, y=-6, nod=-6, near=-50, foot_x=-14, foot2_x=22, tail=-4),
              3: dict(far=-252, lamp=296, lean=28), 6: dict(far=-284, lamp=335, reach2=1.3), 10: dict(far=-280, lamp=375, reach2=1, lean=4), 14: dict(lamp=360), 14.02: dict(lamp=0)}
    heels = {-11: dict(y=-10, lean=20, nod=-20, far=110, far2=34), -6: dict(y=-15, lean=34, nod=-36, far=126, far2=34, lamp=0, x=-10, tail=30, reach2=1), -2: dict(y=-16, lean=30, nod=-30, x=-16), 0: dict(lean=50, nod=-34, x=52, y=2, air=1, foot2_t=40, near=-78, far=96, far2=30, near2=0, foot_x=-34, foot_t=50, foot2_x=10, lamp=36),
             2: dict(nod=-4, x=46), 4: dict(nod=-36, x=50, lamp=10, y=0), 6: dict(air=0, foot2_t=0), 7.5: dict(lean=24, y=-4, far=90, lamp=0, foot_x=-8, foot_t=0, reach2=1), 9.5: dict(far=70, lamp=-20)}
    dazzles = {-10: dict(far=104, far2=50, y=-10, lean=18, nod=-6, lamp=0), -3: dict(y=-15, lean=25, nod=-12, far=112, far2=70, tail=-20), 0: dict(far=122, far2=0, reach2=1.65, y=30, air=1, lean=-14, nod=-8, near=-96, near2=0, foot_t=30, foot2_t=46, tail=44), 3: dict(y=27, far=118), 6.5: dict(y=-9, air=0, foot_t=0, foot2_t=0, far=104, reach2=1.1, near=-40, lean=14), 10: dict(far=84, far2=30, y=-3, lean=8)}
    # twirls: swings the lamp in circles above his head
    twirls = {-15: dict(far=120, far2=0, lean=-4, lamp=0), -12: dict(far=158, reach2=1.35, lamp=90, lean=-8)} | {2.2 * i - 10: dict(lamp=(250, 112)[i % 2], x=(4, -4)[i % 2], lean=(2, -12)[i % 2], far=(150, 172)[i % 2], y=(3, -3)[i % 2], tail=(30, -10)[i % 2]) for i in range(5)} | {
        0: dict(far=66, lamp=290, reach2=1.35, lean=25, y=-9, x=12, near=-100, near2=0, foot_x=-16, foot2_x=22), 2: dict(lamp=380), 5: dict(lamp=340, lean=24), 9: dict(lean=6, far=80, reach2=1, lamp=365, x=2, y=-3), 14: dict(lamp=360), 14.02: dict(lamp=0)}
    sprawls = {6: dict(y=18, turn=10, air=1, near=-50, far=130, far2=0, foot_t=40, foot2_t=40, tail=30), 11: dict(turn=84, lying=1, y=0, lean=0, nod=-40, x=-30, near=20, near2=10, far=160, far2=0, squash=0.9, lamp=-6, tail=-58), 14: dict(y=6, turn=76, lamp=-11, tail=-40), 17: dict(tail=-66),
               24: dict(turn=78, lying=1, y=-2, lean=0, nod=-36, x=-30, air=1, near=14, near2=10, far=164, far2=0, reach2=1.12, tail=-62, foot_x=-3, foot2_x=5, foot_t=30, foot2_t=30, squash=1, lamp=-8)}
    return foe(
        [mouse_head, lamp_glass], foe_face(KEEN, grin), [tunic("#5c6b4f", 5, 17), band("#8a5230", -8, 6)], sleeve(fur),
        hand=bracer(fur, "#8a5230"), leg=trouser(fur), boot=bare("#f0b0a8"), body=Human(legs=20, grow=0.92),
        look_at=(4, -88, 0.86), hangs=[Hang("tail", long_tail("#f0b0a8"), "chest", -12, 4, rest=72, loose=0.3, length=45),
                                       Hang("lamp", shining(hand_lamp), "hand2", 0, 14, "hand2", loose=1, stiff=900, damp=26, most=110)],
        kind="drips",
        moves=fighter(sly, habit=by_turns(36, 9, dict(nod=14, lean=6, tail=22),
              dict(nod=-6, lean=0, tail=-6), since=4) | {40: dict(nod=0, lean=0, tail=0, y=0), 50: dict(y=-16, lean=34, nod=-34, far=68, tail=30),
              66: dict(y=-15, lean=36, nod=-38, far=62, tail=10), 72: dict(y=5, lean=-16, nod=-10, far=60, tail=-4), 82: dict(y=0, lean=0, nod=0, tail=0, far=0)})
              | attacks(sly, swings, heels, dazzles) | {"atk3": act(3, sly, twirls), "move": changed(run(READY | sly), lambda p, t: dict(far=104 + 8 * wave(t, 7), far2=24)), "dead": falling(sly, sprawls, goes_out("lamp", 14)), "stunned": changed(stunned(sly), lambda p, t: dict(far=92 + 4 * wave(t, 40), far2=0, lean=p["lean"] * 0.5))})


def monster_205():
    """蒲公英兵, a dandelion, carried by any wind."""
    green = "#8fb84f"
    stabs = {-8: HELD | dict(y=20, near=-60, near2=0, tilt=-250, lean=-10), -3: HELD | dict(y=34, near=-70, tilt=-256, lean=-14), 0: HELD | dict(y=27, x=16, near=62, near2=0, tilt=-244, reach=1.5, lean=18, foot_t=60, foot2_t=66, foot_x=-14, foot2_x=-8),
             3: HELD | dict(y=25, near=60, tilt=-242, x=17), 8: HELD | dict(y=30, near=20, near2=40, tilt=-180, reach=1.1, x=8, lean=4), 12: dict(y=-3, air=0, foot_t=0, foot2_t=0, tilt=-90, reach=1)}
    seeds = lambda size: {f"seed{i}": size for i in range(3)}
    bats = {-8: dict(y=14, air=1, far=158, far2=0, tilt2=-46, near=-60, lean=-12, foot_t=28, foot2_t=38), -3: dict(y=36, far=172, tilt2=-66, lean=-24), 0: dict(y=-5, air=0, x=18, far=80, far2=0, tilt2=66, reach2=1.4, lean=25, near=-100, foot_t=0, foot2_t=0, foot2_x=24, foot_x=-14), 3: dict(tilt2=76, lean=27), 8: dict(far=66, tilt2=20, reach2=1, lean=6, near=-30, foot2_x=0, foot_x=0)}
    # whirls: spins through the air like a seed
    whirls = over(WHIRLS, {-14: dict(y=-8, squash=0.93, far=96), -10: HELD | dict(y=14, near=-60, near2=0), -1: HELD | dict(y=42, near=-96, lean=0), 0: HELD | dict(y=34, near=-104, lean=24, x=14, foot_t=50, foot2_t=60, foot_x=-12, foot2_x=-6), 4: HELD | dict(y=28, lean=28, x=16),
              9: dict(y=-5, air=0, foot_t=0, foot2_t=0, foot_x=0, foot2_x=0, lean=4, far=84, x=2, near=-20)})
    # sheds: blows off all the seeds on his head, which then grow again
    sheds = over({-0.5: dict(puff=0), 0: dict(puff=-1), 7: dict(puff=-1), 8: dict(puff=-0.35), 12: dict(puff=0.14), 13.5: dict(puff=0)}, {-10: dict(lean=-8, nod=-8, y=2), -3: dict(lean=-22, nod=-22, x=-8, y=4, near=-60, far=96, squash=1.05) | seeds(0), 0: dict(lean=24, nod=22, x=14, y=-7, near=-84, far=104, far2=10, foot2_x=24, foot_x=-12, squash=0.95) | seeds(0.8), 3: dict(lean=28, nod=26) | seeds(1.1), 7: seeds(1.1), 8.5: dict(lean=4, nod=0, x=2, foot2_x=10, foot_x=-6) | seeds(0), 10: dict(squash=0.9, y=-6), 12: dict(squash=1.05, y=0)})
    return foe(
        [bald_head], foe_face(KEEN, smirk), [tunic(green, 6, 18), band(LAMP, -9, 6)], sleeve(green),
        hand=forearm(green, "#c5dc8a", LEAF_DARK), leg=trouser(LEAF), boot=slipper(LEAF_DARK), thing=thorn_spear(), thing2=seed_parasol(1.3), nape=(), rear=dict(head=[bald_behind]),
        body=Human(legs=24, grow=0.9), look_at=(3, -88, 0.92),
        hangs=[Swell("puff", {"": lambda p: p.scaled(0.9, 0.9, puff)}, "head", 0, 0, "head")] + [Hover(f"seed{i}", lambda p: p.scaled(0.42, 0.42, seed), "head", x, y, "chest", size=0.02, sent=(190 - x, 30 - 20 * i), leaves=(x * 3, -60 - 9 * i)) for i, (x, y) in enumerate(((-24, -30), (2, -44), (28, -34)))],
        moves=fighter(STAFF | dict(far=66, far2=40, tilt2=14), STAB, first="shot", ultimate="shot", shot=with_arms(*ALOFT),
              habit={14: dict(y=0, air=0, far=0, far2=0, tilt2=0), 18: dict(air=1), 40: dict(y=20, far=76, far2=-34, tilt2=-24, foot_t=24, foot2_t=34, lean=-6),
              60: dict(y=15, far=74, far2=-34, tilt2=8, foot_t=30, foot2_t=20, lean=6), 76: dict(y=0, air=1, lean=0, foot_t=0, foot2_t=0),
              80: dict(y=-4, air=0, far=10), 88: dict(y=0, far=0, far2=0, tilt2=0)}) 
              | attacks(STAFF | dict(far=66, far2=40, tilt2=14), stabs, bats, sheds, shot=True) | {"atk3": act(3, STAFF | dict(far=66, far2=40, tilt2=14), whirls), "move": sailing(STAFF), "dead": blown(STAFF)})


def monster_206():
    """藤丝蛛, a spider knitted from vines."""
    body = Crawler([(-26, -96), (-20, -77), (32, 106), (24, 87), (-10, -39), (-15, -58), (12, 49), (18, 68)], (52, 68), hips=-20, fan=0.75, legs=20, grow=1.14, half=50)
    pounces = {-9: dict(lean=-12, y=4, x=-5, rear=0.3), -6: dict(lean=-26, y=12, x=-9, rear=0.9), -3: dict(lean=-34, y=16, x=-12, rear=1.15), -1: dict(lean=-20, rear=1.1), 0: dict(lean=20, y=-8, x=26, rear=0.5, foot_x=50, foot2_x=50), 3: dict(lean=22, rear=0.5, x=26), 7.5: dict(rear=0), 9: dict(lean=4, x=4, foot_x=0, foot2_x=0)}
    drops = {-9: dict(y=-12, lean=6, squash=0.95), -3: dict(y=66, air=1, curl=0.5, lean=-16, x=10), 0: dict(y=-14, air=0, x=28, curl=0, lean=12, squash=0.82, foot_x=44, foot2_x=-30), 2.5: dict(y=4, squash=1.05), 5: dict(y=-5, squash=0.96), 8: dict(lean=-4, x=10, foot_x=0, foot2_x=0, squash=1)}
    # spins: shoots its thread from behind, over its head
    spins = {-9: dict(y=-10, lean=-12, x=8), -3: dict(y=-13, lean=-17, x=12, squash=0.95), 0: dict(lean=42, y=18, x=-10, squash=1.05), 2.5: dict(lean=47, y=15), 5: dict(lean=40, y=19), 9: dict(lean=-6, y=-3, x=2, squash=1)}
    hangs = {-15: dict(y=-9, lean=5, thread=0, dangles=0), -11.5: dict(y=38, air=1, turn=40, lean=0, thread=0.3, dangles=0.5), -8.5: dict(y=64, turn=84, curl=0.3, thread=1, dangles=1), -6: dict(y=56, turn=94, curl=0), -3: dict(y=92, turn=86, curl=0.6), 0: dict(y=74, turn=92, x=14, curl=-0.6, thread=1), 3: dict(y=84, turn=90, curl=-0.4), 5: dict(thread=1, y=78, dangles=1), 6.5: dict(thread=0, turn=56, y=58),
             9: dict(y=-9, turn=0, air=0, squash=0.9, x=4, curl=0, dangles=0), 12: dict(y=2, squash=1.02)}  # hangs upside down from its thread and reaches for the enemy below
    rolls = {5: dict(y=40, air=1, turn=-30, x=-10), 9: dict(y=44, turn=-130, curl=0.4, x=-16), 13: dict(y=0, lying=1, turn=-184, curl=0.5, x=-20, lean=0, squash=0.9), 15.5: dict(y=9, turn=-180, squash=1.02), 18: dict(y=0, turn=-199, curl=0.7), 24: dict(y=0, lying=1, air=1, turn=-195, lean=0, x=-20, curl=1, squash=1)}
    return foe(
        None, foe_face(KEEN, fangs, under=many_eyes, scale=0.84), [spider_body], None, broad=(0.84, 0.84), face_at=(11, -12, 0), body=body,
        extras=crawling(body, "#4c7a30"), look_at=(0, -66, 0.68), kind="bank", hangs=[Swell("thread", thread, "chest", -46, -34, size=0.02)],
        moves=fighter({}, PUNCH, with_arms(*REAR), "shot", "cast", fall=-180, temper=HEAVY, gesture=REAR, habit=by_turns(176, 16, dict(foot_y=7, foot_x=12, lean=3),
              dict(foot2_y=7, foot2_x=-12, lean=-3))) | attacks({}, pounces, drops, spins, HEAVY, TIPS, shot=True) | {"move": scuttle({}), "atk3": act(3, {}, hangs, looks=((-1, "shout"), (8, "open"))), "dead": falling({}, rolls)})


def monster_207():
    """石灯怪, a stone lantern that looks for fire."""
    flare = {-14: dict(y=-6, lean=4, flare=0.1, near=10), -10: dict(flare=-0.5, y=-8, lean=8), -4: dict(flare=-0.62, y=-9, near=30, far=-10), 0: dict(flare=1.1, y=5, lean=-6, near=-70, far=90, squash=1.1),
             4: dict(flare=0.8, y=0), 9: dict(flare=0.5, near=-40, far=50, lean=0, squash=1)}
    hammers = {-9: dict(lean=-12, y=-4, far=140, far2=0, near=-140, near2=0, reach=1.2, reach2=1.4, flare=-0.3), -3: dict(lean=-18, y=12, air=1, far=160, near=-164), 0: dict(lean=22, x=22, y=-6, air=0, far=90, far2=0, near=-16, near2=0, reach=1, reach2=1.45, flare=0.45),
               3: dict(lean=24, far=88), 8: dict(lean=4, reach2=1.2, far=40, flare=0)}
    sits = {-9: dict(y=-7, near=-20, far=30, lean=5), -3: dict(y=66, air=1, near=-140, far=140, lean=-7, x=12), 0: dict(y=-8, air=0, x=30, near=-30, far=40, lean=2, roof_y=14, flare=0.3), 2.5: dict(roof_y=20, roof_t=-9, near=-60, far=70), 5: dict(roof_y=0, roof_t=0, flare=0), 7: dict(roof_y=5, near=-20, far=30), 9: dict(roof_y=0)}
    # hurls: throws its roof, which comes back
    hurls = {-9: dict(near=-150, near2=0, far=150, far2=0, reach=1.25, reach2=1.25, lean=-8, y=-5), -3: dict(lean=-18, x=-8, roof_x=0, roof_y=3), 0: dict(lean=20, x=12, near=-70, far=104, reach2=1.5, roof_x=64, roof_y=-4, roof_t=14, flare=0.5), 4: dict(roof_x=138, roof_y=4, roof_t=-12, lean=14, flare=0.6), 9.5: dict(roof_x=0, roof_y=16, roof_t=8, lean=-8, far=140, near=-120, reach=1, reach2=1), 11.5: dict(roof_y=0, roof_t=0, lean=4, flare=0)}
    breaks = {6: dict(lean=9, y=3, roof_y=8, near=-60, far=80), 9: dict(lean=-8, y=0, roof_y=20, roof_x=-14, roof_t=-20), 13: dict(y=-13, lean=4, x=-8, near=-10, far=14, roof_x=-62, roof_y=-34, roof_t=-70, flare=-0.3, squash=0.94),
              15.5: dict(roof_y=-24, roof_t=-58, y=-11), 18: dict(roof_y=-37, roof_t=-72, y=-13), 21: dict(flare=-0.95), 24: dict(y=-13, lean=7, x=-8, near=-6, near2=0, far=10, far2=0, roof_x=-63, roof_y=-36, roof_t=-70, squash=0.95, flare=-0.95)}
    return foe(
        None, foe_face(ROUND, frown, scale=0.76), [stone_lamp_body], rock_arm, hand=rock_fist, boot=rock_leg,
        face_at=(-8.4, 12.6, 0), face_on="flare", limb=(0.8, 0.8), hangs=[Swell("flare", cold_fire, "chest", 0, -42, "face", size=0.95), Piece("roof", stone_roof, "chest", 0, -62, "face")], body=Human(legs=16, shoulders=36, chest=36, wide=14, arm=15, grow=0.96, half=42),
        look_at=(0, -72, 0.72),
        kind="bank",
        moves=also(fighter(LOW, far_hand=True, temper=STONY, habit=by_turns(192, 12,
              dict(flare=0.22, near=-12, far=14), dict(flare=-0.06, near=5, far=-4)) | {52: dict(lean=11, x=3), 100: dict(lean=0, x=0), 148: dict(lean=-10, x=-3)}), hit=JOLT)
              | attacks(LOW, hammers, sits, hurls, STONY, TIPS) | {"atk3": act(3, LOW, flare, STONY), "dead": falling(LOW, breaks)})


def monster_208():
    """流萤群, a lost swarm of fireflies."""
    drops = {6: dict(y=34, turn=-60, x=-12), 11: dict(y=0, turn=-345, lying=1, x=-20, squash=0.88, wings=1), 13.5: dict(y=11, turn=-372, squash=1.04), 17: dict(y=0, turn=-350, squash=0.94), 24: dict(y=0, turn=-352, lying=1, lean=0, x=-24, squash=1, wings=1)}
    spots = [(-44, -68), (-22, -98), (16, -108), (48, -86), (62, -46), (-58, -26), (36, 4)]
    small = lambda size: {f"fly{i}": size for i in range(len(spots))}
    # flashes: all flies flash at once, and none flies off
    flashes = {-12: dict(y=-6, lean=12) | small(-0.3), -3: dict(y=-13, lean=18, squash=0.94, swell=0) | small(-0.55), 0: dict(y=20, lean=-26, swell=0.34, squash=1) | small(0.9), 2.5: dict(swell=0.1) | small(0.2), 5: dict(swell=0.26, y=24) | small(0.8), 9: dict(swell=0, lean=-4, y=6) | small(0.1)}
    wheels = {-9: dict(turn=0, y=-8, x=4), -5: dict(turn=-110, x=-16, y=14), -2: dict(turn=-270, x=-6, y=42), 0: dict(turn=-350, x=18, y=12, lean=16), 3: dict(turn=-330, x=22, y=2), 9: dict(turn=-360, x=4, lean=0)}
    return foe(
        None, foe_face(ROUND, small, scale=0.8), shining(firefly), None, face_at=(5, 0, 0), body=Rider(lift=22, legs=8, chest=10, half=27), look_at=(2, -62, 0.74),
        hangs=[Wings("wings", firefly_wings, "chest", 3, -24, "chest", frames=5, closed=(1.2, 0.38))]
              + [it for i, (x, y) in enumerate(spots) for it in (
                  Hover(f"fly{i}", small_firefly, "chest", x, y + 16, "all", bob=8, sway=20, late=i * 0.37, rounds=3, sent=(200 - x * 1.6, 20 - y * 0.5), leaves=(x * 2, -70)),
                  Wings(f"wing{i}", small_wing, f"fly{i}", 0, -3, "all", frames=6, closed=(1.1, 0.2), late=i))],
        kind="flames",
        moves=fighter({}, PUNCH, first="shot", ultimate="shot", fall=-160, habit=by_turns(92, 8, dict(x=5, y=6, lean=8, **{f"fly{i}": 0.5 for i in range(0, 7, 2)}),
              dict(x=-5, lean=-8, **{f"fly{i}": 0.5 for i in range(1, 7, 2)})))
              | {"atk2": assault(2, {}, {-9: dict(lean=-24, x=-12, y=8), -4: dict(lean=-30, y=20, x=-14), 0: dict(lean=36, x=36, y=-6), 3: dict(lean=30, x=34), 8: dict(lean=0)}, LIGHT, DRIFTS), "move": glide({}),
                 "atk3": changed(act(3, {}, flashes), lambda p, t: dict(sent=0)), "atk4": act(4, {}, wheels, looks=shouts(1)), "dead": falling({}, drops, goes_out("chest", 11))})


def monster_209():
    """陶罐精, a clay jar full of rain."""
    clay = "#c9714a"
    # pours: tips over early, because the waves need 12 frames to reach the target
    pours = {-16: dict(lean=-28, y=12, near=-40, far=60, air=1), -13.5: dict(lean=10, slop=0.1, y=16), -11: dict(lean=78, x=14, y=10, slop=1.5, near=-80, far=20),
             -5: dict(lean=88, slop=1.7, y=7), 3: dict(lean=84, slop=1.5, y=6), 8: dict(lean=66, slop=0.9, y=3), 12: dict(lean=20, slop=0, y=0, air=0, x=4)}
    whirls = {-9: dict(spin=0, y=-5, squash=0.95, near=-60, far=60), -1: dict(spin=320, y=5, near=-80, far=80, lean=-4, slop=0.2), 0: dict(spin=360, lean=24, x=10, slop=1.2, near=-70, far=96, reach2=1.3), 3: dict(lean=28, slop=1.5, x=12), 7: dict(lean=10, slop=0.5, far=40, reach2=1), 10: dict(lean=-8, slop=0, x=0)}
    # bumps: bumps the target with its belly
    bumps = {-9: dict(lean=18, x=-10, y=-5, near=-30, far=20), -3: dict(lean=28, x=-18, far=-10, slop=0), 0: dict(lean=-32, x=36, y=8, near=-110, far=120, slop=0.8, foot2_x=20, foot2_t=-30), 3: dict(lean=-36, x=34, slop=1.3, y=6), 8: dict(lean=8, x=8, y=0, slop=0, near=-20, far=30, foot2_x=0, foot2_t=0)}
    spouts = {-9: dict(y=-7, squash=0.8, near=-20, far=24), -3: dict(y=-10, squash=0.5, lean=6, slop=0), 0: dict(y=44, air=1, squash=1.3, lean=-16, slop=1.6, near=-140, far=140, foot_t=20, foot2_t=-20), 3: dict(y=38, slop=2), 6.5: dict(y=-6, air=0, slop=0.6, squash=0.7, near=-60, far=60, lean=0, foot_t=0, foot2_t=0), 9: dict(slop=0, squash=1, y=0)}
    splits = also({"dead": dead(LOW, temper=HEAVY)}, dead={12: dict(wet=0), 15: dict(wet=0.7), 24: dict(wet=1.2)})["dead"]
    splits.looks = [*splits.looks, (13, "cracks", "on")]
    return foe(
        None, foe_face(ROUND, frown, under=old_crack, scale=0.95), [pot_body], stub(clay), boot=paw("#a85a3a"), face_at=(0, -14, 0), face_on="front",
        hangs=[Swell("slop", splash, "chest", 20, -82, size=0.02, turn=-70), Swell("wet", puddle, "shadow", -30, 2, "all", size=0.02)],
        extras=[("face", Layer("cracks", "chest", {"": None, "on": drawn(cracks)}))],
        body=Round(legs=12, shoulders=40, chest=44, wide=14, half=44), look_at=(0, -64, 0.76),
        kind="drips",
        moves=also(fighter(LOW, PUNCH, far_hand=True, first="shot", temper=STONY, habit=by_turns(192, 10,
              dict(lean=17, x=7, y=3), dict(lean=-16, x=-7, y=3))), hit=JOLT) | attacks(LOW, whirls, bumps, spouts, STONY, TIPS, shot=True) | {"atk3": act(3, LOW, pours), "move": trundle(LOW), "dead": splits})


def monster_210():
    """断线鸢, a kite that misses the hand on its string."""
    weaves = lambda p, t: dict(lean=18 + 16 * wave(t, 24), y=8 + 12 * wave(t, 24, 0.25), x=5 * wave(t, 12), string=26 + 26 * wave(t, 12, 0.1))
    # cuts: flies from side to side and strikes with its edge
    cuts = {-9: dict(turn=-30, x=-14, y=16), -3: dict(turn=-64, x=-24, y=36, string=30), -1: dict(turn=-10, y=4), 0: dict(turn=40, x=38, y=-8, wind=300, string=-20), 3: dict(turn=70, x=48, y=16), 8: dict(turn=16, x=12, y=8, wind=0, string=0)}
    stoops = {-9: dict(turn=-12, y=22, x=-6), -4: dict(turn=-20, y=42, x=4), -2: dict(turn=60, y=44), 0: dict(turn=134, y=2, x=30, wind=200), 3: dict(turn=128, y=6, x=28), 8: dict(turn=20, y=20, x=6, wind=0)}
    lashes = {-9: dict(lean=12, x=-8, string=40), -3: dict(lean=26, x=-12, y=-6, string=70), 0: dict(lean=-34, x=18, y=20, string=-200), 3: dict(lean=-38, y=24, string=-190), 7: dict(lean=-8, x=4, y=8, string=10), 11: dict(string=30)}
    return foe(
        None, foe_face(KEEN, frown, scale=1), [kite_body], None, face_at=(-8, -34, 0),
        body=Rider(lift=30, legs=6, chest=20, grow=0.86, half=31), look_at=(2, -80, 0.84),
        hangs=[Hang("string", bows(TEAL, 74), "chest", 2, 4, rest=52, loose=0.7, length=45)],
        moves=fighter({}, PUNCH, first="shot", ultimate="cast", accents=dict(shot=LOOPS, cast=LOOPS), habit=by_turns(92, 6, dict(lean=26, x=10, y=12),
              dict(lean=-26, x=-10, y=-5)))
              | {"atk1": act(1, {}, cuts, looks=shouts(1)), "atk2": assault(2, {}, stoops, LIGHT, DRIFTS), "atk4": act(4, {}, lashes, looks=shouts(1)), "move": changed(glide({}), weaves), "dead": flutter({})})


def monster_211():
    """沙漏蝎, a scorpion with an hourglass whose time runs out."""
    sand = "#d9964a"
    body = Crawler([(10, 34), (-16, -44), (-2, 8), (18, 50), (-8, -26), (6, 24)], (20, 27), joints=((34, -10), (24, 4)), least=84, legs=16, chest=6, half=16)
    stings = {-9: dict(lean=-6, x=-6, y=-4, tail=-24, sting=-20, near=84, far=130), -3: dict(lean=-14, x=-10, y=4, tail=-36, sting=-50, near=94, far=146), -2.2: dict(tail=40, sting=-40), -1: dict(tail=80, tail_long=0.4, sting=-20), 0: dict(lean=12, x=24, y=-3, tail=74, tail_long=0.45, sting=-36, near=76, far=160, reach=0.8, reach2=0.8),
              2.6: dict(lean=13, tail=76, tail_long=0.45, sting=-34), 6: dict(tail=24, tail_long=0, sting=0, far=130), 10: dict(lean=0, x=0, reach=1, reach2=1)}
    grabs = {-9: dict(near=88, far=156, reach=1.1, reach2=1.2, lean=-6, x=-10, y=3, tail=-10), -3: dict(near=84, far=170, lean=-12, x=-16, y=6, tail=-24), 0: dict(near=86, far=98, reach=1.4, reach2=1.4, lean=10, x=30, y=-7, tail=-40, sting=-30),
             2.5: dict(x=20, lean=2, near=94), 4.5: dict(x=30, lean=11, near=88), 7: dict(x=16, lean=0), 9.5: dict(x=6, reach=1, reach2=1)}  # holds on to the target
    digs = {-12: dict(near=84, far=130, lean=8, y=-3), -9.5: dict(near=120, far=88), -7: dict(near=84, far=130), -3: dict(near=84, far=90, lean=15, y=-8, x=-6, tail=-14, reach=1, reach2=1), 0: dict(near=94, far=142, reach=1.35, reach2=1.5, lean=-13, y=8, x=12, tail=-26, sting=-20), 3: dict(near=100, far=152, lean=-16), 8: dict(near=90, far=124, lean=4, y=-2, reach=1, reach2=1)}
    bursts = {-14: dict(y=-8, near=84, far=100, tail=6), -10: dict(y=-15, tail=22, sting=-14, squash=0.94), -7.5: dict(tail=6, sting=14), -5: dict(tail=24, sting=-14), -2.5: dict(y=-17, tail=8, sting=14, far=96), 0: dict(y=52, air=1, lean=-10, near=90, far=160, reach=1.2, reach2=1.3, tail=-16, sting=-30, squash=1.06, curl=0.2), 3: dict(y=46, far=166),
              6.5: dict(y=-10, air=0, curl=0, lean=4, far=112, reach=1, reach2=1, tail=16, sting=10, squash=0.92), 9.5: dict(y=0, tail=-6, sting=-6, squash=1), 12: dict(tail=4)}  # bursts out of the sand in which it hid
    return foe(
        None, foe_face(KEEN, fangs, scale=0.8), [scorpion_body], claw(sand, strong=True), face_at=(13, -3, 0), body=body,
        extras=crawling(body, "#a86a30", 8.4), look_at=(12, -58, 0.68),
        hangs=[Hang("tail", scorpion_tail, "chest", -40, -21, "chest", loose=0, stiff=5000, damp=130, most=160, length=70, drag=0.1), Hang("sting", hourglass, "tail", 4, -72, "tail", rest=282, loose=0, stiff=5000, damp=130, length=60)], mist=(40, 40, 1),
        kind="drips",
        moves=snapping(also(fighter(dict(near=80, far=118), fall=-14, temper=HEAVY, habit=by_turns(176, 10, dict(near=16, far=-10, tail=9, sting=10),
              dict(near=-14, far=12, tail=-8, sting=-10))), dead={2: dict(tail=0, sting=0), 12: dict(tail=-62, sting=-50), 16: dict(tail=-44, sting=-40), 20: dict(tail=-66, sting=-84)})
              | attacks(dict(near=80, far=118), stings, grabs, digs, HEAVY) | {"move": scuttle(dict(near=80, far=118)), "atk3": act(3, dict(near=80, far=118), bursts, HEAVY)},
              *((n, arm, after) for n, after in ((1, 4), (2, 8), (3, 4)) for arm in ("arm", "arm2")), clicks=((30, "arm"), (38, "arm"), (118, "arm2"))))


def monster_212():
    """仙人拳师, a cactus who boxes."""
    # guard: holds its arms up like a cactus
    green, guard = "#6fa84a", dict(near=-96, near2=-84, far=84, far2=80, lean=4)
    bristles = {-14: dict(y=-6, squash=0.92, near=-40, near2=-30, far=40, far2=40), -8: dict(y=-11, squash=0.84, near=-20, near2=0, far=20, far2=10, lean=12), -2: dict(y=-12, squash=0.8, lean=14),
                0: dict(y=10, squash=1.16, lean=-4, near=-104, near2=-92, far=104, far2=92, reach=1.35, reach2=1.35, air=1), 4: dict(y=-3, squash=0.96, air=0), 9: dict(squash=1, reach=1.1, reach2=1.1, y=0)}
    uppercuts = {-9: dict(far=30, far2=60, lean=13, y=-9, x=-6, near=-80), -3: dict(far=0, far2=80, lean=22, y=-13, x=-12, squash=0.9), 0: dict(far=156, far2=0, reach2=1.65, lean=-15, x=26, y=24, air=1, squash=1.08, near=-60, near2=-30, foot_t=40, foot2_t=20), 3: dict(far=166, y=22, lean=-18),
                 6: dict(y=-7, air=0, far=110, reach2=1, lean=6, squash=0.94, foot_t=0, foot2_t=0), 9: dict(squash=1, far=84, far2=60)}
    # hammers: both fists come down from above
    hammers = {-9: dict(lean=-14, y=-5, near=-104, far=120, far2=30), -3: dict(lean=-25, x=-12, y=8, far=166, far2=0, reach2=1.3), -1: dict(far=140, reach2=1.6, lean=0), 0: dict(lean=30, x=18, y=-8, near=-110, near2=-30, far=106, far2=0, reach2=1.9, squash=0.9, foot2_x=24, foot_x=-10), 2: dict(far=94, squash=0.98), 4: dict(far=100, lean=32, reach2=1.8), 9: dict(lean=0, x=4, far=84, far2=50, reach2=1, squash=1, foot2_x=0, foot_x=0)}
    return foe(
        None, foe_face(KEEN, grin, "#2c5a22", 3, 3, scale=0.92), [cactus_body, browband, flower(-22, -80, "#f7b0d0", 8)],
        sleeve(green), hand=gauntlet(green, CORAL), boot=paw(green), face_at=(-3, -28, 0), body=Human(legs=16, shoulders=31, chest=48, wide=12),
        look_at=(0, -78, 0.78),
        kind="flames",
        moves=fighter(guard, PUNCH, far_hand=True, habit=by_turns(46, 4, dict(y=8, lean=8),
              dict(y=-4, lean=-7)) | {50: dict(far=0, far2=0, lean=0, reach2=0), 55: dict(far=8, far2=-80, lean=14, reach2=0.6),
              62: dict(far=0, far2=0, lean=0, reach2=0), 66: dict(far=8, far2=-80, lean=14, reach2=0.6), 73: dict(far=0, far2=0, lean=0, reach2=0, near=0, near2=0),
              79: dict(near=-30, near2=20, lean=-8), 86: dict(near=0, near2=0, lean=0)}) | {"atk2": assault(2, guard, uppercuts), "atk3": act(3, guard, bristles), "atk4": act(4, guard, hammers, looks=shouts(1)), "dead": dead(LOW)})


def monster_213():
    """泥壳蟹, a crab with a field of wheat on its back."""
    shell, crab = "#d9703f", dict(near=-138, near2=0, far=138, far2=0)
    slams = {-14: dict(y=-12, near=-104, far=104, squash=0.94), -9.5: dict(y=15, lean=-13, x=-6, near=-132, far=122, reach=1.2, reach2=1.2, foot2_y=26, foot2_x=14), -5: dict(y=21, lean=-20, x=-9, near=-118, far=106, foot2_y=36), -2: dict(y=24, lean=-23, near=-126, far=118, reach=1.3, reach2=1.3, foot2_y=40, foot2_x=18),
             0: dict(y=-16, lean=4, x=8, near=-82, far=82, reach=1.25, reach2=1.3, squash=0.82, foot2_y=0, foot2_x=8), 2.5: dict(y=-6, squash=1.05, near=-92, far=92), 5: dict(y=-14, squash=0.92, near=-84, far=84), 7.5: dict(y=-8, near=-110, far=110, reach=1.1, reach2=1.1, x=4), 10.5: dict(squash=1)}
    pinches = {-9: dict(far=168, near=-150, lean=-10, x=-8, y=-4), -3: dict(far=176, reach2=1.1, lean=-15, x=-12), 0: dict(far=112, reach2=1.5, lean=14, x=20, near=-130, y=-3), 3: dict(far=108, reach2=1.4, lean=14), 8: dict(far=130, reach2=1, lean=0, x=0)}
    scoops = {-9: dict(far=100, near=-120, lean=6, y=-10, x=-8, reach2=1.25), -3: dict(far=98, reach2=1.4, lean=9, x=-14, y=-12, squash=0.94), 0: dict(far=150, reach2=1.6, lean=-20, x=26, y=13, near=-96, squash=1.06), 3: dict(far=158, reach2=1.5, lean=-22, y=11), 8: dict(far=140, reach2=1, lean=0, x=0, y=0, squash=1)}
    # pops: jumps out of its shell
    pops = {-10: dict(y=-13, near=-164, far=164, squash=0.95), -6: dict(y=-17, near=-170, far=170, reach=0.85, reach2=0.85, squash=0.88), -4: dict(y=-15, x=3), -2: dict(y=-18, x=-3, near=-170, far=170, reach=0.85, reach2=0.85), 0: dict(y=34, air=1, x=0, near=-98, far=98, reach=1.35, reach2=1.35, squash=1.08), 3: dict(y=28, near=-106, far=106),
            6: dict(y=-11, air=0, near=-128, far=128, reach=1, reach2=1, squash=0.9), 9: dict(y=0, squash=1.03), 12: dict(squash=0.98)}
    sags = {6: dict(y=16, near=-170, far=170, squash=1.05), 10: dict(y=-18, near=-110, far=110, squash=0.8, foot_x=-20, foot2_x=20), 13: dict(y=-11, squash=1, near=-120, far=118), 17: dict(y=-19, squash=0.84, near=-84, far=84),
            24: dict(y=-18, x=-8, lean=-4, squash=0.84, near=-74, far=78, foot_x=-30, foot2_x=30)}
    body = Crawler([(-40, -78), (40, 78), (-30, -62), (30, 62), (-20, -44), (20, 44)], (24, 32), joints=((38, -20), (-38, -20)), legs=14, half=62)
    return from_below(foe(
        None, foe_face(ROUND, flat, under=eyeballs, chin=33, scale=1.05), [crab_body], claw(shell), face_at=(-11.5, -34, 0), body=body,
        extras=crawling(body, "#b5562f", 10), look_at=(0, -58, 0.62), kind="bank",
        hangs=[Hang("wheat", wheat, "chest", 2, -50, "chest", loose=0, stiff=420, damp=9, length=-34, most=34)],
        moves=snapping(changing(fighter(crab, far_hand=True, ultimate="cast", temper=HEAVY, habit=by_turns(176, 16,
              dict(far=30, near=-8, lean=7, x=7, foot_y=12), dict(near=-30, far=8, lean=-7, x=-7, foot2_y=12))) | attacks(crab, pinches, scoops, pops, HEAVY, TIPS)
              | {"move": scuttle(dict(near=-130, far=146)), "atk3": act(3, crab, slams, STONY, looks=((-9, "shout"), (8, "open"))), "dead": falling(crab, sags)},
              "atk4", [(frame, arm, look) for arm in ("arm", "arm2") for frame, look in ((5, "shut"), (15, "wide"), (23, ""))]), (1, "arm2", 4), (2, "arm2", 4), (3, "arm", 9), (3, "arm2", 9), clicks=((40, "arm2"), (48, "arm2"), (128, "arm")))))


def monster_214():
    """沙狐盗, a fox, a thief who keeps accounts."""
    fur, sly = "#e39a4f", dict(near=-46, near2=14, tilt=-112, far=40, far2=50, lean=5)
    # kicks: kicks sand into the enemies' eyes
    kicks = {-9: dict(lean=14, y=-7, x=-4, near=-60, tail=-20), -3: dict(lean=20, y=-11, x=-8, foot2_x=-12, foot2_y=5, foot2_t=30, far=-20), 0: dict(lean=-27, x=8, y=3, foot2_x=46, foot2_y=36, foot2_t=-70, near=-96, near2=0, far=-56, far2=20, tail=50), 3: dict(lean=-31, foot2_y=40, y=4), 8: dict(lean=8, x=2, y=-4, foot2_x=12, foot2_y=0, foot2_t=0, near=-60, far=40, tail=0)}
    FLAT = {17: dict(turn=76, y=-6), 19.5: dict(turn=80, y=-2), 24: dict(turn=76, y=-7, near=20, near2=0, tilt=-164, far=150, far2=0, foot_t=30, foot2_t=30)}
    # sweeps: spins low above the ground
    sweeps = over(WHIRLS, {-14: dict(y=-8, lean=12, near=-70, tail=-10), -9.5: dict(y=-13, lean=20, foot2_x=26, foot_x=-12, near=-90, near2=0, tail=40), -1: dict(y=-15, far=100, far2=0), 0: dict(y=-13, lean=-14, x=10, near=-100, tilt=-80, far=104, far2=0, reach2=1.2, foot2_x=44, foot_x=-18, tail=60), 4: dict(lean=-18, foot2_x=42), 9: dict(y=-3, lean=6, x=2, foot2_x=12, foot_x=-6, far=40, reach2=1, tail=0)})
    return foe(
        [fox_head], foe_face(KEEN, smirk), [vest("#6b4a8a", "#f2d7a0"), scarf(CORAL)], sleeve("#f2d7a0"),
        hand=forearm("#f2d7a0", "#5b3820", CORAL), leg=trouser("#6b4a8a"), boot=boot("#5b3820"), thing=saber(), nape=(), rear=dict(head=[fox_behind], chest=[tunic("#6b4a8a", 4, 16), scarf(CORAL)]), body=Human(legs=26, grow=0.9),
        look_at=(3, -90, 0.98), hangs=[Hang("tail", fox_tail, "chest", -12, 2, rest=76, loose=0.3, length=45)],
        kind="flames",
        moves=fighter(sly, {1: (SLASH[0], SLASH[1] | dict(near=-266, near2=0, tilt=64, reach=1.5), dict(near=-286, near2=0, tilt=88, reach=1.35)), 2: STAB}, accents={2: SOMERSAULT}, habit=by_turns(44, 4, dict(tail=52, nod=-3, lean=4),
              dict(tail=-44, nod=5, lean=-4)) | {48: dict(lean=0, tilt=0, tail=0, near=0, y=0), 56: dict(lean=-18, tilt=60, near=-70, near2=-40, tail=40, far=40),
              74: dict(lean=-18, tilt=54, near=-74, near2=-40, tail=-30, far=40), 80: dict(lean=14, tilt=20, near=20, near2=0, y=-7, tail=20, far=0),
              87: dict(lean=0, tilt=0, near=0, y=0, tail=0)}) | {"atk3": act(3, sly, sweeps), "atk4": act(4, sly, kicks, looks=shouts(1)), "move": sneak(sly), "dead": also({"dead": dead(sly, 88, CALM, FLAT)}, dead={9: dict(tail=0), 17: dict(tail=-72)})["dead"]})


def monster_215():
    """铃铛水母, a jellyfish with bells, which brings the fog."""
    lilac, names = "#b58ade", [f"arm{i + 3}" for i in range(5)]
    spread = lambda share: {name: share * (2 - i) for i, name in enumerate(names)}
    lash = lambda by: {name: by - 6 * i for i, name in enumerate(names)}
    shock = {-14: dict(squash=0.84, y=-6) | spread(-6), -9: dict(squash=1.1, y=16) | spread(-10), -2: dict(squash=1.16, y=24) | spread(10), 0: dict(squash=0.72, y=4) | spread(58),
             2: dict(x=4) | spread(44), 4: dict(x=-4) | spread(54), 6: dict(x=4) | spread(44), 9: dict(squash=0.9, x=0) | spread(40)}
    # rams: rams the target head first
    rams = {-9: dict(squash=1.08, x=-8, y=2, turn=-8), -4: dict(squash=0.86, x=-18, y=6, turn=30), 0: dict(turn=82, x=32, y=4, squash=0.86) | lash(96), 2: dict(turn=78, squash=1.1, x=26) | lash(80), 5: dict(turn=60, squash=0.96, x=22), 9: dict(turn=0, squash=1) | lash(0)}
    flings = {-10: dict(lean=8, y=-5) | lash(20), -3: dict(lean=20, y=-10, x=-6, squash=0.92) | lash(60), 0: dict(lean=-38, y=20, x=12, squash=1.05) | lash(-92), 3: dict(lean=-42, y=22) | lash(-96), 8: dict(lean=-6, y=2, x=2) | lash(0)}
    return foe(
        None, foe_face(SLEEPY, smirk), [jelly_body], None, face_at=(-8, -36, 0),
        body=Rider(lift=34, legs=8, chest=20, half=-8), look_at=(0, -92, 0.76),
        hangs=[Hang(name, tentacle(lilac, i % 2 == 0, 34 + i % 3 * 6), "chest", 17 * i - 34, -32, "chest", loose=0.9, stiff=340, damp=26, length=40, most=150) for i, name in enumerate(names)],
        mist=(48, 54),
        moves=fighter({}, PUNCH, first="shot", temper=SOFT, accents=dict(shot={-10: lash(0), -6: lash(54), -4: lash(44), -1.5: lash(-48), 3: lash(-34), 10: lash(0)}),
              habit=by_turns(116, 8, dict(squash=-0.09, y=-4) | spread(16), dict(squash=0.09, y=12) | spread(-6)))
              | {"move": also({"move": glide({})}, move={0: dict(squash=-0.14, y=-6), 8: dict(squash=0.12, y=6), 24: dict(squash=-0.14, y=-6)})["move"],
                 "atk2": assault(2, {}, rams, SOFT, DRIFTS), "atk3": act(3, {}, shock), "atk4": act(4, {}, flings, SOFT, shouts(1)), "dead": melt({}, 0.5, lying=1, **spread(40) | dict(arm5=70))})


def monster_216():
    """锈锚傀儡, a rusty anchor from the bottom of the harbour."""
    # ring: a pose in which the figure swings from the ring of its anchor, like a pendulum
    ring = lambda turn, x: dict(turn=turn, x=x - 86 * math.sin(math.radians(turn)), y=86 * (1 - math.cos(math.radians(turn))) / STONY.jump, air=1)
    swings = {-9: ring(10, 0) | dict(near=-30, far=10), -6: ring(22, 4), -3: ring(27, 8) | dict(near=-50, far=-30), -1.8: ring(8, 12), -0.9: ring(-26, 16), 0: ring(-64, 20) | dict(near=24, far=-40), 2.5: ring(-69, 20) | dict(near=20), 4.5: ring(-36, 16), 6.5: ring(4, 10), 8: ring(12, 6) | dict(near=-10), 10: ring(0, 2)}
    drops = {-11: dict(turn=14, y=-4, squash=0.97), -6: dict(turn=-20, y=60, near=-150, far=150, air=1), -2: dict(turn=-8, y=66, x=10, near=-160, far=160), 0: dict(turn=0, y=-12, x=30, air=0, near=-40, far=40, squash=0.94), 2: dict(turn=5, y=-9), 4: dict(turn=-4, y=-11), 7: dict(turn=0, y=0)}
    # flails: swings a fist on its chain
    flails = {-9: dict(turn=-8, x=-6, far=-30, far2=0, near=-20, lean=-4), -3: dict(turn=-15, x=-14, far=-66, near=30, reach2=1.1), 0: dict(turn=12, x=14, far=90, far2=0, reach2=1.8, near=-60, lean=6), 2.5: dict(reach2=2, far=86), 6: dict(reach2=1.6, far=80, turn=8), 10: dict(reach2=1, far=30, turn=-3, x=0, near=-10)}
    # topples: falls on the target like a tree
    topples = {-14: dict(turn=-14, near=-30, far=20), -10: dict(turn=16, x=4), -5.5: dict(turn=-24, x=-8, near=-60, far=60), -2: dict(turn=-27, x=-10), 0: dict(turn=62, x=24, y=4, near=-120, far=100), 2.5: dict(turn=55), 5: dict(turn=61), 10: dict(turn=-9, x=2, y=0, near=-20, far=20), 13: dict(turn=4)}
    crashes = {6: dict(turn=12, near=-70, far=80), 9: dict(turn=4, near=-90, far=110), 14: dict(turn=-102, x=-14, y=20, near=-30, far=60, lying=1, air=1), 16: dict(turn=-90, y=27), 18.5: dict(turn=-101, y=20), 24: dict(turn=-100, x=-14, lean=0, y=20, lying=1, air=1, near=-20, near2=0, far=40, far2=0)}
    return foe(
        None, foe_face(KEEN, flat, brows=3, mood=3, scale=0.8), [anchor_body], chain_arm, hand=rock_fist, boot=rock_leg,
        face_at=(-8, -40, 0), limb=(0.85, 0.85), body=Human(legs=16, shoulders=38, chest=46, wide=15, arm=17, half=50), look_at=(0, -74, 0.7),
        kind="drips",
        moves=also(fighter(LOW, far_hand=True, temper=STONY, habit=by_turns(192, 4, dict(turn=16, lean=6, x=8, near=-30, far=30),
              dict(turn=-15, lean=-5, x=-8, near=26, far=-14))), hit=JOLT)
              | attacks(LOW, swings, drops, flails, STONY, TIPS) | {"move": heave(LOW), "atk3": act(3, LOW, topples, STONY), "dead": falling(LOW, crashes)})


def monster_217():
    """泡泡章鱼, an octopus that washes with eight hands."""
    pink, busy = "#e8788a", dict(near=-70, near2=-20, tilt=-16, far=80, far2=30, tilt2=12)
    up, down = dict(near=-136, far=146, tilt=24, tilt2=-30, y=6, lean=-5), dict(near=-104, far=110, tilt=-50, tilt2=46, y=-2, lean=5)
    rubs = {-14: dict(y=-8, squash=0.92), -11: up, -8.5: down, -6: up, -3.5: down, -1.5: up, 0: dict(near=-80, far=84, far2=0, tilt=-70, tilt2=76, reach=1.1, reach2=1.2, y=-6, squash=0.84, lean=8),
            5: dict(squash=1, y=0), 9: dict(near=-74, tilt=-40, tilt2=40, reach=1, reach2=1.1, lean=0)}
    limps = {2: dict(lean=-16, x=-5, squash=0.92), 7: dict(y=20, air=1, squash=1.15, lean=-10, x=-14, melts=0), 11: dict(y=0, lean=0, squash=0.96, melts=0.8, near=-80, near2=0, far=84, far2=0), 14: dict(squash=1, melts=0.4), 19: dict(melts=0.85), 22: dict(melts=0.6),
             24: dict(melts=0.72, y=-6, lean=0, x=-16, air=1, near=-64, far=66, tilt=-70, tilt2=74, squash=1, sucker0=34, sucker1=-34, sucker2=24, sucker3=-24)}
    strokes = {at: dict(far=(118, 96)[at % 4 > 1], far2=0, tilt2=(10, 54)[at % 4 > 1]) for at in (2, 4, 6)}
    scrubs = {-9: dict(far=140, far2=0, tilt2=-40, reach2=1.2, lean=-16, x=-8, squash=1.08, sucker1=-20), -3: dict(far=152, tilt2=-50, lean=-22), 0: dict(far=104, far2=0, tilt2=44, reach2=1.5, lean=18, x=14, squash=0.88, near=-90, sucker1=30, sucker0=20)} | strokes | {10: dict(reach2=1, lean=0, x=0, squash=1)}
    flops = {-9: dict(squash=0.92, y=-5, near=-60, far=66), -3: dict(y=48, air=1, x=8, squash=1.06, near=-136, far=146, tilt=-10, tilt2=10, sucker0=-30, sucker1=30), 0: dict(y=-4, air=0, x=26, squash=0.74, near=-128, far=136, far2=0, tilt=-34, tilt2=34, lean=5, sucker0=40, sucker1=-40), 2.5: dict(squash=1.06, near=-100, far=108, tilt=-10, tilt2=10), 5: dict(squash=0.92), 8: dict(squash=1, x=6, tilt=-20, tilt2=20, sucker0=0, sucker1=0)}
    sizes = lambda size: {f"bubble{i}": size for i in range(3)}
    blows = {-10: dict(squash=0.95, y=-4), -3: dict(swell=0.24, lean=-22, x=-8, squash=1.03, near=-90, far=100, tilt=-30, tilt2=30) | sizes(0), 0: dict(swell=-0.08, lean=27, x=18, y=-3, squash=0.88, near=-142, far=158, tilt=-40, tilt2=40) | sizes(1.2), 3: dict(lean=24) | sizes(1.5), 7: sizes(0.8), 9: dict(swell=0, lean=0, x=0, squash=1) | sizes(0)}
    return foe(
        None, foe_face(ROUND, grin), [octopus_body], stub(pink), hand=coil(pink), face_at=(-6, -34, 0),
        thing=scrubber(), thing2=scrubber(), body=Melting(legs=6, shoulders=36, chest=36, half=44), look_at=(0, -74, 0.74),
        hangs=[Hang(f"sucker{i}", curled("#d9657a", s), "chest", x, -26, "chest", rest=-x * 0.9, loose=0.3, stiff=700, damp=34, length=40) for i, (x, s) in enumerate(((-30, -1), (30, 1), (-10, -1), (11, 1)))]
              + [Hover(f"bubble{i}", bubble, "chest", x, y, "all", bob=6, late=i * 0.4, sent=(100, -10)) for i, (x, y) in enumerate(((-52, -70), (50, -84), (58, -30)))],
        kind="drips",
        moves=fighter(busy, PUNCH, far_hand=True, first="shot", temper=SOFT,
              habit=by_turns(116, 14, dict(tilt=36, tilt2=-34, near=14, far=-10, squash=0.03, sucker0=20, sucker1=20, sucker2=-14, sucker3=-14),
              dict(tilt=-34, tilt2=36, near=-12, far=12, squash=-0.03, sucker0=-20, sucker1=-20, sucker2=14, sucker3=14))) 
              | attacks(busy, scrubs, flops, blows, SOFT, TIPS, shot=True) | {"move": creep(busy), "atk3": act(3, busy, rubs), "hit": changed(hit(busy), lambda p, t: dict(near=busy["near"] - 16 + 1.2 * t, tilt=busy["tilt"] - 20 + 1.5 * t, tilt2=30 - 1.4 * t)),
                 "stunned": changed(stunned(busy), lambda p, t: dict(tilt=-34 + 14 * wave(t, 40), far=70, tilt2=34 + 14 * wave(t, 40))), "dead": falling(busy, limps)})


def monster_218():
    """雪绒狼, a wolf that only wants to be warm."""
    fur = "#eef2fb"
    return foe(
        [wolf_head], foe_face(KEEN, wolf_mouth), [wolf_trunk], None, leg=wolf_leg, boot=wolf_paw, extras=forelegs(foreleg(0), foreleg(1), wolf_paw),
        body=Beast(legs=32, wide=6, grow=1.02, half=26), look_at=(26, -78, 0.86),
        hangs=[Hang("tail", fluffy_tail, "chest", -12, -14, "head", rest=128, loose=0.3, length=45)],
        mist=(40, 38, 1.1, 10),
        kind="bank",
        moves=prowler(habit=by_turns(40, 8, dict(nod=18, lean=3), dict(nod=8, lean=3), since=6) | {50: dict(nod=0, lean=0, tail=0, face="open"),
              57: dict(nod=-46, lean=-22, tail=-40, face="shout"), 78: dict(nod=-50, lean=-24, tail=-50), 84: dict(face="open"), 87: dict(nod=0, lean=0, tail=0)}))


def monster_219():
    """冰棱鸟, a bird of ice that fears the sun."""
    # swoops: dives at the target, beak first
    swoops = {-9: dict(near=-140, far=140, y=16, lean=-10), -5: dict(near=-80, far=70, y=32, lean=-14), -2.5: dict(near=-60, far=30, y=40, lean=40, x=6), 0: dict(near=-34, far=-24, y=4, x=36, lean=74), 2.5: dict(near=-50, far=-10, lean=66, x=34, y=6), 6: dict(near=-150, far=150, x=14, y=20, lean=-16)}
    wings = dict(near=-96, near2=0, far=96, far2=0)
    beats = {-15: dict(y=-5, near=-50, far=50), -11.5: dict(y=16, near=-150, far=150), -8.5: dict(y=12, near=-60, far=60), -5.5: dict(y=26, near=-155, far=155, lean=-8), -2.5: dict(y=24, near=-168, far=168, lean=-20, x=-6),
             0: dict(y=4, near=-46, far=56, lean=16, x=14, reach=1.15, reach2=1.15), 3: dict(near=-40, far=50, lean=18), 6.5: dict(near=-140, far=140, y=12, lean=0, reach=1, reach2=1), 10: dict(near=-70, far=70, y=4, x=4)}
    # flicks: throws a feather off one wing
    flicks = {-9: dict(far=136, near=-76, lean=-8, y=6, x=-4), -3: dict(far=170, near=-64, lean=-20, y=11, x=-10), 0: dict(far=104, near=-124, lean=16, x=20, y=1, reach2=1.6), 3: dict(far=92, near=-130, lean=18, reach2=1.5), 6.5: dict(far=40, reach2=1.1, lean=6), 10: dict(far=90, near=-100, reach2=1, lean=0, x=2)}
    unfolds = {-12: dict(near=-40, far=40, y=-5), -3: dict(near=6, far=-2, y=-10, squash=0.9, lean=10), 0: dict(near=-112, far=112, reach=1.35, reach2=1.35, y=20, lean=-12, squash=1.08), 3: dict(near=-100, far=100, y=17), 6: dict(near=-128, far=128, y=12, reach=1.1, reach2=1.1, squash=1), 9.5: dict(near=-80, far=80, y=4, lean=0, reach=1, reach2=1)}
    tumbles = {5: dict(y=36, x=-16, lean=-16, near=-150, far=150), 9: dict(y=30, turn=-36, near=-110, far=120), 13: dict(y=-18, turn=-134, lying=1, squash=0.88, near=-70, far=100, x=-8), 16: dict(y=-6, turn=-116, squash=1, near=-56, far=110),
               19: dict(y=-22, turn=-130, near=-16, far=60), 24: dict(y=-22, turn=-126, lean=0, lying=1, air=1, x=-12, squash=1, near=-22, near2=0, far=34, far2=0)}  # lies on its back
    return foe(
        None, foe_face(KEEN, beak(size=0.8), scale=0.72), [ice_bird_body, wool_scarf], great_wing("#c5e6f9", "#7cc3e6"),
        face_at=(8, -51, 0), body=Rider(lift=30, legs=8, shoulders=14, chest=42, half=30), look_at=(4, -88, 0.84),
        mist=(38, 44),
        kind="flames",
        moves=fighter(dict(near=-96, near2=0, far=96, far2=0), PUNCH, first="shot", ultimate="shot", shot=with_arms(*BEAT), habit=by_turns(92, 12,
              dict(near=-56, far=56, y=-3), dict(near=56, far=-52, y=9)))
              | {"atk2": assault(2, dict(near=-96, near2=0, far=96, far2=0), swoops, LIGHT, DRIFTS), "move": flap(dict(near=-96, far=96)), "dead": falling(wings, tumbles), "atk1": act(1, wings, flicks, looks=shouts(1)), "atk3": act(3, wings, unfolds), "atk4": act(4, wings, beats, looks=shouts(1)),
                 "stunned": changed(stunned(wings), lambda p, t: dict(y=-9 + 7 * wave(t, 20), near=-22 - 16 * max(wave(t, 20, -0.2), 0), far=26 + 16 * max(wave(t, 20, -0.2), 0)))})


def monster_220():
    """雪人钟童, a snowman who melts when hurried."""
    snow, held = "#f4f8ff", dict(near=-66, near2=26, tilt=-14, far=24, far2=50)
    left, right = dict(near=-152, near2=0, tilt=-50, lean=-8), dict(near=-146, near2=0, tilt=26, lean=4)
    peal = {-14: dict(near=-80, squash=0.94, y=-5), -10.5: left | dict(y=4, far=120, far2=0), -8: right, -5.5: left, -3: right | dict(y=2), 0: dict(near=-156, tilt=-50, reach=1.4, y=16, air=1, squash=1.12, lean=-12, far=150, reach2=1.3),
            3: right | dict(reach=1.2, y=0, air=0), 5.5: left, 8: dict(near=-150, tilt=20, lean=0, far=60, reach=1, reach2=1)}
    thaws = {6: dict(y=16, air=1, squash=1.08, lean=-12, x=-8, near=-100, far=120, far2=0, lost=0, melts=0), 11: dict(y=0, air=0, lean=0, squash=0.94, near=-70, near2=0, far=90, lost=1, melts=0.3, nod=-8), 14: dict(squash=1, melts=0.24, nod=6, wet=0),
             24: dict(melts=1, wet=1.5, lost=1, nod=24, lean=0, y=0, air=0, x=-8, near=-62, near2=-10, far=70, far2=10, squash=1)}
    rings = {-9: dict(near=-90, near2=0, tilt=-70, lean=-14, x=-6, far=70, far2=0), -3: dict(near=-104, tilt=-80, lean=-20, squash=1.06), -2.2: dict(y=20, air=1), -1.6: dict(near=0, near2=40, tilt=-104, reach=0.9), -1: dict(y=18), -0.8: dict(near=50, near2=60, tilt=-170), 0: dict(y=-3, air=0, near=82, near2=0, tilt=-286, reach=1.5, lean=18, x=14, squash=0.9, far=-30), 2: dict(tilt=-266, near=84), 4: dict(tilt=-322), 6: dict(tilt=-276, lean=10), 10: dict(near=20, near2=100, tilt=-200, reach=1, x=0, squash=1), 12.5: dict(near=-30, near2=60, tilt=-110)}
    # pecks: pecks with the carrot that is his nose
    pecks = {-9: dict(lean=-10, nod=-6, near=-84, y=-4), -3: dict(lean=-26, nod=-10, x=-12, y=3, near=-96, near2=0, tilt=-40, far=70), 0: dict(lean=46, nod=-19, x=36, y=-5, near=-118, near2=0, tilt=-76, far=-70, far2=0, squash=0.95, foot_x=-16, foot2_x=26), 2: dict(lean=34, x=26), 4.5: dict(lean=44, x=33), 8: dict(lean=4, nod=0, x=6, near=-76, far=20, foot_x=0, foot2_x=0, squash=1)}
    throws = {-9: dict(far=-40, far2=0, lean=-8, near=-88, x=-4, tilt=-30), -3: dict(far=-96, reach2=1.15, lean=-17, x=-10, near=-70), 0: dict(far=104, far2=0, reach2=1.65, lean=19, x=16, near=-116, near2=0, tilt=-60, squash=0.94), 3: dict(far=130, reach2=1.5, lean=22), 8: dict(far=60, reach2=1, lean=0, x=2, near=-76, squash=1)}
    return foe(
        [snow_head, pillbox("#b5433a")], foe_face(ROUND, smile, over=carrot, chin=4.4), [snow_chest], sleeve("#b5433a"),
        hand=forearm("#b5433a", snow, LAMP), boot=paw(snow), thing=hand_bell(), face_at=(0, -5.5, 0), body=Melting((-46, 13, -96), legs=12, shoulders=18, wide=11, grow=0.98),
        look_at=(3, -78, 0.96), hangs=[Swell("wet", puddle, "shadow", 0, 4, "all", size=0.02)],
        kind="drips",
        moves=fighter(held, SMASH, first="shot", temper=SOFT,
              habit={20: dict(near=0, tilt=0, squash=0)} | by_turns(44, 8, dict(near=-60, tilt=36, squash=0.03), dict(near=-60, tilt=-40, squash=-0.02), since=20)
              | {66: dict(near=0, tilt=0, squash=0), 92: dict(squash=-0.11, lean=9), 100: dict(squash=0.02, lean=-4, far=16), 108: dict(lean=3, far=-6)}) 
              | attacks(held, throws, pecks, rings, SOFT, TIPS, shot=True) | {"move": mince(held), "atk3": act(3, held, peal), "dead": falling(held, thaws)})


def monster_221():
    """发条卫士, a clockwork soldier, still running down."""
    red, drill = "#b5433a", dict(near=80, near2=0, tilt=20, reach=1.45, far=10, far2=10)
    stiff = dict(foot_x=0, foot2_x=0, lean=0, y=0)
    counts = {-9: stiff | dict(near=-100, near2=0, tilt=340, far=0), -6: stiff | dict(near=-132, near2=0, tilt=354, reach=1.1, foot2_x=20, foot2_y=20, foot2_t=-30, far=-40), -1: dict(near=-136, tilt=356, foot2_x=30, foot2_y=26, foot2_t=-34, lean=-8),
              0: dict(near=-272, near2=0, tilt=436, reach=1.35, foot2_x=36, foot2_y=0, foot2_t=0, foot_x=-10, lean=12, x=18, far=-50), 3: dict(near=-272, tilt=436, lean=12), 8: dict(near=-280, tilt=374, reach=1.45)}
    # whirls: spins once and cuts twice
    whirls = over({-10: stiff | dict(near=-92, near2=0, tilt=272, far=88, far2=0, reach=1.15, reach2=1.15, y=3, x=0), -1: dict(near=-92, tilt=272, far=90, reach=1.15, reach2=1.15, y=3, x=4), 0: stiff | dict(near=88, tilt=88, reach=1.35, far=-84, x=18, lean=10), 1: dict(near=90, tilt=70), 2.8: dict(near=88, tilt=28, reach=1.4, far=60, lean=-4, x=18), 4.5: dict(near=82, tilt=98, reach=1.45, far=-84, x=30, lean=16),
                   7: dict(near=76, tilt=104), 10: dict(near=78, tilt=15, reach=1.45, far=0, lean=0)},
                   {-10: dict(spin=0), -8: dict(spin=38), -2: dict(spin=318), -0.3: dict(spin=360)})
    once = {frame: pose for frame, pose in whirls.items() if frame < 1} | {3: dict(near=94, tilt=92, lean=13, x=21), 8: dict(near=86, tilt=64, far=-40), 12: dict(near=80, tilt=16, far=0)}
    # bows: bows and shoots with the gun in his hat
    bows = {-9: stiff | dict(near=-40, far=-20), -3: stiff | dict(lean=-14, nod=-8, near=-50, near2=0, tilt=240, far=-60, far2=0), -2: dict(lean=20, nod=16), 0: stiff | dict(lean=56, nod=46, x=6, near=0, tilt=230, far=-20, y=-3), 3: dict(lean=40, nod=28, x=-14), 6: dict(lean=50, nod=38, x=-8), 9: dict(lean=24, nod=18, near=0, tilt=200), 12: dict(lean=0, nod=0, x=0, near=50, tilt=110, far=0)}
    near_up, far_up = dict(foot_y=20, foot_x=10, foot_t=-20, foot2_y=0, foot2_x=0, foot2_t=0, far=60), dict(foot2_y=20, foot2_x=10, foot2_t=-20, foot_y=0, foot_x=0, foot_t=0, far=-50)
    # drums: stamps its feet in turn, like a drum
    drums = {-15: near_up, -12: far_up, -9: near_up, -6: far_up | dict(near=80, tilt=20), -3: near_up | dict(near=-124, near2=0, tilt=330, y=4, lean=-8), 0: stiff | dict(foot_y=0, foot_t=0, foot_x=-10, foot2_x=14, y=-9, near=-132, near2=0, tilt=352, reach=1.4, far=-60, far2=0, lean=6), 6: dict(y=-6, near=-124, tilt=330), 8: dict(near=-90, tilt=272, reach=1.2), 9: dict(foot2_x=0, foot_x=0, y=0), 10: dict(near=-20, tilt=200, reach=1.2), 12: dict(near=56, tilt=120, lean=0)}
    blade = saber()
    return goes_round(foe(
        [tin_head], foe_face(KEEN, flat, brows=2.6), [coat(red, None)], sleeve(red), hand=forearm(red, WHITE, LAMP), face_on="front",
        leg=trouser("#2b3050"), boot=boot("#2b2a3d", LAMP), thing=blade, body=Tin(grow=0.82), look_at=(3, -94, 0.96),
        hangs=[Wound("key", wind_key, "back", -14, -18, turn=-14)],
        extras=[("head", Layer("fire", "head", {"": None, "on": drawn(hat_fires)}, (3.6, -86, 0))), ("head", Layer("sash", "sash", {"": drawn(buttons, buckled), "back": drawn(belts)})), ("face", Layer("badge", "front", drawn(tin_badge, scale=(0.9, 0.9)))),
                ("face", Layer("nape", "front", {"": None, "on": drawn(tin_nape, scale=(0.9, 0.9))})), ("end", Layer("end", "end", {"": None, "on": drawn(key_end)})), ("thing", Layer("ring", "ring", {"": None, "on": TRAILS["trail"]})), ("arm2", Layer("thing_behind", "thing2", {"": None, "on": blade}))],
        kind="bank",
        moves=changing(ticking(fighter(drill, habit=by_turns(92, 8, dict(lean=9, far=70, nod=8),
              dict(lean=0), dict(lean=-9, far=-30, nod=-8), dict(lean=0)))
              | attacks(drill, counts, whirls, bows, HEAVY, hits=2, cuts=((1,), (-1, 1))) | {"atk5": assault(5, drill, GATHERS | once, HEAVY, cut=(-1,), looks=shouts(1)), "move": parade(drill), "atk3": act(3, drill, drums, HEAVY, shouts(1)), "hit": changed(hit(drill, LIGHT.thrown), lambda p, t: dict(tilt=p["tilt"] + 30 * min(t, 1, (13 - t) / 8))), "dead": changed(dead(drill, 90, HEAVY), lambda p, t: dict(tilt=p["tilt"] + 84 * max(1 - abs(t - 3.5) / 2, 0), far=p["far"] + (10 - p["far"]) * min(max(p["turn"] / 60, 0), 1)))}), "atk4", [(15, "fire", "on"), (17, "fire", "")])))


def monster_222():
    """星砂灵, a figure of sand, fallen from a star."""
    burst = {-14: dict(y=-8, squash=0.9), -9: dict(turn=0, y=12), -2: dict(turn=700, y=26, swell=0.1), 0: dict(turn=720, y=0, swell=0.42, squash=1), 3: dict(swell=0.3), 8: dict(swell=0, turn=720, y=9), 11: dict(y=-4, squash=0.95), 13: dict(squash=1.02)}
    # skims: flies low and flat, like a stone that skips on water
    skims = {-9: dict(squash=0.92, y=-5, x=-6), -3.5: dict(squash=0.5, y=18, x=-20, lean=-8), 0: dict(squash=0.4, x=46, y=8, lean=8), 2.5: dict(squash=1.16, x=30, lean=-12, y=10), 5: dict(squash=0.92, x=26, lean=4), 9: dict(squash=1.04, x=4, y=14), 13: dict(squash=0.94, y=0)}
    # flips: spins in the air like a tossed coin
    flips = {-9: dict(spin=0, y=-8, squash=0.93), -7: dict(spin=70), -3: dict(y=40, squash=1.05), 0: dict(spin=410, y=14, lean=10, x=10), 5: dict(spin=660, y=6, lean=14), 8: dict(spin=720, y=0, lean=0, x=0), 10.5: dict(y=6), 13: dict(y=-2)}
    # settles: comes to rest like a coin
    settles = {6: dict(y=40, turn=-160, x=-14), 12: dict(y=0, turn=-374, lying=1, squash=0.86), 14.5: dict(y=8, turn=-350, squash=0.75), 17: dict(y=0, turn=-366, squash=0.52), 19.5: dict(turn=-356, squash=0.68), 22: dict(squash=0.5), 24: dict(y=0, turn=-360, x=-20, lean=0, lying=1, squash=0.55)}
    return foe(
        None, foe_face(ROUND, small, scale=0.94), shining(star_body), None, face_at=(-8, 0, 0),
        body=Rider(lift=12, legs=36, chest=30, grow=0.86, half=50), nape=(), look_at=(0, -70, 0.76), mist=(44, 24),
        hangs=[Hover(f"grain{i}", grain, "chest", x, y, "all" if x < 0 else "end", bob=5, late=i * 0.3, rounds=2, sent=(110, 10), leaves="drops") for i, (x, y) in enumerate(((-56, -56), (58, -60), (-58, 30), (60, 30)))],
        kind="flames",
        moves=fighter({}, PUNCH, first="shot", accents=dict(shot=WHEEL | {0: dict(sent=0.35, turn=396, x=46, y=6, lean=0, squash=0.94, swell=0.12), 3: dict(turn=388, x=44, y=4, lean=0, squash=1), 9: dict(turn=360, x=0, y=0, squash=1, swell=0)}), habit=by_turns(46, 4, dict(lean=13, y=5), dict(lean=-13, y=5)) | {48: dict(turn=0, y=0, lean=0)} | {64: dict(turn=180, y=18),
              78: dict(turn=360, y=0), 92: dict(turn=360, y=0)}) 
              | {"atk2": assault(2, {}, skims, LIGHT, {}), "atk4": act(4, {}, flips, looks=shouts(1)), "move": rolling({}), "atk3": act(3, {}, burst), "dead": falling({}, settles, goes_out("chest", 14))})


def monster_223():
    """爆爆果, a timid fruit that is about to burst."""
    red = "#e0503f"
    bursts = {-15: dict(squash=0.9, y=-3), -11: dict(swell=0.06, x=2), -9: dict(swell=0.02, x=-2), -6.5: dict(swell=0.16, x=3), -5: dict(swell=0.1, x=-3), -2.5: dict(swell=0.3, x=2, near=-60, far=60), -1.2: dict(swell=0.24, squash=0.9),
              0: dict(swell=0.46, squash=1.04, y=8, near=-100, far=100, x=0, air=1), 2: dict(swell=0.2), 4: dict(swell=-0.16, squash=0.8, y=-3, air=0), 8: dict(swell=-0.04, squash=1.06, near=0), 11: dict(swell=0, squash=1)}
    bowls = {-9: dict(turn=-16, y=-4, squash=0.93, x=-6), -7: dict(turn=14), -5: dict(turn=82, y=26, air=1, squash=1), -3: dict(turn=186, y=40), -1.4: dict(turn=282, y=22, near=-20, squash=1), 0: dict(turn=340, y=2, x=32, squash=1.12, air=0, far=96, reach2=1.4), 2: dict(turn=350, squash=0.9, x=20), 5: dict(turn=360, squash=1, reach2=1), 8: dict(turn=180, y=30, air=1, x=4), 11: dict(turn=0, y=-3, air=0, squash=0.9)}
    bombs = {-9: dict(squash=0.92, y=-5, near=-20), -3: dict(y=54, air=1, squash=1.07, near=-130, far=130, x=10, foot_t=30, foot2_t=-30), 0: dict(y=-5, air=0, x=28, squash=0.7, near=-84, far=90, foot_t=0, foot2_t=0), 2.5: dict(y=14, air=1, squash=1.06), 5: dict(y=-3, air=0, squash=0.9, near=-50, far=50), 8: dict(squash=1, x=10)}
    sneezes = {-12: dict(lean=-6, squash=1.03), -9.5: dict(lean=-2), -3: dict(lean=-29, squash=1.09, near=-110, far=110, x=-8, swell=0.07), 0: dict(lean=34, squash=0.86, x=16, y=-3, near=-64, far=60, swell=-0.05), 2.5: dict(lean=30, squash=1.02), 5: dict(lean=-10, x=4, swell=0), 8: dict(lean=5, near=-10)}
    return foe(
        None, foe_face(ROUND, cry, scale=1), shining(fruit_body), stub(red), boot=paw("#6fa84a"), face_at=(0, -12, 0),
        body=Human(legs=12, shoulders=42, chest=42, wide=14, half=48, middle=54), look_at=(0, -68, 0.76),
        kind="flames",
        moves=changing(fighter(LOW, far_hand=True, temper=SOFT, habit=by_turns(46, 14, dict(x=2.4), dict(x=-2.4),
              since=8) | {56: dict(x=0, squash=0, swell=0), 74: dict(squash=-0.08, lean=-4), 84: dict(swell=0.17, y=0), 92: dict(squash=-0.05, swell=-0.05), 100: dict(squash=0, swell=0)})
              | attacks(LOW, bowls, bombs, None, SOFT, {}) | {"atk4": act(4, LOW, sneezes, SOFT), "move": changed(rolling(LOW), lambda p, t: dict(y=4 + 17 * (1 - math.cos(math.radians(p["turn"]))))), "atk3": act(3, LOW, bursts, looks=((-12, "closed"), (-1, "shout"), (8, "open")))}, "dead", goes_out("chest", 12)))


def monster_224():
    """镜中影, a reflection that cannot smile."""
    pale = foe_face(KEEN, no_mouth)
    for look in ("closed", "hurt"):
        pale[look].parts = [it.replace(INK, "#f1f4ff") for it in pale[look].parts]
    glass, twin = "#4a4f86", dict(near=-40, near2=20, tilt=-130, far=60, far2=40, tilt2=30)
    fades = {-14: dict(near=-90, tilt=0, far=90, tilt2=0, y=-4), -7: dict(near=-132, near2=0, tilt=20, far=132, far2=0, tilt2=-20, y=4), -2: dict(near=-140, far=140, tilt=10, tilt2=-10, y=10, air=1),
             -1: dict(near=-70, tilt=-100), 0: dict(near=94, near2=0, tilt=-268, reach=1.35, far=88, far2=0, tilt2=88, reach2=1.35, lean=20, x=20, y=12, air=1, foot_t=40), 4.5: dict(near=92, tilt=-270, far=86, lean=16, x=18, y=9),
             9: dict(reach=1, reach2=1, x=4, y=0, air=0, foot_t=0)}
    crosses = {-9: dict(near=-90, near2=0, tilt=-50, far=96, far2=0, tilt2=50, lean=-4, y=-4), -3: dict(near=-110, near2=0, tilt=-30, far=116, far2=0, tilt2=30, lean=-12, y=20, air=1, squash=1.1), -1: dict(y=16, near2=50),
               0: dict(near=92, near2=0, tilt=-292, reach=1.35, far=-70, far2=0, tilt2=-60, lean=24, x=22, y=-9, air=0, squash=0.92, foot_x=-18, foot2_x=24), 3: dict(near=64, tilt=-264, far=-76, tilt2=-70, lean=20), 8: dict(near=0, tilt=-200, far=70, reach=1, reach2=1, squash=1)}
    spreads = over(WHIRLS, {-9: dict(near=-70, near2=0, tilt=-104, far=70, far2=0, tilt2=104, y=-6, lean=4), -4: dict(y=16, air=1, near=-84, far=84), 0: dict(near=-94, tilt=-92, far=92, tilt2=90, reach=1.2, reach2=1.45, lean=8, x=32, y=-13, air=0, foot_x=-24, foot2_x=30), 3: dict(lean=4, far=96, x=30), 8: dict(near=-50, far=70, tilt2=50, reach=1, reach2=1, lean=0, foot_x=0, foot2_x=0)})
    opens = {-10: dict(near=30, near2=40, tilt=-220, far=30, far2=0, tilt2=150, y=-7, lean=10), -3: dict(near=44, near2=50, tilt=-240, far=16, tilt2=160, y=-11, lean=16), 0: dict(near=-112, near2=0, tilt=-70, far=112, far2=0, tilt2=70, reach=1.3, reach2=1.3, y=26, air=1, lean=-8, foot_t=40, foot2_t=50), 3: dict(near=-104, far=104, y=23), 7: dict(y=-4, air=0, foot_t=0, foot2_t=0, near=-70, tilt=-112, far=80, reach=1, reach2=1, lean=0)}
    cracks = {6: dict(near=-60, far=70, lean=-16, tilt=-150, x=-6), 12: dict(near=-60, near2=20, far=70, far2=40, lean=-16, tilt=-150, tilt2=30, x=-6, turn=0, lying=0, air=0), 18: dict(turn=-94, lying=1, air=1, lean=0, x=-6, near=-10, near2=10, far=-50, far2=0, tilt=-188, tilt2=172), 24: dict(turn=-90, lying=1, air=1, lean=0, x=-6, y=0, near=-4, near2=20, far=-50, far2=0, tilt=-188, tilt2=172)}
    cracks = over(cracks, bursting())
    return shattered(foe(
        [shard_head], pale, [tunic("#5a60a0", 8, 19), band("#a9b8f0", -9, 5)], sleeve(glass),
        hand=forearm(glass, "#5a60a0", "#a9b8f0"), leg=trouser(glass), boot=slipper("#2f3360"), thing=shard(), thing2=shard(), nape=(), body=Human(grow=0.9),
        look_at=(3, -92, 1),
        hangs=[Hover(f"splinter{i}", splinter, "chest", x, y, bob=5, late=i * 0.35, sent=(90, 20), leaves="drops") for i, (x, y) in enumerate(((-44, -80), (44, -92), (-48, -14)))],
        extras=[("end", Layer("cracks", "chest", {"": None, "on": drawn(glass_cracks)}))],
        moves=fighter(twin, temper=CALM,
              habit={12: dict(near=-8, far=9, lean=3), 24: dict(near=0, far=0, lean=0), 26: dict(near=-40, far=44, tilt=-30, tilt2=-30, lean=-8), 43: dict(near=-54, far=56, tilt=-22, tilt2=-24, lean=-12, y=2),
              60: dict(near=-40, far=44, tilt=-30, tilt2=-30, lean=-8, y=0), 62: dict(near=10, far=-30, tilt=40, tilt2=40, lean=12, y=-5), 81: dict(near=-2, far=-18, tilt=32, tilt2=34, lean=16, y=-8),
              100: dict(near=10, far=-30, tilt=40, tilt2=40, lean=12, y=-5), 102: dict(near=0, far=0, tilt=0, tilt2=0, lean=0, y=0), 116: dict(near=-9, far=10, lean=-3), 130: dict(near=4, far=-4, lean=3)})
              | attacks(twin, crosses, spreads, opens, LIGHT, DRIFTS) | {"move": flits(twin), "atk3": act(3, twin, fades, looks=((-1, "shout"), (6, "open"))), "dead": falling(twin, cracks)}))


MONSTERS = {name: make for name, make in sorted(globals().items()) if name.startswith("monster_")}
