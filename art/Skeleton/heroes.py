"""The heroes. Each is a page of data: what it looks like, what it holds and how it fights."""
from auras import aura
from kit import *

COURIER, AMBER, CREAM = "#3f5fa0", "#f5a52c", "#f1dfb8"
LUTE = dict(near=2, near2=62, tilt=62, far=48, far2=38)


def great(*given, light=(0, -66, 1), **more):
    """One of the greatest: golden light behind the shoulders. `light`: where, from the hip, and how large."""
    figure = person(*given, **more)
    x, y, size = light
    figure.layers.insert(1, aura("glory", "chest", (x, y, 0, size, size)))
    return figure


def hero_01():
    """晴灯, the youngest courier of the lamp post."""
    back, front = hair("bob", "tufts", "#5b3328")
    return person(
        head=[back, skull(FAIR), front, courier_cap(COURIER, AMBER)], face=face(big_eye, "#b5561f", happy),
        chest=[coat(COURIER), strap(), scarf(AMBER)], arm=sleeve(COURIER), hand=forearm(COURIER, FAIR, AMBER), leg=trouser(CREAM),
        boot=boot("#7a4a2c"), thing2=wick_bow(),
        hangs=[Hang("tail", streamer(AMBER), "chest", -8, -34, rest=25, loose=0.8), Hang("tail2", streamer(AMBER, 22), "chest", -10, -35, rest=55, loose=0.7), Hang("satchel", satchel, "chest", -15, 4, "head", loose=1, stiff=90, damp=9)],
        moves=archer() | {"atk1": bow_shot(1, BOW, 19)})


def hero_02():
    """双桨, who rows the ferry with two oars."""
    back, front = hair("tied", "swept", "#2d3350")
    return person(
        head=[back, skull(TAN), front, headband(CORAL, False)], face=face(keen_eye, TEAL, smirk, "#2d3350", 1),
        chest=[tunic(TEAL, 4, 16), band(CORAL, -8)], arm=sleeve(TAN), hand=bracer(TAN, CORAL), leg=trouser("#e9dcc0"), boot=bare(TAN, "#e9dcc0"),
        thing=oar("#d9493a"), thing2=oar("#3f7fc0"), hangs=[Hang("tail", tail("#2d3350", 44, 10, CORAL), "head", -24, -44, rest=40, loose=0.7)],
        moves=fighter(dict(near=-42, near2=20, tilt=-18, far=62, far2=20, tilt2=24), TWIN, hits={1: 2, 5: 6}, gap=22))


def hero_03():
    """檐雀, the little thief from under the eaves."""
    back, front = hair("wild", "wild", "#7a4a2c")
    return person(
        head=[back, skull(FAIR), front, sparrow_mask], face=face(big_eye, "#6a8f2f", grin, "#7a4a2c", 1),
        chest=[tunic("#3b4468", 4, 16), band("#b5762f", -7, 6)], arm=sleeve("#3b4468"), hand=forearm("#3b4468", FAIR, "#b5762f"),
        leg=trouser("#2e3556"), boot=slipper("#5b3820"), thing=dagger(),
        hangs=[Hang("cape", feathers, "chest", -6, -36, rest=24, loose=0.8, length=40)],
        moves=fighter(dict(near=-30, near2=60, tilt=60, far=40, far2=50, lean=6, y=-2), STAB))


def hero_04():
    """补丁, a rag doll that mends itself."""
    cloth = "#ecd9b8"
    return person(
        head=[yarn(CORAL, True), skull(cloth, ear=False), yarn(CORAL, False), patch(-12, -44, "#6fa0c9", 5.5, -14)],
        face=face(button_eye, "#3c6fa0", stitched, mood=-1, brows=0),
        chest=[tunic("#6fa0c9", 8, 19), patch(-6, 0, LAMP), patch(8, -14, "#b5d07a", 4.4, -8)], arm=sleeve(cloth),
        hand=forearm(cloth, cloth, "#b5d07a"), leg=trouser("#e8a13f"), boot=slipper("#8a5230"), thing2=needle_bow(), moves=archer())


