"""Buttons and tabs in their states: normal, pressed, and disabled ("off")."""
from pen import *

# upper and lower colour of a button's face, colour of its thick lower edge
TONES = {
    "primary": ("#ffc25e", "#ee7a2b", "#a3421c"),
    "confirm": ("#a8d65a", "#5c9c34", "#35662a"),
    "plain": ("#c8935f", "#8f5d36", "#55341e"),
    "danger": ("#f58467", "#cf4234", "#862a2a"),
    "off": ("#8489ad", "#666a91", "#43466b"),
}


def looks(tone, state):
    """Returns the colours of a button in this state, how far its face is pressed down, and how thick its lower edge is.
    """
    upper, lower, edge = TONES["off" if state == "off" else tone]
    if state == "pressed":
        return (mix(upper, lower, 0.55), dark(lower, 0.15), edge), 3, 2
    return (upper, lower, edge), 0, 5


def button(tone, state="", width=72, height=64):
    (upper, lower, edge), sunk, depth = looks(tone, state)
    r, top, bottom = height * 0.27, 3 + sunk, height - 1
    patch = round(r + 9)
    d = Drawing(width, height, (patch, patch, patch, patch))
    high = bottom - top - 4 - depth
    d.box(1, top, width - 2, bottom - top, r, fill=INK)
    d.box(3, top + 2, width - 6, bottom - top - 4, r - 2, fill=edge)
    d.box(3, top + 2, width - 6, high, r - 2, fill=d.fade(upper, mix(upper, lower, 0.45), lower))
    d.box(4, top + 3, width - 8, high - 2, r - 3, fill="none", stroke_width=2,
          stroke=d.fade((0, WHITE, 0.75), (0.35, WHITE, 0.2), (1, WHITE, 0.08)))
    return d


def disc(tone, state, size, sign, line=2.5):
    """A round button. `sign` is the path of its symbol in a field of 100 x 100."""
    (upper, lower, edge), sunk, depth = looks(tone, state)
    depth = depth * 0.8
    d = Drawing(size, size)
    c, r = size / 2, size / 2 - 2.5
    d.disc(c, c + 1, r + 1.5, fill=INK)
    d.disc(c, c + 1, r - 1, fill=edge)
    d.disc(c, c + 1 - depth / 2 + sunk / 2, r - 1 - depth / 2, fill=d.fade(upper, lower))
    d.disc(c, c + 1 - depth / 2 + sunk / 2, r - 2 - depth / 2, fill="none", stroke_width=2,
           stroke=d.fade((0, WHITE, 0.8), (0.4, WHITE, 0.2), (1, WHITE, 0.05)))
    scale = (size - 8) / 100
    white = MIST if state == "off" else WHITE
    d.group(lambda d: d.path(sign, fill=white, stroke=INK, stroke_width=2 * line / scale, paint_order="stroke"),
            transform=f"translate({num(c - 50 * scale)} {num(c - 1 + sunk / 2 - 50 * scale)}) scale({num(scale)})")
    return d


CROSS = "M33 24 L50 41 L67 24 L76 33 L59 50 L76 67 L67 76 L50 59 L33 76 L24 67 L41 50 L24 33 Z"
PLUS = "M43 22 H57 V43 H78 V57 H57 V78 H43 V57 H22 V43 H43 Z"
MINUS = "M22 43 H78 V57 H22 Z"
BACK = "M48 22 L58 32 L48 43 H80 V57 H48 L58 68 L48 78 L20 50 Z"
QUESTION = "M32 38 C32 12 70 12 70 37 C70 52 56 50 56 60 H43 C43 44 56 47 56 37 C56 29 46 29 46 38 Z M43 67 H56 V80 H43 Z"


