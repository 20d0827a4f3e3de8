#include "engine/Texture.h"
#include "core/Files.h"
#include "core/Log.h"
#include <future>
#include <map>
#include <mutex>
#include <png.h>
#include <sys/mman.h>
#include <unistd.h>
#include <zstd.h>

namespace {
constexpr std::size_t largestPool = 24 << 20; // bytes

// Keeps the memory of pictures that are no longer needed, for the next pictures: getting new memory takes
// longer than unpacking a picture into it.
struct BufferPool {
    std::mutex lock;
    std::multimap<std::size_t, std::unique_ptr<std::uint8_t[]>> bySize;
    std::size_t bytes = 0;
};
BufferPool& bufferPool() {
    static BufferPool& pool = *new BufferPool; // never deleted: pixels may outlive all other statics
    return pool;
}

std::unique_ptr<std::uint8_t[]> newBuffer(std::size_t size) {
    auto buffer = std::make_unique_for_overwrite<std::uint8_t[]>(size);
    // Maps all memory pages in one call: mapping each at its first access takes ten times as long on some
    // systems.
#ifdef MADV_POPULATE_WRITE
    const auto pageOffset =
        reinterpret_cast<std::uintptr_t>(buffer.get()) % static_cast<std::size_t>(getpagesize());
    madvise(buffer.get() - pageOffset, size + pageOffset, MADV_POPULATE_WRITE);
#endif
    return buffer;
}
} // namespace

Pixels::Pixels(int wide, int high) : width(wide), height(high) {
    BufferPool& pool = bufferPool();
    std::size_t size = bytes();
    std::unique_ptr<std::uint8_t[]> buffer;
    {
        const std::lock_guard lock(pool.lock);
        if (const auto found = pool.bySize.lower_bound(size); found != pool.bySize.end()) {
            size = found->first;
            buffer = std::move(found->second);
            pool.bySize.erase(found);
            pool.bytes -= size;
        }
    }
    if (!buffer) buffer = newBuffer(size);
    rgba = {buffer.release(), [&pool, size](std::uint8_t* released) {
                std::unique_ptr<std::uint8_t[]> reusable(released);
                const std::lock_guard lock(pool.lock);
                if (pool.bytes + size > largestPool) return;
                pool.bySize.emplace(size, std::move(reusable));
                pool.bytes += size;
            }};
}

void freePixelBuffers() {
    const std::lock_guard lock(bufferPool().lock);
    bufferPool().bySize.clear();
    bufferPool().bytes = 0;
}

static std::optional<Pixels> decode(const std::string& bytes) {
    constexpr png_uint_32 largestSide = 1 << 14;
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    const std::unique_ptr<png_image, decltype(&png_image_free)> imageGuard(&image, png_image_free);
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size()) || image.width > largestSide ||
        image.height > largestSide)
        return std::nullopt;
    image.format = PNG_FORMAT_RGBA;
    Pixels pixels(static_cast<int>(image.width), static_cast<int>(image.height));
    if (!png_image_finish_read(&image, nullptr, pixels.rgba.get(), 0, nullptr)) return std::nullopt;
    std::uint8_t* const end = &pixels.rgba[pixels.bytes()];
    for (std::uint8_t* it = pixels.rgba.get(); it != end; it += 4)
        for (int i = 0; i < 3; i++) it[i] = static_cast<std::uint8_t>((it[i] * it[3] + 127) / 255);
    return pixels;
}

std::optional<Pixels> readPixels(const std::string& file) {
    const auto content = Files_Read(file);
    auto pixels = content ? decode(content.bytes) : std::nullopt;
    if (!pixels) Log_Once(LogLevel_Error, "the picture " + file + " is broken");
    return pixels;
}

// Halves width and height: each new pixel is the average of four. If the width is odd, handles the last
// column separately, so that the compiler can vectorise the inner loop.
static void halve(const Pixels& pixels, std::uint8_t* to) {
    const std::size_t line = std::size_t{4} * pixels.width;
    for (int y = 0; y < pixels.height; y += 2) {
        const std::uint8_t* upper = &pixels.rgba[line * y];
        const std::uint8_t* lower = y + 1 < pixels.height ? upper + line : upper;
        const auto put = [&](int right) {
            for (int i = 0; i < 4; ++i)
                to[i] = static_cast<std::uint8_t>(
                    (upper[i] + upper[i + right] + lower[i] + lower[i + right] + 2) / 4);
            to += 4, upper += 8, lower += 8;
        };
        for (int x = 0; x < pixels.width / 2; ++x) put(4);
        if (pixels.width % 2 != 0) put(0);
    }
}

Pixels halved(const Pixels& pixels) {
    Pixels half((pixels.width + 1) / 2, (pixels.height + 1) / 2);
    halve(pixels, half.rgba.get());
    return half;
}

// Decompresses an image of a texture atlas. A large image is compressed in strips, which are decompressed in
// parallel: the first strip here, the others in another thread.
static bool unpack(std::string_view packed, int width, int height, bool isHalfSize, std::uint8_t* into) {
    constexpr int fewestRows = 16; // fewest rows of pixels in a strip; only the last strip may have fewer
    const std::size_t size = ZSTD_findFrameCompressedSize(packed.data(), packed.size());
    if (ZSTD_isError(size)) return false;
    const std::size_t line = std::size_t{4} * width;
    const auto bytes = ZSTD_getFrameContentSize(packed.data(), size);
    if (bytes > line * height || bytes % line != 0) return false;
    const int rows = static_cast<int>(bytes / line);
    const bool isLast = size == packed.size();
    if (isLast ? rows != height : rows < fewestRows || rows % 2 != 0) return false;
    std::future<bool> otherStrips;
    if (!isLast)
        otherStrips =
            std::async(unpack, packed.substr(size), width, height - rows, isHalfSize,
                       into + (isHalfSize ? std::size_t{4} * ((width + 1) / 2) * (rows / 2) : bytes));
    if (!isHalfSize)
        return ZSTD_decompress(into, bytes, packed.data(), size) == bytes && (isLast || otherStrips.get());
    const Pixels strip(width, rows);
    if (ZSTD_decompress(strip.rgba.get(), bytes, packed.data(), size) != bytes) return false;
    halve(strip, into);
    return isLast || otherStrips.get();
}

std::optional<Pixels> readPage(const std::string& file, int width, int height, bool isHalfSize) {
    const FileContent page = Files_Read(file);
    const Pixels pixels = isHalfSize ? Pixels((width + 1) / 2, (height + 1) / 2) : Pixels(width, height);
    if (unpack(page.bytes, width, height, isHalfSize, pixels.rgba.get())) return pixels;
    Log_Once(LogLevel_Error, "the sheet " + file + " is missing or broken");
    return std::nullopt;
}

bool savePixels(const Pixels& pixels, const std::string& pngFile) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(pixels.width);
    image.height = static_cast<png_uint_32>(pixels.height);
    image.format = PNG_FORMAT_RGBA;
    return png_image_write_to_file(&image, pngFile.c_str(), 0, pixels.rgba.get(), 0, nullptr);
}