def hero_05():
    """糖罐, who heals with a spoonful of sugar."""
    pink = "#f08aa6"
    back, front = hair("round", "cut", pink)
    return person(
        head=[bun(-26, -66, 13, pink, WHITE), bun(24, -70, 13, pink, WHITE), back, skull(ROSY), front],
        face=face(merry_eye, mouth=happy, brow="#b5506a", blush=0.6), chest=[dress("#fff1e2", 12, 22, pink), apron("#f7b0bf", 9)],
        arm=sleeve("#fff1e2"), hand=forearm("#fff1e2", ROSY, pink), leg=trouser(WHITE), boot=slipper("#c9506a"),
        thing=ladle(40, "#f6d98a", "#c98f56"), extras=[("all", Layer("jar", "chest", candy_jar(), (-30, -20, -6)))], broad=(1.16, 0.94),
        limb=(1.1, 0.95), skull=0.94, look_at=TALL, hangs=[gift()], moves=fighter(STAFF, first="shot", ultimate="cast"))


def hero_06():
    """墨团, who crept out of an inkwell."""
    ink = "#3a3f73"
    return person(
        None, face(pale_eye, mouth=ink_smile, brow="#8f97d6", mood=-1, blush=0.5, scale=1), [ink_body], stub(ink), boot=paw(ink), thing2=brush(),
        face_at=(2, -14, 0), body=Human(legs=14, shoulders=33, chest=40, wide=15, grow=1.22, half=44), broad=(1.05, 1.05), look_at=(2, -76, 0.72),
        moves=fighter(dict(near=-24, near2=20, far=44, far2=34, tilt2=6), far_hand=True, first="shot", ultimate="cast"))


def hero_07():
    """铁勺, the cook of a cloud ship."""
    back, front = hair("short", "parted", "#8a3b26")
    return person(
        head=[back, skull(TAN, "broad"), front, kerchief(WHITE)], face=face(keen_eye, "#7a4a2c", grin, "#8a3b26", 2),
        chest=[dress("#d9603f", 14, 21), apron(WHITE, 12)], arm=sleeve("#d9603f"), hand=bracer(TAN, "#fff1e2"), leg=trouser("#7d4a34"),
        boot=boot("#5b3820"), thing=ladle(52, size=1.25), thing2=wok(), broad=(1.34, 1), limb=(1.22, 1), body=Human(shoulders=17, wide=8),
        moves=fighter(dict(near=-46, near2=24, tilt=-8, far=70, far2=30, tilt2=0), SMASH))


def hero_08():
    """石墩, the pillar of a bridge."""
    return person(
        None, face(dot_eye, mouth=smile, brow="#6f7594", mood=-1.5, blush=0.6, scale=1.1, brows=3), [rock_body], rock_arm, hand=rock_fist,
        boot=rock_leg, face_at=(2, -22, 0), body=Human(legs=18, shoulders=44, chest=68, wide=17, arm=20, grow=1.16, half=50), look_at=(2, -84, 0.66),
        hangs=[Hang("lamp", hand_lamp, "hand", 0, 22, "hand", loose=1, stiff=60, damp=5)],
        moves=fighter(dict(near=-14, near2=14, far=30, far2=40), PUNCH, far_hand=True))


def hero_09():
    """纸伞, the umbrella maker's daughter."""
    back, front = hair("bob", "cut", "#3d3a5c")
    return person(
        head=[back, skull(FAIR), front, flower(-24, -50, "#f08aa6", 8)], face=face(big_eye, "#3f8fc0", smile, "#3d3a5c", -1),
        chest=[robe("#5fa8d3", "#fff1e2", sash="#e3647f")], arm=sleeve("#5fa8d3"), hand=wide("#5fa8d3", FAIR, "#fff1e2"), leg=trouser(WHITE),
        boot=slipper("#e3647f"), thing=umbrella("#d9435a"), behind=True,
        hangs=[gift(), Hang("mane", mane("#3d3a5c", 56, 16), "head", -10, -30, loose=0.7, length=45)],
        moves=fighter(dict(near=-44, near2=96, tilt=-10, far=22, far2=55), first="shot", ultimate="cast"))


