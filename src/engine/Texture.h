// Pixels in memory and textures on the graphics card.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class Painter;

struct Pixels {
    int width, height;
    std::shared_ptr<std::uint8_t[]> rgba; // colours multiplied by their alpha, top row first

    Pixels(int wide, int high); // doesn't initialise the pixels, because clearing them takes long
    std::size_t bytes() const { return std::size_t{4} * width * height; }
};
// Frees the buffers of earlier pictures, which are kept for the next ones. Call it when no more pictures are
// expected soon.
void freePixelBuffers();
// Reads a picture file from the search path. Returns nothing, and logs that once, if it is missing, broken or
// cut short.
std::optional<Pixels> readPixels(const std::string& file);
// Like readPixels(), for a page of a sprite sheet, whose file has only compressed pixels. `width` and
// `height` are the page's size, from the sheet's index. With `isHalfSize`, returns the page at half its width
// and height.
std::optional<Pixels> readPage(const std::string& file, int width, int height, bool isHalfSize = false);
Pixels halved(const Pixels& pixels);      // returns a copy at half the width and height
Pixels readScreen(int width, int height); // returns what the last frame has drawn
bool savePixels(const Pixels& pixels, const std::string& pngFile);

// A texture. It is loaded onto the graphics card when it is first drawn, and again when a new graphics
// context was created or when it was removed from the card to free memory.
struct Texture {
    int width = 0, height = 0;
    // One of the next three members provides the pixels. readContent() reads them, on another thread.
    std::function<std::optional<Pixels>(bool isHalfSize)> readContent;
    std::function<void(Painter&)> render;             // draws the pixels; one unit is one pixel
    std::vector<std::uint8_t> glyphAlpha;             // for glyphs: only the alpha of each pixel
    mutable int changedFrom = 1 << 30, changedTo = 0; // the range of rows of `glyphAlpha` to upload again
    mutable unsigned id = 0;                          // on the graphics card; 0: not loaded
    mutable int context = 0;                          // which graphics context the id belongs to
    mutable int drawnAt = 0;                          // number of the last frame that drew it
    mutable bool broken = false;
    // Belongs to an animated figure, which may be shown enlarged. On small screens, all other pictures are
    // loaded at half their size.
    bool mayBeEnlarged = false;
    mutable bool isHalfSize = false; // was loaded at half the width and height
    mutable bool opaque = false;     // no pixel is transparent; known once it is loaded

    Texture() = default;
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;
    ~Texture();
};
// Loads a texture in the background before it is first drawn, so that no frame has to wait for it. If several
// are requested, loads one after another.
void prepareTexture(std::shared_ptr<const Texture> texture);
