"""Skulls and faces. All heads look to the right. The neck is at (0, 0), the chin just above it, and the top of the head
at y = -60. Hair and hats are in hair.py."""
from shapes import *

FAIR, TAN, BROWN, PALE, ROSY = "#ffdab2", "#f2bd8c", "#c88c60", "#f4e6dc", "#ffcfae"
NEAR, FAR, LEVEL = 1.5, 20.8, -21.5  # x of the near and the far eye, y of both
SKULLS = {
    "round": [(6, -57), (24, -51), (31, -34), (29.5, -18), (21, -6.5), (9, -1.5), (-6, -3), (-20, -12), (-27, -28), (-22, -48)],
    "long": [(6, -57), (23, -51), (29.5, -34), (28, -17), (20, -4), (10, 0.5), (-4, -2), (-18, -12), (-25, -28), (-21, -48)],
    "broad": [(6, -56), (24, -50), (31, -34), (32, -16), (26, -3, 0.8), (12, 1), (-8, -0.5), (-23, -9), (-28, -27), (-23, -47)],
}


def skull(skin=FAIR, shape="round", ear=True):
    def paint(p):
        p.body(SKULLS[shape], skin, line=1.6, shade=0.16, shine=0.4)
        if ear:
            p.body([(-24, -30), (-18, -27), (-18, -18), (-24, -16), (-29, -22)], skin, line=1.4, shade=0.2)
            p.line((-25, -25), (-22, -23), (-24, -19), width=1.1, color=dark(skin, 0.5))
    return paint


# --- eyes: each function draws one eye around (x, y). `wide`: a factor for its width, 1 for the near eye


def big_eye(p, x, y, wide, iris, far):
    w = 5 * wide
    p.oval(x, y, w, 7.4, INK)
    p.oval(x + 0.3, y + 1.9, w * 0.72, 4.9, iris)
    p.oval(x + 0.2, y + 4, w * 0.5, 2.5, light(iris, 0.55))
    p.oval(x - 1.2, y - 3.1, w * 0.38, 2.3, WHITE)
    p.oval(x + 1.8, y + 3.4, w * 0.2, 1, WHITE)
    lid(p, x, y, far, 2.2)


def lid(p, x, y, far, width):
    if far:
        p.line((x - 4.2, y - 6), (x - 0.5, y - 8.4), (x + 3.4, y - 7), (x + 5, y - 4), width=width)
    else:
        p.line((x - 7, y - 3.5), (x - 4, y - 7.5), (x + 1, y - 8.5), (x + 4.6, y - 6), width=width)


def keen_eye(p, x, y, wide, iris, far):
    """An eye under a straight lid."""
    w = 4.9 * wide
    p.path(curve((x - w, y - 3.4, 0.2), (x + w, y - 4.4, 0.2), (x + w, y + 1), (x, y + 5.8), (x - w, y + 1)), fill=INK)
    p.oval(x + 0.3, y + 1, w * 0.66, 3.6, iris)
    p.oval(x - 1.2, y - 1.2, w * 0.3, 1.5, WHITE)
    if far:
        p.line((x - 5.5, y - 3), (x, y - 5), (x + 5.6, y - 5.2), width=2.4)
    else:
        p.line((x - 7.4, y - 3.2), (x - 2, y - 5.4), (x + 5.4, y - 4), width=2.4)


def calm_eye(p, x, y, wide, iris, far):
    """A half-closed eye."""
    w = 4.9 * wide
    p.path(curve((x - w, y - 0.6, 0.1), (x + w, y - 0.6, 0.1), (x + w * 0.8, y + 4), (x, y + 6), (x - w * 0.8, y + 4)), fill=INK)
    p.oval(x + 0.3, y + 2.2, w * 0.6, 2.6, iris)
    p.oval(x - 1.4, y + 1.2, w * 0.26, 1.1, WHITE)
    p.line((x - 6.4, y + 0.6), (x - 3, y - 1.4), (x + 3, y - 1.4), (x + 6, y + 0.4), width=2.4)


def dot_eye(p, x, y, wide, iris, far):
    p.oval(x, y + 1, 3.4 * wide, 4.6, INK)
    p.oval(x - 1, y - 0.8, 1.2 * wide, 1.5, WHITE)


