#include "engine/Texture.h"
#include "core/Files.h"
#include "core/Log.h"
#include <SDL_image.h>

static std::optional<Pixels> decode(const std::string& bytes) {
    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> read(
        IMG_LoadPNG_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()))), SDL_FreeSurface);
    if (!read) return std::nullopt;
    if (read->format->format != SDL_PIXELFORMAT_RGBA32)
        read.reset(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!read) return std::nullopt;
    Pixels pixels{read->w, read->h, {}};
    pixels.rgba.resize(static_cast<std::size_t>(read->w) * read->h * 4);
    for (int y = 0; y < read->h; y++) {
        auto from =
            static_cast<const std::uint8_t*>(read->pixels) + static_cast<std::ptrdiff_t>(y) * read->pitch;
        auto to = &pixels.rgba[static_cast<std::size_t>(y) * read->w * 4];
        for (int x = 0; x < read->w * 4; x += 4) {
            unsigned alpha = from[x + 3];
            for (int i = 0; i < 3; i++)
                to[x + i] = static_cast<std::uint8_t>((from[x + i] * alpha + 127) / 255);
            to[x + 3] = from[x + 3];
        }
    }
    return pixels;
}

std::optional<Pixels> readPixels(const std::string& file) {
    auto content = Files_Read(file);
    auto pixels = content && content.bytes.size() < 1u << 30 ? decode(content.bytes) : std::nullopt;
    if (!pixels) Log_Once(LogLevel_Error, "the picture " + file + " is broken");
    return pixels;
}

bool savePixels(const Pixels& pixels, const std::string& pngFile) {
    auto data = const_cast<std::uint8_t*>(pixels.rgba.data()); // only read
    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        SDL_CreateRGBSurfaceWithFormatFrom(data, pixels.width, pixels.height, 32, pixels.width * 4,
                                           SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);
    return surface && IMG_SavePNG(surface.get(), pngFile.c_str()) == 0;
}
