"""What texts and widgets stand on. The middle of each may be stretched."""
from pen import *

BOARD = "#353968"  # the night-blue ground of all windows: light texts of any colour read on it


def board(d, x, y, width, height, r, body=BOARD, top="#4b5092", bottom="#2b2e58", rise=44):
    d.box(x, y, width, height, r, fill=body)
    d.box(x, y, width, rise, r, fill=d.fade((0, top), (1, top, 0)))
    d.box(x, y + height - rise, width, rise, r, fill=d.fade((0, bottom, 0), (1, bottom)))


def corner(d):
    """A brass fitting with a lit bead, for the upper left corner of a frame."""
    shape = "M3 40 V24 A21 21 0 0 1 24 3 H40 Q44 3 43 7 L41 13 Q40 16 36 16 H27 Q16 16 16 27 V36 Q16 40 13 41 L7 43 Q3 44 3 40 Z"
    d.path(shape, fill=d.fade(BRASS_LIGHT, BRASS, "#b57a2c", box=(4, 4, 34, 34)), stroke=INK, stroke_width=2)
    d.path("M6 37 V24 A18 18 0 0 1 24 6 H39", fill="none", stroke=WHITE, stroke_opacity=0.7, stroke_width=1.6)
    d.disc(15.5, 15.5, 7.5, fill=INK)
    d.disc(15.5, 15.5, 5.6, fill=d.glow((0, "#fff6c9", 1), (0.45, LAMP, 1), (1, EMBER, 1), at=(0.4, 0.35), r=0.7))
    d.disc(13.6, 13.4, 1.5, fill=WHITE)


def window(width=150, height=150):
    d = Drawing(width, height, (60, 60, 60, 60))
    d.box(3, 6, width - 6, height - 6, 25, fill=NIGHT, fill_opacity=0.4)
    d.box(3, 3, width - 6, height - 9, 23, fill=INK)
    d.box(5.5, 5.5, width - 11, height - 14, 20.5, fill="#8f5d36")
    d.box(5.5, 5.5, width - 11, 30, 20.5, fill=d.fade((0, "#c48954"), (1, "#8f5d36", 0)))
    d.box(5.5, height - 40, width - 11, 31.5, 20.5, fill=d.fade((0, "#6b4226", 0), (1, "#6b4226")))
    d.box(12.5, 12.5, width - 25, height - 28, 14, fill=INK)
    d.box(14, 14, width - 28, height - 31, 12.5, fill=d.fade(BRASS_LIGHT, BRASS, "#a8742c"))
    d.box(17, 17, width - 34, height - 37, 10, fill=INK)
    board(d, 18.5, 18.5, width - 37, height - 40, 8.5)
    low = height - 3
    for turn in (None, f"matrix(-1 0 0 1 {width} 0)", f"matrix(1 0 0 -1 0 {low})", f"matrix(-1 0 0 -1 {width} {low})"):
        d.group(corner, transform=turn)
    return d


def popup(width=90, height=90):
    """The small frame: for what opens above a window."""
    d = Drawing(width, height, (34, 34, 34, 34))
    d.box(2, 4, width - 4, height - 4, 19, fill=NIGHT, fill_opacity=0.4)
    d.box(2, 2, width - 4, height - 6, 18, fill=INK)
    d.box(4, 4, width - 8, height - 10, 16, fill=d.fade(BRASS_LIGHT, BRASS, "#a8742c"))
    d.box(7.5, 7.5, width - 15, height - 17, 12.5, fill=INK)
    board(d, 9, 9, width - 18, height - 20, 11, rise=24)
    return d


TILES = {  # body, lit upper edge, shaded lower edge
    "card": ("#484d8d", "#7177c0", "#31356a"),
    "card_on": ("#5a60b0", "#ffd98a", "#3a3f80"),
    "card_off": ("#3d4070", "#51558a", "#2e3160"),
}


def tinted(pale, deep):
    """Tile colours for a quality, dark enough for texts of any colour."""
    return mix(deep, NIGHT, 0.35), mix(deep, pale, 0.6), mix(deep, NIGHT, 0.65)


def tile(kind, width=60, height=60):
    """A raised tile on a window: a row of a list, a cell of a grid."""
    body, top, low = TILES.get(kind, kind)
    edge = "#22254b"
    d = Drawing(width, height, (22, 22, 22, 22))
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
    d.box(4.5, 4.5, width - 9, height - 9, 10.5, fill="#191b38")
    return d


def paper(width=90, height=90):
    """A letter: for mails, rules and stories, in the text styles with "ink"."""
    d = Drawing(width, height, (30, 30, 30, 30))
    d.box(2, 4, width - 4, height - 4, 14, fill=NIGHT, fill_opacity=0.35)
    d.box(2, 1, width - 4, height - 5, 13, fill=INK)
    d.box(4, 3, width - 8, height - 9, 11, fill=PARCHMENT_DEEP)
    d.box(4, 3, width - 8, height - 12, 11, fill="#fffaf0")
    d.box(4, 4.5, width - 8, height - 13.5, 10, fill=PARCHMENT)
    d.box(9, 9.5, width - 18, height - 23.5, 6, fill="none", stroke="#d9b87e", stroke_width=1.6)
    return d


