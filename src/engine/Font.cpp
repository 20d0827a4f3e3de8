#include "engine/Font.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/GlyphSheets.h"
#include "engine/Label.h"
#include <cmath>
#include <ft2build.h>
#include <map>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

namespace {
struct FontsState {
    std::string defaultFile = "Font/quillo.ttf";
    std::map<std::string, std::shared_ptr<const Font>, std::less<>> byName; // by the name that callers use
    std::map<std::string, std::shared_ptr<const Font>> byPath;
};
FontsState Fonts;

FT_Library library() {
    static FT_Library freeType = [] {
        FT_Library made = nullptr;
        return FT_Init_FreeType(&made) ? nullptr : made;
    }();
    return freeType;
}

std::shared_ptr<const Font> openFont(const std::string& path) {
    auto& slot = Fonts.byPath[path];
    if (!slot) slot = std::make_shared<Font>(path);
    return slot;
}
} // namespace

struct Font::Face {
    FT_Face handle = nullptr;
    FT_Stroker stroker = nullptr;
    double unitsPerEm = 1;
    mutable std::unordered_map<char32_t, Letter> letters;
    mutable std::map<std::tuple<int, int, bool>, GlyphSet> glyphSets;
    // What GlyphSheets_Generation() returned when `glyphSets` was filled. If it returns another number now,
    // the letters' textures were emptied, and `glyphSets` is outdated.
    mutable int sheetsGeneration = 0;
};

Font::Font(const std::string& path) : face(std::make_unique<Face>()) {
    if (path.empty()) return;
    if (FT_New_Face(library(), path.c_str(), 0, &face->handle) || !FT_IS_SCALABLE(face->handle)) {
        Log_Once(LogLevel_Error, "the font " + path + " is broken");
        if (face->handle) FT_Done_Face(face->handle);
        face->handle = nullptr;
        return;
    }
    face->unitsPerEm = face->handle->units_per_EM;
    ascent = face->handle->ascender / face->unitsPerEm;
    descent = -face->handle->descender / face->unitsPerEm;
    FT_Stroker_New(library(), &face->stroker);
}

Font::~Font() {
    if (face->stroker) FT_Stroker_Done(face->stroker);
    if (face->handle) FT_Done_Face(face->handle);
}

const Font& Font::get(std::string_view file) {
    static CacheValidity validity;
    if (validity.becameOutdated()) Fonts.byName.clear(); // a patch may have brought another font
    auto known = Fonts.byName.find(file);
    if (known != Fonts.byName.end()) return *known->second;
    auto path = file.empty() ? std::nullopt : Files_Find(file);
    if (!path && !file.empty() && file != Fonts.defaultFile)
        Log_Once(LogLevel_Warning, "there is no font " + std::string(file));
    if (!path) path = Files_Find(Fonts.defaultFile);
    if (!path) {
        // Doesn't store the empty font in `Fonts.byName`, so that a later call finds the file once the search
        // paths are set.
        Log_Once(LogLevel_Error, "there is no font " + Fonts.defaultFile);
        return *openFont("");
    }
    auto font = openFont(*path);
    if (const auto defaultPath = Files_Find(Fonts.defaultFile); font->broken() && defaultPath)
        font = openFont(*defaultPath);
    return *(Fonts.byName[std::string(file)] = font);
}

// The font's glyphs for the Roman numerals Ⅴ and Ⅹ are blank, so full-width letters replace them.
static char32_t drawable(char32_t character) {
    return character == U'Ⅴ' ? U'Ｖ' : character == U'Ⅹ' ? U'Ｘ' : character;
}

Font::Letter Font::letter(char32_t character) const {
    auto [known, isNew] = face->letters.try_emplace(character);
    if (!isNew) return known->second;
    Letter& letter = known->second;
    letter.advance = character >= 0x2E80 ? 1 : 0.5f;
    if (!face->handle) return letter;
    letter.glyph = FT_Get_Char_Index(face->handle, drawable(character));
    if (!letter.glyph) letter.glyph = FT_Get_Char_Index(face->handle, 0xFFFD);
    FT_Fixed advance = 0;
    if (!FT_Get_Advance(face->handle, letter.glyph, FT_LOAD_NO_SCALE, &advance))
        letter.advance = static_cast<float>(advance / face->unitsPerEm);
    return letter;
}

bool Font::broken() const { return !face->handle; }

