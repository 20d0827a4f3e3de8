// The box where the player chooses his portrait: one of five that every player has, or that of a hero whom he
// has raised to the purple rank (advance level 4).
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "ui/HeroHead.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
constexpr int basePortraits[] = {1, 2, 3, 4, 5};

struct Widgets {};
ScreenLayer<Widgets> layer; // built anew each time the box opens, so no widget needs to be kept

void ChangeHead_OnBasePortraitTouched(int heroId) {
    getHero()->lgcRequestChangePortrait(heroId);
    UIManager_UnLoad("ChangeHead");
}

void showStage(const NodePtr& cell, int heroId, const Player& player) {
    const auto god = player.getCardPart()->findGodForGuid(heroId);
    const int stage = god ? god->advanceLevel : 0;
    find<Image>(cell, "Image_portrait_base_bg")->setPicture(images("headback", stage), ResType::Sheet);
    find<Image>(cell, "Image_portrait_base_frame")->setPicture(images("headborder", stage), ResType::Sheet);
}

// Shows a hero's portrait in a cell. `section` is the part of the box to which the cell belongs, "base"
// (portraits for everybody) or "hero"; the names of the cell's nodes contain it. Only cells of "base" also
// show the hero's advance level (rank), in the frame.
void fillCell(const NodePtr& cell, const std::string& section, int heroId, const Player& player) {
    const std::string image = "Image_portrait_" + section;
    if (section == "base") showStage(cell, heroId, player);
    HeroHead_SetPicture(find(cell, image), heroId);
    onClick(cell, image, [heroId] { ChangeHead_OnBasePortraitTouched(heroId); })->tag = heroId;
    const bool chosen = heroId == player.getInt(Player_God_PortraitId);
    for (const char* mark : {"Image_checked", "Image_checkedframe"}) find(cell, mark)->setVisible(chosen);
}

// Fills a section with a cell for each hero, five to a row. The layout contains the first cell, the others
// are copies of it. Returns the height of all rows but the first.
double fillSection(const NodePtr& root, const std::string& section, std::span<const int> heroIds) {
    constexpr int perRow = 5;
    constexpr double gap = 15;
    const NodePtr first = find(root, "Panel_portrait_" + section + "_bg");
    const Size pitch{first->size().width + gap, first->size().height + gap};
    int row = 0;
    for (int i = 0; i < static_cast<int>(heroIds.size()); ++i) {
        const NodePtr cell = i == 0 ? first : cloneTree(*first);
        row = i / perRow;
        cell->setPosition(first->position() + Vec2{pitch.width * (i % perRow), -pitch.height * row});
        if (i > 0) first->parent()->add(cell);
        fillCell(cell, section, heroIds[i], *getHero());
    }
    return pitch.height * row;
}

void showHeroSection(const NodePtr& root, std::span<const int> heroIds) {
    find(root, "Panel_heroPortrait_nest")->setVisible(!heroIds.empty());
    find(root, "Text_tips2")->setVisible(heroIds.empty());
    const auto view = find<ScrollView>(root, "ScrollView_main");
    constexpr double spare = 60; // free space below the first row
    const double more = std::max(0.0, fillSection(root, "hero", heroIds) - spare);
    view->setInnerSize({view->size().width, view->size().height + more});
    // The scrolled area grows upwards, so move its content up as well.
    const NodePtr sections = find(root, "Panel_sections");
    sections->setPosition(sections->position() + Vec2{0, more});
    view->jumpToTop();
}

void showTexts(const NodePtr& root) {
    StringEffecf_SetStringToCfg(*find<Label>(root, "Text_2"), 3012);
    StringEffecf_SetStringToCfg(*find<Label>(root, "Text_3"), 3013);
    StringEffecf_SetStringToCfg(*find<Label>(root, "Text_tips2"), 3017);
    const auto hint = find<RichText>(root, "Text_tips1");
    for (const int part : {3014, 3015, 3016})
        if (const auto words = StringEffect_GetWords(part))
            hint->append({.color = words->color, .text = words->text, .size = words->size});
}

NodePtr ChangeHead_Load() {
    return layer.load(
        "Home/ChangeHead",
        [](Widgets&, const NodePtr& root) {
            showTexts(root);
            onClick(root, "Button_close", [] { UIManager_UnLoad("ChangeHead"); });
            fillSection(root, "base", basePortraits);
            showHeroSection(root, getHero()->getCardPart()->getAllShowCardPortraitId());
        },
        DimBackdrop);
}
} // namespace

extern const ScreenCode Screen_ChangeHead{.load = ChangeHead_Load};
