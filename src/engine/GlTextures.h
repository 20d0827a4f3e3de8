// The textures on the graphics card: loads a texture when it is first drawn, or earlier if prepareTexture()
// was called for it, and frees those that have not been drawn for longest. Used by GlPainter.
#pragma once

struct Texture;

void GlTextures_BeginContext(); // call it when a new graphics context is current
void GlTextures_EndContext();   // call it before the context is deleted

// Begins to load a texture that is drawn in this frame. Returns false if it can't be loaded.
bool GlTextures_Load(const Texture& texture);
void GlTextures_FinishLoading(); // waits until the textures of this frame are loaded
void GlTextures_PreloadNext();   // loads what prepareTexture() was called for, one texture at a time
void GlTextures_EndFrame();      // frees textures and buffers that are no longer needed

bool GlTextures_IsOnCard(const Texture& texture); // in the size that this screen needs
void GlTextures_Create(const Texture& texture);   // without content, unless it is on the card
void GlTextures_Bind(const Texture& texture);     // for drawing
void GlTextures_Free(const Texture& texture);     // if it is on the card
