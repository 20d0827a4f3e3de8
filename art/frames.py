"""Frames, boards and other backgrounds of texts and widgets. The middle of each can be stretched."""
from pen import *

BOARD = "#353968"  # the night-blue background of all windows, on which light texts of any colour are legible


def board(d, x, y, width, height, r, body=BOARD, top="#4b5092", bottom="#2b2e58", rise=44, shade=0.3):
    """The surface inside a frame. It looks sunken: paler at the top, and with the frame's shadow at its sides."""
    d.box(x, y, width, height, r, fill=d.fade(light(body, 0.06), dark(body, 0.12)))
    d.box(x, y, width, rise, r, fill=d.fade((0, top), (1, top, 0)))
    d.box(x, y + height - rise, width, rise, r, fill=d.fade((0, bottom, 0), (1, bottom)))
    side = rise * 0.7 / width
    d.box(x, y, width, height, r, fill=d.fade((0, "#14152f", shade), (side, "#14152f", 0), (1 - side, "#14152f", 0), (1, "#14152f", shade), to=(1, 0)))


def corner(d):
    """The upper left corner of a frame: brass clouds around a lit lamp, whose light falls on the board."""
    d.path("M18 18 H96 A78 78 0 0 1 18 96 Z", fill=d.glow((0, "#ffd98a", 0.5), (0.45, "#f09aa8", 0.22), (1, "#a58ae6", 0), at=(18, 18), r=76, placed=True))
    half = [(68, 3.5, 0.3), (64, 13), (53, 17), (47.5, 21, 0.3), (47, 30), (39, 34.5), (34, 32, 0.3)]
    shape = curve((26, 3, 0.7), *half, *((y, x, *r) for x, y, *r in reversed(half[:-1])), (3, 26, 0.7), (9, 9))
    d.solid(shape, BRASS, line=2.2, rim=1.6, fill=d.fade("#ffe9a8", BRASS, "#a8682c", box=(4, 4, 44, 44)), shine=0.9)
    curls = "M61 8.5 Q52 12 42 11.5 M45 27 Q42 32 37 29.5 Q34 26.5 37.5 24 Q41 23 41 26"
    for turn in (None, "matrix(0 1 1 0 0 0)"):
        d.path(curls, fill="none", stroke="#7a4520", stroke_width=1.8, transform=turn)
    d.disc(18.5, 18.5, 12, fill=INK)
    d.disc(18.5, 18.5, 10.2, fill=d.fade("#fff0b8", BRASS, "#8f5d26", to=(0.7, 1)))
    d.disc(18.5, 18.5, 7.8, fill=INK)
    d.disc(18.5, 18.5, 6.4, fill=d.glow((0, "#fffbe0", 1), (0.45, LAMP, 1), (1, EMBER, 1), at=(0.42, 0.4), r=0.7))
    d.disc(16.4, 16, 1.7, fill=WHITE)


def window(width=184, height=194, closable=False):
    """The large frame, with a lamp in each corner. `closable` leaves out the upper right one, where the close button
    lies."""
    # widths of the edges that aren't stretched; the upper edge includes the light that falls from the title's ribbon
    edge, lit = 80, 110
    d = Drawing(width, height, (edge, edge, edge, lit))
    d.box(3, 6, width - 6, height - 6, 25, fill=NIGHT, fill_opacity=0.4)
    d.box(3, 3, width - 6, height - 9, 23, fill=INK)
    d.box(5.5, 5.5, width - 11, height - 14, 20.5, fill="#8f5d36")
    d.box(5.5, 5.5, width - 11, 30, 20.5, fill=d.fade((0, "#c48954"), (1, "#8f5d36", 0)))
    d.box(5.5, height - 40, width - 11, 31.5, 20.5, fill=d.fade((0, "#6b4226", 0), (1, "#6b4226")))
    d.box(12.5, 12.5, width - 25, height - 28, 14, fill=INK)
    d.box(14, 14, width - 28, height - 31, 12.5, fill=d.fade(BRASS_LIGHT, BRASS, "#a8742c"))
    d.box(17, 17, width - 34, height - 37, 10, fill=INK)
    board(d, 18.5, 18.5, width - 37, height - 40, 8.5)
    lamplight(d, edge, 18.5, lit - 20)
    low = height - 3
    for turn in (f"matrix(-1 0 0 1 {width} 0)", None, f"matrix(1 0 0 -1 0 {low})", f"matrix(-1 0 0 -1 {width} {low})")[closable:]:
        d.group(corner, transform=turn)
    return d


