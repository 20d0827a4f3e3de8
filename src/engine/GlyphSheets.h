// Texture sheets, to which letters are added as the game first shows them.
#pragma once
#include "engine/Types.h"

struct Texture;

struct GlyphPlace {
    const Texture* sheet = nullptr;
    Rect uv;
};
GlyphPlace GlyphSheets_Add(const unsigned char* rows, int width, int height, int pitch);
int GlyphSheets_Round();       // changes when the sheets were emptied: all letters must be rendered again
void GlyphSheets_BeginFrame(); // empties the sheets if there are too many; nothing else does
