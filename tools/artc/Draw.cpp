#include "Draw.h"
#include <algorithm>
#include <atomic>
#include <cmath>
#include <fstream>
#include <iterator>
#include <librsvg/rsvg.h>
#include <sstream>
#include <stdexcept>
#include <unistd.h>
#include <zstd.h>

namespace fs = std::filesystem;

std::string digest(std::string_view text) {
    std::unique_ptr<char, decltype(&g_free)> sum(
        g_compute_checksum_for_data(G_CHECKSUM_MD5, reinterpret_cast<const guchar*>(text.data()),
                                    text.size()),
        g_free);
    return sum.get();
}

// Pictures wider and higher than this, in units of the SVG, are backgrounds. They get fewer pixels per unit
// than the others, which makes them a little coarser, but halves their memory.
constexpr double BackgroundWidth = 900, BackgroundHeight = 400, BackgroundDensity = 1.5;

Source readSource(std::string name, const fs::path& file) {
    std::ostringstream text;
    text << std::ifstream(file, std::ios::binary).rdbuf();
    Source source{std::move(name), file, text.str(), {}};
    if (source.text.find("<text") != std::string::npos)
        throw std::runtime_error("a drawing must not contain text: use a label in the layout");
    std::size_t root = source.text.find("<svg"), end = source.text.find('>', root);
    std::size_t edges = source.text.find("data-stretch=", root);
    if (edges < end) {
        std::istringstream numbers(source.text.substr(edges + 14, end - edges));
        for (double& edge : source.stretch)
            if (!(numbers >> edge) || edge < 0)
                throw std::runtime_error("data-stretch should be \"left bottom right top\"");
    }
    const auto number = [&](std::string_view name) {
        const std::size_t at = source.text.find(name, root);
        return at < end ? std::atof(source.text.c_str() + at + name.size() + 2) : 0;
    };
    if (source.text.find(" data-density=", root) < end) {
        source.density = number(" data-density");
        if (!(source.density > 0 && source.density <= HighestDensity))
            throw std::runtime_error("data-density should be a number up to " +
                                     std::to_string(HighestDensity));
        // Pictures with a low density include all glows. Smoothing hides the edges of the thin layers that
        // glows consist of.
        source.smooth = source.density < 2;
    } else if (number(" width") > BackgroundWidth && number(" height") > BackgroundHeight) {
        source.density = BackgroundDensity;
    }
    if (source.text.find(" data-turns=", root) < end) source.smooth = true;
    source.hash = digest(source.text + std::to_string(source.density) + (source.smooth ? "~" : ""));
    return source;
}

static SurfacePtr newSurface(int width, int height) {
    return {cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy};
}

// Scales to half the size; each new pixel is a weighted mean of 4 x 4 pixels. So edges fade over two pixels: sharper
// ones would look jagged when the picture is rotated.
static SurfacePtr smoothed(cairo_surface_t* large) {
    const int width = cairo_image_surface_get_width(large), height = cairo_image_surface_get_height(large);
    SurfacePtr small = newSurface(width / 2, height / 2);
    const auto row = [](cairo_surface_t* of, int y) {
        return cairo_image_surface_get_data(of) + std::ptrdiff_t(y) * cairo_image_surface_get_stride(of);
    };
    constexpr int weights[] = {1, 3, 3, 1}, sum = 64;
    for (int y = 0; y < height / 2; y++)
        for (int x = 0; x < width / 2; x++)
            for (int channel = 0; channel < 4; channel++) {
                int value = sum / 2;
                for (int j = 0; j < 4; j++)
                    for (int i = 0; i < 4; i++)
                        value += weights[j] * weights[i] *
                                 row(large,
                                     std::clamp(
                                         2 * y + j - 1, 0,
                                         height - 1))[4 * std::clamp(2 * x + i - 1, 0, width - 1) + channel];
                row(small.get(), y)[4 * x + channel] = static_cast<unsigned char>(value / sum);
            }
    cairo_surface_mark_dirty(small.get());
    return small;
}

