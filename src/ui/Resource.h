// Pictures and colours by purpose and by quality, and the names of slots: what the screens agree on. A key or
// grade that is not there gives an empty text or nothing: no picture is shown, a label keeps its colour.
#pragma once
#include "engine/Types.h"
#include <optional>
#include <string>
#include <string_view>

// "diamondIcon"; of a family the picture of one grade: ("headborder", 3). Names without a folder are frames
// of loaded sheets or files, as the screen decides.
std::string images(std::string_view key);
std::string images(std::string_view family, int grade);

std::optional<Color> colors(int grade);    // 0 to 12 of the 14 steps d, c, b, b+1 ... sss that heroes climb
std::optional<Color> Scolors(int quality); // 1 to 7 of an item
std::string Slight(int quality);           // the light behind a summoned item

int r_seal(int slot);  // the card's attribute for seal slot 1 to 5, or 0
int r_skill(int slot); // for skill slot 1 to 6
std::string r_skilltip(int grade);
std::string r_Equip(int slot);
std::string r_Vocation(int vocation);
std::string r_SkillNameImage(int skillId); // of the protagonist's skills
std::optional<Color> r_UIColor(std::string_view name);