def bubble(width=90, height=90):
    """Somebody speaks; the tail is a picture of its own, bubble_tail."""
    d = Drawing(width, height, (34, 34, 34, 34))
    d.box(1, 1, width - 2, height - 2, 27, fill=INK)
    d.box(3.5, 3.5, width - 7, height - 7, 24.5, fill=PARCHMENT_DEEP)
    d.box(3.5, 3.5, width - 7, height - 11, 24.5, fill=WHITE)
    return d


def bubble_tail():
    d = Drawing(34, 28)
    d.path("M4 2 C8 14 6 20 2 25 C14 24 24 16 30 2", fill=WHITE, stroke=INK, stroke_width=2.5)
    return d.box(3, 0, 28, 3.2, fill=WHITE)


def bar(width=24, height=76):
    """Across the top of a screen."""
    d = Drawing(width, height, (4, 20, 4, 20))
    d.box(0, 0, width, height - 6, fill=d.fade("#23254a", "#34386a"))
    d.box(0, height - 12, width, 6, fill="#4b5092", fill_opacity=0.6)
    d.box(0, height - 8, width, 6, fill=INK)
    d.box(0, height - 6.5, width, 3, fill=d.fade(BRASS_LIGHT, BRASS))
    return d.box(0, height - 2, width, 2, fill=NIGHT, fill_opacity=0.35)


def title(width=260, height=64):
    """A cloth sign with brass edges; a title stands on it."""
    d = Drawing(width, height, (66, 0, 66, 0))

    def tail(d):
        d.path("M5 22 H44 V55 H5 L17 38.5 Z", fill=d.fade("#b13c30", "#84282a"), stroke=INK, stroke_width=2.5)
        d.path("M30 49 V61 L46 52 Z", fill="#551b20", stroke=INK, stroke_width=2)

    d.group(tail)
    d.group(tail, transform=f"matrix(-1 0 0 1 {width} 0)")
    d.box(28, 3, width - 56, 50, 10, fill=INK)
    d.box(30.5, 5.5, width - 61, 45, 7.5, fill="#9c3328")
    d.box(30.5, 5.5, width - 61, 42, 7.5, fill=d.fade("#f0805e", "#d9493a", "#c03f33"))
    d.box(33.5, 9, width - 67, 35, 5, fill="none", stroke=BRASS_LIGHT, stroke_width=2)
    for x in (43, width - 43):
        d.path(f"M{x - 5} 26.5 l5 -6 l5 6 l-5 6 Z", fill=LAMP, stroke=INK, stroke_width=1.5)
    return d


def strip(width=200, height=44):
    """A dark band that fades out at both ends: behind a text that floats or heads a part."""
    d = Drawing(width, height, (80, 0, 80, 0))
    edge = d.fade((0, BRASS, 0), (0.4, BRASS_LIGHT, 0.9), (0.6, BRASS_LIGHT, 0.9), (1, BRASS, 0), to=(1, 0))
    d.box(0, 2, width, height - 4, fill=d.fade((0, "#12132b", 0), (0.35, "#12132b", 0.8), (0.65, "#12132b", 0.8), (1, "#12132b", 0), to=(1, 0)))
    d.box(0, 1, width, 1.8, fill=edge)
    return d.box(0, height - 2.8, width, 1.8, fill=edge)


def plate(width=60, height=34):
    """Behind a name or a sum on a picture."""
    d = Drawing(width, height, (18, 0, 18, 0))
    d.box(0.5, 0.5, width - 1, height - 1, (height - 1) / 2, fill="#14152f", fill_opacity=0.78)
    return d.box(1.75, 1.75, width - 3.5, height - 3.5, (height - 3.5) / 2, fill="none", stroke="#8388cf", stroke_opacity=0.55, stroke_width=1.5)


def line(width=120, height=10):
    d = Drawing(width, height, (56, 0, 56, 0))
    d.box(0, 4, width, 2, fill=d.fade((0, BRASS, 0), (0.3, BRASS, 0.9), (0.7, BRASS, 0.9), (1, BRASS, 0), to=(1, 0)))
    return d


def slot(size=100):
    """A place that waits for an item."""
    d = Drawing(size, size, (24, 24, 24, 24))
    d.box(2, 2, size - 4, size - 4, 15, fill="#6066ad")
    d.box(4, 4, size - 8, size - 8, 13, fill="#1b1d3d")
    d.box(5, 7, size - 10, size - 12, 12, fill="#2b2e5a")
    return d


FRAMES = {
    "window": window, "popup": popup, "inset": inset, "field": field, "tip": tip, "paper": paper,
    "bubble": bubble, "bubble_tail": bubble_tail, "bar": bar, "title": title, "strip": strip, "plate": plate,
    "line": line, "slot": slot,
} | {kind: lambda kind=kind, **size: tile(kind, **size) for kind in ("card", "card_on", "card_off")}
