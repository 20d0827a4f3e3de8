#include "engine/Texture.h"
#include "core/Files.h"
#include "core/Log.h"
#include <png.h>
#include <zstd.h>

// The last room is used again once nobody else has it: new memory costs as much as unpacking a picture into it.
Pixels::Pixels(int wide, int high) : width(wide), height(high) {
    static std::shared_ptr<std::uint8_t[]> last;
    static std::size_t room = 0;
    if (last.use_count() != 1 || room < bytes()) {
        last.reset();
        last = std::make_shared_for_overwrite<std::uint8_t[]>(bytes());
        room = bytes();
    }
    rgba = last;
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

std::optional<Pixels> readPage(const std::string& file, int width, int height) {
    const FileContent page = Files_Read(file);
    Pixels pixels(width, height);
    if (ZSTD_decompress(pixels.rgba.get(), pixels.bytes(), page.bytes.data(), page.bytes.size()) ==
        pixels.bytes())
        return pixels;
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
