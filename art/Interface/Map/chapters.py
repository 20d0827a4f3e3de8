"""Draws the maps of the campaign, `chapter_1` to `chapter_6`. Each stage is an isle above the clouds, a large one if
the map shows a portrait there (a "face"); `stops` returns the positions. Distant isles are smaller and paler. All
stages lie within 1136 x 640; the clouds extend beyond that by `BEYOND`, so that no screen has to stretch them. The
pictures have a lower resolution than others, so the layout must give them the size `WHOLE`."""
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
# For each chapter, the positions of its stages in their order. Above each isle there must be room for the mark that
# shows which stage is next, and below it for the stage's name.
PLACES = {
    1: ((136, 484), (299, 539), (442, 488), (605, 484), (771, 509), (896, 505), (1007, 421), (839, 308), (708, 384), (619, 318), (468, 344), (272, 339), (134, 283), (189, 184), (362, 200), (507, 198), (652, 193), (789, 157), (963, 197)),
    2: ((138, 508), (303, 534), (494, 485), (673, 538), (839, 521), (1015, 473), (904, 422), (800, 356), (629, 338), (478, 319), (287, 334), (127, 274), (232, 192), (391, 188), (572, 197), (732, 202), (925, 198)),
    3: ((139, 490), (294, 511), (461, 484), (627, 533), (729, 484), (889, 484), (1067, 422), (961, 399), (815, 352), (619, 331), (430, 315), (295, 367), (161, 289), (220, 205), (356, 166), (520, 199), (644, 184), (784, 209), (926, 196)),
    4: ((116, 488), (278, 484), (495, 525), (663, 510), (880, 484), (1044, 479), (967, 421), (781, 334), (637, 340), (540, 378), (391, 343), (236, 317), (176, 217), (313, 176), (483, 200), (649, 216), (790, 186), (927, 197)),
    5: ((137, 523), (305, 481), (496, 524), (664, 536), (879, 483), (1046, 478), (968, 421), (780, 335), (635, 387), (499, 378), (363, 320), (171, 323), (228, 239), (283, 176), (453, 200), (626, 219), (764, 186), (926, 197)),
    6: ((138, 493), (297, 507), (463, 483), (634, 513), (801, 506), (1015, 478), (928, 419), (849, 361), (704, 316), (565, 379), (435, 314), (292, 363), (153, 254), (245, 213), (362, 165), (525, 200), (671, 173), (811, 203), (957, 196)),
}


def kinds(number):
    """For each stage of the chapter, in their order: whether it is shown with a portrait and stars."""
    with open(HOME + "/Resources/Script/Scp/cfg_barrier.csv", encoding="utf-8-sig") as file:
        return [row["BarrierType"] == "2" for row in csv.DictReader(file) if row["BeChapter"] == str(number)]


def stops(number, count):
    """The positions of `count` stages; y points up, as in layouts. The elite stages use the same map. There are fewer
    of them, so they are on the large isles only."""
    places = [(x, HIGH - y) for x, y in PLACES[number]]
    return places if count == len(places) else [place for place, face in zip(places, kinds(number)) if face]


def near(y):
    """The scale of objects at this y, because distant ones are smaller."""
    return 0.8 + 0.28 * (y - 200) / 310


def across(d, y, high, *tones):
    """A horizontal band across the whole picture."""
    return d.box(-BEYOND, y, WHOLE[0], high, fill=d.fade(*tones))


def clouds_across(d, y, count, tones, size, spread):
    for i in range(count):
        s = size * d.between(0.6, 1.25)
        d.cloud((i + d.between(0.15, 0.85)) * WHOLE[0] / count - BEYOND, y + d.between(-spread, spread), s * d.between(1.6, 2.6), s, tones)


def sea(d, sky, clouds, lit):
    """A sea of clouds up to the horizon. `clouds`: their colours from shaded to lit."""
    across(d, -BEYOND, WHOLE[1], *sky)
    d.shine(250, 120, 460, lit, 0.7)
    for i in range(22):
        share = i / 21
        y = 128 + 470 * share
        r = 90 + 170 * share
        d.shade(d.between(-BEYOND, WIDE + BEYOND), y, r * 1.5, r * 0.22, clouds[i % 3], 0.5)


STEEP = 0.9  # at steeper slopes stepping stones join two isles, because a bridge would look like a leaning plank


