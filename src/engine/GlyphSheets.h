// Sheets that fill with drawn letters while the game runs.
#pragma once
#include "engine/Types.h"

struct Texture;

struct GlyphPlace {
    const Texture* sheet = nullptr;
    Rect uv;
};
GlyphPlace GlyphSheets_Add(const unsigned char* rows, int width, int height, int pitch);
int GlyphSheets_Round();       // changes when all letters have to be drawn again
void GlyphSheets_BeginFrame(); // the only time at which that happens
