"""Things that several screens show: chests, masks, medallions for portraits."""
from bars import padlock
from icons import circle, star
from pen import *

CHESTS = {  # wood, metal
    "wood": ("#b9794a", "#aab4d8"),
    "blue": ("#3f86d9", "#dfe6fa"),
    "purple": ("#8d4fd0", "#f6d98a"),
    "red": ("#d9493a", "#ffcf5c"),
}


def chest(kind, state, scale=1):
    """`state`: closed, ready (light comes out) or empty. 100 x 100 at scale 1."""
    wood, metal = CHESTS[kind]

    def bands(d, top, bottom):
        for x in (22, 68):
            d.path(f"M{x} {top} H{x + 10} V{bottom} H{x} Z", fill=d.fade(light(metal, 0.4), metal, dark(metal, 0.3)), stroke=INK, stroke_width=2.5)

    def lid(d):
        if state == "closed":
            d.solid("M8 50 V40 Q8 18 30 18 H70 Q92 18 92 40 V50 Z", light(wood, 0.12), line=3.5, rim=2.4)
            bands(d, 19.5, 50)
            return
        d.solid("M12 46 L8 22 Q7 10 20 10 H80 Q93 10 92 22 L88 46 Z", dark(wood, 0.25), line=3.5, rim=2.4)
        d.path("M18 44 L15 23 Q15 17 22 17 H78 Q85 17 85 23 L82 44 Z", fill="#3a2338")
        if state == "ready":
            d.path("M18 44 L15 23 Q15 17 22 17 H78 Q85 17 85 23 L82 44 Z", fill=d.fade((0, LAMP, 0.1), (1, "#fff0b0", 0.95)))

    def chest_(d):
        if state == "ready":
            d.disc(50, 46, 45, fill=d.glow((0, "#fff6c9", 0.95), (0.4, LAMP, 0.55), (1, LAMP, 0)))
        lid(d)
        if state == "ready":
            for x, y, r in ((30, 44, 9), (46, 40, 10), (62, 43, 9), (74, 46, 7)):
                d.solid(circle(x, y, r), "#ffc93c", line=2, rim=1.2, shine=0.8)
        d.solid("M10 48 H90 V84 Q90 91 83 91 H17 Q10 91 10 84 Z", wood, line=3.5, rim=2.4)
        d.path("M12 69 H88", fill="none", stroke=dark(wood, 0.45), stroke_width=2.5)
        bands(d, 50, 90)
        d.path("M8 46 H92 V54 H8 Z", fill=d.fade(light(metal, 0.5), metal), stroke=INK, stroke_width=2.5)
        d.solid("M40 44 H60 V60 Q60 66 50 68 Q40 66 40 60 Z", BRASS if metal != LAMP else "#fff0b0", line=2.5, rim=1.4, shine=0.8)
        d.path("M50 51 a3.4 3.4 0 0 1 1.6 6.3 V61 H48.4 V57.3 A3.4 3.4 0 0 1 50 51 Z", fill=INK)

    return Drawing(100 * scale, 100 * scale).group(chest_, transform=f"scale({scale})" if scale != 1 else None)


def mask(width, height, path):
    """What a portrait or an icon is cut to."""
    return Drawing(width, height).path(path, fill="#ffffff")


def medallion(pale, color, deep, mark=None):
    """Stands on a map; a round portrait of 76 lies on its middle. 92 x 102."""
    d = Drawing(92, 102)
    d.path("M30 84 L46 101 L62 84 Z", fill=deep, stroke=INK, stroke_width=3)
    d.disc(46, 49, 45, fill=INK)
    d.disc(46, 49, 42.5, fill=d.fade(pale, color, deep, to=(0.5, 1)))
    d.disc(46, 49, 41.4, fill="none", stroke=d.fade((0, "#fff", 0.9), (0.5, "#fff", 0), to=(0.5, 1)), stroke_width=1.8)
    d.disc(46, 49, 38.5, fill=INK)
    d.disc(46, 49, 36.5, fill=d.glow((0, "#5a5f9f", 1), (1, "#2b2e5a", 1)))
    if mark:
        mark(d)
    return d


def rated(lit, of=3, r=13):
    """Stars on a bow, the middle one larger."""
    d = Drawing(of * r * 2.1, r * 2.9)
    for i in (0, 2, 1):
        big = 1.22 if i == 1 else 1
        star(d, d.width / 2 + (i - 1) * r * 1.95, r * (1.42 if i == 1 else 1.75), r * 0.86 * big, i < lit)
    return d
