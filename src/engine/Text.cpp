#include "engine/Text.h"
#include "core/Text.h"
#include "engine/Painter.h"
#include <cmath>
#include <optional>
#include <utility>

namespace {
bool isWide(char32_t c) { return c >= 0x2E80; }
bool sticksToPrevious(char32_t c) {
    return std::u32string_view(U"，。、；：？！）》」』】〕”’…—·,.;:?!)]}%").find(c) !=
           std::u32string_view::npos;
}
bool sticksToNext(char32_t c) {
    return std::u32string_view(U"（《「『【〔“‘([{#").find(c) != std::u32string_view::npos;
}
bool isPunctuation(char32_t c) {
    return std::u32string_view(U"，。；：？！,;").find(c) != std::u32string_view::npos;
}
bool canBreakBetween(char32_t left, char32_t right) {
    if (right == ' ') return false;
    if (left == ' ') return true;
    return (isWide(left) || isWide(right)) && !sticksToPrevious(right) && !sticksToNext(left);
}

class LineMaker {
  public:
    LineMaker(std::span<const TextPiece> all, double width) : pieces(all), wrapWidth(width) {}

    TextBlock make() {
        for (std::size_t i = 0; i < pieces.size(); i++) {
            piece = static_cast<unsigned>(i);
            if (pieces[i].picture) {
                add({0, piece, 0, static_cast<float>(pieces[i].picture->size.width), 0xFFFC});
                continue;
            }
            const Font& font = Font::get(pieces[i].style.font);
            for (char32_t c : toCodepoints(pieces[i].text)) {
                if (c == '\n')
                    endParagraph();
                else if (c >= ' ') {
                    auto letter = font.letter(c);
                    add({letter.glyph, piece, 0, static_cast<float>(letter.advance * pieces[i].style.size),
                         c});
                }
            }
        }
        if (!pieces.empty()) endParagraph();
        for (const TextLine& line : block.lines) {
            block.size.width = std::max(block.size.width, line.width);
            block.size.height += line.height;
        }
        return std::move(block);
    }

  private:
    void add(PlacedLetter letter) {
        auto& letters = block.letters;
        std::size_t index = letters.size();
        if (index > start && canBreakBetween(letters.back().character, letter.character)) lastBreak = index;
        if (wrapWidth > 0 && index > start && letter.character != ' ' &&
            x + letter.width > wrapWidth + 0.01) {
            endLine(lastBreak > start ? lastBreak : index, true);
            placeFrom(start);
            isWrapped = true;
        }
        place(letter);
        letters.push_back(letter);
    }
    void place(PlacedLetter& letter) {
        letter.x = static_cast<float>(x);
        x += letter.width;
    }
    void placeFrom(std::size_t first) {
        for (std::size_t i = first; i < block.letters.size(); i++) place(block.letters[i]);
    }
    // Ends the last line of a paragraph. If that line has only one or two letters, moves more letters into it
    // from the line above.
    void endParagraph() {
        const std::size_t end = block.letters.size();
        const double size = end > start ? pieces[block.letters[start].piece].style.size : 0;
        if (std::exchange(isWrapped, false) && x < 2.5 * size) {
            const double wantedWidth = std::min(3.5 * size, (block.lines.back().width + x - size) / 2);
            const std::size_t previousStart = block.lines.size() > 1 ? block.lines.end()[-2].end : 0;
            std::size_t from = start;
            for (double width = x; from > previousStart && (width < wantedWidth || !canBreakAt(from));)
                width += block.letters[--from].width;
            from = pauseBefore(from, previousStart).value_or(from);
            if (from > previousStart && from < start) {
                block.lines.pop_back();
                start = previousStart;
                endLine(from, true);
                placeFrom(from);
            }
        }
        endLine(end, false);
    }
    // Looks for a better break between the last two lines of a paragraph: the last punctuation before the
    // letter `from`. The upper line, which begins at `upperStart`, must keep at least a third of their text.
    // Returns the index of the lower line's first letter, or nothing.
    std::optional<std::size_t> pauseBefore(std::size_t from, std::size_t upperStart) const {
        const auto width = [&](std::size_t begin, std::size_t end) {
            double sum = 0;
            for (; begin < end; begin++) sum += block.letters[begin].width;
            return sum;
        };
        const double totalWidth = width(upperStart, block.letters.size());
        for (; from > upperStart && width(upperStart, from) > totalWidth / 3; from--)
            if (isPunctuation(block.letters[from - 1].character) && canBreakAt(from))
                return width(from, block.letters.size()) <= wrapWidth ? std::optional(from) : std::nullopt;
        return std::nullopt;
    }
    bool canBreakAt(std::size_t i) const {
        return i > 0 && canBreakBetween(block.letters[i - 1].character, block.letters[i].character);
    }
    // Ends the current line before the letter `end`. If the line was wrapped (`broken`), blanks at its end
    // don't count for its width.
    void endLine(std::size_t end, bool broken) {
        std::size_t visibleEnd = end;
        while (broken && visibleEnd > start && block.letters[visibleEnd - 1].character == ' ') visibleEnd--;
        TextLine line;
        line.end = end;
        if (visibleEnd > start)
            line.width = block.letters[visibleEnd - 1].x + block.letters[visibleEnd - 1].width;
        double ascent = 0, descent = 0;
        auto measure = [&](const TextPiece& it) {
            const Font& font = Font::get(it.style.font);
            double letterHeight = (font.ascent + font.descent) * it.style.size;
            double height = it.picture                ? it.picture->size.height
                            : it.style.lineHeight > 0 ? it.style.lineHeight * it.style.size
                                                      : letterHeight;
            double pieceAscent = font.ascent * it.style.size + (height - letterHeight) / 2;
            ascent = std::max(ascent, pieceAscent);
            descent = std::max(descent, height - pieceAscent);
        };
        if (start == end) measure(pieces[piece]);
        for (std::size_t i = start; i < end; i++)
            if (i == start || block.letters[i].piece != block.letters[i - 1].piece)
                measure(pieces[block.letters[i].piece]);
        line.baseline = ascent;
        line.height = ascent + descent;
        block.lines.push_back(line);
        start = lastBreak = end;
        x = 0;
    }

