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
    std::shared_ptr<std::uint8_t[]> rgba; // premultiplied, top row first

    Pixels(int wide, int high); // not initialised: clearing takes long
    std::size_t bytes() const { return std::size_t{4} * width * height; }
};
void freePixelBuffers(); // empties the pool of buffers, when no more pictures are expected soon
// Reads a picture file from the search path. Returns nothing, and logs that once, if it is missing, broken or
// cut short.
std::optional<Pixels> readPixels(const std::string& file);
// Like readPixels(), for a packed page of a sheet: the file has only compressed pixels; their size is in the
// sheet's index.
std::optional<Pixels> readPage(const std::string& file, int width, int height, bool half = false);
Pixels halved(const Pixels& pixels);      // at half the width and height
Pixels readScreen(int width, int height); // the last frame
bool savePixels(const Pixels& pixels, const std::string& pngFile);

// A texture, which is loaded onto the graphics card when it is first drawn, and again after a new graphics
// context, or after it was removed to free memory.
struct Texture {
    int width = 0, height = 0;
    // One of these three is the source:
    std::function<std::optional<Pixels>(bool half)> content; // reads the pixels; called on another thread
    std::function<void(Painter&)> render;                    // draws the content, one unit per pixel
    std::vector<std::uint8_t> letters;                       // the alpha of each pixel, for glyphs
    mutable int changedFrom = 1 << 30, changedTo = 0;        // rows of `letters` to upload again
    mutable unsigned id = 0;
    mutable int context = 0; // which graphics context the id belongs to
    mutable int drawnAt = 0; // number of the last frame that drew it
    mutable bool broken = false;
    bool enlarged = false;       // may be shown enlarged, like figures: keep all its pixels
    mutable bool half = false;   // the card has it at half the width and height
    mutable bool opaque = false; // no pixel is transparent; known once it is loaded

    Texture() = default;
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;
    ~Texture();
};
// Loads a texture that will be drawn soon, in the background, one after another, without delaying a frame.
void prepareTexture(std::shared_ptr<const Texture> texture);