def hero_10():
    """辣子, who fights on chillies."""
    back, front = hair("wild", "wild", "#e0452f")
    return person(
        head=[back, skull(TAN), front], face=face(keen_eye, "#d9603f", grin, "#a12a22", 3, blush=0.7), chest=[vest("#f08a2b", "#fff1e2"), chillies],
        arm=sleeve(TAN), hand=gauntlet(TAN, "#b5433a"), leg=trouser("#4a4468"), boot=boot("#7a3b30", LAMP),
        moves=fighter(dict(near=-12, near2=85, far=48, far2=80, lean=6, y=-2, foot_x=-4, foot2_x=5), PUNCH))


def hero_11():
    """琴鲤, a koi who plays everybody to sleep."""
    back, front = hair("bob", "parted", "#ef7a35")
    return person(
        head=[back, skull(FAIR), front, flower(-24, -52, WHITE, 7)], face=face(calm_eye, "#3f8fc0", smile, "#b5502a", -1.5),
        chest=[robe("#fff6ea", "#ef7a35", 2, wide=16)], arm=sleeve("#fff6ea"), hand=wide("#fff6ea", FAIR, "#ef7a35"), thing=lute(),
        body=Rider(lift=14),
        hangs=[Hang("mane", mane("#ef7a35", 58, 17, 6), "head", -8, -30, loose=0.6, length=45), Hang("koi", koi_tail, "chest", 0, 0, "chest", loose=0.6, stiff=50, most=35, length=45)],
        extras=[("koi", Layer("ring", "ride", drawn(water_ring(False)))), ("end", Layer("ring2", "ride", drawn(water_ring(True))))],
        look_at=(3, -116, 1), moves=fighter(LUTE, first="shot", ultimate="cast") | {"move": glide(LUTE)})


def hero_12():
    """蒲扇婆婆, everybody's grandmother."""
    gray = "#d5d3e3"
    back, front = hair("tied", "slick", gray)
    return person(
        head=[bun(-20, -66, 13, gray, CORAL), back, skull(ROSY, "round"), front],
        face=face(merry_eye, mouth=smile, brow="#a9a6c0", mood=-2, under=wrinkles, over=glasses("#7a5a3b")),
        chest=[robe("#a77fc2", LAMP, 18, sash="#6f4f95", wide=20)], arm=sleeve("#a77fc2"), hand=wide("#a77fc2", ROSY, LAMP), leg=trouser("#6f4f95"),
        boot=slipper("#4b3a63"), thing=leaf_fan(), behind=True, body=Human(legs=22), skull=1, hangs=[gift()],
        moves=fighter(dict(near=-46, near2=30, tilt=-16, far=20, far2=60, lean=5), first="shot", ultimate="cast"))


def hero_13():
    """影戏, master of the shadows on the wall."""
    coat_color = "#3a2f55"
    back, front = hair("bob", "parted", "#2b2540")
    return great(
        head=[back, skull(PALE, "long"), front, gauze_hat("#2b2540", "#a33a5c")], face=face(calm_eye, "#b5568f", smirk, "#2b2540", 1, blush=0),
        chest=[robe(coat_color, "#a33a5c", 27, inner=PARCHMENT)], arm=sleeve(coat_color), hand=wide(coat_color, PALE, "#a33a5c"),
        leg=trouser("#2b2540"), boot=slipper("#2b2540"), thing=puppet("tiger"), thing2=puppet("knight"), look_at=TALL,
        hangs=[Hang("cape", mantle("#7d2347"), "chest", -6, -34, rest=6, loose=0.8, length=50), Hover("wisp", wisp, "chest", -46, -76, "end", bob=4), Hover("wisp2", wisp, "chest", 46, -12, "end", bob=4, late=0.5)],
        moves=fighter(dict(near=-52, near2=26, tilt=-8, far=72, far2=36, tilt2=8), first="shot", ultimate="cast"))


