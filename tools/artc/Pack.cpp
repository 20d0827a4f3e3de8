#include "Pack.h"
#include <algorithm>
#include <cstring>
#include <fstream>
#include <functional>
#include <map>
#include <nlohmann/json.hpp>
#include <optional>
#include <span>
#include <zstd.h>

namespace fs = std::filesystem;

namespace {
// Number of pixels around each picture on a page (a texture that many pictures share). It is even, so that
// all pictures start at even positions: the game can load a page at half its size, and then they still start
// at whole pixels.
constexpr int Border = 2;

// Returns the width and height of the pages (textures) for a sheet, which is a folder of pictures. Pictures
// that are always shown together, such as the buttons of all screens, are on large pages, which need fewer
// draw calls. Of the other folders a screen usually shows only a few pictures, and small pages load fewer
// unused ones: pages of icons have space for 2 x 2, those of the frames around icons for 3 x 3.
int pageSide(const std::string& sheet) {
    constexpr int icon = 204; // pixels: 100 units with 2 pixels each, and a border of 2 on both sides
    if (sheet == "Image-common") return 3 * icon;
    if (sheet.starts_with("Image")) return 2 * icon;
    const bool atOnce =
        sheet == "Interface-Battle" || sheet == "Interface-HomeHub" || sheet == "Interface-common";
    return sheet.starts_with("Interface") && !atOnce ? 512 : 1024;
}

struct Piece {
    SurfacePtr surface;
    int x = 0, y = 0, width = 0, height = 0; // area without the transparent edges
    int page = 0, left = 0, top = 0; // number of the page that it is packed on, and its position there
};

std::uint32_t* row(cairo_surface_t* surface, int y) {
    return reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(surface) +
                                            std::ptrdiff_t(y) * cairo_image_surface_get_stride(surface));
}

// Finds the area without the transparent edges. Keeps one transparent pixel at each edge, so that the edge is smooth
// when the picture is rotated or scaled. Cuts off an even number of pixels: so at half the size the area still starts
// at a whole pixel and stays sharp.
void trim(Piece& piece) {
    int width = cairo_image_surface_get_width(piece.surface.get());
    int height = cairo_image_surface_get_height(piece.surface.get());
    int left = width, right = 0, top = height, bottom = 0;
    for (int y = 0; y < height; y++) {
        const std::uint32_t* pixels = row(piece.surface.get(), y);
        for (int x = 0; x < width; x++) {
            if (!(pixels[x] >> 24)) continue;
            left = std::min(left, x);
            right = std::max(right, x + 1);
            top = std::min(top, y);
            bottom = y + 1;
        }
    }
    if (left >= right) left = top = 0, right = bottom = 1;
    piece.x = std::max(left - 1, 0) & ~1;
    piece.y = std::max(top - 1, 0) & ~1;
    piece.width = std::min(right + 1, width) - piece.x;
    piece.height = std::min(bottom + 1, height) - piece.y;
}

// Packs pieces on a page. Remembers for each column how far it is filled, and puts each piece as high up as
// possible.
class Skyline {
  public:
    Skyline(int pageWidth, int pageHeight)
        : width(pageWidth), height(pageHeight), heights(static_cast<std::size_t>(pageWidth)) {}
    bool place(Piece& piece) {
        int w = piece.width + 2 * Border, h = (piece.height + 2 * Border + 1) & ~1, best = height - h + 1,
            at = -1;
        for (int x = 0; x + w <= width; x += 4) {
            int top = *std::max_element(heights.begin() + x, heights.begin() + x + w);
            if (top < best) best = top, at = x;
        }
        if (at < 0) return false;
        std::fill_n(heights.begin() + at, w, best + h);
        piece.left = at + Border;
        piece.top = best + Border;
        used = std::max(used, best + h);
        return true;
    }
    int width, height, used = 0;

  private:
    std::vector<int> heights;
};

// Copies a picture to its page. Repeats its edge pixels around it, so that scaling blends in no neighbour.
void copyTo(cairo_surface_t* page, const Piece& piece) {
    for (int y = -Border; y < piece.height + Border; y++) {
        const std::uint32_t* from =
            row(piece.surface.get(), piece.y + std::clamp(y, 0, piece.height - 1)) + piece.x;
        std::uint32_t* to = row(page, piece.top + y) + piece.left;
        std::memcpy(to, from, static_cast<std::size_t>(piece.width) * 4);
        std::fill_n(to - Border, Border, from[0]);
        std::fill_n(to + piece.width, Border, from[piece.width - 1]);
    }
}

void save(const fs::path& file, std::string_view bytes) { // never leaves an incomplete file
    fs::path temporary = file;
    temporary += ".new";
    std::ofstream out(temporary, std::ios::binary);
    out.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    out.close();
    if (!out) throw std::runtime_error("cannot write " + file.string());
    fs::rename(temporary, file);
}

