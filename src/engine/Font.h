// Font files and the letters rendered from them. Letters are rendered at the screen's pixel density, but
// `advance`, `ascent` and `descent` are fractions of the font size, so that texts take up the same space on
// every screen.
#pragma once
#include "engine/Types.h"
#include <memory>
#include <string_view>
#include <unordered_map>

struct Texture;

class Font {
  public:
    static const Font& get(std::string_view file); // the default font if the file is missing or broken
    struct Letter {
        unsigned glyph = 0;
        float advance = 0;
    };
    Letter letter(char32_t character) const; // a replacement character if the font lacks this one
    double ascent = 0.94, descent = 0.23;

    // A rendered letter: its place on a texture (GlyphSheets.h), and its box in pixels, measured from the
    // start of the letter on the baseline, y up.
    struct Drawn {
        const Texture* sheet = nullptr; // null if there is nothing to draw, as for a space
        Rect uv;
        float left, bottom, width, height;
    };
    // The font's letters in one size and outline, each rendered when first needed. Use the result of
    // glyphSet() only until the next frame begins.
    class GlyphSet;
    GlyphSet& glyphSet(double pixelSize, double outlinePixels, bool bold = false) const;
    bool broken() const;

    explicit Font(const std::string& path);
    ~Font();

  private:
    struct Face;
    std::unique_ptr<Face> face;
};

class Font::GlyphSet {
  public:
    GlyphSet(const Font& owner, int size64, int outline64, bool isBold)
        : font(owner), size(size64), outline(outline64), bold(isBold) {}
    const Drawn& cachedGlyph(unsigned glyph);

  private:
    Drawn draw(unsigned glyph) const;
    const Font& font;
    int size, outline; // in 64ths of a pixel
    bool bold;
    std::unordered_map<unsigned, Drawn> cache;
};