def hero_14():
    """霜糖, who sells ice all year."""
    ice = "#7cc3e6"
    back, front = hair("bob", "cut", "#f2f4ff")
    return person(
        head=[back, skull(FAIR), front, fur_hat(WHITE, ice)], face=face(big_eye, "#4a8fd9", happy, "#a9b4d6"),
        chest=[dress(ice, 12, 22), fur(WHITE, 7, 22, 7), fur(WHITE, -38, 13, 8)], arm=sleeve(ice), hand=forearm(ice, "#f7a8bb", WHITE),
        leg=trouser("#dfe8fa"), boot=boot("#f7a8bb", WHITE), thing=scoop_wand(), look_at=TALL, moves=fighter(STAFF, first="shot", ultimate="cast"))


def hero_15():
    """阿筝, who rides a kite."""
    back, front = hair("tied", "tufts", "#4a3426")
    return person(
        head=[back, skull(FAIR), front, headband(CORAL)], face=face(big_eye, "#3f8f5c", grin, "#4a3426", 1),
        chest=[tunic("#7cb55a", 6, 18), band(WHITE, -9, 6)], arm=sleeve("#7cb55a"), hand=forearm("#7cb55a", FAIR, WHITE), leg=trouser(CREAM),
        boot=boot("#a8683a"), thing2=ribbon_bow(), extras=[("leg2", Layer("kite", "ride", swallow_kite()))],
        hangs=[Hang("braid", tail("#4a3426", 48, 7, CORAL), "head", -24, -30, rest=30, loose=0.75)], body=Rider(string=(-26, 0)),
        look_at=(5, -126, 1), moves=archer("shot") | {"move": glide(BOW)})


def hero_16():
    """铜锁, the silent locksmith."""
    back, front = hair("short", "tufts", "#b8643c")
    return person(
        head=[back, skull(FAIR), front], face=face(keen_eye, "#7d8f35", flat, "#7a3b26", 2, blush=0.15),
        chest=[coat("#5c7048", BRASS), band("#3b2f2a", -8, 7), scarf("#4a3a66")], arm=sleeve("#5c7048"), hand=forearm("#5c7048", "#4a3a33"), leg=trouser("#3b3a4a"),
        boot=boot("#4a3a33"),
        hangs=[Hang("keys", keys, "chest", 9, 0, "arm", loose=1, stiff=90), Hang("lock", lock_on_chain, "thing", 0, 0, "hand", rest=180, loose=0.1, stiff=900, damp=36, most=120, length=55)],
        moves=fighter(dict(near=-70, near2=-35, tilt=180, far=20, far2=45), SLASH, hits={5: 3}))


def hero_17():
    """炮仗, the menace of the fireworks yard."""
    back, front = hair("wild", "tufts", "#3a3340")
    return person(
        head=[back, skull(TAN), front, headband(LAMP)], face=face(big_eye, "#d9603f", grin, brows=0, under=soot),
        chest=[vest(CORAL, "#ffd98a"), band("#3a3340", -6, 6)], arm=sleeve("#ffd98a"), hand=forearm("#ffd98a", TAN, CORAL), leg=trouser("#59507a"),
        boot=slipper("#3b2a20"), thing=bamboo_gun(), skull=0.95,
        moves=fighter(dict(near=20, near2=52, tilt=58, far=30, far2=60, hold=1), SMASH, gun, "shot", "cast"), body=Human(grip=-22))


def hero_18():
    """青藤, a gardener in no hurry."""
    return person(
        head=[leaves(True), skull(FAIR, "long"), leaves(False), flower(-26, -54, "#f7b0d0", 7)], face=face(calm_eye, "#5d9a3a", smile, "#4c7a30", -2),
        chest=[tunic("#f1e3bd", 6, 17), apron("#7a6a45", 12)], arm=sleeve("#f1e3bd"), hand=forearm("#f1e3bd", FAIR, LEAF), leg=trouser("#8a9a58"),
        boot=bare(FAIR, "#8a9a58"), thing=water_can(), body=Human(legs=35),
        hangs=[gift(), Hang("vine", vine, "head", -26, -20, rest=12, loose=0.85), Hang("vine2", vine, "head", -16, -12, rest=2, loose=0.85)],
        moves=fighter(dict(near=-40, near2=66, far=16, far2=40), first="shot", ultimate="cast"))