def lamplight(d, edge, top, deep):
    """Light that falls from the title's ribbon onto the window. It lies between the corners, in the part of the picture
    that the game stretches."""
    # fades from amber through rose, because amber that fades over blue turns grey
    glow = d.glow((0, "#ffdca8", 0.7), (0.3, "#f5a8a8", 0.38), (0.65, "#b58ae6", 0.16), (1, "#8f86e6", 0))
    light_ = lambda d: d.shape("ellipse", cx=d.width / 2, cy=top, rx=d.width / 2 - edge, ry=deep, fill=glow)
    d.group(light_, clip_path=d.clip(f"M{edge} {top} H{d.width - edge} V{top + deep} H{edge} Z"))


def clasp(d, line=1.8):
    d.solid(curve((4, 30, 0.3), (3.4, 17), (17, 3.4), (30, 4, 0.3), (25, 10), (19, 12, 0.3), (18, 18), (12, 19, 0.3), (10, 25)), BRASS, line=line, rim=1.2, fill=d.fade("#ffe9a8", BRASS, "#b0742c", box=(4, 4, 24, 24)), shine=0.9)
    d.disc(11.4, 11.4, 3.1, fill=d.glow((0, "#fffbe0", 1), (0.5, LAMP, 1), (1, EMBER, 1)), stroke=INK, stroke_width=1.5)


def popup(width=98, height=122, lit=80, scene=None):
    """The small frame, for boxes that open above a window, and for pictures: `scene` draws one inside the frame."""
    d = Drawing(width, height, (38, 38, 38, lit))
    d.box(2, 4, width - 4, height - 4, 19, fill=NIGHT, fill_opacity=0.4)
    d.box(2, 2, width - 4, height - 6, 18, fill=INK)
    d.box(4, 4, width - 8, height - 10, 16, fill=d.fade(BRASS_LIGHT, BRASS, "#a8742c"))
    d.box(7.5, 7.5, width - 15, height - 17, 12.5, fill=INK)
    board(d, 9, 9, width - 18, height - 20, 11, rise=26, shade=0.22)
    if scene:
        right, low = width - 9, height - 11
        d.group(scene, clip_path=d.clip(f"M20 9 H{right - 11} Q{right} 9 {right} 20 V{low - 11} Q{right} {low} {right - 11} {low} H20 Q9 {low} 9 {low - 11} V20 Q9 9 20 9 Z"))
    else:
        lamplight(d, 38, 9, lit - 10)

    low = height - 2
    for turn in (None, f"matrix(-1 0 0 1 {width} 0)", f"matrix(1 0 0 -1 0 {low})", f"matrix(-1 0 0 -1 {width} {low})"):
        d.group(clasp, transform=turn)
    return d


def portrait(size=60):
    """The background of a portrait: evening light."""
    d = Drawing(size, size, (22, 22, 22, 22))
    d.box(5, 5, size - 10, size - 10, 13, fill="#6a5fae")
    return d.box(5, 5, size - 10, size - 10, 13, fill=d.fade((0, "#8fa4e8", 0.9), (0.55, "#c995c9", 0.75), (1, "#f0b08e", 0.9)))


def portrait_rim(size=80, clasps=1):
    """The frame of a portrait, drawn over the face. `clasps`: the size of its brass corners, which must be small on
    small portraits, or they hide the face."""
    d = Drawing(size, size, (38 * clasps,) * 4)
    for inset, r, stroke, wide in ((3, 17, INK, 2), (5.7, 14.3, d.fade(BRASS_LIGHT, BRASS, "#a8742c"), 3.6), (8.3, 11.7, INK, 1.8)):
        d.box(inset, inset, size - 2 * inset, size - 2 * inset, r, fill="none", stroke=stroke, stroke_width=wide)
    for turn in range(4):
        d.group(lambda d: clasp(d, 1.8 / clasps), transform=f"rotate({90 * turn} {size / 2} {size / 2}) scale({clasps})")
    return d


def scrolls(width=210, height=140):
    """A tile with faint clouds, which the game repeats on the background of every window, behind the contents."""
    d = Drawing(width, height)
    d.soft = True
    cloud = "M-62 20 H28 C58 20 58 -26 26 -26 C2 -26 2 6 24 6 C38 6 38 -11 26 -11 M-26 20 C-52 20 -52 -10 -27 -10 C-9 -10 -10 10 -25 10 M-4 32 H66 M-40 32 H-22"
    for x, y, turn in ((62, 38, 1), (148, 104, -1)):
        d.path(cloud, fill="none", stroke="#b9b6ff", stroke_width=4.5, stroke_opacity=0.1, transform=f"translate({x} {y}) scale({0.78 * turn} 0.78)")
    return d


TILES = {  # body, lit upper edge, shaded lower edge
    "card": ("#484d8d", "#7177c0", "#31356a"),
    "card_on": ("#5a60b0", "#ffd98a", "#3a3f80"),
    "card_off": ("#3d4070", "#51558a", "#2e3160"),
}


