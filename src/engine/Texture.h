// The graphics side of pictures: pixels on their way to the graphics card, and what lies there.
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

    Pixels(int wide, int high); // with anything in them: clearing takes long
    std::size_t bytes() const { return std::size_t{4} * width * height; }
};
void freePixelRooms(); // what is kept for further pixels, once no more are expected
// Through the search list; nothing, and one log line with the name, when it is missing, broken or cut short.
std::optional<Pixels> readPixels(const std::string& file);
// The same of a page that the build has packed: its pixels alone, compressed. The sheet's index knows its size.
std::optional<Pixels> readPage(const std::string& file, int width, int height, bool half = false);
Pixels halved(const Pixels& pixels);      // of half the size
Pixels readScreen(int width, int height); // what was drawn last
bool savePixels(const Pixels& pixels, const std::string& pngFile);

// Loaded when first drawn, and again when the graphics context was made anew or others needed the room.
struct Texture {
    int width = 0, height = 0;
    // Where it comes from, in full or half as large, asked on another thread, or
    std::function<std::optional<Pixels>(bool half)> content;
    std::function<void(Painter&)> render;             // who draws it, one unit to a pixel, or
    std::vector<std::uint8_t> letters;                // how much of each pixel a letter covers
    mutable int changedFrom = 1 << 30, changedTo = 0; // the rows of letters that are not yet on the card
    mutable unsigned id = 0;
    mutable int context = 0; // which graphics context the id belongs to
    mutable int drawnAt = 0; // in which frame last
    mutable bool broken = false;
    bool enlarged = false;       // shown larger than it is drawn: figures
    mutable bool half = false;   // on the card it is half as large
    mutable bool opaque = false; // as its pixels say, once they are there

    Texture() = default;
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;
    ~Texture();
};
// It will be drawn soon: one after another they go to the graphics card, and no frame waits for them.
void prepareTexture(std::shared_ptr<const Texture> texture);