def hero_19():
    """听潮, who hears the tide of the clouds."""
    sea = "#4fb5c9"
    back, front = hair("bob", "parted", sea)
    return great(
        head=[back, skull(FAIR), front, flower(-22, -54, "#ffd9c2", 7)], face=face(big_eye, "#2f8f8b", small, "#2f7f95", -1),
        chest=[dress("#e8f6fa", 18, 22, "#3f8fc0"), shawl("#3f8fc0")], arm=sleeve("#e8f6fa"), hand=wide("#e8f6fa", FAIR, sea), leg=trouser(FAIR),
        boot=bare(FAIR), thing=conch_staff(), hangs=[Hang("cape", mantle("#2f6fb5", WHITE), "chest", -6, -34, rest=6, loose=0.8, length=50), Hover("pearl", pearl, "chest", 46, -84, "end", bob=5), Hover("pearl2", pearl, "chest", -54, -14, "end", bob=5, late=0.5), Hang("mane", mane(sea, 66, 19, 8), "head", -8, -30, loose=0.65, length=50)],
        moves=fighter(STAFF | dict(near=-56, tilt=-12), first="shot", ultimate="cast"))


def hero_20():
    """大麦, the reaper of the wheat shore."""
    back, front = hair("short", "tufts", "#3b2f2a")
    return person(
        head=[back, skull(BROWN, "broad"), front, cone_hat("#e8c15a")], face=face(keen_eye, "#5b3820", wheat_grin, "#3b2f2a", 1),
        chest=[tunic("#b5633a", 6, 17), straw("#e8c15a", -38, 24, 26), band("#7a3b30", -6, 7)], arm=sleeve("#b5633a"), hand=bracer(BROWN, "#e8c15a"),
        leg=trouser("#59607f"), boot=boot("#7a4a2c"), thing=scythe(), behind=True, broad=(1.3, 1), limb=(1.2, 1), body=Human(shoulders=17, wide=8),
        look_at=TALL, moves=fighter(dict(near=-56, near2=30, tilt=-42, far=20, far2=40), SMASH))


def hero_21():
    """铁锚, a captain on leave."""
    navy = "#33436f"
    return person(
        head=[skull(TAN, "broad"), captain_hat(navy)], face=face(keen_eye, "#3f6fa0", no_mouth, "#eef0f8", 2, under=beard("#eef0f8", 24), brows=3.6),
        chest=[coat(navy), patch(-9, 0, "#7a8fc0", 4.6)], arm=sleeve(navy), hand=forearm(navy, TAN, BRASS), leg=trouser("#e8e3d5"),
        boot=boot("#3b2f2a"), thing=anchor(), behind=True, broad=(1.4, 1.02), limb=(1.25, 1), body=Human(shoulders=18, wide=8), look_at=TALL,
        moves=fighter(dict(near=-62, near2=14, tilt=-14, far=24, far2=60), SMASH))


def hero_22():
    """冷暖, with a blade of ice and one of embers."""
    cold, warm = "#dfeefb", "#d9432f"
    (back, front), (back2, front2) = hair("wild", "tufts", cold), hair("wild", "tufts", warm)
    return great(
        head=[split(back, back2), skull(FAIR), split(front, front2)], face=face(keen_eye, "#8f5fc0", flat, INK, 2),
        chest=[split(coat("#5f9fd9", WHITE), coat("#e0662f", WHITE), 1), band(INK, -9, 6)], arm=sleeve("#5f9fd9"),
        hand=forearm("#5f9fd9", FAIR, cold), leg=trouser("#3b3a52"), boot=boot("#4a3f5c", WHITE), thing=sword("#bfe6fb", WHITE),
        thing2=sword("#ff8a3c", LAMP), hangs=[Hang("cape", mantle("#3b3a6e", WHITE), "chest", -6, -34, rest=6, loose=0.8, length=50), Hang("tail", tail(cold, 50, 9, INK), "head", -26, -34, rest=35, loose=0.7)],
        moves=fighter(dict(near=-44, near2=14, tilt=-128, far=66, far2=30, tilt2=28), TWIN, hits={1: 2, 2: 4, 5: 4}))