def tile(kind, width=60, height=60, left=22):
    """A raised tile on a window: a row of a list, a cell of a grid."""
    body, top, low = TILES.get(kind, kind)
    edge = "#22254b"
    d = Drawing(width, height, (left, 22, 22, 22))
    d.box(1, 1, width - 2, height - 2, 13, fill=edge)
    d.box(2.5, 2.5, width - 5, height - 5, 11.5, fill=low)
    d.box(2.5, 2.5, width - 5, height - 8, 11.5, fill=top)
    d.box(2.5, 4, width - 5, height - 9.5, 10.5, fill=body)
    d.box(2.5, 4, width - 5, 18, 10.5, fill=d.fade((0, WHITE, 0.12), (1, WHITE, 0)))
    if kind == "card_on":
        d.box(2.5, 2.5, width - 5, height - 5, 11.5, fill="none", stroke=LAMP, stroke_width=3)
        d.box(5, 5, width - 10, height - 10, 9, fill="none", stroke=LAMP, stroke_opacity=0.3, stroke_width=2.5)
    return d


def inset(width=48, height=48, r=11):
    d = Drawing(width, height, (16, 16, 16, 16))
    d.box(1, 1, width - 2, height - 1, r, fill="#5d62a6", fill_opacity=0.7)
    d.box(1, 1, width - 2, height - 2.5, r, fill="#1b1d3d")
    d.box(2, 3, width - 4, height - 6, r - 1, fill="#272a54")
    return d


def field():
    d = inset()
    d.box(2, 2.5, d.width - 4, d.height - 5, 10, fill="none", stroke="#8388cf", stroke_width=1.5)
    return d


def tip(width=60, height=60):
    d = Drawing(width, height, (22, 22, 22, 22))
    d.box(1, 1, width - 2, height - 2, 14, fill=INK)
    d.box(2.5, 2.5, width - 5, height - 5, 12.5, fill=d.fade(BRASS_LIGHT, "#a8742c"))
    d.box(4.5, 4.5, width - 9, height - 9, 10.5, fill="#262955")
    d.box(4.5, 4.5, width - 9, 17, 10.5, fill=d.fade((0, "#5a5fa6", 0.7), (1, "#5a5fa6", 0)))
    return d.box(4.5, height - 21.5, width - 9, 17, 10.5, fill=d.fade((0, "#1b1d40", 0), (1, "#1b1d40")))


def paper(width=64, height=64):
    """A sheet of parchment for mails, rules and stories, whose texts use styles such as "inkSmall". The part that is
    stretched is only 4 wide and high, because on a small sheet a larger one would be shrunk, and blurred."""
    d = Drawing(width, height, (30, 30, 30, 30))
    d.box(2, 4, width - 4, height - 4, 14, fill=NIGHT, fill_opacity=0.35)
    d.box(2, 1, width - 4, height - 5, 13, fill=INK)
    d.box(4, 3, width - 8, height - 9, 11, fill=PARCHMENT_DEEP)
    d.box(4, 3, width - 8, height - 12, 11, fill="#fffaf0")
    d.box(4, 4.5, width - 8, height - 13.5, 10, fill=PARCHMENT)
    d.box(9, 9.5, width - 18, height - 23.5, 6, fill="none", stroke="#d9b87e", stroke_width=1.6)
    return d


def bubble(width=60, height=60):
    """A speech bubble. Its tail is a separate picture, bubble_tail, which lies over the left edge."""
    d = Drawing(width, height, (26, 26, 26, 26))
    d.box(1, 1, width - 2, height - 2, 21, fill=INK)
    d.box(3.5, 3.5, width - 7, height - 7, 18.5, fill=PARCHMENT_DEEP)
    return d.box(3.5, 3.5, width - 7, height - 10, 18.5, fill=WHITE)


def bubble_tail():
    d = Drawing(20, 26)
    d.path("M18 3 C12 8 8 9 2.5 9 C6 17 11 21 18 22", fill=WHITE, stroke=INK, stroke_width=2.5)
    return d.box(16.5, 4.4, 3.5, 16.4, fill=WHITE)


def bar(width=24, height=76):
    """The bar across the top of a screen."""
    d = Drawing(width, height, (4, 20, 4, 20))
    d.box(0, 0, width, height - 6, fill=d.fade("#23254a", "#34386a"))
    d.box(0, height - 12, width, 6, fill="#4b5092", fill_opacity=0.6)
    d.box(0, height - 8, width, 6, fill=INK)
    d.box(0, height - 6.5, width, 3, fill=d.fade(BRASS_LIGHT, BRASS))
    return d.box(0, height - 2, width, 2, fill=NIGHT, fill_opacity=0.35)


