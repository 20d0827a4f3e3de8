// Textures that hold the rendered letters of all fonts. A letter is added when the game first shows it.
#pragma once
#include "engine/Types.h"

struct Texture;

struct GlyphPlace {
    const Texture* sheet = nullptr;
    Rect uv;
};
GlyphPlace GlyphSheets_Add(const unsigned char* rows, int width, int height, int pitch);
// Returns a number that changes when the sheets are emptied: then all letters must be rendered again.
int GlyphSheets_Generation();
void GlyphSheets_BeginFrame(); // empties the sheets if there are too many; nothing else does
