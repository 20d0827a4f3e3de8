// Pictures, colours and names that many screens need, such as the frame for items of quality 3, the colour of
// a hero's name, or the name of an equipment slot. For an unknown key or number the functions return an empty
// text or no colour: then no picture is shown, and a label keeps its colour.
#pragma once
#include "engine/Types.h"
#include <optional>
#include <string>
#include <string_view>

// Return the name of a picture: of a single one, images("diamondIcon"), or of one in a numbered series,
// images("headborder", 3). If the name has no folder, it may be a file or in a sprite sheet. The result
// doesn't tell which: the caller must know it.
std::string images(std::string_view key);
std::string images(std::string_view series, int number);

// Returns the colour of a hero's name for his advance level (rank), 0 (d) to 12 (ss+3); no colour for 13
// (sss).
std::optional<Color> colors(int advanceLevel);
std::optional<Color> Scolors(int quality); // returns the colour of an item's name for its quality, 1 to 7
std::string Slight(int quality);           // returns the picture of the light behind a summoned item

// Returns the id of the card attribute that is 1 if the hero has seal 1 to 5, an upgrade that he needs for
// his next advance level. Returns 0 for other slots.
int r_seal(int slot);
// Returns the id of the card attribute with the level of the hero's skill 1 to 6; 0 for other slots.
int r_skill(int slot);
std::string r_skilltip(int advanceLevel);
std::string r_Equip(int slot);
std::string r_Vocation(int vocation);
std::string r_SkillNameImage(int skillId); // picture with the name of a leading hero's skill
std::optional<Color> r_UIColor(std::string_view name);
