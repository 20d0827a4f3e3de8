// The screen that lists the privileges of each VIP level. There is a page for each level.
#include "client/VIP/VipTop.h"
#include "game/Scp/Scp.h"
#include "ui/Screen.h"
#include "ui/ScreenPart.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::shared_ptr<PageView> pages;
    NodePtr pageModel, lineModel, left, right;
};
ScreenLayer<Widgets> layer;

struct Privilege {
    const char* column; // column of cfg_vip; 0 there means that the VIP level lacks the privilege
    bool hasValue;      // the text is followed by a number in its own colour
};
// The privileges, in the order in which the page of a VIP level lists them. Their texts are consecutive rows
// of cfg_string in the same order.
constexpr Privilege privileges[] = {{"Money", false},     {"Stamina", true},         {"Arena", true},
                                    {"MonthCard", true},  {"EliteBarrierNum", true}, {"NodeNum", true},
                                    {"ZionReopen", true}, {"MysteryShop", true},     {"HackerShop", false},
                                    {"LastVIP", false},   {"CosmicCubeCount", true}};

void addLine(ListView& lines, int textId, const Privilege& privilege, int value) {
    constexpr int valueText = 2047;
    const NodePtr line = cloneTree(*layer->lineModel);
    line->setVisible(true);
    const auto text = find<Label>(line, "text_info"), number = find<Label>(line, "text_value");
    // The column HackerShop contains the number to show plus 1, because a 0 would mean that the VIP level
    // lacks the privilege.
    const bool isPlusOne = std::string_view(privilege.column) == "HackerShop";
    StringEffecf_SetStringToCfg(*text, textId, {isPlusOne ? value - 1 : value});
    if (privilege.hasValue) StringEffecf_SetStringToCfg(*number, valueText, {value});
    number->setX(text->position().x + text->size().width + 4);
    lines.append(line);
}

void VipMain_SetVipPrivilegeInfo() {
    constexpr int firstText = 2036;
    for (const CfgRow& row : GetCfg(cfg_vip)->rows()) {
        const NodePtr page = cloneTree(*layer->pageModel);
        page->setVisible(true);
        find<Image>(page, "image_level")
            ->setPicture("VIP/text_vip_" + std::to_string(row.getInt("Level") - 1));
        const auto lines = find<ListView>(page, "list_privileges");
        int textId = firstText;
        for (const Privilege& privilege : privileges) {
            if (const int value = row.getInt(privilege.column)) addLine(*lines, textId, privilege, value);
            ++textId;
        }
        if (lines->count() > 1) { // spreads the lines over the height of the list
            // If there are too many lines, the gap puts half a line at the list's lower edge: it shows that
            // the list can be scrolled.
            constexpr double gapIfTooMany = 4;
            const double freeHeight = lines->size().height - lines->count() * lines->item(0)->size().height;
            lines->setGap(freeHeight < 0 ? gapIfTooMany : std::min(freeHeight / (lines->count() - 1), 18.0));
        }
        const bool fits = lines->innerSize().height <= lines->size().height;
        lines->setBounce(!fits);
        lines->setTouch(!fits);
        layer->pages->append(page);
    }
}

// Turns the page for a tap on one of the arrows, and hides the arrow that leads no further. The player can
// also swipe to turn pages; this doesn't update the arrows.
void turn(int by) {
    const int last = std::max(layer->pages->count() - 1, 0);
    const int page = std::clamp(layer->pages->page() + by, 0, last);
    layer->pages->scrollToPage(page);
    layer->left->setVisible(by > 0 || page > 0);
    layer->right->setVisible(by < 0 || page < last);
}

NodePtr VipMain_Load() {
    return layer.load("VIP/VipMain", [](Widgets& ui, const NodePtr& root) {
        ui.pages = find<PageView>(root, "pages_vip");
        ui.pageModel = find(root, "panel_page");
        ui.lineModel = find(root, "panel_line");
        ui.left = onClick(root, "button_left", [] { turn(-1); });
        ui.right = onClick(root, "button_right", [] { turn(1); });
        ui.left->setVisible(false);
        onClick(root, "button_back", [] {
            UIManager_Hide("VipMain");
            UIManager_Show("ChargeMain");
        });
    });
}

void VipMain_Show() {
    if (layer->pages->count() == 0) VipMain_SetVipPrivilegeInfo();
    VipTop_SetData("VipMain");
    ScreenPart_Show("VipTop");
}

void VipMain_Hide() { UIManager_Hide("VipTop"); }
} // namespace
extern const ScreenCode Screen_VipMain{.load = VipMain_Load, .show = VipMain_Show, .hide = VipMain_Hide};