def arrow(way, state=""):
    """An arrow button that turns pages: just a thick chevron, so that it hides little of the screen."""
    d = Drawing(54, 76)
    color = {"": BRASS, "pressed": "#bd8430", "off": "#7c80a6"}[state]
    draw = lambda d: d.solid("M37 6 L47 16 L27 38 L47 60 L37 70 L9 42 Q5 38 9 34 Z", color, line=2.5, shine=0.7)
    return d.group(draw, transform="matrix(-1 0 0 1 54 0)" if way == "right" else None)


def tab(state="", width=72, height=56):
    """A tab on the upper edge of a window. The selected one is lit and reaches down to the window."""
    d = Drawing(width, height, (24, 8, 24, 24))
    upper, lower = {"": ("#5a5f9f", "#3b3f73"), "pressed": ("#4b5090", "#33376a"), "on": ("#ffca66", "#ef8a35")}[state]
    top = 2 if state == "on" else 7
    d.path(f"M1 {height} V{top + 16} A16 16 0 0 1 17 {top} H{width - 17} A16 16 0 0 1 {width - 1} {top + 16} V{height} Z", fill=INK)
    d.path(f"M3 {height} V{top + 16} A14 14 0 0 1 17 {top + 2} H{width - 17} A14 14 0 0 1 {width - 3} {top + 16} V{height} Z", fill=d.fade(upper, lower))
    d.path(f"M4 {height - 6} V{top + 16} A13 13 0 0 1 17 {top + 3} H{width - 17} A13 13 0 0 1 {width - 4} {top + 16} V{height - 6}", fill="none",
           stroke=d.fade((0, WHITE, 0.7), (0.6, WHITE, 0.12), (1, WHITE, 0)), stroke_width=2)
    return d


def side_tab(state="", width=72, height=62):
    """A tab in a column at the side of a screen."""
    d = Drawing(width, height, (24, 24, 24, 24))
    upper, lower, edge = {
        "": ("#5a5f9f", "#3b3f73", "#23254a"), "pressed": ("#4b5090", "#33376a", "#23254a"), "on": ("#ffca66", "#ef8a35", "#a3421c"),
    }[state]
    d.box(1, 2, width - 2, height - 3, 15, fill=INK)
    d.box(3, 4, width - 6, height - 7, 13, fill=edge)
    d.box(3, 4, width - 6, height - 10, 13, fill=d.fade(upper, lower))
    return d.box(4, 5, width - 8, height - 12, 12, fill="none", stroke=d.fade((0, WHITE, 0.7), (0.5, WHITE, 0.15), (1, WHITE, 0.05)), stroke_width=2)


def all_buttons():
    """Yields the name and the drawing of each button."""
    for state in ("", "pressed", "off"):
        end = state and "_" + state
        for tone in TONES if state != "off" else ["primary"]:
            if tone == "off":
                continue
            name = "off" if state == "off" else tone + end
            yield "button_" + name, button(tone, state)
            yield "button_small_" + name, button(tone, state, 56, 48)
        for name, tone, size, sign in (
            ("close", "danger", 58, CROSS), ("back", "plain", 62, BACK), ("plus", "confirm", 44, PLUS),
            ("minus", "danger", 44, MINUS), ("help", "plain", 48, QUESTION),
        ):
            yield name + end, disc(tone, state, size, sign)
        for way in ("left", "right"):
            yield f"arrow_{way}{end}", arrow(way, state)
    for state in ("", "pressed", "on"):
        yield "tab" + (state and "_" + state), tab(state)
        yield "side_tab" + (state and "_" + state), side_tab(state)


def sound(state, size=68):
    speaker = "M14 38 H30 L50 20 V80 L30 62 H14 Z "
    waves = "M58 36 Q68 50 58 64 L65 69 Q80 50 65 31 Z M72 25 Q90 50 72 75 L79 80 Q101 50 79 20 Z"
    cross = "M60 39 L67 32 L76 42 L85 32 L92 39 L82 50 L92 61 L85 68 L76 58 L67 68 L60 61 L70 50 Z"
    return disc("plain", "" if state == "on" else "off", size, speaker + (waves if state == "on" else cross))
