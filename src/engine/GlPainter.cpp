#include "engine/BatchPainter.h"
#include "engine/Director.h"
#include "engine/GlyphSheets.h"
#include "engine/Texture.h"

Texture::~Texture() {}

void beginFrame(Painter& painter, Color background) {
    GlyphSheets_BeginFrame();
    Size pixels = Director::get().screenPixels();
    painter.begin(
        {Director::get().visibleArea(), static_cast<int>(pixels.width), static_cast<int>(pixels.height)},
        background);
}

DrawStatistics endFrame(Painter& painter) { return painter.finish(); }
