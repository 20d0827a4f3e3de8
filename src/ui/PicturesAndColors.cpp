#include "ui/PicturesAndColors.h"
#include "game/GameDef.h"
#include <span>
#include <unordered_map>
#include <vector>

namespace {
using Texts = std::vector<std::string>;

// Pictures for the values of a number, such as the qualities of items: one picture for each value.
struct PictureSeries {
    int first; // the value that files[0] stands for
    Texts files;
};

// Returns the pictures for the five qualities of items. Their file names end with a letter: d, c, b, a or s.
PictureSeries byQuality(const std::string& before) {
    PictureSeries series{1, {}};
    for (const char* letter : {"d", "c", "b", "a", "s"}) series.files.push_back(before + letter + ".png");
    return series;
}

PictureSeries numbered(const std::string& before, int first, int last) {
    PictureSeries series{first, {}};
    for (int i = first; i <= last; ++i) series.files.push_back(before + std::to_string(i) + ".png");
    return series;
}

PictureSeries named(int first, const std::string& before, const Texts& names) {
    PictureSeries series{first, {}};
    for (const std::string& name : names) series.files.push_back(before + name + ".png");
    return series;
}

const std::unordered_map<std::string, PictureSeries>& pictureSeries() {
    static const std::unordered_map<std::string, PictureSeries> all = {
        {"headborder",
         named(0, "frame_",
               {"d", "c", "b", "b_1", "a", "a_1", "s", "s_1", "s_2", "ss", "ss_1", "ss_2", "ss_3", "sss"})},
        {"headback",
         named(0, "frame_bg_", {"d", "c", "b", "b", "a", "a", "s", "s", "s", "ss", "ss", "ss", "ss", "sss"})},
        {"heroback", named(0, "Interface/HeroList/bg_content_",
                           {"whilte", "green", "blue", "blue", "purple", "purple", "orange", "orange",
                            "orange", "yellow", "yellow", "yellow", "yellow", "red"})},
        {"itemboder", byQuality("frame_")},
        {"itemback", byQuality("frame_bg_")},
        {"debrisboder", byQuality("debris_")},
        {"debrisbg", byQuality("debris_bg_")},
        {"soulboder", byQuality("soul_")},
        {"soulbg", byQuality("soul_bg_")},
        {"cardbattlebase", byQuality("card_base_")},
        {"cardback", named(1, "ground_big_", {"gray", "orange", "green", "blue", "purple"})},
        {"star_", numbered("icon_star_", 1, 6)},
        {"vip", numbered("icon_vip_", 0, 12)},
        {"natureicon", named(1, "icon_nature_", {"land", "water", "fire", "wind"})},
        {"cardbattlenature", named(1, "card_nature_", {"land", "water", "fire", "wind"})},
        {"jobicon", named(1, "icon_occ_", {"warrior", "assassin", "mage", "treatment", "striker"})},
        {"prop_type_icon",
         named(1, "icon_", {"card", "debris", "soul", "article", "weapon", "armor", "jewelry", "amulet"})},
        {"carddraw_show_star", named(3, "card_show_", {"3star", "4star", "5star"})},
        {"barrier_bg_", named(1, "bg_", {"creeps", "boss", "ultimateboss"})},
        {"fightspeedbutton", numbered("icon_expedite_0", 1, 2)},
    };
    return all;
}

const std::unordered_map<std::string_view, const char*>& singlePictures() {
    static const std::unordered_map<std::string_view, const char*> all = {
        {"headborderoff", "frame_icon_gray.png"},
        {"headbackoff", "frame_bg_dark.png"},
        {"herobackoff", "Interface/HeroList/bg_content_gray.png"},
        {"alloff", "button_label_h_all_off.png"},
        {"allon", "button_label_h_all_on.png"},
        {"barrier_combat_pass_no", "combat.png"},
        {"barrier_combat_pass_yes", "combat_suo.png"},
        {"button_buy", "button_buy.png"},
        {"button_fight", "button_barrier_single.png"},
        {"button_go", "button_item_go.png"},
        {"button_receive", "button_receive.png"},
        {"cardExpIcon", "res_card_exp.png"},
        {"cardlist_cell_bg_captain", "captain_bg.png"},
        {"cardlist_cell_bg_disable", "list_bg_disable.png"},
        {"cardlist_cell_bg_highlighted", "list_bg_on.png"},
        {"cardlist_cell_bg_normal", "list_bg_off.png"},
        {"cardlist_protect_lock", "lock.png"},
        {"cardlist_select_lock", "select_lock.png"},
        {"cardlist_select_no", "select_bg.png"},
        {"cardlist_select_ok", "select_check.png"},
        {"cardlist_star_bg_off", "star_list_off.png"},
        {"cardlist_star_bg_on", "star_list_on.png"},
        {"debris_card", "logo_soul.png"},
        {"debris_equip", "logo_debris.png"},
        {"diamondIcon", "icon_diamond.png"},
        {"evolution_fragment_icon", "item_evolution_02.png"},
        {"evolution_prop_icon", "item_evolution_01.png"},
        {"goldIcon", "res_player_gold.png"},
        {"honorIcon", "honor.png"},
        {"staminaIcon", "icon_strength.png"},
        {"superIcon", "super.png"},
    };
    return all;
}

constexpr Color White{246, 246, 246}, Green{19, 235, 108}, Cyan{0, 221, 255}, Pink{254, 0, 239},
    Orange{255, 125, 0}, Amber{255, 181, 0}, Red{255, 24, 0};

// Returns the entry with this number, or no value. The numbers begin with `first`.
template <class T>
std::optional<T> entry(std::span<const T> all, int number, int first) {
    if (number < first || number - first >= static_cast<int>(all.size())) return std::nullopt;
    return all[number - first];
}
std::string text(std::span<const std::string_view> all, int number, int first) {
    return std::string(entry(all, number, first).value_or(""));
}
} // namespace

