"""The six chapters as maps: `chapter_1` to `chapter_6`, painted with the brushes of the battle grounds and, like them, drawn
coarser than they are shown: their node needs the size `WHOLE`. Around the 1136 x 640 in which all stages lie the clouds go on
for `BEYOND`, so that no screen has to stretch them. Each stage is an isle above the clouds, a large one for a
face; `stops` says where they lie. What is far is smaller and paler. Title, star bar and chests lie in the clouds above and below."""
import csv
import sys
from multiprocessing import Pool

HOME = __file__.rsplit("/art/", 1)[0]
sys.path.insert(0, HOME + "/art/Effect/ground")
import forest
import harbour
import ridge
import sands
import tower
import wheat
from isles import *

BEYOND = 150
WHOLE = WIDE + 2 * BEYOND, HIGH + 2 * BEYOND
BENDS = ((158, 488), (350, 470), (560, 520), (800, 482), (980, 500), (1046, 420), (950, 348), (720, 372), (480, 328), (250, 366), (110, 300), (170, 210), (380, 196), (600, 232), (790, 188), (960, 214))

BENT = {1: 31, 4: 133, 5: 15}  # seeds with which no face covers another one's name


def road(number):
    """Points two units apart or so; each chapter bends in its own way."""
    rng = Random(BENT.get(number, number))
    bends = [(x + rng.uniform(-22, 22), y + rng.uniform(-24, 24)) for x, y in BENDS]
    points = []
    for i in range(len(bends) - 1):
        a, b, c, e = (bends[min(max(k, 0), len(bends) - 1)] for k in (i - 1, i, i + 1, i + 2))
        for t in (k / 60 for k in range(60)):
            points.append(tuple(0.5 * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t * t + (3 * q - p - 3 * r + s) * t ** 3) for p, q, r, s in zip(a, b, c, e)))
    return points + [bends[-1]]


def kinds(number):
    """Of the chapter's stages, in their order: True for those that have a face and stars."""
    with open(HOME + "/Resources/Script/Scp/cfg_barrier.csv", encoding="utf-8-sig") as file:
        return [row["BarrierType"] == "2" for row in csv.DictReader(file) if row["BeChapter"] == str(number)]


def stops(number, count):
    """Places of so many stages, evenly along a chapter's road; y points up, as in layouts. Fewer than the chapter has
    (the elite ones) take the large isles."""
    faces = kinds(number)
    if count == sum(faces):
        return [place for place, face in zip(stops(number, len(faces)), faces) if face]
    points = road(number)
    far = [0]
    for p, q in zip(points, points[1:]):
        far.append(far[-1] + math.dist(p, q))
    places = []
    for i in range(count):
        at = next(k for k, way in enumerate(far) if way >= far[-1] * i / (count - 1) - 1e-6)
        places.append((round(points[at][0]), round(HIGH - points[at][1])))
    return places


def near(y):
    """How large things are there."""
    return 0.8 + 0.28 * (y - 200) / 310


def across(d, y, high, *tones):
    """A band from edge to edge."""
    return d.box(-BEYOND, y, WHOLE[0], high, fill=d.fade(*tones))


def clouds_across(d, y, count, tones, size, spread):
    for i in range(count):
        s = size * d.between(0.6, 1.25)
        d.cloud((i + d.between(0.15, 0.85)) * WHOLE[0] / count - BEYOND, y + d.between(-spread, spread), s * d.between(1.6, 2.6), s, tones)


def sea(d, sky, clouds, lit):
    """Clouds to the horizon; `clouds` from the shade to the light."""
    across(d, -BEYOND, WHOLE[1], *sky)
    d.shine(250, 120, 460, lit, 0.7)
    for i in range(22):
        share = i / 21
        y = 128 + 470 * share
        r = 90 + 170 * share
        d.shade(d.between(-BEYOND, WIDE + BEYOND), y, r * 1.5, r * 0.22, clouds[i % 3], 0.5)


STEEP = 0.9  # a bridge would hang there like a plank: stones lead up


