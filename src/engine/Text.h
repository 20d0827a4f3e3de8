// Breaks texts into lines, measures and draws them: for labels and rich texts.
#pragma once
#include "engine/Font.h"
#include "engine/Label.h"
#include <span>
#include <vector>

// A part of a text that has a single style, or a picture between the letters.
struct TextPiece {
    std::string_view text;
    TextStyle style;
    PicturePtr picture; // if set, is drawn instead of the text
};

struct PlacedLetter {
    unsigned glyph; // its number in the font
    unsigned piece; // index of its TextPiece
    float x, width;
    char32_t character;
};
struct TextLine {
    std::size_t end = 0; // index in TextBlock::letters after the line's last letter
    double left = 0, width = 0, height = 0;
    double baseline = 0; // distance from the line's top
};
struct TextBlock {
    std::vector<PlacedLetter> letters;
    std::vector<TextLine> lines;
    Size size;
    void align(Align align, double width);
};
// Breaks a text into lines: at "\n" and, if `wrapWidth` isn't 0, where a line would get wider than that.
// Breaks only where Chinese or Latin text may wrap, but a single word that is wider than a line continues on
// the next one.
TextBlock layOutText(std::span<const TextPiece> pieces, double wrapWidth);

// Chooses the size at which the glyphs of a text are rendered: normally their size on the screen, so that
// they are crisp. While an animation changes that size, the glyphs that were rendered before are drawn
// scaled, unless they would be enlarged so much that they look blurred.
struct LetterScale {
    double scaleOnScreen = 0, // in the last frame, in pixels per design unit
        renderedScale = 0;    // of the glyphs, in pixels per design unit
    int steadyFrameCount = 0; // number of frames since `scaleOnScreen` last changed
    // Returns the scale at which to render the glyphs. Call it whenever the text is drawn.
    double next(const Painter& painter);
};
// To fit the screen, the width and height of a layer may be scaled by different factors (Node::squeeze),
// which would distort letters and icons. Returns the factors for their width and height that undo this: 1 for
// one of them, and less than 1 for the other.
Vec2 undistortingFactors(const Affine& view);
// Returns `view` scaled by undistortingFactors(), so that letters and icons keep their shape. The point
// `around` stays in place.
Affine keepShape(const Affine& view, Vec2 around);
// Draws a text with its upper edge at `top`, in the coordinates of the node that is being drawn. Leaves out
// lines whose middle is more than `height` below that edge, but never the first line.
void drawText(Painter& painter, const TextBlock& block, std::span<const TextPiece> pieces, double top,
              double height, LetterScale& scale);