def merry_eye(p, x, y, wide, iris, far):
    """An eye that is closed with a smile."""
    p.line((x - 5 * wide, y + 2.6), (x, y - 2.2), (x + 5 * wide, y + 2.6), width=2.3)


merry_eye.closed = merry_eye


def closed_eye(p, x, y, wide, iris, far, color=INK):
    p.line((x - 5.2 * wide, y), (x, y + 3), (x + 5.2 * wide, y), width=2.3, color=color)


def hurt_eye(p, x, y, wide, iris, far, color=INK):
    s = -1 if far else 1
    p.line((x - 4.4 * s, y - 4.2, 0), (x + 3.4 * s, y, 0), (x - 4.4 * s, y + 4.2, 0), width=2.3, color=color)


def lost_eye(p, x, y, wide, iris, far):
    """The eye of a figure that the mist has turned into an enemy: it glows and has no pupil. It is visible on pale and
    on dark faces."""
    w, s = 5.2 * wide, -1 if far else 1
    p.path(curve((x - s * w, y - 0.4, 0.2), (x - s * w * 0.2, y - 5.4), (x + s * w, y - 4.4, 0.2), (x + s * w * 0.8, y + 3), (x, y + 5.6), (x - s * w * 0.8, y + 3.4)), fill="#4c2a92", stroke="#35206a", stroke_width=1.5)
    p.oval(x, y + 0.4, w * 0.62, 3.9, "#a86bff")
    p.oval(x, y + 0.4, w * 0.4, 2.7, "#f6e6ff")
    p.line((x - s * (w + 1.6), y + 0.4), (x - s * w * 0.2, y - 5.8), (x + s * (w + 0.8), y - 5), width=2.3)
    p.line((x - w * 0.7, y + 8.6), (x, y + 9.4), (x + w * 0.7, y + 8.4), width=1.5, color="#8f7fb8")


def glaring_eye(p, x, y, wide, iris, far):
    """The eye of a boss: it glows and has no pupil, like a `lost_eye`, but looks angry, because its lid slopes down
    towards the nose."""
    lost_eye(p, x, y, wide, iris, not far)


# --- mouths, in the coordinates of the head


def smile(p):
    p.line((8.6, -11.4), (12.8, -8.8), (17.4, -11.6), width=1.8)


def grin(p):
    p.path(curve((8, -12, 0.2), (13, -11), (18.4, -12.4, 0.2), (16.4, -6.4), (12.6, -5), (9.2, -7)), fill="#8c2f2a", stroke=INK, stroke_width=1.5)
    p.path(curve((9.2, -11.4, 0.2), (13, -10.6), (17.2, -11.8, 0.2), (16.6, -9.4), (13, -8.6), (9.8, -9.2)), fill=WHITE)


def happy(p):
    p.path(curve((8.5, -11.4, 0.2), (13, -10.2), (18, -11.8, 0.2), (16.6, -6.8), (12.8, -5), (9.4, -7.2)), fill="#8c2f2a", stroke=INK, stroke_width=1.5)


def flat(p):
    p.line((9, -9.8), (13, -10.2), (17, -9.8), width=1.9)


def smirk(p):
    p.line((8.4, -9.4), (13, -8.8), (18.4, -12.4), width=1.9)


def frown(p):
    p.line((8.6, -8.4), (13, -11), (17.4, -8.8), width=1.9)


def lost(p):
    p.line((10, -9.2), (13, -9.8), (16.6, -9), width=1.8)


def small(p):
    p.oval(13, -9.4, 2.2, 2.4, "#8c2f2a", stroke=INK, stroke_width=1.4)


def cry(p):
    p.path(curve((8.4, -6.6, 0.3), (10, -11), (15, -11.8), (18, -7.6, 0.3), (13.4, -8)), fill="#8c2f2a", stroke=INK, stroke_width=1.5)


def yell(p):
    p.path(curve((8, -12.6, 0.4), (13, -13), (18.6, -13, 0.4), (17.6, -5.4), (12.8, -3), (8.8, -6)), fill="#8c2f2a", stroke=INK, stroke_width=1.6)
    p.path(curve((10, -6.4), (13, -7.6), (16, -6), (13, -4.2)), fill="#e06a5a")