    std::span<const TextPiece> pieces;
    double wrapWidth, x = 0;
    unsigned piece = 0;
    std::size_t start = 0, lastBreak = 0;
    bool isWrapped = false; // the previous line was too long and was wrapped
    TextBlock block;
};
} // namespace

TextBlock layOutText(std::span<const TextPiece> pieces, double wrapWidth) {
    return LineMaker(pieces, wrapWidth).make();
}

void TextBlock::align(Align align, double width) {
    double share = align == Align::Left ? 0 : align == Align::Center ? 0.5 : 1;
    for (TextLine& line : lines) line.left = (width - line.width) * share;
}

Size measureText(std::string_view text, const TextStyle& style, double wrapWidth) {
    TextPiece piece{text, style, {}};
    return layOutText({&piece, 1}, wrapWidth).size;
}

double LetterScale::next(const Painter& painter) {
    const Affine& m = painter.look.toScreen;
    const double unscaled = painter.pixelsPerUnit(),
                 current = unscaled * std::sqrt(std::abs(m.a * m.d - m.b * m.c));
    if (renderedScale <= 0) renderedScale = unscaled;
    // If the size hasn't changed for this many frames, no animation is changing it, and the glyphs are
    // rendered at the exact size. Fewer frames aren't enough: a pulsing node keeps its size for a moment
    // between growing and shrinking.
    constexpr int minSteadyFrames = 4;
    steadyFrameCount = std::abs(current - scaleOnScreen) < 1e-4 * current ? steadyFrameCount + 1 : 0;
    constexpr double maxEnlargement = 1.15, // glyphs that are enlarged by more than this factor look blurred
        // The factor between two sizes at which the glyphs of a growing text are rendered. It is large,
        // because all glyphs must be rendered anew for each size.
        step = 1.4;
    if (steadyFrameCount >= minSteadyFrames || scaleOnScreen == 0)
        renderedScale = current;
    else if (current > renderedScale * maxEnlargement)
        for (renderedScale = unscaled; renderedScale * maxEnlargement < current;) renderedScale *= step;
    scaleOnScreen = current;
    return renderedScale;
}

namespace {
enum class Pass { Shadow, Outline, Letters };

class TextDrawer {
  public:
    TextDrawer(Painter& to, const TextBlock& text, std::span<const TextPiece> all, double pixelsPerUnit)
        : painter(to), block(text), pieces(all), scale(pixelsPerUnit) {}

