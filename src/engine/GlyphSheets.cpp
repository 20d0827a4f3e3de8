#include "engine/GlyphSheets.h"
#include "engine/Texture.h"
#include <cstring>

namespace {
constexpr int Side = 1024, Gap = 1, MostSheets = 8;

struct Sheet {
    Texture texture;
    int x = Gap, y = Gap, rowHeight = 0;
};
struct GlyphSheetsState {
    std::vector<std::unique_ptr<Sheet>> sheets;
    int generation = 1;
};
GlyphSheetsState GlyphSheets;

bool moveToFreePlace(Sheet& sheet, int width, int height) {
    if (sheet.x + width + Gap > Side) {
        sheet.x = Gap;
        sheet.y += sheet.rowHeight + Gap;
        sheet.rowHeight = 0;
    }
    return sheet.y + height + Gap <= Side;
}

Sheet& sheetFor(int width, int height) {
    if (!GlyphSheets.sheets.empty() && moveToFreePlace(*GlyphSheets.sheets.back(), width, height))
        return *GlyphSheets.sheets.back();
    auto sheet = std::make_unique<Sheet>();
    sheet->texture.width = sheet->texture.height = Side;
    // Only reserves the memory. GlyphSheets_Add() adds the rows when they are needed, because filling all of
    // them with zeros at once takes long.
    sheet->texture.glyphAlpha.reserve(Side * Side);
    GlyphSheets.sheets.push_back(std::move(sheet));
    return *GlyphSheets.sheets.back();
}
} // namespace

GlyphPlace GlyphSheets_Add(const unsigned char* rows, int width, int height, int pitch) {
    if (width <= 0 || height <= 0 || width + 2 * Gap > Side || height + 2 * Gap > Side) return {};
    Sheet& sheet = sheetFor(width, height);
    Texture& texture = sheet.texture;
    const int end = sheet.y + height + Gap;
    texture.glyphAlpha.resize(std::max(texture.glyphAlpha.size(), static_cast<std::size_t>(end * Side)));
    for (int y = 0; y < height; y++)
        std::memcpy(&texture.glyphAlpha[(sheet.y + y) * Side + sheet.x],
                    rows + static_cast<std::ptrdiff_t>(y) * pitch, static_cast<std::size_t>(width));
    texture.changedFrom = std::min(texture.changedFrom, sheet.y - Gap);
    texture.changedTo = std::max(texture.changedTo, end);
    constexpr double side = Side;
    GlyphPlace place{&texture, {sheet.x / side, sheet.y / side, width / side, height / side}};
    sheet.x += width + Gap;
    sheet.rowHeight = std::max(sheet.rowHeight, height);
    return place;
}

int GlyphSheets_Generation() { return GlyphSheets.generation; }

void GlyphSheets_BeginFrame() {
    if (GlyphSheets.sheets.size() <= MostSheets) return;
    GlyphSheets.sheets.clear();
    GlyphSheets.generation++;
}
