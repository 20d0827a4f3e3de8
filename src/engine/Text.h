// Breaks texts into lines, measures and draws them: for labels and rich texts.
#pragma once
#include "engine/Font.h"
#include "engine/Label.h"
#include <span>
#include <vector>

struct TextPiece {
    std::string_view text;
    TextStyle style;
    PicturePtr picture; // if set, is drawn instead of the text
};

struct PlacedLetter {
    unsigned glyph;
    unsigned piece;
    float x, width;
    char32_t character;
};
struct TextLine {
    std::size_t end = 0; // index after its last letter
    double left = 0, width = 0, height = 0;
    double baseline = 0; // below the line's top
};
struct TextBlock {
    std::vector<PlacedLetter> letters;
    std::vector<TextLine> lines;
    Size size;
    void align(Align align, double width);
};
// Breaks lines at "\n" and, if wrapWidth isn't 0, where Chinese and Latin text may wrap; cuts words that are
// too long.
TextBlock layOutText(std::span<const TextPiece> pieces, double wrapWidth);

// Chooses the size at which glyphs are rendered: their size on the screen, so that letters are crisp. While
// that size changes, as in an animation, the glyphs already rendered are scaled, unless they would have to be
// enlarged.
struct LetterScale {
    double seen = 0, drawn = 0; // pixels per unit: of the letters on the screen, of the rendered glyphs
    int steady = 0;             // number of frames since `seen` last changed
    double next(const Painter& painter);
};
// Letters and icons keep their shape in a layer whose width and height are scaled differently to fit the
// screen (Node::squeeze): keepShape() scales `view` down on its longer axis until both axes have the same
// scale; the point `around` stays in place. evenShares() returns the factors that keepShape() applies to both
// axes.
Vec2 evenShares(const Affine& view);
Affine keepShape(const Affine& view, Vec2 around);
// `top` is the upper edge of the block in the node's space. Lines that would mostly lie outside `height` are
// left out.
void drawText(Painter& painter, const TextBlock& block, std::span<const TextPiece> pieces, double top,
              double height, LetterScale& scale);