def face(eye=big_eye, iris="#b5561f", mouth=smile, brow="#5b3328", mood=0, blush=0.4, under=None, over=None, scale=0.9, brows=2.1, near=True, chin=0):
    """Returns the drawings of a face by state: "open", "closed", "hurt", "shout", and "lost", when the mist has turned
    the hero into an enemy. A painter of a mouth may have other painters for some states as its attributes `opened` and
    `hurt`, a painter of an eye as `closed` and `hurt`. `mood` tilts the brows: above 0 stern, below 0 mild. `under` and
    `over` paint what is the same in all states, such as a beard or glasses. Without `near`, hair hides the near eye.
    `chin`: how much lower the mouth is than usual."""
    def brow_lines(p, mood, lift=0):
        if brows:
            if near:
                p.line((-5.2, -33.6 - mood - lift), (0.4, -36.2 - lift), (6, -34.6 + mood * 1.4 - lift), width=brows, color=brow)
            p.line((16.6, -34.8 + mood * 1.4 - lift), (21.4, -36.4 - lift), (26, -33.8 - mood - lift), width=brows, color=brow)

    def look(eye, mouth, mood, lift=0):
        def paint(p):
            if blush and eye not in (lost_eye, glaring_eye):
                p.oval(-6, -12.5, 4.2, 2.4, CORAL, opacity=blush)
                p.oval(25.6, -13, 2.8, 2.1, CORAL, opacity=blush)
            if under:
                under(p)
            if near:
                eye(p, NEAR, LEVEL, 1, iris, False)
            eye(p, FAR, LEVEL, 0.88, iris, True)
            brow_lines(p, mood, lift)
            p.group(mouth, transform=f"translate(0 {chin})") if chin else mouth(p)
            if over:
                over(p)
        part = Part()
        part.scaled(scale, scale, paint)
        part.size = scale
        return part

    taken = getattr(mouth, "lost", mouth if mouth is no_mouth or hasattr(mouth, "opened") else lost)
    looks = {"open": look(eye, mouth, mood), "closed": look(getattr(eye, "closed", closed_eye), mouth, mood),
            "hurt": look(getattr(eye, "hurt", hurt_eye), getattr(mouth, "hurt", getattr(mouth, "opened", cry)), -2), "shout": look(eye, getattr(mouth, "opened", yell), mood + 2.4, -0.6), "lost": look(lost_eye, taken, -3.4)}
    looks["lost"].glaring = lambda: look(glaring_eye, taken, 3)  # drawn on demand, because only bosses need it
    return looks


def button_eye(p, x, y, wide, iris, far):
    r = 6.2 * wide
    p.oval(x, y, r, 6.4, iris, stroke=INK, stroke_width=1.8)
    p.oval(x, y, r * 0.62, 4, dark(iris, 0.25))
    p.path(f"M{x - 2.2} {y - 2.2} L{x + 2.2} {y + 2.2} M{x + 2.2} {y - 2.2} L{x - 2.2} {y + 2.2}", stroke=WHITE, stroke_width=1.3)


def loose_button(p, x, y, wide, iris, far):
    """A hurt `button_eye`: the button hangs by a thread."""
    p.line((x - 2, y - 6), (x + 1, y - 3), (x, y + 3), width=1.6, color=CORAL)
    p.group(lambda p: button_eye(p, x, y + (4 if far else 7), wide * 0.9, iris, far), transform=f"rotate({num(-14 if far else 18)} {num(x)} {num(y - 6)})")


button_eye.closed, button_eye.hurt = button_eye, loose_button


def stitched(p):
    p.line((4, -10.4), (12, -7.6), (20, -11.4), width=1.6)
    for x, y in ((7, -9), (12, -7.6), (17, -9.2)):
        p.line((x, y - 2.4), (x, y + 2.4), width=1.4)


def glasses(color=INK, lens=WHITE):
    def paint(p):
        for x, r in ((NEAR, 8.6), (FAR, 7.8)):
            p.oval(x, LEVEL, r, 8.8, lens, stroke=color, stroke_width=2, fill_opacity=0.25)
        p.line((NEAR + 8.6, LEVEL - 1), (FAR - 7.8, LEVEL - 1), width=2, color=color)
        p.line((NEAR - 8.6, LEVEL - 1), (-21, LEVEL - 3), width=1.8, color=color)
    return paint


