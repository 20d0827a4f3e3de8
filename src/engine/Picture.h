// Pictures come from a file or from a frame of a packed sheet; who asks does not see which, and a loose file
// found earlier in the search order shadows a packed one. Sizes are right without a window too. A picture that
// is only a word has no drawing: words.json in its folder says what it reads.
#pragma once
#include "engine/Types.h"
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct Texture; // on the graphics side

// Where a caller says the picture is: a file of its own or a frame of a loaded sheet. Missing means file.
enum class ResType { File = 0, Sheet = 1 };

struct Insets {
    double left = 0, bottom = 0, right = 0, top = 0;
};

struct Picture {
    std::string name;
    Size size;                   // in design units, transparent edges included
    Rect solid;                  // the part of it that the texture holds, in design units
    Rect uv;                     // that part's place in the texture, y down
    Insets stretch;              // nine-patch: the edges that keep their size; all 0 for an ordinary picture
    std::string text, textStyle; // a word: drawn as this, in a style of the theme
    bool missing = false;        // drawn as a quiet tile with the last word of its name
    std::shared_ptr<Texture> texture; // loaded when first drawn
};
using PicturePtr = std::shared_ptr<const Picture>;

// Never null: a picture that does not exist is a tile of 64 x 64.
PicturePtr Pictures_Get(std::string_view name, ResType type = ResType::File);
bool Pictures_Exists(std::string_view name, ResType type = ResType::File);
void Pictures_LoadSheet(std::string_view name); // an index and its pages; twice is harmless
std::vector<PicturePtr> Pictures_LoadLayout(std::string_view file); // all that it shows, ahead of time
void Pictures_DropUnused();                                         // everything that nobody holds
int Pictures_TextureCount();
