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

// New memory costs more than unpacking a picture into it, so what one was unpacked in serves the next.
namespace {
constexpr std::size_t mostKept = 24 << 20;
struct FreeRooms {
    std::mutex lock;
    std::multimap<std::size_t, std::unique_ptr<std::uint8_t[]>> bySize;
    std::size_t bytes = 0;
};
FreeRooms& freeRooms() {
    static FreeRooms& one = *new FreeRooms; // pixels may outlive everything else
    return one;
}

std::unique_ptr<std::uint8_t[]> newRoom(std::size_t size) {
    auto room = std::make_unique_for_overwrite<std::uint8_t[]>(size);
#ifdef MADV_POPULATE_WRITE // all pages at once: one by one, as they are touched, some systems take ten times as long
    const auto inPage =
        reinterpret_cast<std::uintptr_t>(room.get()) % static_cast<std::size_t>(getpagesize());
    madvise(room.get() - inPage, size + inPage, MADV_POPULATE_WRITE);
#endif
    return room;
}
} // namespace

Pixels::Pixels(int wide, int high) : width(wide), height(high) {
    FreeRooms& free = freeRooms();
    std::size_t size = bytes();
    std::unique_ptr<std::uint8_t[]> room;
    {
        const std::lock_guard lock(free.lock);
        if (const auto found = free.bySize.lower_bound(size); found != free.bySize.end()) {
            size = found->first;
            room = std::move(found->second);
            free.bySize.erase(found);
            free.bytes -= size;
        }
    }
    if (!room) room = newRoom(size);
    rgba = {room.release(), [&free, size](std::uint8_t* left) {
                std::unique_ptr<std::uint8_t[]> mine(left);
                const std::lock_guard lock(free.lock);
                if (free.bytes + size > mostKept) return;
                free.bySize.emplace(size, std::move(mine));
                free.bytes += size;
            }};
}

void freePixelRooms() {
    const std::lock_guard lock(freeRooms().lock);
    freeRooms().bySize.clear();
    freeRooms().bytes = 0;
}

static std::optional<Pixels> decode(const std::string& bytes) {
    constexpr png_uint_32 largestSide = 1 << 14;
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    const std::unique_ptr<png_image, decltype(&png_image_free)> atEnd(&image, png_image_free);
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

// Each pixel is the middle of four. Where all have a right neighbour, the processor does many at once.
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

// A large page is packed in strips, which several cores unpack at once.
static bool unpack(std::string_view packed, int width, int height, bool half, std::uint8_t* into) {
    constexpr int fewestRows = 16; // of all strips but the last
    const std::size_t size = ZSTD_findFrameCompressedSize(packed.data(), packed.size());
    if (ZSTD_isError(size)) return false;
    const std::size_t line = std::size_t{4} * width;
    const auto bytes = ZSTD_getFrameContentSize(packed.data(), size);
    if (bytes > line * height || bytes % line != 0) return false;
    const int rows = static_cast<int>(bytes / line);
    const bool isLast = size == packed.size();
    if (isLast ? rows != height : rows < fewestRows || rows % 2 != 0) return false;
    std::future<bool> others;
    if (!isLast)
        others = std::async(unpack, packed.substr(size), width, height - rows, half,
                            into + (half ? std::size_t{4} * ((width + 1) / 2) * (rows / 2) : bytes));
    if (!half) return ZSTD_decompress(into, bytes, packed.data(), size) == bytes && (isLast || others.get());
    const Pixels strip(width, rows);
    if (ZSTD_decompress(strip.rgba.get(), bytes, packed.data(), size) != bytes) return false;
    halve(strip, into);
    return isLast || others.get();
}

std::optional<Pixels> readPage(const std::string& file, int width, int height, bool half) {
    const FileContent page = Files_Read(file);
    const Pixels pixels = half ? Pixels((width + 1) / 2, (height + 1) / 2) : Pixels(width, height);
    if (unpack(page.bytes, width, height, half, pixels.rgba.get())) return pixels;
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
