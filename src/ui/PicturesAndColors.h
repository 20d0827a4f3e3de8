// Functions that return what many screens need: file names of pictures, colours, and names, such as the frame
// for items of quality 3, the colour of a hero's name, or the name of an equipment slot. For an unknown key
// or number they return an empty text or no colour.
#pragma once
#include "engine/Types.h"
#include <optional>
#include <string>
#include <string_view>

// Return the name of a picture: of a single one, images("diamondIcon"), or of one in a numbered series,
// images("headborder", 3). A returned name without a folder may be that of a file or of a picture in a sprite
// sheet: the caller must know which.
std::string images(std::string_view key);
std::string images(std::string_view series, int number);

// Returns the colour of a hero's name for his advance level, 0 to 12. There is no colour for 13. In the names
// of pictures these levels are ranks: 0 is d, 12 is ss_3, 13 is sss.
std::optional<Color> colors(int advanceLevel);
std::optional<Color> Scolors(int quality); // returns the colour of an item's name for its quality, 1 to 7
std::string Slight(int quality);           // picture of the light behind a summoned item of this quality

// Returns the id of the card attribute that tells whether the hero has the seal number `slot`, 1 to 5; 0 for
// other numbers. Seals are upgrades that a hero needs for his next advance level.
int r_seal(int slot);
// Returns the id of the card attribute that has the level of the hero's skill number `slot`, 1 to 6; 0 for
// other numbers.
int r_skill(int slot);
std::string r_skilltip(int advanceLevel);
std::string r_Equip(int slot);
std::string r_Vocation(int vocation);
std::string r_SkillNameImage(int skillId); // picture with the name of a leading hero's skill
std::optional<Color> r_UIColor(std::string_view name);