def chapter(number, sky, clouds, lit, isle_kind, things, links, end, drifts, low=()):
    """Draws the map of a chapter. `things`: painters (d, x, y, size) of the objects on the isles, used in turn;
    `links`: painters of bridges between two isles, used in turn; `end`: painter of the landmark on the last isle;
    `low`: indices of the things that are too low to be seen behind a portrait."""
    d = Ground(300 + number, edge=BEYOND)
    sea(d, sky, clouds, lit)
    far = [mix(tone, sky[1], 0.45) for tone in clouds]
    across(d, -BEYOND, 130 + BEYOND, (0, clouds[0], 0.95), (0.5, clouds[0], 0.8), (1, clouds[0], 0))
    for y, size in ((-4, 20), (40, 24), (92, 28)):  # clouds at the top, which only high screens show
        clouds_across(d, y, 8, far, size, 10)
    pale = [mix(tone, sky[1], 0.3) for tone in isle_kind]
    for x, y, w in ((70, 150, 26), (330, 138, 20), (520, 150, 30), (740, 140, 18), (1080, 150, 24)):
        x += d.between(-30, 30)
        isle(d, x, y, w, pale), things[0](d, x, y - 3, 0.4)
    across(d, 80, 120, (0, sky[1], 0), (0.5, sky[1], 0.75), (1, sky[1], 0))
    clouds_across(d, 170, 9, far, 24, 8)
    faces = kinds(number)
    places, last = PLACES[number], len(faces) - 1
    feet = []
    for i, ((x, y), face) in enumerate(zip(places, faces)):
        s = near(y)
        feet.append((x + 30, y + 34, 112) if i == last else (x, y + 34, 88 * s) if face else (x, y + 6, 41 * s))
    paints = []
    # boxes that flying objects avoid: here the buttons with arrows, and the landmark
    taken = [(10, 290, 80, 380), (1056, 290, 1126, 380), (places[-1][0] + 30, 70, places[-1][0] + 150, 230)]
    # portraits, with the mark of the next stage above them and the stage's name below
    taken += [(x - 50, y - 150, x + 50, y + 95) for (x, y), face in zip(places, faces) if face]
    taken += [(x - w, foot - w * 0.3 - 24, x + w, foot + w * 0.7) for x, foot, w in feet]
    taken += [((a + c) / 2 - 30, (b + e) / 2 - 30, (a + c) / 2 + 30, (b + e) / 2 + 20) for (a, b, _), (c, e, _) in zip(feet, feet[1:])]
    for i, ((x, foot, w), face) in enumerate(zip(feet, faces)):
        s = near(places[i][1])
        ways = [shore(feet[i], feet[k]) for k in (i - 1, i + 1) if 0 <= k <= last]

        def ground(x=x, foot=foot, w=w, s=s, face=face, i=i, ways=ways):
            isle(d, x, foot, w, [mix(tone, sky[1], max(0, 0.3 * (1.08 - s))) for tone in isle_kind], 0.66 if face else 0.85)
            if i == last:
                end(d, x + 54, foot - 4)
            elif face:
                for k, at, back, size in ((i, -0.42, 0.2, 1.05), (i + 2, 0.5, 0.18, 0.95)):  # objects behind the portrait
                    if k % len(things) not in low:
                        things[k % len(things)](d, x + w * at, foot - w * back, s * size)
                d.shade(x, foot + 6 * s, w * 0.5, 9 * s, DEEP, 0.28)
            else:  # a stage without a portrait is marked by a stone slab
                d.shape("ellipse", cx=x, cy=foot + 1.5 * s, rx=w * 0.5, ry=w * 0.15, fill=dark(isle_kind[0], 0.3), fill_opacity=0.6)
                d.shape("ellipse", cx=x, cy=foot, rx=w * 0.5, ry=w * 0.15, fill=mix(isle_kind[1], isle_kind[2], 0.35))
                # an object beside the slab, but not on the side where a path comes from above
                side = 1 if len(ways) > 1 and min(ways)[1] < max(ways)[1] else -1
                things[(i * 2 + i // 3) % len(things)](d, x + side * w * 0.46, foot - 5 * s, s * 0.62)

        def front(x=x, foot=foot, w=w, s=s, i=i, ways=ways):
            for k, side in ((i + 1, 1), (i + 3, -1)):
                if i == last and side > 0:
                    continue
                # whether a path leads up on this side: then the object stands lower, so that it keeps the path free
                up = any(side * (wx - x) > 0 and wy < foot - w * 0.12 for wx, wy in ways)
                things[k % len(things)](d, x + side * w * 0.72, foot + w * (0.13 if up else -0.13), s * 0.88)
        paints.append((foot, ground))
        if face:
            paints.append((foot + 0.2, front))
    for i, (a, b) in enumerate(zip(feet, feet[1:])):
        s, start, stop = near((a[1] + b[1]) / 2), shore(a, b), shore(b, a)
        steep = abs(b[1] - a[1]) > STEEP * math.dist(a[:2], b[:2])
        over = lambda start=start, stop=stop, s=s, i=i, a=a, b=b, steep=steep: stones(d, shore(a, b, 1.1), shore(b, a, 1.1), s, isle_kind) if steep else links[i % len(links)](d, start, stop, s)
        paints.append((max(a[1], b[1]) + 0.1, over))
    for y, size in ((292, 30), (428, 42)):  # banks of clouds between the rows of isles
        def bank(y=y, size=size):
            for i in range(8):
                x, at, big = (i + d.between(0.15, 0.85)) * WHOLE[0] / 8 - BEYOND, y + d.between(-10, 10), size * d.between(0.6, 1.25)
                # only clouds that cover no stage and no flying object
                if all(abs(fx - x) > fw + big * 2.4 or not -10 < at - fy < big + fw * 0.8 for fx, fy, fw in feet) and all(math.dist((x, at), place) > big * 2 + 30 for place in flying):
                    d.cloud(x, at, big * d.between(1.6, 2.6), big, clouds)
        paints.append((y - 30, bank))
    flying = []
    room = lambda p: min(max(x1 - p[0] - 32, p[0] - 32 - x2, y1 - p[1] - 22, p[1] - 56 - y2) for x1, y1, x2, y2 in taken)
    for k in range(5):  # ships and lanterns that fly between the isles
        x, y = max(((d.between(60, WIDE - 60), d.between(170, 540)) for _ in range(300)), key=lambda p: min(room(p), 16))
        if room((x, y)) > 0:
            flying.append((x, y)), taken.append((x - 90, y - 70, x + 90, y + 40))
            paints.append((y, lambda x=x, y=y: drifts(d, x, y, near(y))))
    for _, paint in sorted(paints, key=lambda it: it[0]):
        paint()
    # clouds at the bottom: each row covers the lower edge of the one above it; the lowest show only on high screens
    for y, count in ((678, 10), (738, 16), (784, 16)):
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
                (tent("#e0603c"), lambda d, x, y, s: sands.amber(d, x, y, 0.85 * s), tent("#3f8f9a"), lambda d, x, y, s: sands.amber(d, x, y, 0.7 * s, 6), tent("#d99a2c")), (planks, steps(kind), hung(warm)), lambda d, x, y: sands.gate(d, x - 8, y, 0.5), let_go())
    elif number == 4:
        kind = ("#d8a98e", "#fff0d0", "#946a88", "#43305f")
        roof = lambda color: lambda d, x, y, s: cottage(d, x, y, s, ("#e6cfd0", "#8f80a8"), color)
        chapter(4, ("#27376e", "#4a5a94", "#8a6f9e", "#38397a"), ("#3f4a86", "#7d80b4", "#f0c4be"), "#ffc8a0", kind,
                (roof("#4a6ab0"), lamp(), roof("#b8485a"), lambda d, x, y, s: harbour.bell(d, x, y, 0.5 * s)), (planks, hung(warm), planks), lambda d, x, y: harbour.drum_tower(d, x - 6, y, 0.85), lambda d, x, y, s: harbour.ship(d, x, y + 20 * s, 0.72 * s))
    elif number == 5:
        kind = ("#dfeafa", "#ffffff", "#8aa3d0", "#4f5f9c")
        pine = lambda size: lambda d, x, y, s: d.pine(x, y, size * s, ("#41789a", "#86b9c9"), ridge.SNOW)
        chapter(5, ("#2f5596", "#5f86c2", "#9fa8d6", "#4f65a6"), ("#5f7cba", "#a3bbe4", "#ffffff"), "#dfeaff", kind,
                (pine(0.8), pine(0.62), lambda d, x, y, s: cottage(d, x, y, s, ("#d9cfe0", "#8f8ab8"), "#5a7fc0"), pine(0.7), lamp("#4a4a7a")), (planks, steps(kind), hung(warm)), lambda d, x, y: ridge.frost_bell(d, x - 8, y, 0.5), let_go())
    else:
        kind = ("#b3a6ea", "#fbf2ff", "#7c68bc", "#2f2668")
        star = lambda d, x, y, s: (d.shine(x, y - 26 * s, 42 * s, "#ffe28a", 0.8), d.path(f"M{num(x)} {num(y)} v{num(-18 * s)}", stroke="#d9cff5", stroke_width=1.8 * s), d.path(tower.star_path(x, y - 27 * s, 11 * s, 5, 0.48), fill="#fff3b8"))
        chapter(6, ("#101542", "#282c72", "#4f3f8c", "#1d1e56"), ("#2a2d72", "#50499c", "#a994dc"), "#c8a8ff", kind,
                (star, tree("#3f5a9a", "#6a8fc4", "#b4dce6"), star, lamp("#463f7c")), (steps(kind), hung(("#ffe28a", "#fff3c0")), steps(kind)), lambda d, x, y: tower.tower(d, x - 8, y, 0.58), lambda d, x, y, s: (d.shine(x, y, 46 * s, "#ffe28a", 0.7), d.path(tower.star_path(x, y, 11 * s, 5, 0.48), fill="#fff3b8")))


def chapters():
    with Pool(3) as pool:
        pool.map(paint, range(1, 7), chunksize=1)
