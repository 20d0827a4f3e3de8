// Finds pictures by name: a PNG file or, if there is none, a part of a sheet (texture atlas). Their sizes are
// known without a window, too. Some pictures consist only of a word, which is drawn as text: words.json in
// their folder lists them.
#pragma once
#include "engine/Types.h"
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct Texture;

// Where the caller expects the picture: in a file of its own, or on a sheet.
enum class ResType { File = 0, Sheet = 1 };

struct Insets {
    double left = 0, bottom = 0, right = 0, top = 0;
};

struct Picture {
    std::string name;
    Size size; // in design units, transparent edges included
    // The part within the transparent edges, in design units. The texture has only this part.
    Rect trimmedRect;
    Rect uv;           // that part's place in the texture, 0 to 1, y down
    Insets fixedEdges; // nine-patch: the edges that keep their size; all 0 for an ordinary picture
    // For a picture that consists only of a word: the word, and its text style in the theme.
    std::string text, textStyle;
    bool missing = false;             // drawn as a plain tile with the last part of its name
    std::shared_ptr<Texture> texture; // loaded when first drawn
};
using PicturePtr = std::shared_ptr<const Picture>;

// Returns the picture with this name. Never null: a missing picture is a tile of 64 x 64 units.
PicturePtr Pictures_Get(std::string_view name, ResType type = ResType::File);
bool Pictures_Exists(std::string_view name, ResType type = ResType::File);
// Reads the indexes of all sheets (texture atlases), whatever `name` is, unless they are known already.
void Pictures_LoadSheet(std::string_view name);
std::vector<PicturePtr> Pictures_LoadLayout(std::string_view file); // preloads all pictures of a layout
// Removes pictures from the cache that nobody else holds. Called after each battle, and when certain screens
// open: those with FreeUnusedResWhenShow in the table cfg_interface.
void Pictures_DropUnused();
int Pictures_TextureCount();
