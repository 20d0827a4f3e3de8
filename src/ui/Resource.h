// Pictures and colours by purpose and quality, and the names of slots, for all screens. An unknown key or
// grade gives an empty text or no colour: then no picture is shown, and a label keeps its colour.
#pragma once
#include "engine/Types.h"
#include <optional>
#include <string>
#include <string_view>

// The picture for a key, images("diamondIcon"), or for one grade of a family, images("headborder", 3). A name
// without a folder is a picture of a loaded sprite sheet or a file: the screen knows which.
std::string images(std::string_view key);
std::string images(std::string_view family, int grade);

std::optional<Color> colors(int grade);    // by a hero's advance level, 0 (d) to 12 (ss+3); none for 13 (sss)
std::optional<Color> Scolors(int quality); // by an item's quality, 1 to 7
std::string Slight(int quality);           // picture of the light behind a summoned item

int r_seal(int slot);  // id of the card attribute for seal slot 1 to 5; 0 for others
int r_skill(int slot); // id of the card attribute for skill slot 1 to 6; 0 for others
std::string r_skilltip(int grade);
std::string r_Equip(int slot);
std::string r_Vocation(int vocation);
std::string r_SkillNameImage(int skillId); // picture with the name of a leading hero's skill
std::optional<Color> r_UIColor(std::string_view name);
