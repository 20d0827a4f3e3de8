"""What people hold. A thing is upright, its grip is (0, 0)."""
from shapes import *


def wick_bow():
    """Its string is a burning wick."""
    def bow(pull):
        p = Part()
        string = f"M-9 -40 L{-9 - pull} 0 L-9 40"
        p.path(string, fill="none", stroke=EMBER, stroke_width=4.4, opacity=0.55)
        p.path(string, fill="none", stroke=LAMP, stroke_width=2)
        p.body([(-11, -42, 0.3), (-6, -44, 0.4), (3, -31), (6, -12), (6, 12), (3, 31), (-6, 44, 0.4), (-11, 42, 0.3), (-4, 28), (0, 10), (0, -10), (-4, -28)], "#b06a35")
        for y in (-30, 30):
            p.body([(-5.5, y - 3, 0.2), (4.5, y - 3, 0.2), (4.5, y + 3, 0.2), (-5.5, y + 3, 0.2)], BRASS, line=1.4)
        p.body([(-2, -8, 0.4), (7.5, -8, 0.4), (7.5, 8, 0.4), (-2, 8, 0.4)], BRASS, line=1.6)
        if pull:
            p.line((-9 - pull, 0), (16, 0), width=4.6)
            p.line((-9 - pull, 0), (16, 0), width=2, color=BRASS_LIGHT)
            p.body([(12, -6, 0), (28, 0, 0.2), (12, 6, 0), (15, 0, 0.2)], LAMP)
        return p
    return {"rest": bow(0), "drawn": bow(18)}