static SurfacePtr draw(const Source& source) {
    GError* error = nullptr;
    auto data = reinterpret_cast<const guint8*>(source.text.data());
    std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> svg(
        rsvg_handle_new_from_data(data, source.text.size(), &error), g_object_unref);
    auto fail = [&] {
        std::string why = error ? error->message : "it cannot be drawn";
        g_clear_error(&error);
        throw std::runtime_error(why);
    };
    if (!svg) fail();
    gboolean hasWidth, hasHeight, hasBox;
    RsvgLength width, height;
    RsvgRectangle box;
    rsvg_handle_get_intrinsic_dimensions(svg.get(), &hasWidth, &width, &hasHeight, &height, &hasBox, &box);
    bool plain = hasWidth && hasHeight && width.unit == RSVG_UNIT_PX && height.unit == RSVG_UNIT_PX;
    if (!plain && !hasBox) throw std::runtime_error("the root element needs width and height, or a viewBox");
    RsvgRectangle place{0, 0, plain ? width.length : box.width, plain ? height.length : box.height};
    if (!(place.width >= 1 && place.height >= 1 && place.width <= 4096 && place.height <= 4096))
        throw std::runtime_error("a picture is 1 to 4096 units wide and high");
    const double density = source.density * (source.smooth ? 2 : 1);
    SurfacePtr surface =
        newSurface(int(std::lround(place.width * density)), int(std::lround(place.height * density)));
    std::unique_ptr<cairo_t, decltype(&cairo_destroy)> pen(cairo_create(surface.get()), cairo_destroy);
    cairo_scale(pen.get(), density, density);
    if (!rsvg_handle_render_document(svg.get(), pen.get(), &place, &error)) fail();
    cairo_surface_flush(surface.get());
    return source.smooth ? smoothed(surface.get()) : surface;
}

// Saves a rendered picture in the cache: its width, its height and the compressed pixels. (To encode a PNG
// would take longer than to render the picture again.) Never leaves an incomplete file.
static void writeCached(cairo_surface_t* surface, const fs::path& file) {
    const int head[] = {cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface)};
    const std::size_t size = std::size_t{4} * head[0] * head[1]; // 4 bytes per pixel, no padding
    std::string packed(ZSTD_compressBound(size), '\0');
    packed.resize(
        ZSTD_compress(packed.data(), packed.size(), cairo_image_surface_get_data(surface), size, 1));
    fs::create_directories(file.parent_path());
    // Writes a temporary file first. Its name is unique, because equal drawings or two builds may save the
    // same picture at the same time.
    static std::atomic<int> written = 0;
    fs::path temporary = file;
    temporary += "." + std::to_string(getpid()) + "." + std::to_string(written++) + ".new";
    std::ofstream out(temporary, std::ios::binary);
    out.write(reinterpret_cast<const char*>(head), sizeof head).write(packed.data(), std::ssize(packed));
    out.close();
    if (!out) throw std::runtime_error("cannot write " + file.string());
    fs::rename(temporary, file);
}

static SurfacePtr readCached(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    int head[2] = {};
    if (!in.read(reinterpret_cast<char*>(head), sizeof head)) return nullptr;
    const std::string packed{std::istreambuf_iterator<char>(in), {}};
    SurfacePtr surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, head[0], head[1]),
                       cairo_surface_destroy);
    if (cairo_surface_status(surface.get()) != CAIRO_STATUS_SUCCESS) return nullptr;
    const std::size_t size = std::size_t{4} * head[0] * head[1];
    if (ZSTD_decompress(cairo_image_surface_get_data(surface.get()), size, packed.data(), packed.size()) !=
        size)
        return nullptr;
    cairo_surface_mark_dirty(surface.get());
    return surface;
}

SurfacePtr drawCached(const Source& source, const fs::path& cache) {
    const fs::path file = cache / (source.hash + ".zst");
    if (SurfacePtr cached = readCached(file)) return cached;
    SurfacePtr fresh = draw(source);
    writeCached(fresh.get(), file);
    return fresh;
}