def chapter(number, sky, clouds, lit, isle_kind, things, links, end, drifts, low=()):
    """`things`: paint(d, x, y, size) of what stands on the isles, in turn; `links`: what joins two isles, in turn; `end`: the
    landmark on the last one; `low`: which things a face would hide but for a scrap."""
    d = Ground(300 + number, edge=BEYOND)
    sea(d, sky, clouds, lit)
    far = [mix(tone, sky[1], 0.45) for tone in clouds]
    across(d, -BEYOND, 130 + BEYOND, (0, clouds[0], 0.95), (0.5, clouds[0], 0.8), (1, clouds[0], 0))
    for y, size in ((-4, 20), (40, 24), (92, 28)):  # on high screens there is more sky
        clouds_across(d, y, 8, far, size, 10)
    pale = [mix(tone, sky[1], 0.62) for tone in isle_kind]
    for x, y, w in ((70, 150, 26), (330, 138, 20), (520, 150, 30), (740, 140, 18), (1080, 150, 24)):
        x += d.between(-30, 30)
        isle(d, x, y, w, pale), things[0](d, x, y - 3, 0.4)
    across(d, 80, 120, (0, sky[1], 0), (0.5, sky[1], 0.75), (1, sky[1], 0))
    clouds_across(d, 170, 9, far, 24, 8)
    faces = kinds(number)
    places = [(x, HIGH - y) for x, y in stops(number, len(faces))]
    paints = []
    feet, flying = [], [(x, y, 26) for x, y in road(number)[::12]]
    for i, ((x, y), face) in enumerate(zip(places, faces)):
        s = near(y)
        foot, w = (y + 34, 88 * s) if face else (y + 6, 41 * s)
        if i == len(faces) - 1:
            x, w = x + 30, 112
        feet.append((x, foot, w))

        def stand(x=places[i][0], foot=foot, w=w, s=s, face=face, i=i):
            isle(d, feet[i][0], foot, w, isle_kind, 0.62 if face else 0.8)
            if i == len(faces) - 1:
                end(d, x + 76, foot - 4)
                things[0](d, x - 56, foot - 4, 0.8)
            elif face:
                for k, at, back, size in ((i, -0.42, 0.2, 1.05), (i + 2, 0.5, 0.18, 0.95)):  # behind the face
                    if k % len(things) not in low:
                        things[k % len(things)](d, x + w * at, foot - w * back, s * size)
                things[(i + 1) % len(things)](d, x + w * 0.8, foot, s * 0.85)
                things[(i + 3) % len(things)](d, x - w * 0.78, foot + 2 * s, s * 0.9)
                d.shade(x, foot + 6 * s, w * 0.5, 9 * s, DEEP, 0.28)
            elif i % 2:
                things[(i // 2) % len(things)](d, x - w * 0.62, foot - 4 * s, s * 0.6)
        paints.append((foot, stand))
    for i, (a, b) in enumerate(zip(feet, feet[1:])):
        s, long = near((a[1] + b[1]) / 2), math.dist(a[:2], b[:2]) or 1
        dx, dy = (b[0] - a[0]) / long, (b[1] - a[1]) / long
        edge = lambda at, side: (at[0] + side * dx * at[2] * 0.86, at[1] + side * dy * at[2] * (0.25 if dy * side < 0 else 0.3))
        start, stop = edge(a, 1), edge(b, -1)
        if math.dist(start, stop) > 8 * s:
            paints.append((min(a[1], b[1]) - 1, lambda start=start, stop=stop, s=s, i=i, dy=dy: stones(d, start, stop, s, isle_kind) if abs(dy) > STEEP else links[i % len(links)](d, start, stop, s)))
    for y, size, strength in ((292, 30, 0.2), (428, 42, 0.12)):  # banks between the rows; what lies behind them grows pale
        def bank(y=y, size=size, strength=strength):
            across(d, 0, y + 40, (0, sky[1], 0), (0.4, sky[1], strength), (0.8, sky[1], strength * 0.8), (1, sky[1], 0))
            for i in range(8):
                x, at, big = (i + d.between(0.15, 0.85)) * WHOLE[0] / 8 - BEYOND, y + d.between(-10, 10), size * d.between(0.6, 1.25)
                if all(abs(fx - x) > fw + big * 2.4 or not -10 < at - fy < big + 30 for fx, fy, fw in feet) and all(math.dist((x, at), (fx, fy - 16)) > big * 2 + 30 for fx, fy, _ in flying[-5:]):  # covers no stage, and nobody on the way
                    d.cloud(x, at, big * d.between(1.6, 2.6), big, clouds)
        paints.append((y - 30, bank))
    for k in range(5):  # somebody is on the way
        x, y = max(((d.between(60, WIDE - 60), d.between(170, 540)) for _ in range(60)), key=lambda p: min(math.dist(p, (fx, fy - 16)) - fw for fx, fy, fw in feet + flying))
        flying.append((x, y + 16, 70))
        paints.append((y, lambda x=x, y=y: drifts(d, x, y, near(y))))
    for _, paint in sorted(paints, key=lambda it: it[0]):
        paint()
    for y, count in ((678, 10), (738, 16), (784, 16)):  # the lower ones are seen on high screens, and cover the feet of the upper
        clouds_across(d, y, count, clouds, 88, 8)
    d.save(f"chapter_{number}")


def tree(*tones):
    return lambda d, x, y, s: d.tree(x, y, 0.62 * s, tones, count=14)


def corn(d, x, y, s):
    for k in range(3):
        d.blades(y - 5 * s + 5 * s * k, 21 * s, ("#b9a040", "#e0bf4e", "#ffe48a"), 12, (x - 22 * s, x + 22 * s), 0.12, 0.1)


def cottage(d, x, y, s, wall=("#f7e0b8", "#b98a86"), roof="#c4604e"):
    d.shade(x + 8 * s, y + 1, 30 * s, 5 * s)
    d.path(f"M{num(x - 17 * s)} {num(y)} v{num(-22 * s)} h{num(34 * s)} v{num(22 * s)} Z", fill=d.fade(*wall, to=(1, 0.2)))
    d.path(f"M{num(x - 24 * s)} {num(y - 20 * s)} L{num(x - 9 * s)} {num(y - 43 * s)} H{num(x + 9 * s)} L{num(x + 24 * s)} {num(y - 20 * s)} Z", fill=d.fade(light(roof, 0.35), roof, dark(roof, 0.4), to=(1, 0.4)))
    d.shine(x, y - 8 * s, 26 * s, "#ffcf6a", 0.5), d.window(x, y, 9 * s, 15 * s)


def let_go(color="#ffb45a"):
    """A paper lamp that rises."""
    def paint(d, x, y, s):
        d.shine(x, y, 48 * s, color, 0.8)
        d.path(f"M{num(x - 9 * s)} {num(y - 12 * s)} Q{num(x)} {num(y - 18 * s)} {num(x + 9 * s)} {num(y - 12 * s)} L{num(x + 12 * s)} {num(y + 8 * s)} Q{num(x)} {num(y + 14 * s)} {num(x - 12 * s)} {num(y + 8 * s)} Z", fill=d.fade(color, "#fff3b8"))
    return paint


def lamp(post="#4a3a5a"):
    return lambda d, x, y, s: d.lamp(x, y, 50 * s, post=post)


def paint(number):
    warm, cool = ("#ffcf6a", "#ff9a5c", "#ffe9a0"), ("#8fe8d0", "#ffe28a", "#d9ff8a")
    planks = lambda d, a, b, s: bridge(d, a, b, s)
    hung = lambda colors: lambda d, a, b, s: (bridge(d, a, b, s), lanterns(d, a, b, s, colors))
    steps = lambda kind: lambda d, a, b, s: stones(d, a, b, s, kind)
    if number == 1:
        kind = ("#86b558", "#e0e494", "#a8867e", "#64507c")
        chapter(1, ("#2f74c0", "#5c9fdc", "#8fb4ec", "#7484cc"), ("#7590d8", "#bccdf2", "#fffaf0"), "#fff0c0", kind,
                (tree("#4f8a56", "#7fb45c", "#cfe084"), corn, cottage, lambda d, x, y, s: wheat.sheaf(d, x, y, 0.8 * s)), (planks, planks, steps(kind), hung(warm)), lambda d, x, y: wheat.mill(d, x - 10, y, 1.1, 20), let_go(), low=(1, 3))
    elif number == 2:
        kind = ("#3f8a6c", "#a3dc96", "#5f6a86", "#2c3560")
        mushroom = lambda color: lambda d, x, y, s: forest.mushroom(d, x, y, 1.5 * s, color)
        chapter(2, ("#1f3560", "#3f7484", "#4f8f8c", "#24466a"), ("#2c5068", "#4f8a8c", "#a3d9b4"), "#b9f0c0", kind,
                (tree("#1f5450", "#3f8660", "#8fcf7a"), mushroom("#7fe0d0"), tree("#24564f", "#4a9668", "#a3dc84"), mushroom("#ffb98a"), lamp("#2a2a4a")), (planks, hung(cool), steps(kind)),
                lambda d, x, y: forest.old_tree(d, x - 10, y, 0.62, ("#3a3350", "#6a5568", "#a88a7a"), ("#1f4a4a", "#3f7a58", "#8fc46a", "#cfe88a")), let_go("#b9e87a"))
    elif number == 3:
        kind = ("#e3a862", "#ffe6a8", "#c07a62", "#7a4468")
        tent = lambda color: lambda d, x, y, s: sands.tent(d, x, y, 0.62 * s, color)
        chapter(3, ("#46387c", "#8c4e7c", "#cf7a6a", "#6c3f74"), ("#84507c", "#d08880", "#ffe0b8"), "#ffd09a", kind,
                (tent("#e0603c"), lambda d, x, y, s: sands.amber(d, x, y, 0.85 * s), tent("#3f8f9a"), lambda d, x, y, s: sands.amber(d, x, y, 0.7 * s, 6), tent("#d99a2c")), (planks, steps(kind), hung(warm)), lambda d, x, y: sands.gate(d, x - 4, y, 0.58), let_go())
    elif number == 4:
        kind = ("#d8a98e", "#fff0d0", "#946a88", "#43305f")
        roof = lambda color: lambda d, x, y, s: cottage(d, x, y, s, ("#e6cfd0", "#8f80a8"), color)
        chapter(4, ("#27376e", "#4a5a94", "#8a6f9e", "#38397a"), ("#3f4a86", "#7d80b4", "#f0c4be"), "#ffc8a0", kind,
                (roof("#4a6ab0"), lamp(), roof("#b8485a"), lambda d, x, y, s: harbour.bell(d, x, y, 0.5 * s)), (planks, hung(warm), planks), lambda d, x, y: harbour.drum_tower(d, x - 6, y, 0.85), lambda d, x, y, s: harbour.ship(d, x, y + 20 * s, 0.72 * s))
    elif number == 5:
        kind = ("#dfeafa", "#ffffff", "#8aa3d0", "#4f5f9c")
        pine = lambda size: lambda d, x, y, s: d.pine(x, y, size * s, ("#41789a", "#86b9c9"), ridge.SNOW)
        chapter(5, ("#2f5596", "#5f86c2", "#9fa8d6", "#4f65a6"), ("#5f7cba", "#a3bbe4", "#ffffff"), "#dfeaff", kind,
                (pine(0.8), pine(0.62), lambda d, x, y, s: cottage(d, x, y, s, ("#d9cfe0", "#8f8ab8"), "#5a7fc0"), pine(0.7), lamp("#4a4a7a")), (planks, steps(kind), hung(warm)), lambda d, x, y: ridge.frost_bell(d, x - 2, y, 0.56), let_go())
    else:
        kind = ("#b3a6ea", "#fbf2ff", "#7c68bc", "#2f2668")
        star = lambda d, x, y, s: (d.shine(x, y - 26 * s, 42 * s, "#ffe28a", 0.8), d.path(f"M{num(x)} {num(y)} v{num(-18 * s)}", stroke="#d9cff5", stroke_width=1.8 * s), d.path(tower.star_path(x, y - 27 * s, 11 * s, 5, 0.48), fill="#fff3b8"))
        chapter(6, ("#101542", "#282c72", "#4f3f8c", "#1d1e56"), ("#2a2d72", "#50499c", "#a994dc"), "#c8a8ff", kind,
                (star, tree("#3f5a9a", "#6a8fc4", "#b4dce6"), star, lamp("#463f7c")), (steps(kind), hung(("#ffe28a", "#fff3c0")), steps(kind)), lambda d, x, y: tower.tower(d, x - 8, y, 0.58), lambda d, x, y, s: (d.shine(x, y, 46 * s, "#ffe28a", 0.7), d.path(tower.star_path(x, y, 11 * s, 5, 0.48), fill="#fff3b8")))


def chapters():
    with Pool(3) as pool:
        pool.map(paint, range(1, 7), chunksize=1)