// Returns the pixels of a page in the format of the graphics card, compressed: as small as PNG, and ten times
// faster to read. A large page is split into strips of about a megabyte, to decompress it on several cores.
std::string packed(cairo_surface_t* page, int level) {
    const int width = cairo_image_surface_get_width(page), height = cairo_image_surface_get_height(page);
    const int rowsPerStrip = std::max((1 << 18) / width, 16) & ~1;
    std::string bytes;
    for (int top = 0; top < height; top += rowsPerStrip) {
        std::string pixels;
        for (int y = top; y < std::min(top + rowsPerStrip, height); y++)
            for (const std::uint32_t pixel : std::span(row(page, y), width))
                for (const int shift : {16, 8, 0, 24}) pixels += static_cast<char>(pixel >> shift);
        std::string strip(ZSTD_compressBound(pixels.size()), '\0');
        const std::size_t size =
            ZSTD_compress(strip.data(), strip.size(), pixels.data(), pixels.size(), level);
        if (ZSTD_isError(size)) throw std::runtime_error(ZSTD_getErrorName(size));
        bytes.append(strip, 0, size);
    }
    return bytes;
}

// Places the pieces on a page. Returns the height that they fill, or nothing if they don't fit.
std::optional<int> placeAll(std::span<Piece* const> pieces, int width, int side) {
    std::vector<Piece*> highestFirst(pieces.begin(), pieces.end());
    std::ranges::stable_sort(highestFirst, std::greater(), &Piece::height);
    Skyline line(width, side);
    for (Piece* piece : highestFirst)
        if (!line.place(*piece)) return std::nullopt;
    return line.used;
}

std::vector<SurfacePtr> layOut(std::vector<Piece>& pieces, int side) {
    std::vector<SurfacePtr> pages;
    auto newPage = [&](int width, int height) {
        pages.emplace_back(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height),
                           cairo_surface_destroy);
    };
    std::vector<Piece*> small;
    long area = 0;
    for (Piece& piece : pieces) {
        bool large = piece.width * piece.height > side * side / 2 ||
                     std::max(piece.width, piece.height) > side - 2 * Border;
        if (!large) {
            small.push_back(&piece);
            area += (piece.width + 4L) * (piece.height + 4L);
            continue;
        }
        piece.page = static_cast<int>(pages.size());
        newPage((piece.width + 2 * Border + 1) & ~1, (piece.height + 2 * Border + 1) & ~1);
        piece.left = piece.top = Border;
    }
    int width = 256;
    for (Piece* piece : small) width = std::max(width, piece->width + 2 * Border);
    while (width < side && double(width) * width < area) width = std::min(width * 2, side);
    // Pictures with similar names are often shown together. So each page gets as many as fit, in the order of their
    // names.
    for (std::span<Piece*> rest = small; !rest.empty();) {
        std::size_t fit = 1;
        for (std::size_t tooMany = rest.size() + 1; tooMany - fit > 1;) {
            const std::size_t middle = (fit + tooMany) / 2;
            (placeAll(rest.first(middle), width, side) ? fit : tooMany) = middle;
        }
        const int used = placeAll(rest.first(fit), width, side).value();
        for (Piece* piece : rest.first(fit)) piece->page = static_cast<int>(pages.size());
        newPage(width, used);
        rest = rest.subspan(fit);
    }
    for (const Piece& piece : pieces) copyTo(pages[piece.page].get(), piece);
    return pages;
}
} // namespace

void packSheet(const std::string& sheet, const std::vector<Source>& sources, const fs::path& cache,
               const fs::path& resources) {
    std::vector<Piece> pieces;
    std::map<std::string, std::size_t> known; // by hash: index in `pieces`; equal drawings share a piece
    for (const Source& source : sources) {
        if (!known.emplace(source.hash, pieces.size()).second) continue;
        pieces.push_back({drawCached(source, cache)});
        trim(pieces.back());
    }
    auto pages = layOut(pieces, pageSide(sheet));
    // The compression level. The parts of figures have flat colours: for them, level 17 saves 10 % and takes
    // little time.
    const int level = sheet.starts_with("Skeleton") ? 17 : 12;
    fs::create_directories(resources / "Sheets");
    double density = Density;
    for (const Source& source : sources) density = std::max(density, source.density);
    nlohmann::ordered_json index{{"density", density}, {"pages", nlohmann::json::array()}};
    for (std::size_t i = 0; i < pages.size(); i++) {
        const std::string name = sheet + "-" + std::to_string(i) + ".zst";
        save(resources / "Sheets" / name, packed(pages[i].get(), level));
        index["pages"].push_back({name, cairo_image_surface_get_width(pages[i].get()),
                                  cairo_image_surface_get_height(pages[i].get())});
    }
    auto& frames = index["frames"] = nlohmann::json::object();
    for (const Source& source : sources) {
        const Piece& piece = pieces[known[source.hash]];
        nlohmann::json frame{piece.page,
                             piece.left,
                             piece.top,
                             piece.width,
                             piece.height,
                             piece.x,
                             piece.y,
                             cairo_image_surface_get_width(piece.surface.get()),
                             cairo_image_surface_get_height(piece.surface.get())};
        if (source.stretch != std::array<double, 4>{}) frame.push_back(source.stretch);
        if (source.density != density) frame.push_back(source.density);
        frames[source.name] = frame;
    }
    save(resources / "Sheets" / (sheet + ".json"), index.dump() + '\n');
}