def hero_23():
    """无眠, who put out all lamps but one."""
    robe_color = "#565078"
    behind, before = hood(robe_color, "#2b2745")
    back, front = hair("short", "parted", "#c9c6dc")
    return great(
        head=[behind, skull(PALE, "long", ear=False), front, before], face=face(calm_eye, "#7f8fd0", flat, "#8a86a8", -2.4, blush=0, under=tired),
        chest=[robe(robe_color, "#aeb6d6", 30, inner="#2b2745", wide=23), small_lamp], arm=sleeve(robe_color), hand=wide(robe_color, PALE, "#aeb6d6"),
        leg=trouser("#2b2745"), boot=slipper("#2b2745"), thing=lantern_staff(), behind=True, body=Human(legs=32),
        hangs=[Hang("lamp", mist_lamp, "thing", -21, -62, "all", loose=1, stiff=160, damp=14, most=35, length=60), Hover("moth", moth, "chest", -66, -84, "end", bob=6, rounds=2), Hover("moth2", moth, "chest", 40, -96, "end", bob=7, late=0.4), Hang("cape", rags("#3d3860", 70, 25), "chest", -4, -34, rest=6, loose=0.85, length=50)],
        moves=fighter(STAFF, first="shot", ultimate="cast"))


def hero_24():
    """咚咚, who drums all night."""
    back, front = hair("tied", "slick", "#3a2c2a")
    return person(
        head=[bun(-2, -76, 11, "#3a2c2a", LAMP), back, skull(TAN, "broad"), front, headband(CORAL, False)],
        face=face(big_eye, "#7a4a2c", grin, "#4a3426", 1, blush=0.6), chest=[vest(LAMP, WHITE)], arm=sleeve("#ffd98a"), hand=bracer(TAN, CORAL),
        leg=trouser("#d9603f"), boot=slipper("#5b3820"), thing=drumstick(), thing2=drumstick(),
        extras=[("arm", Layer("drum", "chest", drawn(drum), (6, 2, 0)))],
        hangs=[Hover("note", note, "chest", -46, -76, "end", bob=4), Hover("note2", note, "chest", 48, -86, "end", bob=4, late=0.5)], broad=(1.28, 0.95), limb=(1.15, 0.95), skull=0.94,
        body=Human(shoulders=16, wide=8), moves=fighter(dict(near=-72, near2=-46, tilt=-34, far=62, far2=60, tilt2=34), first="shot", ultimate="cast"))


def hero_25():
    """烛泪, a candle that burns for others."""
    wax = "#fff0d2"
    return great(
        head=[flame_hair(True), skull(wax), flame_hair(False)], face=face(big_eye, "#e8742c", smile, "#c9682c", -1.5, blush=0.5), chest=[wax_dress],
        arm=sleeve(wax), hand=forearm(wax, wax, "#ffcf8a"), leg=trouser(wax), boot=slipper("#f5a52c"), thing=candle_stick(), look_at=TALL,
        hangs=[gift(), Hang("cape", mantle("#e8742c"), "chest", -6, -34, rest=6, loose=0.8, length=50)] + [Hover(f"flame{i}", small_flame, "chest", x, y, "end", bob=4, late=i * 0.3) for i, (x, y) in enumerate(((-50, -70), (44, -96), (-46, -12)))], moves=fighter(dict(near=-58, near2=52, far=26, far2=60), first="shot", ultimate="cast"))


def hero_26():
    """胖咕, who has never lost a letter."""
    return person(
        None, face(big_eye, "#e8742c", beak(size=0.9), brows=0, blush=0, scale=0.82), [pigeon_body, post_cap], wing("#7482b5", "#4b5685"),
        boot=bird_foot(), extras=[("end", Layer("thing", "thing", slingshot()))], face_at=(-2, -55, 0),
        body=Human(legs=16, shoulders=24, chest=46, wide=11, arm=15, half=44), look_at=(0, -84, 0.8),
        hangs=[Hang("satchel", satchel, "chest", 26, -22, "arm", loose=1, stiff=90, damp=9)],
        moves=fighter(dict(near=-62, near2=-10, tilt=-20, far=40, far2=20), PUNCH, first="shot", ultimate="shot"))


