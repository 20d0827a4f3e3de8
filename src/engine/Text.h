// Texts as lines of letters: what labels, rich texts and measuring share.
#pragma once
#include "engine/Font.h"
#include "engine/Label.h"
#include <span>
#include <vector>

struct TextPiece {
    std::string_view text;
    TextStyle style;
    PicturePtr picture; // instead of the text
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
// Breaks after "\n" and, with a width, where Chinese and Latin text may break; a word that is too long is
// cut.
TextBlock layOutText(std::span<const TextPiece> pieces, double wrapWidth);

// Letters are drawn as large as they appear, so they are crisp; while that size changes the last one serves, unless it
// would have to be enlarged.
struct LetterScale {
    double seen = 0, drawn = 0; // pixels to a unit
    int steady = 0;             // frames in which it has not changed
    double next(const Painter& painter);
};
// In a squeezed layer letters keep their shape: what is left of both axes, and the same view, squeezed evenly around
// a point.
Vec2 evenShares(const Affine& view);
Affine evenly(const Affine& view, Vec2 around);
// `top` is the upper edge of the block in the node's space. Lines that would mostly lie outside `height` are
// left out.
void drawText(Painter& painter, const TextBlock& block, std::span<const TextPiece> pieces, double top,
              double height, LetterScale& scale);