RED = ("#b13c30", "#84282a", "#551b20", "#9c3328", "#f0805e", "#d9493a", "#c03f33", BRASS_LIGHT, LAMP)
# colours for the ribbon of a place that is closed today
GREY = ("#6d729e", "#4d5280", "#262947", "#3b3f66", "#8489b4", "#666b98", "#555a86", "#b4b9dc", "#c9cfe6")


def title(width=260, height=64, cloth=RED, gems=True):
    """The ribbon behind a title: cloth with brass edges."""
    d = Drawing(width, height, (66, 0, 66, 0))
    tail_top, tail_foot, fold, edge, top, middle, foot, seam, gem = cloth

    def tail(d):
        d.path("M5 22 H44 V55 H5 L17 38.5 Z", fill=d.fade(tail_top, tail_foot), stroke=INK, stroke_width=2.5)
        d.path("M30 49 V61 L46 52 Z", fill=fold, stroke=INK, stroke_width=2)

    d.group(tail)
    d.group(tail, transform=f"matrix(-1 0 0 1 {width} 0)")
    d.box(28, 3, width - 56, 50, 10, fill=INK)
    d.box(30.5, 5.5, width - 61, 45, 7.5, fill=edge)
    d.box(30.5, 5.5, width - 61, 42, 7.5, fill=d.fade(top, middle, foot))
    d.box(33.5, 9, width - 67, 35, 5, fill="none", stroke=seam, stroke_width=2)
    for x in (43, width - 43) if gems else ():
        d.path(f"M{x - 5} 26.5 l5 -6 l5 6 l-5 6 Z", fill=gem, stroke=INK, stroke_width=1.5)
    return d


def strip(width=200, height=44):
    """A dark band that fades out at both ends, behind floating texts and headings."""
    d = Drawing(width, height, (80, 5, 80, 5))
    edge = d.fade((0, BRASS, 0), (0.4, BRASS_LIGHT, 0.9), (0.6, BRASS_LIGHT, 0.9), (1, BRASS, 0), to=(1, 0))
    d.box(0, 2, width, height - 4, fill=d.fade(*((x, "#12132b", a) for x, a in zip((0, 0.1, 0.2, 0.3, 0.4, 0.6, 0.7, 0.8, 0.9, 1), (0, 0.13, 0.4, 0.67, 0.8, 0.8, 0.67, 0.4, 0.13, 0))), to=(1, 0)))
    d.box(0, 1, width, 1.8, fill=edge)
    return d.box(0, height - 2.8, width, 1.8, fill=edge)


def plate(width=60, height=34, thick=0.78):
    """A dark plate behind a name or a number on a picture."""
    d = Drawing(width, height, (18, 0, 18, 0))
    d.box(0.5, 0.5, width - 1, height - 1, (height - 1) / 2, fill="#14152f", fill_opacity=thick)
    return d.box(1.75, 1.75, width - 3.5, height - 3.5, (height - 3.5) / 2, fill="none", stroke="#8388cf", stroke_opacity=0.55, stroke_width=1.5)


def line(width=120, height=10):
    d = Drawing(width, height, (56, 0, 56, 0))
    d.box(0, 4, width, 2, fill=d.fade((0, BRASS, 0), (0.3, BRASS, 0.9), (0.7, BRASS, 0.9), (1, BRASS, 0), to=(1, 0)))
    return d


def slot(size=100):
    """An empty slot for an item."""
    d = Drawing(size, size, (24, 24, 24, 24))
    d.box(2, 2, size - 4, size - 4, 15, fill="#6066ad")
    d.box(4, 4, size - 8, size - 8, 13, fill="#1b1d3d")
    d.box(5, 7, size - 10, size - 12, 12, fill="#2b2e5a")
    return d


def veil(size=60):
    """Darkens a cell that can't be chosen now."""
    return Drawing(size, size, (22, 22, 22, 22)).box(1, 1, size - 2, size - 2, 15, fill=NIGHT)


FRAMES = {
    "window": window, "window_closable": lambda: window(closable=True), "veil": veil, "popup": popup, "portrait": portrait, "portrait_rim": portrait_rim, "portrait_rim_small": lambda: portrait_rim(60, 0.6), "inset": inset, "field": field, "tip": tip, "paper": paper,
    "bubble": bubble, "bubble_tail": bubble_tail, "bar": bar, "title": title, "strip": strip, "plate": plate,
    "line": line, "slot": slot, "scrolls": scrolls,
} | {kind: lambda kind=kind, **size: tile(kind, **size) for kind in ("card", "card_on", "card_off")}