    void drawLine(const TextLine& line, std::size_t from, double top, Pass pass) {
        for (std::size_t i = from; i < line.end;) {
            const TextPiece& piece = pieces[block.letters[i].piece];
            std::size_t end = i + 1;
            while (end < line.end && block.letters[end].piece == block.letters[i].piece) end++;
            if (piece.picture) {
                if (pass == Pass::Letters) drawPicture(*piece.picture, line, block.letters[i].x, top);
            } else
                drawRun(piece.style, i, end, {line.left, top - line.baseline}, pass);
            i = end;
        }
    }

  private:
    void drawPicture(const Picture& it, const TextLine& line, double x, double top) {
        painter.drawPicture(
            it, {line.left + x, top - (line.height + it.size.height) / 2, it.size.width, it.size.height});
    }
    void drawRun(const TextStyle& style, std::size_t from, std::size_t to, Vec2 pen, Pass pass) {
        if ((pass == Pass::Shadow && !style.shadow) || (pass == Pass::Outline && !style.outline)) return;
        Color color = pass == Pass::Letters   ? style.color
                      : pass == Pass::Outline ? style.outline->color
                                              : style.shadow->color;
        if (pass != Pass::Letters) color.a = static_cast<std::uint8_t>(color.a * style.color.a / 255);
        if (pass == Pass::Shadow) pen += style.shadow->offset;
        double outlineWidth = pass != Pass::Letters && style.outline ? style.outline->width : 0;
        auto& letters = Font::get(style.font).glyphSet(style.size * scale, outlineWidth * scale, style.bold);
        quads.clear();
        quads.reserve(to - from);
        const double unit = 1 / scale, y = std::round(pen.y * scale);
        for (std::size_t i = from; i < to; i++) {
            const Font::Drawn& drawn = letters.cachedGlyph(block.letters[i].glyph);
            if (!drawn.sheet) continue;
            double x = std::round((pen.x + block.letters[i].x) * scale);
            quads.push_back({drawn.sheet,
                             {(x + drawn.left) * unit, (y + drawn.bottom) * unit, drawn.width * unit,
                              drawn.height * unit},
                             drawn.uv});
        }
        const Sheen sheen =
            pass == Pass::Letters ? Sheen{pen.y, pen.y + 0.85 * style.size, style.sheen} : Sheen();
        painter.drawLetters(quads, color, sheen);
    }

    Painter& painter;
    const TextBlock& block;
    std::span<const TextPiece> pieces;
    double scale;
    std::vector<LetterQuad> quads;
};
} // namespace

Vec2 undistortingFactors(const Affine& view) {
    const double squaredScaleX = view.a * view.a + view.b * view.b,
                 squaredScaleY = view.c * view.c + view.d * view.d;
    // The view isn't distorted, or one of its scales is 0.
    if (squaredScaleX == squaredScaleY || squaredScaleX == 0 || squaredScaleY == 0) return {1, 1};
    const double ratio = std::sqrt(squaredScaleY / squaredScaleX);
    return {std::min(1.0, ratio), std::min(1.0, 1 / ratio)};
}

Affine keepShape(const Affine& view, Vec2 around) {
    const Vec2 factors = undistortingFactors(view);
    if (factors.x == factors.y) return view;
    return view.after({factors.x, 0, 0, factors.y, around.x * (1 - factors.x), around.y * (1 - factors.y)});
}

void drawText(Painter& painter, const TextBlock& block, std::span<const TextPiece> pieces, double top,
              double height, LetterScale& scale) {
    if (painter.look.opacity * painter.look.ownOpacity <= 0) return;
    constexpr double edge = 20; // margin for outlines, shadows and slanted letters
    double left = 0, right = 0;
    for (const TextLine& line : block.lines) {
        left = std::min(left, line.left);
        right = std::max(right, line.left + line.width);
    }
    if (!painter.isVisible({left - edge, top - block.size.height - edge, right - left + 2 * edge,
                            block.size.height + 2 * edge}))
        return;
    TextDrawer drawer(painter, block, pieces, scale.next(painter));
    bool isNeeded[3] = {false, false, true};
    for (const TextPiece& piece : pieces) {
        isNeeded[0] |= piece.style.shadow.has_value();
        isNeeded[1] |= piece.style.outline.has_value();
    }
    for (Pass pass : {Pass::Shadow, Pass::Outline, Pass::Letters}) {
        if (!isNeeded[static_cast<int>(pass)]) continue;
        double y = 0;
        std::size_t from = 0;
        for (const TextLine& line : block.lines) {
            bool isInside = y + line.height / 2 <= height || from == 0;
            if (isInside) drawer.drawLine(line, from, top - y, pass);
            from = line.end;
            y += line.height;
        }
    }
}