Font::GlyphSet& Font::glyphSet(double pixelSize, double outlinePixels, bool bold) const {
    if (face->sheetsGeneration != GlyphSheets_Generation()) {
        face->glyphSets.clear();
        face->sheetsGeneration = GlyphSheets_Generation();
    }
    int size = std::clamp(static_cast<int>(std::lround(pixelSize * 64)), 64, 400 * 64);
    int outline = std::clamp(static_cast<int>(std::lround(outlinePixels * 64)), 0, 40 * 64);
    return face->glyphSets.try_emplace({size, outline, bold}, *this, size, outline, bold).first->second;
}

const Font::Drawn& Font::GlyphSet::cachedGlyph(unsigned glyph) {
    auto [found, isNew] = cache.try_emplace(glyph);
    if (isNew) found->second = draw(glyph);
    return found->second;
}

// Returns by how much a bold letter's strokes grow, horizontally and vertically, in 64ths of a pixel: less
// where the strokes are close together, or they would merge.
static FT_Vector boldGrowth(const FT_Outline& shape, double size) {
    double area = 0, totalWidth = 0, totalHeight = 0; // sums over all edges of the outline
    for (int contour = 0, from = 0; contour < shape.n_contours; contour++) {
        const int to = shape.contours[contour];
        for (int i = from; i <= to; i++) {
            const FT_Vector a = shape.points[i], b = shape.points[i == to ? from : i + 1];
            area += (static_cast<double>(a.x) * b.y - static_cast<double>(b.x) * a.y) / 2;
            totalWidth += std::abs(b.x - a.x);
            totalHeight += std::abs(b.y - a.y);
        }
        from = to + 1;
    }
    FT_BBox box;
    FT_Outline_Get_CBox(&shape, &box);
    const double width = box.xMax - box.xMin, height = box.yMax - box.yMin;
    if (width <= 0 || height <= 0) return {0, 0};
    const auto gap = [size, area = std::abs(area)](double length, double other, double edges) {
        const double strokes = edges / other / 2, emptyLength = length - area / other;
        return strokes > 1.2 ? std::min(emptyLength / (strokes - 1) / size, 0.4) : 0.4;
    };
    const double horizontalGap = gap(width, height, totalHeight),
                 verticalGap = gap(height, width, totalWidth);
    const auto share = [](double space, double least) {
        return std::clamp((space - 0.07) / 0.15, least, 1.0);
    };
    const double mostGrowth = size / 25;
    return {std::lround(mostGrowth * share((horizontalGap + verticalGap) / 2, 0.6)),
            std::lround(mostGrowth * share(verticalGap, 0))};
}

// Renders a letter or, if `outline` is set, the filled shape that is drawn behind the letter: the letter
// itself, enlarged on all sides by the outline's width.
Font::Drawn Font::GlyphSet::draw(unsigned glyph) const {
    FT_Face ftFace = font.face->handle;
    FT_Glyph shape = nullptr;
    if (!ftFace || FT_Set_Char_Size(ftFace, size, size, 72, 72) ||
        FT_Load_Glyph(ftFace, glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT))
        return {};
    if (bold) { // grows by the same amount on each side, so the letter keeps its place
        const FT_Vector growth = boldGrowth(ftFace->glyph->outline, size);
        FT_Outline_EmboldenXY(&ftFace->glyph->outline, growth.x, growth.y);
        FT_Outline_Translate(&ftFace->glyph->outline, -growth.x / 2, -growth.y / 2);
    }
    if (FT_Get_Glyph(ftFace->glyph, &shape)) return {};
    if (outline > 0) {
        FT_Stroker_Set(font.face->stroker, outline, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_StrokeBorder(&shape, font.face->stroker, false, true);
    }
    Drawn drawn{};
    if (!FT_Glyph_To_Bitmap(&shape, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        auto bitmapGlyph = reinterpret_cast<FT_BitmapGlyph>(shape);
        const FT_Bitmap& pixels = bitmapGlyph->bitmap;
        auto place = GlyphSheets_Add(pixels.buffer, static_cast<int>(pixels.width),
                                     static_cast<int>(pixels.rows), pixels.pitch);
        drawn = {place.sheet,
                 place.uv,
                 float(bitmapGlyph->left),
                 float(bitmapGlyph->top) - float(pixels.rows),
                 float(pixels.width),
                 float(pixels.rows)};
    }
    FT_Done_Glyph(shape);
    return drawn;
}