std::string images(std::string_view key) {
    const auto found = singlePictures().find(key);
    if (found != singlePictures().end()) return found->second;
    const std::size_t digits = key.find_last_not_of("0123456789") + 1;
    if (digits == key.size() || key.size() - digits > 2) return "";
    return images(key.substr(0, digits), std::stoi(std::string(key.substr(digits))));
}

std::string images(std::string_view series, int number) {
    const auto found = pictureSeries().find(std::string(series));
    if (found == pictureSeries().end()) return "";
    return entry(std::span<const std::string>(found->second.files), number, found->second.first).value_or("");
}

std::optional<Color> colors(int advanceLevel) {
    static constexpr Color all[] = {White,  Green, Cyan,  Cyan,  Pink,  Pink, Orange,
                                    Orange, Amber, Amber, Amber, Amber, Red};
    return entry(std::span<const Color>(all), advanceLevel, 0);
}

std::optional<Color> Scolors(int quality) {
    static constexpr Color all[] = {White, Green, Cyan, Pink, Orange, Amber, Red};
    return entry(std::span<const Color>(all), quality, 1);
}

std::string Slight(int quality) {
    static constexpr std::string_view all[] = {"bg_light_blue.png",   "bg_light_blue.png",
                                               "bg_light_blue.png",   "bg_light_purple.png",
                                               "bg_light_orange.png", "",
                                               "bg_light_red.png"};
    return text(all, quality, 1);
}

int r_seal(int slot) { return slot >= 1 && slot <= 5 ? Card_Seal1 + slot - 1 : 0; }
int r_skill(int slot) { return slot >= 1 && slot <= 6 ? Card_Skill1 + slot - 1 : 0; }

std::string r_skilltip(int advanceLevel) {
    static constexpr std::string_view all[] = {"白色", "绿色", "蓝色", "蓝色+1", "紫色"};
    return text(all, advanceLevel, 0);
}

std::string r_Equip(int slot) {
    static constexpr std::string_view all[] = {"武器", "头盔", "饰品", "铠甲", "护符", "战靴"};
    return text(all, slot, 1);
}

std::string r_Vocation(int vocation) {
    static constexpr std::string_view all[] = {"全职业", "战士", "刺客", "法师", "牧师", "射手"};
    return text(all, vocation, 1);
}

std::string r_SkillNameImage(int skillId) {
    static constexpr std::string_view all[] = {"text_skill_generepair.png",  "text_skill_timewarp.png",
                                               "text_skill_phantomray.png",  "text_skill_barrier.png",
                                               "text_skill_nimbusinter.png", "text_skill_superstorm.png"};
    return text(all, skillId, 2901);
}

std::optional<Color> r_UIColor(std::string_view name) {
    static const std::unordered_map<std::string_view, Color> all = {
        {"blue-green", {38, 249, 222}},  {"deep-blue", {0, 162, 255}},
        {"navy_blue", {45, 94, 255}},    {"sky-blue", {0, 204, 255}},
        {"gold-yellow", {255, 178, 0}},  {"red", {237, 19, 55}},
        {"gray-blue", {103, 125, 155}},  {"green", {0, 229, 32}},
        {"light-blue", {153, 244, 255}}, {"fluorescent-green", {71, 250, 185}},
    };
    const auto found = all.find(name);
    return found == all.end() ? std::nullopt : std::optional(found->second);
}