def hero_27():
    """铜钟, a bell that never sleeps in."""
    bronze = "#c98a3a"
    return great(
        None, face(keen_eye, "#5b3820", yell, INK, 2.5, blush=0.3, scale=1, brows=3.4), [bell_body], sleeve(bronze), hand=gauntlet(bronze, "#a9733a"),
        boot=paw("#8a5a34"), thing2=clapper(), face_at=(1, -10, 0), body=Human(legs=18, shoulders=38, chest=58, wide=15, grow=1.12, half=44),
        broad=(0.98, 1), look_at=(0, -80, 0.68), hangs=[Hang("cape", mantle("#a12a3c", long=88, wide=44), "chest", -10, -72, rest=8, loose=0.8, length=60)], moves=fighter(dict(near=-36, near2=30, far=50, far2=50, tilt2=10), SMASH, far_hand=True, ultimate="cast"))


def hero_28():
    """驼铃, a guide who has never been lost."""
    return person(
        head=[skull(BROWN, "long"), turban("#7a4fa8", "#4fb5c9")], face=face(keen_eye, "#5b3820", grin, "#2e2424", -1, under=beard("#2e2424", 8)),
        chest=[robe("#f2d7a0", "#7a4fa8", 24, sash=CORAL)], arm=sleeve("#f2d7a0"), hand=wide("#f2d7a0", BROWN, "#7a4fa8"), leg=trouser("#c98f56"),
        boot=slipper("#7a4fa8"), thing=bell_staff(), extras=[("all", Layer("camel", "shadow", drawn(camel), (30, 0, 0)))], look_at=TALL,
        moves=fighter(STAFF | dict(near=-60, near2=16, far=6, far2=60), first="shot", ultimate="cast"))


def hero_29():
    """阿蜂, whose bees argue better than she does."""
    back, front = hair("short", "tufts", "#8a4a26")
    behind, before = veil_hat("#f2d27a", "#5b3820")
    return person(
        head=[behind, back, skull(FAIR), front, before], face=face(big_eye, "#a8601c", smile, "#8a4a26", blush=0.5),
        chest=[stripes("#ffc93f", "#4a3426")], arm=sleeve("#fff3d0"), hand=forearm("#fff3d0", "#8a5230", "#ffc93f"), leg=trouser("#fff3d0"),
        boot=boot("#6b4128"), thing2=comb_bow(), look_at=TALL, moves=archer(),
        hangs=[Hover("bee", bee, "chest", -48, -66, "end", bob=5), Hover("bee2", bee, "chest", 46, -92, "end", bob=6, late=0.4, rounds=2), Hover("bee3", bee, "chest", -40, -20, "end", bob=5, late=0.7, rounds=2)])


def hero_30():
    """追雾, who hunts the mist."""
    back, front = hair("tied", "swept", "#e9e6f2")
    return great(
        head=[back, skull(TAN, "long"), front], face=face(keen_eye, "#3fa0a8", flat, "#8a86a8", 2, blush=0, under=scar),
        chest=[coat("#2f6a70", "#e9e6f2"), scarf("#b5433a")], arm=sleeve("#2f6a70"), hand=forearm("#2f6a70", TAN, "#8a5230"), leg=trouser("#3b3a52"),
        boot=boot("#5b3820"), thing2=bone_bow(), body=Human(string=(-29, 0)), moves=archer(),
        hangs=[Hover("falcon", falcon, "chest", 44, -104, "end", bob=6), Hang("cape", mantle("#b5433a"), "chest", -6, -34, rest=10, loose=0.85, length=45), Hang("braid", tail("#e9e6f2", 52, 7, "#b5433a"), "head", -24, -28, rest=18, loose=0.8)])