def wrinkles(p):
    for x in (-13, 29):
        p.line((x, -24), (x + (3 if x < 0 else -2), -21.6), width=1.2, color="#b98570")
        p.line((x, -18.6), (x + (3 if x < 0 else -2), -20), width=1.2, color="#b98570")
    p.line((5.4, -13), (4, -9), width=1.2, color="#b98570")


def soot(p):
    p.flat((-12, -17), (-4, -15), (-5, -8), (-13, -9), color=INK, opacity=0.28)
    p.flat((20, -44), (28, -40), (24, -36), (17, -39), color=INK, opacity=0.28)
    p.flat((21, -13), (27, -14), (26, -8), (20, -9), color=INK, opacity=0.28)


def moustache(color):
    """A moustache. It is painted over the face and also hides the lines below tired eyes."""
    def paint(p):
        p.body([(13, -15), (20, -16.4), (27, -10, 0.2), (18, -9.4), (13, -11.4), (7, -9.2), (-2, -9.6, 0.2), (5, -16)], light(color, 0.4), line=1.6, shade=0.2)
    return paint


def beard(color, long=20, lip=None):
    """A beard that covers the chin, with a moustache painted by `lip`. The mouth is drawn over both."""
    def paint(p):
        p.body([(-19, -22, 0.3), (-14, -14), (-3, -13), (8, -14), (20, -14), (28, -22, 0.3), (29, -6), (22, 4), (14, long * 0.7), (9, long, 0.2), (2, long * 0.66), (-8, 5), (-18, -6)], color, line=1.8, shade=0.25)
        if lip:
            lip(p)
    return paint


def scar(p):
    p.line((-8, -32), (-5, -22), (-7, -12), width=2, color="#c0604a")
    for y in (-27, -17):
        p.line((-9, y), (-3.4, y + 1.6), width=1.4, color="#c0604a")


def no_mouth(p):
    pass


def wheat(p):
    p.line((17, -10.6), (26, -12), (34, -17), width=3)
    p.line((17, -10.6), (26, -12), (34, -17), width=1.4, color=LAMP)
    for x, y in ((33, -17), (37, -20), (41, -23)):
        p.oval(x, y - 2, 3, 1.9, LAMP, 50, stroke=INK, stroke_width=1)
        p.oval(x + 1.4, y + 2, 3, 1.9, LAMP, 20, stroke=INK, stroke_width=1)


def chewing(mouth):
    """The same mouth with an ear of wheat in it."""
    return lambda p: (mouth(p), wheat(p))


wheat_grin = chewing(smirk)
wheat_grin.opened, wheat_grin.hurt, wheat_grin.lost = chewing(yell), chewing(cry), chewing(lost)


def masked(color, mark, mark2):
    """A mask that covers the face. Only the eyes on it change with the state of the face."""
    def paint(p):
        p.body([(6, -55), (24, -50), (32, -34), (30, -18), (21, -5), (9, 1), (-5, -3), (-17, -13), (-22, -28), (-17, -47)], color, line=2, shine=0.7, shade=0.2)
        p.flat((5, -54), (10, -38, 0.1), (15, -53), color=mark)
        for x in (NEAR, FAR):
            p.flat((x - 6.4, LEVEL + 9), (x, LEVEL + 6), (x + 5.6, LEVEL + 9), (x, LEVEL + 15, 0.1), color=mark2)
    return paint


def slit_eye(p, x, y, wide, iris, far):
    w = 6 * wide
    p.path(curve((x - w, y + 1.6, 0.1), (x - 1, y - 4.4), (x + w, y - 2.4, 0.1), (x, y + 3)), fill=INK)
    p.oval(x + 0.4, y - 0.6, 2, 2.3, iris)


def mask_smile(p):
    p.path(curve((4, -10.6, 0.1), (12, -8), (20, -11.4, 0.1), (17, -5.4), (12, -4), (7, -5.6)), fill=INK)
    p.line((7.6, -8), (12, -6.4), (17, -8.6), width=1.5, color=CORAL)