def hero_31():
    """菱花, whose shield is a mirror."""
    back, front = hair("bob", "parted", "#7a4a6b")
    return great(
        head=[loops("#7a4a6b", LAMP), back, skull(FAIR), front], face=face(calm_eye, "#b5568f", smile, "#7a4a6b", 0),
        chest=[robe("#d98ac0", "#fff1f6", 22, sash="#7f4f95")], arm=sleeve("#d98ac0"), hand=forearm("#7f4f95", FAIR, BRASS), leg=trouser("#fff1f6"),
        boot=boot("#7f4f95", BRASS), thing=hammer(), extras=[("chest", Layer("mirror", "thing2", mirror_shield()))], look_at=TALL,
        hangs=[Hang("cape", mantle("#8a3f7f"), "chest", -6, -34, rest=6, loose=0.8, length=50)], moves=fighter(dict(near=-48, near2=20, tilt=-12, far=72, far2=18, tilt2=0), SMASH, ultimate="cast"))


def hero_32():
    """落子, who never takes back a move."""
    back, front = hair("tied", "slick", "#2b2a3d")
    return great(
        head=[back, skull(FAIR, "long"), front, scholar_cap("#2b2a3d", "#f4efe2")], face=face(keen_eye, "#4f8f7a", smirk, "#2b2a3d", 1, blush=0.15),
        chest=[go_robe], arm=sleeve("#f4efe2"), hand=wide("#f4efe2", FAIR, INK), leg=trouser("#383650"), boot=slipper("#2b2a3d"), thing=paper_fan(),
        hangs=[Hang("cape", mantle("#4f8f7a", WHITE), "chest", -6, -34, rest=6, loose=0.8, length=50)] + [Hover(f"stone{i}", stone(color), "chest", x, y, "end", bob=5, late=i * 0.27) for i, (x, y, color) in enumerate(((-52, -120, "#2b2a3d"), (46, -66, WHITE), (54, -34, "#2b2a3d")))],
        moves=fighter(dict(near=-46, near2=84, tilt=-14, far=24, far2=70), first="shot", ultimate="cast"))


def hero_33():
    """百面, of whom nobody knows the face."""
    back, front = hair("wild", "slick", "#6b2a6f")
    return great(
        head=[ribbons("#f5c542", "#e0457f"), back, skull(FAIR), front],
        face=face(slit_eye, LAMP, mask_smile, brows=0, blush=0, under=masked("#fffaf0", CORAL, "#4f8fd9")),
        chest=[tunic("#e0457f", 8, 21), band("#f5c542", -9, 7)], arm=sleeve("#6b2a6f"), hand=forearm("#6b2a6f", FAIR, "#f5c542"),
        leg=trouser("#6b2a6f"), boot=slipper("#f5c542"), thing=blade_fan("#e0457f"), thing2=blade_fan("#6b2a6f"),
        hangs=[Hang("cape", mantle("#3b2a7a"), "chest", -6, -34, rest=6, loose=0.8, length=50), Hover("mask", mask("#f5c542", "#b5433a"), "chest", -62, -112, bob=6), Hover("mask2", mask("#7fd0c9", "#3b4468", False), "chest", 48, -100, bob=6, late=0.5), Hang("sash", streamer("#f5c542", 40), "chest", -12, -4, rest=30, loose=0.8)],
        moves=fighter(dict(near=-52, near2=30, tilt=-40, far=70, far2=40, tilt2=30), TWIN, hits={5: 3}))


def hero_34():
    """鲸歌, a little whale that remembers every island."""
    return great(
        None, face(big_eye, "#3f6fc9", smile, brows=0, blush=0.6, scale=0.9), [whale_body], fin("#3f4f9c"), face_at=(30, 2, 0),
        body=Rider(lift=26, legs=20, shoulders=12, chest=20, half=20), look_at=(4, -78, 0.66),
        extras=[("chest", Layer("isle", "chest", drawn(isle), (2, -66, -4)))],
        hangs=[Hang("tail", whale_tail, "chest", -66, -29, "face", rest=106, loose=0.2, stiff=40, damp=5, length=50), Hang("lamp", brow_lamp, "chest", 34, -66, "end", rest=214, loose=0.3, stiff=50, damp=5)],
        moves=fighter(dict(near=-24, near2=0, far=20, far2=0), first="shot", ultimate="cast", fall=-12) | {"move": glide({})})


HEROES = {name: make for name, make in sorted(globals().items()) if name.startswith("hero_")}
